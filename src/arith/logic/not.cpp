// tzoiNot.
#include "tzoi/logic.h"

#include "arith/unary.h"

namespace {
struct Operation : tzo::StepsFirst {
    static constexpr int integerBytes = 4;
    auto operator()(auto x) const { return ~x; }
};
} // namespace

#include "arith/logic/not.inc"
