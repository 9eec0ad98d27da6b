// tzoiNormRel: the norm of the difference of two images, relative to that of the second.
#include "tzoi/norm.h"

#include "stats/exports.h"
#include "stats/norm.h"

namespace tzo::stats {
namespace {

template <class Term> struct DifferenceAndSecond {
    auto operator()(auto x, auto y) const { return std::tuple(Term{}(x, y), Term{}(y)); }
};

template <class Norm, class L, class T>
TzoResultCode normRel(Image<const T> a, Image<const T> b, TzoExtent size, Tzo64f* results)
{
    if (const auto status = checkNorm<T>(checkPointers(a.pixels, b.pixels, results), size, a.step, b.step))
        return status;
    constexpr DifferenceAndSecond<TermOf<Norm, T, L>> terms;
    const auto [differences, seconds] = [&] {
        if constexpr (std::is_same_v<Norm, Inf>)
            return extremes<L, Largest, Largest>(size, zeroMagnitudes<T, L>, terms, a, b);
        else
            return sums<L>(size, terms, a, b);
    }();
    const bool divides = std::ranges::count(seconds, 0) == 0;
    // The root of a quotient, or a quotient of roots: the last bit may differ, and is a contract.
    constexpr bool rootLast = L::channels == 1 || std::is_same_v<T, Tzo16u>;
    for (int c = 0; c < L::used; ++c) {
        const double difference = differences[c], second = seconds[c];
        if (!divides)
            results[c] = Norm::result(difference);
        else if (rootLast)
            results[c] = Norm::result(difference / second);
        else
            results[c] = Norm::result(difference) / Norm::result(second);
    }
    return divides ? StatusOk : WarningDivideByZero;
}

} // namespace
} // namespace tzo::stats

using namespace tzo;
using namespace tzo::stats;

#define TZO_NORM_REL(name, kind, T, layout) TZO_NORM_OF_TWO(name, normRel, kind, T, layout)
#define TZO_NORM_REL_HINT(name, kind, T, layout)                                                             \
    TZO_NORM_OF_TWO(name, normRel, kind, T, layout, TzoAccuracyHint)
#include "stats/normrel.inc"
