// Where results go: through the caches, or past them when they would not fit anyway. Written past the caches,
// memory is not read first, which saves a third to a half of the traffic. The values are the same.
#pragma once

#include "tzocore.h"

#include <algorithm>
#include <cstddef>
#include <immintrin.h>

namespace tzo {

// The one policy of all operations, by the bytes that a call writes.
inline bool streams(std::ptrdiff_t bytesWritten)
{
    constexpr std::ptrdiff_t smallest = 1 << 20;
    if (bytesWritten <= smallest) return false;
    // Machines report the cache that all their cores share; a single operation sees a slice of it.
    constexpr Tzo32s largestSlice = 8 << 20;
    Tzo32s cache = 0;
    return tzoGetMaxCacheSizeB(&cache) == StatusOk && bytesWritten >= std::min(cache, largestSlice);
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
