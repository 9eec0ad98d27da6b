/* Pixels of one type to another, images of bits, test images and noise.

   AC4 forms leave the destination's fourth channel as it was; C4 forms compute it like the others. */
#ifndef TZOI_CONVERT_H
#define TZOI_CONVERT_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* ---- From type to type ---- */

/* The same value in another type, saturated: what the destination cannot hold becomes its nearest limit. 32-bit
   integers become 32f in the current rounding mode.

   From 32f, `rounding` is a TzoRounding; values other than 0 and 1 round halves away from zero. NaN gives the
   largest value, and 0 for 16u.

   With a scale factor (Sfs), the result is the exact value times 2 to the power of -scaleFactor, rounded once and
   saturated; every scale factor is valid. NaN gives 0 when `rounding` is 0 or 1, otherwise the same as above. In
   32s and 32u it may give either limit.

   Forms with `rounding` leave the floating-point exception flags as they were. */
#define TZO_CONVERT(name, S, D, layout)                                                                      \
    TZO_API TzoResultCode TZO_CALL name(const S* src, int srcStep, D* dst, int dstStep, TzoExtent roiSize);
#define TZO_CONVERT_ANY_STEP TZO_CONVERT
#define TZO_CONVERT_ROUND(name, S, D, layout)                                                                \
    TZO_API TzoResultCode TZO_CALL name(const S* src, int srcStep, D* dst, int dstStep, TzoExtent roiSize,   \
                                        TzoRounding rounding);
#define TZO_CONVERT_RSfs(name, S, D)                                                                         \
    TZO_API TzoResultCode TZO_CALL name(const S* src, int srcStep, D* dst, int dstStep, TzoExtent roiSize,   \
                                        TzoRounding rounding, int scaleFactor);

/* In place: `srcDst` holds 32f before the call and 32u after it. */
#define TZO_CONVERT_IRSfs(name, S, D)                                                                        \
    TZO_API TzoResultCode TZO_CALL name(void* srcDst, int srcDstStep, TzoExtent roiSize,                     \
                                        TzoRounding rounding, int scaleFactor);

/* One bit a pixel, the most significant bit of a byte first; a set bit gives 255. The first pixel of a row lies
   srcBitOffset bits, 0 or more, behind the start of its first byte. */
#define TZO_CONVERT_BITS(name)                                                                               \
    TZO_API TzoResultCode TZO_CALL name(const Tzo8u* src, int srcStep, int srcBitOffset, Tzo8u* dst,         \
                                        int dstStep, TzoExtent roiSize);
#include "tzoi/convert.inc"
#undef TZO_CONVERT
#undef TZO_CONVERT_ANY_STEP
#undef TZO_CONVERT_ROUND
#undef TZO_CONVERT_RSfs
#undef TZO_CONVERT_IRSfs
#undef TZO_CONVERT_BITS

/* ---- From range to range ---- */

/* The whole range of the source type onto the whole range of the destination type: the smallest value becomes the
   smallest, the largest the largest.

   Integers to 8u with TzoHintAccurate are rounded to the nearest, halves to even. Any other hint is quicker and at
   most 1 away from that. Where one type is 32f, its range is vMin to vMax; values outside become 0 or 255, and NaN
   255. Where single precision cannot hold 255 / (vMax - vMin), or a bound is not finite, vMin and all below
   it still become 0; other values become 0 or 255. Results in 8u do not depend on the processor's rounding
   mode. */
#define TZO_SCALE(name, S, D, layout)                                                                        \
    TZO_API TzoResultCode TZO_CALL name(const S* src, int srcStep, D* dst, int dstStep, TzoExtent roiSize);
#define TZO_SCALE_HINT(name, S, D, layout)                                                                   \
    TZO_API TzoResultCode TZO_CALL name(const S* src, int srcStep, D* dst, int dstStep, TzoExtent roiSize,   \
                                        TzoAccuracyHint hint);
#define TZO_SCALE_RANGE(name, S, D, layout)                                                                  \
    TZO_API TzoResultCode TZO_CALL name(const S* src, int srcStep, D* dst, int dstStep, TzoExtent roiSize,   \
                                        Tzo32f vMin, Tzo32f vMax);
#include "tzoi/scale.inc"
#undef TZO_SCALE
#undef TZO_SCALE_HINT
#undef TZO_SCALE_RANGE

/* ---- Images of bits ---- */

/* Bits to two grey values, and grey values to the bits that say which of them are above a threshold. Here the least
   significant bit of a byte comes first. The first pixel of a row is bit `bitOffset` modulo 8 of its first byte.
   Bits outside the region stay as they were. */
#define TZO_BIN_TO_GRAY(name, D)                                                                             \
    TZO_API TzoResultCode TZO_CALL name(const Tzo8u* src, int srcStep, int srcBitOffset, D* dst,             \
                                        int dstStep, TzoExtent roiSize, D loVal, D hiVal);
#include "tzoi/bintogray.inc"
#undef TZO_BIN_TO_GRAY

#define TZO_GRAY_TO_BIN(name, S)                                                                             \
    TZO_API TzoResultCode TZO_CALL name(const S* src, int srcStep, Tzo8u* dst, int dstStep,                  \
                                        int dstBitOffset, TzoExtent roiSize, S threshold);
#include "tzoi/graytobin.inc"
#undef TZO_GRAY_TO_BIN

/* ---- Test images ---- */

/* offset + slope * x, y or x * y, as `axis` says, in all channels: computed in single precision, rounded with
   halves away from zero and saturated. Columns x and rows y count from 0. Other axes write nothing. */
#define TZO_IMAGE_RAMP(name, T, layout)                                                                      \
    TZO_API TzoResultCode TZO_CALL name(T* dst, int dstStep, TzoExtent roiSize, float offset, float slope,   \
                                        TzoAxis axis);
#include "tzoi/imageramp.inc"
#undef TZO_IMAGE_RAMP

/* Rings around the centre that grow finer outwards: the sine of pi * r * r / (2 * height) at the distance r, over the
   whole range of the type, and from 0 to 1 in 32f. */
#define TZO_IMAGE_JAEHNE(name, T, layout)                                                                    \
    TZO_API TzoResultCode TZO_CALL name(T* dst, int dstStep, TzoExtent roiSize);
#include "tzoi/imagejaehne.inc"
#undef TZO_IMAGE_JAEHNE

/* ---- Noise ---- */

/* Adds random values, saturated, evenly spread from `low` to `high`. The same seed always gives the same noise;
   afterwards `*seed` holds the seed for the next call. */
#define TZO_ADD_RAND(name, T, layout)                                                                        \
    TZO_API TzoResultCode TZO_CALL name(T* srcDst, int srcDstStep, TzoExtent roiSize, T low, T high,         \
                                        Tzo32u* seed);
#include "tzoi/addranduniform.inc"
#undef TZO_ADD_RAND

/* The same with normally distributed values. */
#define TZO_ADD_RAND(name, T, layout)                                                                        \
    TZO_API TzoResultCode TZO_CALL name(T* srcDst, int srcDstStep, TzoExtent roiSize, T mean, T stdDev,      \
                                        Tzo32u* seed);
#include "tzoi/addrandgauss.inc"
#undef TZO_ADD_RAND

#ifdef __cplusplus
}
#endif

#endif
