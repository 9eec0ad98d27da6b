// What the resizes of chroma-subsampled images (4:2:2, 4:2:0) share. Luma and chroma have the same ratio, and
// so the same positions and weights: the plan of the luma serves the chroma too, from half the offset on.
#pragma once

#include "frame/memory/bytes.h"
#include "resize/packed422.h"
#include "resize/tile.h"

namespace tzo::resize {

// Identifiers of their plans.
inline constexpr Tzo32u planId420 = 0x4B61738A, planId422 = 0x4B61738B;

constexpr Tzo32s even(Tzo32s length) { return length & ~1; }
constexpr TzoExtent even(TzoExtent size) { return {even(size.width), even(size.height)}; }
template <class... S> constexpr bool isOdd(S... lengths) { return ((lengths | ...) & 1) != 0; }
constexpr bool isOdd(TzoExtent size) { return isOdd(size.width, size.height); }

// The status of calls with a plan, which may leave out a part of an image.
constexpr TzoResultCode warnIfClipped(bool isClipped)
{
    return isClipped ? WarningSizeExceedsSpec : StatusOk;
}

// Clips a region to an image. False if nothing is left.
inline bool clipTo(TzoExtent image, TzoRegion& region)
{
    const auto clip = [](Tzo32s length, Tzo32s& first, Tzo32s& count) {
        const Tzo64s end = std::min<Tzo64s>(Tzo64s{first} + count, length);
        first = std::max(first, 0);
        count = static_cast<Tzo32s>(std::max<Tzo64s>(end - first, 0));
    };
    clip(image.width, region.x, region.width);
    clip(image.height, region.y, region.height);
    return region.width > 0 && region.height > 0;
}

// The checks that Init functions begin with; both images are at least `smallest`.
inline TzoResultCode checkSizes(TzoExtent src, TzoExtent dst, TzoExtent smallest)
{
    if (src.width == 0 || src.height == 0 || dst.width == 0 || dst.height == 0) return WarningNothingToDo;
    const bool fits = std::min(src.width, dst.width) >= smallest.width &&
                      std::min(src.height, dst.height) >= smallest.height;
    return fits ? StatusOk : StatusBadSize;
}

// TzoBorderReplicate or TzoBorderInMemory, with no flags.
constexpr TzoResultCode checkBorder(TzoBorderMode border)
{
    if (border & ~0xF7) return StatusBadBorder;
    return border == TzoBorderReplicate || border == TzoBorderInMemory ? StatusOk : StatusNotSupported;
}
// The first `length` positions, or all.
constexpr Readable readable(TzoBorderMode border, Tzo32s length)
{
    return border == TzoBorderInMemory ? Readable{} : Readable{0, length - 1};
}

// The nearest-neighbour resize of a packed 4:2:2 tile, luma and chroma.
void copyNearest(const Tile<Luma>& tile);

} // namespace tzo::resize
