/* Discrete cosine transforms of images. Plans work like those of fourier.h; dct8x8.h has single blocks. */
#ifndef TZOI_DCT_H
#define TZOI_DCT_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

typedef struct TzoDCTPlan2D TzoDCTPlan2D;

/* Cosine transforms: the orthonormal types II, forward, and III, inverse, of images of any size, channel by
   channel.

       Y(v, u) = c(v) c(u) * sum of f(y, x) * cos(pi (2y + 1) v / (2 height)) * cos(pi (2x + 1) u / (2 width))

   with c(0) = sqrt(1 / n) and else sqrt(2 / n), where n is the height or the width. Value Y(v, u) lies in
   row v, column u. AC4 forms leave alpha alone. */
TZO_API TzoResultCode TZO_CALL tzoiDCTFwdGetSize_32f(
    TzoExtent roiSize, int* planSize, int* initBufferSize, int* bufferSize);
TZO_API TzoResultCode TZO_CALL tzoiDCTFwdInit_32f(Tzo8u* planMemory, TzoExtent roiSize, Tzo8u* initBuffer);
TZO_API TzoResultCode TZO_CALL tzoiDCTFwdInitAlloc_32f(
    TzoDCTPlan2D** plan, TzoExtent roiSize, TzoAccuracyHint hint);
TZO_API TzoResultCode TZO_CALL tzoiDCTFwdGetBufSize_32f(const TzoDCTPlan2D* plan, int* size);
TZO_API TzoResultCode TZO_CALL tzoiDCTFwdFree_32f(TzoDCTPlan2D* plan);
TZO_API TzoResultCode TZO_CALL tzoiDCTFwd_32f_C1R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, const TzoDCTPlan2D* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiDCTFwd_32f_C3R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, const TzoDCTPlan2D* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiDCTFwd_32f_C4R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, const TzoDCTPlan2D* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiDCTFwd_32f_AC4R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, const TzoDCTPlan2D* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiDCTInvGetSize_32f(
    TzoExtent roiSize, int* planSize, int* initBufferSize, int* bufferSize);
TZO_API TzoResultCode TZO_CALL tzoiDCTInvInit_32f(Tzo8u* planMemory, TzoExtent roiSize, Tzo8u* initBuffer);
TZO_API TzoResultCode TZO_CALL tzoiDCTInvInitAlloc_32f(
    TzoDCTPlan2D** plan, TzoExtent roiSize, TzoAccuracyHint hint);
TZO_API TzoResultCode TZO_CALL tzoiDCTInvGetBufSize_32f(const TzoDCTPlan2D* plan, int* size);
TZO_API TzoResultCode TZO_CALL tzoiDCTInvFree_32f(TzoDCTPlan2D* plan);
TZO_API TzoResultCode TZO_CALL tzoiDCTInv_32f_C1R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, const TzoDCTPlan2D* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiDCTInv_32f_C3R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, const TzoDCTPlan2D* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiDCTInv_32f_C4R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, const TzoDCTPlan2D* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiDCTInv_32f_AC4R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, const TzoDCTPlan2D* plan, Tzo8u* buffer);

#ifdef __cplusplus
}
#endif

#endif
