/*
 * Times sums of two 8-bit images, counting two images read and one written, without scaling and
 * then with a scale factor.
 */
#include "bench.h"

using namespace tzo::bench;

TZO_BENCH(Add_8u_C1RSfs)
{
    const Picture<Tzo8u> a(size, 1), b(size, 1), dst(size, 1);
    measure(state, 3 * a.bytes, [&] { tzoiAdd_8u_C1RSfs(a, a.step, b, b.step, dst, dst.step, size, 0); });
}
TZO_BENCH(Add_8u_C3RSfs_scaled)
{
    const Picture<Tzo8u> a(size, 3), b(size, 3), dst(size, 3);
    measure(state, 3 * a.bytes, [&] { tzoiAdd_8u_C3RSfs(a, a.step, b, b.step, dst, dst.step, size, 1); });
}
