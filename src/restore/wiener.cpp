// tzoiFilterWiener: pixels drawn toward the mean around them, as far as noise explains their differences.
#include "tzoi/restore.h"
#include "tzoi/stats.h"

#include "frame/checks.h"
#include "frame/control.h"
#include "frame/pointwise.h"
#include "frame/scratch.h"

#include <numeric>

namespace tzo {
namespace {

template <class T> using Row = const Cell<T>*;

// The means of the windows around the pixels of a row, and the sums of squared differences from them.
template <class T> class Windows {
public:
    // `first` is the top left pixel of the first window.
    Windows(Image<const T> first, TzoExtent size, TzoExtent mask, int channels)
        : first(first),
          height(mask.height),
          length(std::ptrdiff_t{size.width} * channels),
          beside(std::ptrdiff_t{mask.width - 1} * channels),
          channels(channels),
          pixels(static_cast<Tzo64f>(mask.width) * mask.height),
          memory(2 * (length + beside) + 2 * length),
          results(2 * length)
    {
    }
    explicit operator bool() const { return memory && results; }

    // Rows are visited from the first to the last.
    void visit(std::ptrdiff_t y)
    {
        Tzo64f *const sums = memory.data(), *const squares = sums + length + beside;
        if (std::is_floating_point_v<T> || y == 0) {
            std::fill_n(sums, 2 * (length + beside), 0.0);
            for (std::ptrdiff_t i = 0; i < height; ++i) enter(first.row(y + i), sums, squares);
        } else // integers add up exactly
            replace(first.row(y - 1), first.row(y + height - 1), sums, squares);
        finish(sums, squares, squares + length + beside);
    }
    const Tzo32f* means() const { return results.data(); }
    const Tzo32f* differences() const { return results.data() + length; }

private:
    TZO_KERNEL void enter(Row<T> row, Tzo64f* sums, Tzo64f* squares) const
    {
        for (std::ptrdiff_t i = 0; i < length + beside; ++i) {
            const Tzo64f value = row[i];
            sums[i] += value;
            squares[i] += value * value;
        }
    }
    TZO_KERNEL void replace(Row<T> old, Row<T> row, Tzo64f* sums, Tzo64f* squares) const
    {
        for (std::ptrdiff_t i = 0; i < length + beside; ++i) {
            const Tzo64f before = old[i], value = row[i];
            sums[i] += value - before;
            squares[i] += value * value - before * before;
        }
    }
    TZO_KERNEL void finish(const Tzo64f* columnSums, const Tzo64f* columnSquares, Tzo64f* sums) const
    {
        Tzo64f* const squares = sums + length;
        std::copy_n(columnSums, length, sums);
        std::copy_n(columnSquares, length, squares);
        for (std::ptrdiff_t x = channels; x <= beside; x += channels)
            for (std::ptrdiff_t i = 0; i < length; ++i) {
                sums[i] += columnSums[x + i];
                squares[i] += columnSquares[x + i];
            }
        Tzo32f *const means = results.data(), *const differences = means + length;
        for (std::ptrdiff_t i = 0; i < length; ++i) {
            means[i] = static_cast<Tzo32f>(sums[i] / pixels);
            differences[i] = static_cast<Tzo32f>(std::max(squares[i] - sums[i] * sums[i] / pixels, 0.0));
        }
    }

    Image<const T> first;
    std::ptrdiff_t height, length, beside;
    int channels;
    Tzo64f pixels;
    Scratch<Tzo64f> memory;
    Scratch<Tzo32f> results;
};

template <class T> struct Cleaned {
    auto operator()(auto pixel, auto mean, auto differences, auto noise) const
    {
        const auto value = convert<Tzo32f>(pixel);
        const auto signal =
            select(differences > noise, (differences - noise) / differences, decltype(value)(0));
        const auto result = mean + signal * (value - mean);
        if constexpr (std::is_same_v<T, Tzo32f>)
            return result;
        else
            return round<T>(result);
    }
};

// The square of the range of values, of which noise is a fraction.
template <class L, class T> Tzo32f squaredRange(Image<const T> src, TzoExtent size)
{
    Tzo32f range = 65535;
    if constexpr (std::is_same_v<T, Tzo8u>)
        range = 255;
    else if constexpr (std::is_same_v<T, Tzo32f>) {
        Tzo32f least[L::used], most[L::used];
        constexpr auto extremes = L::keepsAlpha    ? tzoiMinMax_32f_AC4R
                                  : L::stride == 4 ? tzoiMinMax_32f_C4R
                                  : L::stride == 3 ? tzoiMinMax_32f_C3R
                                                   : tzoiMinMax_32f_C1R;
        extremes(src.pixels, static_cast<int>(src.step), size, least, most);
        range = *std::max_element(most, most + L::used) - *std::min_element(least, least + L::used);
    }
    return range * range;
}

constexpr TzoResultCode badMask(TzoExtent mask)
{
    return mask.width < 2 || mask.height < 2 ? StatusBadMaskSize : StatusOk;
}

template <class L, class T>
TzoResultCode filterWiener(Image<const T> src, Image<T> dst, TzoExtent size, TzoExtent mask, TzoCoord anchor,
                           Tzo32f* noise, const Tzo8u* buffer)
{
    if (auto status = firstOf(null(src.pixels, dst.pixels, noise, buffer), badSize(size), badMask(mask),
                              badAnchor(mask, anchor), badStep(src.step, dst.step)))
        return status;
    auto* const fractions = reinterpret_cast<Cell<Tzo32f>*>(noise);
    if (!std::all_of(fractions, fractions + L::used, [](Tzo32f x) { return 0 <= x && x < 1; }))
        return StatusBadNoise;

    const auto first =
        src.from(anchor.y - mask.height + 1, std::ptrdiff_t{anchor.x - mask.width + 1} * L::stride);
    Windows<T> windows(first, size, mask, L::stride);
    if (!windows) return StatusNoMemory;

    // Noise as sums of squared differences: as callers give it, or the mean of all windows.
    const Tzo32f range = squaredRange<L>(first, {size.width + mask.width - 1, size.height + mask.height - 1});
    const Tzo32f pixels = static_cast<Tzo32f>(mask.width) * static_cast<Tzo32f>(mask.height);
    Tzo32f expected[L::used];
    if (std::any_of(fractions, fractions + L::used, [](Tzo32f x) { return x < 0x1p-23F; })) {
        Tzo64f totals[L::used] = {};
        for (std::ptrdiff_t y = 0; y < size.height; ++y) {
            windows.visit(y);
            for (std::ptrdiff_t x = 0; x < size.width; ++x)
                for (int c = 0; c < L::used; ++c) totals[c] += windows.differences()[x * L::stride + c];
        }
        for (int c = 0; c < L::used; ++c) {
            expected[c] = static_cast<Tzo32f>(totals[c] / size.width / size.height);
            fractions[c] = range > 0 ? expected[c] / pixels / range : 0;
        }
    } else
        for (int c = 0; c < L::used; ++c) expected[c] = fractions[c] * range * pixels;

    const RoundingGuard nearest(TzoRoundHalfEven);
    for (std::ptrdiff_t y = 0; y < size.height; ++y) {
        windows.visit(y);
        pointwise<L>(dst.from(y), {size.width, 1}, Cleaned<T>{}, src.from(y),
                     Image<const Tzo32f>{windows.means(), 0}, Image<const Tzo32f>{windows.differences(), 0},
                     Constants(expected, L{}));
    }
    return StatusOk;
}

} // namespace
} // namespace tzo

#define TZO_FILTER_WIENER(name, T, layout)                                                                   \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, T* dst, int dstStep, TzoExtent roiSize,           \
                                TzoExtent maskSize, TzoCoord anchor, Tzo32f* noise, Tzo8u* buffer)           \
    {                                                                                                        \
        const tzo::ExceptionGuard masked;                                                                    \
        return tzo::filterWiener<tzo::layout, T>({src, srcStep}, {dst, dstStep}, roiSize, maskSize, anchor,  \
                                                 noise, buffer);                                             \
    }
#include "tzoi/filterwiener.inc"

// What callers have always set aside; nothing needs it.
TzoResultCode TZO_CALL tzoiFilterWienerGetBufferSize(TzoExtent roiSize, TzoExtent maskSize, int channels,
                                                     int* size)
{
    const tzo::ExceptionGuard masked;
    using namespace tzo;
    if (auto status = firstOf(null(size), badSize(roiSize), badChannels(channels), badMask(maskSize)))
        return status;
    const std::int64_t values =
        std::int64_t{roiSize.width} * channels + (channels == 1 ? maskSize.width : 0) + 6;
    const std::int64_t bytes = values / 4 * 64 + 15;
    if (bytes > INT32_MAX) return StatusBadSize;
    *size = static_cast<int>(bytes);
    return StatusOk;
}
