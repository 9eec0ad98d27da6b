/*
 * Times image warps, remaps and rotations. Two templates hold what many cases share: they build
 * the pictures and the matrix or maps once, give measure a lambda that holds just the library
 * call, and then derive a pixel rate from the GB/s counter. TZO_CASE turns each combination of
 * operation, type, channels and interpolation into a benchmark of its own. The cases that use
 * compare instead pair an awkward input with a reference, and both run through the same code.
 */
#include "bench.h"

#include <cmath>
#include <random>

using namespace tzo::bench;

namespace {

// Turned by 17 degrees about the centre and enlarged 1.7 times, so that all of the destination is written.
// Affine warps read the first two rows of the matrix.
template <class T, class Warp>
void measureWarp(benchmark::State& state, TzoExtent size, int channels, TzoInterpMode method, Warp warp)
{
    const Picture<T> src(size, channels), dst(size, channels);
    const TzoRegion all{0, 0, size.width, size.height};
    // The matrix leads from the destination back to the source, so the turn is combined with a
    // division by 1.7. The last column keeps the centre in its place. On a square picture the
    // corners reach 0.5625 + 0.172 = 0.73 of the half side, well within the source.
    const double x = size.width / 2.0, y = size.height / 2.0, c = 0.956305 / 1.7, s = 0.292372 / 1.7;
    const double back[3][3] = {{c, s, x - c * x - s * y}, {-s, c, y + s * x - c * y}, {1e-6, 2e-6, 1}};
    measure(state, 2 * src.bytes, [&] { warp(src, size, src.step, all, dst, dst.step, all, back, method); });
    // Has to follow measure, which supplies the GB/s counter. A pixel counts twice, once read and
    // once written: 6 GB/s of 8u C3 are 6000 / 6 = 1000 Mpixel/s.
    state.counters["Mpixel/s"] = state.counters["GB/s"] * 1e3 / (2.0 * channels * sizeof(T));
}

// Through gently waving maps.
template <class T, class Remap>
void measureRemap(benchmark::State& state, TzoExtent size, int channels, TzoInterpMode method, Remap remap)
{
    const Picture<T> src(size, channels), dst(size, channels);
    const Picture<Tzo32f> x(size, 1), y(size, 1);
    for (int row = 0; row < size.height; ++row)
        for (int column = 0; column < size.width; ++column) {
            // The index counts floats, not bytes, and so relies on rows without padding. The shift
            // is at most 5 pixels, so some points near the edges lie outside the source.
            x[row * size.width + column] = column + 5 * std::sin(0.02F * row);
            y[row * size.width + column] = row + 5 * std::sin(0.02F * column);
        }
    const TzoRegion all{0, 0, size.width, size.height};
    measure(state, 2 * src.bytes + 2 * x.bytes,
            [&] { remap(src, size, src.step, all, x, x.step, y, y.step, dst, dst.step, size, method); });
    // The 8 stands for the two float coordinates read for each pixel: 8u C3 moves 6 + 8 = 14
    // bytes.
    state.counters["Mpixel/s"] = state.counters["GB/s"] * 1e3 / (2.0 * channels * sizeof(T) + 8);
}

} // namespace

// The first case below becomes WarpAffineBack_8u_C1R_Nearest, which calls measureWarp<Tzo8u> with
// tzoiWarpAffineBack_8u_C1R. The arguments are pasted into names, so they must be spelt as the
// library spells them.
#define TZO_CASE(how, operation, type, channels, method)                                                     \
    TZO_BENCH(operation##_##type##_C##channels##R_##method)                                                  \
    {                                                                                                        \
        how<Tzo##type>(state, size, channels, TzoInterp##method, tzoi##operation##_##type##_C##channels##R); \
    }

TZO_CASE(measureWarp, WarpAffineBack, 8u, 1, Nearest)
TZO_CASE(measureWarp, WarpAffineBack, 8u, 3, Nearest)
TZO_CASE(measureWarp, WarpAffineBack, 32f, 1, Nearest)
TZO_CASE(measureWarp, WarpAffineBack, 8u, 1, Linear)
TZO_CASE(measureWarp, WarpAffineBack, 8u, 3, Linear)
TZO_CASE(measureWarp, WarpAffineBack, 32f, 1, Linear)
TZO_CASE(measureWarp, WarpAffineBack, 8u, 1, Cubic)
TZO_CASE(measureWarp, WarpAffineBack, 8u, 3, Cubic)
TZO_CASE(measureWarp, WarpAffineBack, 32f, 1, Cubic)
TZO_CASE(measureWarp, WarpAffineBack, 16u, 4, Linear)
TZO_CASE(measureWarp, WarpPerspectiveBack, 8u, 3, Linear)

TZO_CASE(measureRemap, Remap, 8u, 1, Nearest)
TZO_CASE(measureRemap, Remap, 8u, 3, Nearest)
TZO_CASE(measureRemap, Remap, 8u, 1, Linear)
TZO_CASE(measureRemap, Remap, 8u, 3, Linear)
TZO_CASE(measureRemap, Remap, 8u, 1, Lanczos)

TZO_BENCH(Rotate_8u_C1R_quarter)
{
    const Picture<Tzo8u> src(size, 1), dst({size.height, size.width}, 1);
    const TzoRegion from{0, 0, size.width, size.height}, to{0, 0, size.height, size.width};
    measure(state, 2 * src.bytes, [&] {
        // The turn about the origin sends column x to row -x. The shift by width - 1 brings the
        // rows back to 0 ... width - 1.
        tzoiRotate_8u_C1R(src, size, src.step, from, dst, dst.step, to, 90, 0, size.width - 1, 1);
    });
}

// Nearly a quarter turn, from rows a power of two apart. The neighbour has a few pixels less.
static void Rotate_32f_C1R_89degrees(benchmark::State& state, TzoInterpMode method)
{
    const auto rotate = [method](int side) {
        // The lambda outlives this call, so it owns its pictures. Shared pointers keep it
        // copyable.
        return [=, src = std::make_shared<Picture<Tzo32f>>(TzoExtent{side, side}, 1),
                dst = std::make_shared<Picture<Tzo32f>>(TzoExtent{side, side}, 1)] {
            const TzoRegion all{0, 0, side, side};
            tzoiRotateCenter_32f_C1R(*src, src->size, src->step, all, *dst, dst->step, all, 89, side / 2.0,
                                     side / 2.0, method);
        };
    };
    // 1024 * 1024 floats, read and written, are 8 MiB. The neighbour moves about 3 percent less.
    compare(state, 8 << 20, "x neighbour", rotate(1024), rotate(1008));
}
BENCHMARK_CAPTURE(Rotate_32f_C1R_89degrees, nearest, TzoInterpNearest)->UseManualTime()->Iterations(40);
BENCHMARK_CAPTURE(Rotate_32f_C1R_89degrees, linear, TzoInterpLinear)->UseManualTime()->Iterations(40);

// Every window lies at the right edge of the source.
static void WarpAffine_8u_C1R_from2x2(benchmark::State& state)
{
    constexpr TzoRegion from{0, 0, 2, 2}, to{0, 0, 512, 512};
    // Source pixel 1 lands on 511, so the destination reads between 0 and 1: column 300 mixes both
    // pixels, at 300 / 511 = 0.59.
    constexpr double enlarged[2][3] = {{511, 0, 0}, {0, 511, 0}};
    const Picture<Tzo8u> src({2, 2}, 1), dst({512, 512}, 1);
    const Picture<Tzo16u> src16(src.size, 1), dst16(dst.size, 1);
    const auto by = [&](auto warp, const auto& src, const auto& dst) {
        warp(src, src.size, src.step, from, dst, dst.step, to, enlarged, TzoInterpLinear);
    };
    // Just the destination is counted, as the source has no more than four pixels.
    compare(
        state, dst.bytes, "x 16u", [&] { by(tzoiWarpAffine_8u_C1R, src, dst); },
        [&] { by(tzoiWarpAffine_16u_C1R, src16, dst16); });
}
BENCHMARK(WarpAffine_8u_C1R_from2x2)->UseManualTime()->Iterations(20);

// Nine points in ten, chosen at random, lie outside the source.
TZO_BENCH(Remap_8u_C3R_CatmullRom_mostlyOutside)
{
    const Picture<Tzo8u> src(size, 3), dst(size, 3);
    const Picture<Tzo32f> inside(size, 1), outside(size, 1), y(size, 1);
    // Left at its default seed, so that each run scatters the points alike.
    std::minstd_rand random;
    for (int i = 0; i < size.width * size.height; ++i) {
        // At a width of 1000 the last column reads 974.03, which leaves room for the cubic window.
        // Very narrow pictures lose that margin.
        inside[i] = 5 + 0.97F * (i % size.width);
        outside[i] = random() % 10 ? -50 : inside[i];
        y[i] = 5 + 0.97F * (i / size.width);
    }
    const auto through = [&](const Picture<Tzo32f>& x) {
        tzoiRemap_8u_C3R(src, size, src.step, {0, 0, size.width, size.height}, x, x.step, y, y.step, dst,
                         dst.step, size, TzoInterpCubicCatmullRom);
    };
    compare(
        state, 2 * src.bytes + 2 * y.bytes, "x inside", [&] { through(outside); }, [&] { through(inside); });
}
