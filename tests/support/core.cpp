/*
 * Defines three functions of the core library in the test program; each looks up the next
 * definition with dlsym on its first call, keeps it in a static, and shares the counters and
 * settings in core.
 */
#include "support/core.h"

#include <algorithm>
#include <cstring>
#include <dlfcn.h>

using tzo::test::core;

namespace tzo::test {
Core core;
}

namespace {
// The library's own definition of a function that this program defines too.
template <class F> F* original(F*, const char* name) { return reinterpret_cast<F*>(dlsym(RTLD_NEXT, name)); }
} // namespace

void* TZO_CALL tzoMalloc(Tzo64s length)
{
    static const auto allocate = original(tzoMalloc, "tzoMalloc");
    core.length = length;
    ++core.requests;
    // At 0 this request alone fails: the counter drops to -1, which checkOutOfMemory reads as
    // refused, and later requests go through.
    if (core.allocations-- == 0) return nullptr;
    void* const block = allocate(length);
    core.blocks += block != nullptr;
    if (block) std::memset(block, 0xFF, std::min<Tzo64s>(length, 1 << 20)); // NaN, for whoever reads it first
    return block;
}

void TZO_CALL tzoFree(void* block)
{
    static const auto release = original(tzoFree, "tzoFree");
    core.blocks -= block != nullptr;
    release(block);
}

TzoResultCode TZO_CALL tzoGetMaxCacheSizeB(Tzo32s* size)
{
    static const auto ask = original(tzoGetMaxCacheSizeB, "tzoGetMaxCacheSizeB");
    if (core.cacheSize < 0) return ask(size);
    *size = core.cacheSize;
    return StatusOk;
}
