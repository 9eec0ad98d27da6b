// The engine of all linear filters: every value of the result is a weighted sum of the values in a window around it.
//
//     linearFilter<C1, order::IntegerC1, Tzo32f>(src, dst, size, Kernel<Tzo32f>{weights, {5, 5}, {2, 2}},
//                                                [](auto sum) { return round<Tzo8u>(sum); });
//
// An order (filter/orders.h) decides how products are added; sums are 32f or 64f; the last argument turns them into
// results. The source is read as it lies: the caller's memory holds all that the windows reach, and nothing else is
// touched. Nothing is allocated: the work memory is 80 KiB of the stack, whatever the sizes.
#pragma once

#include "filter/stretches.h"
#include "filter/sums.h"
#include "frame/memory/bytes.h"
#include "frame/pointwise.h"
#include "frame/simd/prefetch.h"

#include <algorithm>
#include <iterator>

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

    // Zeros in `rows` rows, from value `begin` to before `end`.
    void clear(std::ptrdiff_t rows, std::ptrdiff_t begin, std::ptrdiff_t end) const
    {
        for (std::ptrdiff_t y = 0; y < rows && begin < end; ++y)
            std::fill(from(y).first + begin, from(y).first + end, Sum{});
    }
};

// For products that lie side by side: each lane has a stretch of the row.
template <class L, class Sum> struct Along {
    using Rows = RegisterRows<Sum>;
    static constexpr int next = L::channels;         // registers from one value or sum to the next
    static constexpr int sumRows = 1;                // formed together
    static constexpr int multiple = 4 * L::channels; // of registers, in a row of sums
    static constexpr int mostSums = 128 / multiple * multiple, mostBeside = 512; // registers
    static constexpr int leastSums = leastToDeal<Tzo8u>; // registers that `write` reads, however few it needs

    // Rows lie an odd number of cache lines apart.
    static constexpr std::ptrdiff_t perRow(std::ptrdiff_t registers)
    {
        return std::max(registers, leastToDeal<Tzo8u>) / 4 * 4 + 6;
    }
    static SumBlocks blocks(Rows sums, std::ptrdiff_t registers)
    {
        return {sums.bytes(), L::channels, static_cast<int>(registers / multiple)};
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
        if (!whole)
            std::fill(padded + count + beside, padded + (Rows::lanes - 1) * registers + needed, Dealt{});
        for (std::ptrdiff_t y = 0; y < rows; ++y) {
            const std::byte* row = from.bytes(y);
            if (!whole) {
                pointwise<C1>(Image<Dealt>{padded, 0}, extent(count + beside, 1), Converted<Dealt>{},
                              at(from, 0, y));
                row = reinterpret_cast<const std::byte*>(padded);
            }
            deal<Sum, Dealt>(to.from(y).first, row, registers, needed);
        }
    }

    template <class D, class Round>
    static void write(Image<D> to, std::ptrdiff_t count, std::ptrdiff_t rows, Rows sums,
                      std::ptrdiff_t registers, Round round)
    {
        for (std::ptrdiff_t y = 0; y < rows; ++y) writeRow(to.from(y), count, sums.from(y), registers, round);
    }

private:
    template <class D, class Round>
    static void writeRow(Image<D> to, std::ptrdiff_t count, Rows sums, std::ptrdiff_t registers, Round round)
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
            pointwise<L>(to, extent(count / L::channels, 1), last, Image<const Collected>{row, 0});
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
    static constexpr int next = 34, sumRows = 4, multiple = 4, mostSums = 32, mostBeside = 0, leastSums = 0;

    static constexpr std::ptrdiff_t perRow(std::ptrdiff_t) { return next; }
    static SumBlocks blocks(Rows sums, std::ptrdiff_t registers)
    {
        return {sums.bytes(), static_cast<int>(registers), 1};
    }

    template <class S>
    static void read(Rows to, std::ptrdiff_t registers, Image<const S> from, std::ptrdiff_t count,
                     std::ptrdiff_t, std::ptrdiff_t rows)
    {
        pointwise<C1>(Image<Sum>{to.first, next * Rows::registerBytes}, extent(count, rows), Converted<Sum>{},
                      from);
        to.clear(rows, count, registers * Rows::lanes);
    }
    template <class D, class Round>
    static void write(Image<D> to, std::ptrdiff_t count, std::ptrdiff_t rows, Rows sums, std::ptrdiff_t,
                      Round round)
    {
        using Channels = std::conditional_t<L::keepsAlpha, L, C1>;
        pointwise<Channels>(to, extent(count / Channels::channels, rows), round,
                            Image<const Sum>{sums.first, next * Rows::registerBytes});
    }
};

// Some taps of some rows of a kernel, counted from the window's upper left corner.
struct KernelBlock {
    int firstTap, taps, firstRow, rows;
};

// Adds the products of one kernel. A column filter's kernel lies on its side: one row, whose taps go down.
template <class Order, int next, class Sum, class K> class Summation {
public:
    explicit Summation(Kernel<K> kernel)
        : width(Order::down ? kernel.size.height : kernel.size.width),
          height(Order::down ? 1 : kernel.size.height),
          last(reinterpret_cast<const Unaligned<K>*>(kernel.weights) + std::ptrdiff_t{width} * height - 1)
    {
    }

    // `values` begin with that of the first tap.
    void addAll(SumBlocks sums, RegisterRows<Sum> values) const
    {
        Order::parts(width, [&](int begin, int end) {
            add(sums, {begin, end - begin, 0, height}, skip(values, begin));
        });
    }

    // A block within one part of the order. The kernel's first block starts the sums.
    void add(SumBlocks sums, KernelBlock block, RegisterRows<Sum> values) const
    {
        // Rows of equal runs are added in one go.
        const int rows = block.taps <= 8 || block.taps % 8 == 0 ? block.rows : 1;
        for (int y = 0; y < block.rows; y += rows)
            for (int i = 0, taps, runs; i < block.taps; i += taps * runs) {
                taps = std::min(8, block.taps - i);
                runs = (block.taps - i) / taps;
                const std::ptrdiff_t tap = std::ptrdiff_t{block.firstRow + y} * width + block.firstTap + i;
                addProductsOf<Order, next, Sum, K>(taps)(sums, tap == 0,
                                                         {skip(values.from(y), i).bytes(), last - tap, runs,
                                                          rows, values.perRow * values.registerBytes, width});
            }
    }

    // Calls use(block) for blocks of at most so many taps, a multiple of 8, and rows, in the order of addition.
    template <class Use> void eachBlock(int mostTaps, int mostRows, Use use) const
    {
        Order::parts(width, [&](int begin, int end) {
            for (int y = 0, rows; y < height; y += rows) {
                rows = end - begin > mostTaps ? 1 : std::min(mostRows, height - y);
                for (int i = begin, taps; i < end; i += taps) {
                    taps = std::min(mostTaps, end - i);
                    use(KernelBlock{i, taps, y, rows});
                }
            }
        });
    }

private:
    static RegisterRows<Sum> skip(RegisterRows<Sum> values, std::ptrdiff_t taps)
    {
        return {values.first + taps * next * values.lanes, values.perRow};
    }

    const int width, height;
    const Unaligned<K>* const last;
};

// Filters an image in vertical strips. Source rows are converted to sums' type once for many rows of results: by a
// sliding window where work memory holds the kernel's height twice, otherwise by blocking both kernel and results.
template <class L, class Order, class Sum, class S, class D, class K, class Round> class StripFilter {
public:
    StripFilter(Image<const S> src, Image<D> dst, TzoExtent size, Kernel<K> kernel, Round round)
        : sum(kernel),
          length(std::ptrdiff_t{size.width} * L::channels),
          height(size.height),
          beside(std::ptrdiff_t{kernel.size.width - 1} * L::channels),
          below(kernel.size.height - 1),
          windows(at(src, std::ptrdiff_t{kernel.anchor.x} * L::channels - beside, kernel.anchor.y - below)),
          dst(dst),
          round(round)
    {
    }

    void run()
    {
        const std::ptrdiff_t sliding = registersToSlide();
        const std::ptrdiff_t widest = sliding ? sliding : registersFor(std::min(length, blockSums * lanes));
        for (std::ptrdiff_t x = 0; x < length; x += widest * lanes) {
            const std::ptrdiff_t count = std::min(length - x, widest * lanes);
            const Strip strip{at(windows, x, 0), at(dst, x, 0), count, registersFor(count)};
            sliding ? slide(strip) : addInBlocks(strip);
        }
    }

private:
    using Form = std::conditional_t<Order::down, Down<L, Sum>, Along<L, Sum>>;
    using Rows = RegisterRows<Sum>;
    static constexpr std::ptrdiff_t lanes = Rows::lanes;
    // In registers: work memory for source values, and for a tile of sums; widths of strips.
    static constexpr std::ptrdiff_t capacity = 2048, tileCapacity = 640, blockSums = 32, leastToSlide = 16;

    struct Strip {
        Image<const S> windows;
        Image<D> dst;
        std::ptrdiff_t count, registers; // values in a row, and what they fill
    };

    static std::ptrdiff_t registersFor(std::ptrdiff_t count)
    {
        return std::min<std::ptrdiff_t>(roundUp(divideUp(count, lanes), Form::multiple), Form::mostSums);
    }

    // The width of strips that leaves room for a sliding window, or 0.
    std::ptrdiff_t registersToSlide() const
    {
        if (beside > Form::mostBeside) return 0;
        for (std::ptrdiff_t registers = registersFor(length);;
             registers = registersFor(registers * lanes / 2)) {
            if (capacity / Form::perRow(registers + beside) >= 2 * below + 8) return registers;
            if (registers <= leastToSlide) return 0;
        }
    }

    // Converts `rows` rows of `strip.count + more` source values.
    static void read(Rows to, const Strip& strip, Image<const S> from, std::ptrdiff_t more,
                     std::ptrdiff_t rows)
    {
        Form::read(to, strip.registers, from, strip.count, more, rows);
    }
    // Sums are formed for whole groups of rows. Those behind the last of `rows` get zeros for values.
    static void padGroup(Rows behind, const Strip& strip, std::ptrdiff_t rows)
    {
        behind.clear(roundUp(rows, Form::sumRows) - rows, 0, strip.registers * lanes);
    }
    // `rows` rows of sums, at the end of work memory.
    Rows sumsFor(const Strip& strip, std::ptrdiff_t rows)
    {
        const std::ptrdiff_t perRow = Form::perRow(strip.registers);
        const Rows sums{std::end(memory) - rows * perRow * lanes, perRow};
        sums.clear(rows, strip.registers * lanes, Form::leastSums * lanes);
        return sums;
    }

    void slide(const Strip& strip)
    {
        const Rows held{memory, Form::perRow(strip.registers + beside)}, sums = sumsFor(strip, Form::sumRows);
        const std::ptrdiff_t most = capacity / held.perRow;
        const bool isLarge = length * height >= leastToPrefetch / std::ptrdiff_t{sizeof(S) + sizeof(D)};
        std::ptrdiff_t first = 0, end = 0; // the rows of the source that are held
        for (std::ptrdiff_t y = 0; y < height; y += Form::sumRows) {
            if (y + Form::sumRows + below - first > most) {
                std::copy(held.from(y - first).first, held.from(end - first).first, memory);
                first = y;
            }
            const std::ptrdiff_t rows = std::min<std::ptrdiff_t>(Form::sumRows, height - y);
            read(held.from(end - first), strip, strip.windows.from(end), beside, y + rows + below - end);
            end = y + rows + below;
            padGroup(held.from(end - first), strip, rows);
            if (isLarge) { // strips are too narrow for the processor to foresee the next rows
                prefetch(strip.windows.from(end), extent(strip.count + beside, Form::sumRows));
                prefetch(strip.dst.from(y + rows), extent(strip.count, Form::sumRows));
            }
            sum.addAll(Form::blocks(sums, strip.registers), held.from(y - first));
            Form::write(strip.dst.from(y), strip.count, rows, sums, strip.registers, round);
        }
    }

    // Each block of the kernel is added to a whole tile of sums before the next one.
    void addInBlocks(const Strip& strip)
    {
        constexpr int mostColumns = Form::mostBeside / 4 / L::channels / 8 * 8;
        const std::ptrdiff_t mostBeside = std::min<std::ptrdiff_t>(beside, mostColumns * L::channels);
        const Rows held{memory, Form::perRow(strip.registers + mostBeside)};
        // A tile's rows and a block's rows share the rows that are held.
        const std::ptrdiff_t most = (capacity - tileCapacity) / held.perRow;
        const std::ptrdiff_t tileRows =
            roundDown(std::min(most / 2, tileCapacity / Form::perRow(strip.registers)), Form::sumRows);
        const int blockRows = static_cast<int>(most - tileRows + 1);
        const Rows sums = sumsFor(strip, tileRows);

        for (std::ptrdiff_t y = 0; y < height; y += tileRows) {
            const std::ptrdiff_t rows = std::min(tileRows, height - y);
            sum.eachBlock(Order::down ? roundDown(blockRows, 8) : mostColumns, blockRows,
                          [&](KernelBlock block) { addBlock(block, strip, y, rows, held, sums); });
            Form::write(strip.dst.from(y), strip.count, rows, sums, strip.registers, round);
        }
    }
    void addBlock(KernelBlock block, const Strip& strip, std::ptrdiff_t y, std::ptrdiff_t rows, Rows held,
                  Rows sums) const
    {
        const TzoRegion part = Order::down
                                   ? TzoRegion{0, block.firstTap, 1, block.taps}
                                   : TzoRegion{block.firstTap, block.firstRow, block.taps, block.rows};
        const std::ptrdiff_t sourceRows = rows + part.height - 1;
        read(held, strip, at(strip.windows, std::ptrdiff_t{part.x} * L::channels, y + part.y),
             (part.width - 1) * L::channels, sourceRows);
        padGroup(held.from(sourceRows), strip, rows);
        for (std::ptrdiff_t i = 0; i < rows; i += Form::sumRows)
            sum.add(Form::blocks(sums.from(i), strip.registers), block, held.from(i));
    }

    const Summation<Order, Form::next, Sum, K> sum;
    const std::ptrdiff_t length, height; // of the region, in values and rows
    const std::ptrdiff_t beside, below;  // what a window has more than its first value
    const Image<const S> windows;
    const Image<D> dst;
    const Round round;
    alignas(64) Sum memory[(capacity + Form::sumRows * Form::perRow(Form::mostSums)) * lanes];
};

} // namespace detail

template <class L, class Order, class Sum, class S, class D, class K, class Round>
void linearFilter(Image<const S> src, Image<D> dst, TzoExtent size, Kernel<K> kernel, Round round)
{
    detail::StripFilter<L, Order, Sum, S, D, K, Round>(src, dst, size, kernel, round).run();
}

} // namespace tzo
