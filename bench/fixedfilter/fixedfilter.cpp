// Filters with fixed weights, without and with a border, and gradients.
#include "bench.h"

using namespace tzo::bench;

namespace {

// Typed constants whose names the macros below can use or paste together from a side, as mask3x3
// from 3.
constexpr TzoMaskCode mask3x3 = TzoMask3x3, mask5x5 = TzoMask5x5;

// Bytes of ordinary 32f numbers.
template <class T> Picture<T> picture(TzoExtent size, int channels) { return {size, channels, 0x3F}; }

// The function tells S, D and Mask. The pack is empty for filters with one fixed size and holds
// the mask code for those that take one, so one helper serves both.
template <class S, class D, class... Mask>
void measureFilter(benchmark::State& state, TzoExtent size, int channels,
                   TzoResultCode (*filter)(const S*, int, D*, int, TzoExtent, Mask...), Mask... mask)
{
    // Two more pixels on each side, as far as a 5 x 5 mask reaches from its centre.
    const auto src = picture<S>({size.width + 4, size.height + 4}, channels);
    const auto dst = picture<D>(size, channels);
    // Skips two rows and two pixels, in elements: the step is in bytes and must be divided. For
    // 16s with one channel and a width of 100, a step of 208 gives 2 * (104 + 1) = 210.
    const S* const region = src + 2 * (src.step / int{sizeof(S)} + channels);
    const std::int64_t values = std::int64_t{size.width} * size.height * channels;
    // Only the region counts, without its margin: 8u to 16s makes 3 bytes a value.
    measure(state, values * (sizeof(S) + sizeof(D)),
            [&] { filter(region, src.step, dst, dst.step, size, mask...); });
}

} // namespace

// The name serves for the benchmark and, after tzoi, for the function. The channels must agree
// with it.
#define TZO_BENCH_FIXED(name, channels)                                                                      \
    TZO_BENCH(name) { measureFilter(state, size, channels, tzoi##name); }
#define TZO_BENCH_MASKS(name)                                                                                \
    TZO_BENCH(name##_3x3) { measureFilter(state, size, 1, tzoi##name, mask3x3); }                            \
    TZO_BENCH(name##_5x5) { measureFilter(state, size, 1, tzoi##name, mask5x5); }
TZO_BENCH_FIXED(FilterSobelVert_8u_C1R, 1)
TZO_BENCH_FIXED(FilterSobelHoriz_16s_C1R, 1)
TZO_BENCH_FIXED(FilterSobelHoriz_32f_C1R, 1)
TZO_BENCH_FIXED(FilterSharpen_8u_C3R, 3)
TZO_BENCH_FIXED(FilterSharpen_8u_AC4R, 4)
TZO_BENCH_MASKS(FilterSobelVert_8u16s_C1R)
TZO_BENCH_MASKS(FilterLaplace_8u_C1R)
TZO_BENCH_MASKS(FilterLowpass_8u_C1R)
TZO_BENCH_MASKS(FilterGauss_8u_C1R)
TZO_BENCH_MASKS(FilterGauss_16u_C1R)
TZO_BENCH_MASKS(FilterGauss_32f_C1R)

#define TZO_BENCH_BORDER(name, S, type, side)                                                                \
    TZO_BENCH(name##_##side##x##side)                                                                        \
    {                                                                                                        \
        int bytes = 0;                                                                                       \
        tzoiFilterSobelHorizBorderGetBufferSize(size, mask##side##x##side, type, TzoPixel16s, 1, &bytes);    \
        std::vector<Tzo8u> buffer(bytes);                                                                    \
        const Picture<S> src(size, 1);                                                                       \
        const Picture<Tzo16s> dst(size, 1);                                                                  \
        measure(state, src.bytes + dst.bytes, [&] {                                                          \
            tzoi##name(src, src.step, dst, dst.step, size, mask##side##x##side, TzoBorderReplicate, 0,       \
                       buffer.data());                                                                       \
        });                                                                                                  \
    }
TZO_BENCH_BORDER(FilterSobelHorizBorder_8u16s_C1R, Tzo8u, TzoPixel8u, 3)
TZO_BENCH_BORDER(FilterSobelHorizBorder_16s_C1R, Tzo16s, TzoPixel16s, 5)
TZO_BENCH(GradientVectorSobel_8u16s_C1R_magnitude_angle)
{
    int bytes = 0;
    // The library is asked for the size of its buffer first; the vector then keeps the memory
    // alive through the timing.
    tzoiGradientVectorGetBufferSize(size, TzoMask3x3, TzoPixel8u, 1, &bytes);
    std::vector<Tzo8u> buffer(bytes);
    // No margin here, as the border is replicated from the edge.
    const Picture<Tzo8u> src(size, 1);
    const Picture<Tzo16s> magnitude(size, 1);
    const Picture<Tzo32f> angle(size, 1);
    // The null pointers with a step of 0 leave out two outputs, so the bytes are 1 + 2 + 4 = 7 a
    // pixel.
    measure(state, src.bytes + magnitude.bytes + angle.bytes, [&] {
        tzoiGradientVectorSobel_8u16s_C1R(src, src.step, nullptr, 0, nullptr, 0, magnitude, magnitude.step,
                                          angle, angle.step, size, TzoMask3x3, TzoNormL2, TzoBorderReplicate,
                                          0, buffer.data());
    });
}
