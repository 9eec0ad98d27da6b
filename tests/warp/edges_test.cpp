// Which pixels a warp writes, whatever its family: all on the edges of the source region's image, and the
// same in one call as in strips.
#include "tzoi/geometry.h"
#include "tzoi/warp.h"

#include "support/watch.h"

#include <algorithm>
#include <cmath>
#include <functional>
#include <gtest/gtest.h>
#include <random>
#include <vector>

namespace {

// An image of which every row begins one byte behind the one above, so that regions may lie far from its
// first pixel.
struct Source {
    // Pixel (x, y) is byte x + y, so 6000 x 4000 pixels need no more than 10000 bytes, the last
    // one used being 5999 + 3999 = 9998. A region at (5321, 3217) has large coordinates, yet
    // begins at byte 8538.
    static constexpr TzoExtent size{6000, 4000};
    static constexpr int step = 1;
    std::vector<Tzo8u> pixels = std::vector<Tzo8u>(size.width + size.height);

    Source()
    {
        // Values from 50 to 249 are never 0, and neither is a weighted mean of them, which lets
        // `writes` take 0 for a pixel left alone. The fixed seed gives the same picture in every
        // run.
        std::mt19937 random(1);
        for (Tzo8u& pixel : pixels) pixel = 50 + random() % 200;
    }
};
const Source src;

constexpr TzoExtent sizes[] = {{7, 5},   {32, 24}, {40, 30}, {48, 27}, {60, 45}, {64, 48},
                               {64, 36}, {75, 50}, {80, 60}, {90, 60}, {96, 54}, {51, 77}};

template <int rows, int columns> struct Coefficients {
    double of[rows][columns];
};
using Quad = Coefficients<4, 2>;

// Corners are the centres of the outermost pixels, hence the - 1: a 7 x 5 region at (0, 0) gives
// (0, 0), (6, 0), (6, 4), (0, 4). `expectFilled` counts its turns in this order, clockwise from
// the top left.
Quad cornersOf(TzoRegion r)
{
    const double right = r.x + r.width - 1, bottom = r.y + r.height - 1, left = r.x, top = r.y;
    return {{{left, top}, {right, top}, {right, bottom}, {left, bottom}}};
}

using Warp = std::function<TzoResultCode(Tzo8u* dst, int step, TzoRegion region)>;

// Whether a warp writes the pixels for which `isOn(x, y)` holds and no others, and the same bytes in one
// call, in tiles and row by row.
::testing::AssertionResult writes(TzoExtent size, const std::function<bool(int, int)>& isOn, const Warp& warp)
{
    std::vector<Tzo8u> whole;
    // The full size must stay first, since its result becomes `whole`, with which the other rounds
    // are compared. An image of 12 x 9 is then done in tiles of 7 x 20, cut to widths of 7 and 5
    // and a height of 9, and last in nine single rows.
    for (const TzoExtent tile : {size, TzoExtent{size.width / 2 + 1, 20}, {size.width, 1}}) {
        std::vector<Tzo8u> dst(size.width * size.height);
        for (int y = 0; y < size.height; y += tile.height)
            for (int x = 0; x < size.width; x += tile.width) {
                const TzoRegion region{x, y, std::min(tile.width, size.width - x),
                                       std::min(tile.height, size.height - y)};
                const TzoResultCode status = warp(dst.data(), size.width, region);
                // A tile may lie beside the warped image and return something other than StatusOk,
                // so the status counts for the full size only.
                if (status != StatusOk && (tile.width == size.width && tile.height == size.height))
                    return ::testing::AssertionFailure() << "status " << status;
            }
        if (whole.empty()) whole = dst, tzo::test::addToDigest(dst.data(), dst.size(), 0);
        for (int y = 0; y < size.height; ++y)
            for (int x = 0; x < size.width; ++x) {
                const int got = dst[y * size.width + x], expected = whole[y * size.width + x];
                if ((got != 0) != isOn(x, y) || got != expected)
                    return ::testing::AssertionFailure()
                           << "(" << x << ", " << y << ") is " << got << ", in tiles of " << tile.width
                           << " x " << tile.height;
            }
    }
    return ::testing::AssertionSuccess();
}

#define TZO_SOURCE src.pixels.data(), src.size, src.step
// The call may use `dst`, `step` and `region`, the parameters of the lambda that it is put into. A
// size with commas in its braces needs parentheses around it, or the preprocessor splits it.
#define TZO_WRITES(size, isOn, ...)                                                                          \
    EXPECT_TRUE(writes(size, isOn, [&](Tzo8u* dst, int step, TzoRegion region) { return __VA_ARGS__; }))

// A part of the source onto a rectangle, whose corners it takes in an order that turns and mirrors it.
void expectFilled(TzoExtent from, TzoExtent to, int turn, bool isMirrored, bool isFar)
{
    const TzoRegion part{isFar * 5321, isFar * 3217, from.width, from.height};
    const TzoRegion rectangle{isFar * 3, isFar * 2, to.width, to.height};
    // The 5 columns and 4 rows to spare form a margin that must stay 0: to the right of and below
    // a rectangle at (0, 0), on all sides of one at (3, 2).
    const TzoExtent size{to.width + 5, to.height + 4};
    const Quad corners = cornersOf(part), upright = cornersOf(rectangle);
    Quad quad, origins; // where the corners go, and where those of the rectangle come from
    for (int i = 0; i < 4; ++i) {
        // Corner i of the part goes to corner k of the rectangle, and `origins` holds the same
        // pairs the other way round. With turn = 1, the corners 0, 1, 2, 3 go to 1, 2, 3, 0, or
        // mirrored to 1, 0, 3, 2. Adding 4 keeps the sum from going negative, as it would for turn
        // = 0 and i = 3.
        const int k = (isMirrored ? turn + 4 - i : turn + i) % 4;
        std::copy_n(upright.of[k], 2, quad.of[i]);
        std::copy_n(corners.of[i], 2, origins.of[k]);
    }
    const auto isOn = [r = rectangle](int x, int y) {
        return x >= r.x && y >= r.y && x < r.x + r.width && y < r.y + r.height;
    };
    SCOPED_TRACE(::testing::Message() << from.width << " x " << from.height << " to " << to.width << " x "
                                      << to.height << ", turned " << turn);
    constexpr TzoInterpMode linear = TzoInterpLinear;

    Coefficients<2, 3> affine;
    ASSERT_EQ(StatusOk, tzoiGetAffineTransform(part, quad.of, affine.of));
    TZO_WRITES(size, isOn, tzoiWarpAffine_8u_C1R(TZO_SOURCE, part, dst, step, region, affine.of, linear));
    // From here `affine` runs from the rectangle to the part, as the Back function takes it. The
    // variable is reused, so the forward warp has to come before.
    ASSERT_EQ(StatusOk, tzoiGetAffineTransform(rectangle, origins.of, affine.of));
    TZO_WRITES(size, isOn, tzoiWarpAffineBack_8u_C1R(TZO_SOURCE, part, dst, step, region, affine.of, linear));
    TZO_WRITES(size, isOn,
               tzoiWarpAffineQuad_8u_C1R(TZO_SOURCE, part, corners.of, dst, step, region, quad.of, linear));

    Coefficients<2, 4> bilinear;
    ASSERT_EQ(StatusOk, tzoiGetBilinearTransform(part, quad.of, bilinear.of));
    TZO_WRITES(size, isOn, tzoiWarpBilinear_8u_C1R(TZO_SOURCE, part, dst, step, region, bilinear.of, linear));
    ASSERT_EQ(StatusOk, tzoiGetBilinearTransform(rectangle, origins.of, bilinear.of));
    // Even at x = y = 1000 this adds no more than 1e-294 to a position.
    bilinear.of[0][0] += 1e-300; // keeps it from being affine
    TZO_WRITES(size, isOn,
               tzoiWarpBilinearBack_8u_C1R(TZO_SOURCE, part, dst, step, region, bilinear.of, linear));
    TZO_WRITES(size, isOn,
               tzoiWarpBilinearQuad_8u_C1R(TZO_SOURCE, part, corners.of, dst, step, region, quad.of, linear));

    Coefficients<3, 3> perspective;
    ASSERT_EQ(StatusOk, tzoiGetPerspectiveTransform(part, quad.of, perspective.of));
    TZO_WRITES(size, isOn,
               tzoiWarpPerspective_8u_C1R(TZO_SOURCE, part, dst, step, region, perspective.of, linear));
    ASSERT_EQ(StatusOk, tzoiGetPerspectiveTransform(rectangle, origins.of, perspective.of));
    TZO_WRITES(size, isOn,
               tzoiWarpPerspectiveBack_8u_C1R(TZO_SOURCE, part, dst, step, region, perspective.of, linear));
    TZO_WRITES(
        size, isOn,
        tzoiWarpPerspectiveQuad_8u_C1R(TZO_SOURCE, part, corners.of, dst, step, region, quad.of, linear));
}

} // namespace

TEST(WarpEdges, RectanglesAreFilled)
{
    int run = 0;
    for (const TzoExtent from : sizes)
        for (const TzoExtent to : sizes) {
            // Turn and mirroring together repeat after 8 runs and the far offset after 3, so the
            // 144 pairs of sizes meet each of the 24 combinations six times. Run 13, for one, is
            // turned once, mirrored and not far.
            expectFilled(from, to, run % 4, run / 4 % 2, run % 3 == 0);
            ++run;
        }
    expectFilled({640, 8}, {1280, 12}, 0, false, false);
    expectFilled({4, 4}, {8, 8}, 1, true, false);
}

TEST(WarpEdges, TurnedPartsAreWhole)
{
    // Parts of a picture onto images of their own, in all eight orientations.
    constexpr TzoExtent all{2100, 80};
    // These bytes may be 0, so this test compares with a computed image instead of looking for
    // what is not 0.
    std::vector<Tzo8u> picture(all.width * all.height);
    std::generate(picture.begin(), picture.end(), std::mt19937(2));
    const auto expectTurned = [&](TzoRegion part, int turn, bool isMirrored, bool isExact) {
        const TzoExtent size =
            turn % 2 ? TzoExtent{part.height, part.width} : TzoExtent{part.width, part.height};
        // The cosine of a quarter turn comes out near 6e-17, not 0. Rounding makes the turn exact;
        // without it the error stays, grows to about 1e-13 at x = 2000, and must still not cost an
        // edge.
        double c = std::cos(turn * M_PI / 2), s = std::sin(turn * M_PI / 2);
        if (isExact) c = std::rint(c), s = std::rint(s);
        const double right = isMirrored ? -1 : 1;
        Coefficients<2, 3> m{{{c * right, s}, {-s * right, c}}};
        const double xCentre = part.x + (part.width - 1) / 2.0, yCentre = part.y + (part.height - 1) / 2.0;
        // Moves the centre of the part to the centre of the new image, rounded so that pixels fall
        // on pixels. A 7 x 5 part at x = 2000, turned once and not mirrored, gets the offsets 0
        // and 2006, so (2000, 0) goes to (0, 6), the bottom left of a 5 x 7 image.
        m.of[0][2] = std::rint((size.width - 1) / 2.0 - m.of[0][0] * xCentre - m.of[0][1] * yCentre);
        m.of[1][2] = std::rint((size.height - 1) / 2.0 - m.of[1][0] * xCentre - m.of[1][1] * yCentre);
        const auto turned = [&](double x, double y, int i) {
            return m.of[i][0] * x + m.of[i][1] * y + m.of[i][2];
        };

        // As large as the whole picture, so the bytes behind the turned image are compared as well
        // and must stay 0.
        std::vector<Tzo8u> expected(picture.size());
        for (int y = part.y; y < part.y + part.height; ++y)
            for (int x = part.x; x < part.x + part.width; ++x)
                expected[std::lrint(turned(x, y, 1)) * size.width + std::lrint(turned(x, y, 0))] =
                    picture[y * all.width + x];
        const Quad corners = cornersOf(part);
        Quad quad;
        for (int i = 0; i < 8; ++i)
            quad.of[i / 2][i % 2] = turned(corners.of[i / 2][0], corners.of[i / 2][1], i % 2);
        // A failed ASSERT leaves only this lambda, so the remaining functions are still tried.
        // Every row of the image holds pixels of the part, so single rows must return StatusOk
        // too.
        const auto expectWhole = [&](const char* name, const Warp& warp) {
            for (const int rows : {size.height, 1}) {
                std::vector<Tzo8u> dst(picture.size());
                for (int y = 0; y < size.height; y += rows)
                    ASSERT_EQ(StatusOk, warp(dst.data(), size.width, {0, y, size.width, rows}));
                ASSERT_TRUE(dst == expected)
                    << name << ", " << part.width << " x " << part.height << " at " << part.x << ", turned "
                    << turn << (isMirrored ? ", mirrored" : "") << (isExact ? "" : ", rounded") << ", by "
                    << rows << " rows";
            }
        };
#define TZO_EXPECT_WHOLE(name, ...)                                                                          \
    expectWhole(#name, [&](Tzo8u* dst, int step, TzoRegion region) {                                         \
        return name(picture.data(), all, all.width, part, __VA_ARGS__, TzoInterpNearest);                    \
    })
        TZO_EXPECT_WHOLE(tzoiWarpAffineQuad_8u_C1R, corners.of, dst, step, region, quad.of);
        TZO_EXPECT_WHOLE(tzoiWarpBilinearQuad_8u_C1R, corners.of, dst, step, region, quad.of);
        TZO_EXPECT_WHOLE(tzoiWarpPerspectiveQuad_8u_C1R, corners.of, dst, step, region, quad.of);
        Coefficients<2, 3> affine;
        Coefficients<2, 4> bilinear;
        Coefficients<3, 3> perspective;
        ASSERT_EQ(StatusOk, tzoiGetAffineTransform(part, quad.of, affine.of));
        ASSERT_EQ(StatusOk, tzoiGetBilinearTransform(part, quad.of, bilinear.of));
        ASSERT_EQ(StatusOk, tzoiGetPerspectiveTransform(part, quad.of, perspective.of));
        TZO_EXPECT_WHOLE(tzoiWarpAffine_8u_C1R, dst, step, region, affine.of);
        TZO_EXPECT_WHOLE(tzoiWarpBilinear_8u_C1R, dst, step, region, bilinear.of);
        TZO_EXPECT_WHOLE(tzoiWarpPerspective_8u_C1R, dst, step, region, perspective.of);
    };
    // Turns 0 to 7 are the eight orientations with the rounding error left in, 8 to 15 the same
    // ones exact.
    for (const TzoExtent size : {TzoExtent{7, 5}, {64, 48}, {64, 64}})
        for (const int left : {0, 2000})
            for (int turn = 0; turn < 16; ++turn)
                expectTurned({left, 0, size.width, size.height}, turn % 4, turn / 4 % 2, turn / 8);
}

TEST(WarpEdges, SlantedEdgesHoldThePixelsThatTheyRunThrough)
{
    for (const TzoExtent from : sizes)
        for (const TzoExtent to : sizes) {
            const TzoRegion part{0, 0, from.width, from.height};
            const int right = to.width - 1, bottom = to.height - 1;
            const int corners[4][2] = {{to.width / 4, 0},
                                       {right, to.height / 5},
                                       {to.width * 4 / 5, bottom},
                                       {0, to.height * 2 / 3}};
            // A pixel counts if it lies on the inner side of all four edges or exactly on one,
            // hence >=, and integers keep this free of rounding. For 32 x 24 the first edge runs
            // from (8, 0) to (31, 4): (20, 2) gives 46 against 48 and is out, (20, 3) gives 69 and
            // passes.
            const auto isOn = [&](int x, int y) {
                int inside = 0;
                for (int i = 0; i < 4; ++i) {
                    const auto &a = corners[i], &b = corners[(i + 1) % 4];
                    inside += (b[0] - a[0]) * (y - a[1]) >= (b[1] - a[1]) * (x - a[0]);
                }
                return inside == 4;
            };
            Quad quad;
            std::copy_n(&corners[0][0], 8, &quad.of[0][0]);
            SCOPED_TRACE(::testing::Message()
                         << from.width << " x " << from.height << " to " << to.width << " x " << to.height);
            constexpr TzoInterpMode linear = TzoInterpLinear;
            Coefficients<2, 4> bilinear;
            Coefficients<3, 3> perspective;
            ASSERT_EQ(StatusOk, tzoiGetBilinearTransform(part, quad.of, bilinear.of));
            ASSERT_EQ(StatusOk, tzoiGetPerspectiveTransform(part, quad.of, perspective.of));
            TZO_WRITES(to, isOn,
                       tzoiWarpBilinear_8u_C1R(TZO_SOURCE, part, dst, step, region, bilinear.of, linear));
            TZO_WRITES(
                to, isOn,
                tzoiWarpPerspective_8u_C1R(TZO_SOURCE, part, dst, step, region, perspective.of, linear));

            // By one column in so many rows.
            const int rows = 2 + to.width % 5;
            // A pixel is on if x - y / rows lies between 0 and the last column of the part, here
            // multiplied by `rows` to stay in integers. With rows = 4, row 6 is moved by 1.5 and
            // begins at x = 2.
            const auto isOnSheared = [&](int x, int y) {
                return y < from.height && x * rows >= y && x * rows <= y + (from.width - 1) * rows;
            };
            TZO_WRITES((TzoExtent{from.width + from.height, from.height}), isOnSheared,
                       tzoiShear_8u_C1R(TZO_SOURCE, part, dst, step, region, 1.0 / rows, 0, 0, 0, linear));
        }
}

TEST(WarpEdges, TurnsHoldThePixelsThatTheyRunThrough)
{
    // At odd multiples of 45 degrees the entries are the cosine times sqrt(2), which makes them
    // whole numbers.
    constexpr int signs[] = {1, 1, 0, -1, -1, -1, 0, 1}; // of the cosine, by 45 degrees
    for (const TzoExtent size : sizes)
        for (int turn = 0; turn < 16; ++turn) {
            // The sine is the cosine a quarter turn earlier, and adding 6 is the same as taking
            // off 2 modulo 8. The 8 taken off `turn` is a full circle, so angles from -360 to 315
            // degrees share one table.
            const int degrees = 45 * (turn - 8), cosine = signs[turn % 8], sine = signs[(turn + 6) % 8];
            const int width = size.width - 1, height = size.height - 1, side = std::max(width, height) + 1;
            const TzoRegion part{0, 0, size.width, size.height};
            // Turns the pixel back about the centre and asks whether it falls within the part. For
            // 7 x 5 at 45 degrees, (5, 2) gives column = row = 4, and 16 is within both 72 and 32;
            // (6, 2) gives 6, and 36 exceeds 32.
            const auto isOn = [&](int x, int y) { // distances from the centre, times 2 and sqrt(2)
                const int right = 2 * x - width, down = 2 * y - height;
                const int column = cosine * right - sine * down, row = sine * right + cosine * down;
                const int scale = 1 + turn % 2;
                return column * column <= scale * width * width && row * row <= scale * height * height;
            };
            SCOPED_TRACE(::testing::Message()
                         << size.width << " x " << size.height << " by " << degrees << " degrees");
            const double xCentre = width / 2.0, yCentre = height / 2.0;
            const double c = std::cos(degrees * M_PI / 180), s = std::sin(degrees * M_PI / 180);
            // The last column keeps the centre where it is, and `back` is the inverse, with the
            // sign of the sine swapped.
            const double forward[2][3] = {{c, s, xCentre - c * xCentre - s * yCentre},
                                          {-s, c, yCentre + s * xCentre - c * yCentre}},
                         back[2][3] = {{c, -s, xCentre - c * xCentre + s * yCentre},
                                       {s, c, yCentre - s * xCentre - c * yCentre}};
            constexpr TzoInterpMode linear = TzoInterpLinear;
            const TzoExtent to{side, side};
            // All three warps must match the same `isOn`, which ties the sign of `degrees` to the
            // matrices: positive angles turn anticlockwise with y pointing down.
            TZO_WRITES(to, isOn,
                       tzoiRotateCenter_8u_C1R(TZO_SOURCE, part, dst, step, region, degrees, xCentre, yCentre,
                                               linear));
            TZO_WRITES(to, isOn, tzoiWarpAffine_8u_C1R(TZO_SOURCE, part, dst, step, region, forward, linear));
            TZO_WRITES(to, isOn,
                       tzoiWarpAffineBack_8u_C1R(TZO_SOURCE, part, dst, step, region, back, linear));
        }
}
