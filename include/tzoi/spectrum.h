/* Arithmetic on spectra of real images, in the packed form that transform.h describes: as many values as the image
   has pixels, channel by channel. */
#ifndef TZOI_SPECTRUM_H
#define TZOI_SPECTRUM_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* dst = src1 * src2; in place srcDst = srcDst * src: the spectrum of the images' cyclic convolution. The destination
   may be one of the sources.

   Integer results with a scale factor are the exact product times 2 to the power of -scaleFactor, rounded down and
   saturated; every scale factor is valid. AC4 forms leave the destination's fourth channel as it was. */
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

/* dst = src1 * conjugate of src2; in place srcDst = src * conjugate of srcDst: the spectrum of their cyclic
   correlation. */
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

/* Images of whole spectra, where row v and column u show Y(v, u): its magnitude, and its phase from -pi to pi. Integer
   results are multiplied by 2 to the power of -scaleFactor, rounded and saturated, as by tzoiMagnitude and tzoiPhase. */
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

/* Packed spectra to whole ones, where row v and column u hold Y(v, u), and back. A whole spectrum has twice as many
   values as a packed one, since Y(v, u) and Y(height - v, width - u) are conjugates; on the way back, one of the two
   is dropped without a look. */
TZO_API TzoResultCode TZO_CALL tzoiPackToCplxExtend_32s32sc_C1R(
    const Tzo32s* src, TzoExtent roiSize, int srcStep, Tzo32sc* dst, int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiPackToCplxExtend_32f32fc_C1R(
    const Tzo32f* src, TzoExtent roiSize, int srcStep, Tzo32fc* dst, int dstStep);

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
