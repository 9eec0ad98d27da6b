// The operands of a convolution, as all its methods take them.
#pragma once

#include "frame/image.h"
#include "transform/fft/overlapsave.h"

namespace tzo::conv {

using transform::Correlation;
using transform::Tile;

// A convolution is the correlation with the kernel rotated by 180 degrees.
template <class L, class T> struct Operands {
    Image<const T> image, kernel;
    Image<T> dst;
    Correlation geometry;

    // Weight (u, v) of the rotated kernel: those to its right lie before it in memory.
    Image<const T> weight(std::ptrdiff_t u, std::ptrdiff_t v) const
    {
        return kernel.from(geometry.kernel.height - 1 - v, (geometry.kernel.width - 1 - u) * L::channels);
    }
    template <class To> void readWeights(int v, int channel, To* to) const
    {
        const Unaligned<T>* const first = weight(0, v).row(0) + channel;
        for (std::ptrdiff_t i = 0; i < geometry.kernel.width; ++i) to[i] = first[-i * L::channels];
    }
};

inline std::int64_t area(TzoExtent size) { return std::int64_t{size.width} * size.height; }

} // namespace tzo::conv
