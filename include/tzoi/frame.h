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

#ifdef __cplusplus
}
#endif

#endif
