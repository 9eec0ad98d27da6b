// tzoiSumWindowRow and tzoiSumWindowColumn: sliding-window sums.
#include "tzoi/filter.h"

#include "frame/checks.h"
#include "frame/slidingwindow.h"

namespace tzo::filter {
namespace {

// Adds up the pixels of a one-dimensional window at each pixel and writes the sum, undivided, as
// 32f. The macros form the exported functions: each checks its arguments in its own order, then
// passes sumWindows a mask that is one pixel high or one pixel wide. sumWindows reads the source
// through BorderedRows with TzoBorderInMemory, so the pixels that the mask reaches outside the
// region must exist in memory. checkMask serves both directions with a mask of one row, as only
// length and anchor count.
TzoResultCode checkMask(int size, int anchor)
{
    return firstError(checkMaskSize({size, 1}), checkAnchor({size, 1}, {anchor, 0}));
}

template <class L, class T>
TzoResultCode sumWindows(Image<const T> src, Image<Tzo32f> dst, TzoExtent size, TzoExtent mask,
                         TzoCoord anchor)
{
    // The argument only selects S, the type in which sums are kept; the conversion to 32f comes
    // last. 32s serves masks of up to INT32_MAX / 65535 = 32768 pixels: 32768 * 65535 = 2147450880
    // still fits, while one more pixel could reach 2147516415 and overflow.
    const auto sum = [&]<class S>(S) {
        const BorderedRows<T, L> rows(src, size, haloOf(mask, anchor), TzoBorderInMemory);
        return reduceWindows<L, Plus, S>(rows, dst, size, mask, anchor,
                                         [](auto sum) { return convert<Tzo32f>(sum); });
    };
    // 64f holds the sums of the largest masks.
    return std::max(mask.width, mask.height) <= INT32_MAX / 65535 ? sum(Tzo32s{}) : sum(Tzo64f{});
}

} // namespace
} // namespace tzo::filter

using namespace tzo;
using namespace tzo::filter;

// Which forms check the size, and when, is a contract. The others write nothing for an empty region.
#define TZO_SUM_WINDOW_ROW(name, T, layout)                                                                  \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize,      \
                                int maskSize, int anchor)                                                    \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        const auto size = std::is_same_v<T, Tzo16u> ? checkSize(roiSize) : StatusOk;                         \
        if (auto status = firstError(checkPointers(src, dst), size, checkMask(maskSize, anchor)))            \
            return status;                                                                                   \
        if (roiSize.width < 1 || roiSize.height < 1) return StatusOk;                                        \
        return sumWindows<layout, T>({src, srcStep}, {dst, dstStep}, roiSize, {maskSize, 1}, {anchor, 0});   \
    }
#include "filter/sumwindowrow.inc"

// Unlike in the row form, the size comes before the pointers, and is checked only for three
// channels of 16 bits. In the other forms, once pointers and mask have passed, the width is tested
// before the height: a region of 0 x 0 gives StatusNoMemory, one of 5 x 0 gives StatusOk.
#define TZO_SUM_WINDOW_COLUMN(name, T, layout)                                                               \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, Tzo32f* dst, int dstStep, TzoExtent roiSize,      \
                                int maskSize, int anchor)                                                    \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        const auto size = sizeof(T) == 2 && layout::channels == 3 ? checkSize(roiSize) : StatusOk;           \
        if (auto status = firstError(size, checkPointers(src, dst), checkMask(maskSize, anchor)))            \
            return status;                                                                                   \
        if (roiSize.width < 1) return StatusNoMemory; /* by contract */                                      \
        if (roiSize.height < 1) return StatusOk;                                                             \
        return sumWindows<layout, T>({src, srcStep}, {dst, dstStep}, roiSize, {1, maskSize}, {0, anchor});   \
    }
#include "filter/sumwindowcolumn.inc"
