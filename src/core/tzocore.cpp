// libtzocore: aligned memory and the cache size, from the C library.
#include "tzocore.h"

#include <algorithm>
#include <cstdint>
#include <cstdlib>
#include <unistd.h>

void* TZO_CALL tzoMalloc(Tzo64s length)
{
    constexpr Tzo64s alignment = 64;
    if (length < 1 || length > INT64_MAX - alignment) return nullptr;
    // aligned_alloc expects a multiple of the alignment: 100 bytes become 128. The limit above
    // keeps this addition from overflowing.
    const auto rounded = static_cast<std::size_t>((length + alignment - 1) / alignment * alignment);
    return std::aligned_alloc(alignment, rounded);
}

// Takes blocks from tzoMalloc; null is ignored.
void TZO_CALL tzoFree(void* block) { std::free(block); }

TzoResultCode TZO_CALL tzoGetMaxCacheSizeB(Tzo32s* size)
{
    if (!size) return StatusNullPointer;
    // sysconf gives 0 or -1 for a level it doesn't know, so one known level is enough.
    const long largest = std::max(sysconf(_SC_LEVEL2_CACHE_SIZE), sysconf(_SC_LEVEL3_CACHE_SIZE));
    if (largest < 1) return StatusNotSupported;
    *size = static_cast<Tzo32s>(std::min<long>(largest, INT32_MAX));
    return StatusOk;
}
