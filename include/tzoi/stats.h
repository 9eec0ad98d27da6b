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

#ifdef __cplusplus
}
#endif

#endif
