// The routines that compute a value from a small window: the cubic shift and the Laplacian.
#include "spare/cubicshift.h"
#include "spare/laplace.h"
#include "support/canvas.h"

#include <algorithm>
#include <gtest/gtest.h>
#include <type_traits>
#include <vector>

namespace tzo::spare {
namespace {
using test::Canvas;

// Of node k among the nodes 0 to 3.
double lagrange(int k, double x)
{
    // The result is 1 at node k and 0 at the other nodes. The factor j = k is left out because it
    // would divide by zero.
    double weight = 1;
    for (int j = 0; j < 4; ++j)
        if (j != k) weight *= (x - j) / (k - j);
    return weight;
}

template <class T> void checkShift(int stride, WindowPosition position, double tolerance)
{
    constexpr int width = 20;
    // Each pixel draws on four columns and four rows, so the source is three pixels wider than the
    // result.
    Canvas<T> src({width + 3, 4}, stride, test::placements[2]), dst({width, 1}, stride, {1});
    src.fill(test::RandomValues<T>(3));
    // The length counts elements, not pixels: 20 pixels of 3 channels make 60, and a window takes
    // every third element.
    ownInterpCubicShift({src.data(), src.step()}, dst.data(), width * stride, position, stride);
    dst.each([&](int x, int, int c) {
        double exact = 0;
        for (int j = 0; j < 4; ++j)
            for (int k = 0; k < 4; ++k)
                exact += lagrange(j, position.y) * lagrange(k, position.x) * src.get(x + k, j, c);
        // Some weights are negative, so the exact value can leave 0 to 255, where bytes saturate.
        EXPECT_NEAR(std::is_integral_v<T> ? std::clamp(exact, 0.0, 255.0) : exact, dst.get(x, 0, c),
                    tolerance);
    });
    EXPECT_TRUE(dst.intact());
}

TEST(CubicShift, IsLagrangeInterpolation)
{
    // The position {0, 3} lies on a node, where the weights are 0 or 1 and the result is the
    // source pixel three rows down.
    for (const int stride : {1, 3, 4})
        for (const WindowPosition position : {WindowPosition{1.25F, 1.5F}, {0, 3}, {2.875F, 0.125F}}) {
            checkShift<Tzo8u>(stride, position, 0.6);
            checkShift<Tzo32f>(stride, position, 1e-3);
        }
}

TEST(CubicShift, PlanesOvershootOrSaturate)
{
    const auto halfway = []<class T>(T) {
        const T rising[] = {0, 255, 255, 255}, falling[] = {255, 0, 0, 0}, ramp[] = {1, 2, 3, 4};
        const T* const src[] = {rising, falling, ramp};
        std::vector<T> results(3);
        T* const dst[] = {&results[0], &results[1], &results[2]};
        // A row step of 0 makes the four rows equal, so y has no influence. At x = 1.5 the weights
        // are -1/16, 9/16, 9/16 and -1/16: the planes give 255 * 17 / 16 = 270.9375, -255 / 16 =
        // -15.9375 and 2.5, which as a byte becomes 3.
        ownInterpCubicShift_P(src, 0, dst, 1, {1.5F, 1}, 3);
        return results;
    };
    EXPECT_EQ((std::vector<Tzo8u>{255, 0, 3}), halfway(Tzo8u{}));
    const float exact[] = {270.9375F, -15.9375F, 2.5F};
    for (int plane = 0; plane < 3; ++plane) EXPECT_FLOAT_EQ(exact[plane], halfway(float{})[plane]);
}

template <class L> void checkLaplace()
{
    for (const auto& placement : test::placements) {
        // The mask needs one pixel on each side, so 9 by 5 pixels yield 7 by 3, starting from
        // source pixel (1, 1).
        Canvas<Tzo8u> src({9, 5}, L::channels, placement);
        Canvas<Tzo16s> dst({7, 3}, L::channels, placement);
        src.fill(test::RandomValues<Tzo8u>(4));
        // The largest mask sum is 8 * 255 = 2040, so 9999 can only remain where nothing was
        // written.
        dst.fill([](int, int, int) { return 9999; });
        const Image<const Tzo8u> whole{src.data(), src.step()};
        ownFilterLaplace3x3_8u16s<L>(whole.from(1, L::channels), {dst.data(), dst.step()}, dst.extent());
        dst.each([&](int x, int y, int c) {
            int sum = 0;
            // The index runs through the mask row by row, with the centre at 4.
            for (int i = 0; i < 9; ++i) sum += (i == 4 ? 8 : -1) * src.get(x + i % 3, y + i / 3, c);
            EXPECT_EQ(c < L::used ? sum : 9999, dst.get(x, y, c));
        });
        EXPECT_TRUE(dst.intact());
    }
}

TEST(WideLaplace, IsTheMask)
{
    checkLaplace<C3>();
    checkLaplace<C4>();
    checkLaplace<AC4>();
}

} // namespace
} // namespace tzo::spare
