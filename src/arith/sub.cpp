// tzoiSub and tzoiSubC: differences.
#include "tzoi/arith.h"

#include "arith/pair.h"

namespace {
struct Operation : tzo::UsualChecks {
    static constexpr int integerBytes = 2;
    static auto exact(auto a, auto b) { return wide(b) - wide(a); }
    static auto saturated(auto a, auto b) { return subSaturated(b, a); }
};
} // namespace

#include "tzoi/sub.inc"
#include "tzoi/subc.inc"
