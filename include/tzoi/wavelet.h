/* One level of a wavelet transform: an image of 2 width x 2 height pixels becomes four bands of
   width x height values, and comes back from them.

       const Tzo32f low[] = {0.5F, 0.5F}, high[] = {0.5F, -0.5F};
       TzoWTPlan* plan;
       int size;
       tzoiWTFwdInitAlloc_32f_C1R(&plan, low, 2, 1, high, 2, 1);
       tzoiWTFwdGetBufSize_C1R(plan, &size);
       Tzo8u* buffer = malloc(size);
       tzoiWTFwd_32f_C1R(image, step, approx, bandStep, columnDetail, bandStep, rowDetail, bandStep,
                         diagonalDetail, bandStep, bandSize, plan, buffer);
       tzoiWTFwdFree_32f_C1R(plan);

   A filter is given by its taps t, their number and an anchor. From samples s it makes, at place i,

       the sum of t[k] * s[i + anchor - k].

   Forward, columns and rows are filtered, and every second value remains, beginning with the first:

       approx           low-pass down the columns and along the rows
       columnDetail     high-pass down the columns: what changes from row to row
       rowDetail        high-pass along the rows: what changes from column to column
       diagonalDetail   high-pass both ways

   The inverse puts zeros between the values of each band, filters them in the same directions with its own
   two filters, and adds up all four. (1, 1) and (-1, 1), both with anchor 0, undo the example.

   What filters reach beyond an image is read from the memory around it. On each side these are so many rows
   and columns, for the filter that reaches further:

                        before                          after
       forward, image   length - anchor - 1             anchor - 1
       inverse, bands   (length - anchor - 1) / 2       (anchor + 1) / 2     rounded down

   A plan serves any number of calls at a time, a buffer only one. Nothing may overlap. */
#ifndef TZOI_WAVELET_H
#define TZOI_WAVELET_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

typedef struct TzoWTPlan TzoWTPlan;

TZO_API TzoResultCode TZO_CALL tzoiWTFwdInitAlloc_32f_C1R(TzoWTPlan** plan, const Tzo32f* low, int lowLength,
    int lowAnchor, const Tzo32f* high, int highLength, int highAnchor);
TZO_API TzoResultCode TZO_CALL tzoiWTFwdInitAlloc_32f_C3R(TzoWTPlan** plan, const Tzo32f* low, int lowLength,
    int lowAnchor, const Tzo32f* high, int highLength, int highAnchor);
TZO_API TzoResultCode TZO_CALL tzoiWTInvInitAlloc_32f_C1R(TzoWTPlan** plan, const Tzo32f* low, int lowLength,
    int lowAnchor, const Tzo32f* high, int highLength, int highAnchor);
TZO_API TzoResultCode TZO_CALL tzoiWTInvInitAlloc_32f_C3R(TzoWTPlan** plan, const Tzo32f* low, int lowLength,
    int lowAnchor, const Tzo32f* high, int highLength, int highAnchor);
TZO_API TzoResultCode TZO_CALL tzoiWTFwdGetBufSize_C1R(const TzoWTPlan* plan, int* size);
TZO_API TzoResultCode TZO_CALL tzoiWTFwdGetBufSize_C3R(const TzoWTPlan* plan, int* size);
TZO_API TzoResultCode TZO_CALL tzoiWTInvGetBufSize_C1R(const TzoWTPlan* plan, int* size);
TZO_API TzoResultCode TZO_CALL tzoiWTInvGetBufSize_C3R(const TzoWTPlan* plan, int* size);
TZO_API TzoResultCode TZO_CALL tzoiWTFwdFree_32f_C1R(TzoWTPlan* plan);
TZO_API TzoResultCode TZO_CALL tzoiWTFwdFree_32f_C3R(TzoWTPlan* plan);
TZO_API TzoResultCode TZO_CALL tzoiWTInvFree_32f_C1R(TzoWTPlan* plan);
TZO_API TzoResultCode TZO_CALL tzoiWTInvFree_32f_C3R(TzoWTPlan* plan);
TZO_API TzoResultCode TZO_CALL tzoiWTFwd_32f_C1R(const Tzo32f* src, int srcStep, Tzo32f* approx,
    int approxStep, Tzo32f* columnDetail, int columnDetailStep, Tzo32f* rowDetail, int rowDetailStep,
    Tzo32f* diagonalDetail, int diagonalDetailStep, TzoExtent bandSize, const TzoWTPlan* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiWTFwd_32f_C3R(const Tzo32f* src, int srcStep, Tzo32f* approx,
    int approxStep, Tzo32f* columnDetail, int columnDetailStep, Tzo32f* rowDetail, int rowDetailStep,
    Tzo32f* diagonalDetail, int diagonalDetailStep, TzoExtent bandSize, const TzoWTPlan* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiWTInv_32f_C1R(const Tzo32f* approx, int approxStep,
    const Tzo32f* columnDetail, int columnDetailStep, const Tzo32f* rowDetail, int rowDetailStep,
    const Tzo32f* diagonalDetail, int diagonalDetailStep, TzoExtent bandSize, Tzo32f* dst, int dstStep,
    const TzoWTPlan* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiWTInv_32f_C3R(const Tzo32f* approx, int approxStep,
    const Tzo32f* columnDetail, int columnDetailStep, const Tzo32f* rowDetail, int rowDetailStep,
    const Tzo32f* diagonalDetail, int diagonalDetailStep, TzoExtent bandSize, Tzo32f* dst, int dstStep,
    const TzoWTPlan* plan, Tzo8u* buffer);

#ifdef __cplusplus
}
#endif

#endif
