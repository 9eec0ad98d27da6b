// Filters with fixed weights.
#include "bench.h"

using namespace tzo::bench;

namespace {

template <class S, class D, class... Mask>
void measureFilter(benchmark::State& state, TzoExtent size, int channels,
                   TzoResultCode (*filter)(const S*, int, D*, int, TzoExtent, Mask...), Mask... mask)
{
    const Picture<S> src({size.width + 4, size.height + 4}, channels);
    const Picture<D> dst(size, channels);
    const S* const region = src + 2 * (src.step / int{sizeof(S)} + channels);
    const std::int64_t values = std::int64_t{size.width} * size.height * channels;
    measure(state, values * (sizeof(S) + sizeof(D)),
            [&] { filter(region, src.step, dst, dst.step, size, mask...); });
}

} // namespace

#define TZO_BENCH_FIXED(name, channels)                                                                      \
    TZO_BENCH(name) { measureFilter(state, size, channels, tzoi##name); }
#define TZO_BENCH_MASKS(name, channels)                                                                      \
    TZO_BENCH(name##_3x3) { measureFilter<>(state, size, channels, tzoi##name, TzoMaskCode{TzoMask3x3}); }   \
    TZO_BENCH(name##_5x5) { measureFilter<>(state, size, channels, tzoi##name, TzoMaskCode{TzoMask5x5}); }
TZO_BENCH_FIXED(FilterSobelVert_8u_C1R, 1)
TZO_BENCH_FIXED(FilterSobelHoriz_16s_C1R, 1)
TZO_BENCH_FIXED(FilterSobelHoriz_32f_C1R, 1)
TZO_BENCH_FIXED(FilterSharpen_8u_C3R, 3)
TZO_BENCH_FIXED(FilterSharpen_8u_AC4R, 4)
TZO_BENCH_MASKS(FilterSobelVert_8u16s_C1R, 1)
TZO_BENCH_MASKS(FilterLaplace_8u_C1R, 1)
TZO_BENCH_MASKS(FilterLowpass_8u_C1R, 1)
TZO_BENCH_MASKS(FilterGauss_8u_C1R, 1)
TZO_BENCH_MASKS(FilterGauss_16u_C1R, 1)
TZO_BENCH_MASKS(FilterGauss_32f_C1R, 1)
