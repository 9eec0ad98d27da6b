// Sums of products of 8 bits, by pmaddwd: twice as fast as widening, multiplying and adding.
//
//     const auto sum = sums<C1>(size, [](auto a, auto b) { return Factors{a, b}; }, src1, src2);
#pragma once

#include "frame/reduce.h"

namespace tzo {

// Both factors: the accumulator below multiplies and adds in one instruction.
template <class T, int N> struct Factors {
    Lanes<T, N> a, b;
};

// Sums of products of 8 bits in images of one channel, where it does not matter which lane gets which.
template <class T, int N> struct Accumulator<Factors<T, N>> {
    static constexpr std::ptrdiff_t capacity = INT32_MAX / (4 * blockPhases * 255 * 255);

    Lanes<Tzo32s, N / 4> sum = 0; // each lane takes four products in every phase
    Lanes<Tzo64s, N / 4> total = 0;

    template <int> TZO_INLINE void add(Factors<T, N> x)
    {
        const auto a = unpack(x.a), b = unpack(x.b);
        const auto products = [&](auto i) {
            return (Register<Tzo32s>)TZO_MM(madd_epi16)((IntegerRegister)a.r[i], (IntegerRegister)b.r[i]);
        };
        sum = sum + Lanes<Tzo32s, N / 4>::make([&](auto i) { return products(2 * i) + products(2 * i + 1); });
    }
    template <int phase> TZO_INLINE void addFirst(Factors<T, N> x, std::ptrdiff_t n)
    {
        add<phase>({select(firstLanes<T, N>(n), x.a, Lanes<T, N>(0)), x.b});
    }
    void flush()
    {
        total = total + convert<Tzo64s>(sum);
        sum = 0;
    }
    std::array<Tzo64s, N / 4> totals() const
    {
        std::array<Tzo64s, N / 4> values;
        total.store(values.data());
        return values;
    }
};

} // namespace tzo
