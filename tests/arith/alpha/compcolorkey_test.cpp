/*
 * Checks the functions that copy the second image where the first equals a colour key, and the
 * first image elsewhere. A macro adapts each function to one lambda shape, and checkColorKey
 * compares its output with a pixel-by-pixel definition before it tests the order of argument
 * checks.
 */
#include "tzoi/alpha.h"

#include "frame/image.h"
#include "support/canvas.h"

#include <gtest/gtest.h>

namespace {
using namespace tzo::test;

template <class T, class L> void checkColorKey(const char* name, auto call)
{
    // The cast turns -1 into the largest value of an unsigned type, such as 255 for Tzo8u.
    static constexpr T key[] = {static_cast<T>(-1), 0, 7, 100};
    for (const TzoExtent size : {TzoExtent{1, 1}, {15, 3}, {33, 2}, {100, 3}})
        for (const Placement placement : {placements[0], placements[1]}) {
            // Most channels are those of the key, so that whole pixels are too, now and then.
            const auto image = [&](unsigned seed, Placement placement) {
                RandomValues<T> random(seed);
                return Canvas<T>(size, L::channels, placement).fill([&](int, int, int c) {
                    // A draw divisible by 4 is replaced by a second, random one.
                    return random() % 4 ? key[c] : random();
                });
            };
            const Canvas<T> src1 = image(1, otherIfEven(size.height, placement)),
                            src2 = image(2, otherIfEven(size.width, placement));
            Canvas<T> dst = image(3, placement), wanted = dst;
            wanted.fill([&](int x, int y, int c) {
                bool isKey = true;
                // One channel that differs is enough to keep the first image.
                for (int i = 0; i < L::channels; ++i) isKey = isKey && src1.get(x, y, i) == key[i];
                return (isKey ? src2 : src1).get(x, y, c);
            });
            ASSERT_EQ(StatusOk, call(src1.data(), src1.step(), src2.data(), src2.step(), dst.data(),
                                     dst.step(), size, key))
                << name;
            ASSERT_TRUE(dst == wanted) << name << " " << size.width << ", offset " << placement.offset;
        }

    T pixel[4] = {};
    // Null wins over the width of 0, which in turn wins over the steps of 0 in the next call.
    EXPECT_EQ(StatusNullPointer, call(pixel, 0, pixel, 0, nullptr, 0, {0, 1}, key)) << name;
    EXPECT_EQ(StatusBadSize, call(pixel, 0, pixel, 0, pixel, 0, {0, 1}, key)) << name;
    // The source steps are usable, so the destination step alone causes the error.
    EXPECT_EQ(StatusBadStep, call(pixel, 8, pixel, 8, pixel, 0, {1, 1}, key)) << name;
    // A key of one channel is passed by value, and keyOf would read through the null pointer.
    if (L::channels > 1) {
        EXPECT_EQ(StatusNullPointer, call(pixel, 0, pixel, 0, pixel, 0, {0, 1}, nullptr)) << name;
    }
}

// Passes the key as the functions take it: a value for one channel, a pointer for several.
template <class L, class T> auto keyOf(const T* key)
{
    if constexpr (L::channels == 1)
        return *key;
    else
        return key;
}

} // namespace

#define TZO_COMP_COLOR_KEY(name, T, layout)                                                                  \
    checkColorKey<T, tzo::layout>(#name, [](const T* src1, int src1Step, const T* src2, int src2Step,        \
                                            T* dst, int dstStep, TzoExtent size, const T* key) {             \
        return name(src1, src1Step, src2, src2Step, dst, dstStep, size, keyOf<tzo::layout>(key));            \
    });
TEST(CompColorKey, EveryForm)
{
#include "arith/alpha/compcolorkey.inc"
}
