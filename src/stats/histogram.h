// The engine of histograms: how many values of each channel lie between neighbouring levels.
//
// 8u, and 16 bits in large images, take a full histogram with a counter for every value; bins are differences
// of its prefix sums. Small 16-bit images and 32f search for the bin of each value.
#pragma once

#include "frame/image.h"
#include "frame/levels.h"
#include "frame/reduce.h"

#include <algorithm>
#include <array>
#include <limits>

namespace tzo::stats {

// One channel's levels, and the counts of the bins between them.
template <class T> struct Bins {
    const Unaligned<Level<T>>* levels;
    int levelCount;
    Tzo32s* counts;

    int count() const { return levelCount - 1; }
};

// The full histogram of the channel that the pointer chooses. Four interleaved sub-histograms keep equal
// neighbours from waiting for each other's increment (store-to-load forwarding).
template <int channels> std::array<Tzo64s, 256> byteHistogram(Image<const Tzo8u> src, TzoExtent size)
{
    Tzo64s tables[4][256] = {};
    for (std::ptrdiff_t y = 0; y < size.height; ++y) {
        const auto* const row = src.row(y);
        std::ptrdiff_t x = 0;
        for (; x + 8 <= size.width; x += 8)
            for (int i = 0; i < 8; ++i) ++tables[i % 4][row[(x + i) * channels]];
        for (; x < size.width; ++x) ++tables[0][row[x * channels]];
    }
    std::array<Tzo64s, 256> sums;
    for (int i = 0; i < 256; ++i) sums[i] = tables[0][i] + tables[1][i] + tables[2][i] + tables[3][i];
    return sums;
}

// Where a full histogram counts value i. Bytes shifted to 16 bits use every 256th counter: in plain order
// these share a few sets of the cache, so its lines of 16 counters are permuted.
template <class T> constexpr int counterOf(Tzo16u i) { return sizeof(T) == 1 ? i : i ^ (i >> 6 & 0xF0); }

// Fills bins from a full histogram, which it replaces by its prefix sums.
template <class T, class Table> void sumIntoBins(Table& table, const Bins<T>& bins)
{
    constexpr Tzo64s lowest = std::numeric_limits<T>::min(), values = std::size_t{1} << 8 * sizeof(T);
    Tzo64s sum = 0;
    for (int i = 0; i < values; i += 16) {
        auto* const counters = &table[counterOf<T>(i)];
        for (int k = 0; k < 16; ++k) counters[k] = sum += counters[k];
    }
    const auto below = [&](Tzo64s level) {
        const Tzo64s index = std::clamp<Tzo64s>(level - lowest, 0, values);
        return index ? table[counterOf<T>(index - 1)] : 0;
    };
    for (int i = 0; i < bins.count(); ++i) {
        const Tzo64s from = bins.levels[i], to = bins.levels[i + 1];
        bins.counts[i] = from < to ? static_cast<Tzo32s>(below(to) - below(from)) : 0;
    }
}

// One for every 16-bit value.
inline constexpr int tableCounters = 1 << 16;

// The counters that countBins needs. Small images do without: clearing and summing a table takes longer than
// searching.
template <class T> std::ptrdiff_t tableSize(TzoExtent size)
{
    constexpr std::ptrdiff_t fewPixels = 1 << 13;
    return sizeof(T) == 2 && std::ptrdiff_t{size.width} * size.height > fewPixels ? tableCounters : 0;
}

template <int channels, class T>
void countInTable(Image<const T> src, TzoExtent size, const Bins<T>& bins, Unaligned<Tzo32u>* table)
{
    std::fill_n(table, tableCounters, Tzo32u{0});
    const auto find = [](T value) {
        return counterOf<T>(static_cast<Tzo16u>(value - std::numeric_limits<T>::min()));
    };
    constexpr int block = 64; // pixels whose counters are found at once
    Tzo16u counters[2][block];
    const Rows rows = rowsOf(size, channels, src);
    const std::ptrdiff_t pixels = rows.length / channels, blocks = pixels / block;
    for (std::ptrdiff_t y = 0; y < rows.count; ++y) {
        const auto* const row = src.row(y);
        // Finding a block before the previous one is counted hides the latency. Counting is hardly unrolled:
        // where neighbours are equal, processors mispredict which of many increments wait for each other.
        for (std::ptrdiff_t b = 0; b <= blocks; ++b) {
            if (b < blocks)
                for (int i = 0; i < block; ++i) counters[b % 2][i] = find(row[(b * block + i) * channels]);
            if (b == 0) continue;
#pragma GCC unroll 2
            for (const Tzo16u counter : counters[(b - 1) % 2]) ++table[counter].value;
        }
#pragma GCC unroll 4
        for (std::ptrdiff_t x = blocks * block; x < pixels; ++x) ++table[find(row[x * channels])].value;
    }
    sumIntoBins(table, bins);
}

constexpr auto between = []<class T, int N, class V>(Lanes<T, N> x, Lanes<V, N> from, Lanes<V, N> to) {
    const auto value = convert<V>(x);
    return (value >= from) & (value < to);
};

// Levels in any order: a value may lie in several bins.
template <int channels, class T> void countBinByBin(Image<const T> src, TzoExtent size, const Bins<T>& bins)
{
    using L = Layout<channels, 1>;
    for (int i = 0; i < bins.count(); ++i) {
        const Level<T> from = bins.levels[i], to = bins.levels[i + 1];
        bins.counts[i] =
            static_cast<Tzo32s>(sums<L>(size, between, src, Constants(&from, L{}), Constants(&to, L{}))[0]);
    }
}

template <int channels, class T>
void countChannel(Image<const T> src, TzoExtent size, const Bins<T>& bins, Unaligned<Tzo32u>* table)
{
    if constexpr (sizeof(T) == 1) {
        auto counts = byteHistogram<channels>(src, size);
        sumIntoBins(counts, bins);
    } else {
        if constexpr (sizeof(T) == 2)
            if (table) return countInTable<channels>(src, size, bins, table);
        const Levels<Level<T>> levels(bins.levels, bins.levelCount, std::ptrdiff_t{size.width} * size.height);
        if (!levels.rise()) return countBinByBin<channels>(src, size, bins);
        auto* const counts = reinterpret_cast<Tzo32u*>(bins.counts); // they wrap, as those of tables do
        std::fill_n(counts, bins.count(), 0);
        for (std::ptrdiff_t y = 0; y < size.height; ++y)
            levels.template find<channels>(src.row(y), size.width, [counts](auto, auto, int interval) {
                if (interval >= 0) ++counts[interval];
            });
    }
}

template <class L, class T>
void countBins(Image<const T> src, TzoExtent size, const Bins<T>* bins, Unaligned<Tzo32u>* table)
{
    for (int c = 0; c < L::used; ++c) countChannel<L::channels>(src.from(0, c), size, bins[c], table);
}

} // namespace tzo::stats
