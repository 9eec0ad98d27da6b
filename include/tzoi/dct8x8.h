/* Blocks of 8 x 8 values, as coders of pictures use them, and windows that fade an image out towards its
   edges.

   A block is 64 values, row after row. A block of frequencies holds F(u, v) at index 8 u + v; F(0, 0) is
   eight times the mean. Forms with a step read or write eight rows of an image instead. */
#ifndef TZOI_DCT8X8_H
#define TZOI_DCT8X8_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* The orthonormal cosine transform of a block and its inverse:

       F(u, v) = c(u) c(v) / 4 * sum of f(i, j) * cos((2i + 1) u pi / 16) * cos((2j + 1) v pi / 16)

   with c(0) = 1 / sqrt(2) and else 1. Integer forms compute in fixed point, always to the same bits. For
   samples from -256 to 255 their results differ by at most 1 from the exact ones; what lies far outside
   saturates and is no transform.

   FwdLS                adds `addend` to each sample first: -128 centres bytes on zero
   InvLSClip            adds it to each result, which is then held to [lower, upper]
   Inv_A10              for samples from -512 to 511
   Inv_2x2, Inv_4x4     read only the first 2 or 4 rows and columns of frequencies; the others count as zeros
   To2x2Inv, To4x4Inv   make a smaller picture, of 4 or 16 values: the means of 4 x 4 or 2 x 2 samples */
TZO_API TzoResultCode TZO_CALL tzoiDCT8x8Fwd_16s_C1(const Tzo16s* src, Tzo16s* dst);
TZO_API TzoResultCode TZO_CALL tzoiDCT8x8Fwd_16s_C1I(Tzo16s* srcDst);
TZO_API TzoResultCode TZO_CALL tzoiDCT8x8Fwd_32f_C1(const Tzo32f* src, Tzo32f* dst);
TZO_API TzoResultCode TZO_CALL tzoiDCT8x8Fwd_32f_C1I(Tzo32f* srcDst);
TZO_API TzoResultCode TZO_CALL tzoiDCT8x8Fwd_16s_C1R(const Tzo16s* src, int srcStep, Tzo16s* dst);
TZO_API TzoResultCode TZO_CALL tzoiDCT8x8Fwd_8u16s_C1R(const Tzo8u* src, int srcStep, Tzo16s* dst);
TZO_API TzoResultCode TZO_CALL tzoiDCT8x8FwdLS_8u16s_C1R(
    const Tzo8u* src, int srcStep, Tzo16s* dst, Tzo16s addend);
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
TZO_API TzoResultCode TZO_CALL tzoiDCT8x8To2x2Inv_16s_C1(const Tzo16s* src, Tzo16s* dst);
TZO_API TzoResultCode TZO_CALL tzoiDCT8x8To2x2Inv_16s_C1I(Tzo16s* srcDst);
TZO_API TzoResultCode TZO_CALL tzoiDCT8x8To4x4Inv_16s_C1(const Tzo16s* src, Tzo16s* dst);
TZO_API TzoResultCode TZO_CALL tzoiDCT8x8To4x4Inv_16s_C1I(Tzo16s* srcDst);

/* The values of a block along its diagonals, from low frequencies to high ones (0, 1, 8, 16, 9, 2 ...), and
   back. The destination must not overlap the source. */
TZO_API TzoResultCode TZO_CALL tzoiZigzagFwd8x8_16s_C1(const Tzo16s* src, Tzo16s* dst);
TZO_API TzoResultCode TZO_CALL tzoiZigzagInv8x8_16s_C1(const Tzo16s* src, Tzo16s* dst);

#ifdef __cplusplus
}
#endif

#endif
