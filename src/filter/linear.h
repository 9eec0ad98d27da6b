// The engine of all linear filters: every value of the result is a weighted sum of the values in a window around it.
//
//     linearFilter<C1, order::IntegerC1, Tzo32f>(src, dst, size, Kernel<Tzo32f>{weights, {5, 5}, {2, 2}},
//                                                [](auto sum) { return round<Tzo8u>(sum); });
//
// An order (filter/orders.h) decides how products are added; sums are 32f or 64f; the last argument turns them into
// results. The source is read as it lies: the caller's memory holds all that the windows reach, and nothing else is
// touched. The work memory is 80 KiB of the stack, whatever the sizes.
#pragma once

#include "filter/sums.h"
#include "frame/pointwise.h"

#include <algorithm>

namespace tzo {

// Weights as callers give them: row by row, applied in reverse. The one at `anchor` belongs to the source pixel in the
// result's own place; an anchor outside the kernel moves the window away from it.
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

// A type of its own, so that all layouts and orders share the loop that it makes.
template <class Sum> struct Converted {
    auto operator()(auto value) const { return convert<Sum>(value); }
};

template <class T> Image<T> at(Image<T> image, std::ptrdiff_t x, std::ptrdiff_t y)
{
    return image.from(y, x);
}
inline TzoExtent extent(std::ptrdiff_t width, std::ptrdiff_t height)
{
    return {static_cast<int>(width), static_cast<int>(height)};
}

// The sums of one kernel, for pixels of `channels` values.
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

    // Fills `rows` rows of `count` sums, a multiple of the lanes of a register. `source(x, y, more, rows)` gives the
    // values from there on, counted from the first one of the first window: as many as sums, and `more`, in each row.
    template <class Source>
    void operator()(Image<Sum> sums, std::ptrdiff_t count, std::ptrdiff_t rows, Source source) const
    {
        std::ptrdiff_t y = 0;
        for (; y + 1 < rows; y += 2) add<2>(at(sums, 0, y), count, y, source);
        if (y < rows) add<1>(at(sums, 0, y), count, y, source);
    }

private:
    template <int rows, class Source>
    void add(Image<Sum> sums, std::ptrdiff_t count, std::ptrdiff_t top, Source source) const
    {
        // Where products lie side by side, the first row that two rows of sums need is the upper one's alone, and the
        // last is the lower one's.
        constexpr int apart = rows == 2 && !Order::down;
        Order::parts(static_cast<int>(width), [&](int begin, int end) {
            for (int y = 0; y < height + apart; ++y)
                for (int i = begin; i < end; i += 8) {
                    const int n = std::min(8, end - i);
                    const Image<const Sum> first = Order::down
                                                       ? source(0, top + i, 0, n)
                                                       : source(i * channels, top + y, (n - 1) * channels, 1);
                    const auto* weights = last - y * width - i;
                    const int upper = i == 0 && y == 0, lower = i == 0 && y == apart;
                    if (apart && y == 0)
                        run<1>(sums, count, upper, first, weights, n);
                    else if (apart && y == height)
                        run<1>(at(sums, 0, 1), count, lower, first, weights + width, n);
                    else
                        run<rows>(sums, count, upper + 2 * lower, first, weights, n);
                }
        });
    }

    template <int rows>
    void run(Image<Sum> sums, std::ptrdiff_t count, int begin, Image<const Sum> first, const Cell<K>* weights,
             int products) const
    {
        const std::ptrdiff_t tapStep = Order::down ? first.step : channels * std::ptrdiff_t{sizeof(Sum)};
        const std::byte* source = first.bytes(0);
        for (int i = 0; const auto add = addStepOf<Order, Sum, K, rows>(products, i); ++i) {
            add(sums, count, begin, source, tapStep, weights, width);
            const int done = productsOf(Order::steps[products][i]);
            begin = 0;
            source += done * tapStep;
            weights -= done;
        }
    }

    const std::ptrdiff_t channels;
    const std::ptrdiff_t width, height; // of the kernel, which lies on its side where products go down
    const Cell<K>* const last;
};

} // namespace detail

template <class L, class Order, class Sum, class S, class D, class K, class Round>
void linearFilter(Image<const S> src, Image<D> dst, TzoExtent size, Kernel<K> kernel, Round round)
{
    using namespace detail;
    using Channels = std::conditional_t<L::keepsAlpha, L, C1>;
    constexpr std::ptrdiff_t bytes = sizeof(Sum), lanes = 32 / bytes, widest = 4096 / bytes,
                             capacity = 16 * widest;
    alignas(64) Sum values[capacity], results[4 * widest];

    const Summation<Order, Sum, K> sum(kernel, L::stride);
    const std::ptrdiff_t length = std::ptrdiff_t{size.width} * L::stride;
    const std::ptrdiff_t beside = std::ptrdiff_t{kernel.size.width - 1} * L::stride,
                         below = kernel.size.height - 1;
    const auto windows =
        at(src, std::ptrdiff_t{kernel.anchor.x} * L::stride - beside, kernel.anchor.y - below);

    // Tiles of the image, with fewer columns where the kernel has many rows: most rows then serve several results.
    // Rows lie an odd number of cache lines apart.
    const auto rowLength = [](std::ptrdiff_t count) { return (count + 31) / 32 * 32 + 16; };
    const auto tileRows = [&](std::ptrdiff_t columns) { return capacity / rowLength(columns + beside); };
    std::ptrdiff_t columns = widest;
    while (columns > 64 && tileRows(columns) < 2 * below + 2) columns /= 2;
    const bool fits = tileRows(columns) > below;
    // A row of sums on its own takes longer than half a pair.
    const auto pairs = [](std::ptrdiff_t rows) { return std::max(rows / 2 * 2, std::ptrdiff_t{1}); };
    const std::ptrdiff_t most = fits ? pairs(tileRows(columns) - below) : 1;

    // Values and results that have the type of the sums stay where they are, as far as whole registers reach.
    constexpr bool sourceIsPlain = std::is_same_v<S, Sum>;
    constexpr bool resultIsPlain =
        std::is_same_v<Round, Unrounded> && std::is_same_v<D, Sum> && !L::keepsAlpha;

    for (std::ptrdiff_t y = 0; y < size.height; y += most)
        for (std::ptrdiff_t x = 0, count; x < length; x += count) {
            count = std::min(columns, length - x);
            if (sourceIsPlain && count > lanes) count -= count % lanes;
            const std::ptrdiff_t rows = std::min(most, size.height - y);
            const std::ptrdiff_t padded = (count + lanes - 1) / lanes * lanes;
            const bool whole = count == padded;

            const auto read = [&](std::ptrdiff_t dx, std::ptrdiff_t dy, std::ptrdiff_t more,
                                  std::ptrdiff_t rows) {
                const std::ptrdiff_t perRow = rowLength(padded + more);
                const Image<Sum> tile{values, perRow * bytes};
                pointwise<C1>(tile, extent(count + more, rows), Converted<Sum>{},
                              at(windows, x + dx, y + dy));
                for (std::ptrdiff_t i = 0; i < rows; ++i)
                    std::fill_n(values + i * perRow + count + more, padded - count, Sum{});
                return Image<const Sum>{tile.pixels, tile.step};
            };
            Image<const Sum> tile{};
            if constexpr (sourceIsPlain)
                if (whole) tile = at(windows, x, y);
            if (!tile.pixels && fits) tile = read(0, 0, beside, rows + below);

            const std::ptrdiff_t atOnce = pairs(std::size(results) / padded);
            for (std::ptrdiff_t top = 0; top < rows; top += atOnce) {
                const std::ptrdiff_t n = std::min(atOnce, rows - top);
                const auto to = at(dst, x, y + top);
                Image<Sum> sums{results, padded * bytes};
                if constexpr (resultIsPlain)
                    if (whole) sums = to;
                if (tile.pixels)
                    sum(sums, padded, n,
                        [&](auto dx, auto dy, auto, auto) { return at(tile, dx, top + dy); });
                else
                    sum(sums, padded, n, read);
                if (!resultIsPlain || !whole)
                    pointwise<Channels>(to, extent(count / Channels::stride, n), round,
                                        Image<const Sum>{sums.pixels, sums.step});
            }
        }
}

} // namespace tzo
