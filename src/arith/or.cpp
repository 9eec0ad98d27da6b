// tzoiOr and tzoiOrC.
#include "tzoi/logic.h"

#include "arith/pair.h"

namespace {
struct Operation : tzo::StepsFirst {
    static constexpr int integerBytes = 4;
    // Constants arrive first, as `a`; the order makes no difference to OR.
    static auto exact(auto a, auto b) { return a | b; }
};
} // namespace

#include "tzoi/or.inc"
#include "tzoi/orc.inc"
