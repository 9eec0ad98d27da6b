/*
 * Tests a quality index of two images and a similarity map made from five maps of statistics. Both
 * are held against their formulas, worked out in double precision. checkQuality runs one set of
 * checks on each form that the included list names, while Similarity keeps the maps and constants
 * that the SSIM tests change between calls. The expected statuses also fix the order in which
 * arguments are examined.
 */
#include "tzoi/stats.h"

#include "frame/image.h"
#include "support/canvas.h"

#include <bit>
#include <cfloat>
#include <cmath>
#include <gtest/gtest.h>

using namespace tzo;
using namespace tzo::test;

// ---- The quality index ----

namespace {

// Takes two passes, since the second needs the means from the first. Neither products nor squares
// is divided by n, which would cancel. For {1, 3} and {3, 1} the means are 2, products is -2 and
// squares 4: 4 * -2 * 2 * 2 / (4 * 8) = -1.
template <class T> double indexOf(const Canvas<T>& a, const Canvas<T>& b, int channel)
{
    const double n = double{1} * a.extent().width * a.extent().height;
    double mean1 = 0, mean2 = 0, products = 0, squares = 0;
    const auto each = [&](auto add) {
        for (int y = 0; y < a.extent().height; ++y)
            for (int x = 0; x < a.extent().width; ++x) add(a.get(x, y, channel), b.get(x, y, channel));
    };
    each([&](double u, double v) { mean1 += u / n, mean2 += v / n; });
    each([&](double u, double v) {
        products += (u - mean1) * (v - mean2);
        squares += (u - mean1) * (u - mean1) + (v - mean2) * (v - mean2);
    });
    return 4 * products * mean1 * mean2 / (squares * (mean1 * mean1 + mean2 * mean2));
}

template <class T, class L, class Call> void checkQuality(const char* name, Call call)
{
    SCOPED_TRACE(name);
    unsigned seed = 1;
    for (const TzoExtent size : {TzoExtent{7, 3}, TzoExtent{33, 2}, TzoExtent{200, 150}}) {
        Canvas<T> a(size, L::channels, {1, 5}), b(size, L::channels, {3, 8});
        RandomValues<T> random(seed++);
        a.fill(random);
        // Ties b to a without leaving the range of T: for unsigned 8-bit values the sum is at most
        // 127 + 85 = 212.
        b.fill([&](int x, int y, int c) { return static_cast<T>(a.get(x, y, c) / 2 + random() / 3); });
        Tzo32f index[] = {7, 7, 7, 7};
        ASSERT_EQ(StatusOk, call(a.data(), a.step(), b.data(), b.step(), size, index));
        for (int c = 0; c < L::used; ++c) EXPECT_NEAR(indexOf(a, b, c), digested(index[c]), 1e-6) << c;
        EXPECT_EQ(7, index[L::used]);
        ASSERT_EQ(StatusOk, call(a.data(), a.step(), a.data(), a.step(), size, index));
        for (int c = 0; c < L::used; ++c) EXPECT_FLOAT_EQ(1, digested(index[c])) << c;
    }

    // A channel without variation leaves the others alone.
    const TzoExtent size{3000, 2};
    Canvas<T> a(size, L::channels), b(size, L::channels);
    // Channel 0 is flat, so its squares are 0 and the quotient is 0 / 0; the others repeat a ramp.
    a.fill([](int x, int, int c) { return static_cast<T>(c == 0 ? 199 : x % 100); });
    Tzo32f index[] = {7, 7, 7, 7};
    EXPECT_EQ(StatusQualityUndefined, call(a.data(), a.step(), a.data(), a.step(), size, index));
    EXPECT_EQ(0xFFC00000, std::bit_cast<Tzo32u>(index[0]));
    for (int c = 1; c < L::used; ++c) EXPECT_FLOAT_EQ(1, digested(index[c])) << c;

    const T* const src = a.data();
    // A null pointer is reported before a width of 0, and that before a step of 0.
    EXPECT_EQ(StatusNullPointer, call(nullptr, 0, src, 0, TzoExtent{0, 1}, index));
    EXPECT_EQ(StatusNullPointer, call(src, 0, nullptr, 0, TzoExtent{0, 1}, index));
    EXPECT_EQ(StatusNullPointer, call(src, 0, src, 0, TzoExtent{0, 1}, nullptr));
    EXPECT_EQ(StatusBadSize, call(src, 0, src, 4, TzoExtent{0, 1}, index));
    EXPECT_EQ(StatusBadStep, call(src, 4, src, 0, TzoExtent{1, 1}, index));
}

} // namespace

TEST(QualityIndex, EveryForm)
{
#define TZO_QUALITY_INDEX(name, T, layout) checkQuality<T, layout>(#name, name);
#include "stats/qualityindex.inc"
}

TEST(QualityIndex, KnownValues)
{
    const struct {
        Tzo32f a[2], b[2];
        Tzo32f index;
    } cases[] = {{{1, 3}, {1, 3}, 1}, {{1, 3}, {3, 1}, -1}, {{2, 2}, {1, 3}, 0}};
    for (const auto& each : cases) {
        Tzo32f index;
        EXPECT_EQ(StatusOk, tzoiQualityIndex_32f_C1R(each.a, 8, each.b, 8, {2, 1}, &index));
        EXPECT_EQ(each.index, index);
    }
}

TEST(QualityIndex, UndefinedForFaintImages)
{
    // By indexOf these equal images would score 1: the divisor is about 1e-4 * 4.5e-4 = 4.5e-8,
    // not 0. The index is still expected to be undefined.
    const Tzo32f faint[] = {0.01F, 0.02F};
    Tzo32f index;
    EXPECT_EQ(StatusQualityUndefined, tzoiQualityIndex_32f_C1R(faint, 8, faint, 8, {2, 1}, &index));
}

// Rows that overlap make more than 2^31 pixels of little memory.
TEST(QualityIndex, SumsBeyond64Bits)
{
#ifndef __OPTIMIZE__
    GTEST_SKIP() << "takes minutes without optimisation";
#endif
    const int side = 46400;
    // With a step of one value, pixel (x, y) is src[x + y]. The second image starts one value
    // later, so it has 65535 wherever the first has 65500: the deviations are 17.5 and opposite,
    // which makes the index -1. The squares of both images add up to about 1.85e19, more than
    // 2^64.
    std::vector<Tzo16u> src(2 * side + 1);
    for (std::size_t i = 0; i < src.size(); ++i) src[i] = i % 2 ? 65535 : 65500;
    Tzo32f index;
    EXPECT_EQ(StatusOk, tzoiQualityIndex_16u32f_C1R(&src[0], 2, &src[1], 2, {side, side}, &index));
    EXPECT_EQ(-1, index);
}

// ---- Structural similarity ----

namespace {
struct Similarity {
    // In order: the two means, the two means of squares, the mean of products.
    Canvas<Tzo32f> maps[5], dst;
    Tzo32f c1 = 0.01F, c2 = 0.03F;

    // Multiples of gap give each image a step of its own, so that a step taken from another one
    // shows.
    explicit Similarity(TzoExtent size, int gap = 0)
        : maps{{size, 1, {0, gap}},
               {size, 1, {0, 2 * gap}},
               {size, 1, {0, 3 * gap}},
               {size, 1, {0, 4 * gap}},
               {size, 1, {0, 5 * gap}}},
          dst(size, 1, {0, 6 * gap})
    {
    }
    TzoResultCode operator()(TzoAccuracyHint hint)
    {
        return tzoiSSIM_32f_C1R(maps[0].data(), maps[0].step(), maps[1].data(), maps[1].step(),
                                maps[2].data(), maps[2].step(), maps[3].data(), maps[3].step(),
                                maps[4].data(), maps[4].step(), dst.data(), dst.step(), dst.extent(), c1, c2,
                                hint);
    }
};
} // namespace

TEST(SSIM, MeetsItsDefinition)
{
    for (const int gap : {0, 5}) {
        Similarity ssim({37, 3}, gap);
        std::mt19937 random(1);
        const auto upTo = [&](double most) {
            return std::uniform_real_distribution<double>(0, most)(random);
        };
        ssim.dst.each([&](int x, int y, int) {
            const double m1 = upTo(1), m2 = upTo(1), v1 = upTo(0.1), v2 = upTo(0.1);
            // A mean of squares is the squared mean plus the variance, and a covariance cannot
            // exceed sqrt(v1 * v2), so real pixels could have these statistics.
            const double statistics[] = {m1, m2, m1 * m1 + v1, m2 * m2 + v2,
                                         m1 * m2 + upTo(std::sqrt(v1 * v2))};
            for (int i = 0; i < 5; ++i) ssim.maps[i].set(x, y, 0, static_cast<Tzo32f>(statistics[i]));
        });
        for (const TzoAccuracyHint hint : {TzoHintNone, TzoHintFast, TzoHintAccurate}) {
            ASSERT_EQ(StatusOk, ssim(hint));
            EXPECT_TRUE(ssim.dst.intact());
            ssim.dst.each([&](int x, int y, int) {
                double v[5];
                // Read back as stored, so that rounding the statistics to Tzo32f does not count as
                // an error of the result.
                for (int i = 0; i < 5; ++i) v[i] = ssim.maps[i].get(x, y);
                const double p = v[0] * v[1], squares = v[0] * v[0] + v[1] * v[1];
                const double expected = (2 * p + ssim.c1) * (2 * (v[4] - p) + ssim.c2) /
                                        ((squares + ssim.c1) * (v[2] + v[3] - squares + ssim.c2));
                const double tolerance = hint == TzoHintAccurate ? 1e-7 : 2e-5;
                EXPECT_NEAR(expected, ssim.dst.get(x, y), tolerance) << x << " " << y << " " << hint;
            });
        }
    }
}

TEST(SSIM, OnePixelGivesOneResult)
{
    Similarity ssim({13, 1});
    const Tzo32f statistics[] = {0.3F, 0.7F, 0.2F, 0.6F, 0.25F};
    for (int i = 0; i < 5; ++i) ssim.maps[i].fill([&](int, int, int) { return statistics[i]; });
    ASSERT_EQ(StatusOk, ssim(TzoHintNone));
    // Equality is exact: code that takes 4 or 8 pixels at a time has a remainder here, which must
    // not round differently.
    for (int x = 1; x < 13; ++x) EXPECT_EQ(ssim.dst.get(0, 0), ssim.dst.get(x, 0)) << x;
}

TEST(SSIM, Errors)
{
    Similarity ssim({2, 1});
    EXPECT_EQ(StatusBadArgument, ssim(3));
    EXPECT_EQ(StatusBadArgument, ssim(-1));
    ssim.c2 = FLT_EPSILON;
    EXPECT_EQ(StatusBadArgument, ssim(TzoHintNone));
    ssim.c2 = std::nextafter(FLT_EPSILON, 1.0F);
    EXPECT_EQ(StatusOk, ssim(TzoHintNone));

    Tzo32f map[2] = {};
    const auto call = [&](const Tzo32f* last, int lastStep, TzoExtent size, Tzo32f c1) {
        return tzoiSSIM_32f_C1R(map, 8, map, 8, map, 8, map, 8, last, lastStep, map, 8, size, c1, 1,
                                TzoHintNone);
    };
    // c1 is 0 in all four calls, yet reported only once pointer, size and step are valid.
    EXPECT_EQ(StatusNullPointer, call(nullptr, 0, {0, 1}, 0));
    EXPECT_EQ(StatusBadSize, call(map, 0, {0, 1}, 0));
    EXPECT_EQ(StatusBadStep, call(map, 0, {1, 1}, 0));
    EXPECT_EQ(StatusBadArgument, call(map, 8, {1, 1}, 0));
}
