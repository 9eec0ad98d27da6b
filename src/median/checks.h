// What the median filters ask of their masks and images.
#pragma once

#include "frame/checks.h"

namespace tzo {

inline TzoResultCode checkMask(TzoExtent mask)
{
    return mask.width < 1 || mask.height < 1 || mask.width % 2 == 0 || mask.height % 2 == 0
               ? StatusBadMaskSize
               : StatusOk;
}

// The arguments of filters whose mask is one of two codes.
template <class T>
TzoResultCode checkArguments(Image<const T> src, Image<T> dst, TzoExtent size, TzoMaskCode mask,
                             TzoMaskCode small, TzoMaskCode large)
{
    return firstError(checkPointers(src.pixels, dst.pixels), checkSize(size), checkStep(src.step, dst.step),
                      mask == small || mask == large ? StatusOk : StatusBadMaskSize);
}

} // namespace tzo
