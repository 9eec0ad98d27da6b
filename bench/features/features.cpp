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

// All windows of 64 x 128 pixels that lie `stride` apart; the yardstick moves the bytes of image and
// descriptors.
static void HOG_8u32f_C1R(benchmark::State& state, TzoExtent stride)
{
    const TzoHogParams params = {0, 8, 16, 8, 9, 4, 0.2F, {64, 128}};
    std::vector<TzoCoord> windows;
    // Only windows that lie wholly inside are taken: a row of 640 pixels would hold 10 at a stride
    // of 64 and 73 at a stride of 8.
    for (int y = 0; y + 128 <= small.height; y += stride.height)
        for (int x = 0; x + 64 <= small.width; x += stride.width) windows.push_back({x, y});
    const int count = static_cast<int>(windows.size());
    const Picture<Tzo8u> src(small, 1), buffer(small, 12), plan({1 << 13, 1}, 1);
    // A descriptor fills one row: blocks of 16 moved by 8 fit 7 x 15 times into 64 x 128, each
    // with 4 cells of 9 bins, thus 105 * 36 = 3780 values.
    const Picture<Tzo32f> dst({3780, count}, 1);
    // A cast from a class to a pointer does not look for conversions, so the operator is called by
    // name.
    auto* const built = reinterpret_cast<TzoHogPlan*>(plan.operator Tzo8u*());
    // Done once, outside the timed call, which uses the finished plan.
    tzoiHOGInit(&params, built);
    measure(state, src.bytes + dst.bytes, [&] {
        tzoiHOG_8u32f_C1R(src, src.step, src.size, windows.data(), count, dst, built, TzoBorderReplicate, 0,
                          buffer);
    });
}
BENCHMARK_CAPTURE(HOG_8u32f_C1R, sideBySide, TzoExtent{64, 128})->UseManualTime()->Iterations(20);
BENCHMARK_CAPTURE(HOG_8u32f_C1R, overlapping, TzoExtent{8, 8})->UseManualTime()->Iterations(20);
