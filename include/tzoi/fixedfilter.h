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

/* Smoothing.
       3 x 3: 1 2 1 down and across, over 16
       5 x 5:  2  7  12  7  2
               7 31  52 31  7
              12 52 127 52 12
               7 31  52 31  7
               2  7  12  7  2, over 571 */
TZO_API TzoResultCode TZO_CALL tzoiFilterGauss_8u_C1R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterGauss_8u_C3R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterGauss_8u_C4R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterGauss_8u_AC4R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterGauss_16s_C1R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterGauss_16s_C3R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterGauss_16s_C4R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterGauss_16s_AC4R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterGauss_16u_C1R(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterGauss_16u_C3R(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterGauss_16u_C4R(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterGauss_16u_AC4R(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterGauss_32f_C1R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterGauss_32f_C3R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterGauss_32f_C4R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterGauss_32f_AC4R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);

/* The mean of the 9 or 25 pixels. That of 16u images is rounded in the thread's current mode. */
TZO_API TzoResultCode TZO_CALL tzoiFilterLowpass_8u_C1R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterLowpass_8u_C3R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterLowpass_8u_AC4R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterLowpass_16s_C1R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterLowpass_16s_C3R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterLowpass_16s_AC4R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterLowpass_16u_C1R(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterLowpass_16u_C3R(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterLowpass_16u_AC4R(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterLowpass_32f_C1R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterLowpass_32f_C3R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterLowpass_32f_AC4R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);

/* What stands out: the pixel times 8 or 24, less its neighbours. */
TZO_API TzoResultCode TZO_CALL tzoiFilterHipass_8u_C1R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterHipass_8u_C3R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterHipass_8u_C4R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterHipass_8u_AC4R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterHipass_16s_C1R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterHipass_16s_C3R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterHipass_16s_C4R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterHipass_16s_AC4R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterHipass_32f_C1R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterHipass_32f_C3R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterHipass_32f_C4R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterHipass_32f_AC4R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);

/* The pixel and an eighth of what stands out: (17 * pixel - sum of the 9 pixels) / 8. */
TZO_API TzoResultCode TZO_CALL tzoiFilterSharpen_8u_C1R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterSharpen_8u_C3R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterSharpen_8u_C4R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterSharpen_8u_AC4R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterSharpen_16s_C1R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterSharpen_16s_C3R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterSharpen_16s_C4R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterSharpen_16s_AC4R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterSharpen_32f_C1R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterSharpen_32f_C3R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterSharpen_32f_C4R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterSharpen_32f_AC4R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);

/* The sum of both second derivatives.
       3 x 3: as tzoiFilterHipass
       5 x 5: -1 -3 -4 -3 -1
              -3  0  6  0 -3
              -4  6 20  6 -4
              -3  0  6  0 -3
              -1 -3 -4 -3 -1 */
TZO_API TzoResultCode TZO_CALL tzoiFilterLaplace_8u_C1R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterLaplace_8u_C3R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterLaplace_8u_C4R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterLaplace_8u_AC4R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterLaplace_16s_C1R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterLaplace_16s_C3R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterLaplace_16s_C4R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterLaplace_16s_AC4R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterLaplace_32f_C1R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterLaplace_32f_C3R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterLaplace_32f_C4R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterLaplace_32f_AC4R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterLaplace_8u16s_C1R(
    const Tzo8u* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterLaplace_8s16s_C1R(
    const Tzo8s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);

/* First derivatives. Horiz forms find horizontal edges and are positive where values grow downwards; Vert forms find
   vertical edges and are positive where values fall to the right.
       Horiz: -1 0 1 down, 1 1 1 across
       Vert:   1 1 1 down, 1 0 -1 across */
TZO_API TzoResultCode TZO_CALL tzoiFilterPrewittHoriz_8u_C1R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterPrewittHoriz_8u_C3R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterPrewittHoriz_8u_C4R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterPrewittHoriz_8u_AC4R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterPrewittHoriz_16s_C1R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterPrewittHoriz_16s_C3R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterPrewittHoriz_16s_C4R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterPrewittHoriz_16s_AC4R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterPrewittHoriz_32f_C1R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterPrewittHoriz_32f_C3R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterPrewittHoriz_32f_C4R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterPrewittHoriz_32f_AC4R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterPrewittVert_8u_C1R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterPrewittVert_8u_C3R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterPrewittVert_8u_C4R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterPrewittVert_8u_AC4R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterPrewittVert_16s_C1R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterPrewittVert_16s_C3R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterPrewittVert_16s_C4R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterPrewittVert_16s_AC4R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterPrewittVert_32f_C1R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterPrewittVert_32f_C3R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterPrewittVert_32f_C4R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterPrewittVert_32f_AC4R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);

/* The same with other weights; Vert forms are positive where values grow to the right.
       Horiz: -1 0 1 down, 3 10 3 across
       Vert:  3 10 3 down, -1 0 1 across */
TZO_API TzoResultCode TZO_CALL tzoiFilterScharrHoriz_32f_C1R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterScharrHoriz_8u16s_C1R(
    const Tzo8u* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterScharrHoriz_8s16s_C1R(
    const Tzo8s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterScharrVert_32f_C1R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterScharrVert_8u16s_C1R(
    const Tzo8u* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterScharrVert_8s16s_C1R(
    const Tzo8s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize);

/* Smooth derivatives. Horiz forms are positive where values grow downwards, Vert forms where they fall to the right.
                    3 x 3 down, across    5 x 5 down, across
       Horiz:       -1 0 1,    1 2 1      -1 -2 0 2 1,  1 4 6 4 1
       Vert:         1 2 1,    1 0 -1      1 4 6 4 1,   1 2 0 -2 -1
       HorizSecond:  1 -2 1,   1 2 1       1 0 -2 0 1,  1 4 6 4 1
       VertSecond:   1 2 1,    1 -2 1      1 4 6 4 1,   1 0 -2 0 1
       Cross:       -1 0 1,    1 0 -1     -1 -2 0 2 1,  1 2 0 -2 -1
   32f forms take every mask but TzoMask3x3 as TzoMask5x5. */
TZO_API TzoResultCode TZO_CALL tzoiFilterSobelHoriz_8u_C1R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterSobelHoriz_8u_C3R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterSobelHoriz_8u_C4R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterSobelHoriz_8u_AC4R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterSobelHoriz_16s_C1R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterSobelHoriz_16s_C3R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterSobelHoriz_16s_C4R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterSobelHoriz_16s_AC4R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterSobelHoriz_32f_C1R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterSobelHoriz_32f_C3R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterSobelHoriz_32f_C4R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterSobelHoriz_32f_AC4R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterSobelHoriz_8u16s_C1R(
    const Tzo8u* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterSobelHoriz_8s16s_C1R(
    const Tzo8s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterSobelVert_8u_C1R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterSobelVert_8u_C3R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterSobelVert_8u_C4R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterSobelVert_8u_AC4R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterSobelVert_16s_C1R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterSobelVert_16s_C3R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterSobelVert_16s_C4R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterSobelVert_16s_AC4R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterSobelVert_32f_C1R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterSobelVert_32f_C3R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterSobelVert_32f_C4R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterSobelVert_32f_AC4R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterSobelVert_8u16s_C1R(
    const Tzo8u* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterSobelVert_8s16s_C1R(
    const Tzo8s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterSobelHorizMask_32f_C1R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterSobelVertMask_32f_C1R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterSobelHorizSecond_32f_C1R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterSobelHorizSecond_8u16s_C1R(
    const Tzo8u* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterSobelHorizSecond_8s16s_C1R(
    const Tzo8s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterSobelVertSecond_32f_C1R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterSobelVertSecond_8u16s_C1R(
    const Tzo8u* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterSobelVertSecond_8s16s_C1R(
    const Tzo8s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterSobelCross_32f_C1R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterSobelCross_8u16s_C1R(
    const Tzo8u* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);
TZO_API TzoResultCode TZO_CALL tzoiFilterSobelCross_8s16s_C1R(
    const Tzo8s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask);

/* Differences along a diagonal: the pixel less the one above to the left (Down) or above to the right (Up). Nothing
   else around the region is read. */
TZO_API TzoResultCode TZO_CALL tzoiFilterRobertsDown_8u_C1R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterRobertsDown_8u_C3R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterRobertsDown_8u_AC4R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterRobertsDown_16s_C1R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterRobertsDown_16s_C3R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterRobertsDown_16s_AC4R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterRobertsDown_32f_C1R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterRobertsDown_32f_C3R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterRobertsDown_32f_AC4R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterRobertsUp_8u_C1R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterRobertsUp_8u_C3R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterRobertsUp_8u_AC4R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterRobertsUp_16s_C1R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterRobertsUp_16s_C3R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterRobertsUp_16s_AC4R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterRobertsUp_32f_C1R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterRobertsUp_32f_C3R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterRobertsUp_32f_AC4R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);

/* ---- With a border ---- */

/* The same derivatives of images that end where the region does:

       tzoiFilterSobelHorizBorderGetBufferSize(size, TzoMask3x3, TzoPixel8u, TzoPixel16s, 1, &bufferSize);
       tzoiFilterSobelHorizBorder_8u16s_C1R(src, srcStep, dst, dstStep, size, TzoMask3x3, TzoBorderReplicate, 0, buffer);

   Pixels beyond come from `border`: a constant (`borderValue`), the nearest edge pixel, a reflection, or memory, for all
   sides or for those that are flagged. Sobel takes both masks, the others TzoMask3x3 alone. Steps are multiples of the
   size of a value. The destination may be the source itself, where both have the same type.

   A buffer serves one call at a time, for a region of the size that it was made for, and may begin at any address. */
TZO_API TzoResultCode TZO_CALL tzoiFilterPrewittHorizBorderGetBufferSize(TzoExtent roiSize, TzoMaskCode mask,
    TzoPixelType srcType, TzoPixelType dstType, int channels, int* bufferSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterPrewittHorizBorder_8u16s_C1R(const Tzo8u* src, int srcStep,
    Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask, TzoBorderMode border, Tzo8u borderValue,
    Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterPrewittHorizBorder_16s_C1R(const Tzo16s* src, int srcStep,
    Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask, TzoBorderMode border, Tzo16s borderValue,
    Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterPrewittHorizBorder_32f_C1R(const Tzo32f* src, int srcStep,
    Tzo32f* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask, TzoBorderMode border, Tzo32f borderValue,
    Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterPrewittVertBorderGetBufferSize(TzoExtent roiSize, TzoMaskCode mask,
    TzoPixelType srcType, TzoPixelType dstType, int channels, int* bufferSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterPrewittVertBorder_8u16s_C1R(const Tzo8u* src, int srcStep,
    Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask, TzoBorderMode border, Tzo8u borderValue,
    Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterPrewittVertBorder_16s_C1R(const Tzo16s* src, int srcStep,
    Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask, TzoBorderMode border, Tzo16s borderValue,
    Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterPrewittVertBorder_32f_C1R(const Tzo32f* src, int srcStep,
    Tzo32f* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask, TzoBorderMode border, Tzo32f borderValue,
    Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterRobertsDownBorderGetBufferSize(TzoExtent roiSize, TzoMaskCode mask,
    TzoPixelType srcType, TzoPixelType dstType, int channels, int* bufferSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterRobertsDownBorder_8u16s_C1R(const Tzo8u* src, int srcStep,
    Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask, TzoBorderMode border, Tzo8u borderValue,
    Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterRobertsDownBorder_16s_C1R(const Tzo16s* src, int srcStep,
    Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask, TzoBorderMode border, Tzo16s borderValue,
    Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterRobertsDownBorder_32f_C1R(const Tzo32f* src, int srcStep,
    Tzo32f* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask, TzoBorderMode border, Tzo32f borderValue,
    Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterRobertsUpBorderGetBufferSize(TzoExtent roiSize, TzoMaskCode mask,
    TzoPixelType srcType, TzoPixelType dstType, int channels, int* bufferSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterRobertsUpBorder_8u16s_C1R(const Tzo8u* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, TzoMaskCode mask, TzoBorderMode border, Tzo8u borderValue, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterRobertsUpBorder_16s_C1R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, TzoMaskCode mask, TzoBorderMode border, Tzo16s borderValue,
    Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterRobertsUpBorder_32f_C1R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoExtent roiSize, TzoMaskCode mask, TzoBorderMode border, Tzo32f borderValue,
    Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterScharrHorizMaskBorderGetBufferSize(TzoExtent roiSize,
    TzoMaskCode mask, TzoPixelType srcType, TzoPixelType dstType, int channels, int* bufferSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterScharrHorizMaskBorder_8u16s_C1R(const Tzo8u* src, int srcStep,
    Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask, TzoBorderMode border, Tzo8u borderValue,
    Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterScharrHorizMaskBorder_16s_C1R(const Tzo16s* src, int srcStep,
    Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask, TzoBorderMode border, Tzo16s borderValue,
    Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterScharrHorizMaskBorder_32f_C1R(const Tzo32f* src, int srcStep,
    Tzo32f* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask, TzoBorderMode border, Tzo32f borderValue,
    Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterScharrVertMaskBorderGetBufferSize(TzoExtent roiSize,
    TzoMaskCode mask, TzoPixelType srcType, TzoPixelType dstType, int channels, int* bufferSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterScharrVertMaskBorder_8u16s_C1R(const Tzo8u* src, int srcStep,
    Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask, TzoBorderMode border, Tzo8u borderValue,
    Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterScharrVertMaskBorder_16s_C1R(const Tzo16s* src, int srcStep,
    Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask, TzoBorderMode border, Tzo16s borderValue,
    Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterScharrVertMaskBorder_32f_C1R(const Tzo32f* src, int srcStep,
    Tzo32f* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask, TzoBorderMode border, Tzo32f borderValue,
    Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterSobelHorizBorderGetBufferSize(TzoExtent roiSize, TzoMaskCode mask,
    TzoPixelType srcType, TzoPixelType dstType, int channels, int* bufferSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterSobelHorizBorder_8u16s_C1R(const Tzo8u* src, int srcStep,
    Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask, TzoBorderMode border, Tzo8u borderValue,
    Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterSobelHorizBorder_16s_C1R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, TzoMaskCode mask, TzoBorderMode border, Tzo16s borderValue,
    Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterSobelHorizBorder_32f_C1R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoExtent roiSize, TzoMaskCode mask, TzoBorderMode border, Tzo32f borderValue,
    Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterSobelVertBorderGetBufferSize(TzoExtent roiSize, TzoMaskCode mask,
    TzoPixelType srcType, TzoPixelType dstType, int channels, int* bufferSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterSobelVertBorder_8u16s_C1R(const Tzo8u* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, TzoMaskCode mask, TzoBorderMode border, Tzo8u borderValue, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterSobelVertBorder_16s_C1R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, TzoMaskCode mask, TzoBorderMode border, Tzo16s borderValue,
    Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterSobelVertBorder_32f_C1R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoExtent roiSize, TzoMaskCode mask, TzoBorderMode border, Tzo32f borderValue,
    Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterSobelHorizGetBufferSize_32f_C1R(
    TzoExtent roiSize, TzoMaskCode mask, int* bufferSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterSobelHorizGetBufferSize_8u16s_C1R(
    TzoExtent roiSize, TzoMaskCode mask, int* bufferSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterSobelVertGetBufferSize_32f_C1R(
    TzoExtent roiSize, TzoMaskCode mask, int* bufferSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterSobelVertGetBufferSize_8u16s_C1R(
    TzoExtent roiSize, TzoMaskCode mask, int* bufferSize);

#ifdef __cplusplus
}
#endif

#endif
