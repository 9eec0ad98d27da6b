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
template <class Better, class T> T better(T kept, T value)
{
    return Better::improves(value, kept) || kept != kept ? value : kept;
}

// The extremes of each column. Where there are only NaN, the smallest stays above the largest.
template <class T> TZO_KERNEL void reduceRows(Image<const T> src, int count, int height, T* low, T* high)
{
    using Limits = std::numeric_limits<T>;
    constexpr T top = Limits::has_infinity ? Limits::infinity() : Limits::max();
    constexpr T bottom = Limits::has_infinity ? -top : Limits::lowest();

    constexpr int N = 64 / sizeof(T), ahead = 1024;
    using L = Lanes<T, N>;
    using Row = detail::Pixels<N, const T>;
    // Each of the rows that are read side by side has instructions of its own: so the processor foresees what comes.
    // Where fewer are left, the last one takes part again.
    [&]<int... i>(std::integer_sequence<int, i...>)
    {
        for (std::ptrdiff_t y = 0; y < height; y += sizeof...(i)) {
            const Row rows[] = {Row(src.from(std::min<std::ptrdiff_t>(y + i, height - 1)))...};
            for (int x = 0; x < count; x += N) {
                const int n = std::min(N, count - x);
                L lowest = y ? L::load(low + x) : L(top), highest = y ? L::load(high + x) : L(bottom);
                const auto take = [&](const Row& row) {
                    _mm_prefetch(row.row + x * sizeof(T) + ahead, _MM_HINT_T0);
                    const L value = n == N ? row.template whole<0>(x) : row.part(x, n);
                    lowest = min(value, lowest);
                    highest = max(value, highest);
                };
                (take(rows[i]), ...);
                lowest.store(low + x);
                highest.store(high + x);
            }
        }
    }
    (std::make_integer_sequence<int, 8>{});
}

// Each pair becomes one. Reads and writes whole blocks of `best`, which holds `most` values.
template <class Better, class T> TZO_KERNEL void halve(T* best, int pairs)
{
    constexpr int N = 128 / sizeof(T), bits = 8 * sizeof(T);
    static_assert(most % N == 0);
    for (int x = 0; x < pairs; x += N / 2) {
        const auto values = Lanes<T, N>::load(best + 2 * x);
        if constexpr (std::is_floating_point_v<T>) {
            using Half = Lanes<T, N / 2>;
            const auto first = Half::make([&](auto i) {
                return __builtin_shufflevector(values.r[2 * i], values.r[2 * i + 1], 0, 2, 4, 6, 8, 10, 12,
                                               14);
            });
            const auto second = Half::make([&](auto i) {
                return __builtin_shufflevector(values.r[2 * i], values.r[2 * i + 1], 1, 3, 5, 7, 9, 11, 13,
                                               15);
            });
            Better::of(first, second).store(best + x);
        } else { // in lanes of twice the width
            using Word = Wide<T>;
            using Pair = std::conditional_t<std::is_signed_v<T>, Word, std::make_unsigned_t<Word>>;
            using Half = Lanes<Word, N / 2>;
            const auto first = Half::make(
                [&](auto i) { return (Register<Word>)((Register<Pair>)values.r[i] << bits >> bits); });
            const auto second =
                Half::make([&](auto i) { return (Register<Word>)((Register<Pair>)values.r[i] >> bits); });
            saturate<T>(Better::of(first, second)).store(best + x);
        }
    }
}

// Brings `n` blocks of `width` columns, of which the last may lack some, down to the first n values.
template <class Better, class T> void reduceColumns(T* best, int n, int width, int count)
{
    std::fill(best + count, best + n * width, best[count - 1]);
    for (; width % 2 == 0; width /= 2) halve<Better>(best, n * width / 2);
    if (width == 1) return;
    // Each column takes in as many of its neighbours to the right as a power of two allows; two such runs cover a
    // block.
    int run = 1;
    for (; run * 2 <= width; run *= 2)
        pointwise<C1>(
            Image<T>{best, 0}, {n * width - run, 1}, [](auto a, auto b) { return Better::of(a, b); },
            Image<const T>{best, 0}, Image<const T>{best + run, 0});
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
            reduceRows(src.from(y, x), count, height, low, high);
            reduceColumns<Smallest>(low, n, width, count);
            reduceColumns<Largest>(high, n, width, count);
            if constexpr (std::is_floating_point_v<T>)
                for (int block = 0; block < n; ++block)
                    if (low[block] > high[block])
                        low[block] = high[block] = std::numeric_limits<T>::quiet_NaN();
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
        const tzo::ExceptionGuard masked;                                                                    \
        return tzo::blockMinMax<T>({src, srcStep}, roiSize, {{min, minStep}, globalMin},                     \
                                   {{max, maxStep}, globalMax}, blockSize);                                  \
    }
#include "tzoi/blockminmax.inc"
