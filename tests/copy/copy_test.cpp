/*
 * Compares the copy functions with a model that works byte by byte. `everyForm` turns the list in
 * copy.inc into a table of `Form`s, which hold the layouts of both sides and a call with one
 * common signature, so that the tests can loop over the table. A `Picture` owns the memory of one
 * side and gives out the pointers for the call. `Form::expect` makes the same change to a second
 * `Picture`, and the two are compared. Further tests deal with memory limits, non-temporal stores,
 * threads that share an image, copies in place and refused arguments.
 */
#include "tzoi/copy.h"

#include "frame/image.h"
#include "support/canvas.h"
#include "support/core.h"

#include <atomic>
#include <functional>
#include <gtest/gtest.h>
#include <sys/mman.h>
#include <thread>
#include <unistd.h>

using namespace tzo::test;

namespace {

using Pointers = std::array<void*, 4>;

// One side of a copy: an image of pixels, or one image for each channel.
struct Side {
    // `stride` counts the channels of a pixel, or the images if `planar`; `used` counts those that
    // take part in the copy.
    int stride, used;
    bool planar = false;

    int images() const { return planar ? stride : 1; }
    int channels() const { return planar ? 1 : stride; } // of an image
    // The channel that a pointer chooses is the last, so that no pixel ends behind it.
    int chosen() const { return used == 1 ? stride - 1 : 0; }

    Pointers pointers(const void* first, std::ptrdiff_t bytesToNextImage) const
    {
        // Entries behind the last image stay null: three planes fill p[0] to p[2]. The test of
        // missing images skips such entries.
        Pointers p{};
        for (int i = 0; i < images(); ++i)
            p[i] = const_cast<std::byte*>(static_cast<const std::byte*>(first)) + i * bytesToNextImage;
        return p;
    }
};

// Values of `width` bytes; images lie one below the other.
class Picture {
public:
    // The canvas counts in bytes. Three planes of 7 x 3 values of 2 bytes become a canvas of 7 x 9
    // with 2 bytes per place; the same pixels interleaved become 7 x 3 with 6 bytes per place.
    Picture(Side side, int width, TzoExtent size, Placement placement, unsigned seed)
        : side(side),
          width(width),
          height(size.height),
          canvas({size.width, size.height * side.images()}, width * side.channels(), placement)
    {
        canvas.fill(RandomValues<Tzo8u>(seed));
    }
    int step() const { return canvas.step(); }
    Pointers pointers() const
    {
        // The offset leads to the chosen channel of the first pixel. Planes share one step, so the
        // next plane starts `height` rows further on.
        return side.pointers(canvas.data() + side.chosen() * width, std::ptrdiff_t{step()} * height);
    }
    Tzo8u get(int x, int y, int channel, int byte) const
    {
        // `channel` counts from the chosen one, as the copy function sees it. In a pixel of four
        // channels with one used, channel 0 is the fourth, and its bytes start at 3 * width.
        const int c = side.chosen() + channel;
        return side.planar ? canvas.get(x, y + c * height, byte) : canvas.get(x, y, c * width + byte);
    }
    void set(int x, int y, int channel, int byte, Tzo8u value)
    {
        const int c = side.chosen() + channel;
        side.planar ? canvas.set(x, y + c * height, byte, value) : canvas.set(x, y, c * width + byte, value);
    }
    bool operator==(const Picture& other) const { return canvas == other.canvas; }

private:
    Side side;
    int width, height;
    Canvas<Tzo8u> canvas;
};

struct Form {
    const char* name;
    int width; // bytes of a value
    Side from, to;
    // One signature for all layouts: an interleaved side uses only the first pointer, a planar
    // side hands on the whole array.
    std::function<TzoResultCode(Pointers src, int srcStep, Pointers dst, int dstStep, TzoExtent)> call;

    // Only the named values of the destination, from the same channels of the source or its single one.
    void expect(const Picture& src, Picture& dst, TzoExtent size) const
    {
        // `dst` must hold the destination as it was before the copy, since values that are not
        // named are left alone here. The remainder spreads a single source channel: with
        // `from.used` 1, c % 1 is 0 for each c, while three used channels map to themselves.
        for (int y = 0; y < size.height; ++y)
            for (int x = 0; x < size.width; ++x)
                for (int c = 0; c < to.used; ++c)
                    for (int b = 0; b < width; ++b) dst.set(x, y, c, b, src.get(x, y, c % from.used, b));
    }
};

template <class L> Side interleaved() { return {L::channels, L::used}; }
template <class L> Side planar() { return {L::channels, L::used, true}; }

std::vector<Form> everyForm()
{
    std::vector<Form> forms;
// `source` and `destination` are expressions that mention `src` and `dst`; they are pasted into
// the lambda and so refer to its parameters.
#define TZO_FORM(name, T, from, to, source, destination)                                                     \
    forms.push_back({#name, sizeof(T), from, to,                                                             \
                     [](Pointers src, int srcStep, Pointers dst, int dstStep, TzoExtent size) {              \
                         return name(source, srcStep, destination, dstStep, size);                           \
                     }});
#define TZO_COPY(name, T, from, to)                                                                          \
    TZO_FORM(name, T, interleaved<tzo::from>(), interleaved<tzo::to>(), static_cast<const T*>(src[0]),       \
             static_cast<T*>(dst[0]))
// The planar side gets the array of pointers itself, seen as an array of `T*`, and not the address
// of its first image.
#define TZO_COPY_SPLIT(name, T, layout)                                                                      \
    TZO_FORM(name, T, interleaved<tzo::layout>(), planar<tzo::layout>(), static_cast<const T*>(src[0]),      \
             reinterpret_cast<T* const*>(dst.data()))
#define TZO_COPY_JOIN(name, T, layout)                                                                       \
    TZO_FORM(name, T, planar<tzo::layout>(), interleaved<tzo::layout>(),                                     \
             reinterpret_cast<const T* const*>(src.data()), static_cast<T*>(dst[0]))
// One form for each flag, all of which have to copy alike. The lambda captures by value because it
// outlives the loop variable. The five share a name, so a failure message does not tell the flag.
#define TZO_COPY_MANAGED(name)                                                                               \
    for (const int flags : {0, 1, 2, 3, 4})                                                                  \
        forms.push_back({#name,                                                                              \
                         1,                                                                                  \
                         {1, 1},                                                                             \
                         {1, 1},                                                                             \
                         [=](Pointers src, int srcStep, Pointers dst, int dstStep, TzoExtent size) {         \
                             return name(static_cast<const Tzo8u*>(src[0]), srcStep,                         \
                                         static_cast<Tzo8u*>(dst[0]), dstStep, size, flags);                 \
                         }});
#include "copy/copy.inc"
    return forms;
}

TEST(Copy, MovesTheNamedValuesAndNothingElse)
{
    unsigned seed = 1;
    for (const Form& form : everyForm())
        for (const TzoExtent size : {TzoExtent{1, 1}, {7, 3}, {32, 2}, {75, 3}, {200, 2}})
            for (const Placement from : placements)
                for (const Placement to : placements) {
                    // Each picture gets a seed of its own, so source and destination differ at the
                    // start and a copy that does nothing is noticed.
                    Picture src(form.from, form.width, size, from, seed++);
                    Picture dst(form.to, form.width, size, to, seed++), expected = dst;
                    // `expected` was cloned from `dst` before the call, so it also holds the bytes
                    // that must survive.
                    form.expect(src, expected, size);
                    ASSERT_EQ(StatusOk,
                              form.call(src.pointers(), src.step(), dst.pointers(), dst.step(), size));
                    ASSERT_TRUE(dst == expected) << form.name << " " << size.width << " x " << size.height
                                                 << ", steps " << src.step() << ", " << dst.step();
                }
}

// Where an image ends, its memory may end too.
TEST(Copy, TouchesNothingBehindTheLastValue)
{
    const std::ptrdiff_t page = sysconf(_SC_PAGESIZE);
    const auto endOfMemory = [&] { // behind two pages
        auto* pages = static_cast<std::byte*>(
            mmap(nullptr, 3 * page, PROT_READ | PROT_WRITE, MAP_PRIVATE | MAP_ANONYMOUS, -1, 0));
        // Any access to the third page now faults, so reading or writing too far ends the program
        // instead of failing an assertion.
        mprotect(pages + 2 * page, page, PROT_NONE);
        return pages + 2 * page;
    };
    std::byte *const srcEnd = endOfMemory(), *const dstEnd = endOfMemory();
    for (const Form& form : everyForm())
        for (const int width : {1, 16, 31, 64, 65}) {
            const auto pointers = [&](std::byte* end, Side side) {
                // Values from the pointer to the end of the image. With four channels, the last
                // one chosen and a width of 16 these are 64 - 3 = 61; the last value copied has
                // index 60 and touches the forbidden page.
                const int values = side.channels() * width - side.chosen();
                // The negative distance puts each further plane in front of the one before it, so
                // that the first ends at the forbidden page and the others stay in the readable
                // ones.
                return side.pointers(end - values * form.width, -width * form.width);
            };
            ASSERT_EQ(StatusOk,
                      form.call(pointers(srcEnd, form.from), 1, pointers(dstEnd, form.to), 1, {width, 1}));
        }
    // The lambda returned the end of the second page, so the mapping starts two pages before it.
    munmap(srcEnd - 2 * page, 3 * page);
    munmap(dstEnd - 2 * page, 3 * page);
}

TEST(Copy, NonTemporalStoresChangeNothing)
{
    core.cacheSize = 1; // copies of more than 1 MB use non-temporal stores
    // Enough for four source channels per destination channel: one-byte values then need 351 rows
    // of at most 12012 bytes, about 4.2 MB.
    std::vector<Tzo8u> src(5 << 20);
    std::uint32_t random = 1;
    // The product wraps at 32 bits. The top byte is taken because the low bits of such a generator
    // repeat after a short time.
    for (Tzo8u& byte : src) byte = (random = random * 1664525 + 1013904223) >> 24;

    for (const Form& form : everyForm())
        for (const int gap : {0, 5, 16}) {
            // Rounding down and adding 2 puts the destination above 1 MB: for single bytes 1048576
            // / 2999 + 2 = 351 rows, or 1052649 bytes. Half of the rows stay well below that.
            const int width = 2999, height = (1 << 20) / (width * form.width * form.to.stride) + 2;
            const auto step = [&](Side side) { return width * form.width * side.channels() + gap; };
            const int srcStep = step(form.from), dstStep = step(form.to);
            const auto copy = [&](std::vector<Tzo8u>& dst, int y, int rows) {
                // Planes lie `height` rows apart even if fewer rows are copied, so both halves
                // land in the same planes as the whole.
                form.call(form.from.pointers(&src[srcStep * y], srcStep * height), srcStep,
                          form.to.pointers(&dst[dstStep * y], dstStep * height), dstStep, {width, rows});
            };
            // Both start as zeros, so a write into the gaps between rows shows up as a difference
            // too, unless both ways of copying make it.
            std::vector<Tzo8u> whole(dstStep * height * form.to.images()), halves = whole;
            copy(whole, 0, height);
            copy(halves, 0, height / 2);
            copy(halves, height / 2, height - height / 2);
            ASSERT_TRUE(whole == halves) << form.name << ", gap " << gap;
        }
}

// Several copies may fill the channels of one image at the same time.
TEST(Copy, LeavesOtherChannelsToOthers)
{
    const TzoExtent size{2000, 1};
    for (const Form& form : everyForm()) {
        const bool alone = form.to.used == 1 || form.width == 4;
        // Without a spare channel in the destination there is nothing for a neighbour to own.
        if (form.to.used == form.to.stride || !alone) continue;
        Picture src(form.from, form.width, size, {}, 1), dst(form.to, form.width, size, {}, 2);
        const int pixel = form.to.stride * form.width;
        // With one channel used the pointer is at the last channel, and the neighbour is the value
        // in front of it; otherwise it is the fourth. `volatile` keeps the compiler from dropping
        // the repeated stores and loads.
        auto* other = static_cast<volatile Tzo8u*>(dst.pointers()[0]) +
                      (form.to.used == 1 ? -form.width : 3 * form.width);

        std::atomic<bool> done = false;
        int lost = 0;
        std::thread neighbour([&] {
            for (Tzo8u round = 0; !done; ++round) {
                // A whole row is written before it is read back. If the copy loaded a neighbour's
                // byte and stored it again later, an older round would reappear and be counted.
                for (int x = 0; x < size.width; ++x) other[x * pixel] = round;
                for (int x = 0; x < size.width; ++x) lost += other[x * pixel] != round;
            }
        });
        for (int i = 0; i < 300; ++i) form.call(src.pointers(), 1, dst.pointers(), 1, size);
        done = true;
        // `lost` is a plain int; joining first makes it valid to read here.
        neighbour.join();
        EXPECT_EQ(0, lost) << form.name;
        for (int x = 0; x < size.width; ++x) other[x * pixel] = 0; // the digest must not depend on timing
    }
}

TEST(Copy, OntoItselfChangesNothing)
{
    for (const Form& form : everyForm()) {
        // Source and destination can be the same memory only if their pixels are laid out alike.
        if (form.from.stride != form.to.stride || form.from.planar != form.to.planar) continue;
        Picture image(form.from, form.width, {75, 3}, {}, 1);
        const Picture before = image;
        EXPECT_EQ(StatusOk,
                  form.call(image.pointers(), image.step(), image.pointers(), image.step(), {75, 3}));
        EXPECT_TRUE(image == before) << form.name;
    }
}

TEST(Copy, RefusesMissingImagesBeforeBadSizes)
{
    for (const Form& form : everyForm()) {
        Picture src(form.from, form.width, {4, 4}, {}, 1), dst(form.to, form.width, {4, 4}, {}, 2);
        const Picture before = dst;
        const auto call = [&](Pointers s, Pointers d, TzoExtent size) {
            return form.call(s, src.step(), d, dst.step(), size);
        };
        for (int i = 0; i < 8; ++i) {
            Pointers s = src.pointers(), d = dst.pointers();
            // Counts through both arrays: 0 to 3 are source images, 4 to 7 destination images, so
            // 5 is d[1].
            void*& missing = i < 4 ? s[i] : d[i - 4];
            if (!missing) continue;
            missing = nullptr;
            // The width is 0 as well, which shows that the pointers are checked first.
            EXPECT_EQ(StatusNullPointer, call(s, d, {0, 4})) << form.name;
        }
        EXPECT_EQ(StatusBadSize, call(src.pointers(), dst.pointers(), {0, 4})) << form.name;
        EXPECT_EQ(StatusBadSize, call(src.pointers(), dst.pointers(), {4, -1})) << form.name;
        EXPECT_TRUE(dst == before) << form.name;
    }
    Tzo8u pixel = 0;
    Tzo8u* const planes[] = {&pixel, &pixel, &pixel, &pixel};
    // Here the array of planes itself is null. The forms above cannot express this, as they pass
    // the address of a real array.
    EXPECT_EQ(StatusNullPointer, tzoiCopy_8u_C3P3R(&pixel, 3, nullptr, 1, {1, 1}));
    EXPECT_EQ(StatusNullPointer, tzoiCopy_8u_P3C3R(nullptr, 1, planes[0], 3, {1, 1}));
}

} // namespace
