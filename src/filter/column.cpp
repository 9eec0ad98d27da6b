// tzoiFilterColumn32f, and tzoiFilterColumn for floating-point images.
#include "tzoi/filter.h"

#include "filter/real.h"

namespace tzo::filter {
namespace {
// Floating-point sums depend on the order in which their terms are added, so the order is picked
// at compile time from the pixel type T, not from the weight type K. 64f adds sequentially, 32f
// has a column order of its own, and any other T gets the integer one. Changing a mapping can
// change the last bits of results, even though the weights and pixels stay the same.
template <class T>
using ColumnOrder = std::conditional_t<
    std::is_same_v<T, Tzo64f>, order::Sequential,
    std::conditional_t<std::is_same_v<T, Tzo32f>, order::RealColumn, order::IntegerColumn>>;
} // namespace
} // namespace tzo::filter

using namespace tzo;
using namespace tzo::filter;

// By contract, C3 and C4 forms check the width first.
#define TZO_FILTER_COLUMN(name, T, layout, K)                                                                \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, T* dst, int dstStep, TzoExtent roiSize,           \
                                const K* kernel, int kernelSize, int anchor)                                 \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        if (layout::channels > 1 && !layout::keepsAlpha && roiSize.width < 1) return StatusBadSize;          \
        return checkAndFilter<layout, ColumnOrder<T>, T, T, K>({src, srcStep}, {dst, dstStep}, roiSize,      \
                                                               {kernel, {1, kernelSize}, {0, anchor}});      \
    }
#include "filter/filtercolumn.inc"
#include "filter/filtercolumn32f.inc"
