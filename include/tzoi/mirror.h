/* Mirrors (flips). Pixels move as they are. See tzoiTranspose in copy.h, and tzoiRotate in warp.h for
   rotations by 90 degrees. */
#ifndef TZOI_MIRROR_H
#define TZOI_MIRROR_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* tzoiMirror: about TzoAxisHorizontal, rows change their order; about TzoAxisVertical, the pixels of each
   row; TzoAxisBoth rotates by 180 degrees. AC4 forms leave the fourth channel where it was. Reads nothing
   outside the region and does not allocate.

   C1R forms also mirror about a diagonal, into another image whose size is then roiSize: its pixel (x, y) is
   source pixel (y, x), or for TzoAxisSecondDiagonal (height - 1 - y, width - 1 - x).

   Returns StatusNullPointer; StatusBadSize; StatusBadAxis; StatusBadSize if there is only one row or column
   to reverse. About a diagonal: StatusNullPointer; StatusBadStep unless steps are positive multiples of a
   value's size; StatusBadSize; StatusNotSupported for images that overlap. */
TZO_API TzoResultCode TZO_CALL tzoiMirror_8u_C1R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoAxis flip);
TZO_API TzoResultCode TZO_CALL tzoiMirror_8u_C3R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoAxis flip);
TZO_API TzoResultCode TZO_CALL tzoiMirror_8u_C4R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoAxis flip);
TZO_API TzoResultCode TZO_CALL tzoiMirror_8u_AC4R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoAxis flip);
TZO_API TzoResultCode TZO_CALL tzoiMirror_16u_C1R(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize, TzoAxis flip);
TZO_API TzoResultCode TZO_CALL tzoiMirror_16u_C3R(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize, TzoAxis flip);
TZO_API TzoResultCode TZO_CALL tzoiMirror_16u_C4R(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize, TzoAxis flip);
TZO_API TzoResultCode TZO_CALL tzoiMirror_16u_AC4R(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize, TzoAxis flip);
TZO_API TzoResultCode TZO_CALL tzoiMirror_16s_C1R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoAxis flip);
TZO_API TzoResultCode TZO_CALL tzoiMirror_16s_C3R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoAxis flip);
TZO_API TzoResultCode TZO_CALL tzoiMirror_16s_C4R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoAxis flip);
TZO_API TzoResultCode TZO_CALL tzoiMirror_16s_AC4R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoAxis flip);
TZO_API TzoResultCode TZO_CALL tzoiMirror_32s_C1R(
    const Tzo32s* src, int srcStep, Tzo32s* dst, int dstStep, TzoExtent roiSize, TzoAxis flip);
TZO_API TzoResultCode TZO_CALL tzoiMirror_32s_C3R(
    const Tzo32s* src, int srcStep, Tzo32s* dst, int dstStep, TzoExtent roiSize, TzoAxis flip);
TZO_API TzoResultCode TZO_CALL tzoiMirror_32s_C4R(
    const Tzo32s* src, int srcStep, Tzo32s* dst, int dstStep, TzoExtent roiSize, TzoAxis flip);
TZO_API TzoResultCode TZO_CALL tzoiMirror_32s_AC4R(
    const Tzo32s* src, int srcStep, Tzo32s* dst, int dstStep, TzoExtent roiSize, TzoAxis flip);
TZO_API TzoResultCode TZO_CALL tzoiMirror_32f_C1R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize, TzoAxis flip);
TZO_API TzoResultCode TZO_CALL tzoiMirror_32f_C3R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize, TzoAxis flip);
TZO_API TzoResultCode TZO_CALL tzoiMirror_32f_C4R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize, TzoAxis flip);
TZO_API TzoResultCode TZO_CALL tzoiMirror_32f_AC4R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize, TzoAxis flip);
TZO_API TzoResultCode TZO_CALL tzoiMirror_8u_C1IR(
    Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, TzoAxis flip);
TZO_API TzoResultCode TZO_CALL tzoiMirror_8u_C3IR(
    Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, TzoAxis flip);
TZO_API TzoResultCode TZO_CALL tzoiMirror_8u_C4IR(
    Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, TzoAxis flip);
TZO_API TzoResultCode TZO_CALL tzoiMirror_8u_AC4IR(
    Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, TzoAxis flip);
TZO_API TzoResultCode TZO_CALL tzoiMirror_16u_C1IR(
    Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, TzoAxis flip);
TZO_API TzoResultCode TZO_CALL tzoiMirror_16u_C3IR(
    Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, TzoAxis flip);
TZO_API TzoResultCode TZO_CALL tzoiMirror_16u_C4IR(
    Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, TzoAxis flip);
TZO_API TzoResultCode TZO_CALL tzoiMirror_16u_AC4IR(
    Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, TzoAxis flip);
TZO_API TzoResultCode TZO_CALL tzoiMirror_16s_C1IR(
    Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, TzoAxis flip);
TZO_API TzoResultCode TZO_CALL tzoiMirror_16s_C3IR(
    Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, TzoAxis flip);
TZO_API TzoResultCode TZO_CALL tzoiMirror_16s_C4IR(
    Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, TzoAxis flip);
TZO_API TzoResultCode TZO_CALL tzoiMirror_16s_AC4IR(
    Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, TzoAxis flip);
TZO_API TzoResultCode TZO_CALL tzoiMirror_32s_C1IR(
    Tzo32s* srcDst, int srcDstStep, TzoExtent roiSize, TzoAxis flip);
TZO_API TzoResultCode TZO_CALL tzoiMirror_32s_C3IR(
    Tzo32s* srcDst, int srcDstStep, TzoExtent roiSize, TzoAxis flip);
TZO_API TzoResultCode TZO_CALL tzoiMirror_32s_C4IR(
    Tzo32s* srcDst, int srcDstStep, TzoExtent roiSize, TzoAxis flip);
TZO_API TzoResultCode TZO_CALL tzoiMirror_32s_AC4IR(
    Tzo32s* srcDst, int srcDstStep, TzoExtent roiSize, TzoAxis flip);
TZO_API TzoResultCode TZO_CALL tzoiMirror_32f_C1IR(
    Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize, TzoAxis flip);
TZO_API TzoResultCode TZO_CALL tzoiMirror_32f_C3IR(
    Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize, TzoAxis flip);
TZO_API TzoResultCode TZO_CALL tzoiMirror_32f_C4IR(
    Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize, TzoAxis flip);
TZO_API TzoResultCode TZO_CALL tzoiMirror_32f_AC4IR(
    Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize, TzoAxis flip);

#ifdef __cplusplus
}
#endif

#endif
