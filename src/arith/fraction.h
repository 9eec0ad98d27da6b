// Products of fractions: values whose largest counts as 1, rounded down; negative ones of 32s towards 0.
#pragma once

#include "frame/lanes.h"

namespace tzo {

// 8u in unpacked lanes.
template <int N> TZO_INLINE Lanes<Tzo16u, N> unpackedFraction(Lanes<Tzo16u, N> a, Lanes<Tzo16u, N> b)
{
    return multiplyHigh(a * b + 1, 257); // (x + 1) * 257 / 2^16 = x / 255, rounded down, for all products
}
template <int N> TZO_INLINE Lanes<Tzo8u, N> fraction(Lanes<Tzo8u, N> a, Lanes<Tzo8u, N> b)
{
    const auto unpacked = [](auto x) { return reinterpret<Tzo16u>(unpack(x)); };
    return pack<Tzo8u>(reinterpret<Tzo16s>(unpackedFraction(unpacked(a), unpacked(b))));
}
template <int N> TZO_INLINE Lanes<Tzo16u, N> fraction(Lanes<Tzo16u, N> a, Lanes<Tzo16u, N> b)
{
    // upper * 65536 + lower = upper * 65535 + (upper + lower): one more where that sum reaches 65535.
    const auto upper = multiplyHigh(a, b), lower = a * b;
    const Lanes<Tzo16u, N> none = 0, one = 1;
    return upper + select(addSaturated(upper, lower) == 0xFFFF, one, none);
}
template <int N> TZO_INLINE Lanes<Tzo32u, N> fraction(Lanes<Tzo32u, N> a, Lanes<Tzo32u, N> b)
{
    return Lanes<Tzo32u, N>::make([&](auto i) {
        const auto x = (IntegerRegister)a.r[i], y = (IntegerRegister)b.r[i];
        const auto product = [](auto x, auto y) {
            const auto exact = (Register<std::uint64_t>)TZO_MM(mul_epu32)(x, y);
            return (Register<Tzo64s>)(exact + (exact >> 32) + 1);
        };
        return (Register<Tzo32u>)reg::halves<1>(
            product(reg::interleave<4, 0>(x, x), reg::interleave<4, 0>(y, y)),
            product(reg::interleave<4, 1>(x, x), reg::interleave<4, 1>(y, y)));
    });
}

// 8s, 16s and 32s in lanes of twice their width.
template <class T, int N> TZO_INLINE Lanes<Wide<T>, N> wideFraction(Lanes<Wide<T>, N> a, Lanes<Wide<T>, N> b)
{
    constexpr int bits = std::numeric_limits<T>::digits;
    const auto x = a * b;
    if constexpr (bits < 31) return (x + 1 + (x >> bits)) >> bits;
    const auto size = select(x < 0, -x, x), quotient = (size + 1 + (size >> bits)) >> bits;
    return select(x < 0, -quotient, quotient);
}

} // namespace tzo
