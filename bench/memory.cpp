// What memory itself allows.
#include "bench.h"

using namespace tzo::bench;

TZO_BENCH(memset_8u_C1)
{
    const Picture<Tzo8u> dst(size, 1);
    measure(state, dst.bytes, [&] { std::memset(dst, 7, dst.bytes); });
}
