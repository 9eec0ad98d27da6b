/*
 * Measures functions that sum a picture's channels, beside the speed of reading the same picture.
 * The included list expands one of two macros per entry, depending on whether the function takes a
 * hint, and each expansion becomes a benchmark. The layout sets the channels of the source; the
 * sums go into a local array.
 */
#include "bench.h"

using namespace tzo::bench;

// A leading A means four channels; otherwise the digit after the first letter counts them, so
// "C3R" gives '3' - '0' = 3.
static constexpr int channels(const char* layout) { return layout[0] == 'A' ? 4 : layout[1] - '0'; }

#define TZO_SUM(name, T, layout)                                                                             \
    TZO_BENCH(name)                                                                                          \
    {                                                                                                        \
        const Picture<T> src(size, channels(#layout));                                                       \
        Tzo64f sum[4];                                                                                       \
        measureReading(state, src, [&] { name(src, src.step, size, sum); });                                 \
    }
// Differs from TZO_SUM only in the hint that ends the call.
#define TZO_SUM_HINT(name, T, layout)                                                                        \
    TZO_BENCH(name)                                                                                          \
    {                                                                                                        \
        const Picture<T> src(size, channels(#layout));                                                       \
        Tzo64f sum[4];                                                                                       \
        measureReading(state, src, [&] { name(src, src.step, size, sum, TzoHintNone); });                    \
    }
#include "tzoi/sum.inc"
