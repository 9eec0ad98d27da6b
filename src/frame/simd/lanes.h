// Lanes<T, N>: a SIMD vector of N values, in as many registers as they need. Pixel formulas are written in
// lanes, once for every type and for both AVX and AVX2:
//
//     [](auto a, auto b) { return select(a > b, a - b, b - a); }
//
// Operations work lane by lane, and scalars are broadcast: `max(a, 0) + 1`. Conversions are explicit:
//     convert<D>(x)     widens integers; integers to floating point; between float and double
//     saturate<D>(x)    integers to any other integers, clamped
//     round<D>(x)       floating point to integers in the current rounding mode, clamped
//     roundToInt(x)     the same to 32s, not clamped: NaN and overflow give INT32_MIN
//     truncateToInt(x)  the same toward zero
//     reinterpret<D>(x) the same bits as another type; as more or fewer lanes if its width differs
#pragma once

#include "frame/image.h"
#include "frame/simd/register.h"

#include <cstddef>
#include <cstdint>
#include <immintrin.h>
#include <limits>
#include <type_traits>
#include <utility>

namespace tzo {

// ---- N lanes ----------------------------------------------------------------------------------------------

// The result of a comparison: all bits are set in the lanes where it is true.
template <class T, int N> struct Mask {
    using MaskRegister = decltype(Register<T>{} < Register<T>{});
    using Bits = std::conditional_t<sizeof(T) == 8, Tzo64s, std::make_signed_t<tzo::Bits<sizeof(T)>>>;
    static constexpr int registers = N * sizeof(T) / sizeof(MaskRegister);
    MaskRegister r[registers];

    // From N values of all or no bits, aligned to 32 bytes.
    static TZO_INLINE Mask load(const Bits* from)
    {
        const auto* p = reinterpret_cast<const MaskRegister*>(from);
        return make([&](auto i) { return p[i]; });
    }

    template <class F> static TZO_INLINE Mask make(F f)
    {
        return [&]<int... i>(std::integer_sequence<int, i...>) __attribute__((always_inline)) {
            return Mask{{f(std::integral_constant<int, i>{})...}};
        }(std::make_integer_sequence<int, registers>{});
    }
    friend TZO_INLINE Mask operator&(Mask a, Mask b)
    {
        return make([&](auto i) { return a.r[i] & b.r[i]; });
    }
    friend TZO_INLINE Mask operator|(Mask a, Mask b)
    {
        return make([&](auto i) { return a.r[i] | b.r[i]; });
    }
    friend TZO_INLINE Mask operator^(Mask a, Mask b)
    {
        return make([&](auto i) { return a.r[i] ^ b.r[i]; });
    }
    friend TZO_INLINE Mask operator~(Mask a)
    {
        return make([&](auto i) { return ~a.r[i]; });
    }
};

// Whether any lane is true.
template <class T, int N> TZO_INLINE bool any(Mask<T, N> x)
{
    const auto either = withIndices<Mask<T, N>::registers>(
        [&](auto... i) __attribute__((always_inline)) { return (x.r[i] | ...); });
    if constexpr (sizeof(either) == 32)
        return !_mm256_testz_si256((__m256i)either, (__m256i)either);
    else
        return !_mm_testz_si128((__m128i)either, (__m128i)either);
}

// How many lanes are true.
template <class T, int N> TZO_INLINE int count(Mask<T, N> x)
{
    return withIndices<Mask<T, N>::registers>([&](auto... i) __attribute__((always_inline)) {
        const auto bytes = [](auto r) {
            if constexpr (sizeof(r) == 32)
                return __builtin_popcount(_mm256_movemask_epi8((__m256i)r));
            else
                return __builtin_popcount(_mm_movemask_epi8((__m128i)r));
        };
        return (bytes(x.r[i]) + ...) / int{sizeof(T)};
    });
}

template <class T, int N> struct Lanes {
    using Value = T;
    static constexpr int count = N;
    static constexpr int registers = N * sizeof(T) / sizeof(Register<T>);
    static_assert(registers * sizeof(Register<T>) == N * sizeof(T), "lanes fill whole registers");

    Register<T> r[registers];

    Lanes() = default;
    // A broadcast. It subtracts zero, which the compiler drops; adding zero would turn -0 into 0.
    TZO_INLINE Lanes(T value) : Lanes(make([&](auto) { return value - Register<T>{}; })) {}

    // Register i comes from f(i); i is a constant. make and each expand their own packs: through unroll.h,
    // the extra level of calls changes what g++ inlines in large kernels.
    template <class F> static TZO_INLINE Lanes make(F f)
    {
        return [&]<int... i>(std::integer_sequence<int, i...>) __attribute__((always_inline)) {
            return Lanes(Registers{}, f(std::integral_constant<int, i>{})...);
        }(std::make_integer_sequence<int, registers>{});
    }

    // From and to memory of any alignment.
    static TZO_INLINE Lanes load(const void* from)
    {
        const auto* p = static_cast<const typename RegisterOf<T>::unaligned*>(from);
        return make([&](auto i) { return (Register<T>)p[i]; });
    }
    TZO_INLINE void store(void* to) const
    {
        auto* p = static_cast<typename RegisterOf<T>::unaligned*>(to);
        each([&](auto i) { p[i] = r[i]; });
    }
    // A non-temporal store: `to` is aligned to 32 bytes, and the caller ends with a store fence.
    TZO_INLINE void stream(void* to) const
    {
        each([&](auto i) {
            auto* p = static_cast<Register<T>*>(to) + i;
            if constexpr (sizeof(Register<T>) == 32)
                _mm256_stream_si256(reinterpret_cast<__m256i*>(p), (__m256i)r[i]);
            else
                _mm_stream_si128(reinterpret_cast<__m128i*>(p), (__m128i)r[i]);
        });
    }

    // f(i) for each register, in order.
    template <class F> static TZO_INLINE void each(F f)
    {
        [&]<int... i>(std::integer_sequence<int, i...>) __attribute__((always_inline)) {
            (f(std::integral_constant<int, i>{}), ...);
        }(std::make_integer_sequence<int, registers>{});
    }

#define TZO_OPERATOR(op)                                                                                     \
    friend TZO_INLINE Lanes operator op(Lanes a, Lanes b)                                                    \
    {                                                                                                        \
        return make([&](auto i) { return (Register<T>)(a.r[i] op b.r[i]); });                                \
    }
    TZO_OPERATOR(+)
    TZO_OPERATOR(-)
    TZO_OPERATOR(*)
    TZO_OPERATOR(/)
    TZO_OPERATOR(&)
    TZO_OPERATOR(|)
    TZO_OPERATOR(^)
#undef TZO_OPERATOR
    friend TZO_INLINE Lanes operator-(Lanes a)
    {
        return make([&](auto i) { return -a.r[i]; });
    }
    friend TZO_INLINE Lanes operator~(Lanes a)
    {
        return make([&](auto i) { return ~a.r[i]; });
    }
    friend TZO_INLINE Lanes operator<<(Lanes a, int count)
    {
        return make([&](auto i) { return reg::shiftLeft(a.r[i], _mm_cvtsi32_si128(count)); });
    }
    // Arithmetic for signed types, logical for unsigned ones.
    friend TZO_INLINE Lanes operator>>(Lanes a, int count)
    {
        return make([&](auto i) { return reg::shiftRight(a.r[i], _mm_cvtsi32_si128(count)); });
    }

#define TZO_COMPARE(op)                                                                                      \
    friend TZO_INLINE Mask<T, N> operator op(Lanes a, Lanes b)                                               \
    {                                                                                                        \
        return Mask<T, N>::make([&](auto i) { return a.r[i] op b.r[i]; });                                   \
    }
    TZO_COMPARE(<)
    TZO_COMPARE(<=)
    TZO_COMPARE(>)
    TZO_COMPARE(>=)
    TZO_COMPARE(==)
    TZO_COMPARE(!=)
#undef TZO_COMPARE

#define TZO_FUNCTION(name)                                                                                   \
    friend TZO_INLINE Lanes name(Lanes a, Lanes b)                                                           \
    {                                                                                                        \
        return make([&](auto i) { return reg::name(a.r[i], b.r[i]); });                                      \
    }
    TZO_FUNCTION(min)
    TZO_FUNCTION(max)
    TZO_FUNCTION(addSaturated)
    TZO_FUNCTION(subSaturated)
    TZO_FUNCTION(average)
    TZO_FUNCTION(multiplyHigh)
#undef TZO_FUNCTION

    friend TZO_INLINE Lanes select(Mask<T, N> where, Lanes yes, Lanes no)
    {
        return make([&](auto i) { return where.r[i] ? yes.r[i] : no.r[i]; });
    }

private:
    struct Registers {};
    template <class... R> TZO_INLINE explicit Lanes(Registers, R... registers) : r{registers...} {}
};

// ---- Conversions ------------------------------------------------------------------------------------------

// Registers of floating point and of integers differ in size without AVX2. These see lanes as runs of bytes:
// the i-th 32 or 16 of them.
template <int i, class T, int N> TZO_INLINE __m256i bytes32(const Lanes<T, N>& x)
{
    if constexpr (sizeof(Register<T>) == 32)
        return (__m256i)x.r[i];
    else
        return _mm256_set_m128i((__m128i)x.r[2 * i + 1], (__m128i)x.r[2 * i]);
}
template <int i, class T, int N> TZO_INLINE __m128i bytes16(const Lanes<T, N>& x)
{
    if constexpr (sizeof(Register<T>) == 16)
        return (__m128i)x.r[i];
    else if constexpr (i % 2)
        return _mm256_extractf128_si256((__m256i)x.r[i / 2], 1);
    else
        return _mm256_castsi256_si128((__m256i)x.r[i / 2]);
}
template <class L, class F> TZO_INLINE L fromBytes32(F f)
{
    using R = Register<typename L::Value>;
    return L::make([&](auto i) {
        if constexpr (sizeof(R) == 32)
            return (R)f(i);
        else if constexpr (i % 2)
            return (R)_mm256_extractf128_si256(f(StaticIndex<i / 2>{}), 1);
        else
            return (R)_mm256_castsi256_si128(f(StaticIndex<i / 2>{}));
    });
}
template <class L, class F> TZO_INLINE L fromBytes16(F f)
{
    using R = Register<typename L::Value>;
    return L::make([&](auto i) {
        if constexpr (sizeof(R) == 16)
            return (R)f(i);
        else
            return (R)_mm256_set_m128i(f(StaticIndex<2 * i + 1>{}), f(StaticIndex<2 * i>{}));
    });
}

template <class D, class T, int N> TZO_INLINE auto reinterpret(Lanes<T, N> x)
{
    constexpr int bytes = N * sizeof(T);
    using To = Lanes<D, bytes / int{sizeof(D)}>;
    if constexpr (sizeof(Register<D>) == sizeof(Register<T>))
        return To::make([&](auto i) { return (Register<D>)x.r[i]; });
    else
        return fromBytes32<To>([&](auto i) { return bytes32<i>(x); });
}

template <class T, int N> TZO_INLINE Lanes<Wide<T>, N> widen(Lanes<T, N> x)
{
    if constexpr (std::is_same_v<T, Tzo32f>)
        return Lanes<Tzo64f, N>::make([&](auto i) { return _mm256_cvtps_pd((__m128)bytes16<i>(x)); });
    else
        return Lanes<Wide<T>, N>::make([&](auto i) { return reg::widen<i % 2>(x.r[i / 2]); });
}

// Faster than widen and saturate, for formulas that come back to T: unpacking works within 16-byte halves, so
// the wide lanes are not in the order of memory. pack restores it.
template <class T, int N> TZO_INLINE Lanes<Wide<T>, N> unpack(Lanes<T, N> x)
{
    return Lanes<Wide<T>, N>::make([&](auto i) { return reg::unpack<i % 2>(x.r[i / 2]); });
}
template <class T, int N> TZO_INLINE Lanes<T, N> pack(Lanes<Wide<T>, N> x)
{
    return Lanes<T, N>::make([&](auto i) { return reg::pack(x.r[2 * i], x.r[2 * i + 1], T{}); });
}

template <class D, class T, int N> TZO_INLINE Lanes<D, N> convert(Lanes<T, N> x)
{
    constexpr bool fromReal = std::is_floating_point_v<T>, toReal = std::is_floating_point_v<D>;
    if constexpr (std::is_same_v<D, T>)
        return x;
    else if constexpr (fromReal && sizeof(D) > sizeof(T))
        return widen(x);
    else if constexpr (fromReal)
        return Lanes<D, N>::make([&](auto i) {
            return _mm256_set_m128(_mm256_cvtpd_ps(x.r[2 * i + 1]), _mm256_cvtpd_ps(x.r[2 * i]));
        });
    else if constexpr (toReal && std::is_same_v<T, Tzo32u>) { // biased by -2^31, as a signed value
        const auto lower = reinterpret<Tzo32s>(x ^ Lanes<T, N>(1U << 31));
        // abs: rounding downward, -2^31 + 2^31 is -0.
        return convert<D>(abs(convert<Tzo64f>(lower) + Lanes<Tzo64f, N>(0x1p31)));
    } else if constexpr (toReal && !std::is_same_v<T, Tzo32s>)
        return convert<D>(convert<Tzo32s>(x));
    else if constexpr (std::is_same_v<D, Tzo32f>)
        return Lanes<D, N>::make([&](auto i) { return _mm256_cvtepi32_ps(bytes32<i>(x)); });
    else if constexpr (std::is_same_v<D, Tzo64f>)
        return Lanes<D, N>::make([&](auto i) { return _mm256_cvtepi32_pd(bytes16<i>(x)); });
    else if constexpr (sizeof(D) == sizeof(T)) {
        static_assert(std::is_unsigned_v<D>, "a value that was just widened without a sign");
        return reinterpret<D>(x);
    } else {
        static_assert(sizeof(D) > sizeof(T), "saturate narrows");
        return convert<D>(widen(x));
    }
}

template <class D, class T, int N> TZO_INLINE Lanes<D, N> saturate(Lanes<T, N> x)
{
    if constexpr (std::is_same_v<D, T>)
        return x;
    else if constexpr (sizeof(D) > sizeof(T) && std::is_unsigned_v<D> && std::is_signed_v<T>)
        return convert<D>(saturate<std::make_unsigned_t<T>>(x));
    else if constexpr (sizeof(D) > sizeof(T))
        return convert<D>(x);
    else if constexpr (std::is_unsigned_v<T>) { // the pack instructions take signed values
        using Signed = std::make_signed_t<T>;
        return saturate<D>(reinterpret<Signed>(min(x, Lanes<T, N>(std::numeric_limits<Signed>::max()))));
    }
#ifdef __AVX2__
    else if constexpr (std::is_same_v<T, Tzo32s> && sizeof(D) == 1)
        return Lanes<D, N>::make([&](auto i) {
            const auto low = reg::pack(x.r[4 * i], x.r[4 * i + 1], Tzo16s{});
            const auto high = reg::pack(x.r[4 * i + 2], x.r[4 * i + 3], Tzo16s{});
            const auto packed = (Register<Tzo32s>)reg::pack(low, high, D{});
            // One cross-lane permutation in place of three.
            return (Register<D>)__builtin_shufflevector(packed, packed, 0, 4, 1, 5, 2, 6, 3, 7);
        });
#endif
    else if constexpr (sizeof(T) > 2 * sizeof(D) && !std::is_same_v<T, Tzo64s>)
        return saturate<D>(saturate<Tzo16s>(x));
    else if constexpr (sizeof(T) > 2 * sizeof(D))
        return saturate<D>(saturate<Tzo32s>(x));
    else if constexpr (sizeof(T) == sizeof(D)) // signed to unsigned
        return reinterpret<D>(max(x, Lanes<T, N>(0)));
    else
        return Lanes<D, N>::make([&](auto i) { return reg::narrow(x.r[2 * i], x.r[2 * i + 1], D{}); });
}

template <int N> TZO_INLINE Lanes<Tzo32s, N> roundToInt(Lanes<Tzo32f, N> x)
{
    return fromBytes32<Lanes<Tzo32s, N>>([&](auto i) { return _mm256_cvtps_epi32(x.r[i]); });
}
template <int N> TZO_INLINE Lanes<Tzo32s, N> truncateToInt(Lanes<Tzo32f, N> x)
{
    return fromBytes32<Lanes<Tzo32s, N>>([&](auto i) { return _mm256_cvttps_epi32(x.r[i]); });
}
template <int N> TZO_INLINE Lanes<Tzo32s, N> roundToInt(Lanes<Tzo64f, N> x)
{
    return fromBytes16<Lanes<Tzo32s, N>>([&](auto i) { return _mm256_cvtpd_epi32(x.r[i]); });
}
template <int N> TZO_INLINE Lanes<Tzo32s, N> truncateToInt(Lanes<Tzo64f, N> x)
{
    return fromBytes16<Lanes<Tzo32s, N>>([&](auto i) { return _mm256_cvttpd_epi32(x.r[i]); });
}

#define TZO_REAL(name, forFloat, forDouble)                                                                  \
    template <int N> TZO_INLINE Lanes<Tzo32f, N> name(Lanes<Tzo32f, N> x)                                    \
    {                                                                                                        \
        return Lanes<Tzo32f, N>::make([&](auto i) { return forFloat; });                                     \
    }                                                                                                        \
    template <int N> TZO_INLINE Lanes<Tzo64f, N> name(Lanes<Tzo64f, N> x)                                    \
    {                                                                                                        \
        return Lanes<Tzo64f, N>::make([&](auto i) { return forDouble; });                                    \
    }
TZO_REAL(sqrt, _mm256_sqrt_ps(x.r[i]), _mm256_sqrt_pd(x.r[i]))
// Integral values in floating point: toward zero, downward, and in the current rounding mode.
TZO_REAL(truncate, _mm256_round_ps(x.r[i], _MM_FROUND_TO_ZERO | _MM_FROUND_NO_EXC),
         _mm256_round_pd(x.r[i], _MM_FROUND_TO_ZERO | _MM_FROUND_NO_EXC))
TZO_REAL(floor, _mm256_floor_ps(x.r[i]), _mm256_floor_pd(x.r[i]))
TZO_REAL(roundToIntegral, _mm256_round_ps(x.r[i], _MM_FROUND_CUR_DIRECTION),
         _mm256_round_pd(x.r[i], _MM_FROUND_CUR_DIRECTION))
TZO_REAL(abs, _mm256_andnot_ps(_mm256_set1_ps(-0.0F), x.r[i]), _mm256_andnot_pd(_mm256_set1_pd(-0.0), x.r[i]))
#undef TZO_REAL

// copysign, for an x that is not negative.
template <class T, int N> TZO_INLINE Lanes<T, N> withSign(Lanes<T, N> x, Lanes<T, N> sign)
{
    return Lanes<T, N>::make([&](auto i) {
        const auto negative = (__m256i)-Register<T>{};
        return (Register<T>)((__m256i)x.r[i] | ((__m256i)sign.r[i] & negative));
    });
}

// To the nearest integer, ties away from zero. MXCSR must round to nearest: see RoundingGuard.
template <class T, int N> TZO_INLINE Lanes<T, N> roundHalfAway(Lanes<T, N> x)
{
    // Adding 0.5 itself would carry the largest value below 0.5 up to 1.
    constexpr T justBelowHalf = T{0.5} - std::numeric_limits<T>::epsilon() / 4;
    return truncate(x + withSign(Lanes<T, N>(justBelowHalf), x));
}

// How all operations make integers of floating-point results. NaN gives the largest value, and 0 for 16u.
template <class D, class T, int N> TZO_INLINE Lanes<D, N> round(Lanes<T, N> x)
{
    static_assert(sizeof(D) <= 2 || std::is_same_v<D, Tzo32s>);
    if constexpr (std::is_same_v<D, Tzo32s> && std::is_same_v<T, Tzo32f>)
        return fromBytes32<Lanes<D, N>>([&](auto i) { // INT32_MIN becomes INT32_MAX where x is too large
            const auto tooLarge = (__m256i)_mm256_cmp_ps(x.r[i], _mm256_set1_ps(0x1p31F), _CMP_NLT_UQ);
            return _mm256_cvtps_epi32(x.r[i]) ^ tooLarge;
        });
    else {
        if constexpr (std::is_same_v<D, Tzo16u>) x = max(x, Lanes<T, N>(0));
        return saturate<D>(roundToInt(min(x, Lanes<T, N>(std::numeric_limits<D>::max()))));
    }
}

// 255 where the mask is true, 0 elsewhere.
template <class T, int N> TZO_INLINE Lanes<Tzo8u, N> toBytes(Mask<T, N> mask)
{
    using Signed = typename Mask<T, N>::Bits;
    const auto lanes = Lanes<T, N>::make([&](auto i) { return (Register<T>)mask.r[i]; });
    return reinterpret<Tzo8u>(saturate<Tzo8s>(reinterpret<Signed>(lanes)));
}

} // namespace tzo
