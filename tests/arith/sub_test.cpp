/*
 * Checks the listed subtractions against b - a: the first operand is subtracted from the second.
 */
#include "tzoi/arith.h"

#include "arith/binary_test.h"

namespace {
struct Definition : tzo::test::UsualOrder {
    template <class> static auto exact(auto a, auto b) { return b - a; }
};
} // namespace

TEST(Sub, EveryForm)
{
#include "arith/sub.inc"
#include "arith/subc.inc"
}
