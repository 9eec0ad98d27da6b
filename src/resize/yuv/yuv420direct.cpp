// tzoiResizeYUV420_8u: both planes in one call, without a plan of the caller's.
#include "tzoi/resizeyuv.h"

#include "frame/copy.h"
#include "resize/separable.h"
#include "resize/shrink.h"
#include "resize/yuv/yuv.h"

using namespace tzo;
using namespace tzo::resize;

// Tells how large the buffer of the one-call resize must be. That buffer holds everything the call
// builds, a Lanczos plan with its filtered rows or an area map, so the result is the larger of the
// contract's formula and the real need.
TzoResultCode TZO_CALL tzoiResizeYUV420GetBufSize(TzoExtent srcSize, TzoExtent dstSize,
                                                  TzoInterpMode interpolation, Tzo32s* pBufSize)
{
    if (std::min({srcSize.width, srcSize.height, dstSize.width, dstSize.height}) < 2) return StatusBadSize;
    if (interpolation != TzoInterpLanczos && interpolation != TzoInterpSuper) return StatusBadInterpolation;
    if (auto status = checkPointers(pBufSize)) return status;

    const TzoExtent src = even(srcSize), dst = even(dstSize);
    const Bytes w = dst.width, h = dst.height;
    Bytes values, needed; // the formulas for the former are a contract
    if (interpolation == TzoInterpLanczos) {
        // For 100 x 100 this is 1536 + 112 + 112 + 128 + 128 + 768 = 2784 values, or 11200 bytes
        // with the factor 4 and the 64 added below.
        values = 2 * roundDown(6 * w + 191, 32) + roundUp(w, 16) + roundUp(h, 16) + roundUp(w, 32) +
                 roundUp(h, 32) + roundDown(6 * h + 191, 32);
        // The 6 and the 3 belong to the three lobes that the resize passes to planLanczos; they
        // must change together.
        needed = PlanBuilder::bytes(dst, 6) + RowRing::bytesAtAnyAddress(dst.width, 1, 3);
    } else {
        if (isLarger(dst, src)) return StatusBadSize;
        const Axis x(src.width, dst.width, 0), y(src.height, dst.height, 0);
        const Bytes columns = Bytes{x.dstPeriod} * x.maxCover();
        values = y.dstPeriod * (2 * roundUp<Bytes>(src.width, 16) + 3 * Bytes{y.maxCover()} + 1) + columns +
                 roundUp(columns, 16);
        needed = AreaMap::bytesAtAnyAddress(src, dst);
    }
    return report(std::max(64 + 4 * values, needed), pBufSize,
                  isOdd(srcSize) || isOdd(dstSize) ? WarningOddWidth : StatusOk);
}

TzoResultCode TZO_CALL tzoiResizeYUV420_8u_P2R(const Tzo8u* pSrcY, Tzo32s srcYStep, const Tzo8u* pSrcUV,
                                               Tzo32s srcUVStep, TzoExtent srcSize, Tzo8u* pDstY,
                                               Tzo32s dstYStep, Tzo8u* pDstUV, Tzo32s dstUVStep,
                                               TzoExtent dstSize, TzoInterpMode interpolation, Tzo8u* pBuffer)
{
    const ExceptionGuard masked;
    if (auto status = checkPointers(pSrcY, pSrcUV, pDstY, pDstUV)) return status;
    if (std::min({srcSize.width, srcSize.height, dstSize.width, dstSize.height}) < 2) return StatusBadSize;
    if (interpolation != TzoInterpLanczos && interpolation != TzoInterpSuper) return StatusBadInterpolation;
    if (interpolation == TzoInterpSuper && isLarger(dstSize, srcSize)) return StatusBadSize;
    // The buffer is required even if the sizes turn out equal and the planes are merely copied.
    if (auto status = checkPointers(pBuffer)) return status;

    const auto half = [](TzoExtent size) { return TzoExtent{size.width / 2, size.height / 2}; };
    const TzoExtent src = even(srcSize), dst = even(dstSize);
    const Image<const Tzo8u> luma{pSrcY, srcYStep}, chroma{pSrcUV, srcUVStep};
    const Image<Tzo8u> toLuma{pDstY, dstYStep}, toChroma{pDstUV, dstUVStep};
    auto* const buffer = reinterpret_cast<std::byte*>(pBuffer);
    // Compared after rounding, so 101 x 51 to 100 x 50 is a copy as well. The chroma copy counts
    // pairs, hence half the size with two channels.
    if (src.width == dst.width && src.height == dst.height) {
        copy<C1>(toLuma, dst, luma);
        copy<C2>(toChroma, half(dst), chroma);
    } else if (interpolation == TzoInterpSuper) {
        Arena arena(buffer);
        // One map serves both planes, as their ratio is the same. It lives in the caller's buffer,
        // is measured once, and must be complete before the first shrink reads its axes.
        const AreaMap areas(arena, src, dst);
        areas.measure();
        shrink<C1, HalvesAway>(toLuma, {0, 0}, dst, luma, areas.x(), areas.y());
        shrink<C2, HalvesAway>(toChroma, {0, 0}, half(dst), chroma, areas.x(), areas.y());
    } else {
        auto* const spec = reinterpret_cast<TzoResizePlan*>(buffer);
        // The plan takes the front of the buffer. Both planes then use the rest for their rows,
        // one after the other.
        std::byte* const rest = planLanczos(spec, src, dst, 3, planId420);
        const Plan plan(spec);
        // A tile that covers a whole plane. The readable range ends at the last even column and
        // row, in the plane's own units: for 101 source columns luma stops at 99 and chroma at
        // pair 49.
        const auto whole = [&](Image<Tzo8u> to, TzoExtent size, Image<const Tzo8u> from, TzoExtent fromSize) {
            return Tile<Tzo8u>{
                plan, from, to, {0, 0}, size, {0, fromSize.width - 1}, {0, fromSize.height - 1}, rest};
        };
        resample<C1>(whole(toLuma, dst, luma, src), {Rounding::halvesAway, Order::sequential, true});
        resample<C2>(whole(toChroma, half(dst), chroma, half(src)),
                     {Rounding::halvesAway, Order::sequential});
    }
    // Odd sizes are a warning, not an error: the result is written, except for the last odd column
    // or row of the destination.
    return isOdd(srcSize) || isOdd(dstSize) ? WarningOddWidth : StatusOk;
}
