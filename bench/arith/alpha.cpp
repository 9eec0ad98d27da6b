/*
 * Times compositing of two images with alpha in the pixels or as constants, premultiplication by
 * alpha, and the choice by a colour key. Calls with two sources count three images moved, the one
 * with a single source counts two.
 */
#include "bench.h"

using namespace tzo::bench;

TZO_BENCH(AlphaComp_8u_AC4R_over)
{
    const Picture<Tzo8u> a(size, 4), b(size, 4), dst(size, 4);
    measure(state, 3 * a.bytes,
            [&] { tzoiAlphaComp_8u_AC4R(a, a.step, b, b.step, dst, dst.step, size, TzoCompositeOver); });
}
TZO_BENCH(AlphaComp_8u_AC4R_over_premultiplied)
{
    const Picture<Tzo8u> a(size, 4), b(size, 4), dst(size, 4);
    measure(state, 3 * a.bytes, [&] {
        tzoiAlphaComp_8u_AC4R(a, a.step, b, b.step, dst, dst.step, size,
                              TzoCompositeOver + TzoCompositePremultiplied);
    });
}
TZO_BENCH(AlphaComp_32f_AC4R_over)
{
    const Picture<Tzo32f> a(size, 4, 0x3E), b(size, 4, 0x3E), dst(size, 4); // 0.19
    measure(state, 3 * a.bytes,
            [&] { tzoiAlphaComp_32f_AC4R(a, a.step, b, b.step, dst, dst.step, size, TzoCompositeOver); });
}
TZO_BENCH(AlphaCompC_16u_C3R_plus)
{
    // A byte fill of 3 makes each 16-bit value 0x0303, which is 771.
    const Picture<Tzo16u> a(size, 3), b(size, 3), dst(size, 3);
    measure(state, 3 * a.bytes, [&] {
        tzoiAlphaCompC_16u_C3R(a, a.step, 30000, b, b.step, 40000, dst, dst.step, size, TzoCompositePlus);
    });
}
TZO_BENCH(AlphaPremul_8u_AC4R)
{
    const Picture<Tzo8u> src(size, 4), dst(size, 4);
    measure(state, 2 * src.bytes, [&] { tzoiAlphaPremul_8u_AC4R(src, src.step, dst, dst.step, size); });
}
TZO_BENCH(CompColorKey_8u_C3R)
{
    const Picture<Tzo8u> a(size, 3), b(size, 3), dst(size, 3);
    // A pixel of a is (3, 3, 3), which differs from this key, so no pixel of the benchmark matches
    // it.
    const Tzo8u key[] = {1, 2, 3};
    measure(state, 3 * a.bytes,
            [&] { tzoiCompColorKey_8u_C3R(a, a.step, b, b.step, dst, dst.step, size, key); });
}
