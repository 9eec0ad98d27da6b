// Linear filters that pad the image, beside the same sums without one.
#include "bench.h"

using namespace tzo::bench;

namespace {

// Both filters must give the same sum, so a divisor of 9 for 16-bit weights of 1 stands for float
// weights of 1/9. The types come from the C1 functions, whose signatures the C3 ones share.
void measureBorder(benchmark::State& state, TzoExtent size, int channels, int width, int divisor,
                   decltype(tzoiFilterBorder_8u_C1R)* filter, decltype(tzoiFilter32f_8u_C1R)* plain)
{
    const TzoExtent kernel{width, width};
    const std::vector<Tzo16s> weights(width * width, 1);
    const std::vector<Tzo32f> plainWeights(width * width, 1.0F / divisor);
    int planSize = 0, bufferSize = 0;
    // The sizes must be known before the memory is taken, and the plan must be filled before the
    // filter runs. Both vectors outlive compare, which uses them.
    tzoiFilterBorderGetSize(kernel, size, TzoPixel8u, TzoPixel16s, channels, &planSize, &bufferSize);
    std::vector<Tzo8u> planMemory(planSize), buffer(bufferSize);
    auto* const plan = reinterpret_cast<TzoFilterBorderPlan*>(planMemory.data());
    tzoiFilterBorderInit_16s(weights.data(), kernel, divisor, TzoPixel8u, channels, TzoRoundHalfEven, plan);

    // The plain filter reads width - 1 pixels beyond the region, to the right and below; its
    // anchor and this larger source belong together.
    const Picture<Tzo8u> src({size.width + width, size.height + width}, channels), dst(size, channels);
    const Tzo8u black[4] = {};
    compare(
        state, 2 * dst.bytes, "x plain",
        [&] { filter(src, src.step, dst, dst.step, size, TzoBorderReplicate, black, plan, buffer.data()); },
        [&] {
            plain(src, src.step, dst, dst.step, size, plainWeights.data(), kernel, {width - 1, width - 1});
        });
}

} // namespace

// The layout is pasted into both names, while the channels are given by hand and must agree with
// it.
#define TZO_BENCH_BORDER(name, channels, width, divisor, layout)                                             \
    TZO_BENCH(name)                                                                                          \
    {                                                                                                        \
        measureBorder(state, size, channels, width, divisor, tzoiFilterBorder_8u_##layout##R,                \
                      tzoiFilter32f_8u_##layout##R);                                                         \
    }
TZO_BENCH_BORDER(FilterBorder_8u_C1R_3x3, 1, 3, 9, C1)
TZO_BENCH_BORDER(FilterBorder_8u_C1R_5x5, 1, 5, 25, C1)
TZO_BENCH_BORDER(FilterBorder_8u_C3R_3x3, 3, 3, 9, C3)
TZO_BENCH_BORDER(FilterBorder_8u_C3R_5x5, 3, 5, 25, C3)
