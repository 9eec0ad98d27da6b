#include "tzoi/arith.h"

#include "arith/pair_test.h"

namespace {
struct Definition : tzo::test::UsualOrder {
    template <class> static auto exact(auto a, auto b) { return a + b; }
};
} // namespace

TEST(Add, EveryForm){
#include "tzoi/add.inc"
} TEST(AddC, EveryForm)
{
#include "tzoi/addc.inc"
}
