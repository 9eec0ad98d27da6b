// Median filters beside memcpy: small masks, and large ones, whose time must not grow with their area.
#include "bench.h"

using namespace tzo::bench;

namespace {

// Noise on a slope, as in photographs.
template <class T> void draw(const Picture<T>& picture, int channels)
{
    // A row is counted in samples, not pixels: 640 pixels of three channels make 1920.
    const int length = picture.size.width * channels;
    // The fixed seed and the wraparound of unsigned arithmetic repeat the same noise on each call,
    // so filters given equal pictures work on equal data.
    unsigned random = 1;
    for (int y = 0; y < picture.size.height; ++y)
        for (int x = 0; x < length; ++x) {
            random = random * 1664525 + 1013904223;
            // Rows are taken as packed, with no padding between them. The slope gives 0 to 199 and
            // the top four random bits 0 to 15, so the sum never passes 214 and fits 8 bits. At x
            // = 100, y = 60 the slope is 160 / 16 = 10, and the sample lies between 10 and 25.
            picture.operator T*()[std::ptrdiff_t{y} * length + x] =
                static_cast<T>((x + y) / 16 % 200 + (random >> 28));
        }
}

// Times a filter that reads around its target pixel. The mask here only sets the margin of the
// source; the filter's own mask travels in the trailing arguments, and must not reach beyond that
// margin unless the filter makes its own border.
template <class T, class Filter, class... Arguments>
void measureFilter(benchmark::State& state, TzoExtent size, int channels, TzoExtent mask, Filter filter,
                   Arguments... arguments)
{
    const Picture<T> src({size.width + mask.width - 1, size.height + mask.height - 1}, channels),
        dst(size, channels);
    draw(src, channels);
    // Steps over half a mask of rows and columns. For a 5x5 mask, three channels and a source 644
    // pixels wide this is (2 * 644 + 2) * 3 = 3870 samples, which leaves two pixels of margin on
    // every side.
    const T* const first = src + (mask.height / 2 * src.size.width + mask.width / 2) * channels;
    measure(state, 2 * dst.bytes, [&] { filter(first, src.step, dst, dst.step, size, arguments...); });
}
template <class T, class Filter>
void measureSquare(benchmark::State& state, TzoExtent size, int channels, int side, Filter filter)
{
    // The side is given twice, for the margin and for the filter, and the anchor matches the
    // offset at which the first pixel is placed.
    measureFilter<T>(state, size, channels, {side, side}, filter, TzoExtent{side, side},
                     TzoCoord{side / 2, side / 2});
}

// A small rectangle beside a square.
template <class T, auto filter> void besideSquare(benchmark::State& state, TzoExtent mask, int side)
{
    // The filter starts at the corner of the source, so the whole margin lies right and below. A
    // mask of side n needs n - 1 there: the longest in use, 9, takes 8 of the 10.
    const Picture<T> src({small.width + 10, small.height + 10}, 1), dst(small, 1);
    draw(src, 1);
    const auto with = [&](TzoExtent m) {
        // The extent is captured by copy because it is a parameter of the outer lambda, gone by
        // the time the returned one runs.
        return [&, m] { filter(src, src.step, dst, dst.step, small, m, {0, 0}); };
    };
    // There are labels for 5 and 7 alone, so a square of another side needs one of its own.
    compare(state, 2 * dst.bytes, side == 5 ? "x 5x5" : "x 7x7", with(mask), with({side, side}));
}
// A plain name for each instantiation: it becomes part of the benchmark's name, and the comma
// between template arguments would split the macro's arguments.
constexpr auto FilterMedian_8u_C1R = besideSquare<Tzo8u, tzoiFilterMedian_8u_C1R>;
constexpr auto FilterMedian_16u_C1R = besideSquare<Tzo16u, tzoiFilterMedian_16u_C1R>;
constexpr auto FilterMedian_32f_C1R = besideSquare<Tzo32f, tzoiFilterMedian_32f_C1R>;

} // namespace

// Pasting the sides names the case, as in FilterMedian_8u_C1R/7x1. The time is the one reported by
// the body, and the last registration leaves its semicolon to the caller.
#define TZO_BENCH_RECTANGLE(width, height, side)                                                             \
    BENCHMARK_CAPTURE(FilterMedian_8u_C1R, width##x##height, TzoExtent{width, height}, side)                 \
        ->UseManualTime()                                                                                    \
        ->Iterations(5);                                                                                     \
    BENCHMARK_CAPTURE(FilterMedian_16u_C1R, width##x##height, TzoExtent{width, height}, side)                \
        ->UseManualTime()                                                                                    \
        ->Iterations(5);                                                                                     \
    BENCHMARK_CAPTURE(FilterMedian_32f_C1R, width##x##height, TzoExtent{width, height}, side)                \
        ->UseManualTime()                                                                                    \
        ->Iterations(5)
TZO_BENCH_RECTANGLE(7, 1, 5);
TZO_BENCH_RECTANGLE(1, 7, 5);
TZO_BENCH_RECTANGLE(3, 5, 5);
TZO_BENCH_RECTANGLE(5, 3, 5);
TZO_BENCH_RECTANGLE(9, 1, 7);
TZO_BENCH_RECTANGLE(7, 3, 7);

// Masks of any size, on a small image: on a large one they take as long for each pixel.
#define TZO_BENCH_SMALL(name)                                                                                \
    static void name(benchmark::State& state, TzoExtent size);                                               \
    BENCHMARK_CAPTURE(name, small, tzo::bench::small)->UseManualTime()->Iterations(10);                      \
    static void name(benchmark::State& state, TzoExtent size)

TZO_BENCH(FilterMedian_8u_C1R_3x3) { measureSquare<Tzo8u>(state, size, 1, 3, tzoiFilterMedian_8u_C1R); }
TZO_BENCH(FilterMedian_8u_C1R_5x5) { measureSquare<Tzo8u>(state, size, 1, 5, tzoiFilterMedian_8u_C1R); }
TZO_BENCH(FilterMedian_8u_C1R_9x9) { measureSquare<Tzo8u>(state, size, 1, 9, tzoiFilterMedian_8u_C1R); }
TZO_BENCH_SMALL(FilterMedian_8u_C1R_13x13)
{
    measureSquare<Tzo8u>(state, size, 1, 13, tzoiFilterMedian_8u_C1R);
}
TZO_BENCH_SMALL(FilterMedian_8u_C1R_41x41)
{
    // This mask covers 1681 samples against 169 for 13x13, so the two times together show whether
    // the cost follows the area.
    measureSquare<Tzo8u>(state, size, 1, 41, tzoiFilterMedian_8u_C1R);
}
TZO_BENCH(FilterMedian_8u_C3R_3x3) { measureSquare<Tzo8u>(state, size, 3, 3, tzoiFilterMedian_8u_C3R); }
TZO_BENCH(FilterMedian_8u_AC4R_3x3) { measureSquare<Tzo8u>(state, size, 4, 3, tzoiFilterMedian_8u_AC4R); }
TZO_BENCH(FilterMedian_16u_C1R_3x3) { measureSquare<Tzo16u>(state, size, 1, 3, tzoiFilterMedian_16u_C1R); }
TZO_BENCH_SMALL(FilterMedian_16u_C1R_13x13)
{
    measureSquare<Tzo16u>(state, size, 1, 13, tzoiFilterMedian_16u_C1R);
}
TZO_BENCH_SMALL(FilterMedian_16u_C1R_41x41)
{
    measureSquare<Tzo16u>(state, size, 1, 41, tzoiFilterMedian_16u_C1R);
}
TZO_BENCH(FilterMedian_32f_C1R_5x5) { measureSquare<Tzo32f>(state, size, 1, 5, tzoiFilterMedian_32f_C1R); }
TZO_BENCH(FilterMedianHoriz_8u_C1R_3x1)
{
    // The extent and the mask constant must describe the same shape: here two more columns in the
    // source and no more rows.
    measureFilter<Tzo8u>(state, size, 1, {3, 1}, tzoiFilterMedianHoriz_8u_C1R, TzoMask3x1);
}
TZO_BENCH(FilterMedianCross_8u_C1R_5x5)
{
    measureFilter<Tzo8u>(state, size, 1, {5, 5}, tzoiFilterMedianCross_8u_C1R, TzoMask5x5);
}
TZO_BENCH_SMALL(FilterMedianColor_8u_C3R_3x3)
{
    measureFilter<Tzo8u>(state, size, 3, {3, 3}, tzoiFilterMedianColor_8u_C3R, TzoMask3x3);
}
TZO_BENCH_SMALL(FilterMedianColor_8u_C3R_5x5)
{
    measureFilter<Tzo8u>(state, size, 3, {5, 5}, tzoiFilterMedianColor_8u_C3R, TzoMask5x5);
}
TZO_BENCH(FilterMedianWeightedCenter3x3_8u_C1R)
{
    measureFilter<Tzo8u>(state, size, 1, {3, 3}, tzoiFilterMedianWeightedCenter3x3_8u_C1R, 5);
}
TZO_BENCH(FilterMedianBorder_8u_C1R_3x3)
{
    const TzoExtent mask{3, 3};
    int bytes;
    tzoiFilterMedianBorderGetBufferSize(size, mask, TzoPixel8u, 1, &bytes);
    const Picture<Tzo8u> buffer({bytes, 1}, 1);
    // A 1x1 mask adds no margin, since this filter replicates the border itself; the real mask
    // goes in the trailing arguments. Those are taken by value, so the buffer is turned into a
    // pointer first rather than passed as a picture.
    measureFilter<Tzo8u>(state, size, 1, {1, 1}, tzoiFilterMedianBorder_8u_C1R, mask, TzoBorderReplicate,
                         Tzo8u{0}, buffer.operator Tzo8u*());
}
