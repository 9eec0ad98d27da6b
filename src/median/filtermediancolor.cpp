// tzoiFilterMedianColor: the pixel of a window that is nearest to all others.
#include "tzoi/median.h"

#include "frame/simd/lanes.h"
#include "median/checks.h"

#include <algorithm>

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

template <int N> TZO_INLINE auto difference(Lanes<Tzo32f, N> a, Lanes<Tzo32f, N> b)
{
    return convert<Tzo64f>(abs(a - b));
}
template <class T, int N> TZO_INLINE auto difference(Lanes<T, N> a, Lanes<T, N> b)
{
    return max(a, b) - min(a, b);
}

// Windows of n x n pixels, the first of which begins with the first pixel of src. Stripes of a few columns go down the
// image; each row that enters is compared with those above it, once for all windows that hold both.
template <int n, class T>
TZO_KERNEL void filterWindows(Image<const T> src, Image<T> dst, TzoExtent size, std::ptrdiff_t pixel)
{
    using Difference = typename Exact<T>::Difference;
    using Sum = typename Exact<T>::Sum;
    constexpr int N = 16, columns = 3 * N, reach = n - 1, stripe = columns - reach;
    using Sums = Lanes<Sum, N>;

    // Rows take the place of those that left. `distances` are those of a pixel in the upper row to one that lies
    // i - reach columns beside it in the lower row, and `toColumn` those to all pixels of the window in the column
    // i - reach beside it. What windows do not hold is zero, or left from before.
    Difference values[n][3][reach + columns + reach] = {};
    Sum distances[n][n][2 * n - 1][reach + columns + reach] = {};
    Sum toColumn[n][2 * n - 1][columns + reach] = {};
    const auto enter = [&](std::ptrdiff_t left, int width, std::ptrdiff_t y) {
        const int lower = y % n;
        for (int c = 0; c < 3; ++c) {
            const auto* const from = src.row(y) + left * pixel + c;
            for (int x = 0; x < width + reach; ++x) values[lower][c][reach + x] = from[x * pixel];
        }
        for (int upper = 0; upper < n; ++upper)
            for (int i = 0; i < 2 * n - 1; ++i)
                for (int x = 0; x < columns; x += N) {
                    const auto inChannel = [&](int c) {
                        return difference(Lanes<Difference, N>::load(values[upper][c] + reach + x),
                                          Lanes<Difference, N>::load(values[lower][c] + i + x));
                    };
                    (inChannel(0) + inChannel(1) + inChannel(2))
                        .store(distances[upper][lower][i] + reach + x);
                }
    };

    for (std::ptrdiff_t left = 0; left < size.width; left += stripe) {
        const int width = std::min<std::ptrdiff_t>(stripe, size.width - left);
        for (std::ptrdiff_t y = 0; y < reach; ++y) enter(left, width, y);
        for (std::ptrdiff_t y = 0; y < size.height; ++y) {
            enter(left, width, y + reach);
            for (int row = 0; row < n; ++row)
                for (int i = 0; i < 2 * n - 1; ++i)
                    for (int x = 0; x < columns; x += N) {
                        Sums sum = Sum{0};
                        for (int other = 0; other < n; ++other) {
                            const int a = (y + row) % n, b = (y + other) % n;
                            sum = sum + Sums::load(row <= other ? distances[a][b][i] + reach + x
                                                                : distances[b][a][2 * reach - i] + i + x);
                        }
                        sum.store(toColumn[row][i] + x);
                    }

            Sum nearest[columns];
            for (int x = 0; x < columns; x += N) {
                Sums least = std::numeric_limits<Sum>::max(), place = Sum{0};
                for (int k = 0; k < n * n; ++k) {
                    const int row = k / n, column = k % n;
                    Sums sum = Sum{0};
                    for (int i = 0; i < n; ++i)
                        sum = sum + Sums::load(toColumn[row][reach - column + i] + column + x);
                    const auto isNearer = sum < least;
                    place = select(isNearer, Sums(static_cast<Sum>(k)), place);
                    least = select(isNearer, sum, least);
                }
                place.store(nearest + x);
            }
            for (int x = 0; x < width; ++x) {
                const int k = static_cast<int>(nearest[x]);
                const auto* const from = src.row(y + k / n) + (left + x + k % n) * pixel;
                auto* const to = dst.row(y) + (left + x) * pixel;
                for (int c = 0; c < 3; ++c) to[c] = from[c];
            }
        }
    }
}

template <class L, class T>
TzoResultCode filterColour(Image<const T> src, Image<T> dst, TzoExtent size, TzoMaskCode mask)
{
    if (const auto status = checkArguments(src, dst, size, mask, TzoMask3x3, TzoMask5x5)) return status;
    if (mask == TzoMask3x3)
        filterWindows<3>(src.from(-1, -L::channels), dst, size, L::channels);
    else
        filterWindows<5>(src.from(-2, -2 * L::channels), dst, size, L::channels);
    return StatusOk;
}

} // namespace
} // namespace tzo

#define TZO_FILTER_MEDIAN_COLOR(name, T, layout)                                                             \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, T* dst, int dstStep, TzoExtent roiSize,           \
                                TzoMaskCode mask)                                                            \
    {                                                                                                        \
        const tzo::ExceptionGuard masked;                                                                    \
        return tzo::filterColour<tzo::layout, T>({src, srcStep}, {dst, dstStep}, roiSize, mask);             \
    }

#include "median/filtermediancolor.inc"
