// tzoiMinEvery, tzoiMaxEvery and tzoiMedian: the pixelwise minimum, maximum or median of two or three images.
#include "tzoi/compare.h"

#include "frame/checks.h"
#include "frame/math/minmax.h"
#include "frame/pointwise.h"
#include "frame/simd/mxcsr.h"

namespace tzo::stats {
namespace {

// Works in place: `srcDst` is both the second operand and the destination, so its former pixels
// are lost. Nothing is written unless every check passes.
template <class L, class T, class F>
TzoResultCode keepExtreme(Image<const T> src, Image<T> srcDst, TzoExtent size, F formula)
{
    const auto status = firstError(checkPointers(src.pixels, srcDst.pixels), checkSize(size),
                                   checkStep(src.step, srcDst.step));
    if (status) return status;
    // The formula gets the pixel of `src` first and the former one of `srcDst` second; this order
    // matters wherever a formula treats its operands differently, as it may for NaN.
    pointwise<L>(srcDst, size, formula, src, srcDst);
    return StatusOk;
}

} // namespace
} // namespace tzo::stats

using namespace tzo;
using namespace tzo::stats;

// `masked` lives until the result has been computed, so it spans the whole pixel loop.
#define TZO_EVERY(name, T, layout, Formula)                                                                  \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, T* srcDst, int srcDstStep, TzoExtent roiSize)     \
    {                                                                                                        \
        const ExceptionGuardFor<T> masked;                                                                   \
        return keepExtreme<layout, T>({src, srcStep}, {srcDst, srcDstStep}, roiSize, Formula{});             \
    }
#define TZO_MIN_EVERY(name, T, layout) TZO_EVERY(name, T, layout, Smallest)
#define TZO_MAX_EVERY(name, T, layout) TZO_EVERY(name, T, layout, Largest)
#include "stats/maxevery.inc"
#include "stats/minevery.inc"

TzoResultCode TZO_CALL tzoiMedian_8u_P3C1R(const Tzo8u* const src[3], int srcStep, Tzo8u* dst, int dstStep,
                                           TzoExtent roiSize)
{
    // `src` is itself an array of pointers, so it must be known not to be null before the next
    // line reads its three entries.
    if (const auto status = firstError(checkPointers(src, dst), checkSize(roiSize))) return status;
    if (const auto status = checkPointers(src[0], src[1], src[2])) return status;
    const auto plane = [&](int i) { return Image<const Tzo8u>{src[i], srcStep}; };
    // Clamps c between the smaller and the larger of a and b. For 7, 2, 5: max(2, 5) is 5, and
    // min(5, 7) leaves 5. With c = 9 the result is 7, with c = 1 it is 2.
    const auto median = [](auto a, auto b, auto c) { return min(max(min(a, b), c), max(a, b)); };
    pointwise<C1>(Image<Tzo8u>{dst, dstStep}, roiSize, median, plane(0), plane(1), plane(2));
    return StatusOk;
}
