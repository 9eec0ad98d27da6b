/*
 * Measures the sine and cosine routines against the long double library functions and pins their
 * statuses and their effect on MXCSR. Two tables pair each routine with its kind and its error
 * limits; checkAccuracy runs one entry over angles of all magnitudes and holds each error against
 * a limit in ulps or relative to the result. The remaining tests ask for exact values, NaN bits
 * and processor flags.
 */
#include "spare/sincos.h"

#include "frame/simd/mxcsr.h"
#include "spare/vectors.h"

#include <algorithm>
#include <bit>
#include <numbers>

namespace tzo::spare {
namespace {
using test::expectMaps, test::infinity, test::nan;

constexpr float pi = std::numbers::pi_v<float>, largest = std::numeric_limits<float>::max();

template <class T> struct Variant {
    TzoResultCode (*routine)(const T*, T*, int);
    bool isSine;
    // The larger of the two limits applies, so the one not in use is 0.
    double ulps, relative; // the error for moderate arguments
};
constexpr Variant<float> singles[] = {
    {ownSinVecHigh_32f, true, 0.61, 0},  {ownCosVecHigh_32f, false, 0.61, 0},
    {ownSinVecMedium_32f, true, 2.5, 0}, {ownCosVecMedium_32f, false, 2.5, 0},
    {ownSinVecLow_32f, true, 0, 1.7e-4}, {ownCosVecLow_32f, false, 0, 1.7e-4}};
constexpr Variant<double> doubles[] = {
    {ownSinVec_64f_High, true, 0.55, 0},    {ownCosVec_64f_High, false, 0.55, 0},
    {ownSinVec_64f_Std, true, 4, 0},        {ownCosVec_64f_Std, false, 4, 0},
    {ownSinVec_64f_Fast, true, 0, 0x1p-27}, {ownCosVec_64f_Fast, false, 0, 0x1p-27}};

template <class T> void checkAccuracy(const Variant<T>& variant, T moderate)
{
    using Limits = std::numeric_limits<T>;
    std::vector<T> angles{0, 65535, 65568, 0x1p23, 0x1p24, Limits::max()};
    // Signs alternate, and the steps are finer between 0.01 and 1e8. The loop ends when x
    // overflows to infinity.
    for (T x = Limits::min(); std::isfinite(x); x *= std::abs(x) > 0.01 && std::abs(x) < 1e8 ? -1.001 : -1.3)
        angles.push_back(x);
    for (int k = 1; k < 8000; ++k) // where results nearly vanish
        for (const double multiple : {k, k * 1001}) angles.push_back(multiple * (std::numbers::pi / 2));

    std::vector<T> results(angles.size());
    ASSERT_EQ(StatusOk, variant.routine(angles.data(), results.data(), angles.size()));
    for (std::size_t i = 0; i < angles.size(); ++i) {
        const long double x = angles[i], exact = variant.isSine ? std::sin(x) : std::cos(x);
        // This is the spacing of T at the exact result. The lower limit covers zero and subnormal
        // results, where the spacing stops shrinking: for float it is 2^-126 * 2^-23 = 2^-149.
        const long double ulp =
            std::ldexp(1.0L, std::max(std::ilogb(exact), Limits::min_exponent - 1)) * Limits::epsilon();
        const long double bound = std::max(variant.ulps * ulp, variant.relative * std::abs(exact));
        // Beyond the moderate range the limit is one ulp for every variant, so those with looser
        // limits must do better there than below it.
        ASSERT_LE(std::abs(results[i] - exact), std::abs(x) > moderate ? ulp : bound)
            << (variant.isSine ? "sin " : "cos ") << x << " within " << variant.ulps << " ulp";
    }
}

TEST(SinCos, AccuracyOverAllMagnitudes)
{
    for (const auto& variant : singles) checkAccuracy(variant, 10000.0F);
    for (const auto& variant : doubles) checkAccuracy(variant, 0x1p24);
}

TEST(SinCos, KnownValues)
{
    // The float pi is 8.74e-8 larger than the real one, hence the small negative sine.
    // 10000.0009765625F is the first float past the moderate range.
    for (const auto sine : {ownSinVecHigh_32f, ownSinVecMedium_32f})
        expectMaps<float>({0, -0.0F, pi, pi / 2, pi / 4, 10000.0009765625F, largest},
                          {0, -0.0F, -8.74227766e-08F, 1, 0.707106769F, -0.306544095F, -0.521876514F}, sine);
    for (const auto cosine : {ownCosVecHigh_32f, ownCosVecMedium_32f})
        expectMaps<float>({0, -0.0F, pi / 2, pi / 4, 10000.0009765625F, largest},
                          {1, 1, -4.37113883e-08F, 0.707106769F, -0.951856434F, 0.853021026F}, cosine);
    expectMaps<float>({1}, {0.540302336F}, ownCosVecHigh_32f);
    expectMaps<float>({1, pi / 4}, {0.841541409F, 0.707188368F}, ownSinVecLow_32f);
    for (const auto& variant : doubles)
        if (variant.isSine)
            expectMaps<double>({0, -0.0, nan, infinity}, {0, -0.0, nan, nan}, variant.routine);
    expectMaps<double>({0, -0.0}, {1, 1}, ownCosVec_64f_High);
}

TEST(SinCos, StatusesAndNonFiniteValues)
{
    for (const auto& variant : singles) {
        // The first element is a signalling NaN: it comes back quiet, with sign and payload kept,
        // and the status stays StatusOk. The infinity causes the warning, and the zero after it is
        // still computed.
        float x[] = {std::bit_cast<float>(0xFF800123), -infinity, 0};
        // The size is checked before the pointers.
        EXPECT_EQ(StatusBadSize, variant.routine(nullptr, nullptr, 0));
        EXPECT_EQ(StatusNullPointer, variant.routine(nullptr, x, 1));
        EXPECT_EQ(StatusNullPointer, variant.routine(x, nullptr, 1));
        EXPECT_EQ(StatusOk, variant.routine(x, x, 1));
        EXPECT_EQ(0xFFC00123, std::bit_cast<Tzo32u>(x[0]));
        EXPECT_EQ(WarningOutsideDomain, variant.routine(x, x, 3));
        EXPECT_EQ(0xFFC00000, std::bit_cast<Tzo32u>(x[1]));
        EXPECT_NEAR(variant.isSine ? 0 : 1, x[2], 1.5e-4);
    }
}

TEST(SinCos, NothingTrapsAndNoFlagIsLeft)
{
    const FlagsGuard restored;
    const auto after = [](unsigned before) {
        float x[] = {infinity, 1e-30F, 1e30F};
        // A value without mask bits makes any floating-point exception trap, so an unprotected
        // operation on the infinity would end the test. The state must be read before the masks
        // are set again for the code that follows.
        writeMxcsr(before);
        ownSinVecHigh_32f(x, x, 3);
        const unsigned state = readMxcsr();
        writeMxcsr(_MM_MASK_MASK);
        return state;
    };
    EXPECT_EQ(unsigned{_MM_EXCEPT_DIV_ZERO}, after(_MM_EXCEPT_DIV_ZERO));
    EXPECT_EQ(unsigned{_MM_MASK_MASK | _MM_EXCEPT_INEXACT}, after(_MM_MASK_MASK | _MM_EXCEPT_MASK));
}

} // namespace
} // namespace tzo::spare
