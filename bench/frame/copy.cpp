/*
 * Times plain copies of one and of three channels, counting each byte once as read and once as
 * written.
 */
#include "bench.h"

using namespace tzo::bench;

TZO_BENCH(Copy_8u_C1R)
{
    const Picture<Tzo8u> src(size, 1), dst(size, 1);
    measure(state, 2 * src.bytes, [&] { tzoiCopy_8u_C1R(src, src.step, dst, dst.step, size); });
}
TZO_BENCH(Copy_32f_C3R)
{
    const Picture<Tzo32f> src(size, 3), dst(size, 3);
    measure(state, 2 * src.bytes, [&] { tzoiCopy_32f_C3R(src, src.step, dst, dst.step, size); });
}
