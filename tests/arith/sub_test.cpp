#include "tzoi/arith.h"

#include "arith/pair_test.h"

namespace {
struct Definition : tzo::test::UsualOrder {
    template <class> static auto exact(auto a, auto b) { return b - a; }
};
} // namespace

TEST(Sub, EveryForm)
{
#include "tzoi/sub.inc"
#include "tzoi/subc.inc"
}
