// tzoiDiv, tzoiDivC and tzoiDiv_Round: quotients.
#include "tzoi/arith.h"

#include "arith/exports.h"
#include "arith/quotient.h"
#include "arith/reporting.h"
#include "frame/simd/mxcsr.h"

#include <algorithm>
#include <bit>
#include <cmath>

namespace tzo::arith {
namespace {

// How a quotient is computed (quotient.h). The rules differ in the last bit, so the choice is a contract.
// clang-format off
enum Rule {
    Exact,             // the exact quotient, rounded once
    Truncated,         // truncated to 16 fraction bits, then rounded
    Reciprocal,        // times the reciprocal, in single precision
    ReciprocalIfEqual, // Reciprocal if all channels have the same constant, else Truncated
    Float,             // IEEE division
    Complex,           // x * conj(d) / |d|^2, in double precision
    ComplexReciprocal, // x * (conj(d) / |d|^2), in double precision
    ComplexFloat       // as Complex, with NaN for a divisor of 0
};
struct Rules {
    Rule byImage, byConstants;
};

// The first row holds for all that the others do not name.            tzoiDiv       tzoiDivC
template <class T, class L> constexpr Rules rulesOf                 = {Exact,        Exact};
template <>                 constexpr Rules rulesOf<Tzo16s,  C1>    = {Exact,        Reciprocal};
template <>                 constexpr Rules rulesOf<Tzo16u,  C1>    = {Exact,        Reciprocal};
template <>                 constexpr Rules rulesOf<Tzo16u,  C3>    = {Exact,        ReciprocalIfEqual};
template <>                 constexpr Rules rulesOf<Tzo16u,  C4>    = {Exact,        ReciprocalIfEqual};
template <>                 constexpr Rules rulesOf<Tzo16u,  AC4>   = {Truncated,    Truncated};
template <class L>          constexpr Rules rulesOf<Tzo32f,  L>     = {Float,        Float};
template <class L>          constexpr Rules rulesOf<Tzo16sc, L>     = {Complex,      Complex};
template <class L>          constexpr Rules rulesOf<Tzo32sc, L>     = {Complex,      ComplexReciprocal};
template <class L>          constexpr Rules rulesOf<Tzo32fc, L>     = {ComplexFloat, ComplexFloat};
// clang-format on

// Which divisors count as 0, for a single carrier or lanes of them.
template <class T> struct IsZero {
    template <class V> auto operator()(V divisor) const
    {
        if constexpr (!std::is_same_v<T, Tzo32fc>)
            return divisor == 0;
        else if constexpr (std::is_same_v<V, Tzo64f>) {
            const auto [re, im] = std::bit_cast<Tzo32fc>(divisor);
            return std::abs(re) <= largestZeroPart && std::abs(im) <= largestZeroPart;
        } else
            return reinterpret<Tzo64f>(hasMagnitude(reinterpret<Tzo32f>(divisor))) == 0.0;
    }
};

// Shows a quotient the parts of the values that carriers hold.
template <class T, class Quotient> struct OnParts {
    Quotient quotient;
    template <int N>
    Lanes<Carrier<T>, N> operator()(Lanes<Carrier<T>, N> divisor, Lanes<Carrier<T>, N> x) const
    {
        return reinterpret<Carrier<T>>(quotient(reinterpret<Part<T>>(divisor), reinterpret<Part<T>>(x)));
    }
};

// One call: dst = x / divisor * 2^-scaleFactor, where the divisor is an image or constants.
template <class T, class L, class Divisor> struct Division {
    Image<T> dst;
    TzoExtent size;
    const Divisor& divisor;
    Image<const Carrier<T>> x;
    int scaleFactor;

    template <Rule rule> TzoResultCode by() const
    {
        if constexpr (rule == Exact) return exactly<false>();
        if constexpr (rule == Truncated) return apply(TruncatedQuotient{scale()});
        if constexpr (rule == Reciprocal) return byReciprocal();
        if constexpr (rule == ReciprocalIfEqual)
            return constantsAreEqual() ? by<Reciprocal>() : by<Truncated>();
        if constexpr (rule == Float) return apply(FloatQuotient{});
        if constexpr (rule == Complex) return apply(ComplexQuotient{scale()});
        if constexpr (rule == ComplexReciprocal) return apply(ComplexReciprocalProduct{scale()});
        if constexpr (rule == ComplexFloat) return apply(ComplexFloatQuotient{});
    }

    // Single precision tells every quotient from a half, unless 16-bit values are scaled beyond 23 bits.
    template <bool halvesAway> TzoResultCode exactly() const
    {
        if constexpr (sizeof(T) == 2)
            if (scaleFactor < -7) return apply(RoundedQuotient<Tzo64f, halvesAway>{scale()});
        return apply(RoundedQuotient<Tzo32f, halvesAway>{scaleOf<Tzo32f>(scaleFactor)});
    }

private:
    Tzo64f scale() const { return scaleOf<Tzo64f>(scaleFactor); }

    template <class Quotient> TzoResultCode apply(Quotient quotient) const
    {
        const OnParts<T, Quotient> formula{quotient};
        const bool metZero = pointwiseReporting<L>(carriers(dst), size, IsZero<T>{}, formula, divisor, x);
        return metZero ? WarningDivideByZero : StatusOk;
    }
    TzoResultCode byReciprocal() const
    {
        const Tzo32f factor = scaleOf<Tzo32f>(scaleFactor) / divisor.values[0];
        pointwise<L>(dst, size, ReciprocalProduct{}, Constants<Tzo32f, L>(Constants(&factor, C1{})), x);
        return StatusOk;
    }
    bool constantsAreEqual() const
    {
        return std::equal(divisor.values + 1, divisor.values + L::used, divisor.values);
    }
};

// Real integer quotients round in the caller's mode. But beyond the last scale factor at which one can exceed
// a half, all are 0 in every mode, as rounding to the nearest makes them.
template <class T> constexpr bool roundsToZero(int scaleFactor)
{
    if constexpr (std::is_integral_v<T>)
        return scaleFactor > std::numeric_limits<T>::digits;
    else
        return false;
}
struct NearestGuard : ControlGuard {
    explicit NearestGuard(bool applies) : ControlGuard(applies ? _MM_ROUND_MASK : 0, _MM_ROUND_NEAREST) {}
};

struct Operation {
    // By contract, 16u forms take any step, and those of C3 and C4 check the size first.
    template <class T, class L, class... S>
    static TzoResultCode check(TzoResultCode pointers, TzoExtent size, S... steps)
    {
        constexpr bool is16u = std::is_same_v<T, Tzo16u>;
        constexpr bool sizeFirst = is16u && L::channels > 1 && !L::keepsAlpha;
        return firstError(sizeFirst ? checkSize(size) : StatusOk, pointers, checkSize(size),
                          is16u ? StatusOk : checkStep(steps...));
    }

    template <class T, class L>
    static TzoResultCode compute(Image<T> dst, TzoExtent size, const Image<const Carrier<T>>& divisor,
                                 const Image<const Carrier<T>>& x, int scaleFactor = 0)
    {
        const NearestGuard guard(roundsToZero<T>(scaleFactor));
        const Division<T, L, Image<const Carrier<T>>> division{dst, size, divisor, x, scaleFactor};
        return division.template by<rulesOf<T, L>.byImage>();
    }

    template <class T, class L>
    static TzoResultCode compute(Image<T> dst, TzoExtent size, const Constants<Carrier<T>, L>& divisors,
                                 const Image<const Carrier<T>>& x, int scaleFactor = 0)
    {
        if (std::any_of(divisors.values, divisors.values + L::used, IsZero<T>{}))
            return StatusDivisorConstZero;

        // 16u divided by 1 is only scaled, and rounds like the scale factor of every other operation.
        const bool onlyScales = std::is_same_v<T, Tzo16u> && divisors.values[0] == 1;
        const NearestGuard guard(onlyScales || roundsToZero<T>(scaleFactor));
        const Division<T, L, Constants<Carrier<T>, L>> division{dst, size, divisors, x, scaleFactor};
        return division.template by<rulesOf<T, L>.byConstants>();
    }
};

template <class T, class L>
TzoResultCode divideRounded(Image<const T> divisor, Image<const T> x, Image<T> dst, TzoExtent size,
                            TzoRounding rounding, int scaleFactor)
{
    const auto status = firstError(checkPointers(divisor.pixels, x.pixels, dst.pixels), checkSize(size),
                                   checkStep(divisor.step, x.step, dst.step), checkRounding(rounding));
    if (status) return status;
    const RoundingGuard guard(rounding);
    const Division<T, L, Image<const T>> division{dst, size, divisor, x, scaleFactor};
    return isHalfAway(rounding) ? division.template exactly<true>() : division.template exactly<false>();
}

} // namespace
} // namespace tzo::arith

#include "arith/div.inc"
#include "arith/divc.inc"

#define TZO_DIV_ROUND_R(name, T, layout)                                                                     \
    TzoResultCode TZO_CALL name(const T* src1, int src1Step, const T* src2, int src2Step, T* dst,            \
                                int dstStep, TzoExtent roiSize, TzoRounding roundMode, int scaleFactor)      \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return divideRounded<T, layout>({src1, src1Step}, {src2, src2Step}, {dst, dstStep}, roiSize,         \
                                        roundMode, scaleFactor);                                             \
    }
#define TZO_DIV_ROUND_IR(name, T, layout)                                                                    \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, T* srcDst, int srcDstStep, TzoExtent roiSize,     \
                                TzoRounding roundMode, int scaleFactor)                                      \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return divideRounded<T, layout>({src, srcStep}, {srcDst, srcDstStep}, {srcDst, srcDstStep}, roiSize, \
                                        roundMode, scaleFactor);                                             \
    }
#include "arith/divround.inc"
