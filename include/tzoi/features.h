/* Descriptions of what surrounds a pixel, to recognise textures and shapes by. */
#ifndef TZOI_FEATURES_H
#define TZOI_FEATURES_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* ---- Local binary patterns ---- */

/* Each pixel becomes a code with a bit for each of its neighbours, set if the neighbour is not darker. Brightness and
   contrast do not change it. NaN clears the bit. Bits count from the upper left, clockwise:

       3x3:  0 1 2      5x5, 8u codes:  . . 1 . .      5x5, 16u codes:  .  2  3  4  .
             7 x 3                      . 0 . 2 .                       0  1  .  5  6
             6 5 4                      7 . x . 3                      15  .  x  .  7
                                        . 6 . 4 .                      14 13  .  9  8
                                        . . 5 . .                       . 12 11 10  .

   Pixels beyond the region are those in memory, for all sides with TzoBorderInMemory or for those that are flagged;
   otherwise the nearest of the region, whatever the type of `border`. `borderValue` is not used. Source and destination
   must not overlap. */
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

/* The order of bits: 1 is that of above, and 0 the same anticlockwise from the same neighbour; 3 and 2 are clockwise and
   anticlockwise from the left neighbour. Higher bits do not count. */
typedef int32_t TzoLbpMode;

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

/* How many bits differ between the codes around a pixel, 5 x 5 of them, and those `shift` columns further right in the
   second image: small where both show the same thing. Borders are as above; a shift of more than the width counts as
   the width. */
TZO_API TzoResultCode TZO_CALL tzoiLBPImageHorizCorr_8u_C1R(const Tzo8u* src1, int src1Step,
    const Tzo8u* src2, int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize, int shift,
    TzoBorderMode border, int borderValue);
TZO_API TzoResultCode TZO_CALL tzoiLBPImageHorizCorr_16u_C1R(const Tzo16u* src1, int src1Step,
    const Tzo16u* src2, int src2Step, Tzo16u* dst, int dstStep, TzoExtent roiSize, int shift,
    TzoBorderMode border, int borderValue);

/* ---- Histograms of oriented gradients ---- */

/* The shape in a window, as the directions of its edges. Blocks of 2 x 2 cells cover the window; each cell has a
   histogram of the directions of its gradients, from 0 to 180 degrees, weighted by their magnitude.

       tzoiHOGGetSize(&params, &planSize);
       tzoiHOGInit(&params, plan);
       tzoiHOGGetBufferSize(plan, roiSize, &bufferSize);
       tzoiHOGGetDescriptorSize(plan, &descriptorSize);
       tzoiHOG_8u32f_C1R(src, srcStep, roiSize, locations, count, descriptors, plan, TzoBorderReplicate, 0, buffer); */
typedef struct {
    int32_t columnMajor;  /* blocks follow each other row by row (0) or column by column (any other value) */
    int32_t cellSize;     /* pixels, 2 to 16 */
    int32_t blockSize;    /* 2 * cellSize */
    int32_t blockStride;  /* pixels from a block to the next: a multiple of cellSize */
    int32_t binCount;     /* directions, 2 to 16 */
    Tzo32f sigma;         /* pixels far from the middle of a block count less: a Gauss function, in pixels */
    Tzo32f clipThreshold; /* the largest share of a direction in a block, which is then normalised again */
    TzoExtent window;     /* pixels: a block, and any number of strides */
} TzoHogParams;

/* In memory of the caller, at any address. It may be copied, and serve any number of calls at once. */
typedef struct TzoHogPlan TzoHogPlan;

TZO_API TzoResultCode TZO_CALL tzoiHOGGetSize(const TzoHogParams* params, int* planSize);
TZO_API TzoResultCode TZO_CALL tzoiHOGInit(const TzoHogParams* params, TzoHogPlan* plan);
TZO_API TzoResultCode TZO_CALL tzoiHOGGetBufferSize(
    const TzoHogPlan* plan, TzoExtent roiSize, int* bufferSize);

/* Bytes for each window. */
TZO_API TzoResultCode TZO_CALL tzoiHOGGetDescriptorSize(const TzoHogPlan* plan, int* descriptorSize);

/* `locations` are the upper left pixels of windows; without any (null), `locationCount` is 1 and the window lies at 0, 0.
   The region counts only as far as whole strides of blocks go. A window that does not lie inside is passed over, and
   the next one takes its place in `dst`. Blocks that windows share are computed once, so one call with all windows is
   far quicker than a call for each. Nothing is allocated.

   A descriptor holds one block after the other, of each block its cells (upper left, lower left, upper right, lower
   right), and of each cell its `binCount` directions. Images of three channels have at each pixel the gradient of the
   channel where it is largest.

   Pixels beyond the region come from `border`: a constant (`borderValue`, for C3 a pointer to one for each channel, which
   must not be null), the nearest edge pixel, a reflection about it, or memory, for all sides or for those that are
   flagged. */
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
