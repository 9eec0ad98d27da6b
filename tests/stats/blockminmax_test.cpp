/*
 * Compares block-wise minima and maxima with answers worked out pixel by pixel. One templated
 * routine runs for the functions in the included list: it fills an image, folds each pixel into
 * the cell of its block, then compares both grids and the two extremes of the whole image. After
 * that it passes bad arguments to see which error is reported first. A separate test fixes what
 * NaN does in floating-point images.
 */
#include "tzoi/stats.h"

#include "support/canvas.h"

#include <algorithm>
#include <cmath>
#include <gtest/gtest.h>

using namespace tzo::test;

namespace {

template <class T, class Call> void checkBlocks(const char* name, Call call)
{
    const struct {
        TzoExtent size, block;
    } cases[] = {{{1, 1}, {1, 1}},    {{17, 33}, {16, 16}},   {{100, 7}, {1, 1}},     {{100, 7}, {3, 2}},
                 {{50, 40}, {7, 40}}, {{64, 20}, {200, 200}}, {{9000, 3}, {4097, 2}}, {{9000, 3}, {30, 3}},
                 {{200, 2}, {2, 1}},  {{250, 2}, {6, 1}},     {{201, 2}, {8, 1}},     {{410, 2}, {16, 1}},
                 {{205, 2}, {5, 1}},  {{300, 2}, {37, 1}},    {{9000, 2}, {4100, 1}}, {{8200, 1}, {4, 1}}};
    for (const auto& [size, block] : cases) {
        SCOPED_TRACE(testing::Message() << name << " " << size.width << " x " << size.height << " in "
                                        << block.width << " x " << block.height);
        // The grid rounds up, so a block cut off by the right or bottom edge still has its own
        // cell: 17 x 33 in 16 x 16 gives 2 x 3 cells.
        const TzoExtent grid{(size.width - 1) / block.width + 1, (size.height - 1) / block.height + 1};
        Canvas<T> src(size, 1, {1, 5}), min(grid, 1, {1, 3}), max(grid, 1, {1, 5}), low(grid, 1, {1, 3}),
            high = max;
        src.fill(RandomValues<T>(block.width));
        // Each cell starts from the top left pixel of its block. That pixel lies inside the image
        // even where the rest of the block does not, so no artificial start value is needed.
        low.fill([&](int i, int j, int) { return src.get(i * block.width, j * block.height); });
        high.fill([&](int i, int j, int) { return src.get(i * block.width, j * block.height); });
        src.each([&](int x, int y, int) {
            const int i = x / block.width, j = y / block.height;
            low.set(i, j, 0, std::min(low.get(i, j), src.get(x, y)));
            high.set(i, j, 0, std::max(high.get(i, j), src.get(x, y)));
        });
        T least = src.get(0, 0), most = least;
        low.each([&](int i, int j, int) {
            least = std::min(least, low.get(i, j));
            most = std::max(most, high.get(i, j));
        });

        T globalMin, globalMax;
        ASSERT_EQ(StatusOk, call(src.data(), src.step(), size, min.data(), min.step(), max.data(), max.step(),
                                 block, &globalMin, &globalMax));
        ASSERT_TRUE(min == low);
        ASSERT_TRUE(max == high);
        ASSERT_EQ(least, globalMin);
        ASSERT_EQ(most, globalMax);

        // One side alone, and the extreme of the other.
        globalMax = 0;
        // The maximum of the whole image is expected although no grid of maxima is asked for, so
        // it cannot depend on that output. The reset before the call keeps the earlier result from
        // passing as a new one.
        ASSERT_EQ(StatusOk, call(src.data(), src.step(), size, min.data(), min.step(), nullptr, 0, block,
                                 nullptr, &globalMax));
        ASSERT_EQ(most, globalMax);
    }

    T src[4] = {}, min[4] = {}, max[4] = {}, least, most;
    // A row holds four values and tooShort is one value less. With blocks of 1 x 1 the two grids
    // need the same row length as the source.
    const int step = sizeof(src), tooShort = step - int{sizeof(T)};
    const TzoExtent size{4, 1}, one{1, 1}, none{0, 1};
    EXPECT_EQ(StatusNullPointer, call(nullptr, 0, none, min, 0, max, 0, none, &least, &most));
    EXPECT_EQ(StatusNullPointer, call(src, 0, none, nullptr, 0, nullptr, 0, none, &least, &most));
    // The steps are zero here too, so the size error has to win over the step error, just as a
    // null pointer wins over both.
    EXPECT_EQ(StatusBadSize, call(src, 0, none, min, 0, max, 0, one, &least, &most));
    EXPECT_EQ(StatusBadSize, call(src, 0, size, min, 0, max, 0, none, &least, &most));
    EXPECT_EQ(StatusBadStep, call(src, tooShort, size, min, step, max, step, one, &least, &most));
    EXPECT_EQ(StatusBadStep, call(src, step, size, min, tooShort, max, step, one, &least, &most));
    EXPECT_EQ(StatusBadStep, call(src, step, size, min, step, max, tooShort, one, &least, &most));
}

} // namespace

TEST(BlockMinMax, EveryForm)
{
#define TZO_BLOCK_MIN_MAX(name, T, layout) checkBlocks<T>(#name, name);
#include "stats/blockminmax.inc"
}

// NaN is the result only where there is no number.
TEST(BlockMinMax, NaN)
{
    const Tzo32f nan = std::nanf("");
    const Tzo32f src[] = {nan, 3, 5, nan, nan, nan, 7, nan, 6};
    Tzo32f min[3], max[3], least, most;
    tzoiBlockMinMax_32f_C1R(src, sizeof(src), {9, 1}, min, sizeof(min), max, sizeof(max), {3, 1}, &least,
                            &most);
    EXPECT_EQ(3, min[0]);
    EXPECT_EQ(5, max[0]);
    EXPECT_TRUE(std::isnan(min[1]) && std::isnan(max[1]));
    EXPECT_EQ(6, min[2]);
    EXPECT_EQ(7, max[2]);
    EXPECT_EQ(3, least);
    EXPECT_EQ(7, most);

    // The same in blocks of every kind: the first has no number, the second one infinity, the third one 2.
    for (const TzoExtent block : {TzoExtent{2, 1}, {8, 1}, {21, 1}, {4, 3}, {5000, 1}}) {
        Canvas<Tzo32f> image({3 * block.width, block.height}, 1);
        image.fill([&](int, int, int) { return nan; });
        image.set(block.width, 0, 0, INFINITY);
        image.set(3 * block.width - 1, block.height - 1, 0, 2);
        tzoiBlockMinMax_32f_C1R(image.data(), image.step(), image.extent(), min, 12, max, 12, block, &least,
                                &most);
        EXPECT_TRUE(std::isnan(min[0]) && std::isnan(max[0])) << block.width;
        // Infinity is a true minimum in the second block, so it cannot double as the mark of a
        // block without numbers.
        EXPECT_EQ((std::vector<Tzo32f>{INFINITY, INFINITY, 2, 2, 2, INFINITY}),
                  (std::vector{min[1], max[1], min[2], max[2], least, most}))
            << block.width;
        // Only the first block is measured now, so the whole image has no number and its extremes
        // must be NaN as well.
        tzoiBlockMinMax_32f_C1R(image.data(), image.step(), block, min, 12, max, 12, block, &least, &most);
        EXPECT_TRUE(std::isnan(least) && std::isnan(most)) << block.width;
    }
}
