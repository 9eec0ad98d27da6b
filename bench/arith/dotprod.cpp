/*
 * Times a dot product against plain reading of both images, since it writes only one sum.
 */
#include "bench.h"

using namespace tzo::bench;

TZO_BENCH(DotProd_8u64f_C1R)
{
    const Picture<Tzo8u> a(size, 1), b(size, 1);
    Tzo64f sum;
    compare(
        state, 2 * a.bytes, "x reading", [&] { tzoiDotProd_8u64f_C1R(a, a.step, b, b.step, size, &sum); },
        [&] {
            readAll(a, a.bytes);
            readAll(b, b.bytes);
        });
}
