// What filters with a divisor make of their sums.
#pragma once

#include "filter/integer.h"
#include "filter/real.h"
#include "frame/simd/mxcsr.h"

#include <bit>

namespace tzo {

// sum * factor / divisor, where one of them is 1.
template <class D, class Real> struct Quotient {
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
void filterAndDivide(Image<const T> src, Image<T> dst, TzoExtent size, Kernel<K> kernel, const Halo& reach,
                     int divisor, TzoRounding rounding)
{
    const auto run = [&]<class Real>(Real divisor, bool multiply) {
        const Quotient<T, Real> quotient{multiply ? 1 / divisor : 1, multiply ? 1 : divisor, rounding};
        filterExactly<L>(src, dst, size, kernel, reach, quotient);
    };
    // A quotient of 32f numbers reaches no half and no whole number by rounding while there is a bit to spare.
    constexpr int most = 1 << 23;
    const RoundingGuard nearest(TzoRoundHalfEven);
    if (reach.within<T>(most) && (isPowerOfTwo(divisor) || (-most <= divisor && divisor <= most)))
        run(static_cast<Tzo32f>(divisor), isPowerOfTwo(divisor));
    else
        run(static_cast<Tzo64f>(divisor), isPowerOfTwo(divisor));
}

} // namespace tzo
