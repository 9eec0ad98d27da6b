// The SIMD accumulators of reduce.h, one for each type of term. An operation with a faster way to add its
// terms specialises Accumulator for a type of its own, as byteproducts.h does. An accumulator has:
//
//     add<phase>(x)          takes the terms of N lanes
//     addFirst<phase>(x, n)  takes those of the first n lanes only
//     flush()                empties narrow partial sums into wide ones; due after `capacity` blocks
//     totals()               a value for each lane of a block
#pragma once

#include "frame/simd/partial.h"

#include <array>
#include <cstdint>
#include <limits>

namespace tzo {

// Rows are read in blocks of three times N lanes. With N a multiple of 4, a block holds whole pixels of one
// to four channels, so that each of its lanes belongs to one channel, whatever the layout, and one loop
// serves all.
inline constexpr int blockPhases = 3;

template <class Term> struct Accumulator;

// Terms of 8 and 16 bits are summed in lanes of twice the width, even and odd ones apart. Unsigned even terms
// are not masked: their odd neighbours ride in the upper half, and flush() subtracts them.
template <class T, int N>
    requires(sizeof(T) <= 2)
struct Accumulator<Lanes<T, N>> {
    static constexpr int bits = 8 * sizeof(T);
    static constexpr std::ptrdiff_t capacity = 1 << bits;
    using SignedWord = std::conditional_t<sizeof(T) == 1, Tzo16s, Tzo32s>;
    using Word = std::conditional_t<std::is_signed_v<T>, SignedWord, std::make_unsigned_t<SignedWord>>;
    using Words = Lanes<Word, N / 2>;

    struct Neighbours {
        Words even = Word{0}, odd = Word{0};
        Lanes<Tzo64s, N / 2> evenTotal = Tzo64s{0}, oddTotal = Tzo64s{0};
    };
    Neighbours sums[blockPhases];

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
    std::array<Tzo64s, blockPhases * N> totals() const
    {
        std::array<Tzo64s, blockPhases * N> values;
        for (int phase = 0; phase < blockPhases; ++phase) {
            Tzo64s even[N / 2], odd[N / 2];
            sums[phase].evenTotal.store(even);
            sums[phase].oddTotal.store(odd);
            for (int i = 0; i < N; ++i) values[phase * N + i] = i % 2 ? odd[i / 2] : even[i / 2];
        }
        return values;
    }
};

template <class T, int N> std::array<T, blockPhases * N> blockValues(const Lanes<T, N> (&lanes)[blockPhases])
{
    std::array<T, blockPhases * N> values;
    for (int phase = 0; phase < blockPhases; ++phase) lanes[phase].store(&values[phase * N]);
    return values;
}

// Wider terms go to lanes of 64 bits.
template <class T, int N>
    requires(sizeof(T) > 2)
struct Accumulator<Lanes<T, N>> {
    using Total = std::conditional_t<std::is_floating_point_v<T>, Tzo64f, Tzo64s>;
    static constexpr std::ptrdiff_t capacity = PTRDIFF_MAX;

    Lanes<Total, N> sums[blockPhases] = {Total{0}, Total{0}, Total{0}};

    template <int phase> TZO_INLINE void add(Lanes<T, N> x) { sums[phase] = sums[phase] + convert<Total>(x); }
    template <int phase> TZO_INLINE void addFirst(Lanes<T, N> x, std::ptrdiff_t n)
    {
        add<phase>(select(firstLanes<T, N>(n), x, Lanes<T, N>(0)));
    }
    void flush() {}
    auto totals() const { return blockValues(sums); }
};

// Counts the lanes that pass a test.
template <class T, int N> struct Accumulator<Mask<T, N>> {
    using Passed = Mask<T, N>;
    using Count = std::make_unsigned_t<typename Passed::Bits>;
    static constexpr std::ptrdiff_t capacity = std::numeric_limits<Count>::max();

    typedef Count Counts __attribute__((vector_size(sizeof(typename Passed::MaskRegister))));

    Passed negative[blockPhases] = {}; // a true lane is -1
    Lanes<Tzo64s, N> counts[blockPhases] = {Tzo64s{0}, Tzo64s{0}, Tzo64s{0}};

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
        for (int phase = 0; phase < blockPhases; ++phase) {
            const auto count = Lanes<Count, N>(0) - Lanes<Count, N>::load(negative[phase].r);
            counts[phase] = counts[phase] + convert<Tzo64s>(count);
            negative[phase] = {};
        }
    }
    auto totals() const { return blockValues(counts); }
};

// The minimum or maximum of each lane.
template <class Better, class T, int N> struct RunningExtreme {
    static constexpr std::ptrdiff_t capacity = PTRDIFF_MAX;

    Lanes<T, N> kept[blockPhases];

    explicit RunningExtreme(const T* start) : kept{load(start), load(start + N), load(start + 2 * N)} {}
    static Lanes<T, N> load(const T* from) { return Lanes<T, N>::load(from); }

    template <int phase> TZO_INLINE void add(Lanes<T, N> x) { kept[phase] = Better{}(x, kept[phase]); }
    template <int phase> TZO_INLINE void addFirst(Lanes<T, N> x, std::ptrdiff_t n)
    {
        add<phase>(select(firstLanes<T, N>(n), x, kept[phase]));
    }
    void flush() {}
    auto totals() const { return blockValues(kept); }
};

} // namespace tzo
