/* Look-up tables: values replaced along a tone curve, or through a palette.

   No function here reads beyond the region. AC4 forms take three curves or palettes and leave the
   destination's fourth channel as it was. For a table with an entry for every value, use tzoiLUTPalette. */
#ifndef TZOI_LUT_H
#define TZOI_LUT_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* ---- Curves ----

   `levels` rise; `values` tell what becomes of pixels from each level up to, but without, the next. Pixels
   below the first level, at or above the last, and NaN keep their value. One-channel forms take the
   values, the levels and their number. Others take arrays of these with one for each channel, which may
   all differ.

   Levels and values of integer images may lie beyond the range of the pixels: to replace 255 too, let the
   last level be 256. Integer results are rounded to the nearest and saturated. 32f results are computed in
   double precision.

   16-bit forms allocate 128 KiB for each channel, unless the levels rise and the region has at most 4,096
   pixels. Linear and cubic curves of 32f allocate a few bytes for each level. The other forms do not
   allocate. */

/* tzoiLUT: a step function. All pixels of an interval get the value of its lower level, so n levels have
   n - 1 values.

   Returns StatusNullPointer; StatusBadSize; StatusBadStep for a step below 1; StatusTooFewLevels for fewer
   than 2; StatusNoMemory. Forms with several channels check each channel's arrays and its number of levels
   before the size. */
TZO_API TzoResultCode TZO_CALL tzoiLUT_8u_C1R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, const Tzo32s* values, const Tzo32s* levels, int levelCount);
/* Each index selects one channel: channel 1 uses values[1], levels[1] and levelCounts[1]. With
   levels {0, 128, 256} and values {10, 200} a channel's pixels 0 to 127 become 10 and 128 to 255
   become 200, so three levels need just two values. The channels may point to the same arrays, as
   all of them are taken as const. */
TZO_API TzoResultCode TZO_CALL tzoiLUT_8u_C3R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, const Tzo32s* const values[], const Tzo32s* const levels[], const int levelCounts[]);
/* The fourth channel has a curve of its own here, so `values`, `levels` and `levelCounts` need
   four elements. As parameters the arrays are plain pointers, and the compiler will not notice an
   array of three. */
TZO_API TzoResultCode TZO_CALL tzoiLUT_8u_C4R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, const Tzo32s* const values[], const Tzo32s* const levels[], const int levelCounts[]);
/* Three curves are enough, but pixels still have four channels in both images. The fourth is not
   copied from the source: a newly allocated destination must have its fourth channel filled
   separately, before or after the call. */
TZO_API TzoResultCode TZO_CALL tzoiLUT_8u_AC4R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, const Tzo32s* const values[], const Tzo32s* const levels[], const int levelCounts[]);
/* Levels are Tzo32s because the end of the last interval may not fit a pixel: a curve that is to
   replace 65535 too ends at level 65536. The 128 KiB match one two-byte entry for each of the
   65,536 pixel values, so a large region can fail with StatusNoMemory where a small one with
   rising levels cannot. */
TZO_API TzoResultCode TZO_CALL tzoiLUT_16u_C1R(const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep,
    TzoExtent roiSize, const Tzo32s* values, const Tzo32s* levels, int levelCount);
/* Three channels with tables of 128 KiB each come to 384 KiB for a call on a large region. Callers
   that work in tiles of at most 4,096 pixels, 64 by 64 for example, avoid this as long as the
   levels rise. */
TZO_API TzoResultCode TZO_CALL tzoiLUT_16u_C3R(const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep,
    TzoExtent roiSize, const Tzo32s* const values[], const Tzo32s* const levels[], const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiLUT_16u_C4R(const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep,
    TzoExtent roiSize, const Tzo32s* const values[], const Tzo32s* const levels[], const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiLUT_16u_AC4R(const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep,
    TzoExtent roiSize, const Tzo32s* const values[], const Tzo32s* const levels[], const int levelCounts[]);
/* Levels may be negative here. Covering every pixel value takes a first level of -32768 or less
   and a last one of 32768 or more: levels {-32768, 0, 32768} with values {-100, 100} turn negative
   pixels into -100 and the others into 100. */
TZO_API TzoResultCode TZO_CALL tzoiLUT_16s_C1R(const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep,
    TzoExtent roiSize, const Tzo32s* values, const Tzo32s* levels, int levelCount);
/* A value outside the pixel type is clamped, not wrapped: 40000 is stored as 32767 and -40000 as
   -32768. None of the statuses listed for these functions reports levels that do not rise, so
   putting them in order is up to the caller. */
TZO_API TzoResultCode TZO_CALL tzoiLUT_16s_C3R(const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep,
    TzoExtent roiSize, const Tzo32s* const values[], const Tzo32s* const levels[], const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiLUT_16s_C4R(const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep,
    TzoExtent roiSize, const Tzo32s* const values[], const Tzo32s* const levels[], const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiLUT_16s_AC4R(const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep,
    TzoExtent roiSize, const Tzo32s* const values[], const Tzo32s* const levels[], const int levelCounts[]);
/* Values and levels have the pixels' own type, so there is no integer rounding. The upper end
   stays open: with levels {0, 0.5, 1} and values {2, 3}, 0.5 becomes 3 but 1.0 stays 1.0. To
   replace 1.0 too, the last level has to be greater than 1. */
TZO_API TzoResultCode TZO_CALL tzoiLUT_32f_C1R(const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep,
    TzoExtent roiSize, const Tzo32f* values, const Tzo32f* levels, int levelCount);
TZO_API TzoResultCode TZO_CALL tzoiLUT_32f_C3R(const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep,
    TzoExtent roiSize, const Tzo32f* const values[], const Tzo32f* const levels[], const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiLUT_32f_C4R(const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep,
    TzoExtent roiSize, const Tzo32f* const values[], const Tzo32f* const levels[], const int levelCounts[]);
/* NaN passes through in the three channels that have curves, as it lies in no interval. The fourth
   channel is not written whatever it holds. */
TZO_API TzoResultCode TZO_CALL tzoiLUT_32f_AC4R(const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep,
    TzoExtent roiSize, const Tzo32f* const values[], const Tzo32f* const levels[], const int levelCounts[]);
/* A result depends on no pixel but its own, so the source can be overwritten. A second call
   applies the curve to the results of the first: with levels {0, 128, 256} and values {200, 10},
   50 becomes 200 and then, in the next call, 10. */
TZO_API TzoResultCode TZO_CALL tzoiLUT_8u_C1IR(Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo32s* values, const Tzo32s* levels, int levelCount);
/* The checks of each channel come before that of the size, so a call with both a bad size and a
   channel of one level returns StatusTooFewLevels. Code that tells errors apart by status relies
   on this order. */
TZO_API TzoResultCode TZO_CALL tzoiLUT_8u_C3IR(Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo32s* const values[], const Tzo32s* const levels[], const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiLUT_8u_C4IR(Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo32s* const values[], const Tzo32s* const levels[], const int levelCounts[]);
/* In place, the fourth channel simply keeps its pixels, so the whole image stays complete without
   a separate copy of that channel. */
TZO_API TzoResultCode TZO_CALL tzoiLUT_8u_AC4IR(Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo32s* const values[], const Tzo32s* const levels[], const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiLUT_16u_C1IR(Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo32s* values, const Tzo32s* levels, int levelCount);
TZO_API TzoResultCode TZO_CALL tzoiLUT_16u_C3IR(Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo32s* const values[], const Tzo32s* const levels[], const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiLUT_16u_C4IR(Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo32s* const values[], const Tzo32s* const levels[], const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiLUT_16u_AC4IR(Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo32s* const values[], const Tzo32s* const levels[], const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiLUT_16s_C1IR(Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo32s* values, const Tzo32s* levels, int levelCount);
TZO_API TzoResultCode TZO_CALL tzoiLUT_16s_C3IR(Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo32s* const values[], const Tzo32s* const levels[], const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiLUT_16s_C4IR(Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo32s* const values[], const Tzo32s* const levels[], const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiLUT_16s_AC4IR(Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo32s* const values[], const Tzo32s* const levels[], const int levelCounts[]);
/* The step function needs no memory for 32f, in contrast to the linear and cubic curves of the
   same type. */
TZO_API TzoResultCode TZO_CALL tzoiLUT_32f_C1IR(Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo32f* values, const Tzo32f* levels, int levelCount);
TZO_API TzoResultCode TZO_CALL tzoiLUT_32f_C3IR(Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo32f* const values[], const Tzo32f* const levels[], const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiLUT_32f_C4IR(Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo32f* const values[], const Tzo32f* const levels[], const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiLUT_32f_AC4IR(Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo32f* const values[], const Tzo32f* const levels[], const int levelCounts[]);

/* tzoiLUT_Linear: linear interpolation from the value of each level to that of the next.

   Returns the statuses of tzoiLUT. */
TZO_API TzoResultCode TZO_CALL tzoiLUT_Linear_8u_C1R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, const Tzo32s* values, const Tzo32s* levels, int levelCount);
/* Every level needs a value here, so n levels take n values, one more than for tzoiLUT. Arrays
   made for the step function are too short by one. With levels {0, 100, 256} and values {0, 200,
   255}, pixel 50 becomes 100, and 139 becomes 200 + 39/156 * 55 = 213.75, stored as 214. */
TZO_API TzoResultCode TZO_CALL tzoiLUT_Linear_8u_C3R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, const Tzo32s* const values[], const Tzo32s* const levels[], const int levelCounts[]);
/* The last value is never stored for the last level itself, but it sets the slope of the last
   interval. To invert a channel use levels {0, 256} and values {255, -1}: the result is 255 -
   pixel, so 0 becomes 255 and 255 becomes 0. With levels {0, 255} and values {255, 0}, pixel 255
   would stay 255. */
TZO_API TzoResultCode TZO_CALL tzoiLUT_Linear_8u_C4R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, const Tzo32s* const values[], const Tzo32s* const levels[], const int levelCounts[]);
/* Interpolation comes before saturation. With levels {0, 256} and values {0, 512}, pixel 100
   becomes 200, while pixel 200 gives 400 and is stored as 255. Clamping the values to 255
   beforehand would lower the slope and change all the darker pixels as well. */
TZO_API TzoResultCode TZO_CALL tzoiLUT_Linear_8u_AC4R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, const Tzo32s* const values[], const Tzo32s* const levels[], const int levelCounts[]);
/* A region of 64 by 64 has 4,096 pixels and needs no memory if the levels rise; one of 65 by 64
   has 4,160 and does. StatusNoMemory can therefore depend on the size of the region, with the same
   curve. */
TZO_API TzoResultCode TZO_CALL tzoiLUT_Linear_16u_C1R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, const Tzo32s* values, const Tzo32s* levels, int levelCount);
TZO_API TzoResultCode TZO_CALL tzoiLUT_Linear_16u_C3R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, const Tzo32s* const values[], const Tzo32s* const levels[],
    const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiLUT_Linear_16u_C4R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, const Tzo32s* const values[], const Tzo32s* const levels[],
    const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiLUT_Linear_16u_AC4R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, const Tzo32s* const values[], const Tzo32s* const levels[],
    const int levelCounts[]);
/* An inversion over the signed range takes levels {-32768, 32768} and values {32767, -32769}. The
   slope is -1 and the result is -1 - pixel, so -32768 becomes 32767 and 32767 becomes -32768, with
   nothing lost to saturation. */
TZO_API TzoResultCode TZO_CALL tzoiLUT_Linear_16s_C1R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, const Tzo32s* values, const Tzo32s* levels, int levelCount);
TZO_API TzoResultCode TZO_CALL tzoiLUT_Linear_16s_C3R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, const Tzo32s* const values[], const Tzo32s* const levels[],
    const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiLUT_Linear_16s_C4R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, const Tzo32s* const values[], const Tzo32s* const levels[],
    const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiLUT_Linear_16s_AC4R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, const Tzo32s* const values[], const Tzo32s* const levels[],
    const int levelCounts[]);
/* With levels {0, 1} and values {0, 10}, 0.25 becomes 2.5, but 1.0 keeps its value and does not
   become 10. Images whose maximum is exactly the last level show a jump there unless the curve is
   extended beyond it. */
TZO_API TzoResultCode TZO_CALL tzoiLUT_Linear_32f_C1R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoExtent roiSize, const Tzo32f* values, const Tzo32f* levels, int levelCount);
/* Memory grows with the number of levels, not with the region, so working in smaller tiles does
   not avoid StatusNoMemory here as it can for 16-bit images. */
TZO_API TzoResultCode TZO_CALL tzoiLUT_Linear_32f_C3R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoExtent roiSize, const Tzo32f* const values[], const Tzo32f* const levels[],
    const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiLUT_Linear_32f_C4R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoExtent roiSize, const Tzo32f* const values[], const Tzo32f* const levels[],
    const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiLUT_Linear_32f_AC4R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoExtent roiSize, const Tzo32f* const values[], const Tzo32f* const levels[],
    const int levelCounts[]);
/* Repeated calls compound: a curve that doubles pixels turns 30 into 60, and in a second call into
   120. Keep a copy of the source where a curve is to be adjusted and applied again. */
TZO_API TzoResultCode TZO_CALL tzoiLUT_Linear_8u_C1IR(Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo32s* values, const Tzo32s* levels, int levelCount);
TZO_API TzoResultCode TZO_CALL tzoiLUT_Linear_8u_C3IR(Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo32s* const values[], const Tzo32s* const levels[], const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiLUT_Linear_8u_C4IR(Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo32s* const values[], const Tzo32s* const levels[], const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiLUT_Linear_8u_AC4IR(Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo32s* const values[], const Tzo32s* const levels[], const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiLUT_Linear_16u_C1IR(Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo32s* values, const Tzo32s* levels, int levelCount);
TZO_API TzoResultCode TZO_CALL tzoiLUT_Linear_16u_C3IR(Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo32s* const values[], const Tzo32s* const levels[], const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiLUT_Linear_16u_C4IR(Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo32s* const values[], const Tzo32s* const levels[], const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiLUT_Linear_16u_AC4IR(Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo32s* const values[], const Tzo32s* const levels[], const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiLUT_Linear_16s_C1IR(Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo32s* values, const Tzo32s* levels, int levelCount);
TZO_API TzoResultCode TZO_CALL tzoiLUT_Linear_16s_C3IR(Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo32s* const values[], const Tzo32s* const levels[], const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiLUT_Linear_16s_C4IR(Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo32s* const values[], const Tzo32s* const levels[], const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiLUT_Linear_16s_AC4IR(Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo32s* const values[], const Tzo32s* const levels[], const int levelCounts[]);
/* Pixels below the first level, at or above the last, and NaN need no write to be right here,
   since the source is the destination. */
TZO_API TzoResultCode TZO_CALL tzoiLUT_Linear_32f_C1IR(Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo32f* values, const Tzo32f* levels, int levelCount);
TZO_API TzoResultCode TZO_CALL tzoiLUT_Linear_32f_C3IR(Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo32f* const values[], const Tzo32f* const levels[], const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiLUT_Linear_32f_C4IR(Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo32f* const values[], const Tzo32f* const levels[], const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiLUT_Linear_32f_AC4IR(Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo32f* const values[], const Tzo32f* const levels[], const int levelCounts[]);

/* tzoiLUT_Cubic: the cubic polynomial through the four levels around a pixel, or the four at the end, no
   two of them equal. Where a channel has fewer than four levels, all channels are interpolated linearly.

   Returns the statuses of tzoiLUT. */
TZO_API TzoResultCode TZO_CALL tzoiLUT_Cubic_8u_C1R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, const Tzo32s* values, const Tzo32s* levels, int levelCount);
/* A channel with three levels changes the others too: with level counts {5, 5, 3} even the first
   two channels are interpolated linearly. A channel that needs only a simple curve should still
   get four levels if the others are to stay cubic. */
TZO_API TzoResultCode TZO_CALL tzoiLUT_Cubic_8u_C3R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, const Tzo32s* const values[], const Tzo32s* const levels[], const int levelCounts[]);
/* With levels {0, 10, 20, 30} and values {0, 10, 40, 90} the polynomial is x * x / 10, so pixel 16
   gives 25.6, stored as 26. Linear interpolation would give 10 + 0.6 * 30 = 28. */
TZO_API TzoResultCode TZO_CALL tzoiLUT_Cubic_8u_C4R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, const Tzo32s* const values[], const Tzo32s* const levels[], const int levelCounts[]);
/* The polynomial can leave the range of its values. With levels {0, 64, 128, 192} and values {0,
   0, 255, 255}, pixel 32 gives -63.75 and pixel 160 gives 318.75, stored as 0 and 255. Steep steps
   are better served by the linear form if such overshoot matters. */
TZO_API TzoResultCode TZO_CALL tzoiLUT_Cubic_8u_AC4R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, const Tzo32s* const values[], const Tzo32s* const levels[], const int levelCounts[]);
/* With levels {0, 10, 20, 30, 40}, pixels 5 and 15 use the levels 0 to 30, and pixels 25 and 35
   those from 10 to 40. The curve meets the value of each level, but its slope may change where one
   polynomial gives way to the next, here at 20. */
TZO_API TzoResultCode TZO_CALL tzoiLUT_Cubic_16u_C1R(const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep,
    TzoExtent roiSize, const Tzo32s* values, const Tzo32s* levels, int levelCount);
TZO_API TzoResultCode TZO_CALL tzoiLUT_Cubic_16u_C3R(const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep,
    TzoExtent roiSize, const Tzo32s* const values[], const Tzo32s* const levels[], const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiLUT_Cubic_16u_C4R(const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep,
    TzoExtent roiSize, const Tzo32s* const values[], const Tzo32s* const levels[], const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiLUT_Cubic_16u_AC4R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, const Tzo32s* const values[], const Tzo32s* const levels[],
    const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiLUT_Cubic_16s_C1R(const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep,
    TzoExtent roiSize, const Tzo32s* values, const Tzo32s* levels, int levelCount);
TZO_API TzoResultCode TZO_CALL tzoiLUT_Cubic_16s_C3R(const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep,
    TzoExtent roiSize, const Tzo32s* const values[], const Tzo32s* const levels[], const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiLUT_Cubic_16s_C4R(const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep,
    TzoExtent roiSize, const Tzo32s* const values[], const Tzo32s* const levels[], const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiLUT_Cubic_16s_AC4R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, const Tzo32s* const values[], const Tzo32s* const levels[],
    const int levelCounts[]);
/* Overshoot is not clamped to the range of the values, as saturation applies to integer results.
   Code that expects results from 0 to 1 has to limit them itself. */
TZO_API TzoResultCode TZO_CALL tzoiLUT_Cubic_32f_C1R(const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep,
    TzoExtent roiSize, const Tzo32f* values, const Tzo32f* levels, int levelCount);
TZO_API TzoResultCode TZO_CALL tzoiLUT_Cubic_32f_C3R(const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep,
    TzoExtent roiSize, const Tzo32f* const values[], const Tzo32f* const levels[], const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiLUT_Cubic_32f_C4R(const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep,
    TzoExtent roiSize, const Tzo32f* const values[], const Tzo32f* const levels[], const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiLUT_Cubic_32f_AC4R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoExtent roiSize, const Tzo32f* const values[], const Tzo32f* const levels[],
    const int levelCounts[]);
/* Two or three levels are no error: the call succeeds with linear interpolation, and only fewer
   than two return StatusTooFewLevels. */
TZO_API TzoResultCode TZO_CALL tzoiLUT_Cubic_8u_C1IR(Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo32s* values, const Tzo32s* levels, int levelCount);
TZO_API TzoResultCode TZO_CALL tzoiLUT_Cubic_8u_C3IR(Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo32s* const values[], const Tzo32s* const levels[], const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiLUT_Cubic_8u_C4IR(Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo32s* const values[], const Tzo32s* const levels[], const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiLUT_Cubic_8u_AC4IR(Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo32s* const values[], const Tzo32s* const levels[], const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiLUT_Cubic_16u_C1IR(Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo32s* values, const Tzo32s* levels, int levelCount);
TZO_API TzoResultCode TZO_CALL tzoiLUT_Cubic_16u_C3IR(Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo32s* const values[], const Tzo32s* const levels[], const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiLUT_Cubic_16u_C4IR(Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo32s* const values[], const Tzo32s* const levels[], const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiLUT_Cubic_16u_AC4IR(Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo32s* const values[], const Tzo32s* const levels[], const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiLUT_Cubic_16s_C1IR(Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo32s* values, const Tzo32s* levels, int levelCount);
TZO_API TzoResultCode TZO_CALL tzoiLUT_Cubic_16s_C3IR(Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo32s* const values[], const Tzo32s* const levels[], const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiLUT_Cubic_16s_C4IR(Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo32s* const values[], const Tzo32s* const levels[], const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiLUT_Cubic_16s_AC4IR(Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo32s* const values[], const Tzo32s* const levels[], const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiLUT_Cubic_32f_C1IR(Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo32f* values, const Tzo32f* levels, int levelCount);
TZO_API TzoResultCode TZO_CALL tzoiLUT_Cubic_32f_C3IR(Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo32f* const values[], const Tzo32f* const levels[], const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiLUT_Cubic_32f_C4IR(Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo32f* const values[], const Tzo32f* const levels[], const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiLUT_Cubic_32f_AC4IR(Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo32f* const values[], const Tzo32f* const levels[], const int levelCounts[]);

/* ---- Palettes ----

   The lowest `bits` bits of a value choose an entry of its channel's palette, which has 2^bits entries.
   Nothing is allocated. */

/* tzoiLUTPalette: dst = palette[src]. For 24u, `palette` and the destination have three bytes for each
   entry and pixel: colours, for example. Forms with several channels take a palette for each.

   Returns StatusNullPointer; StatusBadSize; StatusNullPointer for an element of `palettes`;
   StatusOutOfRange unless `bits` is 1 to 8 for an 8u source, 1 to 16 for 16u; StatusBadStep for a step
   shorter than its row. */
TZO_API TzoResultCode TZO_CALL tzoiLUTPalette_8u_C1R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, const Tzo8u* palette, int bits);
/* Entry i takes the bytes 3 * i to 3 * i + 2, so source value 5 copies bytes 15 to 17. With 8 bits
   the palette has 768 bytes, and a destination row needs three bytes for each pixel, three times
   the source row. */
TZO_API TzoResultCode TZO_CALL tzoiLUTPalette_8u24u_C1R(const Tzo8u* src, int srcStep, Tzo8u* dst,
    int dstStep, TzoExtent roiSize, const Tzo8u* palette, int bits);
/* Higher bits of the source are ignored, not reported: with 4 bits, 0xAB chooses entry 11 of 16. A
   palette must have all 2^bits entries even if the image uses few, since any pixel may choose any
   of them. */
TZO_API TzoResultCode TZO_CALL tzoiLUTPalette_8u32u_C1R(const Tzo8u* src, int srcStep, Tzo32u* dst,
    int dstStep, TzoExtent roiSize, const Tzo32u* palette, int bits);
/* For samples of 12 bits a palette of 4,096 entries and `bits` = 12 are enough. Sample 0x1234
   would then choose entry 0x234, that is 564, so samples above 4095 wrap around to the start of
   the palette. */
TZO_API TzoResultCode TZO_CALL tzoiLUTPalette_16u_C1R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, const Tzo16u* palette, int bits);
TZO_API TzoResultCode TZO_CALL tzoiLUTPalette_16u8u_C1R(const Tzo16u* src, int srcStep, Tzo8u* dst,
    int dstStep, TzoExtent roiSize, const Tzo8u* palette, int bits);
/* At 16 bits the palette has 65,536 entries of three bytes, 196,608 bytes in all. */
TZO_API TzoResultCode TZO_CALL tzoiLUTPalette_16u24u_C1R(const Tzo16u* src, int srcStep, Tzo8u* dst,
    int dstStep, TzoExtent roiSize, const Tzo8u* palette, int bits);
TZO_API TzoResultCode TZO_CALL tzoiLUTPalette_16u32u_C1R(const Tzo16u* src, int srcStep, Tzo32u* dst,
    int dstStep, TzoExtent roiSize, const Tzo32u* palette, int bits);
/* All channels share one `bits`, so each palette needs the same number of entries. The size is
   checked before the elements of `palettes`, the other way round from the curves: a bad size is
   returned even if a palette is null. */
TZO_API TzoResultCode TZO_CALL tzoiLUTPalette_8u_C3R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, const Tzo8u* const palettes[], int bits);
TZO_API TzoResultCode TZO_CALL tzoiLUTPalette_8u_C4R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, const Tzo8u* const palettes[], int bits);
/* Only three palettes are taken, yet a row must be long enough for four channels, or the call
   returns StatusBadStep. */
TZO_API TzoResultCode TZO_CALL tzoiLUTPalette_8u_AC4R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, const Tzo8u* const palettes[], int bits);
TZO_API TzoResultCode TZO_CALL tzoiLUTPalette_16u_C3R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, const Tzo16u* const palettes[], int bits);
TZO_API TzoResultCode TZO_CALL tzoiLUTPalette_16u_C4R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, const Tzo16u* const palettes[], int bits);
TZO_API TzoResultCode TZO_CALL tzoiLUTPalette_16u_AC4R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, const Tzo16u* const palettes[], int bits);

/* tzoiLUTPalette and tzoiLUTPaletteSwap from three channels to four: first `alpha`, then the three results;
   or, for Swap, the results in reverse order, then `alpha`. Where `alpha` does not fit the type, -1 for
   example, the destination keeps its alpha values.

   Returns the statuses of tzoiLUTPalette. */
TZO_API TzoResultCode TZO_CALL tzoiLUTPalette_8u_C3A0C4R(const Tzo8u* src, int srcStep, int alpha, Tzo8u* dst,
    int dstStep, TzoExtent roiSize, const Tzo8u* const palettes[], int bits);
/* Whether `alpha` fits depends on the type: 256 is written here but leaves the destination's alpha
   alone in the 8u form, and 65536 does so here. It is not clamped, so a value too large does not
   become the maximum. */
TZO_API TzoResultCode TZO_CALL tzoiLUTPalette_16u_C3A0C4R(const Tzo16u* src, int srcStep, int alpha,
    Tzo16u* dst, int dstStep, TzoExtent roiSize, const Tzo16u* const palettes[], int bits);
/* Each palette still belongs to its source channel; only the results change places. If the
   palettes add 10, source (1, 2, 3) with `alpha` 255 gives (13, 12, 11, 255), where tzoiLUTPalette
   gives (255, 11, 12, 13). */
TZO_API TzoResultCode TZO_CALL tzoiLUTPaletteSwap_8u_C3A0C4R(const Tzo8u* src, int srcStep, int alpha,
    Tzo8u* dst, int dstStep, TzoExtent roiSize, const Tzo8u* const palettes[], int bits);
/* Source pixels have three channels and destination pixels four, so the same step seldom suits
   both, and each is checked against its own row. With `alpha` = -1 the destination's last channel
   must already hold what is wanted. */
TZO_API TzoResultCode TZO_CALL tzoiLUTPaletteSwap_16u_C3A0C4R(const Tzo16u* src, int srcStep, int alpha,
    Tzo16u* dst, int dstStep, TzoExtent roiSize, const Tzo16u* const palettes[], int bits);

#ifdef __cplusplus
}
#endif

#endif
