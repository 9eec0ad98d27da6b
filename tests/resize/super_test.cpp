/*
 * Checks area-mean resizing for each operation listed in tzoi/resizesuper.inc. For each pair of
 * sizes one plan is built and used twice: first for the whole destination as a single tile, which
 * is held against means worked out in double precision, then for small tiles, which must give the
 * same pixels. The expected means come from one weight matrix per axis, applied to the same random
 * source.
 */
#include "resize/resize_test.h"

#include <cfenv>

using namespace tzo::test;

namespace {

// One initializer serves every pixel type here. It needs no work buffer, so the last argument is
// dropped.
const Recipe area{TzoInterpSuper, false, [](TzoExtent src, TzoExtent dst, TzoResizePlan* plan, Tzo8u*) {
                      return tzoiResizeSuperInit_16u(src, dst, plan);
                  }};

// Row i holds the parts of the source pixels between i * src / dst and (i + 1) * src / dst.
Weights areaWeights(int src, int dst)
{
    Weights weights(dst, std::vector<double>(src));
    for (int i = 0; i < dst; ++i)
        for (int k = 0; k < src; ++k) {
            const double from = std::max<double>(k, double(i) * src / dst);
            const double to = std::min<double>(k + 1, double(i + 1) * src / dst);
            // Dividing by the span src / dst makes each row sum to 1. From 3 to 2, row 0 spans 0
            // to 1.5 and holds 2/3, 1/3 and 0.
            weights[i][k] = std::max(0.0, to - from) * dst / src;
        }
    return weights;
}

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
        Canvas<T> whole(dstSize, channels, place), tiled(dstSize, channels, place);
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
        // For Tzo8u this adds about 0.008 to the half that rounding may cost, for 16 bits about 2.
        const double drift = std::is_integral_v<T> ? 3e-5 * (double(Limits::max()) - Limits::min()) : 0.05;
        EXPECT_LE(worst, std::is_integral_v<T> ? 0.5 + drift : drift);
        EXPECT_TRUE(whole.intact());

        resizeInTiles(operation, src.data(), src.step(), tiled, channels, plan, {37, 5});
        EXPECT_TRUE(whole == tiled) << "in tiles";
    }
}

} // namespace

TEST(ResizeSuper, EveryForm)
{
// The list names initializers too. They expand to nothing, as the recipe already holds the one in
// use.
#define TZO_RESIZE_SUPER_INIT(name, T)
#define TZO_RESIZE(name, T, layout) check<T, tzo::layout::stride>(name, #name);
#include "tzoi/resizesuper.inc"
}
