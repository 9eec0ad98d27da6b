/*
 * Checks the median filters against slow reference code that gathers each window into a vector and
 * picks its middle value. The core is check: it fills a source with random pixels, computes the
 * wanted image, calls the filter and compares whole canvases. The helpers built on it adapt the
 * call and supply the reference for one family of filters, and macros run them over the included
 * lists. Further tests call filters directly to pin ties, NaN, the order of argument errors,
 * failed allocations and buffer sizes.
 */
#include "tzoi/median.h"

#include "support/core.h"
#include "support/linearfilter.h"
#include "support/memory.h"

#include <algorithm>
#include <cmath>
#include <limits>

using namespace tzo::test;

namespace {

// Works on a copy because nth_element reorders it. Index size / 2 is the middle of an odd count,
// such as 4 for 9 pixels, and the windows built here have odd counts. The vector must not be
// empty.
template <class T> T median(std::vector<T> values)
{
    std::nth_element(values.begin(), values.begin() + values.size() / 2, values.end());
    return values[values.size() / 2];
}

// Calls the filter on random pixels and compares all results with expected(at, channel), where at(i, j,
// channel) is the source value i pixels to the right of the result and j rows below. `mask` and `anchor` tell
// what it may read.
template <class L, class T>
void check(const char* name, TzoExtent size, TzoExtent mask, TzoCoord anchor, Placement placement, auto call,
           auto expected)
{
    // The window reaches anchor.x columns to the left of a result and mask.width - 1 - anchor.x to
    // the right, and rows likewise. The pair passed here is the right and lower reach: a 5 x 5
    // mask with anchor {4, 0} gives {0, 4}.
    Surroundings<T> src(size, L::channels, mask, {mask.width - 1 - anchor.x, mask.height - 1 - anchor.y},
                        placement.gap, placement.offset);
    RandomValues<T> random(size.width + mask.height);
    src.fill([&] { return random(); });
    Canvas<T> dst(size, L::channels, placement), wanted(size, L::channels, placement);
    dst.fill(RandomValues<T>(1));
    // Channels from L::used on are taken from dst, so the comparison also demands that the filter
    // leaves them alone. This fill must therefore come after that of dst and before the call.
    wanted.fill([&](int x, int y, int c) {
        const auto at = [&](int i, int j, int channel) { return src.get(x + i, y + j, channel); };
        return c < L::used ? expected(at, c) : dst.get(x, y, c);
    });
    ASSERT_EQ(StatusOk, call(src.region(), src.step, dst.data(), dst.step(), size));
    ASSERT_TRUE(dst == wanted) << name << " " << size.width << " x " << size.height << ", mask " << mask.width
                               << " x " << mask.height << ", offset " << placement.offset;
}

template <class L, class T>
void checkRectangle(const char* name, TzoExtent size, TzoExtent mask, TzoCoord anchor, Placement placement,
                    auto call)
{
    check<L, T>(
        name, size, mask, anchor, placement,
        [&](auto... arguments) { return call(arguments..., mask, anchor); },
        [&](auto at, int c) {
            std::vector<T> window;
            // Pixel (0, 0) of the mask lies at minus the anchor, so {0, 0} makes the window run
            // right and down from the result, while {2, 0} with a 3 x 1 mask covers the result's
            // own place and two to its left.
            for (int j = 0; j < mask.height; ++j)
                for (int i = 0; i < mask.width; ++i) window.push_back(at(i - anchor.x, j - anchor.y, c));
            return median(window);
        });
}

// Masks with sorting networks of their own, and others: wide, high, of a single line, and of more pixels than
// 16 bits count.
template <class L, class T> void checkRectangles(const char* name, auto call)
{
    // The last mask has 201 * 199 = 39999 pixels, more than the 32767 of a signed 16-bit count.
    const struct {
        TzoExtent size, mask;
        TzoCoord anchor;
    } cases[] = {{{5, 3}, {1, 1}, {0, 0}},    {{1, 1}, {3, 3}, {0, 2}},     {{70, 9}, {3, 3}, {1, 1}},
                 {{3, 17}, {5, 5}, {4, 0}},   {{33, 19}, {5, 5}, {2, 2}},   {{35, 18}, {7, 7}, {3, 3}},
                 {{34, 3}, {9, 9}, {8, 1}},   {{36, 5}, {11, 11}, {0, 10}}, {{40, 2}, {3, 1}, {2, 0}},
                 {{2, 3}, {5, 1}, {1, 0}},    {{33, 3}, {1, 3}, {0, 0}},    {{6, 2}, {1, 5}, {0, 4}},
                 {{140, 3}, {7, 1}, {3, 0}},  {{3, 70}, {1, 9}, {0, 8}},    {{67, 5}, {3, 5}, {1, 2}},
                 {{9, 66}, {11, 3}, {0, 1}},  {{2, 18}, {1, 27}, {0, 3}},   {{3, 2}, {29, 1}, {3, 0}},
                 {{140, 2}, {33, 1}, {3, 0}}, {{3, 70}, {5, 13}, {1, 2}},   {{2, 2}, {201, 199}, {100, 99}}};
    for (const auto& c : cases)
        checkRectangle<L, T>(name, c.size, c.mask, c.anchor, c.size.width % 2 ? Placement{1, 5} : Placement{},
                             call);
}

// The filter, with a buffer of the reported size.
template <class T, class... Rest> auto buffered(TzoResultCode(TZO_CALL* filter)(const T*, Rest...))
{
    return [filter](const T* src, int srcStep, T* dst, int dstStep, TzoExtent size, TzoExtent mask,
                    TzoCoord anchor) {
        const auto query =
            sizeof(T) == 4 ? tzoiFilterMedianGetBufferSize_32f : tzoiFilterMedianGetBufferSize_64f;
        int bytes = 0;
        // Asks for one pixel and one channel whatever the real call uses, so the filter has to
        // manage larger regions and three channels with memory that follows from the mask alone.
        EXPECT_EQ(StatusOk, query({1, 1}, mask, 1, &bytes));
        return withBuffer(bytes, [&](Tzo8u* buffer) {
            return filter(src, srcStep, dst, dstStep, size, mask, anchor, buffer);
        });
    };
}

// Centred masks that hold the pixels where isInside(i, j) is true.
template <class L, class T> void checkMask(const char* name, TzoMaskCode code, auto call, auto isInside)
{
    // The tens of the code are the width and the units the height: 13 is one pixel wide and three
    // high.
    const TzoExtent mask{code / 10, code % 10};
    const TzoCoord middle{mask.width / 2, mask.height / 2};
    for (const TzoExtent size : {TzoExtent{1, 1}, TzoExtent{71, 3}, TzoExtent{4, 18}})
        check<L, T>(
            name, size, mask, middle, {1, 5}, [&](auto... arguments) { return call(arguments..., code); },
            [&](auto at, int c) {
                std::vector<T> window;
                for (int j = -middle.y; j <= middle.y; ++j)
                    for (int i = -middle.x; i <= middle.x; ++i)
                        if (isInside(i, j)) window.push_back(at(i, j, c));
                return median(window);
            });
}

// The same, and the codes and arguments that are refused.
template <class L, class T>
void checkMasks(const char* name, TzoMaskCode small, TzoMaskCode large, auto call, auto isInside)
{
    checkMask<L, T>(name, small, call, isInside);
    checkMask<L, T>(name, large, call, isInside);

    // One pixel without neighbours is enough only because every call below must be refused before
    // it reads a window.
    const T src[L::channels] = {};
    T dst[L::channels] = {};
    // The calls before the loop carry two faults each, and the first check must win: null pointers
    // before an empty size, the size before a step of 0, and the steps before mask code 0.
    EXPECT_EQ(StatusNullPointer, call(nullptr, 9, dst, 9, {0, 1}, small)) << name;
    EXPECT_EQ(StatusNullPointer, call(src, 9, nullptr, 9, {0, 1}, small)) << name;
    EXPECT_EQ(StatusBadSize, call(src, 0, dst, 9, {0, 1}, small)) << name;
    EXPECT_EQ(StatusBadSize, call(src, 0, dst, 9, {1, 0}, small)) << name;
    EXPECT_EQ(StatusBadStep, call(src, 0, dst, 9, {1, 1}, 0)) << name;
    EXPECT_EQ(StatusBadStep, call(src, 9, dst, 0, {1, 1}, 0)) << name;
    for (const TzoMaskCode mask : {0, 11, 13, 15, 31, 33, 51, 55, 77}) {
        if (mask == small || mask == large) continue;
        EXPECT_EQ(StatusBadMaskSize, call(src, 9, dst, 9, {1, 1}, mask)) << name;
    }
}

// Reference for filters that choose a whole pixel: the one with the least sum of absolute
// differences to the pixels of its window. The search is repeated for each channel but does not
// depend on it, so the channels of a result come from the same pixel.
template <class L, class T> void checkColours(const char* name, auto call)
{
    for (const TzoMaskCode code : {TzoMask3x3, TzoMask5x5})
        for (const TzoExtent size : {TzoExtent{1, 2}, TzoExtent{37, 3}}) {
            const int side = code % 10, radius = side / 2;
            check<L, T>(
                name, size, {side, side}, {radius, radius}, {1, 5},
                [&](auto... arguments) { return call(arguments..., code); },
                [&](auto at, int channel) {
                    double least = std::numeric_limits<double>::infinity();
                    T nearest{};
                    for (int index = 0; index < side * side; ++index) {
                        double sum = 0;
                        // Only the first three channels count towards the distance, whatever else
                        // the layout holds.
                        for (int other = 0; other < side * side; ++other)
                            for (int c = 0; c < 3; ++c)
                                sum += std::abs(at(index % side - radius, index / side - radius, c) -
                                                at(other % side - radius, other / side - radius, c));
                        // An equal sum does not replace the earlier pixel, so ties go to the first
                        // in row order.
                        if (sum >= least) continue;
                        least = sum;
                        nearest = at(index % side - radius, index / side - radius, channel);
                    }
                    return nearest;
                });
        }
}

} // namespace

#define TZO_FILTER_MEDIAN(name, T, layout) checkRectangles<tzo::layout, T>(#name, name);
#define TZO_FILTER_MEDIAN_BUFFER(name, T, layout) checkRectangles<tzo::layout, T>(#name, buffered(name));
TEST(FilterMedian, Rectangles)
{
#include "median/filtermedian.inc"
}

// Small masks share networks of larger ones; the others are one step beyond.
TEST(FilterMedian, EverySmallMask)
{
    for (int height = 1; height <= 33; height += 2)
        for (int width = 1; width <= 33; width += 2) {
            // Leaves out masks that are both large and long: 3 x 17 with 51 pixels stays, 3 x 19
            // with 57 goes, and 13 x 13 stays because no side exceeds 13.
            if (width * height > 51 && std::max(width, height) > 13) continue;
            checkRectangle<tzo::C1, Tzo16s>("16s", {17, 3}, {width, height}, {0, 0}, {},
                                            tzoiFilterMedian_16s_C1R);
            checkRectangle<tzo::C1, Tzo32f>("32f", {9, 2}, {width, height}, {0, 0}, {},
                                            tzoiFilterMedian_32f_C1R);
        }
}

// The largest mask that works on the stack and the next, in regions of several tiles.
TEST(FilterMedian, TilesFitTheBuffer)
{
    for (const int side : {47, 49}) {
        const TzoExtent mask{side, side};
        checkRectangle<tzo::C3, Tzo32f>("32f", {20, 2}, mask, {1, 1}, {}, buffered(tzoiFilterMedian_32f_C3R));
        checkRectangle<tzo::C1, Tzo64f>("64f", {2, 70}, mask, {1, 1}, {}, buffered(tzoiFilterMedian_64f_C1R));
    }
    checkRectangle<tzo::C3, Tzo8u>("8u", {500, 1}, {31, 31}, {1, 1}, {}, tzoiFilterMedian_8u_C3R);
    // The 32f filter must also accept a null buffer and still give full results, here with 65
    // pixels under the mask.
    checkRectangle<tzo::C4, Tzo32f>("no buffer", {5, 2}, {13, 5}, {1, 1}, {}, [](auto... arguments) {
        return tzoiFilterMedian_32f_C4R(arguments..., nullptr);
    });
}

// All pixels under the largest mask that 16 bits count fall into one bin.
TEST(FilterMedian, BlackImage)
{
    // 181 * 181 = 32761 is the largest odd square within 32767. Two results side by side need one
    // more column, hence rows of 182.
    const std::vector<Tzo8u> black(182 * 181);
    Tzo8u dst[] = {1, 1};
    EXPECT_EQ(StatusOk, tzoiFilterMedian_8u_C1R(black.data(), 182, dst, 2, {2, 1}, {181, 181}, {0, 0}));
    EXPECT_TRUE(dst[0] == 0 && dst[1] == 0);
}

#define TZO_FILTER_MEDIAN_HORIZ(name, T, layout)                                                             \
    checkMasks<tzo::layout, T>(#name, TzoMask3x1, TzoMask5x1, name, [](int, int) { return true; });
#define TZO_FILTER_MEDIAN_VERT(name, T, layout)                                                              \
    checkMasks<tzo::layout, T>(#name, TzoMask1x3, TzoMask1x5, name, [](int, int) { return true; });
// Only the middle row and column count: 5 pixels of a 3 x 3 mask and 9 of a 5 x 5.
#define TZO_FILTER_MEDIAN_CROSS(name, T, layout)                                                             \
    checkMasks<tzo::layout, T>(#name, TzoMask3x3, TzoMask5x5, name, [](int i, int j) { return !i || !j; });
TEST(FilterMedian, LinesAndCrosses)
{
#include "median/filtermediancross.inc"
#include "median/filtermedianhoriz.inc"
#include "median/filtermedianvert.inc"
}

#define TZO_FILTER_MEDIAN_COLOR(name, T, layout) checkColours<tzo::layout, T>(#name, name);
TEST(FilterMedian, WholePixels)
{
#include "median/filtermediancolor.inc"
    // Of two colours with the same distance to all others, the first.
    const Tzo8u src[] = {0, 0, 30, 0, 10, 0, 10, 0, 0,  0, 10, 0, 10, 0,
                         0, 0, 10, 0, 10, 0, 0,  0, 10, 0, 10, 0, 0};
    // After (0, 0, 30) the pixels alternate between (0, 10, 0) and (10, 0, 0), four of each. Both
    // have the sum 4 * 20 + 40 = 120, so the earlier one wins and puts 10 into channel 1, although
    // the centre at src + 12 is (10, 0, 0).
    Tzo8u dst[3];
    EXPECT_EQ(StatusOk, tzoiFilterMedianColor_8u_C3R(src + 12, 9, dst, 3, {1, 1}, TzoMask3x3));
    EXPECT_EQ(10, dst[1]);
    // Infinite pixels are far from all others, and from each other.
    Tzo32f pixels[27], median[3];
    // The six values make two infinite pixels, and the other seven hold 1. In plain sums those
    // seven reach infinity too, through the first two, yet one of them has to be the result.
    std::fill(std::fill_n(pixels, 6, INFINITY), std::end(pixels), 1.0F);
    EXPECT_EQ(StatusOk, tzoiFilterMedianColor_32f_C3R(pixels + 12, 36, median, 12, {1, 1}, TzoMask3x3));
    EXPECT_EQ(1, median[0]);
    EXPECT_EQ(StatusBadMaskSize, tzoiFilterMedianColor_8u_C3R(src + 12, 9, dst, 3, {1, 1}, TzoMask3x1));
}

TEST(FilterMedian, WeightedCentre)
{
    // From weight 9 on the centre fills more than half of the window, 9 of 17 places, and is
    // itself the median.
    for (const int weight : {1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 1000})
        check<tzo::C1, Tzo8u>(
            "weighted", {37, 6}, {3, 3}, {1, 1}, {1, 5},
            [&](auto... arguments) {
                const auto status = tzoiFilterMedianWeightedCenter3x3_8u_C1R(arguments..., weight);
                return status == (weight % 2 ? StatusOk : WarningEvenWeight) ? StatusOk : status;
            },
            [&](auto at, int) {
                // The loop below adds the centre once, so weight - 1 further copies go in, rounded
                // down to an even number to keep the count odd. Weights 5 and 6 both add 4, for 13
                // values in all.
                std::vector<Tzo8u> window((weight - 1) / 2 * 2, at(0, 0, 0));
                for (int i = 0; i < 9; ++i) window.push_back(at(i % 3 - 1, i / 3 - 1, 0));
                return median(window);
            });
    Tzo8u pixel = 0;
    EXPECT_EQ(StatusBadWeight, tzoiFilterMedianWeightedCenter3x3_8u_C1R(&pixel, 1, &pixel, 1, {1, 1}, 0));
}

// Floating-point values have a total order, in networks (3 x 5) and beyond them (5 x 13).
template <class T> void checkTotalOrder(auto filter)
{
    for (const TzoExtent mask : {TzoExtent{3, 5}, TzoExtent{7, 3}, TzoExtent{1, 9}, TzoExtent{5, 13}}) {
        const int area = mask.width * mask.height;
        // Spreads count copies of value over a window that fills the source exactly. The areas
        // must be odd for i * 2 % area to reach new places each time: for 9 it goes 0, 2, 4, 6, 8,
        // 1. An even area would hit places twice and set too few copies.
        const auto medianOf = [&](int count, T value, T rest) {
            std::vector<T> window(area, rest);
            for (int i = 0; i < count; ++i) window[i * 2 % area] = value;
            T result = 1;
            EXPECT_EQ(StatusOk, filter(window.data(), mask.width * sizeof(T), &result, sizeof(T),
                                       TzoExtent{1, 1}, mask, TzoCoord{0, 0}));
            return result;
        };
        constexpr T nan = std::numeric_limits<T>::quiet_NaN(), infinity = std::numeric_limits<T>::infinity();
        // For area 9, half is 4. Five copies are a majority and thus the median wherever the order
        // puts them, while four leave it to the other value. Trying both sides of this limit can
        // reveal a lost copy, as when a minimum and maximum take -0.0 and 0.0 for equal or drop a
        // NaN.
        const int half = area / 2;
        EXPECT_TRUE(std::signbit(medianOf(half + 1, -0.0, 0.0))) << area;
        EXPECT_FALSE(std::signbit(medianOf(half, -0.0, 0.0))) << area;
        EXPECT_EQ(infinity, medianOf(half, nan, infinity)) << area;
        EXPECT_EQ(-infinity, medianOf(half, -nan, -infinity)) << area;
        EXPECT_TRUE(std::isnan(medianOf(half + 1, nan, 5))) << area;
    }
}
TEST(FilterMedian, ZerosAndNaN)
{
    checkTotalOrder<Tzo32f>(tzoiFilterMedian_32f_C1R);
    checkTotalOrder<Tzo64f>(buffered(tzoiFilterMedian_64f_C1R));
}

TEST(FilterMedian, Arguments)
{
    // Three rows of four pixels at 12 bytes, just what two results under a 3 x 3 mask with anchor
    // {0, 0} read.
    const Tzo32f src[3 * 4 * 3] = {};
    const auto status = [&](const Tzo32f* from, int srcStep, int dstStep, TzoExtent size, TzoExtent mask,
                            TzoCoord anchor) {
        // The 5 must survive a refused call, and a successful one replaces it with the median of
        // zeros.
        Tzo32f dst[3 * 2] = {5};
        const auto result =
            tzoiFilterMedian_32f_C3R(from, srcStep, dst, dstStep, size, mask, anchor, nullptr);
        EXPECT_EQ(result == StatusOk ? 0 : 5, dst[0]);
        return result;
    };
    EXPECT_EQ(StatusOk, status(src, 48, 24, {2, 1}, {3, 3}, {0, 0}));
    // Second faults again fix the order of the checks: pointers, size, steps that are not
    // positive, mask, anchor, and last a step shorter than a row.
    EXPECT_EQ(StatusNullPointer, status(nullptr, 48, 24, {0, 1}, {3, 3}, {0, 0}));
    EXPECT_EQ(StatusBadSize, status(src, 0, 24, {2, 0}, {3, 3}, {0, 0}));
    EXPECT_EQ(StatusBadStep, status(src, 0, 24, {2, 1}, {4, 3}, {0, 0}));
    EXPECT_EQ(StatusBadStep, status(src, 48, -24, {2, 1}, {4, 3}, {0, 0}));
    for (const TzoExtent mask : {TzoExtent{4, 3}, TzoExtent{3, 2}, TzoExtent{-1, 3}, TzoExtent{3, 0}})
        EXPECT_EQ(StatusBadMaskSize, status(src, 48, 24, {2, 1}, mask, {9, 0}));
    for (const TzoCoord anchor : {TzoCoord{3, 0}, TzoCoord{0, 3}, TzoCoord{-1, 0}, TzoCoord{0, -1}})
        EXPECT_EQ(StatusBadAnchor, status(src, 47, 24, {2, 1}, {3, 3}, anchor));
    // Two results under three columns read 2 + 3 - 1 = 4 pixels of 12 bytes, so 47 is one byte
    // short.
    EXPECT_EQ(StatusBadStep, status(src, 47, 24, {2, 1}, {3, 3}, {0, 0})); // shorter than a row

    Tzo64f value = 0;
    // Unlike the 32f filter above, this one insists on its buffer, and reports the missing one
    // before the empty size.
    EXPECT_EQ(StatusNullPointer,
              tzoiFilterMedian_64f_C1R(&value, 8, &value, 8, {0, 1}, {1, 1}, {0, 0}, nullptr));
}

TEST(FilterMedian, Memory)
{
    // With 7 everywhere the median is 7 under any mask, so a 0 left in dst shows that nothing was
    // written.
    const std::vector<Tzo8u> src(40 * 40, 7);
    const std::vector<Tzo16u> words(40 * 40, 7);
    checkOutOfMemory([&] {
        Tzo8u dst[4] = {};
        const auto status = tzoiFilterMedian_8u_C1R(src.data(), 40, dst, 2, {2, 2}, {13, 13}, {0, 0});
        EXPECT_EQ(status ? 0 : 7, dst[0]);
        return status;
    });
    checkOutOfMemory([&] {
        Tzo16u dst[4] = {};
        const auto status = tzoiFilterMedian_16u_C1R(words.data(), 80, dst, 4, {2, 2}, {1, 33}, {0, 0});
        EXPECT_EQ(status ? 0 : 7, dst[0]);
        return status;
    });
    // More pixels than the engines count.
    Tzo16u dst = 0;
    constexpr TzoExtent huge{INT32_MAX, INT32_MAX};
    // A step of 2 is far shorter than such a row, so the mask's pixel count must be judged before
    // the row length. The anchors lie inside their masks, since a bad anchor is another error.
    EXPECT_EQ(StatusNoMemory,
              tzoiFilterMedian_16u_C1R(words.data(), 2, &dst, 2, huge, huge, {INT32_MAX / 2, INT32_MAX / 2}));
    EXPECT_EQ(StatusNoMemory, tzoiFilterMedian_8u_C1R(src.data(), 1, (Tzo8u*)&dst, 1, {1, 1}, {3, INT32_MAX},
                                                      {1, INT32_MAX / 2}));
}

TEST(FilterMedian, BufferSizes)
{
    int bytes = 0;
    const auto sizeOf = [&](auto query, TzoExtent mask, Tzo32u channels) {
        EXPECT_EQ(StatusOk, query(TzoExtent{9, 9}, mask, channels, &bytes));
        return bytes;
    };
    // One float for each pixel of the mask, 5 * 7 * 4 = 140; the three channels add nothing.
    EXPECT_EQ(140, sizeOf(tzoiFilterMedianGetBufferSize_32f, {5, 7}, 3));
    EXPECT_EQ(4 * 47 * 47, sizeOf(tzoiFilterMedianGetBufferSize_32f, {47, 47}, 3));
    // The 64f sizes follow 136 * (area + 1): 272 for one pixel and 136 * 26 = 3536 for 5 x 5, even
    // with four channels.
    EXPECT_EQ(136 * (201 * 199 + 1), sizeOf(tzoiFilterMedianGetBufferSize_64f, {201, 199}, 1));
    EXPECT_EQ(272, sizeOf(tzoiFilterMedianGetBufferSize_64f, {1, 1}, 1));
    EXPECT_EQ(3536, sizeOf(tzoiFilterMedianGetBufferSize_64f, {5, 5}, 4));
    for (const auto query : {tzoiFilterMedianGetBufferSize_32f, tzoiFilterMedianGetBufferSize_64f}) {
        EXPECT_EQ(StatusNullPointer, query({0, 9}, {5, 7}, 1, nullptr));
        EXPECT_EQ(StatusBadSize, query({0, 9}, {4, 7}, 1, &bytes));
        EXPECT_EQ(StatusBadMaskSize, query({9, 9}, {5, 6}, 2, &bytes));
        EXPECT_EQ(StatusBadChannelCount, query({9, 9}, {5, 7}, 2, &bytes));
        // The mask has 4294836225 pixels, so even one byte for each exceeds an int, and the query
        // must refuse instead of reporting a wrapped size.
        EXPECT_EQ(StatusBadSize, query({9, 9}, {65535, 65535}, 1, &bytes));
    }
}
