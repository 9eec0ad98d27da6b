// tzoiResizeLanczos: the 4 or 6 nearest columns and rows, weighted by a windowed sinc.
#include "tzoi/resize.h"

#include "resize/planned/driver.h"
#include "resize/planned/exports.h"
#include "resize/separable.h"

namespace tzo::resize {
namespace {

// Each check returns at once, so a null pointer is reported before a wrong number of lobes. Of
// work, nothing but the pointer is looked at: planLanczos() builds the tables without it.
TzoResultCode build(TzoExtent srcSize, TzoExtent dstSize, Tzo32u lobes, TzoResizePlan* spec,
                    const Tzo8u* work)
{
    if (auto status = firstError(checkPointers(spec, work), checkSizes(srcSize, dstSize, 1))) return status;
    if (lobes != 2 && lobes != 3) return StatusNotSupported;
    const int half = static_cast<int>(lobes);
    // The sizes are checked again now that the window is known: 2 lobes pass 4 taps, 3 lobes pass
    // 6.
    if (auto status = checkSizes(srcSize, dstSize, 2 * half)) return status;
    if (auto status = checkPlanSize(srcSize, dstSize, TzoInterpLanczos)) return status;
    planLanczos(spec, srcSize, dstSize, half, TzoResizePlan::ordinary);
    return StatusOk;
}

// The lambda runs after resizeTile() has accepted the call. A plan of another method ends there
// with StatusNotSupported, so resample() does not meet it.
template <class L, class T> TzoResultCode run(const Call<T>& call)
{
    return resizeTile<L>(Method::lanczos, call, [](const Tile<T>& tile) { resample<L>(tile); });
}

} // namespace
} // namespace tzo::resize

using namespace tzo;
using namespace tzo::resize;

// T is not used: the plan is built the same way for whatever type the name stands for.
#define TZO_RESIZE_LANCZOS_INIT(name, T)                                                                     \
    TzoResultCode TZO_CALL name(TzoExtent srcSize, TzoExtent dstSize, Tzo32u numLobes, TzoResizePlan* pSpec, \
                                Tzo8u* pInitBuf)                                                             \
    {                                                                                                        \
        const PlanGuard nearest;                                                                             \
        return build(srcSize, dstSize, numLobes, pSpec, pInitBuf);                                           \
    }
#include "resize/planned/lanczos.inc"
