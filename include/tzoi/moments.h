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
#define TZO_MOMENT_SIZE(name, precision) TZO_API TzoResultCode TZO_CALL name(TzoAccuracyHint hint, int* size);
#define TZO_MOMENT_INIT(name, precision)                                                                     \
    TZO_API TzoResultCode TZO_CALL name(TzoMomentAccumulator_##precision* moments, TzoAccuracyHint hint);
#define TZO_MOMENT_INITALLOC(name, precision)                                                                \
    TZO_API TzoResultCode TZO_CALL name(TzoMomentAccumulator_##precision** moments, TzoAccuracyHint hint);
#define TZO_MOMENT_FREE(name, precision)                                                                     \
    TZO_API TzoResultCode TZO_CALL name(TzoMomentAccumulator_##precision* moments);

/* ---- Results ----

   Of a channel that was measured, with p = xOrder and q = yOrder.

       Spatial      sum of (x + offset.x)^p * (y + offset.y)^q * value: with the region's place as the offset, moments in
                    the coordinates of the whole image
       Central      the same around the centre of mass
       Normalized   divided by m00^((p + q + 2) / 2), which makes it independent of scale
       Hu           seven numbers that neither position, scale nor rotation change

   All but plain spatial moments need an m00 that is not zero: else the result is StatusMomentZero. */
#define TZO_MOMENT_SPATIAL(name, form)                                                                       \
    TZO_API TzoResultCode TZO_CALL name(const TzoMomentAccumulator_64f* moments, int xOrder, int yOrder,     \
                                        int channel, TzoCoord offset, Tzo64f* result);
#define TZO_MOMENT_SPATIAL_Sfs(name, form)                                                                   \
    TZO_API TzoResultCode TZO_CALL name(const TzoMomentAccumulator_64s* moments, int xOrder, int yOrder,     \
                                        int channel, TzoCoord offset, Tzo64s* result, int scaleFactor);
#define TZO_MOMENT_CENTRAL(name, form)                                                                       \
    TZO_API TzoResultCode TZO_CALL name(const TzoMomentAccumulator_64f* moments, int xOrder, int yOrder,     \
                                        int channel, Tzo64f* result);
#define TZO_MOMENT_CENTRAL_Sfs(name, form)                                                                   \
    TZO_API TzoResultCode TZO_CALL name(const TzoMomentAccumulator_64s* moments, int xOrder, int yOrder,     \
                                        int channel, Tzo64s* result, int scaleFactor);
#define TZO_MOMENT_HU(name)                                                                                  \
    TZO_API TzoResultCode TZO_CALL name(const TzoMomentAccumulator_64f* moments, int channel,                \
                                        Tzo64f results[7]);
#define TZO_MOMENT_HU_Sfs(name)                                                                              \
    TZO_API TzoResultCode TZO_CALL name(const TzoMomentAccumulator_64s* moments, int channel,                \
                                        Tzo64s results[7], int scaleFactor);
#include "tzoi/moment.inc"
#undef TZO_MOMENT_SIZE
#undef TZO_MOMENT_INIT
#undef TZO_MOMENT_INITALLOC
#undef TZO_MOMENT_FREE
#undef TZO_MOMENT_SPATIAL
#undef TZO_MOMENT_SPATIAL_Sfs
#undef TZO_MOMENT_CENTRAL
#undef TZO_MOMENT_CENTRAL_Sfs
#undef TZO_MOMENT_HU
#undef TZO_MOMENT_HU_Sfs

/* ---- Measuring ----

   Replaces what the record held. AC4 forms never look at the fourth channel. */
#define TZO_MOMENTS(name, T, layout, precision)                                                              \
    TZO_API TzoResultCode TZO_CALL name(const T* src, int srcStep, TzoExtent roiSize,                        \
                                        TzoMomentAccumulator_##precision* moments);
#include "tzoi/moments.inc"
#undef TZO_MOMENTS

#ifdef __cplusplus
}
#endif

#endif
