/*
 * Times bitwise operations and shifts on integer images, with an image, one constant or one
 * constant per channel as the second operand.
 */
#include "bench.h"

using namespace tzo::bench;

TZO_BENCH(And_8u_C1R)
{
    const Picture<Tzo8u> a(size, 1), b(size, 1), dst(size, 1);
    measure(state, 3 * a.bytes, [&] { tzoiAnd_8u_C1R(a, a.step, b, b.step, dst, dst.step, size); });
}
TZO_BENCH(XorC_16u_C3R)
{
    const Picture<Tzo16u> src(size, 3), dst(size, 3);
    // Flipping these bits in 771 gives 770, 769 and 768.
    const Tzo16u value[] = {1, 2, 3};
    measure(state, 2 * src.bytes, [&] { tzoiXorC_16u_C3R(src, src.step, value, dst, dst.step, size); });
}
TZO_BENCH(RShiftC_8u_C1R)
{
    const Picture<Tzo8u> src(size, 1), dst(size, 1);
    measure(state, 2 * src.bytes, [&] { tzoiRShiftC_8u_C1R(src, src.step, 3, dst, dst.step, size); });
}
TZO_BENCH(LShiftC_8u_C3R)
{
    const Picture<Tzo8u> src(size, 3), dst(size, 3);
    // One count for each channel: a value of 3 becomes 6, 12 and 24.
    const Tzo32u counts[] = {1, 2, 3};
    measure(state, 2 * src.bytes, [&] { tzoiLShiftC_8u_C3R(src, src.step, counts, dst, dst.step, size); });
}
