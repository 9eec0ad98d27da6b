/* Where transforms take rectangles, and which transform takes a rectangle to a quadrangle: what the warps of
   warp.h need to know about the size and position of their destination. These functions read no pixels and do
   not allocate.

   A pixel is a point, so a region ends at the centre of its last column and row: that of 4 x 5 pixels at
   (2, 3) reaches from (2, 3) to (5, 7). Its corners are taken clockwise from the first pixel, and a
   quadrangle names their images in that order. Coefficients are those of the warps. */
#ifndef TZOI_GEOMETRY_H
#define TZOI_GEOMETRY_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* ---- Quadrangles and bounds ---- */

/* tzoiGet...Quad: the images of a region's four corners. tzoiGet...Bound: their bounding box, as the least x
   and y and then the greatest.

   Returns StatusNullPointer; StatusBadSize for a region without pixels or with a negative origin;
   StatusSingularTransform if the quadrangle is not convex, which is written all the same. Rotations are never
   singular. */
TZO_API TzoResultCode TZO_CALL tzoiGetAffineQuad(
    TzoRegion srcRoi, double quad[4][2], const double coeffs[2][3]);
TZO_API TzoResultCode TZO_CALL tzoiGetAffineBound(
    TzoRegion srcRoi, double bound[2][2], const double coeffs[2][3]);
TZO_API TzoResultCode TZO_CALL tzoiGetShearQuad(
    TzoRegion srcRoi, double quad[4][2], double xShear, double yShear, double xShift, double yShift);
TZO_API TzoResultCode TZO_CALL tzoiGetShearBound(
    TzoRegion srcRoi, double bound[2][2], double xShear, double yShear, double xShift, double yShift);
TZO_API TzoResultCode TZO_CALL tzoiGetRotateQuad(
    TzoRegion srcRoi, double quad[4][2], double angle, double xShift, double yShift);
TZO_API TzoResultCode TZO_CALL tzoiGetRotateBound(
    TzoRegion srcRoi, double bound[2][2], double angle, double xShift, double yShift);
TZO_API TzoResultCode TZO_CALL tzoiGetBilinearQuad(
    TzoRegion srcRoi, double quad[4][2], const double coeffs[2][4]);
TZO_API TzoResultCode TZO_CALL tzoiGetBilinearBound(
    TzoRegion srcRoi, double bound[2][2], const double coeffs[2][4]);
TZO_API TzoResultCode TZO_CALL tzoiGetPerspectiveQuad(
    TzoRegion srcRoi, double quad[4][2], const double coeffs[3][3]);
TZO_API TzoResultCode TZO_CALL tzoiGetPerspectiveBound(
    TzoRegion srcRoi, double bound[2][2], const double coeffs[3][3]);

/* ---- Transforms to a quadrangle ---- */

/* tzoiGet...Transform: the coefficients that take a region to a quadrangle. An affine transform follows the
   first three corners.

   Returns StatusNullPointer; StatusBadSize; StatusBadQuad unless the quadrangle is convex; StatusRectTooSmall
   below 2 x 2 pixels; WarningQuadNotAffine from the affine form unless it is a parallelogram. */
TZO_API TzoResultCode TZO_CALL tzoiGetAffineTransform(
    TzoRegion srcRoi, const double quad[4][2], double coeffs[2][3]);
TZO_API TzoResultCode TZO_CALL tzoiGetBilinearTransform(
    TzoRegion srcRoi, const double quad[4][2], double coeffs[2][4]);
TZO_API TzoResultCode TZO_CALL tzoiGetPerspectiveTransform(
    TzoRegion srcRoi, const double quad[4][2], double coeffs[3][3]);

/* ---- Rotations about a centre ---- */

/* tzoiGetRotateShift: the shifts that keep a point where it is when an image is rotated by an angle, in
   degrees and counter-clockwise as seen on the screen. tzoiAddRotateShift adds them to the shifts that are
   there.

   Returns StatusNullPointer. */
TZO_API TzoResultCode TZO_CALL tzoiGetRotateShift(
    double xCenter, double yCenter, double angle, double* xShift, double* yShift);
TZO_API TzoResultCode TZO_CALL tzoiAddRotateShift(
    double xCenter, double yCenter, double angle, double* xShift, double* yShift);

#ifdef __cplusplus
}
#endif

#endif
