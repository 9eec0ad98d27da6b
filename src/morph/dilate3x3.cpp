// tzoiDilate3x3 and tzoiErode3x3: morphology with a 3 x 3 square as the structuring element.
#include "tzoi/morph.h"

#include "frame/checks.h"
#include "frame/slidingwindow.h"

namespace tzo::morph {
namespace {

// Replaces each pixel by an extreme of the 3 x 3 window around it; Extreme decides whether that
// dilates or erodes. The exported functions that the macros below define differ only in the
// template arguments, and in whether both images are the same memory.
template <class L, class Extreme, class T>
TzoResultCode dilateOrErode3x3(Image<const T> src, Image<T> dst, TzoExtent size)
{
    constexpr TzoExtent mask{3, 3};
    // The first status that is not zero ends the call before a pixel is read or written.
    if (auto status = firstError(checkPointers(src.pixels, dst.pixels), checkStep(src.step, dst.step),
                                 checkSize(size), checkSteps<L>(src, dst, size, mask, StatusStepBelowRow)))
        return status;
    // With the anchor at {1, 1}, a window reaches one pixel beyond the region on each side, 3 = 1
    // + 1 + 1. These pixels come from the caller's memory: a 5 x 4 region needs 7 x 6 readable
    // ones.
    return reduceWindows<L, Extreme, T>(BorderedRows<T, L>(src, size, {1, 1, 1, 1}, TzoBorderInMemory), dst,
                                        size, mask, {1, 1}, unchanged);
}

} // namespace
} // namespace tzo::morph

using namespace tzo;
using namespace tzo::morph;

// The guard needs its name: an unnamed temporary would end before the filter runs. T is spelled
// out because it cannot be deduced from braced arguments.
#define TZO_3X3_R(name, T, layout, Extreme)                                                                  \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, T* dst, int dstStep, TzoExtent roiSize)           \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return dilateOrErode3x3<layout, Extreme, T>({src, srcStep}, {dst, dstStep}, roiSize);                \
    }
// Result row y lands on a source row that the windows of row y + 1 still need, so its old values
// must be taken before they are overwritten.
#define TZO_3X3_IR(name, T, layout, Extreme)                                                                 \
    TzoResultCode TZO_CALL name(T* srcDst, int srcDstStep, TzoExtent roiSize)                                \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return dilateOrErode3x3<layout, Extreme, T>({srcDst, srcDstStep}, {srcDst, srcDstStep}, roiSize);    \
    }
#define TZO_DILATE3X3_R(name, T, layout) TZO_3X3_R(name, T, layout, Largest)
#define TZO_DILATE3X3_IR(name, T, layout) TZO_3X3_IR(name, T, layout, Largest)
#include "morph/dilate3x3.inc"
// Among pixels of 3, a single 9 vanishes here, while Largest spreads it over 3 x 3 pixels.
#define TZO_ERODE3X3_R(name, T, layout) TZO_3X3_R(name, T, layout, Smallest)
#define TZO_ERODE3X3_IR(name, T, layout) TZO_3X3_IR(name, T, layout, Smallest)
#include "morph/erode3x3.inc"
