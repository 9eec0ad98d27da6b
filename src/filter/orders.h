// Summation orders of the linear filters. Floating-point addition is not associative, so the order decides
// the last bits and is a contract: one for each kind of data, the same for every pixel and both builds.
//
// An order splits the kernel's columns into parts, and adds each part row by row. A row is taken in runs of
// eight products and one of what remains. TZO_RUN(n, ...) says how n products `p` are added to the sum `a` of
// all before.
#pragma once

#include "frame/simd/lanes.h"

#include <algorithm>
#include <type_traits>

namespace tzo::filter::order {

template <int taps> using Taps = std::integral_constant<int, taps>;

// `sum` and the run of products[0] to products[taps - 1].
template <class Order, int taps> TZO_INLINE auto add(auto sum, const auto& products)
{
    return Order::add(Taps<taps>{}, sum, products);
}

#define TZO_RUN(taps, ...)                                                                                   \
    static TZO_INLINE auto add(Taps<taps>, auto a, const auto& p) { return __VA_ARGS__; }

// One product after the other, row by row.
struct Sequential {
    static constexpr bool vertical = false; // whether consecutive taps lie in consecutive rows
    template <class F> static void parts(int width, F add) { add(0, width); }
    TZO_RUN(1, a + p[0])
    TZO_RUN(2, a + p[0] + p[1])
    TZO_RUN(3, a + p[0] + p[1] + p[2])
    TZO_RUN(4, a + p[0] + p[1] + p[2] + p[3])
    TZO_RUN(5, a + p[0] + p[1] + p[2] + p[3] + p[4])
    TZO_RUN(6, a + p[0] + p[1] + p[2] + p[3] + p[4] + p[5])
    TZO_RUN(7, a + p[0] + p[1] + p[2] + p[3] + p[4] + p[5] + p[6])
    TZO_RUN(8, a + p[0] + p[1] + p[2] + p[3] + p[4] + p[5] + p[6] + p[7])
};

// Complete groups of eight columns come first, in all rows of the kernel, then the columns that remain.
struct Eights : Sequential {
    template <class F> static void parts(int width, F add)
    {
        const int whole = width / 8 * 8;
        if (whole) add(0, whole);
        if (whole < width) add(whole, width);
    }
};

// 32s, any layout.
struct Integer32 : Eights {
    using Eights::add;
    TZO_RUN(3, a + p[0] + (p[1] + p[2]))
    TZO_RUN(4, a + p[0] + p[3] + (p[1] + p[2]))
    TZO_RUN(5, a + (p[0] + p[3] + (p[1] + p[2])) + p[4])
    TZO_RUN(6, a + (p[0] + p[3] + (p[1] + p[2])) + p[4] + p[5])
    TZO_RUN(7, a + (p[0] + p[3] + (p[1] + p[2])) + p[4] + (p[5] + p[6]))
    TZO_RUN(8, a + (p[0] + p[3] + (p[1] + p[2])) + p[4] + p[7] + (p[5] + p[6]))
};

// Integers of 8 and 16 bits, by layout.
struct IntegerC1 : Integer32 {
    using Integer32::add;
    TZO_RUN(5, a + p[4] + p[0] + p[3] + (p[1] + p[2]))
};
struct IntegerC3 : Integer32 {
    using Integer32::add;
    TZO_RUN(7, a + (p[0] + p[3] + (p[1] + p[2])) + p[4] + p[5] + p[6])
    TZO_RUN(8, a + (p[0] + p[3] + (p[1] + p[2])) + p[4] + p[5] + (p[6] + p[7]))
};
struct IntegerC4 : Eights {
    using Eights::add;
    TZO_RUN(4, a + p[0] + p[1] + (p[2] + p[3]))
    TZO_RUN(5, a + (p[0] + p[1] + (p[2] + p[3])) + p[4])
    TZO_RUN(6, a + (p[0] + p[1] + (p[2] + p[3])) + (p[4] + p[5]))
    TZO_RUN(7, a + (p[0] + p[1] + (p[2] + p[3])) + p[6] + (p[4] + p[5]))
    TZO_RUN(8, a + (p[0] + p[1] + (p[2] + p[3])) + p[7] + p[6] + (p[4] + p[5]))
};

// 32f, by layout.
struct RealC1 : Eights {
    using Eights::add;
    TZO_RUN(3, a + (p[0] + p[2]) + p[1])
    TZO_RUN(4, a + (p[1] + p[2]) + p[0] + p[3])
    TZO_RUN(5, a + p[4] + (p[1] + p[2] + p[0]) + p[3])
    TZO_RUN(6, a + (p[1] + p[2] + p[0] + p[4] + p[3]) + p[5])
    TZO_RUN(7, a + (p[1] + p[2] + p[0] + p[4] + p[3]) + p[6] + p[5])
    TZO_RUN(8, a + (p[1] + p[2] + p[0] + p[4] + p[3] + p[6] + p[5]) + p[7])
};
struct RealC3 : IntegerC1 {
    using IntegerC1::add;
    TZO_RUN(7, a + p[6] + (p[0] + p[3] + (p[1] + p[2]) + p[4] + p[5]))
    TZO_RUN(8, a + (p[0] + p[3] + (p[1] + p[2])) + p[4] + p[5] + (p[6] + p[7]))
};
struct RealC4 : IntegerC4 {
    using IntegerC4::add;
    TZO_RUN(3, a + p[2] + p[0] + p[1])
    TZO_RUN(4, a + p[1] + p[0] + (p[2] + p[3]))
};

// Column filters of 8 and 16 bits, and of 32f.
struct IntegerColumn : IntegerC4 {
    static constexpr bool vertical = true;
    using IntegerC4::add;
    TZO_RUN(2, a + (p[0] + p[1]))
    TZO_RUN(3, a + (p[0] + p[1] + p[2]))
    TZO_RUN(4, a + (p[0] + p[1] + (p[2] + p[3])))
    TZO_RUN(5, a + p[0] + p[1] + (p[3] + p[4] + p[2]))
};
struct RealColumn : IntegerColumn {
    using IntegerColumn::add;
    TZO_RUN(5, a + (p[0] + p[1] + (p[2] + p[3]) + p[4]))
    TZO_RUN(6, a + (p[0] + p[1] + (p[2] + p[3]) + (p[4] + p[5])))
    TZO_RUN(7, a + (p[4] + p[5] + (p[0] + p[1] + (p[2] + p[3]) + p[6])))
    TZO_RUN(8, a + (p[4] + p[5] + (p[6] + (p[0] + p[1] + (p[2] + p[3]) + p[7]))))
};

// 64f: runs of three and six add each triple as first, last, middle. The last three, five or six columns of
// wide kernels are a part of their own.
struct Real64 : Sequential {
    template <class F> static void parts(int width, F add)
    {
        constexpr int last[] = {0, 5, 6, 3};
        const int rest = width < 7 ? 0 : last[width % 4];
        add(0, width - rest);
        if (rest) add(width - rest, width);
    }
    using Sequential::add;
    TZO_RUN(3, a + p[0] + p[2] + p[1])
    TZO_RUN(6, a + p[0] + p[2] + p[1] + p[3] + p[5] + p[4])
};

// 64f rows of 4, 8, 12 and odd numbers of products up to 15; others are sequential.
struct Real64Row : Real64 {
    static bool takes(int width) { return width < 16 && (width % 2 || width % 4 == 0); }
    template <class F> static void parts(int width, F add)
    {
        const int odd = width % 2 ? std::min(width, 3) : 0;
        if (odd) add(0, odd);
        if (odd < width) add(odd, width);
    }
    using Real64::add;
    TZO_RUN(2, a + (p[0] + p[1]))
    TZO_RUN(4, a + (p[0] + p[1] + (p[2] + p[3])))
    TZO_RUN(6, a + (p[0] + p[1] + (p[2] + p[3])) + (p[4] + p[5]))
    TZO_RUN(8, a + (p[0] + p[1] + (p[2] + p[3])) + (p[4] + p[5] + (p[6] + p[7])))
};

#undef TZO_RUN

// The order for a channel layout.
template <class L, class C1, class C3, class C4>
using ByLayout = std::conditional_t<L::channels == 1, C1, std::conditional_t<L::channels == 3, C3, C4>>;
template <class L> using Integer = ByLayout<L, IntegerC1, IntegerC3, IntegerC4>;
template <class L> using Real = ByLayout<L, RealC1, RealC3, RealC4>;

} // namespace tzo::filter::order
