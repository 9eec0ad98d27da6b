/* Transforms of images into frequencies and back. */
#ifndef TZOI_FOURIER_H
#define TZOI_FOURIER_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* ---- Fourier and cosine transforms ---- */

/* A plan holds the tables for images of one size. Either let the library allocate it:

       TzoDFTPlan2D* plan;
       tzoiDFTInitAlloc_R_32f(&plan, size, TzoDivideInverse, TzoHintNone);
       tzoiDFTFwd_RToPack_32f_C1R(image, step, spectrum, step, plan, NULL);
       tzoiDFTFree_R_32f(plan);

   or ask for sizes, bring the memory and call Init. `initBuffer` is free again when Init returns. The
   memory may have any alignment; a plan may be copied to another place of the same alignment to 64 bytes.
   Free also accepts a plan in the caller's memory, and only marks it as released.

   Plans are only read. One plan serves any number of transforms at the same time, each with a `buffer` of
   its own of the size that GetSize and GetBufSize report. Without a buffer, a transform allocates it for
   the call. The destination may be the source.

   A size query whose answer does not fit is refused like a size that is too large, and Init refuses the same.
   Such transforms still work with InitAlloc and without a buffer. */
typedef struct TzoFFTPlan2D TzoFFTPlan2D;
typedef struct TzoDFTPlan2D TzoDFTPlan2D;

/* The Fourier transform of an image f is

       Y(u, v) = factor * sum of f(y, x) * exp(-2 pi i (u y / height + v x / width)),

   and the inverse has +2 pi i. TzoScalingFlag says which of them divides by the number of pixels. `hint`
   has no effect.

   CToC               complex images to complex spectra; Y(u, v) lies in row u, column v
   RToPack, PackToR   real images to packed spectra of the same size and back, channel by channel; AC4 forms
                      leave alpha alone

   Half of a real image's spectrum is enough to know all of it. Row u of a packed spectrum holds the real
   and the imaginary part of Y(u, v) in columns 2v - 1 and 2v. Column 0 holds the values for v = 0 from top
   to bottom: Y(0, 0), Re Y(1, 0), Im Y(1, 0), Re Y(2, 0) and so on; if the height is even, the last one is
   Y(height/2, 0). If the width is even, the last column holds the values for v = width/2 in the same way.

   Transforms between 8u images and 32s spectra compute in floating point. Results are multiplied by 2 to
   the power of -scaleFactor, rounded, halves to even, and saturated. */

/* Images of 2^orderX x 2^orderY pixels, up to orders of 28. */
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
TZO_API TzoResultCode TZO_CALL tzoiFFTFwd_CToC_32fc_C1R(
    const Tzo32fc* src, int srcStep, Tzo32fc* dst, int dstStep, const TzoFFTPlan2D* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFFTFwd_CToC_32fc_C1IR(
    Tzo32fc* srcDst, int srcDstStep, const TzoFFTPlan2D* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFFTInv_CToC_32fc_C1R(
    const Tzo32fc* src, int srcStep, Tzo32fc* dst, int dstStep, const TzoFFTPlan2D* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiFFTInv_CToC_32fc_C1IR(
    Tzo32fc* srcDst, int srcDstStep, const TzoFFTPlan2D* plan, Tzo8u* buffer);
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

/* Images of any size. */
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
TZO_API TzoResultCode TZO_CALL tzoiDFTFwd_CToC_32fc_C1R(
    const Tzo32fc* src, int srcStep, Tzo32fc* dst, int dstStep, const TzoDFTPlan2D* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiDFTFwd_CToC_32fc_C1IR(
    Tzo32fc* srcDst, int srcDstStep, const TzoDFTPlan2D* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiDFTInv_CToC_32fc_C1R(
    const Tzo32fc* src, int srcStep, Tzo32fc* dst, int dstStep, const TzoDFTPlan2D* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiDFTInv_CToC_32fc_C1IR(
    Tzo32fc* srcDst, int srcDstStep, const TzoDFTPlan2D* plan, Tzo8u* buffer);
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
