/* Linear filters with the caller's kernel: every result is a weighted sum of the source values around it.

   ALL FILTERS HERE BUT tzoiFilterBorder READ OUTSIDE THE REGION, and cannot tell whether those pixels exist.
   To filter a whole picture, call tzoiFilterBorder, or first give the picture a margin with
   tzoiCopyReplicateBorder (copy.h), as examples/blur.c does.

   The kernel is stored row by row and applied in reverse, as in a convolution. The weight in column
   `anchor.x` and row `anchor.y` multiplies the source pixel at the position of the result:

       dst(x, y) = sum of kernel[v][u] * src(x + anchor.x - u, y + anchor.y - v)

   So the margin that a kernel of w x h reads is w - 1 - anchor.x pixels to the left of the region and
   anchor.x to the right, h - 1 - anchor.y rows above and anchor.y below. An anchor outside the kernel shifts
   the window away from the result.

   For all families: each channel is filtered by itself, and AC4 forms leave the destination's fourth channel
   as it was. Source and destination must not overlap. A step is "too short" if `srcStep` does not hold a row
   of the region with its margins, or `dstStep` a row of the region.

   See also fixedfilter.h (Gauss, Sobel and other ready-made kernels), box.h (means of any size), median.h,
   and conv.h (convolution of two images, quicker for large kernels). */
#ifndef TZOI_FILTER_H
#define TZOI_FILTER_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* ---- Floating-point weights ---- */

/* tzoiFilter_32f, tzoiFilter_64f, tzoiFilter32f: a kernel of any size, for floating-point images and
   (tzoiFilter32f) for integer images.

   Sums have the type of the weights; those of 32s images are 64f. 8- and 16-bit results are rounded in the
   thread's current mode, half to even unless it was changed; 32s results are rounded half away from zero.
   All saturate; NaN gives the largest value, and 0 for 16u. The 64f form ignores `buffer`, which may be null.

   Reads the kernel's margin outside the region (see the top). Does not allocate.

   Returns StatusNullPointer; StatusBadSize for the region or the kernel; StatusBadStep for a step that is too
   short. */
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
TZO_API TzoResultCode TZO_CALL tzoiFilter_64f_C1R(const Tzo64f* src, int srcStep, Tzo64f* dst, int dstStep,
    TzoExtent roiSize, const Tzo64f* kernel, TzoExtent kernelSize, TzoCoord anchor, Tzo8u* buffer);

/* tzoiFilterGetBufSize_64f_C1R: the size of that buffer, which is always 0.

   Returns StatusNullPointer; StatusBadSize for the kernel or the width. */
TZO_API TzoResultCode TZO_CALL tzoiFilterGetBufSize_64f_C1R(
    TzoExtent kernelSize, int roiWidth, int* pBufferSize);

/* tzoiFilterRow_32f, _64f, tzoiFilterRow32f and tzoiFilterColumn_32f, _64f, tzoiFilterColumn32f: kernels of
   one row or one column, `kernelSize` weights long; the two passes of a separable filter. Sums and rounding
   are those of tzoiFilter32f. Where the 3 x 3 weights of tzoiFilterGauss (fixedfilter.h) serve, that is some
   3 times as fast.

   Reads kernelSize - 1 - anchor pixels to the left of the region (or above it) and `anchor` to the right (or
   below). Does not allocate.

   Returns StatusNullPointer; StatusBadSize for the region or the kernel; StatusBadStep for a step that is too
   short. C3 and C4 column filters return StatusBadSize for a width below 1 before all else. */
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

/* ---- Integer weights and a divisor ---- */

/* tzoiFilter, tzoiFilterRow and tzoiFilterColumn for 8u, 16s and 16u: every sum is divided by `divisor`,
   rounded half to even and saturated. How it is divided shows where the quotient is close to a tie:
     - 8u images, and tzoiFilter_16s_C1R: sums are exact. A power of two divides them exactly; for any other
       divisor they become 32f numbers and are multiplied by its 32f reciprocal, so that 75 / 30 gives 3. For
       16s, this quotient too is exact if the kernel has fewer than three columns, a weight outside -32767 to
       32766, or weights whose magnitudes add up to more than 65534.
     - All others: each weight becomes a 32f number and is multiplied by the 32f reciprocal of the divisor.
       The rest is what tzoiFilter32f, tzoiFilterRow32f and tzoiFilterColumn32f do.
   For quotients that are always exact, see tzoiFilter_Round16s and tzoiFilter_Round32s.

   Reads the kernel's margin outside the region (see the top). Only the second group allocates, for kernels of
   more than 256 weights.

   Returns, in the first group, StatusNullPointer; StatusBadSize for the region or the kernel;
   StatusKernelDivisorZero; StatusBadStep for a step that is too short. In the second, StatusNullPointer and
   StatusBadSize for the kernel; StatusKernelDivisorZero; StatusNoMemory; StatusNullPointer for the images;
   StatusBadSize for the region; StatusBadStep. C3 and C4 column filters return StatusBadSize for a width
   below 1 before all else. */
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

/* ---- With a rounding mode ---- */

/* tzoiFilter_Round16s, tzoiFilter_Round32s: integer images and weights. The exact sum is divided by
   `divisor`, and the exact quotient is rounded once, as `rounding` says, and saturated. `buffer` has the size
   that the matching tzoiFilterRoundGetBufSize gives; its contents do not matter.

   Reads the kernel's margin outside the region (see the top). Does not allocate.

   Returns StatusNullPointer; StatusBadSize for the region or the kernel; StatusKernelDivisorZero;
   StatusBadStep for a step that is too short; StatusBadRoundMode; StatusNullPointer for `buffer`. */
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

/* tzoiFilter_Round32f: the same with weights of 32f, and no divisor. Sums are 32f numbers, but 64f for
   kernels of one or two columns (16s, 16u and 8u C1, which rounds the finished sum to 32f), and for weights
   whose magnitudes add up to more than 32767 (16s) or 65535 (16u). Products and sums round to nearest in
   every rounding mode of the processor; `rounding` applies to the finished sum. NaN gives 0; but the largest
   value of 8u and 16s with TzoRoundHalfAway, and in their AC4 forms.

   Reads the kernel's margin outside the region (see the top). Does not allocate.

   Returns StatusNullPointer; StatusBadSize for the region or the kernel; StatusBadStep for a step that is too
   short; StatusBadRoundMode; StatusNullPointer for `buffer`. */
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

/* tzoiFilterRoundGetBufSize16s, 32s, 32f: the bytes of `buffer`, for a kernel and the width of a region.

   Returns StatusNullPointer; StatusBadSize for the kernel or the width, or a size beyond an int. */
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

/* ---- Sliding-window sums ---- */

/* tzoiSumWindowRow, tzoiSumWindowColumn: the sum of `maskSize` consecutive values of a row or a column. The
   window is not reversed: `anchor`, from 0 to maskSize - 1, is the index in it of the pixel that gets the
   sum. Sums are exact and become 32f numbers at the end. The time does not grow with the mask, except in
   row sums of three and four channels, where it grows with the mask's logarithm.

   Reads `anchor` pixels to the left of the region (or above it) and maskSize - 1 - anchor to the right (or
   below). Allocates work memory.

   Returns StatusNullPointer; StatusBadMaskSize below 1; StatusBadAnchor; StatusNoMemory. Steps are not
   checked. An empty region gives StatusBadSize in the 16u row forms (after the pointers) and the 16s and 16u
   C3 column forms (before all else). The other forms write nothing and return StatusOk, but column forms
   StatusNoMemory for a width below 1. */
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

/* ---- Decimation ---- */

/* tzoiDecimateFilterRow, tzoiDecimateFilterColumn: shrink rows or columns to a fraction, with a polyphase
   low-pass filter of seven to ten taps. `roiSize` is that of the source. Each complete group of pixels gives
   some results: with TzoDecimateTwoThirds, three give two. The pixels that remain give none. Results of
   TzoDecimateThreeFifths are taken a sixth of a pixel left of (or above) their centres. For other factors,
   see resize.h.

   Reads up to four pixels to the left and right of the region, or rows above and below. Does not allocate.

   Returns StatusNullPointer; StatusBadStep for a step below 1; StatusBadSize; StatusBadFraction. */
TZO_API TzoResultCode TZO_CALL tzoiDecimateFilterRow_8u_C1R(
    const Tzo8u* src, int srcStep, TzoExtent roiSize, Tzo8u* dst, int dstStep, TzoDecimateFraction fraction);
TZO_API TzoResultCode TZO_CALL tzoiDecimateFilterColumn_8u_C1R(
    const Tzo8u* src, int srcStep, TzoExtent roiSize, Tzo8u* dst, int dstStep, TzoDecimateFraction fraction);

/* ---- With a border and a plan: for whole pictures ---- */

/*     tzoiFilterBorderGetSize(kernelSize, roiSize, TzoPixel8u, TzoPixel16s, 3, &planSize, &bufferSize);
       tzoiFilterBorderInit_16s(kernel, kernelSize, 16, TzoPixel8u, 3, TzoRoundHalfEven, plan);
       tzoiFilterBorder_8u_C3R(src, srcStep, dst, dstStep, roiSize, TzoBorderReplicate, black, plan, buffer);

   A plan serves any number of calls at a time, images of any size, and may be copied. A buffer serves one
   call at a time, with a region up to the size that it was made for. Both are the caller's memory, at any
   address; none of these functions allocates. */
typedef struct TzoFilterBorderPlan TzoFilterBorderPlan;

/* tzoiFilterBorderGetSize: the bytes of the plan and of the buffer. `dataType` is that of the image (8u, 16u,
   16s or 32f), `kernelType` that of the weights (16s or 32f).

   Returns StatusBadSize for the kernel or the region; StatusBadDataType; StatusBadChannel for `channels`
   outside 1 to 4; StatusNullPointer; StatusBadSize for a size beyond an int. */
TZO_API TzoResultCode TZO_CALL tzoiFilterBorderGetSize(TzoExtent kernelSize, TzoExtent roiSize,
    TzoPixelType dataType, TzoPixelType kernelType, int channels, int* planSize, int* bufferSize);

/* tzoiFilterBorderInit_16s: a plan of integer weights. The exact sum is divided by `divisor`, rounded once as
   `rounding` says, and saturated. Such a plan serves images of `dataType` only. For 16u, and for 16s with
   three or four channels, the weights become 32f numbers, each divided by `divisor`, and the plan is one of
   tzoiFilterBorderInit_32f.

   Returns StatusNullPointer; StatusBadSize; StatusBadDataType for other types than 8u, 16u and 16s;
   StatusBadChannel; StatusBadRoundMode; StatusKernelDivisorZero; StatusBadSize for a plan beyond an int. */
TZO_API TzoResultCode TZO_CALL tzoiFilterBorderInit_16s(const Tzo16s* kernel, TzoExtent kernelSize,
    int divisor, TzoPixelType dataType, int channels, TzoRounding rounding, TzoFilterBorderPlan* plan);

/* tzoiFilterBorderInit_32f: a plan of 32f weights. Sums are 32f, rounded as `rounding` says for integer
   images. Such a plan serves all types.

   Returns StatusNullPointer; StatusBadSize; StatusBadDataType; StatusBadChannel; StatusBadRoundMode;
   StatusBadSize for a plan beyond an int. */
TZO_API TzoResultCode TZO_CALL tzoiFilterBorderInit_32f(const Tzo32f* kernel, TzoExtent kernelSize,
    TzoPixelType dataType, int channels, TzoRounding rounding, TzoFilterBorderPlan* plan);

/* tzoiFilterBorder: filters with the plan's kernel of w x h. The weights are applied in reverse, as above,
   and the anchor is the middle one; of an even number, the one before the middle:

       dst(x, y) = sum of kernel[v][u] * src(x + (w - 1) / 2 - u, y + (h - 1) / 2 - v)

   Pixels outside the region come from `border`: TzoBorderConstant (`borderValue`, one value for each
   channel), TzoBorderReplicate or TzoBorderInMemory. Memory outside the region is read only with the last, or
   on the sides that have an InMemory flag: w / 2 pixels to the left, (w - 1) / 2 to the right, h / 2 rows
   above and (h - 1) / 2 below. Does not allocate.

   Returns StatusNullPointer, for `borderValue` too, whatever the border; StatusBadSize; StatusBadStep for
   `srcStep` below 1 or `dstStep` below a row; StatusBadBorder; StatusBadSpecId for a plan that is not
   initialised or is for another type. */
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
