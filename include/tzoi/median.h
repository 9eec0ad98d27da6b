/* Median filters: every value of the result is the one in the middle when the source values around it are put in order.
   Single bright or dark pixels vanish, edges stay. Nothing is rounded: the result is one of the values.

   Each channel is filtered by itself, except by tzoiFilterMedianColor, and AC4 forms leave the destination's fourth
   channel as it was. Only tzoiFilterMedianBorder makes up a border: for all others the caller's memory holds the pixels
   around the region that the mask reaches. Source and destination must not overlap.

   Where a window of 32f or 64f pixels holds NaN, lines of up to 5 pixels and squares of up to 11 x 11 (5 x 5 for 64f) give
   some value of the window. For all other masks NaN is larger than every number, or smaller if its sign is set. */
#ifndef TZOI_MEDIAN_H
#define TZOI_MEDIAN_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* ---- Rectangles ---- */

/* Masks of any size with odd sides. `anchor` is the place in the mask, counted from its upper left pixel, of the pixel
   that gets the result:

       dst(x, y) = median of src(x - anchor.x + i, y - anchor.y + j), 0 <= i < maskSize.width, 0 <= j < maskSize.height

   Masks within 11 x 11, 15 x 3 or 3 x 15 and lines of up to 31 pixels are fastest (for 64f, within 7 x 7 and up to
   17). Beyond them, 8u images take the same time for all masks; for others it grows with the shorter side. Without
   a buffer, such masks allocate memory, and return StatusNoMemory when there is none. */
#define TZO_FILTER_MEDIAN(name, T, layout)                                                                   \
    TZO_API TzoResultCode TZO_CALL name(const T* src, int srcStep, T* dst, int dstStep, TzoExtent roiSize,   \
                                        TzoExtent maskSize, TzoCoord anchor);

/* `buffer` has the size that the functions below tell. It begins at any address, and with it nothing is
   allocated. For 32f images it may be null, and `srcStep` is at least as long as a row with the pixels that the mask
   reaches. */
#define TZO_FILTER_MEDIAN_BUFFER(name, T, layout)                                                            \
    TZO_API TzoResultCode TZO_CALL name(const T* src, int srcStep, T* dst, int dstStep, TzoExtent roiSize,   \
                                        TzoExtent maskSize, TzoCoord anchor, Tzo8u* buffer);

#include "tzoi/filtermedian.inc"

TZO_API TzoResultCode TZO_CALL tzoiFilterMedianGetBufferSize_32f(TzoExtent roiSize, TzoExtent maskSize,
                                                                 Tzo32u channels, int* bufferSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterMedianGetBufferSize_64f(TzoExtent roiSize, TzoExtent maskSize,
                                                                 Tzo32u channels, int* bufferSize);

/* ---- Lines, crosses, and whole pixels ---- */

/* Masks around the pixel in the result's own place: TzoMask3x1 or TzoMask5x1. */
#define TZO_FILTER_MEDIAN_HORIZ(name, T, layout)                                                             \
    TZO_API TzoResultCode TZO_CALL name(const T* src, int srcStep, T* dst, int dstStep, TzoExtent roiSize,   \
                                        TzoMaskCode mask);
#include "tzoi/filtermedianhoriz.inc"

/* TzoMask1x3 or TzoMask1x5. */
#define TZO_FILTER_MEDIAN_VERT TZO_FILTER_MEDIAN_HORIZ
#include "tzoi/filtermedianvert.inc"

/* The middle row and the middle column of TzoMask3x3 or TzoMask5x5. */
#define TZO_FILTER_MEDIAN_CROSS TZO_FILTER_MEDIAN_HORIZ
#include "tzoi/filtermediancross.inc"

/* The pixel of TzoMask3x3 or TzoMask5x5 that is nearest to all others, so that no new colours appear: the one with the
   smallest sum of distances, the first of several, row by row. The distance of two colours is the sum of the differences
   of their channels. */
#define TZO_FILTER_MEDIAN_COLOR TZO_FILTER_MEDIAN_HORIZ
#include "tzoi/filtermediancolor.inc"

/* 3 x 3 pixels, of which the one in the middle counts `weight` times: the larger, the more details stay. An even weight
   counts as the next smaller odd one, which WarningEvenWeight tells. */
TZO_API TzoResultCode TZO_CALL tzoiFilterMedianWeightedCenter3x3_8u_C1R(const Tzo8u* src, int srcStep,
                                                                        Tzo8u* dst, int dstStep,
                                                                        TzoExtent roiSize, int weight);

/* ---- With a border ---- */

/* For images that end where the region does. Masks are those of tzoiFilterMedian, with their middle in the result's own
   place. Pixels beyond the image come from `border`, a constant (`borderValue`), the nearest edge pixel, or memory, for
   all sides or for those that are flagged. `dst` may be `src`, with the same step.

   `buffer` has the size that tzoiFilterMedianBorderGetBufferSize tells for the region and the mask, and begins at any
   address. Nothing is allocated. `channels` is 1. */
#define TZO_FILTER_MEDIAN_BORDER(name, T)                                                                    \
    TZO_API TzoResultCode TZO_CALL name(const T* src, int srcStep, T* dst, int dstStep, TzoExtent roiSize,   \
                                        TzoExtent maskSize, TzoBorderMode border, T borderValue,             \
                                        Tzo8u* buffer);
#include "tzoi/filtermedianborder.inc"

TZO_API TzoResultCode TZO_CALL tzoiFilterMedianBorderGetBufferSize(TzoExtent roiSize, TzoExtent maskSize,
                                                                   TzoPixelType dataType, int channels,
                                                                   int* bufferSize);

#undef TZO_FILTER_MEDIAN
#undef TZO_FILTER_MEDIAN_BUFFER
#undef TZO_FILTER_MEDIAN_HORIZ
#undef TZO_FILTER_MEDIAN_VERT
#undef TZO_FILTER_MEDIAN_CROSS
#undef TZO_FILTER_MEDIAN_COLOR
#undef TZO_FILTER_MEDIAN_BORDER

#ifdef __cplusplus
}
#endif

#endif
