// tzoiResizeYUV422Nearest and tzoiResizeYUV422Linear: packed 4:2:2 images, with a plan.
#include "tzoi/resizeyuv.h"

#include "resize/packed422.h"
#include "resize/separable.h"
#include "resize/yuv/yuv.h"

namespace tzo::resize {
namespace {

// The formulas for sizes are a contract; they report more than is used.
Bytes planBytes(TzoExtent dst, bool isLinear)
{
    // Tables for columns, rows and pairs, with four bytes an entry. For 100 x 50, w = 128 and h =
    // 64 give 4 * (128 + 64 + 64) = 1024 bytes.
    const Bytes w = roundUp<Bytes>(dst.width, 32), h = roundUp<Bytes>(dst.height, 32),
                indexTables = 4 * (w + h + w / 2);
    // Linear has weights beside the positions and counts the tables twice. The example above comes
    // to 1256 bytes for nearest and 2280 for linear.
    return (isLinear ? 2 * indexTables : indexTables) + 168 + 64;
}

TzoCoord sourceOf(const Plan& plan, TzoCoord at)
{
    // Only x is rounded down to a whole pair, since 4:2:2 keeps chroma in all rows: (7, 7) becomes
    // (6, 7).
    return {even(plan.sourceOf(plan.x, at.x)), plan.sourceOf(plan.y, at.y)};
}

// resize(tile) computes the tile, which is given as an image of luma.
template <class Resize> TzoResultCode resizeTile422(Method method, const Call<Tzo8u>& call, Resize resize)
{
    // Empty sizes are answered before the pointers are checked, so null is accepted with them.
    if (call.size.width == 0 || call.size.height == 0) return WarningNothingToDo;
    if (call.size.width < 2 || call.size.height < 1) return StatusBadSize;
    if (auto status = checkPointers(call.src, call.dst, call.spec, call.buffer)) return status;
    const Plan plan(call.spec);
    if (plan.id != planId422) return StatusBadSpecId;
    if (auto status = plan.checkOffset(call.offset)) return status;
    // A tile must start with a whole pair; any row will do.
    if (isOdd(call.offset.x)) return StatusOddSize;
    if (auto status = checkBorder(call.border)) return status;
    if (plan.method != method) return StatusNotSupported;

    // call.src is the pixel at this position, as GetSrcOffset reports it. The negative step in the
    // tile leads back to pixel (0, 0), from which the plan's positions count.
    const TzoCoord from = sourceOf(plan, call.offset);
    // Without a right border, the last half pair of an odd width has no V in memory.
    Readable columns = readable(call.border, plan.x.src);
    // This matters for TzoBorderInMemory, whose range is otherwise unbounded; a replicated border
    // already ends at this column.
    if (plan.x.trailing == 0) columns.last = plan.x.src - 1;
    // The width is cut to the rest of the destination and then made even, while the height is just
    // cut. The tile is given in luma pixels of two bytes, so -from.x is a number of pixels, not
    // bytes.
    resize(Tile<Luma>{
        plan,
        Image<const Luma>{reinterpret_cast<const Luma*>(call.src), call.srcStep}.from(-from.y, -from.x),
        {reinterpret_cast<Luma*>(call.dst), call.dstStep},
        call.offset,
        {even(std::min(call.size.width, plan.x.dst - call.offset.x)),
         std::min(call.size.height, plan.y.dst - call.offset.y)},
        columns,
        readable(call.border, plan.y.src),
        reinterpret_cast<std::byte*>(call.buffer)});
    return warnIfClipped(isOdd(call.size.width) || call.size.width > plan.x.dst ||
                         call.size.height > plan.y.dst);
}

} // namespace
} // namespace tzo::resize

using namespace tzo;
using namespace tzo::resize;

TzoResultCode TZO_CALL tzoiResizeYUV422GetSize(TzoExtent srcSize, TzoExtent dstSize,
                                               TzoInterpMode interpolation, Tzo32u antialiasing,
                                               Tzo32s* pSpecSize, Tzo32s* pInitBufSize)
{
    if (auto status =
            firstError(checkPointers(pSpecSize, pInitBufSize), checkSizes(srcSize, dstSize, TzoExtent{2, 1})))
        return status;
    const bool isNearest = interpolation == TzoInterpNearest, isLinear = interpolation == TzoInterpLinear;
    // These modes are recognised but not offered: they get StatusNotSupported below, where an
    // unknown value gets StatusBadInterpolation.
    const bool isKnown = interpolation == 0 || interpolation == TzoInterpCubicCatmullRom ||
                         interpolation == TzoInterpSuper || interpolation == TzoInterpLanczos;
    if (!isNearest && !isLinear && !isKnown) return StatusBadInterpolation;
    if (antialiasing || isKnown) return StatusNotSupported;
    // Linear asks for a source of at least 4 x 2, the same limit as in its Init; nearest is
    // content with 2 x 1.
    if (isLinear && (srcSize.width < 4 || srcSize.height < 2)) return StatusBadSize;

    // The size of the init buffer is a constant, as neither Init function takes such a buffer.
    return report(planBytes(dstSize, isLinear), pSpecSize, 64, pInitBufSize,
                  warnIfClipped(isOdd(srcSize.width, dstSize.width)));
}

TzoResultCode TZO_CALL tzoiResizeYUV422NearestInit(TzoExtent srcSize, TzoExtent dstSize,
                                                   TzoResizeYUV422Plan* pSpec)
{
    const PlanGuard nearest;
    if (auto status = firstError(checkPointers(pSpec), checkSizes(srcSize, dstSize, TzoExtent{2, 1})))
        return status;
    if (auto status = checkBytes(planBytes(dstSize, false))) return status;
    // Planned with the sizes as given, unlike 4:2:0, which rounds them first. An odd width thus
    // takes part in the ratio, 7 to 5 for example, and the width is made even when a tile is
    // computed.
    planNearest(pSpec, srcSize, dstSize, planId422);
    return warnIfClipped(isOdd(srcSize.width, dstSize.width));
}

TzoResultCode TZO_CALL tzoiResizeYUV422LinearInit(TzoExtent srcSize, TzoExtent dstSize,
                                                  TzoResizeYUV422Plan* pSpec)
{
    const PlanGuard nearest;
    if (auto status = firstError(checkPointers(pSpec), checkSizes(srcSize, dstSize, TzoExtent{2, 1})))
        return status;
    if (srcSize.width < 4 || srcSize.height < 2) return StatusBadSize;
    // The flag selects the formula for linear and has to agree with the one GetSize used for this
    // mode.
    if (auto status = checkBytes(planBytes(dstSize, true))) return status;
    planLinear(pSpec, srcSize, dstSize, planId422);
    return warnIfClipped(isOdd(srcSize.width, dstSize.width));
}

TzoResultCode TZO_CALL tzoiResizeYUV422GetBufSize(const TzoResizeYUV422Plan* pSpec, TzoExtent dstSize,
                                                  Tzo32s* pBufSize)
{
    if (auto status = checkPointers(pSpec, pBufSize)) return status;
    // As in the resize itself, an empty size is a warning, and it is returned before the plan is
    // read.
    if (dstSize.width == 0 || dstSize.height == 0) return WarningNothingToDo;
    const Plan plan(pSpec);
    if (plan.id != planId422) return StatusBadSpecId;
    if (dstSize.width < 2 || dstSize.height < 1) return StatusBadSize;

    const Bytes w = dstSize.width, pairs = w / 2;
    // Columns, rows and pairs, each rounded up to 32. For 100 x 50 that is 128 + 64 + 64 = 256
    // values, or 1088 bytes in the end for nearest.
    Bytes values = roundUp(w, 32) + roundUp<Bytes>(dstSize.height, 32) + roundUp(pairs, 32);
    if (plan.method == Method::linear)
        values += roundDown(2 * w + 63, 32) + 2 * roundDown(2 * pairs + 63, 32);
    // Nearest filters nothing and leaves the buffer untouched, so just linear needs a ring of
    // rows.
    const Bytes ring = plan.method == Method::linear ? RowRing::bytesAtAnyAddress(dstSize.width, 1, 1) : 0;
    return report(
        std::max(64 + 4 * values, ring), pBufSize,
        warnIfClipped(isOdd(dstSize.width) || dstSize.width > plan.x.dst || dstSize.height > plan.y.dst));
}

TzoResultCode TZO_CALL tzoiResizeYUV422GetBorderSize(const TzoResizeYUV422Plan* pSpec,
                                                     TzoBorderSize* pBorderSize)
{
    if (auto status = checkPointers(pSpec, pBorderSize)) return status;
    const Plan plan(pSpec);
    if (plan.id != planId422) return StatusBadSpecId;
    // Linear reaches one pixel further, but sideways a whole pair is reported, because the
    // neighbouring chroma comes with two columns. Sides without such positions report 0.
    const auto side = [](Tzo32s positions, Tzo32s pixels) { return positions > 0 ? pixels : 0; };
    *pBorderSize = {side(plan.x.leading, 2), side(plan.y.leading, 1), side(plan.x.trailing, 2),
                    side(plan.y.trailing, 1)};
    return StatusOk;
}

TzoResultCode TZO_CALL tzoiResizeYUV422GetSrcOffset(const TzoResizeYUV422Plan* pSpec, TzoCoord dstOffset,
                                                    TzoCoord* pSrcOffset)
{
    const ExceptionGuard masked;
    if (auto status = checkPointers(pSpec, pSrcOffset)) return status;
    const Plan plan(pSpec);
    if (plan.id != planId422) return StatusBadSpecId;
    if (auto status = plan.checkOffset(dstOffset)) return status;
    // The same rule as in resizeTile422, so the position returned here is the one it expects the
    // source pointer at.
    if (isOdd(dstOffset.x)) return StatusOddSize;
    *pSrcOffset = sourceOf(plan, dstOffset);
    return StatusOk;
}

TzoResultCode TZO_CALL tzoiResizeYUV422Nearest_8u_C2R(const Tzo8u* pSrc, Tzo32s srcStep, Tzo8u* pDst,
                                                      Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize,
                                                      const TzoResizeYUV422Plan* pSpec, Tzo8u* pBuffer)
{
    const ExceptionGuard masked;
    // Nearest has no border parameter. Passing TzoBorderReplicate bounds the readable columns,
    // which copyNearest uses to clamp the pairs.
    return resizeTile422(
        Method::nearest,
        {pSrc, srcStep, pDst, dstStep, dstOffset, dstSize, TzoBorderReplicate, pSpec, pBuffer},
        [](const Tile<Luma>& tile) { copyNearest(tile); });
}

TzoResultCode TZO_CALL tzoiResizeYUV422Linear_8u_C2R(const Tzo8u* pSrc, Tzo32s srcStep, Tzo8u* pDst,
                                                     Tzo32s dstStep, TzoCoord dstOffset, TzoExtent dstSize,
                                                     TzoBorderMode border, const Tzo8u*,
                                                     const TzoResizeYUV422Plan* pSpec, Tzo8u* pBuffer)
{
    const ExceptionGuard masked;
    // The unnamed pointer is not read, as neither of the borders that checkBorder admits needs a
    // value.
    return resizeTile422(Method::linear,
                         {pSrc, srcStep, pDst, dstStep, dstOffset, dstSize, border, pSpec, pBuffer},
                         [](const Tile<Luma>& tile) {
                             // Two passes over the same packed image, luma and then chroma. The
                             // destination is complete after both, and they can share the buffer
                             // because they do not overlap in time.
                             resample<C1>(tile);
                             resample<C2>(chromaOf(tile));
                         });
}
