/*
 * Checks affine warps, shears, rotations and quadrangle warps. Most broad tests expand an included
 * list of functions into calls of check, which gets the mapping from destination back to source,
 * while the library gets its own parameters: a matrix, shears, an angle or two quadrangles. The
 * remaining tests use small images whose results can be worked out by hand, for rounding, edges,
 * extreme numbers and the order in which wrong arguments are reported. Matrix is the link between
 * them, as it both maps points and yields its inverse.
 */
#include "warp/warp_test.h"

#include "support/watch.h"

using namespace tzo::test;

namespace {

// Two rows of an affine transform, each with its shift in the third column. The plain array inside
// can be handed to the library as it is.
struct Matrix {
    double of[2][3];

    Point operator()(double x, double y) const
    {
        return {of[0][0] * x + of[0][1] * y + of[0][2], of[1][0] * x + of[1][1] * y + of[1][2]};
    }
    Matrix inverse() const
    {
        // Inverts the 2 by 2 part through its determinant d, then sends the shift back through
        // that inverse. For mirrored, d is -1 and the result is x = 30 - x', y = y' - 2. A
        // determinant of 0 would divide by zero, so the matrix must not be singular.
        const auto [a, b] = of;
        const double d = a[0] * b[1] - a[1] * b[0];
        return {{{b[1] / d, -a[1] / d, (a[1] * b[2] - b[1] * a[2]) / d},
                 {-b[0] / d, a[0] / d, (b[0] * a[2] - a[0] * b[2]) / d}}};
    }
};
// One leads to points all over the pixels, none of them on a half; the other to integers.
constexpr Matrix turned{{{0.8317, -0.4129, 11.3183}, {0.3731, 1.2097, -2.7182}}};
// Its inverse mirrors as well, but with a shift of -2 in y in place of 2, so mixing up the two
// directions still shows.
constexpr Matrix mirrored{{{-1, 0, 30}, {0, 1, 2}}};

} // namespace

using namespace tzo;
using test::P3, test::P4;

TEST(WarpAffine, TakesPixelsFromWhereTheTransformSays)
{
// These functions take the transform from source to destination, whereas check wants the way back,
// hence the inverse for check only.
#define TZO_WARP_AFFINE(name, T, layout)                                                                     \
    for (const Matrix& matrix : {turned, mirrored})                                                          \
        check<T, layout, true>(#name, matrix.inverse(), TzoInterpCubicCatmullRom,                            \
                               TZO_CALL_ON_IMAGES(name(TZO_IMAGES, matrix.of, method)));
#include "warp/warpaffine.inc"
#undef TZO_WARP_AFFINE
// Here the functions take the way back themselves, so check and the function get the same matrix.
// The macro is redefined for a second list and has to be undefined first.
#define TZO_WARP_AFFINE(name, T, layout)                                                                     \
    for (const Matrix& matrix : {turned.inverse(), mirrored})                                                \
        check<T, layout, true>(#name, matrix, TzoInterpCubic,                                                \
                               TZO_CALL_ON_IMAGES(name(TZO_IMAGES, matrix.of, method)));
#include "warp/warpaffineback.inc"
#undef TZO_WARP_AFFINE
// A shear is the matrix with ones on its diagonal; the function takes the two shears first and
// then the two shifts.
#define TZO_SHEAR(name, T, layout)                                                                           \
    check<T, layout>(#name, Matrix{{{1, 0.3172, -1.5811}, {-0.2113, 1, 9.1237}}}.inverse(),                  \
                     TzoInterpCubicCatmullRom,                                                               \
                     TZO_CALL_ON_IMAGES(name(TZO_IMAGES, 0.3172, -0.2113, -1.5811, 9.1237, method)));
#include "warp/shear.inc"
}

TEST(Rotate, TurnsImages)
{
    // The angle is in degrees and exceeds a full turn: 393.7 is 360 + 33.7, and the cosine and
    // sine are those of 33.7 degrees.
    constexpr double angle = 393.7, cosine = 0.8319541221304825, sine = 0.5548444274479993;
#define TZO_ROTATE(name, T, layout)                                                                          \
    check<T, layout, true>(#name, Matrix{{{cosine, sine, 1.5811}, {-sine, cosine, 19.1237}}}.inverse(),      \
                           TzoInterpCubicCatmullRom,                                                         \
                           TZO_CALL_ON_IMAGES(name(TZO_IMAGES, angle, 1.5811, 19.1237, method)));
#include "warp/rotate.inc"
#undef TZO_ROTATE
    // About a point, which stays.
    const double x = 20.25, y = 14.75;
    // The shift is what the turn takes away from the point: cosine * x + sine * y + (x - cosine *
    // x - sine * y) is x again, and likewise for y.
    const Matrix aroundCenter{
        {{cosine, sine, x - cosine * x - sine * y}, {-sine, cosine, y + sine * x - cosine * y}}};
#define TZO_ROTATE(name, T, layout)                                                                          \
    check<T, layout, true>(#name, aroundCenter.inverse(), TzoInterpCubicCatmullRom,                          \
                           TZO_CALL_ON_IMAGES(name(TZO_IMAGES, angle, x, y, method)));
#include "warp/rotatecenter.inc"
#undef TZO_ROTATE
}

TEST(Rotate, MovesPixelsAsTheyAreInQuarterTurns)
{
    // The other tests get StatusBadInterpolation for this value. A quarter turn with whole shifts
    // moves pixels without mixing them, so the mode has to go unnoticed here.
    constexpr TzoInterpMode none = 3; // nobody asks
    // The matrices hold exact zeros and ones in place of computed sines and cosines. For 90
    // degrees, x' = y + 5 and y' = 41 - x.
    const std::pair<double, Matrix> turns[] = {{90, {{{0, 1, 5}, {-1, 0, 41}}}},
                                               {-180, {{{-1, 0, 42}, {0, -1, 33}}}},
                                               {270, {{{0, -1, 36}, {1, 0, -3}}}}};
// The lambda is written out because it passes its own mode and ignores the one it is given. The
// angle and matrix are captured with initializers, as C++17 does not let a lambda capture
// structured bindings by name.
#define TZO_ROTATE(name, T, layout)                                                                          \
    for (const auto& [angle, matrix] : turns)                                                                \
        check<T, layout, true>(#name, matrix.inverse(), TzoInterpNearest,                                    \
                               [&, angle = angle, matrix = matrix](auto& src, TzoRegion from, auto& dst,     \
                                                                   TzoRegion to, TzoInterpMode) {            \
                                   return name(TZO_IMAGES, angle, matrix.of[0][2], matrix.of[1][2], none);   \
                               });
#include "warp/rotate.inc"
#undef TZO_ROTATE
}

TEST(Rotate, StepsOfTheSourceDoNotMatter)
{
    // Rows a multiple of 2048 bytes apart, and others.
    constexpr TzoExtent size{150, 80};
    constexpr TzoRegion from{0, 0, 150, 80}, to{2, 1, 150, 150};
// The second picture gets as many extra bytes per row as its step lacks to a multiple of 2048.
// Both are filled alike, so any difference between the results comes from the step. The inner
// lambda expects rather than asserts, because it returns a value.
#define TZO_ROTATE(name, T, layout)                                                                          \
    {                                                                                                        \
        Picture<T, layout> src(size), spread(size, {0, 2048 - src.step() % 2048});                           \
        src.fill(RandomValues<T>(1)), spread.fill(RandomValues<T>(1));                                       \
        for (const double angle : {89.0, -75.0})                                                             \
            for (const TzoInterpMode method :                                                                \
                 {TzoInterpNearest, TzoInterpLinear, TzoInterpCubic, TzoInterpCubicCatmullRom}) {            \
                const auto rotated = [&](auto& src) {                                                        \
                    Picture<T, layout> dst({160, 160});                                                      \
                    EXPECT_EQ(StatusOk, name(src.source(), size, src.step(), from, dst.data(), dst.step(),   \
                                             to, angle, 75, 40, method));                                    \
                    return dst;                                                                              \
                };                                                                                           \
                ASSERT_TRUE(rotated(src) == rotated(spread)) << #name << ", " << angle << ", " << method;    \
            }                                                                                                \
    }
#include "warp/rotatecenter.inc"
#undef TZO_ROTATE
}

// The corners of a region, and where a transform takes them.
struct Corners {
    double of[4][2];

    // Corners are centers of pixels, so a region of width 21 at x = 5 ends at 25, not 26. They go
    // around the region from the top left by way of the top right; both quadrangles of a warp need
    // the same order to match up.
    Corners(const Matrix& transform, TzoRegion r)
    {
        const double right = r.x + r.width - 1, bottom = r.y + r.height - 1;
        const Point corners[] = {transform(r.x, r.y), transform(right, r.y), transform(right, bottom),
                                 transform(r.x, bottom)};
        for (int i = 0; i < 4; ++i) of[i][0] = corners[i].x, of[i][1] = corners[i].y;
    }
};

TEST(Rotate, AlmostNothingLeavesPicturesWhole)
{
    const std::vector<Tzo8u> src(1000 * 1000, 100);
    // The destination starts with zeros and the source is 100 throughout, so a pixel that was
    // skipped anywhere along the border shows up.
    std::vector<Tzo8u> dst(src.size());
    constexpr TzoRegion all{0, 0, 1000, 1000};
    // In doubles this angle is not 0 but about -2.8e-17, so the turn has to cope with a sine that
    // is tiny yet not zero.
    ASSERT_EQ(StatusOk, tzoiRotateCenter_8u_C1R(src.data(), {1000, 1000}, 1000, all, dst.data(), 1000, all,
                                                0.3 - 0.1 - 0.1 - 0.1, 500, 500, TzoInterpLinear));
    EXPECT_TRUE(dst == src);
}

TEST(WarpAffineQuad, TakesOneQuadrangleToAnother)
{
    // A part of the source, and more than there is of it.
    static constexpr Matrix same{{{1, 0, 0}, {0, 1, 0}}};
    for (const TzoRegion part : {TzoRegion{5, 4, 21, 17}, {-3, -6, 50, 50}}) {
        const Corners from(same, part), to(turned, part);
        // Points outside the part are sent to (-1, -1), where the source has no pixel, so check
        // expects their destination to be left alone. The tolerance of 1e-7 keeps pixels on the
        // sides of the quadrangle inside despite rounding.
        const auto back = [&](double x, double y) {
            const Point p = turned.inverse()(x, y);
            const bool inside = p.x > part.x - 1e-7 && p.x < part.x + part.width - 1 + 1e-7 &&
                                p.y > part.y - 1e-7 && p.y < part.y + part.height - 1 + 1e-7;
            return inside ? p : Point{-1, -1};
        };
#define TZO_WARP_QUAD(name, T, layout)                                                                       \
    check<T, layout, true>(#name, back, TzoInterpCubic,                                                      \
                           TZO_CALL_ON_IMAGES(name(src.source(), src.extent(), src.step(), from, srcQuad.of, \
                                                   dst.data(), dst.step(), to, dstQuad.of, method)));
        // Inside the lambda of the macro, from and to are the regions and hide the corners of the
        // same names, so the corners need names of their own.
        const Corners &srcQuad = from, &dstQuad = to;
#include "warp/warpaffinequad.inc"
#undef TZO_WARP_QUAD
    }
}

TEST(WarpAffineQuad, CubicLeavesPixelsFromFarOutsideTheSource)
{
    const auto src = Canvas<Tzo8u>({4, 4}, 1).fill([](int, int, int) { return 200; });
    auto dst = Canvas<Tzo8u>({10, 4}, 1).fill([](int, int, int) { return 7; });
    // The first three corners move by 6 in x, but the fourth stays at (0, 3) and not (6, 3). The
    // bottom row of the destination quadrangle thus stretches far to the left of the moved source.
    constexpr double square[4][2] = {{0, 0}, {3, 0}, {3, 3}, {0, 3}},
                     wide[4][2] = {{6, 0}, {9, 0}, {9, 3}, {0, 3}};
    ASSERT_EQ(WarningQuadNotAffine,
              tzoiWarpAffineQuad_8u_C1R(src.data(), {4, 4}, src.step(), {0, 0, 4, 4}, square, dst.data(),
                                        dst.step(), {0, 0, 10, 4}, wide, TzoInterpCubic));
    // Column x comes from x - 6. Columns 0 to 4 lie more than one pixel outside the source and
    // keep their 7; column 5 comes from -1, just one pixel beside it, and is written.
    for (int x = 0; x < 10; ++x) EXPECT_EQ(x < 5 ? 7 : 200, dst.get(x, 3)) << x;
}

TEST(WarpAffineQuad, CubicGoesOnForOnePixelBesideTheSource)
{
    // The fourth corner lies half a pixel outside the parallelogram, on the left and on the right.
    static constexpr double leftLast[4][2] = {{0, 0}, {3, 0}, {3, 3}, {0, 3}},
                            rightLast[4][2] = {{3, 0}, {0, 0}, {0, 3}, {3, 3}},
                            wideLeft[4][2] = {{0.5, 0}, {3.5, 0}, {3.5, 3}, {0, 3}},
                            wideRight[4][2] = {{2.5, 0}, {-0.5, 0}, {-0.5, 3}, {3, 3}};
    // The source is 10 * x + 10. Column 0 comes from -0.5, where that line continues to 5, and
    // column 3 from 3.5, where it continues to 45. Repeating the border would give 10 and 40.
    const struct {
        const double (&from)[4][2], (&to)[4][2];
        int x, expected;
    } cases[] = {{leftLast, wideLeft, 0, 5}, {rightLast, wideRight, 3, 45}};
#define TZO_WARP_QUAD(name, T, layout)                                                                       \
    for (const auto& [from, to, x, expected] : cases) {                                                      \
        if (sizeof(T) == 1) continue; /* replicates */                                                       \
        auto src = Picture<T, layout>({4, 4}).fill([](int x, int, int) { return 10 * x + 10; });             \
        Picture<T, layout> dst({4, 4});                                                                      \
        ASSERT_EQ(WarningQuadNotAffine, name(src.source(), {4, 4}, src.step(), {0, 0, 4, 4}, from,           \
                                             dst.data(), dst.step(), {0, 0, 4, 4}, to, TzoInterpCubic));     \
        for (int c = 0; c < layout::used; ++c) EXPECT_NEAR(expected, dst.get(x, 3, c), 1e-5) << #name;       \
    }
#include "warp/warpaffinequad.inc"
}

TEST(WarpAffine, ReachesTheLastRowsThatAnIntCounts)
{
    // With a step of 0, one pixel stands for the whole column.
    const Tzo8u src[4] = {1, 1, 9, 9};
    Tzo8u dst = 0;
    // Source rows 0 and 1 land in rows 2147483600 and 2147483601, close to the last row,
    // 2147483646. All rows share one pixel, so the later of the two decides, and it brings the 9.
    const double down[2][3] = {{1, 0, 0}, {0, 1, 2147483600}};
    ASSERT_EQ(StatusOk, tzoiWarpAffine_8u_C1R(src, {2, 2}, 2, {0, 0, 2, 2}, &dst, 0, {0, 0, 1, INT32_MAX},
                                              down, TzoInterpNearest));
    EXPECT_EQ(9, dst);
}

TEST(WarpAffine, TakesPixelsFromWhereLargeTermsCancel)
{
    // Row 1000 shows a steep line of a source whose rows lie 2048 bytes apart.
    constexpr TzoExtent size{2048, 512}, dstSize{512, 1001};
    const auto src = Canvas<Tzo8u>(size, 1).fill(RandomValues<Tzo8u>(1));
    Canvas<Tzo8u> dst(dstSize, 1);
    // In row 1000 the terms with 2^50 cancel and leave x / 4 for the column and x for the row.
    // Near 1000 * 2^50 doubles are 128 apart, so adding x / 4 to either large term before they
    // cancel would lose it.
    const double line[2][3] = {{0.25, 0x1p50, -1000 * 0x1p50}, {1, 0, 0}};
    ASSERT_EQ(StatusOk, tzoiWarpAffineBack_8u_C1R(src.data(), size, src.step(), {0, 0, 2048, 512}, dst.data(),
                                                  dst.step(), {0, 0, 512, 1001}, line, TzoInterpNearest));
    // Adding 2 before dividing rounds to the nearest column with halves going up: x = 2 comes from
    // 0.5 and takes column 1.
    for (int x = 0; x < 512; ++x) ASSERT_EQ(src.get((x + 2) / 4, x), dst.get(x, 1000)) << x;
}

TEST(WarpAffine, LeavesExceptionFlagsClear)
{
    // Weighting such small values underflows.
    const auto src =
        Canvas<Tzo32f>({9, 9}, 1).fill([](int x, int y, int) { return 1.3e-38F * (1 + x * y % 3); });
    Canvas<Tzo32f> dst({9, 9}, 1);
    constexpr TzoRegion all{0, 0, 9, 9};
    static constexpr double shift[2][3] = {{1, 0, 0.3}, {0, 1, 0.7}};
    // The arguments that differ between the functions stand between the region and the mode, so
    // one lambda can serve a matrix, four numbers of a shear and three of a rotation.
    const auto leavesClear = [&](auto warp, auto... arguments) {
        return leavesFlagsClear([&] {
            EXPECT_EQ(StatusOk, warp(src.data(), {9, 9}, src.step(), all, dst.data(), dst.step(), all,
                                     arguments..., TzoInterpCubic));
        });
    };
    EXPECT_TRUE(leavesClear(tzoiWarpAffine_32f_C1R, shift));
    EXPECT_TRUE(leavesClear(tzoiShear_32f_C1R, 0.1, 0.1, 0.3, 0.7));
    EXPECT_TRUE(leavesClear(tzoiRotateCenter_32f_C1R, 17.0, 4.1, 4.2));
}

TEST(WarpAffine, KeepsPixelsThatRoundingPutsJustOutside)
{
    const auto src = Canvas<Tzo8u>({9, 5}, 1).fill(RandomValues<Tzo8u>(1));
    // With a shift of 5e-14 column 0 comes from -5e-14, and with -5e-14 column 8 comes from just
    // beyond 8. Both must count as inside, likewise for the rows, or a border of dst would stay
    // unwritten.
    for (const auto& [x, y] : {Point{-5e-14, 0}, {5e-14, 0}, {0, -5e-14}, {0, 5e-14}}) {
        const double shift[2][3] = {{1, 0, x}, {0, 1, y}};
        Canvas<Tzo8u> dst({9, 5}, 1);
        ASSERT_EQ(StatusOk, tzoiWarpAffine_8u_C1R(src.data(), {9, 5}, src.step(), {0, 0, 9, 5}, dst.data(),
                                                  dst.step(), {0, 0, 9, 5}, shift, TzoInterpNearest));
        EXPECT_TRUE(dst == src) << x << ", " << y;
    }
}

TEST(WarpAffine, InvertsScalesAndShiftsExactly)
{
    // Halfway between pixels, the later one is nearest.
    auto src = Picture<Tzo8u, C1>({3, 50}).fill([](int x, int, int) { return 10 * x + 10; });
    Picture<Tzo8u, C1> dst({5, 50});
    constexpr TzoRegion all{0, 0, 3, 50};
    // The source is the same in each row, so the height does not change the expected values, only
    // the numbers that go into the inverse. Should the inverse of 2 come out slightly below 0.5,
    // column 1 would take the pixel before.
    for (const double height : {2.0, 1.0, 49.0 / 48}) {
        const double scale[2][3] = {{2, 0, 0}, {0, height, 0}};
        ASSERT_EQ(StatusOk, tzoiWarpAffine_8u_C1R(src.source(), {3, 50}, src.step(), all, dst.data(),
                                                  dst.step(), {0, 0, 5, 50}, scale, TzoInterpNearest));
        // Columns 0 to 4 come from 0, 0.5, 1, 1.5 and 2, which gives 10, 20, 20, 30 and 30.
        for (int x = 0; x < 5; ++x) EXPECT_EQ((x + 1) / 2 * 10 + 10, dst.get(x, 20, 0)) << x;
    }

    constexpr TzoExtent size{47, 31};
    auto precise = Picture<Tzo64f, C1>(size).fill(RandomValues<Tzo64f>(1));
    Picture<Tzo64f, C1> copy(size);
    const double same[2][3] = {{1, 0, 0}, {0, 1, 0}};
    // The region is one smaller than the source each way, so each pixel has a neighbour on the
    // right and below. The neighbours must have no weight at all, as the doubles are compared for
    // equality.
    ASSERT_EQ(StatusOk,
              tzoiWarpAffine_64f_C1R(precise.source(), size, precise.step(), {0, 0, 47, 31}, copy.data(),
                                     copy.step(), {0, 0, 46, 30}, same, TzoInterpLinear));
    for (int i = 0; i < 30; ++i) EXPECT_EQ(precise.get(i, i, 0), copy.get(i, i, 0)) << i;
}

TEST(WarpAffine, RoundsByTheRulesOfItsTypes)
{
    // From the middle between two pixels, of values whose mean has a half.
    static constexpr double half[2][3] = {{1, 0, 0.5}, {0, 1, 0}};
    const TzoRegion all{0, 0, 9, 5}, one{4, 2, 1, 1};
#define TZO_HALF(name, T, layout, a, b, expected, method)                                                    \
    {                                                                                                        \
        auto src = Picture<T, layout>({9, 5}).fill([](int x, int, int) { return x < 5 ? a : b; });           \
        Picture<T, layout> dst({9, 5});                                                                      \
        ASSERT_EQ(StatusOk,                                                                                  \
                  name(src.source(), {9, 5}, src.step(), all, dst.data(), dst.step(), one, half, method));   \
        EXPECT_EQ(expected, dst.get(4, 2, 0)) << #name << ", method " << method;                             \
    }
    // The mean of 2 and 3 becomes 3 with 8-bit pixels, which round halves up. With 16-bit pixels
    // it becomes 2, and the mean of 3 and 4 becomes 4, since there halves go to the even number.
    for (const TzoInterpMode method : {TzoInterpLinear, TzoInterpCubic}) {
        TZO_HALF(tzoiWarpAffineBack_8u_C1R, Tzo8u, C1, 2, 3, 3, method)
        TZO_HALF(tzoiWarpAffineBack_8u_C3R, Tzo8u, C3, 2, 3, 3, method)
        TZO_HALF(tzoiWarpAffineBack_8u_P3R, Tzo8u, P3, 2, 3, 3, method)
        TZO_HALF(tzoiWarpAffineBack_16u_C1R, Tzo16u, C1, 2, 3, 2, method)
        TZO_HALF(tzoiWarpAffineBack_16u_C1R, Tzo16u, C1, 3, 4, 4, method)
        TZO_HALF(tzoiWarpAffineBack_16u_C4R, Tzo16u, C4, 2, 3, 2, method)
    }
    // Nearest does not mix: halfway between two pixels it takes the later one, which is b.
    TZO_HALF(tzoiWarpAffineBack_8u_C1R, Tzo8u, C1, 2, 3, 3, TzoInterpNearest)
    TZO_HALF(tzoiWarpAffineBack_32f_C1R, Tzo32f, C1, 2, 3, 3, TzoInterpNearest)
}

TEST(WarpAffine, CatmullRomRoundsHalvesUpAtTheEdge)
{
    // Row 3 comes from 2.5, halfway between 242 and 243. There the weights are -1, 9, 9 and -1
    // sixteenths: (-239 + 9 * 242 + 9 * 243 - 150) / 16 = 248.5. Rounding halves to even would
    // give 248 and not 249.
    constexpr int rows[] = {0, 239, 242, 243, 150}; // 248.5 between the last two but one
    static constexpr double down[2][3] = {{1, 0, 0}, {0, 1, 0.5}};
#define TZO_WARP_AFFINE(name, T, layout)                                                                     \
    if constexpr (std::is_integral_v<T>) {                                                                   \
        auto src = Picture<T, layout>({2, 5}).fill([&](int, int y, int) { return rows[y]; });                \
        Picture<T, layout> dst({2, 5});                                                                      \
        ASSERT_EQ(StatusOk, name(src.source(), {2, 5}, src.step(), {0, 0, 2, 5}, dst.data(), dst.step(),     \
                                 {0, 0, 2, 5}, down, TzoInterpCubicCatmullRom));                             \
        for (int x = 0; x < 2; ++x) EXPECT_EQ(249, dst.get(x, 3, 0)) << #name << ", column " << x;           \
    }
#include "warp/warpaffine.inc"
#undef TZO_WARP_AFFINE
}

TEST(WarpAffine, Statuses)
{
    const Tzo8u src[25] = {};
    // The values 1, 2 and 3 serve as a mark: as long as calls fail, they and the zeros behind them
    // must survive.
    Tzo8u dst[25] = {1, 2, 3};
    const double same[2][3] = {{1, 0, 0}, {0, 1, 0}}, flat[2][3] = {{1, 1, 0}, {1, 1, 0}},
                 away[2][3] = {{1, 0, 100}, {0, 1, 0}};
    const TzoRegion all{0, 0, 5, 5};
    const auto warp = [&](TzoRegion from, TzoRegion to, const double(*m)[3], TzoInterpMode method) {
        return tzoiWarpAffine_8u_C1R(src, {5, 5}, 5, from, dst, 5, to, m, method);
    };
    const auto back = [&](TzoRegion from, const double(*m)[3], TzoInterpMode method) {
        return tzoiWarpAffineBack_8u_C1R(src, {5, 5}, 5, from, dst, 5, all, m, method);
    };
    // Most calls have more than one thing wrong, to fix the order of the checks: null pointers
    // first, then sizes and regions, then the mode, then a singular matrix, and last whether the
    // regions meet. Mode 3 is a wrong one.
    EXPECT_EQ(StatusNullPointer, tzoiWarpAffine_8u_C1R(nullptr, {0, 5}, 5, all, dst, 5, all, same, 3));
    EXPECT_EQ(StatusNullPointer, warp(all, all, nullptr, 2));
    EXPECT_EQ(StatusBadSize, warp({-1, 0, 5, 5}, all, flat, 3));
    EXPECT_EQ(StatusBadSize, warp(all, {0, 0, 5, 0}, flat, 3));
    EXPECT_EQ(StatusBadInterpolation, warp(all, all, flat, 3));
    // The functions that take the way back do not accept this mode, though the matrix and the
    // regions are in order.
    EXPECT_EQ(StatusBadInterpolation, back(all, same, TzoInterpCubicCatmullRom));
    EXPECT_EQ(StatusSingularTransform, warp({5, 0, 1, 1}, all, flat, TzoInterpLinear));
    EXPECT_EQ(WarningNoIntersection, warp({5, 0, 1, 1}, all, same, TzoInterpLinear));
    EXPECT_EQ(WarningNoIntersection, back({5, 0, 1, 1}, same, TzoInterpLinear));
    // Only column 4 of this region lies within the source, which is too narrow for linear
    // interpolation. This is reported before the transform is found to miss the destination.
    EXPECT_EQ(StatusRectTooSmall, warp({4, 0, 9, 5}, all, away, TzoInterpLinear));
    EXPECT_EQ(WarningNoDestination, warp(all, all, away, TzoInterpLinear));
    EXPECT_EQ(WarningNoDestination, back(all, away, TzoInterpLinear));
    const double huge[2][3] = {{1e300, 0, 0}, {0, 1e300, 0}}, nan[2][3] = {{NAN, 0, 0}, {0, 1, 0}};
    // For these numbers only failure is required, not a particular status.
    EXPECT_NE(StatusOk, warp(all, all, nan, TzoInterpLinear));
    EXPECT_NE(StatusOk, back(all, nan, TzoInterpLinear));
    EXPECT_NE(StatusOk, back(all, huge, TzoInterpLinear));

    // A null pointer in any single plane has to be noticed, here in the last one.
    const Tzo8u* const planes[] = {src, src, nullptr};
    Tzo8u* const to[] = {dst, dst, dst};
    EXPECT_EQ(StatusNullPointer, tzoiWarpAffine_8u_P3R(planes, {5, 5}, 5, all, to, 5, all, flat, 2));

    const double square[4][2] = {{0, 0}, {4, 0}, {4, 4}, {0, 4}},
                 crossed[4][2] = {{0, 0}, {4, 4}, {4, 0}, {0, 4}},
                 trapezoid[4][2] = {{0, 0}, {4, 0}, {3, 4}, {1, 4}};
    const auto quad = [&](const double(*from)[2], const double(*onto)[2], TzoRegion region = {0, 0, 5, 5}) {
        return tzoiWarpAffineQuad_8u_C1R(src, {5, 5}, 5, region, from, dst, 5, all, onto, TzoInterpNearest);
    };
    EXPECT_EQ(StatusNullPointer, quad(square, nullptr));
    EXPECT_EQ(StatusBadQuad, quad(crossed, square));
    EXPECT_EQ(StatusBadQuad, quad(square, crossed));
    EXPECT_EQ(WarningNoIntersection, quad(square, square, {5, 0, 1, 1}));
    // This has to stand before the next calls, which do write to dst.
    for (int i = 0; i < 25; ++i) EXPECT_EQ(i < 3 ? i + 1 : 0, dst[i]) << "written in spite of an error";
    EXPECT_EQ(WarningQuadNotAffine, quad(square, trapezoid));
    EXPECT_EQ(StatusOk, quad(square, square));
    // Even a corner that is off by 1e-8 counts as not affine.
    const double almost[4][2] = {{0, 0}, {4, 0}, {4, 4}, {1e-8, 4}};
    EXPECT_EQ(WarningQuadNotAffine, quad(square, almost));
    // Sides that leave the range of numbers have an end all the same.
    const double endless[2][3] = {{-1e10, -1e10, 1}, {1e300, 1, 0}};
    EXPECT_EQ(StatusOk, warp(all, all, endless, TzoInterpNearest + TzoInterpSmoothEdge));

    // The mode is 3 throughout, so a call that reports anything but a bad interpolation did not
    // get as far as asking for the mode, or did not need it.
    const auto rotate = [&](const Tzo8u* from, TzoRegion region, double angle, double shift) {
        return tzoiRotate_8u_C1R(from, {5, 5}, 5, region, dst, 5, all, angle, shift, 0, 3);
    };
    // An infinite angle is reported even before the null pointer.
    EXPECT_EQ(StatusOutOfRange, rotate(nullptr, all, INFINITY, 0));
    // A shift of half a pixel makes a quarter turn mix pixels, so the mode counts again.
    EXPECT_EQ(StatusBadInterpolation, rotate(src, all, 90, 0.5));
    // For quarter turns, an image moved past the destination gives the same warning as an empty
    // source region. The matrix warps above tell the two apart.
    EXPECT_EQ(WarningNoIntersection, rotate(src, {0, 5, 1, 1}, 270, 5));
    EXPECT_EQ(WarningNoIntersection, rotate(src, all, 90, 100));

    // Here the step is reported before the null source, in contrast to the sizes above, which come
    // after null pointers.
    EXPECT_EQ(StatusBadStep, tzoiShear_8u_C1R(nullptr, {5, 5}, 5, all, dst, 0, all, 0, 0, 0, 0, 2));
    // The determinant of a shear is 1 minus the product of both factors, here 1 - 2 * 0.5 = 0.
    EXPECT_EQ(StatusSingularTransform, tzoiShear_8u_C1R(src, {5, 5}, 5, all, dst, 5, all, 2, 0.5, 0, 0, 2));
}

TEST(WarpAffine, SmallImagesTakeSimplerMethods)
{
    // Three columns: a cubic becomes linear, the smooth one repeats the border.
    auto src = Picture<Tzo32f, C1>({3, 9}).fill(RandomValues<Tzo32f>(1));
    const Matrix back{{{0.3172, 0.0213, 0.0011}, {0.0113, 0.5211, 0.1237}}};
    // Each pair holds the mode that is passed and the mode whose result is expected.
    for (const auto& [method, as] :
         {std::pair{TzoInterpCubic, TzoInterpLinear}, {TzoInterpCubicCatmullRom, TzoInterpCubicCatmullRom}}) {
        Picture<Tzo32f, C1> dst({20, 20});
        // Three source columns cover only part of the 20 in the destination, so the comparison
        // also needs the pixels as they were before the call.
        const auto before = dst;
        const Matrix forward = back.inverse();
        ASSERT_EQ(StatusOk, tzoiWarpAffine_32f_C1R(src.source(), {3, 9}, src.step(), {0, 0, 3, 9}, dst.data(),
                                                   dst.step(), {0, 0, 20, 20}, forward.of, method));
        EXPECT_TRUE(isWarped(dst, before, src, {0, 0, 3, 9}, {0, 0, 20, 20}, back, as));
    }
}

namespace {

// White on black, with an edge that falls by one row in four columns, to the right or to the left.
template <class T, class L, class Warp> void checkSmoothEdge(const char* name, Warp warp)
{
    auto src = Picture<T, L>({9, 9}).fill([](int, int, int) { return T{255}; });
    // The top row of the source lands on y = 4 + x / 4. The second matrix mirrors the columns, x'
    // = 8 - x, so the same edge falls the other way.
    constexpr double toRight[2][3] = {{1, 0, 0}, {0.25, 1, 4}}, toLeft[2][3] = {{-1, 0, 8}, {0.25, 1, 4}};
    for (const auto* const slanted : {toRight, toLeft}) {
        Picture<T, L> dst({9, 20});
        ASSERT_EQ(StatusOk, warp(src.source(), {9, 9}, src.step(), {0, 0, 9, 9}, dst.data(), dst.step(),
                                 {0, 0, 9, 20}, slanted, TzoInterpNearest + TzoInterpSmoothEdge));
        for (int i = 0; i < 5; ++i)
            for (int c = 0; c < L::used; ++c) {
                // Counts columns from the high end of the edge, which is on the left for toRight
                // and on the right for toLeft.
                const int x = slanted == toRight ? i : 8 - i;
                // In column i the edge lies i / 4 below row 4, and the share of white shrinks by
                // as much: 255, 191.25, 127.5, 63.75 and 0. Integer types round halves up, so
                // 127.5 becomes 128, while floats must match exactly.
                const double mixed = 255 * (4 - i) / 4.0; // the edge passes between rows 4 and 5
                EXPECT_EQ(0, dst.get(x, 3, c)) << name << ", " << x << ", channel " << c;
                EXPECT_EQ(std::is_integral_v<T> ? std::floor(mixed + 0.5) : mixed, dst.get(x, 4, c))
                    << name << ", " << x << ", channel " << c;
                EXPECT_EQ(255, dst.get(x, 5, c)) << name << ", " << x << ", channel " << c;
            }
    }
}

} // namespace

TEST(WarpAffine, SmoothEdgesMixPixelsOutsideWithThoseInside)
{
#define TZO_WARP_AFFINE(name, T, layout) checkSmoothEdge<T, layout>(#name, name);
#include "warp/warpaffine.inc"
#undef TZO_WARP_AFFINE
}

TEST(WarpAffine, SmoothEdgesDoNotDependOnRounding)
{
    // Both pictures are of one color each, so a result between the two can only come from a
    // smoothed edge.
    const auto warped = [](TzoExtent from, Tzo8u inside, TzoExtent to, Tzo8u outside,
                           const Matrix& transform) {
        auto src = Picture<Tzo8u, C1>(from).fill([&](int, int, int) { return inside; });
        auto dst = Picture<Tzo8u, C1>(to).fill([&](int, int, int) { return outside; });
        EXPECT_EQ(StatusOk,
                  tzoiWarpAffine_8u_C1R(src.source(), from, src.step(), {0, 0, from.width, from.height},
                                        dst.data(), dst.step(), {0, 0, to.width, to.height}, transform.of,
                                        TzoInterpLinear + TzoInterpSmoothEdge));
        return dst;
    };
    // Edges that are upright stay sharp, also those of a half turn that was computed.
    const double c = std::cos(M_PI), s = std::sin(M_PI);
    const auto turned = warped({2, 2}, 0, {3, 3}, 100, {{{c, s, 1.5}, {-s, c, 1.5}}});
    // The source covers 0.5 to 1.5 both ways, so only the middle pixel lies inside. Its neighbours
    // are half a pixel away and would show a mixture if the edges were smoothed.
    turned.each([&](int x, int y, int) { EXPECT_EQ(x == 1 && y == 1 ? 0 : 100, turned.get(x, y, 0)); });
    // The others are smooth to their ends, here in row 15.
    const auto sheared = warped({3, 12}, 200, {6, 16}, 0, {{{1, 0.5 / 11, 1}, {0, 15.0 / 11, 0}}});
    constexpr int last[] = {0, 100, 200, 200, 100, 0};
    for (int x = 0; x < 6; ++x) EXPECT_EQ(last[x], sheared.get(x, 15, 0)) << x;
}

TEST(WarpAffine, SmoothEdgesLeaveWhatTheyRunThrough)
{
    // The right edge runs through column 2 of row 3, but for rounding.
    auto src = Picture<Tzo8u, C1>({2, 5}).fill([](int x, int y, int) { return 100 * x + y + 1; });
    Picture<Tzo8u, C1> plain({6, 5}), smooth({6, 5});
    for (auto* const dst : {&plain, &smooth})
        ASSERT_EQ(StatusOk, tzoiShear_8u_C1R(src.source(), {2, 5}, src.step(), {0, 0, 2, 5}, dst->data(),
                                             dst->step(), {0, 0, 6, 5}, 1.0 / 3, 0, 0, 0,
                                             TzoInterpNearest + (dst == &smooth ? TzoInterpSmoothEdge : 0)));
    // Row 3 shifts by three thirds, so column 2 comes from source column 1: 100 * 1 + 3 + 1 = 104.
    EXPECT_EQ(104, plain.get(2, 3, 0));
    // Smoothing may add pixels outside the edge, but those that the plain warp wrote have to keep
    // their values.
    plain.each([&](int x, int y, int) {
        const int written = plain.get(x, y, 0);
        EXPECT_TRUE(written == 0 || written == smooth.get(x, y, 0)) << x << ", " << y;
    });
}
