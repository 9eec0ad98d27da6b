// The engine of all warps and of remap: source pixels, interpolated where a map says.
//
//     sample<Tzo8u, 3, Method<...>>(images, {x, y, count}, map); // a run of pixels of a destination row
//
// A run goes by batches, each through three short SIMD loops:
//     1. the map finds the source points, and those that are to be skipped drop out;
//     2. `locate` places a window of source pixels around each point, and notes its byte offset and the point's phase
//        (its position within the window);
//     3. `interpolate` gathers the windows of eight points with one load for each window row, weights them with a pixel
//        in each lane, and stores to the destination. Nearest neighbour only copies.
// Maps (warp/transform.h) and methods (warp/methods.h) know neither images nor layouts.
//
// Points may be anything: no load leaves the source. Where a window crosses its edge, or a wide load would, the windows
// of that group are first copied to a padded `Patch`, and gathered from there.
#pragma once

#include "frame/border.h"
#include "frame/image.h"
#include "frame/lanes.h"
#include "warp/gather.h"
#include "warp/quad.h"

#include <algorithm>
#include <bit>
#include <cstdlib>
#include <cstring>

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

// Destination pixels side by side.
struct Run {
    Tzo32s x, y, count;
};

inline constexpr int batchSize = 256;

// Destinations are best walked in tiles, whose part of the source stays in the cache however the map turns it.
inline constexpr TzoExtent tileSize{batchSize, 32};

// What pixels of a type are computed in. The maps that callers give hold the same.
template <class T> using ValueOf = std::conditional_t<std::is_same_v<T, Tzo64f>, Tzo64f, Tzo32f>;

// ---- 1. Points --------------------------------------------------------------------------------------------

// Source points in precision P for pixels of a run: for all of them, or for those that `at` counts from its start.
template <class P> struct Points {
    alignas(64) P x[batchSize], y[batchSize];
    Tzo32s at[batchSize];
    int count = 0;
    bool isWhole = false;

    // Fills the last group with copies of the last point, so that every lane has a point to work on.
    void pad()
    {
        for (int i = count; i % groupSize; ++i) x[i] = x[i - 1], y[i] = y[i - 1];
    }

    // Keeps the points that `accepts`, a test of groups, says yes to. The others move to `rejected`, if given.
    template <class Test> TZO_KERNEL void keep(Test accepts, Points* rejected = nullptr)
    {
        const auto test = [&](int i) { return accepts(Group<P>::load(x + i), Group<P>::load(y + i)); };
        int first = 0;
        while (first < count && !any(~test(first))) first += groupSize;
        if (first >= count) return;

        for (int i = 0; i < count && isWhole; ++i) at[i] = i;
        const int end = count;
        count = first;
        isWhole = false;
        for (; first < end; first += groupSize) {
            const auto accepted = test(first);
            if (!rejected && !any(accepted)) continue;
            P flags[groupSize];
            select(accepted, Group<P>(1), Group<P>(0)).store(flags);
            for (int i = first; i < std::min(first + groupSize, end); ++i)
                if (Points* const to = flags[i - first] ? this : rejected) to->add(x[i], y[i], at[i]);
        }
        pad();
        if (rejected) rejected->pad();
    }

private:
    void add(P column, P row, Tzo32s pixel) { x[count] = column, y[count] = row, at[count++] = pixel; }
};

// Finds the points of a run, no longer than a batch, in the precision that a method asks for.
struct Map {
    template <class P> using Finder = void (*)(const void* map, Run run, Points<P>& to);

    Finder<Tzo32f> singles;
    Finder<Tzo64f> doubles;
    const void* map;
    bool isAffine = false;
    bool hasExactNearest = false; // nearest neighbours take its points unrounded, unless some are skipped
    double error = 0;             // how far points may be beside a bound that they should be on

    template <class P> void operator()(Run run, Points<P>& to) const
    {
        if constexpr (std::is_same_v<P, Tzo32f>)
            singles(map, run, to);
        else
            doubles(map, run, to);
        to.count = run.count;
        to.isWhole = true;
        to.pad();
    }
};

template <class F, class P> TZO_KERNEL void evaluate(const void* map, Run run, Points<P>& to)
{
    static constexpr double first[] = {0, 1, 2, 3, 4, 5, 6, 7};
    const F formula = *static_cast<const F*>(map);
    const auto at = formula.row(run.y);
    auto columns = Group<Tzo64f>::load(first) + Group<Tzo64f>(run.x);
    for (int i = 0; i < run.count; i += groupSize, columns = columns + double{groupSize}) {
        const auto [x, y] = at(columns);
        convert<P>(x).store(to.x + i);
        convert<P>(y).store(to.y + i);
    }
}

// A map that is a formula: lanes of destination columns and a row to lanes of source points.
template <class F> Map mapOf(const F& formula)
{
    constexpr bool hasExactNearest = requires { F::hasExactNearest; };
    return {evaluate<F, Tzo32f>, evaluate<F, Tzo64f>, &formula, F::isAffineMap, hasExactNearest, 1e-8};
}

// Drops the points that lie more than `margin` beyond a box.
template <bool keepsNaN, class P> void keepWithin(Points<P>& points, Box box, double margin)
{
    const Group<P> left(P(box.left - margin)), right(P(box.right + margin));
    const Group<P> top(P(box.top - margin)), bottom(P(box.bottom + margin));
    points.keep([=](Group<P> x, Group<P> y) {
        if constexpr (keepsNaN)
            return ~((x < left) | (x > right) | (y < top) | (y > bottom));
        else
            return (left <= x) & (x <= right) & (top <= y) & (y <= bottom);
    });
}

// ---- 2. Windows -------------------------------------------------------------------------------------------

// The columns or rows that windows may read, the last one included.
struct Limits {
    Tzo32s first, last;
};

// Along one axis: the index of each window's first pixel, and the phase of its point.
template <class Phase> struct Placed {
    Group<Tzo32s> first;
    Group<Phase> phase;
};

// The pixels that are read, and how.
struct Source {
    Box limits;
    const std::byte* outside;
    std::ptrdiff_t step;
    int pixelBytes, taps;
    int loadedColumns; // of a window's row, with those that a wide load takes along
};

// Where the windows of a batch lie.
struct Corners {
    alignas(64) Tzo32s left[batchSize], top[batchSize];
    alignas(64) Tzo32s offset[batchSize]; // in bytes from the start of the row `origin`
    Tzo32s origin;
    Box direct; // windows that begin here can be loaded straight from the source, at their offset
    bool areAllDirect;

    // Offsets have 32 bits, images may have more: they count from a row near the batch, and reach a gigabyte.
    void prepare(const Source& source, Tzo32s nearRow)
    {
        const Box limits = source.limits;
        const Tzo64s reach = 1 << 30, rows = reach >> std::bit_width<std::uint64_t>(std::abs(source.step));
        const Tzo64s columns = reach >> std::bit_width<Tzo32u>(source.pixelBytes);
        origin = std::clamp(nearRow, limits.top, limits.bottom);
        direct = {limits.left, static_cast<Tzo32s>(std::max<Tzo64s>(limits.top, origin - rows)),
                  static_cast<Tzo32s>(std::min<Tzo64s>(limits.right - (source.loadedColumns - 1), columns)),
                  static_cast<Tzo32s>(std::min<Tzo64s>(limits.bottom - (source.taps - 1), origin + rows))};
    }
    TZO_INLINE bool areDirect(Group<Tzo32s> leftmost, Group<Tzo32s> topmost, Group<Tzo32s> rightmost,
                              Group<Tzo32s> lowest) const
    {
        return !any((leftmost < direct.left) | (topmost < direct.top) | (rightmost > direct.right) |
                    (lowest > direct.bottom));
    }
    // Of the group that begins with point i.
    TZO_INLINE bool areDirect(int i) const
    {
        if (areAllDirect) [[likely]]
            return true;
        const auto x = Group<Tzo32s>::load(left + i), y = Group<Tzo32s>::load(top + i);
        return areDirect(x, y, x, y);
    }
};
template <class Phase> struct Windows : Corners {
    alignas(64) Phase xPhase[batchSize], yPhase[batchSize];
};

template <class Placement>
TZO_KERNEL void locate(const Points<typename Placement::Point>& points, const Source& source,
                       Windows<typename Placement::Phase>& to)
{
    using Point = Group<typename Placement::Point>;
    using Wrapping = Group<Tzo32u>;
    const Limits columns{source.limits.left, source.limits.right}, rows{source.limits.top, source.limits.bottom};
    to.prepare(source, _mm_cvttsd_si32(_mm_set_sd(points.y[0])));
    const Wrapping step(source.step), pixelBytes(source.pixelBytes), origin(to.origin * source.step);

    Group<Tzo32s> left(INT32_MAX), top(INT32_MAX), right(INT32_MIN), bottom(INT32_MIN);
    for (int i = 0, count = points.count; i < count; i += groupSize) {
        const auto x = Placement::place(Point::load(points.x + i), columns);
        const auto y = Placement::place(Point::load(points.y + i), rows);
        (reinterpret<Tzo32u>(y.first) * step + reinterpret<Tzo32u>(x.first) * pixelBytes - origin).store(to.offset + i);
        x.first.store(to.left + i);
        y.first.store(to.top + i);
        if constexpr (Placement::taps > 1) {
            x.phase.store(to.xPhase + i);
            y.phase.store(to.yPhase + i);
        }
        left = min(left, x.first), right = max(right, x.first);
        top = min(top, y.first), bottom = max(bottom, y.first);
    }
    to.areAllDirect = to.areDirect(left, top, right, bottom);
}

// Copies of the windows of one group, side by side, with the border filled in.
template <int pixelBytes, int taps> class Patch {
public:
    static constexpr int windowBytes = taps * pixelBytes;
    static constexpr int step = groupSize * windowBytes;

    // Of the group that begins with point i.
    [[gnu::noinline]] Addresses copy(const std::byte* image, const Source& source, const Corners& corners, int i)
    {
        for (int k = 0; k < groupSize; ++k)
            copyWindow(pixels + offsets[k], image, source, corners.left[i + k], corners.top[i + k]);
        std::memset(pixels + taps * step, 0, overread);
        return {pixels, offsets};
    }

private:
    static void copyWindow(std::byte* to, const std::byte* image, const Source source, Tzo64s left, Tzo64s top)
    {
        const Box limits = source.limits;
        Tzo64s columns[taps];
        for (int k = 0; k < taps; ++k) columns[k] = std::clamp<Tzo64s>(left + k, limits.left, limits.right);
        for (int j = 0; j < taps; ++j) {
            const Tzo64s row = std::clamp<Tzo64s>(top + j, limits.top, limits.bottom);
            const std::byte* const from = image + row * source.step;
            for (int k = 0; k < taps; ++k)
                std::memcpy(to + j * step + k * pixelBytes, from + columns[k] * pixelBytes, pixelBytes);
            for (int k = 0; k < taps && source.outside; ++k)
                if (row != top + j || columns[k] != left + k)
                    std::memcpy(to + j * step + k * pixelBytes, source.outside, pixelBytes);
        }
    }

    static constexpr int overread = 16;
    static constexpr Tzo32s offsets[groupSize] = {0,           windowBytes, 2 * windowBytes, 3 * windowBytes,
                                                  4 * windowBytes, 5 * windowBytes, 6 * windowBytes, 7 * windowBytes};
    std::byte pixels[taps * step + overread];
};

// ---- 3. Pixels --------------------------------------------------------------------------------------------

// Calls `visit(i, addresses, step)` for each group of windows in an image.
template <int pixelBytes, int taps, class Visit>
inline void forEachGroup(const std::byte* image, const Source& source, const Corners& corners, int count,
                         Visit visit)
{
    Patch<pixelBytes, taps> patch;
    const std::ptrdiff_t step = source.step;
    const std::byte* const origin = image + corners.origin * step;
    for (int i = 0; i < count; i += groupSize) {
        const bool isDirect = corners.areDirect(i);
        visit(i, isDirect ? Addresses{origin, corners.offset + i} : patch.copy(image, source, corners, i),
              isDirect ? step : patch.step);
    }
}

// Pixels of three channels move as four, if the next one overwrites the surplus.
constexpr int movedBytes(int pixelBytes) { return static_cast<int>(std::bit_ceil<unsigned>(pixelBytes)); }

template <int pixelBytes>
TZO_KERNEL void copyNearest(std::byte* to, const std::byte* image, const Source& source, const Corners& corners,
                            int count)
{
    forEachGroup<pixelBytes, 1>(image, source, corners, count, [to](int i, Addresses from, std::ptrdiff_t) {
#pragma GCC unroll 8
        for (int k = 0; k < groupSize; ++k)
            std::memcpy(to + std::ptrdiff_t{i} * pixelBytes + k * pixelBytes, from[k],
                        k + 1 < groupSize ? movedBytes(pixelBytes) : pixelBytes);
    });
}

// From a filter's sum to a pixel value. Integers are saturated later, as they are stored.
template <class T, bool halvesUp, class V> inline Group<Result<T>> finish(Group<V> sum)
{
    using Range = std::numeric_limits<T>;
    if constexpr (std::is_same_v<V, Result<T>>)
        return sum;
    else if constexpr (std::is_floating_point_v<T>) // subnormal results are flushed
        return convert<T>(select(abs(sum) < V{Range::min()}, Group<V>(0), sum));
    else if constexpr (halvesUp) // NaN becomes 0
        return truncateToInt(floor(min(select(sum == sum, sum, Group<V>(0)), V{Range::max()}) + V{0.5}));
    else
        return roundToInt(min(std::is_same_v<T, Tzo16u> ? max(sum, V{0}) : sum, V{Range::max()}));
}

template <class T, int channels, class Filter>
TZO_KERNEL void interpolate(const Filter filter, std::byte* to, const std::byte* image, const Source& source,
                            const Windows<typename Filter::Phase>& windows, int count)
{
    using Phase = Group<typename Filter::Phase>;
    constexpr int pixelBytes = channels * sizeof(T);
    const auto interpolateGroup = [&](int i, Addresses from, std::ptrdiff_t step) {
        const auto xWeights = filter.weights(Phase::load(windows.xPhase + i), false);
        const auto yWeights = filter.weights(Phase::load(windows.yPhase + i), true);
        const Window<T, channels, Filter::taps, typename Filter::Value> window(from, step);
        Group<Result<T>> values[channels];
#pragma GCC unroll 4
        for (int c = 0; c < channels; ++c)
            values[c] = finish<T, Filter::halvesUp>(Filter::apply(window, c, xWeights, yWeights));
        storePixels<T, channels>(to + std::ptrdiff_t{i} * pixelBytes, values);
    };
    forEachGroup<pixelBytes, Filter::taps>(image, source, windows, count, interpolateGroup);
}

// Moves the pixels of a batch to their places in the run.
template <class L, class T, class P> void scatter(std::byte* run, const T* pixels, const Points<P>& points)
{
    auto* const to = reinterpret_cast<Cell<T>*>(run);
    const auto* const from = reinterpret_cast<const Cell<T>*>(pixels);
    if (points.isWhole) return copyPixels<L>(to, from, points.count);
    for (int i = 0; i < points.count; ++i)
        copyInOrder<L>(to + points.at[i] * L::stride, from + i * L::stride, 1);
}

// ---- All together -----------------------------------------------------------------------------------------

template <class T, int channels, class Placement, class Filter>
void sampleAt(const Points<typename Placement::Point>& points, const Filter& filter, const Images& images, Run run)
{
    if (points.count == 0) return;
    constexpr int taps = Placement::taps, pixelBytes = channels * sizeof(T);
    constexpr int loadedBytes = taps == 1 ? movedBytes(pixelBytes) : gatheredBytes(taps * pixelBytes);
    Source source{images.readable, images.outside, images.src[0].step,
                  pixelBytes,      taps,           (loadedBytes + pixelBytes - 1) / pixelBytes};
    if (Placement::endsWithBounds) {
        source.limits.right = images.bounds.right;
        source.limits.bottom = images.bounds.bottom;
    }
    Windows<typename Placement::Phase> windows;
    locate<Placement>(points, source, windows);

    // Whole groups of whole pixels go straight to the destination.
    const bool isStraight = points.isWhole && points.count % groupSize == 0 && !images.keepsAlpha;
    alignas(64) T staged[batchSize * channels];
    for (int plane = 0; plane < images.planes; ++plane) {
        std::byte* const dst = images.dst[plane].bytes(run.y) + std::ptrdiff_t{run.x} * pixelBytes;
        std::byte* const to = isStraight ? dst : reinterpret_cast<std::byte*>(staged);
        if constexpr (taps == 1)
            copyNearest<pixelBytes>(to, images.src[plane].pixels, source, windows, points.count);
        else
            interpolate<T, channels>(filter, to, images.src[plane].pixels, source, windows, points.count);
        if (channels == 4 && images.keepsAlpha)
            scatter<AC4>(dst, staged, points);
        else if (!isStraight)
            scatter<Layout<channels>>(dst, staged, points);
    }
}

// How windows are placed, and how their pixels are weighted (warp/methods.h). Some methods have another filter for
// the windows that cross the edge of the source.
template <class PlacementType, class FilterType, class EdgeFilterType = void> struct Method {
    using Placement = PlacementType;
    using EdgeFilter = EdgeFilterType;
    FilterType filter;
};

template <class T, int channels, class M>
void sampleBatch(const M& method, const Images& images, Run run, const Map& map)
{
    using Placement = typename M::Placement;
    using P = typename Placement::Point;
    Points<P> points;
    map(run, points);
    if (images.skips)
        keepWithin<Placement::keepsNaN>(points, images.bounds, map.error);
    else if (Placement::skipsFarPoints)
        keepWithin<Placement::keepsNaN>(points, images.readable, 1);

    if constexpr (!std::is_void_v<typename M::EdgeFilter>) {
        Points<P> atEdge;
        const auto isInner = [box = images.readable](Group<P> x, Group<P> y) {
            return Placement::isInner(x, box.right) & Placement::isInner(y, box.bottom);
        };
        points.keep(isInner, &atEdge);
        sampleAt<T, channels, Placement>(atEdge, typename M::EdgeFilter{}, images, run);
    }
    sampleAt<T, channels, Placement>(points, method.filter, images, run);
}

// Pixels of one, three or four values of type T, by a method that may have parameters.
template <class T, int channels, class M>
void sampleBy(const M& method, const Images& images, Run run, const Map& map)
{
    for (Tzo32s done = 0, count; done < run.count; done += count) {
        count = std::min(run.count - done, batchSize);
        sampleBatch<T, channels>(method, images, {run.x + done, run.y, count}, map);
    }
}
template <class T, int channels, class M> void sample(const Images& images, Run run, const Map& map)
{
    sampleBy<T, channels>(M{}, images, run, map);
}
using Sample = void (*)(const Images& images, Run run, const Map& map);

} // namespace tzo::warp
