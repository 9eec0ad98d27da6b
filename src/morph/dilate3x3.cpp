// tzoiDilate3x3 and tzoiErode3x3.
#include "tzoi/morph.h"

#include "box/window.h"
#include "frame/checks.h"

using namespace tzo;

namespace {

template <class L, class Join, class T>
TzoResultCode join3x3(Image<const T> src, Image<T> dst, TzoExtent size)
{
    constexpr TzoExtent mask{3, 3};
    if (auto status = firstOf(null(src.pixels, dst.pixels), badStep(src.step, dst.step), badSize(size),
                              badSteps<L>(src, dst, size, mask, StatusStepBelowRow)))
        return status;
    return joinWindows<L, Join, T>(BorderedRows<T, L>(src, size, {1, 1, 1, 1}, TzoBorderInMemory), dst, size,
                                   mask, {1, 1}, unchanged);
}

} // namespace

#define TZO_3X3_R(name, T, layout, Join)                                                                     \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, T* dst, int dstStep, TzoExtent roiSize)           \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return join3x3<layout, Join, T>({src, srcStep}, {dst, dstStep}, roiSize);                            \
    }
#define TZO_3X3_IR(name, T, layout, Join)                                                                    \
    TzoResultCode TZO_CALL name(T* srcDst, int srcDstStep, TzoExtent roiSize)                                \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return join3x3<layout, Join, T>({srcDst, srcDstStep}, {srcDst, srcDstStep}, roiSize);                \
    }
#define TZO_DILATE3X3_R(name, T, layout) TZO_3X3_R(name, T, layout, reduction::Largest)
#define TZO_DILATE3X3_IR(name, T, layout) TZO_3X3_IR(name, T, layout, reduction::Largest)
#include "tzoi/dilate3x3.inc"
#define TZO_ERODE3X3_R(name, T, layout) TZO_3X3_R(name, T, layout, reduction::Smallest)
#define TZO_ERODE3X3_IR(name, T, layout) TZO_3X3_IR(name, T, layout, reduction::Smallest)
#include "tzoi/erode3x3.inc"
