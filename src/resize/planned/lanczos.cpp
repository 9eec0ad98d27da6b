// tzoiResizeLanczos: the 4 or 6 nearest columns and rows, weighted by a windowed sinc.
#include "tzoi/resize.h"

#include "resize/kernels.h"
#include "resize/separable.h"

using namespace tzo;
using namespace tzo::resize;

std::byte* resize::planLanczos(TzoResizePlan* spec, TzoExtent src, TzoExtent dst, int lobes, Tzo32u id)
{
    const LanczosWeights weights(lobes);
    PlanBuilder builder(spec, Method::lanczos, {src.width, dst.width, lobes},
                        {src.height, dst.height, lobes});
    for (Axis* const axis : {&builder.plan.y, &builder.plan.x})
        builder.buildAxis<Tzo32f>(*axis, 2 * lobes, weights);
    return builder.finish(id);
}

namespace {

TzoResultCode build(TzoExtent srcSize, TzoExtent dstSize, Tzo32u lobes, TzoResizePlan* spec,
                    const Tzo8u* work)
{
    if (auto status = firstError(checkPointers(spec, work), checkSizes(srcSize, dstSize, 1))) return status;
    if (lobes != 2 && lobes != 3) return StatusNotSupported;
    const int half = static_cast<int>(lobes);
    if (auto status = checkSizes(srcSize, dstSize, 2 * half)) return status;
    if (auto status = checkPlanSize(srcSize, dstSize, TzoInterpLanczos)) return status;
    planLanczos(spec, srcSize, dstSize, half, TzoResizePlan::ordinary);
    return StatusOk;
}

template <class L, class T> TzoResultCode run(const Call<T>& call)
{
    return resizeTile<L>(Method::lanczos, call, [](const Tile<T>& tile) { resample<L>(tile); });
}

} // namespace

#define TZO_RESIZE_LANCZOS_INIT(name, T)                                                                     \
    TzoResultCode TZO_CALL name(TzoExtent srcSize, TzoExtent dstSize, Tzo32u numLobes, TzoResizePlan* pSpec, \
                                Tzo8u* pInitBuf)                                                             \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return build(srcSize, dstSize, numLobes, pSpec, pInitBuf);                                           \
    }
#define TZO_RESIZE_BORDER TZO_RESIZE_RUN_BORDER
#include "resize/planned/resizelanczos.inc"
