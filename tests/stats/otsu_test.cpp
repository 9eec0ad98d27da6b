/*
 * Checks the threshold that Otsu's method picks for small images of one channel. The helper otsu
 * fills an image from a function of the pixel index and returns the level. Fixed images have
 * levels worked out by hand, and random ones are held against a search through all 256 levels.
 */
#include "tzoi/threshold.h"

#include "support/canvas.h"

#include <gtest/gtest.h>

using namespace tzo::test;

namespace {

// A level of an image where pixel i, row by row, has the value of(i).
template <class Of> int otsu(TzoExtent size, Of of)
{
    Canvas<Tzo8u> image(size, 1, {1, 5});
    image.fill([&](int x, int y, int) { return static_cast<Tzo8u>(of(y * size.width + x)); });
    Tzo8u threshold = 7;
    EXPECT_EQ(StatusOk, tzoiComputeThreshold_Otsu_8u_C1R(image.data(), image.step(), size, &threshold));
    return threshold;
}

} // namespace

TEST(Otsu, SeparatesDarkFromBright)
{
    // Levels 40 to 199 split these 400 pixels alike, and the lowest of them wins. A pixel equal to
    // the threshold belongs to the dark class.
    EXPECT_EQ(40, otsu({20, 20}, [](int i) { return i < 100 ? 40 : 200; }));
    EXPECT_EQ(0, otsu({5, 3}, [](int i) { return i % 2 * 255; }));
    EXPECT_EQ(127, otsu({16, 16}, [](int i) { return i; }));
    EXPECT_EQ(0, otsu({9, 9}, [](int) { return 200; })) << "nothing to separate";
    EXPECT_EQ(0, otsu({1, 1}, [](int) { return 255; }));
}

// The first maximum of (S0 N1 - S1 N0)^2 / (N0 N1), in exact numbers but for the last division.
TEST(Otsu, MaximisesTheVarianceBetweenClasses)
{
    for (unsigned seed = 1; seed < 20; ++seed) {
        std::mt19937 engine(seed);
        std::vector<int> values(31 * 23);
        for (int& value : values) value = engine() % 3 ? engine() % 100 : 80 + engine() % 170;
        long double largest = 0;
        int best = 0;
        for (int level = 0; level < 256; ++level) {
            std::int64_t count[2] = {}, sum[2] = {};
            for (const int value : values) ++count[value > level], sum[value > level] += value;
            // An empty class would make the divisor 0. With one value throughout, this skips each
            // level and leaves 0.
            if (!count[0] || !count[1]) continue;
            // For 100 pixels of 40 and 300 of 200, level 40 gives 4000 * 300 - 60000 * 100 =
            // -4800000. Squaring drops the sign.
            const long double difference = sum[0] * count[1] - sum[1] * count[0];
            const long double variance = difference * difference / (count[0] * count[1]);
            if (variance > largest) largest = variance, best = level;
        }
        EXPECT_EQ(best, otsu({31, 23}, [&](int i) { return values[i]; })) << "seed " << seed;
    }
}

TEST(Otsu, Statuses)
{
    const Tzo8u pixels[4] = {};
    Tzo8u threshold = 7;
    // A null pointer is reported before an empty size, and an empty size before a bad step.
    EXPECT_EQ(StatusNullPointer, tzoiComputeThreshold_Otsu_8u_C1R(nullptr, 0, {0, 0}, &threshold));
    EXPECT_EQ(StatusNullPointer, tzoiComputeThreshold_Otsu_8u_C1R(pixels, 0, {0, 0}, nullptr));
    EXPECT_EQ(StatusBadSize, tzoiComputeThreshold_Otsu_8u_C1R(pixels, 0, {1, 0}, &threshold));
    EXPECT_EQ(StatusBadStep, tzoiComputeThreshold_Otsu_8u_C1R(pixels, 3, {4, 1}, &threshold));
    EXPECT_EQ(7, threshold);
}
