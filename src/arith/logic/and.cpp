// tzoiAnd and tzoiAndC: bitwise AND.
#include "tzoi/logic.h"

#include "arith/exports.h"

namespace tzo::arith {
namespace {
struct Operation : StepsFirst {
    static constexpr int integerBytes = 4;
    static auto exact(auto a, auto b) { return a & b; }
};
} // namespace
} // namespace tzo::arith

#include "arith/logic/and.inc"
#include "arith/logic/andc.inc"
