#include "tzoi/arith.h"

#include "arith/binary_test.h"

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
#include "arith/mulcscale.inc"
#include "arith/mulscale.inc"
}
