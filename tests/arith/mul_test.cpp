#include "tzoi/arith.h"

#include "arith/binary_test.h"

namespace {
struct Definition : tzo::test::UsualOrder {
    template <class> static auto exact(auto a, auto b) { return a * b; }
};
} // namespace

// The one product that 64 bits do not hold: 2^63, the imaginary part of (-2^31 - 2^31 i) squared.
TEST(Mul, LargestProduct)
{
    const Tzo32sc most{INT32_MIN, INT32_MIN}, pixel[] = {most, most, most};
    const auto imaginary = [&](int factor) {
        Tzo32sc dst;
        tzoiMul_32sc_C1RSfs(&most, 8, &most, 8, &dst, 8, {1, 1}, factor);
        return dst.im;
    };
    const auto awayFromZero = [&](int factor) {
        Tzo32sc dst[3];
        tzoiMulC_32sc_C3RSfs(pixel, 24, pixel, dst, 24, {1, 1}, factor);
        return dst[2].im;
    };
    const int factors[] = {-1, 0, 32, 33, 62, 63, 64, 65};
    const Tzo32s toEven[] = {INT32_MAX, INT32_MAX, INT32_MAX, 1 << 30, 2, 1, 0, 0};
    const Tzo32s away[] = {INT32_MAX, INT32_MAX, INT32_MAX, 1 << 30, 2, 1, 1, 0};
    for (int i = 0; i < 8; ++i) {
        EXPECT_EQ(toEven[i], imaginary(factors[i])) << factors[i];
        EXPECT_EQ(away[i], awayFromZero(factors[i])) << factors[i];
    }
}

TEST(Mul, EveryForm)
{
#include "arith/mul.inc"
#include "arith/mulc.inc"
}
