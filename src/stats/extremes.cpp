// tzoiMin, tzoiMax, tzoiMinMax, and tzoiMinIndx and tzoiMaxIndx with their positions.
#include "tzoi/stats.h"

#include "frame/checks.h"
#include "frame/reduce.h"
#include "frame/simd/mxcsr.h"

namespace tzo::stats {
namespace {

// The search starts from the region's own first pixel, so it needs no artificial start value for
// the type. Row 0 is read at once, so pointer and size must have been checked.
template <class L, class T> std::array<T, L::used> firstPixel(Image<const T> src)
{
    std::array<T, L::used> values;
    std::copy_n(src.row(0), L::used, values.begin());
    return values;
}

// results[i] receives the i-th criterion's values.
template <class L, class... Better, class T, class... R>
TzoResultCode findExtremes(Image<const T> src, TzoExtent size, R*... results)
{
    if (const auto status = firstError(checkPointers(src.pixels, results...), checkSize(size))) return status;
    const auto best = extremes<L, Better...>(size, firstPixel<L>(src), identity, src);
    // One array for each criterion, in the order of Better; the comma fold runs from left to
    // right. With Smallest, Largest the first array goes to min and the second to max.
    const auto* next = best.data();
    (std::ranges::copy(*next++, results), ...);
    return StatusOk;
}

// The first pixel of a region with this value in a channel; the region's first where none has it.
template <int channels, class T> TzoCoord findFirst(Image<const T> src, TzoExtent size, int channel, T value)
{
    constexpr int run = 256; // matches are counted in a vectorised loop, and located only if there are any
    for (int y = 0; y < size.height; ++y) {
        const auto* next = src.row(y) + channel;
        // The last run of a row may be shorter: a width of 600 gives runs of 256, 256 and 88
        // pixels. The body sets count before the loop's step reads it.
        for (int x = 0, count; x < size.width; x += count, next += run * channels) {
            count = std::min(size.width - x, run);
            int found = 0;
            for (int i = 0; i < count; ++i) found += next[i * channels] == value;
            // No upper bound is needed: a found above zero proves a match within the run, so the
            // loop ends by returning.
            for (int i = 0; found; ++i)
                if (next[i * channels] == value) return {x + i, y};
        }
    }
    // A floating-point NaN ends here, as it does not even equal itself.
    return {0, 0};
}

// Argmin or argmax in two passes: SIMD extremes of strips that fit the cache show which strip holds the
// result, and only that one is searched for its position.
template <class L, class Better, class T>
TzoResultCode locateExtreme(Image<const T> src, TzoExtent size, T* values, int* xs, int* ys)
{
    if (const auto status = firstError(checkPointers(src.pixels, values, xs, ys), checkSize(size)))
        return status;

    const std::ptrdiff_t rowBytes = std::ptrdiff_t{size.width} * L::channels * int{sizeof(T)};
    // Single-channel bytes 1920 wide give strips of 65536 / 1920 = 34 rows. A row longer than 64
    // KiB would give 0, with which the loop below would not advance, hence the lower bound of 1.
    const int stripHeight = static_cast<int>(std::max<std::ptrdiff_t>(1, (64 << 10) / rowBytes));
    auto best = firstPixel<L>(src);
    // Strip 0 is right from the start, since best is seeded from its first pixel and may never be
    // improved.
    std::array<int, L::used> bestStrip = {};
    for (int y = 0, rows; y < size.height; y += rows) {
        rows = std::min(stripHeight, size.height - y);
        // Seeded with the best so far, so better covers the strips up to this one. The old best is
        // still needed to see which channels changed.
        const auto [better] = extremes<L, Better>({size.width, rows}, best, identity, src.from(y));
        for (int c = 0; c < L::used; ++c)
            if (Better::improves(better[c], best[c])) bestStrip[c] = y;
        best = better;
    }
    for (int c = 0; c < L::used; ++c) {
        // The strip must have the height it had in the first pass, which may be less for the last
        // one.
        const int y = bestStrip[c], rows = std::min(stripHeight, size.height - y);
        const TzoCoord at = findFirst<L::channels>(src.from(y), {size.width, rows}, c, best[c]);
        values[c] = best[c];
        xs[c] = at.x;
        // findFirst counts rows from the strip's top: with y = 68 and at.y = 5 the row is 73.
        ys[c] = y + at.y;
    }
    return StatusOk;
}

} // namespace
} // namespace tzo::stats

using namespace tzo;
using namespace tzo::stats;

// The guard has a name so that it lives until the search has returned; a temporary would end with
// its own statement.
#define TZO_EXTREME(name, Better, T, layout)                                                                 \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, TzoExtent roiSize, T* result)                     \
    {                                                                                                        \
        const ExceptionGuardFor<T> masked;                                                                   \
        return findExtremes<layout, Better>(Image<const T>{src, srcStep}, roiSize, result);                  \
    }
#define TZO_MIN(name, T, layout) TZO_EXTREME(name, Smallest, T, layout)
#define TZO_MAX(name, T, layout) TZO_EXTREME(name, Largest, T, layout)
#define TZO_MIN_MAX(name, T, layout)                                                                         \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, TzoExtent roiSize, T* min, T* max)                \
    {                                                                                                        \
        const ExceptionGuardFor<T> masked;                                                                   \
        return findExtremes<layout, Smallest, Largest>(Image<const T>{src, srcStep}, roiSize, min, max);     \
    }
#include "stats/max.inc"
#include "stats/min.inc"
#include "stats/minmax.inc"

#define TZO_POSITION(name, Better, T, layout)                                                                \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, TzoExtent roiSize, T* value, int* x, int* y)      \
    {                                                                                                        \
        const ExceptionGuardFor<T> masked;                                                                   \
        return locateExtreme<layout, Better>(Image<const T>{src, srcStep}, roiSize, value, x, y);            \
    }
#define TZO_MIN_INDX(name, T, layout) TZO_POSITION(name, Smallest, T, layout)
#define TZO_MAX_INDX(name, T, layout) TZO_POSITION(name, Largest, T, layout)
#include "stats/maxindx.inc"
#include "stats/minindx.inc"
