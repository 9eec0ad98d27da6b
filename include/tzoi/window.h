/* Window functions: they taper an image toward its edges, so that a Fourier transform sees no jump. */
#ifndef TZOI_WINDOW_H
#define TZOI_WINDOW_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* Each pixel times a weight, which falls from 1 in the middle of the image to 0 (Bartlett, along a line) or
   0.08 (Hamming, along a cosine) at its edges. Integer results are rounded in the current rounding mode.

   WinBartlettSep, WinHammingSep   the weight of the column times that of the row
   WinBartlett, WinHamming         one weight, by the distance from the centre within the ellipse that touches
                                   all edges; the middle row and column of odd sizes are weighted like a line

   Width and height are at least 3. */
TZO_API TzoResultCode TZO_CALL tzoiWinBartlettSep_8u_C1R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiWinBartlettSep_8u_C1IR(Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiWinBartlettSep_16u_C1R(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiWinBartlettSep_16u_C1IR(Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiWinBartlettSep_32f_C1R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiWinBartlettSep_32f_C1IR(Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiWinHammingSep_8u_C1R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiWinHammingSep_8u_C1IR(Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiWinHammingSep_16u_C1R(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiWinHammingSep_16u_C1IR(Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiWinHammingSep_32f_C1R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiWinHammingSep_32f_C1IR(Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiWinBartlett_8u_C1R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiWinBartlett_8u_C1IR(Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiWinBartlett_16u_C1R(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiWinBartlett_16u_C1IR(Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiWinBartlett_32f_C1R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiWinBartlett_32f_C1IR(Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiWinHamming_8u_C1R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiWinHamming_8u_C1IR(Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiWinHamming_16u_C1R(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiWinHamming_16u_C1IR(Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiWinHamming_32f_C1R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiWinHamming_32f_C1IR(Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);

#ifdef __cplusplus
}
#endif

#endif
