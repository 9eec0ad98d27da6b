/* Operations that move pixels without computing: copies, fills, padding, channel order and transposes. No
   value is converted or rounded, and every bit arrives as it was, those of NaN too.

   No function here allocates or reads a pixel outside its regions. Steps are not checked, and may be negative
   for bottom-up images, unless a family names StatusBadStep. AC4 forms leave the destination's fourth channel
   as it was.

   See convert.h for other pixel types, mirror.h for flips, and memory.h for allocating images. */
#ifndef TZOI_COPY_H
#define TZOI_COPY_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* ---- Copies ---- */

/* tzoiCopy, tzoiDup: pixels from one image to another, or from one layout to another.

       C1R, C3R, C4R                whole pixels; the source may be the destination itself
       AC4R, AC4C3R, C3AC4R         the three colours
       C3CR, C4CR                   one channel of each pixel
       C3C1R, C4C1R, C1C3R, C1C4R   one channel of each pixel to or from an image of its own
       C3P3R, C4P4R, P3C3R, P4C4R   pixels to or from planes, given as an array of their first pixels
       tzoiDup                      one channel to all channels: grey to colour

   Where one channel of three or four is copied, `src` or `dst` points at it in the first pixel. Such copies
   write nothing else, so other threads may write the other channels meanwhile. AC4 forms of 8 and 16 bits
   write alpha back as they found it.

   Returns StatusNullPointer, also for a null plane; StatusBadSize. */
TZO_API TzoResultCode TZO_CALL tzoiCopy_8u_C1R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
/* To copy part of a larger image, pass the address of the part's first pixel and keep the large
   image's step. For a part that begins at column 5, that address lies 15 channel values into its
   row, since each pixel holds three. */
TZO_API TzoResultCode TZO_CALL tzoiCopy_8u_C3R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
/* Alpha travels with the colours here. The AC4R form has the same parameters, so the compiler
   accepts either one where the other was meant; the difference shows only in the destination's
   fourth channel. */
TZO_API TzoResultCode TZO_CALL tzoiCopy_8u_C4R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
/* A source pixel (10, 20, 30, 40) copied over (1, 2, 3, 4) gives (10, 20, 30, 4). Because the old
   alpha is read and stored again, a thread that changes alpha during the call may lose its change. */
TZO_API TzoResultCode TZO_CALL tzoiCopy_8u_AC4R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
/* The two sides advance by different amounts: over five pixels the source covers 20 channel values
   and the destination 15. The source's alpha is dropped, so (10, 20, 30, 40) arrives as (10, 20,
   30). */
TZO_API TzoResultCode TZO_CALL tzoiCopy_8u_AC4C3R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
/* The source has no alpha to give, so a newly allocated destination keeps whatever its fourth
   channel held. Fill that channel with tzoiSet_8u_C4CR before or after this call, but not during
   it, or use tzoiSwapChannels_8u_C3C4R to write both together. */
TZO_API TzoResultCode TZO_CALL tzoiCopy_8u_C3AC4R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
/* Source and destination channels are chosen independently, each by its own pointer. With `src +
   2` and `dst`, the third channel of (10, 20, 30) lands in the first channel of the destination,
   and the destination's other two channels stay as they were. */
TZO_API TzoResultCode TZO_CALL tzoiCopy_8u_C3CR(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
/* With 3 added to both pointers this copies alpha alone, the counterpart of tzoiCopy_8u_AC4R. One
   after the other they equal a C4R copy; they must not run at the same time on one destination, as
   the AC4R form stores alpha again. */
TZO_API TzoResultCode TZO_CALL tzoiCopy_8u_C4CR(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
/* Only the source pointer selects a channel: `src + 1` takes the middle one. The destination is
   packed with one value for each pixel, so the row (10, 20, 30), (40, 50, 60) becomes 20, 50. */
TZO_API TzoResultCode TZO_CALL tzoiCopy_8u_C3C1R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
/* With `src + 3` this puts alpha in an image of its own, which then has the layout that the masked
   forms expect. Used as a mask it selects every pixel whose alpha is not 0, so an alpha of 1
   counts as much as 255. */
TZO_API TzoResultCode TZO_CALL tzoiCopy_8u_C4C1R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
/* One call fills one channel, and the other two keep their old contents. Building a full pixel
   from three grey images takes three calls, with `dst`, `dst + 1` and `dst + 2`; these may run in
   parallel, or tzoiCopy_8u_P3C3R does it in one call. */
TZO_API TzoResultCode TZO_CALL tzoiCopy_8u_C1C3R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
/* With `dst + 3` this attaches a separate alpha image to existing colours. It differs from
   tzoiDup_8u_C1C4R, which has the same parameters but writes the value to all four channels. */
TZO_API TzoResultCode TZO_CALL tzoiCopy_8u_C1C4R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
/* dst[0] receives the first channel, dst[1] the second and dst[2] the third, so listing the planes
   in another order reorders the channels. The single `dstStep` applies to each plane, which means
   that planes with different steps cannot be filled by one call. */
TZO_API TzoResultCode TZO_CALL tzoiCopy_8u_C3P3R(
    const Tzo8u* src, int srcStep, Tzo8u* const dst[], int dstStep, TzoExtent roiSize);
/* All four planes must be present: a null entry is an error and not a way to skip a channel. To
   take only some channels of a four-channel image, call tzoiCopy_8u_C4C1R once for each. */
TZO_API TzoResultCode TZO_CALL tzoiCopy_8u_C4P4R(
    const Tzo8u* src, int srcStep, Tzo8u* const dst[], int dstStep, TzoExtent roiSize);
/* The array and the pixels it leads to are both read-only here. C++ accepts an array of plain
   Tzo8u pointers for this parameter, while strict C wants a cast, because it does not add the
   inner const by itself. */
TZO_API TzoResultCode TZO_CALL tzoiCopy_8u_P3C3R(
    const Tzo8u* const src[], int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
/* The fourth plane supplies alpha and cannot be null. Where there is no alpha plane, combine the
   colours another way, for example with three tzoiCopy_8u_C1C4R calls, and fill the fourth channel
   with tzoiSet_8u_C4CR. */
TZO_API TzoResultCode TZO_CALL tzoiCopy_8u_P4C4R(
    const Tzo8u* const src[], int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_16u_C1R(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_16u_C3R(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_16u_C4R(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize);
/* Over a destination (1, 2, 3, 65535), a source pixel (1000, 2000, 3000, 0) leaves (1000, 2000,
   3000, 65535). The store of the old alpha covers this type too, so no other thread may write that
   channel meanwhile. */
TZO_API TzoResultCode TZO_CALL tzoiCopy_16u_AC4R(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_16u_AC4C3R(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_16u_C3AC4R(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize);
/* The pointers are typed, so `src + 1` moves by one 16-bit channel and not by one byte. A channel
   offset is therefore the same number for each pixel type, from 0 to 2 in a three-channel image. */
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
/* Each plane needs room for a whole region of single values. For a region 640 wide, a source row
   holds 1920 values and each plane's row receives 640. */
TZO_API TzoResultCode TZO_CALL tzoiCopy_16u_C3P3R(
    const Tzo16u* src, int srcStep, Tzo16u* const dst[], int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_16u_C4P4R(
    const Tzo16u* src, int srcStep, Tzo16u* const dst[], int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_16u_P3C3R(
    const Tzo16u* const src[], int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_16u_P4C4R(
    const Tzo16u* const src[], int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize);
/* Signed values arrive with their sign: -1 stays -1 and nothing is clamped at 0. Source and
   destination share one type, so a change between signed and unsigned pixels is not a job for this
   family. */
TZO_API TzoResultCode TZO_CALL tzoiCopy_16s_C1R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_16s_C3R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_16s_C4R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_16s_AC4R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize);
/* Pixels shrink from four values to three, so the destination cannot use the source's pixel
   spacing: pixel 10 starts at value 40 of the source row and at value 30 of the destination row. */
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
/* Four such calls, with offsets 0 to 3 on `dst`, fill complete pixels from four separate images.
   After fewer calls the channels not yet addressed still hold their old contents. */
TZO_API TzoResultCode TZO_CALL tzoiCopy_16s_C1C4R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_16s_C3P3R(
    const Tzo16s* src, int srcStep, Tzo16s* const dst[], int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_16s_C4P4R(
    const Tzo16s* src, int srcStep, Tzo16s* const dst[], int dstStep, TzoExtent roiSize);
/* Interleaving undoes the C3P3R form: planes split by that call and passed here in the same order
   give back the original pixels. Swapping src[0] and src[2] on the way exchanges the first and
   third channels. */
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
/* The warning about alpha being stored again is given for 8 and 16 bits only. Code moved from this
   type to a narrower one must therefore check whether another thread writes alpha during the copy. */
TZO_API TzoResultCode TZO_CALL tzoiCopy_32s_AC4R(
    const Tzo32s* src, int srcStep, Tzo32s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_32s_AC4C3R(
    const Tzo32s* src, int srcStep, Tzo32s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_32s_C3AC4R(
    const Tzo32s* src, int srcStep, Tzo32s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_32s_C3CR(
    const Tzo32s* src, int srcStep, Tzo32s* dst, int dstStep, TzoExtent roiSize);
/* The one channel value written lies four positions from the next, so the fourth channel is
   reached by adding 3 to the pointer. Adding 4 would select the first channel of the next pixel
   and shift the whole region by one column. */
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
/* Since bits are moved and not recomputed, -0.0 keeps its sign and a NaN keeps its payload. A test
   of the result should compare bytes, because a NaN is unequal to itself under the == operator. */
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
/* Colours from a three-channel image join the alpha already in the destination. Where alpha should
   become a constant, tzoiSwapChannels_32f_C3C4R with the order {0, 1, 2, 3} writes it in the same
   pass. */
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
/* The planes hold the same floating-point values as the pixels, so an operation for one channel
   can work on each plane, and tzoiCopy_32f_P3C3R can then join the results. */
TZO_API TzoResultCode TZO_CALL tzoiCopy_32f_C3P3R(
    const Tzo32f* src, int srcStep, Tzo32f* const dst[], int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_32f_C4P4R(
    const Tzo32f* src, int srcStep, Tzo32f* const dst[], int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_32f_P3C3R(
    const Tzo32f* const src[], int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiCopy_32f_P4C4R(
    const Tzo32f* const src[], int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
/* A grey value of 100 becomes (100, 100, 100). tzoiCopy_8u_C1C3R has the same parameters but would
   change only the channel that `dst` points at. */
TZO_API TzoResultCode TZO_CALL tzoiDup_8u_C1C3R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
/* The fourth channel receives the grey value as well: 100 becomes (100, 100, 100, 100), which
   reads as partly transparent where that channel is alpha. For opaque pixels, follow the call with
   tzoiSet_8u_C4CR at `dst + 3` and a value of 255. */
TZO_API TzoResultCode TZO_CALL tzoiDup_8u_C1C4R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);

/* The codes are separate bits, so both together make 3. Combine them with the | operator where a
   code might be added twice: 1 + 1 is 2, which asks for streaming loads in place of the intended
   stores, while 1 | 1 stays 1. */
enum {
    /* This suits a large destination that is not read again soon. A reader that follows at once
       has to fetch the pixels from memory, which can cost more than the store saved. */
    CopyNonTemporalStore = 1, /* stores bypass the caches */
    /* This concerns the source, while the code above concerns the destination. Ordinary loads from
       write-combining memory are slow because such memory is not cached. */
    CopyNonTemporalLoad = 2   /* streaming loads: for write-combining memory, such as a frame buffer */
};

/* tzoiCopyManaged: tzoiCopy for callers who know what the caches should hold. `flags` is a sum of the codes
   above; 0 reads and writes through the caches, whatever the size.

   Returns StatusNullPointer; StatusBadSize. */
TZO_API TzoResultCode TZO_CALL tzoiCopyManaged_8u_C1R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, int flags);

/* ---- Fills ---- */

/* tzoiSet: every pixel becomes `value`, an array where there are several channels. C3CR and C4CR forms fill
   one channel, the one that `dst` points at in the first pixel. They and the AC4 forms write nothing else, so
   other threads may write the other channels meanwhile.

   Returns StatusNullPointer; StatusBadSize. */
TZO_API TzoResultCode TZO_CALL tzoiSet_8u_C1R(Tzo8u value, Tzo8u* dst, int dstStep, TzoExtent roiSize);
/* `value` must point at three channel values in the order of the image's channels. {255, 0, 0} is
   therefore blue in a BGR image and red in an RGB one; the function cannot tell them apart. */
TZO_API TzoResultCode TZO_CALL tzoiSet_8u_C3R(const Tzo8u* value, Tzo8u* dst, int dstStep, TzoExtent roiSize);
/* Alpha is filled too, from the fourth element, so the array needs four. Passing an array made for
   the C3R form would read past its end. */
TZO_API TzoResultCode TZO_CALL tzoiSet_8u_C4R(const Tzo8u* value, Tzo8u* dst, int dstStep, TzoExtent roiSize);
/* Unlike tzoiCopy_8u_AC4R, this form does not store alpha again. One thread may thus fill the
   colours while another fills alpha through tzoiSet_8u_C4CR at `dst + 3`. */
TZO_API TzoResultCode TZO_CALL tzoiSet_8u_AC4R(
    const Tzo8u* value, Tzo8u* dst, int dstStep, TzoExtent roiSize);
/* `value` is a plain number here, although the image has three channels, because only one of them
   is written. With `dst + 1` and 0, a pixel (10, 20, 30) becomes (10, 0, 30). */
TZO_API TzoResultCode TZO_CALL tzoiSet_8u_C3CR(Tzo8u value, Tzo8u* dst, int dstStep, TzoExtent roiSize);
/* With `dst + 3` and 255 this makes an image opaque and leaves its colours alone, a useful step
   after copies that leave alpha unwritten. */
TZO_API TzoResultCode TZO_CALL tzoiSet_8u_C4CR(Tzo8u value, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSet_16u_C1R(Tzo16u value, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSet_16u_C3R(
    const Tzo16u* value, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSet_16u_C4R(
    const Tzo16u* value, Tzo16u* dst, int dstStep, TzoExtent roiSize);
/* Any alpha wanted in the image has to be set separately: what `value` holds for a fourth channel
   does not reach the destination. A pixel (1, 2, 3, 9) filled with 500, 600, 700 becomes (500,
   600, 700, 9). */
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
/* The channel is chosen by the pointer alone, and nothing in the parameters records which one was
   meant. A wrong offset from 0 to 3 still fills a valid channel and returns no error. */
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
/* The array is read as 32-bit floats, so an array of double needs conversion first. No scale is
   applied: 0.5 is stored as 0.5, whatever range the image uses. */
TZO_API TzoResultCode TZO_CALL tzoiSet_32f_C3R(
    const Tzo32f* value, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSet_32f_C4R(
    const Tzo32f* value, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSet_32f_AC4R(
    const Tzo32f* value, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSet_32f_C3CR(Tzo32f value, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSet_32f_C4CR(Tzo32f value, Tzo32f* dst, int dstStep, TzoExtent roiSize);

/* ---- Masked copies and fills ---- */

/* tzoiCopy and tzoiSet with a mask (MR): only pixels whose byte in `mask` is not 0 receive the source pixel
   or `value`. The mask has one byte for each pixel, whatever the layout; tzoiCompare and tzoiCompareC in
   compare.h make such masks. Pixels of 1, 2, 3 or 6 bytes that are not selected may be written back as they
   were, so no other thread may write them meanwhile.

   Returns StatusNullPointer; StatusBadSize. */
TZO_API TzoResultCode TZO_CALL tzoiCopy_8u_C1MR(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, const Tzo8u* mask, int maskStep);
/* A pixel has 3 bytes here, so the rule about unselected pixels applies: two threads with
   complementary masks must not work on one destination at the same time, even though they select
   different pixels. */
TZO_API TzoResultCode TZO_CALL tzoiCopy_8u_C3MR(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, const Tzo8u* mask, int maskStep);
/* A pixel has 4 bytes and is outside the sizes that may be written back. A selected pixel is
   replaced with its alpha; use the AC4MR form to keep the destination's alpha. */
TZO_API TzoResultCode TZO_CALL tzoiCopy_8u_C4MR(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, const Tzo8u* mask, int maskStep);
/* The mask chooses pixels and the layout chooses channels. Where the mask is 0, a pixel (1, 2, 3,
   4) stays as it is; where it is 7, a source pixel (10, 20, 30, 40) turns it into (10, 20, 30, 4). */
TZO_API TzoResultCode TZO_CALL tzoiCopy_8u_AC4MR(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, const Tzo8u* mask, int maskStep);
/* The mask stays an 8-bit image beside 16-bit pixels, with a step of its own. Reusing the image's
   step for `maskStep` is right only if the two happen to be equal. */
TZO_API TzoResultCode TZO_CALL tzoiCopy_16u_C1MR(const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep,
    TzoExtent roiSize, const Tzo8u* mask, int maskStep);
/* One mask byte governs all three channels. For a region 640 wide, the mask supplies 640 bytes for
   each row while the image row holds 1920 values; a mask with three channels would be misread. */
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
/* With 8 bytes a pixel, this form is outside the write-back sizes, unlike the C1MR and C3MR forms
   of the same type, whose pixels have 2 and 6 bytes. A change of layout can thus change what other
   threads may do. */
TZO_API TzoResultCode TZO_CALL tzoiCopy_16s_C4MR(const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep,
    TzoExtent roiSize, const Tzo8u* mask, int maskStep);
TZO_API TzoResultCode TZO_CALL tzoiCopy_16s_AC4MR(const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep,
    TzoExtent roiSize, const Tzo8u* mask, int maskStep);
/* Mask values are tested against 0 and not used as weights: 1, 128 and 255 all copy the whole
   source value. Soft edges need an arithmetic operation and cannot come from this family. */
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
/* Mask bytes 0, 255, 0 over three pixels replace the middle one and leave the first and last as
   they were. The destination must therefore hold meaningful pixels before the call, unless the
   mask selects all of them. */
TZO_API TzoResultCode TZO_CALL tzoiCopy_32f_C3MR(const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep,
    TzoExtent roiSize, const Tzo8u* mask, int maskStep);
TZO_API TzoResultCode TZO_CALL tzoiCopy_32f_C4MR(const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep,
    TzoExtent roiSize, const Tzo8u* mask, int maskStep);
TZO_API TzoResultCode TZO_CALL tzoiCopy_32f_AC4MR(const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep,
    TzoExtent roiSize, const Tzo8u* mask, int maskStep);
/* The fill value is passed by value, and only the destination and the mask are images. `dstStep`
   belongs to the first and `maskStep` to the second; both are plain ints, so the compiler does not
   notice if they are exchanged. */
TZO_API TzoResultCode TZO_CALL tzoiSet_8u_C1MR(
    Tzo8u value, Tzo8u* dst, int dstStep, TzoExtent roiSize, const Tzo8u* mask, int maskStep);
TZO_API TzoResultCode TZO_CALL tzoiSet_8u_C3MR(
    const Tzo8u* value, Tzo8u* dst, int dstStep, TzoExtent roiSize, const Tzo8u* mask, int maskStep);
/* A selected pixel receives all four values, alpha included. Its 4 bytes keep it outside the sizes
   that may be written back when unselected, unlike the C1MR and C3MR fills of this type. */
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
/* Three conditions decide what a channel becomes: it lies in the region, its mask byte is not 0,
   and it is not the fourth. If one fails, the channel keeps its value. */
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
/* A mask from tzoiCompare or tzoiCompareC lets a fill replace the pixels that passed a test, for
   example those above a limit. The image can be both the one compared and the one filled if the
   comparison is complete before this call starts. */
TZO_API TzoResultCode TZO_CALL tzoiSet_32f_C3MR(
    const Tzo32f* value, Tzo32f* dst, int dstStep, TzoExtent roiSize, const Tzo8u* mask, int maskStep);
TZO_API TzoResultCode TZO_CALL tzoiSet_32f_C4MR(
    const Tzo32f* value, Tzo32f* dst, int dstStep, TzoExtent roiSize, const Tzo8u* mask, int maskStep);
TZO_API TzoResultCode TZO_CALL tzoiSet_32f_AC4MR(
    const Tzo32f* value, Tzo32f* dst, int dstStep, TzoExtent roiSize, const Tzo8u* mask, int maskStep);

/* ---- Borders ---- */

/* tzoiCopyConstBorder, tzoiCopyReplicateBorder, tzoiCopyWrapBorder: pad an image, for example to give a
   filter the margin that it reads. `dstRoiSize` includes the border. Destination pixel (x, y) takes source
   pixel (x - leftBorderWidth, y - topBorderHeight) or, where there is none,

       Const       `value`, an array where there are several channels
       Replicate   the nearest pixel of the source
       Wrap        the source pixel at these coordinates modulo `srcRoiSize`: a periodic extension

   In-place forms write the border around a region that lies in its larger image already: `srcDst` is the
   region's first pixel, and the border begins before it. Replicate and Wrap copies do the same when `src` is
   `dst`; Replicate then ignores `srcStep`. AC4 copies of 8 and 16 bits write alpha back as they found it.

   Returns StatusNullPointer for an image; StatusBadStep for a step below 1; StatusBadSize, also for a
   negative border and a source that does not fit; StatusNullPointer for `value`. */
TZO_API TzoResultCode TZO_CALL tzoiCopyConstBorder_8u_C1R(const Tzo8u* src, int srcStep, TzoExtent srcRoiSize,
    Tzo8u* dst, int dstStep, TzoExtent dstRoiSize, int topBorderHeight, int leftBorderWidth, Tzo8u value);
/* The right and bottom borders are not passed but follow from the sizes. A source of 4 by 3 in a
   destination of 8 by 7, with 2 for both the top and the left, leaves 8 - 2 - 4 = 2 columns at the
   right and 7 - 2 - 3 = 2 rows below. */
TZO_API TzoResultCode TZO_CALL tzoiCopyConstBorder_8u_C3R(const Tzo8u* src, int srcStep, TzoExtent srcRoiSize,
    Tzo8u* dst, int dstStep, TzoExtent dstRoiSize, int topBorderHeight, int leftBorderWidth,
    const Tzo8u* value);
/* The border takes all four elements of `value`, so its alpha is set by the caller, while the
   alpha inside comes from the source. {0, 0, 0, 0} gives a border that is black and, where the
   fourth channel is alpha, transparent. */
TZO_API TzoResultCode TZO_CALL tzoiCopyConstBorder_8u_C4R(const Tzo8u* src, int srcStep, TzoExtent srcRoiSize,
    Tzo8u* dst, int dstStep, TzoExtent dstRoiSize, int topBorderHeight, int leftBorderWidth,
    const Tzo8u* value);
/* Both the copied pixels and the border keep the alpha that the destination already had. In a new
   image that channel is not initialised by this call, so fill it first with tzoiSet_8u_C4CR if it
   will be read. */
TZO_API TzoResultCode TZO_CALL tzoiCopyConstBorder_8u_AC4R(const Tzo8u* src, int srcStep,
    TzoExtent srcRoiSize, Tzo8u* dst, int dstStep, TzoExtent dstRoiSize, int topBorderHeight,
    int leftBorderWidth, const Tzo8u* value);
/* The source must fit at its offset: with a left border of 3 and a source 4 wide, a destination 6
   wide returns StatusBadSize, since 3 + 4 exceeds 6. A width of 7 fits and leaves no right border. */
TZO_API TzoResultCode TZO_CALL tzoiCopyConstBorder_16u_C1R(const Tzo16u* src, int srcStep,
    TzoExtent srcRoiSize, Tzo16u* dst, int dstStep, TzoExtent dstRoiSize, int topBorderHeight,
    int leftBorderWidth, Tzo16u value);
/* `value` is checked last. A call with both a source that does not fit and a null `value` reports
   StatusBadSize, and the null pointer appears only after the size has been corrected. */
TZO_API TzoResultCode TZO_CALL tzoiCopyConstBorder_16u_C3R(const Tzo16u* src, int srcStep,
    TzoExtent srcRoiSize, Tzo16u* dst, int dstStep, TzoExtent dstRoiSize, int topBorderHeight,
    int leftBorderWidth, const Tzo16u* value);
TZO_API TzoResultCode TZO_CALL tzoiCopyConstBorder_16u_C4R(const Tzo16u* src, int srcStep,
    TzoExtent srcRoiSize, Tzo16u* dst, int dstStep, TzoExtent dstRoiSize, int topBorderHeight,
    int leftBorderWidth, const Tzo16u* value);
TZO_API TzoResultCode TZO_CALL tzoiCopyConstBorder_16u_AC4R(const Tzo16u* src, int srcStep,
    TzoExtent srcRoiSize, Tzo16u* dst, int dstStep, TzoExtent dstRoiSize, int topBorderHeight,
    int leftBorderWidth, const Tzo16u* value);
/* Steps must be positive here, unlike those of tzoiCopy. A bottom-up image with a negative step
   has to be described from its lowest address, with the top and bottom borders exchanged. */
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
/* This kind of border has no in-place form. To surround a region that already lies in its larger
   image with a constant, fill the four strips around it with tzoiSet. */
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
/* With a left border of 2 and a destination 7 wide, the row 10, 20, 30 becomes 10, 10, 10, 20, 30,
   30, 30. Corners follow the same rule in both directions, so each corner block repeats the
   source's corner pixel. */
TZO_API TzoResultCode TZO_CALL tzoiCopyReplicateBorder_8u_C1R(const Tzo8u* src, int srcStep,
    TzoExtent srcRoiSize, Tzo8u* dst, int dstStep, TzoExtent dstRoiSize, int topBorderHeight,
    int leftBorderWidth);
/* The nearest pixel is repeated as a whole, so its channels stay together: the left border beside
   (10, 20, 30) is filled with (10, 20, 30), not with the value 10. */
TZO_API TzoResultCode TZO_CALL tzoiCopyReplicateBorder_8u_C3R(const Tzo8u* src, int srcStep,
    TzoExtent srcRoiSize, Tzo8u* dst, int dstStep, TzoExtent dstRoiSize, int topBorderHeight,
    int leftBorderWidth);
TZO_API TzoResultCode TZO_CALL tzoiCopyReplicateBorder_8u_C4R(const Tzo8u* src, int srcStep,
    TzoExtent srcRoiSize, Tzo8u* dst, int dstStep, TzoExtent dstRoiSize, int topBorderHeight,
    int leftBorderWidth);
/* Colours are replicated into the border but alpha is not. The border's fourth channel keeps its
   former contents, even where the source edge has an alpha of its own. */
TZO_API TzoResultCode TZO_CALL tzoiCopyReplicateBorder_8u_AC4R(const Tzo8u* src, int srcStep,
    TzoExtent srcRoiSize, Tzo8u* dst, int dstStep, TzoExtent dstRoiSize, int topBorderHeight,
    int leftBorderWidth);
/* `dst` normally is the first pixel of the padded image. If it equals `src` it is the first pixel
   of the inner region instead, and the border is written before that address, so the memory there
   must belong to the image. */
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
/* Borders may have different widths on each side, and a border may be wider than the source: a
   source column of 5 with a left border of 4 simply fills those four columns with 5. */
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
/* Values are repeated without any blending towards the edge, so a NaN in an edge pixel is carried
   across the border beside it. A filter that reads this margin meets it more than once. */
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
/* With 2 for the top and the left, the border begins two rows above `srcDst` and two pixels to its
   left. Passing the start of the allocation instead would write before it. `dstRoiSize` is still
   the size of region and border together. */
TZO_API TzoResultCode TZO_CALL tzoiCopyReplicateBorder_8u_C1IR(Tzo8u* srcDst, int srcDstStep,
    TzoExtent srcRoiSize, TzoExtent dstRoiSize, int topBorderHeight, int leftBorderWidth);
/* The left border is counted in pixels: a width of 2 reaches 6 channel values before `srcDst` in
   each row. The pointer to pass for a padded image is therefore its first pixel advanced by the
   top rows and by 3 * leftBorderWidth values. */
TZO_API TzoResultCode TZO_CALL tzoiCopyReplicateBorder_8u_C3IR(Tzo8u* srcDst, int srcDstStep,
    TzoExtent srcRoiSize, TzoExtent dstRoiSize, int topBorderHeight, int leftBorderWidth);
TZO_API TzoResultCode TZO_CALL tzoiCopyReplicateBorder_8u_C4IR(Tzo8u* srcDst, int srcDstStep,
    TzoExtent srcRoiSize, TzoExtent dstRoiSize, int topBorderHeight, int leftBorderWidth);
/* Border pixels receive the colours of the region's edge and keep their own alpha. Use the C4IR
   form if the border should take the edge's alpha as well. */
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
/* The border is a snapshot of the region's edge. After an operation changes the region, call this
   again before the next filter reads the margin, or it will combine new pixels with old ones. */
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
/* For a region of 4 by 3 within a total of 8 by 7, this writes 56 - 12 = 44 border pixels and
   leaves the 12 inside as they are. */
TZO_API TzoResultCode TZO_CALL tzoiCopyReplicateBorder_32f_C1IR(Tzo32f* srcDst, int srcDstStep,
    TzoExtent srcRoiSize, TzoExtent dstRoiSize, int topBorderHeight, int leftBorderWidth);
TZO_API TzoResultCode TZO_CALL tzoiCopyReplicateBorder_32f_C3IR(Tzo32f* srcDst, int srcDstStep,
    TzoExtent srcRoiSize, TzoExtent dstRoiSize, int topBorderHeight, int leftBorderWidth);
TZO_API TzoResultCode TZO_CALL tzoiCopyReplicateBorder_32f_C4IR(Tzo32f* srcDst, int srcDstStep,
    TzoExtent srcRoiSize, TzoExtent dstRoiSize, int topBorderHeight, int leftBorderWidth);
TZO_API TzoResultCode TZO_CALL tzoiCopyReplicateBorder_32f_AC4IR(Tzo32f* srcDst, int srcDstStep,
    TzoExtent srcRoiSize, TzoExtent dstRoiSize, int topBorderHeight, int leftBorderWidth);
/* With a left border of 2 and a destination 7 wide, the row 10, 20, 30 becomes 20, 30, 10, 20, 30,
   10, 20. The modulo is the mathematical one: column -2 of a source 3 wide means column 1, whereas
   C's % operator gives -2. */
TZO_API TzoResultCode TZO_CALL tzoiCopyWrapBorder_32s_C1R(const Tzo32s* src, int srcStep,
    TzoExtent srcRoiSize, Tzo32s* dst, int dstStep, TzoExtent dstRoiSize, int topBorderHeight,
    int leftBorderWidth);
/* The period is the source's size, so a border wider than the source goes round more than once.
   With a left border of 4 and a source 3 wide, the first column takes source column 2, as -4
   modulo 3 is 2. */
TZO_API TzoResultCode TZO_CALL tzoiCopyWrapBorder_32f_C1R(const Tzo32f* src, int srcStep,
    TzoExtent srcRoiSize, Tzo32f* dst, int dstStep, TzoExtent dstRoiSize, int topBorderHeight,
    int leftBorderWidth);
/* The left border repeats the region's right edge and the top border its bottom edge, each read
   from the same image. The region must be final on all sides before the call, since each edge
   feeds the border opposite. */
TZO_API TzoResultCode TZO_CALL tzoiCopyWrapBorder_32s_C1IR(Tzo32s* srcDst, int srcDstStep,
    TzoExtent srcRoiSize, TzoExtent dstRoiSize, int topBorderHeight, int leftBorderWidth);
/* `srcRoiSize` sets the period as well as the region's extent. If it is one column too large, a
   column of the old border becomes part of the period and every repeat is shifted. */
TZO_API TzoResultCode TZO_CALL tzoiCopyWrapBorder_32f_C1IR(Tzo32f* srcDst, int srcDstStep,
    TzoExtent srcRoiSize, TzoExtent dstRoiSize, int topBorderHeight, int leftBorderWidth);

/* ---- Channels in another order ---- */

/* tzoiSwapChannels: destination channel i of each pixel receives source channel dstOrder[i]; {2, 1, 0} makes
   RGB of BGR. Channels may repeat or be left out. `dst` may be `src` where both have as many channels;
   `dstStep` then serves for both.

   Returns StatusNullPointer for an image; then, in an order that depends on the form,

       C4C3R, 8u_C3R   StatusNullPointer for `dstOrder`; StatusBadSize; StatusBadStep for a step of 0
       8u_C4IR         StatusNullPointer for `dstOrder`; StatusBadStep for a step of 0; StatusBadSize
       all others      StatusBadStep for a step of 0; StatusBadSize; StatusNullPointer for `dstOrder`

   and last StatusBadChannelOrder for an entry that names no source channel (AC4: no colour). */
TZO_API TzoResultCode TZO_CALL tzoiSwapChannels_8u_C3R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, const int* dstOrder);
/* The order says where each destination channel comes from, not where each source channel goes.
   {3, 0, 1, 2} turns (10, 20, 30, 40) into (40, 10, 20, 30); the reverse is {1, 2, 3, 0}. */
TZO_API TzoResultCode TZO_CALL tzoiSwapChannels_8u_C4R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, const int* dstOrder);
/* Entries may be 0, 1 or 2. An entry of 3 returns StatusBadChannelOrder although the pixels have a
   fourth channel, because alpha takes no part in the exchange. */
TZO_API TzoResultCode TZO_CALL tzoiSwapChannels_8u_AC4R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, const int* dstOrder);
/* Entries may be 0 to 3, so alpha can be brought into a colour: {3, 3, 3} shows it as grey, and
   (10, 20, 30, 40) becomes (40, 40, 40). The destination has fewer channels than the source, so it
   cannot be the same image. */
TZO_API TzoResultCode TZO_CALL tzoiSwapChannels_8u_C4C3R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, const int* dstOrder);
/* The old channels of a pixel all count as sources, even those already replaced: {1, 2, 0} turns
   (10, 20, 30) into (20, 30, 10). Applying {2, 0, 1} afterwards restores the pixel. */
TZO_API TzoResultCode TZO_CALL tzoiSwapChannels_8u_C3IR(
    Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, const int* dstOrder);
/* The order of checks is this form's own. With a step of 0 and a bad size it reports
   StatusBadStep, where tzoiSwapChannels_8u_C3R would report StatusBadSize. */
TZO_API TzoResultCode TZO_CALL tzoiSwapChannels_8u_C4IR(
    Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, const int* dstOrder);
/* This type checks in another order than 8u_C3R: a step of 0 together with a null `dstOrder`
   returns StatusBadStep here and StatusNullPointer there. Code that tests for an exact status
   should provoke one error at a time. */
TZO_API TzoResultCode TZO_CALL tzoiSwapChannels_16u_C3R(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize, const int* dstOrder);
TZO_API TzoResultCode TZO_CALL tzoiSwapChannels_16u_C4R(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize, const int* dstOrder);
TZO_API TzoResultCode TZO_CALL tzoiSwapChannels_16u_AC4R(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize, const int* dstOrder);
TZO_API TzoResultCode TZO_CALL tzoiSwapChannels_16u_C4C3R(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize, const int* dstOrder);
/* No in-place form is declared for this type. Pass the same pointer as `src` and `dst` instead,
   with the image's step in `dstStep`, which is the one used for both. */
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
/* Leaving a colour out is allowed, so {0, 0, 0} spreads the first channel over all three colours:
   (10, 20, 30, 40) becomes (10, 10, 10, 40) in place. */
TZO_API TzoResultCode TZO_CALL tzoiSwapChannels_32s_AC4R(
    const Tzo32s* src, int srcStep, Tzo32s* dst, int dstStep, TzoExtent roiSize, const int* dstOrder);
TZO_API TzoResultCode TZO_CALL tzoiSwapChannels_32s_C4C3R(
    const Tzo32s* src, int srcStep, Tzo32s* dst, int dstStep, TzoExtent roiSize, const int* dstOrder);
/* An entry of 3 is an error with three source channels, while in the C3C4R form the same number
   asks for `value`. An order array written for one of them does not carry over to the other. */
TZO_API TzoResultCode TZO_CALL tzoiSwapChannels_32f_C3R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize, const int* dstOrder);
TZO_API TzoResultCode TZO_CALL tzoiSwapChannels_32f_C4R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize, const int* dstOrder);
TZO_API TzoResultCode TZO_CALL tzoiSwapChannels_32f_AC4R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize, const int* dstOrder);
TZO_API TzoResultCode TZO_CALL tzoiSwapChannels_32f_C4C3R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize, const int* dstOrder);

/* tzoiSwapChannels from three channels to four: an entry of 3 writes `value`, and a greater one leaves that
   channel as it was. {2, 1, 0, 3} with a value of 255 makes opaque RGBA of BGR.

   Returns StatusNullPointer; StatusBadSize; StatusBadStep for a step of 0; StatusBadChannelOrder for a
   negative entry. */
TZO_API TzoResultCode TZO_CALL tzoiSwapChannels_8u_C3C4R(const Tzo8u* src, int srcStep, Tzo8u* dst,
    int dstStep, TzoExtent roiSize, const int* dstOrder, Tzo8u value);
/* The constant can go to any channel, not just the last: {3, 0, 1, 2} with 65535 turns (10, 20,
   30) into (65535, 10, 20, 30). Opaque is the caller's choice of number; 255 would be nearly
   transparent where 65535 is full alpha. */
TZO_API TzoResultCode TZO_CALL tzoiSwapChannels_16u_C3C4R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, const int* dstOrder, Tzo16u value);
/* An entry of 4 or more is accepted and writes nothing, so {2, 1, 0, 4} exchanges the colours and
   keeps the destination's alpha. An index that is too large by mistake is therefore not reported,
   unlike in the other forms. */
TZO_API TzoResultCode TZO_CALL tzoiSwapChannels_16s_C3C4R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, const int* dstOrder, Tzo16s value);
TZO_API TzoResultCode TZO_CALL tzoiSwapChannels_32s_C3C4R(const Tzo32s* src, int srcStep, Tzo32s* dst,
    int dstStep, TzoExtent roiSize, const int* dstOrder, Tzo32s value);
/* Floating-point images often use 1 for full alpha, so a `value` of 255 carried over from 8-bit
   code would be far out of range. It is stored unscaled. */
TZO_API TzoResultCode TZO_CALL tzoiSwapChannels_32f_C3C4R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoExtent roiSize, const int* dstOrder, Tzo32f value);

/* ---- Transposes ---- */

/* tzoiTranspose: dst(x, y) = src(y, x). `roiSize` is the size of the source: `dst` has roiSize.height columns
   and roiSize.width rows. A destination with the source's pointer and step is transposed in place. For a
   quarter turn, follow it with tzoiMirror (mirror.h).

   Returns StatusNullPointer; StatusBadSize, in place also for a region that is not square. */
TZO_API TzoResultCode TZO_CALL tzoiTranspose_8u_C1R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
/* Pixels change places as wholes and their channels keep their order. A source 3 wide and 2 high,
   with pixels a b c over d e f, gives a destination 2 wide and 3 high: a d, then b e, then c f. */
TZO_API TzoResultCode TZO_CALL tzoiTranspose_8u_C3R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
/* Alpha moves with its pixel, as no AC4 form exists in this family. Each destination row receives
   roiSize.height pixels, so `dstStep` must be chosen for the source's height and not its width. */
TZO_API TzoResultCode TZO_CALL tzoiTranspose_8u_C4R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
/* Source pixel (3, 1) arrives at destination pixel (1, 3). A region 640 by 480 needs a destination
   480 wide and 640 high; allocating it with the source's size leaves too few rows. */
TZO_API TzoResultCode TZO_CALL tzoiTranspose_16u_C1R(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiTranspose_16u_C3R(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiTranspose_16u_C4R(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize);
/* Followed by a reversal of each row, this turns the image clockwise: 1 2 3 over 4 5 6 becomes 1
   4, 2 5, 3 6 and then 4 1, 5 2, 6 3. Reversing the order of the rows instead turns it
   anticlockwise. */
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
/* A second call with width and height exchanged restores the original exactly, since values are
   only moved. This allows a filter that works along rows to serve for columns as well, between two
   transposes. */
TZO_API TzoResultCode TZO_CALL tzoiTranspose_32f_C1R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiTranspose_32f_C3R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiTranspose_32f_C4R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
/* Pixels are exchanged across the diagonal, so width and height must be equal: 4 by 4 works and 4
   by 2 returns StatusBadSize. This holds even if the allocation around the region would have room
   for the turned shape. */
TZO_API TzoResultCode TZO_CALL tzoiTranspose_8u_C1IR(Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiTranspose_8u_C3IR(Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiTranspose_8u_C4IR(Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiTranspose_16u_C1IR(Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);
/* The diagonal runs from the region's first pixel, not from that of the whole image. Pixels (x, y)
   and (y, x), counted from `srcDst`, change places, and those with x equal to y stay. */
TZO_API TzoResultCode TZO_CALL tzoiTranspose_16u_C3IR(Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiTranspose_16u_C4IR(Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiTranspose_16s_C1IR(Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiTranspose_16s_C3IR(Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiTranspose_16s_C4IR(Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize);
/* A region inside a larger image can be transposed where it lies, and pixels outside it are not
   affected. For a region that is not square, use the C1R form with a separate destination. */
TZO_API TzoResultCode TZO_CALL tzoiTranspose_32s_C1IR(Tzo32s* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiTranspose_32s_C3IR(Tzo32s* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiTranspose_32s_C4IR(Tzo32s* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiTranspose_32f_C1IR(Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiTranspose_32f_C3IR(Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
/* Calling this twice gives back the original pixels, alpha included. Mirroring between the two
   calls acts on the other axis of the original: reversing the rows' order then amounts to
   reversing its columns. */
TZO_API TzoResultCode TZO_CALL tzoiTranspose_32f_C4IR(Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);

#ifdef __cplusplus
}
#endif

#endif
