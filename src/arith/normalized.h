// Normalised fixed-point products: a * b / max, where the largest value of the type stands for 1. No division
// is needed, as max is 2^n - 1. Results are rounded down; negative ones of 32s toward 0.
#pragma once

#include "frame/simd/lanes.h"

namespace tzo::arith {

// 8u in unpacked lanes.
template <int N> TZO_INLINE Lanes<Tzo16u, N> unpackedNormalizedProduct(Lanes<Tzo16u, N> a, Lanes<Tzo16u, N> b)
{
    return multiplyHigh(a * b + 1, 257); // (x + 1) * 257 / 2^16 = x / 255, rounded down, for all products
}
template <int N> TZO_INLINE Lanes<Tzo8u, N> normalizedProduct(Lanes<Tzo8u, N> a, Lanes<Tzo8u, N> b)
{
    const auto unpacked = [](auto x) { return reinterpret<Tzo16u>(unpack(x)); };
    return pack<Tzo8u>(reinterpret<Tzo16s>(unpackedNormalizedProduct(unpacked(a), unpacked(b))));
}
template <int N> TZO_INLINE Lanes<Tzo16u, N> normalizedProduct(Lanes<Tzo16u, N> a, Lanes<Tzo16u, N> b)
{
    // upper * 65536 + lower = upper * 65535 + (upper + lower): one more where that sum reaches 65535.
    const auto upper = multiplyHigh(a, b), lower = a * b;
    const Lanes<Tzo16u, N> none = 0, one = 1;
    return upper + select(addSaturated(upper, lower) == 0xFFFF, one, none);
}
template <int N> TZO_INLINE Lanes<Tzo32u, N> normalizedProduct(Lanes<Tzo32u, N> a, Lanes<Tzo32u, N> b)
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

// 8s and 16s in lanes of twice their width: (t + 1 + (t >> bits)) >> bits of the product t. With negative
// alphas `a` reaches 2^bits + 1 and `b` 2^(bits + 1) - 1; then t fits a lane only unsigned, counted from the
// lowest product.
template <class T, int N>
    requires(sizeof(T) < 4)
TZO_INLINE Lanes<Wide<T>, N> wideNormalizedProduct(Lanes<Wide<T>, N> a, Lanes<Wide<T>, N> b)
{
    using Unsigned = std::make_unsigned_t<Wide<T>>;
    constexpr int bits = std::numeric_limits<T>::digits;
    constexpr Unsigned one = std::numeric_limits<T>::max(), bias = 2 * one + 1;
    const auto biased = reinterpret<Unsigned>(a) * reinterpret<Unsigned>(b) + Unsigned{bias << bits};
    const auto high = reinterpret<Wide<T>>((biased >> bits) - bias), low = reinterpret<Wide<T>>(biased & one);
    return high + ((low + 1 + high) >> bits);
}
// 32s, from the magnitudes, which fit 32u. Negative products are divided exactly, which takes a second step.
template <class T, int N>
    requires(sizeof(T) == 4)
TZO_INLINE Lanes<Tzo64s, N> wideNormalizedProduct(Lanes<Tzo64s, N> a, Lanes<Tzo64s, N> b)
{
    return Lanes<Tzo64s, N>::make([&](auto i) {
        const auto magnitude = [](auto x) { return (IntegerRegister)(x < 0 ? -x : x); };
        const auto t = (Register<std::uint64_t>)TZO_MM(mul_epu32)(magnitude(a.r[i]), magnitude(b.r[i]));
        const auto estimate = (t + 1 + (t >> 31)) >> 31, exact = (t + 1 + estimate) >> 31;
        return (a.r[i] ^ b.r[i]) < 0 ? -(Register<Tzo64s>)exact : (Register<Tzo64s>)estimate;
    });
}

// A faster wideNormalizedProduct for factors within the range of T.
template <class T, int N>
TZO_INLINE Lanes<Wide<T>, N> inRangeNormalizedProduct(Lanes<Wide<T>, N> a, Lanes<Wide<T>, N> b)
{
    constexpr int bits = std::numeric_limits<T>::digits;
    if constexpr (sizeof(T) == 4) return wideNormalizedProduct<T>(a, b);
    const auto t = a * b;
    return (t + 1 + (t >> bits)) >> bits;
}

} // namespace tzo::arith
