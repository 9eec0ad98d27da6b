/*
 * Times fills with one value or one pixel. Fills that write every channel run beside a memset of
 * about the same size, through compareWithMemset; those that spare a channel go to measure alone,
 * with the destination counted twice. The last case sets one large call beside two halves of it,
 * so that only the size of a call differs.
 */
#include "bench.h"

using namespace tzo::bench;

namespace {

// Unequal channels, so that no fill comes down to one repeated byte.
template <class T> constexpr T pixel[] = {1, 2, 3, 4};

template <class Fill> void compareWithMemset(benchmark::State& state, std::int64_t bytes, Fill fill)
{
    // Rows of 1024 bytes, rounded down: 10000 bytes give 9 rows, thus 9216 bytes. Fewer than 1024
    // bytes would leave nothing to set.
    const Picture<Tzo8u> other({1 << 10, static_cast<int>(bytes >> 10)}, 1);
    compare(state, bytes, "x memset", fill, [&] { std::memset(other, 7, other.bytes); });
}

} // namespace

TZO_BENCH(Set_8u_C1R)
{
    const Picture<Tzo8u> dst(size, 1);
    compareWithMemset(state, dst.bytes, [&] { tzoiSet_8u_C1R(7, dst, dst.step, size); });
}
TZO_BENCH(Set_8u_C3R)
{
    const Picture<Tzo8u> dst(size, 3);
    compareWithMemset(state, dst.bytes, [&] { tzoiSet_8u_C3R(pixel<Tzo8u>, dst, dst.step, size); });
}
TZO_BENCH(Set_16u_C1R)
{
    const Picture<Tzo16u> dst(size, 1);
    compareWithMemset(state, dst.bytes, [&] { tzoiSet_16u_C1R(7, dst, dst.step, size); });
}
TZO_BENCH(Set_8u_C4R)
{
    const Picture<Tzo8u> dst(size, 4);
    compareWithMemset(state, dst.bytes, [&] { tzoiSet_8u_C4R(pixel<Tzo8u>, dst, dst.step, size); });
}
TZO_BENCH(Set_32f_C3R)
{
    const Picture<Tzo32f> dst(size, 3);
    compareWithMemset(state, dst.bytes, [&] { tzoiSet_32f_C3R(pixel<Tzo32f>, dst, dst.step, size); });
}

// These leave some channels alone, so that memory must be read as well.
TZO_BENCH(Set_8u_AC4R)
{
    const Picture<Tzo8u> dst(size, 4);
    measure(state, 2 * dst.bytes, [&] { tzoiSet_8u_AC4R(pixel<Tzo8u>, dst, dst.step, size); });
}
TZO_BENCH(Set_16u_AC4R)
{
    const Picture<Tzo16u> dst(size, 4);
    measure(state, 2 * dst.bytes, [&] { tzoiSet_16u_AC4R(pixel<Tzo16u>, dst, dst.step, size); });
}
TZO_BENCH(Set_32f_AC4R)
{
    const Picture<Tzo32f> dst(size, 4);
    measure(state, 2 * dst.bytes, [&] { tzoiSet_32f_AC4R(pixel<Tzo32f>, dst, dst.step, size); });
}
TZO_BENCH(Set_8u_C3CR)
{
    const Picture<Tzo8u> dst(size, 3);
    measure(state, 2 * dst.bytes, [&] { tzoiSet_8u_C3CR(7, dst, dst.step, size); });
}
TZO_BENCH(Set_32f_C4CR)
{
    const Picture<Tzo32f> dst(size, 4);
    measure(state, 2 * dst.bytes, [&] { tzoiSet_32f_C4CR(7, dst, dst.step, size); });
}

// Short rows with gaps: 12 MB, enough for non-temporal stores, beside twice 6 MB.
static void Set_8u_C3R_narrow(benchmark::State& state)
{
    constexpr int rows = 1 << 16;
    // Of 70 pixels a row 64 are set, so 18 bytes stay untouched after 192 written ones.
    const Picture<Tzo8u> dst({70, rows}, 3);
    // A step is in bytes, which for 8u is also a count of elements, so it can be added to the
    // pointer.
    const auto fill = [&](int top, int count) {
        tzoiSet_8u_C3R(pixel<Tzo8u>, dst + top * dst.step, dst.step, {64, count});
    };
    compare(
        state, 64 * 3 * rows, "x halves", [&] { fill(0, rows); },
        [&] { fill(0, rows / 2), fill(rows / 2, rows / 2); });
}
BENCHMARK(Set_8u_C3R_narrow)->UseManualTime()->Iterations(20);
