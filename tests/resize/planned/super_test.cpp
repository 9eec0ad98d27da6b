/*
 * Compares area averaging with exact means in double for the forms listed in super.inc, and pins
 * down rounding, long ratios, infinities and status codes on small images. `check` and `shrink`
 * both build a plan from the recipe `area` and run the operation through resizeInTiles; the first
 * judges random images against a tolerance, the second returns the pixels for a test to compare.
 * The rounding mode is state of the thread, so a test that changes it restores it before checking
 * the result.
 */
#include "resize/resize_test.h"

#include <cfenv>

using namespace tzo::test;

namespace {

// The init takes no work memory, so the last argument is dropped. The 16-bit init serves `check`
// and `shrink` for whatever T they get, so a plan must not depend on the pixel type.
const Recipe area{TzoInterpSuper, false, [](TzoExtent src, TzoExtent dst, TzoResizePlan* plan, Tzo8u*) {
                      return tzoiResizeSuperInit_16u(src, dst, plan);
                  }};

template <class T, int channels, class Operation> void check(Operation operation, const char* name)
{
    const TzoExtent sizes[][2] = {
        {{1, 1}, {1, 1}},       {{50, 20}, {50, 20}},   {{50, 21}, {50, 9}},  {{67, 11}, {45, 11}},
        {{64, 48}, {48, 24}},   {{202, 38}, {101, 19}}, {{35, 40}, {21, 20}}, {{1500, 9}, {2, 2}},
        {{301, 57}, {300, 56}}, {{97, 100}, {13, 37}},  {{2, 2}, {1, 1}},     {{900, 5}, {599, 4}},
    };
    int turn = 0;
    for (const auto& [srcSize, dstSize] : sizes) {
        SCOPED_TRACE(std::string(name) + ", " + text(srcSize) + " to " + text(dstSize));
        const Placement place = wholeSteps[turn++ % std::size(wholeSteps)];
        const auto src = Canvas<T>(srcSize, channels, place).fill(RandomValues<T>(turn));
        Canvas<T> whole(dstSize, channels, place);
        const auto plan = BuiltPlan::of<T>(area, srcSize, dstSize);

        resizeInTiles(operation, src.data(), src.step(), whole, channels, plan, dstSize);
        const auto exact = resizeExactly(src, channels, areaWeights(srcSize.width, dstSize.width),
                                         areaWeights(srcSize.height, dstSize.height));
        double worst = 0;
        whole.each([&](int x, int y, int c) {
            const double expected = exact[(std::size_t(y) * dstSize.width + x) * channels + c];
            worst = std::max(worst, std::abs(double(whole.get(x, y, c)) - expected));
        });
        // The parts of long periods carry rounding errors along.
        using Limits = std::numeric_limits<T>;
        // Grows with the range of the type: 3e-5 * 255 is below 0.01, but 3e-5 * 65535 is nearly
        // 2. Integers get another 0.5 for rounding.
        const double drift = std::is_integral_v<T> ? 3e-5 * (double(Limits::max()) - Limits::min()) : 0.05;
        EXPECT_LE(worst, std::is_integral_v<T> ? 0.5 + drift : drift);
        EXPECT_TRUE(whole.intact());

        // Tiles must match the whole image exactly, so no pixel may depend on where its tile
        // starts. The second size leaves a single column and row to the last tiles, as 44 x 10
        // does for 45 x 11.
        for (const TzoExtent tile : {TzoExtent{37, 5}, allBut({1, 1}, dstSize)}) {
            Canvas<T> tiled(dstSize, channels, place);
            resizeInTiles(operation, src.data(), src.step(), tiled, channels, plan, tile);
            EXPECT_TRUE(whole == tiled) << "in tiles of " << text(tile);
        }
    }
}

} // namespace

TEST(ResizeSuper, EveryForm)
{
// The list also names initialisers, which this empty definition drops; each operation in it
// becomes one call of `check`.
#define TZO_RESIZE_SUPER_INIT(name, T)
#define TZO_RESIZE(name, T, layout) check<T, tzo::layout::channels>(name, #name);
#include "resize/planned/super.inc"
}

namespace {

template <class T, class Operation>
std::vector<T> shrink(Operation operation, TzoExtent from, TzoExtent to, const std::vector<T>& values)
{
    const auto src = Canvas<T>(from, 1).fill([&](int x, int y, int) { return values[y * from.width + x]; });
    Canvas<T> dst(to, 1);
    resizeInTiles(operation, src.data(), src.step(), dst, 1, BuiltPlan::of<T>(area, from, to), to);
    std::vector<T> result;
    // Relies on `each` going row by row, since InfinitePixels indexes the result as y * 3 + x.
    dst.each([&](int x, int y, int) { result.push_back(dst.get(x, y)); });
    return result;
}

} // namespace

TEST(ResizeSuper, RoundsHalves)
{
    using Values = std::vector<Tzo8u>;
    // Divided by 4, the sums give 0.5, 1.5, 2.5, 0.75 and 255. Halves go to the even neighbour in
    // each mode; following the mode, FE_UPWARD would make 1 of 0.5 and FE_TOWARDZERO 0 of 0.75.
    const Values rows{1, 0, 3, 1, 5, 2, 1, 1, 255, 255,
                      1, 0, 1, 1, 2, 1, 1, 0, 255, 255}; // 2, 6, 10, 3 and 1020
    for (const int mode : {FE_TONEAREST, FE_TOWARDZERO, FE_UPWARD}) {
        std::fesetround(mode);
        const auto halved = shrink(tzoiResizeSuper_8u_C1R, {10, 2}, {5, 1}, rows);
        std::fesetround(FE_TONEAREST);
        EXPECT_EQ((Values{0, 2, 2, 1, 255}), halved);
    }
    // More channels follow the mode.
    const auto src = Canvas<Tzo8u>({2, 2}, 3).fill([](int, int y, int) { return Tzo8u(3 + y); });
    // Rows of 3 and 4 have the mean 3.5: toward zero that is 3, to the nearest even it would be 4.
    Canvas<Tzo8u> dst({1, 1}, 3);
    const auto plan = BuiltPlan::of<Tzo8u>(area, {2, 2}, {1, 1});
    std::fesetround(FE_TOWARDZERO);
    resizeInTiles(tzoiResizeSuper_8u_C3R, src.data(), src.step(), dst, 3, plan, {1, 1});
    std::fesetround(FE_TONEAREST);
    EXPECT_EQ(3, dst.get(0, 0, 2));
    // So do 16 bits.
    const std::vector<Tzo16u> words{0, 0, 1, 0, 3, 1, 65535, 65535,
                                    0, 1, 1, 0, 1, 1, 65535, 65535}; // 1, 2, 6 and 262140
    const std::vector<Tzo16s> negative{-1, 0, -3, -1, -32768, -32768,
                                       -1, 0, -1, -1, -32768, -32768}; // -2, -6 and -131072
    for (const bool up : {false, true}) {
        std::fesetround(up ? FE_UPWARD : FE_TONEAREST);
        const auto halved = shrink(tzoiResizeSuper_16u_C1R, {8, 2}, {4, 1}, words);
        const auto halvedNegative = shrink(tzoiResizeSuper_16s_C1R, {6, 2}, {3, 1}, negative);
        std::fesetround(FE_TONEAREST);
        // `up` counts as 1: the means 0.25 and 0.5 become 1 upward and 0 to nearest. Below, -1.5
        // becomes -1 or -2.
        EXPECT_EQ((std::vector<Tzo16u>{up, up, 2, 65535}), halved);
        EXPECT_EQ((std::vector<Tzo16s>{0, Tzo16s(up ? -1 : -2), -32768}), halvedNegative);
    }

    EXPECT_EQ((Values{2, 2}), shrink(tzoiResizeSuper_8u_C1R, {4, 1}, {2, 1}, Values{1, 2, 2, 3}));
    // A third of 4, times 3/8, is no more than a half.
    EXPECT_EQ((Values{0, 1, 0}),
              shrink(tzoiResizeSuper_8u_C1R, {4, 2}, {3, 1}, Values{0, 2, 0, 0, 0, 2, 0, 0}));
}

// Ratios so close to 1 that the positions of their pixels need more digits than single precision has.
TEST(ResizeSuper, LongPeriods)
{
    for (const auto& [from, to] : {std::array{3228, 3227}, {4201, 4199}, {5923, 5921}, {9000, 8999}})
        for (const bool isHorizontal : {true, false}) {
            const TzoExtent src = isHorizontal ? TzoExtent{from, 2} : TzoExtent{2, from};
            const TzoExtent dst = isHorizontal ? TzoExtent{to, 1} : TzoExtent{1, to};
            std::vector<Tzo16u> ramp(2 * from);
            for (int i = 0; i < 2 * from; ++i) ramp[i] = Tzo16u(5 * (isHorizontal ? i % from : i / 2));
            const auto means = shrink(tzoiResizeSuper_16u_C1R, src, dst, ramp);
            int wrong = 0;
            // The mean of a ramp is its value at the centre of the area. Rounding takes 0.5 of the
            // limit, which leaves 0.01, or 0.002 pixels at 5 per pixel, for errors of position.
            for (int i = 0; i < to; ++i)
                wrong += std::abs(means[i] - 5 * ((i + 0.5) * from / to - 0.5)) > 0.51;
            EXPECT_EQ(0, wrong) << from << " to " << to;
        }
}

// An infinite pixel reaches the means of the areas that it lies in, and no other.
TEST(ResizeSuper, InfinitePixels)
{
    constexpr float infinite = std::numeric_limits<float>::infinity();
    std::vector<float> src(25, 1.0F);
    // Areas are 5/3 pixels wide and high. Column 4 lies in the last one, from 3.33 on, and row 1
    // in the first two, which meet at 1.67: hence indices 2 and 5. A zero weight times infinity
    // would leave NaN elsewhere.
    src[1 * 5 + 4] = infinite;
    const auto means = shrink(tzoiResizeSuper_32f_C1R, {5, 5}, {3, 3}, src);
    for (int i = 0; i < 9; ++i)
        if (i == 2 || i == 5)
            EXPECT_EQ(infinite, means[i]) << i;
        else
            EXPECT_NEAR(1, means[i], 1e-6) << i;
}

TEST(ResizeSuper, Statuses)
{
    std::vector<Tzo8u> memory(2000), pixels(100, 7), result(100), buffer(4000);
    auto* const plan = reinterpret_cast<TzoResizePlan*>(memory.data());
    // Arguments that are wrong in two ways fix the order of the checks: a null plan comes before
    // an empty side, and an empty side before a negative one.
    EXPECT_EQ(StatusNullPointer, tzoiResizeSuperInit_8u({0, 5}, {5, 5}, nullptr));
    EXPECT_EQ(WarningNothingToDo, tzoiResizeSuperInit_8u({5, 0}, {-5, 5}, plan));
    EXPECT_EQ(StatusBadSize, tzoiResizeSuperInit_8u({5, 5}, {-5, 5}, plan));
    EXPECT_EQ(StatusBadSize, tzoiResizeSuperInit_8u({5, 5}, {5, 6}, plan));
    EXPECT_EQ(std::vector<Tzo8u>(2000), memory);

    const auto resize = [&](TzoCoord at, TzoExtent size) {
        return tzoiResizeSuper_8u_C1R(pixels.data(), 10, result.data(), 10, at, size, plan, buffer.data());
    };
    EXPECT_EQ(StatusOk, tzoiResizeSuperInit_8u({9, 9}, {6, 6}, plan));
    EXPECT_EQ(WarningSizeExceedsSpec, resize({0, 0}, {7, 6}));
    // A tile may reach past the destination if it starts inside, which resizeInTiles relies on for
    // its last tiles.
    EXPECT_EQ(StatusOk, resize({5, 5}, {6, 6}));
    EXPECT_EQ(StatusOutOfRange, resize({6, 0}, {1, 1}));

    // What belongs to columns 1 to 3 lies between 1.5 and 6.
    TzoCoord first{};
    TzoExtent size{};
    EXPECT_EQ(StatusOk, tzoiResizeGetSrcRoi_8u(plan, {1, 0}, {3, 6}, &first, &size));
    // Bounds widen to whole pixels: 1.5 goes down to 1, and from there to 6 are five columns.
    EXPECT_EQ(1, first.x);
    EXPECT_EQ(5, size.width);
    EXPECT_EQ(9, size.height);

    EXPECT_EQ(StatusOk, tzoiResizeSuperInit_8u({6, 6}, {6, 6}, plan));
    EXPECT_EQ(StatusOk, resize({0, 0}, {7, 6})); // a copy does not warn
    EXPECT_EQ(StatusOk, tzoiResizeNearestInit_8u({6, 6}, {6, 6}, plan));
    EXPECT_EQ(StatusNotSupported, resize({0, 0}, {6, 6}));
}
