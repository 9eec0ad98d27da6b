// tzoiAnd and tzoiAndC.
#include "tzoi/logic.h"

#include "arith/binary.h"

namespace {
struct Operation : tzo::StepsFirst {
    static constexpr int integerBytes = 4;
    static auto exact(auto a, auto b) { return a & b; }
};
} // namespace

#include "arith/logic/and.inc"
#include "arith/logic/andc.inc"
