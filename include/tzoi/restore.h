/* Images made better: sharper, without noise, without the combs of interlaced video. */
#ifndef TZOI_RESTORE_H
#define TZOI_RESTORE_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* ---- Deconvolution: the image that a known blur was made from ---- */

/* The kernel says how the blur spreads a pixel: kernelSize x kernelSize weights, row by row, with three channels a
   weight for each. A state is made for one kernel:

       TzoDeconvFFTState_32f* state;
       tzoiDeconvFFTInitAlloc_32f_C1R(&state, kernel, 15, 10, 0.001f);
       tzoiDeconvFFT_32f_C1R(src, srcStep, dst, dstStep, roiSize, state);
       tzoiDeconvFFTFree_32f_C1R(state);

   and serves one call at a time. Beside an image, its edge pixels are taken to fade out as far as the kernel spreads
   them. The destination may be the source. Results up to the threshold become 0. */
typedef struct TzoDeconvFFTState_32f TzoDeconvFFTState_32f;
typedef struct TzoDeconvLRState_32f TzoDeconvLRState_32f;

/* At once: the spectrum of the image is divided by that of the kernel, except for frequencies that the kernel weakens
   to the threshold or below, whose noise would drown the picture. Width and height of images may be up to
   2^order - kernelSize + 1. */
TZO_API TzoResultCode TZO_CALL tzoiDeconvFFTInitAlloc_32f_C1R(
    TzoDeconvFFTState_32f** state, const Tzo32f* kernel, int kernelSize, int order, Tzo32f threshold);
TZO_API TzoResultCode TZO_CALL tzoiDeconvFFTInitAlloc_32f_C3R(
    TzoDeconvFFTState_32f** state, const Tzo32f* kernel, int kernelSize, int order, Tzo32f threshold);
TZO_API TzoResultCode TZO_CALL tzoiDeconvFFT_32f_C1R(const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep,
    TzoExtent roiSize, TzoDeconvFFTState_32f* state);
TZO_API TzoResultCode TZO_CALL tzoiDeconvFFT_32f_C3R(const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep,
    TzoExtent roiSize, TzoDeconvFFTState_32f* state);
TZO_API TzoResultCode TZO_CALL tzoiDeconvFFTFree_32f_C1R(TzoDeconvFFTState_32f* state);
TZO_API TzoResultCode TZO_CALL tzoiDeconvFFTFree_32f_C3R(TzoDeconvFFTState_32f* state);

/* Step by step, after Richardson and Lucy: an estimate is blurred, compared with the image, and corrected by the ratio
   of the two. It never becomes negative where image and kernel are not. Width and height of images may be up to those
   of maxRoiSize, less kernelSize - 1. */
TZO_API TzoResultCode TZO_CALL tzoiDeconvLRInitAlloc_32f_C1R(TzoDeconvLRState_32f** state,
    const Tzo32f* kernel, int kernelSize, TzoExtent maxRoiSize, Tzo32f threshold);
TZO_API TzoResultCode TZO_CALL tzoiDeconvLRInitAlloc_32f_C3R(TzoDeconvLRState_32f** state,
    const Tzo32f* kernel, int kernelSize, TzoExtent maxRoiSize, Tzo32f threshold);
TZO_API TzoResultCode TZO_CALL tzoiDeconvLR_32f_C1R(const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep,
    TzoExtent roiSize, int iterations, TzoDeconvLRState_32f* state);
TZO_API TzoResultCode TZO_CALL tzoiDeconvLR_32f_C3R(const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep,
    TzoExtent roiSize, int iterations, TzoDeconvLRState_32f* state);
TZO_API TzoResultCode TZO_CALL tzoiDeconvLRFree_32f_C1R(TzoDeconvLRState_32f* state);
TZO_API TzoResultCode TZO_CALL tzoiDeconvLRFree_32f_C3R(TzoDeconvLRState_32f* state);

/* ---- Less noise ---- */

/* Pixels are drawn toward the mean of the window around them, and reach it where the window varies no more than noise
   does. The window of maskSize, at least 2 x 2, has `anchor` columns to the right of a pixel and rows below it; the
   source holds all that the windows reach, and does not overlap the destination. The time hardly grows with the mask.
   NaN and infinities spoil only the pixels whose windows hold them.

   `noise` has a value for each channel: the variance of the noise as a fraction of the squared range of values, 255 for
   8u, 65535 for 16s, and for 32f what the finite values of the source span. If one of them is 0, the mean variance of
   all windows is taken for noise, in all channels, and stored there. AC4 forms take three values and leave the
   destination's fourth channel as it was. `buffer` has the size that tzoiFilterWienerGetBufferSize gives; nothing is
   allocated. */
TZO_API TzoResultCode TZO_CALL tzoiFilterWiener_8u_C1R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor, Tzo32f* noise, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterWiener_8u_C3R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor, Tzo32f* noise, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterWiener_8u_C4R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor, Tzo32f* noise, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterWiener_8u_AC4R(const Tzo8u* src, int srcStep, Tzo8u* dst,
    int dstStep, TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor, Tzo32f* noise, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterWiener_16s_C1R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor, Tzo32f* noise, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterWiener_16s_C3R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor, Tzo32f* noise, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterWiener_16s_C4R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor, Tzo32f* noise, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterWiener_16s_AC4R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor, Tzo32f* noise, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterWiener_32f_C1R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor, Tzo32f* noise, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterWiener_32f_C3R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor, Tzo32f* noise, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterWiener_32f_C4R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor, Tzo32f* noise, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterWiener_32f_AC4R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoExtent roiSize, TzoExtent maskSize, TzoCoord anchor, Tzo32f* noise, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterWienerGetBufferSize(
    TzoExtent roiSize, TzoExtent maskSize, int channels, int* size);

/* ---- Less noise, with sharp edges ---- */

/* Each pixel becomes the mean of those around it, which count the less the further away they lie and the more their
   colours differ: by a Gauss curve for the distance and one for the difference, which adds up over three channels. Both
   curves are given by the square of their width. */
typedef int32_t TzoBilateralFilterType;
enum {
    TzoBilateralGauss = 100,
    TzoBilateralGaussFast = 101 /* tzoiFilterBilateral_8u_C1R only: at times with coarse weights */
};
typedef int32_t TzoDistanceMethod;
enum { TzoDistanceL2 = 2 };

/* Pixels up to `radius` away, as the crow flies. A plan serves images of any size and any number of calls at a time,
   and may be copied:

       tzoiFilterBilateralBorderGetBufferSize(TzoBilateralGauss, roiSize, 2, TzoPixel8u, 3, TzoDistanceL2, &planSize,
                                              &bufferSize);
       tzoiFilterBilateralBorderInit(TzoBilateralGauss, roiSize, 2, TzoPixel8u, 3, TzoDistanceL2, 400, 4, plan);
       tzoiFilterBilateralBorder_8u_C3R(src, srcStep, dst, dstStep, roiSize, TzoBorderReplicate, NULL, plan, buffer);

   Borders are constant, with a value for each channel or NULL for zeros, replicated, or in memory, each side by itself
   if need be. The result may take the place of the source. A buffer serves one call at a time; nothing is allocated. */
typedef struct TzoFilterBilateralPlan TzoFilterBilateralPlan;
TZO_API TzoResultCode TZO_CALL tzoiFilterBilateralBorderGetBufferSize(TzoBilateralFilterType filter,
    TzoExtent roiSize, int radius, TzoPixelType dataType, int channels, TzoDistanceMethod distance,
    int* planSize, int* bufferSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterBilateralBorderInit(TzoBilateralFilterType filter, TzoExtent roiSize,
    int radius, TzoPixelType dataType, int channels, TzoDistanceMethod distance, Tzo32f intensitySigmaSq,
    Tzo32f spatialSigmaSq, TzoFilterBilateralPlan* plan);

TZO_API TzoResultCode TZO_CALL tzoiFilterBilateralBorder_8u_C1R(const Tzo8u* src, int srcStep, Tzo8u* dst,
    int dstStep, TzoExtent roiSize, TzoBorderMode border, const Tzo8u* borderValue,
    const TzoFilterBilateralPlan* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterBilateralBorder_8u_C3R(const Tzo8u* src, int srcStep, Tzo8u* dst,
    int dstStep, TzoExtent roiSize, TzoBorderMode border, const Tzo8u* borderValue,
    const TzoFilterBilateralPlan* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterBilateralBorder_32f_C1R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoExtent roiSize, TzoBorderMode border, const Tzo32f* borderValue,
    const TzoFilterBilateralPlan* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterBilateralBorder_32f_C3R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoExtent roiSize, TzoBorderMode border, const Tzo32f* borderValue,
    const TzoFilterBilateralPlan* plan, Tzo8u* buffer);

/* Squares and rectangles of pixels, of which only every kernelStep-th may count; the distance is the larger one of
   columns and rows. The source holds all that the kernel reaches. Init fills a buffer of the size that GetBufSize gives;
   kernels of odd sizes up to the one it was told may then be used. Differences that are very rare in the curve do not
   count at all. Source and destination do not overlap. A buffer serves one call at a time; nothing is allocated.

   Weights are floats, with one exception, which depends on the region: where that has at least 16 columns, the step
   is 1 or 2, and the pixels that count span a square of 3 x 3 to 9 x 9, weights are rounded to multiples of 2^-14,
   and with TzoBilateralGaussFast to sixteenths. */
TZO_API TzoResultCode TZO_CALL tzoiFilterBilateralGetBufSize_8u_C1R(
    TzoBilateralFilterType filter, TzoExtent roiSize, TzoExtent kernelSize, int* size);
TZO_API TzoResultCode TZO_CALL tzoiFilterBilateralInit_8u_C1R(TzoBilateralFilterType filter,
    TzoExtent kernelSize, Tzo32f intensitySigmaSq, Tzo32f spatialSigmaSq, int kernelStep, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterBilateral_8u_C1R(const Tzo8u* src, int srcStep, Tzo8u* dst,
    int dstStep, TzoExtent roiSize, TzoExtent kernelSize, Tzo8u* buffer);

/* ---- Interlaced video ---- */

/* Rows 0, 2, 4 ... of an interlaced frame stay; those between, which show another moment, are rebuilt from the rows
   around them and their own fine detail. Where that detail is weaker than `threshold`, results stay between the pixels
   above and below. The detail is 8 times a pixel less 4 times those two rows above and below, at most 2040. The height
   is even and at least 8. */
TZO_API TzoResultCode TZO_CALL tzoiDeinterlaceFilterCAVT_8u_C1R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, Tzo16u threshold, TzoExtent roiSize);

#ifdef __cplusplus
}
#endif

#endif
