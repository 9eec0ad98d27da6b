/* Values replaced by others: along a curve, or through a palette. */
#ifndef TZOI_LUT_H
#define TZOI_LUT_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* ---- Curves ----

   `levels` rise; `values` tell what becomes of pixels from each level up to, but without, the next. Pixels below the first
   level, at or above the last, and NaN keep their value.

       tzoiLUT          the level's value, for all of them: n levels have n - 1 values
       tzoiLUT_Linear   a line from the level's value to the next
       tzoiLUT_Cubic    a cubic curve through the four levels around, or the four at the end, no two of them equal;
                        where a channel has fewer than four, all channels get lines

   Levels and values of integer images may lie beyond the range of the pixels: to replace 255 too, let the last level be
   256. Results are rounded to the nearest number, halves upward, and saturated. 32f results are worked out in double
   precision.

   16-bit forms allocate 128 KiB for each channel, unless the levels rise and the image has at most 4,096
   pixels; lines and cubics of 32f allocate a few bytes for each level. These may return StatusNoMemory.

   One-channel functions take the values, the levels and their number. Others take arrays of these with one for each
   channel, which may all differ; AC4 forms take three and leave the fourth channel alone. */
#define TZO_LUT_R(name, Curve, T, layout, Level)                                                             \
    TZO_API TzoResultCode TZO_CALL name(const T* src, int srcStep, T* dst, int dstStep, TzoExtent roiSize,   \
                                        const Level* values, const Level* levels, int levelCount);
#define TZO_LUT_IR(name, Curve, T, layout, Level)                                                            \
    TZO_API TzoResultCode TZO_CALL name(T* srcDst, int srcDstStep, TzoExtent roiSize, const Level* values,   \
                                        const Level* levels, int levelCount);
#define TZO_LUTS_R(name, Curve, T, layout, Level)                                                            \
    TZO_API TzoResultCode TZO_CALL name(const T* src, int srcStep, T* dst, int dstStep, TzoExtent roiSize,   \
                                        const Level* const values[], const Level* const levels[],            \
                                        const int levelCounts[]);
#define TZO_LUTS_IR(name, Curve, T, layout, Level)                                                           \
    TZO_API TzoResultCode TZO_CALL name(T* srcDst, int srcDstStep, TzoExtent roiSize,                        \
                                        const Level* const values[], const Level* const levels[],            \
                                        const int levelCounts[]);
#include "tzoi/lut.inc"
#undef TZO_LUT_R
#undef TZO_LUT_IR
#undef TZO_LUTS_R
#undef TZO_LUTS_IR

/* ---- Palettes ----

   The lowest `bits` bits of a value choose an entry of its channel's palette, which has 2 to the power of `bits` entries;
   8u images have up to 8 such bits, 16u images up to 16. */

/* One channel. For 24u, `palette` and the destination have three bytes for each entry and pixel: colours, for example. */
#define TZO_PALETTE(name, T, V, layout)                                                                      \
    TZO_API TzoResultCode TZO_CALL name(const T* src, int srcStep, V* dst, int dstStep, TzoExtent roiSize,   \
                                        const V* palette, int bits);
#define TZO_PALETTES(name, T, layout)                                                                        \
    TZO_API TzoResultCode TZO_CALL name(const T* src, int srcStep, T* dst, int dstStep, TzoExtent roiSize,   \
                                        const T* const palettes[], int bits);

/* Three channels become four: the alpha value and the three results, or, for Swap, the results in reverse and the alpha
   value. Where `alpha` does not fit the type, -1 for example, the destination keeps the alpha values that it has. */
#define TZO_PALETTES_ALPHA(name, T, order)                                                                   \
    TZO_API TzoResultCode TZO_CALL name(const T* src, int srcStep, int alpha, T* dst, int dstStep,           \
                                        TzoExtent roiSize, const T* const palettes[], int bits);
#include "tzoi/lutpalette.inc"
#undef TZO_PALETTE
#undef TZO_PALETTES
#undef TZO_PALETTES_ALPHA

#ifdef __cplusplus
}
#endif

#endif
