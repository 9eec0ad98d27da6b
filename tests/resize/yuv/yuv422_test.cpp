/*
 * Checks the resizing of packed 4:2:2 images, in which each pixel holds a luma byte and one of two
 * chroma values that alternate along the row, against results computed from explicit weights. The
 * helpers split a packed canvas into a full-width luma image and a half-width chroma image, so
 * that the same weight functions predict both. One family of weights maps a region onto a
 * destination size, the other applies a factor to each axis. Calls with a plan need an order:
 * initialise the plan, ask for the buffer size of a tile, then get the source offset of each tile
 * before resizing it. Further tests pin byte counts, the precedence of error codes and the
 * handling of odd widths.
 */
#include "resize/resize_test.h"
#include "support/core.h"
#include "tzoi/resizeyuv.h"

using namespace tzo::test;

namespace {

// Packed images are canvases of two channels; these are the two images in them.
Canvas<Tzo8u> lumaOf(const Canvas<Tzo8u>& packed)
{
    // Luma has one sample per pixel, so channel 0 is copied at full width.
    const TzoExtent size = packed.extent();
    return Canvas<Tzo8u>(size, 1).fill([&](int x, int y, int) { return packed.get(x, y, 0); });
}
Canvas<Tzo8u> chromaOf(const Canvas<Tzo8u>& packed)
{
    // Channel 1 holds the first chroma value in even columns and the second in odd ones, so pair x
    // comes from columns 2x and 2x + 1. The halved width rounds down: an image of 9 columns gives
    // 4 pairs, and its last column is ignored. Rows are not halved.
    const TzoExtent size = packed.extent();
    return Canvas<Tzo8u>({size.width / 2, size.height}, 2).fill([&](int x, int y, int c) {
        return packed.get(2 * x + c, y, 1);
    });
}

// Part of an axis, in source samples.
struct Part {
    double first, length;
};

// Row i holds what destination position i takes from each source position.
Weights weightsOfPart(int src, Part part, int dst, const Kernel& kernel)
{
    // Pixel centres are mapped onto each other, hence the two halves in x. Resizing 4 samples to
    // 8, position 1 lies at 1.5 * 4 / 8 - 0.5 = 0.25, and the triangle gives 0.75 to sample 0 and
    // 0.25 to sample 1. The kernel keeps its width when the image shrinks, so there is no
    // antialiasing.
    Weights weights(dst);
    for (int i = 0; i < dst; ++i) {
        const double x = part.first + (i + 0.5) * part.length / dst - 0.5;
        const int index = static_cast<int>(std::floor(x));
        // The sum is needed because a kernel's values at these positions need not add up to 1;
        // dividing by it keeps a flat image flat.
        double sum = 0;
        for (int k = index - kernel.lobes + 1; k <= index + kernel.lobes; ++k)
            sum += kernel.weight(std::abs(k - x));
        // Positions are clamped to the whole image and not to the part, so a region borrows
        // neighbours from outside itself: with a part from 10 of length 32 and 46 positions,
        // position 0 lies at about 9.85 and takes a share from column 9. Several k can clamp to
        // the same edge sample, so the weights must be added rather than assigned.
        for (int k = index - kernel.lobes + 1; k <= index + kernel.lobes; ++k)
            weights[i][std::clamp(k, 0, src - 1)] += kernel.weight(std::abs(k - x)) / sum;
    }
    return weights;
}
Weights nearestOfPart(int, Part part, int dst)
{
    // Subtracting 1e-10 sends a position that falls exactly between two samples to the lower one:
    // from 4 samples to 2, position 0 gives 0.5 * 4 / 2 = 1, which becomes sample 0. It also hides
    // small rounding errors upwards. Compare nearestBy, which goes the other way.
    Weights weights(dst);
    for (int i = 0; i < dst; ++i)
        weights[i][static_cast<int>(part.first + (i + 0.5) * part.length / dst - 1e-10)] = 1;
    return weights;
}

using WeightsFor = std::function<Weights(int, Part, int)>;
WeightsFor filter(const Kernel& kernel)
{
    // The kernel is captured by value, since callers pass temporaries that are gone by the time
    // the function is used.
    return [=](int src, Part part, int dst) { return weightsOfPart(src, part, dst, kernel); };
}
const Kernel triangle{1, [](double x) { return std::max(0.0, 1 - x); }};

// All sizes are even, and so is the column that the region begins at.
void expectResized(const Canvas<Tzo8u>& dst, const Canvas<Tzo8u>& src, TzoRegion region,
                   const WeightsFor& weights)
{
    // Checked first, because a write outside the image would not show in the comparison of pixels
    // below.
    EXPECT_TRUE(dst.intact());
    // The channel count doubles as the horizontal subsampling: 1 for luma, 2 for chroma. It
    // therefore also divides the region's columns below.
    for (const int channels : {1, 2}) {
        const auto from = channels == 1 ? lumaOf(src) : chromaOf(src);
        const auto to = channels == 1 ? lumaOf(dst) : chromaOf(dst);
        // A region from column 10 of width 32 becomes pairs from 5 of length 16. An odd first
        // column would begin in the middle of a pair, which these weights do not model.
        const Part columns{double(region.x) / channels, double(region.width) / channels};
        const Part rows{double(region.y), double(region.height)};
        const auto exact =
            resizeExactly(from, channels, weights(from.extent().width, columns, to.extent().width),
                          weights(from.extent().height, rows, to.extent().height));
        // Rounding to the nearest integer costs up to 0.5, and the rest is leeway for inexact
        // arithmetic. For nearest neighbour, whose weights pick a single sample, this still
        // demands equality.
        EXPECT_LE(largestError(to, channels, exact), 0.501) << (channels == 1 ? "luma" : "chroma");
    }
}

// The address of a pixel.
template <class Image> auto* at(Image& image, int x, int y)
{
    // The step counts bytes and a pixel takes two of them. The row is widened before the
    // multiplication so that a large image cannot overflow an int.
    return image.data() + std::ptrdiff_t{y} * image.step() + 2 * x;
}

// Covers dst with tiles that share one plan and one buffer. Tile widths have to be even, as a tile
// that begins at an odd column is refused. The ASSERTs here return only from this function or from
// the lambda, so a caller carries on after a failure.
void resizeInTiles422(const Canvas<Tzo8u>& src, TzoCoord first, Canvas<Tzo8u>& dst, bool isLinear,
                      TzoBorderMode border, const TzoResizeYUV422Plan* plan, TzoExtent tile)
{
    // Small destinations are covered by the same tile sizes as large ones, so the tile is cut to
    // fit before the buffer is sized for it.
    tile = {std::min(tile.width, dst.extent().width), std::min(tile.height, dst.extent().height)};
    Tzo32s bytes = -1;
    ASSERT_EQ(StatusOk, tzoiResizeYUV422GetBufSize(plan, tile, &bytes));
    withExactBuffer(bytes, [&](Tzo8u* buffer) {
        for (int y = 0; y < dst.extent().height; y += tile.height)
            for (int x = 0; x < dst.extent().width; x += tile.width) {
                // The plan knows which source pixel a tile begins at, but the resize call expects
                // a pointer already moved there. `first` is added because the image may lie inside
                // a larger canvas with a border around it.
                TzoCoord from{};
                ASSERT_EQ(StatusOk, tzoiResizeYUV422GetSrcOffset(plan, {x, y}, &from));
                const Tzo8u* const pixels = at(src, first.x + from.x, first.y + from.y);
                // The full tile size is passed even where the last tile reaches beyond the
                // destination: 146 columns in tiles of 38 leave 32 for the fourth. The call has to
                // cut the tile itself.
                ASSERT_EQ(StatusOk,
                          isLinear
                              ? tzoiResizeYUV422Linear_8u_C2R(pixels, src.step(), at(dst, x, y), dst.step(),
                                                              {x, y}, tile, border, nullptr, plan, buffer)
                              : tzoiResizeYUV422Nearest_8u_C2R(pixels, src.step(), at(dst, x, y), dst.step(),
                                                               {x, y}, tile, plan, buffer));
            }
    });
}

} // namespace

TEST(ResizeYUV422, WithPlan)
{
    // Covers growing, equal sizes and shrinking, down to a destination of a single chroma pair.
    // Source widths are even, and the border built further down relies on that.
    const TzoExtent sizes[][2] = {{{4, 2}, {8, 4}},      {{12, 12}, {12, 12}}, {{60, 40}, {146, 94}},
                                  {{200, 90}, {32, 17}}, {{14, 17}, {2, 1}},   {{2000, 3}, {900, 2}},
                                  {{2000, 2}, {4, 2}}};
    int turn = 0;
    for (const auto& [srcSize, dstSize] : sizes)
        for (const bool isLinear : {true, false}) {
            SCOPED_TRACE((isLinear ? "linear, " : "nearest, ") + text(srcSize) + " to " + text(dstSize));
            // The counter rotates the placements through the cases and, once incremented, also
            // seeds the random values, so neighbouring cases differ in both but every run is the
            // same.
            const Placement place = placements[turn++ % std::size(placements)];
            const auto src = Canvas<Tzo8u>(srcSize, 2, place).fill(RandomValues<Tzo8u>(turn));
            Canvas<Tzo8u> whole(dstSize, 2, place), inner(dstSize, 2, place);

            Tzo32s bytes = -1, workBytes = -1;
            ASSERT_EQ(StatusOk,
                      tzoiResizeYUV422GetSize(srcSize, dstSize, isLinear ? TzoInterpLinear : TzoInterpNearest,
                                              0, &bytes, &workBytes));
            // One spare byte lets the plan begin at an odd address, so it must work without any
            // alignment.
            std::vector<Tzo8u> memory(bytes + 1);
            auto* const plan = reinterpret_cast<TzoResizeYUV422Plan*>(memory.data() + 1);
            ASSERT_EQ(StatusOk, isLinear ? tzoiResizeYUV422LinearInit(srcSize, dstSize, plan)
                                         : tzoiResizeYUV422NearestInit(srcSize, dstSize, plan));

            // The image done as one tile is checked against the weights; the tiled and bordered
            // results are then only compared with it, and must match exactly.
            resizeInTiles422(src, {0, 0}, whole, isLinear, TzoBorderReplicate, plan, dstSize);
            expectResized(whole, src, {0, 0, srcSize.width, srcSize.height},
                          isLinear ? filter(triangle) : nearestOfPart);
            for (const TzoExtent tile : {TzoExtent{38, 5}, allBut({2, 1}, dstSize)}) {
                Canvas<Tzo8u> tiled(dstSize, 2, place);
                resizeInTiles422(src, {0, 0}, tiled, isLinear, TzoBorderReplicate, plan, tile);
                EXPECT_TRUE(whole == tiled) << "in tiles of " << text(tile);
            }
            if (!isLinear) continue;

            // Builds by hand the border that replication would supply, so that reading it from
            // memory has to give the same pixels.
            TzoBorderSize border{};
            ASSERT_EQ(StatusOk, tzoiResizeYUV422GetBorderSize(plan, &border));
            const TzoExtent paddedSize{srcSize.width + border.left + border.right,
                                       srcSize.height + border.top + border.bottom};
            const auto padded = Canvas<Tzo8u>(paddedSize, 2, place).fill([&](int x, int y, int c) {
                x -= border.left;
                y = std::clamp(y - border.top, 0, srcSize.height - 1);
                // Luma simply repeats its edge column.
                if (c == 0) return src.get(std::clamp(x, 0, srcSize.width - 1), y, c);
                // Chroma has to repeat the edge pair, so it moves by two columns to keep its
                // parity: column -1 takes column 1, whereas clamping would take column 0 and swap
                // the two chroma values. One move suffices only while the border is at most two
                // columns wide.
                return src.get(x < 0 ? x + 2 : x >= srcSize.width ? x - 2 : x, y, c);
            });
            resizeInTiles422(padded, {border.left, border.top}, inner, isLinear, TzoBorderInMemory, plan,
                             dstSize);
            EXPECT_TRUE(whole == inner) << "with a border in memory";
        }
}

// The last column of an odd width is half a pair. A tile that begins there succeeds and writes nothing.
TEST(ResizeYUV422, LastTileOfOneColumn)
{
    // The widths leave one column over: 3 in tiles of 2 has a tile at column 2, and 129 in tiles
    // of 64 has one at column 128. The initialisation warns about the odd width but still yields a
    // usable plan.
    const TzoExtent cases[][3] = {{{4, 2}, {3, 1}, {2, 1}}, {{256, 72}, {129, 36}, {64, 16}}};
    for (const auto& [srcSize, dstSize, tile] : cases)
        for (const bool isLinear : {true, false}) {
            SCOPED_TRACE((isLinear ? "linear, " : "nearest, ") + text(srcSize) + " to " + text(dstSize));
            std::vector<Tzo8u> memory(4000);
            auto* const plan = reinterpret_cast<TzoResizeYUV422Plan*>(memory.data());
            ASSERT_EQ(WarningSizeExceedsSpec, isLinear ? tzoiResizeYUV422LinearInit(srcSize, dstSize, plan)
                                                       : tzoiResizeYUV422NearestInit(srcSize, dstSize, plan));
            Canvas<Tzo8u> src(srcSize, 2), dst(dstSize, 2);
            src.fill([](int, int, int) { return Tzo8u{50}; });
            resizeInTiles422(src, {0, 0}, dst, isLinear, TzoBorderReplicate, plan, tile);
            Canvas<Tzo8u> expected(dstSize, 2);
            // The source is flat, so written pixels are 50 whatever the method. The 0 in the last
            // column relies on a fresh canvas holding zeros.
            expected.fill([last = dstSize.width - 1](int x, int, int) { return Tzo8u(x < last ? 50 : 0); });
            EXPECT_TRUE(dst == expected);
        }
}

TEST(ResizeYUV422, RegionInOneCall)
{
    // Pairs each method with the weights that predict it. The first number of a kernel is its
    // lobes on each side, so the cubics take four samples and Lanczos six.
    const struct {
        TzoInterpMode interpolation;
        WeightsFor weights;
    } methods[] = {{TzoInterpNearest, nearestOfPart},
                   {TzoInterpLinear, filter(triangle)},
                   {TzoInterpCubic, filter({2, lagrange})},
                   {TzoInterpCubicCatmullRom, filter({2, cubic(0, 0.5)})},
                   {TzoInterpLanczos, filter({3, sampled(lanczos(3), 100)})}};
    // Includes regions inside the image and in its bottom right corner, and an image of one chroma
    // pair, where the wider kernels clamp nearly all their samples to the edge.
    const struct {
        TzoExtent src;
        TzoRegion region;
        TzoExtent dst;
    } cases[] = {{{60, 40}, {0, 0, 60, 40}, {60, 40}},  {{60, 40}, {0, 0, 60, 40}, {146, 94}},
                 {{60, 40}, {10, 9, 32, 21}, {46, 5}},  {{60, 40}, {40, 30, 20, 10}, {90, 44}},
                 {{2, 1}, {0, 0, 2, 1}, {10, 3}},       {{200, 9}, {6, 2, 190, 6}, {2, 1}},
                 {{1000, 12}, {2, 0, 998, 12}, {16, 5}}};
    int turn = 0;
    for (const auto& [interpolation, weights] : methods)
        for (const auto& [srcSize, region, dstSize] : cases) {
            SCOPED_TRACE(std::to_string(interpolation) + ": " + text(srcSize) + " to " + text(dstSize));
            const Placement place = placements[turn++ % std::size(placements)];
            const auto src = Canvas<Tzo8u>(srcSize, 2, place).fill(RandomValues<Tzo8u>(turn));
            Canvas<Tzo8u> dst(dstSize, 2, place);
            Tzo32s bytes = -1;
            // The buffer size depends on region, destination and method, so it is asked for with
            // the same three values that the resize receives.
            ASSERT_EQ(StatusOk, tzoiResizeYCbCr422GetBufSize(region, dstSize, interpolation, &bytes));
            withExactBuffer(bytes, [&](Tzo8u* buffer) {
                ASSERT_EQ(StatusOk,
                          tzoiResizeYCbCr422_8u_C2R(src.data(), srcSize, src.step(), region, dst.data(),
                                                    dst.step(), dstSize, interpolation, buffer));
            });
            expectResized(dst, src, region, weights);
        }
}

namespace {

// The weights of destination position i, of a part of an axis that is resized by a factor.
using WeightsByFactor = std::function<WeightRow(int src, Part part, double factor, int i)>;

WeightRow nearestBy(int src, Part part, double factor, int i)
{
    // Adding 1e-7 sends a tie to the upper sample: with a factor of 0.5, position 0 gives 0.5 /
    // 0.5 = 1 and takes sample 1. The minimum keeps that push from leaving the image.
    WeightRow weights;
    weights[std::min<int>(src - 1, int(part.first + (i + 0.5) / factor + 1e-7))] = 1;
    return weights;
}
WeightRow meansBy(int src, Part part, double factor, int i)
{
    // Each sample counts by how much of it the interval covers. With a factor of 0.4 and a part
    // from 0, position 1 covers 2.5 to 5: sample 2 gets 0.4 * 0.5 = 0.2, samples 3 and 4 get 0.4
    // each.
    WeightRow weights;
    const double from = part.first + i / factor, to = from + 1 / factor;
    // The limit at src matters when a factor is rounded down: 14.0F / 40 is slightly below 0.35,
    // so the last interval ends just past 40 and would otherwise touch a sample that does not
    // exist.
    for (int k = int(from); k < std::min<double>(to, src); ++k)
        weights[k] = factor * (std::min<double>(k + 1, to) - std::max<double>(k, from));
    return weights;
}
// The polynomial through `count` neighbours of a position, with aligned corners.
WeightsByFactor polynomial(int count)
{
    return [=](int src, Part part, double factor, int i) {
        // The length stays fractional: 21 rows at 0.25 give 5.25, so positions are spread over
        // 4.25 steps although 5 rows are written.
        const double length = factor * part.length;
        // The first and last samples map onto each other: 60 columns at 2.5 give 150, and position
        // 149 lands on 149 * 59 / 149 = 59. A length of 1 or less would divide by zero or turn the
        // direction round, so it takes the first sample.
        const double x = part.first + (length > 1 ? i * (part.length - 1) / (length - 1) : 0);
        // Near an edge the window of neighbours shifts inwards instead of repeating samples. This
        // needs at least `count` samples on the axis, chroma pairs included, or the bounds of the
        // clamp would cross. The 1e-7 keeps a position just under an integer from choosing the
        // window before it.
        const int first = std::clamp(int(x + 1e-7) - count / 2 + 1, 0, src - count);
        WeightRow weights;
        for (int k = first; k < first + count; ++k) {
            // Lagrange's form: the weight is 1 at sample k and 0 at the other neighbours. For two
            // neighbours 0 and 1 and x = 0.25, they get 0.75 and 0.25.
            weights[k] = 1;
            for (int j = first; j < first + count; ++j)
                if (j != k) weights[k] *= (x - j) / (k - j);
        }
        return weights;
    };
}

} // namespace

TEST(ResizeYUV422, ByFactors)
{
    const struct {
        TzoInterpMode interpolation;
        WeightsByFactor weights;
        double tolerance;
    } methods[] = {{TzoInterpNearest, nearestBy, 0},
                   {TzoInterpLinear, polynomial(2), 0.53}, // rounded between the passes, too
                   {TzoInterpCubic, polynomial(4), 0.501},
                   {TzoInterpSuper, meansBy, 0.501}};
    // The written size is the region times the factors, rounded down, unless the destination is
    // smaller: 60 by 40 at 2 and 0.9 would give 120 by 36, but the destination of 50 by 20 cuts it
    // off.
    const struct {
        TzoExtent src;
        TzoRegion region;
        double xFactor, yFactor;
        TzoExtent dst; // what is written
    } cases[] = {{{60, 40}, {0, 0, 60, 40}, 1, 1, {60, 40}},
                 {{60, 40}, {0, 0, 60, 40}, 2.5, 1.7, {150, 68}},
                 {{60, 40}, {10, 9, 32, 21}, 0.5, 0.25, {16, 5}},
                 {{60, 40}, {40, 30, 20, 10}, 0.4, 0.7, {8, 7}},
                 {{300, 40}, {0, 0, 300, 40}, 0.1, 0.3, {30, 12}},
                 {{1000, 9}, {0, 0, 1000, 9}, 0.9, 1, {900, 9}},
                 {{6000, 4}, {0, 0, 6000, 4}, 0.1, 0.26, {600, 1}},
                 {{5600, 4}, {0, 0, 5600, 4}, 0.75, 0.5, {4200, 2}},
                 {{2000, 70}, {0, 0, 2000, 70}, 1, 1, {2000, 70}},
                 {{60, 40}, {0, 0, 60, 40}, 2, 0.9, {50, 20}},
                 {{40, 20}, {0, 0, 40, 20}, 14.0F / 40, 7.0F / 20, {14, 7}}};
    int turn = 0;
    for (const auto& [interpolation, weights, tolerance] : methods)
        for (const auto& [srcSize, region, xFactor, yFactor, dstSize] : cases) {
            // Means are refused for factors above 1. Testing the x factor is enough here, since no
            // case enlarges the rows without enlarging the columns.
            if (interpolation == TzoInterpSuper && xFactor > 1) continue;
            SCOPED_TRACE(std::to_string(interpolation) + ": " + text(srcSize) + " to " + text(dstSize));
            const Placement place = placements[turn++ % std::size(placements)];
            const auto src = Canvas<Tzo8u>(srcSize, 2, place).fill(RandomValues<Tzo8u>(turn));
            Canvas<Tzo8u> dst(dstSize, 2, place);
            ASSERT_EQ(StatusOk,
                      tzoiResizeYUV422_8u_C2R(src.data(), srcSize, src.step(), region, dst.data(), dst.step(),
                                              dstSize, xFactor, yFactor, interpolation));
            EXPECT_TRUE(dst.intact());
            for (const int channels : {1, 2}) {
                const auto from = channels == 1 ? lumaOf(src) : chromaOf(src);
                const auto to = channels == 1 ? lumaOf(dst) : chromaOf(dst);
                // Rows of weights are built for the positions that are written, while the factor
                // alone sets their spacing. Chroma uses the same factor as luma on a part half as
                // wide.
                Weights columns, rows;
                for (int i = 0; i < to.extent().width; ++i)
                    columns.push_back(weights(from.extent().width,
                                              {double(region.x) / channels, double(region.width) / channels},
                                              xFactor, i));
                for (int i = 0; i < to.extent().height; ++i)
                    rows.push_back(
                        weights(srcSize.height, {double(region.y), double(region.height)}, yFactor, i));
                EXPECT_LE(largestError(to, channels, resizeExactly(from, channels, columns, rows)), tolerance)
                    << (channels == 1 ? "luma" : "chroma");
            }
        }
}

// A mean beside a half, in the second of three rows.
TEST(ResizeYUV422, MeansDoNotDependOnTheDestination)
{
    // Row 1 covers about 1.333 to 2.667, half from 191 and half from 2, so its mean lies next to
    // 96.5. The slightest difference in arithmetic decides between 96 and 97, and the choice must
    // be the same whether two or three rows are written.
    constexpr Tzo8u rows[] = {18, 191, 2, 215};
    Canvas<Tzo8u> src({2, 4}, 2), dst({2, 3}, 2);
    src.fill([&](int, int y, int) { return rows[y]; });
    for (const int height : {3, 2}) {
        // Cleared so that the second round cannot pass on the row left by the first.
        dst.fill([](int, int, int) { return Tzo8u{0}; });
        ASSERT_EQ(StatusOk, tzoiResizeYUV422_8u_C2R(src.data(), {2, 4}, src.step(), {0, 0, 2, 4}, dst.data(),
                                                    dst.step(), {2, height}, 1, 1 / double{1.3333334F},
                                                    TzoInterpSuper));
        EXPECT_EQ(97, dst.get(0, 1)) << height;
    }
}

// Non-temporal stores give the same results.
TEST(ResizeYUV422, LargeImages)
{
    const TzoExtent size{3000, 150}, dstSize{4500, 225};
    const auto src = Canvas<Tzo8u>(size, 2).fill(RandomValues<Tzo8u>(1));
    Canvas<Tzo8u> cached(dstSize, 2, {3, 1}), streamed(dstSize, 2, {32, 0});
    for (Canvas<Tzo8u>* const dst : {&cached, &streamed}) {
        // The result takes 4500 * 225 * 2 = 2025000 bytes, more than the 1 << 20 set for one run
        // and far less than the INT_MAX set for the other, so the two runs fall on different sides
        // of the limit.
        core.cacheSize = dst == &streamed ? 1 << 20 : INT_MAX;
        EXPECT_EQ(StatusOk,
                  tzoiResizeYUV422_8u_C2R(src.data(), size, src.step(), {0, 0, 3000, 150}, dst->data(),
                                          dst->step(), dstSize, 1.5, 1.5, TzoInterpLinear));
    }
    // The cache size is shared with the rest of the library, so the forced value must not outlast
    // this test. The calls above use EXPECT so that a failure still reaches this line.
    core.cacheSize = -1;
    EXPECT_TRUE(cached == streamed);
}

// Odd widths lose their last column; nothing beyond the rows is read, whatever the region.
TEST(ResizeYUV422, OddSizesAndRegions)
{
    const TzoExtent size{9, 5}, dstSize{7, 6};
    const std::vector<Tzo8u> pixels(2 * 9 * 5, 50); // watched by the address sanitizer
    std::vector<Tzo8u> memory(4000), buffer(10000);
    auto* const plan = reinterpret_cast<TzoResizeYUV422Plan*>(memory.data());
    const auto check = [&](TzoResultCode expected, const auto& operation) {
        // The canvas is one column narrower than the size passed to the calls, so a seventh column
        // would be written outside it. As the source is flat, any set of weights that adds up to 1
        // must give 50 everywhere.
        Canvas<Tzo8u> dst({dstSize.width - 1, dstSize.height}, 2, {0, 2}), same(dst);
        same.fill([](int, int, int) { return Tzo8u{50}; });
        EXPECT_EQ(expected, operation(dst.data(), dst.step()));
        EXPECT_TRUE(dst == same);
    };
    EXPECT_EQ(WarningSizeExceedsSpec, tzoiResizeYUV422NearestInit(size, dstSize, plan));
    check(WarningSizeExceedsSpec, [&](Tzo8u* dst, int step) {
        return tzoiResizeYUV422Nearest_8u_C2R(pixels.data(), 18, dst, step, {0, 0}, dstSize, plan,
                                              buffer.data());
    });
    EXPECT_EQ(WarningSizeExceedsSpec, tzoiResizeYUV422LinearInit(size, dstSize, plan));
    check(WarningSizeExceedsSpec, [&](Tzo8u* dst, int step) {
        return tzoiResizeYUV422Linear_8u_C2R(pixels.data(), 18, dst, step, {0, 0}, dstSize,
                                             TzoBorderReplicate, nullptr, plan, buffer.data());
    });
    // Shrinking reports no border, so none is in memory.
    EXPECT_EQ(WarningSizeExceedsSpec, tzoiResizeYUV422LinearInit(size, {6, 2}, plan));
    // Here only the source width is odd: the initialisation warns about it, but a call for six
    // columns reports plain success.
    Canvas<Tzo8u> src(size, 2, {0, 2}), shrunk({6, 2}, 2);
    src.fill([](int, int, int) { return Tzo8u{7}; });
    EXPECT_EQ(StatusOk,
              tzoiResizeYUV422Linear_8u_C2R(src.data(), src.step(), shrunk.data(), shrunk.step(), {0, 0},
                                            {6, 2}, TzoBorderInMemory, nullptr, plan, buffer.data()));
    shrunk.each([&](int x, int y, int c) { EXPECT_EQ(7, shrunk.get(x, y, c)) << x; });

    // The regions take the whole odd width, hang over the bottom right corner, hang over the top
    // left corner, and begin at an odd column inside the image.
    for (const int interpolation :
         {TzoInterpNearest, TzoInterpLinear, TzoInterpCubic, TzoInterpCubicCatmullRom, TzoInterpLanczos})
        for (const TzoRegion region : {TzoRegion{0, 0, 9, 5}, {8, 4, 3, 3}, {-3, -2, 6, 4}, {3, 1, 5, 1}})
            check(WarningOddWidth, [&](Tzo8u* dst, int step) {
                return tzoiResizeYCbCr422_8u_C2R(pixels.data(), size, 18, region, dst, step, dstSize,
                                                 interpolation, buffer.data());
            });
    // Only the status is checked. At most 8 by 5 pixels result, 16 bytes a row, so the step of 100
    // bytes and the buffer are ample although the stated destination is 90 by 90.
    for (const int interpolation : {TzoInterpNearest, TzoInterpLinear, TzoInterpCubic, TzoInterpSuper})
        for (const TzoRegion region : {TzoRegion{0, 0, 8, 5}, {6, 4, 4, 3}, {-4, -2, 6, 4}})
            for (const double factor : {0.76, 1.0})
                EXPECT_EQ(StatusOk, tzoiResizeYUV422_8u_C2R(pixels.data(), {8, 5}, 18, region, buffer.data(),
                                                            100, {90, 90}, factor, factor, interpolation));

    // Six columns have too few chroma values for a cubic.
    const auto few = Canvas<Tzo8u>({6, 5}, 2).fill(RandomValues<Tzo8u>(1));
    // With three chroma pairs where four are needed, the cubic call falls back to linear. The
    // whole images must match, so luma falls back too, although its six columns would be enough.
    Canvas<Tzo8u> linear({12, 10}, 2), cubic(linear);
    for (Canvas<Tzo8u>* const dst : {&linear, &cubic})
        EXPECT_EQ(StatusOk, tzoiResizeYUV422_8u_C2R(few.data(), {6, 5}, few.step(), {0, 0, 6, 5}, dst->data(),
                                                    dst->step(), {12, 10}, 2, 2,
                                                    dst == &cubic ? TzoInterpCubic : TzoInterpLinear));
    EXPECT_TRUE(linear == cubic);
}

TEST(ResizeYUV422, SizesAndStatuses)
{
    Tzo32s size = -1, work = -1;
    const TzoExtent vga{640, 480}, quarter{320, 240};
    const auto getSize = [&](TzoExtent src, TzoExtent dst, int interpolation, int antialiasing = 0) {
        return tzoiResizeYUV422GetSize(src, dst, interpolation, Tzo32u(antialiasing), &size, &work);
    };
    // These byte counts are exact expectations, so a change to the layout of a plan or buffer
    // shows up here.
    EXPECT_EQ(StatusOk, getSize(quarter, vga, TzoInterpNearest));
    EXPECT_EQ(5992, size);
    EXPECT_EQ(StatusOk, getSize(quarter, vga, TzoInterpLinear));
    EXPECT_EQ(11752, size);
    EXPECT_EQ(64, work);
    // Several arguments are wrong at once in these calls, and the status shows which check comes
    // first: an empty size before the interpolation, and an unknown interpolation before
    // unsupported antialiasing.
    EXPECT_EQ(WarningNothingToDo, getSize({-1, 0}, vga, 99));
    EXPECT_EQ(StatusBadSize, getSize({1, 5}, vga, 99));
    EXPECT_EQ(StatusBadInterpolation, getSize(quarter, vga, 3, 1));
    EXPECT_EQ(StatusNotSupported, getSize(quarter, vga, TzoInterpLinear, 1));
    EXPECT_EQ(StatusNotSupported, getSize(quarter, vga, TzoInterpLanczos));
    EXPECT_EQ(StatusBadSize, getSize({3, 10}, vga, TzoInterpLinear));

    const struct {
        TzoInterpMode interpolation;
        Tzo32s smallest, vga;
    } sizes[] = {{TzoInterpNearest, 256, 5824},
                 {TzoInterpLinear, 960, 21952},
                 {TzoInterpCubic, 2752, 56640},
                 {TzoInterpLanczos, 3904, 79552}};
    for (const auto& expected : sizes) {
        EXPECT_EQ(StatusOk,
                  tzoiResizeYCbCr422GetBufSize({0, 0, 2, 1}, {2, 1}, expected.interpolation, &size));
        EXPECT_EQ(expected.smallest, size);
        // An odd first column gives a warning, yet the size is still written.
        EXPECT_EQ(WarningOddWidth,
                  tzoiResizeYCbCr422GetBufSize({1, 0, 2, 1}, vga, expected.interpolation, &size));
        EXPECT_EQ(expected.vga, size);
    }
    EXPECT_EQ(StatusBadSize, tzoiResizeYCbCr422GetBufSize({0, 0, 1, 1}, vga, 99, nullptr));
    EXPECT_EQ(StatusBadInterpolation,
              tzoiResizeYCbCr422GetBufSize({0, 0, 2, 1}, vga, TzoInterpSuper, nullptr));
    // The size would not fit in the signed 32-bit result, so it has to be refused and not wrapped.
    EXPECT_EQ(StatusBadSize,
              tzoiResizeYCbCr422GetBufSize({0, 0, 2, 1}, {30000000, 1}, TzoInterpLanczos, &size)); // 2.5 GB

    Tzo8u pixels[100] = {}, result[100] = {}, memory[1000], buffer[4000];
    auto* const plan = reinterpret_cast<TzoResizeYUV422Plan*>(memory);
    EXPECT_EQ(StatusBadSize, tzoiResizeYUV422LinearInit({2, 10}, {4, 4}, plan));
    EXPECT_EQ(StatusOk, tzoiResizeYUV422LinearInit({4, 2}, {8, 4}, plan));
    TzoBorderSize border{};
    EXPECT_EQ(StatusOk, tzoiResizeYUV422GetBorderSize(plan, &border));
    EXPECT_EQ(2, border.left);
    EXPECT_EQ(1, border.bottom);
    const auto run = [&](TzoCoord offset, TzoExtent size, int border, const TzoResizeYUV422Plan* spec) {
        return tzoiResizeYUV422Linear_8u_C2R(pixels, 8, result, 16, offset, size, border, nullptr, spec,
                                             buffer);
    };
    // The order of checks here is empty size, size of one column, null plan, offset outside the
    // destination, odd offset, unknown border. Offset 9 is both outside and odd, and reports the
    // former.
    EXPECT_EQ(WarningNothingToDo, run({0, 0}, {-1, 0}, 1, nullptr));
    EXPECT_EQ(StatusBadSize, run({0, 0}, {1, 4}, 1, nullptr));
    EXPECT_EQ(StatusNullPointer, run({0, 0}, {8, 4}, 1, nullptr));
    EXPECT_EQ(StatusOutOfRange, run({9, 0}, {8, 4}, 9, plan));
    EXPECT_EQ(StatusOddSize, run({1, 0}, {8, 4}, 9, plan));
    EXPECT_EQ(StatusBadBorder, run({0, 0}, {8, 4}, 9, plan));
    EXPECT_EQ(StatusNotSupported, run({0, 0}, {8, 4}, TzoBorderReplicate | TzoBorderTopInMemory, plan));
    EXPECT_EQ(StatusOk, run({0, 0}, {8, 4}, TzoBorderReplicate, plan));
    // The plan was initialised for linear, and the nearest call must notice that.
    EXPECT_EQ(StatusNotSupported,
              tzoiResizeYUV422Nearest_8u_C2R(pixels, 8, result, 16, {0, 0}, {8, 4}, plan, buffer));

    const auto region = [&](TzoRegion roi, int interpolation, Tzo8u* memory) {
        return tzoiResizeYCbCr422_8u_C2R(pixels, {8, 5}, 16, roi, result, 16, {4, 4}, interpolation, memory);
    };
    // A null buffer is reported before the narrow region, that before the interpolation, and the
    // interpolation before a region outside the image. The last two regions only touch the image,
    // at its right and top edges.
    EXPECT_EQ(StatusNullPointer, region({0, 0, 1, 1}, 99, nullptr));
    EXPECT_EQ(StatusBadSize, region({0, 0, 1, 1}, 99, buffer));
    EXPECT_EQ(StatusBadInterpolation, region({8, 0, 4, 4}, TzoInterpSuper, buffer));
    EXPECT_EQ(WarningNoIntersection, region({8, 0, 4, 4}, TzoInterpLinear, buffer));
    EXPECT_EQ(WarningNoIntersection, region({0, -4, 4, 4}, TzoInterpLinear, buffer));

    const auto byFactors = [&](TzoRegion roi, double x, double y, int interpolation) {
        return tzoiResizeYUV422_8u_C2R(pixels, {8, 5}, 16, roi, result, 16, {4, 4}, x, y, interpolation);
    };
    // Unlike the call with a buffer, which warns, this one refuses a region at an odd column.
    EXPECT_EQ(StatusBadSize, byFactors({1, 0, 4, 4}, 0, 0, 99));
    EXPECT_EQ(WarningNoIntersection, byFactors({8, 0, 4, 4}, 0, 0, 99));
    EXPECT_EQ(StatusBadResizeFactor, byFactors({0, 0, 4, 4}, std::nan(""), 1, 99));
    EXPECT_EQ(StatusBadInterpolation, byFactors({0, 0, 4, 4}, 0.1, 1, TzoInterpLanczos));
    // Four columns at 0.37 give 1.48, less than one chroma pair; below, four rows at 0.12 give
    // 0.48, less than one row. The y factor of 2 is also wrong for means, but the size is checked
    // first.
    EXPECT_EQ(StatusResizeTooSmall, byFactors({0, 0, 4, 4}, 0.37, 2, TzoInterpSuper));
    EXPECT_EQ(StatusResizeTooSmall, byFactors({0, 0, 4, 4}, 1, 0.12, TzoInterpLinear));
    EXPECT_EQ(StatusBadResizeFactor, byFactors({0, 0, 4, 4}, 1, 2, TzoInterpSuper));
    // This call takes no buffer from the caller, so it must report a failure to get its own
    // memory.
    for (const int interpolation : {TzoInterpNearest, TzoInterpCubic, TzoInterpSuper})
        checkOutOfMemory([&] { return byFactors({0, 0, 4, 4}, 0.5, 0.5, interpolation); });
}
