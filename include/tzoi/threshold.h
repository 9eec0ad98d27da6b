/* Thresholds: values beyond a limit are replaced; Otsu's threshold; adaptive thresholds.

   To binarise an image, into 255 above a level and 0 elsewhere, use tzoiCompareC in compare.h:
   tzoiComputeThreshold_Otsu finds the level. Under uneven light, use tzoiThresholdAdaptiveBox.

   No function here allocates. Only adaptive thresholds read beyond the region. */
#ifndef TZOI_THRESHOLD_H
#define TZOI_THRESHOLD_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* ---- One threshold for the whole image ----

   Values equal to a threshold stay. One-channel forms take thresholds and values themselves, the others
   arrays with one for each channel. AC4 forms take three and leave the destination's fourth channel as it
   was. */

/* tzoiThreshold_GT: dst = min(src, threshold). NaN becomes the threshold.

   Returns StatusNullPointer; StatusBadSize; StatusBadStep for a step below 1; StatusNullPointer for an
   array of thresholds or values. */
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GT_8u_C1R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, Tzo8u threshold);
/* One pointer and one step serve for reading and writing, so the source is gone afterwards. A
   result depends on its own pixel alone. With threshold 200, 199 stays, 200 stays and 201 becomes
   200. A threshold of 255 changes nothing in 8-bit data, and 0 turns the whole region to 0. A
   second call with the same threshold has no further effect. */
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GT_8u_C1IR(
    Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, Tzo8u threshold);
/* `threshold` points to three values, in channel order. The channels are limited separately: with
   {100, 150, 200}, the pixel (120, 120, 220) becomes (100, 120, 200), so its hue may change. The
   function sees just a pointer and cannot tell how long the array is; the caller must provide the
   three elements. */
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GT_8u_C3R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, const Tzo8u* threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GT_8u_C3IR(
    Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo8u* threshold);
/* The fourth channel is not copied from src, so a fresh destination must have it filled
   separately. With thresholds {200, 200, 200}, a source pixel (250, 10, 250, 128) over a
   destination pixel whose fourth channel holds 7 gives (200, 10, 200, 7), not 128. */
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GT_8u_AC4R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, const Tzo8u* threshold);
/* In place, the fourth channel that is left alone is the source's own, so it survives: (250, 10,
   250, 128) with thresholds of 200 becomes (200, 10, 200, 128). This is where the result differs
   from that of the form with a separate destination. */
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GT_8u_AC4IR(
    Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo8u* threshold);
/* The threshold has the type and scale of the pixels; nothing is rescaled between depths. C
   converts a wider argument before the call without any status to show for it: 70000 arrives as
   70000 - 65536 = 4464 and would cap the image far too low. Check the range before passing a
   computed level. */
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GT_16u_C1R(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize, Tzo16u threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GT_16u_C1IR(
    Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, Tzo16u threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GT_16u_C3R(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize, const Tzo16u* threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GT_16u_C3IR(
    Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo16u* threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GT_16u_AC4R(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize, const Tzo16u* threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GT_16u_AC4IR(
    Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo16u* threshold);
/* The comparison is signed, so the limit applies to the value and not to its magnitude. With
   threshold -5, -3 becomes -5 and -10 stays. With threshold 0, positive values become 0 and
   negative ones stay. To bound the magnitude, a lower limit is needed too, as in
   tzoiThreshold_LTValGTVal. */
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GT_16s_C1R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, Tzo16s threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GT_16s_C1IR(
    Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, Tzo16s threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GT_16s_C3R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, const Tzo16s* threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GT_16s_C3IR(
    Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo16s* threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GT_16s_AC4R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, const Tzo16s* threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GT_16s_AC4IR(
    Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo16s* threshold);
/* As NaN is replaced as well, an ordinary threshold leaves no NaN in the destination. Positive
   infinity becomes the threshold, negative infinity stays. A threshold of positive infinity is
   therefore not quite a copy: numbers pass unchanged, but NaN turns into infinity. Use
   tzoiThreshold_GTVal where NaN has to survive as a mark for missing data. */
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GT_32f_C1R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize, Tzo32f threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GT_32f_C1IR(
    Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize, Tzo32f threshold);
/* NaN is dealt with in its own channel: a pixel (NaN, 0.5, 2) with thresholds {1, 1, 1} becomes
   (1, 0.5, 1). The other channels of such a pixel keep their normal results, so it cannot be
   recognised afterwards. */
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GT_32f_C3R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize, const Tzo32f* threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GT_32f_C3IR(
    Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo32f* threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GT_32f_AC4R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize, const Tzo32f* threshold);
/* The replacement of NaN covers the three channels that have thresholds. A NaN in the fourth
   channel stays, since that channel is not written. */
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GT_32f_AC4IR(
    Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo32f* threshold);

/* tzoiThreshold_LT: dst = max(src, threshold). NaN becomes the threshold.

   Returns the statuses of tzoiThreshold_GT. */
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LT_8u_C1R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, Tzo8u threshold);
/* With threshold 50, 49 becomes 50, while 50 and 51 stay; a threshold of 0 changes nothing in
   unsigned data. Followed by tzoiThreshold_GT it clamps to a range, but crossed limits go
   unnoticed there and the last call wins: LT 200 then GT 50 makes the region 50, the reverse order
   makes it 200. tzoiThreshold_LTValGTVal reports such limits as StatusThresholdOrder. */
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LT_8u_C1IR(
    Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, Tzo8u threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LT_8u_C3R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, const Tzo8u* threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LT_8u_C3IR(
    Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo8u* threshold);
/* As with tzoiThreshold_GT, the fourth channel of dst keeps what it held before the call and takes
   nothing from src. With thresholds {20, 20, 20}, a source pixel (5, 30, 10, 255) over a
   destination whose fourth channel is 0 gives (20, 30, 20, 0). */
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LT_8u_AC4R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, const Tzo8u* threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LT_8u_AC4IR(
    Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo8u* threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LT_16u_C1R(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize, Tzo16u threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LT_16u_C1IR(
    Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, Tzo16u threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LT_16u_C3R(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize, const Tzo16u* threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LT_16u_C3IR(
    Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo16u* threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LT_16u_AC4R(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize, const Tzo16u* threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LT_16u_AC4IR(
    Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo16u* threshold);
/* Threshold 0 removes negative values, for instance after a subtraction: -7 becomes 0 and 7 stays.
   The threshold that changes nothing is the lowest value of the type, -32768, and not 0 as for
   unsigned pixels. */
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LT_16s_C1R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, Tzo16s threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LT_16s_C1IR(
    Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, Tzo16s threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LT_16s_C3R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, const Tzo16s* threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LT_16s_C3IR(
    Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo16s* threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LT_16s_AC4R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, const Tzo16s* threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LT_16s_AC4IR(
    Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo16s* threshold);
/* NaN becomes the threshold here and in tzoiThreshold_GT alike, so when the two are chained the
   first call decides where NaN ends up. For the range 0 to 1, LT then GT turns NaN into 0, while
   GT then LT turns it into 1. Swapping the calls leaves ordinary numbers as they were but changes
   this result. */
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LT_32f_C1R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize, Tzo32f threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LT_32f_C1IR(
    Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize, Tzo32f threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LT_32f_C3R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize, const Tzo32f* threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LT_32f_C3IR(
    Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo32f* threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LT_32f_AC4R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize, const Tzo32f* threshold);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LT_32f_AC4IR(
    Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo32f* threshold);

/* tzoiThreshold: tzoiThreshold_GT where `relation` is TzoGreater, tzoiThreshold_LT where it is TzoLess.

   Returns the statuses of tzoiThreshold_GT; then StatusNotSupported for another relation. */
TZO_API TzoResultCode TZO_CALL tzoiThreshold_8u_C1R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, Tzo8u threshold, TzoRelation relation);
/* The relation names the values that are replaced, not those that are kept. With threshold 100,
   TzoGreater makes an upper limit: 130 becomes 100 and 70 stays. TzoLess makes a lower one: 130
   stays and 70 becomes 100. */
TZO_API TzoResultCode TZO_CALL tzoiThreshold_8u_C1IR(
    Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, Tzo8u threshold, TzoRelation relation);
/* One relation holds for the three channels; an upper limit in one and a lower limit in another
   cannot be had in a single call. tzoiThreshold_LTValGTVal can do it, with a limit that no value
   passes on the side not wanted: 0 as thresholdLT or 255 as thresholdGT for 8-bit pixels. */
TZO_API TzoResultCode TZO_CALL tzoiThreshold_8u_C3R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, const Tzo8u* threshold, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_8u_C3IR(
    Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo8u* threshold, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_8u_AC4R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
    TzoExtent roiSize, const Tzo8u* threshold, TzoRelation relation);
/* The relation is judged after the other arguments: a null srcDst together with an unsupported
   relation gives StatusNullPointer. tzoiThreshold_Val has the opposite order and gives
   StatusNotSupported for the same mistake. Code that acts on the exact status must not treat the
   two families alike. */
TZO_API TzoResultCode TZO_CALL tzoiThreshold_8u_AC4IR(
    Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo8u* threshold, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_16u_C1R(const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep,
    TzoExtent roiSize, Tzo16u threshold, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_16u_C1IR(
    Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, Tzo16u threshold, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_16u_C3R(const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep,
    TzoExtent roiSize, const Tzo16u* threshold, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_16u_C3IR(
    Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo16u* threshold, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_16u_AC4R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, const Tzo16u* threshold, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_16u_AC4IR(
    Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo16u* threshold, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_16s_C1R(const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep,
    TzoExtent roiSize, Tzo16s threshold, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_16s_C1IR(
    Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, Tzo16s threshold, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_16s_C3R(const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep,
    TzoExtent roiSize, const Tzo16s* threshold, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_16s_C3IR(
    Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo16s* threshold, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_16s_AC4R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, const Tzo16s* threshold, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_16s_AC4IR(
    Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo16s* threshold, TzoRelation relation);
/* For NaN the relation makes no difference: it becomes the threshold under TzoGreater and under
   TzoLess. In tzoiThreshold_Val it does make one. */
TZO_API TzoResultCode TZO_CALL tzoiThreshold_32f_C1R(const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep,
    TzoExtent roiSize, Tzo32f threshold, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_32f_C1IR(
    Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize, Tzo32f threshold, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_32f_C3R(const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep,
    TzoExtent roiSize, const Tzo32f* threshold, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_32f_C3IR(
    Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo32f* threshold, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_32f_AC4R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoExtent roiSize, const Tzo32f* threshold, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_32f_AC4IR(
    Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo32f* threshold, TzoRelation relation);

/* tzoiThreshold_GTVal: `value` where src > threshold, src elsewhere. NaN stays.

   Returns the statuses of tzoiThreshold_GT. */
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GTVal_8u_C1R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, Tzo8u threshold, Tzo8u value);
/* The replacement need not lie near the threshold: with threshold 100 and value 0, 100 stays and
   101 becomes 0. The comparison is strict, which agrees with tzoiComputeThreshold_Otsu, where
   pixels of the level found count as dark: passing that level with value 255 turns the bright
   class to 255 and leaves the dark class with its greys. */
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GTVal_8u_C1IR(
    Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, Tzo8u threshold, Tzo8u value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GTVal_8u_C3R(const Tzo8u* src, int srcStep, Tzo8u* dst,
    int dstStep, TzoExtent roiSize, const Tzo8u* threshold, const Tzo8u* value);
/* Each channel is tested and replaced by itself; a pixel is not replaced as a whole when one
   channel exceeds its limit. With thresholds {100, 100, 100} and values {0, 0, 0}, (150, 50, 120)
   becomes (0, 50, 0). */
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GTVal_8u_C3IR(
    Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo8u* threshold, const Tzo8u* value);
/* Here the fourth channel is an ordinary one: both arrays need four elements, and dst receives a
   result in that channel too. A fourth threshold of 255 copies the channel from src unchanged, as
   no 8-bit value exceeds it. That is the way to carry it over to a new destination, which the AC4
   form does not do. */
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GTVal_8u_C4R(const Tzo8u* src, int srcStep, Tzo8u* dst,
    int dstStep, TzoExtent roiSize, const Tzo8u* threshold, const Tzo8u* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GTVal_8u_C4IR(
    Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo8u* threshold, const Tzo8u* value);
/* Both arrays need three elements, and the fourth channel of dst stays as it was. Moving a call
   from this form to the C4 one takes longer arrays: the types are the same, so the compiler does
   not notice arrays that are one element short. */
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GTVal_8u_AC4R(const Tzo8u* src, int srcStep, Tzo8u* dst,
    int dstStep, TzoExtent roiSize, const Tzo8u* threshold, const Tzo8u* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GTVal_8u_AC4IR(
    Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo8u* threshold, const Tzo8u* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GTVal_16u_C1R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, Tzo16u threshold, Tzo16u value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GTVal_16u_C1IR(
    Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, Tzo16u threshold, Tzo16u value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GTVal_16u_C3R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, const Tzo16u* threshold, const Tzo16u* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GTVal_16u_C3IR(
    Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo16u* threshold, const Tzo16u* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GTVal_16u_C4R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, const Tzo16u* threshold, const Tzo16u* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GTVal_16u_C4IR(
    Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo16u* threshold, const Tzo16u* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GTVal_16u_AC4R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, const Tzo16u* threshold, const Tzo16u* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GTVal_16u_AC4IR(
    Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo16u* threshold, const Tzo16u* value);
/* Threshold and value may have different signs. With threshold 1000 and value -1, 1001 becomes -1
   and 1000 stays. A value that marks replaced pixels should not occur in the source, or the two
   cannot be told apart later. */
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GTVal_16s_C1R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, Tzo16s threshold, Tzo16s value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GTVal_16s_C1IR(
    Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, Tzo16s threshold, Tzo16s value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GTVal_16s_C3R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, const Tzo16s* threshold, const Tzo16s* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GTVal_16s_C3IR(
    Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo16s* threshold, const Tzo16s* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GTVal_16s_C4R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, const Tzo16s* threshold, const Tzo16s* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GTVal_16s_C4IR(
    Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo16s* threshold, const Tzo16s* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GTVal_16s_AC4R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, const Tzo16s* threshold, const Tzo16s* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GTVal_16s_AC4IR(
    Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo16s* threshold, const Tzo16s* value);
/* A comparison with NaN is false, so NaN is not above the threshold and passes through, unlike in
   tzoiThreshold_GT. The value itself may be NaN, to mark what was too high. A later
   tzoiThreshold_LTVal would turn those marks into its own value, so in such a chain the lower
   limit has to be applied first. */
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GTVal_32f_C1R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoExtent roiSize, Tzo32f threshold, Tzo32f value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GTVal_32f_C1IR(
    Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize, Tzo32f threshold, Tzo32f value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GTVal_32f_C3R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoExtent roiSize, const Tzo32f* threshold, const Tzo32f* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GTVal_32f_C3IR(
    Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo32f* threshold, const Tzo32f* value);
/* With positive infinity as its threshold a channel is copied as it is, NaN included, because
   nothing exceeds infinity. The largest finite number would not do: infinity exceeds it and would
   be replaced. */
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GTVal_32f_C4R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoExtent roiSize, const Tzo32f* threshold, const Tzo32f* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GTVal_32f_C4IR(
    Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo32f* threshold, const Tzo32f* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GTVal_32f_AC4R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoExtent roiSize, const Tzo32f* threshold, const Tzo32f* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_GTVal_32f_AC4IR(
    Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo32f* threshold, const Tzo32f* value);

/* tzoiThreshold_LTVal: `value` where src < threshold, src elsewhere. NaN becomes `value`.

   Returns the statuses of tzoiThreshold_GT. */
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTVal_8u_C1R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, Tzo8u threshold, Tzo8u value);
/* With threshold 20 and value 0, 19 becomes 0 and 20 stays. After tzoiThreshold_GTVal, this call
   tests what that one wrote: GTVal with threshold 200 and value 0, then LTVal with threshold 50
   and value 255, takes 220 to 0 and on to 255. tzoiThreshold_LTValGTVal tests the source once and
   gives 0. */
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTVal_8u_C1IR(
    Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, Tzo8u threshold, Tzo8u value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTVal_8u_C3R(const Tzo8u* src, int srcStep, Tzo8u* dst,
    int dstStep, TzoExtent roiSize, const Tzo8u* threshold, const Tzo8u* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTVal_8u_C3IR(
    Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo8u* threshold, const Tzo8u* value);
/* The arrays have four elements, one for each channel written. The threshold that copies a channel
   is 0 here, as no unsigned value lies below it; the 255 that does so for tzoiThreshold_GTVal
   would replace everything but 255. */
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTVal_8u_C4R(const Tzo8u* src, int srcStep, Tzo8u* dst,
    int dstStep, TzoExtent roiSize, const Tzo8u* threshold, const Tzo8u* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTVal_8u_C4IR(
    Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo8u* threshold, const Tzo8u* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTVal_8u_AC4R(const Tzo8u* src, int srcStep, Tzo8u* dst,
    int dstStep, TzoExtent roiSize, const Tzo8u* threshold, const Tzo8u* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTVal_8u_AC4IR(
    Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo8u* threshold, const Tzo8u* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTVal_16u_C1R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, Tzo16u threshold, Tzo16u value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTVal_16u_C1IR(
    Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, Tzo16u threshold, Tzo16u value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTVal_16u_C3R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, const Tzo16u* threshold, const Tzo16u* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTVal_16u_C3IR(
    Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo16u* threshold, const Tzo16u* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTVal_16u_C4R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, const Tzo16u* threshold, const Tzo16u* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTVal_16u_C4IR(
    Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo16u* threshold, const Tzo16u* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTVal_16u_AC4R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, const Tzo16u* threshold, const Tzo16u* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTVal_16u_AC4IR(
    Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo16u* threshold, const Tzo16u* value);
/* For signed pixels, a threshold of 0 still replaces the negative values. The one that leaves
   everything alone is -32768. With threshold -100 and value 0, -101 becomes 0, while -100 and -1
   stay. */
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTVal_16s_C1R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, Tzo16s threshold, Tzo16s value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTVal_16s_C1IR(
    Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, Tzo16s threshold, Tzo16s value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTVal_16s_C3R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, const Tzo16s* threshold, const Tzo16s* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTVal_16s_C3IR(
    Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo16s* threshold, const Tzo16s* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTVal_16s_C4R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, const Tzo16s* threshold, const Tzo16s* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTVal_16s_C4IR(
    Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo16s* threshold, const Tzo16s* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTVal_16s_AC4R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, const Tzo16s* threshold, const Tzo16s* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTVal_16s_AC4IR(
    Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo16s* threshold, const Tzo16s* value);
/* NaN counts as too low, though a plain comparison with it is false. This gives a way to replace
   NaN alone: with a threshold of negative infinity no number lies below, so numbers and infinities
   stay and NaN becomes `value`. Rewriting the test as src < threshold would lose this; the
   equivalent form is to keep src where src >= threshold. */
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTVal_32f_C1R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoExtent roiSize, Tzo32f threshold, Tzo32f value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTVal_32f_C1IR(
    Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize, Tzo32f threshold, Tzo32f value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTVal_32f_C3R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoExtent roiSize, const Tzo32f* threshold, const Tzo32f* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTVal_32f_C3IR(
    Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo32f* threshold, const Tzo32f* value);
/* No threshold makes a channel a plain copy where NaN may occur, since NaN becomes that channel's
   value in any case. tzoiThreshold_GTVal with a threshold of infinity does copy it, and the AC4
   form leaves the destination's fourth channel alone. */
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTVal_32f_C4R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoExtent roiSize, const Tzo32f* threshold, const Tzo32f* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTVal_32f_C4IR(
    Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo32f* threshold, const Tzo32f* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTVal_32f_AC4R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoExtent roiSize, const Tzo32f* threshold, const Tzo32f* value);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTVal_32f_AC4IR(
    Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo32f* threshold, const Tzo32f* value);

/* tzoiThreshold_Val: tzoiThreshold_GTVal where `relation` is TzoGreater, tzoiThreshold_LTVal where it is
   TzoLess.

   Returns StatusNotSupported for another relation; then the statuses of tzoiThreshold_GT. */
TZO_API TzoResultCode TZO_CALL tzoiThreshold_Val_8u_C1R(const Tzo8u* src, int srcStep, Tzo8u* dst,
    int dstStep, TzoExtent roiSize, Tzo8u threshold, Tzo8u value, TzoRelation relation);
/* Threshold comes before value, and both have the same type, so swapped arguments compile. With
   TzoGreater, threshold 200 and value 0 blacken pixels above 200; swapped, they set each nonzero
   pixel to 200. */
TZO_API TzoResultCode TZO_CALL tzoiThreshold_Val_8u_C1IR(
    Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, Tzo8u threshold, Tzo8u value, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_Val_8u_C3R(const Tzo8u* src, int srcStep, Tzo8u* dst,
    int dstStep, TzoExtent roiSize, const Tzo8u* threshold, const Tzo8u* value, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_Val_8u_C3IR(Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo8u* threshold, const Tzo8u* value, TzoRelation relation);
/* This family has no C4 form. To threshold four channels with a relation chosen at run time,
   branch in the caller between the C4 forms of tzoiThreshold_GTVal and tzoiThreshold_LTVal. Here
   the arrays have three elements and the destination's fourth channel is left alone. */
TZO_API TzoResultCode TZO_CALL tzoiThreshold_Val_8u_AC4R(const Tzo8u* src, int srcStep, Tzo8u* dst,
    int dstStep, TzoExtent roiSize, const Tzo8u* threshold, const Tzo8u* value, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_Val_8u_AC4IR(Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo8u* threshold, const Tzo8u* value, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_Val_16u_C1R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, Tzo16u threshold, Tzo16u value, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_Val_16u_C1IR(
    Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, Tzo16u threshold, Tzo16u value, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_Val_16u_C3R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, const Tzo16u* threshold, const Tzo16u* value, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_Val_16u_C3IR(Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo16u* threshold, const Tzo16u* value, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_Val_16u_AC4R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, const Tzo16u* threshold, const Tzo16u* value, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_Val_16u_AC4IR(Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo16u* threshold, const Tzo16u* value, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_Val_16s_C1R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, Tzo16s threshold, Tzo16s value, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_Val_16s_C1IR(
    Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, Tzo16s threshold, Tzo16s value, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_Val_16s_C3R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, const Tzo16s* threshold, const Tzo16s* value, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_Val_16s_C3IR(Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo16s* threshold, const Tzo16s* value, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_Val_16s_AC4R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, const Tzo16s* threshold, const Tzo16s* value, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_Val_16s_AC4IR(Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo16s* threshold, const Tzo16s* value, TzoRelation relation);
/* The relation also decides the fate of NaN: under TzoGreater it stays, under TzoLess it becomes
   `value`. With threshold 1 and value 0, a row (NaN, 0.5, 2) becomes (NaN, 0.5, 0) under
   TzoGreater and (0, 0, 2) under TzoLess. */
TZO_API TzoResultCode TZO_CALL tzoiThreshold_Val_32f_C1R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoExtent roiSize, Tzo32f threshold, Tzo32f value, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_Val_32f_C1IR(
    Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize, Tzo32f threshold, Tzo32f value, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_Val_32f_C3R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoExtent roiSize, const Tzo32f* threshold, const Tzo32f* value, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_Val_32f_C3IR(Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo32f* threshold, const Tzo32f* value, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_Val_32f_AC4R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoExtent roiSize, const Tzo32f* threshold, const Tzo32f* value, TzoRelation relation);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_Val_32f_AC4IR(Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize,
    const Tzo32f* threshold, const Tzo32f* value, TzoRelation relation);

/* tzoiThreshold_LTValGTVal: valueLT where src < thresholdLT, valueGT where src > thresholdGT, src
   elsewhere. NaN becomes valueLT. With the thresholds as values, it clamps to a range.

   Returns the statuses of tzoiThreshold_GT; then StatusThresholdOrder where thresholdGT < thresholdLT in a
   channel. */
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTValGTVal_8u_C1R(const Tzo8u* src, int srcStep, Tzo8u* dst,
    int dstStep, TzoExtent roiSize, Tzo8u thresholdLT, Tzo8u valueLT, Tzo8u thresholdGT, Tzo8u valueGT);
/* The arguments go in pairs, the lower threshold with its value first. With 50, 0, 200, 255, the
   pixel 49 becomes 0, 50 and 200 stay, and 201 becomes 255. Each pixel is judged by its source
   value, so a replacement is not tested again, even if it lies beyond the other threshold. */
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTValGTVal_8u_C1IR(Tzo8u* srcDst, int srcDstStep,
    TzoExtent roiSize, Tzo8u thresholdLT, Tzo8u valueLT, Tzo8u thresholdGT, Tzo8u valueGT);
/* One crossed channel fails the call. With thresholdLT {10, 20, 30} and thresholdGT {200, 20, 25},
   the third channel has 25 < 30 and the result is StatusThresholdOrder. The second channel alone
   would be accepted: equal thresholds are in order, and there 20 is the one value that stays. */
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTValGTVal_8u_C3R(const Tzo8u* src, int srcStep, Tzo8u* dst,
    int dstStep, TzoExtent roiSize, const Tzo8u* thresholdLT, const Tzo8u* valueLT, const Tzo8u* thresholdGT,
    const Tzo8u* valueGT);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTValGTVal_8u_C3IR(Tzo8u* srcDst, int srcDstStep,
    TzoExtent roiSize, const Tzo8u* thresholdLT, const Tzo8u* valueLT, const Tzo8u* thresholdGT,
    const Tzo8u* valueGT);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTValGTVal_8u_AC4R(const Tzo8u* src, int srcStep, Tzo8u* dst,
    int dstStep, TzoExtent roiSize, const Tzo8u* thresholdLT, const Tzo8u* valueLT, const Tzo8u* thresholdGT,
    const Tzo8u* valueGT);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTValGTVal_8u_AC4IR(Tzo8u* srcDst, int srcDstStep,
    TzoExtent roiSize, const Tzo8u* thresholdLT, const Tzo8u* valueLT, const Tzo8u* thresholdGT,
    const Tzo8u* valueGT);
/* To clamp, pass each threshold as its own value: 64, 64, 940, 940 takes 10 to 64 and 1000 to 940,
   and leaves 64 to 940 as they are. To limit one side alone, give the other a threshold that no
   pixel passes: 0 below or 65535 above. */
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTValGTVal_16u_C1R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, Tzo16u thresholdLT, Tzo16u valueLT, Tzo16u thresholdGT, Tzo16u valueGT);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTValGTVal_16u_C1IR(Tzo16u* srcDst, int srcDstStep,
    TzoExtent roiSize, Tzo16u thresholdLT, Tzo16u valueLT, Tzo16u thresholdGT, Tzo16u valueGT);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTValGTVal_16u_C3R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, const Tzo16u* thresholdLT, const Tzo16u* valueLT,
    const Tzo16u* thresholdGT, const Tzo16u* valueGT);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTValGTVal_16u_C3IR(Tzo16u* srcDst, int srcDstStep,
    TzoExtent roiSize, const Tzo16u* thresholdLT, const Tzo16u* valueLT, const Tzo16u* thresholdGT,
    const Tzo16u* valueGT);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTValGTVal_16u_AC4R(const Tzo16u* src, int srcStep, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, const Tzo16u* thresholdLT, const Tzo16u* valueLT,
    const Tzo16u* thresholdGT, const Tzo16u* valueGT);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTValGTVal_16u_AC4IR(Tzo16u* srcDst, int srcDstStep,
    TzoExtent roiSize, const Tzo16u* thresholdLT, const Tzo16u* valueLT, const Tzo16u* thresholdGT,
    const Tzo16u* valueGT);
/* Signed limits may lie on both sides of zero: -100, -100, 100, 100 bounds the magnitude, so -250
   becomes -100 and 250 becomes 100. Here a lower threshold of 0 would replace negative pixels; the
   neutral one is -32768. */
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTValGTVal_16s_C1R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, Tzo16s thresholdLT, Tzo16s valueLT, Tzo16s thresholdGT, Tzo16s valueGT);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTValGTVal_16s_C1IR(Tzo16s* srcDst, int srcDstStep,
    TzoExtent roiSize, Tzo16s thresholdLT, Tzo16s valueLT, Tzo16s thresholdGT, Tzo16s valueGT);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTValGTVal_16s_C3R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, const Tzo16s* thresholdLT, const Tzo16s* valueLT,
    const Tzo16s* thresholdGT, const Tzo16s* valueGT);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTValGTVal_16s_C3IR(Tzo16s* srcDst, int srcDstStep,
    TzoExtent roiSize, const Tzo16s* thresholdLT, const Tzo16s* valueLT, const Tzo16s* thresholdGT,
    const Tzo16s* valueGT);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTValGTVal_16s_AC4R(const Tzo16s* src, int srcStep, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, const Tzo16s* thresholdLT, const Tzo16s* valueLT,
    const Tzo16s* thresholdGT, const Tzo16s* valueGT);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTValGTVal_16s_AC4IR(Tzo16s* srcDst, int srcDstStep,
    TzoExtent roiSize, const Tzo16s* thresholdLT, const Tzo16s* valueLT, const Tzo16s* thresholdGT,
    const Tzo16s* valueGT);
/* NaN goes to the lower side, as in tzoiThreshold_LTVal, so clamping to 0 to 1 turns it into 0. A
   thresholdLT of negative infinity switches the lower limit off for numbers, yet NaN still becomes
   valueLT. Where NaN has to stay, tzoiThreshold_GTVal alone keeps it. */
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTValGTVal_32f_C1R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoExtent roiSize, Tzo32f thresholdLT, Tzo32f valueLT, Tzo32f thresholdGT, Tzo32f valueGT);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTValGTVal_32f_C1IR(Tzo32f* srcDst, int srcDstStep,
    TzoExtent roiSize, Tzo32f thresholdLT, Tzo32f valueLT, Tzo32f thresholdGT, Tzo32f valueGT);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTValGTVal_32f_C3R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoExtent roiSize, const Tzo32f* thresholdLT, const Tzo32f* valueLT,
    const Tzo32f* thresholdGT, const Tzo32f* valueGT);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTValGTVal_32f_C3IR(Tzo32f* srcDst, int srcDstStep,
    TzoExtent roiSize, const Tzo32f* thresholdLT, const Tzo32f* valueLT, const Tzo32f* thresholdGT,
    const Tzo32f* valueGT);
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTValGTVal_32f_AC4R(const Tzo32f* src, int srcStep, Tzo32f* dst,
    int dstStep, TzoExtent roiSize, const Tzo32f* thresholdLT, const Tzo32f* valueLT,
    const Tzo32f* thresholdGT, const Tzo32f* valueGT);
/* The four arrays have three elements each. The fourth channel takes no part: it has no thresholds
   to be in order, and a NaN in it stays. */
TZO_API TzoResultCode TZO_CALL tzoiThreshold_LTValGTVal_32f_AC4IR(Tzo32f* srcDst, int srcDstStep,
    TzoExtent roiSize, const Tzo32f* thresholdLT, const Tzo32f* valueLT, const Tzo32f* thresholdGT,
    const Tzo32f* valueGT);

/* ---- Finding a threshold ---- */

/* tzoiComputeThreshold_Otsu: the level that best separates dark from bright pixels, by Otsu's method: it
   maximises the variance between the two classes. Pixels of that level are dark ones. 0 where all pixels
   are equal.

   Returns StatusNullPointer; StatusBadSize; StatusBadStep for a step shorter than the row. */
TZO_API TzoResultCode TZO_CALL tzoiComputeThreshold_Otsu_8u_C1R(
    const Tzo8u* src, int srcStep, TzoExtent roiSize, Tzo8u* threshold);

/* ---- Adaptive thresholds: one for each pixel, from its neighbourhood ----

   dst = valGT where src > mean - delta, valLE elsewhere. The mean is that of a square of maskSize pixels,
   odd, centred on the pixel. Any step will do.

   The square extends maskSize / 2 pixels beyond the region. On sides that `border` declares to be in
   memory they are read there; on the others TzoBorderConstant pads with borderValue and TzoBorderReplicate
   with the nearest edge pixel. The caller provides a work buffer for each call that runs at the same time. */

/* tzoiThresholdAdaptiveBoxGetBufferSize: the bytes of the work buffer.

   Returns StatusNullPointer; StatusBadSize; StatusBadMaskSize unless the mask is square, positive and odd;
   StatusBadDataType unless `type` is TzoPixel8u; StatusBadChannelCount unless `channels` is 1;
   StatusBadSize where the bytes do not fit an int. */
TZO_API TzoResultCode TZO_CALL tzoiThresholdAdaptiveBoxGetBufferSize(
    TzoExtent roiSize, TzoExtent maskSize, TzoPixelType type, int channels, int* bufferSize);

/* tzoiThresholdAdaptiveBox: with the plain mean of the square.

   Returns StatusNullPointer; StatusBadSize; StatusBadMaskSize; StatusBadBorder unless the mode is
   constant, replicate or in memory; StatusBadSize where the buffer's bytes do not fit an int. */
TZO_API TzoResultCode TZO_CALL tzoiThresholdAdaptiveBox_8u_C1R(const Tzo8u* src, int srcStep, Tzo8u* dst,
    int dstStep, TzoExtent roiSize, TzoExtent maskSize, Tzo32f delta, Tzo8u valGT, Tzo8u valLE,
    TzoBorderMode border, Tzo8u borderValue, Tzo8u* buffer);
/* Take the buffer's size from tzoiThresholdAdaptiveBoxGetBufferSize for the same region and mask.
   With mean 100 and delta 5 the limit is 95: 95 gives valLE, 96 gives valGT. A negative delta
   raises the limit above the mean. A 5 x 5 mask reaches 2 pixels beyond the region, and sides
   declared in memory must be readable that far. When an image is done in place tile by tile, a
   later tile reads pixels beyond its edge that an earlier call has already binarised, which
   changes its means; use a separate destination there. */
TZO_API TzoResultCode TZO_CALL tzoiThresholdAdaptiveBox_8u_C1IR(Tzo8u* srcDst, int srcDstStep,
    TzoExtent roiSize, TzoExtent maskSize, Tzo32f delta, Tzo8u valGT, Tzo8u valLE, TzoBorderMode border,
    Tzo8u borderValue, Tzo8u* buffer);

/* The weights of a Gaussian mean, in the caller's memory. A plan may be copied, and serve any number of
   calls at once. */
typedef struct TzoThresholdAdaptiveGaussPlan TzoThresholdAdaptiveGaussPlan;

/* tzoiThresholdAdaptiveGaussGetBufferSize: the bytes of the plan and of the work buffer.
   tzoiThresholdAdaptiveGaussInit writes the plan; a sigma of 0 or less stands for
   ((maskSize.width - 1) / 2 - 1) * 0.3 + 0.8.

   Returns the statuses of tzoiThresholdAdaptiveBoxGetBufferSize. */
TZO_API TzoResultCode TZO_CALL tzoiThresholdAdaptiveGaussGetBufferSize(
    TzoExtent roiSize, TzoExtent maskSize, TzoPixelType type, int channels, int* planSize, int* bufferSize);
/* Call tzoiThresholdAdaptiveGaussGetBufferSize first and provide planSize bytes: the plan's type
   is incomplete, so sizeof cannot give them, and this function receives no length to check. The
   default sigma grows with the mask: width 3 gives (1 - 1) * 0.3 + 0.8 = 0.8, width 5 gives 1.1
   and width 11 gives 2.0. The plan must be written before tzoiThresholdAdaptiveGauss reads it. */
TZO_API TzoResultCode TZO_CALL tzoiThresholdAdaptiveGaussInit(TzoExtent roiSize, TzoExtent maskSize,
    TzoPixelType type, int channels, Tzo32f sigma, TzoThresholdAdaptiveGaussPlan* plan);

/* tzoiThresholdAdaptiveGauss: with the Gaussian mean of the square, in single precision: pixels that exceed
   the threshold by less than 0.0005, or 4e-6 * maskSize if that is more, count as not above it.

   Returns StatusNullPointer; StatusBadSize; StatusBadBorder as above; StatusBadSpecId for memory that
   holds no such plan; StatusBadSize where the buffer's bytes do not fit an int. */
TZO_API TzoResultCode TZO_CALL tzoiThresholdAdaptiveGauss_8u_C1R(const Tzo8u* src, int srcStep, Tzo8u* dst,
    int dstStep, TzoExtent roiSize, Tzo32f delta, Tzo8u valGT, Tzo8u valLE, TzoBorderMode border,
    Tzo8u borderValue, const TzoThresholdAdaptiveGaussPlan* plan, Tzo8u* buffer);
/* The mask comes from the plan, so changing it means a new plan. Calls that run at once may share
   the const plan but need a buffer each. The tolerance is 0.0005 up to maskSize 125, where 4e-6 *
   125 equals it; for 251 it is 0.001004. It matters in flat areas with delta 0: there src equals
   the mean, and a rounding error that puts the mean 0.0002 too low still gives valLE instead of
   speckles. In place, tiles meet the same difficulty as with the box mean. */
TZO_API TzoResultCode TZO_CALL tzoiThresholdAdaptiveGauss_8u_C1IR(Tzo8u* srcDst, int srcDstStep,
    TzoExtent roiSize, Tzo32f delta, Tzo8u valGT, Tzo8u valLE, TzoBorderMode border, Tzo8u borderValue,
    const TzoThresholdAdaptiveGaussPlan* plan, Tzo8u* buffer);

#ifdef __cplusplus
}
#endif

#endif
