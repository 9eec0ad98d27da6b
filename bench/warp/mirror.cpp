/*
 * Measures mirroring about the axes, about a diagonal and in place, and a half turn beside the
 * mirror that gives the same picture. The plain cases share one template, which allocates both
 * pictures and times the call; those with other shapes or arguments set up their own. Source and
 * destination both count towards the bytes.
 */
#include "bench.h"

using namespace tzo::bench;

namespace {

template <class T, class Mirror>
void measureMirror(benchmark::State& state, TzoExtent size, int channels, TzoAxis axis, Mirror mirror)
{
    const Picture<T> src(size, channels), dst(size, channels);
    measure(state, 2 * src.bytes, [&] { mirror(src, src.step, dst, dst.step, size, axis); });
}

} // namespace

TZO_BENCH(Mirror_8u_C1R_rows) { measureMirror<Tzo8u>(state, size, 1, TzoAxisHorizontal, tzoiMirror_8u_C1R); }
TZO_BENCH(Mirror_8u_C1R_columns) { measureMirror<Tzo8u>(state, size, 1, TzoAxisVertical, tzoiMirror_8u_C1R); }
TZO_BENCH(Mirror_8u_C3R_columns) { measureMirror<Tzo8u>(state, size, 3, TzoAxisVertical, tzoiMirror_8u_C3R); }
TZO_BENCH(Mirror_8u_C4R_both) { measureMirror<Tzo8u>(state, size, 4, TzoAxisBoth, tzoiMirror_8u_C4R); }
TZO_BENCH(Mirror_8u_AC4R_both) { measureMirror<Tzo8u>(state, size, 4, TzoAxisBoth, tzoiMirror_8u_AC4R); }
TZO_BENCH(Mirror_32f_C1R_columns)
{
    measureMirror<Tzo32f>(state, size, 1, TzoAxisVertical, tzoiMirror_32f_C1R);
}
TZO_BENCH(Mirror_8u_C1R_diagonal)
{
    // Mirroring about a diagonal swaps width and height, so the source has the destination's size
    // turned round: 1080 x 1920 for a destination of 1920 x 1080. The number of bytes stays the
    // same.
    const Picture<Tzo8u> src({size.height, size.width}, 1), dst(size, 1);
    measure(state, 2 * src.bytes,
            [&] { tzoiMirror_8u_C1R(src, src.step, dst, dst.step, size, TzoAxisSecondDiagonal); });
}
TZO_BENCH(Mirror_8u_C1IR_both)
{
    const Picture<Tzo8u> image(size, 1);
    measure(state, 2 * image.bytes, [&] { tzoiMirror_8u_C1IR(image, image.step, size, TzoAxisBoth); });
}
TZO_BENCH(Rotate_8u_AC4R_half)
{
    const Picture<Tzo8u> src(size, 4), dst(size, 4);
    const TzoRegion all{0, 0, size.width, size.height};
    const auto turn = [&] {
        // A half turn about the origin sends x to -x, so the shift by width - 1 and height - 1
        // brings the picture back into view. At a width of 640, column 0 lands in column 639, just
        // as when mirrored about both axes.
        tzoiRotate_8u_AC4R(src, size, src.step, all, dst, dst.step, all, 180, size.width - 1, size.height - 1,
                           TzoInterpNearest);
    };
    compare(state, 2 * src.bytes, "x mirror", turn,
            [&] { tzoiMirror_8u_AC4R(src, src.step, dst, dst.step, size, TzoAxisBoth); });
}
