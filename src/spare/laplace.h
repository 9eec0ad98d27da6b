// The 3 x 3 Laplacian of 8u colour images as 16s, where nothing saturates: eight times a value less its eight
// neighbours.
#pragma once

#include "frame/image.h"

#include <cstddef>

namespace tzo::spare {

// For C3, C4 and AC4. Reads one pixel beyond the region on every side.
template <class L> void ownFilterLaplace3x3_8u16s(Image<const Tzo8u> src, Image<Tzo16s> dst, TzoExtent size)
{
    for (std::ptrdiff_t y = 0; y < size.height; ++y) {
        const auto *above = src.row(y - 1), *row = src.row(y), *below = src.row(y + 1);
        const auto column = [=](std::ptrdiff_t i) { return above[i] + row[i] + below[i]; };
        for (std::ptrdiff_t i = 0; i < std::ptrdiff_t{size.width} * L::channels; ++i) {
            if (i % L::channels >= L::used) continue;
            const int window = column(i - L::channels) + column(i) + column(i + L::channels);
            dst.row(y)[i] = static_cast<Tzo16s>(9 * row[i] - window);
        }
    }
}

} // namespace tzo::spare
