// Complex values in SIMD lanes: interleaved as in memory, or split into real and imaginary parts.
//
//     const auto [re, im] = splitParts<Tzo16sc>(x); // lanes of 32s, or of 32f for 32fc
#pragma once

#include "frame/image.h"
#include "frame/simd/lanes.h"

#include <cstdint>

namespace tzo::arith {

// The scalar type that carries a T through `pointwise`: T itself, or for a complex T a scalar of its size.
template <class T> T carrierOf(T);
Tzo32s carrierOf(Tzo16sc);
Tzo32s carrierOf(Tzo16uc);
Tzo64s carrierOf(Tzo32sc);
Tzo64f carrierOf(Tzo32fc);
template <class T> using Carrier = decltype(carrierOf(T{}));

template <class T> Image<Carrier<T>> carriers(Image<T> image)
{
    return {reinterpret_cast<Carrier<T>*>(image.pixels), image.step};
}
template <class T> Image<const Carrier<T>> carriers(Image<const T> image)
{
    return {reinterpret_cast<const Carrier<T>*>(image.pixels), image.step};
}

template <class T, int N> struct ComplexLanes {
    Lanes<T, N> re, im;
};

// Deinterleaves 4-byte values: those of even index, or with `second` those of odd index.
template <bool second, int N> TZO_INLINE Lanes<Tzo32f, N / 2> everyOther(Lanes<Tzo32f, N> x)
{
    return Lanes<Tzo32f, N / 2>::make([&](auto i) {
        const __m256 low = _mm256_permute2f128_ps(x.r[2 * i], x.r[2 * i + 1], 0x20);
        const __m256 high = _mm256_permute2f128_ps(x.r[2 * i], x.r[2 * i + 1], 0x31);
        return _mm256_shuffle_ps(low, high, second ? 0b11011101 : 0b10001000);
    });
}

template <class C, int N> TZO_INLINE auto splitParts(Lanes<Carrier<C>, N> x)
{
    if constexpr (std::is_same_v<C, Tzo16sc>)
        return ComplexLanes<Tzo32s, N>{x << 16 >> 16, x >> 16};
    else if constexpr (std::is_same_v<C, Tzo16uc>)
        return ComplexLanes<Tzo32s, N>{x & 0xFFFF, x >> 16 & 0xFFFF};
    else {
        const auto parts = reinterpret<Tzo32f>(x);
        return ComplexLanes<Part<C>, N>{reinterpret<Part<C>>(everyOther<false>(parts)),
                                        reinterpret<Part<C>>(everyOther<true>(parts))};
    }
}

// 16-bit parts are saturated.
template <class C, class T, int N> TZO_INLINE Lanes<Carrier<C>, N> interleaveParts(ComplexLanes<T, N> x)
{
    if constexpr (std::is_same_v<C, Tzo16sc>) {
        const auto inRange = [](auto part) { return max(min(part, INT16_MAX), INT16_MIN); };
        return (inRange(x.re) & 0xFFFF) | inRange(x.im) << 16;
    } else {
        const auto re = reinterpret<Tzo32f>(x.re), im = reinterpret<Tzo32f>(x.im);
        return reinterpret<Carrier<C>>(Lanes<Tzo32f, 2 * N>::make([&](auto i) {
            const __m256 low = _mm256_unpacklo_ps(re.r[i / 2], im.r[i / 2]);
            const __m256 high = _mm256_unpackhi_ps(re.r[i / 2], im.r[i / 2]);
            return _mm256_permute2f128_ps(low, high, i % 2 ? 0x31 : 0x20);
        }));
    }
}

} // namespace tzo::arith
