/* Resizing by factors and shifts.

   Points are counted from an image's outer left and upper edge, in pixels: column i covers all from i to i + 1 and has
   its centre at i + 0.5. Source point x lies in the destination at

       x * xFactor + xShift

   and rows do the same with yFactor and yShift. So a destination pixel takes the source point at which its centre lies,
   or, of area means, the source area below it.

   The images are given by their first pixels, and the regions lie in them. What is computed are the destination pixels
   of `dstRoi` that have their centres where `srcRoi` lies. Filters read the source's pixels beside the region, too;
   beyond the edges of the image they repeat the nearest pixel.

       TzoRegion dstRoi;
       tzoiGetResizeRect(srcRoi, &dstRoi, 1.5, 1.5, 0, 0, TzoInterpCubic);
       tzoiResizeGetBufSize(srcRoi, dstRoi, 3, TzoInterpCubic, &bytes);
       tzoiResizeSqrPixel_8u_C3R(src, srcSize, srcStep, srcRoi, dst, dstStep, dstRoi, 1.5, 1.5, 0, 0,
                                 TzoInterpCubic, buffer);

   `interpolation` is one of the methods

       TzoInterpNearest           the pixel that holds the point; on the edge between two, the left or upper one
       TzoInterpLinear            between the 2 nearest columns and rows
       TzoInterpCubic             the cubic through the 4 nearest
       TzoInterpCubicBSpline, CubicCatmullRom, CubicB05C03
                                  the 4 nearest, weighted by the cubic with B = 1 and C = 0, 0 and 0.5, or 0.5 and 0.3
       TzoInterpSuper             the mean of the area; for factors up to 1
       TzoInterpLanczos           the 6 nearest, weighted by a windowed sinc

   with at most one flag:

       TzoInterpAntialiasing      where the image shrinks, the filter widens to cover all source pixels
       TzoInterpFirstEdgePass     only pixels that the region covers wholly are computed. Those around them that it
                                  covers in part take that part from the computed pixel beside them, and keep the rest
       TzoInterpSecondEdgePass    the same, but the rest becomes 0

   Nearest and Super know no antialiasing: the result is then WarningFlagIgnored. An image with less than 6 columns or
   rows takes Cubic in place of Lanczos, with less than 4 Linear in place of any cubic.

   Results for integer types are saturated, and rounded with halves away from zero. Cubics, except beside the image's
   edges, and all filters with antialiasing round in the processor's rounding mode. Linear 8u computes in steps of 1/64
   between its two passes. */
#ifndef TZOI_RESIZESQRPIXEL_H
#define TZOI_RESIZESQRPIXEL_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* The destination pixels that a source region gives: those that have their centres where it lies, or, if `interpolation`
   has a flag for edges, those that it touches. What lies before row or column 0 is left out. With nothing left, the
   result is WarningNothingToDo, and the rectangle is not written. */
TZO_API TzoResultCode TZO_CALL tzoiGetResizeRect(TzoRegion srcRoi, TzoRegion* pDstRect, Tzo64f xFactor,
    Tzo64f yFactor, Tzo64f xShift, Tzo64f yShift, TzoInterpMode interpolation);

/* The bytes of work memory for resizing a region by factors, with 1, 3 or 4 channels. */
TZO_API TzoResultCode TZO_CALL tzoiResizeGetBufSize(TzoRegion srcRegion, TzoRegion dstRegion,
    Tzo32s numChannels, TzoInterpMode interpolation, Tzo32s* pBufSize);
TZO_API TzoResultCode TZO_CALL tzoiResizeGetBufSize_64f(TzoRegion srcRegion, TzoRegion dstRegion,
    Tzo32s numChannels, TzoInterpMode interpolation, Tzo32s* pBufSize);

/* `pBuffer` is work memory, at any address, whose bytes tzoiResizeGetBufSize tells, or tzoiResizeGetBufSize_64f for 64f:
   ask for 4 channels for AC4, and for as many as there are planes. Nothing is allocated, and time follows
   the image, however small the factors. Planes are given as an array of their first pixels, and share sizes and
   steps. */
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
