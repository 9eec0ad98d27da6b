/*
 * Times division of images where both operands are filled alike, so no divisor is zero and every
 * exact quotient is 1.
 */
#include "bench.h"

using namespace tzo::bench;

TZO_BENCH(Div_8u_C1RSfs)
{
    const Picture<Tzo8u> a(size, 1), b(size, 1), dst(size, 1);
    measure(state, 3 * a.bytes, [&] { tzoiDiv_8u_C1RSfs(a, a.step, b, b.step, dst, dst.step, size, 0); });
}
TZO_BENCH(Div_32f_C1R)
{
    const Picture<Tzo32f> a(size, 1), b(size, 1), dst(size, 1);
    measure(state, 3 * a.bytes, [&] { tzoiDiv_32f_C1R(a, a.step, b, b.step, dst, dst.step, size); });
}
