/* Filters with fixed weights of 3 x 3 or 5 x 5 pixels: smoothing, sharpening and derivatives.

   FILTERS WITHOUT "Border" IN THEIR NAME READ OUTSIDE THE REGION, and cannot tell whether those pixels exist:
   a margin of one pixel on each side for 3 x 3, of two for 5 x 5. To filter a whole picture, first give it
   that margin with tzoiCopyReplicateBorder (copy.h), as examples/blur.c does; or call a Border form, at the
   end of this file, or tzoiFilterBorder (filter.h) with the weights given here.

   For all families: each channel is filtered by itself, and AC4 forms leave the destination's fourth channel
   as it was. `mask` is TzoMask3x3 or TzoMask5x5; filters without it are 3 x 3. Source and destination must
   not overlap, except in Border forms. Nothing is allocated.

   Weights are shown as they lie over the picture, top row first. A separable kernel is shown as a column
   (top to bottom) times a row (left to right). Integer results are exact, rounded half to even where a sum is
   divided, and saturated; so 8u derivatives are 0 where they are negative. 32f sums are single precision.

   See also filter.h (any kernel), gradient.h (both derivatives, magnitude and angle) and box.h. */
#ifndef TZOI_FIXEDFILTER_H
#define TZOI_FIXEDFILTER_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* ---- Without a border: the caller provides the margin ---- */

/* tzoiFilterGauss: Gaussian blur. For larger ones, see tzoiFilterRow32f and tzoiFilterColumn32f (filter.h).

       3 x 3:  1 2 1             5 x 5:   2  7  12  7  2
               2 4 2  / 16                7 31  52 31  7
               1 2 1                     12 52 127 52 12  / 571
                                          7 31  52 31  7
                                          2  7  12  7  2

   Reads one or two pixels outside each side of the region.

   Returns StatusNullPointer; StatusBadSize; StatusBadStep for a step below 1; StatusBadMaskSize. */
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

/* tzoiFilterLowpass: the mean of the 9 or 25 pixels. That of 16u images is rounded in the thread's current
   mode. For other sizes, see tzoiFilterBox (box.h).

   Reads one or two pixels outside each side of the region.

   Returns StatusNullPointer; StatusBadSize; StatusBadStep for a step below 1; StatusBadMaskSize. */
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

/* tzoiFilterHipass: a high-pass filter; the pixel times 8 or 24, less its 8 or 24 neighbours.

   Reads one or two pixels outside each side of the region.

   Returns StatusNullPointer; StatusBadSize; StatusBadStep for a step below 1; StatusBadMaskSize. */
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

/* tzoiFilterSharpen: the pixel and an eighth of the high-pass: (17 * pixel - sum of the 9 pixels) / 8.

   Reads one pixel outside each side of the region.

   Returns StatusNullPointer; StatusBadSize; StatusBadStep for a step below 1. */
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

/* tzoiFilterLaplace: the Laplacian, with a positive centre.

       3 x 3:  -1 -1 -1          5 x 5:  -1 -3 -4 -3 -1
               -1  8 -1                  -3  0  6  0 -3
               -1 -1 -1                  -4  6 20  6 -4
                                         -3  0  6  0 -3
                                         -1 -3 -4 -3 -1

   Reads one or two pixels outside each side of the region.

   Returns StatusNullPointer; StatusBadSize; StatusBadStep for a step below 1; StatusBadMaskSize. */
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

/* tzoiFilterPrewittHoriz, tzoiFilterPrewittVert: first derivatives. Horiz finds horizontal edges and is
   positive where values grow downwards; Vert finds vertical edges and is positive where values fall to the
   right.

                column    row
       Horiz    -1 0 1    1 1  1
       Vert      1 1 1    1 0 -1

   Reads one pixel outside each side of the region.

   Returns StatusNullPointer; StatusBadSize; StatusBadStep for a step below 1. */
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

/* tzoiFilterScharrHoriz, tzoiFilterScharrVert: first derivatives. Horiz is positive where values grow
   downwards; Vert, unlike Prewitt's and Sobel's, where they grow to the right.

                column      row
       Horiz    -1  0 1      3 10 3
       Vert      3 10 3     -1  0 1

   Reads one pixel outside each side of the region.

   Returns StatusNullPointer; StatusBadSize; StatusBadStep for a step below 1. */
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

/* tzoiFilterSobelHoriz, Vert, HorizMask, VertMask, HorizSecond, VertSecond, Cross: smoothed first and second
   derivatives. Horiz is positive where values grow downwards, Vert where they fall to the right. The Mask
   forms are Horiz and Vert of 32f with a `mask`. For the magnitude of both, see tzoiFilterSobel (gradient.h).

                      3 x 3: column    row        5 x 5: column          row
       Horiz                 -1  0 1   1  2  1           -1 -2  0 2 1    1 4  6  4  1
       Vert                   1  2 1   1  0 -1            1  4  6 4 1    1 2  0 -2 -1
       HorizSecond            1 -2 1   1  2  1            1  0 -2 0 1    1 4  6  4  1
       VertSecond             1  2 1   1 -2  1            1  4  6 4 1    1 0 -2  0  1
       Cross                 -1  0 1   1  0 -1           -1 -2  0 2 1    1 2  0 -2 -1

   Reads one or two pixels outside each side of the region.

   Returns StatusNullPointer; StatusBadSize; StatusBadStep for a step below 1; StatusBadMaskSize, except that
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

/* tzoiFilterRobertsDown, tzoiFilterRobertsUp: differences along a diagonal.

       Down: src(x, y) - src(x - 1, y - 1)        Up: src(x, y) - src(x + 1, y - 1)

   Reads the row above the region, and the column to its left (Down) or right (Up).

   Returns StatusNullPointer; StatusBadSize; StatusBadStep for a step below 1. */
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

/* ---- With a border: for whole pictures ---- */

/* tzoiFilterPrewittHorizBorder, PrewittVertBorder, RobertsDownBorder, RobertsUpBorder, ScharrHorizMaskBorder,
   ScharrVertMaskBorder, SobelHorizBorder, SobelVertBorder: the derivatives above, of a padded image.

       tzoiFilterSobelHorizBorderGetBufferSize(size, TzoMask3x3, TzoPixel8u, TzoPixel16s, 1, &bufferSize);
       tzoiFilterSobelHorizBorder_8u16s_C1R(src, srcStep, dst, dstStep, size, TzoMask3x3, TzoBorderReplicate,
                                            0, buffer);

   Sobel takes both masks, the others TzoMask3x3 alone. The destination may be the source itself, where both
   have the same type. A buffer serves one call at a time, for a region of the size that it was made for, and
   may begin at any address.

   Pixels outside the region come from `border`: TzoBorderConstant (`borderValue`), TzoBorderReplicate,
   TzoBorderMirror, TzoBorderMirrorRepeat or TzoBorderInMemory. The margin is read from memory only with the
   last, or on the sides that have an InMemory flag.

   Returns StatusNullPointer; StatusBadSize; StatusStepNotMultiple for a step that is no multiple of the size
   of a value; StatusBadMaskSize; StatusBadArgument for `border`. */
TZO_API TzoResultCode TZO_CALL tzoiFilterPrewittHorizBorder_8u16s_C1R(const Tzo8u* src, int srcStep,
    Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask, TzoBorderMode border, Tzo8u borderValue,
    Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterPrewittHorizBorder_16s_C1R(const Tzo16s* src, int srcStep,
    Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask, TzoBorderMode border, Tzo16s borderValue,
    Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterPrewittHorizBorder_32f_C1R(const Tzo32f* src, int srcStep,
    Tzo32f* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask, TzoBorderMode border, Tzo32f borderValue,
    Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterPrewittVertBorder_8u16s_C1R(const Tzo8u* src, int srcStep,
    Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask, TzoBorderMode border, Tzo8u borderValue,
    Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterPrewittVertBorder_16s_C1R(const Tzo16s* src, int srcStep,
    Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask, TzoBorderMode border, Tzo16s borderValue,
    Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterPrewittVertBorder_32f_C1R(const Tzo32f* src, int srcStep,
    Tzo32f* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask, TzoBorderMode border, Tzo32f borderValue,
    Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterRobertsDownBorder_8u16s_C1R(const Tzo8u* src, int srcStep,
    Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask, TzoBorderMode border, Tzo8u borderValue,
    Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterRobertsDownBorder_16s_C1R(const Tzo16s* src, int srcStep,
    Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask, TzoBorderMode border, Tzo16s borderValue,
    Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterRobertsDownBorder_32f_C1R(const Tzo32f* src, int srcStep,
    Tzo32f* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask, TzoBorderMode border, Tzo32f borderValue,
    Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterRobertsUpBorder_8u16s_C1R(const Tzo8u* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, TzoMaskCode mask, TzoBorderMode border, Tzo8u borderValue, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterRobertsUpBorder_16s_C1R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, TzoMaskCode mask, TzoBorderMode border, Tzo16s borderValue,
    Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterRobertsUpBorder_32f_C1R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoExtent roiSize, TzoMaskCode mask, TzoBorderMode border, Tzo32f borderValue,
    Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterScharrHorizMaskBorder_8u16s_C1R(const Tzo8u* src, int srcStep,
    Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask, TzoBorderMode border, Tzo8u borderValue,
    Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterScharrHorizMaskBorder_16s_C1R(const Tzo16s* src, int srcStep,
    Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask, TzoBorderMode border, Tzo16s borderValue,
    Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterScharrHorizMaskBorder_32f_C1R(const Tzo32f* src, int srcStep,
    Tzo32f* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask, TzoBorderMode border, Tzo32f borderValue,
    Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterScharrVertMaskBorder_8u16s_C1R(const Tzo8u* src, int srcStep,
    Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask, TzoBorderMode border, Tzo8u borderValue,
    Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterScharrVertMaskBorder_16s_C1R(const Tzo16s* src, int srcStep,
    Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask, TzoBorderMode border, Tzo16s borderValue,
    Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterScharrVertMaskBorder_32f_C1R(const Tzo32f* src, int srcStep,
    Tzo32f* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask, TzoBorderMode border, Tzo32f borderValue,
    Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterSobelHorizBorder_8u16s_C1R(const Tzo8u* src, int srcStep,
    Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoMaskCode mask, TzoBorderMode border, Tzo8u borderValue,
    Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterSobelHorizBorder_16s_C1R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, TzoMaskCode mask, TzoBorderMode border, Tzo16s borderValue,
    Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterSobelHorizBorder_32f_C1R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoExtent roiSize, TzoMaskCode mask, TzoBorderMode border, Tzo32f borderValue,
    Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterSobelVertBorder_8u16s_C1R(const Tzo8u* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, TzoMaskCode mask, TzoBorderMode border, Tzo8u borderValue, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterSobelVertBorder_16s_C1R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, TzoMaskCode mask, TzoBorderMode border, Tzo16s borderValue,
    Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterSobelVertBorder_32f_C1R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoExtent roiSize, TzoMaskCode mask, TzoBorderMode border, Tzo32f borderValue,
    Tzo8u* buffer);

/* tzoiFilter...BorderGetBufferSize: the bytes of `buffer`. The types are 8u to 16s, 16s to 16s or 32f to 32f,
   and `channels` is 1.

   Returns StatusNullPointer; StatusBadSize; StatusBadMaskSize (before all else, except for Sobel);
   StatusBadDataType; StatusBadChannelCount; StatusBadSize for a size beyond an int. */
TZO_API TzoResultCode TZO_CALL tzoiFilterPrewittHorizBorderGetBufferSize(TzoExtent roiSize, TzoMaskCode mask,
    TzoPixelType srcType, TzoPixelType dstType, int channels, int* bufferSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterPrewittVertBorderGetBufferSize(TzoExtent roiSize, TzoMaskCode mask,
    TzoPixelType srcType, TzoPixelType dstType, int channels, int* bufferSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterRobertsDownBorderGetBufferSize(TzoExtent roiSize, TzoMaskCode mask,
    TzoPixelType srcType, TzoPixelType dstType, int channels, int* bufferSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterRobertsUpBorderGetBufferSize(TzoExtent roiSize, TzoMaskCode mask,
    TzoPixelType srcType, TzoPixelType dstType, int channels, int* bufferSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterScharrHorizMaskBorderGetBufferSize(TzoExtent roiSize,
    TzoMaskCode mask, TzoPixelType srcType, TzoPixelType dstType, int channels, int* bufferSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterScharrVertMaskBorderGetBufferSize(TzoExtent roiSize,
    TzoMaskCode mask, TzoPixelType srcType, TzoPixelType dstType, int channels, int* bufferSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterSobelHorizBorderGetBufferSize(TzoExtent roiSize, TzoMaskCode mask,
    TzoPixelType srcType, TzoPixelType dstType, int channels, int* bufferSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterSobelVertBorderGetBufferSize(TzoExtent roiSize, TzoMaskCode mask,
    TzoPixelType srcType, TzoPixelType dstType, int channels, int* bufferSize);

/* tzoiFilterSobelHorizGetBufferSize, tzoiFilterSobelVertGetBufferSize: the same, for the types in the name.

   Returns StatusNullPointer; StatusBadSize; StatusBadMaskSize; StatusBadSize for a size beyond an int. */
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
