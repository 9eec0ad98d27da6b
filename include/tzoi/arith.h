/* Arithmetic on images, pixel by pixel.

   Integer results with a scale factor are the exact result times 2 to the power of -scaleFactor, rounded
   once, halves to even, and saturated; every scale factor is valid. Two exceptions: with constants for
   several channels, 32sc results round halves away from zero; and quotients follow the processor's rounding
   mode (see tzoiDiv). Floating-point results are neither scaled nor saturated. AC4 forms leave the
   destination's fourth channel as it was; C4 forms compute it like the others. */
#ifndef TZOI_ARITH_H
#define TZOI_ARITH_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

#include "tzoi/forms.inc"

/* dst = src1 + src2; in place srcDst = srcDst + src. */
#include "tzoi/add.inc"

/* dst = src + value; in place srcDst = srcDst + value. */
#include "tzoi/addc.inc"

/* dst = src2 - src1; in place srcDst = srcDst - src. */
#include "tzoi/sub.inc"

/* dst = src - value; in place srcDst = srcDst - value. */
#include "tzoi/subc.inc"

/* dst = src1 * src2; in place srcDst = srcDst * src. */
#include "tzoi/mul.inc"

/* dst = src * value; in place srcDst = srcDst * value. */
#include "tzoi/mulc.inc"

/* The largest value counts as 1: dst = src1 * src2 / 255 or / 65535, rounded down. */
#include "tzoi/mulscale.inc"

/* The same with constants. */
#include "tzoi/mulcscale.inc"

/* dst = src2 / src1; in place srcDst = srcDst / src.

   Divisors that are 0 do not stop a division: all pixels are computed and the call returns
   WarningDivideByZero. Such a quotient is 0 for 0, else the limit of the type with the sign of the dividend;
   for complex integers it is 0, for 32f an infinity with the sign of the dividend, or NaN for 0 and NaN, and
   for 32fc NaN. 16u AC4 forms cut the quotient to 16 bits of fraction before they round it.

   Other integer quotients round in the processor's rounding mode: to the nearest, halves to even, unless the
   program has changed it. At scale factors above 8 (8u), 15 (16s) or 16 (16u) they are 0 in every mode.
   tzoiDiv_Round takes the mode as an argument. */
#include "tzoi/div.inc"

/* dst = src / value; in place srcDst = srcDst / value. A constant that is 0 is an error,
   StatusDivisorConstZero.

   16s C1, 16u and 32sc forms multiply by the reciprocal, so that quotients on a half may round to either
   neighbour; where the constants of 16u differ, and in AC4, they cut the quotient to 16 bits of fraction
   instead. The rounding mode counts as in tzoiDiv, but not for the 16u constant 1. */
#include "tzoi/divc.inc"

/* Absolute values; that of -32768 is 32767. */
#include "tzoi/abs.inc"

#include "tzoi/forms.inc"

/* Quotients like those of tzoiDiv, always exact before they are rounded: once, as the caller says. */
#define TZO_DIV_ROUND_R(name, T, layout)                                                                     \
    TZO_API TzoResultCode TZO_CALL name(const T* src1, int src1Step, const T* src2, int src2Step, T* dst,    \
                                        int dstStep, TzoExtent roiSize, TzoRounding roundMode,               \
                                        int scaleFactor);
#define TZO_DIV_ROUND_IR(name, T, layout)                                                                    \
    TZO_API TzoResultCode TZO_CALL name(const T* src, int srcStep, T* srcDst, int srcDstStep,                \
                                        TzoExtent roiSize, TzoRounding roundMode, int scaleFactor);
#include "tzoi/divround.inc"
#undef TZO_DIV_ROUND_R
#undef TZO_DIV_ROUND_IR

/* The sum of the products of all pixels of two images, one for each channel: three in AC4 forms. Any steps
   but 0 will do. Sums of 8- and 16-bit images are exact, and rounded to double precision once. Those of
   others are double precision, whatever the hint, and add up in an order that depends on nothing but the
   pixels' places in the image. */
#define TZO_DOT_PROD(name, T, layout)                                                                        \
    TZO_API TzoResultCode TZO_CALL name(const T* src1, int src1Step, const T* src2, int src2Step,            \
                                        TzoExtent roiSize, Tzo64f* dotProd);
#define TZO_DOT_PROD_HINT(name, T, layout)                                                                   \
    TZO_API TzoResultCode TZO_CALL name(const T* src1, int src1Step, const T* src2, int src2Step,            \
                                        TzoExtent roiSize, Tzo64f* dotProd, TzoAccuracyHint hint);
#include "tzoi/dotprod.inc"
#undef TZO_DOT_PROD
#undef TZO_DOT_PROD_HINT

/* A sum of weighted rows: dst[x] = src[0][x] * weights[0] + src[1][x] * weights[1] + ... over `count` rows,
   in the precision of the data, three rows at a time. With one or two rows, a first weight of 0 leaves its
   row out, whatever that holds. */
#define TZO_DOT_PROD_COL(name, T)                                                                            \
    TZO_API TzoResultCode TZO_CALL name(const T* const src[], const T* weights, int count, T* dst, int width);
#include "tzoi/dotprodcol.inc"
#undef TZO_DOT_PROD_COL

#ifdef __cplusplus
}
#endif

#endif
