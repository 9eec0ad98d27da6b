// Copies of rows of bytes, through the caches or with non-temporal loads and stores.
#include "frame/copy.h"

#include "frame/simd/nontemporal.h"
#include "frame/simd/unroll.h"

#include <algorithm>
#include <cstdint>
#include <cstring>

namespace tzo {
namespace {

constexpr std::ptrdiff_t line = 64; // bytes of a cache line

// Copies whole cache lines. A side that is streamed is aligned to 32 bytes.
TZO_INLINE void copyLines(std::byte* to, const std::byte* from, std::ptrdiff_t bytes, bool streamLoads,
                          bool streamStores)
{
    const auto load = [&](std::ptrdiff_t i) {
        if (!streamLoads) return _mm256_loadu_si256(reinterpret_cast<const __m256i*>(from + i));
        auto* p = reinterpret_cast<__m128i*>(const_cast<std::byte*>(from + i));
        return _mm256_set_m128i(_mm_stream_load_si128(p + 1), _mm_stream_load_si128(p));
    };
    for (std::ptrdiff_t i = 0; i < bytes; i += line) {
        const __m256i first = load(i), second = load(i + line / 2);
        auto* const out = reinterpret_cast<__m256i*>(to + i);
        streamStores ? _mm256_stream_si256(out, first) : _mm256_storeu_si256(out, first);
        streamStores ? _mm256_stream_si256(out + 1, second) : _mm256_storeu_si256(out + 1, second);
    }
}

// The whole cache lines of a row. Unlike non-temporal stores, such loads pay in rows of any length.
StreamedSpan linesWithin(const std::byte* row, std::ptrdiff_t bytes)
{
    const auto begin = std::min<std::ptrdiff_t>(-reinterpret_cast<std::uintptr_t>(row) % line, bytes);
    return {begin, bytes - (bytes - begin) % line};
}

} // namespace

TZO_KERNEL void copyRowsNonTemporal(Image<std::byte> dst, Rows rows, Image<const std::byte> src,
                                    bool streamLoads, bool streamStores)
{
    for (std::ptrdiff_t y = 0; y < rows.count; ++y) {
        std::byte* const to = dst.bytes(y);
        const std::byte* const from = src.bytes(y);
        const StreamedSpan lines = streamLoads    ? linesWithin(from, rows.length)
                                   : streamStores ? streamedSpan(to, rows.length, {1, 1})
                                                  : StreamedSpan{rows.length, rows.length};
        const bool isAligned = reinterpret_cast<std::uintptr_t>(to + lines.begin) % 32 == 0;
        std::memcpy(to, from, lines.begin);
        copyLines(to + lines.begin, from + lines.begin, lines.end - lines.begin, streamLoads,
                  streamStores && isAligned);
        std::memcpy(to + lines.end, from + lines.end, rows.length - lines.end);
    }
}

void copyRows(Image<std::byte> dst, Rows rows, Image<const std::byte> src)
{
    const StoreFence stores(streams(dst, rows, {1, 1}));
    if (stores.streaming) return copyRowsNonTemporal(dst, rows, src, false, true);
    for (std::ptrdiff_t y = 0; y < rows.count; ++y) std::memcpy(dst.bytes(y), src.bytes(y), rows.length);
}

} // namespace tzo
