// The micro-kernel of the linear filter: multiplies and adds whole registers, with register blocking.
//
// Its input is a sequence of registers v[0], v[1], ..., evenly spaced in work memory, in which the next tap
// of the kernel is the next register: rows of the image for a column filter, a transposed row (segments.h)
// for all others. A block of four consecutive sums is computed at once:
//
//     sum[i] += w[0] * v[i] + w[1] * v[i + 1] + ... + w[taps - 1] * v[i + taps - 1],   i = 0 to 3
//
// That is a run: up to eight taps, unrolled, added in the order that orders.h gives. The four sums share the
// weights and most of the values, and stay in registers for all runs and rows of a call.
#pragma once

#include "filter/orders.h"
#include "frame/image.h"
#include "frame/simd/lanes.h"
#include "frame/simd/unroll.h"

namespace tzo::filter {

// Blocks of four sums, spaced in memory like the values.
struct SumBlocks {
    std::byte* first;
    int sequences; // independent ones, which begin in adjacent registers: channels, or columns of a strip
    int count;     // blocks along each sequence
};

// The products of the first sum. Those of the others lie as much further on as their sums do.
template <class K> struct Products {
    const std::byte* first;      // the first value
    const Unaligned<K>* weights; // its weight; the kernel is reversed, so the next weights lie before it
    int runs, rows;              // runs in each row of the kernel, and rows
    std::ptrdiff_t nextRow;      // bytes from a row's first value to that of the next row
    std::ptrdiff_t weightsPerRow;
};

// Adds runs of products to sums. With `begin`, the sums start from zero and are not read.
template <class K> using AddProducts = void(SumBlocks sums, bool begin, Products<K> products);

namespace detail {

template <class Sum> using OneRegister = Lanes<Sum, registerLanes<Sum>>;

// The products of one sum, computed where the order asks for them. Values lie `stride` bytes apart.
template <class Sum, int stride, int taps> struct Run {
    const OneRegister<Sum> (&weights)[taps];
    const std::byte* values;

    TZO_INLINE auto operator[](int i) const
    {
        return weights[i] * OneRegister<Sum>::load(values + i * stride);
    }
};

// A block of sums, each with one more run of products.
template <class Order, int stride, int taps, class Sum, int N, class K>
TZO_INLINE Lanes<Sum, N> addRun(const Lanes<Sum, N>& sums, const Unaligned<K>* weights,
                                const std::byte* values)
{
    using One = OneRegister<Sum>;
    return withIndices<taps>([&](auto... k) __attribute__((always_inline)) {
        const One broadcast[] = {One(static_cast<Sum>(weights[-k]))...};
        return Lanes<Sum, N>::make([&](auto i) __attribute__((always_inline)) {
            const Run<Sum, stride, taps> products{broadcast, values + i * stride};
            return order::add<Order, taps>(One::make([&](auto) { return sums.r[i]; }), products).r[0];
        });
    });
}

template <class Order, int tapStride, class Sum, class K, int taps>
TZO_KERNEL void addProducts(SumBlocks sums, bool begin, Products<K> products)
{
    using One = OneRegister<Sum>;
    using Four = Lanes<Sum, 4 * One::count>;
    constexpr int bytes = sizeof(One), stride = tapStride * bytes;
    const std::ptrdiff_t toNextRow = products.nextRow - std::ptrdiff_t{products.runs} * taps * stride,
                         weightsToNextRow = products.weightsPerRow - products.runs * taps;
    for (; sums.count > 0; --sums.count) {
        for (int i = 0; i < sums.sequences; ++i) {
            // Negative zero is the identity of addition: it keeps the sign of a zero product.
            Four sum = Sum{-0.0F};
            if (!begin) sum = Four::make([&](auto k) { return One::load(sums.first + k * stride).r[0]; });
            auto values = products.first;
            auto weights = products.weights;
            for (int rows = products.rows, runs = products.runs;;) {
                sum = addRun<Order, stride, taps>(sum, weights, values);
                values += taps * stride;
                // Keeps g++ 12 from carrying values over to the next run, which would spill registers.
                asm("" : "+r"(values));
                weights -= taps;
                if (--runs) continue;
                if (!--rows) break;
                runs = products.runs;
                values += toNextRow;
                weights -= weightsToNextRow;
            }
            Four::each(
                [&](auto k) { One::make([&](auto) { return sum.r[k]; }).store(sums.first + k * stride); });
            sums.first += bytes;
            products.first += bytes;
        }
        sums.first += 3 * stride;
        products.first += 3 * stride;
    }
}

} // namespace detail

// The function for runs of `taps` products, one to eight, of values that lie `tapStride` registers apart.
template <class Order, int tapStride, class Sum, class K> AddProducts<K>* addProductsOf(int taps)
{
    return withIndices<8>([&](auto... i) {
        static constexpr AddProducts<K>* functions[] = {
            detail::addProducts<Order, tapStride, Sum, K, i + 1>...};
        return functions[taps - 1];
    });
}

} // namespace tzo::filter
