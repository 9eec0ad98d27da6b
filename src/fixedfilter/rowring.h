// The rows around each row of a region, with a border, from top to bottom:
//
//     RowRing<1, T, C3> ring(BorderedRows<T, C3>(src, size, margins<1>, border, value), buffer);
//     for (std::ptrdiff_t y = ring.first; y < size.height; ++y) {
//         const auto rows = ring(y); // above the region, they are only read ahead
//         if (y >= 0) filterRow(rows, ...);
//     }
//
// Each row is copied once, into a buffer that holds as many rows as a filter sees, or stays where it is.
#pragma once

#include "fixedfilter/window.h"
#include "frame/border.h"

namespace tzo {

template <int reach> inline constexpr Margins margins{reach, reach, reach, reach};

template <int reach, class T, class L> class RowRing {
public:
    static constexpr int count = 2 * reach + 1;

    // `buffer` holds count * rows.length() values, at any address. Results that take the place of the source need
    // copies of all rows.
    RowRing(const BorderedRows<T, L>& rows, void* buffer, bool inPlace = false)
        : rows(rows),
          copies{static_cast<T*>(buffer), rows.length() * std::ptrdiff_t{sizeof(T)}},
          inPlace(inPlace)
    {
        for (int i = 0; i < count; ++i) places[i] = copies.row(i);
    }

    static constexpr std::ptrdiff_t first = -2 * reach;

    [[gnu::noinline]] Neighbours<T, reach> operator()(std::ptrdiff_t y)
    {
        enter(y + reach);
        Neighbours<T, reach> found{{}, L::channels, places[slot(y + reach)]};
        for (int i = 0; i < count; ++i) found.rows[i] = places[slot(y + i - reach)] + reach * L::channels;
        return found;
    }

private:
    static std::ptrdiff_t slot(std::ptrdiff_t y) { return (y + 3 * reach) % count; }

    void enter(std::ptrdiff_t y)
    {
        const std::ptrdiff_t source = rows.source(y);
        auto*& place = places[slot(y)];
        if (source < y && source > y - count) // may be overwritten in the image
            place = places[slot(source)];
        else if (inPlace) {
            place = copies.row(slot(y));
            rows.write(y, copies.row(slot(y)));
        } else
            place = rows.row(y, copies.from(slot(y)).pixels);
    }

    const BorderedRows<T, L> rows;
    const Image<T> copies;
    const bool inPlace;
    const Unaligned<T>* places[count];
};

} // namespace tzo
