// tzoiXor and tzoiXorC.
#include "tzoi/logic.h"

#include "arith/binary.h"

namespace {
struct Operation : tzo::StepsFirst {
    static constexpr int integerBytes = 4;
    // Each result bit depends only on the two bits at its place, so nothing is carried or widened.
    static auto exact(auto a, auto b) { return a ^ b; }
};
} // namespace

#include "arith/logic/xor.inc"
#include "arith/logic/xorc.inc"
