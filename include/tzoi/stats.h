/* Statistics of images: sums, means, extremes, counts, and measures of similarity.

   No function here reads beyond the region or allocates. Relatives: norm.h for norms and distances,
   histogram.h, moments.h, and match.h for sums of absolute differences (tzoiSAD) and correlation. */
#ifndef TZOI_STATS_H
#define TZOI_STATS_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* ---- One result for each channel ----

   AC4 forms have three results and ignore the fourth channel. Where StatusBadStep is not listed, any step
   will do: 0 reads the first row again and again, a negative one walks upwards. */

/* tzoiSum: the sum of all pixels. Sums of integers are exact. Those of 32f accumulate in double precision,
   in an order that depends on a pixel's column only; every `hint` gives the same result.

   Returns StatusNullPointer; StatusBadSize. */
TZO_API TzoResultCode TZO_CALL tzoiSum_8u_C1R(const Tzo8u* src, int srcStep, TzoExtent roiSize, Tzo64f* sum);
TZO_API TzoResultCode TZO_CALL tzoiSum_8u_C3R(const Tzo8u* src, int srcStep, TzoExtent roiSize, Tzo64f* sum);
TZO_API TzoResultCode TZO_CALL tzoiSum_8u_C4R(const Tzo8u* src, int srcStep, TzoExtent roiSize, Tzo64f* sum);
TZO_API TzoResultCode TZO_CALL tzoiSum_8u_AC4R(const Tzo8u* src, int srcStep, TzoExtent roiSize, Tzo64f* sum);
TZO_API TzoResultCode TZO_CALL tzoiSum_16u_C1R(
    const Tzo16u* src, int srcStep, TzoExtent roiSize, Tzo64f* sum);
TZO_API TzoResultCode TZO_CALL tzoiSum_16u_C3R(
    const Tzo16u* src, int srcStep, TzoExtent roiSize, Tzo64f* sum);
TZO_API TzoResultCode TZO_CALL tzoiSum_16u_C4R(
    const Tzo16u* src, int srcStep, TzoExtent roiSize, Tzo64f* sum);
TZO_API TzoResultCode TZO_CALL tzoiSum_16u_AC4R(
    const Tzo16u* src, int srcStep, TzoExtent roiSize, Tzo64f* sum);
TZO_API TzoResultCode TZO_CALL tzoiSum_16s_C1R(
    const Tzo16s* src, int srcStep, TzoExtent roiSize, Tzo64f* sum);
TZO_API TzoResultCode TZO_CALL tzoiSum_16s_C3R(
    const Tzo16s* src, int srcStep, TzoExtent roiSize, Tzo64f* sum);
TZO_API TzoResultCode TZO_CALL tzoiSum_16s_C4R(
    const Tzo16s* src, int srcStep, TzoExtent roiSize, Tzo64f* sum);
TZO_API TzoResultCode TZO_CALL tzoiSum_16s_AC4R(
    const Tzo16s* src, int srcStep, TzoExtent roiSize, Tzo64f* sum);
TZO_API TzoResultCode TZO_CALL tzoiSum_32f_C1R(
    const Tzo32f* src, int srcStep, TzoExtent roiSize, Tzo64f* sum, TzoAccuracyHint hint);
TZO_API TzoResultCode TZO_CALL tzoiSum_32f_C3R(
    const Tzo32f* src, int srcStep, TzoExtent roiSize, Tzo64f* sum, TzoAccuracyHint hint);
TZO_API TzoResultCode TZO_CALL tzoiSum_32f_C4R(
    const Tzo32f* src, int srcStep, TzoExtent roiSize, Tzo64f* sum, TzoAccuracyHint hint);
TZO_API TzoResultCode TZO_CALL tzoiSum_32f_AC4R(
    const Tzo32f* src, int srcStep, TzoExtent roiSize, Tzo64f* sum, TzoAccuracyHint hint);

/* tzoiMean: that sum divided by the number of pixels; with several channels, multiplied by its reciprocal.

   Returns StatusNullPointer; StatusBadSize. */
TZO_API TzoResultCode TZO_CALL tzoiMean_8u_C1R(
    const Tzo8u* src, int srcStep, TzoExtent roiSize, Tzo64f* mean);
TZO_API TzoResultCode TZO_CALL tzoiMean_8u_C3R(
    const Tzo8u* src, int srcStep, TzoExtent roiSize, Tzo64f* mean);
TZO_API TzoResultCode TZO_CALL tzoiMean_8u_C4R(
    const Tzo8u* src, int srcStep, TzoExtent roiSize, Tzo64f* mean);
TZO_API TzoResultCode TZO_CALL tzoiMean_8u_AC4R(
    const Tzo8u* src, int srcStep, TzoExtent roiSize, Tzo64f* mean);
TZO_API TzoResultCode TZO_CALL tzoiMean_16u_C1R(
    const Tzo16u* src, int srcStep, TzoExtent roiSize, Tzo64f* mean);
TZO_API TzoResultCode TZO_CALL tzoiMean_16u_C3R(
    const Tzo16u* src, int srcStep, TzoExtent roiSize, Tzo64f* mean);
TZO_API TzoResultCode TZO_CALL tzoiMean_16u_C4R(
    const Tzo16u* src, int srcStep, TzoExtent roiSize, Tzo64f* mean);
TZO_API TzoResultCode TZO_CALL tzoiMean_16u_AC4R(
    const Tzo16u* src, int srcStep, TzoExtent roiSize, Tzo64f* mean);
TZO_API TzoResultCode TZO_CALL tzoiMean_16s_C1R(
    const Tzo16s* src, int srcStep, TzoExtent roiSize, Tzo64f* mean);
TZO_API TzoResultCode TZO_CALL tzoiMean_16s_C3R(
    const Tzo16s* src, int srcStep, TzoExtent roiSize, Tzo64f* mean);
TZO_API TzoResultCode TZO_CALL tzoiMean_16s_C4R(
    const Tzo16s* src, int srcStep, TzoExtent roiSize, Tzo64f* mean);
TZO_API TzoResultCode TZO_CALL tzoiMean_16s_AC4R(
    const Tzo16s* src, int srcStep, TzoExtent roiSize, Tzo64f* mean);
TZO_API TzoResultCode TZO_CALL tzoiMean_32f_C1R(
    const Tzo32f* src, int srcStep, TzoExtent roiSize, Tzo64f* mean, TzoAccuracyHint hint);
TZO_API TzoResultCode TZO_CALL tzoiMean_32f_C3R(
    const Tzo32f* src, int srcStep, TzoExtent roiSize, Tzo64f* mean, TzoAccuracyHint hint);
TZO_API TzoResultCode TZO_CALL tzoiMean_32f_C4R(
    const Tzo32f* src, int srcStep, TzoExtent roiSize, Tzo64f* mean, TzoAccuracyHint hint);
TZO_API TzoResultCode TZO_CALL tzoiMean_32f_AC4R(
    const Tzo32f* src, int srcStep, TzoExtent roiSize, Tzo64f* mean, TzoAccuracyHint hint);

/* tzoiMin, tzoiMax and tzoiMinMax: the smallest value, the largest, or both. NaN is skipped, unless it is in
   the first pixel: then it is the result of its channel. The global results of tzoiBlockMinMax_32f_C1R skip
   that one too.

   Returns StatusNullPointer; StatusBadSize. */
TZO_API TzoResultCode TZO_CALL tzoiMin_8u_C1R(const Tzo8u* src, int srcStep, TzoExtent roiSize, Tzo8u* min);
TZO_API TzoResultCode TZO_CALL tzoiMin_8u_C3R(const Tzo8u* src, int srcStep, TzoExtent roiSize, Tzo8u* min);
TZO_API TzoResultCode TZO_CALL tzoiMin_8u_C4R(const Tzo8u* src, int srcStep, TzoExtent roiSize, Tzo8u* min);
TZO_API TzoResultCode TZO_CALL tzoiMin_8u_AC4R(const Tzo8u* src, int srcStep, TzoExtent roiSize, Tzo8u* min);
TZO_API TzoResultCode TZO_CALL tzoiMin_16u_C1R(
    const Tzo16u* src, int srcStep, TzoExtent roiSize, Tzo16u* min);
TZO_API TzoResultCode TZO_CALL tzoiMin_16u_C3R(
    const Tzo16u* src, int srcStep, TzoExtent roiSize, Tzo16u* min);
TZO_API TzoResultCode TZO_CALL tzoiMin_16u_C4R(
    const Tzo16u* src, int srcStep, TzoExtent roiSize, Tzo16u* min);
TZO_API TzoResultCode TZO_CALL tzoiMin_16u_AC4R(
    const Tzo16u* src, int srcStep, TzoExtent roiSize, Tzo16u* min);
TZO_API TzoResultCode TZO_CALL tzoiMin_16s_C1R(
    const Tzo16s* src, int srcStep, TzoExtent roiSize, Tzo16s* min);
TZO_API TzoResultCode TZO_CALL tzoiMin_16s_C3R(
    const Tzo16s* src, int srcStep, TzoExtent roiSize, Tzo16s* min);
TZO_API TzoResultCode TZO_CALL tzoiMin_16s_C4R(
    const Tzo16s* src, int srcStep, TzoExtent roiSize, Tzo16s* min);
TZO_API TzoResultCode TZO_CALL tzoiMin_16s_AC4R(
    const Tzo16s* src, int srcStep, TzoExtent roiSize, Tzo16s* min);
TZO_API TzoResultCode TZO_CALL tzoiMin_32f_C1R(
    const Tzo32f* src, int srcStep, TzoExtent roiSize, Tzo32f* min);
TZO_API TzoResultCode TZO_CALL tzoiMin_32f_C3R(
    const Tzo32f* src, int srcStep, TzoExtent roiSize, Tzo32f* min);
TZO_API TzoResultCode TZO_CALL tzoiMin_32f_C4R(
    const Tzo32f* src, int srcStep, TzoExtent roiSize, Tzo32f* min);
TZO_API TzoResultCode TZO_CALL tzoiMin_32f_AC4R(
    const Tzo32f* src, int srcStep, TzoExtent roiSize, Tzo32f* min);

TZO_API TzoResultCode TZO_CALL tzoiMax_8u_C1R(const Tzo8u* src, int srcStep, TzoExtent roiSize, Tzo8u* max);
TZO_API TzoResultCode TZO_CALL tzoiMax_8u_C3R(const Tzo8u* src, int srcStep, TzoExtent roiSize, Tzo8u* max);
TZO_API TzoResultCode TZO_CALL tzoiMax_8u_C4R(const Tzo8u* src, int srcStep, TzoExtent roiSize, Tzo8u* max);
TZO_API TzoResultCode TZO_CALL tzoiMax_8u_AC4R(const Tzo8u* src, int srcStep, TzoExtent roiSize, Tzo8u* max);
TZO_API TzoResultCode TZO_CALL tzoiMax_16u_C1R(
    const Tzo16u* src, int srcStep, TzoExtent roiSize, Tzo16u* max);
TZO_API TzoResultCode TZO_CALL tzoiMax_16u_C3R(
    const Tzo16u* src, int srcStep, TzoExtent roiSize, Tzo16u* max);
TZO_API TzoResultCode TZO_CALL tzoiMax_16u_C4R(
    const Tzo16u* src, int srcStep, TzoExtent roiSize, Tzo16u* max);
TZO_API TzoResultCode TZO_CALL tzoiMax_16u_AC4R(
    const Tzo16u* src, int srcStep, TzoExtent roiSize, Tzo16u* max);
TZO_API TzoResultCode TZO_CALL tzoiMax_16s_C1R(
    const Tzo16s* src, int srcStep, TzoExtent roiSize, Tzo16s* max);
TZO_API TzoResultCode TZO_CALL tzoiMax_16s_C3R(
    const Tzo16s* src, int srcStep, TzoExtent roiSize, Tzo16s* max);
TZO_API TzoResultCode TZO_CALL tzoiMax_16s_C4R(
    const Tzo16s* src, int srcStep, TzoExtent roiSize, Tzo16s* max);
TZO_API TzoResultCode TZO_CALL tzoiMax_16s_AC4R(
    const Tzo16s* src, int srcStep, TzoExtent roiSize, Tzo16s* max);
TZO_API TzoResultCode TZO_CALL tzoiMax_32f_C1R(
    const Tzo32f* src, int srcStep, TzoExtent roiSize, Tzo32f* max);
TZO_API TzoResultCode TZO_CALL tzoiMax_32f_C3R(
    const Tzo32f* src, int srcStep, TzoExtent roiSize, Tzo32f* max);
TZO_API TzoResultCode TZO_CALL tzoiMax_32f_C4R(
    const Tzo32f* src, int srcStep, TzoExtent roiSize, Tzo32f* max);
TZO_API TzoResultCode TZO_CALL tzoiMax_32f_AC4R(
    const Tzo32f* src, int srcStep, TzoExtent roiSize, Tzo32f* max);

TZO_API TzoResultCode TZO_CALL tzoiMinMax_8u_C1R(
    const Tzo8u* src, int srcStep, TzoExtent roiSize, Tzo8u* min, Tzo8u* max);
TZO_API TzoResultCode TZO_CALL tzoiMinMax_8u_C3R(
    const Tzo8u* src, int srcStep, TzoExtent roiSize, Tzo8u* min, Tzo8u* max);
TZO_API TzoResultCode TZO_CALL tzoiMinMax_8u_C4R(
    const Tzo8u* src, int srcStep, TzoExtent roiSize, Tzo8u* min, Tzo8u* max);
TZO_API TzoResultCode TZO_CALL tzoiMinMax_8u_AC4R(
    const Tzo8u* src, int srcStep, TzoExtent roiSize, Tzo8u* min, Tzo8u* max);
TZO_API TzoResultCode TZO_CALL tzoiMinMax_16u_C1R(
    const Tzo16u* src, int srcStep, TzoExtent roiSize, Tzo16u* min, Tzo16u* max);
TZO_API TzoResultCode TZO_CALL tzoiMinMax_16u_C3R(
    const Tzo16u* src, int srcStep, TzoExtent roiSize, Tzo16u* min, Tzo16u* max);
TZO_API TzoResultCode TZO_CALL tzoiMinMax_16u_C4R(
    const Tzo16u* src, int srcStep, TzoExtent roiSize, Tzo16u* min, Tzo16u* max);
TZO_API TzoResultCode TZO_CALL tzoiMinMax_16u_AC4R(
    const Tzo16u* src, int srcStep, TzoExtent roiSize, Tzo16u* min, Tzo16u* max);
TZO_API TzoResultCode TZO_CALL tzoiMinMax_16s_C1R(
    const Tzo16s* src, int srcStep, TzoExtent roiSize, Tzo16s* min, Tzo16s* max);
TZO_API TzoResultCode TZO_CALL tzoiMinMax_16s_C3R(
    const Tzo16s* src, int srcStep, TzoExtent roiSize, Tzo16s* min, Tzo16s* max);
TZO_API TzoResultCode TZO_CALL tzoiMinMax_16s_C4R(
    const Tzo16s* src, int srcStep, TzoExtent roiSize, Tzo16s* min, Tzo16s* max);
TZO_API TzoResultCode TZO_CALL tzoiMinMax_16s_AC4R(
    const Tzo16s* src, int srcStep, TzoExtent roiSize, Tzo16s* min, Tzo16s* max);
TZO_API TzoResultCode TZO_CALL tzoiMinMax_32f_C1R(
    const Tzo32f* src, int srcStep, TzoExtent roiSize, Tzo32f* min, Tzo32f* max);
TZO_API TzoResultCode TZO_CALL tzoiMinMax_32f_C3R(
    const Tzo32f* src, int srcStep, TzoExtent roiSize, Tzo32f* min, Tzo32f* max);
TZO_API TzoResultCode TZO_CALL tzoiMinMax_32f_C4R(
    const Tzo32f* src, int srcStep, TzoExtent roiSize, Tzo32f* min, Tzo32f* max);
TZO_API TzoResultCode TZO_CALL tzoiMinMax_32f_AC4R(
    const Tzo32f* src, int srcStep, TzoExtent roiSize, Tzo32f* min, Tzo32f* max);

/* tzoiMinIndx and tzoiMaxIndx: the same extreme and its first occurrence, row by row: the column and the
   row within the region, for each channel on its own.

   Returns StatusNullPointer; StatusBadSize. */
TZO_API TzoResultCode TZO_CALL tzoiMinIndx_8u_C1R(
    const Tzo8u* src, int srcStep, TzoExtent roiSize, Tzo8u* min, int* x, int* y);
TZO_API TzoResultCode TZO_CALL tzoiMinIndx_8u_C3R(
    const Tzo8u* src, int srcStep, TzoExtent roiSize, Tzo8u* min, int* x, int* y);
TZO_API TzoResultCode TZO_CALL tzoiMinIndx_8u_C4R(
    const Tzo8u* src, int srcStep, TzoExtent roiSize, Tzo8u* min, int* x, int* y);
TZO_API TzoResultCode TZO_CALL tzoiMinIndx_8u_AC4R(
    const Tzo8u* src, int srcStep, TzoExtent roiSize, Tzo8u* min, int* x, int* y);
TZO_API TzoResultCode TZO_CALL tzoiMinIndx_16u_C1R(
    const Tzo16u* src, int srcStep, TzoExtent roiSize, Tzo16u* min, int* x, int* y);
TZO_API TzoResultCode TZO_CALL tzoiMinIndx_16u_C3R(
    const Tzo16u* src, int srcStep, TzoExtent roiSize, Tzo16u* min, int* x, int* y);
TZO_API TzoResultCode TZO_CALL tzoiMinIndx_16u_C4R(
    const Tzo16u* src, int srcStep, TzoExtent roiSize, Tzo16u* min, int* x, int* y);
TZO_API TzoResultCode TZO_CALL tzoiMinIndx_16u_AC4R(
    const Tzo16u* src, int srcStep, TzoExtent roiSize, Tzo16u* min, int* x, int* y);
TZO_API TzoResultCode TZO_CALL tzoiMinIndx_16s_C1R(
    const Tzo16s* src, int srcStep, TzoExtent roiSize, Tzo16s* min, int* x, int* y);
TZO_API TzoResultCode TZO_CALL tzoiMinIndx_16s_C3R(
    const Tzo16s* src, int srcStep, TzoExtent roiSize, Tzo16s* min, int* x, int* y);
TZO_API TzoResultCode TZO_CALL tzoiMinIndx_16s_C4R(
    const Tzo16s* src, int srcStep, TzoExtent roiSize, Tzo16s* min, int* x, int* y);
TZO_API TzoResultCode TZO_CALL tzoiMinIndx_16s_AC4R(
    const Tzo16s* src, int srcStep, TzoExtent roiSize, Tzo16s* min, int* x, int* y);
TZO_API TzoResultCode TZO_CALL tzoiMinIndx_32f_C1R(
    const Tzo32f* src, int srcStep, TzoExtent roiSize, Tzo32f* min, int* x, int* y);
TZO_API TzoResultCode TZO_CALL tzoiMinIndx_32f_C3R(
    const Tzo32f* src, int srcStep, TzoExtent roiSize, Tzo32f* min, int* x, int* y);
TZO_API TzoResultCode TZO_CALL tzoiMinIndx_32f_C4R(
    const Tzo32f* src, int srcStep, TzoExtent roiSize, Tzo32f* min, int* x, int* y);
TZO_API TzoResultCode TZO_CALL tzoiMinIndx_32f_AC4R(
    const Tzo32f* src, int srcStep, TzoExtent roiSize, Tzo32f* min, int* x, int* y);

TZO_API TzoResultCode TZO_CALL tzoiMaxIndx_8u_C1R(
    const Tzo8u* src, int srcStep, TzoExtent roiSize, Tzo8u* max, int* x, int* y);
TZO_API TzoResultCode TZO_CALL tzoiMaxIndx_8u_C3R(
    const Tzo8u* src, int srcStep, TzoExtent roiSize, Tzo8u* max, int* x, int* y);
TZO_API TzoResultCode TZO_CALL tzoiMaxIndx_8u_C4R(
    const Tzo8u* src, int srcStep, TzoExtent roiSize, Tzo8u* max, int* x, int* y);
TZO_API TzoResultCode TZO_CALL tzoiMaxIndx_8u_AC4R(
    const Tzo8u* src, int srcStep, TzoExtent roiSize, Tzo8u* max, int* x, int* y);
TZO_API TzoResultCode TZO_CALL tzoiMaxIndx_16u_C1R(
    const Tzo16u* src, int srcStep, TzoExtent roiSize, Tzo16u* max, int* x, int* y);
TZO_API TzoResultCode TZO_CALL tzoiMaxIndx_16u_C3R(
    const Tzo16u* src, int srcStep, TzoExtent roiSize, Tzo16u* max, int* x, int* y);
TZO_API TzoResultCode TZO_CALL tzoiMaxIndx_16u_C4R(
    const Tzo16u* src, int srcStep, TzoExtent roiSize, Tzo16u* max, int* x, int* y);
TZO_API TzoResultCode TZO_CALL tzoiMaxIndx_16u_AC4R(
    const Tzo16u* src, int srcStep, TzoExtent roiSize, Tzo16u* max, int* x, int* y);
TZO_API TzoResultCode TZO_CALL tzoiMaxIndx_16s_C1R(
    const Tzo16s* src, int srcStep, TzoExtent roiSize, Tzo16s* max, int* x, int* y);
TZO_API TzoResultCode TZO_CALL tzoiMaxIndx_16s_C3R(
    const Tzo16s* src, int srcStep, TzoExtent roiSize, Tzo16s* max, int* x, int* y);
TZO_API TzoResultCode TZO_CALL tzoiMaxIndx_16s_C4R(
    const Tzo16s* src, int srcStep, TzoExtent roiSize, Tzo16s* max, int* x, int* y);
TZO_API TzoResultCode TZO_CALL tzoiMaxIndx_16s_AC4R(
    const Tzo16s* src, int srcStep, TzoExtent roiSize, Tzo16s* max, int* x, int* y);
TZO_API TzoResultCode TZO_CALL tzoiMaxIndx_32f_C1R(
    const Tzo32f* src, int srcStep, TzoExtent roiSize, Tzo32f* max, int* x, int* y);
TZO_API TzoResultCode TZO_CALL tzoiMaxIndx_32f_C3R(
    const Tzo32f* src, int srcStep, TzoExtent roiSize, Tzo32f* max, int* x, int* y);
TZO_API TzoResultCode TZO_CALL tzoiMaxIndx_32f_C4R(
    const Tzo32f* src, int srcStep, TzoExtent roiSize, Tzo32f* max, int* x, int* y);
TZO_API TzoResultCode TZO_CALL tzoiMaxIndx_32f_AC4R(
    const Tzo32f* src, int srcStep, TzoExtent roiSize, Tzo32f* max, int* x, int* y);

/* tzoiCountInRange: the number of values from `lower` to `upper`, both included: one range, or one for
   each of three channels. NaN is in no range. Counts saturate at 2^31 - 1.

   Returns StatusNullPointer; StatusBadStep for a step below 1; StatusBadSize; StatusBadRange where
   lower > upper. */
TZO_API TzoResultCode TZO_CALL tzoiCountInRange_8u_C1R(
    const Tzo8u* src, int srcStep, TzoExtent roiSize, int* counts, Tzo8u lower, Tzo8u upper);
TZO_API TzoResultCode TZO_CALL tzoiCountInRange_8u_C3R(
    const Tzo8u* src, int srcStep, TzoExtent roiSize, int* counts, const Tzo8u* lower, const Tzo8u* upper);
TZO_API TzoResultCode TZO_CALL tzoiCountInRange_8u_AC4R(
    const Tzo8u* src, int srcStep, TzoExtent roiSize, int* counts, const Tzo8u* lower, const Tzo8u* upper);
TZO_API TzoResultCode TZO_CALL tzoiCountInRange_32f_C1R(
    const Tzo32f* src, int srcStep, TzoExtent roiSize, int* counts, Tzo32f lower, Tzo32f upper);
TZO_API TzoResultCode TZO_CALL tzoiCountInRange_32f_C3R(
    const Tzo32f* src, int srcStep, TzoExtent roiSize, int* counts, const Tzo32f* lower, const Tzo32f* upper);
TZO_API TzoResultCode TZO_CALL tzoiCountInRange_32f_AC4R(
    const Tzo32f* src, int srcStep, TzoExtent roiSize, int* counts, const Tzo32f* lower, const Tzo32f* upper);

/* tzoiQualityIndex: Wang and Bovik's universal quality index of two images, from -1 to 1:

       4 * covariance * mean1 * mean2 / ((variance1 + variance2) * (mean1^2 + mean2^2))

   It is undefined where that denominator, times the number of pixels, is below 2^-23: where neither image
   varies or both means are 0, but also for faint 32f images such as 0.01, 0.02. That channel's result is
   then NaN.

   Returns StatusNullPointer; StatusBadSize; StatusBadStep for a step below 1; StatusQualityUndefined, with
   all results written, where a channel's index is undefined. */
TZO_API TzoResultCode TZO_CALL tzoiQualityIndex_8u32f_C1R(
    const Tzo8u* src1, int src1Step, const Tzo8u* src2, int src2Step, TzoExtent roiSize, Tzo32f* index);
TZO_API TzoResultCode TZO_CALL tzoiQualityIndex_8u32f_C3R(
    const Tzo8u* src1, int src1Step, const Tzo8u* src2, int src2Step, TzoExtent roiSize, Tzo32f* index);
TZO_API TzoResultCode TZO_CALL tzoiQualityIndex_8u32f_AC4R(
    const Tzo8u* src1, int src1Step, const Tzo8u* src2, int src2Step, TzoExtent roiSize, Tzo32f* index);
TZO_API TzoResultCode TZO_CALL tzoiQualityIndex_16u32f_C1R(
    const Tzo16u* src1, int src1Step, const Tzo16u* src2, int src2Step, TzoExtent roiSize, Tzo32f* index);
TZO_API TzoResultCode TZO_CALL tzoiQualityIndex_16u32f_C3R(
    const Tzo16u* src1, int src1Step, const Tzo16u* src2, int src2Step, TzoExtent roiSize, Tzo32f* index);
TZO_API TzoResultCode TZO_CALL tzoiQualityIndex_16u32f_AC4R(
    const Tzo16u* src1, int src1Step, const Tzo16u* src2, int src2Step, TzoExtent roiSize, Tzo32f* index);
TZO_API TzoResultCode TZO_CALL tzoiQualityIndex_32f_C1R(
    const Tzo32f* src1, int src1Step, const Tzo32f* src2, int src2Step, TzoExtent roiSize, Tzo32f* index);
TZO_API TzoResultCode TZO_CALL tzoiQualityIndex_32f_C3R(
    const Tzo32f* src1, int src1Step, const Tzo32f* src2, int src2Step, TzoExtent roiSize, Tzo32f* index);
TZO_API TzoResultCode TZO_CALL tzoiQualityIndex_32f_AC4R(
    const Tzo32f* src1, int src1Step, const Tzo32f* src2, int src2Step, TzoExtent roiSize, Tzo32f* index);

/* ---- One result for each block ---- */

/* tzoiBlockMinMax: the smallest and the largest value of every block of a grid that starts at the first
   pixel; blocks at the right and lower edges may be smaller. `min` and `max` are images with a pixel for
   each block. One of them may be null, and so may `globalMin` and `globalMax`, which receive the extremes
   of the whole region. NaN is the result only where there is no number.

   Returns StatusNullPointer for `src`, or for both `min` and `max`; StatusBadSize for the region or the
   block; StatusBadStep for a step shorter than its row. */
TZO_API TzoResultCode TZO_CALL tzoiBlockMinMax_8u_C1R(const Tzo8u* src, int srcStep, TzoExtent roiSize,
    Tzo8u* min, int minStep, Tzo8u* max, int maxStep, TzoExtent blockSize, Tzo8u* globalMin,
    Tzo8u* globalMax);
TZO_API TzoResultCode TZO_CALL tzoiBlockMinMax_16u_C1R(const Tzo16u* src, int srcStep, TzoExtent roiSize,
    Tzo16u* min, int minStep, Tzo16u* max, int maxStep, TzoExtent blockSize, Tzo16u* globalMin,
    Tzo16u* globalMax);
TZO_API TzoResultCode TZO_CALL tzoiBlockMinMax_16s_C1R(const Tzo16s* src, int srcStep, TzoExtent roiSize,
    Tzo16s* min, int minStep, Tzo16s* max, int maxStep, TzoExtent blockSize, Tzo16s* globalMin,
    Tzo16s* globalMax);
TZO_API TzoResultCode TZO_CALL tzoiBlockMinMax_32f_C1R(const Tzo32f* src, int srcStep, TzoExtent roiSize,
    Tzo32f* min, int minStep, Tzo32f* max, int maxStep, TzoExtent blockSize, Tzo32f* globalMin,
    Tzo32f* globalMax);

/* ---- One result for each pixel ---- */

/* tzoiSSIM: the map of structural similarity, from five images of local means: of both images, of their
   squares and of their product. The caller computes those with a window of their choice, from box.h or
   filter.h.

       (2 * mean1 * mean2 + c1) * (2 * (product - mean1 * mean2) + c2)
       / ((mean1^2 + mean2^2 + c1) * (square1 - mean1^2 + square2 - mean2^2 + c2))

   TzoHintAccurate computes in double precision and rounds once. tzoiMean of the map gives one figure.

   Returns StatusNullPointer; StatusBadSize; StatusBadStep for a step below 1; StatusBadArgument for a
   constant of 2^-23 or less, or an unknown hint. */
TZO_API TzoResultCode TZO_CALL tzoiSSIM_32f_C1R(const Tzo32f* mean1, int mean1Step, const Tzo32f* mean2,
    int mean2Step, const Tzo32f* square1, int square1Step, const Tzo32f* square2, int square2Step,
    const Tzo32f* product, int productStep, Tzo32f* dst, int dstStep, TzoExtent roiSize, Tzo32f c1, Tzo32f c2,
    TzoAccuracyHint hint);

#ifdef __cplusplus
}
#endif

#endif
