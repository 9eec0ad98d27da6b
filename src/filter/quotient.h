// Integer filters with a divisor: exact sums, divided and rounded.
#pragma once

#include "filter/integer.h"
#include "filter/real.h"
#include "frame/simd/mxcsr.h"

#include <bit>

namespace tzo::filter {

// sum * factor / divisor, where one of them is 1.
template <class D, class Real> struct DivideAndRound {
    Real factor, divisor;
    TzoRounding rounding;

    auto operator()(auto sum) const
    {
        auto quotient = convert<Real>(sum) * factor;
        if (divisor != 1) quotient = quotient / divisor;
        return roundBy<D>(rounding, quotient);
    }
};

constexpr TzoResultCode checkDivisor(int divisor)
{
    return divisor == 0 ? StatusKernelDivisorZero : StatusOk;
}
constexpr bool isPowerOfTwo(int divisor) { return divisor > 0 && std::has_single_bit(unsigned(divisor)); }

// Every sum over the divisor, rounded once.
template <class L, class T, class K>
void filterAndDivide(Image<const T> src, Image<T> dst, TzoExtent size, Kernel<K> kernel,
                     const SumBounds& bounds, int divisor, TzoRounding rounding)
{
    const auto run = [&]<class Real>(Real divisor, bool multiply) {
        const DivideAndRound<T, Real> quotient{multiply ? 1 / divisor : 1, multiply ? 1 : divisor, rounding};
        filterExactly<L>(src, dst, size, kernel, bounds, quotient);
    };
    // With a bit of the mantissa to spare, rounding a 32f quotient never moves it onto a tie or an integer.
    constexpr int limit = 1 << 23;
    const RoundingGuard nearest(TzoRoundHalfEven);
    if (bounds.within<T>(limit) && (isPowerOfTwo(divisor) || (-limit <= divisor && divisor <= limit)))
        run(static_cast<Tzo32f>(divisor), isPowerOfTwo(divisor));
    else
        run(static_cast<Tzo64f>(divisor), isPowerOfTwo(divisor));
}

} // namespace tzo::filter
