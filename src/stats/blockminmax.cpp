// tzoiBlockMinMax: the extremes of every block of a grid, and of the whole region.
#include "tzoi/stats.h"

#include "frame/checks.h"
#include "frame/reduce.h"

#include <numeric>

namespace tzo {
namespace {

// Columns that are reduced together: whole blocks, or a part of one.
constexpr int most = 4096;

// The smallest values or the largest. NaN gives way to any number.
template <class Better, class T> class Side {
public:
    Side(Image<T> blocks, T* global, T first) : blocks(blocks), global(global)
    {
        if (global) *global = first;
    }

    // `count` columns of block row i from column x on, in blocks of `width`.
    void reduce(Image<const T> src, int count, int height, int i, int x, int width)
    {
        if (!blocks.pixels && !global) return;
        reduceRows(src, count, height);

        auto* const results = blocks.pixels ? blocks.row(i) + x / width : nullptr;
        const int n = (count - 1) / width + 1;
        reduceColumns(n, std::min(width, count), count);
        if (x % width && results) best[0] = better(best[0], results[0]); // the rest of a wide block
        if (results) std::copy_n(best, n, results);
        if (global) *global = std::accumulate(best, best + n, *global, better);
    }

private:
    static constexpr auto betterLanes = [](auto kept, auto value) {
        return select(kept == kept, Better::of(value, kept), value);
    };
    static T better(T kept, T value) { return Better::improves(value, kept) || kept != kept ? value : kept; }

    void reduceRows(Image<const T> src, int count, int height)
    {
        std::copy_n(src.row(0), count, best);
        const auto row = [&](int y) { // the last may come several times
            return Image<const T>{reinterpret_cast<const T*>(src.bytes(std::min(y, height - 1))), 0};
        };
        const auto ofFive = [](auto kept, auto a, auto b, auto c, auto d) {
            return betterLanes(betterLanes(betterLanes(kept, a), b), betterLanes(c, d));
        };
        for (int y = 1; y < height; y += 4)
            pointwise<C1>(Image<T>{best, 0}, {count, 1}, ofFive, Image<const T>{best, 0}, row(y), row(y + 1),
                          row(y + 2), row(y + 3));
    }
    // Brings `n` blocks of `width` columns, of which the last may lack some, down to the first n values.
    void reduceColumns(int n, int width, int count)
    {
        std::fill(best + count, best + n * width, best[count - 1]);
        // Each column takes in as many of its neighbours to the right as a power of two allows; two such runs
        // cover a block.
        int run = 1;
        for (; run * 2 <= width; run *= 2)
            pointwise<C1>(Image<T>{best, 0}, {n * width - run, 1}, betterLanes, Image<const T>{best, 0},
                          Image<const T>{best + run, 0});
        for (int block = 0; block < n; ++block)
            best[block] = better(best[block * width], best[(block + 1) * width - run]);
    }

    Image<T> blocks;
    T* global;
    T best[most];
};

template <class T>
TzoResultCode blockMinMax(Image<const T> src, TzoExtent size, Image<T> min, Image<T> max, TzoExtent block,
                          T* globalMin, T* globalMax)
{
    if (!src.pixels || (!min.pixels && !max.pixels)) return StatusNullPointer;
    if (const auto status = badSize(size, block)) return status;
    const auto tooShort = [](const auto& image, std::ptrdiff_t length) {
        return image.pixels && image.step < length * std::ptrdiff_t{sizeof(T)};
    };
    const int columns = (size.width - 1) / block.width + 1;
    if (tooShort(src, size.width) || tooShort(min, columns) || tooShort(max, columns)) return StatusBadStep;

    Side<Smallest, T> smallest(min, globalMin, src.row(0)[0]);
    Side<Largest, T> largest(max, globalMax, src.row(0)[0]);
    const int together = most / block.width * block.width;
    for (int y = 0, i = 0, height; y < size.height; y += height, ++i) {
        height = std::min(block.height, size.height - y);
        for (int x = 0, count; x < size.width; x += count) {
            count =
                std::min(together ? together : std::min(most, block.width - x % block.width), size.width - x);
            const Image<const T> part{reinterpret_cast<const T*>(src.row(y) + x), src.step};
            smallest.reduce(part, count, height, i, x, block.width);
            largest.reduce(part, count, height, i, x, block.width);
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
        return tzo::blockMinMax<T>({src, srcStep}, roiSize, {min, minStep}, {max, maxStep}, blockSize,       \
                                   globalMin, globalMax);                                                    \
    }
#include "tzoi/blockminmax.inc"
