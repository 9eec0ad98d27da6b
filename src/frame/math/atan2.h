// The directions of vectors, in radians from -pi to pi: angleOf(y, x) is what atan2(y, x) gives. Those of 32f vectors
// are within three units of the last place, whatever their length.
#pragma once

#include "frame/math/horner.h"

#include <numbers>

namespace tzo {

// Arctangents of values from 0 to 1.
template <int N> TZO_INLINE Lanes<Tzo32f, N> arctangent(Lanes<Tzo32f, N> x)
{
    const auto square = x * x;
    return x - polynomial(square, 0.0404564002F, 0.284526437F, 0.33333314F) * square * x /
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
template <class T, int N> TZO_INLINE Lanes<T, N> angleOf(Lanes<T, N> y, Lanes<T, N> x)
{
    using Real = Lanes<T, N>;
    constexpr T pi = std::numbers::pi_v<T>;
    const Real across = abs(x), up = abs(y);
    const auto isSteep = up > across;
    const Real shorter = select(isSteep, across, up), longer = select(isSteep, up, across);
    const auto isDiagonal = (shorter == longer) & (longer > Real(0)); // infinities too
    const Real slope = shorter / select(longer == Real(0), Real(1), longer);
    Real angle = arctangent(select(isDiagonal, Real(1), slope));
    angle = select(isSteep, Real(pi / 2) - angle, angle);
    angle = select(withSign(Real(1), x) < Real(0), Real(pi) - angle, angle);
    return withSign(angle, y);
}

} // namespace tzo
