// Beside a plain loop that the compiler vectorises.
#include "bench.h"

using namespace tzo::bench;

namespace {

template <class T, class R>
[[gnu::target("avx2")]] void plainLoop(const Picture<T>& src, const Picture<T>& pattern,
                                       const Picture<R>& dst)
{
    // Sums for one row of results at a time, cleared before each row.
    std::vector<R> sums(dst.size.width);
    for (int y = 0; y < dst.size.height; ++y) {
        std::fill(sums.begin(), sums.end(), 0);
        // Each pattern pixel is compared with a whole stretch of the image, which leaves x
        // innermost and the loop free of dependences between sums, so that it can be vectorised.
        for (int j = 0; j < pattern.size.height; ++j)
            for (int i = 0; i < pattern.size.width; ++i) {
                // The image pixels that this pattern pixel meets, for x = 0 onward. Counting in
                // widths instead of steps needs rows without padding.
                const T* const row = src + (y + j) * src.size.width + i;
                const R pixel = pattern[j * pattern.size.width + i];
                R* const sum = sums.data();
                for (int x = 0; x < dst.size.width; ++x) sum[x] += std::abs(row[x] - pixel);
            }
        std::copy(sums.begin(), sums.end(), dst + y * dst.size.width);
    }
}

template <class T, class R> void measureSAD(benchmark::State& state, int side, auto call)
{
    const Picture<T> src({640, 120}, 1), pattern({side, side}, 1, 5);
    // A block of 8 fits at 633 x 113 places, one of 32 at 609 x 89.
    const Picture<R> dst({src.size.width - side + 1, src.size.height - side + 1}, 1);
    compare(
        state, src.bytes, "x plain loop", [&] { call(src, pattern, dst); },
        [&] { plainLoop<T, R>(src, pattern, dst); });
}

} // namespace

// The benchmark overloads the function it times, and the arguments choose between them. Whatever
// follows TzoResultValid differs between functions and comes in as __VA_ARGS__.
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
// The 32s results take one more argument than the 32f ones. Both macros look up TZO_BENCH_SAD when
// they are expanded, so the second include yields other benchmarks after it is redefined.
#define TZO_SAD_Sfs(name, T, layout) TZO_BENCH_SAD(name, T, Tzo32s, 0, nullptr)
#define TZO_SAD(name, T, layout) TZO_BENCH_SAD(name, T, Tzo32f, nullptr)
#include "match/sad.inc"

// Two blocks of one size: a single position.
template <class T, class R>
[[gnu::target("avx2"), gnu::noinline]] static void plainSum(const T* a, const T* b, int stride, int side,
                                                            R* dst)
{
    // One stride in pixels serves both blocks, which must therefore come from pictures of equal
    // width.
    R sum = 0;
    for (int y = 0; y < side; ++y)
        for (int x = 0; x < side; ++x) sum += std::abs(a[y * stride + x] - b[y * stride + x]);
    *dst = sum;
}

#undef TZO_BENCH_SAD
// Image and pattern are of one size, so side - side + 1 = 1 position is left in each direction,
// and a single R takes the result, with its own size as the step. The pictures are 64 high, which
// bounds the side. Both blocks are read: 2 * 8 * 8 = 128 bytes for 8u at 8.
#define TZO_BENCH_SAD(name, T, R, ...)                                                                       \
    static void name##_Blocks(benchmark::State& state)                                                       \
    {                                                                                                        \
        const Picture<T> a({640, 64}, 1), b(a.size, 1, 5);                                                   \
        const int side = static_cast<int>(state.range(0));                                                   \
        R sum;                                                                                               \
        compare(                                                                                             \
            state, 2 * side * side * sizeof(T), "x plain loop",                                              \
            [&] {                                                                                            \
                name(a, a.step, {side, side}, b, b.step, {side, side}, &sum, sizeof(R), TzoResultValid,      \
                     __VA_ARGS__);                                                                           \
            },                                                                                               \
            [&] { plainSum<T>(a, b, a.size.width, side, &sum); });                                           \
    }                                                                                                        \
    BENCHMARK(name##_Blocks)->Arg(8)->Arg(16)->Arg(64)->UseManualTime()->Iterations(20);
#include "match/sad.inc"
