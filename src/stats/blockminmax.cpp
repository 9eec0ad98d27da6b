// tzoiBlockMinMax: the extremes of every block of a grid, and of the whole region.
#include "tzoi/stats.h"

#include "frame/checks.h"
#include "frame/reduce.h"

namespace tzo {
namespace {

// Columns that are reduced together: as many whole blocks as fit.
constexpr int most = 1024;

// The best value of each column, and then of `blocks` blocks of `width` columns, which go to the front.
template <class Better, class T> struct Columns {
    T best[most];

    static T better(T value, T kept) { return Better::improves(value, kept) ? value : kept; }

    void start(int block, int width, T value) { std::fill_n(best + block * width, width, value); }
    void add(const Cell<T>* row, int count)
    {
        for (int x = 0; x < count; ++x) best[x] = better(row[x], best[x]);
    }
    void reduce(int blocks, int width)
    {
        for (; width % 2 == 0; width /= 2)
            for (int x = 0; x < blocks * width / 2; ++x) best[x] = better(best[2 * x + 1], best[2 * x]);
        for (int block = 0; block < blocks; ++block) {
            T kept = best[block * width];
            for (int x = 1; x < width; ++x) kept = better(best[block * width + x], kept);
            best[block] = kept;
        }
    }
};

// One row of blocks; write(j, smallest, largest) takes the results of block j.
template <class T, class Write> void reduceBlocks(Image<const T> src, TzoExtent size, int width, Write write)
{
    const int together = most / width;
    if (together == 0) { // wide blocks, one by one
        for (int x = 0, j = 0; x < size.width; x += std::min(width, size.width - x), ++j) {
            const Image<const T> block{src.pixels + x, src.step};
            const auto [smallest, largest] = extremes<C1, Smallest, Largest>(
                {std::min(width, size.width - x), size.height}, std::array<T, 1>{src.row(0)[x]}, identity, block);
            write(j, smallest[0], largest[0]);
        }
        return;
    }
    Columns<Smallest, T> smallest;
    Columns<Largest, T> largest;
    for (int x = 0, j = 0; x < size.width; x += together * width) {
        const int count = std::min(together * width, size.width - x), blocks = (count + width - 1) / width;
        for (int block = 0; block < blocks; ++block) {
            const T first = src.row(0)[x + block * width];
            smallest.start(block, width, first);
            largest.start(block, width, first);
        }
        for (int y = 0; y < size.height; ++y) {
            smallest.add(src.row(y) + x, count);
            largest.add(src.row(y) + x, count);
        }
        smallest.reduce(blocks, width);
        largest.reduce(blocks, width);
        for (int block = 0; block < blocks; ++block) write(j++, smallest.best[block], largest.best[block]);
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
            if (low < smallest) smallest = low;
            if (high > largest) largest = high;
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
