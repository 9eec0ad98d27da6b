/*
 * Checks linear resizes in three ways: the listed operations against a triangle kernel within a
 * tolerance, 8u against an integer model to the last bit, and 32f for using nothing but the pixels
 * it needs. While the list is expanded, an Init entry stores a recipe for its type, and operation
 * entries build their plans from it, so the Init entry of a type must come first. Exact8u takes
 * the 8u recipe from there as well and therefore needs EveryForm to have run before it in the same
 * process.
 */
#include "resize/resize_test.h"

#include <cfenv>

using namespace tzo::test;

namespace {

template <class T> Recipe recipe; // by the Init function of the type

const Kernel triangle{1, [](double x) { return std::max(0.0, 1 - x); }};

template <class T, int channels> void check(BorderedOperation<T> operation, const char* name)
{
    SCOPED_TRACE(name);
    // 8u truncates both weights to 14 bits, and rounds to 1/64 between its passes. Floats have 24 bits.
    const double tolerance = std::is_same_v<T, Tzo8u>    ? 2 * 255.0 / 16384 + 1.0 / 128
                             : std::is_same_v<T, Tzo64f> ? 1e-11
                             : std::is_same_v<T, Tzo32f> ? 5e-4
                                                         : 0.02;
    // A source needs 2 pixels each way, which the first pair just meets. Some pairs reduce one
    // direction and enlarge the other, such as 1900 to 1210 columns with 6 to 8 rows.
    checkFilter<T, channels>(operation, recipe<T>, triangle, tolerance,
                             {{{{2, 2}, {9, 5}}},
                              {{{9, 7}, {1, 1}}},
                              {{{23, 11}, {23, 11}}},
                              {{{61, 40}, {145, 93}}},
                              {{{90, 70}, {53, 41}}},
                              {{{200, 90}, {31, 17}}},
                              {{{1700, 70}, {101, 9}}},
                              {{{1024, 16}, {8, 8}}},
                              {{{700, 6}, {1500, 8}}},
                              {{{700, 2}, {1500, 1}}},
                              {{{1900, 6}, {1210, 8}}}});
}

} // namespace

TEST(ResizeLinear, EveryForm)
{
// Linear Init functions take no work memory, so the last parameter is dropped.
#define TZO_RESIZE_LINEAR_INIT(name, T)                                                                      \
    recipe<T> = {TzoInterpLinear, false, [](TzoExtent src, TzoExtent dst, TzoResizePlan* plan, Tzo8u*) {     \
                     return name(src, dst, plan);                                                            \
                 }};
#define TZO_RESIZE_BORDER(name, T, layout) check<T, tzo::layout::channels>(name, #name);
#include "resize/planned/linear.inc"
}

// 8u is defined to the last bit. Interior: horizontally, to 1/64, then vertically. Where the source ends on
// one side, only one direction is left, and a single rounding. The source lies against a protected page.
TEST(ResizeLinear, Exact8u)
{
    // Pixel centres are aligned: from 40 to 97 columns, column 0 lies at 0.5 * 40 / 97 - 0.5,
    // about -0.29, left of the first source centre.
    const auto position = [](int i, int from, int to) { return (i + 0.5) * (double(from) / to) - 0.5; };
    // Weights are whole 16384ths, truncated. The small addend rescues a fraction that double
    // arithmetic left just below a whole step: 0.25 must give 4096, not 4095.
    const auto weight = [](double x) { return int((x - std::floor(x)) * 16384 + 1e-7); };
    const auto once = [](int a, int b, int q) {
        // Halves round up. An odd whole part adds one more, so that there 8191/16384 rounds up
        // too: a = 1, b = 2, q = 8191 gives 24575 + 8192 + 1 = 32768, hence 2, while a = 0, b = 1
        // with the same q gives 0.
        const int sum = a * (16384 - q) + b * q;
        return (sum + 8192 + (sum >> 14 & 1)) >> 14;
    };
    const TzoExtent sizes[][2] = {{{40, 30}, {97, 64}},  {{64, 31}, {40, 31}}, {{90, 50}, {20, 22}},
                                  {{5, 5}, {64, 64}},    {{90, 9}, {40, 4}},   {{600, 9}, {201, 4}},
                                  {{600, 20}, {129, 5}}, {{590, 9}, {120, 4}}, {{600, 9}, {41, 4}}};
    for (const auto& [from, to] : sizes)
        for (const int channels : {1, 3, 4}) {
            const auto src = Canvas<Tzo8u>(from, channels).fill(RandomValues<Tzo8u>(7));
            Canvas<Tzo8u> dst(to, channels), expected(to, channels);
            const auto value = [&, from = from, to = to](int i, int j, int c) {
                const double x = position(i, from.width, to.width), y = position(j, from.height, to.height);
                const int column = int(std::floor(x)), row = int(std::floor(y)), qx = weight(x),
                          qy = weight(y);
                const auto at = [&](int dx, int dy) {
                    return int(src.get(std::clamp(column + dx, 0, from.width - 1),
                                       std::clamp(row + dy, 0, from.height - 1), c));
                };
                // Above the first row centre, or from the last one on, a single row is used. In a
                // corner both columns clamp to the same pixel, which comes out unchanged.
                if (y < 0 || y >= from.height - 1) return once(at(0, 0), at(1, 0), qx);
                if (x < 0 || x >= from.width - 1) return once(at(0, 0), at(0, 1), qy);
                // Shifting by 8 keeps 6 of the 14 fraction bits. For 10 and 20 with qx = 4096 the
                // sum is 204800, giving 800, which is 12.5 * 64. The vertical pass adds 14 bits,
                // hence the final shift by 20; two rows of 800 round to 13.
                const auto horizontal = [&](int dy) {
                    return (at(0, dy) * (16384 - qx) + at(1, dy) * qx + 128) >> 8;
                };
                return (horizontal(0) * (16384 - qy) + horizontal(1) * qy + (1 << 19)) >> 20;
            };
            expected.fill([&](int x, int y, int c) { return Tzo8u(value(x, y, c)); });
            const auto plan = BuiltPlan::of<Tzo8u>(recipe<Tzo8u>, from, to);
            const BorderedOperation<Tzo8u> operation = channels == 1   ? tzoiResizeLinear_8u_C1R
                                                       : channels == 3 ? tzoiResizeLinear_8u_C3R
                                                                       : tzoiResizeLinear_8u_C4R;
            const auto resize = [=](auto src, int srcStep, auto dst, int dstStep, TzoCoord at, TzoExtent size,
                                    auto plan, Tzo8u* buffer) {
                return operation(src, srcStep, dst, dstStep, at, size, TzoBorderReplicate, nullptr, plan,
                                 buffer);
            };
            // The copy below counts on rows that follow each other without gaps.
            const std::ptrdiff_t bytes = std::ptrdiff_t{from.width} * from.height * channels;
            // With the protected page once in front and once behind, a stray read at either end
            // faults.
            for (const auto fence : {Fenced::before, Fenced::behind}) {
                const Fenced pixels(bytes, fence);
                std::copy_n(src.data(), bytes, pixels.data());
                resizeInTiles(resize, pixels.data(), src.step(), dst, channels, plan, to);
                EXPECT_TRUE(expected == dst) << text(from) << " to " << text(to) << ", C" << channels;
            }
        }
}

// Rows and columns are filtered in batches, and loaded in chunks: none of that may show. The source lies
// against a protected page, whatever the rounding mode makes of the positions.
TEST(ResizeLinear, ReadsItsWindowsOnly)
{
    const Recipe linear{TzoInterpLinear, false,
                        [](TzoExtent src, TzoExtent dst, TzoResizePlan* plan, Tzo8u*) {
                            return tzoiResizeLinearInit_32f(src, dst, plan);
                        }};
    const auto resize = [](auto src, int srcStep, auto dst, int dstStep, TzoCoord at, TzoExtent size,
                           auto plan, Tzo8u* buffer) {
        return tzoiResizeLinear_32f_C1R(src, srcStep, dst, dstStep, at, size, TzoBorderReplicate, nullptr,
                                        plan, buffer);
    };
    // Divisible by all three factors, so the destination has 48, 16 or 2 pixels a side.
    constexpr int side = 96;
    for (const int factor : {2, 6, 48})
        for (const int mode : {FE_TONEAREST, FE_DOWNWARD, FE_UPWARD}) {
            // Each destination pixel lies between the middle four of a block. Of these blocks, the first has
            // a NaN, the second is bright, and all others are dark.
            const Fenced src(side * side * sizeof(Tzo32f),
                             mode == FE_UPWARD ? Fenced::behind : Fenced::before);
            // For factor 6 the first destination pixel lies at 2.5, so columns 2 and 3 count, each
            // with a weight of one half. Pixels outside these groups of four are not set here.
            for (int y = factor / 2 - 1; y < side; y += factor)
                for (int x = factor / 2 - 1; x < side; x += factor)
                    for (const int i : {0, 1, side, side + 1})
                        src.data<Tzo32f>()[y * side + x + i] = y < factor && x / factor == 1 ? 1e30F : 1e-30F;
            // The lower right of the first four: for factor 6, row 3 and column 3.
            src.data<Tzo32f>()[factor / 2 * (side + 1)] = std::numeric_limits<Tzo32f>::quiet_NaN();
            Canvas<Tzo32f> dst({side / factor, side / factor}, 1);
            // The mode covers both the building of the plan and the resize, and is restored before
            // the results are compared.
            std::fesetround(mode);
            const auto plan = BuiltPlan::of<Tzo32f>(linear, {side, side}, dst.extent());
            resizeInTiles(resize, src.data<Tzo32f>(), side * 4, dst, 1, plan, dst.extent());
            std::fesetround(FE_TONEAREST);
            int wrong = 0;
            dst.each([&](int x, int y, int) {
                const Tzo32f value = dst.get(x, y);
                // Exact equality works because four equal values average to themselves. The
                // slightest share of the bright block would swamp 1e-30, and the NaN would show in
                // any pixel it reached.
                wrong += x + y == 0 ? !std::isnan(value) : value != (x == 1 && y == 0 ? 1e30F : 1e-30F);
            });
            EXPECT_EQ(0, wrong) << "1 / " << factor << ", mode " << mode;
        }
}
