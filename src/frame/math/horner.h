// Polynomials by Horner's rule, coefficients from the highest power down: polynomial(x, a, b, c) is (a x + b)
// x + c.
#pragma once

#include "frame/simd/lanes.h"

namespace tzo {

template <class T, int N, class... C> TZO_INLINE Lanes<T, N> polynomial(Lanes<T, N> x, T first, C... others)
{
    Lanes<T, N> sum = first;
    ((sum = sum * x + Lanes<T, N>(others)), ...);
    return sum;
}

} // namespace tzo
