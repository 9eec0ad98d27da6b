/*
 * Compares the norms of images with a plain recomputation, pixel by pixel, and adds hand-made
 * cases for extreme, infinite and NaN values. Each form test defines macros and then includes a
 * list, whose entries hand the functions under test to checkNorm or checkTwoImages. Those fill
 * canvases with random values and let expectNorm compare the results with those of normOf. Then
 * they pass null pointers, empty sizes and bad steps to pin down which status wins. A 7 placed in
 * the outputs beforehand reveals writes where nothing should be written.
 */
#include "tzoi/norm.h"

#include "frame/image.h"
#include "support/canvas.h"

#include <algorithm>
#include <cmath>
#include <gtest/gtest.h>

using namespace tzo;
using namespace tzo::test;

namespace {

enum Kind { Inf, L1, L2 };

constexpr TzoExtent sizes[] = {{1, 1}, {2, 5}, {31, 3}, {33, 2}, {100, 3}, {9000, 3}};
constexpr Tzo32f notANumber = std::numeric_limits<Tzo32f>::quiet_NaN();
constexpr Tzo32f infinity = std::numeric_limits<Tzo32f>::infinity();

// The norm of term(x, y) over all pixels.
template <class Term> double normOf(Kind kind, TzoExtent size, Term term)
{
    // One running value serves the three kinds. For the pixels 3 and -4 it ends as 4 for Inf, 7
    // for L1 and 25 for L2, whose root is 5. std::max keeps its first argument when the second is
    // NaN, so Inf skips NaN while the sums take it on.
    long double total = 0;
    for (int y = 0; y < size.height; ++y)
        for (int x = 0; x < size.width; ++x) {
            const long double magnitude = std::fabs(term(x, y));
            if (kind == Inf)
                total = std::max(total, magnitude);
            else
                total += kind == L1 ? magnitude : magnitude * magnitude;
        }
    const auto rounded = static_cast<double>(total);
    return kind == L2 ? std::sqrt(rounded) : rounded;
}
template <class T> double normOf(Kind kind, const Canvas<T>& src, int channel)
{
    return normOf(kind, src.extent(), [&](int x, int y) { return double{1} * src.get(x, y, channel); });
}
template <class T> double normOf(Kind kind, const Canvas<T>& a, const Canvas<T>& b, int channel)
{
    return normOf(kind, a.extent(), [&](int x, int y) {
        // The factor of 1 moves the subtraction into double, where unsigned samples cannot wrap
        // and -32768 - 32767 is -65535.
        const double difference = double{1} * a.get(x, y, channel) - b.get(x, y, channel);
        // The largest difference of floats is expected as a single-precision number, so each one
        // is rounded before it is compared. The sums take the double as it is.
        return kind == Inf && std::is_same_v<T, Tzo32f> ? static_cast<Tzo32f>(difference) : difference;
    });
}

// Integers exactly, sums of floating point as far as their order allows.
template <class T> void expectNorm(double expected, double norm, int channel)
{
    // ASSERT_DOUBLE_EQ still allows 4 units in the last place. The tolerance for floats is
    // relative, so an expected 0 must be met exactly. A failed assertion leaves only this
    // function, and the caller's loop goes on.
    if (std::is_integral_v<T>)
        ASSERT_DOUBLE_EQ(expected, digested(norm)) << "channel " << channel;
    else
        ASSERT_NEAR(expected, digested(norm), 1e-12 * expected) << "channel " << channel;
}

// 16u functions look at the step before the size.
template <class T, class Call> void checkSizeAndStep(Call call)
{
    EXPECT_EQ(StatusBadSize, call(TzoExtent{0, 1}, 4));
    EXPECT_EQ(StatusBadSize, call(TzoExtent{1, 0}, 4));
    EXPECT_EQ(StatusBadStep, call(TzoExtent{1, 1}, 0));
    const bool stepFirst = std::is_same_v<T, Tzo16u>;
    EXPECT_EQ(stepFirst ? StatusBadStep : StatusBadSize, call(TzoExtent{0, 1}, -4));
}

template <class T, class L, class Call> void checkNorm(const char* name, Kind kind, Call call)
{
    SCOPED_TRACE(name);
    unsigned seed = 1;
    for (const TzoExtent size : sizes)
        for (const Placement placement : {placements[0], placements[1]}) {
            Canvas<T> src(size, L::channels, placement);
            src.fill(RandomValues<T>(seed++));
            Tzo64f norm[] = {7, 7, 7, 7};
            ASSERT_EQ(StatusOk, call(src.data(), src.step(), size, norm));
            for (int c = 0; c < L::used; ++c) expectNorm<T>(normOf(kind, src, c), norm[c], c);
            for (int c = L::used; c < 4; ++c) ASSERT_EQ(7, norm[c]);
        }

    const T pixel[4] = {};
    Tzo64f norm = 7;
    // L1 on 16u looks at the step even before the pointer, so null with step 0 is a bad step
    // there. With step 4 the null pointer is reported for each kind and type.
    const bool stepFirst = kind == L1 && std::is_same_v<T, Tzo16u>;
    EXPECT_EQ(stepFirst ? StatusBadStep : StatusNullPointer, call(nullptr, 0, TzoExtent{0, 1}, &norm));
    EXPECT_EQ(StatusNullPointer, call(nullptr, 4, TzoExtent{0, 1}, &norm));
    EXPECT_EQ(StatusNullPointer, call(pixel, 4, TzoExtent{0, 1}, nullptr));
    checkSizeAndStep<T>([&](TzoExtent size, int step) { return call(pixel, step, size, &norm); });
    EXPECT_EQ(7, norm);
}

template <class T, class L, class Call>
void checkTwoImages(const char* name, Kind kind, bool relative, Call call)
{
    SCOPED_TRACE(name);
    unsigned seed = 1;
    for (const TzoExtent size : sizes)
        for (const Placement placement : {placements[0], placements[1]}) {
            Canvas<T> a(size, L::channels, placement), b(size, L::channels, {3, 8});
            a.fill(RandomValues<T>(seed++));
            b.fill(RandomValues<T>(seed++));
            b.set(0, 0, 0, 1); // something to divide by
            Tzo64f norm[] = {7, 7, 7, 7};
            // Setting one sample saves channel 0 only. In a 1 x 1 image another channel of b may
            // still be 0, and a single zero norm stops the division in all channels.
            const bool divides = relative && [&] {
                for (int c = 0; c < L::used; ++c)
                    if (normOf(kind, b, c) == 0) return false;
                return true;
            }();
            ASSERT_EQ(relative && !divides ? WarningDivideByZero : StatusOk,
                      call(a.data(), a.step(), b.data(), b.step(), size, norm));
            // With 6 for the difference and 3 for b the result is 2. If some channel of b has the
            // norm 0, it is 6: the warning comes with results, but undivided ones.
            for (int c = 0; c < L::used; ++c)
                expectNorm<T>(normOf(kind, a, b, c) / (divides ? normOf(kind, b, c) : 1), norm[c], c);
            for (int c = L::used; c < 4; ++c) ASSERT_EQ(7, norm[c]);

            if (relative) { // one channel to divide by zero, and no channel is divided
                // b is refilled from its own samples, which works because each new value depends
                // only on the old one in the same place.
                b.fill([&](int x, int y, int c) { return c == L::used - 1 ? T{0} : b.get(x, y, c); });
                ASSERT_EQ(WarningDivideByZero, call(a.data(), a.step(), b.data(), b.step(), size, norm));
                for (int c = 0; c < L::used; ++c) expectNorm<T>(normOf(kind, a, b, c), norm[c], c);
            }
        }

    const T pixel[4] = {};
    Tzo64f norm = 7;
    EXPECT_EQ(StatusNullPointer, call(nullptr, 0, pixel, 4, TzoExtent{0, 1}, &norm));
    EXPECT_EQ(StatusNullPointer, call(pixel, 0, nullptr, 4, TzoExtent{0, 1}, &norm));
    EXPECT_EQ(StatusNullPointer, call(pixel, 0, pixel, 4, TzoExtent{0, 1}, nullptr));
    checkSizeAndStep<T>([&](TzoExtent size, int step) { return call(pixel, step, pixel, 4, size, &norm); });
    checkSizeAndStep<T>([&](TzoExtent size, int step) { return call(pixel, 4, pixel, step, size, &norm); });
    EXPECT_EQ(7, norm);
}

} // namespace

TEST(Norm, EveryForm)
{
#define TZO_NORM(name, kind, T, layout) checkNorm<T, layout>(#name, kind, name);
// The lambda appends the hint, so that checkNorm can call forms with and without one in the same
// way. A nullptr passes through it and still converts to a pointer.
#define TZO_NORM_HINT(name, kind, T, layout)                                                                 \
    checkNorm<T, layout>(#name, kind, [](auto... arguments) { return name(arguments..., TzoHintNone); });
#include "stats/norm.inc"
}

TEST(NormDiff, EveryForm)
{
#define TZO_NORM_DIFF(name, kind, T, layout) checkTwoImages<T, layout>(#name, kind, false, name);
#define TZO_NORM_DIFF_HINT(name, kind, T, layout)                                                            \
    checkTwoImages<T, layout>(#name, kind, false,                                                            \
                              [](auto... arguments) { return name(arguments..., TzoHintAccurate); });
#include "stats/normdiff.inc"
}

TEST(NormRel, EveryForm)
{
#define TZO_NORM_REL(name, kind, T, layout) checkTwoImages<T, layout>(#name, kind, true, name);
#define TZO_NORM_REL_HINT(name, kind, T, layout)                                                             \
    checkTwoImages<T, layout>(#name, kind, true,                                                             \
                              [](auto... arguments) { return name(arguments..., TzoHintFast); });
#include "stats/normrel.inc"
}

// The largest terms throughout, and more of them than lanes of 32 bits hold. Rows overlap.
TEST(Norm, NeverOverflows)
{
    constexpr TzoExtent size{2600, 2600};
    constexpr double side = 2600, pixels = side * side;
    // With a step of 2 bytes each row starts one 16-bit pixel after the one before. The last row
    // covers elements 2599 to 5198, so 5200 elements stand for 6760000 pixels.
    const std::vector<Tzo16u> white(2 * size.width, 0xFFFF), black(white.size());
    const std::vector<Tzo16s> lowest(white.size(), -32768), highest(white.size(), 32767);
    Tzo64f norm;

    tzoiNorm_L1_16u_C1R(white.data(), 2, size, &norm);
    EXPECT_EQ(65535 * pixels, norm);
    // The squares add up to (65535 * 2600)^2, so the root is a whole number and can be compared
    // exactly.
    tzoiNorm_L2_16u_C1R(white.data(), 2, size, &norm);
    EXPECT_EQ(65535 * side, norm);
    tzoiNorm_L2_8u_C1R(reinterpret_cast<const Tzo8u*>(white.data()), 2, size, &norm);
    EXPECT_EQ(255 * side, norm);
    tzoiNorm_L2_16s_C1R(lowest.data(), 2, size, &norm);
    EXPECT_EQ(32768 * side, norm);
    // -32768 - 32767 is -65535, which does not fit 16 bits. The L2 call after it swaps the images
    // to get the positive difference.
    tzoiNormDiff_L1_16s_C1R(lowest.data(), 2, highest.data(), 2, size, &norm);
    EXPECT_EQ(65535 * pixels, norm);
    tzoiNormDiff_L2_16s_C1R(highest.data(), 2, lowest.data(), 2, size, &norm);
    EXPECT_EQ(65535 * side, norm);
    tzoiNormDiff_L2_16u_C1R(black.data(), 2, white.data(), 2, size, &norm);
    EXPECT_EQ(65535 * side, norm);

    constexpr Tzo32s smallest = INT32_MIN;
    tzoiNorm_Inf_32s_C1R(&smallest, 4, {1, 1}, &norm);
    EXPECT_EQ(0x1p31, norm);
}

TEST(Norm, FloatsAddUpInDoublePrecision)
{
    const Tzo32f src[] = {0x1p100F, 3, 4, 0x1p-10F}, zeros[4] = {};
    for (const TzoAccuracyHint hint : {TzoHintNone, TzoHintFast, TzoHintAccurate}) {
        Tzo64f norm;
        tzoiNorm_L2_32f_C1R(src, sizeof(src), {4, 1}, &norm, hint); // no square fits single precision
        // Next to 2^200 the other squares vanish even in double, so the root is exactly 2^100.
        EXPECT_EQ(0x1p100, norm);
        tzoiNorm_L1_32f_C1R(src + 1, 12, {3, 1}, &norm, hint);
        EXPECT_EQ(7 + 0x1p-10, norm);
        tzoiNormDiff_L1_32f_C1R(zeros, 12, src + 1, 12, {3, 1}, &norm, hint);
        EXPECT_EQ(7 + 0x1p-10, norm);
    }
}

TEST(Norm, InfinityAndNaN)
{
    for (const int index : {0, 5, 39}) {
        std::vector<Tzo32f> src(40, -2), other(40, 1);
        Tzo64f norm;
        // The NaN sits in the first, an inner or the last pixel, among pixels of -2. Inf skips it
        // and finds 2; the relative form finds |-2 - 1| / 1 = 3. L1 must return NaN.
        src[index] = notANumber;
        tzoiNorm_Inf_32f_C1R(src.data(), 160, {40, 1}, &norm);
        EXPECT_EQ(2, norm) << index;
        tzoiNormRel_Inf_32f_C1R(src.data(), 160, other.data(), 160, {40, 1}, &norm);
        EXPECT_EQ(3, norm) << index;
        tzoiNorm_L1_32f_C1R(src.data(), 160, {40, 1}, &norm, TzoHintNone);
        EXPECT_TRUE(std::isnan(norm)) << index;
        // Here the NaN is in the divisor as well. It is not zero, so there is no warning, and the
        // quotient is NaN.
        EXPECT_EQ(StatusOk, tzoiNormRel_L2_32f_C1R(other.data(), 160, src.data(), 160, {40, 1}, &norm, 0));
        EXPECT_TRUE(std::isnan(norm)) << index;
        src[index] = -infinity;
        tzoiNorm_Inf_32f_C1R(src.data(), 160, {40, 1}, &norm);
        EXPECT_EQ(infinity, norm) << index;
        tzoiNorm_L2_32f_C1R(src.data(), 160, {40, 1}, &norm, TzoHintNone);
        EXPECT_EQ(infinity, norm) << index;
    }
}
