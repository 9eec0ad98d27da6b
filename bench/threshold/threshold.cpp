/*
 * Measures thresholds that replace pixels beyond a limit, from one picture to another or in place.
 * Each call handles the whole picture, and the bytes reported are those read plus those written.
 */
#include "bench.h"

using namespace tzo::bench;

TZO_BENCH(Threshold_GT_8u_C1R)
{
    const Picture<Tzo8u> src(size, 1), dst(size, 1);
    measure(state, 2 * src.bytes, [&] { tzoiThreshold_GT_8u_C1R(src, src.step, dst, dst.step, size, 2); });
}
TZO_BENCH(Threshold_GTVal_8u_C3R)
{
    const Picture<Tzo8u> src(size, 3), dst(size, 3);
    const Tzo8u thresholds[] = {1, 2, 3}, values[] = {4, 5, 6};
    measure(state, 2 * src.bytes,
            [&] { tzoiThreshold_GTVal_8u_C3R(src, src.step, dst, dst.step, size, thresholds, values); });
}
TZO_BENCH(Threshold_LTValGTVal_16u_C3R)
{
    const Picture<Tzo16u> src(size, 3), dst(size, 3);
    const Tzo16u lower[] = {1, 2, 3}, upper[] = {4, 5, 6};
    measure(state, 2 * src.bytes, [&] {
        // Each array serves as limit and as replacement, which clamps the pixels: the first
        // channel to 1 to 4.
        tzoiThreshold_LTValGTVal_16u_C3R(src, src.step, dst, dst.step, size, lower, lower, upper, upper);
    });
}
TZO_BENCH(Threshold_LTVal_32f_C1IR)
{
    const Picture<Tzo32f> image(size, 1);
    // One image, read and written, hence twice its bytes.
    measure(state, 2 * image.bytes, [&] { tzoiThreshold_LTVal_32f_C1IR(image, image.step, size, 1, 0); });
}
