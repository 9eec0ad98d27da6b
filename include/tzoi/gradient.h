/* Gradients: in which direction, and how steeply, the values around each pixel grow.

       tzoiGradientVectorGetBufferSize(size, TzoMask3x3, TzoPixel8u, 1, &bufferSize);
       tzoiGradientVectorSobel_8u16s_C1R(src, srcStep, NULL, 0, NULL, 0, magnitude, magnitudeStep, angle, angleStep,
                                         size, TzoMask3x3, TzoNormL2, TzoBorderReplicate, 0, buffer);

   gx and gy are the derivatives that tzoiFilterSobelVert and tzoiFilterSobelHoriz compute, and those of their Prewitt
   and Scharr kin: gy is positive where values grow downwards; gx where they fall to the right, but for Scharr where they
   grow to the right. The magnitude is |gx| + |gy| (TzoNormL1) or the root of gx * gx + gy * gy (TzoNormL2), rounded to
   the nearest integer for 16s. The angle is that of the point (gx, gy) in radians, from -pi to pi, to within three
   units of the last place. Results whose pointer is null are left out; the others must not overlap the
   source.

   C3C1 forms take both derivatives from the channel with the longest gradient, from the first of equals.

   Pixels beyond the region come from `border`: a constant (`borderValue`, one value for each channel, which must be
   there whatever the border), the nearest edge pixel, or memory, for all sides or for those that are flagged. A buffer
   serves one call at a time, for a region of the size that it was made for, and may begin at any address. */
#ifndef TZOI_GRADIENT_H
#define TZOI_GRADIENT_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* Prewitt and Scharr take TzoMask3x3 alone, Sobel TzoMask5x5 too. Steps are multiples of the size of a value. */
TZO_API TzoResultCode TZO_CALL tzoiGradientVectorSobel_8u16s_C1R(const Tzo8u* src, int srcStep, Tzo16s* gx,
    int gxStep, Tzo16s* gy, int gyStep, Tzo16s* magnitude, int magnitudeStep, Tzo32f* angle, int angleStep,
    TzoExtent roiSize, TzoMaskCode mask, TzoNormKind norm, TzoBorderMode border, Tzo8u borderValue,
    Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiGradientVectorSobel_8u16s_C3C1R(const Tzo8u* src, int srcStep, Tzo16s* gx,
    int gxStep, Tzo16s* gy, int gyStep, Tzo16s* magnitude, int magnitudeStep, Tzo32f* angle, int angleStep,
    TzoExtent roiSize, TzoMaskCode mask, TzoNormKind norm, TzoBorderMode border, const Tzo8u* borderValue,
    Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiGradientVectorSobel_16s32f_C1R(const Tzo16s* src, int srcStep, Tzo32f* gx,
    int gxStep, Tzo32f* gy, int gyStep, Tzo32f* magnitude, int magnitudeStep, Tzo32f* angle, int angleStep,
    TzoExtent roiSize, TzoMaskCode mask, TzoNormKind norm, TzoBorderMode border, Tzo16s borderValue,
    Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiGradientVectorSobel_16s32f_C3C1R(const Tzo16s* src, int srcStep,
    Tzo32f* gx, int gxStep, Tzo32f* gy, int gyStep, Tzo32f* magnitude, int magnitudeStep, Tzo32f* angle,
    int angleStep, TzoExtent roiSize, TzoMaskCode mask, TzoNormKind norm, TzoBorderMode border,
    const Tzo16s* borderValue, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiGradientVectorSobel_16u32f_C1R(const Tzo16u* src, int srcStep, Tzo32f* gx,
    int gxStep, Tzo32f* gy, int gyStep, Tzo32f* magnitude, int magnitudeStep, Tzo32f* angle, int angleStep,
    TzoExtent roiSize, TzoMaskCode mask, TzoNormKind norm, TzoBorderMode border, Tzo16u borderValue,
    Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiGradientVectorSobel_16u32f_C3C1R(const Tzo16u* src, int srcStep,
    Tzo32f* gx, int gxStep, Tzo32f* gy, int gyStep, Tzo32f* magnitude, int magnitudeStep, Tzo32f* angle,
    int angleStep, TzoExtent roiSize, TzoMaskCode mask, TzoNormKind norm, TzoBorderMode border,
    const Tzo16u* borderValue, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiGradientVectorSobel_32f_C1R(const Tzo32f* src, int srcStep, Tzo32f* gx,
    int gxStep, Tzo32f* gy, int gyStep, Tzo32f* magnitude, int magnitudeStep, Tzo32f* angle, int angleStep,
    TzoExtent roiSize, TzoMaskCode mask, TzoNormKind norm, TzoBorderMode border, Tzo32f borderValue,
    Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiGradientVectorSobel_32f_C3C1R(const Tzo32f* src, int srcStep, Tzo32f* gx,
    int gxStep, Tzo32f* gy, int gyStep, Tzo32f* magnitude, int magnitudeStep, Tzo32f* angle, int angleStep,
    TzoExtent roiSize, TzoMaskCode mask, TzoNormKind norm, TzoBorderMode border, const Tzo32f* borderValue,
    Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiGradientVectorPrewitt_8u16s_C1R(const Tzo8u* src, int srcStep, Tzo16s* gx,
    int gxStep, Tzo16s* gy, int gyStep, Tzo16s* magnitude, int magnitudeStep, Tzo32f* angle, int angleStep,
    TzoExtent roiSize, TzoMaskCode mask, TzoNormKind norm, TzoBorderMode border, Tzo8u borderValue,
    Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiGradientVectorPrewitt_8u16s_C3C1R(const Tzo8u* src, int srcStep,
    Tzo16s* gx, int gxStep, Tzo16s* gy, int gyStep, Tzo16s* magnitude, int magnitudeStep, Tzo32f* angle,
    int angleStep, TzoExtent roiSize, TzoMaskCode mask, TzoNormKind norm, TzoBorderMode border,
    const Tzo8u* borderValue, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiGradientVectorPrewitt_16s32f_C1R(const Tzo16s* src, int srcStep,
    Tzo32f* gx, int gxStep, Tzo32f* gy, int gyStep, Tzo32f* magnitude, int magnitudeStep, Tzo32f* angle,
    int angleStep, TzoExtent roiSize, TzoMaskCode mask, TzoNormKind norm, TzoBorderMode border,
    Tzo16s borderValue, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiGradientVectorPrewitt_16s32f_C3C1R(const Tzo16s* src, int srcStep,
    Tzo32f* gx, int gxStep, Tzo32f* gy, int gyStep, Tzo32f* magnitude, int magnitudeStep, Tzo32f* angle,
    int angleStep, TzoExtent roiSize, TzoMaskCode mask, TzoNormKind norm, TzoBorderMode border,
    const Tzo16s* borderValue, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiGradientVectorPrewitt_16u32f_C1R(const Tzo16u* src, int srcStep,
    Tzo32f* gx, int gxStep, Tzo32f* gy, int gyStep, Tzo32f* magnitude, int magnitudeStep, Tzo32f* angle,
    int angleStep, TzoExtent roiSize, TzoMaskCode mask, TzoNormKind norm, TzoBorderMode border,
    Tzo16u borderValue, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiGradientVectorPrewitt_16u32f_C3C1R(const Tzo16u* src, int srcStep,
    Tzo32f* gx, int gxStep, Tzo32f* gy, int gyStep, Tzo32f* magnitude, int magnitudeStep, Tzo32f* angle,
    int angleStep, TzoExtent roiSize, TzoMaskCode mask, TzoNormKind norm, TzoBorderMode border,
    const Tzo16u* borderValue, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiGradientVectorPrewitt_32f_C1R(const Tzo32f* src, int srcStep, Tzo32f* gx,
    int gxStep, Tzo32f* gy, int gyStep, Tzo32f* magnitude, int magnitudeStep, Tzo32f* angle, int angleStep,
    TzoExtent roiSize, TzoMaskCode mask, TzoNormKind norm, TzoBorderMode border, Tzo32f borderValue,
    Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiGradientVectorPrewitt_32f_C3C1R(const Tzo32f* src, int srcStep, Tzo32f* gx,
    int gxStep, Tzo32f* gy, int gyStep, Tzo32f* magnitude, int magnitudeStep, Tzo32f* angle, int angleStep,
    TzoExtent roiSize, TzoMaskCode mask, TzoNormKind norm, TzoBorderMode border, const Tzo32f* borderValue,
    Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiGradientVectorScharr_8u16s_C1R(const Tzo8u* src, int srcStep, Tzo16s* gx,
    int gxStep, Tzo16s* gy, int gyStep, Tzo16s* magnitude, int magnitudeStep, Tzo32f* angle, int angleStep,
    TzoExtent roiSize, TzoMaskCode mask, TzoNormKind norm, TzoBorderMode border, Tzo8u borderValue,
    Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiGradientVectorScharr_8u16s_C3C1R(const Tzo8u* src, int srcStep, Tzo16s* gx,
    int gxStep, Tzo16s* gy, int gyStep, Tzo16s* magnitude, int magnitudeStep, Tzo32f* angle, int angleStep,
    TzoExtent roiSize, TzoMaskCode mask, TzoNormKind norm, TzoBorderMode border, const Tzo8u* borderValue,
    Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiGradientVectorScharr_16s32f_C1R(const Tzo16s* src, int srcStep, Tzo32f* gx,
    int gxStep, Tzo32f* gy, int gyStep, Tzo32f* magnitude, int magnitudeStep, Tzo32f* angle, int angleStep,
    TzoExtent roiSize, TzoMaskCode mask, TzoNormKind norm, TzoBorderMode border, Tzo16s borderValue,
    Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiGradientVectorScharr_16s32f_C3C1R(const Tzo16s* src, int srcStep,
    Tzo32f* gx, int gxStep, Tzo32f* gy, int gyStep, Tzo32f* magnitude, int magnitudeStep, Tzo32f* angle,
    int angleStep, TzoExtent roiSize, TzoMaskCode mask, TzoNormKind norm, TzoBorderMode border,
    const Tzo16s* borderValue, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiGradientVectorScharr_16u32f_C1R(const Tzo16u* src, int srcStep, Tzo32f* gx,
    int gxStep, Tzo32f* gy, int gyStep, Tzo32f* magnitude, int magnitudeStep, Tzo32f* angle, int angleStep,
    TzoExtent roiSize, TzoMaskCode mask, TzoNormKind norm, TzoBorderMode border, Tzo16u borderValue,
    Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiGradientVectorScharr_16u32f_C3C1R(const Tzo16u* src, int srcStep,
    Tzo32f* gx, int gxStep, Tzo32f* gy, int gyStep, Tzo32f* magnitude, int magnitudeStep, Tzo32f* angle,
    int angleStep, TzoExtent roiSize, TzoMaskCode mask, TzoNormKind norm, TzoBorderMode border,
    const Tzo16u* borderValue, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiGradientVectorScharr_32f_C1R(const Tzo32f* src, int srcStep, Tzo32f* gx,
    int gxStep, Tzo32f* gy, int gyStep, Tzo32f* magnitude, int magnitudeStep, Tzo32f* angle, int angleStep,
    TzoExtent roiSize, TzoMaskCode mask, TzoNormKind norm, TzoBorderMode border, Tzo32f borderValue,
    Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiGradientVectorScharr_32f_C3C1R(const Tzo32f* src, int srcStep, Tzo32f* gx,
    int gxStep, Tzo32f* gy, int gyStep, Tzo32f* magnitude, int magnitudeStep, Tzo32f* angle, int angleStep,
    TzoExtent roiSize, TzoMaskCode mask, TzoNormKind norm, TzoBorderMode border, const Tzo32f* borderValue,
    Tzo8u* buffer);

/* `dataType` is that of the source. */
TZO_API TzoResultCode TZO_CALL tzoiGradientVectorGetBufferSize(
    TzoExtent roiSize, TzoMaskCode mask, TzoPixelType dataType, int channels, int* bufferSize);

/* The magnitude of the Sobel gradient alone. */
TZO_API TzoResultCode TZO_CALL tzoiFilterSobel_8u16s_C1R(const Tzo8u* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, TzoMaskCode mask, TzoNormKind norm, TzoBorderMode border,
    Tzo8u borderValue, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterSobel_16s32f_C1R(const Tzo16s* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoExtent roiSize, TzoMaskCode mask, TzoNormKind norm, TzoBorderMode border,
    Tzo16s borderValue, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterSobel_16u32f_C1R(const Tzo16u* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoExtent roiSize, TzoMaskCode mask, TzoNormKind norm, TzoBorderMode border,
    Tzo16u borderValue, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterSobel_32f_C1R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoExtent roiSize, TzoMaskCode mask, TzoNormKind norm, TzoBorderMode border,
    Tzo32f borderValue, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterSobelGetBufferSize(TzoExtent roiSize, TzoMaskCode mask,
    TzoNormKind norm, TzoPixelType srcType, TzoPixelType dstType, int channels, int* bufferSize);

#ifdef __cplusplus
}
#endif

#endif
