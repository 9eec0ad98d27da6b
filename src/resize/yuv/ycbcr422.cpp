// tzoiResizeYCbCr422: a region of a packed 4:2:2 image, in one call.
#include "tzoi/resizeyuv.h"

#include "resize/kernels.h"
#include "resize/packed422.h"
#include "resize/separable.h"
#include "resize/yuv/yuv.h"

namespace tzo::resize {
namespace {

// Both entry points ask this before they reach a switch. The defaults below depend on it: in
// plan() the default stands for Lanczos, in the size formulas for the two cubics. A mode that is
// added here needs its own case in both.
bool isKnown(TzoInterpMode interpolation)
{
    return interpolation == TzoInterpNearest || interpolation == TzoInterpLinear ||
           interpolation == TzoInterpCubic || interpolation == TzoInterpCubicCatmullRom ||
           interpolation == TzoInterpLanczos;
}

// The plan, and behind it the filtered rows.
Bytes neededBytes(TzoExtent dst, TzoInterpMode interpolation)
{
    // Nearest copies straight from the source, so it has no weights and no ring of filtered rows.
    if (interpolation == TzoInterpNearest) return PlanBuilder::bytes(dst, 0);
    const int lobes = lobesOf(interpolation);
    // One lobe counts as 1, more lobes as twice their number: 2 give 4, 3 give 6.
    return PlanBuilder::bytes(dst, lobes == 1 ? 1 : 2 * lobes) +
           RowRing::bytesAtAnyAddress(dst.width, 1, lobes);
}

// Returns the first byte behind the plan.
std::byte* plan(TzoResizePlan* spec, TzoExtent src, TzoExtent dst, TzoInterpMode interpolation)
{
    switch (interpolation) {
    case TzoInterpNearest:
        return planNearest(spec, src, dst, planId422);
    case TzoInterpLinear:
        return planLinear(spec, src, dst, planId422);
    case TzoInterpCubic:
        return planCubic(spec, src, dst, lagrangeKernel, planId422);
    case TzoInterpCubicCatmullRom:
        return planCubic(spec, src, dst, CubicKernel{0, 0.5}, planId422);
    default:
        // Lanczos has no choice of lobes in this interface; it is planned with three.
        return planLanczos(spec, src, dst, 3, planId422);
    }
}

} // namespace
} // namespace tzo::resize

using namespace tzo;
using namespace tzo::resize;

TzoResultCode TZO_CALL tzoiResizeYCbCr422GetBufSize(TzoRegion srcRoi, TzoExtent dstRoiSize,
                                                    TzoInterpMode interpolation, Tzo32s* pBufferSize)
{
    if (srcRoi.width < 2 || dstRoiSize.width < 2 || srcRoi.height < 1 || dstRoiSize.height < 1)
        return StatusBadSize;
    if (!isKnown(interpolation)) return StatusBadInterpolation;
    if (auto status = checkPointers(pBufferSize)) return status;

    // An odd last column is not produced, so the formulas count 100 columns for a width of 101.
    const Bytes w = even(dstRoiSize.width), h = dstRoiSize.height;
    // Three tables of four-byte entries: pairs, columns and rows. For 100 x 50 they have 64, 112
    // and 64 entries, which makes 960 bytes.
    const Bytes indexTables = 4 * (roundUp(w / 2, 16) + roundUp(w, 16) + roundUp(h, 16));
    Bytes bytes; // the formulas are a contract
    switch (interpolation) {
    case TzoInterpNearest:
        bytes = indexTables;
        break;
    case TzoInterpLinear:
        bytes = 2 * indexTables + roundDown(8 * w + 252, 128) + 8 * roundUp(w, 32);
        break;
    case TzoInterpLanczos:
        bytes = 2 * indexTables + 8 * roundDown(6 * w + 191, 32) + 12 * roundDown(3 * w + 95, 32) +
                4 * roundDown(6 * h + 191, 32);
        break;
    default:
        bytes = 2 * indexTables + 2 * roundDown(16 * w + 508, 128) + 3 * roundDown(8 * w + 252, 128) +
                roundDown(16 * h + 508, 128);
    }
    // The larger of the two sizes is reported, so the buffer holds the real plan and rows even
    // where the contract's formula gives less.
    return report(std::max(bytes + 64, neededBytes(dstRoiSize, interpolation)), pBufferSize,
                  isOdd(srcRoi.x, srcRoi.width, dstRoiSize.width) ? WarningOddWidth : StatusOk);
}

TzoResultCode TZO_CALL tzoiResizeYCbCr422_8u_C2R(const Tzo8u* pSrc, TzoExtent srcSize, Tzo32s srcStep,
                                                 TzoRegion srcRoi, Tzo8u* pDst, Tzo32s dstStep,
                                                 TzoExtent dstRoiSize, TzoInterpMode interpolation,
                                                 Tzo8u* pBuffer)
{
    const ExceptionGuard masked;
    if (auto status = checkPointers(pSrc, pDst, pBuffer)) return status;
    if (std::min({srcSize.width, srcRoi.width, dstRoiSize.width}) < 2 ||
        std::min({srcSize.height, srcRoi.height, dstRoiSize.height}) < 1)
        return StatusBadSize;
    if (!isKnown(interpolation)) return StatusBadInterpolation;
    // A copy, because clipTo changes its argument and the caller's x is needed again for the final
    // status.
    TzoRegion region = srcRoi;
    if (!clipTo(srcSize, region)) return WarningNoIntersection;

    const bool isNearest = interpolation == TzoInterpNearest, isLanczos = interpolation == TzoInterpLanczos;
    // The origin moves left to the start of a pair, since U and V are shared by two columns: x = 5
    // becomes 4. Rows have their own chroma, so y stays.
    const Tzo32s x = even(region.x), y = region.y;
    // The plan is built at the front of the caller's buffer, and what follows it is the memory for
    // filtered rows.
    auto* const spec = reinterpret_cast<TzoResizePlan*>(pBuffer);
    const TzoExtent from{isNearest ? region.width : even(region.width), region.height};
    const TzoExtent to{even(dstRoiSize.width), dstRoiSize.height};
    // Nearest takes its ratio from the unrounded widths, say 7 to 5, and the filters from the even
    // ones, 6 to 4. The tile that is computed has the even width in both cases.
    std::byte* const memory = plan(spec, from, isNearest ? dstRoiSize : to, interpolation);

    // The filters read the image around the region. A contract: only Lanczos reads the last column of an odd
    // width.
    const Plan built(spec);
    const Tzo32s columns = isLanczos ? srcSize.width : even(srcSize.width);
    // Positions count from the region's origin, so the readable range is shifted by it: with x = 4
    // in an image of 10 columns it runs from -4 to 5. Pixels outside the region but inside the
    // image thus still contribute.
    const Tile<Luma> luma{built,
                          Image<const Luma>{reinterpret_cast<const Luma*>(pSrc), srcStep}.from(y, x),
                          {reinterpret_cast<Luma*>(pDst), dstStep},
                          {0, 0},
                          to,
                          {-x, columns - 1 - x},
                          {-y, srcSize.height - 1 - y},
                          memory};
    if (isNearest)
        copyNearest(luma);
    else {
        // A contract: pairs whose chroma lies in the edge bands round halves up.
        const Arithmetic inBands{Rounding::halvesAway, isLanczos ? Order::sequential : Order::pairwise};
        const Tile<Chroma> chroma = chromaOf(luma);
        // The bands are counted in pairs on the chroma tile, so chroma is resampled first, while
        // they still have that unit.
        EdgeBands bands(chroma);
        resampleWithBands<C2>(chroma, bands, inBands);
        // From pairs to luma columns: 3 pairs are 6 columns. The top and bottom bands stay,
        // because 4:2:2 has chroma in all rows.
        bands.left *= 2;
        bands.right *= 2;
        resampleWithBands<C1>(luma, bands, inBands);
    }
    return isOdd(srcRoi.x, srcSize.width, region.width, dstRoiSize.width) ? WarningOddWidth : StatusOk;
}
