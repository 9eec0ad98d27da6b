// The two-pass resampler behind every resize that weighs neighbours: a first pass filters source rows across, a second
// adds up filtered rows downwards. Instantiated in resample.cpp.
#pragma once

#include "resize/tile.h"

namespace tzo::resize {

// Pixels are filtered in single precision, those of 64f in double.
template <class T> using Sum = std::conditional_t<std::is_same_v<T, Tzo64f>, Tzo64f, Tzo32f>;

// What the destination columns or rows of a tile take from the source: position i weighs the 2 * half source pixels
// from indices[i] - half + 1 on. With a half-width of 1 there is a single weight, that of the second pixel.
template <class Weight> struct AxisTaps {
    const Cell<Tzo32s>* indices;
    const Cell<Weight>* weights;
    Tzo32s half;
    Tzo32s stride; // weights from one position to the next

    // As the plan has them, for positions from `at` on.
    AxisTaps(const Plan& plan, const Axis& axis, Tzo32s at)
        : indices(plan.indices(axis) + at), half(axis.half), stride(half == 1 ? 1 : 2 * half)
    {
        weights = plan.table<Weight>(axis.weights) + std::ptrdiff_t{at} * stride;
    }
};

enum class Rounding {
    nearest,    // in the processor's rounding mode
    halvesAway, // to the nearest, halves away from zero
    towardZero
};

// Values of work memory that one filtered row takes, and the bytes that a tile takes, at any alignment.
constexpr std::ptrdiff_t filteredRow(std::ptrdiff_t width, int channels)
{
    return (width * channels + 7) / 8 * 8;
}
template <class T> constexpr double workBytes(Tzo32s width, int channels, double half)
{
    const auto row = static_cast<double>(filteredRow(width, channels));
    return (2 * half * row + 128) * sizeof(Sum<T>);
}

// The whole tile. Sources beyond the readable columns and rows repeat the nearest.
template <class L, class T> void resample(const Tile<T>& tile, Rounding rounding = Rounding::nearest);

// The same with another rounding in the bands.
template <class L, class T>
void resampleWithBands(const Tile<T>& tile, const Bands& bands, Rounding roundingInBands)
{
    const Tzo32s width = tile.size.width, height = tile.size.height;
    const Tzo32s right = std::max(bands.left, width - bands.right),
                 bottom = std::max(bands.top, height - bands.bottom);
    const auto part = [&](Tzo32s x, Tzo32s y, Tzo32s endX, Tzo32s endY, Rounding rounding) {
        if (x < endX && y < endY) resample<L>(tile.part(x, y, endX - x, endY - y, L::stride), rounding);
    };
    part(0, 0, width, bands.top, roundingInBands);
    part(0, bands.top, bands.left, bottom, roundingInBands);
    part(bands.left, bands.top, right, bottom, Rounding::nearest);
    part(right, bands.top, width, bottom, roundingInBands);
    part(0, bottom, width, height, roundingInBands);
}

} // namespace tzo::resize
