// tzoiFilter for floating-point images.
#include "tzoi/filter.h"

#include "filter/real.h"

using namespace tzo;
using namespace tzo::filter;

// By contract, one-channel kernels of three columns have a summation order of their own.
#define TZO_FILTER(name, S, D, layout, K)                                                                    \
    TzoResultCode TZO_CALL name(const S* src, int srcStep, D* dst, int dstStep, TzoExtent roiSize,           \
                                const K* kernel, TzoExtent kernelSize, TzoCoord anchor)                      \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        const auto run = layout::channels == 1 && kernelSize.width == 3                                      \
                             ? checkAndFilter<layout, order::Sequential, S, D, K>                            \
                             : checkAndFilter<layout, order::Real<layout>, S, D, K>;                         \
        return run({src, srcStep}, {dst, dstStep}, roiSize, {kernel, kernelSize, anchor});                   \
    }
// The trailing Tzo8u* parameter has no name and is ignored, so any value will do, null included.
// Unlike TZO_FILTER, this form has no separate case for kernels three columns wide: every kernel
// is summed in the order Real64. Layout and types are fixed at C1 and 64f, so the list supplies
// nothing but the name.
#define TZO_FILTER_64F(name)                                                                                 \
    TzoResultCode TZO_CALL name(const Tzo64f* src, int srcStep, Tzo64f* dst, int dstStep, TzoExtent roiSize, \
                                const Tzo64f* kernel, TzoExtent kernelSize, TzoCoord anchor, Tzo8u*)         \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return checkAndFilter<C1, order::Real64, Tzo64f, Tzo64f, Tzo64f>(                                    \
            {src, srcStep}, {dst, dstStep}, roiSize, {kernel, kernelSize, anchor});                          \
    }
// Reports 0 bytes, which agrees with the 64f filter above: it ignores its buffer. If that filter
// ever starts to use one, both macros must change together. The arguments are still checked, the
// pointer first, and on an error *pBufferSize is left as it was. No height is passed in, so a
// height of 1 completes the extent and the check then rests on roiWidth and the kernel's size
// alone.
#define TZO_FILTER_64F_SIZE(name)                                                                            \
    TzoResultCode TZO_CALL name(TzoExtent kernelSize, int roiWidth, int* pBufferSize)                        \
    {                                                                                                        \
        if (auto status =                                                                                    \
                firstError(checkPointers(pBufferSize), checkSize(kernelSize, TzoExtent{roiWidth, 1})))       \
            return status;                                                                                   \
        *pBufferSize = 0;                                                                                    \
        return StatusOk;                                                                                     \
    }
#include "filter/filter.inc"
