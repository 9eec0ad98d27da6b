/* Affine warps with a plan: the geometry is worked out once, the pixels many times, in tiles if need be.
   Unlike those of warp.h, they can fill what lies beyond the source.

       tzoiWarpAffineGetSize(srcSize, dstSize, TzoPixel8u, coeffs, TzoInterpLinear, TzoWarpForward,
                             TzoBorderReplicate, &planBytes, &initBytes);
       tzoiWarpAffineLinearInit(srcSize, dstSize, TzoPixel8u, coeffs, TzoWarpForward, 3, TzoBorderReplicate,
                                NULL, 0, plan);
       tzoiWarpGetBufferSize(plan, dstSize, &bufferBytes);
       tzoiWarpAffineLinear_8u_C3R(src, srcStep, dst, dstStep, dstOffset, dstSize, plan, buffer);

   A pixel is a point: that in column 3 of row 2 lies at (3, 2). A destination pixel is interpolated at the
   source point that the transform takes to it:

       Nearest   nearest neighbour; halfway between two, the right or lower one
       Linear    bilinear, between 2 columns and rows
       Cubic     over 4, by the Mitchell-Netravali cubic with the parameters B and C: 0, 0.5 (Catmull-Rom) is
                 sharp, 1, 0 (B-spline) soft

   The border says what becomes of pixels that come from beyond the source:

       TzoBorderConstant      they have the border value. Linear and cubic warps blend it with the edge; with
                              nearest neighbour, it begins beyond half a pixel outside.
       TzoBorderReplicate     they have the nearest edge pixels
       TzoBorderTransparent   they stay as they are
       TzoBorderInMemory      they stay as they are. Cubic warps of pixels inside read what lies in memory
                              around the source (tzoiWarpGetBorderSize); with a transparent border, they do so
                              on the sides whose flags are added to it, and replicate the edge on the others.

   Nothing else is read outside the source. The plan lies in the caller's memory. It may be copied, and read
   by many threads at a time. No function allocates. */
#ifndef TZOI_WARPPLAN_H
#define TZOI_WARPPLAN_H

#include "tzoi/resize.h" /* for TzoBorderSize */
#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

typedef struct TzoWarpAffinePlan TzoWarpAffinePlan;

/* What the transform of a plan does: the point (x, y) goes to (c00 * x + c01 * y + c02, c10 * x + c11 * y +
   c12). */
typedef int32_t TzoWarpDirection;
enum {
    TzoWarpForward = 0, /* from the source to the destination */
    TzoWarpBackward = 1 /* from the destination to the source */
};

/* ---- Plans ---- */

/* tzoiWarpAffineGetSize: the bytes of a plan for the same arguments, and of an `initBuffer`, which is not
   needed. `interpolation` is TzoInterpNearest, TzoInterpLinear or TzoInterpCubicCatmullRom (for every B and
   C).

   Returns StatusNullPointer; StatusBadSize; StatusBadDataType; StatusBadInterpolation; StatusBadDirection;
   StatusSingularTransform; StatusBadBorder; StatusBadSize for a source of 2^27 rows or more;
   StatusSingularTransform for a source that is too small; StatusBadSize for a plan that an int cannot count;
   WarningNoDestination if the warp would write nothing. */
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineGetSize(TzoExtent srcSize, TzoExtent dstSize,
    TzoPixelType dataType, const double coeffs[2][3], TzoInterpMode interpolation, TzoWarpDirection direction,
    TzoBorderMode border, int* planSize, int* initBufferSize);

/* tzoiWarpAffineNearestInit, tzoiWarpAffineLinearInit, tzoiWarpAffineCubicInit: build a plan. `borderValue`
   holds a value for each channel, and is read for a constant border only. The source has at least 2 columns
   and rows, except for nearest neighbour with a constant border, and for cubics with a constant or replicated
   one. `initBuffer` is not used, and may be null.

   Returns StatusNullPointer; StatusBadSize; StatusBadDataType; StatusBadDirection; StatusSingularTransform;
   StatusBadBorder, also for flags beside a constant or replicated border; StatusNullPointer for
   `borderValue`; StatusBadChannelCount; StatusNotSupported unless `smoothEdge` is 0; then what the size query
   returns after its check of the border. */
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineNearestInit(TzoExtent srcSize, TzoExtent dstSize,
    TzoPixelType dataType, const double coeffs[2][3], TzoWarpDirection direction, int channels,
    TzoBorderMode border, const double* borderValue, int smoothEdge, TzoWarpAffinePlan* plan);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineLinearInit(TzoExtent srcSize, TzoExtent dstSize,
    TzoPixelType dataType, const double coeffs[2][3], TzoWarpDirection direction, int channels,
    TzoBorderMode border, const double* borderValue, int smoothEdge, TzoWarpAffinePlan* plan);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineCubicInit(TzoExtent srcSize, TzoExtent dstSize,
    TzoPixelType dataType, const double coeffs[2][3], TzoWarpDirection direction, int channels, double valueB,
    double valueC, TzoBorderMode border, const double* borderValue, int smoothEdge, TzoWarpAffinePlan* plan,
    Tzo8u* initBuffer);

/* tzoiWarpGetBufferSize: the bytes of work memory for one call on a tile of `dstSize`.

   Returns StatusNullPointer; StatusBadSize for a negative size; StatusBadSpecId; WarningNothingToDo for a
   size of 0, which writes nothing; WarningSizeExceedsSpec. */
TZO_API TzoResultCode TZO_CALL tzoiWarpGetBufferSize(
    const TzoWarpAffinePlan* plan, TzoExtent dstSize, int* bufferSize);

/* tzoiWarpGetBorderSize: what must lie in memory around the source where the border says that it does.

   Returns StatusNullPointer; StatusBadSpecId. */
TZO_API TzoResultCode TZO_CALL tzoiWarpGetBorderSize(
    const TzoWarpAffinePlan* plan, TzoBorderSize* borderSize);

/* ---- Warps ---- */

/* tzoiWarpAffineNearest, tzoiWarpAffineLinear, tzoiWarpAffineCubic: compute the whole destination (an offset
   of 0, 0 and the size of the plan) or a tile of it, whose first pixel `dst` points at; `src` is always the
   first pixel of the source. Tiles have the same pixels as the whole image.

   Integer results are rounded once, in the thread's rounding mode (as a rule to nearest, ties to even), and
   saturated. Steps may be negative.

   Returns StatusNullPointer; WarningNothingToDo for a size of 0; StatusBadSpecId for a plan of another
   method, type or channel count; StatusBadSize; StatusBadStep for a step that is no multiple of a value's
   size; StatusOutOfRange for an offset outside the destination; WarningNoDestination; WarningSizeExceedsSpec
   if part of the tile lies beyond the plan's destination and is left out.

   WarningNoDestination says that no pixel of the tile comes from the source. It is not returned where linear
   or cubic warps fill the tile from a constant border, or any warp replicates the edge. Cubic warps with a
   transparent border return it only if the whole destination has no such pixel. */
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineNearest_8u_C1R(const Tzo8u* src, int srcStep, Tzo8u* dst,
    int dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoWarpAffinePlan* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineNearest_8u_C3R(const Tzo8u* src, int srcStep, Tzo8u* dst,
    int dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoWarpAffinePlan* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineNearest_8u_C4R(const Tzo8u* src, int srcStep, Tzo8u* dst,
    int dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoWarpAffinePlan* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineNearest_16u_C1R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoWarpAffinePlan* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineNearest_16u_C3R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoWarpAffinePlan* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineNearest_16u_C4R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoWarpAffinePlan* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineNearest_16s_C1R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoWarpAffinePlan* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineNearest_16s_C3R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoWarpAffinePlan* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineNearest_16s_C4R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoWarpAffinePlan* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineNearest_32f_C1R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoWarpAffinePlan* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineNearest_32f_C3R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoWarpAffinePlan* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineNearest_32f_C4R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoWarpAffinePlan* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineNearest_64f_C1R(const Tzo64f* src, int srcStep, Tzo64f* dst,
    int dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoWarpAffinePlan* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineNearest_64f_C3R(const Tzo64f* src, int srcStep, Tzo64f* dst,
    int dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoWarpAffinePlan* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineNearest_64f_C4R(const Tzo64f* src, int srcStep, Tzo64f* dst,
    int dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoWarpAffinePlan* plan, Tzo8u* buffer);

TZO_API TzoResultCode TZO_CALL tzoiWarpAffineLinear_8u_C1R(const Tzo8u* src, int srcStep, Tzo8u* dst,
    int dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoWarpAffinePlan* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineLinear_8u_C3R(const Tzo8u* src, int srcStep, Tzo8u* dst,
    int dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoWarpAffinePlan* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineLinear_8u_C4R(const Tzo8u* src, int srcStep, Tzo8u* dst,
    int dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoWarpAffinePlan* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineLinear_16u_C1R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoWarpAffinePlan* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineLinear_16u_C3R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoWarpAffinePlan* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineLinear_16u_C4R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoWarpAffinePlan* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineLinear_16s_C1R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoWarpAffinePlan* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineLinear_16s_C3R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoWarpAffinePlan* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineLinear_16s_C4R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoWarpAffinePlan* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineLinear_32f_C1R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoWarpAffinePlan* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineLinear_32f_C3R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoWarpAffinePlan* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineLinear_32f_C4R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoWarpAffinePlan* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineLinear_64f_C1R(const Tzo64f* src, int srcStep, Tzo64f* dst,
    int dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoWarpAffinePlan* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineLinear_64f_C3R(const Tzo64f* src, int srcStep, Tzo64f* dst,
    int dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoWarpAffinePlan* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineLinear_64f_C4R(const Tzo64f* src, int srcStep, Tzo64f* dst,
    int dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoWarpAffinePlan* plan, Tzo8u* buffer);

TZO_API TzoResultCode TZO_CALL tzoiWarpAffineCubic_8u_C1R(const Tzo8u* src, int srcStep, Tzo8u* dst,
    int dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoWarpAffinePlan* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineCubic_8u_C3R(const Tzo8u* src, int srcStep, Tzo8u* dst,
    int dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoWarpAffinePlan* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineCubic_8u_C4R(const Tzo8u* src, int srcStep, Tzo8u* dst,
    int dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoWarpAffinePlan* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineCubic_16u_C1R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoWarpAffinePlan* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineCubic_16u_C3R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoWarpAffinePlan* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineCubic_16u_C4R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoWarpAffinePlan* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineCubic_16s_C1R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoWarpAffinePlan* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineCubic_16s_C3R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoWarpAffinePlan* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineCubic_16s_C4R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoWarpAffinePlan* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineCubic_32f_C1R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoWarpAffinePlan* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineCubic_32f_C3R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoWarpAffinePlan* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineCubic_32f_C4R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoWarpAffinePlan* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineCubic_64f_C1R(const Tzo64f* src, int srcStep, Tzo64f* dst,
    int dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoWarpAffinePlan* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineCubic_64f_C3R(const Tzo64f* src, int srcStep, Tzo64f* dst,
    int dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoWarpAffinePlan* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiWarpAffineCubic_64f_C4R(const Tzo64f* src, int srcStep, Tzo64f* dst,
    int dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoWarpAffinePlan* plan, Tzo8u* buffer);

#ifdef __cplusplus
}
#endif

#endif
