/* Linear filters: every value of the result is a weighted sum of the source values around it. Each channel is
   filtered by itself, and AC4 forms leave the destination's fourth channel as it was.

   The weights are applied in reverse, as a convolution does, and the anchor places them: the weight in column
   `anchor.x` and row `anchor.y` belongs to the source pixel in the result's own place. An anchor outside the
   kernel moves the source away from the result.

       dst(x, y) = sum of kernel[v][u] * src(x + anchor.x - u, y + anchor.y - v)

   Only tzoiFilterBorder makes up a border. For all others the caller's memory holds the pixels around the region
   that the kernel reaches, and `srcStep` is at least as long as a row with them. Source and destination must not
   overlap. Nothing is allocated, except where it is said below. */
#ifndef TZOI_FILTER_H
#define TZOI_FILTER_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* ---- Weights of 32f and 64f ---- */

/* Sums have the type of the weights, those of 32s images 64f. 8- and 16-bit results are rounded in the thread's
   current mode, to even from halfway unless it was changed; 32s results go away from zero from halfway. All
   saturate; NaN gives the largest value, and 0 for 16u. */

/* The same for 64f. `buffer` is not used and may be null; its size is always 0. */
TZO_API TzoResultCode TZO_CALL tzoiFilter_64f_C1R(const Tzo64f* src, int srcStep, Tzo64f* dst, int dstStep,
    TzoExtent roiSize, const Tzo64f* kernel, TzoExtent kernelSize, TzoCoord anchor, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterGetBufSize_64f_C1R(
    TzoExtent kernelSize, int roiWidth, int* pBufferSize);

TZO_API TzoResultCode TZO_CALL tzoiFilter_32f_C1R(const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep,
    TzoExtent roiSize, const Tzo32f* kernel, TzoExtent kernelSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilter_32f_C3R(const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep,
    TzoExtent roiSize, const Tzo32f* kernel, TzoExtent kernelSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilter_32f_C4R(const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep,
    TzoExtent roiSize, const Tzo32f* kernel, TzoExtent kernelSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilter_32f_AC4R(const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep,
    TzoExtent roiSize, const Tzo32f* kernel, TzoExtent kernelSize, TzoCoord anchor);

TZO_API TzoResultCode TZO_CALL tzoiFilter32f_8u_C1R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, const Tzo32f* kernel, TzoExtent kernelSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilter32f_8u_C3R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, const Tzo32f* kernel, TzoExtent kernelSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilter32f_8u_C4R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, const Tzo32f* kernel, TzoExtent kernelSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilter32f_8u_AC4R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, const Tzo32f* kernel, TzoExtent kernelSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilter32f_8u16s_C1R(const Tzo8u* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, const Tzo32f* kernel, TzoExtent kernelSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilter32f_8u16s_C3R(const Tzo8u* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, const Tzo32f* kernel, TzoExtent kernelSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilter32f_8u16s_C4R(const Tzo8u* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, const Tzo32f* kernel, TzoExtent kernelSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilter32f_8s_C1R(const Tzo8s* src, int srcStep, Tzo8s* dst, int dstStep,
    TzoExtent roiSize, const Tzo32f* kernel, TzoExtent kernelSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilter32f_8s_C3R(const Tzo8s* src, int srcStep, Tzo8s* dst, int dstStep,
    TzoExtent roiSize, const Tzo32f* kernel, TzoExtent kernelSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilter32f_8s_C4R(const Tzo8s* src, int srcStep, Tzo8s* dst, int dstStep,
    TzoExtent roiSize, const Tzo32f* kernel, TzoExtent kernelSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilter32f_8s16s_C1R(const Tzo8s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, const Tzo32f* kernel, TzoExtent kernelSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilter32f_8s16s_C3R(const Tzo8s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, const Tzo32f* kernel, TzoExtent kernelSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilter32f_8s16s_C4R(const Tzo8s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, const Tzo32f* kernel, TzoExtent kernelSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilter32f_16u_C1R(const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep,
    TzoExtent roiSize, const Tzo32f* kernel, TzoExtent kernelSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilter32f_16u_C3R(const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep,
    TzoExtent roiSize, const Tzo32f* kernel, TzoExtent kernelSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilter32f_16u_C4R(const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep,
    TzoExtent roiSize, const Tzo32f* kernel, TzoExtent kernelSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilter32f_16u_AC4R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, const Tzo32f* kernel, TzoExtent kernelSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilter32f_16s_C1R(const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep,
    TzoExtent roiSize, const Tzo32f* kernel, TzoExtent kernelSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilter32f_16s_C3R(const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep,
    TzoExtent roiSize, const Tzo32f* kernel, TzoExtent kernelSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilter32f_16s_C4R(const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep,
    TzoExtent roiSize, const Tzo32f* kernel, TzoExtent kernelSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilter32f_16s_AC4R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, const Tzo32f* kernel, TzoExtent kernelSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilter32f_32s_C1R(const Tzo32s* src, int srcStep, Tzo32s* dst, int dstStep,
    TzoExtent roiSize, const Tzo32f* kernel, TzoExtent kernelSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilter32f_32s_C3R(const Tzo32s* src, int srcStep, Tzo32s* dst, int dstStep,
    TzoExtent roiSize, const Tzo32f* kernel, TzoExtent kernelSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilter32f_32s_C4R(const Tzo32s* src, int srcStep, Tzo32s* dst, int dstStep,
    TzoExtent roiSize, const Tzo32f* kernel, TzoExtent kernelSize, TzoCoord anchor);

/* Kernels of one row or one column, `kernelSize` weights long. */

TZO_API TzoResultCode TZO_CALL tzoiFilterColumn_32f_C1R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoExtent roiSize, const Tzo32f* kernel, int kernelSize, int anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterColumn_32f_C3R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoExtent roiSize, const Tzo32f* kernel, int kernelSize, int anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterColumn_32f_C4R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoExtent roiSize, const Tzo32f* kernel, int kernelSize, int anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterColumn_32f_AC4R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoExtent roiSize, const Tzo32f* kernel, int kernelSize, int anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterColumn_64f_C1R(const Tzo64f* src, int srcStep, Tzo64f* dst,
    int dstStep, TzoExtent roiSize, const Tzo64f* kernel, int kernelSize, int anchor);

TZO_API TzoResultCode TZO_CALL tzoiFilterColumn32f_8u_C1R(const Tzo8u* src, int srcStep, Tzo8u* dst,
    int dstStep, TzoExtent roiSize, const Tzo32f* kernel, int kernelSize, int anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterColumn32f_8u_C3R(const Tzo8u* src, int srcStep, Tzo8u* dst,
    int dstStep, TzoExtent roiSize, const Tzo32f* kernel, int kernelSize, int anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterColumn32f_8u_C4R(const Tzo8u* src, int srcStep, Tzo8u* dst,
    int dstStep, TzoExtent roiSize, const Tzo32f* kernel, int kernelSize, int anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterColumn32f_8u_AC4R(const Tzo8u* src, int srcStep, Tzo8u* dst,
    int dstStep, TzoExtent roiSize, const Tzo32f* kernel, int kernelSize, int anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterColumn32f_16u_C1R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, const Tzo32f* kernel, int kernelSize, int anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterColumn32f_16u_C3R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, const Tzo32f* kernel, int kernelSize, int anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterColumn32f_16u_C4R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, const Tzo32f* kernel, int kernelSize, int anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterColumn32f_16u_AC4R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, const Tzo32f* kernel, int kernelSize, int anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterColumn32f_16s_C1R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, const Tzo32f* kernel, int kernelSize, int anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterColumn32f_16s_C3R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, const Tzo32f* kernel, int kernelSize, int anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterColumn32f_16s_C4R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, const Tzo32f* kernel, int kernelSize, int anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterColumn32f_16s_AC4R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, const Tzo32f* kernel, int kernelSize, int anchor);

TZO_API TzoResultCode TZO_CALL tzoiFilterRow_32f_C1R(const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep,
    TzoExtent roiSize, const Tzo32f* kernel, int kernelSize, int anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterRow_32f_C3R(const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep,
    TzoExtent roiSize, const Tzo32f* kernel, int kernelSize, int anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterRow_32f_C4R(const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep,
    TzoExtent roiSize, const Tzo32f* kernel, int kernelSize, int anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterRow_32f_AC4R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoExtent roiSize, const Tzo32f* kernel, int kernelSize, int anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterRow_64f_C1R(const Tzo64f* src, int srcStep, Tzo64f* dst, int dstStep,
    TzoExtent roiSize, const Tzo64f* kernel, int kernelSize, int anchor);

TZO_API TzoResultCode TZO_CALL tzoiFilterRow32f_8u_C1R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, const Tzo32f* kernel, int kernelSize, int anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterRow32f_8u_C3R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, const Tzo32f* kernel, int kernelSize, int anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterRow32f_8u_C4R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, const Tzo32f* kernel, int kernelSize, int anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterRow32f_8u_AC4R(const Tzo8u* src, int srcStep, Tzo8u* dst,
    int dstStep, TzoExtent roiSize, const Tzo32f* kernel, int kernelSize, int anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterRow32f_16u_C1R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, const Tzo32f* kernel, int kernelSize, int anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterRow32f_16u_C3R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, const Tzo32f* kernel, int kernelSize, int anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterRow32f_16u_C4R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, const Tzo32f* kernel, int kernelSize, int anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterRow32f_16u_AC4R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, const Tzo32f* kernel, int kernelSize, int anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterRow32f_16s_C1R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, const Tzo32f* kernel, int kernelSize, int anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterRow32f_16s_C3R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, const Tzo32f* kernel, int kernelSize, int anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterRow32f_16s_C4R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, const Tzo32f* kernel, int kernelSize, int anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterRow32f_16s_AC4R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, const Tzo32f* kernel, int kernelSize, int anchor);

/* ---- Integer weights and a divisor ---- */

/* Every sum is divided by `divisor`, which is not 0, rounded to the nearest integer, to even from halfway, and
   saturated. How it is divided shows where the quotient lies beside a half:
     - 8u images, and tzoiFilter_16s_C1R: sums are exact. A power of two divides them exactly; for any other divisor
       they become 32f numbers and are multiplied by its 32f reciprocal, so that 75 / 30 gives 3. For 16s, this quotient
       too is exact if the kernel has less than three columns, a weight outside -32767 to 32766, or weights whose
       magnitudes add up to more than 65534.
     - All others: each weight becomes a 32f number and is multiplied by the 32f reciprocal of the divisor. The rest is
       what tzoiFilter32f, tzoiFilterRow32f and tzoiFilterColumn32f do. For more than 256 such weights memory is
       allocated: the call can fail with StatusNoMemory. */
TZO_API TzoResultCode TZO_CALL tzoiFilterColumn_8u_C1R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, const Tzo32s* kernel, int kernelSize, int anchor, int divisor);
TZO_API TzoResultCode TZO_CALL tzoiFilterColumn_8u_C3R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, const Tzo32s* kernel, int kernelSize, int anchor, int divisor);
TZO_API TzoResultCode TZO_CALL tzoiFilterColumn_8u_C4R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, const Tzo32s* kernel, int kernelSize, int anchor, int divisor);
TZO_API TzoResultCode TZO_CALL tzoiFilterColumn_8u_AC4R(const Tzo8u* src, int srcStep, Tzo8u* dst,
    int dstStep, TzoExtent roiSize, const Tzo32s* kernel, int kernelSize, int anchor, int divisor);
TZO_API TzoResultCode TZO_CALL tzoiFilterColumn_16s_C1R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, const Tzo32s* kernel, int kernelSize, int anchor, int divisor);
TZO_API TzoResultCode TZO_CALL tzoiFilterColumn_16s_C3R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, const Tzo32s* kernel, int kernelSize, int anchor, int divisor);
TZO_API TzoResultCode TZO_CALL tzoiFilterColumn_16s_C4R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, const Tzo32s* kernel, int kernelSize, int anchor, int divisor);
TZO_API TzoResultCode TZO_CALL tzoiFilterColumn_16s_AC4R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, const Tzo32s* kernel, int kernelSize, int anchor, int divisor);
TZO_API TzoResultCode TZO_CALL tzoiFilterColumn_16u_C1R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, const Tzo32s* kernel, int kernelSize, int anchor, int divisor);
TZO_API TzoResultCode TZO_CALL tzoiFilterColumn_16u_C3R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, const Tzo32s* kernel, int kernelSize, int anchor, int divisor);
TZO_API TzoResultCode TZO_CALL tzoiFilterColumn_16u_C4R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, const Tzo32s* kernel, int kernelSize, int anchor, int divisor);
TZO_API TzoResultCode TZO_CALL tzoiFilterColumn_16u_AC4R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, const Tzo32s* kernel, int kernelSize, int anchor, int divisor);
TZO_API TzoResultCode TZO_CALL tzoiFilter_8u_C1R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, const Tzo32s* kernel, TzoExtent kernelSize, TzoCoord anchor, int divisor);
TZO_API TzoResultCode TZO_CALL tzoiFilter_8u_C3R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, const Tzo32s* kernel, TzoExtent kernelSize, TzoCoord anchor, int divisor);
TZO_API TzoResultCode TZO_CALL tzoiFilter_8u_C4R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, const Tzo32s* kernel, TzoExtent kernelSize, TzoCoord anchor, int divisor);
TZO_API TzoResultCode TZO_CALL tzoiFilter_8u_AC4R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, const Tzo32s* kernel, TzoExtent kernelSize, TzoCoord anchor, int divisor);
TZO_API TzoResultCode TZO_CALL tzoiFilter_16s_C1R(const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep,
    TzoExtent roiSize, const Tzo32s* kernel, TzoExtent kernelSize, TzoCoord anchor, int divisor);
TZO_API TzoResultCode TZO_CALL tzoiFilter_16s_C3R(const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep,
    TzoExtent roiSize, const Tzo32s* kernel, TzoExtent kernelSize, TzoCoord anchor, int divisor);
TZO_API TzoResultCode TZO_CALL tzoiFilter_16s_C4R(const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep,
    TzoExtent roiSize, const Tzo32s* kernel, TzoExtent kernelSize, TzoCoord anchor, int divisor);
TZO_API TzoResultCode TZO_CALL tzoiFilter_16s_AC4R(const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep,
    TzoExtent roiSize, const Tzo32s* kernel, TzoExtent kernelSize, TzoCoord anchor, int divisor);
TZO_API TzoResultCode TZO_CALL tzoiFilter_16u_C1R(const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep,
    TzoExtent roiSize, const Tzo32s* kernel, TzoExtent kernelSize, TzoCoord anchor, int divisor);
TZO_API TzoResultCode TZO_CALL tzoiFilter_16u_C3R(const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep,
    TzoExtent roiSize, const Tzo32s* kernel, TzoExtent kernelSize, TzoCoord anchor, int divisor);
TZO_API TzoResultCode TZO_CALL tzoiFilter_16u_C4R(const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep,
    TzoExtent roiSize, const Tzo32s* kernel, TzoExtent kernelSize, TzoCoord anchor, int divisor);
TZO_API TzoResultCode TZO_CALL tzoiFilter_16u_AC4R(const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep,
    TzoExtent roiSize, const Tzo32s* kernel, TzoExtent kernelSize, TzoCoord anchor, int divisor);
TZO_API TzoResultCode TZO_CALL tzoiFilterRow_8u_C1R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, const Tzo32s* kernel, int kernelSize, int anchor, int divisor);
TZO_API TzoResultCode TZO_CALL tzoiFilterRow_8u_C3R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, const Tzo32s* kernel, int kernelSize, int anchor, int divisor);
TZO_API TzoResultCode TZO_CALL tzoiFilterRow_8u_C4R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, const Tzo32s* kernel, int kernelSize, int anchor, int divisor);
TZO_API TzoResultCode TZO_CALL tzoiFilterRow_8u_AC4R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, const Tzo32s* kernel, int kernelSize, int anchor, int divisor);
TZO_API TzoResultCode TZO_CALL tzoiFilterRow_16s_C1R(const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep,
    TzoExtent roiSize, const Tzo32s* kernel, int kernelSize, int anchor, int divisor);
TZO_API TzoResultCode TZO_CALL tzoiFilterRow_16s_C3R(const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep,
    TzoExtent roiSize, const Tzo32s* kernel, int kernelSize, int anchor, int divisor);
TZO_API TzoResultCode TZO_CALL tzoiFilterRow_16s_C4R(const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep,
    TzoExtent roiSize, const Tzo32s* kernel, int kernelSize, int anchor, int divisor);
TZO_API TzoResultCode TZO_CALL tzoiFilterRow_16s_AC4R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, const Tzo32s* kernel, int kernelSize, int anchor, int divisor);
TZO_API TzoResultCode TZO_CALL tzoiFilterRow_16u_C1R(const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep,
    TzoExtent roiSize, const Tzo32s* kernel, int kernelSize, int anchor, int divisor);
TZO_API TzoResultCode TZO_CALL tzoiFilterRow_16u_C3R(const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep,
    TzoExtent roiSize, const Tzo32s* kernel, int kernelSize, int anchor, int divisor);
TZO_API TzoResultCode TZO_CALL tzoiFilterRow_16u_C4R(const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep,
    TzoExtent roiSize, const Tzo32s* kernel, int kernelSize, int anchor, int divisor);
TZO_API TzoResultCode TZO_CALL tzoiFilterRow_16u_AC4R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, const Tzo32s* kernel, int kernelSize, int anchor, int divisor);

/* ---- Rounding as the caller says ---- */

/* Integer images with integer weights: the exact sum is divided by `divisor`, which is not 0, and the exact quotient
   rounded once. All saturate.

   Weights of 32f need no divisor. Their sums are 32f numbers, but 64f for kernels of one or two columns (16s, 16u and
   8u C1, which rounds the finished sum to 32f), and for weights whose magnitudes add up to more than 32767 (16s) or
   65535 (16u). NaN gives 0; but the largest value of 8u and 16s with TzoRoundHalfAway, and in their AC4 forms.

   `buffer` must not be null and has the size that the matching tzoiFilterRoundGetBufSize function gives for the
   kernel and the width of the region; its contents do not matter. */
TZO_API TzoResultCode TZO_CALL tzoiFilter_Round16s_8u_C1R(const Tzo8u* src, int srcStep, Tzo8u* dst,
    int dstStep, TzoExtent roiSize, const Tzo16s* kernel, TzoExtent kernelSize, TzoCoord anchor, int divisor,
    TzoRounding rounding, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilter_Round16s_8u_C3R(const Tzo8u* src, int srcStep, Tzo8u* dst,
    int dstStep, TzoExtent roiSize, const Tzo16s* kernel, TzoExtent kernelSize, TzoCoord anchor, int divisor,
    TzoRounding rounding, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilter_Round16s_8u_C4R(const Tzo8u* src, int srcStep, Tzo8u* dst,
    int dstStep, TzoExtent roiSize, const Tzo16s* kernel, TzoExtent kernelSize, TzoCoord anchor, int divisor,
    TzoRounding rounding, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilter_Round16s_8u_AC4R(const Tzo8u* src, int srcStep, Tzo8u* dst,
    int dstStep, TzoExtent roiSize, const Tzo16s* kernel, TzoExtent kernelSize, TzoCoord anchor, int divisor,
    TzoRounding rounding, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilter_Round32s_16s_C1R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, const Tzo32s* kernel, TzoExtent kernelSize, TzoCoord anchor, int divisor,
    TzoRounding rounding, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilter_Round32s_16s_C3R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, const Tzo32s* kernel, TzoExtent kernelSize, TzoCoord anchor, int divisor,
    TzoRounding rounding, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilter_Round32s_16s_C4R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, const Tzo32s* kernel, TzoExtent kernelSize, TzoCoord anchor, int divisor,
    TzoRounding rounding, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilter_Round32s_16s_AC4R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, const Tzo32s* kernel, TzoExtent kernelSize, TzoCoord anchor, int divisor,
    TzoRounding rounding, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilter_Round32s_16u_C1R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, const Tzo32s* kernel, TzoExtent kernelSize, TzoCoord anchor, int divisor,
    TzoRounding rounding, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilter_Round32s_16u_C3R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, const Tzo32s* kernel, TzoExtent kernelSize, TzoCoord anchor, int divisor,
    TzoRounding rounding, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilter_Round32s_16u_C4R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, const Tzo32s* kernel, TzoExtent kernelSize, TzoCoord anchor, int divisor,
    TzoRounding rounding, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilter_Round32s_16u_AC4R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, const Tzo32s* kernel, TzoExtent kernelSize, TzoCoord anchor, int divisor,
    TzoRounding rounding, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilter_Round32f_8u_C1R(const Tzo8u* src, int srcStep, Tzo8u* dst,
    int dstStep, TzoExtent roiSize, const Tzo32f* kernel, TzoExtent kernelSize, TzoCoord anchor,
    TzoRounding rounding, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilter_Round32f_8u_C3R(const Tzo8u* src, int srcStep, Tzo8u* dst,
    int dstStep, TzoExtent roiSize, const Tzo32f* kernel, TzoExtent kernelSize, TzoCoord anchor,
    TzoRounding rounding, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilter_Round32f_8u_C4R(const Tzo8u* src, int srcStep, Tzo8u* dst,
    int dstStep, TzoExtent roiSize, const Tzo32f* kernel, TzoExtent kernelSize, TzoCoord anchor,
    TzoRounding rounding, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilter_Round32f_8u_AC4R(const Tzo8u* src, int srcStep, Tzo8u* dst,
    int dstStep, TzoExtent roiSize, const Tzo32f* kernel, TzoExtent kernelSize, TzoCoord anchor,
    TzoRounding rounding, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilter_Round32f_16s_C1R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, const Tzo32f* kernel, TzoExtent kernelSize, TzoCoord anchor,
    TzoRounding rounding, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilter_Round32f_16s_C3R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, const Tzo32f* kernel, TzoExtent kernelSize, TzoCoord anchor,
    TzoRounding rounding, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilter_Round32f_16s_C4R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, const Tzo32f* kernel, TzoExtent kernelSize, TzoCoord anchor,
    TzoRounding rounding, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilter_Round32f_16s_AC4R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, const Tzo32f* kernel, TzoExtent kernelSize, TzoCoord anchor,
    TzoRounding rounding, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilter_Round32f_16u_C1R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, const Tzo32f* kernel, TzoExtent kernelSize, TzoCoord anchor,
    TzoRounding rounding, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilter_Round32f_16u_C3R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, const Tzo32f* kernel, TzoExtent kernelSize, TzoCoord anchor,
    TzoRounding rounding, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilter_Round32f_16u_C4R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, const Tzo32f* kernel, TzoExtent kernelSize, TzoCoord anchor,
    TzoRounding rounding, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilter_Round32f_16u_AC4R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, const Tzo32f* kernel, TzoExtent kernelSize, TzoCoord anchor,
    TzoRounding rounding, Tzo8u* buffer);

/* A size that an int does not hold is refused with StatusBadSize. */
TZO_API TzoResultCode TZO_CALL tzoiFilterRoundGetBufSize16s_8u_C1R(
    TzoExtent kernelSize, int roiWidth, int* pBufferSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterRoundGetBufSize16s_8u_C3R(
    TzoExtent kernelSize, int roiWidth, int* pBufferSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterRoundGetBufSize16s_8u_C4R(
    TzoExtent kernelSize, int roiWidth, int* pBufferSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterRoundGetBufSize16s_8u_AC4R(
    TzoExtent kernelSize, int roiWidth, int* pBufferSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterRoundGetBufSize32s_16s_C1R(
    TzoExtent kernelSize, int roiWidth, int* pBufferSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterRoundGetBufSize32s_16s_C3R(
    TzoExtent kernelSize, int roiWidth, int* pBufferSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterRoundGetBufSize32s_16s_C4R(
    TzoExtent kernelSize, int roiWidth, int* pBufferSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterRoundGetBufSize32s_16s_AC4R(
    TzoExtent kernelSize, int roiWidth, int* pBufferSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterRoundGetBufSize32s_16u_C1R(
    TzoExtent kernelSize, int roiWidth, int* pBufferSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterRoundGetBufSize32s_16u_C3R(
    TzoExtent kernelSize, int roiWidth, int* pBufferSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterRoundGetBufSize32s_16u_C4R(
    TzoExtent kernelSize, int roiWidth, int* pBufferSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterRoundGetBufSize32s_16u_AC4R(
    TzoExtent kernelSize, int roiWidth, int* pBufferSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterRoundGetBufSize32f_8u_C1R(
    TzoExtent kernelSize, int roiWidth, int* pBufferSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterRoundGetBufSize32f_8u_C3R(
    TzoExtent kernelSize, int roiWidth, int* pBufferSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterRoundGetBufSize32f_8u_C4R(
    TzoExtent kernelSize, int roiWidth, int* pBufferSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterRoundGetBufSize32f_8u_AC4R(
    TzoExtent kernelSize, int roiWidth, int* pBufferSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterRoundGetBufSize32f_16s_C1R(
    TzoExtent kernelSize, int roiWidth, int* pBufferSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterRoundGetBufSize32f_16s_C3R(
    TzoExtent kernelSize, int roiWidth, int* pBufferSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterRoundGetBufSize32f_16s_C4R(
    TzoExtent kernelSize, int roiWidth, int* pBufferSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterRoundGetBufSize32f_16s_AC4R(
    TzoExtent kernelSize, int roiWidth, int* pBufferSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterRoundGetBufSize32f_16u_C1R(
    TzoExtent kernelSize, int roiWidth, int* pBufferSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterRoundGetBufSize32f_16u_C3R(
    TzoExtent kernelSize, int roiWidth, int* pBufferSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterRoundGetBufSize32f_16u_C4R(
    TzoExtent kernelSize, int roiWidth, int* pBufferSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterRoundGetBufSize32f_16u_AC4R(
    TzoExtent kernelSize, int roiWidth, int* pBufferSize);

/* ---- Sums of windows ---- */

/* The sum of `maskSize` values that follow each other along a row or a column, of each channel by itself. The window is
   not reversed: `anchor`, from 0 to `maskSize` - 1, is the place in it of the pixel that gets the sum. Sums are exact
   and become 32f numbers at the end; the time does not grow with the mask. Work memory is allocated: the call can fail
   with StatusNoMemory. */
TZO_API TzoResultCode TZO_CALL tzoiSumWindowColumn_8u32f_C1R(
    const Tzo8u* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize, int maskSize, int anchor);
TZO_API TzoResultCode TZO_CALL tzoiSumWindowColumn_8u32f_C3R(
    const Tzo8u* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize, int maskSize, int anchor);
TZO_API TzoResultCode TZO_CALL tzoiSumWindowColumn_8u32f_C4R(
    const Tzo8u* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize, int maskSize, int anchor);
TZO_API TzoResultCode TZO_CALL tzoiSumWindowColumn_16s32f_C1R(
    const Tzo16s* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize, int maskSize, int anchor);
TZO_API TzoResultCode TZO_CALL tzoiSumWindowColumn_16s32f_C3R(
    const Tzo16s* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize, int maskSize, int anchor);
TZO_API TzoResultCode TZO_CALL tzoiSumWindowColumn_16s32f_C4R(
    const Tzo16s* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize, int maskSize, int anchor);
TZO_API TzoResultCode TZO_CALL tzoiSumWindowColumn_16u32f_C1R(
    const Tzo16u* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize, int maskSize, int anchor);
TZO_API TzoResultCode TZO_CALL tzoiSumWindowColumn_16u32f_C3R(
    const Tzo16u* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize, int maskSize, int anchor);
TZO_API TzoResultCode TZO_CALL tzoiSumWindowColumn_16u32f_C4R(
    const Tzo16u* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize, int maskSize, int anchor);
TZO_API TzoResultCode TZO_CALL tzoiSumWindowRow_8u32f_C1R(
    const Tzo8u* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize, int maskSize, int anchor);
TZO_API TzoResultCode TZO_CALL tzoiSumWindowRow_8u32f_C3R(
    const Tzo8u* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize, int maskSize, int anchor);
TZO_API TzoResultCode TZO_CALL tzoiSumWindowRow_8u32f_C4R(
    const Tzo8u* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize, int maskSize, int anchor);
TZO_API TzoResultCode TZO_CALL tzoiSumWindowRow_16s32f_C1R(
    const Tzo16s* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize, int maskSize, int anchor);
TZO_API TzoResultCode TZO_CALL tzoiSumWindowRow_16s32f_C3R(
    const Tzo16s* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize, int maskSize, int anchor);
TZO_API TzoResultCode TZO_CALL tzoiSumWindowRow_16s32f_C4R(
    const Tzo16s* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize, int maskSize, int anchor);
TZO_API TzoResultCode TZO_CALL tzoiSumWindowRow_16u32f_C1R(
    const Tzo16u* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize, int maskSize, int anchor);
TZO_API TzoResultCode TZO_CALL tzoiSumWindowRow_16u32f_C3R(
    const Tzo16u* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize, int maskSize, int anchor);
TZO_API TzoResultCode TZO_CALL tzoiSumWindowRow_16u32f_C4R(
    const Tzo16u* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize, int maskSize, int anchor);

/* ---- Fewer pixels ---- */

/* Shrink rows or columns to a fraction, with a low-pass filter of seven to ten pixels for each result. `roiSize` is
   that of the source. Each whole group of pixels gives some results: with TzoDecimateTwoThirds, three give two; the
   pixels that remain give none. Up to four pixels beside the groups are read. */
TZO_API TzoResultCode TZO_CALL tzoiDecimateFilterRow_8u_C1R(
    const Tzo8u* src, int srcStep, TzoExtent roiSize, Tzo8u* dst, int dstStep, TzoDecimateFraction fraction);
TZO_API TzoResultCode TZO_CALL tzoiDecimateFilterColumn_8u_C1R(
    const Tzo8u* src, int srcStep, TzoExtent roiSize, Tzo8u* dst, int dstStep, TzoDecimateFraction fraction);

/* ---- With a border and a plan ---- */

/* For images that end where the region does: pixels beyond come from `border`, a constant (`borderValue`, one value
   for each channel), the nearest edge pixel, or memory, for all sides or for those that are flagged.

       tzoiFilterBorderGetSize(kernelSize, roiSize, TzoPixel8u, TzoPixel16s, 3, &planSize, &bufferSize);
       tzoiFilterBorderInit_16s(kernel, kernelSize, 16, TzoPixel8u, 3, TzoRoundHalfEven, plan);
       tzoiFilterBorder_8u_C3R(src, srcStep, dst, dstStep, roiSize, TzoBorderReplicate, black, plan, buffer);

   The weights are applied in reverse, as above, and the one in the middle belongs to the result's own place; of an
   even number, the one before the middle:

       dst(x, y) = sum of kernel[v][u] * src(x + (w - 1) / 2 - u, y + (h - 1) / 2 - v), kernel of w x h

   A plan serves any number of calls at a time, images of any size, and may be copied. A buffer serves one call at a
   time, with a region up to the size that it was made for. Both may begin at any address. `borderValue` must not be
   null, though only constant borders read it. Sizes that do not fit an int are refused with StatusBadSize, by the
   query and, for the plan, by Init. */
typedef struct TzoFilterBorderPlan TzoFilterBorderPlan;

TZO_API TzoResultCode TZO_CALL tzoiFilterBorderGetSize(TzoExtent kernelSize, TzoExtent roiSize,
    TzoPixelType dataType, TzoPixelType kernelType, int channels, int* planSize, int* bufferSize);

/* Integer weights: the exact sum is divided by `divisor`, which is not 0, rounded once as `rounding` says, and
   saturated. Such a plan serves images of `dataType` only. For 16u, and for 16s with three or four channels, the weights
   become 32f numbers, each divided by `divisor`, and the plan is as below. */
TZO_API TzoResultCode TZO_CALL tzoiFilterBorderInit_16s(const Tzo16s* kernel, TzoExtent kernelSize,
    int divisor, TzoPixelType dataType, int channels, TzoRounding rounding, TzoFilterBorderPlan* plan);

/* Weights of 32f: sums are 32f, rounded as `rounding` says for integer images. Such a plan serves all types. */
TZO_API TzoResultCode TZO_CALL tzoiFilterBorderInit_32f(const Tzo32f* kernel, TzoExtent kernelSize,
    TzoPixelType dataType, int channels, TzoRounding rounding, TzoFilterBorderPlan* plan);

TZO_API TzoResultCode TZO_CALL tzoiFilterBorder_8u_C1R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, TzoBorderMode border, const Tzo8u* borderValue, const TzoFilterBorderPlan* plan,
    Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterBorder_8u_C3R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, TzoBorderMode border, const Tzo8u* borderValue, const TzoFilterBorderPlan* plan,
    Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterBorder_8u_C4R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, TzoBorderMode border, const Tzo8u* borderValue, const TzoFilterBorderPlan* plan,
    Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterBorder_16s_C1R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, TzoBorderMode border, const Tzo16s* borderValue,
    const TzoFilterBorderPlan* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterBorder_16s_C3R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, TzoBorderMode border, const Tzo16s* borderValue,
    const TzoFilterBorderPlan* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterBorder_16s_C4R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, TzoBorderMode border, const Tzo16s* borderValue,
    const TzoFilterBorderPlan* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterBorder_16u_C1R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, TzoBorderMode border, const Tzo16u* borderValue,
    const TzoFilterBorderPlan* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterBorder_16u_C3R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, TzoBorderMode border, const Tzo16u* borderValue,
    const TzoFilterBorderPlan* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterBorder_16u_C4R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, TzoBorderMode border, const Tzo16u* borderValue,
    const TzoFilterBorderPlan* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterBorder_32f_C1R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoExtent roiSize, TzoBorderMode border, const Tzo32f* borderValue,
    const TzoFilterBorderPlan* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterBorder_32f_C3R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoExtent roiSize, TzoBorderMode border, const Tzo32f* borderValue,
    const TzoFilterBorderPlan* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterBorder_32f_C4R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoExtent roiSize, TzoBorderMode border, const Tzo32f* borderValue,
    const TzoFilterBorderPlan* plan, Tzo8u* buffer);

#ifdef __cplusplus
}
#endif

#endif
