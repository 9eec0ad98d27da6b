/* Norms of images and of their differences. There are three, each with one result for every channel:

       Inf   the largest magnitude
       L1    the sum of the magnitudes
       L2    the square root of the sum of the squares

   Sums of integers are exact. Those of 32f accumulate in double precision, in an order that depends on a
   pixel's column only; every `hint` gives the same result. NaN in a channel makes its L1 and L2 norms NaN;
   Inf norms skip it. AC4 forms have three results and ignore the fourth channel.

   No function here reads beyond the region or allocates. For distances at every position of a template,
   see match.h. */
#ifndef TZOI_NORM_H
#define TZOI_NORM_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* tzoiNorm_Inf, tzoiNorm_L1 and tzoiNorm_L2: the norm of an image.

   Returns StatusNullPointer; StatusBadSize; StatusBadStep for a step below 1. 16u forms check the step
   before the size, and those of L1 before the pointers too. */
TZO_API TzoResultCode TZO_CALL tzoiNorm_Inf_8u_C1R(
    const Tzo8u* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
/* `norm` must have room for three doubles, one for each channel. The pixels (10, 200, 30) and (50,
   20, 40) give 50, 200 and 40: each channel finds its maximum by itself, so the three results need
   not belong to any one pixel. */
TZO_API TzoResultCode TZO_CALL tzoiNorm_Inf_8u_C3R(
    const Tzo8u* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
/* `norm` needs four doubles here. The fourth channel counts like the others, so an alpha channel
   that is 255 somewhere gives 255 as the fourth result. */
TZO_API TzoResultCode TZO_CALL tzoiNorm_Inf_8u_C4R(
    const Tzo8u* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
/* Pixels still take four values each in memory, but three doubles are enough for `norm`. Code that
   moves from the C4 form to this one must stop reading a fourth result. */
TZO_API TzoResultCode TZO_CALL tzoiNorm_Inf_8u_AC4R(
    const Tzo8u* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
/* The order of the checks shows when two arguments are wrong at once: a bad size with a step of 0
   gives StatusBadStep here, but StatusBadSize in the 8u forms. */
TZO_API TzoResultCode TZO_CALL tzoiNorm_Inf_16u_C1R(
    const Tzo16u* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNorm_Inf_16u_C3R(
    const Tzo16u* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNorm_Inf_16u_C4R(
    const Tzo16u* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNorm_Inf_16u_AC4R(
    const Tzo16u* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
/* The sign is dropped before values are compared, so -300 and 200 give 300. The magnitude of
   -32768 is 32768, one more than 16s can hold; the result can still be exact because it is a
   double. */
TZO_API TzoResultCode TZO_CALL tzoiNorm_Inf_16s_C1R(
    const Tzo16s* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNorm_Inf_16s_C3R(
    const Tzo16s* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNorm_Inf_16s_C4R(
    const Tzo16s* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNorm_Inf_16s_AC4R(
    const Tzo16s* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
/* 32s has this form only, without L1, L2 or more channels. The magnitude of -2147483648 is
   2147483648, which 32s cannot hold but a double holds exactly. */
TZO_API TzoResultCode TZO_CALL tzoiNorm_Inf_32s_C1R(
    const Tzo32s* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
/* There is no `hint`, unlike in the L1 and L2 forms of 32f: a maximum adds nothing up, so neither
   rounding nor the order of the pixels can change it. The values 2, NaN and -5 give 5. */
TZO_API TzoResultCode TZO_CALL tzoiNorm_Inf_32f_C1R(
    const Tzo32f* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNorm_Inf_32f_C3R(
    const Tzo32f* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNorm_Inf_32f_C4R(
    const Tzo32f* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNorm_Inf_32f_AC4R(
    const Tzo32f* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);

/* Values of 8u are their own magnitudes, so this is the plain sum of the pixels, and dividing it
   by their number gives the mean: 10, 20 and 30 give 60, and a mean of 20. */
TZO_API TzoResultCode TZO_CALL tzoiNorm_L1_8u_C1R(
    const Tzo8u* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNorm_L1_8u_C3R(
    const Tzo8u* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNorm_L1_8u_C4R(
    const Tzo8u* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNorm_L1_8u_AC4R(
    const Tzo8u* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
/* A null `src` with a step of 0 gives StatusBadStep here, where the 8u form gives
   StatusNullPointer. The sum outgrows 32 bits soon: 65537 pixels of 65535 add up to 4294967295,
   and one more passes the limit, so keep the result in a double or a 64-bit integer. */
TZO_API TzoResultCode TZO_CALL tzoiNorm_L1_16u_C1R(
    const Tzo16u* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNorm_L1_16u_C3R(
    const Tzo16u* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNorm_L1_16u_C4R(
    const Tzo16u* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNorm_L1_16u_AC4R(
    const Tzo16u* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
/* Magnitudes are added, so opposite signs do not cancel: -3 and 3 give 6, where a plain sum would
   give 0. Unlike for 8u and 16u, dividing by the number of pixels gives the mean magnitude and not
   the mean. */
TZO_API TzoResultCode TZO_CALL tzoiNorm_L1_16s_C1R(
    const Tzo16s* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNorm_L1_16s_C3R(
    const Tzo16s* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNorm_L1_16s_C4R(
    const Tzo16s* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNorm_L1_16s_AC4R(
    const Tzo16s* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
/* The order of the sum matters because each addition rounds. In double precision, 2^53 + 1 + 1
   stays 2^53 when added from the left, while 1 + 1 + 2^53 gives 2^53 + 2. A change to the order
   can therefore change the last digits of results that callers compare. */
TZO_API TzoResultCode TZO_CALL tzoiNorm_L1_32f_C1R(
    const Tzo32f* src, int srcStep, TzoExtent roiSize, Tzo64f* norm, TzoAccuracyHint hint);
TZO_API TzoResultCode TZO_CALL tzoiNorm_L1_32f_C3R(
    const Tzo32f* src, int srcStep, TzoExtent roiSize, Tzo64f* norm, TzoAccuracyHint hint);
/* A NaN spoils its own channel only: with one in the fourth channel, the fourth result is NaN and
   the other three stay usable. */
TZO_API TzoResultCode TZO_CALL tzoiNorm_L1_32f_C4R(
    const Tzo32f* src, int srcStep, TzoExtent roiSize, Tzo64f* norm, TzoAccuracyHint hint);
/* With a NaN in the fourth channel, all three results stay as they would be without it, since that
   channel never enters a sum. */
TZO_API TzoResultCode TZO_CALL tzoiNorm_L1_32f_AC4R(
    const Tzo32f* src, int srcStep, TzoExtent roiSize, Tzo64f* norm, TzoAccuracyHint hint);

/* The values 3 and 4 give sqrt(9 + 16) = 5. Squares add up faster than values: 66052 pixels of
   255, fewer than a 258 x 258 region has, already pass 32 bits, since each adds 65025. */
TZO_API TzoResultCode TZO_CALL tzoiNorm_L2_8u_C1R(
    const Tzo8u* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNorm_L2_8u_C3R(
    const Tzo8u* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNorm_L2_8u_C4R(
    const Tzo8u* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNorm_L2_8u_AC4R(
    const Tzo8u* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
/* One pixel of 65535 has the square 4294836225, which nearly fills 32 unsigned bits; a second one
   passes them. The sum under the root thus needs a wider type for almost any bright region. */
TZO_API TzoResultCode TZO_CALL tzoiNorm_L2_16u_C1R(
    const Tzo16u* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNorm_L2_16u_C3R(
    const Tzo16u* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNorm_L2_16u_C4R(
    const Tzo16u* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNorm_L2_16u_AC4R(
    const Tzo16u* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
/* Squaring removes the sign, so -3 and 4 give 5 just as 3 and 4 do. The largest square comes from
   -32768 and is 2^30, so four such pixels already make 2^32. */
TZO_API TzoResultCode TZO_CALL tzoiNorm_L2_16s_C1R(
    const Tzo16s* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNorm_L2_16s_C3R(
    const Tzo16s* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNorm_L2_16s_C4R(
    const Tzo16s* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNorm_L2_16s_AC4R(
    const Tzo16s* src, int srcStep, TzoExtent roiSize, Tzo64f* norm);
/* Double precision matters for the range as well as for the digits: 1e30 is a valid 32f value, but
   its square, 1e60, is far above the largest 32f value of about 3.4e38. A double holds it easily. */
TZO_API TzoResultCode TZO_CALL tzoiNorm_L2_32f_C1R(
    const Tzo32f* src, int srcStep, TzoExtent roiSize, Tzo64f* norm, TzoAccuracyHint hint);
TZO_API TzoResultCode TZO_CALL tzoiNorm_L2_32f_C3R(
    const Tzo32f* src, int srcStep, TzoExtent roiSize, Tzo64f* norm, TzoAccuracyHint hint);
TZO_API TzoResultCode TZO_CALL tzoiNorm_L2_32f_C4R(
    const Tzo32f* src, int srcStep, TzoExtent roiSize, Tzo64f* norm, TzoAccuracyHint hint);
TZO_API TzoResultCode TZO_CALL tzoiNorm_L2_32f_AC4R(
    const Tzo32f* src, int srcStep, TzoExtent roiSize, Tzo64f* norm, TzoAccuracyHint hint);

/* tzoiNormDiff_Inf, tzoiNormDiff_L1 and tzoiNormDiff_L2: the norm of src1 - src2, which does not saturate.
   The mean squared error is the square of the L2 norm, divided by the number of pixels.

   Returns StatusNullPointer; StatusBadSize; StatusBadStep for a step below 1. 16u forms check the steps
   before the size. */
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_Inf_8u_C1R(
    const Tzo8u* src1, int src1Step, const Tzo8u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
/* The pixels (10, 200, 30) and (20, 190, 30) give 10, 10 and 0. The first channel shows why the
   difference must not saturate: 10 - 20 in 8u would stop at 0 and hide the error. Swapping the
   images changes nothing, as only magnitudes count. */
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_Inf_8u_C3R(
    const Tzo8u* src1, int src1Step, const Tzo8u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_Inf_8u_C4R(
    const Tzo8u* src1, int src1Step, const Tzo8u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
/* Two images that differ in the fourth channel only give 0 three times. A result of zeros here
   therefore does not prove that the images are identical; the C4 form does cover that channel. */
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_Inf_8u_AC4R(
    const Tzo8u* src1, int src1Step, const Tzo8u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
/* Both steps are checked before the size, so a bad size together with a `src2Step` of 0 gives
   StatusBadStep; the 8u forms give StatusBadSize for the same call. */
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_Inf_16u_C1R(
    const Tzo16u* src1, int src1Step, const Tzo16u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_Inf_16u_C3R(
    const Tzo16u* src1, int src1Step, const Tzo16u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_Inf_16u_C4R(
    const Tzo16u* src1, int src1Step, const Tzo16u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_Inf_16u_AC4R(
    const Tzo16u* src1, int src1Step, const Tzo16u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
/* The largest difference is 32767 - (-32768) = 65535, twice the range of a 16s magnitude. Do not
   store the result in a 16s variable. */
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_Inf_16s_C1R(
    const Tzo16s* src1, int src1Step, const Tzo16s* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_Inf_16s_C3R(
    const Tzo16s* src1, int src1Step, const Tzo16s* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_Inf_16s_C4R(
    const Tzo16s* src1, int src1Step, const Tzo16s* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_Inf_16s_AC4R(
    const Tzo16s* src1, int src1Step, const Tzo16s* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
/* A pixel that is NaN in either image has a NaN difference and is skipped. So is one where both
   images hold the same infinity, because infinity minus infinity is NaN. A result of 0 can
   therefore hide such pixels. */
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_Inf_32f_C1R(
    const Tzo32f* src1, int src1Step, const Tzo32f* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_Inf_32f_C3R(
    const Tzo32f* src1, int src1Step, const Tzo32f* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_Inf_32f_C4R(
    const Tzo32f* src1, int src1Step, const Tzo32f* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_Inf_32f_AC4R(
    const Tzo32f* src1, int src1Step, const Tzo32f* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);

/* The values (10, 20) and (13, 16) give 3 + 4 = 7; the signed differences, -3 and 4, would nearly
   cancel to 1. Divided by the number of pixels, the result is the mean absolute error, here 3.5. */
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_L1_8u_C1R(
    const Tzo8u* src1, int src1Step, const Tzo8u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_L1_8u_C3R(
    const Tzo8u* src1, int src1Step, const Tzo8u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_L1_8u_C4R(
    const Tzo8u* src1, int src1Step, const Tzo8u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_L1_8u_AC4R(
    const Tzo8u* src1, int src1Step, const Tzo8u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
/* Unlike in tzoiNorm_L1_16u, the pointers are checked before the steps: a null `src1` with a step
   of 0 gives StatusNullPointer. */
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_L1_16u_C1R(
    const Tzo16u* src1, int src1Step, const Tzo16u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_L1_16u_C3R(
    const Tzo16u* src1, int src1Step, const Tzo16u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_L1_16u_C4R(
    const Tzo16u* src1, int src1Step, const Tzo16u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_L1_16u_AC4R(
    const Tzo16u* src1, int src1Step, const Tzo16u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
/* One pixel can add up to 65535, as much as in the 16u form, because the two values may have
   opposite signs: 20000 and -30000 add 50000. */
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_L1_16s_C1R(
    const Tzo16s* src1, int src1Step, const Tzo16s* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_L1_16s_C3R(
    const Tzo16s* src1, int src1Step, const Tzo16s* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_L1_16s_C4R(
    const Tzo16s* src1, int src1Step, const Tzo16s* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_L1_16s_AC4R(
    const Tzo16s* src1, int src1Step, const Tzo16s* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
/* One NaN in either image makes the result NaN, and so does a pixel where both hold the same
   infinity. Comparisons with NaN are false, so a test such as norm > limit lets these images
   through; test for NaN as well. */
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_L1_32f_C1R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, TzoExtent roiSize, Tzo64f* norm, TzoAccuracyHint hint);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_L1_32f_C3R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, TzoExtent roiSize, Tzo64f* norm, TzoAccuracyHint hint);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_L1_32f_C4R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, TzoExtent roiSize, Tzo64f* norm, TzoAccuracyHint hint);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_L1_32f_AC4R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, TzoExtent roiSize, Tzo64f* norm, TzoAccuracyHint hint);

/* Four pixels that each differ by 1 give sqrt(4) = 2, and a mean squared error of 2 * 2 / 4 = 1.
   One pixel that differs by 2 among three equal ones gives the same, while its L1 norm is 2
   instead of 4: L2 weighs large errors more. */
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_L2_8u_C1R(
    const Tzo8u* src1, int src1Step, const Tzo8u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
/* To get one mean squared error over all channels, square the three norms, add them and divide by
   three times the number of pixels. Adding the norms themselves gives another value: 3 and 4 make
   5 together, not 7. */
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_L2_8u_C3R(
    const Tzo8u* src1, int src1Step, const Tzo8u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_L2_8u_C4R(
    const Tzo8u* src1, int src1Step, const Tzo8u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_L2_8u_AC4R(
    const Tzo8u* src1, int src1Step, const Tzo8u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
/* The sum is exact but its root is rounded, so squaring the result need not return an integer: two
   pixels that differ by 1 give sqrt(2), whose square in double precision is slightly more than 2.
   Compare squared results with a tolerance. */
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_L2_16u_C1R(
    const Tzo16u* src1, int src1Step, const Tzo16u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_L2_16u_C3R(
    const Tzo16u* src1, int src1Step, const Tzo16u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_L2_16u_C4R(
    const Tzo16u* src1, int src1Step, const Tzo16u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_L2_16u_AC4R(
    const Tzo16u* src1, int src1Step, const Tzo16u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
/* A difference of 65535 has the square 4294836225, four times the largest square in
   tzoiNorm_L2_16s. Code that has room for the squares of single images may not have it for those
   of differences. */
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_L2_16s_C1R(
    const Tzo16s* src1, int src1Step, const Tzo16s* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_L2_16s_C3R(
    const Tzo16s* src1, int src1Step, const Tzo16s* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_L2_16s_C4R(
    const Tzo16s* src1, int src1Step, const Tzo16s* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_L2_16s_AC4R(
    const Tzo16s* src1, int src1Step, const Tzo16s* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
/* A difference of 1e-30 has the square 1e-60, which 32f would turn into 0 but a double keeps;
   small errors between nearly equal images thus still count. */
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_L2_32f_C1R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, TzoExtent roiSize, Tzo64f* norm, TzoAccuracyHint hint);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_L2_32f_C3R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, TzoExtent roiSize, Tzo64f* norm, TzoAccuracyHint hint);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_L2_32f_C4R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, TzoExtent roiSize, Tzo64f* norm, TzoAccuracyHint hint);
TZO_API TzoResultCode TZO_CALL tzoiNormDiff_L2_32f_AC4R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, TzoExtent roiSize, Tzo64f* norm, TzoAccuracyHint hint);

/* tzoiNormRel_Inf, tzoiNormRel_L1 and tzoiNormRel_L2: the relative error, the norm of src1 - src2 divided
   by that of src2.

   Returns the statuses of tzoiNormDiff; then WarningDivideByZero where the norm of src2 is 0 in any
   channel: all channels then receive the undivided norm of the difference. */
TZO_API TzoResultCode TZO_CALL tzoiNormRel_Inf_8u_C1R(
    const Tzo8u* src1, int src1Step, const Tzo8u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
/* One channel can decide for all. Where the differences have the norms 4, 6 and 8 and those of
   `src2` are 2, 0 and 4, the results are 4, 6 and 8 with WarningDivideByZero, not 2 and 2 for the
   outer channels. Check the status before reading any result as a ratio. */
TZO_API TzoResultCode TZO_CALL tzoiNormRel_Inf_8u_C3R(
    const Tzo8u* src1, int src1Step, const Tzo8u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
/* The fourth channel of `src2` counts for the warning too: where it is 0 throughout, the other
   three results are not divided either. */
TZO_API TzoResultCode TZO_CALL tzoiNormRel_Inf_8u_C4R(
    const Tzo8u* src1, int src1Step, const Tzo8u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
/* An empty fourth channel in `src2` neither raises the warning nor stops the division, since that
   channel is ignored. This is the form to use where alpha may be 0. */
TZO_API TzoResultCode TZO_CALL tzoiNormRel_Inf_8u_AC4R(
    const Tzo8u* src1, int src1Step, const Tzo8u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
/* The two maxima may come from different pixels. The values (12, 200) against (10, 200) give 2 /
   200 = 0.01, although the first pixel is off by a fifth of its own value. */
TZO_API TzoResultCode TZO_CALL tzoiNormRel_Inf_16u_C1R(
    const Tzo16u* src1, int src1Step, const Tzo16u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_Inf_16u_C3R(
    const Tzo16u* src1, int src1Step, const Tzo16u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_Inf_16u_C4R(
    const Tzo16u* src1, int src1Step, const Tzo16u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_Inf_16u_AC4R(
    const Tzo16u* src1, int src1Step, const Tzo16u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
/* The images cannot be swapped here, as they can in tzoiNormDiff: `src2` is the reference. The
   value 30 against 10 gives 20 / 10 = 2, and 10 against 30 gives 20 / 30. The result may exceed 1. */
TZO_API TzoResultCode TZO_CALL tzoiNormRel_Inf_16s_C1R(
    const Tzo16s* src1, int src1Step, const Tzo16s* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_Inf_16s_C3R(
    const Tzo16s* src1, int src1Step, const Tzo16s* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_Inf_16s_C4R(
    const Tzo16s* src1, int src1Step, const Tzo16s* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_Inf_16s_AC4R(
    const Tzo16s* src1, int src1Step, const Tzo16s* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
/* The two norms may skip different pixels. Where only `src1` is NaN, the pixel drops out of the
   difference, but the value of `src2` there still counts in the divisor. */
TZO_API TzoResultCode TZO_CALL tzoiNormRel_Inf_32f_C1R(
    const Tzo32f* src1, int src1Step, const Tzo32f* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_Inf_32f_C3R(
    const Tzo32f* src1, int src1Step, const Tzo32f* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_Inf_32f_C4R(
    const Tzo32f* src1, int src1Step, const Tzo32f* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_Inf_32f_AC4R(
    const Tzo32f* src1, int src1Step, const Tzo32f* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);

/* The values (12, 18) against (10, 20) give (2 + 2) / (10 + 20), about 0.133. Both sums grow with
   the region, so results of regions of different sizes can be compared, unlike those of
   tzoiNormDiff_L1. */
TZO_API TzoResultCode TZO_CALL tzoiNormRel_L1_8u_C1R(
    const Tzo8u* src1, int src1Step, const Tzo8u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_L1_8u_C3R(
    const Tzo8u* src1, int src1Step, const Tzo8u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_L1_8u_C4R(
    const Tzo8u* src1, int src1Step, const Tzo8u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_L1_8u_AC4R(
    const Tzo8u* src1, int src1Step, const Tzo8u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_L1_16u_C1R(
    const Tzo16u* src1, int src1Step, const Tzo16u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_L1_16u_C3R(
    const Tzo16u* src1, int src1Step, const Tzo16u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_L1_16u_C4R(
    const Tzo16u* src1, int src1Step, const Tzo16u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_L1_16u_AC4R(
    const Tzo16u* src1, int src1Step, const Tzo16u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
/* The divisor is a sum of magnitudes, so values of `src2` that cancel out do not make it 0: -5 and
   5 give 10. Only a channel that is 0 in every pixel raises the warning. */
TZO_API TzoResultCode TZO_CALL tzoiNormRel_L1_16s_C1R(
    const Tzo16s* src1, int src1Step, const Tzo16s* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_L1_16s_C3R(
    const Tzo16s* src1, int src1Step, const Tzo16s* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_L1_16s_C4R(
    const Tzo16s* src1, int src1Step, const Tzo16s* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_L1_16s_AC4R(
    const Tzo16s* src1, int src1Step, const Tzo16s* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
/* NaN in `src2` makes both the difference's norm and the divisor NaN, so the channel's result is
   NaN too. NaN in `src1` reaches the result through the difference alone. */
TZO_API TzoResultCode TZO_CALL tzoiNormRel_L1_32f_C1R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, TzoExtent roiSize, Tzo64f* norm, TzoAccuracyHint hint);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_L1_32f_C3R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, TzoExtent roiSize, Tzo64f* norm, TzoAccuracyHint hint);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_L1_32f_C4R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, TzoExtent roiSize, Tzo64f* norm, TzoAccuracyHint hint);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_L1_32f_AC4R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, TzoExtent roiSize, Tzo64f* norm, TzoAccuracyHint hint);

/* The values (13, 4) against (10, 0) give sqrt(9 + 16) / sqrt(100) = 0.5. Multiplying both images
   by the same factor leaves the result as it is, because the factor cancels. */
TZO_API TzoResultCode TZO_CALL tzoiNormRel_L2_8u_C1R(
    const Tzo8u* src1, int src1Step, const Tzo8u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_L2_8u_C3R(
    const Tzo8u* src1, int src1Step, const Tzo8u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_L2_8u_C4R(
    const Tzo8u* src1, int src1Step, const Tzo8u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_L2_8u_AC4R(
    const Tzo8u* src1, int src1Step, const Tzo8u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_L2_16u_C1R(
    const Tzo16u* src1, int src1Step, const Tzo16u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_L2_16u_C3R(
    const Tzo16u* src1, int src1Step, const Tzo16u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_L2_16u_C4R(
    const Tzo16u* src1, int src1Step, const Tzo16u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_L2_16u_AC4R(
    const Tzo16u* src1, int src1Step, const Tzo16u* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_L2_16s_C1R(
    const Tzo16s* src1, int src1Step, const Tzo16s* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_L2_16s_C3R(
    const Tzo16s* src1, int src1Step, const Tzo16s* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_L2_16s_C4R(
    const Tzo16s* src1, int src1Step, const Tzo16s* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_L2_16s_AC4R(
    const Tzo16s* src1, int src1Step, const Tzo16s* src2, int src2Step, TzoExtent roiSize, Tzo64f* norm);
/* Only a norm of exactly 0 counts as a division by zero. A `src2` that is almost black is divided
   by as usual and can give huge results without a warning: norms of 1e-3 and 1e-30 give about
   1e27. */
TZO_API TzoResultCode TZO_CALL tzoiNormRel_L2_32f_C1R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, TzoExtent roiSize, Tzo64f* norm, TzoAccuracyHint hint);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_L2_32f_C3R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, TzoExtent roiSize, Tzo64f* norm, TzoAccuracyHint hint);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_L2_32f_C4R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, TzoExtent roiSize, Tzo64f* norm, TzoAccuracyHint hint);
TZO_API TzoResultCode TZO_CALL tzoiNormRel_L2_32f_AC4R(const Tzo32f* src1, int src1Step, const Tzo32f* src2,
    int src2Step, TzoExtent roiSize, Tzo64f* norm, TzoAccuracyHint hint);

#ifdef __cplusplus
}
#endif

#endif
