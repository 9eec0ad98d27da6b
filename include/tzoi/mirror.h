/* Mirrors. Pixels move as they are.

   Over the horizontal axis, rows change their order; over the vertical axis, the pixels of each row; over both, an image
   makes half a turn. One-channel images can be mirrored over a diagonal into another image, whose size is then roiSize:
   its pixel (x, y) is source pixel (y, x), or for TzoAxisSecondDiagonal (height - 1 - y, width - 1 - x).
   There, steps are positive multiples of a value's size, and images that overlap are refused.

   AC4 forms leave the fourth channel where it was. An axis along which the image is one pixel wide or high is an error. */
#ifndef TZOI_MIRROR_H
#define TZOI_MIRROR_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

#define TZO_MIRROR_R(name, T, layout)                                                                        \
    TZO_API TzoResultCode TZO_CALL name(const T* src, int srcStep, T* dst, int dstStep, TzoExtent roiSize,   \
                                        TzoAxis flip);
#define TZO_MIRROR_IR(name, T, layout)                                                                       \
    TZO_API TzoResultCode TZO_CALL name(T* srcDst, int srcDstStep, TzoExtent roiSize, TzoAxis flip);
#include "tzoi/mirror.inc"
#undef TZO_MIRROR_R
#undef TZO_MIRROR_IR

#ifdef __cplusplus
}
#endif

#endif
