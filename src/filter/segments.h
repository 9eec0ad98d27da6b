// The transposed layout of a row, for SIMD stencils (a "dimension-lifted transposition"). The row is cut into
// one segment for each lane, and register i holds value i of every segment. With 4 lanes, segments of 3
// values and a halo of 2, for a kernel of 3 taps:
//
//     row         a b c d e f g h i j k l m n
//
//     register 0  a d g j
//     register 1  b e h k
//     register 2  c f i l
//     register 3  d g j m     the halo: each segment runs on into the next one
//     register 4  e h k n
//
// A value's right neighbour then lies in the same lane of the next register: register i of the sums is w0 *
// register i + w1 * register (i + 1) + w2 * register (i + 2). Every load is aligned, and neighbouring sums
// share whole registers.
#pragma once

#include "frame/pointwise.h"
#include "frame/simd/interleave.h"
#include "frame/simd/partial.h"
#include "frame/simd/unroll.h"

#include <algorithm>

namespace tzo::filter {

namespace detail {

// The unit of transposition: 16 bytes of every segment, one segment in each half of a register, seen as words
// as wide as a sum. After transposeHalves, each register has one word of every segment.
template <class Sum> using Words = Lanes<Sum, 16 / sizeof(Sum) * registerLanes<Sum>>;

template <class Sum> TZO_INLINE Words<Sum> loadWords(const std::byte* from, std::ptrdiff_t segment)
{
    const auto half = [&](int lane) {
        return _mm_loadu_si128(reinterpret_cast<const __m128i*>(from + lane * segment));
    };
    return Words<Sum>::make(
        [&](auto i) { return (Register<Sum>)_mm256_set_m128i(half(i + Words<Sum>::registers), half(i)); });
}
template <class Sum> TZO_INLINE void storeWords(std::byte* to, std::ptrdiff_t segment, Words<Sum> words)
{
    const auto store = [&](int lane, __m128i half) {
        _mm_storeu_si128(reinterpret_cast<__m128i*>(to + lane * segment), half);
    };
    // In ascending order: what is stored beyond the end of a short segment is overwritten by the next one.
    Words<Sum>::each([&](auto i) { store(i, bytes16<2 * i>(words)); });
    Words<Sum>::each([&](auto i) { store(i + Words<Sum>::registers, bytes16<2 * i + 1>(words)); });
}

// The i-th value of type S in every word, converted to Sum.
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
// The inverse of valueOf. x holds the first values of all words, then the second ones, and so on.
template <class Sum, class D, int N> TZO_INLINE Register<Sum> wordsOf(Lanes<D, N> x)
{
    constexpr int perWord = sizeof(Sum) / sizeof(D);
    if constexpr (perWord == 1)
        return (Register<Sum>)x.r[0];
    else {
#ifdef __AVX2__
        // Byte shuffles stay within a half of the register, so the values first move to their halves.
        const auto all = (Register<Tzo32s>)x.r[0];
        const auto halves =
            (Register<D>)(perWord == 4 ? __builtin_shufflevector(all, all, 0, 2, 4, 6, 1, 3, 5, 7)
                                       : __builtin_shufflevector(all, all, 0, 1, 4, 5, 2, 3, 6, 7));
        constexpr ByteVector from = bytesFrom([](int k) {
            constexpr int bytes = sizeof(D);
            return (k / bytes % perWord * 4 + k / bytes / perWord) * bytes + k % bytes;
        });
        return (Register<Sum>)_mm256_shuffle_epi8((__m256i)halves, (__m256i)from);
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

// Types that are transposed as they are; others are converted to Sum first. At least minSegment values of
// each segment are read or written.
template <class T, class Sum>
inline constexpr bool isTransposable = (sizeof(T) <= 2 && sizeof(Sum) == 4) || std::is_same_v<T, Sum>;
template <class T> inline constexpr std::ptrdiff_t minSegment = 16 / sizeof(T);

// A row to the transposed layout, converted to Sum. Segments begin `segment` values apart; `count` registers
// are written, the halo included.
template <class Sum, class S>
TZO_KERNEL void transposeRow(Sum* to, const std::byte* row, std::ptrdiff_t segment, std::ptrdiff_t count)
{
    constexpr int atOnce = 16 / sizeof(S), perWord = sizeof(Sum) / sizeof(S), lanes = registerLanes<Sum>;
    for (std::ptrdiff_t i = 0; i < count; i += atOnce) {
        i = std::min(i, count - atOnce); // the last block may overlap the one before
        const auto words = transposeHalves(
            detail::loadWords<Sum>(row + i * std::ptrdiff_t{sizeof(S)}, segment * std::ptrdiff_t{sizeof(S)}));
        words.each([&](auto word) {
            unroll<perWord>([&](auto k) __attribute__((always_inline)) {
                detail::valueOf<S, k, Sum>(words.r[word]).store(to + (i + word * perWord + k) * lanes);
            });
        });
    }
}

// The way back: `count` registers of sums become results by `round`, and a row in the order of memory.
template <class L, class D, class Sum, class Round>
TZO_KERNEL void untransposeRow(std::byte* row, std::ptrdiff_t segment, std::ptrdiff_t count, const Sum* sums,
                               Round round)
{
    constexpr int atOnce = 16 / sizeof(D), perWord = sizeof(Sum) / sizeof(D), lanes = registerLanes<Sum>;
    using Words = detail::Words<Sum>;
    segment *= sizeof(D);
    for (std::ptrdiff_t i = 0; i < count; i += atOnce) {
        i = std::min(i, count - atOnce);
        std::byte* const to = row + i * std::ptrdiff_t{sizeof(D)};
        auto words = transposeHalves(Words::make([&](auto word) {
            return detail::wordsOf<Sum, D>(
                round(Lanes<Sum, perWord * lanes>::load(sums + (i + word * perWord) * lanes)));
        }));
        if constexpr (L::keepsAlpha)
            words = reinterpret<Sum>(
                keepAlpha<L>(reinterpret<D>(words), reinterpret<D>(detail::loadWords<Sum>(to, segment))));
        detail::storeWords<Sum>(to, segment, words);
    }
}

} // namespace tzo::filter
