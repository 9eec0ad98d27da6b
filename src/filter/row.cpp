// tzoiFilterRow32f, and tzoiFilterRow for floating-point images.
#include "tzoi/filter.h"

#include "filter/real.h"

namespace tzo::filter {
namespace {
// Filters rows with a kernel one row high, by choosing a summation order and leaving checks, sums
// and rounding to checkAndFilter. The order depends on the pixel type and, for 64f, also on the
// kernel's width. The macro makes the public functions.
template <class L, class T, class K>
TzoResultCode filterRows(Image<const T> src, Image<T> dst, TzoExtent size, Kernel<K> kernel)
{
    // Widths 7 and 8 take Real64Row; 6, 16 and 17 are sequential. This runs before the width is
    // checked, which is harmless because both branches do the same checks.
    if constexpr (std::is_same_v<T, Tzo64f>)
        return order::Real64Row::takes(kernel.size.width)
                   ? checkAndFilter<L, order::Real64Row, T, T, K>(src, dst, size, kernel)
                   : checkAndFilter<L, order::Sequential, T, T, K>(src, dst, size, kernel);
    else if constexpr (std::is_same_v<T, Tzo32f>)
        return checkAndFilter<L, order::Real<L>, T, T, K>(src, dst, size, kernel);
    else
        return checkAndFilter<L, order::Integer<L>, T, T, K>(src, dst, size, kernel);
}
} // namespace
} // namespace tzo::filter

using namespace tzo;
using namespace tzo::filter;

// The one-dimensional size and anchor become a height of 1 and a vertical anchor of 0.
#define TZO_FILTER_ROW(name, T, layout, K)                                                                   \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, T* dst, int dstStep, TzoExtent roiSize,           \
                                const K* kernel, int kernelSize, int anchor)                                 \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return filterRows<layout, T, K>({src, srcStep}, {dst, dstStep}, roiSize,                             \
                                        {kernel, {kernelSize, 1}, {anchor, 0}});                             \
    }
#include "filter/filterrow.inc"
#include "filter/filterrow32f.inc"
