/* Elementary functions of images, and complex images to and from polar form, pixel by pixel.

   Integer results with a scale factor (Sfs) are the result times 2^-scaleFactor, rounded to the nearest
   integer, halves to even unless a family says otherwise, and saturated; every scale factor is valid. AC4
   forms leave the destination's fourth channel as it was. In-place forms read and write srcDst. tzoiSqrt,
   tzoiExp and tzoiLn of 32f leave the floating-point exception flags as they were.

   To make a complex image of two real ones, write their values side by side in a loop. To copy 32fc images of
   one or three channels, take the same form of tzoiCopy for 32f, with twice the width.

   No function here reads outside the region or allocates. StatusBadSize is for a width or height below 1,
   StatusBadStep for a step below 1. */
#ifndef TZOI_ELEMENTARY_H
#define TZOI_ELEMENTARY_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* tzoiSqr: dst = src * src.

   Returns StatusNullPointer; StatusBadSize; StatusBadStep. */
TZO_API TzoResultCode TZO_CALL tzoiSqr_8u_C1RSfs(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSqr_8u_C3RSfs(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSqr_8u_C4RSfs(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSqr_8u_AC4RSfs(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSqr_8u_C1IRSfs(
    Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSqr_8u_C3IRSfs(
    Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSqr_8u_C4IRSfs(
    Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSqr_8u_AC4IRSfs(
    Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSqr_16u_C1RSfs(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSqr_16u_C3RSfs(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSqr_16u_C4RSfs(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSqr_16u_AC4RSfs(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSqr_16u_C1IRSfs(
    Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSqr_16u_C3IRSfs(
    Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSqr_16u_C4IRSfs(
    Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSqr_16u_AC4IRSfs(
    Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSqr_16s_C1RSfs(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSqr_16s_C3RSfs(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSqr_16s_C4RSfs(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSqr_16s_AC4RSfs(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSqr_16s_C1IRSfs(
    Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSqr_16s_C3IRSfs(
    Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSqr_16s_C4IRSfs(
    Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSqr_16s_AC4IRSfs(
    Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSqr_32f_C1R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSqr_32f_C3R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSqr_32f_C4R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSqr_32f_AC4R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSqr_32f_C1IR(Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSqr_32f_C3IR(Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSqr_32f_C4IR(Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSqr_32f_AC4IR(Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);

/* tzoiSqrt: the square root. Negative values do not stop the call: they give 0, or NaN in 32f.

   Returns StatusNullPointer; StatusBadSize; StatusBadStep; WarningSqrtNegative if a value was negative. */
TZO_API TzoResultCode TZO_CALL tzoiSqrt_8u_C1RSfs(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSqrt_8u_C3RSfs(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSqrt_8u_AC4RSfs(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSqrt_8u_C1IRSfs(
    Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSqrt_8u_C3IRSfs(
    Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSqrt_8u_AC4IRSfs(
    Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSqrt_16u_C1RSfs(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSqrt_16u_C3RSfs(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSqrt_16u_AC4RSfs(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSqrt_16u_C1IRSfs(
    Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSqrt_16u_C3IRSfs(
    Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSqrt_16u_AC4IRSfs(
    Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSqrt_16s_C1RSfs(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSqrt_16s_C3RSfs(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSqrt_16s_AC4RSfs(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSqrt_16s_C1IRSfs(
    Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSqrt_16s_C3IRSfs(
    Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSqrt_16s_AC4IRSfs(
    Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSqrt_32f_C1R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSqrt_32f_C3R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSqrt_32f_AC4R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSqrt_32f_C1IR(Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSqrt_32f_C3IR(Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSqrt_32f_C4IR(Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSqrt_32f_AC4IR(Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);

/* tzoiExp: dst = e^src. Integer results round halves up. In 32f, errors stay below 3 units in the last
   place.

   Returns StatusNullPointer; StatusBadSize; StatusBadStep. */
TZO_API TzoResultCode TZO_CALL tzoiExp_8u_C1RSfs(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiExp_8u_C3RSfs(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiExp_8u_C1IRSfs(
    Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiExp_8u_C3IRSfs(
    Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiExp_16u_C1RSfs(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiExp_16u_C3RSfs(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiExp_16u_C1IRSfs(
    Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiExp_16u_C3IRSfs(
    Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiExp_16s_C1RSfs(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiExp_16s_C3RSfs(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiExp_16s_C1IRSfs(
    Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiExp_16s_C3IRSfs(
    Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiExp_32f_C1R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiExp_32f_C3R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiExp_32f_C1IR(Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiExp_32f_C3IR(Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);

/* tzoiLn: the natural logarithm. Values without one do not stop the call: 0 gives 0 in unsigned images,
   -32768 in 16s and minus infinity in 32f; negative values give -32768 or NaN.

   Logarithms of integers have the accuracy of single precision: scaled up, results that lie close to a
   half may round to either neighbour. In 32f, errors stay below 4 units in the last place.

   Returns StatusNullPointer; StatusBadSize; StatusBadStep; WarningLogZero if a value was 0, or
   WarningLogNegative if one was negative. Of several such values the first in the image decides; in 32f,
   the last of the first row that has any. */
TZO_API TzoResultCode TZO_CALL tzoiLn_8u_C1RSfs(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiLn_8u_C3RSfs(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiLn_8u_C1IRSfs(
    Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiLn_8u_C3IRSfs(
    Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiLn_16u_C1RSfs(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiLn_16u_C3RSfs(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiLn_16u_C1IRSfs(
    Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiLn_16u_C3IRSfs(
    Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiLn_16s_C1RSfs(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiLn_16s_C3RSfs(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiLn_16s_C1IRSfs(
    Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiLn_16s_C3IRSfs(
    Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiLn_32f_C1R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiLn_32f_C3R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiLn_32f_C1IR(Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiLn_32f_C3IR(Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);

/* tzoiMagnitude: sqrt(re^2 + im^2) of complex values. 32sc forms round halves up where the scale factor is
   not positive. For packed spectra see tzoiMagnitudePack in spectrum.h.

   Returns StatusNullPointer; StatusBadSize; StatusBadStep. */
TZO_API TzoResultCode TZO_CALL tzoiMagnitude_16sc16s_C1RSfs(
    const Tzo16sc* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMagnitude_16sc16s_C3RSfs(
    const Tzo16sc* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMagnitude_16uc16u_C1RSfs(
    const Tzo16uc* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMagnitude_16uc16u_C3RSfs(
    const Tzo16uc* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMagnitude_32sc32s_C1RSfs(
    const Tzo32sc* src, int srcStep, Tzo32s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMagnitude_32sc32s_C3RSfs(
    const Tzo32sc* src, int srcStep, Tzo32s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMagnitude_32fc32f_C1R(
    const Tzo32fc* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMagnitude_32fc32f_C3R(
    const Tzo32fc* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);

/* tzoiPhase: atan2(im, re) of complex values, in radians from -pi to pi. The phase of 0 is 0; in 32fc,
   where signs of zeros count, possibly -0, pi or -pi. For packed spectra see tzoiPhasePack in spectrum.h.

   With scale factor 0, integer results are rounded from an estimate that is off by up to 0.072: they lie
   within 0.572 of the angle, and (2, 1) gives 1 for 0.46. With any other scale factor the angle itself is
   rounded.

   Returns StatusNullPointer; StatusBadSize; StatusBadStep. */
TZO_API TzoResultCode TZO_CALL tzoiPhase_16sc16s_C1RSfs(
    const Tzo16sc* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiPhase_16sc16s_C3RSfs(
    const Tzo16sc* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiPhase_16uc16u_C1RSfs(
    const Tzo16uc* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiPhase_16uc16u_C3RSfs(
    const Tzo16uc* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiPhase_32sc32s_C1RSfs(
    const Tzo32sc* src, int srcStep, Tzo32s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiPhase_32sc32s_C3RSfs(
    const Tzo32sc* src, int srcStep, Tzo32s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiPhase_32fc32f_C1R(
    const Tzo32fc* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiPhase_32fc32f_C3R(
    const Tzo32fc* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);

/* tzoiPolarToCart: re = magnitude * cos(phase), im = magnitude * sin(phase). Both sources have the same
   step. Integer phases are fixed-point numbers: p stands for p * 2^-phaseFixedPoint radians.

   32fc and 16sc are computed in single precision. Each part is off by up to about 2e-7 * (1 + |phase|)
   times the magnitude, before integers are rounded: keep phases within a few turns. From about 10^7
   radians on, results mean nothing and may exceed the magnitude. 32sc is computed in double precision, and
   up to phases of 10^7 radians within 0.51 of the true parts.

   Returns StatusNullPointer; StatusBadSize; StatusBadStep; StatusBadSize for a phaseFixedPoint outside 0
   to 15 (16sc) or 0 to 31 (32sc). */
TZO_API TzoResultCode TZO_CALL tzoiPolarToCart_16sc_C1R(const Tzo16s* magnitude, const Tzo16s* phase,
    int srcStep, int phaseFixedPoint, TzoExtent roiSize, Tzo16sc* dst, int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiPolarToCart_16sc_C3R(const Tzo16s* magnitude, const Tzo16s* phase,
    int srcStep, int phaseFixedPoint, TzoExtent roiSize, Tzo16sc* dst, int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiPolarToCart_32sc_C1R(const Tzo32s* magnitude, const Tzo32s* phase,
    int srcStep, int phaseFixedPoint, TzoExtent roiSize, Tzo32sc* dst, int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiPolarToCart_32sc_C3R(const Tzo32s* magnitude, const Tzo32s* phase,
    int srcStep, int phaseFixedPoint, TzoExtent roiSize, Tzo32sc* dst, int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiPolarToCart_32f32fc_P2C1R(
    const Tzo32f* magnitude, const Tzo32f* phase, int srcStep, Tzo32fc* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiPolarToCart_32fc_C1R(
    const Tzo32f* magnitude, const Tzo32f* phase, int srcStep, TzoExtent roiSize, Tzo32fc* dst, int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiPolarToCart_32fc_C3R(
    const Tzo32f* magnitude, const Tzo32f* phase, int srcStep, TzoExtent roiSize, Tzo32fc* dst, int dstStep);

#ifdef __cplusplus
}
#endif

#endif
