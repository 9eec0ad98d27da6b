/* Resizing 8-bit images with subsampled chroma.

       4:2:0, P2 forms   two planes (NV12): a luma byte for each pixel, and a U and a V byte for each square
                         of 2 x 2 pixels. Each plane has a pointer and a step of its own.
       4:2:2, C2 forms   one plane (YUY2): each two pixels of a row are four bytes, Y, U (Cb), Y, V (Cr).

   Luma and chroma are resized alike, each between its own samples, with the geometry and the methods of
   tzoi/resize.h. Sizes and offsets are always those of the luma. Where a size must be even, the last row or
   column of an odd one is left out, and the result is a warning. Steps are in bytes, of either sign. Results
   are rounded in the processor's rounding mode (as a rule to nearest, halves to even), except where told
   otherwise. Only tzoiResizeYUV422_8u_C2R allocates.

   Plans and tiles work as in tzoi/resize.h. `border` is TzoBorderReplicate or TzoBorderInMemory, without
   flags, and concerns the edges of the whole source: inner tiles take the same mode. `pBorderValue` is not
   read.

   Size queries and Init functions return StatusBadSize for bytes that do not fit an int, after their other
   errors. */
#ifndef TZOI_RESIZEYUV_H
#define TZOI_RESIZEYUV_H

#include "tzoi/resize.h"

#ifdef __cplusplus
extern "C" {
#endif

/* ---- 4:2:0 with a plan ---- */

/* Odd sizes are rounded down; offsets are even.

       tzoiResizeYUV420GetSize(srcSize, dstSize, TzoInterpLanczos, 0, &planBytes, &initBytes);
       tzoiResizeYUV420LanczosInit(srcSize, dstSize, 3, plan, initBuffer);
       tzoiResizeYUV420GetBufferSize(plan, dstSize, &bufferBytes);
       tzoiResizeYUV420Lanczos_8u_P2R(srcY, srcYStep, srcUV, srcUVStep, dstY, dstYStep, dstUV, dstUVStep,
                                      dstOffset, dstSize, TzoBorderReplicate, NULL, plan, buffer); */
typedef struct TzoResizePlan TzoResizeYUV420Plan;

/* tzoiResizeYUV420GetSize: the bytes of a plan, and of `pInitBuf`. `interpolation` is TzoInterpLanczos or
   TzoInterpSuper; `antialiasing` is 0.

   Returns StatusNullPointer; WarningNothingToDo for a width or height of 0; StatusBadSize for one below 2;
   StatusBadInterpolation for a mode that tzoiResizeGetSize does not know; StatusNotSupported for the other
   modes, or antialiasing; StatusBadSize for Lanczos with a source of fewer than 8 columns or rows, or Super
   that enlarges; WarningSizeExceedsSpec for an odd size. */
TZO_API TzoResultCode TZO_CALL tzoiResizeYUV420GetSize(TzoExtent srcSize, TzoExtent dstSize,
    TzoInterpMode interpolation, Tzo32u antialiasing, Tzo32s* pSpecSize, Tzo32s* pInitBufSize);

/* tzoiResizeYUV420LanczosInit: the plan of tzoiResizeYUV420Lanczos.

   Returns StatusNullPointer; WarningNothingToDo for a width or height of 0; StatusBadSize for one below 2;
   StatusNotSupported unless `numLobes` is 2 or 3; StatusBadSize for a source of fewer than 4 * numLobes
   columns or rows; WarningSizeExceedsSpec for an odd size. */
TZO_API TzoResultCode TZO_CALL tzoiResizeYUV420LanczosInit(
    TzoExtent srcSize, TzoExtent dstSize, Tzo32u numLobes, TzoResizeYUV420Plan* pSpec, Tzo8u* pInitBuf);

/* tzoiResizeYUV420SuperInit: the plan of tzoiResizeYUV420Super.

   Returns StatusNullPointer; WarningNothingToDo for a width or height of 0; StatusBadSize for one below 2, or
   a destination wider or higher than the source; WarningSizeExceedsSpec for an odd size. */
TZO_API TzoResultCode TZO_CALL tzoiResizeYUV420SuperInit(
    TzoExtent srcSize, TzoExtent dstSize, TzoResizeYUV420Plan* pSpec);

/* tzoiResizeYUV420GetBufferSize: the bytes of `pBuffer` for one call on a tile of `dstSize`.

   Returns StatusNullPointer; WarningNothingToDo for a width or height of 0; StatusBadSpecId; StatusBadSize
   for a width or height below 2; WarningSizeExceedsSpec for a size that is odd or larger than the plan's. */
TZO_API TzoResultCode TZO_CALL tzoiResizeYUV420GetBufferSize(
    const TzoResizeYUV420Plan* pSpec, TzoExtent dstSize, Tzo32s* pBufSize);

/* tzoiResizeYUV420GetBorderSize: the pixels that must lie around the luma for TzoBorderInMemory. The chroma
   needs as many of its own.

   Returns StatusNullPointer; StatusBadSpecId. */
TZO_API TzoResultCode TZO_CALL tzoiResizeYUV420GetBorderSize(
    const TzoResizeYUV420Plan* pSpec, TzoBorderSize* borderSize);

/* tzoiResizeYUV420GetSrcOffset: the luma pixel that `pSrcY` points at when the tile at `dstOffset` is
   computed. `pSrcUV` points at half its column and row.

   Returns StatusNullPointer; StatusBadSpecId; StatusOutOfRange for an offset outside the plan's destination;
   StatusOddSize for an odd one. */
TZO_API TzoResultCode TZO_CALL tzoiResizeYUV420GetSrcOffset(
    const TzoResizeYUV420Plan* pSpec, TzoCoord dstOffset, TzoCoord* srcOffset);

/* tzoiResizeYUV420Lanczos, tzoiResizeYUV420Super: a tile of both planes, by a windowed sinc or by area means.
   Only Lanczos with TzoBorderInMemory reads outside the source. With Super, luma that is halved both ways
   rounds halves to even, whatever the rounding mode.

   Returns WarningNothingToDo for a width or height of 0; StatusBadSize for one below 2; StatusNullPointer;
   StatusBadSpecId; StatusOutOfRange for an offset outside the plan's destination; StatusNotSupported for the
   plan of the other method; StatusOddSize for an odd offset; StatusBadBorder for unknown bits in `border`;
   StatusNotSupported for other border modes; WarningSizeExceedsSpec for a size that is odd or larger than the
   plan's. */
TZO_API TzoResultCode TZO_CALL tzoiResizeYUV420Lanczos_8u_P2R(const Tzo8u* pSrcY, Tzo32s srcYStep,
    const Tzo8u* pSrcUV, Tzo32s srcUVStep, Tzo8u* pDstY, Tzo32s dstYStep, Tzo8u* pDstUV, Tzo32s dstUVStep,
    TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo8u* pBorderValue,
    const TzoResizeYUV420Plan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeYUV420Super_8u_P2R(const Tzo8u* pSrcY, Tzo32s srcYStep,
    const Tzo8u* pSrcUV, Tzo32s srcUVStep, Tzo8u* pDstY, Tzo32s dstYStep, Tzo8u* pDstUV, Tzo32s dstUVStep,
    TzoCoord dstOffset, TzoExtent dstSize, const TzoResizeYUV420Plan* pSpec, Tzo8u* pBuffer);

/* ---- 4:2:0 in one call ---- */

/* tzoiResizeYUV420GetBufSize: the bytes of `pBuffer` for tzoiResizeYUV420_8u_P2R.

   Returns StatusBadSize for a width or height below 2; StatusBadInterpolation; StatusNullPointer;
   StatusBadSize for Super that enlarges; WarningOddWidth for an odd width or height. */
TZO_API TzoResultCode TZO_CALL tzoiResizeYUV420GetBufSize(
    TzoExtent srcSize, TzoExtent dstSize, TzoInterpMode interpolation, Tzo32s* pBufSize);

/* tzoiResizeYUV420_8u_P2R: a whole image. `interpolation` is TzoInterpLanczos (3 lobes) or TzoInterpSuper.
   Halves are rounded up; as weights are single-precision, some may go down. Reads nothing outside the source:
   edge pixels repeat.

   Returns StatusNullPointer for an image; StatusBadSize for a width or height below 2;
   StatusBadInterpolation; StatusBadSize for Super that enlarges; StatusNullPointer for `pBuffer`;
   WarningOddWidth for an odd width or height. */
TZO_API TzoResultCode TZO_CALL tzoiResizeYUV420_8u_P2R(const Tzo8u* pSrcY, Tzo32s srcYStep,
    const Tzo8u* pSrcUV, Tzo32s srcUVStep, TzoExtent srcSize, Tzo8u* pDstY, Tzo32s dstYStep, Tzo8u* pDstUV,
    Tzo32s dstUVStep, TzoExtent dstSize, TzoInterpMode interpolation, Tzo8u* pBuffer);

/* ---- 4:2:2 with a plan ---- */

/* Used like the plans above. Horizontal offsets are even. The last column of an odd width is not written. */
typedef struct TzoResizePlan TzoResizeYUV422Plan;

/* tzoiResizeYUV422GetSize: the bytes of a plan. `interpolation` is TzoInterpNearest or TzoInterpLinear;
   `antialiasing` is 0. No Init function takes the memory that `pInitBufSize` reports.

   Returns StatusNullPointer; WarningNothingToDo for a width or height of 0; StatusBadSize for a width below 2
   or a negative height; StatusBadInterpolation for a mode that tzoiResizeGetSize does not know;
   StatusNotSupported for the other modes, or antialiasing; StatusBadSize for Linear with a source smaller
   than 4 x 2; WarningSizeExceedsSpec for an odd width. */
TZO_API TzoResultCode TZO_CALL tzoiResizeYUV422GetSize(TzoExtent srcSize, TzoExtent dstSize,
    TzoInterpMode interpolation, Tzo32u antialiasing, Tzo32s* pSpecSize, Tzo32s* pInitBufSize);

/* tzoiResizeYUV422NearestInit, tzoiResizeYUV422LinearInit: the plans of the two methods.

   Returns StatusNullPointer; WarningNothingToDo for a width or height of 0; StatusBadSize for a width below 2
   or a negative height, or Linear with a source smaller than 4 x 2; WarningSizeExceedsSpec for an odd
   width. */
TZO_API TzoResultCode TZO_CALL tzoiResizeYUV422NearestInit(
    TzoExtent srcSize, TzoExtent dstSize, TzoResizeYUV422Plan* pSpec);
TZO_API TzoResultCode TZO_CALL tzoiResizeYUV422LinearInit(
    TzoExtent srcSize, TzoExtent dstSize, TzoResizeYUV422Plan* pSpec);

/* tzoiResizeYUV422GetBufSize: the bytes of `pBuffer` for one call on a tile of `dstSize`.

   Returns StatusNullPointer; WarningNothingToDo for a width or height of 0; StatusBadSpecId; StatusBadSize
   for a width below 2 or a negative height; WarningSizeExceedsSpec for an odd width, or a size larger than
   the plan's. */
TZO_API TzoResultCode TZO_CALL tzoiResizeYUV422GetBufSize(
    const TzoResizeYUV422Plan* pSpec, TzoExtent dstSize, Tzo32s* pBufSize);

/* tzoiResizeYUV422GetBorderSize: the pixels that must lie around the source for TzoBorderInMemory.

   Returns StatusNullPointer; StatusBadSpecId. */
TZO_API TzoResultCode TZO_CALL tzoiResizeYUV422GetBorderSize(
    const TzoResizeYUV422Plan* pSpec, TzoBorderSize* pBorderSize);

/* tzoiResizeYUV422GetSrcOffset: the pixel that `pSrc` points at when the tile at `dstOffset` is computed.

   Returns StatusNullPointer; StatusBadSpecId; StatusOutOfRange for an offset outside the plan's destination;
   StatusOddSize for an odd x. */
TZO_API TzoResultCode TZO_CALL tzoiResizeYUV422GetSrcOffset(
    const TzoResizeYUV422Plan* pSpec, TzoCoord dstOffset, TzoCoord* pSrcOffset);

/* tzoiResizeYUV422Nearest, tzoiResizeYUV422Linear: a tile, by the nearest samples or by bilinear
   interpolation. Only Linear with TzoBorderInMemory reads outside the source.

   Returns WarningNothingToDo for a width or height of 0; StatusBadSize for a width below 2 or a negative
   height; StatusNullPointer; StatusBadSpecId; StatusOutOfRange for an offset outside the plan's destination;
   StatusOddSize for an odd x; StatusBadBorder for unknown bits in `border`; StatusNotSupported for other
   border modes, or the plan of the other method; WarningSizeExceedsSpec for an odd width, or a size larger
   than the plan's. */
TZO_API TzoResultCode TZO_CALL tzoiResizeYUV422Nearest_8u_C2R(const Tzo8u* pSrc, Tzo32s srcStep, Tzo8u* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoResizeYUV422Plan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeYUV422Linear_8u_C2R(const Tzo8u* pSrc, Tzo32s srcStep, Tzo8u* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo8u* pBorderValue,
    const TzoResizeYUV422Plan* pSpec, Tzo8u* pBuffer);

/* ---- 4:2:2 in one call ---- */

/* tzoiResizeYCbCr422GetBufSize: the bytes of `pBuffer` for tzoiResizeYCbCr422_8u_C2R.

   Returns StatusBadSize for a width below 2 or a height below 1; StatusBadInterpolation; StatusNullPointer;
   WarningOddWidth for an odd width or `srcRoi.x`. */
TZO_API TzoResultCode TZO_CALL tzoiResizeYCbCr422GetBufSize(
    TzoRegion srcRoi, TzoExtent dstRoiSize, TzoInterpMode interpolation, Tzo32s* pBufferSize);

/* tzoiResizeYCbCr422_8u_C2R: a region of an image to a whole destination. `interpolation` is
   TzoInterpNearest, Linear, Cubic, CubicCatmullRom or Lanczos (3 lobes). The region is clipped to the image;
   an odd `srcRoi.x` and odd widths are rounded down.

   Reads the image around the region, as far as the kernel's radius. Beyond the image's edges the nearest
   pixels repeat, and there halves are rounded up.

   Returns StatusNullPointer; StatusBadSize for a width below 2 or a height below 1; StatusBadInterpolation;
   WarningNoIntersection for a region outside the image; WarningOddWidth for an odd width or `srcRoi.x`. */
TZO_API TzoResultCode TZO_CALL tzoiResizeYCbCr422_8u_C2R(const Tzo8u* pSrc, TzoExtent srcSize, Tzo32s srcStep,
    TzoRegion srcRoi, Tzo8u* pDst, Tzo32s dstStep, TzoExtent dstRoiSize, TzoInterpMode interpolation,
    Tzo8u* pBuffer);

/* tzoiResizeYUV422_8u_C2R: a region of an image, by factors. `dstRoiSize` is the most that is written: a
   smaller destination shows the upper left part. Halves are rounded up; as weights are single-precision, some
   may go down.

   TzoInterpLinear and Cubic (through four points) align the centres of the corner pixels, unlike all other
   resizes: of n pixels of the region and factor * n of the destination, the first and the last have equal
   values. They read neighbours from the image around the region. TzoInterpNearest and Super (area means)
   align the outer edges; of two equally near pixels, Nearest takes the right or lower one. Small images get a
   simpler method: Cubic needs 8 x 4 pixels, Linear 4 x 2. Allocates its tables.

   Returns StatusNullPointer; StatusBadSize for an empty size, an odd width of the image or the region, an odd
   `srcRoi.x`, or a destination of 1 column; WarningNoIntersection for a region outside the image;
   StatusBadResizeFactor unless both factors are above 0; StatusBadInterpolation; StatusResizeTooSmall if the
   factors leave less than 1.5 columns or half a row; StatusBadResizeFactor for Super with a factor above 1;
   StatusNoMemory. */
TZO_API TzoResultCode TZO_CALL tzoiResizeYUV422_8u_C2R(const Tzo8u* pSrc, TzoExtent srcSize, Tzo32s srcStep,
    TzoRegion srcRoi, Tzo8u* pDst, Tzo32s dstStep, TzoExtent dstRoiSize, Tzo64f xFactor, Tzo64f yFactor,
    TzoInterpMode interpolation);

#ifdef __cplusplus
}
#endif

#endif
