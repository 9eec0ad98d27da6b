// The sum and the sum of squares of all values in a window, for every place of that window:
//
//     WindowSums sums(window, places, arena);
//     for (int y = 0; y < places.height; ++y) {
//         sums.moveTo(y, [&](int y, Tzo64f* row) { /* the values of row y */ });
//         use(sums.values(), sums.squares());
//     }
//
// Nothing is ever subtracted: a sum depends on the values in its window only, whatever lies around them. Sums of
// whole numbers are exact up to 2^53.
#pragma once

#include "frame/lanes.h"
#include "transform/fft1d.h"

#include <algorithm>
#include <bit>

namespace tzo {

class WindowSums {
public:
    // Results are padded to a multiple of this.
    static constexpr int lanes = 8;

    WindowSums(TzoExtent window, TzoExtent places, Arena& arena)
        : window(window),
          keptRows(std::min(window.height, places.height)),
          length((std::ptrdiff_t{places.width} + window.width - 1 + lanes) / lanes * lanes),
          row(arena.take<Tzo64f>(length)),
          kept(arena.take<Tzo64f>(keptRows * 2 * length)),
          entered(arena.take<Tzo64f>(2 * length)),
          columns(arena.take<Tzo64f>(2 * length + window.width)),
          sums(arena.take<Tzo64f>(2 * length + window.width))
    {
    }

    // Row after row, from 0 on. readRow(y, row) writes all values of a row that the windows reach.
    template <class ReadRow> void moveTo(int y, ReadRow readRow)
    {
        const int i = y % window.height;
        if (i == 0) {
            // The next windows share their rows: each has some of the last ones of this, and some that follow.
            std::fill_n(entered, 2 * length, 0.0);
            const Tzo64f* below = entered;
            for (int k = window.height; k-- > 0;) {
                readRow(y + k, row);
                Tzo64f* const to = kept + std::min(k, keptRows - 1) * 2 * length;
                addValues(below, to);
                below = to;
            }
        } else {
            readRow(y + window.height - 1, row);
            addValues(entered, entered);
        }
        add(kept + i * 2 * length, entered, columns);
        addNeighbours();
    }

    int height() const { return window.height; }
    const Tzo64f* values() const { return result; }
    const Tzo64f* squares() const { return result + length; }

private:
    using Numbers = Lanes<Tzo64f, lanes>;

    TZO_KERNEL void addValues(const Tzo64f* before, Tzo64f* to) const
    {
        for (std::ptrdiff_t x = 0; x < length; x += lanes) {
            const auto value = Numbers::load(row + x);
            (Numbers::load(before + x) + value).store(to + x);
            (Numbers::load(before + length + x) + value * value).store(to + length + x);
        }
    }
    // Squares lie behind the values, so that one loop adds both.
    TZO_KERNEL void add(const Tzo64f* a, const Tzo64f* b, Tzo64f* to) const
    {
        for (std::ptrdiff_t x = 0; x < 2 * length; x += lanes)
            (Numbers::load(a + x) + Numbers::load(b + x)).store(to + x);
    }

    // Sums of `window.width` columns, from sums of half as many.
    void addNeighbours()
    {
        result = columns;
        int width = 1;
        for (unsigned bit = std::bit_floor(unsigned(window.width)) / 2; bit > 0; bit /= 2) {
            add(result, result + width, sums);
            result = sums;
            width *= 2;
            if (window.width & bit) add(sums, columns + width++, sums);
        }
    }

    const TzoExtent window;
    const int keptRows;
    const std::ptrdiff_t length;
    Tzo64f* const row;
    Tzo64f* const kept;    // sums from each row to the last one that a few windows share
    Tzo64f* const entered; // sums of the rows below that one
    Tzo64f* const columns;
    Tzo64f* const sums;
    const Tzo64f* result = nullptr;
};

} // namespace tzo
