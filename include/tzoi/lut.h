/* Values replaced by others: along a curve, or through a palette. */
#ifndef TZOI_LUT_H
#define TZOI_LUT_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* ---- Curves ----

   `levels` rise; `values` tell what becomes of pixels from each level up to, but without, the next. Pixels below the first
   level, at or above the last, and NaN keep their value.

       tzoiLUT          the level's value, for all of them: n levels have n - 1 values
       tzoiLUT_Linear   a line from the level's value to the next
       tzoiLUT_Cubic    a cubic curve through the four levels around, or the four at the end, no two of them equal;
                        where a channel has fewer than four, all channels get lines

   Levels and values of integer images may lie beyond the range of the pixels: to replace 255 too, let the last level be
   256. Results are rounded to the nearest number, halves upward, and saturated. 32f results are worked out in double
   precision.

   16-bit forms allocate 128 KiB for each channel, unless the levels rise and the image has at most 4,096
   pixels; lines and cubics of 32f allocate a few bytes for each level. These may return StatusNoMemory.

   One-channel functions take the values, the levels and their number. Others take arrays of these with one for each
   channel, which may all differ; AC4 forms take three and leave the fourth channel alone. */
TZO_API TzoResultCode TZO_CALL tzoiLUT_8u_C1R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, const Tzo32s* values, const Tzo32s* levels, int levelCount);
TZO_API TzoResultCode TZO_CALL tzoiLUT_8u_C3R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, const Tzo32s* const values[], const Tzo32s* const levels[], const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiLUT_8u_C4R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, const Tzo32s* const values[], const Tzo32s* const levels[], const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiLUT_8u_AC4R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, const Tzo32s* const values[], const Tzo32s* const levels[], const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiLUT_16u_C1R(const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep,
    TzoExtent roiSize, const Tzo32s* values, const Tzo32s* levels, int levelCount);
TZO_API TzoResultCode TZO_CALL tzoiLUT_16u_C3R(const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep,
    TzoExtent roiSize, const Tzo32s* const values[], const Tzo32s* const levels[], const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiLUT_16u_C4R(const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep,
    TzoExtent roiSize, const Tzo32s* const values[], const Tzo32s* const levels[], const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiLUT_16u_AC4R(const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep,
    TzoExtent roiSize, const Tzo32s* const values[], const Tzo32s* const levels[], const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiLUT_16s_C1R(const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep,
    TzoExtent roiSize, const Tzo32s* values, const Tzo32s* levels, int levelCount);
TZO_API TzoResultCode TZO_CALL tzoiLUT_16s_C3R(const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep,
    TzoExtent roiSize, const Tzo32s* const values[], const Tzo32s* const levels[], const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiLUT_16s_C4R(const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep,
    TzoExtent roiSize, const Tzo32s* const values[], const Tzo32s* const levels[], const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiLUT_16s_AC4R(const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep,
    TzoExtent roiSize, const Tzo32s* const values[], const Tzo32s* const levels[], const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiLUT_32f_C1R(const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep,
    TzoExtent roiSize, const Tzo32f* values, const Tzo32f* levels, int levelCount);
TZO_API TzoResultCode TZO_CALL tzoiLUT_32f_C3R(const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep,
    TzoExtent roiSize, const Tzo32f* const values[], const Tzo32f* const levels[], const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiLUT_32f_C4R(const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep,
    TzoExtent roiSize, const Tzo32f* const values[], const Tzo32f* const levels[], const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiLUT_32f_AC4R(const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep,
    TzoExtent roiSize, const Tzo32f* const values[], const Tzo32f* const levels[], const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiLUT_8u_C1IR(Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo32s* values, const Tzo32s* levels, int levelCount);
TZO_API TzoResultCode TZO_CALL tzoiLUT_8u_C3IR(Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo32s* const values[], const Tzo32s* const levels[], const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiLUT_8u_C4IR(Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo32s* const values[], const Tzo32s* const levels[], const int levelCounts[]);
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
TZO_API TzoResultCode TZO_CALL tzoiLUT_32f_C1IR(Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo32f* values, const Tzo32f* levels, int levelCount);
TZO_API TzoResultCode TZO_CALL tzoiLUT_32f_C3IR(Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo32f* const values[], const Tzo32f* const levels[], const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiLUT_32f_C4IR(Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo32f* const values[], const Tzo32f* const levels[], const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiLUT_32f_AC4IR(Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo32f* const values[], const Tzo32f* const levels[], const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiLUT_Linear_8u_C1R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, const Tzo32s* values, const Tzo32s* levels, int levelCount);
TZO_API TzoResultCode TZO_CALL tzoiLUT_Linear_8u_C3R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, const Tzo32s* const values[], const Tzo32s* const levels[], const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiLUT_Linear_8u_C4R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, const Tzo32s* const values[], const Tzo32s* const levels[], const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiLUT_Linear_8u_AC4R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, const Tzo32s* const values[], const Tzo32s* const levels[], const int levelCounts[]);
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
TZO_API TzoResultCode TZO_CALL tzoiLUT_Linear_32f_C1R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoExtent roiSize, const Tzo32f* values, const Tzo32f* levels, int levelCount);
TZO_API TzoResultCode TZO_CALL tzoiLUT_Linear_32f_C3R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoExtent roiSize, const Tzo32f* const values[], const Tzo32f* const levels[],
    const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiLUT_Linear_32f_C4R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoExtent roiSize, const Tzo32f* const values[], const Tzo32f* const levels[],
    const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiLUT_Linear_32f_AC4R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoExtent roiSize, const Tzo32f* const values[], const Tzo32f* const levels[],
    const int levelCounts[]);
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
TZO_API TzoResultCode TZO_CALL tzoiLUT_Linear_32f_C1IR(Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo32f* values, const Tzo32f* levels, int levelCount);
TZO_API TzoResultCode TZO_CALL tzoiLUT_Linear_32f_C3IR(Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo32f* const values[], const Tzo32f* const levels[], const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiLUT_Linear_32f_C4IR(Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo32f* const values[], const Tzo32f* const levels[], const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiLUT_Linear_32f_AC4IR(Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo32f* const values[], const Tzo32f* const levels[], const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiLUT_Cubic_8u_C1R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, const Tzo32s* values, const Tzo32s* levels, int levelCount);
TZO_API TzoResultCode TZO_CALL tzoiLUT_Cubic_8u_C3R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, const Tzo32s* const values[], const Tzo32s* const levels[], const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiLUT_Cubic_8u_C4R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, const Tzo32s* const values[], const Tzo32s* const levels[], const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiLUT_Cubic_8u_AC4R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, const Tzo32s* const values[], const Tzo32s* const levels[], const int levelCounts[]);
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
TZO_API TzoResultCode TZO_CALL tzoiLUT_Cubic_32f_C1R(const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep,
    TzoExtent roiSize, const Tzo32f* values, const Tzo32f* levels, int levelCount);
TZO_API TzoResultCode TZO_CALL tzoiLUT_Cubic_32f_C3R(const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep,
    TzoExtent roiSize, const Tzo32f* const values[], const Tzo32f* const levels[], const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiLUT_Cubic_32f_C4R(const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep,
    TzoExtent roiSize, const Tzo32f* const values[], const Tzo32f* const levels[], const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiLUT_Cubic_32f_AC4R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoExtent roiSize, const Tzo32f* const values[], const Tzo32f* const levels[],
    const int levelCounts[]);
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

   The lowest `bits` bits of a value choose an entry of its channel's palette, which has 2 to the power of `bits` entries;
   8u images have up to 8 such bits, 16u images up to 16. */

/* One channel. For 24u, `palette` and the destination have three bytes for each entry and pixel: colours, for example. */
TZO_API TzoResultCode TZO_CALL tzoiLUTPalette_8u_C1R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, const Tzo8u* palette, int bits);
TZO_API TzoResultCode TZO_CALL tzoiLUTPalette_8u24u_C1R(const Tzo8u* src, int srcStep, Tzo8u* dst,
    int dstStep, TzoExtent roiSize, const Tzo8u* palette, int bits);
TZO_API TzoResultCode TZO_CALL tzoiLUTPalette_8u32u_C1R(const Tzo8u* src, int srcStep, Tzo32u* dst,
    int dstStep, TzoExtent roiSize, const Tzo32u* palette, int bits);
TZO_API TzoResultCode TZO_CALL tzoiLUTPalette_16u_C1R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, const Tzo16u* palette, int bits);
TZO_API TzoResultCode TZO_CALL tzoiLUTPalette_16u8u_C1R(const Tzo16u* src, int srcStep, Tzo8u* dst,
    int dstStep, TzoExtent roiSize, const Tzo8u* palette, int bits);
TZO_API TzoResultCode TZO_CALL tzoiLUTPalette_16u24u_C1R(const Tzo16u* src, int srcStep, Tzo8u* dst,
    int dstStep, TzoExtent roiSize, const Tzo8u* palette, int bits);
TZO_API TzoResultCode TZO_CALL tzoiLUTPalette_16u32u_C1R(const Tzo16u* src, int srcStep, Tzo32u* dst,
    int dstStep, TzoExtent roiSize, const Tzo32u* palette, int bits);
TZO_API TzoResultCode TZO_CALL tzoiLUTPalette_8u_C3R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, const Tzo8u* const palettes[], int bits);
TZO_API TzoResultCode TZO_CALL tzoiLUTPalette_8u_C4R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, const Tzo8u* const palettes[], int bits);
TZO_API TzoResultCode TZO_CALL tzoiLUTPalette_8u_AC4R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, const Tzo8u* const palettes[], int bits);
TZO_API TzoResultCode TZO_CALL tzoiLUTPalette_16u_C3R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, const Tzo16u* const palettes[], int bits);
TZO_API TzoResultCode TZO_CALL tzoiLUTPalette_16u_C4R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, const Tzo16u* const palettes[], int bits);
TZO_API TzoResultCode TZO_CALL tzoiLUTPalette_16u_AC4R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, const Tzo16u* const palettes[], int bits);

/* Three channels become four: the alpha value and the three results, or, for Swap, the results in reverse and the alpha
   value. Where `alpha` does not fit the type, -1 for example, the destination keeps the alpha values that it has. */
TZO_API TzoResultCode TZO_CALL tzoiLUTPalette_8u_C3A0C4R(const Tzo8u* src, int srcStep, int alpha, Tzo8u* dst,
    int dstStep, TzoExtent roiSize, const Tzo8u* const palettes[], int bits);
TZO_API TzoResultCode TZO_CALL tzoiLUTPalette_16u_C3A0C4R(const Tzo16u* src, int srcStep, int alpha,
    Tzo16u* dst, int dstStep, TzoExtent roiSize, const Tzo16u* const palettes[], int bits);
TZO_API TzoResultCode TZO_CALL tzoiLUTPaletteSwap_8u_C3A0C4R(const Tzo8u* src, int srcStep, int alpha,
    Tzo8u* dst, int dstStep, TzoExtent roiSize, const Tzo8u* const palettes[], int bits);
TZO_API TzoResultCode TZO_CALL tzoiLUTPaletteSwap_16u_C3A0C4R(const Tzo16u* src, int srcStep, int alpha,
    Tzo16u* dst, int dstStep, TzoExtent roiSize, const Tzo16u* const palettes[], int bits);

#ifdef __cplusplus
}
#endif

#endif
