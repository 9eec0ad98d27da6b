/* Blocks of 8 x 8 values, as coders of pictures use them, and windows that fade an image out towards its
   edges.

   A block is 64 values, row after row. A block of frequencies holds F(u, v) at index 8 u + v; F(0, 0) is
   eight times the mean. Forms with a step read or write eight rows of an image instead. */
#ifndef TZOI_BLOCKS_H
#define TZOI_BLOCKS_H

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
#define TZO_BLOCK(name, T, transform) TZO_API TzoResultCode TZO_CALL name(const T* src, T* dst);
#define TZO_BLOCK_I(name, T, transform) TZO_API TzoResultCode TZO_CALL name(T* srcDst);
#define TZO_BLOCK_FROM_ROWS(name, S)                                                                         \
    TZO_API TzoResultCode TZO_CALL name(const S* src, int srcStep, Tzo16s* dst);
#define TZO_BLOCK_FROM_ROWS_LS(name, S)                                                                      \
    TZO_API TzoResultCode TZO_CALL name(const S* src, int srcStep, Tzo16s* dst, Tzo16s addend);
#define TZO_BLOCK_TO_ROWS(name, D)                                                                           \
    TZO_API TzoResultCode TZO_CALL name(const Tzo16s* src, D* dst, int dstStep);
#define TZO_BLOCK_TO_ROWS_LSClip(name, D)                                                                    \
    TZO_API TzoResultCode TZO_CALL name(const Tzo16s* src, D* dst, int dstStep, Tzo16s addend, D lower,      \
                                        D upper);
#include "tzoi/dct8x8.inc"
#undef TZO_BLOCK
#undef TZO_BLOCK_I
#undef TZO_BLOCK_FROM_ROWS
#undef TZO_BLOCK_FROM_ROWS_LS
#undef TZO_BLOCK_TO_ROWS
#undef TZO_BLOCK_TO_ROWS_LSClip

/* The values of a block along its diagonals, from low frequencies to high ones (0, 1, 8, 16, 9, 2 ...), and
   back. The destination must not overlap the source. */
#define TZO_ZIGZAG(name, T, direction) TZO_API TzoResultCode TZO_CALL name(const T* src, T* dst);
#include "tzoi/zigzag.inc"
#undef TZO_ZIGZAG

/* Each pixel times a weight, which falls from 1 in the middle of the image to 0 (Bartlett, along a line) or
   0.08 (Hamming, along a cosine) at its edges. Integer results are rounded in the current rounding mode.

   WinBartlettSep, WinHammingSep   the weight of the column times that of the row
   WinBartlett, WinHamming         one weight, by the distance from the centre within the ellipse that touches
                                   all edges; the middle row and column of odd sizes are weighted like a line

   Width and height are at least 3. */
#define TZO_WINDOW_R(name, T, window, shape)                                                                 \
    TZO_API TzoResultCode TZO_CALL name(const T* src, int srcStep, T* dst, int dstStep, TzoExtent roiSize);
#define TZO_WINDOW_IR(name, T, window, shape)                                                                \
    TZO_API TzoResultCode TZO_CALL name(T* srcDst, int srcDstStep, TzoExtent roiSize);
#include "tzoi/window.inc"
#undef TZO_WINDOW_R
#undef TZO_WINDOW_IR

#ifdef __cplusplus
}
#endif

#endif
