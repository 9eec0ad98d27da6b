/* Morphology: every value becomes the largest (Dilate) or the smallest (Erode) of its channel around it. AC4 forms
   leave the destination's fourth channel as it was.

   The caller's memory holds the pixels around the region that the mask reaches, and steps are at least as long as a row
   with them. The result may take the place of the source. All functions allocate work memory, and may return
   StatusNoMemory. */
#ifndef TZOI_MORPH_H
#define TZOI_MORPH_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* Below a mask of any shape. `mask` holds maskSize.height rows of maskSize.width bytes, end to end; those that are not
   0 are its members. `anchor`, from 0 to maskSize - 1, is the place in it of the pixel that gets the result:

       dst(x, y) = the extreme of src(x - anchor.x + u, y - anchor.y + v) where mask[v][u] != 0

   Infinities of 32f become the largest numbers of their sign. NaN below a member becomes the extreme in C3 forms; in
   others it may remain, or hide values of its window. */
#define TZO_DILATE_R(name, T, layout)                                                                        \
    TZO_API TzoResultCode TZO_CALL name(const T* src, int srcStep, T* dst, int dstStep, TzoExtent roiSize,   \
                                        const Tzo8u* mask, TzoExtent maskSize, TzoCoord anchor);
#define TZO_DILATE_IR(name, T, layout)                                                                       \
    TZO_API TzoResultCode TZO_CALL name(T* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo8u* mask,     \
                                        TzoExtent maskSize, TzoCoord anchor);
#define TZO_ERODE_R TZO_DILATE_R
#define TZO_ERODE_IR TZO_DILATE_IR
#include "tzoi/dilate.inc"
#include "tzoi/erode.inc"
#undef TZO_DILATE_R
#undef TZO_DILATE_IR
#undef TZO_ERODE_R
#undef TZO_ERODE_IR

/* Among the pixel itself and its eight neighbours. */
#define TZO_DILATE3X3_R(name, T, layout)                                                                     \
    TZO_API TzoResultCode TZO_CALL name(const T* src, int srcStep, T* dst, int dstStep, TzoExtent roiSize);
#define TZO_DILATE3X3_IR(name, T, layout)                                                                    \
    TZO_API TzoResultCode TZO_CALL name(T* srcDst, int srcDstStep, TzoExtent roiSize);
#define TZO_ERODE3X3_R TZO_DILATE3X3_R
#define TZO_ERODE3X3_IR TZO_DILATE3X3_IR
#include "tzoi/dilate3x3.inc"
#include "tzoi/erode3x3.inc"
#undef TZO_DILATE3X3_R
#undef TZO_DILATE3X3_IR
#undef TZO_ERODE3X3_R
#undef TZO_ERODE3X3_IR

#ifdef __cplusplus
}
#endif

#endif
