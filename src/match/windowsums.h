// The sum and the sum of squares of all values in a window, for every position of that window:
//
//     WindowSums sums(window, positions, areBytes, arena);
//     for (int y = 0; y < positions.height; ++y) {
//         sums.moveTo(y, [&](int y, Tzo64f* row) { /* the values of row y */ });
//         sums.read([&](auto at) {
//             for (int x = 0; x < positions.width; x += WindowSums::lanes)
//                 at(x, [&](auto values, auto squares) { /* the sums for the positions from x on */ });
//         });
//     }
//
// A sum depends on the values in its window only, whatever lies around them. Sums of integers are exact.
//
// The horizontal pass is that of frame/slidingwindow.h. The vertical one is van Herk's, from suffix and
// prefix sums: templates are often far higher than their tiles, and this keeps a row for each row of
// positions, not for each row of the template.
#pragma once

#include "frame/slidingwindow.h"

#include <algorithm>

namespace tzo::match {

class WindowSums {
public:
    static constexpr int lanes = 8;
    using Numbers = Lanes<Tzo64f, lanes>;

    // Small sums of 8-bit values leave bits to spare: then both are packed into one double, which halves the
    // additions.
    WindowSums(TzoExtent window, TzoExtent positions, bool areBytes, Arena& arena)
        : window(window),
          isPacked(areBytes && std::int64_t{window.width} * window.height <= 8192),
          suffixRows(std::min(window.height, positions.height)),
          width(roundUp<std::ptrdiff_t>(positions.width, WindowBlock<Tzo64f, Tzo64f>::count)),
          length(roundUp(width + window.width - 1, lanes)),
          perRow(isPacked ? length : 2 * length),
          row(arena.take<Tzo64f>(length)),
          suffixes(arena.take<Tzo64f>(Bytes(suffixRows) * perRow)),
          prefix(arena.take<Tzo64f>(perRow)),
          begin(nextByte(arena)),
          columns(takePadded<Unaligned<Tzo64f>>(arena, perRow)),
          spare(takePadded<Unaligned<Tzo64f>>(arena, length)),
          end(nextByte(arena)),
          results(arena.take<Unaligned<Tzo64f>>(2 * width))
    {
    }

    // Row after row, from 0 on. readRow(y, row) writes all values of a row that the windows cover.
    template <class ReadRow> void moveTo(int y, ReadRow readRow)
    {
        if (y == 0) { // what blocks read behind the ends of rows
            std::fill_n(row, length, 0.0);
            clearBetween(begin, end);
        }
        const int i = y % window.height;
        if (i == 0) {
            // A new group of rows: each of the next windows is a suffix of it and a prefix of the next.
            std::fill_n(prefix, perRow, 0.0);
            const Tzo64f* below = prefix;
            for (int k = window.height; k-- > 0;) {
                readRow(y + k, row);
                Tzo64f* const to = suffixes + std::min(k, suffixRows - 1) * perRow;
                addValues(below, to);
                below = to;
            }
        } else {
            readRow(y + (window.height - 1), row);
            addValues(prefix, prefix);
        }
        add(suffixes + i * perRow, prefix, columns);
        horizontalPass();
    }

    // at(x, f) returns f(values, squares), as g++ 12 would leave a pair of lanes in memory.
    template <class Run> void read(Run run) const
    {
        if (isPacked)
            run([from = results](std::ptrdiff_t x, auto f) {
                const auto both = Numbers::load(from + x), values = roundToIntegral(both * (1 / unit));
                return f(values, both - values * unit);
            });
        else
            run([from = results, squares = results + width](std::ptrdiff_t x, auto f) {
                return f(Numbers::load(from + x), Numbers::load(squares + x));
            });
    }

private:
    static constexpr Tzo64f unit = 0x1p30; // of values, beside squares: those stay below half of it

    TZO_KERNEL void addValues(const Tzo64f* before, Tzo64f* to) const
    {
        for (std::ptrdiff_t x = 0; x < length; x += lanes) {
            const auto value = Numbers::load(row + x);
            if (isPacked)
                (Numbers::load(before + x) + value * (value + unit)).store(to + x);
            else {
                (Numbers::load(before + x) + value).store(to + x);
                (Numbers::load(before + length + x) + value * value).store(to + length + x);
            }
        }
    }
    TZO_KERNEL void add(const Tzo64f* a, const Tzo64f* b, Unaligned<Tzo64f>* to) const
    {
        for (std::ptrdiff_t x = 0; x < perRow; x += lanes)
            (Numbers::load(a + x) + Numbers::load(b + x)).store(to + x);
    }

    void horizontalPass() const
    {
        if (isPacked)
            return reduceAlongRow<C1, Plus, true>(results, width, window.width, columns, spare, unchanged);
        for (const int half : {0, 1})
            reduceAlongRow<C1, Plus, false>(results + half * width, width, window.width,
                                            columns + half * length, spare, unchanged);
    }

    const TzoExtent window;
    const bool isPacked;
    const int suffixRows;
    const std::ptrdiff_t width;          // of rows of results, in whole blocks
    const std::ptrdiff_t length, perRow; // sums of squares lie behind those of values
    Tzo64f* const row;
    Tzo64f* const suffixes; // sums from each row to the end of its group of rows
    Tzo64f* const prefix;   // the sum of the rows below that group
    std::byte* const begin;
    Unaligned<Tzo64f>*const columns, *const spare;
    std::byte* const end;
    Unaligned<Tzo64f>* const results;
};

} // namespace tzo::match
