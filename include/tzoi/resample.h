/* Polyphase filters: resizing greyscale images in fixed point, and converting the sample rate of rows. For
   other types and methods see tzoi/resize.h. No function of this header allocates. */
#ifndef TZOI_RESAMPLE_H
#define TZOI_RESAMPLE_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* ---- Images ---- */

/* The plan is also the work memory of a call: it serves one call at a time. It may be copied.

       tzoiResizeFilterGetSize_8u_C1R(srcSize, dstSize, TzoResizeFilterLanczos, &bytes);
       tzoiResizeFilterInit_8u_C1R(plan, srcSize, dstSize, TzoResizeFilterLanczos);
       tzoiResizeFilter_8u_C1R(src, srcStep, srcSize, dst, dstStep, dstSize, plan); */
typedef struct TzoResizeFilterPlan TzoResizeFilterPlan;

/* The window of the sinc. */
typedef int32_t TzoResizeFilterType;
enum {
    TzoResizeFilterHann = 0,   /* a raised cosine */
    TzoResizeFilterLanczos = 1 /* the middle lobe of a wider sinc */
};

/* tzoiResizeFilterGetSize: the bytes of a plan.

   Returns StatusBadSize; StatusNotSupported for another `filter`; StatusNullPointer; StatusBadSize for bytes
   that do not fit an int. */
TZO_API TzoResultCode TZO_CALL tzoiResizeFilterGetSize_8u_C1R(
    TzoExtent srcSize, TzoExtent dstSize, TzoResizeFilterType filter, Tzo32s* pSize);

/* tzoiResizeFilterInit: builds a plan.

   Returns StatusNullPointer; StatusBadSize; StatusNotSupported for another `filter`; StatusBadSize for a plan
   whose bytes do not fit an int. */
TZO_API TzoResultCode TZO_CALL tzoiResizeFilterInit_8u_C1R(
    TzoResizeFilterPlan* pSpec, TzoExtent srcSize, TzoExtent dstSize, TzoResizeFilterType filter);

/* tzoiResizeFilter: resizes with the geometry of tzoi/resize.h and a windowed sinc of 3 lobes, which is
   stretched where the image shrinks. The vertical pass comes first, then the horizontal one; both round their
   results, halves upwards, and saturate. Reads nothing outside the source: edge pixels repeat.

   Weights are multiples of 1/512. In 34 common ratios of widths (1:2, 2:3 ... 9:16, and their inverses) the
   horizontal pass takes multiples of 1/256, for whole blocks of up to 16 pixels only. So, as an exception,
   results there depend on the width: the last columns, 14 at most, can differ slightly from the same pixels
   in a wider image.

   Returns StatusNullPointer; StatusBadStep for a step below 1 and StatusBadSize, of the source and then of
   the destination; StatusBadSpecId; StatusBadSize for sizes other than the plan's. */
TZO_API TzoResultCode TZO_CALL tzoiResizeFilter_8u_C1R(const Tzo8u* pSrc, Tzo32s srcStep, TzoExtent srcSize,
    Tzo8u* pDst, Tzo32s dstStep, TzoExtent dstSize, TzoResizeFilterPlan* pSpec);

/* ---- Rows of samples ---- */

/* Rows at `outRate` / `inRate` times their rate. On a common grid, source sample i lies at position i *
   outRate and output n at n * inRate, so that sample 0 and output 0 coincide.

       tzoiResampleRowGetSize_32f(3, 2, &planBytes, &bufferBytes);
       tzoiResampleRowInit_32f(plan, 0, 3, 2);
       tzoiResampleRow_32f_C1(src, srcStep, dst, dstStep, 0, 3 * samples, rows, plan, buffer); */
typedef struct TzoResampleRowPlan TzoResampleRowPlan;

/* tzoiResampleRowGetSize: the bytes of a plan, and of a call's `pBuffer`.

   Returns StatusNullPointer; StatusBadSize for a rate below 1, or bytes that do not fit an int. */
TZO_API TzoResultCode TZO_CALL tzoiResampleRowGetSize_32f(
    Tzo32s outRate, Tzo32s inRate, Tzo32s* pSpecSize, Tzo32s* pBufSize);

/* tzoiResampleRowInit: builds a plan.

   Returns StatusNullPointer; StatusBadSize for a rate below 1; StatusBadArgument unless `filter` is 0;
   StatusBadSize where the size query does. */
TZO_API TzoResultCode TZO_CALL tzoiResampleRowInit_32f(
    TzoResampleRowPlan* pSpec, Tzo32s filter, Tzo32s outRate, Tzo32s inRate);

/* tzoiResampleRowGetBorderWidth: the radius of the filter, in samples before and behind a row.

   Returns StatusNullPointer; StatusBadSpecId. */
TZO_API TzoResultCode TZO_CALL tzoiResampleRowGetBorderWidth_32f(
    const TzoResampleRowPlan* pSpec, Tzo32s* pBefore, Tzo32s* pAfter);

/* tzoiResampleRowReplicateBorder, tzoiResampleRow: the outputs at the positions from `start` to `start +
   length` - 1, for each of `rows` rows, by a Catmull-Rom cubic that is stretched where the rate falls. `pSrc`
   and `pDst` point at the first sample and the first output that lie there. Steps are in bytes.

   Despite its name, tzoiResampleRowReplicateBorder reads tzoiResampleRowGetBorderWidth samples in memory on
   both sides of each row: it computes a long row in pieces. tzoiResampleRow reads nothing outside, and
   repeats the first and the last sample.

   Returns StatusNullPointer; StatusBadSize for `length` or `rows` below 1; StatusOutOfRange for a negative
   `start`; StatusBadSpecId; of tzoiResampleRow, StatusBadSize if the positions hold an output but no
   sample. */
TZO_API TzoResultCode TZO_CALL tzoiResampleRowReplicateBorder_32f_C1R(const Tzo32f* pSrc, Tzo32s srcStep,
    Tzo32f* pDst, Tzo32s dstStep, Tzo32s start, Tzo32s length, Tzo32s rows, const TzoResampleRowPlan* pSpec,
    Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResampleRow_32f_C1(const Tzo32f* pSrc, Tzo32s srcStep, Tzo32f* pDst,
    Tzo32s dstStep, Tzo32s start, Tzo32s length, Tzo32s rows, const TzoResampleRowPlan* pSpec,
    Tzo8u* pBuffer);

#ifdef __cplusplus
}
#endif

#endif
