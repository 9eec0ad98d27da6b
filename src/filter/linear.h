// The engine of all linear filters: every value of the result is a weighted sum of the values in a window around it.
//
//     linearFilter<C1, order::IntegerC1, Tzo32f>(src, dst, size, Kernel<Tzo32f>{weights, {5, 5}, {2, 2}},
//                                                [](auto sum) { return round<Tzo8u>(sum); });
//
// An order (filter/orders.h) decides how products are added; sums are 32f or 64f; the last argument turns them into
// results. The source is read as it lies: the caller's memory holds all that the windows reach, and nothing else is
// touched. The work memory is 80 KiB of the stack, whatever the sizes.
#pragma once

#include "filter/stretches.h"
#include "filter/sums.h"
#include "frame/pointwise.h"
#include "frame/prefetch.h"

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

template <class T> Image<T> at(Image<T> image, std::ptrdiff_t x, std::ptrdiff_t y)
{
    return image.from(y, x);
}
inline TzoExtent extent(std::ptrdiff_t width, std::ptrdiff_t height)
{
    return {static_cast<int>(width), static_cast<int>(height)};
}

// A type of its own, so that all layouts and orders share the loop that it makes.
template <class To> struct Converted {
    auto operator()(auto value) const { return convert<To>(value); }
};

// Rows of registers in work memory: of values that a filter adds up, or of sums.
template <class Sum> struct RegisterRows {
    Sum* first;
    std::ptrdiff_t perRow; // registers from a row to the next

    static constexpr std::ptrdiff_t lanes = registerLanes<Sum>, registerBytes = sizeof(Register<Sum>);

    RegisterRows from(std::ptrdiff_t row) const { return {first + row * perRow * lanes, perRow}; }
    std::byte* bytes() const { return reinterpret_cast<std::byte*>(first); }
};

// For products that lie side by side: each lane has a stretch of the row.
template <class L, class Sum> struct Along {
    using Rows = RegisterRows<Sum>;
    static constexpr int next = L::stride;         // registers from one value or sum to the next
    static constexpr int sumRows = 1;              // formed together
    static constexpr int multiple = 4 * L::stride; // of registers, in a row of sums
    static constexpr int mostSums = 128 / multiple * multiple, mostBeside = 512; // registers

    // Rows lie an odd number of cache lines apart.
    static std::ptrdiff_t perRow(std::ptrdiff_t registers)
    {
        return std::max(registers, leastToDeal<Tzo8u>) / 4 * 4 + 6;
    }
    static SumBlocks blocks(Rows sums, std::ptrdiff_t registers)
    {
        return {sums.bytes(), L::stride, static_cast<int>(registers / multiple)};
    }

    // Reads `count` values, which fill at most that many registers, and `beside` more.
    template <class S>
    static void read(Rows to, std::ptrdiff_t registers, Image<const S> from, std::ptrdiff_t count,
                     std::ptrdiff_t beside, std::ptrdiff_t rows)
    {
        using Dealt = std::conditional_t<canDeal<S, Sum>, S, Sum>;
        const std::ptrdiff_t needed = std::max(registers + beside, leastToDeal<Dealt>);
        const bool whole =
            canDeal<S, Sum> && count == registers * Rows::lanes && needed == registers + beside;
        Dealt padded[Rows::lanes * mostSums + mostBeside + leastToDeal<Dealt>];
        for (std::ptrdiff_t y = 0; y < rows; ++y) {
            const std::byte* row = from.bytes(y);
            if (!whole) {
                pointwise<C1>(Image<Dealt>{padded, 0}, extent(count + beside, 1), Converted<Dealt>{},
                              at(from, 0, y));
                std::fill(padded + count + beside, padded + (Rows::lanes - 1) * registers + needed, Dealt{});
                row = reinterpret_cast<const std::byte*>(padded);
            }
            deal<Sum, Dealt>(to.from(y).first, row, registers, needed);
        }
    }

    template <class D, class Round>
    static void write(Image<D> to, std::ptrdiff_t count, std::ptrdiff_t, Rows sums, std::ptrdiff_t registers,
                      Round round)
    {
        // What cannot be collected as results is collected as sums.
        using Collected = std::conditional_t<canDeal<D, Sum>, D, Sum>;
        if constexpr (canDeal<D, Sum>)
            if (count == registers * Rows::lanes && registers >= leastToDeal<D>)
                return collect<L, D>(to.bytes(0), registers, registers, sums.first, round);
        Collected row[Rows::lanes * mostSums + leastToDeal<Collected>];
        const auto finish = [&](auto first, auto last) {
            collect<C1, Collected>(reinterpret_cast<std::byte*>(row), registers,
                                   std::max(registers, leastToDeal<Collected>), sums.first, first);
            pointwise<L>(to, extent(count / L::stride, 1), last, Image<const Collected>{row, 0});
        };
        if constexpr (canDeal<D, Sum>)
            finish(round, Unrounded{});
        else
            finish(Unrounded{}, round);
    }
};

// For products that lie one above the other: rows stay as they are.
template <class L, class Sum> struct Down {
    using Rows = RegisterRows<Sum>;
    static constexpr int next = 34, sumRows = 4, multiple = 4, mostSums = 32, mostBeside = 0;

    static std::ptrdiff_t perRow(std::ptrdiff_t) { return next; }
    static SumBlocks blocks(Rows sums, std::ptrdiff_t registers)
    {
        return {sums.bytes(), static_cast<int>(registers), 1};
    }

    template <class S>
    static void read(Rows to, std::ptrdiff_t, Image<const S> from, std::ptrdiff_t count, std::ptrdiff_t,
                     std::ptrdiff_t rows)
    {
        pointwise<C1>(Image<Sum>{to.first, next * Rows::registerBytes}, extent(count, rows), Converted<Sum>{},
                      from);
    }
    template <class D, class Round>
    static void write(Image<D> to, std::ptrdiff_t count, std::ptrdiff_t rows, Rows sums, std::ptrdiff_t,
                      Round round)
    {
        using Channels = std::conditional_t<L::keepsAlpha, L, C1>;
        pointwise<Channels>(to, extent(count / Channels::stride, rows), round,
                            Image<const Sum>{sums.first, next * Rows::registerBytes});
    }
};

// All sums of one kernel. A column filter's kernel lies on its side: its products follow each other too.
template <class Order, int next, class Sum, class K> class Summation {
public:
    explicit Summation(Kernel<K> kernel)
        : width(Order::down ? kernel.size.height : kernel.size.width),
          height(Order::down ? 1 : kernel.size.height),
          last(reinterpret_cast<const Cell<K>*>(kernel.weights) + std::ptrdiff_t{width} * height - 1)
    {
    }

    // `values(i, y, taps)` has the values of so many products, from the i-th one in row y of the kernel on, and, where
    // `all` says so, those of all others beside and below.
    template <class Values> void operator()(SumBlocks sums, bool all, Values values) const
    {
        Order::parts(width, [&](int begin, int end) {
            // Rows of equal runs are added in one go.
            const bool equal = end - begin <= 8 || (end - begin) % 8 == 0;
            const int rows = all && equal ? height : 1;
            for (int y = 0; y < height; y += rows)
                for (int i = begin, taps, runs; i < end; i += taps * runs) {
                    taps = std::min(8, end - i);
                    runs = all ? (end - i) / taps : 1;
                    const RegisterRows<Sum> from = values(i, y, taps);
                    addProductsOf<Order, next, Sum, K>(taps)(sums, i == 0 && y == 0,
                                                             {from.bytes(),
                                                              last - std::ptrdiff_t{y} * width - i, runs,
                                                              rows, from.perRow * from.registerBytes, width});
                }
        });
    }

private:
    const int width, height;
    const Cell<K>* const last;
};

} // namespace detail

template <class L, class Order, class Sum, class S, class D, class K, class Round>
void linearFilter(Image<const S> src, Image<D> dst, TzoExtent size, Kernel<K> kernel, Round round)
{
    using namespace detail;
    using Form = std::conditional_t<Order::down, Down<L, Sum>, Along<L, Sum>>;
    using Rows = RegisterRows<Sum>;
    static constexpr std::ptrdiff_t lanes = Rows::lanes, capacity = 2048;
    alignas(64) Sum values[capacity * lanes],
        sumMemory[Form::sumRows * std::max<std::ptrdiff_t>(Form::mostSums + 2, leastToDeal<Tzo8u>) * lanes];

    const Summation<Order, Form::next, Sum, K> sum(kernel);
    const std::ptrdiff_t length = std::ptrdiff_t{size.width} * L::stride;
    const std::ptrdiff_t beside = std::ptrdiff_t{kernel.size.width - 1} * L::stride,
                         below = kernel.size.height - 1;
    const auto windows =
        at(src, std::ptrdiff_t{kernel.anchor.x} * L::stride - beside, kernel.anchor.y - below);

    // The image is taken in strips, narrower where the kernel has many rows: work memory then holds more of them, and
    // most serve the next rows of sums too.
    const auto registersFor = [](std::ptrdiff_t count) {
        constexpr std::ptrdiff_t most = Form::mostSums, multiple = Form::multiple;
        return std::min((count + lanes * multiple - 1) / (lanes * multiple) * multiple, most);
    };
    const auto rowsHeld = [&](std::ptrdiff_t registers) {
        return capacity / Form::perRow(registers + beside);
    };
    std::ptrdiff_t widest = registersFor(length);
    while (widest > Form::multiple && rowsHeld(widest) < 2 * below + 8)
        widest = registersFor(widest * lanes / 2);
    const std::ptrdiff_t most = rowsHeld(widest);
    const bool fits = most >= below + Form::sumRows && beside <= Form::mostBeside;
    const bool isLarge = length * size.height * std::ptrdiff_t{sizeof(S) + sizeof(D)} >= leastToPrefetch;
    const Rows held{values, Form::perRow(widest + beside)}, sums{sumMemory, Form::next};

    for (std::ptrdiff_t x = 0, count; x < length; x += count) {
        count = std::min(length - x, widest * lanes);
        const std::ptrdiff_t registers = registersFor(count);
        const SumBlocks blocks = Form::blocks(sums, registers);
        std::ptrdiff_t first = 0, end = 0; // the rows of the source that are held
        for (std::ptrdiff_t y = 0; y < size.height; y += Form::sumRows) {
            const std::ptrdiff_t rows = std::min<std::ptrdiff_t>(Form::sumRows, size.height - y);
            if (fits) {
                const std::ptrdiff_t needed = y + rows + below;
                if (needed - first > most) {
                    std::copy(held.from(y - first).first, held.from(end - first).first, values);
                    first = y;
                }
                Form::read(held.from(end - first), registers, at(windows, x, end), count, beside,
                           needed - end);
                end = needed;
                if (isLarge) { // strips are too narrow for the processor to foresee the next rows
                    prefetch(at(windows, x, end), extent(count + beside, Form::sumRows));
                    prefetch(at(dst, x, y + rows), extent(count, Form::sumRows));
                }
                sum(blocks, true, [&](int i, int v, int) {
                    return Rows{held.from(y - first + v).first + i * Form::next * lanes, held.perRow};
                });
            } else // each run of products reads its own
                sum(blocks, false, [&](int i, int v, int taps) {
                    const std::ptrdiff_t more = taps - 1, column = std::ptrdiff_t{i} * L::stride;
                    if (Order::down)
                        Form::read(held, registers, at(windows, x, y + i), count, 0, rows + more);
                    else
                        Form::read(held, registers, at(windows, x + column, y + v), count, more * L::stride,
                                   1);
                    return held;
                });
            Form::write(at(dst, x, y), count, rows, sums, registers, round);
        }
    }
}

} // namespace tzo
