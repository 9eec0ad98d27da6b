// tzoiGet...Quad, tzoiGet...Bound, tzoiGet...Transform, tzoiGetRotateShift, tzoiAddRotateShift.
#include "tzoi/geometry.h"

#include "frame/checks.h"
#include "warp/transform.h"

#include <algorithm>
#include <cstring>

using namespace tzo;
using namespace tzo::warp;

namespace {

// Finds where the corners of a region land under an affine, bilinear, perspective, shear or
// rotation transform, the upright box around them, and, in the other direction, the coefficients
// that take a region to a given quad. The public functions pass a transform to the templates here,
// where getBound builds on getQuad. Results go to the caller's arrays and the return value carries
// the status. The last two functions find the shift that moves a rotation's fixed point from the
// origin to a chosen centre.
Quad cornersOf(TzoRegion r)
{
    // Corners are positions of pixels, so the far one is the last pixel: x = 10 and width = 5 give
    // 14, not 15. With 1.0 the sum is a double and cannot overflow an integer.
    return warp::cornersOf(r.x, r.y, r.x + (r.width - 1.0), r.y + (r.height - 1.0));
}

template <class Transform>
TzoResultCode getQuad(TzoRegion region, double (*quad)[2], const Transform& transform)
{
    if (auto status = firstError(checkPointers(quad), checkRegion(region))) return status;
    const Quad corners = mapped(transform, cornersOf(region));
    for (int i = 0; i < 4; ++i) quad[i][0] = corners[i].x, quad[i][1] = corners[i].y;
    // The quad is already written when this reports a singular transform, and getBound relies on
    // that.
    return isConvex(corners) ? StatusOk : StatusSingularTransform;
}
template <class Transform>
TzoResultCode getBound(TzoRegion region, double (*bound)[2], const Transform& transform)
{
    double quad[4][2];
    // Checked here because getQuad only sees the local array.
    if (!bound) return StatusNullPointer;
    const auto status = getQuad(region, quad, transform);
    // A status that getQuad returns before it fills the quad has to stop here, or the loop would
    // read uninitialised numbers. StatusSingularTransform goes on and still yields a bound.
    if (status == StatusBadSize) return status;
    for (int i = 0; i < 2; ++i) {
        const auto [least, most] = std::minmax({quad[0][i], quad[1][i], quad[2][i], quad[3][i]});
        bound[0][i] = least;
        bound[1][i] = most;
    }
    return status;
}
// A rotation is never singular, however small the region.
TzoResultCode unlessSingular(TzoResultCode status)
{
    // In a region one pixel wide, left and right corners coincide whatever the angle, so a
    // degenerate quad says nothing about the rotation.
    return status == StatusSingularTransform ? StatusOk : status;
}

template <class Transform, std::size_t columns>
TzoResultCode getTransform(TzoRegion region, const double (*quad)[2], double (*coeffs)[columns])
{
    if (auto status = firstError(checkPointers(quad, coeffs), checkRegion(region))) return status;
    const Quad corners = quadAt(quad);
    if (!isConvex(corners)) return StatusBadQuad;
    // With a width of 1 both columns of corners share one x, which leaves no extent to map from.
    if (region.width < 2 || region.height < 2) return StatusRectTooSmall;
    const Transform transform = Transform::toQuad(cornersOf(region), corners);
    // Copies the object's bytes, so a Transform must hold just its coefficients, row by row, and
    // be no larger than the caller's array.
    std::memcpy(coeffs, &transform, sizeof(transform));
    return StatusOk;
}

} // namespace

TzoResultCode TZO_CALL tzoiGetAffineQuad(TzoRegion srcRoi, double quad[4][2], const double coeffs[2][3])
{
    const ExceptionGuard masked;
    // The coefficients are tested first because the transform is made from them before getQuad
    // checks anything.
    return coeffs ? getQuad(srcRoi, quad, Affine::from(coeffs)) : StatusNullPointer;
}
TzoResultCode TZO_CALL tzoiGetAffineBound(TzoRegion srcRoi, double bound[2][2], const double coeffs[2][3])
{
    const ExceptionGuard masked;
    return coeffs ? getBound(srcRoi, bound, Affine::from(coeffs)) : StatusNullPointer;
}
TzoResultCode TZO_CALL tzoiGetAffineTransform(TzoRegion srcRoi, const double quad[4][2], double coeffs[2][3])
{
    const ExceptionGuard masked;
    if (auto status = getTransform<Affine>(srcRoi, quad, coeffs)) return status;
    const Quad q = quadAt(quad);
    // Opposite edges, both from left to right. Corners (0,0), (4,0), (5,3), (1,3) give (4,0)
    // twice, a parallelogram; with (0,3) as the last, the lower edge is (5,0).
    const Point upper = q[1] - q[0], lower = q[2] - q[3];
    const double size = sizeOf(q);
    const bool isParallelogram = areEqual(upper.x, lower.x, size) && areEqual(upper.y, lower.y, size);
    // The warning comes after the coefficients are stored, so the caller has them in either case.
    return isParallelogram ? StatusOk : WarningQuadNotAffine;
}

TzoResultCode TZO_CALL tzoiGetBilinearQuad(TzoRegion srcRoi, double quad[4][2], const double coeffs[2][4])
{
    const ExceptionGuard masked;
    return coeffs ? getQuad(srcRoi, quad, Bilinear::from(coeffs)) : StatusNullPointer;
}
TzoResultCode TZO_CALL tzoiGetBilinearBound(TzoRegion srcRoi, double bound[2][2], const double coeffs[2][4])
{
    const ExceptionGuard masked;
    return coeffs ? getBound(srcRoi, bound, Bilinear::from(coeffs)) : StatusNullPointer;
}
TzoResultCode TZO_CALL tzoiGetBilinearTransform(TzoRegion srcRoi, const double quad[4][2],
                                                double coeffs[2][4])
{
    const ExceptionGuard masked;
    // Eight coefficients can meet four arbitrary corners, so no parallelogram is required.
    return getTransform<Bilinear>(srcRoi, quad, coeffs);
}

TzoResultCode TZO_CALL tzoiGetPerspectiveQuad(TzoRegion srcRoi, double quad[4][2], const double coeffs[3][3])
{
    const ExceptionGuard masked;
    return coeffs ? getQuad(srcRoi, quad, Perspective::from(coeffs)) : StatusNullPointer;
}
TzoResultCode TZO_CALL tzoiGetPerspectiveBound(TzoRegion srcRoi, double bound[2][2],
                                               const double coeffs[3][3])
{
    const ExceptionGuard masked;
    return coeffs ? getBound(srcRoi, bound, Perspective::from(coeffs)) : StatusNullPointer;
}
TzoResultCode TZO_CALL tzoiGetPerspectiveTransform(TzoRegion srcRoi, const double quad[4][2],
                                                   double coeffs[3][3])
{
    const ExceptionGuard masked;
    return getTransform<Perspective>(srcRoi, quad, coeffs);
}

TzoResultCode TZO_CALL tzoiGetShearQuad(TzoRegion srcRoi, double quad[4][2], double xShear, double yShear,
                                        double xShift, double yShift)
{
    const ExceptionGuard masked;
    // The determinant is 1 - xShear * yShear, so shears of 2 and 0.5 flatten the quad to a line.
    // Hence the singular status is kept, unlike for rotations.
    return getQuad(srcRoi, quad, Affine{1, xShear, xShift, yShear, 1, yShift});
}
TzoResultCode TZO_CALL tzoiGetShearBound(TzoRegion srcRoi, double bound[2][2], double xShear, double yShear,
                                         double xShift, double yShift)
{
    const ExceptionGuard masked;
    return getBound(srcRoi, bound, Affine{1, xShear, xShift, yShear, 1, yShift});
}

TzoResultCode TZO_CALL tzoiGetRotateQuad(TzoRegion srcRoi, double quad[4][2], double angle, double xShift,
                                         double yShift)
{
    const ExceptionGuard masked;
    return unlessSingular(getQuad(srcRoi, quad, Affine::rotation(angle, xShift, yShift)));
}
TzoResultCode TZO_CALL tzoiGetRotateBound(TzoRegion srcRoi, double bound[2][2], double angle, double xShift,
                                          double yShift)
{
    const ExceptionGuard masked;
    return unlessSingular(getBound(srcRoi, bound, Affine::rotation(angle, xShift, yShift)));
}
TzoResultCode TZO_CALL tzoiGetRotateShift(double xCenter, double yCenter, double angle, double* xShift,
                                          double* yShift)
{
    const ExceptionGuard masked;
    if (auto status = checkPointers(xShift, yShift)) return status;
    *xShift = *yShift = 0;
    // Starting from zero, the added shift is the whole result.
    return tzoiAddRotateShift(xCenter, yCenter, angle, xShift, yShift);
}
TzoResultCode TZO_CALL tzoiAddRotateShift(double xCenter, double yCenter, double angle, double* xShift,
                                          double* yShift)
{
    const ExceptionGuard masked;
    if (auto status = checkPointers(xShift, yShift)) return status;
    // Without shifts this turns about the origin. Adding the centre minus its rotated image keeps
    // the centre in place: half a turn about (10, 20) takes it to (-10, -20), so the shift grows
    // by (20, 40).
    const Affine rotation = Affine::rotation(angle, 0, 0);
    *xShift += xCenter - xCenter * rotation.xx - yCenter * rotation.xy;
    *yShift += yCenter - yCenter * rotation.yy - xCenter * rotation.yx;
    return StatusOk;
}
