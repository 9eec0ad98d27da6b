#include "bench.h"

#include <string>

using namespace tzo::bench;

namespace {

using Init = TzoResultCode (*)(TzoExtent, TzoExtent, TzoResizePlan*, Tzo8u*);

// A resize of one picture, beside a memcpy of source and destination.
template <class Operation>
void measureResize(benchmark::State& state, TzoExtent srcSize, TzoExtent dstSize, int channels,
                   TzoInterpMode interpolation, bool antialiasing, Init init, Operation operation)
{
    const Picture<Tzo8u> src(srcSize, channels), dst(dstSize, channels);
    Tzo32s planBytes = 0, initBytes = 0, bufferBytes = 0;
    tzoiResizeGetSize_8u(srcSize, dstSize, interpolation, antialiasing, &planBytes, &initBytes);
    std::vector<Tzo8u> planMemory(planBytes), initMemory(initBytes);
    auto* const plan = reinterpret_cast<TzoResizePlan*>(planMemory.data());
    init(srcSize, dstSize, plan, initMemory.data());
    tzoiResizeGetBufferSize_8u(plan, dstSize, channels, &bufferBytes);
    std::vector<Tzo8u> buffer(bufferBytes);
    measure(state, src.bytes + dst.bytes, [&] { operation(src, dst, plan, buffer.data()); });
    state.counters["megapixels/s"] =
        benchmark::Counter(static_cast<double>(dstSize.width) * dstSize.height / 1e6,
                           benchmark::Counter::kIsIterationInvariantRate);
}

TzoExtent times(TzoExtent size, double factor)
{
    return {static_cast<int>(size.width * factor), static_cast<int>(size.height * factor)};
}

} // namespace

#define TZO_BENCH_NEAREST(name, channels, factor)                                                            \
    TZO_BENCH(name##_times_##factor)                                                                         \
    {                                                                                                        \
        const TzoExtent dstSize = times(size, factor / 10.0);                                                \
        measureResize(                                                                                       \
            state, size, dstSize, channels, TzoInterpNearest, false,                                         \
            [](TzoExtent from, TzoExtent to, TzoResizePlan* plan, Tzo8u*) {                                  \
                return tzoiResizeNearestInit_8u(from, to, plan);                                             \
            },                                                                                               \
            [&](const auto& src, const auto& dst, const TzoResizePlan* plan, Tzo8u* buffer) {                \
                name(src, src.step, dst, dst.step, {0, 0}, dst.size, plan, buffer);                          \
            });                                                                                              \
    }
TZO_BENCH_NEAREST(tzoiResizeNearest_8u_C3R, 3, 20)
TZO_BENCH_NEAREST(tzoiResizeNearest_8u_C3R, 3, 6)
