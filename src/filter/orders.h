// The order in which the products of a filter are added. It decides the last bits of a sum, so it belongs to the
// results: one order for each kind of data, the same for every pixel and both instruction sets.
//
// A row of the kernel is taken in runs of eight products and one of what remains. `steps` says how a run of n products
// is added: each letter names a formula, which adds the next products p to the sum `a` of all before. Its low four bits
// count them: '3' and 'C' both take three.
#pragma once

#include "frame/lanes.h"

#include <algorithm>
#include <type_traits>

namespace tzo {

template <char formula> struct Step {
};
constexpr int productsOf(char formula) { return formula & 15; }

#define TZO_STEP(formula, ...)                                                                               \
    static TZO_INLINE auto add(Step<formula>, auto a, auto p) { return a + __VA_ARGS__; }

namespace order {

// Whole eights of columns come first, in all rows of the kernel, then the columns that remain.
struct Eights {
    static constexpr bool down = false; // whether products that follow each other lie one above the other
    template <class F> static void parts(int width, F add)
    {
        const int whole = width / 8 * 8;
        if (whole) add(0, whole);
        if (whole < width) add(whole, width);
    }
};

// 32s, any layout.
struct Integer32 : Eights {
    static constexpr char steps[][4] = {"", "1", "2", "3", "4", "E", "D2", "D3", "D4"};
    TZO_STEP('1', p[0])
    TZO_STEP('2', p[0] + p[1])
    TZO_STEP('3', p[0] + (p[1] + p[2]))
    TZO_STEP('4', p[0] + p[3] + (p[1] + p[2]))
    TZO_STEP('D', (p[0] + p[3] + (p[1] + p[2])))
    TZO_STEP('E', (p[0] + p[3] + (p[1] + p[2])) + p[4])
};

// Integers of 8 and 16 bits, by layout.
struct IntegerC1 : Integer32 {
    static constexpr char steps[][4] = {"", "1", "2", "3", "4", "5", "D2", "D3", "D4"};
    using Integer32::add;
    TZO_STEP('5', p[4] + p[0] + p[3] + (p[1] + p[2]))
};
struct IntegerC3 : Integer32 {
    static constexpr char steps[][4] = {"", "1", "2", "3", "4", "E", "D2", "E2", "E3"};
};
struct IntegerC4 : Eights {
    static constexpr char steps[][4] = {"", "1", "2", "3", "4", "E", "DB", "Dc", "Dd"};
    TZO_STEP('1', p[0])
    TZO_STEP('2', p[0] + p[1])
    TZO_STEP('3', p[0] + p[1] + p[2])
    TZO_STEP('4', p[0] + p[1] + (p[2] + p[3]))
    TZO_STEP('B', (p[0] + p[1]))
    TZO_STEP('D', (p[0] + p[1] + (p[2] + p[3])))
    TZO_STEP('E', (p[0] + p[1] + (p[2] + p[3])) + p[4])
    TZO_STEP('c', p[2] + (p[0] + p[1]))
    TZO_STEP('d', p[3] + p[2] + (p[0] + p[1]))
};

// 32f, by layout.
struct RealC1 : Eights {
    static constexpr char steps[][4] = {"", "1", "2", "3", "4", "5", "E1", "Eb", "G1"};
    TZO_STEP('1', p[0])
    TZO_STEP('2', p[0] + p[1])
    TZO_STEP('3', (p[0] + p[2]) + p[1])
    TZO_STEP('4', (p[1] + p[2]) + p[0] + p[3])
    TZO_STEP('5', p[4] + (p[1] + p[2] + p[0]) + p[3])
    TZO_STEP('E', (p[1] + p[2] + p[0] + p[4] + p[3]))
    TZO_STEP('G', (p[1] + p[2] + p[0] + p[4] + p[3] + p[6] + p[5]))
    TZO_STEP('b', p[1] + p[0])
};
struct RealC3 : IntegerC1 {
    static constexpr char steps[][4] = {"", "1", "2", "3", "4", "5", "D2", "G", "E3"};
    using IntegerC1::add;
    TZO_STEP('G', p[6] + (p[0] + p[3] + (p[1] + p[2]) + p[4] + p[5]))
};
struct RealC4 : IntegerC4 {
    using IntegerC4::add;
    TZO_STEP('3', p[2] + p[0] + p[1])
    TZO_STEP('4', p[1] + p[0] + (p[2] + p[3]))
};

// Column filters of 8 and 16 bits, and of 32f.
struct IntegerColumn : IntegerC4 {
    static constexpr bool down = true;
    static constexpr char steps[][4] = {"", "1", "B", "C", "D", "5", "F", "G", "H"};
    using IntegerC4::add;
    TZO_STEP('C', (p[0] + p[1] + p[2]))
    TZO_STEP('5', p[0] + p[1] + (p[3] + p[4] + p[2]))
    TZO_STEP('F', (p[0] + p[1] + (p[2] + p[3])) + (p[4] + p[5]))
    TZO_STEP('G', (p[0] + p[1] + (p[2] + p[3])) + p[6] + (p[4] + p[5]))
    TZO_STEP('H', (p[0] + p[1] + (p[2] + p[3])) + p[7] + p[6] + (p[4] + p[5]))
};
struct RealColumn : IntegerColumn {
    static constexpr char steps[][4] = {"", "1", "B", "C", "D", "E", "F", "G", "H"};
    using IntegerColumn::add;
    TZO_STEP('E', (p[0] + p[1] + (p[2] + p[3]) + p[4]))
    TZO_STEP('F', (p[0] + p[1] + (p[2] + p[3]) + (p[4] + p[5])))
    TZO_STEP('G', (p[4] + p[5] + (p[0] + p[1] + (p[2] + p[3]) + p[6])))
    TZO_STEP('H', (p[4] + p[5] + (p[6] + (p[0] + p[1] + (p[2] + p[3]) + p[7]))))
};

// One product after the other, row by row.
struct Sequential {
    static constexpr bool down = false;
    static constexpr char steps[][4] = {"", "1", "2", "3", "4", "5", "42", "43", "44"};
    template <class F> static void parts(int width, F add) { add(0, width); }
    TZO_STEP('1', p[0])
    TZO_STEP('2', p[0] + p[1])
    TZO_STEP('3', p[0] + p[1] + p[2])
    TZO_STEP('4', p[0] + p[1] + p[2] + p[3])
    TZO_STEP('5', p[0] + p[1] + p[2] + p[3] + p[4])
};

// 64f: threes are added as such, and so are the last three or six columns of wide kernels.
struct Real64 : Sequential {
    static constexpr char steps[][4] = {"", "1", "2", "C", "4", "5", "CC", "", "44"};
    template <class F> static void parts(int width, F add)
    {
        constexpr int last[] = {0, 5, 6, 3};
        const int rest = width < 7 ? 0 : last[width % 4];
        add(0, width - rest);
        if (rest) add(width - rest, width);
    }
    using Sequential::add;
    TZO_STEP('C', p[0] + p[2] + p[1])
};

// 64f rows of 4, 8, 12 and odd numbers of products up to 15; others are sequential.
struct Real64Row : Real64 {
    static constexpr char steps[][4] = {"", "1", "B", "C", "D", "", "DB", "", "DD"};
    static bool takes(int width) { return width < 16 && (width % 2 || width % 4 == 0); }
    template <class F> static void parts(int width, F add)
    {
        const int odd = width % 2 ? std::min(width, 3) : 0;
        if (odd) add(0, odd);
        if (odd < width) add(odd, width);
    }
    using Real64::add;
    TZO_STEP('B', (p[0] + p[1]))
    TZO_STEP('D', (p[0] + p[1] + (p[2] + p[3])))
};

// The order of a layout.
template <class L, class C1, class C3, class C4>
using ByLayout = std::conditional_t<L::stride == 1, C1, std::conditional_t<L::stride == 3, C3, C4>>;
template <class L> using Integer = ByLayout<L, IntegerC1, IntegerC3, IntegerC4>;
template <class L> using Real = ByLayout<L, RealC1, RealC3, RealC4>;

} // namespace order

#undef TZO_STEP

} // namespace tzo
