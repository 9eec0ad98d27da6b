// tzoiAdd and tzoiAddC: sums.
#include "tzoi/arith.h"

#include "arith/exports.h"

namespace tzo::arith {
namespace {
// Supplies a sum in two forms: the exact one widens first, so 8u 200 + 100 is 300; the saturated
// one gives 255.
struct Operation : UsualChecks {
    static constexpr int integerBytes = 2;
    static auto exact(auto a, auto b) { return wide(a) + wide(b); }
    static auto saturated(auto a, auto b) { return addSaturated(a, b); }
};
} // namespace
} // namespace tzo::arith

#include "arith/add.inc"
#include "arith/addc.inc"
