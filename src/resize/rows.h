// Rows of results, written in whole registers.
#pragma once

#include "frame/simd/lanes.h"
#include "frame/simd/nontemporal.h"

#include <cstring>

namespace tzo::resize {

// Added to a number that is then cut off: a half, and what sums of fractions may lack to one.
inline constexpr Tzo32f ampleHalf = 0x1.000004p-1F;

// block(i) computes N values from value i on. For fewer than N values in all, it looks beyond the end of the row. As
// block(i, old) it also sees the N values that it will replace, to keep a part of them.
template <class T, int N, class Block>
TZO_INLINE void writeRow(std::byte* to, std::ptrdiff_t count, bool streaming, Block block)
{
    constexpr bool keeps = std::is_invocable_v<Block, std::ptrdiff_t, const void*>;
    const auto at = [&](std::ptrdiff_t i) { return to + i * std::ptrdiff_t{sizeof(T)}; };
    const auto compute = [&](std::ptrdiff_t i, [[maybe_unused]] const void* old) {
        if constexpr (keeps)
            return block(i, old);
        else
            return block(i);
    };
    if (count < N) {
        T few[N] = {};
        if constexpr (keeps) std::memcpy(few, to, count * sizeof(T));
        compute(0, few).store(few);
        std::memcpy(to, few, count * sizeof(T));
        return;
    }
    std::ptrdiff_t i = 0;
    if (const auto address = reinterpret_cast<std::uintptr_t>(to); address % sizeof(T))
        streaming = false;
    else if (streaming && address % 32) { // streaming begins at the first address that allows it
        compute(0, to).store(to);
        i = -address % 32 / sizeof(T);
    }
    for (; i + N <= count; i += N)
        if (streaming)
            compute(i, at(i)).stream(at(i));
        else {
            // The next strip of the row goes on there.
            _mm_prefetch(reinterpret_cast<const char*>(at(count + i)), _MM_HINT_T0);
            compute(i, at(i)).store(at(i));
        }
    if (i < count) compute(count - N, at(count - N)).store(at(count - N)); // some values twice
}

} // namespace tzo::resize
