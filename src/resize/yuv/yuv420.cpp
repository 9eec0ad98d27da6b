// tzoiResizeYUV420: a plane of luma, and one of U and V with half the columns and rows.
#include "tzoi/resizeyuv.h"

#include "resize/separable.h"
#include "resize/shrink.h"
#include "resize/yuv/yuv.h"

namespace tzo::resize {
namespace {

// The luma pixel of the source that belongs to one of the destination.
TzoCoord sourceOf(const Plan& plan, TzoCoord at)
{
    // Both coordinates are rounded down to even, so that their halves are the matching chroma
    // position: column 7 becomes 6, and chroma starts at pair 3.
    return {even(plan.sourceOf(plan.x, at.x)), even(plan.sourceOf(plan.y, at.y))};
}

// What GetSize reports: the bytes of the plan and those of the buffer for Init.
struct Sizes {
    Bytes plan, work;
};

// The formulas for sizes are a contract; they report more than is used.
Sizes sizesOf(TzoExtent srcSize, TzoExtent dstSize, bool isLanczos)
{
    // Init plans with the even sizes too, so both must round in the same way.
    const TzoExtent src = even(srcSize), dst = even(dstSize);
    const Bytes w = dst.width, h = dst.height, indexTables = roundUp(w, 32) + roundUp(h, 32);
    Bytes plan, work = 0;
    if (isLanczos) {
        // The factor 6 is used whether Init later gets two or three lobes, as GetSize is not told
        // their number. For 100 x 100 the terms are 256 + 768 + 768 = 1792 values, and the plan is
        // reported as 64 + 4 * 1792 = 7232 bytes.
        plan = indexTables + roundDown(6 * w + 193, 32) + roundDown(6 * h + 193, 32);
        work = indexTables;
    } else {
        const Axis x(src.width, dst.width, 0), y(src.height, dst.height, 0);
        // The area tables grow with the period of the ratio and the largest cover, not directly
        // with the width. The conversion to Bytes comes before the product, so that it is computed
        // in the wider type.
        const Bytes columns = Bytes{x.dstPeriod} * x.maxCover(), rows = Bytes{y.dstPeriod} * y.maxCover();
        plan = indexTables + roundUp(columns, 32) + columns + rows + roundUp(rows, 32);
    }
    // Values take four bytes. Super has no work values, and so its work size is the constant 64.
    return {64 + 4 * plan, 64 + 4 * work};
}

// One plane on its way from source to destination. For chroma, U and V are interleaved, and the
// pointers are to bytes, not to pairs.
struct Plane {
    const Tzo8u* src;
    int srcStep;
    Tzo8u* dst;
    int dstStep;
};

// resize(layout, tile) computes the tile of either plane.
template <class Resize>
TzoResultCode resizePlanes(Method method, Plane luma, Plane chroma, TzoCoord at, TzoExtent size,
                           TzoBorderMode border, const TzoResizePlan* spec, Tzo8u* buffer, Resize resize)
{
    // An empty size returns before the pointers are looked at, so null pointers are accepted with
    // it.
    if (size.width == 0 || size.height == 0) return WarningNothingToDo;
    if (size.width < 2 || size.height < 2) return StatusBadSize;
    if (auto status = checkPointers(luma.src, chroma.src, luma.dst, chroma.dst, spec, buffer)) return status;
    const Plan plan(spec);
    // The identifier comes before the other fields of the plan are used. A plan for 4:2:2 carries
    // a different one and stops here.
    if (plan.id != planId420) return StatusBadSpecId;
    if (auto status = plan.checkOffset(at)) return status;
    if (plan.method != method) return StatusNotSupported;
    // The offset is halved for chroma; an odd one would fall between two chroma positions.
    if (isOdd(at.x, at.y)) return StatusOddSize;
    if (auto status = checkBorder(border)) return status;

    // The caller's source pointers are to the pixel that belongs to the offset, the one that
    // GetSrcOffset returns. The tile wants pixel (0, 0), so `from` is subtracted again below.
    const TzoCoord from = sourceOf(plan, at);
    // First cut to what is left of the destination, then rounded to even: 50 columns at offset 60
    // of 100 become 40.
    const TzoExtent clipped = even(TzoExtent{std::min(size.width, plan.x.dst - at.x), //
                                             std::min(size.height, plan.y.dst - at.y)});
    // Positions, sizes and readable ranges are divided by the subsampling, and the step back along
    // a row is multiplied by the channels. With from.x = 10, luma goes back 10 bytes, and chroma 5
    // pairs, which are 10 bytes too.
    const auto tile = [&](const Plane& plane, int subsampling, int channels) {
        return Tile<Tzo8u>{plan,
                           Image<const Tzo8u>{plane.src, plane.srcStep}.from(
                               -(from.y / subsampling), -std::ptrdiff_t{from.x / subsampling} * channels),
                           {plane.dst, plane.dstStep},
                           {at.x / subsampling, at.y / subsampling},
                           {clipped.width / subsampling, clipped.height / subsampling},
                           readable(border, plan.x.src / subsampling),
                           readable(border, plan.y.src / subsampling),
                           reinterpret_cast<std::byte*>(buffer)};
    };
    // The planes run one after the other, because both tiles use the same buffer.
    resize(C1{}, tile(luma, 1, 1));
    resize(C2{}, tile(chroma, 2, 2));
    // The size is compared with the whole destination and not with the rest behind the offset.
    return warnIfClipped(isOdd(size) || size.width > plan.x.dst || size.height > plan.y.dst);
}

} // namespace
} // namespace tzo::resize

using namespace tzo;
using namespace tzo::resize;

TzoResultCode TZO_CALL tzoiResizeYUV420GetSize(TzoExtent srcSize, TzoExtent dstSize,
                                               TzoInterpMode interpolation, Tzo32u antialiasing,
                                               Tzo32s* pSpecSize, Tzo32s* pInitBufSize)
{
    if (auto status =
            firstError(checkPointers(pSpecSize, pInitBufSize), checkSizes(srcSize, dstSize, TzoExtent{2, 2})))
        return status;
    const bool isLanczos = interpolation == TzoInterpLanczos, isSuper = interpolation == TzoInterpSuper;
    // Modes that are recognised but not offered here get StatusNotSupported further down; values
    // outside the enumeration's known ones get StatusBadInterpolation.
    const bool isKnown = interpolation >= 0 && interpolation <= TzoInterpLinear;
    if (!isLanczos && !isSuper && !isKnown && interpolation != TzoInterpCubicCatmullRom)
        return StatusBadInterpolation;
    if (antialiasing || (!isLanczos && !isSuper)) return StatusNotSupported;
    // The number of lobes is not known yet, so this is the limit for two lobes. Init asks for 12
    // with three lobes and can still refuse a source that passed here.
    if (isLanczos && std::min(srcSize.width, srcSize.height) < 8) return StatusBadSize;
    // Super averages areas of the source, so it does not enlarge.
    if (isSuper && isLarger(dstSize, srcSize)) return StatusBadSize;

    const Sizes sizes = sizesOf(srcSize, dstSize, isLanczos);
    return report(sizes.plan, pSpecSize, sizes.work, pInitBufSize,
                  warnIfClipped(isOdd(srcSize) || isOdd(dstSize)));
}

TzoResultCode TZO_CALL tzoiResizeYUV420LanczosInit(TzoExtent srcSize, TzoExtent dstSize, Tzo32u numLobes,
                                                   TzoResizeYUV420Plan* pSpec, Tzo8u* pInitBuf)
{
    const PlanGuard nearest;
    if (auto status =
            firstError(checkPointers(pSpec, pInitBuf), checkSizes(srcSize, dstSize, TzoExtent{2, 2})))
        return status;
    if (numLobes != 2 && numLobes != 3) return StatusNotSupported;
    const int lobes = static_cast<int>(numLobes);
    // The limit is 8 for two lobes and 12 for three. It applies to the source alone; the
    // destination may be as small as 2 x 2.
    if (std::min(srcSize.width, srcSize.height) < 4 * lobes) return StatusBadSize;
    // The size is checked before the first write to the plan, with the same formula that GetSize
    // reports.
    if (auto status = checkBytes(sizesOf(srcSize, dstSize, true).plan)) return status;
    planLanczos(pSpec, even(srcSize), even(dstSize), lobes, planId420);
    return warnIfClipped(isOdd(srcSize) || isOdd(dstSize));
}

TzoResultCode TZO_CALL tzoiResizeYUV420SuperInit(TzoExtent srcSize, TzoExtent dstSize,
                                                 TzoResizeYUV420Plan* pSpec)
{
    const PlanGuard nearest;
    if (auto status = firstError(checkPointers(pSpec), checkSizes(srcSize, dstSize, TzoExtent{2, 2})))
        return status;
    // Compared before rounding: a destination of 5 columns is refused for a source of 4, although
    // both would be planned as 4.
    if (isLarger(dstSize, srcSize)) return StatusBadSize;
    if (auto status = checkBytes(sizesOf(srcSize, dstSize, false).plan)) return status;
    planArea(pSpec, even(srcSize), even(dstSize), planId420);
    return warnIfClipped(isOdd(srcSize) || isOdd(dstSize));
}

TzoResultCode TZO_CALL tzoiResizeYUV420GetBufferSize(const TzoResizeYUV420Plan* pSpec, TzoExtent dstSize,
                                                     Tzo32s* pBufSize)
{
    if (auto status = checkPointers(pSpec, pBufSize)) return status;
    if (dstSize.width == 0 || dstSize.height == 0) return WarningNothingToDo;
    const Plan plan(pSpec);
    if (plan.id != planId420) return StatusBadSpecId;
    if (dstSize.width < 2 || dstSize.height < 2) return StatusBadSize;

    // The resize cuts a tile to the plan's destination, so a larger request needs no more memory
    // than the whole.
    const Tzo32s width = std::min(plan.x.dst, even(dstSize.width));
    const Bytes w = width, h = std::min(plan.y.dst, even(dstSize.height));
    Bytes values, ring = 0;
    if (plan.method == Method::lanczos) {
        const Bytes taps = 2 * plan.x.half;
        // Two tables of positions and the weights of the columns. With half = 3 and w = 100 the
        // last term is 600 + 191 = 791, rounded down to 768.
        values = roundUp(w, 32) + roundUp(h, 32) + roundDown(taps * w + 32 * taps - 1, 32);
        // One channel of the full width serves both planes: chroma has half the columns but two
        // channels, and hence as many values in a row.
        ring = RowRing::bytesAtAnyAddress(width, 1, plan.y.half);
    } else {
        // Source columns under the tile: the whole periods, plus one or two more for a remainder.
        // With periods of 5 source and 3 destination columns, w = 100 gives 5 * (33 + 1) = 170.
        // The next statement caps this at the source's width.
        const Bytes columns =
            plan.x.srcPeriod * (w / plan.x.dstPeriod + std::min(width % plan.x.dstPeriod, 2));
        values = plan.y.dstPeriod *
                 (1 + Bytes(plan.y.maxCover()) + 2 * roundUp(std::min<Bytes>(columns, plan.x.src), 32));
    }
    return report(std::max(64 + 4 * values, ring), pBufSize,
                  warnIfClipped(isOdd(dstSize) || dstSize.width > plan.x.dst || dstSize.height > plan.y.dst));
}

TzoResultCode TZO_CALL tzoiResizeYUV420GetBorderSize(const TzoResizeYUV420Plan* pSpec,
                                                     TzoBorderSize* borderSize)
{
    if (auto status = checkPointers(pSpec, borderSize)) return status;
    const Plan plan(pSpec);
    if (plan.id != planId420) return StatusBadSpecId;
    // A side gets the full reach of the filter or nothing. The number of positions is just a
    // switch: with half = 3, both 1 and 5 positions give 3.
    const auto side = [&](Tzo32s positions) { return positions > 0 ? plan.x.half : 0; };
    *borderSize = {side(plan.x.leading), side(plan.y.leading), side(plan.x.trailing), side(plan.y.trailing)};
    return StatusOk;
}

TzoResultCode TZO_CALL tzoiResizeYUV420GetSrcOffset(const TzoResizeYUV420Plan* pSpec, TzoCoord dstOffset,
                                                    TzoCoord* srcOffset)
{
    const ExceptionGuard masked;
    if (auto status = checkPointers(pSpec, srcOffset)) return status;
    const Plan plan(pSpec);
    if (plan.id != planId420) return StatusBadSpecId;
    if (auto status = plan.checkOffset(dstOffset)) return status;
    // The same condition as in resizePlanes, so an offset that is refused there gets no source
    // position here.
    if (isOdd(dstOffset.x, dstOffset.y)) return StatusOddSize;
    *srcOffset = sourceOf(plan, dstOffset);
    return StatusOk;
}

TzoResultCode TZO_CALL tzoiResizeYUV420Lanczos_8u_P2R(const Tzo8u* pSrcY, Tzo32s srcYStep,
                                                      const Tzo8u* pSrcUV, Tzo32s srcUVStep, Tzo8u* pDstY,
                                                      Tzo32s dstYStep, Tzo8u* pDstUV, Tzo32s dstUVStep,
                                                      TzoCoord dstOffset, TzoExtent dstSize,
                                                      TzoBorderMode border, const Tzo8u*,
                                                      const TzoResizeYUV420Plan* pSpec, Tzo8u* pBuffer)
{
    const ExceptionGuard masked;
    // The unnamed pointer parameter is not read: checkBorder admits replicated borders and those
    // in memory, and neither takes a value from the caller.
    return resizePlanes(Method::lanczos, {pSrcY, srcYStep, pDstY, dstYStep},
                        {pSrcUV, srcUVStep, pDstUV, dstUVStep}, dstOffset, dstSize, border, pSpec, pBuffer,
                        []<class L>(L, const Tile<Tzo8u>& tile) { resample<L>(tile); });
}

TzoResultCode TZO_CALL tzoiResizeYUV420Super_8u_P2R(const Tzo8u* pSrcY, Tzo32s srcYStep, const Tzo8u* pSrcUV,
                                                    Tzo32s srcUVStep, Tzo8u* pDstY, Tzo32s dstYStep,
                                                    Tzo8u* pDstUV, Tzo32s dstUVStep, TzoCoord dstOffset,
                                                    TzoExtent dstSize, const TzoResizeYUV420Plan* pSpec,
                                                    Tzo8u* pBuffer)
{
    const ExceptionGuard masked;
    // This function has no border parameter. TzoBorderReplicate is passed to satisfy checkBorder;
    // the lambda does not use the tile's readable ranges.
    return resizePlanes(Method::super, {pSrcY, srcYStep, pDstY, dstYStep},
                        {pSrcUV, srcUVStep, pDstUV, dstUVStep}, dstOffset, dstSize, TzoBorderReplicate, pSpec,
                        pBuffer, [=]<class L>(L, const Tile<Tzo8u>& tile) {
                            // By now resizePlanes has confirmed that the plan's method is super,
                            // so its area tables can be read. The axes are set up anew for either
                            // plane, and chroma uses the same ones with a halved offset and size.
                            const Plan plan(pSpec);
                            const AreaAxis<Tzo32f> x(plan, plan.x), y(plan, plan.y);
                            shrink<L, InRoundingMode>(tile.dst, tile.at, tile.size, tile.src, x, y);
                        });
}
