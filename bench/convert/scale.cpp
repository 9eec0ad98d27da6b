/*
 * Times conversions that map the range of one type to another: bytes to floats from -1 to 1, and
 * 16-bit to 8-bit values with the accurate hint.
 */
#include "bench.h"

using namespace tzo::bench;

TZO_BENCH(Scale_8u32f_C1R)
{
    const Picture<Tzo8u> src(size, 1);
    const Picture<Tzo32f> dst(size, 1);
    measure(state, src.bytes + dst.bytes,
            [&] { tzoiScale_8u32f_C1R(src, src.step, dst, dst.step, size, -1, 1); });
}
TZO_BENCH(Scale_16u8u_C1R_accurate)
{
    const Picture<Tzo16u> src(size, 1);
    const Picture<Tzo8u> dst(size, 1);
    measure(state, src.bytes + dst.bytes,
            [&] { tzoiScale_16u8u_C1R(src, src.step, dst, dst.step, size, TzoHintAccurate); });
}
