// tzoiHistogramRange and tzoiHistogramEven: histograms with the caller's levels, or evenly spaced ones.
#include "tzoi/histogram.h"

#include "frame/channelarrays.h"
#include "frame/memory/scratch.h"
#include "stats/histogram.h"

namespace tzo::stats {
namespace {

// Arrays with one entry for each channel.
template <class T> struct HistogramArrays {
    // These may point at the parameters of a single-channel function, so the struct must not
    // outlive the call that filled it.
    Tzo32s* const* histograms;
    const Level<T>* const* levels;
    // Levels, not bins: n levels bound n - 1 bins.
    const int* levelCounts;
};

// Further pointers in rest are checked together with the source; evenly spaced levels pass their
// bounds this way.
template <class L, class T, class... Rest>
TzoResultCode check(Image<const T> src, TzoExtent size, const HistogramArrays<T>& arrays, const Rest*... rest)
{
    return checkArrays<L>(checkPointers(src.pixels, rest...),
                          firstError(checkSize(size), checkStep(src.step)), StatusTooFewHistLevels,
                          arrays.levelCounts, arrays.histograms, arrays.levels);
}

// prepare() runs when nothing can fail any more.
template <class L, class T, class Prepare>
TzoResultCode countChannels(Image<const T> src, TzoExtent size, const HistogramArrays<T>& arrays,
                            Prepare prepare)
{
    // Zero for 8u, 32f and small images. A 16-bit region of 128 x 64 pixels has exactly 8192 and
    // still does without; one more row asks for 65536 counters.
    const auto counters = tableSize<T>(size);
    const Scratch<Unaligned<Tzo32u>> table(counters);
    // Where no counters were asked for, a missing table is no failure.
    if (counters && !table) return StatusNoMemory;

    // The levels must be in place before countBins reads them. Since the table is there already, a
    // failed allocation leaves the caller's levels untouched.
    prepare();
    Bins<T> bins[L::used];
    for (int c = 0; c < L::used; ++c)
        bins[c] = {reinterpret_cast<const Unaligned<Level<T>>*>(arrays.levels[c]), arrays.levelCounts[c],
                   arrays.histograms[c]};
    // One table serves the channels in turn, as countInTable clears it before counting.
    countBins<L>(src, size, bins, table.data());
    return StatusOk;
}

template <class L, class T>
TzoResultCode histogramRange(Image<const T> src, TzoExtent size, const HistogramArrays<T>& arrays)
{
    if (const auto status = check<L>(src, size, arrays)) return status;
    // The levels come from the caller, so there is nothing to prepare.
    return countChannels<L>(src, size, arrays, [] {});
}

// The remainder widens the first bins by one. Levels that fall by less than one each stay where they are.
void spaceEvenly(Tzo32s* levels, int bins, Tzo64s lower, Tzo64s upper)
{
    // In 64 bits, as the distance between two 32-bit bounds can exceed 32 bits. bins must be at
    // least 1. From 0 to 10 in 4 bins, width is 2 and rest 2, which gives the levels 0, 3, 6, 8,
    // 10.
    const Tzo64s width = (upper - lower) / bins, rest = (upper - lower) % bins;
    // Division truncates toward zero, so a falling range has a negative rest and takes its extra
    // steps downward: from 10 to 0 in 4 bins the levels are 10, 7, 4, 2, 0.
    const Tzo64s more = rest > 0 ? 1 : width < 0 ? -1 : 0;
    Tzo64s level = lower;
    levels[0] = static_cast<Tzo32s>(level);
    for (int i = 1; i <= bins; ++i) {
        level += width + (i <= std::abs(rest) ? more : 0);
        // Levels move from lower toward upper without passing it, so the cast loses nothing.
        levels[i] = static_cast<Tzo32s>(level);
    }
}

template <class L, class T>
TzoResultCode histogramEven(Image<const T> src, TzoExtent size, Tzo32s* const* histograms,
                            Tzo32s* const* levels, const int* levelCounts, const Tzo32s* lower,
                            const Tzo32s* upper)
{
    // The checks and the count see the levels as read-only; they are written through the parameter
    // instead.
    const HistogramArrays<T> arrays{histograms, levels, levelCounts};
    if (const auto status = check<L>(src, size, arrays, lower, upper)) return status;
    // Capturing by reference is enough, as countChannels calls the function before it returns.
    return countChannels<L>(src, size, arrays, [&] {
        for (int c = 0; c < L::used; ++c) spaceEvenly(levels[c], levelCounts[c] - 1, lower[c], upper[c]);
    });
}

} // namespace
} // namespace tzo::stats

using namespace tzo;
using namespace tzo::stats;

// One channel is the general case with arrays of one entry: the addresses of the parameters serve
// as these arrays.
#define TZO_HISTOGRAM_RANGE(name, T, layout, Level)                                                          \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, TzoExtent roiSize, Tzo32s* histogram,             \
                                const Level* levels, int levelCount)                                         \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return histogramRange<layout, T>({src, srcStep}, roiSize, {&histogram, &levels, &levelCount});       \
    }
#define TZO_HISTOGRAMS_RANGE(name, T, layout, Level)                                                         \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, TzoExtent roiSize, Tzo32s* const histograms[],    \
                                const Level* const levels[], const int levelCounts[])                        \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return histogramRange<layout, T>({src, srcStep}, roiSize, {histograms, levels, levelCounts});        \
    }
#include "stats/histogramrange.inc"

#define TZO_HISTOGRAM_EVEN(name, T, layout)                                                                  \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, TzoExtent roiSize, Tzo32s* histogram,             \
                                Tzo32s* levels, int levelCount, Tzo32s lower, Tzo32s upper)                  \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return histogramEven<layout, T>({src, srcStep}, roiSize, &histogram, &levels, &levelCount, &lower,   \
                                        &upper);                                                             \
    }
#define TZO_HISTOGRAMS_EVEN(name, T, layout)                                                                 \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, TzoExtent roiSize, Tzo32s* const histograms[],    \
                                Tzo32s* const levels[], const int levelCounts[], const Tzo32s lower[],       \
                                const Tzo32s upper[])                                                        \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return histogramEven<layout, T>({src, srcStep}, roiSize, histograms, levels, levelCounts, lower,     \
                                        upper);                                                              \
    }
#include "stats/histogrameven.inc"
