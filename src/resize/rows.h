// Writes a destination row in SIMD blocks.
#pragma once

#include "frame/simd/lanes.h"
#include "frame/simd/nontemporal.h"

#include <cstring>
#include <type_traits>

namespace tzo::resize {

// Added before truncation to round halves up: 0.5, and the error that a sum of fractional weights may have.
inline constexpr Tzo32f roundingBias = 0x1.000004p-1F;

// block(i) computes the N values from value i on; in a row of fewer than N, its sources must be padded. As
// block(i, old) it also gets the N values that it replaces, to keep some of them. `streaming` asks for
// non-temporal stores.
template <class T, int N, class Block>
TZO_INLINE void writeRow(std::byte* to, std::ptrdiff_t count, bool streaming, Block block)
{
    constexpr bool readsOld = std::is_invocable_v<Block, std::ptrdiff_t, const void*>;
    const auto at = [&](std::ptrdiff_t i) { return to + i * std::ptrdiff_t{sizeof(T)}; };
    const auto compute = [&](std::ptrdiff_t i, [[maybe_unused]] const void* old) {
        if constexpr (readsOld)
            return block(i, old);
        else
            return block(i);
    };
    if (count < N) { // not storePartial(): g++ 12 takes its dead branches for overruns here
        T padded[N] = {};
        if constexpr (readsOld) std::memcpy(padded, to, count * sizeof(T));
        compute(0, padded).store(padded);
        std::memcpy(to, padded, count * sizeof(T));
        return;
    }
    const auto writeSpan = [&](std::ptrdiff_t i, std::ptrdiff_t end, bool isStreamed) {
        for (; i + N <= end; i += N)
            if (isStreamed)
                compute(i, at(i)).stream(at(i));
            else {
                _mm_prefetch(reinterpret_cast<const char*>(at(count + i)), _MM_HINT_T0); // the next strip
                compute(i, at(i)).store(at(i));
            }
        if (i < end) compute(end - N, at(end - N)).store(at(end - N)); // overlaps the block before
    };
    forEachSpan(to, count, streaming, {sizeof(T), N}, writeSpan);
}

} // namespace tzo::resize
