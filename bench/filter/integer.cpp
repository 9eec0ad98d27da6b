// Filters with integer weights, in pixels a cycle.
#include "bench.h"

using namespace tzo::bench;

namespace {

// Each rotation waits for the last, which takes a cycle.
void cycles(std::int64_t count)
{
    // The operand is both read and written, so the rotations form one chain across the turns.
    // Eight go into a turn, which rounds up: a count of 20 takes 24 cycles.
    for (std::int64_t i = 0, value = 1; i < count; i += 8)
        asm volatile("rol $1, %0\n rol $1, %0\n rol $1, %0\n rol $1, %0\n"
                     "rol $1, %0\n rol $1, %0\n rol $1, %0\n rol $1, %0\n"
                     : "+r"(value)::"cc");
}

// K is in no parameter that could tell it, so it has a default and is named where the weights are
// 16s.
template <class T, class K = Tzo32s, class Filter>
void measureFilter(benchmark::State& state, TzoExtent size, int channels, TzoExtent kernel, int divisor,
                   Filter filter)
{
    const std::vector<K> weights(kernel.width * kernel.height, 1);
    // The window reaches right and down from each pixel: 640 x 480 with a 3 x 3 kernel needs 642 x
    // 482.
    const TzoExtent outside{size.width + kernel.width - 1, size.height + kernel.height - 1};
    const Picture<T> src(outside, channels), dst(size, channels);
    // The yardstick takes one cycle a pixel, whatever the channels, so the ratio of the two times
    // is the number of pixels a cycle.
    compare(
        state, 2 * dst.bytes, "pixels a cycle",
        [&] {
            // TzoCoord is spelled out because a bare braced list cannot be passed to a lambda with
            // auto parameters.
            filter(src, src.step, dst, dst.step, size, weights.data(), kernel,
                   TzoCoord{kernel.width - 1, kernel.height - 1}, divisor);
        },
        [&] { cycles(std::int64_t{size.width} * size.height); });
}

} // namespace

TZO_BENCH(Filter_8u_C1R_3x3) { measureFilter<Tzo8u>(state, size, 1, {3, 3}, 9, tzoiFilter_8u_C1R); }
TZO_BENCH(Filter_8u_C1R_3x3_by16) { measureFilter<Tzo8u>(state, size, 1, {3, 3}, 16, tzoiFilter_8u_C1R); }
TZO_BENCH(Filter_8u_C1R_5x5) { measureFilter<Tzo8u>(state, size, 1, {5, 5}, 25, tzoiFilter_8u_C1R); }
TZO_BENCH(Filter_8u_C3R_3x3) { measureFilter<Tzo8u>(state, size, 3, {3, 3}, 9, tzoiFilter_8u_C3R); }
TZO_BENCH(Filter_16s_C1R_5x5) { measureFilter<Tzo16s>(state, size, 1, {5, 5}, 25, tzoiFilter_16s_C1R); }
TZO_BENCH(Filter_Round16s_8u_C1R_3x3)
{
    measureFilter<Tzo8u, Tzo16s>(
        state, size, 1, {3, 3}, 9, [](const Tzo8u* src, int srcStep, Tzo8u* dst, auto... others) {
            return tzoiFilter_Round16s_8u_C1R(src, srcStep, dst, others..., TzoRoundHalfAway, dst);
        });
}
TZO_BENCH(FilterColumn_8u_C1R_7)
{
    // A kernel of {1, 7} needs no extra columns, and the lambda passes just its height 7 and the
    // anchor's row 6.
    measureFilter<Tzo8u>(state, size, 1, {1, 7}, 7,
                         [](const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent size,
                            const Tzo32s* weights, TzoExtent kernel, TzoCoord anchor, int divisor) {
                             return tzoiFilterColumn_8u_C1R(src, srcStep, dst, dstStep, size, weights,
                                                            kernel.height, anchor.y, divisor);
                         });
}
