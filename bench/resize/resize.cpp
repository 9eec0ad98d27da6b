/*
 * Times resizing of 8-bit images by nearest, super, linear, cubic and Lanczos methods, and
 * antialiased shrinking to a thumbnail. Macros build each benchmark from a function name, a scale
 * and a method, and wrap its init function and its resize call in lambdas of one common shape.
 * These go to one routine, which sizes and fills the plan, sizes the scratch buffer from it, and
 * then times the resize alone. The init expressions handed to the macros rely on the lambda's
 * parameter names: from, to, plan and work.
 */
#include "bench.h"

#include <string>

using namespace tzo::bench;

namespace {

using Init = TzoResultCode (*)(TzoExtent, TzoExtent, TzoResizePlan*, Tzo8u*);

// A resize of one picture, beside a memcpy of source and destination; with antialiasing, of the source alone.
template <class Operation>
void measureResize(benchmark::State& state, TzoExtent srcSize, TzoExtent dstSize, int channels,
                   TzoInterpMode interpolation, bool antialiasing, Init init, Operation operation)
{
    // Both pictures live outside the timed call, so allocating them costs the result nothing.
    const Picture<Tzo8u> src(srcSize, channels), dst(dstSize, channels);
    Tzo32s planBytes = 0, initBytes = 0, bufferBytes = 0;
    // The first of two size queries: it needs just the two extents and the method, and must come
    // before the plan has any memory.
    tzoiResizeGetSize_8u(srcSize, dstSize, interpolation, antialiasing, &planBytes, &initBytes);
    // The vectors keep their size from here on, so the plan pointer taken from the first stays
    // valid through the measurement. The second is working memory for the init call and is not
    // handed to the resize.
    std::vector<Tzo8u> planMemory(planBytes), initMemory(initBytes);
    auto* const plan = reinterpret_cast<TzoResizePlan*>(planMemory.data());
    init(srcSize, dstSize, plan, initMemory.data());
    // This query reads the plan, so it has to follow the init call. Asked earlier, it would see
    // zeroed bytes.
    tzoiResizeGetBufferSize_8u(plan, dstSize, channels, &bufferBytes);
    std::vector<Tzo8u> buffer(bufferBytes);
    // The thumbnail shows why the destination is left out with antialiasing: 4928 x 3279 x 3 is
    // 48,476,736 bytes of source, and 852 x 567 x 3 is 1,449,252 of destination, about 3 percent.
    // Otherwise both pictures count once.
    measure(state, src.bytes + (antialiasing ? src.bytes : dst.bytes),
            [&] { operation(src, dst, plan, buffer.data()); });
    // The value is the destination's megapixels for one iteration, 0.48 for the thumbnail; the
    // flag multiplies it by the iterations and divides by the time. The cast comes before the
    // product, which is therefore computed in double and cannot overflow an int.
    state.counters["megapixels/s"] =
        benchmark::Counter(static_cast<double>(dstSize.width) * dstSize.height / 1e6,
                           benchmark::Counter::kIsIterationInvariantRate);
}

// Multiplies before dividing, as percent / 100 would be 0 for any shrinking. The result is rounded
// down: 1001 at 60 percent gives 600. The product of side and percent must fit an int.
TzoExtent scaled(TzoExtent size, int percent)
{
    return {size.width * percent / 100, size.height * percent / 100};
}

} // namespace

// For resizes that take no border argument. The init lambda captures nothing, so that it converts
// to the plain function pointer the routine expects, and it drops the working memory that these
// init functions do not take. The whole destination is written, from offset {0, 0}.
#define TZO_BENCH_INSIDE(name, channels, percent, interpolation, init)                                       \
    TZO_BENCH(name##_to_##percent##_percent)                                                                 \
    {                                                                                                        \
        const TzoExtent dstSize = scaled(size, percent);                                                     \
        measureResize(                                                                                       \
            state, size, dstSize, channels, interpolation, false,                                            \
            [](TzoExtent from, TzoExtent to, TzoResizePlan* plan, Tzo8u*) { return init(from, to, plan); },  \
            [&](const auto& src, const auto& dst, const TzoResizePlan* plan, Tzo8u* buffer) {                \
                name(src, src.step, dst, dst.step, {0, 0}, dst.size, plan, buffer);                          \
            });                                                                                              \
    }
// At 200 percent there are four destination pixels for each source pixel; at 60 percent about
// 0.36.
TZO_BENCH_INSIDE(tzoiResizeNearest_8u_C3R, 3, 200, TzoInterpNearest, tzoiResizeNearestInit_8u)
TZO_BENCH_INSIDE(tzoiResizeNearest_8u_C3R, 3, 60, TzoInterpNearest, tzoiResizeNearestInit_8u)

#define TZO_BENCH_SUPER(name, channels, percent)                                                             \
    TZO_BENCH_INSIDE(name, channels, percent, TzoInterpSuper, tzoiResizeSuperInit_8u)
TZO_BENCH_SUPER(tzoiResizeSuper_8u_C1R, 1, 50)
TZO_BENCH_SUPER(tzoiResizeSuper_8u_C3R, 3, 50)
TZO_BENCH_SUPER(tzoiResizeSuper_8u_C4R, 4, 50)
TZO_BENCH_SUPER(tzoiResizeSuper_8u_C1R, 1, 75)
TZO_BENCH_SUPER(tzoiResizeSuper_8u_C3R, 3, 75)
TZO_BENCH_SUPER(tzoiResizeSuper_8u_C3R, 3, 25)

#define TZO_BENCH_BORDER(name, channels, percent, interpolation, antialiasing, ...)                          \
    TZO_BENCH(name##_to_##percent##_percent)                                                                 \
    {                                                                                                        \
        const TzoExtent dstSize = scaled(size, percent);                                                     \
        measureResize(                                                                                       \
            state, size, dstSize, channels, interpolation, antialiasing,                                     \
            [](TzoExtent from, TzoExtent to, TzoResizePlan* plan, [[maybe_unused]] Tzo8u* work) {            \
                return __VA_ARGS__;                                                                          \
            },                                                                                               \
            [&](const auto& src, const auto& dst, const TzoResizePlan* plan, Tzo8u* buffer) {                \
                name(src, src.step, dst, dst.step, {0, 0}, dst.size, TzoBorderReplicate, nullptr, plan,      \
                     buffer);                                                                                \
            });                                                                                              \
    }
#define TZO_BENCH_LINEAR(name, channels, percent)                                                            \
    TZO_BENCH_BORDER(name, channels, percent, TzoInterpLinear, false, tzoiResizeLinearInit_8u(from, to, plan))
TZO_BENCH_LINEAR(tzoiResizeLinear_8u_C1R, 1, 200)
TZO_BENCH_LINEAR(tzoiResizeLinear_8u_C1R, 1, 60)
TZO_BENCH_LINEAR(tzoiResizeLinear_8u_C1R, 1, 44)
TZO_BENCH_LINEAR(tzoiResizeLinear_8u_C3R, 3, 200)
TZO_BENCH_LINEAR(tzoiResizeLinear_8u_C3R, 3, 60)
TZO_BENCH_LINEAR(tzoiResizeLinear_8u_C3R, 3, 44)
TZO_BENCH_BORDER(tzoiResizeCubic_8u_C3R, 3, 200, TzoInterpCubicCatmullRom, false,
                 tzoiResizeCubicInit_8u(from, to, 0, 0.5F, plan, work))
TZO_BENCH_BORDER(tzoiResizeLanczos_8u_C3R, 3, 200, TzoInterpLanczos, false,
                 tzoiResizeLanczosInit_8u(from, to, 3, plan, work))

// A photograph to a thumbnail.
#define TZO_BENCH_THUMBNAIL(name, interpolation, ...)                                                        \
    static void tzoiResizeAntialiasing_8u_C3R_##name(benchmark::State& state)                                \
    {                                                                                                        \
        measureResize(                                                                                       \
            state, {4928, 3279}, {852, 567}, 3, interpolation, true,                                         \
            [](TzoExtent from, TzoExtent to, TzoResizePlan* plan, Tzo8u* work) { return __VA_ARGS__; },      \
            [&](const auto& src, const auto& dst, const TzoResizePlan* plan, Tzo8u* buffer) {                \
                tzoiResizeAntialiasing_8u_C3R(src, src.step, dst, dst.step, {0, 0}, dst.size,                \
                                              TzoBorderReplicate, nullptr, plan, buffer);                    \
            });                                                                                              \
    }                                                                                                        \
    BENCHMARK(tzoiResizeAntialiasing_8u_C3R_##name)->UseManualTime()->Iterations(40);
TZO_BENCH_THUMBNAIL(linear, TzoInterpLinear, tzoiResizeAntialiasingLinearInit(from, to, plan, work))
TZO_BENCH_THUMBNAIL(cubic, TzoInterpCubicCatmullRom,
                    tzoiResizeAntialiasingCubicInit(from, to, 0, 0.5F, plan, work))
TZO_BENCH_THUMBNAIL(lanczos, TzoInterpLanczos, tzoiResizeAntialiasingLanczosInit(from, to, 3, plan, work))
