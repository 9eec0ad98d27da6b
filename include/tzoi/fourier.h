/* Two-dimensional Fourier transforms: tzoiFFT for sizes that are powers of two, tzoiDFT for any size.

   spectrum.h multiplies and unpacks spectra, window.h tapers an image before its transform, and conv.h
   convolves without a visible spectrum. examples/lowpass.c builds a mask and filters a picture with it.

   The transform of an image f is

       Y(v, u) = factor * sum of f(y, x) * exp(-2 pi i (v y / height + u x / width)),

   and the inverse has +2 pi i. TzoScalingFlag says which of them divides by the number of pixels; sums beyond
   the range of float overflow even where the quotient would fit. `hint` has no effect.

   CToC               complex images to complex spectra; Y(v, u) lies in row v, column u
   RToPack, PackToR   real images to packed spectra of the same size and back, channel by channel; AC4 forms
                      leave alpha alone

   The spectrum of a real image is conjugate-symmetric, so a packed spectrum holds half of it. Row v has the
   real and the imaginary part of Y(v, u) in columns 2u - 1 and 2u. Column 0 holds the values for u = 0 from
   top to bottom: Y(0, 0), Re Y(1, 0), Im Y(1, 0), Re Y(2, 0) and so on; if the height is even, the last one
   is Y(height/2, 0). If the width is even, the last column holds the values for u = width/2 in the same way.

   A plan holds the tables for images of one size and kind: C_32fc, R_32f or R_32s. Either let the library
   allocate it:

       TzoDFTPlan2D* plan;
       tzoiDFTInitAlloc_R_32f(&plan, size, TzoDivideInverse, TzoHintNone);
       tzoiDFTFwd_RToPack_32f_C1R(image, step, spectrum, step, plan, NULL);
       tzoiDFTFree_R_32f(plan);

   or call GetSize, bring the memory and call Init, which does not allocate. `initBuffer` is free again when
   Init returns. The memory may have any alignment; a plan may be copied to an address with the same remainder
   modulo 64. Free also accepts a plan in the caller's memory, and only marks it as released. Where a size in
   bytes does not fit an int, GetSize and Init fail; such transforms still work with InitAlloc and without a
   buffer.

   Plans are only read. One plan serves any number of transforms at the same time, each with a `buffer` of its
   own of the size that GetSize and GetBufSize report. If `buffer` is null, the transform allocates it for the
   call. Transforms read nothing outside the image, and the destination may be the source.

   All transforms return StatusNullPointer for the plan; StatusBadSpecId for a plan of another kind;
   StatusNullPointer for an image; StatusBadStep for a step below 1; StatusNoMemory. */
#ifndef TZOI_FOURIER_H
#define TZOI_FOURIER_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

typedef struct TzoFFTPlan2D TzoFFTPlan2D;
typedef struct TzoDFTPlan2D TzoDFTPlan2D;

/* ---- Powers of two ---- */

/* tzoiFFTGetSize, tzoiFFTInit, tzoiFFTInitAlloc, tzoiFFTGetBufSize, tzoiFFTFree: plans for images of
   2^orderX x 2^orderY pixels. The limit of an order is 28, and 29 for orderX of real images. Init needs
   `initBuffer` only where an order is above 10.

   Returns
       GetSize      StatusNullPointer; StatusOrderTooLarge for orderX outside 0 to 30; StatusBadScaleFlag;
                    StatusOrderTooLarge for an order outside its limits, or bytes that do not fit an int
       Init         StatusOrderTooLarge for an order outside 0 to 30; StatusNullPointer; StatusBadScaleFlag;
                    for x, then y, StatusOrderTooLarge and StatusNullPointer for a missing `initBuffer`;
                    StatusOrderTooLarge for orderY above 28, or bytes that do not fit an int
       InitAlloc    StatusNullPointer; StatusOrderTooLarge for an order outside 0 to 30; StatusBadScaleFlag;
                    StatusOrderTooLarge for an order above its limit; StatusNoMemory
       GetBufSize   StatusNullPointer; StatusBadSpecId; StatusOrderTooLarge for bytes that do not fit an int
       Free         StatusNullPointer; StatusBadSpecId */
TZO_API TzoResultCode TZO_CALL tzoiFFTGetSize_C_32fc(int orderX, int orderY, TzoScalingFlag flag,
    TzoAccuracyHint hint, int* planSize, int* initBufferSize, int* bufferSize);
TZO_API TzoResultCode TZO_CALL tzoiFFTInit_C_32fc(
    int orderX, int orderY, TzoScalingFlag flag, TzoAccuracyHint hint, Tzo8u* planMemory, Tzo8u* initBuffer);
TZO_API TzoResultCode TZO_CALL tzoiFFTInitAlloc_C_32fc(
    TzoFFTPlan2D** plan, int orderX, int orderY, TzoScalingFlag flag, TzoAccuracyHint hint);
TZO_API TzoResultCode TZO_CALL tzoiFFTGetBufSize_C_32fc(const TzoFFTPlan2D* plan, int* size);
TZO_API TzoResultCode TZO_CALL tzoiFFTFree_C_32fc(TzoFFTPlan2D* plan);
TZO_API TzoResultCode TZO_CALL tzoiFFTGetSize_R_32f(int orderX, int orderY, TzoScalingFlag flag,
    TzoAccuracyHint hint, int* planSize, int* initBufferSize, int* bufferSize);
TZO_API TzoResultCode TZO_CALL tzoiFFTInit_R_32f(
    int orderX, int orderY, TzoScalingFlag flag, TzoAccuracyHint hint, Tzo8u* planMemory, Tzo8u* initBuffer);
TZO_API TzoResultCode TZO_CALL tzoiFFTInitAlloc_R_32f(
    TzoFFTPlan2D** plan, int orderX, int orderY, TzoScalingFlag flag, TzoAccuracyHint hint);
TZO_API TzoResultCode TZO_CALL tzoiFFTGetBufSize_R_32f(const TzoFFTPlan2D* plan, int* size);
TZO_API TzoResultCode TZO_CALL tzoiFFTFree_R_32f(TzoFFTPlan2D* plan);
TZO_API TzoResultCode TZO_CALL tzoiFFTInitAlloc_R_32s(
    TzoFFTPlan2D** plan, int orderX, int orderY, TzoScalingFlag flag, TzoAccuracyHint hint);
TZO_API TzoResultCode TZO_CALL tzoiFFTGetBufSize_R_32s(const TzoFFTPlan2D* plan, int* size);
TZO_API TzoResultCode TZO_CALL tzoiFFTFree_R_32s(TzoFFTPlan2D* plan);

/* tzoiFFTFwd_CToC, tzoiFFTInv_CToC: complex images to complex spectra and back, under a plan of kind C_32fc.

   Returns what all transforms return (see above). */
TZO_API TzoResultCode TZO_CALL tzoiFFTFwd_CToC_32fc_C1R(
    const Tzo32fc* src, int srcStep, Tzo32fc* dst, int dstStep, const TzoFFTPlan2D* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFFTFwd_CToC_32fc_C1IR(
    Tzo32fc* srcDst, int srcDstStep, const TzoFFTPlan2D* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFFTInv_CToC_32fc_C1R(
    const Tzo32fc* src, int srcStep, Tzo32fc* dst, int dstStep, const TzoFFTPlan2D* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFFTInv_CToC_32fc_C1IR(
    Tzo32fc* srcDst, int srcDstStep, const TzoFFTPlan2D* plan, Tzo8u* buffer);

/* tzoiFFTFwd_RToPack, tzoiFFTInv_PackToR: real images to packed spectra and back, under a plan of kind R_32f.

   Returns what all transforms return (see above). */
TZO_API TzoResultCode TZO_CALL tzoiFFTFwd_RToPack_32f_C1R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, const TzoFFTPlan2D* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFFTFwd_RToPack_32f_C3R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, const TzoFFTPlan2D* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFFTFwd_RToPack_32f_C4R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, const TzoFFTPlan2D* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFFTFwd_RToPack_32f_AC4R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, const TzoFFTPlan2D* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFFTFwd_RToPack_32f_C1IR(
    Tzo32f* srcDst, int srcDstStep, const TzoFFTPlan2D* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFFTFwd_RToPack_32f_C3IR(
    Tzo32f* srcDst, int srcDstStep, const TzoFFTPlan2D* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFFTFwd_RToPack_32f_C4IR(
    Tzo32f* srcDst, int srcDstStep, const TzoFFTPlan2D* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFFTFwd_RToPack_32f_AC4IR(
    Tzo32f* srcDst, int srcDstStep, const TzoFFTPlan2D* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFFTInv_PackToR_32f_C1R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, const TzoFFTPlan2D* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFFTInv_PackToR_32f_C3R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, const TzoFFTPlan2D* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFFTInv_PackToR_32f_C4R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, const TzoFFTPlan2D* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFFTInv_PackToR_32f_AC4R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, const TzoFFTPlan2D* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFFTInv_PackToR_32f_C1IR(
    Tzo32f* srcDst, int srcDstStep, const TzoFFTPlan2D* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFFTInv_PackToR_32f_C3IR(
    Tzo32f* srcDst, int srcDstStep, const TzoFFTPlan2D* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFFTInv_PackToR_32f_C4IR(
    Tzo32f* srcDst, int srcDstStep, const TzoFFTPlan2D* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFFTInv_PackToR_32f_AC4IR(
    Tzo32f* srcDst, int srcDstStep, const TzoFFTPlan2D* plan, Tzo8u* buffer);

/* tzoiFFTFwd_RToPack_8u32s, tzoiFFTInv_PackToR_32s8u: the same for integers, under a plan of kind R_32s. They
   compute in single precision; results are multiplied by 2^-scaleFactor, rounded, halves to even, and
   saturated.

   Returns what all transforms return (see above). */
TZO_API TzoResultCode TZO_CALL tzoiFFTFwd_RToPack_8u32s_C1RSfs(const Tzo8u* src, int srcStep, Tzo32s* dst,
    int dstStep, const TzoFFTPlan2D* plan, int scaleFactor, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFFTFwd_RToPack_8u32s_C3RSfs(const Tzo8u* src, int srcStep, Tzo32s* dst,
    int dstStep, const TzoFFTPlan2D* plan, int scaleFactor, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFFTFwd_RToPack_8u32s_C4RSfs(const Tzo8u* src, int srcStep, Tzo32s* dst,
    int dstStep, const TzoFFTPlan2D* plan, int scaleFactor, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFFTFwd_RToPack_8u32s_AC4RSfs(const Tzo8u* src, int srcStep, Tzo32s* dst,
    int dstStep, const TzoFFTPlan2D* plan, int scaleFactor, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFFTInv_PackToR_32s8u_C1RSfs(const Tzo32s* src, int srcStep, Tzo8u* dst,
    int dstStep, const TzoFFTPlan2D* plan, int scaleFactor, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFFTInv_PackToR_32s8u_C3RSfs(const Tzo32s* src, int srcStep, Tzo8u* dst,
    int dstStep, const TzoFFTPlan2D* plan, int scaleFactor, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFFTInv_PackToR_32s8u_C4RSfs(const Tzo32s* src, int srcStep, Tzo8u* dst,
    int dstStep, const TzoFFTPlan2D* plan, int scaleFactor, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFFTInv_PackToR_32s8u_AC4RSfs(const Tzo32s* src, int srcStep, Tzo8u* dst,
    int dstStep, const TzoFFTPlan2D* plan, int scaleFactor, Tzo8u* buffer);

/* ---- Any size ---- */

/* tzoiDFTGetSize, tzoiDFTInit, tzoiDFTInitAlloc, tzoiDFTGetBufSize, tzoiDFTFree: plans for images of any
   size. Lengths whose prime factors are at most 13 are quickest; others take two to five times as long. Init
   needs `initBuffer` only where a length is a power of two above 1024, or another number above 16.

   A length is too long if it is a power of two above 2^28, or 2^29 for the width of real images
   (StatusOrderTooLarge), or another number above 2^27, or 2^26 with a prime factor above 47 (StatusBadSize).

   Returns
       GetSize      StatusNullPointer; StatusBadSize; StatusBadScaleFlag; the status of a width, then of a
                    height, that is too long; StatusBadSize for bytes that do not fit an int
       Init         the same, and after each length StatusNullPointer if it needs a missing `initBuffer`
       InitAlloc    the same as GetSize up to the height; StatusNoMemory
       GetBufSize   StatusNullPointer; StatusBadSpecId; StatusBadSize for bytes that do not fit an int
       Free         StatusNullPointer; StatusBadSpecId */
TZO_API TzoResultCode TZO_CALL tzoiDFTGetSize_C_32fc(TzoExtent roiSize, TzoScalingFlag flag,
    TzoAccuracyHint hint, int* planSize, int* initBufferSize, int* bufferSize);
TZO_API TzoResultCode TZO_CALL tzoiDFTInit_C_32fc(
    TzoExtent roiSize, TzoScalingFlag flag, TzoAccuracyHint hint, Tzo8u* planMemory, Tzo8u* initBuffer);
TZO_API TzoResultCode TZO_CALL tzoiDFTInitAlloc_C_32fc(
    TzoDFTPlan2D** plan, TzoExtent roiSize, TzoScalingFlag flag, TzoAccuracyHint hint);
TZO_API TzoResultCode TZO_CALL tzoiDFTGetBufSize_C_32fc(const TzoDFTPlan2D* plan, int* size);
TZO_API TzoResultCode TZO_CALL tzoiDFTFree_C_32fc(TzoDFTPlan2D* plan);
TZO_API TzoResultCode TZO_CALL tzoiDFTGetSize_R_32f(TzoExtent roiSize, TzoScalingFlag flag,
    TzoAccuracyHint hint, int* planSize, int* initBufferSize, int* bufferSize);
TZO_API TzoResultCode TZO_CALL tzoiDFTInit_R_32f(
    TzoExtent roiSize, TzoScalingFlag flag, TzoAccuracyHint hint, Tzo8u* planMemory, Tzo8u* initBuffer);
TZO_API TzoResultCode TZO_CALL tzoiDFTInitAlloc_R_32f(
    TzoDFTPlan2D** plan, TzoExtent roiSize, TzoScalingFlag flag, TzoAccuracyHint hint);
TZO_API TzoResultCode TZO_CALL tzoiDFTGetBufSize_R_32f(const TzoDFTPlan2D* plan, int* size);
TZO_API TzoResultCode TZO_CALL tzoiDFTFree_R_32f(TzoDFTPlan2D* plan);
TZO_API TzoResultCode TZO_CALL tzoiDFTInitAlloc_R_32s(
    TzoDFTPlan2D** plan, TzoExtent roiSize, TzoScalingFlag flag, TzoAccuracyHint hint);
TZO_API TzoResultCode TZO_CALL tzoiDFTGetBufSize_R_32s(const TzoDFTPlan2D* plan, int* size);
TZO_API TzoResultCode TZO_CALL tzoiDFTFree_R_32s(TzoDFTPlan2D* plan);

/* tzoiDFTFwd_CToC, tzoiDFTInv_CToC: complex images to complex spectra and back, under a plan of kind C_32fc.

   Returns what all transforms return (see above). */
TZO_API TzoResultCode TZO_CALL tzoiDFTFwd_CToC_32fc_C1R(
    const Tzo32fc* src, int srcStep, Tzo32fc* dst, int dstStep, const TzoDFTPlan2D* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiDFTFwd_CToC_32fc_C1IR(
    Tzo32fc* srcDst, int srcDstStep, const TzoDFTPlan2D* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiDFTInv_CToC_32fc_C1R(
    const Tzo32fc* src, int srcStep, Tzo32fc* dst, int dstStep, const TzoDFTPlan2D* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiDFTInv_CToC_32fc_C1IR(
    Tzo32fc* srcDst, int srcDstStep, const TzoDFTPlan2D* plan, Tzo8u* buffer);

/* tzoiDFTFwd_RToPack, tzoiDFTInv_PackToR: real images to packed spectra and back, under a plan of kind R_32f.

   Returns what all transforms return (see above). */
TZO_API TzoResultCode TZO_CALL tzoiDFTFwd_RToPack_32f_C1R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, const TzoDFTPlan2D* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiDFTFwd_RToPack_32f_C3R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, const TzoDFTPlan2D* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiDFTFwd_RToPack_32f_C4R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, const TzoDFTPlan2D* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiDFTFwd_RToPack_32f_AC4R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, const TzoDFTPlan2D* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiDFTFwd_RToPack_32f_C1IR(
    Tzo32f* srcDst, int srcDstStep, const TzoDFTPlan2D* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiDFTFwd_RToPack_32f_C3IR(
    Tzo32f* srcDst, int srcDstStep, const TzoDFTPlan2D* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiDFTFwd_RToPack_32f_C4IR(
    Tzo32f* srcDst, int srcDstStep, const TzoDFTPlan2D* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiDFTFwd_RToPack_32f_AC4IR(
    Tzo32f* srcDst, int srcDstStep, const TzoDFTPlan2D* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiDFTInv_PackToR_32f_C1R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, const TzoDFTPlan2D* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiDFTInv_PackToR_32f_C3R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, const TzoDFTPlan2D* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiDFTInv_PackToR_32f_C4R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, const TzoDFTPlan2D* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiDFTInv_PackToR_32f_AC4R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, const TzoDFTPlan2D* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiDFTInv_PackToR_32f_C1IR(
    Tzo32f* srcDst, int srcDstStep, const TzoDFTPlan2D* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiDFTInv_PackToR_32f_C3IR(
    Tzo32f* srcDst, int srcDstStep, const TzoDFTPlan2D* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiDFTInv_PackToR_32f_C4IR(
    Tzo32f* srcDst, int srcDstStep, const TzoDFTPlan2D* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiDFTInv_PackToR_32f_AC4IR(
    Tzo32f* srcDst, int srcDstStep, const TzoDFTPlan2D* plan, Tzo8u* buffer);

/* tzoiDFTFwd_RToPack_8u32s, tzoiDFTInv_PackToR_32s8u: the same for integers, under a plan of kind R_32s. They
   compute in single precision; results are multiplied by 2^-scaleFactor, rounded, halves to even, and
   saturated.

   Returns what all transforms return (see above). */
TZO_API TzoResultCode TZO_CALL tzoiDFTFwd_RToPack_8u32s_C1RSfs(const Tzo8u* src, int srcStep, Tzo32s* dst,
    int dstStep, const TzoDFTPlan2D* plan, int scaleFactor, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiDFTFwd_RToPack_8u32s_C3RSfs(const Tzo8u* src, int srcStep, Tzo32s* dst,
    int dstStep, const TzoDFTPlan2D* plan, int scaleFactor, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiDFTFwd_RToPack_8u32s_C4RSfs(const Tzo8u* src, int srcStep, Tzo32s* dst,
    int dstStep, const TzoDFTPlan2D* plan, int scaleFactor, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiDFTFwd_RToPack_8u32s_AC4RSfs(const Tzo8u* src, int srcStep, Tzo32s* dst,
    int dstStep, const TzoDFTPlan2D* plan, int scaleFactor, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiDFTInv_PackToR_32s8u_C1RSfs(const Tzo32s* src, int srcStep, Tzo8u* dst,
    int dstStep, const TzoDFTPlan2D* plan, int scaleFactor, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiDFTInv_PackToR_32s8u_C3RSfs(const Tzo32s* src, int srcStep, Tzo8u* dst,
    int dstStep, const TzoDFTPlan2D* plan, int scaleFactor, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiDFTInv_PackToR_32s8u_C4RSfs(const Tzo32s* src, int srcStep, Tzo8u* dst,
    int dstStep, const TzoDFTPlan2D* plan, int scaleFactor, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiDFTInv_PackToR_32s8u_AC4RSfs(const Tzo32s* src, int srcStep, Tzo8u* dst,
    int dstStep, const TzoDFTPlan2D* plan, int scaleFactor, Tzo8u* buffer);

#ifdef __cplusplus
}
#endif

#endif
