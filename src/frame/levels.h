// Finds the bin of a value, for histograms and look-up tables. Interval i is [level i, level i + 1); NaN lies
// in none.
#pragma once

#include "frame/image.h"
#include "frame/simd/lanes.h"

namespace tzo {

// The type of the levels for pixels of type T.
template <class T> using Level = std::conditional_t<std::is_floating_point_v<T>, Tzo32f, Tzo32s>;

// Sorted levels are searched by branchless binary search, or by interpolation search where they are about
// evenly spaced; unsorted ones linearly.
template <class V> class Levels {
public:
    // `searches`: about how many values will be looked for.
    Levels(const Unaligned<V>* levels, int count, std::ptrdiff_t searches)
        : levels(levels), intervals(count - 1)
    {
        for (int i = 0; i < intervals; ++i)
            if (!(levels[i] <= levels[i + 1])) rising = false; // or one is NaN
        origin = static_cast<Tzo32f>(V{levels[0]});
        const Tzo32f range = static_cast<Tzo32f>(V{levels[intervals]}) - origin;
        const bool isWorthIt = count > 8 && searches >= count;
        if (!rising || !isWorthIt || !(range > 0) || count > 1 << 24) return; // an index must be exact in 32f
        density = static_cast<Tzo32f>(intervals) / range;
        even = isEachLevelNearestToItself();
    }
    bool rise() const { return rising; }

    // each(x, value, interval) for every pixel of a row; the interval is the first that holds the value, or
    // -1.
    template <int stride, class T, class F>
    void find(const Unaligned<T>* row, std::ptrdiff_t width, F each) const
    {
        std::ptrdiff_t x = 0;
        if (even) x = interpolate<stride>(row, width, each);
        for (; x + batch <= width; x += batch) {
            V values[batch];
            int found[batch];
            for (int i = 0; i < batch; ++i) values[i] = row[(x + i) * stride];
            search(values, found);
            for (int i = 0; i < batch; ++i) each(x + i, values[i], found[i]);
        }
        for (; x < width; ++x) {
            const V value[] = {row[x * stride]};
            int found[1];
            search(value, found);
            each(x, *value, *found);
        }
    }

private:
    static constexpr int batch = 8; // independent searches, to hide the latency of each

    // The level that each value is nearest to, if levels are evenly spaced. It is monotonic in the value,
    // in any rounding mode; NaN gives 0.
    Lanes<Tzo32s, batch> nearestLevels(Lanes<V, batch> values) const
    {
        const auto position = (convert<Tzo32f>(values) - origin) * density + 0.5F;
        return truncateToInt(min(max(position, 0.0F), static_cast<Tzo32f>(intervals)));
    }
    // If so, a value lies strictly between the two neighbours of its nearest level, and one comparison
    // decides.
    bool isEachLevelNearestToItself() const
    {
        for (int i = 0; i <= intervals; ++i)
            if (nearestLevels(V{levels[i]}).r[0][0] != i) return false;
        return true;
    }

    // Like find, for whole groups of values; returns how many those are.
    template <int stride, class T, class F>
    TZO_KERNEL std::ptrdiff_t interpolate(const Unaligned<T>* row, std::ptrdiff_t width, F each) const
    {
        const Levels self = *this; // which `each` cannot write to, so that it stays in registers
        std::ptrdiff_t x = 0;
        for (; x + batch <= width; x += batch) {
            V values[batch];
            int nearest[batch];
            for (int i = 0; i < batch; ++i) values[i] = row[(x + i) * stride];
            self.nearestLevels(Lanes<V, batch>::load(values)).store(nearest);
            for (int i = 0; i < batch; ++i) {
                const int found = nearest[i] - !(values[i] >= self.levels[nearest[i]]);
                each(x + i, values[i], found == self.intervals ? -1 : found);
            }
        }
        return x;
    }

    template <int count> void search(const V (&values)[count], int (&found)[count]) const
    {
        if (!rising) {
            for (int i = 0; i < count; ++i) found[i] = firstWith(values[i]);
            return;
        }
        for (int& index : found) index = 0;
        for (int left = intervals, half; left > 1; left -= half) {
            half = left / 2;
            for (int i = 0; i < count; ++i) found[i] += levels[found[i] + half] <= values[i] ? half : 0;
        }
        const V first = levels[0], last = levels[intervals];
        for (int i = 0; i < count; ++i)
            if (!(values[i] >= first && values[i] < last)) found[i] = -1;
    }
    int firstWith(V value) const
    {
        for (int i = 0; i < intervals; ++i)
            if (value >= levels[i] && value < levels[i + 1]) return i;
        return -1;
    }

    const Unaligned<V>* levels;
    int intervals;
    bool rising = true, even = false;
    Tzo32f origin = 0, density = 0; // the first level, and levels per unit
};

} // namespace tzo
