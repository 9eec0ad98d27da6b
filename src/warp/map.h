// Maps: the source point of each destination pixel, as the sampler (warp/sampler.h) reads them.
#pragma once

#include "warp/gather.h"
#include "warp/transform.h"

#include <algorithm>
#include <array>
#include <cstddef>
#include <type_traits>

namespace tzo::warp {

// Destination pixels side by side.
struct Run {
    Tzo32s x, y, count;
};

// The longest run whose points are asked for at once.
inline constexpr int batchSize = 512;

// A group of source points in precision P.
template <class P> struct Points {
    Group<P> x, y;

    // Bit i is set if point i lies in a box, or no more than `margin` beyond it. NaN does not.
    TZO_INLINE unsigned within(Box box, double margin = 0) const
    {
        return bitsOf((x >= P(box.left - margin)) & (x <= P(box.right + margin)) &
                      (y >= P(box.top - margin)) & (y <= P(box.bottom + margin)));
    }
    // The same for those that lie beyond. NaN does not either.
    TZO_INLINE unsigned beyond(Box box, double margin = 0) const
    {
        return bitsOf((x < P(box.left - margin)) | (x > P(box.right + margin)) | (y < P(box.top - margin)) |
                      (y > P(box.bottom + margin)));
    }
    // Those that lie beyond go to the closest edge. In this order of operands NaN stays.
    TZO_INLINE Points clampedTo(Box box) const
    {
        const auto clamped = [](Tzo32s first, Group<P> at, Tzo32s last) {
            return min(Group<P>(static_cast<P>(last)), max(Group<P>(static_cast<P>(first)), at));
        };
        return {clamped(box.left, x, box.right), clamped(box.top, y, box.bottom)};
    }
};

// The coordinates of a run's points in two arrays, at any alignment.
template <class P> struct PointArrays {
    const std::byte *x, *y;
};
template <class P> struct PointBuffer {
    alignas(64) P x[batchSize], y[batchSize];
};

// Any map. It lists the points of a run in either precision, in a buffer unless they are in memory already.
struct Map {
    template <class P> using List = PointArrays<P> (*)(const void* map, Run run, PointBuffer<P>& buffer);

    List<Tzo32f> singles;
    List<Tzo64f> doubles;
    const void* map;
    bool isAffine = false;        // then `map` is an Affine
    bool hasExactNearest = false; // nearest neighbours take its points unrounded, unless some are skipped
    double error = 0;             // how far points may be beside a bound that they should be on
};

// The destination columns of a group in a run that begins with column `first`.
inline Group<Tzo64f> columnsOf(std::ptrdiff_t group, double first)
{
    alignas(64) static constexpr auto counted = [] {
        std::array<double, batchSize> all{};
        for (int i = 0; i < batchSize; ++i) all[i] = i;
        return all;
    }();
    return Group<Tzo64f>::load(counted.data() + group * groupSize) + first;
}

template <class F, class P>
TZO_KERNEL PointArrays<P> evaluate(const void* map, Run run, PointBuffer<P>& buffer)
{
    const F formula = *static_cast<const F*>(map);
    const auto at = formula.row(run.y);
    for (std::ptrdiff_t group = 0; group * groupSize < run.count; ++group) {
        const auto [x, y] = at(columnsOf(group, run.x));
        convert<P>(x).store(buffer.x + group * groupSize);
        convert<P>(y).store(buffer.y + group * groupSize);
    }
    return {reinterpret_cast<const std::byte*>(buffer.x), reinterpret_cast<const std::byte*>(buffer.y)};
}

// A map that is a formula: lanes of destination columns and a row to lanes of source points.
template <class F> Map mapOf(const F& formula)
{
    Map map{evaluate<F, Tzo32f>, evaluate<F, Tzo64f>, &formula};
    map.isAffine = std::is_same_v<F, Affine>;
    map.hasExactNearest = requires { F::hasExactNearest; };
    map.error = tolerance;
    return map;
}

// ---- The points of a run, group by group ------------------------------------------------------------------

// Of any map, from its lists.
template <class P> class ListedPoints {
public:
    static constexpr bool isStraight = false;

    ListedPoints(const Map& map, Run run, PointBuffer<P>& buffer)
    {
        if constexpr (std::is_same_v<P, Tzo32f>)
            arrays = map.singles(map.map, run, buffer);
        else
            arrays = map.doubles(map.map, run, buffer);
    }

    // Of a group of which `count` pixels exist. The other lanes repeat the last point.
    Points<P> operator()(std::ptrdiff_t group, int count = groupSize) const
    {
        const std::ptrdiff_t at = group * sizeof(Group<P>);
        if (count == groupSize) return {Group<P>::load(arrays.x + at), Group<P>::load(arrays.y + at)};
        P x[groupSize], y[groupSize];
        for (int i = 0; i < groupSize; ++i) {
            x[i] = loadValue<P>(arrays.x + at + std::min(i, count - 1) * sizeof(P));
            y[i] = loadValue<P>(arrays.y + at + std::min(i, count - 1) * sizeof(P));
        }
        return {Group<P>::load(x), Group<P>::load(y)};
    }

private:
    PointArrays<P> arrays;
};

// Of an affine map, computed in registers.
template <class P> class AffinePoints {
public:
    // Both coordinates are monotonic along the run, also after rounding.
    static constexpr bool isStraight = true;

    AffinePoints(const Map& map, Run run, PointBuffer<P>&)
        : first(run.x), row(static_cast<const Affine*>(map.map)->row(run.y))
    {
    }
    Points<P> operator()(std::ptrdiff_t group, int = groupSize) const
    {
        const auto [x, y] = row(columnsOf(group, first));
        return {convert<P>(x), convert<P>(y)};
    }

private:
    double first;
    decltype(Affine{}.row(0)) row;
};

// The first group from `first` to `end` with a point outside a box, or `end`.
template <class RunPoints>
inline int firstGroupOutside(const RunPoints& points, int first, int end, const Box box)
{
    const auto isInside = [&](int group) { return points(group).within(box) == allLanes; };
    if (RunPoints::isStraight && first < end && isInside(first)) {
        while (!isInside(end - 1)) --end;
        return end;
    }
    while (first < end && isInside(first)) ++first;
    return first;
}

} // namespace tzo::warp
