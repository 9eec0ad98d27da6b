// tzoiFilterMedianColor: the pixel of a window that is nearest to all others.
#include "tzoi/median.h"

#include "frame/checks.h"
#include "frame/image.h"
#include "frame/lanes.h"

#include <algorithm>
#include <cmath>

namespace tzo {
namespace {

// Types that hold differences of two values, and sums of the distances in a window.
template <class T> struct Exact;
template <> struct Exact<Tzo8u> {
    using Difference = Tzo16s;
    using Sum = Tzo16s;
};
template <> struct Exact<Tzo16s> {
    using Difference = Tzo32s;
    using Sum = Tzo32s;
};
template <> struct Exact<Tzo32f> {
    using Difference = Tzo32f;
    using Sum = Tzo64f;
};

// A few results of one row at a time. `src` is the first pixel of the first window.
template <int n, class T>
TZO_KERNEL void filterRow(Image<const T> src, Cell<T>* dst, std::ptrdiff_t width, std::ptrdiff_t pixel)
{
    using Difference = typename Exact<T>::Difference;
    using Sum = typename Exact<T>::Sum;
    constexpr int together = 32, columns = together + n - 1;

    // With room for what lies n - 1 columns beside them, which no window reads.
    Difference values[n][3][columns + 2 * (n - 1)] = {};
    for (std::ptrdiff_t left = 0; left < width; left += together) {
        const int count = std::min<std::ptrdiff_t>(together, width - left);
        for (int y = 0; y < n; ++y)
            for (int c = 0; c < 3; ++c) {
                const auto* const from = src.row(y) + left * pixel + c;
                for (int x = 0; x < count + n - 1; ++x) values[y][c][x + n - 1] = from[x * pixel];
            }

        // Of each pixel, its distance to the n pixels of the column that lies `i - (n - 1)` beside it.
        Sum toColumn[n][2 * n - 1][columns];
        for (int y = 0; y < n; ++y)
            for (int i = 0; i < 2 * n - 1; ++i)
                for (int x = 0; x < columns; ++x) {
                    Sum sum = 0;
                    for (int other = 0; other < n; ++other)
                        for (int c = 0; c < 3; ++c)
                            sum +=
                                static_cast<Sum>(std::abs(values[y][c][x + n - 1] - values[other][c][x + i]));
                    toColumn[y][i][x] = sum;
                }

        Sum least[together];
        int nearest[together] = {};
        for (int place = 0; place < n * n; ++place) {
            const int y = place / n, column = place % n;
            for (int x = 0; x < together; ++x) {
                Sum sum = 0;
                for (int i = 0; i < n; ++i) sum += toColumn[y][n - 1 - column + i][x + column];
                const bool isNearer = place == 0 || sum < least[x];
                least[x] = isNearer ? sum : least[x];
                nearest[x] = isNearer ? place : nearest[x];
            }
        }
        for (int x = 0; x < count; ++x) {
            const auto* const from = src.row(nearest[x] / n) + (left + x + nearest[x] % n) * pixel;
            std::copy_n(from, 3, dst + (left + x) * pixel);
        }
    }
}

template <class L, class T>
TzoResultCode filterColour(Image<const T> src, Image<T> dst, TzoExtent size, TzoMaskCode mask)
{
    const bool isKnown = mask == TzoMask3x3 || mask == TzoMask5x5;
    const auto status = firstOf(null(src.pixels, dst.pixels), badSize(size), badStep(src.step, dst.step),
                                isKnown ? StatusOk : StatusBadMaskSize);
    if (status) return status;
    for (std::ptrdiff_t y = 0; y < size.height; ++y)
        if (mask == TzoMask3x3)
            filterRow<3>(src.from(y - 1, -L::stride), dst.row(y), size.width, L::stride);
        else
            filterRow<5>(src.from(y - 2, -2 * L::stride), dst.row(y), size.width, L::stride);
    return StatusOk;
}

} // namespace
} // namespace tzo

#define TZO_FILTER_MEDIAN_COLOR(name, T, layout)                                                             \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, T* dst, int dstStep, TzoExtent roiSize,           \
                                TzoMaskCode mask)                                                            \
    {                                                                                                        \
        return tzo::filterColour<tzo::layout, T>({src, srcStep}, {dst, dstStep}, roiSize, mask);             \
    }

#include "tzoi/filtermediancolor.inc"
