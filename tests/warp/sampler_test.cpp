// The engine of all warps, mostly by way of remap, which can name any point.
#include "support/memory.h"
#include "warp/warp_test.h"

#include <array>
#include <cfenv>
#include <sys/mman.h>

using namespace tzo;
using namespace tzo::test;
using test::P3, test::P4;

namespace {

// The sweeps in checkGroups and in the test of source steps go through these in this order. Smooth
// edges are not among them, so tests that need that flag add it themselves.
constexpr TzoInterpMode methods[] = {TzoInterpNearest, TzoInterpLinear, TzoInterpCubic,
                                     TzoInterpCubicCatmullRom, TzoInterpLanczos};

// Maps of 64f images are in double precision and those of the other types in single, so
// coordinates written as doubles are rounded before a 32f or integer function sees them.
template <class T> using MapValue = std::conditional_t<std::is_same_v<T, Tzo64f>, Tzo64f, Tzo32f>;

// One channel at one point, over a destination that held `before`.
template <class T, class Remap>
T sampleAt(Remap remap, const T* src, TzoExtent size, TzoRegion region, MapValue<T> x, MapValue<T> y,
           TzoInterpMode method, T before = 0)
{
    // The destination is the parameter itself, so a point that is skipped returns `before`
    // unchanged. With one row no step is ever added; 8 is merely enough for one value of either
    // map type.
    EXPECT_EQ(StatusOk,
              remap(src, size, size.width * sizeof(T), region, &x, 8, &y, 8, &before, 8, {1, 1}, method));
    return before;
}

// Pixels that are computed in groups, in the interior or not, are those that each point gives by itself.
// Points sweep the source in half pixels, eight at a time, and the source lies against a protected page.
template <class T, class L, class Remap> void checkGroups(const char* name, Remap remap)
{
    // For planar layouts the body is empty, so the callers can pass every entry of the list
    // without sorting them.
    if constexpr (!std::is_base_of_v<Planar, L>) {
        // 25 positions per sweep, two sweeps and eight points per position make 400 points.
        constexpr int side = 12, positions = 2 * side + 1, count = 8 * 2 * positions;
        constexpr int step = side * L::channels * sizeof(T);
        std::array<MapValue<T>, count> x, y;
        for (int i = 0; i < count; ++i) {
            const int group = i / 8;
            // Group 0 lies at -0.5 and group 24 at 11.5, so both ends are half a pixel outside the
            // 12 pixels, and the groups next to them are at the very border.
            x[i] = y[i] = group % positions * 0.5F - 0.5F;
            // In the second sweep the odd points keep x at 5.3 and the even ones keep y there.
            // Point 200 is (-0.5, 5.3) and point 201 is (5.3, -0.5), so one group mixes points at
            // a vertical border, at a horizontal one and, further on, in the interior.
            if (group >= positions) (i % 2 ? x : y)[i] = 5.3F;
        }
        int run = 0;
        for (const TzoInterpMode method : methods)
            for (const Fenced::Side fence : {Fenced::before, Fenced::behind}) {
                const Fenced src(side * step, fence);
                std::generate_n(src.data<T>(), side * side * L::channels, RandomValues<T>(1));
                // The copy gives both canvases the same content to start with. Otherwise points
                // that are skipped could differ without any fault of the function.
                Canvas<T> together({count, 1}, L::channels), alone = together;
                const auto call = [&](Canvas<T>& dst, int first, int width) {
                    return remap(src.data<T>(), {side, side}, step, {0, 0, side, side}, &x[first], 8,
                                 &y[first], 8, dst.data() + first * L::channels, dst.step(), {width, 1},
                                 method);
                };
                constexpr int modes[] = {FE_TONEAREST, FE_UPWARD, FE_DOWNWARD};
                // The mode changes with each pair of method and fence: nearest runs to nearest and
                // upward, linear downward and to nearest, and so on. Both ways of calling share
                // one mode, as their results may differ between modes.
                std::fesetround(modes[run++ % 3]);
                EXPECT_EQ(StatusOk, call(together, 0, count));
                // Seven is less than the eight points of a group, so no call here has a whole one,
                // and each pixel also gets another place within its call. The last call has a
                // single pixel, as 400 is 57 * 7 + 1.
                for (int i = 0; i < count; i += 7) call(alone, i, std::min(7, count - i));
                // This comes before the assertion, which returns from the function on failure and
                // would leave the mode to the tests that follow.
                std::fesetround(FE_TONEAREST);
                ASSERT_TRUE(together == alone) << name << ", method " << method;
            }
    }
}

// Address space that costs only the pages that are touched.
struct Sparse {
    // Must stay ahead of `data`, whose initializer reads it: members are initialized in the order
    // of their declaration.
    std::size_t bytes;
    Tzo8u* data = static_cast<Tzo8u*>(
        mmap(nullptr, bytes, PROT_READ | PROT_WRITE, MAP_PRIVATE | MAP_ANONYMOUS | MAP_NORESERVE, -1, 0));

    // The object owns the mapping, so a copy of it would unmap the same range twice.
    ~Sparse() { munmap(data, bytes); }
};

} // namespace

TEST(Sampler, PixelsDependOnTheirPointsOnlyAndNoLoadLeavesTheSource)
{
// The list expands this macro once per entry. It is undefined afterwards because the next test
// gives it another body.
#define TZO_REMAP(name, T, layout) checkGroups<T, layout>(#name, name);
#include "warp/remap.inc"
#undef TZO_REMAP
}

TEST(Sampler, StepsOfTheSourceDoNotMatter)
{
    // About a quarter turn, from rows a multiple of 2048 bytes apart and others. Some points lie nowhere.
    constexpr int side = 150;
    constexpr TzoExtent size{side, side};
    // Every 997th point is special, beginning with point 0, which is 1e30; point 997 is odd and so
    // NaN, point 1994 is 1e30 again. The indices are the same in both maps, so such a point is bad
    // in x and y alike.
    const auto map = [](double ofX, double ofY, double first) {
        std::vector<float> points(side * side);
        for (int i = 0; i < side * side; ++i)
            points[i] = i % 997 ? ofX * (i % side) + ofY * (i / side) + first : i % 2 ? NAN : 1e30;
        return points;
    };
    // One step to the right in the destination moves 0.98 rows down the source, so a single row of
    // results reads from most source rows. Pixel (10, 20), for example, comes from (121.7, 3.2).
    const auto xMap = map(0.11, -0.97, 140), yMap = map(0.98, 0.12, -9);
// Both sources are filled from the same seed and differ only in their padding. Where rows take 600
// bytes, 2048 - 600 = 1448 more make the step 2048. The maps are converted first, as 64f functions
// take them in double.
#define TZO_REMAP(name, T, layout)                                                                           \
    {                                                                                                        \
        const std::vector<MapValue<T>> x(xMap.begin(), xMap.end()), y(yMap.begin(), yMap.end());             \
        const int step = side * sizeof(x[0]);                                                                \
        Picture<T, layout> src(size), spread(size, {0, 2048 - src.step() % 2048});                           \
        src.fill(RandomValues<T>(1)), spread.fill(RandomValues<T>(1));                                       \
        for (const TzoInterpMode method : methods) {                                                         \
            const auto remapped = [&](auto& src) {                                                           \
                Picture<T, layout> dst(size);                                                                \
                EXPECT_EQ(StatusOk, name(src.source(), size, src.step(), {0, 0, side, side}, x.data(), step, \
                                         y.data(), step, dst.data(), dst.step(), size, method));             \
                return dst;                                                                                  \
            };                                                                                               \
            ASSERT_TRUE(remapped(src) == remapped(spread)) << #name << ", method " << method;                \
        }                                                                                                    \
    }
#include "warp/remap.inc"
#undef TZO_REMAP
}

TEST(Sampler, SpecialValuesStayWithinTheirWindows)
{
    // Rows that are longer than a batch.
    constexpr TzoExtent size{600, 16};
    constexpr TzoRegion all{0, 0, size.width, size.height};
    // Each pixel is taken from a quarter pixel to the right and below, so every pixel of a window
    // has a weight other than zero and a special value in it must show.
    constexpr double back[2][3] = {{1, 0, 0.25}, {0, 1, 0.25}};
    for (const float special : {NAN, INFINITY, 1e30F})
        for (const auto& [method, taps] : {std::pair{TzoInterpLinear, 2}, {TzoInterpCubic, 4}}) {
            Canvas<Tzo32f> src(size, 3), dst(size, 3);
            src.fill([](int, int, int) { return 1e-3F; });
            src.set(511, 8, 1, special);
            ASSERT_EQ(StatusOk, tzoiWarpAffineBack_32f_C3R(src.data(), size, src.step(), all, dst.data(),
                                                           dst.step(), all, back, method));
            // With two taps, pixel 510 and pixel 511 reach column 511; with four, pixels 509 to
            // 512 do.
            const auto reaches = [half = taps / 2](int at, int to) {
                return at - half < to && to <= at + half;
            };
            dst.each([&](int x, int y, int c) {
                // These come from 599.25 or 15.25, beyond the last pixel of the source. They are
                // not written, so their content says nothing.
                if (x == size.width - 1 || y == size.height - 1) return;
                // A comparison with NaN is false, so NaN counts as not plain without a case of its
                // own.
                const bool isPlain = std::abs(dst.get(x, y, c) - 1e-3F) < 1e-9F;
                ASSERT_EQ(reaches(x, 511) && reaches(y, 8) && c == 1, !isPlain)
                    << x << ", " << y << ", " << c;
            });
        }
}

TEST(Sampler, ReachesRowsThatAreGigabytesApart)
{
    // Rows are 64 MiB apart. Row 32 begins at 2^31 bytes and row 64 at 2^32, so offsets of the
    // lower rows fit no 32-bit integer.
    constexpr int step = 1 << 26, height = 80, count = 16;
    // Without the cast, the product would be taken in int and overflow; the whole is 5 GiB.
    const Sparse src{std::size_t{step} * height};
    ASSERT_NE(MAP_FAILED, src.data);
    // Only 20 bytes of each row are touched. Their value names the row, and the largest, 158,
    // still fits 8 bits.
    for (int y = 0; y < height; ++y) std::fill_n(src.data + std::size_t{step} * y, 20, 2 * y);
    // Far down; from top to bottom within a group; and from one group to the next.
    float x[3][count], y[3][count];
    for (int i = 0; i < count; ++i) {
        x[0][i] = x[1][i] = x[2][i] = 9.5F;
        // Within a group of the second row, points go from row 4 to row 74; in the third, the
        // second group jumps back from row 75 to row 5. All keep far enough from the border for
        // the six rows of Lanczos.
        y[0][i] = 70 + i % 3, y[1][i] = 4 + i % 8 * 10, y[2][i] = i < 8 ? 75 : 5;
    }
    for (const TzoInterpMode method : methods) {
        Tzo8u dst[3][count];
        ASSERT_EQ(StatusOk,
                  tzoiRemap_8u_C1R(src.data, {20, height}, step, {0, 0, 20, height}, x[0], sizeof(x[0]), y[0],
                                   sizeof(y[0]), dst[0], count, {count, 3}, method));
        for (int row = 0; row < 3; ++row)
            for (int i = 0; i < count; ++i) ASSERT_EQ(2 * y[row][i], dst[row][i]) << method << ", " << row;
    }
}

TEST(Sampler, ColumnsThatSinglePrecisionRoundsUp)
{
    // As a float, the last column is the width. All rows are the same one.
    constexpr int width = 16777220;
    const Fenced row(width);
    std::fill_n(row.data() + width - 8, 8, 100);
    // In double precision the last column, 16777219, is exact. The nearest floats are 16777218 and
    // 16777220, and the tie goes to the latter.
    constexpr double back[2][3] = {{1, 0, width - 1}, {0, 1, 0}};
    for (const TzoInterpMode method : {TzoInterpNearest, TzoInterpLinear, TzoInterpCubic}) {
        Tzo8u dst = 0;
        // The step of 0 makes four rows out of one, which cubic interpolation needs.
        ASSERT_EQ(StatusOk, tzoiWarpAffineBack_8u_C1R(row.data(), {width, 4}, 0, {0, 0, width, 4}, &dst, 1,
                                                      {0, 0, 1, 1}, back, method));
        EXPECT_EQ(100, dst) << method;
    }
    // The point is half a pixel above the only row, so the smooth edge gives the source half the
    // weight: (100 + 20) / 2 = 60.
    EXPECT_EQ(60, sampleAt<Tzo8u>(tzoiRemap_8u_C1R, row.data(), {width, 1}, {0, 0, width, 1}, width, -0.5F,
                                  TzoInterpLinear | TzoInterpSmoothEdge, 20));
}

TEST(Sampler, HalvesThatRoundUp)
{
    // Upward in single precision, half a row and the tolerance take row 2^23 to the next but one.
    constexpr TzoExtent size{2, (1 << 23) + 2};
    constexpr int count = 8;
    const Fenced src(2 * size.height);
    const std::vector<float> x(count), y(count, 0x1p23F);
    std::vector<Tzo8u> dst(count);
    std::fesetround(FE_UPWARD);
    // Not an assertion that returns, so that the rounding mode is restored below even if the call
    // fails.
    EXPECT_EQ(StatusOk, tzoiRemap_8u_C1R(src.data(), size, 2, {0, 0, 2, size.height}, x.data(), 32, y.data(),
                                         32, dst.data(), count, {count, 1}, TzoInterpNearest));
    std::fesetround(FE_TONEAREST);
    EXPECT_EQ(std::vector<Tzo8u>(count, 255), dst);
}

TEST(Sampler, LinearCellsAtTheLastColumnOfARegion)
{
    // 64f and smooth edges step back at the image's last column only; the others at the region's.
    const Tzo64f doubles[] = {1e20, 1, 2, 1e20, 1, 2};
    // Column 1 is the region's last but not the image's. Stepping back would begin at 1e20, and
    // 1e20 + 1 * (1 - 1e20) is 0 in floating point, not 1.
    EXPECT_EQ(1, sampleAt(tzoiRemap_64f_C1R, doubles, {3, 2}, {0, 0, 2, 2}, 1, 0, TzoInterpLinear));
    const Tzo32f large[] = {1e20F, 1, 2, 1e20F, 1, 2}, beside[] = {1, 2, NAN, 1, 2, NAN};
    EXPECT_EQ(1, sampleAt(tzoiRemap_32f_C1R, large, {3, 2}, {0, 0, 2, 2}, 1, 0,
                          TzoInterpLinear | TzoInterpSmoothEdge));
    // Here the cell has to be columns 0 and 1. One that began at column 1 would include the NaN,
    // which even a weight of 0 does not remove.
    EXPECT_EQ(2, sampleAt(tzoiRemap_32f_C1R, beside, {3, 2}, {0, 0, 2, 2}, 1, 0, TzoInterpLinear));

    // The first column or row by itself has nothing to step back to.
    const Tzo32f column[] = {1, NAN, 1, NAN}, row[] = {1, 1, NAN, NAN};
    // The NaNs lie just outside the region, so the result is 1 only if no second column, or below
    // no second row, is mixed in.
    EXPECT_EQ(1, sampleAt(tzoiRemap_32f_C1R, column, {2, 2}, {0, 0, 1, 2}, 0, 0.5F, TzoInterpLinear));
    EXPECT_EQ(1, sampleAt(tzoiRemap_32f_C1R, row, {2, 2}, {0, 0, 2, 1}, 0.5F, 0, TzoInterpLinear));
}

TEST(Sampler, LanczosNearTheBorder)
{
    constexpr TzoExtent size{6, 6};
    constexpr TzoRegion all{0, 0, 6, 6};
    const std::vector<Tzo64f> flat(36, 1000);
    // The square of 1e-170 underflows to zero, 5e-324 is the smallest double above zero, and the
    // last value is just below 1. A flat image must stay flat at each of them.
    for (const double x : {1e-170, 5e-324, 1 - 1e-16})
        EXPECT_NEAR(1000,
                    digested(sampleAt(tzoiRemap_64f_C1R, flat.data(), size, all, x, 0, TzoInterpLanczos)),
                    1e-12);
    // A whole pixel outside, the smooth edge has faded out, and the old value must remain to the
    // last bit.
    EXPECT_EQ(0.1, sampleAt(tzoiRemap_64f_C1R, flat.data(), size, all, -1, 0,
                            TzoInterpLanczos | TzoInterpSmoothEdge, 0.1));

    // Distances have the precision of the maps: in double, this would be 1114.
    Tzo16u line[36] = {};
    // With only column 1 set, the result is 3303 times its share of the weights, about 0.33712.
    // That is so close to 1113.5 that the precision of the distance decides the rounding.
    for (int y = 0; y < 6; ++y) line[6 * y + 1] = 3303;
    EXPECT_EQ(1113, sampleAt(tzoiRemap_16u_C1R, line, size, all, 0.3F, 0, TzoInterpLanczos));
}

TEST(Sampler, BilinearWarpsRoundPointsOnceUnlessSomeAreSkipped)
{
    // Each pixel holds its column, so the result tells which column was read.
    const Tzo8u src[] = {0, 1, 2, 3, 4, 0, 1, 2, 3, 4};
    constexpr double back[2][4] = {{0.125, 1, 0, 2.5000001}, {0, 0, 1, 0}};
    // With two columns, all points lie in the source and 2.5000001 rounds to 3. With four, column
    // 2 comes from 4.5 and is skipped; 2 is then expected, as 2.5000001 is exactly 2.5 in single
    // precision.
    for (const auto& [width, expected] : {std::pair{2, 3}, {4, 2}}) {
        Tzo8u dst[8] = {};
        ASSERT_EQ(StatusOk, tzoiWarpBilinearBack_8u_C1R(src, {5, 2}, 5, {0, 0, 5, 2}, dst, 4,
                                                        {0, 0, width, 2}, back, TzoInterpNearest));
        EXPECT_EQ(expected, dst[0]);
    }
}

namespace {

template <class T> using Four = std::array<T, 4>;

// The order shows in the result. For the floats 1e8, 1, -1e8, 1 this gives 1, `neighbours` gives 0
// and `alternating` gives 2.
template <class T> T inTurn(Four<T> a) { return a[0] + a[1] + a[2] + a[3]; }
template <class T> T neighbours(Four<T> a) { return (a[0] + a[1]) + (a[2] + a[3]); }
template <class T> T alternating(Four<T> a) { return (a[0] + a[2]) + (a[1] + a[3]); }

Four<float> inPowers(float t)
{
    // The parentheses are part of what is tested: the two high powers are added first, then the
    // two low terms, then both sums.
    const auto cubic = [t](float a, float b, float c, float d) {
        return (a * (t * t * t) + b * (t * t)) + (c * t + d);
    };
    return {cubic(-1.0F / 6, 0.5F, -1.0F / 3, 0), cubic(0.5F, -1, -0.5F, 1), cubic(-0.5F, 0.5F, 1, 0),
            cubic(1.0F / 6, 0, -1.0F / 6, 0)};
}
template <class T> Four<T> inFactors(T t)
{
    // The same polynomials as in inPowers, so at t = 0.5 both give -0.0625, 0.5625, 0.5625,
    // -0.0625, but the last bits may differ. Sixths and thirds are products with a rounded
    // constant, not divisions.
    const T square = t * t, half = t / 2, sixth = t * (T{1} / 6);
    return {square * (T{0.5} - sixth) - t * (T{1} / 3), (square - 1) * (half - 1), t + half * (t - square),
            (square - 1) * sixth};
}
Four<double> catmullRom(double t)
{
    // At t = 0.5 these equal the weights above, but not elsewhere: at 0.25 the first is -0.0703125
    // here and -0.0546875 there.
    const double half = t / 2, both = (t - 1) * half;
    return {-((t - 1) * both), 1 + half * (t * t * 3 - t * 5), half * (1 + (t * 4 - t * t * 3)), t * both};
}

// Bit for bit, in the middle cell of 4 x 4 pixels.
template <class T, class Remap>
void checkSums(Remap remap, int channels, TzoInterpMode method, Four<T> (*weights)(T),
               T (*horizontal)(Four<T>), T (*vertical)(Four<T>))
{
    RandomValues<T> random(3);
    for (int run = 0; run < 20; ++run) {
        Canvas<T> src({4, 4}, channels), dst({1, 1}, channels);
        // By reference, so that the generator moves on and each run has new pixels and a new
        // point.
        src.fill(std::ref(random));
        // The point has to stay between 1 and 2, since the weights below are for the cell that
        // begins at pixel 1. So the random values may not exceed 1024 in size.
        const T x = T{1.5} + random() / 2048, y = T{1.5} + random() / 2048;
        ASSERT_EQ(StatusOk, remap(src.data(), {4, 4}, src.step(), {0, 0, 4, 4}, &x, 8, &y, 8, dst.data(),
                                  dst.step(), {1, 1}, method));
        Four<T> rows = weights(y - 1);
        for (int j = 0; j < 4; ++j) {
            Four<T> terms = weights(x - 1);
            for (int i = 0; i < 4; ++i) terms[i] *= src.get(i, j, channels - 1);
            // Each entry starts as the weight of its row and becomes that weight times the row's
            // sum; the order in which `vertical` adds them is the second thing under test.
            rows[j] *= horizontal(terms);
        }
        ASSERT_EQ(vertical(rows), dst.get(0, 0, channels - 1)) << channels << " channels, method " << method;
    }
}

} // namespace

TEST(Sampler, CubicsAddInAFixedOrder)
{
    // The order depends on type, channels and flags: 32f adds rows alternately unless edges are
    // smooth, and 64f with several channels adds in turn. A change to any of these sums in the
    // library shows up here as a difference in the last bits.
    checkSums<float>(tzoiRemap_32f_C1R, 1, TzoInterpCubic, inPowers, neighbours, alternating);
    checkSums<float>(tzoiRemap_32f_C3R, 3, TzoInterpCubic, inPowers, neighbours, alternating);
    checkSums<float>(tzoiRemap_32f_C3R, 3, TzoInterpCubic | TzoInterpSmoothEdge, inFactors, neighbours,
                     neighbours);
    checkSums<double>(tzoiRemap_64f_C1R, 1, TzoInterpCubic, inFactors, alternating, alternating);
    checkSums<double>(tzoiRemap_64f_C4R, 4, TzoInterpCubic, inFactors, inTurn, inTurn);
    checkSums<double>(tzoiRemap_64f_C1R, 1, TzoInterpCubicCatmullRom, catmullRom, alternating, alternating);
    checkSums<double>(tzoiRemap_64f_C3R, 3, TzoInterpCubicCatmullRom, catmullRom, inTurn, inTurn);
}
