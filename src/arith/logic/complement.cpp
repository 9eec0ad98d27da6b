// tzoiComplement: from two's complement to sign and magnitude, and back.
#include "tzoi/logic.h"

#include "arith/unary.h"

namespace {
struct Operation : tzo::StepsFirst {
    static constexpr int integerBytes = 4;
    template <int N> tzo::Lanes<Tzo32s, N> operator()(tzo::Lanes<Tzo32s, N> x) const
    {
        const auto changed = tzo::reinterpret<Tzo32s>((1U << 31) - tzo::reinterpret<Tzo32u>(x));
        return select((x < 0) & (x > INT32_MIN), changed, x);
    }
};
} // namespace

#include "arith/logic/complement.inc"
