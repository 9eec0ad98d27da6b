/*
 * Checks image remapping, where two maps hold the source x and y for each destination pixel,
 * against reference results computed by the test helpers. One broad test runs the functions listed
 * in the included table over a wavy map, with random source and destination pictures, so that
 * pixels left alone can be told from pixels written. The later tests pin down by hand-worked
 * numbers what that comparison leaves open: blending at smooth edges, coordinates that miss an
 * edge by rounding, NaN coordinates, the precedence of status codes, and the simpler methods taken
 * for narrow sources.
 */
#include "warp/warp_test.h"

using namespace tzo;
using namespace tzo::test;
using test::P3, test::P4;

namespace {

constexpr TzoInterpMode methods[] = {TzoInterpNearest, TzoInterpLinear, TzoInterpCubic,
                                     TzoInterpCubicCatmullRom, TzoInterpLanczos};
constexpr TzoRegion region{5, 4, 30, 100}; // to column 34 and row 29
constexpr TzoExtent size{50, 44};

// The 64f functions read maps of doubles; the other pixel types read maps of floats.
template <class T> using MapValue = std::conditional_t<std::is_same_v<T, Tzo64f>, Tzo64f, Tzo32f>;

// A wave over the whole source, and beyond it.
Point wave(double x, double y)
{
    // Over the 50 by 44 destination, x runs from about -0.8 to 46.1 and y from about -1.2 to 35.1.
    // The 40 by 30 source is thus overshot on each side, and both kept and skipped pixels occur.
    return {2.3 + 0.83 * x + 3.1 * std::sin(0.3 * y), 1.7 + 0.71 * y + 2.9 * std::cos(0.4 * x)};
}

// Coordinates are rounded to M when stored, and the call operator reads them back from the
// canvases. Expected values therefore start from the very numbers the tested function receives,
// not from the unrounded result of f.
template <class M> struct Maps {
    Canvas<M> x{size, 1, {4, 12}}, y{size, 1, {8, 4}};

    explicit Maps(Point (*f)(double, double))
    {
        x.fill([&](int column, int row, int) { return static_cast<M>(f(column, row).x); });
        y.fill([&](int column, int row, int) { return static_cast<M>(f(column, row).y); });
    }
    Point operator()(int column, int row) const { return {x.get(column, row), y.get(column, row)}; }
};

// Compares one remap function with the reference for each method, with and without smooth edges,
// at two placements. T is the pixel type and L the channel layout.
template <class T, class L, class Remap> void check(const char* name, Remap remap)
{
    const Maps<MapValue<T>> maps(wave);
    for (const Placement placement : {placements[0], placements[1]})
        for (const TzoInterpMode method : methods)
            for (const TzoInterpMode smooth : {TzoInterpMode{0}, TzoInterpMode{TzoInterpSmoothEdge}}) {
                auto src = Picture<T, L>({40, 30}, placement).fill(RandomValues<T>(1));
                auto dst = Picture<T, L>(size, placement).fill(RandomValues<T>(2));
                // Kept as the record of what skipped pixels must still hold after the call.
                auto before = dst;
                ASSERT_EQ(StatusOk,
                          remap(src.source(), src.extent(), src.step(), region, maps.x.data(), maps.x.step(),
                                maps.y.data(), maps.y.step(), dst.data(), dst.step(), size, method | smooth));
                // What was mixed is tested by itself.
                if (smooth)
                    before.each([&](int x, int y, int c) {
                        const Point p = maps(x, y);
                        const bool isOutside = p.x < 5 || p.x > 34 || p.y < 4 || p.y > 29;
                        // With smooth edges a point outside the region may be blended, so its
                        // result is taken over as the expectation and cannot fail here. Channels
                        // from L::used on are not copied and keep their old values in the record.
                        if (isOutside && c < L::used) before.set(x, y, c, dst.get(x, y, c));
                    });
                // The region asks for 100 rows from row 4, but the source ends at row 29, so the
                // reference gets the clipped height of 26. The method goes in without the smooth
                // flag, because points inside the region must come out the same either way.
                ASSERT_TRUE(
                    isWarped(dst, before, src, {5, 4, 30, 26}, {0, 0, size.width, size.height}, maps, method))
                    << name << ", method " << method << (smooth ? ", smooth edges" : "");
            }
}

} // namespace

TEST(Remap, TakesPixelsFromWhereTheMapsSay)
{
// Turns each entry of the included table into one call of check, with the function's own name as
// the failure label.
#define TZO_REMAP(name, T, layout) check<T, layout>(#name, name);
#include "warp/remap.inc"
#undef TZO_REMAP
}

namespace {

// What 8u or 16s pixels become whose point is (x, y), from a source of `inside` and a destination of
// `outside`.
template <class T, class L, class Remap>
T mixed(Remap remap, float x, float y, T inside, T outside, TzoInterpMode method = TzoInterpLinear)
{
    // Both pictures are constant, so interpolation inside the region yields `inside` whatever the
    // method, and the result shows only the share given to `outside`.
    auto src = Picture<T, L>({40, 30}).fill([&](int, int, int) { return inside; });
    auto dst = Picture<T, L>({1, 1}).fill([&](int, int, int) { return outside; });
    // EXPECT rather than ASSERT, because a fatal assertion returns no value and would not compile
    // in a function that returns T.
    EXPECT_EQ(StatusOk, remap(src.source(), src.extent(), src.step(), region, &x, 4, &y, 4, dst.data(),
                              dst.step(), dst.extent(), method | TzoInterpSmoothEdge));
    return dst.get(0, 0, 0);
}

} // namespace

TEST(Remap, SmoothEdgesMixPointsJustOutside)
{
    for (const TzoInterpMode method : methods) {
        const auto mix = [&](float x, float y) {
            return mixed<Tzo8u, C1>(tzoiRemap_8u_C1R, x, y, Tzo8u{100}, Tzo8u{20}, method);
        };
        EXPECT_EQ(100, mix(5, 10));
        // The source's share falls linearly from 1 at the edge to 0 one pixel outside. A quarter
        // pixel left of column 5 gives 0.75 * 100 + 0.25 * 20 = 80.
        EXPECT_EQ(80, mix(4.75F, 10));
        EXPECT_EQ(80, mix(20, 29.25F));
        // Half a pixel out in both directions gives a share of 0.5 * 0.5 = 0.25, hence 25 + 15 =
        // 40.
        EXPECT_EQ(40, mix(34.5F, 3.5F)) << "both shares count in a corner";
        EXPECT_EQ(20, mix(4, 10));
        EXPECT_EQ(20, mix(3.9F, 10));
    }
    // Halves go to even, in planes toward zero.
    EXPECT_EQ(12, (mixed<Tzo8u, C3>(tzoiRemap_8u_C3R, 4.5F, 10, 11, 12)));
    EXPECT_EQ(11, (mixed<Tzo8u, P3>(tzoiRemap_8u_P3R, 4.5F, 10, 11, 12)));
    // 0.75 * -10 + 0.25 * 0 is -7.5, which becomes -8 when halves go to even and -7 when they go
    // toward zero.
    EXPECT_EQ(-8, (mixed<Tzo16s, C1>(tzoiRemap_16s_C1R, 4.75F, 10, -10, 0)));
    EXPECT_EQ(-7, (mixed<Tzo16s, P4>(tzoiRemap_16s_P4R, 4.75F, 10, -10, 0)));
}

TEST(Remap, RoundingLosesNoPixel)
{
    // Half turns about the centre of the region, by exact numbers and by sines and cosines. NaN lies above.
    const auto check = [](auto remap, auto zero, double error) {
        using T = decltype(zero);
        constexpr TzoRegion region{0, 1, 7, 5};
        // Each value spells its position, so column 6 of row 5 holds 56. Row 0 lies just above the
        // region, and its NaN would show up in a result that had drawn on it.
        auto src = Picture<T, C1>({7, 6}).fill([](int x, int y, int) { return y ? T(10 * y + x) : T(NAN); });
        for (const TzoInterpMode method :
             {+TzoInterpNearest, +TzoInterpLinear, TzoInterpLinear | TzoInterpSmoothEdge}) {
            // Turns the destination about its centre (3, 2) onto the region's centre (3, 3). With
            // c = -1 and s = 0, pixel (0, 0) takes its value from (6, 5).
            const auto turned = [&](double c, double s) {
                Canvas<T> xMap({7, 5}, 1), yMap({7, 5}, 1);
                xMap.fill([&](int x, int y, int) { return T(c * (x - 3) - s * (y - 2) + 3); });
                yMap.fill([&](int x, int y, int) { return T(s * (x - 3) + c * (y - 2) + 3); });
                Picture<T, C1> dst({7, 5});
                EXPECT_EQ(StatusOk,
                          remap(src.source(), src.extent(), src.step(), region, xMap.data(), xMap.step(),
                                yMap.data(), yMap.step(), dst.data(), dst.step(), dst.extent(), method));
                return dst;
            };
            // The sine of M_PI is not quite 0, so some rounded coordinates can fall a hair outside
            // the region. Those pixels must be neither skipped nor mixed with the destination or
            // the NaN row.
            const auto exact = turned(-1, 0), rounded = turned(std::cos(M_PI), std::sin(M_PI));
            exact.each([&](int x, int y, int) {
                EXPECT_EQ(10 * (5 - y) + 6 - x, exact.get(x, y, 0)) << method;
                EXPECT_NEAR(exact.get(x, y, 0), rounded.get(x, y, 0), error)
                    << x << ", " << y << ", " << method;
            });
        }
    };
    check(tzoiRemap_32f_C1R, 0.0F, 0);
    check(tzoiRemap_64f_C1R, 0.0, 1e-9);

    // Single precision may miss an edge by more.
    const float src[] = {NAN, NAN, 10, 11, 20, 21}, x = 0.5F, y = 0.9995F;
    for (const TzoInterpMode method : {+TzoInterpLinear, TzoInterpLinear | TzoInterpSmoothEdge}) {
        float dst = 0;
        EXPECT_EQ(StatusOk,
                  tzoiRemap_32f_C1R(src, {2, 3}, 8, {0, 1, 2, 2}, &x, 4, &y, 4, &dst, 4, {1, 1}, method));
        EXPECT_EQ(10.5F, dst) << method;
    }
}

TEST(Remap, PointsThatAreNoNumbers)
{
    // Returns the pixel after the call, so getting `value` back means that it was left alone.
    const auto remap = [](auto call, auto&& src, auto value, TzoInterpMode method) {
        auto dst = value;
        MapValue<decltype(value)> nan = NAN, y = 10;
        EXPECT_EQ(StatusOk, call(src.source(), src.extent(), src.step(), region, &nan, 4, &y, 4, &dst, 4,
                                 {1, 1}, method));
        return dst;
    };
    const Picture<Tzo16s, C1> integers({40, 30});
    const Picture<Tzo32f, C1> floats({40, 30});
    for (const TzoInterpMode method : methods) {
        // These two methods let a NaN coordinate through to the pixel, where 16s stores 0 and 32f
        // stores NaN. In 64f only Catmull-Rom does so.
        const bool writes = method == TzoInterpCubicCatmullRom || method == TzoInterpLanczos;
        EXPECT_EQ(writes ? 0 : 7, remap(tzoiRemap_16s_C1R, Picture(integers), Tzo16s{7}, method));
        EXPECT_EQ(writes, std::isnan(remap(tzoiRemap_32f_C1R, Picture(floats), Tzo32f{7}, method)));
        EXPECT_EQ(method == TzoInterpCubicCatmullRom,
                  std::isnan(remap(tzoiRemap_64f_C1R, Picture<Tzo64f, C1>({40, 30}), Tzo64f{7}, method)));
    }
    // By its y alone the point would be half blended, giving 60; the NaN in x leaves the
    // destination's 20.
    EXPECT_EQ(20, (mixed<Tzo8u, C1>(tzoiRemap_8u_C1R, NAN, 29.5F, 100, 20))) << "blended at a smooth edge";
}

TEST(Remap, Statuses)
{
    const Tzo8u src[25] = {};
    Tzo8u dst[4] = {1, 2, 3, 4};
    const float map[4] = {9, 9, 9, 9};
    const auto remap = [&](const float* x, TzoExtent size, TzoRegion from, int step, TzoInterpMode method) {
        return tzoiRemap_8u_C1R(src, size, 5, from, x, 8, map, step, dst, 2, {2, 2}, method);
    };
    const TzoRegion all{0, 0, 5, 5};
    // Most calls carry several faults at once to fix which is reported first: null pointer, then
    // size, interpolation, step, and last the missing intersection.
    EXPECT_EQ(StatusNullPointer, remap(nullptr, {0, 5}, all, 0, 3));
    EXPECT_EQ(StatusBadSize, remap(map, {5, 5}, {0, -1, 5, 5}, 0, 3));
    EXPECT_EQ(StatusBadInterpolation, remap(map, {5, 5}, all, 0, 3));
    EXPECT_EQ(StatusBadInterpolation, remap(map, {5, 5}, all, 8, 2 + 0x40000000));
    EXPECT_EQ(StatusBadStep, remap(map, {5, 5}, {5, 0, 1, 1}, 0, 2));
    EXPECT_EQ(WarningNoIntersection, remap(map, {5, 5}, {5, 0, 1, 1}, 8, 2));
    EXPECT_EQ(StatusOk, remap(map, {5, 5}, all, 8, 16)) << "although no point lies in the source";
    // The calls above share dst, so this shows that none of them wrote to it, including the
    // successful one whose points at (9, 9) lie outside.
    for (int i = 0; i < 4; ++i) EXPECT_EQ(i + 1, dst[i]);

    const Tzo8u* const planes[] = {src, nullptr, src};
    Tzo8u* const to[] = {dst, dst, dst};
    const auto planar = [&](TzoRegion from) {
        return tzoiRemap_8u_P3R(planes, {5, 5}, 5, from, map, 8, map, 8, to, 2, {2, 2}, 2);
    };
    EXPECT_EQ(StatusNullPointer, planar(all));
    // The region starts below the last source row, and this is reported even though one plane is
    // null. With an intersecting region the null plane is the error.
    EXPECT_EQ(WarningNoIntersection, planar({0, 5, 5, 5}));
}

TEST(Remap, SmallImagesTakeSimplerMethods)
{
    // Only the width shrinks; the height stays 9, so one short side is enough to force the simpler
    // method.
    const struct {
        int width;
        TzoInterpMode wanted, taken;
    } cases[] = {{5, TzoInterpLanczos, TzoInterpCubic},
                 {5, TzoInterpCubicCatmullRom, TzoInterpCubicCatmullRom},
                 {3, TzoInterpLanczos, TzoInterpLinear},
                 {3, TzoInterpCubicCatmullRom, TzoInterpLinear},
                 {1, TzoInterpCubic, TzoInterpNearest}};
    for (const auto& [width, wanted, taken] : cases) {
        auto src = Picture<Tzo32f, C1>({width, 9}).fill(RandomValues<Tzo32f>(1));
        Picture<Tzo32f, C1> dst({1, 1});
        // Fractional positions keep the methods apart. At width 1 the point is (0, 4.2): nearest
        // takes row 4 alone, while linear would mix in a fifth of row 5.
        const float x = 0.3F * (width - 1), y = 4.2F;
        ASSERT_EQ(StatusOk, tzoiRemap_32f_C1R(src.source(), src.extent(), src.step(), {0, 0, width, 9}, &x, 4,
                                              &y, 4, dst.data(), dst.step(), {1, 1}, wanted));
        EXPECT_NEAR(interpolated(src, x, y, 0, taken), dst.get(0, 0, 0), 0.01) << width << ", " << wanted;
    }
}
