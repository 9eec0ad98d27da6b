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
#define TZO_FILTER_BOX_R(name, T, layout)                                                                    \
    TZO_API TzoResultCode TZO_CALL name(const T* src, int srcStep, T* dst, int dstStep, TzoExtent roiSize,   \
                                        TzoExtent maskSize, TzoCoord anchor);
#define TZO_FILTER_BOX_IR(name, T, layout)                                                                   \
    TZO_API TzoResultCode TZO_CALL name(T* srcDst, int srcDstStep, TzoExtent roiSize, TzoExtent maskSize,    \
                                        TzoCoord anchor);
#include "tzoi/filterbox.inc"
#undef TZO_FILTER_BOX_R
#undef TZO_FILTER_BOX_IR

/* The same for images that end where the region does: pixels beyond come from `border`, a constant (`borderValue`, one
   value for each channel), the nearest edge pixel, or memory, for all sides or for those that are flagged. The anchor
   is the middle of the mask; of an even number of pixels, the one before it. The result may take the place of the
   source. 8u means follow the thread's rounding mode, but for C3 forms: those and 16u means go up from halfway. 16s
   means are the exact quotients, truncated toward zero.

   `buffer` has the size that tzoiFilterBoxBorderGetBufferSize gives, with 4 `numChannels` for AC4, and serves one call
   at a time. It may begin at any address, and its contents do not matter. Nothing is allocated. */
TZO_API TzoResultCode TZO_CALL tzoiFilterBoxBorderGetBufferSize(TzoExtent roiSize, TzoExtent maskSize,
                                                                TzoPixelType dataType, int numChannels,
                                                                int* bufferSize);
#define TZO_FILTER_BOX_BORDER(name, T, layout)                                                               \
    TZO_API TzoResultCode TZO_CALL name(const T* src, int srcStep, T* dst, int dstStep, TzoExtent roiSize,   \
                                        TzoExtent maskSize, TzoBorderMode border, const T* borderValue,      \
                                        Tzo8u* buffer);
#include "tzoi/filterboxborder.inc"
#undef TZO_FILTER_BOX_BORDER

/* ---- Smallest and largest values ---- */

/* Where a window of 32f pixels holds NaN, the result is some value of the window. */
#define TZO_FILTER_MIN(name, T, layout)                                                                      \
    TZO_API TzoResultCode TZO_CALL name(const T* src, int srcStep, T* dst, int dstStep, TzoExtent roiSize,   \
                                        TzoExtent maskSize, TzoCoord anchor);
#define TZO_FILTER_MAX TZO_FILTER_MIN
#include "tzoi/filtermax.inc"
#include "tzoi/filtermin.inc"
#undef TZO_FILTER_MIN
#undef TZO_FILTER_MAX

#ifdef __cplusplus
}
#endif

#endif
