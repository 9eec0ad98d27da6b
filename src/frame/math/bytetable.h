// A SIMD look-up table for any function of a byte. Its 256 results are 16 rows of 16: the low nibble indexes
// each row by a byte shuffle, and the high nibble selects among the rows by a tree of blends.
//
//     pointwise<C1>(dst, size, ByteTable(formula), src);
#pragma once

#include "frame/simd/lanes.h"

#include <cstring>
#include <numeric>

namespace tzo {

class ByteTable {
public:
    template <class F> explicit ByteTable(F formula)
    {
        Tzo8u values[256];
        std::iota(values, values + 256, Tzo8u{0});
        for (int i = 0; i < 256; i += 32) formula(Lanes<Tzo8u, 32>::load(values + i)).store(values + i);
        *this = ByteTable(values);
    }
    explicit ByteTable(const Tzo8u (&results)[256])
    {
        for (int i = 0; i < 32; ++i) std::memcpy(rows[i / 2] + i % 2 * 16, results + i / 2 * 16, 16);
    }

    template <int N> Lanes<Tzo8u, N> operator()(Lanes<Tzo8u, N> x) const
    {
        return Lanes<Tzo8u, N>::make([&](auto i) { return choose<7, 0>(x.r[i], x.r[i] & 15); });
    }

private:
    using R = Register<Tzo8u>;
    alignas(32) Tzo8u rows[16][32]; // 16 results each, twice

    // From the rows that bits 4 to `bit` of x may name, starting with `first`.
    template <int bit, int first> TZO_INLINE R choose(R x, R column) const
    {
        if constexpr (bit < 4)
            return (R)TZO_MM(shuffle_epi8)(*reinterpret_cast<const IntegerRegister*>(rows[first]),
                                           (IntegerRegister)column);
        else {
            const R no = choose<bit - 1, first>(x, column);
            const R yes = choose<bit - 1, first + (1 << (bit - 4))>(x, column);
            const auto decides = (IntegerRegister)((Register<Tzo16u>)x << (7 - bit)); // moved to the sign bit
            return (R)TZO_MM(blendv_epi8)((IntegerRegister)no, (IntegerRegister)yes, decides);
        }
    }
};

} // namespace tzo
