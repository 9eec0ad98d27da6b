#include "tzoi/logic.h"

#include "arith/binary_test.h"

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
#include "arith/logic/and.inc"
#include "arith/logic/andc.inc"
}
TEST(Or, EveryForm)
{
    using Definition = Bitwise<std::bit_or<>>;
#include "arith/logic/or.inc"
#include "arith/logic/orc.inc"
}
TEST(Xor, EveryForm)
{
    using Definition = Bitwise<std::bit_xor<>>;
#include "arith/logic/xor.inc"
#include "arith/logic/xorc.inc"
}
TEST(Not, EveryForm)
{
    using Definition = Inverse;
#include "arith/logic/not.inc"
}
TEST(Complement, EveryForm)
{
    using Definition = SignAndMagnitude;
#include "arith/logic/complement.inc"
}
