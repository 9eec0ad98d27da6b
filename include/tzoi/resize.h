/* Resizing an image to a given size, whole or in tiles, with a plan. Relatives: tzoi/resizesqrpixel.h resizes
   by factors and shifts in one call, tzoi/resizeyuv.h 4:2:0 and 4:2:2 images, tzoi/resample.h with a
   fixed-point polyphase filter.

   A resize takes four calls. examples/thumbnail.c and examples/tiles.c are complete programs.

       tzoiResizeGetSize_8u(srcSize, dstSize, TzoInterpLinear, 0, &planBytes, &initBytes);
       tzoiResizeLinearInit_8u(srcSize, dstSize, plan);
       tzoiResizeGetBufferSize_8u(plan, dstSize, 3, &bufferBytes);
       tzoiResizeLinear_8u_C3R(src, srcStep, dst, dstStep, (TzoCoord){0, 0}, dstSize, TzoBorderReplicate,
                               NULL, plan, buffer);

   What belongs together (the functions begin with tzoiResize):

       Method         interpolation, antialiasing    Init                       Call
                      of tzoiResizeGetSize
       nearest        TzoInterpNearest, 0            NearestInit_8u             Nearest_8u_C1R
       area mean      TzoInterpSuper, 0              SuperInit_8u               Super_8u_C1R
       bilinear       TzoInterpLinear, 0             LinearInit_8u              Linear_8u_C1R
       bicubic        TzoInterpCubicCatmullRom, 0    CubicInit_8u               Cubic_8u_C1R
       Lanczos        TzoInterpLanczos, 0            LanczosInit_8u             Lanczos_8u_C1R
       antialiased
         bilinear     TzoInterpLinear, 1             AntialiasingLinearInit     Antialiasing_8u_C1R
         bicubic      TzoInterpCubicCatmullRom, 1    AntialiasingCubicInit      Antialiasing_8u_C1R
         Lanczos      TzoInterpLanczos, 1            AntialiasingLanczosInit    Antialiasing_8u_C1R

   To shrink, take an antialiased method or the area mean: the others alias.

   Geometry. Pixels are squares, and the outer edges of both images coincide. So the centre of destination
   column i lies in the source at

       x = (i + 0.5) * srcWidth / dstWidth - 0.5

   where 0 is the centre of the first source column and srcWidth - 1 that of the last. Rows do the same.

   Plans. A plan holds all positions and weights. It is built once, in the caller's memory, and may be copied
   and read by many threads at a time; each thread needs a buffer of its own. A plan serves all element types,
   except that 64f and bilinear 8u have plans of their own. Plans and buffers may lie at any address. No
   function of this header allocates.

   Tiles. A call computes the whole destination (an offset of 0, 0 and the size of the plan) or a tile of it.
   For a tile, `pDst` points at the tile's first pixel, and `pSrc` at the source pixel that
   tzoiResizeGetSrcOffset reports for it. Tiles have the same pixels as the whole image. What lies beyond the
   plan's destination is left out.

   Borders. `border` says where the pixels beyond the edges of the whole source come from. TzoBorderReplicate
   repeats the nearest edge pixel, except on the sides that have a flag such as TzoBorderLeftInMemory;
   TzoBorderInMemory reads all of them, up to tzoiResizeGetBorderSize away. `pBorderValue` is not read. Inner
   tiles need no InMemory flags, with any method: give every tile the border mode of the whole image. The plan
   knows where the source ends, and a tile reads the pixels around its own part wherever there are some.

   Results of integer types are rounded once, in the processor's rounding mode (as a rule to nearest, halves
   to even), and saturated; 32f and 64f results are neither. As weights are single-precision, integer results
   on or beside a half may go the other way; at 16 bits, near sharp edges, Lanczos may be some 8 off, and area
   means some 20. 32f results of tzoiResizeLanczos may be some 1e-4 of the contrast off. tzoiResizeLinear has
   an exception in 8u, and tzoiResizeAntialiasing at replicated edges.
   Steps are multiples of the element size, and may be negative.

   Every Init function returns StatusNullPointer; WarningNothingToDo for a width or height of 0, and builds no
   plan; StatusBadSize for a negative one; what its own comment adds; StatusBadSize where tzoiResizeGetSize
   finds the plan too large.

   Every call returns StatusNullPointer; WarningNothingToDo for a width or height of 0; StatusBadSpecId for
   memory that holds no plan of this header, or a 64f plan with another type or the reverse; StatusBadSize for
   a negative size; StatusBadStep; StatusOutOfRange for an offset outside the plan's destination;
   StatusNotSupported for the plan of another method; StatusBadBorder for unknown bits in `border`;
   StatusNotSupported for the other border modes; WarningSizeExceedsSpec if `dstSize` alone is larger than the
   plan's. */
#ifndef TZOI_RESIZE_H
#define TZOI_RESIZE_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

typedef struct TzoResizePlan TzoResizePlan;
typedef TzoResizePlan TzoResizePlan_64f;

/* Pixels that a filter reads beyond each side of the source. */
typedef struct {
    int32_t left, top, right, bottom;
} TzoBorderSize;

/* ---- Queries ---- */

/* tzoiResizeGetSize: the bytes of a plan, and of the `pInitBuf` of its Init function, which may be freed
   after that call. `interpolation` and `antialiasing` are in the table above; TzoInterpCubicCatmullRom stands
   for every B and C. 64f has TzoInterpLinear only, and ignores `antialiasing`.

   Returns StatusNullPointer; WarningNothingToDo for a width or height of 0; StatusBadSize for a negative one;
   StatusBadInterpolation for a mode that is not in the table; StatusNotSupported for the mode 0, antialiasing
   with nearest or the area mean, or another method with 64f; StatusBadSize for an area mean that enlarges, a
   source of fewer than 2 (bilinear) or 4 (bicubic, Lanczos) columns or rows, or bytes that do not fit an int.
   Of the area mean with 64f, sizes are checked before StatusNotSupported. */
TZO_API TzoResultCode TZO_CALL tzoiResizeGetSize_8u(TzoExtent srcSize, TzoExtent dstSize,
    TzoInterpMode interpolation, Tzo32u antialiasing, Tzo32s* pSpecSize, Tzo32s* pInitBufSize);
TZO_API TzoResultCode TZO_CALL tzoiResizeGetSize_16u(TzoExtent srcSize, TzoExtent dstSize,
    TzoInterpMode interpolation, Tzo32u antialiasing, Tzo32s* pSpecSize, Tzo32s* pInitBufSize);
TZO_API TzoResultCode TZO_CALL tzoiResizeGetSize_16s(TzoExtent srcSize, TzoExtent dstSize,
    TzoInterpMode interpolation, Tzo32u antialiasing, Tzo32s* pSpecSize, Tzo32s* pInitBufSize);
TZO_API TzoResultCode TZO_CALL tzoiResizeGetSize_32f(TzoExtent srcSize, TzoExtent dstSize,
    TzoInterpMode interpolation, Tzo32u antialiasing, Tzo32s* pSpecSize, Tzo32s* pInitBufSize);
TZO_API TzoResultCode TZO_CALL tzoiResizeGetSize_64f(TzoExtent srcSize, TzoExtent dstSize,
    TzoInterpMode interpolation, Tzo32u antialiasing, Tzo32s* pSpecSize, Tzo32s* pInitBufSize);

/* tzoiResizeGetBufferSize: the bytes of `pBuffer` for one call on a tile of `dstSize`, of 1, 3 or 4 channels.

   Returns StatusNullPointer; WarningNothingToDo for a width or height of 0; StatusBadSpecId;
   StatusBadChannelCount; StatusBadSize for a negative size, or bytes that do not fit an int;
   WarningSizeExceedsSpec for a tile larger than the plan's destination. */
TZO_API TzoResultCode TZO_CALL tzoiResizeGetBufferSize_8u(
    const TzoResizePlan* pSpec, TzoExtent dstSize, Tzo32u numChannels, Tzo32s* pBufSize);
TZO_API TzoResultCode TZO_CALL tzoiResizeGetBufferSize_16u(
    const TzoResizePlan* pSpec, TzoExtent dstSize, Tzo32u numChannels, Tzo32s* pBufSize);
TZO_API TzoResultCode TZO_CALL tzoiResizeGetBufferSize_16s(
    const TzoResizePlan* pSpec, TzoExtent dstSize, Tzo32u numChannels, Tzo32s* pBufSize);
TZO_API TzoResultCode TZO_CALL tzoiResizeGetBufferSize_32f(
    const TzoResizePlan* pSpec, TzoExtent dstSize, Tzo32u numChannels, Tzo32s* pBufSize);
TZO_API TzoResultCode TZO_CALL tzoiResizeGetBufferSize_64f(
    const TzoResizePlan* pSpec, TzoExtent dstSize, Tzo32u numChannels, Tzo32s* pBufSize);

/* tzoiResizeGetBorderSize: the radius of the filter in source pixels. So many must lie around the source on
   the sides that `border` marks as in memory.

   Returns StatusNullPointer; StatusBadSpecId. */
TZO_API TzoResultCode TZO_CALL tzoiResizeGetBorderSize_8u(
    const TzoResizePlan* pSpec, TzoBorderSize* borderSize);
TZO_API TzoResultCode TZO_CALL tzoiResizeGetBorderSize_16u(
    const TzoResizePlan* pSpec, TzoBorderSize* borderSize);
TZO_API TzoResultCode TZO_CALL tzoiResizeGetBorderSize_16s(
    const TzoResizePlan* pSpec, TzoBorderSize* borderSize);
TZO_API TzoResultCode TZO_CALL tzoiResizeGetBorderSize_32f(
    const TzoResizePlan* pSpec, TzoBorderSize* borderSize);
TZO_API TzoResultCode TZO_CALL tzoiResizeGetBorderSize_64f(
    const TzoResizePlan* pSpec, TzoBorderSize* borderSize);

/* tzoiResizeGetSrcOffset: the source pixel that `pSrc` points at when the tile at `dstOffset` is computed.

   Returns StatusNullPointer; StatusBadSpecId; StatusOutOfRange for an offset outside the plan's
   destination. */
TZO_API TzoResultCode TZO_CALL tzoiResizeGetSrcOffset_8u(
    const TzoResizePlan* pSpec, TzoCoord dstOffset, TzoCoord* srcOffset);
TZO_API TzoResultCode TZO_CALL tzoiResizeGetSrcOffset_16u(
    const TzoResizePlan* pSpec, TzoCoord dstOffset, TzoCoord* srcOffset);
TZO_API TzoResultCode TZO_CALL tzoiResizeGetSrcOffset_16s(
    const TzoResizePlan* pSpec, TzoCoord dstOffset, TzoCoord* srcOffset);
TZO_API TzoResultCode TZO_CALL tzoiResizeGetSrcOffset_32f(
    const TzoResizePlan* pSpec, TzoCoord dstOffset, TzoCoord* srcOffset);
TZO_API TzoResultCode TZO_CALL tzoiResizeGetSrcOffset_64f(
    const TzoResizePlan* pSpec, TzoCoord dstOffset, TzoCoord* srcOffset);

/* tzoiResizeGetSrcRoi: the source region of a tile. A call also reads up to tzoiResizeGetBorderSize around
   it.

   Returns StatusNullPointer; StatusBadSize; StatusBadSpecId; StatusOutOfRange for an offset outside the
   plan's destination; WarningSizeExceedsSpec for a tile larger than that. */
TZO_API TzoResultCode TZO_CALL tzoiResizeGetSrcRoi_8u(const TzoResizePlan* pSpec, TzoCoord dstRoiOffset,
    TzoExtent dstRoiSize, TzoCoord* srcRoiOffset, TzoExtent* srcRoiSize);
TZO_API TzoResultCode TZO_CALL tzoiResizeGetSrcRoi_16u(const TzoResizePlan* pSpec, TzoCoord dstRoiOffset,
    TzoExtent dstRoiSize, TzoCoord* srcRoiOffset, TzoExtent* srcRoiSize);
TZO_API TzoResultCode TZO_CALL tzoiResizeGetSrcRoi_16s(const TzoResizePlan* pSpec, TzoCoord dstRoiOffset,
    TzoExtent dstRoiSize, TzoCoord* srcRoiOffset, TzoExtent* srcRoiSize);
TZO_API TzoResultCode TZO_CALL tzoiResizeGetSrcRoi_32f(const TzoResizePlan* pSpec, TzoCoord dstRoiOffset,
    TzoExtent dstRoiSize, TzoCoord* srcRoiOffset, TzoExtent* srcRoiSize);
TZO_API TzoResultCode TZO_CALL tzoiResizeGetSrcRoi_64f(const TzoResizePlan* pSpec, TzoCoord dstRoiOffset,
    TzoExtent dstRoiSize, TzoCoord* srcRoiOffset, TzoExtent* srcRoiSize);

/* ---- Methods that stay within the source ---- */

/* tzoiResizeNearestInit, tzoiResizeNearest: a copy of the source pixel whose square holds the point; on the
   edge between two, of the left or upper one. Reads nothing outside the source.

   Returns the statuses atop this header. */
TZO_API TzoResultCode TZO_CALL tzoiResizeNearestInit_8u(
    TzoExtent srcSize, TzoExtent dstSize, TzoResizePlan* pSpec);
TZO_API TzoResultCode TZO_CALL tzoiResizeNearestInit_16u(
    TzoExtent srcSize, TzoExtent dstSize, TzoResizePlan* pSpec);
TZO_API TzoResultCode TZO_CALL tzoiResizeNearestInit_16s(
    TzoExtent srcSize, TzoExtent dstSize, TzoResizePlan* pSpec);
TZO_API TzoResultCode TZO_CALL tzoiResizeNearestInit_32f(
    TzoExtent srcSize, TzoExtent dstSize, TzoResizePlan* pSpec);
TZO_API TzoResultCode TZO_CALL tzoiResizeNearest_8u_C1R(const Tzo8u* pSrc, Tzo32s srcStep, Tzo8u* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeNearest_8u_C3R(const Tzo8u* pSrc, Tzo32s srcStep, Tzo8u* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeNearest_8u_C4R(const Tzo8u* pSrc, Tzo32s srcStep, Tzo8u* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeNearest_16u_C1R(const Tzo16u* pSrc, Tzo32s srcStep, Tzo16u* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeNearest_16u_C3R(const Tzo16u* pSrc, Tzo32s srcStep, Tzo16u* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeNearest_16u_C4R(const Tzo16u* pSrc, Tzo32s srcStep, Tzo16u* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeNearest_16s_C1R(const Tzo16s* pSrc, Tzo32s srcStep, Tzo16s* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeNearest_16s_C3R(const Tzo16s* pSrc, Tzo32s srcStep, Tzo16s* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeNearest_16s_C4R(const Tzo16s* pSrc, Tzo32s srcStep, Tzo16s* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeNearest_32f_C1R(const Tzo32f* pSrc, Tzo32s srcStep, Tzo32f* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeNearest_32f_C3R(const Tzo32f* pSrc, Tzo32s srcStep, Tzo32f* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeNearest_32f_C4R(const Tzo32f* pSrc, Tzo32s srcStep, Tzo32f* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoResizePlan* pSpec, Tzo8u* pBuffer);

/* tzoiResizeSuperInit, tzoiResizeSuper: area averaging, for shrinking only. Column i is the mean of the
   source from i * srcWidth / dstWidth to (i + 1) * srcWidth / dstWidth, counted from the outer edge; pixels
   that are covered in part count by that part. Reads nothing outside the source. 8u images of one channel
   that are halved both ways round halves to even, whatever the rounding mode. tzoiSuperSampling needs no
   plan.

   Returns the statuses atop this header. Init adds StatusBadSize for a destination wider or higher than the
   source. A call whose plan has equal sizes copies, and never returns WarningSizeExceedsSpec. */
TZO_API TzoResultCode TZO_CALL tzoiResizeSuperInit_8u(
    TzoExtent srcSize, TzoExtent dstSize, TzoResizePlan* pSpec);
TZO_API TzoResultCode TZO_CALL tzoiResizeSuperInit_16u(
    TzoExtent srcSize, TzoExtent dstSize, TzoResizePlan* pSpec);
TZO_API TzoResultCode TZO_CALL tzoiResizeSuperInit_16s(
    TzoExtent srcSize, TzoExtent dstSize, TzoResizePlan* pSpec);
TZO_API TzoResultCode TZO_CALL tzoiResizeSuperInit_32f(
    TzoExtent srcSize, TzoExtent dstSize, TzoResizePlan* pSpec);
TZO_API TzoResultCode TZO_CALL tzoiResizeSuper_8u_C1R(const Tzo8u* pSrc, Tzo32s srcStep, Tzo8u* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeSuper_8u_C3R(const Tzo8u* pSrc, Tzo32s srcStep, Tzo8u* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeSuper_8u_C4R(const Tzo8u* pSrc, Tzo32s srcStep, Tzo8u* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeSuper_16u_C1R(const Tzo16u* pSrc, Tzo32s srcStep, Tzo16u* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeSuper_16u_C3R(const Tzo16u* pSrc, Tzo32s srcStep, Tzo16u* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeSuper_16u_C4R(const Tzo16u* pSrc, Tzo32s srcStep, Tzo16u* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeSuper_16s_C1R(const Tzo16s* pSrc, Tzo32s srcStep, Tzo16s* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeSuper_16s_C3R(const Tzo16s* pSrc, Tzo32s srcStep, Tzo16s* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeSuper_16s_C4R(const Tzo16s* pSrc, Tzo32s srcStep, Tzo16s* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeSuper_32f_C1R(const Tzo32f* pSrc, Tzo32s srcStep, Tzo32f* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeSuper_32f_C3R(const Tzo32f* pSrc, Tzo32s srcStep, Tzo32f* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeSuper_32f_C4R(const Tzo32f* pSrc, Tzo32s srcStep, Tzo32f* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, const TzoResizePlan* pSpec, Tzo8u* pBuffer);

/* ---- Methods with a border ---- */

/* tzoiResizeLinearInit, tzoiResizeLinear: bilinear interpolation between the 2 nearest columns and rows.
   Reads 1 pixel beyond the source where `border` says so. 8u computes in fixed point: it rounds to 1/64
   between its two passes and to an integer at the end, halves upwards in every rounding mode.

   Returns the statuses atop this header. Init adds StatusBadSize for a source of fewer than 2 columns or
   rows. */
TZO_API TzoResultCode TZO_CALL tzoiResizeLinearInit_8u(
    TzoExtent srcSize, TzoExtent dstSize, TzoResizePlan* pSpec);
TZO_API TzoResultCode TZO_CALL tzoiResizeLinearInit_16u(
    TzoExtent srcSize, TzoExtent dstSize, TzoResizePlan* pSpec);
TZO_API TzoResultCode TZO_CALL tzoiResizeLinearInit_16s(
    TzoExtent srcSize, TzoExtent dstSize, TzoResizePlan* pSpec);
TZO_API TzoResultCode TZO_CALL tzoiResizeLinearInit_32f(
    TzoExtent srcSize, TzoExtent dstSize, TzoResizePlan* pSpec);
TZO_API TzoResultCode TZO_CALL tzoiResizeLinearInit_64f(
    TzoExtent srcSize, TzoExtent dstSize, TzoResizePlan* pSpec);
TZO_API TzoResultCode TZO_CALL tzoiResizeLinear_8u_C1R(const Tzo8u* pSrc, Tzo32s srcStep, Tzo8u* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo8u* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeLinear_8u_C3R(const Tzo8u* pSrc, Tzo32s srcStep, Tzo8u* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo8u* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeLinear_8u_C4R(const Tzo8u* pSrc, Tzo32s srcStep, Tzo8u* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo8u* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeLinear_16u_C1R(const Tzo16u* pSrc, Tzo32s srcStep, Tzo16u* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo16u* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeLinear_16u_C3R(const Tzo16u* pSrc, Tzo32s srcStep, Tzo16u* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo16u* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeLinear_16u_C4R(const Tzo16u* pSrc, Tzo32s srcStep, Tzo16u* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo16u* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeLinear_16s_C1R(const Tzo16s* pSrc, Tzo32s srcStep, Tzo16s* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo16s* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeLinear_16s_C3R(const Tzo16s* pSrc, Tzo32s srcStep, Tzo16s* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo16s* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeLinear_16s_C4R(const Tzo16s* pSrc, Tzo32s srcStep, Tzo16s* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo16s* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeLinear_32f_C1R(const Tzo32f* pSrc, Tzo32s srcStep, Tzo32f* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo32f* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeLinear_32f_C3R(const Tzo32f* pSrc, Tzo32s srcStep, Tzo32f* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo32f* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeLinear_32f_C4R(const Tzo32f* pSrc, Tzo32s srcStep, Tzo32f* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo32f* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeLinear_64f_C1R(const Tzo64f* pSrc, Tzo32s srcStep, Tzo64f* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo64f* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeLinear_64f_C3R(const Tzo64f* pSrc, Tzo32s srcStep, Tzo64f* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo64f* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeLinear_64f_C4R(const Tzo64f* pSrc, Tzo32s srcStep, Tzo64f* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo64f* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);

/* tzoiResizeCubicInit, tzoiResizeCubic: bicubic interpolation of the 4 nearest columns and rows, with the
   Mitchell-Netravali kernel of the parameters B and C: 0, 0.5 (Catmull-Rom) is sharp, 1, 0 (B-spline) soft.
   Reads 2 pixels beyond the source where `border` says so.

   Returns the statuses atop this header. Init adds StatusBadSize for a source of fewer than 4 columns or
   rows. */
TZO_API TzoResultCode TZO_CALL tzoiResizeCubicInit_8u(TzoExtent srcSize, TzoExtent dstSize, Tzo32f valueB,
    Tzo32f valueC, TzoResizePlan* pSpec, Tzo8u* pInitBuf);
TZO_API TzoResultCode TZO_CALL tzoiResizeCubicInit_16u(TzoExtent srcSize, TzoExtent dstSize, Tzo32f valueB,
    Tzo32f valueC, TzoResizePlan* pSpec, Tzo8u* pInitBuf);
TZO_API TzoResultCode TZO_CALL tzoiResizeCubicInit_16s(TzoExtent srcSize, TzoExtent dstSize, Tzo32f valueB,
    Tzo32f valueC, TzoResizePlan* pSpec, Tzo8u* pInitBuf);
TZO_API TzoResultCode TZO_CALL tzoiResizeCubicInit_32f(TzoExtent srcSize, TzoExtent dstSize, Tzo32f valueB,
    Tzo32f valueC, TzoResizePlan* pSpec, Tzo8u* pInitBuf);
TZO_API TzoResultCode TZO_CALL tzoiResizeCubic_8u_C1R(const Tzo8u* pSrc, Tzo32s srcStep, Tzo8u* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo8u* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeCubic_8u_C3R(const Tzo8u* pSrc, Tzo32s srcStep, Tzo8u* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo8u* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeCubic_8u_C4R(const Tzo8u* pSrc, Tzo32s srcStep, Tzo8u* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo8u* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeCubic_16u_C1R(const Tzo16u* pSrc, Tzo32s srcStep, Tzo16u* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo16u* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeCubic_16u_C3R(const Tzo16u* pSrc, Tzo32s srcStep, Tzo16u* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo16u* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeCubic_16u_C4R(const Tzo16u* pSrc, Tzo32s srcStep, Tzo16u* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo16u* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeCubic_16s_C1R(const Tzo16s* pSrc, Tzo32s srcStep, Tzo16s* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo16s* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeCubic_16s_C3R(const Tzo16s* pSrc, Tzo32s srcStep, Tzo16s* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo16s* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeCubic_16s_C4R(const Tzo16s* pSrc, Tzo32s srcStep, Tzo16s* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo16s* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeCubic_32f_C1R(const Tzo32f* pSrc, Tzo32s srcStep, Tzo32f* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo32f* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeCubic_32f_C3R(const Tzo32f* pSrc, Tzo32s srcStep, Tzo32f* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo32f* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeCubic_32f_C4R(const Tzo32f* pSrc, Tzo32s srcStep, Tzo32f* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo32f* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);

/* tzoiResizeLanczosInit, tzoiResizeLanczos: the 2 * numLobes nearest columns and rows, weighted by a windowed
   sinc. Reads `numLobes` pixels beyond the source where `border` says so.

   The kernel keeps its width at any ratio, so it aliases where the image shrinks. For thumbnails take
   tzoiResizeAntialiasingLanczosInit and tzoiResizeAntialiasing below, as examples/thumbnail.c does.

   Returns the statuses atop this header. Init adds StatusNotSupported unless `numLobes` is 2 or 3;
   StatusBadSize for a source of fewer than 2 * numLobes columns or rows. */
TZO_API TzoResultCode TZO_CALL tzoiResizeLanczosInit_8u(
    TzoExtent srcSize, TzoExtent dstSize, Tzo32u numLobes, TzoResizePlan* pSpec, Tzo8u* pInitBuf);
TZO_API TzoResultCode TZO_CALL tzoiResizeLanczosInit_16u(
    TzoExtent srcSize, TzoExtent dstSize, Tzo32u numLobes, TzoResizePlan* pSpec, Tzo8u* pInitBuf);
TZO_API TzoResultCode TZO_CALL tzoiResizeLanczosInit_16s(
    TzoExtent srcSize, TzoExtent dstSize, Tzo32u numLobes, TzoResizePlan* pSpec, Tzo8u* pInitBuf);
TZO_API TzoResultCode TZO_CALL tzoiResizeLanczosInit_32f(
    TzoExtent srcSize, TzoExtent dstSize, Tzo32u numLobes, TzoResizePlan* pSpec, Tzo8u* pInitBuf);
TZO_API TzoResultCode TZO_CALL tzoiResizeLanczos_8u_C1R(const Tzo8u* pSrc, Tzo32s srcStep, Tzo8u* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo8u* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeLanczos_8u_C3R(const Tzo8u* pSrc, Tzo32s srcStep, Tzo8u* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo8u* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeLanczos_8u_C4R(const Tzo8u* pSrc, Tzo32s srcStep, Tzo8u* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo8u* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeLanczos_16u_C1R(const Tzo16u* pSrc, Tzo32s srcStep, Tzo16u* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo16u* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeLanczos_16u_C3R(const Tzo16u* pSrc, Tzo32s srcStep, Tzo16u* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo16u* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeLanczos_16u_C4R(const Tzo16u* pSrc, Tzo32s srcStep, Tzo16u* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo16u* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeLanczos_16s_C1R(const Tzo16s* pSrc, Tzo32s srcStep, Tzo16s* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo16s* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeLanczos_16s_C3R(const Tzo16s* pSrc, Tzo32s srcStep, Tzo16s* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo16s* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeLanczos_16s_C4R(const Tzo16s* pSrc, Tzo32s srcStep, Tzo16s* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo16s* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeLanczos_32f_C1R(const Tzo32f* pSrc, Tzo32s srcStep, Tzo32f* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo32f* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeLanczos_32f_C3R(const Tzo32f* pSrc, Tzo32s srcStep, Tzo32f* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo32f* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeLanczos_32f_C4R(const Tzo32f* pSrc, Tzo32s srcStep, Tzo32f* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo32f* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);

/* tzoiResizeAntialiasingLinearInit, tzoiResizeAntialiasingCubicInit, tzoiResizeAntialiasingLanczosInit,
   tzoiResizeAntialiasing: the three kernels above, stretched by the ratio where the image shrinks. Every
   source pixel counts, and patterns too fine for the destination become grey instead of moire: the resize for
   thumbnails (examples/thumbnail.c).

   Reads the stretched radius (tzoiResizeGetBorderSize) beyond the source where `border` says so. Pixels whose
   filter crosses a replicated edge are truncated instead of rounded, in integer types: a flat 255 may become
   254 there.

   Returns the statuses atop this header. The Lanczos Init adds StatusNotSupported unless `numLobes` is 2 or
   3. */
TZO_API TzoResultCode TZO_CALL tzoiResizeAntialiasingLinearInit(
    TzoExtent srcSize, TzoExtent dstSize, TzoResizePlan* pSpec, Tzo8u* pInitBuf);
TZO_API TzoResultCode TZO_CALL tzoiResizeAntialiasingCubicInit(TzoExtent srcSize, TzoExtent dstSize,
    Tzo32f valueB, Tzo32f valueC, TzoResizePlan* pSpec, Tzo8u* pInitBuf);
TZO_API TzoResultCode TZO_CALL tzoiResizeAntialiasingLanczosInit(
    TzoExtent srcSize, TzoExtent dstSize, Tzo32u numLobes, TzoResizePlan* pSpec, Tzo8u* pInitBuf);
TZO_API TzoResultCode TZO_CALL tzoiResizeAntialiasing_8u_C1R(const Tzo8u* pSrc, Tzo32s srcStep, Tzo8u* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo8u* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeAntialiasing_8u_C3R(const Tzo8u* pSrc, Tzo32s srcStep, Tzo8u* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo8u* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeAntialiasing_8u_C4R(const Tzo8u* pSrc, Tzo32s srcStep, Tzo8u* pDst,
    Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border, const Tzo8u* pBorderValue,
    const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeAntialiasing_16u_C1R(const Tzo16u* pSrc, Tzo32s srcStep,
    Tzo16u* pDst, Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border,
    const Tzo16u* pBorderValue, const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeAntialiasing_16u_C3R(const Tzo16u* pSrc, Tzo32s srcStep,
    Tzo16u* pDst, Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border,
    const Tzo16u* pBorderValue, const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeAntialiasing_16u_C4R(const Tzo16u* pSrc, Tzo32s srcStep,
    Tzo16u* pDst, Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border,
    const Tzo16u* pBorderValue, const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeAntialiasing_16s_C1R(const Tzo16s* pSrc, Tzo32s srcStep,
    Tzo16s* pDst, Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border,
    const Tzo16s* pBorderValue, const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeAntialiasing_16s_C3R(const Tzo16s* pSrc, Tzo32s srcStep,
    Tzo16s* pDst, Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border,
    const Tzo16s* pBorderValue, const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeAntialiasing_16s_C4R(const Tzo16s* pSrc, Tzo32s srcStep,
    Tzo16s* pDst, Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border,
    const Tzo16s* pBorderValue, const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeAntialiasing_32f_C1R(const Tzo32f* pSrc, Tzo32s srcStep,
    Tzo32f* pDst, Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border,
    const Tzo32f* pBorderValue, const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeAntialiasing_32f_C3R(const Tzo32f* pSrc, Tzo32s srcStep,
    Tzo32f* pDst, Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border,
    const Tzo32f* pBorderValue, const TzoResizePlan* pSpec, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiResizeAntialiasing_32f_C4R(const Tzo32f* pSrc, Tzo32s srcStep,
    Tzo32f* pDst, Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize, TzoBorderMode border,
    const Tzo32f* pBorderValue, const TzoResizePlan* pSpec, Tzo8u* pBuffer);

/* ---- Without a plan ---- */

/* tzoiSuperSamplingGetBufSize: the bytes of `pBuffer` for tzoiSuperSampling. `nChannels` is 1, 3 or 4: the
   channels, alpha included, or the planes.

   Returns StatusBadSize; StatusNullPointer; StatusBadSize for a destination wider or higher than the source;
   StatusBadChannelCount; StatusBadSize for bytes that do not fit an int. */
TZO_API TzoResultCode TZO_CALL tzoiSuperSamplingGetBufSize(
    TzoExtent srcSize, TzoExtent dstSize, Tzo32s nChannels, Tzo32s* pBufSize);

/* tzoiSuperSampling: the area means of tzoiResizeSuper, of a whole image in one call. Integer means are
   rounded with halves away from zero, whatever the rounding mode; as weights are single-precision, some
   halves may go the other way, and at 16 bits, means may be some 20 off near sharp edges. Planes are given as
   an array of their first pixels, and share sizes and steps. Reads nothing outside the source.

   Returns StatusNullPointer; StatusBadStep for a step below 1; StatusBadSize for an empty image, or a
   destination wider or higher than the source. */
TZO_API TzoResultCode TZO_CALL tzoiSuperSampling_8u_C1R(const Tzo8u* pSrc, Tzo32s srcStep, TzoExtent srcSize,
    Tzo8u* pDst, Tzo32s dstStep, TzoExtent dstSize, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiSuperSampling_8u_C3R(const Tzo8u* pSrc, Tzo32s srcStep, TzoExtent srcSize,
    Tzo8u* pDst, Tzo32s dstStep, TzoExtent dstSize, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiSuperSampling_8u_C4R(const Tzo8u* pSrc, Tzo32s srcStep, TzoExtent srcSize,
    Tzo8u* pDst, Tzo32s dstStep, TzoExtent dstSize, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiSuperSampling_8u_AC4R(const Tzo8u* pSrc, Tzo32s srcStep, TzoExtent srcSize,
    Tzo8u* pDst, Tzo32s dstStep, TzoExtent dstSize, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiSuperSampling_8u_P3R(const Tzo8u* const pSrc[], Tzo32s srcStep,
    TzoExtent srcSize, Tzo8u* const pDst[], Tzo32s dstStep, TzoExtent dstSize, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiSuperSampling_8u_P4R(const Tzo8u* const pSrc[], Tzo32s srcStep,
    TzoExtent srcSize, Tzo8u* const pDst[], Tzo32s dstStep, TzoExtent dstSize, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiSuperSampling_16u_C1R(const Tzo16u* pSrc, Tzo32s srcStep,
    TzoExtent srcSize, Tzo16u* pDst, Tzo32s dstStep, TzoExtent dstSize, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiSuperSampling_16u_C3R(const Tzo16u* pSrc, Tzo32s srcStep,
    TzoExtent srcSize, Tzo16u* pDst, Tzo32s dstStep, TzoExtent dstSize, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiSuperSampling_16u_C4R(const Tzo16u* pSrc, Tzo32s srcStep,
    TzoExtent srcSize, Tzo16u* pDst, Tzo32s dstStep, TzoExtent dstSize, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiSuperSampling_16u_AC4R(const Tzo16u* pSrc, Tzo32s srcStep,
    TzoExtent srcSize, Tzo16u* pDst, Tzo32s dstStep, TzoExtent dstSize, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiSuperSampling_16u_P3R(const Tzo16u* const pSrc[], Tzo32s srcStep,
    TzoExtent srcSize, Tzo16u* const pDst[], Tzo32s dstStep, TzoExtent dstSize, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiSuperSampling_16u_P4R(const Tzo16u* const pSrc[], Tzo32s srcStep,
    TzoExtent srcSize, Tzo16u* const pDst[], Tzo32s dstStep, TzoExtent dstSize, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiSuperSampling_16s_C1R(const Tzo16s* pSrc, Tzo32s srcStep,
    TzoExtent srcSize, Tzo16s* pDst, Tzo32s dstStep, TzoExtent dstSize, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiSuperSampling_16s_C3R(const Tzo16s* pSrc, Tzo32s srcStep,
    TzoExtent srcSize, Tzo16s* pDst, Tzo32s dstStep, TzoExtent dstSize, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiSuperSampling_16s_C4R(const Tzo16s* pSrc, Tzo32s srcStep,
    TzoExtent srcSize, Tzo16s* pDst, Tzo32s dstStep, TzoExtent dstSize, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiSuperSampling_16s_AC4R(const Tzo16s* pSrc, Tzo32s srcStep,
    TzoExtent srcSize, Tzo16s* pDst, Tzo32s dstStep, TzoExtent dstSize, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiSuperSampling_16s_P3R(const Tzo16s* const pSrc[], Tzo32s srcStep,
    TzoExtent srcSize, Tzo16s* const pDst[], Tzo32s dstStep, TzoExtent dstSize, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiSuperSampling_16s_P4R(const Tzo16s* const pSrc[], Tzo32s srcStep,
    TzoExtent srcSize, Tzo16s* const pDst[], Tzo32s dstStep, TzoExtent dstSize, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiSuperSampling_32f_C1R(const Tzo32f* pSrc, Tzo32s srcStep,
    TzoExtent srcSize, Tzo32f* pDst, Tzo32s dstStep, TzoExtent dstSize, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiSuperSampling_32f_C3R(const Tzo32f* pSrc, Tzo32s srcStep,
    TzoExtent srcSize, Tzo32f* pDst, Tzo32s dstStep, TzoExtent dstSize, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiSuperSampling_32f_C4R(const Tzo32f* pSrc, Tzo32s srcStep,
    TzoExtent srcSize, Tzo32f* pDst, Tzo32s dstStep, TzoExtent dstSize, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiSuperSampling_32f_AC4R(const Tzo32f* pSrc, Tzo32s srcStep,
    TzoExtent srcSize, Tzo32f* pDst, Tzo32s dstStep, TzoExtent dstSize, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiSuperSampling_32f_P3R(const Tzo32f* const pSrc[], Tzo32s srcStep,
    TzoExtent srcSize, Tzo32f* const pDst[], Tzo32s dstStep, TzoExtent dstSize, Tzo8u* pBuffer);
TZO_API TzoResultCode TZO_CALL tzoiSuperSampling_32f_P4R(const Tzo32f* const pSrc[], Tzo32s srcStep,
    TzoExtent srcSize, Tzo32f* const pDst[], Tzo32s dstStep, TzoExtent dstSize, Tzo8u* pBuffer);

#ifdef __cplusplus
}
#endif

#endif
