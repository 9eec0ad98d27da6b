/* Image restoration: deconvolution against blur, Wiener and bilateral filters against noise, and
   deinterlacing. For salt-and-pepper noise see median.h. */
#ifndef TZOI_RESTORE_H
#define TZOI_RESTORE_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* ---- Deconvolution: undoing a known blur ---- */

/* What holds for both methods. The kernel is the point spread function of the blur: kernelSize x
   kernelSize weights, row by row; with three channels, three interleaved weights each. The centre of an
   even kernel has the index kernelSize / 2 in tzoiDeconvFFT, and (kernelSize - 1) / 2 in tzoiDeconvLR. A
   state is made for one kernel, and serves one call at a time:

       TzoDeconvFFTState_32f* state;
       tzoiDeconvFFTInitAlloc_32f_C1R(&state, kernel, 15, 10, 0.001f);
       tzoiDeconvFFT_32f_C1R(src, srcStep, dst, dstStep, roiSize, state);
       tzoiDeconvFFTFree_32f_C1R(state);

   What lies outside the region is not read. It counts as black, apart from a margin in which the edge
   pixels fade out as the kernel would spread them (edge tapering). So pictures that do not end in black
   ring from their edges inwards.

   InitAlloc allocates the state with its work memory. `dst` may be `src`, and steps may be negative.
   Results whose magnitude is at most `threshold` become 0. */
typedef struct TzoDeconvFFTState_32f TzoDeconvFFTState_32f;
typedef struct TzoDeconvLRState_32f TzoDeconvLRState_32f;

/* tzoiDeconvFFTInitAlloc, tzoiDeconvFFT, tzoiDeconvFFTFree: the inverse filter. The spectrum of the image is
   divided by that of the kernel, except at frequencies that the kernel weakens to `threshold` or below, whose
   noise would drown the picture. No threshold keeps all noise out: for noisy pictures, take tzoiDeconvLR.
   Weights up to `threshold` count as 0, which changes the brightness: keep it well below them. Width and
   height of images may be up to 2^order - kernelSize + 1.

   Here the ringing is strong: a flat 100 under 15 x 15 equal weights may come back as -100 to 300.
   Subtracting the mean of the picture before the call, and adding it afterwards, about halves it.

   InitAlloc returns StatusNullPointer; StatusBadSize for a negative order, or a kernelSize below 1 or
   above 2^order; StatusBadArgument for a negative threshold; StatusOrderTooLarge above 28; StatusNoMemory.

   The filter returns StatusNullPointer; StatusBadSize; StatusBadSpecId for a state of other channels;
   StatusBadSize for a region too large for the state; StatusBadStep for a step from 0 to less than a row;
   StatusStepNotMultiple for one that is no multiple of 4.

   Free returns StatusNullPointer for a null state. */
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

/* tzoiDeconvLRInitAlloc, tzoiDeconvLR, tzoiDeconvLRFree: Richardson-Lucy deconvolution. Each iteration
   blurs the estimate, and corrects it by the ratio of the image to that blur. It never becomes negative
   where image and kernel are not. Negative pixels grow to false stars: raise them to 0 first. Width and
   height of images may be up to those of maxRoiSize, less kernelSize - 1.

   The first estimate is the image itself, so much of its noise stays, and pixels of 0 stay 0. The time grows
   with the kernel's area: from some 15 x 15 on, a loop of tzoiConv (conv.h) is quicker.

   InitAlloc returns StatusNullPointer; StatusBadSize for a kernelSize below 1 or above a side of
   maxRoiSize; StatusBadArgument for a negative threshold; StatusNoMemory.

   The filter returns StatusNullPointer; StatusBadSize; StatusBadSpecId for a state of other channels;
   StatusBadSize for a region too large for the state; StatusBadStep for a step from 0 to less than a row;
   StatusStepNotMultiple for one that is no multiple of 4; StatusBadArgument for `iterations` below 1.

   Free returns StatusNullPointer for a null state. */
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

/* ---- Wiener filter: less noise ---- */

/* tzoiFilterWiener: the adaptive Wiener filter. With the mean m and the variance v of the window around a
   pixel, and the variance n of the noise,

       dst = m + max(v - n, 0) / v * (src - m)

   so flat areas are smoothed and detail stays. The time grows slowly with the mask. NaN and infinities
   spoil only the pixels whose windows hold them. Source and destination must not overlap.

   `noise` has a value for each channel: n as a fraction of the squared range of values, which is 255 for 8u,
   65535 for 16s, and for 32f what the finite values of all filtered channels together span, margin included:
   in tiles, pass n / span^2, or 0.5 if that is less. If one of them is 0 or below 2^-23 (for 16s, a standard
   deviation of 23), n is the mean variance of the channel's own windows, for every channel, and is stored
   in `noise`. AC4 forms take three values and leave the destination's fourth channel as it was.

   The anchor counts from the lower right: the filter reads anchor.x columns to the right of the region,
   maskSize.width - 1 - anchor.x to its left, and rows likewise. Does not allocate: `buffer` has the size
   that tzoiFilterWienerGetBufferSize gives.

   Returns StatusNullPointer; StatusBadSize; StatusBadMaskSize for a side below 2; StatusBadAnchor;
   StatusBadStep for a step below 1; StatusBadNoise unless 0 <= noise < 1; StatusBadSize if the buffer's
   size exceeds an int. */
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

/* tzoiFilterWienerGetBufferSize: the bytes of that buffer, for every type. AC4 has 4 `channels`.

   Returns StatusNullPointer; StatusBadSize; StatusBadChannelCount unless 1, 3 or 4; StatusBadMaskSize for
   a side below 2; StatusBadSize if the answer exceeds an int. */
TZO_API TzoResultCode TZO_CALL tzoiFilterWienerGetBufferSize(
    TzoExtent roiSize, TzoExtent maskSize, int channels, int* size);

/* ---- Bilateral filters: less noise, with sharp edges ---- */

/* What holds for both bilateral filters. Each pixel becomes a weighted mean of those around it. A
   neighbour at the distance d, whose channels differ from the pixel's by c in all (the sum of absolute
   differences), has the product of two Gaussians for its weight:

       exp(-d^2 / (2 spatialSigmaSq)) * exp(-c^2 / (2 intensitySigmaSq))

   Neither filter allocates, and a buffer serves one call at a time. */
typedef int32_t TzoBilateralFilterType;
enum {
    TzoBilateralGauss = 100,
    TzoBilateralGaussFast = 101 /* tzoiFilterBilateral_8u_C1R only: at times with coarse weights */
};
typedef int32_t TzoDistanceMethod;
enum { TzoDistanceL2 = 2 };

/* tzoiFilterBilateralBorderGetBufferSize, tzoiFilterBilateralBorderInit: the sizes of plan and buffer for
   tzoiFilterBilateralBorder, and the plan. A plan serves images of any size and any number of calls at a
   time, and may be copied:

       tzoiFilterBilateralBorderGetBufferSize(TzoBilateralGauss, roiSize, 2, TzoPixel8u, 3, TzoDistanceL2,
                                              &planSize, &bufferSize);
       tzoiFilterBilateralBorderInit(TzoBilateralGauss, roiSize, 2, TzoPixel8u, 3, TzoDistanceL2, 400, 4,
                                     plan);
       tzoiFilterBilateralBorder_8u_C3R(src, srcStep, dst, dstStep, roiSize, TzoBorderReplicate, NULL,
                                        plan, buffer);

   Returns StatusNullPointer; StatusBadSize; StatusBadMaskSize for a radius below 1; StatusNotSupported
   unless TzoBilateralGauss and TzoDistanceL2; StatusBadDataType unless 8u or 32f; StatusBadChannelCount
   unless 1 or 3; StatusBadSize if a size exceeds an int. */
typedef struct TzoFilterBilateralPlan TzoFilterBilateralPlan;
TZO_API TzoResultCode TZO_CALL tzoiFilterBilateralBorderGetBufferSize(TzoBilateralFilterType filter,
    TzoExtent roiSize, int radius, TzoPixelType dataType, int channels, TzoDistanceMethod distance,
    int* planSize, int* bufferSize);
TZO_API TzoResultCode TZO_CALL tzoiFilterBilateralBorderInit(TzoBilateralFilterType filter, TzoExtent roiSize,
    int radius, TzoPixelType dataType, int channels, TzoDistanceMethod distance, Tzo32f intensitySigmaSq,
    Tzo32f spatialSigmaSq, TzoFilterBilateralPlan* plan);

/* tzoiFilterBilateralBorder: the bilateral filter over the pixels within the plan's radius; d is
   Euclidean. `dst` may be `src`, with the same step.

   Pixels beyond the region come from `border`: TzoBorderConstant (`borderValue`, one value for each
   channel, or NULL for zeros), TzoBorderReplicate, or TzoBorderInMemory. A margin of the radius is read
   only with the last, and on sides that are flagged as in memory.

   Returns StatusNullPointer; StatusBadSize; StatusBadBorder for another type of border; StatusBadSpecId
   unless the plan was made for this type and these channels; StatusBadSize if the buffer's size exceeds an
   int. */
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

/* tzoiFilterBilateralGetBufSize, tzoiFilterBilateralInit, tzoiFilterBilateral: the bilateral filter over a
   rectangle, of which only every kernelStep-th row and column counts; d is the larger of the horizontal
   and the vertical distance. Differences far out in the tail of their Gaussian do not count at all. Init
   fills a buffer of the size that GetBufSize gives; the filter may then use kernels of odd sizes up to the
   one that Init was given. Source and destination must not overlap.

   Exception: results depend on the region's width. Where it has at least 16 columns, kernelStep is 1 or 2,
   and the pixels that count span a square of 3 x 3 to 9 x 9, weights are rounded to multiples of 2^-14,
   and with TzoBilateralGaussFast to sixteenths. Below 16 columns, as for all other kernels, weights are
   floats. So a narrow tile may differ from the same pixels of a wide region.

   Reads kernelSize / 2 pixels around the region.

   GetBufSize returns StatusNullPointer; StatusBadSize; StatusBadMaskSize for a side below 1;
   StatusNotSupported for another `filter`; StatusBadSize if the answer exceeds an int.

   Init returns StatusNullPointer; StatusBadMaskSize for a side below 1; StatusBadArgument for a squared
   sigma or a kernelStep of 0 or less; StatusNotSupported; StatusBadMaskSize if pixels more than 255 away
   would count; StatusBadSize if the buffer's size exceeds an int.

   The filter returns StatusNullPointer; StatusBadSize; StatusBadStep for a step below 1; StatusBadMaskSize
   for a side below 1; StatusBadSpecId for a buffer that Init has not filled; StatusBadMaskSize for a
   kernel that reaches further than Init's. */
TZO_API TzoResultCode TZO_CALL tzoiFilterBilateralGetBufSize_8u_C1R(
    TzoBilateralFilterType filter, TzoExtent roiSize, TzoExtent kernelSize, int* size);
TZO_API TzoResultCode TZO_CALL tzoiFilterBilateralInit_8u_C1R(TzoBilateralFilterType filter,
    TzoExtent kernelSize, Tzo32f intensitySigmaSq, Tzo32f spatialSigmaSq, int kernelStep, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFilterBilateral_8u_C1R(const Tzo8u* src, int srcStep, Tzo8u* dst,
    int dstStep, TzoExtent roiSize, TzoExtent kernelSize, Tzo8u* buffer);

/* ---- Interlaced video ---- */

/* tzoiDeinterlaceFilterCAVT: content-adaptive vertical-temporal deinterlacing. Rows 0, 2, 4 ... of the
   frame are copied. The odd rows, which show another moment, are filtered vertically with
   (1, -4, 7, 8, 7, -4, 1) / 16. Where their detail is below `threshold`, the result is clamped between the
   pixels above and below:

       detail = |8 src(x, y) - 4 src(x, y - 2) - 4 src(x, y + 2)|, at most 2040

   Reads nothing outside the region: the first and last rows of each field are replicated. Does not
   allocate.

   Returns StatusNullPointer; StatusBadSize, also for a height that is odd or below 8. */
TZO_API TzoResultCode TZO_CALL tzoiDeinterlaceFilterCAVT_8u_C1R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, Tzo16u threshold, TzoExtent roiSize);

#ifdef __cplusplus
}
#endif

#endif
