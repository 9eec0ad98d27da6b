// Separable resampling from the caller's tables of positions and weights, one value at a time, with any of
// the kernels of resamplekernels.h:
//
//     using Kernel = CubicAlt<Tzo8u, C3>;
//     ownResizeSqr<CubicAlt, C3>(src, dst, columns, rows, work);   // Axis<Kernel>, Kernel::Work*
//
// A horizontal pass filters each source row that is needed once, into a ring buffer; a vertical pass combines
// the rows of the ring. Nothing is checked and nothing allocated.
#pragma once

#include "frame/image.h"

#include <algorithm>
#include <array>
#include <cstddef>
#include <limits>
#include <span>

namespace tzo::spare {

// What a destination column or row is made of. The taps lie around the anchor, the source pixel at or before
// the position: two taps at 0 and 1 from it, four from -1 to 2, six from -2 to 3.
template <class Weights> struct Sample {
    int anchor;
    Weights weights;
};
template <class Kernel> using Axis = std::span<const Sample<typename Kernel::Weights>>;

// From the first to the last, both included.
struct Interval {
    int first = std::numeric_limits<int>::min(), last = std::numeric_limits<int>::max();
    int nearest(int i) const { return std::clamp(i, first, last); }
};

// The source pixels that may be read, all anchors among them. Taps beyond them replicate the edge.
struct Readable {
    Interval columns, rows;
};

// A source of `size` with `leftCols` more columns before column 0, of whose rows `topRows` above the first
// anchor may be read. Both counts are 0, 1, or anything else for all that six taps reach.
constexpr Readable readablePart(TzoExtent size, int leftCols, int topRows, int firstAnchorRow)
{
    const auto margin = [](int count) { return count == 0 || count == 1 ? count : 2; };
    return {{-margin(leftCols), size.width - 1}, {firstAnchorRow - margin(topRows), size.height - 1}};
}

template <class Kernel> constexpr int firstTap(int anchor) { return anchor - (Kernel::taps - 1) / 2; }

template <class Kernel, class L, class T>
void horizontalPass(const Unaligned<T>* row, Axis<Kernel> columns, Interval readable,
                    typename Kernel::Work* out)
{
    for (const auto& [anchor, weights] : columns) {
        const int first = firstTap<Kernel>(anchor), last = first + Kernel::taps - 1;
        const Interval inside{readable.nearest(first) - first, readable.nearest(last) - first};
        for (int channel = 0; channel < L::used; ++channel) {
            std::array<T, Kernel::taps> values;
            for (int k = 0; k < Kernel::taps; ++k)
                values[k] = row[std::ptrdiff_t{readable.nearest(first + k)} * L::channels + channel];
            if constexpr (requires { Kernel::horizontal(values, weights, inside); })
                *out++ = Kernel::horizontal(values, weights, inside);
            else
                *out++ = Kernel::horizontal(values, weights);
        }
    }
}

template <class Kernel, class L, class T>
void verticalPass(const std::array<const typename Kernel::Work*, Kernel::taps>& window, std::size_t length,
                  const typename Kernel::Weights& weights, Unaligned<T>* out)
{
    for (std::size_t i = 0; i < length; ++i) {
        std::array<typename Kernel::Work, Kernel::taps> values;
        for (int k = 0; k < Kernel::taps; ++k) values[k] = window[k][i];
        out[i / L::used * L::channels + i % L::used] = Kernel::vertical(values, weights);
    }
}

// Writes a pixel for each of `columns` and `rows`. `work` holds taps * columns.size() * L::used values.
template <template <class, class> class Method, class L, class T>
void ownResizeSqr(Image<const T> src, Image<T> dst, Axis<Method<T, L>> columns, Axis<Method<T, L>> rows,
                  typename Method<T, L>::Work* work, Readable readable = {})
{
    using Kernel = Method<T, L>;
    constexpr int taps = Kernel::taps;
    const std::size_t length = columns.size() * L::used;
    std::array<int, taps> held; // the source row in each slot of the ring buffer
    held.fill(std::numeric_limits<int>::min());

    for (std::size_t y = 0; y < rows.size(); ++y) {
        std::array<const typename Kernel::Work*, taps> window;
        for (int k = 0; k < taps; ++k) {
            const int row = readable.rows.nearest(firstTap<Kernel>(rows[y].anchor) + k);
            const int slot = (row % taps + taps) % taps;
            auto* const filtered = work + slot * length;
            if (held[slot] != row)
                horizontalPass<Kernel, L>(src.row(row), columns, readable.columns, filtered);
            held[slot] = row;
            window[k] = filtered;
        }
        verticalPass<Kernel, L>(window, length, rows[y].weights, dst.row(y));
    }
}

} // namespace tzo::spare
