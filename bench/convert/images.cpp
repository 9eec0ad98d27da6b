// Ramps along one axis, beside copies of one row and fills of each.
#include "bench.h"

using namespace tzo::bench;

TZO_BENCH(ImageRamp_8u_Horizontal)
{
    // Each row of a horizontal ramp is the same, so the loop copies one row prepared beforehand.
    const Picture<Tzo8u> dst(size, 1), row({size.width, 1}, 1);
    compare(
        state, dst.bytes, "x plain loop",
        [&] { tzoiImageRamp_8u_C1R(dst, dst.step, size, 0, 0.1F, TzoAxisHorizontal); },
        [&] {
            for (int y = 0; y < size.height; ++y) std::memcpy(dst + y * dst.step, row, size.width);
        });
}

TZO_BENCH(ImageRamp_8u_Vertical)
{
    const Picture<Tzo8u> dst(size, 1);
    compare(
        state, dst.bytes, "x plain loop",
        [&] { tzoiImageRamp_8u_C1R(dst, dst.step, size, 0, 0.1F, TzoAxisVertical); },
        [&] {
            // memset keeps the low byte of y, so row 256 is filled with 0 again; the loop matches
            // the ramp in bytes written, not in values.
            for (int y = 0; y < size.height; ++y) std::memset(dst + y * dst.step, y, size.width);
        });
}
