// The engine of medians over small masks. A mask computes a strip: as many columns as a register has lanes, and a few
// rows of them.
//
//     filterMask<Square<3>, C3>(src, dst, size); // src: the pixel below the middle of the first window
#pragma once

#include "frame/image.h"
#include "frame/interleave.h"
#include "frame/pointwise.h"
#include "median/network.h"

namespace tzo {

// In all masks, at(x, y) gives the lanes x pixels to the right and y rows below the first of the strip, and put(y, lanes)
// takes the results of row y. Masks reach `reachX` pixels and `reachY` rows beyond the strip, and do `rows` at once.

template <int n> struct HorizontalLine {
    static constexpr int reachX = n / 2, reachY = 0, rows = 1;
    static TZO_INLINE void run(int, auto at, auto put)
    {
        using V = decltype(at(0, 0));
        put(0, sort(Series<n, V>::make([&](auto x) { return at(x - n / 2, 0); }))[n / 2]);
    }
};

template <int n> struct VerticalLine {
    static constexpr int reachX = 0, reachY = n / 2, rows = 1;
    static TZO_INLINE void run(int, auto at, auto put)
    {
        using V = decltype(at(0, 0));
        put(0, sort(Series<n, V>::make([&](auto y) { return at(0, y - n / 2); }))[n / 2]);
    }
};

template <int n> struct Cross {
    static constexpr int reachX = n / 2, reachY = n / 2, rows = 1;
    static TZO_INLINE void run(int, auto at, auto put)
    {
        using V = decltype(at(0, 0));
        const auto column = Series<n, V>::make([&](auto y) { return at(0, y - n / 2); });
        const auto beside = Series<n - 1, V>::make([&](auto x) { return at(x - n / 2 + (x >= n / 2), 0); });
        put(0, merge(sort(column), sort(beside))[n - 1]);
    }
};

// 3 x 3, where the pixel in the middle counts `weight` times: it stays, unless it is far off from its neighbours.
template <int weight> struct WeightedCentre {
    static constexpr int reachX = 1, reachY = 1, rows = 1;
    static TZO_INLINE void run(int, auto at, auto put)
    {
        using V = decltype(at(0, 0));
        const auto neighbours = sort(Series<8, V>::make([&](auto i) {
            constexpr int place = i + (i >= 4);
            return at(place % 3 - 1, place / 3 - 1);
        }));
        constexpr int lowest = (7 - weight) / 2;
        put(0, min(max(at(0, 0), neighbours[lowest]), neighbours[7 - lowest]));
    }
};

// Each line of pixels is sorted once. Two windows, one below the other, share all lines but their first and last; of
// the shared values only the n + 1 in the middle can be a median.
template <int n> struct Square {
    static constexpr int reachX = n / 2, reachY = n / 2, rows = 16;
    static TZO_INLINE void run(int height, auto at, auto put)
    {
        using V = decltype(at(0, 0));
        Series<n, V> lines[rows + n - 1];
        Series<2 * n, V> pairs[rows / 2 + n / 2]; // of lines 1 and 2, 3 and 4, ...
        for (int y = 0; y < height + n - 1; ++y)
            lines[y] = sort(Series<n, V>::make([&](auto x) { return at(x - n / 2, y - n / 2); }));
        for (int y = 1; y + 1 < height + n - 1; y += 2) pairs[y / 2] = merge(lines[y], lines[y + 1]);
        for (int y = 0; y < height; y += 2) {
            const auto shared =
                mergeAll<n / 2>(pairs + y / 2).template part<(n * n - 2 * n - 1) / 2, n + 1>();
            put(y, merge(shared, lines[y])[n]);
            if (y + 1 < height) put(y + 1, merge(shared, lines[y + n])[n]);
        }
    }

private:
    template <int count, class Pair> static TZO_INLINE auto mergeAll(const Pair* pairs)
    {
        if constexpr (count == 1)
            return *pairs;
        else
            return merge(mergeAll<count / 2>(pairs), mergeAll<count - count / 2>(pairs + count / 2));
    }
};

// The same, with all lines in registers.
template <> struct Square<3> {
    static constexpr int reachX = 1, reachY = 1, rows = 4;
    static TZO_INLINE void run(int height, auto at, auto put)
    {
        const auto line = [&](int y) {
            return sort(Series<3, decltype(at(0, 0))>{{at(-1, y), at(0, y), at(1, y)}});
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

namespace detail {

// Rows of at least as many values as a register has lanes.
template <class Mask, class L, class T>
TZO_KERNEL void filterStrips(Image<const T> src, Image<T> dst, std::ptrdiff_t length, std::ptrdiff_t height,
                             std::ptrdiff_t neighbour)
{
    using V = Lanes<T, registerLanes<T>>;
    for (std::ptrdiff_t top = 0; top < height; top += Mask::rows) {
        const int rows = std::min<std::ptrdiff_t>(Mask::rows, height - top);
        for (std::ptrdiff_t x = 0; x < length; x += V::count) {
            const std::ptrdiff_t left =
                std::min(x, length - V::count); // the last strip may repeat some columns
            const auto at = [from = src.row(top) + left, step = src.step, neighbour](int x, int y) {
                return V::load(reinterpret_cast<const std::byte*>(from + x * neighbour) + y * step);
            };
            const auto put = [to = dst.row(top) + left, step = dst.step](int y, V result) {
                auto* const p = reinterpret_cast<std::byte*>(to) + y * step;
                keepAlpha<L>(result, p).store(p);
            };
            Mask::run(rows, at, put);
        }
    }
}

// Shorter ones, by way of padded copies.
template <class Mask, class L, class T>
void filterNarrow(Image<const T> src, Image<T> dst, std::ptrdiff_t length, std::ptrdiff_t height,
                  std::ptrdiff_t neighbour)
{
    constexpr int N = registerLanes<T>, mostBeside = 4 * Mask::reachX;
    const std::ptrdiff_t beside = Mask::reachX * neighbour;
    T from[Mask::rows + 2 * Mask::reachY][N + 2 * mostBeside] = {}, to[Mask::rows][N] = {};
    for (std::ptrdiff_t top = 0; top < height; top += Mask::rows) {
        const std::ptrdiff_t rows = std::min<std::ptrdiff_t>(Mask::rows, height - top);
        for (std::ptrdiff_t y = 0; y < rows + 2 * Mask::reachY; ++y)
            std::copy_n(src.row(top + y - Mask::reachY) - beside, length + 2 * beside, from[y]);
        for (std::ptrdiff_t y = 0; y < rows; ++y) std::copy_n(dst.row(top + y), length, to[y]);
        filterStrips<Mask, L>(Image<const T>{from[Mask::reachY] + beside, sizeof(from[0])},
                              Image<T>{to[0], sizeof(to[0])}, N, rows, neighbour);
        for (std::ptrdiff_t y = 0; y < rows; ++y) std::copy_n(to[y], length, dst.row(top + y));
    }
}

} // namespace detail

template <class Mask, class L, class T> void filterMask(Image<const T> src, Image<T> dst, TzoExtent size)
{
    using Alpha = std::conditional_t<L::keepsAlpha, L, C1>; // other layouts share their kernels
    const std::ptrdiff_t length = std::ptrdiff_t{size.width} * L::stride;
    if (length < registerLanes<T>)
        detail::filterNarrow<Mask, Alpha>(src, dst, length, size.height, L::stride);
    else
        detail::filterStrips<Mask, Alpha>(src, dst, length, size.height, L::stride);
}

} // namespace tzo
