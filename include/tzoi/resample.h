/* Resizing greyscale images with long filters in whole numbers, and rows of samples at another rate. */
#ifndef TZOI_RESAMPLE_H
#define TZOI_RESAMPLE_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* ---- Images ---- */

/* Destination pixels take the source points that tzoi/resize.h tells, and weigh the source pixels up to 3 lobes of a
   windowed sinc away; where the image shrinks, the filter widens with it. The vertical pass comes first, then the
   horizontal one; both round their results, halves upwards, and saturate. Beyond the edges the nearest pixels repeat.

   Weights are multiples of 1/512. In 34 common ratios of widths (1:2, 2:3 ... 9:16, and their inverses) the horizontal
   pass takes multiples of 1/256, for whole blocks of up to 16 pixels only. So there the last columns, 14 at most, can
   differ slightly from the same pixels in a wider image.

       tzoiResizeFilterGetSize_8u_C1R(srcSize, dstSize, TzoResizeFilterLanczos, &bytes);
       tzoiResizeFilterInit_8u_C1R(plan, srcSize, dstSize, TzoResizeFilterLanczos);
       tzoiResizeFilter_8u_C1R(src, srcStep, srcSize, dst, dstStep, dstSize, plan);

   The plan is also the work memory of a call: it serves one call at a time. It may be copied. Nothing
   is allocated. Sizes whose plan does not fit an int are refused with StatusBadSize, by the query and by Init. */
typedef struct TzoResizeFilterPlan TzoResizeFilterPlan;

/* The window of the sinc. */
typedef int32_t TzoResizeFilterType;
enum {
    TzoResizeFilterHann = 0,   /* a raised cosine */
    TzoResizeFilterLanczos = 1 /* the middle lobe of a wider sinc */
};

TZO_API TzoResultCode TZO_CALL tzoiResizeFilterGetSize_8u_C1R(
    TzoExtent srcSize, TzoExtent dstSize, TzoResizeFilterType filter, Tzo32s* pSize);
TZO_API TzoResultCode TZO_CALL tzoiResizeFilterInit_8u_C1R(
    TzoResizeFilterPlan* pSpec, TzoExtent srcSize, TzoExtent dstSize, TzoResizeFilterType filter);

/* The sizes are those of the plan, the steps positive. */
TZO_API TzoResultCode TZO_CALL tzoiResizeFilter_8u_C1R(const Tzo8u* pSrc, Tzo32s srcStep, TzoExtent srcSize,
    Tzo8u* pDst, Tzo32s dstStep, TzoExtent dstSize, TzoResizeFilterPlan* pSpec);

/* ---- Rows of samples ---- */

/* Rows at `outRate` / `inRate` times their rate, by the cubic through neighbours (Catmull-Rom), widened where the rate
   falls. Source sample i lies at position i * outRate, output n at n * inRate, so that sample 0 and output 0 lie on each
   other.

   A call computes the outputs that lie at the positions from `start` to `start + length` - 1, for each of `rows` rows of
   such samples. `pSrc` and `pDst` point at the first sample and the first output that lie there. So a long row can be
   computed in pieces. Steps are distances in bytes.

       tzoiResampleRowGetSize_32f(3, 2, &planBytes, &bufferBytes);
       tzoiResampleRowInit_32f(plan, 0, 3, 2);
       tzoiResampleRow_32f_C1(src, srcStep, dst, dstStep, 0, 3 * samples, rows, plan, buffer); */
typedef struct TzoResampleRowPlan TzoResampleRowPlan;

/* The bytes of a plan and of a call's work memory; nothing else is allocated. Rates for which they do not fit an int are
   refused with StatusBadSize, here and by Init. */
TZO_API TzoResultCode TZO_CALL tzoiResampleRowGetSize_32f(
    Tzo32s outRate, Tzo32s inRate, Tzo32s* pSpecSize, Tzo32s* pBufSize);

/* `filter` is 0. */
TZO_API TzoResultCode TZO_CALL tzoiResampleRowInit_32f(
    TzoResampleRowPlan* pSpec, Tzo32s filter, Tzo32s outRate, Tzo32s inRate);

/* How many samples the filter reaches before and behind a row. */
TZO_API TzoResultCode TZO_CALL tzoiResampleRowGetBorderWidth_32f(
    const TzoResampleRowPlan* pSpec, Tzo32s* pBefore, Tzo32s* pAfter);

/* Reads them in memory, on both sides of each source row: the way to compute pieces. */
TZO_API TzoResultCode TZO_CALL tzoiResampleRowReplicateBorder_32f_C1R(const Tzo32f* pSrc, Tzo32s srcStep,
    Tzo32f* pDst, Tzo32s dstStep, Tzo32s start, Tzo32s length, Tzo32s rows, const TzoResampleRowPlan* pSpec,
    Tzo8u* pBuffer);

/* Repeats the first and the last sample of each row instead. */
TZO_API TzoResultCode TZO_CALL tzoiResampleRow_32f_C1(const Tzo32f* pSrc, Tzo32s srcStep, Tzo32f* pDst,
    Tzo32s dstStep, Tzo32s start, Tzo32s length, Tzo32s rows, const TzoResampleRowPlan* pSpec,
    Tzo8u* pBuffer);

#ifdef __cplusplus
}
#endif

#endif
