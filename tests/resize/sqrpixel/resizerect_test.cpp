/*
 * Checks which destination pixels a scaled and shifted source region is said to cover, by their
 * centres or, with an edge flag, by any part of them.
 */
#include "tzoi/resizesqrpixel.h"

#include <gtest/gtest.h>
#include <limits>

namespace {

constexpr TzoInterpMode edge = TzoInterpLinear | TzoInterpSecondEdgePass;

struct Case {
    TzoRegion src;
    double factor, shift;
    TzoInterpMode interpolation;
    TzoResultCode status;
    TzoRegion rect;
};

} // namespace

TEST(ResizeRect, PixelsByTheirCentresOrTheirEdges)
{
    // A rectangle that no successful case expects, so it shows that WarningNothingToDo writes
    // nothing.
    constexpr TzoRegion none{7, 7, 7, 7};
    // Columns 3 and 4, by 1.25 and 0.125, end up at 3.875 to 6.375. With the edge flag that
    // touches pixels 3 to 6, a width of 4. A region of 0 to 0.4 holds no centre and so no pixel,
    // but with the flag it counts as one.
    const Case cases[] = {
        {{0, 0, 3, 3}, 2, 0, TzoInterpLinear, StatusOk, {0, 0, 6, 6}},
        {{0, 0, 3, 3}, 2, 0, edge, StatusOk, {0, 0, 6, 6}},
        {{0, 0, 3, 3}, 2, 0.5, TzoInterpLinear, StatusOk, {0, 0, 7, 7}}, // centres on both edges
        {{0, 0, 5, 4}, 0.5, 0, TzoInterpSuper, StatusOk, {0, 0, 3, 2}},
        {{0, 0, 1, 1}, 0.4, 0, TzoInterpNearest, WarningNothingToDo, none},
        {{0, 0, 1, 1}, 0.4, 0, edge, StatusOk, {0, 0, 1, 1}},
        {{10, 10, 5, 5}, 1, -20, TzoInterpNearest, WarningNothingToDo, none},
        {{2, 0, 4, 9}, 1, -3.5, TzoInterpNearest, StatusOk, {0, 0, 3, 6}},
        {{3, 1, 2, 4}, 1.25, 0.125, edge, StatusOk, {3, 1, 4, 6}},
        {{0, 0, 4, 4}, 3, 0, TzoInterpSuper | TzoInterpAntialiasing, StatusOk, {0, 0, 12, 12}},
        {{0, 0, 4, 4}, 1e300, 0, TzoInterpLinear, StatusOk, {0, 0, INT32_MAX, INT32_MAX}},
    };
    for (const Case& c : cases) {
        TzoRegion rect = none;
        EXPECT_EQ(c.status,
                  tzoiGetResizeRect(c.src, &rect, c.factor, c.factor, c.shift, c.shift, c.interpolation));
        EXPECT_TRUE(rect.x == c.rect.x && rect.y == c.rect.y && rect.width == c.rect.width &&
                    rect.height == c.rect.height)
            << "case " << &c - cases << ": " << rect.x << ", " << rect.y << ", " << rect.width << ", "
            << rect.height;
    }
}

TEST(ResizeRect, Statuses)
{
    TzoRegion rect{};
    // The x factor stays 1, so it is the y factor that is refused here.
    const auto run = [&](TzoRegion src, double factor, TzoInterpMode interpolation) {
        return tzoiGetResizeRect(src, &rect, 1, factor, 0, 0, interpolation);
    };
    constexpr TzoRegion src{0, 0, 4, 4};
    EXPECT_EQ(StatusNullPointer, tzoiGetResizeRect({-1, 0, 0, 0}, nullptr, 0, 0, 0, 0, 0));
    EXPECT_EQ(StatusBadSize, run({0, -1, 4, 4}, 0, 0));
    EXPECT_EQ(StatusBadSize, run({0, 0, 4, 0}, 0, 0));
    EXPECT_EQ(StatusBadResizeFactor, run(src, 0, 0));
    EXPECT_EQ(StatusBadResizeFactor, run(src, std::numeric_limits<double>::quiet_NaN(), 2));
    for (const TzoInterpMode bad : {0, 3, 9, edge | TzoInterpAntialiasing, edge | TzoInterpFirstEdgePass})
        EXPECT_EQ(StatusBadInterpolation, run(src, 1, bad));
}
