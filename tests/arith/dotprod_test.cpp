/*
 * Checks sums of products: dot products of two images for each channel, and weighted sums of rows.
 * `check` compares a form with a plain sum in double and demands identical results at every memory
 * placement. checkColumns rebuilds the exact order of additions, since its results are compared
 * for equality. The remaining tests drive the sums beyond the range of 32f, of 32-bit and of
 * signed 64-bit integers.
 */
#include "tzoi/arith.h"

#include "frame/image.h"
#include "support/canvas.h"

#include <cmath>
#include <gtest/gtest.h>

namespace {

using namespace tzo::test;

template <class T>
using Call = TzoResultCode (*)(const T* a, int aStep, const T* b, int bStep, TzoExtent size, Tzo64f* result);

template <class T, class L> void check(const char* name, Call<T> call)
{
    // With several channels doubles add up pixel by pixel. One channel may take another order, always one.
    const double tolerance = sizeof(T) == 4 && L::channels == 1 ? 1e-14 : 0;
    unsigned seed = 1;
    for (const TzoExtent size : {TzoExtent{1, 1}, {7, 3}, {33, 2}, {300, 5}}) {
        double first[4] = {};
        for (const Placement& placement : placements) {
            Canvas<T> a(size, L::channels, placement),
                b(size, L::channels, otherIfEven(size.height, placement));
            // The seed stays the same for all placements of a size, so their results can be
            // compared with each other; it moves on only with the next size.
            a.fill(RandomValues<T>(seed)), b.fill(RandomValues<T>(seed + 1));
            // The -7 marks entries the call must leave alone, those from L::used on.
            double expected[4] = {}, magnitude[4] = {}, result[] = {-7, -7, -7, -7};
            a.each([&](int x, int y, int c) {
                const double product =
                    static_cast<double>(a.get(x, y, c)) * static_cast<double>(b.get(x, y, c));
                expected[c] += product;
                // The tolerance is relative to the sum of absolute products, because products of
                // opposite sign can cancel and leave a sum much smaller than its rounding errors.
                magnitude[c] += std::abs(product);
            });
            ASSERT_EQ(StatusOk, call(a.data(), a.step(), b.data(), b.step(), size, result));
            for (int c = 0; c < 4; ++c) {
                if (c >= L::used)
                    ASSERT_EQ(-7, result[c]) << name;
                else
                    ASSERT_NEAR(expected[c], digested(result[c]), magnitude[c] * tolerance)
                        << name << ", width " << size.width;
                // The loop variable is a reference into `placements`, so its address tells whether
                // this is the first one. Later placements must match that result to the last bit,
                // which means alignment may not alter the order of additions.
                if (&placement == placements) first[c] = result[c];
                ASSERT_EQ(first[c], result[c]) << name;
            }
        }
        seed += 2;
    }

    const T pixel[4] = {};
    double sums[4];
    const int step = sizeof(pixel);
    // The null pointer is reported even though the size is empty too.
    EXPECT_EQ(StatusNullPointer, call(nullptr, 0, pixel, step, {0, 0}, sums)) << name;
    EXPECT_EQ(StatusNullPointer, call(pixel, step, pixel, step, {1, 1}, nullptr)) << name;
    EXPECT_EQ(StatusBadSize, call(pixel, step, pixel, step, {1, 0}, sums)) << name;
    // These functions report a step of 0 as a bad size.
    EXPECT_EQ(StatusBadSize, call(pixel, step, pixel, 0, {1, 1}, sums)) << name;
}

template <class T> void checkColumns(TzoResultCode (*call)(const T* const*, const T*, int, T*, int))
{
    RandomValues<T> random(1);
    T weights[7];
    for (T& weight : weights) weight = random();
    for (const int width : {1, 9, 100})
        for (int count = 1; count <= 7; ++count) {
            Canvas<T> rows({width, count}, 1, {0, 8}), sum({width, 1}, 1, {1, 0}), expected = sum;
            rows.fill(random);
            const T* src[7];
            // Steps count bytes, while the pointer moves by elements, hence the division.
            for (int i = 0; i < count; ++i) src[i] = rows.data() + i * rows.step() / sizeof(T);
            expected.fill([&](int x, int, int) {
                const auto term = [&](int i) { return rows.get(x, i) * weights[i]; };
                // Rows are added in threes, and float addition depends on its order. Seven rows
                // make terms 0 to 2, then terms 3 to 5 plus that sum, then term 6; five rows add
                // terms 3 and 4 one at a time.
                int i = count < 3 ? 1 : 3;
                T result = count < 3 ? term(0) : term(0) + term(1) + term(2);
                for (; i + 3 <= count; i += 3) result = term(i) + term(i + 1) + term(i + 2) + result;
                for (; i < count; ++i) result = result + term(i);
                return result;
            });
            ASSERT_EQ(StatusOk, call(src, weights, count, sum.data(), width));
            ASSERT_TRUE(sum == expected) << count << " rows of " << width;
        }

    // A first weight of 0 or 1 counts as that only where there are no more than two rows.
    const T infinite = INFINITY, five = 5, negative = -5;
    const T* const src[] = {&infinite, &five, &negative};
    // The infinite row exposes whether a weight of 0 is really multiplied, as 0 times infinity is
    // NaN. One row gives 0 and two give 5, but three give NaN.
    const T zeroFirst[] = {0, 1, 1};
    T dst;
    call(src, zeroFirst, 1, &dst, 1);
    EXPECT_EQ(0, dst);
    call(src, zeroFirst, 2, &dst, 1);
    EXPECT_EQ(5, dst);
    call(src, zeroFirst, 3, &dst, 1);
    EXPECT_TRUE(std::isnan(dst));
    call(src + 1, zeroFirst + 1, 1, &dst, 1);
    EXPECT_EQ(5, dst);

    const T* const missing[] = {&five, nullptr};
    EXPECT_EQ(StatusNullPointer, call(missing, weights, 2, &dst, 1));
    // The size is checked before the pointers to single rows, but after the pointers to the
    // arrays, as the last call shows with a width of 0 and no weights.
    EXPECT_EQ(StatusBadSize, call(missing, weights, 2, &dst, 0));
    EXPECT_EQ(StatusBadSize, call(missing, weights, 0, &dst, 1));
    EXPECT_EQ(StatusNullPointer, call(src, nullptr, 1, &dst, 0));
}

} // namespace

#define TZO_DOT_PROD(name, T, layout) check<T, tzo::layout>(#name, name);
// The hint is an extra last argument, so a lambda fixes it and fits the common pointer type.
#define TZO_DOT_PROD_HINT(name, T, layout)                                                                   \
    check<T, tzo::layout>(#name,                                                                             \
                          [](const T* a, int aStep, const T* b, int bStep, TzoExtent size, Tzo64f* result) { \
                              return name(a, aStep, b, bStep, size, result, TzoHintNone);                    \
                          });
TEST(DotProd, EveryForm)
{
#include "arith/dotprod.inc"
}

// Products beyond the range of 32f, and large sums of small numbers.
TEST(DotProd, FloatsAddUpInDoubleWhateverTheHint)
{
    // Each product is 2^140, while 32f ends just below 2^128. Powers of two are exact in double,
    // so equality can be asked for.
    const Tzo32f pixel[] = {0x1p70F, 0x1p70F, 0x1p70F};
    for (const TzoAccuracyHint hint : {TzoHintNone, TzoHintFast, TzoHintAccurate}) {
        double one, three[3];
        tzoiDotProd_32f64f_C1R(pixel, 12, pixel, 12, {1, 1}, &one, hint);
        tzoiDotProd_32f64f_C3R(pixel, 12, pixel, 12, {1, 1}, three, hint);
        EXPECT_EQ(0x1p140, one) << hint;
        EXPECT_EQ(0x1p140, three[2]) << hint;
    }
}

TEST(DotProd, LargestProductsOfManyPixels)
{
    // 255 * 255 * 300000 is about 1.95e10, over four times 2^32. The sum for 16u, about 1.29e15,
    // is still below 2^53 and therefore exact in double.
    const TzoExtent size{1000, 300}; // more than one register of 32 bits would hold
    Canvas<Tzo8u> bytes(size, 1);
    bytes.fill([](int, int, int) { return 255; });
    Canvas<Tzo16u> words(size, 1);
    words.fill([](int, int, int) { return 65535; });
    double sum;
    tzoiDotProd_8u64f_C1R(bytes.data(), bytes.step(), bytes.data(), bytes.step(), size, &sum);
    EXPECT_EQ(255. * 255 * 300000, sum);
    tzoiDotProd_16u64f_C1R(words.data(), words.step(), words.data(), words.step(), size, &sum);
    EXPECT_EQ(65535. * 65535 * 300000, sum);
}

// Rows that overlap make more than 2^31 pixels of little memory.
TEST(DotProd, SumsBeyond64Bits)
{
#ifndef __OPTIMIZE__
    GTEST_SKIP() << "takes minutes without optimisation";
#endif
    // The step is one element, so pixel (x, y) reads src[x + y], and 46400 * 46400 pixels need
    // only 92800 elements. The sum is about 9.246e18, just above 2^63.
    const int side = 46400, bright = side + 1000;
    std::vector<Tzo16u> src(2 * side, 65535);
    std::fill(src.begin() + bright, src.end(), 65534); // so that it matters where each band starts
    // A pixel is darker where x + y reaches `bright`. The last row has n = 45399 of them and each
    // row above one fewer, which adds up to n * (n + 1) / 2.
    const __int128 n = 2 * side - 1 - bright, darker = n * (n + 1) / 2;
    const __int128 expected = (__int128{side} * side - darker) * 65535 * 65535 + darker * 65534 * 65534;
    double sum;
    EXPECT_EQ(StatusOk, tzoiDotProd_16u64f_C1R(src.data(), 2, src.data(), 2, {side, side}, &sum));
    // The exact sum is rounded to double once, so the library's sum may not gather rounding errors
    // on the way.
    EXPECT_EQ(static_cast<double>(expected), sum);
}

#define TZO_DOT_PROD_COL(name, T) checkColumns<T>(name);
TEST(DotProdCol, EveryForm)
{
#include "arith/dotprodcol.inc"
}
