/* The DCT of blocks of 8 x 8 values and their zigzag scan, as image and video codecs use them. dct.h has the
   DCT of any size.

   A block is 64 values, row after row. A block of coefficients holds Y(v, u) at index 8 v + u, and Y(0, 0) is
   eight times the mean. Forms with a step read or write eight rows of an image instead. The transform is
   orthonormal:

       Y(v, u) = c(v) c(u) / 4 * sum of f(y, x) * cos((2y + 1) v pi / 16) * cos((2x + 1) u pi / 16)

   with c(0) = 1 / sqrt(2) and else 1. Integer forms compute in fixed point, always to the same bits. For
   samples from -256 to 255 their results differ by at most 1 from the exact ones; samples outside that range
   may saturate on the way and give no meaningful result.

   No function here reads outside its block, or allocates. */
#ifndef TZOI_DCT8X8_H
#define TZOI_DCT8X8_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* tzoiDCT8x8Fwd: the forward DCT of a block. tzoiDCT8x8FwdLS first adds `addend` to each sample, a level
   shift: -128 centres bytes on zero.

   Returns StatusNullPointer; StatusBadStep for a step below 1. */
TZO_API TzoResultCode TZO_CALL tzoiDCT8x8Fwd_16s_C1(const Tzo16s* src, Tzo16s* dst);
TZO_API TzoResultCode TZO_CALL tzoiDCT8x8Fwd_16s_C1I(Tzo16s* srcDst);
TZO_API TzoResultCode TZO_CALL tzoiDCT8x8Fwd_32f_C1(const Tzo32f* src, Tzo32f* dst);
TZO_API TzoResultCode TZO_CALL tzoiDCT8x8Fwd_32f_C1I(Tzo32f* srcDst);
TZO_API TzoResultCode TZO_CALL tzoiDCT8x8Fwd_16s_C1R(const Tzo16s* src, int srcStep, Tzo16s* dst);
TZO_API TzoResultCode TZO_CALL tzoiDCT8x8Fwd_8u16s_C1R(const Tzo8u* src, int srcStep, Tzo16s* dst);
TZO_API TzoResultCode TZO_CALL tzoiDCT8x8FwdLS_8u16s_C1R(
    const Tzo8u* src, int srcStep, Tzo16s* dst, Tzo16s addend);

/* tzoiDCT8x8Inv: the inverse DCT of a block. Results of 8u are saturated.

   InvLSClip          adds `addend` to each result, and clamps it to [lower, upper]
   Inv_2x2, Inv_4x4   read only the first 2 or 4 rows and columns of coefficients; the others count as zeros
   Inv_A10            for samples from -512 to 511

   Returns StatusNullPointer; StatusBadStep for a step below 1. */
TZO_API TzoResultCode TZO_CALL tzoiDCT8x8Inv_16s_C1(const Tzo16s* src, Tzo16s* dst);
TZO_API TzoResultCode TZO_CALL tzoiDCT8x8Inv_16s_C1I(Tzo16s* srcDst);
TZO_API TzoResultCode TZO_CALL tzoiDCT8x8Inv_32f_C1(const Tzo32f* src, Tzo32f* dst);
TZO_API TzoResultCode TZO_CALL tzoiDCT8x8Inv_32f_C1I(Tzo32f* srcDst);
TZO_API TzoResultCode TZO_CALL tzoiDCT8x8Inv_16s_C1R(const Tzo16s* src, Tzo16s* dst, int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiDCT8x8Inv_16s8u_C1R(const Tzo16s* src, Tzo8u* dst, int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiDCT8x8InvLSClip_16s8u_C1R(
    const Tzo16s* src, Tzo8u* dst, int dstStep, Tzo16s addend, Tzo8u lower, Tzo8u upper);
TZO_API TzoResultCode TZO_CALL tzoiDCT8x8Inv_2x2_16s_C1(const Tzo16s* src, Tzo16s* dst);
TZO_API TzoResultCode TZO_CALL tzoiDCT8x8Inv_2x2_16s_C1I(Tzo16s* srcDst);
TZO_API TzoResultCode TZO_CALL tzoiDCT8x8Inv_4x4_16s_C1(const Tzo16s* src, Tzo16s* dst);
TZO_API TzoResultCode TZO_CALL tzoiDCT8x8Inv_4x4_16s_C1I(Tzo16s* srcDst);
TZO_API TzoResultCode TZO_CALL tzoiDCT8x8Inv_A10_16s_C1(const Tzo16s* src, Tzo16s* dst);
TZO_API TzoResultCode TZO_CALL tzoiDCT8x8Inv_A10_16s_C1I(Tzo16s* srcDst);

/* tzoiDCT8x8To2x2Inv, tzoiDCT8x8To4x4Inv: the inverse DCT at a reduced size. They write 4 or 16 values, row
   after row: the means of 4 x 4 or 2 x 2 samples.

   Returns StatusNullPointer. */
TZO_API TzoResultCode TZO_CALL tzoiDCT8x8To2x2Inv_16s_C1(const Tzo16s* src, Tzo16s* dst);
TZO_API TzoResultCode TZO_CALL tzoiDCT8x8To2x2Inv_16s_C1I(Tzo16s* srcDst);
TZO_API TzoResultCode TZO_CALL tzoiDCT8x8To4x4Inv_16s_C1(const Tzo16s* src, Tzo16s* dst);
TZO_API TzoResultCode TZO_CALL tzoiDCT8x8To4x4Inv_16s_C1I(Tzo16s* srcDst);

/* tzoiZigzagFwd8x8, tzoiZigzagInv8x8: the values of a block along its diagonals, from low frequencies to high
   ones (0, 1, 8, 16, 9, 2 ...), and back. The destination must not overlap the source.

   Returns StatusNullPointer. */
TZO_API TzoResultCode TZO_CALL tzoiZigzagFwd8x8_16s_C1(const Tzo16s* src, Tzo16s* dst);
TZO_API TzoResultCode TZO_CALL tzoiZigzagInv8x8_16s_C1(const Tzo16s* src, Tzo16s* dst);

#ifdef __cplusplus
}
#endif

#endif
