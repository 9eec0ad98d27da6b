/* Morphology: every value becomes the largest (Dilate) or the smallest (Erode) of its channel around it. AC4 forms
   leave the destination's fourth channel as it was.

   The caller's memory holds the pixels around the region that the mask reaches, and steps are at least as long as a row
   with them. The result may take the place of the source. All functions allocate work memory, and may return
   StatusNoMemory. */
#ifndef TZOI_MORPH_H
#define TZOI_MORPH_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* Below a mask of any shape. `mask` holds maskSize.height rows of maskSize.width bytes, end to end; those that are not
   0 are its members. `anchor`, from 0 to maskSize - 1, is the place in it of the pixel that gets the result:

       dst(x, y) = the extreme of src(x - anchor.x + u, y - anchor.y + v) where mask[v][u] != 0

   Infinities of 32f become the largest numbers of their sign. NaN below a member becomes the extreme in C3 forms; in
   others it may remain, or hide values of its window. */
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

/* Among the pixel itself and its eight neighbours. */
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
