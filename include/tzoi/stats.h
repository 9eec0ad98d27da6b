/* Statistics of images. */
#ifndef TZOI_STATS_H
#define TZOI_STATS_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* ---- One result for each channel ----

   AC4 forms have three results and never look at the fourth channel. Any step will do, except for counts and the
   quality index: 0 reads the first row again and again, a negative one walks upwards. */

/* The sum of all pixels, and their mean. Sums of integers are exact. Those of 32f images are double precision and
   add up in an order that depends on a pixel's column only; every `hint` gives the same result. One-channel means
   are the sum divided by the number of pixels, others the sum times its reciprocal. */
#define TZO_SUM(name, T, layout)                                                                             \
    TZO_API TzoResultCode TZO_CALL name(const T* src, int srcStep, TzoExtent roiSize, Tzo64f* sum);
#define TZO_SUM_HINT(name, T, layout)                                                                        \
    TZO_API TzoResultCode TZO_CALL name(const T* src, int srcStep, TzoExtent roiSize, Tzo64f* sum,           \
                                        TzoAccuracyHint hint);
#define TZO_MEAN(name, T, layout)                                                                            \
    TZO_API TzoResultCode TZO_CALL name(const T* src, int srcStep, TzoExtent roiSize, Tzo64f* mean);
#define TZO_MEAN_HINT(name, T, layout)                                                                       \
    TZO_API TzoResultCode TZO_CALL name(const T* src, int srcStep, TzoExtent roiSize, Tzo64f* mean,          \
                                        TzoAccuracyHint hint);
#include "tzoi/mean.inc"
#include "tzoi/sum.inc"
#undef TZO_SUM
#undef TZO_SUM_HINT
#undef TZO_MEAN
#undef TZO_MEAN_HINT

/* The smallest value, the largest, or both. The Indx functions also tell where it is first met, row by row: the
   column and the row within the region, for each channel on its own. Values that are NaN are passed over; only
   where a channel begins with one, in the first pixel, that is its result. */
#define TZO_MIN(name, T, layout)                                                                             \
    TZO_API TzoResultCode TZO_CALL name(const T* src, int srcStep, TzoExtent roiSize, T* min);
#define TZO_MAX(name, T, layout)                                                                             \
    TZO_API TzoResultCode TZO_CALL name(const T* src, int srcStep, TzoExtent roiSize, T* max);
#define TZO_MIN_MAX(name, T, layout)                                                                         \
    TZO_API TzoResultCode TZO_CALL name(const T* src, int srcStep, TzoExtent roiSize, T* min, T* max);
#define TZO_MIN_INDX(name, T, layout)                                                                        \
    TZO_API TzoResultCode TZO_CALL name(const T* src, int srcStep, TzoExtent roiSize, T* min, int* x, int* y);
#define TZO_MAX_INDX(name, T, layout)                                                                        \
    TZO_API TzoResultCode TZO_CALL name(const T* src, int srcStep, TzoExtent roiSize, T* max, int* x, int* y);
#include "tzoi/max.inc"
#include "tzoi/maxindx.inc"
#include "tzoi/min.inc"
#include "tzoi/minindx.inc"
#include "tzoi/minmax.inc"
#undef TZO_MIN
#undef TZO_MAX
#undef TZO_MIN_MAX
#undef TZO_MIN_INDX
#undef TZO_MAX_INDX

/* The number of values from `lower` to `upper`, both included: one range, or one for each of three channels. NaN is
   in no range. Counts stop at 2^31 - 1. */
#define TZO_COUNT_IN_RANGE(name, T, layout)                                                                  \
    TZO_API TzoResultCode TZO_CALL name(const T* src, int srcStep, TzoExtent roiSize, int* counts, T lower,  \
                                        T upper);
#define TZO_COUNT_IN_RANGES(name, T, layout)                                                                 \
    TZO_API TzoResultCode TZO_CALL name(const T* src, int srcStep, TzoExtent roiSize, int* counts,           \
                                        const T* lower, const T* upper);
#include "tzoi/countinrange.inc"
#undef TZO_COUNT_IN_RANGE
#undef TZO_COUNT_IN_RANGES

/* The universal quality index of two images: how much they vary alike, from -1 to 1.

       4 * covariance * mean1 * mean2 / ((variance1 + variance2) * (mean1^2 + mean2^2))

   It is not defined where that denominator, times the number of pixels, is below 2^-23: where neither image
   varies or both means are 0, but also for faint 32f images such as 0.01, 0.02. That channel's result is then
   NaN, and the call returns StatusQualityUndefined with all results written. */
#define TZO_QUALITY_INDEX(name, T, layout)                                                                   \
    TZO_API TzoResultCode TZO_CALL name(const T* src1, int src1Step, const T* src2, int src2Step,            \
                                        TzoExtent roiSize, Tzo32f* index);
#include "tzoi/qualityindex.inc"
#undef TZO_QUALITY_INDEX

/* ---- One result for each block ---- */

/* The smallest and the largest value of every block of a grid that starts at the first pixel; blocks at the right
   and lower edges may be smaller. `min` and `max` are images with a pixel for each block. One of them may be null,
   and so may `globalMin` and `globalMax`, which receive the extremes of the whole region. NaN is the result only where
   there is no number. */
#define TZO_BLOCK_MIN_MAX(name, T, layout)                                                                   \
    TZO_API TzoResultCode TZO_CALL name(const T* src, int srcStep, TzoExtent roiSize, T* min, int minStep,   \
                                        T* max, int maxStep, TzoExtent blockSize, T* globalMin,              \
                                        T* globalMax);
#include "tzoi/blockminmax.inc"
#undef TZO_BLOCK_MIN_MAX

/* ---- One result for each pixel ---- */

/* Structural similarity from five images of local means, computed with a window of the caller's choice: of both
   images, of their squares and of their products.

       (2 * mean1 * mean2 + c1) * (2 * (product - mean1 * mean2) + c2)
       / ((mean1^2 + mean2^2 + c1) * (square1 - mean1^2 + square2 - mean2^2 + c2))

   Both constants must exceed 2^-23. TzoHintAccurate computes in double precision and rounds once. */
TZO_API TzoResultCode TZO_CALL tzoiSSIM_32f_C1R(const Tzo32f* mean1, int mean1Step, const Tzo32f* mean2,
                                                int mean2Step, const Tzo32f* square1, int square1Step,
                                                const Tzo32f* square2, int square2Step, const Tzo32f* product,
                                                int productStep, Tzo32f* dst, int dstStep, TzoExtent roiSize,
                                                Tzo32f c1, Tzo32f c2, TzoAccuracyHint hint);

/* ---- One result for each place of a template ---- */

/* The sum of absolute differences between the template and the source pixels under it, for every place where the
   template lies inside the source: dst has (srcSize - patternSize + 1) pixels each way, and none is written where
   the template is larger. Integer sums are exact, times 2 to the power of -scaleFactor, rounded once, halves to
   even, and saturated; the factor must not be negative. Sums of 32f are single precision, pixel after pixel.

   `shape` must be TzoResultValid. No function needs a buffer: it may be null, and its size is 0. */
#define TZO_SAD_Sfs(name, T, layout)                                                                         \
    TZO_API TzoResultCode TZO_CALL name(const T* src, int srcStep, TzoExtent srcSize, const T* pattern,      \
                                        int patternStep, TzoExtent patternSize, Tzo32s* dst, int dstStep,    \
                                        TzoAlgorithmWord shape, int scaleFactor, Tzo8u* buffer);
#define TZO_SAD(name, T, layout)                                                                             \
    TZO_API TzoResultCode TZO_CALL name(const T* src, int srcStep, TzoExtent srcSize, const T* pattern,      \
                                        int patternStep, TzoExtent patternSize, Tzo32f* dst, int dstStep,    \
                                        TzoAlgorithmWord shape, Tzo8u* buffer);
#include "tzoi/sad.inc"
#undef TZO_SAD_Sfs
#undef TZO_SAD

TZO_API TzoResultCode TZO_CALL tzoiSADGetBufferSize(TzoExtent srcSize, TzoExtent patternSize,
                                                    TzoPixelType type, int channels, TzoAlgorithmWord shape,
                                                    int* size);

#ifdef __cplusplus
}
#endif

#endif
