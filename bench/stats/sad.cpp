// Beside a plain loop that the compiler vectorises.
#include "bench.h"

using namespace tzo::bench;

namespace {

// For each position where the pattern lies wholly inside src, sums the absolute differences
// between the two. The attributes give this function AVX2 and O3 whatever flags the rest is built
// with, so the CPU must have AVX2.
template <class T, class R>
[[gnu::target("avx2"), gnu::optimize("O3")]] void plainLoop(const Picture<T>& src, const Picture<T>& pattern,
                                                            const Picture<R>& dst)
{
    // Holds one row of results. The loop over x is innermost, so each pattern pixel is applied to
    // a whole row of positions at once, over contiguous memory.
    std::vector<R> sums(dst.size.width);
    for (int y = 0; y < dst.size.height; ++y) {
        std::fill(sums.begin(), sums.end(), 0);
        for (int j = 0; j < pattern.size.height; ++j)
            for (int i = 0; i < pattern.size.width; ++i) {
                // Points at the source sample under pattern pixel (i, j) for x = 0: with y = 2, j
                // = 3 and i = 4 it is sample 5 * 640 + 4 = 3204. The largest x + i is 639, so the
                // row is never left.
                const T* const row = src + (y + j) * src.size.width + i;
                // Held as R, so that the subtraction is done in R and may go below zero.
                const R pixel = pattern[j * pattern.size.width + i];
                R* const sum = sums.data();
                for (int x = 0; x < dst.size.width; ++x) sum[x] += std::abs(row[x] - pixel);
            }
        std::copy(sums.begin(), sums.end(), dst + y * dst.size.width);
    }
}

template <class T, class R> void measureSAD(benchmark::State& state, int side, auto call)
{
    // A side of 8 leaves 633 x 113 positions, a side of 32 leaves 609 x 89.
    const Picture<T> src({640, 120}, 1), pattern({side, side}, 1, 5);
    const Picture<R> dst({src.size.width - side + 1, src.size.height - side + 1}, 1);
    compare(
        state, src.bytes, "x plain loop", [&] { call(src, pattern, dst); },
        [&] { plainLoop<T, R>(src, pattern, dst); });
}

} // namespace

// The benchmark bears the name of the function it calls; the argument lists tell the two overloads
// apart. BENCHMARK_CAPTURE passes its last argument on as side.
#define TZO_BENCH_SAD(name, T, R, ...)                                                                       \
    static void name(benchmark::State& state, int side)                                                      \
    {                                                                                                        \
        measureSAD<T, R>(state, side, [](const auto& src, const auto& pattern, const auto& dst) {            \
            name(src, src.step, src.size, pattern, pattern.step, pattern.size, dst, dst.step,                \
                 TzoResultValid, __VA_ARGS__);                                                               \
        });                                                                                                  \
    }                                                                                                        \
    BENCHMARK_CAPTURE(name, 8x8, 8)->UseManualTime()->Iterations(20);                                        \
    BENCHMARK_CAPTURE(name, 32x32, 32)->UseManualTime()->Iterations(20);
// Sums of bytes fit easily into Tzo32s: a 32 x 32 pattern reaches at most 1024 * 255 = 261120.
#define TZO_SAD_Sfs(name, T, layout) TZO_BENCH_SAD(name, T, Tzo32s, 0, nullptr)
#define TZO_SAD(name, T, layout) TZO_BENCH_SAD(name, T, Tzo32f, nullptr)
#include "tzoi/sad.inc"
