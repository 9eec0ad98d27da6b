// The histogram median (Perreault and Hébert) of 8u values: constant time per pixel, whatever the mask.
//
// Every column keeps a histogram of the mask's height, and a window adds and subtracts these as it moves
// along the row. Histograms have two levels: a coarse one of the upper four bits, and for each of its bins a
// fine one of the lower four, which is updated lazily. Here they are cumulative, so one SIMD comparison finds
// a bin.
#pragma once

#include "frame/image.h"
#include "frame/memory/arena.h"
#include "frame/simd/lanes.h"

#include <algorithm>
#include <cstring>

namespace tzo::median {

inline constexpr std::ptrdiff_t countsPerColumn = 16 + 16 * 16;

// The column histograms of one channel, for `width` windows side by side. Count holds the area of the mask.
template <class Count> class ColumnHistograms {
public:
    ColumnHistograms(Count* memory, std::ptrdiff_t width, TzoExtent mask)
        : width(width),
          maskWidth(mask.width),
          maskHeight(mask.height),
          columns(width + mask.width - 1),
          coarse(memory),
          fine(memory + 16 * columns)
    {
        for (int value = 0; value < 16; ++value)
            for (int i = 0; i < 16; ++i) below[value][i] = value < i;
    }

    // src: the first value of the first window.
    TZO_KERNEL void filter(Image<const Tzo8u> src, Image<Tzo8u> dst, std::ptrdiff_t height, int channels)
    {
        std::memset(coarse, 0, columns * countsPerColumn * sizeof(Count));
        for (std::ptrdiff_t y = 0; y < maskHeight - 1; ++y) enter(src.row(y), channels);
        for (std::ptrdiff_t y = 0; y < height; ++y) {
            enter(src.row(y + maskHeight - 1), channels);
            medians(dst.row(y), channels);
            leave(src.row(y), channels);
        }
    }

private:
    // A cumulative histogram: how many values fall below bin 0, 1, ... 15.
    using Counts = Lanes<Count, 16>;

    // The bin of the value of this rank.
    static TZO_INLINE int find(Counts counts, Count rank) { return 15 - count(counts > Counts(rank)); }

    Count* fineOf(int bin, std::ptrdiff_t column) const { return fine + (bin * columns + column) * 16; }

    void enter(const Unaligned<Tzo8u>* row, int channels)
    {
        for (std::ptrdiff_t x = 0; x < columns; ++x) {
            const int value = row[x * channels];
            add(coarse + 16 * x, below[value >> 4]);
            add(fineOf(value >> 4, x), below[value & 15]);
        }
    }
    void leave(const Unaligned<Tzo8u>* row, int channels)
    {
        for (std::ptrdiff_t x = 0; x < columns; ++x) {
            const int value = row[x * channels];
            subtract(coarse + 16 * x, below[value >> 4]);
            subtract(fineOf(value >> 4, x), below[value & 15]);
        }
    }
    static TZO_INLINE void add(Count* to, const Count* counts)
    {
        (Counts::load(to) + Counts::load(counts)).store(to);
    }
    static TZO_INLINE void subtract(Count* from, const Count* counts)
    {
        (Counts::load(from) - Counts::load(counts)).store(from);
    }

    void medians(Unaligned<Tzo8u>* to, int channels) const
    {
        const Count medianRank = maskWidth * maskHeight / 2;
        alignas(32) Count window[16] = {}, fineWindow[16][16];
        std::ptrdiff_t upToDate[16]; // the column for which each fine histogram was last updated
        std::fill_n(upToDate, 16, -maskWidth);
        for (std::ptrdiff_t x = 0; x < maskWidth; ++x) add(window, coarse + 16 * x);

        for (std::ptrdiff_t x = 0;; ++x) {
            const int bin = find(Counts::load(window), medianRank);
            Count* const counts = fineWindow[bin];
            std::ptrdiff_t& from = upToDate[bin];
            if (maskWidth < 10 || 2 * (x - from) >= maskWidth) { // summing anew is cheaper than catching up
                Counts sum = Count{0};
                for (std::ptrdiff_t i = 0; i < maskWidth; ++i) sum = sum + Counts::load(fineOf(bin, x + i));
                sum.store(counts);
            } else
                for (; from < x; ++from) {
                    subtract(counts, fineOf(bin, from)); // first: there may be no room for both
                    add(counts, fineOf(bin, from + maskWidth));
                }
            from = x;
            const Count rank = medianRank - window[bin];
            to[x * channels] = static_cast<Tzo8u>(16 * bin + find(Counts::load(counts), rank));
            if (x + 1 == width) return;
            subtract(window, coarse + 16 * x);
            add(window, coarse + 16 * (x + maskWidth));
        }
    }

    std::ptrdiff_t width, maskWidth, maskHeight, columns;
    Count *coarse, *fine;
    alignas(32) Count below[16][16]; // the cumulative histograms of single values
};

// Tiles are strips of columns, as high as the region.
class HistogramMedian {
public:
    // The histograms of this many columns stay in the cache.
    static TzoExtent bestTile(TzoExtent size, TzoExtent mask)
    {
        return {std::min(size.width, std::max(512 - mask.width, mask.width)), size.height};
    }
    static bool canIndex(TzoExtent, TzoExtent mask) { return (Bytes(mask.width) * mask.height).fitsInt(); }

    HistogramMedian(TzoExtent tile, TzoExtent mask, Arena& arena)
        : mask(mask),
          isLarge(std::int64_t{mask.width} * mask.height > INT16_MAX),
          stripWidth(tile.width),
          counts(arena.take<std::byte>(Bytes(stripWidth + mask.width - 1) * countsPerColumn *
                                       (isLarge ? sizeof(Tzo32s) : sizeof(Tzo16s))))
    {
    }

    // src: the first pixel of the first window.
    template <class L> void filter(Image<const Tzo8u> src, Image<Tzo8u> dst, TzoExtent size) const
    {
        if (isLarge)
            filterWith<L>(static_cast<Tzo32s*>(counts), src, dst, size);
        else
            filterWith<L>(static_cast<Tzo16s*>(counts), src, dst, size);
    }

private:
    template <class L, class Count>
    void filterWith(Count* memory, Image<const Tzo8u> src, Image<Tzo8u> dst, TzoExtent size) const
    {
        for (std::ptrdiff_t x = 0; x < size.width; x += stripWidth) {
            ColumnHistograms<Count> columns(memory, std::min(stripWidth, size.width - x), mask);
            for (int channel = 0; channel < L::used; ++channel) {
                const std::ptrdiff_t first = x * L::channels + channel;
                columns.filter(src.from(0, first), dst.from(0, first), size.height, L::channels);
            }
        }
    }

    TzoExtent mask;
    bool isLarge;
    std::ptrdiff_t stripWidth;
    void* counts;
};

} // namespace tzo::median
