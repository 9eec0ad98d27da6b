#include "tzoi/arith.h"

#include "arith/pair_test.h"

namespace {
struct Definition {
    template <class T> static auto exact(auto a, auto b)
    {
        return std::floor(a * b / std::numeric_limits<T>::max());
    }
    template <class T, class L> static std::string order(tzo::test::First first)
    {
        const bool sizeFirst = first == tzo::test::First::Image && L::stride > 1 && !L::keepsAlpha;
        return sizeFirst ? "ZNSZ" : "NSZ";
    }
};
} // namespace

TEST(MulScale, EveryForm)
{
#include "tzoi/mulcscale.inc"
#include "tzoi/mulscale.inc"
}
