/*
 * Checks the functions that add uniform or Gaussian noise to an image in place, using fixed seeds
 * so that each run sees the same numbers. Some single-channel results are held against recorded
 * values, others against bounds, mean and deviation. The layouts are then tied to the
 * single-channel functions: checkOrder adds the noise to one packed row of values and expects the
 * layout to spread the same results over its colours. The last test expands two lists of forms
 * into calls of checkOrder and checkNoiseStatuses.
 */
#include "tzoi/convert.h"

#include "frame/image.h"
#include "support/canvas.h"

#include <cmath>
#include <gtest/gtest.h>

using namespace tzo::test;

namespace {

// The noise of a row of single values, which each layout must deal out to its colours in the order of memory.
template <class T, class L, class Call, class Row> void checkOrder(const char* name, Call call, Row row)
{
    for (const TzoExtent size : {TzoExtent{1, 5}, TzoExtent{4, 2}, TzoExtent{7, 3}})
        for (const Placement placement : {placements[0], placements[1]}) {
            // `values` is a single row with one entry per colour, so a 4 x 2 image with three used
            // channels needs 24. It has no gaps, while the image may have some between its rows;
            // noise that depended on the step would differ.
            Canvas<T> image(size, L::channels, placement), values({size.width * size.height * L::used, 1}, 1);
            image.fill(RandomValues<T>(1));
            const auto eachColour = [&](auto f) {
                int i = 0;
                image.each([&](int x, int y, int c) {
                    // Channels from L::used on are skipped without using up an index, so they take
                    // no noise value either.
                    if (c < L::used) f(x, y, c, i++);
                });
            };
            eachColour([&](int x, int y, int c, int i) { values.set(i, 0, 0, image.get(x, y, c)); });
            // Copied before the call, so a channel that is not used must come out with the value
            // it had.
            Canvas<T> expected = image;
            Tzo32u seed = 77, rowSeed = 77;
            ASSERT_EQ(StatusOk, row(values.data(), values.step(), values.extent(), 3, 90, &rowSeed));
            eachColour([&](int x, int y, int c, int i) { expected.set(x, y, c, values.get(i, 0)); });

            ASSERT_EQ(StatusOk, call(image.data(), image.step(), size, 3, 90, &seed));
            ASSERT_TRUE(expected == image) << name << ", " << size.width << " x " << size.height;
            // Equal seeds show that the layout drew as many random numbers as the row did, and
            // none for unused channels.
            ASSERT_EQ(rowSeed, seed) << name;
        }
}

// The calls break several rules at once, and the status tells which check comes first.
template <class T, class L, class Call> void checkNoiseStatuses(const char* name, Call call)
{
    T image[4] = {};
    Tzo32u seed = 5;
    // In layouts of several channels that keep no alpha, an empty width is noticed before the null
    // pointer. In the others the pointer comes first.
    const auto emptyRow = L::channels > 1 && !L::keepsAlpha ? StatusBadSize : StatusNullPointer;
    EXPECT_EQ(emptyRow, call(nullptr, 0, TzoExtent{0, 1}, 0, 1, &seed)) << name;
    EXPECT_EQ(StatusNullPointer, call(nullptr, 0, TzoExtent{1, 0}, 0, 1, &seed)) << name;
    EXPECT_EQ(StatusNullPointer, call(image, 0, TzoExtent{1, 0}, 0, 1, nullptr)) << name;
    // Both the height and the step are 0 here: the size is checked before the step.
    EXPECT_EQ(StatusBadSize, call(image, 0, TzoExtent{1, 0}, 0, 1, &seed)) << name;
    EXPECT_EQ(StatusBadStep, call(image, 0, TzoExtent{1, 1}, 0, 1, &seed)) << name;
    // A refused call must leave the caller's seed as it was.
    EXPECT_EQ(5U, seed) << name;
}

} // namespace

// A seed gives the same noise for ever.
TEST(Noise, UniformValues)
{
    // Both shapes are packed, with steps of 4 and 2 bytes, so the four values must come out alike:
    // a new row does not restart or skip the sequence.
    for (const TzoExtent size : {TzoExtent{2, 2}, TzoExtent{1, 4}}) {
        Tzo16s image[4] = {};
        Tzo32u seed = 0;
        ASSERT_EQ(StatusOk,
                  tzoiAddRandUniform_Direct_16s_C1IR(image, size.width * 2, size, -32768, 32767, &seed));
        EXPECT_EQ((std::vector<Tzo16s>{-32705, -24238, -18894, -6346}),
                  std::vector<Tzo16s>(image, image + 4));
        EXPECT_EQ(3191461505, seed);
    }
}

// Two values come at a time; of the second pair here, one is left over.
TEST(Noise, GaussValues)
{
    Tzo16s image[3] = {};
    Tzo32f real[3] = {1, 1, 1};
    Tzo32u seed = 12345, realSeed = seed;
    ASSERT_EQ(StatusOk, tzoiAddRandGauss_Direct_16s_C1IR(image, 6, {3, 1}, 10, 100, &seed));
    ASSERT_EQ(StatusOk, tzoiAddRandGauss_Direct_32f_C1IR(real, 12, {3, 1}, 10, 100, &realSeed));
    // The 16-bit image began at 0 and the real one at 1. Taking that 1 off the real results gives
    // about -8.9, 51.1 and 12.8, so integers drop the fraction towards 0 rather than round.
    EXPECT_EQ((std::vector<Tzo16s>{-8, 51, 12}), std::vector<Tzo16s>(image, image + 3));
    const Tzo32f expected[] = {-7.8995F, 52.12243F, 13.823475F};
    for (int i = 0; i < 3; ++i) EXPECT_NEAR(expected[i], digested(real[i]), 1e-5);
    EXPECT_EQ(1047462051, seed);
    EXPECT_EQ(seed, realSeed);
}

TEST(Noise, Distributions)
{
    constexpr TzoExtent size{500, 200};
    constexpr int count = 500 * 200;
    const auto meanAndDeviation = [](const std::vector<Tzo32f>& values) {
        double sum = 0, squares = 0;
        for (const double v : values) sum += v, squares += v * v;
        // The deviation is the root of the mean square less the squared mean. The sums are
        // doubles, as 100000 squares would lose digits in a Tzo32f.
        return std::pair(sum / count, std::sqrt(squares / count - sum / count * (sum / count)));
    };
    std::vector<Tzo32f> uniform(count), gauss(count);
    Tzo32u seed = 1;
    tzoiAddRandUniform_Direct_32f_C1IR(uniform.data(), size.width * 4, size, -1, 3, &seed);
    tzoiAddRandGauss_Direct_32f_C1IR(gauss.data(), size.width * 4, size, 7, 2, &seed);
    for (const Tzo32f v : uniform) ASSERT_TRUE(v >= -1 && v <= 3);
    // Uniform noise from -1 to 3 has mean 1 and deviation 4 / sqrt(12), about 1.155. The mean of
    // 100000 such values strays by about 0.004, so 0.02 leaves ample room.
    EXPECT_NEAR(1, meanAndDeviation(uniform).first, 0.02);
    EXPECT_NEAR(4 / std::sqrt(12), meanAndDeviation(uniform).second, 0.02);
    EXPECT_NEAR(7, meanAndDeviation(gauss).first, 0.04);
    EXPECT_NEAR(2, meanAndDeviation(gauss).second, 0.04);
}

TEST(Noise, Saturates)
{
    Tzo32u seed = 1;
    Tzo8u bright[] = {250, 250};
    tzoiAddRandUniform_Direct_8u_C1IR(bright, 2, {2, 1}, 10, 20, &seed);
    // The least noise is 10 and 250 + 10 is already beyond 255, so the result does not depend on
    // the seed.
    EXPECT_TRUE(bright[0] == 255 && bright[1] == 255);
    Tzo16s dark[] = {-32768, -32768};
    tzoiAddRandUniform_Direct_16s_C1IR(dark, 4, {2, 1}, -20, -10, &seed);
    EXPECT_TRUE(dark[0] == -32768 && dark[1] == -32768);
}

TEST(Noise, EveryForm)
{
// The reference is the C1IR function of the same family and pixel type. This is no template, so
// the branches not taken are still checked for syntax and names, but the checkOrder they mention
// is not instantiated with a row function of the wrong type.
#define TZO_CHECK_NOISE(family, name, T, layout)                                                             \
    if constexpr (std::is_same_v<T, Tzo8u>)                                                                  \
        checkOrder<T, tzo::layout>(#name, name, family##_8u_C1IR);                                           \
    else if constexpr (std::is_same_v<T, Tzo16u>)                                                            \
        checkOrder<T, tzo::layout>(#name, name, family##_16u_C1IR);                                          \
    else if constexpr (std::is_same_v<T, Tzo16s>)                                                            \
        checkOrder<T, tzo::layout>(#name, name, family##_16s_C1IR);                                          \
    else                                                                                                     \
        checkOrder<T, tzo::layout>(#name, name, family##_32f_C1IR);                                          \
    checkNoiseStatuses<T, tzo::layout>(#name, name);
#define TZO_ADD_RAND(name, T, layout) TZO_CHECK_NOISE(tzoiAddRandUniform_Direct, name, T, layout)
#include "convert/addranduniform.inc"
#undef TZO_ADD_RAND
#define TZO_ADD_RAND(name, T, layout) TZO_CHECK_NOISE(tzoiAddRandGauss_Direct, name, T, layout)
#include "convert/addrandgauss.inc"
}
