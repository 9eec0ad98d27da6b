// Histograms of 256 bins, of noise and of one colour, beside the speed of reading.
// At 1 GB/s, a value of 8u takes 1 ns.
#include "bench.h"

#include <random>

using namespace tzo::bench;

// Counts one channel layout against the bins that levels bounds. size and channels shape the
// picture, noisy selects its content, and count is the call to be timed; everything else is
// prepared before the timing starts.
template <class T, class Count>
static void measureHistogram(benchmark::State& state, TzoExtent size, int channels, bool noisy, Count count)
{
    constexpr int bins = 256;
    const Picture<T> src(size, channels, noisy ? 0 : 0x3C);
    std::minstd_rand random;
    // The generator keeps its default seed, so the noise is the same in each run. Four-byte
    // samples become whole numbers from 0 to 65535; for narrower ones the shift drops the lowest
    // bits and the cast keeps as many of the rest as T holds.
    if (noisy)
        for (std::int64_t i = 0; i < src.bytes / int{sizeof(T)}; ++i)
            src[i] = static_cast<T>(sizeof(T) == 4 ? random() % 65536 : random() >> 8);
    // 256 bins need 257 edges. Bytes get the edges 0, 1, ... 256; other types get 0, 256, ...
    // 65536, so that a sample of 1000 falls between 768 and 1024, in bin 3.
    const auto range = sizeof(T) == 1 ? 256 : 65536;
    // The last edge, 256 or 65536, does not fit into an unsigned sample of 8 or 16 bits, so
    // integer samples take their levels as Tzo32s.
    std::vector<std::conditional_t<std::is_same_v<T, Tzo32f>, Tzo32f, Tzo32s>> levels(bins + 1);
    for (int i = 0; i <= bins; ++i) levels[i] = i * (range / bins);
    std::vector<Tzo32s> histogram(bins);
    measureReading(state, src, [&] { count(src, histogram.data(), levels.data(), bins + 1); });
}

// Forms the body of a TZO_BENCH, which supplies state and size. The variadic part is the code to
// time. It may hold whole declarations, whose commas would otherwise split it into further
// arguments, and it must use the lambda's names: src, histogram, levels and count.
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
// The function takes one histogram, one level array and one count per channel. The channels share
// the same memory, so one set of 256 counters serves them all. The arrays have four entries
// whatever the layout. The channel count is read from the layout: AC4R gives 4, C3R gives '3' -
// '0' = 3.
#define TZO_HISTOGRAMS_RANGE(name, T, layout, Level)                                                         \
    TZO_BENCH(name##_Noise)                                                                                  \
    TZO_BENCH_HISTOGRAM(name, T, #layout[0] == 'A' ? 4 : #layout[1] - '0', true,                             \
                        Tzo32s* const histograms[] = {histogram, histogram, histogram, histogram};           \
                        const Level* const all[] = {levels, levels, levels, levels};                         \
                        const int counts[] = {count, count, count, count};                                   \
                        name(src, src.step, size, histograms, all, counts))
#include "stats/histogramrange.inc"

// Bytes shifted to 16 bits use counters that lie 1 KiB apart: beside the same bytes times 257.
TZO_BENCH(tzoiHistogramEven_16u_C1R_ShiftedBytes)
{
    const Picture<Tzo16u> shifted(size, 1), widened(size, 1);
    std::minstd_rand random;
    // The cast comes before the product so that a large picture cannot overflow int.
    for (std::int64_t i = 0; i < std::int64_t{size.width} * size.height; ++i) {
        const int byte = random() >> 8 & 255;
        shifted[i] = static_cast<Tzo16u>(byte << 8);
        // Times 257 repeats the byte in both halves: 0x12 becomes 0x1212, beside 0x1200 in the
        // shifted picture. Both lie in bin 18 of 256, so the two runs produce the same histogram
        // and differ only in the values they read.
        widened[i] = static_cast<Tzo16u>(byte * 257);
    }
    Tzo32s histogram[256], levels[257];
    const auto count = [&](const auto& src) {
        tzoiHistogramEven_16u_C1R(src, src.step, size, histogram, levels, 257, 0, 65536);
    };
    compare(state, shifted.bytes, "x times 257", [&] { count(shifted); }, [&] { count(widened); });
}
