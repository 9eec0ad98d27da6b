// tzoiSub and tzoiSubC: differences.
#include "tzoi/arith.h"

#include "arith/binary.h"

namespace {
struct Operation : tzo::UsualChecks {
    static constexpr int integerBytes = 2;
    static auto exact(auto a, auto b) { return wide(b) - wide(a); }
    static auto saturated(auto a, auto b) { return subSaturated(b, a); }
};
} // namespace

#include "arith/sub.inc"
#include "arith/subc.inc"
