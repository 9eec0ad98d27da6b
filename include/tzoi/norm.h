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
#define TZO_NORM(name, kind, T, layout)                                                                      \
    TZO_API TzoResultCode TZO_CALL name(const T* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
#define TZO_NORM_HINT(name, kind, T, layout)                                                                 \
    TZO_API TzoResultCode TZO_CALL name(const T* src, int srcStep, TzoExtent roiSize, Tzo64f* norm,          \
                                        TzoAccuracyHint hint);
#include "tzoi/norm.inc"
#undef TZO_NORM
#undef TZO_NORM_HINT

#define TZO_NORM_DIFF(name, kind, T, layout)                                                                 \
    TZO_API TzoResultCode TZO_CALL name(const T* src1, int src1Step, const T* src2, int src2Step,            \
                                        TzoExtent roiSize, Tzo64f* norm);
#define TZO_NORM_DIFF_HINT(name, kind, T, layout)                                                            \
    TZO_API TzoResultCode TZO_CALL name(const T* src1, int src1Step, const T* src2, int src2Step,            \
                                        TzoExtent roiSize, Tzo64f* norm, TzoAccuracyHint hint);
#define TZO_NORM_REL TZO_NORM_DIFF
#define TZO_NORM_REL_HINT TZO_NORM_DIFF_HINT
#include "tzoi/normdiff.inc"
#include "tzoi/normrel.inc"
#undef TZO_NORM_DIFF
#undef TZO_NORM_DIFF_HINT
#undef TZO_NORM_REL
#undef TZO_NORM_REL_HINT

#ifdef __cplusplus
}
#endif

#endif
