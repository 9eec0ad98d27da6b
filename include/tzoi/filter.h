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

#include "tzoi/filtercolumn.inc"
#include "tzoi/filtercolumn32f.inc"
#include "tzoi/filterrow.inc"
#include "tzoi/filterrow32f.inc"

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
#define TZO_FILTER_INTEGER(name, T, layout)                                                                  \
    TZO_API TzoResultCode TZO_CALL name(const T* src, int srcStep, T* dst, int dstStep, TzoExtent roiSize,   \
                                        const Tzo32s* kernel, TzoExtent kernelSize, TzoCoord anchor,         \
                                        int divisor);
#define TZO_FILTER_ROW_INTEGER(name, T, layout)                                                              \
    TZO_API TzoResultCode TZO_CALL name(const T* src, int srcStep, T* dst, int dstStep, TzoExtent roiSize,   \
                                        const Tzo32s* kernel, int kernelSize, int anchor, int divisor);
#define TZO_FILTER_COLUMN_INTEGER TZO_FILTER_ROW_INTEGER

#include "tzoi/filtercolumninteger.inc"
#include "tzoi/filterinteger.inc"
#include "tzoi/filterrowinteger.inc"

/* ---- Rounding as the caller says ---- */

/* Integer images with integer weights: the exact sum is divided by `divisor`, which is not 0, and the exact quotient
   rounded once. All saturate.

   Weights of 32f need no divisor. Their sums are 32f numbers, but 64f for kernels of one or two columns (16s, 16u and
   8u C1, which rounds the finished sum to 32f), and for weights whose magnitudes add up to more than 32767 (16s) or
   65535 (16u). NaN gives 0; but the largest value of 8u and 16s with TzoRoundHalfAway, and in their AC4 forms.

   `buffer` must not be null and has the size that the matching tzoiFilterRoundGetBufSize function gives for the
   kernel and the width of the region; its contents do not matter. */
#define TZO_FILTER_ROUND(name, T, layout, K)                                                                 \
    TZO_API TzoResultCode TZO_CALL name(const T* src, int srcStep, T* dst, int dstStep, TzoExtent roiSize,   \
                                        const K* kernel, TzoExtent kernelSize, TzoCoord anchor, int divisor, \
                                        TzoRounding rounding, Tzo8u* buffer);
#define TZO_FILTER_ROUND32F(name, T, layout)                                                                 \
    TZO_API TzoResultCode TZO_CALL name(const T* src, int srcStep, T* dst, int dstStep, TzoExtent roiSize,   \
                                        const Tzo32f* kernel, TzoExtent kernelSize, TzoCoord anchor,         \
                                        TzoRounding rounding, Tzo8u* buffer);
/* A size that an int does not hold is refused with StatusBadSize. */
#define TZO_FILTER_ROUND_SIZE(name, perPixel, besides)                                                       \
    TZO_API TzoResultCode TZO_CALL name(TzoExtent kernelSize, int roiWidth, int* pBufferSize);

#include "tzoi/filterround.inc"

/* ---- Sums of windows ---- */

/* The sum of `maskSize` values that follow each other along a row or a column, of each channel by itself. The window is
   not reversed: `anchor`, from 0 to `maskSize` - 1, is the place in it of the pixel that gets the sum. Sums are exact
   and become 32f numbers at the end; the time does not grow with the mask. Work memory is allocated: the call can fail
   with StatusNoMemory. */
#define TZO_SUM_WINDOW_ROW(name, T, layout)                                                                  \
    TZO_API TzoResultCode TZO_CALL name(const T* src, int srcStep, Tzo32f* dst, int dstStep,                 \
                                        TzoExtent roiSize, int maskSize, int anchor);
#define TZO_SUM_WINDOW_COLUMN TZO_SUM_WINDOW_ROW

#include "tzoi/sumwindowcolumn.inc"
#include "tzoi/sumwindowrow.inc"

/* ---- Fewer pixels ---- */

/* Shrink rows or columns to a fraction, with a low-pass filter of seven to ten pixels for each result. `roiSize` is
   that of the source. Each whole group of pixels gives some results: with TzoDecimateTwoThirds, three give two; the
   pixels that remain give none. Up to four pixels beside the groups are read. */
#define TZO_DECIMATE_FILTER(name, alongRows)                                                                 \
    TZO_API TzoResultCode TZO_CALL name(const Tzo8u* src, int srcStep, TzoExtent roiSize, Tzo8u* dst,        \
                                        int dstStep, TzoDecimateFraction fraction);

#include "tzoi/decimatefilter.inc"

#undef TZO_FILTER
#undef TZO_FILTER_64F
#undef TZO_FILTER_64F_SIZE
#undef TZO_FILTER_ROW
#undef TZO_FILTER_COLUMN
#undef TZO_FILTER_INTEGER
#undef TZO_FILTER_ROW_INTEGER
#undef TZO_FILTER_COLUMN_INTEGER
#undef TZO_FILTER_ROUND
#undef TZO_FILTER_ROUND32F
#undef TZO_FILTER_ROUND_SIZE
#undef TZO_SUM_WINDOW_ROW
#undef TZO_SUM_WINDOW_COLUMN
#undef TZO_DECIMATE_FILTER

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

#define TZO_FILTER_BORDER_SIZE(name)                                                                         \
    TZO_API TzoResultCode TZO_CALL name(TzoExtent kernelSize, TzoExtent roiSize, TzoPixelType dataType,      \
                                        TzoPixelType kernelType, int channels, int* planSize,                \
                                        int* bufferSize);

/* Integer weights: the exact sum is divided by `divisor`, which is not 0, rounded once as `rounding` says, and
   saturated. Such a plan serves images of `dataType` only. For 16u, and for 16s with three or four channels, the weights
   become 32f numbers, each divided by `divisor`, and the plan is as below. */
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
