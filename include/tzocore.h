/* libtzocore: the only code that asks the operating system for anything. libtzoi allocates through these
   functions, so an application that defines them itself decides where all memory comes from. */
#ifndef TZOCORE_H
#define TZOCORE_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* tzoMalloc: an uninitialised block of at least `length` bytes, aligned to 64.

   Returns the block, or null for a length below 1 and when there is no memory. */
TZO_API void* TZO_CALL tzoMalloc(Tzo64s length);

/* tzoFree: releases a block of tzoMalloc; null is allowed. */
TZO_API void TZO_CALL tzoFree(void* block);

/* tzoGetMaxCacheSizeB: writes the size in bytes of the largest processor cache. By it, operations decide
   whether to write large images with non-temporal stores; results do not depend on it.

   Returns StatusNullPointer; StatusNotSupported if the system does not tell. */
TZO_API TzoResultCode TZO_CALL tzoGetMaxCacheSizeB(Tzo32s* size);

#ifdef __cplusplus
}
#endif

#endif
