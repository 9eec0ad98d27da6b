// The engine of all warps and of remap. It works by inverse mapping: each destination pixel is interpolated
// at the source point that a map gives for it.
//
//     sample<Tzo8u, 3, isAffine, Method<...>>(images, {x, y, count}, map); // a run of a destination row
//
// Pixels go in groups of eight, one in each SIMD lane, through three steps:
//     1. the map (warp/map.h) gives their source points;
//     2. the method's placement (warp/interpolation.h) puts a window of source pixels around each point;
//     3. the windows are gathered with one load for each window row (warp/gather.h), weighted by the
//        method's filter, and stored. Nearest neighbour only copies.
//
// Groups whose points lie well inside the source take `sampleInterior`, which tests and clamps nothing. All
// others take `sampleCarefully`, where points may be anything: no load leaves the source, not even a wide one
// (warp/source.h).
#pragma once

#include "frame/border.h"
#include "frame/image.h"
#include "warp/gather.h"
#include "warp/map.h"
#include "warp/source.h"

#include <algorithm>
#include <bit>
#include <cstring>
#include <limits>

namespace tzo::warp {

// Destinations are best walked in tiles, whose part of the source stays in the cache however the map turns
// it. warp/tilesource.h sees to steps that would prevent that.
inline constexpr TzoExtent tileSize{batchSize, 32};

// What pixels of a type are computed in. The maps that callers give hold the same.
template <class T> using ValueOf = std::conditional_t<std::is_same_v<T, Tzo64f>, Tzo64f, Tzo32f>;

// How windows are placed, and how their pixels are weighted. Some methods have another filter for the windows
// that cross the edge of the source.
template <class PlacementType, class FilterType, class EdgeFilterType = void> struct Method {
    using Placement = PlacementType;
    using Filter = FilterType;
    using EdgeFilter = EdgeFilterType;
    Filter filter;
};

enum class Axis { horizontal, vertical };

// The windows of a group.
template <class Phase> struct Windows {
    Group<Phase> xPhase, yPhase;
    Tzo32s offsets[groupSize]; // of their first pixels, in bytes
};

// ---- Computing pixels -------------------------------------------------------------------------------------

// From a filter's sum to a pixel value. Integers are saturated later, as they are stored.
template <class T, class Filter, class V> inline Group<Result<T>> finish(Group<V> sum)
{
    using Range = std::numeric_limits<T>;
    if constexpr (std::is_same_v<V, Result<T>>)
        return sum;
    else if constexpr (std::is_floating_point_v<T>) // subnormal results are flushed
        return convert<T>(select(abs(sum) < V{Range::min()}, Group<V>(0), sum));
    else if constexpr (Filter::taps == 2) // linear sums lie between their pixels; only 8u rounds halves up
        return Filter::halvesUp ? truncateToInt(sum + V{0.5}) : roundToInt(sum);
    else if constexpr (Filter::halvesUp) // NaN becomes 0
        return truncateToInt(floor(select(sum == sum, sum, Group<V>(0)) + V{0.5}));
    else // in this order NaN stays, and converts to the least integer
        return roundToInt(min(Group<V>(Range::max()), sum));
}

struct NoFilter {};

// Writes the eight pixels of a group. The offsets of its windows count from the start of `image`.
template <class T, int channels, bool mayBeAtEdge, class Filter, class Phase>
inline void computeGroup(const Filter& filter, std::byte* to, const Windows<Phase>& windows,
                         Image<const std::byte> image)
{
    const Addresses from{image.pixels, windows.offsets};
    if constexpr (std::is_same_v<Filter, NoFilter>) {
        constexpr int pixelBytes = channels * sizeof(T);
#pragma GCC unroll 8
        for (int i = 0; i < groupSize; ++i)
            std::memcpy(to + i * pixelBytes, from[i],
                        i + 1 < groupSize ? movedBytes(pixelBytes) : pixelBytes);
    } else {
        const auto xWeights = filter.weights(windows.xPhase, Axis::horizontal);
        const auto yWeights = filter.weights(windows.yPhase, Axis::vertical);
        const Window<T, channels, Filter::taps, typename Filter::Value, mayBeAtEdge> window(from, image.step);
        Group<Result<T>> values[channels];
#pragma GCC unroll 4
        for (int c = 0; c < channels; ++c)
            values[c] = finish<T, Filter>(Filter::apply(window, c, xWeights, yWeights));
        storePixels<T, channels>(to, values);
    }
}

// The same out of line: one copy serves all maps, placements and both paths.
template <class T, int channels, class Filter, class Phase>
TZO_KERNEL void computeGroupShared(const Filter& filter, std::byte* to, const Windows<Phase>& windows,
                                   Image<const std::byte> image)
{
    computeGroup<T, channels, true>(filter, to, windows, image);
}

// ---- The interior -----------------------------------------------------------------------------------------

// A software pipeline: windows are placed a few groups before they are gathered, which hides the latency
// from a point to an address.
template <class T, int channels, class Placement, class Filter, class RunPoints>
TZO_KERNEL void sampleInterior(const Filter& filter, std::byte* to, const Source& shared,
                               const RunPoints& run, int first, int groups)
{
    constexpr int pixelBytes = channels * sizeof(T), ahead = 4;
    const Source source = shared; // copies that no store to the destination can change
    const RunPoints points = run;
    Windows<typename Placement::Phase> pipeline[batchSize / groupSize];
    for (std::ptrdiff_t i = 0; i < groups + ahead; ++i) {
        if (i < groups) {
            const auto [x, y] = points(first + i);
            const auto columns = Placement::place(x, NoLimits{}), rows = Placement::place(y, NoLimits{});
            source.offsets<pixelBytes>(columns.start, rows.start).store(pipeline[i].offsets);
            if constexpr (Placement::taps > 1) {
                columns.phase.store(&pipeline[i].xPhase);
                rows.phase.store(&pipeline[i].yPhase);
            }
        }
        if (i < ahead) continue;
        if constexpr (Placement::taps <= 2)
            computeGroup<T, channels, false>(filter, to, pipeline[i - ahead], source.fromOrigin());
        else
            computeGroupShared<T, channels>(filter, to, pipeline[i - ahead], source.fromOrigin());
        to += groupSize * pixelBytes;
    }
}

// ---- The edges --------------------------------------------------------------------------------------------

// Writes those pixels of a group whose bits are set.
template <class T, int channels, class Filter, class Phase>
[[gnu::noinline]] void computeLanes(const Filter& filter, std::byte* dst, const Windows<Phase>& windows,
                                    Image<const std::byte> from, unsigned lanes, bool keepsAlpha)
{
    if (lanes == allLanes && !keepsAlpha) return computeGroupShared<T, channels>(filter, dst, windows, from);
    constexpr int pixelBytes = channels * sizeof(T);
    std::byte pixels[groupSize * pixelBytes];
    computeGroupShared<T, channels>(filter, pixels, windows, from);
    for (; lanes; lanes &= lanes - 1) {
        const int at = std::countr_zero(lanes) * pixelBytes;
        if (channels == 4 && keepsAlpha)
            std::memcpy(dst + at, pixels + at, 3 * sizeof(T));
        else
            std::memcpy(dst + at, pixels + at, pixelBytes);
    }
}

// Lanes that are not written take the window of one that is. Their own may lie at the edge, and would make
// the whole group need a patch.
inline Group<Tzo32s> startsOfWritten(Group<Tzo32s> starts, unsigned lanes)
{
    if (lanes == allLanes) return starts;
    static constexpr Tzo32s bits[groupSize] = {1, 2, 4, 8, 16, 32, 64, 128};
    Tzo32s all[groupSize];
    starts.store(all);
    return select((Group<Tzo32s>::load(bits) & static_cast<Tzo32s>(lanes)) == 0,
                  Group<Tzo32s>(all[std::countr_zero(lanes)]), starts);
}

// One group, of which the pixels with a bit in `lanes` are written.
template <class T, int channels, class M, class P>
TZO_KERNEL void sampleCarefully(const M& method, std::byte* dst, const Source& source,
                                const Points<P>& points, unsigned lanes, bool keepsAlpha)
{
    using Placement = typename M::Placement;
    constexpr int pixelBytes = channels * sizeof(T);
    const auto columns = Placement::place(points.x, Limits{source.limits.left, source.limits.right});
    const auto rows = Placement::place(points.y, Limits{source.limits.top, source.limits.bottom});
    Windows<typename Placement::Phase> windows{columns.phase, rows.phase, {}};

    const auto left = startsOfWritten(columns.start, lanes), top = startsOfWritten(rows.start, lanes);
    Patch<pixelBytes, Placement::taps> patch;
    const bool isDirect = source.areDirect(left, top);
    if (isDirect)
        source.offsets<pixelBytes>(left, top).store(windows.offsets);
    else {
        patch.copy(source, left, top);
        for (int i = 0; i < groupSize; ++i) windows.offsets[i] = i * patch.windowBytes;
    }
    const Image<const std::byte> from =
        isDirect ? source.fromOrigin() : Image<const std::byte>{patch.pixels, patch.step};

    if constexpr (!std::is_void_v<typename M::EdgeFilter>) {
        const unsigned inner = Placement::isInner(points.x, source.limits.right) &
                               Placement::isInner(points.y, source.limits.bottom);
        if (lanes & ~inner)
            computeLanes<T, channels>(typename M::EdgeFilter{}, dst, windows, from, lanes & ~inner,
                                      keepsAlpha);
        lanes &= inner;
    }
    if (lanes) computeLanes<T, channels>(method.filter, dst, windows, from, lanes, keepsAlpha);
}

// ---- Runs -------------------------------------------------------------------------------------------------

// Some groups of the interior, whose pixels may have an alpha channel to keep.
template <class T, int channels, class M, class RunPoints>
void writeInterior(const M& method, std::byte* dst, const Source& source, const RunPoints& points, int first,
                   int groups, bool keepsAlpha)
{
    using Placement = typename M::Placement;
    if (channels != 4 || !keepsAlpha)
        return sampleInterior<T, channels, Placement>(method.filter, dst, source, points, first, groups);
    Unaligned<T> staged[batchSize * channels];
    sampleInterior<T, channels, Placement>(method.filter, reinterpret_cast<std::byte*>(staged), source,
                                           points, first, groups);
    copyPixels<AC4>(reinterpret_cast<Unaligned<T>*>(dst), staged, groups * groupSize);
}

// Which of the first `count` points of a group get a pixel.
template <class Placement, class P>
unsigned lanesToWrite(Points<P> points, int count, const Images& images, double error)
{
    const unsigned existing = (1U << count) - 1;
    if (!images.skips) return existing;
    return existing &
           (Placement::keepsNaN ? ~points.beyond(images.bounds, error) : points.within(images.bounds, error));
}

// Up to a batch of pixels in one plane.
template <class T, int channels, class M, class RunPoints>
void samplePlane(const M& method, const Images& images, int plane, Run run, const RunPoints& points,
                 double error)
{
    using Placement = typename M::Placement;
    constexpr int pixelBytes = channels * sizeof(T);
    const double nearRow = points(0, std::min(run.count, groupSize)).y.r[0][0];
    const Source source = Source::of<pixelBytes, Placement>(images, plane, nearRow);

    for (int group = 0, end; group * groupSize < run.count; group = end) {
        std::byte* const dst =
            images.dst[plane].bytes(run.y) + (Tzo64s{run.x} + group * groupSize) * pixelBytes;
        if constexpr (Placement::hasInterior) {
            end = firstGroupOutside(points, group, run.count / groupSize, source.interior);
            if (end > group) {
                writeInterior<T, channels>(method, dst, source, points, group, end - group,
                                           images.keepsAlpha);
                continue;
            }
        }
        end = group + 1;
        const int count = std::min(run.count - group * groupSize, groupSize);
        const auto some = points(group, count);
        const unsigned lanes = lanesToWrite<Placement>(some, count, images, error);
        if (lanes && images.skips) // points that miss a bound by an error must not reach behind it
            sampleCarefully<T, channels>(method, dst, source, some.clampedTo(images.bounds), lanes,
                                         images.keepsAlpha);
        else if (lanes)
            sampleCarefully<T, channels>(method, dst, source, some, lanes, images.keepsAlpha);
    }
}

// Pixels of one, three or four values of type T, by a method that may have parameters. `isAffine` promises
// that the map is.
template <class T, int channels, bool isAffine, class M>
TZO_KERNEL void sampleBy(const M& method, const Images& images, Run run, const Map& map)
{
    using P = typename M::Placement::Point;
    PointBuffer<P> buffer;
    for (Tzo32s done = 0, count; done < run.count; done += count) {
        count = std::min(run.count - done, batchSize);
        const Run batch{run.x + done, run.y, count};
        const std::conditional_t<isAffine, AffinePoints<P>, ListedPoints<P>> points(map, batch, buffer);
        for (int plane = 0; plane < images.planes; ++plane)
            samplePlane<T, channels>(method, images, plane, batch, points, map.error);
    }
}
template <class T, int channels, bool isAffine, class M>
void sample(const Images& images, Run run, const Map& map)
{
    sampleBy<T, channels, isAffine>(M{}, images, run, map);
}
using Sample = void (*)(const Images& images, Run run, const Map& map);

} // namespace tzo::warp
