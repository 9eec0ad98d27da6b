/* Transforms of images into frequencies and back. */
#ifndef TZOI_TRANSFORM_H
#define TZOI_TRANSFORM_H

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
typedef struct TzoDCTPlan2D TzoDCTPlan2D;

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
#define TZO_PLAN_GETBUFSIZE(name, family, kind)                                                              \
    TZO_API TzoResultCode TZO_CALL name(const Tzo##family##Plan2D* plan, int* size);
#define TZO_PLAN_FREE(name, family, kind) TZO_API TzoResultCode TZO_CALL name(Tzo##family##Plan2D* plan);
#define TZO_COMPLEX_R(name, family, direction)                                                               \
    TZO_API TzoResultCode TZO_CALL name(const Tzo32fc* src, int srcStep, Tzo32fc* dst, int dstStep,          \
                                        const Tzo##family##Plan2D* plan, Tzo8u* buffer);
#define TZO_COMPLEX_IR(name, family, direction)                                                              \
    TZO_API TzoResultCode TZO_CALL name(Tzo32fc* srcDst, int srcDstStep, const Tzo##family##Plan2D* plan,    \
                                        Tzo8u* buffer);
#define TZO_REAL_R(name, family, direction, layout)                                                          \
    TZO_API TzoResultCode TZO_CALL name(const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep,            \
                                        const Tzo##family##Plan2D* plan, Tzo8u* buffer);
#define TZO_REAL_IR(name, family, direction, layout)                                                         \
    TZO_API TzoResultCode TZO_CALL name(Tzo32f* srcDst, int srcDstStep, const Tzo##family##Plan2D* plan,     \
                                        Tzo8u* buffer);
#define TZO_REAL_RSfs(name, family, direction, S, D, layout)                                                 \
    TZO_API TzoResultCode TZO_CALL name(const S* src, int srcStep, D* dst, int dstStep,                      \
                                        const Tzo##family##Plan2D* plan, int scaleFactor, Tzo8u* buffer);

/* Images of 2^orderX x 2^orderY pixels, up to orders of 28. */
#define TZO_FFT_GETSIZE(name, kind)                                                                          \
    TZO_API TzoResultCode TZO_CALL name(int orderX, int orderY, TzoScalingFlag flag, TzoAccuracyHint hint,   \
                                        int* planSize, int* initBufferSize, int* bufferSize);
#define TZO_FFT_INIT(name, kind)                                                                             \
    TZO_API TzoResultCode TZO_CALL name(int orderX, int orderY, TzoScalingFlag flag, TzoAccuracyHint hint,   \
                                        Tzo8u* planMemory, Tzo8u* initBuffer);
#define TZO_FFT_INITALLOC(name, kind)                                                                        \
    TZO_API TzoResultCode TZO_CALL name(TzoFFTPlan2D** plan, int orderX, int orderY, TzoScalingFlag flag,    \
                                        TzoAccuracyHint hint);
#include "tzoi/fft.inc"
#undef TZO_FFT_GETSIZE
#undef TZO_FFT_INIT
#undef TZO_FFT_INITALLOC

/* Images of any size. */
#define TZO_DFT_GETSIZE(name, kind)                                                                          \
    TZO_API TzoResultCode TZO_CALL name(TzoExtent roiSize, TzoScalingFlag flag, TzoAccuracyHint hint,        \
                                        int* planSize, int* initBufferSize, int* bufferSize);
#define TZO_DFT_INIT(name, kind)                                                                             \
    TZO_API TzoResultCode TZO_CALL name(TzoExtent roiSize, TzoScalingFlag flag, TzoAccuracyHint hint,        \
                                        Tzo8u* planMemory, Tzo8u* initBuffer);
#define TZO_DFT_INITALLOC(name, kind)                                                                        \
    TZO_API TzoResultCode TZO_CALL name(TzoDFTPlan2D** plan, TzoExtent roiSize, TzoScalingFlag flag,         \
                                        TzoAccuracyHint hint);
#include "tzoi/dft.inc"
#undef TZO_DFT_GETSIZE
#undef TZO_DFT_INIT
#undef TZO_DFT_INITALLOC

#undef TZO_PLAN_GETBUFSIZE
#undef TZO_PLAN_FREE
#undef TZO_COMPLEX_R
#undef TZO_COMPLEX_IR
#undef TZO_REAL_R
#undef TZO_REAL_IR
#undef TZO_REAL_RSfs

/* Cosine transforms: the orthonormal types II, forward, and III, inverse, of images of any size, channel by
   channel.

       Y(v, u) = c(v) c(u) * sum of f(y, x) * cos(pi (2y + 1) v / (2 height)) * cos(pi (2x + 1) u / (2 width))

   with c(0) = sqrt(1 / n) and else sqrt(2 / n), where n is the height or the width. Value Y(v, u) lies in
   row v, column u. AC4 forms leave alpha alone. */
#define TZO_DCT_GETSIZE(name, direction)                                                                     \
    TZO_API TzoResultCode TZO_CALL name(TzoExtent roiSize, int* planSize, int* initBufferSize,               \
                                        int* bufferSize);
#define TZO_DCT_INIT(name, direction)                                                                        \
    TZO_API TzoResultCode TZO_CALL name(Tzo8u* planMemory, TzoExtent roiSize, Tzo8u* initBuffer);
#define TZO_DCT_INITALLOC(name, direction)                                                                   \
    TZO_API TzoResultCode TZO_CALL name(TzoDCTPlan2D** plan, TzoExtent roiSize, TzoAccuracyHint hint);
#define TZO_DCT_GETBUFSIZE(name, direction)                                                                  \
    TZO_API TzoResultCode TZO_CALL name(const TzoDCTPlan2D* plan, int* size);
#define TZO_DCT_FREE(name, direction) TZO_API TzoResultCode TZO_CALL name(TzoDCTPlan2D* plan);
#define TZO_DCT_R(name, direction, layout)                                                                   \
    TZO_API TzoResultCode TZO_CALL name(const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep,            \
                                        const TzoDCTPlan2D* plan, Tzo8u* buffer);
#include "tzoi/dct.inc"
#undef TZO_DCT_GETSIZE
#undef TZO_DCT_INIT
#undef TZO_DCT_INITALLOC
#undef TZO_DCT_GETBUFSIZE
#undef TZO_DCT_FREE
#undef TZO_DCT_R

#ifdef __cplusplus
}
#endif

#endif
