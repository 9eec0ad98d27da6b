/* Filters of a rectangle around each pixel: its mean, its smallest and its largest value, each channel by itself. AC4
   forms leave the destination's fourth channel as it was.

   The mask covers `maskSize` pixels, and `anchor`, from 0 to `maskSize` - 1, is the place in it of the pixel that gets
   the result:

       dst(x, y) = the mean, or an extreme, of src(x - anchor.x + u, y - anchor.y + v), 0 <= u, v < maskSize

   Only tzoiFilterBoxBorder makes up a border. For all others the caller's memory holds the pixels around the region
   that the mask reaches. The time hardly grows with the mask. All but tzoiFilterBoxBorder allocate work
   memory, and may return StatusNoMemory. */
#ifndef TZOI_BOX_H
#define TZOI_BOX_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* ---- Means ---- */

/* 8u means go to the nearest number, up from halfway, and at times from just below. Those of 3 x 3, of 5 x 5 in C4
   forms, and of more than 8100 pixels are rounded down. 16-bit means follow the thread's rounding mode, to even from
   halfway unless it was changed, but 16s C4 forms round 3 x 3 and 5 x 5 down. In place, 3 x 3 and 5 x 5 may be rounded
   the other way. Means of 32f are formed as 64f numbers. An R form with one image for both works in place.

   Steps too short for a row, with what the mask reaches, give StatusBadStep in these calls with two images: 32f C1
   and 64f; and where the region's height and both sides of the mask exceed 1, 32f C4 and AC4 regions of more than 2
   columns, and 32f C3 regions of more than 8 with a mask width that is odd or above 6. Others take steps as given. */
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
TZO_API TzoResultCode TZO_CALL tzoiFilterBox_64f_C1R(const Tzo64f* src, int srcStep, Tzo64f* dst, int dstStep,
    TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor);

/* The same for images that end where the region does: pixels beyond come from `border`, a constant (`borderValue`, one
   value for each channel), the nearest edge pixel, or memory, for all sides or for those that are flagged. The anchor
   is the middle of the mask; of an even number of pixels, the one before it. The result may take the place of the
   source. 8u means follow the thread's rounding mode, but for C3 forms: those and 16u means go up from halfway. 16s
   means are the exact quotients, truncated toward zero.

   `buffer` has the size that tzoiFilterBoxBorderGetBufferSize gives, with 4 `numChannels` for AC4, and serves one call
   at a time. It may begin at any address, and its contents do not matter. Nothing is allocated. */
TZO_API TzoResultCode TZO_CALL tzoiFilterBoxBorderGetBufferSize(
    TzoExtent roiSize, TzoExtent maskSize, TzoPixelType dataType, int numChannels, int* bufferSize);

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

/* Where a window of 32f pixels holds NaN, the result is some value of the window. */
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
