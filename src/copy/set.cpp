// tzoiSet: fills with a constant.
#include "tzoi/copy.h"

#include "frame/checks.h"
#include "frame/pointwise.h"

#include <array>
#include <bit>
#include <cstring>

namespace tzo::copying {
namespace {

// Fills an image with one pixel value, choosing the method by layout and row length. The macros at
// the end pass the value by address to fill, which checks the arguments and takes its own copy.
// Layouts with unused channels go to fillChannels, which skips those bytes. The others go to
// fillPixels, which uses fillRun for long rows of suitable pixels and pointwise for the rest.
constexpr int line = 64; // bytes of a cache line

// Fills at least a cache line with a pattern of 8 bytes. `rep stosq` beats any loop, as it does not read the
// lines that it writes; it is fastest from an aligned address.
void fillRun(std::byte* to, std::ptrdiff_t bytes, std::uint64_t pattern)
{
    // Unaligned stores cover the first 64 bytes, so the at most 63 bytes skipped next are already
    // filled. This is why a run may not be shorter than a line.
    for (int i = 0; i < line; i += sizeof(pattern)) std::memcpy(to + i, &pattern, sizeof(pattern));
    // Distance to the next line boundary, 0 if already there: an address ending in 5 past a
    // boundary gives 59.
    const auto before = -reinterpret_cast<std::uintptr_t>(to) % line;
    to += before;
    bytes -= before;
    // Keeps the pattern in phase. After skipping 59 bytes, byte 3 comes next, so a rotation by 24
    // bits makes it the lowest.
    pattern = std::rotr(pattern, 8 * (before % sizeof(pattern)));
    auto count = bytes / sizeof(pattern);
    // The instruction advances `to`, leaving it at the tail of 0 to 7 bytes.
    asm volatile("rep stosq" : "+D"(to), "+c"(count) : "a"(pattern) : "memory");
    std::memcpy(to, &pattern, bytes % sizeof(pattern));
}

template <class L, class T> void fillPixels(Image<T> dst, TzoExtent size, std::array<T, L::channels> value)
{
    // Pixels of 1, 2, 4 or 8 bytes repeat evenly in the pattern; a 3-byte pixel would not.
    if constexpr (sizeof(std::uint64_t) % sizeof(value) == 0) {
        const Rows rows = rowsOf(size, L::channels, dst);
        const std::ptrdiff_t bytes = rows.length * sizeof(T);
        // The threshold is 4096 bytes, such as 1024 pixels of 4 bytes.
        if (bytes >= 64 * line) { // `rep stosq` is slow to start
            std::byte pattern[sizeof(std::uint64_t)];
            for (std::size_t i = 0; i < sizeof(pattern); i += sizeof(value))
                std::memcpy(pattern + i, &value, sizeof(value));
            for (std::ptrdiff_t y = 0; y < rows.count; ++y)
                fillRun(dst.bytes(y), bytes, std::bit_cast<std::uint64_t>(pattern));
            return;
        }
    }
    pointwise<L>(dst, size, [](auto v) { return v; }, Constants(value.data(), L{}));
}

// Stores these channels one by one: the others may belong to another thread.
template <class L, class T>
TZO_KERNEL void fillChannels(Image<T> dst, TzoExtent size, std::array<T, L::used> value)
{
    for (std::ptrdiff_t y = 0; y < size.height; ++y) {
        auto* pixel = dst.bytes(y);
#pragma GCC unroll 4
        // With three of four 1-byte channels used, each step writes 3 bytes and advances 4.
        for (int x = 0; x < size.width; ++x, pixel += L::channels * sizeof(T))
            std::memcpy(pixel, &value, sizeof(value));
    }
}

template <class L, class T> TzoResultCode fill(const void* value, void* dst, int dstStep, TzoExtent size)
{
    if (const auto status = firstError(checkPointers(value, dst), checkSize(size))) return status;
    const Image<T> image{static_cast<T*>(dst), dstStep};
    std::array<T, L::used> channels;
    // Copied before any store, so a value lying inside the destination cannot change midway.
    std::memcpy(&channels, value, sizeof(channels));
    if constexpr (L::used < L::channels)
        fillChannels<L>(image, size, channels);
    else
        fillPixels<L>(image, size, channels);
    return StatusOk;
}

} // namespace
} // namespace tzo::copying

using namespace tzo;
using namespace tzo::copying;

#define TZO_SET_PIXEL(name, T, layout)                                                                       \
    TzoResultCode TZO_CALL name(const T* value, T* dst, int dstStep, TzoExtent roiSize)                      \
    {                                                                                                        \
        return fill<layout, Bits<sizeof(T)>>(value, dst, dstStep, roiSize);                                  \
    }
// Suits only layouts with one used channel, as fill reads L::used values from the address of this
// single parameter.
#define TZO_SET_VALUE(name, T, layout)                                                                       \
    TzoResultCode TZO_CALL name(T value, T* dst, int dstStep, TzoExtent roiSize)                             \
    {                                                                                                        \
        return fill<layout, Bits<sizeof(T)>>(&value, dst, dstStep, roiSize);                                 \
    }
#include "copy/set.inc"
