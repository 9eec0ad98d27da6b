// Filters with integer weights, in pixels a cycle.
#include "bench.h"

using namespace tzo::bench;

namespace {

// Each addition waits for the last, which takes a cycle.
void cycles(std::int64_t count)
{
    for (std::int64_t i = 0; i < count; i += 8)
        asm volatile("add $1, %%rax\n add $1, %%rax\n add $1, %%rax\n add $1, %%rax\n"
                     "add $1, %%rax\n add $1, %%rax\n add $1, %%rax\n add $1, %%rax\n" ::
                         : "rax", "cc");
}

template <class T, class Filter>
void measureFilter(benchmark::State& state, TzoExtent size, int channels, TzoExtent kernel, int divisor,
                   Filter filter)
{
    const std::vector<Tzo32s> weights(kernel.width * kernel.height, 1);
    const TzoExtent outside{size.width + kernel.width - 1, size.height + kernel.height - 1};
    const Picture<T> src(outside, channels), dst(size, channels);
    compare(
        state, 2 * dst.bytes, "pixels a cycle",
        [&] {
            filter(src, src.step, dst, dst.step, size, weights.data(), kernel,
                   {kernel.width - 1, kernel.height - 1}, divisor);
        },
        [&] { cycles(std::int64_t{size.width} * size.height); });
}

} // namespace

TZO_BENCH(Filter_8u_C1R_3x3) { measureFilter<Tzo8u>(state, size, 1, {3, 3}, 9, tzoiFilter_8u_C1R); }
TZO_BENCH(Filter_8u_C1R_3x3_by16) { measureFilter<Tzo8u>(state, size, 1, {3, 3}, 16, tzoiFilter_8u_C1R); }
TZO_BENCH(Filter_8u_C1R_5x5) { measureFilter<Tzo8u>(state, size, 1, {5, 5}, 25, tzoiFilter_8u_C1R); }
TZO_BENCH(Filter_8u_C3R_3x3) { measureFilter<Tzo8u>(state, size, 3, {3, 3}, 9, tzoiFilter_8u_C3R); }
TZO_BENCH(Filter_16s_C1R_5x5) { measureFilter<Tzo16s>(state, size, 1, {5, 5}, 25, tzoiFilter_16s_C1R); }
