// Conversions with a rounding mode and a scale factor, for every family that has them. One rule: the exact
// value times 2 to the power of -factor, rounded once by the mode, and saturated.
//
//     withRounding<Tzo8u>(mode, factor, [&](auto rounded) { pointwise<C1>(dst, size, rounded, src); });
#pragma once

#include "frame/simd/lanes.h"
#include "frame/simd/mxcsr.h"

#include <algorithm>
#include <cmath>

namespace tzo {

template <class D, bool halvesAway> struct RoundingConversion {
    Tzo32f factor, factor2; // their product is the power of 2, for which one 32f may be too small
    Tzo32f fromNaN;         // what NaN counts as

    template <class S, int N> TZO_INLINE Lanes<D, N> operator()(Lanes<S, N> x) const
    {
        // Every product of interest is exact in these.
        constexpr bool needsDouble = std::is_same_v<D, Tzo32u> || (std::is_integral_v<S> && sizeof(S) == 4);
        using Real = Lanes<std::conditional_t<needsDouble, Tzo64f, Tzo32f>, N>;

        Real y = convert<typename Real::Value>(x) * Real(factor) * Real(factor2);
        if constexpr (std::is_floating_point_v<S>) {
            Real replacement = fromNaN;
            if constexpr (std::is_same_v<D, Tzo32s>) replacement = withSign(replacement, y);
            y = select(y == y, y, replacement);
        }
        if constexpr (halvesAway) y = roundHalfAway(y);
        if constexpr (std::is_same_v<D, Tzo32u>) { // biased by -2^31, as a signed value
            y = roundToIntegral(min(max(y, Real(0)), Real(0xFFFFFFFF)));
            return reinterpret<D>(roundToInt(y - Real(0x1p31))) ^ Lanes<D, N>(1U << 31);
        } else
            return round<D>(y);
    }
};

// By contract, NaN counts as 0 or as infinity, which saturates. 32u has a rule of its own, which also depends
// on the scale factor.
template <class D> Tzo32f valueOfNaN(TzoRounding rounding, int scaleFactor)
{
    const bool isZero =
        std::is_same_v<D, Tzo32u>
            ? scaleFactor < -159 || (rounding == TzoRoundToZero && scaleFactor != 0 && scaleFactor <= 128)
            : !isHalfAway(rounding) || std::is_same_v<D, Tzo16u>;
    return isZero ? 0 : std::numeric_limits<Tzo32f>::infinity();
}

// Calls run(rounded), where rounded(x) converts lanes. MXCSR is set for the mode meanwhile.
template <class D, class Run> void withRounding(TzoRounding rounding, int scaleFactor, Run run)
{
    const RoundingGuard guard(rounding);
    const int power = -std::clamp(scaleFactor, -252, 252); // beyond, results are the same
    const Tzo32f factor = std::ldexp(1.0F, power / 2), factor2 = std::ldexp(1.0F, power - power / 2);
    const Tzo32f fromNaN = valueOfNaN<D>(rounding, scaleFactor);
    if (isHalfAway(rounding))
        run(RoundingConversion<D, true>{factor, factor2, fromNaN});
    else
        run(RoundingConversion<D, false>{factor, factor2, fromNaN});
}

} // namespace tzo
