// The engine of all linear filters: every value of the result is a weighted sum of the values in a window
// around it.
//
//     linearFilter<C1, order::IntegerC1, Tzo32f>(src, dst, size, Kernel<Tzo32f>{weights, {5, 5}, {2, 2}},
//                                                [](auto sum) { return round<Tzo8u>(sum); });
//
// An order (filter/orders.h) decides how products are added; sums are 32f or 64f; the last argument turns them
// into results. The source is read as it lies: the caller's memory holds all that the windows reach, and
// nothing else is touched. The work memory is 48 KiB of the stack, whatever the sizes.
#pragma once

#include "filter/sums.h"
#include "frame/pointwise.h"

#include <algorithm>

namespace tzo {

// Weights as callers give them: row by row, applied in reverse. The one at `anchor` belongs to the source pixel
// in the result's own place; an anchor outside the kernel moves the window away from it.
template <class K> struct Kernel {
    const K* weights;
    TzoExtent size;
    TzoCoord anchor;
};

// For results that are the sums themselves.
struct Unrounded {
    auto operator()(auto sum) const { return sum; }
};

namespace detail {

template <class T> Image<T> at(Image<T> image, std::ptrdiff_t x, std::ptrdiff_t y)
{
    return {reinterpret_cast<T*>(image.bytes(y) + x * std::ptrdiff_t{sizeof(T)}), image.step};
}

inline TzoExtent extent(std::ptrdiff_t width, std::ptrdiff_t height)
{
    return {static_cast<int>(width), static_cast<int>(height)};
}

// Values as the type that sums have.
template <class Sum, class S>
void widen(Image<const S> from, Image<Sum> to, std::ptrdiff_t length, std::ptrdiff_t rows)
{
    pointwise<C1>(
        to, extent(length, rows), [](auto x) { return convert<Sum>(x); }, from);
}

// Sums for one kernel, from values that already have their type.
template <class Order, class Sum, class K> class Summation {
public:
    Summation(Kernel<K> kernel, int channels)
        : channels(channels),
          width(Order::down ? kernel.size.height : kernel.size.width),
          height(Order::down ? 1 : kernel.size.height),
          last(reinterpret_cast<const Cell<K>*>(kernel.weights) +
               std::ptrdiff_t{kernel.size.width} * kernel.size.height - 1)
    {
    }

    // `windows` holds the first value of the first window. The count of sums in a row is a multiple of sumLanes.
    void operator()(Image<Sum> sums, std::ptrdiff_t count, std::ptrdiff_t rows, Image<const Sum> windows) const
    {
        for (std::ptrdiff_t y = 0; y < rows;) {
            const int results = !Order::down && height > 1 && y + 1 < rows ? 2 : 1;
            Order::passes(width, height, [&](Passes p) {
                const auto first = Order::down ? at(windows, 0, y + p.column) : at(windows, p.column * channels, y + p.row);
                add(p, at(sums, 0, y), count, results, first);
            });
            y += results;
        }
    }

    // One row, for kernels of any size: source(x, y, width, height) gives the part of the source from there on that
    // a single pass needs, `width` values more than there are sums.
    template <class F> void piecewise(Image<Sum> sums, std::ptrdiff_t count, F source) const
    {
        Order::passes(width, height, [&](Passes p) {
            for (int row = 0; row < p.rows; ++row)
                for (int block = 0; block < p.blocks; ++block) {
                    const Passes one{p.column + block * p.taps, p.row + row, p.taps, 1, 1};
                    add(one, sums, count, 1,
                        Order::down ? source(0, one.column, 0, one.taps)
                                    : source(one.column * channels, one.row, (one.taps - 1) * channels, 1));
                }
        });
    }

private:
    void add(Passes p, Image<Sum> sums, std::ptrdiff_t count, int results, Image<const Sum> first) const
    {
        const std::ptrdiff_t tapStep = Order::down ? first.step : channels * std::ptrdiff_t{sizeof(Sum)};
        const Terms<Sum, K> terms{first.bytes(0), tapStep, first.step, last - p.row * width - p.column, width};
        auto* passes = addPassesOf<Order, Sum, K, 1>(p.taps);
        if constexpr (!Order::down)
            if (results == 2) passes = addPassesOf<Order, Sum, K, 2>(p.taps);
        passes(sums, count, p.row == 0 && p.column == 0, terms, p.blocks, p.rows);
    }

    const std::ptrdiff_t channels;
    const std::ptrdiff_t width, height; // as the order sees the kernel
    const Cell<K>* const last;
};

} // namespace detail

template <class L, class Order, class Sum, class S, class D, class K, class Round>
void linearFilter(Image<const S> src, Image<D> dst, TzoExtent size, Kernel<K> kernel, Round round)
{
    using namespace detail;
    using Channels = std::conditional_t<L::keepsAlpha, L, C1>;
    constexpr std::ptrdiff_t lanes = sumLanes<Sum>, widest = 8 * lanes, capacity = 12 * widest;
    alignas(64) Sum values[capacity], results[4 * widest];

    const Summation<Order, Sum, K> sum(kernel, L::stride);
    const std::ptrdiff_t length = std::ptrdiff_t{size.width} * L::stride;
    const std::ptrdiff_t beside = std::ptrdiff_t{kernel.size.width - 1} * L::stride, below = kernel.size.height - 1;
    const auto windows = at(src, std::ptrdiff_t{kernel.anchor.x} * L::stride - beside, kernel.anchor.y - below);

    // Tiles of the image, with fewer columns where the kernel has many rows: most rows then serve several results.
    // Rows lie an odd number of cache lines apart.
    const auto rowLength = [](std::ptrdiff_t count) { return (count + 31) / 32 * 32 + 16; };
    const auto tileRows = [&](std::ptrdiff_t columns) { return capacity / rowLength(columns + beside); };
    std::ptrdiff_t columns = widest;
    while (columns > lanes && tileRows(columns) < 2 * below + 2) columns /= 2;
    const bool fits = tileRows(columns) > below;
    const std::ptrdiff_t most = fits ? tileRows(columns) - below : 1;

    for (std::ptrdiff_t y = 0; y < size.height; y += most)
        for (std::ptrdiff_t x = 0; x < length; x += columns) {
            const std::ptrdiff_t rows = std::min(most, size.height - y), count = std::min(columns, length - x);
            const std::ptrdiff_t padded = (count + lanes - 1) / lanes * lanes;
            const auto read = [&](std::ptrdiff_t dx, std::ptrdiff_t dy, std::ptrdiff_t more, std::ptrdiff_t rows) {
                const std::ptrdiff_t perRow = rowLength(padded + more);
                const Image<Sum> tile{values, perRow * std::ptrdiff_t{sizeof(Sum)}};
                if (count < padded) std::fill_n(values, rows * perRow, Sum{});
                widen(at(windows, x + dx, y + dy), tile, count + more, rows);
                return Image<const Sum>{tile.pixels, tile.step};
            };
            const auto tile = fits ? read(0, 0, beside, rows + below) : Image<const Sum>{};
            const Image<Sum> sums{results, padded * std::ptrdiff_t{sizeof(Sum)}};
            const std::ptrdiff_t atOnce = std::size(results) / padded;
            for (std::ptrdiff_t i = 0; i < rows; i += atOnce) {
                const std::ptrdiff_t n = std::min(atOnce, rows - i);
                if (fits)
                    sum(sums, padded, n, at(tile, 0, i));
                else
                    sum.piecewise(sums, padded, read);
                pointwise<Channels>(at(dst, x, y + i), extent(count / Channels::stride, n), round,
                                    Image<const Sum>{sums.pixels, sums.step});
            }
        }
}

} // namespace tzo
