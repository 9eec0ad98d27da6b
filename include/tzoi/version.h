/* Which release of the library this is. */
#ifndef TZOI_VERSION_H
#define TZOI_VERSION_H

#include "tzoi/types.h"

#ifdef __cplusplus
extern "C" {
#endif

typedef struct {
    int32_t major, minor, majorBuild, build;
    char targetCode[4]; /* the processors that the library was built for */
    const char *name, *versionText, *buildDate;
} TzoVersionRecord;

/* tzoiGetLibVersion: the version of the library that is loaded.

   Returns a static record, never null, which the caller does not release. */
TZO_API const TzoVersionRecord* TZO_CALL tzoiGetLibVersion(void);

#ifdef __cplusplus
}
#endif

#endif
