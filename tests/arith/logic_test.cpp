#include "tzoi/logic.h"

#include "arith/pair_test.h"

#include <functional>

namespace {

template <class Operation> struct Bitwise : tzo::test::StepsFirst {
    template <class T> static T exact(auto a, auto b)
    {
        return static_cast<T>(Operation{}(static_cast<T>(a), static_cast<T>(b)));
    }
};
struct Inverse : tzo::test::StepsFirst {
    template <class T> static T exact(auto, auto b) { return static_cast<T>(~static_cast<T>(b)); }
};
struct SignAndMagnitude : tzo::test::StepsFirst {
    template <class T> static T exact(auto, auto b) { return b < 0 && b > INT32_MIN ? INT32_MIN - b : b; }
};

} // namespace

TEST(And, EveryForm)
{
    using Definition = Bitwise<std::bit_and<>>;
#include "tzoi/and.inc"
#include "tzoi/andc.inc"
}
TEST(Or, EveryForm)
{
    using Definition = Bitwise<std::bit_or<>>;
#include "tzoi/or.inc"
#include "tzoi/orc.inc"
}
TEST(Xor, EveryForm)
{
    using Definition = Bitwise<std::bit_xor<>>;
#include "tzoi/xor.inc"
#include "tzoi/xorc.inc"
}
TEST(Not, EveryForm)
{
    using Definition = Inverse;
#include "tzoi/not.inc"
}
TEST(Complement, EveryForm)
{
    using Definition = SignAndMagnitude;
#include "tzoi/complement.inc"
}
