// tzoiMul and tzoiMulC: products.
#include "tzoi/arith.h"

#include "arith/binary.h"
#include "arith/product.h"

namespace {
struct Operation : tzo::UsualChecks {
    static constexpr int integerBytes = 2;
    static auto exact(auto a, auto b) { return product(a, b); }
    static auto complex(auto a, auto b) { return complexProduct(a, b); }
};
} // namespace

#include "arith/mul.inc"
#include "arith/mulc.inc"
