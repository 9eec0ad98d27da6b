// tzoiAbs: absolute values.
#include "tzoi/arith.h"

#include "arith/unary.h"

namespace {
struct Operation : tzo::SizeThenSteps {
    static constexpr int integerBytes = 2;
    auto operator()(auto x) const { return abs(x); }
    template <int N> auto operator()(tzo::Lanes<Tzo16s, N> x) const { return max(x, subSaturated(0, x)); }
};
} // namespace

#include "arith/abs.inc"
