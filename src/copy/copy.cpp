// tzoiCopy, tzoiDup: pixels from one image to another, as they are or in another layout.
#include "tzoi/copy.h"

#include "frame/checks.h"
#include "frame/copy.h"
#include "frame/rearrange.h"

#include <cstring>

namespace tzo {
namespace {

constexpr std::ptrdiff_t line = 64;

// Whole lines, of which those that are streamed begin at a multiple of 32.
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

// For non-temporal loads, which pay in rows of any length.
StreamedSpan linesWithin(const std::byte* row, std::ptrdiff_t bytes)
{
    const auto begin = std::min<std::ptrdiff_t>(-reinterpret_cast<std::uintptr_t>(row) % line, bytes);
    return {begin, bytes - (bytes - begin) % line};
}

TZO_KERNEL void streamRows(Image<std::byte> dst, Rows rows, Image<const std::byte> src, bool streamLoads,
                           bool streamStores)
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

template <class T>
using BitsOf = std::conditional_t<std::is_const_v<T>, const Bits<sizeof(T)>, Bits<sizeof(T)>>;

template <class L, class T> Interleaved<L, BitsOf<T>> pixels(T* first, int step)
{
    return {{reinterpret_cast<BitsOf<T>*>(first), step}};
}
template <class L, class T> Planar<L, BitsOf<T>> planes(T* const* first, int step)
{
    Planar<L, BitsOf<T>> result{};
    for (int c = 0; first && c < L::channels; ++c)
        result.planes[c] = {reinterpret_cast<BitsOf<T>*>(first[c]), step};
    return result;
}

template <class To, class From> void transfer(To to, TzoExtent size, From from) { rearrange(to, size, from); }
template <class L, class T> void transfer(Interleaved<L, T> to, TzoExtent size, Interleaved<L, const T> from)
{
    if constexpr (!L::keepsAlpha)
        copy<L>(to.image, size, from.image);
    else if constexpr (L::used == 3 && sizeof(T) < 4)
        pointwise<L>(to.image, size, [](auto a) { return a; }, from.image);
    else
        rearrange(to, size, from);
}

template <class To, class From> TzoResultCode copyPixels(To to, TzoExtent size, From from)
{
    if (to.isNull() || from.isNull()) return StatusNullPointer;
    if (auto status = checkSize(size)) return status;
    transfer(to, size, from);
    return StatusOk;
}

TzoResultCode copyManaged(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent size, int flags)
{
    if (auto status = firstError(checkPointers(src, dst), checkSize(size))) return status;
    const Image<const std::byte> from{reinterpret_cast<const std::byte*>(src), srcStep};
    const Image<std::byte> to{reinterpret_cast<std::byte*>(dst), dstStep};
    streamRows(to, rowsOf(size, 1, to, from), from, flags & CopyNonTemporalLoad,
               flags & CopyNonTemporalStore);
    if (flags & CopyNonTemporalLoad)
        _mm_mfence();
    else if (flags & CopyNonTemporalStore)
        _mm_sfence();
    return StatusOk;
}

} // namespace

void copyRows(Image<std::byte> dst, Rows rows, Image<const std::byte> src)
{
    const StoreFence stores(streams(dst, rows, {1, 1}));
    if (stores.streaming) return streamRows(dst, rows, src, false, true);
    for (std::ptrdiff_t y = 0; y < rows.count; ++y) std::memcpy(dst.bytes(y), src.bytes(y), rows.length);
}

} // namespace tzo

#define TZO_COPY(name, T, from, to)                                                                          \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, T* dst, int dstStep, TzoExtent roiSize)           \
    {                                                                                                        \
        return tzo::copyPixels(tzo::pixels<tzo::to>(dst, dstStep), roiSize,                                  \
                               tzo::pixels<tzo::from>(src, srcStep));                                        \
    }
#define TZO_COPY_SPLIT(name, T, layout)                                                                      \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, T* const dst[], int dstStep, TzoExtent roiSize)   \
    {                                                                                                        \
        return tzo::copyPixels(tzo::planes<tzo::layout>(dst, dstStep), roiSize,                              \
                               tzo::pixels<tzo::layout>(src, srcStep));                                      \
    }
#define TZO_COPY_JOIN(name, T, layout)                                                                       \
    TzoResultCode TZO_CALL name(const T* const src[], int srcStep, T* dst, int dstStep, TzoExtent roiSize)   \
    {                                                                                                        \
        return tzo::copyPixels(tzo::pixels<tzo::layout>(dst, dstStep), roiSize,                              \
                               tzo::planes<tzo::layout>(src, srcStep));                                      \
    }
#define TZO_COPY_MANAGED(name)                                                                               \
    TzoResultCode TZO_CALL name(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize,   \
                                int flags)                                                                   \
    {                                                                                                        \
        return tzo::copyManaged(src, srcStep, dst, dstStep, roiSize, flags);                                 \
    }
#include "copy/copy.inc"
