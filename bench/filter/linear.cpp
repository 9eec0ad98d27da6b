// Linear filters, beside the multiplications and additions that one core can do.
#include "bench.h"

using namespace tzo::bench;

namespace {

// As many additions as multiplications, all independent, without a load. Eight values an instruction.
void multiplyAndAdd(std::int64_t products)
{
    // Four multiplications of eight values make 32 products a turn, rounded up: 33 take two turns.
    // Each instruction reads ymm0 and writes a register of its own, so none waits for another.
    for (std::int64_t i = 0; i < products; i += 32)
        asm volatile("vmulps %%ymm0, %%ymm0, %%ymm1\n vaddps %%ymm0, %%ymm0, %%ymm2\n"
                     "vmulps %%ymm0, %%ymm0, %%ymm3\n vaddps %%ymm0, %%ymm0, %%ymm4\n"
                     "vmulps %%ymm0, %%ymm0, %%ymm5\n vaddps %%ymm0, %%ymm0, %%ymm6\n"
                     "vmulps %%ymm0, %%ymm0, %%ymm7\n vaddps %%ymm0, %%ymm0, %%ymm8\n" ::
                         : "xmm1", "xmm2", "xmm3", "xmm4", "xmm5", "xmm6", "xmm7", "xmm8");
    // Clears the upper halves of the registers, which could otherwise slow down SSE code that
    // follows.
    asm volatile("vzeroupper");
}

template <class T, class K>
using Filter = TzoResultCode(TZO_CALL*)(const T* src, int srcStep, T* dst, int dstStep, TzoExtent size,
                                        const K* kernel, TzoExtent kernelSize, TzoCoord anchor);

template <class T, class K>
void measureFilter(benchmark::State& state, TzoExtent size, int channels, TzoExtent kernel,
                   Filter<T, K> filter)
{
    // K must be a floating type, as an integer would turn 0.01 into 0.
    const std::vector<K> weights(kernel.width * kernel.height, K(0.01));
    const TzoExtent outside{size.width + kernel.width - 1, size.height + kernel.height - 1};
    const Picture<T> src(outside, channels, 0x3F), dst(size, channels); // no denormal numbers
    const std::int64_t values = std::int64_t{size.width} * size.height * channels;
    // The yardstick does one product for each weight and value: 640 x 480 with 5 x 5 weights takes
    // 7680000. A filter that gets by with fewer can exceed the peak.
    compare(
        state, 2 * dst.bytes, "x peak",
        [&] {
            filter(src, src.step, dst, dst.step, size, weights.data(), kernel,
                   {kernel.width - 1, kernel.height - 1});
        },
        [&] { multiplyAndAdd(values * kernel.width * kernel.height); });
}

// Gives the column filter the common signature. The kernel's width is dropped, so it must be 1.
TzoResultCode filterColumn(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent size,
                           const Tzo32f* weights, TzoExtent kernel, TzoCoord anchor)
{
    return tzoiFilterColumn32f_8u_C1R(src, srcStep, dst, dstStep, size, weights, kernel.height, anchor.y);
}

} // namespace

TZO_BENCH(Filter32f_8u_C1R_3x3) { measureFilter(state, size, 1, {3, 3}, tzoiFilter32f_8u_C1R); }
TZO_BENCH(Filter32f_8u_C1R_5x5) { measureFilter(state, size, 1, {5, 5}, tzoiFilter32f_8u_C1R); }
TZO_BENCH(Filter32f_8u_C1R_9x9) { measureFilter(state, size, 1, {9, 9}, tzoiFilter32f_8u_C1R); }
// Kernels that are added in blocks, on a few rows.
TZO_BENCH(Filter32f_8u_C1R_31x31)
{
    // Each value takes 961 products, and 48 rows of results read 78 rows of the source.
    measureFilter(state, {size.width, 48}, 1, {31, 31}, tzoiFilter32f_8u_C1R);
}
TZO_BENCH(Filter32f_8u_C1R_51x51)
{
    measureFilter(state, {size.width, 48}, 1, {51, 51}, tzoiFilter32f_8u_C1R);
}
TZO_BENCH(Filter32f_8u_C1R_1x101)
{
    // Tall and one pixel wide: 101 products a value, but 356 source rows for 256 rows of results.
    measureFilter(state, {size.width, 256}, 1, {1, 101}, tzoiFilter32f_8u_C1R);
}
TZO_BENCH(Filter32f_8u_C3R_5x5) { measureFilter(state, size, 3, {5, 5}, tzoiFilter32f_8u_C3R); }
TZO_BENCH(Filter_32f_C1R_3x3) { measureFilter(state, size, 1, {3, 3}, tzoiFilter_32f_C1R); }
TZO_BENCH(Filter_32f_C1R_5x5) { measureFilter(state, size, 1, {5, 5}, tzoiFilter_32f_C1R); }
TZO_BENCH(FilterColumn32f_8u_C1R_7) { measureFilter(state, size, 1, {1, 7}, filterColumn); }
TZO_BENCH(FilterColumn32f_8u_C1R_101) { measureFilter(state, {size.width, 256}, 1, {1, 101}, filterColumn); }
