// tzoiNot.
#include "tzoi/logic.h"

#include "arith/single.h"

namespace {
struct Operation : tzo::StepsFirst {
    static constexpr int integerBytes = 4;
    // Flipping all bits turns 0 into the largest unsigned value.
    auto operator()(auto x) const { return ~x; }
};
} // namespace

#include "tzoi/not.inc"
