// tzoiMulScale and tzoiMulCScale: products of values whose largest counts as 1.
#include "tzoi/arith.h"

#include "arith/binary.h"
#include "arith/fraction.h"

namespace {
struct Operation : tzo::StepsFirst {
    static constexpr int integerBytes = 2;
    static auto exact(auto a, auto b) { return fraction(a, b); }
};
} // namespace

#include "arith/mulcscale.inc"
#include "arith/mulscale.inc"
