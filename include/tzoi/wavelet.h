/* One level of the discrete wavelet transform, with filters of the caller's choice: an image of 2 width x 2
   height pixels becomes four subbands of width x height values, and comes back from them.

       const Tzo32f low[] = {0.5F, 0.5F}, high[] = {0.5F, -0.5F};
       TzoWTPlan* plan;
       int size;
       tzoiWTFwdInitAlloc_32f_C1R(&plan, low, 2, 1, high, 2, 1);
       tzoiWTFwdGetBufSize_C1R(plan, &size);
       Tzo8u* buffer = malloc(size);
       tzoiWTFwd_32f_C1R(image, step, approx, bandStep, columnDetail, bandStep, rowDetail, bandStep,
                         diagonalDetail, bandStep, bandSize, plan, buffer);
       tzoiWTFwdFree_32f_C1R(plan);

   A filter is given by its taps t, their number and an anchor. From samples s it makes, at index i,

       the sum of t[k] * s[i + anchor - k].

   The transforms pad nothing: they read a margin around their sources. The picture comes back only if
   tzoiCopyWrapBorder fills that margin, both before analysis and before synthesis. For three channels, its C1
   form serves with all widths times 3. A plan serves any number of calls at a time, a buffer only one.
   Nothing may overlap. */
#ifndef TZOI_WAVELET_H
#define TZOI_WAVELET_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

typedef struct TzoWTPlan TzoWTPlan;

/* tzoiWTFwdInitAlloc, tzoiWTInvInitAlloc: allocate a plan for one direction and number of channels, with a
   copy of the low-pass and the high-pass filter.

   Returns StatusNullPointer; StatusBadSize for a length below 2; StatusBadAnchor for an anchor outside its
   filter; StatusNoMemory. */
TZO_API TzoResultCode TZO_CALL tzoiWTFwdInitAlloc_32f_C1R(TzoWTPlan** plan, const Tzo32f* low, int lowLength,
    int lowAnchor, const Tzo32f* high, int highLength, int highAnchor);
TZO_API TzoResultCode TZO_CALL tzoiWTFwdInitAlloc_32f_C3R(TzoWTPlan** plan, const Tzo32f* low, int lowLength,
    int lowAnchor, const Tzo32f* high, int highLength, int highAnchor);
TZO_API TzoResultCode TZO_CALL tzoiWTInvInitAlloc_32f_C1R(TzoWTPlan** plan, const Tzo32f* low, int lowLength,
    int lowAnchor, const Tzo32f* high, int highLength, int highAnchor);
TZO_API TzoResultCode TZO_CALL tzoiWTInvInitAlloc_32f_C3R(TzoWTPlan** plan, const Tzo32f* low, int lowLength,
    int lowAnchor, const Tzo32f* high, int highLength, int highAnchor);

/* tzoiWTFwdGetBufSize, tzoiWTInvGetBufSize: the bytes of `buffer`, for images of any size.

   Returns StatusNullPointer for the plan; StatusBadSpecId for a plan of another kind; StatusNullPointer for
   `size`; StatusBadSize for bytes that do not fit an int. */
TZO_API TzoResultCode TZO_CALL tzoiWTFwdGetBufSize_C1R(const TzoWTPlan* plan, int* size);
TZO_API TzoResultCode TZO_CALL tzoiWTFwdGetBufSize_C3R(const TzoWTPlan* plan, int* size);
TZO_API TzoResultCode TZO_CALL tzoiWTInvGetBufSize_C1R(const TzoWTPlan* plan, int* size);
TZO_API TzoResultCode TZO_CALL tzoiWTInvGetBufSize_C3R(const TzoWTPlan* plan, int* size);

/* tzoiWTFwdFree, tzoiWTInvFree: release a plan.

   Returns StatusNullPointer; StatusBadSpecId for a plan of another kind. */
TZO_API TzoResultCode TZO_CALL tzoiWTFwdFree_32f_C1R(TzoWTPlan* plan);
TZO_API TzoResultCode TZO_CALL tzoiWTFwdFree_32f_C3R(TzoWTPlan* plan);
TZO_API TzoResultCode TZO_CALL tzoiWTInvFree_32f_C1R(TzoWTPlan* plan);
TZO_API TzoResultCode TZO_CALL tzoiWTInvFree_32f_C3R(TzoWTPlan* plan);

/* tzoiWTFwd: analysis. Columns and rows are filtered, and every second value remains, beginning with the
   first:

       approx           low-pass vertically and horizontally
       columnDetail     high-pass vertically: what changes from row to row
       rowDetail        high-pass horizontally: what changes from column to column
       diagonalDetail   high-pass in both directions

   Reads length - anchor - 1 rows and columns before the image and anchor - 1 after it, each for the filter
   that needs more. Does not allocate.

   Returns StatusNullPointer for the plan, and in C3R for the buffer; StatusBadSpecId; StatusNullPointer for
   the others; StatusBadSize; StatusBadStep for a step below 1. */
TZO_API TzoResultCode TZO_CALL tzoiWTFwd_32f_C1R(const Tzo32f* src, int srcStep, Tzo32f* approx,
    int approxStep, Tzo32f* columnDetail, int columnDetailStep, Tzo32f* rowDetail, int rowDetailStep,
    Tzo32f* diagonalDetail, int diagonalDetailStep, TzoExtent bandSize, const TzoWTPlan* plan, Tzo8u* buffer);
TZO_API TzoResultCode TZO_CALL tzoiWTFwd_32f_C3R(const Tzo32f* src, int srcStep, Tzo32f* approx,
    int approxStep, Tzo32f* columnDetail, int columnDetailStep, Tzo32f* rowDetail, int rowDetailStep,
    Tzo32f* diagonalDetail, int diagonalDetailStep, TzoExtent bandSize, const TzoWTPlan* plan, Tzo8u* buffer);

/* tzoiWTInv: synthesis. It inserts zeros between the values of each subband, filters them in the same
   directions with its own two filters, and adds up all four. (1, 1) and (-1, 1), both with anchor 0, undo the
   example above.

   Reads (length - anchor - 1) / 2 rows and columns before the subbands and (anchor + 1) / 2 after them,
   rounded down, each for the filter that needs more. Does not allocate.

   Returns StatusNullPointer for the plan or the buffer; StatusBadSpecId; StatusNullPointer for the others;
   StatusBadSize; StatusBadStep for a step below 1. */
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
