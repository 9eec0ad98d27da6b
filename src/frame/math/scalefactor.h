// The rule of integer results with a scale factor: the exact value times 2 to the power of -factor,
// rounded once, ties to even, and saturated. Every factor is valid.
#pragma once

#include "frame/simd/lanes.h"
#include "frame/simd/mxcsr.h"

#include <algorithm>
#include <cmath>

namespace tzo {

// Lanes wide enough for every sum and difference, unpacked; floating point stays as it is. For 32s that is
// double precision, where scaling and saturating are much quicker than in 64-bit integers.
template <class T, int N> TZO_INLINE auto wide(Lanes<T, N> x)
{
    if constexpr (std::is_floating_point_v<T>)
        return x;
    else if constexpr (sizeof(T) == 4)
        return convert<Tzo64f>(x);
    else
        return unpack(x);
}

// Each of these packs exact values, in unpacked lanes of a wide type W, into results in T.
template <class T> struct Saturated {
    template <class W, int N> Lanes<T, N> operator()(Lanes<W, N> x) const
    {
        if constexpr (std::is_signed_v<W>)
            return pack<T>(x);
        else
            return pack<T>(reinterpret<Wide<T>>(min(x, std::numeric_limits<T>::max())));
    }
};

// A positive factor: a right shift with rounding.
template <class T> struct ScaledDown {
    int shift;
    template <class W, int N> Lanes<T, N> operator()(Lanes<W, N> x) const
    {
        // The sum of x and a half might not fit. Where x has fewer digits than the shift, every result is 0.
        constexpr W all = std::numeric_limits<W>::max();
        constexpr int digits = std::numeric_limits<W>::digits;
        const W fraction = shift > digits ? 0 : all >> (digits - shift);
        const W half = fraction - fraction / 2;
        const Lanes<W, N> quotient = x >> shift;
        const auto up = (x & fraction) > half - (quotient & W{1});
        return Saturated<T>{}(quotient + select(up, Lanes<W, N>(1), Lanes<W, N>(0)));
    }
    // Products of 8u. Faster with pavgw, whose (x + y + 1) / 2 does not overflow.
    template <int N> Lanes<T, N> operator()(Lanes<Tzo16u, N> x) const
    {
        const int n = std::min(shift, 17);
        const Lanes<Tzo16u, N> justBelowHalf = static_cast<Tzo16u>(0xFFFF >> (17 - n)), one = 1;
        const auto even = ~(x >> n) & one;
        return pack<T>(reinterpret<Tzo16s>(average(subSaturated(x, even), justBelowHalf) >> (n - 1)));
    }
};

// The exception to the rule: ties away from zero.
template <class T> struct ScaledDownAway {
    int shift;
    template <class W, int N> Lanes<T, N> operator()(Lanes<W, N> x) const
    {
        constexpr W all = std::numeric_limits<W>::max();
        constexpr int digits = std::numeric_limits<W>::digits;
        // The one magnitude that W cannot hold arrives as `all`, and so does its half.
        const W fraction = shift > digits + 1 ? 0 : all >> std::max(digits - shift, 0);
        const W half = shift > digits ? all : W{1} << (shift - 1);
        const Lanes<W, N> sign = select(x < W{0}, Lanes<W, N>(-1), Lanes<W, N>(0)),
                          magnitude = (x ^ sign) - sign;
        const auto up = (magnitude & fraction) >= half;
        const auto result = (magnitude >> shift) + select(up, Lanes<W, N>(1), Lanes<W, N>(0));
        return Saturated<T>{}((result ^ sign) - sign);
    }
};

// A negative factor: a saturating left shift.
template <class T> struct ScaledUp {
    int shift;
    template <class W, int N> Lanes<T, N> operator()(Lanes<W, N> x) const
    {
        const int n = std::min(shift, int{sizeof(T)} * 8); // from there on only the sign counts
        // What will saturate anyway is clamped before the shift, so that the shift cannot overflow.
        const Lanes<W, N> largest = static_cast<W>((W{std::numeric_limits<T>::max()} >> n) + 1);
        x = min(x, largest);
        if constexpr (std::is_signed_v<W>) {
            const Lanes<W, N> smallest = static_cast<W>((W{std::numeric_limits<T>::min()} >> n) - 1);
            x = max(x, smallest);
        }
        return Saturated<T>{}(x << n);
    }
};

// 2 to the power of -scaleFactor. Beyond these limits results stay the same.
template <class Real> Real scaleOf(int scaleFactor)
{
    return std::ldexp(Real{1}, -std::clamp(scaleFactor, -100, 100));
}

// Every factor at once, for exact values in double precision. MXCSR must round to nearest.
template <class T, bool halvesAway> struct Multiplied {
    Tzo64f scale;
    template <int N> Lanes<T, N> operator()(Lanes<Tzo64f, N> x) const
    {
        if constexpr (halvesAway)
            return round<T>(roundHalfAway(x * scale));
        else
            return round<T>(x * scale);
    }
};

// Calls run(scaled), where scaled(x) follows the rule for this factor and lanes x of type Exact.
template <class T, class Exact, bool halvesAway = false, class Run> void withScale(int factor, Run run)
{
    if (factor == 0)
        run(Saturated<T>{});
    else if constexpr (std::is_same_v<Exact, Tzo64f>) {
        const RoundingGuard guard(TzoRoundHalfEven);
        run(Multiplied<T, halvesAway>{scaleOf<Tzo64f>(factor)});
    } else if (factor > 0)
        run(std::conditional_t<halvesAway, ScaledDownAway<T>, ScaledDown<T>>{factor});
    else
        run(ScaledUp<T>{-std::max(factor, -64)});
}

} // namespace tzo
