// The engine of operations that bring a region down to a few numbers for each channel: sums of a formula over
// all pixels, counts of the pixels that pass a test, and extremes.
//
//     const auto sum = sums<C3>(size, [](auto x) { return x; }, src);           // sum[channel]
//     const auto count = sums<C3>(size, [](auto x) { return x > 7; }, src);
//     const auto [products, squares] =
//         sums<C1>(size, [](auto a, auto b) { return std::tuple(a * b, a * a); }, src1, src2);
//     const auto [smallest, largest] = extremes<C3, Smallest, Largest>(size, firstPixel, identity, src);
//
// The formula sees lanes in the order of memory, and must keep that order: widen, not unpack. Sources are those
// of pointwise: images, and constants for each channel.
//
// Sums of integers and counts are exact (Tzo64s). Sums of floating point are doubles, added in an order that
// depends on nothing but a pixel's column: neither on the width of the region nor on where it lies in memory.
#pragma once

#include "frame/pointwise.h"

#include <array>
#include <tuple>

namespace tzo {

inline constexpr auto identity = [](auto x) { return x; };

// Each keeps one of two values: the second where one is NaN.
struct Smallest {
    static TZO_INLINE auto of(auto value, auto kept) { return min(value, kept); }
    static constexpr bool improves(auto value, auto kept) { return value < kept; }
};
struct Largest {
    static TZO_INLINE auto of(auto value, auto kept) { return max(value, kept); }
    static constexpr bool improves(auto value, auto kept) { return value > kept; }
};

namespace detail {

// Rows are read in blocks of three times N lanes. With N a multiple of 4, a block holds whole pixels of one to
// four channels, so that each of its lanes belongs to one channel, whatever the layout, and one loop serves all.
inline constexpr int phases = 3;

template <class T, int N> TZO_INLINE Mask<T, N> firstLanes(std::ptrdiff_t n)
{
    using Bits = typename Mask<T, N>::Bits;
    static constexpr auto yesThenNo = [] {
        std::array<Bits, 2 * N> bits{};
        std::fill_n(bits.begin(), N, Bits{-1});
        return bits;
    }();
    alignas(32) Bits bits[N];
    std::memcpy(bits, yesThenNo.data() + N - n, sizeof(bits));
    return Mask<T, N>::load(bits);
}

// Sums of the terms in each lane of a block. `add` may be called `capacity` times before `flush`.
//
// 8 and 16 bits: neighbours are added up apart, in lanes of twice the width.
template <class Term> struct Sum;
template <class T, int N>
requires(sizeof(T) <= 2) struct Sum<Lanes<T, N>> {
    static constexpr int bits = 8 * sizeof(T);
    using Word = std::conditional_t<sizeof(T) == 1, std::conditional_t<std::is_signed_v<T>, Tzo16s, Tzo16u>,
                                    std::conditional_t<std::is_signed_v<T>, Tzo32s, Tzo32u>>;
    using Words = Lanes<Word, N / 2>;
    static constexpr std::ptrdiff_t capacity = 1 << bits;

    Words even[phases] = {Word{0}, Word{0}, Word{0}}, odd[phases] = {Word{0}, Word{0}, Word{0}};
    Tzo64s totals[phases * N] = {};

    template <int phase> TZO_INLINE void add(Lanes<T, N> x)
    {
        const auto word = [&](auto i) { return (Register<Word>)x.r[i]; };
        even[phase] = even[phase] + Words::make([&](auto i) {
            return std::is_signed_v<T> ? word(i) << bits >> bits : word(i) & Word((1 << bits) - 1);
        });
        odd[phase] = odd[phase] + Words::make([&](auto i) { return word(i) >> bits; });
    }
    template <int phase> TZO_INLINE void addFirst(Lanes<T, N> x, std::ptrdiff_t n)
    {
        add<phase>(select(firstLanes<T, N>(n), x, Lanes<T, N>(0)));
    }
    void flush()
    {
        for (int phase = 0; phase < phases; ++phase) {
            Word evens[N / 2], odds[N / 2];
            even[phase].store(evens);
            odd[phase].store(odds);
            for (int i = 0; i < N / 2; ++i) {
                totals[phase * N + 2 * i] += evens[i];
                totals[phase * N + 2 * i + 1] += odds[i];
            }
            even[phase] = odd[phase] = Word{0};
        }
    }
};

// Wider terms go to lanes that hold every total.
template <class T, int N>
requires(sizeof(T) > 2) struct Sum<Lanes<T, N>> {
    using Total = std::conditional_t<std::is_floating_point_v<T>, Tzo64f, Tzo64s>;
    static constexpr std::ptrdiff_t capacity = PTRDIFF_MAX;

    Lanes<Total, N> sums[phases] = {Total{0}, Total{0}, Total{0}};
    Total totals[phases * N];

    template <int phase> TZO_INLINE void add(Lanes<T, N> x) { sums[phase] = sums[phase] + convert<Total>(x); }
    template <int phase> TZO_INLINE void addFirst(Lanes<T, N> x, std::ptrdiff_t n)
    {
        add<phase>(select(firstLanes<T, N>(n), x, Lanes<T, N>(0)));
    }
    void flush()
    {
        for (int phase = 0; phase < phases; ++phase) sums[phase].store(totals + phase * N);
    }
};

// The lanes that pass a test.
template <class T, int N> struct Sum<Mask<T, N>> {
    using Passed = Mask<T, N>;
    using Count = std::make_unsigned_t<typename Passed::Bits>;
    static constexpr std::ptrdiff_t capacity = std::numeric_limits<Count>::max();

    Passed counts[phases] = {}; // negative: "yes" is -1
    Tzo64s totals[phases * N] = {};

    template <int phase> TZO_INLINE void add(Passed x)
    {
        counts[phase] = Passed::make([&](auto i) { return counts[phase].r[i] + x.r[i]; });
    }
    template <int phase> TZO_INLINE void addFirst(Passed x, std::ptrdiff_t n)
    {
        add<phase>(x & firstLanes<T, N>(n));
    }
    void flush()
    {
        for (int phase = 0; phase < phases; ++phase) {
            Count negative[N];
            std::memcpy(negative, counts[phase].r, sizeof(negative));
            for (int i = 0; i < N; ++i) totals[phase * N + i] += Count(-negative[i]);
            counts[phase] = {};
        }
    }
};

template <class Better, class T, int N> struct Extreme {
    static constexpr std::ptrdiff_t capacity = PTRDIFF_MAX;

    Lanes<T, N> kept[phases];
    T totals[phases * N];

    explicit Extreme(const T* start) : kept{load(start), load(start + N), load(start + 2 * N)} {}
    static Lanes<T, N> load(const T* from) { return Lanes<T, N>::load(from); }

    template <int phase> TZO_INLINE void add(Lanes<T, N> x) { kept[phase] = Better::of(x, kept[phase]); }
    template <int phase> TZO_INLINE void addFirst(Lanes<T, N> x, std::ptrdiff_t n)
    {
        add<phase>(select(firstLanes<T, N>(n), x, kept[phase]));
    }
    void flush()
    {
        for (int phase = 0; phase < phases; ++phase) kept[phase].store(totals + phase * N);
    }
};

template <class T> inline constexpr bool isTuple = false;
template <class... T> inline constexpr bool isTuple<std::tuple<T...>> = true;
template <class T> constexpr auto asTuple(T x)
{
    if constexpr (isTuple<T>)
        return x;
    else
        return std::tuple<T>(x);
}

// Feeds the terms of the formula to one accumulator each.
template <int N, class F, class... A, class... S>
TZO_KERNEL std::tuple<A...> accumulate(Rows rows, F formula, std::tuple<A...> start, S... sources)
{
    constexpr std::ptrdiff_t block = phases * N, capacity = std::min({A::capacity...});
    return [&](auto... source) {
        auto accumulators = start;
        const auto each = [&](auto feed, auto terms) {
            [&]<std::size_t... k>(std::index_sequence<k...>)
            {
                (feed(std::get<k>(accumulators), std::get<k>(terms)), ...);
            }
            (std::index_sequence_for<A...>{});
        };
        const auto whole = [&]<int phase>(std::integral_constant<int, phase>, std::ptrdiff_t i) {
            each([](auto& accumulator, auto term) { accumulator.template add<phase>(term); },
                 asTuple(formula(source.template whole<phase>(i)...)));
        };
        const auto part = [&]<int phase>(std::integral_constant<int, phase>, std::ptrdiff_t i) {
            const auto n = std::min<std::ptrdiff_t>(N, rows.length - i);
            if (n <= 0) return;
            each([n](auto& accumulator, auto term) { accumulator.template addFirst<phase>(term, n); },
                 asTuple(formula(source.part(i, n)...)));
        };
        constexpr std::integral_constant<int, 0> first;
        constexpr std::integral_constant<int, 1> second;
        constexpr std::integral_constant<int, 2> third;

        std::ptrdiff_t room = capacity;
        const auto use = [&](std::ptrdiff_t blocks) {
            room -= blocks;
            if (room) return;
            std::apply([](auto&... accumulator) { (accumulator.flush(), ...); }, accumulators);
            room = capacity;
        };
        (source.startAt(0), ...);
        for (std::ptrdiff_t y = 0; y < rows.count; ++y) {
            (source.moveTo(y), ...);
            std::ptrdiff_t i = 0;
            while (const auto blocks = std::min(room, (rows.length - i) / block)) {
                for (const auto end = i + blocks * block; i < end; i += block) {
                    whole(first, i);
                    whole(second, i + N);
                    whole(third, i + 2 * N);
                }
                use(blocks);
            }
            if (i < rows.length) {
                part(first, i);
                part(second, i + N);
                part(third, i + 2 * N);
                use(1);
            }
        }
        std::apply([](auto&... accumulator) { (accumulator.flush(), ...); }, accumulators);
        return accumulators;
    }(cursor<N>(sources)...);
}

// Rows up to the last value that counts. Where the order of additions matters, none are joined.
template <class L, class... S> Rows rowsToReduce(bool exact, TzoExtent size, const S&... sources)
{
    Rows rows = exact ? rowsOf(size, L::stride, sources...)
                      : Rows{std::ptrdiff_t{size.width} * L::stride, size.height};
    rows.length -= L::stride - L::used;
    return rows;
}

template <class... S> inline constexpr int lanesFor = 32 / std::min({sizeof(typename S::Value)...});

template <class L, class A> auto sumChannels(const A& accumulator)
{
    std::array<std::remove_cvref_t<decltype(accumulator.totals[0])>, L::used> sums{};
    for (int channel = 0; const auto total : accumulator.totals) {
        if (channel < L::used) sums[channel] += total;
        channel = (channel + 1) % L::stride;
    }
    return sums;
}

} // namespace detail

template <class L, class F, class... S> auto sums(TzoExtent size, F formula, const S&... sources)
{
    constexpr int N = detail::lanesFor<S...>;
    using Terms = decltype(detail::asTuple(formula(Lanes<typename S::Value, N>()...)));
    return [&]<class... Term>(std::type_identity<std::tuple<Term...>>)
    {
        using Accumulators = std::tuple<detail::Sum<Term>...>;
        constexpr bool exact = (std::is_same_v<decltype(detail::Sum<Term>::totals), Tzo64s[3 * N]> && ...);
        const auto rows = detail::rowsToReduce<L>(exact, size, sources...);
        const auto result = detail::accumulate<N>(rows, formula, Accumulators(), sources...);
        if constexpr (sizeof...(Term) == 1)
            return detail::sumChannels<L>(std::get<0>(result));
        else
            return std::apply(
                [](const auto&... accumulator) {
                    return std::tuple(detail::sumChannels<L>(accumulator)...);
                },
                result);
    }
    (std::type_identity<Terms>{});
}

// The best values of `start` and all pixels, for each criterion and channel. NaN is passed over, except in
// `start`: there it stays.
template <class L, class... Better, class T, class F, class... S>
auto extremes(TzoExtent size, const std::array<T, L::used>& start, F formula, const S&... sources)
{
    constexpr int N = detail::lanesFor<S...>;
    T lanes[detail::phases * N];
    for (int i = 0; i < detail::phases * N; ++i) lanes[i] = start[std::min(i % L::stride, L::used - 1)];

    const auto terms = [=](auto... x) { return std::tuple((static_cast<void>(Better{}), formula(x...))...); };
    const auto result = detail::accumulate<N>(detail::rowsToReduce<L>(true, size, sources...), terms,
                                              std::tuple(detail::Extreme<Better, T, N>(lanes)...), sources...);
    const auto best = [&]<class B>(const detail::Extreme<B, T, N>& extreme) {
        auto values = start;
        for (int i = 0; i < detail::phases * N; ++i) {
            T& kept = values[std::min(i % L::stride, L::used - 1)];
            if (i % L::stride < L::used && B::improves(extreme.totals[i], kept)) kept = extreme.totals[i];
        }
        return values;
    };
    return std::apply([&](const auto&... extreme) { return std::array{best(extreme)...}; }, result);
}

} // namespace tzo
