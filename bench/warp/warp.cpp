#include "bench.h"

using namespace tzo::bench;

namespace {

// Turned by 30 degrees about the centre and enlarged, so that all of the destination is written.
template <class T, class Warp>
void measureWarp(benchmark::State& state, TzoExtent size, int channels, TzoInterpMode method, Warp warp)
{
    const Picture<T> src(size, channels), dst(size, channels);
    const TzoRegion all{0, 0, size.width, size.height};
    const double x = size.width / 2.0, y = size.height / 2.0, c = 0.866025 / 2, s = 0.5 / 2;
    const double back[2][3] = {{c, s, x - c * x - s * y}, {-s, c, y + s * x - c * y}};
    measure(state, 2 * src.bytes, [&] { warp(src, size, src.step, all, dst, dst.step, all, back, method); });
    state.counters["Mpixel/s"] = state.counters["GB/s"] * 1e3 / (2.0 * channels * sizeof(T));
}

} // namespace

TZO_BENCH(WarpAffineBack_8u_C1R_nearest)
{
    measureWarp<Tzo8u>(state, size, 1, TzoInterpNearest, tzoiWarpAffineBack_8u_C1R);
}
TZO_BENCH(WarpAffineBack_8u_C1R_linear)
{
    measureWarp<Tzo8u>(state, size, 1, TzoInterpLinear, tzoiWarpAffineBack_8u_C1R);
}
TZO_BENCH(WarpAffineBack_8u_C3R_linear)
{
    measureWarp<Tzo8u>(state, size, 3, TzoInterpLinear, tzoiWarpAffineBack_8u_C3R);
}
TZO_BENCH(WarpAffineBack_32f_C1R_linear)
{
    measureWarp<Tzo32f>(state, size, 1, TzoInterpLinear, tzoiWarpAffineBack_32f_C1R);
}
TZO_BENCH(WarpAffineBack_8u_C1R_cubic)
{
    measureWarp<Tzo8u>(state, size, 1, TzoInterpCubic, tzoiWarpAffineBack_8u_C1R);
}
TZO_BENCH(WarpAffineBack_8u_C3R_cubic)
{
    measureWarp<Tzo8u>(state, size, 3, TzoInterpCubic, tzoiWarpAffineBack_8u_C3R);
}

namespace {

// The same points, named one by one.
template <class T, class Remap>
void measureRemap(benchmark::State& state, TzoExtent size, int channels, TzoInterpMode method, Remap remap)
{
    const Picture<T> src(size, channels), dst(size, channels);
    const Picture<Tzo32f> x(size, 1), y(size, 1);
    for (int row = 0; row < size.height; ++row)
        for (int column = 0; column < size.width; ++column) {
            x[row * size.width + column] = 0.4F * column + 0.2F * row;
            y[row * size.width + column] = 0.4F * row + 0.1F * column;
        }
    const TzoRegion all{0, 0, size.width, size.height};
    measure(state, 2 * src.bytes + 2 * x.bytes,
            [&] { remap(src, size, src.step, all, x, x.step, y, y.step, dst, dst.step, size, method); });
}

} // namespace

TZO_BENCH(Remap_8u_C1R_linear) { measureRemap<Tzo8u>(state, size, 1, TzoInterpLinear, tzoiRemap_8u_C1R); }
TZO_BENCH(Remap_8u_C1R_lanczos) { measureRemap<Tzo8u>(state, size, 1, TzoInterpLanczos, tzoiRemap_8u_C1R); }

TZO_BENCH(Rotate_8u_C1R_quarter)
{
    const Picture<Tzo8u> src(size, 1), dst({size.height, size.width}, 1);
    const TzoRegion from{0, 0, size.width, size.height}, to{0, 0, size.height, size.width};
    measure(state, 2 * src.bytes, [&] {
        tzoiRotate_8u_C1R(src, size, src.step, from, dst, dst.step, to, 90, 0, size.width - 1, 1);
    });
}
