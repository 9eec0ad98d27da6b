// tzoiResizeSuper: the mean of the source area below each destination pixel.
#include "tzoi/resize.h"

#include "resize/planned/driver.h"
#include "resize/planned/exports.h"
#include "resize/shrink.h"

namespace tzo::resize {
namespace {

TzoResultCode build(TzoExtent srcSize, TzoExtent dstSize, TzoResizePlan* spec)
{
    if (auto status = firstError(checkPointers(spec), checkSizes(srcSize, dstSize, 1))) return status;
    // The mean is for shrinking, so a larger destination is refused with the same status as in
    // getSize().
    if (isLarger(dstSize, srcSize)) return StatusBadSize;
    if (auto status = checkPlanSize(srcSize, dstSize, TzoInterpSuper)) return status;
    planArea(spec, srcSize, dstSize, TzoResizePlan::ordinary);
    return StatusOk;
}

template <class L, class T> TzoResultCode run(const Call<T>& call)
{
    // Stays false when resizeTile() refuses the call, because the lambda is then not run and the
    // error is returned as it is.
    bool isCopy = false;
    const auto status = resizeTile<L>(Method::super, call, [&](const Tile<T>& tile) {
        const Plan plan(call.spec);
        // These describe the whole axes, not the tile, which is why shrink() also takes tile.at.
        const AreaAxis<Tzo32f> x(plan, plan.x), y(plan, plan.y);
        // Both axes must be the identity; a resize in one direction alone still counts as one.
        isCopy = x.isIdentity() && y.isIdentity();
        shrink<L, InRoundingMode>(tile.dst, tile.at, tile.size, tile.src, x, y);
    });
    // By the time isCopy is true all checks have passed, so the one status this can replace is
    // WarningSizeExceedsSpec.
    return isCopy ? StatusOk : status; // a contract: copies never warn
}

} // namespace
} // namespace tzo::resize

using namespace tzo;
using namespace tzo::resize;

#define TZO_RESIZE_SUPER_INIT(name, T)                                                                       \
    TzoResultCode TZO_CALL name(TzoExtent srcSize, TzoExtent dstSize, TzoResizePlan* pSpec)                  \
    {                                                                                                        \
        const PlanGuard nearest;                                                                             \
        return build(srcSize, dstSize, pSpec);                                                               \
    }
#include "resize/planned/super.inc"
