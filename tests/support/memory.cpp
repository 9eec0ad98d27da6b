/*
 * Puts a block directly against a protected page, which traps a stray access there at once, and
 * fills the slack on its other side with a known byte that the destructor checks before unmapping.
 */
#include "support/memory.h"

#include <algorithm>
#include <cstring>
#include <new>
#include <sys/mman.h>

namespace tzo::test {

namespace {
constexpr std::ptrdiff_t page = 4096;
constexpr Tzo8u untouched = 0xFF;
} // namespace

Fenced::Fenced(std::ptrdiff_t bytes, Side fence)
    : bytes(bytes), mapped((bytes + page - 1) / page * page + 2 * page)
{
    void* const block = mmap(nullptr, mapped, PROT_NONE, MAP_PRIVATE | MAP_ANONYMOUS, -1, 0);
    if (block == MAP_FAILED) throw std::bad_alloc();
    pages = static_cast<Tzo8u*>(block);
    mprotect(pages + page, mapped - 2 * page, PROT_READ | PROT_WRITE);
    std::memset(pages + page, untouched, mapped - 2 * page);
    // With 5000 bytes, two pages lie between the protected ones, and `behind` starts the block
    // 7288 bytes into the mapping.
    first = fence == before ? pages + page : pages + mapped - page - bytes;
}

Fenced::~Fenced()
{
    const auto isUntouched = [](Tzo8u byte) { return byte == untouched; };
    EXPECT_TRUE(std::all_of(pages + page, first, isUntouched)) << "written before " << bytes << " bytes";
    EXPECT_TRUE(std::all_of(first + bytes, pages + mapped - page, isUntouched))
        << "written behind " << bytes << " bytes";
    munmap(pages, mapped);
}

} // namespace tzo::test
