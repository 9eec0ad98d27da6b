/*
 * Measures one level of a forward wavelet transform, which splits an image into four bands of half
 * its width and height. The plan is made from the two filters and tells how large the buffer must
 * be; it is freed after the timing.
 */
#include "bench.h"

using namespace tzo::bench;

// 2048 x 2048 pixels; eight taps with a margin of three pixels around the image.
static void WTFwd_32f_C1R(benchmark::State& state)
{
    const Tzo32f low[] = {0.1F, -0.1F, 0.3F, 0.8F, 0.8F, 0.3F, -0.1F, 0.1F};
    const Tzo32f high[] = {0.1F, 0.1F, 0.3F, -0.8F, 0.8F, -0.3F, -0.1F, -0.1F};
    TzoWTPlan* plan;
    tzoiWTFwdInitAlloc_32f_C1R(&plan, low, 8, 4, high, 8, 4);
    int size;
    tzoiWTFwdGetBufSize_C1R(plan, &size);

    const Picture<Tzo8u> buffer({size, 1}, 1);
    const Picture<Tzo32f> src({2048 + 6, 2048 + 6}, 1);
    // Skips three rows and three pixels, 3 * 2054 + 3 = 6165 samples, so that the filters find
    // real pixels beyond the image's edges.
    const Tzo32f* const first = src + 3 * src.size.width + 3;
    const TzoExtent band{1024, 1024};
    const Picture<Tzo32f> a(band, 1), b(band, 1), c(band, 1), d(band, 1);
    measure(state, src.bytes + 4 * a.bytes, [&] {
        tzoiWTFwd_32f_C1R(first, src.step, a, a.step, b, b.step, c, c.step, d, d.step, band, plan, buffer);
    });
    tzoiWTFwdFree_32f_C1R(plan);
}
BENCHMARK(WTFwd_32f_C1R)->UseManualTime()->Iterations(40);
