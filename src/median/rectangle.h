// Medians over rectangles, by the fastest algorithm for each mask. Defined in dispatch.h.
#pragma once

#include "tzoi/types.h"

#include "frame/image.h"
#include "frame/memory/bytes.h"
#include "frame/memory/scratch.h"

#include <span>

namespace tzo::median {

// Stack memory that is used instead of a smaller buffer.
inline constexpr int medianStackBytes = 64 << 10;

// Work memory for regions of up to some size, at any address. Sorting networks need none. Larger masks work
// in tiles: with less than `best` these shrink, and more of the time goes to their halos. `least` is 0 where
// the stack will do.
struct MedianMemory {
    Bytes least, best;
};
template <class T> MedianMemory rectangleMemory(TzoExtent size, TzoExtent mask);

// The centre of the first window is the first pixel of src.
template <class L, class T>
void filterRectangle(Image<const T> src, Image<T> dst, TzoExtent size, TzoExtent mask,
                     std::span<Tzo8u> memory);

// The same; it allocates its work memory.
template <class L, class T>
TzoResultCode filterRectangle(Image<const T> src, Image<T> dst, TzoExtent size, TzoExtent mask)
{
    const std::ptrdiff_t bytes = rectangleMemory<T>(size, mask).best.value();
    const Scratch<Tzo8u> memory(bytes);
    if (bytes && !memory) return StatusNoMemory;
    filterRectangle<L>(src, dst, size, mask, std::span(memory.data(), bytes));
    return StatusOk;
}

} // namespace tzo::median
