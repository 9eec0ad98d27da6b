/* Elementary functions of images, pixel by pixel.

   Integer results with a scale factor are the result times 2 to the power of -scaleFactor, rounded to the nearest
   whole number, halves to even unless a family says otherwise, and saturated; every scale factor is valid. AC4
   forms leave the destination's fourth channel as it was. */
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

#include "tzoi/forms.inc"

#ifdef __cplusplus
}
#endif

#endif
