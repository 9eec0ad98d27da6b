/*
 * Checks a bilateral filter for 8-bit images against the same weighted mean computed directly for
 * each pixel. A case runs in the order that the functions need: get the buffer size, initialise
 * the buffer, filter with it. One test puts a range of kernels, spacings and placements through
 * this; the other covers the error codes, which of several wrong arguments is reported first, and
 * that a refused size leaves the output as it was.
 */
#include "tzoi/restore.h"

#include "support/linearfilter.h"
#include "support/memory.h"

#include <algorithm>
#include <climits>
#include <cmath>

namespace {

using tzo::test::Canvas, tzo::test::Placement, tzo::test::Surroundings, tzo::test::withBuffer;

struct Case {
    TzoBilateralFilterType filter;
    TzoExtent size, kernel;
    int step;
    double steps; // that weights have from 0 to 1, or 0 for many
};

void check(const Case& test, Placement placement, double intensity, double spatial)
{
    const auto [filter, size, kernel, step, steps] = test;
    const int right = kernel.width / 2, below = kernel.height / 2;
    Surroundings<Tzo8u> src(size, 1, kernel, {right, below}, placement.gap, placement.offset);
    std::mt19937 random(size.width);
    int next = 0;
    // Runs of values from 0 to 49 alternate with runs from 80 to 129, ten at a time, which gives
    // edges to keep and noise to smooth.
    src.fill([&] { return static_cast<Tzo8u>(++next % 20 / 10 * 80 + random() % 50); });
    Canvas<Tzo8u> dst(size, 1, placement);

    int bytes = 0;
    ASSERT_EQ(StatusOk, tzoiFilterBilateralGetBufSize_8u_C1R(filter, size, kernel, &bytes));
    std::vector<Tzo8u> buffer(bytes + 1);
    ASSERT_EQ(StatusOk,
              tzoiFilterBilateralInit_8u_C1R(filter, kernel, static_cast<Tzo32f>(intensity),
                                             static_cast<Tzo32f>(spatial), step, buffer.data() + 1));
    // The filter gets a copy of the initialised buffer in other memory, so what was stored must
    // not depend on its address.
    ASSERT_EQ(StatusOk, withBuffer(bytes, [&](Tzo8u* moved) {
                  std::copy(buffer.begin() + 1, buffer.end(), moved);
                  return tzoiFilterBilateral_8u_C1R(src.region(), src.step, dst.data(), dst.step(), test.size,
                                                    test.kernel, moved);
              }));
    ASSERT_TRUE(dst.intact());

    // From this limit on weights count as zero, for differences and distances alike. An intensity
    // of 1.5 with a 3 x 3 kernel gives floor(4.25) + 1 = 5. The limit is at least 1, so the centre
    // pixel, with difference and distance 0, always counts and the sum of weights cannot be zero.
    const double limit =
        std::floor(std::sqrt(intensity * 1.42 * (std::log(kernel.width * kernel.height) + 6.3))) + 1;
    dst.each([&](int x, int y, int) {
        double sum = 0, weights = 0;
        // Starts at a multiple of the step so that the loop meets the centre: a half-width of 4
        // with step 3 visits -3, 0 and 3, not -4, -1 and 2.
        for (int v = -(below / step * step); v <= below; v += step)
            for (int u = -(right / step * step); u <= right; u += step) {
                const double difference = src.get(x + u, y + v, 0) - src.get(x, y, 0);
                // Distance goes by square rings: a diagonal neighbour is as near as one directly
                // beside the centre.
                const int distance = std::max(std::abs(u), std::abs(v));
                double weight = std::exp(-difference * difference / (2 * intensity) -
                                         distance * distance / (2 * spatial));
                if (std::abs(difference) >= limit || distance >= limit) weight = 0;
                // With 16 steps a weight of 0.04 becomes 1/16 and one of 0.03 becomes 0.
                if (steps > 0) weight = std::nearbyint(weight * steps) / steps;
                sum += weight * src.get(x + u, y + v, 0);
                weights += weight;
            }
        ASSERT_NEAR(sum / weights, dst.get(x, y), 0.5001)
            << x << ", " << y << ", kernel " << kernel.width << " x " << kernel.height << ", step " << step;
    });
}

} // namespace

TEST(FilterBilateral, SmoothsBetweenEdges)
{
    constexpr double fine = 1 << 14, coarse = 1 << 4;
    for (const Case& test :
         {Case{TzoBilateralGauss, {1, 1}, {1, 1}, 1, 0}, Case{TzoBilateralGauss, {40, 6}, {3, 3}, 1, fine},
          Case{TzoBilateralGauss, {17, 9}, {9, 9}, 1, fine},
          Case{TzoBilateralGauss, {17, 9}, {9, 9}, 2, fine}, Case{TzoBilateralGauss, {9, 7}, {11, 11}, 1, 0},
          Case{TzoBilateralGauss, {33, 5}, {7, 5}, 1, 0}, Case{TzoBilateralGauss, {33, 5}, {7, 7}, 3, 0},
          Case{TzoBilateralGauss, {2, 1}, {511, 511}, 1, 0},
          Case{TzoBilateralGaussFast, {33, 5}, {5, 5}, 1, coarse},
          Case{TzoBilateralGaussFast, {33, 5}, {5, 5}, 2, coarse},
          Case{TzoBilateralGaussFast, {16, 2}, {9, 9}, 1, coarse},
          Case{TzoBilateralGaussFast, {15, 2}, {9, 9}, 1, 0},
          Case{TzoBilateralGauss, {150, 2}, {15, 15}, 1, 0}, // strips, and more weights than they cache
          Case{TzoBilateralGaussFast, {33, 5}, {5, 3}, 1, 0}})
        for (const Placement placement : {Placement{}, Placement{1, 5}}) {
            // Both parameters are squared deviations: at 400, a difference of 80 has the weight
            // exp(-8), about 0.0003.
            check(test, placement, 400, 6);
            check(test, placement, 1.5, 100); // near differences only, and near pixels
        }
    // The limit comes to 1 here, so only the centre pixel counts and the image must come out
    // unchanged.
    check({TzoBilateralGauss, {20, 3}, {3, 3}, 1, fine}, {}, 1e-40, 6); // its reciprocal is no float
}

TEST(FilterBilateral, Errors)
{
    int size = 0;
    // Each of these calls puts right one more argument than the one before, which pins down the
    // order of the checks.
    EXPECT_EQ(StatusNullPointer, tzoiFilterBilateralGetBufSize_8u_C1R(0, {0, 1}, {0, 1}, nullptr));
    EXPECT_EQ(StatusBadSize, tzoiFilterBilateralGetBufSize_8u_C1R(0, {0, 1}, {0, 1}, &size));
    EXPECT_EQ(StatusBadMaskSize, tzoiFilterBilateralGetBufSize_8u_C1R(0, {1, 1}, {0, 1}, &size));
    EXPECT_EQ(StatusNotSupported, tzoiFilterBilateralGetBufSize_8u_C1R(0, {1, 1}, {1, 1}, &size));
    EXPECT_EQ(StatusOk, tzoiFilterBilateralGetBufSize_8u_C1R(100, {100, 100}, {5, 5}, &size));
    EXPECT_EQ(3753, size);
    EXPECT_EQ(StatusOk, tzoiFilterBilateralGetBufSize_8u_C1R(101, {1, 1}, {3, 3}, &size));
    EXPECT_EQ(2337, size);

    // Just as many bytes as the last call reported, so the two numbers change together. The zeros
    // matter too: filtering before an initialisation has succeeded must be refused.
    Tzo8u buffer[2337] = {}, pixels[25] = {}, dst = 0;
    const auto init = [&](int filter, TzoExtent kernel, Tzo32f intensity, Tzo32f spatial, int step) {
        return tzoiFilterBilateralInit_8u_C1R(filter, kernel, intensity, spatial, step, buffer);
    };
    EXPECT_EQ(StatusNullPointer, tzoiFilterBilateralInit_8u_C1R(0, {0, 1}, 0, 1, 1, nullptr));
    EXPECT_EQ(StatusBadMaskSize, init(0, {0, 1}, 0, 1, 1));
    EXPECT_EQ(StatusBadArgument, init(0, {3, 3}, 0, 1, 1));
    EXPECT_EQ(StatusBadArgument, init(0, {3, 3}, 1, 0, 1));
    EXPECT_EQ(StatusBadArgument, init(0, {3, 3}, 1, 1, 0));
    EXPECT_EQ(StatusNotSupported, init(0, {3, 3}, 1, 1, 1));
    EXPECT_EQ(StatusBadMaskSize, init(100, {513, 1}, 1, 1, 1));

    const auto filter = [&](const Tzo8u* src, TzoExtent size, int step, TzoExtent kernel) {
        return tzoiFilterBilateral_8u_C1R(src, step, &dst, 1, size, kernel, buffer);
    };
    EXPECT_EQ(StatusBadSpecId, filter(pixels, {1, 1}, 5, {9, 9}));
    ASSERT_EQ(StatusOk, init(100, {3, 3}, 1, 1, 1));
    EXPECT_EQ(StatusNullPointer, filter(nullptr, {0, 1}, 0, {0, 1}));
    EXPECT_EQ(StatusBadSize, filter(pixels, {0, 1}, 0, {0, 1}));
    EXPECT_EQ(StatusBadStep, filter(pixels, {1, 1}, 0, {0, 1}));
    EXPECT_EQ(StatusBadMaskSize, filter(pixels, {1, 1}, 5, {0, 1}));
    // A valid kernel, but not the {3, 3} that the buffer was initialised for.
    EXPECT_EQ(StatusBadMaskSize, filter(pixels, {1, 1}, 5, {5, 3}));

    // Sizes that do not fit, whatever the step leaves of the kernel.
    EXPECT_EQ(StatusBadSize, tzoiFilterBilateralGetBufSize_8u_C1R(100, {INT_MAX, 1}, {3, 3}, &size));
    EXPECT_EQ(StatusBadSize, tzoiFilterBilateralGetBufSize_8u_C1R(100, {1, 1}, {INT_MAX, INT_MAX}, &size));
    EXPECT_EQ(StatusBadSize, init(100, {INT_MAX, INT_MAX}, 1, 1, INT_MAX));
    EXPECT_EQ(2337, size);
}
