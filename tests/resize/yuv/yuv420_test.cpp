/*
 * Checks resizing of images with a luma plane and a two-channel chroma plane of half the width and
 * height, by Lanczos filters and by area means. Both planes are held against results worked out in
 * double precision with weights for their own sizes. The planned calls go through check, which
 * builds a plan, resizes the image whole, then in tiles, and for Lanczos once more with the border
 * present in memory; all must agree. The call without a plan has its own test. The remaining tests
 * cover rounding modes, odd sizes, buffer sizes and the order in which bad arguments are reported.
 */
#include "resize/resize_test.h"

#include "tzoi/resizeyuv.h"
#include <cfenv>

using namespace tzo::test;

namespace {

constexpr TzoExtent half(TzoExtent size) { return {size.width / 2, size.height / 2}; }

// Sizes are even.
struct Planes {
    // Chroma has half as many pixels in a row but two channels, so a row takes as many bytes as
    // one of luma.
    Canvas<Tzo8u> luma, chroma;

    // Their rows are equally long, their steps not always.
    Planes(TzoExtent size, Placement place)
        : luma(size, 1, place), chroma(half(size), 2, {place.offset, 2 * place.gap, place.bottomUp})
    {
    }
    // The planes get different seeds, so that a mix-up of the two cannot pass unseen.
    Planes& fill(unsigned seed)
    {
        luma.fill(RandomValues<Tzo8u>(seed));
        chroma.fill(RandomValues<Tzo8u>(seed + 1));
        return *this;
    }
    friend bool operator==(const Planes&, const Planes&) = default;
};

// Weights for one axis, of the luma or the chroma.
using WeightsFor = std::function<Weights(int, int)>;

// Rounding to the nearest value costs up to 0.5; the remaining 0.001 is all that the arithmetic
// may add. Weights are asked for the extents of each plane: an image of 12 by 12 resized to 26 by
// 18 needs chroma weights from 6 to 13 and from 6 to 9.
void expectResized(const Planes& dst, const Planes& src, const WeightsFor& weights, double tolerance = 0.501)
{
    for (const bool isLuma : {true, false}) {
        const auto& from = isLuma ? src.luma : src.chroma;
        const auto& to = isLuma ? dst.luma : dst.chroma;
        const int channels = isLuma ? 1 : 2;
        const TzoExtent a = from.extent(), b = to.extent();
        const auto exact =
            resizeExactly(from, channels, weights(a.width, b.width), weights(a.height, b.height));
        EXPECT_LE(largestError(to, channels, exact), tolerance) << (isLuma ? "luma" : "chroma");
        EXPECT_TRUE(to.intact());
    }
}

WeightsFor lanczosWeights(int lobes)
{
    // The returned function outlives this call, so it must hold lobes by value.
    return [=](int src, int dst) {
        return weightsOf(src, dst, lobes, sampled(lanczos(lobes), lobes == 2 ? 200 : 100), false);
    };
}

// A plan, copied to an odd address.
struct Plan420 {
    // One byte longer than the plan, which begins at index 1.
    std::vector<Tzo8u> memory;

    Plan420(TzoExtent src, TzoExtent dst, int lobes) // no lobes: area means
    {
        Tzo32s planBytes = -1, workBytes = -1;
        EXPECT_EQ(StatusOk, tzoiResizeYUV420GetSize(src, dst, lobes ? TzoInterpLanczos : TzoInterpSuper, 0,
                                                    &planBytes, &workBytes));
        // Both buffers are gone when the constructor ends. A plan that pointed into itself at its
        // first address, or into the work buffer, would fail in the tests that use the copy.
        std::vector<Tzo8u> first(planBytes), work(workBytes);
        auto* const spec = reinterpret_cast<TzoResizeYUV420Plan*>(first.data());
        // Only the Lanczos initializer takes a work buffer.
        EXPECT_EQ(StatusOk, lobes ? tzoiResizeYUV420LanczosInit(src, dst, Tzo32u(lobes), spec, work.data())
                                  : tzoiResizeYUV420SuperInit(src, dst, spec));
        memory.resize(first.size() + 1);
        std::copy(first.begin(), first.end(), memory.begin() + 1);
    }
    // The pointer is valid only while this object lives. It is worked out at each use, so a copied
    // Plan420 refers to its own memory.
    operator const TzoResizeYUV420Plan*() const
    {
        return reinterpret_cast<const TzoResizeYUV420Plan*>(memory.data() + 1);
    }
};

// The address of a pixel of a plane.
template <class Image> auto* at(Image& plane, int x, int y, int channels)
{
    // Steps count bytes and are added to a pixel pointer as they are, so this fits planes of
    // one-byte values only. Here x counts pixels, which is why it is multiplied by the channels:
    // pixel 3 of a chroma row begins at byte 6.
    return plane.data() + std::ptrdiff_t{y} * plane.step() + x * channels;
}

// Computes `dst` tile by tile. Pixel (0, 0) of the source is pixel `first` of `src`.
void resizeInTiles(const Planes& src, TzoCoord first, Planes& dst, int lobes, TzoBorderMode border,
                   const Plan420& plan, TzoExtent tile)
{
    // A tile larger than the destination would make the call return a warning instead of StatusOk.
    // Tiles of 38 by 6 on an image of 26 by 18 become 26 by 6.
    tile = {std::min(tile.width, dst.luma.extent().width), std::min(tile.height, dst.luma.extent().height)};
    Tzo32s bytes = -1;
    ASSERT_EQ(StatusOk, tzoiResizeYUV420GetBufferSize(plan, tile, &bytes));
    withExactBuffer(bytes, [&](Tzo8u* buffer) {
        // Tiles at the right and lower edges are passed at full size, and the library cuts them.
        // With a width of 146 and tiles of 38, the last one begins at 114 and has only 32 pixels
        // left. The tile must have even sides, since chroma begins at half of x and y.
        for (int y = 0; y < dst.luma.extent().height; y += tile.height)
            for (int x = 0; x < dst.luma.extent().width; x += tile.width) {
                TzoCoord from{};
                // The plan tells where in the source a tile begins, in pixels of luma. The caller
                // has to move the source pointers there itself.
                ASSERT_EQ(StatusOk, tzoiResizeYUV420GetSrcOffset(plan, {x, y}, &from));
                const Tzo8u* const luma = at(src.luma, first.x + from.x, first.y + from.y, 1);
                // The plan's offset is halved for chroma, but first is not: it counts pixels of
                // whichever plane it is applied to.
                const Tzo8u* const chroma = at(src.chroma, first.x + from.x / 2, first.y + from.y / 2, 2);
                Tzo8u *const toLuma = at(dst.luma, x, y, 1), *const toChroma =
                                                                 at(dst.chroma, x / 2, y / 2, 2);
                ASSERT_EQ(StatusOk,
                          lobes
                              ? tzoiResizeYUV420Lanczos_8u_P2R(
                                    luma, src.luma.step(), chroma, src.chroma.step(), toLuma, dst.luma.step(),
                                    toChroma, dst.chroma.step(), {x, y}, tile, border, nullptr, plan, buffer)
                              : tzoiResizeYUV420Super_8u_P2R(luma, src.luma.step(), chroma, src.chroma.step(),
                                                             toLuma, dst.luma.step(), toChroma,
                                                             dst.chroma.step(), {x, y}, tile, plan, buffer));
            }
    });
}

void check(int lobes, const WeightsFor& weights, std::initializer_list<std::array<TzoExtent, 2>> sizes)
{
    int turn = 0;
    for (const auto& [srcSize, dstSize] : sizes) {
        SCOPED_TRACE(std::to_string(lobes) + " lobes, " + text(srcSize) + " to " + text(dstSize));
        // The turn has already moved on when it serves as the seed below, so seeds begin at 1
        // while placements begin at 0.
        const Placement place = placements[turn++ % std::size(placements)];
        const Planes src = Planes(srcSize, place).fill(turn);
        Planes whole(dstSize, place), inner(dstSize, place);
        const Plan420 plan(srcSize, dstSize, lobes);
        resizeInTiles(src, {0, 0}, whole, lobes, TzoBorderReplicate, plan, dstSize);
        expectResized(whole, src, weights);
        // Results must not depend on how the image is cut, so the plan of the whole image is used
        // again for both tile sizes.
        for (const TzoExtent tile : {TzoExtent{38, 6}, allBut({2, 2}, dstSize)}) { // one pixel of chroma
            Planes tiled(dstSize, place);
            resizeInTiles(src, {0, 0}, tiled, lobes, TzoBorderReplicate, plan, tile);
            EXPECT_TRUE(whole == tiled) << "in tiles of " << text(tile);
        }
        if (!lobes) continue;

        // With the edges repeated in memory.
        TzoBorderSize border{};
        ASSERT_EQ(StatusOk, tzoiResizeYUV420GetBorderSize(plan, &border));
        // Let M be the widest border on any side. The image grows by 4M each way, hence chroma by
        // 2M, which leaves M pixels of chroma on each side. Luma also begins M pixels in and has
        // 3M behind it. The doubling keeps the padded size even.
        const int margin = 2 * std::max({border.left, border.top, border.right, border.bottom});
        Planes padded({srcSize.width + 2 * margin, srcSize.height + 2 * margin}, place);
        // Positions outside the source are clamped to its nearest edge pixel. That is what
        // replication means, so reading this border from memory must give the same pixels as
        // TzoBorderReplicate.
        const auto pad = [](auto& to, const auto& from, int before) {
            to.fill([&](int x, int y, int c) {
                return from.get(std::clamp(x - before, 0, from.extent().width - 1),
                                std::clamp(y - before, 0, from.extent().height - 1), c);
            });
        };
        pad(padded.luma, src.luma, margin / 2);
        pad(padded.chroma, src.chroma, margin / 2);
        resizeInTiles(padded, {margin / 2, margin / 2}, inner, lobes, TzoBorderInMemory, plan, dstSize);
        EXPECT_TRUE(whole == inner) << "with a border in memory";
    }
}

} // namespace

TEST(ResizeYUV420, Lanczos)
{
    // Twelve pixels are enough for three lobes, while 10 by 10 is refused in the test of statuses
    // below. The last pair shrinks chroma from 7 by 9 to a single pixel.
    for (const int lobes : {2, 3})
        check(
            lobes, lanczosWeights(lobes),
            {{{{12, 12}, {26, 18}}}, {{{60, 40}, {146, 94}}}, {{{200, 90}, {32, 18}}}, {{{14, 18}, {2, 2}}}});
}

TEST(ResizeYUV420, AreaMeans)
{
    // Area means cannot enlarge, so no side grows here. The pairs include an unchanged image, one
    // unchanged side and an exact halving.
    check(0, areaWeights,
          {{{{12, 12}, {12, 12}}},
           {{{60, 40}, {40, 40}}},
           {{{60, 40}, {60, 18}}},
           {{{202, 90}, {34, 18}}},
           {{{200, 80}, {100, 40}}}});
}

TEST(ResizeYUV420, InOneCall)
{
    // Sources may be smaller here than a Lanczos plan accepts: 2 by 2 has a single pixel of chroma
    // and still has to work.
    const TzoExtent sizes[][2] = {{{2, 2}, {2, 2}},       {{60, 40}, {40, 40}}, {{202, 90}, {34, 18}},
                                  {{200, 80}, {100, 40}}, {{2, 2}, {14, 10}},   {{12, 12}, {26, 18}},
                                  {{60, 40}, {146, 94}},  {{60, 40}, {60, 18}}};
    int turn = 0;
    for (const auto& [srcSize, dstSize] : sizes)
        for (const int interpolation : {TzoInterpSuper, TzoInterpLanczos}) {
            // Testing the width is enough, because the pairs that enlarge do so on both sides.
            if (interpolation == TzoInterpSuper && dstSize.width > srcSize.width) continue;
            SCOPED_TRACE(std::to_string(interpolation) + ": " + text(srcSize) + " to " + text(dstSize));
            const Placement place = placements[turn++ % std::size(placements)];
            const Planes src = Planes(srcSize, place).fill(turn);
            Planes dst(dstSize, place);
            Tzo32s bytes = -1;
            // The size is asked for copies too, and has to succeed even though the buffer is then
            // empty.
            ASSERT_EQ(StatusOk, tzoiResizeYUV420GetBufSize(srcSize, dstSize, interpolation, &bytes));
            const bool copies = srcSize.width == dstSize.width && srcSize.height == dstSize.height;
            withExactBuffer(copies ? 0 : bytes, [&](Tzo8u* buffer) { // a copy does not touch it
                ASSERT_EQ(StatusOk,
                          tzoiResizeYUV420_8u_P2R(src.luma.data(), src.luma.step(), src.chroma.data(),
                                                  src.chroma.step(), srcSize, dst.luma.data(),
                                                  dst.luma.step(), dst.chroma.data(), dst.chroma.step(),
                                                  dstSize, interpolation, buffer));
            });
            // This call has no argument for the lobes; its Lanczos filter has three.
            expectResized(dst, src, interpolation == TzoInterpSuper ? areaWeights : lanczosWeights(3));
        }
}

// Means of 3.5. Halved luma goes to even in every mode.
TEST(ResizeYUV420, HalvingFollowsTheRoundingMode)
{
    Planes src({4, 4}, {}), dst({2, 2}, {});
    // Rows alternate between 3 and 4 in both planes, so each block of two by two has a mean of
    // 3.5.
    for (Canvas<Tzo8u>* plane : {&src.luma, &src.chroma})
        plane->fill([](int, int y, int) { return Tzo8u(3 + y % 2); });
    // The plan is made in the default mode, so only the resizing itself runs in the other one.
    const Plan420 plan({4, 4}, {2, 2}, 0);
    for (const int mode : {FE_TONEAREST, FE_TOWARDZERO}) {
        std::fesetround(mode);
        resizeInTiles(src, {0, 0}, dst, 0, TzoBorderReplicate, plan, {2, 2});
        // The mode is put back before the checks, which work with floating point themselves or
        // might.
        std::fesetround(FE_TONEAREST);
        // To the nearest even value 3.5 becomes 4, towards zero it becomes 3. Luma must give 4
        // both times.
        EXPECT_EQ(mode == FE_TONEAREST ? 4 : 3, dst.chroma.get(0, 0, 1));
        EXPECT_EQ(4, dst.luma.get(1, 1));
    }
}

// Odd sizes are rounded down: the last row and column are neither read nor written.
TEST(ResizeYUV420, OddSizes)
{
    // The canvases have the even sizes, while the calls below claim one more row and column.
    const Planes src = Planes({16, 12}, {0, 1}).fill(1);
    Planes even({8, 6}, {0, 1}), odd({8, 6}, {0, 1}), direct({8, 6}, {0, 1});
    resizeInTiles(src, {0, 0}, even, 0, TzoBorderReplicate, Plan420({16, 12}, {8, 6}, 0), {8, 6});

    std::vector<Tzo8u> memory(4000), buffer(4000);
    auto* const plan = reinterpret_cast<TzoResizeYUV420Plan*>(memory.data());
    // This is a warning, not a refusal: the plan is complete, is made for 16 by 12 to 8 by 6, and
    // is used below.
    EXPECT_EQ(WarningSizeExceedsSpec, tzoiResizeYUV420SuperInit({17, 13}, {9, 7}, plan));
    EXPECT_EQ(WarningSizeExceedsSpec,
              tzoiResizeYUV420Super_8u_P2R(src.luma.data(), src.luma.step(), src.chroma.data(),
                                           src.chroma.step(), odd.luma.data(), odd.luma.step(),
                                           odd.chroma.data(), odd.chroma.step(), {0, 0}, {9, 7}, plan,
                                           buffer.data()));
    EXPECT_TRUE(even == odd);
    // Column 8 and row 6 lie within the claimed 9 by 7, but outside the 8 by 6 that the plan
    // keeps.
    for (const TzoCoord last : {TzoCoord{8, 0}, {0, 6}}) // no tile begins there
        EXPECT_EQ(StatusOutOfRange,
                  tzoiResizeYUV420Super_8u_P2R(src.luma.data(), src.luma.step(), src.chroma.data(),
                                               src.chroma.step(), odd.luma.data(), odd.luma.step(),
                                               odd.chroma.data(), odd.chroma.step(), last, {2, 2}, plan,
                                               buffer.data()));
    // The call without a plan reports odd sizes with a status of its own.
    EXPECT_EQ(WarningOddWidth,
              tzoiResizeYUV420_8u_P2R(src.luma.data(), src.luma.step(), src.chroma.data(), src.chroma.step(),
                                      {17, 13}, direct.luma.data(), direct.luma.step(), direct.chroma.data(),
                                      direct.chroma.step(), {9, 7}, TzoInterpSuper, buffer.data()));
    // This looks only for writes outside the pixels of the destination.
    EXPECT_TRUE(direct.luma.intact() && direct.chroma.intact());
}

TEST(ResizeYUV420, SizesAndStatuses)
{
    Tzo32s size = -1, work = -1;
    const TzoExtent vga{640, 480}, quarter{320, 240};
    EXPECT_EQ(StatusOk, tzoiResizeYUV420GetSize(vga, quarter, TzoInterpLanczos, 0, &size, &work));
    // The sizes are fixed to the byte, so any change to the layout of plans or buffers shows up
    // here and has to be intended.
    EXPECT_EQ(17344, size);
    EXPECT_EQ(2368, work);
    EXPECT_EQ(StatusOk, tzoiResizeYUV420GetBufSize(vga, quarter, TzoInterpSuper, &size));
    EXPECT_EQ(5284, size);
    EXPECT_EQ(StatusOk, tzoiResizeYUV420GetBufSize(vga, quarter, TzoInterpLanczos, &size));
    EXPECT_EQ(27648, size);
    EXPECT_EQ(StatusOk, tzoiResizeYUV420GetBufSize({1920, 1080}, {1280, 720}, TzoInterpSuper, &size));
    EXPECT_EQ(30920, size);

    const auto getSize = [&](TzoExtent src, TzoExtent dst, int interpolation, int antialiasing = 0) {
        return tzoiResizeYUV420GetSize(src, dst, interpolation, Tzo32u(antialiasing), &size, &work);
    };
    // The calls with 99 show the order: empty images come first, then sides too short for a pixel
    // of chroma, and only then the interpolation.
    EXPECT_EQ(WarningNothingToDo, getSize({0, -1}, vga, 99));
    EXPECT_EQ(StatusBadSize, getSize(vga, {1, 5}, 99));
    // An interpolation that is refused outright is reported before the antialiasing, which is not
    // supported either.
    EXPECT_EQ(StatusBadInterpolation, getSize(vga, quarter, TzoInterpCubic, 1));
    EXPECT_EQ(StatusNotSupported, getSize(vga, quarter, TzoInterpLinear));
    EXPECT_EQ(StatusNotSupported, getSize(vga, quarter, TzoInterpLanczos, 1));
    EXPECT_EQ(StatusBadSize, getSize({7, 20}, quarter, TzoInterpLanczos));
    EXPECT_EQ(StatusBadSize, getSize(quarter, vga, TzoInterpSuper));
    EXPECT_EQ(WarningSizeExceedsSpec, getSize({641, 480}, quarter, TzoInterpSuper));
    EXPECT_EQ(StatusBadSize,
              tzoiResizeYUV420GetBufSize({30000, 30000}, {30000, 29998}, TzoInterpSuper, &size));
    // The result pointer is null in both calls, yet the size and the interpolation are reported
    // first. Linear is a bad interpolation here, whereas tzoiResizeYUV420GetSize calls it
    // unsupported.
    EXPECT_EQ(StatusBadSize, tzoiResizeYUV420GetBufSize({1, 2}, {2, 2}, 99, nullptr));
    EXPECT_EQ(StatusBadInterpolation, tzoiResizeYUV420GetBufSize(vga, quarter, TzoInterpLinear, nullptr));

    Tzo8u memoryAround[600] = {}, result[300] = {}, memory[4000], buffer[4000];
    // The run below passes the same pointers for every offset, and they stand for the first source
    // pixel of the tile. A tile that begins at 6 therefore reads pixels before them, which the 300
    // bytes in front provide.
    const Tzo8u* const pixels = memoryAround + 300; // tiles begin within the source
    auto* const plan = reinterpret_cast<TzoResizeYUV420Plan*>(memory);
    // Chroma would be 5 by 5, too small for three lobes. Two lobes accept it, and the plan made by
    // the third call serves the runs below.
    EXPECT_EQ(StatusBadSize, tzoiResizeYUV420LanczosInit({10, 10}, {8, 8}, 3, plan, buffer));
    EXPECT_EQ(StatusNotSupported, tzoiResizeYUV420LanczosInit({10, 10}, {8, 8}, 4, plan, buffer));
    EXPECT_EQ(StatusOk, tzoiResizeYUV420LanczosInit({10, 10}, {8, 8}, 2, plan, buffer));
    const auto run = [&](TzoCoord offset, TzoExtent size, int border = TzoBorderReplicate,
                         const TzoResizeYUV420Plan* spec = nullptr) {
        return tzoiResizeYUV420Lanczos_8u_P2R(pixels, 10, pixels, 10, result, 10, result + 100, 10, offset,
                                              size, border, nullptr, spec, buffer);
    };
    // An empty or too narrow tile is reported before the missing plan.
    EXPECT_EQ(WarningNothingToDo, run({0, 0}, {0, -1}));
    EXPECT_EQ(StatusBadSize, run({0, 0}, {1, 8}));
    EXPECT_EQ(StatusNullPointer, run({0, 0}, {8, 8}));
    // Offset 9 is odd, outside the 8 columns and comes with a bad border, and the range wins. In
    // the next two calls the odd offset wins over the border, which is reported last.
    EXPECT_EQ(StatusOutOfRange, run({9, 0}, {8, 8}, 8, plan));
    EXPECT_EQ(StatusOddSize, run({3, 0}, {8, 8}, 8, plan));
    EXPECT_EQ(StatusBadBorder, run({0, 0}, {8, 8}, 8, plan));
    EXPECT_EQ(StatusNotSupported, run({0, 0}, {8, 8}, TzoBorderReplicate | TzoBorderTopInMemory, plan));
    // Only two columns are left at offset 6, and the tile is cut without a warning. A tile wider
    // than the whole destination, as in the next call, does give one.
    EXPECT_EQ(StatusOk, run({6, 0}, {8, 8}, TzoBorderReplicate, plan));
    EXPECT_EQ(WarningSizeExceedsSpec, run({0, 0}, {10, 8}, TzoBorderReplicate, plan));
    // This overwrites the Lanczos plan. The Lanczos call must notice the other kind, and does so
    // before it looks at the odd offset.
    EXPECT_EQ(StatusOk, tzoiResizeYUV420SuperInit({10, 10}, {8, 8}, plan));
    EXPECT_EQ(StatusNotSupported, run({1, 0}, {8, 8}, TzoBorderReplicate, plan));
}
