#include "tzoi/restore.h"

#include "filter/linear_test.h"
#include "support/core.h"

namespace {

using tzo::test::Canvas, tzo::test::Placement, tzo::test::Surroundings;

template <class T>
using Call = TzoResultCode (*)(const T*, int, T*, int, TzoExtent, TzoExtent, TzoCoord, Tzo32f*, Tzo8u*);

// The mean of a window, and the sum of squared differences from it.
template <class T>
std::pair<double, double> window(const Surroundings<T>& src, int x, int y, int c, TzoExtent mask,
                                 TzoCoord anchor)
{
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

template <class T, class L> void check(const char* name, Call<T> filter)
{
    struct Case {
        TzoExtent size, mask;
        TzoCoord anchor;
        Tzo32f noise;
    };
    for (const Case& test : {Case{{1, 1}, {2, 2}, {0, 0}, 0.01F}, Case{{40, 7}, {3, 3}, {1, 1}, 0.001F},
                             Case{{37, 9}, {5, 4}, {4, 1}, 0.004F}, Case{{19, 5}, {4, 7}, {0, 6}, 0}})
        for (const Placement placement : {Placement{}, Placement{1, 5}}) {
            const auto [size, mask, anchor, noise] = test;
            Surroundings<T> src(size, L::stride, mask, anchor, placement.gap, placement.offset);
            std::mt19937 random(size.width);
            // A slope with noise
            int next = 0;
            src.fill([&] { return static_cast<T>(next++ / 8 % 100 + random() % 40); });

            // Of all values that windows reach, for 32f
            double least = 1e9, most = -1e9, total[4] = {};
            for (int c = 0; c < L::used; ++c)
                for (int y = anchor.y + 1 - mask.height; y < size.height + anchor.y; ++y)
                    for (int x = anchor.x + 1 - mask.width; x < size.width + anchor.x; ++x)
                        least = std::min<double>(least, src.get(x, y, c)),
                        most = std::max<double>(most, src.get(x, y, c));
            const double range = std::is_same_v<T, Tzo8u>    ? 255
                                 : std::is_same_v<T, Tzo16s> ? 65535
                                                             : most - least;
            for (int c = 0; c < L::used; ++c)
                for (int y = 0; y < size.height; ++y)
                    for (int x = 0; x < size.width; ++x)
                        total[c] += window(src, x, y, c, mask, anchor).second;

            Tzo32f fractions[4] = {noise, noise, noise, noise};
            int bytes = 0;
            ASSERT_EQ(StatusOk, tzoiFilterWienerGetBufferSize(size, mask, L::stride, &bytes));
            std::vector<Tzo8u> buffer(bytes);
            Canvas<T> dst(size, L::stride, placement);
            dst.fill([](int, int, int) { return T{1}; });
            ASSERT_EQ(StatusOk, filter(src.region(), src.step, dst.data(), dst.step(), size, mask, anchor,
                                       fractions, buffer.data()));
            ASSERT_TRUE(dst.intact());
            const double pixels = mask.width * mask.height;
            dst.each([&](int x, int y, int c) {
                if (c >= L::used) {
                    ASSERT_EQ(1, dst.get(x, y, c));
                    return;
                }
                const auto [mean, squares] = window(src, x, y, c, mask, anchor);
                const double expected =
                    noise > 0 ? noise * range * range * pixels : total[c] / size.width / size.height;
                const double signal = squares > expected ? 1 - expected / squares : 0;
                const double result = mean + signal * (src.get(x, y, c) - mean);
                ASSERT_NEAR(result, dst.get(x, y, c), std::is_floating_point_v<T> ? 1e-3 : 0.501)
                    << name << " " << x << ", " << y;
            });
            for (int c = 0; c < L::used && noise == 0; ++c) {
                const double expected = total[c] / size.width / size.height / pixels / range / range;
                EXPECT_NEAR(expected, fractions[c], 1e-5 * expected);
            }
        }
}

} // namespace

#define TZO_FILTER_WIENER(name, T, layout) check<T, tzo::layout>(#name, name);
TEST(FilterWiener, EveryForm){
#include "tzoi/filterwiener.inc"
}

// Flat areas stay, even where no noise is expected.
TEST(FilterWiener, Flat)
{
    const std::vector<Tzo32f> src(5 * 5, 7);
    Tzo32f dst[9], noise = 0;
    Tzo8u buffer[1000];
    EXPECT_EQ(StatusOk,
              tzoiFilterWiener_32f_C1R(&src[6], 20, dst, 12, {3, 3}, {3, 3}, {1, 1}, &noise, buffer));
    for (const Tzo32f value : dst) EXPECT_EQ(7, value);
    EXPECT_EQ(0, noise);
}

TEST(FilterWiener, Errors)
{
    const Tzo8u src[27] = {};
    Tzo8u buffer[1000];
    const auto filter = [&](const Tzo8u* src, int srcStep, TzoExtent size, TzoExtent mask, TzoCoord anchor,
                            Tzo32f noise, Tzo8u* buffer) {
        Tzo32f values[] = {0.5F, 0.5F, noise};
        Tzo8u results[3];
        return tzoiFilterWiener_8u_C3R(src, srcStep, results, 3, size, mask, anchor, values, buffer);
    };
    EXPECT_EQ(StatusNullPointer, filter(nullptr, 0, {0, 1}, {1, 2}, {2, 0}, 1, buffer));
    EXPECT_EQ(StatusNullPointer, filter(src, 0, {0, 1}, {1, 2}, {2, 0}, 1, nullptr));
    EXPECT_EQ(StatusBadSize, filter(src, 0, {0, 1}, {1, 2}, {2, 0}, 1, buffer));
    EXPECT_EQ(StatusBadMaskSize, filter(src, 0, {1, 1}, {1, 2}, {2, 0}, 1, buffer));
    EXPECT_EQ(StatusBadAnchor, filter(src, 0, {1, 1}, {2, 2}, {2, 0}, 1, buffer));
    EXPECT_EQ(StatusBadStep, filter(src, 0, {1, 1}, {2, 2}, {0, 0}, 1, buffer));
    EXPECT_EQ(StatusBadNoise, filter(src, 9, {1, 1}, {2, 2}, {0, 0}, 1, buffer));
    EXPECT_EQ(StatusBadNoise, filter(src, 9, {1, 1}, {2, 2}, {0, 0}, -0.1F, buffer));

    tzo::test::checkOutOfMemory([&] { return filter(src + 12, 9, {1, 1}, {2, 2}, {0, 0}, 0, buffer); });

    int size = 0;
    EXPECT_EQ(StatusBadChannelCount, tzoiFilterWienerGetBufferSize({10, 1}, {1, 5}, 2, &size));
    EXPECT_EQ(StatusBadMaskSize, tzoiFilterWienerGetBufferSize({10, 1}, {1, 5}, 3, &size));
    for (const auto& [channels, expected] : {std::pair{1, 271}, {3, 591}, {4, 719}}) {
        EXPECT_EQ(StatusOk, tzoiFilterWienerGetBufferSize({10, 1}, {3, 3}, channels, &size));
        EXPECT_EQ(expected, size);
    }
}
