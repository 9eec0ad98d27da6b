// The horizontal pass of the separable resampler, on a batch of source rows: it transposes the columns that
// it needs (batch.h), weighs them, and transposes the results back.
#pragma once

#include "resize/batch.h"
#include "resize/filterwindow.h"
#include "resize/packed422.h"
#include "resize/tile.h"

#include <algorithm>
#include <cstring>

namespace tzo::resize {

// The capacity of one filtered row of a strip: an odd number of cache lines, to avoid cache set conflicts.
template <class S> inline constexpr Tzo32s stripValues = 65 * 64 / sizeof(S);

template <class S> struct SourceRows {
    RowPointers<S> now, next; // the latter are prefetched
};

template <class V> TZO_INLINE V lerp(V a, V b, V fraction) { return a + (b - a) * fraction; }

namespace horizontal {

// ---- Transposing

template <class T>
inline constexpr std::ptrdiff_t chunk = 16 / sizeof(T); // values of a row that one load brings

// Value i of the 4 or 2 that lie in each 32-bit word.
template <class T, int i> TZO_INLINE Column<Tzo32f> valueOfWords(Column<Tzo32f> x)
{
    constexpr int bits = bitsOf<T>, below = 8 * sizeof(T) * i + firstBit<T>;
    const auto words = reinterpret<Tzo32s>(x);
    return convert<Tzo32f>(words.make([&](auto r) {
        if constexpr (std::is_signed_v<T>)
            return words.r[r] << (32 - bits - below) >> (32 - bits);
        else
            return words.r[r] >> below & ((1 << bits) - 1);
    }));
}

// One chunk of all rows, from value `at` on.
template <class T, class S>
TZO_INLINE void transposeChunk(Column<S>* to, const RowPointers<S>& rows, std::ptrdiff_t at)
{
    constexpr int perWord = sizeof(S) / sizeof(T);
    const BatchBlock<S> words = transposeHalves(loadRows<S>(rows, at * std::ptrdiff_t{sizeof(T)}));
    unroll<halfLanes<S>>([&](auto w) {
        const auto word = Column<S>::make([&](auto) { return words.r[w]; });
        if constexpr (perWord == 1)
            word.store(to + w);
        else
            unroll<perWord>([&](auto i) { valueOfWords<T, i>(word).store(to + w * perWord + i); });
    });
}

// Fewer values than a chunk, through a padded copy.
template <class T, class S>
TZO_INLINE void transposeFew(Column<S>* to, const RowPointers<S>& rows, std::ptrdiff_t at,
                             std::ptrdiff_t count)
{
    std::byte bytes[batchRows<S>][16] = {};
    RowPointers<S> padded;
    for (int row = 0; row < batchRows<S>; ++row) {
        std::memcpy(bytes[row], rows.row[row] + at * std::ptrdiff_t{sizeof(T)}, count * sizeof(T));
        padded.row[row] = bytes[row];
    }
    Column<S> few[chunk<T>];
    transposeChunk<T>(few, padded, 0);
    std::copy_n(few, count, to);
}

template <class T> TZO_INLINE void prefetchValue(const std::byte* row, std::ptrdiff_t at)
{
    _mm_prefetch(reinterpret_cast<const char*>(row + at * std::ptrdiff_t{sizeof(T)}), _MM_HINT_T1);
}

// Transposes `count` source columns from `first` on, and replicates the border.
template <class T, int C, class S>
TZO_KERNEL void gather(Column<S>* to, const SourceRows<S>& rows, std::ptrdiff_t first, std::ptrdiff_t count,
                       Readable columns)
{
    const std::ptrdiff_t from = columns(first), inside = columns(first + count - 1) - from + 1;
    const std::ptrdiff_t before = std::clamp<std::ptrdiff_t>(from - first, 0, count - 1);
    const std::ptrdiff_t values = inside * C, start = from * C;
    Column<S>* const middle = to + before * C;
    if (values < chunk<T>)
        transposeFew<T>(middle, rows.now, start, values);
    else
        for (std::ptrdiff_t i = 0; i < values; i += chunk<T>) {
            for (int row = i / chunk<T> % 4; row < batchRows<S>; row += 4) // four chunks are a cache line
                prefetchValue<T>(rows.next.row[row], start + i);
            i = std::min(i, values - chunk<T>);
            transposeChunk<T>(middle + i, rows.now, start + i);
        }
    for (std::ptrdiff_t x = 0; x < before; ++x) std::copy_n(middle, C, to + x * C);
    for (std::ptrdiff_t x = before + inside; x < count; ++x) std::copy_n(middle + values - C, C, to + x * C);
}

// Transposes only the windows of `count` positions, side by side. Loads of whole chunks may extend to column
// `last`; stores overrun the result by up to a chunk.
template <class T, int C, class S>
TZO_KERNEL void gatherWindows(Column<S>* to, const SourceRows<S>& rows, const Taps x, Tzo32s count,
                              Readable columns, std::ptrdiff_t last)
{
    const std::ptrdiff_t values = x.count() * C, loaded = divideUp(roundUp(values, chunk<T>), C);
    for (Tzo32s i = 0; i < count; ++i, to += values) {
        const std::ptrdiff_t first = x.first(i);
        if (first < columns.first || first + loaded - 1 > last) [[unlikely]]
            gather<T, C>(to, rows, first, x.count(), columns);
        else
            for (std::ptrdiff_t k = 0; k < values; k += chunk<T>)
                transposeChunk<T>(to + k, rows.now, first * C + k);
    }
}

// ---- Sums of taps. The order of additions, one for each number of channels and taps, is a contract.

// All channels of one tap, weighted.
template <int C, class S> using Pixel = Lanes<S, batchRows<S> * C>;
template <int C, class S>
TZO_INLINE Pixel<C, S> weighted(const Column<S>* pixels, std::ptrdiff_t tap, S weight)
{
    return Pixel<C, S>::load(pixels + tap * C) * Pixel<C, S>(weight);
}

// By one weight between two taps, or by 2, 4 or 6 weights. Resizes by factors add some in their own order.
template <int count, bool byFactors, int C, class S>
TZO_INLINE Pixel<C, S> sumOf(const Column<S>* pixels, const Unaligned<S>* weights)
{
    const auto p = [&](int k) { return weighted<C, S>(pixels, k, weights[k]); };
    if constexpr (count == 1)
        return lerp(Pixel<C, S>::load(pixels), Pixel<C, S>::load(pixels + C), Pixel<C, S>(weights[0]));
    else if constexpr (count == 2)
        return p(0) + p(1);
    else if constexpr (byFactors && count == 4)
        return (p(0) + p(2)) + (p(1) + p(3));
    else if constexpr (byFactors)
        return C == 1 ? ((p(0) + p(2)) + p(4)) + ((p(1) + p(3)) + p(5))
                      : ((p(0) + p(1)) + (p(2) + p(3))) + (p(4) + p(5));
    else if constexpr (count == 4)
        return C == 1 ? (p(0) + p(1)) + (p(2) + p(3)) : (p(0) + p(3)) + (p(1) + p(2));
    else
        return C == 1   ? ((p(0) + p(1)) + (p(2) + p(3))) + (p(4) + p(5))
               : C == 3 ? (((p(0) + p(2)) + (p(1) + p(3))) + p(4)) + p(5)
                        : ((p(0) + p(5)) + (p(1) + p(2))) + (p(3) + p(4));
}

// The sum of any even number of taps from 4 on, in several accumulators. The taps may arrive in pieces.
template <int C, class S> struct LongSum {
    using V = Pixel<C, S>;
    V s0{0}, s1{0}, s2{0}, s3{0};

    LongSum() = default;
    TZO_INLINE LongSum(const Column<S>* pixels, const Unaligned<S>* weights) // the first four
    {
        const auto p = [&](int k) { return weighted<C, S>(pixels, k, weights[k]); };
        if constexpr (C == 4) { // two sums leave registers for four channels
            s0 = p(1) + p(0);
            s1 = p(2) + p(3);
        } else {
            s0 = p(0);
            s1 = p(1);
            s2 = p(2);
            s3 = p(3);
        }
    }
    // From tap k on, in fours, as many as there are below `count`; returns the first that is left.
    TZO_INLINE std::ptrdiff_t add(const Column<S>* pixels, const Unaligned<S>* weights, std::ptrdiff_t k,
                                  std::ptrdiff_t count)
    {
        const auto p = [&](std::ptrdiff_t tap) { return weighted<C, S>(pixels, tap, weights[tap]); };
        for (; k + 4 <= count; k += 4) {
            if constexpr (C == 4) {
                s0 = (s0 + p(k + 1)) + p(k);
                s1 = (s1 + p(k + 2)) + p(k + 3);
            } else {
                s0 = s0 + p(k);
                s1 = s1 + p(k + 1);
                s2 = s2 + p(k + 2);
                s3 = s3 + p(k + 3);
            }
        }
        return k;
    }
    // With the last two taps, where four do not divide their number.
    TZO_INLINE V finish(const Column<S>* pixels, const Unaligned<S>* weights, std::ptrdiff_t k,
                        std::ptrdiff_t count) const
    {
        const auto p = [&](std::ptrdiff_t tap) { return weighted<C, S>(pixels, tap, weights[tap]); };
        const V even = C == 4 ? s0 : s0 + s2, odd = C == 4 ? s1 : s1 + s3;
        if (k == count) return even + odd;
        return C == 1 ? (even + p(k)) + (odd + p(k + 1)) : ((even + odd) + p(k)) + p(k + 1);
    }
};

// ---- Filtering

// Positions 0 to `count` - 1, transposed back to rows; sum(i) computes one. A cheap sum is repeated
// to fill the last block, which spares a branch.
template <int C, bool isCheap, class S, class Sum>
TZO_INLINE void forEachPosition(S* to, Tzo32s count, Sum sum)
{
    constexpr Tzo32s words = halfLanes<S>;
    for (Tzo32s i = 0; i < count; i += words) {
        Column<S> values[words * C];
        for (Tzo32s j = 0; j < words; ++j)
            (isCheap || i + j < count ? sum(std::min(i + j, count - 1)) : Pixel<C, S>(0))
                .store(values + j * C);
        for (Tzo32s j = 0; j < C && i * C + j * words < count * C; ++j)
            storeRows(transposeHalves(BatchBlock<S>::load(values + j * words)),
                      to + std::ptrdiff_t{i} * C + j * words, stripValues<S>);
    }
}

// From gathered columns that begin with `first`. `weightCount` is that of a position, or 0 for any from 4 on.
template <int weightCount, int C, class S, bool byFactors = false>
TZO_KERNEL void filterGathered(S* to, Tzo32s count, const Column<S>* gathered, std::ptrdiff_t first,
                               const Taps x)
{
    forEachPosition<C, (weightCount > 0)>(to, count, [&](std::ptrdiff_t i) {
        const auto* const pixels = gathered + (x.first(i) - first) * C;
        const auto* const weights = x.weights<S>(i);
        if constexpr (weightCount > 0)
            return sumOf<weightCount, byFactors, C>(pixels, weights);
        else {
            LongSum<C, S> sum(pixels, weights);
            return sum.finish(pixels, weights, sum.add(pixels, weights, 4, x.count()), x.count());
        }
    });
}

inline constexpr Tzo32s gatheredValues = 768;

// For windows of which only a part can be gathered at a time, or whose weights have no table.
template <class T, int C, class S>
TZO_KERNEL void filterWide(S* to, Tzo32s count, Column<S>* gathered, const SourceRows<S>& rows,
                           Readable columns, const Taps x)
{
    constexpr std::ptrdiff_t atOnce = gatheredValues / C / 4 * 4;
    Unaligned<S> computed[atOnce];
    forEachPosition<C, false>(to, count, [&](std::ptrdiff_t i) {
        LongSum<C, S> sum;
        for (std::ptrdiff_t k = 0;; k += atOnce) {
            const std::ptrdiff_t some = std::min(atOnce, x.count() - k);
            for (std::ptrdiff_t j = 0; x.window && j < some; ++j) computed[j] = x.window->weight<S>(k + j);
            const Unaligned<S>* const weights = x.window ? computed : x.weights<S>(i) + k;
            gather<T, C>(gathered, rows, x.first(i) + k, some, columns);
            if (k == 0) sum = LongSum<C, S>(gathered, weights);
            const std::ptrdiff_t added = sum.add(gathered, weights, k == 0 ? 4 : 0, some);
            if (k + some == x.count()) return sum.finish(gathered, weights, added, some);
        }
    });
}

} // namespace horizontal

template <class T, int C> class HorizontalPass {
public:
    using S = Sum<T>;

    HorizontalPass(const Tile<T>& tile, bool byFactors)
        : x(tile.taps.x.template from<S>(tile.at.x)),
          width(tile.size.width),
          columns(tile.columns),
          filter(filterFor(x.stride, byFactors))
    {
        const std::ptrdiff_t spare = horizontal::gatheredValues / C - x.count() - 1;
        const auto loaded = static_cast<double>(roundUp(x.count() * C, horizontal::chunk<T>));
        double fitting; // positions whose taps can be gathered at a time
        if (spare < 0 || x.window) {
            strategy = Strategy::wide;
            fitting = widest;
        } else if (x.spacing * C > 1.25 * loaded) {
            strategy = Strategy::sparse;
            fitting = static_cast<double>(sparseValues / C / x.count());
        } else {
            strategy = Strategy::dense;
            fitting = static_cast<double>(spare) / x.spacing + 1;
        }
        run = static_cast<Tzo32s>(std::clamp<double>(fitting, 1, widest));
        if (run > halfLanes<S>) run = roundDown(run, halfLanes<S>);
        if (strategy == Strategy::sparse)
            for (Tzo32s i = 0; i < run; ++i) sideBySide[i] = static_cast<Tzo32s>(i * x.count());
    }

    // The width of the strip that begins at `at`. None has fewer than 32 columns, unless the whole tile has.
    Tzo32s stripAt(Tzo32s at) const
    {
        const Tzo32s strip = roundUp(64, run), left = width - at;
        return left <= strip ? left : std::min(strip, left - 32);
    }

    // The rows of the result lie stripValues<S> apart.
    void operator()(S* to, const SourceRows<S>& rows, Tzo32s at, Tzo32s strip)
    {
        for (Tzo32s done = 0; done < strip; done += run)
            filterRun(to + done * C, rows, x.from<S>(at + done), std::min(run, strip - done));
    }

private:
    enum class Strategy {
        dense,  // windows overlap or lie close: all columns are gathered
        sparse, // columns between the windows are skipped
        wide    // one window is gathered in pieces
    };
    static constexpr Tzo32s widest = stripValues<S> / C / 64 * 64; // whole cache lines
    static constexpr Tzo32s sparseValues = horizontal::gatheredValues / 2;

    static auto filterFor(std::ptrdiff_t weights, [[maybe_unused]] bool byFactors)
    {
        using horizontal::filterGathered;
        if (weights <= 2) return weights == 1 ? filterGathered<1, C, S> : filterGathered<2, C, S>;
        if constexpr (std::is_same_v<S, Tzo32f>) {
            if constexpr (C == 4)
                if (weights == 4 && byFactors) return filterGathered<4, C, S, true>;
            if (weights == 6 && byFactors) return filterGathered<6, C, S, true>;
            if (weights <= 6) return weights == 4 ? filterGathered<4, C, S> : filterGathered<6, C, S>;
        }
        return filterGathered<0, C, S>;
    }

    void filterRun(S* to, const SourceRows<S>& rows, Taps taps, Tzo32s count)
    {
        if (strategy == Strategy::wide)
            return horizontal::filterWide<T, C>(to, count, gathered, rows, columns, taps);
        if (strategy == Strategy::sparse) {
            const std::ptrdiff_t lastNeeded = columns(x.first(width - 1) + x.count() - 1);
            horizontal::gatherWindows<T, C>(gathered, rows, taps, count, columns, lastNeeded);
            taps.indices = sideBySide;
        } else
            horizontal::gather<T, C>(gathered, rows, taps.first(0),
                                     taps.first(count - 1) + x.count() - taps.first(0), columns);
        filter(to, count, gathered, taps.first(0), taps);
    }

    Taps x;
    Tzo32s width;
    Readable columns;
    void (*filter)(S*, Tzo32s, const Column<S>*, std::ptrdiff_t, Taps);
    Strategy strategy;
    Tzo32s run; // positions that are gathered at a time
    Unaligned<Tzo32s> sideBySide[sparseValues / 2];
    Column<S> gathered[horizontal::gatheredValues + horizontal::chunk<T>];
};

} // namespace tzo::resize
