/* The discrete cosine transform (DCT) of images of any size. dct8x8.h has the single blocks of codecs. */
#ifndef TZOI_DCT_H
#define TZOI_DCT_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

typedef struct TzoDCTPlan2D TzoDCTPlan2D;

/* tzoiDCTFwdGetSize, Init, InitAlloc, GetBufSize and Free, and the same for tzoiDCTInv: plans for images of
   one size and for one direction. They work like those of fourier.h; only InitAlloc allocates. Init needs
   `initBuffer` for all sizes but 8 x 8. A length is below 2^25, or a power of two below 2^28. `hint` has no
   effect.

   Returns
       GetSize      StatusNullPointer; StatusBadSize, also for bytes that do not fit an int
       Init         StatusNullPointer; StatusBadSize for a length below 1; StatusNullPointer for a missing
                    `initBuffer`; StatusBadSize for a length that is too long, or bytes that do not fit an int
       InitAlloc    StatusNullPointer; StatusBadSize; StatusNoMemory
       GetBufSize   StatusNullPointer; StatusBadSpecId; StatusBadSize for bytes that do not fit an int
       Free         StatusNullPointer; StatusBadSpecId */
TZO_API TzoResultCode TZO_CALL tzoiDCTFwdGetSize_32f(
    TzoExtent roiSize, int* planSize, int* initBufferSize, int* bufferSize);
TZO_API TzoResultCode TZO_CALL tzoiDCTFwdInit_32f(Tzo8u* planMemory, TzoExtent roiSize, Tzo8u* initBuffer);
TZO_API TzoResultCode TZO_CALL tzoiDCTFwdInitAlloc_32f(
    TzoDCTPlan2D** plan, TzoExtent roiSize, TzoAccuracyHint hint);
TZO_API TzoResultCode TZO_CALL tzoiDCTFwdGetBufSize_32f(const TzoDCTPlan2D* plan, int* size);
TZO_API TzoResultCode TZO_CALL tzoiDCTFwdFree_32f(TzoDCTPlan2D* plan);
TZO_API TzoResultCode TZO_CALL tzoiDCTInvGetSize_32f(
    TzoExtent roiSize, int* planSize, int* initBufferSize, int* bufferSize);
TZO_API TzoResultCode TZO_CALL tzoiDCTInvInit_32f(Tzo8u* planMemory, TzoExtent roiSize, Tzo8u* initBuffer);
TZO_API TzoResultCode TZO_CALL tzoiDCTInvInitAlloc_32f(
    TzoDCTPlan2D** plan, TzoExtent roiSize, TzoAccuracyHint hint);
TZO_API TzoResultCode TZO_CALL tzoiDCTInvGetBufSize_32f(const TzoDCTPlan2D* plan, int* size);
TZO_API TzoResultCode TZO_CALL tzoiDCTInvFree_32f(TzoDCTPlan2D* plan);

/* tzoiDCTFwd, tzoiDCTInv: the orthonormal DCT-II and its inverse, the DCT-III, channel by channel.

       Y(v, u) = c(v) c(u) * sum of f(y, x) * cos(pi (2y + 1) v / (2 height)) * cos(pi (2x + 1) u / (2 width))

   with c(0) = sqrt(1 / n) and else sqrt(2 / n), where n is the height or the width. Y(v, u) lies in row v,
   column u. AC4 forms leave alpha alone. The destination may be the source.

   Reads nothing outside the image. Allocates if `buffer` is null, except for 8 x 8 pixels.

   Returns StatusNullPointer for the plan; StatusBadSpecId for a plan of another kind or direction;
   StatusNullPointer for an image; StatusBadStep for a step below 1; StatusNoMemory. */
TZO_API TzoResultCode TZO_CALL tzoiDCTFwd_32f_C1R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, const TzoDCTPlan2D* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiDCTFwd_32f_C3R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, const TzoDCTPlan2D* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiDCTFwd_32f_C4R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, const TzoDCTPlan2D* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiDCTFwd_32f_AC4R(
    const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep, const TzoDCTPlan2D* plan, Tzo8u* buffer);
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
