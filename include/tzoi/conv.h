/* Convolutions of two images.

       dst(x, y) = sum of src1(i, j) * src2(x - i, y - j) over all pixels that meet, channel by channel

   The order of the sources does not matter. A full result has the sum of both sizes less one pixel: 10 x 10 and
   3 x 3 pixels make 12 x 12. A valid one holds only those sums where the smaller source lies within the other, which
   must be at least as wide and as high: 8 x 8. It is the middle of the full one.

   Integer sums are exact. They are multiplied by 1 / divisor in single precision, rounded, halves to even, and
   saturated; the divisor may be negative, but not 0. AC4 forms leave the destination's fourth channel as it was. The
   destination must not overlap a source.

   Sums of 32f are made in single precision. They are direct for kernels below 225 pixels (valid) or 121 pixels
   (full, where the kernel is the narrower source, or the second of two equally wide ones): a result then depends
   only on the pixels that meet in it, and which source is the first may change its last bits. Larger kernels
   usually go through the FFT. Its results are off by about 1e-7 of the largest sums nearby, and one NaN or
   infinity spoils hundreds of rows and columns around it; TzoAlgorithmDirect avoids both.

   Steps must be positive. Valid convolutions of one channel also give StatusBadStep where the rows of the larger
   source or of the destination overlap, if the kernel is below 225 pixels (32f) or 400 (16s), or with
   TzoAlgorithmDirect; and for the source's rows, if a 32f result is below 144 pixels and the choice is automatic.

   tzoiConvFull and tzoiConvValid allocate memory where they use the FFT. */
#ifndef TZOI_CONV_H
#define TZOI_CONV_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

TZO_API TzoResultCode TZO_CALL tzoiConvFull_8u_C1R(const Tzo8u* src1, int src1Step, TzoExtent src1Size,
    const Tzo8u* src2, int src2Step, TzoExtent src2Size, Tzo8u* dst, int dstStep, int divisor);
TZO_API TzoResultCode TZO_CALL tzoiConvFull_8u_C3R(const Tzo8u* src1, int src1Step, TzoExtent src1Size,
    const Tzo8u* src2, int src2Step, TzoExtent src2Size, Tzo8u* dst, int dstStep, int divisor);
TZO_API TzoResultCode TZO_CALL tzoiConvFull_8u_AC4R(const Tzo8u* src1, int src1Step, TzoExtent src1Size,
    const Tzo8u* src2, int src2Step, TzoExtent src2Size, Tzo8u* dst, int dstStep, int divisor);
TZO_API TzoResultCode TZO_CALL tzoiConvFull_16s_C1R(const Tzo16s* src1, int src1Step, TzoExtent src1Size,
    const Tzo16s* src2, int src2Step, TzoExtent src2Size, Tzo16s* dst, int dstStep, int divisor);
TZO_API TzoResultCode TZO_CALL tzoiConvFull_16s_C3R(const Tzo16s* src1, int src1Step, TzoExtent src1Size,
    const Tzo16s* src2, int src2Step, TzoExtent src2Size, Tzo16s* dst, int dstStep, int divisor);
TZO_API TzoResultCode TZO_CALL tzoiConvFull_16s_AC4R(const Tzo16s* src1, int src1Step, TzoExtent src1Size,
    const Tzo16s* src2, int src2Step, TzoExtent src2Size, Tzo16s* dst, int dstStep, int divisor);
TZO_API TzoResultCode TZO_CALL tzoiConvFull_32f_C1R(const Tzo32f* src1, int src1Step, TzoExtent src1Size,
    const Tzo32f* src2, int src2Step, TzoExtent src2Size, Tzo32f* dst, int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiConvFull_32f_C3R(const Tzo32f* src1, int src1Step, TzoExtent src1Size,
    const Tzo32f* src2, int src2Step, TzoExtent src2Size, Tzo32f* dst, int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiConvFull_32f_AC4R(const Tzo32f* src1, int src1Step, TzoExtent src1Size,
    const Tzo32f* src2, int src2Step, TzoExtent src2Size, Tzo32f* dst, int dstStep);

TZO_API TzoResultCode TZO_CALL tzoiConvValid_8u_C1R(const Tzo8u* src1, int src1Step, TzoExtent src1Size,
    const Tzo8u* src2, int src2Step, TzoExtent src2Size, Tzo8u* dst, int dstStep, int divisor);
TZO_API TzoResultCode TZO_CALL tzoiConvValid_8u_C3R(const Tzo8u* src1, int src1Step, TzoExtent src1Size,
    const Tzo8u* src2, int src2Step, TzoExtent src2Size, Tzo8u* dst, int dstStep, int divisor);
TZO_API TzoResultCode TZO_CALL tzoiConvValid_8u_AC4R(const Tzo8u* src1, int src1Step, TzoExtent src1Size,
    const Tzo8u* src2, int src2Step, TzoExtent src2Size, Tzo8u* dst, int dstStep, int divisor);
TZO_API TzoResultCode TZO_CALL tzoiConvValid_16s_C1R(const Tzo16s* src1, int src1Step, TzoExtent src1Size,
    const Tzo16s* src2, int src2Step, TzoExtent src2Size, Tzo16s* dst, int dstStep, int divisor);
TZO_API TzoResultCode TZO_CALL tzoiConvValid_16s_C3R(const Tzo16s* src1, int src1Step, TzoExtent src1Size,
    const Tzo16s* src2, int src2Step, TzoExtent src2Size, Tzo16s* dst, int dstStep, int divisor);
TZO_API TzoResultCode TZO_CALL tzoiConvValid_16s_AC4R(const Tzo16s* src1, int src1Step, TzoExtent src1Size,
    const Tzo16s* src2, int src2Step, TzoExtent src2Size, Tzo16s* dst, int dstStep, int divisor);
TZO_API TzoResultCode TZO_CALL tzoiConvValid_32f_C1R(const Tzo32f* src1, int src1Step, TzoExtent src1Size,
    const Tzo32f* src2, int src2Step, TzoExtent src2Size, Tzo32f* dst, int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiConvValid_32f_C3R(const Tzo32f* src1, int src1Step, TzoExtent src1Size,
    const Tzo32f* src2, int src2Step, TzoExtent src2Size, Tzo32f* dst, int dstStep);
TZO_API TzoResultCode TZO_CALL tzoiConvValid_32f_AC4R(const Tzo32f* src1, int src1Step, TzoExtent src1Size,
    const Tzo32f* src2, int src2Step, TzoExtent src2Size, Tzo32f* dst, int dstStep);

/* The same with a choice. `algorithm` is TzoResultFull or TzoResultValid, plus how to compute: TzoAlgorithmDirect for
   sums of products, TzoAlgorithmFFT for overlap-save, or TzoAlgorithmAuto for what is quicker. `buffer` has the size
   that tzoiConvGetBufferSize gives for the same sources and algorithm, and must not be null. It may start
   anywhere, and nothing is allocated. A size that does not fit an int gives StatusBadSize. */
TZO_API TzoResultCode TZO_CALL tzoiConv_8u_C1R(const Tzo8u* src1, int src1Step, TzoExtent src1Size,
    const Tzo8u* src2, int src2Step, TzoExtent src2Size, Tzo8u* dst, int dstStep, int divisor,
    TzoAlgorithmWord algorithm, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiConv_8u_C3R(const Tzo8u* src1, int src1Step, TzoExtent src1Size,
    const Tzo8u* src2, int src2Step, TzoExtent src2Size, Tzo8u* dst, int dstStep, int divisor,
    TzoAlgorithmWord algorithm, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiConv_8u_C4R(const Tzo8u* src1, int src1Step, TzoExtent src1Size,
    const Tzo8u* src2, int src2Step, TzoExtent src2Size, Tzo8u* dst, int dstStep, int divisor,
    TzoAlgorithmWord algorithm, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiConv_16s_C1R(const Tzo16s* src1, int src1Step, TzoExtent src1Size,
    const Tzo16s* src2, int src2Step, TzoExtent src2Size, Tzo16s* dst, int dstStep, int divisor,
    TzoAlgorithmWord algorithm, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiConv_16s_C3R(const Tzo16s* src1, int src1Step, TzoExtent src1Size,
    const Tzo16s* src2, int src2Step, TzoExtent src2Size, Tzo16s* dst, int dstStep, int divisor,
    TzoAlgorithmWord algorithm, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiConv_16s_C4R(const Tzo16s* src1, int src1Step, TzoExtent src1Size,
    const Tzo16s* src2, int src2Step, TzoExtent src2Size, Tzo16s* dst, int dstStep, int divisor,
    TzoAlgorithmWord algorithm, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiConv_32f_C1R(const Tzo32f* src1, int src1Step, TzoExtent src1Size,
    const Tzo32f* src2, int src2Step, TzoExtent src2Size, Tzo32f* dst, int dstStep,
    TzoAlgorithmWord algorithm, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiConv_32f_C3R(const Tzo32f* src1, int src1Step, TzoExtent src1Size,
    const Tzo32f* src2, int src2Step, TzoExtent src2Size, Tzo32f* dst, int dstStep,
    TzoAlgorithmWord algorithm, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiConv_32f_C4R(const Tzo32f* src1, int src1Step, TzoExtent src1Size,
    const Tzo32f* src2, int src2Step, TzoExtent src2Size, Tzo32f* dst, int dstStep,
    TzoAlgorithmWord algorithm, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiConvGetBufferSize(TzoExtent src1Size, TzoExtent src2Size,
    TzoPixelType type, int channels, TzoAlgorithmWord algorithm, int* size);

#ifdef __cplusplus
}
#endif

#endif
