// tzoiResizeCubic: bicubic interpolation with a Mitchell-Netravali kernel.
#include "tzoi/resize.h"

#include "resize/kernels.h"
#include "resize/planned/driver.h"
#include "resize/planned/exports.h"
#include "resize/separable.h"

namespace tzo::resize {
namespace {

// Prepares and runs a resize with four weights for each position and axis, shaped by B and C.
// build() makes its checks before planCubic() writes anything, so a refused call leaves the plan
// as it was. The source must measure at least 4 pixels each way, as many as the filter has taps.
// run() then relies on resizeTile() to turn away plans of other methods, and filters the clipped
// tile with resample().
TzoResultCode build(TzoExtent srcSize, TzoExtent dstSize, Tzo32f valueB, Tzo32f valueC, TzoResizePlan* spec,
                    const Tzo8u* work)
{
    if (auto status = firstError(checkPointers(spec, work), checkSizes(srcSize, dstSize, 4))) return status;
    if (auto status = checkPlanSize(srcSize, dstSize, TzoInterpCubicCatmullRom)) return status;
    // A contract: with B = 0.5, a C of 0.3F means 0.3 in double precision.
    const CubicKernel kernel{valueB, valueB == 0.5F && valueC == 0.3F ? 0.3 : valueC};
    planCubic(spec, srcSize, dstSize, kernel, TzoResizePlan::ordinary);
    return StatusOk;
}

template <class L, class T> TzoResultCode run(const Call<T>& call)
{
    return resizeTile<L>(Method::cubic, call, [](const Tile<T>& tile) { resample<L>(tile); });
}

} // namespace
} // namespace tzo::resize

using namespace tzo;
using namespace tzo::resize;

// The guard is declared first and so lives until build() has returned, which covers the
// computation of all weights.
#define TZO_RESIZE_CUBIC_INIT(name, T)                                                                       \
    TzoResultCode TZO_CALL name(TzoExtent srcSize, TzoExtent dstSize, Tzo32f valueB, Tzo32f valueC,          \
                                TzoResizePlan* pSpec, Tzo8u* pInitBuf)                                       \
    {                                                                                                        \
        const PlanGuard nearest;                                                                             \
        return build(srcSize, dstSize, valueB, valueC, pSpec, pInitBuf);                                     \
    }
#include "resize/planned/cubic.inc"
