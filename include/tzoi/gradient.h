/* Gradients: both first derivatives of an image, their magnitude and their angle. For a single derivative,
   and for the weights, see fixedfilter.h; for histograms of gradients, features.h.

       tzoiGradientVectorGetBufferSize(size, TzoMask3x3, TzoPixel8u, 1, &bufferSize);
       tzoiGradientVectorSobel_8u16s_C1R(src, srcStep, NULL, 0, NULL, 0, magnitude, magnitudeStep, angle,
                                         angleStep, size, TzoMask3x3, TzoNormL2, TzoBorderReplicate, 0,
                                         buffer);

   For all families: pixels outside the region come from `border`, which is TzoBorderConstant (`borderValue`,
   one value for each channel), TzoBorderReplicate or TzoBorderInMemory. Memory outside the region is read
   only with the last, or on the sides that have an InMemory flag: one pixel for 3 x 3, two for 5 x 5.

   Results must not overlap the source. Nothing is allocated. A buffer serves one call at a time, for a region
   of the size that it was made for, and may begin at any address. */
#ifndef TZOI_GRADIENT_H
#define TZOI_GRADIENT_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* tzoiGradientVectorSobel, tzoiGradientVectorPrewitt, tzoiGradientVectorScharr: up to four images; those
   whose pointer is null are left out.

       gx          the operator's Vert filter: positive where values fall to the right; for Scharr, where they
                   grow to the right
       gy          its Horiz filter: positive where values grow downwards
       magnitude   |gx| + |gy| (TzoNormL1) or sqrt(gx * gx + gy * gy) (TzoNormL2), rounded to nearest for 16s
       angle       atan2(gy, gx) in radians, from -pi to pi, to within three units in the last place

   Prewitt and Scharr take TzoMask3x3 alone, Sobel TzoMask5x5 too. C3C1 forms take both derivatives from the
   channel with the longest gradient (by L2, whatever `norm` is), from the first of equals. For pixels outside
   the region, see the top.

   Returns StatusNullPointer for `src`; for its step, StatusBadStep below 1 or StatusStepNotMultiple if it is
   no multiple of the size of a value; StatusNullPointer for `buffer`; the same two for the steps of those of
   gx, gy and magnitude that are wanted; StatusBadArgument for the `norm` of a magnitude; the same two for the
   step of the angle; StatusBadSize; StatusBadArgument for `border`; StatusNullPointer for the `borderValue`
   of C3C1 forms, whatever the border; StatusBadMaskSize. */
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

/* tzoiGradientVectorGetBufferSize: the bytes of their `buffer`. `dataType` (8u, 16s, 16u or 32f) and
   `channels` (1 or 3) are those of the source.

   Returns StatusNullPointer; StatusBadSize; StatusBadMaskSize; StatusBadDataType; StatusBadChannelCount;
   StatusBadSize for a size beyond an int. */
TZO_API TzoResultCode TZO_CALL tzoiGradientVectorGetBufferSize(
    TzoExtent roiSize, TzoMaskCode mask, TzoPixelType dataType, int channels, int* bufferSize);

/* tzoiFilterSobel: edge strength; the magnitude of tzoiGradientVectorSobel alone. For pixels outside the
   region, see the top.

   Returns StatusNullPointer; StatusBadSize; StatusStepNotMultiple; StatusBadMaskSize; StatusBadArgument for
   `norm` or `border`; StatusBadStep for a step below 1. */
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

/* tzoiFilterSobelGetBufferSize: the bytes of its `buffer`. The types are 8u to 16s, or 16s, 16u or 32f to
   32f, and `channels` is 1.

   Returns StatusBadMaskSize; StatusBadArgument for `norm`; StatusBadDataType; StatusBadChannelCount;
   StatusNullPointer; StatusBadSize for the region, or a size beyond an int. */
TZO_API TzoResultCode TZO_CALL tzoiFilterSobelGetBufferSize(TzoExtent roiSize, TzoMaskCode mask,
    TzoNormKind norm, TzoPixelType srcType, TzoPixelType dstType, int channels, int* bufferSize);

#ifdef __cplusplus
}
#endif

#endif
