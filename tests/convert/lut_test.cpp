/*
 * Checks pixel mapping through curves given by levels and values, and through palettes indexed by
 * pixel bits. For curves, checkCurve builds an Arguments from pointsOf, calls the function on
 * filled canvases and compares with valueAt within a tolerance; known pixels then pin down the
 * exact rounding and unusual orders of levels. For palettes, checkPalette builds random entries
 * and expects exact equality. Both get their functions from .inc files through macros, whose
 * lambdas bring differing signatures to one function pointer type, and both end with wrong
 * arguments.
 */
#include "tzoi/lut.h"

#include "frame/image.h"
#include "support/canvas.h"
#include "support/core.h"
#include "support/watch.h"

#include <algorithm>
#include <cfenv>
#include <cmath>
#include <gtest/gtest.h>

using namespace tzo;
using namespace tzo::test;

namespace {

constexpr TzoExtent sizes[] = {{1, 1}, {5, 3}, {11, 2}, {50, 9}};

// ---- Curves ----

enum Curve { Steps, Lines, Cubics };

// Interval i runs from levels[i] up to, but without, levels[i + 1], and values[i] belongs to its
// lower end.
template <class V> struct Points {
    std::vector<V> levels, values;
};

// What becomes of x, before it is rounded.
template <class V> long double valueAt(Curve curve, const Points<V>& points, long double x)
{
    // The first interval that holds x decides. A value that no interval holds, such as the last of
    // rising levels or NaN, comes back unchanged.
    const int count = static_cast<int>(points.levels.size());
    const auto level = [&](int i) { return static_cast<long double>(points.levels[i]); };
    for (int i = 0; i < count - 1; ++i) {
        if (!(x >= level(i) && x < level(i + 1))) continue;
        // A cubic uses points i - 1 to i + 2, moved inward at the ends: with 5 levels, intervals 0
        // to 3 start at points 0, 0, 1 and 1. The clamp needs at least four levels, which the sets
        // in pointsOf have.
        const int first = curve == Cubics ? std::clamp(i - 1, 0, count - 4) : i;
        const int used = curve == Cubics ? 4 : curve == Lines ? 2 : 1;
        // A term equals its value at its own point and 0 at the other points. For the line from
        // (0, 10) to (50, 90), x = 25 gives 10 * 0.5 + 90 * 0.5 = 50; a step has no factors and
        // yields its value.
        long double sum = 0; // the polynomial through these points
        for (int k = first; k < first + used; ++k) {
            long double term = points.values[k];
            for (int j = first; j < first + used; ++j)
                if (j != k) term *= (x - level(j)) / (level(k) - level(j));
            sum += term;
        }
        return sum;
    }
    return x;
}

// Values of -20 and 300 saturate in bytes, and levels of -70000 and 70000 lie beyond 16 bits.
// Levels rise strictly within a set, so valueAt does not divide by zero.
template <class V> Points<V> pointsOf(int which)
{
    const Points<V> sets[] = {
        {{0, 50, 80, 120, 256}, {10, 90, 60, -20, 300}},
        {{-500, 3, 7, 90, 91, 140}, {0, 7, 3, 200, 120, 120}},
        {{-70000, -100, 5, 70000}, {30000, 0, 100, -5000}},
    };
    return sets[which % 3];
}

// The pointers lead into the vectors of the same object. A copy would still point into the
// original, so pass it by reference and keep it alive during the call.
template <class V> struct Arguments {
    Points<V> points[4];
    const V *values[4], *levels[4];
    int counts[4];

    template <class PointsOf> explicit Arguments(PointsOf pointsOf)
    {
        for (int c = 0; c < 4; ++c) {
            points[c] = pointsOf(c);
            values[c] = points[c].values.data();
            levels[c] = points[c].levels.data();
            counts[c] = static_cast<int>(points[c].levels.size());
        }
    }
};

// An integer result may be off by half a unit, so 2.5 accepts 2 as well as 3; KnownValues decides
// which way halves go.
template <class T> void expectNearest(long double exact, T value)
{
    if (std::is_integral_v<T>) {
        using Limits = std::numeric_limits<T>;
        ASSERT_NEAR(std::clamp<long double>(exact, Limits::min(), Limits::max()), value, 0.5 + 1e-6);
    } else
        ASSERT_NEAR(exact, value, 0.02 + 1e-6 * std::abs(exact)); // levels reach to 70000
}

template <class T, class V>
using CurveCall = TzoResultCode (*)(const Canvas<T>& src, Canvas<T>& dst, TzoExtent, const Arguments<V>&);

template <class T, class L, class V> void checkCurve(const char* name, Curve curve, CurveCall<T, V> call)
{
    SCOPED_TRACE(name);
    unsigned seed = 1;
    for (const TzoExtent size : sizes)
        for (int first = 0; first < 3; ++first) {
            // Neighbouring channels get different curves, and over the three rounds of first each
            // channel meets each set, so a mix-up of channels shows.
            const Arguments<V> arguments([&](int c) { return pointsOf<V>(first + c); });
            Canvas<T> src(size, L::channels, placements[first % 2]), dst(size, L::channels, {3, 9});
            // Every third pixel is x * 5, which hits some levels exactly: x = 18 gives 90 and x =
            // 24 gives 120. Random pixels alone could miss the edges of the intervals.
            src.fill([random = RandomValues<T>(seed++)](int x, int, int) mutable {
                return x % 3 ? static_cast<T>(random()) : static_cast<T>(x * 5);
            });
            dst.fill(RandomValues<T>(seed++));
            const Canvas<T> before = dst;
            ASSERT_EQ(StatusOk, call(src, dst, size, arguments));
            ASSERT_TRUE(dst.intact());
            src.each([&](int x, int y, int c) {
                // A failed ASSERT leaves just the function or lambda it stands in, so the
                // remaining pixels are skipped here and the loops over sizes are left below.
                if (testing::Test::HasFatalFailure()) return;
                if (c < L::used)
                    expectNearest(valueAt(curve, arguments.points[c], src.get(x, y, c)), dst.get(x, y, c));
                else
                    ASSERT_EQ(before.get(x, y, c), dst.get(x, y, c)) << "alpha";
            });
            if (testing::Test::HasFatalFailure()) return;
        }

    // Runs the call after change has spoiled the arguments. The canvases stay 1 x 1 even where
    // size says 0 x 1.
    const auto fails = [&](TzoResultCode expected, TzoExtent size, auto change) {
        Canvas<T> src({1, 1}, L::channels), dst({1, 1}, L::channels);
        Arguments<V> arguments([](int c) { return pointsOf<V>(c); });
        change(arguments);
        EXPECT_EQ(expected, call(src, dst, size, arguments));
    };
    // The null pointers go to the last used channel, so a function that looks at the first channel
    // alone would fail here.
    constexpr int last = L::used - 1;
    const auto oneLevel = [](auto& arguments) { arguments.counts[0] = 1; };
    fails(StatusNullPointer, {0, 1}, [](auto& arguments) { arguments.levels[last] = nullptr; });
    fails(StatusNullPointer, {0, 1}, [](auto& arguments) { arguments.values[last] = nullptr; });
    fails(StatusBadSize, {0, 1}, [](auto&) {});
    fails(StatusTooFewLevels, {1, 1}, oneLevel);
    // With an empty size and too few levels at once, one-channel functions report the size and the
    // others the levels.
    fails(L::channels == 1 ? StatusBadSize : StatusTooFewLevels, {0, 1}, oneLevel);
}

// Functions that work in place get the first channels of the source in the destination.
template <class T> void copy(const Canvas<T>& src, Canvas<T>& dst, int channels)
{
    // Channels beyond the given count are written back with their own value, which keeps the alpha
    // of the destination apart from that of the source.
    dst.fill([&](int x, int y, int c) { return c < channels ? src.get(x, y, c) : dst.get(x, y, c); });
}

} // namespace

TEST(LUT, EveryForm)
{
#define TZO_LUT_R(name, curve, T, layout, V)                                                                 \
    checkCurve<T, layout, V>(#name, curve, [](const auto& src, auto& dst, TzoExtent size, const auto& all) { \
        return name(src.data(), src.step(), dst.data(), dst.step(), size, *all.values, *all.levels,          \
                    *all.counts);                                                                            \
    });
#define TZO_LUTS_R(name, curve, T, layout, V)                                                                \
    checkCurve<T, layout, V>(#name, curve, [](const auto& src, auto& dst, TzoExtent size, const auto& all) { \
        return name(src.data(), src.step(), dst.data(), dst.step(), size, all.values, all.levels,            \
                    all.counts);                                                                             \
    });
#define TZO_LUT_IR(name, curve, T, layout, V)                                                                \
    checkCurve<T, layout, V>(#name, curve, [](const auto& src, auto& dst, TzoExtent size, const auto& all) { \
        copy(src, dst, 1);                                                                                   \
        return name(dst.data(), dst.step(), size, *all.values, *all.levels, *all.counts);                    \
    });
#define TZO_LUTS_IR(name, curve, T, layout, V)                                                               \
    checkCurve<T, layout, V>(#name, curve, [](const auto& src, auto& dst, TzoExtent size, const auto& all) { \
        copy(src, dst, layout::used);                                                                        \
        return name(dst.data(), dst.step(), size, all.values, all.levels, all.counts);                       \
    });
#include "convert/lut.inc"
}

TEST(LUT, KnownValues)
{
    // Steps may have one value fewer than levels, as the last level only closes an interval. A
    // result pairs a pixel with what it becomes: on the line from (0, 0) to (255, 100), 2 gives
    // 0.78, thus 1.
    const struct {
        Curve curve;
        std::vector<Tzo32s> levels, values;
        std::vector<std::pair<int, int>> results;
    } cases[] = {
        {Steps, {0, 10}, {7}, {{0, 7}, {9, 7}, {10, 10}}},
        {Steps, {0, 200, 100, 300}, {1, 2, 3}, {{99, 1}, {100, 3}, {150, 3}, {250, 3}}}, // the last wins
        {Steps, {300, 400}, {7}, {{255, 255}}},
        {Lines, {0, 255}, {0, 100}, {{1, 0}, {2, 1}, {128, 50}, {254, 100}, {255, 255}}},
        {Lines, {0, 256}, {0, 128}, {{1, 1}, {2, 1}, {3, 2}, {255, 128}}}, // halves upward
        {Lines, {0, 100}, {-40, 300}, {{0, 0}, {11, 0}, {12, 1}, {20, 28}, {99, 255}, {100, 100}}},
        {Lines, {0, 200, 100}, {0, 100, 50}, {{50, 25}, {99, 50}, {100, 100}, {150, 150}}},
        // Levels beyond the range of pixels do not reach into it.
        {Lines, {300, 400}, {7, 9}, {{254, 254}, {255, 255}}},
        {Lines, {0, 100, 255, 300, 400}, {0, 50, 100, 150, 200}, {{254, 100}, {255, 100}}},
        {Lines, {-10, 1, 5}, {0, 11, 11}, {{0, 10}, {1, 11}}},
        {Cubics,
         {0, 64, 128, 192, 255},
         {0, 32, 128, 224, 200},
         {{64, 32}, {128, 128}, {192, 224}, {255, 255}}},
        {Cubics, {0, 100, 255, 300, 400}, {0, 50, 100, 150, 200}, {{255, 100}}},
        {Cubics, {0, 100, 200}, {0, 50, 200}, {{50, 25}, {150, 125}}}, // too few: lines
    };
    // Indexed by Curve, so the order must follow that enumeration.
    constexpr decltype(&tzoiLUT_8u_C1IR) functions[] = {tzoiLUT_8u_C1IR, tzoiLUT_Linear_8u_C1IR,
                                                        tzoiLUT_Cubic_8u_C1IR};
    for (const auto& each : cases)
        for (const auto& [from, to] : each.results) {
            Tzo8u pixel = from;
            const int count = static_cast<int>(each.levels.size());
            EXPECT_EQ(StatusOk, functions[each.curve](&pixel, 1, {1, 1}, each.values.data(),
                                                      each.levels.data(), count));
            EXPECT_EQ(to, pixel) << from << " on curve " << each.curve << " from level " << each.levels[0];
        }

    // Negative halves go up, too.
    const Tzo32s levels[] = {0, 10}, values[] = {0, -25};
    // The line falls by 2.5 per unit: 1 gives -2.5, thus -2, and 3 gives -7.5, thus -7. The
    // extremes of the type lie outside the levels and stay.
    Tzo16s pixels[] = {1, 3, -32768, 32767};
    tzoiLUT_Linear_16s_C1IR(pixels, 8, {4, 1}, values, levels, 2);
    EXPECT_EQ((std::vector<Tzo16s>{-2, -7, -32768, 32767}), std::vector<Tzo16s>(pixels, pixels + 4));
}

// Large 16-bit images go through tables, small ones search their levels.
TEST(LUT, TheSizeOfTheImageDoesNotMatter)
{
    // Equal and falling levels are included because a table and a search could settle them
    // differently. With first from 0 to 2 and three channels, the index covers all five sets.
    const Points<Tzo32s> sets[] = {
        pointsOf<Tzo32s>(1),
        pointsOf<Tzo32s>(2),
        {{-20000, -15000, -10000, -5000, 0, 5000, 10000, 15000, 20000},
         {50000, -7, 9, 0, 99, 5, 5, 1, -50000}},
        {{0, 100, 100, 300, 400}, {1, 2, 3, 4, 5}},
        {{0, 200, 100, 300}, {1, 2, 3, 4}},
    };
    // The comparison means something only while 128 x 128 pixels take the tables and strips of 128
    // x 32 the search; if that limit moves, these sizes must too.
    constexpr int side = 128;
    std::vector<Tzo16s> src(side * side * 3);
    for (int i = 0; i < side * side * 3; ++i) src[i] = static_cast<Tzo16s>(i % 2 ? i * 7 : i % 997 - 550);
    for (const auto function : {tzoiLUT_16s_C3IR, tzoiLUT_Linear_16s_C3IR, tzoiLUT_Cubic_16s_C3IR})
        for (int first = 0; first < 3; ++first) {
            const Arguments<Tzo32s> all([&](int c) { return sets[(first + c) % 5]; });
            auto whole = src, strips = src;
            ASSERT_EQ(StatusOk,
                      function(whole.data(), side * 6, {side, side}, all.values, all.levels, all.counts));
            for (int y = 0; y < side; y += 32)
                function(&strips[y * side * 3], side * 6, {side, 32}, all.values, all.levels, all.counts);
            EXPECT_TRUE(whole == strips) << first;
        }
}

TEST(LUT, EqualLevelsCauseNoDivision)
{
    // The empty intervals between equal levels would have the slopes 10 / 0 and 0 / 0, which raise
    // the two flags tested below. At 1 the interval after the last equal level counts, so the
    // result is 20.
    const Tzo32f levels[] = {0, 1, 1, 1, 2}, values[] = {0, 10, 20, 20, 40};
    Tzo32f pixels[] = {0.5F, 1, 1.5F};
    const Unwatched unwatched;
    std::feclearexcept(FE_ALL_EXCEPT);
    EXPECT_EQ(StatusOk, tzoiLUT_Linear_32f_C1IR(pixels, 12, {3, 1}, values, levels, 5));
    EXPECT_FALSE(std::fetestexcept(FE_DIVBYZERO | FE_INVALID));
    EXPECT_EQ((std::vector<Tzo32f>{5, 20, 30}), std::vector<Tzo32f>(pixels, pixels + 3));
}

TEST(LUT, FloatsOutsideAllLevels)
{
    constexpr Tzo32f infinity = std::numeric_limits<Tzo32f>::infinity();
    constexpr Tzo32f notANumber = std::numeric_limits<Tzo32f>::quiet_NaN();
    const Tzo32f src[] = {-infinity, -1, -0.0F, 0.5F, 1, infinity, notANumber};
    const Tzo32f levels[] = {0, 1}, values[] = {10, 20};
    Tzo32f dst[7];
    EXPECT_EQ(StatusOk, tzoiLUT_Linear_32f_C1R(src, 28, dst, 28, {7, 1}, values, levels, 2));
    EXPECT_EQ((std::vector<Tzo32f>{-infinity, -1, 10, 15, 1, infinity}), std::vector<Tzo32f>(dst, dst + 6));
    EXPECT_TRUE(std::isnan(dst[6]));

    // Where levels fall, the first interval counts.
    const Tzo32f falling[] = {0, 200, 100}, above[] = {0, 100, 50}, pixel = 150;
    // 150 lies between 0 and 200 and gives 100 * 150 / 200 = 75, whereas the byte function in
    // KnownValues leaves 150 alone for the same points.
    EXPECT_EQ(StatusOk, tzoiLUT_Linear_32f_C1R(&pixel, 4, dst, 4, {1, 1}, above, falling, 3));
    EXPECT_EQ(75, dst[0]);
}

TEST(LUT, OneChannelWithTooFewLevelsMakesLinesOfAll)
{
    const Tzo32s levels[] = {0, 100, 150, 200}, values[] = {0, 100, 50, 200};
    const Tzo32s *const allLevels[] = {levels, levels, levels}, *const allValues[] = {values, values, values};
    // The third channel has too few levels for a cubic, and the second must then use lines as
    // well: at 125 the line from (100, 100) to (150, 50) gives 75, while a cubic through its four
    // points would give 62.5.
    const int counts[] = {4, 4, 3};
    Tzo8u pixel[] = {50, 125, 125};
    EXPECT_EQ(StatusOk, tzoiLUT_Cubic_8u_C3IR(pixel, 3, {1, 1}, allValues, allLevels, counts));
    EXPECT_EQ(50, pixel[0]);
    EXPECT_EQ(75, pixel[1]);
    EXPECT_EQ(75, pixel[2]);
}

TEST(LUT, OutOfMemory)
{
    const Tzo32s levels[] = {0, 9, 20, 30};
    const Tzo32f reals[] = {0, 9, 20, 30};
    std::vector<Tzo16u> pixels(5000, 4);
    Tzo32f real = 4;
    checkOutOfMemory([&] { return tzoiLUT_Linear_16u_C1IR(pixels.data(), 2, {5000, 1}, levels, levels, 4); });
    checkOutOfMemory([&] { return tzoiLUT_Cubic_32f_C1IR(&real, 4, {1, 1}, reals, reals, 4); });
}

// ---- Palettes ----

namespace {

template <class V> std::vector<V> palette(int bits, int valuesPerEntry, unsigned seed)
{
    std::vector<V> entries(valuesPerEntry << bits);
    std::ranges::generate(entries, RandomValues<V>(seed));
    return entries;
}

template <class T, class V>
using PaletteCall = TzoResultCode (*)(const T* src, int srcStep, V* dst, int dstStep, TzoExtent,
                                      const V* const* palettes, int bits);

// target(channel) is the destination channel of a source channel.
template <class T, class V>
void checkPalette(const char* name, int channels, int used, int dstChannels, int (*target)(int),
                  PaletteCall<T, V> call)
{
    SCOPED_TRACE(name);
    constexpr int most = 8 * sizeof(T);
    std::vector<V> entries[4];
    const V* palettes[4];
    // A one-channel source uses one palette with dstChannels values per entry, other sources one
    // palette per channel. The pointers are taken anew because assigning a vector may replace its
    // storage.
    const auto build = [&](int bits) {
        for (int c = 0; c < 4; ++c) {
            entries[c] = palette<V>(bits, channels == 1 ? dstChannels : 1, c);
            palettes[c] = entries[c].data();
        }
    };
    // Large images of bytes take a SIMD table.
    for (const TzoExtent size : {TzoExtent{1, 1}, {5, 3}, {50, 9}, {150, 30}})
        for (const int bits : {1, 4, most}) {
            build(bits);
            Canvas<T> src(size, channels, {1, 5});
            Canvas<V> dst(size, dstChannels, {3, 9});
            src.fill(RandomValues<T>(bits));
            dst.fill([](int x, int y, int c) { return static_cast<V>(x + y + c); });
            Canvas<V> expected = dst;
            src.each([&](int x, int y, int c) {
                // The pixels are not limited to the given bits, and what lies above must be
                // ignored: with 4 bits, 0xB7 selects entry 7, which for three destination channels
                // means the elements 21 to 23.
                const int entry = src.get(x, y, c) & ((1 << bits) - 1);
                if (channels == 1)
                    for (int k = 0; k < dstChannels; ++k)
                        expected.set(x, y, k, entries[0][entry * dstChannels + k]);
                else if (c < used)
                    expected.set(x, y, target(c), entries[c][entry]);
            });
            ASSERT_EQ(StatusOk, call(src.data(), src.step(), dst.data(), dst.step(), size, palettes, bits));
            ASSERT_TRUE(expected == dst) << size.width << " x " << size.height << ", " << bits << " bits";
        }

    const T src[8] = {};
    V dst[8] = {};
    const int srcStep = channels * sizeof(T), dstStep = dstChannels * sizeof(V);
    build(1);
    // These calls are wrong in several ways at once, which sets the order: null images, then size,
    // then bits, then step.
    EXPECT_EQ(StatusNullPointer, call(nullptr, srcStep, dst, dstStep, TzoExtent{0, 1}, palettes, 0));
    EXPECT_EQ(StatusNullPointer, call(src, srcStep, nullptr, dstStep, TzoExtent{0, 1}, palettes, 0));
    EXPECT_EQ(StatusBadSize, call(src, srcStep, dst, dstStep, TzoExtent{1, 0}, palettes, 0));
    EXPECT_EQ(StatusOutOfRange, call(src, 0, dst, dstStep, TzoExtent{1, 1}, palettes, 0));
    EXPECT_EQ(StatusOutOfRange, call(src, 0, dst, dstStep, TzoExtent{1, 1}, palettes, most + 1));
    EXPECT_EQ(StatusBadStep, call(src, srcStep - 1, dst, dstStep, TzoExtent{1, 1}, palettes, 1));
    EXPECT_EQ(StatusBadStep, call(src, srcStep, dst, dstStep - 1, TzoExtent{1, 1}, palettes, 1));
    // A missing palette counts before the size for one-channel sources and after it for the
    // others, but before the number of bits for both.
    palettes[used - 1] = nullptr;
    EXPECT_EQ(channels == 1 ? StatusNullPointer : StatusBadSize,
              call(src, srcStep, dst, dstStep, TzoExtent{0, 1}, palettes, 0));
    EXPECT_EQ(StatusNullPointer, call(src, srcStep, dst, dstStep, TzoExtent{1, 1}, palettes, 0));
}

struct AlphaFirst {
    static constexpr int alpha = 0;
    static int target(int channel) { return channel + 1; }
};
// Colours are also reversed: 0, 1, 2 go to 2, 1, 0, with alpha in 3.
struct AlphaLast {
    static constexpr int alpha = 3;
    static int target(int channel) { return 2 - channel; }
};

} // namespace

TEST(LUTPalette, EveryForm)
{
    const auto same = [](int channel) { return channel; };
#define TZO_PALETTE(name, T, V, layout)                                                                      \
    checkPalette<T, V>(#name, 1, 1, layout::channels, same,                                                  \
                       [](const T* src, int srcStep, V* dst, int dstStep, TzoExtent size,                    \
                          const V* const* palettes,                                                          \
                          int bits) { return name(src, srcStep, dst, dstStep, size, *palettes, bits); });
#define TZO_PALETTES(name, T, layout)                                                                        \
    checkPalette<T, T>(#name, layout::channels, layout::used, layout::channels, same, name);
// An alpha of -1 must leave the destination's alpha as it was. target does not yield that channel,
// so expected keeps it too.
#define TZO_PALETTES_ALPHA(name, T, Order)                                                                   \
    checkPalette<T, T>(#name, 3, 3, 4, Order::target,                                                        \
                       [](const T* src, int srcStep, T* dst, int dstStep, TzoExtent size,                    \
                          const T* const* palettes,                                                          \
                          int bits) { return name(src, srcStep, -1, dst, dstStep, size, palettes, bits); });
#include "convert/lutpalette.inc"
}

TEST(LUTPalette, AlphaValues)
{
#undef TZO_PALETTE
#undef TZO_PALETTES
#undef TZO_PALETTES_ALPHA
#define TZO_PALETTE(name, T, V, layout)
#define TZO_PALETTES(name, T, layout)
// An alpha that fits the type is written, while a larger one leaves the 99: for bytes, 255 is
// stored and 256 is not.
#define TZO_PALETTES_ALPHA(name, T, Order)                                                                   \
    for (const int alpha : {0, 7, int{std::numeric_limits<T>::max()}, std::numeric_limits<T>::max() + 1}) {  \
        const T src[3] = {}, entries[2] = {1, 2}, *const palettes[] = {entries, entries, entries};           \
        T dst[] = {99, 99, 99, 99};                                                                          \
        EXPECT_EQ(StatusOk, name(src, 3 * sizeof(T), alpha, dst, sizeof(dst), {1, 1}, palettes, 1));         \
        EXPECT_EQ(alpha > std::numeric_limits<T>::max() ? 99 : alpha, dst[Order::alpha]) << #name;           \
    }
#include "convert/lutpalette.inc"
}
