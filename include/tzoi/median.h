/* Median filters: each result is the middle one of the sorted source values around it. They remove
   salt-and-pepper noise and keep edges. Nothing is rounded: the result is one of the values.

   Channels are filtered independently, except by tzoiFilterMedianColor; AC4 forms leave the destination's
   fourth channel as it was. Only tzoiFilterMedianBorder extrapolates a border and works in place. All
   others read a margin around the region, which the caller's memory must hold, and their source and
   destination must not overlap.

   Where a window of 32f or 64f pixels holds NaN, lines of up to 5 pixels and squares of up to 11 x 11
   (5 x 5 for 64f) give some value of the window. For all other masks NaN is larger than every number, or
   smaller if its sign is set. */
#ifndef TZOI_MEDIAN_H
#define TZOI_MEDIAN_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* ---- Rectangles ---- */

/* tzoiFilterMedian: the median of a rectangle of any size with odd sides. `anchor` is the position in the
   mask, from its upper left pixel, of the pixel that gets the result:

       dst(x, y) = median of src(x - anchor.x + i, y - anchor.y + j),
                   0 <= i < maskSize.width, 0 <= j < maskSize.height

   Small masks are fastest: those within 11 x 11, 15 x 3 or 3 x 15, and lines of up to 31 pixels (for 64f,
   within 7 x 7, and lines of up to 17). Beyond them, 8u images take the same time for all masks; for other
   types it grows with the shorter side.

   Reads anchor.x columns to the left of the region, maskSize.width - 1 - anchor.x to its right, and rows
   likewise. Allocates work memory, except for small masks.

   Returns StatusNullPointer; StatusBadSize; StatusBadStep for a step below 1; StatusBadMaskSize for a side
   that is even or below 1; StatusBadAnchor; StatusNoMemory. */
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

/* tzoiFilterMedian with a buffer: the same filter, which reads the same margin. `buffer` has the size that
   tzoiFilterMedianGetBufferSize gives, and may begin at any address; with it nothing is allocated. For 32f
   it may be null, and the filter then allocates as above.

   Returns StatusNullPointer, for 64f also without a buffer; StatusBadSize; StatusBadStep for a step below
   1; StatusBadMaskSize; StatusBadAnchor; for 32f, StatusBadStep for a source step shorter than a row with
   its margin; StatusBadSize if the buffer's size exceeds an int, or without a buffer StatusNoMemory. */
TZO_API TzoResultCode TZO_CALL tzoiFilterMedian_32f_C3R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterMedian_32f_C4R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterMedian_64f_C1R(const Tzo64f* src, int srcStep, Tzo64f* dst,
    int dstStep, TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor, Tzo8u* buffer);

/* tzoiFilterMedianGetBufferSize: the bytes of that buffer, which serves regions of every size.

   Returns StatusNullPointer; StatusBadSize; StatusBadMaskSize for a side that is even or below 1;
   StatusBadChannelCount unless 1, 3 or 4; StatusBadSize if the answer exceeds an int. */
TZO_API TzoResultCode TZO_CALL tzoiFilterMedianGetBufferSize_32f(
    TzoExtent roiSize, TzoExtent maskSize, Tzo32u channels, int* bufferSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterMedianGetBufferSize_64f(
    TzoExtent roiSize, TzoExtent maskSize, Tzo32u channels, int* bufferSize);

/* ---- Lines, crosses, colours and weights ---- */

/* tzoiFilterMedianHoriz: the median of a centred row of pixels, TzoMask3x1 or TzoMask5x1.

   Reads 1 or 2 columns on either side of the region. Does not allocate.

   Returns StatusNullPointer; StatusBadSize; StatusBadStep for a step below 1; StatusBadMaskSize for
   another `mask`. */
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

/* tzoiFilterMedianVert: the median of a centred column of pixels, TzoMask1x3 or TzoMask1x5.

   Reads 1 or 2 rows above and below the region. Does not allocate.

   Returns StatusNullPointer; StatusBadSize; StatusBadStep for a step below 1; StatusBadMaskSize for
   another `mask`. */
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

/* tzoiFilterMedianCross: the median of the centre row and the centre column of TzoMask3x3 or TzoMask5x5.

   Reads 1 or 2 pixels beyond each side of the region. Does not allocate.

   Returns StatusNullPointer; StatusBadSize; StatusBadStep for a step below 1; StatusBadMaskSize for
   another `mask`. */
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

/* tzoiFilterMedianColor: the vector median of TzoMask3x3 or TzoMask5x5, which makes no new colours. It is
   the pixel with the smallest sum of distances to all others; of several, the first, row by row. The
   distance of two colours is the sum of the absolute differences of their channels (L1).

   Reads 1 or 2 pixels all around the region. Does not allocate.

   Returns StatusNullPointer; StatusBadSize; StatusBadStep for a step below 1; StatusBadMaskSize for
   another `mask`. */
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

/* tzoiFilterMedianWeightedCenter3x3: the median of 3 x 3 pixels, of which the centre counts `weight`
   times. The larger the weight, the more detail stays; from 9 on, the image is copied.

   Reads 1 pixel all around the region. Does not allocate.

   Returns StatusNullPointer; StatusBadSize; StatusBadStep for a step below 1; StatusBadWeight for a weight
   below 1; WarningEvenWeight for an even one, which counts as the next smaller odd one. */
TZO_API TzoResultCode TZO_CALL tzoiFilterMedianWeightedCenter3x3_8u_C1R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, int weight);

/* ---- With a border ---- */

/* tzoiFilterMedianBorder: tzoiFilterMedian with a centred mask, for images that end where the region does.
   `dst` may be `src`, with the same step.

   Pixels beyond the region come from `border`: TzoBorderConstant (`borderValue`), TzoBorderReplicate, or
   TzoBorderInMemory. A margin of maskSize / 2 is read only with the last, and on sides that are flagged as
   in memory. Does not allocate: `buffer` has the size that tzoiFilterMedianBorderGetBufferSize gives for
   the region and the mask, and may begin at any address.

   Returns StatusNullPointer; StatusBadSize; StatusStepNotMultiple for a step that is no multiple of a
   value's size; StatusBadMaskSize for a side that is even or below 1; StatusBadArgument for another type
   of border; StatusBadSize if the buffer's size exceeds an int. */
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

/* tzoiFilterMedianBorderGetBufferSize: the bytes of that buffer.

   Returns StatusNullPointer; StatusBadSize; StatusBadMaskSize; StatusBadDataType unless 8u, 16u, 16s or
   32f; StatusBadChannelCount unless 1; StatusBadSize if the answer exceeds an int. */
TZO_API TzoResultCode TZO_CALL tzoiFilterMedianBorderGetBufferSize(
    TzoExtent roiSize, TzoExtent maskSize, TzoPixelType dataType, int channels, int* bufferSize);

#ifdef __cplusplus
}
#endif

#endif
