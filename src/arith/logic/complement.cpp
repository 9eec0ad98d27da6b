// tzoiComplement: from two's complement to sign and magnitude, and back.
#include "tzoi/logic.h"

#include "arith/exports.h"

namespace tzo::arith {
namespace {
struct Operation : StepsFirst {
    static constexpr int integerBytes = 4;
    template <int N> Lanes<Tzo32s, N> operator()(Lanes<Tzo32s, N> x) const
    {
        const auto changed = reinterpret<Tzo32s>((1U << 31) - reinterpret<Tzo32u>(x));
        return select((x < 0) & (x > INT32_MIN), changed, x);
    }
};
} // namespace
} // namespace tzo::arith

#include "arith/logic/complement.inc"
