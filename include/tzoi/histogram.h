/* How many values lie between levels. */
#ifndef TZOI_HISTOGRAM_H
#define TZOI_HISTOGRAM_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* n levels bound n - 1 bins. Bin k counts the values from level k up to, but without, level k + 1; values outside all
   levels, and NaN, count nowhere. Levels may lie beyond the range of the pixels: the last bin of

       0, 128, 256

   holds 255. A call overwrites all counts. Without a plan, 16-bit images of more than 8,192 pixels allocate
   256 KiB, and may return StatusNoMemory; with a plan nothing is allocated.

   One-channel functions take a histogram, its levels and their number. Others take arrays of these with one for each
   channel, which may all differ; AC4 forms take three and never look at the fourth channel. */

/* With levels of your own. A bin whose upper level does not exceed its lower one stays empty; where levels fall, a value
   may count in several bins. */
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

/* With levels at even distances from `lower` to `upper`, which the call writes to `levels`. Where the distance is no
   whole number, the first bins are one wider than the others. */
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

   The plan holds the levels of one, three or four channels of one pixel type. It is built once, in the caller's memory,
   and may be copied and read by many threads at a time; each call needs a work buffer of its own. 32f needs none: it
   may be null.

       tzoiHistogramGetBufferSize(TzoPixel8u, roiSize, levelCounts, 1, 0, &planBytes, &bufferBytes);
       tzoiHistogramUniformInit(TzoPixel8u, lower, upper, levelCounts, 1, plan);
       tzoiHistogram_8u_C1R(src, srcStep, roiSize, histogram, plan, buffer); */
typedef struct TzoHistogramPlan TzoHistogramPlan;

/* `uniform` has no effect. Levels whose plan would not fit an int are StatusBadSize, for the Init functions
   too. */
TZO_API TzoResultCode TZO_CALL tzoiHistogramGetBufferSize(TzoPixelType type, TzoExtent roiSize,
    const int levelCounts[], int channels, int uniform, int* planSize, int* bufferSize);

/* Levels must rise. For integer pixels they are cut to whole numbers, toward zero. */
TZO_API TzoResultCode TZO_CALL tzoiHistogramInit(TzoPixelType type, const Tzo32f* const levels[],
    const int levelCounts[], int channels, TzoHistogramPlan* plan);

/* Levels at even distances from `lower` to `upper`, both among them. WarningSizeExceedsSpec says that integer levels lie
   closer than 1: some bins will stay empty. */
TZO_API TzoResultCode TZO_CALL tzoiHistogramUniformInit(TzoPixelType type, const Tzo32f lower[],
    const Tzo32f upper[], const int levelCounts[], int channels, TzoHistogramPlan* plan);

/* Writes the levels that a plan holds to an array for each channel. */
TZO_API TzoResultCode TZO_CALL tzoiHistogramGetLevels(const TzoHistogramPlan* plan, Tzo32f* const levels[]);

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
