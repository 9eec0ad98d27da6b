// tzoiWarpAffineCubic.
#include "frame/control.h"
#include "warp/planned.h"

namespace tzo::warp {
namespace {

template <class T, class L> TzoResultCode cubic(const PlannedCall& call)
{
    constexpr bool isDouble = std::is_same_v<T, Tzo64f>,
                   inPairs = std::is_same_v<T, Tzo32f> && L::stride == 1;
    using V = ValueOf<T>;
    // The plan is read only after this check has passed.
    if (auto status = call.check<T, L>(TzoInterpCubicCatmullRom)) return status;
    const Plan plan(call.plan);
    // Flushing tiny results to zero works only while underflow is masked, hence both bits. The
    // guard must live until the fill is done.
    constexpr unsigned tinyIsZero = isDouble ? 0 : _MM_FLUSH_ZERO_ON | _MM_MASK_UNDERFLOW;
    const ControlGuard guard(tinyIsZero, tinyIsZero);
    // Both forms get the same B and C, so that their weights follow one cubic where they meet.
    return call.fill<T, L>(plan, PlannedCubic<V, inPairs>(plan.cubicB, plan.cubicC),
                           PlannedCubicEdge<V, inPairs>(plan.cubicB, plan.cubicC));
}

} // namespace
} // namespace tzo::warp

#define TZO_WARP_PLANNED(name, T, layout) TZO_DEFINE_PLANNED(name, T, layout, cubic)
#include "tzoi/warpplancubic.inc"
