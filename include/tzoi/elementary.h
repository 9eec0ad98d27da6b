/* Elementary functions of images, pixel by pixel.

   Integer results with a scale factor are the result times 2 to the power of -scaleFactor, rounded to the nearest
   whole number, halves to even unless a family says otherwise, and saturated; every scale factor is valid. AC4
   forms leave the destination's fourth channel as it was. Roots, powers and logarithms of 32f leave the
   floating-point exception flags as they were. */
#ifndef TZOI_ELEMENTARY_H
#define TZOI_ELEMENTARY_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

#include "tzoi/forms.inc"

/* dst = src * src */
#include "tzoi/sqr.inc"

/* Square roots. Those of negative values are 0, or NaN in 32f, and the call returns WarningSqrtNegative. */
#include "tzoi/sqrt.inc"

/* Powers of e. Halves round up. In 32f, errors stay below 3 units in the last place. */
#include "tzoi/exp.inc"

/* Natural logarithms. Values without one do not stop the call, which returns a warning: WarningLogZero for 0,
   which gives 0 in unsigned images, -32768 in 16s and minus infinity in 32f, and WarningLogNegative for negative
   values, which give -32768 or NaN. Of several, the first in the image decides; in 32f, the last of the first row
   that has any.

   Logarithms of integers have the accuracy of single precision: scaled up, results that lie close to a half may
   round to either neighbour. In 32f, errors stay below 4 units in the last place. */
#include "tzoi/ln.inc"

/* Magnitudes of complex values. Halves of 32sc round up where the scale factor is not positive. */
#include "tzoi/magnitude.inc"

/* Phases of complex values, in radians from -pi to pi. That of 0 is 0, and in 32fc, where signs of zeros count,
   possibly -0, pi or -pi.

   With scale factor 0, results are whole radians, from an estimate that is off by up to 0.072: they lie
   within 0.572 of the angle, and (2, 1) gives 1 for 0.46. With any other scale factor the angle itself is
   rounded. */
#include "tzoi/phase.inc"

#include "tzoi/forms.inc"

/* Complex values from magnitudes and phases: magnitude * cos(phase) and magnitude * sin(phase). Both sources have
   the same step. The integer phase p stands for p * 2^-phaseFixedPoint radians, where that count of fraction bits is
   below the bits of the type; otherwise the call returns StatusBadSize.

   32fc and 16sc are computed in single precision. Each part is off by up to about 2e-7 * (1 + |phase|) times
   the magnitude, before integers are rounded: keep phases within a few turns. From about 10^7 radians on,
   results mean nothing and may exceed the magnitude. 32sc is computed in double precision, and within 0.51 of
   the true parts. */
#define TZO_POLAR_TO_CART_FIXED(name, T, C, layout)                                                          \
    TZO_API TzoResultCode TZO_CALL name(const T* magnitude, const T* phase, int srcStep,                     \
                                        int phaseFixedPoint, TzoExtent roiSize, C* dst, int dstStep);
#define TZO_POLAR_TO_CART(name, T, C, layout)                                                                \
    TZO_API TzoResultCode TZO_CALL name(const T* magnitude, const T* phase, int srcStep, TzoExtent roiSize,  \
                                        C* dst, int dstStep);
#define TZO_POLAR_TO_CART_P2(name, T, C, layout)                                                             \
    TZO_API TzoResultCode TZO_CALL name(const T* magnitude, const T* phase, int srcStep, C* dst,             \
                                        int dstStep, TzoExtent roiSize);
#include "tzoi/polartocart.inc"
#undef TZO_POLAR_TO_CART_FIXED
#undef TZO_POLAR_TO_CART
#undef TZO_POLAR_TO_CART_P2

#ifdef __cplusplus
}
#endif

#endif
