// tzoiFilter32f: integer images, kernels of floats.
#include "tzoi/filter.h"

#include "filter/real.h"

using namespace tzo;
using namespace tzo::filter;

// The summation order follows the size of the source type S, not of D: 4-byte pixels get Integer32
// for any layout, while smaller ones get an order that depends on the layout. divided.cpp calls
// these functions with weights already divided, so a change of order here also changes its
// results.
#define TZO_FILTER(name, S, D, layout, K)                                                                    \
    TzoResultCode TZO_CALL name(const S* src, int srcStep, D* dst, int dstStep, TzoExtent roiSize,           \
                                const K* kernel, TzoExtent kernelSize, TzoCoord anchor)                      \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        using Order = std::conditional_t<sizeof(S) == 4, order::Integer32, order::Integer<layout>>;          \
        return checkAndFilter<layout, Order, S, D, K>({src, srcStep}, {dst, dstStep}, roiSize,               \
                                                      {kernel, kernelSize, anchor});                         \
    }
#include "filter/filter32f.inc"
