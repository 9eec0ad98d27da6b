/*
 * Runs image filters and checks their pixels, statuses and rounding. The included lists consist of
 * macro calls, so what a list tests depends on how TZO_FILTER and its relatives are defined where
 * it is included: the first three tests use the definitions at the top, and EveryPixelAlike
 * replaces them before it includes three of the lists again. The other tests call single functions
 * with input made for one property. Many anchors are the last element of the kernel, because the
 * window then starts at the pixel itself and reaches only right and down, so a source needs a
 * margin on those two sides alone.
 */
#include "tzoi/filter.h"

#include "support/linearfilter.h"

using namespace tzo::test;

#define TZO_FILTER(name, S, D, layout, K)                                                                    \
    checkFilter<tzo::layout, S, D, K>(#name, {1, 1}, name);                                                  \
    checkStatuses<tzo::layout, S, D, K>(#name, false, 3, name);
// The 64f form takes a work buffer as one more argument at the end. BufferSize below expects 0
// bytes for it, so null is passed here and in EveryPixelAlike.
#define TZO_FILTER_64F(name)                                                                                 \
    checkFilter<tzo::C1, Tzo64f, Tzo64f, Tzo64f>(                                                            \
        #name, {1, 1}, [](auto... arguments) { return name(arguments..., nullptr); });
#define TZO_FILTER_64F_SIZE(name)
// The row functions take one length and one anchor coordinate where the shared checks pass an
// extent and a point, so the lambda hands on the width and x and drops the height and y.
#define TZO_FILTER_ROW(name, T, layout, K)                                                                   \
    {                                                                                                        \
        const auto call = [](const T* src, int srcStep, T* dst, int dstStep, TzoExtent size, const K* k,     \
                             TzoExtent kernel, TzoCoord anchor) {                                            \
            return name(src, srcStep, dst, dstStep, size, k, kernel.width, anchor.x);                        \
        };                                                                                                   \
        checkFilter<tzo::layout, T, T, K>(#name, {1, 0}, call);                                              \
        checkStatuses<tzo::layout, T, T, K>(#name, false, 3, call);                                          \
    }
#define TZO_FILTER_COLUMN(name, T, layout, K)                                                                \
    {                                                                                                        \
        const auto call = [](const T* src, int srcStep, T* dst, int dstStep, TzoExtent size, const K* k,     \
                             TzoExtent kernel, TzoCoord anchor) {                                            \
            return name(src, srcStep, dst, dstStep, size, k, kernel.height, anchor.y);                       \
        };                                                                                                   \
        constexpr bool sizeFirst = tzo::layout::channels > 1 && !tzo::layout::keepsAlpha;                    \
        checkFilter<tzo::layout, T, T, K>(#name, {0, 1}, call);                                              \
        checkStatuses<tzo::layout, T, T, K>(#name, sizeFirst, 1, call);                                      \
    }

TEST(Filter, EveryForm)
{
#include "filter/filter.inc"
#include "filter/filter32f.inc"
}
TEST(Filter, EveryRow)
{
#include "filter/filterrow.inc"
#include "filter/filterrow32f.inc"
}
TEST(Filter, EveryColumn)
{
#include "filter/filtercolumn.inc"
#include "filter/filtercolumn32f.inc"
}

// Sums of floats depend on the order of additions, so this shows whether that ever changes: with the width,
// the position in a row, or the address.
template <class L, class T, class Call> void checkAlike(const char* name, Call call)
{
    // The source is 13 columns and rows larger than the result. A window starts at its pixel and
    // reaches 12 further, so the one for column 74 ends at column 86 of 88, and 13 taps down from
    // row 4 end at row 16 of 18.
    constexpr int width = 75, height = 5, taps = 13;
    std::vector<T> src((width + taps) * (height + taps) * L::channels), weights(taps * taps);
    RandomValues<T> values(1);
    for (T& value : src) value = values();
    for (T& weight : weights) weight = values();
    const int step = (width + taps) * L::channels * int{sizeof(T)};
    Canvas<T> all({width, height}, L::channels);
    ASSERT_EQ(StatusOk,
              call(src.data(), step, all.data(), all.step(), TzoExtent{width, height}, weights.data()));
    for (int y = 0; y < height; ++y)
        for (int x = 0; x < width; ++x) {
            // The pixel is computed again as an image of its own, from a source pointer moved to
            // it. It then has no neighbours in the call and mostly another alignment, yet must
            // come out equal to the last bit. Channels from L::used on are not compared.
            Canvas<T> one({1, 1}, L::channels);
            const T* from = src.data() + (y * (width + taps) + x) * L::channels;
            ASSERT_EQ(StatusOk, call(from, step, one.data(), one.step(), TzoExtent{1, 1}, weights.data()));
            for (int c = 0; c < L::used; ++c)
                ASSERT_EQ(all.get(x, y, c), one.get(0, 0, c)) << name << " " << x;
        }
}

TEST(Filter, EveryPixelAlike)
{
#undef TZO_FILTER
#undef TZO_FILTER_64F
#undef TZO_FILTER_ROW
#undef TZO_FILTER_COLUMN
#define TZO_FILTER(name, S, D, layout, K)                                                                    \
    checkAlike<tzo::layout, K>(#name, [](auto... image) { return name(image..., {13, 3}, {12, 2}); });
#define TZO_FILTER_64F(name)                                                                                 \
    checkAlike<tzo::C1, Tzo64f>(#name,                                                                       \
                                [](auto... image) { return name(image..., {13, 3}, {12, 2}, nullptr); });
#define TZO_FILTER_ROW(name, T, layout, K)                                                                   \
    checkAlike<tzo::layout, T>(#name, [](auto... image) { return name(image..., 13, 12); });
// Row and column functions take the 13 taps and the anchor 12 in the same places, so one
// definition serves both.
#define TZO_FILTER_COLUMN TZO_FILTER_ROW
#include "filter/filter.inc"
#include "filter/filtercolumn.inc"
#include "filter/filterrow.inc"
}

// Kernels that work memory holds, and those that are added in blocks.
TEST(Filter, SpecialValuesStayInTheirWindows)
{
    // Since the weights are equal, one vector serves both shapes: 3 x 3 uses the first 9 of them,
    // 11 x 61 all 671.
    const std::vector<Tzo32f> weights(11 * 61, 0.3F);
    for (const TzoExtent kernel : {TzoExtent{3, 3}, {11, 61}}) {
        checkStayInWindows<Tzo32f>("any shape", 3, kernel, [&](auto... image) {
            return tzoiFilter_32f_C3R(image..., weights.data(), kernel,
                                      {kernel.width - 1, kernel.height - 1});
        });
        checkStayInWindows<Tzo32f>("column", 1, {1, kernel.height}, [&](auto... image) {
            return tzoiFilterColumn_32f_C1R(image..., weights.data(), kernel.height, kernel.height - 1);
        });
    }
}

// Blocks keep the order of additions: a kernel gives the same bits with zeros behind its last products, which
// make it too large for a sliding window.
TEST(Filter, BlocksKeepTheOrder)
{
    const TzoExtent size{300, 30}, small{19, 24}, tall{19, 90};
    const auto src = Canvas<Tzo32f>({size.width + 18, size.height + 89}, 1).fill(RandomValues<Tzo32f>(1));
    std::vector<Tzo32f> weights(tall.width * tall.height);
    // The last weight belongs to the first pixel of a window, so zeros in front of the weights
    // meet the window's last rows. Here 19 * 66 = 1254 zeros come first, and the small kernel
    // begins right behind them.
    const int zeros = tall.width * (tall.height - small.height);
    std::generate(weights.begin() + zeros, weights.end(), RandomValues<Tzo32f>(2));
    Canvas<Tzo32f> slid(size, 1), blocked(size, 1);
    ASSERT_EQ(StatusOk, tzoiFilter_32f_C1R(src.data(), src.step(), slid.data(), slid.step(), size,
                                           &weights[zeros], small, {18, small.height - 1}));
    ASSERT_EQ(StatusOk, tzoiFilter_32f_C1R(src.data(), src.step(), blocked.data(), blocked.step(), size,
                                           weights.data(), tall, {18, tall.height - 1}));
    EXPECT_TRUE(slid == blocked);
}

// What sums become where no test of ordinary values looks.
TEST(Filter, Rounding)
{
    const auto one = [](auto filter, auto src, auto dst, Tzo32f weight) {
        filter(&src, 64, &dst, 64, TzoExtent{1, 1}, &weight, TzoExtent{1, 1}, TzoCoord{0, 0});
        return dst;
    };
    constexpr Tzo32f nan = std::numeric_limits<Tzo32f>::quiet_NaN(),
                     infinity = std::numeric_limits<Tzo32f>::infinity();
    // The product with a NaN weight is NaN, and what it becomes depends on the result type: 16u
    // gives 0, while the others here give the top of their range. Infinities go to the end of the
    // range on their side.
    EXPECT_EQ(255, one(tzoiFilter32f_8u_C1R, Tzo8u{1}, Tzo8u{}, nan));
    EXPECT_EQ(127, one(tzoiFilter32f_8s_C1R, Tzo8s{1}, Tzo8s{}, nan));
    EXPECT_EQ(0, one(tzoiFilter32f_16u_C1R, Tzo16u{1}, Tzo16u{}, nan));
    EXPECT_EQ(32767, one(tzoiFilter32f_8u16s_C1R, Tzo8u{1}, Tzo16s{}, nan));
    EXPECT_EQ(INT32_MAX, one(tzoiFilter32f_32s_C1R, Tzo32s{1}, Tzo32s{}, nan));
    EXPECT_EQ(INT32_MAX, one(tzoiFilter32f_32s_C1R, Tzo32s{1}, Tzo32s{}, infinity));
    EXPECT_EQ(INT32_MIN, one(tzoiFilter32f_32s_C1R, Tzo32s{1}, Tzo32s{}, -infinity));
    EXPECT_EQ(-32768, one(tzoiFilter32f_16s_C1R, Tzo16s{1}, Tzo16s{}, -infinity));
}

TEST(Filter, BufferSize)
{
    int size = 7;
    // The missing pointer is reported before the bad size and channel count. Failed calls leave
    // the 7 alone, and only the successful one writes.
    EXPECT_EQ(StatusNullPointer, tzoiFilterGetBufSize_64f_C1R({0, 0}, 0, nullptr));
    EXPECT_EQ(StatusBadSize, tzoiFilterGetBufSize_64f_C1R({3, 0}, 1, &size));
    EXPECT_EQ(StatusBadSize, tzoiFilterGetBufSize_64f_C1R({3, 3}, 0, &size));
    EXPECT_EQ(7, size);
    EXPECT_EQ(StatusOk, tzoiFilterGetBufSize_64f_C1R({3, 3}, 1, &size));
    EXPECT_EQ(0, size);
}
