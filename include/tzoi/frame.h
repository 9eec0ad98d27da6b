/* Image memory, and operations that move pixels without computing: no value is converted or rounded, and every
   bit arrives as it was, those of NaN too. */
#ifndef TZOI_FRAME_H
#define TZOI_FRAME_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* ---- The library ---- */

typedef struct {
    int32_t major, minor, majorBuild, build;
    char targetCode[4]; /* the processors that the library was built for */
    const char *name, *versionText, *buildDate;
} TzoVersionRecord;

/* The record lives as long as the library. */
TZO_API const TzoVersionRecord* TZO_CALL tzoiGetLibVersion(void);

/* ---- Image memory ---- */

/* Memory for an image of `width` x `height` pixels, uninitialised, or null. Every row starts at a multiple of 64
   bytes; `pStep` receives the distance between rows, or 0 where no image can have such a size. */
#define TZO_MALLOC(name, T, layout) TZO_API T* TZO_CALL name(int width, int height, int* pStep);
#include "tzoi/malloc.inc"
#undef TZO_MALLOC

/* Releases memory of a tzoiMalloc function; null is allowed. */
TZO_API void TZO_CALL tzoiFree(void* image);

/* ---- Copies ---- */

/* Pixels from one image to another, or from one layout to another.

   C1R, C3R, C4R                  whole pixels; the source may be the destination itself
   AC4R, AC4C3R, C3AC4R           three colours; an alpha channel in the destination stays as it was
   C3CR, C4CR                     one channel of each pixel
   C3C1R, C4C1R, C1C3R, C1C4R     one channel of each pixel to or from an image of its own
   tzoiDup                        one channel to all channels
   C3P3R, C4P4R, P3C3R, P4C4R     pixels to or from planes, given as an array of their first pixels

   Where one channel of three or four is copied, `src` or `dst` points at it in the first pixel. Such copies write
   nothing else, so that other threads may write the other channels meanwhile. AC4 forms of 8 and 16 bits write
   alpha back as they found it. */
#define TZO_COPY(name, T, from, to)                                                                          \
    TZO_API TzoResultCode TZO_CALL name(const T* src, int srcStep, T* dst, int dstStep, TzoExtent roiSize);
#define TZO_COPY_SPLIT(name, T, layout)                                                                      \
    TZO_API TzoResultCode TZO_CALL name(const T* src, int srcStep, T* const dst[], int dstStep,              \
                                        TzoExtent roiSize);
#define TZO_COPY_JOIN(name, T, layout)                                                                       \
    TZO_API TzoResultCode TZO_CALL name(const T* const src[], int srcStep, T* dst, int dstStep,              \
                                        TzoExtent roiSize);

/* A copy for callers who know which memory the caches should hold. `flags` is a sum of the codes below; 0 reads and
   writes through the caches, whatever the size. */
#define TZO_COPY_MANAGED(name)                                                                               \
    TZO_API TzoResultCode TZO_CALL name(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,              \
                                        TzoExtent roiSize, int flags);
enum {
    CopyNonTemporalStore = 1, /* write past the caches */
    CopyNonTemporalLoad = 2   /* read past the caches: for memory that is never cached, such as a display's */
};

#include "tzoi/copy.inc"
#undef TZO_COPY
#undef TZO_COPY_SPLIT
#undef TZO_COPY_JOIN
#undef TZO_COPY_MANAGED

/* ---- Fills ---- */

/* Every pixel becomes `value`: a value for each channel, or the only one. AC4 forms leave the fourth channel as
   it was. C3CR and C4CR forms fill one channel, the one that `dst` points at in the first pixel. Both write
   nothing else, so that other threads may write the other channels meanwhile. */
#define TZO_SET_VALUE(name, T, layout)                                                                       \
    TZO_API TzoResultCode TZO_CALL name(T value, T* dst, int dstStep, TzoExtent roiSize);
#define TZO_SET_PIXEL(name, T, layout)                                                                       \
    TZO_API TzoResultCode TZO_CALL name(const T* value, T* dst, int dstStep, TzoExtent roiSize);
#include "tzoi/set.inc"
#undef TZO_SET_VALUE
#undef TZO_SET_PIXEL

/* ---- Masked copies and fills ---- */

/* Only pixels whose byte in `mask` is not 0 receive the source pixel or `value`; the mask has one byte for each
   pixel, whatever the layout. AC4 forms leave the fourth channel as it was. In images with pixels of 1, 2, 3 or 6
   bytes, no other thread may write the pixels in between meanwhile. */
#define TZO_COPY_MASKED(name, T, layout)                                                                     \
    TZO_API TzoResultCode TZO_CALL name(const T* src, int srcStep, T* dst, int dstStep, TzoExtent roiSize,   \
                                        const Tzo8u* mask, int maskStep);
#define TZO_SET_VALUE_MASKED(name, T, layout)                                                                \
    TZO_API TzoResultCode TZO_CALL name(T value, T* dst, int dstStep, TzoExtent roiSize, const Tzo8u* mask,  \
                                        int maskStep);
#define TZO_SET_PIXEL_MASKED(name, T, layout)                                                                \
    TZO_API TzoResultCode TZO_CALL name(const T* value, T* dst, int dstStep, TzoExtent roiSize,              \
                                        const Tzo8u* mask, int maskStep);
#include "tzoi/masked.inc"
#undef TZO_COPY_MASKED
#undef TZO_SET_VALUE_MASKED
#undef TZO_SET_PIXEL_MASKED

/* ---- Borders ---- */

/* Copies a region into a larger one, with its first pixel in row `topBorderHeight` and column `leftBorderWidth`,
   and fills the room around it: `dstRoiSize` counts the border. Destination pixel (x, y) takes the source pixel
   (x - leftBorderWidth, y - topBorderHeight) or, where there is none,

     Const      `value`: one for each channel, or the only one
     Replicate  the nearest pixel of the source
     Wrap       the source pixel that lies whole widths and heights away, as if the source went on for ever

   In-place forms build the border around a region that lies in its image already: `srcDst` is the region's first
   pixel, and the border begins before it. Replicate and Wrap copies do the same when `src` is `dst`. AC4 forms
   leave the fourth channel of the destination as it was; copies of 8 and 16 bits write it back as they found it. */
#define TZO_BORDER_VALUE(name, T, layout)                                                                    \
    TZO_API TzoResultCode TZO_CALL name(const T* src, int srcStep, TzoExtent srcRoiSize, T* dst,             \
                                        int dstStep, TzoExtent dstRoiSize, int topBorderHeight,              \
                                        int leftBorderWidth, T value);
#define TZO_BORDER_PIXEL(name, T, layout)                                                                    \
    TZO_API TzoResultCode TZO_CALL name(const T* src, int srcStep, TzoExtent srcRoiSize, T* dst,             \
                                        int dstStep, TzoExtent dstRoiSize, int topBorderHeight,              \
                                        int leftBorderWidth, const T* value);
#define TZO_BORDER_R(name, kind, T, layout)                                                                  \
    TZO_API TzoResultCode TZO_CALL name(const T* src, int srcStep, TzoExtent srcRoiSize, T* dst,             \
                                        int dstStep, TzoExtent dstRoiSize, int topBorderHeight,              \
                                        int leftBorderWidth);
#define TZO_BORDER_IR(name, kind, T, layout)                                                                 \
    TZO_API TzoResultCode TZO_CALL name(T* srcDst, int srcDstStep, TzoExtent srcRoiSize,                     \
                                        TzoExtent dstRoiSize, int topBorderHeight, int leftBorderWidth);
#include "tzoi/border.inc"
#undef TZO_BORDER_VALUE
#undef TZO_BORDER_PIXEL
#undef TZO_BORDER_R
#undef TZO_BORDER_IR

/* ---- Channels in another order ---- */

/* Destination channel i of each pixel receives source channel dstOrder[i]; channels may repeat or be left out.
   AC4 forms leave the destination's fourth channel as it was. dst may be src where both have as many channels. */
#define TZO_SWAP_R(name, T, from, to)                                                                        \
    TZO_API TzoResultCode TZO_CALL name(const T* src, int srcStep, T* dst, int dstStep, TzoExtent roiSize,   \
                                        const int* dstOrder);
#define TZO_SWAP_IR(name, T, layout)                                                                         \
    TZO_API TzoResultCode TZO_CALL name(T* srcDst, int srcDstStep, TzoExtent roiSize, const int* dstOrder);
/* From three channels to four. An entry of 3 writes `value`, a greater one leaves that channel as it was. */
#define TZO_SWAP_C3C4R(name, T)                                                                              \
    TZO_API TzoResultCode TZO_CALL name(const T* src, int srcStep, T* dst, int dstStep, TzoExtent roiSize,   \
                                        const int* dstOrder, T value);
#include "tzoi/swapchannels.inc"
#undef TZO_SWAP_R
#undef TZO_SWAP_IR
#undef TZO_SWAP_C3C4R

/* ---- Transposes ---- */

/* dst(x, y) = src(y, x). roiSize is the size of the source: dst has roiSize.height columns and roiSize.width
   rows. In place, the region must be square. */
#define TZO_TRANSPOSE_R(name, T, layout)                                                                     \
    TZO_API TzoResultCode TZO_CALL name(const T* src, int srcStep, T* dst, int dstStep, TzoExtent roiSize);
#define TZO_TRANSPOSE_IR(name, T, layout)                                                                    \
    TZO_API TzoResultCode TZO_CALL name(T* srcDst, int srcDstStep, TzoExtent roiSize);
#include "tzoi/transpose.inc"
#undef TZO_TRANSPOSE_R
#undef TZO_TRANSPOSE_IR

#ifdef __cplusplus
}
#endif

#endif
