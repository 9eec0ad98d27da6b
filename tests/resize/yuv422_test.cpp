/*
 * Checks the resizing of packed 4:2:2 images, whose second channel holds two chroma components in
 * turn, against a slow exact computation. Images are split into luma and half-width chroma, and
 * both are resized by one weight matrix per axis, built from a part of the source and a kernel.
 * One test uses a plan: it compares a resize in one piece with the exact result, then requires
 * tiles and a border in memory to match that piece. The other resizes a region in a single call.
 */
#include "resize/resize_test.h"
#include "tzoi/resizeyuv.h"

using namespace tzo::test;

namespace {

// Packed images are canvases of two channels; these are the two images in them.
Canvas<Tzo8u> lumaOf(const Canvas<Tzo8u>& packed)
{
    const TzoExtent size = packed.extent();
    return Canvas<Tzo8u>(size, 1).fill([&](int x, int y, int) { return packed.get(x, y, 0); });
}
Canvas<Tzo8u> chromaOf(const Canvas<Tzo8u>& packed)
{
    // Column x of the second channel carries component x % 2 of pair x / 2, so pair 3 takes its
    // two values from columns 6 and 7.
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
    Weights weights(dst, std::vector<double>(src));
    for (int i = 0; i < dst; ++i) {
        // Pixel centres lie at half positions, so 4 samples to 8 put i = 1 at x = 0.25, where the
        // triangle gives sample 0 the weight 0.75 and sample 1 the weight 0.25. The kernel is not
        // widened for shrinking: it spans 2 * lobes samples at every ratio.
        const double x = part.first + (i + 0.5) * part.length / dst - 0.5;
        const int index = static_cast<int>(std::floor(x));
        double sum = 0;
        for (int k = index - kernel.lobes + 1; k <= index + kernel.lobes; ++k)
            sum += kernel.weight(std::abs(k - x));
        // Positions off the image fold onto its edge sample, which is why weights are added and
        // not assigned: at x = -0.25 the 0.25 of sample -1 and the 0.75 of sample 0 both land in
        // column 0.
        for (int k = index - kernel.lobes + 1; k <= index + kernel.lobes; ++k)
            weights[i][std::clamp(k, 0, src - 1)] += kernel.weight(std::abs(k - x)) / sum;
    }
    return weights;
}
Weights nearestOfPart(int src, Part part, int dst)
{
    Weights weights(dst, std::vector<double>(src));
    // A position exactly between two samples takes the lower one, which the 1e-10 sees to: 6 rows
    // from row 2 on, shrunk to one, give 2 + 3 = 5, and row 4 is taken.
    for (int i = 0; i < dst; ++i)
        weights[i][static_cast<int>(part.first + (i + 0.5) * part.length / dst - 1e-10)] = 1;
    return weights;
}

using WeightsFor = std::function<Weights(int, Part, int)>;
WeightsFor filter(const Kernel& kernel)
{
    // The kernel is captured by copy, since the reference may be to a temporary that is gone when
    // the matrices are built.
    return [=](int src, Part part, int dst) { return weightsOfPart(src, part, dst, kernel); };
}
const Kernel triangle{1, [](double x) { return std::max(0.0, 1 - x); }};

// All sizes are even, and so is the column that the region begins at.
void expectResized(const Canvas<Tzo8u>& dst, const Canvas<Tzo8u>& src, TzoRegion region,
                   const WeightsFor& weights)
{
    EXPECT_TRUE(dst.intact());
    // The channel count doubles as the horizontal subsampling: a region at x = 10 of width 32
    // becomes chroma columns 5 to 20. Rows are not subsampled.
    for (const int channels : {1, 2}) {
        const auto from = channels == 1 ? lumaOf(src) : chromaOf(src);
        const auto to = channels == 1 ? lumaOf(dst) : chromaOf(dst);
        const Part columns{double(region.x) / channels, double(region.width) / channels};
        const Part rows{double(region.y), double(region.height)};
        const auto exact =
            resizeExactly(from, channels, weights(from.extent().width, columns, to.extent().width),
                          weights(from.extent().height, rows, to.extent().height));
        // Rounding to the nearest value is off by up to 0.5; the rest is room for the arithmetic.
        EXPECT_LE(largestError(to, channels, exact), 0.501) << (channels == 1 ? "luma" : "chroma");
    }
}

// The address of a pixel.
template <class Image> auto* at(Image& image, int x, int y)
{
    return image.data() + std::ptrdiff_t{y} * image.step() + 2 * x;
}

void resizeInTiles422(const Canvas<Tzo8u>& src, TzoCoord first, Canvas<Tzo8u>& dst, bool isLinear,
                      TzoBorderMode border, const TzoResizeYUV422Plan* plan, TzoExtent tile)
{
    // Only a tile larger than the destination is cut here. The last tiles keep their full size
    // even if they reach past the edge: 146 columns in tiles of 38 start the last one at 114, and
    // it would end at 152.
    tile = {std::min(tile.width, dst.extent().width), std::min(tile.height, dst.extent().height)};
    Tzo32s bytes = -1;
    ASSERT_EQ(StatusOk, tzoiResizeYUV422GetBufSize(plan, tile, &bytes));
    // The extra byte puts the work buffer at an odd address, so the functions cannot count on its
    // alignment.
    std::vector<Tzo8u> buffer(bytes + 1);
    for (int y = 0; y < dst.extent().height; y += tile.height)
        for (int x = 0; x < dst.extent().width; x += tile.width) {
            TzoCoord from{};
            ASSERT_EQ(StatusOk, tzoiResizeYUV422GetSrcOffset(plan, {x, y}, &from));
            const Tzo8u* const pixels = at(src, first.x + from.x, first.y + from.y);
            ASSERT_EQ(StatusOk,
                      isLinear ? tzoiResizeYUV422Linear_8u_C2R(pixels, src.step(), at(dst, x, y), dst.step(),
                                                               {x, y}, tile, border, nullptr, plan,
                                                               buffer.data() + 1)
                               : tzoiResizeYUV422Nearest_8u_C2R(pixels, src.step(), at(dst, x, y), dst.step(),
                                                                {x, y}, tile, plan, buffer.data() + 1));
        }
}

} // namespace

TEST(ResizeYUV422, WithPlan)
{
    const TzoExtent sizes[][2] = {{{4, 2}, {8, 4}},      {{12, 12}, {12, 12}}, {{60, 40}, {146, 94}},
                                  {{200, 90}, {32, 17}}, {{14, 17}, {2, 1}},   {{2000, 3}, {900, 2}},
                                  {{2000, 2}, {4, 2}}};
    int turn = 0;
    for (const auto& [srcSize, dstSize] : sizes)
        for (const bool isLinear : {true, false}) {
            SCOPED_TRACE((isLinear ? "linear, " : "nearest, ") + text(srcSize) + " to " + text(dstSize));
            const Placement place = placements[turn++ % std::size(placements)];
            const auto src = Canvas<Tzo8u>(srcSize, 2, place).fill(RandomValues<Tzo8u>(turn));
            Canvas<Tzo8u> whole(dstSize, 2, place), tiled(dstSize, 2, place), inner(dstSize, 2, place);

            Tzo32s bytes = -1, workBytes = -1;
            ASSERT_EQ(StatusOk,
                      tzoiResizeYUV422GetSize(srcSize, dstSize, isLinear ? TzoInterpLinear : TzoInterpNearest,
                                              0, &bytes, &workBytes));
            std::vector<Tzo8u> memory(bytes + 1);
            auto* const plan = reinterpret_cast<TzoResizeYUV422Plan*>(memory.data() + 1);
            ASSERT_EQ(StatusOk, isLinear ? tzoiResizeYUV422LinearInit(srcSize, dstSize, plan)
                                         : tzoiResizeYUV422NearestInit(srcSize, dstSize, plan));

            // A tile of the full size makes this a single call. It is checked against the exact
            // weights first, being the reference for the comparisons below.
            resizeInTiles422(src, {0, 0}, whole, isLinear, TzoBorderReplicate, plan, dstSize);
            expectResized(whole, src, {0, 0, srcSize.width, srcSize.height},
                          isLinear ? filter(triangle) : nearestOfPart);
            // The tile width is even, so that no tile starts in the middle of a chroma pair.
            resizeInTiles422(src, {0, 0}, tiled, isLinear, TzoBorderReplicate, plan, {38, 5});
            EXPECT_TRUE(whole == tiled) << "in tiles";
            if (!isLinear) continue;

            TzoBorderSize border{};
            ASSERT_EQ(StatusOk, tzoiResizeYUV422GetBorderSize(plan, &border));
            const TzoExtent paddedSize{srcSize.width + border.left + border.right,
                                       srcSize.height + border.top + border.bottom};
            const auto padded = Canvas<Tzo8u>(paddedSize, 2, place).fill([&](int x, int y, int c) {
                x -= border.left;
                y = std::clamp(y - border.top, 0, srcSize.height - 1);
                if (c == 0) return src.get(std::clamp(x, 0, srcSize.width - 1), y, c);
                // Chroma repeats the nearest pair, not the nearest column, to keep its components
                // apart: column -1 takes column 1, and column srcSize.width takes srcSize.width -
                // 2. This holds for borders of up to two columns; a third would read outside the
                // source.
                return src.get(x < 0 ? x + 2 : x >= srcSize.width ? x - 2 : x, y, c);
            });
            resizeInTiles422(padded, {border.left, border.top}, inner, isLinear, TzoBorderInMemory, plan,
                             dstSize);
            EXPECT_TRUE(whole == inner) << "with a border in memory";
        }
}

TEST(ResizeYUV422, RegionInOneCall)
{
    // The cubic written out here is 1 at 0 and 0 at 1 and 2, so it keeps the samples it hits.
    // Halfway between samples the near two get 0.5625 each and the far two -0.0625, 1 in total.
    const struct {
        TzoInterpMode interpolation;
        WeightsFor weights;
    } methods[] = {{TzoInterpNearest, nearestOfPart},
                   {TzoInterpLinear, filter(triangle)},
                   {TzoInterpCubic, filter({2,
                                            [](double x) {
                                                return x < 1   ? (1 - x * x) * (2 - x) / 2
                                                       : x < 2 ? (1 - x) * (2 - x) * (3 - x) / 6
                                                               : 0;
                                            }})},
                   {TzoInterpCubicCatmullRom, filter({2, cubic(0, 0.5)})},
                   {TzoInterpLanczos, filter({3, sampled(lanczos(3), 100)})}};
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
            ASSERT_EQ(StatusOk, tzoiResizeYCbCr422GetBufSize(region, dstSize, interpolation, &bytes));
            std::vector<Tzo8u> buffer(bytes + 1);
            // Takes the whole image along with the region, since pixels at the region's edge may
            // draw on source pixels outside it. The weights do the same: they clamp to the image,
            // not to the region.
            ASSERT_EQ(StatusOk,
                      tzoiResizeYCbCr422_8u_C2R(src.data(), srcSize, src.step(), region, dst.data(),
                                                dst.step(), dstSize, interpolation, buffer.data() + 1));
            expectResized(dst, src, region, weights);
        }
}
