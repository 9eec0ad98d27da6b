// The engine of operations that bring a region down to a few numbers for each channel: sums of a formula over
// all pixels, counts of the pixels that pass a test, and extremes.
//
//     const auto sum = sums<C3>(size, [](auto x) { return x; }, src);           // sum[channel]
//     const auto count = sums<C3>(size, [](auto x) { return x > 7; }, src);
//     const auto [products, squares] =
//         sums<C1>(size, [](auto a, auto b) { return std::tuple(a * b, a * a); }, src1, src2);
//     const auto [smallest, largest] = extremes<C3, Smallest, Largest>(size, firstPixel, identity, src);
//
// The formula sees lanes in the order of memory, and must keep that order: widen, not unpack. Written outside of
// templates on the layout, it makes one kernel for all layouts. Sources are those of pointwise: images, and
// constants for each channel.
//
// Sums of integers and counts are exact (ExactSum). Sums of floating point are doubles, added in an order
// that depends on nothing but a pixel's column: neither on the width of the region nor on where it lies in
// memory.
#pragma once

#include "frame/math/minmax.h"
#include "frame/pointwise.h"

#include <array>
#include <tuple>

namespace tzo {

// 64 bits would hold the 16-bit products of no more than 2^31 pixels.
using ExactSum = __int128;

inline constexpr auto identity = [](auto x) { return x; };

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

// Accumulators: `add` takes the terms of N lanes, `addFirst` those of the first n only, and `flush` must come
// after at most `capacity` of them. `totals` has a value for each lane of a block.
//
// Sums of 8 and 16 bits run in lanes of twice the width, those of neighbours apart. Unsigned even lanes are added
// with their odd neighbours above them, which go at the end.
template <class Term> struct Sum;
template <class T, int N>
    requires(sizeof(T) <= 2)
struct Sum<Lanes<T, N>> {
    static constexpr int bits = 8 * sizeof(T);
    static constexpr std::ptrdiff_t capacity = 1 << bits;
    using SignedWord = std::conditional_t<sizeof(T) == 1, Tzo16s, Tzo32s>;
    using Word = std::conditional_t<std::is_signed_v<T>, SignedWord, std::make_unsigned_t<SignedWord>>;
    using Words = Lanes<Word, N / 2>;

    struct Neighbours {
        Words even = Word{0}, odd = Word{0};
        Lanes<Tzo64s, N / 2> evenTotal = Tzo64s{0}, oddTotal = Tzo64s{0};
    };
    Neighbours sums[phases];

    template <int phase> TZO_INLINE void add(Lanes<T, N> x)
    {
        const auto word = [&](auto i) { return (Register<Word>)x.r[i]; };
        sums[phase].even = sums[phase].even + Words::make([&](auto i) {
                               return std::is_signed_v<T> ? word(i) << bits >> bits : word(i);
                           });
        sums[phase].odd = sums[phase].odd + Words::make([&](auto i) { return word(i) >> bits; });
    }
    template <int phase> TZO_INLINE void addFirst(Lanes<T, N> x, std::ptrdiff_t n)
    {
        add<phase>(select(firstLanes<T, N>(n), x, Lanes<T, N>(0)));
    }
    void flush()
    {
        for (Neighbours& sum : sums) {
            if constexpr (std::is_unsigned_v<T>) sum.even = sum.even - (sum.odd << bits);
            sum.evenTotal = sum.evenTotal + convert<Tzo64s>(sum.even);
            sum.oddTotal = sum.oddTotal + convert<Tzo64s>(sum.odd);
            sum.even = sum.odd = Word{0};
        }
    }
    std::array<Tzo64s, phases * N> totals() const
    {
        std::array<Tzo64s, phases * N> values;
        for (int phase = 0; phase < phases; ++phase) {
            Tzo64s even[N / 2], odd[N / 2];
            sums[phase].evenTotal.store(even);
            sums[phase].oddTotal.store(odd);
            for (int i = 0; i < N; ++i) values[phase * N + i] = i % 2 ? odd[i / 2] : even[i / 2];
        }
        return values;
    }
};

template <class T, int N> std::array<T, phases * N> valuesOf(const Lanes<T, N> (&lanes)[phases])
{
    std::array<T, phases * N> values;
    for (int phase = 0; phase < phases; ++phase) lanes[phase].store(&values[phase * N]);
    return values;
}

// Wider terms go to lanes of 64 bits.
template <class T, int N>
    requires(sizeof(T) > 2)
struct Sum<Lanes<T, N>> {
    using Total = std::conditional_t<std::is_floating_point_v<T>, Tzo64f, Tzo64s>;
    static constexpr std::ptrdiff_t capacity = PTRDIFF_MAX;

    Lanes<Total, N> sums[phases] = {Total{0}, Total{0}, Total{0}};

    template <int phase> TZO_INLINE void add(Lanes<T, N> x) { sums[phase] = sums[phase] + convert<Total>(x); }
    template <int phase> TZO_INLINE void addFirst(Lanes<T, N> x, std::ptrdiff_t n)
    {
        add<phase>(select(firstLanes<T, N>(n), x, Lanes<T, N>(0)));
    }
    void flush() {}
    auto totals() const { return valuesOf(sums); }
};

// Counts the lanes that pass a test.
template <class T, int N> struct Sum<Mask<T, N>> {
    using Passed = Mask<T, N>;
    using Count = std::make_unsigned_t<typename Passed::Bits>;
    static constexpr std::ptrdiff_t capacity = std::numeric_limits<Count>::max();

    typedef Count Counts __attribute__((vector_size(sizeof(typename Passed::MaskRegister))));

    Passed negative[phases] = {}; // "yes" is -1
    Lanes<Tzo64s, N> counts[phases] = {Tzo64s{0}, Tzo64s{0}, Tzo64s{0}};

    template <int phase> TZO_INLINE void add(Passed x)
    {
        negative[phase] = Passed::make([&](auto i) {
            return (typename Passed::MaskRegister)((Counts)negative[phase].r[i] + (Counts)x.r[i]);
        });
    }
    template <int phase> TZO_INLINE void addFirst(Passed x, std::ptrdiff_t n)
    {
        add<phase>(x & firstLanes<T, N>(n));
    }
    void flush()
    {
        for (int phase = 0; phase < phases; ++phase) {
            const auto count = Lanes<Count, N>(0) - Lanes<Count, N>::load(negative[phase].r);
            counts[phase] = counts[phase] + convert<Tzo64s>(count);
            negative[phase] = {};
        }
    }
    auto totals() const { return valuesOf(counts); }
};

template <class Better, class T, int N> struct Extreme {
    static constexpr std::ptrdiff_t capacity = PTRDIFF_MAX;

    Lanes<T, N> kept[phases];

    explicit Extreme(const T* start) : kept{load(start), load(start + N), load(start + 2 * N)} {}
    static Lanes<T, N> load(const T* from) { return Lanes<T, N>::load(from); }

    template <int phase> TZO_INLINE void add(Lanes<T, N> x) { kept[phase] = Better{}(x, kept[phase]); }
    template <int phase> TZO_INLINE void addFirst(Lanes<T, N> x, std::ptrdiff_t n)
    {
        add<phase>(select(firstLanes<T, N>(n), x, kept[phase]));
    }
    void flush() {}
    auto totals() const { return valuesOf(kept); }
};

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

// Feeds the terms of the formula to one accumulator each, and returns their totals.
template <int N, class F, class... A, class... S>
TZO_KERNEL auto accumulate(Rows rows, F formula, const std::tuple<A...>& start, S... sources)
{
    auto accumulators = start; // here, not in the caller's memory, they stay in registers
    constexpr std::ptrdiff_t block = phases * N, capacity = std::min({A::capacity...});
    const auto feed = [&](auto terms, auto add) {
        [&]<std::size_t... k>(std::index_sequence<k...>) {
            (add(std::get<k>(accumulators), std::get<k>(terms)), ...);
        }(std::index_sequence_for<A...>{});
    };
    const auto flush = [&] { std::apply([](auto&... each) { (each.flush(), ...); }, accumulators); };

    [&](auto... source) {
        const auto whole = [&]<int phase>(std::integral_constant<int, phase>, std::ptrdiff_t i) {
            feed(asTuple(formula(source.template whole<phase>(i)...)),
                 [](auto& accumulator, auto term) { accumulator.template add<phase>(term); });
        };
        const auto part = [&]<int phase>(std::integral_constant<int, phase>, std::ptrdiff_t i) {
            const auto n = std::min<std::ptrdiff_t>(N, rows.length - i);
            if (n <= 0) return;
            feed(asTuple(formula(source.part(i, n)...)),
                 [n](auto& accumulator, auto term) { accumulator.template addFirst<phase>(term, n); });
        };
        constexpr std::integral_constant<int, 0> first;
        constexpr std::integral_constant<int, 1> second;
        constexpr std::integral_constant<int, 2> third;

        std::ptrdiff_t room = capacity;
        (source.startAt(0), ...);
        for (std::ptrdiff_t y = 0; y < rows.count; ++y) {
            (source.moveTo(y), ...);
            for (std::ptrdiff_t i = 0; i < rows.length;) {
                const auto blocks = std::min(room, (rows.length - i) / block);
                for (const auto end = i + blocks * block; i < end; i += block) {
                    whole(first, i);
                    whole(second, i + N);
                    whole(third, i + 2 * N);
                }
                room -= blocks;
                if (room && i < rows.length) { // the end of the row
                    part(first, i);
                    part(second, i + N);
                    part(third, i + 2 * N);
                    i = rows.length;
                    --room;
                }
                if (!room) {
                    flush();
                    room = capacity;
                }
            }
        }
    }(cursor<N>(sources)...);
    flush();
    return std::apply([](const auto&... each) { return std::tuple(each.totals()...); }, accumulators);
}

// Rows up to the last value that counts. Where the order of additions matters, none are joined.
template <class L, class... S> Rows rowsToReduce(bool exact, TzoExtent size, const S&... sources)
{
    Rows rows = exact ? rowsOf(size, L::channels, sources...)
                      : Rows{std::ptrdiff_t{size.width} * L::channels, size.height};
    rows.length -= L::channels - L::used;
    return rows;
}

template <class... S> inline constexpr int lanesFor = 32 / std::min({sizeof(typename S::Value)...});

// What the accumulator of a term adds up to in each lane, and over a channel.
template <class Term> using LaneTotal = typename decltype(Sum<Term>().totals())::value_type;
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
        const auto lanes = accumulate<N>(rowsToReduce<L>(exact, band, sources...), formula,
                                         std::tuple<Sum<Term>...>(Sum<Term>()...), fromRow(sources, y)...);
        [&]<std::size_t... k>(std::index_sequence<k...>) {
            (addChannels<L>(std::get<k>(totals), std::get<k>(lanes)), ...);
        }(std::index_sequence_for<Term...>{});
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

// The best values of `start` and all pixels, for each criterion and channel. The formula gives one term for all
// criteria, or a tuple with one for each. NaN is passed over, except in `start`: there it stays.
template <class L, class... Better, class T, std::size_t used, class F, class... S>
auto extremes(TzoExtent size, const std::array<T, used>& start, F formula, const S&... sources)
{
    static_assert(used == L::used);
    constexpr int N = detail::lanesFor<S...>;
    std::array<T, detail::phases * N> lanes;
    for (int i = 0; i < detail::phases * N; ++i) lanes[i] = start[std::min(i % L::channels, L::used - 1)];

    const detail::Terms<sizeof...(Better), F> terms{formula};
    const auto totals =
        detail::accumulate<N>(detail::rowsToReduce<L>(true, size, sources...), terms,
                              std::tuple(detail::Extreme<Better, T, N>(lanes.data())...), sources...);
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
