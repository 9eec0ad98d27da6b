// The inner loop of every linear filter: one step of the additions, for all sums of a row or of two.
//
// Loads limit it, not arithmetic. Two rows share either the values or the weights of their products; the weights stay in
// registers, and the sums in the nearest cache.
#pragma once

#include "filter/orders.h"
#include "frame/image.h"

#include <iterator>
#include <utility>

namespace tzo {

// Adds the next products to `count` sums in one or two rows, a multiple of the lanes of a register.
template <class Sum, class K>
using AddStep =
    void(Image<Sum> sums, std::ptrdiff_t count,
         int begin,               // bit 0 for the first row, bit 1 for the second: it has no sums yet
         const std::byte* source, // the values of the first product, one for each sum
         std::ptrdiff_t tapStep,  // bytes to the values of the next product
         const Cell<K>* weights,  // the weight of the first product; those of the next ones lie before it
         std::ptrdiff_t perRow);  // weights in a row of the kernel

namespace detail {

template <class Order, char formula, class Sum, class K, int rows>
TZO_KERNEL void addStep(Image<Sum> out, std::ptrdiff_t count, int begin, const std::byte* source,
                        std::ptrdiff_t tapStep, const Cell<K>* first, std::ptrdiff_t perRow)
{
    constexpr int lanes = sizeof(Register<Sum>) / sizeof(Sum), taps = productsOf(formula);
    using One = Lanes<Sum, lanes>;
    using Rows = Lanes<Sum, rows * lanes>; // a register of each row

    struct Products {
        Rows weights[taps];
        const std::byte* source;
        std::ptrdiff_t tapStep;

        // The second row of sums is one row of the source further down. For products that lie one above the other, that
        // is the next value.
        TZO_INLINE Rows operator[](int i) const
        {
            if constexpr (Order::down)
                return weights[i] * Rows::make([&](auto row) __attribute__((always_inline)) {
                           return One::load(source + (i + row) * tapStep).r[0];
                       });
            auto value = One::load(source + i * tapStep).r[0];
            asm("" : "+x"(value)); // or g++ 12 loads it again for the second row
            return weights[i] * Rows::make([&](auto) __attribute__((always_inline)) { return value; });
        }
    };
    Products products = [&]<int... i>(std::integer_sequence<int, i...>)
    {
        return Products{{Rows::make([&](auto row) {
                            const auto* weights = first + (Order::down ? 0 : row * perRow);
                            return One(static_cast<Sum>(weights[-i])).r[0];
                        })...},
                        source,
                        tapStep};
    }
    (std::make_integer_sequence<int, taps>{});

    // Where there are no sums yet, they are added to negative zero, which changes nothing.
    alignas(32) static constexpr Sum nothing[] = {-0.0F, -0.0F, -0.0F, -0.0F, -0.0F, -0.0F, -0.0F, -0.0F};
    constexpr std::ptrdiff_t bytes = sizeof(Register<Sum>);
    std::byte* sums[rows];
    const std::byte* before[rows];
    std::ptrdiff_t advance[rows];
    for (int row = 0; row < rows; ++row) {
        sums[row] = out.bytes(row);
        before[row] = (begin >> row & 1) ? reinterpret_cast<const std::byte*>(nothing) : sums[row];
        advance[row] = (begin >> row & 1) ? 0 : bytes;
    }
    for (std::ptrdiff_t x = 0; x < count * std::ptrdiff_t{sizeof(Sum)}; x += bytes) {
        const Rows result = Order::add(
            Step<formula>{}, Rows::make([&](auto row) { return One::load(before[row]).r[0]; }), products);
        Rows::each([&](auto row) {
            One::make([&](auto) { return result.r[row]; }).store(sums[row] + x);
            before[row] += advance[row];
        });
        products.source += bytes;
    }
}

} // namespace detail

// The function for one step of a run of `taps` products, or null after the last.
template <class Order, class Sum, class K, int rows> AddStep<Sum, K>* addStepOf(int taps, int step)
{
    constexpr auto function = []<int taps, int step>() -> AddStep<Sum, K>* {
        constexpr char formula = Order::steps[taps][step];
        if constexpr (formula != 0)
            return detail::addStep<Order, formula, Sum, K, rows>;
        else
            return nullptr;
    };
    return [&]<int... i>(std::integer_sequence<int, i...>)
    {
        static constexpr AddStep<Sum, K>* functions[] = {function.template operator()<i / 4, i % 4>()...};
        return functions[taps * 4 + step];
    }
    (std::make_integer_sequence<int, 4 * int(std::size(Order::steps))>{});
}

} // namespace tzo
