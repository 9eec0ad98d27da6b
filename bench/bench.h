// Each benchmark takes turns with a memcpy that moves as many bytes, and reports how it compares: absolute
// times mean little on shared machines, ratios last.
#pragma once

#include "tzocore.h"
#include "tzoi.h"

#include <algorithm>
#include <benchmark/benchmark.h>
#include <chrono>
#include <cstring>
#include <immintrin.h>
#include <memory>
#include <vector>

namespace tzo::bench {

// An image in a cache of its own core, and one that no cache holds.
inline constexpr TzoExtent small{640, 480}, large{4096, 3072};

// An image of `channels` values for each pixel, rows end to end, filled with something.
template <class T> class Picture {
public:
    Picture(TzoExtent size, int channels, int value = 3)
        : size(size),
          step(size.width * channels * int{sizeof(T)}),
          bytes(std::int64_t{step} * size.height),
          pixels(static_cast<T*>(tzoMalloc(bytes)), tzoFree)
    {
        std::memset(pixels.get(), value, bytes);
    }
    operator T*() const { return pixels.get(); }

    const TzoExtent size;
    const int step;
    const std::int64_t bytes;

private:
    std::unique_ptr<T, void (*)(void*)> pixels;
};

// Seconds for one of `times` calls.
template <class Call> double secondsFor(int times, Call call)
{
    const auto start = std::chrono::steady_clock::now();
    for (int i = 0; i < times; ++i) {
        call();
        benchmark::ClobberMemory();
    }
    return std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count() / times;
}
inline double median(std::vector<double> values)
{
    std::nth_element(values.begin(), values.begin() + values.size() / 2, values.end());
    return values[values.size() / 2];
}

// Measures call() in turns with yardstick(), and reports its speed as a multiple of that.
template <class Call, class Yardstick>
void compare(benchmark::State& state, std::int64_t bytesMoved, const char* name, Call call,
             Yardstick yardstick)
{
    const int times = static_cast<int>(std::max<std::int64_t>(1, (16 << 20) / bytesMoved));
    std::vector<double> seconds, ratios;
    for (auto _ : state) {
        const double other = secondsFor(times, yardstick);
        seconds.push_back(secondsFor(times, call));
        ratios.push_back(other / seconds.back());
        state.SetIterationTime(seconds.back());
    }
    state.counters["GB/s"] = static_cast<double>(bytesMoved) / median(seconds) / 1e9;
    state.counters[name] = median(ratios);
}

// `bytesMoved` counts what is read and what is written.
template <class Call> void measure(benchmark::State& state, std::int64_t bytesMoved, Call call)
{
    const Picture<Tzo8u> src({1 << 10, static_cast<int>(bytesMoved >> 11)}, 1), dst(src.size, 1);
    compare(state, bytesMoved, "x memcpy", call, [&] { std::memcpy(dst, src, src.bytes); });
}

// For operations that only read: the yardstick reads as quickly as memory allows.
[[gnu::target("avx")]] inline void readAll(const void* from, std::int64_t bytes)
{
    __m256 any[8] = {};
    const auto* p = static_cast<const __m256*>(from);
    for (std::int64_t i = 0; i + 8 <= bytes / 32; i += 8)
        for (int k = 0; k < 8; ++k) any[k] = _mm256_or_ps(any[k], p[i + k]);
    for (__m256& part : any) benchmark::DoNotOptimize(part);
}
template <class T, class Call> void measureReading(benchmark::State& state, const Picture<T>& src, Call call)
{
    compare(state, src.bytes, "x reading", call, [&] { readAll(src, src.bytes); });
}

} // namespace tzo::bench

// Registers `name/small` and `name/large`; the body sees `state` and `size`.
#define TZO_BENCH(name)                                                                                      \
    static void name(benchmark::State& state, TzoExtent size);                                               \
    BENCHMARK_CAPTURE(name, small, tzo::bench::small)->UseManualTime()->Iterations(40);                      \
    BENCHMARK_CAPTURE(name, large, tzo::bench::large)->UseManualTime()->Iterations(40);                      \
    static void name([[maybe_unused]] benchmark::State& state, [[maybe_unused]] TzoExtent size)
