/* Conversions between pixel types, images of one bit a pixel, test images and noise.

   No function here reads beyond the region or allocates. AC4 forms leave the destination's fourth channel
   as it was; C4 forms compute it like the others. To change the layout of channels, see copy.h; to map
   values along a curve, lut.h. */
#ifndef TZOI_CONVERT_H
#define TZOI_CONVERT_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* ---- From type to type ---- */

/* tzoiConvert: the same value in another type, saturated: what the destination cannot hold becomes its
   nearest limit. 32-bit integers become 32f in the current rounding mode. To stretch the range instead,
   use tzoiScale.

   From 32f, `rounding` is TzoRoundToZero or TzoRoundHalfEven; any other value rounds halves away from
   zero. NaN gives the largest value, and 0 for 16u. Forms with `rounding` leave the floating-point
   exception flags as they were.

   Returns StatusNullPointer; StatusBadSize; StatusBadStep for a step below 1, except that these take any
   step: 8s8u, 8s16u, 8s16s, 8s32u, 16u32u, 16u32s, 16s16u, 16s32u, 16s32s, 32u32f, 32s32u and 32s32f. */
TZO_API TzoResultCode TZO_CALL tzoiConvert_8u16u_C1R(
    const Tzo8u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiConvert_8u16u_C3R(
    const Tzo8u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiConvert_8u16u_C4R(
    const Tzo8u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiConvert_8u16u_AC4R(
    const Tzo8u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiConvert_8u16s_C1R(
    const Tzo8u* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiConvert_8u16s_C3R(
    const Tzo8u* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiConvert_8u16s_C4R(
    const Tzo8u* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiConvert_8u16s_AC4R(
    const Tzo8u* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiConvert_8u32s_C1R(
    const Tzo8u* src, int srcStep, Tzo32s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiConvert_8u32s_C3R(
    const Tzo8u* src, int srcStep, Tzo32s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiConvert_8u32s_C4R(
    const Tzo8u* src, int srcStep, Tzo32s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiConvert_8u32s_AC4R(
    const Tzo8u* src, int srcStep, Tzo32s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiConvert_8u32f_C1R(
    const Tzo8u* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiConvert_8u32f_C3R(
    const Tzo8u* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiConvert_8u32f_C4R(
    const Tzo8u* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiConvert_8u32f_AC4R(
    const Tzo8u* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiConvert_8s8u_C1Rs(
    const Tzo8s* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiConvert_8s16u_C1Rs(
    const Tzo8s* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiConvert_8s16s_C1R(
    const Tzo8s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiConvert_8s32u_C1Rs(
    const Tzo8s* src, int srcStep, Tzo32u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiConvert_8s32s_C1R(
    const Tzo8s* src, int srcStep, Tzo32s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiConvert_8s32s_C3R(
    const Tzo8s* src, int srcStep, Tzo32s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiConvert_8s32s_C4R(
    const Tzo8s* src, int srcStep, Tzo32s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiConvert_8s32s_AC4R(
    const Tzo8s* src, int srcStep, Tzo32s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiConvert_8s32f_C1R(
    const Tzo8s* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiConvert_8s32f_C3R(
    const Tzo8s* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiConvert_8s32f_C4R(
    const Tzo8s* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiConvert_8s32f_AC4R(
    const Tzo8s* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiConvert_16u8u_C1R(
    const Tzo16u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiConvert_16u8u_C3R(
    const Tzo16u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiConvert_16u8u_C4R(
    const Tzo16u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiConvert_16u8u_AC4R(
    const Tzo16u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiConvert_16u32u_C1R(
    const Tzo16u* src, int srcStep, Tzo32u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiConvert_16u32s_C1R(
    const Tzo16u* src, int srcStep, Tzo32s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiConvert_16u32s_C3R(
    const Tzo16u* src, int srcStep, Tzo32s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiConvert_16u32s_C4R(
    const Tzo16u* src, int srcStep, Tzo32s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiConvert_16u32s_AC4R(
    const Tzo16u* src, int srcStep, Tzo32s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiConvert_16u32f_C1R(
    const Tzo16u* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiConvert_16u32f_C3R(
    const Tzo16u* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiConvert_16u32f_C4R(
    const Tzo16u* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiConvert_16u32f_AC4R(
    const Tzo16u* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiConvert_16s8u_C1R(
    const Tzo16s* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiConvert_16s8u_C3R(
    const Tzo16s* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiConvert_16s8u_C4R(
    const Tzo16s* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiConvert_16s8u_AC4R(
    const Tzo16s* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiConvert_16s16u_C1Rs(
    const Tzo16s* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiConvert_16s32u_C1Rs(
    const Tzo16s* src, int srcStep, Tzo32u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiConvert_16s32s_C1R(
    const Tzo16s* src, int srcStep, Tzo32s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiConvert_16s32s_C3R(
    const Tzo16s* src, int srcStep, Tzo32s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiConvert_16s32s_C4R(
    const Tzo16s* src, int srcStep, Tzo32s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiConvert_16s32s_AC4R(
    const Tzo16s* src, int srcStep, Tzo32s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiConvert_16s32f_C1R(
    const Tzo16s* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiConvert_16s32f_C3R(
    const Tzo16s* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiConvert_16s32f_C4R(
    const Tzo16s* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiConvert_16s32f_AC4R(
    const Tzo16s* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiConvert_32u32f_C1R(
    const Tzo32u* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiConvert_32s8u_C1R(
    const Tzo32s* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiConvert_32s8u_C3R(
    const Tzo32s* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiConvert_32s8u_C4R(
    const Tzo32s* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiConvert_32s8u_AC4R(
    const Tzo32s* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiConvert_32s8s_C1R(
    const Tzo32s* src, int srcStep, Tzo8s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiConvert_32s8s_C3R(
    const Tzo32s* src, int srcStep, Tzo8s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiConvert_32s8s_C4R(
    const Tzo32s* src, int srcStep, Tzo8s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiConvert_32s8s_AC4R(
    const Tzo32s* src, int srcStep, Tzo8s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiConvert_32s32u_C1Rs(
    const Tzo32s* src, int srcStep, Tzo32u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiConvert_32s32f_C1R(
    const Tzo32s* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiConvert_32f8u_C1R(
    const Tzo32f* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoRounding rounding);
TZO_API TzoResultCode TZO_CALL tzoiConvert_32f8u_C3R(
    const Tzo32f* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoRounding rounding);
TZO_API TzoResultCode TZO_CALL tzoiConvert_32f8u_C4R(
    const Tzo32f* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoRounding rounding);
TZO_API TzoResultCode TZO_CALL tzoiConvert_32f8u_AC4R(
    const Tzo32f* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoRounding rounding);
TZO_API TzoResultCode TZO_CALL tzoiConvert_32f8s_C1R(
    const Tzo32f* src, int srcStep, Tzo8s* dst, int dstStep, TzoExtent roiSize, TzoRounding rounding);
TZO_API TzoResultCode TZO_CALL tzoiConvert_32f8s_C3R(
    const Tzo32f* src, int srcStep, Tzo8s* dst, int dstStep, TzoExtent roiSize, TzoRounding rounding);
TZO_API TzoResultCode TZO_CALL tzoiConvert_32f8s_C4R(
    const Tzo32f* src, int srcStep, Tzo8s* dst, int dstStep, TzoExtent roiSize, TzoRounding rounding);
TZO_API TzoResultCode TZO_CALL tzoiConvert_32f8s_AC4R(
    const Tzo32f* src, int srcStep, Tzo8s* dst, int dstStep, TzoExtent roiSize, TzoRounding rounding);
TZO_API TzoResultCode TZO_CALL tzoiConvert_32f16u_C1R(
    const Tzo32f* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize, TzoRounding rounding);
TZO_API TzoResultCode TZO_CALL tzoiConvert_32f16u_C3R(
    const Tzo32f* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize, TzoRounding rounding);
TZO_API TzoResultCode TZO_CALL tzoiConvert_32f16u_C4R(
    const Tzo32f* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize, TzoRounding rounding);
TZO_API TzoResultCode TZO_CALL tzoiConvert_32f16u_AC4R(
    const Tzo32f* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize, TzoRounding rounding);
TZO_API TzoResultCode TZO_CALL tzoiConvert_32f16s_C1R(
    const Tzo32f* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoRounding rounding);
TZO_API TzoResultCode TZO_CALL tzoiConvert_32f16s_C3R(
    const Tzo32f* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoRounding rounding);
TZO_API TzoResultCode TZO_CALL tzoiConvert_32f16s_C4R(
    const Tzo32f* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoRounding rounding);
TZO_API TzoResultCode TZO_CALL tzoiConvert_32f16s_AC4R(
    const Tzo32f* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoRounding rounding);

/* tzoiConvert with a scale factor (Sfs): the exact value times 2^-scaleFactor, rounded once as above and
   saturated. Every scale factor and every step is valid. NaN gives 0 with TzoRoundToZero and
   TzoRoundHalfEven, otherwise the same as above; in 32s and 32u it may give either limit. In the in-place
   form, `srcDst` holds 32f before the call and 32u after it.

   Returns StatusNullPointer; StatusBadSize. */
TZO_API TzoResultCode TZO_CALL tzoiConvert_8u8s_C1RSfs(const Tzo8u* src, int srcStep, Tzo8s* dst, int dstStep,
    TzoExtent roiSize, TzoRounding rounding, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiConvert_16u8s_C1RSfs(const Tzo16u* src, int srcStep, Tzo8s* dst,
    int dstStep, TzoExtent roiSize, TzoRounding rounding, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiConvert_16u16s_C1RSfs(const Tzo16u* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, TzoRounding rounding, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiConvert_16s8s_C1RSfs(const Tzo16s* src, int srcStep, Tzo8s* dst,
    int dstStep, TzoExtent roiSize, TzoRounding rounding, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiConvert_32u8u_C1RSfs(const Tzo32u* src, int srcStep, Tzo8u* dst,
    int dstStep, TzoExtent roiSize, TzoRounding rounding, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiConvert_32u8s_C1RSfs(const Tzo32u* src, int srcStep, Tzo8s* dst,
    int dstStep, TzoExtent roiSize, TzoRounding rounding, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiConvert_32u16u_C1RSfs(const Tzo32u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, TzoRounding rounding, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiConvert_32u16s_C1RSfs(const Tzo32u* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, TzoRounding rounding, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiConvert_32u32s_C1RSfs(const Tzo32u* src, int srcStep, Tzo32s* dst,
    int dstStep, TzoExtent roiSize, TzoRounding rounding, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiConvert_32s16u_C1RSfs(const Tzo32s* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, TzoRounding rounding, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiConvert_32s16s_C1RSfs(const Tzo32s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, TzoRounding rounding, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiConvert_32f8u_C1RSfs(const Tzo32f* src, int srcStep, Tzo8u* dst,
    int dstStep, TzoExtent roiSize, TzoRounding rounding, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiConvert_32f8s_C1RSfs(const Tzo32f* src, int srcStep, Tzo8s* dst,
    int dstStep, TzoExtent roiSize, TzoRounding rounding, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiConvert_32f16u_C1RSfs(const Tzo32f* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, TzoRounding rounding, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiConvert_32f16s_C1RSfs(const Tzo32f* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, TzoRounding rounding, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiConvert_32f32u_C1RSfs(const Tzo32f* src, int srcStep, Tzo32u* dst,
    int dstStep, TzoExtent roiSize, TzoRounding rounding, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiConvert_32f32s_C1RSfs(const Tzo32f* src, int srcStep, Tzo32s* dst,
    int dstStep, TzoExtent roiSize, TzoRounding rounding, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiConvert_32f32u_C1IRSfs(
    void* srcDst, int srcDstStep, TzoExtent roiSize, TzoRounding rounding, int scaleFactor);

/* ---- From range to range ---- */

/* tzoiScale: maps the whole range of the source type linearly onto the whole range of the destination
   type: the smallest value becomes the smallest, the largest the largest.

   Integers to 8u with TzoHintAccurate are rounded to the nearest, halves to even. Any other hint is
   quicker and at most 1 away from that. Results do not depend on the processor's rounding mode.

   Returns StatusNullPointer; StatusBadSize; StatusBadStep for a step below 1. */
TZO_API TzoResultCode TZO_CALL tzoiScale_16u8u_C1R(
    const Tzo16u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoAccuracyHint hint);
TZO_API TzoResultCode TZO_CALL tzoiScale_16u8u_C3R(
    const Tzo16u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoAccuracyHint hint);
TZO_API TzoResultCode TZO_CALL tzoiScale_16u8u_C4R(
    const Tzo16u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoAccuracyHint hint);
TZO_API TzoResultCode TZO_CALL tzoiScale_16u8u_AC4R(
    const Tzo16u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoAccuracyHint hint);
TZO_API TzoResultCode TZO_CALL tzoiScale_16s8u_C1R(
    const Tzo16s* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoAccuracyHint hint);
TZO_API TzoResultCode TZO_CALL tzoiScale_16s8u_C3R(
    const Tzo16s* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoAccuracyHint hint);
TZO_API TzoResultCode TZO_CALL tzoiScale_16s8u_C4R(
    const Tzo16s* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoAccuracyHint hint);
TZO_API TzoResultCode TZO_CALL tzoiScale_16s8u_AC4R(
    const Tzo16s* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoAccuracyHint hint);
TZO_API TzoResultCode TZO_CALL tzoiScale_32s8u_C1R(
    const Tzo32s* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoAccuracyHint hint);
TZO_API TzoResultCode TZO_CALL tzoiScale_32s8u_C3R(
    const Tzo32s* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoAccuracyHint hint);
TZO_API TzoResultCode TZO_CALL tzoiScale_32s8u_C4R(
    const Tzo32s* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoAccuracyHint hint);
TZO_API TzoResultCode TZO_CALL tzoiScale_32s8u_AC4R(
    const Tzo32s* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoAccuracyHint hint);
TZO_API TzoResultCode TZO_CALL tzoiScale_8u16u_C1R(
    const Tzo8u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiScale_8u16u_C3R(
    const Tzo8u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiScale_8u16u_C4R(
    const Tzo8u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiScale_8u16u_AC4R(
    const Tzo8u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiScale_8u16s_C1R(
    const Tzo8u* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiScale_8u16s_C3R(
    const Tzo8u* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiScale_8u16s_C4R(
    const Tzo8u* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiScale_8u16s_AC4R(
    const Tzo8u* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiScale_8u32s_C1R(
    const Tzo8u* src, int srcStep, Tzo32s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiScale_8u32s_C3R(
    const Tzo8u* src, int srcStep, Tzo32s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiScale_8u32s_C4R(
    const Tzo8u* src, int srcStep, Tzo32s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiScale_8u32s_AC4R(
    const Tzo8u* src, int srcStep, Tzo32s* dst, int dstStep, TzoExtent roiSize);

/* tzoiScale from and to 32f, whose range is vMin to vMax, but for rounding (-1 to 0.2 makes 255 into
   0.20000005). Values below count as vMin; values above, and NaN, as vMax, which a very narrow range may
   leave below 255 (vMin -1162544, vMax -1162543.75 gives 128). Where single precision cannot hold
   255 / (vMax - vMin), or a bound is not finite, vMin and all below it still become 0; other values become 0
   or 255. Results in 8u do not depend on the processor's rounding mode.

   Returns StatusEmptyValueRange where vMax - vMin is 0 or less; StatusNullPointer; StatusBadSize;
   StatusBadStep for a step below 1. */
TZO_API TzoResultCode TZO_CALL tzoiScale_32f8u_C1R(
    const Tzo32f* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, Tzo32f vMin, Tzo32f vMax);
TZO_API TzoResultCode TZO_CALL tzoiScale_32f8u_C3R(
    const Tzo32f* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, Tzo32f vMin, Tzo32f vMax);
TZO_API TzoResultCode TZO_CALL tzoiScale_32f8u_C4R(
    const Tzo32f* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, Tzo32f vMin, Tzo32f vMax);
TZO_API TzoResultCode TZO_CALL tzoiScale_32f8u_AC4R(
    const Tzo32f* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, Tzo32f vMin, Tzo32f vMax);
TZO_API TzoResultCode TZO_CALL tzoiScale_8u32f_C1R(
    const Tzo8u* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize, Tzo32f vMin, Tzo32f vMax);
TZO_API TzoResultCode TZO_CALL tzoiScale_8u32f_C3R(
    const Tzo8u* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize, Tzo32f vMin, Tzo32f vMax);
TZO_API TzoResultCode TZO_CALL tzoiScale_8u32f_C4R(
    const Tzo8u* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize, Tzo32f vMin, Tzo32f vMax);
TZO_API TzoResultCode TZO_CALL tzoiScale_8u32f_AC4R(
    const Tzo8u* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize, Tzo32f vMin, Tzo32f vMax);

/* ---- Images of bits ---- */

/* tzoiConvert_1u8u: a set bit gives 255, a clear one 0. The most significant bit of a byte comes first.
   The first pixel of a row lies srcBitOffset bits behind the start of its first byte, which may be more
   than 7.

   Returns StatusNullPointer; StatusBadSize; StatusBadStep for a step below 1; StatusBadSize for a negative
   offset. */
TZO_API TzoResultCode TZO_CALL tzoiConvert_1u8u_C1R(
    const Tzo8u* src, int srcStep, int srcBitOffset, Tzo8u* dst, int dstStep, TzoExtent roiSize);

/* tzoiBinToGray: a set bit gives hiVal, a clear one loVal. Here the least significant bit of a byte comes
   first, and the first pixel of a row is bit srcBitOffset modulo 8 of its first byte.

   Returns the statuses of tzoiConvert_1u8u. */
TZO_API TzoResultCode TZO_CALL tzoiBinToGray_1u8u_C1R(const Tzo8u* src, int srcStep, int srcBitOffset,
    Tzo8u* dst, int dstStep, TzoExtent roiSize, Tzo8u loVal, Tzo8u hiVal);
TZO_API TzoResultCode TZO_CALL tzoiBinToGray_1u16u_C1R(const Tzo8u* src, int srcStep, int srcBitOffset,
    Tzo16u* dst, int dstStep, TzoExtent roiSize, Tzo16u loVal, Tzo16u hiVal);
TZO_API TzoResultCode TZO_CALL tzoiBinToGray_1u16s_C1R(const Tzo8u* src, int srcStep, int srcBitOffset,
    Tzo16s* dst, int dstStep, TzoExtent roiSize, Tzo16s loVal, Tzo16s hiVal);
TZO_API TzoResultCode TZO_CALL tzoiBinToGray_1u32f_C1R(const Tzo8u* src, int srcStep, int srcBitOffset,
    Tzo32f* dst, int dstStep, TzoExtent roiSize, Tzo32f loVal, Tzo32f hiVal);

/* tzoiGrayToBin: sets the bits of pixels above `threshold` and clears the others, in the bit order of
   tzoiBinToGray. Bits outside the region stay as they were, but whole bytes are written, so no other thread
   may write those bits meanwhile. For a byte a pixel, use tzoiCompareC in compare.h.

   Returns the statuses of tzoiConvert_1u8u. */
TZO_API TzoResultCode TZO_CALL tzoiGrayToBin_8u1u_C1R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    int dstBitOffset, TzoExtent roiSize, Tzo8u threshold);
TZO_API TzoResultCode TZO_CALL tzoiGrayToBin_16u1u_C1R(const Tzo16u* src, int srcStep, Tzo8u* dst,
    int dstStep, int dstBitOffset, TzoExtent roiSize, Tzo16u threshold);
TZO_API TzoResultCode TZO_CALL tzoiGrayToBin_16s1u_C1R(const Tzo16s* src, int srcStep, Tzo8u* dst,
    int dstStep, int dstBitOffset, TzoExtent roiSize, Tzo16s threshold);
TZO_API TzoResultCode TZO_CALL tzoiGrayToBin_32f1u_C1R(const Tzo32f* src, int srcStep, Tzo8u* dst,
    int dstStep, int dstBitOffset, TzoExtent roiSize, Tzo32f threshold);

/* ---- Test images ---- */

/* tzoiImageRamp: offset + slope * k in all channels, where k is x, y or x * y, as `axis` says; other axes
   write nothing. Columns x and rows y count from 0. Computed in single precision; integers are rounded
   with halves away from zero, and saturated.

   Returns StatusNullPointer; StatusBadStep for a step below 1; StatusBadSize. */
TZO_API TzoResultCode TZO_CALL tzoiImageRamp_8u_C1R(
    Tzo8u* dst, int dstStep, TzoExtent roiSize, float offset, float slope, TzoAxis axis);
TZO_API TzoResultCode TZO_CALL tzoiImageRamp_8u_C3R(
    Tzo8u* dst, int dstStep, TzoExtent roiSize, float offset, float slope, TzoAxis axis);
TZO_API TzoResultCode TZO_CALL tzoiImageRamp_8u_C4R(
    Tzo8u* dst, int dstStep, TzoExtent roiSize, float offset, float slope, TzoAxis axis);
TZO_API TzoResultCode TZO_CALL tzoiImageRamp_8u_AC4R(
    Tzo8u* dst, int dstStep, TzoExtent roiSize, float offset, float slope, TzoAxis axis);
TZO_API TzoResultCode TZO_CALL tzoiImageRamp_8s_C1R(
    Tzo8s* dst, int dstStep, TzoExtent roiSize, float offset, float slope, TzoAxis axis);
TZO_API TzoResultCode TZO_CALL tzoiImageRamp_8s_C3R(
    Tzo8s* dst, int dstStep, TzoExtent roiSize, float offset, float slope, TzoAxis axis);
TZO_API TzoResultCode TZO_CALL tzoiImageRamp_8s_C4R(
    Tzo8s* dst, int dstStep, TzoExtent roiSize, float offset, float slope, TzoAxis axis);
TZO_API TzoResultCode TZO_CALL tzoiImageRamp_8s_AC4R(
    Tzo8s* dst, int dstStep, TzoExtent roiSize, float offset, float slope, TzoAxis axis);
TZO_API TzoResultCode TZO_CALL tzoiImageRamp_16u_C1R(
    Tzo16u* dst, int dstStep, TzoExtent roiSize, float offset, float slope, TzoAxis axis);
TZO_API TzoResultCode TZO_CALL tzoiImageRamp_16u_C3R(
    Tzo16u* dst, int dstStep, TzoExtent roiSize, float offset, float slope, TzoAxis axis);
TZO_API TzoResultCode TZO_CALL tzoiImageRamp_16u_C4R(
    Tzo16u* dst, int dstStep, TzoExtent roiSize, float offset, float slope, TzoAxis axis);
TZO_API TzoResultCode TZO_CALL tzoiImageRamp_16u_AC4R(
    Tzo16u* dst, int dstStep, TzoExtent roiSize, float offset, float slope, TzoAxis axis);
TZO_API TzoResultCode TZO_CALL tzoiImageRamp_16s_C1R(
    Tzo16s* dst, int dstStep, TzoExtent roiSize, float offset, float slope, TzoAxis axis);
TZO_API TzoResultCode TZO_CALL tzoiImageRamp_16s_C3R(
    Tzo16s* dst, int dstStep, TzoExtent roiSize, float offset, float slope, TzoAxis axis);
TZO_API TzoResultCode TZO_CALL tzoiImageRamp_16s_C4R(
    Tzo16s* dst, int dstStep, TzoExtent roiSize, float offset, float slope, TzoAxis axis);
TZO_API TzoResultCode TZO_CALL tzoiImageRamp_16s_AC4R(
    Tzo16s* dst, int dstStep, TzoExtent roiSize, float offset, float slope, TzoAxis axis);
TZO_API TzoResultCode TZO_CALL tzoiImageRamp_32s_C1R(
    Tzo32s* dst, int dstStep, TzoExtent roiSize, float offset, float slope, TzoAxis axis);
TZO_API TzoResultCode TZO_CALL tzoiImageRamp_32s_C3R(
    Tzo32s* dst, int dstStep, TzoExtent roiSize, float offset, float slope, TzoAxis axis);
TZO_API TzoResultCode TZO_CALL tzoiImageRamp_32s_C4R(
    Tzo32s* dst, int dstStep, TzoExtent roiSize, float offset, float slope, TzoAxis axis);
TZO_API TzoResultCode TZO_CALL tzoiImageRamp_32s_AC4R(
    Tzo32s* dst, int dstStep, TzoExtent roiSize, float offset, float slope, TzoAxis axis);
TZO_API TzoResultCode TZO_CALL tzoiImageRamp_32f_C1R(
    Tzo32f* dst, int dstStep, TzoExtent roiSize, float offset, float slope, TzoAxis axis);
TZO_API TzoResultCode TZO_CALL tzoiImageRamp_32f_C3R(
    Tzo32f* dst, int dstStep, TzoExtent roiSize, float offset, float slope, TzoAxis axis);
TZO_API TzoResultCode TZO_CALL tzoiImageRamp_32f_C4R(
    Tzo32f* dst, int dstStep, TzoExtent roiSize, float offset, float slope, TzoAxis axis);
TZO_API TzoResultCode TZO_CALL tzoiImageRamp_32f_AC4R(
    Tzo32f* dst, int dstStep, TzoExtent roiSize, float offset, float slope, TzoAxis axis);

/* tzoiImageJaehne: Jaehne's zone plate, rings around the centre that grow finer outwards and show
   aliasing. At the distance r it is sin(pi * r^2 / (2 * height)), scaled to the whole range of the type,
   and from 0 to 1 in 32f.

   Returns StatusNullPointer; StatusBadStep for a step below 1; StatusBadSize. */
TZO_API TzoResultCode TZO_CALL tzoiImageJaehne_8u_C1R(Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiImageJaehne_8u_C3R(Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiImageJaehne_8u_C4R(Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiImageJaehne_8u_AC4R(Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiImageJaehne_8s_C1R(Tzo8s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiImageJaehne_8s_C3R(Tzo8s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiImageJaehne_8s_C4R(Tzo8s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiImageJaehne_8s_AC4R(Tzo8s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiImageJaehne_16u_C1R(Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiImageJaehne_16u_C3R(Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiImageJaehne_16u_C4R(Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiImageJaehne_16u_AC4R(Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiImageJaehne_16s_C1R(Tzo16s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiImageJaehne_16s_C3R(Tzo16s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiImageJaehne_16s_C4R(Tzo16s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiImageJaehne_16s_AC4R(Tzo16s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiImageJaehne_32s_C1R(Tzo32s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiImageJaehne_32s_C3R(Tzo32s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiImageJaehne_32s_C4R(Tzo32s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiImageJaehne_32s_AC4R(Tzo32s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiImageJaehne_32f_C1R(Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiImageJaehne_32f_C3R(Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiImageJaehne_32f_C4R(Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiImageJaehne_32f_AC4R(Tzo32f* dst, int dstStep, TzoExtent roiSize);

/* ---- Noise ----

   The same seed always gives the same noise; afterwards `*seed` holds the seed for the next call. Values
   are drawn in the order of memory, so the noise of a pixel depends on the region's width. Integer sums
   are saturated. */

/* tzoiAddRandUniform_Direct: adds noise that is uniformly distributed from `low` to `high`; for integer
   pixels it is rounded.

   Returns StatusNullPointer; StatusBadSize; StatusBadStep for a step below 1. C3 and C4 forms check the
   width first. */
TZO_API TzoResultCode TZO_CALL tzoiAddRandUniform_Direct_8u_C1IR(
    Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, Tzo8u low, Tzo8u high, Tzo32u* seed);
TZO_API TzoResultCode TZO_CALL tzoiAddRandUniform_Direct_8u_C3IR(
    Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, Tzo8u low, Tzo8u high, Tzo32u* seed);
TZO_API TzoResultCode TZO_CALL tzoiAddRandUniform_Direct_8u_C4IR(
    Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, Tzo8u low, Tzo8u high, Tzo32u* seed);
TZO_API TzoResultCode TZO_CALL tzoiAddRandUniform_Direct_8u_AC4IR(
    Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, Tzo8u low, Tzo8u high, Tzo32u* seed);
TZO_API TzoResultCode TZO_CALL tzoiAddRandUniform_Direct_16u_C1IR(
    Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, Tzo16u low, Tzo16u high, Tzo32u* seed);
TZO_API TzoResultCode TZO_CALL tzoiAddRandUniform_Direct_16u_C3IR(
    Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, Tzo16u low, Tzo16u high, Tzo32u* seed);
TZO_API TzoResultCode TZO_CALL tzoiAddRandUniform_Direct_16u_C4IR(
    Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, Tzo16u low, Tzo16u high, Tzo32u* seed);
TZO_API TzoResultCode TZO_CALL tzoiAddRandUniform_Direct_16u_AC4IR(
    Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, Tzo16u low, Tzo16u high, Tzo32u* seed);
TZO_API TzoResultCode TZO_CALL tzoiAddRandUniform_Direct_16s_C1IR(
    Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, Tzo16s low, Tzo16s high, Tzo32u* seed);
TZO_API TzoResultCode TZO_CALL tzoiAddRandUniform_Direct_16s_C3IR(
    Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, Tzo16s low, Tzo16s high, Tzo32u* seed);
TZO_API TzoResultCode TZO_CALL tzoiAddRandUniform_Direct_16s_C4IR(
    Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, Tzo16s low, Tzo16s high, Tzo32u* seed);
TZO_API TzoResultCode TZO_CALL tzoiAddRandUniform_Direct_16s_AC4IR(
    Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, Tzo16s low, Tzo16s high, Tzo32u* seed);
TZO_API TzoResultCode TZO_CALL tzoiAddRandUniform_Direct_32f_C1IR(
    Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize, Tzo32f low, Tzo32f high, Tzo32u* seed);
TZO_API TzoResultCode TZO_CALL tzoiAddRandUniform_Direct_32f_C3IR(
    Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize, Tzo32f low, Tzo32f high, Tzo32u* seed);
TZO_API TzoResultCode TZO_CALL tzoiAddRandUniform_Direct_32f_C4IR(
    Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize, Tzo32f low, Tzo32f high, Tzo32u* seed);
TZO_API TzoResultCode TZO_CALL tzoiAddRandUniform_Direct_32f_AC4IR(
    Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize, Tzo32f low, Tzo32f high, Tzo32u* seed);

/* tzoiAddRandGauss_Direct: adds Gaussian noise of a mean and a standard deviation; for integer pixels it
   is truncated toward zero.

   Returns the statuses of tzoiAddRandUniform_Direct. */
TZO_API TzoResultCode TZO_CALL tzoiAddRandGauss_Direct_8u_C1IR(
    Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, Tzo8u mean, Tzo8u stdDev, Tzo32u* seed);
TZO_API TzoResultCode TZO_CALL tzoiAddRandGauss_Direct_8u_C3IR(
    Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, Tzo8u mean, Tzo8u stdDev, Tzo32u* seed);
TZO_API TzoResultCode TZO_CALL tzoiAddRandGauss_Direct_8u_C4IR(
    Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, Tzo8u mean, Tzo8u stdDev, Tzo32u* seed);
TZO_API TzoResultCode TZO_CALL tzoiAddRandGauss_Direct_8u_AC4IR(
    Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, Tzo8u mean, Tzo8u stdDev, Tzo32u* seed);
TZO_API TzoResultCode TZO_CALL tzoiAddRandGauss_Direct_16u_C1IR(
    Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, Tzo16u mean, Tzo16u stdDev, Tzo32u* seed);
TZO_API TzoResultCode TZO_CALL tzoiAddRandGauss_Direct_16u_C3IR(
    Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, Tzo16u mean, Tzo16u stdDev, Tzo32u* seed);
TZO_API TzoResultCode TZO_CALL tzoiAddRandGauss_Direct_16u_C4IR(
    Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, Tzo16u mean, Tzo16u stdDev, Tzo32u* seed);
TZO_API TzoResultCode TZO_CALL tzoiAddRandGauss_Direct_16u_AC4IR(
    Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, Tzo16u mean, Tzo16u stdDev, Tzo32u* seed);
TZO_API TzoResultCode TZO_CALL tzoiAddRandGauss_Direct_16s_C1IR(
    Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, Tzo16s mean, Tzo16s stdDev, Tzo32u* seed);
TZO_API TzoResultCode TZO_CALL tzoiAddRandGauss_Direct_16s_C3IR(
    Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, Tzo16s mean, Tzo16s stdDev, Tzo32u* seed);
TZO_API TzoResultCode TZO_CALL tzoiAddRandGauss_Direct_16s_C4IR(
    Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, Tzo16s mean, Tzo16s stdDev, Tzo32u* seed);
TZO_API TzoResultCode TZO_CALL tzoiAddRandGauss_Direct_16s_AC4IR(
    Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, Tzo16s mean, Tzo16s stdDev, Tzo32u* seed);
TZO_API TzoResultCode TZO_CALL tzoiAddRandGauss_Direct_32f_C1IR(
    Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize, Tzo32f mean, Tzo32f stdDev, Tzo32u* seed);
TZO_API TzoResultCode TZO_CALL tzoiAddRandGauss_Direct_32f_C3IR(
    Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize, Tzo32f mean, Tzo32f stdDev, Tzo32u* seed);
TZO_API TzoResultCode TZO_CALL tzoiAddRandGauss_Direct_32f_C4IR(
    Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize, Tzo32f mean, Tzo32f stdDev, Tzo32u* seed);
TZO_API TzoResultCode TZO_CALL tzoiAddRandGauss_Direct_32f_AC4IR(
    Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize, Tzo32f mean, Tzo32f stdDev, Tzo32u* seed);

#ifdef __cplusplus
}
#endif

#endif
