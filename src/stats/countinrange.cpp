// tzoiCountInRange: how many values of each channel lie within bounds.
#include "tzoi/stats.h"

#include "frame/checks.h"
#include "frame/reduce.h"

namespace tzo {
namespace {

template <class L, class T>
TzoResultCode countInRange(Image<const T> src, TzoExtent size, int* counts, const T* lower, const T* upper)
{
    if (const auto status = firstOf(null(src.pixels, counts, lower, upper), badStep(src.step), badSize(size)))
        return status;
    for (int c = 0; c < L::used; ++c)
        if (lower[c] > upper[c]) return StatusBadRange;

    // In this form NaN is no value within bounds, but a lower bound that excludes none.
    const auto inRange = [](auto x, auto low, auto high) { return ~(x < low) & (x <= high); };
    for (const Tzo64s count : sums<L>(size, inRange, src, Constants(lower, L{}), Constants(upper, L{})))
        *counts++ = static_cast<int>(std::min<Tzo64s>(count, INT32_MAX));
    return StatusOk;
}

} // namespace
} // namespace tzo

#define TZO_COUNT_IN_RANGE(name, T, layout)                                                                  \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, TzoExtent roiSize, int* counts, T lower, T upper) \
    {                                                                                                        \
        return tzo::countInRange<tzo::layout>(tzo::Image<const T>{src, srcStep}, roiSize, counts, &lower,    \
                                              &upper);                                                       \
    }
#define TZO_COUNT_IN_RANGES(name, T, layout)                                                                 \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, TzoExtent roiSize, int* counts, const T* lower,   \
                                const T* upper)                                                              \
    {                                                                                                        \
        return tzo::countInRange<tzo::layout>(tzo::Image<const T>{src, srcStep}, roiSize, counts, lower,     \
                                              upper);                                                        \
    }
#include "tzoi/countinrange.inc"
