// The plan of an affine warp: what its Init function works out once and its operations only read. It lies in
// the caller's memory at any alignment and holds offsets from its own start, so that it may be copied.
#pragma once

#include "tzoi/warpplan.h"

#include "warp/transform.h"

#include <algorithm>
#include <cstddef>
#include <cstring>

namespace tzo::warp {

// A part of the source, edges included.
struct Region {
    double left, top, right, bottom;

    bool isEmpty() const { return right < left || bottom < top; }
};

inline Quad cornersOf(const Region& r) { return cornersOf(r.left, r.top, r.right, r.bottom); }

// The destination pixels that come from a region: a run of columns for each row from `first` to `last`.
struct PlannedRows {
    Tzo32s first, last;
    Tzo32u runs; // in bytes from the start of the plan

    bool isEmpty() const { return last < first; }
};

} // namespace tzo::warp

struct TzoWarpAffinePlan {
    static constexpr Tzo32u identifier = 0x4146504C;

    Tzo32u id;
    TzoInterpMode interpolation;
    TzoPixelType type;
    Tzo32s channels;
    TzoBorderMode border;
    TzoResultCode status; // of its operations, if there is nothing for them to write
    TzoExtent srcSize, dstSize;
    tzo::warp::Affine back;     // from the destination to the source
    tzo::warp::Region interior; // the source points that need no border
    double borderValue[4], cubicB, cubicC;
    tzo::warp::PlannedRows inner; // the pixels that come from there
    tzo::warp::PlannedRows outer; // all that the source contributes to, if hasOuter()

    TzoBorderMode borderType() const { return border & 7; }
    // The others write the inner pixels only, or all that there are.
    bool hasOuter() const
    {
        return (interpolation != TzoInterpNearest && borderType() == TzoBorderConstant) ||
               (interpolation == TzoInterpCubicCatmullRom && borderType() == TzoBorderTransparent);
    }
};

namespace tzo::warp {

// A plan as its readers see it.
class Plan : public TzoWarpAffinePlan {
public:
    explicit Plan(const TzoWarpAffinePlan* plan) : start(reinterpret_cast<const std::byte*>(plan))
    {
        std::memcpy(static_cast<TzoWarpAffinePlan*>(this), start, sizeof(TzoWarpAffinePlan));
    }
    // The pixels of a row within a run of columns: all that come from the source, or from where the border
    // repeats it.
    Polygon::Run covered(Tzo32s y, Polygon::Run within) const
    {
        return border == TzoBorderReplicate ? within : row(hasOuter() ? outer : inner, y, within);
    }
    // Those that need no border.
    Polygon::Run inside(Tzo32s y, Polygon::Run within) const { return row(inner, y, within); }

private:
    // If there are none, they end before the first column.
    Polygon::Run row(const PlannedRows& rows, Tzo32s y, Polygon::Run within) const
    {
        const Polygon::Run none{within.first, within.first - 1};
        if (y < rows.first || y > rows.last) return none;
        Polygon::Run run;
        std::memcpy(&run, start + rows.runs + std::ptrdiff_t{y - rows.first} * sizeof(run), sizeof(run));
        run = {std::max(run.first, within.first), std::min(run.last, within.last)};
        return run.first <= run.last ? run : none;
    }

    const std::byte* start;
};

} // namespace tzo::warp
