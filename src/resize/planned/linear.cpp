// tzoiResizeLinear: bilinear interpolation.
#include "tzoi/resize.h"

#include "resize/linear8u.h"
#include "resize/planned/driver.h"
#include "resize/planned/exports.h"
#include "resize/separable.h"

namespace tzo::resize {
namespace {

// resizeTile() compares this with the method in the plan. 8u has a value of its own, so an 8u call
// refuses a plan whose method is Method::linear.
template <class T>
constexpr Method methodOf = std::is_same_v<T, Tzo8u> ? Method::linearFixed : Method::linear;

template <class T> TzoResultCode build(TzoExtent srcSize, TzoExtent dstSize, TzoResizePlan* spec)
{
    if (auto status = firstError(checkPointers(spec), checkSizes(srcSize, dstSize, 2))) return status;
    // Sizes depend on the type of the sums, not of the pixels: where Sum<T> is Tzo64f, sizesOf()
    // takes its separate formula.
    if (auto status = checkPlanSize<Sum<T>>(srcSize, dstSize, TzoInterpLinear)) return status;
    // The type is settled at compile time, and the plan carries planId<T>, which resizeTile() and
    // the queries compare before they use it.
    if constexpr (std::is_same_v<T, Tzo8u>)
        planLinear8u(spec, srcSize, dstSize, planId<T>);
    else if constexpr (std::is_same_v<T, Tzo64f>)
        planLinear64f(spec, srcSize, dstSize, planId<T>);
    else
        planLinear(spec, srcSize, dstSize, planId<T>);
    return StatusOk;
}

template <class L, class T> TzoResultCode run(const Call<T>& call)
{
    return resizeTile<L>(methodOf<T>, call, [](const Tile<T>& tile) {
        // This must stay in step with the choice in build(), since each resampler reads the tables
        // that its own planner wrote.
        if constexpr (std::is_same_v<T, Tzo8u>)
            resampleLinear8u<L>(tile);
        else
            resample<L>(tile);
    });
}

} // namespace
} // namespace tzo::resize

using namespace tzo;
using namespace tzo::resize;

// Here T matters: it selects the planner and the id of the plan.
#define TZO_RESIZE_LINEAR_INIT(name, T)                                                                      \
    TzoResultCode TZO_CALL name(TzoExtent srcSize, TzoExtent dstSize, TzoResizePlan* pSpec)                  \
    {                                                                                                        \
        const PlanGuard nearest;                                                                             \
        return build<T>(srcSize, dstSize, pSpec);                                                            \
    }
#include "resize/planned/linear.inc"
