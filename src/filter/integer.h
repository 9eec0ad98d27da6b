// Direct convolution with integer weights and exact sums, in the narrowest of 16, 32 or 64 bits that cannot
// overflow. The first two use the pairwise multiply-add instructions (pmaddubsw, pmaddwd).
//
//     filterExactly<C1>(src, dst, size, kernel, SumBounds(kernel),
//                       [](auto sum) { return round<Tzo8u>(convert<Tzo32f>(sum)); });
//
// The last argument turns sums of 16s, 32s or 64f into results; 64f holds every sum that is not far beyond
// all results. Nothing is allocated: the work memory is 50 KiB of the stack, whatever the sizes.
#pragma once

#include "filter/linear.h"

#include <cstdlib>

namespace tzo::filter {

// Bounds on a kernel's sums, for values of up to 16 bits.
class SumBounds {
public:
    template <class K> explicit SumBounds(Kernel<K> kernel)
    {
        const auto* weights = reinterpret_cast<const Unaligned<K>*>(kernel.weights);
        for (std::ptrdiff_t i = 0; i < std::ptrdiff_t{kernel.size.width} * kernel.size.height; ++i) {
            total += weights[i];
            magnitude += std::abs(Tzo64s{weights[i]});
            smallest = std::min(smallest, Tzo32s{weights[i]});
            largest = std::max(largest, Tzo32s{weights[i]});
        }
    }
    // Whether no sum of values of T is larger than `limit`.
    template <class T> bool within(Tzo64s limit) const
    {
        return magnitude <= limit / (std::is_signed_v<T> ? 1 << 15 : std::numeric_limits<T>::max());
    }

    // Whether sums of values of T fit Sum, and weights half of it, with a little to spare.
    template <class T, class Sum> bool fits() const
    {
        constexpr Tzo64s end = std::numeric_limits<Sum>::max(), half = Tzo64s{1} << (4 * sizeof(Sum) - 1);
        return -half < smallest && largest < half - 1 && within<T>(end - half);
    }

    Tzo64s total = 0, magnitude = 0; // the sum of the weights, and of their absolute values

private:
    Tzo32s smallest = 0, largest = 0;
};

namespace detail {

// A tile of sums of 16s or 32s. Source rows are interleaved in pairs, so that one multiply-add weighs a value
// and the one below it. Each pair serves two rows of results, whose weights are one row apart.
template <class Sum> class PairSums {
public:
    static constexpr int columns = 1024 / sizeof(Sum), rows = 16;

    explicit PairSums(Tzo64s begin) : begin(static_cast<Sum>(begin)) {}

    // Adds all products of a kernel to the sums of `size.width` values in `size.height` rows.
    template <class T, class K>
    void add(Image<const T> windows, TzoExtent size, int channels, Kernel<K> kernel)
    {
        const auto* last = reinterpret_cast<const Unaligned<K>*>(kernel.weights) +
                           std::ptrdiff_t{kernel.size.width} * kernel.size.height - 1;
        for (std::ptrdiff_t y = 0; y < kernel.size.height; y += maxRows)
            for (std::ptrdiff_t x = 0; x < kernel.size.width; x += maxColumns) {
                const TzoExtent part = extent(std::min<std::ptrdiff_t>(maxColumns, kernel.size.width - x),
                                              std::min<std::ptrdiff_t>(maxRows, kernel.size.height - y));
                read(windows.from(y, x * channels),
                     {size.width + (part.width - 1) * channels, size.height + part.height - 1});
                pad(size, channels, part);
                const int taps =
                    pairWeights(last - y * kernel.size.width - x, kernel.size.width, part, channels);
                for (int row = 0; row < size.height; row += 2)
                    addRows(sums[row], values[row / 2], size.width, taps, x == 0 && y == 0);
            }
    }

    Image<const Sum> result() const { return {sums[0], sizeof(sums[0])}; }

private:
    // Larger kernels are added part by part.
    static constexpr int maxColumns = 32, maxRows = 16, blockColumns = 4 * registerLanes<Sum>;
    static constexpr int perRow = columns + 4 * maxColumns + blockColumns + 16;
    static constexpr int halfBits = 4 * sizeof(Sum);

    // Two weights for each of the two rows of results, and where their values begin.
    struct Tap {
        Sum upper, lower;
        int from;
    };

    template <class T> void read(Image<const T> src, TzoExtent size)
    {
        const auto pair = [](auto value, auto below) {
            const auto bits = [](auto x) { return convert<Sum>(reinterpret<std::make_unsigned_t<T>>(x)); };
            const auto both = bits(value) | bits(below) << halfBits;
            // pmaddwd is signed, so 16u values are biased by -2^15.
            return std::is_same_v<T, Tzo16u> ? both ^ static_cast<Sum>(0x80008000) : both;
        };
        const auto readRows = [&](int y, int rows, int below) {
            pointwise<C1>(Image<Sum>{values[y / 2], sizeof(values[0])}, {size.width, rows}, pair,
                          Image<const T>{src.from(y).pixels, 2 * src.step},
                          Image<const T>{src.from(y + below).pixels, 2 * src.step});
        };
        if (size.height > 1) readRows(0, size.height / 2, 1);
        if (size.height % 2) readRows(size.height - 1, 1, 0); // the value below has no weight
    }

    // Sums are computed in whole blocks of two rows. Those beyond the tile get zeros for values.
    void pad(TzoExtent size, int channels, TzoExtent part)
    {
        using Block = Lanes<Sum, blockColumns>;
        const int end = size.width + (part.width - 1) * channels, pairs = (size.height + part.height) / 2;
        if (size.width % blockColumns)
            for (int i = 0; i < pairs; ++i) Block(0).store(values[i] + end);
        if (size.height % 2 && part.height % 2 == 0) std::fill_n(values[pairs], end + blockColumns, Sum{0});
    }

    // Fills `taps` with the pairs of weights that are not zero, and returns their number. `first` is the
    // weight of a window's first value; the next weights lie before it.
    template <class K>
    int pairWeights(const Unaligned<K>* first, std::ptrdiff_t weightsPerRow, TzoExtent part, int channels)
    {
        int count = 0;
        for (int y = 0; y <= part.height; y += 2)
            for (int x = 0; x < part.width; ++x) {
                const auto weight = [&](int y) {
                    return y < 0 || y >= part.height ? 0 : Tzo32s{first[-(y * weightsPerRow + x)]};
                };
                const auto pair = [&](int y) {
                    return static_cast<Sum>((weight(y) & ((1 << halfBits) - 1)) | weight(y + 1) << halfBits);
                };
                const Tap tap{pair(y), pair(y - 1), y / 2 * perRow + x * channels};
                if (tap.upper || tap.lower) taps[count++] = tap;
            }
        return count;
    }

    TZO_KERNEL void addRows(Sum* upper, const Sum* from, int count, int tapCount, bool first) const
    {
        constexpr int lanes = sizeof(IntegerRegister) / sizeof(Sum);
        using One = Lanes<Sum, lanes>;
        using Rows = Lanes<Sum, 8 * lanes>; // four registers of each row, alternating
        for (int x = 0; x < count; x += blockColumns) {
            const auto address = [&](int i) { return upper + i % 2 * columns + x + i / 2 * lanes; };
            Rows sum = begin;
            if (!first) sum = Rows::make([&](auto i) { return One::load(address(i)).r[0]; });
            for (const Tap* tap = taps; tap < taps + tapCount; ++tap) {
                const One weights[] = {tap->upper, tap->lower};
                const auto value = Lanes<Sum, 4 * lanes>::load(from + tap->from + x);
                sum = Rows::make([&](auto i) __attribute__((always_inline)) {
                    using Wrapping = Register<std::make_unsigned_t<Sum>>; // unused sums may overflow
                    return (Register<Sum>)((Wrapping)sum.r[i] +
                                           (Wrapping)reg::addProducts(value.r[i / 2], weights[i % 2].r[0]));
                });
            }
            Rows::each([&](auto i) { One::make([&](auto) { return sum.r[i]; }).store(address(i)); });
        }
    }

    alignas(64) Sum sums[rows][columns];
    alignas(64) Sum values[(rows + maxRows) / 2][perRow];
    Tap taps[(maxRows / 2 + 1) * maxColumns];
    const Sum begin;
};

// A row of sums of 64 bits, for any weights.
class WideSums {
public:
    static constexpr int columns = 512, rows = 1;

    explicit WideSums(Tzo64s begin) { std::fill_n(sums, columns, begin); }

    template <class T, class K>
    void add(Image<const T> windows, TzoExtent size, int channels, Kernel<K> kernel)
    {
        const auto* weight = reinterpret_cast<const Unaligned<K>*>(kernel.weights) +
                             std::ptrdiff_t{kernel.size.width} * kernel.size.height;
        for (int y = 0; y < kernel.size.height; ++y)
            for (int x = 0; x < kernel.size.width; ++x)
                if (const Tzo32s w = *--weight)
                    addProducts(windows.row(y) + std::ptrdiff_t{x} * channels, w, size.width);
        std::copy_n(sums, size.width, results);
    }

    Image<const Tzo64f> result() const { return {results, 0}; }

private:
    template <class Row> TZO_KERNEL void addProducts(const Row* values, Tzo32s weight, int count)
    {
        for (int i = 0; i < count; ++i) sums[i] += Tzo64s{weight} * Tzo32s{values[i].value};
    }

    Tzo64s sums[columns];
    Tzo64f results[columns];
};

// All sums start with `begin`.
template <class L, class Sums, class T, class D, class K, class Round>
void filterTiles(Image<const T> src, Image<D> dst, TzoExtent size, int channels, Kernel<K> kernel,
                 Tzo64s begin, Round round)
{
    const auto windows = src.from(std::ptrdiff_t{kernel.anchor.y} - kernel.size.height + 1,
                                  (std::ptrdiff_t{kernel.anchor.x} - kernel.size.width + 1) * channels);
    const std::ptrdiff_t length = std::ptrdiff_t{size.width} * channels;
    for (std::ptrdiff_t y = 0; y < size.height; y += Sums::rows)
        for (std::ptrdiff_t x = 0; x < length; x += Sums::columns) {
            const TzoExtent tile = extent(std::min<std::ptrdiff_t>(Sums::columns, length - x),
                                          std::min<std::ptrdiff_t>(Sums::rows, size.height - y));
            Sums sums(begin);
            sums.add(windows.from(y, x), tile, channels, kernel);
            pointwise<L>(dst.from(y, x), {tile.width / L::channels, tile.height}, round, sums.result());
        }
}

} // namespace detail

template <class L, class T, class D, class K, class Round>
void filterExactly(Image<const T> src, Image<D> dst, TzoExtent size, Kernel<K> kernel,
                   const SumBounds& bounds, Round round)
{
    using Channels = std::conditional_t<L::keepsAlpha, L, C1>;
    const auto run = [&]<class Sums>(std::in_place_type_t<Sums>, Tzo64s begin) {
        detail::filterTiles<Channels, Sums>(src, dst, size, L::channels, kernel, begin, round);
    };
    if constexpr (std::is_same_v<T, Tzo8u>)
        if (bounds.fits<T, Tzo16s>()) return run(std::in_place_type<detail::PairSums<Tzo16s>>, 0);
    if (bounds.fits<T, Tzo32s>()) // the start value undoes the bias of 16u values
        run(std::in_place_type<detail::PairSums<Tzo32s>>, std::is_same_v<T, Tzo16u> ? bounds.total << 15 : 0);
    else
        run(std::in_place_type<detail::WideSums>, 0);
}

} // namespace tzo::filter
