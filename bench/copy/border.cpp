/*
 * Times copies that add a border of constant or replicated pixels. Most of them use one helper and
 * run beside memcpy; the narrow one compares a whole copy with the same number of rows done in
 * halves.
 */
#include "bench.h"

using namespace tzo::bench;

namespace {

// Adds a border of two pixels on every side.
template <class T, class Copy>
void measureBorder(benchmark::State& state, TzoExtent size, int channels, Copy copy)
{
    const Picture<T> src(size, channels), dst({size.width + 4, size.height + 4}, channels);
    // The 2, 2 are the rows above and the pixels to the left; the size of dst leaves two more
    // below and to the right.
    measure(state, src.bytes + dst.bytes, [&] { copy(src, src.step, size, dst, dst.step, dst.size, 2, 2); });
}

} // namespace

TZO_BENCH(CopyConstBorder_8u_C3R)
{
    measureBorder<Tzo8u>(state, size, 3, [](auto&&... arguments) {
        static constexpr Tzo8u value[] = {1, 2, 3};
        tzoiCopyConstBorder_8u_C3R(arguments..., value);
    });
}
TZO_BENCH(CopyReplicateBorder_8u_C1R)
{
    measureBorder<Tzo8u>(state, size, 1, tzoiCopyReplicateBorder_8u_C1R);
}
TZO_BENCH(CopyReplicateBorder_8u_AC4R)
{
    measureBorder<Tzo8u>(state, size, 4, tzoiCopyReplicateBorder_8u_AC4R);
}
TZO_BENCH(CopyReplicateBorder_32f_C1R)
{
    measureBorder<Tzo32f>(state, size, 1, tzoiCopyReplicateBorder_32f_C1R);
}
// Where the cost of a row counts.
static void CopyReplicateBorder_8u_C1R_tiny(benchmark::State& state)
{
    // A call counts 8720 bytes, so each timing covers 1924 calls.
    measureBorder<Tzo8u>(state, {64, 64}, 1, tzoiCopyReplicateBorder_8u_C1R);
}
BENCHMARK(CopyReplicateBorder_8u_C1R_tiny)->UseManualTime()->Iterations(40);

// Short rows with gaps: 12 MB, enough for non-temporal stores, beside twice 6 MB.
static void CopyReplicateBorder_8u_C3R_narrow(benchmark::State& state)
{
    constexpr int rows = 1 << 16;
    // A row holds 210 bytes and a copy writes 192 of them, so 18 are left as the gap.
    const Picture<Tzo8u> src({70, rows}, 3), dst(src.size, 3);
    const auto copy = [&](int top, int count) {
        // count - 4 source rows and two border rows at either end make count rows.
        tzoiCopyReplicateBorder_8u_C3R(src + top * src.step, src.step, {60, count - 4}, dst + top * dst.step,
                                       dst.step, {64, count}, 2, 2);
    };
    compare(
        state, 2 * 64 * 3 * rows, "x halves", [&] { copy(0, rows); },
        [&] { copy(0, rows / 2), copy(rows / 2, rows / 2); });
}
BENCHMARK(CopyReplicateBorder_8u_C3R_narrow)->UseManualTime()->Iterations(20);
