/*
 * Holds the bilinear warps to a plain model, `Bilinear`, that evaluates the transform in doubles.
 * The first two tests give `check` a function from destination to source positions, so a forward
 * transform goes through `inverseOf` first, and the functions to call come from the included
 * lists. The tests after them call single functions with quadrangles chosen for edges and
 * rounding. The last test depends on its order: calls that must write nothing, then a look at the
 * destination, then calls that succeed.
 */
#include "warp/warp_test.h"

using namespace tzo;
using namespace tzo::test;
using test::P3, test::P4;

namespace {

// Row 0 of `of` gives the new x and row 1 the new y, with the factors of x * y, x, y and 1 in that
// order.
struct Bilinear {
    double of[2][4];

    Point operator()(double x, double y) const
    {
        const auto value = [&](const double(&c)[4]) { return c[0] * x * y + c[1] * x + c[2] * y + c[3]; };
        return {value(of[0]), value(of[1])};
    }
};
// To a quadrangle without parallel sides, to trapezoids with parallel rows and with parallel columns, with
// rows that are parallel but for rounding, and mirrored.
constexpr Bilinear forward[] = {{{{0.0071, 0.8317, -0.1129, 5.3183}, {0.0057, 0.1731, 0.8097, 1.2817}}},
                                {{{0.0071, 0.8317, -0.1129, 5.3183}, {0, 0, 1.1097, 1.2817}}},
                                {{{0, 1.0317, 0, 5.3183}, {0.0057, 0.1731, 0.8097, 1.2817}}},
                                {{{0.0071, 0.8317, -0.1129, 5.3183}, {1e-15, 0, 1.1097, 1.2817}}},
                                {{{-0.0071, -0.8317, 0.1129, 45.3183}, {0.0057, 0.1731, 0.8097, 1.2817}}}};
constexpr Bilinear back{{{0.0061, 0.8317, -0.2129, 2.3183}, {0.0043, 0.2731, 0.7097, -4.2817}}};

} // namespace

TEST(WarpBilinear, TakesPixelsFromWhereTheTransformSays)
{
    for (const Bilinear& transform : forward) {
        const auto from = inverseOf(transform);
// The list is included once per transform. `transform` and `from` are looked up where its entries
// expand, so these locals must keep their names.
#define TZO_WARP_BILINEAR(name, T, layout)                                                                   \
    check<T, layout>(#name, from, TzoInterpCubic, TZO_CALL_ON_IMAGES(name(TZO_IMAGES, transform.of, method)));
#include "warp/warpbilinear.inc"
#undef TZO_WARP_BILINEAR
    }
#define TZO_WARP_BILINEAR(name, T, layout)                                                                   \
    check<T, layout>(#name, back, TzoInterpCubic, TZO_CALL_ON_IMAGES(name(TZO_IMAGES, back.of, method)));
#include "warp/warpbilinearback.inc"
}

TEST(WarpBilinearQuad, TakesOneQuadrangleToAnother)
{
    // Both are images of the unit square.
    constexpr Bilinear toSrc{{{3.1, 22.7, 4.3, 6.2}, {2.3, 3.9, 17.8, 5.4}}};
    constexpr Bilinear toDst{{{-7.2, 31.3, 5.1, 4.7}, {6.1, -2.9, 24.6, 8.3}}};
    // The square has a side of 40 here, so the bounds below are 0 and 40, and `toSrc` needs the
    // division by 40.
    const auto inSquare = inverseOf([&](double x, double y) { return toDst(x / 40, y / 40); });
    const auto from = [&](double x, double y) {
        const Point p = inSquare(x, y);
        const bool isInside = p.x >= 0 && p.x <= 40 && p.y >= 0 && p.y <= 40;
        return isInside ? toSrc(p.x / 40, p.y / 40) : Point{-1, -1};
    };
    // Runs through (0, 0), (1, 0), (1, 1), (0, 1), so that corner i of one quadrangle belongs to
    // corner i of the other. `toSrc` gives (6.2, 5.4), (28.9, 9.3), (36.3, 29.4), (10.5, 23.2).
    const auto corners = [](const Bilinear& b, double(&quad)[4][2]) {
        for (int i = 0; i < 4; ++i) {
            const Point p = b(i == 1 || i == 2, i > 1);
            quad[i][0] = p.x, quad[i][1] = p.y;
        }
    };
    double src4[4][2], dst4[4][2];
    corners(toSrc, src4);
    corners(toDst, dst4);
// The first `from` is the lambda above. The one inside the call stands where the source region
// goes, as `to` does for the destination region.
#define TZO_WARP_QUAD(name, T, layout)                                                                       \
    check<T, layout>(#name, from, TzoInterpCubic,                                                            \
                     TZO_CALL_ON_IMAGES(name(src.source(), src.extent(), src.step(), from, src4, dst.data(), \
                                             dst.step(), to, dst4, method)));
#include "warp/warpbilinearquad.inc"
}

TEST(WarpBilinearQuad, ReachesTheEdgesOfTheSource)
{
    // A quadrangle around the source, to where it is.
    const auto src = Canvas<Tzo8u>({30, 30}, 1).fill(RandomValues<Tzo8u>(1));
    constexpr TzoRegion all{0, 0, 30, 30};
    for (const auto warp : {tzoiWarpBilinearQuad_8u_C1R, tzoiWarpPerspectiveQuad_8u_C1R})
        for (int i = 1; i < 20; ++i) {
            // Source and destination share this quadrangle, so the transform is the identity
            // however skewed the shape gets, and rounding must not cost a pixel in row or column
            // 29. For i = 1 the corners are (-3, -2), (35, -1), (41, 37) and (-5, 41).
            const double quad[4][2] = {{-3.0 * i, -2}, {35, -1.0 * i}, {40.0 + i, 37}, {-5, 41}};
            Canvas<Tzo8u> dst({30, 30}, 1);
            ASSERT_EQ(StatusOk, warp(src.data(), {30, 30}, src.step(), all, quad, dst.data(), dst.step(), all,
                                     quad, TzoInterpLinear));
            EXPECT_TRUE(dst == src) << i;
        }
}

TEST(WarpQuads, EdgesThatComeFromOutsideTheSourceAreNotSmoothed)
{
    const auto src = Canvas<Tzo8u>({30, 30}, 1).fill(RandomValues<Tzo8u>(1));
    constexpr TzoRegion all{0, 0, 30, 30};
    constexpr double from[4][2] = {{-5, 5}, {20, 3}, {22, 25}, {-5, 24}},
                     to[4][2] = {{3, 5}, {27, 3}, {25, 25}, {2, 24}};
    for (const auto warp :
         {tzoiWarpAffineQuad_8u_C1R, tzoiWarpBilinearQuad_8u_C1R, tzoiWarpPerspectiveQuad_8u_C1R}) {
        const auto warped = [&](TzoInterpMode method) {
            Canvas<Tzo8u> dst({30, 30}, 1);
            // Statuses above StatusOk pass too. No affine map fits these corners: the one through
            // corners 0, 1 and 3 puts corner 2 near (27.8, 25) instead of (25, 25).
            EXPECT_GE(
                warp(src.data(), {30, 30}, src.step(), all, from, dst.data(), dst.step(), all, to, method),
                StatusOk);
            return dst;
        };
        EXPECT_TRUE(warped(TzoInterpLinear) == warped(TzoInterpLinear + TzoInterpSmoothEdge));
    }
}

TEST(WarpBilinearQuad, TakesAlmostUprightDestinationsAsRectangles)
{
    const auto src = Canvas<Tzo8u>({6, 6}, 1).fill([](int x, int y, int) { return 100 + 10 * y + x; });
    constexpr TzoRegion all{0, 0, 6, 6};
    constexpr double from[4][2] = {{0, 0}, {3, 0}, {3, 3}, {0, 3}};
    const auto warped = [&](const double(&to)[4][2], TzoInterpMode method, TzoResultCode status = StatusOk) {
        auto dst = Canvas<Tzo8u>({6, 6}, 1).fill([](int, int, int) { return 0; });
        EXPECT_EQ(status, tzoiWarpBilinearQuad_8u_C1R(src.data(), {6, 6}, src.step(), all, from, dst.data(),
                                                      dst.step(), all, to, method));
        return dst;
    };
    // Rows and columns 1 to 4 take the pixel one up and to the left, the others stay 0. Source
    // values name their pixel, so (4, 2) must hold 113, from (3, 1).
    const auto shifted = Canvas<Tzo8u>({6, 6}, 1).fill(
        [&](int x, int y, int) { return x % 5 && y % 5 ? src.get(x - 1, y - 1) : 0; });
    EXPECT_TRUE(warped({{1, 1}, {4, 1 + 1e-12}, {4, 4}, {1, 4}}, TzoInterpNearest) == shifted);

    // Their edges are not smoothed, in whichever order the corners come.
    constexpr double inOrder[4][2] = {{0.5, 0.5}, {4.5, 0.5 + 1e-12}, {4.5, 4.5}, {0.5, 4.5}},
                     turned[4][2] = {{4.5, 0.5 + 1e-12}, {4.5, 4.5}, {0.5, 4.5}, {0.5, 0.5}};
    EXPECT_TRUE(warped(inOrder, TzoInterpLinear) == warped(inOrder, TzoInterpLinear + TzoInterpSmoothEdge));
    EXPECT_TRUE(warped(turned, TzoInterpLinear) == warped(turned, TzoInterpLinear + TzoInterpSmoothEdge));

    // No pixel centre lies between x = 1.2 and x = 1.8, so there is nothing to write.
    warped({{1.2, 1}, {1.8, 1}, {1.8, 4}, {1.2, 4}}, TzoInterpNearest, WarningNoDestination);
}

TEST(WarpBilinear, Statuses)
{
    const Tzo8u src[25] = {};
    Tzo8u dst[25] = {1, 2, 3};
    constexpr TzoRegion all{0, 0, 5, 5};
    // `flat` takes all of row y = 0 to one point, so it cannot be inverted there. `away` adds 100
    // to x, far past the 5 columns.
    constexpr Bilinear same{{{0, 1, 0, 0}, {0, 0, 1, 0}}}, bent{{{0.01, 1, 0, 0}, {0, 0, 1, 0}}},
        flat{{{1, 0, 0, 0}, {0, 0, 1, 0}}}, away{{{0.01, 1, 0, 100}, {0, 0, 1, 0}}};
    const auto warp = [&](const Tzo8u* from, const Bilinear& m, TzoRegion region, int step,
                          TzoInterpMode method) {
        return tzoiWarpBilinear_8u_C1R(from, {5, 5}, step, region, dst, 5, all, m.of, method);
    };
    const auto warpBack = [&](const Bilinear& m, TzoRegion region) {
        return tzoiWarpBilinearBack_8u_C1R(src, {5, 5}, 5, region, dst, 5, all, m.of, TzoInterpLinear);
    };
    // Without terms in x * y, the warp is affine, and checks steps before all else.
    EXPECT_EQ(StatusBadStep, warp(nullptr, same, all, 0, 2));
    EXPECT_EQ(StatusNullPointer, warp(nullptr, bent, all, 0, 2));
    EXPECT_EQ(StatusBadStep, warp(src, bent, all, 0, 3));
    EXPECT_EQ(StatusBadInterpolation, warp(src, bent, all, 5, TzoInterpCubicCatmullRom));
    EXPECT_EQ(StatusSingularTransform, warp(src, flat, all, 5, 2));
    EXPECT_EQ(StatusSingularTransform, warpBack(flat, all));
    EXPECT_EQ(WarningNoIntersection, warp(src, bent, {5, 0, 1, 1}, 5, 2));
    EXPECT_EQ(WarningNoIntersection, warpBack(bent, {5, 0, 1, 1}));
    EXPECT_EQ(StatusRectTooSmall, warp(src, bent, {4, 0, 1, 5}, 5, 2));
    EXPECT_EQ(WarningNoDestination, warp(src, away, all, 5, 2));
    EXPECT_EQ(WarningNoDestination, warpBack(away, all));
    constexpr double square[4][2] = {{0, 0}, {4, 0}, {4, 4}, {0, 4}},
                     line[4][2] = {{0, 0}, {2, 0}, {4, 0}, {0, 4}},
                     far[4][2] = {{9, 0}, {12, 0}, {12, 4}, {9, 4}};
    const auto quad = [&](const double(&from)[4][2], const double(&to)[4][2]) {
        return tzoiWarpBilinearQuad_8u_C1R(src, {5, 5}, 5, all, from, dst, 5, all, to, 2);
    };
    EXPECT_EQ(StatusBadQuad, quad(line, square));
    EXPECT_EQ(StatusBadQuad, quad(square, line));
    EXPECT_EQ(WarningNoDestination, quad(far, square));
    EXPECT_EQ(WarningNoDestination, quad(square, far));
    // Must stay behind the calls that write nothing and ahead of the two that succeed, as those
    // may overwrite the 1, 2, 3 at the start.
    for (int i = 0; i < 25; ++i) EXPECT_EQ(i < 3 ? i + 1 : 0, dst[i]) << "written in spite of an error";
    // The mode that was refused for `bent` is accepted here, because `same` has no term in x * y.
    EXPECT_EQ(StatusOk, warp(src, same, all, 5, TzoInterpCubicCatmullRom));
    EXPECT_EQ(StatusOk, warpBack(same, all));
}
