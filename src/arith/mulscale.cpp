// tzoiMulScale and tzoiMulCScale: products of values whose largest counts as 1.
#include "tzoi/arith.h"

#include "arith/pair.h"
#include "arith/product.h"

namespace {
struct Operation : tzo::StepsFirst {
    template <class T, int N> static auto exact(tzo::Lanes<T, N> a, tzo::Lanes<T, N> b)
    {
        constexpr int bits = 8 * sizeof(T);
        const auto x = product(a, b);
        const auto quotient = (x + 1 + (x >> bits)) >> bits; // x / (2^bits - 1), rounded down
        return tzo::pack<T>(reinterpret<tzo::Wide<T>>(quotient));
    }
};
} // namespace

#include "tzoi/mulcscale.inc"
#include "tzoi/mulscale.inc"
