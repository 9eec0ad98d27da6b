// tzoiOr and tzoiOrC: bitwise OR.
#include "tzoi/logic.h"

#include "arith/exports.h"

namespace tzo::arith {
namespace {
struct Operation : StepsFirst {
    static constexpr int integerBytes = 4;
    static auto exact(auto a, auto b) { return a | b; }
};
} // namespace
} // namespace tzo::arith

#include "arith/logic/or.inc"
#include "arith/logic/orc.inc"
