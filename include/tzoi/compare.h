/* Images compared with images or constants, pixel by pixel: the smaller or larger value, or a mask of the pixels
   that pass. */
#ifndef TZOI_COMPARE_H
#define TZOI_COMPARE_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* ---- Values ---- */

/* srcDst = the smaller (MinEvery) or larger (MaxEvery) of srcDst and src, value by value. Where either is NaN, srcDst
   stays. AC4 forms leave the fourth channel of srcDst as it was. */
#define TZO_MIN_EVERY(name, T, layout)                                                                       \
    TZO_API TzoResultCode TZO_CALL name(const T* src, int srcStep, T* srcDst, int srcDstStep,                \
                                        TzoExtent roiSize);
#define TZO_MAX_EVERY TZO_MIN_EVERY
#include "tzoi/maxevery.inc"
#include "tzoi/minevery.inc"
#undef TZO_MAX_EVERY
#undef TZO_MIN_EVERY

/* The middle one of the three values that three planes hold in the same place. `src` is an array of the planes. */
TZO_API TzoResultCode TZO_CALL tzoiMedian_8u_P3C1R(const Tzo8u* const src[3], int srcStep, Tzo8u* dst,
                                                   int dstStep, TzoExtent roiSize);

/* ---- Masks ----

   dst has one byte for each pixel: 255 where all channels of the pixel pass, 0 elsewhere. AC4 forms do not look at the
   fourth channel. NaN passes no comparison. */

/* src1 <relation> src2 */
#define TZO_COMPARE(name, T, layout)                                                                         \
    TZO_API TzoResultCode TZO_CALL name(const T* src1, int src1Step, const T* src2, int src2Step,            \
                                        Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoRelation relation);
#include "tzoi/compare.inc"
#undef TZO_COMPARE

/* |src1 - src2| <= epsilon, the difference rounded to single precision. An infinity never equals itself; it
   equals other values, the opposite infinity too, only where epsilon is infinite. */
#define TZO_COMPARE_EQUAL_EPS(name, T, layout)                                                               \
    TZO_API TzoResultCode TZO_CALL name(const T* src1, int src1Step, const T* src2, int src2Step,            \
                                        Tzo8u* dst, int dstStep, TzoExtent roiSize, T epsilon);
#include "tzoi/compareequaleps.inc"
#undef TZO_COMPARE_EQUAL_EPS

/* The same with constants: src <relation> value, and |src - value| <= epsilon. One-channel forms take the constant
   itself, the others one for each channel: AC4 forms three. */
#define TZO_VALUE_C1(T) T value
#define TZO_VALUE_C3(T) const T* value
#define TZO_VALUE_C4(T) const T* value
#define TZO_VALUE_AC4(T) const T* value
#define TZO_COMPARE_C(name, T, layout)                                                                       \
    TZO_API TzoResultCode TZO_CALL name(const T* src, int srcStep, TZO_VALUE_##layout(T), Tzo8u* dst,        \
                                        int dstStep, TzoExtent roiSize, TzoRelation relation);
#define TZO_COMPARE_EQUAL_EPS_C(name, T, layout)                                                             \
    TZO_API TzoResultCode TZO_CALL name(const T* src, int srcStep, TZO_VALUE_##layout(T), Tzo8u* dst,        \
                                        int dstStep, TzoExtent roiSize, T epsilon);
#include "tzoi/comparec.inc"
#include "tzoi/compareequalepsc.inc"
#undef TZO_VALUE_C1
#undef TZO_VALUE_C3
#undef TZO_VALUE_C4
#undef TZO_VALUE_AC4
#undef TZO_COMPARE_C
#undef TZO_COMPARE_EQUAL_EPS_C

#ifdef __cplusplus
}
#endif

#endif
