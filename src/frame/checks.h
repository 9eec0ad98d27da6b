// Argument checks. A family lists them in its order, which is a contract; the first that fails decides:
//
//     if (auto status = firstError(checkPointers(src, dst), checkSize(roiSize), checkStep(srcStep, dstStep)))
//         return status;
#pragma once

#include "frame/image.h"
#include "frame/simd/mxcsr.h"

namespace tzo {

template <class... P> constexpr TzoResultCode checkPointers(const P*... pointers)
{
    return ((pointers == nullptr) || ...) ? StatusNullPointer : StatusOk;
}

template <class... S> constexpr TzoResultCode checkSize(S... sizes)
{
    return ((sizes.width < 1 || sizes.height < 1) || ...) ? StatusBadSize : StatusOk;
}

template <class... S> constexpr TzoResultCode checkStep(S... steps)
{
    return ((steps < 1) || ...) ? StatusBadStep : StatusOk;
}

// Each step holds a row: the region's, and for the source the halo of the mask too.
template <class L, class S, class D>
TzoResultCode checkSteps(Image<const S> src, Image<D> dst, TzoExtent size, TzoExtent mask,
                         TzoResultCode failure = StatusBadStep)
{
    const auto rowBytes = [](std::ptrdiff_t width, std::size_t bytes) {
        return width * L::channels * std::ptrdiff_t(bytes);
    };
    return src.step < rowBytes(std::ptrdiff_t{size.width} + mask.width - 1, sizeof(S)) ||
                   dst.step < rowBytes(size.width, sizeof(D))
               ? failure
               : StatusOk;
}

// Refuses images of which two rows meet. Their steps are positive.
template <class A, class B>
TzoResultCode checkApart(Image<A> a, TzoExtent sizeOfA, Image<B> b, TzoExtent sizeOfB)
{
    const std::ptrdiff_t rowOfA = sizeOfA.width * std::ptrdiff_t{sizeof(A)},
                         rowOfB = sizeOfB.width * std::ptrdiff_t{sizeof(B)};
    const bool areApart = a.bytes(sizeOfA.height - 1) + rowOfA <= b.bytes(0) ||
                          b.bytes(sizeOfB.height - 1) + rowOfB <= a.bytes(0);
    for (std::ptrdiff_t i = 0, j = 0; !areApart && i < sizeOfA.height && j < sizeOfB.height;)
        if (a.bytes(i) + rowOfA <= b.bytes(j))
            ++i;
        else if (b.bytes(j) + rowOfB <= a.bytes(i))
            ++j;
        else
            return StatusNotSupported;
    return StatusOk;
}

constexpr TzoResultCode checkMaskSize(TzoExtent mask, int least = 1)
{
    return mask.width < least || mask.height < least ? StatusBadMaskSize : StatusOk;
}

constexpr TzoResultCode checkOddMaskSize(TzoExtent mask)
{
    return mask.width % 2 == 0 || mask.height % 2 == 0 ? StatusBadMaskSize : checkMaskSize(mask);
}

constexpr TzoResultCode checkAnchor(TzoExtent mask, TzoCoord anchor)
{
    const bool isInside = 0 <= anchor.x && anchor.x < mask.width && 0 <= anchor.y && anchor.y < mask.height;
    return isInside ? StatusOk : StatusBadAnchor;
}

// Constant, replicated or in memory, with any flags.
constexpr TzoResultCode checkBorder(TzoBorderMode border, TzoResultCode failure)
{
    const TzoBorderMode type = border & 0xF;
    const bool isKnown = type == TzoBorderConstant || type == TzoBorderReplicate || type == TzoBorderInMemory;
    return isKnown ? StatusOk : failure;
}

constexpr TzoResultCode checkChannels(Tzo64s channels)
{
    return channels == 1 || channels == 3 || channels == 4 ? StatusOk : StatusBadChannelCount;
}

constexpr TzoResultCode checkRounding(TzoRounding rounding)
{
    return rounding < TzoRoundToZero || rounding > TzoRoundHalfAway ? StatusBadRoundMode : StatusOk;
}

template <class... S> constexpr TzoResultCode firstError(S... statuses)
{
    TzoResultCode first = StatusOk;
    ((first == StatusOk && (first = statuses)), ...);
    return first;
}

} // namespace tzo
