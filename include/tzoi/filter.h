/* Linear filters: every value of the result is a weighted sum of the source values around it. Each channel is
   filtered by itself, and AC4 forms leave the destination's fourth channel as it was.

   The weights are applied in reverse, as a convolution does, and the anchor places them: the weight in column
   `anchor.x` and row `anchor.y` belongs to the source pixel in the result's own place. An anchor outside the
   kernel moves the source away from the result.

       dst(x, y) = sum of kernel[v][u] * src(x + anchor.x - u, y + anchor.y - v)

   Only tzoiFilterBorder makes up a border. For all others the caller's memory holds the pixels around the region
   that the kernel reaches, and `srcStep` is at least as long as a row with them. Source and destination must not
   overlap. */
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
   null, though only constant borders read it. */
typedef struct TzoFilterBorderPlan TzoFilterBorderPlan;

#define TZO_FILTER_BORDER_SIZE(name)                                                                         \
    TZO_API TzoResultCode TZO_CALL name(TzoExtent kernelSize, TzoExtent roiSize, TzoPixelType dataType,      \
                                        TzoPixelType kernelType, int channels, int* planSize,                \
                                        int* bufferSize);

/* Integer weights: the exact sum is divided by `divisor`, rounded once as `rounding` says, and saturated. For 16u, and
   for 16s with three or four channels, they become weights of 32f, each divided by `divisor`. */
#define TZO_FILTER_BORDER_INIT_16S(name)                                                                     \
    TZO_API TzoResultCode TZO_CALL name(const Tzo16s* kernel, TzoExtent kernelSize, int divisor,             \
                                        TzoPixelType dataType, int channels, TzoRounding rounding,           \
                                        TzoFilterBorderPlan* plan);

/* Weights of 32f: sums are 32f, rounded as `rounding` says for integer images. Such a plan serves all types. */
#define TZO_FILTER_BORDER_INIT_32F(name)                                                                     \
    TZO_API TzoResultCode TZO_CALL name(const Tzo32f* kernel, TzoExtent kernelSize, TzoPixelType dataType,   \
                                        int channels, TzoRounding rounding, TzoFilterBorderPlan* plan);

#define TZO_FILTER_BORDER(name, T, layout)                                                                   \
    TZO_API TzoResultCode TZO_CALL name(const T* src, int srcStep, T* dst, int dstStep, TzoExtent roiSize,   \
                                        TzoBorderMode border, const T* borderValue,                          \
                                        const TzoFilterBorderPlan* plan, Tzo8u* buffer);

#include "tzoi/filterborder.inc"

#undef TZO_FILTER_BORDER_SIZE
#undef TZO_FILTER_BORDER_INIT_16S
#undef TZO_FILTER_BORDER_INIT_32F
#undef TZO_FILTER_BORDER

#ifdef __cplusplus
}
#endif

#endif
