// tzoiMul and tzoiMulC: products.
#include "tzoi/arith.h"

#include "arith/exports.h"
#include "arith/product.h"

namespace tzo::arith {
namespace {
struct Operation : UsualChecks {
    static constexpr int integerBytes = 2;
    static auto exact(auto a, auto b) { return product(a, b); }
    // Each part of a complex product mixes both parts of both factors, so multiplying lane by lane
    // would not do here.
    static auto complex(auto a, auto b) { return complexProduct(a, b); }
};
} // namespace
} // namespace tzo::arith

#include "arith/mul.inc"
#include "arith/mulc.inc"
