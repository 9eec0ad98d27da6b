// The inner loop of every linear filter: weighted sums of values that lie in a series, one register after the other.
//
// Four sums are formed at a time, each one place further on in the series than the one before. They share most of
// their values, which registers keep, and stay in registers themselves until all products are added.
#pragma once

#include "filter/orders.h"
#include "frame/image.h"
#include "frame/simd/interleave.h"

#include <utility>

namespace tzo {

// Blocks of four sums. In memory they lie like the values of the series.
struct SumBlocks {
    std::byte* first;
    int series; // blocks that begin in registers next to each other
    int count;  // such groups of blocks, one after the other
};

// What is added to the first sum. The values of the others lie further on, as the sums do.
template <class K> struct Products {
    const std::byte* first;
    const Unaligned<K>* weights; // that of the first value; those of the next ones lie before it
    int runs, rows;              // runs of products in each row of the kernel
    std::ptrdiff_t nextRow;      // bytes from a row's first value to that of the next row
    std::ptrdiff_t weightsPerRow;
};

// Adds runs of products to sums, or to nothing where `begin` says so.
template <class K> using AddProducts = void(SumBlocks sums, bool begin, Products<K> products);

namespace detail {

template <class Sum> using OneRegister = Lanes<Sum, registerLanes<Sum>>;

template <class Sum, int next, int taps> struct Run {
    const OneRegister<Sum> (&weights)[taps];
    const std::byte* values;

    TZO_INLINE auto operator[](int i) const { return weights[i] * OneRegister<Sum>::load(values + i * next); }
};

template <class Order, int registers, class Sum, class K, int taps>
TZO_KERNEL void addProducts(SumBlocks sums, bool begin, Products<K> products)
{
    using One = OneRegister<Sum>;
    using Four = Lanes<Sum, 4 * One::count>;
    constexpr int bytes = sizeof(One), next = registers * bytes;
    const std::ptrdiff_t toNextRow = products.nextRow - std::ptrdiff_t{products.runs} * taps * next,
                         weightsToNextRow = products.weightsPerRow - products.runs * taps;
    for (; sums.count > 0; --sums.count) {
        for (int i = 0; i < sums.series; ++i) {
            // Negative zero changes nothing that is added to it.
            Four sum = Sum{-0.0F};
            if (!begin) sum = Four::make([&](auto k) { return One::load(sums.first + k * next).r[0]; });
            auto values = products.first;
            auto weights = products.weights;
            for (int rows = products.rows, runs = products.runs;;) {
                [&]<int... k>(std::integer_sequence<int, k...>) __attribute__((always_inline)) {
                    const One all[] = {One(static_cast<Sum>(weights[-k]))...};
                    sum = Four::make([&](auto i) __attribute__((always_inline)) {
                        return order::add<Order, taps>(One::make([&](auto) { return sum.r[i]; }),
                                                       Run<Sum, next, taps>{all, values + i * next})
                            .r[0];
                    });
                }(std::make_integer_sequence<int, taps>{});
                values += taps * next;
                asm(""
                    : "+r"(values)); // or g++ 12 keeps values for the next run, more than there is room for
                weights -= taps;
                if (--runs) continue;
                if (!--rows) break;
                runs = products.runs;
                values += toNextRow;
                weights -= weightsToNextRow;
            }
            Four::each(
                [&](auto k) { One::make([&](auto) { return sum.r[k]; }).store(sums.first + k * next); });
            sums.first += bytes;
            products.first += bytes;
        }
        sums.first += 3 * next;
        products.first += 3 * next;
    }
}

} // namespace detail

// The function for runs of `taps` products, one to eight, of values that lie `next` registers apart.
template <class Order, int next, class Sum, class K> AddProducts<K>* addProductsOf(int taps)
{
    return [&]<int... i>(std::integer_sequence<int, i...>) {
        static constexpr AddProducts<K>* functions[] = {detail::addProducts<Order, next, Sum, K, i + 1>...};
        return functions[taps - 1];
    }(std::make_integer_sequence<int, 8>{});
}

} // namespace tzo
