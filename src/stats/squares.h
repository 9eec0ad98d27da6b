// Exact sums of squares of 8 and 16 bits, without widening: an accumulator, as in frame/accumulators.h.
//
//     const auto sum = sums<C3>(size, [](auto x) { return Squares{x}; }, src);
#pragma once

#include "frame/reduce.h"

namespace tzo::stats {

// A term that stands for the squares of unsigned lanes.
template <class T, int N> struct Squares {
    Lanes<T, N> of;
};

} // namespace tzo::stats

// They are added up in two parts that fit 16 bits: for bytes those of even and odd lanes, else the lower and
// upper halves.
template <class T, int N> struct tzo::Accumulator<tzo::stats::Squares<T, N>> {
    static constexpr bool bytes = sizeof(T) == 1;
    using Term = Lanes<Tzo16u, bytes ? N / 2 : N>;
    static constexpr std::ptrdiff_t capacity = Accumulator<Term>::capacity;

    Accumulator<Term> first, second;

    template <int phase> TZO_INLINE void add(stats::Squares<T, N> x)
    {
        const auto words = reinterpret<Tzo16u>(x.of);
        if constexpr (bytes) {
            const auto even = words & 0xFF, odd = words >> 8;
            first.template add<phase>(even * even);
            second.template add<phase>(odd * odd);
        } else {
            first.template add<phase>(words * words);
            second.template add<phase>(Term::make([&](auto i) {
                const auto word = (IntegerRegister)words.r[i];
                return (Register<Tzo16u>)TZO_MM(mulhi_epu16)(word, word);
            }));
        }
    }
    template <int phase> TZO_INLINE void addFirst(stats::Squares<T, N> x, std::ptrdiff_t n)
    {
        add<phase>({select(firstLanes<T, N>(n), x.of, Lanes<T, N>(0))});
    }
    void flush()
    {
        first.flush();
        second.flush();
    }
    std::array<std::uint64_t, blockPhases * N> totals() const
    {
        const auto a = first.totals(), b = second.totals();
        std::array<std::uint64_t, blockPhases * N> values;
        for (int i = 0; i < blockPhases * N; ++i)
            values[i] = !bytes ? a[i] + (b[i] << 16) : i % 2 ? b[i / 2] : a[i / 2];
        return values;
    }
};
