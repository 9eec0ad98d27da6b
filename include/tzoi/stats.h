/* Statistics of images. */
#ifndef TZOI_STATS_H
#define TZOI_STATS_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* ---- One result for each channel ----

   AC4 forms have three results and never look at the fourth channel. Any step will do: 0 reads the first row again
   and again, a negative one walks upwards. */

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

/* ---- One result for each block ---- */

/* The smallest and the largest value of every block of a grid that starts at the first pixel; blocks at the right
   and lower edges may be smaller. `min` and `max` are images with a pixel for each block. One of them may be null,
   and so may `globalMin` and `globalMax`, which receive the extremes of the whole region. */
#define TZO_BLOCK_MIN_MAX(name, T, layout)                                                                   \
    TZO_API TzoResultCode TZO_CALL name(const T* src, int srcStep, TzoExtent roiSize, T* min, int minStep,   \
                                        T* max, int maxStep, TzoExtent blockSize, T* globalMin,              \
                                        T* globalMax);
#include "tzoi/blockminmax.inc"
#undef TZO_BLOCK_MIN_MAX

#ifdef __cplusplus
}
#endif

#endif
