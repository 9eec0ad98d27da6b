/*
 * Times shrinking by supersampling for several sample types and channel counts, to 50 and to 75
 * percent. Each benchmark rounds the destination's sides down, asks for the size of the scratch
 * buffer, allocates it, and then times the call alone. The byte count is twice the source,
 * whatever the scale, so results at different scales share one yardstick.
 */
#include "bench.h"

using namespace tzo::bench;

// Beside a memcpy of the source.
#define TZO_BENCH_SUPER_SAMPLING(name, T, channels, percent)                                                 \
    TZO_BENCH(name##_to_##percent##_percent)                                                                 \
    {                                                                                                        \
        const TzoExtent dstSize{size.width * percent / 100, size.height * percent / 100};                    \
        const Picture<T> src(size, channels), dst(dstSize, channels);                                        \
        Tzo32s bytes = 0;                                                                                    \
        tzoiSuperSamplingGetBufSize(size, dstSize, channels, &bytes);                                        \
        std::vector<Tzo8u> buffer(bytes);                                                                    \
        measure(state, 2 * src.bytes,                                                                        \
                [&] { name(src, src.step, size, dst, dst.step, dstSize, buffer.data()); });                  \
    }
// At 50 percent of an even size a destination pixel covers 2 x 2 whole source pixels. At 75
// percent it covers 4/3 of a pixel along each axis, so its edges fall inside source pixels.
TZO_BENCH_SUPER_SAMPLING(tzoiSuperSampling_8u_C1R, Tzo8u, 1, 50)
TZO_BENCH_SUPER_SAMPLING(tzoiSuperSampling_8u_C3R, Tzo8u, 3, 50)
TZO_BENCH_SUPER_SAMPLING(tzoiSuperSampling_8u_AC4R, Tzo8u, 4, 50)
TZO_BENCH_SUPER_SAMPLING(tzoiSuperSampling_16u_C1R, Tzo16u, 1, 50)
TZO_BENCH_SUPER_SAMPLING(tzoiSuperSampling_16s_C3R, Tzo16s, 3, 50)
TZO_BENCH_SUPER_SAMPLING(tzoiSuperSampling_32f_C1R, Tzo32f, 1, 50)
TZO_BENCH_SUPER_SAMPLING(tzoiSuperSampling_32f_C3R, Tzo32f, 3, 50)
TZO_BENCH_SUPER_SAMPLING(tzoiSuperSampling_8u_C1R, Tzo8u, 1, 75)
TZO_BENCH_SUPER_SAMPLING(tzoiSuperSampling_8u_C3R, Tzo8u, 3, 75)
