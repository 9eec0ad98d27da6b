// Pointwise operations that carry on past values outside their domain, and report them afterwards:
//
//     const bool metNegative = pointwiseReporting<L>(dst, size, isNegative, root, src);
#pragma once

#include "frame/pointwise.h"

namespace tzo::arith {

// `L` says which channels count.
template <class L, class Fault, class Formula> struct Reporting {
    Formula formula;
    bool* metFault;
    template <class T, int N> auto operator()(Lanes<T, N> x, auto... others) const
    {
        auto faults = Fault{}(x);
        if constexpr (L::keepsAlpha) faults = faults & usedLanes<L, T, N>();
        if (any(faults)) *metFault = true;
        return formula(x, others...);
    }
};

// Like pointwise. Returns whether the stateless predicate `Fault` held for any value of the first source.
template <class L, class D, class Fault, class Formula, class... S>
bool pointwiseReporting(Image<D> dst, TzoExtent size, Fault, Formula formula, const S&... sources)
{
    using Channels = std::conditional_t<L::keepsAlpha, L, C1>; // the others share kernels
    bool metFault = false;
    pointwise<L>(dst, size, Reporting<Channels, Fault, Formula>{formula, &metFault}, sources...);
    return metFault;
}

} // namespace tzo::arith
