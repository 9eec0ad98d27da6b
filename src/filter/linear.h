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

// Values as the type that sums have.
template <class Sum, class S>
void widen(Image<const S> from, Image<Sum> to, std::ptrdiff_t length, std::ptrdiff_t rows)
{
    const TzoExtent size{static_cast<int>(length), static_cast<int>(rows)};
    pointwise<C1>(
        to, size, [](auto x) { return convert<Sum>(x); }, from);
}

// Rows of sums for one kernel, from values that already have the type of the sums.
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

    // `windows` holds the first value of the first window.
    void operator()(Sum* sums, std::ptrdiff_t count, Image<const Sum> windows) const
    {
        Order::passes(width, height, [&](Passes p) {
            add(p, sums, count,
                Order::down ? at(windows, 0, p.column) : at(windows, p.column * channels, p.row));
        });
    }

    // The same for kernels of any size: source(x, y, width, height) gives the part of the source from there on that
    // a single pass needs.
    template <class F> void piecewise(Sum* sums, std::ptrdiff_t count, F source) const
    {
        Order::passes(width, height, [&](Passes p) {
            for (int row = 0; row < p.rows; ++row)
                for (int block = 0; block < p.blocks; ++block) {
                    const Passes one{p.column + block * p.taps, p.row + row, p.taps, 1, 1};
                    add(one, sums, count,
                        Order::down ? source(0, one.column, 0, one.taps)
                                    : source(one.column * channels, one.row, (one.taps - 1) * channels, 1));
                }
        });
    }

private:
    void add(Passes p, Sum* sums, std::ptrdiff_t count, Image<const Sum> first) const
    {
        const std::ptrdiff_t tapStep = Order::down ? first.step : channels * std::ptrdiff_t{sizeof(Sum)};
        const Terms<Sum, K> terms{first.bytes(0), tapStep, first.step, last - p.row * width - p.column,
                                  width};
        addPassesOf<Order, Sum, K>(p.taps)(sums, count, p.row == 0 && p.column == 0, terms, p.blocks, p.rows);
    }

    const std::ptrdiff_t channels;
    const int width, height; // as the order sees the kernel
    const Cell<K>* const last;
};

} // namespace detail

template <class L, class Order, class Sum, class S, class D, class K, class Round>
void linearFilter(Image<const S> src, Image<D> dst, TzoExtent size, Kernel<K> kernel, Round round)
{
    using namespace detail;
    using Channels = std::conditional_t<L::keepsAlpha, L, C1>;
    constexpr std::ptrdiff_t capacity = (32 << 10) / sizeof(Sum), lanes = sumLanes<Sum>;
    alignas(64) Sum values[capacity], sums[capacity / 2];

    const Summation<Order, Sum, K> sum(kernel, L::stride);
    const std::ptrdiff_t length = std::ptrdiff_t{size.width} * L::stride;
    const std::ptrdiff_t kernelRows = kernel.size.height,
                         beside = std::ptrdiff_t{kernel.size.width - 1} * L::stride;
    const Image<const S> windows = at(src, std::ptrdiff_t{kernel.anchor.x} * L::stride - beside,
                                      std::ptrdiff_t{kernel.anchor.y} - kernelRows + 1);

    // Tiles of the image, with fewer columns where the kernel has many rows: most rows then serve several results.
    std::ptrdiff_t columns = capacity / 16;
    const auto rowsFor = [&](std::ptrdiff_t columns) { return capacity / (columns + beside + 16); };
    while (columns > lanes && rowsFor(columns) < 2 * kernelRows) columns /= 2;
    const bool fits = rowsFor(columns) >= kernelRows;
    const std::ptrdiff_t most =
        std::min(capacity / 2 / columns, fits ? rowsFor(columns) - kernelRows + 1 : 1);

    for (std::ptrdiff_t y = 0; y < size.height; y += most)
        for (std::ptrdiff_t x = 0; x < length; x += columns) {
            const std::ptrdiff_t rows = std::min(most, size.height - y),
                                 count = std::min(columns, length - x);
            const std::ptrdiff_t padded = (count + lanes - 1) / lanes * lanes;
            const auto read = [&](std::ptrdiff_t dx, std::ptrdiff_t dy, std::ptrdiff_t more,
                                  std::ptrdiff_t rows) {
                const std::ptrdiff_t rowLength = padded + more + 16; // an odd number of cache lines apart
                const Image<Sum> tile{values, rowLength * std::ptrdiff_t{sizeof(Sum)}};
                if (count < padded) std::fill_n(values, rows * rowLength, Sum{});
                widen(at(windows, x + dx, y + dy), tile, count + more, rows);
                return Image<const Sum>{tile.pixels, tile.step};
            };
            if (fits) {
                const auto tile = read(0, 0, beside, rows + kernelRows - 1);
                for (std::ptrdiff_t i = 0; i < rows; ++i) sum(sums + i * padded, padded, at(tile, 0, i));
            } else
                sum.piecewise(sums, padded, read);
            pointwise<Channels>(at(dst, x, y),
                                {static_cast<int>(count / Channels::stride), static_cast<int>(rows)}, round,
                                Image<const Sum>{sums, padded * std::ptrdiff_t{sizeof(Sum)}});
        }
}

} // namespace tzo
