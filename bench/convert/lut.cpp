// Look-up tables, beside memcpy.
#include "bench.h"

#include <numeric>

using namespace tzo::bench;

template <class T, class Level, class Call>
static void measureCurve(benchmark::State& state, TzoExtent size, int levelCount, Call call)
{
    const Picture<T> src(size, 1), dst(size, 1);
    std::vector<Level> levels(levelCount);
    // Levels 0, 1, 2 and so on serve as both inputs and outputs of the curve, so it is the
    // identity at each level.
    std::iota(levels.begin(), levels.end(), Level{0});
    measure(state, 2 * src.bytes,
            [&] { call(src, src.step, dst, dst.step, size, levels.data(), levels.data(), levelCount); });
}

// For a pixel of 8u, all numbers of levels are the same.
TZO_BENCH(LUT_8u_5Levels) { measureCurve<Tzo8u, Tzo32s>(state, size, 5, tzoiLUT_8u_C1R); }
TZO_BENCH(LUT_8u_257Levels) { measureCurve<Tzo8u, Tzo32s>(state, size, 257, tzoiLUT_8u_C1R); }
TZO_BENCH(LUT_Cubic_8u_257Levels) { measureCurve<Tzo8u, Tzo32s>(state, size, 257, tzoiLUT_Cubic_8u_C1R); }
TZO_BENCH(LUT_Linear_16u_257Levels)
{
    measureCurve<Tzo16u, Tzo32s>(state, size, 257, tzoiLUT_Linear_16u_C1R);
}
TZO_BENCH(LUT_Linear_32f_257Levels)
{
    measureCurve<Tzo32f, Tzo32f>(state, size, 257, tzoiLUT_Linear_32f_C1R);
}

// Too few pixels for a table of every value.
static void LUT_16u_8x8(benchmark::State& state)
{
    // Each word is 771, between the levels 100 and 1000.
    const Picture<Tzo16u> words({8, 8}, 1), wordResults(words.size, 1);
    // Bytes of 0x40 make floats of about 3.004, between the first two levels.
    const Picture<Tzo32f> reals(words.size, 1, 0x40), realResults(words.size, 1);
    const Tzo32s levels[] = {0, 100, 1000, 10000, 65536};
    const Tzo32f realLevels[] = {0, 100, 1000, 10000, 65536};
    // The count is only 512 bytes a call, so compare() repeats each side 32768 times for one
    // timing. A ratio above 1 means that the table is quicker for words than for floats.
    compare(
        state, 2 * reals.bytes, "x 32f",
        [&] { tzoiLUT_16u_C1R(words, words.step, wordResults, words.step, words.size, levels, levels, 5); },
        [&] {
            tzoiLUT_32f_C1R(reals, reals.step, realResults, reals.step, reals.size, realLevels, realLevels,
                            5);
        });
}
BENCHMARK(LUT_16u_8x8)->UseManualTime()->Iterations(20);

TZO_BENCH(LUT_8u_C3)
{
    const Picture<Tzo8u> src(size, 3), dst(size, 3);
    // Each channel has its own pointer and count, here all for the same two levels; the pixel
    // value 3 lies between 0 and 9.
    const Tzo32s levels[] = {0, 9}, *const all[] = {levels, levels, levels};
    const int counts[] = {2, 2, 2};
    measure(state, 2 * src.bytes,
            [&] { tzoiLUT_8u_C3R(src, src.step, dst, dst.step, size, all, all, counts); });
}

TZO_BENCH(LUTPalette_8u_C3)
{
    const Picture<Tzo8u> src(size, 3), dst(size, 3);
    // 256 entries cover every value of an 8-bit pixel, and all three channels share them.
    const Tzo8u palette[256] = {}, *const palettes[] = {palette, palette, palette};
    measure(state, 2 * src.bytes,
            [&] { tzoiLUTPalette_8u_C3R(src, src.step, dst, dst.step, size, palettes, 8); });
}
