// Histogram medians (Perreault and Hebert) of 8u values over masks of any size: the time does not depend on the
// mask.
//
// Every column of the window's height keeps its counts, and a window adds them up as it moves along the row. Counts are
// cumulative, so that one comparison of 16 lanes finds a value: first its upper four bits, then the lower four among
// the values that share those. The second kind of counts is brought up to date only when it is asked.
#pragma once

#include "frame/image.h"
#include "frame/memory/arena.h"
#include "frame/simd/lanes.h"

#include <algorithm>
#include <cstring>

namespace tzo {
namespace detail {

inline constexpr std::ptrdiff_t countsPerColumn = 16 + 16 * 16;

// One channel, and as many columns as `width` windows reach. Count holds the area of the mask.
template <class Count> class CountedColumns {
public:
    CountedColumns(Count* memory, std::ptrdiff_t width, TzoExtent mask)
        : width(width),
          mask(mask.width),
          maskHeight(mask.height),
          columns(width + mask.width - 1),
          upper(memory),
          lower(memory + 16 * columns)
    {
        for (int value = 0; value < 16; ++value)
            for (int i = 0; i < 16; ++i) below[value][i] = value < i;
    }

    // src: the first value of the first window.
    TZO_KERNEL void filter(Image<const Tzo8u> src, Image<Tzo8u> dst, std::ptrdiff_t height, int pixel)
    {
        std::memset(upper, 0, columns * countsPerColumn * sizeof(Count));
        for (std::ptrdiff_t y = 0; y < maskHeight - 1; ++y) enter(src.row(y), pixel);
        for (std::ptrdiff_t y = 0; y < height; ++y) {
            enter(src.row(y + maskHeight - 1), pixel);
            medians(dst.row(y), pixel);
            leave(src.row(y), pixel);
        }
    }

private:
    // How many values have upper (or lower) bits below 0, 1, ... 15.
    using Counts = Lanes<Count, 16>;

    // The place of the value that `rank` others precede.
    static TZO_INLINE int find(Counts counts, Count rank) { return 15 - count(counts > Counts(rank)); }

    Count* lowerOf(int upperBits, std::ptrdiff_t column) const
    {
        return lower + (upperBits * columns + column) * 16;
    }

    void enter(const Unaligned<Tzo8u>* row, int pixel)
    {
        for (std::ptrdiff_t x = 0; x < columns; ++x) {
            const int value = row[x * pixel];
            add(upper + 16 * x, below[value >> 4]);
            add(lowerOf(value >> 4, x), below[value & 15]);
        }
    }
    void leave(const Unaligned<Tzo8u>* row, int pixel)
    {
        for (std::ptrdiff_t x = 0; x < columns; ++x) {
            const int value = row[x * pixel];
            subtract(upper + 16 * x, below[value >> 4]);
            subtract(lowerOf(value >> 4, x), below[value & 15]);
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

    void medians(Unaligned<Tzo8u>* to, int pixel) const
    {
        const Count middle = mask * maskHeight / 2;
        alignas(32) Count window[16] = {}, lowerWindow[16][16];
        std::ptrdiff_t upToDate[16]; // for the window at this column
        std::fill_n(upToDate, 16, -mask);
        for (std::ptrdiff_t x = 0; x < mask; ++x) add(window, upper + 16 * x);

        for (std::ptrdiff_t x = 0;; ++x) {
            const int upperBits = find(Counts::load(window), middle);
            Count* const counts = lowerWindow[upperBits];
            std::ptrdiff_t& from = upToDate[upperBits];
            if (mask < 10 || 2 * (x - from) >= mask) { // sooner added up again
                Counts sum = Count{0};
                for (std::ptrdiff_t i = 0; i < mask; ++i) sum = sum + Counts::load(lowerOf(upperBits, x + i));
                sum.store(counts);
            } else
                for (; from < x; ++from) {
                    add(counts, lowerOf(upperBits, from + mask));
                    subtract(counts, lowerOf(upperBits, from));
                }
            from = x;
            const Count rank = middle - window[upperBits];
            to[x * pixel] = static_cast<Tzo8u>(16 * upperBits + find(Counts::load(counts), rank));
            if (x + 1 == width) return;
            add(window, upper + 16 * (x + mask));
            subtract(window, upper + 16 * x);
        }
    }

    std::ptrdiff_t width, mask, maskHeight, columns;
    Count *upper, *lower;
    alignas(32) Count below[16][16];
};

} // namespace detail

// Tiles are strips of columns, as high as the region.
class CountedMedians {
public:
    // The counts of this many columns stay close to the processor.
    static TzoExtent bestTile(TzoExtent size, TzoExtent mask)
    {
        return {std::min(size.width, std::max(512 - mask.width, mask.width)), size.height};
    }
    static bool canCount(TzoExtent, TzoExtent mask) { return (Bytes(mask.width) * mask.height).fitsInt(); }

    CountedMedians(TzoExtent tile, TzoExtent mask, Arena& arena)
        : mask(mask),
          isLarge(std::int64_t{mask.width} * mask.height > INT16_MAX),
          together(tile.width),
          counts(arena.take<std::byte>(Bytes(together + mask.width - 1) * detail::countsPerColumn *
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
        for (std::ptrdiff_t x = 0; x < size.width; x += together) {
            detail::CountedColumns<Count> columns(memory, std::min(together, size.width - x), mask);
            for (int channel = 0; channel < L::used; ++channel) {
                const std::ptrdiff_t first = x * L::channels + channel;
                columns.filter(src.from(0, first), dst.from(0, first), size.height, L::channels);
            }
        }
    }

    TzoExtent mask;
    bool isLarge;
    std::ptrdiff_t together;
    void* counts;
};

} // namespace tzo
