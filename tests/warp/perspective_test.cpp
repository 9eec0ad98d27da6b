/*
 * Checks perspective warps against a function that tells, for a destination pixel, the source
 * point it comes from. A Perspective is that function when it holds the matrix from destination to
 * source, while a matrix the other way goes through inverseOf first. The .inc files are expanded
 * with macros that turn an entry into a check. The quadrangle test builds the function from two
 * transforms, and the last test fixes statuses and their order.
 */
#include "warp/warp_test.h"

#include "tzoi/geometry.h"

using namespace tzo;
using namespace tzo::test;
using test::P3, test::P4;

namespace {

struct Perspective {
    double of[3][3];

    // Both coordinates are divided by the value of the third row. Where that is 0, at the horizon,
    // they become infinite or NaN.
    Point operator()(double x, double y) const
    {
        const auto value = [&](const double(&c)[3]) { return c[0] * x + c[1] * y + c[2]; };
        return {value(of[0]) / value(of[2]), value(of[1]) / value(of[2])};
    }
};
constexpr Perspective forward{{{0.9317, -0.3129, 8.3371}, {0.1731, 0.9097, 1.2817}, {0.0031, 0.0023, 1}}};
constexpr Perspective back{{{0.9317, 0.2129, -3.3183}, {-0.0731, 0.8097, 1.2817}, {0.0041, -0.0033, 1}}};
// Where 0.05 x = 1, the destination has its horizon.
constexpr Perspective beyondHorizon{{{0.4317, 0.1129, 3.3183}, {0.0731, 0.3097, 1.2817}, {-0.0501, 0, 1}}};

} // namespace

TEST(WarpPerspective, TakesPixelsFromWhereTheTransformSays)
{
    const auto from = inverseOf(forward);
#define TZO_WARP_PERSPECTIVE(name, T, layout)                                                                \
    check<T, layout>(#name, from, TzoInterpCubicCatmullRom,                                                  \
                     TZO_CALL_ON_IMAGES(name(TZO_IMAGES, forward.of, method)));
#include "warp/warpperspective.inc"
#undef TZO_WARP_PERSPECTIVE
// These functions take the matrix from destination to source, so it serves as the expectation
// without an inverse. They refuse TzoInterpCubicCatmullRom, hence TzoInterpCubic.
#define TZO_WARP_PERSPECTIVE(name, T, layout)                                                                \
    for (const Perspective& transform : {back, beyondHorizon})                                               \
        check<T, layout>(#name, transform, TzoInterpCubic,                                                   \
                         TZO_CALL_ON_IMAGES(name(TZO_IMAGES, transform.of, method)));
#include "warp/warpperspectiveback.inc"
}

// Ground views that are cropped at the horizon: the last source row lies on it, exactly or but for rounding.
TEST(WarpPerspective, CoversViewsThatEndAtTheHorizon)
{
    constexpr TzoRegion to{0, 0, 12, 9};
    for (const int height : {5, 12, 30})
        for (const double tilt : {0.25, 0.1, 0.3, 0.7, 1.0 / 3}) {
            // view takes row y to depth * y / (tilt * y + 1), which nears depth / tilt = height -
            // 1 as y grows. With 5 rows and tilt 0.25, depth is 1, and row 12 would come from 12 /
            // 4 = 3.
            const double depth = tilt * (height - 1);
            const Perspective view{{{1, -tilt, 0.1}, {0, depth, 0}, {0, tilt, 1}}};
            // The matrix from source to destination. On the last source row its divisor is depth -
            // tilt * (height - 1), which is 0 but for the factor 1 + 1e-15 and rounding.
            const Perspective inverse{
                {{depth, tilt * 1.1, -0.1 * depth}, {0, 1, 0}, {0, -tilt, depth * (1 + 1e-15)}}};
            const TzoRegion from{0, 0, 5, height};
            auto src = Picture<Tzo32f, C1>({5, height}).fill(RandomValues<Tzo32f>(1));
            const auto before = Picture<Tzo32f, C1>({12, 9}).fill(RandomValues<Tzo32f>(2));
            for (const bool isBack : {true, false}) {
                // Both functions start from the same pixels and are held to the same view, though
                // they get opposite matrices.
                auto dst = before;
                const auto warp = isBack ? tzoiWarpPerspectiveBack_32f_C1R : tzoiWarpPerspective_32f_C1R;
                ASSERT_EQ(StatusOk, warp(TZO_IMAGES, (isBack ? view : inverse).of, TzoInterpLinear));
                EXPECT_TRUE(isWarped(dst, before, src, from, to, view, TzoInterpLinear))
                    << height << " rows, tilt " << tilt << (isBack ? ", back" : "");
            }
        }
}

TEST(WarpPerspectiveQuad, TakesOneQuadrangleToAnother)
{
    // Four pairs of points decide the transform.
    constexpr double srcQuad[4][2] = {{6.2, 5.4}, {28.9, 9.3}, {36.3, 29.4}, {10.5, 23.2}};
    constexpr double dstQuad[4][2] = {{4.7, 8.3}, {36.1, 5.4}, {33.9, 36.1}, {9.8, 32.9}};
    constexpr TzoRegion square{0, 0, 41, 41};
    Perspective toSrc, toDst;
    ASSERT_EQ(StatusOk, tzoiGetPerspectiveTransform(square, srcQuad, toSrc.of));
    ASSERT_EQ(StatusOk, tzoiGetPerspectiveTransform(square, dstQuad, toDst.of));
    const auto inSquare = inverseOf(toDst);
    // A destination pixel goes back to the square and from there to the source. Outside 0 to 40 it
    // lies outside dstQuad, and (-1, -1) stands for a point that is not in the source.
    const auto from = [&](double x, double y) {
        const Point p = inSquare(x, y);
        return p.x >= 0 && p.x <= 40 && p.y >= 0 && p.y <= 40 ? toSrc(p.x, p.y) : Point{-1, -1};
    };
#define TZO_WARP_QUAD(name, T, layout)                                                                       \
    check<T, layout>(#name, from, TzoInterpCubic,                                                            \
                     TZO_CALL_ON_IMAGES(name(src.source(), src.extent(), src.step(), from, srcQuad,          \
                                             dst.data(), dst.step(), to, dstQuad, method)));
#include "warp/warpperspectivequad.inc"
}

TEST(WarpPerspective, Statuses)
{
    const Tzo8u src[25] = {};
    Tzo8u dst[25] = {1, 2, 3};
    constexpr TzoRegion all{0, 0, 5, 5};
    // flat has the determinant -1, but its upper left 2 x 2 part is singular. The divisor of
    // folded, x - 2.5, changes its sign between columns, and that of infinite, x - 4, is 0 in the
    // last one. In line the third row is the sum of the others, so points end up where x + y = 1.
    constexpr Perspective same{{{1, 0, 0}, {0, 1, 0}, {0, 0, 1}}}, away{{{1, 0, 100}, {0, 1, 0}, {0, 0, 1}}},
        flat{{{1, 1, 0}, {1, 1, -1}, {1, 0, 1}}}, noConstant{{{1, 0, 0}, {0, 1, 1}, {0, 1, 0}}},
        folded{{{1, 0, 0}, {0, 1, 0}, {1, 0, -2.5}}}, infinite{{{1, 0, 0}, {0, 1, 0}, {1, 0, -4}}},
        line{{{1, 0, 1}, {0, 1, 1}, {1, 1, 2}}}, notANumber{{{1, 0, NAN}, {0, 1, 0}, {0, 0, 1}}};
    const auto warp = [&](const Perspective& m, TzoRegion from, int step, TzoInterpMode method) {
        return tzoiWarpPerspective_8u_C1R(src, {5, 5}, step, from, dst, 5, all, m.of, method);
    };
    const auto warpBack = [&](const Perspective& m, TzoRegion from, TzoInterpMode method) {
        return tzoiWarpPerspectiveBack_8u_C1R(src, {5, 5}, 5, from, dst, 5, all, m.of, method);
    };
    // flat is singular as well, yet size, step and interpolation are looked at first, in this
    // order.
    EXPECT_EQ(StatusBadSize, warp(flat, {0, 0, 0, 1}, 0, 3));
    EXPECT_EQ(StatusBadStep, warp(flat, all, 0, 3));
    EXPECT_EQ(StatusBadInterpolation, warp(flat, all, 5, 3));
    EXPECT_EQ(StatusBadInterpolation, warpBack(same, all, TzoInterpCubicCatmullRom));
    for (const auto& singular : {flat, noConstant, folded, infinite, notANumber})
        EXPECT_EQ(StatusSingularTransform, warp(singular, all, 5, 2));
    EXPECT_EQ(StatusSingularTransform, warpBack(notANumber, all, 2));
    EXPECT_EQ(StatusBadInterpolation, warp(same, all, 5, TzoInterpLanczos));
    EXPECT_EQ(WarningNoIntersection, warp(same, {0, 5, 1, 1}, 5, 2));
    EXPECT_EQ(WarningNoIntersection, warpBack(same, {0, 5, 1, 1}, 2));
    // Just row 4 of this region lies in the source, and one row is too few.
    EXPECT_EQ(StatusRectTooSmall, warp(same, {0, 4, 5, 5}, 5, 2));
    EXPECT_EQ(WarningNoDestination, warp(away, all, 5, 2));
    EXPECT_EQ(WarningNoDestination, warpBack(away, all, 2));
    for (int i = 0; i < 25; ++i) EXPECT_EQ(i < 3 ? i + 1 : 0, dst[i]) << "written in spite of an error";

    // Transforms that lead anywhere read nothing outside the source: the sanitizers watch.
    for (const TzoInterpMode method :
         {TzoInterpNearest, TzoInterpLinear, TzoInterpCubic, TzoInterpCubicCatmullRom}) {
        // These calls may write to dst, so they follow the check that it is unchanged. Their
        // statuses do not matter here.
        warp(line, all, 5, method);
        if (method != TzoInterpCubicCatmullRom) warpBack(line, all, method);
    }
}
