/* Grey-scale morphology: each value becomes the largest (Dilate) or the smallest (Erode) of its channel
   under a structuring element. An opening is Erode and then Dilate; a closing is the reverse. Their second
   step takes the element and its anchor turned by 180 degrees. For rectangles, also of 16s, see
   tzoiFilterMax and tzoiFilterMin in box.h.

   All functions read a margin around the region, which the caller's memory must hold; to process a whole
   image, pad it first (tzoiCopyReplicateBorder in copy.h). All allocate work memory. `dst` may be `src`.
   AC4 forms leave the destination's fourth channel as it was. */
#ifndef TZOI_MORPH_H
#define TZOI_MORPH_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* tzoiDilate, tzoiErode: with a structuring element of any shape. `mask` holds maskSize.height rows of
   maskSize.width bytes, end to end; those that are not 0 form the element. `anchor`, from 0 to
   maskSize - 1, is the position in it of the pixel that gets the result. Neither function reflects the
   element:

       dst(x, y) = the extreme of src(x - anchor.x + u, y - anchor.y + v) where mask[v][u] != 0

   Infinities of 32f become FLT_MAX with their sign. In C3 forms, NaN under the element gives FLT_MAX
   (Dilate) or -FLT_MAX (Erode); in others it may remain, or hide values of its window.

   Reads anchor.x columns to the left of the region, maskSize.width - 1 - anchor.x to its right, and rows
   likewise.

   Returns StatusNullPointer; StatusBadStep for a step below 1; StatusBadSize; StatusBadMaskSize for a side
   below 1; StatusZeroMask for a mask of zeros; StatusBadAnchor; StatusStepBelowRow for a step shorter than
   a row (of the source: with its margin); StatusNoMemory. */
TZO_API TzoResultCode TZO_CALL tzoiDilate_8u_C1R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, const Tzo8u* mask, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiDilate_8u_C3R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, const Tzo8u* mask, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiDilate_8u_C4R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, const Tzo8u* mask, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiDilate_8u_AC4R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, const Tzo8u* mask, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiDilate_8u_C1IR(
    Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo8u* mask, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiDilate_8u_C3IR(
    Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo8u* mask, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiDilate_8u_AC4IR(
    Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo8u* mask, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiDilate_16u_C1R(const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep,
    TzoExtent roiSize, const Tzo8u* mask, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiDilate_16u_C3R(const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep,
    TzoExtent roiSize, const Tzo8u* mask, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiDilate_16u_C4R(const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep,
    TzoExtent roiSize, const Tzo8u* mask, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiDilate_16u_AC4R(const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep,
    TzoExtent roiSize, const Tzo8u* mask, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiDilate_16u_C1IR(Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo8u* mask, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiDilate_16u_C3IR(Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo8u* mask, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiDilate_16u_AC4IR(Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo8u* mask, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiDilate_32f_C1R(const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep,
    TzoExtent roiSize, const Tzo8u* mask, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiDilate_32f_C3R(const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep,
    TzoExtent roiSize, const Tzo8u* mask, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiDilate_32f_C4R(const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep,
    TzoExtent roiSize, const Tzo8u* mask, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiDilate_32f_AC4R(const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep,
    TzoExtent roiSize, const Tzo8u* mask, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiDilate_32f_C1IR(Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo8u* mask, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiDilate_32f_C3IR(Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo8u* mask, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiDilate_32f_AC4IR(Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo8u* mask, TzoExtent maskSize, TzoCoord anchor);

TZO_API TzoResultCode TZO_CALL tzoiErode_8u_C1R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, const Tzo8u* mask, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiErode_8u_C3R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, const Tzo8u* mask, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiErode_8u_C4R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, const Tzo8u* mask, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiErode_8u_AC4R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, const Tzo8u* mask, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiErode_8u_C1IR(
    Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo8u* mask, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiErode_8u_C3IR(
    Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo8u* mask, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiErode_8u_AC4IR(
    Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo8u* mask, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiErode_16u_C1R(const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep,
    TzoExtent roiSize, const Tzo8u* mask, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiErode_16u_C3R(const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep,
    TzoExtent roiSize, const Tzo8u* mask, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiErode_16u_C4R(const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep,
    TzoExtent roiSize, const Tzo8u* mask, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiErode_16u_AC4R(const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep,
    TzoExtent roiSize, const Tzo8u* mask, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiErode_16u_C1IR(Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo8u* mask, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiErode_16u_C3IR(Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo8u* mask, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiErode_16u_AC4IR(Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo8u* mask, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiErode_32f_C1R(const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep,
    TzoExtent roiSize, const Tzo8u* mask, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiErode_32f_C3R(const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep,
    TzoExtent roiSize, const Tzo8u* mask, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiErode_32f_C4R(const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep,
    TzoExtent roiSize, const Tzo8u* mask, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiErode_32f_AC4R(const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep,
    TzoExtent roiSize, const Tzo8u* mask, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiErode_32f_C1IR(Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo8u* mask, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiErode_32f_C3IR(Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo8u* mask, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiErode_32f_AC4IR(Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo8u* mask, TzoExtent maskSize, TzoCoord anchor);

/* tzoiDilate3x3, tzoiErode3x3: the structuring element is the pixel and its eight neighbours. Infinities
   stay; where a window holds NaN, the result is some value of the window.

   Reads 1 pixel all around the region.

   Returns StatusNullPointer; StatusBadStep for a step below 1; StatusBadSize; StatusStepBelowRow for a
   step shorter than a row (of the source: with its margin); StatusNoMemory. */
TZO_API TzoResultCode TZO_CALL tzoiDilate3x3_8u_C1R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiDilate3x3_8u_C3R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiDilate3x3_8u_C4R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiDilate3x3_8u_AC4R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiDilate3x3_8u_C1IR(Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiDilate3x3_8u_C3IR(Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiDilate3x3_8u_C4IR(Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiDilate3x3_8u_AC4IR(Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiDilate3x3_16u_C1R(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiDilate3x3_16u_C3R(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiDilate3x3_16u_C4R(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiDilate3x3_16u_AC4R(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiDilate3x3_16u_C1IR(Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiDilate3x3_16u_C3IR(Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiDilate3x3_16u_C4IR(Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiDilate3x3_16u_AC4IR(Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiDilate3x3_32f_C1R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiDilate3x3_32f_C3R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiDilate3x3_32f_C4R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiDilate3x3_32f_AC4R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiDilate3x3_32f_C1IR(Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiDilate3x3_32f_C3IR(Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiDilate3x3_32f_C4IR(Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiDilate3x3_32f_AC4IR(Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiDilate3x3_64f_C1R(
    const Tzo64f* src, int srcStep, Tzo64f* dst, int dstStep, TzoExtent roiSize);

TZO_API TzoResultCode TZO_CALL tzoiErode3x3_8u_C1R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiErode3x3_8u_C3R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiErode3x3_8u_C4R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiErode3x3_8u_AC4R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiErode3x3_8u_C1IR(Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiErode3x3_8u_C3IR(Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiErode3x3_8u_C4IR(Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiErode3x3_8u_AC4IR(Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiErode3x3_16u_C1R(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiErode3x3_16u_C3R(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiErode3x3_16u_C4R(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiErode3x3_16u_AC4R(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiErode3x3_16u_C1IR(Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiErode3x3_16u_C3IR(Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiErode3x3_16u_C4IR(Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiErode3x3_16u_AC4IR(Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiErode3x3_32f_C1R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiErode3x3_32f_C3R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiErode3x3_32f_C4R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiErode3x3_32f_AC4R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiErode3x3_32f_C1IR(Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiErode3x3_32f_C3IR(Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiErode3x3_32f_C4IR(Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiErode3x3_32f_AC4IR(Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiErode3x3_64f_C1R(
    const Tzo64f* src, int srcStep, Tzo64f* dst, int dstStep, TzoExtent roiSize);

#ifdef __cplusplus
}
#endif

#endif
