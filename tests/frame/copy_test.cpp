/*
 * Checks copies between images with interleaved channels and images split into planes. everyForm
 * gathers the functions as Form entries, whose call takes the same untyped arguments for all of
 * them, and the tests loop over that list. Picture holds an image as bytes and hides how its
 * channels are arranged, so that Form::expect can build the wanted destination for any form.
 * Further tests look at memory behind the last value, large images, channels in use by another
 * thread, copies onto the same image and refused arguments.
 */
#include "tzoi/frame.h"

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

// One side of a copy: an image of pixels, or planes one below the other.
struct Side {
    // The channels that lie in a pixel, or the planes of an image, and how many of them take part
    // in the copy.
    int stride, used;
    bool planar = false;

    // The channel that a pointer chooses is the last, so that no pixel ends behind it.
    int chosen() const { return used == 1 ? stride - 1 : 0; }
};

// An image as bytes.
class Picture {
public:
    // Planes are stacked in one canvas: 7 x 3 pixels with three channels of 2 bytes become 7 x 9
    // pixels of 2 bytes, while the interleaved image has 7 x 3 pixels of 6 bytes.
    Picture(Side side, int width, TzoExtent size, Placement placement, unsigned seed)
        : side(side),
          width(width),
          size(size),
          canvas({size.width, size.height * (side.planar ? side.stride : 1)},
                 width * (side.planar ? 1 : side.stride), placement)
    {
        canvas.fill(RandomValues<Tzo8u>(seed));
    }
    int step() const { return canvas.step(); }
    Pointers pointers()
    {
        // Entries without a plane stay null, and an interleaved image fills just the first. The
        // test of missing images skips entries by that.
        Pointers p{};
        for (int c = 0; c < (side.planar ? side.stride : 1); ++c)
            p[c] = canvas.data() + side.chosen() * width + std::ptrdiff_t{step()} * size.height * c;
        return p;
    }
    // channel counts from the one that the pointer chooses. With one of four interleaved channels
    // used and values of 2 bytes, channel 0 and byte 1 mean byte 3 * 2 + 1 = 7 of the pixel.
    Tzo8u get(int x, int y, int channel, int byte) const
    {
        const int c = side.chosen() + channel;
        return side.planar ? canvas.get(x, y + c * size.height, byte) : canvas.get(x, y, c * width + byte);
    }
    void set(int x, int y, int channel, int byte, Tzo8u value)
    {
        const int c = side.chosen() + channel;
        side.planar ? canvas.set(x, y + c * size.height, byte, value)
                    : canvas.set(x, y, c * width + byte, value);
    }
    bool operator==(const Picture& other) const { return canvas == other.canvas; }

private:
    Side side;
    int width;
    TzoExtent size;
    Canvas<Tzo8u> canvas;
};

struct Form {
    const char* name;
    int width; // bytes of a value
    Side from, to;
    std::function<TzoResultCode(Pointers src, int srcStep, Pointers dst, int dstStep, TzoExtent)> call;

    // Only the named values of the destination, from the same channels of the source or its single one.
    void expect(const Picture& src, Picture& dst, TzoExtent size) const
    {
        for (int y = 0; y < size.height; ++y)
            for (int x = 0; x < size.width; ++x)
                for (int c = 0; c < to.used; ++c)
                    for (int b = 0; b < width; ++b) dst.set(x, y, c, b, src.get(x, y, c % from.used, b));
    }
};

template <class L> Side interleaved() { return {L::stride, L::used}; }
template <class L> Side planar() { return {L::stride, L::used, true}; }

std::vector<Form> everyForm()
{
    std::vector<Form> forms;
// source and destination are expanded inside the lambda, so they can name its parameters src and
// dst and cast them to the type that the function takes.
#define TZO_FORM(name, T, from, to, source, destination)                                                     \
    forms.push_back({#name, sizeof(T), from, to,                                                             \
                     [](Pointers src, int srcStep, Pointers dst, int dstStep, TzoExtent size) {              \
                         return name(source, srcStep, destination, dstStep, size);                           \
                     }});
#define TZO_COPY(name, T, from, to)                                                                          \
    TZO_FORM(name, T, interleaved<tzo::from>(), interleaved<tzo::to>(), static_cast<const T*>(src[0]),       \
             static_cast<T*>(dst[0]))
#define TZO_COPY_SPLIT(name, T, layout)                                                                      \
    TZO_FORM(name, T, interleaved<tzo::layout>(), planar<tzo::layout>(), static_cast<const T*>(src[0]),      \
             reinterpret_cast<T* const*>(dst.data()))
#define TZO_COPY_JOIN(name, T, layout)                                                                       \
    TZO_FORM(name, T, planar<tzo::layout>(), interleaved<tzo::layout>(),                                     \
             reinterpret_cast<const T* const*>(src.data()), static_cast<T*>(dst[0]))
// Adds one form per flag value. flags is captured by value because the lambda outlives the loop.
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
#include "tzoi/copy.inc"
    return forms;
}

TEST(Copy, MovesTheNamedValuesAndNothingElse)
{
    unsigned seed = 1;
    for (const Form& form : everyForm())
        for (const TzoExtent size : {TzoExtent{1, 1}, {7, 3}, {32, 2}, {75, 3}, {200, 2}})
            for (const Placement placement : placements) {
                // The running seed gives source and destination different contents, and expected
                // is copied before the call, so that missed and overwritten values show up.
                Picture src(form.from, form.width, size, placement, seed++);
                Picture dst(form.to, form.width, size, placement, seed++), expected = dst;
                form.expect(src, expected, size);
                ASSERT_EQ(StatusOk, form.call(src.pointers(), src.step(), dst.pointers(), dst.step(), size));
                ASSERT_TRUE(dst == expected) << form.name << " " << size.width << " x " << size.height
                                             << ", offset " << placement.offset << ", step " << dst.step();
            }
}

// Where an image ends, its memory may end too.
TEST(Copy, TouchesNothingBehindTheLastValue)
{
    const std::ptrdiff_t page = sysconf(_SC_PAGESIZE);
    // Returns the address right behind the two usable pages. Access from there on, even reading,
    // stops the program with a fault.
    const auto lastBytes = [&] { // of two pages in front of one that nobody may touch
        auto* pages = static_cast<std::byte*>(
            mmap(nullptr, 3 * page, PROT_READ | PROT_WRITE, MAP_PRIVATE | MAP_ANONYMOUS, -1, 0));
        mprotect(pages + 2 * page, page, PROT_NONE);
        return pages + 2 * page;
    };
    std::byte *const srcEnd = lastBytes(), *const dstEnd = lastBytes();
    for (const Form& form : everyForm())
        for (const int width : {1, 16, 31, 64, 65}) {
            // Places the last value right in front of the forbidden page. For one 2-byte channel
            // of four and width 16, neighbours are 8 bytes apart and the pointer lies 15 * 8 + 2 =
            // 122 bytes before the end. If several interleaved channels are used, the whole last
            // pixel has to fit, with its unused part. Further planes lie in front of the first.
            const auto pointers = [&](std::byte* end, Side side) {
                const int between = form.width * (side.planar ? 1 : side.stride);
                const int last = form.width * (side.planar || side.used == 1 ? 1 : side.stride);
                Pointers p{};
                for (int c = 0; c < side.stride; ++c)
                    p[c] = end - (width - 1) * between - last - (side.planar ? c * width * form.width : 0);
                return p;
            };
            // With a single row no step is needed to reach another, so 1 will do.
            ASSERT_EQ(StatusOk,
                      form.call(pointers(srcEnd, form.from), 1, pointers(dstEnd, form.to), 1, {width, 1}));
        }
    munmap(srcEnd - 2 * page, 3 * page);
    munmap(dstEnd - 2 * page, 3 * page);
}

TEST(Copy, LargeImagesGoPastTheCachesUnchanged)
{
    core.cacheSize = 1; // from 1 MB on
    // Has to hold sources that are larger than their destination: four byte channels copied into
    // one take 1051 rows of 3996 bytes, or 4199796 bytes without a gap.
    const std::vector<Tzo8u> src = [] {
        std::vector<Tzo8u> bytes(5 << 20);
        std::mt19937_64 random(1);
        for (std::size_t i = 0; i < bytes.size(); i += 8) {
            const std::uint64_t value = random();
            std::memcpy(&bytes[i], &value, 8);
        }
        return bytes;
    }();
    for (const Form& form : everyForm())
        for (const int gap : {0, 5}) {
            // The two extra rows take the destination past 1 MB although the division rounds down.
            // Three channels of one byte give 349 + 2 = 351 rows, or 1051947 bytes, while the
            // halves of 175 and 176 rows stay near half of that, below the limit.
            const int width = 999, height = (1 << 20) / (width * form.width * form.to.stride) + 2;
            const auto step = [&](Side side) {
                return width * form.width * (side.planar ? 1 : side.stride) + gap;
            };
            const int srcStep = step(form.from), dstStep = step(form.to);
            const auto pointers = [&](const Tzo8u* first, Side side, int y) {
                Pointers p{};
                // Planes lie a full height apart even when half the rows are copied, so y moves
                // down within a plane.
                for (int c = 0; c < side.stride; ++c)
                    p[c] = const_cast<Tzo8u*>(first) +
                           std::ptrdiff_t{step(side)} * (y + (side.planar ? c * height : 0));
                return p;
            };
            std::vector<Tzo8u> whole(std::ptrdiff_t{dstStep} * height *
                                     (form.to.planar ? form.to.stride : 1)),
                halves = whole;
            const auto copy = [&](std::vector<Tzo8u>& dst, int y, int rows) {
                form.call(pointers(src.data(), form.from, y), srcStep, pointers(dst.data(), form.to, y),
                          dstStep, {width, rows});
            };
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
        // Tested are forms that write a single channel or values of 4 bytes, provided that they
        // leave part of the pixel alone.
        const bool alone = form.to.used == 1 || form.width == 4;
        if (form.to.used == form.to.stride || !alone) continue;
        Picture src(form.from, form.width, size, {}, 1), dst(form.to, form.width, size, {}, 2);
        const int pixel = form.to.stride * form.width;
        // A byte of a channel that the copy must not touch: the one before the last if the last is
        // written, otherwise the fourth. volatile makes the compiler carry out the stores and
        // loads of the loops below.
        auto* other = static_cast<volatile Tzo8u*>(dst.pointers()[0]) +
                      (form.to.used == 1 ? -form.width : 3 * form.width);

        std::atomic<bool> done = false;
        int lost = 0;
        // A copy that reads a whole pixel and writes it back could put an old round over a newer
        // one, which the second loop then counts.
        std::thread neighbour([&] {
            for (Tzo8u round = 0; !done; ++round) {
                for (int x = 0; x < size.width; ++x) other[x * pixel] = round;
                for (int x = 0; x < size.width; ++x) lost += other[x * pixel] != round;
            }
        });
        for (int i = 0; i < 300; ++i) form.call(src.pointers(), 1, dst.pointers(), 1, size);
        done = true;
        // lost is not atomic, so it may be read only after the join.
        neighbour.join();
        EXPECT_EQ(0, lost) << form.name;
    }
}

TEST(Copy, OntoItselfChangesNothing)
{
    for (const Form& form : everyForm()) {
        // One image can serve as both sides only if their strides and arrangement agree.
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
        // Indexes 0 to 3 are source pointers, 4 to 7 those of the destination. One at a time is
        // removed, together with a width of 0 that would be refused as well, so the status shows
        // which check comes first.
        for (int i = 0; i < 8; ++i) {
            Pointers s = src.pointers(), d = dst.pointers();
            void*& missing = i < 4 ? s[i] : d[i - 4];
            if (!missing) continue;
            missing = nullptr;
            EXPECT_EQ(StatusNullPointer, call(s, d, {0, 4})) << form.name;
        }
        EXPECT_EQ(StatusBadSize, call(src.pointers(), dst.pointers(), {0, 4})) << form.name;
        EXPECT_EQ(StatusBadSize, call(src.pointers(), dst.pointers(), {4, -1})) << form.name;
        EXPECT_TRUE(dst == before) << form.name;
    }
    // Here the table of planes itself is missing, not an entry in it.
    Tzo8u pixel = 0;
    Tzo8u* const planes[] = {&pixel, &pixel, &pixel, &pixel};
    EXPECT_EQ(StatusNullPointer, tzoiCopy_8u_C3P3R(&pixel, 3, nullptr, 1, {1, 1}));
    EXPECT_EQ(StatusNullPointer, tzoiCopy_8u_P3C3R(nullptr, 1, planes[0], 3, {1, 1}));
}

} // namespace
