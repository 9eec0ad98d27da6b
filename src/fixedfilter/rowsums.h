// Integer filters over whole regions. The weights of a row are often a multiple of those of another; so each row of the
// source is summed up once for each kind of row, and its sums serve all rows of results that see it.
#pragma once

#include "fixedfilter/window.h"

#include <numeric>

namespace tzo {

namespace detail {

template <class Filter> struct RowKinds {
    static constexpr int reach = Filter::reach, side = 2 * reach + 1;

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
                row[x] = Filter{}([=](int u, int v) { return int{u == x - reach && v == y - reach}; });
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

// The lowest row that a filter sees, with the weights of one kind.
template <class Filter, int kind> struct RowKind {
    static constexpr int reach = Filter::reach;
    constexpr int operator()(auto at) const
    {
        int sum = 0;
        for (int x = -reach; x <= reach; ++x) sum += rowKinds<Filter>.weights[kind][x + reach] * at(x, reach);
        return sum;
    }
};

} // namespace detail

// Sums of `length` values in each of `count` rows. around(y) tells where the neighbours of a row are, first the rows above
// the region, from -2 * reach on, which are only read ahead. write(sum, y, i) takes the sums from value i on, as many as
// fill a register of T, in the order of unpacked lanes.
template <class Filter, class T> class RowSums {
    static constexpr auto& kinds = detail::rowKinds<Filter>;
    static constexpr int N = registerLanes<T>, reach = Filter::reach, side = 2 * reach + 1;
    using Sum = Wide<T>;
    using Sums = Lanes<Sum, N>;

    // 16 bits do not hold these sums of 8-bit values, but those of a row, if all values move by half their range.
    static constexpr bool isWide = std::is_same_v<T, Tzo8u> && detail::taps<Filter>.magnitude > 128;

public:
    // 64 KiB of them.
    static constexpr std::ptrdiff_t mostValues = 65536 / (side * kinds.count * int{sizeof(Sum)}) / 64 * 64;

    template <class Around, class Write> TZO_INLINE void operator()(Rows rows, Around around, Write write)
    {
        const std::ptrdiff_t last = rows.length - N;
        for (std::ptrdiff_t y = -2 * reach; y < rows.count; ++y) {
            const Neighbours<T, reach> source = around(y);
            const Sum* above[side];
            for (int i = 0; i < side; ++i) above[i] = sums[(y + side + i) % side][0];
            auto& newest = sums[(y + side - 1) % side];
            for (std::ptrdiff_t k = 0; k < rows.length; k += N) {
                const std::ptrdiff_t i = std::min(k, last);
                source.fetchNext(i);
                [&]<int... kind>(std::integer_sequence<int, kind...>) __attribute__((always_inline)) {
                    (sumOfRow<detail::RowKind<Filter, kind>>(source, i).store(newest[kind] + k), ...);
                }(std::make_integer_sequence<int, kinds.count>{});
                if (y >= 0) write(sumOfRows(above, k), y, i);
            }
        }
    }

private:
    template <class Kind>
    static TZO_INLINE Sums sumOfRow(const Neighbours<T, reach>& source, std::ptrdiff_t i)
    {
        if constexpr (isWide)
            return detail::addProducts<Kind>(source, i, -128 * detail::taps<Kind>.total);
        else
            return sumAround<Kind>(source, i);
    }

    static TZO_INLINE auto sumOfRows(const Sum* const* rows, std::ptrdiff_t k)
    {
        const auto load = [&](int row) {
            return Sums::load(rows[row] + kinds.rows[row].kind * mostValues + k);
        };
        const auto weigh = [&](auto row) {
            constexpr int factor = kinds.rows[row].factor;
            return factor ? load(row) * factor : Sums(0);
        };
        // Two at a time, in twice the width.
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
        constexpr int terms = isWide ? reach + 1 : side;
        return [&]<int... i>(std::integer_sequence<int, i...>) __attribute__((always_inline)) {
            if constexpr (isWide)
                return (Lanes<Tzo32s, N>(128 * detail::taps<Filter>.total) + ... +
                        addTwo(std::integral_constant<int, i>{}));
            else
                return (Sums(0) + ... + weigh(std::integral_constant<int, i>{}));
        }(std::make_integer_sequence<int, terms>{});
    }

    alignas(64) Sum sums[side][kinds.count][mostValues];
};

} // namespace tzo
