/*
 * Fills images with bit patterns that are easily damaged and compares the result with an expected
 * canvas, for the functions listed in set.inc. `checkForm` goes through the sizes and bad
 * arguments and leaves each comparison to `checkFill`. Large fills are repeated with
 * `core.cacheSize` at 0, a global setting that has to be put back afterwards. A last test lets two
 * threads fill different channels of one image.
 */
#include "tzoi/copy.h"

#include "frame/image.h"
#include "support/canvas.h"
#include "support/core.h"

#include <thread>

using namespace tzo::test;

namespace {

// Bits that do not survive arithmetic: NaN that signal, negative zero, a denormal number. Their bytes differ.
template <class T> struct Pixel {
    T values[4];
    Pixel()
    {
        constexpr Tzo32u bits[] = {0x7FA12345, 0x80000000, 0xFFC0FFEE, 0x00010203};
        // Copies the leading bytes without converting, so `T` may have at most 4 bytes. On a
        // little-endian machine a byte gets 0x45, 0x00, 0xEE and 0x03.
        for (int c = 0; c < 4; ++c) std::memcpy(&values[c], &bits[c], sizeof(T));
    }
};

template <class T> using Fill = TzoResultCode(TZO_CALL*)(const T* value, T* dst, int step, TzoExtent size);

template <class T, class L> void checkFill(const char* name, TzoExtent size, Fill<T> fill)
{
    // A single channel is the last, so that its neighbours in front are watched, and the guards behind.
    constexpr int first = L::used == 1 ? L::channels - 1 : 0;
    const Pixel<T> pixel;
    for (const Placement placement : placements) {
        Canvas<T> dst(size, L::channels, placement), expected(size, L::channels, placement);
        dst.fill(RandomValues<T>(1));
        // Has to come before the call, as it takes the channels that are not filled from the old
        // `dst`. If only the fourth channel is used, `first` is 3 and channel 3 gets values[0].
        expected.fill([&](int x, int y, int c) {
            return c >= first && c < first + L::used ? pixel.values[c - first] : dst.get(x, y, c);
        });
        ASSERT_EQ(StatusOk, fill(pixel.values, dst.data() + first, dst.step(), size));
        ASSERT_TRUE(dst == expected) << name << " " << size.width << " x " << size.height << ", offset "
                                     << placement.offset << ", step " << dst.step();
    }
}

template <class T, class L> void checkForm(const char* name, Fill<T> fill)
{
    // Widths around the number of lanes, and rows long enough for `rep stosq`.
    for (const TzoExtent size : {TzoExtent{1, 1}, {7, 3}, {33, 2}, {100, 2}, {5001, 2}})
        checkFill<T, L>(name, size, fill);

    T value[4] = {}, dst[4] = {};
    // Forms with one used channel take the value itself, and their wrapper reads *value, so null
    // is tried only for the others.
    constexpr bool valueByPointer = L::used > 1;
    if (valueByPointer) {
        EXPECT_EQ(StatusNullPointer, fill(nullptr, dst, 4, {0, 1})) << name;
    }
    EXPECT_EQ(StatusNullPointer, fill(value, nullptr, 4, {0, 1})) << name;
    EXPECT_EQ(StatusBadSize, fill(value, dst, 4, {0, 1})) << name;
    EXPECT_EQ(StatusBadSize, fill(value, dst, 4, {1, -1})) << name;
}

} // namespace

TEST(Set, EveryForm)
{
#define TZO_SET_PIXEL(name, T, layout) checkForm<T, tzo::layout>(#name, name);
#define TZO_SET_VALUE(name, T, layout)                                                                       \
    checkForm<T, tzo::layout>(#name, [](const T* value, T* dst, int step, TzoExtent size) {                  \
        return name(*value, dst, step, size);                                                                \
    });
#include "copy/set.inc"
}

TEST(Set, NonTemporalStores)
{
    // Fills of 1001 * 3 * 400 = 1201200 and 300 * 12 * 400 = 1440000 bytes exceed this. A failed
    // ASSERT leaves only `checkFill`, so the setting is restored in any case.
    core.cacheSize = 0;
    checkFill<Tzo8u, tzo::C3>("tzoiSet_8u_C3R", {1001, 400}, tzoiSet_8u_C3R);
    checkFill<Tzo32f, tzo::C3>("tzoiSet_32f_C3R", {300, 400}, tzoiSet_32f_C3R);
    core.cacheSize = -1;
}

// Colours and alpha belong to different threads, and each only ever sees its own values.
TEST(Set, ChannelsAreIndependent)
{
    constexpr TzoExtent size{100, 10};
    Tzo8u image[size.width * size.height][4] = {};
    const auto repeat = [&](int first, int last, auto fill) {
        int strangers = 0;
        for (int round = 1; round < 1000; ++round) {
            Tzo8u value[3];
            // Keeps the low byte of `round`, so 256 writes 0; neighbouring rounds still differ.
            std::memset(value, round, sizeof(value));
            fill(value);
            // Looks only at the channels of its own thread. A fill that rewrote its neighbour's
            // bytes would bring back an older value there.
            for (const auto& pixel : image)
                for (int c = first; c <= last; ++c) strangers += pixel[c] != value[0];
        }
        EXPECT_EQ(0, strangers);
    };
    std::thread alpha(repeat, 3, 3, [&](const Tzo8u* value) {
        tzoiSet_8u_C4CR(*value, &image[0][3], 4 * size.width, size);
    });
    repeat(0, 2, [&](const Tzo8u* value) { tzoiSet_8u_AC4R(value, image[0], 4 * size.width, size); });
    // The thread refers to `image` and `size`, so it has to end before they go.
    alpha.join();
}
