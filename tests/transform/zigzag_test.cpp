/*
 * Checks the zigzag reordering of an 8 by 8 block in both directions, then null pointers for each
 * function of an included list.
 */
#include "tzoi/dct8x8.h"

#include <gtest/gtest.h>
#include <vector>

TEST(Zigzag, ThereAndBack)
{
    // Each entry is the row-major index of the coefficient at that place: the third, 8, is row 1,
    // column 0. As rows[i] is i, the output can be compared directly.
    const std::vector<Tzo16s> order = {0,  1,  8,  16, 9,  2,  3,  10, 17, 24, 32, 25, 18, 11, 4,  5,
                                       12, 19, 26, 33, 40, 48, 41, 34, 27, 20, 13, 6,  7,  14, 21, 28,
                                       35, 42, 49, 56, 57, 50, 43, 36, 29, 22, 15, 23, 30, 37, 44, 51,
                                       58, 59, 52, 45, 38, 31, 39, 46, 53, 60, 61, 54, 47, 55, 62, 63};
    std::vector<Tzo16s> rows(64), zigzag(64), back(64);
    for (int i = 0; i < 64; ++i) rows[i] = static_cast<Tzo16s>(i);
    EXPECT_EQ(StatusOk, tzoiZigzagFwd8x8_16s_C1(rows.data(), zigzag.data()));
    EXPECT_EQ(order, zigzag);
    EXPECT_EQ(StatusOk, tzoiZigzagInv8x8_16s_C1(zigzag.data(), back.data()));
    EXPECT_EQ(rows, back);

#define TZO_ZIGZAG(name, T, direction)                                                                       \
    EXPECT_EQ(StatusNullPointer, name(nullptr, back.data()));                                                \
    EXPECT_EQ(StatusNullPointer, name(back.data(), nullptr));
#include "transform/zigzag.inc"
}
