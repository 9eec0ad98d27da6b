// Rows of fewer values than there are lanes, for formulas that do not care which lane a value is in.
//
// Two overlapping words, the first and the last 2^k values, cover such a row. They are loaded side by side,
// repeated to fill the lanes, and stored to where they came from. Unlike a padded copy, this never waits for
// store forwarding, and every lane holds a value of the row.
#pragma once

#include "frame/simd/lanes.h"

#include <bit>
#include <cstddef>

namespace tzo {

// Bytes of the words that cover `count` values, and where the second begins.
template <class T> struct CoveringWords {
    std::size_t size, second;

    explicit CoveringWords(std::size_t count)
        : size(std::bit_floor(count) * sizeof(T)), second(count * sizeof(T) - size)
    {
    }
    // Which byte of the row a byte of the lanes holds.
    std::size_t offsetOf(std::size_t byte) const { return (byte & (size - 1)) + (byte & size ? second : 0); }
};

// 0 < count < N, and N is a power of two.
template <class T, int N> Lanes<T, N> loadShortRow(const void* row, std::ptrdiff_t count)
{
    const CoveringWords<T> words(count);
    const auto *const first = static_cast<const Tzo8u*>(row), *const last = first + words.second;
    if (N * sizeof(T) > 32 && words.size >= 32)
        return fromBytes32<Lanes<T, N>>([&](auto i) {
            return _mm256_loadu_si256(reinterpret_cast<const __m256i*>(first + words.offsetOf(32 * i)));
        });
    __m128i low, high;
    if (words.size == 16) {
        low = _mm_loadu_si128(reinterpret_cast<const __m128i*>(first));
        high = _mm_loadu_si128(reinterpret_cast<const __m128i*>(last));
    } else if (words.size == 8 || sizeof(T) == 8)
        low = high = _mm_unpacklo_epi64(_mm_loadu_si64(first), _mm_loadu_si64(last));
    else if (words.size == 4 || sizeof(T) == 4)
        low = high = _mm_shuffle_epi32(_mm_unpacklo_epi32(_mm_loadu_si32(first), _mm_loadu_si32(last)), 0x44);
    else if (words.size == 2 || sizeof(T) == 2)
        low = high = _mm_shuffle_epi32(_mm_unpacklo_epi16(_mm_loadu_si16(first), _mm_loadu_si16(last)), 0);
    else
        low = high = _mm_set1_epi8(static_cast<char>(*first));
    return fromBytes16<Lanes<T, N>>([&](auto i) { return i % 2 ? high : low; });
}

template <class T, int N> void storeShortRow(Lanes<T, N> values, void* row, std::ptrdiff_t count)
{
    const CoveringWords<T> words(count);
    auto *const first = static_cast<Tzo8u*>(row), *const last = first + words.second;
    const __m128i low = bytes16<0>(values);
    if (N * sizeof(T) > 32 && words.size >= 32)
        Lanes<T, N>::each([&](auto i) {
            using Unaligned = typename RegisterOf<T>::unaligned;
            *reinterpret_cast<Unaligned*>(first + words.offsetOf(i * sizeof(Register<T>))) = values.r[i];
        });
    else if (words.size == 16) {
        _mm_storeu_si128(reinterpret_cast<__m128i*>(first), low);
        _mm_storeu_si128(reinterpret_cast<__m128i*>(last), bytes16<1>(values));
    } else if (words.size == 8 || sizeof(T) == 8) {
        _mm_storeu_si64(first, low);
        _mm_storeu_si64(last, _mm_srli_si128(low, 8));
    } else if (words.size == 4 || sizeof(T) == 4) {
        _mm_storeu_si32(first, low);
        _mm_storeu_si32(last, _mm_srli_si128(low, 4));
    } else if (words.size == 2 || sizeof(T) == 2) {
        _mm_storeu_si16(first, low);
        _mm_storeu_si16(last, _mm_srli_si128(low, 2));
    } else
        *first = static_cast<Tzo8u>(_mm_cvtsi128_si32(low));
}

} // namespace tzo
