// tzoiNorm and tzoiNormDiff: the norm of an image, and of the difference of two.
#include "tzoi/norm.h"

#include "stats/exports.h"
#include "stats/norm.h"

namespace tzo::stats {
namespace {

// Of one image, or of the difference of two.
template <class Norm, class L, class T, class... I>
void measure(TzoExtent size, Tzo64f* results, const Image<const T>& image, const I&... second)
{
    // The norm picks the reduction at compile time: Inf keeps a maximum that starts from zero, the
    // others add up their terms.
    const auto totals = [&] {
        if constexpr (std::is_same_v<Norm, Inf>)
            return extremes<L, Largest>(size, zeroMagnitudes<T, L>, Norm{}, image, second...)[0];
        else
            return sums<L>(size, TermOf<Norm, T, L>{}, image, second...);
    }();
    // The final step runs once per total, after all pixels: for L2, values 3 and 4 add up to 9 +
    // 16 = 25, and the root gives 5. results needs room for every total.
    for (const double total : totals) *results++ = Norm::result(total);
}

template <class Norm, class L, class T>
TzoResultCode imageNorm(Image<const T> src, TzoExtent size, Tzo64f* results)
{
    constexpr bool stepFirst = std::is_same_v<T, Tzo16u> && std::is_same_v<Norm, L1>; // a contract
    // L1 of 16u reports a bad step even when a pointer is null too; elsewhere checkNorm looks at
    // the pointers first.
    if (stepFirst && src.step < 1) return StatusBadStep;
    if (const auto status = checkNorm<T>(checkPointers(src.pixels, results), size, src.step)) return status;
    measure<Norm, L>(size, results, src);
    return StatusOk;
}

template <class Norm, class L, class T>
TzoResultCode normDiff(Image<const T> a, Image<const T> b, TzoExtent size, Tzo64f* results)
{
    // Unlike imageNorm it has no early step check, so null pointers take precedence for every type
    // and norm.
    if (const auto status = checkNorm<T>(checkPointers(a.pixels, b.pixels, results), size, a.step, b.step))
        return status;
    measure<Norm, L>(size, results, a, b);
    return StatusOk;
}

} // namespace
} // namespace tzo::stats

using namespace tzo;
using namespace tzo::stats;

// __VA_OPT__ adds the comma only if an extra parameter type follows. That parameter stays unnamed,
// so a hint is accepted and has no effect on the result.
#define TZO_NORM_OF(name, kind, T, layout, ...)                                                              \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, TzoExtent roiSize,                                \
                                Tzo64f* norm __VA_OPT__(, ) __VA_ARGS__)                                     \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return imageNorm<kind, layout, T>({src, srcStep}, roiSize, norm);                                    \
    }
#define TZO_NORM(name, kind, T, layout) TZO_NORM_OF(name, kind, T, layout)
#define TZO_NORM_HINT(name, kind, T, layout) TZO_NORM_OF(name, kind, T, layout, TzoAccuracyHint)
#include "stats/norm.inc"

// Passes normDiff by name, so the shared two-image macro can call it.
#define TZO_NORM_DIFF(name, kind, T, layout) TZO_NORM_OF_TWO(name, normDiff, kind, T, layout)
#define TZO_NORM_DIFF_HINT(name, kind, T, layout)                                                            \
    TZO_NORM_OF_TWO(name, normDiff, kind, T, layout, TzoAccuracyHint)
#include "stats/normdiff.inc"
