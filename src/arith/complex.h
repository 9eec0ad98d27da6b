// Complex values in lanes, apart and together. A value comes and goes in one piece, as pair.h reads it.
//
//     const auto [re, im] = apart<Tzo16sc>(x); // numbers of the type that holds them: 32s or 32f
#pragma once

#include "arith/binary.h"

namespace tzo {

template <class T, int N> struct ComplexLanes {
    Lanes<T, N> re, im;
};

namespace detail {

// Every other of 4-byte values, from the first or the second on.
template <bool second, int N> TZO_INLINE Lanes<Tzo32f, N / 2> everyOther(Lanes<Tzo32f, N> x)
{
    return Lanes<Tzo32f, N / 2>::make([&](auto i) {
        const __m256 low = _mm256_permute2f128_ps(x.r[2 * i], x.r[2 * i + 1], 0x20);
        const __m256 high = _mm256_permute2f128_ps(x.r[2 * i], x.r[2 * i + 1], 0x31);
        return _mm256_shuffle_ps(low, high, second ? 0b11011101 : 0b10001000);
    });
}

} // namespace detail

template <class C, int N> TZO_INLINE auto apart(Lanes<Whole<C>, N> x)
{
    if constexpr (std::is_same_v<C, Tzo16sc>)
        return ComplexLanes<Tzo32s, N>{x << 16 >> 16, x >> 16};
    else if constexpr (std::is_same_v<C, Tzo16uc>)
        return ComplexLanes<Tzo32s, N>{x & 0xFFFF, x >> 16 & 0xFFFF};
    else {
        const auto parts = reinterpret<Tzo32f>(x);
        return ComplexLanes<Part<C>, N>{reinterpret<Part<C>>(detail::everyOther<false>(parts)),
                                        reinterpret<Part<C>>(detail::everyOther<true>(parts))};
    }
}

// 16-bit parts are saturated.
template <class C, class T, int N> TZO_INLINE Lanes<Whole<C>, N> together(ComplexLanes<T, N> x)
{
    if constexpr (std::is_same_v<C, Tzo16sc>) {
        const auto inRange = [](auto part) { return max(min(part, INT16_MAX), INT16_MIN); };
        return (inRange(x.re) & 0xFFFF) | inRange(x.im) << 16;
    } else {
        const auto re = reinterpret<Tzo32f>(x.re), im = reinterpret<Tzo32f>(x.im);
        return reinterpret<Whole<C>>(Lanes<Tzo32f, 2 * N>::make([&](auto i) {
            const __m256 low = _mm256_unpacklo_ps(re.r[i / 2], im.r[i / 2]);
            const __m256 high = _mm256_unpackhi_ps(re.r[i / 2], im.r[i / 2]);
            return _mm256_permute2f128_ps(low, high, i % 2 ? 0x31 : 0x20);
        }));
    }
}

} // namespace tzo
