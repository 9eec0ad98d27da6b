/*
 * Compares tzoiResizeSqrPixel, in its forms for different pixel types and channel layouts, with a
 * slow model in double precision. `Covered` decides which destination pixels a region reaches,
 * `weightsFor` lists what each of them takes from the source along one axis, and `check` combines
 * both axes and holds the output of a `Run` against the result. `checkAll` and `checkEdges` go
 * through the geometries for each form that sqrpixel.inc names. Further tests use small inputs
 * whose results can be worked out by hand: rounding, order of sums, NaN, extreme factors and
 * statuses.
 */
#include "tzoi/resizesqrpixel.h"

#include "resize/resize_test.h"

using namespace tzo::test;

namespace {

// Where a region goes. The images are larger than the regions.
struct Geometry {
    // A source region may reach beyond the image; the second geometry asks for rows 3 to 42 of 25,
    // and counts only up to the image's edge.
    TzoExtent image;
    TzoRegion src, dst;
    // A source position p lands at p * factor + shift, in the coordinates of the whole destination
    // and not relative to its region.
    double xFactor, yFactor, xShift, yShift;
};

struct Filter {
    TzoInterpMode interpolation;
    int lobes;
    std::function<double(double)> kernel; // none: nearest or area
};
// Tests below pick entries by position, 1 for linear, 6 for areas and 7 for Lanczos, so new ones
// belong at the end.
const Filter filters[] = {
    {TzoInterpNearest, 0, {}},
    {TzoInterpLinear, 1, [](double x) { return std::max(0.0, 1 - x); }},
    {TzoInterpCubic, 2, lagrange},
    {TzoInterpCubicBSpline, 2, cubic(1, 0)},
    {TzoInterpCubicCatmullRom, 2, cubic(0, 0.5)},
    {TzoInterpCubicB05C03, 2, cubic(0.5, 0.3)},
    {TzoInterpSuper, 0, {}},
    {TzoInterpLanczos, 3, lanczos(3)},
};

// What destination pixels first, first + 1 and so on take from each of the source's pixels.
Weights weightsFor(const Filter& filter, bool antialiasing, int pixels, int first, int count, double factor,
                   double shift)
{
    Weights weights(count);
    // A pixel beyond the image counts as the nearest one at its edge. Several k may end up on the
    // same pixel, hence the sum rather than an assignment.
    const auto add = [&](int i, int k, double weight) { weights[i][std::clamp(k, 0, pixels - 1)] += weight; };
    // Antialiasing widens the kernel by the reduction, to twice its reach at a factor of 0.5, and
    // leaves it alone when enlarging.
    const double stretch = antialiasing ? std::max(1.0, 1 / factor) : 1;
    for (int i = 0; i < count; ++i) {
        // The destination pixel's two edges, taken back to the source. At factor 2 and shift 0,
        // pixel 0 spans 0 to 0.5 and has its centre at 0.25.
        const double begin = (first + i - shift) / factor, end = (first + i + 1 - shift) / factor;
        const double centre = (begin + end) / 2;
        // A centre right on the edge between two pixels takes the lower one: at factor 0.5 pixel 0
        // has its centre at 1, and ceil(1) - 1 is 0. The 1e-9 keeps a centre that rounding put
        // just above the edge from taking the next.
        if (filter.interpolation == TzoInterpNearest)
            add(i, static_cast<int>(std::ceil(centre - 1e-9)) - 1, 1);
        else if (filter.interpolation == TzoInterpSuper)
            for (int k = static_cast<int>(std::floor(begin)); k < end; ++k)
                add(i, k, (std::min<double>(end, k + 1) - std::max<double>(begin, k)) * factor);
        else {
            const int radius = static_cast<int>(filter.lobes * stretch) + 1;
            const int middle = static_cast<int>(std::floor(centre));
            double sum = 0;
            // Once to sum the kernel's values, once to add them divided by that sum, so that the
            // weights of a pixel add up to 1.
            for (const bool adds : {false, true})
                for (int k = middle - radius; k <= middle + radius; ++k) {
                    const double weight = filter.kernel(std::abs(k + 0.5 - centre) / stretch);
                    if (adds)
                        add(i, k, weight / sum);
                    else
                        sum += weight;
                }
        }
    }
    return weights;
}

// Destination pixels that the region covers: those with their centres there, or the whole ones.
struct Covered {
    double from, to;
    // `first` is set along with the first pixel counted, so it must not be read while `count` is
    // 0.
    int first, count = 0;

    // Only the end is cut at the image, so a region has to begin inside it. In the second geometry
    // the rows span 3 * 0.7 + 3.5 = 5.6 to 25 * 0.7 + 3.5 = 21, and the pixels with their centres
    // there are 6 to 20.
    Covered(int pixels, int start, int length, int dstStart, int dstLength, double factor, double shift,
            bool wholly)
        : from(std::max<double>(start * factor + shift, dstStart)),
          to(std::min<double>(std::min(start + length, pixels) * factor + shift, dstStart + dstLength))
    {
        // What a pixel must have inside: its centre with an inset of 0.5, both its edges with 0.
        // The tolerance of 1e-9 lets in pixels that a rounded factor leaves a hair outside.
        const double inset = wholly ? 0 : 0.5;
        for (int i = dstStart; i < dstStart + dstLength; ++i)
            if (i + inset > from - 1e-9 && i + 1 - inset < to + 1e-9 && count++ == 0) first = i;
    }
    // How much of a pixel beside the computed ones is covered.
    double partOf(int i) const
    {
        return std::clamp(std::min<double>(to, i + 1) - std::max<double>(from, i), 0.0, 1.0);
    }
};

// What the destination holds, apart from alpha.
template <class T> constexpr double before = std::is_integral_v<T> ? 77 : 77.25;

// The images of one call, with work memory of exactly the reported size.
template <class T, class L, class Operation> class Run {
public:
    static constexpr bool isPlanar =
        std::is_invocable_v<Operation, const T* const*, TzoExtent, int, TzoRegion, T* const*, int, TzoRegion,
                            double, double, double, double, int, Tzo8u*>;
    // Three planes are three images of one channel; an interleaved form is one image with all its
    // channels.
    static constexpr int planes = isPlanar ? L::channels : 1, channels = L::channels / planes;

    std::vector<Canvas<T>> src, dst;

    Run(const Geometry& geometry, Placement placement)
    {
        // One column and one row more than the region needs, so that a write behind it changes a
        // pixel the tests look at.
        const TzoExtent dstSize{geometry.dst.x + geometry.dst.width + 1,
                                geometry.dst.y + geometry.dst.height + 1};
        // The seed is fixed, so two runs on the same geometry start from equal images; the planes
        // draw on one sequence and differ from each other.
        RandomValues<T> random(5);
        for (int i = 0; i < planes; ++i) {
            src.push_back(Canvas<T>(geometry.image, channels, placement).fill(random));
            dst.push_back(Canvas<T>(dstSize, channels, placement).fill([](int x, int y, int c) {
                return static_cast<T>(old(x, y, c));
            }));
        }
    }
    static double old(int x, int y, int channel)
    {
        // Alpha varies from pixel to pixel, so that filling it, moving it or copying it from a
        // neighbour would show.
        return before<T> + (isAlpha(channel) ? (x + 5 * y) % 50 : 0);
    }
    TzoResultCode operator()(Operation operation, const Geometry& geometry, TzoInterpMode interpolation)
    {
        Tzo32s bytes = 0;
        const auto query = std::is_same_v<T, Tzo64f> ? tzoiResizeGetBufSize_64f : tzoiResizeGetBufSize;
        EXPECT_LE(StatusOk, query(geometry.src, geometry.dst, L::channels, interpolation, &bytes));
        std::vector<const T*> from;
        std::vector<T*> to;
        for (int i = 0; i < planes; ++i) {
            from.push_back(src[i].data());
            to.push_back(dst[i].data());
        }
        const auto call = [&](auto from, auto to, Tzo8u* buffer) {
            return operation(from, src[0].extent(), src[0].step(), geometry.src, to, dst[0].step(),
                             geometry.dst, geometry.xFactor, geometry.yFactor, geometry.xShift,
                             geometry.yShift, interpolation, buffer);
        };
        TzoResultCode status = StatusOk;
        withExactBuffer(bytes, [&](Tzo8u* buffer) {
            // Decided at compile time, because either call compiles for just one kind of form.
            if constexpr (isPlanar)
                status = call(from.data(), to.data(), buffer);
            else
                status = call(from[0], to[0], buffer);
        });
        return status;
    }
    static bool isAlpha(int channel) { return !isPlanar && channel >= L::used; }
};

// Several destination regions are larger than what the source covers, such as 50 by 40 for 42 by
// 32.5 in the first, so pixels that have to stay untouched are part of the test. The last one is
// filled exactly, 700 by 20 times 0.05 being 35 by 1.
const Geometry geometries[] = {
    {{21, 13}, {0, 0, 21, 13}, {0, 0, 50, 40}, 2, 2.5, 0, 0},
    {{40, 25}, {7, 3, 30, 40}, {5, 2, 40, 40}, 1.3, 0.7, -2.25, 3.5},
    {{64, 40}, {0, 0, 64, 40}, {3, 1, 45, 40}, 0.5, 0.5, 4, 2},
    {{45, 33}, {1, 2, 44, 31}, {0, 0, 20, 20}, 1 / 3.0, 0.4, 0.3, 0.55},
    {{60, 30}, {0, 0, 60, 30}, {0, 0, 10, 30}, 0.07, 1, 0, -9},
    {{100, 9}, {0, 0, 100, 9}, {0, 0, 16, 9}, 0.15, 1, 0.51, 0},
    {{6, 6}, {2, 1, 3, 4}, {0, 0, 40, 40}, 9, 11, 1, 2.2},
    {{1, 3}, {0, 0, 1, 3}, {0, 0, 9, 9}, 5, 0.9, 0, 0},
    {{700, 20}, {0, 0, 700, 20}, {0, 0, 35, 1}, 0.05, 0.05, 0, 0},
};

std::string trace(const char* name, const Geometry& geometry, TzoInterpMode interpolation)
{
    // The number is the element's position in the array, so the reference has to be to an element
    // of `geometries`, not to a copy.
    return std::string(name) + ", interpolation " + std::to_string(interpolation & 0xFF) + ", geometry " +
           std::to_string(&geometry - geometries);
}

template <class T> double errorAllowed(const Filter& filter, bool antialiasing)
{
    if (filter.interpolation == TzoInterpNearest) return 0;
    // Lanczos weights lie on lines between samples of the kernel.
    const bool isSampled = filter.interpolation == TzoInterpLanczos && !antialiasing;
    if (std::is_same_v<T, Tzo64f>) return 1e-9;
    // Integers are measured by their full range, 256 or 65536, floating point by 2000. For Tzo8u
    // that allows 0.5 + 0.256 where the kernel is sampled, and for 16 bits 0.5 + 0.2 where it is
    // not.
    const double range = std::is_integral_v<T> ? std::pow(2, 8 * sizeof(T)) : 2000;
    const double rounding = std::is_integral_v<T> ? 0.5 : 0;
    if (std::is_same_v<T, Tzo8u> && filter.interpolation == TzoInterpLinear && !antialiasing)
        return rounding + 0.03; // steps of 1/64
    return rounding + range * (isSampled ? 1e-3 : 3e-6);
}

template <class T, class L, class Operation>
void check(Operation operation, const Geometry& geometry, const Filter& filter, bool antialiasing,
           Placement placement)
{
    Run<T, L, Operation> run(geometry, placement);
    ASSERT_EQ(StatusOk,
              run(operation, geometry, filter.interpolation | (antialiasing ? TzoInterpAntialiasing : 0)));

    const Covered x(geometry.image.width, geometry.src.x, geometry.src.width, geometry.dst.x,
                    geometry.dst.width, geometry.xFactor, geometry.xShift, false);
    const Covered y(geometry.image.height, geometry.src.y, geometry.src.height, geometry.dst.y,
                    geometry.dst.height, geometry.yFactor, geometry.yShift, false);
    ASSERT_TRUE(x.count > 0 && y.count > 0);
    const auto columns = weightsFor(filter, antialiasing, geometry.image.width, x.first, x.count,
                                    geometry.xFactor, geometry.xShift);
    const auto rows = weightsFor(filter, antialiasing, geometry.image.height, y.first, y.count,
                                 geometry.yFactor, geometry.yShift);
    for (int i = 0; i < run.planes; ++i) {
        const auto exact = resizeExactly(run.src[i], run.channels, columns, rows);
        double worst = 0;
        int changed = 0;
        // Each value is one of two kinds: computed ones are compared with the model, while those
        // outside the covered part, and alpha, must still hold what `Run` put there.
        run.dst[i].each([&](int column, int row, int c) {
            const double value = double(run.dst[i].get(column, row, c));
            const int atX = column - x.first, atY = row - y.first;
            if (atX < 0 || atX >= x.count || atY < 0 || atY >= y.count || run.isAlpha(c)) {
                changed += value != run.old(column, row, c);
                return;
            }
            double expected = exact[(std::size_t(atY) * x.count + atX) * run.channels + c];
            if constexpr (std::is_integral_v<T>)
                expected = std::clamp<double>(expected, std::numeric_limits<T>::min(),
                                              std::numeric_limits<T>::max());
            worst = std::max(worst, std::abs(value - expected));
        });
        EXPECT_LE(worst, errorAllowed<T>(filter, antialiasing));
        EXPECT_EQ(0, changed);
        EXPECT_TRUE(run.dst[i].intact());
    }
}

template <class T, class L, class Operation> void checkAll(Operation operation, const char* name)
{
    int turn = 0;
    for (const Geometry& geometry : geometries)
        for (const Filter& filter : filters) {
            const bool enlarges = geometry.xFactor > 1 || geometry.yFactor > 1;
            if (filter.interpolation == TzoInterpSuper && enlarges) continue;
            // Small images get another method.
            if (filter.lobes > 1 && std::min(geometry.image.width, geometry.image.height) < 4) continue;
            for (const bool antialiasing : {false, true}) {
                // Without a kernel there is nothing to widen, and nearest would answer with
                // WarningFlagIgnored, where `check` insists on StatusOk.
                if (antialiasing && !filter.kernel) continue;
                SCOPED_TRACE(trace(name, geometry, filter.interpolation) +
                             (antialiasing ? ", antialiasing" : ""));
                check<T, L>(operation, geometry, filter, antialiasing, placements[++turn % 3]);
            }
        }
}

// The pixels around the whole ones, from the computed ones beside them.
template <class T, class L, class Operation> void checkEdges(Operation operation, const char* name)
{
    // With TzoInterpSecondEdgePass a border pixel is the computed value times the covered part;
    // with TzoInterpFirstEdgePass the rest is filled up with what was there. For a computed 200,
    // 77 before and 0.4 covered that is 80 or 126.2.
    for (const bool fades : {false, true})
        for (const Geometry& geometry : geometries) {
            SCOPED_TRACE(trace(name, geometry, TzoInterpLinear));
            Run<T, L, Operation> run(geometry, placements[fades]);
            ASSERT_EQ(StatusOk,
                      run(operation, geometry,
                          TzoInterpLinear | (fades ? TzoInterpSecondEdgePass : TzoInterpFirstEdgePass)));
            const Covered x(geometry.image.width, geometry.src.x, geometry.src.width, geometry.dst.x,
                            geometry.dst.width, geometry.xFactor, geometry.xShift, true);
            const Covered y(geometry.image.height, geometry.src.y, geometry.src.height, geometry.dst.y,
                            geometry.dst.height, geometry.yFactor, geometry.yShift, true);
            double worst = 0;
            for (const auto& dst : run.dst)
                dst.each([&](int column, int row, int c) {
                    // Clamping finds the nearest whole pixel, whose value as written by the same
                    // call is the one that gets mixed. Whole pixels themselves are skipped.
                    const int nextX = std::clamp(column, x.first, x.first + x.count - 1);
                    const int nextY = std::clamp(row, y.first, y.first + y.count - 1);
                    if (nextX == column && nextY == row) return;
                    const double part = x.partOf(column) * y.partOf(row);
                    const double expected =
                        run.isAlpha(c) || part < 1e-9
                            ? run.old(column, row, c)
                            : part * double(dst.get(nextX, nextY, c)) + (fades ? 0 : (1 - part) * before<T>);
                    worst = std::max(worst, std::abs(double(dst.get(column, row, c)) - expected));
                });
            EXPECT_LE(worst, std::is_integral_v<T> ? 0.51 : 1e-3);
        }
}

} // namespace

// Expanded where it is used, this follows whatever TZO_RESIZE_SQR_PIXEL means at that moment, so
// both tests that include the list can redefine the one name.
#define TZO_RESIZE_SQR_PIXEL_PLANES TZO_RESIZE_SQR_PIXEL
TEST(ResizeSqrPixel, EveryFormAndMethod)
{
    using namespace tzo;
#define TZO_RESIZE_SQR_PIXEL(name, T, layout) checkAll<T, layout>(name, #name);
#include "resize/sqrpixel/sqrpixel.inc"
#undef TZO_RESIZE_SQR_PIXEL
}

// Means of rows that are summed in several strips, and of more rows and columns than are measured at a time.
TEST(ResizeSqrPixel, AreasOfWideImages)
{
    const Filter& area = filters[6];
    for (const double factor : {0.013, 0.21, 0.39, 0.71, 0.93}) {
        const Geometry geometry{{1000, 2}, {0, 0, 1000, 2}, {0, 0, 1000, 2}, factor, 0.9, 0.4, 0};
        SCOPED_TRACE(factor);
        check<Tzo8u, tzo::C1>(tzoiResizeSqrPixel_8u_C1R, geometry, area, false, placements[1]);
        check<Tzo32f, tzo::C3>(tzoiResizeSqrPixel_32f_C3R, geometry, area, false, placements[0]);
    }
    for (const TzoExtent size : {TzoExtent{2300, 3}, {3, 300}}) {
        const TzoRegion all{0, 0, size.width, size.height};
        check<Tzo64f, tzo::C1>(tzoiResizeSqrPixel_64f_C1R, {size, all, all, 0.95, 0.9, 0.4, 0}, area, false,
                               placements[1]);
    }
}

// Windows and areas that the regions, and so the size of the buffer, say nothing of: larger than the source
// region, or than the whole image.
TEST(ResizeSqrPixel, WindowsBeyondTheRegion)
{
    // The first case shrinks columns 70 and 71 to a fortieth, at 0.48 to 0.53, which just holds
    // the centre of pixel 0. Lanczos then reaches 120 source pixels to either side, more than the
    // image of 150 has, and far more than the 2 of the region.
    const Geometry cases[] = {
        {{150, 90}, {70, 40, 2, 2}, {0, 0, 3, 3}, 1 / 40.0, 1 / 35.0, -1.27, -0.67},
        {{900, 7}, {400, 0, 1, 7}, {0, 0, 1, 14}, 1 / 300.0, 2, -0.835, 0},
        {{70, 50}, {0, 0, 70, 50}, {0, 0, 70, 2}, 0.9, 0.04, 0, 0},
        {{8, 7}, {0, 0, 8, 7}, {0, 0, 8, 7}, 1e-3, 2e-3, 0.497, 0.49},
    };
    for (const Geometry& geometry : cases)
        for (const Filter& filter : {filters[1], filters[6], filters[7]}) {
            SCOPED_TRACE(text(geometry.image) + ", " + std::to_string(filter.interpolation));
            const bool widens = filter.lobes > 0;
            if (!widens && geometry.yFactor > 1) continue;
            check<Tzo8u, tzo::AC4>(tzoiResizeSqrPixel_8u_AC4R, geometry, filter, widens, placements[1]);
            check<Tzo32f, tzo::C3>(tzoiResizeSqrPixel_32f_P3R, geometry, filter, widens, placements[2]);
            check<Tzo64f, tzo::C1>(tzoiResizeSqrPixel_64f_C1R, geometry, filter, widens, placements[0]);
        }

    // A buffer with room for all tables changes no bit.
    Geometry roomy = cases[0];
    // This region reaches far beyond the image, which raises the size asked for but adds no source
    // pixels. Both runs compute pixel (0, 0) alone, with the same weights.
    roomy.src = {0, 0, 100000, 10000};
    roomy.dst = {0, 0, 1, 1};
    using Floats = ::Run<Tzo32f, tzo::C3, decltype(&tzoiResizeSqrPixel_32f_C3R)>;
    // Both start from equal images. Their alias is spelled ::Run because plain Run would find
    // gtest's own member of Test here.
    Floats tight(cases[0], {}), wide(cases[0], {});
    EXPECT_EQ(StatusOk,
              tight(tzoiResizeSqrPixel_32f_C3R, cases[0], TzoInterpLanczos | TzoInterpAntialiasing));
    EXPECT_EQ(StatusOk, wide(tzoiResizeSqrPixel_32f_C3R, roomy, TzoInterpLanczos | TzoInterpAntialiasing));
    EXPECT_TRUE(tight.dst[0] == wide.dst[0]);
}

// The buffer for a region suffices for any part of it.
TEST(ResizeSqrPixel, PartsOfTheRegion)
{
    constexpr TzoExtent size{400, 13};
    constexpr TzoRegion all{0, 0, 400, 13}, region{0, 0, 400, 2};
    constexpr TzoInterpMode interpolation = TzoInterpLanczos | TzoInterpAntialiasing;
    Canvas<Tzo8u> src(size, 1), whole({400, 2}, 1);
    src.fill(RandomValues<Tzo8u>(3));
    Tzo32s bytes = 0;
    ASSERT_EQ(StatusOk, tzoiResizeGetBufSize(all, region, 1, interpolation, &bytes));
    const auto run = [&](Canvas<Tzo8u>& dst, TzoRegion part) {
        withExactBuffer(bytes, [&](Tzo8u* buffer) {
            EXPECT_EQ(StatusOk,
                      tzoiResizeSqrPixel_8u_C1R(src.data(), size, src.step(), all, dst.data(), dst.step(),
                                                part, 1, 2.0 / 13, 0, 0, interpolation, buffer));
        });
    };
    run(whole, region);
    for (const int width : {399, 397, 201, 1}) {
        Canvas<Tzo8u> dst({400, 2}, 1);
        // Columns from `width` on are filled from the full result and those before it with 0. The
        // comparison then fails if the part computes other values as well as if it changes a
        // column behind its end.
        dst.fill([&](int x, int y, int) { return x < width ? Tzo8u{} : whole.get(x, y); });
        run(dst, {0, 0, width, 2});
        EXPECT_TRUE(dst == whole) << width;
    }
}

TEST(ResizeSqrPixel, Edges)
{
    using namespace tzo;
#define TZO_RESIZE_SQR_PIXEL(name, T, layout) checkEdges<T, layout>(name, #name);
#include "resize/sqrpixel/sqrpixel.inc"
#undef TZO_RESIZE_SQR_PIXEL
}

// Factors and shifts that are not exact end a hair beside a pixel's edge, which is neither a pixel covered in
// part nor one behind the image.
TEST(ResizeSqrPixel, EdgesOfRoundedFactors)
{
    // 25 * 0.28 is 7.000000000000001 in double, so with an edge flag an eighth column would be
    // covered by a sliver; it must stay as it was. A shift of 3 - 1e-13 does the same at the
    // front, to pixel 2.
    const struct {
        TzoExtent src, dst;
        std::array<double, 4> by; // factors, then shifts
        TzoRegion covered;
    } cases[] = {
        {{25, 25}, {8, 7}, {0.28, 0.28, 0, 0}, {0, 0, 7, 7}},
        {{25, 25}, {7, 8}, {0.28, 0.28, 0, 0}, {0, 0, 7, 7}},
        {{1, 67}, {1, 548875}, {1, 548875.0 / 67, 0, 0}, {0, 0, 1, 548875}},
        {{11, 11}, {33, 33}, {3, 3, -1e-10, -1e-10}, {0, 0, 33, 33}},
        {{4, 4}, {7, 7}, {1, 1, 3 - 1e-13, 3 - 1e-13}, {3, 3, 4, 4}},
        {{4300000, 1}, {4300000, 1}, {1, 1, 0, 0}, {0, 0, 4300000, 1}},
    };
    for (const auto& [size, dstSize, by, covered] : cases)
        for (const TzoInterpMode flag :
             {TzoInterpMode{0}, +TzoInterpFirstEdgePass, +TzoInterpSecondEdgePass}) {
            SCOPED_TRACE(text(size) + " to " + text(dstSize));
            const TzoRegion all{0, 0, size.width, size.height}, region{0, 0, dstSize.width, dstSize.height};
            // A mean of equal pixels is 100 whatever the weights, and the destination starts at
            // 200. Any other value, or either one in the wrong place, is a pixel mixed as partly
            // covered, left out or added.
            const std::vector<Tzo8u> src(std::size_t(size.width) * size.height, 100);
            const int pixels = dstSize.width * dstSize.height;
            const Fenced dst(pixels);
            std::fill_n(dst.data(), pixels, 200);
            TzoRegion rect{};
            EXPECT_EQ(StatusOk,
                      tzoiGetResizeRect(all, &rect, by[0], by[1], by[2], by[3], TzoInterpLinear | flag));
            EXPECT_TRUE(rect.x == covered.x && rect.y == covered.y && rect.width == covered.width &&
                        rect.height == covered.height);
            Tzo32s bytes = 0;
            tzoiResizeGetBufSize(all, region, 1, TzoInterpLinear, &bytes);
            withExactBuffer(bytes, [&](Tzo8u* buffer) {
                EXPECT_EQ(StatusOk, tzoiResizeSqrPixel_8u_C1R(src.data(), size, size.width, all, dst.data(),
                                                              dstSize.width, region, by[0], by[1], by[2],
                                                              by[3], TzoInterpLinear | flag, buffer));
            });
            int wrong = 0;
            for (int i = 0; i < pixels; ++i) {
                const int x = i % dstSize.width - covered.x, y = i / dstSize.width - covered.y;
                const bool isCovered = x >= 0 && x < covered.width && y >= 0 && y < covered.height;
                wrong += dst.data()[i] != (isCovered ? 100 : 200);
            }
            EXPECT_EQ(0, wrong);
        }
}

namespace {

// A whole image; `by` has the factors and the shifts.
template <class T, class Operation>
std::vector<T> resized(Operation operation, const std::vector<T>& values, TzoExtent from, TzoExtent to,
                       std::array<double, 4> by, TzoInterpMode interpolation, int channels = 1)
{
    const int pixel = channels * int{sizeof(T)};
    const TzoRegion src{0, 0, from.width, from.height}, dst{0, 0, to.width, to.height};
    // Zeros, which is what a pixel that the call leaves out will read as.
    std::vector<T> result(to.width * to.height * channels);
    Tzo32s bytes = 0;
    (sizeof(T) == 8 ? tzoiResizeGetBufSize_64f : tzoiResizeGetBufSize)(src, dst, channels, interpolation,
                                                                       &bytes);
    withExactBuffer(bytes, [&](Tzo8u* buffer) {
        EXPECT_EQ(StatusOk,
                  operation(values.data(), from, from.width * pixel, src, result.data(), to.width * pixel,
                            dst, by[0], by[1], by[2], by[3], interpolation, buffer));
    });
    return result;
}

// One row, or a few, at its own size.
template <class T>
std::vector<T> resized(TzoResultCode (*operation)(const T*, TzoExtent, int, TzoRegion, T*, int, TzoRegion,
                                                  double, double, double, double, int, Tzo8u*),
                       const std::vector<T>& values, TzoExtent size, double factor, double xShift,
                       TzoInterpMode interpolation)
{
    return resized(operation, values, size, size, {factor, factor, xShift, 0}, interpolation);
}

} // namespace

TEST(ResizeSqrPixel, FactorsInSinglePrecisionFillTheRoundedSize)
{
    // 375 * 0.9F is a little below 337.5.
    const auto filled = resized(tzoiResizeSqrPixel_8u_C1R, std::vector<Tzo8u>(500 * 375, 100), {500, 375},
                                {450, 338}, {0.9F, 0.9F, 0, 0}, TzoInterpLinear);
    // Row 337 has its centre at 337.5, about 0.00001 beyond the end of the scaled image. It must
    // be filled all the same, along with the others.
    EXPECT_EQ(450 * 338, std::count(filled.begin(), filled.end(), 100));

    // So is the end of this crop below 4.5, since its shift is rounded too.
    const std::vector<Tzo8u> row(24, 9);
    // These last 5 pixels come to 4.5 at 0.9, and pixel 4 has its centre right there. With -19 *
    // 0.9F rounded in single precision the end falls short of it, yet pixel 4 must be computed and
    // not stay 0.
    const TzoRegion last{19, 0, 5, 1}, all{0, 0, 5, 1};
    std::vector<Tzo8u> crop(5);
    Tzo32s bytes = 0;
    tzoiResizeGetBufSize(last, all, 1, TzoInterpLinear, &bytes);
    withExactBuffer(bytes, [&](Tzo8u* buffer) {
        EXPECT_EQ(StatusOk, tzoiResizeSqrPixel_8u_C1R(row.data(), {24, 1}, 24, last, crop.data(), 5, all,
                                                      0.9F, 1, -19 * 0.9F, 0, TzoInterpLinear, buffer));
    });
    EXPECT_EQ(std::vector<Tzo8u>(5, 9), crop);
}

TEST(ResizeSqrPixel, RoundsHalves)
{
    using Bytes = std::vector<Tzo8u>;
    using Words = std::vector<Tzo16s>;
    using Unsigned = std::vector<Tzo16u>;
    // Half way between neighbours.
    EXPECT_EQ((Words{-1, -2, 1, 4, -14}),
              resized(tzoiResizeSqrPixel_16s_C1R, Words{-1, -2, 3, 4, -31}, {5, 1}, 1, 0.5, TzoInterpLinear));
    EXPECT_EQ((Unsigned{1, 2, 3, 4}),
              resized(tzoiResizeSqrPixel_16u_C1R, Unsigned{1, 2, 3, 4}, {4, 1}, 1, 0.5, TzoInterpLinear));
    // Cubics make halves even, but beside the edges they go up.
    std::vector<Tzo8u> rows;
    // Pixel 3 lies between the two fours, with 0 beyond each: 4 * (9 + 9) / 16 = 4.5. In row 0,
    // beside the edge, this becomes 5, and in row 2, in the middle, 4.
    for (int y = 0; y < 5; ++y)
        for (const int value : {0, 0, 4, 4, 0, 0, 0, 4, 4}) rows.push_back(static_cast<Tzo8u>(value));
    const Bytes cubics = resized(tzoiResizeSqrPixel_8u_C1R, rows, {9, 5}, 1, 0.5, TzoInterpCubicCatmullRom);
    EXPECT_EQ(5, cubics[3]);
    EXPECT_EQ(4, cubics[2 * 9 + 3]);
    // A mean of 36 values.
    Bytes block(36, 200);
    // Eighteen of each make 7218, and 7218 / 36 = 200.5 goes up.
    for (int i = 0; i < 18; ++i) block[2 * i] = 201;
    EXPECT_EQ(201, resized(tzoiResizeSqrPixel_8u_C1R, block, {6, 6}, 1 / 6.0, 0, TzoInterpSuper)[0]);
}

// As far as a factor goes, all that counts are the pixels at both ends. It takes no longer than any other.
TEST(ResizeSqrPixel, TinyFactors)
{
    // The shift of 0.5 leaves the whole image in the middle of the one pixel, and what lies around
    // it repeats the edges. Each corner so gets a quarter of the weight, (100 + 100 + 100 + 500) /
    // 4 = 200, and the sevens none worth counting.
    std::vector<Tzo32f> src(36, 7);
    src[0] = src[5] = src[30] = 100;
    src[35] = 500;
    for (const double factor : {1e-7, 1e-200})
        for (const TzoInterpMode method : {+TzoInterpSuper, TzoInterpLinear | TzoInterpAntialiasing,
                                           TzoInterpLanczos | TzoInterpAntialiasing})
            EXPECT_NEAR(200,
                        resized(tzoiResizeSqrPixel_32f_C1R, src, {6, 6}, {1, 1}, {factor, factor, 0.5, 0.5},
                                method)[0],
                        1e-3)
                << factor << ", " << method;
}

// The mean of an area has the same bits, whatever else is computed.
TEST(ResizeSqrPixel, AreasOfPartsOfTheRegion)
{
    // `zero` carries nothing but the pixel type. Factor and shift are the same for both regions,
    // so pixels in `part` have the same areas and must come out identical, not just close.
    const auto check = [](auto operation, auto zero, double factor) {
        using T = decltype(zero);
        constexpr TzoExtent size{35, 19};
        constexpr TzoRegion all{0, 0, 35, 19}, part{5, 3, 6, 2};
        Canvas<T> src(size, 1), whole(size, 1), dst(size, 1);
        src.fill(RandomValues<T>(1));
        Tzo8u buffer[1000];
        for (const auto& [to, region] : {std::pair{&whole, all}, {&dst, part}})
            ASSERT_EQ(StatusOk, operation(src.data(), size, src.step(), all, to->data(), to->step(), region,
                                          factor, factor, 0, 0, TzoInterpSuper, buffer));
        for (int y = part.y; y < part.y + part.height; ++y)
            for (int x = part.x; x < part.x + part.width; ++x)
                EXPECT_EQ(whole.get(x, y), dst.get(x, y)) << factor << ", " << sizeof(T) << " bytes";
    };
    for (const double factor : {0.39, 0.71, 0.5 - 1e-10, 0.5 - 1e-8}) {
        check(tzoiResizeSqrPixel_8u_C1R, Tzo8u{}, factor);
        check(tzoiResizeSqrPixel_32f_C1R, Tzo32f{}, factor);
        check(tzoiResizeSqrPixel_64f_C1R, Tzo64f{}, factor);
    }
}

// A factor rounded to single precision leaves weights of 1e-7, which count in double precision.
TEST(ResizeSqrPixel, SmallWeightsOfAreas)
{
    // 1.0F / 3 is a little above a third, so the first area ends about 9e-8 before the third
    // source pixel does, and the second begins with that rest. Dropping it would leave a mean
    // short of 1 by more than EXPECT_DOUBLE_EQ allows.
    for (const double mean : resized(tzoiResizeSqrPixel_64f_C4R, std::vector<double>(24, 1), {6, 1}, {2, 1},
                                     {1.0F / 3, 1, 0, 0}, TzoInterpSuper, 4))
        EXPECT_DOUBLE_EQ(1, mean);
}

// A pixel without a value spoils the means of its own areas only, along rows and along columns.
TEST(ResizeSqrPixel, AreasKeepNaNToThemselves)
{
    constexpr double nan = std::numeric_limits<double>::quiet_NaN();
    // At shift 0.25 a pixel takes 0.25 of the source pixel before it and 0.75 of its own, so one
    // NaN spoils two means, and the last is 0.25 * 3 + 0.75 * 4 = 3.75. At 2 / 3 the area of pixel
    // 1 ends exactly where the NaN begins and must not touch it. A running sum that adds and
    // subtracts pixels would fail here, as NaN cannot be subtracted out again.
    const struct {
        std::vector<double> src;
        double factor, shift;
        std::vector<double> means;
    } cases[] = {{{1, 2, nan, 4, 5, 6}, 0.5, 0, {1.5, nan, 5.5}},
                 {{1, HUGE_VAL, 3}, 1, 0, {1, HUGE_VAL, 3}},
                 {{1, nan, 3, 4}, 1, 0.25, {1, nan, nan, 3.75}},
                 {{2, 2, 2, nan, 2, 2}, 2 / 3.0, 0, {2, 2, nan, 2}}};
    const auto run = [](auto operation, auto zero, const auto& c, bool isRow) {
        const auto line = [&](const auto& values) {
            return isRow ? TzoExtent{int(values.size()), 1} : TzoExtent{1, int(values.size())};
        };
        const auto means = resized(operation, std::vector<decltype(zero)>(c.src.begin(), c.src.end()),
                                   line(c.src), line(c.means),
                                   isRow ? std::array<double, 4>{c.factor, 1, c.shift, 0}
                                         : std::array<double, 4>{1, c.factor, 0, c.shift},
                                   TzoInterpSuper);
        for (std::size_t i = 0; i < means.size(); ++i)
            EXPECT_TRUE(std::isnan(c.means[i]) ? std::isnan(means[i]) : means[i] == c.means[i])
                << means[i] << " at " << i << ", factor " << c.factor << ", " << sizeof zero << " bytes";
    };
    for (const auto& c : cases)
        for (const bool isRow : {true, false}) {
            run(tzoiResizeSqrPixel_32f_C1R, 0.0F, c, isRow);
            run(tzoiResizeSqrPixel_64f_C1R, 0.0, c, isRow);
        }
}

TEST(ResizeSqrPixel, FactorOneCopies)
{
    std::vector<Tzo32f> src(36, 1);
    // Compared exactly. A stray weight of 1e-30 would already add 3e8 to a neighbour.
    src[14] = 3e38F;
    EXPECT_EQ(src, resized(tzoiResizeSqrPixel_32f_C1R, src, {6, 6}, 1, 0, TzoInterpLanczos));
}

// The two rows of the first check differ by 2^128, which overflows single precision, so a + (b -
// a) * t would give infinity. Weighted, row 1 is 0.75 * 2^127 - 0.25 * 2^127 = 2^126.
TEST(ResizeSqrPixel, OrdersOfSums)
{
    // Linear rows are weighted, not subtracted.
    EXPECT_EQ((std::vector<Tzo32f>{0x1p127F, 0x1p126F, -0x1p126F, -0x1p127F}),
              resized(tzoiResizeSqrPixel_32f_C1R, std::vector{0x1p127F, -0x1p127F}, {1, 2}, {1, 4},
                      {1, 2, 0, 0}, TzoInterpLinear));

    // Antialiasing adds them in order.
    std::vector<Tzo8u> column{0, 0, 182, 214, 226, 235, 237, 235};
    // Pixel 1 has its centre at source position 5 and weighs rows 2 to 7 by 0.25, 0.55, 0.85,
    // 0.85, 0.55 and 0.25. That is 744.15 / 3.3 = 225.5, so the last digit of the sum decides
    // between 225 and 226.
    column.resize(20);
    EXPECT_EQ(226, resized(tzoiResizeSqrPixel_8u_C1R, column, {1, 20}, {1, 6}, {1, 0.3, 0, 0},
                           TzoInterpLinear | TzoInterpAntialiasing)[1]);

    // The last digits of Lanczos weights, and of the sums of one and of three channels, decide about halves.
    const struct {
        decltype(&tzoiResizeSqrPixel_16u_C1R) resize;
        int channels;
        std::array<Tzo16u, 8> row;
        int column, expected;
    } halves[] = {{tzoiResizeSqrPixel_16u_C1R, 1, {38000, 0, 0, 22000}, 5, 7106},
                  {tzoiResizeSqrPixel_16u_C1R, 1, {0, 0, 0, 4000, 59000, 11000}, 9, 55121},
                  {tzoiResizeSqrPixel_16u_C3R, 3, {49000, 10000, 0, 9000}, 6, 7716}};
    for (const auto& [resize, channels, row, column, expected] : halves) {
        std::vector<Tzo16u> words;
        for (int y = 0; y < 6; ++y)
            for (const Tzo16u value : row) words.insert(words.end(), channels, value);
        EXPECT_EQ(expected, resized(resize, words, {8, 6}, {16, 6}, {2, 1, 0, 0}, TzoInterpLanczos,
                                    channels)[column * channels]);
    }

    // The products of the first and the third column cancel. Four channels add them first, and keep the
    // second.
    std::vector<Tzo32f> rows;
    // Pixel 2 weighs the columns by -1, 9, 9 and -1 sixteenths: -9 * 2^20, 9 / 64, 9 * 2^20 and 0.
    // Added from left to right, the 9 / 64 is lost next to 9 * 2^20, where single precision steps
    // by 1, and the sum is 0.
    for (int y = 0; y < 4; ++y)
        for (const Tzo32f value : {9 * 0x1p24F, 0.25F, 0x1p24F, 0.0F}) rows.insert(rows.end(), 4, value);
    const auto cubic = [&](auto operation) {
        return resized(operation, rows, {4, 4}, {4, 4}, {1, 1, 0.5, 0}, TzoInterpCubicCatmullRom, 4)[2 * 4];
    };
    EXPECT_EQ(9 / 64.0F, cubic(tzoiResizeSqrPixel_32f_C4R));
    EXPECT_EQ(0, cubic(tzoiResizeSqrPixel_32f_AC4R));
}

// Sums that single precision cannot hold. The last blocks extend beyond the image, where its last column
// counts again.
TEST(ResizeSqrPixel, MeansOfLargeBlocksAreExact)
{
    // 32 blocks of 32 need 1024 columns, 13 more than there are.
    constexpr int width = 1011, height = 640, block = 32, columns = 32, rows = height / block;
    std::vector<Tzo16u> pixels(width * height), means(columns * rows);
    RandomValues<Tzo16u> random(7);
    // With the top bit set a block of 1024 values sums to at least 2^25, while single precision
    // has all integers up to 2^24 only.
    for (Tzo16u& pixel : pixels) pixel = random() | 0x8000;
    Tzo8u buffer[10000];
    ASSERT_EQ(StatusOk,
              tzoiResizeSqrPixel_16u_C1R(pixels.data(), {width, height}, 2 * width, {0, 0, width, height},
                                         means.data(), 2 * columns, {0, 0, columns, rows}, 1.0 / block,
                                         1.0 / block, 0, 0, TzoInterpSuper, buffer));
    for (int i = 0; i < columns * rows; ++i) {
        Tzo64s sum = 0;
        for (int y = 0; y < block; ++y)
            for (int x = 0; x < block; ++x)
                sum +=
                    pixels[(i / columns * block + y) * width + std::min(i % columns * block + x, width - 1)];
        EXPECT_EQ((sum + block * block / 2) / (block * block), means[i]) << i;
    }
    // The sum here is 2621400000, beyond a signed 32-bit integer.
    EXPECT_EQ(65535, resized(tzoiResizeSqrPixel_16u_C1R, std::vector<Tzo16u>(40000, 65535), {1, 40000},
                             {1, 1}, {1, 1 / 40000.0, 0, 0}, TzoInterpSuper)[0]);
}

TEST(ResizeSqrPixel, SmallImagesTakeMethodsThatLookLessFar)
{
    const std::vector<Tzo32f> values{3, 1, 4, 1, 5, 9, 2, 6, 5, 3, 5, 8, 9,
                                     7, 9, 3, 2, 3, 8, 4, 6, 2, 6, 4, 3};
    // The shorter side decides: 5 pixels are too few for Lanczos, 3 too few for a cubic.
    const struct {
        TzoExtent size;
        TzoInterpMode asked, taken;
    } cases[] = {
        {{5, 5}, TzoInterpLanczos, TzoInterpCubic},      {{3, 8}, TzoInterpLanczos, TzoInterpLinear},
        {{8, 3}, TzoInterpCubic, TzoInterpLinear},       {{8, 3}, TzoInterpCubicBSpline, TzoInterpLinear},
        {{2, 2}, TzoInterpCubicB05C03, TzoInterpLinear},
    };
    for (const auto& c : cases)
        for (const TzoInterpMode flag : {0, +TzoInterpAntialiasing}) {
            const auto result = [&](TzoInterpMode method) {
                return resized(tzoiResizeSqrPixel_32f_C1R, values, c.size, 0.75, 0.25, method | flag);
            };
            EXPECT_EQ(result(c.taken), result(c.asked)) << c.size.width << ", " << c.asked;
        }
}

TEST(ResizeSqrPixel, Statuses)
{
    constexpr TzoExtent size{8, 6};
    constexpr TzoRegion all{0, 0, 8, 6};
    const Tzo8u pixels[48] = {};
    // The 9 marks the result; as long as it is there, no call has written to this pixel.
    Tzo8u result[48] = {9}, buffer[20000] = {};
    const auto run = [&](TzoRegion src, TzoRegion dst, double factor, double shift,
                         TzoInterpMode interpolation) {
        return tzoiResizeSqrPixel_8u_C1R(pixels, size, 8, src, result, 8, dst, factor, 1, shift, 0,
                                         interpolation, buffer);
    };
    constexpr double nan = std::numeric_limits<double>::quiet_NaN(), infinity = HUGE_VAL;
    // With several bad arguments the region is reported first, then the factor, then the
    // interpolation: 0 is no valid method, but goes unnoticed in these three.
    EXPECT_EQ(StatusBadSize, run({0, 0, 0, 6}, all, 0, 0, 0));
    EXPECT_EQ(StatusBadSize, run(all, {0, -1, 8, 6}, 0, 0, 0));
    EXPECT_EQ(StatusBadResizeFactor, run(all, all, 0, 0, 0));
    EXPECT_EQ(StatusBadResizeFactor, run(all, all, nan, 0, TzoInterpLinear));
    EXPECT_EQ(StatusBadInterpolation, run(all, all, 1.5, 0, 9));
    EXPECT_EQ(StatusBadInterpolation,
              run(all, all, 1, 0, TzoInterpLinear | TzoInterpAntialiasing | TzoInterpSecondEdgePass));
    EXPECT_EQ(StatusBadResizeFactor, run({8, 0, 1, 1}, all, 1.5, 0, TzoInterpSuper));
    EXPECT_EQ(WarningNoIntersection, run({8, 0, 1, 1}, all, 1.5, 0, TzoInterpLinear));
    for (const double shift : {8.0, -8.0, infinity, -infinity, nan})
        EXPECT_EQ(WarningNothingToDo, run(all, all, 1, shift, TzoInterpLinear)) << shift;
    // Covered is 0.25 to 1.25, which holds no whole pixel to take the edges' values from.
    EXPECT_EQ(WarningNothingToDo, run({0, 0, 1, 1}, all, 1, 0.25, TzoInterpLinear | TzoInterpFirstEdgePass));
    // The reciprocal of 1e-310 is infinite in double precision.
    for (const TzoInterpMode method : {TzoInterpNearest, TzoInterpLinear, TzoInterpLanczos})
        EXPECT_EQ(WarningNothingToDo, run(all, all, 1e-310, 0.5, method));
    EXPECT_EQ(9, result[0]);

    const Tzo8u* const from[] = {pixels, pixels, pixels};
    Tzo8u* const to[] = {result, nullptr, result};
    EXPECT_EQ(StatusNullPointer,
              tzoiResizeSqrPixel_8u_P3R(from, size, 8, all, to, 8, all, 1, 1, 0, 0, 0, buffer));
    EXPECT_EQ(StatusNullPointer,
              tzoiResizeSqrPixel_8u_C1R(pixels, size, 8, all, result, 8, all, 1, 1, 0, 0, 1, nullptr));
    EXPECT_EQ(9, result[0]);

    // Methods that have no antialiasing do their work without it.
    EXPECT_EQ(WarningFlagIgnored, run(all, all, 1, 0, TzoInterpNearest | TzoInterpAntialiasing));
    // The source's zero in place of the 9 shows that this call did write.
    EXPECT_EQ(0, result[0]);
}
