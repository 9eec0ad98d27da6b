// tzoiNot: bitwise NOT.
#include "tzoi/logic.h"

#include "arith/exports.h"

namespace tzo::arith {
namespace {
struct Operation : StepsFirst {
    static constexpr int integerBytes = 4;
    auto operator()(auto x) const { return ~x; }
};
} // namespace
} // namespace tzo::arith

#include "arith/logic/not.inc"
