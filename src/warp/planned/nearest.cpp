// tzoiWarpAffineNearest.
#include "warp/planned/exports.h"

namespace tzo::warp {
namespace {

// Fills a tile once the call matches a nearest plan. One method is both inner and edge sampler, so
// splitting a row does not change its pixels.
template <class T, class L> TzoResultCode nearest(const PlannedCall& call)
{
    if (auto status = call.check<T, L>(TzoInterpNearest)) return status;
    constexpr Nearest<Tzo64f, Halves::up> closest;
    return call.fill<T, L>(Plan(call.plan), closest, closest);
}

} // namespace
} // namespace tzo::warp

using namespace tzo;
using namespace tzo::warp;

#define TZO_WARP_PLANNED(name, T, layout) TZO_DEFINE_PLANNED(name, T, layout, nearest)
#include "warp/planned/nearest.inc"
