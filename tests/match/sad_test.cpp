/*
 * Checks sums of absolute differences against differenceAt, which adds them one by one. checkSAD
 * compares a function's whole map with the expected one for templates of many sizes, then goes
 * through bad arguments; the macros wrap the listed functions so that each takes the same ten
 * arguments. The other tests cover sums too large for the result, reads past the source and the
 * answers of tzoiSADGetBufferSize.
 */
#include "tzoi/match.h"

#include "arith/binary_test.h"
#include "support/canvas.h"
#include "support/memory.h"

#include <gtest/gtest.h>

using namespace tzo::test;

namespace {

template <class R, class T>
long double differenceAt(const Canvas<T>& src, const Canvas<T>& pattern, int x, int y)
{
    // Whole numbers are added in 64 bits, so the sum does not overflow before it is scaled. Floats
    // are added in the type of the result, since checkSAD compares with ==.
    std::conditional_t<std::is_floating_point_v<T>, R, std::int64_t> sum = 0;
    pattern.each([&](int i, int j, int) {
        const auto a = src.get(x + i, y + j), b = pattern.get(i, j);
        sum += a > b ? a - b : b - a;
    });
    return sum;
}

// call(src, srcStep, srcSize, pattern, patternStep, patternSize, dst, dstStep, shape, scaleFactor)
template <class T, class R, class Call> void checkSAD(const char* name, Call call)
{
    const struct {
        TzoExtent src, pattern;
    } cases[] = {{{1, 1}, {1, 1}},    {{5, 4}, {5, 4}},     {{30, 5}, {3, 2}},    {{70, 6}, {7, 5}},
                 {{100, 9}, {19, 9}}, {{99, 3}, {32, 2}},   {{700, 2}, {601, 2}}, {{60, 40}, {33, 33}},
                 {{63, 3}, {63, 3}},  {{130, 4}, {127, 2}}, {{40, 3}, {8, 2}}};
    unsigned seed = 1;
    // With pixels of 16 bits a factor of 40 brings these sums to 0: even 601 x 2 differences of
    // 65535 stay under 2^27.
    for (const auto& [srcSize, size] : cases)
        for (const int factor : {0, 1, 3, 40}) {
            SCOPED_TRACE(testing::Message() << name << " " << size.width << " x " << size.height << " in "
                                            << srcSize.width << " x " << srcSize.height << ", " << factor);
            // The forms with a floating-point result take no scale factor, so they run once per
            // size.
            if (std::is_floating_point_v<R> && factor) continue;
            const int odd = sizeof(T) == 1 ? 1 : 0;
            const Placement placement{odd, odd ? 5 : 4};
            const TzoExtent map{srcSize.width - size.width + 1, srcSize.height - size.height + 1};
            Canvas<T> src(srcSize, 1, placement), pattern(size, 1, placement);
            Canvas<R> dst(map, 1, {4, 8}), expected = dst;
            src.fill(RandomValues<T>(seed++));
            pattern.fill(RandomValues<T>(seed++));
            expected.fill([&](int x, int y, int) {
                const auto difference = differenceAt<R>(src, pattern, x, y);
                return std::is_floating_point_v<R> ? R(difference) : scaled<R>(difference, factor, false);
            });
            ASSERT_EQ(StatusOk, call(src.data(), src.step(), srcSize, pattern.data(), pattern.step(), size,
                                     dst.data(), dst.step(), TzoResultValid, factor));
            ASSERT_TRUE(dst == expected);
        }

    alignas(4) T src[4] = {}, pattern[4] = {};
    R dst[4] = {7, 7, 7, 7};
    const TzoExtent size{4, 1}, one{1, 1}, none{0, 1}, wide{5, 1};
    const int step = sizeof(src), dstStep = sizeof(dst);
    // These calls fix the order of the checks: pointers, steps, sizes, then shape and overlap, and
    // last the scale factor. The unusable factor -1 goes along with the earlier faults, so a check
    // moved forward shows up as another status.
    EXPECT_EQ(StatusNullPointer, call(nullptr, 0, none, pattern, 0, none, dst, 0, 0, -1));
    EXPECT_EQ(StatusNullPointer, call(src, 0, none, nullptr, 0, none, dst, 0, 0, -1));
    EXPECT_EQ(StatusNullPointer, call(src, 0, none, pattern, 0, none, nullptr, 0, 0, -1));
    EXPECT_EQ(StatusBadStep, call(src, 0, none, pattern, step, none, dst, dstStep, 0, -1));
    EXPECT_EQ(StatusBadStep, call(src, step, none, pattern, step, none, dst, 6, 0, -1));
    // A step of 5 is impossible for pixels wider than a byte. For bytes it is valid, so the empty
    // size is what gets reported.
    EXPECT_EQ(sizeof(T) > 1 ? StatusBadStep : StatusBadSize,
              call(src, 5, none, pattern, step, none, dst, 4, 0, -1));
    EXPECT_EQ(StatusBadSize, call(src, step, none, pattern, step, one, dst, dstStep, 0, -1));
    EXPECT_EQ(StatusNotSupported, call(src, step, size, pattern, step, one, dst, dstStep, TzoResultFull, -1));
    // Neither source nor template may share memory with dst: here the source is dst itself, next
    // the template is its last element.
    EXPECT_EQ(StatusNotSupported,
              call((const T*)dst, step, size, pattern, step, one, dst, dstStep, TzoResultValid, -1));
    EXPECT_EQ(StatusNotSupported,
              call(src, step, size, (const T*)(dst + 3), step, one, dst, dstStep, TzoResultValid, -1));
    // Two results fill bytes 0 to 7 of dst and this source starts at byte 5: they overlap though
    // they start at different places.
    const auto* const within = reinterpret_cast<const T*>(reinterpret_cast<const Tzo8u*>(dst) + 5);
    EXPECT_EQ(StatusNotSupported,
              call(within, step, TzoExtent{2, 1}, pattern, step, one, dst, dstStep, TzoResultValid, -1));
    if (!std::is_floating_point_v<R>) {
        EXPECT_EQ(StatusBadArgument,
                  call(src, step, size, pattern, step, one, dst, dstStep, TzoResultValid, -1));
    }
    // A template wider than the source is no error here, as it is for correlation: there are no
    // positions, so nothing is written.
    EXPECT_EQ(StatusOk, call(src, step, size, pattern, step, wide, dst, dstStep, TzoResultValid, 0));
    EXPECT_EQ(7, dst[0]) << "no position for the template";
}

} // namespace

TEST(SAD, EveryForm)
{
// Here the arguments pass through as they are, with a buffer of size 0 at the end. The
// floating-point forms below drop the scale factor and pass a null buffer.
#define TZO_SAD_Sfs(name, T, layout)                                                                         \
    checkSAD<T, Tzo32s>(#name, [](auto... arguments) {                                                       \
        return withBuffer(0, [&](Tzo8u* buffer) { return name(arguments..., buffer); });                     \
    });
#define TZO_SAD(name, T, layout)                                                                             \
    checkSAD<T, Tzo32f>(#name, [](const T* src, int srcStep, TzoExtent srcSize, const T* pattern,            \
                                  int patternStep, TzoExtent patternSize, Tzo32f* dst, int dstStep,          \
                                  TzoAlgorithmWord shape, int) {                                             \
        return name(src, srcStep, srcSize, pattern, patternStep, patternSize, dst, dstStep, shape, nullptr); \
    });
#include "match/sad.inc"
}

// Sums that fit neither narrow lanes nor the result.
TEST(SAD, LargestDifferences)
{
    const TzoExtent size{300, 300};
    const std::vector<Tzo16s> low(size.width * size.height, -32768), high(size.width * size.height, 32767);
    Tzo32s sum;
    const auto sad = [&](int scaleFactor) {
        tzoiSAD_16s32s_C1RSfs(low.data(), 600, size, high.data(), 600, size, &sum, 4, TzoResultValid,
                              scaleFactor, nullptr);
        return sum;
    };
    // 90000 differences of 65535 make 5,898,150,000, more than 32 bits hold even without a sign,
    // so the result saturates. Divided by 16 they are 368,634,375 and must be exact.
    EXPECT_EQ(INT32_MAX, sad(0));
    EXPECT_EQ(90000LL * 65535 / 16, sad(4));
    EXPECT_EQ(1, sad(32)); // 1.37
    const std::vector<Tzo8u> black(90000, 0), white(90000, 255);
    tzoiSAD_8u32s_C1RSfs(black.data(), 300, size, white.data(), 300, size, &sum, 4, TzoResultValid, 0,
                         nullptr);
    EXPECT_EQ(90000 * 255, sum);

    // The same where positions are computed side by side.
    Tzo32s sums[31];
    // A template 30 columns narrower leaves 31 positions. Its rows of 16-bit pixels are still 600
    // bytes apart, and 81000 x 65535 / 8 is 663,541,875.
    const TzoExtent narrower{270, 300};
    tzoiSAD_16s32s_C1RSfs(low.data(), 600, size, high.data(), 600, narrower, sums, 124, TzoResultValid, 3,
                          nullptr);
    EXPECT_EQ(81000LL * 65535 / 8, sums[30]);
    tzoiSAD_8u32s_C1RSfs(black.data(), 300, size, white.data(), 300, narrower, sums, 124, TzoResultValid, 0,
                         nullptr);
    EXPECT_EQ(81000 * 255, sums[30]);
}

// Images without a byte to spare, for the sanitizers to watch.
TEST(SAD, StaysInsideTheSource)
{
    for (int width = 40; width < 90; ++width)
        for (const int patternWidth : {1, 4, 7, 16, 19}) {
            const int positions = width - patternWidth + 1;
            // The vectors end right after the last pixel. Each pixel differs by 2, so each
            // position sums to twice the width.
            const std::vector<Tzo8u> src(width, 3), pattern(patternWidth, 5);
            std::vector<Tzo32s> dst(positions);
            tzoiSAD_8u32s_C1RSfs(src.data(), width, {width, 1}, pattern.data(), patternWidth,
                                 {patternWidth, 1}, dst.data(), positions * 4, TzoResultValid, 0, nullptr);
            EXPECT_EQ(std::vector<Tzo32s>(positions, 2 * patternWidth), dst) << width << " " << patternWidth;
        }
}

TEST(SAD, BufferSize)
{
    int size = 7;
    const TzoExtent one{1, 1}, none{1, 0};
    // The 3 channels go along with the earlier faults and are reported only once pointer, sizes
    // and type have passed.
    EXPECT_EQ(StatusNullPointer, tzoiSADGetBufferSize(none, one, 0, 3, 0, nullptr));
    EXPECT_EQ(StatusBadSize, tzoiSADGetBufferSize(one, none, 0, 3, 0, &size));
    EXPECT_EQ(StatusBadDataType, tzoiSADGetBufferSize(one, one, TzoPixel64f, 3, 0, &size));
    EXPECT_EQ(StatusNotSupported, tzoiSADGetBufferSize(one, one, TzoPixel8u, 3, TzoResultValid, &size));
    EXPECT_EQ(StatusNotSupported, tzoiSADGetBufferSize(one, one, TzoPixel8u, 1, TzoResultSame, &size));
    EXPECT_EQ(7, size);
    // For bytes no buffer is needed, and the tests above pass null for it.
    EXPECT_EQ(StatusOk, tzoiSADGetBufferSize(one, one, TzoPixel8u, 1, TzoResultValid, &size));
    EXPECT_EQ(0, size);
}
