// The argument checks that the median filters share.
#pragma once

#include "frame/checks.h"

namespace tzo::median {

// The arguments of filters whose mask is one of two codes.
template <class T>
TzoResultCode checkArguments(Image<const T> src, Image<T> dst, TzoExtent size, TzoMaskCode mask,
                             TzoMaskCode small, TzoMaskCode large)
{
    return firstError(checkPointers(src.pixels, dst.pixels), checkSize(size), checkStep(src.step, dst.step),
                      mask == small || mask == large ? StatusOk : StatusBadMaskSize);
}

} // namespace tzo::median
