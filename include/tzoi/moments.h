/* Moments: how much there is of each channel, where it lies, and how it spreads.

   The raw moment of order p, q is the sum of x^p * y^q * value over all pixels, where x and y count columns and rows from
   the region's first pixel. A call of tzoiMoments measures all with p + q <= 3 and keeps them in a record, from which the
   other functions derive what they are asked for:

       tzoiMomentInitAlloc_64f(&moments, TzoHintNone);
       tzoiMoments64f_8u_C1R(src, srcStep, roiSize, moments);
       tzoiGetSpatialMoment_64f(moments, 1, 0, 0, offset, &m10);
       tzoiMomentFree_64f(moments);

   64f records add up in double precision. 64s records add up exactly, whatever the image's size, and round
   each raw moment to double precision once. Their results are worked out in double precision, multiplied by 2
   to the power of -scaleFactor, truncated toward zero and saturated: third moments of large images need a
   positive factor to fit. */
#ifndef TZOI_MOMENTS_H
#define TZOI_MOMENTS_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

typedef struct TzoMomentAccumulator_64f TzoMomentAccumulator_64f;
typedef struct TzoMomentAccumulator_64s TzoMomentAccumulator_64s;

/* ---- The record ----

   In memory of your own, of the size that GetStateSize tells and at any address, Init makes a record. InitAlloc also
   takes the memory, and Free gives that back. Every `hint` gives the same results. */
TZO_API TzoResultCode TZO_CALL tzoiMomentGetStateSize_64f(TzoAccuracyHint hint, int* size);
TZO_API TzoResultCode TZO_CALL tzoiMomentGetStateSize_64s(TzoAccuracyHint hint, int* size);
TZO_API TzoResultCode TZO_CALL tzoiMomentInit_64f(TzoMomentAccumulator_64f* moments, TzoAccuracyHint hint);
TZO_API TzoResultCode TZO_CALL tzoiMomentInit_64s(TzoMomentAccumulator_64s* moments, TzoAccuracyHint hint);
TZO_API TzoResultCode TZO_CALL tzoiMomentInitAlloc_64f(
    TzoMomentAccumulator_64f** moments, TzoAccuracyHint hint);
TZO_API TzoResultCode TZO_CALL tzoiMomentInitAlloc_64s(
    TzoMomentAccumulator_64s** moments, TzoAccuracyHint hint);
TZO_API TzoResultCode TZO_CALL tzoiMomentFree_64f(TzoMomentAccumulator_64f* moments);
TZO_API TzoResultCode TZO_CALL tzoiMomentFree_64s(TzoMomentAccumulator_64s* moments);

/* ---- Results ----

   Of a channel that was measured, with p = xOrder and q = yOrder.

       Spatial      sum of (x + offset.x)^p * (y + offset.y)^q * value: with the region's place as the offset, moments in
                    the coordinates of the whole image
       Central      the same around the centre of mass
       Normalized   divided by m00^((p + q + 2) / 2), which makes it independent of scale
       Hu           seven numbers that neither position, scale nor rotation change

   All but plain spatial moments need an m00 that is not zero: else the result is StatusMomentZero. */
TZO_API TzoResultCode TZO_CALL tzoiGetSpatialMoment_64f(const TzoMomentAccumulator_64f* moments, int xOrder,
    int yOrder, int channel, TzoCoord offset, Tzo64f* result);
TZO_API TzoResultCode TZO_CALL tzoiGetSpatialMoment_64s(const TzoMomentAccumulator_64s* moments, int xOrder,
    int yOrder, int channel, TzoCoord offset, Tzo64s* result, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiGetNormalizedSpatialMoment_64f(const TzoMomentAccumulator_64f* moments,
    int xOrder, int yOrder, int channel, TzoCoord offset, Tzo64f* result);
TZO_API TzoResultCode TZO_CALL tzoiGetNormalizedSpatialMoment_64s(const TzoMomentAccumulator_64s* moments,
    int xOrder, int yOrder, int channel, TzoCoord offset, Tzo64s* result, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiGetCentralMoment_64f(
    const TzoMomentAccumulator_64f* moments, int xOrder, int yOrder, int channel, Tzo64f* result);
TZO_API TzoResultCode TZO_CALL tzoiGetCentralMoment_64s(const TzoMomentAccumulator_64s* moments, int xOrder,
    int yOrder, int channel, Tzo64s* result, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiGetNormalizedCentralMoment_64f(
    const TzoMomentAccumulator_64f* moments, int xOrder, int yOrder, int channel, Tzo64f* result);
TZO_API TzoResultCode TZO_CALL tzoiGetNormalizedCentralMoment_64s(const TzoMomentAccumulator_64s* moments,
    int xOrder, int yOrder, int channel, Tzo64s* result, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiGetHuMoments_64f(
    const TzoMomentAccumulator_64f* moments, int channel, Tzo64f results[7]);
TZO_API TzoResultCode TZO_CALL tzoiGetHuMoments_64s(
    const TzoMomentAccumulator_64s* moments, int channel, Tzo64s results[7], int scaleFactor);

/* ---- Measuring ----

   Replaces what the record held. AC4 forms never look at the fourth channel. */
TZO_API TzoResultCode TZO_CALL tzoiMoments64f_8u_C1R(
    const Tzo8u* src, int srcStep, TzoExtent roiSize, TzoMomentAccumulator_64f* moments);
TZO_API TzoResultCode TZO_CALL tzoiMoments64f_8u_C3R(
    const Tzo8u* src, int srcStep, TzoExtent roiSize, TzoMomentAccumulator_64f* moments);
TZO_API TzoResultCode TZO_CALL tzoiMoments64f_8u_AC4R(
    const Tzo8u* src, int srcStep, TzoExtent roiSize, TzoMomentAccumulator_64f* moments);
TZO_API TzoResultCode TZO_CALL tzoiMoments64f_16u_C1R(
    const Tzo16u* src, int srcStep, TzoExtent roiSize, TzoMomentAccumulator_64f* moments);
TZO_API TzoResultCode TZO_CALL tzoiMoments64f_16u_C3R(
    const Tzo16u* src, int srcStep, TzoExtent roiSize, TzoMomentAccumulator_64f* moments);
TZO_API TzoResultCode TZO_CALL tzoiMoments64f_16u_AC4R(
    const Tzo16u* src, int srcStep, TzoExtent roiSize, TzoMomentAccumulator_64f* moments);
TZO_API TzoResultCode TZO_CALL tzoiMoments64f_32f_C1R(
    const Tzo32f* src, int srcStep, TzoExtent roiSize, TzoMomentAccumulator_64f* moments);
TZO_API TzoResultCode TZO_CALL tzoiMoments64f_32f_C3R(
    const Tzo32f* src, int srcStep, TzoExtent roiSize, TzoMomentAccumulator_64f* moments);
TZO_API TzoResultCode TZO_CALL tzoiMoments64f_32f_AC4R(
    const Tzo32f* src, int srcStep, TzoExtent roiSize, TzoMomentAccumulator_64f* moments);
TZO_API TzoResultCode TZO_CALL tzoiMoments64s_8u_C1R(
    const Tzo8u* src, int srcStep, TzoExtent roiSize, TzoMomentAccumulator_64s* moments);
TZO_API TzoResultCode TZO_CALL tzoiMoments64s_8u_C3R(
    const Tzo8u* src, int srcStep, TzoExtent roiSize, TzoMomentAccumulator_64s* moments);
TZO_API TzoResultCode TZO_CALL tzoiMoments64s_8u_AC4R(
    const Tzo8u* src, int srcStep, TzoExtent roiSize, TzoMomentAccumulator_64s* moments);
TZO_API TzoResultCode TZO_CALL tzoiMoments64s_16u_C1R(
    const Tzo16u* src, int srcStep, TzoExtent roiSize, TzoMomentAccumulator_64s* moments);
TZO_API TzoResultCode TZO_CALL tzoiMoments64s_16u_C3R(
    const Tzo16u* src, int srcStep, TzoExtent roiSize, TzoMomentAccumulator_64s* moments);
TZO_API TzoResultCode TZO_CALL tzoiMoments64s_16u_AC4R(
    const Tzo16u* src, int srcStep, TzoExtent roiSize, TzoMomentAccumulator_64s* moments);

#ifdef __cplusplus
}
#endif

#endif
