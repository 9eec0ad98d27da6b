/* The core library: the only code that asks the system for anything. An application may bring its own. */
#ifndef TZOCORE_H
#define TZOCORE_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* A block of at least `length` bytes that starts at a multiple of 64, or null. */
TZO_API void* TZO_CALL tzoMalloc(Tzo64s length);

/* Releases a block of tzoMalloc; null is allowed. */
TZO_API void TZO_CALL tzoFree(void* block);

/* Writes the size in bytes of the largest processor cache; 0 on success. */
TZO_API TzoResultCode TZO_CALL tzoGetMaxCacheSizeB(Tzo32s* size);

#ifdef __cplusplus
}
#endif

#endif
