// tzoiGetLibVersion: which release of the library this is. The record is fixed, and the same in both builds.
#include "tzoi/version.h"

const TzoVersionRecord* TZO_CALL tzoiGetLibVersion(void)
{
    static constexpr TzoVersionRecord version = {
        8, 2, 0, 43166, {'k', '4'}, "tzoIP AVX (k4)", "8.2.0 (r43166)", "Jul  7 2014"};
    return &version;
}
