// The engine of transposes: dst(x, y) = src(y, x). Pixels move whole, whatever they mean.
//
// Work goes by tiles whose rows are whole cache lines: whatever the steps, powers of two above all, a line is
// used up before others drive it out of the cache. Within a tile, registers transpose blocks of pixels.
#pragma once

#include "frame/image.h"
#include "frame/lanes.h"
#include "frame/stores.h"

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

// The lower or upper halves of each 16 bytes, `bytes` of a and of b in turns.
template <int bytes, int half> TZO_INLINE IntegerRegister interleave(IntegerRegister a, IntegerRegister b)
{
    if constexpr (bytes == 1)
        return half ? TZO_MM(unpackhi_epi8)(a, b) : TZO_MM(unpacklo_epi8)(a, b);
    else if constexpr (bytes == 2)
        return half ? TZO_MM(unpackhi_epi16)(a, b) : TZO_MM(unpacklo_epi16)(a, b);
    else if constexpr (bytes == 4)
        return half ? TZO_MM(unpackhi_epi32)(a, b) : TZO_MM(unpacklo_epi32)(a, b);
    else
        return half ? TZO_MM(unpackhi_epi64)(a, b) : TZO_MM(unpacklo_epi64)(a, b);
}

// As many pixels of a row as 16 bytes hold, from as many rows as then fill a register with one column. In
// registers a pixel takes a power of two of bytes: 4, 8 and 16 for those of 3, 6 and 12.
template <int pixelBytes> class Block {
public:
    static constexpr int room = std::bit_ceil(unsigned{pixelBytes});
    static constexpr bool packed = pixelBytes == room; // or else a row's pixels are 12 bytes
    static constexpr int columns = 16 / room, rows = sizeof(IntegerRegister) / room;

    IntegerRegister r[columns];

    TZO_INLINE explicit Block(Image<const std::byte> from) : Block(from, Index{}) {}

    // Shuffles the registers like a deck of cards, first half into second. Done once for each bit of a column's
    // index, that exchanges rows and columns.
    template <int left = columns> TZO_INLINE Block transposed() const
    {
        if constexpr (left == 1)
            return *this;
        else
            return Block(*this, Index{}).template transposed<left / 2>();
    }

    static TZO_INLINE void transpose(Image<std::byte> to, Image<const std::byte> from)
    {
        for (const IntegerRegister column : Block(from).transposed().r)
            std::memcpy(nextRow(to), &column, sizeof(column));
    }

private:
    using Index = std::make_integer_sequence<int, columns>;

    template <int... i>
    TZO_INLINE Block(Image<const std::byte> from, std::integer_sequence<int, i...>)
        : r{(static_cast<void>(i), load(nextRow(from), columns * from.step))...}
    {
    }
    template <int... i>
    TZO_INLINE Block(const Block& x, std::integer_sequence<int, i...>)
        : r{interleave<room, i % 2>(x.r[i / 2], x.r[i / 2 + columns / 2])...}
    {
    }

    // Registers of 32 bytes hold a second row, `second` bytes further on.
    static TZO_INLINE IntegerRegister load(const std::byte* from, [[maybe_unused]] std::ptrdiff_t second)
    {
#ifdef __AVX2__
        return spaced(_mm256_set_m128i(loadRow(from + second), loadRow(from)));
#else
        return spaced(loadRow(from));
#endif
    }
    static TZO_INLINE __m128i loadRow(const std::byte* from)
    {
        if constexpr (packed) return _mm_loadu_si128(reinterpret_cast<const __m128i*>(from));
        const __m128i first12 = _mm_setr_epi32(-1, -1, -1, 0);
        return _mm_castps_si128(_mm_maskload_ps(reinterpret_cast<const float*>(from), first12));
    }
    // Gives each pixel its room.
    static TZO_INLINE IntegerRegister spaced(IntegerRegister x)
    {
        if constexpr (packed || columns == 1) return x;
        alignas(32) static constexpr auto pattern = [] {
            std::array<Tzo8s, 32> from{};
            for (int i = 0; i < 32; ++i)
                from[i] = i % room < pixelBytes ? i % 16 / room * pixelBytes + i % room : -1;
            return from;
        }();
        return TZO_MM(shuffle_epi8)(x, *reinterpret_cast<const IntegerRegister*>(pattern.data()));
    }
};

// Blocks of pixels with three channels, one below the other. A column has 12 bytes in each 16 of their registers;
// four times 12 are three times 16, and whole registers are stored at twice the speed of parts.
template <int pixelBytes> class ThreeChannelBlocks {
    using Block = detail::Block<pixelBytes>;
    using Column = Lanes<Tzo8u, 64>;

public:
    static constexpr int columns = Block::columns, rows = Column::registers * Block::rows;

    static TZO_INLINE void transpose(Image<std::byte> to, Image<const std::byte> from)
    {
        transpose(to, from, std::make_integer_sequence<int, Column::registers>{});
    }

private:
    template <int... i>
    static TZO_INLINE void transpose(Image<std::byte> to, Image<const std::byte> from,
                                     std::integer_sequence<int, i...>)
    {
        const Block blocks[] = {Block({from.bytes(i * Block::rows), from.step}).transposed()...};
        for (int c = 0; c < columns; ++c) {
            const Column x = placed(Column::make([&](auto k) { return (Register<Tzo8u>)blocks[k].r[c]; }));
            auto* const p = reinterpret_cast<__m128i*>(nextRow(to));
            _mm_storeu_si128(p, _mm_blend_epi16(bytes16<0>(x), bytes16<1>(x), 0b11000000));
            _mm_storeu_si128(p + 1, _mm_blend_epi16(bytes16<1>(x), bytes16<2>(x), 0b11110000));
            _mm_storeu_si128(p + 2, _mm_blend_epi16(bytes16<2>(x), bytes16<3>(x), 0b11111100));
        }
    }

    // Moves each value to where it belongs within the 16 bytes that it will be stored with.
    static TZO_INLINE Column placed(Column x)
    {
        alignas(32) static constexpr auto pattern = [] {
            std::array<Tzo8u, Column::count> from{};
            for (int i = 0; i < Column::count; ++i) {
                const int byte = (i + i / 16 * 4) % 16;
                from[i] = byte < 12 ? byte / pixelBytes * Block::room + byte % pixelBytes : 0x80;
            }
            return from;
        }();
        const Column from = Column::load(pattern.data());
        return Column::make([&](auto i) {
            return (Register<Tzo8u>)TZO_MM(shuffle_epi8)((IntegerRegister)x.r[i], (IntegerRegister)from.r[i]);
        });
    }
};

// Pixels on their way, in rows that are whole cache lines.
template <int pixelBytes> class Tile {
public:
    static constexpr int side = std::max(16, 64 / (pixelBytes & -pixelBytes));

    // At most a tile; size is that of the source.
    static void transpose(Image<std::byte> dst, TzoExtent size, Image<const std::byte> src)
    {
        if (size.width >= Block::columns && size.height >= Block::rows)
            return transposeBlocks(dst, size, src);
        Tile source{}, result; // with room for a block
        for (int y = 0; y < size.height; ++y)
            std::memcpy(source.pixels + y * step, src.bytes(y), size.width * pixelBytes);
        result.loadTransposed({std::max(size.width, Block::columns), std::max(size.height, Block::rows)},
                              {source.pixels, step});
        result.store(dst, {size.height, size.width});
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
    // Whole rows past the caches; dst and its step are multiples of 64.
    TZO_KERNEL void stream(Image<std::byte> dst, int rows) const
    {
        for (int y = 0; y < rows; ++y) Lanes<Tzo8u, step>::load(pixels + y * step).stream(dst.bytes(y));
    }

    // Has a tile fetched from memory while another is worked on.
    static void prefetch(Image<const std::byte> src)
    {
        for (int y = 0; y < side; ++y)
            for (int i = 0; i < step; i += 64) _mm_prefetch(src.bytes(y) + i, _MM_HINT_T0);
    }

private:
    using Block = std::conditional_t<detail::Block<pixelBytes>::packed, detail::Block<pixelBytes>,
                                     ThreeChannelBlocks<pixelBytes>>;
    static constexpr std::ptrdiff_t step = side * pixelBytes;
    alignas(64) std::byte pixels[side * step];

    // A block at least.
    static TZO_KERNEL void transposeBlocks(Image<std::byte> dst, TzoExtent size, Image<const std::byte> src)
    {
        for (int y = 0; y < size.height; y += Block::rows) {
            y = std::min(y, size.height - Block::rows); // the last blocks may repeat pixels of others
            for (int x = 0; x < size.width; x += Block::columns) {
                x = std::min(x, size.width - Block::columns);
                Block::transpose(startingAt<pixelBytes>(dst, y, x), startingAt<pixelBytes>(src, x, y));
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
    const bool wholeLines = (reinterpret_cast<std::uintptr_t>(dst.pixels) | dst.step) % 64 == 0;
    const StoreFence stores(wholeLines && streams(std::ptrdiff_t{size.width} * size.height * pixelBytes));
    for (std::ptrdiff_t y = 0; y < size.height; y += Tile::side)
        for (std::ptrdiff_t x = 0; x < size.width; x += Tile::side) {
            const auto from = detail::startingAt<pixelBytes>(src, x, y);
            const auto to = detail::startingAt<pixelBytes>(dst, y, x);
            const TzoExtent part = detail::atMost(Tile::side, size.width - x, size.height - y);
            Tile::prefetch(detail::startingAt<pixelBytes>(src, x + Tile::side, y));
            if (stores.streaming && part.height == Tile::side) {
                Tile tile;
                tile.loadTransposed(part, from);
                tile.stream(to, part.width);
            } else
                Tile::transpose(to, part, from);
        }
}

// In place: tiles change places with their mirror images across the diagonal.
template <int pixelBytes> void transposeSquare(Image<std::byte> image, int side)
{
    using Tile = detail::Tile<pixelBytes>;
    const Image<const std::byte> src{image.pixels, image.step};
    for (std::ptrdiff_t y = 0; y < side; y += Tile::side)
        for (std::ptrdiff_t x = y; x < side; x += Tile::side) {
            const TzoExtent part = detail::atMost(Tile::side, side - x, side - y);
            const TzoExtent mirrored{part.height, part.width};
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
