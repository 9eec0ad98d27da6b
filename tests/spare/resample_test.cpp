/*
 * Checks the resampling kernels, first through the driver against a plain weighted sum, then one
 * pass at a time against exact numbers. axisOf turns positions into the samples a kernel expects;
 * check passes them to ownResizeSqr and recomputes each pixel in double precision from lagrange
 * weights over the same clamped window. checkInterior repeats this over pixel types and layouts,
 * and the edge test adds limits on what may be read. The later tests call horizontal and vertical
 * directly, since they pin details of rounding and summation that the tolerances would hide.
 */
#include "spare/resample.h"

#include "spare/resamplekernels.h"
#include "support/canvas.h"

#include <cmath>
#include <gtest/gtest.h>
#include <typeinfo>
#include <vector>

namespace tzo::spare {
namespace {
using test::Canvas;

// The weight of tap k at fraction t in the polynomial through all taps. The Lanczos kernels take any weights.
double lagrange(int taps, int k, double t)
{
    // The taps lie at k - (taps - 1) / 2 in integer division: 0 and 1 for two taps, -1 to 2 for
    // four, -2 to 3 for six. Two taps at t = 0.25 weigh 0.75 and 0.25.
    double weight = 1;
    for (int j = 0; j < taps; ++j)
        if (j != k) weight *= (t + (taps - 1) / 2 - j) / (k - j);
    return weight;
}

struct Position {
    int anchor;
    double fraction;
};

template <class Kernel> auto axisOf(const std::vector<Position>& positions)
{
    using Weights = typename Kernel::Weights;
    std::vector<Sample<Weights>> axis;
    for (const auto [anchor, t] : positions) {
        Weights weights{};
        // A kernel with one number per position takes the fraction itself, or for integers 14-bit
        // fixed point, where 0.5 is 8192. Other kernels take one weight per tap, and a single tap
        // needs none.
        if constexpr (std::is_arithmetic_v<Weights>)
            weights = std::is_integral_v<Weights> ? t * 16384 : t;
        else if constexpr (Kernel::taps > 1)
            for (int k = 0; k < Kernel::taps; ++k) weights[k] = lagrange(Kernel::taps, k, t);
        axis.push_back({anchor, weights});
    }
    return axis;
}

// Against the weighted sum over the window. Source pixel (0, 0) is pixel (2, 2) of the canvas.
template <template <class, class> class Method, class T, class L>
void check(const std::vector<Position>& xs, const std::vector<Position>& ys, Readable readable,
           double tolerance)
{
    using Kernel = Method<T, L>;
    SCOPED_TRACE(typeid(Kernel).name());
    constexpr int taps = Kernel::taps;
    const TzoExtent size{int(xs.size()), int(ys.size())};
    // Anchors reach 16, and six taps go from 2 before the anchor to 3 after it. Shifted by 2, the
    // windows span columns 0 to 21, just the 22 there are.
    Canvas<T> src({22, 22}, L::channels, test::placements[2]), dst(size, L::channels, test::placements[1]);
    src.fill(test::RandomValues<T>(5));
    // Channels from L::used on must still hold this value at the end.
    dst.fill([](int, int, int) { return 77; });
    std::vector<typename Kernel::Work> work(taps * xs.size() * L::used);

    const Image<const T> whole{src.data(), src.step()};
    ownResizeSqr<Method, L>(whole.from(2, 2 * L::channels), Image<T>{dst.data(), dst.step()},
                            axisOf<Kernel>(xs), axisOf<Kernel>(ys), work.data(), readable);
    dst.each([&](int x, int y, int c) {
        const auto tap = [&](Position p, int k, Interval inside) {
            return 2 + std::clamp(p.anchor + k - (taps - 1) / 2, inside.first, inside.last);
        };
        double sum = 0;
        for (int j = 0; j < taps; ++j)
            for (int k = 0; k < taps; ++k)
                sum += lagrange(taps, j, ys[y].fraction) * lagrange(taps, k, xs[x].fraction) *
                       src.get(tap(xs[x], k, readable.columns), tap(ys[y], j, readable.rows), c);
        // With four or six taps some weights are negative, so the sum can leave the range of T,
        // and integer results must saturate.
        sum = std::clamp<double>(sum, std::numeric_limits<T>::lowest(), std::numeric_limits<T>::max());
        ASSERT_NEAR(c < L::used ? sum : 77, dst.get(x, y, c), tolerance) << x << ", " << y << ", " << c;
    });
    EXPECT_TRUE(dst.intact());
}

template <template <class, class> class Method, class... T> void checkInterior()
{
    // Anchors that stay, move by one, by a few, and by more than any window.
    const std::vector<Position> xs{{0, 0}, {0, 0.5}, {1, 0.25}, {4, 0.875}, {16, 1}};
    const std::vector<Position> ys{{0, 0.75}, {0, 1}, {1, 0}, {2, 0.125}, {4, 0.5}, {9, 0.375}, {16, 0.625}};
    const auto inLayouts = [&]<class E>(E) {
        // With 16-bit weights and 16-bit pixels both passes round to integers, and two errors of
        // up to 0.5 add up. For 8-bit pixels the first pass keeps 6 fraction bits, so nearly all
        // of the error comes from the last rounding.
        constexpr bool roundsTwice =
            std::is_same_v<typename Method<E, C1>::Weights, Tzo16s> && sizeof(E) == 2;
        const double tolerance = roundsTwice             ? 1
                                 : std::is_integral_v<E> ? 0.52
                                 : sizeof(E) == 4        ? 5e-4
                                                         : 1e-12;
        check<Method, E, C1>(xs, ys, {}, tolerance);
        check<Method, E, AC4>(xs, ys, {}, tolerance);
    };
    (inLayouts(T{}), ...);
}

TEST(Resample, EveryKernelIsItsWeightedSum)
{
    checkInterior<NearestScalar, Tzo8u, Tzo64f>();
    checkInterior<LinearAlt, Tzo8u, Tzo16u, Tzo16s, Tzo32f>();
    checkInterior<LinearAltScalar, Tzo16s, Tzo32f>();
    checkInterior<LinearScalar, Tzo8u, Tzo16u, Tzo16s, Tzo32f, Tzo64f>();
    checkInterior<CubicAlt, Tzo8u, Tzo16u, Tzo32f>();
    checkInterior<CubicAltScalar, Tzo8u, Tzo16u, Tzo32f>();
    checkInterior<CubicScalar, Tzo8u, Tzo16u, Tzo16s, Tzo32f, Tzo64f>();
    checkInterior<LanczosAlt, Tzo8u, Tzo16u, Tzo32f>();
    checkInterior<LanczosScalar, Tzo8u, Tzo16u, Tzo16s, Tzo32f, Tzo64f>();
}

TEST(Resample, LanczosReplicatesEdges)
{
    for (const int side : {1, 2, 6})
        for (const int count : {0, 1, 2, -1}) {
            std::vector<Position> positions;
            for (int i = 0; i < 2 * side; ++i) positions.push_back({i / 2, i % 2 ? 0.75 : 0.25});
            const Readable readable = readablePart({side, side}, count, count, 0);
            // A count of -1 makes readable the two pixels that six taps can reach before their
            // anchor.
            const int first = count < 0 ? -2 : -count;
            for (const Interval interval : {readable.columns, readable.rows})
                ASSERT_TRUE(interval.first == first && interval.last == side - 1);
            check<LanczosAlt, Tzo8u, C3>(positions, positions, readable, 0.501);
            check<LanczosAlt, Tzo32f, C4>(positions, positions, readable, 5e-4);
            check<LanczosScalar, Tzo16u, C3>(positions, positions, readable, 0.51);
        }
}

TEST(Resample, FixedPointRoundsHalvesUpInBothPasses)
{
    using Unsigned = LinearAlt<Tzo8u, C1>;
    // The first pass keeps 6 fraction bits: 255 becomes 255 * 64 = 16320, and 8191 / 256 = 31.996
    // becomes 32. The second pass then takes 32 / 64 = 0.5 up to 1.
    EXPECT_EQ(16320, Unsigned::horizontal({255, 255}, 5000));
    EXPECT_EQ(32, Unsigned::horizontal({0, 1}, 8191));
    EXPECT_EQ(1, Unsigned::vertical({32, 32}, 0));
    using Signed = LinearAlt<Tzo16s, C1>;
    // Signed values keep no fraction between the passes, and halves go up, not away from zero:
    // -2.5 gives -2, -1.5 gives -1 and -0.5 gives 0.
    EXPECT_EQ(-2, Signed::horizontal({-3, -2}, 8192));
    EXPECT_EQ(-1, Signed::vertical({-1, -2}, 8192));
    EXPECT_EQ(0, Signed::vertical({5, -6}, 8192));
}

TEST(Resample, HalvesRoundAwayFromZero)
{
    const struct {
        float sum;
        int expected;
    } singles[] = {{2.5F, 3},        {2.49999976F, 3}, {2.49999952F, 2}, {0.49999985F, 1},
                   {0.49999982F, 0}, {-31.875F, 0},    {286.875F, 255}};
    // The weights add up to one, so the result is the rounded sum. A sum a hair below a half still
    // counts as a half: 2.5 less 2.4e-7 gives 3, but less 4.8e-7 gives 2.
    for (const auto [sum, expected] : singles) {
        EXPECT_EQ(expected, (CubicAlt<Tzo8u, C1>::vertical({sum, sum, sum, sum}, 0.5F))) << sum;
        EXPECT_EQ(expected, (LanczosAlt<Tzo8u, C1>::vertical({0, 0, sum, 0, 0, 0}, {0, 0, 1, 0, 0, 0})))
            << sum;
    }
    const struct {
        double sum;
        int asUnsigned, asSigned;
    } doubles[] = {{2.5, 3, 3},         {2.49999995, 3, 3}, {2.4999998, 2, 2},       {-2.5, 0, -3},
                   {-2.4999998, 0, -2}, {-0.4, 0, 0},       {65535.7, 65535, 32767}, {-1e30, 0, -32768}};
    for (const auto [sum, asUnsigned, asSigned] : doubles) {
        const float high = sum;
        // Two terms carry digits that one float would lose: 2.49999995 becomes 2.5F and about
        // -5e-8F, which the kernel adds up again.
        const std::array<float, 4> terms{high, float(sum - high), 0, 0};
        EXPECT_EQ(asUnsigned, (CubicScalar<Tzo16u, C1>::vertical(terms, {1, 1, 1, 1}))) << sum;
        EXPECT_EQ(asSigned, (CubicScalar<Tzo16s, C1>::vertical(terms, {1, 1, 1, 1}))) << sum;
    }
}

TEST(Resample, PrecisionAndGroupingFixTheLastBit)
{
    // The exact weight is 0.25 * 1.25 * -0.75 / 6 = -0.0390625, and CubicAlt is expected to miss
    // it by one unit in the last place.
    EXPECT_EQ(-0.0390624963F, (CubicAlt<float, C1>::horizontal({0, 0, 0, 1}, 0.25F)));
    EXPECT_EQ(-0.0390625F, (CubicAltScalar<float, C1>::horizontal({0, 0, 0, 1}, 0.25F)));

    constexpr float big = 0x1p24F; // absorbs a one in single precision
    constexpr std::array<float, 6> ones{1, 1, 1, 1, 1, 1}, terms{big, 0, 1, 1, 1, 1};
    // The sum is big + 4 if the ones are added to each other first or in wider precision. Added to
    // big one by one in single precision they vanish, since floats from 2^24 on are 2 apart.
    EXPECT_EQ(big + 4, (LanczosAlt<float, C4>::vertical(terms, ones)));
    EXPECT_EQ(big, (LanczosAlt<float, AC4>::vertical(terms, ones)));
    EXPECT_EQ(big + 4, (LanczosScalar<float, AC4>::vertical(terms, ones)));
    // Folded weights cancel before they meet the edge pixel.
    EXPECT_EQ(1,
              (LanczosAlt<float, C1>::horizontal({1, 0, big, big, big, big}, {1, 0, 4, -4, 4, -4}, {0, 2})));

    // The form a + (b - a) * t gives 0 here, because 1 - 1e30 rounds to -1e30; a * (1 - t) + b * t
    // gives 1.
    EXPECT_EQ(0, (LinearScalar<float, C1>::vertical({1e30F, 1}, 1)));
    EXPECT_EQ(1, (LinearAltScalar<float, C1>::vertical({1e30F, 1}, 1)));
    EXPECT_EQ(1, (LinearAlt<float, AC4>::vertical({1e30F, 1}, 1)));
}

} // namespace
} // namespace tzo::spare
