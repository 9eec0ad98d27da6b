// tzoiResizeLinear: between the two nearest columns and rows.
#include "tzoi/resize.h"

#include "resize/planned/linear8u.h"
#include "resize/separable.h"

using namespace tzo;
using namespace tzo::resize;

namespace {

template <class T>
constexpr Method methodOf = std::is_same_v<T, Tzo8u> ? Method::linearFixed : Method::linear;

template <class T> std::byte* plan(TzoResizePlan* spec, TzoExtent src, TzoExtent dst, Tzo32u id)
{
    PlanBuilder builder(spec, methodOf<T>, {src.width, dst.width, 1}, {src.height, dst.height, 1});
    for (Axis* const axis : {&builder.plan.y, &builder.plan.x})
        if constexpr (std::is_same_v<T, Tzo8u>)
            builder.buildAxis<Tzo16u>(
                *axis, 1, [](Unaligned<Tzo16u>* weight, double fraction) { *weight = toFixed(fraction); });
        else
            builder.buildAxis<Sum<T>>(*axis, 1, [](Unaligned<Sum<T>>* weight, double fraction) {
                *weight = static_cast<Sum<T>>(fraction);
            });
    return builder.finish(id);
}

template <class T> TzoResultCode build(TzoExtent srcSize, TzoExtent dstSize, TzoResizePlan* spec)
{
    if (auto status = firstError(checkPointers(spec), checkSizes(srcSize, dstSize, 2))) return status;
    if (auto status = checkPlanSize<Sum<T>>(srcSize, dstSize, TzoInterpLinear)) return status;
    plan<T>(spec, srcSize, dstSize, planId<T>);
    return StatusOk;
}

template <class L, class T> TzoResultCode run(const Call<T>& call)
{
    return resizeTile<L>(methodOf<T>, call, [](const Tile<T>& tile) {
        if constexpr (std::is_same_v<T, Tzo8u>)
            resampleLinear8u<L>(tile);
        else
            resample<L>(tile);
    });
}

} // namespace

std::byte* resize::planLinear(TzoResizePlan* spec, TzoExtent src, TzoExtent dst, Tzo32u id)
{
    return plan<Tzo32f>(spec, src, dst, id);
}

#define TZO_RESIZE_LINEAR_INIT(name, T)                                                                      \
    TzoResultCode TZO_CALL name(TzoExtent srcSize, TzoExtent dstSize, TzoResizePlan* pSpec)                  \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return build<T>(srcSize, dstSize, pSpec);                                                            \
    }
#define TZO_RESIZE_BORDER TZO_RESIZE_RUN_BORDER
#include "resize/planned/resizelinear.inc"
