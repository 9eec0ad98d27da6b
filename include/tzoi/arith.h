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

/* dst = src1 + src2; in place srcDst = srcDst + src. */
TZO_API TzoResultCode TZO_CALL tzoiAdd_8u_C1RSfs(const Tzo8u* src1, int src1Step, const Tzo8u* src2,
    int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAdd_8u_C3RSfs(const Tzo8u* src1, int src1Step, const Tzo8u* src2,
    int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAdd_8u_C4RSfs(const Tzo8u* src1, int src1Step, const Tzo8u* src2,
    int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAdd_8u_AC4RSfs(const Tzo8u* src1, int src1Step, const Tzo8u* src2,
    int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAdd_8u_C1IRSfs(
    const Tzo8u* src, int srcStep, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAdd_8u_C3IRSfs(
    const Tzo8u* src, int srcStep, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAdd_8u_C4IRSfs(
    const Tzo8u* src, int srcStep, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAdd_8u_AC4IRSfs(
    const Tzo8u* src, int srcStep, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAdd_16u_C1RSfs(const Tzo16u* src1, int src1Step, const Tzo16u* src2,
    int src2Step, Tzo16u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAdd_16u_C3RSfs(const Tzo16u* src1, int src1Step, const Tzo16u* src2,
    int src2Step, Tzo16u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAdd_16u_C4RSfs(const Tzo16u* src1, int src1Step, const Tzo16u* src2,
    int src2Step, Tzo16u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAdd_16u_AC4RSfs(const Tzo16u* src1, int src1Step, const Tzo16u* src2,
    int src2Step, Tzo16u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAdd_16u_C1IRSfs(
    const Tzo16u* src, int srcStep, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAdd_16u_C3IRSfs(
    const Tzo16u* src, int srcStep, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAdd_16u_C4IRSfs(
    const Tzo16u* src, int srcStep, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAdd_16u_AC4IRSfs(
    const Tzo16u* src, int srcStep, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAdd_16s_C1RSfs(const Tzo16s* src1, int src1Step, const Tzo16s* src2,
    int src2Step, Tzo16s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAdd_16s_C3RSfs(const Tzo16s* src1, int src1Step, const Tzo16s* src2,
    int src2Step, Tzo16s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAdd_16s_C4RSfs(const Tzo16s* src1, int src1Step, const Tzo16s* src2,
    int src2Step, Tzo16s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAdd_16s_AC4RSfs(const Tzo16s* src1, int src1Step, const Tzo16s* src2,
    int src2Step, Tzo16s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAdd_16s_C1IRSfs(
    const Tzo16s* src, int srcStep, Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAdd_16s_C3IRSfs(
    const Tzo16s* src, int srcStep, Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAdd_16s_C4IRSfs(
    const Tzo16s* src, int srcStep, Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAdd_16s_AC4IRSfs(
    const Tzo16s* src, int srcStep, Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAdd_16sc_C1RSfs(const Tzo16sc* src1, int src1Step, const Tzo16sc* src2,
    int src2Step, Tzo16sc* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAdd_16sc_C3RSfs(const Tzo16sc* src1, int src1Step, const Tzo16sc* src2,
    int src2Step, Tzo16sc* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAdd_16sc_AC4RSfs(const Tzo16sc* src1, int src1Step, const Tzo16sc* src2,
    int src2Step, Tzo16sc* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAdd_16sc_C1IRSfs(
    const Tzo16sc* src, int srcStep, Tzo16sc* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAdd_16sc_C3IRSfs(
    const Tzo16sc* src, int srcStep, Tzo16sc* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAdd_16sc_AC4IRSfs(
    const Tzo16sc* src, int srcStep, Tzo16sc* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAdd_32sc_C1RSfs(const Tzo32sc* src1, int src1Step, const Tzo32sc* src2,
    int src2Step, Tzo32sc* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAdd_32sc_C3RSfs(const Tzo32sc* src1, int src1Step, const Tzo32sc* src2,
    int src2Step, Tzo32sc* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAdd_32sc_AC4RSfs(const Tzo32sc* src1, int src1Step, const Tzo32sc* src2,
    int src2Step, Tzo32sc* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAdd_32sc_C1IRSfs(
    const Tzo32sc* src, int srcStep, Tzo32sc* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAdd_32sc_C3IRSfs(
    const Tzo32sc* src, int srcStep, Tzo32sc* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAdd_32sc_AC4IRSfs(
    const Tzo32sc* src, int srcStep, Tzo32sc* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAdd_32f_C1R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAdd_32f_C3R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAdd_32f_C4R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAdd_32f_AC4R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAdd_32f_C1IR(
    const Tzo32f* src, int srcStep, Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAdd_32f_C3IR(
    const Tzo32f* src, int srcStep, Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAdd_32f_C4IR(
    const Tzo32f* src, int srcStep, Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAdd_32f_AC4IR(
    const Tzo32f* src, int srcStep, Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAdd_32fc_C1R(const Tzo32fc* src1, int src1Step, const Tzo32fc* src2,
    int src2Step, Tzo32fc* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAdd_32fc_C3R(const Tzo32fc* src1, int src1Step, const Tzo32fc* src2,
    int src2Step, Tzo32fc* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAdd_32fc_AC4R(const Tzo32fc* src1, int src1Step, const Tzo32fc* src2,
    int src2Step, Tzo32fc* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAdd_32fc_C1IR(
    const Tzo32fc* src, int srcStep, Tzo32fc* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAdd_32fc_C3IR(
    const Tzo32fc* src, int srcStep, Tzo32fc* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAdd_32fc_AC4IR(
    const Tzo32fc* src, int srcStep, Tzo32fc* srcDst, int srcDstStep, TzoExtent roiSize);

/* dst = src + value; in place srcDst = srcDst + value. */
TZO_API TzoResultCode TZO_CALL tzoiAddC_8u_C1RSfs(
    const Tzo8u* src, int srcStep, Tzo8u value, Tzo8u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAddC_8u_C3RSfs(const Tzo8u* src, int srcStep, const Tzo8u* value,
    Tzo8u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAddC_8u_C4RSfs(const Tzo8u* src, int srcStep, const Tzo8u* value,
    Tzo8u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAddC_8u_AC4RSfs(const Tzo8u* src, int srcStep, const Tzo8u* value,
    Tzo8u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAddC_8u_C1IRSfs(
    Tzo8u value, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAddC_8u_C3IRSfs(
    const Tzo8u* value, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAddC_8u_C4IRSfs(
    const Tzo8u* value, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAddC_8u_AC4IRSfs(
    const Tzo8u* value, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAddC_16u_C1RSfs(const Tzo16u* src, int srcStep, Tzo16u value, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAddC_16u_C3RSfs(const Tzo16u* src, int srcStep, const Tzo16u* value,
    Tzo16u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAddC_16u_C4RSfs(const Tzo16u* src, int srcStep, const Tzo16u* value,
    Tzo16u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAddC_16u_AC4RSfs(const Tzo16u* src, int srcStep, const Tzo16u* value,
    Tzo16u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAddC_16u_C1IRSfs(
    Tzo16u value, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAddC_16u_C3IRSfs(
    const Tzo16u* value, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAddC_16u_C4IRSfs(
    const Tzo16u* value, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAddC_16u_AC4IRSfs(
    const Tzo16u* value, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAddC_16s_C1RSfs(const Tzo16s* src, int srcStep, Tzo16s value, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAddC_16s_C3RSfs(const Tzo16s* src, int srcStep, const Tzo16s* value,
    Tzo16s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAddC_16s_C4RSfs(const Tzo16s* src, int srcStep, const Tzo16s* value,
    Tzo16s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAddC_16s_AC4RSfs(const Tzo16s* src, int srcStep, const Tzo16s* value,
    Tzo16s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAddC_16s_C1IRSfs(
    Tzo16s value, Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAddC_16s_C3IRSfs(
    const Tzo16s* value, Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAddC_16s_C4IRSfs(
    const Tzo16s* value, Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAddC_16s_AC4IRSfs(
    const Tzo16s* value, Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAddC_16sc_C1RSfs(const Tzo16sc* src, int srcStep, Tzo16sc value,
    Tzo16sc* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAddC_16sc_C3RSfs(const Tzo16sc* src, int srcStep, const Tzo16sc* value,
    Tzo16sc* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAddC_16sc_AC4RSfs(const Tzo16sc* src, int srcStep, const Tzo16sc* value,
    Tzo16sc* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAddC_16sc_C1IRSfs(
    Tzo16sc value, Tzo16sc* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAddC_16sc_C3IRSfs(
    const Tzo16sc* value, Tzo16sc* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAddC_16sc_AC4IRSfs(
    const Tzo16sc* value, Tzo16sc* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAddC_32sc_C1RSfs(const Tzo32sc* src, int srcStep, Tzo32sc value,
    Tzo32sc* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAddC_32sc_C3RSfs(const Tzo32sc* src, int srcStep, const Tzo32sc* value,
    Tzo32sc* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAddC_32sc_AC4RSfs(const Tzo32sc* src, int srcStep, const Tzo32sc* value,
    Tzo32sc* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAddC_32sc_C1IRSfs(
    Tzo32sc value, Tzo32sc* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAddC_32sc_C3IRSfs(
    const Tzo32sc* value, Tzo32sc* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAddC_32sc_AC4IRSfs(
    const Tzo32sc* value, Tzo32sc* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAddC_32f_C1R(
    const Tzo32f* src, int srcStep, Tzo32f value, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAddC_32f_C3R(
    const Tzo32f* src, int srcStep, const Tzo32f* value, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAddC_32f_C4R(
    const Tzo32f* src, int srcStep, const Tzo32f* value, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAddC_32f_AC4R(
    const Tzo32f* src, int srcStep, const Tzo32f* value, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAddC_32f_C1IR(
    Tzo32f value, Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAddC_32f_C3IR(
    const Tzo32f* value, Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAddC_32f_C4IR(
    const Tzo32f* value, Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAddC_32f_AC4IR(
    const Tzo32f* value, Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAddC_32fc_C1R(
    const Tzo32fc* src, int srcStep, Tzo32fc value, Tzo32fc* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAddC_32fc_C3R(
    const Tzo32fc* src, int srcStep, const Tzo32fc* value, Tzo32fc* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAddC_32fc_AC4R(
    const Tzo32fc* src, int srcStep, const Tzo32fc* value, Tzo32fc* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAddC_32fc_C1IR(
    Tzo32fc value, Tzo32fc* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAddC_32fc_C3IR(
    const Tzo32fc* value, Tzo32fc* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAddC_32fc_AC4IR(
    const Tzo32fc* value, Tzo32fc* srcDst, int srcDstStep, TzoExtent roiSize);

/* dst = src2 - src1; in place srcDst = srcDst - src. */
TZO_API TzoResultCode TZO_CALL tzoiSub_8u_C1RSfs(const Tzo8u* src1, int src1Step, const Tzo8u* src2,
    int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSub_8u_C3RSfs(const Tzo8u* src1, int src1Step, const Tzo8u* src2,
    int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSub_8u_C4RSfs(const Tzo8u* src1, int src1Step, const Tzo8u* src2,
    int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSub_8u_AC4RSfs(const Tzo8u* src1, int src1Step, const Tzo8u* src2,
    int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSub_8u_C1IRSfs(
    const Tzo8u* src, int srcStep, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSub_8u_C3IRSfs(
    const Tzo8u* src, int srcStep, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSub_8u_C4IRSfs(
    const Tzo8u* src, int srcStep, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSub_8u_AC4IRSfs(
    const Tzo8u* src, int srcStep, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSub_16u_C1RSfs(const Tzo16u* src1, int src1Step, const Tzo16u* src2,
    int src2Step, Tzo16u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSub_16u_C3RSfs(const Tzo16u* src1, int src1Step, const Tzo16u* src2,
    int src2Step, Tzo16u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSub_16u_C4RSfs(const Tzo16u* src1, int src1Step, const Tzo16u* src2,
    int src2Step, Tzo16u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSub_16u_AC4RSfs(const Tzo16u* src1, int src1Step, const Tzo16u* src2,
    int src2Step, Tzo16u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSub_16u_C1IRSfs(
    const Tzo16u* src, int srcStep, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSub_16u_C3IRSfs(
    const Tzo16u* src, int srcStep, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSub_16u_C4IRSfs(
    const Tzo16u* src, int srcStep, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSub_16u_AC4IRSfs(
    const Tzo16u* src, int srcStep, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSub_16s_C1RSfs(const Tzo16s* src1, int src1Step, const Tzo16s* src2,
    int src2Step, Tzo16s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSub_16s_C3RSfs(const Tzo16s* src1, int src1Step, const Tzo16s* src2,
    int src2Step, Tzo16s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSub_16s_C4RSfs(const Tzo16s* src1, int src1Step, const Tzo16s* src2,
    int src2Step, Tzo16s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSub_16s_AC4RSfs(const Tzo16s* src1, int src1Step, const Tzo16s* src2,
    int src2Step, Tzo16s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSub_16s_C1IRSfs(
    const Tzo16s* src, int srcStep, Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSub_16s_C3IRSfs(
    const Tzo16s* src, int srcStep, Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSub_16s_C4IRSfs(
    const Tzo16s* src, int srcStep, Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSub_16s_AC4IRSfs(
    const Tzo16s* src, int srcStep, Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSub_16sc_C1RSfs(const Tzo16sc* src1, int src1Step, const Tzo16sc* src2,
    int src2Step, Tzo16sc* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSub_16sc_C3RSfs(const Tzo16sc* src1, int src1Step, const Tzo16sc* src2,
    int src2Step, Tzo16sc* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSub_16sc_AC4RSfs(const Tzo16sc* src1, int src1Step, const Tzo16sc* src2,
    int src2Step, Tzo16sc* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSub_16sc_C1IRSfs(
    const Tzo16sc* src, int srcStep, Tzo16sc* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSub_16sc_C3IRSfs(
    const Tzo16sc* src, int srcStep, Tzo16sc* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSub_16sc_AC4IRSfs(
    const Tzo16sc* src, int srcStep, Tzo16sc* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSub_32sc_C1RSfs(const Tzo32sc* src1, int src1Step, const Tzo32sc* src2,
    int src2Step, Tzo32sc* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSub_32sc_C3RSfs(const Tzo32sc* src1, int src1Step, const Tzo32sc* src2,
    int src2Step, Tzo32sc* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSub_32sc_AC4RSfs(const Tzo32sc* src1, int src1Step, const Tzo32sc* src2,
    int src2Step, Tzo32sc* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSub_32sc_C1IRSfs(
    const Tzo32sc* src, int srcStep, Tzo32sc* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSub_32sc_C3IRSfs(
    const Tzo32sc* src, int srcStep, Tzo32sc* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSub_32sc_AC4IRSfs(
    const Tzo32sc* src, int srcStep, Tzo32sc* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSub_32f_C1R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSub_32f_C3R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSub_32f_C4R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSub_32f_AC4R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSub_32f_C1IR(
    const Tzo32f* src, int srcStep, Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSub_32f_C3IR(
    const Tzo32f* src, int srcStep, Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSub_32f_C4IR(
    const Tzo32f* src, int srcStep, Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSub_32f_AC4IR(
    const Tzo32f* src, int srcStep, Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSub_32fc_C1R(const Tzo32fc* src1, int src1Step, const Tzo32fc* src2,
    int src2Step, Tzo32fc* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSub_32fc_C3R(const Tzo32fc* src1, int src1Step, const Tzo32fc* src2,
    int src2Step, Tzo32fc* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSub_32fc_AC4R(const Tzo32fc* src1, int src1Step, const Tzo32fc* src2,
    int src2Step, Tzo32fc* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSub_32fc_C1IR(
    const Tzo32fc* src, int srcStep, Tzo32fc* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSub_32fc_C3IR(
    const Tzo32fc* src, int srcStep, Tzo32fc* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSub_32fc_AC4IR(
    const Tzo32fc* src, int srcStep, Tzo32fc* srcDst, int srcDstStep, TzoExtent roiSize);

/* dst = src - value; in place srcDst = srcDst - value. */
TZO_API TzoResultCode TZO_CALL tzoiSubC_8u_C1RSfs(
    const Tzo8u* src, int srcStep, Tzo8u value, Tzo8u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSubC_8u_C3RSfs(const Tzo8u* src, int srcStep, const Tzo8u* value,
    Tzo8u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSubC_8u_C4RSfs(const Tzo8u* src, int srcStep, const Tzo8u* value,
    Tzo8u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSubC_8u_AC4RSfs(const Tzo8u* src, int srcStep, const Tzo8u* value,
    Tzo8u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSubC_8u_C1IRSfs(
    Tzo8u value, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSubC_8u_C3IRSfs(
    const Tzo8u* value, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSubC_8u_C4IRSfs(
    const Tzo8u* value, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSubC_8u_AC4IRSfs(
    const Tzo8u* value, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSubC_16u_C1RSfs(const Tzo16u* src, int srcStep, Tzo16u value, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSubC_16u_C3RSfs(const Tzo16u* src, int srcStep, const Tzo16u* value,
    Tzo16u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSubC_16u_C4RSfs(const Tzo16u* src, int srcStep, const Tzo16u* value,
    Tzo16u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSubC_16u_AC4RSfs(const Tzo16u* src, int srcStep, const Tzo16u* value,
    Tzo16u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSubC_16u_C1IRSfs(
    Tzo16u value, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSubC_16u_C3IRSfs(
    const Tzo16u* value, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSubC_16u_C4IRSfs(
    const Tzo16u* value, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSubC_16u_AC4IRSfs(
    const Tzo16u* value, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSubC_16s_C1RSfs(const Tzo16s* src, int srcStep, Tzo16s value, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSubC_16s_C3RSfs(const Tzo16s* src, int srcStep, const Tzo16s* value,
    Tzo16s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSubC_16s_C4RSfs(const Tzo16s* src, int srcStep, const Tzo16s* value,
    Tzo16s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSubC_16s_AC4RSfs(const Tzo16s* src, int srcStep, const Tzo16s* value,
    Tzo16s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSubC_16s_C1IRSfs(
    Tzo16s value, Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSubC_16s_C3IRSfs(
    const Tzo16s* value, Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSubC_16s_C4IRSfs(
    const Tzo16s* value, Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSubC_16s_AC4IRSfs(
    const Tzo16s* value, Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSubC_16sc_C1RSfs(const Tzo16sc* src, int srcStep, Tzo16sc value,
    Tzo16sc* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSubC_16sc_C3RSfs(const Tzo16sc* src, int srcStep, const Tzo16sc* value,
    Tzo16sc* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSubC_16sc_AC4RSfs(const Tzo16sc* src, int srcStep, const Tzo16sc* value,
    Tzo16sc* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSubC_16sc_C1IRSfs(
    Tzo16sc value, Tzo16sc* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSubC_16sc_C3IRSfs(
    const Tzo16sc* value, Tzo16sc* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSubC_16sc_AC4IRSfs(
    const Tzo16sc* value, Tzo16sc* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSubC_32sc_C1RSfs(const Tzo32sc* src, int srcStep, Tzo32sc value,
    Tzo32sc* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSubC_32sc_C3RSfs(const Tzo32sc* src, int srcStep, const Tzo32sc* value,
    Tzo32sc* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSubC_32sc_AC4RSfs(const Tzo32sc* src, int srcStep, const Tzo32sc* value,
    Tzo32sc* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSubC_32sc_C1IRSfs(
    Tzo32sc value, Tzo32sc* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSubC_32sc_C3IRSfs(
    const Tzo32sc* value, Tzo32sc* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSubC_32sc_AC4IRSfs(
    const Tzo32sc* value, Tzo32sc* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSubC_32f_C1R(
    const Tzo32f* src, int srcStep, Tzo32f value, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSubC_32f_C3R(
    const Tzo32f* src, int srcStep, const Tzo32f* value, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSubC_32f_C4R(
    const Tzo32f* src, int srcStep, const Tzo32f* value, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSubC_32f_AC4R(
    const Tzo32f* src, int srcStep, const Tzo32f* value, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSubC_32f_C1IR(
    Tzo32f value, Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSubC_32f_C3IR(
    const Tzo32f* value, Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSubC_32f_C4IR(
    const Tzo32f* value, Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSubC_32f_AC4IR(
    const Tzo32f* value, Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSubC_32fc_C1R(
    const Tzo32fc* src, int srcStep, Tzo32fc value, Tzo32fc* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSubC_32fc_C3R(
    const Tzo32fc* src, int srcStep, const Tzo32fc* value, Tzo32fc* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSubC_32fc_AC4R(
    const Tzo32fc* src, int srcStep, const Tzo32fc* value, Tzo32fc* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSubC_32fc_C1IR(
    Tzo32fc value, Tzo32fc* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSubC_32fc_C3IR(
    const Tzo32fc* value, Tzo32fc* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSubC_32fc_AC4IR(
    const Tzo32fc* value, Tzo32fc* srcDst, int srcDstStep, TzoExtent roiSize);

/* dst = src1 * src2; in place srcDst = srcDst * src. */
TZO_API TzoResultCode TZO_CALL tzoiMul_8u_C1RSfs(const Tzo8u* src1, int src1Step, const Tzo8u* src2,
    int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMul_8u_C3RSfs(const Tzo8u* src1, int src1Step, const Tzo8u* src2,
    int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMul_8u_C4RSfs(const Tzo8u* src1, int src1Step, const Tzo8u* src2,
    int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMul_8u_AC4RSfs(const Tzo8u* src1, int src1Step, const Tzo8u* src2,
    int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMul_8u_C1IRSfs(
    const Tzo8u* src, int srcStep, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMul_8u_C3IRSfs(
    const Tzo8u* src, int srcStep, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMul_8u_C4IRSfs(
    const Tzo8u* src, int srcStep, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMul_8u_AC4IRSfs(
    const Tzo8u* src, int srcStep, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMul_16u_C1RSfs(const Tzo16u* src1, int src1Step, const Tzo16u* src2,
    int src2Step, Tzo16u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMul_16u_C3RSfs(const Tzo16u* src1, int src1Step, const Tzo16u* src2,
    int src2Step, Tzo16u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMul_16u_C4RSfs(const Tzo16u* src1, int src1Step, const Tzo16u* src2,
    int src2Step, Tzo16u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMul_16u_AC4RSfs(const Tzo16u* src1, int src1Step, const Tzo16u* src2,
    int src2Step, Tzo16u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMul_16u_C1IRSfs(
    const Tzo16u* src, int srcStep, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMul_16u_C3IRSfs(
    const Tzo16u* src, int srcStep, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMul_16u_C4IRSfs(
    const Tzo16u* src, int srcStep, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMul_16u_AC4IRSfs(
    const Tzo16u* src, int srcStep, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMul_16s_C1RSfs(const Tzo16s* src1, int src1Step, const Tzo16s* src2,
    int src2Step, Tzo16s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMul_16s_C3RSfs(const Tzo16s* src1, int src1Step, const Tzo16s* src2,
    int src2Step, Tzo16s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMul_16s_C4RSfs(const Tzo16s* src1, int src1Step, const Tzo16s* src2,
    int src2Step, Tzo16s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMul_16s_AC4RSfs(const Tzo16s* src1, int src1Step, const Tzo16s* src2,
    int src2Step, Tzo16s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMul_16s_C1IRSfs(
    const Tzo16s* src, int srcStep, Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMul_16s_C3IRSfs(
    const Tzo16s* src, int srcStep, Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMul_16s_C4IRSfs(
    const Tzo16s* src, int srcStep, Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMul_16s_AC4IRSfs(
    const Tzo16s* src, int srcStep, Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMul_16sc_C1RSfs(const Tzo16sc* src1, int src1Step, const Tzo16sc* src2,
    int src2Step, Tzo16sc* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMul_16sc_C3RSfs(const Tzo16sc* src1, int src1Step, const Tzo16sc* src2,
    int src2Step, Tzo16sc* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMul_16sc_AC4RSfs(const Tzo16sc* src1, int src1Step, const Tzo16sc* src2,
    int src2Step, Tzo16sc* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMul_16sc_C1IRSfs(
    const Tzo16sc* src, int srcStep, Tzo16sc* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMul_16sc_C3IRSfs(
    const Tzo16sc* src, int srcStep, Tzo16sc* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMul_16sc_AC4IRSfs(
    const Tzo16sc* src, int srcStep, Tzo16sc* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMul_32sc_C1RSfs(const Tzo32sc* src1, int src1Step, const Tzo32sc* src2,
    int src2Step, Tzo32sc* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMul_32sc_C3RSfs(const Tzo32sc* src1, int src1Step, const Tzo32sc* src2,
    int src2Step, Tzo32sc* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMul_32sc_AC4RSfs(const Tzo32sc* src1, int src1Step, const Tzo32sc* src2,
    int src2Step, Tzo32sc* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMul_32sc_C1IRSfs(
    const Tzo32sc* src, int srcStep, Tzo32sc* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMul_32sc_C3IRSfs(
    const Tzo32sc* src, int srcStep, Tzo32sc* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMul_32sc_AC4IRSfs(
    const Tzo32sc* src, int srcStep, Tzo32sc* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMul_32f_C1R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMul_32f_C3R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMul_32f_C4R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMul_32f_AC4R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMul_32f_C1IR(
    const Tzo32f* src, int srcStep, Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMul_32f_C3IR(
    const Tzo32f* src, int srcStep, Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMul_32f_C4IR(
    const Tzo32f* src, int srcStep, Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMul_32f_AC4IR(
    const Tzo32f* src, int srcStep, Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMul_32fc_C1R(const Tzo32fc* src1, int src1Step, const Tzo32fc* src2,
    int src2Step, Tzo32fc* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMul_32fc_C3R(const Tzo32fc* src1, int src1Step, const Tzo32fc* src2,
    int src2Step, Tzo32fc* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMul_32fc_AC4R(const Tzo32fc* src1, int src1Step, const Tzo32fc* src2,
    int src2Step, Tzo32fc* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMul_32fc_C1IR(
    const Tzo32fc* src, int srcStep, Tzo32fc* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMul_32fc_C3IR(
    const Tzo32fc* src, int srcStep, Tzo32fc* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMul_32fc_AC4IR(
    const Tzo32fc* src, int srcStep, Tzo32fc* srcDst, int srcDstStep, TzoExtent roiSize);

/* dst = src * value; in place srcDst = srcDst * value. */
TZO_API TzoResultCode TZO_CALL tzoiMulC_8u_C1RSfs(
    const Tzo8u* src, int srcStep, Tzo8u value, Tzo8u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMulC_8u_C3RSfs(const Tzo8u* src, int srcStep, const Tzo8u* value,
    Tzo8u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMulC_8u_C4RSfs(const Tzo8u* src, int srcStep, const Tzo8u* value,
    Tzo8u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMulC_8u_AC4RSfs(const Tzo8u* src, int srcStep, const Tzo8u* value,
    Tzo8u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMulC_8u_C1IRSfs(
    Tzo8u value, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMulC_8u_C3IRSfs(
    const Tzo8u* value, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMulC_8u_C4IRSfs(
    const Tzo8u* value, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMulC_8u_AC4IRSfs(
    const Tzo8u* value, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMulC_16u_C1RSfs(const Tzo16u* src, int srcStep, Tzo16u value, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMulC_16u_C3RSfs(const Tzo16u* src, int srcStep, const Tzo16u* value,
    Tzo16u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMulC_16u_C4RSfs(const Tzo16u* src, int srcStep, const Tzo16u* value,
    Tzo16u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMulC_16u_AC4RSfs(const Tzo16u* src, int srcStep, const Tzo16u* value,
    Tzo16u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMulC_16u_C1IRSfs(
    Tzo16u value, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMulC_16u_C3IRSfs(
    const Tzo16u* value, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMulC_16u_C4IRSfs(
    const Tzo16u* value, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMulC_16u_AC4IRSfs(
    const Tzo16u* value, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMulC_16s_C1RSfs(const Tzo16s* src, int srcStep, Tzo16s value, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMulC_16s_C3RSfs(const Tzo16s* src, int srcStep, const Tzo16s* value,
    Tzo16s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMulC_16s_C4RSfs(const Tzo16s* src, int srcStep, const Tzo16s* value,
    Tzo16s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMulC_16s_AC4RSfs(const Tzo16s* src, int srcStep, const Tzo16s* value,
    Tzo16s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMulC_16s_C1IRSfs(
    Tzo16s value, Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMulC_16s_C3IRSfs(
    const Tzo16s* value, Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMulC_16s_C4IRSfs(
    const Tzo16s* value, Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMulC_16s_AC4IRSfs(
    const Tzo16s* value, Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMulC_16sc_C1RSfs(const Tzo16sc* src, int srcStep, Tzo16sc value,
    Tzo16sc* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMulC_16sc_C3RSfs(const Tzo16sc* src, int srcStep, const Tzo16sc* value,
    Tzo16sc* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMulC_16sc_AC4RSfs(const Tzo16sc* src, int srcStep, const Tzo16sc* value,
    Tzo16sc* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMulC_16sc_C1IRSfs(
    Tzo16sc value, Tzo16sc* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMulC_16sc_C3IRSfs(
    const Tzo16sc* value, Tzo16sc* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMulC_16sc_AC4IRSfs(
    const Tzo16sc* value, Tzo16sc* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMulC_32sc_C1RSfs(const Tzo32sc* src, int srcStep, Tzo32sc value,
    Tzo32sc* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMulC_32sc_C3RSfs(const Tzo32sc* src, int srcStep, const Tzo32sc* value,
    Tzo32sc* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMulC_32sc_AC4RSfs(const Tzo32sc* src, int srcStep, const Tzo32sc* value,
    Tzo32sc* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMulC_32sc_C1IRSfs(
    Tzo32sc value, Tzo32sc* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMulC_32sc_C3IRSfs(
    const Tzo32sc* value, Tzo32sc* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMulC_32sc_AC4IRSfs(
    const Tzo32sc* value, Tzo32sc* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMulC_32f_C1R(
    const Tzo32f* src, int srcStep, Tzo32f value, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulC_32f_C3R(
    const Tzo32f* src, int srcStep, const Tzo32f* value, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulC_32f_C4R(
    const Tzo32f* src, int srcStep, const Tzo32f* value, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulC_32f_AC4R(
    const Tzo32f* src, int srcStep, const Tzo32f* value, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulC_32f_C1IR(
    Tzo32f value, Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulC_32f_C3IR(
    const Tzo32f* value, Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulC_32f_C4IR(
    const Tzo32f* value, Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulC_32f_AC4IR(
    const Tzo32f* value, Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulC_32fc_C1R(
    const Tzo32fc* src, int srcStep, Tzo32fc value, Tzo32fc* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulC_32fc_C3R(
    const Tzo32fc* src, int srcStep, const Tzo32fc* value, Tzo32fc* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulC_32fc_AC4R(
    const Tzo32fc* src, int srcStep, const Tzo32fc* value, Tzo32fc* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulC_32fc_C1IR(
    Tzo32fc value, Tzo32fc* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulC_32fc_C3IR(
    const Tzo32fc* value, Tzo32fc* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulC_32fc_AC4IR(
    const Tzo32fc* value, Tzo32fc* srcDst, int srcDstStep, TzoExtent roiSize);

/* The largest value counts as 1: dst = src1 * src2 / 255 or / 65535, rounded down. */
TZO_API TzoResultCode TZO_CALL tzoiMulScale_8u_C1R(const Tzo8u* src1, int src1Step, const Tzo8u* src2,
    int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulScale_8u_C3R(const Tzo8u* src1, int src1Step, const Tzo8u* src2,
    int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulScale_8u_C4R(const Tzo8u* src1, int src1Step, const Tzo8u* src2,
    int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulScale_8u_AC4R(const Tzo8u* src1, int src1Step, const Tzo8u* src2,
    int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulScale_8u_C1IR(
    const Tzo8u* src, int srcStep, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulScale_8u_C3IR(
    const Tzo8u* src, int srcStep, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulScale_8u_C4IR(
    const Tzo8u* src, int srcStep, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulScale_8u_AC4IR(
    const Tzo8u* src, int srcStep, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulScale_16u_C1R(const Tzo16u* src1, int src1Step, const Tzo16u* src2,
    int src2Step, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulScale_16u_C3R(const Tzo16u* src1, int src1Step, const Tzo16u* src2,
    int src2Step, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulScale_16u_C4R(const Tzo16u* src1, int src1Step, const Tzo16u* src2,
    int src2Step, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulScale_16u_AC4R(const Tzo16u* src1, int src1Step, const Tzo16u* src2,
    int src2Step, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulScale_16u_C1IR(
    const Tzo16u* src, int srcStep, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulScale_16u_C3IR(
    const Tzo16u* src, int srcStep, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulScale_16u_C4IR(
    const Tzo16u* src, int srcStep, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulScale_16u_AC4IR(
    const Tzo16u* src, int srcStep, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);

/* The same with constants. */
TZO_API TzoResultCode TZO_CALL tzoiMulCScale_8u_C1R(
    const Tzo8u* src, int srcStep, Tzo8u value, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulCScale_8u_C3R(
    const Tzo8u* src, int srcStep, const Tzo8u* value, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulCScale_8u_C4R(
    const Tzo8u* src, int srcStep, const Tzo8u* value, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulCScale_8u_AC4R(
    const Tzo8u* src, int srcStep, const Tzo8u* value, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulCScale_8u_C1IR(
    Tzo8u value, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulCScale_8u_C3IR(
    const Tzo8u* value, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulCScale_8u_C4IR(
    const Tzo8u* value, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulCScale_8u_AC4IR(
    const Tzo8u* value, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulCScale_16u_C1R(
    const Tzo16u* src, int srcStep, Tzo16u value, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulCScale_16u_C3R(
    const Tzo16u* src, int srcStep, const Tzo16u* value, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulCScale_16u_C4R(
    const Tzo16u* src, int srcStep, const Tzo16u* value, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulCScale_16u_AC4R(
    const Tzo16u* src, int srcStep, const Tzo16u* value, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulCScale_16u_C1IR(
    Tzo16u value, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulCScale_16u_C3IR(
    const Tzo16u* value, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulCScale_16u_C4IR(
    const Tzo16u* value, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulCScale_16u_AC4IR(
    const Tzo16u* value, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);

/* dst = src2 / src1; in place srcDst = srcDst / src.

   Divisors that are 0 do not stop a division: all pixels are computed and the call returns
   WarningDivideByZero. Such a quotient is 0 for 0, else the limit of the type with the sign of the dividend;
   for complex integers it is 0, for 32f an infinity with the sign of the dividend, or NaN for 0 and NaN, and
   for 32fc NaN. 16u AC4 forms cut the quotient to 16 bits of fraction before they round it.

   Other integer quotients round in the processor's rounding mode: to the nearest, halves to even, unless the
   program has changed it. At scale factors above 8 (8u), 15 (16s) or 16 (16u) they are 0 in every mode.
   tzoiDiv_Round takes the mode as an argument. */
TZO_API TzoResultCode TZO_CALL tzoiDiv_8u_C1RSfs(const Tzo8u* src1, int src1Step, const Tzo8u* src2,
    int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_8u_C3RSfs(const Tzo8u* src1, int src1Step, const Tzo8u* src2,
    int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_8u_C4RSfs(const Tzo8u* src1, int src1Step, const Tzo8u* src2,
    int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_8u_AC4RSfs(const Tzo8u* src1, int src1Step, const Tzo8u* src2,
    int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_8u_C1IRSfs(
    const Tzo8u* src, int srcStep, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_8u_C3IRSfs(
    const Tzo8u* src, int srcStep, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_8u_C4IRSfs(
    const Tzo8u* src, int srcStep, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_8u_AC4IRSfs(
    const Tzo8u* src, int srcStep, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_16u_C1RSfs(const Tzo16u* src1, int src1Step, const Tzo16u* src2,
    int src2Step, Tzo16u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_16u_C3RSfs(const Tzo16u* src1, int src1Step, const Tzo16u* src2,
    int src2Step, Tzo16u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_16u_C4RSfs(const Tzo16u* src1, int src1Step, const Tzo16u* src2,
    int src2Step, Tzo16u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_16u_AC4RSfs(const Tzo16u* src1, int src1Step, const Tzo16u* src2,
    int src2Step, Tzo16u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_16u_C1IRSfs(
    const Tzo16u* src, int srcStep, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_16u_C3IRSfs(
    const Tzo16u* src, int srcStep, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_16u_C4IRSfs(
    const Tzo16u* src, int srcStep, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_16u_AC4IRSfs(
    const Tzo16u* src, int srcStep, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_16s_C1RSfs(const Tzo16s* src1, int src1Step, const Tzo16s* src2,
    int src2Step, Tzo16s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_16s_C3RSfs(const Tzo16s* src1, int src1Step, const Tzo16s* src2,
    int src2Step, Tzo16s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_16s_C4RSfs(const Tzo16s* src1, int src1Step, const Tzo16s* src2,
    int src2Step, Tzo16s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_16s_AC4RSfs(const Tzo16s* src1, int src1Step, const Tzo16s* src2,
    int src2Step, Tzo16s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_16s_C1IRSfs(
    const Tzo16s* src, int srcStep, Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_16s_C3IRSfs(
    const Tzo16s* src, int srcStep, Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_16s_C4IRSfs(
    const Tzo16s* src, int srcStep, Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_16s_AC4IRSfs(
    const Tzo16s* src, int srcStep, Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_16sc_C1RSfs(const Tzo16sc* src1, int src1Step, const Tzo16sc* src2,
    int src2Step, Tzo16sc* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_16sc_C3RSfs(const Tzo16sc* src1, int src1Step, const Tzo16sc* src2,
    int src2Step, Tzo16sc* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_16sc_AC4RSfs(const Tzo16sc* src1, int src1Step, const Tzo16sc* src2,
    int src2Step, Tzo16sc* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_16sc_C1IRSfs(
    const Tzo16sc* src, int srcStep, Tzo16sc* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_16sc_C3IRSfs(
    const Tzo16sc* src, int srcStep, Tzo16sc* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_16sc_AC4IRSfs(
    const Tzo16sc* src, int srcStep, Tzo16sc* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_32sc_C1RSfs(const Tzo32sc* src1, int src1Step, const Tzo32sc* src2,
    int src2Step, Tzo32sc* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_32sc_C3RSfs(const Tzo32sc* src1, int src1Step, const Tzo32sc* src2,
    int src2Step, Tzo32sc* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_32sc_AC4RSfs(const Tzo32sc* src1, int src1Step, const Tzo32sc* src2,
    int src2Step, Tzo32sc* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_32sc_C1IRSfs(
    const Tzo32sc* src, int srcStep, Tzo32sc* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_32sc_C3IRSfs(
    const Tzo32sc* src, int srcStep, Tzo32sc* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_32sc_AC4IRSfs(
    const Tzo32sc* src, int srcStep, Tzo32sc* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_32f_C1R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiDiv_32f_C3R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiDiv_32f_C4R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiDiv_32f_AC4R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiDiv_32f_C1IR(
    const Tzo32f* src, int srcStep, Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiDiv_32f_C3IR(
    const Tzo32f* src, int srcStep, Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiDiv_32f_C4IR(
    const Tzo32f* src, int srcStep, Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiDiv_32f_AC4IR(
    const Tzo32f* src, int srcStep, Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiDiv_32fc_C1R(const Tzo32fc* src1, int src1Step, const Tzo32fc* src2,
    int src2Step, Tzo32fc* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiDiv_32fc_C3R(const Tzo32fc* src1, int src1Step, const Tzo32fc* src2,
    int src2Step, Tzo32fc* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiDiv_32fc_AC4R(const Tzo32fc* src1, int src1Step, const Tzo32fc* src2,
    int src2Step, Tzo32fc* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiDiv_32fc_C1IR(
    const Tzo32fc* src, int srcStep, Tzo32fc* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiDiv_32fc_C3IR(
    const Tzo32fc* src, int srcStep, Tzo32fc* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiDiv_32fc_AC4IR(
    const Tzo32fc* src, int srcStep, Tzo32fc* srcDst, int srcDstStep, TzoExtent roiSize);

/* dst = src / value; in place srcDst = srcDst / value. A constant that is 0 is an error,
   StatusDivisorConstZero.

   16s C1, 16u and 32sc forms multiply by the reciprocal, so that quotients on a half may round to either
   neighbour; where the constants of 16u differ, and in AC4, they cut the quotient to 16 bits of fraction
   instead. The rounding mode counts as in tzoiDiv, but not for the 16u constant 1. */
TZO_API TzoResultCode TZO_CALL tzoiDivC_8u_C1RSfs(
    const Tzo8u* src, int srcStep, Tzo8u value, Tzo8u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDivC_8u_C3RSfs(const Tzo8u* src, int srcStep, const Tzo8u* value,
    Tzo8u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDivC_8u_C4RSfs(const Tzo8u* src, int srcStep, const Tzo8u* value,
    Tzo8u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDivC_8u_AC4RSfs(const Tzo8u* src, int srcStep, const Tzo8u* value,
    Tzo8u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDivC_8u_C1IRSfs(
    Tzo8u value, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDivC_8u_C3IRSfs(
    const Tzo8u* value, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDivC_8u_C4IRSfs(
    const Tzo8u* value, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDivC_8u_AC4IRSfs(
    const Tzo8u* value, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDivC_16u_C1RSfs(const Tzo16u* src, int srcStep, Tzo16u value, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDivC_16u_C3RSfs(const Tzo16u* src, int srcStep, const Tzo16u* value,
    Tzo16u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDivC_16u_C4RSfs(const Tzo16u* src, int srcStep, const Tzo16u* value,
    Tzo16u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDivC_16u_AC4RSfs(const Tzo16u* src, int srcStep, const Tzo16u* value,
    Tzo16u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDivC_16u_C1IRSfs(
    Tzo16u value, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDivC_16u_C3IRSfs(
    const Tzo16u* value, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDivC_16u_C4IRSfs(
    const Tzo16u* value, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDivC_16u_AC4IRSfs(
    const Tzo16u* value, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDivC_16s_C1RSfs(const Tzo16s* src, int srcStep, Tzo16s value, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDivC_16s_C3RSfs(const Tzo16s* src, int srcStep, const Tzo16s* value,
    Tzo16s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDivC_16s_C4RSfs(const Tzo16s* src, int srcStep, const Tzo16s* value,
    Tzo16s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDivC_16s_AC4RSfs(const Tzo16s* src, int srcStep, const Tzo16s* value,
    Tzo16s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDivC_16s_C1IRSfs(
    Tzo16s value, Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDivC_16s_C3IRSfs(
    const Tzo16s* value, Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDivC_16s_C4IRSfs(
    const Tzo16s* value, Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDivC_16s_AC4IRSfs(
    const Tzo16s* value, Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDivC_16sc_C1RSfs(const Tzo16sc* src, int srcStep, Tzo16sc value,
    Tzo16sc* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDivC_16sc_C3RSfs(const Tzo16sc* src, int srcStep, const Tzo16sc* value,
    Tzo16sc* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDivC_16sc_AC4RSfs(const Tzo16sc* src, int srcStep, const Tzo16sc* value,
    Tzo16sc* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDivC_16sc_C1IRSfs(
    Tzo16sc value, Tzo16sc* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDivC_16sc_C3IRSfs(
    const Tzo16sc* value, Tzo16sc* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDivC_16sc_AC4IRSfs(
    const Tzo16sc* value, Tzo16sc* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDivC_32sc_C1RSfs(const Tzo32sc* src, int srcStep, Tzo32sc value,
    Tzo32sc* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDivC_32sc_C3RSfs(const Tzo32sc* src, int srcStep, const Tzo32sc* value,
    Tzo32sc* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDivC_32sc_AC4RSfs(const Tzo32sc* src, int srcStep, const Tzo32sc* value,
    Tzo32sc* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDivC_32sc_C1IRSfs(
    Tzo32sc value, Tzo32sc* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDivC_32sc_C3IRSfs(
    const Tzo32sc* value, Tzo32sc* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDivC_32sc_AC4IRSfs(
    const Tzo32sc* value, Tzo32sc* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDivC_32f_C1R(
    const Tzo32f* src, int srcStep, Tzo32f value, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiDivC_32f_C3R(
    const Tzo32f* src, int srcStep, const Tzo32f* value, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiDivC_32f_C4R(
    const Tzo32f* src, int srcStep, const Tzo32f* value, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiDivC_32f_AC4R(
    const Tzo32f* src, int srcStep, const Tzo32f* value, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiDivC_32f_C1IR(
    Tzo32f value, Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiDivC_32f_C3IR(
    const Tzo32f* value, Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiDivC_32f_C4IR(
    const Tzo32f* value, Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiDivC_32f_AC4IR(
    const Tzo32f* value, Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiDivC_32fc_C1R(
    const Tzo32fc* src, int srcStep, Tzo32fc value, Tzo32fc* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiDivC_32fc_C3R(
    const Tzo32fc* src, int srcStep, const Tzo32fc* value, Tzo32fc* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiDivC_32fc_AC4R(
    const Tzo32fc* src, int srcStep, const Tzo32fc* value, Tzo32fc* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiDivC_32fc_C1IR(
    Tzo32fc value, Tzo32fc* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiDivC_32fc_C3IR(
    const Tzo32fc* value, Tzo32fc* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiDivC_32fc_AC4IR(
    const Tzo32fc* value, Tzo32fc* srcDst, int srcDstStep, TzoExtent roiSize);

/* Absolute values; that of -32768 is 32767. */
TZO_API TzoResultCode TZO_CALL tzoiAbs_16s_C1R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAbs_16s_C3R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAbs_16s_C4R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAbs_16s_AC4R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAbs_16s_C1IR(Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAbs_16s_C3IR(Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAbs_16s_C4IR(Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAbs_16s_AC4IR(Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAbs_32f_C1R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAbs_32f_C3R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAbs_32f_C4R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAbs_32f_AC4R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAbs_32f_C1IR(Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAbs_32f_C3IR(Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAbs_32f_C4IR(Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAbs_32f_AC4IR(Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);

/* Quotients like those of tzoiDiv, always exact before they are rounded: once, as the caller says. */
TZO_API TzoResultCode TZO_CALL tzoiDiv_Round_8u_C1RSfs(const Tzo8u* src1, int src1Step, const Tzo8u* src2,
    int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoRounding roundMode, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_Round_8u_C3RSfs(const Tzo8u* src1, int src1Step, const Tzo8u* src2,
    int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoRounding roundMode, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_Round_8u_C4RSfs(const Tzo8u* src1, int src1Step, const Tzo8u* src2,
    int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoRounding roundMode, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_Round_8u_AC4RSfs(const Tzo8u* src1, int src1Step, const Tzo8u* src2,
    int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoRounding roundMode, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_Round_8u_C1IRSfs(const Tzo8u* src, int srcStep, Tzo8u* srcDst,
    int srcDstStep, TzoExtent roiSize, TzoRounding roundMode, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_Round_8u_C3IRSfs(const Tzo8u* src, int srcStep, Tzo8u* srcDst,
    int srcDstStep, TzoExtent roiSize, TzoRounding roundMode, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_Round_8u_C4IRSfs(const Tzo8u* src, int srcStep, Tzo8u* srcDst,
    int srcDstStep, TzoExtent roiSize, TzoRounding roundMode, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_Round_8u_AC4IRSfs(const Tzo8u* src, int srcStep, Tzo8u* srcDst,
    int srcDstStep, TzoExtent roiSize, TzoRounding roundMode, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_Round_16u_C1RSfs(const Tzo16u* src1, int src1Step, const Tzo16u* src2,
    int src2Step, Tzo16u* dst, int dstStep, TzoExtent roiSize, TzoRounding roundMode, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_Round_16u_C3RSfs(const Tzo16u* src1, int src1Step, const Tzo16u* src2,
    int src2Step, Tzo16u* dst, int dstStep, TzoExtent roiSize, TzoRounding roundMode, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_Round_16u_C4RSfs(const Tzo16u* src1, int src1Step, const Tzo16u* src2,
    int src2Step, Tzo16u* dst, int dstStep, TzoExtent roiSize, TzoRounding roundMode, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_Round_16u_AC4RSfs(const Tzo16u* src1, int src1Step, const Tzo16u* src2,
    int src2Step, Tzo16u* dst, int dstStep, TzoExtent roiSize, TzoRounding roundMode, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_Round_16u_C1IRSfs(const Tzo16u* src, int srcStep, Tzo16u* srcDst,
    int srcDstStep, TzoExtent roiSize, TzoRounding roundMode, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_Round_16u_C3IRSfs(const Tzo16u* src, int srcStep, Tzo16u* srcDst,
    int srcDstStep, TzoExtent roiSize, TzoRounding roundMode, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_Round_16u_C4IRSfs(const Tzo16u* src, int srcStep, Tzo16u* srcDst,
    int srcDstStep, TzoExtent roiSize, TzoRounding roundMode, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_Round_16u_AC4IRSfs(const Tzo16u* src, int srcStep, Tzo16u* srcDst,
    int srcDstStep, TzoExtent roiSize, TzoRounding roundMode, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_Round_16s_C1RSfs(const Tzo16s* src1, int src1Step, const Tzo16s* src2,
    int src2Step, Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoRounding roundMode, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_Round_16s_C3RSfs(const Tzo16s* src1, int src1Step, const Tzo16s* src2,
    int src2Step, Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoRounding roundMode, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_Round_16s_C4RSfs(const Tzo16s* src1, int src1Step, const Tzo16s* src2,
    int src2Step, Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoRounding roundMode, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_Round_16s_AC4RSfs(const Tzo16s* src1, int src1Step, const Tzo16s* src2,
    int src2Step, Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoRounding roundMode, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_Round_16s_C1IRSfs(const Tzo16s* src, int srcStep, Tzo16s* srcDst,
    int srcDstStep, TzoExtent roiSize, TzoRounding roundMode, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_Round_16s_C3IRSfs(const Tzo16s* src, int srcStep, Tzo16s* srcDst,
    int srcDstStep, TzoExtent roiSize, TzoRounding roundMode, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_Round_16s_C4IRSfs(const Tzo16s* src, int srcStep, Tzo16s* srcDst,
    int srcDstStep, TzoExtent roiSize, TzoRounding roundMode, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_Round_16s_AC4IRSfs(const Tzo16s* src, int srcStep, Tzo16s* srcDst,
    int srcDstStep, TzoExtent roiSize, TzoRounding roundMode, int scaleFactor);

/* The sum of the products of all pixels of two images, one for each channel: three in AC4 forms. Any steps
   but 0 will do. Sums of 8- and 16-bit images are exact, and rounded to double precision once. Those of
   others are double precision, whatever the hint, and add up in an order that depends on nothing but the
   pixels' places in the image. */
TZO_API TzoResultCode TZO_CALL tzoiDotProd_8u64f_C1R(
    const Tzo8u* src1, int src1Step, const Tzo8u* src2, int src2Step, TzoExtent roiSize, Tzo64f* dotProd);
TZO_API TzoResultCode TZO_CALL tzoiDotProd_8u64f_C3R(
    const Tzo8u* src1, int src1Step, const Tzo8u* src2, int src2Step, TzoExtent roiSize, Tzo64f* dotProd);
TZO_API TzoResultCode TZO_CALL tzoiDotProd_8u64f_C4R(
    const Tzo8u* src1, int src1Step, const Tzo8u* src2, int src2Step, TzoExtent roiSize, Tzo64f* dotProd);
TZO_API TzoResultCode TZO_CALL tzoiDotProd_8u64f_AC4R(
    const Tzo8u* src1, int src1Step, const Tzo8u* src2, int src2Step, TzoExtent roiSize, Tzo64f* dotProd);
TZO_API TzoResultCode TZO_CALL tzoiDotProd_8s64f_C1R(
    const Tzo8s* src1, int src1Step, const Tzo8s* src2, int src2Step, TzoExtent roiSize, Tzo64f* dotProd);
TZO_API TzoResultCode TZO_CALL tzoiDotProd_8s64f_C3R(
    const Tzo8s* src1, int src1Step, const Tzo8s* src2, int src2Step, TzoExtent roiSize, Tzo64f* dotProd);
TZO_API TzoResultCode TZO_CALL tzoiDotProd_8s64f_C4R(
    const Tzo8s* src1, int src1Step, const Tzo8s* src2, int src2Step, TzoExtent roiSize, Tzo64f* dotProd);
TZO_API TzoResultCode TZO_CALL tzoiDotProd_8s64f_AC4R(
    const Tzo8s* src1, int src1Step, const Tzo8s* src2, int src2Step, TzoExtent roiSize, Tzo64f* dotProd);
TZO_API TzoResultCode TZO_CALL tzoiDotProd_16u64f_C1R(
    const Tzo16u* src1, int src1Step, const Tzo16u* src2, int src2Step, TzoExtent roiSize, Tzo64f* dotProd);
TZO_API TzoResultCode TZO_CALL tzoiDotProd_16u64f_C3R(
    const Tzo16u* src1, int src1Step, const Tzo16u* src2, int src2Step, TzoExtent roiSize, Tzo64f* dotProd);
TZO_API TzoResultCode TZO_CALL tzoiDotProd_16u64f_C4R(
    const Tzo16u* src1, int src1Step, const Tzo16u* src2, int src2Step, TzoExtent roiSize, Tzo64f* dotProd);
TZO_API TzoResultCode TZO_CALL tzoiDotProd_16u64f_AC4R(
    const Tzo16u* src1, int src1Step, const Tzo16u* src2, int src2Step, TzoExtent roiSize, Tzo64f* dotProd);
TZO_API TzoResultCode TZO_CALL tzoiDotProd_16s64f_C1R(
    const Tzo16s* src1, int src1Step, const Tzo16s* src2, int src2Step, TzoExtent roiSize, Tzo64f* dotProd);
TZO_API TzoResultCode TZO_CALL tzoiDotProd_16s64f_C3R(
    const Tzo16s* src1, int src1Step, const Tzo16s* src2, int src2Step, TzoExtent roiSize, Tzo64f* dotProd);
TZO_API TzoResultCode TZO_CALL tzoiDotProd_16s64f_C4R(
    const Tzo16s* src1, int src1Step, const Tzo16s* src2, int src2Step, TzoExtent roiSize, Tzo64f* dotProd);
TZO_API TzoResultCode TZO_CALL tzoiDotProd_16s64f_AC4R(
    const Tzo16s* src1, int src1Step, const Tzo16s* src2, int src2Step, TzoExtent roiSize, Tzo64f* dotProd);
TZO_API TzoResultCode TZO_CALL tzoiDotProd_32u64f_C1R(
    const Tzo32u* src1, int src1Step, const Tzo32u* src2, int src2Step, TzoExtent roiSize, Tzo64f* dotProd);
TZO_API TzoResultCode TZO_CALL tzoiDotProd_32u64f_C3R(
    const Tzo32u* src1, int src1Step, const Tzo32u* src2, int src2Step, TzoExtent roiSize, Tzo64f* dotProd);
TZO_API TzoResultCode TZO_CALL tzoiDotProd_32u64f_C4R(
    const Tzo32u* src1, int src1Step, const Tzo32u* src2, int src2Step, TzoExtent roiSize, Tzo64f* dotProd);
TZO_API TzoResultCode TZO_CALL tzoiDotProd_32u64f_AC4R(
    const Tzo32u* src1, int src1Step, const Tzo32u* src2, int src2Step, TzoExtent roiSize, Tzo64f* dotProd);
TZO_API TzoResultCode TZO_CALL tzoiDotProd_32s64f_C1R(
    const Tzo32s* src1, int src1Step, const Tzo32s* src2, int src2Step, TzoExtent roiSize, Tzo64f* dotProd);
TZO_API TzoResultCode TZO_CALL tzoiDotProd_32s64f_C3R(
    const Tzo32s* src1, int src1Step, const Tzo32s* src2, int src2Step, TzoExtent roiSize, Tzo64f* dotProd);
TZO_API TzoResultCode TZO_CALL tzoiDotProd_32s64f_C4R(
    const Tzo32s* src1, int src1Step, const Tzo32s* src2, int src2Step, TzoExtent roiSize, Tzo64f* dotProd);
TZO_API TzoResultCode TZO_CALL tzoiDotProd_32s64f_AC4R(
    const Tzo32s* src1, int src1Step, const Tzo32s* src2, int src2Step, TzoExtent roiSize, Tzo64f* dotProd);
TZO_API TzoResultCode TZO_CALL tzoiDotProd_32f64f_C1R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, TzoExtent roiSize, Tzo64f* dotProd, TzoAccuracyHint hint);
TZO_API TzoResultCode TZO_CALL tzoiDotProd_32f64f_C3R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, TzoExtent roiSize, Tzo64f* dotProd, TzoAccuracyHint hint);
TZO_API TzoResultCode TZO_CALL tzoiDotProd_32f64f_C4R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, TzoExtent roiSize, Tzo64f* dotProd, TzoAccuracyHint hint);
TZO_API TzoResultCode TZO_CALL tzoiDotProd_32f64f_AC4R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, TzoExtent roiSize, Tzo64f* dotProd, TzoAccuracyHint hint);

/* A sum of weighted rows: dst[x] = src[0][x] * weights[0] + src[1][x] * weights[1] + ... over `count` rows,
   in the precision of the data, three rows at a time. With one or two rows, a first weight of 0 leaves its
   row out, whatever that holds. */
TZO_API TzoResultCode TZO_CALL tzoiDotProdCol_32f_L2(
    const Tzo32f* const src[], const Tzo32f* weights, int count, Tzo32f* dst, int width);
TZO_API TzoResultCode TZO_CALL tzoiDotProdCol_64f_L2(
    const Tzo64f* const src[], const Tzo64f* weights, int count, Tzo64f* dst, int width);

#ifdef __cplusplus
}
#endif

#endif
