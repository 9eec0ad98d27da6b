// tzoiFilterColumn32f, and tzoiFilterColumn for floating-point images.
#include "tzoi/filter.h"

#include "filter/real.h"

using namespace tzo;

namespace {
template <class T>
using Order = std::conditional_t<
    std::is_same_v<T, Tzo64f>, order::Sequential,
    std::conditional_t<std::is_same_v<T, Tzo32f>, order::RealColumn, order::IntegerColumn>>;
} // namespace

// Three- and four-channel forms look at the width first.
#define TZO_FILTER_COLUMN(name, T, layout, K)                                                                \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, T* dst, int dstStep, TzoExtent roiSize,           \
                                const K* kernel, int kernelSize, int anchor)                                 \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        if (layout::channels > 1 && !layout::keepsAlpha && roiSize.width < 1) return StatusBadSize;          \
        return filter<layout, Order<T>, T, T, K>({src, srcStep}, {dst, dstStep}, roiSize,                    \
                                                 {kernel, {1, kernelSize}, {0, anchor}});                    \
    }
#include "filter/filtercolumn.inc"
#include "filter/filtercolumn32f.inc"
