// The engine of all warps and of remap: source pixels, interpolated where a map says.
//
//     sample<Tzo8u, 3, isAffine, Method<...>>(images, {x, y, count}, map); // a run of a destination row
//
// Pixels go in groups of eight, one in each SIMD lane, through three steps:
//     1. the map (warp/map.h) gives their source points;
//     2. the method's placement (warp/interpolation.h) puts a window of source pixels around each point;
//     3. the windows are gathered with one load for each window row (warp/gather.h), weighted by the method's filter,
//        and stored. Nearest neighbour only copies.
//
// Groups whose points lie well inside the source take `sampleInterior`, which tests and clamps nothing. All others
// take `sampleCarefully`, where points may be anything: no load leaves the source, be it a wide one.
#pragma once

#include "frame/border.h"
#include "frame/image.h"
#include "warp/gather.h"
#include "warp/map.h"
#include "warp/quad.h"

#include <algorithm>
#include <bit>
#include <cstdint>
#include <cstdlib>
#include <cstring>
#include <limits>

namespace tzo::warp {

// What all runs of a call have in common.
struct Images {
    Image<const std::byte> src[4]; // pixel (0, 0) of each plane
    Image<std::byte> dst[4];
    int planes;
    bool keepsAlpha;
    Box readable;             // the source pixels that exist
    const std::byte* outside; // the pixel that lies all around them; if null, their edge is replicated
    Box bounds;               // the region that points should come from
    bool skips;               // the points beyond it: their pixels stay as they are
};

// Destinations are best walked in tiles, whose part of the source stays in the cache however the map turns it.
inline constexpr TzoExtent tileSize{batchSize, 32};

// What pixels of a type are computed in. The maps that callers give hold the same.
template <class T> using ValueOf = std::conditional_t<std::is_same_v<T, Tzo64f>, Tzo64f, Tzo32f>;

// How windows are placed, and how their pixels are weighted. Some methods have another filter for the windows that
// cross the edge of the source.
template <class PlacementType, class FilterType, class EdgeFilterType = void> struct Method {
    using Placement = PlacementType;
    using Filter = FilterType;
    using EdgeFilter = EdgeFilterType;
    Filter filter;
};

// ---- Placing windows --------------------------------------------------------------------------------------

// The largest coordinate that is exact in both precisions and leaves room for a window in 32 bits.
inline constexpr Tzo32s farthest = 0x7FFFFF80;

// The columns or rows that windows may read, the last one included, and the clamps that placements apply.
struct Limits {
    Tzo32s first, last;

    // NaN becomes 0. Single precision may round `last` up: indices and phases need clamps of their own.
    template <class P> Group<P> clampPoint(Group<P> x) const
    {
        return min(max(x, P{0}), static_cast<P>(std::is_same_v<P, Tzo32f> ? std::min(last, farthest) : last));
    }
    Group<Tzo32s> clampWindow(Group<Tzo32s> start, int taps) const
    {
        return max(min(start, last - (taps - 1)), first);
    }
    template <class P> static Group<P> clampPhase(Group<P> phase, P most) { return min(phase, most); }
};
// In the interior, they would change nothing.
struct NoLimits {
    template <class P> static Group<P> clampPoint(Group<P> x) { return x; }
    static Group<Tzo32s> clampWindow(Group<Tzo32s> start, int) { return start; }
    template <class P> static Group<P> clampPhase(Group<P> phase, P) { return phase; }
};

// Along one axis: the index of each window's first pixel, and the phase, the position of the point in the window.
template <class Phase> struct Placed {
    Group<Tzo32s> start;
    Group<Phase> phase;
};

// Nearest neighbour moves pixels of three channels as four, if the next one overwrites the surplus.
constexpr int movedBytes(int pixelBytes) { return static_cast<int>(std::bit_ceil<unsigned>(pixelBytes)); }

// A plane of the source, as the windows of one run see it.
struct Source {
    Image<const std::byte> image;
    const std::byte* outside;
    Box limits;    // the pixels that may be read
    Box direct;    // windows that start here can be loaded straight from the image, and reached by an offset
    Box interior;  // points here have such windows without any clamp, and are not skipped
    Tzo32s origin; // the row that offsets count from

    // Offsets have 32 bits and images may need more: they reach a gigabyte around a row that the run is near.
    template <int pixelBytes, class Placement>
    static Source of(const Images& images, int plane, double nearRow)
    {
        constexpr int taps = Placement::taps, reach = 1 << 30;
        constexpr int loadedBytes = taps == 1 ? movedBytes(pixelBytes) : gatheredBytes(taps * pixelBytes);
        constexpr int loadedColumns = (loadedBytes + pixelBytes - 1) / pixelBytes;
        const Image<const std::byte> image = images.src[plane];
        const Box all = images.readable, ends = Placement::endsWithBounds ? images.bounds : all;

        const auto origin = static_cast<Tzo32s>(nearRow > 0 ? std::min<double>(nearRow, ends.bottom) : 0);
        const Tzo64s rows = Tzo64s{reach} >> std::bit_width<std::uint64_t>(std::abs(image.step));
        const Box direct{all.left, static_cast<Tzo32s>(std::max<Tzo64s>(all.top, origin - rows)),
                         std::min(ends.right - (loadedColumns - 1), reach / pixelBytes),
                         static_cast<Tzo32s>(std::min<Tzo64s>(ends.bottom - (taps - 1), origin + rows))};

        // Beyond 2^23, single precision has no fractions and rounds the bounds.
        constexpr Tzo32s exact = std::is_same_v<typename Placement::Point, Tzo32f> ? 1 << 23 : farthest;
        const Box bounds = images.bounds;
        const Box interior{std::max(direct.left + taps / 2, bounds.left),
                           std::max(std::min(direct.top, exact + 2) + taps / 2, bounds.top),
                           std::min({direct.right - 1, bounds.right, exact}),
                           std::min({direct.bottom - 1, bounds.bottom, exact})};
        return {image,  images.outside, {all.left, all.top, ends.right, ends.bottom},
                direct, interior,       origin};
    }

    Image<const std::byte> fromOrigin() const { return image.from(origin); }
    template <int pixelBytes> Group<Tzo32u> offsets(Group<Tzo32s> left, Group<Tzo32s> top) const
    {
        return reinterpret<Tzo32u>(top - origin) * static_cast<Tzo32u>(image.step) +
               reinterpret<Tzo32u>(left) * pixelBytes;
    }
    bool areDirect(Group<Tzo32s> left, Group<Tzo32s> top) const
    {
        return !any((left < direct.left) | (left > direct.right) | (top < direct.top) |
                    (top > direct.bottom));
    }
};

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
    else
        return roundToInt(min(std::is_same_v<T, Tzo16u> ? max(sum, V{0}) : sum, V{Range::max()}));
}

struct NoFilter {};

// Writes the eight pixels of a group. The offsets of its windows count from the start of `image`.
template <class T, int channels, class Filter, class Phase>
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
        const auto xWeights = filter.weights(windows.xPhase, false),
                   yWeights = filter.weights(windows.yPhase, true);
        const Window<T, channels, Filter::taps, typename Filter::Value> window(from, image.step);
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
    computeGroup<T, channels>(filter, to, windows, image);
}

// ---- The interior -----------------------------------------------------------------------------------------

// A software pipeline: windows are placed a few groups before they are gathered, which hides the long way from a
// point to an address.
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
            computeGroup<T, channels>(filter, to, pipeline[i - ahead], source.fromOrigin());
        else
            computeGroupShared<T, channels>(filter, to, pipeline[i - ahead], source.fromOrigin());
        to += groupSize * pixelBytes;
    }
}

// ---- The edges --------------------------------------------------------------------------------------------

// Copies of the windows of a group, side by side, with the border filled in.
template <int pixelBytes, int taps> struct Patch {
    static constexpr int windowBytes = taps * pixelBytes, step = groupSize * windowBytes, overread = 16;
    std::byte pixels[taps * step + overread];

    TZO_KERNEL void copy(const Source& source, const Group<Tzo32s>& left, const Group<Tzo32s>& top)
    {
        Tzo32s columns[groupSize], rows[groupSize];
        left.store(columns);
        top.store(rows);
        for (int i = 0; i < groupSize; ++i) {
            const Box limits = source.limits;
            const bool isInside = columns[i] >= limits.left && columns[i] <= limits.right - (taps - 1) &&
                                  rows[i] >= limits.top && rows[i] <= limits.bottom - (taps - 1);
            if (isInside)
                copyWindow(pixels + i * windowBytes,
                           source.image.from(rows[i], Tzo64s{columns[i]} * pixelBytes));
            else
                copyPadded(pixels + i * windowBytes, source, columns[i], rows[i]);
        }
        std::memset(pixels + taps * step, 0, overread);
    }

private:
    static void copyWindow(std::byte* to, Image<const std::byte> window)
    {
        for (int j = 0; j < taps; ++j) std::memcpy(to + j * step, window.bytes(j), windowBytes);
    }
    static void copyPadded(std::byte* to, const Source source, Tzo64s left, Tzo64s top)
    {
        const Box limits = source.limits;
        Tzo64s columns[taps];
        for (int k = 0; k < taps; ++k) columns[k] = std::clamp<Tzo64s>(left + k, limits.left, limits.right);
        for (int j = 0; j < taps; ++j, to += step) {
            const Tzo64s row = std::clamp<Tzo64s>(top + j, limits.top, limits.bottom);
            for (int k = 0; k < taps; ++k)
                std::memcpy(to + k * pixelBytes, source.image.bytes(row) + columns[k] * pixelBytes,
                            pixelBytes);
            for (int k = 0; k < taps && source.outside; ++k)
                if (row != top + j || columns[k] != left + k)
                    std::memcpy(to + k * pixelBytes, source.outside, pixelBytes);
        }
    }
};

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

// Which points of a group get a pixel.
template <class Placement, class P>
inline unsigned lanesToWrite(Points<P> points, const Images& images, double error)
{
    if (images.skips)
        return Placement::keepsNaN ? ~points.beyond(images.bounds, error)
                                   : points.within(images.bounds, error);
    return Placement::skipsFarPoints ? points.within(images.readable, 1) : allLanes;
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

    Patch<pixelBytes, Placement::taps> patch;
    const bool isDirect = source.areDirect(columns.start, rows.start);
    if (isDirect)
        source.offsets<pixelBytes>(columns.start, rows.start).store(windows.offsets);
    else {
        patch.copy(source, columns.start, rows.start);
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
                Unaligned<T> staged[channels == 4 ? batchSize * channels : 1];
                const bool isStaged = channels == 4 && images.keepsAlpha;
                sampleInterior<T, channels, Placement>(method.filter,
                                                       isStaged ? reinterpret_cast<std::byte*>(staged) : dst,
                                                       source, points, group, end - group);
                if (isStaged)
                    copyPixels<AC4>(reinterpret_cast<Unaligned<T>*>(dst), staged, (end - group) * groupSize);
                continue;
            }
        }
        end = group + 1;
        const int count = std::min(run.count - group * groupSize, groupSize);
        const auto some = points(group, count);
        if (const unsigned lanes = lanesToWrite<Placement>(some, images, error) & ((1U << count) - 1))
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
