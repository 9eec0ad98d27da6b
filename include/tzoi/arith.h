/* Arithmetic on images, pixel by pixel. Squares, roots and logarithms are in elementary.h, bitwise
   operations in logic.h, blending in alpha.h.

   Integer results with a scale factor (Sfs) are the exact result times 2^-scaleFactor, rounded once,
   halves to even, and saturated; every scale factor is valid. Two exceptions: with constants for several
   channels, 32sc results round halves away from zero; and quotients follow the processor's rounding mode
   (see tzoiDiv). Floating-point results are neither scaled nor saturated.

   AC4 forms leave the destination's fourth channel as it was; C4 forms compute it like the others. Where a
   function takes constants, C1 forms take the value itself, the others an array with one for each channel
   (three in AC4).

   No function here reads outside the region or allocates. StatusBadSize is for a width or height below 1,
   StatusBadStep for a step below 1; forms that do not return it take any step. */
#ifndef TZOI_ARITH_H
#define TZOI_ARITH_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* tzoiAdd: dst = src1 + src2; in place srcDst = srcDst + src. Scale factor 1 gives the mean of two integer
   images.

   Returns StatusNullPointer; StatusBadSize; in complex forms StatusBadStep. C3 and C4 forms check the
   width before the pointers, those of 16u the height too. */
TZO_API TzoResultCode TZO_CALL tzoiAdd_8u_C1RSfs(const Tzo8u* src1, int src1Step, const Tzo8u* src2,
    int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
/* A width below 1 wins over a null pointer here: width 0 together with a null src1 gives
   StatusBadSize, where the C1 form above gives StatusNullPointer. A height below 1 is still tested
   after the pointers, so height 0 with a null src1 gives StatusNullPointer. */
TZO_API TzoResultCode TZO_CALL tzoiAdd_8u_C3RSfs(const Tzo8u* src1, int src1Step, const Tzo8u* src2,
    int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
/* The fourth channel is summed, scaled and saturated like a colour. If it holds opacity, 200 and
   100 become 255 at scale factor 0 and 150 at scale factor 1, so choose the AC4 form when opacity
   must survive. */
TZO_API TzoResultCode TZO_CALL tzoiAdd_8u_C4RSfs(const Tzo8u* src1, int src1Step, const Tzo8u* src2,
    int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
/* Since the fourth channel of dst is left as it was, a freshly allocated dst still holds whatever
   was in that channel before. Fill it beforehand if later code reads it; the fourth channels of
   src1 and src2 do not reach the result. */
TZO_API TzoResultCode TZO_CALL tzoiAdd_8u_AC4RSfs(const Tzo8u* src1, int src1Step, const Tzo8u* src2,
    int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
/* The scale factor applies to the whole sum, the part already accumulated included. Starting from
   0 and adding 100 twice with scale factor 1 gives 50 and then (50 + 100) / 2 = 75, not 100, so a
   running total needs scale factor 0 until the last step. */
TZO_API TzoResultCode TZO_CALL tzoiAdd_8u_C1IRSfs(
    const Tzo8u* src, int srcStep, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
/* Rounding goes to the even neighbour in each channel. With scale factor 1, sums of 29, 30 and 31
   are 14.5, 15 and 15.5, and are stored as 14, 15 and 16. */
TZO_API TzoResultCode TZO_CALL tzoiAdd_8u_C3IRSfs(
    const Tzo8u* src, int srcStep, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAdd_8u_C4IRSfs(
    const Tzo8u* src, int srcStep, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
/* The fourth channel of srcDst is both input and output, so leaving it alone means that it keeps
   its old value even where src has another one there. */
TZO_API TzoResultCode TZO_CALL tzoiAdd_8u_AC4IRSfs(
    const Tzo8u* src, int srcStep, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
/* The sum is formed exactly before it is scaled, so it must not wrap at 16 bits: 65535 + 65535 =
   131070 gives 65535 with scale factor 1, and saturates to the same 65535 with scale factor 0. */
TZO_API TzoResultCode TZO_CALL tzoiAdd_16u_C1RSfs(const Tzo16u* src1, int src1Step, const Tzo16u* src2,
    int src2Step, Tzo16u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
/* In this type the height is tested early as well. Height 0 with a null pointer gives
   StatusBadSize here but StatusNullPointer in the 8u form of the same shape, which matters to
   callers that tell the two codes apart. */
TZO_API TzoResultCode TZO_CALL tzoiAdd_16u_C3RSfs(const Tzo16u* src1, int src1Step, const Tzo16u* src2,
    int src2Step, Tzo16u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAdd_16u_C4RSfs(const Tzo16u* src1, int src1Step, const Tzo16u* src2,
    int src2Step, Tzo16u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAdd_16u_AC4RSfs(const Tzo16u* src1, int src1Step, const Tzo16u* src2,
    int src2Step, Tzo16u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
/* Steps are not checked in the real forms of this family, so a src step of 0 is accepted and adds
   one and the same row to each row of srcDst. With a negative step the pointer has to address the
   row that is highest in memory, as the rows then run downwards. */
TZO_API TzoResultCode TZO_CALL tzoiAdd_16u_C1IRSfs(
    const Tzo16u* src, int srcStep, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAdd_16u_C3IRSfs(
    const Tzo16u* src, int srcStep, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAdd_16u_C4IRSfs(
    const Tzo16u* src, int srcStep, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAdd_16u_AC4IRSfs(
    const Tzo16u* src, int srcStep, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
/* Saturation works at both ends of the signed range. With scale factor 0, 30000 + 10000 gives
   32767 and -30000 - 10000 gives -32768; with scale factor 1 the same sums fit, as 20000 and
   -20000. */
TZO_API TzoResultCode TZO_CALL tzoiAdd_16s_C1RSfs(const Tzo16s* src1, int src1Step, const Tzo16s* src2,
    int src2Step, Tzo16s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
/* A negative scale factor multiplies, since the result is taken times 2^-scaleFactor: with -1, 100
   + 50 becomes 300. Saturation follows the scaling, so 10000 + 10000 with -1 reaches 40000 and is
   stored as 32767. */
TZO_API TzoResultCode TZO_CALL tzoiAdd_16s_C3RSfs(const Tzo16s* src1, int src1Step, const Tzo16s* src2,
    int src2Step, Tzo16s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAdd_16s_C4RSfs(const Tzo16s* src1, int src1Step, const Tzo16s* src2,
    int src2Step, Tzo16s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAdd_16s_AC4RSfs(const Tzo16s* src1, int src1Step, const Tzo16s* src2,
    int src2Step, Tzo16s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
/* Halves go to the even neighbour below zero too, and not simply towards or away from zero: with
   scale factor 1, a sum of -3 is -1.5 and gives -2, and a sum of -5 is -2.5 and also gives -2. */
TZO_API TzoResultCode TZO_CALL tzoiAdd_16s_C1IRSfs(
    const Tzo16s* src, int srcStep, Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAdd_16s_C3IRSfs(
    const Tzo16s* src, int srcStep, Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAdd_16s_C4IRSfs(
    const Tzo16s* src, int srcStep, Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAdd_16s_AC4IRSfs(
    const Tzo16s* src, int srcStep, Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
/* The real and imaginary parts are added, scaled and saturated independently, so one part can clip
   while the other does not: (30000, -5) + (10000, 1) gives (32767, -4) with scale factor 0. The
   direction of such a clipped number is therefore no longer that of the true sum. */
TZO_API TzoResultCode TZO_CALL tzoiAdd_16sc_C1RSfs(const Tzo16sc* src1, int src1Step, const Tzo16sc* src2,
    int src2Step, Tzo16sc* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
/* Complex forms add a step check to the list. By the order given above, width comes first here,
   then the pointers, and a step below 1 is reported when those are in order. */
TZO_API TzoResultCode TZO_CALL tzoiAdd_16sc_C3RSfs(const Tzo16sc* src1, int src1Step, const Tzo16sc* src2,
    int src2Step, Tzo16sc* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAdd_16sc_AC4RSfs(const Tzo16sc* src1, int src1Step, const Tzo16sc* src2,
    int src2Step, Tzo16sc* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
/* A step of 0 or below, which the real in-place forms accept, gives StatusBadStep here. Code that
   walks an image from its last row upwards by a negative step cannot be moved to the complex forms
   unchanged. */
TZO_API TzoResultCode TZO_CALL tzoiAdd_16sc_C1IRSfs(
    const Tzo16sc* src, int srcStep, Tzo16sc* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAdd_16sc_C3IRSfs(
    const Tzo16sc* src, int srcStep, Tzo16sc* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAdd_16sc_AC4IRSfs(
    const Tzo16sc* src, int srcStep, Tzo16sc* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
/* Two parts of 2147483647 add up to 4294967294, which needs more than 32 bits before scaling;
   scale factor 1 brings it back to 2147483647 exactly. An intermediate of 32 bits would wrap and
   break the exact result that is promised. */
TZO_API TzoResultCode TZO_CALL tzoiAdd_32sc_C1RSfs(const Tzo32sc* src1, int src1Step, const Tzo32sc* src2,
    int src2Step, Tzo32sc* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAdd_32sc_C3RSfs(const Tzo32sc* src1, int src1Step, const Tzo32sc* src2,
    int src2Step, Tzo32sc* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
/* The fourth channel here is a complex number, and both of its parts stay as they were in dst. */
TZO_API TzoResultCode TZO_CALL tzoiAdd_32sc_AC4RSfs(const Tzo32sc* src1, int src1Step, const Tzo32sc* src2,
    int src2Step, Tzo32sc* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAdd_32sc_C1IRSfs(
    const Tzo32sc* src, int srcStep, Tzo32sc* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAdd_32sc_C3IRSfs(
    const Tzo32sc* src, int srcStep, Tzo32sc* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAdd_32sc_AC4IRSfs(
    const Tzo32sc* src, int srcStep, Tzo32sc* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
/* With no scale factor and no saturation, sums beyond the range of single precision become
   infinite: 3e38 + 3e38 is more than the largest finite value, about 3.4e38. A NaN in either
   source carries over to the result. */
TZO_API TzoResultCode TZO_CALL tzoiAdd_32f_C1R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAdd_32f_C3R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, Tzo32f* dst, int dstStep, TzoExtent roiSize);
/* Callers who want a mean must halve the result themselves, for example with tzoiMulC and the
   constant 0.5, because there is no scale factor to do it in this call. */
TZO_API TzoResultCode TZO_CALL tzoiAdd_32f_C4R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAdd_32f_AC4R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, Tzo32f* dst, int dstStep, TzoExtent roiSize);
/* Long accumulations lose small addends once the total is large. Single precision has 24
   significant bits, so a pixel at 16777216 stays there when 1 is added; keep the number of images
   or their values within that reach if the total must be exact. */
TZO_API TzoResultCode TZO_CALL tzoiAdd_32f_C1IR(
    const Tzo32f* src, int srcStep, Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAdd_32f_C3IR(
    const Tzo32f* src, int srcStep, Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAdd_32f_C4IR(
    const Tzo32f* src, int srcStep, Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAdd_32f_AC4IR(
    const Tzo32f* src, int srcStep, Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
/* Unlike the 32f forms, this one and its siblings check the steps, as they count among the complex
   forms. The two parts of a pixel are summed apart from each other. */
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

/* tzoiAddC: dst = src + value; in place srcDst = srcDst + value.

   Returns StatusNullPointer; StatusBadSize; in complex forms StatusBadStep. */
TZO_API TzoResultCode TZO_CALL tzoiAddC_8u_C1RSfs(
    const Tzo8u* src, int srcStep, Tzo8u value, Tzo8u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
/* The array needs three elements, in channel order: {10, 20, 30} turns the pixel (250, 100, 5)
   into (255, 120, 35) with scale factor 0. No early width check is noted for this family, so width
   0 with a null pointer gives StatusNullPointer here, unlike tzoiAdd. */
TZO_API TzoResultCode TZO_CALL tzoiAddC_8u_C3RSfs(const Tzo8u* src, int srcStep, const Tzo8u* value,
    Tzo8u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
/* Four constants are read, the last for the fourth channel. Passing an array of three, which is
   enough for the AC4 form below, would read past its end; give 0 as the fourth constant to add
   nothing there. */
TZO_API TzoResultCode TZO_CALL tzoiAddC_8u_C4RSfs(const Tzo8u* src, int srcStep, const Tzo8u* value,
    Tzo8u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
/* Three constants suffice, as none is needed for the untouched channel. Keep that in mind when
   switching a call to the C4 form, which has the same parameter types and so compiles with an
   array that is too short. */
TZO_API TzoResultCode TZO_CALL tzoiAddC_8u_AC4RSfs(const Tzo8u* src, int srcStep, const Tzo8u* value,
    Tzo8u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
/* The constant is unsigned, so this call can raise pixels but not lower them at scale factor 0;
   tzoiSubC does the latter. Adding 10 takes 250 to 255, and the loss cannot be undone by
   subtracting 10 again, which gives 245. */
TZO_API TzoResultCode TZO_CALL tzoiAddC_8u_C1IRSfs(
    Tzo8u value, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAddC_8u_C3IRSfs(
    const Tzo8u* value, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAddC_8u_C4IRSfs(
    const Tzo8u* value, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAddC_8u_AC4IRSfs(
    const Tzo8u* value, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
/* The constant goes in before the scaling, so it is worth value / 2^scaleFactor in the result:
   with value 8 and scale factor 2, a pixel of 100 becomes 108 / 4 = 27, which is 2 more than 100 /
   4. */
TZO_API TzoResultCode TZO_CALL tzoiAddC_16u_C1RSfs(const Tzo16u* src, int srcStep, Tzo16u value, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAddC_16u_C3RSfs(const Tzo16u* src, int srcStep, const Tzo16u* value,
    Tzo16u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAddC_16u_C4RSfs(const Tzo16u* src, int srcStep, const Tzo16u* value,
    Tzo16u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAddC_16u_AC4RSfs(const Tzo16u* src, int srcStep, const Tzo16u* value,
    Tzo16u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
/* A constant of 0 with a positive scale factor serves as a rounded division by a power of two:
   with scale factor 2, 10 becomes 2.5 and is stored as 2, and 14 becomes 3.5 and is stored as 4. */
TZO_API TzoResultCode TZO_CALL tzoiAddC_16u_C1IRSfs(
    Tzo16u value, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAddC_16u_C3IRSfs(
    const Tzo16u* value, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAddC_16u_C4IRSfs(
    const Tzo16u* value, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAddC_16u_AC4IRSfs(
    const Tzo16u* value, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
/* Negative constants lower the image: -100 takes 50 to -50. At the low end the result stops at
   -32768, so -32700 with the same constant gives -32768 and not a large positive number. */
TZO_API TzoResultCode TZO_CALL tzoiAddC_16s_C1RSfs(const Tzo16s* src, int srcStep, Tzo16s value, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAddC_16s_C3RSfs(const Tzo16s* src, int srcStep, const Tzo16s* value,
    Tzo16s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAddC_16s_C4RSfs(const Tzo16s* src, int srcStep, const Tzo16s* value,
    Tzo16s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
/* Each channel can move in its own direction, as the constants are signed: {5, -5, 0} turns (10,
   10, 10) into (15, 5, 10). The scale factor, by contrast, is one for the three channels. */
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
/* The constant is a complex number passed whole, with its real part going to the real parts and
   its imaginary part to the imaginary parts. (100, 0) thus shifts the real parts and leaves the
   others as they are, at scale factor 0. */
TZO_API TzoResultCode TZO_CALL tzoiAddC_16sc_C1RSfs(const Tzo16sc* src, int srcStep, Tzo16sc value,
    Tzo16sc* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAddC_16sc_C3RSfs(const Tzo16sc* src, int srcStep, const Tzo16sc* value,
    Tzo16sc* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAddC_16sc_AC4RSfs(const Tzo16sc* src, int srcStep, const Tzo16sc* value,
    Tzo16sc* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
/* A step below 1 is refused with StatusBadStep, though the real forms of this family take it. In
   place there is one step to check, that of srcDst. */
TZO_API TzoResultCode TZO_CALL tzoiAddC_16sc_C1IRSfs(
    Tzo16sc value, Tzo16sc* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAddC_16sc_C3IRSfs(
    const Tzo16sc* value, Tzo16sc* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAddC_16sc_AC4IRSfs(
    const Tzo16sc* value, Tzo16sc* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
/* With a single constant, halves go to even: adding (0, 0) to (3, 5) with scale factor 1 gives 1.5
   and 2.5, stored as (2, 2). The forms with an array of constants treat the same halves
   differently. */
TZO_API TzoResultCode TZO_CALL tzoiAddC_32sc_C1RSfs(const Tzo32sc* src, int srcStep, Tzo32sc value,
    Tzo32sc* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
/* Here halves are rounded away from zero: with scale factor 1, a sum of 5 gives 3 and one of -5
   gives -3, where the C1 form gives 2 and -2. Splitting this call into three C1 calls would
   therefore change pixels that land on a half. */
TZO_API TzoResultCode TZO_CALL tzoiAddC_32sc_C3RSfs(const Tzo32sc* src, int srcStep, const Tzo32sc* value,
    Tzo32sc* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
/* AC4 takes an array of constants and so shares the rounding of the C3 form: halves go away from
   zero in the three channels that are computed. */
TZO_API TzoResultCode TZO_CALL tzoiAddC_32sc_AC4RSfs(const Tzo32sc* src, int srcStep, const Tzo32sc* value,
    Tzo32sc* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
/* Rounding follows the C1 form and not the arrays below, so a sum of 5 with scale factor 1 is
   stored as 2. */
TZO_API TzoResultCode TZO_CALL tzoiAddC_32sc_C1IRSfs(
    Tzo32sc value, Tzo32sc* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAddC_32sc_C3IRSfs(
    const Tzo32sc* value, Tzo32sc* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiAddC_32sc_AC4IRSfs(
    const Tzo32sc* value, Tzo32sc* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
/* The sum is an ordinary single-precision one, so a constant that is tiny beside the pixel
   disappears: adding 0.5 to 16777216 leaves 16777216. Pixels that are infinite stay so under a
   finite constant. */
TZO_API TzoResultCode TZO_CALL tzoiAddC_32f_C1R(
    const Tzo32f* src, int srcStep, Tzo32f value, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAddC_32f_C3R(
    const Tzo32f* src, int srcStep, const Tzo32f* value, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAddC_32f_C4R(
    const Tzo32f* src, int srcStep, const Tzo32f* value, Tzo32f* dst, int dstStep, TzoExtent roiSize);
/* An array of three is enough, and the fourth channel of dst has to be set by other means if it
   was not valid before the call. */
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
/* A real offset is written as a constant with imaginary part 0. As with other complex forms a step
   below 1 is an error, while the 32f forms above take it. */
TZO_API TzoResultCode TZO_CALL tzoiAddC_32fc_C1R(
    const Tzo32fc* src, int srcStep, Tzo32fc value, Tzo32fc* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAddC_32fc_C3R(
    const Tzo32fc* src, int srcStep, const Tzo32fc* value, Tzo32fc* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAddC_32fc_AC4R(
    const Tzo32fc* src, int srcStep, const Tzo32fc* value, Tzo32fc* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAddC_32fc_C1IR(
    Tzo32fc value, Tzo32fc* srcDst, int srcDstStep, TzoExtent roiSize);
/* Three complex constants are read, which is six floating-point numbers; the array is indexed by
   channel and not by part. */
TZO_API TzoResultCode TZO_CALL tzoiAddC_32fc_C3IR(
    const Tzo32fc* value, Tzo32fc* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAddC_32fc_AC4IR(
    const Tzo32fc* value, Tzo32fc* srcDst, int srcDstStep, TzoExtent roiSize);

/* tzoiSub: dst = src2 - src1, the second image less the first; in place srcDst = srcDst - src. Of unsigned
   images it hides the differences below 0: for |src2 - src1|, subtract both ways, and join the results with
   tzoiMaxEvery.

   Returns StatusNullPointer; StatusBadSize; in complex forms StatusBadStep. C3 and C4 forms check the
   width before the pointers, those of 16u the height too. */
TZO_API TzoResultCode TZO_CALL tzoiSub_8u_C1RSfs(const Tzo8u* src1, int src1Step, const Tzo8u* src2,
    int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
/* Exchanging the sources is not harmless here: with src1 = 50 and src2 = 80 the result is 30, and
   with the two swapped it is -30, which saturates to 0. Check the argument order first when a
   difference image comes out black. */
TZO_API TzoResultCode TZO_CALL tzoiSub_8u_C3RSfs(const Tzo8u* src1, int src1Step, const Tzo8u* src2,
    int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSub_8u_C4RSfs(const Tzo8u* src1, int src1Step, const Tzo8u* src2,
    int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
/* The fourth channels of the sources are not subtracted. In a C4 difference of two opaque images
   the opacity would come out as 255 - 255 = 0, and this form avoids that by keeping what dst had. */
TZO_API TzoResultCode TZO_CALL tzoiSub_8u_AC4RSfs(const Tzo8u* src1, int src1Step, const Tzo8u* src2,
    int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
/* In place, src is what is taken away and srcDst what it is taken from: srcDst = 80 and src = 50
   leave 30. To turn such a call into one with a separate dst, src becomes src1 and srcDst becomes
   src2. */
TZO_API TzoResultCode TZO_CALL tzoiSub_8u_C1IRSfs(
    const Tzo8u* src, int srcStep, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSub_8u_C3IRSfs(
    const Tzo8u* src, int srcStep, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSub_8u_C4IRSfs(
    const Tzo8u* src, int srcStep, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSub_8u_AC4IRSfs(
    const Tzo8u* src, int srcStep, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
/* Scaling acts on the difference, not on the operands: 1000 - 400 with scale factor 3 is 600 / 8 =
   75. Scaling both images first and subtracting then would round twice and could differ by one. */
TZO_API TzoResultCode TZO_CALL tzoiSub_16u_C1RSfs(const Tzo16u* src1, int src1Step, const Tzo16u* src2,
    int src2Step, Tzo16u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
/* Width and height are both tested before the pointers, as in the 16u forms of tzoiAdd, so an
   empty region gives StatusBadSize even when the pointers are null. */
TZO_API TzoResultCode TZO_CALL tzoiSub_16u_C3RSfs(const Tzo16u* src1, int src1Step, const Tzo16u* src2,
    int src2Step, Tzo16u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSub_16u_C4RSfs(const Tzo16u* src1, int src1Step, const Tzo16u* src2,
    int src2Step, Tzo16u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSub_16u_AC4RSfs(const Tzo16u* src1, int src1Step, const Tzo16u* src2,
    int src2Step, Tzo16u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
/* No scale factor can rescue a negative difference, since scaling keeps the sign and saturation
   then stops at 0. Where the sign matters, bring the data into a signed type before subtracting. */
TZO_API TzoResultCode TZO_CALL tzoiSub_16u_C1IRSfs(
    const Tzo16u* src, int srcStep, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSub_16u_C3IRSfs(
    const Tzo16u* src, int srcStep, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSub_16u_C4IRSfs(
    const Tzo16u* src, int srcStep, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSub_16u_AC4IRSfs(
    const Tzo16u* src, int srcStep, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
/* Signed differences keep their sign, so one call is enough here. The extremes need 17 bits: 32767
   - (-32768) = 65535, which scale factor 1 halves to 32767.5; that rounds to 32768 and is then
   saturated to 32767. */
TZO_API TzoResultCode TZO_CALL tzoiSub_16s_C1RSfs(const Tzo16s* src1, int src1Step, const Tzo16s* src2,
    int src2Step, Tzo16s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSub_16s_C3RSfs(const Tzo16s* src1, int src1Step, const Tzo16s* src2,
    int src2Step, Tzo16s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSub_16s_C4RSfs(const Tzo16s* src1, int src1Step, const Tzo16s* src2,
    int src2Step, Tzo16s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSub_16s_AC4RSfs(const Tzo16s* src1, int src1Step, const Tzo16s* src2,
    int src2Step, Tzo16s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
/* Subtracting -32768 is well defined although its negation does not exist in this type: srcDst = 0
   gives 32768, which is saturated to 32767, and srcDst = -1 gives 32767 exactly. */
TZO_API TzoResultCode TZO_CALL tzoiSub_16s_C1IRSfs(
    const Tzo16s* src, int srcStep, Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSub_16s_C3IRSfs(
    const Tzo16s* src, int srcStep, Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSub_16s_C4IRSfs(
    const Tzo16s* src, int srcStep, Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSub_16s_AC4IRSfs(
    const Tzo16s* src, int srcStep, Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
/* The parts are subtracted one by one: (5, 7) as src2 less (2, 9) as src1 gives (3, -2). A step
   below 1 is an error here, in contrast to the real forms above. */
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
/* A difference of parts can reach 2147483647 - (-2147483648) = 4294967295, so the exact value
   needs 33 bits and a sign before it is scaled. With scale factor 0 it is stored as 2147483647. */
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
/* Negative differences are stored as they are, so no second subtraction is needed to find them.
   Two infinities of the same sign give NaN, and a NaN in the result therefore need not have been
   in the sources. */
TZO_API TzoResultCode TZO_CALL tzoiSub_32f_C1R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSub_32f_C3R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSub_32f_C4R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSub_32f_AC4R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, Tzo32f* dst, int dstStep, TzoExtent roiSize);
/* The result keeps single precision, so subtracting nearly equal images leaves few significant
   bits: what rounding had already removed from the two operands does not come back. */
TZO_API TzoResultCode TZO_CALL tzoiSub_32f_C1IR(
    const Tzo32f* src, int srcStep, Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSub_32f_C3IR(
    const Tzo32f* src, int srcStep, Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSub_32f_C4IR(
    const Tzo32f* src, int srcStep, Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSub_32f_AC4IR(
    const Tzo32f* src, int srcStep, Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
/* For the difference of two complex images as a distance, follow this with tzoiMagnitude from
   elementary.h; the result here is still complex and has signed parts. */
TZO_API TzoResultCode TZO_CALL tzoiSub_32fc_C1R(const Tzo32fc* src1, int src1Step, const Tzo32fc* src2,
    int src2Step, Tzo32fc* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSub_32fc_C3R(const Tzo32fc* src1, int src1Step, const Tzo32fc* src2,
    int src2Step, Tzo32fc* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSub_32fc_AC4R(const Tzo32fc* src1, int src1Step, const Tzo32fc* src2,
    int src2Step, Tzo32fc* dst, int dstStep, TzoExtent roiSize);
/* srcDst supplies the number from which src is subtracted, so the sign of both parts turns if the
   two images change places. */
TZO_API TzoResultCode TZO_CALL tzoiSub_32fc_C1IR(
    const Tzo32fc* src, int srcStep, Tzo32fc* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSub_32fc_C3IR(
    const Tzo32fc* src, int srcStep, Tzo32fc* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSub_32fc_AC4IR(
    const Tzo32fc* src, int srcStep, Tzo32fc* srcDst, int srcDstStep, TzoExtent roiSize);

/* tzoiSubC: dst = src - value; in place srcDst = srcDst - value.

   Returns StatusNullPointer; StatusBadSize; in complex forms StatusBadStep. */
TZO_API TzoResultCode TZO_CALL tzoiSubC_8u_C1RSfs(
    const Tzo8u* src, int srcStep, Tzo8u value, Tzo8u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
/* Each channel has its own floor at 0: {30, 60, 20} turns (100, 50, 20) into (70, 0, 0) with scale
   factor 0. The hue of a pixel can change where one channel clips and the others do not. */
TZO_API TzoResultCode TZO_CALL tzoiSubC_8u_C3RSfs(const Tzo8u* src, int srcStep, const Tzo8u* value,
    Tzo8u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSubC_8u_C4RSfs(const Tzo8u* src, int srcStep, const Tzo8u* value,
    Tzo8u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
/* Three constants are read, and the fourth channel of dst stays. The C4 form above needs a fourth
   constant, with 0 leaving the channel's value equal to that of src at scale factor 0. */
TZO_API TzoResultCode TZO_CALL tzoiSubC_8u_AC4RSfs(const Tzo8u* src, int srcStep, const Tzo8u* value,
    Tzo8u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
/* Everything at or below the constant becomes 0 and the rest keeps its distance from it: with
   value 50 and scale factor 0, 40 gives 0, 50 gives 0 and 60 gives 10. This removes a dark level
   in one step. */
TZO_API TzoResultCode TZO_CALL tzoiSubC_8u_C1IRSfs(
    Tzo8u value, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSubC_8u_C3IRSfs(
    const Tzo8u* value, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSubC_8u_C4IRSfs(
    const Tzo8u* value, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSubC_8u_AC4IRSfs(
    const Tzo8u* value, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
/* Scaling follows the subtraction, so a black level and a reduction of range fit in one call:
   value 1000 and scale factor 4 turn 5000 into 4000 / 16 = 250, and pixels below 1000 into 0. */
TZO_API TzoResultCode TZO_CALL tzoiSubC_16u_C1RSfs(const Tzo16u* src, int srcStep, Tzo16u value, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSubC_16u_C3RSfs(const Tzo16u* src, int srcStep, const Tzo16u* value,
    Tzo16u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSubC_16u_C4RSfs(const Tzo16u* src, int srcStep, const Tzo16u* value,
    Tzo16u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSubC_16u_AC4RSfs(const Tzo16u* src, int srcStep, const Tzo16u* value,
    Tzo16u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
/* A negative scale factor stretches what remains after the subtraction: value 1000 with scale
   factor -2 turns 1500 into 500 * 4 = 2000, rounded and saturated once. */
TZO_API TzoResultCode TZO_CALL tzoiSubC_16u_C1IRSfs(
    Tzo16u value, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSubC_16u_C3IRSfs(
    const Tzo16u* value, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSubC_16u_C4IRSfs(
    const Tzo16u* value, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSubC_16u_AC4IRSfs(
    const Tzo16u* value, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
/* Replacing this by tzoiAddC with the negated constant fails for -32768, as 32768 does not fit the
   type. Here that constant is valid: a pixel of -10 gives 32758, and one of 0 saturates to 32767. */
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
/* Both parts of the constant are subtracted, each from its own part of the pixel. A complex mean
   found elsewhere can be removed in this way in one call. */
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
/* Halves go to even with the single constant: 7 - 2 = 5 with scale factor 1 is 2.5, stored as 2. */
TZO_API TzoResultCode TZO_CALL tzoiSubC_32sc_C1RSfs(const Tzo32sc* src, int srcStep, Tzo32sc value,
    Tzo32sc* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
/* The same 7 - 2 with scale factor 1 is stored as 3 here, because halves go away from zero when
   the constants come as an array. Tests that compare C1 and C3 results should avoid odd
   differences or allow one unit. */
TZO_API TzoResultCode TZO_CALL tzoiSubC_32sc_C3RSfs(const Tzo32sc* src, int srcStep, const Tzo32sc* value,
    Tzo32sc* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSubC_32sc_AC4RSfs(const Tzo32sc* src, int srcStep, const Tzo32sc* value,
    Tzo32sc* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
/* The constant is passed by value and halves go to even, as in the form with a separate dst; going
   in place does not change the numbers. */
TZO_API TzoResultCode TZO_CALL tzoiSubC_32sc_C1IRSfs(
    Tzo32sc value, Tzo32sc* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiSubC_32sc_C3IRSfs(
    const Tzo32sc* value, Tzo32sc* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
/* Halves in the three computed channels go away from zero, so -5 with scale factor 1 gives -3. The
   array holds three complex constants. */
TZO_API TzoResultCode TZO_CALL tzoiSubC_32sc_AC4IRSfs(
    const Tzo32sc* value, Tzo32sc* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
/* There is no floor at 0, so pixels below the constant come out negative. Code that was written
   for unsigned images and relies on clipping has to clip in a separate step. */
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
/* The array is only read, and holds one number for each of the three channels; it is the pixels in
   srcDst that change. */
TZO_API TzoResultCode TZO_CALL tzoiSubC_32f_C3IR(
    const Tzo32f* value, Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSubC_32f_C4IR(
    const Tzo32f* value, Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiSubC_32f_AC4IR(
    const Tzo32f* value, Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
/* As the constant is complex, a purely imaginary one changes just the imaginary parts: (0, 2)
   takes (5, 5) to (5, 3). */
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

/* tzoiMul: dst = src1 * src2; in place srcDst = srcDst * src. For packed spectra see tzoiMulPack in
   spectrum.h.

   Returns StatusNullPointer; StatusBadSize; in complex forms StatusBadStep. C3 and C4 forms check the
   width before the pointers, those of 16u the height too. */
TZO_API TzoResultCode TZO_CALL tzoiMul_8u_C1RSfs(const Tzo8u* src1, int src1Step, const Tzo8u* src2,
    int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
/* Full products of 8-bit pixels reach 255 * 255 = 65025. Scale factor 8 divides by 256 and not
   255, so white times white gives 254; use tzoiMulScale where it must stay 255. */
TZO_API TzoResultCode TZO_CALL tzoiMul_8u_C3RSfs(const Tzo8u* src1, int src1Step, const Tzo8u* src2,
    int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMul_8u_C4RSfs(const Tzo8u* src1, int src1Step, const Tzo8u* src2,
    int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
/* Use this form to multiply colours while dst keeps its own opacity. The C4 form would multiply
   the fourth channels too, and with scale factor 8 would turn 255 * 255 into 254. */
TZO_API TzoResultCode TZO_CALL tzoiMul_8u_AC4RSfs(const Tzo8u* src1, int src1Step, const Tzo8u* src2,
    int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
/* Without a scale factor nearly every bright product clips: 16 * 16 = 256 is already above 255.
   Pixels of 0 in src erase srcDst, and with scale factor 0 pixels of 1 leave it as it is, which
   makes a mask of zeros and ones. */
TZO_API TzoResultCode TZO_CALL tzoiMul_8u_C1IRSfs(
    const Tzo8u* src, int srcStep, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMul_8u_C3IRSfs(
    const Tzo8u* src, int srcStep, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMul_8u_C4IRSfs(
    const Tzo8u* src, int srcStep, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMul_8u_AC4IRSfs(
    const Tzo8u* src, int srcStep, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
/* The exact product can be 65535 * 65535 = 4294836225, which fits 32 bits without a sign but not
   with one. Scale factor 16 brings it to 65534, just short of the full value. */
TZO_API TzoResultCode TZO_CALL tzoiMul_16u_C1RSfs(const Tzo16u* src1, int src1Step, const Tzo16u* src2,
    int src2Step, Tzo16u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
/* Size is tested ahead of the pointers, height included. The AC4 form is not among those named for
   this early test, so error tests need their own expectation for each. */
TZO_API TzoResultCode TZO_CALL tzoiMul_16u_C3RSfs(const Tzo16u* src1, int src1Step, const Tzo16u* src2,
    int src2Step, Tzo16u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMul_16u_C4RSfs(const Tzo16u* src1, int src1Step, const Tzo16u* src2,
    int src2Step, Tzo16u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMul_16u_AC4RSfs(const Tzo16u* src1, int src1Step, const Tzo16u* src2,
    int src2Step, Tzo16u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
/* For an image of factors with 15 fraction bits, use scale factor 15: 32768 then stands for 1 and
   leaves a pixel unchanged, and 49152 stands for 1.5, taking 1000 to 1500. */
TZO_API TzoResultCode TZO_CALL tzoiMul_16u_C1IRSfs(
    const Tzo16u* src, int srcStep, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMul_16u_C3IRSfs(
    const Tzo16u* src, int srcStep, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMul_16u_C4IRSfs(
    const Tzo16u* src, int srcStep, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMul_16u_AC4IRSfs(
    const Tzo16u* src, int srcStep, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
/* The one product of fractions with 15 bits that does not fit is -32768 times itself: 2^30 with
   scale factor 15 is 32768, which saturates to 32767. Products of other pairs stay within range at
   that scale factor. */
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
/* Complex products mix the parts: (a, b) * (c, d) = (ac - bd, ad + bc), so (1, 2) * (3, 4) = (-5,
   10). The scale factor is applied to these finished sums, not to the four products, which would
   round more than once. */
TZO_API TzoResultCode TZO_CALL tzoiMul_16sc_C1RSfs(const Tzo16sc* src1, int src1Step, const Tzo16sc* src2,
    int src2Step, Tzo16sc* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMul_16sc_C3RSfs(const Tzo16sc* src1, int src1Step, const Tzo16sc* src2,
    int src2Step, Tzo16sc* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMul_16sc_AC4RSfs(const Tzo16sc* src1, int src1Step, const Tzo16sc* src2,
    int src2Step, Tzo16sc* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
/* Each result part depends on both old parts of srcDst, so both have to be read before either is
   written. Writing the real part first and then using it for the imaginary part would give a wrong
   product. */
TZO_API TzoResultCode TZO_CALL tzoiMul_16sc_C1IRSfs(
    const Tzo16sc* src, int srcStep, Tzo16sc* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMul_16sc_C3IRSfs(
    const Tzo16sc* src, int srcStep, Tzo16sc* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMul_16sc_AC4IRSfs(
    const Tzo16sc* src, int srcStep, Tzo16sc* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
/* The exact sum of two products can just exceed a signed 64-bit number: with all four parts at
   -2147483648 the imaginary part is 2^62 + 2^62 = 2^63. An intermediate of that width would wrap
   to a negative value instead of saturating upwards. */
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
/* No scale factor is needed as fractions can be stored directly. A pixel of 0 does not clear an
   infinity or NaN in the other image: the product is then NaN, so a mask of zeros hides finite
   values alone. */
TZO_API TzoResultCode TZO_CALL tzoiMul_32f_C1R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMul_32f_C3R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMul_32f_C4R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMul_32f_AC4R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, Tzo32f* dst, int dstStep, TzoExtent roiSize);
/* Multiplying repeatedly in place rounds at each call, so the result can depend in its last bits
   on the order in which the factors are applied. */
TZO_API TzoResultCode TZO_CALL tzoiMul_32f_C1IR(
    const Tzo32f* src, int srcStep, Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMul_32f_C3IR(
    const Tzo32f* src, int srcStep, Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMul_32f_C4IR(
    const Tzo32f* src, int srcStep, Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMul_32f_AC4IR(
    const Tzo32f* src, int srcStep, Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
/* This is the pixel-by-pixel product of two spectra stored in full, which corresponds to a
   convolution. Neither factor is conjugated: (0, 1) * (0, 1) gives (-1, 0). */
TZO_API TzoResultCode TZO_CALL tzoiMul_32fc_C1R(const Tzo32fc* src1, int src1Step, const Tzo32fc* src2,
    int src2Step, Tzo32fc* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMul_32fc_C3R(const Tzo32fc* src1, int src1Step, const Tzo32fc* src2,
    int src2Step, Tzo32fc* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMul_32fc_AC4R(const Tzo32fc* src1, int src1Step, const Tzo32fc* src2,
    int src2Step, Tzo32fc* dst, int dstStep, TzoExtent roiSize);
/* The product does not depend on which factor is in place, but the fourth-channel and step rules
   do depend on the form; this C1 form reports a step below 1. */
TZO_API TzoResultCode TZO_CALL tzoiMul_32fc_C1IR(
    const Tzo32fc* src, int srcStep, Tzo32fc* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMul_32fc_C3IR(
    const Tzo32fc* src, int srcStep, Tzo32fc* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMul_32fc_AC4IR(
    const Tzo32fc* src, int srcStep, Tzo32fc* srcDst, int srcDstStep, TzoExtent roiSize);

/* tzoiMulC: dst = src * value; in place srcDst = srcDst * value. The scale factor makes the constant a
   fixed-point number: value 3 with scale factor 2 multiplies by 0.75.

   Returns StatusNullPointer; StatusBadSize; in complex forms StatusBadStep. */
TZO_API TzoResultCode TZO_CALL tzoiMulC_8u_C1RSfs(
    const Tzo8u* src, int srcStep, Tzo8u value, Tzo8u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
/* One scale factor serves the three constants, so they must share a fixed-point format: {3, 2, 1}
   with scale factor 2 means 0.75, 0.5 and 0.25, and turns (100, 100, 100) into (75, 50, 25). */
TZO_API TzoResultCode TZO_CALL tzoiMulC_8u_C3RSfs(const Tzo8u* src, int srcStep, const Tzo8u* value,
    Tzo8u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMulC_8u_C4RSfs(const Tzo8u* src, int srcStep, const Tzo8u* value,
    Tzo8u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
/* Brightness can be changed here without touching opacity. The array holds three constants; the C4
   form needs a fourth, equal to 2^scaleFactor to leave that channel's value unchanged. */
TZO_API TzoResultCode TZO_CALL tzoiMulC_8u_AC4RSfs(const Tzo8u* src, int srcStep, const Tzo8u* value,
    Tzo8u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
/* An 8-bit constant limits the precision of the factor. Value 128 with scale factor 8 halves the
   image, with halves to even: 101 gives 50.5 and is stored as 50, and 103 gives 51.5 and is stored
   as 52. */
TZO_API TzoResultCode TZO_CALL tzoiMulC_8u_C1IRSfs(
    Tzo8u value, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMulC_8u_C3IRSfs(
    const Tzo8u* value, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMulC_8u_C4IRSfs(
    const Tzo8u* value, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMulC_8u_AC4IRSfs(
    const Tzo8u* value, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
/* The finest factors come from large constants: to multiply by about 1/3, value 21845 with scale
   factor 16 takes 300 to 99.998, stored as 100, while value 1 with scale factor 2 would give 75. */
TZO_API TzoResultCode TZO_CALL tzoiMulC_16u_C1RSfs(const Tzo16u* src, int srcStep, Tzo16u value, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMulC_16u_C3RSfs(const Tzo16u* src, int srcStep, const Tzo16u* value,
    Tzo16u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMulC_16u_C4RSfs(const Tzo16u* src, int srcStep, const Tzo16u* value,
    Tzo16u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMulC_16u_AC4RSfs(const Tzo16u* src, int srcStep, const Tzo16u* value,
    Tzo16u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
/* A constant cannot be exactly 1 at scale factor 16, because 65536 does not fit the type. Use
   32768 with scale factor 15 for a factor of 1, or value 1 with scale factor 0. */
TZO_API TzoResultCode TZO_CALL tzoiMulC_16u_C1IRSfs(
    Tzo16u value, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMulC_16u_C3IRSfs(
    const Tzo16u* value, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMulC_16u_C4IRSfs(
    const Tzo16u* value, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMulC_16u_AC4IRSfs(
    const Tzo16u* value, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
/* A constant of -1 negates the image at scale factor 0, with one loss: -32768 becomes 32768 and
   saturates to 32767. Negating twice therefore does not restore that pixel. */
TZO_API TzoResultCode TZO_CALL tzoiMulC_16s_C1RSfs(const Tzo16s* src, int srcStep, Tzo16s value, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMulC_16s_C3RSfs(const Tzo16s* src, int srcStep, const Tzo16s* value,
    Tzo16s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMulC_16s_C4RSfs(const Tzo16s* src, int srcStep, const Tzo16s* value,
    Tzo16s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMulC_16s_AC4RSfs(const Tzo16s* src, int srcStep, const Tzo16s* value,
    Tzo16s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
/* A negative scale factor gives large factors from small constants: value 1 with scale factor -3
   multiplies by 8, taking 100 to 800 and 5000 to 40000, which saturates to 32767. */
TZO_API TzoResultCode TZO_CALL tzoiMulC_16s_C1IRSfs(
    Tzo16s value, Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMulC_16s_C3IRSfs(
    const Tzo16s* value, Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMulC_16s_C4IRSfs(
    const Tzo16s* value, Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMulC_16s_AC4IRSfs(
    const Tzo16s* value, Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
/* The constant turns the numbers as well as scaling them: (0, 1) takes (3, 4) to (-4, 3), a
   quarter turn. For a plain gain set the imaginary part to 0. */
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
/* Single constant, halves to even: (5, 7) times (1, 0) with scale factor 1 is (2.5, 3.5), stored
   as (2, 4). */
TZO_API TzoResultCode TZO_CALL tzoiMulC_32sc_C1RSfs(const Tzo32sc* src, int srcStep, Tzo32sc value,
    Tzo32sc* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
/* Array of constants, halves away from zero: (5, 7) times (1, 0) with scale factor 1 is stored as
   (3, 4) here. The first part differs from the C1 result, the second does not, since 4 is both the
   even neighbour and the one farther from zero. */
TZO_API TzoResultCode TZO_CALL tzoiMulC_32sc_C3RSfs(const Tzo32sc* src, int srcStep, const Tzo32sc* value,
    Tzo32sc* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMulC_32sc_AC4RSfs(const Tzo32sc* src, int srcStep, const Tzo32sc* value,
    Tzo32sc* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
/* In place each part of the result needs both parts of the old pixel, as in tzoiMul, and the
   halves follow the C1 rule, to even. */
TZO_API TzoResultCode TZO_CALL tzoiMulC_32sc_C1IRSfs(
    Tzo32sc value, Tzo32sc* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiMulC_32sc_C3IRSfs(
    const Tzo32sc* value, Tzo32sc* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
/* The three complex constants round halves away from zero, and the fourth complex number of each
   pixel is left alone. */
TZO_API TzoResultCode TZO_CALL tzoiMulC_32sc_AC4IRSfs(
    const Tzo32sc* value, Tzo32sc* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
/* The factor is given directly, without a fixed-point format: 0.75 here does what value 3 with
   scale factor 2 does for integers, but fractions are kept and large results are not clipped. */
TZO_API TzoResultCode TZO_CALL tzoiMulC_32f_C1R(
    const Tzo32f* src, int srcStep, Tzo32f value, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulC_32f_C3R(
    const Tzo32f* src, int srcStep, const Tzo32f* value, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulC_32f_C4R(
    const Tzo32f* src, int srcStep, const Tzo32f* value, Tzo32f* dst, int dstStep, TzoExtent roiSize);
/* The three constants can weight the colours differently, and the fourth channel of dst is not
   multiplied. If dst is a new image, its fourth channel still has to be filled. */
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
/* To turn a number by an angle t, pass (cos t, sin t): the length stays the same apart from
   rounding. The step check of the complex forms applies. */
TZO_API TzoResultCode TZO_CALL tzoiMulC_32fc_C1R(
    const Tzo32fc* src, int srcStep, Tzo32fc value, Tzo32fc* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulC_32fc_C3R(
    const Tzo32fc* src, int srcStep, const Tzo32fc* value, Tzo32fc* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulC_32fc_AC4R(
    const Tzo32fc* src, int srcStep, const Tzo32fc* value, Tzo32fc* dst, int dstStep, TzoExtent roiSize);
/* The constant (-1, 0) negates both parts, and (1, 0) leaves finite pixels with their values,
   which is handy as a first test of a caller. */
TZO_API TzoResultCode TZO_CALL tzoiMulC_32fc_C1IR(
    Tzo32fc value, Tzo32fc* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulC_32fc_C3IR(
    const Tzo32fc* value, Tzo32fc* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulC_32fc_AC4IR(
    const Tzo32fc* value, Tzo32fc* srcDst, int srcDstStep, TzoExtent roiSize);

/* tzoiMulScale: the normalised product, in which the largest value counts as 1: dst = src1 * src2 / 255
   (8u) or / 65535 (16u), rounded down; in place, the factors are srcDst and src.

   Returns StatusNullPointer; StatusBadStep; StatusBadSize. C3 and C4 forms check the size first. */
TZO_API TzoResultCode TZO_CALL tzoiMulScale_8u_C1R(const Tzo8u* src1, int src1Step, const Tzo8u* src2,
    int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize);
/* Division by 255 makes white the neutral factor: 128 * 255 / 255 = 128. Other products are cut
   down to a whole number: 128 * 128 / 255 = 64.25 gives 64, and 254 * 254 / 255 = 253.004 gives
   253. */
TZO_API TzoResultCode TZO_CALL tzoiMulScale_8u_C3R(const Tzo8u* src1, int src1Step, const Tzo8u* src2,
    int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize);
/* The fourth channels are multiplied too, which suits opacities: 255 and 128 give 128, and 128 and
   128 give 64. As in the C3 form, the size is tested before the pointers and steps. */
TZO_API TzoResultCode TZO_CALL tzoiMulScale_8u_C4R(const Tzo8u* src1, int src1Step, const Tzo8u* src2,
    int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize);
/* The fourth channels of the sources are not used as weights for the colours; the three colours
   are just multiplied pairwise. For weighting by opacity see alpha.h. */
TZO_API TzoResultCode TZO_CALL tzoiMulScale_8u_AC4R(const Tzo8u* src1, int src1Step, const Tzo8u* src2,
    int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize);
/* As results are rounded down, repeated calls with factors below 255 pull values lower than the
   true product: 100 * 254 / 255 = 99.6 gives 99, and a second such call gives 98, though 100 *
   (254 / 255)^2 is 99.2. */
TZO_API TzoResultCode TZO_CALL tzoiMulScale_8u_C1IR(
    const Tzo8u* src, int srcStep, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulScale_8u_C3IR(
    const Tzo8u* src, int srcStep, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulScale_8u_C4IR(
    const Tzo8u* src, int srcStep, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulScale_8u_AC4IR(
    const Tzo8u* src, int srcStep, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
/* The real 16u form does check its steps here, unlike those of tzoiAdd or tzoiMul. 32768 * 32768 /
   65535 = 16384.25 gives 16384, and a factor of 65535 returns the other factor unchanged. */
TZO_API TzoResultCode TZO_CALL tzoiMulScale_16u_C1R(const Tzo16u* src1, int src1Step, const Tzo16u* src2,
    int src2Step, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulScale_16u_C3R(const Tzo16u* src1, int src1Step, const Tzo16u* src2,
    int src2Step, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulScale_16u_C4R(const Tzo16u* src1, int src1Step, const Tzo16u* src2,
    int src2Step, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulScale_16u_AC4R(const Tzo16u* src1, int src1Step, const Tzo16u* src2,
    int src2Step, Tzo16u* dst, int dstStep, TzoExtent roiSize);
/* No scale factor exists here, and the result cannot exceed either factor, so nothing saturates:
   both factors count as at most 1. */
TZO_API TzoResultCode TZO_CALL tzoiMulScale_16u_C1IR(
    const Tzo16u* src, int srcStep, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulScale_16u_C3IR(
    const Tzo16u* src, int srcStep, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulScale_16u_C4IR(
    const Tzo16u* src, int srcStep, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulScale_16u_AC4IR(
    const Tzo16u* src, int srcStep, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);

/* tzoiMulCScale: dst = src * value / 255 (8u) or / 65535 (16u), rounded down; in place, src is srcDst.

   Returns StatusNullPointer; StatusBadStep; StatusBadSize. */
TZO_API TzoResultCode TZO_CALL tzoiMulCScale_8u_C1R(
    const Tzo8u* src, int srcStep, Tzo8u value, Tzo8u* dst, int dstStep, TzoExtent roiSize);
/* {255, 128, 0} turns (200, 200, 200) into (200, 100, 0): the second is 25600 / 255 = 100.39, cut
   to 100. No early size test is noted for this family, so null pointers and steps come first even
   in C3 and C4, unlike tzoiMulScale. */
TZO_API TzoResultCode TZO_CALL tzoiMulCScale_8u_C3R(
    const Tzo8u* src, int srcStep, const Tzo8u* value, Tzo8u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulCScale_8u_C4R(
    const Tzo8u* src, int srcStep, const Tzo8u* value, Tzo8u* dst, int dstStep, TzoExtent roiSize);
/* An array of three constants is enough. The fourth channel of dst keeps its value, so this dims
   colours without changing opacity. */
TZO_API TzoResultCode TZO_CALL tzoiMulCScale_8u_AC4R(
    const Tzo8u* src, int srcStep, const Tzo8u* value, Tzo8u* dst, int dstStep, TzoExtent roiSize);
/* Rounding down shows most clearly near 1: with value 254, p * 254 / 255 = p - p / 255, so pixels
   from 1 to 255 each drop by exactly one, and 1 becomes 0. Value 255 changes nothing. */
TZO_API TzoResultCode TZO_CALL tzoiMulCScale_8u_C1IR(
    Tzo8u value, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulCScale_8u_C3IR(
    const Tzo8u* value, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulCScale_8u_C4IR(
    const Tzo8u* value, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulCScale_8u_AC4IR(
    const Tzo8u* value, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize);
/* With value 32768, 65535 gives 32768, and 3 gives 98304 / 65535 = 1.50002, cut to 1. tzoiMulC
   with the same constant and scale factor 16 would round 1.5 to 2, so the two calls are not
   interchangeable. */
TZO_API TzoResultCode TZO_CALL tzoiMulCScale_16u_C1R(
    const Tzo16u* src, int srcStep, Tzo16u value, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulCScale_16u_C3R(
    const Tzo16u* src, int srcStep, const Tzo16u* value, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulCScale_16u_C4R(
    const Tzo16u* src, int srcStep, const Tzo16u* value, Tzo16u* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulCScale_16u_AC4R(
    const Tzo16u* src, int srcStep, const Tzo16u* value, Tzo16u* dst, int dstStep, TzoExtent roiSize);
/* A constant written for 8-bit images has to be widened by 257 and not 256 to mean the same
   fraction, because 255 * 257 = 65535: 128 becomes 32896. */
TZO_API TzoResultCode TZO_CALL tzoiMulCScale_16u_C1IR(
    Tzo16u value, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulCScale_16u_C3IR(
    const Tzo16u* value, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiMulCScale_16u_C4IR(
    const Tzo16u* value, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);
/* Steps below 1 are refused in this family for 16u as well, and the fourth channel of srcDst is
   neither read into the colours nor changed. */
TZO_API TzoResultCode TZO_CALL tzoiMulCScale_16u_AC4IR(
    const Tzo16u* value, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize);

/* tzoiDiv: dst = src2 / src1, the second image over the first; in place srcDst = srcDst / src.

   Divisors that are 0 do not stop the call: all pixels are computed. In integers such a quotient is 0 for 0,
   else the limit of the type with the sign of the dividend; in complex integers it is 0, in 32f NaN for 0 and
   NaN, else an infinity with the sign of the dividend, and in 32fc NaN. A 32fc divisor counts as 0 where the
   squares of both its parts underflow to 0.

   Integer quotients round in the processor's rounding mode: to the nearest, halves to even, unless the
   program has changed it; tzoiDiv_Round takes the mode as an argument. At scale factors above 8 (8u), 15
   (16s) or 16 (16u) they are 0 in every mode, unless the divisor is. 16u AC4 forms truncate the quotient to
   16 fraction bits, and round that to the nearest. 16sc forms multiply by a reciprocal, so that halves may go
   either way.

   Returns StatusNullPointer; StatusBadSize; except in 16u forms StatusBadStep; WarningDivideByZero if a
   divisor was 0. 16u C3 and C4 forms check the size first. */
TZO_API TzoResultCode TZO_CALL tzoiDiv_8u_C1RSfs(const Tzo8u* src1, int src1Step, const Tzo8u* src2,
    int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
/* The divisor comes first in the argument list: src1 = 4 and src2 = 10 give 2.5, stored as 2 in
   the default mode, while src2 = 14 gives 3.5, stored as 4. */
TZO_API TzoResultCode TZO_CALL tzoiDiv_8u_C3RSfs(const Tzo8u* src1, int src1Step, const Tzo8u* src2,
    int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
/* The fourth channel is a quotient like the others, so equal opacities of 255 give 1, and an
   opacity of 0 in src1 counts as a zero divisor. Use the AC4 form to keep the opacity of dst. */
TZO_API TzoResultCode TZO_CALL tzoiDiv_8u_C4RSfs(const Tzo8u* src1, int src1Step, const Tzo8u* src2,
    int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_8u_AC4RSfs(const Tzo8u* src1, int src1Step, const Tzo8u* src2,
    int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
/* A zero divisor gives 255 for a dividend such as 7, and 0 for a dividend of 0. The warning comes
   with a complete result, so a caller that treats each status other than success as failure would
   throw away valid pixels. */
TZO_API TzoResultCode TZO_CALL tzoiDiv_8u_C1IRSfs(
    const Tzo8u* src, int srcStep, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
/* Quotients of like images are small numbers, so a negative scale factor is needed to keep their
   fractions: 1 / 3 with scale factor -7 is 128 / 3 = 42.67, stored as 43. With scale factor 0 it
   would be 0. */
TZO_API TzoResultCode TZO_CALL tzoiDiv_8u_C3IRSfs(
    const Tzo8u* src, int srcStep, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_8u_C4IRSfs(
    const Tzo8u* src, int srcStep, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_8u_AC4IRSfs(
    const Tzo8u* src, int srcStep, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
/* At scale factor 16 the largest quotient, 65535 / 65536, still rounds to 1; at 17 it is below a
   half. From there on the result is 0 even if the processor is set to round up, but a zero divisor
   under a nonzero dividend still gives 65535. */
TZO_API TzoResultCode TZO_CALL tzoiDiv_16u_C1RSfs(const Tzo16u* src1, int src1Step, const Tzo16u* src2,
    int src2Step, Tzo16u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
/* The size is tested before the pointers, and the steps are not tested at all, so a step below 1
   passes here that the 8u and 16s forms reject. */
TZO_API TzoResultCode TZO_CALL tzoiDiv_16u_C3RSfs(const Tzo16u* src1, int src1Step, const Tzo16u* src2,
    int src2Step, Tzo16u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_16u_C4RSfs(const Tzo16u* src1, int src1Step, const Tzo16u* src2,
    int src2Step, Tzo16u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
/* Cutting to 16 fraction bits first can move a quotient onto a half: 32768 / 65535 is 0.5000076,
   just above it, but the excess of 2^-17 is cut off and exactly 0.5 is left to round.
   tzoiDiv_Round works from the exact quotient instead. */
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
/* The limit for a zero divisor follows the dividend's sign: 5 / 0 gives 32767, -5 / 0 gives -32768
   and 0 / 0 gives 0. The ordinary quotient -32768 / -1 = 32768 also saturates to 32767, so that
   value alone does not prove a zero divisor. */
TZO_API TzoResultCode TZO_CALL tzoiDiv_16s_C1RSfs(const Tzo16s* src1, int src1Step, const Tzo16s* src2,
    int src2Step, Tzo16s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_16s_C3RSfs(const Tzo16s* src1, int src1Step, const Tzo16s* src2,
    int src2Step, Tzo16s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_16s_C4RSfs(const Tzo16s* src1, int src1Step, const Tzo16s* src2,
    int src2Step, Tzo16s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_16s_AC4RSfs(const Tzo16s* src1, int src1Step, const Tzo16s* src2,
    int src2Step, Tzo16s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
/* In the default mode negative halves go to the even neighbour: -5 / 2 gives -2 and -7 / 2 gives
   -4. Integer division in C cuts towards zero and would give -2 and -3, so a loop written with it
   is not a replacement. */
TZO_API TzoResultCode TZO_CALL tzoiDiv_16s_C1IRSfs(
    const Tzo16s* src, int srcStep, Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_16s_C3IRSfs(
    const Tzo16s* src, int srcStep, Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_16s_C4IRSfs(
    const Tzo16s* src, int srcStep, Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_16s_AC4IRSfs(
    const Tzo16s* src, int srcStep, Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
/* Complex division undoes the product: (-5, 10) as src2 over (1, 2) as src1 gives (3, 4). A
   divisor is 0 when both parts are 0, and the result is then (0, 0) and not a limit of the type,
   so it looks like a true zero except for the warning. */
TZO_API TzoResultCode TZO_CALL tzoiDiv_16sc_C1RSfs(const Tzo16sc* src1, int src1Step, const Tzo16sc* src2,
    int src2Step, Tzo16sc* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_16sc_C3RSfs(const Tzo16sc* src1, int src1Step, const Tzo16sc* src2,
    int src2Step, Tzo16sc* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_16sc_AC4RSfs(const Tzo16sc* src1, int src1Step, const Tzo16sc* src2,
    int src2Step, Tzo16sc* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
/* The old value of srcDst is the dividend, and both of its parts enter both parts of the quotient,
   so they must be read before anything is written back. */
TZO_API TzoResultCode TZO_CALL tzoiDiv_16sc_C1IRSfs(
    const Tzo16sc* src, int srcStep, Tzo16sc* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_16sc_C3IRSfs(
    const Tzo16sc* src, int srcStep, Tzo16sc* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_16sc_AC4IRSfs(
    const Tzo16sc* src, int srcStep, Tzo16sc* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
/* The reciprocal named for 16sc is not used here by the description above, so do not expect the
   two widths to agree on halves. Multiplying by a scale of 2^-scaleFactor comes before the single
   rounding. */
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
/* Infinities and NaN mark the zero divisors in the result: 1 / 0 gives infinity, -1 / 0 gives
   minus infinity and 0 / 0 gives NaN. They spread through later arithmetic, so test the status or
   the pixels before, for example, summing the image. */
TZO_API TzoResultCode TZO_CALL tzoiDiv_32f_C1R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiDiv_32f_C3R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiDiv_32f_C4R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiDiv_32f_AC4R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, Tzo32f* dst, int dstStep, TzoExtent roiSize);
/* Equal finite pixels other than 0 give exactly 1. Dividing twice in place rounds twice, and so
   can differ in the last bit from one division by the product of the divisors. */
TZO_API TzoResultCode TZO_CALL tzoiDiv_32f_C1IR(
    const Tzo32f* src, int srcStep, Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiDiv_32f_C3IR(
    const Tzo32f* src, int srcStep, Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiDiv_32f_C4IR(
    const Tzo32f* src, int srcStep, Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiDiv_32f_AC4IR(
    const Tzo32f* src, int srcStep, Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
/* A divisor need not be exactly zero to count as such. For (1e-23, 1e-23) the squares are about
   1e-46, below what single precision can hold, so the quotient is NaN although both parts are
   valid numbers. Scale very small divisors up before the call if they can occur. */
TZO_API TzoResultCode TZO_CALL tzoiDiv_32fc_C1R(const Tzo32fc* src1, int src1Step, const Tzo32fc* src2,
    int src2Step, Tzo32fc* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiDiv_32fc_C3R(const Tzo32fc* src1, int src1Step, const Tzo32fc* src2,
    int src2Step, Tzo32fc* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiDiv_32fc_AC4R(const Tzo32fc* src1, int src1Step, const Tzo32fc* src2,
    int src2Step, Tzo32fc* dst, int dstStep, TzoExtent roiSize);
/* Both parts of the result become NaN for a zero divisor even if the old pixel in srcDst was not
   0, unlike 32f, where a nonzero dividend gives an infinity. */
TZO_API TzoResultCode TZO_CALL tzoiDiv_32fc_C1IR(
    const Tzo32fc* src, int srcStep, Tzo32fc* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiDiv_32fc_C3IR(
    const Tzo32fc* src, int srcStep, Tzo32fc* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiDiv_32fc_AC4IR(
    const Tzo32fc* src, int srcStep, Tzo32fc* srcDst, int srcDstStep, TzoExtent roiSize);

/* tzoiDivC: dst = src / value; in place srcDst = srcDst / value.

   16s C1, 16u, 16sc and 32sc forms multiply by the reciprocal, so that quotients on or beside a half may
   round to either neighbour. Where the constants of 16u differ, and in 16u AC4, the quotient is truncated to
   16 fraction bits and then rounded instead. The rounding mode counts as in tzoiDiv, but not for the 16u
   constant 1.

   Returns StatusNullPointer; StatusBadSize; except in 16u forms StatusBadStep; StatusDivisorConstZero if a
   constant is 0. */
TZO_API TzoResultCode TZO_CALL tzoiDivC_8u_C1RSfs(
    const Tzo8u* src, int srcStep, Tzo8u value, Tzo8u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
/* One zero among the three constants is enough for StatusDivisorConstZero. That is an error, where
   tzoiDiv has a warning for zero divisors and computes the image, so the two need different
   handling in the caller. */
TZO_API TzoResultCode TZO_CALL tzoiDivC_8u_C3RSfs(const Tzo8u* src, int srcStep, const Tzo8u* value,
    Tzo8u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDivC_8u_C4RSfs(const Tzo8u* src, int srcStep, const Tzo8u* value,
    Tzo8u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
/* Just the three colour constants matter, so there is no need for a fourth that is not 0. The C4
   form above has four, and a 0 left there for an unused channel makes that call fail. */
TZO_API TzoResultCode TZO_CALL tzoiDivC_8u_AC4RSfs(const Tzo8u* src, int srcStep, const Tzo8u* value,
    Tzo8u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
/* No reciprocal is noted for 8u, so halves come out by the rounding mode: in the default one 5 / 2
   gives 2 and 7 / 2 gives 4. Dividing by 2 this way agrees with tzoiAddC of 0 at scale factor 1. */
TZO_API TzoResultCode TZO_CALL tzoiDivC_8u_C1IRSfs(
    Tzo8u value, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDivC_8u_C3IRSfs(
    const Tzo8u* value, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDivC_8u_C4IRSfs(
    const Tzo8u* value, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDivC_8u_AC4IRSfs(
    const Tzo8u* value, Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
/* Changing the processor's rounding mode alters the results for constants such as 3 but not for
   the constant 1, whose quotients can still have fractions from the scale factor. A test of
   rounding modes should thus not rely on constant 1. */
TZO_API TzoResultCode TZO_CALL tzoiDivC_16u_C1RSfs(const Tzo16u* src, int srcStep, Tzo16u value, Tzo16u* dst,
    int dstStep, TzoExtent roiSize, int scaleFactor);
/* The method depends on the constants taken together: {3, 3, 3} uses the reciprocal, {3, 3, 4}
   cuts to 16 fraction bits. Changing the third constant can therefore alter the first two channels
   where a quotient lies on or near a half. */
TZO_API TzoResultCode TZO_CALL tzoiDivC_16u_C3RSfs(const Tzo16u* src, int srcStep, const Tzo16u* value,
    Tzo16u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDivC_16u_C4RSfs(const Tzo16u* src, int srcStep, const Tzo16u* value,
    Tzo16u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
/* Cutting before rounding is used here even if the three constants are equal, so this form and C3
   can differ by one near a half for the same colours and constants. */
TZO_API TzoResultCode TZO_CALL tzoiDivC_16u_AC4RSfs(const Tzo16u* src, int srcStep, const Tzo16u* value,
    Tzo16u* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
/* Steps are not checked in the 16u forms, whereas the other types of this family report
   StatusBadStep; a shared wrapper has to test them itself if it wants one behaviour. */
TZO_API TzoResultCode TZO_CALL tzoiDivC_16u_C1IRSfs(
    Tzo16u value, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDivC_16u_C3IRSfs(
    const Tzo16u* value, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDivC_16u_C4IRSfs(
    const Tzo16u* value, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDivC_16u_AC4IRSfs(
    const Tzo16u* value, Tzo16u* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
/* Multiplying by a reciprocal is inexact for constants such as 6, since 1 / 6 has no finite binary
   form: 15 / 6 is exactly 2.5, but the product may fall to either side and give 2 or 3. For
   constants that are powers of two the reciprocal is exact. */
TZO_API TzoResultCode TZO_CALL tzoiDivC_16s_C1RSfs(const Tzo16s* src, int srcStep, Tzo16s value, Tzo16s* dst,
    int dstStep, TzoExtent roiSize, int scaleFactor);
/* The reciprocal is noted for C1 but not for the forms with several channels, so dividing three
   planes by C1 calls may differ on halves from one call here with the same constant in each place. */
TZO_API TzoResultCode TZO_CALL tzoiDivC_16s_C3RSfs(const Tzo16s* src, int srcStep, const Tzo16s* value,
    Tzo16s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDivC_16s_C4RSfs(const Tzo16s* src, int srcStep, const Tzo16s* value,
    Tzo16s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDivC_16s_AC4RSfs(const Tzo16s* src, int srcStep, const Tzo16s* value,
    Tzo16s* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
/* A constant of -1 negates, with -32768 saturating to 32767. Where a half must go one known way,
   use tzoiDiv_Round with an image filled with the constant, as this form gives no promise there. */
TZO_API TzoResultCode TZO_CALL tzoiDivC_16s_C1IRSfs(
    Tzo16s value, Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDivC_16s_C3IRSfs(
    const Tzo16s* value, Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDivC_16s_C4IRSfs(
    const Tzo16s* value, Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDivC_16s_AC4IRSfs(
    const Tzo16s* value, Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize, int scaleFactor);
/* Dividing by (0, 1) turns back by a quarter: (3, 4) gives (4, -3). A constant with one part equal
   to 0 is still a valid divisor; it is refused when the number as a whole is 0. */
TZO_API TzoResultCode TZO_CALL tzoiDivC_16sc_C1RSfs(const Tzo16sc* src, int srcStep, Tzo16sc value,
    Tzo16sc* dst, int dstStep, TzoExtent roiSize, int scaleFactor);
/* Each channel has a complex divisor of its own, and one that is 0 makes the whole call fail
   rather than just its channel. */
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
/* Here too the reciprocal is used, so quotients near a half can go either way. A real divisor is
   written with imaginary part 0, and then both parts of the pixel are divided by the same number. */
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
/* A zero constant is refused even though the type could hold the infinities it would give. To get
   them anyway, use tzoiDiv_32f with an image of zeros, which warns and writes them. */
TZO_API TzoResultCode TZO_CALL tzoiDivC_32f_C1R(
    const Tzo32f* src, int srcStep, Tzo32f value, Tzo32f* dst, int dstStep, TzoExtent roiSize);
/* The three divisors act separately, so this balances channels in one call: {2, 4, 8} turns (1, 1,
   1) into (0.5, 0.25, 0.125), which single precision holds exactly. */
TZO_API TzoResultCode TZO_CALL tzoiDivC_32f_C3R(
    const Tzo32f* src, int srcStep, const Tzo32f* value, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiDivC_32f_C4R(
    const Tzo32f* src, int srcStep, const Tzo32f* value, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiDivC_32f_AC4R(
    const Tzo32f* src, int srcStep, const Tzo32f* value, Tzo32f* dst, int dstStep, TzoExtent roiSize);
/* Dividing by 10 and multiplying by 0.1 with tzoiMulC are not the same in the last bit, as 0.1 is
   already rounded. Do not swap one for the other where results are compared exactly. */
TZO_API TzoResultCode TZO_CALL tzoiDivC_32f_C1IR(
    Tzo32f value, Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiDivC_32f_C3IR(
    const Tzo32f* value, Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiDivC_32f_C4IR(
    const Tzo32f* value, Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiDivC_32f_AC4IR(
    const Tzo32f* value, Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
/* The quotient is complex, so a constant of length other than 1 scales the pixel and its angle is
   taken from the pixel's: (0, 2) takes (4, 0) to (0, -2). */
TZO_API TzoResultCode TZO_CALL tzoiDivC_32fc_C1R(
    const Tzo32fc* src, int srcStep, Tzo32fc value, Tzo32fc* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiDivC_32fc_C3R(
    const Tzo32fc* src, int srcStep, const Tzo32fc* value, Tzo32fc* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiDivC_32fc_AC4R(
    const Tzo32fc* src, int srcStep, const Tzo32fc* value, Tzo32fc* dst, int dstStep, TzoExtent roiSize);
/* The constant comes first in the in-place forms, before srcDst, while the forms with a separate
   dst have it after the source step. The steps are checked here, as for the other 32fc forms. */
TZO_API TzoResultCode TZO_CALL tzoiDivC_32fc_C1IR(
    Tzo32fc value, Tzo32fc* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiDivC_32fc_C3IR(
    const Tzo32fc* value, Tzo32fc* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiDivC_32fc_AC4IR(
    const Tzo32fc* value, Tzo32fc* srcDst, int srcDstStep, TzoExtent roiSize);

/* tzoiDiv_Round: dst = src2 / src1; in place srcDst = srcDst / src. The exact quotient is rounded once, as
   roundMode says. Divisors that are 0 give what they give in tzoiDiv.

   Returns StatusNullPointer; StatusBadSize; StatusBadStep; StatusBadRoundMode; WarningDivideByZero if a
   divisor was 0. */
TZO_API TzoResultCode TZO_CALL tzoiDiv_Round_8u_C1RSfs(const Tzo8u* src1, int src1Step, const Tzo8u* src2,
    int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoRounding roundMode, int scaleFactor);
/* The scale factor is part of the exact quotient, so there is one rounding in all: 10 / 4 with
   scale factor 1 is 1.25, and not 2.5 rounded first and then halved. roundMode stands before
   scaleFactor in the argument list. */
TZO_API TzoResultCode TZO_CALL tzoiDiv_Round_8u_C3RSfs(const Tzo8u* src1, int src1Step, const Tzo8u* src2,
    int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoRounding roundMode, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_Round_8u_C4RSfs(const Tzo8u* src1, int src1Step, const Tzo8u* src2,
    int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoRounding roundMode, int scaleFactor);
/* The mode applies to the three colours; the fourth channel of dst is not computed, so neither the
   mode nor the scale factor affects it. */
TZO_API TzoResultCode TZO_CALL tzoiDiv_Round_8u_AC4RSfs(const Tzo8u* src1, int src1Step, const Tzo8u* src2,
    int src2Step, Tzo8u* dst, int dstStep, TzoExtent roiSize, TzoRounding roundMode, int scaleFactor);
/* The result does not depend on the rounding mode the program has set in the processor, as
   roundMode alone decides. Prefer these forms in code that may run where that mode has been
   changed. */
TZO_API TzoResultCode TZO_CALL tzoiDiv_Round_8u_C1IRSfs(const Tzo8u* src, int srcStep, Tzo8u* srcDst,
    int srcDstStep, TzoExtent roiSize, TzoRounding roundMode, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_Round_8u_C3IRSfs(const Tzo8u* src, int srcStep, Tzo8u* srcDst,
    int srcDstStep, TzoExtent roiSize, TzoRounding roundMode, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_Round_8u_C4IRSfs(const Tzo8u* src, int srcStep, Tzo8u* srcDst,
    int srcDstStep, TzoExtent roiSize, TzoRounding roundMode, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_Round_8u_AC4IRSfs(const Tzo8u* src, int srcStep, Tzo8u* srcDst,
    int srcDstStep, TzoExtent roiSize, TzoRounding roundMode, int scaleFactor);
/* Steps are checked for 16u here, although tzoiDiv_16u takes any step. Moving a call from there
   with a step of 0 or below will make it fail with StatusBadStep. */
TZO_API TzoResultCode TZO_CALL tzoiDiv_Round_16u_C1RSfs(const Tzo16u* src1, int src1Step, const Tzo16u* src2,
    int src2Step, Tzo16u* dst, int dstStep, TzoExtent roiSize, TzoRounding roundMode, int scaleFactor);
/* No early size test is noted here for C3 and C4, unlike the 16u forms of tzoiDiv: with width 0
   and a null pointer the result is StatusNullPointer here and StatusBadSize there. */
TZO_API TzoResultCode TZO_CALL tzoiDiv_Round_16u_C3RSfs(const Tzo16u* src1, int src1Step, const Tzo16u* src2,
    int src2Step, Tzo16u* dst, int dstStep, TzoExtent roiSize, TzoRounding roundMode, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_Round_16u_C4RSfs(const Tzo16u* src1, int src1Step, const Tzo16u* src2,
    int src2Step, Tzo16u* dst, int dstStep, TzoExtent roiSize, TzoRounding roundMode, int scaleFactor);
/* The quotient is not cut to 16 bits beforehand: 32768 / 65535 = 0.5000076 is above a half and so
   gives 1 when rounded to the nearest, whatever the rule for halves. This is the form to choose
   where tzoiDiv for 16u AC4 is not exact enough. */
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
/* For negative quotients the direction matters most: -7 / 2 = -3.5 becomes -3 if the mode cuts
   towards zero and -4 if it takes the even neighbour. Whichever applies, the result comes from the
   exact quotient and is then saturated. */
TZO_API TzoResultCode TZO_CALL tzoiDiv_Round_16s_C1RSfs(const Tzo16s* src1, int src1Step, const Tzo16s* src2,
    int src2Step, Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoRounding roundMode, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_Round_16s_C3RSfs(const Tzo16s* src1, int src1Step, const Tzo16s* src2,
    int src2Step, Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoRounding roundMode, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_Round_16s_C4RSfs(const Tzo16s* src1, int src1Step, const Tzo16s* src2,
    int src2Step, Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoRounding roundMode, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_Round_16s_AC4RSfs(const Tzo16s* src1, int src1Step, const Tzo16s* src2,
    int src2Step, Tzo16s* dst, int dstStep, TzoExtent roiSize, TzoRounding roundMode, int scaleFactor);
/* Zero divisors are outside the reach of roundMode: -5 / 0 gives -32768 and 0 / 0 gives 0 in any
   valid mode. An invalid mode is an error and is reported as StatusBadRoundMode. */
TZO_API TzoResultCode TZO_CALL tzoiDiv_Round_16s_C1IRSfs(const Tzo16s* src, int srcStep, Tzo16s* srcDst,
    int srcDstStep, TzoExtent roiSize, TzoRounding roundMode, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_Round_16s_C3IRSfs(const Tzo16s* src, int srcStep, Tzo16s* srcDst,
    int srcDstStep, TzoExtent roiSize, TzoRounding roundMode, int scaleFactor);
TZO_API TzoResultCode TZO_CALL tzoiDiv_Round_16s_C4IRSfs(const Tzo16s* src, int srcStep, Tzo16s* srcDst,
    int srcDstStep, TzoExtent roiSize, TzoRounding roundMode, int scaleFactor);
/* WarningDivideByZero comes with finished pixels here too, so srcDst has already been overwritten
   when the caller sees it; the old dividends are gone unless they were copied. */
TZO_API TzoResultCode TZO_CALL tzoiDiv_Round_16s_AC4IRSfs(const Tzo16s* src, int srcStep, Tzo16s* srcDst,
    int srcDstStep, TzoExtent roiSize, TzoRounding roundMode, int scaleFactor);

/* tzoiAbs: dst = |src|. In 16s, that of -32768 is 32767. For complex images see tzoiMagnitude in
   elementary.h.

   Returns StatusNullPointer; StatusBadSize; StatusBadStep. */
TZO_API TzoResultCode TZO_CALL tzoiAbs_16s_C1R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize);
/* Channels are treated apart: (-5, 3, -32768) gives (5, 3, 32767). This is not the length of the
   pixel as a vector. */
TZO_API TzoResultCode TZO_CALL tzoiAbs_16s_C3R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize);
/* The fourth channel loses its sign as well. Steps below 1 are refused in this family for real
   images too, in contrast to tzoiAdd and tzoiSub. */
TZO_API TzoResultCode TZO_CALL tzoiAbs_16s_C4R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize);
/* The fourth channel is not copied from src, so dst can still hold a negative number there after
   the call. */
TZO_API TzoResultCode TZO_CALL tzoiAbs_16s_AC4R(
    const Tzo16s* src, int srcStep, Tzo16s* dst, int dstStep, TzoExtent roiSize);
/* A second call changes nothing, since the results are from 0 to 32767. The pixels -32767 and
   -32768 both end as 32767 and can no longer be told apart. */
TZO_API TzoResultCode TZO_CALL tzoiAbs_16s_C1IR(Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAbs_16s_C3IR(Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAbs_16s_C4IR(Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize);
/* Code that later assumes that nothing in the image is negative must leave out the fourth channel,
   which this form does not touch. */
TZO_API TzoResultCode TZO_CALL tzoiAbs_16s_AC4IR(Tzo16s* srcDst, int srcDstStep, TzoExtent roiSize);
/* Taking the sign away is exact in floating point, so there is no special case like -32768 and no
   rounding; minus infinity becomes infinity, and NaN stays NaN. */
TZO_API TzoResultCode TZO_CALL tzoiAbs_32f_C1R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAbs_32f_C3R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAbs_32f_C4R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAbs_32f_AC4R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize);
/* Together with tzoiSub_32f this gives |src2 - src1| in two calls; the subtraction need not be
   done both ways, since its negative results are kept. */
TZO_API TzoResultCode TZO_CALL tzoiAbs_32f_C1IR(Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAbs_32f_C3IR(Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAbs_32f_C4IR(Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);
TZO_API TzoResultCode TZO_CALL tzoiAbs_32f_AC4IR(Tzo32f* srcDst, int srcDstStep, TzoExtent roiSize);

/* tzoiDotProd: the sum of src1 * src2 over the region, one for each channel (three in AC4).

   Sums of 8- and 16-bit images are exact, and rounded to double precision once. The others accumulate in
   double precision, whatever the hint, in an order that depends only on the pixels' positions in the
   region.

   Returns StatusNullPointer; StatusBadSize, also for a step of 0. Negative steps are valid. */
TZO_API TzoResultCode TZO_CALL tzoiDotProd_8u64f_C1R(
    const Tzo8u* src1, int src1Step, const Tzo8u* src2, int src2Step, TzoExtent roiSize, Tzo64f* dotProd);
/* dotProd needs room for three numbers. The channels are not added together: for the one pixel (1,
   2, 3) and (4, 5, 6) the results are 4, 10 and 18, and the caller adds them if 32 is wanted. */
TZO_API TzoResultCode TZO_CALL tzoiDotProd_8u64f_C3R(
    const Tzo8u* src1, int src1Step, const Tzo8u* src2, int src2Step, TzoExtent roiSize, Tzo64f* dotProd);
/* Four sums are written, so an array sized for the AC4 form is too short here. The fourth is the
   sum of products of the fourth channels. */
TZO_API TzoResultCode TZO_CALL tzoiDotProd_8u64f_C4R(
    const Tzo8u* src1, int src1Step, const Tzo8u* src2, int src2Step, TzoExtent roiSize, Tzo64f* dotProd);
/* Three sums result, and the fourth channels do not enter any of them; do not read a fourth
   element of dotProd after the call. */
TZO_API TzoResultCode TZO_CALL tzoiDotProd_8u64f_AC4R(
    const Tzo8u* src1, int src1Step, const Tzo8u* src2, int src2Step, TzoExtent roiSize, Tzo64f* dotProd);
/* Products of either sign can cancel, and as the sum is exact the cancelling loses nothing: -128 *
   127 and 127 * 128 are out of step by design of the type, as 128 does not exist in it, but -100 *
   50 + 100 * 50 is exactly 0. */
TZO_API TzoResultCode TZO_CALL tzoiDotProd_8s64f_C1R(
    const Tzo8s* src1, int src1Step, const Tzo8s* src2, int src2Step, TzoExtent roiSize, Tzo64f* dotProd);
TZO_API TzoResultCode TZO_CALL tzoiDotProd_8s64f_C3R(
    const Tzo8s* src1, int src1Step, const Tzo8s* src2, int src2Step, TzoExtent roiSize, Tzo64f* dotProd);
TZO_API TzoResultCode TZO_CALL tzoiDotProd_8s64f_C4R(
    const Tzo8s* src1, int src1Step, const Tzo8s* src2, int src2Step, TzoExtent roiSize, Tzo64f* dotProd);
TZO_API TzoResultCode TZO_CALL tzoiDotProd_8s64f_AC4R(
    const Tzo8s* src1, int src1Step, const Tzo8s* src2, int src2Step, TzoExtent roiSize, Tzo64f* dotProd);
/* One product can be 4294836225, so 32 bits cannot hold the running sum, and a double holds whole
   numbers exactly just up to 2^53, about two million such products. Larger regions stay exact only
   until the one final rounding, which an accumulator in double precision would not achieve. */
TZO_API TzoResultCode TZO_CALL tzoiDotProd_16u64f_C1R(
    const Tzo16u* src1, int src1Step, const Tzo16u* src2, int src2Step, TzoExtent roiSize, Tzo64f* dotProd);
/* A negative step reads the rows upwards, with the pointer at the row that is highest in memory;
   giving it to one image alone correlates it with the other turned upside down. A step of 0 is
   reported as StatusBadSize, not StatusBadStep, so callers should not look for the latter. */
TZO_API TzoResultCode TZO_CALL tzoiDotProd_16u64f_C3R(
    const Tzo16u* src1, int src1Step, const Tzo16u* src2, int src2Step, TzoExtent roiSize, Tzo64f* dotProd);
TZO_API TzoResultCode TZO_CALL tzoiDotProd_16u64f_C4R(
    const Tzo16u* src1, int src1Step, const Tzo16u* src2, int src2Step, TzoExtent roiSize, Tzo64f* dotProd);
TZO_API TzoResultCode TZO_CALL tzoiDotProd_16u64f_AC4R(
    const Tzo16u* src1, int src1Step, const Tzo16u* src2, int src2Step, TzoExtent roiSize, Tzo64f* dotProd);
/* The largest product is 2^30, from -32768 with itself, so sums pass 2^53 after 2^23 such pixels,
   and from there the result may be rounded, once, at the end. */
TZO_API TzoResultCode TZO_CALL tzoiDotProd_16s64f_C1R(
    const Tzo16s* src1, int src1Step, const Tzo16s* src2, int src2Step, TzoExtent roiSize, Tzo64f* dotProd);
TZO_API TzoResultCode TZO_CALL tzoiDotProd_16s64f_C3R(
    const Tzo16s* src1, int src1Step, const Tzo16s* src2, int src2Step, TzoExtent roiSize, Tzo64f* dotProd);
TZO_API TzoResultCode TZO_CALL tzoiDotProd_16s64f_C4R(
    const Tzo16s* src1, int src1Step, const Tzo16s* src2, int src2Step, TzoExtent roiSize, Tzo64f* dotProd);
TZO_API TzoResultCode TZO_CALL tzoiDotProd_16s64f_AC4R(
    const Tzo16s* src1, int src1Step, const Tzo16s* src2, int src2Step, TzoExtent roiSize, Tzo64f* dotProd);
/* One product can be close to 2^64 and so exceed the 53 significant bits of a double. Even a
   region of a single pixel can therefore give a rounded result, unlike the 8- and 16-bit forms. */
TZO_API TzoResultCode TZO_CALL tzoiDotProd_32u64f_C1R(
    const Tzo32u* src1, int src1Step, const Tzo32u* src2, int src2Step, TzoExtent roiSize, Tzo64f* dotProd);
TZO_API TzoResultCode TZO_CALL tzoiDotProd_32u64f_C3R(
    const Tzo32u* src1, int src1Step, const Tzo32u* src2, int src2Step, TzoExtent roiSize, Tzo64f* dotProd);
TZO_API TzoResultCode TZO_CALL tzoiDotProd_32u64f_C4R(
    const Tzo32u* src1, int src1Step, const Tzo32u* src2, int src2Step, TzoExtent roiSize, Tzo64f* dotProd);
TZO_API TzoResultCode TZO_CALL tzoiDotProd_32u64f_AC4R(
    const Tzo32u* src1, int src1Step, const Tzo32u* src2, int src2Step, TzoExtent roiSize, Tzo64f* dotProd);
/* Large products of opposite sign can cancel and leave mainly rounding error: 2^60 + 1 is rounded
   to 2^60 in double precision, so adding -2^60 then leaves 0 and not 1. Do not test such sums for
   exact equality with a computed integer. */
TZO_API TzoResultCode TZO_CALL tzoiDotProd_32s64f_C1R(
    const Tzo32s* src1, int src1Step, const Tzo32s* src2, int src2Step, TzoExtent roiSize, Tzo64f* dotProd);
TZO_API TzoResultCode TZO_CALL tzoiDotProd_32s64f_C3R(
    const Tzo32s* src1, int src1Step, const Tzo32s* src2, int src2Step, TzoExtent roiSize, Tzo64f* dotProd);
TZO_API TzoResultCode TZO_CALL tzoiDotProd_32s64f_C4R(
    const Tzo32s* src1, int src1Step, const Tzo32s* src2, int src2Step, TzoExtent roiSize, Tzo64f* dotProd);
TZO_API TzoResultCode TZO_CALL tzoiDotProd_32s64f_AC4R(
    const Tzo32s* src1, int src1Step, const Tzo32s* src2, int src2Step, TzoExtent roiSize, Tzo64f* dotProd);
/* Since the hint does not change how the sum is formed, passing another one gives the same number.
   The fixed order also means that moving the region in memory, or changing its step, leaves the
   sum identical to the last bit. */
TZO_API TzoResultCode TZO_CALL tzoiDotProd_32f64f_C1R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, TzoExtent roiSize, Tzo64f* dotProd, TzoAccuracyHint hint);
/* A NaN in one channel spoils the sum of that channel and leaves the other two, as the three sums
   are kept apart. dotProd needs room for three numbers. */
TZO_API TzoResultCode TZO_CALL tzoiDotProd_32f64f_C3R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, TzoExtent roiSize, Tzo64f* dotProd, TzoAccuracyHint hint);
TZO_API TzoResultCode TZO_CALL tzoiDotProd_32f64f_C4R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, TzoExtent roiSize, Tzo64f* dotProd, TzoAccuracyHint hint);
/* The hint follows dotProd as the last argument, and the 32f forms are alone in having it. The
   fourth channel is left out, so a NaN or infinity there does no harm. */
TZO_API TzoResultCode TZO_CALL tzoiDotProd_32f64f_AC4R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, TzoExtent roiSize, Tzo64f* dotProd, TzoAccuracyHint hint);

/* tzoiDotProdCol: a weighted sum of `count` rows, as in the vertical pass of a separable filter:

       dst[x] = src[0][x] * weights[0] + src[1][x] * weights[1] + ...

   It accumulates in the precision of the data, three rows at a time. With one or two rows, a first weight
   of 0 leaves its row out, whatever that holds.

   Returns StatusNullPointer; StatusBadSize for a width or count below 1; StatusNullPointer for a null row. */
TZO_API TzoResultCode TZO_CALL tzoiDotProdCol_32f_L2(
    const Tzo32f* const src[], const Tzo32f* weights, int count, Tzo32f* dst, int width);
/* src is an array of `count` row pointers, so rows may lie anywhere, as in a ring buffer, and need
   no common step. With weights 0.25, 0.5, 0.25 and rows holding 10, 20, 30, dst gets 2.5 + 10 +
   7.5 = 20. From three rows on, a weight of 0 does not shield dst: 0 times NaN is NaN. Grouping
   rows by three fixes the order of the roundings, so a different grouping can change the last
   bits. */
TZO_API TzoResultCode TZO_CALL tzoiDotProdCol_64f_L2(
    const Tzo64f* const src[], const Tzo64f* weights, int count, Tzo64f* dst, int width);

#ifdef __cplusplus
}
#endif

#endif
