// tzoiBlockMinMax: the extremes of every block of a grid, and of the whole region.
#include "tzoi/stats.h"

#include "frame/checks.h"
#include "frame/image.h"

#include <algorithm>
#include <numeric>

namespace tzo {
namespace {

// NaN gives way to any number.
template <class T> bool isNaN(T value) { return value != value; }
template <class T> T smaller(T value, T kept) { return (value < kept) | isNaN(kept) ? value : kept; }
template <class T> T larger(T value, T kept) { return (value > kept) | isNaN(kept) ? value : kept; }

// The extremes of some columns, and then of the blocks that they make up.
template <class T> struct Columns {
    static constexpr int most = 1024;
    T low[most], high[most];

    void reduceRows(Image<const T> src, int count, int height)
    {
        std::copy_n(src.row(0), count, low);
        std::copy_n(src.row(0), count, high);
        for (int y = 1; y < height; ++y) {
            const auto* row = src.row(y);
            for (int x = 0; x < count; ++x) {
                low[x] = smaller<T>(row[x], low[x]);
                high[x] = larger<T>(row[x], high[x]);
            }
        }
    }
    // Results go to the front. The last block may lack columns.
    void reduceBlocks(int blocks, int width, int count)
    {
        std::fill(low + count, low + blocks * width, low[count - 1]);
        std::fill(high + count, high + blocks * width, high[count - 1]);
        for (; width % 2 == 0; width /= 2)
            for (int x = 0; x < blocks * width / 2; ++x) {
                low[x] = smaller(low[2 * x + 1], low[2 * x]);
                high[x] = larger(high[2 * x + 1], high[2 * x]);
            }
        for (int block = 0; width > 1 && block < blocks; ++block) {
            const T *lows = low + block * width, *highs = high + block * width;
            low[block] =
                std::accumulate(lows + 1, lows + width, *lows, [](T a, T b) { return smaller(b, a); });
            high[block] =
                std::accumulate(highs + 1, highs + width, *highs, [](T a, T b) { return larger(b, a); });
        }
    }
};

// One row of blocks. write(j, smallest, largest) takes the results of block j; of blocks that are wider than
// Columns it is called for every part, with the extremes up to there.
template <class T, class Write> void reduceBlocks(Image<const T> src, TzoExtent size, int width, Write write)
{
    Columns<T> columns;
    const int most = width > columns.most ? columns.most : columns.most / width * width;
    T low{}, high{};
    for (int x = 0, count; x < size.width; x += count) {
        const int before = x % width; // columns of a wide block that are done
        count = std::min({most, size.width - x, width > most ? width - before : most});
        const int blocks = (count - 1) / width + 1;
        columns.reduceRows({reinterpret_cast<const T*>(src.row(0) + x), src.step}, count, size.height);
        columns.reduceBlocks(blocks, std::min(width, count), count);
        for (int block = 0; block < blocks; ++block) {
            low = before ? smaller(columns.low[block], low) : columns.low[block];
            high = before ? larger(columns.high[block], high) : columns.high[block];
            write(x / width + block, low, high);
        }
    }
}

template <class T>
TzoResultCode blockMinMax(Image<const T> src, TzoExtent size, Image<T> min, Image<T> max, TzoExtent block,
                          T* globalMin, T* globalMax)
{
    if (!src.pixels || (!min.pixels && !max.pixels)) return StatusNullPointer;
    if (const auto status = badSize(size, block)) return status;
    const auto tooShort = [](const auto& image, std::ptrdiff_t length) {
        return image.pixels && image.step < length * std::ptrdiff_t{sizeof(T)};
    };
    const std::ptrdiff_t columns = (std::ptrdiff_t{size.width} + block.width - 1) / block.width;
    if (tooShort(src, size.width) || tooShort(min, columns) || tooShort(max, columns)) return StatusBadStep;

    T smallest = src.row(0)[0], largest = smallest;
    std::ptrdiff_t i = 0;
    for (int y = 0; y < size.height; ++i) {
        const int height = std::min(block.height, size.height - y);
        const Image<const T> rows{reinterpret_cast<const T*>(src.bytes(y)), src.step};
        reduceBlocks(rows, {size.width, height}, block.width, [&](std::ptrdiff_t j, T low, T high) {
            if (min.pixels) min.row(i)[j] = low;
            if (max.pixels) max.row(i)[j] = high;
            smallest = smaller(low, smallest);
            largest = larger(high, largest);
        });
        y += height;
    }
    if (globalMin) *globalMin = smallest;
    if (globalMax) *globalMax = largest;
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
