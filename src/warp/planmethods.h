// The interpolations of planned warps, for the engine in warp/sampler.h. Each comes in two forms: one for points whose
// window lies in the source, and one for points near its border and beyond. Values are computed in V.
#pragma once

#include "warp/methods.h"

namespace tzo::warp {

// Points too far away for whole numbers stay at a distance where every window lies beyond the source.
template <class P, int N> TZO_INLINE Lanes<P, N> reachable(Lanes<P, N> x)
{
    constexpr P farthest = 0x7FFFFF80; // leaves room for a window
    return min(max(x, -farthest), farthest);
}

// ---- Linear: first between two rows, then between two columns -------------------------------------------------

template <class V> struct PlannedLinearEdge : Linear<Tzo64f, V, Form::differenceRows> {
    static constexpr bool repeatsEdges = true;

    template <int N>
    static TZO_INLINE void place(Lanes<Tzo64f, N> x, Tzo32s, typename LinearPlaces<Tzo64f, V>::Places& to,
                                 int i)
    {
        x = reachable(x);
        const auto before = floor(x);
        truncateToInt(before).store(to.first + i);
        convert<V>(x - before).store(to.part[0] + i);
    }
};

// ---- Cubic: four by four pixels -----------------------------------------------------------------------------

// The weights of four pixels in a row around a point that lies t behind the second: the cubics of Mitchell and
// Netravali, with the parameters B and C.
template <class V> class CubicFamily {
public:
    CubicFamily(double b, double c)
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
    TZO_INLINE FourWeights<V> operator()(One<V> t) const
    {
        return {((t * outer3 + outer2) * t - slope) * t + outer0, ((t * inner3 + inner2) * t) * t + inner0,
                (slope - (t * inner3 + inner2Last) * t) * t + outer0, -((t * outer3 + outer2Last) * t) * t};
    }

private:
    // Coefficients by their power of t, of the outer and the inner two pixels.
    V outer3, outer2, outer2Last, slope, outer0, inner3, inner2, inner2Last, inner0;
};

// Single 32f channels add the products of a row in pairs.
template <class V, bool inPairs = false> struct PlannedCubic : Method<Tzo64f> {
    static constexpr int taps = 4;
    using Places = warp::Places<V, 1>;

    PlannedCubic(double b, double c) : weights(b, c) {}

    // A point just below a whole number counts as that number. `last` is the last pixel that can be read.
    template <int N> static TZO_INLINE void place(Lanes<Tzo64f, N> x, Tzo32s last, Places& to, int i)
    {
        const auto before = min(roundToInt(x - 0.4999999999), last - 2);
        (before - 1).store(to.first + i);
        convert<V>(x - convert<Tzo64f>(before)).store(to.part[0] + i);
    }

    template <bool, class Window, class Notes> TZO_INLINE One<V> value(Window window, Notes x, Notes y) const
    {
        const auto columns = weights(x(0)), rows = weights(y(0));
        const auto row = [&](auto r) {
            const auto a = [&](int c) { return columns(c) * window(c, r); };
            if constexpr (inPairs)
                return (a(0) + a(1)) + (a(2) + a(3));
            else if constexpr (r == 0)
                return ((a(1) + a(2)) + a(0)) + a(3);
            else
                return ((a(0) + a(1)) + a(2)) + a(3);
        };
        return ((rows(0) * row(Index<0>{}) + rows(1) * row(Index<1>{})) + rows(2) * row(Index<2>{})) +
               rows(3) * row(Index<3>{});
    }

private:
    CubicFamily<V> weights;
};

// Here points are rounded to V.
template <class V, bool inPairs = false> struct PlannedCubicEdge : PlannedCubic<V, inPairs> {
    using Point = V;
    using Places = warp::Places<V, 1>;
    static constexpr bool repeatsEdges = true;
    using PlannedCubic<V, inPairs>::PlannedCubic;

    template <int N> static TZO_INLINE void place(Lanes<V, N> x, Tzo32s, Places& to, int i)
    {
        constexpr double almostHalf = std::is_same_v<V, Tzo64f> ? 0.4999999999 : 0.4999999;
        x = reachable(x);
        const auto before = roundToInt(convert<Tzo64f>(x) - almostHalf);
        (before - 1).store(to.first + i);
        (x - convert<V>(before)).store(to.part[0] + i);
    }
};

} // namespace tzo::warp
