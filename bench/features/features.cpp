// Local binary patterns beside memcpy, and histograms of oriented gradients.
#include "bench.h"

using namespace tzo::bench;

TZO_BENCH(LBPImage3x3_8u_C1R)
{
    const Picture<Tzo8u> src(size, 1), dst(size, 1);
    measure(state, 2 * dst.bytes,
            [&] { tzoiLBPImage3x3_8u_C1R(src, src.step, dst, dst.step, size, TzoBorderReplicate, 0); });
}
TZO_BENCH(LBPImageHorizCorr_8u_C1R)
{
    const Picture<Tzo8u> src1(size, 1), src2(size, 1, 5), dst(size, 1);
    measure(state, 3 * dst.bytes, [&] {
        tzoiLBPImageHorizCorr_8u_C1R(src1, src1.step, src2, src2.step, dst, dst.step, size, 9,
                                     TzoBorderReplicate, 0);
    });
}

// Windows side by side that cover an image once.
static void HOG_8u32f_C1R(benchmark::State& state)
{
    const TzoHogParams params = {0, 8, 16, 8, 9, 4, 0.2F, {64, 128}};
    const Picture<Tzo8u> src({640, 512}, 1), buffer({12 * 640, 512}, 1), plan({1 << 13, 1}, 1);
    const Picture<Tzo32f> dst({3780, 40}, 1);
    std::vector<TzoCoord> windows;
    for (int i = 0; i < 40; ++i) windows.push_back({i % 10 * 64, i / 10 * 128});
    auto* const built = reinterpret_cast<TzoHogPlan*>(plan.operator Tzo8u*());
    tzoiHOGInit(&params, built);
    measure(state, 2 * src.bytes, [&] {
        tzoiHOG_8u32f_C1R(src, src.step, src.size, windows.data(), 40, dst, built, TzoBorderReplicate, 0,
                          buffer);
    });
}
BENCHMARK(HOG_8u32f_C1R)->UseManualTime()->Iterations(20);
