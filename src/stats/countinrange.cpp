// tzoiCountInRange: how many values of each channel lie within bounds.
#include "tzoi/stats.h"

#include "frame/checks.h"
#include "frame/reduce.h"
#include "frame/simd/mxcsr.h"

#include <functional>

namespace tzo::stats {
namespace {

// Integers need one comparison: below `low`, the difference wraps to more than any range.
constexpr auto inIntegerRange = [](auto x, auto low, auto range) { return x - low <= range; };
// NaN is in no range, but as a lower bound it excludes nothing.
constexpr auto inRealRange = [](auto x, auto low, auto high) { return ~(x < low) & (x <= high); };

// Checks all arguments before any pixel is read, then makes one pass over the image with a test
// chosen by the type of T. `lower`, `upper` and `counts` each need L::used entries, one for each
// channel counted.
template <class L, class T>
TzoResultCode countInRange(Image<const T> src, TzoExtent size, int* counts, const T* lower, const T* upper)
{
    if (const auto status =
            firstError(checkPointers(src.pixels, counts, lower, upper), checkStep(src.step), checkSize(size)))
        return status;
    // Equal bounds pass and count a single value. A reversed integer pair must stop here: 20 and
    // 10 in 8 bits would wrap to a range of 246 and match almost everything. A NaN bound compares
    // false and passes; as an upper bound it then matches nothing.
    for (int c = 0; c < L::used; ++c)
        if (lower[c] > upper[c]) return StatusBadRange;

    // `last` means what `inRange` expects as its third argument: the range for integers, the upper
    // bound itself for real numbers. The lambda advances the captured `counts`, so it can run only
    // once per call.
    const auto count = [&](auto inRange, const T* last) {
        // Sums saturate rather than wrap: 2,500,000,000 matches are stored as 2147483647.
        for (const ExactSum count : sums<L>(size, inRange, src, Constants(lower, L{}), Constants(last, L{})))
            *counts++ = static_cast<int>(std::min<ExactSum>(count, INT32_MAX));
    };
    if constexpr (std::is_integral_v<T>) {
        T range[L::used];
        // Upper minus lower: bounds 10 and 20 give 10, so 20 passes as 10 <= 10, while 5 wraps to
        // 251 in 8 bits and fails.
        std::transform(upper, upper + L::used, lower, range, std::minus<T>());
        count(inIntegerRange, range);
    } else
        count(inRealRange, upper);
    return StatusOk;
}

} // namespace
} // namespace tzo::stats

using namespace tzo;
using namespace tzo::stats;

// The bounds arrive by value and their addresses serve as arrays of one entry, so this suits only
// layouts whose `used` is 1.
#define TZO_COUNT_IN_RANGE(name, T, layout)                                                                  \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, TzoExtent roiSize, int* counts, T lower, T upper) \
    {                                                                                                        \
        const ExceptionGuardFor<T> masked;                                                                   \
        return countInRange<layout>(Image<const T>{src, srcStep}, roiSize, counts, &lower, &upper);          \
    }
#define TZO_COUNT_IN_RANGES(name, T, layout)                                                                 \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, TzoExtent roiSize, int* counts, const T* lower,   \
                                const T* upper)                                                              \
    {                                                                                                        \
        const ExceptionGuardFor<T> masked;                                                                   \
        return countInRange<layout>(Image<const T>{src, srcStep}, roiSize, counts, lower, upper);            \
    }
#include "stats/countinrange.inc"
