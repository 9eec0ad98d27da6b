/*
 * Measures adaptive thresholds with small and large masks, and the search for an Otsu threshold.
 * The adaptive functions work in memory that the caller supplies, so each benchmark first asks for
 * the sizes, then allocates, and only then starts the timing. The Gaussian variant also needs a
 * plan, which must be initialised before the first call.
 */
#include "bench.h"

using namespace tzo::bench;

namespace {

void adaptiveBox(benchmark::State& state, TzoExtent size, int mask)
{
    const Picture<Tzo8u> src(size, 1), dst(size, 1);
    int bytes = 0;
    tzoiThresholdAdaptiveBoxGetBufferSize(size, {mask, mask}, TzoPixel8u, 1, &bytes);
    // The scratch memory is a picture one row high, as wide as the number of bytes asked for.
    const Picture<Tzo8u> buffer({bytes, 1}, 1);
    // Counts the bytes read and the equally many written.
    measure(state, 2 * src.bytes, [&] {
        tzoiThresholdAdaptiveBox_8u_C1R(src, src.step, dst, dst.step, size, {mask, mask}, 7, 255, 0,
                                        TzoBorderReplicate, 0, buffer);
    });
}

void adaptiveGauss(benchmark::State& state, TzoExtent size, int mask)
{
    const Picture<Tzo8u> src(size, 1), dst(size, 1);
    int planBytes = 0, bytes = 0;
    tzoiThresholdAdaptiveGaussGetBufferSize(size, {mask, mask}, TzoPixel8u, 1, &planBytes, &bytes);
    const Picture<Tzo8u> buffer({bytes, 1}, 1), memory({planBytes, 1}, 1);
    // The plan lives inside memory, which owns it: there is nothing to free, but memory must
    // outlive every call. The inner cast selects the picture's conversion to a pointer.
    auto* const plan = reinterpret_cast<TzoThresholdAdaptiveGaussPlan*>(static_cast<Tzo8u*>(memory));
    tzoiThresholdAdaptiveGaussInit(size, {mask, mask}, TzoPixel8u, 1, 0, plan);
    measure(state, 2 * src.bytes, [&] {
        tzoiThresholdAdaptiveGauss_8u_C1R(src, src.step, dst, dst.step, size, 7, 255, 0, TzoBorderReplicate,
                                          0, plan, buffer);
    });
}

} // namespace

TZO_BENCH(ThresholdAdaptiveBox_8u_C1R_mask3) { adaptiveBox(state, size, 3); }
TZO_BENCH(ThresholdAdaptiveBox_8u_C1R_mask101) { adaptiveBox(state, size, 101); }
TZO_BENCH(ThresholdAdaptiveGauss_8u_C1R_mask3) { adaptiveGauss(state, size, 3); }
TZO_BENCH(ThresholdAdaptiveGauss_8u_C1R_mask101) { adaptiveGauss(state, size, 101); }
TZO_BENCH(ComputeThreshold_Otsu_8u_C1R)
{
    const Picture<Tzo8u> src(size, 1);
    Tzo8u threshold = 0;
    measure(state, src.bytes, [&] { tzoiComputeThreshold_Otsu_8u_C1R(src, src.step, size, &threshold); });
}
