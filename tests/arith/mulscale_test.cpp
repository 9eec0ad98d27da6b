#include "tzoi/arith.h"

#include "arith/pair_test.h"

namespace {
struct Definition : tzo::test::StepsFirst {
    template <class T> static auto exact(auto a, auto b)
    {
        return std::floor(a * b / std::numeric_limits<T>::max());
    }
};
} // namespace

TEST(MulScale, EveryForm)
{
#include "tzoi/mulcscale.inc"
#include "tzoi/mulscale.inc"
}
