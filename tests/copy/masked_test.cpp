/*
 * Runs masked copies and masked fills through one check, `checkMasked`, which works out the
 * expected image value by value from the mask and the old destination. The macros at the end adapt
 * the functions listed in masked.inc to the common signature `Store`; a fill receives its pixel in
 * place of the source. After the comparison the same check passes bad arguments to see which
 * status wins.
 */
#include "tzoi/copy.h"

#include "frame/image.h"
#include "support/canvas.h"

#include <gtest/gtest.h>

using namespace tzo::test;

namespace {

// A copy, or a fill that takes the pixel at `src`.
template <class T>
using Store = TzoResultCode(TZO_CALL*)(const T* src, int srcStep, T* dst, int dstStep, TzoExtent size,
                                       const Tzo8u* mask, int maskStep);

// `store` is called the same way for both kinds, and `fills` tells what to expect. A failed ASSERT
// leaves only this function, so the forms after it still run.
template <class T, class L> void checkMasked(const char* name, bool fills, Store<T> store)
{
    constexpr int channels = L::channels;
    unsigned seed = 1;
    for (const TzoExtent size : {TzoExtent{1, 1}, {15, 3}, {23, 3}, {37, 2}, {150, 2}})
        for (int places = 0; places < 27; ++places) { // each image has its own
            // `places` is read as three digits to base 3: 14 is 1 * 9 + 1 * 3 + 2, so the source
            // takes placement 2, the destination 1 and the mask 1.
            Canvas<T> src(size, channels, placements[places % 3]),
                dst(size, channels, placements[places / 3 % 3]);
            src.fill(RandomValues<T>(seed++));
            dst.fill(RandomValues<T>(seed++));
            // Runs of nothing, of everything, and of pixels chosen at random.
            Canvas<Tzo8u> mask(size, 1, placements[places / 9]);
            mask.fill([random = RandomValues<Tzo8u>(seed++)](int x, int y, int) mutable {
                // Row 0 has 40 empty pixels, 40 full ones, then 40 at random; each further row
                // starts one run later.
                const int run = (x / 40 + y) % 3;
                const Tzo8u value = random();
                // The full run always has a bit set, a different one from pixel to pixel, so that
                // any nonzero byte has to count. In the random run an odd value stays and an even
                // one becomes 0: 7 is kept, 6 is not.
                return run == 0 ? 0 : run == 1 ? value | 1 << x % 8 : value % 2 * value;
            });
            T value[4] = {};
            for (int c = 0; c < channels; ++c) value[c] = src.get(0, 0, c);
            Canvas<T> expected = dst;
            expected.fill([&](int x, int y, int c) {
                // `dst` is read before `store` changes it. Channels beyond the used ones keep
                // their value even under the mask.
                if (!mask.get(x, y) || c >= L::used) return dst.get(x, y, c);
                return fills ? value[c] : src.get(x, y, c);
            });
            ASSERT_EQ(StatusOk, store(fills ? value : src.data(), src.step(), dst.data(), dst.step(), size,
                                      mask.data(), mask.step()));
            ASSERT_TRUE(dst == expected) << name << " " << size.width << " x " << size.height << ", steps "
                                         << src.step() << ", " << dst.step() << ", " << mask.step();
        }

    T src[4] = {}, dst[4] = {};
    const Tzo8u mask = 1;
    // Both sizes are bad, and the null pointers are passed with a width of 0, so the pointers must
    // be checked before the size.
    const TzoExtent flat{0, 1}, low{1, -1};
    // Fills of one channel take the value itself. Their wrapper reads *src, so it must not be
    // given null.
    const bool valueByPointer = L::channels > 1;
    if (!fills || valueByPointer) {
        EXPECT_EQ(StatusNullPointer, store(nullptr, 4, dst, 4, flat, &mask, 1)) << name;
    }
    EXPECT_EQ(StatusNullPointer, store(src, 4, nullptr, 4, flat, &mask, 1)) << name;
    EXPECT_EQ(StatusNullPointer, store(src, 4, dst, 4, flat, nullptr, 1)) << name;
    EXPECT_EQ(StatusBadSize, store(src, 4, dst, 4, flat, &mask, 1)) << name;
    EXPECT_EQ(StatusBadSize, store(src, 4, dst, 4, low, &mask, 1)) << name;
}

} // namespace

TEST(Masked, EveryForm)
{
#define TZO_COPY_MASKED(name, T, layout) checkMasked<T, tzo::layout>(#name, false, name);
// `value` is an expression in terms of the lambda's `src`: the pointer for pixels, *src for single
// values. The lambda captures nothing, so it converts to the function pointer `Store`.
#define TZO_CHECK_FILL(name, T, layout, value)                                                               \
    checkMasked<T, tzo::layout>(                                                                             \
        #name, true,                                                                                         \
        [](const T* src, int, T* dst, int dstStep, TzoExtent size, const Tzo8u* mask, int maskStep) {        \
            return name(value, dst, dstStep, size, mask, maskStep);                                          \
        });
#define TZO_SET_PIXEL_MASKED(name, T, layout) TZO_CHECK_FILL(name, T, layout, src)
#define TZO_SET_VALUE_MASKED(name, T, layout) TZO_CHECK_FILL(name, T, layout, *src)
#include "copy/masked.inc"
}
