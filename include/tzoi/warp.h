/* Warps: images moved, turned, sheared and bent by a transform, or by maps.

   A pixel is a point: that in column 3 of row 2 lies at (3, 2). Images are given by their first pixel, regions and
   transforms count from there. A warp takes the source region to the destination; there it writes the pixels that lie
   on the region's image, edges included, and in the destination region. All other pixels stay as they are. Each pixel
   is interpolated at the source point that the transform takes to it, and depends on that point alone:

       TzoInterpNearest          the closest pixel
       TzoInterpLinear           between the 2 closest columns and rows
       TzoInterpCubic            the cubic through the 4 closest
       TzoInterpCubicCatmullRom  a smoother cubic of the same 4
       TzoInterpLanczos          the 6 closest, weighted by a windowed sinc; only for maps

   The last two repeat the image's last pixels beyond its border. All may look beyond the source region, never beyond the
   source image. Where that is too small for a method, a simpler one takes its place.

   TzoInterpSmoothEdge may be added: then each pixel just outside a slanted edge is mixed with its neighbour inside, by
   how close the edge passes. That includes the fourth channel of AC4 images, which warps leave alone otherwise.

   Integer results are saturated, and rounded by rules that differ between the kinds of transform:

                                    affine              bilinear, perspective   maps
       nearest, halfway between     the later pixel *   the even pixel          the later pixel
       8u linear                    halves up           truncated **            truncated **
       8u cubic                     halves up           halves up               halves up
       all others                   halves to even, or as the processor's rounding mode says

       *  The even one for 64f. Ties that go to the even pixel follow the rounding mode too.
       ** After 33 / 2^20 is added. With smooth edges, maps round 8u like all others.

   Affine warps other than the Back and Quad forms leave the floating-point exception flags as they were. No warp
   allocates memory.

   After the errors of the arguments, these results say that nothing was written: StatusSingularTransform;
   WarningNoIntersection if the source region lies outside the image; StatusRectTooSmall if a forward warp is
   given a region one pixel wide or high; WarningNoDestination if the region's image misses the destination
   region. StatusOk does not promise a pixel: a thin image may pass between them. */
#ifndef TZOI_WARP_H
#define TZOI_WARP_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* Planar images are an array of planes with one step. */

/* From one quadrangle to another, by a transform of any kind. */

/* ---- Affine transforms ---- */

/* The source point (x, y) goes to (c00 * x + c01 * y + c02, c10 * x + c11 * y + c12). */
TZO_API TzoResultCode TZO_CALL tzoiWarpAffine_8u_C1R(const Tzo8u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo8u* dst, int dstStep, TzoRegion dstRoi, const double coeffs[2][3],
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffine_8u_C3R(const Tzo8u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo8u* dst, int dstStep, TzoRegion dstRoi, const double coeffs[2][3],
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffine_8u_C4R(const Tzo8u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo8u* dst, int dstStep, TzoRegion dstRoi, const double coeffs[2][3],
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffine_8u_AC4R(const Tzo8u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo8u* dst, int dstStep, TzoRegion dstRoi, const double coeffs[2][3],
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffine_8u_P3R(const Tzo8u* const src[3], TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, Tzo8u* const dst[3], int dstStep, TzoRegion dstRoi,
    const double coeffs[2][3], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffine_8u_P4R(const Tzo8u* const src[4], TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, Tzo8u* const dst[4], int dstStep, TzoRegion dstRoi,
    const double coeffs[2][3], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffine_16u_C1R(const Tzo16u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo16u* dst, int dstStep, TzoRegion dstRoi, const double coeffs[2][3],
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffine_16u_C3R(const Tzo16u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo16u* dst, int dstStep, TzoRegion dstRoi, const double coeffs[2][3],
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffine_16u_C4R(const Tzo16u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo16u* dst, int dstStep, TzoRegion dstRoi, const double coeffs[2][3],
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffine_16u_AC4R(const Tzo16u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo16u* dst, int dstStep, TzoRegion dstRoi, const double coeffs[2][3],
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffine_16u_P3R(const Tzo16u* const src[3], TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, Tzo16u* const dst[3], int dstStep, TzoRegion dstRoi,
    const double coeffs[2][3], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffine_16u_P4R(const Tzo16u* const src[4], TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, Tzo16u* const dst[4], int dstStep, TzoRegion dstRoi,
    const double coeffs[2][3], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffine_32f_C1R(const Tzo32f* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo32f* dst, int dstStep, TzoRegion dstRoi, const double coeffs[2][3],
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffine_32f_C3R(const Tzo32f* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo32f* dst, int dstStep, TzoRegion dstRoi, const double coeffs[2][3],
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffine_32f_C4R(const Tzo32f* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo32f* dst, int dstStep, TzoRegion dstRoi, const double coeffs[2][3],
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffine_32f_AC4R(const Tzo32f* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo32f* dst, int dstStep, TzoRegion dstRoi, const double coeffs[2][3],
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffine_32f_P3R(const Tzo32f* const src[3], TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, Tzo32f* const dst[3], int dstStep, TzoRegion dstRoi,
    const double coeffs[2][3], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffine_32f_P4R(const Tzo32f* const src[4], TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, Tzo32f* const dst[4], int dstStep, TzoRegion dstRoi,
    const double coeffs[2][3], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffine_64f_C1R(const Tzo64f* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo64f* dst, int dstStep, TzoRegion dstRoi, const double coeffs[2][3],
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffine_64f_C3R(const Tzo64f* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo64f* dst, int dstStep, TzoRegion dstRoi, const double coeffs[2][3],
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffine_64f_C4R(const Tzo64f* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo64f* dst, int dstStep, TzoRegion dstRoi, const double coeffs[2][3],
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffine_64f_AC4R(const Tzo64f* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo64f* dst, int dstStep, TzoRegion dstRoi, const double coeffs[2][3],
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffine_64f_P3R(const Tzo64f* const src[3], TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, Tzo64f* const dst[3], int dstStep, TzoRegion dstRoi,
    const double coeffs[2][3], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffine_64f_P4R(const Tzo64f* const src[4], TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, Tzo64f* const dst[4], int dstStep, TzoRegion dstRoi,
    const double coeffs[2][3], TzoInterpMode interpolation);

/* The destination point (x, y) comes from (c00 * x + c01 * y + c02, c10 * x + c11 * y + c12). Without the Catmull-Rom
   cubic and without smooth edges. A source region one pixel wide or high gives StatusSingularTransform. */
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineBack_8u_C1R(const Tzo8u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo8u* dst, int dstStep, TzoRegion dstRoi, const double coeffs[2][3],
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineBack_8u_C3R(const Tzo8u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo8u* dst, int dstStep, TzoRegion dstRoi, const double coeffs[2][3],
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineBack_8u_C4R(const Tzo8u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo8u* dst, int dstStep, TzoRegion dstRoi, const double coeffs[2][3],
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineBack_8u_AC4R(const Tzo8u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo8u* dst, int dstStep, TzoRegion dstRoi, const double coeffs[2][3],
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineBack_8u_P3R(const Tzo8u* const src[3], TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, Tzo8u* const dst[3], int dstStep, TzoRegion dstRoi,
    const double coeffs[2][3], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineBack_8u_P4R(const Tzo8u* const src[4], TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, Tzo8u* const dst[4], int dstStep, TzoRegion dstRoi,
    const double coeffs[2][3], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineBack_16u_C1R(const Tzo16u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo16u* dst, int dstStep, TzoRegion dstRoi, const double coeffs[2][3],
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineBack_16u_C3R(const Tzo16u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo16u* dst, int dstStep, TzoRegion dstRoi, const double coeffs[2][3],
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineBack_16u_C4R(const Tzo16u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo16u* dst, int dstStep, TzoRegion dstRoi, const double coeffs[2][3],
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineBack_16u_AC4R(const Tzo16u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo16u* dst, int dstStep, TzoRegion dstRoi, const double coeffs[2][3],
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineBack_16u_P3R(const Tzo16u* const src[3], TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, Tzo16u* const dst[3], int dstStep, TzoRegion dstRoi,
    const double coeffs[2][3], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineBack_16u_P4R(const Tzo16u* const src[4], TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, Tzo16u* const dst[4], int dstStep, TzoRegion dstRoi,
    const double coeffs[2][3], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineBack_32f_C1R(const Tzo32f* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo32f* dst, int dstStep, TzoRegion dstRoi, const double coeffs[2][3],
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineBack_32f_C3R(const Tzo32f* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo32f* dst, int dstStep, TzoRegion dstRoi, const double coeffs[2][3],
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineBack_32f_C4R(const Tzo32f* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo32f* dst, int dstStep, TzoRegion dstRoi, const double coeffs[2][3],
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineBack_32f_AC4R(const Tzo32f* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo32f* dst, int dstStep, TzoRegion dstRoi, const double coeffs[2][3],
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineBack_32f_P3R(const Tzo32f* const src[3], TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, Tzo32f* const dst[3], int dstStep, TzoRegion dstRoi,
    const double coeffs[2][3], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineBack_32f_P4R(const Tzo32f* const src[4], TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, Tzo32f* const dst[4], int dstStep, TzoRegion dstRoi,
    const double coeffs[2][3], TzoInterpMode interpolation);

/* The first three corners of a quadrangle go to those of another. If the fourth does not, the result is
   WarningQuadNotAffine, and pixels may come from outside the source image: the cubic leaves those alone that are
   more than one pixel away. Without the Catmull-Rom cubic. */
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineQuad_8u_C1R(const Tzo8u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, const double srcQuad[4][2], Tzo8u* dst, int dstStep, TzoRegion dstRoi,
    const double dstQuad[4][2], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineQuad_8u_C3R(const Tzo8u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, const double srcQuad[4][2], Tzo8u* dst, int dstStep, TzoRegion dstRoi,
    const double dstQuad[4][2], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineQuad_8u_C4R(const Tzo8u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, const double srcQuad[4][2], Tzo8u* dst, int dstStep, TzoRegion dstRoi,
    const double dstQuad[4][2], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineQuad_8u_AC4R(const Tzo8u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, const double srcQuad[4][2], Tzo8u* dst, int dstStep, TzoRegion dstRoi,
    const double dstQuad[4][2], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineQuad_8u_P3R(const Tzo8u* const src[3], TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, const double srcQuad[4][2], Tzo8u* const dst[3], int dstStep,
    TzoRegion dstRoi, const double dstQuad[4][2], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineQuad_8u_P4R(const Tzo8u* const src[4], TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, const double srcQuad[4][2], Tzo8u* const dst[4], int dstStep,
    TzoRegion dstRoi, const double dstQuad[4][2], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineQuad_16u_C1R(const Tzo16u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, const double srcQuad[4][2], Tzo16u* dst, int dstStep, TzoRegion dstRoi,
    const double dstQuad[4][2], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineQuad_16u_C3R(const Tzo16u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, const double srcQuad[4][2], Tzo16u* dst, int dstStep, TzoRegion dstRoi,
    const double dstQuad[4][2], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineQuad_16u_C4R(const Tzo16u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, const double srcQuad[4][2], Tzo16u* dst, int dstStep, TzoRegion dstRoi,
    const double dstQuad[4][2], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineQuad_16u_AC4R(const Tzo16u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, const double srcQuad[4][2], Tzo16u* dst, int dstStep, TzoRegion dstRoi,
    const double dstQuad[4][2], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineQuad_16u_P3R(const Tzo16u* const src[3], TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, const double srcQuad[4][2], Tzo16u* const dst[3], int dstStep,
    TzoRegion dstRoi, const double dstQuad[4][2], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineQuad_16u_P4R(const Tzo16u* const src[4], TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, const double srcQuad[4][2], Tzo16u* const dst[4], int dstStep,
    TzoRegion dstRoi, const double dstQuad[4][2], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineQuad_32f_C1R(const Tzo32f* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, const double srcQuad[4][2], Tzo32f* dst, int dstStep, TzoRegion dstRoi,
    const double dstQuad[4][2], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineQuad_32f_C3R(const Tzo32f* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, const double srcQuad[4][2], Tzo32f* dst, int dstStep, TzoRegion dstRoi,
    const double dstQuad[4][2], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineQuad_32f_C4R(const Tzo32f* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, const double srcQuad[4][2], Tzo32f* dst, int dstStep, TzoRegion dstRoi,
    const double dstQuad[4][2], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineQuad_32f_AC4R(const Tzo32f* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, const double srcQuad[4][2], Tzo32f* dst, int dstStep, TzoRegion dstRoi,
    const double dstQuad[4][2], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineQuad_32f_P3R(const Tzo32f* const src[3], TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, const double srcQuad[4][2], Tzo32f* const dst[3], int dstStep,
    TzoRegion dstRoi, const double dstQuad[4][2], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineQuad_32f_P4R(const Tzo32f* const src[4], TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, const double srcQuad[4][2], Tzo32f* const dst[4], int dstStep,
    TzoRegion dstRoi, const double dstQuad[4][2], TzoInterpMode interpolation);

/* The source point (x, y) goes to (x + xShear * y + xShift, yShear * x + y + yShift). */
TZO_API TzoResultCode TZO_CALL tzoiShear_8u_C1R(const Tzo8u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo8u* dst, int dstStep, TzoRegion dstRoi, double xShear, double yShear, double xShift,
    double yShift, TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiShear_8u_C3R(const Tzo8u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo8u* dst, int dstStep, TzoRegion dstRoi, double xShear, double yShear, double xShift,
    double yShift, TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiShear_8u_C4R(const Tzo8u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo8u* dst, int dstStep, TzoRegion dstRoi, double xShear, double yShear, double xShift,
    double yShift, TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiShear_8u_AC4R(const Tzo8u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo8u* dst, int dstStep, TzoRegion dstRoi, double xShear, double yShear, double xShift,
    double yShift, TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiShear_8u_P3R(const Tzo8u* const src[3], TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo8u* const dst[3], int dstStep, TzoRegion dstRoi, double xShear, double yShear,
    double xShift, double yShift, TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiShear_8u_P4R(const Tzo8u* const src[4], TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo8u* const dst[4], int dstStep, TzoRegion dstRoi, double xShear, double yShear,
    double xShift, double yShift, TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiShear_16u_C1R(const Tzo16u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo16u* dst, int dstStep, TzoRegion dstRoi, double xShear, double yShear, double xShift,
    double yShift, TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiShear_16u_C3R(const Tzo16u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo16u* dst, int dstStep, TzoRegion dstRoi, double xShear, double yShear, double xShift,
    double yShift, TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiShear_16u_C4R(const Tzo16u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo16u* dst, int dstStep, TzoRegion dstRoi, double xShear, double yShear, double xShift,
    double yShift, TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiShear_16u_AC4R(const Tzo16u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo16u* dst, int dstStep, TzoRegion dstRoi, double xShear, double yShear, double xShift,
    double yShift, TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiShear_16u_P3R(const Tzo16u* const src[3], TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo16u* const dst[3], int dstStep, TzoRegion dstRoi, double xShear, double yShear,
    double xShift, double yShift, TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiShear_16u_P4R(const Tzo16u* const src[4], TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo16u* const dst[4], int dstStep, TzoRegion dstRoi, double xShear, double yShear,
    double xShift, double yShift, TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiShear_32f_C1R(const Tzo32f* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo32f* dst, int dstStep, TzoRegion dstRoi, double xShear, double yShear, double xShift,
    double yShift, TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiShear_32f_C3R(const Tzo32f* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo32f* dst, int dstStep, TzoRegion dstRoi, double xShear, double yShear, double xShift,
    double yShift, TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiShear_32f_C4R(const Tzo32f* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo32f* dst, int dstStep, TzoRegion dstRoi, double xShear, double yShear, double xShift,
    double yShift, TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiShear_32f_AC4R(const Tzo32f* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo32f* dst, int dstStep, TzoRegion dstRoi, double xShear, double yShear, double xShift,
    double yShift, TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiShear_32f_P3R(const Tzo32f* const src[3], TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo32f* const dst[3], int dstStep, TzoRegion dstRoi, double xShear, double yShear,
    double xShift, double yShift, TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiShear_32f_P4R(const Tzo32f* const src[4], TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo32f* const dst[4], int dstStep, TzoRegion dstRoi, double xShear, double yShear,
    double xShift, double yShift, TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiShear_64f_C1R(const Tzo64f* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo64f* dst, int dstStep, TzoRegion dstRoi, double xShear, double yShear, double xShift,
    double yShift, TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiShear_64f_C3R(const Tzo64f* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo64f* dst, int dstStep, TzoRegion dstRoi, double xShear, double yShear, double xShift,
    double yShift, TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiShear_64f_C4R(const Tzo64f* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo64f* dst, int dstStep, TzoRegion dstRoi, double xShear, double yShear, double xShift,
    double yShift, TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiShear_64f_AC4R(const Tzo64f* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo64f* dst, int dstStep, TzoRegion dstRoi, double xShear, double yShear, double xShift,
    double yShift, TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiShear_64f_P3R(const Tzo64f* const src[3], TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo64f* const dst[3], int dstStep, TzoRegion dstRoi, double xShear, double yShear,
    double xShift, double yShift, TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiShear_64f_P4R(const Tzo64f* const src[4], TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo64f* const dst[4], int dstStep, TzoRegion dstRoi, double xShear, double yShear,
    double xShift, double yShift, TzoInterpMode interpolation);

/* Turned by an angle in degrees, counter-clockwise as seen on the screen: the source point (x, y) goes to
   (x * cos + y * sin + xShift, y * cos - x * sin + yShift). Half and quarter turns with whole shifts move pixels as they
   are, whatever the interpolation; if they miss the destination region, the result is WarningNoIntersection. */
TZO_API TzoResultCode TZO_CALL tzoiRotate_8u_C1R(const Tzo8u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo8u* dst, int dstStep, TzoRegion dstRoi, double angle, double xShift, double yShift,
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiRotate_8u_C3R(const Tzo8u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo8u* dst, int dstStep, TzoRegion dstRoi, double angle, double xShift, double yShift,
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiRotate_8u_C4R(const Tzo8u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo8u* dst, int dstStep, TzoRegion dstRoi, double angle, double xShift, double yShift,
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiRotate_8u_AC4R(const Tzo8u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo8u* dst, int dstStep, TzoRegion dstRoi, double angle, double xShift, double yShift,
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiRotate_8u_P3R(const Tzo8u* const src[3], TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo8u* const dst[3], int dstStep, TzoRegion dstRoi, double angle, double xShift,
    double yShift, TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiRotate_8u_P4R(const Tzo8u* const src[4], TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo8u* const dst[4], int dstStep, TzoRegion dstRoi, double angle, double xShift,
    double yShift, TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiRotate_16u_C1R(const Tzo16u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo16u* dst, int dstStep, TzoRegion dstRoi, double angle, double xShift, double yShift,
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiRotate_16u_C3R(const Tzo16u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo16u* dst, int dstStep, TzoRegion dstRoi, double angle, double xShift, double yShift,
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiRotate_16u_C4R(const Tzo16u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo16u* dst, int dstStep, TzoRegion dstRoi, double angle, double xShift, double yShift,
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiRotate_16u_AC4R(const Tzo16u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo16u* dst, int dstStep, TzoRegion dstRoi, double angle, double xShift, double yShift,
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiRotate_16u_P3R(const Tzo16u* const src[3], TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo16u* const dst[3], int dstStep, TzoRegion dstRoi, double angle, double xShift,
    double yShift, TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiRotate_16u_P4R(const Tzo16u* const src[4], TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo16u* const dst[4], int dstStep, TzoRegion dstRoi, double angle, double xShift,
    double yShift, TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiRotate_32f_C1R(const Tzo32f* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo32f* dst, int dstStep, TzoRegion dstRoi, double angle, double xShift, double yShift,
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiRotate_32f_C3R(const Tzo32f* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo32f* dst, int dstStep, TzoRegion dstRoi, double angle, double xShift, double yShift,
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiRotate_32f_C4R(const Tzo32f* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo32f* dst, int dstStep, TzoRegion dstRoi, double angle, double xShift, double yShift,
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiRotate_32f_AC4R(const Tzo32f* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo32f* dst, int dstStep, TzoRegion dstRoi, double angle, double xShift, double yShift,
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiRotate_32f_P3R(const Tzo32f* const src[3], TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo32f* const dst[3], int dstStep, TzoRegion dstRoi, double angle, double xShift,
    double yShift, TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiRotate_32f_P4R(const Tzo32f* const src[4], TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo32f* const dst[4], int dstStep, TzoRegion dstRoi, double angle, double xShift,
    double yShift, TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiRotate_64f_C1R(const Tzo64f* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo64f* dst, int dstStep, TzoRegion dstRoi, double angle, double xShift, double yShift,
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiRotate_64f_C3R(const Tzo64f* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo64f* dst, int dstStep, TzoRegion dstRoi, double angle, double xShift, double yShift,
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiRotate_64f_C4R(const Tzo64f* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo64f* dst, int dstStep, TzoRegion dstRoi, double angle, double xShift, double yShift,
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiRotate_64f_AC4R(const Tzo64f* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo64f* dst, int dstStep, TzoRegion dstRoi, double angle, double xShift, double yShift,
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiRotate_64f_P3R(const Tzo64f* const src[3], TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo64f* const dst[3], int dstStep, TzoRegion dstRoi, double angle, double xShift,
    double yShift, TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiRotate_64f_P4R(const Tzo64f* const src[4], TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo64f* const dst[4], int dstStep, TzoRegion dstRoi, double angle, double xShift,
    double yShift, TzoInterpMode interpolation);

/* The same about a point, which stays where it is. */
TZO_API TzoResultCode TZO_CALL tzoiRotateCenter_8u_C1R(const Tzo8u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo8u* dst, int dstStep, TzoRegion dstRoi, double angle, double xCenter, double yCenter,
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiRotateCenter_8u_C3R(const Tzo8u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo8u* dst, int dstStep, TzoRegion dstRoi, double angle, double xCenter, double yCenter,
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiRotateCenter_8u_C4R(const Tzo8u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo8u* dst, int dstStep, TzoRegion dstRoi, double angle, double xCenter, double yCenter,
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiRotateCenter_8u_AC4R(const Tzo8u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo8u* dst, int dstStep, TzoRegion dstRoi, double angle, double xCenter, double yCenter,
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiRotateCenter_8u_P3R(const Tzo8u* const src[3], TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, Tzo8u* const dst[3], int dstStep, TzoRegion dstRoi, double angle,
    double xCenter, double yCenter, TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiRotateCenter_8u_P4R(const Tzo8u* const src[4], TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, Tzo8u* const dst[4], int dstStep, TzoRegion dstRoi, double angle,
    double xCenter, double yCenter, TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiRotateCenter_16u_C1R(const Tzo16u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo16u* dst, int dstStep, TzoRegion dstRoi, double angle, double xCenter,
    double yCenter, TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiRotateCenter_16u_C3R(const Tzo16u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo16u* dst, int dstStep, TzoRegion dstRoi, double angle, double xCenter,
    double yCenter, TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiRotateCenter_16u_C4R(const Tzo16u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo16u* dst, int dstStep, TzoRegion dstRoi, double angle, double xCenter,
    double yCenter, TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiRotateCenter_16u_AC4R(const Tzo16u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo16u* dst, int dstStep, TzoRegion dstRoi, double angle, double xCenter,
    double yCenter, TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiRotateCenter_16u_P3R(const Tzo16u* const src[3], TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, Tzo16u* const dst[3], int dstStep, TzoRegion dstRoi, double angle,
    double xCenter, double yCenter, TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiRotateCenter_16u_P4R(const Tzo16u* const src[4], TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, Tzo16u* const dst[4], int dstStep, TzoRegion dstRoi, double angle,
    double xCenter, double yCenter, TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiRotateCenter_32f_C1R(const Tzo32f* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo32f* dst, int dstStep, TzoRegion dstRoi, double angle, double xCenter,
    double yCenter, TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiRotateCenter_32f_C3R(const Tzo32f* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo32f* dst, int dstStep, TzoRegion dstRoi, double angle, double xCenter,
    double yCenter, TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiRotateCenter_32f_C4R(const Tzo32f* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo32f* dst, int dstStep, TzoRegion dstRoi, double angle, double xCenter,
    double yCenter, TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiRotateCenter_32f_AC4R(const Tzo32f* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo32f* dst, int dstStep, TzoRegion dstRoi, double angle, double xCenter,
    double yCenter, TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiRotateCenter_32f_P3R(const Tzo32f* const src[3], TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, Tzo32f* const dst[3], int dstStep, TzoRegion dstRoi, double angle,
    double xCenter, double yCenter, TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiRotateCenter_32f_P4R(const Tzo32f* const src[4], TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, Tzo32f* const dst[4], int dstStep, TzoRegion dstRoi, double angle,
    double xCenter, double yCenter, TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiRotateCenter_64f_C1R(const Tzo64f* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo64f* dst, int dstStep, TzoRegion dstRoi, double angle, double xCenter,
    double yCenter, TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiRotateCenter_64f_C3R(const Tzo64f* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo64f* dst, int dstStep, TzoRegion dstRoi, double angle, double xCenter,
    double yCenter, TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiRotateCenter_64f_C4R(const Tzo64f* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo64f* dst, int dstStep, TzoRegion dstRoi, double angle, double xCenter,
    double yCenter, TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiRotateCenter_64f_AC4R(const Tzo64f* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo64f* dst, int dstStep, TzoRegion dstRoi, double angle, double xCenter,
    double yCenter, TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiRotateCenter_64f_P3R(const Tzo64f* const src[3], TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, Tzo64f* const dst[3], int dstStep, TzoRegion dstRoi, double angle,
    double xCenter, double yCenter, TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiRotateCenter_64f_P4R(const Tzo64f* const src[4], TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, Tzo64f* const dst[4], int dstStep, TzoRegion dstRoi, double angle,
    double xCenter, double yCenter, TzoInterpMode interpolation);

/* ---- Bilinear transforms ----

   They keep steps along rows and columns equal, and bend other lines. Methods are those of affine warps without the
   Catmull-Rom cubic; where c00 and c10 are 0, the transform is affine, and so is the warp. */

/* The source point (x, y) goes to (c00 * x * y + c01 * x + c02 * y + c03, c10 * x * y + c11 * x + c12 * y + c13). */
TZO_API TzoResultCode TZO_CALL tzoiWarpBilinear_8u_C1R(const Tzo8u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo8u* dst, int dstStep, TzoRegion dstRoi, const double coeffs[2][4],
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpBilinear_8u_C3R(const Tzo8u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo8u* dst, int dstStep, TzoRegion dstRoi, const double coeffs[2][4],
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpBilinear_8u_C4R(const Tzo8u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo8u* dst, int dstStep, TzoRegion dstRoi, const double coeffs[2][4],
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpBilinear_8u_AC4R(const Tzo8u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo8u* dst, int dstStep, TzoRegion dstRoi, const double coeffs[2][4],
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpBilinear_8u_P3R(const Tzo8u* const src[3], TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, Tzo8u* const dst[3], int dstStep, TzoRegion dstRoi,
    const double coeffs[2][4], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpBilinear_8u_P4R(const Tzo8u* const src[4], TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, Tzo8u* const dst[4], int dstStep, TzoRegion dstRoi,
    const double coeffs[2][4], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpBilinear_16u_C1R(const Tzo16u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo16u* dst, int dstStep, TzoRegion dstRoi, const double coeffs[2][4],
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpBilinear_16u_C3R(const Tzo16u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo16u* dst, int dstStep, TzoRegion dstRoi, const double coeffs[2][4],
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpBilinear_16u_C4R(const Tzo16u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo16u* dst, int dstStep, TzoRegion dstRoi, const double coeffs[2][4],
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpBilinear_16u_AC4R(const Tzo16u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo16u* dst, int dstStep, TzoRegion dstRoi, const double coeffs[2][4],
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpBilinear_16u_P3R(const Tzo16u* const src[3], TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, Tzo16u* const dst[3], int dstStep, TzoRegion dstRoi,
    const double coeffs[2][4], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpBilinear_16u_P4R(const Tzo16u* const src[4], TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, Tzo16u* const dst[4], int dstStep, TzoRegion dstRoi,
    const double coeffs[2][4], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpBilinear_32f_C1R(const Tzo32f* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo32f* dst, int dstStep, TzoRegion dstRoi, const double coeffs[2][4],
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpBilinear_32f_C3R(const Tzo32f* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo32f* dst, int dstStep, TzoRegion dstRoi, const double coeffs[2][4],
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpBilinear_32f_C4R(const Tzo32f* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo32f* dst, int dstStep, TzoRegion dstRoi, const double coeffs[2][4],
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpBilinear_32f_AC4R(const Tzo32f* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo32f* dst, int dstStep, TzoRegion dstRoi, const double coeffs[2][4],
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpBilinear_32f_P3R(const Tzo32f* const src[3], TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, Tzo32f* const dst[3], int dstStep, TzoRegion dstRoi,
    const double coeffs[2][4], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpBilinear_32f_P4R(const Tzo32f* const src[4], TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, Tzo32f* const dst[4], int dstStep, TzoRegion dstRoi,
    const double coeffs[2][4], TzoInterpMode interpolation);

/* The destination point (x, y) comes from there. Without smooth edges. */
TZO_API TzoResultCode TZO_CALL tzoiWarpBilinearBack_8u_C1R(const Tzo8u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo8u* dst, int dstStep, TzoRegion dstRoi, const double coeffs[2][4],
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpBilinearBack_8u_C3R(const Tzo8u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo8u* dst, int dstStep, TzoRegion dstRoi, const double coeffs[2][4],
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpBilinearBack_8u_C4R(const Tzo8u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo8u* dst, int dstStep, TzoRegion dstRoi, const double coeffs[2][4],
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpBilinearBack_8u_AC4R(const Tzo8u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo8u* dst, int dstStep, TzoRegion dstRoi, const double coeffs[2][4],
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpBilinearBack_8u_P3R(const Tzo8u* const src[3], TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, Tzo8u* const dst[3], int dstStep, TzoRegion dstRoi,
    const double coeffs[2][4], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpBilinearBack_8u_P4R(const Tzo8u* const src[4], TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, Tzo8u* const dst[4], int dstStep, TzoRegion dstRoi,
    const double coeffs[2][4], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpBilinearBack_16u_C1R(const Tzo16u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo16u* dst, int dstStep, TzoRegion dstRoi, const double coeffs[2][4],
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpBilinearBack_16u_C3R(const Tzo16u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo16u* dst, int dstStep, TzoRegion dstRoi, const double coeffs[2][4],
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpBilinearBack_16u_C4R(const Tzo16u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo16u* dst, int dstStep, TzoRegion dstRoi, const double coeffs[2][4],
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpBilinearBack_16u_AC4R(const Tzo16u* src, TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, Tzo16u* dst, int dstStep, TzoRegion dstRoi, const double coeffs[2][4],
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpBilinearBack_16u_P3R(const Tzo16u* const src[3], TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, Tzo16u* const dst[3], int dstStep, TzoRegion dstRoi,
    const double coeffs[2][4], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpBilinearBack_16u_P4R(const Tzo16u* const src[4], TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, Tzo16u* const dst[4], int dstStep, TzoRegion dstRoi,
    const double coeffs[2][4], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpBilinearBack_32f_C1R(const Tzo32f* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo32f* dst, int dstStep, TzoRegion dstRoi, const double coeffs[2][4],
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpBilinearBack_32f_C3R(const Tzo32f* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo32f* dst, int dstStep, TzoRegion dstRoi, const double coeffs[2][4],
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpBilinearBack_32f_C4R(const Tzo32f* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo32f* dst, int dstStep, TzoRegion dstRoi, const double coeffs[2][4],
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpBilinearBack_32f_AC4R(const Tzo32f* src, TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, Tzo32f* dst, int dstStep, TzoRegion dstRoi, const double coeffs[2][4],
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpBilinearBack_32f_P3R(const Tzo32f* const src[3], TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, Tzo32f* const dst[3], int dstStep, TzoRegion dstRoi,
    const double coeffs[2][4], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpBilinearBack_32f_P4R(const Tzo32f* const src[4], TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, Tzo32f* const dst[4], int dstStep, TzoRegion dstRoi,
    const double coeffs[2][4], TzoInterpMode interpolation);

/* One quadrangle goes to another: both are the image of a square, and so of each other. Edges are smooth only if the
   first lies within the source region, and the second is no upright rectangle (within 1e-10 of its coordinates). */
TZO_API TzoResultCode TZO_CALL tzoiWarpBilinearQuad_8u_C1R(const Tzo8u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, const double srcQuad[4][2], Tzo8u* dst, int dstStep, TzoRegion dstRoi,
    const double dstQuad[4][2], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpBilinearQuad_8u_C3R(const Tzo8u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, const double srcQuad[4][2], Tzo8u* dst, int dstStep, TzoRegion dstRoi,
    const double dstQuad[4][2], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpBilinearQuad_8u_C4R(const Tzo8u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, const double srcQuad[4][2], Tzo8u* dst, int dstStep, TzoRegion dstRoi,
    const double dstQuad[4][2], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpBilinearQuad_8u_AC4R(const Tzo8u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, const double srcQuad[4][2], Tzo8u* dst, int dstStep, TzoRegion dstRoi,
    const double dstQuad[4][2], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpBilinearQuad_8u_P3R(const Tzo8u* const src[3], TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, const double srcQuad[4][2], Tzo8u* const dst[3], int dstStep,
    TzoRegion dstRoi, const double dstQuad[4][2], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpBilinearQuad_8u_P4R(const Tzo8u* const src[4], TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, const double srcQuad[4][2], Tzo8u* const dst[4], int dstStep,
    TzoRegion dstRoi, const double dstQuad[4][2], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpBilinearQuad_16u_C1R(const Tzo16u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, const double srcQuad[4][2], Tzo16u* dst, int dstStep, TzoRegion dstRoi,
    const double dstQuad[4][2], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpBilinearQuad_16u_C3R(const Tzo16u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, const double srcQuad[4][2], Tzo16u* dst, int dstStep, TzoRegion dstRoi,
    const double dstQuad[4][2], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpBilinearQuad_16u_C4R(const Tzo16u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, const double srcQuad[4][2], Tzo16u* dst, int dstStep, TzoRegion dstRoi,
    const double dstQuad[4][2], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpBilinearQuad_16u_AC4R(const Tzo16u* src, TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, const double srcQuad[4][2], Tzo16u* dst, int dstStep, TzoRegion dstRoi,
    const double dstQuad[4][2], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpBilinearQuad_16u_P3R(const Tzo16u* const src[3], TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, const double srcQuad[4][2], Tzo16u* const dst[3], int dstStep,
    TzoRegion dstRoi, const double dstQuad[4][2], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpBilinearQuad_16u_P4R(const Tzo16u* const src[4], TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, const double srcQuad[4][2], Tzo16u* const dst[4], int dstStep,
    TzoRegion dstRoi, const double dstQuad[4][2], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpBilinearQuad_32f_C1R(const Tzo32f* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, const double srcQuad[4][2], Tzo32f* dst, int dstStep, TzoRegion dstRoi,
    const double dstQuad[4][2], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpBilinearQuad_32f_C3R(const Tzo32f* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, const double srcQuad[4][2], Tzo32f* dst, int dstStep, TzoRegion dstRoi,
    const double dstQuad[4][2], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpBilinearQuad_32f_C4R(const Tzo32f* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, const double srcQuad[4][2], Tzo32f* dst, int dstStep, TzoRegion dstRoi,
    const double dstQuad[4][2], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpBilinearQuad_32f_AC4R(const Tzo32f* src, TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, const double srcQuad[4][2], Tzo32f* dst, int dstStep, TzoRegion dstRoi,
    const double dstQuad[4][2], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpBilinearQuad_32f_P3R(const Tzo32f* const src[3], TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, const double srcQuad[4][2], Tzo32f* const dst[3], int dstStep,
    TzoRegion dstRoi, const double dstQuad[4][2], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpBilinearQuad_32f_P4R(const Tzo32f* const src[4], TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, const double srcQuad[4][2], Tzo32f* const dst[4], int dstStep,
    TzoRegion dstRoi, const double dstQuad[4][2], TzoInterpMode interpolation);

/* ---- Perspective transforms ----

   They keep lines straight. The horizon is the line that a transform takes to infinity. Coefficients that are not
   finite give StatusSingularTransform. */

/* The source point (x, y) goes to ((c00 * x + c01 * y + c02) / w, (c10 * x + c11 * y + c12) / w), where
   w = c20 * x + c21 * y + c22. Takes all methods but Lanczos. A source region that reaches the horizon gives
   StatusSingularTransform; one that all but touches it is warped as by the form below. */
TZO_API TzoResultCode TZO_CALL tzoiWarpPerspective_8u_C1R(const Tzo8u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo8u* dst, int dstStep, TzoRegion dstRoi, const double coeffs[3][3],
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpPerspective_8u_C3R(const Tzo8u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo8u* dst, int dstStep, TzoRegion dstRoi, const double coeffs[3][3],
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpPerspective_8u_C4R(const Tzo8u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo8u* dst, int dstStep, TzoRegion dstRoi, const double coeffs[3][3],
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpPerspective_8u_AC4R(const Tzo8u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo8u* dst, int dstStep, TzoRegion dstRoi, const double coeffs[3][3],
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpPerspective_8u_P3R(const Tzo8u* const src[3], TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, Tzo8u* const dst[3], int dstStep, TzoRegion dstRoi,
    const double coeffs[3][3], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpPerspective_8u_P4R(const Tzo8u* const src[4], TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, Tzo8u* const dst[4], int dstStep, TzoRegion dstRoi,
    const double coeffs[3][3], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpPerspective_16u_C1R(const Tzo16u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo16u* dst, int dstStep, TzoRegion dstRoi, const double coeffs[3][3],
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpPerspective_16u_C3R(const Tzo16u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo16u* dst, int dstStep, TzoRegion dstRoi, const double coeffs[3][3],
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpPerspective_16u_C4R(const Tzo16u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo16u* dst, int dstStep, TzoRegion dstRoi, const double coeffs[3][3],
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpPerspective_16u_AC4R(const Tzo16u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo16u* dst, int dstStep, TzoRegion dstRoi, const double coeffs[3][3],
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpPerspective_16u_P3R(const Tzo16u* const src[3], TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, Tzo16u* const dst[3], int dstStep, TzoRegion dstRoi,
    const double coeffs[3][3], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpPerspective_16u_P4R(const Tzo16u* const src[4], TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, Tzo16u* const dst[4], int dstStep, TzoRegion dstRoi,
    const double coeffs[3][3], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpPerspective_32f_C1R(const Tzo32f* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo32f* dst, int dstStep, TzoRegion dstRoi, const double coeffs[3][3],
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpPerspective_32f_C3R(const Tzo32f* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo32f* dst, int dstStep, TzoRegion dstRoi, const double coeffs[3][3],
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpPerspective_32f_C4R(const Tzo32f* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo32f* dst, int dstStep, TzoRegion dstRoi, const double coeffs[3][3],
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpPerspective_32f_AC4R(const Tzo32f* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, Tzo32f* dst, int dstStep, TzoRegion dstRoi, const double coeffs[3][3],
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpPerspective_32f_P3R(const Tzo32f* const src[3], TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, Tzo32f* const dst[3], int dstStep, TzoRegion dstRoi,
    const double coeffs[3][3], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpPerspective_32f_P4R(const Tzo32f* const src[4], TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, Tzo32f* const dst[4], int dstStep, TzoRegion dstRoi,
    const double coeffs[3][3], TzoInterpMode interpolation);

/* The destination point (x, y) comes from there. Without the Catmull-Rom cubic and without smooth edges. Either
   region may reach or cross the horizon; if both do, the result is StatusOk even where no pixel is written. */
TZO_API TzoResultCode TZO_CALL tzoiWarpPerspectiveBack_8u_C1R(const Tzo8u* src, TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, Tzo8u* dst, int dstStep, TzoRegion dstRoi, const double coeffs[3][3],
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpPerspectiveBack_8u_C3R(const Tzo8u* src, TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, Tzo8u* dst, int dstStep, TzoRegion dstRoi, const double coeffs[3][3],
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpPerspectiveBack_8u_C4R(const Tzo8u* src, TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, Tzo8u* dst, int dstStep, TzoRegion dstRoi, const double coeffs[3][3],
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpPerspectiveBack_8u_AC4R(const Tzo8u* src, TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, Tzo8u* dst, int dstStep, TzoRegion dstRoi, const double coeffs[3][3],
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpPerspectiveBack_8u_P3R(const Tzo8u* const src[3], TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, Tzo8u* const dst[3], int dstStep, TzoRegion dstRoi,
    const double coeffs[3][3], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpPerspectiveBack_8u_P4R(const Tzo8u* const src[4], TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, Tzo8u* const dst[4], int dstStep, TzoRegion dstRoi,
    const double coeffs[3][3], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpPerspectiveBack_16u_C1R(const Tzo16u* src, TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, Tzo16u* dst, int dstStep, TzoRegion dstRoi, const double coeffs[3][3],
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpPerspectiveBack_16u_C3R(const Tzo16u* src, TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, Tzo16u* dst, int dstStep, TzoRegion dstRoi, const double coeffs[3][3],
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpPerspectiveBack_16u_C4R(const Tzo16u* src, TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, Tzo16u* dst, int dstStep, TzoRegion dstRoi, const double coeffs[3][3],
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpPerspectiveBack_16u_AC4R(const Tzo16u* src, TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, Tzo16u* dst, int dstStep, TzoRegion dstRoi, const double coeffs[3][3],
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpPerspectiveBack_16u_P3R(const Tzo16u* const src[3], TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, Tzo16u* const dst[3], int dstStep, TzoRegion dstRoi,
    const double coeffs[3][3], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpPerspectiveBack_16u_P4R(const Tzo16u* const src[4], TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, Tzo16u* const dst[4], int dstStep, TzoRegion dstRoi,
    const double coeffs[3][3], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpPerspectiveBack_32f_C1R(const Tzo32f* src, TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, Tzo32f* dst, int dstStep, TzoRegion dstRoi, const double coeffs[3][3],
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpPerspectiveBack_32f_C3R(const Tzo32f* src, TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, Tzo32f* dst, int dstStep, TzoRegion dstRoi, const double coeffs[3][3],
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpPerspectiveBack_32f_C4R(const Tzo32f* src, TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, Tzo32f* dst, int dstStep, TzoRegion dstRoi, const double coeffs[3][3],
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpPerspectiveBack_32f_AC4R(const Tzo32f* src, TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, Tzo32f* dst, int dstStep, TzoRegion dstRoi, const double coeffs[3][3],
    TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpPerspectiveBack_32f_P3R(const Tzo32f* const src[3], TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, Tzo32f* const dst[3], int dstStep, TzoRegion dstRoi,
    const double coeffs[3][3], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpPerspectiveBack_32f_P4R(const Tzo32f* const src[4], TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, Tzo32f* const dst[4], int dstStep, TzoRegion dstRoi,
    const double coeffs[3][3], TzoInterpMode interpolation);

/* The four corners of one quadrangle go to those of another. Without the Catmull-Rom cubic. Edges are smooth only if the
   first lies within the source region. */
TZO_API TzoResultCode TZO_CALL tzoiWarpPerspectiveQuad_8u_C1R(const Tzo8u* src, TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, const double srcQuad[4][2], Tzo8u* dst, int dstStep, TzoRegion dstRoi,
    const double dstQuad[4][2], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpPerspectiveQuad_8u_C3R(const Tzo8u* src, TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, const double srcQuad[4][2], Tzo8u* dst, int dstStep, TzoRegion dstRoi,
    const double dstQuad[4][2], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpPerspectiveQuad_8u_C4R(const Tzo8u* src, TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, const double srcQuad[4][2], Tzo8u* dst, int dstStep, TzoRegion dstRoi,
    const double dstQuad[4][2], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpPerspectiveQuad_8u_AC4R(const Tzo8u* src, TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, const double srcQuad[4][2], Tzo8u* dst, int dstStep, TzoRegion dstRoi,
    const double dstQuad[4][2], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpPerspectiveQuad_8u_P3R(const Tzo8u* const src[3], TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, const double srcQuad[4][2], Tzo8u* const dst[3], int dstStep,
    TzoRegion dstRoi, const double dstQuad[4][2], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpPerspectiveQuad_8u_P4R(const Tzo8u* const src[4], TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, const double srcQuad[4][2], Tzo8u* const dst[4], int dstStep,
    TzoRegion dstRoi, const double dstQuad[4][2], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpPerspectiveQuad_16u_C1R(const Tzo16u* src, TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, const double srcQuad[4][2], Tzo16u* dst, int dstStep, TzoRegion dstRoi,
    const double dstQuad[4][2], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpPerspectiveQuad_16u_C3R(const Tzo16u* src, TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, const double srcQuad[4][2], Tzo16u* dst, int dstStep, TzoRegion dstRoi,
    const double dstQuad[4][2], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpPerspectiveQuad_16u_C4R(const Tzo16u* src, TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, const double srcQuad[4][2], Tzo16u* dst, int dstStep, TzoRegion dstRoi,
    const double dstQuad[4][2], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpPerspectiveQuad_16u_AC4R(const Tzo16u* src, TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, const double srcQuad[4][2], Tzo16u* dst, int dstStep, TzoRegion dstRoi,
    const double dstQuad[4][2], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpPerspectiveQuad_16u_P3R(const Tzo16u* const src[3], TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, const double srcQuad[4][2], Tzo16u* const dst[3], int dstStep,
    TzoRegion dstRoi, const double dstQuad[4][2], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpPerspectiveQuad_16u_P4R(const Tzo16u* const src[4], TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, const double srcQuad[4][2], Tzo16u* const dst[4], int dstStep,
    TzoRegion dstRoi, const double dstQuad[4][2], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpPerspectiveQuad_32f_C1R(const Tzo32f* src, TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, const double srcQuad[4][2], Tzo32f* dst, int dstStep, TzoRegion dstRoi,
    const double dstQuad[4][2], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpPerspectiveQuad_32f_C3R(const Tzo32f* src, TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, const double srcQuad[4][2], Tzo32f* dst, int dstStep, TzoRegion dstRoi,
    const double dstQuad[4][2], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpPerspectiveQuad_32f_C4R(const Tzo32f* src, TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, const double srcQuad[4][2], Tzo32f* dst, int dstStep, TzoRegion dstRoi,
    const double dstQuad[4][2], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpPerspectiveQuad_32f_AC4R(const Tzo32f* src, TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, const double srcQuad[4][2], Tzo32f* dst, int dstStep, TzoRegion dstRoi,
    const double dstQuad[4][2], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpPerspectiveQuad_32f_P3R(const Tzo32f* const src[3], TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, const double srcQuad[4][2], Tzo32f* const dst[3], int dstStep,
    TzoRegion dstRoi, const double dstQuad[4][2], TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiWarpPerspectiveQuad_32f_P4R(const Tzo32f* const src[4], TzoExtent srcSize,
    int srcStep, TzoRegion srcRoi, const double srcQuad[4][2], Tzo32f* const dst[4], int dstStep,
    TzoRegion dstRoi, const double dstQuad[4][2], TzoInterpMode interpolation);

/* ---- Maps ----

   Each pixel of the destination region comes from the source point that two maps name for it: 64f numbers for 64f images,
   else 32f. If that lies in the source region, edges included, the pixel is interpolated there; if not, it stays as it is.
   `dst` points at the region's first pixel. Takes all methods.

   With TzoInterpSmoothEdge, points up to one pixel outside the source region mix the pixel on its edge with what the
   destination holds, the more of that the further they are.

   A point that is not a number lies outside, with two exceptions: the smoother cubic, and Lanczos for all types but 64f,
   write NaN, and 0 into integers. */

TZO_API TzoResultCode TZO_CALL tzoiRemap_8u_C1R(const Tzo8u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, const Tzo32f* xMap, int xMapStep, const Tzo32f* yMap, int yMapStep, Tzo8u* dst,
    int dstStep, TzoExtent dstRoiSize, TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiRemap_8u_C3R(const Tzo8u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, const Tzo32f* xMap, int xMapStep, const Tzo32f* yMap, int yMapStep, Tzo8u* dst,
    int dstStep, TzoExtent dstRoiSize, TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiRemap_8u_C4R(const Tzo8u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, const Tzo32f* xMap, int xMapStep, const Tzo32f* yMap, int yMapStep, Tzo8u* dst,
    int dstStep, TzoExtent dstRoiSize, TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiRemap_8u_AC4R(const Tzo8u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, const Tzo32f* xMap, int xMapStep, const Tzo32f* yMap, int yMapStep, Tzo8u* dst,
    int dstStep, TzoExtent dstRoiSize, TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiRemap_8u_P3R(const Tzo8u* const src[3], TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, const Tzo32f* xMap, int xMapStep, const Tzo32f* yMap, int yMapStep, Tzo8u* const dst[3],
    int dstStep, TzoExtent dstRoiSize, TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiRemap_8u_P4R(const Tzo8u* const src[4], TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, const Tzo32f* xMap, int xMapStep, const Tzo32f* yMap, int yMapStep, Tzo8u* const dst[4],
    int dstStep, TzoExtent dstRoiSize, TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiRemap_16u_C1R(const Tzo16u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, const Tzo32f* xMap, int xMapStep, const Tzo32f* yMap, int yMapStep, Tzo16u* dst,
    int dstStep, TzoExtent dstRoiSize, TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiRemap_16u_C3R(const Tzo16u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, const Tzo32f* xMap, int xMapStep, const Tzo32f* yMap, int yMapStep, Tzo16u* dst,
    int dstStep, TzoExtent dstRoiSize, TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiRemap_16u_C4R(const Tzo16u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, const Tzo32f* xMap, int xMapStep, const Tzo32f* yMap, int yMapStep, Tzo16u* dst,
    int dstStep, TzoExtent dstRoiSize, TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiRemap_16u_AC4R(const Tzo16u* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, const Tzo32f* xMap, int xMapStep, const Tzo32f* yMap, int yMapStep, Tzo16u* dst,
    int dstStep, TzoExtent dstRoiSize, TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiRemap_16u_P3R(const Tzo16u* const src[3], TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, const Tzo32f* xMap, int xMapStep, const Tzo32f* yMap, int yMapStep,
    Tzo16u* const dst[3], int dstStep, TzoExtent dstRoiSize, TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiRemap_16u_P4R(const Tzo16u* const src[4], TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, const Tzo32f* xMap, int xMapStep, const Tzo32f* yMap, int yMapStep,
    Tzo16u* const dst[4], int dstStep, TzoExtent dstRoiSize, TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiRemap_16s_C1R(const Tzo16s* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, const Tzo32f* xMap, int xMapStep, const Tzo32f* yMap, int yMapStep, Tzo16s* dst,
    int dstStep, TzoExtent dstRoiSize, TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiRemap_16s_C3R(const Tzo16s* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, const Tzo32f* xMap, int xMapStep, const Tzo32f* yMap, int yMapStep, Tzo16s* dst,
    int dstStep, TzoExtent dstRoiSize, TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiRemap_16s_C4R(const Tzo16s* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, const Tzo32f* xMap, int xMapStep, const Tzo32f* yMap, int yMapStep, Tzo16s* dst,
    int dstStep, TzoExtent dstRoiSize, TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiRemap_16s_AC4R(const Tzo16s* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, const Tzo32f* xMap, int xMapStep, const Tzo32f* yMap, int yMapStep, Tzo16s* dst,
    int dstStep, TzoExtent dstRoiSize, TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiRemap_16s_P3R(const Tzo16s* const src[3], TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, const Tzo32f* xMap, int xMapStep, const Tzo32f* yMap, int yMapStep,
    Tzo16s* const dst[3], int dstStep, TzoExtent dstRoiSize, TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiRemap_16s_P4R(const Tzo16s* const src[4], TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, const Tzo32f* xMap, int xMapStep, const Tzo32f* yMap, int yMapStep,
    Tzo16s* const dst[4], int dstStep, TzoExtent dstRoiSize, TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiRemap_32f_C1R(const Tzo32f* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, const Tzo32f* xMap, int xMapStep, const Tzo32f* yMap, int yMapStep, Tzo32f* dst,
    int dstStep, TzoExtent dstRoiSize, TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiRemap_32f_C3R(const Tzo32f* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, const Tzo32f* xMap, int xMapStep, const Tzo32f* yMap, int yMapStep, Tzo32f* dst,
    int dstStep, TzoExtent dstRoiSize, TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiRemap_32f_C4R(const Tzo32f* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, const Tzo32f* xMap, int xMapStep, const Tzo32f* yMap, int yMapStep, Tzo32f* dst,
    int dstStep, TzoExtent dstRoiSize, TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiRemap_32f_AC4R(const Tzo32f* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, const Tzo32f* xMap, int xMapStep, const Tzo32f* yMap, int yMapStep, Tzo32f* dst,
    int dstStep, TzoExtent dstRoiSize, TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiRemap_32f_P3R(const Tzo32f* const src[3], TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, const Tzo32f* xMap, int xMapStep, const Tzo32f* yMap, int yMapStep,
    Tzo32f* const dst[3], int dstStep, TzoExtent dstRoiSize, TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiRemap_32f_P4R(const Tzo32f* const src[4], TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, const Tzo32f* xMap, int xMapStep, const Tzo32f* yMap, int yMapStep,
    Tzo32f* const dst[4], int dstStep, TzoExtent dstRoiSize, TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiRemap_64f_C1R(const Tzo64f* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, const Tzo64f* xMap, int xMapStep, const Tzo64f* yMap, int yMapStep, Tzo64f* dst,
    int dstStep, TzoExtent dstRoiSize, TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiRemap_64f_C3R(const Tzo64f* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, const Tzo64f* xMap, int xMapStep, const Tzo64f* yMap, int yMapStep, Tzo64f* dst,
    int dstStep, TzoExtent dstRoiSize, TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiRemap_64f_C4R(const Tzo64f* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, const Tzo64f* xMap, int xMapStep, const Tzo64f* yMap, int yMapStep, Tzo64f* dst,
    int dstStep, TzoExtent dstRoiSize, TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiRemap_64f_AC4R(const Tzo64f* src, TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, const Tzo64f* xMap, int xMapStep, const Tzo64f* yMap, int yMapStep, Tzo64f* dst,
    int dstStep, TzoExtent dstRoiSize, TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiRemap_64f_P3R(const Tzo64f* const src[3], TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, const Tzo64f* xMap, int xMapStep, const Tzo64f* yMap, int yMapStep,
    Tzo64f* const dst[3], int dstStep, TzoExtent dstRoiSize, TzoInterpMode interpolation);
TZO_API TzoResultCode TZO_CALL tzoiRemap_64f_P4R(const Tzo64f* const src[4], TzoExtent srcSize, int srcStep,
    TzoRegion srcRoi, const Tzo64f* xMap, int xMapStep, const Tzo64f* yMap, int yMapStep,
    Tzo64f* const dst[4], int dstStep, TzoExtent dstRoiSize, TzoInterpMode interpolation);

#ifdef __cplusplus
}
#endif

#endif
