// Reductions of a region to a few numbers for each channel: sums of a formula over all pixels, counts of the
// pixels that pass a test, and extremes.
//
//     const auto sum = sums<C3>(size, [](auto x) { return x; }, src);           // sum[channel]
//     const auto count = sums<C3>(size, [](auto x) { return x > 7; }, src);
//     const auto [products, squares] =
//         sums<C1>(size, [](auto a, auto b) { return std::tuple(a * b, a * a); }, src1, src2);
//     const auto [smallest, largest] = extremes<C3, Smallest, Largest>(size, firstPixel, identity, src);
//
// The formula sees lanes in the order of memory, and must keep that order: widen, not unpack. Written outside
// of templates on the layout, it makes one kernel for all layouts. Sources are those of pointwise: images,
// and constants for each channel. The type of the formula's result chooses the accumulator (accumulators.h).
//
// Sums of integers and counts are exact (ExactSum). Sums of floating point are doubles, added in an order
// that depends on nothing but a pixel's column: neither on the width of the region nor on its address.
#pragma once

#include "frame/accumulators.h"
#include "frame/math/minmax.h"
#include "frame/pointwise.h"

#include <array>
#include <tuple>

namespace tzo {

// 64 bits would hold the 16-bit products of no more than 2^31 pixels.
using ExactSum = __int128;

inline constexpr auto identity = [](auto x) { return x; };

namespace detail {

template <class T> inline constexpr bool isTuple = requires { std::tuple_size<T>::value; };
template <class T> constexpr auto asTuple(T x)
{
    if constexpr (isTuple<T>)
        return x;
    else
        return std::tuple<T>(x);
}

// A term for each of n accumulators: the formula's own, or the same for all.
template <int n, class F> struct Terms {
    F formula;
    TZO_INLINE auto operator()(auto... x) const
    {
        auto term = formula(x...);
        if constexpr (isTuple<decltype(term)>)
            return term;
        else {
            std::array<decltype(term), n> terms;
            terms.fill(term);
            return terms;
        }
    }
};

// Adds term k to accumulator k: all its lanes, or the first n.
template <int phase, class... A> TZO_INLINE void addTerms(std::tuple<A...>& accumulators, auto terms)
{
    unroll<sizeof...(A)>([&](auto k) { std::get<k>(accumulators).template add<phase>(std::get<k>(terms)); });
}
template <int phase, class... A>
TZO_INLINE void addFirstTerms(std::tuple<A...>& accumulators, auto terms, std::ptrdiff_t n)
{
    unroll<sizeof...(A)>(
        [&](auto k) { std::get<k>(accumulators).template addFirst<phase>(std::get<k>(terms), n); });
}
template <class... A> TZO_INLINE void flushAll(std::tuple<A...>& accumulators)
{
    unroll<sizeof...(A)>([&](auto k) { std::get<k>(accumulators).flush(); });
}

// The block that begins with value i.
template <int N>
TZO_INLINE void addBlock(auto& accumulators, std::ptrdiff_t i, auto& formula, const auto&... sources)
{
    unroll<blockPhases>([&](auto phase) {
        addTerms<phase>(accumulators, asTuple(formula(sources.template whole<phase>(i + phase * N)...)));
    });
}
// The values from i to the end of the row, at most a block.
template <int N>
TZO_INLINE void addTail(auto& accumulators, std::ptrdiff_t i, std::ptrdiff_t length, auto& formula,
                        const auto&... sources)
{
    unroll<blockPhases>([&](auto phase) {
        const std::ptrdiff_t first = i + phase * N, n = std::min<std::ptrdiff_t>(N, length - first);
        if (n > 0) addFirstTerms<phase>(accumulators, asTuple(formula(sources.part(first, n)...)), n);
    });
}

// All rows, with a flush whenever the accumulators might overflow.
template <int N, class... A, class... Cursors>
TZO_INLINE void addRows(std::tuple<A...>& accumulators, Rows rows, auto& formula, Cursors... sources)
{
    constexpr std::ptrdiff_t block = blockPhases * N, capacity = std::min({A::capacity...});
    std::ptrdiff_t untilFlush = capacity; // blocks
    (sources.startAt(0), ...);
    for (std::ptrdiff_t y = 0; y < rows.count; ++y) {
        (sources.moveTo(y), ...);
        for (std::ptrdiff_t i = 0; i < rows.length;) {
            const auto blocks = std::min(untilFlush, (rows.length - i) / block);
            for (const auto end = i + blocks * block; i < end; i += block)
                addBlock<N>(accumulators, i, formula, sources...);
            untilFlush -= blocks;
            if (untilFlush && i < rows.length) {
                addTail<N>(accumulators, i, rows.length, formula, sources...);
                i = rows.length;
                --untilFlush;
            }
            if (!untilFlush) {
                flushAll(accumulators);
                untilFlush = capacity;
            }
        }
    }
}

// Feeds the terms of the formula to one accumulator each, and returns their totals.
template <int N, class F, class... A, class... S>
TZO_KERNEL auto accumulate(Rows rows, F formula, const std::tuple<A...>& start, S... sources)
{
    auto accumulators = start; // a local copy stays in registers
    addRows<N>(accumulators, rows, formula, cursor<N>(sources)...);
    flushAll(accumulators);
    return std::apply([](const auto&... each) { return std::tuple(each.totals()...); }, accumulators);
}

// Rows up to the last value that counts. Where the order of additions matters, contiguous rows are not
// merged.
template <class L, class... S> Rows rowsToReduce(bool exact, TzoExtent size, const S&... sources)
{
    Rows rows = exact ? rowsOf(size, L::channels, sources...)
                      : Rows{std::ptrdiff_t{size.width} * L::channels, size.height};
    rows.length -= L::channels - L::used;
    return rows;
}

template <class... S> inline constexpr int lanesFor = 32 / std::min({sizeof(typename S::Value)...});

// What the accumulator of a term adds up to in each lane, and over a channel.
template <class Term> using LaneTotal = typename decltype(Accumulator<Term>().totals())::value_type;
template <class Term>
using ChannelTotal = std::conditional_t<std::is_integral_v<LaneTotal<Term>>, ExactSum, Tzo64f>;

template <class L, class Total, class T, std::size_t n>
void addChannels(std::array<Total, L::used>& totals, const std::array<T, n>& lanes)
{
    std::array<T, L::used> sums{};
    for (int channel = 0; const T total : lanes) {
        if (channel < L::used) sums[channel] += total;
        channel = (channel + 1) % L::channels;
    }
    for (int c = 0; c < L::used; ++c) totals[c] += sums[c];
}

template <class T> Image<T> fromRow(const Image<T>& image, std::ptrdiff_t y) { return image.from(y); }
template <class T, class L> Constants<T, L> fromRow(const Constants<T, L>& constants, std::ptrdiff_t)
{
    return constants;
}

// Integers are summed in bands of fewer than 2^31 pixels, whose totals fit 64 bits.
template <class L, int N, class... Term, class F, class... S>
auto sumTerms(std::type_identity<std::tuple<Term...>>, TzoExtent size, F formula, const S&... sources)
{
    constexpr bool exact = (std::is_integral_v<LaneTotal<Term>> && ...);
    const int bandHeight = exact ? INT32_MAX / size.width : size.height;
    std::tuple<std::array<ChannelTotal<Term>, L::used>...> totals{};
    for (std::ptrdiff_t y = 0; y < size.height; y += bandHeight) {
        const TzoExtent band{size.width,
                             static_cast<int>(std::min<std::ptrdiff_t>(bandHeight, size.height - y))};
        const auto lanes =
            accumulate<N>(rowsToReduce<L>(exact, band, sources...), formula,
                          std::tuple<Accumulator<Term>...>(Accumulator<Term>()...), fromRow(sources, y)...);
        unroll<sizeof...(Term)>([&](auto k) { addChannels<L>(std::get<k>(totals), std::get<k>(lanes)); });
    }
    return totals;
}

} // namespace detail

template <class L, class F, class... S> auto sums(TzoExtent size, F formula, const S&... sources)
{
    constexpr int N = detail::lanesFor<S...>;
    using Terms = decltype(detail::asTuple(formula(Lanes<typename S::Value, N>()...)));
    const auto totals = detail::sumTerms<L, N>(std::type_identity<Terms>{}, size, formula, sources...);
    if constexpr (std::tuple_size_v<Terms> == 1)
        return std::get<0>(totals);
    else
        return totals;
}

// The best values of `start` and all pixels, for each criterion and channel. The formula gives one term for
// all criteria, or a tuple with one for each. NaN is ignored, except in `start`: there it stays.
template <class L, class... Better, class T, std::size_t used, class F, class... S>
auto extremes(TzoExtent size, const std::array<T, used>& start, F formula, const S&... sources)
{
    static_assert(used == L::used);
    constexpr int N = detail::lanesFor<S...>;
    std::array<T, blockPhases * N> lanes;
    for (int i = 0; i < blockPhases * N; ++i) lanes[i] = start[std::min(i % L::channels, L::used - 1)];

    const detail::Terms<sizeof...(Better), F> terms{formula};
    const auto totals =
        detail::accumulate<N>(detail::rowsToReduce<L>(true, size, sources...), terms,
                              std::tuple(RunningExtreme<Better, T, N>(lanes.data())...), sources...);
    const auto best = [&](auto better, const auto& values) {
        auto kept = start;
        for (int channel = 0; const T value : values) {
            if (channel < L::used && better.improves(value, kept[channel])) kept[channel] = value;
            channel = (channel + 1) % L::channels;
        }
        return kept;
    };
    return std::apply(
        [&](const auto&... values) {
            return std::array<std::array<T, used>, sizeof...(Better)>{best(Better{}, values)...};
        },
        totals);
}

} // namespace tzo
