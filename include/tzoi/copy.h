/* Image memory, and operations that move pixels without computing: no value is converted or rounded, and every
   bit arrives as it was, those of NaN too. */
#ifndef TZOI_COPY_H
#define TZOI_COPY_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* ---- Copies ---- */

/* Pixels from one image to another, or from one layout to another.

   C1R, C3R, C4R                  whole pixels; the source may be the destination itself
   AC4R, AC4C3R, C3AC4R           three colours; an alpha channel in the destination stays as it was
   C3CR, C4CR                     one channel of each pixel
   C3C1R, C4C1R, C1C3R, C1C4R     one channel of each pixel to or from an image of its own
   tzoiDup                        one channel to all channels
   C3P3R, C4P4R, P3C3R, P4C4R     pixels to or from planes, given as an array of their first pixels

   Where one channel of three or four is copied, `src` or `dst` points at it in the first pixel. Such copies write
   nothing else, so that other threads may write the other channels meanwhile. AC4 forms of 8 and 16 bits write
   alpha back as they found it. */
TZO_API TzoResultCode TZO_CALL tzoiCopy_8u_C1R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_8u_C3R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_8u_C4R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_8u_AC4R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_8u_AC4C3R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_8u_C3AC4R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_8u_C3CR(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_8u_C4CR(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_8u_C3C1R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_8u_C4C1R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_8u_C1C3R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_8u_C1C4R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_8u_C3P3R(
    const Tzo8u* src, int srcStep, Tzo8u* const dst[], int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_8u_C4P4R(
    const Tzo8u* src, int srcStep, Tzo8u* const dst[], int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_8u_P3C3R(
    const Tzo8u* const src[], int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_8u_P4C4R(
    const Tzo8u* const src[], int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_16u_C1R(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_16u_C3R(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_16u_C4R(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_16u_AC4R(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_16u_AC4C3R(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_16u_C3AC4R(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_16u_C3CR(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_16u_C4CR(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_16u_C3C1R(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_16u_C4C1R(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_16u_C1C3R(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_16u_C1C4R(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_16u_C3P3R(
    const Tzo16u* src, int srcStep, Tzo16u* const dst[], int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_16u_C4P4R(
    const Tzo16u* src, int srcStep, Tzo16u* const dst[], int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_16u_P3C3R(
    const Tzo16u* const src[], int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_16u_P4C4R(
    const Tzo16u* const src[], int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_16s_C1R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_16s_C3R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_16s_C4R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_16s_AC4R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_16s_AC4C3R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_16s_C3AC4R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_16s_C3CR(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_16s_C4CR(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_16s_C3C1R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_16s_C4C1R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_16s_C1C3R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_16s_C1C4R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_16s_C3P3R(
    const Tzo16s* src, int srcStep, Tzo16s* const dst[], int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_16s_C4P4R(
    const Tzo16s* src, int srcStep, Tzo16s* const dst[], int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_16s_P3C3R(
    const Tzo16s* const src[], int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_16s_P4C4R(
    const Tzo16s* const src[], int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_32s_C1R(
    const Tzo32s* src, int srcStep, Tzo32s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_32s_C3R(
    const Tzo32s* src, int srcStep, Tzo32s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_32s_C4R(
    const Tzo32s* src, int srcStep, Tzo32s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_32s_AC4R(
    const Tzo32s* src, int srcStep, Tzo32s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_32s_AC4C3R(
    const Tzo32s* src, int srcStep, Tzo32s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_32s_C3AC4R(
    const Tzo32s* src, int srcStep, Tzo32s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_32s_C3CR(
    const Tzo32s* src, int srcStep, Tzo32s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_32s_C4CR(
    const Tzo32s* src, int srcStep, Tzo32s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_32s_C3C1R(
    const Tzo32s* src, int srcStep, Tzo32s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_32s_C4C1R(
    const Tzo32s* src, int srcStep, Tzo32s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_32s_C1C3R(
    const Tzo32s* src, int srcStep, Tzo32s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_32s_C1C4R(
    const Tzo32s* src, int srcStep, Tzo32s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_32s_C3P3R(
    const Tzo32s* src, int srcStep, Tzo32s* const dst[], int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_32s_C4P4R(
    const Tzo32s* src, int srcStep, Tzo32s* const dst[], int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_32s_P3C3R(
    const Tzo32s* const src[], int srcStep, Tzo32s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_32s_P4C4R(
    const Tzo32s* const src[], int srcStep, Tzo32s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_32f_C1R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_32f_C3R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_32f_C4R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_32f_AC4R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_32f_AC4C3R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_32f_C3AC4R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_32f_C3CR(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_32f_C4CR(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_32f_C3C1R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_32f_C4C1R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_32f_C1C3R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_32f_C1C4R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_32f_C3P3R(
    const Tzo32f* src, int srcStep, Tzo32f* const dst[], int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_32f_C4P4R(
    const Tzo32f* src, int srcStep, Tzo32f* const dst[], int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_32f_P3C3R(
    const Tzo32f* const src[], int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_32f_P4C4R(
    const Tzo32f* const src[], int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiDup_8u_C1C3R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiDup_8u_C1C4R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);

/* A copy for callers who know which memory the caches should hold. `flags` is a sum of the codes below; 0 reads and
   writes through the caches, whatever the size. */
TZO_API TzoResultCode TZO_CALL tzoiCopyManaged_8u_C1R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, int flags);

enum {
    CopyNonTemporalStore = 1, /* write past the caches */
    CopyNonTemporalLoad = 2   /* read past the caches: for memory that is never cached, such as a display's */
};

/* ---- Fills ---- */

/* Every pixel becomes `value`: a value for each channel, or the only one. AC4 forms leave the fourth channel as
   it was. C3CR and C4CR forms fill one channel, the one that `dst` points at in the first pixel. Both write
   nothing else, so that other threads may write the other channels meanwhile. */
TZO_API TzoResultCode TZO_CALL tzoiSet_8u_C1R(Tzo8u value, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSet_8u_C3R(const Tzo8u* value, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSet_8u_C4R(const Tzo8u* value, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSet_8u_AC4R(
    const Tzo8u* value, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSet_8u_C3CR(Tzo8u value, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSet_8u_C4CR(Tzo8u value, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSet_16u_C1R(Tzo16u value, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSet_16u_C3R(
    const Tzo16u* value, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSet_16u_C4R(
    const Tzo16u* value, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSet_16u_AC4R(
    const Tzo16u* value, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSet_16u_C3CR(Tzo16u value, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSet_16u_C4CR(Tzo16u value, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSet_16s_C1R(Tzo16s value, Tzo16s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSet_16s_C3R(
    const Tzo16s* value, Tzo16s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSet_16s_C4R(
    const Tzo16s* value, Tzo16s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSet_16s_AC4R(
    const Tzo16s* value, Tzo16s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSet_16s_C3CR(Tzo16s value, Tzo16s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSet_16s_C4CR(Tzo16s value, Tzo16s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSet_32s_C1R(Tzo32s value, Tzo32s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSet_32s_C3R(
    const Tzo32s* value, Tzo32s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSet_32s_C4R(
    const Tzo32s* value, Tzo32s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSet_32s_AC4R(
    const Tzo32s* value, Tzo32s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSet_32s_C3CR(Tzo32s value, Tzo32s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSet_32s_C4CR(Tzo32s value, Tzo32s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSet_32f_C1R(Tzo32f value, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSet_32f_C3R(
    const Tzo32f* value, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSet_32f_C4R(
    const Tzo32f* value, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSet_32f_AC4R(
    const Tzo32f* value, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSet_32f_C3CR(Tzo32f value, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSet_32f_C4CR(Tzo32f value, Tzo32f* dst, int dstStep, TzoExtent roiSize);

/* ---- Masked copies and fills ---- */

/* Only pixels whose byte in `mask` is not 0 receive the source pixel or `value`; the mask has one byte for each
   pixel, whatever the layout. AC4 forms leave the fourth channel as it was. In images with pixels of 1, 2, 3 or 6
   bytes, no other thread may write the pixels in between meanwhile. */
TZO_API TzoResultCode TZO_CALL tzoiCopy_8u_C1MR(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, const Tzo8u* mask, int maskStep);
TZO_API TzoResultCode TZO_CALL tzoiCopy_8u_C3MR(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, const Tzo8u* mask, int maskStep);
TZO_API TzoResultCode TZO_CALL tzoiCopy_8u_C4MR(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, const Tzo8u* mask, int maskStep);
TZO_API TzoResultCode TZO_CALL tzoiCopy_8u_AC4MR(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, const Tzo8u* mask, int maskStep);
TZO_API TzoResultCode TZO_CALL tzoiCopy_16u_C1MR(const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep,
    TzoExtent roiSize, const Tzo8u* mask, int maskStep);
TZO_API TzoResultCode TZO_CALL tzoiCopy_16u_C3MR(const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep,
    TzoExtent roiSize, const Tzo8u* mask, int maskStep);
TZO_API TzoResultCode TZO_CALL tzoiCopy_16u_C4MR(const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep,
    TzoExtent roiSize, const Tzo8u* mask, int maskStep);
TZO_API TzoResultCode TZO_CALL tzoiCopy_16u_AC4MR(const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep,
    TzoExtent roiSize, const Tzo8u* mask, int maskStep);
TZO_API TzoResultCode TZO_CALL tzoiCopy_16s_C1MR(const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep,
    TzoExtent roiSize, const Tzo8u* mask, int maskStep);
TZO_API TzoResultCode TZO_CALL tzoiCopy_16s_C3MR(const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep,
    TzoExtent roiSize, const Tzo8u* mask, int maskStep);
TZO_API TzoResultCode TZO_CALL tzoiCopy_16s_C4MR(const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep,
    TzoExtent roiSize, const Tzo8u* mask, int maskStep);
TZO_API TzoResultCode TZO_CALL tzoiCopy_16s_AC4MR(const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep,
    TzoExtent roiSize, const Tzo8u* mask, int maskStep);
TZO_API TzoResultCode TZO_CALL tzoiCopy_32s_C1MR(const Tzo32s* src, int srcStep, Tzo32s* dst, int dstStep,
    TzoExtent roiSize, const Tzo8u* mask, int maskStep);
TZO_API TzoResultCode TZO_CALL tzoiCopy_32s_C3MR(const Tzo32s* src, int srcStep, Tzo32s* dst, int dstStep,
    TzoExtent roiSize, const Tzo8u* mask, int maskStep);
TZO_API TzoResultCode TZO_CALL tzoiCopy_32s_C4MR(const Tzo32s* src, int srcStep, Tzo32s* dst, int dstStep,
    TzoExtent roiSize, const Tzo8u* mask, int maskStep);
TZO_API TzoResultCode TZO_CALL tzoiCopy_32s_AC4MR(const Tzo32s* src, int srcStep, Tzo32s* dst, int dstStep,
    TzoExtent roiSize, const Tzo8u* mask, int maskStep);
TZO_API TzoResultCode TZO_CALL tzoiCopy_32f_C1MR(const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep,
    TzoExtent roiSize, const Tzo8u* mask, int maskStep);
TZO_API TzoResultCode TZO_CALL tzoiCopy_32f_C3MR(const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep,
    TzoExtent roiSize, const Tzo8u* mask, int maskStep);
TZO_API TzoResultCode TZO_CALL tzoiCopy_32f_C4MR(const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep,
    TzoExtent roiSize, const Tzo8u* mask, int maskStep);
TZO_API TzoResultCode TZO_CALL tzoiCopy_32f_AC4MR(const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep,
    TzoExtent roiSize, const Tzo8u* mask, int maskStep);
TZO_API TzoResultCode TZO_CALL tzoiSet_8u_C1MR(
    Tzo8u value, Tzo8u* dst, int dstStep, TzoExtent roiSize, const Tzo8u* mask, int maskStep);
TZO_API TzoResultCode TZO_CALL tzoiSet_8u_C3MR(
    const Tzo8u* value, Tzo8u* dst, int dstStep, TzoExtent roiSize, const Tzo8u* mask, int maskStep);
TZO_API TzoResultCode TZO_CALL tzoiSet_8u_C4MR(
    const Tzo8u* value, Tzo8u* dst, int dstStep, TzoExtent roiSize, const Tzo8u* mask, int maskStep);
TZO_API TzoResultCode TZO_CALL tzoiSet_8u_AC4MR(
    const Tzo8u* value, Tzo8u* dst, int dstStep, TzoExtent roiSize, const Tzo8u* mask, int maskStep);
TZO_API TzoResultCode TZO_CALL tzoiSet_16u_C1MR(
    Tzo16u value, Tzo16u* dst, int dstStep, TzoExtent roiSize, const Tzo8u* mask, int maskStep);
TZO_API TzoResultCode TZO_CALL tzoiSet_16u_C3MR(
    const Tzo16u* value, Tzo16u* dst, int dstStep, TzoExtent roiSize, const Tzo8u* mask, int maskStep);
TZO_API TzoResultCode TZO_CALL tzoiSet_16u_C4MR(
    const Tzo16u* value, Tzo16u* dst, int dstStep, TzoExtent roiSize, const Tzo8u* mask, int maskStep);
TZO_API TzoResultCode TZO_CALL tzoiSet_16u_AC4MR(
    const Tzo16u* value, Tzo16u* dst, int dstStep, TzoExtent roiSize, const Tzo8u* mask, int maskStep);
TZO_API TzoResultCode TZO_CALL tzoiSet_16s_C1MR(
    Tzo16s value, Tzo16s* dst, int dstStep, TzoExtent roiSize, const Tzo8u* mask, int maskStep);
TZO_API TzoResultCode TZO_CALL tzoiSet_16s_C3MR(
    const Tzo16s* value, Tzo16s* dst, int dstStep, TzoExtent roiSize, const Tzo8u* mask, int maskStep);
TZO_API TzoResultCode TZO_CALL tzoiSet_16s_C4MR(
    const Tzo16s* value, Tzo16s* dst, int dstStep, TzoExtent roiSize, const Tzo8u* mask, int maskStep);
TZO_API TzoResultCode TZO_CALL tzoiSet_16s_AC4MR(
    const Tzo16s* value, Tzo16s* dst, int dstStep, TzoExtent roiSize, const Tzo8u* mask, int maskStep);
TZO_API TzoResultCode TZO_CALL tzoiSet_32s_C1MR(
    Tzo32s value, Tzo32s* dst, int dstStep, TzoExtent roiSize, const Tzo8u* mask, int maskStep);
TZO_API TzoResultCode TZO_CALL tzoiSet_32s_C3MR(
    const Tzo32s* value, Tzo32s* dst, int dstStep, TzoExtent roiSize, const Tzo8u* mask, int maskStep);
TZO_API TzoResultCode TZO_CALL tzoiSet_32s_C4MR(
    const Tzo32s* value, Tzo32s* dst, int dstStep, TzoExtent roiSize, const Tzo8u* mask, int maskStep);
TZO_API TzoResultCode TZO_CALL tzoiSet_32s_AC4MR(
    const Tzo32s* value, Tzo32s* dst, int dstStep, TzoExtent roiSize, const Tzo8u* mask, int maskStep);
TZO_API TzoResultCode TZO_CALL tzoiSet_32f_C1MR(
    Tzo32f value, Tzo32f* dst, int dstStep, TzoExtent roiSize, const Tzo8u* mask, int maskStep);
TZO_API TzoResultCode TZO_CALL tzoiSet_32f_C3MR(
    const Tzo32f* value, Tzo32f* dst, int dstStep, TzoExtent roiSize, const Tzo8u* mask, int maskStep);
TZO_API TzoResultCode TZO_CALL tzoiSet_32f_C4MR(
    const Tzo32f* value, Tzo32f* dst, int dstStep, TzoExtent roiSize, const Tzo8u* mask, int maskStep);
TZO_API TzoResultCode TZO_CALL tzoiSet_32f_AC4MR(
    const Tzo32f* value, Tzo32f* dst, int dstStep, TzoExtent roiSize, const Tzo8u* mask, int maskStep);

/* ---- Borders ---- */

/* Copies a region into a larger one, with its first pixel in row `topBorderHeight` and column `leftBorderWidth`,
   and fills the room around it: `dstRoiSize` counts the border. Destination pixel (x, y) takes the source pixel
   (x - leftBorderWidth, y - topBorderHeight) or, where there is none,

     Const      `value`: one for each channel, or the only one
     Replicate  the nearest pixel of the source
     Wrap       the source pixel that lies whole widths and heights away, as if the source went on for ever

   In-place forms build the border around a region that lies in its image already: `srcDst` is the region's first
   pixel, and the border begins before it. Replicate and Wrap copies do the same when `src` is `dst`. AC4 forms
   leave the fourth channel of the destination as it was; copies of 8 and 16 bits write it back as they found it. */
TZO_API TzoResultCode TZO_CALL tzoiCopyConstBorder_8u_C1R(const Tzo8u* src, int srcStep, TzoExtent srcRoiSize,
    Tzo8u* dst, int dstStep, TzoExtent dstRoiSize, int topBorderHeight, int leftBorderWidth, Tzo8u value);
TZO_API TzoResultCode TZO_CALL tzoiCopyConstBorder_8u_C3R(const Tzo8u* src, int srcStep, TzoExtent srcRoiSize,
    Tzo8u* dst, int dstStep, TzoExtent dstRoiSize, int topBorderHeight, int leftBorderWidth,
    const Tzo8u* value);
TZO_API TzoResultCode TZO_CALL tzoiCopyConstBorder_8u_C4R(const Tzo8u* src, int srcStep, TzoExtent srcRoiSize,
    Tzo8u* dst, int dstStep, TzoExtent dstRoiSize, int topBorderHeight, int leftBorderWidth,
    const Tzo8u* value);
TZO_API TzoResultCode TZO_CALL tzoiCopyConstBorder_8u_AC4R(const Tzo8u* src, int srcStep,
    TzoExtent srcRoiSize, Tzo8u* dst, int dstStep, TzoExtent dstRoiSize, int topBorderHeight,
    int leftBorderWidth, const Tzo8u* value);
TZO_API TzoResultCode TZO_CALL tzoiCopyConstBorder_16u_C1R(const Tzo16u* src, int srcStep,
    TzoExtent srcRoiSize, Tzo16u* dst, int dstStep, TzoExtent dstRoiSize, int topBorderHeight,
    int leftBorderWidth, Tzo16u value);
TZO_API TzoResultCode TZO_CALL tzoiCopyConstBorder_16u_C3R(const Tzo16u* src, int srcStep,
    TzoExtent srcRoiSize, Tzo16u* dst, int dstStep, TzoExtent dstRoiSize, int topBorderHeight,
    int leftBorderWidth, const Tzo16u* value);
TZO_API TzoResultCode TZO_CALL tzoiCopyConstBorder_16u_C4R(const Tzo16u* src, int srcStep,
    TzoExtent srcRoiSize, Tzo16u* dst, int dstStep, TzoExtent dstRoiSize, int topBorderHeight,
    int leftBorderWidth, const Tzo16u* value);
TZO_API TzoResultCode TZO_CALL tzoiCopyConstBorder_16u_AC4R(const Tzo16u* src, int srcStep,
    TzoExtent srcRoiSize, Tzo16u* dst, int dstStep, TzoExtent dstRoiSize, int topBorderHeight,
    int leftBorderWidth, const Tzo16u* value);
TZO_API TzoResultCode TZO_CALL tzoiCopyConstBorder_16s_C1R(const Tzo16s* src, int srcStep,
    TzoExtent srcRoiSize, Tzo16s* dst, int dstStep, TzoExtent dstRoiSize, int topBorderHeight,
    int leftBorderWidth, Tzo16s value);
TZO_API TzoResultCode TZO_CALL tzoiCopyConstBorder_16s_C3R(const Tzo16s* src, int srcStep,
    TzoExtent srcRoiSize, Tzo16s* dst, int dstStep, TzoExtent dstRoiSize, int topBorderHeight,
    int leftBorderWidth, const Tzo16s* value);
TZO_API TzoResultCode TZO_CALL tzoiCopyConstBorder_16s_C4R(const Tzo16s* src, int srcStep,
    TzoExtent srcRoiSize, Tzo16s* dst, int dstStep, TzoExtent dstRoiSize, int topBorderHeight,
    int leftBorderWidth, const Tzo16s* value);
TZO_API TzoResultCode TZO_CALL tzoiCopyConstBorder_16s_AC4R(const Tzo16s* src, int srcStep,
    TzoExtent srcRoiSize, Tzo16s* dst, int dstStep, TzoExtent dstRoiSize, int topBorderHeight,
    int leftBorderWidth, const Tzo16s* value);
TZO_API TzoResultCode TZO_CALL tzoiCopyConstBorder_32s_C1R(const Tzo32s* src, int srcStep,
    TzoExtent srcRoiSize, Tzo32s* dst, int dstStep, TzoExtent dstRoiSize, int topBorderHeight,
    int leftBorderWidth, Tzo32s value);
TZO_API TzoResultCode TZO_CALL tzoiCopyConstBorder_32s_C3R(const Tzo32s* src, int srcStep,
    TzoExtent srcRoiSize, Tzo32s* dst, int dstStep, TzoExtent dstRoiSize, int topBorderHeight,
    int leftBorderWidth, const Tzo32s* value);
TZO_API TzoResultCode TZO_CALL tzoiCopyConstBorder_32s_C4R(const Tzo32s* src, int srcStep,
    TzoExtent srcRoiSize, Tzo32s* dst, int dstStep, TzoExtent dstRoiSize, int topBorderHeight,
    int leftBorderWidth, const Tzo32s* value);
TZO_API TzoResultCode TZO_CALL tzoiCopyConstBorder_32s_AC4R(const Tzo32s* src, int srcStep,
    TzoExtent srcRoiSize, Tzo32s* dst, int dstStep, TzoExtent dstRoiSize, int topBorderHeight,
    int leftBorderWidth, const Tzo32s* value);
TZO_API TzoResultCode TZO_CALL tzoiCopyConstBorder_32f_C1R(const Tzo32f* src, int srcStep,
    TzoExtent srcRoiSize, Tzo32f* dst, int dstStep, TzoExtent dstRoiSize, int topBorderHeight,
    int leftBorderWidth, Tzo32f value);
TZO_API TzoResultCode TZO_CALL tzoiCopyConstBorder_32f_C3R(const Tzo32f* src, int srcStep,
    TzoExtent srcRoiSize, Tzo32f* dst, int dstStep, TzoExtent dstRoiSize, int topBorderHeight,
    int leftBorderWidth, const Tzo32f* value);
TZO_API TzoResultCode TZO_CALL tzoiCopyConstBorder_32f_C4R(const Tzo32f* src, int srcStep,
    TzoExtent srcRoiSize, Tzo32f* dst, int dstStep, TzoExtent dstRoiSize, int topBorderHeight,
    int leftBorderWidth, const Tzo32f* value);
TZO_API TzoResultCode TZO_CALL tzoiCopyConstBorder_32f_AC4R(const Tzo32f* src, int srcStep,
    TzoExtent srcRoiSize, Tzo32f* dst, int dstStep, TzoExtent dstRoiSize, int topBorderHeight,
    int leftBorderWidth, const Tzo32f* value);
TZO_API TzoResultCode TZO_CALL tzoiCopyReplicateBorder_8u_C1R(const Tzo8u* src, int srcStep,
    TzoExtent srcRoiSize, Tzo8u* dst, int dstStep, TzoExtent dstRoiSize, int topBorderHeight,
    int leftBorderWidth);
TZO_API TzoResultCode TZO_CALL tzoiCopyReplicateBorder_8u_C3R(const Tzo8u* src, int srcStep,
    TzoExtent srcRoiSize, Tzo8u* dst, int dstStep, TzoExtent dstRoiSize, int topBorderHeight,
    int leftBorderWidth);
TZO_API TzoResultCode TZO_CALL tzoiCopyReplicateBorder_8u_C4R(const Tzo8u* src, int srcStep,
    TzoExtent srcRoiSize, Tzo8u* dst, int dstStep, TzoExtent dstRoiSize, int topBorderHeight,
    int leftBorderWidth);
TZO_API TzoResultCode TZO_CALL tzoiCopyReplicateBorder_8u_AC4R(const Tzo8u* src, int srcStep,
    TzoExtent srcRoiSize, Tzo8u* dst, int dstStep, TzoExtent dstRoiSize, int topBorderHeight,
    int leftBorderWidth);
TZO_API TzoResultCode TZO_CALL tzoiCopyReplicateBorder_16u_C1R(const Tzo16u* src, int srcStep,
    TzoExtent srcRoiSize, Tzo16u* dst, int dstStep, TzoExtent dstRoiSize, int topBorderHeight,
    int leftBorderWidth);
TZO_API TzoResultCode TZO_CALL tzoiCopyReplicateBorder_16u_C3R(const Tzo16u* src, int srcStep,
    TzoExtent srcRoiSize, Tzo16u* dst, int dstStep, TzoExtent dstRoiSize, int topBorderHeight,
    int leftBorderWidth);
TZO_API TzoResultCode TZO_CALL tzoiCopyReplicateBorder_16u_C4R(const Tzo16u* src, int srcStep,
    TzoExtent srcRoiSize, Tzo16u* dst, int dstStep, TzoExtent dstRoiSize, int topBorderHeight,
    int leftBorderWidth);
TZO_API TzoResultCode TZO_CALL tzoiCopyReplicateBorder_16u_AC4R(const Tzo16u* src, int srcStep,
    TzoExtent srcRoiSize, Tzo16u* dst, int dstStep, TzoExtent dstRoiSize, int topBorderHeight,
    int leftBorderWidth);
TZO_API TzoResultCode TZO_CALL tzoiCopyReplicateBorder_16s_C1R(const Tzo16s* src, int srcStep,
    TzoExtent srcRoiSize, Tzo16s* dst, int dstStep, TzoExtent dstRoiSize, int topBorderHeight,
    int leftBorderWidth);
TZO_API TzoResultCode TZO_CALL tzoiCopyReplicateBorder_16s_C3R(const Tzo16s* src, int srcStep,
    TzoExtent srcRoiSize, Tzo16s* dst, int dstStep, TzoExtent dstRoiSize, int topBorderHeight,
    int leftBorderWidth);
TZO_API TzoResultCode TZO_CALL tzoiCopyReplicateBorder_16s_C4R(const Tzo16s* src, int srcStep,
    TzoExtent srcRoiSize, Tzo16s* dst, int dstStep, TzoExtent dstRoiSize, int topBorderHeight,
    int leftBorderWidth);
TZO_API TzoResultCode TZO_CALL tzoiCopyReplicateBorder_16s_AC4R(const Tzo16s* src, int srcStep,
    TzoExtent srcRoiSize, Tzo16s* dst, int dstStep, TzoExtent dstRoiSize, int topBorderHeight,
    int leftBorderWidth);
TZO_API TzoResultCode TZO_CALL tzoiCopyReplicateBorder_32s_C1R(const Tzo32s* src, int srcStep,
    TzoExtent srcRoiSize, Tzo32s* dst, int dstStep, TzoExtent dstRoiSize, int topBorderHeight,
    int leftBorderWidth);
TZO_API TzoResultCode TZO_CALL tzoiCopyReplicateBorder_32s_C3R(const Tzo32s* src, int srcStep,
    TzoExtent srcRoiSize, Tzo32s* dst, int dstStep, TzoExtent dstRoiSize, int topBorderHeight,
    int leftBorderWidth);
TZO_API TzoResultCode TZO_CALL tzoiCopyReplicateBorder_32s_C4R(const Tzo32s* src, int srcStep,
    TzoExtent srcRoiSize, Tzo32s* dst, int dstStep, TzoExtent dstRoiSize, int topBorderHeight,
    int leftBorderWidth);
TZO_API TzoResultCode TZO_CALL tzoiCopyReplicateBorder_32s_AC4R(const Tzo32s* src, int srcStep,
    TzoExtent srcRoiSize, Tzo32s* dst, int dstStep, TzoExtent dstRoiSize, int topBorderHeight,
    int leftBorderWidth);
TZO_API TzoResultCode TZO_CALL tzoiCopyReplicateBorder_32f_C1R(const Tzo32f* src, int srcStep,
    TzoExtent srcRoiSize, Tzo32f* dst, int dstStep, TzoExtent dstRoiSize, int topBorderHeight,
    int leftBorderWidth);
TZO_API TzoResultCode TZO_CALL tzoiCopyReplicateBorder_32f_C3R(const Tzo32f* src, int srcStep,
    TzoExtent srcRoiSize, Tzo32f* dst, int dstStep, TzoExtent dstRoiSize, int topBorderHeight,
    int leftBorderWidth);
TZO_API TzoResultCode TZO_CALL tzoiCopyReplicateBorder_32f_C4R(const Tzo32f* src, int srcStep,
    TzoExtent srcRoiSize, Tzo32f* dst, int dstStep, TzoExtent dstRoiSize, int topBorderHeight,
    int leftBorderWidth);
TZO_API TzoResultCode TZO_CALL tzoiCopyReplicateBorder_32f_AC4R(const Tzo32f* src, int srcStep,
    TzoExtent srcRoiSize, Tzo32f* dst, int dstStep, TzoExtent dstRoiSize, int topBorderHeight,
    int leftBorderWidth);
TZO_API TzoResultCode TZO_CALL tzoiCopyReplicateBorder_8u_C1IR(Tzo8u* srcDst, int srcDstStep,
    TzoExtent srcRoiSize, TzoExtent dstRoiSize, int topBorderHeight, int leftBorderWidth);
TZO_API TzoResultCode TZO_CALL tzoiCopyReplicateBorder_8u_C3IR(Tzo8u* srcDst, int srcDstStep,
    TzoExtent srcRoiSize, TzoExtent dstRoiSize, int topBorderHeight, int leftBorderWidth);
TZO_API TzoResultCode TZO_CALL tzoiCopyReplicateBorder_8u_C4IR(Tzo8u* srcDst, int srcDstStep,
    TzoExtent srcRoiSize, TzoExtent dstRoiSize, int topBorderHeight, int leftBorderWidth);
TZO_API TzoResultCode TZO_CALL tzoiCopyReplicateBorder_8u_AC4IR(Tzo8u* srcDst, int srcDstStep,
    TzoExtent srcRoiSize, TzoExtent dstRoiSize, int topBorderHeight, int leftBorderWidth);
TZO_API TzoResultCode TZO_CALL tzoiCopyReplicateBorder_16u_C1IR(Tzo16u* srcDst, int srcDstStep,
    TzoExtent srcRoiSize, TzoExtent dstRoiSize, int topBorderHeight, int leftBorderWidth);
TZO_API TzoResultCode TZO_CALL tzoiCopyReplicateBorder_16u_C3IR(Tzo16u* srcDst, int srcDstStep,
    TzoExtent srcRoiSize, TzoExtent dstRoiSize, int topBorderHeight, int leftBorderWidth);
TZO_API TzoResultCode TZO_CALL tzoiCopyReplicateBorder_16u_C4IR(Tzo16u* srcDst, int srcDstStep,
    TzoExtent srcRoiSize, TzoExtent dstRoiSize, int topBorderHeight, int leftBorderWidth);
TZO_API TzoResultCode TZO_CALL tzoiCopyReplicateBorder_16u_AC4IR(Tzo16u* srcDst, int srcDstStep,
    TzoExtent srcRoiSize, TzoExtent dstRoiSize, int topBorderHeight, int leftBorderWidth);
TZO_API TzoResultCode TZO_CALL tzoiCopyReplicateBorder_16s_C1IR(Tzo16s* srcDst, int srcDstStep,
    TzoExtent srcRoiSize, TzoExtent dstRoiSize, int topBorderHeight, int leftBorderWidth);
TZO_API TzoResultCode TZO_CALL tzoiCopyReplicateBorder_16s_C3IR(Tzo16s* srcDst, int srcDstStep,
    TzoExtent srcRoiSize, TzoExtent dstRoiSize, int topBorderHeight, int leftBorderWidth);
TZO_API TzoResultCode TZO_CALL tzoiCopyReplicateBorder_16s_C4IR(Tzo16s* srcDst, int srcDstStep,
    TzoExtent srcRoiSize, TzoExtent dstRoiSize, int topBorderHeight, int leftBorderWidth);
TZO_API TzoResultCode TZO_CALL tzoiCopyReplicateBorder_16s_AC4IR(Tzo16s* srcDst, int srcDstStep,
    TzoExtent srcRoiSize, TzoExtent dstRoiSize, int topBorderHeight, int leftBorderWidth);
TZO_API TzoResultCode TZO_CALL tzoiCopyReplicateBorder_32s_C1IR(Tzo32s* srcDst, int srcDstStep,
    TzoExtent srcRoiSize, TzoExtent dstRoiSize, int topBorderHeight, int leftBorderWidth);
TZO_API TzoResultCode TZO_CALL tzoiCopyReplicateBorder_32s_C3IR(Tzo32s* srcDst, int srcDstStep,
    TzoExtent srcRoiSize, TzoExtent dstRoiSize, int topBorderHeight, int leftBorderWidth);
TZO_API TzoResultCode TZO_CALL tzoiCopyReplicateBorder_32s_C4IR(Tzo32s* srcDst, int srcDstStep,
    TzoExtent srcRoiSize, TzoExtent dstRoiSize, int topBorderHeight, int leftBorderWidth);
TZO_API TzoResultCode TZO_CALL tzoiCopyReplicateBorder_32s_AC4IR(Tzo32s* srcDst, int srcDstStep,
    TzoExtent srcRoiSize, TzoExtent dstRoiSize, int topBorderHeight, int leftBorderWidth);
TZO_API TzoResultCode TZO_CALL tzoiCopyReplicateBorder_32f_C1IR(Tzo32f* srcDst, int srcDstStep,
    TzoExtent srcRoiSize, TzoExtent dstRoiSize, int topBorderHeight, int leftBorderWidth);
TZO_API TzoResultCode TZO_CALL tzoiCopyReplicateBorder_32f_C3IR(Tzo32f* srcDst, int srcDstStep,
    TzoExtent srcRoiSize, TzoExtent dstRoiSize, int topBorderHeight, int leftBorderWidth);
TZO_API TzoResultCode TZO_CALL tzoiCopyReplicateBorder_32f_C4IR(Tzo32f* srcDst, int srcDstStep,
    TzoExtent srcRoiSize, TzoExtent dstRoiSize, int topBorderHeight, int leftBorderWidth);
TZO_API TzoResultCode TZO_CALL tzoiCopyReplicateBorder_32f_AC4IR(Tzo32f* srcDst, int srcDstStep,
    TzoExtent srcRoiSize, TzoExtent dstRoiSize, int topBorderHeight, int leftBorderWidth);
TZO_API TzoResultCode TZO_CALL tzoiCopyWrapBorder_32s_C1R(const Tzo32s* src, int srcStep,
    TzoExtent srcRoiSize, Tzo32s* dst, int dstStep, TzoExtent dstRoiSize, int topBorderHeight,
    int leftBorderWidth);
TZO_API TzoResultCode TZO_CALL tzoiCopyWrapBorder_32f_C1R(const Tzo32f* src, int srcStep,
    TzoExtent srcRoiSize, Tzo32f* dst, int dstStep, TzoExtent dstRoiSize, int topBorderHeight,
    int leftBorderWidth);
TZO_API TzoResultCode TZO_CALL tzoiCopyWrapBorder_32s_C1IR(Tzo32s* srcDst, int srcDstStep,
    TzoExtent srcRoiSize, TzoExtent dstRoiSize, int topBorderHeight, int leftBorderWidth);
TZO_API TzoResultCode TZO_CALL tzoiCopyWrapBorder_32f_C1IR(Tzo32f* srcDst, int srcDstStep,
    TzoExtent srcRoiSize, TzoExtent dstRoiSize, int topBorderHeight, int leftBorderWidth);

/* ---- Channels in another order ---- */

/* Destination channel i of each pixel receives source channel dstOrder[i]; channels may repeat or be left out.
   AC4 forms leave the destination's fourth channel as it was. dst may be src where both have as many channels. */
TZO_API TzoResultCode TZO_CALL tzoiSwapChannels_8u_C3R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, const int* dstOrder);
TZO_API TzoResultCode TZO_CALL tzoiSwapChannels_8u_C4R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, const int* dstOrder);
TZO_API TzoResultCode TZO_CALL tzoiSwapChannels_8u_AC4R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, const int* dstOrder);
TZO_API TzoResultCode TZO_CALL tzoiSwapChannels_8u_C4C3R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, const int* dstOrder);
TZO_API TzoResultCode TZO_CALL tzoiSwapChannels_8u_C3IR(
    Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, const int* dstOrder);
TZO_API TzoResultCode TZO_CALL tzoiSwapChannels_8u_C4IR(
    Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, const int* dstOrder);
TZO_API TzoResultCode TZO_CALL tzoiSwapChannels_16u_C3R(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize, const int* dstOrder);
TZO_API TzoResultCode TZO_CALL tzoiSwapChannels_16u_C4R(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize, const int* dstOrder);
TZO_API TzoResultCode TZO_CALL tzoiSwapChannels_16u_AC4R(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize, const int* dstOrder);
TZO_API TzoResultCode TZO_CALL tzoiSwapChannels_16u_C4C3R(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize, const int* dstOrder);
TZO_API TzoResultCode TZO_CALL tzoiSwapChannels_16s_C3R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, const int* dstOrder);
TZO_API TzoResultCode TZO_CALL tzoiSwapChannels_16s_C4R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, const int* dstOrder);
TZO_API TzoResultCode TZO_CALL tzoiSwapChannels_16s_AC4R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, const int* dstOrder);
TZO_API TzoResultCode TZO_CALL tzoiSwapChannels_16s_C4C3R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, const int* dstOrder);
TZO_API TzoResultCode TZO_CALL tzoiSwapChannels_32s_C3R(
    const Tzo32s* src, int srcStep, Tzo32s* dst, int dstStep, TzoExtent roiSize, const int* dstOrder);
TZO_API TzoResultCode TZO_CALL tzoiSwapChannels_32s_C4R(
    const Tzo32s* src, int srcStep, Tzo32s* dst, int dstStep, TzoExtent roiSize, const int* dstOrder);
TZO_API TzoResultCode TZO_CALL tzoiSwapChannels_32s_AC4R(
    const Tzo32s* src, int srcStep, Tzo32s* dst, int dstStep, TzoExtent roiSize, const int* dstOrder);
TZO_API TzoResultCode TZO_CALL tzoiSwapChannels_32s_C4C3R(
    const Tzo32s* src, int srcStep, Tzo32s* dst, int dstStep, TzoExtent roiSize, const int* dstOrder);
TZO_API TzoResultCode TZO_CALL tzoiSwapChannels_32f_C3R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize, const int* dstOrder);
TZO_API TzoResultCode TZO_CALL tzoiSwapChannels_32f_C4R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize, const int* dstOrder);
TZO_API TzoResultCode TZO_CALL tzoiSwapChannels_32f_AC4R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize, const int* dstOrder);
TZO_API TzoResultCode TZO_CALL tzoiSwapChannels_32f_C4C3R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize, const int* dstOrder);

/* From three channels to four. An entry of 3 writes `value`, a greater one leaves that channel as it was. */
TZO_API TzoResultCode TZO_CALL tzoiSwapChannels_8u_C3C4R(const Tzo8u* src, int srcStep, Tzo8u* dst,
    int dstStep, TzoExtent roiSize, const int* dstOrder, Tzo8u value);
TZO_API TzoResultCode TZO_CALL tzoiSwapChannels_16u_C3C4R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, const int* dstOrder, Tzo16u value);
TZO_API TzoResultCode TZO_CALL tzoiSwapChannels_16s_C3C4R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, const int* dstOrder, Tzo16s value);
TZO_API TzoResultCode TZO_CALL tzoiSwapChannels_32s_C3C4R(const Tzo32s* src, int srcStep, Tzo32s* dst,
    int dstStep, TzoExtent roiSize, const int* dstOrder, Tzo32s value);
TZO_API TzoResultCode TZO_CALL tzoiSwapChannels_32f_C3C4R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoExtent roiSize, const int* dstOrder, Tzo32f value);

/* ---- Transposes ---- */

/* dst(x, y) = src(y, x). roiSize is the size of the source: dst has roiSize.height columns and roiSize.width
   rows. In place, the region must be square. */
TZO_API TzoResultCode TZO_CALL tzoiTranspose_8u_C1R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiTranspose_8u_C3R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiTranspose_8u_C4R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiTranspose_16u_C1R(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiTranspose_16u_C3R(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiTranspose_16u_C4R(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiTranspose_16s_C1R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiTranspose_16s_C3R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiTranspose_16s_C4R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiTranspose_32s_C1R(
    const Tzo32s* src, int srcStep, Tzo32s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiTranspose_32s_C3R(
    const Tzo32s* src, int srcStep, Tzo32s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiTranspose_32s_C4R(
    const Tzo32s* src, int srcStep, Tzo32s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiTranspose_32f_C1R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiTranspose_32f_C3R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiTranspose_32f_C4R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiTranspose_8u_C1IR(Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiTranspose_8u_C3IR(Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiTranspose_8u_C4IR(Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiTranspose_16u_C1IR(Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiTranspose_16u_C3IR(Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiTranspose_16u_C4IR(Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiTranspose_16s_C1IR(Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiTranspose_16s_C3IR(Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiTranspose_16s_C4IR(Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiTranspose_32s_C1IR(Tzo32s* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiTranspose_32s_C3IR(Tzo32s* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiTranspose_32s_C4IR(Tzo32s* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiTranspose_32f_C1IR(Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiTranspose_32f_C3IR(Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiTranspose_32f_C4IR(Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);

#ifdef __cplusplus
}
#endif

#endif
