// tzoiFilterMin and tzoiFilterMax.
#include "tzoi/box.h"

#include "frame/checks.h"
#include "frame/slidingwindow.h"

using namespace tzo;

namespace {

template <class L, class Join, class T>
TzoResultCode filterExtremes(Image<const T> src, Image<T> dst, TzoExtent size, TzoExtent mask,
                             TzoCoord anchor)
{
    if (auto status =
            firstError(checkPointers(src.pixels, dst.pixels), checkSize(size), checkStep(src.step, dst.step),
                       checkMaskSize(mask), checkAnchor(mask, anchor)))
        return status;
    const BorderedRows<T, L> rows(src, size, haloOf(mask, anchor), TzoBorderInMemory);
    return reduceWindows<L, Join, T>(rows, dst, size, mask, anchor, unchanged);
}

} // namespace

#define TZO_FILTER_EXTREMES(name, T, layout, Join)                                                           \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, T* dst, int dstStep, TzoExtent roiSize,           \
                                TzoExtent maskSize, TzoCoord anchor)                                         \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return filterExtremes<layout, Join, T>({src, srcStep}, {dst, dstStep}, roiSize, maskSize, anchor);   \
    }
#define TZO_FILTER_MIN(name, T, layout) TZO_FILTER_EXTREMES(name, T, layout, Smallest)
#include "box/filtermin.inc"
#define TZO_FILTER_MAX(name, T, layout) TZO_FILTER_EXTREMES(name, T, layout, Largest)
#include "box/filtermax.inc"
