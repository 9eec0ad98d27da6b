// Filters with weights of 32f and 64f: their checks, sums and rounding are the same for all families.
#pragma once

#include "filter/linear.h"
#include "frame/checks.h"

namespace tzo::filter {

// Rounds to integers in the caller's mode, and saturates. MXCSR must be set to round to nearest.
template <class D, class T, int N> TZO_INLINE Lanes<D, N> roundBy(TzoRounding rounding, Lanes<T, N> x)
{
    if (rounding == TzoRoundToZero) x = truncate(x);
    if (rounding == TzoRoundHalfAway) x = roundHalfAway(x);
    return round<D>(x);
}

// A sum as an integer pixel: in the thread's rounding mode for 8 and 16 bits.
template <class D> struct RoundToPixel {
    auto operator()(auto sum) const
    {
        if constexpr (sizeof(D) <= 2)
            return round<D>(sum);
        else { // halves go away from zero; NaN gives the largest value
            const auto limited = min(sum, decltype(sum)(std::numeric_limits<D>::max()));
            return truncateToInt(limited + withSign(decltype(sum)(0.5), limited));
        }
    }
};

template <class L, class Order, class S, class D, class K>
TzoResultCode checkAndFilter(Image<const S> src, Image<D> dst, TzoExtent size, Kernel<K> kernel)
{
    using Sum = std::conditional_t<std::is_same_v<S, Tzo32s>, Tzo64f, K>;
    if (auto status =
            firstError(checkPointers(src.pixels, dst.pixels, kernel.weights), checkSize(size, kernel.size)))
        return status;
    if (auto status = checkSteps<L>(src, dst, size, kernel.size)) return status;
    using Round = std::conditional_t<std::is_floating_point_v<D>, Unrounded, RoundToPixel<D>>;
    linearFilter<L, Order, Sum>(src, dst, size, kernel, Round{});
    return StatusOk;
}

} // namespace tzo::filter
