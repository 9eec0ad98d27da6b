// The hand-vectorised operations, beside plain loops that the compiler vectorised for this processor.
#include "bench.h"

using namespace tzo::bench;

namespace {

// The attributes let the compiler use AVX2 here whatever the callers are built for, and keep the
// loop out of them. __restrict promises that dst overlaps neither source, so no overlap checks are
// needed; a call in place would break that promise.
template <class T, class F>
[[gnu::target("avx2"), gnu::noinline]] void plainLoop(const T* __restrict a, const T* __restrict b,
                                                      T* __restrict dst, std::int64_t n, F f)
{
    for (std::int64_t i = 0; i < n; ++i) dst[i] = f(a[i], b[i]);
}

// Divides by 2 to the n, rounding halves to even: the addend is one short of a half, plus the
// lowest bit of the quotient. With n = 2, 6 becomes (6 + 1 + 1) >> 2 = 2 and 10 becomes (10 + 1 +
// 0) >> 2 = 2. n must be at least 1, or the inner shift count is negative.
int halvedEven(int x, int n) { return (x + (1 << (n - 1)) - 1 + (x >> n & 1)) >> n; }
// Clamping comes before the cast, which would otherwise turn 256 into 0.
Tzo8u to8u(int x) { return static_cast<Tzo8u>(std::clamp(x, 0, 255)); }
Tzo16s to16s(int x) { return static_cast<Tzo16s>(std::clamp(x, -32768, 32767)); }

// call(a, b, dst) beside the same in a plain loop
template <class T, class Call, class F>
void beside(benchmark::State& state, TzoExtent size, int channels, Call call, F f)
{
    const Picture<T> a(size, channels, 3), b(size, channels, 5), dst(size, channels);
    compare(
        state, 3 * a.bytes, "x plain loop", [&] { call(a, b, dst); },
        [&] { plainLoop<T>(a, b, dst, a.bytes / sizeof(T), f); });
}

} // namespace

TZO_BENCH(Add_8u_plain)
{
    beside<Tzo8u>(
        state, size, 1,
        [&](auto& a, auto& b, auto& dst) { tzoiAdd_8u_C1RSfs(a, a.step, b, b.step, dst, dst.step, size, 0); },
        [](int a, int b) { return to8u(a + b); });
}
TZO_BENCH(Sub_8u_plain)
{
    // The second image minus the first, here 5 - 3 = 2.
    beside<Tzo8u>(
        state, size, 1,
        [&](auto& a, auto& b, auto& dst) { tzoiSub_8u_C1RSfs(a, a.step, b, b.step, dst, dst.step, size, 0); },
        [](int a, int b) { return to8u(b - a); });
}
TZO_BENCH(Add_8u_C3_scaled_plain)
{
    const int factor = 2;
    beside<Tzo8u>(
        state, size, 3,
        [&](auto& a, auto& b, auto& dst) {
            tzoiAdd_8u_C3RSfs(a, a.step, b, b.step, dst, dst.step, size, factor);
        },
        [=](int a, int b) { return to8u(halvedEven(a + b, factor)); });
}
TZO_BENCH(MulC_8u_C3_scaled_plain)
{
    const int factor = 8;
    const Tzo8u value[] = {100, 150, 200};
    beside<Tzo8u>( // the loop finds its constants in an image: the compiler would not unroll three channels
        state, size, 3,
        [&](auto& a, auto&, auto& dst) { tzoiMulC_8u_C3RSfs(a, a.step, value, dst, dst.step, size, factor); },
        [=](int a, int b) { return to8u(halvedEven(a * b, factor)); });
}
TZO_BENCH(Mul_16s_scaled_plain)
{
    const int factor = 4;
    // 771 * 1285 / 16 is about 61921, so the loop clamps to 32767.
    beside<Tzo16s>(
        state, size, 1,
        [&](auto& a, auto& b, auto& dst) {
            tzoiMul_16s_C1RSfs(a, a.step, b, b.step, dst, dst.step, size, factor);
        },
        [=](int a, int b) { return to16s(halvedEven(a * b, factor)); });
}
