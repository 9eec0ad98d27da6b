// Sums, counts and extremes, beside the speed of reading.
#include "bench.h"

using namespace tzo::bench;

// What follows the layout are the function's arguments after the region.
#define TZO_BENCH_REDUCTION(name, T, layout, ...)                                                            \
    TZO_BENCH(name)                                                                                          \
    {                                                                                                        \
        const Picture<T> src(size, #layout[0] == 'A' ? 4 : #layout[1] - '0', 0);                             \
        src[src.bytes / int{sizeof(T)} - 2] = 1; /* the extreme comes last */                                \
        [[maybe_unused]] Tzo64f sums[4];                                                                     \
        [[maybe_unused]] T first[4], second[4];                                                              \
        [[maybe_unused]] int x[4], y[4];                                                                     \
        measureReading(state, src, [&] { name(src, src.step, size, __VA_ARGS__); });                         \
    }
// Of the result arrays declared in the shared body each of these macros passes only some, hence
// their maybe_unused. Each array has four entries, enough for one result per channel.
#define TZO_SUM(name, T, layout) TZO_BENCH_REDUCTION(name, T, layout, sums)
#define TZO_SUM_HINT(name, T, layout) TZO_BENCH_REDUCTION(name, T, layout, sums, TzoHintNone)
// The 1 stands in the last sample but one. With four channels that is the third channel of the
// last pixel, so it is still found when the fourth is ignored as alpha; with one channel it is the
// last pixel but one. A search therefore meets it only at the end.
#define TZO_MAX(name, T, layout) TZO_BENCH_REDUCTION(name, T, layout, first)
#define TZO_MIN_MAX(name, T, layout) TZO_BENCH_REDUCTION(name, T, layout, first, second)
// Besides the value, the function gets x and y, in which it can return a position per channel.
#define TZO_MAX_INDX(name, T, layout) TZO_BENCH_REDUCTION(name, T, layout, first, x, y)
#include "stats/max.inc"
#include "stats/maxindx.inc"
#include "stats/minmax.inc"
#include "stats/sum.inc"

// The counts go into the int array x. The bounds 1 and 9 follow it, so the zeros that fill the
// picture lie below the range.
#define TZO_COUNT_IN_RANGE(name, T, layout) TZO_BENCH_REDUCTION(name, T, layout, x, 1, 9)
// Here the bounds are arrays with one entry per channel, three in all. They stand before the
// benchmark because TZO_BENCH begins a function, and they carry the name so that the expansions do
// not define the same array twice.
#define TZO_COUNT_IN_RANGES(name, T, layout)                                                                 \
    static constexpr T lower##name[] = {1, 2, 3}, upper##name[] = {9, 8, 7};                                 \
    TZO_BENCH_REDUCTION(name, T, layout, x, lower##name, upper##name)
#include "stats/countinrange.inc"

// min and max hold one value for each whole block: 640 x 480 gives 40 x 30. The results are thus
// small beside the source, and reading is the fitting yardstick. The null pointers take the place
// of the overall extremes.
#define TZO_BLOCK_MIN_MAX(name, T, layout)                                                                   \
    TZO_BENCH(name)                                                                                          \
    {                                                                                                        \
        constexpr TzoExtent block{16, 16};                                                                   \
        const Picture<T> src(size, 1), min({size.width / 16, size.height / 16}, 1), max(min.size, 1);        \
        measureReading(state, src, [&] {                                                                     \
            name(src, src.step, size, min, min.step, max, max.step, block, nullptr, nullptr);                \
        });                                                                                                  \
    }
#include "stats/blockminmax.inc"
