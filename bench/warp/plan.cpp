/*
 * Measures affine warps that follow a prepared plan, with nearest, linear and cubic interpolation.
 * Each benchmark passes a pixel type, a method and a warp function to one template, and these must
 * agree with each other. The template builds the matrix, asks for the size of the plan, allocates
 * and initialises it, and then times the warp alone. The speed is also given in pixels, which
 * compares better across types and channel counts.
 */
#include "bench.h"

using namespace tzo::bench;

namespace {

// Turned by 30 degrees about the centre. Enlarged, so that all of the destination comes from the source; or
// as large as before, with the border in its corners.
template <class T, class Warp>
void measurePlanned(benchmark::State& state, TzoExtent size, int channels, TzoPixelType type,
                    TzoInterpMode method, Warp warp, TzoBorderMode border = TzoBorderTransparent,
                    double scale = 2)
{
    const Picture<T> src(size, channels), dst(size, channels);
    // c and s are the cosine and sine of 30 degrees, divided by scale because the matrix leads
    // from the destination back to the source: to enlarge twofold, each step in the destination
    // moves half a pixel in the source.
    const double x = size.width / 2.0, y = size.height / 2.0, c = 0.866025 / scale, s = 0.5 / scale;
    // The offsets keep the centre in place: c * x + s * y + (x - c * x - s * y) = x. For 640 x 480
    // at scale 2, the destination's corners land at most 199 columns and 184 rows from the centre,
    // within the 320 and 240 available. At scale 1 they reach 397 columns, and the border shows.
    const double back[2][3] = {{c, s, x - c * x - s * y}, {-s, c, y + s * x - c * y}}, black[4] = {};
    int bytes, more;
    tzoiWarpAffineGetSize(size, size, type, back, method, TzoWarpBackward, border, &bytes, &more);
    const Picture<Tzo8u> plan({bytes, 1}, 1);
    // The plan lives in the picture's memory, which must outlast the timing; it is not freed by
    // itself.
    auto* const spec = reinterpret_cast<TzoWarpAffinePlan*>(static_cast<Tzo8u*>(plan));
    // The cubic initialiser has another signature, with two more numbers, 0 and 0.5: the B and C
    // that make the cubic a Catmull-Rom spline. The other two share a signature, so a conditional
    // can choose between them.
    if (method == TzoInterpCubicCatmullRom)
        tzoiWarpAffineCubicInit(size, size, type, back, TzoWarpBackward, channels, 0, 0.5, border, black, 0,
                                spec, nullptr);
    else
        (method == TzoInterpLinear ? tzoiWarpAffineLinearInit : tzoiWarpAffineNearestInit)(
            size, size, type, back, TzoWarpBackward, channels, border, black, 0, spec);
    Tzo8u buffer;
    measure(state, 2 * src.bytes,
            [&] { warp(src, src.step, dst, dst.step, TzoCoord{0, 0}, size, spec, &buffer); });
    // Needs the GB/s that measure has set. Each pixel counts 2 * channels * sizeof(T) bytes, read
    // and written: three channels of bytes at 6 GB/s make 1000 Mpixel/s.
    state.counters["Mpixel/s"] = state.counters["GB/s"] * 1e3 / (2.0 * channels * sizeof(T));
}

} // namespace

TZO_BENCH(WarpAffineNearest_8u_C1R)
{
    measurePlanned<Tzo8u>(state, size, 1, TzoPixel8u, TzoInterpNearest, tzoiWarpAffineNearest_8u_C1R);
}
TZO_BENCH(WarpAffineLinear_8u_C1R)
{
    measurePlanned<Tzo8u>(state, size, 1, TzoPixel8u, TzoInterpLinear, tzoiWarpAffineLinear_8u_C1R);
}
TZO_BENCH(WarpAffineLinear_8u_C3R)
{
    measurePlanned<Tzo8u>(state, size, 3, TzoPixel8u, TzoInterpLinear, tzoiWarpAffineLinear_8u_C3R);
}
// At scale 1 the corners of the destination fall outside the source, so the border mode has work
// to do.
TZO_BENCH(WarpAffineLinear_8u_C3R_constant)
{
    measurePlanned<Tzo8u>(state, size, 3, TzoPixel8u, TzoInterpLinear, tzoiWarpAffineLinear_8u_C3R,
                          TzoBorderConstant, 1);
}
TZO_BENCH(WarpAffineLinear_8u_C3R_replicate)
{
    measurePlanned<Tzo8u>(state, size, 3, TzoPixel8u, TzoInterpLinear, tzoiWarpAffineLinear_8u_C3R,
                          TzoBorderReplicate, 1);
}
TZO_BENCH(WarpAffineLinear_32f_C1R)
{
    measurePlanned<Tzo32f>(state, size, 1, TzoPixel32f, TzoInterpLinear, tzoiWarpAffineLinear_32f_C1R);
}
TZO_BENCH(WarpAffineCubic_8u_C1R)
{
    measurePlanned<Tzo8u>(state, size, 1, TzoPixel8u, TzoInterpCubicCatmullRom, tzoiWarpAffineCubic_8u_C1R);
}
TZO_BENCH(WarpAffineCubic_8u_C3R)
{
    measurePlanned<Tzo8u>(state, size, 3, TzoPixel8u, TzoInterpCubicCatmullRom, tzoiWarpAffineCubic_8u_C3R);
}
TZO_BENCH(WarpAffineCubic_8u_C3R_replicate)
{
    measurePlanned<Tzo8u>(state, size, 3, TzoPixel8u, TzoInterpCubicCatmullRom, tzoiWarpAffineCubic_8u_C3R,
                          TzoBorderReplicate, 1);
}
TZO_BENCH(WarpAffineCubic_32f_C1R)
{
    measurePlanned<Tzo32f>(state, size, 1, TzoPixel32f, TzoInterpCubicCatmullRom,
                           tzoiWarpAffineCubic_32f_C1R);
}
