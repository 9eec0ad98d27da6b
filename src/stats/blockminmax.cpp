// tzoiBlockMinMax: the extremes of every block of a grid, and of the whole region.
#include "tzoi/stats.h"

#include "frame/checks.h"
#include "frame/reduce.h"

#include <numeric>

namespace tzo {
namespace {

// Columns that are reduced together: whole blocks, or a part of one.
constexpr int most = 4096;

// NaN gives way to any number.
template <class Better>
constexpr auto betterLanes =
    [](auto kept, auto value) { return select(kept == kept, Better::of(value, kept), value); };
template <class Better, class T> T better(T kept, T value)
{
    return Better::improves(value, kept) || kept != kept ? value : kept;
}

// The extremes of each column.
template <class T> TZO_KERNEL void reduceRows(Image<const T> src, int count, int height, T* low, T* high)
{
    constexpr int N = 128 / sizeof(T), band = 8; // rows that are read side by side
    using L = Lanes<T, N>;
    detail::Pixels<N, const T> row(src);
    for (std::ptrdiff_t top = 0; top < height; top += band)
        for (int x = 0; x < count; x += N) {
            const int n = std::min(N, count - x);
            const auto load = [&](std::ptrdiff_t y) {
                row.moveTo(y);
                // The processor foresees what is read of one row, but not of several in turns.
                for (const int ahead : {1024, 1088})
                    _mm_prefetch(row.row + x * sizeof(T) + ahead, _MM_HINT_T0);
                return n == N ? row.template whole<0>(x) : row.part(x, n);
            };
            L lowest = top ? L::load(low + x) : load(0), highest = top ? L::load(high + x) : lowest;
            for (auto y = top; y < std::min<std::ptrdiff_t>(top + band, height); ++y) {
                const L value = load(y);
                lowest = betterLanes<Smallest>(lowest, value);
                highest = betterLanes<Largest>(highest, value);
            }
            lowest.store(low + x);
            highest.store(high + x);
        }
}

// Brings `n` blocks of `width` columns, of which the last may lack some, down to the first n values.
template <class Better, class T> void reduceColumns(T* best, int n, int width, int count)
{
    std::fill(best + count, best + n * width, best[count - 1]);
    // Each column takes in as many of its neighbours to the right as a power of two allows; two such runs cover a
    // block.
    int run = 1;
    for (; run * 2 <= width; run *= 2)
        pointwise<C1>(Image<T>{best, 0}, {n * width - run, 1}, betterLanes<Better>, Image<const T>{best, 0},
                      Image<const T>{best + run, 0});
    for (int block = 0; block < n; ++block)
        best[block] = better<Better>(best[block * width], best[(block + 1) * width - run]);
}

// The smallest values or the largest: an image with a pixel for each block, and one value for all; either may be
// null.
template <class T> struct Results {
    Image<T> blocks;
    T* global;

    // `n` values of block row i, from column x on.
    template <class Better> void take(T* best, int n, int i, int x, int width) const
    {
        if (blocks.pixels) {
            auto* const to = blocks.row(i) + x / width;
            if (x % width) best[0] = better<Better, T>(best[0], to[0]); // the rest of a wide block
            std::copy_n(best, n, to);
        }
        if (global) *global = std::accumulate(best, best + n, *global, better<Better, T>);
    }
};

template <class T>
TzoResultCode blockMinMax(Image<const T> src, TzoExtent size, Results<T> min, Results<T> max, TzoExtent block)
{
    if (!src.pixels || (!min.blocks.pixels && !max.blocks.pixels)) return StatusNullPointer;
    if (const auto status = badSize(size, block)) return status;
    const auto tooShort = [](const auto& image, std::ptrdiff_t length) {
        return image.pixels && image.step < length * std::ptrdiff_t{sizeof(T)};
    };
    const int columns = (size.width - 1) / block.width + 1;
    if (tooShort(src, size.width) || tooShort(min.blocks, columns) || tooShort(max.blocks, columns))
        return StatusBadStep;

    for (T* const global : {min.global, max.global})
        if (global) *global = src.row(0)[0];
    const int together = most / block.width * block.width;
    T low[most], high[most];
    for (int y = 0, i = 0, height; y < size.height; y += height, ++i) {
        height = std::min(block.height, size.height - y);
        for (int x = 0, count; x < size.width; x += count) {
            count =
                std::min(together ? together : std::min(most, block.width - x % block.width), size.width - x);
            const int n = (count - 1) / block.width + 1, width = std::min(block.width, count);
            reduceRows({reinterpret_cast<const T*>(src.row(y) + x), src.step}, count, height, low, high);
            reduceColumns<Smallest>(low, n, width, count);
            reduceColumns<Largest>(high, n, width, count);
            min.template take<Smallest>(low, n, i, x, block.width);
            max.template take<Largest>(high, n, i, x, block.width);
        }
    }
    return StatusOk;
}

} // namespace
} // namespace tzo

#define TZO_BLOCK_MIN_MAX(name, T, layout)                                                                   \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, TzoExtent roiSize, T* min, int minStep, T* max,   \
                                int maxStep, TzoExtent blockSize, T* globalMin, T* globalMax)                \
    {                                                                                                        \
        return tzo::blockMinMax<T>({src, srcStep}, roiSize, {{min, minStep}, globalMin},                     \
                                   {{max, maxStep}, globalMax}, blockSize);                                  \
    }
#include "tzoi/blockminmax.inc"
