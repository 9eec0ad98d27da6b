// tzoiLUT, tzoiLUT_Linear and tzoiLUT_Cubic: values replaced along a curve through levels.
//
// Integers go through a look-up table with an entry for every value, so a pixel costs the same whatever the
// curve. 32f searches for the interval of each value, as do 16-bit images too small to repay a table.
#include "tzoi/lut.h"

#include "convert/lookup.h"
#include "frame/channelarrays.h"
#include "frame/levels.h"
#include "frame/math/bytetable.h"
#include "frame/memory/scratch.h"
#include "frame/pointwise.h"

#include <algorithm>
#include <cmath>
#include <limits>

namespace tzo::conversion {
namespace {

// ---- Curves: the piece from level i to the next -----------------------------------------------------------

// One channel's levels and values, as they were given.
template <class V> struct Points {
    // Both arrays belong to the caller and are not copied here. values[i] is the result at
    // levels[i], so each array must hold count entries for as long as a curve is being built from
    // them.
    const V *levels, *values;
    int count;
};

// Integers exactly, floating point in its own precision.
double difference(Tzo32s a, Tzo32s b) { return double{1} * a - b; }
// The subtraction is done in Tzo32f and its rounded result is then widened. The integer overload
// widens first instead, because 2147483647 - (-2147483648) does not fit in 32 bits.
double difference(Tzo32f a, Tzo32f b) { return a - b; }

// Constant from level i up to, but not including, the next level. It returns V rather than double,
// which selects the integer overload of pixelOf and so skips the rounding down.
template <class V> struct Steps {
    V value;

    Steps(const Points<V>& points, int i) : value(points.values[i]) {}
    V operator()(V) const { return value; }
};

// Linear interpolation. For integers 0.5 is added here, so that rounding down gives the nearest value.
template <class V> struct Lines {
    // Stays 0 for integers, whose start already contains the shift by the level. Floating point
    // keeps the level here, so that x is first reduced to its small distance from it.
    V origin = 0;
    double slope, start;

    // Needs level i to be below level i + 1, since run is a divisor. fillTable and the
    // floating-point map skip other intervals before they construct a curve.
    Lines(const Points<V>& points, int i)
    {
        const V *const level = points.levels + i, *const value = points.values + i;
        const double rise = difference(value[1], value[0]), run = difference(level[1], level[0]);
        if constexpr (std::is_integral_v<V>) {
            slope = rise / run;
            // For levels 10 and 20 with values 100 and 105, slope is 0.5 and start is 100 + 0.5 -
            // 5 = 95.5. Then x = 13 gives 102, the rounded form of the exact 101.5.
            start = value[0] + 0.5 - level[0] * slope;
        } else {
            origin = level[0];
            // The quotient is rounded to Tzo32f although slope is a double. Dividing in double
            // would change the last bits of results.
            slope = static_cast<Tzo32f>(rise) / static_cast<Tzo32f>(run);
            start = value[0];
        }
    }
    double operator()(V x) const { return start + difference(x, origin) * slope; }
};

// The interpolating cubic through the four points around the interval, or the four at the end.
template <class V> struct Cubics {
    V origin;
    double start, a1, a2, a3;

    // Needs at least four points, or the upper bound of the clamp falls below its lower one.
    // applyCurve sees to this by changing to Lines when a channel has fewer.
    Cubics(const Points<V>& points, int i)
    {
        // With six points, interval 2 uses points 1 to 4, interval 0 uses points 0 to 3 and the
        // last interval, 4, uses points 2 to 5.
        const int first = std::clamp(i - 1, 0, points.count - 4);
        const V *const level = points.levels + first, *const value = points.values + first;
        // This is the start of the interval only when a point precedes it. In interval 0 the
        // origin is the interval's upper end, and the distances are negative.
        origin = level[1];
        // The 0.5 serves the same purpose as in Lines: pixelOf rounds down.
        start = value[1] + (std::is_integral_v<V> ? 0.5 : 0);

        // With the second point as the origin, Cramer's rule solves a1 * d + a2 * d^2 + a3 * d^3 = y for the
        // other three.
        const double d0 = difference(level[0], origin), y0 = difference(value[0], value[1]);
        const double d2 = difference(level[2], origin), y2 = difference(value[2], value[1]);
        const double d3 = difference(level[3], origin), y3 = difference(value[3], value[1]);
        const double s0 = d0 * d0, s2 = d2 * d2, s3 = d3 * d3;
        const double c0 = s0 * d0, c2 = s2 * d2, c3 = s3 * d3;
        // The minors of the squares and cubes, needed both for the determinant and for a1. For
        // values 0, 1, 8, 27 at levels 0 to 3 they are -2, 12 and -4, the determinant is 12, and
        // a1, a2, a3 become 3, 3, 1: with start 1 that is (1 + d)^3.
        const double m1 = s2 * c0 - s0 * c2, m2 = s0 * c3 - s3 * c0, m3 = s3 * c2 - s2 * c3;
        const double inverseDeterminant = 1 / (d3 * m1 + d2 * m2 + d0 * m3);
        a3 = ((d2 * s0 - d0 * s2) * y3 + (d0 * s3 - d3 * s0) * y2 + (d3 * s2 - d2 * s3) * y0) *
             inverseDeterminant;
        a2 = ((d3 * c0 - d0 * c3) * y2 + (d0 * c2 - d2 * c0) * y3 + (d2 * c3 - d3 * c2) * y0) *
             inverseDeterminant;
        a1 = (y3 * m1 + y2 * m2 + y0 * m3) * inverseDeterminant;
    }
    double operator()(V x) const
    {
        const double t = difference(x, origin), tt = t * t;
        // Odd and even powers are summed apart. Another grouping is equal on paper but can round
        // differently.
        return (a3 * tt + a1) * t + (start + a2 * tt);
    }
};

// ---- Searching --------------------------------------------------------------------------------------------

template <class V> Levels<V> levelsOf(const Points<V>& points, TzoExtent size)
{
    // The last member is the number of pixels in the whole image, not in a row. It is multiplied
    // as std::ptrdiff_t because width times height may exceed an int.
    return {reinterpret_cast<const Unaligned<V>*>(points.levels), points.count,
            std::ptrdiff_t{size.width} * size.height};
}

// result(interval, value) replaces those values of channel c that lie in an interval.
template <class L, class T, class Result>
void searchChannel(Image<const T> src, Image<T> dst, TzoExtent size, int c, const Levels<Level<T>>& levels,
                   Result result)
{
    // Handles one channel in a pass of its own. Callers loop over c below L::used, so the
    // destination's remaining channels are not written.
    for (int y = 0; y < size.height; ++y) {
        auto* const to = dst.row(y) + c;
        levels.template find<L::channels>(
            src.row(y) + c, size.width, [=](std::ptrdiff_t x, Level<T> value, int i) {
                // A negative interval means that the value lies in none, and it is copied
                // unchanged. `to` already starts at channel c, so stepping by L::channels stays on
                // that channel.
                to[x * L::channels] = i < 0 ? static_cast<T>(value) : result(i, value);
            });
    }
}

// ---- Integers ---------------------------------------------------------------------------------------------

template <class T> constexpr int entries = 1 << 8 * sizeof(T); // of a table: one for every value

// Chosen for Steps, whose results are integers already and need nothing but limiting to the range
// of T.
template <class T> T pixelOf(Tzo32s value)
{
    return static_cast<T>(
        std::clamp<Tzo32s>(value, std::numeric_limits<T>::min(), std::numeric_limits<T>::max()));
}
template <class T> T pixelOf(double value)
{
    constexpr double lowest = std::numeric_limits<T>::min(), highest = std::numeric_limits<T>::max();
    // The order of arguments matters for NaN: std::max returns its first argument when the
    // comparison is false, so NaN becomes lowest and does not reach the cast.
    return static_cast<T>(std::min(std::max(lowest, std::floor(value)), highest));
}

// Where levels fall, later intervals overwrite earlier ones. Values from the last level on are kept.
template <class Curve, class T> void fillTable(T* table, const Points<Tzo32s>& points)
{
    constexpr int lowest = std::numeric_limits<T>::min(), end = lowest + entries<T>;
    // Lets the table be indexed by the pixel value itself, also when T is signed and its values
    // begin below 0.
    T* const zero = table - lowest;
    const auto keep = [&](int from) {
        for (int x = from; x < end; ++x) zero[x] = static_cast<T>(x);
    };
    // Levels may lie outside the range of T. They are limited to end, one past the highest value,
    // so for 8 bits an interval from 200 to 300 fills entries 200 to 255. The curve itself still
    // uses the levels as given.
    const auto clampedLevel = [&](int i) { return std::clamp(points.levels[i], lowest, end); };
    // Everything starts as the identity, which is what remains below the first level and wherever
    // no interval writes.
    keep(lowest);
    for (int i = 0; i < points.count - 1; ++i) {
        const int from = clampedLevel(i), to = clampedLevel(i + 1);
        // Passes over equal or falling levels and intervals wholly outside the range. It also
        // keeps Lines from dividing by a run of 0.
        if (from >= to) continue;
        const Curve curve(points, i);
        for (int x = from; x < to; ++x) zero[x] = pixelOf<T>(curve(x));
    }
    // Must come last, as it overrides earlier intervals. With levels 0, 100, 50 the first interval
    // fills 0 to 99, the second is skipped, and this restores 50 upward, leaving 0 to 49 mapped.
    keep(clampedLevel(points.count - 1));
}

// A search gives the same results as a table only if the levels rise.
template <class L> bool isSearchQuicker(TzoExtent size, const Points<Tzo32s>* points)
{
    // As many pixels as a 64 x 64 image has; a 16-bit table has 65536 entries to fill for each
    // channel.
    constexpr std::ptrdiff_t fewPixels = 4096;
    // The cheap size test comes first, so large images do not pay for walking through the levels.
    // Equal neighbours still count as rising for std::is_sorted.
    return std::ptrdiff_t{size.width} * size.height <= fewPixels &&
           std::all_of(points, points + L::used, [](const auto& each) {
               return std::is_sorted(each.levels, each.levels + each.count);
           });
}

// `tables` is memory for a table for each channel.
template <class Curve, class L, class T>
void mapByTables(Image<const T> src, Image<T> dst, TzoExtent size, const Points<Tzo32s>* points, T* tables)
{
    // The tables lie one after another: channel c begins at c * entries<T>, which the lookup below
    // relies on.
    for (int c = 0; c < L::used; ++c) fillTable<Curve>(tables + c * entries<T>, points[c]);
    lookUp<L, L>(src, dst, size, [&](const auto* from, const auto* to, int c) -> T {
        // A channel the layout does not use gets back what the destination already holds, and has
        // no table to read.
        if (c >= L::used) return to[c];
        // Subtracting the lowest value turns a pixel into an index from 0: for a signed 16-bit
        // type, -32768 reads entry 0 and 32767 reads entry 65535.
        return tables[c * entries<T> + from[c] - std::numeric_limits<T>::min()];
    });
}

// Needs no memory, but constructs the curve anew for each value that falls in an interval. That is
// why it is kept for small images.
template <class Curve, class L, class T>
void mapBySearch(Image<const T> src, Image<T> dst, TzoExtent size, const Points<Tzo32s>* points)
{
    for (int c = 0; c < L::used; ++c)
        searchChannel<L>(src, dst, size, c, levelsOf(points[c], size),
                         [channel = points[c]](int i, Tzo32s x) { return pixelOf<T>(Curve(channel, i)(x)); });
}

// 8-bit tables are small enough for the stack, 256 bytes a channel. 16-bit images either search or
// allocate their tables.
template <template <class> class Curve, class L, class T>
TzoResultCode map(Image<const T> src, Image<T> dst, TzoExtent size, const Points<Tzo32s>* points)
{
    if constexpr (sizeof(T) == 1 && L::channels == 1) {
        T table[entries<T>];
        fillTable<Curve<Tzo32s>>(table, *points);
        pointwise<L>(dst, size, ByteTable(table), src);
    } else if constexpr (sizeof(T) == 1) {
        T tables[L::used * entries<T>];
        mapByTables<Curve<Tzo32s>, L>(src, dst, size, points, tables);
    } else if (isSearchQuicker<L>(size, points))
        mapBySearch<Curve<Tzo32s>, L>(src, dst, size, points);
    else {
        // Three 16-bit channels take 393216 bytes. If the allocation fails, the function returns
        // before it has written to the destination.
        const Scratch<T> tables(L::used * entries<T>);
        if (!tables) return StatusNoMemory;
        mapByTables<Curve<Tzo32s>, L>(src, dst, size, points, tables.data());
    }
    return StatusOk;
}

// ---- Floating point ---------------------------------------------------------------------------------------

template <template <class> class Curve, class L>
TzoResultCode map(Image<const Tzo32f> src, Image<Tzo32f> dst, TzoExtent size, const Points<Tzo32f>* points)
{
    // A step needs no precomputed curve: the interval's index leads straight to its value, so this
    // path allocates nothing and cannot run out of memory.
    if constexpr (std::is_same_v<Curve<Tzo32f>, Steps<Tzo32f>>) {
        for (int c = 0; c < L::used; ++c)
            searchChannel<L>(src, dst, size, c, levelsOf(points[c], size),
                             [values = points[c].values](int i, Tzo32f) { return values[i]; });
    } else {
        // One buffer serves the channels in turn, so it is sized for the longest of them.
        int maxCount = 0;
        for (int c = 0; c < L::used; ++c) maxCount = std::max(maxCount, points[c].count);
        const Scratch<Curve<Tzo32f>> curves(maxCount);
        if (!curves) return StatusNoMemory;

        // A channel must be searched completely before the next one is prepared, because its
        // curves are overwritten then.
        for (int c = 0; c < L::used; ++c) {
            for (int i = 0; i < points[c].count - 1; ++i) // an empty interval has no slope
                if (points[c].levels[i] < points[c].levels[i + 1]) curves[i] = Curve<Tzo32f>(points[c], i);
            // The lambda takes the plain pointer, so copying it does not involve the Scratch
            // object, which outlives the search.
            searchChannel<L>(
                src, dst, size, c, levelsOf(points[c], size),
                [curve = curves.data()](int i, Tzo32f x) { return static_cast<Tzo32f>(curve[i](x)); });
        }
    }
    return StatusOk;
}

// ---- Calls ------------------------------------------------------------------------------------------------

template <template <class> class Curve, class L, class T>
TzoResultCode applyCurve(Image<const T> src, Image<T> dst, TzoExtent size, const Level<T>* const* values,
                         const Level<T>* const* levels, const int* counts)
{
    // Must precede the loop below, which reads the arrays of pointers and the counts.
    const auto status = checkArrays<L>(checkPointers(src.pixels, dst.pixels),
                                       firstError(checkSize(size), checkStep(src.step, dst.step)),
                                       StatusTooFewLevels, counts, values, levels);
    if (status) return status;
    Points<Level<T>> points[L::used];
    for (int c = 0; c < L::used; ++c) points[c] = {levels[c], values[c], counts[c]};
    // A cubic needs four points. One short channel changes the method for the whole image: counts
    // of 5, 3 and 8 make all three channels linear.
    if constexpr (std::is_same_v<Curve<T>, Cubics<T>>)
        if (*std::min_element(counts, counts + L::used) < 4) return map<Lines, L>(src, dst, size, points);
    return map<Curve, L>(src, dst, size, points);
}

} // namespace
} // namespace tzo::conversion

using namespace tzo;
using namespace tzo::conversion;

// Takes one curve. The addresses of the parameters serve as arrays of length one, so the layout
// must not use more than one channel.
#define TZO_LUT_R(name, Curve, T, layout, Level)                                                             \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, T* dst, int dstStep, TzoExtent roiSize,           \
                                const Level* values, const Level* levels, int levelCount)                    \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return applyCurve<Curve, layout, T>({src, srcStep}, {dst, dstStep}, roiSize, &values, &levels,       \
                                            &levelCount);                                                    \
    }
// In place: the same image is passed as source and destination. The guard has a name so that it
// lives until the call returns.
#define TZO_LUT_IR(name, Curve, T, layout, Level)                                                            \
    TzoResultCode TZO_CALL name(T* srcDst, int srcDstStep, TzoExtent roiSize, const Level* values,           \
                                const Level* levels, int levelCount)                                         \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return applyCurve<Curve, layout, T>({srcDst, srcDstStep}, {srcDst, srcDstStep}, roiSize, &values,    \
                                            &levels, &levelCount);                                           \
    }
// Takes separate levels, values and counts for each channel the layout uses. They are passed on
// untouched, and applyCurve checks them.
#define TZO_LUTS_R(name, Curve, T, layout, Level)                                                            \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, T* dst, int dstStep, TzoExtent roiSize,           \
                                const Level* const values[], const Level* const levels[],                    \
                                const int levelCounts[])                                                     \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return applyCurve<Curve, layout, T>({src, srcStep}, {dst, dstStep}, roiSize, values, levels,         \
                                            levelCounts);                                                    \
    }
// The in-place form of the above. Channels do not disturb one another, as each is computed from
// its own old value alone.
#define TZO_LUTS_IR(name, Curve, T, layout, Level)                                                           \
    TzoResultCode TZO_CALL name(T* srcDst, int srcDstStep, TzoExtent roiSize, const Level* const values[],   \
                                const Level* const levels[], const int levelCounts[])                        \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return applyCurve<Curve, layout, T>({srcDst, srcDstStep}, {srcDst, srcDstStep}, roiSize, values,     \
                                            levels, levelCounts);                                            \
    }
#include "convert/lut.inc"
