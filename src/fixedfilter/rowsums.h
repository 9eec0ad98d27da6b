// Integer stencils as a horizontal and a vertical pass. Rows of weights that are multiples of each other are
// of one kind: a separable filter has one kind, the 5 x 5 Gaussian three. The horizontal pass filters each
// source row once for each kind, into a ring buffer; the vertical pass adds multiples of those sums.
#pragma once

#include "fixedfilter/window.h"

#include <numeric>

namespace tzo::fixedfilter {

namespace detail {

template <class Filter> struct RowKinds {
    static constexpr int radius = Filter::radius, side = 2 * radius + 1;

    int count = 0;
    int weights[side][side] = {}; // of each kind
    struct {
        int kind, factor;
    } rows[side] = {}; // from the uppermost

    constexpr RowKinds()
    {
        for (int y = 0; y < side; ++y) {
            int row[side] = {}, common = 0;
            for (int x = 0; x < side; ++x) {
                row[x] = Filter{}([=](int u, int v) { return int{u == x - radius && v == y - radius}; });
                common = std::gcd(common, row[x]);
            }
            if (common == 0) continue;
            if (*std::find_if(row, row + side, [](int weight) { return weight != 0; }) < 0) common = -common;
            for (int& weight : row) weight /= common;
            int kind = 0;
            while (kind < count && !std::equal(row, row + side, weights[kind])) ++kind;
            if (kind == count) std::copy_n(row, side, weights[count++]);
            rows[y] = {kind, common};
        }
    }
};
template <class Filter> inline constexpr RowKinds<Filter> rowKinds{};

// A filter that has the weights of one kind in the bottom row of its window, and no others.
template <class Filter, int kind> struct RowKind {
    static constexpr int radius = Filter::radius;
    constexpr int operator()(auto at) const
    {
        int sum = 0;
        for (int x = -radius; x <= radius; ++x)
            sum += rowKinds<Filter>.weights[kind][x + radius] * at(x, radius);
        return sum;
    }
};

} // namespace detail

// Sums of `length` values in each of `count` rows. around(y) gives the Neighbours of row y, from -2 * radius
// on: rows above the region only fill the ring buffer. write(sum, y, i) takes the sums from value i on, as
// many as fill a register of T, in the order of unpacked lanes.
template <class Filter, class T> class RowSums {
    static constexpr auto& kinds = detail::rowKinds<Filter>;
    static constexpr int N = registerLanes<T>, radius = Filter::radius, side = 2 * radius + 1;
    using Sum = Wide<T>;
    using Sums = Lanes<Sum, N>;

    // These sums of 8-bit values overflow 16 bits. Those of one row do not, if the values are biased by -128.
    static constexpr bool isWide = std::is_same_v<T, Tzo8u> && detail::taps<Filter>.magnitude > 128;

public:
    // The longest row, for a ring buffer of 64 KiB.
    static constexpr std::ptrdiff_t maxValues = 65536 / (side * kinds.count * int{sizeof(Sum)}) / 64 * 64;

    template <class Around, class Write> TZO_INLINE void operator()(Rows rows, Around around, Write write)
    {
        const std::ptrdiff_t last = rows.length - N;
        for (std::ptrdiff_t y = -2 * radius; y < rows.count; ++y) {
            const Neighbours<T, radius> source = around(y);
            const Sum* above[side];
            for (int i = 0; i < side; ++i) above[i] = sums[(y + side + i) % side][0];
            auto& newest = sums[(y + side - 1) % side];
            for (std::ptrdiff_t k = 0; k < rows.length; k += N) {
                const std::ptrdiff_t i = std::min(k, last);
                source.prefetchNext(i);
                unroll<kinds.count>([&](auto kind) __attribute__((always_inline)) {
                    horizontalSum<detail::RowKind<Filter, kind>>(source, i).store(newest[kind] + k);
                });
                if (y >= 0) write(verticalSum(above, k), y, i);
            }
        }
    }

private:
    template <class Kind>
    static TZO_INLINE Sums horizontalSum(const Neighbours<T, radius>& source, std::ptrdiff_t i)
    {
        if constexpr (isWide)
            return detail::addProducts<Kind>(source, i, -128 * detail::taps<Kind>.total);
        else
            return sumAround<Kind>(source, i);
    }

    static TZO_INLINE auto verticalSum(const Sum* const* rows, std::ptrdiff_t k)
    {
        const auto load = [&](int row) {
            return Sums::load(rows[row] + kinds.rows[row].kind * maxValues + k);
        };
        const auto weigh = [&](auto row) {
            constexpr int factor = kinds.rows[row].factor;
            return factor ? load(row) * factor : Sums(0);
        };
        // Two rows with one multiply-add, to 32 bits.
        const auto addTwo = [&](auto i) {
            constexpr int row = 2 * i, next = std::min(row + 1, side - 1);
            constexpr int factors =
                kinds.rows[row].factor | (next > row ? kinds.rows[next].factor : 0) * 65536;
            const Sums a = load(row), b = load(next);
            return Lanes<Tzo32s, N>::make([&](auto i) {
                const auto both =
                    reg::interleave<2, i % 2>((IntegerRegister)a.r[i / 2], (IntegerRegister)b.r[i / 2]);
                return reg::addProducts((Register<Tzo32s>)both, factors - Register<Tzo32s>{});
            });
        };
        constexpr int terms = isWide ? radius + 1 : side;
        return withIndices<terms>([&](auto... i) __attribute__((always_inline)) {
            if constexpr (isWide)
                return (Lanes<Tzo32s, N>(128 * detail::taps<Filter>.total) + ... + addTwo(i));
            else
                return (Sums(0) + ... + weigh(i));
        });
    }

    alignas(64) Sum sums[side][kinds.count][maxValues];
};

} // namespace tzo::fixedfilter
