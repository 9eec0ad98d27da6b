/*
 * Times copies and fills through a byte mask. The ordinary cases build a disc as the mask, one
 * roughens it, and each hands measure the call with the bytes it touches. The narrow cases let
 * compare set an 8u call beside its 16u twin on half the width of a picture, so that a gap follows
 * each row.
 */
#include "bench.h"

using namespace tzo::bench;

namespace {

// A disc, as drawn by hand or found by a threshold: most pixels lie far from its edge.
Picture<Tzo8u> disc(TzoExtent size)
{
    Picture<Tzo8u> mask(size, 1, 0);
    for (int y = 0; y < size.height; ++y)
        for (int x = 0; x < size.width; ++x) {
            const double dx = 2.0 * x / size.width - 1, dy = 2.0 * y / size.height - 1;
            // The scaled axes run from -1 to just below 1, so a squared radius of 0.8 sets about
            // 63 per cent of the pixels (pi * 0.8 / 4).
            mask[std::int64_t{y} * mask.step + x] = dx * dx + dy * dy < 0.8;
        }
    return mask;
}

} // namespace

TZO_BENCH(Copy_8u_C3MR)
{
    const Picture<Tzo8u> src(size, 3), dst(size, 3), mask = disc(size);
    // Skipped pixels count too: 3 + 3 + 1 = 7 bytes a pixel.
    measure(state, 2 * dst.bytes + mask.bytes,
            [&] { tzoiCopy_8u_C3MR(src, src.step, dst, dst.step, size, mask, mask.step); });
}
TZO_BENCH(Copy_32f_C1MR)
{
    const Picture<Tzo32f> src(size, 1), dst(size, 1);
    const Picture<Tzo8u> mask = disc(size);
    measure(state, 2 * dst.bytes + mask.bytes,
            [&] { tzoiCopy_32f_C1MR(src, src.step, dst, dst.step, size, mask, mask.step); });
}

// The mask is ragged, as that of a thresholded photograph.
TZO_BENCH(Copy_8u_C1MR)
{
    const Picture<Tzo8u> src(size, 1), dst(size, 1), mask = disc(size);
    // The product wraps at 32 bits. Its top five bits are zero about once in 32 steps, which flips
    // that share of the pixels, and the fixed seed repeats the same mask in each run.
    for (unsigned i = 0, random = 1; i < mask.bytes; ++i)
        if ((random = random * 1664525 + 1013904223) >> 27 == 0) mask[i] = !mask[i];
    measure(state, 2 * dst.bytes + mask.bytes,
            [&] { tzoiCopy_8u_C1MR(src, src.step, dst, dst.step, size, mask, mask.step); });
}

// A narrow region of a wider image, beside the same in 16u.
static constexpr TzoExtent narrow{16, 2000}, wider{32, 2000};
static void Copy_8u_C1MR_narrow(benchmark::State& state)
{
    const Picture<Tzo8u> src(wider, 1), dst(wider, 1), mask(wider, 1);
    const Picture<Tzo16u> src16(wider, 1), dst16(wider, 1);
    compare(
        state, 3 * narrow.width * narrow.height, "x 16u",
        [&] { tzoiCopy_8u_C1MR(src, src.step, dst, dst.step, narrow, mask, mask.step); },
        [&] { tzoiCopy_16u_C1MR(src16, src16.step, dst16, dst16.step, narrow, mask, mask.step); });
}
static void Set_8u_C1MR_narrow(benchmark::State& state)
{
    const Picture<Tzo8u> dst(wider, 1), mask(wider, 1);
    const Picture<Tzo16u> dst16(wider, 1);
    compare(
        state, 2 * narrow.width * narrow.height, "x 16u",
        [&] { tzoiSet_8u_C1MR(7, dst, dst.step, narrow, mask, mask.step); },
        [&] { tzoiSet_16u_C1MR(7, dst16, dst16.step, narrow, mask, mask.step); });
}
BENCHMARK(Copy_8u_C1MR_narrow)->UseManualTime()->Iterations(40);
BENCHMARK(Set_8u_C1MR_narrow)->UseManualTime()->Iterations(40);
