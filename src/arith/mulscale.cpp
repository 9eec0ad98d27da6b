// tzoiMulScale and tzoiMulCScale: products of values whose largest counts as 1.
#include "tzoi/arith.h"

#include "arith/fraction.h"
#include "arith/pair.h"

namespace {
struct Operation : tzo::StepsFirst {
    static constexpr int integerBytes = 2;
    static auto exact(auto a, auto b) { return fraction(a, b); }
};
} // namespace

#include "tzoi/mulcscale.inc"
#include "tzoi/mulscale.inc"
