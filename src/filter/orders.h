// The order in which the products of a filter are added. It decides the last bits of a sum, so it belongs to
// the results: one order for each kind of data, the same for every pixel and both instruction sets.
//
// A kernel is taken in passes of up to eight products p that lie side by side; `a` is the sum of the passes
// before. An order says how one pass is added, and in which sequence the passes come.
#pragma once

#include <cstddef>
#include <type_traits>

namespace tzo {

// `blocks` passes of `taps` products, side by side from `column` on, in each of `rows` rows of the kernel.
struct Passes {
    std::ptrdiff_t column, row;
    int taps, blocks, rows;
};

template <int n> struct Taps {
};

namespace order {

// Whole eights of columns in all rows of the kernel, then the columns that remain.
struct Eights {
    static constexpr bool down = false; // whether the products of a pass lie one above the other
    static constexpr int longest = 8;
    template <class F> static void passes(int width, int height, F add)
    {
        const int rest = width % 8;
        if (width >= 8) add(Passes{0, 0, 8, width / 8, height});
        if (rest) add(Passes{width - rest, 0, rest, 1, height});
    }
};

// 32s, any layout.
struct Integer32 : Eights {
    static auto add(Taps<1>, auto a, auto p) { return a + p[0]; }
    static auto add(Taps<2>, auto a, auto p) { return a + p[0] + p[1]; }
    static auto add(Taps<3>, auto a, auto p) { return a + p[0] + (p[1] + p[2]); }
    static auto add(Taps<4>, auto a, auto p) { return a + p[0] + p[3] + (p[1] + p[2]); }
    static auto add(Taps<5>, auto a, auto p) { return a + four(p) + p[4]; }
    static auto add(Taps<6>, auto a, auto p) { return a + four(p) + p[4] + p[5]; }
    static auto add(Taps<7>, auto a, auto p) { return a + four(p) + p[4] + (p[5] + p[6]); }
    static auto add(Taps<8>, auto a, auto p) { return a + four(p) + p[4] + p[7] + (p[5] + p[6]); }

protected:
    static auto four(auto p) { return p[0] + p[3] + (p[1] + p[2]); }
};

// Integers of 8 and 16 bits, by layout.
struct IntegerC1 : Integer32 {
    using Integer32::add;
    static auto add(Taps<5>, auto a, auto p) { return a + p[4] + p[0] + p[3] + (p[1] + p[2]); }
};
struct IntegerC3 : Integer32 {
    using Integer32::add;
    static auto add(Taps<7>, auto a, auto p) { return a + four(p) + p[4] + p[5] + p[6]; }
    static auto add(Taps<8>, auto a, auto p) { return a + four(p) + p[4] + p[5] + (p[6] + p[7]); }
};
struct IntegerC4 : Eights {
    static auto add(Taps<1>, auto a, auto p) { return a + p[0]; }
    static auto add(Taps<2>, auto a, auto p) { return a + p[0] + p[1]; }
    static auto add(Taps<3>, auto a, auto p) { return a + p[0] + p[1] + p[2]; }
    static auto add(Taps<4>, auto a, auto p) { return a + p[0] + p[1] + (p[2] + p[3]); }
    static auto add(Taps<5>, auto a, auto p) { return a + four(p) + p[4]; }
    static auto add(Taps<6>, auto a, auto p) { return a + four(p) + (p[4] + p[5]); }
    static auto add(Taps<7>, auto a, auto p) { return a + four(p) + p[6] + (p[4] + p[5]); }
    static auto add(Taps<8>, auto a, auto p) { return a + four(p) + p[7] + p[6] + (p[4] + p[5]); }

protected:
    static auto four(auto p) { return p[0] + p[1] + (p[2] + p[3]); }
};

// 32f, by layout.
struct RealC1 : Eights {
    static auto add(Taps<1>, auto a, auto p) { return a + p[0]; }
    static auto add(Taps<2>, auto a, auto p) { return a + p[0] + p[1]; }
    static auto add(Taps<3>, auto a, auto p) { return a + (p[0] + p[2]) + p[1]; }
    static auto add(Taps<4>, auto a, auto p) { return a + (p[1] + p[2]) + p[0] + p[3]; }
    static auto add(Taps<5>, auto a, auto p) { return a + p[4] + (p[1] + p[2] + p[0]) + p[3]; }
    static auto add(Taps<6>, auto a, auto p) { return a + five(p) + p[5]; }
    static auto add(Taps<7>, auto a, auto p) { return a + five(p) + p[6] + p[5]; }
    static auto add(Taps<8>, auto a, auto p) { return a + (five(p) + p[6] + p[5]) + p[7]; }

private:
    static auto five(auto p) { return p[1] + p[2] + p[0] + p[4] + p[3]; }
};
struct RealC1Kernel : RealC1 { // kernels of three columns have an order of their own
    template <class F> static void passes(int width, int height, F add)
    {
        if (width == 3)
            add(Passes{0, 0, 1, 3, height});
        else
            RealC1::passes(width, height, add);
    }
};
struct RealC3 : IntegerC3 {
    using IntegerC3::add;
    static auto add(Taps<5>, auto a, auto p) { return a + p[4] + p[0] + p[3] + (p[1] + p[2]); }
    static auto add(Taps<7>, auto a, auto p) { return a + p[6] + (four(p) + p[4] + p[5]); }
};
struct RealC4 : IntegerC4 {
    using IntegerC4::add;
    static auto add(Taps<3>, auto a, auto p) { return a + p[2] + p[0] + p[1]; }
    static auto add(Taps<4>, auto a, auto p) { return a + p[1] + p[0] + (p[2] + p[3]); }
};

// Column filters of 8 and 16 bits, and of 32f.
struct IntegerColumn : IntegerC4 {
    static constexpr bool down = true;
    using IntegerC4::add;
    static auto add(Taps<2>, auto a, auto p) { return a + (p[0] + p[1]); }
    static auto add(Taps<3>, auto a, auto p) { return a + (p[0] + p[1] + p[2]); }
    static auto add(Taps<4>, auto a, auto p) { return a + four(p); }
    static auto add(Taps<5>, auto a, auto p) { return a + p[0] + p[1] + (p[3] + p[4] + p[2]); }
};
struct RealColumn : IntegerColumn {
    using IntegerColumn::add;
    static auto add(Taps<5>, auto a, auto p) { return a + (four(p) + p[4]); }
    static auto add(Taps<6>, auto a, auto p) { return a + (four(p) + (p[4] + p[5])); }
    static auto add(Taps<7>, auto a, auto p) { return a + (p[4] + p[5] + (four(p) + p[6])); }
    static auto add(Taps<8>, auto a, auto p) { return a + (p[4] + p[5] + (p[6] + (four(p) + p[7]))); }
};

// One product after the other, row by row.
struct Sequential {
    static constexpr bool down = false;
    static constexpr int longest = 1;
    template <class F> static void passes(int width, int height, F add)
    {
        add(Passes{0, 0, 1, width, height});
    }
    static auto add(Taps<1>, auto a, auto p) { return a + p[0]; }
};

// 64f: rows of up to 16 products, and kernels.
struct Real64Row : Sequential {
    static constexpr int longest = 4;
    template <class F> static void passes(int width, int, F add)
    {
        const int odd = width % 2 ? 3 : 0, fours = (width - odd) / 4, rest = (width - odd) % 4;
        if (width < 3 || width > 15 || (!odd && rest)) return add(Passes{0, 0, 1, width, 1});
        if (odd) add(Passes{0, 0, 3, 1, 1});
        if (fours) add(Passes{odd, 0, 4, fours, 1});
        if (rest) add(Passes{width - 2, 0, 2, 1, 1});
    }
    using Sequential::add;
    static auto add(Taps<2>, auto a, auto p) { return a + (p[0] + p[1]); }
    static auto add(Taps<3>, auto a, auto p) { return a + p[0] + p[2] + p[1]; }
    static auto add(Taps<4>, auto a, auto p) { return a + (p[0] + p[1] + (p[2] + p[3])); }
};
struct Real64 : Real64Row {
    template <class F> static void passes(int width, int height, F add)
    {
        constexpr int rests[] = {0, 5, 6, 3}; // columns that wide kernels take last
        const int rest = width >= 7 ? rests[width % 4] : width % 3 ? 0 : width, taps = rest % 3 ? 1 : 3;
        if (width > rest) add(Passes{0, 0, 1, width - rest, height});
        if (rest) add(Passes{width - rest, 0, taps, rest / taps, height});
    }
};

// The order of a layout.
template <class L, class C1, class C3, class C4>
using ByLayout = std::conditional_t<L::stride == 1, C1, std::conditional_t<L::stride == 3, C3, C4>>;
template <class L> using Integer = ByLayout<L, IntegerC1, IntegerC3, IntegerC4>;
template <class L> using Real = ByLayout<L, RealC1, RealC3, RealC4>;

} // namespace order
} // namespace tzo
