/*
 * Times the reordering of channels within pixels, with one shared order and fresh pictures for
 * each layout. The bytes given to measure follow what a call reads and writes, summed over source
 * and destination.
 */
#include "bench.h"

using namespace tzo::bench;

// Swaps channels 0 and 2 and keeps the others: 10, 20, 30 becomes 30, 20, 10. The order is its own
// inverse.
static constexpr int reversed[] = {2, 1, 0, 3};

TZO_BENCH(SwapChannels_8u_C3R)
{
    const Picture<Tzo8u> src(size, 3), dst(size, 3);
    measure(state, 2 * src.bytes,
            [&] { tzoiSwapChannels_8u_C3R(src, src.step, dst, dst.step, size, reversed); });
}
TZO_BENCH(SwapChannels_8u_C3C4R)
{
    const Picture<Tzo8u> src(size, 3), dst(size, 4);
    measure(state, src.bytes + dst.bytes,
            [&] { tzoiSwapChannels_8u_C3C4R(src, src.step, dst, dst.step, size, reversed, 255); });
}
TZO_BENCH(SwapChannels_8u_C4C3R)
{
    const Picture<Tzo8u> src(size, 4), dst(size, 3);
    measure(state, src.bytes + dst.bytes,
            [&] { tzoiSwapChannels_8u_C4C3R(src, src.step, dst, dst.step, size, reversed); });
}
TZO_BENCH(SwapChannels_8u_AC4R) // reads the destination's alpha too
{
    const Picture<Tzo8u> src(size, 4), dst(size, 4);
    measure(state, 3 * src.bytes,
            [&] { tzoiSwapChannels_8u_AC4R(src, src.step, dst, dst.step, size, reversed); });
}
TZO_BENCH(SwapChannels_32f_C4R)
{
    const Picture<Tzo32f> src(size, 4), dst(size, 4);
    measure(state, 2 * src.bytes,
            [&] { tzoiSwapChannels_32f_C4R(src, src.step, dst, dst.step, size, reversed); });
}
