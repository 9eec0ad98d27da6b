/* Feature descriptors, to recognise textures and shapes by: local binary patterns (LBP) and histograms of
   oriented gradients (HOG). See also gradient.h, and match.h for template matching.

   For all families: memory outside the region is read only with TzoBorderInMemory, or on the sides that have
   an InMemory flag. Source and destination must not overlap. Nothing is allocated. */
#ifndef TZOI_FEATURES_H
#define TZOI_FEATURES_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* ---- Local binary patterns ---- */

/* tzoiLBPImage3x3, tzoiLBPImage5x5: each pixel becomes a code with a bit for each of its neighbours, set if
   the neighbour is not darker. Brightness and contrast do not change it. NaN clears the bit. Bits count from
   the upper left, clockwise:

       3x3:  0 1 2      5x5, 8u codes:  . . 1 . .      5x5, 16u codes:  .  2  3  4  .
             7 x 3                      . 0 . 2 .                       0  1  .  5  6
             6 5 4                      7 . x . 3                      15  .  x  .  7
                                        . 6 . 4 .                      14 13  .  9  8
                                        . . 5 . .                       . 12 11 10  .

   Reads one (3x3) or two (5x5) pixels outside the sides that are in memory. The other sides are replicated,
   whatever the type of `border`; `borderValue` is not used.

   Returns StatusNullPointer; StatusBadSize. */
TZO_API TzoResultCode TZO_CALL tzoiLBPImage3x3_8u_C1R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, TzoBorderMode border, int borderValue);
TZO_API TzoResultCode TZO_CALL tzoiLBPImage3x3_32f8u_C1R(const Tzo32f* src, int srcStep, Tzo8u* dst,
    int dstStep, TzoExtent roiSize, TzoBorderMode border, int borderValue);
TZO_API TzoResultCode TZO_CALL tzoiLBPImage5x5_8u_C1R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, TzoBorderMode border, int borderValue);
TZO_API TzoResultCode TZO_CALL tzoiLBPImage5x5_32f8u_C1R(const Tzo32f* src, int srcStep, Tzo8u* dst,
    int dstStep, TzoExtent roiSize, TzoBorderMode border, int borderValue);
TZO_API TzoResultCode TZO_CALL tzoiLBPImage5x5_8u16u_C1R(const Tzo8u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, TzoBorderMode border, int borderValue);
TZO_API TzoResultCode TZO_CALL tzoiLBPImage5x5_32f16u_C1R(const Tzo32f* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, TzoBorderMode border, int borderValue);

/* The order of the bits: 1 is that shown above, and 0 the same anticlockwise from the same neighbour; 3 and 2
   are clockwise and anticlockwise from the left neighbour. Higher bits are ignored. */
typedef int32_t TzoLbpMode;

/* tzoiLBPImageMode3x3, tzoiLBPImageMode5x5: the same codes with their bits in the order of `mode`. Borders
   are those of tzoiLBPImage3x3 and tzoiLBPImage5x5.

   Returns StatusNullPointer; StatusBadSize. */
TZO_API TzoResultCode TZO_CALL tzoiLBPImageMode3x3_8u_C1R(const Tzo8u* src, int srcStep, Tzo8u* dst,
    int dstStep, TzoExtent roiSize, TzoLbpMode mode, TzoBorderMode border, int borderValue);
TZO_API TzoResultCode TZO_CALL tzoiLBPImageMode3x3_32f8u_C1R(const Tzo32f* src, int srcStep, Tzo8u* dst,
    int dstStep, TzoExtent roiSize, TzoLbpMode mode, TzoBorderMode border, int borderValue);
TZO_API TzoResultCode TZO_CALL tzoiLBPImageMode5x5_8u_C1R(const Tzo8u* src, int srcStep, Tzo8u* dst,
    int dstStep, TzoExtent roiSize, TzoLbpMode mode, TzoBorderMode border, int borderValue);
TZO_API TzoResultCode TZO_CALL tzoiLBPImageMode5x5_32f8u_C1R(const Tzo32f* src, int srcStep, Tzo8u* dst,
    int dstStep, TzoExtent roiSize, TzoLbpMode mode, TzoBorderMode border, int borderValue);
TZO_API TzoResultCode TZO_CALL tzoiLBPImageMode5x5_8u16u_C1R(const Tzo8u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, TzoLbpMode mode, TzoBorderMode border, int borderValue);
TZO_API TzoResultCode TZO_CALL tzoiLBPImageMode5x5_32f16u_C1R(const Tzo32f* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, TzoLbpMode mode, TzoBorderMode border, int borderValue);

/* tzoiLBPImageHorizCorr: the Hamming distance between the 5 x 5 codes around a pixel and those `shift`
   columns further right in the second image; small where both show the same thing, as in stereo matching.
   Both sources are images of codes, from tzoiLBPImage. A shift of more than the width counts as the width.

   Reads two pixels outside the sides that are in memory; in the second image, outside the shifted region. The
   other sides are replicated, whatever the type of `border`; `borderValue` is not used. So cut pictures into
   strips of whole rows, not into tiles, whose width would limit the shift, and which read the second image up
   to shift + 2 columns to their right.

   Returns StatusNullPointer; StatusBadSize. */
TZO_API TzoResultCode TZO_CALL tzoiLBPImageHorizCorr_8u_C1R(const Tzo8u* src1, int src1Step,
    const Tzo8u* src2, int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize, int shift,
    TzoBorderMode border, int borderValue);
TZO_API TzoResultCode TZO_CALL tzoiLBPImageHorizCorr_16u_C1R(const Tzo16u* src1, int src1Step,
    const Tzo16u* src2, int src2Step, Tzo16u* dst, int dstStep, TzoExtent roiSize, int shift,
    TzoBorderMode border, int borderValue);

/* ---- Histograms of oriented gradients ---- */

/* The descriptor of Dalal and Triggs. Blocks of 2 x 2 cells cover a window; each cell has a histogram of the
   orientations of its gradients, from 0 to 180 degrees, weighted by their magnitude. The middle of bin i is
   (i + 0.5) * 180 / binCount degrees, turning from right towards down. Each block is normalised, clipped and
   normalised again (L2-Hys).

       tzoiHOGGetSize(&params, &planSize);
       tzoiHOGInit(&params, plan);
       tzoiHOGGetBufferSize(plan, roiSize, &bufferSize);
       tzoiHOGGetDescriptorSize(plan, &descriptorSize);
       tzoiHOG_8u32f_C1R(src, srcStep, roiSize, locations, count, dst, plan, TzoBorderReplicate, 0, buffer);
*/
typedef struct {
    int32_t columnMajor;  /* blocks follow each other row by row (0) or column by column (any other value) */
    int32_t cellSize;     /* pixels, 2 to 16 */
    int32_t blockSize;    /* 2 * cellSize */
    int32_t blockStride;  /* pixels from a block to the next: a positive multiple of cellSize */
    int32_t binCount;     /* orientations, 2 to 16 */
    Tzo32f sigma;         /* of the Gaussian that weighs the pixels of a block, in pixels; above 0 */
    Tzo32f clipThreshold; /* the largest value of a bin after the first normalisation; above 0 */
    TzoExtent window;     /* pixels: a block, and any number of strides */
} TzoHogParams;

/* In the caller's memory, at any address. It may be copied, and serve any number of calls at once. */
typedef struct TzoHogPlan TzoHogPlan;

/* tzoiHOGGetSize, tzoiHOGInit: the bytes of a plan, and the plan.

   Returns StatusNullPointer; StatusNotSupported for a parameter outside its range; StatusBadSize for a window
   that is not a block and a number of strides. */
TZO_API TzoResultCode TZO_CALL tzoiHOGGetSize(const TzoHogParams* params, int* planSize);
TZO_API TzoResultCode TZO_CALL tzoiHOGInit(const TzoHogParams* params, TzoHogPlan* plan);

/* tzoiHOGGetBufferSize, tzoiHOGGetDescriptorSize: the bytes of `buffer` for a region, and the bytes of `dst`
   for each window.

   Returns StatusNullPointer; StatusBadSpecId; StatusBadSize for a region smaller than the window, or a size
   beyond an int. */
TZO_API TzoResultCode TZO_CALL tzoiHOGGetBufferSize(
    const TzoHogPlan* plan, TzoExtent roiSize, int* bufferSize);
TZO_API TzoResultCode TZO_CALL tzoiHOGGetDescriptorSize(const TzoHogPlan* plan, int* descriptorSize);

/* tzoiHOG: the descriptors of windows. `locations` are their upper left pixels; if it is null,
   `locationCount` is 1 and the window lies at 0, 0. The region is cut down to a block and a number of
   strides. A window that does not lie inside it is skipped, and leaves no gap in `dst`. Blocks that windows
   share are computed once, so one call with all windows is far quicker than a call for each.

   A descriptor holds one block after the other, of each block its cells (upper left, lower left, upper right,
   lower right), and of each cell its `binCount` bins. Images of three channels have at each pixel the
   gradient of the channel where it is largest.

   Gradients need one pixel outside each side of the region. It comes from `border`: TzoBorderConstant
   (`borderValue`; for C3 a pointer to one value for each channel), TzoBorderReplicate, TzoBorderMirror or
   memory.

   Returns StatusNullPointer, for the `borderValue` of C3 too; StatusBadSpecId; StatusBadStep for a step below
   1; StatusStepNotMultiple; StatusBadSize for a region smaller than the window; StatusBadArgument for a count
   below 1; StatusNullPointer for a count above 1 without `locations`; StatusBadBorder. */
TZO_API TzoResultCode TZO_CALL tzoiHOG_8u32f_C1R(const Tzo8u* src, int srcStep, TzoExtent roiSize,
    const TzoCoord* locations, int locationCount, Tzo32f* dst, const TzoHogPlan* plan, TzoBorderMode border,
    Tzo8u borderValue, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiHOG_8u32f_C3R(const Tzo8u* src, int srcStep, TzoExtent roiSize,
    const TzoCoord* locations, int locationCount, Tzo32f* dst, const TzoHogPlan* plan, TzoBorderMode border,
    const Tzo8u* borderValue, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiHOG_16u32f_C1R(const Tzo16u* src, int srcStep, TzoExtent roiSize,
    const TzoCoord* locations, int locationCount, Tzo32f* dst, const TzoHogPlan* plan, TzoBorderMode border,
    Tzo16u borderValue, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiHOG_16u32f_C3R(const Tzo16u* src, int srcStep, TzoExtent roiSize,
    const TzoCoord* locations, int locationCount, Tzo32f* dst, const TzoHogPlan* plan, TzoBorderMode border,
    const Tzo16u* borderValue, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiHOG_16s32f_C1R(const Tzo16s* src, int srcStep, TzoExtent roiSize,
    const TzoCoord* locations, int locationCount, Tzo32f* dst, const TzoHogPlan* plan, TzoBorderMode border,
    Tzo16s borderValue, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiHOG_16s32f_C3R(const Tzo16s* src, int srcStep, TzoExtent roiSize,
    const TzoCoord* locations, int locationCount, Tzo32f* dst, const TzoHogPlan* plan, TzoBorderMode border,
    const Tzo16s* borderValue, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiHOG_32f_C1R(const Tzo32f* src, int srcStep, TzoExtent roiSize,
    const TzoCoord* locations, int locationCount, Tzo32f* dst, const TzoHogPlan* plan, TzoBorderMode border,
    Tzo32f borderValue, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiHOG_32f_C3R(const Tzo32f* src, int srcStep, TzoExtent roiSize,
    const TzoCoord* locations, int locationCount, Tzo32f* dst, const TzoHogPlan* plan, TzoBorderMode border,
    const Tzo32f* borderValue, Tzo8u* buffer);

#ifdef __cplusplus
}
#endif

#endif
