// Quotients, in lanes, the divisor first. Where an integer divisor is 0, the quotient is the limit of the
// type with the sign of the dividend, and 0 for 0.
#pragma once

#include "arith/product.h"
#include "frame/image.h"
#include "frame/math/scalefactor.h"

namespace tzo {

// x / divisor * scale. Any x but 0 becomes too large for every integer where the divisor is 0.
template <class Real, class T, int N>
TZO_INLINE Lanes<Real, N> scaledQuotient(Lanes<T, N> divisor, Lanes<T, N> x, Real scale)
{
    const Lanes<Real, N> d = convert<Real>(divisor);
    return convert<Real>(x) / select(d == Real{0}, Lanes<Real, N>(Real{0x1p-120}), d) * scale;
}

// The exact quotient, rounded once: in the current mode, or halves away from zero.
template <class Real, bool halvesAway = false> struct Quotient {
    Real scale;
    template <class T, int N> Lanes<T, N> operator()(Lanes<T, N> divisor, Lanes<T, N> x) const
    {
        const auto quotient = scaledQuotient(divisor, x, scale);
        if constexpr (halvesAway)
            return round<T>(roundHalfAway(quotient));
        else
            return round<T>(quotient);
    }
};

// The quotient cut to a multiple of 2^-16, then rounded to the nearest integer, halves to even; from an odd
// number the last multiple below the half goes up too.
struct CutQuotient {
    Tzo64f scale;
    template <int N> Lanes<Tzo16u, N> operator()(Lanes<Tzo16u, N> divisor, Lanes<Tzo16u, N> x) const
    {
        const Lanes<Tzo64f, N> quotient = min(scaledQuotient(divisor, x, scale), 0x1p16);
        const Lanes<Tzo32s, N> whole = truncateToInt(quotient),
                               fraction = truncateToInt((quotient - convert<Tzo64f>(whole)) * 0x1p16);
        return saturate<Tzo16u>(whole + ((fraction + 32767 + (whole & 1) * 2) >> 16));
    }
};

// The product with a factor that was rounded, so that halves may go either way.
struct Reciprocal {
    template <class T, int N> Lanes<T, N> operator()(Lanes<Tzo32f, N> factor, Lanes<T, N> x) const
    {
        return round<T>(convert<Tzo32f>(x) * factor);
    }
};

// The true quotient. The sign of a divisor that is 0 does not count.
struct RealQuotient {
    template <int N> Lanes<Tzo32f, N> operator()(Lanes<Tzo32f, N> divisor, Lanes<Tzo32f, N> x) const
    {
        return x / select(divisor == 0.0F, Lanes<Tzo32f, N>(0.0F), divisor);
    }
};

// ---- Complex quotients: real and imaginary parts side by side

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
// 0 for both parts where the squares of both are 0 in single precision. Computing those is slow where they underflow.
template <int N> TZO_INLINE Lanes<Tzo32f, N> hasMagnitude(Lanes<Tzo32f, N> x)
{
    const auto parts = select(abs(x) <= 0x1p-75F, Lanes<Tzo32f, N>(0), Lanes<Tzo32f, N>(1));
    return parts + swapParts(parts);
}
template <int N> TZO_INLINE Lanes<Tzo64f, N> conjugate(Lanes<Tzo64f, N> x)
{
    return Lanes<Tzo64f, N>::make([&](auto i) { return x.r[i] * Register<Tzo64f>{1, -1, 1, -1}; });
}

// Integers. Of a divisor that is 0 the quotient is 0.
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
// By way of the divisor's reciprocal, so that halves may go either way.
struct ComplexReciprocal {
    Tzo64f scale;
    template <int N> Lanes<Tzo32s, N> operator()(Lanes<Tzo32s, N> divisor, Lanes<Tzo32s, N> x) const
    {
        const auto d = convert<Tzo64f>(divisor);
        const auto reciprocal = conjugate(d * (1 / squaredMagnitude(d)));
        return round<Tzo32s>(complexProduct(convert<Tzo64f>(x), reciprocal) * scale);
    }
};
// In double precision nothing overflows. Divisors count as 0 where their squares are 0 in single precision.
struct ComplexRealQuotient {
    template <int N> Lanes<Tzo32f, N> operator()(Lanes<Tzo32f, N> divisor, Lanes<Tzo32f, N> x) const
    {
        const auto d = convert<Tzo64f>(divisor);
        const auto quotient = complexProduct(convert<Tzo64f>(x), conjugate(d)) / squaredMagnitude(d);
        return select(hasMagnitude(divisor) == 0.0F,
                      Lanes<Tzo32f, N>(std::numeric_limits<Tzo32f>::quiet_NaN()), convert<Tzo32f>(quotient));
    }
};

// Calls run(quotient) with the usual quotient of T.
template <class T, bool halvesAway = false, class Run> auto withQuotient(int scaleFactor, Run run)
{
    if constexpr (std::is_same_v<T, Tzo32f>)
        return run(RealQuotient{});
    else if constexpr (std::is_same_v<T, Tzo32fc>)
        return run(ComplexRealQuotient{});
    else if constexpr (isComplex<T>)
        return run(ComplexQuotient{scaleOf<Tzo64f>(scaleFactor)});
    else {
        // Single precision tells every quotient from a half, unless those of 16 bits have more than 20.
        if constexpr (sizeof(T) == 2)
            if (scaleFactor < -4) return run(Quotient<Tzo64f, halvesAway>{scaleOf<Tzo64f>(scaleFactor)});
        return run(Quotient<Tzo32f, halvesAway>{scaleOf<Tzo32f>(scaleFactor)});
    }
}

} // namespace tzo
