/*
 * Compares functions that compute local binary patterns and shifted differences, pixel by pixel,
 * with results worked out in the plain and slow way. Scene makes the source image and answers what
 * a border mode shows at a coordinate, so the checks need no border logic of their own. Each macro
 * turns an entry of the list included after it into a call of checkPatterns or checkDifferences,
 * which go through all sizes and borders and then look at statuses. A failed ASSERT leaves only
 * the check it is in, so functions later in the list are still tested.
 */
#include "tzoi/features.h"

#include "support/canvas.h"

#include <algorithm>
#include <bit>
#include <cmath>
#include <gtest/gtest.h>
#include <type_traits>

using namespace tzo::test;

namespace {

// A region in the middle of an image, and the pixels that a border mode shows beyond it.
template <class T> class Scene {
public:
    // The image has a full margin on every side, whatever the border mode says. Random pixels thus
    // also lie beyond sides that the mode does not offer, and a function that reads them by
    // mistake is likely to give a different result.
    Scene(TzoExtent size, TzoExtent radius, TzoBorderMode border, unsigned seed)
        : size(size),
          radius(radius),
          border(border),
          image({size.width + 2 * radius.width, size.height + 2 * radius.height}, 1, {0, 4})
    {
        std::mt19937 random(seed);
        image.fill([&](int, int, int) -> T { // few values, so that many are the same
            // Integer types stop at the first condition and draw no extra number; real ones get
            // about one NaN in 16 pixels.
            if (std::is_floating_point_v<T> && random() % 16 == 0) return static_cast<T>(NAN);
            return static_cast<T>(random() % 5 * 60);
        });
    }
    // The step is in bytes, so it is divided before it moves a pointer to T. The result is the
    // first pixel of the region, past the margin.
    const T* data() const { return image.data() + radius.height * (step() / int{sizeof(T)}) + radius.width; }
    int step() const { return image.step(); }
    // Coordinates count from the region's first pixel and may be negative. Each axis is clamped on
    // its own: with width 3, radius 2 and only the right side in memory, x = -2 becomes 0 while x
    // = 4 stays 4. Where a side is not in memory, the region's edge is repeated, for
    // TzoBorderConstant too.
    T get(int x, int y) const
    {
        const auto beyond = [&](TzoBorderMode side, int pixels) {
            return (border & 0xF) == TzoBorderInMemory || border & side ? pixels : 0;
        };
        x = std::clamp(x, -beyond(TzoBorderLeftInMemory, radius.width),
                       size.width - 1 + beyond(TzoBorderRightInMemory, radius.width));
        y = std::clamp(y, -beyond(TzoBorderTopInMemory, radius.height),
                       size.height - 1 + beyond(TzoBorderBottomInMemory, radius.height));
        return image.get(x + radius.width, y + radius.height);
    }

private:
    const TzoExtent size, radius;
    const TzoBorderMode border;
    Canvas<T> image;
};

// Regions of one stripe and of more, and some smaller than the pattern.
constexpr TzoExtent sizes[] = {{1, 1}, {3, 2}, {33, 5}, {128, 1}, {2100, 3}, {2, 40}};
constexpr TzoBorderMode borders[] = {
    TzoBorderReplicate, TzoBorderConstant, TzoBorderInMemory, 0xF3, 0x50, 0x83, 0x161};

// As they are drawn: the number of each neighbour's bit.
constexpr int none = -1;
constexpr int bits3x3[5][5] = {{none, none, none, none, none},
                               {none, 0, 1, 2, none},
                               {none, 7, none, 3, none},
                               {none, 6, 5, 4, none},
                               {none, none, none, none, none}};
constexpr int bits5x5[5][5] = {{none, none, 1, none, none},
                               {none, 0, none, 2, none},
                               {7, none, none, none, 3},
                               {none, 6, none, 4, none},
                               {none, none, 5, none, none}};
constexpr int bits16[5][5] = {{none, 2, 3, 4, none},
                              {0, 1, none, 5, 6},
                              {15, none, none, none, 7},
                              {14, 13, none, 9, 8},
                              {none, 12, 11, 10, none}};

// The width of D picks the table: 16 bits take the pattern of 16 neighbours, otherwise the radius
// decides. `call` takes the arguments up to the border, so that functions with and without a mode
// fit the same check.
template <class S, class D, int radius> void checkPatterns(const char* name, int mode, auto call)
{
    constexpr int count = 8 * sizeof(D);
    const auto& bits = count == 16 ? bits16 : radius == 2 ? bits5x5 : bits3x3;
    // Only the low two bits of the mode count, so 4 acts as 0 and -1 as 3. With 8 bits, neighbour
    // 1 goes to bit 7, 1, 6 or 2 in modes 0 to 3. The remainder brings 8 back to 0, as for
    // neighbour 7 in mode 3.
    const auto inOrder = [&](int bit) {
        const int orders[] = {count - bit, bit, count - 1 - bit, bit + 1};
        return orders[mode & 3] % count;
    };
    for (const TzoExtent size : sizes)
        for (const TzoBorderMode border : borders) {
            const Scene<S> src(size, {radius, radius}, border, size.width + border);
            Canvas<D> dst(size, 1, {1, 3}), expected(size, 1, {1, 3});
            expected.fill([&](int x, int y, int) {
                unsigned code = 0;
                // Neighbours equal to the middle set their bit. Comparing with NaN is false, so a
                // NaN neighbour leaves its bit clear and a NaN in the middle gives code 0.
                for (int j = 0; j < 5; ++j)
                    for (int i = 0; i < 5; ++i)
                        if (bits[j][i] != none && src.get(x + i - 2, y + j - 2) >= src.get(x, y))
                            code |= 1 << inOrder(bits[j][i]);
                return static_cast<D>(code);
            });
            ASSERT_EQ(StatusOk, call(src.data(), src.step(), dst.data(), dst.step(), size, border));
            ASSERT_TRUE(dst == expected) << name << " " << size.width << " x " << size.height << ", mode "
                                         << mode << ", border " << border;
        }
    const S pixel = 0;
    D code = 0;
    // The width is 0 as well, which fixes that pointers are checked before the size.
    EXPECT_EQ(StatusNullPointer, call(nullptr, 1, &code, 1, TzoExtent{0, 1}, 0)) << name;
    EXPECT_EQ(StatusNullPointer, call(&pixel, 1, nullptr, 1, TzoExtent{0, 1}, 0)) << name;
    EXPECT_EQ(StatusBadSize, call(&pixel, 1, &code, 1, TzoExtent{0, 1}, 0)) << name;
    EXPECT_EQ(StatusBadSize, call(&pixel, 1, &code, 1, TzoExtent{1, 0}, 0)) << name;
}

// Each result counts the bits that differ between two windows of 5 x 5 pixels, the second one
// moved sideways by the shift.
template <class T> void checkDifferences(const char* name, auto call)
{
    for (const TzoExtent size : sizes)
        for (const TzoBorderMode border : borders)
            for (const int shift : {0, 3, -7, 1000, -1000}) {
                // A shift counts only up to the region's width: at width 3, 1000 acts as 3. The
                // second source then needs a margin of 2 + 3 = 5, because the last column reads up
                // to x = 2 + 2 + 3 = 7, which is 3 - 1 + 5.
                const int limited = std::clamp(shift, -size.width, size.width);
                const int reach = 2 + std::abs(limited);
                const Scene<T> src1(size, {2, 2}, border, size.width), src2(size, {reach, 2}, border, border);
                Canvas<T> dst(size, 1, {1, 3}), expected(size, 1, {1, 3});
                expected.fill([&](int x, int y, int) {
                    int sum = 0;
                    for (int j = -2; j <= 2; ++j)
                        for (int i = -2; i <= 2; ++i)
                            sum += std::popcount(
                                unsigned(src1.get(x + i, y + j) ^ src2.get(x + i + limited, y + j)));
                    return static_cast<T>(sum);
                });
                ASSERT_EQ(StatusOk, call(src1.data(), src1.step(), src2.data(), src2.step(), dst.data(),
                                         dst.step(), size, shift, border, 0));
                ASSERT_TRUE(dst == expected) << name << " " << size.width << " x " << size.height
                                             << ", shift " << shift << ", border " << border;
            }
    // Nothing is the same.
    T zeros[6] = {}, ones[6], dst[6];
    std::fill_n(ones, 6, std::numeric_limits<T>::max());
    constexpr int step = 3 * sizeof(T);
    EXPECT_EQ(StatusOk, call(zeros, step, ones, step, dst, step, {3, 2}, 0, TzoBorderReplicate, 0));
    // Element 4 is the middle of the second row. All 25 pairs differ in every bit, which makes 200
    // for 8-bit pixels and 400 for 16-bit ones.
    EXPECT_EQ(25 * 8 * sizeof(T), dst[4]);
    EXPECT_EQ(StatusNullPointer, call(zeros, step, nullptr, step, dst, step, {0, 2}, 0, 0, 0));
    EXPECT_EQ(StatusBadSize, call(zeros, step, ones, step, dst, step, {3, 0}, 0, 0, 0));
}

} // namespace

// These functions take no mode; their bits are expected as drawn, which is the order of mode 1.
#define TZO_LBP(name, S, D, radius)                                                                          \
    checkPatterns<S, D, radius>(#name, 1, [](auto... arguments) { return name(arguments..., 99); });
TEST(LocalBinaryPatterns, EveryForm)
{
#include "features/lbpimage.inc"
}

// Modes 4 and -1 reach the function unchanged, and it has to reduce them just as inOrder does.
#define TZO_LBP_MODE(name, S, D, radius)                                                                     \
    for (const int mode : {0, 1, 2, 3, 4, -1})                                                               \
        checkPatterns<S, D, radius>(                                                                         \
            #name, mode,                                                                                     \
            [=](const S* src, int srcStep, D* dst, int dstStep, TzoExtent size, TzoBorderMode border) {      \
                return name(src, srcStep, dst, dstStep, size, mode, border, 99);                             \
            });
TEST(LocalBinaryPatterns, OrdersOfBits)
{
#include "features/lbpimagemode.inc"
}

#define TZO_LBP_HORIZ_CORR(name, T) checkDifferences<T>(#name, name);
TEST(LocalBinaryPatterns, Differences)
{
#include "features/lbpimagehorizcorr.inc"
}
