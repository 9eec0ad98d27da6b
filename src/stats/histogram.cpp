// tzoiHistogramRange and tzoiHistogramEven: histograms with levels of the caller's, and with levels at even distances.
#include "tzoi/histogram.h"

#include "frame/channelarrays.h"
#include "frame/memory/scratch.h"
#include "stats/histogram.h"

namespace tzo {
namespace {

// Arrays with one entry for each channel.
template <class T> struct Arrays {
    Tzo32s* const* histograms;
    const Level<T>* const* levels;
    const int* levelCounts;
};

template <class L, class T, class... Rest>
TzoResultCode check(Image<const T> src, TzoExtent size, const Arrays<T>& arrays, const Rest*... rest)
{
    return checkArrays<L>(checkPointers(src.pixels, rest...),
                          firstError(checkSize(size), checkStep(src.step)), StatusTooFewHistLevels,
                          arrays.levelCounts, arrays.histograms, arrays.levels);
}

// prepare() runs when nothing can fail any more.
template <class L, class T, class Prepare>
TzoResultCode count(Image<const T> src, TzoExtent size, const Arrays<T>& arrays, Prepare prepare)
{
    const auto counters = tableSize<T>(size);
    const Scratch<Unaligned<Tzo32u>> table(counters);
    if (counters && !table) return StatusNoMemory;

    prepare();
    Bins<T> bins[L::used];
    for (int c = 0; c < L::used; ++c)
        bins[c] = {reinterpret_cast<const Unaligned<Level<T>>*>(arrays.levels[c]), arrays.levelCounts[c],
                   arrays.histograms[c]};
    countBins<L>(src, size, bins, table.data());
    return StatusOk;
}

template <class L, class T> TzoResultCode range(Image<const T> src, TzoExtent size, const Arrays<T>& arrays)
{
    if (const auto status = check<L>(src, size, arrays)) return status;
    return count<L>(src, size, arrays, [] {});
}

// The remainder widens the first bins by one. Levels that fall by less than one each stay where they are.
void spread(Tzo32s* levels, int bins, Tzo64s lower, Tzo64s upper)
{
    const Tzo64s width = (upper - lower) / bins, rest = (upper - lower) % bins;
    const Tzo64s more = rest > 0 ? 1 : width < 0 ? -1 : 0;
    Tzo64s level = lower;
    levels[0] = static_cast<Tzo32s>(level);
    for (int i = 1; i <= bins; ++i) {
        level += width + (i <= std::abs(rest) ? more : 0);
        levels[i] = static_cast<Tzo32s>(level);
    }
}

template <class L, class T>
TzoResultCode even(Image<const T> src, TzoExtent size, Tzo32s* const* histograms, Tzo32s* const* levels,
                   const int* levelCounts, const Tzo32s* lower, const Tzo32s* upper)
{
    const Arrays<T> arrays{histograms, levels, levelCounts};
    if (const auto status = check<L>(src, size, arrays, lower, upper)) return status;
    return count<L>(src, size, arrays, [&] {
        for (int c = 0; c < L::used; ++c) spread(levels[c], levelCounts[c] - 1, lower[c], upper[c]);
    });
}

} // namespace
} // namespace tzo

#define TZO_HISTOGRAM_RANGE(name, T, layout, Level)                                                          \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, TzoExtent roiSize, Tzo32s* histogram,             \
                                const Level* levels, int levelCount)                                         \
    {                                                                                                        \
        const tzo::ExceptionGuard masked;                                                                    \
        return tzo::range<tzo::layout, T>({src, srcStep}, roiSize, {&histogram, &levels, &levelCount});      \
    }
#define TZO_HISTOGRAMS_RANGE(name, T, layout, Level)                                                         \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, TzoExtent roiSize, Tzo32s* const histograms[],    \
                                const Level* const levels[], const int levelCounts[])                        \
    {                                                                                                        \
        const tzo::ExceptionGuard masked;                                                                    \
        return tzo::range<tzo::layout, T>({src, srcStep}, roiSize, {histograms, levels, levelCounts});       \
    }
#include "stats/histogramrange.inc"

#define TZO_HISTOGRAM_EVEN(name, T, layout)                                                                  \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, TzoExtent roiSize, Tzo32s* histogram,             \
                                Tzo32s* levels, int levelCount, Tzo32s lower, Tzo32s upper)                  \
    {                                                                                                        \
        const tzo::ExceptionGuard masked;                                                                    \
        return tzo::even<tzo::layout, T>({src, srcStep}, roiSize, &histogram, &levels, &levelCount, &lower,  \
                                         &upper);                                                            \
    }
#define TZO_HISTOGRAMS_EVEN(name, T, layout)                                                                 \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, TzoExtent roiSize, Tzo32s* const histograms[],    \
                                Tzo32s* const levels[], const int levelCounts[], const Tzo32s lower[],       \
                                const Tzo32s upper[])                                                        \
    {                                                                                                        \
        const tzo::ExceptionGuard masked;                                                                    \
        return tzo::even<tzo::layout, T>({src, srcStep}, roiSize, histograms, levels, levelCounts, lower,    \
                                         upper);                                                             \
    }
#include "stats/histogrameven.inc"
