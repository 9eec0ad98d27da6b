// tzoiResizeSuper: the mean of the source area below each destination pixel.
#include "tzoi/resize.h"

#include "resize/planned/tile.h"
#include "resize/shrink.h"

using namespace tzo;
using namespace tzo::resize;

std::byte* resize::planArea(TzoResizePlan* spec, TzoExtent src, TzoExtent dst, Tzo32u id)
{
    PlanBuilder builder(spec, Method::super, {src.width, dst.width, 0}, {src.height, dst.height, 0});
    for (Axis* const axis : {&builder.plan.y, &builder.plan.x})
        measureAreas(*axis, builder.place<Cover<Tzo32f>>(axis->weights, axis->dstPeriod));
    return builder.finish(id);
}

namespace {

TzoResultCode build(TzoExtent srcSize, TzoExtent dstSize, TzoResizePlan* spec)
{
    if (auto status = firstError(checkPointers(spec), checkSizes(srcSize, dstSize, 1))) return status;
    if (isLarger(dstSize, srcSize)) return StatusBadSize;
    if (auto status = checkPlanSize(srcSize, dstSize, TzoInterpSuper)) return status;
    planArea(spec, srcSize, dstSize, TzoResizePlan::ordinary);
    return StatusOk;
}

template <class L, class T> TzoResultCode run(const Call<T>& call)
{
    bool isCopy = false;
    const auto status = resizeTile<L>(Method::super, call, [&](const Tile<T>& tile) {
        const Plan plan(call.spec);
        const AreaAxis<Tzo32f> x(plan, plan.x), y(plan, plan.y);
        isCopy = x.isWhole() && y.isWhole();
        shrink<L, InRoundingMode>(tile.dst, tile.at, tile.size, tile.src, x, y);
    });
    return isCopy ? StatusOk : status;
}

} // namespace

#define TZO_RESIZE_SUPER_INIT(name, T)                                                                       \
    TzoResultCode TZO_CALL name(TzoExtent srcSize, TzoExtent dstSize, TzoResizePlan* pSpec)                  \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return build(srcSize, dstSize, pSpec);                                                               \
    }
#define TZO_RESIZE TZO_RESIZE_RUN
#include "resize/planned/resizesuper.inc"
