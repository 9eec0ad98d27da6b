/*
 * Checks histogram functions against a slow recount of the image, one bin at a time. Three
 * families are covered: levels given by the caller, even levels worked out from two bounds, and
 * plans that are built once and then used for many images. Each family has a templated routine
 * that is run by macros over an included list, and all of them share one record of levels,
 * histograms, pointers and counts for up to four channels. Histograms start with a mark that no
 * count can equal, so writes past the end or into unused channels show up. The remaining tests
 * deal with special floating-point values, failing allocations, plan sizes and the order of
 * errors.
 */
#include "tzoi/histogram.h"

#include "frame/image.h"
#include "support/canvas.h"
#include "support/core.h"
#include "support/memory.h"

#include <algorithm>
#include <cmath>
#include <gtest/gtest.h>
#include <numeric>

using namespace tzo;
using namespace tzo::test;

namespace {

// Small images, and some that are large enough to count every 16-bit value.
constexpr TzoExtent sizes[] = {{1, 1}, {7, 3}, {100, 5}, {320, 30}, {133, 65}};

// Counts are never negative, so this value in a histogram proves that nothing was written there.
constexpr Tzo32s unwritten = -7;

// Integer images are given integer levels and floating-point images Tzo32f levels.
template <class T> using Level = std::conditional_t<std::is_floating_point_v<T>, Tzo32f, Tzo32s>;

// What several-channel functions take, with a guard behind each histogram.
template <class V> struct Channels {
    std::vector<V> levels[4];
    std::vector<Tzo32s> histograms[4];
    // These point into the vectors of the same object. A copied Channels would still point at the
    // vectors of the original, so it is handed on by reference.
    Tzo32s* histogramPointers[4];
    V* levelPointers[4];
    int counts[4];

    template <class LevelsOf> explicit Channels(LevelsOf levelsOf)
    {
        for (int c = 0; c < 4; ++c) {
            levels[c] = levelsOf(c);
            counts[c] = static_cast<int>(levels[c].size());
            // There is one bin fewer than there are levels, so the last element is the guard: five
            // levels make four bins and one element that must stay unwritten.
            histograms[c].assign(counts[c], unwritten);
            histogramPointers[c] = histograms[c].data();
            levelPointers[c] = levels[c].data();
        }
    }
};

// Recounts the image from the levels held in channels, so where a function writes the levels
// itself, they must be checked before this is called.
template <class T, class V> void expectCounts(const Canvas<T>& src, const Channels<V>& channels, int used)
{
    for (int c = 0; c < 4; ++c) {
        std::vector<Tzo32s> expected(channels.counts[c], unwritten);
        // For channels from used on the loop does not run at all, which leaves the whole histogram
        // expected as unwritten.
        for (int i = 0; c < used && i < channels.counts[c] - 1; ++i) {
            // A bin holds its lower level but not its upper one. If the levels fall or repeat, no
            // value can meet both conditions and the bin stays at zero.
            const V from = channels.levels[c][i], to = channels.levels[c][i + 1];
            expected[i] = 0;
            src.each([&](int x, int y, int channel) {
                const T value = src.get(x, y, channel);
                expected[i] += channel == c && value >= from && value < to;
            });
        }
        ASSERT_EQ(expected, channels.histograms[c]) << "channel " << c;
    }
}

template <class T> std::vector<Level<T>> levelsOf(int which)
{
    // These are the 70 levels from -20 to 49, one apart.
    std::vector<Level<T>> many(70);
    std::iota(many.begin(), many.end(), Level<T>{-20});
    // In the falling set the bins are [0, 100), [100, 50), [50, 50), [50, 200) and [200, 3). A
    // value of 60 therefore counts in the first and in the fourth, while the other three stay
    // empty. In the last set the highest value of the level type is an upper level, so a pixel
    // equal to it is not counted.
    const std::vector<Level<T>> sets[] = {
        {0, 10, 20, 128, 255},
        {-100000, 100000}, // everything
        many,
        {0, 100, 50, 50, 200, 3}, // falling: some values count twice
        {std::numeric_limits<Level<T>>::lowest(), -32768, 0, 32767, std::numeric_limits<Level<T>>::max()},
    };
    return sets[which % std::size(sets)];
}

// call(src, step, size, channels) runs one function.
template <class T, class L, class Call> void checkRange(const char* name, Call call)
{
    SCOPED_TRACE(name);
    unsigned seed = 1;
    for (const TzoExtent size : sizes)
        for (int first = 0; first < 5; ++first) {
            Canvas<T> src(size, L::channels, placements[first % 2]);
            // Random values and a fixed pattern from 0 to 255 alternate like a chessboard. The
            // pattern brings in small values that random ones of a wide type would seldom hit. The
            // lambda is mutable because the generator changes with each call.
            src.fill([random = RandomValues<T>(seed++)](int x, int y, int c) mutable {
                return (x + y + c) % 2 ? static_cast<T>(random()) : static_cast<T>((x * 7 + y) % 256);
            });
            // Neighbouring channels get different sets, so mixed-up channels show. As first runs
            // from 0 to 4, each channel meets all five sets.
            Channels<Level<T>> channels([&](int c) { return levelsOf<T>(first + c); });
            ASSERT_EQ(StatusOk, call(src.data(), src.step(), size, channels));
            expectCounts(src, channels, L::used);
        }

    const T pixel[4] = {};
    // Starts from valid channels, lets change spoil one detail, and expects the given error with
    // the first bin of all four histograms untouched.
    const auto fails = [&](TzoResultCode expected, const T* src, int step, TzoExtent size, auto change) {
        Channels<Level<T>> channels([](int) { return levelsOf<T>(0); });
        change(channels);
        EXPECT_EQ(expected, call(src, step, size, channels));
        for (const auto& histogram : channels.histograms) EXPECT_EQ(unwritten, histogram[0]);
    };
    // The null pointers go into the last used channel, so a check that stops at the first channel
    // would not find them.
    constexpr int last = L::used - 1;
    const auto nothing = [](auto&) {};
    const auto noLevels = [](auto& channels) { channels.levelPointers[last] = nullptr; };
    const auto noHistogram = [](auto& channels) { channels.histogramPointers[last] = nullptr; };
    const auto oneLevel = [](auto& channels) { channels.counts[0] = 1; };
    fails(StatusNullPointer, nullptr, 0, {0, 1}, nothing);
    fails(StatusNullPointer, pixel, 0, {0, 1}, noLevels);
    fails(StatusNullPointer, pixel, 0, {0, 1}, noHistogram);
    fails(StatusBadSize, pixel, 0, {0, 1}, nothing);
    fails(StatusBadSize, pixel, 4, {1, 0}, nothing);
    fails(StatusBadStep, pixel, 0, {1, 1}, nothing);
    fails(StatusTooFewHistLevels, pixel, 4, {1, 1}, oneLevel);
    // Functions with several channels look at the level counts before the size, those with one
    // channel at the size first. The zero width together with the single level tells the two
    // orders apart.
    fails(L::channels > 1 ? StatusTooFewHistLevels : StatusBadSize, pixel, 4, {0, 1}, oneLevel);
    // Channel 0 has too few levels and a later channel has no level pointer. The error of channel
    // 0 must win, although null pointers otherwise come first.
    if (L::channels > 1)
        fails(StatusTooFewHistLevels, pixel, 4, {1, 1}, [&](auto& channels) {
            oneLevel(channels); // channels are looked at in turn
            noLevels(channels);
        });
}

struct Bounds {
    // The two bounds are the input and levels is what the function has to write for them.
    Tzo32s lower, upper;
    std::vector<Tzo32s> levels;
};
// Where the distance does not divide evenly, the first bins are the wider ones: 10 over three bins
// gives 4, 3 and 3, so the levels are 0, 4, 7 and 10. From 5 down to 3 there is less than one unit
// for each of three bins, and all levels are expected to stay at 5. The full integer range is 2^32
// - 1 wide, more than a Tzo32s can hold, and still has to put its middle level at 0.
const Bounds bounds[] = {
    {0, 256, {0, 64, 128, 192, 256}},
    {0, 10, {0, 4, 7, 10}},
    {-5, 5, {-5, -1, 2, 5}},
    {10, 0, {10, 6, 3, 0}},
    {5, 3, {5, 5, 5, 5}},
    {INT32_MIN, INT32_MAX, {INT32_MIN, 0, INT32_MAX}},
};

template <class T, class L, class Call> void checkEven(const char* name, Call call)
{
    SCOPED_TRACE(name);
    for (const TzoExtent size : sizes)
        for (std::size_t first = 0; first < std::size(bounds); ++first) {
            Canvas<T> src(size, L::channels, placements[1]);
            // Before the cast the values run from -2 to 257, so types that can hold them also get
            // pixels just outside 0 to 255.
            src.fill([](int x, int y, int c) { return static_cast<T>((x * 3 + y + c) % 260 - 2); });
            const auto of = [&](int c) { return bounds[(first + c) % std::size(bounds)]; };
            // The levels begin as zeros of the right count, and the function under test has to
            // fill them in.
            Channels<Tzo32s> channels([&](int c) { return std::vector<Tzo32s>(of(c).levels.size()); });
            Tzo32s lower[4], upper[4];
            for (int c = 0; c < 4; ++c) lower[c] = of(c).lower, upper[c] = of(c).upper;
            // The gap after the last row is left out, so the copy ends with the last pixel. The
            // function reads this copy, while the recount uses src.
            const std::ptrdiff_t bytes = std::ptrdiff_t{src.step()} * size.height - placements[1].gap;
            const Fenced pixels(bytes);
            std::memcpy(pixels.data(), src.data(), bytes);
            ASSERT_EQ(StatusOk, call(pixels.data<T>(), src.step(), size, channels, lower, upper));
            // The recount below takes its bin edges from these same vectors. Without this check,
            // wrong levels with matching counts would pass.
            for (int c = 0; c < L::used; ++c) ASSERT_EQ(of(c).levels, channels.levels[c]);
            expectCounts(src, channels, L::used);
        }
    const T pixel[4] = {};
    Channels<Tzo32s> channels([](int) { return std::vector<Tzo32s>(3, 7); });
    const Tzo32s lower[4] = {}, upper[4] = {};
    EXPECT_EQ(StatusNullPointer, call(nullptr, 0, TzoExtent{0, 1}, channels, lower, upper));
    EXPECT_EQ(StatusBadSize, call(pixel, 0, TzoExtent{0, 1}, channels, lower, upper));
    EXPECT_EQ(StatusBadStep, call(pixel, 0, TzoExtent{1, 1}, channels, lower, upper));
    // With a single level there is no bin. The function has to refuse it before it writes a level,
    // which the 7 afterwards proves.
    channels.counts[0] = 1;
    EXPECT_EQ(StatusTooFewHistLevels, call(pixel, 4, TzoExtent{1, 1}, channels, lower, upper));
    EXPECT_EQ(7, channels.levels[0][0]);
}

// A plan in memory of its own, which starts at an odd address.
struct PlanMemory {
    std::vector<Tzo8u> plan, buffer;

    PlanMemory(TzoPixelType type, const int* levelCounts, int channels)
    {
        int planSize, bufferSize;
        // This is EXPECT and not ASSERT because the fatal form returns from its function, which a
        // constructor does not allow.
        EXPECT_EQ(StatusOk,
                  tzoiHistogramGetBufferSize(type, {5, 5}, levelCounts, channels, 0, &planSize, &bufferSize));
        // One spare byte lets the plan start at the second byte, and the buffer gets the same
        // room. The functions must therefore cope with memory that is not aligned.
        plan.resize(planSize + 1);
        buffer.resize(bufferSize + 1);
    }
    TzoHistogramPlan* get() { return reinterpret_cast<TzoHistogramPlan*>(plan.data() + 1); }
};

template <class T, class L, class Call> void checkPlanned(const char* name, Call call)
{
    SCOPED_TRACE(name);
    // The levels 10.9 and -3.5 have fractions, so that integer images show how a plan rounds them.
    const std::vector<Tzo32f> levels[] = {
        {0, 10.9F, 20, 128, 255}, {-1000, 1000}, {-3.5F, 0, 7}, {5, 100, 200}};
    const int channelCount = L::channels;
    Channels<Tzo32f> given([&](int c) { return levels[c]; });
    PlanMemory built(pixelTypeOf<T>, given.counts, channelCount);
    ASSERT_EQ(StatusOk, tzoiHistogramInit(pixelTypeOf<T>, given.levelPointers, given.counts, channelCount,
                                          built.get()));
    PlanMemory memory = built; // plans may be copied
    // Wiping the first plan proves that the copy does not refer back to it. The zeroed memory
    // serves again below as something that is not a plan.
    std::ranges::fill(built.plan, 0);

    Channels<Tzo32f> channels([&](int c) { return std::vector<Tzo32f>(levels[c].size()); });
    ASSERT_EQ(StatusOk, tzoiHistogramGetLevels(memory.get(), channels.levelPointers));
    // Integer types drop the fraction towards zero, so 10.9 becomes 10 and -3.5 becomes -3. The
    // recount uses these levels as read back from the plan.
    for (int c = 0; c < channelCount; ++c)
        for (std::size_t i = 0; i < levels[c].size(); ++i)
            ASSERT_EQ(std::is_integral_v<T> ? std::trunc(levels[c][i]) : levels[c][i], channels.levels[c][i]);

    for (const TzoExtent size : sizes) {
        Canvas<T> src(size, L::channels, placements[1]);
        src.fill([](int x, int y, int c) { return static_cast<T>((x * 3 + y + c) % 260 - 2); });
        ASSERT_EQ(StatusOk, withBuffer(memory.buffer.size() - 1, [&](Tzo8u* buffer) {
                      return call(src.data(), src.step(), size, channels, memory.get(), buffer);
                  }));
        expectCounts(src, channels, channelCount);
        // This is the same count with the buffer at an odd address. The histograms are not reset
        // in between, so a function that added to old counts instead of replacing them would fail.
        ASSERT_EQ(StatusOk,
                  call(src.data(), src.step(), size, channels, memory.get(), memory.buffer.data() + 1));
        expectCounts(src, channels, channelCount);
    }

    const T pixel[4] = {};
    const int step = sizeof(T) * L::channels;
    auto* const buffer = memory.buffer.data();
    // The channels are captured by reference, so the histogram pointer set to null further down
    // takes effect in the last call.
    const auto status = [&](const T* src, int step, TzoExtent size, TzoHistogramPlan* plan, Tzo8u* buffer) {
        return call(src, step, size, channels, plan, buffer);
    };
    EXPECT_EQ(StatusNullPointer, status(nullptr, 0, {0, 1}, memory.get(), buffer));
    EXPECT_EQ(StatusNullPointer, status(pixel, 0, {0, 1}, nullptr, buffer));
    // Types of four bytes need no buffer, so null is accepted there; for the others it is an
    // error.
    EXPECT_EQ(sizeof(T) == 4 ? StatusOk : StatusNullPointer,
              status(pixel, step, {1, 1}, memory.get(), nullptr));
    EXPECT_EQ(StatusBadSize, status(pixel, 0, {0, 1}, memory.get(), buffer));
    // The plan passed here is the wiped one, so the step must be judged before the plan is.
    EXPECT_EQ(StatusBadStep, status(pixel, step - 1, {1, 1}, built.get(), buffer));
    EXPECT_EQ(StatusBadArgument, status(pixel, step, {1, 1}, built.get(), buffer)) << "not a plan";
    const TzoPixelType otherType = std::is_same_v<T, Tzo8u> ? TzoPixel16u : TzoPixel8u;
    // Builds a valid plan for a different pixel type in the wiped memory, to show that the type is
    // compared and not just the presence of a plan.
    ASSERT_EQ(StatusOk,
              tzoiHistogramInit(otherType, given.levelPointers, given.counts, channelCount, built.get()));
    EXPECT_EQ(StatusBadArgument, status(pixel, step, {1, 1}, built.get(), buffer)) << "of another type";
    channels.histogramPointers[L::used - 1] = nullptr;
    EXPECT_EQ(StatusNullPointer, status(pixel, 0, {0, 1}, memory.get(), buffer));
}

} // namespace

TEST(HistogramRange, EveryForm)
{
// One-channel functions take single values, so the first element of each array is passed. The
// macro for several channels passes the arrays themselves.
#define TZO_HISTOGRAM_RANGE(name, T, layout, Level)                                                          \
    checkRange<T, layout>(#name, [](const T* src, int step, TzoExtent size, const Channels<Level>& all) {    \
        return name(src, step, size, *all.histogramPointers, *all.levelPointers, *all.counts);               \
    });
#define TZO_HISTOGRAMS_RANGE(name, T, layout, Level)                                                         \
    checkRange<T, layout>(#name, [](const T* src, int step, TzoExtent size, const Channels<Level>& all) {    \
        return name(src, step, size, all.histogramPointers, all.levelPointers, all.counts);                  \
    });
#include "stats/histogramrange.inc"
}

TEST(HistogramRange, InfinityAndNaN)
{
    constexpr Tzo32f infinity = std::numeric_limits<Tzo32f>::infinity();
    constexpr Tzo32f notANumber = std::numeric_limits<Tzo32f>::quiet_NaN();
    // The first bin takes minus infinity and -1. The second takes 5 and also -0.0, which compares
    // equal to its lower level 0. Infinity is an upper level and NaN fails every comparison, so
    // neither is counted.
    const Tzo32f src[] = {-infinity, -1, -0.0F, 5, infinity, notANumber};
    const Tzo32f levels[] = {-infinity, 0, infinity}, broken[] = {-infinity, 0, notANumber, 0, infinity};
    Tzo32s histogram[4];
    EXPECT_EQ(StatusOk, tzoiHistogramRange_32f_C1R(src, sizeof(src), {6, 1}, histogram, levels, 3));
    EXPECT_EQ(2, histogram[0]);
    EXPECT_EQ(2, histogram[1]);
    // A NaN level empties the bins on both of its sides, while the outer two keep their counts of
    // 2.
    EXPECT_EQ(StatusOk, tzoiHistogramRange_32f_C1R(src, sizeof(src), {6, 1}, histogram, broken, 5));
    EXPECT_EQ((std::vector{2, 0, 0, 2}), std::vector(histogram, histogram + 4));
}

// Where levels lie about evenly, a value's bin is estimated: on a level and beside it, that must not show.
TEST(HistogramRange, ValuesAroundEvenLevels)
{
    // At a million, neighbouring Tzo32f values are 0.0625 apart, so levels 0.07 apart are rounded
    // and no longer quite even. Other rows come close to the largest and smallest numbers the type
    // can hold.
    const struct {
        Tzo32f first, distance, wobble;
    } cases[] = {{0, 4, 0},    {-1, 0.1F, 0},      {1e6F, 0.07F, 0}, {0, 1, 0.3F},
                 {0, 1, 0.6F}, {-3e38F, 9e36F, 0}, {0, 1e-44F, 0}};
    for (const auto& each : cases) {
        SCOPED_TRACE(testing::Message() << each.first << " by " << each.distance << ", " << each.wobble);
        std::vector<Tzo32f> levels, values{NAN, INFINITY, -INFINITY, 3e38F, -3e38F};
        for (int i = 0; i < 65; ++i) {
            // Every third level, beginning with the second, is moved up by part of a distance.
            // Even with 0.6 the levels still rise: 0, 1.6, 2, 3, 4.6.
            const double steps = i + (i % 3 == 1 ? each.wobble : 0);
            const auto level = static_cast<Tzo32f>(each.first + steps * each.distance);
            levels.push_back(level);
            // Each level adds four pixels: itself, its two nearest neighbours in Tzo32f and a
            // point half a distance further on.
            values.insert(values.end(), {level, std::nextafter(level, INFINITY),
                                         std::nextafter(level, -INFINITY), level + each.distance / 2});
        }
        Canvas<Tzo32f> src({static_cast<int>(values.size()), 1}, 1);
        src.fill([&](int x, int, int) { return values[x]; });
        Channels<Tzo32f> channels([&](int) { return levels; });
        ASSERT_EQ(StatusOk, tzoiHistogramRange_32f_C1R(src.data(), src.step(), src.extent(),
                                                       *channels.histogramPointers, levels.data(), 65));
        expectCounts(src, channels, 1);
    }
}

TEST(HistogramEven, EveryForm)
{
#define TZO_HISTOGRAM_EVEN(name, T, layout)                                                                  \
    checkEven<T, layout>(#name, [](const T* src, int step, TzoExtent size, const Channels<Tzo32s>& all,      \
                                   const Tzo32s* lower, const Tzo32s* upper) {                               \
        return name(src, step, size, *all.histogramPointers, *all.levelPointers, *all.counts, *lower,        \
                    *upper);                                                                                 \
    });
#define TZO_HISTOGRAMS_EVEN(name, T, layout)                                                                 \
    checkEven<T, layout>(#name, [](const T* src, int step, TzoExtent size, const Channels<Tzo32s>& all,      \
                                   const Tzo32s* lower, const Tzo32s* upper) {                               \
        return name(src, step, size, all.histogramPointers, all.levelPointers, all.counts, lower, upper);    \
    });
#include "stats/histogrameven.inc"
}

TEST(HistogramEven, OutOfMemory)
{
    const Canvas<Tzo16u> src({300, 100}, 1);
    Tzo32s histogram[2] = {7, 7}, levels[3] = {7, 7, 7};
    // This limit is shared state. The check that follows does not end the test on failure, so the
    // limit is put back in any case before other code has to allocate.
    core.allocations = 0;
    EXPECT_EQ(StatusNoMemory,
              tzoiHistogramEven_16u_C1R(src.data(), src.step(), src.extent(), histogram, levels, 3, 0, 9));
    core.allocations = INT_MAX;
    EXPECT_EQ(7, histogram[0]);
    EXPECT_EQ(7, levels[0]);
    checkOutOfMemory([&] {
        return tzoiHistogramEven_16u_C1R(src.data(), src.step(), src.extent(), histogram, levels, 3, 0, 9);
    });
}

TEST(Histogram, EveryForm)
{
#define TZO_HISTOGRAM(name, T, layout)                                                                       \
    checkPlanned<T, layout>(#name, [](const T* src, int step, TzoExtent size, const Channels<Tzo32f>& all,   \
                                      const TzoHistogramPlan* plan, Tzo8u* buffer) {                         \
        return name(src, step, size, *all.histogramPointers, plan, buffer);                                  \
    });
#define TZO_HISTOGRAMS(name, T, layout)                                                                      \
    checkPlanned<T, layout>(#name, [](const T* src, int step, TzoExtent size, const Channels<Tzo32f>& all,   \
                                      const TzoHistogramPlan* plan, Tzo8u* buffer) {                         \
        return name(src, step, size, all.histogramPointers, plan, buffer);                                   \
    });
#include "stats/histogram.inc"
}

TEST(HistogramPlan, EvenLevels)
{
    // Integer levels are divided first and then lose their fraction: from -0.5 to 4 the middle is
    // 1.75 and becomes 1, where bounds truncated beforehand would give 2. Four bins from 0 to 2
    // give repeated levels and therefore a warning, but the plan is still built.
    const struct {
        TzoPixelType type;
        Tzo32f lower, upper;
        std::vector<Tzo32f> levels;
        TzoResultCode status;
    } cases[] = {
        {TzoPixel16s, 0, 10, {0, 3, 6, 10}, StatusOk},
        {TzoPixel16s, -0.5F, 4, {0, 1, 4}, StatusOk},
        {TzoPixel16u, -3, 1.9F, {-3, 0, 1}, StatusOk},
        {TzoPixel16u, -1e10F, 1e10F, {-0x1p31F, 0x1p31F}, StatusOk}, // as far as integers reach
        {TzoPixel8u, 0, 2, {0, 1, 2}, StatusOk},
        {TzoPixel8u, 0, 2, {0, 0, 1, 1, 2}, WarningSizeExceedsSpec},
        {TzoPixel8u, 0, 61, {0, 8, 17, 26, 34, 43, 52, 61}, StatusOk}, // 7 times 61 / 7 is less
        // And 7 times 232 / 14 is more than 116.
        {TzoPixel16s,
         -200,
         32,
         {-200, -183, -166, -150, -133, -117, -100, -84, -67, -50, -34, -17, -1, 15, 32},
         StatusOk},
        {TzoPixel32f, 0, 1, {0, 1 / 3.0F, 2 / 3.0F, 1}, StatusOk},
        {TzoPixel32f, 0, 1, {0, 0.1F, 0.2F, 0.3F, 0.4F, 0.5F, 0.6F, 0.7F, 0.8F, 0.9F, 1}, StatusOk},
    };
    for (const auto& each : cases) { // between two other channels
        const int counts[] = {2, static_cast<int>(each.levels.size()), 2};
        const Tzo32f lower[] = {0, each.lower, 0}, upper[] = {100, each.upper, 100};
        PlanMemory memory(each.type, counts, 3);
        EXPECT_EQ(each.status, tzoiHistogramUniformInit(each.type, lower, upper, counts, 3, memory.get()));
        std::vector<Tzo32f> levels(counts[1]), others(2);
        // The outer channels share one array because their levels are not looked at. They are
        // there to show that the middle channel finds its own bounds and its own place in the
        // plan.
        Tzo32f* const pointers[] = {others.data(), levels.data(), others.data()};
        EXPECT_EQ(StatusOk, tzoiHistogramGetLevels(memory.get(), pointers));
        EXPECT_EQ(each.levels, levels);
    }
}

TEST(HistogramPlan, SizesAndErrors)
{
    const int counts[] = {5, 2, 3, 1}, many[] = {INT32_MAX, 2, 2};
    int plan = 7, buffer = 7;
    const auto sizes = [&](TzoPixelType type, int channels, const int* levels = nullptr) {
        return tzoiHistogramGetBufferSize(type, {9, 9}, levels ? levels : counts, channels, 0, &plan,
                                          &buffer);
    };
    EXPECT_EQ(StatusBadChannelCount, sizes(TzoPixel8u, 2));
    // The pixel type is invalid as well, yet the fourth channel with its single level is reported.
    // The call with one channel below has valid levels and gets the type error.
    EXPECT_EQ(StatusTooFewHistLevels, sizes(2, 4));
    EXPECT_EQ(StatusBadSize, sizes(TzoPixel8u, 3, many)) << "more than an int can tell";
    EXPECT_EQ(StatusBadDataType, sizes(2, 1));
    // None of the failed calls may have touched the two outputs.
    EXPECT_EQ(7, plan);
    EXPECT_EQ(7, buffer);
    EXPECT_EQ(StatusOk, sizes(TzoPixel8u, 1));
    EXPECT_EQ(68, plan);
    // 1024 equals 256 times four bytes, and the 786432 below equals three times 65536 times four
    // bytes.
    EXPECT_EQ(1024, buffer);
    EXPECT_EQ(StatusOk, sizes(TzoPixel16s, 3));
    EXPECT_EQ(88, plan);
    EXPECT_EQ(786432, buffer);
    EXPECT_EQ(StatusOk, sizes(TzoPixel32f, 1));
    EXPECT_EQ(0, buffer);

    PlanMemory memory(TzoPixel8u, counts, 1);
    const Tzo32f rising[] = {0, 1, 2, 3, 4}, level[] = {0, 1, 1, 3, 4};
    const Tzo32f *const good[] = {rising, nullptr, rising}, *const bad[] = {level};
    EXPECT_EQ(StatusBadDataType, tzoiHistogramInit(2, good, counts, 1, nullptr));
    EXPECT_EQ(StatusNullPointer, tzoiHistogramInit(TzoPixel8u, good, counts, 1, nullptr));
    EXPECT_EQ(StatusBadChannelCount, tzoiHistogramInit(TzoPixel8u, good, counts, 5, memory.get()));
    // The middle channel has no levels. The single-channel calls that use the same array do not
    // reach that entry.
    EXPECT_EQ(StatusNullPointer, tzoiHistogramInit(TzoPixel8u, good, counts, 3, memory.get()));
    EXPECT_EQ(StatusTooFewHistLevels, tzoiHistogramInit(TzoPixel8u, good, counts + 3, 1, memory.get()));
    // Levels for a plan have to rise strictly, so the repeated 1 is refused. The range functions
    // above accept such levels.
    EXPECT_EQ(StatusBadRange, tzoiHistogramInit(TzoPixel8u, bad, counts, 1, memory.get()));
    EXPECT_EQ(StatusBadRange, tzoiHistogramUniformInit(TzoPixel8u, rising, rising, counts, 1, memory.get()));
    EXPECT_EQ(StatusBadSize, tzoiHistogramInit(TzoPixel8u, good, many, 1, memory.get()));
    EXPECT_EQ(StatusBadSize, tzoiHistogramUniformInit(TzoPixel8u, rising, rising + 1, many, 1, memory.get()));
    Tzo32f* const levels[] = {nullptr};
    // The memory was zeroed at the start and each attempt to build in it failed, so it must still
    // not count as a plan.
    EXPECT_EQ(StatusBadArgument, tzoiHistogramGetLevels(memory.get(), levels)) << "nothing was built";
}
