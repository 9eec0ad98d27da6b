/*
 * Times transposes, out of place and in place. The ordinary cases go through transposes, which
 * gives the destination the swapped extents and passes the source's size to the call. The others
 * use compare: long, thin and tiny pictures beside a plain loop, and sides of a power of two
 * beside a slightly smaller square.
 */
#include "bench.h"

using namespace tzo::bench;

namespace {
template <class T, class Call>
void transposes(benchmark::State& state, TzoExtent size, int channels, Call call)
{
    const Picture<T> src(size, channels), dst({size.height, size.width}, channels);
    measure(state, 2 * src.bytes, [&] { call(src, src.step, dst, dst.step, size); });
}
} // namespace

TZO_BENCH(Transpose_8u_C1R) { transposes<Tzo8u>(state, size, 1, tzoiTranspose_8u_C1R); }
TZO_BENCH(Transpose_8u_C3R) { transposes<Tzo8u>(state, size, 3, tzoiTranspose_8u_C3R); }
TZO_BENCH(Transpose_16u_C1R) { transposes<Tzo16u>(state, size, 1, tzoiTranspose_16u_C1R); }
TZO_BENCH(Transpose_32f_C1R) { transposes<Tzo32f>(state, size, 1, tzoiTranspose_32f_C1R); }
TZO_BENCH(Transpose_32f_C3R) { transposes<Tzo32f>(state, size, 3, tzoiTranspose_32f_C3R); }
TZO_BENCH(Transpose_32f_C4R) { transposes<Tzo32f>(state, size, 4, tzoiTranspose_32f_C4R); }
TZO_BENCH(Transpose_8u_C1IR)
{
    // In place the picture must be square, so the height serves for both sides.
    const TzoExtent square{size.height, size.height};
    const Picture<Tzo8u> image(square, 1);
    measure(state, 2 * image.bytes, [&] { tzoiTranspose_8u_C1IR(image, image.step, square); });
}

static void Transpose_32f_C1R_narrow(benchmark::State& state, TzoExtent size)
{
    const Picture<Tzo32f> src(size, 1), dst({size.height, size.width}, 1);
    // Indexing by width and height instead of the step needs rows without padding. With 4096x3,
    // pixel (5, 2) goes from src[8197] to dst[17].
    const auto plainLoop = [&] {
        for (int y = 0; y < size.height; ++y)
            for (int x = 0; x < size.width; ++x) dst[x * size.height + y] = src[y * size.width + x];
    };
    compare(
        state, 2 * src.bytes, "x plain loop",
        [&] { tzoiTranspose_32f_C1R(src, src.step, dst, dst.step, size); }, plainLoop);
}
BENCHMARK_CAPTURE(Transpose_32f_C1R_narrow, 4096x3, TzoExtent{4096, 3})->UseManualTime()->Iterations(20);
BENCHMARK_CAPTURE(Transpose_32f_C1R_narrow, 2x4096, TzoExtent{2, 4096})->UseManualTime()->Iterations(20);
BENCHMARK_CAPTURE(Transpose_32f_C1R_narrow, 3x3, TzoExtent{3, 3})->UseManualTime()->Iterations(20);

// Rows a power of two apart share cache sets. The neighbour has a few pixels less.
static void Transpose_32f_C1R_powerOfTwo(benchmark::State& state, int side)
{
    const auto transpose = [](TzoExtent size) {
        // The pictures live as long as the returned callable, and copies of it share them.
        return [size, src = std::make_shared<Picture<Tzo32f>>(size, 1),
                dst = std::make_shared<Picture<Tzo32f>>(size, 1)] {
            tzoiTranspose_32f_C1R(*src, src->step, *dst, dst->step, size);
        };
    };
    // Four bytes are read and four written a pixel. The neighbour of 512 is 496, with about 6 per
    // cent fewer pixels, which shifts the ratio by as much.
    compare(state, 8LL * side * side, "x neighbour", transpose({side, side}),
            transpose({side - 16, side - 16}));
}
BENCHMARK_CAPTURE(Transpose_32f_C1R_powerOfTwo, 512, 512)->UseManualTime()->Iterations(40);
BENCHMARK_CAPTURE(Transpose_32f_C1R_powerOfTwo, 1024, 1024)->UseManualTime()->Iterations(40);
