// The one rule of integer results with a scale factor: the exact value times 2 to the power of -factor,
// rounded once, halves to even, and saturated. Every factor is valid.
#pragma once

#include "frame/lanes.h"

#include <algorithm>

namespace tzo {

// Each packs exact values, in unpacked lanes of the wide type W, into results in T. The values use at most
// half of W's range: |x| <= 2^(bits of W - 2).
template <class T> struct Saturated {
    auto operator()(auto x) const { return pack<T>(x); }
};

template <class T> struct Reduced {
    int shift;
    template <class W, int N> Lanes<T, N> operator()(Lanes<W, N> x) const
    {
        const int n = std::min(shift, int{sizeof(W)} * 8 - 1); // from there on every result is 0
        const Lanes<W, N> justBelowHalf = static_cast<W>((W{1} << (n - 1)) - 1);
        return pack<T>((x + justBelowHalf + ((x >> n) & W{1})) >> n);
    }
};

template <class T> struct Enlarged {
    int shift;
    template <class W, int N> Lanes<T, N> operator()(Lanes<W, N> x) const
    {
        const int n = std::min(shift, int{sizeof(T)} * 8); // from there on only the sign counts
        // What will saturate anyway is cut before the shift, so that the shift cannot overflow.
        const Lanes<W, N> largest = static_cast<W>((W{std::numeric_limits<T>::max()} >> n) + 1);
        const Lanes<W, N> smallest = static_cast<W>((W{std::numeric_limits<T>::min()} >> n) - 1);
        return pack<T>(min(max(x, smallest), largest) << n);
    }
};

// Calls run(scaled), where scaled(x) follows the rule for this factor.
template <class T, class Run> void withScale(int factor, Run run)
{
    if (factor == 0)
        run(Saturated<T>{});
    else if (factor > 0)
        run(Reduced<T>{factor});
    else
        run(Enlarged<T>{-std::max(factor, -64)});
}

} // namespace tzo
