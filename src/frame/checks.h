// Argument checks. A family lists them in its order; the first that fails decides:
//
//     if (auto status = firstOf(null(src, dst), badSize(roiSize), badStep(srcStep, dstStep))) return status;
#pragma once

#include "tzoi/types.h"

namespace tzo {

template <class... P> constexpr TzoResultCode null(const P*... pointers)
{
    return ((pointers == nullptr) || ...) ? StatusNullPointer : StatusOk;
}
template <class... S> constexpr TzoResultCode badSize(S... sizes)
{
    return ((sizes.width < 1 || sizes.height < 1) || ...) ? StatusBadSize : StatusOk;
}
template <class... S> constexpr TzoResultCode badStep(S... steps)
{
    return ((steps < 1) || ...) ? StatusBadStep : StatusOk;
}
constexpr TzoResultCode badRounding(TzoRounding rounding)
{
    return rounding < TzoRoundToZero || rounding > TzoRoundHalfAway ? StatusBadRoundMode : StatusOk;
}
template <class... S> constexpr TzoResultCode firstOf(S... statuses)
{
    TzoResultCode first = StatusOk;
    ((first == StatusOk && (first = statuses)), ...);
    return first;
}

} // namespace tzo
