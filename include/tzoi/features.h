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
#define TZO_LBP(name, S, D, reach)                                                                           \
    TZO_API TzoResultCode TZO_CALL name(const S* src, int srcStep, D* dst, int dstStep, TzoExtent roiSize,   \
                                        TzoBorderMode border, int borderValue);
#include "tzoi/lbpimage.inc"

/* The order of bits: 1 is that of above, and 0 the same anticlockwise from the same neighbour; 3 and 2 are clockwise and
   anticlockwise from the left neighbour. Higher bits do not count. */
typedef int32_t TzoLbpMode;

#define TZO_LBP_MODE(name, S, D, reach)                                                                      \
    TZO_API TzoResultCode TZO_CALL name(const S* src, int srcStep, D* dst, int dstStep, TzoExtent roiSize,   \
                                        TzoLbpMode mode, TzoBorderMode border, int borderValue);
#include "tzoi/lbpimagemode.inc"

/* How many bits differ between the codes around a pixel, 5 x 5 of them, and those `shift` columns further right in the
   second image: small where both show the same thing. Borders are as above; a shift of more than the width counts as
   the width. */
#define TZO_LBP_HORIZ_CORR(name, T)                                                                          \
    TZO_API TzoResultCode TZO_CALL name(const T* src1, int src1Step, const T* src2, int src2Step, T* dst,    \
                                        int dstStep, TzoExtent roiSize, int shift, TzoBorderMode border,     \
                                        int borderValue);
#include "tzoi/lbpimagehorizcorr.inc"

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
TZO_API TzoResultCode TZO_CALL tzoiHOGGetBufferSize(const TzoHogPlan* plan, TzoExtent roiSize,
                                                    int* bufferSize);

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
#define TZO_HOG_VALUE_C1(T) T borderValue
#define TZO_HOG_VALUE_C3(T) const T* borderValue
#define TZO_HOG(name, T, layout)                                                                             \
    TZO_API TzoResultCode TZO_CALL name(const T* src, int srcStep, TzoExtent roiSize,                        \
                                        const TzoCoord* locations, int locationCount, Tzo32f* dst,           \
                                        const TzoHogPlan* plan, TzoBorderMode border,                        \
                                        TZO_HOG_VALUE_##layout(T), Tzo8u* buffer);
#include "tzoi/hog.inc"

#undef TZO_LBP
#undef TZO_LBP_MODE
#undef TZO_LBP_HORIZ_CORR
#undef TZO_HOG_VALUE_C1
#undef TZO_HOG_VALUE_C3
#undef TZO_HOG

#ifdef __cplusplus
}
#endif

#endif
