// Cache-blocked transposes, dst(x, y) = src(y, x), of pixels of any size.
//
// The rows of a tile are whole cache lines, so each line is used up before it is evicted, even with steps
// that are powers of two. Within a tile, blocks of pixels are transposed in registers.
#pragma once

#include "frame/image.h"
#include "frame/simd/interleave.h"
#include "frame/simd/nontemporal.h"
#include "frame/simd/prefetch.h"

#include <algorithm>
#include <array>
#include <bit>
#include <cstring>

namespace tzo {
namespace detail {

// The part of an image that starts with pixel (x, y).
template <int pixelBytes, class Byte>
TZO_INLINE Image<Byte> startingAt(Image<Byte> image, std::ptrdiff_t x, std::ptrdiff_t y)
{
    return {image.bytes(y) + x * pixelBytes, image.step};
}

// The first row of an image, which then starts with the next. Hiding where that address came from keeps the
// compiler from working out the addresses of all rows ahead, more than there are registers for.
template <class Byte> TZO_INLINE Byte* nextRow(Image<Byte>& image)
{
    Byte* const row = image.pixels;
    image.pixels += image.step;
    asm("" : "+r"(image.pixels));
    return row;
}

// A register transpose: 16 bytes from each of as many rows as fill a register with one column. pixelBytes is
// a power of two.
template <int pixelBytes> class Block {
    using Word = std::conditional_t<pixelBytes >= 8, Tzo64s, Bits<pixelBytes>>;

public:
    static constexpr int columns = 16 / pixelBytes, rows = sizeof(IntegerRegister) / pixelBytes;
    using Columns = Lanes<Word, columns * registerLanes<Word>>; // a register for each

    // Reads 12 or 16 bytes of each row. The upper half of an AVX2 register holds the row that lies `second`
    // bytes further on.
    template <int rowBytes>
    static TZO_INLINE Columns loadTransposed(Image<const std::byte> from, std::ptrdiff_t second)
    {
        Columns x;
        unroll<columns>([&](auto i) { x.r[i] = (Register<Word>)load<rowBytes>(nextRow(from), second); });
        if constexpr (columns > 1) x = transposeHalves(x);
        return x;
    }

    static TZO_INLINE void transpose(Image<std::byte> to, Image<const std::byte> from, std::ptrdiff_t)
    {
        const Columns x = loadTransposed<16>(from, columns * from.step);
        unroll<columns>([&](auto i) { std::memcpy(nextRow(to), &x.r[i], sizeof(IntegerRegister)); });
    }

private:
    template <int rowBytes>
    static TZO_INLINE IntegerRegister load(const std::byte* from, [[maybe_unused]] std::ptrdiff_t second)
    {
#ifdef __AVX2__
        return _mm256_set_m128i(loadRow<rowBytes>(from + second), loadRow<rowBytes>(from));
#else
        return loadRow<rowBytes>(from);
#endif
    }
    template <int rowBytes> static TZO_INLINE __m128i loadRow(const std::byte* from)
    {
        if constexpr (rowBytes == 16) return _mm_loadu_si128(reinterpret_cast<const __m128i*>(from));
        const __m128i first12 = _mm_setr_epi32(-1, -1, -1, 0);
        return _mm_castps_si128(_mm_maskload_ps(reinterpret_cast<const float*>(from), first12));
    }
};

// Pixels with three channels: 12 bytes of each row, in four blocks one below the other. They are transposed
// as words of 4, 8 or 16 bytes, the next power of two. Each block then has 12 bytes of a column in every 16
// of its registers; four times 12 are three times 16, and whole registers are stored at twice the speed of
// parts.
template <int pixelBytes> class ThreeChannelBlocks {
    static constexpr int word = std::bit_ceil(unsigned{pixelBytes});
    using Block = detail::Block<word>;
    using Columns = typename Block::Columns;
    static constexpr int halves = sizeof(IntegerRegister) / 16, rowsOfHalf = 4 * Block::columns;

public:
    static constexpr int columns = 12 / pixelBytes, rows = halves * rowsOfHalf;

    // Reads 16 bytes of a row where it has them.
    static TZO_INLINE void transpose(Image<std::byte> to, Image<const std::byte> from,
                                     std::ptrdiff_t rowBytes)
    {
        if (rowBytes < 16) return transposeLast(to, from);
        transposeReading<16>(to, from);
    }

private:
    // Not inlined: the two variants would compete for registers.
    static TZO_KERNEL void transposeLast(Image<std::byte> to, Image<const std::byte> from)
    {
        transposeReading<12>(to, from);
    }
    template <int rowBytes>
    static TZO_INLINE void transposeReading(Image<std::byte> to, Image<const std::byte> from)
    {
        const auto block = [&](int i) {
            return Block::template loadTransposed<rowBytes>({from.bytes(i * Block::columns), from.step},
                                                            rowsOfHalf * from.step);
        };
        const Columns blocks[] = {block(0), block(1), block(2), block(3)};
        unroll<columns>([&](auto column) { storeColumn<column>(nextRow(to), blocks); });
    }

    template <int column> static TZO_INLINE void storeColumn(std::byte* to, const Columns (&blocks)[4])
    {
        const IntegerRegister x[] = {placed<column, 0>(blocks[0]), placed<column, 1>(blocks[1]),
                                     placed<column, 2>(blocks[2]), placed<column, 3>(blocks[3])};
        store(to, TZO_MM(blend_epi16)(x[0], x[1], 0b11000000));
        store(to + 16, TZO_MM(blend_epi16)(x[1], x[2], 0b11110000));
        store(to + 32, TZO_MM(blend_epi16)(x[2], x[3], 0b11111100));
    }
    static TZO_INLINE void store(std::byte* to, IntegerRegister x)
    {
        _mm_storeu_si128(reinterpret_cast<__m128i*>(to), reg::halfOf<0>(x));
        if (halves == 2) _mm_storeu_si128(reinterpret_cast<__m128i*>(to + 48), reg::halfOf<1>(x));
    }

    // The column's pixels from block i, each byte where it belongs within the 16 that it will be stored with.
    template <int column, int i> static TZO_INLINE IntegerRegister placed(const Columns& block)
    {
        alignas(32) static constexpr auto pattern = [] {
            std::array<Tzo8u, 32> from{};
            for (int k = 0; k < 32; ++k) {
                const int byte = (k + 4 * i) % 16, pixel = byte / pixelBytes;
                from[k] = byte < 12 ? pixel * word + (column * pixelBytes + byte % pixelBytes) % word : 0x80;
            }
            return from;
        }();
        return TZO_MM(shuffle_epi8)(pixels<column>(block),
                                    *reinterpret_cast<const IntegerRegister*>(pattern.data()));
    }
    // A pixel that begins in one word and ends in the next has its end in the lower half, before its
    // beginning.
    template <int column> static TZO_INLINE IntegerRegister pixels(const Columns& block)
    {
        constexpr int first = column * pixelBytes / word, last = ((column + 1) * pixelBytes - 1) / word;
        if constexpr (first == last) return (IntegerRegister)block.r[first];
        constexpr int lowerHalves = word == 4 ? 0b01010101 : 0b00110011;
        return TZO_MM(blend_epi16)((IntegerRegister)block.r[first], (IntegerRegister)block.r[last],
                                   lowerHalves);
    }
};

// For strips so narrow that a block would be mostly padding. The inner loop follows the longer side.
template <int pixelBytes>
TZO_INLINE void transposeOneByOne(Image<std::byte> dst, TzoExtent size, Image<const std::byte> src)
{
    const auto copyLine = [](Image<std::byte> to, Image<const std::byte> from, int count) {
#pragma GCC unroll 4
        for (int i = 0; i < count; ++i) std::memcpy(to.bytes(i), from.bytes(i), pixelBytes);
    };
    if (size.width >= size.height)
        for (int y = 0; y < size.height; ++y)
            copyLine(startingAt<pixelBytes>(dst, y, 0), {src.bytes(y), pixelBytes}, size.width);
    else
        for (int x = 0; x < size.width; ++x)
            copyLine({dst.bytes(x), pixelBytes}, startingAt<pixelBytes>(src, x, 0), size.height);
}

// A square of pixels whose rows are whole cache lines, and a buffer for one.
template <int pixelBytes> class Tile {
public:
    static constexpr int side = std::max(16, 64 / (pixelBytes & -pixelBytes));

    // At most a tile; size is that of the source.
    static void transpose(Image<std::byte> dst, TzoExtent size, Image<const std::byte> src)
    {
        if (size.width >= Block::columns && size.height >= Block::rows)
            transposeBlocks(dst, size, src);
        else if (pixelBytes > 1 || std::min(size.width, size.height) < 14 || size.width * size.height < 400)
            transposeOneByOne<pixelBytes>(dst, size, src);
        else
            transposePadded(dst, size, src);
    }
    void loadTransposed(TzoExtent size, Image<const std::byte> src) { transpose({pixels, step}, size, src); }

    void store(Image<std::byte> dst, TzoExtent size) const
    {
        for (int y = 0; y < size.height; ++y)
            if (size.width == side)
                std::memcpy(dst.bytes(y), pixels + y * step, step);
            else
                std::memcpy(dst.bytes(y), pixels + y * step, size.width * pixelBytes);
    }
    // Whole rows, with non-temporal stores; dst and its step are multiples of 64.
    TZO_KERNEL void stream(Image<std::byte> dst, int rows) const
    {
        for (int y = 0; y < rows; ++y) Lanes<Tzo8u, step>::load(pixels + y * step).stream(dst.bytes(y));
    }

    static void prefetch(Image<const std::byte> src) { tzo::prefetch(src, {step, side}); }

private:
    using Block =
        std::conditional_t<pixelBytes % 3 == 0, ThreeChannelBlocks<pixelBytes>, detail::Block<pixelBytes>>;
    static constexpr std::ptrdiff_t step = side * pixelBytes;
    alignas(64) std::byte pixels[side * step];

    [[gnu::noinline]] static void transposePadded(Image<std::byte> dst, TzoExtent size,
                                                  Image<const std::byte> src)
    {
        Tile source{}, result; // with room for a block
        for (int y = 0; y < size.height; ++y)
            std::memcpy(source.pixels + y * step, src.bytes(y), size.width * pixelBytes);
        result.loadTransposed({std::max(size.width, Block::columns), std::max(size.height, Block::rows)},
                              {source.pixels, step});
        result.store(dst, {size.height, size.width});
    }

    // The size is at least that of a block.
    static TZO_KERNEL void transposeBlocks(Image<std::byte> dst, TzoExtent size, Image<const std::byte> src)
    {
        for (int y = 0; y < size.height; y += Block::rows) {
            y = std::min(y, size.height - Block::rows); // the last blocks may overlap others
            for (int x = 0; x < size.width; x += Block::columns) {
                x = std::min(x, size.width - Block::columns);
                Block::transpose(startingAt<pixelBytes>(dst, y, x), startingAt<pixelBytes>(src, x, y),
                                 (size.width - x) * pixelBytes);
            }
        }
    }
};

inline TzoExtent atMost(std::ptrdiff_t side, std::ptrdiff_t width, std::ptrdiff_t height)
{
    return {static_cast<int>(std::min(side, width)), static_cast<int>(std::min(side, height))};
}

} // namespace detail

// dst has size.height columns and size.width rows.
template <int pixelBytes> void transpose(Image<std::byte> dst, TzoExtent size, Image<const std::byte> src)
{
    using Tile = detail::Tile<pixelBytes>;
    const std::ptrdiff_t bytes = std::ptrdiff_t{size.width} * size.height * pixelBytes;
    // Tiles do not pay for a handful of pixels, nor for a few lines of those that all but fill a register.
    const bool isNarrow = pixelBytes >= 12 && std::min(size.width, size.height) < 4;
    if (bytes <= 32 * pixelBytes || isNarrow) return detail::transposeOneByOne<pixelBytes>(dst, size, src);
    const bool wholeLines = (reinterpret_cast<std::uintptr_t>(dst.pixels) | dst.step) % 64 == 0;
    const StoreFence stores(wholeLines && streams(bytes));
    for (std::ptrdiff_t y = 0; y < size.height; y += Tile::side)
        for (std::ptrdiff_t x = 0; x < size.width; x += Tile::side) {
            const auto from = detail::startingAt<pixelBytes>(src, x, y);
            const auto to = detail::startingAt<pixelBytes>(dst, y, x);
            const TzoExtent part = detail::atMost(Tile::side, size.width - x, size.height - y);
            if (bytes >= leastToPrefetch)
                Tile::prefetch(detail::startingAt<pixelBytes>(src, x + Tile::side, y));
            if (stores.streaming && part.height == Tile::side) {
                Tile tile;
                tile.loadTransposed(part, from);
                tile.stream(to, part.width);
            } else
                Tile::transpose(to, part, from);
        }
}

// In place: tiles are swapped with their mirror images across the diagonal.
template <int pixelBytes> void transposeSquare(Image<std::byte> image, int side)
{
    using Tile = detail::Tile<pixelBytes>;
    const std::ptrdiff_t bytes = std::ptrdiff_t{side} * side * pixelBytes;
    const Image<const std::byte> src{image.pixels, image.step};
    for (std::ptrdiff_t y = 0; y < side; y += Tile::side)
        for (std::ptrdiff_t x = y; x < side; x += Tile::side) {
            const TzoExtent part = detail::atMost(Tile::side, side - x, side - y);
            const TzoExtent mirrored{part.height, part.width};
            if (bytes >= leastToPrefetch)
                Tile::prefetch(detail::startingAt<pixelBytes>(src, x + Tile::side, y));
            Tile tile;
            tile.loadTransposed(part, detail::startingAt<pixelBytes>(src, x, y));
            if (x != y)
                Tile::transpose(detail::startingAt<pixelBytes>(image, x, y), mirrored,
                                detail::startingAt<pixelBytes>(src, y, x));
            tile.store(detail::startingAt<pixelBytes>(image, y, x), mirrored);
        }
}

} // namespace tzo
