/* Histograms: how many values lie between levels.

   n levels bound n - 1 bins. Bin k counts the values from level k up to, but without, level k + 1; values
   outside all levels, and NaN, count nowhere. Levels may lie beyond the range of the pixels: with 0, 128
   and 256, the last bin holds 255. A call overwrites all counts.

   One-channel forms take a histogram, its levels and their number. Others take arrays of these with one
   for each channel, which may all differ; AC4 forms take three and ignore the fourth channel. No function
   here reads beyond the region.

   To count a single range of 8u or 32f, use tzoiCountInRange in stats.h; to equalise, scale the cumulative
   histogram to the range of the pixels, and pass it to tzoiLUTPalette in lut.h. */
#ifndef TZOI_HISTOGRAM_H
#define TZOI_HISTOGRAM_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* ---- Without a plan ----

   16-bit regions of more than 8,192 pixels allocate 256 KiB; nothing else allocates. */

/* tzoiHistogramRange: with the caller's levels. A bin whose upper level does not exceed its lower one
   stays empty; where levels fall, a value may count in several bins.

   Returns StatusNullPointer; StatusBadSize; StatusBadStep for a step below 1; StatusTooFewHistLevels for
   fewer than 2; StatusNoMemory. Forms with several channels check each channel's arrays and its number of
   levels before the size. */
TZO_API TzoResultCode TZO_CALL tzoiHistogramRange_8u_C1R(const Tzo8u* src, int srcStep, TzoExtent roiSize,
    Tzo32s* histogram, const Tzo32s* levels, int levelCount);
TZO_API TzoResultCode TZO_CALL tzoiHistogramRange_8u_C3R(const Tzo8u* src, int srcStep, TzoExtent roiSize,
    Tzo32s* const histograms[], const Tzo32s* const levels[], const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiHistogramRange_8u_C4R(const Tzo8u* src, int srcStep, TzoExtent roiSize,
    Tzo32s* const histograms[], const Tzo32s* const levels[], const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiHistogramRange_8u_AC4R(const Tzo8u* src, int srcStep, TzoExtent roiSize,
    Tzo32s* const histograms[], const Tzo32s* const levels[], const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiHistogramRange_16u_C1R(const Tzo16u* src, int srcStep, TzoExtent roiSize,
    Tzo32s* histogram, const Tzo32s* levels, int levelCount);
TZO_API TzoResultCode TZO_CALL tzoiHistogramRange_16u_C3R(const Tzo16u* src, int srcStep, TzoExtent roiSize,
    Tzo32s* const histograms[], const Tzo32s* const levels[], const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiHistogramRange_16u_C4R(const Tzo16u* src, int srcStep, TzoExtent roiSize,
    Tzo32s* const histograms[], const Tzo32s* const levels[], const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiHistogramRange_16u_AC4R(const Tzo16u* src, int srcStep, TzoExtent roiSize,
    Tzo32s* const histograms[], const Tzo32s* const levels[], const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiHistogramRange_16s_C1R(const Tzo16s* src, int srcStep, TzoExtent roiSize,
    Tzo32s* histogram, const Tzo32s* levels, int levelCount);
TZO_API TzoResultCode TZO_CALL tzoiHistogramRange_16s_C3R(const Tzo16s* src, int srcStep, TzoExtent roiSize,
    Tzo32s* const histograms[], const Tzo32s* const levels[], const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiHistogramRange_16s_C4R(const Tzo16s* src, int srcStep, TzoExtent roiSize,
    Tzo32s* const histograms[], const Tzo32s* const levels[], const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiHistogramRange_16s_AC4R(const Tzo16s* src, int srcStep, TzoExtent roiSize,
    Tzo32s* const histograms[], const Tzo32s* const levels[], const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiHistogramRange_32f_C1R(const Tzo32f* src, int srcStep, TzoExtent roiSize,
    Tzo32s* histogram, const Tzo32f* levels, int levelCount);
TZO_API TzoResultCode TZO_CALL tzoiHistogramRange_32f_C3R(const Tzo32f* src, int srcStep, TzoExtent roiSize,
    Tzo32s* const histograms[], const Tzo32f* const levels[], const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiHistogramRange_32f_C4R(const Tzo32f* src, int srcStep, TzoExtent roiSize,
    Tzo32s* const histograms[], const Tzo32f* const levels[], const int levelCounts[]);
TZO_API TzoResultCode TZO_CALL tzoiHistogramRange_32f_AC4R(const Tzo32f* src, int srcStep, TzoExtent roiSize,
    Tzo32s* const histograms[], const Tzo32f* const levels[], const int levelCounts[]);

/* tzoiHistogramEven: with evenly spaced levels from `lower` to `upper`, which the call writes to `levels`.
   Where the spacing is no integer, the first bins are one wider than the others.

   Returns the statuses of tzoiHistogramRange. */
TZO_API TzoResultCode TZO_CALL tzoiHistogramEven_8u_C1R(const Tzo8u* src, int srcStep, TzoExtent roiSize,
    Tzo32s* histogram, Tzo32s* levels, int levelCount, Tzo32s lower, Tzo32s upper);
TZO_API TzoResultCode TZO_CALL tzoiHistogramEven_8u_C3R(const Tzo8u* src, int srcStep, TzoExtent roiSize,
    Tzo32s* const histograms[], Tzo32s* const levels[], const int levelCounts[], const Tzo32s lower[],
    const Tzo32s upper[]);
TZO_API TzoResultCode TZO_CALL tzoiHistogramEven_8u_C4R(const Tzo8u* src, int srcStep, TzoExtent roiSize,
    Tzo32s* const histograms[], Tzo32s* const levels[], const int levelCounts[], const Tzo32s lower[],
    const Tzo32s upper[]);
TZO_API TzoResultCode TZO_CALL tzoiHistogramEven_8u_AC4R(const Tzo8u* src, int srcStep, TzoExtent roiSize,
    Tzo32s* const histograms[], Tzo32s* const levels[], const int levelCounts[], const Tzo32s lower[],
    const Tzo32s upper[]);
TZO_API TzoResultCode TZO_CALL tzoiHistogramEven_16u_C1R(const Tzo16u* src, int srcStep, TzoExtent roiSize,
    Tzo32s* histogram, Tzo32s* levels, int levelCount, Tzo32s lower, Tzo32s upper);
TZO_API TzoResultCode TZO_CALL tzoiHistogramEven_16u_C3R(const Tzo16u* src, int srcStep, TzoExtent roiSize,
    Tzo32s* const histograms[], Tzo32s* const levels[], const int levelCounts[], const Tzo32s lower[],
    const Tzo32s upper[]);
TZO_API TzoResultCode TZO_CALL tzoiHistogramEven_16u_C4R(const Tzo16u* src, int srcStep, TzoExtent roiSize,
    Tzo32s* const histograms[], Tzo32s* const levels[], const int levelCounts[], const Tzo32s lower[],
    const Tzo32s upper[]);
TZO_API TzoResultCode TZO_CALL tzoiHistogramEven_16u_AC4R(const Tzo16u* src, int srcStep, TzoExtent roiSize,
    Tzo32s* const histograms[], Tzo32s* const levels[], const int levelCounts[], const Tzo32s lower[],
    const Tzo32s upper[]);
TZO_API TzoResultCode TZO_CALL tzoiHistogramEven_16s_C1R(const Tzo16s* src, int srcStep, TzoExtent roiSize,
    Tzo32s* histogram, Tzo32s* levels, int levelCount, Tzo32s lower, Tzo32s upper);
TZO_API TzoResultCode TZO_CALL tzoiHistogramEven_16s_C3R(const Tzo16s* src, int srcStep, TzoExtent roiSize,
    Tzo32s* const histograms[], Tzo32s* const levels[], const int levelCounts[], const Tzo32s lower[],
    const Tzo32s upper[]);
TZO_API TzoResultCode TZO_CALL tzoiHistogramEven_16s_C4R(const Tzo16s* src, int srcStep, TzoExtent roiSize,
    Tzo32s* const histograms[], Tzo32s* const levels[], const int levelCounts[], const Tzo32s lower[],
    const Tzo32s upper[]);
TZO_API TzoResultCode TZO_CALL tzoiHistogramEven_16s_AC4R(const Tzo16s* src, int srcStep, TzoExtent roiSize,
    Tzo32s* const histograms[], Tzo32s* const levels[], const int levelCounts[], const Tzo32s lower[],
    const Tzo32s upper[]);

/* ---- With a plan ----

   The plan holds the levels of one, three or four channels of one pixel type: 8u, 16u, 16s or 32f. It is
   built once, in the caller's memory, and may be copied and read by many threads at a time. Nothing is
   allocated.

       tzoiHistogramGetBufferSize(TzoPixel8u, roiSize, levelCounts, 1, 0, &planBytes, &bufferBytes);
       tzoiHistogramUniformInit(TzoPixel8u, lower, upper, levelCounts, 1, plan);
       tzoiHistogram_8u_C1R(src, srcStep, roiSize, histogram, plan, buffer); */
typedef struct TzoHistogramPlan TzoHistogramPlan;

/* tzoiHistogramGetBufferSize: the bytes of the plan and of the work buffer. `uniform` has no effect.

   Returns StatusNullPointer; StatusBadSize; StatusBadChannelCount; StatusTooFewHistLevels; StatusBadSize
   where the plan's bytes do not fit an int; StatusBadDataType. */
TZO_API TzoResultCode TZO_CALL tzoiHistogramGetBufferSize(TzoPixelType type, TzoExtent roiSize,
    const int levelCounts[], int channels, int uniform, int* planSize, int* bufferSize);

/* tzoiHistogramInit: a plan with the caller's levels. For integer pixels they are truncated toward zero.

   Returns StatusBadDataType; StatusNullPointer; StatusBadChannelCount; StatusBadSize for too large a plan;
   then for each channel StatusNullPointer, StatusTooFewHistLevels, and StatusBadRange unless its levels
   rise strictly. */
TZO_API TzoResultCode TZO_CALL tzoiHistogramInit(TzoPixelType type, const Tzo32f* const levels[],
    const int levelCounts[], int channels, TzoHistogramPlan* plan);

/* tzoiHistogramUniformInit: a plan with evenly spaced levels from `lower` to `upper`, both included, and
   truncated likewise.

   Returns StatusBadDataType; StatusNullPointer; StatusBadChannelCount; for each channel
   StatusTooFewHistLevels, and StatusBadRange where lower >= upper; StatusBadSize for too large a plan;
   WarningSizeExceedsSpec where integer levels lie closer than 1, so that some bins will stay empty. */
TZO_API TzoResultCode TZO_CALL tzoiHistogramUniformInit(TzoPixelType type, const Tzo32f lower[],
    const Tzo32f upper[], const int levelCounts[], int channels, TzoHistogramPlan* plan);

/* tzoiHistogramGetLevels: writes the levels of a plan to an array for each channel.

   Returns StatusNullPointer; StatusBadArgument for memory that holds no plan. */
TZO_API TzoResultCode TZO_CALL tzoiHistogramGetLevels(const TzoHistogramPlan* plan, Tzo32f* const levels[]);

/* tzoiHistogram: counts with the levels of a plan. Calls that run at the same time need a work buffer
   each; for 32f it may be null.

   Returns StatusNullPointer; StatusBadSize; StatusBadStep for a step shorter than the row;
   StatusBadArgument unless the plan is one for this type and number of channels. */
TZO_API TzoResultCode TZO_CALL tzoiHistogram_8u_C1R(const Tzo8u* src, int srcStep, TzoExtent roiSize,
    Tzo32s* histogram, const TzoHistogramPlan* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiHistogram_8u_C3R(const Tzo8u* src, int srcStep, TzoExtent roiSize,
    Tzo32s* const histograms[], const TzoHistogramPlan* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiHistogram_8u_C4R(const Tzo8u* src, int srcStep, TzoExtent roiSize,
    Tzo32s* const histograms[], const TzoHistogramPlan* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiHistogram_16u_C1R(const Tzo16u* src, int srcStep, TzoExtent roiSize,
    Tzo32s* histogram, const TzoHistogramPlan* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiHistogram_16u_C3R(const Tzo16u* src, int srcStep, TzoExtent roiSize,
    Tzo32s* const histograms[], const TzoHistogramPlan* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiHistogram_16u_C4R(const Tzo16u* src, int srcStep, TzoExtent roiSize,
    Tzo32s* const histograms[], const TzoHistogramPlan* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiHistogram_16s_C1R(const Tzo16s* src, int srcStep, TzoExtent roiSize,
    Tzo32s* histogram, const TzoHistogramPlan* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiHistogram_16s_C3R(const Tzo16s* src, int srcStep, TzoExtent roiSize,
    Tzo32s* const histograms[], const TzoHistogramPlan* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiHistogram_16s_C4R(const Tzo16s* src, int srcStep, TzoExtent roiSize,
    Tzo32s* const histograms[], const TzoHistogramPlan* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiHistogram_32f_C1R(const Tzo32f* src, int srcStep, TzoExtent roiSize,
    Tzo32s* histogram, const TzoHistogramPlan* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiHistogram_32f_C3R(const Tzo32f* src, int srcStep, TzoExtent roiSize,
    Tzo32s* const histograms[], const TzoHistogramPlan* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiHistogram_32f_C4R(const Tzo32f* src, int srcStep, TzoExtent roiSize,
    Tzo32s* const histograms[], const TzoHistogramPlan* plan, Tzo8u* buffer);

#ifdef __cplusplus
}
#endif

#endif
