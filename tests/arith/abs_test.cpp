/*
 * Checks the absolute-value functions against std::abs of the second operand, where one-image
 * forms find their input, then looks at sign bits directly.
 */
#include "tzoi/arith.h"

#include "arith/binary_test.h"

namespace {
struct Definition {
    template <class> static auto exact(auto, auto b) { return std::abs(b); }
    template <class, class> static std::string order(tzo::test::First) { return "NZS"; }
};
} // namespace

TEST(Abs, EveryForm)
{
#include "arith/abs.inc"
}

TEST(Abs, ClearsTheSignOfEveryFloat)
{
    // -0.0F compares equal to 0.0F, so only std::signbit shows the difference.
    Tzo32f values[] = {-0.0F, -INFINITY, std::copysign(NAN, -1.0F), -1e-45F};
    tzoiAbs_32f_C1IR(values, sizeof(values), {4, 1});
    for (const float value : values) EXPECT_FALSE(std::signbit(value));
    EXPECT_TRUE(std::isnan(values[2]));
}
