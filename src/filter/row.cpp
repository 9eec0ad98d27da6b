// tzoiFilterRow32f, and tzoiFilterRow for floating-point images.
#include "tzoi/filter.h"

#include "filter/real.h"

using namespace tzo;

namespace {
template <class T, class L>
using Order =
    std::conditional_t<std::is_same_v<T, Tzo64f>, order::Real64Row,
                       std::conditional_t<std::is_same_v<T, Tzo32f>, order::Real<L>, order::Integer<L>>>;
} // namespace

#define TZO_FILTER_ROW(name, T, layout, K)                                                                   \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, T* dst, int dstStep, TzoExtent roiSize,           \
                                const K* kernel, int kernelSize, int anchor)                                 \
    {                                                                                                        \
        return filter<layout, Order<T, layout>, T, T, K>({src, srcStep}, {dst, dstStep}, roiSize,            \
                                                         {kernel, {kernelSize, 1}, {anchor, 0}});            \
    }
#include "tzoi/filterrow.inc"
#include "tzoi/filterrow32f.inc"
