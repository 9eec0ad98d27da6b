#include "bench.h"

using namespace tzo::bench;

// Beside reading both images.
template <class T, class Call>
static void measureTwo(benchmark::State& state, TzoExtent size, int channels, Call call)
{
    const Picture<T> a(size, channels), b(size, channels);
    double sums[4];
    compare(
        state, 2 * a.bytes, "x reading", [&] { call(a, b, sums); },
        [&] {
            readAll(a, a.bytes);
            readAll(b, b.bytes);
        });
}

TZO_BENCH(DotProd_8u64f_C1R)
{
    measureTwo<Tzo8u>(state, size, 1, [&](auto& a, auto& b, double* sums) {
        tzoiDotProd_8u64f_C1R(a, a.step, b, b.step, size, sums);
    });
}
TZO_BENCH(DotProd_32f64f_C4R)
{
    measureTwo<Tzo32f>(state, size, 4, [&](auto& a, auto& b, double* sums) {
        tzoiDotProd_32f64f_C4R(a, a.step, b, b.step, size, sums, TzoHintNone);
    });
}
