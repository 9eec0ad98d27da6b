// Large images run at the speed of memory; small ones are timed against a loop that the compiler vectorises.
#include "bench.h"

#include <cmath>

using namespace tzo::bench;

namespace {

// Needs src and dst not to overlap, as __restrict promises.
template <class S, class D, class Formula>
__attribute__((target("avx2"), noinline)) void plainLoop(const S* __restrict src, D* __restrict dst,
                                                         std::int64_t count, Formula formula)
{
    // The cast cuts off the fraction, and for a float outside the range of an integer D it would
    // be undefined, so the formula must clamp first.
    for (std::int64_t i = 0; i < count; ++i) dst[i] = static_cast<D>(formula(src[i]));
}

template <class S, class D, class Call, class Formula>
void convert(benchmark::State& state, TzoExtent size, Call call, Formula formula)
{
    const Picture<S> src(size, 1);
    const Picture<D> dst(size, 1);
    // Plain pointers, because the generic lambdas below take their arguments by value and a
    // Picture cannot be copied.
    const S* const from = src;
    D* const to = dst;
    const auto run = [&] { call(from, src.step, to, dst.step, size); };
    if (size.width == large.width) return measure(state, src.bytes + dst.bytes, run);
    compare(state, src.bytes + dst.bytes, "x plain loop", run,
            [&] { plainLoop(from, to, std::int64_t{size.width} * size.height, formula); });
}

template <class T> constexpr auto same = [](T x) { return x; };
template <class T> constexpr auto clamped = [](T x) { return x < 0 ? T{0} : x > 255 ? T{255} : x; };

} // namespace

TZO_BENCH(Convert_8u32f_C1R) { convert<Tzo8u, Tzo32f>(state, size, tzoiConvert_8u32f_C1R, same<Tzo8u>); }
TZO_BENCH(Convert_8u16s_C1R) { convert<Tzo8u, Tzo16s>(state, size, tzoiConvert_8u16s_C1R, same<Tzo8u>); }
TZO_BENCH(Convert_16s8u_C1R) { convert<Tzo16s, Tzo8u>(state, size, tzoiConvert_16s8u_C1R, clamped<Tzo16s>); }
TZO_BENCH(Convert_32f8u_C1R)
{
    // The pack holds pointers, steps and size, and the rounding mode follows; rounding to zero
    // matches the cast in plainLoop.
    convert<Tzo32f, Tzo8u>(
        state, size, [](auto... image) { tzoiConvert_32f8u_C1R(image..., TzoRoundToZero); }, clamped<Tzo32f>);
}
TZO_BENCH(Convert_32f8u_C1R_halfAway)
{
    // Adding 0.5 and then truncating rounds halves up: 2.5 becomes 3. Negative inputs, where this
    // differs from rounding away from zero, end at 0 either way.
    convert<Tzo32f, Tzo8u>(
        state, size, [](auto... image) { tzoiConvert_32f8u_C1R(image..., TzoRoundHalfAway); },
        [](Tzo32f x) { return clamped<Tzo32f>(x + 0.5F); });
}
TZO_BENCH(Scale_8u32f_C1R)
{
    // The formula takes 0 to -1 and 255 to 1.
    convert<Tzo8u, Tzo32f>(
        state, size, [](auto... image) { tzoiScale_8u32f_C1R(image..., -1, 1); },
        [](Tzo8u x) { return static_cast<Tzo32f>(x) * (2 / 255.0F) - 1; });
}
