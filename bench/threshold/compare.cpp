/*
 * Measures comparisons of two pictures, or of a picture with constants, that write a mask, and a
 * maximum taken in place. Each benchmark allocates its pictures first and times only the call. The
 * bytes it reports cover what is read and what is written, so the factor differs with the number
 * of pictures and their types.
 */
#include "bench.h"

using namespace tzo::bench;

TZO_BENCH(Compare_8u_C1R)
{
    const Picture<Tzo8u> a(size, 1), b(size, 1), mask(size, 1);
    measure(state, 3 * mask.bytes,
            [&] { tzoiCompare_8u_C1R(a, a.step, b, b.step, mask, mask.step, size, TzoLess); });
}
TZO_BENCH(CompareC_8u_C3R)
{
    const Picture<Tzo8u> src(size, 3), mask(size, 1);
    const Tzo8u values[] = {1, 2, 3};
    // The mask has one byte per pixel whatever the source has: 3 + 1 = 4 bytes per pixel here.
    measure(state, src.bytes + mask.bytes,
            [&] { tzoiCompareC_8u_C3R(src, src.step, values, mask, mask.step, size, TzoGreater); });
}
TZO_BENCH(CompareC_16u_C4R)
{
    const Picture<Tzo16u> src(size, 4);
    const Picture<Tzo8u> mask(size, 1);
    const Tzo16u values[] = {1, 2, 3, 4};
    // Eight bytes of source and one of mask: 9 per pixel.
    measure(state, src.bytes + mask.bytes,
            [&] { tzoiCompareC_16u_C4R(src, src.step, values, mask, mask.step, size, TzoLessEqual); });
}
TZO_BENCH(CompareEqualEps_32f_C1R)
{
    const Picture<Tzo32f> a(size, 1), b(size, 1);
    const Picture<Tzo8u> mask(size, 1);
    measure(state, 2 * a.bytes + mask.bytes,
            [&] { tzoiCompareEqualEps_32f_C1R(a, a.step, b, b.step, mask, mask.step, size, 1); });
}
TZO_BENCH(CompareEqualEpsC_32f_C3R)
{
    const Picture<Tzo32f> src(size, 3);
    const Picture<Tzo8u> mask(size, 1);
    const Tzo32f values[] = {1, 2, 3};
    measure(state, src.bytes + mask.bytes,
            [&] { tzoiCompareEqualEpsC_32f_C3R(src, src.step, values, mask, mask.step, size, 1); });
}
TZO_BENCH(MaxEvery_8u_C3IR)
{
    const Picture<Tzo8u> src(size, 3), dst(size, 3);
    // dst is both read and written, so it counts twice beside src.
    measure(state, 3 * src.bytes, [&] { tzoiMaxEvery_8u_C3IR(src, src.step, dst, dst.step, size); });
}
