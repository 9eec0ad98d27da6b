/*
 * Checks that the threshold kernels replace the elements beyond a level and leave the rest, for
 * integers, floats and complex numbers. Small wrappers bind levels and values, so that expectMaps
 * can run each kernel as a (src, dst, len) routine, also in place. Real elements are compared by
 * value, or by absolute value in the Abs kernels, and complex ones by magnitude. Further cases pin
 * NaN, signed zeros, overflow and integer rounding.
 */
#include "spare/threshold.h"

#include "spare/vectors.h"

namespace tzo::spare {
namespace {
using test::expectMaps, test::nan;

// The routines with their levels and values given, as functions of (src, dst, len).
auto below(auto level, auto value)
{
    return [=](auto... vector) { ownThresholdKernel_LTVal(vector..., level, value); };
}
auto above(auto level, auto value)
{
    return [=](auto... vector) { ownThresholdKernel_GTVal(vector..., level, value); };
}
auto outside(auto... levelsAndValues)
{
    return [=](auto... vector) { ownThresholdKernel_LTValGTVal(vector..., levelsAndValues...); };
}
auto atMost(auto level)
{
    // True replaces what exceeds the level, false what falls below it.
    return [=](auto... vector) { ownThresholdKernel_LTGT(level, vector..., true); };
}
auto atLeast(auto level)
{
    return [=](auto... vector) { ownThresholdKernel_LTGT(level, vector..., false); };
}

template <class T> void checkReal()
{
    constexpr T low = std::numeric_limits<T>::lowest(), high = std::numeric_limits<T>::max();
    const std::vector<T> x{low, -4, -3, -2, 0, 2, 3, 4, high};
    // Comparisons are strict: an element equal to the level stays, as -3 does here and 3 in the
    // next check.
    expectMaps<T>(x, {7, 7, -3, -2, 0, 2, 3, 4, high}, below(T{-3}, T{7}));
    expectMaps<T>(x, {low, -4, -3, -2, 0, 2, 3, 7, 7}, above(T{3}, T{7}));
    expectMaps<T>(x, {9, 9, -3, -2, 0, 2, -9, -9, -9}, outside(T{-3}, T{9}, T{2}, T{-9}));
    expectMaps<T>(x, {low, -4, -3, -2, 0, 2, 2, 2, 2}, atMost(T{2}));
    expectMaps<T>(x, {2, 2, 2, 2, 2, 2, 3, 4, high}, atLeast(T{2}));
    if constexpr (std::is_integral_v<T>) {
        // The lowest integer has no positive counterpart but must count as the largest magnitude:
        // it becomes -3 here and stays in the next check.
        expectMaps<T>(x, {-3, -3, -3, -2, 0, 2, 3, 3, 3},
                      [](auto... v) { ownThresholdKernel_AbsGT(v..., T{3}); });
        expectMaps<T>(x, {low, -4, -3, -3, 3, 3, 3, 4, high},
                      [](auto... v) { ownThresholdKernel_AbsLT(v..., T{3}); });
    } else {
        const std::vector<T> special{nan, -0.0};
        // NaN counts as below a level but not as above it, and -0.0 is not below 0. A NaN level
        // makes below replace everything and above nothing. In atMost and atLeast the level wins
        // over NaN and over -0.0, so +0 comes out.
        expectMaps<T>(special, {7, -0.0}, below(T{0}, T{7}));
        expectMaps<T>(special, {7, 7}, below(T{nan}, T{7}));
        expectMaps<T>(special, special, above(T{0}, T{7}));
        expectMaps<T>(special, special, above(T{nan}, T{7}));
        expectMaps<T>(special, {9, -0.0}, outside(T{0}, T{9}, T{0}, T{-9}));
        expectMaps<T>(special, {0, 0}, atMost(T{0}));
        expectMaps<T>(special, {0, 0}, atLeast(T{0}));
    }
}

TEST(VectorThreshold, RealElements)
{
    checkReal<Tzo16s>();
    checkReal<Tzo32s>();
    checkReal<Tzo32f>();
    checkReal<Tzo64f>();
}

template <class C> void checkComplex()
{
    constexpr Magnitude<C> level = 10;
    constexpr C value{1, -1};
    const std::vector<C> z{{0, 0}, {3, -4}, {-6, 8}, {-12, -16}};
    // The magnitudes are 0, 5, 10 and 20, so the third lies exactly on the level and stays.
    // Scaling keeps the direction: (3, -4) doubles to (6, -8). Zero has none and becomes (10, 0).
    expectMaps<C>(z, {value, value, z[2], z[3]}, below(level, value));
    expectMaps<C>(z, {z[0], z[1], z[2], value}, above(level, value));
    expectMaps<C>(z, {{10, 0}, {6, -8}, z[2], z[3]}, atLeast(level));
    expectMaps<C>(z, {z[0], z[1], z[2], {-6, -8}}, atMost(level));
    if constexpr (std::is_floating_point_v<Magnitude<C>>) {
        // NaN goes the other way than for real elements: below keeps it and above replaces it.
        expectMaps<C>({{nan, 0}}, {{nan, 0}}, below(level, value));
        expectMaps<C>({{0, nan}}, {value}, above(level, value));
        constexpr auto huge = std::numeric_limits<Magnitude<C>>::max() / 2; // its square overflows
        C x{0, huge};
        atMost(level)(&x, &x, 1);
        EXPECT_FLOAT_EQ(10, x.im);
    }
}

TEST(VectorThreshold, ComplexElements)
{
    checkComplex<Tzo16sc>();
    checkComplex<Tzo32fc>();
    checkComplex<Tzo64fc>();
}

TEST(VectorThreshold, ComplexIntegersAreExactAndReachTheLevel)
{
    constexpr Tzo16s top = 32767;
    constexpr Tzo16sc corner{-32768, -32768};
    expectMaps<Tzo16sc>({{0, 32766}, corner}, {{1, 1}, corner}, below(top, Tzo16sc{1, 1}));
    // Lowering rounds toward zero and raising away from it, so the magnitude ends on the required
    // side of the level: 32767 / sqrt(2) = 23169.77 becomes 23169 here and 23170 in the next
    // check.
    expectMaps<Tzo16sc>({corner, {32767, 1}}, {{-23169, -23169}, {32766, 0}}, atMost(top));
    expectMaps<Tzo16sc>({{1, -1}, {-7, 0}}, {{23170, -23170}, {-32767, 0}}, atLeast(top));
    for (Tzo16s x = 1; x < 2000; ++x) { // quotients that are integers but for rounding errors
        Tzo16sc z{x, 0};
        // x * 1000 / x must come out as 1000 even if the computed quotient is slightly off, where
        // plain cutting or raising would give 999 or 1001.
        ownThresholdKernel_LTGT(Tzo16s{1000}, &z, &z, 1, x > 1000);
        ASSERT_EQ(1000, z.re) << x;
    }
}

} // namespace
} // namespace tzo::spare
