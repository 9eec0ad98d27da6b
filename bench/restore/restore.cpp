/*
 * Times bilateral and Wiener filters and a deinterlacing filter, with byte counts of twice the
 * source or the destination. Plans and scratch buffers are allocated as one-row pictures of bytes
 * before timing starts. A separate comparison runs a large Wiener mask beside a small one on the
 * same images.
 */
#include "bench.h"

using namespace tzo::bench;

namespace {

template <class T, class Filter>
void smooth(benchmark::State& state, TzoExtent size, TzoPixelType type, int channels, int radius,
            Filter filter)
{
    const Picture<T> src(size, channels, 63), dst(size, channels);
    int planSize = 0, bufferSize = 0;
    tzoiFilterBilateralBorderGetBufferSize(TzoBilateralGauss, size, radius, type, channels, TzoDistanceL2,
                                           &planSize, &bufferSize);
    const Picture<Tzo8u> memory({planSize, 1}, 1), buffer({bufferSize, 1}, 1);
    // The inner cast calls the picture's conversion to a byte pointer; a direct reinterpret_cast
    // of the object would not compile.
    auto* const plan = reinterpret_cast<TzoFilterBilateralPlan*>(static_cast<Tzo8u*>(memory));
    // Takes the same size, radius, type and channels as the query above, since the memory was
    // measured for them. A radius of 2 is the 5x5 of the benchmark names.
    tzoiFilterBilateralBorderInit(TzoBilateralGauss, size, radius, type, channels, TzoDistanceL2, 400, 4,
                                  plan);
    measure(state, 2 * src.bytes,
            [&] { filter(src, src.step, dst, dst.step, size, TzoBorderReplicate, nullptr, plan, buffer); });
}

// A mask of 101 x 101 beside one of 3 x 3.
template <class T, class Filter> void wienerMasks(benchmark::State& state, TzoExtent size, Filter filter)
{
    // Sized for the large mask, and shared by the run with the small one.
    int bytes = 0;
    tzoiFilterWienerGetBufferSize(size, {101, 101}, 1, &bytes);
    // A side of 101 needs 100 more rows and columns; the filter starts at the corner, so all of
    // them lie right and below.
    const Picture<T> src({size.width + 100, size.height + 100}, 1, 63), dst(size, 1);
    const Picture<Tzo8u> buffer({bytes, 1}, 1);
    const auto with = [&](int side) {
        // The side is copied, as it is gone once the outer lambda returns. The noise is set anew
        // in each run because the filter receives its address.
        return [&, side] {
            Tzo32f noise = 0.01F;
            filter(src, src.step, dst, dst.step, size, TzoExtent{side, side}, TzoCoord{side - 1, side - 1},
                   &noise, buffer);
        };
    };
    compare(state, 2 * dst.bytes, "x 3x3", with(101), with(3));
}

} // namespace

TZO_BENCH(FilterBilateralBorder_8u_C1R_5x5)
{
    smooth<Tzo8u>(state, size, TzoPixel8u, 1, 2, tzoiFilterBilateralBorder_8u_C1R);
}
TZO_BENCH(FilterBilateralBorder_8u_C3R_5x5)
{
    smooth<Tzo8u>(state, size, TzoPixel8u, 3, 2, tzoiFilterBilateralBorder_8u_C3R);
}
TZO_BENCH(FilterBilateralBorder_32f_C1R_5x5)
{
    smooth<Tzo32f>(state, size, TzoPixel32f, 1, 2, tzoiFilterBilateralBorder_32f_C1R);
}
TZO_BENCH(FilterWiener_8u_C1R_5x5)
{
    const Picture<Tzo8u> src({size.width + 4, size.height + 4}, 1), dst(size, 1),
        buffer({16 * size.width + 300, 1}, 1);
    Tzo32f noise = 0.01F;
    measure(state, 2 * dst.bytes, [&] {
        // Two rows down and two pixels right, half of the four spare ones, to match the anchor in
        // the centre of the 5x5 mask.
        tzoiFilterWiener_8u_C1R(src + 2 * src.step + 2, src.step, dst, dst.step, size, {5, 5}, {2, 2}, &noise,
                                buffer);
    });
}
TZO_BENCH(FilterWiener_8u_C1R_101x101) { wienerMasks<Tzo8u>(state, size, tzoiFilterWiener_8u_C1R); }
TZO_BENCH(FilterWiener_32f_C1R_101x101) { wienerMasks<Tzo32f>(state, size, tzoiFilterWiener_32f_C1R); }
TZO_BENCH(DeinterlaceFilterCAVT_8u_C1R)
{
    const Picture<Tzo8u> src(size, 1), dst(size, 1);
    measure(state, 2 * src.bytes,
            [&] { tzoiDeinterlaceFilterCAVT_8u_C1R(src, src.step, dst, dst.step, 100, size); });
}
