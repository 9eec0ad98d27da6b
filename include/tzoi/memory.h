/* Aligned memory for images. Any other memory serves as well; for plans and work buffers, see tzoMalloc in
   tzocore.h. */
#ifndef TZOI_MEMORY_H
#define TZOI_MEMORY_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* tzoiMalloc: an uninitialised image of `width` x `height` pixels, to be released with tzoiFree. Every row
   is aligned to 64 bytes, and `pStep` receives the distance between rows in bytes. There is no margin.

   Returns the first pixel, or null: if `pStep` is null; with a step of 0 for a width or height below 1 and
   for a row too long for an int; with the step written when there is no memory. */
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

/* tzoiFree: releases an image of tzoiMalloc; null is allowed. */
TZO_API void TZO_CALL tzoiFree(void* image);

#ifdef __cplusplus
}
#endif

#endif
