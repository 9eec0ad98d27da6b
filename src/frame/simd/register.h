// One SIMD register of each type, and the intrinsics that work on it, overloaded by type and the same for AVX
// and AVX2. Formulas use lanes.h, which is built on these.
#pragma once

#include "frame/simd/unroll.h"
#include "tzoi/types.h"

#include <cstdint>
#include <immintrin.h>
#include <type_traits>

namespace tzo {

// AVX has 32-byte registers for floating point only; AVX2 has them for integers too.
#ifdef __AVX2__
using IntegerRegister = __m256i;
#define TZO_MM(operation) _mm256_##operation
#else
using IntegerRegister = __m128i;
#define TZO_MM(operation) _mm_##operation
#endif

template <class T> struct RegisterOf {
    static constexpr int bytes = std::is_floating_point_v<T> ? 32 : sizeof(IntegerRegister);
    typedef T type __attribute__((vector_size(bytes)));
    typedef T unaligned __attribute__((vector_size(bytes), aligned(1), may_alias));
};
template <class T> using Register = typename RegisterOf<T>::type;

// The type that holds every sum, difference and product of two values of T (of 32u: every sum and
// difference).
Tzo16s wideOf(Tzo8u);
Tzo16s wideOf(Tzo8s);
Tzo32s wideOf(Tzo16u);
Tzo32s wideOf(Tzo16s);
Tzo64s wideOf(Tzo32u);
Tzo64s wideOf(Tzo32s);
Tzo64f wideOf(Tzo32f);
template <class T> using Wide = decltype(wideOf(T{}));

namespace reg {

#define TZO_BINARY(name, T, operation)                                                                       \
    TZO_INLINE Register<T> name(Register<T> a, Register<T> b)                                                \
    {                                                                                                        \
        return (Register<T>)TZO_MM(operation)((IntegerRegister)a, (IntegerRegister)b);                       \
    }
TZO_BINARY(min, Tzo8u, min_epu8)
TZO_BINARY(min, Tzo8s, min_epi8)
TZO_BINARY(min, Tzo16u, min_epu16)
TZO_BINARY(min, Tzo16s, min_epi16)
TZO_BINARY(min, Tzo32u, min_epu32)
TZO_BINARY(min, Tzo32s, min_epi32)
TZO_BINARY(max, Tzo8u, max_epu8)
TZO_BINARY(max, Tzo8s, max_epi8)
TZO_BINARY(max, Tzo16u, max_epu16)
TZO_BINARY(max, Tzo16s, max_epi16)
TZO_BINARY(max, Tzo32u, max_epu32)
TZO_BINARY(max, Tzo32s, max_epi32)
TZO_BINARY(addSaturated, Tzo8u, adds_epu8)
TZO_BINARY(addSaturated, Tzo8s, adds_epi8)
TZO_BINARY(addSaturated, Tzo16u, adds_epu16)
TZO_BINARY(addSaturated, Tzo16s, adds_epi16)
TZO_BINARY(subSaturated, Tzo8u, subs_epu8)
TZO_BINARY(subSaturated, Tzo8s, subs_epi8)
TZO_BINARY(subSaturated, Tzo16u, subs_epu16)
TZO_BINARY(subSaturated, Tzo16s, subs_epi16)
TZO_BINARY(average, Tzo8u, avg_epu8) // (a + b + 1) / 2
TZO_BINARY(average, Tzo16u, avg_epu16)
TZO_BINARY(multiplyHigh, Tzo16u, mulhi_epu16) // the upper half of the product
#undef TZO_BINARY

TZO_INLINE Register<Tzo64s> min(Register<Tzo64s> a, Register<Tzo64s> b) { return a < b ? a : b; }
TZO_INLINE Register<Tzo64s> max(Register<Tzo64s> a, Register<Tzo64s> b) { return a > b ? a : b; }

// As minps and maxps do: where either operand is NaN, the second.
TZO_INLINE Register<Tzo32f> min(Register<Tzo32f> a, Register<Tzo32f> b) { return _mm256_min_ps(a, b); }
TZO_INLINE Register<Tzo32f> max(Register<Tzo32f> a, Register<Tzo32f> b) { return _mm256_max_ps(a, b); }
TZO_INLINE Register<Tzo64f> min(Register<Tzo64f> a, Register<Tzo64f> b) { return _mm256_min_pd(a, b); }
TZO_INLINE Register<Tzo64f> max(Register<Tzo64f> a, Register<Tzo64f> b) { return _mm256_max_pd(a, b); }

TZO_INLINE Register<Tzo32s> addSaturated(Register<Tzo32s> a, Register<Tzo32s> b)
{
    const auto sum = (Register<Tzo32s>)((Register<Tzo32u>)a + (Register<Tzo32u>)b);
    return ((a ^ sum) & (b ^ sum)) < 0 ? (a >> 31) ^ INT32_MAX : sum;
}
TZO_INLINE Register<Tzo32u> addSaturated(Register<Tzo32u> a, Register<Tzo32u> b) { return a + min(b, ~a); }
TZO_INLINE Register<Tzo32s> subSaturated(Register<Tzo32s> a, Register<Tzo32s> b)
{
    const auto difference = (Register<Tzo32s>)((Register<Tzo32u>)a - (Register<Tzo32u>)b);
    return ((a ^ b) & (a ^ difference)) < 0 ? (a >> 31) ^ INT32_MAX : difference;
}

// Shifts by a count that is the same for all lanes; counts beyond the width shift everything out.
#define TZO_SHIFT(name, T, operation)                                                                        \
    TZO_INLINE Register<T> name(Register<T> a, __m128i count)                                                \
    {                                                                                                        \
        return (Register<T>)TZO_MM(operation)((IntegerRegister)a, count);                                    \
    }
TZO_SHIFT(shiftLeft, Tzo16u, sll_epi16)
TZO_SHIFT(shiftLeft, Tzo16s, sll_epi16)
TZO_SHIFT(shiftLeft, Tzo32u, sll_epi32)
TZO_SHIFT(shiftLeft, Tzo32s, sll_epi32)
TZO_SHIFT(shiftLeft, Tzo64s, sll_epi64)
TZO_SHIFT(shiftRight, Tzo16u, srl_epi16)
TZO_SHIFT(shiftRight, Tzo16s, sra_epi16)
TZO_SHIFT(shiftRight, Tzo32u, srl_epi32)
TZO_SHIFT(shiftRight, Tzo32s, sra_epi32)
#undef TZO_SHIFT

TZO_INLINE Register<Tzo64s> shiftRight(Register<Tzo64s> a, __m128i count)
{
    // Flipping the bits of negative values turns an unsigned shift into a signed one.
    const auto sign = (IntegerRegister)(a < 0);
    const auto shifted = TZO_MM(srl_epi64)((IntegerRegister)a ^ sign, count);
    return (Register<Tzo64s>)(shifted ^ sign);
}

// Half 0 or 1 of a register, each value in twice the width.
template <int half> TZO_INLINE __m128i halfOf(IntegerRegister x)
{
#ifdef __AVX2__
    return half ? _mm256_extracti128_si256(x, 1) : _mm256_castsi256_si128(x);
#else
    return half ? _mm_srli_si128(x, 8) : x;
#endif
}
#define TZO_WIDEN(T, operation, bits)                                                                        \
    template <int half> TZO_INLINE Register<Wide<T>> widen(Register<T> x)                                    \
    {                                                                                                        \
        return (Register<Wide<T>>)TZO_MM(operation)(halfOf<half>((IntegerRegister)x));                       \
    }                                                                                                        \
    template <int half> TZO_INLINE Register<Wide<T>> unpack(Register<T> x)                                   \
    {                                                                                                        \
        const auto upper = (IntegerRegister)(x < 0); /* all bits of negative values */                       \
        return (Register<Wide<T>>)(half ? TZO_MM(unpackhi_epi##bits)((IntegerRegister)x, upper)              \
                                        : TZO_MM(unpacklo_epi##bits)((IntegerRegister)x, upper));            \
    }
TZO_WIDEN(Tzo8u, cvtepu8_epi16, 8)
TZO_WIDEN(Tzo8s, cvtepi8_epi16, 8)
TZO_WIDEN(Tzo16u, cvtepu16_epi32, 16)
TZO_WIDEN(Tzo16s, cvtepi16_epi32, 16)
TZO_WIDEN(Tzo32u, cvtepu32_epi64, 32)
TZO_WIDEN(Tzo32s, cvtepi32_epi64, 32)
#undef TZO_WIDEN

// Two registers into one of half the width, saturated: the inverse of unpack.
#define TZO_PACK(T, D, operation)                                                                            \
    TZO_INLINE Register<D> pack(Register<T> low, Register<T> high, D)                                        \
    {                                                                                                        \
        return (Register<D>)TZO_MM(operation)((IntegerRegister)low, (IntegerRegister)high);                  \
    }
TZO_PACK(Tzo16s, Tzo8u, packus_epi16)
TZO_PACK(Tzo16s, Tzo8s, packs_epi16)
TZO_PACK(Tzo32s, Tzo16u, packus_epi32)
TZO_PACK(Tzo32s, Tzo16s, packs_epi32)
#undef TZO_PACK

// The lower (0) or upper (1) halves of 64-bit values.
template <int half> TZO_INLINE Register<Tzo32s> halves(Register<Tzo64s> low, Register<Tzo64s> high)
{
    constexpr int selector = half ? 0b11011101 : 0b10001000;
#ifdef __AVX2__
    return (Register<Tzo32s>)_mm256_shuffle_ps((__m256)low, (__m256)high, selector);
#else
    return (Register<Tzo32s>)_mm_shuffle_ps((__m128)low, (__m128)high, selector);
#endif
}
TZO_INLINE Register<Tzo32s> pack(Register<Tzo64s> low, Register<Tzo64s> high, Tzo32s)
{
    const auto value = halves<0>(low, high), rest = halves<1>(low, high);
    return rest == value >> 31 ? value : rest >> 31 ^ INT32_MAX;
}
TZO_INLINE Register<Tzo32u> pack(Register<Tzo64s> low, Register<Tzo64s> high, Tzo32u)
{
    const auto value = halves<0>(low, high), rest = halves<1>(low, high);
    return (Register<Tzo32u>)(rest == 0 ? value : ~(rest >> 31));
}

// The same in the order of memory: the inverse of widen.
template <class R, class D> TZO_INLINE Register<D> narrow(R low, R high, D)
{
    const auto packed = (IntegerRegister)pack(low, high, D{});
#ifdef __AVX2__
    const auto words = (Register<Tzo64s>)packed; // g++ merges this with shuffles that follow
    return (Register<D>)__builtin_shufflevector(words, words, 0, 2, 1, 3);
#else
    return (Register<D>)packed;
#endif
}

// Interleaves elements of `bytes` from the lower or upper halves of each 16 bytes of a and b.
template <int bytes, int half> TZO_INLINE IntegerRegister interleave(IntegerRegister a, IntegerRegister b)
{
    if constexpr (bytes == 1)
        return half ? TZO_MM(unpackhi_epi8)(a, b) : TZO_MM(unpacklo_epi8)(a, b);
    else if constexpr (bytes == 2)
        return half ? TZO_MM(unpackhi_epi16)(a, b) : TZO_MM(unpacklo_epi16)(a, b);
    else if constexpr (bytes == 4)
        return half ? TZO_MM(unpackhi_epi32)(a, b) : TZO_MM(unpacklo_epi32)(a, b);
    else
        return half ? TZO_MM(unpackhi_epi64)(a, b) : TZO_MM(unpacklo_epi64)(a, b);
}
template <int half> TZO_INLINE Register<Tzo32f> interleave(Register<Tzo32f> a, Register<Tzo32f> b)
{
    return half ? _mm256_unpackhi_ps(a, b) : _mm256_unpacklo_ps(a, b);
}
template <int half> TZO_INLINE Register<Tzo64f> interleave(Register<Tzo64f> a, Register<Tzo64f> b)
{
    return half ? _mm256_unpackhi_pd(a, b) : _mm256_unpacklo_pd(a, b);
}

// Multiply-add of adjacent pairs (pmaddubsw, pmaddwd): each lane holds two operands of half its width. Byte
// values are unsigned, everything else is signed.
TZO_INLINE Register<Tzo16s> addProducts(Register<Tzo16s> values, Register<Tzo16s> weights)
{
    return (Register<Tzo16s>)TZO_MM(maddubs_epi16)((IntegerRegister)values, (IntegerRegister)weights);
}
TZO_INLINE Register<Tzo32s> addProducts(Register<Tzo32s> values, Register<Tzo32s> weights)
{
    return (Register<Tzo32s>)TZO_MM(madd_epi16)((IntegerRegister)values, (IntegerRegister)weights);
}

} // namespace reg

} // namespace tzo
