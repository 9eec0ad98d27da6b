// Benchmarks name the bytes that an operation reads and writes, and are read beside memcpy in the same run:
// absolute times mean little on shared machines, ratios last.
#pragma once

#include "tzocore.h"
#include "tzoi.h"

#include <benchmark/benchmark.h>
#include <cstring>
#include <memory>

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

// Times call() and reports the bytes that it moves.
template <class Call> void measure(benchmark::State& state, std::int64_t bytesMoved, Call call)
{
    for (auto _ : state) {
        call();
        benchmark::ClobberMemory();
    }
    state.SetBytesProcessed(state.iterations() * bytesMoved);
}

} // namespace tzo::bench

// Registers `name/small` and `name/large`; the body sees `state` and `size`.
#define TZO_BENCH(name)                                                                                      \
    static void name(benchmark::State& state, TzoExtent size);                                               \
    BENCHMARK_CAPTURE(name, small, tzo::bench::small);                                                       \
    BENCHMARK_CAPTURE(name, large, tzo::bench::large);                                                       \
    static void name([[maybe_unused]] benchmark::State& state, [[maybe_unused]] TzoExtent size)
