// tzoiResizeSuper: the mean of the source area below each destination pixel.
#include "tzoi/resize.h"

#include "resize/shrink.h"
#include "resize/tile.h"

using namespace tzo;
using namespace tzo::resize;

namespace {

TzoResultCode build(TzoExtent srcSize, TzoExtent dstSize, TzoResizePlan* spec)
{
    // The null check comes first, since the plan is built in the memory at `spec`.
    if (auto status = firstOf(null(spec), checkSizes(srcSize, dstSize, 1))) return status;
    // Either side may shrink or stay as it is, but not grow: one growing side is enough to refuse
    // the sizes.
    if (srcSize.width < dstSize.width || srcSize.height < dstSize.height) return StatusBadSize;

    PlanBuilder builder(spec, Method::super, {srcSize.width, dstSize.width, 0},
                        {srcSize.height, dstSize.height, 0});
    for (Axis* const axis : {&builder.plan.y, &builder.plan.x}) {
        // The tables hold one period of destination pixels, with touched() entries for each. The
        // product is formed in ptrdiff_t rather than in 32 bits.
        const std::ptrdiff_t entries = std::ptrdiff_t{axis->dstPeriod} * axis->touched();
        auto* const indices = builder.place<Tzo32s>(axis->indices, entries);
        auto* const parts = builder.place<Tzo32f>(axis->weights, entries);
        measureAreas(*axis, axis == &builder.plan.x, indices, parts);
    }
    return builder.finish(TzoResizePlan::ordinary);
}

AreaAxis areaAxis(const Plan& plan, const Axis& axis)
{
    return {axis, plan.indices(axis), plan.table<Tzo32f>(axis.weights)};
}

template <class L, class T> TzoResultCode run(const Call<T>& call)
{
    // Set inside the callback, so it stays false if resizeTile() returns without calling it, and
    // that status is passed on. Once both axes are found whole, StatusOk replaces whatever status
    // resizeTile() returns.
    bool isCopy = false;
    const auto status = resizeTile<L>(Method::super, call, [&](const Tile<T>& tile) {
        const AreaAxis x = areaAxis(tile.plan, tile.plan.x), y = areaAxis(tile.plan, tile.plan.y);
        isCopy = x.isWhole() && y.isWhole();
        shrink<L, InRoundingMode>(tile.dst, tile.at, tile.size, tile.src, x, y);
    });
    return isCopy ? StatusOk : status;
}

} // namespace

#define TZO_RESIZE_SUPER_INIT(name, T)                                                                       \
    TzoResultCode TZO_CALL name(TzoExtent srcSize, TzoExtent dstSize, TzoResizePlan* pSpec)                  \
    {                                                                                                        \
        return build(srcSize, dstSize, pSpec);                                                               \
    }
// Has to be defined before the include below, as does the macro above.
#define TZO_RESIZE TZO_RESIZE_RUN
#include "tzoi/resizesuper.inc"
