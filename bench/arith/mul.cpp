/*
 * Times products of images with constants and with each other, for scaled integers and complex
 * floats.
 */
#include "bench.h"

using namespace tzo::bench;

TZO_BENCH(MulC_8u_C3RSfs_scaled)
{
    const Picture<Tzo8u> src(size, 3), dst(size, 3);
    const Tzo8u value[] = {100, 150, 200};
    measure(state, 2 * src.bytes, [&] { tzoiMulC_8u_C3RSfs(src, src.step, value, dst, dst.step, size, 8); });
}
TZO_BENCH(Mul_16s_C1RSfs_scaled)
{
    const Picture<Tzo16s> a(size, 1), b(size, 1), dst(size, 1);
    // 771 squared over 16 is about 37153, above 32767, so the results saturate.
    measure(state, 3 * a.bytes, [&] { tzoiMul_16s_C1RSfs(a, a.step, b, b.step, dst, dst.step, size, 4); });
}
TZO_BENCH(Mul_32fc_C1R)
{
    const Picture<Tzo32fc> a(size, 1), b(size, 1), dst(size, 1);
    measure(state, 3 * a.bytes, [&] { tzoiMul_32fc_C1R(a, a.step, b, b.step, dst, dst.step, size); });
}
