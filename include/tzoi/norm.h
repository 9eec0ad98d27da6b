/* How large images are, and how far they lie apart. */
#ifndef TZOI_NORM_H
#define TZOI_NORM_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* Three norms, each with one result for every channel:

       Inf   the largest magnitude
       L1    the sum of the magnitudes
       L2    the square root of the sum of the squares

   tzoiNorm measures an image, tzoiNormDiff the difference of two images. tzoiNormRel divides the norm of the difference
   by that of the second image; where the second image is 0 in any channel, it divides none, writes the norms of the
   difference, and returns WarningDivideByZero.

   AC4 forms have three results and never look at the fourth channel. Sums of integers are exact. Those of 32f images are
   double precision and add up in an order that depends on a pixel's column only; every `hint` gives the same result.
   NaN in a channel makes its L1 and L2 norms NaN; Inf norms pass over it. */
TZO_API TzoResultCode TZO_CALL tzoiNorm_Inf_8u_C1R(
    const Tzo8u* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNorm_Inf_8u_C3R(
    const Tzo8u* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNorm_Inf_8u_C4R(
    const Tzo8u* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNorm_Inf_8u_AC4R(
    const Tzo8u* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNorm_Inf_16u_C1R(
    const Tzo16u* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNorm_Inf_16u_C3R(
    const Tzo16u* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNorm_Inf_16u_C4R(
    const Tzo16u* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNorm_Inf_16u_AC4R(
    const Tzo16u* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNorm_Inf_16s_C1R(
    const Tzo16s* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNorm_Inf_16s_C3R(
    const Tzo16s* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNorm_Inf_16s_C4R(
    const Tzo16s* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNorm_Inf_16s_AC4R(
    const Tzo16s* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNorm_Inf_32s_C1R(
    const Tzo32s* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNorm_Inf_32f_C1R(
    const Tzo32f* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNorm_Inf_32f_C3R(
    const Tzo32f* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNorm_Inf_32f_C4R(
    const Tzo32f* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNorm_Inf_32f_AC4R(
    const Tzo32f* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNorm_L1_8u_C1R(
    const Tzo8u* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNorm_L1_8u_C3R(
    const Tzo8u* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNorm_L1_8u_C4R(
    const Tzo8u* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNorm_L1_8u_AC4R(
    const Tzo8u* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNorm_L1_16u_C1R(
    const Tzo16u* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNorm_L1_16u_C3R(
    const Tzo16u* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNorm_L1_16u_C4R(
    const Tzo16u* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNorm_L1_16u_AC4R(
    const Tzo16u* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNorm_L1_16s_C1R(
    const Tzo16s* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNorm_L1_16s_C3R(
    const Tzo16s* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNorm_L1_16s_C4R(
    const Tzo16s* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNorm_L1_16s_AC4R(
    const Tzo16s* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNorm_L1_32f_C1R(
    const Tzo32f* src, int srcStep, TzoExtent roiSize, Tzo64f* norm, TzoAccuracyHint hint);
TZO_API TzoResultCode TZO_CALL tzoiNorm_L1_32f_C3R(
    const Tzo32f* src, int srcStep, TzoExtent roiSize, Tzo64f* norm, TzoAccuracyHint hint);
TZO_API TzoResultCode TZO_CALL tzoiNorm_L1_32f_C4R(
    const Tzo32f* src, int srcStep, TzoExtent roiSize, Tzo64f* norm, TzoAccuracyHint hint);
TZO_API TzoResultCode TZO_CALL tzoiNorm_L1_32f_AC4R(
    const Tzo32f* src, int srcStep, TzoExtent roiSize, Tzo64f* norm, TzoAccuracyHint hint);
TZO_API TzoResultCode TZO_CALL tzoiNorm_L2_8u_C1R(
    const Tzo8u* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNorm_L2_8u_C3R(
    const Tzo8u* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNorm_L2_8u_C4R(
    const Tzo8u* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNorm_L2_8u_AC4R(
    const Tzo8u* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNorm_L2_16u_C1R(
    const Tzo16u* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNorm_L2_16u_C3R(
    const Tzo16u* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNorm_L2_16u_C4R(
    const Tzo16u* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNorm_L2_16u_AC4R(
    const Tzo16u* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNorm_L2_16s_C1R(
    const Tzo16s* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNorm_L2_16s_C3R(
    const Tzo16s* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNorm_L2_16s_C4R(
    const Tzo16s* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNorm_L2_16s_AC4R(
    const Tzo16s* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNorm_L2_32f_C1R(
    const Tzo32f* src, int srcStep, TzoExtent roiSize, Tzo64f* norm, TzoAccuracyHint hint);
TZO_API TzoResultCode TZO_CALL tzoiNorm_L2_32f_C3R(
    const Tzo32f* src, int srcStep, TzoExtent roiSize, Tzo64f* norm, TzoAccuracyHint hint);
TZO_API TzoResultCode TZO_CALL tzoiNorm_L2_32f_C4R(
    const Tzo32f* src, int srcStep, TzoExtent roiSize, Tzo64f* norm, TzoAccuracyHint hint);
TZO_API TzoResultCode TZO_CALL tzoiNorm_L2_32f_AC4R(
    const Tzo32f* src, int srcStep, TzoExtent roiSize, Tzo64f* norm, TzoAccuracyHint hint);

TZO_API TzoResultCode TZO_CALL tzoiNormDiff_Inf_8u_C1R(
    const Tzo8u* src1, int src1Step, const Tzo8u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_Inf_8u_C3R(
    const Tzo8u* src1, int src1Step, const Tzo8u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_Inf_8u_C4R(
    const Tzo8u* src1, int src1Step, const Tzo8u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_Inf_8u_AC4R(
    const Tzo8u* src1, int src1Step, const Tzo8u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_Inf_16u_C1R(
    const Tzo16u* src1, int src1Step, const Tzo16u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_Inf_16u_C3R(
    const Tzo16u* src1, int src1Step, const Tzo16u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_Inf_16u_C4R(
    const Tzo16u* src1, int src1Step, const Tzo16u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_Inf_16u_AC4R(
    const Tzo16u* src1, int src1Step, const Tzo16u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_Inf_16s_C1R(
    const Tzo16s* src1, int src1Step, const Tzo16s* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_Inf_16s_C3R(
    const Tzo16s* src1, int src1Step, const Tzo16s* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_Inf_16s_C4R(
    const Tzo16s* src1, int src1Step, const Tzo16s* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_Inf_16s_AC4R(
    const Tzo16s* src1, int src1Step, const Tzo16s* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_Inf_32f_C1R(
    const Tzo32f* src1, int src1Step, const Tzo32f* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_Inf_32f_C3R(
    const Tzo32f* src1, int src1Step, const Tzo32f* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_Inf_32f_C4R(
    const Tzo32f* src1, int src1Step, const Tzo32f* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_Inf_32f_AC4R(
    const Tzo32f* src1, int src1Step, const Tzo32f* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_L1_8u_C1R(
    const Tzo8u* src1, int src1Step, const Tzo8u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_L1_8u_C3R(
    const Tzo8u* src1, int src1Step, const Tzo8u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_L1_8u_C4R(
    const Tzo8u* src1, int src1Step, const Tzo8u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_L1_8u_AC4R(
    const Tzo8u* src1, int src1Step, const Tzo8u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_L1_16u_C1R(
    const Tzo16u* src1, int src1Step, const Tzo16u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_L1_16u_C3R(
    const Tzo16u* src1, int src1Step, const Tzo16u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_L1_16u_C4R(
    const Tzo16u* src1, int src1Step, const Tzo16u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_L1_16u_AC4R(
    const Tzo16u* src1, int src1Step, const Tzo16u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_L1_16s_C1R(
    const Tzo16s* src1, int src1Step, const Tzo16s* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_L1_16s_C3R(
    const Tzo16s* src1, int src1Step, const Tzo16s* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_L1_16s_C4R(
    const Tzo16s* src1, int src1Step, const Tzo16s* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_L1_16s_AC4R(
    const Tzo16s* src1, int src1Step, const Tzo16s* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_L1_32f_C1R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, TzoExtent roiSize, Tzo64f* norm, TzoAccuracyHint hint);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_L1_32f_C3R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, TzoExtent roiSize, Tzo64f* norm, TzoAccuracyHint hint);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_L1_32f_C4R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, TzoExtent roiSize, Tzo64f* norm, TzoAccuracyHint hint);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_L1_32f_AC4R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, TzoExtent roiSize, Tzo64f* norm, TzoAccuracyHint hint);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_L2_8u_C1R(
    const Tzo8u* src1, int src1Step, const Tzo8u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_L2_8u_C3R(
    const Tzo8u* src1, int src1Step, const Tzo8u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_L2_8u_C4R(
    const Tzo8u* src1, int src1Step, const Tzo8u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_L2_8u_AC4R(
    const Tzo8u* src1, int src1Step, const Tzo8u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_L2_16u_C1R(
    const Tzo16u* src1, int src1Step, const Tzo16u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_L2_16u_C3R(
    const Tzo16u* src1, int src1Step, const Tzo16u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_L2_16u_C4R(
    const Tzo16u* src1, int src1Step, const Tzo16u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_L2_16u_AC4R(
    const Tzo16u* src1, int src1Step, const Tzo16u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_L2_16s_C1R(
    const Tzo16s* src1, int src1Step, const Tzo16s* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_L2_16s_C3R(
    const Tzo16s* src1, int src1Step, const Tzo16s* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_L2_16s_C4R(
    const Tzo16s* src1, int src1Step, const Tzo16s* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_L2_16s_AC4R(
    const Tzo16s* src1, int src1Step, const Tzo16s* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_L2_32f_C1R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, TzoExtent roiSize, Tzo64f* norm, TzoAccuracyHint hint);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_L2_32f_C3R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, TzoExtent roiSize, Tzo64f* norm, TzoAccuracyHint hint);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_L2_32f_C4R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, TzoExtent roiSize, Tzo64f* norm, TzoAccuracyHint hint);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_L2_32f_AC4R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, TzoExtent roiSize, Tzo64f* norm, TzoAccuracyHint hint);

TZO_API TzoResultCode TZO_CALL tzoiNormRel_Inf_8u_C1R(
    const Tzo8u* src1, int src1Step, const Tzo8u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_Inf_8u_C3R(
    const Tzo8u* src1, int src1Step, const Tzo8u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_Inf_8u_C4R(
    const Tzo8u* src1, int src1Step, const Tzo8u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_Inf_8u_AC4R(
    const Tzo8u* src1, int src1Step, const Tzo8u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_Inf_16u_C1R(
    const Tzo16u* src1, int src1Step, const Tzo16u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_Inf_16u_C3R(
    const Tzo16u* src1, int src1Step, const Tzo16u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_Inf_16u_C4R(
    const Tzo16u* src1, int src1Step, const Tzo16u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_Inf_16u_AC4R(
    const Tzo16u* src1, int src1Step, const Tzo16u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_Inf_16s_C1R(
    const Tzo16s* src1, int src1Step, const Tzo16s* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_Inf_16s_C3R(
    const Tzo16s* src1, int src1Step, const Tzo16s* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_Inf_16s_C4R(
    const Tzo16s* src1, int src1Step, const Tzo16s* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_Inf_16s_AC4R(
    const Tzo16s* src1, int src1Step, const Tzo16s* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_Inf_32f_C1R(
    const Tzo32f* src1, int src1Step, const Tzo32f* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_Inf_32f_C3R(
    const Tzo32f* src1, int src1Step, const Tzo32f* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_Inf_32f_C4R(
    const Tzo32f* src1, int src1Step, const Tzo32f* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_Inf_32f_AC4R(
    const Tzo32f* src1, int src1Step, const Tzo32f* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_L1_8u_C1R(
    const Tzo8u* src1, int src1Step, const Tzo8u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_L1_8u_C3R(
    const Tzo8u* src1, int src1Step, const Tzo8u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_L1_8u_C4R(
    const Tzo8u* src1, int src1Step, const Tzo8u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_L1_8u_AC4R(
    const Tzo8u* src1, int src1Step, const Tzo8u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_L1_16u_C1R(
    const Tzo16u* src1, int src1Step, const Tzo16u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_L1_16u_C3R(
    const Tzo16u* src1, int src1Step, const Tzo16u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_L1_16u_C4R(
    const Tzo16u* src1, int src1Step, const Tzo16u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_L1_16u_AC4R(
    const Tzo16u* src1, int src1Step, const Tzo16u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_L1_16s_C1R(
    const Tzo16s* src1, int src1Step, const Tzo16s* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_L1_16s_C3R(
    const Tzo16s* src1, int src1Step, const Tzo16s* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_L1_16s_C4R(
    const Tzo16s* src1, int src1Step, const Tzo16s* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_L1_16s_AC4R(
    const Tzo16s* src1, int src1Step, const Tzo16s* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_L1_32f_C1R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, TzoExtent roiSize, Tzo64f* norm, TzoAccuracyHint hint);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_L1_32f_C3R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, TzoExtent roiSize, Tzo64f* norm, TzoAccuracyHint hint);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_L1_32f_C4R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, TzoExtent roiSize, Tzo64f* norm, TzoAccuracyHint hint);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_L1_32f_AC4R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, TzoExtent roiSize, Tzo64f* norm, TzoAccuracyHint hint);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_L2_8u_C1R(
    const Tzo8u* src1, int src1Step, const Tzo8u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_L2_8u_C3R(
    const Tzo8u* src1, int src1Step, const Tzo8u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_L2_8u_C4R(
    const Tzo8u* src1, int src1Step, const Tzo8u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_L2_8u_AC4R(
    const Tzo8u* src1, int src1Step, const Tzo8u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_L2_16u_C1R(
    const Tzo16u* src1, int src1Step, const Tzo16u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_L2_16u_C3R(
    const Tzo16u* src1, int src1Step, const Tzo16u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_L2_16u_C4R(
    const Tzo16u* src1, int src1Step, const Tzo16u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_L2_16u_AC4R(
    const Tzo16u* src1, int src1Step, const Tzo16u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_L2_16s_C1R(
    const Tzo16s* src1, int src1Step, const Tzo16s* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_L2_16s_C3R(
    const Tzo16s* src1, int src1Step, const Tzo16s* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_L2_16s_C4R(
    const Tzo16s* src1, int src1Step, const Tzo16s* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_L2_16s_AC4R(
    const Tzo16s* src1, int src1Step, const Tzo16s* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_L2_32f_C1R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, TzoExtent roiSize, Tzo64f* norm, TzoAccuracyHint hint);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_L2_32f_C3R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, TzoExtent roiSize, Tzo64f* norm, TzoAccuracyHint hint);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_L2_32f_C4R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, TzoExtent roiSize, Tzo64f* norm, TzoAccuracyHint hint);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_L2_32f_AC4R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, TzoExtent roiSize, Tzo64f* norm, TzoAccuracyHint hint);

#ifdef __cplusplus
}
#endif

#endif
