// What memory itself allows: the yardstick of all others.
#include "bench.h"

using namespace tzo::bench;

TZO_BENCH(memcpy_8u_C1)
{
    const Picture<Tzo8u> src(size, 1), dst(size, 1);
    measure(state, 2 * src.bytes, [&] { std::memcpy(dst, src, src.bytes); });
}
TZO_BENCH(memset_8u_C1)
{
    const Picture<Tzo8u> dst(size, 1);
    measure(state, dst.bytes, [&] { std::memset(dst, 7, dst.bytes); });
}
