/*
 * Times conversions between images of one bit a pixel and gray images of 8-bit integers or floats.
 * A packed row takes size.width / 8 bytes, which is exact because both benchmark widths are
 * multiples of 8.
 */
#include "bench.h"

using namespace tzo::bench;

TZO_BENCH(BinToGray_1u8u_C1R)
{
    // 0x35 is 00110101, so half of the pixels are set and both output values occur.
    const Picture<Tzo8u> src({size.width / 8, size.height}, 1, 0x35), dst(size, 1);
    measure(state, src.bytes + dst.bytes,
            [&] { tzoiBinToGray_1u8u_C1R(src, src.step, 0, dst, dst.step, size, 20, 200); });
}
TZO_BENCH(BinToGray_1u32f_C1R)
{
    const Picture<Tzo8u> src({size.width / 8, size.height}, 1, 0x35);
    const Picture<Tzo32f> dst(size, 1);
    measure(state, src.bytes + dst.bytes,
            [&] { tzoiBinToGray_1u32f_C1R(src, src.step, 0, dst, dst.step, size, 20, 200); });
}
TZO_BENCH(GrayToBin_8u1u_C1R)
{
    const Picture<Tzo8u> src(size, 1), dst({size.width / 8, size.height}, 1);
    measure(state, src.bytes + dst.bytes,
            [&] { tzoiGrayToBin_8u1u_C1R(src, src.step, dst, dst.step, 0, size, 2); });
}
TZO_BENCH(GrayToBin_32f1u_C1R)
{
    const Picture<Tzo32f> src(size, 1);
    const Picture<Tzo8u> dst({size.width / 8, size.height}, 1);
    measure(state, src.bytes + dst.bytes,
            [&] { tzoiGrayToBin_32f1u_C1R(src, src.step, dst, dst.step, 0, size, 2); });
}
