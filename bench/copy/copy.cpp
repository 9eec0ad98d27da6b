/*
 * Times plain copies, copies that drop, pick or repeat channels, and moves between interleaved and
 * planar images, all beside memcpy. The byte counts take in whole images, also channels or columns
 * that a call skips.
 */
#include "bench.h"

using namespace tzo::bench;

TZO_BENCH(Copy_8u_C1R)
{
    const Picture<Tzo8u> src(size, 1), dst(size, 1);
    measure(state, 2 * src.bytes, [&] { tzoiCopy_8u_C1R(src, src.step, dst, dst.step, size); });
}
TZO_BENCH(Copy_32f_C3R_region)
{
    const Picture<Tzo32f> src(size, 3), dst(size, 3);
    // Rows end 10 pixels early, which leaves a gap of 120 bytes before the next and rules out a
    // single copy over all rows.
    const TzoExtent most{size.width - 10, size.height};
    measure(state, 2 * src.bytes, [&] { tzoiCopy_32f_C3R(src, src.step, dst, dst.step, most); });
}
TZO_BENCH(Copy_8u_AC4C3R)
{
    const Picture<Tzo8u> src(size, 4), dst(size, 3);
    measure(state, src.bytes + dst.bytes, [&] { tzoiCopy_8u_AC4C3R(src, src.step, dst, dst.step, size); });
}
TZO_BENCH(Copy_8u_C3C1R)
{
    const Picture<Tzo8u> src(size, 3), dst(size, 1);
    measure(state, src.bytes + dst.bytes, [&] { tzoiCopy_8u_C3C1R(src, src.step, dst, dst.step, size); });
}
TZO_BENCH(Dup_8u_C1C3R)
{
    const Picture<Tzo8u> src(size, 1), dst(size, 3);
    measure(state, src.bytes + dst.bytes, [&] { tzoiDup_8u_C1C3R(src, src.step, dst, dst.step, size); });
}
TZO_BENCH(Copy_8u_C3P3R)
{
    const Picture<Tzo8u> src(size, 3), r(size, 1), g(size, 1), b(size, 1);
    // The three planes have the same size, so one step serves for all, and together they are as
    // large as src.
    Tzo8u* const planes[] = {r, g, b};
    measure(state, 2 * src.bytes, [&] { tzoiCopy_8u_C3P3R(src, src.step, planes, r.step, size); });
}
TZO_BENCH(Copy_8u_P3C3R)
{
    const Picture<Tzo8u> r(size, 1), g(size, 1), b(size, 1), dst(size, 3);
    const Tzo8u* const planes[] = {r, g, b};
    measure(state, 2 * dst.bytes, [&] { tzoiCopy_8u_P3C3R(planes, r.step, dst, dst.step, size); });
}

// These leave some channels alone, so that the destination must be read as well.
TZO_BENCH(Copy_8u_AC4R)
{
    const Picture<Tzo8u> src(size, 4), dst(size, 4);
    measure(state, 3 * src.bytes, [&] { tzoiCopy_8u_AC4R(src, src.step, dst, dst.step, size); });
}
TZO_BENCH(Copy_32f_AC4R)
{
    const Picture<Tzo32f> src(size, 4), dst(size, 4);
    measure(state, 3 * src.bytes, [&] { tzoiCopy_32f_AC4R(src, src.step, dst, dst.step, size); });
}
TZO_BENCH(Copy_8u_C1C4R)
{
    const Picture<Tzo8u> src(size, 1), dst(size, 4);
    // Only the destination counts twice: 1 + 2 * 4 = 9 bytes a pixel.
    measure(state, src.bytes + 2 * dst.bytes, [&] { tzoiCopy_8u_C1C4R(src, src.step, dst, dst.step, size); });
}
