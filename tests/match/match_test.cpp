/*
 * Compares correlation and squared-distance matching with resultAt, a direct sum over the window
 * in double precision. checkMatch runs one function on a few random images and then on bad
 * arguments; the macros feed it from lists of functions, and checkKinds covers those that take the
 * kind as an argument. Later tests aim at flat or dark windows, outliers, values that are not
 * finite, and the caller's rounding mode. checkParts and KindAsArgument instead hold two ways of
 * getting the same result against each other, bit for bit. KindAsArgument also limits
 * core.allocations, which is shared state, and raises it again after the call.
 */
#include "tzoi/match.h"

#include "frame/image.h"
#include "support/canvas.h"
#include "support/memory.h"

#include <cfenv>
#include <cfloat>
#include <cmath>
#include <gtest/gtest.h>

using namespace tzo;
using namespace tzo::test;

namespace {

struct Kind {
    TzoAlgorithmWord shape, normalization;
    bool distances;
};

TzoExtent resultSize(TzoAlgorithmWord shape, TzoExtent src, TzoExtent pattern)
{
    // A template of 3 over a row of 5 gives 7 results for Full, 5 for Same and 3 for Valid.
    const int sign = shape == TzoResultFull ? 1 : shape == TzoResultValid ? -1 : 0;
    return {src.width + sign * (pattern.width - 1), src.height + sign * (pattern.height - 1)};
}

// By definition. Sums of integers are exact.
template <class T>
double resultAt(Kind kind, const Canvas<T>& src, const Canvas<T>& pattern, int x, int y, int channel)
{
    const auto [width, height] = pattern.extent();
    // The template column that lies over source column x. For a width of 4 it is 3 in Full, 2 in
    // Same and 0 in Valid, so result 0 of Full has only the last template column inside the image.
    const int left = kind.shape == TzoResultFull ? width - 1 : kind.shape == TzoResultSame ? width / 2 : 0;
    const int top = kind.shape == TzoResultFull ? height - 1 : kind.shape == TzoResultSame ? height / 2 : 0;
    const auto sum = [&](auto term) {
        double sum = 0;
        for (int v = 0; v < height; ++v)
            for (int u = 0; u < width; ++u) {
                const int i = x - left + u, j = y - top + v;
                // Pixels outside the image count as 0 and still belong to the window: they enter
                // its mean and its energy.
                const bool inside = 0 <= i && i < src.extent().width && 0 <= j && j < src.extent().height;
                sum +=
                    term(double(pattern.get(u, v, channel)), inside ? double(src.get(i, j, channel)) : 0.0);
            }
        return sum;
    };
    double mean1 = 0, mean2 = 0;
    if (kind.normalization == TzoNormalizeLevel) {
        mean1 = sum([](double a, double) { return a; }) / (width * height);
        mean2 = sum([](double, double b) { return b; }) / (width * height);
    }
    const double squares1 = sum([=](double a, double) { return (a - mean1) * (a - mean1); }),
                 squares2 = sum([=](double, double b) { return (b - mean2) * (b - mean2); });
    const double product = sum([=](double a, double b) { return (a - mean1) * (b - mean2); });
    const double result =
        kind.distances ? sum([](double a, double b) { return (a - b) * (a - b); }) : product;
    if (kind.normalization == TzoNormalizeNone) return result;
    const bool level = kind.normalization == TzoNormalizeLevel;
    // A flat template has to be caught first: it makes the limit below 0 as well, and squares2 < 0
    // never holds.
    if (level && squares1 == 0) return 0;
    // With the means removed, a window counts as flat relative to the template: below 2^-46 of its
    // energy, or 2^-104 for doubles. With plain normalization the limit is absolute, and a
    // distance is then divided by FLT_EPSILON instead of the energies.
    if (squares2 < (level ? (sizeof(T) == 8 ? 0x1p-104 : 0x1p-46) * squares1 : FLT_EPSILON))
        return kind.distances ? result / FLT_EPSILON : 0;
    // The floor under the second root keeps a black template from dividing by 0.
    return result / std::sqrt(squares2) / std::max<double>(std::sqrt(squares1), FLT_EPSILON);
}

// Floating-point results may be off by 2e-7 of the expected value, or of largest where that is
// greater. Integer results are scaled by 2^-scaleFactor, rounded and clamped: 0.866 with a factor
// of -7 becomes 110.85 and then 111.
template <class D> void compare(Kind kind, double expected, D actual, double largest, int scaleFactor)
{
    if constexpr (std::is_floating_point_v<D>)
        EXPECT_NEAR(expected, actual, 2e-7 * std::max(std::abs(expected), largest));
    else {
        const double scaled = std::ldexp(expected, -scaleFactor);
        // A normalized score next to a half, such as 110.500001, may round either way after a tiny
        // error, so it is not compared. Sums without normalization are exact and are compared on
        // the half too.
        const bool onHalf = kind.normalization && std::abs(scaled - std::floor(scaled) - 0.5) < 1e-5;
        if (!onHalf) {
            EXPECT_EQ(std::clamp(std::nearbyint(scaled), 0.0, 255.0), actual) << scaled;
        }
    }
}

template <class T, class D, class... More>
using Function = TzoResultCode(TZO_CALL*)(const T* src, int srcStep, TzoExtent srcSize, const T* pattern,
                                          int patternStep, TzoExtent patternSize, D* dst, int dstStep,
                                          More...);

// Runs one function on random images against resultAt and then on bad arguments. The trailing
// parameter types More tell which of four signatures it has: nothing more, a scale factor, kind
// and buffer, or all three.
template <class T, class D, class L, class... More>
void checkMatch(const char* name, Kind kind, Function<T, D, More...> function)
{
    const auto call = [&](const T* src, int srcStep, TzoExtent srcSize, const T* pattern, int patternStep,
                          TzoExtent patternSize, D* dst, int dstStep, [[maybe_unused]] int scaleFactor) {
        const auto with = [&](auto... more) {
            return function(src, srcStep, srcSize, pattern, patternStep, patternSize, dst, dstStep, more...);
        };
        if constexpr (sizeof...(More) == 0)
            return with();
        else if constexpr (sizeof...(More) == 1)
            return with(scaleFactor);
        else {
            const TzoAlgorithmWord word = kind.shape | kind.normalization;
            // This is 0 after the size function refuses its arguments, as in the bad calls below.
            // One byte is then asked for all the same, so that the match function itself meets the
            // bad arguments.
            int bytes = 0;
            (kind.distances ? tzoiSqrDistanceNormGetBufferSize
                            : tzoiCrossCorrNormGetBufferSize)(srcSize, patternSize, word, &bytes);
            return withBuffer(std::max(bytes, 1), [&](Tzo8u* buffer) {
                if constexpr (sizeof...(More) == 2)
                    return with(word, buffer);
                else
                    return with(scaleFactor, word, buffer);
            });
        }
    };
    SCOPED_TRACE(name);
    const struct {
        TzoExtent src, pattern;
        int scaleFactor;
    } cases[] = {{{1, 1}, {1, 1}, 0}, {{5, 4}, {5, 4}, 8}, {{40, 7}, {3, 2}, -7}, {{33, 24}, {16, 17}, -6}};
    unsigned seed = 1;
    for (const auto& [srcSize, size, factor] : cases) {
        SCOPED_TRACE(testing::Message() << size.width << " x " << size.height << " in " << srcSize.width
                                        << " x " << srcSize.height);
        const TzoExtent map = resultSize(kind.shape, srcSize, size);
        Canvas<T> src(srcSize, L::channels, {1, 5}), pattern(size, L::channels, {3, 2});
        Canvas<D> dst(map, L::channels, {2, 7});
        RandomValues<T> random(seed++);
        src.fill(random);
        // Half of the source's corner plus noise: the template resembles the window at the origin
        // without being equal to it. No template here is larger than its source, so the reads stay
        // inside.
        pattern.fill(
            [&](int x, int y, int c) { return static_cast<T>(src.get(x, y, c) / 2 + random() / 3); });
        dst.fill([](int, int, int) { return D{77}; });
        ASSERT_EQ(StatusOk, call(src.data(), src.step(), srcSize, pattern.data(), pattern.step(), size,
                                 dst.data(), dst.step(), factor));
        ASSERT_TRUE(dst.intact());
        dst.each([&](int x, int y, int c) {
            // Channels from L::used on are not the function's to write, so they keep the 77 of the
            // fill.
            if (c >= L::used) {
                EXPECT_EQ(77, dst.get(x, y, c));
                return;
            }
            // resultAt walks the whole template for each result, so wide maps are sampled: every
            // seventh pixel of a row, shifted from row to row.
            if (map.width > 30 && (x + 3 * y) % 7) return; // some of many
            const double expected = resultAt(kind, src, pattern, x, y, c);
            const double largest = kind.normalization || std::is_integral_v<T> ? 1 : 1e6;
            compare(kind, expected, dst.get(x, y, c), largest, factor);
        });
        if (testing::Test::HasFailure()) return;
    }

    const T src[8] = {}, pattern[8] = {};
    D dst[8] = {};
    const TzoExtent one{1, 1}, none{0, 1}, wide{2, 1}, high{1, 2};
    // These calls fix the order of the checks: pointers, then sizes, then steps. Those for
    // pointers and sizes also break a later rule, so a check moved forward shows up as another
    // status.
    EXPECT_EQ(StatusNullPointer, call(nullptr, 0, none, pattern, 0, none, dst, 0, 0));
    EXPECT_EQ(StatusNullPointer, call(src, 0, none, nullptr, 0, none, dst, 0, 0));
    EXPECT_EQ(StatusNullPointer, call(src, 0, none, pattern, 0, none, nullptr, 0, 0));
    EXPECT_EQ(StatusBadSize, call(src, 0, none, pattern, 0, one, dst, 0, 0));
    EXPECT_EQ(StatusBadSize, call(src, 0, one, pattern, 0, none, dst, 0, 0));
    // A template larger than the source is refused for every shape, even Full, whose result size
    // would be positive.
    EXPECT_EQ(StatusBadSize, call(src, 0, one, pattern, 0, wide, dst, 0, 0));
    EXPECT_EQ(StatusBadSize, call(src, 0, one, pattern, 0, high, dst, 0, 0));
    EXPECT_EQ(StatusBadStep, call(src, 0, one, pattern, 1, one, dst, 1, 0));
    EXPECT_EQ(StatusBadStep, call(src, 1, one, pattern, 0, one, dst, 1, 0));
    EXPECT_EQ(StatusBadStep, call(src, 1, one, pattern, 1, one, dst, -1, 0));
}

// Functions that take the kind as an argument.
template <class T, class D, class... More>
void checkKinds(const char* name, bool distances, Function<T, D, More...> function)
{
    for (const TzoAlgorithmWord shape : {TzoResultFull, TzoResultSame, TzoResultValid})
        for (const TzoAlgorithmWord normalization : {TzoNormalizeNone, TzoNormalize, TzoNormalizeLevel}) {
            if (distances && normalization == TzoNormalizeLevel) continue;
            SCOPED_TRACE(testing::Message() << "kind " << (shape | normalization));
            checkMatch<T, D, C1>(name, {shape, normalization, distances}, function);
        }
}

} // namespace

// The macros pick up distances from the test body around the included list. Forms with and without
// a scale factor share one definition because checkMatch reads the signature from the function's
// type.
#define TZO_MATCH_R(name, shape, normalization, T, D, layout)                                                \
    checkMatch<T, D, layout>(#name, {shape, normalization, distances}, name);
#define TZO_MATCH_RSfs TZO_MATCH_R
#define TZO_MATCH_AS_R(name, T, D) checkKinds<T, D>(#name, distances, name);
#define TZO_MATCH_AS_RSfs TZO_MATCH_AS_R

TEST(Match, CrossCorrelation)
{
    constexpr bool distances = false;
#include "match/crosscorr.inc"
}
TEST(Match, SquaredDistance)
{
    constexpr bool distances = true;
#include "match/sqrdistance.inc"
}
#undef TZO_MATCH_R
#undef TZO_MATCH_RSfs
#undef TZO_MATCH_AS_R
#undef TZO_MATCH_AS_RSfs

// Results of integers depend on the template and the pixels under it, to the last bit: not on the size of the
// image, which decides how they are computed.
template <class T, class Match> void checkParts(TzoExtent size, Match match)
{
    // Two pixels wider and one higher than the template leaves 3 x 2 results, the size of part.
    const TzoExtent srcSize{400, 150}, partSize{size.width + 2, size.height + 1};
    Canvas<T> src(srcSize, 1), pattern(size, 1);
    src.fill(RandomValues<T>(1));
    pattern.fill(
        [&](int x, int y, int) { return static_cast<T>(src.get(x + 70, y + 30) / 3 + src.get(y, x) / 2); });
    const TzoExtent map = resultSize(TzoResultValid, srcSize, size);
    Canvas<Tzo32f> whole(map, 1), part({3, 2}, 1);
    // Matches within a window of src that starts at (x, y), in place: the step stays that of the
    // whole image, hence the row offset in bytes.
    const auto run = [&](TzoExtent all, int x, int y, Canvas<Tzo32f>& dst) {
        const auto* const from =
            reinterpret_cast<const T*>(reinterpret_cast<const char*>(src.data() + x) + y * src.step());
        ASSERT_EQ(StatusOk,
                  match(from, src.step(), all, pattern.data(), pattern.step(), size, dst.data(), dst.step()));
    };
    run(srcSize, 0, 0, whole);
    for (int y = 0; y + 2 <= map.height; y += 17)
        for (int x = 0; x + 3 <= map.width; x += 61) {
            run(partSize, x, y, part);
            part.each([&](int i, int j, int) {
                ASSERT_EQ(whole.get(x + i, y + j), part.get(i, j)) << x + i << ", " << y + j;
            });
        }
}

TEST(Match, IntegersDependOnTheirWindowOnly)
{
    for (const TzoExtent size : {TzoExtent{5, 6}, {33, 20}, {90, 100}}) {
        checkParts<Tzo8u>(size, tzoiCrossCorrValid_NormLevel_8u32f_C1R);
        checkParts<Tzo16u>(size, tzoiCrossCorrValid_16u32f_C1R);
        checkParts<Tzo8s>(size, tzoiSqrDistanceValid_Norm_8s32f_C1R);
    }
}

namespace {

// Matches one row against another. positions must be the length that the function's shape gives,
// since dst has room for just that many: 4 + 3 - 1 = 6 for Full with 3 over 4.
template <class T, class D, class... More>
std::vector<D> rowOf(Function<T, D, More...> function, const std::vector<T>& pattern,
                     const std::vector<T>& src, int positions, More... more)
{
    std::vector<D> dst(positions);
    const auto step = [](const auto& row) { return static_cast<int>(row.size() * sizeof(row[0])); };
    EXPECT_EQ(StatusOk,
              function(src.data(), step(src), {static_cast<int>(src.size()), 1}, pattern.data(),
                       step(pattern), {static_cast<int>(pattern.size()), 1}, dst.data(), step(dst), more...));
    return dst;
}

} // namespace

// Where neither the template nor what lies under it varies, there is nothing to correlate.
TEST(Match, FlatWindowsAndTemplates)
{
    // The first window of Full is {0, 0, 1}: its product with the ramp is 1, the energies are 2/3
    // and 2, and 1 / sqrt(4/3) is sqrt(0.75). Only the two middle windows are all ones.
    const Tzo32f half = std::sqrt(0.75F);
    const std::vector<Tzo32f> ramp{1, 2, 3}, ones(4, 1.0F), expected{half, half, 0, 0, -half, -half};
    const auto actual = rowOf<Tzo32f, Tzo32f>(tzoiCrossCorrFull_NormLevel_32f_C1R, ramp, ones, 6);
    for (int i = 0; i < 6; ++i) EXPECT_FLOAT_EQ(expected[i], actual[i]);
    // Same starts at {0, 1, 1}, whose 0.866 times 128 rounds to 111. The last window, {1, 1, 0},
    // scores below 0 and is clamped.
    EXPECT_EQ(
        (std::vector<Tzo8u>{111, 0, 0, 0}),
        (rowOf<Tzo8u, Tzo8u, int>(tzoiCrossCorrSame_NormLevel_8u_C1RSfs, {1, 2, 3}, {1, 1, 1, 1}, 4, -7)));

    // Their sums and squares are rounded.
    const std::vector<Tzo32f> flat(3000, 0.1F);
    std::vector<Tzo32f> wave(3000);
    for (int i = 0; i < 3000; ++i) wave[i] = 1000 + std::sin(0.1F * i);
    const auto part = [](const std::vector<Tzo32f>& row, int length) {
        return std::vector(row.begin(), row.begin() + length);
    };
    // A length of 1 makes even the piece of the wave flat. The zeros are compared exactly, so what
    // rounding leaves in the sums must not be taken for variation.
    for (const int length : {1, 3, 100, 1000}) {
        const int positions = 3001 - length;
        const std::vector<Tzo32f> zeros(positions);
        EXPECT_EQ(zeros, (rowOf<Tzo32f, Tzo32f>(tzoiCrossCorrValid_NormLevel_32f_C1R, part(wave, length),
                                                flat, positions)));
        EXPECT_EQ(zeros, (rowOf<Tzo32f, Tzo32f>(tzoiCrossCorrValid_NormLevel_32f_C1R, part(flat, length),
                                                wave, positions)));
    }

    // Too dark to divide by.
    const std::vector<Tzo32f> dark{0, 0, 3e-4F, 4e-4F}, one{1};
    // 3e-4 squared is 9e-8, below FLT_EPSILON, about 1.19e-7; 4e-4 squared is 1.6e-7 and is
    // divided, which gives 1.
    EXPECT_EQ((std::vector<Tzo32f>{0, 0, 0, 1}),
              (rowOf<Tzo32f, Tzo32f>(tzoiCrossCorrValid_Norm_32f_C1R, one, dark, 4)));
    // The distance from 1 to 0 is 1, divided by FLT_EPSILON: 2^23.
    EXPECT_EQ((std::vector<Tzo32f>{0x1p23F, 0x1p23F}),
              (rowOf<Tzo32f, Tzo32f>(tzoiSqrDistanceValid_Norm_32f_C1R, one, {0, 0}, 2)));
    // A black window gives 255 whatever the scale. Scaled like other results, 2^23 with a factor
    // of 24 would be 0.5.
    for (const int scaleFactor : {0, 24, 1000, -1000}) {
        EXPECT_EQ(255, (rowOf<Tzo8u, Tzo8u, int>(tzoiSqrDistanceValid_Norm_8u_C1RSfs, {1}, {0}, 1,
                                                 scaleFactor)[0]));
    }
    EXPECT_TRUE(leavesFlagsClear([] { // nothing is divided by the energy of black
        const Tzo8u black[2] = {}, pattern[2] = {0, 2};
        Tzo32f result;
        std::vector<Tzo8u> buffer(1 << 16);
        for (const TzoAlgorithmWord normalization : {TzoNormalize, TzoNormalizeLevel})
            tzoiCrossCorrNorm_8u32f_C1R(black, 2, {2, 1}, pattern, 2, {2, 1}, &result, 4,
                                        TzoResultValid | normalization, buffer.data());
        // Ordinary rounding raises the inexact flag, so it is dropped before the flags are looked
        // at; a division by 0 would leave its own.
        std::feclearexcept(FE_INEXACT);
    }));
    // One of these functions has another limit.
    const std::vector<Tzo16u> far{0, 65535}, near{0, 1};
    // Template and window have energies of 65535^2 / 2 and 1/2, a ratio near 2^-32. That lies
    // above the 2^-46 in resultAt, yet this form takes the window for flat.
    EXPECT_EQ(0, (rowOf<Tzo16u, Tzo32f>(tzoiCrossCorrValid_NormLevel_16u32f_C1R, far, near, 1)[0]));
    // Position 1 of Full has the template over the same two pixels as position 0 of Valid.
    EXPECT_EQ(1, (rowOf<Tzo16u, Tzo32f>(tzoiCrossCorrFull_NormLevel_16u32f_C1R, far, near, 3)[1]));
}

// With templates that go through the FFT, whose errors follow the brightest pixels of a tile.
template <class T>
void checkOutlier(Kind kind, Function<T, T> function, const Canvas<T>& src, const Canvas<T>& pattern)
{
    Canvas<T> dst(resultSize(kind.shape, src.extent(), pattern.extent()), 1);
    ASSERT_EQ(StatusOk, function(src.data(), src.step(), src.extent(), pattern.data(), pattern.step(),
                                 pattern.extent(), dst.data(), dst.step()));
    int wrong = 0;
    dst.each([&](int x, int y, int) {
        const double expected = resultAt(kind, src, pattern, x, y, 0), actual = dst.get(x, y);
        // Where the definition gives no finite value, a plain sum must not be finite either;
        // normalized scores are left open there. The comparison further down is negated so that a
        // NaN counts as wrong.
        if (!std::isfinite(expected))
            wrong += std::isfinite(actual) && !kind.normalization;
        else if (!(std::abs(actual - expected) <= 2e-7 * std::max(std::abs(expected), 1.0)))
            ++wrong;
    });
    EXPECT_EQ(0, wrong) << "kind " << (kind.shape | kind.normalization) << ", " << kind.distances;
}

TEST(Match, DarkWindowsBesideBrightOnes)
{
    // A bell around (7, 7), the centre of the 15 x 15 template. The spot is the same bell 1000
    // times as high, so it matches at the origin, while windows farther out hold only its faint
    // tail.
    const auto gaussian = [](double height) {
        return [=](int x, int y, int) {
            return height * std::exp(-((x - 7) * (x - 7) + (y - 7) * (y - 7)) / 8.0);
        };
    };
    Canvas<Tzo64f> spot({40, 40}, 1), small({15, 15}, 1);
    spot.fill(gaussian(1000)), small.fill(gaussian(1));
    checkOutlier({TzoResultValid, TzoNormalizeLevel, false}, tzoiCrossCorrValid_NormLevel_64f_C1R, spot,
                 small);
    checkOutlier({TzoResultFull, TzoNormalizeLevel, false}, tzoiCrossCorrFull_NormLevel_64f_C1R, spot, small);

    Canvas<Tzo32f> src({50, 40}, 1), pattern({17, 15}, 1);
    src.fill(RandomValues<Tzo32f>(1)), pattern.fill(RandomValues<Tzo32f>(2));
    // The square of 1e20 overflows a float. Each outlier replaces the last in the same pixel, and
    // windows that do not contain it must keep their accuracy.
    for (const Tzo32f outlier : {1e20F, INFINITY, NAN}) {
        SCOPED_TRACE(outlier);
        src.set(20, 5, 0, outlier);
        checkOutlier({TzoResultValid, TzoNormalizeLevel, false}, tzoiCrossCorrValid_NormLevel_32f_C1R, src,
                     pattern);
        checkOutlier({TzoResultSame, TzoNormalize, false}, tzoiCrossCorrSame_Norm_32f_C1R, src, pattern);
        checkOutlier({TzoResultValid, TzoNormalize, true}, tzoiSqrDistanceValid_Norm_32f_C1R, src, pattern);
        if (!std::isfinite(outlier))
            checkOutlier({TzoResultValid, TzoNormalizeNone, false}, tzoiCrossCorrValid_32f_C1R, src, pattern);
    }
}

// A template with a NaN or an infinity resembles nothing, not even a flat window.
TEST(Match, TemplatesThatAreNotFinite)
{
    // The first window is flat, where a finite template would score 0; the NaN has to win.
    for (const Tzo32f spoilt : {NAN, INFINITY})
        for (const auto correlate : {tzoiCrossCorrValid_NormLevel_32f_C1R, tzoiCrossCorrValid_Norm_32f_C1R})
            for (const Tzo32f score : rowOf<Tzo32f, Tzo32f>(correlate, {1, spoilt, 2}, {0, 0, 0, 5, 1, 7}, 4))
                EXPECT_TRUE(std::isnan(score)) << spoilt;
    // Other channels do not mind.
    const Tzo32f pattern[] = {NAN, 1, 1, 1, 2, 2}, src[] = {1, 2, 6, 3, 4, 5};
    // Channels are interleaved. In the second, template and source both rise, 1 to 2 and 2 to 4,
    // for a score of 1; in the third the source falls from 6 to 5, for -1.
    Tzo32f scores[3];
    EXPECT_EQ(StatusOk,
              tzoiCrossCorrValid_NormLevel_32f_C3R(src, 24, {2, 1}, pattern, 24, {2, 1}, scores, 12));
    EXPECT_TRUE(std::isnan(scores[0]));
    EXPECT_FLOAT_EQ(1, scores[1]);
    EXPECT_FLOAT_EQ(-1, scores[2]);
}

// A picture finds itself, whatever its brightness and contrast, and however the caller rounds.
TEST(Match, FindsTheTemplate)
{
    const TzoExtent srcSize{300, 200}, size{40, 30};
    Canvas<Tzo8u> src(srcSize, 1), pattern(size, 1);
    RandomValues<Tzo8u> random(1);
    src.fill([&](int x, int y, int) { return static_cast<Tzo8u>(x / 3 + y / 4 + random() % 20); });
    // Inverted, so the place it is taken from scores -1 and cannot pass for a second match.
    pattern.fill([&](int x, int y, int) { return static_cast<Tzo8u>(255 - src.get(x + 211, y + 57)); });
    Canvas<Tzo8u> result(srcSize, 1);
    // The caller rounds toward zero here: a score a little under 1, times 128, still has to come
    // out as 128 and not 127, and the call must leave the mode as it was.
    std::fesetround(FE_TOWARDZERO);
    // The template goes back in at (20, 100), halved and 7 brighter. Halving whole numbers drops a
    // bit, so the score is slightly less than 1.
    for (int y = 0; y < size.height; ++y)
        for (int x = 0; x < size.width; ++x) src.set(x + 20, y + 100, 0, pattern.get(x, y) / 2 * 2 / 2 + 7);
    ASSERT_EQ(StatusOk,
              tzoiCrossCorrSame_NormLevel_8u_C1RSfs(src.data(), src.step(), srcSize, pattern.data(),
                                                    pattern.step(), size, result.data(), result.step(), -7));
    EXPECT_EQ(FE_TOWARDZERO, std::fegetround());
    std::fesetround(FE_TONEAREST);
    result.each([&](int x, int y, int) {
        // Same puts a result at the template's middle, (40 / 2, 30 / 2) from its corner.
        const bool there = x == 20 + 20 && y == 100 + 15;
        EXPECT_EQ(there, result.get(x, y) == 128) << x << ", " << y;
    });
}

// The largest sums of bytes, on both sides of the size up to which values and squares are added as one
// number.
TEST(Match, WhiteOnWhite)
{
    const TzoExtent srcSize{150, 70};
    std::vector<Tzo8u> src(srcSize.width * srcSize.height, 255), pattern(src), buffer;
    // Only the window at the origin covers this pixel, so one distance is 255 squared and the
    // others are 0. pattern was copied before and stays white.
    src[0] = 0;
    for (const TzoExtent size : {TzoExtent{128, 64}, {130, 64}}) {
        const TzoExtent map = resultSize(TzoResultValid, srcSize, size);
        std::vector<Tzo32f> distances(map.width * map.height), expected(distances);
        expected[0] = 255 * 255;
        int bytes = 0;
        tzoiSqrDistanceNormGetBufferSize(srcSize, size, TzoResultValid, &bytes);
        buffer.resize(bytes);
        ASSERT_EQ(StatusOk, tzoiSqrDistanceNorm_8u32f_C1R(src.data(), srcSize.width, srcSize, pattern.data(),
                                                          size.width, size, distances.data(), map.width * 4,
                                                          TzoResultValid, buffer.data()));
        EXPECT_EQ(expected, distances);
    }
    // More than single precision holds.
    Tzo32f product;
    // The total, 26,010,000, is above 2^24, from where a float cannot hold odd numbers. Partial
    // sums of the odd 65,025 would be rounded there, but the total itself is even and fits.
    ASSERT_EQ(StatusOk, tzoiCrossCorrValid_8u32f_C1R(pattern.data(), 20, {20, 20}, pattern.data(), 20,
                                                     {20, 20}, &product, 4));
    EXPECT_EQ(20 * 20 * 255 * 255, product);
}

// The same functions with the kind as an argument and a buffer that holds no byte too many.
TEST(Match, KindAsArgument)
{
    const TzoExtent srcSize{90, 70}, size{20, 11};
    Canvas<Tzo8u> src(srcSize, 1), pattern(size, 1);
    src.fill(RandomValues<Tzo8u>(1));
    pattern.fill(RandomValues<Tzo8u>(2));
    const auto check = [&](auto getBufferSize, auto as, TzoAlgorithmWord kind, auto function) {
        int bytes = 0;
        ASSERT_EQ(StatusOk, getBufferSize(srcSize, size, kind, &bytes));
        // The shape sits in bits 16 to 23 of the kind; the mask drops normalization and algorithm.
        const TzoExtent map = resultSize(kind & 0xFF0000, srcSize, size);
        for (const int offset : {0, 1, 63}) {
            Canvas<Tzo8u> buffer({bytes, 1}, 1, {offset});
            Canvas<Tzo32f> expected(map, 1), actual(map, 1);
            // The form without a buffer runs first, while memory may still be taken.
            function(src.data(), src.step(), srcSize, pattern.data(), pattern.step(), size, expected.data(),
                     expected.step());
            core.allocations = 0; // none may succeed
            EXPECT_EQ(StatusOk, as(src.data(), src.step(), srcSize, pattern.data(), pattern.step(), size,
                                   actual.data(), actual.step(), kind, buffer.data()));
            EXPECT_EQ(0, core.allocations) << "takes memory";
            core.allocations = INT_MAX;
            EXPECT_TRUE(expected == actual) << kind;
            EXPECT_TRUE(buffer.intact());
        }
    };
    const auto corr = [&](TzoAlgorithmWord kind, auto function) {
        check(tzoiCrossCorrNormGetBufferSize, tzoiCrossCorrNorm_8u32f_C1R, kind, function);
    };
    // Asking for the direct way or the FFT must not change a bit of the result, and the extra bit
    // 1 << 24 below is accepted and changes nothing either.
    corr(TzoResultValid | TzoAlgorithmDirect, tzoiCrossCorrValid_8u32f_C1R);
    corr(TzoResultFull | TzoNormalize, tzoiCrossCorrFull_Norm_8u32f_C1R);
    corr(TzoResultSame | TzoNormalizeLevel | TzoAlgorithmFFT, tzoiCrossCorrSame_NormLevel_8u32f_C1R);
    corr(TzoResultValid | TzoNormalizeLevel | 1 << 24, tzoiCrossCorrValid_NormLevel_8u32f_C1R);
    check(tzoiSqrDistanceNormGetBufferSize, tzoiSqrDistanceNorm_8u32f_C1R, TzoResultSame | TzoNormalize,
          tzoiSqrDistanceSame_Norm_8u32f_C1R);

    // Without normalization: the sums themselves, scaled.
    const Tzo8u row[] = {3, 0, 255, 1}, two[] = {2, 1};
    Tzo8u sums[5], buffer[1 << 16];
    // Full starts with {0, 3} under {2, 1}: the sum 3 is halved to 1.5 and rounds to 2. The fourth
    // sum, 511, becomes 255.5 and is clamped.
    ASSERT_EQ(StatusOk,
              tzoiCrossCorrNorm_8u_C1RSfs(row, 4, {4, 1}, two, 2, {2, 1}, sums, 5, 1, TzoResultFull, buffer));
    EXPECT_EQ((std::vector<Tzo8u>{2, 3, 128, 255, 1}),
              std::vector<Tzo8u>(sums, sums + 5)); // 1.5 3 127.5 255.5 1
    // The first window gives (2 - 3)^2 + (1 - 0)^2 = 2, halved to 1. The others contain 254^2 and
    // 253^2 and are clamped.
    ASSERT_EQ(StatusOk, tzoiSqrDistanceNorm_8u_C1RSfs(row, 4, {4, 1}, two, 2, {2, 1}, sums, 3, 1,
                                                      TzoResultValid, buffer));
    EXPECT_EQ((std::vector<Tzo8u>{1, 255, 255}), std::vector<Tzo8u>(sums, sums + 3));
}

TEST(Match, ArgumentsOfKind)
{
    const TzoExtent one{1, 1}, none{0, 1}, wide{2, 1};
    const Tzo32f pixel = 1;
    Tzo32f result = 7;
    Tzo8u buffer[1 << 14];
    const auto check = [&](auto getBufferSize, auto as, bool distances) {
        int size = 7;
        // The unusable kind 3 goes along with every earlier fault, so these calls fix the order:
        // pointers, sizes, steps, buffer and last the kind.
        EXPECT_EQ(StatusNullPointer, getBufferSize(none, one, 3, nullptr));
        EXPECT_EQ(StatusBadSize, getBufferSize(one, none, 3, &size));
        EXPECT_EQ(StatusBadSize, getBufferSize(one, wide, 3, &size));
        const auto call = [&](const Tzo32f* src, int step, TzoExtent size, TzoAlgorithmWord kind,
                              Tzo8u* buffer) {
            return as(src, step, size, &pixel, 4, one, &result, 4, kind, buffer);
        };
        EXPECT_EQ(StatusNullPointer, call(nullptr, 0, none, 3, nullptr));
        EXPECT_EQ(StatusBadSize, call(&pixel, 0, none, 3, nullptr));
        EXPECT_EQ(StatusBadStep, call(&pixel, 0, one, 3, nullptr));
        EXPECT_EQ(StatusNullPointer, call(&pixel, 4, one, 3, nullptr));
        for (const TzoAlgorithmWord kind : {3, 0x300, 0x30000, 0x40000, distances ? 0x200 : 0x400}) {
            EXPECT_EQ(StatusBadAlgType, getBufferSize(one, one, kind, &size)) << kind;
            EXPECT_EQ(StatusBadAlgType, call(&pixel, 4, one, kind, buffer)) << kind;
        }
        EXPECT_EQ(7, size);
        EXPECT_EQ(7, result);
        // More than a buffer can hold.
        constexpr TzoExtent largest{INT_MAX, INT_MAX};
        EXPECT_EQ(StatusBadSize, getBufferSize(largest, {70000, 70000}, 0, &size));
        EXPECT_EQ(StatusBadSize,
                  getBufferSize({INT_MAX, 237}, {(1 << 28) - 1, 5}, TzoResultValid | TzoAlgorithmFFT, &size));
        EXPECT_EQ(7, size);
        // Unlike the refusals above, this one writes the size, as 0.
        EXPECT_EQ(StatusOrderTooLarge, getBufferSize(largest, largest, 0, &size));
        EXPECT_EQ(0, size);
    };
    check(tzoiCrossCorrNormGetBufferSize, tzoiCrossCorrNorm_32f_C1R, false);
    check(tzoiSqrDistanceNormGetBufferSize, tzoiSqrDistanceNorm_32f_C1R, true);
}

TEST(Match, OutOfMemory)
{
    const Tzo8u src[100] = {}, pattern[4] = {};
    checkOutOfMemory([&] {
        Tzo32f dst[100];
        return tzoiCrossCorrSame_Norm_8u32f_C1R(src, 10, {10, 10}, pattern, 2, {2, 2}, dst, 40);
    });
}
