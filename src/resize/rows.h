// Writes a destination row in SIMD blocks.
#pragma once

#include "frame/simd/lanes.h"
#include "frame/simd/nontemporal.h"

#include <cstring>
#include <type_traits>

namespace tzo::resize {

// Added before truncation to round halves up: 0.5, and the error that a sum of fractional weights may have.
inline constexpr Tzo32f roundingBias = 0x1.000004p-1F;

// The functions below call block(i) for the N values from value i on. As block(i, old) it also gets the N
// values that it replaces, to keep some of them. They are not TZO_INLINE: g++ 12 would then leave `block` out
// of line in a TZO_KERNEL.
template <class Block> auto computeBlock(Block& block, std::ptrdiff_t i, [[maybe_unused]] const void* old)
{
    if constexpr (std::is_invocable_v<Block, std::ptrdiff_t, const void*>)
        return block(i, old);
    else
        return block(i);
}

// The values from i to `end` - 1, at least N, of a row of `count`.
template <class T, int N, class Block>
void writeSpan(std::byte* to, std::ptrdiff_t count, std::ptrdiff_t i, std::ptrdiff_t end, Block block)
{
    const auto at = [&](std::ptrdiff_t k) { return to + k * std::ptrdiff_t{sizeof(T)}; };
    for (; i + N <= end; i += N) {
        _mm_prefetch(reinterpret_cast<const char*>(at(count + i)), _MM_HINT_T0); // the next strip
        computeBlock(block, i, at(i)).store(at(i));
    }
    if (i < end) computeBlock(block, end - N, at(end - N)).store(at(end - N)); // overlaps the block before
}

// A row of `count` values. If they are fewer than N, the sources of `block` must be padded.
template <class T, int N, class Block> void writeRow(std::byte* to, std::ptrdiff_t count, Block block)
{
    if (count >= N) return writeSpan<T, N>(to, count, 0, count, block);
    T padded[N] = {}; // not storePartial(): g++ 12 takes its dead branches for overruns here
    if constexpr (std::is_invocable_v<Block, std::ptrdiff_t, const void*>)
        std::memcpy(padded, to, count * sizeof(T));
    computeBlock(block, 0, padded).store(padded);
    std::memcpy(to, padded, count * sizeof(T));
}

// The same with non-temporal stores, for a row of at least N values.
template <class T, int N, class Block> void streamRow(std::byte* to, std::ptrdiff_t count, Block block)
{
    forEachSpan(streamedSpan(to, count, {sizeof(T), N}), count,
                [&](std::ptrdiff_t i, std::ptrdiff_t end, bool isStreamed) {
                    if (!isStreamed) return writeSpan<T, N>(to, count, i, end, block);
                    for (std::byte* at = to + i * std::ptrdiff_t{sizeof(T)}; i < end;
                         i += N, at += N * sizeof(T))
                        computeBlock(block, i, at).stream(at);
                });
}

} // namespace tzo::resize
