/*
 * Checks a filter that keeps the even rows of a frame and rebuilds the odd ones from rows up to
 * three away. rebuilt() works out the expected pixel, the first test compares whole frames with
 * it, and the second pins the refused arguments.
 */
#include "tzoi/restore.h"

#include "support/canvas.h"

#include <gtest/gtest.h>

using namespace tzo::test;

namespace {

int rebuilt(const Canvas<Tzo8u>& frame, int x, int y, int threshold)
{
    const int height = frame.extent().height;
    // Rows beyond the frame come back in steps of 2 and so keep their parity: with 8 rows, 10
    // becomes 6 and -1 becomes 1.
    const auto row = [&](int i) {
        while (i < 0) i += 2;
        while (i >= height) i -= 2;
        return int{frame.get(x, i)};
    };
    const int a = row(y - 1), b = row(y + 1), detail = 8 * row(y) - 4 * row(y - 2) - 4 * row(y + 2);
    // The weights 1, 7, 7, 1 add up to 16 and those in `detail` to 0, so flat areas stay. For 140
    // amid rows of 100, `detail` is 320 and the sum 120; a threshold above 320 clamps it to 100.
    const int sum = (row(y - 3) + 7 * a + 7 * b + row(y + 3) + detail + 8) >> 4;
    return std::clamp(threshold > std::abs(detail) ? std::clamp(sum, std::min(a, b), std::max(a, b)) : sum, 0,
                      255);
}

} // namespace

TEST(DeinterlaceFilterCAVT, RebuildsOddRows)
{
    // `detail` reaches at most 8 * 255 = 2040, so a threshold of 2041 always clamps to the
    // neighbours and 0 never does.
    for (const TzoExtent size : {TzoExtent{1, 8}, {70, 10}, {33, 14}})
        for (const Placement placement : placements)
            for (const int threshold : {0, 300, 2040, 2041, 65535}) {
                Canvas<Tzo8u> frame(size, 1, otherIfEven(size.width, placement)), dst(size, 1, placement),
                    expected(size, 1, placement);
                frame.fill(RandomValues<Tzo8u>(size.width));
                expected.fill([&](int x, int y, int) {
                    return static_cast<Tzo8u>(y % 2 ? rebuilt(frame, x, y, threshold) : frame.get(x, y));
                });
                ASSERT_EQ(StatusOk,
                          tzoiDeinterlaceFilterCAVT_8u_C1R(frame.data(), frame.step(), dst.data(), dst.step(),
                                                           static_cast<Tzo16u>(threshold), size));
                ASSERT_TRUE(dst == expected)
                    << size.width << " x " << size.height << ", threshold " << threshold;
            }
}

TEST(DeinterlaceFilterCAVT, Errors)
{
    Tzo8u frame[16] = {};
    const auto filter = [&](const Tzo8u* src, Tzo8u* dst, TzoExtent size) {
        return tzoiDeinterlaceFilterCAVT_8u_C1R(src, 1, dst, 1, 0, size);
    };
    EXPECT_EQ(StatusNullPointer, filter(nullptr, frame, {0, 8}));
    EXPECT_EQ(StatusNullPointer, filter(frame, nullptr, {0, 8}));
    for (const TzoExtent size : {TzoExtent{0, 8}, {1, 6}, {1, 9}, {1, -8}})
        EXPECT_EQ(StatusBadSize, filter(frame, frame, size));
}
