// Medians over rectangles: the quickest way for each mask.
#pragma once

#include "tzoi/types.h"

#include "frame/checks.h"
#include "frame/image.h"
#include "frame/scratch.h"

namespace tzo {

inline TzoResultCode badMask(TzoExtent mask)
{
    return mask.width < 1 || mask.height < 1 || mask.width % 2 == 0 || mask.height % 2 == 0
               ? StatusBadMaskSize
               : StatusOk;
}

// The arguments of filters whose mask is one of two codes.
template <class T>
TzoResultCode badArguments(Image<const T> src, Image<T> dst, TzoExtent size, TzoMaskCode mask,
                           TzoMaskCode small, TzoMaskCode large)
{
    return firstOf(null(src.pixels, dst.pixels), badSize(size), badStep(src.step, dst.step),
                   mask == small || mask == large ? StatusOk : StatusBadMaskSize);
}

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
