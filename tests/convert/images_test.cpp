/*
 * Recomputes the pixels of two kinds of generated image, ramps and rings, and compares them with
 * what the library drew. checkImage runs a drawing function over several sizes and placements;
 * rampValue and jaehneValue supply the expected colours, and checkImageStatuses tries wrong
 * arguments. The functions come from two .inc files through macros that expand an entry to these
 * checks. Separate cases cover NaN, infinity, negative zero and a small ring image with its values
 * written out.
 */
#include "tzoi/convert.h"

#include "frame/image.h"
#include "support/canvas.h"

#include <algorithm>
#include <cfenv>
#include <cmath>
#include <gtest/gtest.h>

using namespace tzo::test;

namespace {

// Wider and higher than what is computed at a time, and smaller than a register.
constexpr TzoExtent sizes[] = {{1, 1}, {5, 4}, {37, 9}, {4100, 2}, {1, 4100}};

// draw(dst, dstStep, size) gives every colour the value define(x, y, size).
template <class T, class L, class Draw, class Define>
void checkImage(const std::string& name, Draw draw, Define define)
{
    for (const TzoExtent size : sizes)
        for (const Placement placement : {placements[0], placements[1]}) {
            Canvas<T> dst(size, L::channels, placement);
            // Both canvases start with the same random contents, so channels from L::used on must
            // come out of the drawing unchanged to compare equal.
            dst.fill(RandomValues<T>(1));
            Canvas<T> expected = dst;
            expected.each([&](int x, int y, int c) {
                if (c < L::used) expected.set(x, y, c, define(x, y, size));
            });
            ASSERT_EQ(StatusOk, draw(dst.data(), dst.step(), size)) << name;
            ASSERT_TRUE(expected == dst) << name << ", " << size.width << " x " << size.height;
        }
}

// The order matters: null wins over a zero step and an empty size, and a zero step wins over an
// empty size. These calls must fail before drawing, so dst needs no values.
template <class T, class Draw> void checkImageStatuses(const char* name, Draw draw)
{
    T dst[4];
    EXPECT_EQ(StatusNullPointer, draw(nullptr, 0, TzoExtent{0, 0})) << name;
    EXPECT_EQ(StatusBadStep, draw(dst, 0, TzoExtent{0, 0})) << name;
    EXPECT_EQ(StatusBadSize, draw(dst, 4, TzoExtent{0, 1})) << name;
    EXPECT_EQ(StatusBadSize, draw(dst, 4, TzoExtent{1, -1})) << name;
}

struct RampCase {
    Tzo32f offset, slope;
    TzoAxis axis;
};
// The vertical ramp runs through halves: -2.5, -1.5, -0.5 and 0.5 become -3, -2, -1 and 1. The one
// from -3e9 is below the signed 32-bit range up to x = 142 and above it from x = 858, which the
// image 4100 wide reaches.
constexpr RampCase ramps[] = {
    {0, 1, TzoAxisHorizontal},          {-130, 1, TzoAxisHorizontal},      {-2.5F, 1, TzoAxisVertical},
    {250, -1.5F, TzoAxisBoth},          {0.49999997F, 0, TzoAxisVertical}, {-3e9F, 6e6F, TzoAxisHorizontal},
    {65534.496F, 0.0039F, TzoAxisBoth},
};

// Halves away from zero, the half being added in single precision.
template <class T> T rampValue(RampCase ramp, int x, int y)
{
    const int k = ramp.axis == TzoAxisBoth ? x * y : ramp.axis == TzoAxisVertical ? y : x;
    const Tzo32f product = ramp.slope * static_cast<Tzo32f>(k);
    const Tzo32f v = ramp.offset + product;
    if constexpr (std::is_same_v<T, Tzo32f>) return v;
    // 0.49999997 + 0.5 rounds to 1 in single precision, so the result is 1 and not 0. Clamping is
    // done in double because a float cannot hold 2147483647.
    const double rounded = std::trunc(v > 0 ? v + 0.5F : v - 0.5F);
    return static_cast<T>(
        std::clamp<double>(rounded, std::numeric_limits<T>::min(), std::numeric_limits<T>::max()));
}

template <class T> T jaehneValue(int x, int y, TzoExtent size)
{
    const double dx = x - 0.5 * (size.width - 1), dy = y - 0.5 * (size.height - 1);
    const double s = std::sin((dx * dx + dy * dy) * 6.283185307179586 / (size.height * 4.0));
    if (std::is_same_v<T, Tzo32f>) return static_cast<T>((s + 1) * 0.49999);
    // The factors stay just under a power of two so that truncation ends within the type: at s = 1
    // an unsigned byte gets 255.99998, thus 255.
    const double half = sizeof(T) == 1 ? 127.99999 : sizeof(T) == 2 ? 32767.99999 : 2147483647.99999;
    return static_cast<T>((std::is_unsigned_v<T> ? s + 1 : s) * half);
}

} // namespace

TEST(Images, Ramp)
{
// Axis 7 is unknown and would draw nothing, yet wrong pointers, steps and sizes must still be
// reported.
#define TZO_IMAGE_RAMP(name, T, layout)                                                                      \
    for (const RampCase& ramp : ramps)                                                                       \
        checkImage<T, tzo::layout>(                                                                          \
            #name " from " + std::to_string(ramp.offset),                                                    \
            [&](auto... image) { return name(image..., ramp.offset, ramp.slope, ramp.axis); },               \
            [&](int x, int y, TzoExtent) { return rampValue<T>(ramp, x, y); });                              \
    checkImageStatuses<T>(#name, [](auto... image) { return name(image..., 0, 1, 7); });
#include "convert/imageramp.inc"
}

TEST(Images, RampsOfNoNumber)
{
    const Tzo32f nan = std::nanf(""), infinity = HUGE_VALF;
    Tzo8s small[2] = {7, 7};
    Tzo32s large[2];
    Tzo32f real[2];
    EXPECT_EQ(StatusOk, tzoiImageRamp_8s_C1R(small, 2, {2, 1}, 1, 1, 3)); // an unknown axis
    EXPECT_EQ(7, small[0]);
    EXPECT_EQ(StatusOk, tzoiImageRamp_8s_C1R(small, 2, {2, 1}, nan, 1, TzoAxisHorizontal));
    EXPECT_EQ(0, small[0]);
    EXPECT_EQ(StatusOk, tzoiImageRamp_32s_C1R(large, 8, {2, 1}, nan, 1, TzoAxisHorizontal));
    EXPECT_EQ(INT32_MIN, large[0]);
    // The formula would give 5 + infinity * 0, which is NaN, for the first pixel; the offset
    // itself is expected.
    EXPECT_EQ(StatusOk, tzoiImageRamp_32f_C1R(real, 4, {1, 2}, 5, infinity, TzoAxisVertical));
    EXPECT_EQ(5, real[0]);
    EXPECT_EQ(infinity, real[1]);

    // Rounding downward, 0 + -0 would be -0.
    std::fesetround(FE_DOWNWARD);
    tzoiImageRamp_32f_C1R(real, 4, {1, 2}, 0, -1, TzoAxisVertical);
    std::fesetround(FE_TONEAREST);
    EXPECT_TRUE(real[0] == 0 && !std::signbit(real[0]));
}

TEST(Images, Jaehne)
{
#define TZO_IMAGE_JAEHNE(name, T, layout)                                                                    \
    checkImage<T, tzo::layout>(#name, name, jaehneValue<T>);                                                 \
    checkImageStatuses<T>(#name, name);
#include "convert/imagejaehne.inc"

    // In a 3 x 3 image the squared distance from the centre is 0, 1 or 2, so the sine is taken at
    // 0, 30 or 60 degrees: 0, 0.5 and 0.866 give 127, 191 and 238.
    Tzo8u rings[9];
    tzoiImageJaehne_8u_C1R(rings, 3, {3, 3});
    EXPECT_EQ((std::vector<Tzo8u>{238, 191, 238, 191, 127, 191, 238, 191, 238}),
              std::vector<Tzo8u>(rings, rings + 9));
}
