/* Arithmetic on images, pixel by pixel.

   Integer results with a scale factor are the exact result times 2 to the power of -scaleFactor, rounded
   once, halves to even, and saturated; every scale factor is valid. One exception: with constants for several
   channels, 32sc results round halves away from zero. Floating-point results are neither scaled nor saturated.
   AC4 forms leave the destination's fourth channel as it was; C4 forms compute it like the others. */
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

/* One-channel forms take the constant itself, the others one for each channel: AC4 forms three. */
#define TZO_VALUE_C1(T) T value
#define TZO_VALUE_C3(T) const T* value
#define TZO_VALUE_C4(T) const T* value
#define TZO_VALUE_AC4(T) const T* value
#define TZO_CONST_R(name, T, layout)                                                                         \
    TZO_API TzoResultCode TZO_CALL name(const T* src, int srcStep, TZO_VALUE_##layout(T), T* dst,            \
                                        int dstStep, TzoExtent roiSize);
#define TZO_CONST_RSfs(name, T, layout)                                                                      \
    TZO_API TzoResultCode TZO_CALL name(const T* src, int srcStep, TZO_VALUE_##layout(T), T* dst,            \
                                        int dstStep, TzoExtent roiSize, int scaleFactor);
#define TZO_CONST_IR(name, T, layout)                                                                        \
    TZO_API TzoResultCode TZO_CALL name(TZO_VALUE_##layout(T), T* srcDst, int srcDstStep, TzoExtent roiSize);
#define TZO_CONST_IRSfs(name, T, layout)                                                                     \
    TZO_API TzoResultCode TZO_CALL name(TZO_VALUE_##layout(T), T* srcDst, int srcDstStep, TzoExtent roiSize, \
                                        int scaleFactor);

/* dst = src1 + src2; in place srcDst = srcDst + src. */
#include "tzoi/add.inc"

/* dst = src + value; in place srcDst = srcDst + value. */
#include "tzoi/addc.inc"

/* dst = src2 - src1; in place srcDst = srcDst - src. */
#include "tzoi/sub.inc"

/* dst = src - value; in place srcDst = srcDst - value. */
#include "tzoi/subc.inc"

/* dst = src1 * src2; in place srcDst = srcDst * src. */
#include "tzoi/mul.inc"

/* dst = src * value; in place srcDst = srcDst * value. */
#include "tzoi/mulc.inc"

/* The largest value counts as 1: dst = src1 * src2 / 255 or / 65535, rounded down. */
#include "tzoi/mulscale.inc"

/* The same with constants. */
#include "tzoi/mulcscale.inc"

#undef TZO_PAIR_R
#undef TZO_PAIR_RSfs
#undef TZO_PAIR_IR
#undef TZO_PAIR_IRSfs
#undef TZO_VALUE_C1
#undef TZO_VALUE_C3
#undef TZO_VALUE_C4
#undef TZO_VALUE_AC4
#undef TZO_CONST_R
#undef TZO_CONST_RSfs
#undef TZO_CONST_IR
#undef TZO_CONST_IRSfs

/* Absolute values; that of -32768 is 32767. */
#define TZO_ABS_R(name, T, layout)                                                                           \
    TZO_API TzoResultCode TZO_CALL name(const T* src, int srcStep, T* dst, int dstStep, TzoExtent roiSize);
#define TZO_ABS_IR(name, T, layout)                                                                          \
    TZO_API TzoResultCode TZO_CALL name(T* srcDst, int srcDstStep, TzoExtent roiSize);
#include "tzoi/abs.inc"
#undef TZO_ABS_R
#undef TZO_ABS_IR

#ifdef __cplusplus
}
#endif

#endif
