/*
 * Times dilation and erosion against a byte count of twice the destination. Images and masks are
 * made before the timed lambda, and each source is larger than its destination, so that the mask
 * stays inside it at the edges.
 */
#include "bench.h"

using namespace tzo::bench;

namespace {

template <class T> void filter3x3(benchmark::State& state, TzoExtent size, int channels, auto filter)
{
    const Picture<T> src({size.width + 2, size.height + 2}, channels), dst(size, channels);
    measure(state, 2 * dst.bytes,
            [&] { filter(src + src.step / sizeof(T) + channels, src.step, dst, dst.step, size); });
}

} // namespace

TZO_BENCH(Dilate3x3_8u_C1R) { filter3x3<Tzo8u>(state, size, 1, tzoiDilate3x3_8u_C1R); }
TZO_BENCH(Dilate3x3_8u_C3R) { filter3x3<Tzo8u>(state, size, 3, tzoiDilate3x3_8u_C3R); }
TZO_BENCH(Dilate3x3_8u_AC4R) { filter3x3<Tzo8u>(state, size, 4, tzoiDilate3x3_8u_AC4R); }
TZO_BENCH(Erode3x3_16u_C1R) { filter3x3<Tzo16u>(state, size, 1, tzoiErode3x3_16u_C1R); }
TZO_BENCH(Erode3x3_32f_C1R) { filter3x3<Tzo32f>(state, size, 1, tzoiErode3x3_32f_C1R); }
TZO_BENCH(Dilate_8u_C1R_disc15)
{
    // A 15x15 mask of ones and zeros, row by row: (7, 0) gives 49 and is inside, (5, 5) gives 50
    // and is not.
    constexpr int radius = 7, side = 2 * radius + 1;
    std::vector<Tzo8u> disc;
    for (int y = -radius; y <= radius; ++y)
        for (int x = -radius; x <= radius; ++x) disc.push_back(x * x + y * y <= radius * radius);
    const Picture<Tzo8u> src({size.width + side, size.height + side}, 1), dst(size, 1);
    measure(state, 2 * dst.bytes, [&] {
        // Seven rows down and seven pixels right, matching the anchor; for 8u a step in bytes is
        // also one in samples.
        tzoiDilate_8u_C1R(src + radius * (src.step + 1), src.step, dst, dst.step, size, disc.data(),
                          {side, side}, {radius, radius});
    });
}
