// The engine of medians over small masks: sorting networks. A mask computes a strip: as many columns as a
// register has lanes, and a few rows of them.
//
//     filterMask<C3>(Square<3>{}, src, dst, size); // src: the centre of the first window
#pragma once

#include "frame/image.h"
#include "frame/pointwise.h"
#include "frame/simd/interleave.h"
#include "median/network.h"

#include <algorithm>
#include <cstring>
#include <limits>

namespace tzo::median {

// In all masks, at(x, y) loads the lanes x pixels to the right of the strip's first pixel and y rows below
// it, and put(y, lanes) stores the results of row y. A mask reads radiusX pixels and radiusY rows beyond the
// strip, neither more than `maxRadius`, and computes up to `rows` rows at once.

template <int n> struct HorizontalLine {
    static constexpr int radiusX = n / 2, radiusY = 0, maxRadius = n / 2, rows = 1;
    static TZO_INLINE void run(int, auto at, auto put)
    {
        using V = decltype(at(0, 0));
        put(0, sort(RegisterArray<n, V>::make([&](auto x) { return at(x - n / 2, 0); }))[n / 2]);
    }
};

template <int n> struct VerticalLine {
    static constexpr int radiusX = 0, radiusY = n / 2, maxRadius = n / 2, rows = 1;
    static TZO_INLINE void run(int, auto at, auto put)
    {
        using V = decltype(at(0, 0));
        put(0, sort(RegisterArray<n, V>::make([&](auto y) { return at(0, y - n / 2); }))[n / 2]);
    }
};

template <int n> struct Cross {
    static constexpr int radiusX = n / 2, radiusY = n / 2, maxRadius = n / 2, rows = 1;
    static TZO_INLINE void run(int, auto at, auto put)
    {
        using V = decltype(at(0, 0));
        const auto column = RegisterArray<n, V>::make([&](auto y) { return at(0, y - n / 2); });
        const auto beside =
            RegisterArray<n - 1, V>::make([&](auto x) { return at(x - n / 2 + (x >= n / 2), 0); });
        put(0, merge(sort(column), sort(beside))[n - 1]);
    }
};

// The centre-weighted median of 3 x 3: the centre, clamped between two ranks of its neighbours.
template <int weight> struct WeightedCentre {
    static constexpr int radiusX = 1, radiusY = 1, maxRadius = 1, rows = 1;
    static TZO_INLINE void run(int, auto at, auto put)
    {
        using V = decltype(at(0, 0));
        const auto neighbours = sort(RegisterArray<8, V>::make([&](auto i) {
            constexpr int index = i + (i >= 4);
            return at(index % 3 - 1, index / 3 - 1);
        }));
        constexpr int lowest = (7 - weight) / 2;
        put(0, min(max(at(0, 0), neighbours[lowest]), neighbours[7 - lowest]));
    }
};

// A network serves smaller masks too: it is padded with as many lowest as highest values, which leaves the
// median where it is. This is the padding for a position before or behind the centre.
template <class V> TZO_INLINE V padding(bool isBefore)
{
    using Limits = std::numeric_limits<typename V::Value>;
    return isBefore ? Limits::lowest() : Limits::max();
}

// A row or a column of up to n pixels.
template <int n> struct PaddedLine {
    static constexpr int maxRadius = n / 2, rows = 1;
    int radiusX, radiusY;

    static bool holds(TzoExtent mask)
    {
        return std::min(mask.width, mask.height) == 1 && std::max(mask.width, mask.height) <= n;
    }

    TZO_INLINE void run(int, auto at, auto put) const
    {
        using V = decltype(at(0, 0));
        const int radius = radiusX + radiusY, right = radiusX > 0, down = !right;
        const auto values = RegisterArray<n, V>::make([&](auto i) {
            constexpr int k = i - maxRadius;
            return (k < 0 ? -k : k) > radius ? padding<V>(k < 0) : at(k * right, k * down);
        });
        put(0, sort(values)[maxRadius]);
    }
};

// Rectangles. Each line of pixels is sorted once. Two windows, one below the other, share all lines but their
// first and last; of the shared values only the width + 1 middle ranks can be a median.
template <int width, int height, bool isPadded = false> struct SortedLines {
    static constexpr int maxRadius = std::max(width, height) / 2, rows = 16;
    int radiusX = width / 2, radiusY = height / 2;

    static bool holds(TzoExtent mask)
    {
        return isPadded ? mask.width <= width && mask.height <= height
                        : mask.width == width && mask.height == height;
    }

    TZO_INLINE void run(int count, auto at, auto put) const
    {
        using V = decltype(at(0, 0));
        using Line = RegisterArray<width, V>;
        using Pair = RegisterArray<2 * width, V>;
        const int beside = isPadded ? radiusX : width / 2, above = isPadded ? radiusY : height / 2;

        Line lines[rows + height - 1];
        for (int y = 0; y < count + 2 * above; ++y)
            lines[y] = sort(Line::make([&](auto i) {
                constexpr int x = i - width / 2;
                return (x < 0 ? -x : x) > beside ? padding<V>(x < 0) : at(x, y - above);
            }));

        constexpr int missing = rows / 2 + height / 2;
        // Lines 1 and 2 merged, 3 and 4, ...; the last is padding for the lines that a smaller mask lacks.
        Pair pairs[missing + 1];
        for (int y = 1; y + 1 < count + 2 * above; y += 2) pairs[y / 2] = merge(lines[y], lines[y + 1]);
        if constexpr (isPadded) pairs[missing] = Pair::make([](auto i) { return padding<V>(i < width); });

        for (int y = 0; y < count; y += 2) {
            const auto pair = [&](int i) -> const Pair& { return pairs[i < above ? y / 2 + i : missing]; };
            const auto shared =
                mergeAll<0, height / 2>(pair).template part<(width * (height - 2) - 1) / 2, width + 1>();
            put(y, merge(shared, lines[y])[width]);
            if (y + 1 < count) put(y + 1, merge(shared, lines[y + 2 * above + 1])[width]);
        }
    }

private:
    template <int first, int count> static TZO_INLINE auto mergeAll(auto pair)
    {
        if constexpr (count == 1)
            return pair(first);
        else
            return merge(mergeAll<first, count / 2>(pair),
                         mergeAll<first + count / 2, count - count / 2>(pair));
    }
};
template <int n> using Square = SortedLines<n, n>;
template <int width, int height> using PaddedRectangle = SortedLines<width, height, true>;

// The same, with all lines in registers.
template <> struct SortedLines<3, 3> {
    static constexpr int radiusX = 1, radiusY = 1, maxRadius = 1, rows = 4;
    static TZO_INLINE void run(int height, auto at, auto put)
    {
        const auto line = [&](int y) {
            return sort(RegisterArray<3, decltype(at(0, 0))>{{at(-1, y), at(0, y), at(1, y)}});
        };
        auto above = line(-1), first = line(0);
        for (int y = 0;; y += 2) {
            const auto second = line(y + 1);
            const auto shared = merge(first, second).template part<1, 4>();
            put(y, merge(shared, above)[3]);
            if (y + 1 == height) return;
            const auto below = line(y + 2);
            put(y + 1, merge(shared, below)[3]);
            if (y + 2 == height) return;
            above = second;
            first = below;
        }
    }
};

// A mask over the bits of floating-point values, given as signed integers. With the magnitudes of negative
// ones inverted, these are in the total order of IEEE 754: -0 before 0, and NaN beyond the infinities.
template <class Mask> struct InTotalOrder : Mask {
    TZO_INLINE void run(int count, auto at, auto put) const
    {
        using V = decltype(at(0, 0));
        const auto flip = [](V x) {
            return select(x < V(0), x ^ V(std::numeric_limits<typename V::Value>::max()), x);
        };
        Mask::run(
            count, [&](int x, int y) { return flip(at(x, y)); },
            [&](int y, V result) { put(y, flip(result)); });
    }
};

// A layout at run time: networks take long to compile, so all layouts share them.
struct RuntimeLayout {
    std::ptrdiff_t channels;
    bool keepsAlpha;
};

// Rows of at least as many values as a register has lanes.
template <class Mask, class T>
TZO_KERNEL void filterStrips(Mask mask, Image<const T> src, Image<T> dst, Rows region, RuntimeLayout layout)
{
    using V = Lanes<T, registerLanes<T>>;
    for (std::ptrdiff_t top = 0; top < region.count; top += Mask::rows) {
        const int rows = std::min<std::ptrdiff_t>(Mask::rows, region.count - top);
        for (std::ptrdiff_t x = 0; x < region.length; x += V::count) {
            const auto left = std::min(x, region.length - V::count); // the last strip may repeat some columns
            const auto at = [from = src.row(top) + left, step = src.step, layout](int x, int y) {
                return V::load(reinterpret_cast<const std::byte*>(from + x * layout.channels) + y * step);
            };
            const auto put = [to = dst.row(top) + left, step = dst.step, layout](int y, V result) {
                auto* const p = reinterpret_cast<std::byte*>(to) + y * step;
                (sizeof(T) <= 2 && layout.keepsAlpha ? keepAlpha<AC4>(result, p) : result).store(p);
            };
            mask.run(rows, at, put);
        }
    }
}

// Shorter rows, through copies that are padded to a register and have their halo around them.
template <class Mask, class T>
[[gnu::noinline]] void filterNarrow(Mask mask, Image<const T> src, Image<T> dst, Rows region,
                                    RuntimeLayout layout)
{
    constexpr int N = registerLanes<T>, mostHalo = 4 * Mask::maxRadius;
    const std::ptrdiff_t beside = mask.radiusX * layout.channels, length = region.length;
    T from[Mask::rows + 2 * Mask::maxRadius][N + 2 * mostHalo] = {}, to[Mask::rows][N] = {};
    for (std::ptrdiff_t top = 0; top < region.count; top += Mask::rows) {
        const std::ptrdiff_t rows = std::min<std::ptrdiff_t>(Mask::rows, region.count - top);
        for (std::ptrdiff_t y = 0; y < rows + 2 * mask.radiusY; ++y)
            std::memcpy(from[y], src.row(top + y - mask.radiusY) - beside, (length + 2 * beside) * sizeof(T));
        for (std::ptrdiff_t y = 0; y < rows && layout.keepsAlpha; ++y)
            std::memcpy(to[y], dst.row(top + y), length * sizeof(T));
        filterStrips(mask, Image<const T>{from[mask.radiusY] + beside, sizeof(from[0])},
                     Image<T>{to[0], sizeof(to[0])}, {N, rows}, layout);
        for (std::ptrdiff_t y = 0; y < rows; ++y) std::memcpy(dst.row(top + y), to[y], length * sizeof(T));
    }
}

template <class L, class Mask, class T>
void filterMask(Mask mask, Image<const T> src, Image<T> dst, TzoExtent size)
{
    static_assert(!L::keepsAlpha || sizeof(T) <= 2);
    const Rows region{std::ptrdiff_t{size.width} * L::channels, size.height};
    if (region.length < registerLanes<T>)
        filterNarrow(mask, src, dst, region, {L::channels, L::keepsAlpha});
    else
        filterStrips(mask, src, dst, region, {L::channels, L::keepsAlpha});
}

} // namespace tzo::median
