// tzoiWarpAffineLinear.
#include "warp/planned/exports.h"

namespace tzo::warp {
namespace {

// Checks the call against a linear plan, and only then copies the plan and fills the tile.
// Interior cells of 8u are placed in single precision, but cells at the border in double for every
// type.
template <class T, class L> TzoResultCode linear(const PlannedCall& call)
{
    using V = ValueOf<T>;
    using P =
        std::conditional_t<std::is_same_v<T, Tzo8u>, Tzo32f, Tzo64f>; // 8u has points in single precision
    if (auto status = call.check<T, L>(TzoInterpLinear)) return status;
    return call.fill<T, L>(Plan(call.plan), Method<LinearCell<P, V>, PlannedLinear<V>>{},
                           Method<LinearCellAtBorder<V>, PlannedLinear<V>>{});
}

} // namespace
} // namespace tzo::warp

using namespace tzo;
using namespace tzo::warp;

#define TZO_WARP_PLANNED(name, T, layout) TZO_DEFINE_PLANNED(name, T, layout, linear)
#include "warp/planned/linear.inc"
