/*
 * Checks a filter that pulls a pixel towards the mean of its window, the more so the less the
 * window varies beyond the expected noise. A noise of 0 asks the filter to estimate it from all
 * windows and to write it back. window() supplies mean and variation for the comparison in
 * check(), while filtered() serves the small handmade images of the later tests. Both check() and
 * filtered() ask for the size of the scratch buffer before they call the filter.
 */
#include "tzoi/restore.h"

#include "support/linearfilter.h"
#include "support/memory.h"

#include <algorithm>
#include <climits>
#include <cmath>

namespace {

using namespace tzo::test;

template <class T>
using Call = TzoResultCode (*)(const T*, int, T*, int, TzoExtent, TzoExtent, TzoCoord, Tzo32f*, Tzo8u*);

// The mean of a window, and the sum of squared differences from it.
template <class T>
std::pair<double, double> window(const Surroundings<T>& src, int x, int y, int c, TzoExtent mask,
                                 TzoCoord anchor)
{
    // Reads the values twice, as the differences need the finished mean. The window runs backwards
    // from the anchor: a width of 3 covers x - 1 to x + 1 with anchor 1, but x - 2 to x with
    // anchor 0. The squares are not divided by the count.
    double sum = 0, squares = 0;
    const auto each = [&](auto use) {
        for (int v = 0; v < mask.height; ++v)
            for (int u = 0; u < mask.width; ++u) use(double(src.get(x + anchor.x - u, y + anchor.y - v, c)));
    };
    each([&](double value) { sum += value; });
    const double mean = sum / (mask.width * mask.height);
    each([&](double value) { squares += (value - mean) * (value - mean); });
    return {mean, squares};
}

// On one channel without gaps; `src` has the halo of a mask that is anchored in its middle.
template <class T>
std::vector<T> filtered(Call<T> filter, const std::vector<T>& src, TzoExtent size, int side, Tzo32f& noise)
{
    // A line includes the halo of side - 1 pixels, and `src` needs side - 1 extra lines as well.
    const int length = size.width + side - 1, step = length * sizeof(T);
    std::vector<T> dst(size.width * size.height);
    int bytes = 0;
    EXPECT_EQ(StatusOk, tzoiFilterWienerGetBufferSize(size, {side, side}, 1, &bytes));
    // The source pointer skips side / 2 rows and as many pixels of halo. `noise` goes both ways: a
    // 0 is replaced by the estimate.
    EXPECT_EQ(StatusOk, withBuffer(bytes, [&](Tzo8u* buffer) {
                  return filter(&src[side / 2 * (length + 1)], step, dst.data(), size.width * sizeof(T), size,
                                {side, side}, {side / 2, side / 2}, &noise, buffer);
              }));
    return dst;
}

// Runs one routine with given and with estimated noise, also under masks larger than the image,
// and recomputes each pixel from window().
template <class T, class L> void check(const char* name, Call<T> filter)
{
    struct Case {
        TzoExtent size, mask;
        TzoCoord anchor;
        Tzo32f noise;
    };
    for (const Case& test : {Case{{1, 1}, {2, 2}, {0, 0}, 0.01F}, Case{{40, 7}, {3, 3}, {1, 1}, 0.001F},
                             Case{{37, 9}, {5, 4}, {4, 1}, 0.004F}, Case{{19, 5}, {4, 7}, {0, 6}, 0},
                             Case{{2900 / L::channels, 2}, {2, 2}, {1, 0}, 0}, // several strips
                             Case{{3, 2}, {17, 2}, {9, 0}, 0.002F}, Case{{3, 2}, {2, 300}, {0, 7}, 0}})
        for (const Placement placement : {Placement{}, Placement{1, 5}}) {
            const auto [size, mask, anchor, noise] = test;
            Surroundings<T> src(size, L::channels, mask, anchor, placement.gap, placement.offset);
            std::mt19937 random(size.width);
            // A slope with noise
            int next = 0;
            // Rises by 1 every 8 values and starts over after 800. With the noise added, values
            // lie between 0 and 138 and fit 8 bits.
            src.fill([&] { return static_cast<T>(next++ / 8 % 100 + random() % 40); });

            // Of all values that windows reach, for 32f
            double least = 1e9, most = -1e9, total[4] = {};
            for (int c = 0; c < L::used; ++c)
                for (int y = anchor.y + 1 - mask.height; y < size.height + anchor.y; ++y)
                    for (int x = anchor.x + 1 - mask.width; x < size.width + anchor.x; ++x)
                        least = std::min<double>(least, src.get(x, y, c)),
                        most = std::max<double>(most, src.get(x, y, c));
            // Noise is a fraction of the squared range: the full range of an integer type, or for
            // floats the spread of the values met in all used channels together.
            const double range = std::is_same_v<T, Tzo8u>    ? 255
                                 : std::is_same_v<T, Tzo16s> ? 65535
                                                             : most - least;
            for (int c = 0; c < L::used; ++c)
                for (int y = 0; y < size.height; ++y)
                    for (int x = 0; x < size.width; ++x)
                        total[c] += window(src, x, y, c, mask, anchor).second;

            Tzo32f fractions[4] = {noise, noise, noise, noise};
            int bytes = 0;
            ASSERT_EQ(StatusOk, tzoiFilterWienerGetBufferSize(size, mask, L::channels, &bytes));
            Canvas<T> dst(size, L::channels, placement);
            dst.fill([](int, int, int) { return T{1}; });
            ASSERT_EQ(StatusOk, withBuffer(bytes, [&](Tzo8u* buffer) {
                          return filter(src.region(), src.step, dst.data(), dst.step(), test.size, test.mask,
                                        test.anchor, fractions, buffer);
                      }));
            ASSERT_TRUE(dst.intact());
            const double pixels = mask.width * mask.height;
            dst.each([&](int x, int y, int c) {
                // A channel that the layout does not use must keep the 1 it was filled with.
                if (c >= L::used) {
                    ASSERT_EQ(1, dst.get(x, y, c));
                    return;
                }
                const auto [mean, squares] = window(src, x, y, c, mask, anchor);
                // On the scale of `squares`, a sum over the window, hence the factor `pixels`.
                // With a noise of 0, it is the average over all windows of this channel.
                const double expected =
                    noise > 0 ? noise * range * range * pixels : total[c] / size.width / size.height;
                // A window that varies no more than the noise becomes its mean. This also covers
                // flat windows without noise, where the quotient would be 0 / 0.
                const double signal = squares > expected ? 1 - expected / squares : 0;
                const double result = mean + signal * (src.get(x, y, c) - mean);
                // Integers may be off by half a step from rounding, plus a trifle.
                ASSERT_NEAR(result, dst.get(x, y, c), std::is_floating_point_v<T> ? 5e-5 : 0.5001)
                    << name << " " << x << ", " << y;
            });
            for (int c = 0; c < L::used && noise == 0; ++c) {
                // Turns the average sum of squares back into a fraction of the squared range, the
                // unit in which the filter reports it.
                const double expected = total[c] / size.width / size.height / pixels / range / range;
                EXPECT_NEAR(expected, digested(fractions[c]), 1e-5 * expected);
            }
        }
}

} // namespace

#define TZO_FILTER_WIENER(name, T, layout) check<T, tzo::layout>(#name, name);
TEST(FilterWiener, EveryForm)
{
#include "restore/filterwiener.inc"
}

// Flat areas stay, even where no noise is expected.
TEST(FilterWiener, Flat)
{
    // Index 6 is the first pixel inside a halo of 1. The range is 0 here as well, and the estimate
    // must still come out as 0.
    const std::vector<Tzo32f> src(5 * 5, 7);
    Tzo32f dst[9], noise = 0;
    Tzo8u buffer[1000];
    EXPECT_EQ(StatusOk,
              tzoiFilterWiener_32f_C1R(&src[6], 20, dst, 12, {3, 3}, {3, 3}, {1, 1}, &noise, buffer));
    for (const Tzo32f value : dst) EXPECT_EQ(7, value);
    EXPECT_EQ(0, noise);
}

// Windows with NaN or an infinity count as flat for the estimate, and the range is that of the other values.
TEST(FilterWiener, NaNAndInfinityStayInTheirWindows)
{
    for (const Tzo32f odd : {NAN, INFINITY, -INFINITY})
        for (const Tzo32f given : {0.0F, 0.04938272F})
            for (const bool isFirst : {false, true}) {
                // Of the four windows, the first two contain the 90, the third only zeros and the
                // last the odd value.
                std::vector<Tzo32f> src(6 * 3);
                src[7] = 90;
                src[17] = odd;
                // Turned round, the odd value comes before the other windows in memory instead of
                // after them.
                if (isFirst) std::reverse(src.begin(), src.end());
                Tzo32f noise = given;
                auto dst = filtered(tzoiFilterWiener_32f_C1R, src, {4, 1}, 3, noise);
                if (isFirst) std::reverse(dst.begin(), dst.end());
                // The first two windows have a mean of 10 and squares of 7200; the average over
                // four windows is 3600, so half the signal stays. That gives 10 + 0.5 * 80 = 50
                // and 10 - 0.5 * 10 = 5, and a noise of 3600 / 9 / 90^2 = 0.0493827.
                EXPECT_FLOAT_EQ(50, dst[0]);
                EXPECT_FLOAT_EQ(5, dst[1]);
                EXPECT_EQ(0, dst[2]);
                EXPECT_FALSE(std::isfinite(dst[3]));
                EXPECT_FLOAT_EQ(0.04938272F, noise);
            }
}

// Sums of a bright area leave nothing behind in the dark one below it and beside it.
TEST(FilterWiener, DarkBesideBright)
{
    constexpr int side = 9, size = 12, length = size + side - 1;
    // The window of pixel (x, y) starts at (x, y) of `src`, so the bright values at (0, 0) and (1,
    // 1) reach only the four pixels with both coordinates up to 1. A sum carried along by adding
    // and subtracting could keep rounding errors of 1e15, far above 2^-20.
    std::vector<Tzo32f> src(length * length, 0x1p-20F);
    src[0] = 1.2345e15F;
    src[length + 1] = 7.654e14F;
    Tzo32f noise = 0.01F;
    const auto dst = filtered(tzoiFilterWiener_32f_C1R, src, {size, size}, side, noise);
    for (int i = 0; i < size * size; ++i) ASSERT_EQ(i % size > 1 || i / size > 1, dst[i] == 0x1p-20F) << i;
}

// The largest mask whose squares fit 32 bits, and the next: all is white, but for the pixel in the middle.
TEST(FilterWiener, LargeMasks)
{
    // 181 * 181 * 255^2 is 2130284025, just below 2^31; with 183 it is 2177622225, above it.
    for (const int side : {181, 183}) {
        std::vector<Tzo8u> src(side * side, 255);
        src[side * side / 2] = 55;
        const double pixels = side * side;
        auto noise = static_cast<Tzo32f>(200 * 200 / 4 / pixels / (255 * 255)); // a quarter of the variance
        // The mean is almost 255 and three quarters of the signal stay: 255 - 0.75 * 200 = 105.
        EXPECT_EQ(105, filtered(tzoiFilterWiener_8u_C1R, src, {1, 1}, side, noise)[0]);
    }
}

TEST(FilterWiener, Errors)
{
    const Tzo8u src[27] = {};
    Tzo8u buffer[1000];
    const auto filter = [&](const Tzo8u* src, int srcStep, TzoExtent size, TzoExtent mask, TzoCoord anchor,
                            Tzo32f noise, Tzo8u* buffer) {
        // Only the noise of the last channel varies, so checking the first channel alone would not
        // pass.
        Tzo32f values[] = {0.5F, 0.5F, noise};
        Tzo8u results[3];
        return tzoiFilterWiener_8u_C3R(src, srcStep, results, 3, size, mask, anchor, values, buffer);
    };
    // Later calls put right what earlier ones had refused, which fixes the order of the checks:
    // pointers, size, mask, anchor, step, noise.
    EXPECT_EQ(StatusNullPointer, filter(nullptr, 0, {0, 1}, {1, 2}, {2, 0}, 1, buffer));
    EXPECT_EQ(StatusNullPointer, filter(src, 0, {0, 1}, {1, 2}, {2, 0}, 1, nullptr));
    EXPECT_EQ(StatusBadSize, filter(src, 0, {0, 1}, {1, 2}, {2, 0}, 1, buffer));
    EXPECT_EQ(StatusBadMaskSize, filter(src, 0, {1, 1}, {1, 2}, {2, 0}, 1, buffer));
    EXPECT_EQ(StatusBadAnchor, filter(src, 0, {1, 1}, {2, 2}, {2, 0}, 1, buffer));
    EXPECT_EQ(StatusBadStep, filter(src, 0, {1, 1}, {2, 2}, {0, 0}, 1, buffer));
    EXPECT_EQ(StatusBadNoise, filter(src, 9, {1, 1}, {2, 2}, {0, 0}, 1, buffer));
    EXPECT_EQ(StatusBadNoise, filter(src, 9, {1, 1}, {2, 2}, {0, 0}, -0.1F, buffer));

    int size = 0;
    EXPECT_EQ(StatusBadChannelCount, tzoiFilterWienerGetBufferSize({10, 1}, {1, 5}, 2, &size));
    EXPECT_EQ(StatusBadMaskSize, tzoiFilterWienerGetBufferSize({10, 1}, {1, 5}, 3, &size));
    EXPECT_EQ(StatusBadSize, tzoiFilterWienerGetBufferSize({INT_MAX, 1}, {3, 3}, 4, &size));
    EXPECT_EQ(StatusBadSize, tzoiFilterWienerGetBufferSize({1, 1}, {INT_MAX, INT_MAX}, 4, &size));
    EXPECT_EQ(0, size);
    EXPECT_EQ(StatusOk, tzoiFilterWienerGetBufferSize({1920, 1080}, {25, 25}, 1, &size));
    // Exact byte counts, so a change in the scratch memory shows up here.
    EXPECT_EQ(31183, size);
    for (const auto& [channels, expected] : {std::pair{1, 271}, {3, 591}, {4, 719}}) {
        EXPECT_EQ(StatusOk, tzoiFilterWienerGetBufferSize({10, 1}, {3, 3}, channels, &size));
        EXPECT_EQ(expected, size);
    }
}
