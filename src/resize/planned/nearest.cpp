// tzoiResizeNearest: each destination pixel is a copy of the source pixel that holds its centre.
#include "tzoi/resize.h"

#include "resize/nearest.h"
#include "resize/planned/driver.h"
#include "resize/planned/exports.h"

namespace tzo::resize {
namespace {

TzoResultCode build(TzoExtent srcSize, TzoExtent dstSize, TzoResizePlan* spec)
{
    // Null pointers and bad sizes must be refused first, since the steps below compute with the
    // sizes and write to spec.
    if (auto status = firstError(checkPointers(spec), checkSizes(srcSize, dstSize, 1))) return status;
    if (auto status = checkPlanSize(srcSize, dstSize, TzoInterpNearest)) return status;
    planNearest(spec, srcSize, dstSize, TzoResizePlan::ordinary);
    return StatusOk;
}

// Nearest needs no filter, but its calls pass the same checks as the others, those of buffer and
// border included.
template <class L, class T> TzoResultCode run(const Call<T>& call)
{
    return resizeTile<L>(Method::nearest, call, [](const Tile<T>& tile) {
        // The index tables cover the whole destination, so they are advanced to the tile: one that
        // begins at x = 100 takes its first column from indices[100]. The indices count from
        // source pixel (0, 0), which is where tile.src points.
        copyNearest<L>(tile.dst, tile.size, tile.src, tile.taps.x.indices + tile.at.x,
                       tile.taps.y.indices + tile.at.y);
    });
}

} // namespace
} // namespace tzo::resize

using namespace tzo;
using namespace tzo::resize;

#define TZO_RESIZE_NEAREST_INIT(name, T)                                                                     \
    TzoResultCode TZO_CALL name(TzoExtent srcSize, TzoExtent dstSize, TzoResizePlan* pSpec)                  \
    {                                                                                                        \
        const PlanGuard nearest;                                                                             \
        return build(srcSize, dstSize, pSpec);                                                               \
    }
#include "resize/planned/nearest.inc"
