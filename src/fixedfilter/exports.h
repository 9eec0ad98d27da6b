// The export macros of the filters without a border. `filter` is a formula of filters.h.
#pragma once

#include "fixedfilter/region.h"

// Generates exported functions that wrap each pointer and its step in an image and hand all work,
// argument checks included, to filterFixed, whose status they return. The macros differ in how the
// mask is chosen. TZO_FIXED settles it at compile time by passing the type filter<3>; the other
// two pass the template itself along with a mask, so that filterFixed can select the side at run
// time.
#define TZO_FIXED(name, filter, S, D, layout)                                                                \
    TzoResultCode TZO_CALL name(const S* src, int srcStep, D* dst, int dstStep, TzoExtent roiSize)           \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return filterFixed<filter<3>, layout, S, D>({src, srcStep}, {dst, dstStep}, roiSize);                \
    }
// The mask is passed on as the caller gave it, so filterFixed sees invalid codes too. Use this
// form where such a code must not be turned into TzoMask5x5, as the next macro does.
#define TZO_FIXED_MASK(name, filter, S, D, layout)                                                           \
    TzoResultCode TZO_CALL name(const S* src, int srcStep, D* dst, int dstStep, TzoExtent roiSize,           \
                                TzoMaskCode mask)                                                            \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return filterFixed<filter, layout, S, D>({src, srcStep}, {dst, dstStep}, roiSize, mask);             \
    }
// By contract, every mask but TzoMask3x3 counts as TzoMask5x5.
#define TZO_FIXED_ANY_MASK(name, filter, S, D, layout)                                                       \
    TzoResultCode TZO_CALL name(const S* src, int srcStep, D* dst, int dstStep, TzoExtent roiSize,           \
                                TzoMaskCode mask)                                                            \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return filterFixed<filter, layout, S, D>({src, srcStep}, {dst, dstStep}, roiSize,                    \
                                                 mask == TzoMask3x3 ? mask : TzoMask5x5);                    \
    }
