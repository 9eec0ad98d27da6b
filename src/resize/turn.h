// Rows to registers that hold one value of several rows, and back. In them every tap of a filter across is a
// multiplication with one weight, whatever the ratio, and no value has to be looked for.
#pragma once

#include "frame/simd/lanes.h"

namespace tzo::resize {

template <class S> inline constexpr int wordsOf = 16 / sizeof(S);  // values in half a register
template <class S> inline constexpr int rowsOf = 2 * wordsOf<S>;   // rows that are filtered together
template <class S> using Value = Lanes<S, rowsOf<S>>;              // one value of each
template <class S> using Block = Lanes<S, rowsOf<S> * wordsOf<S>>; // half a register of each

// Between rows and values: register i has the rows i and i + wordsOf before, or after, and value i of all rows on the
// other side.
TZO_INLINE Block<Tzo32f> turn(Block<Tzo32f> x)
{
    const __m256 low = _mm256_unpacklo_ps(x.r[0], x.r[1]), low2 = _mm256_unpacklo_ps(x.r[2], x.r[3]);
    const __m256 high = _mm256_unpackhi_ps(x.r[0], x.r[1]), high2 = _mm256_unpackhi_ps(x.r[2], x.r[3]);
    const __m256 turned[] = {
        _mm256_shuffle_ps(low, low2, 0b01000100), _mm256_shuffle_ps(low, low2, 0b11101110),
        _mm256_shuffle_ps(high, high2, 0b01000100), _mm256_shuffle_ps(high, high2, 0b11101110)};
    return Block<Tzo32f>::make([&](auto i) { return turned[i]; });
}
TZO_INLINE Block<Tzo64f> turn(Block<Tzo64f> x)
{
    return Block<Tzo64f>::make([&](auto i) {
        return i == 0 ? _mm256_unpacklo_pd(x.r[0], x.r[1]) : _mm256_unpackhi_pd(x.r[0], x.r[1]);
    });
}

template <class S> struct RowPointers {
    const std::byte* row[rowsOf<S>];
    std::ptrdiff_t later; // from there to the rows that are needed next
};

// 16 bytes of each row.
template <class S> TZO_INLINE Block<S> loadRows(const RowPointers<S>& from, std::ptrdiff_t offset)
{
    return Block<S>::make([&](auto i) {
        const auto half = [&](int row) {
            return _mm_loadu_ps(reinterpret_cast<const float*>(from.row[row] + offset));
        };
        return (Register<S>)_mm256_insertf128_ps(_mm256_castps128_ps256(half(i)), half(i + wordsOf<S>), 1);
    });
}
// To rows that lie `step` values apart.
template <class S> TZO_INLINE void storeRows(Block<S> rows, S* to, std::ptrdiff_t step)
{
    Block<S>::each([&](auto i) {
        const auto both = (__m256)rows.r[i];
        _mm_storeu_ps(reinterpret_cast<float*>(to + i * step), _mm256_castps256_ps128(both));
        _mm_storeu_ps(reinterpret_cast<float*>(to + (i + wordsOf<S>)*step), _mm256_extractf128_ps(both, 1));
    });
}

} // namespace tzo::resize
