// tzoiFilterMin and tzoiFilterMax: sliding-window minima and maxima of rectangles.
#include "tzoi/box.h"

#include "frame/checks.h"
#include "frame/slidingwindow.h"

namespace tzo::box {
namespace {

// Each exported filter expands from a macro into a thin wrapper around this one template, which
// checks its arguments and then has a sliding window reduce every mask-sized rectangle to its
// smallest or largest value. The layout, the pixel type and the choice of extreme are all fixed at
// compile time.
template <class L, class Extreme, class T>
TzoResultCode filterExtremes(Image<const T> src, Image<T> dst, TzoExtent size, TzoExtent mask,
                             TzoCoord anchor)
{
    // Has to come first: the halo below is computed from mask and anchor, so a bad pair must
    // return before any row is set up.
    if (auto status =
            firstError(checkPointers(src.pixels, dst.pixels), checkSize(size), checkStep(src.step, dst.step),
                       checkMaskSize(mask), checkAnchor(mask, anchor)))
        return status;
    const BorderedRows<T, L> rows(src, size, haloOf(mask, anchor), TzoBorderInMemory);
    // An extreme is itself one of the source values, so it needs no scaling or rounding and fits T
    // as it is.
    return reduceWindows<L, Extreme, T>(rows, dst, size, mask, anchor, unchanged);
}

} // namespace
} // namespace tzo::box

using namespace tzo;
using namespace tzo::box;

// The guard is a named local, so it lasts until the filter has returned its status.
#define TZO_FILTER_EXTREMES(name, T, layout, Extreme)                                                        \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, T* dst, int dstStep, TzoExtent roiSize,           \
                                TzoExtent maskSize, TzoCoord anchor)                                         \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return filterExtremes<layout, Extreme, T>({src, srcStep}, {dst, dstStep}, roiSize, maskSize,         \
                                                  anchor);                                                   \
    }
// Must be defined before the include below, whose entries supply name, type and layout.
#define TZO_FILTER_MIN(name, T, layout) TZO_FILTER_EXTREMES(name, T, layout, Smallest)
#include "box/filtermin.inc"
#define TZO_FILTER_MAX(name, T, layout) TZO_FILTER_EXTREMES(name, T, layout, Largest)
#include "box/filtermax.inc"
