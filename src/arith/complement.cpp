// tzoiComplement: from two's complement to sign and magnitude, and back.
#include "tzoi/logic.h"

#include "arith/pair.h"
#include "arith/single.h"

namespace {
struct Operation : tzo::StepsFirst {
    // -2147483648 stays as it is.
    auto operator()(auto x) const { return select((x < 0) & (x > INT32_MIN), INT32_MIN - x, x); }
};
} // namespace

#include "tzoi/complement.inc"
