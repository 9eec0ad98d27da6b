// A ring buffer of the padded rows under a filter's window, from top to bottom:
//
//     RowRing<1, T, C3> ring(BorderedRows<T, C3>(src, size, margins<1>, border, value), buffer);
//     for (std::ptrdiff_t y = ring.first; y < size.height; ++y) {
//         const auto rows = ring(y); // above the region, the calls only fill the ring
//         if (y >= 0) filterRow(rows, ...);
//     }
//
// Each row is copied at most once; one that needs no padding stays in the image.
#pragma once

#include "fixedfilter/window.h"
#include "frame/border.h"

namespace tzo::fixedfilter {

template <int radius> inline constexpr Margins margins{radius, radius, radius, radius};

template <int radius, class T, class L> class RowRing {
public:
    static constexpr int count = 2 * radius + 1;

    // `buffer` holds count * rows.length() values, at any address. In-place filters need copies of all rows.
    RowRing(const BorderedRows<T, L>& rows, void* buffer, bool inPlace = false)
        : rows(rows),
          copies{static_cast<T*>(buffer), rows.length() * std::ptrdiff_t{sizeof(T)}},
          inPlace(inPlace)
    {
        for (int i = 0; i < count; ++i) slots[i] = copies.row(i);
    }

    static constexpr std::ptrdiff_t first = -2 * radius;

    [[gnu::noinline]] Neighbours<T, radius> operator()(std::ptrdiff_t y)
    {
        enter(y + radius);
        Neighbours<T, radius> found{{}, L::channels, slots[slot(y + radius)]};
        for (int i = 0; i < count; ++i) found.rows[i] = slots[slot(y + i - radius)] + radius * L::channels;
        return found;
    }

private:
    static std::ptrdiff_t slot(std::ptrdiff_t y) { return (y + 3 * radius) % count; }

    void enter(std::ptrdiff_t y)
    {
        const std::ptrdiff_t source = rows.source(y);
        auto*& entry = slots[slot(y)];
        if (source < y && source > y - count) // may be overwritten in the image
            entry = slots[slot(source)];
        else if (inPlace) {
            entry = copies.row(slot(y));
            rows.write(y, copies.row(slot(y)));
        } else
            entry = rows.row(y, copies.from(slot(y)).pixels);
    }

    const BorderedRows<T, L> rows;
    const Image<T> copies;
    const bool inPlace;
    const Unaligned<T>* slots[count];
};

} // namespace tzo::fixedfilter
