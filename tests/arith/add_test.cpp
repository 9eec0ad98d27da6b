#include "tzoi/arith.h"

#include "arith/binary_test.h"

#include <immintrin.h>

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

// The rule holds in every rounding mode of the caller, which is as it was afterwards.
TEST(Add, RoundingModeOfTheCallerDoesNotMatter)
{
    const Tzo32sc a[] = {{1, 2}, {-2, INT32_MIN}}, b[] = {{0, 1}, {-1, INT32_MIN}};
    Tzo32sc sum[2];
    const unsigned before = _mm_getcsr();
    _mm_setcsr(before | _MM_ROUND_UP);
    const auto status = tzoiAdd_32sc_C1RSfs(a, sizeof(a), b, sizeof(b), sum, sizeof(sum), {2, 1}, 1);
    const unsigned after = _mm_getcsr();
    _mm_setcsr(before);
    EXPECT_EQ(StatusOk, status);
    EXPECT_EQ(_MM_ROUND_UP, after & _MM_ROUND_MASK);
    EXPECT_EQ(0, sum[0].re);  // 0.5
    EXPECT_EQ(2, sum[0].im);  // 1.5
    EXPECT_EQ(-2, sum[1].re); // -1.5
    EXPECT_EQ(INT32_MIN, sum[1].im);
}

TEST(Add, EveryForm)
{
#include "arith/add.inc"
#include "arith/addc.inc"
}
