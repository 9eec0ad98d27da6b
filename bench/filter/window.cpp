// Window sums, whose time must not grow with the mask, and decimating filters.
#include "bench.h"

using namespace tzo::bench;

namespace {

template <class T, class SumWindow>
void measureSums(benchmark::State& state, TzoExtent size, int channels, int mask, SumWindow sumWindow)
{
    // Room in both directions, so that sums along rows and along columns can share it.
    const Picture<T> src({size.width + mask - 1, size.height + mask - 1}, channels);
    const Picture<Tzo32f> dst(size, channels);
    // The division gives the number of values, so 8u counts 4 + 1 = 5 bytes a value and 16s counts
    // 6.
    measure(state, dst.bytes + dst.bytes / int{sizeof(Tzo32f)} * int{sizeof(T)},
            [&] { sumWindow(src, src.step, dst, dst.step, size, mask, 0); });
}

template <class Filter> void measureDecimation(benchmark::State& state, TzoExtent size, Filter filter)
{
    const Picture<Tzo8u> src({size.width + 8, size.height + 8}, 1), dst(size, 1);
    // The source is read whole and seven tenths are written, thus 1.7 bytes a pixel. The region
    // starts at row 4, column 4, which leaves four pixels of margin on each side for the filter's
    // reach.
    measure(state, dst.bytes * 17 / 10,
            [&] { filter(src + 4 * src.step + 4, src.step, size, dst, dst.step, TzoDecimateSevenTenths); });
}

} // namespace

TZO_BENCH(SumWindowColumn_8u32f_C1R_3)
{
    measureSums<Tzo8u>(state, size, 1, 3, tzoiSumWindowColumn_8u32f_C1R);
}
// About ten times the mask of the case before, to be compared with it.
TZO_BENCH(SumWindowColumn_8u32f_C1R_31)
{
    measureSums<Tzo8u>(state, size, 1, 31, tzoiSumWindowColumn_8u32f_C1R);
}
TZO_BENCH(SumWindowRow_8u32f_C1R_3) { measureSums<Tzo8u>(state, size, 1, 3, tzoiSumWindowRow_8u32f_C1R); }
TZO_BENCH(SumWindowRow_8u32f_C1R_31) { measureSums<Tzo8u>(state, size, 1, 31, tzoiSumWindowRow_8u32f_C1R); }
TZO_BENCH(SumWindowRow_16s32f_C3R_31)
{
    measureSums<Tzo16s>(state, size, 3, 31, tzoiSumWindowRow_16s32f_C3R);
}
TZO_BENCH(DecimateFilterRow_8u_C1R) { measureDecimation(state, size, tzoiDecimateFilterRow_8u_C1R); }
TZO_BENCH(DecimateFilterColumn_8u_C1R) { measureDecimation(state, size, tzoiDecimateFilterColumn_8u_C1R); }
