// tzoiSum and tzoiMean: the sum and the mean of each channel.
#include "tzoi/stats.h"

#include "frame/checks.h"
#include "frame/reduce.h"

namespace tzo {
namespace {

template <class T, class L> TzoResultCode sum(Image<const T> src, TzoExtent size, Tzo64f* result)
{
    if (const auto status = firstOf(null(src.pixels, result), badSize(size))) return status;
    std::ranges::copy(sums<L>(size, identity, src), result);
    return StatusOk;
}

template <class T, class L> TzoResultCode mean(Image<const T> src, TzoExtent size, Tzo64f* result)
{
    if (const auto status = firstOf(null(src.pixels, result), badSize(size))) return status;
    const double pixels = static_cast<double>(size.width) * size.height;
    for (const Tzo64f total : sums<L>(size, identity, src))
        *result++ = L::stride == 1 ? total / pixels : total * (1 / pixels);
    return StatusOk;
}

} // namespace
} // namespace tzo

#define TZO_SUM(name, T, layout)                                                                             \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, TzoExtent roiSize, Tzo64f* sum)                   \
    {                                                                                                        \
        return tzo::sum<T, tzo::layout>({src, srcStep}, roiSize, sum);                                       \
    }
#define TZO_SUM_HINT(name, T, layout)                                                                        \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, TzoExtent roiSize, Tzo64f* sum, TzoAccuracyHint)  \
    {                                                                                                        \
        return tzo::sum<T, tzo::layout>({src, srcStep}, roiSize, sum);                                       \
    }
#define TZO_MEAN(name, T, layout)                                                                            \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, TzoExtent roiSize, Tzo64f* mean)                  \
    {                                                                                                        \
        return tzo::mean<T, tzo::layout>({src, srcStep}, roiSize, mean);                                     \
    }
#define TZO_MEAN_HINT(name, T, layout)                                                                       \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, TzoExtent roiSize, Tzo64f* mean, TzoAccuracyHint) \
    {                                                                                                        \
        return tzo::mean<T, tzo::layout>({src, srcStep}, roiSize, mean);                                     \
    }
#include "tzoi/mean.inc"
#include "tzoi/sum.inc"
