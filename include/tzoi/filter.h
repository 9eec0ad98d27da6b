/* Linear filters: every value of the result is a weighted sum of the source values around it. Each channel is
   filtered by itself, and AC4 forms leave the destination's fourth channel as it was.

   The weights are applied in reverse, as a convolution does, and the anchor places them: the weight in column
   `anchor.x` and row `anchor.y` belongs to the source pixel in the result's own place. An anchor outside the
   kernel moves the source away from the result.

       dst(x, y) = sum of kernel[v][u] * src(x + anchor.x - u, y + anchor.y - v)

   No border is made up: the caller's memory holds all pixels around the region that the kernel reaches, and
   `srcStep` is at least as long as a row with them. Source and destination must not overlap. */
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
#define TZO_FILTER(name, S, D, layout, K)                                                                    \
    TZO_API TzoResultCode TZO_CALL name(const S* src, int srcStep, D* dst, int dstStep, TzoExtent roiSize,   \
                                        const K* kernel, TzoExtent kernelSize, TzoCoord anchor);

/* The same for 64f. `buffer` is not used and may be null; its size is always 0. */
#define TZO_FILTER_64F(name)                                                                                 \
    TZO_API TzoResultCode TZO_CALL name(const Tzo64f* src, int srcStep, Tzo64f* dst, int dstStep,            \
                                        TzoExtent roiSize, const Tzo64f* kernel, TzoExtent kernelSize,       \
                                        TzoCoord anchor, Tzo8u* buffer);
#define TZO_FILTER_64F_SIZE(name)                                                                            \
    TZO_API TzoResultCode TZO_CALL name(TzoExtent kernelSize, int roiWidth, int* pBufferSize);

#include "tzoi/filter.inc"
#include "tzoi/filter32f.inc"

/* Kernels of one row or one column, `kernelSize` weights long. */
#define TZO_FILTER_ROW(name, T, layout, K)                                                                   \
    TZO_API TzoResultCode TZO_CALL name(const T* src, int srcStep, T* dst, int dstStep, TzoExtent roiSize,   \
                                        const K* kernel, int kernelSize, int anchor);
#define TZO_FILTER_COLUMN TZO_FILTER_ROW

#include "tzoi/filter_column.inc"
#include "tzoi/filter_column32f.inc"
#include "tzoi/filter_row.inc"
#include "tzoi/filter_row32f.inc"

#undef TZO_FILTER
#undef TZO_FILTER_64F
#undef TZO_FILTER_64F_SIZE
#undef TZO_FILTER_ROW
#undef TZO_FILTER_COLUMN

#ifdef __cplusplus
}
#endif

#endif
