/* Arithmetic on the packed spectra of real images, which the RToPack transforms of fourier.h write.

   Y(v, u) is the value in row v and column u of the full complex spectrum. Y(v, u) and
   Y(height - v, width - u) are conjugates, so a packed spectrum keeps half of them: as many real values as
   the image has pixels, channel by channel. For 4 x 4 pixels:

       Y(0, 0)       Re Y(0, 1)    Im Y(0, 1)    Y(0, 2)
       Re Y(1, 0)    Re Y(1, 1)    Im Y(1, 1)    Re Y(1, 2)
       Im Y(1, 0)    Re Y(2, 1)    Im Y(2, 1)    Im Y(1, 2)
       Y(2, 0)       Re Y(3, 1)    Im Y(3, 1)    Y(2, 2)

   A mask for filtering must be packed in the same way; a picture of a disc will not do. examples/lowpass.c
   builds and applies one:

       1. Fill a 32fc image of the same size with the gain of each frequency, and imaginary parts of 0.
          Column u stands for u / width cycles per pixel up to u = width / 2, and for (u - width) / width
          beyond; rows likewise. So the low frequencies lie in the four corners.
       2. Pack it with tzoiCplxExtendToPack.
       3. Multiply the image's spectrum by it with tzoiMulPack, and transform back.

   roiSize is the size of the transformed image: a part of a packed spectrum is not a packed spectrum. No
   function here reads outside the region, and only tzoiMagnitudePack and tzoiPhasePack allocate.
   StatusBadSize is for a width or height below 1, StatusBadStep for a step below 1. */
#ifndef TZOI_SPECTRUM_H
#define TZOI_SPECTRUM_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* tzoiMulPack: the complex product dst = src1 * src2; in place srcDst = srcDst * src. It is the spectrum
   of the images' cyclic convolution. The destination may be one of the sources.

   Integer results are the exact product times 2^-scaleFactor, rounded down and saturated; every scale
   factor is valid. AC4 forms leave the destination's fourth channel as it was.

   Returns StatusNullPointer; StatusBadStep; StatusBadSize. */
TZO_API TzoResultCode TZO_CALL tzoiMulPack_16s_C1RSfs(const Tzo16s* src1, int src1Step, const Tzo16s* src2,
    int src2Step, Tzo16s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMulPack_16s_C3RSfs(const Tzo16s* src1, int src1Step, const Tzo16s* src2,
    int src2Step, Tzo16s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMulPack_16s_C4RSfs(const Tzo16s* src1, int src1Step, const Tzo16s* src2,
    int src2Step, Tzo16s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMulPack_16s_AC4RSfs(const Tzo16s* src1, int src1Step, const Tzo16s* src2,
    int src2Step, Tzo16s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMulPack_16s_C1IRSfs(
    const Tzo16s* src, int srcStep, Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMulPack_16s_C3IRSfs(
    const Tzo16s* src, int srcStep, Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMulPack_16s_C4IRSfs(
    const Tzo16s* src, int srcStep, Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMulPack_16s_AC4IRSfs(
    const Tzo16s* src, int srcStep, Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMulPack_32s_C1RSfs(const Tzo32s* src1, int src1Step, const Tzo32s* src2,
    int src2Step, Tzo32s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMulPack_32s_C3RSfs(const Tzo32s* src1, int src1Step, const Tzo32s* src2,
    int src2Step, Tzo32s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMulPack_32s_C4RSfs(const Tzo32s* src1, int src1Step, const Tzo32s* src2,
    int src2Step, Tzo32s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMulPack_32s_AC4RSfs(const Tzo32s* src1, int src1Step, const Tzo32s* src2,
    int src2Step, Tzo32s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMulPack_32s_C1IRSfs(
    const Tzo32s* src, int srcStep, Tzo32s* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMulPack_32s_C3IRSfs(
    const Tzo32s* src, int srcStep, Tzo32s* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMulPack_32s_C4IRSfs(
    const Tzo32s* src, int srcStep, Tzo32s* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMulPack_32s_AC4IRSfs(
    const Tzo32s* src, int srcStep, Tzo32s* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMulPack_32f_C1R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulPack_32f_C3R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulPack_32f_C4R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulPack_32f_AC4R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulPack_32f_C1IR(
    const Tzo32f* src, int srcStep, Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulPack_32f_C3IR(
    const Tzo32f* src, int srcStep, Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulPack_32f_C4IR(
    const Tzo32f* src, int srcStep, Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulPack_32f_AC4IR(
    const Tzo32f* src, int srcStep, Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);

/* tzoiMulPackConj: dst = src1 * conj(src2); in place srcDst = src * conj(srcDst). It is the spectrum of
   the images' cyclic correlation. The destination and AC4 forms are as in tzoiMulPack.

   Returns StatusNullPointer; StatusBadStep; StatusBadSize. */
TZO_API TzoResultCode TZO_CALL tzoiMulPackConj_32f_C1R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulPackConj_32f_C3R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulPackConj_32f_C4R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulPackConj_32f_AC4R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulPackConj_32f_C1IR(
    const Tzo32f* src, int srcStep, Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulPackConj_32f_C3IR(
    const Tzo32f* src, int srcStep, Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulPackConj_32f_C4IR(
    const Tzo32f* src, int srcStep, Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulPackConj_32f_AC4IR(
    const Tzo32f* src, int srcStep, Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);

/* tzoiMagnitudePack: the magnitudes of the full spectrum: row v, column u of dst is |Y(v, u)|. Integer
   results are scaled, rounded and saturated as by tzoiMagnitude in elementary.h. The destination must not
   be the source.

   Allocates one row of complex values.

   Returns StatusNullPointer; StatusBadSize; StatusBadStep; StatusNullPointer (not StatusNoMemory) if that
   row cannot be allocated. */
TZO_API TzoResultCode TZO_CALL tzoiMagnitudePack_16s_C1RSfs(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMagnitudePack_16s_C3RSfs(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMagnitudePack_32s_C1RSfs(
    const Tzo32s* src, int srcStep, Tzo32s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMagnitudePack_32s_C3RSfs(
    const Tzo32s* src, int srcStep, Tzo32s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMagnitudePack_32f_C1R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMagnitudePack_32f_C3R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);

/* tzoiPhasePack: the phases of the full spectrum: row v, column u of dst is the phase of Y(v, u), from -pi
   to pi. Integer results are scaled, rounded and saturated as by tzoiPhase in elementary.h. The destination
   must not be the source.

   Allocates one row of complex values.

   Returns StatusNullPointer; StatusBadSize; StatusBadStep; StatusNullPointer (not StatusNoMemory) if that
   row cannot be allocated. */
TZO_API TzoResultCode TZO_CALL tzoiPhasePack_16s_C1RSfs(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiPhasePack_16s_C3RSfs(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiPhasePack_32s_C1RSfs(
    const Tzo32s* src, int srcStep, Tzo32s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiPhasePack_32s_C3RSfs(
    const Tzo32s* src, int srcStep, Tzo32s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiPhasePack_32f_C1R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiPhasePack_32f_C3R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);

/* tzoiPackToCplxExtend: unpacks a spectrum: row v, column u of dst is Y(v, u).

   Returns StatusNullPointer; StatusBadSize; StatusBadStep. */
TZO_API TzoResultCode TZO_CALL tzoiPackToCplxExtend_32s32sc_C1R(
    const Tzo32s* src, TzoExtent roiSize, int srcStep, Tzo32sc* dst, int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiPackToCplxExtend_32f32fc_C1R(
    const Tzo32f* src, TzoExtent roiSize, int srcStep, Tzo32fc* dst, int dstStep);

/* tzoiCplxExtendToPack: packs a full spectrum. Of each pair of conjugates one is dropped, as are the
   imaginary parts of the values that must be real; the symmetry is not checked.

   Returns StatusNullPointer; StatusBadSize; StatusBadStep. */
TZO_API TzoResultCode TZO_CALL tzoiCplxExtendToPack_16sc16s_C1R(
    const Tzo16sc* src, int srcStep, TzoExtent roiSize, Tzo16s* dst, int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCplxExtendToPack_16sc16s_C3R(
    const Tzo16sc* src, int srcStep, TzoExtent roiSize, Tzo16s* dst, int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCplxExtendToPack_32sc32s_C1R(
    const Tzo32sc* src, int srcStep, TzoExtent roiSize, Tzo32s* dst, int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCplxExtendToPack_32sc32s_C3R(
    const Tzo32sc* src, int srcStep, TzoExtent roiSize, Tzo32s* dst, int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCplxExtendToPack_32fc32f_C1R(
    const Tzo32fc* src, int srcStep, TzoExtent roiSize, Tzo32f* dst, int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiCplxExtendToPack_32fc32f_C3R(
    const Tzo32fc* src, int srcStep, TzoExtent roiSize, Tzo32f* dst, int dstStep);

#ifdef __cplusplus
}
#endif

#endif
