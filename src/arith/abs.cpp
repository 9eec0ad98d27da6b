// tzoiAbs: absolute values.
#include "tzoi/arith.h"

#include "arith/exports.h"

namespace tzo::arith {
namespace {
// Takes absolute values lane by lane; signed 16-bit lanes use a saturated negation, so that -32768
// gives 32767.
struct Operation : SizeThenSteps {
    static constexpr int integerBytes = 2;
    auto operator()(auto x) const { return abs(x); }
    template <int N> auto operator()(Lanes<Tzo16s, N> x) const { return max(x, subSaturated(0, x)); }
};
} // namespace
} // namespace tzo::arith

#include "arith/abs.inc"
