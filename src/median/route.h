// The quickest way for each mask. Compiled once for each type: others include rectangle.h.
#pragma once

#include "median/counted.h"
#include "median/masks.h"
#include "median/ranked.h"
#include "median/rectangle.h"

namespace tzo {
namespace detail {

// Calls act(Mask) if one of the masks has this size.
template <class... Masks> bool withOneOf(TzoExtent size, auto act)
{
    const auto fits = [&]<class Mask>(Mask mask) {
        if (size.width != 2 * Mask::reachX + 1 || size.height != 2 * Mask::reachY + 1) return false;
        act(mask);
        return true;
    };
    return (fits(Masks{}) || ...);
}

// The same for all masks that have a network.
template <class T> bool withNetwork(TzoExtent mask, auto act)
{
    if (withOneOf<Square<3>, Square<5>, HorizontalLine<1>, HorizontalLine<3>, HorizontalLine<5>,
                  VerticalLine<3>, VerticalLine<5>>(mask, act))
        return true;
    if constexpr (std::is_same_v<T, Tzo64f>) // whose order tells zeros apart
        return false;
    else
        return withOneOf<Square<7>, Square<9>, Square<11>>(mask, act);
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
