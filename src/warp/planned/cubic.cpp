// tzoiWarpAffineCubic.
#include "frame/simd/mxcsr.h"
#include "warp/planned/exports.h"

namespace tzo::warp {
namespace {

// Fills a tile by the cubic whose B and C lie in the plan. The call is checked first, since
// copying the plan reads through its pointer. One filter then serves both placements, that for
// interior points and that for points near the border.
template <class T, class L> TzoResultCode cubic(const PlannedCall& call)
{
    constexpr bool isDouble = std::is_same_v<T, Tzo64f>;
    using Filter = PlannedCubic<T, L::channels>;
    using V = ValueOf<T>;
    if (auto status = call.check<T, L>(TzoInterpCubicCatmullRom)) return status;
    const Plan plan(call.plan);
    constexpr unsigned flushToZero = isDouble ? 0 : _MM_FLUSH_ZERO_ON | _MM_MASK_UNDERFLOW;
    const std::conditional_t<isDouble, NoGuard, FlagsGuard> flags;
    // Both guards are locals and last until fill returns, so they cover all the sampling.
    const ControlGuard guard(flushToZero, flushToZero);
    const Filter filter{{plan.cubicB, plan.cubicC}};
    return call.fill<T, L>(plan, Method<CubicWindow<V>, Filter>{filter},
                           Method<CubicWindowAtBorder<V>, Filter>{filter});
}

} // namespace
} // namespace tzo::warp

using namespace tzo;
using namespace tzo::warp;

#define TZO_WARP_PLANNED(name, T, layout) TZO_DEFINE_PLANNED(name, T, layout, cubic)
#include "warp/planned/cubic.inc"
