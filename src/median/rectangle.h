// Medians over rectangles: the quickest way for each mask.
#pragma once

#include "tzoi/types.h"

#include "frame/image.h"
#include "frame/scratch.h"

namespace tzo {

// Bytes that masks without a quick way of their own need, for regions of up to this size.
template <class T> std::ptrdiff_t rectangleMemory(TzoExtent size, TzoExtent mask);

// The middle of the first window is the first pixel of src. `memory` begins at a multiple of 8.
template <class L, class T>
void filterRectangle(Image<const T> src, Image<T> dst, TzoExtent size, TzoExtent mask, void* memory);

// The same with memory of its own.
template <class L, class T>
TzoResultCode filterRectangle(Image<const T> src, Image<T> dst, TzoExtent size, TzoExtent mask)
{
    const std::ptrdiff_t bytes = rectangleMemory<T>(size, mask);
    const Scratch<std::byte> memory(bytes);
    if (bytes && !memory) return StatusNoMemory;
    filterRectangle<L>(src, dst, size, mask, memory.data());
    return StatusOk;
}

} // namespace tzo
