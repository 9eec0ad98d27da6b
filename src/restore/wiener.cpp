// tzoiFilterWiener: the adaptive Wiener filter (Lee), from the local mean and variance of sliding windows.
#include "tzoi/restore.h"

#include "frame/checks.h"
#include "frame/pointwise.h"
#include "frame/simd/mxcsr.h"
#include "frame/simd/partial.h"
#include "frame/slidingwindow.h"

#include <algorithm>
#include <cmath>

namespace tzo::restore {
namespace {

// The means of the windows around the pixels of a strip, and the sums of squared differences from them, row
// by row. S holds the sums of squares.
template <class S, class T> class LocalMoments {
public:
    // A row of windows needs mask.width - 1 more source pixels than it has results. The marks
    // begin and end enclose the three output rows, so that start() can clear them together.
    LocalMoments(Arena& arena, std::ptrdiff_t width, TzoExtent mask, int channels)
        : width(width),
          pixels(static_cast<Tzo64f>(mask.width) * mask.height),
          values(arena, (width + mask.width - 1) * channels, mask),
          squares(arena, (width + mask.width - 1) * channels, mask),
          begin(nextByte(arena)),
          sumsOfSquares(takePadded<Unaligned<S>>(arena, width * channels)),
          meanRow(arena.take<Unaligned<Tzo32f>>(width * channels)),
          differenceRow(takePadded<Tzo32f>(arena, width * channels)),
          end(nextByte(arena))
    {
    }
    // Runs the constructor on an arena without memory, so the measure cannot drift from the
    // layout.
    static Bytes bytesFor(std::ptrdiff_t width, TzoExtent mask, int channels)
    {
        Arena counted;
        LocalMoments(counted, width, mask, channels);
        return counted.bytes();
    }

    // `first` is the top left pixel of the first window.
    void start(Image<const T> first)
    {
        // Both windows have to be reset before the first nextRow() of a strip, or sums of the
        // previous one would remain.
        values.start();
        squares.start();
        clearBetween(begin, end);
        next = first;
    }
    // Reads source rows until the windows are full: mask.height of them for the first result, then
    // one for each further row.
    template <int channels> void nextRow()
    {
        while (!enterRow()) {
        }
        // The sums of squares have to be written before the means, because MeanAndDifferences
        // reads them at the same index.
        squares.template write<Layout<channels>>(sumsOfSquares, width, unchanged);
        values.template write<Layout<channels>>(meanRow, width,
                                                MeanAndDifferences{pixels, sumsOfSquares, differenceRow});
    }
    const Tzo32f* means() const { return reinterpret_cast<const Tzo32f*>(meanRow); }
    const Tzo32f* differences() const { return differenceRow; }

private:
    // Returns the mean, and stores the differences. Those of a window with NaN or an infinity count as 0.
    struct MeanAndDifferences {
        Tzo64f pixels;
        const Unaligned<S>* sumsOfSquares;
        Tzo32f* differences;

        // Uses sum((x - mean)^2) = sum(x^2) - sum(x)^2 / n. For a window of 1, 2, 3 and 6 that is
        // 50 - 12 * 12 / 4 = 14, with a mean of 3. Doubles are used because the two terms may be
        // nearly equal.
        template <int N> Lanes<Tzo32f, N> operator()(Lanes<S, N> sums, std::ptrdiff_t i) const
        {
            const auto sum = convert<Tzo64f>(sums),
                       squares = convert<Tzo64f>(Lanes<S, N>::load(sumsOfSquares + i));
            // The difference is the first argument of max so that NaN gives 0. A result that
            // rounding has pushed below zero is cut off here as well.
            convert<Tzo32f>(max(squares - sum * sum / pixels, Lanes<Tzo64f, N>(0))).store(differences + i);
            return convert<Tzo32f>(sum / pixels);
        }
    };

    // The two windows must receive the same rows, as their sums are combined later. They fill up
    // together, so the answer of one is enough.
    bool enterRow()
    {
        const Unaligned<T>* const row = next.row(0);
        next = next.from(1);
        values.enter(row, 2 * next.step);
        return squares.enter(row, 2 * next.step);
    }

    std::ptrdiff_t width;
    Tzo64f pixels;
    SlidingWindow<Plus, S, T> values;
    SlidingWindow<Plus, S, T, Squared> squares;
    std::byte* begin;
    Unaligned<S>* sumsOfSquares;
    Unaligned<Tzo32f>* meanRow;
    Tzo32f* differenceRow;
    std::byte* end;
    Image<const T> next{};
};

// mean + gain * (pixel - mean), where the gain is the share of the variance that is not noise.
template <class T> struct Denoised {
    // Both differences and noise are sums over a window, so its pixel count cancels in the gain.
    // For a pixel of 110, a mean of 100, differences of 400 and noise of 100, the gain is 0.75 and
    // the result 107.5. A flat window has differences of 0, which do not exceed the noise, and
    // yields its mean.
    auto operator()(auto pixel, auto mean, auto differences, auto noise) const
    {
        const auto value = convert<Tzo32f>(pixel);
        const auto gain =
            select(differences > noise, (differences - noise) / differences, decltype(value)(0));
        const auto result = mean + gain * (value - mean);
        if constexpr (std::is_same_v<T, Tzo32f>)
            return result;
        else
            return round<T>(result);
    }
};

// Accumulators side by side, which hold whole pixels of any layout: value i of a row goes to lane i % 24.
constexpr int lanes = 24;
using Floats = Lanes<Tzo32f, lanes>;

// The largest finite value of the channels in use, less the smallest.
template <class L>
TZO_KERNEL Tzo32f finiteRange(Image<const Tzo32f> src, std::ptrdiff_t width, std::ptrdiff_t height)
{
    // These start values are neutral, so a lane that sees nothing finite does not affect the
    // result.
    Floats least = INFINITY, most = -INFINITY;
    const auto note = [&](Floats x) {
        x = x + x * 0; // infinities become NaN, which min and max pass over in their first argument
        least = min(x, least);
        most = max(x, most);
    };
    const std::ptrdiff_t length = width * L::channels, whole = roundDown(length, lanes);
    for (std::ptrdiff_t y = 0; y < height; ++y) {
        for (std::ptrdiff_t i = 0; i < whole; i += lanes) note(Floats::load(src.row(y) + i));
        // The tail is filled up with NaN, which note() passes over. Of 50 values, 48 go in whole
        // blocks and 2 here.
        note(loadPartial<Tzo32f, lanes>(src.row(y) + whole, length - whole, NAN));
    }
    Tzo32f lows[lanes], highs[lanes];
    // Lanes of a channel that is not in use get the neutral infinities back, so its values do not
    // widen the range.
    select(usedLanes<L, Tzo32f, lanes>(), least, Floats(INFINITY)).store(lows);
    select(usedLanes<L, Tzo32f, lanes>(), most, Floats(-INFINITY)).store(highs);
    // Without a finite value the difference is -infinity, which the outer max turns into 0.
    return std::max(*std::max_element(highs, highs + lanes) - *std::min_element(lows, lows + lanes), 0.0F);
}

TZO_KERNEL void addRow(Tzo64f (&totals)[lanes], const Tzo32f* row, std::ptrdiff_t length)
{
    auto sums = Lanes<Tzo64f, lanes>::load(totals);
    const std::ptrdiff_t whole = roundDown(length, lanes);
    for (std::ptrdiff_t i = 0; i < whole; i += lanes) sums = sums + convert<Tzo64f>(Floats::load(row + i));
    // Has to come before the tail, which adds straight to totals. As whole is a multiple of 24, i
    // - whole is the lane of value i: of 27 values, the last three go to lanes 0 to 2.
    sums.store(totals);
    for (std::ptrdiff_t i = whole; i < length; ++i) totals[i - whole] += row[i];
}

// The usual size is a contract. One size serves all types, of which 32f takes the most.
Bytes bufferBytes(TzoExtent size, TzoExtent mask, int channels)
{
    const Bytes values = Bytes(size.width) * channels + (channels == 1 ? mask.width : 0) + 6;
    // The filter and the size query both come here, so they agree on the bytes as long as they are
    // given the same sizes and channel count.
    const std::ptrdiff_t width = narrowestStrip(size, mask);
    return WorkMemory::bufferBytes(values / 4 * 64 + 15,
                                   std::max({LocalMoments<Tzo64f, Tzo32f>::bytesFor(width, mask, channels),
                                             LocalMoments<Tzo64f, Tzo16s>::bytesFor(width, mask, channels),
                                             LocalMoments<Tzo64f, Tzo8u>::bytesFor(width, mask, channels)}));
}

// Noise, here, is the sum of squared differences that it is expected to cause in a window.
template <class L, class S, class T> class Wiener {
public:
    // The anchor counts from the bottom right corner of the mask. For a 5 x 3 mask with anchor (2,
    // 1), the first window begins 2 pixels left of the region and 1 row above it, and the source
    // must be readable there.
    Wiener(Image<const T> src, TzoExtent size, TzoExtent mask, TzoCoord anchor, const WorkMemory& memory)
        : src(src),
          first(
              src.from(anchor.y - mask.height + 1, std::ptrdiff_t{anchor.x - mask.width + 1} * L::channels)),
          size(size),
          mask(mask),
          memory(memory),
          strip(memory.stripWidth(size.width, narrowestStrip(size, mask),
                                  [&](auto width) { return Moments::bytesFor(width, mask, L::channels); }))
    {
    }

    // A fraction below 2^-23 in one channel in use asks for an estimate of them all, and the
    // fractions found go back through the same array. Otherwise the fractions are scaled to the
    // units of LocalMoments: 0.01 with 8-bit data and a 3 x 3 mask gives 0.01 * 65025 * 9 =
    // 5852.25.
    void run(Image<T> dst, Unaligned<Tzo32f>* fractions) const
    {
        const Tzo32f range = squaredRange();
        const Tzo32f pixels = static_cast<Tzo32f>(mask.width) * static_cast<Tzo32f>(mask.height);
        Tzo32f noise[L::used];
        if (std::any_of(fractions, fractions + L::used, [](Tzo32f x) { return x < 0x1p-23F; })) {
            // This is a separate pass over the source, since the mean over the whole region must
            // be known before its first pixel is written.
            estimate(noise);
            for (int c = 0; c < L::used; ++c) fractions[c] = range > 0 ? noise[c] / pixels / range : 0;
        } else
            for (int c = 0; c < L::used; ++c) noise[c] = fractions[c] * range * pixels;
        denoise(dst, Constants(noise, L{}));
    }

private:
    using Moments = LocalMoments<S, T>;

    // Callers give noise as a fraction of this.
    Tzo32f squaredRange() const
    {
        Tzo32f range = std::is_same_v<T, Tzo8u> ? 255 : 65535;
        // Covers what the windows read, not just the region: 100 x 80 pixels with a 5 x 3 mask are
        // searched over 104 x 82.
        if constexpr (std::is_same_v<T, Tzo32f>)
            range = finiteRange<L>(first, std::ptrdiff_t{size.width} + mask.width - 1,
                                   std::ptrdiff_t{size.height} + mask.height - 1);
        return range * range;
    }

    // Estimates the noise as the mean over all windows.
    void estimate(Tzo32f* noise) const
    {
        Tzo64f totals[lanes] = {};
        eachRow([&](std::ptrdiff_t, std::ptrdiff_t, int width, const Moments& moments) {
            addRow(totals, moments.differences(), std::ptrdiff_t{width} * L::channels);
        });
        // Folds the lanes onto their channels. A row begins with channel 0 in lane 0, so lane i
        // holds channel i % channels; with 3 channels, lanes 3, 6 and so on up to 21 are added to
        // lane 0.
        for (int i = L::channels; i < lanes; ++i) totals[i % L::channels] += totals[i];
        // Dividing in two steps avoids the product of width and height in int.
        for (int c = 0; c < L::used; ++c)
            noise[c] = static_cast<Tzo32f>(totals[c] / size.width / size.height);
    }

    void denoise(Image<T> dst, const Constants<Tzo32f, L>& noise) const
    {
        // Has to stay alive while Denoised rounds. With halves going to even, 107.5 becomes 108
        // and 106.5 becomes 106.
        const RoundingGuard nearest(TzoRoundHalfEven);
        eachRow([&](std::ptrdiff_t x, std::ptrdiff_t y, int width, const Moments& moments) {
            pointwise<L>(dst.from(y, x * L::channels), {width, 1}, Denoised<T>{},
                         src.from(y, x * L::channels), Image<const Tzo32f>{moments.means(), 0},
                         Image<const Tzo32f>{moments.differences(), 0}, noise);
        });
    }

    // visit(x, y, width, moments) for each row of each strip.
    template <class Visit> void eachRow(Visit visit) const
    {
        // A strip is finished from top to bottom before the next begins: a width of 1000 in strips
        // of 400 gives 400, 400 and 200. The arena starts over in the same memory, so visit must
        // not keep the moments.
        for (std::ptrdiff_t x = 0; x < size.width; x += strip) {
            const auto width = static_cast<int>(std::min(strip, size.width - x));
            Arena arena = memory.arena();
            Moments moments(arena, width, mask, L::channels);
            moments.start(first.from(0, x * L::channels));
            for (std::ptrdiff_t y = 0; y < size.height; ++y) {
                moments.template nextRow<L::channels>();
                visit(x, y, width, moments);
            }
        }
    }

    Image<const T> src, first; // the top left pixels of the region and of the first window
    TzoExtent size, mask;
    const WorkMemory& memory;
    std::ptrdiff_t strip;
};

// Shared by the filter and the size query, so that both accept the same masks.
constexpr int leastMaskSide = 2;

template <class L, class T>
TzoResultCode filterWiener(Image<const T> src, Image<T> dst, TzoExtent size, TzoExtent mask, TzoCoord anchor,
                           Tzo32f* noise, Tzo8u* buffer)
{
    if (auto status = firstError(checkPointers(src.pixels, dst.pixels, noise, buffer), checkSize(size),
                                 checkMaskSize(mask, leastMaskSide), checkAnchor(mask, anchor),
                                 checkStep(src.step, dst.step)))
        return status;
    auto* const fractions = reinterpret_cast<Unaligned<Tzo32f>*>(noise);
    // Phrased so that NaN fails too, as it compares false.
    if (!std::all_of(fractions, fractions + L::used, [](Tzo32f x) { return 0 <= x && x < 1; }))
        return StatusBadNoise;
    const Bytes bytes = bufferBytes(size, mask, L::channels);
    if (auto status = checkBytes(bytes)) return status;

    const WorkMemory memory(buffer, bytes);
    using SmallMaskSum = std::conditional_t<std::is_same_v<T, Tzo8u>, Tzo32s, Tzo64f>;
    // Decides whether the sums of squares of 8-bit pixels fit 32 bits. INT32_MAX / 65025 is 33025,
    // so a mask of 181 x 181 = 32761 pixels takes integer sums and one of 182 x 182 = 33124 does
    // not. Other types use doubles either way.
    if (std::int64_t{mask.width} * mask.height <= INT32_MAX / (255 * 255))
        Wiener<L, SmallMaskSum, T>(src, size, mask, anchor, memory).run(dst, fractions);
    else
        Wiener<L, Tzo64f, T>(src, size, mask, anchor, memory).run(dst, fractions);
    return StatusOk;
}

} // namespace
} // namespace tzo::restore

using namespace tzo;
using namespace tzo::restore;

#define TZO_FILTER_WIENER(name, T, layout)                                                                   \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, T* dst, int dstStep, TzoExtent roiSize,           \
                                TzoExtent maskSize, TzoCoord anchor, Tzo32f* noise, Tzo8u* buffer)           \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return filterWiener<layout, T>({src, srcStep}, {dst, dstStep}, roiSize, maskSize, anchor, noise,     \
                                       buffer);                                                              \
    }
#include "restore/filterwiener.inc"

TzoResultCode TZO_CALL tzoiFilterWienerGetBufferSize(TzoExtent roiSize, TzoExtent maskSize, int channels,
                                                     int* size)
{
    const ExceptionGuard masked;
    if (auto status = firstError(checkPointers(size), checkSize(roiSize), checkChannels(channels),
                                 checkMaskSize(maskSize, leastMaskSide)))
        return status;
    // The anchor plays no part in the size, but the channel count must be that of the layout to be
    // filtered.
    return report(bufferBytes(roiSize, maskSize, channels), size);
}
