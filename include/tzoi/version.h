/* Which release of the library this is. */
#ifndef TZOI_VERSION_H
#define TZOI_VERSION_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

typedef struct {
    int32_t major, minor, majorBuild, build;
    char targetCode[4]; /* the processors that the release needs */
    const char *name, *versionText, *buildDate;
} TzoVersionRecord;

/* tzoiGetLibVersion: the release of the library that is loaded. The record is fixed: the AVX and the AVX2
   build report the same target and date, whenever they were compiled.

   Returns a static record, never null, which the caller does not release. */
TZO_API const TzoVersionRecord* TZO_CALL tzoiGetLibVersion(void);

#ifdef __cplusplus
}
#endif

#endif
