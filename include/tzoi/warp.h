/* Warps: images shifted, rotated, sheared and bent by a transform, or by coordinate maps. geometry.h tells
   where a transform takes an image; warpplan.h has affine warps with borders and tiles, also for 16s;
   resize.h only scales, and from edge to edge instead of pixel centre to pixel centre, but can antialias.
   examples/deskew.c rotates a page.

   A pixel is a point: that in column 3 of row 2 lies at (3, 2). Unlike elsewhere, `src` and `dst` point at
   the first pixel of the image, not of the region: regions and transforms count from there. Planar images are
   an array of planes with one step.

   A warp takes the source region to the destination. There it writes the pixels that lie on the region's
   image, edges included, and in the destination region. The Quad forms write only inside `dstQuad`, unless
   they return WarningQuadNotAffine for a `srcQuad` that reaches beyond the source region. ALL OTHER PIXELS
   STAY AS THEY ARE: fill the destination first. Each pixel is interpolated at the source point that the
   transform takes to it, and depends on that point alone:

       TzoInterpNearest          nearest neighbour
       TzoInterpLinear           bilinear, between 2 columns and rows
       TzoInterpCubic            the Lagrange cubic through 4
       TzoInterpCubicCatmullRom  the Catmull-Rom spline through 4; only where a function says so
       TzoInterpLanczos          a windowed sinc over 6; only for tzoiRemap

   All may read beyond the source region, never beyond the source image: the last two replicate its edge.
   Where the image is too small for a method, a simpler one replaces it. No warp allocates.

   Compute corners and coefficients in double precision. In single precision, an edge may miss the pixels that
   it should run through, and they stay as they were.

   TzoInterpSmoothEdge may be added to antialias slanted edges: each pixel just outside is blended with its
   neighbour inside, by how close the edge passes. Except in tzoiRemap, both must lie in the destination
   region, so tiles leave gaps; and the fourth channel of AC4 images, which warps leave alone otherwise, is
   blended too.

   Integer results are saturated, and rounded by rules that differ between the kinds of transform:

                                    affine              bilinear, perspective   maps
       nearest, halfway between     the later pixel *   the even pixel          the later pixel
       8u linear                    halves up           truncated **            truncated **
       8u cubic                     halves up           halves up               halves up
       all others                   halves to even, or as the processor's rounding mode says

       *  The even one for 64f. Ties that go to the even pixel follow the rounding mode too.
       ** After 33 / 2^20 is added. With smooth edges, maps round 8u like all others, and integer planes are
          truncated beside the region.

   8u weights are coarser than those of other types. Those of TzoInterpLinear have 14 bits, except in affine
   C1 forms, so values within 1/32 of where the rounding turns may go the other way (beyond 1000 columns or
   rows, also a little further from it). Those of TzoInterpCubic come in steps of 1/512 pixel, so results may
   be 1 off.

   Catmull-Rom and Lanczos round halves up where the window crosses the image's edge. Where points halfway
   between two pixels take the later one, so do those up to 1e-6 before. In other rounding modes, nearest
   neighbour may take a pixel beside the nearest one.

   Affine warps other than the Back and Quad forms leave the floating-point exception flags as they were.

   "The common checks" are, in this order: StatusNullPointer; StatusBadSize for an image or a region without
   pixels, or a region that begins before its image; StatusBadStep for a step below 1, but not in affine
   warps; StatusBadInterpolation; StatusNullPointer for a plane. Two warnings say that nothing was written:
   WarningNoIntersection if the source region lies outside the image, and WarningNoDestination if the region's
   image misses the destination region. StatusOk does not promise a pixel: a thin image may pass between
   them. */
#ifndef TZOI_WARP_H
#define TZOI_WARP_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* ---- Affine transforms ---- */

/* tzoiWarpAffine: the source point (x, y) goes to (c00 * x + c01 * y + c02, c10 * x + c11 * y + c12). Also
   takes the Catmull-Rom spline.

   Returns the statuses of the common checks; StatusSingularTransform; WarningNoIntersection;
   StatusRectTooSmall for a source region one pixel wide or high; WarningNoDestination. */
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

/* tzoiWarpAffineBack: the same formula says which source point the destination point (x, y) comes from. No
   smooth edges.

   Returns the statuses of the common checks; StatusSingularTransform; WarningNoIntersection;
   StatusSingularTransform for a source region one pixel wide or high; WarningNoDestination. */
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

/* tzoiWarpAffineQuad: the first three corners of one quadrangle go to those of another. If the fourth does
   not, pixels may come from outside the source image: the cubic leaves those alone that are more than one
   pixel away. Edges are smooth only if the first quadrangle lies within the source region.

   Returns the statuses of the common checks; StatusBadQuad unless both are convex; WarningNoIntersection;
   WarningNoDestination; WarningQuadNotAffine if the fourth corner lies elsewhere. */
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

/* tzoiShear: the source point (x, y) goes to (x + xShear * y + xShift, yShear * x + y + yShift).

   Returns StatusBadStep for a step below 1; then what tzoiWarpAffine returns. */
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

/* tzoiRotate: by an angle in degrees, counter-clockwise as seen on the screen. The source point (x, y) goes
   to (x * cos + y * sin + xShift, y * cos - x * sin + yShift). Rotations by 90, 180 and 270 degrees with
   integer shifts move pixels as they are, whatever the interpolation. All others, by 0 degrees too, need a
   source region of at least two rows and columns. tzoiGetRotateBound tells the size of the result.

   Returns StatusOutOfRange for an angle that is not finite; then what tzoiWarpAffine returns. Exact rotations
   do not check the interpolation. They return the other statuses of the common checks, and
   WarningNoIntersection if they miss either image. */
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

/* tzoiRotateCenter: the same about a point, which stays where it is.

   Returns what tzoiRotate returns. */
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

   They keep steps along rows and columns equal, and bend other lines. Where c00 and c10 are 0, the transform
   is affine, and so is the warp, with its statuses; but tzoiWarpBilinear still returns StatusBadStep, before
   all else, for a step below 1. */

/* tzoiWarpBilinear: the source point (x, y) goes to
   (c00 * x * y + c01 * x + c02 * y + c03, c10 * x * y + c11 * x + c12 * y + c13).

   Returns the statuses of the common checks; WarningNoIntersection; StatusRectTooSmall for a source region
   one pixel wide or high; StatusSingularTransform unless its image is convex; WarningNoDestination. */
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

/* tzoiWarpBilinearBack: the same formula says which source point the destination point (x, y) comes from. No
   smooth edges.

   Returns the statuses of the common checks; StatusSingularTransform; WarningNoIntersection;
   StatusSingularTransform unless the destination region's image is convex; WarningNoDestination. */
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

/* tzoiWarpBilinearQuad: one quadrangle goes to another; both are the bilinear image of a square. Edges are
   smooth only if the first lies within the source region.

   Returns the statuses of the common checks; StatusBadQuad unless both are convex; WarningNoIntersection;
   WarningNoDestination. */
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

   Homographies: they keep lines straight. The horizon is the line that a transform takes to infinity.
   Coefficients that are not finite count as singular. */

/* tzoiWarpPerspective: the source point (x, y) goes to
   ((c00 * x + c01 * y + c02) / w, (c10 * x + c11 * y + c12) / w), where w = c20 * x + c21 * y + c22. Also
   takes the Catmull-Rom spline. A source region that all but touches the horizon is warped as by the Back
   form.

   Returns the statuses of the common checks; StatusSingularTransform; WarningNoIntersection;
   StatusRectTooSmall for a source region one pixel wide or high; StatusSingularTransform for one that reaches
   the horizon; WarningNoDestination. */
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

/* tzoiWarpPerspectiveBack: the same formula says which source point the destination point (x, y) comes from.
   No smooth edges. Either region may reach or cross the horizon.

   Returns the statuses of the common checks; StatusSingularTransform; WarningNoIntersection;
   WarningNoDestination, but never where both regions reach the horizon. */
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

/* tzoiWarpPerspectiveQuad: the four corners of one quadrangle go to those of another. Edges are smooth only
   if the first lies within the source region.

   Returns the statuses of the common checks; StatusBadQuad unless both are convex; WarningNoIntersection;
   WarningNoDestination. */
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

/* ---- Coordinate maps ---- */

/* tzoiRemap: each pixel of the destination region comes from the source point that two maps name for it: 64f
   numbers for 64f images, else 32f. If that lies in the source region, edges included, the pixel is
   interpolated there; if not, it stays as it is. Points up to 1e-3 outside the region count as on its edge,
   since maps hold rounded numbers. Here `dst` points at the region's first pixel. Takes all five methods.

   With TzoInterpSmoothEdge, points up to one pixel outside the source region blend the pixel on its edge with
   what the destination holds, the more of that the further they are.

   A NaN point lies outside, with two exceptions: the Catmull-Rom spline, and Lanczos for all types but 64f,
   write NaN, and 0 into integers.

   Returns StatusNullPointer; StatusBadSize; StatusBadInterpolation; StatusBadStep for any of the four steps
   below 1; WarningNoIntersection; StatusNullPointer for a plane. */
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
