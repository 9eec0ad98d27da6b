/* Arithmetic on images, pixel by pixel.

   Integer results with a scale factor are the exact result times 2 to the power of -scaleFactor, rounded
   once, halves to even, and saturated; every scale factor is valid. Floating-point results are neither scaled
   nor saturated. AC4 forms leave the destination's fourth channel as it was; C4 forms compute it like the
   others. */
#ifndef TZOI_ARITH_H
#define TZOI_ARITH_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

#define TZO_PAIR_R(name, T, layout)                                                                          \
    TZO_API TzoResultCode TZO_CALL name(const T* src1, int src1Step, const T* src2, int src2Step, T* dst,    \
                                        int dstStep, TzoExtent roiSize);
#define TZO_PAIR_RSfs(name, T, layout)                                                                       \
    TZO_API TzoResultCode TZO_CALL name(const T* src1, int src1Step, const T* src2, int src2Step, T* dst,    \
                                        int dstStep, TzoExtent roiSize, int scaleFactor);
#define TZO_PAIR_IR(name, T, layout)                                                                         \
    TZO_API TzoResultCode TZO_CALL name(const T* src, int srcStep, T* srcDst, int srcDstStep,                \
                                        TzoExtent roiSize);
#define TZO_PAIR_IRSfs(name, T, layout)                                                                      \
    TZO_API TzoResultCode TZO_CALL name(const T* src, int srcStep, T* srcDst, int srcDstStep,                \
                                        TzoExtent roiSize, int scaleFactor);

/* dst = src1 + src2; in place srcDst = srcDst + src. */
#include "tzoi/add.inc"

#undef TZO_PAIR_R
#undef TZO_PAIR_RSfs
#undef TZO_PAIR_IR
#undef TZO_PAIR_IRSfs

#ifdef __cplusplus
}
#endif

#endif
