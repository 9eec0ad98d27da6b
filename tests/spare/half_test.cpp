/*
 * Checks conversions between half floats, floats and scaled 16-bit integers, mostly over all 65536
 * bit patterns. valueOf decodes a pattern by arithmetic and is the reference for widening, for
 * narrowing and for the integer results. The other tests pin single values at overflow, NaN and
 * ties, and the influence of the processor's rounding mode.
 */
#include "spare/half.h"

#include "frame/simd/mxcsr.h"
#include "spare/vectors.h"

#include <algorithm>
#include <climits>
#include <numeric>

namespace tzo::spare {
namespace {
using test::expectMaps, test::infinity, test::isSame, test::nan;

float valueOf(int half)
{
    const int exponent = half >> 10 & 31, fraction = half & 1023;
    // For example, 0x3C00 has exponent 15 and gives 1024 * 2^-10 = 1, the subnormal 0x0001 gives
    // 2^-24, and 0x7BFF gives 2047 * 2^5 = 65504.
    const float magnitude = exponent == 31  ? (fraction ? nan : infinity)
                            : exponent == 0 ? std::ldexp(float(fraction), -24)
                                            : std::ldexp(float(1024 + fraction), exponent - 25);
    return half & 0x8000 ? -magnitude : magnitude;
}

std::vector<Tzo16f> allHalves()
{
    std::vector<Tzo16f> halves(65536);
    std::iota(halves.begin(), halves.end(), 0);
    return halves;
}

int toHalf(float x, TzoRounding mode)
{
    Tzo16f half;
    ownConvert_32f16f(&x, &half, 1, mode);
    return half;
}

TEST(Half, EveryHalfBecomesItsValue)
{
    std::vector<float> values(65536);
    ownConvert_16f32f(allHalves().data(), values.data(), 65536);
    for (int half = 0; half < 65536; ++half) ASSERT_TRUE(isSame(values[half], valueOf(half))) << half;
}

TEST(Half, FloatsBetweenEveryTwoHalvesAreRounded)
{
    for (int half = 0; half < 65536; ++half) {
        // The successor of 0x7BFF is infinity, so there is no finite step from there on, for
        // either sign.
        if ((half & 0x7FFF) >= 0x7BFF) continue;
        // The step is negative for negative halves, so low + part * step moves away from zero for
        // both signs, and half + 1 is the neighbour of larger magnitude. The sum is exact: low
        // takes at most 11 bits and 0x1p-13F adds 13, which makes the 24 of a float.
        const float low = valueOf(half), step = valueOf(half + 1) - low;
        const struct {
            float part;
            int nearest;
        } cases[] = {{0x1p-13F, half},
                     {0.5F - 0x1p-13F, half},
                     {0.5F, half + half % 2},
                     {0.5F + 0x1p-13F, half + 1},
                     {1 - 0x1p-13F, half + 1}};
        ASSERT_EQ(half, toHalf(low, TzoRoundToZero));
        for (const auto [part, nearest] : cases) {
            ASSERT_EQ(nearest, toHalf(low + part * step, TzoRoundHalfEven)) << part;
            ASSERT_EQ(half, toHalf(low + part * step, TzoRoundToZero)) << part;
        }
    }
}

TEST(Half, OverflowNaNAndDoubleRounding)
{
    const auto in = [](TzoRounding mode) {
        return [=](const float* src, Tzo16f* dst, int len) { ownConvert_32f16f(src, dst, len, mode); };
    };
    // 65520 lies midway between 65504 and 65536 and becomes infinity. 0x1.000002p-25F is just
    // above half of 2^-24 but is expected as 0: once rounded to 2^-25 it is a tie, which goes to
    // the even 0.
    expectMaps<float, Tzo16f>({65519.99F, 65520, 1e30F, -infinity, 0x1.000002p-25F, -0.0F, nan, -nan},
                              {0x7BFF, 0x7C00, 0x7C00, 0xFC00, 0, 0x8000, 0x7FFF, 0xFFFF},
                              in(TzoRoundHalfAway));
    expectMaps<float, Tzo16f>({70000, -1e30F, infinity, nan, 0x1.fffffep-25F, 0x1.fffffep-15F},
                              {0x7BFF, 0xFBFF, 0x7C00, 0x7E00, 0x0001, 0x0400}, in(TzoRoundToZero));
}

TEST(Half, EveryHalfBecomesAScaledInteger)
{
    const auto halves = allHalves();
    std::vector<Tzo16s> results(65536);
    for (const int scaleFactor : {INT_MIN, -24, -13, 0, 1, 16, 17, INT_MAX})
        for (const TzoRounding mode : {TzoRoundToZero, TzoRoundHalfEven}) {
            ownConvert_16f16s_Sfs(halves.data(), results.data(), 65536, mode, scaleFactor);
            for (int half = 0; half < 65536; ++half) {
                // The clamp avoids negating INT_MIN and changes no expected result: at a shift of
                // 100, even 2^-24 saturates one way and 65504 vanishes the other way.
                const double x = std::ldexp(double{valueOf(half)}, -std::clamp(scaleFactor, -100, 100));
                const double rounded = mode == TzoRoundToZero ? std::trunc(x) : std::rint(x);
                ASSERT_EQ(std::isnan(x) ? 0 : std::clamp(rounded, -32768.0, 32767.0), results[half])
                    << half << " by " << scaleFactor;
            }
        }
}

TEST(Half, IntegersFollowTheCurrentRoundingMode)
{
    const ControlGuard upward(_MM_ROUND_MASK, _MM_ROUND_UP);
    // TzoRoundHalfEven leaves rounding to the mode set in MXCSR: upward gives 3 and -2, where ties
    // to even would give 2 and -2.
    expectMaps<Tzo16f, Tzo16s>({0x4100, 0xC100}, {3, -2}, [](auto src, auto dst, int len) { // 2.5 and -2.5
        ownConvert_16f16s_Sfs(src, dst, len, TzoRoundHalfEven, 0);
    });
}

} // namespace
} // namespace tzo::spare
