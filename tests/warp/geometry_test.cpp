/*
 * Checks how regions are taken to quadrangles and bounds, by matrices derived from corners and by
 * rotations and shears. A matrix from a transform call goes back into the quad or bound call of
 * its kind, so the corners that come out can be compared with those that went in. Inexact results
 * get a tolerance, while those that must be exact are compared as they are. Statuses come with a
 * look at the output, since some warnings and errors still write it and others leave it alone.
 */
#include "tzoi/geometry.h"

#include "support/watch.h"

#include <cmath>
#include <gtest/gtest.h>

using tzo::test::digested;

namespace {

constexpr TzoRegion region{2, 3, 40, 50}; // from (2, 3) to (41, 52)
constexpr double skewed[4][2] = {{10, 5}, {90, 15}, {70, 95}, {5, 60}};
// The fourth corner is first + third - second, (10 + 59 - 49, 5 + 74 - 15) = (20, 64), which is
// what an affine transform needs. skewed does not have this property.
constexpr double parallelogram[4][2] = {{10, 5}, {49, 15}, {59, 74}, {20, 64}};

void expectNear(const double (*expected)[2], const double (*quad)[2], const char* what)
{
    for (int i = 0; i < 4; ++i)
        for (int k = 0; k < 2; ++k)
            EXPECT_NEAR(expected[i][k], digested(quad[i][k]), 1e-9) << what << ", corner " << i;
}

} // namespace

TEST(Geometry, TransformsTakeRegionsToTheirQuadrangles)
{
    double quad[4][2], affine[2][3], bilinear[2][4], perspective[3][3];
    ASSERT_EQ(StatusOk, tzoiGetAffineTransform(region, parallelogram, affine));
    ASSERT_EQ(StatusOk, tzoiGetAffineQuad(region, quad, affine));
    expectNear(parallelogram, quad, "affine");
    // The parallelogram has to come last: the checks behind the loop read the matrices that its
    // turn leaves.
    for (const double(*to)[2] : {skewed, parallelogram}) {
        ASSERT_EQ(StatusOk, tzoiGetBilinearTransform(region, to, bilinear));
        ASSERT_EQ(StatusOk, tzoiGetBilinearQuad(region, quad, bilinear));
        expectNear(to, quad, "bilinear");
        ASSERT_EQ(StatusOk, tzoiGetPerspectiveTransform(region, to, perspective));
        ASSERT_EQ(StatusOk, tzoiGetPerspectiveQuad(region, quad, perspective));
        expectNear(to, quad, "perspective");
    }
    // Onto a parallelogram, neither bends.
    EXPECT_EQ(0, bilinear[0][0]);
    EXPECT_EQ(0, bilinear[1][0]);
    EXPECT_EQ(0, perspective[2][0]);

    // The first three corners decide.
    EXPECT_EQ(WarningQuadNotAffine, tzoiGetAffineTransform(region, skewed, affine));
    // The matrix is written in spite of the warning. It puts the fourth corner at (10 + 70 - 90, 5
    // + 95 - 15) = (-10, 85) instead of (5, 60), so the loop stops after three.
    tzoiGetAffineQuad(region, quad, affine);
    for (int i = 0; i < 3; ++i) EXPECT_NEAR(skewed[i][0], digested(quad[i][0]), 1e-9);

    // A side that is upright but for rounding is parallel to an upright one.
    constexpr double almostSquare[4][2] = {{1e-12, 0}, {4, 0}, {4, 4}, {0, 4}};
    EXPECT_EQ(StatusOk, tzoiGetAffineTransform(region, almostSquare, affine));
    for (int degrees = 0; degrees < 360; degrees += 15) {
        const double c = std::cos(degrees * M_PI / 180), s = std::sin(degrees * M_PI / 180);
        const double rotation[2][3] = {{c, s, 5}, {-s, c, 3}};
        double turned[4][2];
        ASSERT_EQ(StatusOk, tzoiGetAffineQuad(region, turned, rotation));
        EXPECT_EQ(StatusOk, tzoiGetAffineTransform(region, turned, affine)) << degrees;
        // A millionth of a pixel is far more than rounding leaves, so the tolerance that accepts
        // the turned region must not hide it.
        turned[3][0] += 1e-6;
        EXPECT_EQ(WarningQuadNotAffine, tzoiGetAffineTransform(region, turned, affine)) << degrees;
    }
}

TEST(Geometry, BoundsHoldAllCorners)
{
    double bilinear[2][4], perspective[3][3], bounds[2][2][2];
    ASSERT_EQ(StatusOk, tzoiGetBilinearTransform(region, skewed, bilinear));
    ASSERT_EQ(StatusOk, tzoiGetPerspectiveTransform(region, skewed, perspective));
    ASSERT_EQ(StatusOk, tzoiGetBilinearBound(region, bounds[0], bilinear));
    ASSERT_EQ(StatusOk, tzoiGetPerspectiveBound(region, bounds[1], perspective));
    constexpr double expected[2][2] = {{5, 5}, {90, 95}}; // each from another corner
    for (const auto& bound : bounds)
        for (int i = 0; i < 4; ++i)
            EXPECT_NEAR(expected[i / 2][i % 2], digested(bound[i / 2][i % 2]), 1e-9) << i;

    EXPECT_EQ(StatusBadSize, tzoiGetBilinearBound({0, 0, 0, 4}, bounds[0], bilinear));
    EXPECT_EQ(StatusNullPointer, tzoiGetPerspectiveBound(region, nullptr, perspective));
    // The divisor is x - 2, which changes its sign within columns 0 to 4. Corner (0, 4) goes to y
    // = 4 / -2 = -2, the smallest y of the four corners.
    constexpr double folded[3][3] = {{1, 0, 0}, {0, 1, 0}, {1, 0, -2}};
    EXPECT_EQ(StatusSingularTransform, tzoiGetPerspectiveBound({0, 0, 5, 5}, bounds[1], folded));
    EXPECT_EQ(-2, bounds[1][0][1]) << "written all the same";
}

TEST(Geometry, RotationsAndShears)
{
    double quad[4][2], bound[2][2], x = 1, y = 2;
    ASSERT_EQ(StatusOk, tzoiGetRotateQuad(region, quad, 450, 1, 2));
    // 450 degrees count as 90: (x, y) goes to (y + 1, -x + 2), so (2, 3) goes to (4, 0) and (41,
    // 52) to (53, -39).
    constexpr double turned[4][2] = {{4, 0}, {4, -39}, {53, -39}, {53, 0}};
    for (int i = 0; i < 4; ++i)
        for (int k = 0; k < 2; ++k) EXPECT_EQ(turned[i][k], quad[i][k]) << "quarter turns are exact";
    ASSERT_EQ(StatusOk, tzoiGetRotateBound({0, 0, 11, 1}, bound, 30, 0, 0));
    EXPECT_NEAR(10 * std::cos(M_PI / 6), digested(bound[1][0]), 1e-12);
    EXPECT_NEAR(-5, digested(bound[0][1]), 1e-12);

    // The centre stays, for any angle.
    for (const double angle : {0.0, 90.0, 180.0, 270.0, 33.3, -725.0}) {
        ASSERT_EQ(StatusOk, tzoiGetRotateShift(10, 20, angle, &x, &y));
        ASSERT_EQ(StatusOk, tzoiGetRotateQuad({10, 20, 1, 1}, quad, angle, x, y));
        EXPECT_NEAR(10, digested(quad[0][0]), 1e-12);
        EXPECT_NEAR(20, digested(quad[0][1]), 1e-12);
    }
    // A quarter turn takes (10, 20) to (20, -10), so the shift is (-10, 30). The second call adds
    // the same to what x and y hold, which gives (-20, 60).
    ASSERT_EQ(StatusOk, tzoiGetRotateShift(10, 20, 90, &x, &y));
    ASSERT_EQ(StatusOk, tzoiAddRotateShift(10, 20, 90, &x, &y));
    EXPECT_EQ(-20, x);
    EXPECT_EQ(60, y);

    // x becomes x + 2y + 1 and y becomes y + 5: corner (3, 3) goes to (10, 8).
    ASSERT_EQ(StatusOk, tzoiGetShearBound({0, 0, 4, 4}, bound, 2, 0, 1, 5));
    EXPECT_EQ(1, bound[0][0]);
    EXPECT_EQ(10, bound[1][0]);
    EXPECT_EQ(8, bound[1][1]);
}

TEST(Geometry, Statuses)
{
    constexpr double crossed[4][2] = {{0, 0}, {4, 4}, {4, 0}, {0, 4}}, flat[2][3] = {{1, 1, 0}, {1, 1, 0}};
    double quad[4][2] = {}, bound[2][2], affine[2][3], bilinear[2][4] = {{7}}, perspective[3][3] = {{7}};
    // A negative origin counts as a bad size, and is found before the singular matrix.
    EXPECT_EQ(StatusBadSize, tzoiGetAffineQuad({0, -1, 4, 4}, quad, flat));
    EXPECT_EQ(StatusSingularTransform, tzoiGetAffineQuad({0, 0, 4, 4}, quad, flat));
    EXPECT_EQ(6, quad[2][0]) << "written all the same";
    EXPECT_EQ(StatusSingularTransform, tzoiGetAffineBound({0, 0, 4, 4}, bound, flat));
    EXPECT_EQ(6, bound[1][1]);
    EXPECT_EQ(StatusSingularTransform, tzoiGetShearQuad({0, 0, 4, 4}, quad, 2, 0.5, 0, 0));
    EXPECT_EQ(StatusOk, tzoiGetRotateQuad({0, 0, 1, 1}, quad, 45, 0, 0));
    // The crossed corners are reported first, although the region is too small as well.
    EXPECT_EQ(StatusBadQuad, tzoiGetBilinearTransform({0, 0, 1, 1}, crossed, bilinear));
    EXPECT_EQ(StatusRectTooSmall, tzoiGetBilinearTransform({0, 0, 1, 4}, skewed, bilinear));
    EXPECT_EQ(StatusRectTooSmall, tzoiGetPerspectiveTransform({0, 0, 4, 1}, skewed, perspective));
    EXPECT_EQ(StatusRectTooSmall, tzoiGetAffineTransform({0, 0, 4, 1}, skewed, affine));
    EXPECT_EQ(7, bilinear[0][0]);
    EXPECT_EQ(7, perspective[0][0]);
    EXPECT_EQ(StatusNullPointer, tzoiGetRotateShift(1, 1, 1, nullptr, &bound[0][0]));
}
