/*
 * Checks sums, means, extremes, their positions and counts of pixels in a range against simple
 * loops over the same images. As an included list expands the macros of an EveryForm test, each
 * function goes to a checker, which runs it through forImages on several sizes and placements and
 * then on arguments that must be refused. Outputs start with a marker value, so that a write
 * behind the used channels shows up. The remaining tests fix what such images are unlikely to
 * show: overflow, the order of float additions, repeated rows, infinity and NaN.
 */
#include "tzoi/stats.h"

#include "frame/image.h"
#include "support/canvas.h"

#include <algorithm>
#include <cmath>
#include <gtest/gtest.h>
#include <span>

using namespace tzo;
using namespace tzo::test;

namespace {

// Around the number of lanes, and long enough for narrow sums to overflow if nobody empties them.
constexpr TzoExtent sizes[] = {{1, 1}, {2, 5}, {31, 3}, {33, 2}, {100, 3}, {30000, 2}};

constexpr Tzo32f notANumber = std::numeric_limits<Tzo32f>::quiet_NaN();
constexpr Tzo32f infinity = std::numeric_limits<Tzo32f>::infinity();

// check(image, size) for images of every size and alignment.
template <class T, class L, class Check>
void forImages(Check check, std::span<const Placement> places = placements)
{
    unsigned seed = 1;
    for (const TzoExtent size : sizes)
        for (const Placement placement : places) {
            Canvas<T> src(size, L::channels, placement);
            src.fill(RandomValues<T>(seed++));
            SCOPED_TRACE(testing::Message() << size.width << " x " << size.height << ", step " << src.step());
            check(src, size);
            // An assertion in check leaves only that lambda, so the loop has to ask for failures
            // itself. The answer covers the whole test: once one form has failed, later forms in
            // the same test stop after their first image.
            if (testing::Test::HasFailure()) return;
        }
}

// Results that are written: one for each channel that counts, and nothing behind them.
template <class L, class R> void expectResults(const R* results, R untouched)
{
    for (int c = L::used; c < 4; ++c) EXPECT_EQ(untouched, results[c]) << c;
}

template <class T> long double exactSum(const Canvas<T>& src, int channel)
{
    // At most 60000 pixels are added, so sums of integers of up to 32 bits stay below 2^53 and are
    // exact even where long double is no wider than double.
    long double sum = 0;
    for (int y = 0; y < src.extent().height; ++y)
        for (int x = 0; x < src.extent().width; ++x) sum += src.get(x, y, channel);
    return sum;
}

template <class T, class L, class Call> void checkSum(const char* name, bool mean, Call call)
{
    SCOPED_TRACE(name);
    forImages<T, L>([&](const Canvas<T>& src, TzoExtent size) {
        Tzo64f result[] = {7, 7, 7, 7};
        ASSERT_EQ(StatusOk, call(src.data(), src.step(), size, result));
        const double pixels = double{1} * size.width * size.height;
        for (int c = 0; c < L::used; ++c) {
            const auto sum = static_cast<double>(exactSum(src, c));
            // The mean of one channel is a division by the number of pixels, that of several a
            // multiplication by the reciprocal. The two round differently: in double 49 / 49 is 1,
            // but 49 * (1 / 49) is just below 1. Integers are compared exactly, so the formula has
            // to follow the layout.
            const double expected = !mean ? sum : L::channels == 1 ? sum / pixels : sum * (1 / pixels);
            if (std::is_integral_v<T>)
                ASSERT_EQ(expected, result[c]) << "channel " << c;
            else
                ASSERT_NEAR(expected, digested(result[c]), 1e-9 * pixels) << "channel " << c;
        }
        expectResults<L>(result, 7.0);
    });
    const T pixel[4] = {};
    Tzo64f result = 7;
    // A null pointer wins over an empty size. Unlike the norms, these functions are not expected
    // to refuse a step of 0, which StepZero uses.
    EXPECT_EQ(StatusNullPointer, call(nullptr, 4, TzoExtent{0, 1}, &result));
    EXPECT_EQ(StatusNullPointer, call(pixel, 4, TzoExtent{0, 1}, nullptr));
    EXPECT_EQ(StatusBadSize, call(pixel, 4, TzoExtent{0, 1}, &result));
    EXPECT_EQ(StatusBadSize, call(pixel, 4, TzoExtent{1, -1}, &result));
    EXPECT_EQ(7, result);
}

struct Found {
    double value;
    int x, y;
};
template <class T> Found firstBest(const Canvas<T>& src, int channel, bool largest)
{
    // Starting from the first pixel with a strict comparison finds the first of equal values: in 3
    // 9 4 9 the largest is at x = 1. A NaN in the first pixel would stay, and a later one would be
    // passed over, as the InfinityAndNaN test expects of the functions too.
    Found best{static_cast<double>(src.get(0, 0, channel)), 0, 0};
    for (int y = 0; y < src.extent().height; ++y)
        for (int x = 0; x < src.extent().width; ++x) {
            const double value = src.get(x, y, channel);
            if (largest ? value > best.value : value < best.value) best = {value, x, y};
        }
    return best;
}

template <class T, class L, class Call> void checkExtreme(const char* name, bool largest, Call call)
{
    SCOPED_TRACE(name);
    forImages<T, L>([&](const Canvas<T>& src, TzoExtent size) {
        T result[] = {7, 7, 7, 7};
        ASSERT_EQ(StatusOk, call(src.data(), src.step(), size, result));
        for (int c = 0; c < L::used; ++c)
            ASSERT_EQ(firstBest(src, c, largest).value, result[c]) << "channel " << c;
        expectResults<L>(result, T{7});
    });
    const T pixel[4] = {};
    T result = 7;
    EXPECT_EQ(StatusNullPointer, call(nullptr, 4, TzoExtent{0, 1}, &result));
    EXPECT_EQ(StatusNullPointer, call(pixel, 4, TzoExtent{0, 1}, nullptr));
    EXPECT_EQ(StatusBadSize, call(pixel, 4, TzoExtent{1, 0}, &result));
    EXPECT_EQ(7, result);
}

template <class T, class L, class Call> void checkPosition(const char* name, bool largest, Call call)
{
    SCOPED_TRACE(name);
    forImages<T, L>([&](Canvas<T>& src, TzoExtent size) {
        T value[] = {7, 7, 7, 7};
        // -7 cannot be a coordinate, whereas 7 could be a correct one.
        int x[] = {-7, -7, -7, -7}, y[] = {-7, -7, -7, -7};
        ASSERT_EQ(StatusOk, call(src.data(), src.step(), size, value, x, y));
        for (int c = 0; c < L::used; ++c) {
            const Found expected = firstBest(src, c, largest);
            ASSERT_EQ(expected.value, value[c]) << "channel " << c;
            ASSERT_EQ(expected.x, x[c]) << "channel " << c;
            ASSERT_EQ(expected.y, y[c]) << "channel " << c;
        }
        expectResults<L>(value, T{7});
        expectResults<L>(x, -7);
        expectResults<L>(y, -7);
    });
    const T pixel[4] = {};
    T value = 7;
    int x = 7, y = 7;
    EXPECT_EQ(StatusNullPointer, call(nullptr, 4, TzoExtent{0, 1}, &value, &x, &y));
    EXPECT_EQ(StatusNullPointer, call(pixel, 4, TzoExtent{0, 1}, nullptr, &x, &y));
    EXPECT_EQ(StatusNullPointer, call(pixel, 4, TzoExtent{0, 1}, &value, nullptr, &y));
    EXPECT_EQ(StatusNullPointer, call(pixel, 4, TzoExtent{0, 1}, &value, &x, nullptr));
    EXPECT_EQ(StatusBadSize, call(pixel, 4, TzoExtent{1, 0}, &value, &x, &y));
    EXPECT_EQ(7, value);
}

// call(src, step, size, counts, lower, upper) with bounds for each channel.
template <class T, class L, class Call> void checkCount(const char* name, Call call)
{
    SCOPED_TRACE(name);
    // Both bounds are inclusive, so the third range holds just the value 100. With three entries,
    // L::used may not exceed 3.
    const T lower[] = {20, 0, 100}, upper[] = {100, 7, 100};
    forImages<T, L>(
        [&](Canvas<T>& src, TzoExtent size) {
            // Values from 0 to 127 replace the random ones; they fit even signed 8 bits and often
            // meet the bounds. Pixel (3, 2) has 27 in channel 0, inside 20 to 100, and 28 in
            // channel 1, outside 0 to 7.
            src.fill([&](int x, int y, int c) { return static_cast<T>((x * 7 + y * 3 + c) % 128); });
            int counts[] = {-7, -7, -7, -7};
            ASSERT_EQ(StatusOk, call(src.data(), src.step(), size, counts, lower, upper));
            for (int c = 0; c < L::used; ++c) {
                int expected = 0;
                for (int y = 0; y < size.height; ++y)
                    for (int x = 0; x < size.width; ++x)
                        expected += src.get(x, y, c) >= lower[c] && src.get(x, y, c) <= upper[c];
                ASSERT_EQ(expected, counts[c]) << "channel " << c;
            }
            expectResults<L>(counts, -7);
        },
        std::span(placements, 2)); // negative steps are refused
    const T pixel[4] = {};
    int counts[] = {-7, -7, -7};
    // Only the third range is reversed, 100 to 99; the others become 20 to 20 and 0 to 0. A
    // function that looks at the first range alone would miss it.
    const T reversed[] = {20, 0, 99};
    EXPECT_EQ(StatusNullPointer, call(nullptr, 0, TzoExtent{0, 1}, counts, lower, upper));
    EXPECT_EQ(StatusNullPointer, call(pixel, 0, TzoExtent{0, 1}, nullptr, lower, upper));
    // The step is checked before the size, and the size before the range. Each call down to the
    // swapped bounds has one bad argument less to hide behind.
    EXPECT_EQ(StatusBadStep, call(pixel, 0, TzoExtent{0, 1}, counts, lower, upper));
    EXPECT_EQ(StatusBadSize, call(pixel, 4, TzoExtent{0, 1}, counts, upper, lower));
    EXPECT_EQ(StatusBadRange, call(pixel, 4, TzoExtent{1, 1}, counts, upper, lower));
    if (L::used > 1) {
        EXPECT_EQ(StatusBadRange, call(pixel, 4, TzoExtent{1, 1}, counts, lower, reversed));
    }
    EXPECT_EQ(-7, counts[0]);
}

} // namespace

TEST(Sum, EveryForm)
{
#define TZO_SUM(name, T, layout) checkSum<T, layout>(#name, false, name);
#define TZO_SUM_HINT(name, T, layout)                                                                        \
    checkSum<T, layout>(#name, false, [](auto... arguments) { return name(arguments..., TzoHintAccurate); });
#include "stats/sum.inc"
}

TEST(Mean, EveryForm)
{
#define TZO_MEAN(name, T, layout) checkSum<T, layout>(#name, true, name);
#define TZO_MEAN_HINT(name, T, layout)                                                                       \
    checkSum<T, layout>(#name, true, [](auto... arguments) { return name(arguments..., TzoHintNone); });
#include "stats/mean.inc"
}

// Extreme values throughout, and more of them than lanes of 32 bits hold.
TEST(Sum, NeverOverflows)
{
    // 3360000 pixels of 65535 add up to about 2.2e11, far beyond 2^32. A double holds that
    // exactly, so the sums are compared without a tolerance.
    constexpr TzoExtent size{2100, 1600};
    constexpr double pixels = 2100 * 1600;
    Tzo64f sum;
    const std::vector<Tzo16u> white(size.width * size.height, 65535);
    tzoiSum_16u_C1R(white.data(), size.width * 2, size, &sum);
    EXPECT_EQ(65535 * pixels, sum);
    const std::vector<Tzo16s> black(size.width * size.height, -32768);
    tzoiSum_16s_C1R(black.data(), size.width * 2, size, &sum);
    EXPECT_EQ(-32768 * pixels, sum);
    // Read as bytes, the same memory is 255 everywhere. The step stays at 4200 bytes, so a row of
    // 2100 pixels covers half of the stored row.
    const auto* const bytes = reinterpret_cast<const Tzo8u*>(white.data());
    tzoiSum_8u_C1R(bytes, size.width * 2, size, &sum);
    EXPECT_EQ(255 * pixels, sum);
    int count;
    tzoiCountInRange_8u_C1R(bytes, size.width * 2, size, &count, 255, 255);
    EXPECT_EQ(pixels, count);
}

// The last bits depend on the pixels only: not on the hint, the alignment, or the width of a region that
// ends in zeros.
TEST(Sum, FloatsAddUpInOneOrder)
{
    constexpr TzoExtent size{77, 5}, wide{200, 5};
    Canvas<Tzo32f> plain(size, 3);
    plain.fill(RandomValues<Tzo32f>(1));
    Tzo64f expected[3];
    // The reference comes from the function itself, not from exactSum: what counts here is that
    // the calls agree, not how accurate they are.
    tzoiSum_32f_C3R(plain.data(), plain.step(), size, expected, TzoHintAccurate);
    const auto check = [&](const Canvas<Tzo32f>& same, TzoAccuracyHint hint) {
        Tzo64f sum[3];
        tzoiSum_32f_C3R(same.data(), same.step(), same.extent(), sum, hint);
        EXPECT_TRUE(std::equal(sum, sum + 3, expected)) << same.step() << " " << hint;
    };
    for (const TzoAccuracyHint hint : {TzoHintNone, TzoHintFast, TzoHintAccurate}) check(plain, hint);
    for (const Placement placement : {Placement{4, 4}, Placement{1, 5}, Placement{60, 64}}) {
        Canvas<Tzo32f> moved(size, 3, placement);
        moved.fill([&](int x, int y, int c) { return plain.get(x, y, c); });
        check(moved, TzoHintNone);
    }
    // The 123 columns on the right are zeros. In exact numbers they change no sum, but the last
    // bits would change if the grouping of the additions depended on the width.
    Canvas<Tzo32f> padded(wide, 3);
    padded.fill([&](int x, int y, int c) { return x < size.width ? plain.get(x, y, c) : 0; });
    check(padded, TzoHintNone);
}

TEST(Extremes, EveryForm)
{
#define TZO_MIN(name, T, layout) checkExtreme<T, layout>(#name, false, name);
#define TZO_MAX(name, T, layout) checkExtreme<T, layout>(#name, true, name);
// Functions with two results are checked twice, once for each, while the other result goes to a
// local array and is dropped. This also passes null for min and for max in turn.
#define TZO_MIN_MAX(name, T, layout)                                                                         \
    checkExtreme<T, layout>(#name, false, [](const T* src, int step, TzoExtent size, T* min) {               \
        T max[4];                                                                                            \
        return name(src, step, size, min, max);                                                              \
    });                                                                                                      \
    checkExtreme<T, layout>(#name, true, [](const T* src, int step, TzoExtent size, T* max) {                \
        T min[4];                                                                                            \
        return name(src, step, size, min, max);                                                              \
    });
#include "stats/max.inc"
#include "stats/min.inc"
#include "stats/minmax.inc"
}

TEST(Positions, EveryForm)
{
#define TZO_MIN_INDX(name, T, layout) checkPosition<T, layout>(#name, false, name);
#define TZO_MAX_INDX(name, T, layout) checkPosition<T, layout>(#name, true, name);
#include "stats/maxindx.inc"
#include "stats/minindx.inc"
}

// An image that repeats its first row has everything in that row.
TEST(Reductions, StepZero)
{
    // 3 + 9 + 4 is 16, and five rows give 80. The 9 occurs in each row, and its first position
    // counts, so y is 0.
    const Tzo8u row[] = {3, 9, 4};
    Tzo64f sum;
    Tzo8u value;
    int x, y;
    EXPECT_EQ(StatusOk, tzoiSum_8u_C1R(row, 0, {3, 5}, &sum));
    EXPECT_EQ(80, sum);
    EXPECT_EQ(StatusOk, tzoiMaxIndx_8u_C1R(row, 0, {3, 5}, &value, &x, &y));
    EXPECT_EQ(9, value);
    EXPECT_EQ(1, x);
    EXPECT_EQ(0, y);
}

TEST(Extremes, InfinityAndNaN)
{
    // A NaN in the first pixel stays the result, and a later one is skipped. So with 2, then NaN,
    // then 5 the largest is at 99, while with 2, then 3, then NaN it is at 1, the first 3. -0 and
    // 0 are equal, so the zero at position 0 is not replaced.
    const struct {
        Tzo32f first, others, last; // of 100 pixels
        Tzo32f min, max;
        int minAt, maxAt;
    } cases[] = {
        {infinity, infinity, infinity, infinity, infinity, 0, 0},
        {-infinity, -infinity, -infinity, -infinity, -infinity, 0, 0},
        {infinity, infinity, 5, 5, infinity, 99, 0},
        {2, notANumber, 5, 2, 5, 0, 99},
        {2, 3, notANumber, 2, 3, 0, 1},
        {-0.0F, 0, 0, 0, 0, 0, 0},
        {notANumber, 3, 5, notANumber, notANumber, 0, 0},
    };
    // NaN is not equal to itself and needs its own test. The sign of a zero is not compared.
    const auto same = [](Tzo32f a, Tzo32f b) { return a == b || (std::isnan(a) && std::isnan(b)); };
    for (const auto& each : cases)
        for (const TzoExtent size : {TzoExtent{100, 1}, TzoExtent{10, 10}, TzoExtent{1, 100}}) {
            std::vector<Tzo32f> src(100, each.others);
            src.front() = each.first;
            src.back() = each.last;
            const int step = size.width * 4;
            SCOPED_TRACE(testing::Message() << each.first << " " << each.others << " " << each.last);
            Tzo32f min, max;
            tzoiMinMax_32f_C1R(src.data(), step, size, &min, &max);
            EXPECT_TRUE(same(each.min, min) && same(each.max, max)) << min << " " << max;
            int x, y;
            tzoiMinIndx_32f_C1R(src.data(), step, size, &min, &x, &y);
            EXPECT_TRUE(same(each.min, min)) << min;
            // Counting row by row makes the expected position hold for the three shapes: 99 is
            // (99, 0), (9, 9) or (0, 99).
            EXPECT_EQ(each.minAt, y * size.width + x);
            tzoiMaxIndx_32f_C1R(src.data(), step, size, &max, &x, &y);
            EXPECT_TRUE(same(each.max, max)) << max;
            EXPECT_EQ(each.maxAt, y * size.width + x);
        }
}

TEST(CountInRange, EveryForm)
{
// These forms take one pair of bounds by value, so the lambda passes the first entry of each
// array.
#define TZO_COUNT_IN_RANGE(name, T, layout)                                                                  \
    checkCount<T, layout>(#name,                                                                             \
                          [](const T* src, int step, TzoExtent size, int* counts, const T* lower,            \
                             const T* upper) { return name(src, step, size, counts, *lower, *upper); });
#define TZO_COUNT_IN_RANGES(name, T, layout) checkCount<T, layout>(#name, name);
#include "stats/countinrange.inc"
}

TEST(CountInRange, InfinityAndNaN)
{
    const Tzo32f src[] = {notANumber, -infinity, -0.0F, 0, 5, infinity};
    // A NaN pixel is not counted in any range. As the lower bound NaN excludes nothing else, so
    // NaN to 5 counts -infinity, both zeros and 5; as the upper bound it admits nothing. Neither
    // is reported as a bad range. -0 to -0 counts both zeros.
    const struct {
        Tzo32f lower, upper;
        int count;
    } cases[] = {{-infinity, infinity, 5},
                 {0, infinity, 4},
                 {-0.0F, -0.0F, 2},
                 {notANumber, 5, 4},
                 {0, notANumber, 0}};
    for (const auto& each : cases) {
        int count;
        EXPECT_EQ(StatusOk,
                  tzoiCountInRange_32f_C1R(src, sizeof(src), {6, 1}, &count, each.lower, each.upper));
        EXPECT_EQ(each.count, count) << each.lower << " to " << each.upper;
    }
}
