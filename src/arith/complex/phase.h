// Phases of complex values, in radians from -pi to pi:
//
//     phase<C1>(dst, size, src);                // 32fc to 32f
//     phase<C1>(dst, size, src, scaleFactor);   // complex integers to integers
#pragma once

#include "arith/complex.h"
#include "frame/math/atan2.h"
#include "frame/math/scalefactor.h"

#include <numbers>

namespace tzo {

struct Phase {
    template <int N> Lanes<Tzo32f, N> operator()(Lanes<Whole<Tzo32fc>, N> x) const
    {
        const auto [re, im] = apart<Tzo32fc>(x);
        return angleOf(im, re);
    }
};

template <class C> struct ScaledPhase {
    Tzo64f scale;
    template <int N> Lanes<Part<C>, N> operator()(Lanes<Whole<C>, N> x) const
    {
        const auto parts = apart<C>(x);
        return round<Part<C>>(angleOf(convert<Tzo64f>(parts.im), convert<Tzo64f>(parts.re)) * scale);
    }
};

// Whole radians: the place between two axes, as a fraction of a quarter turn, is not far from the angle.
template <class C> struct WholePhase {
    template <int N> Lanes<Part<C>, N> operator()(Lanes<Whole<C>, N> x) const
    {
        using Real = Lanes<Tzo32f, N>;
        constexpr Tzo32f quarter = std::numbers::pi_v<Tzo32f> / 4;
        const auto parts = apart<C>(x);
        const Real re = convert<Tzo32f>(parts.re), im = convert<Tzo32f>(parts.im);
        const Real x1 = max(abs(re), Real(1e-10F)),
                   y = abs(im); // 0 has no phase: it counts as a small number
        const Real towardsRe = (x1 - y) / (x1 + y) * Real(quarter);
        const Real angle = select(re < Real(0), Real(3 * quarter) + towardsRe, Real(quarter) - towardsRe);
        return round<Part<C>>(withSign(angle, im));
    }
};

template <class L> void phase(Image<Tzo32f> dst, TzoExtent size, Image<const Tzo32fc> src)
{
    pointwise<L>(dst, size, Phase{}, whole(src));
}
template <class L, class C>
void phase(Image<Part<C>> dst, TzoExtent size, Image<const C> src, int scaleFactor)
{
    const RoundingGuard guard(TzoRoundHalfEven);
    if (scaleFactor == 0)
        pointwise<L>(dst, size, WholePhase<C>{}, whole(src));
    else
        pointwise<L>(dst, size, ScaledPhase<C>{scaleOf<Tzo64f>(scaleFactor)}, whole(src));
}

} // namespace tzo
