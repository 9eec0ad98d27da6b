// Batches of rows, transposed so that a SIMD register holds one column of the batch. A horizontal filter then
// needs no gathers or shuffles: every tap is a multiplication with one broadcast weight, whatever the ratio.
//
//     transposeHalves(loadRows(rows, offset)).store(columns);
//     storeRows(transposeHalves(BatchBlock<S>::load(columns)), to, step);
#pragma once

#include "frame/simd/interleave.h"
#include "frame/simd/unroll.h"

namespace tzo::resize {

template <class S> inline constexpr int halfLanes = 16 / sizeof(S);   // values in half a register
template <class S> inline constexpr int batchRows = 2 * halfLanes<S>; // rows that are filtered together
template <class S> using Column = Lanes<S, batchRows<S>>;             // one value of each row

// 16 bytes of each row. Register i holds the rows i and i + halfLanes; after transposeHalves(), column i.
template <class S> using BatchBlock = Lanes<S, batchRows<S> * halfLanes<S>>;

template <class S> struct RowPointers {
    const std::byte* row[batchRows<S>];
};

template <class S> TZO_INLINE BatchBlock<S> loadRows(const RowPointers<S>& from, std::ptrdiff_t offset)
{
    return BatchBlock<S>::make([&](auto i) {
        const auto half = [&](int row) {
            return _mm_loadu_ps(reinterpret_cast<const float*>(from.row[row] + offset));
        };
        return (Register<S>)_mm256_insertf128_ps(_mm256_castps128_ps256(half(i)), half(i + halfLanes<S>), 1);
    });
}
// To rows that lie `step` values apart.
template <class S> TZO_INLINE void storeRows(BatchBlock<S> rows, S* to, std::ptrdiff_t step)
{
    unroll<halfLanes<S>>([&](auto i) {
        const auto both = (__m256)rows.r[i];
        _mm_storeu_ps(reinterpret_cast<float*>(to + i * step), _mm256_castps256_ps128(both));
        _mm_storeu_ps(reinterpret_cast<float*>(to + (i + halfLanes<S>)*step), _mm256_extractf128_ps(both, 1));
    });
}

} // namespace tzo::resize
