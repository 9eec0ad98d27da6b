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
TZO_API TzoResultCode TZO_CALL tzoiFilterMedian_8u_C1R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterMedian_8u_C3R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterMedian_8u_C4R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterMedian_8u_AC4R(const Tzo8u* src, int srcStep, Tzo8u* dst,
    int dstStep, TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterMedian_16u_C1R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterMedian_16u_C3R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterMedian_16u_C4R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterMedian_16u_AC4R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterMedian_16s_C1R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterMedian_16s_C3R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterMedian_16s_C4R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterMedian_16s_AC4R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterMedian_32f_C1R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);

/* `buffer` has the size that the functions below tell. It begins at any address, and with it nothing is
   allocated. For 32f images it may be null, and `srcStep` is at least as long as a row with the pixels that the mask
   reaches. */
TZO_API TzoResultCode TZO_CALL tzoiFilterMedian_32f_C3R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterMedian_32f_C4R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterMedian_64f_C1R(const Tzo64f* src, int srcStep, Tzo64f* dst,
    int dstStep, TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor, Tzo8u* buffer);

TZO_API TzoResultCode TZO_CALL tzoiFilterMedianGetBufferSize_32f(
    TzoExtent roiSize, TzoExtent maskSize, Tzo32u channels, int* bufferSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterMedianGetBufferSize_64f(
    TzoExtent roiSize, TzoExtent maskSize, Tzo32u channels, int* bufferSize);

/* ---- Lines, crosses, and whole pixels ---- */

/* Masks around the pixel in the result's own place: TzoMask3x1 or TzoMask5x1. */
TZO_API TzoResultCode TZO_CALL tzoiFilterMedianHoriz_8u_C1R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterMedianHoriz_8u_C3R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterMedianHoriz_8u_C4R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterMedianHoriz_8u_AC4R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterMedianHoriz_16u_C1R(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterMedianHoriz_16u_C3R(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterMedianHoriz_16u_C4R(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterMedianHoriz_16u_AC4R(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterMedianHoriz_16s_C1R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterMedianHoriz_16s_C3R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterMedianHoriz_16s_C4R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterMedianHoriz_16s_AC4R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);

/* TzoMask1x3 or TzoMask1x5. */
TZO_API TzoResultCode TZO_CALL tzoiFilterMedianVert_8u_C1R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterMedianVert_8u_C3R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterMedianVert_8u_C4R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterMedianVert_8u_AC4R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterMedianVert_16u_C1R(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterMedianVert_16u_C3R(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterMedianVert_16u_C4R(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterMedianVert_16u_AC4R(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterMedianVert_16s_C1R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterMedianVert_16s_C3R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterMedianVert_16s_C4R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterMedianVert_16s_AC4R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);

/* The middle row and the middle column of TzoMask3x3 or TzoMask5x5. */
TZO_API TzoResultCode TZO_CALL tzoiFilterMedianCross_8u_C1R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterMedianCross_8u_C3R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterMedianCross_8u_AC4R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterMedianCross_16u_C1R(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterMedianCross_16u_C3R(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterMedianCross_16u_AC4R(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterMedianCross_16s_C1R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterMedianCross_16s_C3R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterMedianCross_16s_AC4R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);

/* The pixel of TzoMask3x3 or TzoMask5x5 that is nearest to all others, so that no new colours appear: the one with the
   smallest sum of distances, the first of several, row by row. The distance of two colours is the sum of the differences
   of their channels. */
TZO_API TzoResultCode TZO_CALL tzoiFilterMedianColor_8u_C3R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterMedianColor_8u_AC4R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterMedianColor_16s_C3R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterMedianColor_16s_AC4R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterMedianColor_32f_C3R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterMedianColor_32f_AC4R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);

/* 3 x 3 pixels, of which the one in the middle counts `weight` times: the larger, the more details stay. An even weight
   counts as the next smaller odd one, which WarningEvenWeight tells. */
TZO_API TzoResultCode TZO_CALL tzoiFilterMedianWeightedCenter3x3_8u_C1R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, int weight);

/* ---- With a border ---- */

/* For images that end where the region does. Masks are those of tzoiFilterMedian, with their middle in the result's own
   place. Pixels beyond the image come from `border`, a constant (`borderValue`), the nearest edge pixel, or memory, for
   all sides or for those that are flagged. `dst` may be `src`, with the same step.

   `buffer` has the size that tzoiFilterMedianBorderGetBufferSize tells for the region and the mask, and begins at any
   address. Nothing is allocated. `channels` is 1. */
TZO_API TzoResultCode TZO_CALL tzoiFilterMedianBorder_8u_C1R(const Tzo8u* src, int srcStep, Tzo8u* dst,
    int dstStep, TzoExtent roiSize, TzoExtent maskSize, TzoBorderMode border, Tzo8u borderValue,
    Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterMedianBorder_16u_C1R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, TzoExtent maskSize, TzoBorderMode border, Tzo16u borderValue,
    Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterMedianBorder_16s_C1R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, TzoExtent maskSize, TzoBorderMode border, Tzo16s borderValue,
    Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterMedianBorder_32f_C1R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoExtent roiSize, TzoExtent maskSize, TzoBorderMode border, Tzo32f borderValue,
    Tzo8u* buffer);

TZO_API TzoResultCode TZO_CALL tzoiFilterMedianBorderGetBufferSize(
    TzoExtent roiSize, TzoExtent maskSize, TzoPixelType dataType, int channels, int* bufferSize);

#ifdef __cplusplus
}
#endif

#endif
