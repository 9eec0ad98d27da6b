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
#define TZO_ALPHA_COMP(name, T, layout)                                                                      \
    TZO_API TzoResultCode TZO_CALL name(const T* src1, int src1Step, const T* src2, int src2Step, T* dst,    \
                                        int dstStep, TzoExtent roiSize, TzoCompositeOp operation);
#define TZO_ALPHA_COMP_AP4(name, T)                                                                          \
    TZO_API TzoResultCode TZO_CALL name(const T* const src1[4], int src1Step, const T* const src2[4],        \
                                        int src2Step, T* const dst[4], int dstStep, TzoExtent roiSize,       \
                                        TzoCompositeOp operation);
#include "tzoi/alphacomp.inc"
#undef TZO_ALPHA_COMP
#undef TZO_ALPHA_COMP_AP4

/* The same with one alpha for each image. C4 forms treat the fourth channel as a colour; AC4 and AP4 forms leave the
   alphas of the destination as they were. */
#define TZO_ALPHA_COMP_C(name, T, layout)                                                                    \
    TZO_API TzoResultCode TZO_CALL name(const T* src1, int src1Step, T alpha1, const T* src2, int src2Step,  \
                                        T alpha2, T* dst, int dstStep, TzoExtent roiSize,                    \
                                        TzoCompositeOp operation);
#define TZO_ALPHA_COMP_C_AP4(name, T)                                                                        \
    TZO_API TzoResultCode TZO_CALL name(const T* const src1[4], int src1Step, T alpha1,                      \
                                        const T* const src2[4], int src2Step, T alpha2, T* const dst[4],     \
                                        int dstStep, TzoExtent roiSize, TzoCompositeOp operation);
#include "tzoi/alphacompc.inc"
#undef TZO_ALPHA_COMP_C
#undef TZO_ALPHA_COMP_C_AP4

/* The same again, without the premultiplied operations. Where all four channels of src1 equal those of the key, the
   colours of src2 are taken as they are. */
TZO_API TzoResultCode TZO_CALL tzoiAlphaCompColorKey_8u_AC4R(const Tzo8u* src1, int src1Step, Tzo8u alpha1,
                                                             const Tzo8u* src2, int src2Step, Tzo8u alpha2,
                                                             Tzo8u* dst, int dstStep, TzoExtent roiSize,
                                                             const Tzo8u* colorKey, TzoCompositeOp operation);

/* Colours multiplied by the alpha of their pixel, which stays as it is. */
#include "tzoi/forms.inc"
#define TZO_PREMUL_AP4_R(name, T)                                                                            \
    TZO_API TzoResultCode TZO_CALL name(const T* const src[4], int srcStep, T* const dst[4], int dstStep,    \
                                        TzoExtent roiSize);
#define TZO_PREMUL_AP4_IR(name, T)                                                                           \
    TZO_API TzoResultCode TZO_CALL name(T* const srcDst[4], int srcDstStep, TzoExtent roiSize);
#include "tzoi/alphapremul.inc"
#undef TZO_PREMUL_AP4_R
#undef TZO_PREMUL_AP4_IR
#include "tzoi/forms.inc"

/* Colours multiplied by one alpha, which AC4 and AP4 images then have in all pixels. C4 forms multiply the fourth
   channel too. */
#define TZO_PREMUL_C_R(name, T, layout)                                                                      \
    TZO_API TzoResultCode TZO_CALL name(const T* src, int srcStep, T alpha, T* dst, int dstStep,             \
                                        TzoExtent roiSize);
#define TZO_PREMUL_C_IR(name, T, layout)                                                                     \
    TZO_API TzoResultCode TZO_CALL name(T alpha, T* srcDst, int srcDstStep, TzoExtent roiSize);
#define TZO_PREMUL_C_AP4_R(name, T)                                                                          \
    TZO_API TzoResultCode TZO_CALL name(const T* const src[4], int srcStep, T alpha, T* const dst[4],        \
                                        int dstStep, TzoExtent roiSize);
#define TZO_PREMUL_C_AP4_IR(name, T)                                                                         \
    TZO_API TzoResultCode TZO_CALL name(T alpha, T* const srcDst[4], int srcDstStep, TzoExtent roiSize);
#include "tzoi/alphapremulc.inc"
#undef TZO_PREMUL_C_R
#undef TZO_PREMUL_C_IR
#undef TZO_PREMUL_C_AP4_R
#undef TZO_PREMUL_C_AP4_IR

/* src2 where src1 has the colour of the key in all channels, else src1. One-channel forms take the key itself, the
   others one value for each channel. */
#define TZO_KEY_C1(T) T colorKey
#define TZO_KEY_C3(T) const T* colorKey
#define TZO_KEY_C4(T) const T* colorKey
#define TZO_COMP_COLOR_KEY(name, T, layout)                                                                  \
    TZO_API TzoResultCode TZO_CALL name(const T* src1, int src1Step, const T* src2, int src2Step, T* dst,    \
                                        int dstStep, TzoExtent roiSize, TZO_KEY_##layout(T));
#include "tzoi/compcolorkey.inc"
#undef TZO_KEY_C1
#undef TZO_KEY_C3
#undef TZO_KEY_C4
#undef TZO_COMP_COLOR_KEY

#ifdef __cplusplus
}
#endif

#endif
