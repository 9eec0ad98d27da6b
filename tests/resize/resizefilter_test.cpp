/*
 * Checks the resampling filter for bytes of one channel, whose size query, initialisation and run
 * have to be called in that order. The `resize` helper goes through all three for a whole picture,
 * and the tests judge its result by integer weights, by the same picture transposed, by a
 * continuous wave and by a double precision model. Columns are filtered before rows, and common
 * horizontal ratios use coarser weights than the vertical pass, so several tests look at the two
 * directions apart.
 */
#include "resize/resize_test.h"
#include "support/memory.h"
#include "tzoi/resample.h"

#include <numeric>

using namespace tzo::test;

namespace {

// The plan is built in `first` and then copied bytewise into the memory that the run gets, so a
// plan has to work at another address than the one it was initialised at. The size from the query
// is all the memory that either call is given.
Canvas<Tzo8u> resize(const Canvas<Tzo8u>& src, TzoExtent size, TzoResizeFilterType filter,
                     Placement place = {})
{
    Tzo32s bytes = -1;
    EXPECT_EQ(StatusOk, tzoiResizeFilterGetSize_8u_C1R(src.extent(), size, filter, &bytes));
    std::vector<Tzo8u> first(bytes);
    EXPECT_EQ(StatusOk, tzoiResizeFilterInit_8u_C1R(reinterpret_cast<TzoResizeFilterPlan*>(first.data()),
                                                    src.extent(), size, filter));
    Canvas<Tzo8u> dst(size, 1, place);
    const FencedCopy<Tzo8u> fenced(src, 1);
    EXPECT_EQ(StatusOk, withBuffer(bytes, [&](Tzo8u* copy) {
                  std::copy(first.begin(), first.end(), copy);
                  return tzoiResizeFilter_8u_C1R(fenced.data(), fenced.step, src.extent(), dst.data(),
                                                 dst.step(), size,
                                                 reinterpret_cast<TzoResizeFilterPlan*>(copy));
              }));
    EXPECT_TRUE(dst.intact());
    return dst;
}

} // namespace

// What a destination pixel is made of: weights in 1/512 vertically, and in common ratios in 1/256
// horizontally.
TEST(ResizeFilter, Weights)
{
    const struct {
        int src, dst; // a period
        TzoResizeFilterType filter;
        bool isAcross;
        int position, first; // the pixel in its period, and the source pixel that the first weight belongs to
        std::vector<int> weights;
    } cases[] = {
        {2, 1, TzoResizeFilterHann, false, 0, -4, {4, -12, -29, 66, 227, 227, 66, -29, -12, 4}},
        {2, 1, TzoResizeFilterLanczos, false, 0, -5, {2, 8, -17, -34, 69, 228, 228, 69, -34, -17, 8, 2}},
        {1, 2, TzoResizeFilterHann, false, 0, -3, {1, -24, 132, 453, -58, 8}},
        {1, 2, TzoResizeFilterHann, false, 1, -2, {8, -58, 453, 132, -24, 1}},
        {1, 2, TzoResizeFilterLanczos, false, 0, -3, {4, -35, 139, 457, -68, 15}},
        {1, 3, TzoResizeFilterHann, false, 1, 0, {512}},
        {3,
         1,
         TzoResizeFilterLanczos,
         false,
         0,
         -7,
         {2, 5, 0, -16, -25, 0, 65, 139, 172, 139, 65, 0, -25, -16, 0, 5, 2}},
        {10, 11, TzoResizeFilterHann, false, 5, 2, {4, -55, 307, 307, -55, 4}},
        {9, 5, TzoResizeFilterHann, false, 2, 0, {4, -20, -20, 148, 288, 148, -20, -20, 4}},
        {9, 7, TzoResizeFilterLanczos, false, 3, 1, {12, -49, 94, 398, 94, -49, 12}},
        {1, 2, TzoResizeFilterHann, true, 0, -2, {-12, 66, 227, -29, 4}},
        {5, 6, TzoResizeFilterLanczos, true, 2, -1, {5, -30, 127, 185, -38, 7}},
        {10, 11, TzoResizeFilterHann, true, 0, -2, {-2, 9, 256, -8, 1}},
        {11, 10, TzoResizeFilterLanczos, true, 9, 7, {3, -14, 31, 235, 9, -8}},
        {2, 1, TzoResizeFilterHann, true, 0, -4, {2, -6, -15, 33, 114, 114, 33, -15, -6, 2}},
        {3, 2, TzoResizeFilterHann, true, 0, -3, {2, -18, 27, 163, 102, -16, -5, 1}},
    };
    for (const auto& expected : cases) {
        SCOPED_TRACE(std::to_string(expected.src) + " to " + std::to_string(expected.dst));
        const int periods = 40, scale = std::accumulate(expected.weights.begin(), expected.weights.end(), 0);
        // The other side is 3 pixels before and after, and all lines along it are equal, so just
        // one direction contributes.
        const auto along = [&](int length) {
            return expected.isAcross ? TzoExtent{length, 3} : TzoExtent{3, length};
        };
        RandomValues<Tzo8u> random(1);
        std::vector<Tzo8u> pixels(periods * expected.src);
        std::generate(pixels.begin(), pixels.end(), random);
        const auto src = Canvas<Tzo8u>(along(periods * expected.src), 1).fill([&](int x, int y, int) {
            return pixels[expected.isAcross ? x : y];
        });
        const auto dst = resize(src, along(periods * expected.dst), expected.filter);
        for (int period = 0; period < periods; ++period) {
            // Half the scale makes the floor below round to nearest. At 2 to 1 with Hann, period 0
            // begins at source pixel -4: five weights fall on pixel 0 through the clamp, 4 - 12 -
            // 29 + 66 + 227 = 256, half of the 512.
            int sum = scale / 2;
            for (int k = 0; k < int(expected.weights.size()); ++k)
                sum +=
                    expected.weights[k] *
                    pixels[std::clamp<int>(period * expected.src + expected.first + k, 0, pixels.size() - 1)];
            const int at = period * expected.dst + expected.position;
            ASSERT_EQ(std::clamp<int>(std::floor(double(sum) / scale), 0, 255),
                      expected.isAcross ? dst.get(at, 1) : dst.get(1, at))
                << period;
        }
    }
}

// Common ratios take their coarse weights for whole blocks of periods. What remains is as in the vertical
// pass.
TEST(ResizeFilter, PeriodsBehindTheLastBlock)
{
    const struct {
        int src, dst, perBlock;
    } ratios[] = {{1, 2, 8}, {1, 3, 4}, {1, 4, 4}, {1, 5, 2}, {2, 3, 4}, {2, 5, 2}, {3, 4, 4},
                  {3, 5, 2}, {3, 8, 2}, {4, 5, 2}, {4, 9, 1}, {5, 6, 2}, {8, 9, 1}, {2, 1, 8},
                  {3, 1, 4}, {4, 1, 4}, {5, 1, 4}, {3, 2, 4}, {5, 2, 4}, {4, 3, 4}, {5, 3, 4},
                  {8, 3, 2}, {5, 4, 4}, {9, 4, 2}, {6, 5, 2}, {9, 8, 2}, {16, 9, 1}};
    for (const auto& ratio : ratios) {
        // One whole block and a second that lacks one period. For 2 to 1 that is 15 periods, 30
        // columns to 15, of which the first 8 take coarse weights and the last 7 don't.
        const int periods = 2 * ratio.perBlock - 1, from = periods * ratio.src, to = periods * ratio.dst,
                  rows = 70;
        const auto src = Canvas<Tzo8u>({from, rows}, 1).fill(RandomValues<Tzo8u>(1));
        // Transposed, the same ratio is applied by the vertical pass, which has the fine weights
        // throughout.
        const auto transposed =
            Canvas<Tzo8u>({rows, from}, 1).fill([&](int x, int y, int) { return src.get(y, x); });
        const auto dst = resize(src, {to, rows}, TzoResizeFilterLanczos);
        const auto fine = resize(transposed, {rows, to}, TzoResizeFilterLanczos);
        int coarsePeriods = 0;
        dst.each([&](int x, int y, int) {
            // The last differing column tells how far the coarse weights reach. At 1 to 2, a
            // difference in column 15 gives 15 / 2 + 1 = 8 periods. It takes many rows of random
            // values for the last coarse period to show a difference.
            if (dst.get(x, y) != fine.get(y, x)) coarsePeriods = std::max(coarsePeriods, x / ratio.dst + 1);
        });
        EXPECT_EQ(ratio.perBlock, coarsePeriods) << ratio.src << " to " << ratio.dst;
    }

    // Seventeen periods are two blocks of 8 and one left over. Pixel 10 is met in period 5 by the
    // coarse weight 114 / 256, and 255 * 114 / 256 rounds to 114. Pixel 32 is met in period 16 by
    // 227 / 512, which gives 113.
    const auto row =
        Canvas<Tzo8u>({34, 1}, 1).fill([](int x, int, int) -> Tzo8u { return x == 10 || x == 32 ? 255 : 0; });
    const auto half = resize(row, {17, 1}, TzoResizeFilterHann);
    EXPECT_EQ(114, half.get(5, 0));
    EXPECT_EQ(113, half.get(16, 0));
}

// Neither pair of lengths has a common divisor, so the row is one single period and an error in
// stepping through the source would build up along it. The wave rises by up to 33 per pixel, so a
// tolerance of 2 notices a shift of less than a tenth of a pixel.
TEST(ResizeFilter, LongPeriodsDoNotDrift)
{
    const auto wave = [](double x) { return 128 + 100 * std::sin(x / 3); };
    for (const auto& [from, to] : {std::pair{8192, 12289}, {30001, 20000}}) {
        const auto src =
            Canvas<Tzo8u>({from, 1}, 1).fill([&](int x, int, int) { return Tzo8u(std::lround(wave(x))); });
        const auto dst = resize(src, {to, 1}, TzoResizeFilterHann);
        // Centres map to centres, hence the halves. Six pixels at each end are left out because
        // the filter repeats the edge there; its 3 source pixels are 4.5 destination pixels in the
        // enlargement.
        for (int x = 6; x < to - 6; ++x)
            ASSERT_NEAR(wave((x + 0.5) * from / to - 0.5), dst.get(x, 0), 2) << x;
    }
}

TEST(ResizeFilter, AnySize)
{
    const Kernel hann{3, [](double x) {
                          return x == 0  ? 1
                                 : x < 3 ? std::sin(M_PI * x) / (M_PI * x) * (1 + std::cos(M_PI * x / 3)) / 2
                                         : 0.0;
                      }};
    // Indexed by the filter's constant below, so the order has to follow the constants' values.
    const Kernel kernels[] = {hann, {3, lanczos(3)}};
    const TzoExtent sizes[][2] = {{{1, 1}, {1, 1}},     {{1, 1}, {5, 3}},      {{13, 12}, {13, 12}},
                                  {{50, 37}, {50, 81}}, {{50, 37}, {19, 37}},  {{70, 33}, {111, 7}},
                                  {{300, 4}, {40, 9}},  {{31, 63}, {300, 63}}, {{31, 70}, {31, 63}}};
    int turn = 0;
    for (const auto& [srcSize, dstSize] : sizes)
        for (const int filter : {TzoResizeFilterHann, TzoResizeFilterLanczos}) {
            SCOPED_TRACE(text(srcSize) + " to " + text(dstSize));
            const Placement place = placements[turn++ % 2];
            const auto src = Canvas<Tzo8u>(srcSize, 1, placements[turn % 2]).fill(RandomValues<Tzo8u>(turn));
            const auto dst = resize(src, dstSize, filter, place);
            const auto weights = [&](int from, int to) {
                return weightsOf(from, to, 3, kernels[filter].weight, true);
            };
            const auto exact = resizeExactly(src, 1, weights(srcSize.width, dstSize.width),
                                             weights(srcSize.height, dstSize.height));
            // Each of the weights is off by up to half of 1/512, each pixel between the passes by a half.
            const double taps = 6 * (std::max(1.0, double(srcSize.width) / dstSize.width) +
                                     std::max(1.0, double(srcSize.height) / dstSize.height));
            // From 37 to 81 rows at equal width there are 12 taps, and the bound is 1 + 255 * 12 /
            // 1024, about 4. The 1 stands for two roundings, one after each pass.
            EXPECT_LE(largestError(dst, 1, exact), 1 + 255 * taps / 1024);
            // Columns first, then rows.
            const auto vertical = resize(src, {srcSize.width, dstSize.height}, filter);
            // The results are equal to the bit, so one call must round to bytes between its
            // passes, and a pass that keeps its length must change nothing.
            EXPECT_TRUE(dst == resize(vertical, dstSize, filter, place));
        }
}

// Several calls have more than one bad argument, and the status names the one that is checked
// first: for the query sizes, then the filter, then the pointer.
TEST(ResizeFilter, Statuses)
{
    Tzo32s bytes = -1;
    const TzoExtent size{8, 6}, half{4, 3};
    EXPECT_EQ(StatusBadSize, tzoiResizeFilterGetSize_8u_C1R({0, 1}, size, 5, nullptr));
    EXPECT_EQ(StatusNotSupported, tzoiResizeFilterGetSize_8u_C1R(size, size, 2, nullptr));
    EXPECT_EQ(StatusNullPointer, tzoiResizeFilterGetSize_8u_C1R(size, size, 1, nullptr));
    EXPECT_EQ(StatusBadSize, tzoiResizeFilterGetSize_8u_C1R({60000, 60000}, {60001, 60001}, 1, &bytes));
    EXPECT_EQ(StatusOk, tzoiResizeFilterGetSize_8u_C1R({640, 480}, {320, 240}, 0, &bytes));
    EXPECT_EQ(312 + 896 + 4 * 64 + (496) * 640 + (656 + 640) * 240, bytes);

    std::vector<Tzo8u> memory(100000), pixels(100), result(100);
    auto* const plan = reinterpret_cast<TzoResizeFilterPlan*>(memory.data());
    // For Init the pointer comes first, before the size and the filter.
    EXPECT_EQ(StatusNullPointer, tzoiResizeFilterInit_8u_C1R(nullptr, {0, 0}, size, 9));
    EXPECT_EQ(StatusNotSupported, tzoiResizeFilterInit_8u_C1R(plan, size, half, -1));
    for (const TzoExtent huge : {TzoExtent{1, 800000000}, {800000000, 1}, {INT32_MAX, INT32_MAX}}) {
        bytes = -1;
        EXPECT_EQ(StatusBadSize, tzoiResizeFilterGetSize_8u_C1R(huge, {1, 1}, 0, &bytes));
        EXPECT_EQ(StatusBadSize, tzoiResizeFilterGetSize_8u_C1R({1, 1}, huge, 0, &bytes));
        EXPECT_EQ(-1, bytes);
        EXPECT_EQ(StatusBadSize, tzoiResizeFilterInit_8u_C1R(plan, huge, {1, 1}, 0));
    }
    const auto run = [&](int srcStep, TzoExtent src, int dstStep, TzoExtent dst) {
        return tzoiResizeFilter_8u_C1R(pixels.data(), srcStep, src, result.data(), dstStep, dst, plan);
    };
    // The memory still holds zeros or what refused initialisations left, which must not pass for a
    // plan.
    EXPECT_EQ(StatusBadSpecId, run(8, size, 4, half));
    EXPECT_EQ(StatusOk, tzoiResizeFilterInit_8u_C1R(plan, size, half, 1));
    // The source's step is checked before its size, that before the destination's step, and the
    // destination's size comes last.
    EXPECT_EQ(StatusBadStep, run(0, {0, 1}, 0, half));
    EXPECT_EQ(StatusBadSize, run(8, {0, 1}, 0, half));
    EXPECT_EQ(StatusBadStep, run(8, size, 0, {0, 1}));
    EXPECT_EQ(StatusBadSize, run(8, size, 8, size)); // not the plan's
    EXPECT_EQ(StatusOk, run(8, size, 4, half));
}
