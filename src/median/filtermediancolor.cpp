// tzoiFilterMedianColor: the vector median, the pixel of a window with the least sum of L1 distances to the
// others.
#include "tzoi/median.h"

#include "frame/simd/lanes.h"
#include "median/checks.h"

#include <algorithm>
#include <limits>

namespace tzo::median {
namespace {

// Types that hold differences of two values, and sums of the distances in a window.
template <class T> struct DistanceTypes;
template <> struct DistanceTypes<Tzo8u> {
    using Difference = Tzo16s;
    using Sum = Tzo16s;
};
template <> struct DistanceTypes<Tzo16s> {
    using Difference = Tzo32s;
    using Sum = Tzo32s;
};
template <> struct DistanceTypes<Tzo32f> {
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

// The n x n windows of a strip of columns, from the top down. A distance is computed once for all windows
// that hold both pixels: when the lower one enters a ring buffer of n rows. Lanes that no window of the strip
// uses hold zeros or stale values.
template <int n, int channels, class T> class VectorMedianStrip {
    static constexpr int N = 16, columns = 3 * N, halo = n - 1;
    static constexpr int shifts = 2 * n - 1; // shift i stands for i - halo columns to the right

public:
    static constexpr int mostWindows = columns - halo;

    // The first window begins with the first pixel of src.
    void filter(Image<const T> src, Image<T> dst, int width, std::ptrdiff_t height)
    {
        for (std::ptrdiff_t y = -halo; y < height; ++y) {
            const int entering = (y + halo) % n;
            loadRow(entering, src.row(y + halo), width);
            measureDistances(entering);
            if (y < 0) continue;
            sumColumns(y);
            findMedians();
            copyMedians(src.from(y), dst.row(y), width);
        }
    }

private:
    using Difference = typename DistanceTypes<T>::Difference;
    using Sum = typename DistanceTypes<T>::Sum;
    using Differences = Lanes<Difference, N>;
    using Sums = Lanes<Sum, N>;

    // Deinterleaves a row into a slot of the ring buffer.
    void loadRow(int slot, const Unaligned<T>* from, int width)
    {
        for (int c = 0; c < 3; ++c)
            for (int x = 0; x < width + halo; ++x) values[slot][c][halo + x] = from[x * channels + c];
    }

    // Between the row that entered and all rows, itself included.
    void measureDistances(int lower)
    {
        for (int x = 0; x < columns; x += N)
            for (int upper = 0; upper < n; ++upper) {
                const auto load = [&](int slot, int c, int shift) {
                    return Differences::load(values[slot][c] + shift + x);
                };
                const Differences pixel[] = {load(upper, 0, halo), load(upper, 1, halo),
                                             load(upper, 2, halo)};
                for (int i = 0; i < shifts; ++i) {
                    const auto inChannel = [&](int c) { return difference(pixel[c], load(lower, c, i)); };
                    (inChannel(0) + inChannel(1) + inChannel(2)).store(distances[upper][lower][i] + halo + x);
                }
            }
    }

    // For the windows that begin in row `top`. Distances to a higher row are stored from that row's side.
    void sumColumns(std::ptrdiff_t top)
    {
        for (int row = 0; row < n; ++row)
            for (int i = 0; i < shifts; ++i)
                for (int x = 0; x < columns; x += N) {
                    Sums sum = Sum{0};
                    for (int other = 0; other < n; ++other) {
                        const int a = (top + row) % n, b = (top + other) % n;
                        sum = sum + Sums::load(row <= other ? distances[a][b][i] + halo + x
                                                            : distances[b][a][2 * halo - i] + i + x);
                    }
                    sum.store(toColumn[row][i] + x);
                }
    }

    // Of equal sums, the first wins. That of an infinite pixel is NaN, those around it are infinite.
    void findMedians()
    {
        using Limits = std::numeric_limits<Sum>;
        for (int x = 0; x < columns; x += N) {
            Sums least = Limits::has_infinity ? Limits::infinity() : Limits::max(), index = Sum{0};
#pragma GCC unroll 25
            for (int k = n * n - 1; k >= 0; --k) {
                const int row = k / n, column = k % n;
                Sums sum = Sum{0};
                for (int i = 0; i < n; ++i)
                    sum = sum + Sums::load(toColumn[row][halo - column + i] + column + x);
                const auto isNearer = sum <= least;
                index = select(isNearer, Sums(static_cast<Sum>(k)), index);
                least = select(isNearer, sum, least);
            }
            index.store(medians + x);
        }
    }

    void copyMedians(Image<const T> windows, Unaligned<T>* to, int width) const
    {
        for (int x = 0; x < width; ++x) {
            const auto k = static_cast<unsigned>(static_cast<int>(medians[x]));
            const auto* const from = windows.row(k / n) + (x + k % n) * channels;
            for (int c = 0; c < 3; ++c) to[x * channels + c] = from[c];
        }
    }

    Difference values[n][3][halo + columns + halo] = {}; // [slot][channel][x]
    Sum distances[n][n][shifts][halo + columns + halo] =
        {};                                       // [upper slot][lower slot][shift][x of the upper]
    Sum toColumn[n][shifts][columns + halo] = {}; // [row][shift][x]: to a whole column of the window
    Sum medians[columns] = {};                    // the index in each window, row by row
};

template <int n, int channels, class T>
TZO_KERNEL void filterWindows(Image<const T> src, Image<T> dst, TzoExtent size)
{
    VectorMedianStrip<n, channels, T> strip;
    for (std::ptrdiff_t x = 0; x < size.width; x += strip.mostWindows) {
        const int width = std::min<std::ptrdiff_t>(strip.mostWindows, size.width - x);
        strip.filter(src.from(0, x * channels), dst.from(0, x * channels), width, size.height);
    }
}

template <class L, class T>
TzoResultCode filterColour(Image<const T> src, Image<T> dst, TzoExtent size, TzoMaskCode mask)
{
    if (const auto status = checkArguments(src, dst, size, mask, TzoMask3x3, TzoMask5x5)) return status;
    if (mask == TzoMask3x3)
        filterWindows<3, L::channels>(src.from(-1, -L::channels), dst, size);
    else
        filterWindows<5, L::channels>(src.from(-2, -2 * L::channels), dst, size);
    return StatusOk;
}

} // namespace
} // namespace tzo::median

using namespace tzo;
using namespace tzo::median;

#define TZO_FILTER_MEDIAN_COLOR(name, T, layout)                                                             \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, T* dst, int dstStep, TzoExtent roiSize,           \
                                TzoMaskCode mask)                                                            \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return filterColour<layout, T>({src, srcStep}, {dst, dstStep}, roiSize, mask);                       \
    }

#include "median/filtermediancolor.inc"
