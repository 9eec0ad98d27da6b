/* Resizing 8-bit images whose colour has half the resolution.

   4:2:0, P2 forms   two planes: a luma byte for each pixel, and a U and a V byte for each square of 2 x 2 pixels. Every
                     plane has a pointer and a step of its own; the chroma step is the distance between rows of chroma.
   4:2:2, C2 forms   one plane: each two pixels of a row are four bytes, luma, U (Cb), luma, V (Cr).

   Luma and chroma are resized alike, each between its own samples; which source points they take is told in
   tzoi/resize.h. Sizes and offsets are always those of the luma. Where a size must be even, the last row or column of
   an odd one is left out, and the result is a warning. Steps are distances in bytes, of either sign. Results are
   rounded in the processor's rounding mode (as a rule to nearest, halves to even), except where told otherwise. */
#ifndef TZOI_RESIZEYUV_H
#define TZOI_RESIZEYUV_H

#include "tzoi/resize.h"

#ifdef __cplusplus
extern "C" {
#endif

/* ---- 4:2:0 with a plan ---- */

/* Used like the plans of tzoi/resize.h, whole or in tiles:

       tzoiResizeYUV420GetSize(srcSize, dstSize, TzoInterpLanczos, 0, &planBytes, &initBytes);
       tzoiResizeYUV420LanczosInit(srcSize, dstSize, 3, plan, initBuffer);
       tzoiResizeYUV420GetBufferSize(plan, dstSize, &bufferBytes);
       tzoiResizeYUV420Lanczos_8u_P2R(srcY, srcYStep, srcUV, srcUVStep, dstY, dstYStep, dstUV, dstUVStep, dstOffset,
                                      dstSize, TzoBorderReplicate, 0, plan, buffer);

   Odd sizes are rounded down; the result is then WarningSizeExceedsSpec. */
typedef struct TzoResizePlan TzoResizeYUV420Plan;

/* The bytes of a plan and of the work memory that building it takes. `interpolation` is TzoInterpLanczos or, where the
   image shrinks, TzoInterpSuper; `antialiasing` is 0. */
TZO_API TzoResultCode TZO_CALL tzoiResizeYUV420GetSize(TzoExtent srcSize, TzoExtent dstSize,
    TzoInterpMode interpolation, Tzo32u antialiasing, Tzo32s* pSpecSize, Tzo32s* pInitBufSize);

/* `numLobes` is 2 or 3; the source has at least 8 or 12 columns and rows. */
TZO_API TzoResultCode TZO_CALL tzoiResizeYUV420LanczosInit(
    TzoExtent srcSize, TzoExtent dstSize, Tzo32u numLobes, TzoResizeYUV420Plan* pSpec, Tzo8u* pInitBuf);

/* Area means. The destination is no wider and no higher than the source. Luma that is halved both ways rounds
   halves to even, whatever the rounding mode. */
TZO_API TzoResultCode TZO_CALL tzoiResizeYUV420SuperInit(
    TzoExtent srcSize, TzoExtent dstSize, TzoResizeYUV420Plan* pSpec);

/* The bytes of work memory for one call on a tile of `dstSize`. */
TZO_API TzoResultCode TZO_CALL tzoiResizeYUV420GetBufferSize(
    const TzoResizeYUV420Plan* pSpec, TzoExtent dstSize, Tzo32s* pBufSize);

/* What must lie in memory around the luma for TzoBorderInMemory. The chroma needs as many pixels of its own. */
TZO_API TzoResultCode TZO_CALL tzoiResizeYUV420GetBorderSize(
    const TzoResizeYUV420Plan* pSpec, TzoBorderSize* borderSize);

/* The luma pixel that `pSrcY` points at when a tile is computed. `pSrcUV` points at half its column and row. `dstOffset`
   is even. */
TZO_API TzoResultCode TZO_CALL tzoiResizeYUV420GetSrcOffset(
    const TzoResizeYUV420Plan* pSpec, TzoCoord dstOffset, TzoCoord* srcOffset);

/* `border` is TzoBorderReplicate or TzoBorderInMemory; `pBorderValue` is not read. */
TZO_API TzoResultCode TZO_CALL tzoiResizeYUV420Lanczos_8u_P2R(const Tzo8u* pSrcY, Tzo32s srcYStep,
    const Tzo8u* pSrcUV, Tzo32s srcUVStep, Tzo8u* pDstY, Tzo32s dstYStep, Tzo8u* pDstUV, Tzo32s dstUVStep,
    TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo8u* pBorderValue,
    const TzoResizeYUV420Plan* pSpec, Tzo8u* pBuffer);

TZO_API TzoResultCode TZO_CALL tzoiResizeYUV420Super_8u_P2R(const Tzo8u* pSrcY, Tzo32s srcYStep,
    const Tzo8u* pSrcUV, Tzo32s srcUVStep, Tzo8u* pDstY, Tzo32s dstYStep, Tzo8u* pDstUV, Tzo32s dstUVStep,
    TzoCoord dstOffset, TzoExtent dstSize, const TzoResizeYUV420Plan* pSpec, Tzo8u* pBuffer);

/* ---- 4:2:0 in one call ---- */

/* `interpolation` is TzoInterpLanczos (3 lobes) or, where the image shrinks, TzoInterpSuper. Halves are rounded up. Odd
   sizes are rounded down; the result is then WarningOddWidth. */
TZO_API TzoResultCode TZO_CALL tzoiResizeYUV420GetBufSize(
    TzoExtent srcSize, TzoExtent dstSize, TzoInterpMode interpolation, Tzo32s* pBufSize);
TZO_API TzoResultCode TZO_CALL tzoiResizeYUV420_8u_P2R(const Tzo8u* pSrcY, Tzo32s srcYStep,
    const Tzo8u* pSrcUV, Tzo32s srcUVStep, TzoExtent srcSize, Tzo8u* pDstY, Tzo32s dstYStep, Tzo8u* pDstUV,
    Tzo32s dstUVStep, TzoExtent dstSize, TzoInterpMode interpolation, Tzo8u* pBuffer);

/* ---- 4:2:2 with a plan ---- */

/* Used like the plans above. Widths and horizontal offsets are even. The last column of an odd width is not written; the
   result is then WarningSizeExceedsSpec. */
typedef struct TzoResizePlan TzoResizeYUV422Plan;

/* `interpolation` is TzoInterpNearest or TzoInterpLinear; `antialiasing` is 0. */
TZO_API TzoResultCode TZO_CALL tzoiResizeYUV422GetSize(TzoExtent srcSize, TzoExtent dstSize,
    TzoInterpMode interpolation, Tzo32u antialiasing, Tzo32s* pSpecSize, Tzo32s* pInitBufSize);

TZO_API TzoResultCode TZO_CALL tzoiResizeYUV422NearestInit(
    TzoExtent srcSize, TzoExtent dstSize, TzoResizeYUV422Plan* pSpec);

/* The source has at least 4 columns and 2 rows. */
TZO_API TzoResultCode TZO_CALL tzoiResizeYUV422LinearInit(
    TzoExtent srcSize, TzoExtent dstSize, TzoResizeYUV422Plan* pSpec);

/* The bytes of work memory for one call on a tile of `dstSize`. */
TZO_API TzoResultCode TZO_CALL tzoiResizeYUV422GetBufSize(
    const TzoResizeYUV422Plan* pSpec, TzoExtent dstSize, Tzo32s* pBufSize);

/* What must lie in memory around the source for TzoBorderInMemory. */
TZO_API TzoResultCode TZO_CALL tzoiResizeYUV422GetBorderSize(
    const TzoResizeYUV422Plan* pSpec, TzoBorderSize* pBorderSize);

/* The pixel that `pSrc` points at when a tile is computed. */
TZO_API TzoResultCode TZO_CALL tzoiResizeYUV422GetSrcOffset(
    const TzoResizeYUV422Plan* pSpec, TzoCoord dstOffset, TzoCoord* pSrcOffset);

TZO_API TzoResultCode TZO_CALL tzoiResizeYUV422Nearest_8u_C2R(const Tzo8u* pSrc, Tzo32s srcStep, Tzo8u* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoResizeYUV422Plan* pSpec, Tzo8u* pBuffer);

/* `border` is TzoBorderReplicate or TzoBorderInMemory; `pBorderValue` is not read. */
TZO_API TzoResultCode TZO_CALL tzoiResizeYUV422Linear_8u_C2R(const Tzo8u* pSrc, Tzo32s srcStep, Tzo8u* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo8u* pBorderValue,
    const TzoResizeYUV422Plan* pSpec, Tzo8u* pBuffer);

/* ---- 4:2:2 in one call ---- */

/* A region of an image to a whole destination. `interpolation` is TzoInterpNearest, Linear, Cubic, CubicCatmullRom or
   Lanczos (3 lobes). The filters see the image around the region; beyond its edges, the nearest pixels repeat. The region
   begins at an even column: an odd `srcRoi.x` and odd widths are rounded down, and the result is then WarningOddWidth. A
   region that lies outside the image in part is cut to it. Where a filter reaches beyond the image, halves are rounded
   up. */
TZO_API TzoResultCode TZO_CALL tzoiResizeYCbCr422GetBufSize(
    TzoRegion srcRoi, TzoExtent dstRoiSize, TzoInterpMode interpolation, Tzo32s* pBufferSize);
TZO_API TzoResultCode TZO_CALL tzoiResizeYCbCr422_8u_C2R(const Tzo8u* pSrc, TzoExtent srcSize, Tzo32s srcStep,
    TzoRegion srcRoi, Tzo8u* pDst, Tzo32s dstStep, TzoExtent dstRoiSize, TzoInterpMode interpolation,
    Tzo8u* pBuffer);

/* A region by factors, with work memory that it allocates (StatusNoMemory); no other function of this header does.
   `dstRoiSize` is the most that is written: a smaller destination shows the upper left part.
   The image's width and the region's `x` and width are even.

   TzoInterpLinear and Cubic (through four points) lay the centres of the outermost pixels on each other, unlike all
   others: of `n` pixels of the region and factor * n of the destination, the first and the last have equal values. They
   take neighbours from the image around the region. TzoInterpNearest and Super (area means, with factors up to 1) lay the
   outer edges on each other. Halves are rounded up. Sources of few pixels get a simpler method: cubic needs 8 x 4, linear
   4 x 2. */
TZO_API TzoResultCode TZO_CALL tzoiResizeYUV422_8u_C2R(const Tzo8u* pSrc, TzoExtent srcSize, Tzo32s srcStep,
    TzoRegion srcRoi, Tzo8u* pDst, Tzo32s dstStep, TzoExtent dstRoiSize, Tzo64f xFactor, Tzo64f yFactor,
    TzoInterpMode interpolation);

#ifdef __cplusplus
}
#endif

#endif
