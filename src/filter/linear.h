// Direct convolution with floating-point sums: every result is a weighted sum of the values in a window.
//
//     linearFilter<C1, order::IntegerC1, Tzo32f>(src, dst, size, Kernel<Tzo32f>{weights, {5, 5}, {2, 2}},
//                                                [](auto sum) { return round<Tzo8u>(sum); });
//
// The order (orders.h) says how products are added; sums are 32f or 64f; the last argument turns them into
// results. The caller's memory holds the halo, the pixels around the region that windows cover. Nothing is
// allocated: the work memory is 80 KiB of the stack, or 140 for columns of integers, whatever the sizes.
//
// StripFilter cuts the region into vertical strips whose rows fit the cache, and takes each from top to
// bottom:
//
//  1. read   Source rows are converted to the type of the sums and laid out so that the next tap is a whole
//            register further on: transposed (HorizontalLayout, segments.h), or for column filters as they
//            are (VerticalLayout).
//  2. add    Summation cuts the kernel into runs of up to eight taps for the micro-kernel (sums.h).
//  3. write  The sums are rounded and stored in the order of the image.
//
// Usually a sliding window of rows stays in work memory, so that each row is read once (slide). Kernels too
// large for that are cut into blocks, which are added to a tile of sums one after the other (addInBlocks).
#pragma once

#include "filter/segments.h"
#include "filter/sums.h"
#include "frame/memory/bytes.h"
#include "frame/pointwise.h"
#include "frame/simd/prefetch.h"

#include <algorithm>
#include <iterator>

namespace tzo::filter {

// Weights as callers give them: row by row, applied in reverse. The one at `anchor` multiplies the source
// pixel at the position of the result; an anchor outside the kernel shifts the window away from it.
template <class K> struct Kernel {
    const K* weights;
    TzoExtent size;
    TzoCoord anchor;
};

// For results that are the sums themselves.
struct Unrounded {
    auto operator()(auto sum) const { return sum; }
};

inline TzoExtent extent(std::ptrdiff_t width, std::ptrdiff_t height)
{
    return {static_cast<int>(width), static_cast<int>(height)};
}

namespace detail {

// Not a lambda, so that all layouts and orders share one instantiation of the loop.
template <class To> struct Converted {
    auto operator()(auto value) const { return convert<To>(value); }
};

// Rows of registers in work memory: source values, or sums.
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

// Work memory for taps that follow each other along a row: rows are transposed, with a segment for each lane.
template <class L, class Sum> struct HorizontalLayout {
    using Rows = RegisterRows<Sum>;
    static constexpr int sumRows = 1; // rows of sums that are computed together
    // In registers:
    static constexpr int tapStride = L::channels;             // from one tap to the next
    static constexpr int multiple = 4 * L::channels;          // a row of sums consists of whole blocks
    static constexpr int maxSums = 128 / multiple * multiple; // the widest strip
    static constexpr int maxHalo = 512;                       // what a source row has more than a row of sums
    static constexpr int minSums = minSegment<Tzo8u>;         // what `write` reads, however few it needs

    // Rows lie an odd number of cache lines apart, so that they do not compete for the same cache sets.
    static constexpr std::ptrdiff_t perRow(std::ptrdiff_t registers)
    {
        return std::max(registers, minSegment<Tzo8u>) / 4 * 4 + 6;
    }
    static SumBlocks blocks(Rows sums, std::ptrdiff_t registers)
    {
        return {sums.bytes(), L::channels, static_cast<int>(registers / multiple)};
    }

    // Reads `count` values, which fill at most `registers`, and `halo` more, of each row. Rows that do not
    // fill their segments, or need converting, go through a padded copy.
    template <class S>
    static void read(Rows to, std::ptrdiff_t registers, Image<const S> src, std::ptrdiff_t count,
                     std::ptrdiff_t halo, std::ptrdiff_t rows)
    {
        using Transposed = std::conditional_t<isTransposable<S, Sum>, S, Sum>;
        const std::ptrdiff_t needed = std::max(registers + halo, minSegment<Transposed>);
        const bool isDirect =
            isTransposable<S, Sum> && count == registers * Rows::lanes && needed == registers + halo;
        Transposed padded[Rows::lanes * maxSums + maxHalo + minSegment<Transposed>];
        if (!isDirect)
            std::fill(padded + count + halo, padded + (Rows::lanes - 1) * registers + needed, Transposed{});
        for (std::ptrdiff_t y = 0; y < rows; ++y) {
            const std::byte* row = src.bytes(y);
            if (!isDirect) {
                pointwise<C1>(Image<Transposed>{padded, 0}, extent(count + halo, 1), Converted<Transposed>{},
                              src.from(y));
                row = reinterpret_cast<const std::byte*>(padded);
            }
            transposeRow<Sum, Transposed>(to.from(y).first, row, registers, needed);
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
        // Results are rounded before they are transposed where their type allows it, otherwise afterwards.
        // Rows that do not fill their segments go through a copy.
        using Transposed = std::conditional_t<isTransposable<D, Sum>, D, Sum>;
        if constexpr (isTransposable<D, Sum>)
            if (count == registers * Rows::lanes && registers >= minSegment<D>)
                return untransposeRow<L, D>(to.bytes(0), registers, registers, sums.first, round);
        Transposed row[Rows::lanes * maxSums + minSegment<Transposed>];
        const auto finish = [&](auto first, auto last) {
            untransposeRow<C1, Transposed>(reinterpret_cast<std::byte*>(row), registers,
                                           std::max(registers, minSegment<Transposed>), sums.first, first);
            pointwise<L>(to, extent(count / L::channels, 1), last, Image<const Transposed>{row, 0});
        };
        if constexpr (isTransposable<D, Sum>)
            finish(round, Unrounded{});
        else
            finish(Unrounded{}, round);
    }
};

// Work memory for column filters: the next tap is the next row, so nothing is transposed. The members are
// those of HorizontalLayout.
template <class L, class Sum, class S> struct VerticalLayout {
    using Rows = RegisterRows<Sum>;
    static constexpr int sumRows = 4, multiple = 4, maxHalo = 0, minSums = 0;
    static constexpr int maxSums = sizeof(S) < 4 ? 64 : 32; // memory is slow to read in runs of few bytes
    static constexpr int tapStride = maxSums + 2;           // an odd number of cache lines

    static constexpr std::ptrdiff_t perRow(std::ptrdiff_t) { return tapStride; }
    static SumBlocks blocks(Rows sums, std::ptrdiff_t registers)
    {
        return {sums.bytes(), static_cast<int>(registers), 1};
    }

    static void read(Rows to, std::ptrdiff_t registers, Image<const S> src, std::ptrdiff_t count,
                     std::ptrdiff_t, std::ptrdiff_t rows)
    {
        pointwise<C1>(Image<Sum>{to.first, tapStride * Rows::registerBytes}, extent(count, rows),
                      Converted<Sum>{}, src);
        to.clear(rows, count, registers * Rows::lanes);
    }
    template <class D, class Round>
    static void write(Image<D> to, std::ptrdiff_t count, std::ptrdiff_t rows, Rows sums, std::ptrdiff_t,
                      Round round)
    {
        using Channels = std::conditional_t<L::keepsAlpha, L, C1>;
        pointwise<Channels>(to, extent(count / Channels::channels, rows), round,
                            Image<const Sum>{sums.first, tapStride * Rows::registerBytes});
    }
};

// Some taps of some rows of a kernel, counted from the window's upper left corner.
struct KernelBlock {
    int firstTap, taps, firstRow, rows;
};

// Cuts a kernel into runs for the micro-kernel. A column filter's kernel counts as one row of taps.
template <class Order, int tapStride, class Sum, class K> class Summation {
public:
    explicit Summation(Kernel<K> kernel)
        : width(Order::vertical ? kernel.size.height : kernel.size.width),
          height(Order::vertical ? 1 : kernel.size.height),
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
        // A call of the micro-kernel takes runs of one length. Rows that end in a shorter run go one by one.
        const int rows = block.taps <= 8 || block.taps % 8 == 0 ? block.rows : 1;
        for (int y = 0; y < block.rows; y += rows)
            for (int i = 0, taps, runs; i < block.taps; i += taps * runs) {
                taps = std::min(8, block.taps - i);
                runs = (block.taps - i) / taps;
                const std::ptrdiff_t tap = std::ptrdiff_t{block.firstRow + y} * width + block.firstTap + i;
                const std::ptrdiff_t nextRow = values.perRow * values.registerBytes;
                const Products<K> products{
                    skip(values.from(y), i).bytes(), last - tap, runs, rows, nextRow, width};
                addProductsOf<Order, tapStride, Sum, K>(taps)(sums, tap == 0, products);
            }
    }

    // Calls use(block) for the blocks of the kernel in summation order. maxTaps is a multiple of 8.
    template <class Use> void eachBlock(int maxTaps, int maxRows, Use use) const
    {
        Order::parts(width, [&](int begin, int end) {
            for (int y = 0, rows; y < height; y += rows) {
                rows = end - begin > maxTaps ? 1 : std::min(maxRows, height - y);
                for (int i = begin, taps; i < end; i += taps) {
                    taps = std::min(maxTaps, end - i);
                    use(KernelBlock{i, taps, y, rows});
                }
            }
        });
    }

private:
    static RegisterRows<Sum> skip(RegisterRows<Sum> values, std::ptrdiff_t taps)
    {
        return {values.first + taps * tapStride * values.lanes, values.perRow};
    }

    const int width, height;
    const Unaligned<K>* const last; // the kernel's last weight, which is that of the first tap
};

// The three phases, strip by strip.
template <class L, class Order, class Sum, class S, class D, class K, class Round> class StripFilter {
public:
    StripFilter(Image<const S> src, Image<D> dst, TzoExtent size, Kernel<K> kernel, Round round)
        : sum(kernel),
          length(std::ptrdiff_t{size.width} * L::channels),
          height(size.height),
          haloX(std::ptrdiff_t{kernel.size.width - 1} * L::channels),
          haloY(kernel.size.height - 1),
          windows(src.from(kernel.anchor.y - haloY, std::ptrdiff_t{kernel.anchor.x} * L::channels - haloX)),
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
            const Strip strip{windows.from(0, x), dst.from(0, x), count, registersFor(count)};
            sliding ? slide(strip) : addInBlocks(strip);
        }
    }

private:
    using Work = std::conditional_t<Order::vertical, VerticalLayout<L, Sum, S>, HorizontalLayout<L, Sum>>;
    using Rows = RegisterRows<Sum>;
    static constexpr std::ptrdiff_t lanes = Rows::lanes;
    // In registers:
    static constexpr std::ptrdiff_t capacity = Order::vertical ? 64 * Work::maxSums : 2048; // work memory
    static constexpr std::ptrdiff_t tileCapacity = capacity * 5 / 16; // what addInBlocks takes of it for sums
    static constexpr std::ptrdiff_t blockSums = capacity / 64;        // the width of its strips
    static constexpr std::ptrdiff_t minToSlide = 16; // strips get no narrower to allow a sliding window

    struct Strip {
        Image<const S> windows; // from the upper left value of the first window
        Image<D> dst;
        std::ptrdiff_t count, registers; // values in a row, and the registers that they fill
    };

    static std::ptrdiff_t registersFor(std::ptrdiff_t count)
    {
        return std::min<std::ptrdiff_t>(roundUp(divideUp(count, lanes), Work::multiple), Work::maxSums);
    }

    // The width of strips, in registers, at which work memory holds the kernel's height twice; or 0.
    std::ptrdiff_t registersToSlide() const
    {
        if (haloX > Work::maxHalo) return 0;
        for (std::ptrdiff_t registers = registersFor(length);;
             registers = registersFor(registers * lanes / 2)) {
            if (capacity / Work::perRow(registers + haloX) >= 2 * haloY + 8) return registers;
            if (registers <= minToSlide) return 0;
        }
    }

    // Converts `rows` rows of `strip.count + halo` source values.
    static void read(Rows to, const Strip& strip, Image<const S> from, std::ptrdiff_t halo,
                     std::ptrdiff_t rows)
    {
        Work::read(to, strip.registers, from, strip.count, halo, rows);
    }
    // Sums are computed sumRows rows at a time. An incomplete group gets zeros for its missing source rows.
    static void padGroup(Rows padding, const Strip& strip, std::ptrdiff_t rows)
    {
        padding.clear(roundUp(rows, Work::sumRows) - rows, 0, strip.registers * lanes);
    }
    // `rows` rows of sums, at the end of work memory.
    Rows sumsFor(const Strip& strip, std::ptrdiff_t rows)
    {
        const std::ptrdiff_t perRow = Work::perRow(strip.registers);
        const Rows sums{std::end(memory) - rows * perRow * lanes, perRow};
        sums.clear(rows, strip.registers * lanes, Work::minSums * lanes);
        return sums;
    }

    // Source rows are appended to work memory. When it is full, those still needed move to its start.
    void slide(const Strip& strip)
    {
        const Rows buffered{memory, Work::perRow(strip.registers + haloX)};
        const Rows sums = sumsFor(strip, Work::sumRows);
        const std::ptrdiff_t maxRows = capacity / buffered.perRow;
        const bool isLarge = length * height >= leastToPrefetch / std::ptrdiff_t{sizeof(S) + sizeof(D)};
        std::ptrdiff_t first = 0, end = 0; // the source rows in work memory
        for (std::ptrdiff_t y = 0; y < height; y += Work::sumRows) {
            if (y + Work::sumRows + haloY - first > maxRows) {
                std::copy(buffered.from(y - first).first, buffered.from(end - first).first, memory);
                first = y;
            }
            const std::ptrdiff_t rows = std::min<std::ptrdiff_t>(Work::sumRows, height - y);
            read(buffered.from(end - first), strip, strip.windows.from(end), haloX, y + rows + haloY - end);
            end = y + rows + haloY;
            padGroup(buffered.from(end - first), strip, rows);
            if (isLarge) { // strips are too narrow for the hardware prefetcher
                prefetch(strip.windows.from(end), extent(strip.count + haloX, Work::sumRows));
                prefetch(strip.dst.from(y + rows), extent(strip.count, Work::sumRows));
            }
            sum.addAll(Work::blocks(sums, strip.registers), buffered.from(y - first));
            Work::write(strip.dst.from(y), strip.count, rows, sums, strip.registers, round);
        }
    }

    // Each block of the kernel is added to a whole tile of sums before the next one.
    void addInBlocks(const Strip& strip)
    {
        constexpr int maxColumns = Work::maxHalo / 4 / L::channels / 8 * 8;
        const std::ptrdiff_t blockHalo = std::min<std::ptrdiff_t>(haloX, maxColumns * L::channels);
        const Rows buffered{memory, Work::perRow(strip.registers + blockHalo)};
        // A tile's rows and a block's rows share the source rows that work memory holds.
        const std::ptrdiff_t maxRows = (capacity - tileCapacity) / buffered.perRow;
        const std::ptrdiff_t tileRows =
            roundDown(std::min(maxRows / 2, tileCapacity / Work::perRow(strip.registers)), Work::sumRows);
        const int blockRows = static_cast<int>(maxRows - tileRows + 1);
        const Rows sums = sumsFor(strip, tileRows);

        for (std::ptrdiff_t y = 0; y < height; y += tileRows) {
            const std::ptrdiff_t rows = std::min(tileRows, height - y);
            sum.eachBlock(Order::vertical ? roundDown(blockRows, 8) : maxColumns, blockRows,
                          [&](KernelBlock block) { addBlock(block, strip, y, rows, buffered, sums); });
            Work::write(strip.dst.from(y), strip.count, rows, sums, strip.registers, round);
        }
    }
    void addBlock(KernelBlock block, const Strip& strip, std::ptrdiff_t y, std::ptrdiff_t rows, Rows buffered,
                  Rows sums) const
    {
        const TzoRegion part = Order::vertical
                                   ? TzoRegion{0, block.firstTap, 1, block.taps}
                                   : TzoRegion{block.firstTap, block.firstRow, block.taps, block.rows};
        const std::ptrdiff_t sourceRows = rows + part.height - 1;
        read(buffered, strip, strip.windows.from(y + part.y, std::ptrdiff_t{part.x} * L::channels),
             (part.width - 1) * L::channels, sourceRows);
        padGroup(buffered.from(sourceRows), strip, rows);
        for (std::ptrdiff_t i = 0; i < rows; i += Work::sumRows)
            sum.add(Work::blocks(sums.from(i), strip.registers), block, buffered.from(i));
    }

    const Summation<Order, Work::tapStride, Sum, K> sum;
    const std::ptrdiff_t length, height; // of the region, in values and rows
    const std::ptrdiff_t haloX, haloY;   // values and rows that the source has more than the region
    const Image<const S> windows;
    const Image<D> dst;
    const Round round;
    alignas(64) Sum memory[(capacity + Work::sumRows * Work::perRow(Work::maxSums)) * lanes];
};

} // namespace detail

template <class L, class Order, class Sum, class S, class D, class K, class Round>
void linearFilter(Image<const S> src, Image<D> dst, TzoExtent size, Kernel<K> kernel, Round round)
{
    detail::StripFilter<L, Order, Sum, S, D, K, Round>(src, dst, size, kernel, round).run();
}

} // namespace tzo::filter
