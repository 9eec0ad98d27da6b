// tzoiSum and tzoiMean: the sum and the mean of each channel.
#include "tzoi/stats.h"

#include "frame/checks.h"
#include "frame/reduce.h"

namespace tzo::stats {
namespace {

// Writes one sum for each channel that the layout uses, in channel order, so `result` needs room
// for that many values. Nothing is written when a check fails.
template <class T, class L> TzoResultCode channelSums(Image<const T> src, TzoExtent size, Tzo64f* result)
{
    if (const auto status = firstError(checkPointers(src.pixels, result), checkSize(size))) return status;
    std::ranges::copy(sums<L>(size, identity, src), result);
    return StatusOk;
}

template <class T, class L> TzoResultCode channelMeans(Image<const T> src, TzoExtent size, Tzo64f* result)
{
    if (const auto status = firstError(checkPointers(src.pixels, result), checkSize(size))) return status;
    // The width is converted before the multiplication, as the product of two ints could overflow:
    // 65536 x 65536 pixels is 2^32.
    const double pixels = static_cast<double>(size.width) * size.height;
    // A quotient or a product with the reciprocal: the last bit may differ, and is a contract.
    for (const Tzo64f total : sums<L>(size, identity, src))
        *result++ = L::channels == 1 ? total / pixels : total * (1 / pixels);
    return StatusOk;
}

} // namespace
} // namespace tzo::stats

using namespace tzo;
using namespace tzo::stats;

// Defines one exported function around `channelSums` or `channelMeans`. Anything after the layout
// becomes a further parameter type; `__VA_OPT__` adds the comma only when there is one.
#define TZO_TOTAL(name, function, T, layout, ...)                                                            \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, TzoExtent roiSize,                                \
                                Tzo64f* result __VA_OPT__(, ) __VA_ARGS__)                                   \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return function<T, layout>({src, srcStep}, roiSize, result);                                         \
    }
#define TZO_SUM(name, T, layout) TZO_TOTAL(name, channelSums, T, layout)
// The hint is an unnamed parameter: it is part of the signature, but the sum is the same for each
// of its values.
#define TZO_SUM_HINT(name, T, layout) TZO_TOTAL(name, channelSums, T, layout, TzoAccuracyHint)
#define TZO_MEAN(name, T, layout) TZO_TOTAL(name, channelMeans, T, layout)
// As for the sums, the hint has no influence on the result.
#define TZO_MEAN_HINT(name, T, layout) TZO_TOTAL(name, channelMeans, T, layout, TzoAccuracyHint)
#include "stats/mean.inc"
#include "stats/sum.inc"
