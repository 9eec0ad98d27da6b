// The smallest element of a vector.
#pragma once

#include "spare/vector.h"

namespace tzo::spare {

// For 16s and 64f. A NaN hides the elements before it.
template <class T> T ownMinKernel(const T* src, int len)
{
    const auto* elements = asImage(src).row(0);
    T smallest = elements[0];
    for (int i = 1; i < len; ++i)
        if (!(smallest < elements[i])) smallest = elements[i];
    return smallest;
}

} // namespace tzo::spare
