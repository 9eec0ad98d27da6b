/* Convolutions of two images. filter.h applies a small kernel to a region with a margin, and match.h
   correlates.

       dst(x, y) = sum of src1(i, j) * src2(x - i, y - j) over all pixels that meet, channel by channel

   The order of the sources does not matter. Nothing outside them is read, and the destination must not
   overlap them. AC4 forms leave the destination's fourth channel as it was.

   Integer sums are exact. They are multiplied by 1 / divisor in single precision, rounded, halves to even,
   and saturated; the divisor may be negative.

   Sums of 32f are made in single precision. They are direct for kernels below 225 pixels (valid) or 121
   pixels (full, where the kernel is the narrower source, or the second of two equally wide ones): a result
   then depends only on the pixels that meet in it, and which source is the first may change its last bits.
   Larger kernels usually take overlap-save FFT convolution. Its results are off by up to about 6e-7 of the
   largest sums nearby, and one NaN or infinity spoils hundreds of rows and columns around it; tzoiConv with
   TzoAlgorithmDirect avoids the latter. */
#ifndef TZOI_CONV_H
#define TZOI_CONV_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* tzoiConvFull: all sums in which pixels meet. The result has the sum of both sizes less one pixel: 10 x 10
   and 3 x 3 pixels make 12 x 12.

   Allocates where it uses the FFT.

   Returns StatusNullPointer; StatusBadSize; StatusBadStep for a step below 1; StatusKernelDivisorZero;
   StatusBadSize for a result whose size does not fit an int; StatusNoMemory. */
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

/* tzoiConvValid: the middle of the full result, where the smaller source lies within the other. 10 x 10 and 3
   x 3 pixels make 8 x 8.

   Allocates where it uses the FFT.

   Returns StatusNullPointer; StatusBadSize; StatusBadStep for a step below 1; StatusKernelDivisorZero;
   StatusBadSize if one source is wider and the other higher; StatusBadStep for overlapping rows;
   StatusNoMemory. Only forms of one channel check for overlapping rows: of the larger source and the
   destination if the kernel is below 225 pixels (32f) or 400 (16s), and of that source if a 32f result is
   below 144 pixels. */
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

/* tzoiConvGetBufferSize: the bytes of `buffer` for tzoiConv with the same sizes and algorithm.

   Returns StatusNullPointer; StatusBadSize; StatusBadAlgType for the method; StatusBadChannelCount;
   StatusBadAlgType for the shape; StatusBadDataType; StatusBadSize for a result that does not exist, or a
   size that does not fit an int. */
TZO_API TzoResultCode TZO_CALL tzoiConvGetBufferSize(TzoExtent src1Size, TzoExtent src2Size,
    TzoPixelType type, int channels, TzoAlgorithmWord algorithm, int* size);

/* tzoiConv: either shape, by a method of the caller's choice. `algorithm` is TzoResultFull or TzoResultValid,
   plus TzoAlgorithmDirect for sums of products, TzoAlgorithmFFT for overlap-save, or TzoAlgorithmAuto for the
   choice described above.

   Does not allocate. `buffer` may have any alignment.

   Returns StatusNullPointer; StatusBadSize; StatusBadStep for a step below 1; StatusNullPointer for the
   buffer; StatusKernelDivisorZero; StatusBadAlgType; StatusBadSize as for tzoiConvFull and tzoiConvValid;
   StatusBadStep for overlapping rows. Those are checked as by tzoiConvValid; TzoAlgorithmDirect counts as a
   small kernel, and TzoAlgorithmFFT has no such check. */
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

#ifdef __cplusplus
}
#endif

#endif
