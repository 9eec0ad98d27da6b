// Rows of pixels in reverse order.
#pragma once

#include "frame/border.h"
#include "frame/image.h"
#include "frame/simd/interleave.h"
#include "frame/simd/nontemporal.h"

#include <algorithm>
#include <bit>
#include <cstring>

namespace tzo::warp {

// The same image, read from its last row up.
template <class T> Image<T> upsideDown(Image<T> image, int height)
{
    return {reinterpret_cast<T*>(image.bytes(height - 1)), -image.step};
}

namespace detail {

// Reverses the whole pixels in each 16 bytes; the bytes behind them stay.
template <int pixelBytes> TZO_INLINE IntegerRegister reversed(IntegerRegister x)
{
    return (IntegerRegister)shuffleHalves<Tzo8u>((Register<Tzo8u>)x, [](int i) {
        constexpr int last = 16 / pixelBytes - 1;
        const int pixel = i / pixelBytes;
        return pixel > last ? i : (last - pixel) * pixelBytes + i % pixelBytes;
    });
}

} // namespace detail

// `to` and `from` do not overlap.
template <int pixelBytes>
TZO_INLINE void reversePixels(std::byte* to, const std::byte* from, std::ptrdiff_t count)
{
    constexpr bool fillsRegister = std::has_single_bit(unsigned{pixelBytes});
    constexpr std::ptrdiff_t runBytes = 16 / pixelBytes * pixelBytes;
    constexpr std::ptrdiff_t stepBytes = sizeof(IntegerRegister) / 16 * runBytes;
    const std::byte* const end = to + count * pixelBytes;
    from += count * pixelBytes;
    const auto one = [&] {
        from -= pixelBytes;
        std::memcpy(to, from, pixelBytes);
        to += pixelBytes;
    };
    // Registers that pixels do not fill reach a little further, in the source and in the destination.
    if (!fillsRegister && to < end) one();
    while (end - to >= stepBytes + 16 - runBytes) {
        from -= stepBytes;
        const auto load = [&](int run) {
            return _mm_loadu_si128(reinterpret_cast<const __m128i*>(from + run * runBytes));
        };
        const auto store = [&](int run, __m128i x) {
            _mm_storeu_si128(reinterpret_cast<__m128i*>(to + run * runBytes), x);
        };
#ifdef __AVX2__
        const auto x = detail::reversed<pixelBytes>(_mm256_set_m128i(load(0), load(1)));
        if constexpr (fillsRegister)
            _mm256_storeu_si256(reinterpret_cast<__m256i*>(to), x);
        else {
            store(0, _mm256_castsi256_si128(x));
            store(1, _mm256_extracti128_si256(x, 1));
        }
#else
        store(0, detail::reversed<pixelBytes>(load(0)));
#endif
        to += stepBytes;
    }
    while (to < end) one();
}

namespace detail {

// The bytes from `begin` to before `end` of a reversed row, through a buffer in L1, since cache lines do not
// begin with pixels. The source is read from first to last, and prefetched.
template <int pixelBytes>
TZO_INLINE void writeReversed(std::byte* row, std::ptrdiff_t begin, std::ptrdiff_t end, bool isStreamed,
                              const std::byte* sourceEnd)
{
    constexpr std::ptrdiff_t line = 64, most = 1536, ahead = 2048;
    alignas(line) std::byte pixels[most + 2 * pixelBytes];
    for (std::ptrdiff_t bytes; end > begin; end -= bytes) {
        bytes = std::min(most, end - begin);
        const std::ptrdiff_t start = end - bytes, first = start / pixelBytes, last = (end - 1) / pixelBytes;
        const std::byte* const from = sourceEnd - (last + 1) * pixelBytes;
        for (std::ptrdiff_t i = 0; i < bytes; i += line)
            _mm_prefetch(reinterpret_cast<const char*>(from) + ahead + i, _MM_HINT_T0);
        reversePixels<pixelBytes>(pixels, from, last + 1 - first);
        const std::byte* const reversed = pixels + start % pixelBytes;
        if (isStreamed)
            for (std::ptrdiff_t i = 0; i < bytes; i += line)
                Lanes<Tzo8u, line>::load(reversed + i).stream(row + start + i);
        else
            std::memcpy(row + start, reversed, bytes);
    }
}

template <int pixelBytes>
TZO_KERNEL void streamReversed(Image<std::byte> dst, Rows rows, Image<const std::byte> src)
{
    for (std::ptrdiff_t y = 0; y < rows.count; ++y) {
        const auto [begin, end] = streamedSpan(dst.bytes(y), rows.length, {1, 1});
        const std::ptrdiff_t cuts[] = {rows.length, end, begin, 0}; // in the order of the source
        for (int i = 0; i < 3; ++i)
            writeReversed<pixelBytes>(dst.bytes(y), cuts[i + 1], cuts[i], i == 1, src.bytes(y) + rows.length);
    }
}

} // namespace detail

template <int pixelBytes>
TZO_KERNEL void reverseRows(Image<std::byte> dst, TzoExtent size, Image<const std::byte> src)
{
    const Rows rows{std::ptrdiff_t{pixelBytes} * size.width, size.height};
    const StoreFence stores(streams(dst, rows, {1, 1}));
    if (stores.streaming) return detail::streamReversed<pixelBytes>(dst, rows, src);
    for (int y = 0; y < size.height; ++y) reversePixels<pixelBytes>(dst.bytes(y), src.bytes(y), size.width);
}

// A staging buffer for a part of a row, small enough for L1.
template <class T, class L> class PixelBuffer {
public:
    static constexpr std::ptrdiff_t pixelBytes = L::channels * sizeof(T), most = 3072 / pixelBytes;

    TZO_KERNEL void load(const Unaligned<T>* from, std::ptrdiff_t pixels, bool reversed)
    {
        auto* const to = reinterpret_cast<std::byte*>(values);
        const auto* const first = reinterpret_cast<const std::byte*>(from);
        if (reversed)
            reversePixels<pixelBytes>(to, first, pixels);
        else
            std::memcpy(to, first, pixels * pixelBytes);
    }
    void store(Unaligned<T>* to, std::ptrdiff_t pixels) const { copyPixels<L>(to, values, pixels); }

private:
    alignas(64) Unaligned<T> values[most * L::channels];
};

// Rows of AC4 pixels, reversed or not. The destination keeps its alpha.
template <class T> void copyColours(Image<T> dst, TzoExtent size, Image<const T> src, bool reversed)
{
    PixelBuffer<T, AC4> buffer;
    for (int y = 0; y < size.height; ++y)
        for (std::ptrdiff_t x = 0; x < size.width; x += buffer.most) {
            const auto count = std::min<std::ptrdiff_t>(buffer.most, size.width - x);
            buffer.load(src.row(y) + x * AC4::channels, count, reversed);
            buffer.store(dst.row(y) + (reversed ? size.width - x - count : x) * AC4::channels, count);
        }
}

} // namespace tzo::warp
