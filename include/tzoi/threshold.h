/* Thresholds: values beyond a limit are replaced. */
#ifndef TZOI_THRESHOLD_H
#define TZOI_THRESHOLD_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* ---- One limit for the whole image ----

   GT forms replace values greater than the threshold, LT forms smaller ones, and forms with a relation either:
   TzoGreater or TzoLess. Val forms write a value of the caller's choice, the others the threshold itself;
   LTValGTVal forms do both sides at once. Values equal to a threshold stay.

   One-channel forms take thresholds and values themselves, the others one for each channel. AC4 forms take three and
   leave the fourth channel of the destination as it was.

   NaN becomes the threshold, or the value for those that are smaller; only GTVal forms keep it. */
#define TZO_IMAGES_R(T) const T *src, int srcStep, T *dst, int dstStep
#define TZO_IMAGES_IR(T) T *srcDst, int srcDstStep
#define TZO_VALUE_C1(T, name) T name
#define TZO_VALUE_C3(T, name) const T* name
#define TZO_VALUE_C4(T, name) const T* name
#define TZO_VALUE_AC4(T, name) const T* name

#define TZO_THRESHOLD(name, T, layout, form)                                                                 \
    TZO_API TzoResultCode TZO_CALL name(TZO_IMAGES_##form(T), TzoExtent roiSize,                             \
                                        TZO_VALUE_##layout(T, threshold), TzoRelation relation);
#define TZO_THRESHOLD_GT(name, T, layout, form)                                                              \
    TZO_API TzoResultCode TZO_CALL name(TZO_IMAGES_##form(T), TzoExtent roiSize,                             \
                                        TZO_VALUE_##layout(T, threshold));
#define TZO_THRESHOLD_LT TZO_THRESHOLD_GT
#define TZO_THRESHOLD_VAL(name, T, layout, form)                                                             \
    TZO_API TzoResultCode TZO_CALL name(TZO_IMAGES_##form(T), TzoExtent roiSize,                             \
                                        TZO_VALUE_##layout(T, threshold), TZO_VALUE_##layout(T, value),      \
                                        TzoRelation relation);
#define TZO_THRESHOLD_GTVAL(name, T, layout, form)                                                           \
    TZO_API TzoResultCode TZO_CALL name(TZO_IMAGES_##form(T), TzoExtent roiSize,                             \
                                        TZO_VALUE_##layout(T, threshold), TZO_VALUE_##layout(T, value));
#define TZO_THRESHOLD_LTVAL TZO_THRESHOLD_GTVAL
#define TZO_THRESHOLD_LTVALGTVAL(name, T, layout, form)                                                      \
    TZO_API TzoResultCode TZO_CALL name(TZO_IMAGES_##form(T), TzoExtent roiSize,                             \
                                        TZO_VALUE_##layout(T, thresholdLT), TZO_VALUE_##layout(T, valueLT),  \
                                        TZO_VALUE_##layout(T, thresholdGT), TZO_VALUE_##layout(T, valueGT));
#include "tzoi/threshold.inc"
#undef TZO_IMAGES_R
#undef TZO_IMAGES_IR
#undef TZO_VALUE_C1
#undef TZO_VALUE_C3
#undef TZO_VALUE_C4
#undef TZO_VALUE_AC4
#undef TZO_THRESHOLD
#undef TZO_THRESHOLD_GT
#undef TZO_THRESHOLD_LT
#undef TZO_THRESHOLD_VAL
#undef TZO_THRESHOLD_GTVAL
#undef TZO_THRESHOLD_LTVAL
#undef TZO_THRESHOLD_LTVALGTVAL

/* Otsu's threshold: the level that best separates dark from bright pixels, which maximises the variance between the
   two classes. Pixels of that level are dark ones. 0 where all pixels are equal. */
TZO_API TzoResultCode TZO_CALL tzoiComputeThreshold_Otsu_8u_C1R(const Tzo8u* src, int srcStep,
                                                                TzoExtent roiSize, Tzo8u* threshold);

/* ---- A limit for each pixel, from its neighbourhood ----

   dst = valGT where src > mean - delta, valLE elsewhere. The mean is that of a square of maskSize pixels, odd, with the
   pixel in its middle: of its plain values (Box) or weighted by a bell curve (Gauss). What it takes from outside the
   region depends on `border`: TzoBorderConstant takes borderValue, TzoBorderReplicate the nearest edge pixel, and sides
   that lie in memory are read there.

   The size functions tell how much memory the caller must provide for the work of one call; nothing is allocated.
   Gauss functions also need a plan, which tzoiThresholdAdaptiveGaussInit writes: it may be copied, and serve any
   number of calls at once. A sigma of 0 or less stands for ((mask - 1) / 2 - 1) * 0.3 + 0.8. `type` is TzoPixel8u and
   `channels` 1. */
TZO_API TzoResultCode TZO_CALL tzoiThresholdAdaptiveBoxGetBufferSize(TzoExtent roiSize, TzoExtent maskSize,
                                                                     TzoPixelType type, int channels,
                                                                     int* bufferSize);
TZO_API TzoResultCode TZO_CALL tzoiThresholdAdaptiveBox_8u_C1R(const Tzo8u* src, int srcStep, Tzo8u* dst,
                                                               int dstStep, TzoExtent roiSize,
                                                               TzoExtent maskSize, Tzo32f delta, Tzo8u valGT,
                                                               Tzo8u valLE, TzoBorderMode border,
                                                               Tzo8u borderValue, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiThresholdAdaptiveBox_8u_C1IR(Tzo8u* srcDst, int srcDstStep,
                                                                TzoExtent roiSize, TzoExtent maskSize,
                                                                Tzo32f delta, Tzo8u valGT, Tzo8u valLE,
                                                                TzoBorderMode border, Tzo8u borderValue,
                                                                Tzo8u* buffer);

typedef struct TzoThresholdAdaptiveGaussPlan TzoThresholdAdaptiveGaussPlan;

TZO_API TzoResultCode TZO_CALL tzoiThresholdAdaptiveGaussGetBufferSize(TzoExtent roiSize, TzoExtent maskSize,
                                                                       TzoPixelType type, int channels,
                                                                       int* planSize, int* bufferSize);
TZO_API TzoResultCode TZO_CALL tzoiThresholdAdaptiveGaussInit(TzoExtent roiSize, TzoExtent maskSize,
                                                              TzoPixelType type, int channels, Tzo32f sigma,
                                                              TzoThresholdAdaptiveGaussPlan* plan);
TZO_API TzoResultCode TZO_CALL tzoiThresholdAdaptiveGauss_8u_C1R(const Tzo8u* src, int srcStep, Tzo8u* dst,
                                                                 int dstStep, TzoExtent roiSize, Tzo32f delta,
                                                                 Tzo8u valGT, Tzo8u valLE,
                                                                 TzoBorderMode border, Tzo8u borderValue,
                                                                 const TzoThresholdAdaptiveGaussPlan* plan,
                                                                 Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiThresholdAdaptiveGauss_8u_C1IR(
    Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, Tzo32f delta, Tzo8u valGT, Tzo8u valLE,
    TzoBorderMode border, Tzo8u borderValue, const TzoThresholdAdaptiveGaussPlan* plan, Tzo8u* buffer);

#ifdef __cplusplus
}
#endif

#endif
