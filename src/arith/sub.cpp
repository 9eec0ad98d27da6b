// tzoiSub and tzoiSubC: differences.
#include "tzoi/arith.h"

#include "arith/exports.h"

namespace tzo::arith {
namespace {
// Subtracts the first source from the second, b - a, in a wider type or saturating, so swapped
// operands change the result.
struct Operation : UsualChecks {
    static constexpr int integerBytes = 2;
    static auto exact(auto a, auto b) { return wide(b) - wide(a); }
    static auto saturated(auto a, auto b) { return subSaturated(b, a); }
};
} // namespace
} // namespace tzo::arith

#include "arith/sub.inc"
#include "arith/subc.inc"
