// SIMD atan2: angleOf(y, x), in radians from -pi to pi. The argument is reduced to the first octant, where a
// rational approximation gives the arctangent. 32f results are within 3 ulp, whatever the vector's length.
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

// The signs of zeros count.
template <class T, int N> TZO_INLINE Lanes<T, N> angleOf(Lanes<T, N> y, Lanes<T, N> x)
{
    using Real = Lanes<T, N>;
    constexpr T pi = std::numbers::pi_v<T>;
    const Real absX = abs(x), absY = abs(y);
    const auto isSteep = absY > absX;
    const Real shorter = select(isSteep, absX, absY), longer = select(isSteep, absY, absX);
    const auto isDiagonal = (shorter == longer) & (longer > Real(0)); // infinities too
    const Real slope = shorter / select(longer == Real(0), Real(1), longer);
    Real angle = arctangent(select(isDiagonal, Real(1), slope));
    angle = select(isSteep, Real(pi / 2) - angle, angle);
    angle = select(withSign(Real(1), x) < Real(0), Real(pi) - angle, angle);
    return withSign(angle, y);
}

} // namespace tzo
