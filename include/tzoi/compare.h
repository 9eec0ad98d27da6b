/* Images compared with images or constants, pixel by pixel: the smaller, larger or middle value, or a mask
   of the pixels that pass.

   No function here reads beyond the region or allocates. For the extremes of a whole image, see stats.h;
   of a neighbourhood, box.h; for how far two images lie apart, norm.h. */
#ifndef TZOI_COMPARE_H
#define TZOI_COMPARE_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* ---- Values ---- */

/* tzoiMaxEvery: srcDst = max(srcDst, src), value by value. Where either is NaN, srcDst stays. AC4 forms
   leave the fourth channel of srcDst as it was.

   Returns StatusNullPointer; StatusBadSize; StatusBadStep for a step below 1. */
TZO_API TzoResultCode TZO_CALL tzoiMaxEvery_8u_C1IR(
    const Tzo8u* src, int srcStep, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMaxEvery_8u_C3IR(
    const Tzo8u* src, int srcStep, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMaxEvery_8u_C4IR(
    const Tzo8u* src, int srcStep, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMaxEvery_8u_AC4IR(
    const Tzo8u* src, int srcStep, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMaxEvery_16u_C1IR(
    const Tzo16u* src, int srcStep, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMaxEvery_16u_C3IR(
    const Tzo16u* src, int srcStep, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMaxEvery_16u_C4IR(
    const Tzo16u* src, int srcStep, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMaxEvery_16u_AC4IR(
    const Tzo16u* src, int srcStep, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMaxEvery_16s_C1IR(
    const Tzo16s* src, int srcStep, Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMaxEvery_16s_C3IR(
    const Tzo16s* src, int srcStep, Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMaxEvery_16s_C4IR(
    const Tzo16s* src, int srcStep, Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMaxEvery_16s_AC4IR(
    const Tzo16s* src, int srcStep, Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMaxEvery_32f_C1IR(
    const Tzo32f* src, int srcStep, Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMaxEvery_32f_C3IR(
    const Tzo32f* src, int srcStep, Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMaxEvery_32f_C4IR(
    const Tzo32f* src, int srcStep, Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMaxEvery_32f_AC4IR(
    const Tzo32f* src, int srcStep, Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);

/* tzoiMinEvery: srcDst = min(srcDst, src); otherwise like tzoiMaxEvery.

   Returns the statuses of tzoiMaxEvery. */
TZO_API TzoResultCode TZO_CALL tzoiMinEvery_8u_C1IR(
    const Tzo8u* src, int srcStep, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMinEvery_8u_C3IR(
    const Tzo8u* src, int srcStep, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMinEvery_8u_C4IR(
    const Tzo8u* src, int srcStep, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMinEvery_8u_AC4IR(
    const Tzo8u* src, int srcStep, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMinEvery_16u_C1IR(
    const Tzo16u* src, int srcStep, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMinEvery_16u_C3IR(
    const Tzo16u* src, int srcStep, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMinEvery_16u_C4IR(
    const Tzo16u* src, int srcStep, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMinEvery_16u_AC4IR(
    const Tzo16u* src, int srcStep, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMinEvery_16s_C1IR(
    const Tzo16s* src, int srcStep, Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMinEvery_16s_C3IR(
    const Tzo16s* src, int srcStep, Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMinEvery_16s_C4IR(
    const Tzo16s* src, int srcStep, Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMinEvery_16s_AC4IR(
    const Tzo16s* src, int srcStep, Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMinEvery_32f_C1IR(
    const Tzo32f* src, int srcStep, Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMinEvery_32f_C3IR(
    const Tzo32f* src, int srcStep, Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMinEvery_32f_C4IR(
    const Tzo32f* src, int srcStep, Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMinEvery_32f_AC4IR(
    const Tzo32f* src, int srcStep, Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);

/* tzoiMedian: the median of three planes, pixel by pixel. `src` is an array of the planes. Any step will
   do. Median filters are in median.h.

   Returns StatusNullPointer; StatusBadSize; StatusNullPointer for a plane. */
TZO_API TzoResultCode TZO_CALL tzoiMedian_8u_P3C1R(
    const Tzo8u* const src[3], int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);

/* ---- Masks ----

   dst has one byte for each pixel: 255 where all channels of the pixel pass, 0 elsewhere. AC4 forms ignore
   the fourth channel. NaN passes no comparison. */

/* tzoiCompare: src1 <relation> src2.

   Returns StatusNullPointer; StatusBadStep for a step below 1; StatusBadSize; StatusNotSupported for an
   unknown relation. */
TZO_API TzoResultCode TZO_CALL tzoiCompare_8u_C1R(const Tzo8u* src1, int src1Step, const Tzo8u* src2,
    int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiCompare_8u_C3R(const Tzo8u* src1, int src1Step, const Tzo8u* src2,
    int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiCompare_8u_C4R(const Tzo8u* src1, int src1Step, const Tzo8u* src2,
    int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiCompare_8u_AC4R(const Tzo8u* src1, int src1Step, const Tzo8u* src2,
    int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiCompare_16u_C1R(const Tzo16u* src1, int src1Step, const Tzo16u* src2,
    int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiCompare_16u_C3R(const Tzo16u* src1, int src1Step, const Tzo16u* src2,
    int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiCompare_16u_C4R(const Tzo16u* src1, int src1Step, const Tzo16u* src2,
    int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiCompare_16u_AC4R(const Tzo16u* src1, int src1Step, const Tzo16u* src2,
    int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiCompare_16s_C1R(const Tzo16s* src1, int src1Step, const Tzo16s* src2,
    int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiCompare_16s_C3R(const Tzo16s* src1, int src1Step, const Tzo16s* src2,
    int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiCompare_16s_C4R(const Tzo16s* src1, int src1Step, const Tzo16s* src2,
    int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiCompare_16s_AC4R(const Tzo16s* src1, int src1Step, const Tzo16s* src2,
    int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiCompare_32f_C1R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiCompare_32f_C3R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiCompare_32f_C4R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiCompare_32f_AC4R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoRelation relation);

/* tzoiCompareC: src <relation> value; with TzoGreater, it binarises at a threshold. One-channel forms take
   the constant itself, the others an array with one for each channel: three for AC4.

   Returns the statuses of tzoiCompare. */
TZO_API TzoResultCode TZO_CALL tzoiCompareC_8u_C1R(const Tzo8u* src, int srcStep, Tzo8u value, Tzo8u* dst,
    int dstStep, TzoExtent roiSize, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiCompareC_8u_C3R(const Tzo8u* src, int srcStep, const Tzo8u* value,
    Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiCompareC_8u_C4R(const Tzo8u* src, int srcStep, const Tzo8u* value,
    Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiCompareC_8u_AC4R(const Tzo8u* src, int srcStep, const Tzo8u* value,
    Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiCompareC_16u_C1R(const Tzo16u* src, int srcStep, Tzo16u value, Tzo8u* dst,
    int dstStep, TzoExtent roiSize, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiCompareC_16u_C3R(const Tzo16u* src, int srcStep, const Tzo16u* value,
    Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiCompareC_16u_C4R(const Tzo16u* src, int srcStep, const Tzo16u* value,
    Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiCompareC_16u_AC4R(const Tzo16u* src, int srcStep, const Tzo16u* value,
    Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiCompareC_16s_C1R(const Tzo16s* src, int srcStep, Tzo16s value, Tzo8u* dst,
    int dstStep, TzoExtent roiSize, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiCompareC_16s_C3R(const Tzo16s* src, int srcStep, const Tzo16s* value,
    Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiCompareC_16s_C4R(const Tzo16s* src, int srcStep, const Tzo16s* value,
    Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiCompareC_16s_AC4R(const Tzo16s* src, int srcStep, const Tzo16s* value,
    Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiCompareC_32f_C1R(const Tzo32f* src, int srcStep, Tzo32f value, Tzo8u* dst,
    int dstStep, TzoExtent roiSize, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiCompareC_32f_C3R(const Tzo32f* src, int srcStep, const Tzo32f* value,
    Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiCompareC_32f_C4R(const Tzo32f* src, int srcStep, const Tzo32f* value,
    Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiCompareC_32f_AC4R(const Tzo32f* src, int srcStep, const Tzo32f* value,
    Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoRelation relation);

/* tzoiCompareEqualEps: |src1 - src2| <= epsilon, the difference rounded to single precision. An infinity
   never equals itself; it equals other values, the opposite infinity too, only where epsilon is infinite.

   Returns StatusNullPointer; StatusBadStep for a step below 1; StatusBadSize; StatusBadEpsilon for a
   negative one. */
TZO_API TzoResultCode TZO_CALL tzoiCompareEqualEps_32f_C1R(const Tzo32f* src1, int src1Step,
    const Tzo32f* src2, int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize, Tzo32f epsilon);
TZO_API TzoResultCode TZO_CALL tzoiCompareEqualEps_32f_C3R(const Tzo32f* src1, int src1Step,
    const Tzo32f* src2, int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize, Tzo32f epsilon);
TZO_API TzoResultCode TZO_CALL tzoiCompareEqualEps_32f_C4R(const Tzo32f* src1, int src1Step,
    const Tzo32f* src2, int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize, Tzo32f epsilon);
TZO_API TzoResultCode TZO_CALL tzoiCompareEqualEps_32f_AC4R(const Tzo32f* src1, int src1Step,
    const Tzo32f* src2, int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize, Tzo32f epsilon);

/* tzoiCompareEqualEpsC: the same for |src - value| <= epsilon, with constants as for tzoiCompareC.

   Returns the statuses of tzoiCompareEqualEps. */
TZO_API TzoResultCode TZO_CALL tzoiCompareEqualEpsC_32f_C1R(
    const Tzo32f* src, int srcStep, Tzo32f value, Tzo8u* dst, int dstStep, TzoExtent roiSize, Tzo32f epsilon);
TZO_API TzoResultCode TZO_CALL tzoiCompareEqualEpsC_32f_C3R(const Tzo32f* src, int srcStep,
    const Tzo32f* value, Tzo8u* dst, int dstStep, TzoExtent roiSize, Tzo32f epsilon);
TZO_API TzoResultCode TZO_CALL tzoiCompareEqualEpsC_32f_C4R(const Tzo32f* src, int srcStep,
    const Tzo32f* value, Tzo8u* dst, int dstStep, TzoExtent roiSize, Tzo32f epsilon);
TZO_API TzoResultCode TZO_CALL tzoiCompareEqualEpsC_32f_AC4R(const Tzo32f* src, int srcStep,
    const Tzo32f* value, Tzo8u* dst, int dstStep, TzoExtent roiSize, Tzo32f epsilon);

#ifdef __cplusplus
}
#endif

#endif
