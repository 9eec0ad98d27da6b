#include "tzoi/arith.h"

#include "arith/pair_test.h"

using namespace tzo::test;

namespace {
auto define(auto a, auto b, int factor)
{
    return scaledExactly<decltype(a)>(static_cast<long double>(a) + b, factor);
}
} // namespace

TEST(Add, EveryForm)
{
#include "tzoi/add.inc"
}
