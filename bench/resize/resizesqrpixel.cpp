#include "bench.h"

using namespace tzo::bench;

// Beside a memcpy of source and destination.
#define TZO_BENCH_SQR_PIXEL(name, T, channels, percent, method, interpolation)                               \
    TZO_BENCH(name##_to_##percent##_percent_##method)                                                        \
    {                                                                                                        \
        const TzoExtent dstSize{size.width * percent / 100, size.height * percent / 100};                    \
        const Picture<T> src(size, channels), dst(dstSize, channels);                                        \
        const TzoRegion srcRoi{0, 0, size.width, size.height}, dstRoi{0, 0, dstSize.width, dstSize.height};  \
        Tzo32s bytes = 0;                                                                                    \
        tzoiResizeGetBufSize(srcRoi, dstRoi, channels, interpolation, &bytes);                               \
        std::vector<Tzo8u> buffer(bytes);                                                                    \
        measure(state, src.bytes + dst.bytes, [&] {                                                          \
            name(src, size, src.step, srcRoi, dst, dst.step, dstRoi, percent / 100.0, percent / 100.0, 0, 0, \
                 interpolation, buffer.data());                                                              \
        });                                                                                                  \
    }
TZO_BENCH_SQR_PIXEL(tzoiResizeSqrPixel_8u_C3R, Tzo8u, 3, 150, nearest, TzoInterpNearest)
TZO_BENCH_SQR_PIXEL(tzoiResizeSqrPixel_8u_C1R, Tzo8u, 1, 150, linear, TzoInterpLinear)
TZO_BENCH_SQR_PIXEL(tzoiResizeSqrPixel_8u_C3R, Tzo8u, 3, 150, linear, TzoInterpLinear)
TZO_BENCH_SQR_PIXEL(tzoiResizeSqrPixel_8u_AC4R, Tzo8u, 4, 150, linear, TzoInterpLinear)
TZO_BENCH_SQR_PIXEL(tzoiResizeSqrPixel_16u_C3R, Tzo16u, 3, 150, linear, TzoInterpLinear)
TZO_BENCH_SQR_PIXEL(tzoiResizeSqrPixel_8u_C3R, Tzo8u, 3, 150, cubic, TzoInterpCubicCatmullRom)
TZO_BENCH_SQR_PIXEL(tzoiResizeSqrPixel_8u_C3R, Tzo8u, 3, 150, lanczos, TzoInterpLanczos)
TZO_BENCH_SQR_PIXEL(tzoiResizeSqrPixel_8u_C3R, Tzo8u, 3, 50, super, TzoInterpSuper)
TZO_BENCH_SQR_PIXEL(tzoiResizeSqrPixel_8u_C3R, Tzo8u, 3, 40, super, TzoInterpSuper)
TZO_BENCH_SQR_PIXEL(tzoiResizeSqrPixel_8u_C3R, Tzo8u, 3, 40, antialiasing,
                    TzoInterpLanczos | TzoInterpAntialiasing)
