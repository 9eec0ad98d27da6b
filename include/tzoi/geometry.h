/* Where transforms take rectangles, and which transform takes a rectangle to a quadrangle: what warps (tzoi/warp.h) need
   to know about the size and place of their destination.

   A pixel is a point, so a region ends at the centre of its last column and row: that of 4 x 5 pixels at (2, 3) reaches
   from (2, 3) to (5, 7). Its corners are taken clockwise from the first pixel, and a quadrangle names their images in that
   order. Coefficients are those of the warps. */
#ifndef TZOI_GEOMETRY_H
#define TZOI_GEOMETRY_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* ---- Quadrangles and bounds ----

   Quadrangles are the images of a region's four corners; bounds are the least x and y of these and the greatest.
   A transform that leaves no convex quadrangle returns StatusSingularTransform, but writes it all the same. */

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

/* ---- Transforms to a quadrangle ----

   They need a region of at least 2 x 2 pixels. An affine transform follows the first three corners; where the fourth
   lies elsewhere, the result is WarningQuadNotAffine. */

TZO_API TzoResultCode TZO_CALL tzoiGetAffineTransform(
    TzoRegion srcRoi, const double quad[4][2], double coeffs[2][3]);
TZO_API TzoResultCode TZO_CALL tzoiGetBilinearTransform(
    TzoRegion srcRoi, const double quad[4][2], double coeffs[2][4]);
TZO_API TzoResultCode TZO_CALL tzoiGetPerspectiveTransform(
    TzoRegion srcRoi, const double quad[4][2], double coeffs[3][3]);

/* ---- Rotations about a centre ----

   The shifts that keep a point where it is when an image is turned by an angle, in degrees and counter-clockwise as seen
   on the screen; and the same added to shifts. */

TZO_API TzoResultCode TZO_CALL tzoiGetRotateShift(
    double xCenter, double yCenter, double angle, double* xShift, double* yShift);
TZO_API TzoResultCode TZO_CALL tzoiAddRotateShift(
    double xCenter, double yCenter, double angle, double* xShift, double* yShift);

#ifdef __cplusplus
}
#endif

#endif
