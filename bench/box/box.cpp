/*
 * Times maximum, minimum and box filters for several mask sizes, beside memcpy. The bytes counted
 * leave out the mask, so a cost that grows with it shows as a lower ratio.
 */
#include "bench.h"

using namespace tzo::bench;

namespace {

// The picture and as many pixels around it as the mask reaches.
template <class T, class Filter>
void filterWith(benchmark::State& state, TzoExtent size, int channels, int mask, Filter filter)
{
    const Picture<T> src({size.width + mask, size.height + mask}, channels), dst(size, channels);
    // Starts mask / 2 rows down and as many pixels in, so that the window never leaves src. Steps
    // count bytes and T* counts values, hence the division. For 8-bit pixels, one channel, width
    // 640 and mask 3, this is 643 + 1 = 644 values in.
    const T* const region = src + mask / 2 * (src.step / sizeof(T) + channels);
    measure(state, 2 * dst.bytes, [&] {
        filter(region, src.step, dst, dst.step, size, TzoExtent{mask, mask}, TzoCoord{mask / 2, mask / 2});
    });
}

} // namespace

#define TZO_BENCH_MASK(function, mask, T, channels)                                                          \
    TZO_BENCH(function##_mask##mask) { filterWith<T>(state, size, channels, mask, tzoi##function); }
TZO_BENCH_MASK(FilterMax_8u_C1R, 3, Tzo8u, 1)
TZO_BENCH_MASK(FilterMax_8u_C1R, 15, Tzo8u, 1)
TZO_BENCH_MASK(FilterMax_8u_C1R, 101, Tzo8u, 1)
TZO_BENCH_MASK(FilterMin_8u_C3R, 15, Tzo8u, 3)
TZO_BENCH_MASK(FilterMax_16u_C1R, 15, Tzo16u, 1)
TZO_BENCH_MASK(FilterMax_32f_C1R, 15, Tzo32f, 1)
TZO_BENCH_MASK(FilterBox_8u_C1R, 3, Tzo8u, 1)
TZO_BENCH_MASK(FilterBox_8u_C1R, 15, Tzo8u, 1)
TZO_BENCH_MASK(FilterBox_8u_C1R, 101, Tzo8u, 1)
TZO_BENCH_MASK(FilterBox_8u_C3R, 15, Tzo8u, 3)
TZO_BENCH_MASK(FilterBox_16u_C1R, 15, Tzo16u, 1)
TZO_BENCH_MASK(FilterBox_32f_C1R, 3, Tzo32f, 1)
TZO_BENCH_MASK(FilterBox_32f_C1R, 15, Tzo32f, 1)
TZO_BENCH_MASK(FilterBox_32f_C1R, 31, Tzo32f, 1)
