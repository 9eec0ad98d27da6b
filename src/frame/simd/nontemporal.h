// Non-temporal ("streamed") stores, for results that would not fit the caches anyway. Memory is not read
// before it is written, which saves a third to a half of the traffic. The values are the same.
#pragma once

#include "tzocore.h"

#include "frame/image.h"

#include <algorithm>
#include <cstddef>
#include <cstdint>
#include <immintrin.h>

namespace tzo {

// Whether a call that writes so many bytes uses non-temporal stores: the policy of all operations.
inline bool streams(std::ptrdiff_t bytesWritten)
{
    constexpr std::ptrdiff_t smallest = 1 << 20;
    if (bytesWritten <= smallest) return false;
    // Machines report the cache that all their cores share; a single operation sees a slice of it.
    constexpr Tzo32s largestSlice = 8 << 20;
    Tzo32s cache = 0;
    return tzoGetMaxCacheSizeB(&cache) == StatusOk && bytesWritten >= std::min(cache, largestSlice);
}

// How a kernel writes a row: each store takes `block` elements, and begins at a multiple of `pixel` elements.
struct StorePattern {
    std::ptrdiff_t elementBytes, block, pixel = 1;
};

// The elements of a row that are streamed; none if both are the row's length.
struct StreamedSpan {
    std::ptrdiff_t begin, end;
};

// Only whole cache lines are streamed, and no ordinary store touches them.
// A line that gets both kinds, or is streamed in part, costs as much as dozens of others.
inline StreamedSpan streamedSpan(const void* row, std::ptrdiff_t count, StorePattern pattern)
{
    constexpr std::ptrdiff_t line = 64;
    const std::ptrdiff_t pixelBytes = pattern.pixel * pattern.elementBytes;
    const StreamedSpan none{count, count};
    auto before = static_cast<std::ptrdiff_t>(-reinterpret_cast<std::uintptr_t>(row) % line);
    if (count < pattern.block || before % (pixelBytes & -pixelBytes)) return none;
    while (before % pixelBytes) before += line; // pixels of three channels begin with every third line

    std::ptrdiff_t period = pattern.block; // whole blocks and whole lines
    while (period * pattern.elementBytes % line) period *= 2;

    // An end that is shorter than a block would be written by one that overlaps the streamed lines.
    const auto widened = [&](std::ptrdiff_t n) { return n > 0 && n < pattern.block ? n + period : n; };
    const std::ptrdiff_t begin = widened(before / pattern.elementBytes);
    const std::ptrdiff_t end = count - widened((count - begin) % period);

    // The ends wait for their lines to be read. In short rows, that costs more than streaming the rest saves.
    const bool isShort = count < 64 * pattern.block || count * pattern.elementBytes < 1024;
    return isShort && end - begin != count ? none : StreamedSpan{begin, end};
}

// Whether a call streams these rows. Where the first two have nothing to stream, the others are not tried.
template <class T> bool streams(Image<T> dst, Rows rows, StorePattern pattern)
{
    const auto hasSpan = [&](std::ptrdiff_t y) {
        return y >= rows.count || streamedSpan(dst.bytes(y), rows.length, pattern).begin < rows.length;
    };
    return streams(rows.length * rows.count * pattern.elementBytes) && hasSpan(0) && hasSpan(1);
}

// Calls write(begin, end, isStreamed) for the streamed span of a row and for the ends beside it, those that
// are not empty. The streamed span consists of whole blocks, and an end holds at least one.
[[gnu::always_inline]] inline void forEachSpan(StreamedSpan streamed, std::ptrdiff_t count, auto write)
{
    for (std::ptrdiff_t begin = 0, end; begin < count; begin = end) { // one call, so one copy of its code
        end = begin < streamed.begin ? streamed.begin : begin < streamed.end ? streamed.end : count;
        write(begin, end, begin == streamed.begin);
    }
}
// The same for any row. One that is not streamed is a single span, with code of its own.
[[gnu::always_inline]] inline void forEachSpan(const void* row, std::ptrdiff_t count, bool streaming,
                                               StorePattern pattern, auto write)
{
    if (streaming)
        forEachSpan(streamedSpan(row, count, pattern), count, write);
    else
        write(std::ptrdiff_t{0}, count, false);
}

// Makes streamed results visible to other threads, once, when a call ends.
struct StoreFence {
    const bool streaming;

    explicit StoreFence(bool streaming) : streaming(streaming) {}
    StoreFence(const StoreFence&) = delete;
    ~StoreFence()
    {
        if (streaming) _mm_sfence();
    }
};

} // namespace tzo
