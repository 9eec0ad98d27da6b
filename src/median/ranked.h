// Medians of all types over masks of any size, by a rank transform. The pixels of a tile are radix sorted
// once; from then on a window is a bit set of ranks, and its median is found by counting bits from the
// previous one. From window to window the set exchanges one line: the time grows with the shorter side of the
// mask.
//
// Floating-point values have a total order here: -0 comes before 0, and NaN beyond the infinities, by its
// sign.
#pragma once

#include "frame/image.h"
#include "frame/memory/arena.h"

#include <algorithm>
#include <array>
#include <bit>
#include <cstring>

namespace tzo::median {

template <class T>
using SortKey =
    std::conditional_t<sizeof(T) == 2, Tzo16u, std::conditional_t<sizeof(T) == 4, Tzo32u, std::uint64_t>>;

// Values as unsigned keys in the same order, and back.
template <class T> SortKey<T> keyOf(T value)
{
    constexpr auto top = static_cast<SortKey<T>>(SortKey<T>{1} << (8 * sizeof(T) - 1));
    const auto bits = std::bit_cast<SortKey<T>>(value);
    if constexpr (std::is_unsigned_v<T>)
        return bits;
    else
        return std::is_floating_point_v<T> && bits & top ? ~bits : bits ^ top;
}
template <class T> T valueOf(SortKey<T> key)
{
    constexpr auto top = static_cast<SortKey<T>>(SortKey<T>{1} << (8 * sizeof(T) - 1));
    if constexpr (std::is_unsigned_v<T>)
        return key;
    else
        return std::bit_cast<T>(
            static_cast<SortKey<T>>(std::is_floating_point_v<T> && !(key & top) ? ~key : key ^ top));
}

template <class T> struct KeyedPixel {
    SortKey<T> key;
    Tzo32u index; // in the tile
};

// LSD radix sort by bytes. Returns the one of the two arrays that holds the result.
template <class T>
KeyedPixel<T>* sortPixels(KeyedPixel<T>* pixels, KeyedPixel<T>* other, std::ptrdiff_t count)
{
    for (int shift = 0; shift < 8 * int{sizeof(T)}; shift += 8) {
        const auto digit = [shift](const KeyedPixel<T>& pixel) { return pixel.key >> shift & 0xFF; };
        std::array<Tzo32u, 257> starts{};
        for (std::ptrdiff_t i = 0; i < count; ++i) ++starts[digit(pixels[i]) + 1];
        if (starts[digit(pixels[0]) + 1] == count) continue; // all keys share this digit
        for (int i = 0; i < 256; ++i) starts[i + 1] += starts[i];
        for (std::ptrdiff_t i = 0; i < count; ++i) other[starts[digit(pixels[i])]++] = pixels[i];
        std::swap(pixels, other);
    }
    return pixels;
}

// A bit set of ranks. A search starts from the word where the previous one ended.
class RankSet {
public:
    RankSet(std::uint64_t* words, std::ptrdiff_t ranks) : words(words)
    {
        std::memset(words, 0, wordsFor(ranks) * sizeof(*words));
    }
    static std::ptrdiff_t wordsFor(std::ptrdiff_t ranks) { return (ranks + 63) / 64; }

    void add(Tzo32u rank)
    {
        words[rank / 64] |= std::uint64_t{1} << rank % 64;
        before += rank / 64 < word;
    }
    void remove(Tzo32u rank)
    {
        words[rank / 64] &= ~(std::uint64_t{1} << rank % 64);
        before -= rank / 64 < word;
    }
    // The member that has `index` smaller ones.
    Tzo32u find(std::ptrdiff_t index)
    {
        while (before > index) before -= std::popcount(words[--word]);
        for (int inWord; before + (inWord = std::popcount(words[word])) <= index; ++word) before += inWord;
        std::uint64_t rest = words[word];
        for (auto i = index - before; i > 0; --i) rest &= rest - 1;
        return word * 64 + std::countr_zero(rest);
    }

private:
    std::uint64_t* words;
    Tzo32u word = 0;
    std::ptrdiff_t before = 0; // ranks in earlier words
};

// One axis of a tile.
struct TileAxis {
    std::ptrdiff_t windows, mask; // how many windows lie along it, and the pixels of each
    std::ptrdiff_t step;          // in the tile, from pixel to pixel
};

// Calls write(i, j, rank) with the median of each window, i along the inner axis and j along the outer.
template <class Write>
void findMedians(const Tzo32u* ranks, RankSet set, TileAxis inner, TileAxis outer, Write write)
{
    const auto exchange = [&](const Tzo32u* leaving, const Tzo32u* entering, TileAxis line) {
        for (std::ptrdiff_t i = 0; i < line.mask; ++i) {
            set.remove(leaving[i * line.step]);
            set.add(entering[i * line.step]);
        }
    };
    const std::ptrdiff_t medianRank = inner.mask * outer.mask / 2;
    for (std::ptrdiff_t i = 0; i < inner.mask; ++i)
        for (std::ptrdiff_t j = 0; j < outer.mask; ++j) set.add(ranks[i * inner.step + j * outer.step]);

    // A serpentine scan, so that each window is a neighbour of the previous one.
    const Tzo32u* window = ranks;
    std::ptrdiff_t i = 0;
    for (std::ptrdiff_t j = 0;; ++j) {
        write(i, j, set.find(medianRank));
        for (std::ptrdiff_t moves = inner.windows - 1; moves > 0; --moves) {
            if (j % 2 == 0) {
                exchange(window, window + inner.mask * inner.step, outer);
                window += inner.step, ++i;
            } else {
                window -= inner.step, --i;
                exchange(window + inner.mask * inner.step, window, outer);
            }
            write(i, j, set.find(medianRank));
        }
        if (j + 1 == outer.windows) return;
        exchange(window, window + outer.mask * outer.step, inner);
        window += outer.step;
    }
}

template <class T> class RankMedian {
public:
    static TzoExtent bestTile(TzoExtent size, TzoExtent mask)
    {
        const auto side = [](Tzo64s region, Tzo64s window) {
            return static_cast<int>(std::min(region, std::max<Tzo64s>(64, 2 * window)));
        };
        return {side(size.width, mask.width), side(size.height, mask.height)};
    }
    static bool canIndex(TzoExtent tile, TzoExtent mask) { return pixelsOf(tile, mask).fitsInt(); }

    RankMedian(TzoExtent tile, TzoExtent mask, Arena& arena)
        : tile(tile),
          mask(mask),
          words(arena.take<std::uint64_t>(divideUp(pixelsOf(tile, mask), 64))),
          pixels(arena.take<Pixel>(pixelsOf(tile, mask))),
          spare(arena.take<Pixel>(pixelsOf(tile, mask)))
    {
    }

    // src: the first pixel of the first window.
    template <class L> void filter(Image<const T> src, Image<T> dst, TzoExtent size) const
    {
        for (std::ptrdiff_t y = 0; y < size.height; y += tile.height)
            for (std::ptrdiff_t x = 0; x < size.width; x += tile.width)
                for (int channel = 0; channel < L::used; ++channel) {
                    const std::ptrdiff_t first = x * L::channels + channel;
                    filterTile(src.from(y, first), dst.from(y, first), L::channels,
                               std::min<std::ptrdiff_t>(tile.width, size.width - x),
                               std::min<std::ptrdiff_t>(tile.height, size.height - y));
                }
    }

private:
    using Pixel = KeyedPixel<T>;

    // The pixels of a tile with its halo.
    static Bytes pixelsOf(TzoExtent tile, TzoExtent mask)
    {
        return (Bytes(tile.width) + mask.width - 1) * (Bytes(tile.height) + mask.height - 1);
    }

    void filterTile(Image<const T> src, Image<T> dst, std::ptrdiff_t channels, std::ptrdiff_t width,
                    std::ptrdiff_t height) const
    {
        const std::ptrdiff_t length = width + mask.width - 1, count = length * (height + mask.height - 1);
        for (std::ptrdiff_t y = 0, i = 0; i < count; ++y)
            for (std::ptrdiff_t x = 0; x < length; ++x, ++i)
                pixels[i] = {keyOf<T>(src.row(y)[x * channels]), static_cast<Tzo32u>(i)};
        const Pixel* const sorted = sortPixels(pixels, spare, count);

        // Ranks go into the array that the sort has left free.
        auto* const ranks = reinterpret_cast<Tzo32u*>(sorted == pixels ? spare : pixels);
        for (std::ptrdiff_t rank = 0; rank < count; ++rank)
            ranks[sorted[rank].index] = static_cast<Tzo32u>(rank);

        const auto write = [&](std::ptrdiff_t x, std::ptrdiff_t y, Tzo32u rank) {
            dst.row(y)[x * channels] = valueOf<T>(sorted[rank].key);
        };
        const RankSet empty(words, count);
        const TileAxis horizontal{width, mask.width, 1}, vertical{height, mask.height, length};
        if (mask.width >= mask.height)
            findMedians(ranks, empty, horizontal, vertical, write);
        else
            findMedians(ranks, empty, vertical, horizontal,
                        [&](auto y, auto x, auto rank) { write(x, y, rank); });
    }

    TzoExtent tile, mask; // the tile is without its halo
    std::uint64_t* words;
    Pixel *pixels, *spare;
};

} // namespace tzo::median
