// Moments, beside the speed of reading.
#include "bench.h"

using namespace tzo::bench;

// The moments object is allocated before the timing and freed after it, so neither is counted, and
// every pass uses the same object. Pasting precision into the type and both function names keeps
// them matched. The channel count comes from the layout: 4 for AC4R, the digit 3 for C3R.
#define TZO_MOMENTS(name, T, layout, precision)                                                              \
    TZO_BENCH(name)                                                                                          \
    {                                                                                                        \
        const Picture<T> src(size, #layout[0] == 'A' ? 4 : #layout[1] - '0', 0x3C);                          \
        TzoMomentAccumulator_##precision* moments;                                                           \
        tzoiMomentInitAlloc_##precision(&moments, TzoHintNone);                                              \
        measureReading(state, src, [&] { name(src, src.step, size, moments); });                             \
        tzoiMomentFree_##precision(moments);                                                                 \
    }
#include "stats/moments.inc"
