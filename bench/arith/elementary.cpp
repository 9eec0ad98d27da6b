#include "bench.h"

#include <cmath>

using namespace tzo::bench;

TZO_BENCH(Sqr_16u_C1RSfs)
{
    const Picture<Tzo16u> src(size, 1), dst(size, 1);
    measure(state, 2 * src.bytes, [&] { tzoiSqr_16u_C1RSfs(src, src.step, dst, dst.step, size, 8); });
}
TZO_BENCH(Sqrt_8u_C1RSfs)
{
    const Picture<Tzo8u> src(size, 1), dst(size, 1);
    measure(state, 2 * src.bytes, [&] { tzoiSqrt_8u_C1RSfs(src, src.step, dst, dst.step, size, -4); });
}
TZO_BENCH(Sqrt_16u_C1RSfs)
{
    const Picture<Tzo16u> src(size, 1), dst(size, 1);
    measure(state, 2 * src.bytes, [&] { tzoiSqrt_16u_C1RSfs(src, src.step, dst, dst.step, size, 0); });
}
TZO_BENCH(Sqrt_32f_C1R)
{
    const Picture<Tzo32f> src(size, 1), dst(size, 1);
    measure(state, 2 * src.bytes, [&] { tzoiSqrt_32f_C1R(src, src.step, dst, dst.step, size); });
}
TZO_BENCH(Exp_16s_C1RSfs)
{
    const Picture<Tzo16s> src(size, 1), dst(size, 1);
    measure(state, 2 * src.bytes, [&] { tzoiExp_16s_C1RSfs(src, src.step, dst, dst.step, size, 0); });
}
TZO_BENCH(Ln_8u_C1RSfs)
{
    const Picture<Tzo8u> src(size, 1), dst(size, 1);
    measure(state, 2 * src.bytes, [&] { tzoiLn_8u_C1RSfs(src, src.step, dst, dst.step, size, -5); });
}

// The yardstick is a plain loop over the functions of the standard library.
template <class Call>
static void measureAgainst(benchmark::State& state, TzoExtent size, Tzo32f (*standard)(Tzo32f), Call call)
{
    const Picture<Tzo32f> src(size, 1), dst(size, 1);
    const std::ptrdiff_t count = src.bytes / sizeof(Tzo32f);
    for (std::ptrdiff_t i = 0; i < count; ++i) src[i] = static_cast<Tzo32f>(i % 1000 + 1) / 16;
    compare(
        state, 2 * src.bytes, "x std", [&] { call(src, src.step, dst, dst.step, size); },
        [&] { std::transform(src + 0, src + count, dst + 0, standard); });
}
TZO_BENCH(Exp_32f_C1R) { measureAgainst(state, size, std::exp, tzoiExp_32f_C1R); }
TZO_BENCH(Ln_32f_C1R) { measureAgainst(state, size, std::log, tzoiLn_32f_C1R); }
