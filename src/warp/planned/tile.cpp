// The walk over a tile of a plan's destination: each row is border, edge, interior, edge and border again.
#include "warp/planned/tile.h"

#include "frame/checks.h"
#include "warp/tilesource.h"

namespace tzo::warp {
namespace {

// Source points, kept within the region that they were planned for: rounding may take them a hair beyond,
// where cubics would extrapolate. The other methods clamp points by themselves.
struct PointsWithin {
    Affine back;
    Region region;

    // Returns a function from columns to clamped source points. It holds copies of the row's map
    // and the region, so it does not depend on this object's lifetime.
    auto row(Tzo32s y) const
    {
        return [at = back.row(y), r = region](auto x) {
            const auto point = at(x);
            return std::pair(min(max(point.first, r.left), r.right), min(max(point.second, r.top), r.bottom));
        };
    }
};

} // namespace

// The order decides which status wins. An empty tile returns its warning before the plan is read,
// and the plan's own status comes last, once all else has passed.
TzoResultCode PlannedCall::check(TzoInterpMode interpolation, TzoPixelType type, int channels,
                                 int valueBytes) const
{
    // The work buffer must be given, although `fill` never touches it.
    if (auto status = checkPointers(src, dst, plan, buffer)) return status;
    if (size.width == 0 || size.height == 0) return WarningNothingToDo;
    const Plan spec(plan);
    if (spec.id != Plan::identifier || spec.interpolation != interpolation || spec.type != type ||
        spec.channels != channels)
        return StatusBadSpecId;
    if (size.width < 0 || size.height < 0) return StatusBadSize;
    if (srcStep % valueBytes || dstStep % valueBytes) return StatusBadStep;
    // Only the tile's first pixel must lie in the planned destination; `fill` cuts off what
    // reaches beyond.
    const bool isInside =
        offset.x >= 0 && offset.y >= 0 && offset.x < spec.dstSize.width && offset.y < spec.dstSize.height;
    return isInside ? spec.status : StatusOutOfRange;
}

Images PlannedCall::images(const Plan& plan, const std::byte* border, int pixelBytes) const
{
    Images all{};
    all.src[0] = {static_cast<const std::byte*>(src), srcStep};
    // Moves the base back so that rows and columns count from the plan's origin. With offset (3,
    // 2), a step of 100 and 4 bytes per pixel it is dst - 212, and row 2, column 3 is at `dst`
    // again.
    all.dst[0] = {static_cast<std::byte*>(dst) - std::ptrdiff_t{offset.y} * dstStep -
                      std::ptrdiff_t{offset.x} * pixelBytes,
                  dstStep};
    all.planes = 1;
    all.bounds = all.readable = {0, 0, plan.srcSize.width - 1, plan.srcSize.height - 1};
    if (plan.interpolation == TzoInterpCubicCatmullRom) {
        // Limits before adding, so the sum cannot overflow.
        const auto twoMore = [](Tzo32s last) { return std::min(last, INT32_MAX - 2) + 2; };
        if (plan.border & TzoBorderLeftInMemory) all.readable.left = -1;
        if (plan.border & TzoBorderTopInMemory) all.readable.top = -1;
        if (plan.border & TzoBorderRightInMemory) all.readable.right = twoMore(all.bounds.right);
        if (plan.border & TzoBorderBottomInMemory) all.readable.bottom = twoMore(all.bounds.bottom);
    }
    // Stays null for other borders, which `fill` takes as a sign to write no border pixels.
    if (plan.border == TzoBorderConstant) all.outside = border;
    return all;
}

TzoResultCode PlannedCall::fill(const Plan& plan, const Sampler& inner, const Sampler& edge,
                                const std::byte* border, int pixelBytes) const
{
    const Images all = images(plan, border, pixelBytes);
    const PointsWithin interior{plan.back, plan.interior};
    const Map edgeMap = mapOf(plan.back);
    // Must agree with the flag that the public `fill` gives samplerBy: clamped points are no
    // longer affine along a row.
    const Map innerMap = plan.interpolation == TzoInterpCubicCatmullRom ? mapOf(interior) : edgeMap;
    // Exclusive, like `bottom`. Taking the minimum before adding the offset keeps the sum within
    // the plan's width.
    const Tzo32s right = offset.x + std::min(size.width, plan.dstSize.width - offset.x);
    const Tzo32s bottom = offset.y + std::min(size.height, plan.dstSize.height - offset.y);

    TileSource source({offset.x, offset.y, right - 1, bottom - 1}, all, edgeMap, pixelBytes);
    const int columns = source.columns;
    constexpr int rows = tileSize.height;
    std::byte borderPixels[tileSize.width * 4 * sizeof(Tzo64f)];
    // One tile row of border pixels is prepared once, so that `put` can copy whole spans.
    for (int i = 0; i < std::min(columns, size.width) && all.outside; ++i)
        std::memcpy(borderPixels + i * pixelBytes, border, pixelBytes);
    // Such plans write more than inner pixels, so only the others can end in the warning below.
    bool isWritten = plan.hasOuter() || plan.border == TzoBorderReplicate;
    const auto fillRow = [&](const Images& images, Tzo32s y, Polygon::Run row) {
        const Polygon::Run covered = plan.covered(y, row), inside = plan.inside(y, covered);
        const auto put = [&](Tzo32s first, Tzo32s end) {
            if (all.outside && first < end)
                std::memcpy(all.dst[0].bytes(y) + std::ptrdiff_t{first} * pixelBytes, borderPixels,
                            std::ptrdiff_t{end - first} * pixelBytes);
        };
        const auto sample = [&](const Sampler& by, Tzo32s first, Tzo32s end, const Map& map) {
            if (first < end) by(images, {first, y, end - first}, map);
        };
        // If the row is 0 to 63, covered 10 to 49 and inside 12 to 47, the spans start at 0, 10,
        // 12, 48 and 50. If nothing is covered, `covered` ends before the row's first column, and
        // the last `put` fills the whole row.
        put(row.first, covered.first);
        sample(edge, covered.first, inside.first, edgeMap);
        sample(inner, inside.first, inside.last + 1, innerMap);
        sample(edge, inside.last + 1, covered.last + 1, edgeMap);
        put(covered.last + 1, row.last + 1);
        isWritten |= inside.first <= inside.last;
    };
    for (Tzo32s top = offset.y, height; top < bottom; top += height) {
        height = std::min(rows, bottom - top);
        for (Tzo32s left = offset.x, width; left < right; left += width) {
            width = std::min(columns, right - left);
            const Images images = source.imagesFor({left, top, left + width - 1, top + height - 1});
            for (Tzo32s y = top; y < top + height; ++y) fillRow(images, y, {left, left + width - 1});
        }
    }
    if (!isWritten) return WarningNoDestination;
    // A plan 100 wide with offset 60 and a tile 50 wide gets 40 columns and this warning.
    const bool isCut = right - offset.x < size.width || bottom - offset.y < size.height;
    return isCut ? WarningSizeExceedsSpec : StatusOk;
}

} // namespace tzo::warp
