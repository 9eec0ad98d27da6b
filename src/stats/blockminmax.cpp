// tzoiBlockMinMax: the extremes of every block of a grid, and of the whole region.
//
// Each row of blocks is reduced in two passes: vertically, to the extremes of each column (the candidates),
// then horizontally, to one candidate for each block.
#include "tzoi/stats.h"

#include "frame/checks.h"
#include "frame/memory/bytes.h"
#include "frame/reduce.h"
#include "frame/simd/interleave.h"
#include "frame/simd/mxcsr.h"

#include <algorithm>
#include <array>
#include <cstring>
#include <limits>
#include <numeric>

namespace tzo::stats {
namespace {

// Columns that are reduced together: whole blocks, or a part of one.
constexpr int maxColumns = 4096;

template <class T> constexpr int N = 32 / sizeof(T);
template <class T> using Values = Lanes<T, N<T>>;
template <class T> using Row = ImageCursor<N<T>, const T>;

// The identity element of min or max. NaN never replaces it: where there is no number, the minimum stays
// above the maximum.
template <class Better, class T> constexpr T neutral()
{
    using Limits = std::numeric_limits<T>;
    if constexpr (Limits::has_infinity)
        return std::is_same_v<Better, Smallest> ? Limits::infinity() : -Limits::infinity();
    else
        return std::is_same_v<Better, Smallest> ? Limits::max() : Limits::min();
}

template <class T> struct Extremes {
    Values<T> low = neutral<Smallest, T>(), high = neutral<Largest, T>();

    TZO_INLINE void take(Values<T> values)
    {
        low = min(values, low);
        high = max(values, high);
    }
};

// Candidates for the extremes of blocks that lie side by side, `width` for each. Steps work on whole
// registers, so each leaves two of them written behind its last value.
template <class T> struct Candidates {
    alignas(32) T low[maxColumns + 4 * N<T>], high[maxColumns + 4 * N<T>];
    int width;

    Extremes<T> load(int x) const { return {Values<T>::load(low + x), Values<T>::load(high + x)}; }
    void store(int x, Extremes<T> extremes)
    {
        extremes.low.store(low + x);
        extremes.high.store(high + x);
    }
    // Pads from x to `end` with identity elements.
    void pad(int x, int end)
    {
        for (; x < end + 2 * N<T>; x += N<T>) store(x, {});
    }
};

// ---- From pixels to candidates ----------------------------------------------------------------------------

// The extremes of each column. `unrolled` rows are read side by side, each by load instructions of its own,
// which the hardware prefetcher can follow. Where fewer are left, the last one is read again.
template <int unrolled, class T>
TZO_KERNEL void reduceRows(Image<const T> src, TzoExtent size, Candidates<T>& to)
{
    constexpr int prefetchBytes = 1024;
    const int whole = size.width / N<T> * N<T>;
    for (std::ptrdiff_t y = 0; y < size.height; y += unrolled) {
        const auto rows = withIndices<unrolled>([&](auto... i) {
            return std::array{Row<T>(src.from(std::min<std::ptrdiff_t>(y + i, size.height - 1)))...};
        });
        const auto reduce = [&](int x, int n) {
            Extremes<T> extremes = y ? to.load(x) : Extremes<T>{};
            unroll<unrolled>([&](auto i) { extremes.take(rows[i].part(x, n)); });
            to.store(x, extremes);
        };
        int x = 0;
        for (; x + 2 * N<T> <= whole; x += 2 * N<T>) {
            unroll<unrolled>(
                [&](auto i) { _mm_prefetch(rows[i].row + x * sizeof(T) + prefetchBytes, _MM_HINT_T0); });
            reduce(x, N<T>);
            reduce(x + N<T>, N<T>);
        }
        for (; x < size.width; x += N<T>) reduce(x, std::min(N<T>, size.width - x));
    }
}

// One register for each block of a single row; the last load of a block overlaps those before it.
template <class T> TZO_KERNEL void foldRow(Row<T> row, int count, int width, Candidates<T>& to)
{
    for (int x = 0, block = 0; x < count; x += width, ++block) {
        const int end = std::min(x + width, count), last = std::max(x, end - N<T>);
        Extremes<T> extremes;
        extremes.take(row.part(last, end - last));
        for (int i = x; i < last; i += N<T>) extremes.take(row.part(i, N<T>));
        to.store(block * N<T>, extremes);
    }
}

// The better of each pair of neighbours in two registers. Shuffles stay within 16 bytes, so a last one
// restores the order of memory.
template <class Better, class T> TZO_INLINE Register<T> bestOfPairs(Register<T> a, Register<T> b)
{
    using One = Lanes<T, registerLanes<T>>;
    One even, odd;
    if constexpr (std::is_floating_point_v<T>) {
        even.r[0] = _mm256_shuffle_ps(a, b, 0b10001000);
        odd.r[0] = _mm256_shuffle_ps(a, b, 0b11011101);
    } else {
        constexpr auto evenThenOdd = [](int k) {
            return k * 2 % int{16 / sizeof(T)} + k / int{8 / sizeof(T)};
        };
        const auto first = (IntegerRegister)shuffleHalves<T>(a, evenThenOdd);
        const auto second = (IntegerRegister)shuffleHalves<T>(b, evenThenOdd);
        even.r[0] = (Register<T>)reg::interleave<8, 0>(first, second);
        odd.r[0] = (Register<T>)reg::interleave<8, 1>(first, second);
    }
    const Register<T> best = Better{}(even, odd).r[0];
    if constexpr (sizeof(best) == 32)
        return (Register<T>)__builtin_shufflevector((__m256d)best, (__m256d)best, 0, 2, 1, 3);
    else
        return best;
}
template <class Better, class T> TZO_INLINE Values<T> bestOfPairs(Values<T> a, Values<T> b)
{
    return Values<T>::make([&](auto i) {
        if constexpr (Values<T>::registers == 1)
            return bestOfPairs<Better, T>(a.r[0], b.r[0]);
        else
            return i ? bestOfPairs<Better, T>(b.r[0], b.r[1]) : bestOfPairs<Better, T>(a.r[0], a.r[1]);
    });
}
template <class T> TZO_INLINE Extremes<T> bestOfPairs(Extremes<T> a, Extremes<T> b)
{
    return {bestOfPairs<Smallest, T>(a.low, b.low), bestOfPairs<Largest, T>(a.high, b.high)};
}

// The extremes of each pair of pixels of a single row; `count` is even.
template <class T> TZO_KERNEL void halveRow(Row<T> row, int count, Candidates<T>& to)
{
    const auto pixels = [&](int x, int n) {
        Extremes<T> extremes;
        if (n > 0) extremes.take(row.part(x, n));
        return extremes;
    };
    int x = 0;
    for (; x + 2 * N<T> <= count; x += 2 * N<T>)
        to.store(x / 2, bestOfPairs(pixels(x, N<T>), pixels(x + N<T>, N<T>)));
    if (x < count)
        to.store(x / 2,
                 bestOfPairs(pixels(x, std::min(N<T>, count - x)), pixels(x + N<T>, count - x - N<T>)));
}

// For `blocks` of `width` columns in a region, of which the last may lack some.
template <class T>
void findCandidates(Image<const T> src, TzoExtent size, int blocks, int width, Candidates<T>& to)
{
    int count = size.width;
    if (size.height == 1 && width > N<T>) {
        foldRow(Row<T>(src), count, width, to);
        width = N<T>, count = blocks * N<T>;
    } else if (size.height == 1 && width % 2 == 0 && count % 2 == 0) {
        halveRow(Row<T>(src), count, to);
        width /= 2, count /= 2;
    } else if (size.height == 1)
        reduceRows<1>(src, size, to);
    else if (size.height <= 4)
        reduceRows<2>(src, size, to);
    else
        reduceRows<8>(src, size, to);
    to.width = width;
    to.pad(count, blocks * width);
}

// ---- From candidates to results ---------------------------------------------------------------------------

template <class T> TZO_INLINE Extremes<T> bestOfTwo(const Candidates<T>& candidates, int first, int second)
{
    const Extremes<T> a = candidates.load(first), b = candidates.load(second);
    return {min(a.low, b.low), max(a.high, b.high)};
}

// Takes every n-th value of 16 bytes, with one byte shuffle.
template <class T> struct Decimator {
    int values;
    alignas(16) Tzo8u from[16];

    explicit Decimator(int n) : values(divideUp(int{16 / sizeof(T)}, n))
    {
        constexpr int size = sizeof(T);
        for (int i = 0; i < 16; ++i) from[i] = i / size < values ? i / size * n * size + i % size : 0;
    }
    // Writes 16 bytes.
    void compact(Values<T> x, T* to) const
    {
        const __m128i taken = _mm_shuffle_epi8(bytes16<0>(x), *reinterpret_cast<const __m128i*>(from));
        std::memcpy(to, &taken, sizeof(taken));
    }
};

// Leaves one candidate for each block.
template <class T> TZO_KERNEL void reduceColumns(Candidates<T>& candidates, int blocks)
{
    int width = candidates.width;
    for (; width % 2 == 0; width /= 2)
        for (int x = 0; x < blocks * width; x += 2 * N<T>)
            candidates.store(x / 2, bestOfPairs(candidates.load(x), candidates.load(x + N<T>)));
    if (width == 1) return;

    // Odd widths by doubling, as in a sparse table: each column becomes the extreme of a run of 2^k columns
    // from there on. Two overlapping runs cover a block.
    int run = 1;
    for (; run * 2 <= width; run *= 2)
        for (int x = 0; x < blocks * width - run; x += N<T>)
            candidates.store(x, bestOfTwo(candidates, x, x + run));
    const Decimator<T> decimator(width);
    for (int block = 0; block < blocks; block += decimator.values) {
        const Extremes<T> best = bestOfTwo(candidates, block * width, block * width + width - run);
        decimator.compact(best.low, candidates.low + block);
        decimator.compact(best.high, candidates.high + block);
    }
}

template <class T> TZO_INLINE Extremes<T> withNaN(Extremes<T> x)
{
    if constexpr (std::is_floating_point_v<T>) {
        const Values<T> nan = std::numeric_limits<T>::quiet_NaN();
        return {select(x.low > x.high, nan, x.low), select(x.low > x.high, nan, x.high)};
    } else
        return x;
}

// Makes results of the candidates, and reduces them into `all`.
template <class T> TZO_KERNEL void finish(Candidates<T>& candidates, int blocks, Extremes<T>& all)
{
    Extremes<T> kept = all;
    for (int x = 0; x < blocks; x += N<T>) {
        const Extremes<T> found = candidates.load(x);
        const Extremes<T> best{min(found.low, kept.low), max(found.high, kept.high)};
        if (blocks - x >= N<T>)
            kept = best;
        else {
            const auto valid = firstLanes<T, N<T>>(blocks - x);
            kept = {select(valid, best.low, kept.low), select(valid, best.high, kept.high)};
        }
        if constexpr (std::is_floating_point_v<T>) candidates.store(x, withNaN(found));
    }
    all = kept;
}

// The minima or the maxima: an image with a pixel for each block, and one value for all. Either may be null.
template <class Better, class T> struct BlockResults {
    Image<T> blocks;
    T* global;

    // NaN gives way to any number.
    static T better(T kept, T value) { return Better::improves(value, kept) || kept != kept ? value : kept; }

    // `count` values from `first` on. They may continue a wide block.
    void write(T* values, int count, TzoCoord first, bool continues) const
    {
        if (!blocks.pixels) return;
        auto* const to = blocks.row(first.y) + first.x;
        if (continues) values[0] = better(values[0], to[0]);
        std::memcpy(to, values, count * sizeof(T));
    }
    void writeGlobal(Values<T> lanes) const
    {
        T values[N<T>];
        lanes.store(values);
        if (global) *global = std::accumulate(values + 1, values + N<T>, values[0], better);
    }
};

template <class T>
TzoResultCode blockMinMax(Image<const T> src, TzoExtent size, BlockResults<Smallest, T> min,
                          BlockResults<Largest, T> max, TzoExtent block)
{
    if (!src.pixels || (!min.blocks.pixels && !max.blocks.pixels)) return StatusNullPointer;
    if (const auto status = checkSize(size, block)) return status;
    const auto tooShort = [](const auto& image, std::ptrdiff_t length) {
        return image.pixels && image.step < length * std::ptrdiff_t{sizeof(T)};
    };
    const int columns = divideUp(size.width, block.width);
    if (tooShort(src, size.width) || tooShort(min.blocks, columns) || tooShort(max.blocks, columns))
        return StatusBadStep;

    const int wholeBlocksWidth = roundDown(maxColumns, block.width);
    Candidates<T> candidates;
    Extremes<T> all;
    for (int y = 0, i = 0, height; y < size.height; y += height, ++i) {
        height = std::min(block.height, size.height - y);
        for (int x = 0, count; x < size.width; x += count) {
            const TzoCoord first{x / block.width, i};
            const int inBlock = x % block.width;
            count =
                std::min(wholeBlocksWidth ? wholeBlocksWidth : std::min(maxColumns, block.width - inBlock),
                         size.width - x);
            const int blocks = divideUp(count, block.width);
            findCandidates(src.from(y, x), {count, height}, blocks, std::min(block.width, count), candidates);
            reduceColumns(candidates, blocks);
            finish(candidates, blocks, all);
            min.write(candidates.low, blocks, first, inBlock > 0);
            max.write(candidates.high, blocks, first, inBlock > 0);
        }
    }
    min.writeGlobal(withNaN(all).low);
    max.writeGlobal(withNaN(all).high);
    return StatusOk;
}

} // namespace
} // namespace tzo::stats

using namespace tzo;
using namespace tzo::stats;

#define TZO_BLOCK_MIN_MAX(name, T, layout)                                                                   \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, TzoExtent roiSize, T* min, int minStep, T* max,   \
                                int maxStep, TzoExtent blockSize, T* globalMin, T* globalMax)                \
    {                                                                                                        \
        const ExceptionGuardFor<T> masked;                                                                   \
        return blockMinMax<T>({src, srcStep}, roiSize, {{min, minStep}, globalMin},                          \
                              {{max, maxStep}, globalMax}, blockSize);                                       \
    }
#include "stats/blockminmax.inc"
