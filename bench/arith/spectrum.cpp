/*
 * Times products of packed spectra, with one macro that pastes the benchmark's name into the name
 * of the function it calls. Extra arguments go to the end of that call, so the integer variants
 * can pass a scale factor.
 */
#include "bench.h"

using namespace tzo::bench;

// Values whose products are ordinary numbers: tiny ones take ten times as long.
#define TZO_BENCH_PACKED(name, T, channels, ...)                                                             \
    TZO_BENCH(name)                                                                                          \
    {                                                                                                        \
        const Picture<T> a(size, channels, 63), b(size, channels, 63), dst(size, channels);                  \
        measure(state, 3 * a.bytes,                                                                          \
                [&] { tzoi##name(a, a.step, b, b.step, dst, dst.step, size __VA_OPT__(, ) __VA_ARGS__); });  \
    }
// A fill of 63 makes every float about 0.747, and its square 0.56.
TZO_BENCH_PACKED(MulPack_32f_C1R, Tzo32f, 1)
TZO_BENCH_PACKED(MulPack_32f_C3R, Tzo32f, 3)
TZO_BENCH_PACKED(MulPackConj_32f_AC4R, Tzo32f, 4)
TZO_BENCH_PACKED(MulPack_16s_C1RSfs, Tzo16s, 1, 2)
TZO_BENCH_PACKED(MulPack_32s_C1RSfs, Tzo32s, 1, 2)
