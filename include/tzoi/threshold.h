/* Thresholds: values beyond a limit are replaced. */
#ifndef TZOI_THRESHOLD_H
#define TZOI_THRESHOLD_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* ---- One limit for the whole image ----

   GT forms replace values greater than the threshold, LT forms smaller ones, and forms with a relation either:
   TzoGreater or TzoLess. Val forms write a value of the caller's choice, the others the threshold itself;
   LTValGTVal forms do both sides at once. Values equal to a threshold stay.

   One-channel forms take thresholds and values themselves, the others one for each channel. AC4 forms take three and
   leave the fourth channel of the destination as it was.

   NaN becomes the threshold, or the value for those that are smaller; only GTVal forms keep it. */

TZO_API TzoResultCode TZO_CALL tzoiThreshold_8u_C1R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, Tzo8u threshold, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_8u_C1IR(
    Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, Tzo8u threshold, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_8u_C3R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, const Tzo8u* threshold, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_8u_C3IR(
    Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo8u* threshold, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_8u_AC4R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, const Tzo8u* threshold, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_8u_AC4IR(
    Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo8u* threshold, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_16u_C1R(const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep,
    TzoExtent roiSize, Tzo16u threshold, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_16u_C1IR(
    Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, Tzo16u threshold, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_16u_C3R(const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep,
    TzoExtent roiSize, const Tzo16u* threshold, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_16u_C3IR(
    Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo16u* threshold, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_16u_AC4R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, const Tzo16u* threshold, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_16u_AC4IR(
    Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo16u* threshold, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_16s_C1R(const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep,
    TzoExtent roiSize, Tzo16s threshold, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_16s_C1IR(
    Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, Tzo16s threshold, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_16s_C3R(const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep,
    TzoExtent roiSize, const Tzo16s* threshold, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_16s_C3IR(
    Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo16s* threshold, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_16s_AC4R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, const Tzo16s* threshold, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_16s_AC4IR(
    Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo16s* threshold, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_32f_C1R(const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep,
    TzoExtent roiSize, Tzo32f threshold, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_32f_C1IR(
    Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize, Tzo32f threshold, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_32f_C3R(const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep,
    TzoExtent roiSize, const Tzo32f* threshold, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_32f_C3IR(
    Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo32f* threshold, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_32f_AC4R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoExtent roiSize, const Tzo32f* threshold, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_32f_AC4IR(
    Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo32f* threshold, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GT_8u_C1R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, Tzo8u threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GT_8u_C1IR(
    Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, Tzo8u threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GT_8u_C3R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, const Tzo8u* threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GT_8u_C3IR(
    Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo8u* threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GT_8u_AC4R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, const Tzo8u* threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GT_8u_AC4IR(
    Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo8u* threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GT_16u_C1R(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize, Tzo16u threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GT_16u_C1IR(
    Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, Tzo16u threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GT_16u_C3R(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize, const Tzo16u* threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GT_16u_C3IR(
    Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo16u* threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GT_16u_AC4R(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize, const Tzo16u* threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GT_16u_AC4IR(
    Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo16u* threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GT_16s_C1R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, Tzo16s threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GT_16s_C1IR(
    Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, Tzo16s threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GT_16s_C3R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, const Tzo16s* threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GT_16s_C3IR(
    Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo16s* threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GT_16s_AC4R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, const Tzo16s* threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GT_16s_AC4IR(
    Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo16s* threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GT_32f_C1R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize, Tzo32f threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GT_32f_C1IR(
    Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize, Tzo32f threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GT_32f_C3R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize, const Tzo32f* threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GT_32f_C3IR(
    Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo32f* threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GT_32f_AC4R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize, const Tzo32f* threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GT_32f_AC4IR(
    Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo32f* threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LT_8u_C1R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, Tzo8u threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LT_8u_C1IR(
    Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, Tzo8u threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LT_8u_C3R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, const Tzo8u* threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LT_8u_C3IR(
    Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo8u* threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LT_8u_AC4R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, const Tzo8u* threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LT_8u_AC4IR(
    Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo8u* threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LT_16u_C1R(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize, Tzo16u threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LT_16u_C1IR(
    Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, Tzo16u threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LT_16u_C3R(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize, const Tzo16u* threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LT_16u_C3IR(
    Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo16u* threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LT_16u_AC4R(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize, const Tzo16u* threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LT_16u_AC4IR(
    Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo16u* threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LT_16s_C1R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, Tzo16s threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LT_16s_C1IR(
    Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, Tzo16s threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LT_16s_C3R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, const Tzo16s* threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LT_16s_C3IR(
    Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo16s* threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LT_16s_AC4R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, const Tzo16s* threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LT_16s_AC4IR(
    Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo16s* threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LT_32f_C1R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize, Tzo32f threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LT_32f_C1IR(
    Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize, Tzo32f threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LT_32f_C3R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize, const Tzo32f* threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LT_32f_C3IR(
    Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo32f* threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LT_32f_AC4R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize, const Tzo32f* threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LT_32f_AC4IR(
    Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo32f* threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_Val_8u_C1R(const Tzo8u* src, int srcStep, Tzo8u* dst,
    int dstStep, TzoExtent roiSize, Tzo8u threshold, Tzo8u value, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_Val_8u_C1IR(
    Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, Tzo8u threshold, Tzo8u value, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_Val_8u_C3R(const Tzo8u* src, int srcStep, Tzo8u* dst,
    int dstStep, TzoExtent roiSize, const Tzo8u* threshold, const Tzo8u* value, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_Val_8u_C3IR(Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo8u* threshold, const Tzo8u* value, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_Val_8u_AC4R(const Tzo8u* src, int srcStep, Tzo8u* dst,
    int dstStep, TzoExtent roiSize, const Tzo8u* threshold, const Tzo8u* value, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_Val_8u_AC4IR(Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo8u* threshold, const Tzo8u* value, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_Val_16u_C1R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, Tzo16u threshold, Tzo16u value, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_Val_16u_C1IR(
    Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, Tzo16u threshold, Tzo16u value, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_Val_16u_C3R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, const Tzo16u* threshold, const Tzo16u* value, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_Val_16u_C3IR(Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo16u* threshold, const Tzo16u* value, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_Val_16u_AC4R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, const Tzo16u* threshold, const Tzo16u* value, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_Val_16u_AC4IR(Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo16u* threshold, const Tzo16u* value, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_Val_16s_C1R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, Tzo16s threshold, Tzo16s value, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_Val_16s_C1IR(
    Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, Tzo16s threshold, Tzo16s value, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_Val_16s_C3R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, const Tzo16s* threshold, const Tzo16s* value, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_Val_16s_C3IR(Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo16s* threshold, const Tzo16s* value, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_Val_16s_AC4R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, const Tzo16s* threshold, const Tzo16s* value, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_Val_16s_AC4IR(Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo16s* threshold, const Tzo16s* value, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_Val_32f_C1R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoExtent roiSize, Tzo32f threshold, Tzo32f value, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_Val_32f_C1IR(
    Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize, Tzo32f threshold, Tzo32f value, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_Val_32f_C3R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoExtent roiSize, const Tzo32f* threshold, const Tzo32f* value, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_Val_32f_C3IR(Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo32f* threshold, const Tzo32f* value, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_Val_32f_AC4R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoExtent roiSize, const Tzo32f* threshold, const Tzo32f* value, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_Val_32f_AC4IR(Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo32f* threshold, const Tzo32f* value, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GTVal_8u_C1R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, Tzo8u threshold, Tzo8u value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GTVal_8u_C1IR(
    Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, Tzo8u threshold, Tzo8u value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GTVal_8u_C3R(const Tzo8u* src, int srcStep, Tzo8u* dst,
    int dstStep, TzoExtent roiSize, const Tzo8u* threshold, const Tzo8u* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GTVal_8u_C3IR(
    Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo8u* threshold, const Tzo8u* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GTVal_8u_C4R(const Tzo8u* src, int srcStep, Tzo8u* dst,
    int dstStep, TzoExtent roiSize, const Tzo8u* threshold, const Tzo8u* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GTVal_8u_C4IR(
    Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo8u* threshold, const Tzo8u* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GTVal_8u_AC4R(const Tzo8u* src, int srcStep, Tzo8u* dst,
    int dstStep, TzoExtent roiSize, const Tzo8u* threshold, const Tzo8u* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GTVal_8u_AC4IR(
    Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo8u* threshold, const Tzo8u* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GTVal_16u_C1R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, Tzo16u threshold, Tzo16u value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GTVal_16u_C1IR(
    Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, Tzo16u threshold, Tzo16u value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GTVal_16u_C3R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, const Tzo16u* threshold, const Tzo16u* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GTVal_16u_C3IR(
    Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo16u* threshold, const Tzo16u* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GTVal_16u_C4R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, const Tzo16u* threshold, const Tzo16u* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GTVal_16u_C4IR(
    Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo16u* threshold, const Tzo16u* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GTVal_16u_AC4R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, const Tzo16u* threshold, const Tzo16u* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GTVal_16u_AC4IR(
    Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo16u* threshold, const Tzo16u* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GTVal_16s_C1R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, Tzo16s threshold, Tzo16s value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GTVal_16s_C1IR(
    Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, Tzo16s threshold, Tzo16s value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GTVal_16s_C3R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, const Tzo16s* threshold, const Tzo16s* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GTVal_16s_C3IR(
    Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo16s* threshold, const Tzo16s* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GTVal_16s_C4R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, const Tzo16s* threshold, const Tzo16s* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GTVal_16s_C4IR(
    Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo16s* threshold, const Tzo16s* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GTVal_16s_AC4R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, const Tzo16s* threshold, const Tzo16s* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GTVal_16s_AC4IR(
    Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo16s* threshold, const Tzo16s* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GTVal_32f_C1R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoExtent roiSize, Tzo32f threshold, Tzo32f value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GTVal_32f_C1IR(
    Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize, Tzo32f threshold, Tzo32f value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GTVal_32f_C3R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoExtent roiSize, const Tzo32f* threshold, const Tzo32f* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GTVal_32f_C3IR(
    Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo32f* threshold, const Tzo32f* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GTVal_32f_C4R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoExtent roiSize, const Tzo32f* threshold, const Tzo32f* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GTVal_32f_C4IR(
    Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo32f* threshold, const Tzo32f* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GTVal_32f_AC4R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoExtent roiSize, const Tzo32f* threshold, const Tzo32f* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GTVal_32f_AC4IR(
    Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo32f* threshold, const Tzo32f* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTVal_8u_C1R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, Tzo8u threshold, Tzo8u value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTVal_8u_C1IR(
    Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, Tzo8u threshold, Tzo8u value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTVal_8u_C3R(const Tzo8u* src, int srcStep, Tzo8u* dst,
    int dstStep, TzoExtent roiSize, const Tzo8u* threshold, const Tzo8u* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTVal_8u_C3IR(
    Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo8u* threshold, const Tzo8u* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTVal_8u_C4R(const Tzo8u* src, int srcStep, Tzo8u* dst,
    int dstStep, TzoExtent roiSize, const Tzo8u* threshold, const Tzo8u* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTVal_8u_C4IR(
    Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo8u* threshold, const Tzo8u* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTVal_8u_AC4R(const Tzo8u* src, int srcStep, Tzo8u* dst,
    int dstStep, TzoExtent roiSize, const Tzo8u* threshold, const Tzo8u* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTVal_8u_AC4IR(
    Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo8u* threshold, const Tzo8u* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTVal_16u_C1R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, Tzo16u threshold, Tzo16u value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTVal_16u_C1IR(
    Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, Tzo16u threshold, Tzo16u value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTVal_16u_C3R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, const Tzo16u* threshold, const Tzo16u* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTVal_16u_C3IR(
    Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo16u* threshold, const Tzo16u* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTVal_16u_C4R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, const Tzo16u* threshold, const Tzo16u* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTVal_16u_C4IR(
    Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo16u* threshold, const Tzo16u* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTVal_16u_AC4R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, const Tzo16u* threshold, const Tzo16u* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTVal_16u_AC4IR(
    Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo16u* threshold, const Tzo16u* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTVal_16s_C1R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, Tzo16s threshold, Tzo16s value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTVal_16s_C1IR(
    Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, Tzo16s threshold, Tzo16s value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTVal_16s_C3R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, const Tzo16s* threshold, const Tzo16s* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTVal_16s_C3IR(
    Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo16s* threshold, const Tzo16s* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTVal_16s_C4R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, const Tzo16s* threshold, const Tzo16s* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTVal_16s_C4IR(
    Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo16s* threshold, const Tzo16s* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTVal_16s_AC4R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, const Tzo16s* threshold, const Tzo16s* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTVal_16s_AC4IR(
    Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo16s* threshold, const Tzo16s* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTVal_32f_C1R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoExtent roiSize, Tzo32f threshold, Tzo32f value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTVal_32f_C1IR(
    Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize, Tzo32f threshold, Tzo32f value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTVal_32f_C3R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoExtent roiSize, const Tzo32f* threshold, const Tzo32f* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTVal_32f_C3IR(
    Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo32f* threshold, const Tzo32f* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTVal_32f_C4R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoExtent roiSize, const Tzo32f* threshold, const Tzo32f* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTVal_32f_C4IR(
    Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo32f* threshold, const Tzo32f* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTVal_32f_AC4R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoExtent roiSize, const Tzo32f* threshold, const Tzo32f* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTVal_32f_AC4IR(
    Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo32f* threshold, const Tzo32f* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTValGTVal_8u_C1R(const Tzo8u* src, int srcStep, Tzo8u* dst,
    int dstStep, TzoExtent roiSize, Tzo8u thresholdLT, Tzo8u valueLT, Tzo8u thresholdGT, Tzo8u valueGT);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTValGTVal_8u_C1IR(Tzo8u* srcDst, int srcDstStep,
    TzoExtent roiSize, Tzo8u thresholdLT, Tzo8u valueLT, Tzo8u thresholdGT, Tzo8u valueGT);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTValGTVal_8u_C3R(const Tzo8u* src, int srcStep, Tzo8u* dst,
    int dstStep, TzoExtent roiSize, const Tzo8u* thresholdLT, const Tzo8u* valueLT, const Tzo8u* thresholdGT,
    const Tzo8u* valueGT);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTValGTVal_8u_C3IR(Tzo8u* srcDst, int srcDstStep,
    TzoExtent roiSize, const Tzo8u* thresholdLT, const Tzo8u* valueLT, const Tzo8u* thresholdGT,
    const Tzo8u* valueGT);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTValGTVal_8u_AC4R(const Tzo8u* src, int srcStep, Tzo8u* dst,
    int dstStep, TzoExtent roiSize, const Tzo8u* thresholdLT, const Tzo8u* valueLT, const Tzo8u* thresholdGT,
    const Tzo8u* valueGT);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTValGTVal_8u_AC4IR(Tzo8u* srcDst, int srcDstStep,
    TzoExtent roiSize, const Tzo8u* thresholdLT, const Tzo8u* valueLT, const Tzo8u* thresholdGT,
    const Tzo8u* valueGT);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTValGTVal_16u_C1R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, Tzo16u thresholdLT, Tzo16u valueLT, Tzo16u thresholdGT, Tzo16u valueGT);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTValGTVal_16u_C1IR(Tzo16u* srcDst, int srcDstStep,
    TzoExtent roiSize, Tzo16u thresholdLT, Tzo16u valueLT, Tzo16u thresholdGT, Tzo16u valueGT);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTValGTVal_16u_C3R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, const Tzo16u* thresholdLT, const Tzo16u* valueLT,
    const Tzo16u* thresholdGT, const Tzo16u* valueGT);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTValGTVal_16u_C3IR(Tzo16u* srcDst, int srcDstStep,
    TzoExtent roiSize, const Tzo16u* thresholdLT, const Tzo16u* valueLT, const Tzo16u* thresholdGT,
    const Tzo16u* valueGT);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTValGTVal_16u_AC4R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, const Tzo16u* thresholdLT, const Tzo16u* valueLT,
    const Tzo16u* thresholdGT, const Tzo16u* valueGT);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTValGTVal_16u_AC4IR(Tzo16u* srcDst, int srcDstStep,
    TzoExtent roiSize, const Tzo16u* thresholdLT, const Tzo16u* valueLT, const Tzo16u* thresholdGT,
    const Tzo16u* valueGT);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTValGTVal_16s_C1R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, Tzo16s thresholdLT, Tzo16s valueLT, Tzo16s thresholdGT, Tzo16s valueGT);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTValGTVal_16s_C1IR(Tzo16s* srcDst, int srcDstStep,
    TzoExtent roiSize, Tzo16s thresholdLT, Tzo16s valueLT, Tzo16s thresholdGT, Tzo16s valueGT);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTValGTVal_16s_C3R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, const Tzo16s* thresholdLT, const Tzo16s* valueLT,
    const Tzo16s* thresholdGT, const Tzo16s* valueGT);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTValGTVal_16s_C3IR(Tzo16s* srcDst, int srcDstStep,
    TzoExtent roiSize, const Tzo16s* thresholdLT, const Tzo16s* valueLT, const Tzo16s* thresholdGT,
    const Tzo16s* valueGT);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTValGTVal_16s_AC4R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, const Tzo16s* thresholdLT, const Tzo16s* valueLT,
    const Tzo16s* thresholdGT, const Tzo16s* valueGT);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTValGTVal_16s_AC4IR(Tzo16s* srcDst, int srcDstStep,
    TzoExtent roiSize, const Tzo16s* thresholdLT, const Tzo16s* valueLT, const Tzo16s* thresholdGT,
    const Tzo16s* valueGT);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTValGTVal_32f_C1R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoExtent roiSize, Tzo32f thresholdLT, Tzo32f valueLT, Tzo32f thresholdGT, Tzo32f valueGT);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTValGTVal_32f_C1IR(Tzo32f* srcDst, int srcDstStep,
    TzoExtent roiSize, Tzo32f thresholdLT, Tzo32f valueLT, Tzo32f thresholdGT, Tzo32f valueGT);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTValGTVal_32f_C3R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoExtent roiSize, const Tzo32f* thresholdLT, const Tzo32f* valueLT,
    const Tzo32f* thresholdGT, const Tzo32f* valueGT);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTValGTVal_32f_C3IR(Tzo32f* srcDst, int srcDstStep,
    TzoExtent roiSize, const Tzo32f* thresholdLT, const Tzo32f* valueLT, const Tzo32f* thresholdGT,
    const Tzo32f* valueGT);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTValGTVal_32f_AC4R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoExtent roiSize, const Tzo32f* thresholdLT, const Tzo32f* valueLT,
    const Tzo32f* thresholdGT, const Tzo32f* valueGT);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTValGTVal_32f_AC4IR(Tzo32f* srcDst, int srcDstStep,
    TzoExtent roiSize, const Tzo32f* thresholdLT, const Tzo32f* valueLT, const Tzo32f* thresholdGT,
    const Tzo32f* valueGT);

/* Otsu's threshold: the level that best separates dark from bright pixels, which maximises the variance between the
   two classes. Pixels of that level are dark ones. 0 where all pixels are equal. */
TZO_API TzoResultCode TZO_CALL tzoiComputeThreshold_Otsu_8u_C1R(
    const Tzo8u* src, int srcStep, TzoExtent roiSize, Tzo8u* threshold);

/* ---- A limit for each pixel, from its neighbourhood ----

   dst = valGT where src > mean - delta, valLE elsewhere. The mean is that of a square of maskSize pixels, odd, with the
   pixel in its middle: of its plain values (Box) or weighted by a bell curve (Gauss). What it takes from outside the
   region depends on `border`: TzoBorderConstant takes borderValue, TzoBorderReplicate the nearest edge pixel, and sides
   that lie in memory are read there.

   The size functions tell how much memory the caller must provide for the work of one call; nothing is allocated.
   Gauss functions also need a plan, which tzoiThresholdAdaptiveGaussInit writes: it may be copied, and serve any
   number of calls at once. A sigma of 0 or less stands for ((mask - 1) / 2 - 1) * 0.3 + 0.8. `type` is TzoPixel8u and
   `channels` 1. */
TZO_API TzoResultCode TZO_CALL tzoiThresholdAdaptiveBoxGetBufferSize(
    TzoExtent roiSize, TzoExtent maskSize, TzoPixelType type, int channels, int* bufferSize);
TZO_API TzoResultCode TZO_CALL tzoiThresholdAdaptiveBox_8u_C1R(const Tzo8u* src, int srcStep, Tzo8u* dst,
    int dstStep, TzoExtent roiSize, TzoExtent maskSize, Tzo32f delta, Tzo8u valGT, Tzo8u valLE,
    TzoBorderMode border, Tzo8u borderValue, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiThresholdAdaptiveBox_8u_C1IR(Tzo8u* srcDst, int srcDstStep,
    TzoExtent roiSize, TzoExtent maskSize, Tzo32f delta, Tzo8u valGT, Tzo8u valLE, TzoBorderMode border,
    Tzo8u borderValue, Tzo8u* buffer);

typedef struct TzoThresholdAdaptiveGaussPlan TzoThresholdAdaptiveGaussPlan;

TZO_API TzoResultCode TZO_CALL tzoiThresholdAdaptiveGaussGetBufferSize(
    TzoExtent roiSize, TzoExtent maskSize, TzoPixelType type, int channels, int* planSize, int* bufferSize);
TZO_API TzoResultCode TZO_CALL tzoiThresholdAdaptiveGaussInit(TzoExtent roiSize, TzoExtent maskSize,
    TzoPixelType type, int channels, Tzo32f sigma, TzoThresholdAdaptiveGaussPlan* plan);
TZO_API TzoResultCode TZO_CALL tzoiThresholdAdaptiveGauss_8u_C1R(const Tzo8u* src, int srcStep, Tzo8u* dst,
    int dstStep, TzoExtent roiSize, Tzo32f delta, Tzo8u valGT, Tzo8u valLE, TzoBorderMode border,
    Tzo8u borderValue, const TzoThresholdAdaptiveGaussPlan* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiThresholdAdaptiveGauss_8u_C1IR(Tzo8u* srcDst, int srcDstStep,
    TzoExtent roiSize, Tzo32f delta, Tzo8u valGT, Tzo8u valLE, TzoBorderMode border, Tzo8u borderValue,
    const TzoThresholdAdaptiveGaussPlan* plan, Tzo8u* buffer);

#ifdef __cplusplus
}
#endif

#endif
