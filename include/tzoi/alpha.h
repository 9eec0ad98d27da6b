/* Images that are more or less opaque, laid over each other.

   An alpha says how opaque a pixel is: the largest value of the type, or 1 in 32f, is opaque, 0 transparent; alphas
   beyond these, as filters may leave them, count as what they are. Products of integers count as fractions of the
   largest value and are rounded down, negative ones of 32s toward 0, one by one; sums are saturated. In AC4 pixels the
   fourth channel holds the alpha; AP4 images are four planes with one step, the last of them the alpha. Steps may have
   any value. */
#ifndef TZOI_ALPHA_H
#define TZOI_ALPHA_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* Two images as one, by an operation of Porter and Duff. With s for a colour and a for its alpha:

       TzoCompositeOver    s1 a1           + s2 a2 (1 - a1)
       TzoCompositeIn      s1 a1 a2
       TzoCompositeOut     s1 a1 (1 - a2)
       TzoCompositeAtop    s1 a1 a2        + s2 a2 (1 - a1)
       TzoCompositeXor     s1 a1 (1 - a2)  + s2 a2 (1 - a1)
       TzoCompositePlus    s1 a1           + s2 a2

   and the same for alphas, with 1 in place of s. Colours of the result are multiplied by its alpha. Where those of
   the sources already are, add TzoCompositePremultiplied: the first alpha of each product is left out. AC1 images
   hold alphas only. */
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

/* The same with one alpha for each image. C4 forms treat the fourth channel as a colour; AC4 and AP4 forms leave the
   alphas of the destination as they were. */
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

/* The same again, without the premultiplied operations. Where all four channels of src1 equal those of the key, the
   colours of src2 are taken as they are. */
TZO_API TzoResultCode TZO_CALL tzoiAlphaCompColorKey_8u_AC4R(const Tzo8u* src1, int src1Step, Tzo8u alpha1,
    const Tzo8u* src2, int src2Step, Tzo8u alpha2, Tzo8u* dst, int dstStep, TzoExtent roiSize,
    const Tzo8u* colorKey, TzoCompositeOp operation);

/* Colours multiplied by the alpha of their pixel, which stays as it is. */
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

/* Colours multiplied by one alpha, which AC4 and AP4 images then have in all pixels. C4 forms multiply the fourth
   channel too. */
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

/* src2 where src1 has the colour of the key in all channels, else src1. One-channel forms take the key itself, the
   others one value for each channel. */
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
