/* Image moments up to the third order: spatial, central, normalised, and Hu's invariants.

   The raw moment m_pq is the sum of x^p * y^q * value over all pixels, where x and y count columns and
   rows from the region's first pixel. tzoiMoments64f or tzoiMoments64s computes all with p + q <= 3 and
   keeps them in an accumulator, from which the other functions derive their results:

       tzoiMomentInitAlloc_64f(&moments, TzoHintNone);
       tzoiMoments64f_8u_C1R(src, srcStep, roiSize, moments);
       tzoiGetSpatialMoment_64f(moments, 1, 0, 0, offset, &m10);
       tzoiMomentFree_64f(moments);

   64f accumulators sum in double precision. 64s accumulators sum exactly, whatever the image's size, and
   round each raw moment to double precision once. Their results are computed in double precision,
   multiplied by 2^-scaleFactor, truncated toward zero and saturated: third moments of large images need a
   positive factor to fit.

   No function here reads beyond the region, and only tzoiMomentInitAlloc allocates.

   The centroid of a shape is (m10 / m00, m01 / m00), from its spatial moments of these orders; the area of a
   mask of 0 and 255 is m00 / 255. */
#ifndef TZOI_MOMENTS_H
#define TZOI_MOMENTS_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

typedef struct TzoMomentAccumulator_64f TzoMomentAccumulator_64f;
typedef struct TzoMomentAccumulator_64s TzoMomentAccumulator_64s;

/* ---- The accumulator ----

   Every `hint` gives the same results. */

/* tzoiMomentGetStateSize: the bytes of an accumulator. tzoiMomentInit makes one in the caller's memory, at
   any address.

   Returns StatusNullPointer. */
TZO_API TzoResultCode TZO_CALL tzoiMomentGetStateSize_64f(TzoAccuracyHint hint, int* size);
TZO_API TzoResultCode TZO_CALL tzoiMomentGetStateSize_64s(TzoAccuracyHint hint, int* size);
TZO_API TzoResultCode TZO_CALL tzoiMomentInit_64f(TzoMomentAccumulator_64f* moments, TzoAccuracyHint hint);
TZO_API TzoResultCode TZO_CALL tzoiMomentInit_64s(TzoMomentAccumulator_64s* moments, TzoAccuracyHint hint);

/* tzoiMomentInitAlloc: allocates an accumulator and initialises it.

   Returns StatusNullPointer; StatusNoMemory. */
TZO_API TzoResultCode TZO_CALL tzoiMomentInitAlloc_64f(
    TzoMomentAccumulator_64f** moments, TzoAccuracyHint hint);
TZO_API TzoResultCode TZO_CALL tzoiMomentInitAlloc_64s(
    TzoMomentAccumulator_64s** moments, TzoAccuracyHint hint);

/* tzoiMomentFree: frees an accumulator from tzoiMomentInitAlloc.

   Returns StatusNullPointer; StatusBadSpecId for memory that holds no accumulator of this type. */
TZO_API TzoResultCode TZO_CALL tzoiMomentFree_64f(TzoMomentAccumulator_64f* moments);
TZO_API TzoResultCode TZO_CALL tzoiMomentFree_64s(TzoMomentAccumulator_64s* moments);

/* ---- Measuring ---- */

/* tzoiMoments64f and tzoiMoments64s: compute the raw moments of each channel, and replace what the
   accumulator held. AC4 forms ignore the fourth channel.

   Returns StatusNullPointer; StatusBadSpecId; StatusBadStep for a step below 1; StatusBadSize;
   StatusStepBelowRow for a step shorter than the row. */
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

/* ---- Results ----

   Of one channel, counted from 0, with p = xOrder and q = yOrder. */

/* tzoiGetSpatialMoment: the sum of (x + offset.x)^p * (y + offset.y)^q * value. With the region's position
   as the offset, these are moments in the coordinates of the whole image. The centroid is (m_10 / m_00,
   m_01 / m_00).

   Returns StatusNullPointer; StatusBadSpecId; StatusBadSize for a negative order or p + q > 3;
   StatusBadChannel for a channel that was not measured. */
TZO_API TzoResultCode TZO_CALL tzoiGetSpatialMoment_64f(const TzoMomentAccumulator_64f* moments, int xOrder,
    int yOrder, int channel, TzoCoord offset, Tzo64f* result);
TZO_API TzoResultCode TZO_CALL tzoiGetSpatialMoment_64s(const TzoMomentAccumulator_64s* moments, int xOrder,
    int yOrder, int channel, TzoCoord offset, Tzo64s* result, int scaleFactor);

/* tzoiGetCentralMoment: the same around the centroid.

   Returns the statuses of tzoiGetSpatialMoment; then StatusMomentZero where |m_00| is 2^-52 or less. */
TZO_API TzoResultCode TZO_CALL tzoiGetCentralMoment_64f(
    const TzoMomentAccumulator_64f* moments, int xOrder, int yOrder, int channel, Tzo64f* result);
TZO_API TzoResultCode TZO_CALL tzoiGetCentralMoment_64s(const TzoMomentAccumulator_64s* moments, int xOrder,
    int yOrder, int channel, Tzo64s* result, int scaleFactor);

/* tzoiGetNormalizedSpatialMoment and tzoiGetNormalizedCentralMoment: the spatial or central moment divided
   by m_00^((p + q + 2) / 2), which makes it independent of scale. 64s forms truncate the moment before
   they divide, and need a negative scale factor for these small fractions.

   Returns the statuses of tzoiGetCentralMoment. */
TZO_API TzoResultCode TZO_CALL tzoiGetNormalizedSpatialMoment_64f(const TzoMomentAccumulator_64f* moments,
    int xOrder, int yOrder, int channel, TzoCoord offset, Tzo64f* result);
TZO_API TzoResultCode TZO_CALL tzoiGetNormalizedSpatialMoment_64s(const TzoMomentAccumulator_64s* moments,
    int xOrder, int yOrder, int channel, TzoCoord offset, Tzo64s* result, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiGetNormalizedCentralMoment_64f(
    const TzoMomentAccumulator_64f* moments, int xOrder, int yOrder, int channel, Tzo64f* result);
TZO_API TzoResultCode TZO_CALL tzoiGetNormalizedCentralMoment_64s(const TzoMomentAccumulator_64s* moments,
    int xOrder, int yOrder, int channel, Tzo64s* result, int scaleFactor);

/* tzoiGetHuMoments: Hu's seven invariants, which neither position, scale nor rotation change. They do depend
   on the pixels' values: give all masks the same. The 64s form needs a negative scale factor here too.

   Returns StatusNullPointer; StatusBadSpecId; StatusBadChannel; StatusMomentZero. */
TZO_API TzoResultCode TZO_CALL tzoiGetHuMoments_64f(
    const TzoMomentAccumulator_64f* moments, int channel, Tzo64f results[7]);
TZO_API TzoResultCode TZO_CALL tzoiGetHuMoments_64s(
    const TzoMomentAccumulator_64s* moments, int channel, Tzo64s results[7], int scaleFactor);

#ifdef __cplusplus
}
#endif

#endif
