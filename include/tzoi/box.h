/* Box, minimum and maximum filters: the mean, the smallest and the largest value of a rectangle around
   each pixel. Channels are filtered independently; AC4 forms leave the destination's fourth channel as it
   was. The time grows slowly with the mask.

   The mask covers `maskSize` pixels, and `anchor`, from 0 to maskSize - 1, is the position in it of the
   pixel that gets the result:

       dst(x, y) = the mean, or an extreme, of src(x - anchor.x + u, y - anchor.y + v),
                   0 <= u < maskSize.width, 0 <= v < maskSize.height

   So the filters read a margin around the region, which the caller's memory must hold: anchor.x columns to
   its left, maskSize.width - 1 - anchor.x to its right, and rows likewise. To filter a whole image, use
   tzoiFilterBoxBorder, or pad the image first (tzoiCopyReplicateBorder in copy.h). */
#ifndef TZOI_BOX_H
#define TZOI_BOX_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* ---- Means ---- */

/* tzoiFilterBox: the mean of the mask. An R form with one image for both works in place, as the IR form
   does.

   Means of 32f are summed and scaled in double precision. Integer means are rounded thus:

       8u         to the nearest integer, halves up, and at times up from an eighth below a half;
                  down for 3 x 3, for 5 x 5 in C4 forms, and for masks of more than 8100 pixels
       16u, 16s   by the thread's rounding mode, which is half to even unless it was changed;
                  down for 3 x 3 and 5 x 5 in 16s C4 forms

   Means of 16u and 16s, and of 8u above 8100 pixels, are the sum times a single-precision reciprocal, so one
   at or beside the point where rounding turns may go the other way: 16u, 15 x 15, 40001.498 gives 40002.

   Exception: in place, 3 x 3 and 5 x 5 may be rounded the other way, depending on the layout and on
   whether the region is higher than the mask.

   Reads the margin of the mask. Allocates work memory.

   Steps are taken as given, so rows may overlap. Only these 32f calls with two images refuse steps that
   are shorter than a row (of the source: with its margin): all of C1; and, where the region's height and
   both sides of the mask exceed 1, C4 and AC4 regions of more than 2 columns, and C3 regions of more than
   8 with a mask width that is odd or above 6.

   Returns StatusNullPointer; StatusBadStep for a step below 1; StatusBadSize; StatusBadMaskSize for a side
   below 1; StatusBadAnchor; StatusBadStep for the short steps above; StatusNoMemory. */
TZO_API TzoResultCode TZO_CALL tzoiFilterBox_8u_C1R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterBox_8u_C3R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterBox_8u_C4R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterBox_8u_AC4R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterBox_8u_C1IR(
    Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterBox_8u_C3IR(
    Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterBox_8u_C4IR(
    Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterBox_8u_AC4IR(
    Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterBox_16u_C1R(const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep,
    TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterBox_16u_C3R(const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep,
    TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterBox_16u_C4R(const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep,
    TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterBox_16u_AC4R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterBox_16u_C1IR(
    Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterBox_16u_C3IR(
    Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterBox_16u_C4IR(
    Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterBox_16u_AC4IR(
    Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterBox_16s_C1R(const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep,
    TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterBox_16s_C3R(const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep,
    TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterBox_16s_C4R(const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep,
    TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterBox_16s_AC4R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterBox_16s_C1IR(
    Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterBox_16s_C3IR(
    Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterBox_16s_C4IR(
    Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterBox_16s_AC4IR(
    Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterBox_32f_C1R(const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep,
    TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterBox_32f_C3R(const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep,
    TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterBox_32f_C4R(const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep,
    TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterBox_32f_AC4R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterBox_32f_C1IR(
    Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterBox_32f_C3IR(
    Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterBox_32f_C4IR(
    Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterBox_32f_AC4IR(
    Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);

/* tzoiFilterBox_64f_C1R: the mean of the mask. It takes any anchor: one outside the mask shifts the
   window.

   Reads the margin of the mask, shifted with the window. Allocates work memory.

   Returns StatusNullPointer; StatusBadSize for the region or the mask; StatusBadStep for a step shorter
   than a row (of the source: with its margin); StatusNoMemory. */
TZO_API TzoResultCode TZO_CALL tzoiFilterBox_64f_C1R(const Tzo64f* src, int srcStep, Tzo64f* dst, int dstStep,
    TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);

/* tzoiFilterBoxBorderGetBufferSize: the bytes of `buffer` for tzoiFilterBoxBorder. AC4 has 4
   `numChannels`.

   Returns StatusNullPointer; StatusBadSize; StatusBadMaskSize for a side below 1; StatusBadDataType unless
   8u, 16u, 16s or 32f; StatusBadChannelCount unless 1, 3 or 4; StatusBadSize if the answer exceeds an int. */
TZO_API TzoResultCode TZO_CALL tzoiFilterBoxBorderGetBufferSize(
    TzoExtent roiSize, TzoExtent maskSize, TzoPixelType dataType, int numChannels, int* bufferSize);

/* tzoiFilterBoxBorder: the mean of the mask, for images that end where the region does. The anchor is the
   centre of the mask, (maskSize - 1) / 2. `dst` may be `src`. Integer means are rounded thus:

       8u C1, C4, AC4   by the thread's rounding mode; but always to the nearest for 3 x 3, 5 x 5 and 7 x 7
       8u C3, 16u       to the nearest integer, halves up
       16s              the exact quotient, truncated toward zero

   Means of 8u and 16u are the sum times a single-precision reciprocal, so one at or beside a half may go the
   other way: 8u C1, 7 x 2, 12.5 gives 13; 16u, 15 x 15, 40000.498 gives 40001.

   Pixels beyond the region come from `border`: TzoBorderConstant (`borderValue`, one value for each
   channel), TzoBorderReplicate, or TzoBorderInMemory. The margin is read only with the last, and on sides
   that are flagged as in memory. Does not allocate: `buffer` serves one call at a time, for a region of
   the size that it was made for. It may begin at any address, and its contents do not matter.

   Returns StatusNullPointer; StatusBadStep for a step below 1; StatusBadSize; StatusBadMaskSize for a side
   below 1; then, unless all four sides are flagged, StatusNullPointer for a constant border without a
   value, and StatusBadBorder for another type, or for TzoBorderInMemory with flags where the region is not
   both wider and higher than the mask; StatusBadSize if the buffer's size exceeds an int. */
TZO_API TzoResultCode TZO_CALL tzoiFilterBoxBorder_8u_C1R(const Tzo8u* src, int srcStep, Tzo8u* dst,
    int dstStep, TzoExtent roiSize, TzoExtent maskSize, TzoBorderMode border, const Tzo8u* borderValue,
    Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterBoxBorder_8u_C3R(const Tzo8u* src, int srcStep, Tzo8u* dst,
    int dstStep, TzoExtent roiSize, TzoExtent maskSize, TzoBorderMode border, const Tzo8u* borderValue,
    Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterBoxBorder_8u_C4R(const Tzo8u* src, int srcStep, Tzo8u* dst,
    int dstStep, TzoExtent roiSize, TzoExtent maskSize, TzoBorderMode border, const Tzo8u* borderValue,
    Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterBoxBorder_8u_AC4R(const Tzo8u* src, int srcStep, Tzo8u* dst,
    int dstStep, TzoExtent roiSize, TzoExtent maskSize, TzoBorderMode border, const Tzo8u* borderValue,
    Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterBoxBorder_16u_C1R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, TzoExtent maskSize, TzoBorderMode border, const Tzo16u* borderValue,
    Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterBoxBorder_16u_C3R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, TzoExtent maskSize, TzoBorderMode border, const Tzo16u* borderValue,
    Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterBoxBorder_16u_C4R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, TzoExtent maskSize, TzoBorderMode border, const Tzo16u* borderValue,
    Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterBoxBorder_16u_AC4R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, TzoExtent maskSize, TzoBorderMode border, const Tzo16u* borderValue,
    Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterBoxBorder_16s_C1R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, TzoExtent maskSize, TzoBorderMode border, const Tzo16s* borderValue,
    Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterBoxBorder_16s_C3R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, TzoExtent maskSize, TzoBorderMode border, const Tzo16s* borderValue,
    Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterBoxBorder_16s_C4R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, TzoExtent maskSize, TzoBorderMode border, const Tzo16s* borderValue,
    Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterBoxBorder_16s_AC4R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, TzoExtent maskSize, TzoBorderMode border, const Tzo16s* borderValue,
    Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterBoxBorder_32f_C1R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoExtent roiSize, TzoExtent maskSize, TzoBorderMode border, const Tzo32f* borderValue,
    Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterBoxBorder_32f_C3R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoExtent roiSize, TzoExtent maskSize, TzoBorderMode border, const Tzo32f* borderValue,
    Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterBoxBorder_32f_C4R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoExtent roiSize, TzoExtent maskSize, TzoBorderMode border, const Tzo32f* borderValue,
    Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterBoxBorder_32f_AC4R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoExtent roiSize, TzoExtent maskSize, TzoBorderMode border, const Tzo32f* borderValue,
    Tzo8u* buffer);

/* ---- Smallest and largest values ---- */

/* tzoiFilterMax, tzoiFilterMin: the largest and the smallest value of the mask, which is dilation and
   erosion by a rectangle. For other shapes see tzoiDilate and tzoiErode in morph.h. Where a window of 32f
   pixels holds NaN, the result is some value of the window.

   Reads the margin of the mask. Allocates work memory.

   Returns StatusNullPointer; StatusBadSize; StatusBadStep for a step below 1; StatusBadMaskSize for a side
   below 1; StatusBadAnchor; StatusNoMemory. */
TZO_API TzoResultCode TZO_CALL tzoiFilterMax_8u_C1R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterMax_8u_C3R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterMax_8u_C4R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterMax_8u_AC4R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterMax_16u_C1R(const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep,
    TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterMax_16u_C3R(const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep,
    TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterMax_16u_C4R(const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep,
    TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterMax_16u_AC4R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterMax_16s_C1R(const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep,
    TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterMax_16s_C3R(const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep,
    TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterMax_16s_C4R(const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep,
    TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterMax_16s_AC4R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterMax_32f_C1R(const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep,
    TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterMax_32f_C3R(const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep,
    TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterMax_32f_C4R(const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep,
    TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterMax_32f_AC4R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);

TZO_API TzoResultCode TZO_CALL tzoiFilterMin_8u_C1R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterMin_8u_C3R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterMin_8u_C4R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterMin_8u_AC4R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterMin_16u_C1R(const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep,
    TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterMin_16u_C3R(const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep,
    TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterMin_16u_C4R(const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep,
    TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterMin_16u_AC4R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterMin_16s_C1R(const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep,
    TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterMin_16s_C3R(const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep,
    TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterMin_16s_C4R(const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep,
    TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterMin_16s_AC4R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterMin_32f_C1R(const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep,
    TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterMin_32f_C3R(const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep,
    TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterMin_32f_C4R(const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep,
    TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);
TZO_API TzoResultCode TZO_CALL tzoiFilterMin_32f_AC4R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);

#ifdef __cplusplus
}
#endif

#endif
