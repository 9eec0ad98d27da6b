// Phases of complex values, in radians from -pi to pi:
//
//     phase<C1>(dst, size, src);                // 32fc to 32f
//     phase<C1>(dst, size, src, scaleFactor);   // complex integers to integers
#pragma once

#include "arith/complex.h"
#include "arith/polynomial.h"
#include "arith/scaled.h"

#include <numbers>

namespace tzo {

// Arctangents of values from 0 to 1.
template <int N> TZO_INLINE Lanes<Tzo32f, N> arctangent(Lanes<Tzo32f, N> x)
{
    const auto square = x * x;
    return polynomial(square, 0.00856118929F, 0.280504555F, 1.12023401F, 1.0F) * x /
           polynomial(square, 0.0490175895F, 0.565030992F, 1.45356715F, 1.0F);
}
template <int N> TZO_INLINE Lanes<Tzo64f, N> arctangent(Lanes<Tzo64f, N> x)
{
    const auto square = x * x;
    return x - polynomial(square, 0.00094148351735636306, 0.020223169232592816, 0.10477690485043023,
                          0.18615749847026156, 0.10446061975454465, 8.6230699982890549e-16) *
                   x /
                   polynomial(square, 0.001063583575029237, 0.030253417424014557, 0.22195595522024278,
                              0.62792517112745005, 0.74650161091797129, 0.31338185926454071);
}

// Signs count even where values are 0.
template <class T, int N> TZO_INLINE Lanes<T, N> phaseOf(Lanes<T, N> re, Lanes<T, N> im)
{
    using Real = Lanes<T, N>;
    constexpr T pi = std::numbers::pi_v<T>;
    const Real x = abs(re), y = abs(im);
    const auto steep = y > x;
    const Real shorter = select(steep, x, y), longer = select(steep, y, x);
    Real angle = arctangent(shorter / select(longer == Real(0), Real(1), longer));
    angle = select(steep, Real(pi / 2) - angle, angle);
    angle = select(withSign(Real(1), re) < Real(0), Real(pi) - angle, angle);
    return withSign(angle, im);
}

struct Phase {
    template <int N> Lanes<Tzo32f, N> operator()(Lanes<Whole<Tzo32fc>, N> x) const
    {
        const auto [re, im] = apart<Tzo32fc>(x);
        return phaseOf(re, im);
    }
};

template <class C> struct ScaledPhase {
    Tzo64f scale;
    template <int N> Lanes<Part<C>, N> operator()(Lanes<Whole<C>, N> x) const
    {
        const auto parts = apart<C>(x);
        return round<Part<C>>(phaseOf(convert<Tzo64f>(parts.re), convert<Tzo64f>(parts.im)) * scale);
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
