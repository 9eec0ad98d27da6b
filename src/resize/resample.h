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

enum class Rounding { nearest, towardZero }; // to the nearest: in the processor's rounding mode

// The whole tile. Sources beyond the readable columns and rows repeat the nearest.
template <class L, class T> void resample(const Tile<T>& tile, Rounding rounding = Rounding::nearest);

} // namespace tzo::resize
