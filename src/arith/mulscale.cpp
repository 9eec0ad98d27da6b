// tzoiMulScale and tzoiMulCScale: normalised products, in which the largest value counts as 1.
#include "tzoi/arith.h"

#include "arith/exports.h"
#include "arith/normalized.h"

namespace tzo::arith {
namespace {
struct Operation : StepsFirst {
    static constexpr int integerBytes = 2;
    static auto exact(auto a, auto b) { return normalizedProduct(a, b); }
};
} // namespace
} // namespace tzo::arith

#include "arith/mulcscale.inc"
#include "arith/mulscale.inc"
