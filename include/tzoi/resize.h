/* Resizing with a plan.

   Which source point a destination pixel takes: pixels are squares, and the images' outer edges lie on each other. So
   the centre of destination column i, of dstWidth columns, lies in the source at

       x = (i + 0.5) * srcWidth / dstWidth - 0.5

   where 0 is the centre of the first source column and srcWidth - 1 that of the last. Rows do the same.

       Nearest        the pixel whose square holds the point; on the edge between two, the left or upper one
       Linear         between the 2 nearest columns and rows
       Cubic          the 4 nearest, weighted by the cubic with the parameters B and C: 0, 0.5 (Catmull-Rom) is sharp,
                      1, 0 (B-spline) soft
       Lanczos        the 4 or 6 nearest (2 or 3 lobes), weighted by a windowed sinc
       Antialiasing   linear, cubic or Lanczos; where the image shrinks, the filter widens to cover all source pixels,
                      so that fine patterns turn grey instead of into new patterns
       Super          the mean of the source area below the pixel's square, from i * srcWidth / dstWidth to (i + 1) *
                      srcWidth / dstWidth, counted from the outer edge; pixels on its border count by the part inside

   The plan holds all positions and weights. It is built once, in the caller's memory, and may be copied and read by
   many threads at a time. A plan serves all element types, except that 64f and linear 8u have plans of their own:

       tzoiResizeGetSize_8u(srcSize, dstSize, TzoInterpLinear, 0, &planBytes, &initBytes);
       tzoiResizeLinearInit_8u(srcSize, dstSize, plan);
       tzoiResizeGetBufferSize_8u(plan, dstSize, 3, &bufferBytes);
       tzoiResizeLinear_8u_C3R(src, srcStep, dst, dstStep, dstOffset, dstSize, TzoBorderReplicate, 0, plan, buffer);

   A call computes the whole destination (an offset of 0, 0 and the size of the plan) or a tile of it. For a tile,
   `pDst` points at the tile's first pixel, and `pSrc` at the source pixel that tzoiResizeGetSrcOffset reports for it.
   Tiles have the same pixels as the whole image. What reaches beyond the plan's destination is left out; the result is
   WarningSizeExceedsSpec when the size alone is larger than the plan's.

   Results for integer types are rounded once, in the processor's rounding mode (as a rule to nearest, halves to even),
   and saturated; 32f and 64f results are neither. Steps may be negative; they are whole numbers of values.

   No function of this header allocates. Sizes that do not fit an int are StatusBadSize, of a query and of its Init
   function alike. */
#ifndef TZOI_RESIZE_H
#define TZOI_RESIZE_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

typedef struct TzoResizePlan TzoResizePlan;
typedef TzoResizePlan TzoResizePlan_64f;

/* Pixels that a filter reads beyond each side of the source. */
typedef struct {
    int32_t left, top, right, bottom;
} TzoBorderSize;

/* ---- Sizes and places ---- */

/* The bytes of a plan and of the work memory that building it takes. `interpolation` is TzoInterpNearest, Linear,
   CubicCatmullRom (for every B and C), Super or Lanczos; `antialiasing` is 0 or 1. */
TZO_API TzoResultCode TZO_CALL tzoiResizeGetSize_8u(TzoExtent srcSize, TzoExtent dstSize,
    TzoInterpMode interpolation, Tzo32u antialiasing, Tzo32s* pSpecSize, Tzo32s* pInitBufSize);
TZO_API TzoResultCode TZO_CALL tzoiResizeGetSize_16u(TzoExtent srcSize, TzoExtent dstSize,
    TzoInterpMode interpolation, Tzo32u antialiasing, Tzo32s* pSpecSize, Tzo32s* pInitBufSize);
TZO_API TzoResultCode TZO_CALL tzoiResizeGetSize_16s(TzoExtent srcSize, TzoExtent dstSize,
    TzoInterpMode interpolation, Tzo32u antialiasing, Tzo32s* pSpecSize, Tzo32s* pInitBufSize);
TZO_API TzoResultCode TZO_CALL tzoiResizeGetSize_32f(TzoExtent srcSize, TzoExtent dstSize,
    TzoInterpMode interpolation, Tzo32u antialiasing, Tzo32s* pSpecSize, Tzo32s* pInitBufSize);
TZO_API TzoResultCode TZO_CALL tzoiResizeGetSize_64f(TzoExtent srcSize, TzoExtent dstSize,
    TzoInterpMode interpolation, Tzo32u antialiasing, Tzo32s* pSpecSize, Tzo32s* pInitBufSize);

/* The bytes of work memory for one call on a tile of `dstSize`, of 1, 3 or 4 channels. */
TZO_API TzoResultCode TZO_CALL tzoiResizeGetBufferSize_8u(
    const TzoResizePlan* pSpec, TzoExtent dstSize, Tzo32u numChannels, Tzo32s* pBufSize);
TZO_API TzoResultCode TZO_CALL tzoiResizeGetBufferSize_16u(
    const TzoResizePlan* pSpec, TzoExtent dstSize, Tzo32u numChannels, Tzo32s* pBufSize);
TZO_API TzoResultCode TZO_CALL tzoiResizeGetBufferSize_16s(
    const TzoResizePlan* pSpec, TzoExtent dstSize, Tzo32u numChannels, Tzo32s* pBufSize);
TZO_API TzoResultCode TZO_CALL tzoiResizeGetBufferSize_32f(
    const TzoResizePlan* pSpec, TzoExtent dstSize, Tzo32u numChannels, Tzo32s* pBufSize);
TZO_API TzoResultCode TZO_CALL tzoiResizeGetBufferSize_64f(
    const TzoResizePlan* pSpec, TzoExtent dstSize, Tzo32u numChannels, Tzo32s* pBufSize);

/* How far the filter reaches beyond the source: what must lie in memory around it on the sides that the border
   argument marks as in memory. */
TZO_API TzoResultCode TZO_CALL tzoiResizeGetBorderSize_8u(
    const TzoResizePlan* pSpec, TzoBorderSize* borderSize);
TZO_API TzoResultCode TZO_CALL tzoiResizeGetBorderSize_16u(
    const TzoResizePlan* pSpec, TzoBorderSize* borderSize);
TZO_API TzoResultCode TZO_CALL tzoiResizeGetBorderSize_16s(
    const TzoResizePlan* pSpec, TzoBorderSize* borderSize);
TZO_API TzoResultCode TZO_CALL tzoiResizeGetBorderSize_32f(
    const TzoResizePlan* pSpec, TzoBorderSize* borderSize);
TZO_API TzoResultCode TZO_CALL tzoiResizeGetBorderSize_64f(
    const TzoResizePlan* pSpec, TzoBorderSize* borderSize);

/* The source pixel that belongs to the first pixel of a tile: where `pSrc` points when the tile is computed. */
TZO_API TzoResultCode TZO_CALL tzoiResizeGetSrcOffset_8u(
    const TzoResizePlan* pSpec, TzoCoord dstOffset, TzoCoord* srcOffset);
TZO_API TzoResultCode TZO_CALL tzoiResizeGetSrcOffset_16u(
    const TzoResizePlan* pSpec, TzoCoord dstOffset, TzoCoord* srcOffset);
TZO_API TzoResultCode TZO_CALL tzoiResizeGetSrcOffset_16s(
    const TzoResizePlan* pSpec, TzoCoord dstOffset, TzoCoord* srcOffset);
TZO_API TzoResultCode TZO_CALL tzoiResizeGetSrcOffset_32f(
    const TzoResizePlan* pSpec, TzoCoord dstOffset, TzoCoord* srcOffset);
TZO_API TzoResultCode TZO_CALL tzoiResizeGetSrcOffset_64f(
    const TzoResizePlan* pSpec, TzoCoord dstOffset, TzoCoord* srcOffset);

/* The source region that belongs to a tile. The filter's border comes on top. */
TZO_API TzoResultCode TZO_CALL tzoiResizeGetSrcRoi_8u(const TzoResizePlan* pSpec, TzoCoord dstRoiOffset,
    TzoExtent dstRoiSize, TzoCoord* srcRoiOffset, TzoExtent* srcRoiSize);
TZO_API TzoResultCode TZO_CALL tzoiResizeGetSrcRoi_16u(const TzoResizePlan* pSpec, TzoCoord dstRoiOffset,
    TzoExtent dstRoiSize, TzoCoord* srcRoiOffset, TzoExtent* srcRoiSize);
TZO_API TzoResultCode TZO_CALL tzoiResizeGetSrcRoi_16s(const TzoResizePlan* pSpec, TzoCoord dstRoiOffset,
    TzoExtent dstRoiSize, TzoCoord* srcRoiOffset, TzoExtent* srcRoiSize);
TZO_API TzoResultCode TZO_CALL tzoiResizeGetSrcRoi_32f(const TzoResizePlan* pSpec, TzoCoord dstRoiOffset,
    TzoExtent dstRoiSize, TzoCoord* srcRoiOffset, TzoExtent* srcRoiSize);
TZO_API TzoResultCode TZO_CALL tzoiResizeGetSrcRoi_64f(const TzoResizePlan* pSpec, TzoCoord dstRoiOffset,
    TzoExtent dstRoiSize, TzoCoord* srcRoiOffset, TzoExtent* srcRoiSize);

/* ---- Methods that stay within the source ---- */

TZO_API TzoResultCode TZO_CALL tzoiResizeNearestInit_8u(
    TzoExtent srcSize, TzoExtent dstSize, TzoResizePlan* pSpec);
TZO_API TzoResultCode TZO_CALL tzoiResizeNearestInit_16u(
    TzoExtent srcSize, TzoExtent dstSize, TzoResizePlan* pSpec);
TZO_API TzoResultCode TZO_CALL tzoiResizeNearestInit_16s(
    TzoExtent srcSize, TzoExtent dstSize, TzoResizePlan* pSpec);
TZO_API TzoResultCode TZO_CALL tzoiResizeNearestInit_32f(
    TzoExtent srcSize, TzoExtent dstSize, TzoResizePlan* pSpec);
TZO_API TzoResultCode TZO_CALL tzoiResizeNearest_8u_C1R(const Tzo8u* pSrc, Tzo32s srcStep, Tzo8u* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeNearest_8u_C3R(const Tzo8u* pSrc, Tzo32s srcStep, Tzo8u* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeNearest_8u_C4R(const Tzo8u* pSrc, Tzo32s srcStep, Tzo8u* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeNearest_16u_C1R(const Tzo16u* pSrc, Tzo32s srcStep, Tzo16u* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeNearest_16u_C3R(const Tzo16u* pSrc, Tzo32s srcStep, Tzo16u* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeNearest_16u_C4R(const Tzo16u* pSrc, Tzo32s srcStep, Tzo16u* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeNearest_16s_C1R(const Tzo16s* pSrc, Tzo32s srcStep, Tzo16s* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeNearest_16s_C3R(const Tzo16s* pSrc, Tzo32s srcStep, Tzo16s* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeNearest_16s_C4R(const Tzo16s* pSrc, Tzo32s srcStep, Tzo16s* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeNearest_32f_C1R(const Tzo32f* pSrc, Tzo32s srcStep, Tzo32f* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeNearest_32f_C3R(const Tzo32f* pSrc, Tzo32s srcStep, Tzo32f* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeNearest_32f_C4R(const Tzo32f* pSrc, Tzo32s srcStep, Tzo32f* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoResizePlan* pSpec, Tzo8u* pBuffer);

/* The destination is no wider and no higher than the source. 8u images of one channel that are halved both
   ways round halves to even, whatever the rounding mode. */
TZO_API TzoResultCode TZO_CALL tzoiResizeSuperInit_8u(
    TzoExtent srcSize, TzoExtent dstSize, TzoResizePlan* pSpec);
TZO_API TzoResultCode TZO_CALL tzoiResizeSuperInit_16u(
    TzoExtent srcSize, TzoExtent dstSize, TzoResizePlan* pSpec);
TZO_API TzoResultCode TZO_CALL tzoiResizeSuperInit_16s(
    TzoExtent srcSize, TzoExtent dstSize, TzoResizePlan* pSpec);
TZO_API TzoResultCode TZO_CALL tzoiResizeSuperInit_32f(
    TzoExtent srcSize, TzoExtent dstSize, TzoResizePlan* pSpec);
TZO_API TzoResultCode TZO_CALL tzoiResizeSuper_8u_C1R(const Tzo8u* pSrc, Tzo32s srcStep, Tzo8u* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeSuper_8u_C3R(const Tzo8u* pSrc, Tzo32s srcStep, Tzo8u* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeSuper_8u_C4R(const Tzo8u* pSrc, Tzo32s srcStep, Tzo8u* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeSuper_16u_C1R(const Tzo16u* pSrc, Tzo32s srcStep, Tzo16u* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeSuper_16u_C3R(const Tzo16u* pSrc, Tzo32s srcStep, Tzo16u* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeSuper_16u_C4R(const Tzo16u* pSrc, Tzo32s srcStep, Tzo16u* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeSuper_16s_C1R(const Tzo16s* pSrc, Tzo32s srcStep, Tzo16s* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeSuper_16s_C3R(const Tzo16s* pSrc, Tzo32s srcStep, Tzo16s* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeSuper_16s_C4R(const Tzo16s* pSrc, Tzo32s srcStep, Tzo16s* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeSuper_32f_C1R(const Tzo32f* pSrc, Tzo32s srcStep, Tzo32f* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeSuper_32f_C3R(const Tzo32f* pSrc, Tzo32s srcStep, Tzo32f* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeSuper_32f_C4R(const Tzo32f* pSrc, Tzo32s srcStep, Tzo32f* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoResizePlan* pSpec, Tzo8u* pBuffer);

/* ---- Methods that look at neighbours ---- */

/* `border` says where the pixels beyond the source's edges come from: TzoBorderReplicate repeats the nearest edge
   pixel, except on the sides whose flags say that their border lies in memory; TzoBorderInMemory reads all of them.
   `pBorderValue` is not read. */

/* The source has at least 2 columns and rows. 8u computes in steps of 1/64 between its two passes, halves upwards. */
TZO_API TzoResultCode TZO_CALL tzoiResizeLinearInit_8u(
    TzoExtent srcSize, TzoExtent dstSize, TzoResizePlan* pSpec);
TZO_API TzoResultCode TZO_CALL tzoiResizeLinearInit_16u(
    TzoExtent srcSize, TzoExtent dstSize, TzoResizePlan* pSpec);
TZO_API TzoResultCode TZO_CALL tzoiResizeLinearInit_16s(
    TzoExtent srcSize, TzoExtent dstSize, TzoResizePlan* pSpec);
TZO_API TzoResultCode TZO_CALL tzoiResizeLinearInit_32f(
    TzoExtent srcSize, TzoExtent dstSize, TzoResizePlan* pSpec);
TZO_API TzoResultCode TZO_CALL tzoiResizeLinearInit_64f(
    TzoExtent srcSize, TzoExtent dstSize, TzoResizePlan* pSpec);
TZO_API TzoResultCode TZO_CALL tzoiResizeLinear_8u_C1R(const Tzo8u* pSrc, Tzo32s srcStep, Tzo8u* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo8u* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeLinear_8u_C3R(const Tzo8u* pSrc, Tzo32s srcStep, Tzo8u* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo8u* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeLinear_8u_C4R(const Tzo8u* pSrc, Tzo32s srcStep, Tzo8u* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo8u* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeLinear_16u_C1R(const Tzo16u* pSrc, Tzo32s srcStep, Tzo16u* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo16u* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeLinear_16u_C3R(const Tzo16u* pSrc, Tzo32s srcStep, Tzo16u* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo16u* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeLinear_16u_C4R(const Tzo16u* pSrc, Tzo32s srcStep, Tzo16u* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo16u* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeLinear_16s_C1R(const Tzo16s* pSrc, Tzo32s srcStep, Tzo16s* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo16s* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeLinear_16s_C3R(const Tzo16s* pSrc, Tzo32s srcStep, Tzo16s* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo16s* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeLinear_16s_C4R(const Tzo16s* pSrc, Tzo32s srcStep, Tzo16s* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo16s* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeLinear_32f_C1R(const Tzo32f* pSrc, Tzo32s srcStep, Tzo32f* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo32f* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeLinear_32f_C3R(const Tzo32f* pSrc, Tzo32s srcStep, Tzo32f* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo32f* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeLinear_32f_C4R(const Tzo32f* pSrc, Tzo32s srcStep, Tzo32f* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo32f* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeLinear_64f_C1R(const Tzo64f* pSrc, Tzo32s srcStep, Tzo64f* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo64f* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeLinear_64f_C3R(const Tzo64f* pSrc, Tzo32s srcStep, Tzo64f* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo64f* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeLinear_64f_C4R(const Tzo64f* pSrc, Tzo32s srcStep, Tzo64f* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo64f* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);

/* The source has at least 4 columns and rows. */
TZO_API TzoResultCode TZO_CALL tzoiResizeCubicInit_8u(TzoExtent srcSize, TzoExtent dstSize, Tzo32f valueB,
    Tzo32f valueC, TzoResizePlan* pSpec, Tzo8u* pInitBuf);
TZO_API TzoResultCode TZO_CALL tzoiResizeCubicInit_16u(TzoExtent srcSize, TzoExtent dstSize, Tzo32f valueB,
    Tzo32f valueC, TzoResizePlan* pSpec, Tzo8u* pInitBuf);
TZO_API TzoResultCode TZO_CALL tzoiResizeCubicInit_16s(TzoExtent srcSize, TzoExtent dstSize, Tzo32f valueB,
    Tzo32f valueC, TzoResizePlan* pSpec, Tzo8u* pInitBuf);
TZO_API TzoResultCode TZO_CALL tzoiResizeCubicInit_32f(TzoExtent srcSize, TzoExtent dstSize, Tzo32f valueB,
    Tzo32f valueC, TzoResizePlan* pSpec, Tzo8u* pInitBuf);
TZO_API TzoResultCode TZO_CALL tzoiResizeCubic_8u_C1R(const Tzo8u* pSrc, Tzo32s srcStep, Tzo8u* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo8u* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeCubic_8u_C3R(const Tzo8u* pSrc, Tzo32s srcStep, Tzo8u* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo8u* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeCubic_8u_C4R(const Tzo8u* pSrc, Tzo32s srcStep, Tzo8u* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo8u* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeCubic_16u_C1R(const Tzo16u* pSrc, Tzo32s srcStep, Tzo16u* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo16u* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeCubic_16u_C3R(const Tzo16u* pSrc, Tzo32s srcStep, Tzo16u* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo16u* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeCubic_16u_C4R(const Tzo16u* pSrc, Tzo32s srcStep, Tzo16u* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo16u* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeCubic_16s_C1R(const Tzo16s* pSrc, Tzo32s srcStep, Tzo16s* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo16s* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeCubic_16s_C3R(const Tzo16s* pSrc, Tzo32s srcStep, Tzo16s* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo16s* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeCubic_16s_C4R(const Tzo16s* pSrc, Tzo32s srcStep, Tzo16s* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo16s* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeCubic_32f_C1R(const Tzo32f* pSrc, Tzo32s srcStep, Tzo32f* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo32f* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeCubic_32f_C3R(const Tzo32f* pSrc, Tzo32s srcStep, Tzo32f* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo32f* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeCubic_32f_C4R(const Tzo32f* pSrc, Tzo32s srcStep, Tzo32f* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo32f* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);

/* `numLobes` is 2 or 3; the source has at least 4 or 6 columns and rows. */
TZO_API TzoResultCode TZO_CALL tzoiResizeLanczosInit_8u(
    TzoExtent srcSize, TzoExtent dstSize, Tzo32u numLobes, TzoResizePlan* pSpec, Tzo8u* pInitBuf);
TZO_API TzoResultCode TZO_CALL tzoiResizeLanczosInit_16u(
    TzoExtent srcSize, TzoExtent dstSize, Tzo32u numLobes, TzoResizePlan* pSpec, Tzo8u* pInitBuf);
TZO_API TzoResultCode TZO_CALL tzoiResizeLanczosInit_16s(
    TzoExtent srcSize, TzoExtent dstSize, Tzo32u numLobes, TzoResizePlan* pSpec, Tzo8u* pInitBuf);
TZO_API TzoResultCode TZO_CALL tzoiResizeLanczosInit_32f(
    TzoExtent srcSize, TzoExtent dstSize, Tzo32u numLobes, TzoResizePlan* pSpec, Tzo8u* pInitBuf);
TZO_API TzoResultCode TZO_CALL tzoiResizeLanczos_8u_C1R(const Tzo8u* pSrc, Tzo32s srcStep, Tzo8u* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo8u* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeLanczos_8u_C3R(const Tzo8u* pSrc, Tzo32s srcStep, Tzo8u* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo8u* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeLanczos_8u_C4R(const Tzo8u* pSrc, Tzo32s srcStep, Tzo8u* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo8u* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeLanczos_16u_C1R(const Tzo16u* pSrc, Tzo32s srcStep, Tzo16u* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo16u* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeLanczos_16u_C3R(const Tzo16u* pSrc, Tzo32s srcStep, Tzo16u* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo16u* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeLanczos_16u_C4R(const Tzo16u* pSrc, Tzo32s srcStep, Tzo16u* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo16u* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeLanczos_16s_C1R(const Tzo16s* pSrc, Tzo32s srcStep, Tzo16s* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo16s* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeLanczos_16s_C3R(const Tzo16s* pSrc, Tzo32s srcStep, Tzo16s* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo16s* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeLanczos_16s_C4R(const Tzo16s* pSrc, Tzo32s srcStep, Tzo16s* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo16s* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeLanczos_32f_C1R(const Tzo32f* pSrc, Tzo32s srcStep, Tzo32f* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo32f* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeLanczos_32f_C3R(const Tzo32f* pSrc, Tzo32s srcStep, Tzo32f* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo32f* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeLanczos_32f_C4R(const Tzo32f* pSrc, Tzo32s srcStep, Tzo32f* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo32f* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);

/* Near edges that are repeated, where the filter leaves the source, results for
   integer types are cut off instead of rounded. */
TZO_API TzoResultCode TZO_CALL tzoiResizeAntialiasingLinearInit(
    TzoExtent srcSize, TzoExtent dstSize, TzoResizePlan* pSpec, Tzo8u* pInitBuf);
TZO_API TzoResultCode TZO_CALL tzoiResizeAntialiasingCubicInit(TzoExtent srcSize, TzoExtent dstSize,
    Tzo32f valueB, Tzo32f valueC, TzoResizePlan* pSpec, Tzo8u* pInitBuf);
TZO_API TzoResultCode TZO_CALL tzoiResizeAntialiasingLanczosInit(
    TzoExtent srcSize, TzoExtent dstSize, Tzo32u numLobes, TzoResizePlan* pSpec, Tzo8u* pInitBuf);
TZO_API TzoResultCode TZO_CALL tzoiResizeAntialiasing_8u_C1R(const Tzo8u* pSrc, Tzo32s srcStep, Tzo8u* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo8u* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeAntialiasing_8u_C3R(const Tzo8u* pSrc, Tzo32s srcStep, Tzo8u* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo8u* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeAntialiasing_8u_C4R(const Tzo8u* pSrc, Tzo32s srcStep, Tzo8u* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo8u* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeAntialiasing_16u_C1R(const Tzo16u* pSrc, Tzo32s srcStep,
    Tzo16u* pDst, Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border,
    const Tzo16u* pBorderValue, const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeAntialiasing_16u_C3R(const Tzo16u* pSrc, Tzo32s srcStep,
    Tzo16u* pDst, Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border,
    const Tzo16u* pBorderValue, const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeAntialiasing_16u_C4R(const Tzo16u* pSrc, Tzo32s srcStep,
    Tzo16u* pDst, Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border,
    const Tzo16u* pBorderValue, const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeAntialiasing_16s_C1R(const Tzo16s* pSrc, Tzo32s srcStep,
    Tzo16s* pDst, Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border,
    const Tzo16s* pBorderValue, const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeAntialiasing_16s_C3R(const Tzo16s* pSrc, Tzo32s srcStep,
    Tzo16s* pDst, Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border,
    const Tzo16s* pBorderValue, const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeAntialiasing_16s_C4R(const Tzo16s* pSrc, Tzo32s srcStep,
    Tzo16s* pDst, Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border,
    const Tzo16s* pBorderValue, const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeAntialiasing_32f_C1R(const Tzo32f* pSrc, Tzo32s srcStep,
    Tzo32f* pDst, Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border,
    const Tzo32f* pBorderValue, const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeAntialiasing_32f_C3R(const Tzo32f* pSrc, Tzo32s srcStep,
    Tzo32f* pDst, Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border,
    const Tzo32f* pBorderValue, const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeAntialiasing_32f_C4R(const Tzo32f* pSrc, Tzo32s srcStep,
    Tzo32f* pDst, Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border,
    const Tzo32f* pBorderValue, const TzoResizePlan* pSpec, Tzo8u* pBuffer);

/* ---- Without a plan ---- */

/* The same area means as tzoiResizeSuper, of a whole image in one call. The destination is no wider and no higher than
   the source. Means for integer types are rounded with halves away from zero, whatever the rounding mode. Planes are
   given as an array of their first pixels, and share sizes and steps. Steps are positive. `pBuffer` is work memory, at
   any address, whose bytes tzoiSuperSamplingGetBufSize tells: ask for 3 or 4 channels for as many planes. */
TZO_API TzoResultCode TZO_CALL tzoiSuperSampling_8u_C1R(const Tzo8u* pSrc, Tzo32s srcStep, TzoExtent srcSize,
    Tzo8u* pDst, Tzo32s dstStep, TzoExtent dstSize, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiSuperSampling_8u_C3R(const Tzo8u* pSrc, Tzo32s srcStep, TzoExtent srcSize,
    Tzo8u* pDst, Tzo32s dstStep, TzoExtent dstSize, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiSuperSampling_8u_C4R(const Tzo8u* pSrc, Tzo32s srcStep, TzoExtent srcSize,
    Tzo8u* pDst, Tzo32s dstStep, TzoExtent dstSize, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiSuperSampling_8u_AC4R(const Tzo8u* pSrc, Tzo32s srcStep, TzoExtent srcSize,
    Tzo8u* pDst, Tzo32s dstStep, TzoExtent dstSize, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiSuperSampling_8u_P3R(const Tzo8u* const pSrc[], Tzo32s srcStep,
    TzoExtent srcSize, Tzo8u* const pDst[], Tzo32s dstStep, TzoExtent dstSize, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiSuperSampling_8u_P4R(const Tzo8u* const pSrc[], Tzo32s srcStep,
    TzoExtent srcSize, Tzo8u* const pDst[], Tzo32s dstStep, TzoExtent dstSize, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiSuperSampling_16u_C1R(const Tzo16u* pSrc, Tzo32s srcStep,
    TzoExtent srcSize, Tzo16u* pDst, Tzo32s dstStep, TzoExtent dstSize, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiSuperSampling_16u_C3R(const Tzo16u* pSrc, Tzo32s srcStep,
    TzoExtent srcSize, Tzo16u* pDst, Tzo32s dstStep, TzoExtent dstSize, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiSuperSampling_16u_C4R(const Tzo16u* pSrc, Tzo32s srcStep,
    TzoExtent srcSize, Tzo16u* pDst, Tzo32s dstStep, TzoExtent dstSize, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiSuperSampling_16u_AC4R(const Tzo16u* pSrc, Tzo32s srcStep,
    TzoExtent srcSize, Tzo16u* pDst, Tzo32s dstStep, TzoExtent dstSize, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiSuperSampling_16u_P3R(const Tzo16u* const pSrc[], Tzo32s srcStep,
    TzoExtent srcSize, Tzo16u* const pDst[], Tzo32s dstStep, TzoExtent dstSize, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiSuperSampling_16u_P4R(const Tzo16u* const pSrc[], Tzo32s srcStep,
    TzoExtent srcSize, Tzo16u* const pDst[], Tzo32s dstStep, TzoExtent dstSize, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiSuperSampling_16s_C1R(const Tzo16s* pSrc, Tzo32s srcStep,
    TzoExtent srcSize, Tzo16s* pDst, Tzo32s dstStep, TzoExtent dstSize, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiSuperSampling_16s_C3R(const Tzo16s* pSrc, Tzo32s srcStep,
    TzoExtent srcSize, Tzo16s* pDst, Tzo32s dstStep, TzoExtent dstSize, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiSuperSampling_16s_C4R(const Tzo16s* pSrc, Tzo32s srcStep,
    TzoExtent srcSize, Tzo16s* pDst, Tzo32s dstStep, TzoExtent dstSize, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiSuperSampling_16s_AC4R(const Tzo16s* pSrc, Tzo32s srcStep,
    TzoExtent srcSize, Tzo16s* pDst, Tzo32s dstStep, TzoExtent dstSize, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiSuperSampling_16s_P3R(const Tzo16s* const pSrc[], Tzo32s srcStep,
    TzoExtent srcSize, Tzo16s* const pDst[], Tzo32s dstStep, TzoExtent dstSize, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiSuperSampling_16s_P4R(const Tzo16s* const pSrc[], Tzo32s srcStep,
    TzoExtent srcSize, Tzo16s* const pDst[], Tzo32s dstStep, TzoExtent dstSize, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiSuperSampling_32f_C1R(const Tzo32f* pSrc, Tzo32s srcStep,
    TzoExtent srcSize, Tzo32f* pDst, Tzo32s dstStep, TzoExtent dstSize, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiSuperSampling_32f_C3R(const Tzo32f* pSrc, Tzo32s srcStep,
    TzoExtent srcSize, Tzo32f* pDst, Tzo32s dstStep, TzoExtent dstSize, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiSuperSampling_32f_C4R(const Tzo32f* pSrc, Tzo32s srcStep,
    TzoExtent srcSize, Tzo32f* pDst, Tzo32s dstStep, TzoExtent dstSize, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiSuperSampling_32f_AC4R(const Tzo32f* pSrc, Tzo32s srcStep,
    TzoExtent srcSize, Tzo32f* pDst, Tzo32s dstStep, TzoExtent dstSize, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiSuperSampling_32f_P3R(const Tzo32f* const pSrc[], Tzo32s srcStep,
    TzoExtent srcSize, Tzo32f* const pDst[], Tzo32s dstStep, TzoExtent dstSize, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiSuperSampling_32f_P4R(const Tzo32f* const pSrc[], Tzo32s srcStep,
    TzoExtent srcSize, Tzo32f* const pDst[], Tzo32s dstStep, TzoExtent dstSize, Tzo8u* pBuffer);

/* `nChannels` is 1, 3 or 4. */
TZO_API TzoResultCode TZO_CALL tzoiSuperSamplingGetBufSize(
    TzoExtent srcSize, TzoExtent dstSize, Tzo32s nChannels, Tzo32s* pBufSize);

#ifdef __cplusplus
}
#endif

#endif
