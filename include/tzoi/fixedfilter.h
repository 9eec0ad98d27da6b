/* Filters with fixed weights: derivatives, smoothing and sharpening with the 3 x 3 or 5 x 5 pixels around each pixel.

   Every channel is filtered by itself, and AC4 forms leave the destination's fourth channel as it was. `mask` is
   TzoMask3x3 or TzoMask5x5; filters without it see 3 x 3 pixels. Weights are given as they lie over the picture, from
   the row above to the row below; a row times a column stands for all products of their weights.

   Integer results are exact, rounded to the nearest integer where a sum is divided, to even from halfway, and
   saturated; so 8u derivatives are 0 where they are negative. 32f sums are single precision. */
#ifndef TZOI_FIXEDFILTER_H
#define TZOI_FIXEDFILTER_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* ---- Without a border ---- */

/* The caller's memory holds the pixels around the region that a filter sees: one on each side, or two. Source and
   destination must not overlap. */
#define TZO_FIXED(name, filter, S, D, layout)                                                                \
    TZO_API TzoResultCode TZO_CALL name(const S* src, int srcStep, D* dst, int dstStep, TzoExtent roiSize);
#define TZO_FIXED_MASK(name, filter, S, D, layout)                                                           \
    TZO_API TzoResultCode TZO_CALL name(const S* src, int srcStep, D* dst, int dstStep, TzoExtent roiSize,   \
                                        TzoMaskCode mask);

/* Smoothing.
       3 x 3: 1 2 1 down and across, over 16
       5 x 5:  2  7  12  7  2
               7 31  52 31  7
              12 52 127 52 12
               7 31  52 31  7
               2  7  12  7  2, over 571 */
#include "tzoi/filtergauss.inc"

/* The mean of the 9 or 25 pixels. That of 16u images is rounded in the thread's current mode. */
#include "tzoi/filterlowpass.inc"

/* What stands out: the pixel times 8 or 24, less its neighbours. */
#include "tzoi/filterhipass.inc"

/* The pixel and an eighth of what stands out: (17 * pixel - sum of the 9 pixels) / 8. */
#include "tzoi/filtersharpen.inc"

/* The sum of both second derivatives.
       3 x 3: as tzoiFilterHipass
       5 x 5: -1 -3 -4 -3 -1
              -3  0  6  0 -3
              -4  6 20  6 -4
              -3  0  6  0 -3
              -1 -3 -4 -3 -1 */
#include "tzoi/filterlaplace.inc"

/* First derivatives. Horiz forms find horizontal edges and are positive where values grow downwards; Vert forms find
   vertical edges and are positive where values fall to the right.
       Horiz: -1 0 1 down, 1 1 1 across
       Vert:   1 1 1 down, 1 0 -1 across */
#include "tzoi/filterprewitt.inc"

/* The same with other weights; Vert forms are positive where values grow to the right.
       Horiz: -1 0 1 down, 3 10 3 across
       Vert:  3 10 3 down, -1 0 1 across */
#include "tzoi/filterscharr.inc"

/* Smooth derivatives. Horiz forms are positive where values grow downwards, Vert forms where they fall to the right.
                    3 x 3 down, across    5 x 5 down, across
       Horiz:       -1 0 1,    1 2 1      -1 -2 0 2 1,  1 4 6 4 1
       Vert:         1 2 1,    1 0 -1      1 4 6 4 1,   1 2 0 -2 -1
       HorizSecond:  1 -2 1,   1 2 1       1 0 -2 0 1,  1 4 6 4 1
       VertSecond:   1 2 1,    1 -2 1      1 4 6 4 1,   1 0 -2 0 1
       Cross:       -1 0 1,    1 0 -1     -1 -2 0 2 1,  1 2 0 -2 -1
   32f forms take every mask but TzoMask3x3 as TzoMask5x5. */
#define TZO_FIXED_ANY_MASK TZO_FIXED_MASK
#include "tzoi/filtersobel.inc"

/* Differences along a diagonal: the pixel less the one above to the left (Down) or above to the right (Up). Nothing
   else around the region is read. */
#include "tzoi/filterroberts.inc"

#undef TZO_FIXED
#undef TZO_FIXED_MASK
#undef TZO_FIXED_ANY_MASK

/* ---- With a border ---- */

/* The same derivatives of images that end where the region does:

       tzoiFilterSobelHorizBorderGetBufferSize(size, TzoMask3x3, TzoPixel8u, TzoPixel16s, 1, &bufferSize);
       tzoiFilterSobelHorizBorder_8u16s_C1R(src, srcStep, dst, dstStep, size, TzoMask3x3, TzoBorderReplicate, 0, buffer);

   Pixels beyond come from `border`: a constant (`borderValue`), the nearest edge pixel, a reflection, or memory, for all
   sides or for those that are flagged. Sobel takes both masks, the others TzoMask3x3 alone. Steps are multiples of the
   size of a value. The destination may be the source itself, where both have the same type.

   A buffer serves one call at a time, for a region of the size that it was made for, and may begin at any address. */
#define TZO_FIXED_BORDER(name, filter, S, D)                                                                 \
    TZO_API TzoResultCode TZO_CALL name(const S* src, int srcStep, D* dst, int dstStep, TzoExtent roiSize,   \
                                        TzoMaskCode mask, TzoBorderMode border, S borderValue,               \
                                        Tzo8u* buffer);
#define TZO_FIXED_BORDER_SIZE(name, filter)                                                                  \
    TZO_API TzoResultCode TZO_CALL name(TzoExtent roiSize, TzoMaskCode mask, TzoPixelType srcType,           \
                                        TzoPixelType dstType, int channels, int* bufferSize);
#define TZO_FIXED_SIZE(name, S, D)                                                                           \
    TZO_API TzoResultCode TZO_CALL name(TzoExtent roiSize, TzoMaskCode mask, int* bufferSize);

#include "tzoi/filterfixedborder.inc"

#undef TZO_FIXED_BORDER
#undef TZO_FIXED_BORDER_SIZE
#undef TZO_FIXED_SIZE

#ifdef __cplusplus
}
#endif

#endif
