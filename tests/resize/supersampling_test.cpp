/*
 * Checks one-call area-mean shrinking, which needs a buffer but no plan. The forms listed in
 * resize/supersampling.inc, interleaved or planar, run on random pixels with a buffer of just the
 * size the library asks for, and are compared with means worked out in double precision. Small
 * cases worked by hand then fix what the tolerance would hide: how halves round and how parts of
 * pixels add up in each layout. The last test fixes which status wins when several arguments are
 * wrong, and that refused calls leave their outputs alone.
 */
#include "resize/resize_test.h"

#include <cfenv>

using namespace tzo::test;

namespace {

// A failure is reported but does not stop the test, and the caller then gets whatever the call
// left in bytes, -1 if nothing.
Tzo32s bytesFor(TzoExtent src, TzoExtent dst, int channels)
{
    Tzo32s bytes = -1;
    EXPECT_EQ(StatusOk, tzoiSuperSamplingGetBufSize(src, dst, channels, &bytes));
    return bytes;
}

template <class T, class L, class Operation> void check(Operation operation, const char* name)
{
    // The signature tells the two kinds apart: planar operations take arrays of pointers, one per
    // plane. They get L::channels canvases of one channel, the others a single canvas of
    // L::channels channels.
    constexpr bool isPlanar =
        std::is_invocable_v<Operation, const T* const*, int, TzoExtent, T* const*, int, TzoExtent, Tzo8u*>;
    const TzoExtent sizes[][2] = {
        {{1, 1}, {1, 1}},    {{50, 21}, {50, 21}},  {{50, 21}, {50, 9}},    {{67, 11}, {45, 11}},
        {{2, 2}, {1, 1}},    {{64, 48}, {48, 24}},  {{202, 38}, {101, 19}}, {{35, 40}, {21, 20}},
        {{1500, 9}, {2, 2}}, {{97, 100}, {13, 37}}, {{30, 4}, {21, 3}},     {{6, 2}, {5, 1}},
    };
    int turn = 0;
    for (const auto& [srcSize, dstSize] : sizes) {
        SCOPED_TRACE(std::string(name) + ", " + text(srcSize) + " to " + text(dstSize));
        const Placement place = placements[turn++ % 2];
        const int planes = isPlanar ? L::channels : 1, channels = L::channels / planes;
        std::vector<Canvas<T>> src, dst;
        std::vector<const T*> from;
        std::vector<T*> to;
        RandomValues<T> random(turn);
        for (int i = 0; i < planes; ++i) {
            src.push_back(Canvas<T>(srcSize, channels, place).fill(random));
            dst.push_back(Canvas<T>(dstSize, channels, place).fill([](int, int, int) { return T(77); }));
        }
        // Pointers are taken only after both vectors have stopped growing, since push_back may
        // move the canvases.
        for (int i = 0; i < planes; ++i) {
            from.push_back(src[i].data());
            to.push_back(dst[i].data());
        }
        // The size is asked for all channels of the layout together, also when they lie in
        // separate planes.
        withExactBuffer(bytesFor(srcSize, dstSize, L::channels), [&](Tzo8u* buffer) {
            if constexpr (isPlanar)
                EXPECT_EQ(StatusOk, operation(from.data(), src[0].step(), srcSize, to.data(), dst[0].step(),
                                              dstSize, buffer));
            else
                EXPECT_EQ(StatusOk,
                          operation(from[0], src[0].step(), srcSize, to[0], dst[0].step(), dstSize, buffer));
        });

        for (int i = 0; i < planes; ++i) {
            const auto exact = resizeExactly(src[i], channels, areaWeights(srcSize.width, dstSize.width),
                                             areaWeights(srcSize.height, dstSize.height));
            double worst = 0;
            dst[i].each([&](int x, int y, int c) {
                // Channels from L::used on must keep the 77 that the destination was filled with.
                // Planes have no such channel.
                const bool isAlpha = !isPlanar && c >= L::used;
                const double expected =
                    isAlpha ? 77 : exact[(std::size_t(y) * dstSize.width + x) * channels + c];
                worst = std::max(worst, std::abs(double(dst[i].get(x, y, c)) - expected));
            });
            // The parts of areas have 24 bits.
            const double range = std::is_integral_v<T> ? std::pow(2, 8 * sizeof(T)) : 2000;
            // Integers may lose half a unit by rounding, plus 0.0004 for 8 bits or 0.1 for 16.
            // Floats are not rounded to units and get 0.003 in all.
            EXPECT_LE(worst, (std::is_integral_v<T> ? 0.5 : 0) + 1.5e-6 * range);
            EXPECT_TRUE(dst[i].intact());
        }
    }
}

} // namespace

TEST(SuperSampling, EveryForm)
{
    using namespace tzo;
#define TZO_SUPER_SAMPLING(name, T, layout) check<T, layout>(name, #name);
#define TZO_SUPER_SAMPLING_PLANES TZO_SUPER_SAMPLING
#include "resize/supersampling.inc"
}

namespace {

template <class T, class Operation>
std::vector<T> shrink(Operation operation, TzoExtent from, TzoExtent to, const std::vector<T>& values,
                      int channels = 1)
{
    // Rows are packed without gaps in both images, so each step is just the row's length in bytes.
    std::vector<T> result(to.width * to.height * channels);
    std::vector<Tzo8u> buffer(bytesFor(from, to, channels));
    EXPECT_EQ(StatusOk, operation(values.data(), from.width * channels * int{sizeof(T)}, from, result.data(),
                                  to.width * channels * int{sizeof(T)}, to, buffer.data()));
    return result;
}

} // namespace

TEST(SuperSampling, RoundsHalvesAwayFromZero)
{
    using Bytes = std::vector<Tzo8u>;
    using Words = std::vector<Tzo16s>;
    // Each mean covers two by two pixels: 0.5, 1.5, 2.5, 0.75 and 255. Rounding halves to even
    // would give 0, 2, 2, 1 and 255 instead of the 1, 2, 3, 1 and 255 expected below.
    const Bytes rows{1, 0, 3, 1, 5, 2, 1, 1, 255, 255,
                     1, 0, 1, 1, 2, 1, 1, 0, 255, 255}; // 2, 6, 10, 3 and 1020
    // The results must not depend on the caller's rounding mode.
    for (const int mode : {FE_TONEAREST, FE_TOWARDZERO, FE_UPWARD}) {
        std::fesetround(mode);
        const auto halved = shrink(tzoiSuperSampling_8u_C1R, {10, 2}, {5, 1}, rows);
        // The pairs have means of -1.5, 2.5, -32767.5 and -0.5, so negative halves move down, and
        // the lowest one still fits.
        const auto words =
            shrink(tzoiSuperSampling_16s_C1R, {8, 1}, {4, 1}, Words{-1, -2, 2, 3, -32768, -32767, -1, 0});
        // The mode belongs to the whole thread, so it is put back before anything else runs.
        std::fesetround(FE_TONEAREST);
        EXPECT_EQ((Bytes{1, 2, 3, 1, 255}), halved);
        EXPECT_EQ((Words{-2, 3, -32768, -1}), words);
    }
    // 3/4 of two and a third of 2: a half that thirds miss by little.
    EXPECT_EQ((Bytes{2, 1, 0}), shrink(tzoiSuperSampling_8u_C1R, {4, 1}, {3, 1}, Bytes{2, 0, 1, 0}));
}

// A third of the third pixel makes a mean of 4.5, or 1.5. Each layout has its own thirds.
TEST(SuperSampling, PartsOfEachLayout)
{
    const struct {
        decltype(&tzoiSuperSampling_8u_C1R) operation;
        int channels;
        Tzo8u value, first, second;
    } cases[] = {{tzoiSuperSampling_8u_C1R, 1, 72, 9, 4},
                 {tzoiSuperSampling_8u_C3R, 3, 36, 5, 2},
                 {tzoiSuperSampling_8u_C4R, 4, 72, 9, 5},
                 {tzoiSuperSampling_8u_AC4R, 4, 72, 9, 5}};
    for (const auto& c : cases) {
        std::vector<Tzo8u> src(16 * c.channels);
        // Only channel 0 of the third pixel in the upper row is set. Each result covers 8/3 by 2
        // pixels, an area of 16/3, and the first takes 2/3 of that pixel, the second 1/3. With 72
        // the means are 9 and 4.5, with 36 they are 4.5 and 2.25. The same 4.5 comes out as 4 for
        // one channel and as 5 for the others.
        src[2 * c.channels] = c.value;
        const auto means = shrink(c.operation, {8, 2}, {3, 1}, src, c.channels);
        EXPECT_EQ(c.first, means[0]) << c.channels;
        EXPECT_EQ(c.second, means[c.channels]) << c.channels;
    }
}

TEST(SuperSampling, Statuses)
{
    const TzoExtent size{8, 6}, half{4, 3};
    Tzo8u pixels[48] = {}, result[48] = {9}, buffer[2000] = {};
    const auto run = [&](const Tzo8u* from, int srcStep, TzoExtent srcSize, int dstStep, TzoExtent dstSize,
                         Tzo8u* memory) {
        return tzoiSuperSampling_8u_C1R(from, srcStep, srcSize, result, dstStep, dstSize, memory);
    };
    // Null pointers are reported before bad steps, and bad steps before bad sizes.
    EXPECT_EQ(StatusNullPointer, run(nullptr, 0, size, 8, half, buffer));
    // The buffer is required even when nothing is to be shrunk.
    EXPECT_EQ(StatusNullPointer, run(pixels, 0, size, 8, size, nullptr));
    EXPECT_EQ(StatusBadStep, run(pixels, 8, {0, 6}, 0, half, buffer));
    EXPECT_EQ(StatusBadStep, run(pixels, -8, size, 8, half, buffer));
    EXPECT_EQ(StatusBadSize, run(pixels, 8, size, 8, {4, 0}, buffer));
    // One longer side is enough to be refused, even though the other shrinks.
    EXPECT_EQ(StatusBadSize, run(pixels, 8, size, 8, {9, 3}, buffer));
    const Tzo8u* const from[] = {pixels, pixels, pixels};
    Tzo8u* const to[] = {result, nullptr, result};
    EXPECT_EQ(StatusNullPointer, tzoiSuperSampling_8u_P3R(from, 8, size, to, 8, size, buffer));
    // None of the refused calls wrote to the first pixel.
    EXPECT_EQ(9, result[0]);

    Tzo32s bytes = -1;
    // Here the order is: empty sizes, a null result, enlarging, then the channel count.
    EXPECT_EQ(StatusBadSize, tzoiSuperSamplingGetBufSize({8, 0}, half, 1, nullptr));
    EXPECT_EQ(StatusNullPointer, tzoiSuperSamplingGetBufSize(half, size, 1, nullptr));
    EXPECT_EQ(StatusBadSize, tzoiSuperSamplingGetBufSize(half, size, 2, &bytes));
    EXPECT_EQ(StatusBadChannelCount, tzoiSuperSamplingGetBufSize(size, half, 2, &bytes));
    EXPECT_EQ(StatusBadSize, tzoiSuperSamplingGetBufSize({30000, 30001}, {1, 30000}, 1, &bytes)); // 3.6 GB
    // A refusal leaves the caller's number as it was.
    EXPECT_EQ(-1, bytes);
    EXPECT_EQ(StatusOk, tzoiSuperSamplingGetBufSize({640, 480}, {480, 360}, 3, &bytes));
    EXPECT_EQ(4 * (3 * (3 * 640 + 6) + 3 + 6 + 16) + 64, bytes);
}
