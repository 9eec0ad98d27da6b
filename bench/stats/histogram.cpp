// Histograms of 256 bins, of noise and of one colour, beside the speed of reading.
// At 1 GB/s, a value of 8u takes 1 ns.
#include "bench.h"

#include <random>

using namespace tzo::bench;

template <class T, class Count>
static void measureHistogram(benchmark::State& state, TzoExtent size, int channels, bool noisy, Count count)
{
    constexpr int bins = 256;
    const Picture<T> src(size, channels, noisy ? 0 : 0x3C);
    std::minstd_rand random;
    if (noisy)
        for (std::int64_t i = 0; i < src.bytes / int{sizeof(T)}; ++i)
            src[i] = static_cast<T>(sizeof(T) == 4 ? random() % 65536 : random() >> 8);
    const auto range = sizeof(T) == 1 ? 256 : 65536;
    std::vector<std::conditional_t<std::is_same_v<T, Tzo32f>, Tzo32f, Tzo32s>> levels(bins + 1);
    for (int i = 0; i <= bins; ++i) levels[i] = i * (range / bins);
    std::vector<Tzo32s> histogram(bins);
    measureReading(state, src, [&] { count(src, histogram.data(), levels.data(), bins + 1); });
}

#define TZO_BENCH_HISTOGRAM(name, T, channels, noisy, ...)                                                   \
    {                                                                                                        \
        measureHistogram<T>(                                                                                 \
            state, size, channels, noisy,                                                                    \
            [&](const auto& src, auto* histogram, const auto* levels, int count) { __VA_ARGS__; });          \
    }
#define TZO_HISTOGRAM_RANGE(name, T, layout, Level)                                                          \
    TZO_BENCH(name##_Noise)                                                                                  \
    TZO_BENCH_HISTOGRAM(name, T, 1, true, name(src, src.step, size, histogram, levels, count))               \
    TZO_BENCH(name##_Flat)                                                                                   \
    TZO_BENCH_HISTOGRAM(name, T, 1, false, name(src, src.step, size, histogram, levels, count))
#define TZO_HISTOGRAMS_RANGE(name, T, layout, Level)                                                         \
    TZO_BENCH(name##_Noise)                                                                                  \
    TZO_BENCH_HISTOGRAM(name, T, #layout[0] == 'A' ? 4 : #layout[1] - '0', true,                             \
                        Tzo32s* const histograms[] = {histogram, histogram, histogram, histogram};           \
                        const Level* const all[] = {levels, levels, levels, levels};                         \
                        const int counts[] = {count, count, count, count};                                   \
                        name(src, src.step, size, histograms, all, counts))
#include "stats/histogramrange.inc"
