// The interpolations of planned warps, for the engine in warp/sampler.h. Each has one placement for points
// whose window lies in the source, and one for points near its border and beyond. Values are computed in V.
#pragma once

#include "warp/interpolation.h"

namespace tzo::warp {

// Points too far away for integers stay at a distance where every window lies beyond the source.
template <class P> TZO_INLINE Group<P> reachable(Group<P> x)
{
    return min(max(x, P{-farthest}), P{farthest});
}

// ---- Linear -----------------------------------------------------------------------------------------------

template <class V> using PlannedLinear = LinearFilter<V, Lerp::difference, FirstPass::vertical>;

template <class V> struct LinearCellAtBorder : PlacementOf<Tzo64f, V, 2> {
    static constexpr bool hasInterior = false;

    static TZO_INLINE Placed<V> place(Group<Tzo64f> x, Limits)
    {
        x = reachable(x);
        const auto first = floor(x);
        return {truncateToInt(first), convert<V>(x - first)};
    }
};

// ---- Cubic ------------------------------------------------------------------------------------------------

// The window's second pixel is the point less almost a half, rounded in the caller's mode: so a point just
// below an integer counts as that integer. The phase is the distance from there.
template <class P> inline constexpr double almostHalf = std::is_same_v<P, Tzo64f> ? 0.4999999999 : 0.4999999;

template <class V> struct CubicWindow : PlacementOf<Tzo64f, V, 4> {
    static TZO_INLINE Placed<V> place(Group<Tzo64f> x, auto limits)
    {
        const auto first = limits.clampWindow(roundToInt(x - almostHalf<Tzo64f>) - 1, 4);
        return {first, convert<V>(x - convert<Tzo64f>(first + 1))};
    }
};

// Here points are rounded to V.
template <class V> struct CubicWindowAtBorder : PlacementOf<V, V, 4> {
    static constexpr bool hasInterior = false;

    static TZO_INLINE Placed<V> place(Group<V> x, Limits)
    {
        x = reachable(x);
        const auto second = roundToInt(convert<Tzo64f>(x) - almostHalf<V>);
        return {second - 1, x - convert<V>(second)};
    }
};

// The Mitchell-Netravali cubics, with the parameters B and C.
template <class V> class MitchellNetravali : public FilterOf<V, V, 4> {
public:
    MitchellNetravali(double b, double c)
        : outer3(b * (-1.0 / 6) - c),
          outer2(c + (b * 0.5 + c)),
          outer2Last(c),
          slope(b * 0.5 + c),
          outer0(b * (1.0 / 6)),
          inner3((b * -1.5 + 2) - c),
          inner2(((b - 3) + b) + c),
          inner2Last(((b * 2.5 - 3) + c) + c),
          inner0(b * (-1.0 / 3) + 1)
    {
    }
    Weights<V, 4> weights(Group<V> t, Axis) const
    {
        return {((t * outer3 + outer2) * t - slope) * t + outer0, ((t * inner3 + inner2) * t) * t + inner0,
                (slope - (t * inner3 + inner2Last) * t) * t + outer0, -((t * outer3 + outer2Last) * t) * t};
    }

private:
    // Coefficients by their power of t, of the outer and the inner two pixels.
    V outer3, outer2, outer2Last, slope, outer0, inner3, inner2, inner2Last, inner0;
};

// Single 32f channels add the products of a row in pairs.
template <class T, int channels>
using PlannedCubic =
    Separable<MitchellNetravali<ValueOf<T>>,
              std::conditional_t<std::is_same_v<T, Tzo32f> && channels == 1, Order<Neighbours, Sequential>,
                                 Order<Sequential, Sequential, Of<1, 2, 0, 3>>>>;

} // namespace tzo::warp
