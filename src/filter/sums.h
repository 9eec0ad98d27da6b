// The inner loop of every linear filter: rows of weighted sums.
#pragma once

#include "filter/orders.h"
#include "frame/image.h"
#include "frame/lanes.h"

namespace tzo {

// Sums are formed this many at a time: eight registers of them.
template <class Sum> inline constexpr int sumLanes = 256 / sizeof(Sum);

// What the products of some passes are made of. Steps are in bytes.
template <class Sum, class K> struct Terms {
    const std::byte* source;         // the values of the first product, one for each sum
    std::ptrdiff_t tapStep, rowStep; // to the values of the next product in a pass, and in the next row
    const Cell<K>* weights;          // the weight of the first product; the next ones lie before it
    std::ptrdiff_t weightsPerRow;    // in the kernel
};

// Adds passes to `count` sums, a multiple of sumLanes; or begins the sums with them.
template <class Sum, class K>
using AddPasses = void(void* sums, std::ptrdiff_t count, bool begin, Terms<Sum, K> terms, int blocks,
                       int rows);

namespace detail {

// Product i of a pass, for one register of sums.
template <class Sum, class K> struct Products {
    const std::byte* source;
    std::ptrdiff_t tapStep;
    const Cell<K>* weights;

    TZO_INLINE Register<Sum> operator[](int i) const
    {
        constexpr int lanes = sizeof(Register<Sum>) / sizeof(Sum);
        return Lanes<Sum, lanes>(static_cast<Sum>(weights[-i])).r[0] *
               Lanes<Sum, lanes>::load(source + i * tapStep).r[0];
    }
};

template <class Order, class Sum, class K, int taps>
TZO_KERNEL void addPasses(void* sums, std::ptrdiff_t count, bool begin, Terms<Sum, K> terms, int blocks,
                          int rows)
{
    using Block = Lanes<Sum, sumLanes<Sum>>;
    constexpr std::ptrdiff_t bytes = sizeof(Block);
    auto* out = static_cast<std::byte*>(sums);
    for (auto* const end = out + count * std::ptrdiff_t{sizeof(Sum)}; out != end; out += bytes) {
        Block sum = begin ? Block(-0.0F) : Block::load(out); // adding to negative zero changes nothing
        for (int row = 0; row < rows; ++row)
            for (int block = 0; block < blocks; ++block) {
                const auto* source = terms.source + row * terms.rowStep + block * taps * terms.tapStep;
                const auto* weights = terms.weights - row * terms.weightsPerRow - block * taps;
                sum = Block::make([&](auto i) {
                    const auto from = source + i * sizeof(Register<Sum>);
                    return Order::add(Taps<taps>{}, sum.r[i], Products<Sum, K>{from, terms.tapStep, weights});
                });
            }
        sum.store(out);
        terms.source += bytes;
    }
}

} // namespace detail

// The function that adds passes of so many products.
template <class Order, class Sum, class K> AddPasses<Sum, K>* addPassesOf(int taps)
{
    return [&]<int... i>(std::integer_sequence<int, i...>)
    {
        static constexpr AddPasses<Sum, K>* functions[] = {detail::addPasses<Order, Sum, K, i + 1>...};
        return functions[taps - 1];
    }
    (std::make_integer_sequence<int, Order::longest>{});
}

} // namespace tzo
