// The taps of a separable filter: which source pixels each destination column or row weighs, and how much.
#pragma once

#include "frame/image.h"
#include "frame/memory/arena.h"

#include <cstddef>
#include <type_traits>

namespace tzo::resize {

// Pixels are filtered in single precision, those of 64f in double.
template <class T> using Sum = std::conditional_t<std::is_same_v<T, Tzo64f>, Tzo64f, Tzo32f>;

class FilterWindow;

// Position i weighs the 2 * half source pixels from indices[i] - half + 1 on. Indices never decrease.
struct Taps {
    const Unaligned<Tzo32s>* indices;
    const std::byte* table; // of weights
    std::ptrdiff_t half;
    std::ptrdiff_t stride; // weights of a position: 2 * half, or 1 for the fraction of a linear interpolation
    double spacing;        // source pixels from one position to the next, at most
    const FilterWindow* window = nullptr; // instead of the table, for a single position

    std::ptrdiff_t count() const { return 2 * half; }
    std::ptrdiff_t first(std::ptrdiff_t i) const { return indices[i] - half + 1; }
    template <class Weight> const Unaligned<Weight>* weights(std::ptrdiff_t i) const
    {
        return reinterpret_cast<const Unaligned<Weight>*>(table) + i * stride;
    }
    // Those of the positions from i on.
    template <class Weight> Taps from(std::ptrdiff_t i) const
    {
        return {indices + i, reinterpret_cast<const std::byte*>(weights<Weight>(i)), half, stride, spacing,
                window};
    }
};

// Taps in work memory, to be filled in.
struct TapTable {
    Tzo32s positions;
    std::ptrdiff_t half, stride;
    Unaligned<Tzo32s>* indices;
    std::byte* table;

    TapTable(Arena& arena, Tzo32s positions, std::ptrdiff_t half, std::ptrdiff_t stride, int weightBytes)
        : positions(positions),
          half(half),
          stride(stride),
          indices(arena.take<Unaligned<Tzo32s>>(positions)),
          table(arena.take<std::byte>(Bytes(positions) * stride * weightBytes))
    {
    }
    template <class Weight> Unaligned<Weight>* weights(std::ptrdiff_t i) const
    {
        return reinterpret_cast<Unaligned<Weight>*>(table) + i * stride;
    }
    Taps taps(double spacing) const { return {indices, table, half, stride, spacing}; }
};

} // namespace tzo::resize
