// Phases of complex values, in radians from -pi to pi: the operation of tzoiPhase and tzoiPhasePack.
#pragma once

#include "arith/checks.h"
#include "arith/complex.h"
#include "frame/math/atan2.h"
#include "frame/math/scalefactor.h"
#include "frame/pointwise.h"

#include <numbers>

namespace tzo::arith {

struct Phase {
    template <int N> Lanes<Tzo32f, N> operator()(Lanes<Carrier<Tzo32fc>, N> x) const
    {
        const auto [re, im] = splitParts<Tzo32fc>(x);
        return angleOf(im, re);
    }
};

template <class C> struct ScaledPhase {
    Tzo64f scale;
    template <int N> TZO_INLINE Lanes<Part<C>, N> operator()(Lanes<Carrier<C>, N> x) const
    {
        const auto parts = splitParts<C>(x);
        return round<Part<C>>(angleOf(convert<Tzo64f>(parts.im), convert<Tzo64f>(parts.re)) * scale);
    }
};

// Scale factor 0, by contract from a first-order approximation of atan2: in the first quadrant, pi/4 * (1 -
// (x - y) / (x + y)).
template <class C> struct UnscaledPhase {
    template <int N> Lanes<Part<C>, N> operator()(Lanes<Carrier<C>, N> x) const
    {
        using Real = Lanes<Tzo32f, N>;
        constexpr Tzo32f quarter = std::numbers::pi_v<Tzo32f> / 4;
        const auto parts = splitParts<C>(x);
        const Real re = convert<Tzo32f>(parts.re), im = convert<Tzo32f>(parts.im);
        const Real x1 = max(abs(re), Real(1e-10F)); // so that the phase of 0 is 0
        const Real y = abs(im);
        const Real towardsRe = (x1 - y) / (x1 + y) * Real(quarter);
        const Real angle = select(re < Real(0), Real(3 * quarter) + towardsRe, Real(quarter) - towardsRe);
        return round<Part<C>>(withSign(angle, im));
    }
};

struct PhaseOperation : SizeThenSteps {
    template <class, class L>
    static TzoResultCode compute(Image<Tzo32f> dst, TzoExtent size, Image<const Tzo32fc> src)
    {
        pointwise<L>(dst, size, Phase{}, carriers(src));
        return StatusOk;
    }
    template <class C, class L>
    static TzoResultCode compute(Image<Part<C>> dst, TzoExtent size, Image<const C> src, int scaleFactor)
    {
        const RoundingGuard guard(TzoRoundHalfEven);
        if (scaleFactor == 0)
            pointwise<L>(dst, size, UnscaledPhase<C>{}, carriers(src));
        else
            pointwise<L>(dst, size, ScaledPhase<C>{scaleOf<Tzo64f>(scaleFactor)}, carriers(src));
        return StatusOk;
    }
};

} // namespace tzo::arith
