#include "bench.h"

using namespace tzo::bench;

namespace {
template <class S, class D, class Call> void convert(benchmark::State& state, TzoExtent size, Call call)
{
    const Picture<S> src(size, 1);
    const Picture<D> dst(size, 1);
    const S* const from = src;
    D* const to = dst;
    measure(state, src.bytes + dst.bytes, [&] { call(from, src.step, to, dst.step, size); });
}
} // namespace

TZO_BENCH(Convert_8u32f_C1R) { convert<Tzo8u, Tzo32f>(state, size, tzoiConvert_8u32f_C1R); }
TZO_BENCH(Convert_8u16s_C1R) { convert<Tzo8u, Tzo16s>(state, size, tzoiConvert_8u16s_C1R); }
TZO_BENCH(Convert_16s8u_C1R) { convert<Tzo16s, Tzo8u>(state, size, tzoiConvert_16s8u_C1R); }
TZO_BENCH(Convert_32f8u_C1R)
{
    convert<Tzo32f, Tzo8u>(state, size,
                           [](auto... image) { tzoiConvert_32f8u_C1R(image..., TzoRoundHalfEven); });
}
TZO_BENCH(Convert_32f8u_C1R_halfAway)
{
    convert<Tzo32f, Tzo8u>(state, size,
                           [](auto... image) { tzoiConvert_32f8u_C1R(image..., TzoRoundHalfAway); });
}
TZO_BENCH(Convert_32f8u_C1RSfs)
{
    convert<Tzo32f, Tzo8u>(state, size,
                           [](auto... image) { tzoiConvert_32f8u_C1RSfs(image..., TzoRoundHalfEven, 2); });
}
