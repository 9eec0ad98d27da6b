// Chooses the algorithm for a rectangle: a sorting network of its size, a padded one, or the histogram or
// rank median in tiles. Only the files that instantiate it include this; callers include rectangle.h.
#pragma once

#include "frame/memory/arena.h"
#include "median/histogram.h"
#include "median/masks.h"
#include "median/ranked.h"
#include "median/rectangle.h"

#include <algorithm>
#include <span>
#include <type_traits>

namespace tzo::median {

// Calls act(Mask) if one of the masks has this size.
template <class... Masks> bool withOneOf(TzoExtent size, auto act)
{
    const auto fits = [&](auto mask) {
        if (size.width != 2 * mask.radiusX + 1 || size.height != 2 * mask.radiusY + 1) return false;
        act(mask);
        return true;
    };
    return (fits(Masks{}) || ...);
}

// Calls act(Mask) with the first of the padded masks that holds this size.
template <class... Masks> bool withFirstThatHolds(TzoExtent size, auto act)
{
    return ((Masks::holds(size) && (act(Masks{size.width / 2, size.height / 2}), true)) || ...);
}

// Networks of exactly the mask's size, which compare floats with the SIMD min and max.
template <class T> bool withExactNetwork(TzoExtent mask, auto act)
{
    if (withOneOf<Square<3>, Square<5>, HorizontalLine<1>, HorizontalLine<3>, HorizontalLine<5>,
                  VerticalLine<3>, VerticalLine<5>>(mask, act))
        return true;
    if constexpr (std::is_same_v<T, Tzo32f>)
        return withOneOf<Square<7>, Square<9>, Square<11>>(mask, act);
    else if constexpr (std::is_integral_v<T>) // up to a tenth faster than the padded ones; 11 x 11 is not
        return withOneOf<Square<7>, Square<9>>(mask, act);
    else
        return false;
}

// Networks for all other small masks, the cheapest first. They compare integers. Registers hold so few values
// of 64 bits that the largest networks would gain nothing.
template <class T> bool withPaddedNetwork(TzoExtent mask, auto act)
{
    if (withFirstThatHolds<PaddedLine<7>, PaddedLine<11>, PaddedLine<17>, PaddedRectangle<3, 5>,
                           PaddedRectangle<5, 3>>(mask, act))
        return true;
    if constexpr (sizeof(T) == 8)
        return withFirstThatHolds<PaddedRectangle<7, 7>>(mask, act);
    else
        return withFirstThatHolds<PaddedLine<31>, PaddedRectangle<7, 7>, PaddedRectangle<3, 15>,
                                  PaddedRectangle<15, 3>, PaddedRectangle<9, 9>, PaddedRectangle<11, 11>>(
            mask, act);
}

template <class L, class Mask, class T>
void filterInTotalOrder(Mask mask, Image<const T> src, Image<T> dst, TzoExtent size)
{
    using Signed = std::conditional_t<sizeof(T) == 4, Tzo32s, Tzo64s>;
    if constexpr (std::is_integral_v<T>)
        filterMask<L>(mask, src, dst, size);
    else
        filterMask<L>(InTotalOrder<Mask>{mask},
                      Image<const Signed>{reinterpret_cast<const Signed*>(src.pixels), src.step},
                      Image<Signed>{reinterpret_cast<Signed*>(dst.pixels), dst.step}, size);
}

// ---- Masks of any size, tile by tile ----------------------------------------------------------------------

template <class T>
using TiledMedian = std::conditional_t<std::is_same_v<T, Tzo8u>, HistogramMedian, RankMedian<T>>;

template <class T> Bytes tileMemory(TzoExtent tile, TzoExtent mask)
{
    if (!TiledMedian<T>::canIndex(tile, mask)) return INT64_MAX; // more than can be allocated
    Arena counted;
    TiledMedian<T>(tile, mask, counted);
    return counted.bytesAtAnyAddress();
}

// In smaller tiles, the halo would take most of the time.
inline TzoExtent smallestTile(TzoExtent size, TzoExtent mask)
{
    return {std::min(size.width, mask.width / 3 + 1), std::min(size.height, mask.height / 3 + 1)};
}

template <class L, class T>
[[gnu::noinline]] void filterTiles(Image<const T> src, Image<T> dst, TzoExtent size, TzoExtent mask,
                                   std::span<Tzo8u> memory)
{
    Tzo8u onStack[medianStackBytes];
    TzoExtent tile = TiledMedian<T>::bestTile(size, mask);
    if (memory.size() < sizeof(onStack) && tileMemory<T>(tile, mask) > memory.size()) memory = onStack;

    const TzoExtent smallest = smallestTile(size, mask);
    const auto shrunk = [](int side, int least) { return std::max(least, side - 1 - side / 16); };
    while (tileMemory<T>(tile, mask) > memory.size())
        tile = {shrunk(tile.width, smallest.width), shrunk(tile.height, smallest.height)};

    Arena arena(memory.data());
    const auto first = src.from(-(mask.height / 2), -std::ptrdiff_t{mask.width / 2} * L::channels);
    TiledMedian<T>(tile, mask, arena).template filter<L>(first, dst, size);
}

template <class T> MedianMemory rectangleMemory(TzoExtent size, TzoExtent mask)
{
    constexpr auto nothing = [](auto) {};
    if (withExactNetwork<T>(mask, nothing) || withPaddedNetwork<T>(mask, nothing)) return {};
    const Bytes least = tileMemory<T>(smallestTile(size, mask), mask);
    const Bytes best = tileMemory<T>(TiledMedian<T>::bestTile(size, mask), mask);
    return {least > medianStackBytes ? least : 0, best};
}

template <class L, class T>
void filterRectangle(Image<const T> src, Image<T> dst, TzoExtent size, TzoExtent mask,
                     std::span<Tzo8u> memory)
{
    if (withExactNetwork<T>(mask, [&](auto network) { filterMask<L>(network, src, dst, size); })) return;
    if (withPaddedNetwork<T>(mask, [&](auto network) { filterInTotalOrder<L>(network, src, dst, size); }))
        return;
    filterTiles<L>(src, dst, size, mask, memory);
}

} // namespace tzo::median

// Explicit instantiations, within the namespace.
#define TZO_RECTANGLE(T, layout)                                                                             \
    template void filterRectangle<layout>(Image<const T>, Image<T>, TzoExtent, TzoExtent, std::span<Tzo8u>)
#define TZO_RECTANGLE_MEMORY(T) template MedianMemory rectangleMemory<T>(TzoExtent, TzoExtent)
