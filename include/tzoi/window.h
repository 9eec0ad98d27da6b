/* Window functions: they taper an image toward its edges, against spectral leakage in the transforms of
   fourier.h.

   Each pixel is multiplied by a weight that falls from 1 in the middle of the image to 0 (Bartlett, linearly)
   or 0.08 (Hamming, a raised cosine) at its edges. Integer results are rounded in the current rounding mode.

   All functions read nothing outside the region, and allocate rows of weights. */
#ifndef TZOI_WINDOW_H
#define TZOI_WINDOW_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* tzoiWinBartlettSep, tzoiWinHammingSep: separable windows, the weight of the column times that of the row.
   At index i of n pixels the weight is

       Bartlett   1 - |2i / (n - 1) - 1|
       Hamming    0.54 - 0.46 cos(2 pi i / (n - 1))

   Returns StatusNullPointer; StatusBadSize for a width or height below 3; StatusBadStep for a step below 1;
   StatusNoMemory. */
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

/* tzoiWinBartlett, tzoiWinHamming: elliptic windows. The weight depends on the distance from the centre
   within the ellipse that touches all edges, and is 0 or 0.08 outside it. The middle row and column of odd
   sizes are weighted as by the separable windows.

   Returns StatusNullPointer; StatusBadSize for a width or height below 3; StatusBadStep for a step below 1;
   StatusNoMemory. */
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
