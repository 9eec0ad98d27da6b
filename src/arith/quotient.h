// The ways to compute a quotient in SIMD lanes; the table in div.cpp says which function uses which. The
// divisor comes first. A real integer divided by 0 gives the limit of the type with its sign, and 0 / 0 gives
// 0.
#pragma once

#include "arith/product.h"
#include "frame/image.h"
#include "frame/math/scalefactor.h"

namespace tzo::arith {

// x / divisor * scale. Any x but 0 becomes too large for every integer where the divisor is 0.
template <class Real, class T, int N>
TZO_INLINE Lanes<Real, N> scaledQuotient(Lanes<T, N> divisor, Lanes<T, N> x, Real scale)
{
    const Lanes<Real, N> d = convert<Real>(divisor);
    return convert<Real>(x) / select(d == Real{0}, Lanes<Real, N>(Real{0x1p-120}), d) * scale;
}

// As round(), for results that are never NaN, in the order of unpack().
template <class T, class Real, int N> TZO_INLINE Lanes<T, N> roundAndPack(Lanes<Real, N> x)
{
    return pack<T>(roundToInt(min(x, std::numeric_limits<T>::max())));
}

// The exact quotient, rounded once: in the current mode, or halves away from zero.
template <class Real, bool halvesAway = false> struct RoundedQuotient {
    Real scale;
    template <class T, int N> Lanes<T, N> operator()(Lanes<T, N> divisor, Lanes<T, N> x) const
    {
        if constexpr (sizeof(T) == 1)
            return pack<T>((*this)(unpack(divisor), unpack(x)));
        else {
            const auto quotient = scaledQuotient(unpack(divisor), unpack(x), scale);
            return roundAndPack<T>(halvesAway ? roundHalfAway(quotient) : quotient);
        }
    }
};

// The quotient truncated to 16 fraction bits, then rounded to the nearest integer, halves to even. By
// contract, an odd integer part also rounds up from one step below the half.
struct TruncatedQuotient {
    Tzo64f scale;
    template <int N> Lanes<Tzo16u, N> operator()(Lanes<Tzo16u, N> divisor, Lanes<Tzo16u, N> x) const
    {
        const Lanes<Tzo64f, N> quotient = min(scaledQuotient(divisor, x, scale), 0x1p16);
        const Lanes<Tzo32s, N> integer = truncateToInt(quotient),
                               fraction = truncateToInt((quotient - convert<Tzo64f>(integer)) * 0x1p16);
        return saturate<Tzo16u>(integer + ((fraction + 32767 + (integer & 1) * 2) >> 16));
    }
};

// Multiplication by the reciprocal, which is the same in all lanes. That is itself rounded, so halves may go
// either way.
struct ReciprocalProduct {
    template <class T, int N> Lanes<T, N> operator()(Lanes<Tzo32f, N> factor, Lanes<T, N> x) const
    {
        return roundAndPack<T>(convert<Tzo32f>(unpack(x)) * factor);
    }
};

// IEEE division, except that a divisor of -0 counts as +0.
struct FloatQuotient {
    template <int N> Lanes<Tzo32f, N> operator()(Lanes<Tzo32f, N> divisor, Lanes<Tzo32f, N> x) const
    {
        return x / select(divisor == 0.0F, Lanes<Tzo32f, N>(0.0F), divisor);
    }
};

// ---- Complex quotients: real and imaginary parts are interleaved

template <class T, int N> TZO_INLINE Lanes<T, N> swapParts(Lanes<T, N> x)
{
    return Lanes<T, N>::make([&](auto i) {
        if constexpr (std::is_same_v<T, Tzo32f>)
            return _mm256_permute_ps(x.r[i], 0b10110001);
        else
            return _mm256_permute_pd(x.r[i], 0b0101);
    });
}
// re^2 + im^2, for both parts
template <class T, int N> TZO_INLINE Lanes<T, N> squaredMagnitude(Lanes<T, N> x)
{
    const auto squares = x * x;
    return squares + swapParts(squares);
}
// The largest part whose square is 0 in single precision, to the nearest. Complex divisors count as 0 where
// neither part is larger. They are compared, not squared: that would be slow, and depend on the rounding
// mode.
inline constexpr Tzo32f largestZeroPart = 0x1p-75F;
// 0 in both parts where the divisor counts as 0.
template <int N> TZO_INLINE Lanes<Tzo32f, N> hasMagnitude(Lanes<Tzo32f, N> x)
{
    const auto parts = select(abs(x) <= largestZeroPart, Lanes<Tzo32f, N>(0), Lanes<Tzo32f, N>(1));
    return parts + swapParts(parts);
}
template <int N> TZO_INLINE Lanes<Tzo64f, N> conjugate(Lanes<Tzo64f, N> x)
{
    return Lanes<Tzo64f, N>::make([&](auto i) { return x.r[i] * Register<Tzo64f>{1, -1, 1, -1}; });
}

// x * conj(d) / |d|^2 for integers. A divisor of 0 gives 0.
struct ComplexQuotient {
    Tzo64f scale;
    template <class T, int N> Lanes<T, N> operator()(Lanes<T, N> divisor, Lanes<T, N> x) const
    {
        const auto d = convert<Tzo64f>(divisor);
        const auto product = complexProduct(convert<Tzo64f>(x), conjugate(d));
        const auto m = max(squaredMagnitude(d), 1.0);
        if constexpr (std::is_same_v<T, Tzo16s>)
            return round<T>(product * (scale / m));
        else
            return round<T>(product / m * scale);
    }
};
// Multiplication by the reciprocal, so halves may go either way.
struct ComplexReciprocalProduct {
    Tzo64f scale;
    template <int N> Lanes<Tzo32s, N> operator()(Lanes<Tzo32s, N> divisor, Lanes<Tzo32s, N> x) const
    {
        const auto d = convert<Tzo64f>(divisor);
        const auto reciprocal = conjugate(d * (1 / squaredMagnitude(d)));
        return round<Tzo32s>(complexProduct(convert<Tzo64f>(x), reciprocal) * scale);
    }
};
// In double precision nothing overflows.
struct ComplexFloatQuotient {
    template <int N> Lanes<Tzo32f, N> operator()(Lanes<Tzo32f, N> divisor, Lanes<Tzo32f, N> x) const
    {
        const auto d = convert<Tzo64f>(divisor);
        const auto quotient = complexProduct(convert<Tzo64f>(x), conjugate(d)) / squaredMagnitude(d);
        return select(hasMagnitude(divisor) == 0.0F,
                      Lanes<Tzo32f, N>(std::numeric_limits<Tzo32f>::quiet_NaN()), convert<Tzo32f>(quotient));
    }
};

} // namespace tzo::arith
