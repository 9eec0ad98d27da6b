#include "tzoi/logic.h"

#include "arith/binary_test.h"

namespace {

// Counts of the whole range, some the same for all channels.
struct Counts {
    Tzo32u perChannel[4];
    bool isNull;

    explicit Counts(int first, const void* given = "") : isNull(!given)
    {
        for (Tzo32u c = 0; c < 4; ++c) perChannel[c] = static_cast<Tzo32u>(first) + first % 2 * 7 * c;
    }
    operator Tzo32u() const { return perChannel[0]; }
    operator const Tzo32u*() const { return isNull ? nullptr : perChannel; }
};

template <bool left> struct Shift : tzo::test::StepsFirst {
    template <class T, class L>
    static TzoResultCode expect(tzo::test::First, const tzo::test::Canvas<T>&, const tzo::test::Canvas<T>& b,
                                int factor, tzo::test::Canvas<T>& result)
    {
        result.fill([&](int x, int y, int c) {
            if (c >= L::used) return result.get(x, y, c);
            const Tzo64s value = b.get(x, y, c);
            const Tzo32u count = std::min<Tzo32u>(Counts(factor).perChannel[c], 32);
            return static_cast<T>(left ? value * (Tzo64s{1} << count) : value >> count);
        });
        return StatusOk;
    }
};

} // namespace

#define TZO_LSHIFT_R(name, T, layout)                                                                        \
    TZO_CHECK(name, T, layout, Constants, false, true, b, bStep, Counts(factor, a), dst, dstStep, size)
#define TZO_LSHIFT_IR(name, T, layout)                                                                       \
    TZO_CHECK(name, T, layout, Constants, true, true, Counts(factor, a), dst, dstStep, size)
#define TZO_RSHIFT_R TZO_LSHIFT_R
#define TZO_RSHIFT_IR TZO_LSHIFT_IR

TEST(LShiftC, EveryForm)
{
    using Definition = Shift<true>;
#include "arith/logic/lshiftc.inc"
}
TEST(RShiftC, EveryForm)
{
    using Definition = Shift<false>;
#include "arith/logic/rshiftc.inc"
}
