// Arguments that are arrays for each channel: one-channel functions take an array and its length, others an
// array of such arrays and one of lengths. After the checks all look like the second kind.
#pragma once

#include "frame/checks.h"

namespace tzo {

// The order is a contract. One-channel functions check the arrays with all other pointers, and the length
// last. Others check each channel's arrays and length in turn, before sizes and steps.
template <class L, class... A>
TzoResultCode checkArrays(TzoResultCode pointers, TzoResultCode sizesAndSteps, TzoResultCode tooShort,
                          const int* lengths, A* const*... arrays)
{
    const auto length = [&](int c) { return lengths[c] < 2 ? tooShort : StatusOk; };
    if constexpr (L::channels == 1)
        return firstError(pointers, checkPointers(*arrays...), sizesAndSteps, length(0));
    else {
        if (const auto status = firstError(pointers, checkPointers(lengths, arrays...))) return status;
        for (int c = 0; c < L::used; ++c)
            if (const auto status = firstError(checkPointers(arrays[c]...), length(c))) return status;
        return sizesAndSteps;
    }
}

} // namespace tzo
