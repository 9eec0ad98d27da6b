/* Memory for images. Any other memory serves as well. */
#ifndef TZOI_MEMORY_H
#define TZOI_MEMORY_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* Memory for an image of `width` x `height` pixels, uninitialised, or null. Every row starts at a multiple of 64
   bytes; `pStep` receives the distance between rows, or 0 where no image can have such a size. */
TZO_API Tzo8u* TZO_CALL tzoiMalloc_8u_C1(int width, int height, int* pStep);
TZO_API Tzo8u* TZO_CALL tzoiMalloc_8u_C2(int width, int height, int* pStep);
TZO_API Tzo8u* TZO_CALL tzoiMalloc_8u_C3(int width, int height, int* pStep);
TZO_API Tzo8u* TZO_CALL tzoiMalloc_8u_C4(int width, int height, int* pStep);
TZO_API Tzo8u* TZO_CALL tzoiMalloc_8u_AC4(int width, int height, int* pStep);
TZO_API Tzo16u* TZO_CALL tzoiMalloc_16u_C1(int width, int height, int* pStep);
TZO_API Tzo16u* TZO_CALL tzoiMalloc_16u_C2(int width, int height, int* pStep);
TZO_API Tzo16u* TZO_CALL tzoiMalloc_16u_C3(int width, int height, int* pStep);
TZO_API Tzo16u* TZO_CALL tzoiMalloc_16u_C4(int width, int height, int* pStep);
TZO_API Tzo16u* TZO_CALL tzoiMalloc_16u_AC4(int width, int height, int* pStep);
TZO_API Tzo16s* TZO_CALL tzoiMalloc_16s_C1(int width, int height, int* pStep);
TZO_API Tzo16s* TZO_CALL tzoiMalloc_16s_C2(int width, int height, int* pStep);
TZO_API Tzo16s* TZO_CALL tzoiMalloc_16s_C3(int width, int height, int* pStep);
TZO_API Tzo16s* TZO_CALL tzoiMalloc_16s_C4(int width, int height, int* pStep);
TZO_API Tzo16s* TZO_CALL tzoiMalloc_16s_AC4(int width, int height, int* pStep);
TZO_API Tzo32s* TZO_CALL tzoiMalloc_32s_C1(int width, int height, int* pStep);
TZO_API Tzo32s* TZO_CALL tzoiMalloc_32s_C2(int width, int height, int* pStep);
TZO_API Tzo32s* TZO_CALL tzoiMalloc_32s_C3(int width, int height, int* pStep);
TZO_API Tzo32s* TZO_CALL tzoiMalloc_32s_C4(int width, int height, int* pStep);
TZO_API Tzo32s* TZO_CALL tzoiMalloc_32s_AC4(int width, int height, int* pStep);
TZO_API Tzo32f* TZO_CALL tzoiMalloc_32f_C1(int width, int height, int* pStep);
TZO_API Tzo32f* TZO_CALL tzoiMalloc_32f_C2(int width, int height, int* pStep);
TZO_API Tzo32f* TZO_CALL tzoiMalloc_32f_C3(int width, int height, int* pStep);
TZO_API Tzo32f* TZO_CALL tzoiMalloc_32f_C4(int width, int height, int* pStep);
TZO_API Tzo32f* TZO_CALL tzoiMalloc_32f_AC4(int width, int height, int* pStep);
TZO_API Tzo32sc* TZO_CALL tzoiMalloc_32sc_C1(int width, int height, int* pStep);
TZO_API Tzo32sc* TZO_CALL tzoiMalloc_32sc_C2(int width, int height, int* pStep);
TZO_API Tzo32sc* TZO_CALL tzoiMalloc_32sc_C3(int width, int height, int* pStep);
TZO_API Tzo32sc* TZO_CALL tzoiMalloc_32sc_C4(int width, int height, int* pStep);
TZO_API Tzo32sc* TZO_CALL tzoiMalloc_32sc_AC4(int width, int height, int* pStep);
TZO_API Tzo32fc* TZO_CALL tzoiMalloc_32fc_C1(int width, int height, int* pStep);
TZO_API Tzo32fc* TZO_CALL tzoiMalloc_32fc_C2(int width, int height, int* pStep);
TZO_API Tzo32fc* TZO_CALL tzoiMalloc_32fc_C3(int width, int height, int* pStep);
TZO_API Tzo32fc* TZO_CALL tzoiMalloc_32fc_C4(int width, int height, int* pStep);
TZO_API Tzo32fc* TZO_CALL tzoiMalloc_32fc_AC4(int width, int height, int* pStep);

/* Releases memory of a tzoiMalloc function; null is allowed. */
TZO_API void TZO_CALL tzoiFree(void* image);

#ifdef __cplusplus
}
#endif

#endif
