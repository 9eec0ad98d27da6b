/*
 * Times squares, roots, exponentials, logarithms and conversions between Cartesian and polar form.
 * Integer kernels, the float root and the magnitudes run beside memcpy, while the float
 * exponential, logarithm, phase and polar conversion run beside standard library loops over the
 * same pixels. Those loops walk an image as one array, which works because a Picture leaves no
 * gaps between rows.
 */
#include "bench.h"

#include <cmath>

using namespace tzo::bench;

// Floats of these bytes are 12.1; products of the usual ones are too small for full speed.
static constexpr int byteOfFloats = 0x41;

TZO_BENCH(Sqr_16u_C1RSfs)
{
    const Picture<Tzo16u> src(size, 1), dst(size, 1);
    // Each value is 0x0303, or 771, whose square 594441 does not fit 16 bits; divided by 2 to the
    // 8th it is about 2322.
    measure(state, 2 * src.bytes, [&] { tzoiSqr_16u_C1RSfs(src, src.step, dst, dst.step, size, 8); });
}
TZO_BENCH(Sqrt_8u_C1RSfs)
{
    const Picture<Tzo8u> src(size, 1), dst(size, 1);
    // A negative factor scales up: the root of 3 is 1.73, and times 16 it becomes about 28 instead
    // of 2.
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
    // ln 3 is 1.0986, and times 32 that is about 35, so the small result keeps some precision.
    measure(state, 2 * src.bytes, [&] { tzoiLn_8u_C1RSfs(src, src.step, dst, dst.step, size, -5); });
}

TZO_BENCH(Magnitude_16sc16s_C1RSfs)
{
    const Picture<Tzo16sc> src(size, 1);
    const Picture<Tzo16s> dst(size, 1);
    // A complex pixel is twice as large as a real one, so the two sizes are added rather than one
    // doubled.
    measure(state, src.bytes + dst.bytes,
            [&] { tzoiMagnitude_16sc16s_C1RSfs(src, src.step, dst, dst.step, size, 0); });
}
TZO_BENCH(Magnitude_32fc32f_C1R)
{
    const Picture<Tzo32fc> src(size, 1, byteOfFloats);
    const Picture<Tzo32f> dst(size, 1);
    measure(state, src.bytes + dst.bytes,
            [&] { tzoiMagnitude_32fc32f_C1R(src, src.step, dst, dst.step, size); });
}

// The yardstick is a plain loop over the functions of the standard library.
template <class Call>
static void measureAgainst(benchmark::State& state, TzoExtent size, Tzo32f (*standard)(Tzo32f), Call call)
{
    const Picture<Tzo32f> src(size, 1), dst(size, 1);
    const std::ptrdiff_t count = src.bytes / sizeof(Tzo32f);
    // Values run from 1/16 to 62.5 and repeat every 1000 pixels. None is zero, so the logarithm
    // stays finite, and e to the 62.5 is about 1.4e27, still within a float.
    for (std::ptrdiff_t i = 0; i < count; ++i) src[i] = static_cast<Tzo32f>(i % 1000 + 1) / 16;
    compare(
        state, 2 * src.bytes, "x std", [&] { call(src, src.step, dst, dst.step, size); },
        [&] { std::transform(src + 0, src + count, dst + 0, standard); });
}
// The float signature of the parameter `standard` picks the right overload of std::exp.
TZO_BENCH(Exp_32f_C1R) { measureAgainst(state, size, std::exp, tzoiExp_32f_C1R); }
TZO_BENCH(Ln_32f_C1R) { measureAgainst(state, size, std::log, tzoiLn_32f_C1R); }

TZO_BENCH(Phase_32fc32f_C1R)
{
    const Picture<Tzo32fc> src(size, 1);
    const Picture<Tzo32f> dst(size, 1);
    const std::ptrdiff_t count = dst.bytes / sizeof(Tzo32f);
    // The parts run from -500 to 499 and from -300 to 476, so the angles fall in all four
    // quadrants.
    for (std::ptrdiff_t i = 0; i < count; ++i)
        src[i] = {static_cast<Tzo32f>(i % 1000 - 500), static_cast<Tzo32f>(i % 777 - 300)};
    compare(
        state, src.bytes + dst.bytes, "x std",
        [&] { tzoiPhase_32fc32f_C1R(src, src.step, dst, dst.step, size); },
        [&] {
            std::transform(src + 0, src + count, dst + 0, [](Tzo32fc x) { return std::atan2(x.im, x.re); });
        });
}
TZO_BENCH(PolarToCart_32fc_C1R)
{
    const Picture<Tzo32f> src(size, 1, byteOfFloats);
    const Picture<Tzo32fc> dst(size, 1);
    compare(
        state, src.bytes + dst.bytes, "x std",
        [&] { tzoiPolarToCart_32fc_C1R(src, src, src.step, size, dst, dst.step); },
        [&] {
            // The kernel gets one image as both magnitude and angle, so the loop uses x for both.
            std::transform(src + 0, src + src.bytes / sizeof(Tzo32f), dst + 0,
                           [](Tzo32f x) { return Tzo32fc{x * std::cos(x), x * std::sin(x)}; });
        });
}

// These take up to three times as long when their formulas are not inlined into the kernel.
template <class T, class Complex, class Call>
static void measureFixedPolar(benchmark::State& state, TzoExtent size, Call polarToCart)
{
    const Picture<T> src(size, 1);
    const Picture<Complex> dst(size, 1);
    measure(state, src.bytes + dst.bytes, [&] { polarToCart(src, src, src.step, 8, size, dst, dst.step); });
}
TZO_BENCH(PolarToCart_16sc_C1R) { measureFixedPolar<Tzo16s, Tzo16sc>(state, size, tzoiPolarToCart_16sc_C1R); }
TZO_BENCH(PolarToCart_32sc_C1R) { measureFixedPolar<Tzo32s, Tzo32sc>(state, size, tzoiPolarToCart_32sc_C1R); }
TZO_BENCH(Phase_16sc16s_C1RSfs)
{
    const Picture<Tzo16sc> src(size, 1);
    const Picture<Tzo16s> dst(size, 1);
    measure(state, src.bytes + dst.bytes,
            [&] { tzoiPhase_16sc16s_C1RSfs(src, src.step, dst, dst.step, size, 2); });
}
