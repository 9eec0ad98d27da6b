#include "tzoi/arith.h"

#include "arith/pair_test.h"

namespace {
struct Definition : tzo::test::UsualOrder {
    template <class> static auto exact(auto a, auto b) { return a + b; }
};
} // namespace

// Negative zero plus zero would be zero.
TEST(AddC, AlphaKeepsEveryBitInPlace)
{
    const Tzo32f value[] = {1, 1, 1};
    Tzo32f pixel[] = {1, 2, 3, -0.0F};
    EXPECT_EQ(StatusOk, tzoiAddC_32f_AC4IR(value, pixel, sizeof(pixel), {1, 1}));
    EXPECT_EQ(4, pixel[2]);
    EXPECT_TRUE(std::signbit(pixel[3]));
}

TEST(Add, EveryForm)
{
#include "tzoi/add.inc"
#include "tzoi/addc.inc"
}
