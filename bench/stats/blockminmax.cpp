// Blocks one row high, beside blocks of 16 x 16.
#include "bench.h"

using namespace tzo::bench;

// Times one function against itself: the first lambda runs it with blocks of range(0) x 1, the
// second with 16 x 16, over the same pictures, so that only the block size differs.
template <class T, class Call> static void measureBlocks(benchmark::State& state, Call call)
{
    // min and max are as large as src, more than these blocks fill: 3 x 1 gives 640 x 1080
    // results.
    const Picture<T> src({1920, 1080}, 1), min(src.size, 1), max(src.size, 1);
    T least, most;
    // block is captured by value because the returned lambda outlives this parameter; the rest
    // outlives compare.
    const auto inBlocks = [&](TzoExtent block) {
        return
            [&, block] { call(src, src.step, src.size, min, min.step, max, max.step, block, &least, &most); };
    };
    compare(state, src.bytes, "x 16 x 16", inBlocks({static_cast<int>(state.range(0)), 1}),
            inBlocks({16, 16}));
}

#define TZO_BLOCK_MIN_MAX(name, T, layout)                                                                   \
    static void name##_OneRow(benchmark::State& state) { measureBlocks<T>(state, name); }                    \
    BENCHMARK(name##_OneRow)->Arg(3)->Arg(16)->Arg(1920)->UseManualTime()->Iterations(20);
#include "stats/blockminmax.inc"
