// The inner loop of every linear filter: rows of weighted sums.
//
// Loads limit it, not arithmetic. Where a kernel has several rows, two rows of sums are formed at a time, which share
// most of what they read.
#pragma once

#include "filter/orders.h"
#include "frame/image.h"
#include "frame/lanes.h"

namespace tzo {

// Eight registers hold this many sums of one row, or half as many of two.
template <class Sum> inline constexpr int sumLanes = 256 / sizeof(Sum);

// What the products of some passes are made of. Steps are in bytes.
template <class Sum, class K> struct Terms {
    const std::byte* source;         // the values of the first product, one for each sum
    std::ptrdiff_t tapStep, rowStep; // to the values of the next product in a pass, and in the next row
    const Cell<K>* weights;          // the weight of the first product; those of the next ones lie before it
    std::ptrdiff_t weightsPerRow;
};

// Adds passes to `count` sums in each row, or begins the sums with them. The count is a multiple of sumLanes.
template <class Sum, class K>
using AddPasses = void(Image<Sum> sums, std::ptrdiff_t count, bool begin, Terms<Sum, K> terms, int blocks, int rows);

#define TZO_LAMBDA __attribute__((always_inline))
namespace detail {

// g++ 12 would otherwise read values again for every product, and put off additions until registers run out.
template <class R> TZO_INLINE R settled(R x)
{
    asm("" : "+x"(x));
    return x;
}

template <class T> using OneRegister = Lanes<T, sizeof(Register<T>) / sizeof(T)>;

// What orders write, p[1] + p[2], computed for one register of each row of sums.
struct Formula {};
struct Product : Formula {
    int tap;
    TZO_INLINE explicit Product(int tap) : tap(tap) {}

    template <class Rows, class Sum, class K> TZO_INLINE Rows of(const Terms<Sum, K>& terms, int column) const
    {
        const auto* from = terms.source + tap * terms.tapStep + column * std::ptrdiff_t{sizeof(Register<Sum>)};
        const auto value = settled(OneRegister<Sum>::load(from).r[0]);
        return Rows::make([&](auto row) TZO_LAMBDA { // a row of the source is one row earlier in the next window
            const K weight = terms.weights[row * terms.weightsPerRow - tap];
            return OneRegister<Sum>(static_cast<Sum>(weight)).r[0] * value;
        });
    }
};
template <class A, class B> struct Both : Formula {
    A a;
    B b;
    TZO_INLINE Both(A a, B b) : a(a), b(b) {}

    template <class Rows> TZO_INLINE Rows of(const auto& terms, int column) const
    {
        return a.template of<Rows>(terms, column) + b.template of<Rows>(terms, column);
    }
};
template <class T> concept IsFormula = std::is_base_of_v<Formula, T>;
template <IsFormula A, IsFormula B> TZO_INLINE Both<A, B> operator+(A a, B b) { return {a, b}; }

struct Products {
    TZO_INLINE Product operator[](int tap) const { return Product(tap); }
};

// `rows` rows of sums in registers; adding a formula adds it to all of them.
template <int rows, class Row, class Terms> struct Sums {
    Row* sums;
    const Terms& terms;

    template <IsFormula F> friend TZO_INLINE Sums operator+(Sums a, F formula)
    {
        using Sum = typename Row::Value;
        using Rows = Lanes<Sum, rows * OneRegister<Sum>::count>;
        Row::each([&](auto column) TZO_LAMBDA {
            const Rows more = formula.template of<Rows>(a.terms, column);
            Rows::each([&](auto row) TZO_LAMBDA {
                auto& sum = a.sums[row].r[column];
                sum = settled(sum + more.r[row]);
            });
        });
        return a;
    }
};

template <class Order, class Sum, class K, int taps, int results>
TZO_KERNEL void addPasses(Image<Sum> out, std::ptrdiff_t count, bool begin, Terms<Sum, K> terms, int blocks, int rows)
{
    using Row = Lanes<Sum, sumLanes<Sum> / results>;
    for (std::ptrdiff_t x = 0; x < count; x += Row::count) {
        Row sums[results]; // adding to negative zero changes nothing
        for (int i = 0; i < results; ++i) sums[i] = begin ? Row(-0.0F) : Row::load(out.row(i) + x);

        Terms<Sum, K> row = terms;
        const auto add = [&](auto several, Row* sums) TZO_LAMBDA {
            Terms<Sum, K> block = row;
            for (int i = 0; i < blocks; ++i) {
                Order::add(Taps<taps>{}, Sums<several, Row, Terms<Sum, K>>{sums, block}, Products{});
                block.source += taps * block.tapStep;
                block.weights -= taps;
            }
            row.source += row.rowStep;
            row.weights -= row.weightsPerRow;
        };
        constexpr std::integral_constant<int, 1> one;
        constexpr std::integral_constant<int, results> all;
        if (results == 2) add(one, sums); // the first row of the source belongs to the upper sums only
        for (int i = results - 1; i < rows; ++i) add(all, sums);
        if (results == 2) { // and the last to the lower ones
            row.weights += row.weightsPerRow;
            add(one, sums + 1);
        }

        for (int i = 0; i < results; ++i) sums[i].store(out.row(i) + x);
        terms.source += sizeof(Row);
    }
}

} // namespace detail

// The function that adds passes of so many products to one row of sums, or to two.
template <class Order, class Sum, class K, int results> AddPasses<Sum, K>* addPassesOf(int taps)
{
    return [&]<int... i>(std::integer_sequence<int, i...>)
    {
        static constexpr AddPasses<Sum, K>* functions[] = {detail::addPasses<Order, Sum, K, i + 1, results>...};
        return functions[taps - 1];
    }
    (std::make_integer_sequence<int, Order::longest>{});
}

} // namespace tzo
