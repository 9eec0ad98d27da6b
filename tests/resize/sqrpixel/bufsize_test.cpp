/*
 * Pins the exact number of work bytes that two queries report for resizing a source of 400 by 300,
 * the second of them for pixels of type 64f, which need as much or more.
 */
#include "tzoi/resizesqrpixel.h"

#include <gtest/gtest.h>

TEST(ResizeBufSize, FollowsTheMethod)
{
    constexpr TzoRegion src{0, 0, 400, 300}, dst{0, 0, 100, 50}, square{0, 0, 100, 100};
    const struct {
        TzoRegion dst;
        int channels;
        TzoInterpMode interpolation;
        TzoResultCode status;
        Tzo32s size, size64f;
    } cases[] = {
        {dst, 1, TzoInterpNearest, StatusOk, 736, 736},
        {dst, 3, TzoInterpLinear, StatusOk, 5344, 704 + 8 * 192 + 3 * 2560 + 32},
        {dst, 3, TzoInterpLinear | TzoInterpFirstEdgePass, StatusOk, 5344, 704 + 8 * 192 + 3 * 2560 + 32},
        {dst, 1, TzoInterpCubic, StatusOk, 704 + 4 * (192 + 512 + 320 + 640) + 32,
         704 + 8 * (192 + 512 + 320 + 640) + 32},
        {dst, 1, TzoInterpLanczos, StatusOk, 704 + 4 * (192 + 2 * 768 + 480) + 32,
         704 + 8 * (192 + 2 * 768 + 480) + 32},
        {dst, 4, TzoInterpSuper, StatusOk, 8 * 4 * 400 + 32, 16 * 4 * 400 + 32},
        {square, 1, TzoInterpLinear | TzoInterpAntialiasing, StatusOk, 254944,
         8 * 112 + 16 * 30000 + 12 * (1008 + 800) + 32},
        {dst, 1, TzoInterpNearest | TzoInterpAntialiasing, WarningFlagIgnored, 736, 736},
        {{0, 0, 1 << 30, 1 << 30}, 4, TzoInterpLinear, StatusBadSize, 0, 0},
        {{0, -1, 9, 9}, 2, TzoInterpLinear, StatusBadSize, -1, -1},
        {dst, 2, 3, StatusBadChannelCount, -1, -1},
        {dst, 1, 3, StatusBadInterpolation, -1, -1},
        {dst, 1, TzoInterpLinear | TzoInterpSecondEdgePass | TzoInterpAntialiasing, StatusBadInterpolation,
         -1, -1},
    };
    for (const auto& c : cases) {
        // The -1 tells two kinds of refusal apart: bad regions, channel counts and interpolations
        // leave the output alone, while a size too large for the result overwrites it with 0.
        Tzo32s size = -1, size64f = -1;
        // Regions are judged before channels and those before the interpolation, as the case with
        // 2 channels and interpolation 3 shows.
        EXPECT_EQ(c.status, tzoiResizeGetBufSize(src, c.dst, c.channels, c.interpolation, &size));
        EXPECT_EQ(c.status, tzoiResizeGetBufSize_64f(src, c.dst, c.channels, c.interpolation, &size64f));
        EXPECT_EQ(c.size, size) << c.interpolation;
        EXPECT_EQ(c.size64f, size64f) << c.interpolation;
    }
    EXPECT_EQ(StatusNullPointer, tzoiResizeGetBufSize(src, dst, 1, TzoInterpLinear, nullptr));
}
