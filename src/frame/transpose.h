// Cache-blocked transposes, dst(x, y) = src(y, x), of pixels of any size.
//
// The rows of a tile are whole cache lines, so each line is used up before it is evicted. Within a tile,
// blocks of pixels are transposed in registers.
#pragma once

#include "frame/image.h"
#include "frame/simd/lanes.h"
#include "frame/simd/nontemporal.h"
#include "frame/simd/prefetch.h"

#include <algorithm>
#include <array>
#include <bit>
#include <cstdlib>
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
public:
    static constexpr int columns = 16 / pixelBytes, rows = sizeof(IntegerRegister) / pixelBytes;

    IntegerRegister r[columns];

    // Registers of 32 bytes hold a second row, `second` bytes further on. Of each row, 12 or 16 bytes are
    // read.
    template <int rowBytes>
    TZO_INLINE Block(Image<const std::byte> from, std::ptrdiff_t second,
                     std::integral_constant<int, rowBytes> bytes)
        : Block(from, second, bytes, Index{})
    {
    }

    // A perfect shuffle of the registers, once for each bit of their index, as in transposeHalves.
    template <int left = columns> TZO_INLINE Block transposed() const
    {
        if constexpr (left == 1)
            return *this;
        else
            return Block(*this, Index{}).template transposed<left / 2>();
    }

    static TZO_INLINE void transpose(Image<std::byte> to, Image<const std::byte> from, std::ptrdiff_t)
    {
        const Block block(from, columns * from.step, std::integral_constant<int, 16>{});
        for (const IntegerRegister column : block.transposed().r)
            std::memcpy(nextRow(to), &column, sizeof(column));
    }

private:
    using Index = std::make_integer_sequence<int, columns>;

    template <int rowBytes, int... i>
    TZO_INLINE Block(Image<const std::byte> from, std::ptrdiff_t second,
                     std::integral_constant<int, rowBytes>, std::integer_sequence<int, i...>)
        : r{(static_cast<void>(i), load<rowBytes>(nextRow(from), second))...}
    {
    }
    template <int... i>
    TZO_INLINE Block(const Block& x, std::integer_sequence<int, i...>)
        : r{reg::interleave<pixelBytes, i % 2>(x.r[i / 2], x.r[i / 2 + columns / 2])...}
    {
    }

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
    static constexpr int halves = sizeof(IntegerRegister) / 16, rowsOfHalf = 4 * Block::columns;

public:
    static constexpr int columns = 12 / pixelBytes, rows = halves * rowsOfHalf;

    // Reads 16 bytes of a row where it has them.
    static TZO_INLINE void transpose(Image<std::byte> to, Image<const std::byte> from,
                                     std::ptrdiff_t rowBytes)
    {
        if (rowBytes < 16) return transposeLast(to, from);
        transpose(to, from, std::integral_constant<int, 16>{}, std::make_integer_sequence<int, columns>{});
    }

private:
    // Not inlined: the two variants would compete for registers.
    static TZO_KERNEL void transposeLast(Image<std::byte> to, Image<const std::byte> from)
    {
        transpose(to, from, std::integral_constant<int, 12>{}, std::make_integer_sequence<int, columns>{});
    }
    template <int rowBytes, int... column>
    static TZO_INLINE void transpose(Image<std::byte> to, Image<const std::byte> from,
                                     std::integral_constant<int, rowBytes> bytes,
                                     std::integer_sequence<int, column...>)
    {
        const auto block = [&](int i) {
            return Block({from.bytes(i * Block::columns), from.step}, rowsOfHalf * from.step, bytes)
                .transposed();
        };
        const Block blocks[] = {block(0), block(1), block(2), block(3)};
        (storeColumn<column>(nextRow(to), blocks), ...);
    }

    template <int column> static TZO_INLINE void storeColumn(std::byte* to, const Block (&blocks)[4])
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
    template <int column, int i> static TZO_INLINE IntegerRegister placed(const Block& block)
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
    template <int column> static TZO_INLINE IntegerRegister pixels(const Block& block)
    {
        constexpr int first = column * pixelBytes / word, last = ((column + 1) * pixelBytes - 1) / word;
        if constexpr (first == last) return block.r[first];
        constexpr int lowerHalves = word == 4 ? 0b01010101 : 0b00110011;
        return TZO_MM(blend_epi16)(block.r[first], block.r[last], lowerHalves);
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

    // Whether so many rows of a tile meet, or nearly, in the same sets of the L1 cache, which repeat every
    // 4096 bytes. They evict lines that are written in part. Blocks of three channels write whole ones.
    static bool meet(int rows, std::ptrdiff_t step)
    {
        constexpr int nearly = 128;
        return pixelBytes % 3 && (std::abs(step) * side + nearly) % (rows * 4096) <= 2 * nearly;
    }

    // Visits the tiles of a source row by row; or in bands where rows of the destination meet, so that lines
    // beside each other are written soon after each other. A half is the diagonal with all to its right.
    template <bool isHalf = false>
    static TZO_INLINE void forEach(TzoExtent size, std::ptrdiff_t dstStep, auto visit)
    {
        const std::ptrdiff_t band = meet(8, dstStep) ? std::max<std::ptrdiff_t>(1, 256 / step) * side : side;
        for (std::ptrdiff_t top = 0, bottom; top < size.height; top = bottom) {
            bottom = std::min<std::ptrdiff_t>(top + band, size.height);
            for (std::ptrdiff_t x = isHalf ? top : 0; x < size.width; x += side)
                for (std::ptrdiff_t y = top; y < (isHalf ? std::min(bottom, x + 1) : bottom); y += side)
                    visit(x, y);
        }
    }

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
    // The same by way of a buffer, so that each line is written at once. Not inlined: the loops over tiles
    // would run out of registers.
    [[gnu::noinline]] static void transposeBuffered(Image<std::byte> dst, TzoExtent size,
                                                    Image<const std::byte> src, bool streaming = false)
    {
        Tile tile;
        tile.loadTransposed(size, src);
        if (streaming && size.height == side)
            tile.stream(dst, size.width);
        else
            tile.store(dst, {size.height, size.width});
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
    const bool isBuffered = stores.streaming || Tile::meet(16, dst.step);
    Tile::forEach(size, dst.step, [&](std::ptrdiff_t x, std::ptrdiff_t y) {
        const auto from = detail::startingAt<pixelBytes>(src, x, y);
        const auto to = detail::startingAt<pixelBytes>(dst, y, x);
        const TzoExtent part = detail::atMost(Tile::side, size.width - x, size.height - y);
        if (bytes >= leastToPrefetch) Tile::prefetch(detail::startingAt<pixelBytes>(src, x + Tile::side, y));
        if (isBuffered)
            Tile::transposeBuffered(to, part, from, stores.streaming);
        else
            Tile::transpose(to, part, from);
    });
}

// In place: tiles are swapped with their mirror images across the diagonal.
template <int pixelBytes> void transposeSquare(Image<std::byte> image, int side)
{
    using Tile = detail::Tile<pixelBytes>;
    const std::ptrdiff_t bytes = std::ptrdiff_t{side} * side * pixelBytes;
    const Image<const std::byte> src{image.pixels, image.step};
    const bool isBuffered = Tile::meet(16, image.step);
    Tile::template forEach<true>({side, side}, image.step, [&](std::ptrdiff_t x, std::ptrdiff_t y) {
        const TzoExtent part = detail::atMost(Tile::side, side - x, side - y);
        const TzoExtent mirrored{part.height, part.width};
        if (bytes >= leastToPrefetch) Tile::prefetch(detail::startingAt<pixelBytes>(src, x + Tile::side, y));
        Tile tile;
        tile.loadTransposed(part, detail::startingAt<pixelBytes>(src, x, y));
        const auto to = detail::startingAt<pixelBytes>(image, x, y);
        const auto from = detail::startingAt<pixelBytes>(src, y, x);
        if (x != y && isBuffered)
            Tile::transposeBuffered(to, mirrored, from);
        else if (x != y)
            Tile::transpose(to, mirrored, from);
        tile.store(detail::startingAt<pixelBytes>(image, y, x), mirrored);
    });
}

} // namespace tzo
