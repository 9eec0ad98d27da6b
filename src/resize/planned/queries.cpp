// The queries about plans: sizes of memory, and which source pixels a tile needs. The formulas for sizes are
// a contract: they report more than the engines use.
#include "tzoi/resize.h"

#include "resize/planned/driver.h"
#include "resize/separable.h"

#include <algorithm>

namespace tzo::resize {
namespace {

// Added to the sizes that sizesOf() and getBufferSize() work out, except for the 64f plan, which
// has its own constant.
constexpr Bytes slack = 64;

// Both stay in Bytes until report() hands them to the caller as Tzo32s or checkBytes() judges
// them.
struct Sizes {
    Bytes plan, work;
};

// The weights of an antialiasing filter that has `taps` taps before it is stretched.
Bytes wideWeights(Tzo32s src, Tzo32s dst, int taps)
{
    const double shrinking = static_cast<double>(src) / static_cast<double>(dst);
    // Shrinking stretches the filter. From 8 to 5 pixels with 4 taps, 4 * 1.6 = 6.4 becomes 7 and
    // then 14 weights per pixel; 4 * 14 * 5 = 280 bytes round up to 288. Without shrinking the
    // count is just taps, not doubled.
    const Bytes count = shrinking > 1 ? 2 * static_cast<Tzo64s>(std::ceil(taps * shrinking)) : taps;
    return roundUp(4 * count * dst, 32);
}
// Counts the weights of one period of the axis, dstPeriod pixels with maxCover() each, rather than
// those of all dst pixels.
Bytes areaWeights(Tzo32s src, Tzo32s dst)
{
    const Axis axis(src, dst, 0);
    const Bytes count = Bytes{axis.dstPeriod} * axis.maxCover();
    // One of the two parts is rounded and the other is not: 40 weights give 4 * (64 + 40) = 416
    // bytes.
    return 4 * (roundUp(count, 32) + count);
}

// Expects a mode that getSize() or a build() has already accepted. Any mode without a case of its
// own is counted as a cubic with 4 taps.
Sizes tableSizes(TzoExtent src, TzoExtent dst, TzoInterpMode interpolation, bool antialiasing)
{
    // Here entries are rounded, not bytes: 100 columns and 50 rows give 4 * (128 + 64) = 768.
    // workBytes() rounds the other way round.
    const Bytes w = dst.width, h = dst.height, indexTables = 4 * (roundUp(w, 32) + roundUp(h, 32));
    if (antialiasing) {
        const int taps = interpolation == TzoInterpLinear ? 2 : interpolation == TzoInterpLanczos ? 6 : 4;
        // Linear plans that do not get narrower hold one more value per column. The height plays
        // no part in this.
        const bool hasFractions = taps == 2 && src.width <= dst.width;
        return {indexTables + wideWeights(src.width, dst.width, taps) +
                    wideWeights(src.height, dst.height, taps) + (hasFractions ? roundUp(4 * w, 32) : 0),
                2 * indexTables};
    }
    switch (interpolation) {
    case TzoInterpNearest:
        return {indexTables, 0};
    case TzoInterpLinear:
        return {2 * indexTables, 0};
    case TzoInterpSuper:
        return {areaWeights(src.width, dst.width) + areaWeights(src.height, dst.height), 0};
    case TzoInterpLanczos:
        // The number of lobes is not known here, so 6 weights per position are counted for 2 lobes
        // as well. For 100 columns, 760 rounds up to 768 weights, or 3072 bytes.
        return {indexTables + 4 * (roundUp(6 * w + 160, 32) + roundUp(6 * h + 160, 32)), indexTables};
    default:
        return {indexTables + 4 * (roundUp(4 * w + 96, 32) + roundUp(4 * h + 96, 32)), indexTables};
    }
}

// For 64f neither the mode nor antialiasing changes the result. For the rest, the work size is at
// least slack, even where tableSizes() says 0.
template <class T> Sizes sizesOf(TzoExtent src, TzoExtent dst, TzoInterpMode interpolation, bool antialiasing)
{
    if (std::is_same_v<T, Tzo64f>)
        return {12 * (roundUp<Bytes>(dst.width, 32) + roundUp<Bytes>(dst.height, 32)) + 192, slack};
    const Sizes tables = tableSizes(src, dst, interpolation, antialiasing);
    return {tables.plan + 180 + slack, tables.work + slack};
}

// The order of the checks is part of the behaviour: it decides which status a caller gets when
// several arguments are wrong.
template <class T>
TzoResultCode getSize(TzoExtent src, TzoExtent dst, TzoInterpMode interpolation, bool antialiasing,
                      Tzo32s* planSize, Tzo32s* workSize)
{
    if (auto status = firstError(checkPointers(planSize, workSize), checkSizes(src, dst, 1))) return status;

    const bool isLinear = interpolation == TzoInterpLinear, isSuper = interpolation == TzoInterpSuper;
    const bool isWide = interpolation == TzoInterpCubicCatmullRom || interpolation == TzoInterpLanczos;
    const bool isNearest = interpolation == TzoInterpNearest;
    // Zero passes this test on purpose of the next one, which answers StatusNotSupported instead
    // of StatusBadInterpolation.
    if (interpolation && !isNearest && !isLinear && !isWide && !isSuper) return StatusBadInterpolation;
    if (interpolation == 0 || (antialiasing && (isNearest || isSuper))) return StatusNotSupported;
    if (std::is_same_v<T, Tzo64f> && !isLinear && !isSuper) return StatusNotSupported;
    if (isSuper && isLarger(dst, src)) return StatusBadSize;
    // A second check of the sizes, with the need of the filter. Lanczos passes 4 here, as its
    // lobes are unknown; its build() checks again with 2 * half.
    if (auto status = checkSizes(src, dst, isWide ? 4 : isLinear ? 2 : 1)) return status;

    // Stands after the checks of sizes, so that 64f with a destination larger than the source
    // gives StatusBadSize, and StatusNotSupported otherwise.
    if (std::is_same_v<T, Tzo64f> && isSuper) return StatusNotSupported;

    const Sizes sizes = sizesOf<T>(src, dst, interpolation, antialiasing);
    return report(sizes.plan, planSize, sizes.work, workSize);
}

// The sizes must already be cut to the plan's destination, as getBufferSize() does. Double
// precision is tested first, because its formula holds for whatever method the plan has.
Bytes workBytes(const Plan& plan, Bytes width, Bytes height, Bytes channels)
{
    // Bytes are rounded here, not entries: a width of 100 gives 416, where tableSizes() would
    // count 512.
    const Bytes indexTables = roundUp(4 * width, 32) + roundUp(4 * height, 32);
    if (plan.id == TzoResizePlan::doublePrecision)
        return 4 * (roundUp(width, 32) + roundUp(height, 32)) + 8 * channels * roundUp(2 * width + 32, 32);
    if (plan.method == Method::nearest) return indexTables;
    if (plan.method == Method::super) {
        // Source columns below the tile, with 3 to spare: periods of 5 to 2 and a width of 100
        // give 253. The arithmetic is in float, so another precision could change the reported
        // size of large images.
        const float covered = static_cast<float>(plan.x.srcPeriod) * static_cast<float>(width.value()) /
                                  static_cast<float>(plan.x.dstPeriod) +
                              3;
        // A tile cannot cover more columns than the source has, whatever the spare ones add.
        const Bytes columns = std::min<Tzo64s>(static_cast<Tzo64s>(covered), plan.x.src);
        return (4 * channels * roundUp(columns, 32) + 4 + 4 * Bytes(plan.y.maxCover())) * plan.y.dstPeriod +
               32;
    }
    // A window is 2 * half rows high, and that many filtered rows are kept. For 100 x 50 pixels, 3
    // channels and half = 2, a row is 1216 bytes, and 640 + 4 * 1216 makes 5504.
    const Bytes row = roundUp(4 * channels * width, 32), filtered = indexTables + 2 * row * plan.y.half;
    if (plan.method != Method::antialiasing) return filtered;
    // Each leading or trailing position of an axis adds 8 * half bytes, rounded up per band, so
    // the four bands are rounded separately.
    const auto band = [](const Axis& axis, Bytes count) { return roundUp(8 * count * axis.half, 32); };
    return filtered + band(plan.x, plan.x.leading) + band(plan.x, plan.x.trailing) +
           band(plan.y, plan.y.leading) + band(plan.y, plan.y.trailing) +
           roundUp(8 * Bytes(plan.y.half) + 4, 32) + row;
}

// Follows the order of resizeTile(): pointers, empty tile, then the id of the plan. An empty tile
// returns before the plan is read and leaves *bytes as it was.
template <class T>
TzoResultCode getBufferSize(const TzoResizePlan* spec, TzoExtent size, Tzo32u channels, Tzo32s* bytes)
{
    if (auto status = checkPointers(spec, bytes)) return status;
    if (size.width == 0 || size.height == 0) return WarningNothingToDo;
    const Plan plan(spec);
    if (plan.id != planId<T>) return StatusBadSpecId;
    if (auto status = checkChannels(channels)) return status;
    if (auto status = checkSize(size)) return status;
    // A tile larger than the destination is cut to it, as in resizeTile(): 500 columns asked of a
    // plan for 300 are sized as 300, and the status becomes the warning.
    const int width = std::min(size.width, plan.x.dst), height = std::min(size.height, plan.y.dst);
    // The engine's own need, which can exceed the formula; the larger of the two is reported.
    // Plans with y.half = 0 keep no ring of rows.
    const Bytes ring =
        plan.y.half > 0 ? RowRing::bytesAtAnyAddress(width, int(channels), plan.y.half, sizeof(Sum<T>)) : 0;
    return report(std::max(workBytes(plan, width, height, channels) + slack, ring), bytes,
                  width < size.width || height < size.height ? WarningSizeExceedsSpec : StatusOk);
}

// A window reaches from half - 1 pixels before its index to half after it, but half is reported on
// all four sides. With half = 3 the taps run from -2 to +3 and the border is 3.
template <class T> TzoResultCode getBorderSize(const TzoResizePlan* spec, TzoBorderSize* border)
{
    if (auto status = checkPointers(spec, border)) return status;
    const Plan plan(spec);
    if (plan.id != planId<T>) return StatusBadSpecId;
    *border = {plan.x.half, plan.y.half, plan.x.half, plan.y.half};
    return StatusOk;
}

// Callers must point pSrc at the pixel given here: resizeTile() steps back by the same sourceOf()
// to find source pixel (0, 0).
template <class T>
TzoResultCode getSrcOffset(const TzoResizePlan* spec, TzoCoord dstOffset, TzoCoord* srcOffset)
{
    if (auto status = checkPointers(spec, srcOffset)) return status;
    const Plan plan(spec);
    if (plan.id != planId<T>) return StatusBadSpecId;
    // The offset has to be proved valid before it is used to look up a source position.
    if (auto status = plan.checkOffset(dstOffset)) return status;
    *srcOffset = {plan.sourceOf(plan.x, dstOffset.x), plan.sourceOf(plan.y, dstOffset.y)};
    return StatusOk;
}

// The last source pixel that belongs to a destination pixel.
Tzo32s lastSourceOf(const Plan& plan, const Axis& axis, Tzo32s position)
{
    // The index itself, without the taps after it; those belong to the border that getBorderSize()
    // reports.
    if (plan.method != Method::super) return plan.indices(axis)[position];
    // A cover that begins at 4 and counts 3 pixels ends at 6.
    const Cover<Tzo32f> cover = plan.coverOf(axis, position);
    return cover.first + cover.count - 1;
}

template <class T>
TzoResultCode getSrcRoi(const TzoResizePlan* spec, TzoCoord dstOffset, TzoExtent dstSize, TzoCoord* srcOffset,
                        TzoExtent* srcSize)
{
    if (auto status = firstError(checkPointers(spec, srcOffset, srcSize), checkSize(dstSize))) return status;
    // Besides checking the plan and the offset, this stores *srcOffset, which the lengths below
    // are measured from.
    if (auto status = getSrcOffset<T>(spec, dstOffset, srcOffset)) return status;
    const Plan plan(spec);
    // The tile is cut at the end of the destination first: offset 20 and size 50 of 60 leave 40
    // pixels, so position 59 is the last one looked up. Source pixels 10 to 14 then give a length
    // of 5.
    const auto length = [&](const Axis& axis, Tzo32s offset, Tzo32s size, Tzo32s first) {
        return lastSourceOf(plan, axis, offset + std::min(size, axis.dst - offset) - 1) - first + 1;
    };
    *srcSize = {length(plan.x, dstOffset.x, dstSize.width, srcOffset->x),
                length(plan.y, dstOffset.y, dstSize.height, srcOffset->y)};
    // Compared with the whole destination, not with what is left after the offset: the tile of 50
    // at 20 in 60 is cut without a warning.
    return dstSize.width > plan.x.dst || dstSize.height > plan.y.dst ? WarningSizeExceedsSpec : StatusOk;
}

} // namespace

// Lets the planners refuse sizes by the same formulas that getSize() reports.
template <class T>
TzoResultCode checkPlanSize(TzoExtent src, TzoExtent dst, TzoInterpMode interpolation, bool antialiasing)
{
    const Sizes sizes = sizesOf<T>(src, dst, interpolation, antialiasing);
    return checkBytes(sizes.plan, sizes.work);
}
// The body is in this source file, so other files can link to these two types alone. The linear
// build() gets there through Sum<T>.
template TzoResultCode checkPlanSize<Tzo32f>(TzoExtent, TzoExtent, TzoInterpMode, bool);
template TzoResultCode checkPlanSize<Tzo64f>(TzoExtent, TzoExtent, TzoInterpMode, bool);

} // namespace tzo::resize

using namespace tzo;
using namespace tzo::resize;

// The guard must come before the call, since the sizes rest on floating-point divisions and
// std::ceil. Any antialiasing value but 0 counts as on.
#define TZO_RESIZE_SIZE(name, T)                                                                             \
    TzoResultCode TZO_CALL name(TzoExtent srcSize, TzoExtent dstSize, TzoInterpMode interpolation,           \
                                Tzo32u antialiasing, Tzo32s* pSpecSize, Tzo32s* pInitBufSize)                \
    {                                                                                                        \
        const PlanGuard nearest;                                                                             \
        return getSize<T>(srcSize, dstSize, interpolation, antialiasing != 0, pSpecSize, pInitBufSize);      \
    }
#define TZO_RESIZE_BUFFER_SIZE(name, T)                                                                      \
    TzoResultCode TZO_CALL name(const TzoResizePlan* pSpec, TzoExtent dstSize, Tzo32u numChannels,           \
                                Tzo32s* pBufSize)                                                            \
    {                                                                                                        \
        const PlanGuard nearest;                                                                             \
        return getBufferSize<T>(pSpec, dstSize, numChannels, pBufSize);                                      \
    }
#define TZO_RESIZE_BORDER_SIZE(name, T)                                                                      \
    TzoResultCode TZO_CALL name(const TzoResizePlan* pSpec, TzoBorderSize* borderSize)                       \
    {                                                                                                        \
        return getBorderSize<T>(pSpec, borderSize);                                                          \
    }
#define TZO_RESIZE_SRC_OFFSET(name, T)                                                                       \
    TzoResultCode TZO_CALL name(const TzoResizePlan* pSpec, TzoCoord dstOffset, TzoCoord* srcOffset)         \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return getSrcOffset<T>(pSpec, dstOffset, srcOffset);                                                 \
    }
// Both outputs are needed: a null pointer for either is refused before the plan is read.
#define TZO_RESIZE_SRC_ROI(name, T)                                                                          \
    TzoResultCode TZO_CALL name(const TzoResizePlan* pSpec, TzoCoord dstRoiOffset, TzoExtent dstRoiSize,     \
                                TzoCoord* srcRoiOffset, TzoExtent* srcRoiSize)                               \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return getSrcRoi<T>(pSpec, dstRoiOffset, dstRoiSize, srcRoiOffset, srcRoiSize);                      \
    }
#include "resize/planned/queries.inc"
