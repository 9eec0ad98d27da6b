// Rows dealt out to lanes: each lane has a stretch of the row to itself, and register i holds value i of every stretch.
//
// What lies beside a value in memory then lies in the next register. Windows that move along a row need no load that
// crosses cache lines, and find most of their values where the window before has left them.
#pragma once

#include "frame/pointwise.h"
#include "frame/simd/interleave.h"

#include <algorithm>

namespace tzo {

namespace detail {

// 16 bytes of every stretch, in words as wide as a sum. Transposed, a register has one word of each; and back.
template <class Sum> using Words = Lanes<Sum, 16 / sizeof(Sum) * registerLanes<Sum>>;

template <class Sum, int N, int left = Lanes<Sum, N>::registers>
TZO_INLINE Lanes<Sum, N> transposed(Lanes<Sum, N> x)
{
    // As a deck of cards is shuffled, once for each bit of a register's number.
    if constexpr (left == 1)
        return x;
    else
        return transposed<Sum, N, left / 2>(Lanes<Sum, N>::make(
            [&](auto i) { return reg::interleave<i % 2>(x.r[i / 2], x.r[i / 2 + x.registers / 2]); }));
}

template <class Sum> TZO_INLINE Words<Sum> loadWords(const std::byte* from, std::ptrdiff_t stretch)
{
    const auto half = [&](int lane) {
        return _mm_loadu_si128(reinterpret_cast<const __m128i*>(from + lane * stretch));
    };
    return Words<Sum>::make(
        [&](auto i) { return (Register<Sum>)_mm256_set_m128i(half(i + Words<Sum>::registers), half(i)); });
}
template <class Sum> TZO_INLINE void storeWords(std::byte* to, std::ptrdiff_t stretch, Words<Sum> words)
{
    const auto store = [&](int lane, __m128i half) {
        _mm_storeu_si128(reinterpret_cast<__m128i*>(to + lane * stretch), half);
    };
    // In this order, what a short stretch has too much makes way for the next one.
    Words<Sum>::each([&](auto i) { store(i, bytes16<2 * i>(words)); });
    Words<Sum>::each([&](auto i) { store(i + Words<Sum>::registers, bytes16<2 * i + 1>(words)); });
}

// The i-th value of every word.
template <class S, int i, class Sum> TZO_INLINE Lanes<Sum, registerLanes<Sum>> valueOf(Register<Sum> words)
{
    using One = Lanes<Sum, registerLanes<Sum>>;
    const One all = One::make([&](auto) { return words; });
    if constexpr (std::is_same_v<S, Sum>)
        return all;
    else {
        constexpr int bytes = sizeof(S), above = 32 - 8 * bytes * (i + 1);
        const auto x = reinterpret<Tzo32s>(all);
        if constexpr (std::is_signed_v<S>) return convert<Sum>((x << above) >> (32 - 8 * bytes));
        constexpr ByteVector from = bytesFrom([](int k) { return k % 4 < bytes ? k + i * bytes : -1; });
        return convert<Sum>(x.make([&](auto k) {
            return (Register<Tzo32s>)TZO_MM(shuffle_epi8)((IntegerRegister)x.r[k], (IntegerRegister)from);
        }));
    }
}
// The way back: first the first values of all words, then the second ones, and so on.
template <class Sum, class D, int N> TZO_INLINE Register<Sum> wordsOf(Lanes<D, N> x)
{
    constexpr int perWord = sizeof(Sum) / sizeof(D);
    if constexpr (perWord == 1)
        return (Register<Sum>)x.r[0];
    else {
#ifdef __AVX2__
        // First what belongs to each half of the register.
        const auto all = (Register<Tzo32s>)x.r[0];
        const auto halves =
            (Register<D>)(perWord == 4 ? __builtin_shufflevector(all, all, 0, 2, 4, 6, 1, 3, 5, 7)
                                       : __builtin_shufflevector(all, all, 0, 1, 4, 5, 2, 3, 6, 7));
        return (Register<Sum>)shuffle<D>(halves, [](int i) { return i % perWord * 4 + i / perWord; });
#else
        auto low = (__m128i)x.r[0], high = (__m128i)x.r[1];
        for (int i = 1; i < perWord; i *= 2) {
            const auto before = low;
            low = reg::interleave<sizeof(D), 0>(before, high);
            high = reg::interleave<sizeof(D), 1>(before, high);
        }
        return (Register<Sum>)_mm256_set_m128i(high, low);
#endif
    }
}

} // namespace detail

// Types whose values are dealt out as they are, at least so many to a stretch.
template <class T, class Sum>
inline constexpr bool canDeal = (sizeof(T) <= 2 && sizeof(Sum) == 4) || std::is_same_v<T, Sum>;
template <class T> inline constexpr std::ptrdiff_t leastToDeal = 16 / sizeof(T);

// The first `count` values of every stretch. A stretch is `stretch` values long.
template <class Sum, class S>
TZO_KERNEL void deal(Sum* to, const std::byte* row, std::ptrdiff_t stretch, std::ptrdiff_t count)
{
    constexpr int atOnce = 16 / sizeof(S), perWord = sizeof(Sum) / sizeof(S), lanes = registerLanes<Sum>;
    for (std::ptrdiff_t i = 0; i < count; i += atOnce) {
        i = std::min(i, count - atOnce); // the last ones may repeat others
        const auto words = detail::transposed(
            detail::loadWords<Sum>(row + i * std::ptrdiff_t{sizeof(S)}, stretch * std::ptrdiff_t{sizeof(S)}));
        words.each([&](auto word) {
            [&]<int... k>(std::integer_sequence<int, k...>) __attribute__((always_inline)) {
                (detail::valueOf<S, k, Sum>(words.r[word]).store(to + (i + word * perWord + k) * lanes), ...);
            }(std::make_integer_sequence<int, perWord>{});
        });
    }
}

// A row again, of what `round` makes of sums.
template <class L, class D, class Sum, class Round>
TZO_KERNEL void collect(std::byte* row, std::ptrdiff_t stretch, std::ptrdiff_t count, const Sum* sums,
                        Round round)
{
    constexpr int atOnce = 16 / sizeof(D), perWord = sizeof(Sum) / sizeof(D), lanes = registerLanes<Sum>;
    using Words = detail::Words<Sum>;
    stretch *= sizeof(D);
    for (std::ptrdiff_t i = 0; i < count; i += atOnce) {
        i = std::min(i, count - atOnce);
        std::byte* const to = row + i * std::ptrdiff_t{sizeof(D)};
        auto words = detail::transposed(Words::make([&](auto word) {
            return detail::wordsOf<Sum, D>(
                round(Lanes<Sum, perWord * lanes>::load(sums + (i + word * perWord) * lanes)));
        }));
        if constexpr (L::keepsAlpha)
            words = reinterpret<Sum>(
                keepAlpha<L>(reinterpret<D>(words), reinterpret<D>(detail::loadWords<Sum>(to, stretch))));
        detail::storeWords<Sum>(to, stretch, words);
    }
}

} // namespace tzo
