/* Resizing by factors and shifts, in one call. To resize to a given size, or in tiles, see tzoi/resize.h.

   Points are counted from an image's outer left and upper edge, in pixels: column i covers all from i to i +
   1 and has its centre at i + 0.5. Source point x lies in the destination at

       x * xFactor + xShift

   and rows do the same with yFactor and yShift. So a destination pixel takes the source point at which its
   centre lies, or the mean of the source area below it.

       TzoRegion dstRoi;
       tzoiGetResizeRect(srcRoi, &dstRoi, 1.5, 1.5, 0, 0, TzoInterpCubic);
       tzoiResizeGetBufSize(srcRoi, dstRoi, 3, TzoInterpCubic, &bytes);
       tzoiResizeSqrPixel_8u_C3R(src, srcSize, srcStep, srcRoi, dst, dstStep, dstRoi, 1.5, 1.5, 0, 0,
                                 TzoInterpCubic, buffer);

   `interpolation` is one of the methods

       TzoInterpNearest          the pixel that holds the point; between two, the left or upper one
       TzoInterpLinear           bilinear, between the 2 nearest columns and rows
       TzoInterpCubic            the cubic through the 4 nearest (Lagrange)
       TzoInterpCubicBSpline     the 4 nearest, with the Mitchell-Netravali kernel of B = 1, C = 0
       TzoInterpCubicCatmullRom  the same of B = 0, C = 0.5
       TzoInterpCubicB05C03      the same of B = 0.5, C = 0.3
       TzoInterpLanczos          the 6 nearest, weighted by a windowed sinc
       TzoInterpSuper            the mean of the area; for factors up to 1

   with at most one flag:

       TzoInterpAntialiasing     where the image shrinks, the kernel is stretched to cover all source pixels
       TzoInterpFirstEdgePass    smooth edges: only pixels that the region covers wholly are computed. Those
                                 that it covers in part take that part from the computed pixel beside them,
                                 and keep the rest
       TzoInterpSecondEdgePass   the same, but the rest becomes 0

   Anything else is StatusBadInterpolation. No function of this header allocates. */
#ifndef TZOI_RESIZESQRPIXEL_H
#define TZOI_RESIZESQRPIXEL_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* tzoiGetResizeRect: the destination pixels that a source region gives: those that have their centres where
   it lies or, if `interpolation` has a flag for edges, those that it touches. What lies before row or column
   0 is left out. Compute the factors in double precision: with float ones, a flag for edges often gives a
   column or row too many, and without a flag the last one may be missing.

   Returns StatusNullPointer; StatusBadSize for an empty region or a negative x or y; StatusBadResizeFactor
   unless both factors are above 0; StatusBadInterpolation; WarningNothingToDo if no pixel is left, and the
   rectangle is not written. */
TZO_API TzoResultCode TZO_CALL tzoiGetResizeRect(TzoRegion srcRoi, TzoRegion* pDstRect, Tzo64f xFactor,
    Tzo64f yFactor, Tzo64f xShift, Tzo64f yShift, TzoInterpMode interpolation);

/* tzoiResizeGetBufSize: the bytes of `pBuffer` for tzoiResizeSqrPixel; 64f images have a query of their own.
   Resizes with a plan have tzoiResizeGetBufferSize instead.
   `numChannels` is 1, 3 or 4: the channels, alpha included, or the planes.

   Returns StatusNullPointer; StatusBadSize for an empty region or a negative x or y; StatusBadChannelCount;
   StatusBadInterpolation; StatusBadSize for bytes that do not fit an int; WarningFlagIgnored for antialiasing
   with Nearest or Super. */
TZO_API TzoResultCode TZO_CALL tzoiResizeGetBufSize(TzoRegion srcRegion, TzoRegion dstRegion,
    Tzo32s numChannels, TzoInterpMode interpolation, Tzo32s* pBufSize);
TZO_API TzoResultCode TZO_CALL tzoiResizeGetBufSize_64f(TzoRegion srcRegion, TzoRegion dstRegion,
    Tzo32s numChannels, TzoInterpMode interpolation, Tzo32s* pBufSize);

/* tzoiResizeSqrPixel: computes the pixels of `dstRoi` that have their centres where `srcRoi` lies, or beside
   it by the rounding error of float factors and shifts. `pSrc` and `pDst` point at the images' first pixels,
   not at the regions'. Planes are given as an array of their first pixels, and share sizes and steps.
   `pBuffer` may lie at any address. The time depends on the images, however small the factors.

   Reads the source image around `srcRoi` too, as far as the kernel's radius; beyond the image's edges the
   nearest pixel repeats. An image of fewer than 6 columns or rows takes Cubic in place of Lanczos, of fewer
   than 4 Linear in place of any cubic.

   Integer results are saturated, and rounded with halves away from zero. But cubics, except along the image's
   edges, and all kernels with antialiasing round in the processor's rounding mode. Linear 8u rounds to 1/64
   between its two passes. As weights are single-precision, some halves may go the other way.

   Returns StatusNullPointer; StatusBadSize for an empty image or region, or a negative x or y;
   StatusBadResizeFactor unless both factors are above 0; StatusBadInterpolation; StatusBadResizeFactor for
   Super with a factor above 1; WarningNoIntersection if `srcRoi` lies outside the image; WarningNothingToDo
   if no pixel is computed; WarningFlagIgnored for antialiasing with Nearest or Super. */
TZO_API TzoResultCode TZO_CALL tzoiResizeSqrPixel_8u_C1R(const Tzo8u* pSrc, TzoExtent srcSize, Tzo32s srcStep,
    TzoRegion srcRoi, Tzo8u* pDst, Tzo32s dstStep, TzoRegion dstRoi, Tzo64f xFactor, Tzo64f yFactor,
    Tzo64f xShift, Tzo64f yShift, TzoInterpMode interpolation, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeSqrPixel_8u_C3R(const Tzo8u* pSrc, TzoExtent srcSize, Tzo32s srcStep,
    TzoRegion srcRoi, Tzo8u* pDst, Tzo32s dstStep, TzoRegion dstRoi, Tzo64f xFactor, Tzo64f yFactor,
    Tzo64f xShift, Tzo64f yShift, TzoInterpMode interpolation, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeSqrPixel_8u_C4R(const Tzo8u* pSrc, TzoExtent srcSize, Tzo32s srcStep,
    TzoRegion srcRoi, Tzo8u* pDst, Tzo32s dstStep, TzoRegion dstRoi, Tzo64f xFactor, Tzo64f yFactor,
    Tzo64f xShift, Tzo64f yShift, TzoInterpMode interpolation, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeSqrPixel_8u_AC4R(const Tzo8u* pSrc, TzoExtent srcSize,
    Tzo32s srcStep, TzoRegion srcRoi, Tzo8u* pDst, Tzo32s dstStep, TzoRegion dstRoi, Tzo64f xFactor,
    Tzo64f yFactor, Tzo64f xShift, Tzo64f yShift, TzoInterpMode interpolation, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeSqrPixel_8u_P3R(const Tzo8u* const pSrc[], TzoExtent srcSize,
    Tzo32s srcStep, TzoRegion srcRoi, Tzo8u* const pDst[], Tzo32s dstStep, TzoRegion dstRoi, Tzo64f xFactor,
    Tzo64f yFactor, Tzo64f xShift, Tzo64f yShift, TzoInterpMode interpolation, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeSqrPixel_8u_P4R(const Tzo8u* const pSrc[], TzoExtent srcSize,
    Tzo32s srcStep, TzoRegion srcRoi, Tzo8u* const pDst[], Tzo32s dstStep, TzoRegion dstRoi, Tzo64f xFactor,
    Tzo64f yFactor, Tzo64f xShift, Tzo64f yShift, TzoInterpMode interpolation, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeSqrPixel_16u_C1R(const Tzo16u* pSrc, TzoExtent srcSize,
    Tzo32s srcStep, TzoRegion srcRoi, Tzo16u* pDst, Tzo32s dstStep, TzoRegion dstRoi, Tzo64f xFactor,
    Tzo64f yFactor, Tzo64f xShift, Tzo64f yShift, TzoInterpMode interpolation, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeSqrPixel_16u_C3R(const Tzo16u* pSrc, TzoExtent srcSize,
    Tzo32s srcStep, TzoRegion srcRoi, Tzo16u* pDst, Tzo32s dstStep, TzoRegion dstRoi, Tzo64f xFactor,
    Tzo64f yFactor, Tzo64f xShift, Tzo64f yShift, TzoInterpMode interpolation, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeSqrPixel_16u_C4R(const Tzo16u* pSrc, TzoExtent srcSize,
    Tzo32s srcStep, TzoRegion srcRoi, Tzo16u* pDst, Tzo32s dstStep, TzoRegion dstRoi, Tzo64f xFactor,
    Tzo64f yFactor, Tzo64f xShift, Tzo64f yShift, TzoInterpMode interpolation, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeSqrPixel_16u_AC4R(const Tzo16u* pSrc, TzoExtent srcSize,
    Tzo32s srcStep, TzoRegion srcRoi, Tzo16u* pDst, Tzo32s dstStep, TzoRegion dstRoi, Tzo64f xFactor,
    Tzo64f yFactor, Tzo64f xShift, Tzo64f yShift, TzoInterpMode interpolation, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeSqrPixel_16u_P3R(const Tzo16u* const pSrc[], TzoExtent srcSize,
    Tzo32s srcStep, TzoRegion srcRoi, Tzo16u* const pDst[], Tzo32s dstStep, TzoRegion dstRoi, Tzo64f xFactor,
    Tzo64f yFactor, Tzo64f xShift, Tzo64f yShift, TzoInterpMode interpolation, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeSqrPixel_16u_P4R(const Tzo16u* const pSrc[], TzoExtent srcSize,
    Tzo32s srcStep, TzoRegion srcRoi, Tzo16u* const pDst[], Tzo32s dstStep, TzoRegion dstRoi, Tzo64f xFactor,
    Tzo64f yFactor, Tzo64f xShift, Tzo64f yShift, TzoInterpMode interpolation, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeSqrPixel_16s_C1R(const Tzo16s* pSrc, TzoExtent srcSize,
    Tzo32s srcStep, TzoRegion srcRoi, Tzo16s* pDst, Tzo32s dstStep, TzoRegion dstRoi, Tzo64f xFactor,
    Tzo64f yFactor, Tzo64f xShift, Tzo64f yShift, TzoInterpMode interpolation, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeSqrPixel_16s_C3R(const Tzo16s* pSrc, TzoExtent srcSize,
    Tzo32s srcStep, TzoRegion srcRoi, Tzo16s* pDst, Tzo32s dstStep, TzoRegion dstRoi, Tzo64f xFactor,
    Tzo64f yFactor, Tzo64f xShift, Tzo64f yShift, TzoInterpMode interpolation, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeSqrPixel_16s_C4R(const Tzo16s* pSrc, TzoExtent srcSize,
    Tzo32s srcStep, TzoRegion srcRoi, Tzo16s* pDst, Tzo32s dstStep, TzoRegion dstRoi, Tzo64f xFactor,
    Tzo64f yFactor, Tzo64f xShift, Tzo64f yShift, TzoInterpMode interpolation, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeSqrPixel_16s_AC4R(const Tzo16s* pSrc, TzoExtent srcSize,
    Tzo32s srcStep, TzoRegion srcRoi, Tzo16s* pDst, Tzo32s dstStep, TzoRegion dstRoi, Tzo64f xFactor,
    Tzo64f yFactor, Tzo64f xShift, Tzo64f yShift, TzoInterpMode interpolation, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeSqrPixel_16s_P3R(const Tzo16s* const pSrc[], TzoExtent srcSize,
    Tzo32s srcStep, TzoRegion srcRoi, Tzo16s* const pDst[], Tzo32s dstStep, TzoRegion dstRoi, Tzo64f xFactor,
    Tzo64f yFactor, Tzo64f xShift, Tzo64f yShift, TzoInterpMode interpolation, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeSqrPixel_16s_P4R(const Tzo16s* const pSrc[], TzoExtent srcSize,
    Tzo32s srcStep, TzoRegion srcRoi, Tzo16s* const pDst[], Tzo32s dstStep, TzoRegion dstRoi, Tzo64f xFactor,
    Tzo64f yFactor, Tzo64f xShift, Tzo64f yShift, TzoInterpMode interpolation, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeSqrPixel_32f_C1R(const Tzo32f* pSrc, TzoExtent srcSize,
    Tzo32s srcStep, TzoRegion srcRoi, Tzo32f* pDst, Tzo32s dstStep, TzoRegion dstRoi, Tzo64f xFactor,
    Tzo64f yFactor, Tzo64f xShift, Tzo64f yShift, TzoInterpMode interpolation, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeSqrPixel_32f_C3R(const Tzo32f* pSrc, TzoExtent srcSize,
    Tzo32s srcStep, TzoRegion srcRoi, Tzo32f* pDst, Tzo32s dstStep, TzoRegion dstRoi, Tzo64f xFactor,
    Tzo64f yFactor, Tzo64f xShift, Tzo64f yShift, TzoInterpMode interpolation, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeSqrPixel_32f_C4R(const Tzo32f* pSrc, TzoExtent srcSize,
    Tzo32s srcStep, TzoRegion srcRoi, Tzo32f* pDst, Tzo32s dstStep, TzoRegion dstRoi, Tzo64f xFactor,
    Tzo64f yFactor, Tzo64f xShift, Tzo64f yShift, TzoInterpMode interpolation, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeSqrPixel_32f_AC4R(const Tzo32f* pSrc, TzoExtent srcSize,
    Tzo32s srcStep, TzoRegion srcRoi, Tzo32f* pDst, Tzo32s dstStep, TzoRegion dstRoi, Tzo64f xFactor,
    Tzo64f yFactor, Tzo64f xShift, Tzo64f yShift, TzoInterpMode interpolation, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeSqrPixel_32f_P3R(const Tzo32f* const pSrc[], TzoExtent srcSize,
    Tzo32s srcStep, TzoRegion srcRoi, Tzo32f* const pDst[], Tzo32s dstStep, TzoRegion dstRoi, Tzo64f xFactor,
    Tzo64f yFactor, Tzo64f xShift, Tzo64f yShift, TzoInterpMode interpolation, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeSqrPixel_32f_P4R(const Tzo32f* const pSrc[], TzoExtent srcSize,
    Tzo32s srcStep, TzoRegion srcRoi, Tzo32f* const pDst[], Tzo32s dstStep, TzoRegion dstRoi, Tzo64f xFactor,
    Tzo64f yFactor, Tzo64f xShift, Tzo64f yShift, TzoInterpMode interpolation, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeSqrPixel_64f_C1R(const Tzo64f* pSrc, TzoExtent srcSize,
    Tzo32s srcStep, TzoRegion srcRoi, Tzo64f* pDst, Tzo32s dstStep, TzoRegion dstRoi, Tzo64f xFactor,
    Tzo64f yFactor, Tzo64f xShift, Tzo64f yShift, TzoInterpMode interpolation, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeSqrPixel_64f_C3R(const Tzo64f* pSrc, TzoExtent srcSize,
    Tzo32s srcStep, TzoRegion srcRoi, Tzo64f* pDst, Tzo32s dstStep, TzoRegion dstRoi, Tzo64f xFactor,
    Tzo64f yFactor, Tzo64f xShift, Tzo64f yShift, TzoInterpMode interpolation, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeSqrPixel_64f_C4R(const Tzo64f* pSrc, TzoExtent srcSize,
    Tzo32s srcStep, TzoRegion srcRoi, Tzo64f* pDst, Tzo32s dstStep, TzoRegion dstRoi, Tzo64f xFactor,
    Tzo64f yFactor, Tzo64f xShift, Tzo64f yShift, TzoInterpMode interpolation, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeSqrPixel_64f_AC4R(const Tzo64f* pSrc, TzoExtent srcSize,
    Tzo32s srcStep, TzoRegion srcRoi, Tzo64f* pDst, Tzo32s dstStep, TzoRegion dstRoi, Tzo64f xFactor,
    Tzo64f yFactor, Tzo64f xShift, Tzo64f yShift, TzoInterpMode interpolation, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeSqrPixel_64f_P3R(const Tzo64f* const pSrc[], TzoExtent srcSize,
    Tzo32s srcStep, TzoRegion srcRoi, Tzo64f* const pDst[], Tzo32s dstStep, TzoRegion dstRoi, Tzo64f xFactor,
    Tzo64f yFactor, Tzo64f xShift, Tzo64f yShift, TzoInterpMode interpolation, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeSqrPixel_64f_P4R(const Tzo64f* const pSrc[], TzoExtent srcSize,
    Tzo32s srcStep, TzoRegion srcRoi, Tzo64f* const pDst[], Tzo32s dstStep, TzoRegion dstRoi, Tzo64f xFactor,
    Tzo64f yFactor, Tzo64f xShift, Tzo64f yShift, TzoInterpMode interpolation, Tzo8u* pBuffer);

#ifdef __cplusplus
}
#endif

#endif
