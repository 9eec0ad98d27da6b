// The quickest way for each mask. Compiled once for each type: others include rectangle.h.
#pragma once

#include "median/counted.h"
#include "median/masks.h"
#include "median/ranked.h"
#include "median/rectangle.h"

namespace tzo {
namespace detail {

// Calls act(Mask) for the masks that have a network.
template <class T> bool withNetwork(TzoExtent mask, auto act)
{
    const auto is = [&](int width, int height) { return mask.width == width && mask.height == height; };
    if (is(3, 3))
        act(Square<3>{});
    else if (is(5, 5))
        act(Square<5>{});
    else if (is(1, 1))
        act(HorizontalLine<1>{});
    else if (is(3, 1))
        act(HorizontalLine<3>{});
    else if (is(5, 1))
        act(HorizontalLine<5>{});
    else if (is(1, 3))
        act(VerticalLine<3>{});
    else if (is(1, 5))
        act(VerticalLine<5>{});
    else if constexpr (std::is_same_v<T, Tzo64f>) // whose order tells zeros apart
        return false;
    else if (is(7, 7))
        act(Square<7>{});
    else if (is(9, 9))
        act(Square<9>{});
    else if (is(11, 11))
        act(Square<11>{});
    else
        return false;
    return true;
}

template <class T>
using GeneralMedians = std::conditional_t<std::is_same_v<T, Tzo8u>, CountedMedians, RankedMedians<T>>;

} // namespace detail

template <class T> std::ptrdiff_t rectangleMemory(TzoExtent size, TzoExtent mask)
{
    const bool hasNetwork = detail::withNetwork<T>(mask, [](auto) {});
    return hasNetwork ? 0 : detail::GeneralMedians<T>(size, mask).memorySize();
}

template <class L, class T>
void filterRectangle(Image<const T> src, Image<T> dst, TzoExtent size, TzoExtent mask, void* memory)
{
    if (detail::withNetwork<T>(mask, [&]<class Mask>(Mask) { filterMask<Mask, L>(src, dst, size); })) return;
    const auto first = src.from(-(mask.height / 2), -std::ptrdiff_t{mask.width / 2} * L::stride);
    detail::GeneralMedians<T>(size, mask).template filter<L>(first, dst, size, memory);
}

} // namespace tzo

#define TZO_RECTANGLE(T, layout)                                                                             \
    template void tzo::filterRectangle<tzo::layout>(Image<const T>, Image<T>, TzoExtent, TzoExtent, void*)
#define TZO_RECTANGLE_MEMORY(T) template std::ptrdiff_t tzo::rectangleMemory<T>(TzoExtent, TzoExtent)
