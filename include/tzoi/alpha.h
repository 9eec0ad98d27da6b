/* Alpha compositing, premultiplication and colour keys.

   An alpha says how opaque a pixel is: the largest value of the type, or 1 in 32f, is opaque, and 0 is
   transparent. Alphas beyond these, as filters may leave them, are not clamped. Integers are multiplied as
   fractions of the largest value; each product is rounded down (negative ones may be 1 higher), and sums
   are saturated.

   In AC4 pixels the fourth channel holds the alpha. AP4 images are four planes with one step, the last of
   them the alpha.

   No function here reads outside the region or allocates. The destination may be one of the sources, with
   the same step. StatusBadSize is for a width or height below 1. Steps may have any value, except in
   tzoiCompColorKey. */
#ifndef TZOI_ALPHA_H
#define TZOI_ALPHA_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* tzoiAlphaComp: Porter-Duff compositing of src1 with src2, with an alpha in each pixel. With s for a
   colour and a for its alpha, the result is

       TzoCompositeOver    s1 a1           + s2 a2 (1 - a1)
       TzoCompositeIn      s1 a1 a2
       TzoCompositeOut     s1 a1 (1 - a2)
       TzoCompositeAtop    s1 a1 a2        + s2 a2 (1 - a1)
       TzoCompositeXor     s1 a1 (1 - a2)  + s2 a2 (1 - a1)
       TzoCompositePlus    s1 a1           + s2 a2

   and its alpha the same with 1 in place of s. So the result is premultiplied. Where the sources already
   are, add TzoCompositePremultiplied to the operation: the first alpha of each product of colours is then
   left out. AC1 images hold alphas only.

   Returns StatusNullPointer, also for a null plane; StatusBadSize; StatusBadAlphaType for an operation
   outside 0 to 11. */
TZO_API TzoResultCode TZO_CALL tzoiAlphaComp_8u_AC4R(const Tzo8u* src1, int src1Step, const Tzo8u* src2,
    int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoCompositeOp operation);
TZO_API TzoResultCode TZO_CALL tzoiAlphaComp_8u_AC1R(const Tzo8u* src1, int src1Step, const Tzo8u* src2,
    int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoCompositeOp operation);
TZO_API TzoResultCode TZO_CALL tzoiAlphaComp_8u_AP4R(const Tzo8u* const src1[4], int src1Step,
    const Tzo8u* const src2[4], int src2Step, Tzo8u* const dst[4], int dstStep, TzoExtent roiSize,
    TzoCompositeOp operation);
TZO_API TzoResultCode TZO_CALL tzoiAlphaComp_8s_AC4R(const Tzo8s* src1, int src1Step, const Tzo8s* src2,
    int src2Step, Tzo8s* dst, int dstStep, TzoExtent roiSize, TzoCompositeOp operation);
TZO_API TzoResultCode TZO_CALL tzoiAlphaComp_8s_AC1R(const Tzo8s* src1, int src1Step, const Tzo8s* src2,
    int src2Step, Tzo8s* dst, int dstStep, TzoExtent roiSize, TzoCompositeOp operation);
TZO_API TzoResultCode TZO_CALL tzoiAlphaComp_16u_AC4R(const Tzo16u* src1, int src1Step, const Tzo16u* src2,
    int src2Step, Tzo16u* dst, int dstStep, TzoExtent roiSize, TzoCompositeOp operation);
TZO_API TzoResultCode TZO_CALL tzoiAlphaComp_16u_AC1R(const Tzo16u* src1, int src1Step, const Tzo16u* src2,
    int src2Step, Tzo16u* dst, int dstStep, TzoExtent roiSize, TzoCompositeOp operation);
TZO_API TzoResultCode TZO_CALL tzoiAlphaComp_16u_AP4R(const Tzo16u* const src1[4], int src1Step,
    const Tzo16u* const src2[4], int src2Step, Tzo16u* const dst[4], int dstStep, TzoExtent roiSize,
    TzoCompositeOp operation);
TZO_API TzoResultCode TZO_CALL tzoiAlphaComp_16s_AC4R(const Tzo16s* src1, int src1Step, const Tzo16s* src2,
    int src2Step, Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoCompositeOp operation);
TZO_API TzoResultCode TZO_CALL tzoiAlphaComp_16s_AC1R(const Tzo16s* src1, int src1Step, const Tzo16s* src2,
    int src2Step, Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoCompositeOp operation);
TZO_API TzoResultCode TZO_CALL tzoiAlphaComp_32u_AC4R(const Tzo32u* src1, int src1Step, const Tzo32u* src2,
    int src2Step, Tzo32u* dst, int dstStep, TzoExtent roiSize, TzoCompositeOp operation);
TZO_API TzoResultCode TZO_CALL tzoiAlphaComp_32u_AC1R(const Tzo32u* src1, int src1Step, const Tzo32u* src2,
    int src2Step, Tzo32u* dst, int dstStep, TzoExtent roiSize, TzoCompositeOp operation);
TZO_API TzoResultCode TZO_CALL tzoiAlphaComp_32s_AC4R(const Tzo32s* src1, int src1Step, const Tzo32s* src2,
    int src2Step, Tzo32s* dst, int dstStep, TzoExtent roiSize, TzoCompositeOp operation);
TZO_API TzoResultCode TZO_CALL tzoiAlphaComp_32s_AC1R(const Tzo32s* src1, int src1Step, const Tzo32s* src2,
    int src2Step, Tzo32s* dst, int dstStep, TzoExtent roiSize, TzoCompositeOp operation);
TZO_API TzoResultCode TZO_CALL tzoiAlphaComp_32f_AC4R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, Tzo32f* dst, int dstStep, TzoExtent roiSize, TzoCompositeOp operation);
TZO_API TzoResultCode TZO_CALL tzoiAlphaComp_32f_AC1R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, Tzo32f* dst, int dstStep, TzoExtent roiSize, TzoCompositeOp operation);

/* tzoiAlphaCompC: as tzoiAlphaComp, with one constant alpha for each image. C4 forms treat the fourth
   channel as a colour; AC4 and AP4 forms leave the alphas of the destination as they were.
   TzoCompositePlus with alphas that add up to opaque is a cross-fade.

   Returns StatusNullPointer, also for a null plane; StatusBadSize; StatusBadAlphaType for an operation
   outside 0 to 11. */
TZO_API TzoResultCode TZO_CALL tzoiAlphaCompC_8u_C1R(const Tzo8u* src1, int src1Step, Tzo8u alpha1,
    const Tzo8u* src2, int src2Step, Tzo8u alpha2, Tzo8u* dst, int dstStep, TzoExtent roiSize,
    TzoCompositeOp operation);
TZO_API TzoResultCode TZO_CALL tzoiAlphaCompC_8u_C3R(const Tzo8u* src1, int src1Step, Tzo8u alpha1,
    const Tzo8u* src2, int src2Step, Tzo8u alpha2, Tzo8u* dst, int dstStep, TzoExtent roiSize,
    TzoCompositeOp operation);
TZO_API TzoResultCode TZO_CALL tzoiAlphaCompC_8u_C4R(const Tzo8u* src1, int src1Step, Tzo8u alpha1,
    const Tzo8u* src2, int src2Step, Tzo8u alpha2, Tzo8u* dst, int dstStep, TzoExtent roiSize,
    TzoCompositeOp operation);
TZO_API TzoResultCode TZO_CALL tzoiAlphaCompC_8u_AC4R(const Tzo8u* src1, int src1Step, Tzo8u alpha1,
    const Tzo8u* src2, int src2Step, Tzo8u alpha2, Tzo8u* dst, int dstStep, TzoExtent roiSize,
    TzoCompositeOp operation);
TZO_API TzoResultCode TZO_CALL tzoiAlphaCompC_8u_AP4R(const Tzo8u* const src1[4], int src1Step, Tzo8u alpha1,
    const Tzo8u* const src2[4], int src2Step, Tzo8u alpha2, Tzo8u* const dst[4], int dstStep,
    TzoExtent roiSize, TzoCompositeOp operation);
TZO_API TzoResultCode TZO_CALL tzoiAlphaCompC_8s_C1R(const Tzo8s* src1, int src1Step, Tzo8s alpha1,
    const Tzo8s* src2, int src2Step, Tzo8s alpha2, Tzo8s* dst, int dstStep, TzoExtent roiSize,
    TzoCompositeOp operation);
TZO_API TzoResultCode TZO_CALL tzoiAlphaCompC_16u_C1R(const Tzo16u* src1, int src1Step, Tzo16u alpha1,
    const Tzo16u* src2, int src2Step, Tzo16u alpha2, Tzo16u* dst, int dstStep, TzoExtent roiSize,
    TzoCompositeOp operation);
TZO_API TzoResultCode TZO_CALL tzoiAlphaCompC_16u_C3R(const Tzo16u* src1, int src1Step, Tzo16u alpha1,
    const Tzo16u* src2, int src2Step, Tzo16u alpha2, Tzo16u* dst, int dstStep, TzoExtent roiSize,
    TzoCompositeOp operation);
TZO_API TzoResultCode TZO_CALL tzoiAlphaCompC_16u_C4R(const Tzo16u* src1, int src1Step, Tzo16u alpha1,
    const Tzo16u* src2, int src2Step, Tzo16u alpha2, Tzo16u* dst, int dstStep, TzoExtent roiSize,
    TzoCompositeOp operation);
TZO_API TzoResultCode TZO_CALL tzoiAlphaCompC_16u_AC4R(const Tzo16u* src1, int src1Step, Tzo16u alpha1,
    const Tzo16u* src2, int src2Step, Tzo16u alpha2, Tzo16u* dst, int dstStep, TzoExtent roiSize,
    TzoCompositeOp operation);
TZO_API TzoResultCode TZO_CALL tzoiAlphaCompC_16u_AP4R(const Tzo16u* const src1[4], int src1Step,
    Tzo16u alpha1, const Tzo16u* const src2[4], int src2Step, Tzo16u alpha2, Tzo16u* const dst[4],
    int dstStep, TzoExtent roiSize, TzoCompositeOp operation);
TZO_API TzoResultCode TZO_CALL tzoiAlphaCompC_16s_C1R(const Tzo16s* src1, int src1Step, Tzo16s alpha1,
    const Tzo16s* src2, int src2Step, Tzo16s alpha2, Tzo16s* dst, int dstStep, TzoExtent roiSize,
    TzoCompositeOp operation);
TZO_API TzoResultCode TZO_CALL tzoiAlphaCompC_32u_C1R(const Tzo32u* src1, int src1Step, Tzo32u alpha1,
    const Tzo32u* src2, int src2Step, Tzo32u alpha2, Tzo32u* dst, int dstStep, TzoExtent roiSize,
    TzoCompositeOp operation);
TZO_API TzoResultCode TZO_CALL tzoiAlphaCompC_32s_C1R(const Tzo32s* src1, int src1Step, Tzo32s alpha1,
    const Tzo32s* src2, int src2Step, Tzo32s alpha2, Tzo32s* dst, int dstStep, TzoExtent roiSize,
    TzoCompositeOp operation);
TZO_API TzoResultCode TZO_CALL tzoiAlphaCompC_32f_C1R(const Tzo32f* src1, int src1Step, Tzo32f alpha1,
    const Tzo32f* src2, int src2Step, Tzo32f alpha2, Tzo32f* dst, int dstStep, TzoExtent roiSize,
    TzoCompositeOp operation);

/* tzoiAlphaCompColorKey: as tzoiAlphaCompC, without the premultiplied operations. Where all four channels
   of src1 equal the four values at colorKey, the colours of src2 are taken as they are.

   Returns StatusNullPointer; StatusBadSize; StatusBadAlphaType for an operation outside 0 to 5. */
TZO_API TzoResultCode TZO_CALL tzoiAlphaCompColorKey_8u_AC4R(const Tzo8u* src1, int src1Step, Tzo8u alpha1,
    const Tzo8u* src2, int src2Step, Tzo8u alpha2, Tzo8u* dst, int dstStep, TzoExtent roiSize,
    const Tzo8u* colorKey, TzoCompositeOp operation);

/* tzoiAlphaPremul: multiplies the colours of each pixel by its alpha. The destination gets that alpha
   unchanged.

   Returns StatusNullPointer, also for a null plane; StatusBadSize. */
TZO_API TzoResultCode TZO_CALL tzoiAlphaPremul_8u_AC4R(
    const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAlphaPremul_8u_AP4R(
    const Tzo8u* const src[4], int srcStep, Tzo8u* const dst[4], int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAlphaPremul_8u_AC4IR(Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAlphaPremul_8u_AP4IR(
    Tzo8u* const srcDst[4], int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAlphaPremul_16u_AC4R(
    const Tzo16u* src, int srcStep, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAlphaPremul_16u_AP4R(
    const Tzo16u* const src[4], int srcStep, Tzo16u* const dst[4], int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAlphaPremul_16u_AC4IR(Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAlphaPremul_16u_AP4IR(
    Tzo16u* const srcDst[4], int srcDstStep, TzoExtent roiSize);

/* tzoiAlphaPremulC: multiplies colours by one constant alpha. AC4 and AP4 forms write it as the alpha of
   every pixel; C4 forms multiply the fourth channel like a colour.

   Returns StatusNullPointer, also for a null plane; StatusBadSize. */
TZO_API TzoResultCode TZO_CALL tzoiAlphaPremulC_8u_C1R(
    const Tzo8u* src, int srcStep, Tzo8u alpha, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAlphaPremulC_8u_C3R(
    const Tzo8u* src, int srcStep, Tzo8u alpha, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAlphaPremulC_8u_C4R(
    const Tzo8u* src, int srcStep, Tzo8u alpha, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAlphaPremulC_8u_AC4R(
    const Tzo8u* src, int srcStep, Tzo8u alpha, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAlphaPremulC_8u_AP4R(
    const Tzo8u* const src[4], int srcStep, Tzo8u alpha, Tzo8u* const dst[4], int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAlphaPremulC_8u_C1IR(
    Tzo8u alpha, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAlphaPremulC_8u_C3IR(
    Tzo8u alpha, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAlphaPremulC_8u_C4IR(
    Tzo8u alpha, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAlphaPremulC_8u_AC4IR(
    Tzo8u alpha, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAlphaPremulC_8u_AP4IR(
    Tzo8u alpha, Tzo8u* const srcDst[4], int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAlphaPremulC_16u_C1R(
    const Tzo16u* src, int srcStep, Tzo16u alpha, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAlphaPremulC_16u_C3R(
    const Tzo16u* src, int srcStep, Tzo16u alpha, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAlphaPremulC_16u_C4R(
    const Tzo16u* src, int srcStep, Tzo16u alpha, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAlphaPremulC_16u_AC4R(
    const Tzo16u* src, int srcStep, Tzo16u alpha, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAlphaPremulC_16u_AP4R(const Tzo16u* const src[4], int srcStep,
    Tzo16u alpha, Tzo16u* const dst[4], int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAlphaPremulC_16u_C1IR(
    Tzo16u alpha, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAlphaPremulC_16u_C3IR(
    Tzo16u alpha, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAlphaPremulC_16u_C4IR(
    Tzo16u alpha, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAlphaPremulC_16u_AC4IR(
    Tzo16u alpha, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAlphaPremulC_16u_AP4IR(
    Tzo16u alpha, Tzo16u* const srcDst[4], int srcDstStep, TzoExtent roiSize);

/* tzoiCompColorKey: colour keying: dst is src2 where src1 equals the key in all channels, and src1
   elsewhere. C1 forms take the key itself, the others an array with one value for each channel.

   Returns StatusNullPointer; StatusBadSize; StatusBadStep for a step below 1. */
TZO_API TzoResultCode TZO_CALL tzoiCompColorKey_8u_C1R(const Tzo8u* src1, int src1Step, const Tzo8u* src2,
    int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize, Tzo8u colorKey);
TZO_API TzoResultCode TZO_CALL tzoiCompColorKey_8u_C3R(const Tzo8u* src1, int src1Step, const Tzo8u* src2,
    int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize, const Tzo8u* colorKey);
TZO_API TzoResultCode TZO_CALL tzoiCompColorKey_8u_C4R(const Tzo8u* src1, int src1Step, const Tzo8u* src2,
    int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize, const Tzo8u* colorKey);
TZO_API TzoResultCode TZO_CALL tzoiCompColorKey_16u_C1R(const Tzo16u* src1, int src1Step, const Tzo16u* src2,
    int src2Step, Tzo16u* dst, int dstStep, TzoExtent roiSize, Tzo16u colorKey);
TZO_API TzoResultCode TZO_CALL tzoiCompColorKey_16u_C3R(const Tzo16u* src1, int src1Step, const Tzo16u* src2,
    int src2Step, Tzo16u* dst, int dstStep, TzoExtent roiSize, const Tzo16u* colorKey);
TZO_API TzoResultCode TZO_CALL tzoiCompColorKey_16u_C4R(const Tzo16u* src1, int src1Step, const Tzo16u* src2,
    int src2Step, Tzo16u* dst, int dstStep, TzoExtent roiSize, const Tzo16u* colorKey);
TZO_API TzoResultCode TZO_CALL tzoiCompColorKey_16s_C1R(const Tzo16s* src1, int src1Step, const Tzo16s* src2,
    int src2Step, Tzo16s* dst, int dstStep, TzoExtent roiSize, Tzo16s colorKey);
TZO_API TzoResultCode TZO_CALL tzoiCompColorKey_16s_C3R(const Tzo16s* src1, int src1Step, const Tzo16s* src2,
    int src2Step, Tzo16s* dst, int dstStep, TzoExtent roiSize, const Tzo16s* colorKey);
TZO_API TzoResultCode TZO_CALL tzoiCompColorKey_16s_C4R(const Tzo16s* src1, int src1Step, const Tzo16s* src2,
    int src2Step, Tzo16s* dst, int dstStep, TzoExtent roiSize, const Tzo16s* colorKey);

#ifdef __cplusplus
}
#endif

#endif
