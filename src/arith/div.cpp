// tzoiDiv, tzoiDivC and tzoiDiv_Round: quotients.
#include "tzoi/arith.h"

#include "arith/binary.h"
#include "arith/quotient.h"
#include "arith/reporting.h"
#include "frame/simd/mxcsr.h"

#include <bit>

namespace tzo {
namespace {

// Which divisors count as 0. Complex ones come in one piece.
template <class T> struct IsZero {
    template <class V> auto operator()(V divisor) const
    {
        if constexpr (!std::is_same_v<T, Tzo32fc>)
            return divisor == 0;
        else if constexpr (std::is_same_v<V, Tzo64f>) {
            const auto [re, im] = std::bit_cast<Tzo32fc>(divisor);
            return re * re + im * im == 0;
        } else
            return reinterpret<Tzo64f>(hasMagnitude(reinterpret<Tzo32f>(divisor))) == 0.0;
    }
};

// A quotient of complex values in one piece, or of plain ones.
template <class T, class Quotient> struct OfWhole {
    Quotient quotient;
    template <int N> Lanes<Whole<T>, N> operator()(Lanes<Whole<T>, N> divisor, Lanes<Whole<T>, N> x) const
    {
        return reinterpret<Whole<T>>(quotient(reinterpret<Part<T>>(divisor), reinterpret<Part<T>>(x)));
    }
};

template <class T, class L, class A, class Quotient>
TzoResultCode divide(Image<T> dst, TzoExtent size, const A& divisor, Image<const Whole<T>> x,
                     Quotient quotient)
{
    const OfWhole<T, Quotient> formula{quotient};
    return reporting<L>(whole(dst), size, IsZero<T>{}, formula, divisor, x) ? WarningDivideByZero : StatusOk;
}

// Real integer quotients round in the caller's mode. But beyond the last scale factor at which one can exceed
// a half, all are 0 in every mode, as rounding to the nearest makes them.
template <class T> constexpr bool roundsToNothing(int scaleFactor)
{
    if constexpr (std::is_integral_v<T>)
        return scaleFactor > std::numeric_limits<T>::digits;
    else
        return false;
}
struct NearestGuard : ControlGuard {
    explicit NearestGuard(bool applies) : ControlGuard(applies ? _MM_ROUND_MASK : 0, _MM_ROUND_NEAREST) {}
};

struct Division {
    template <class T, class L, class... S>
    static TzoResultCode check(TzoResultCode pointers, TzoExtent size, S... steps)
    {
        constexpr bool is16u = std::is_same_v<T, Tzo16u>,
                       sizeFirst = is16u && L::channels > 1 && !L::keepsAlpha;
        return firstError(sizeFirst ? checkSize(size) : StatusOk, pointers, checkSize(size),
                          is16u ? StatusOk : checkStep(steps...));
    }

    template <class T, class L>
    static TzoResultCode compute(Image<T> dst, TzoExtent size, const Image<const Whole<T>>& divisor,
                                 const Image<const Whole<T>>& x, int scaleFactor = 0)
    {
        const NearestGuard guard(roundsToNothing<T>(scaleFactor));
        const auto run = [&](auto quotient) { return divide<T, L>(dst, size, divisor, x, quotient); };
        if constexpr (std::is_same_v<T, Tzo16u> && L::keepsAlpha)
            return run(CutQuotient{scaleOf<Tzo64f>(scaleFactor)});
        else
            return withQuotient<T>(scaleFactor, run);
    }

    template <class T, class L>
    static TzoResultCode compute(Image<T> dst, TzoExtent size, const Constants<Whole<T>, L>& divisors,
                                 const Image<const Whole<T>>& x, int scaleFactor = 0)
    {
        const auto first = divisors.values, last = first + L::used;
        if (std::any_of(first, last, IsZero<T>{})) return StatusDivisorConstZero;

        constexpr bool is16u = std::is_same_v<T, Tzo16u>, is16s = std::is_same_v<T, Tzo16s>;
        bool onlyScales = false; // which rounds like the scale factor of every other operation
        if constexpr (is16u) onlyScales = *first == 1;
        const NearestGuard guard(onlyScales || roundsToNothing<T>(scaleFactor));
        const auto run = [&](auto quotient) { return divide<T, L>(dst, size, divisors, x, quotient); };
        if constexpr (std::is_same_v<T, Tzo32sc>)
            return run(ComplexReciprocal{scaleOf<Tzo64f>(scaleFactor)});
        else if constexpr (is16u || (is16s && L::channels == 1)) {
            if constexpr (L::channels > 1)
                if (L::keepsAlpha || std::any_of(first, last, [=](T other) { return other != *first; }))
                    return run(CutQuotient{scaleOf<Tzo64f>(scaleFactor)});
            const Tzo32f factor = scaleOf<Tzo32f>(scaleFactor) / *first;
            pointwise<L>(dst, size, Reciprocal{}, Constants<Tzo32f, L>(Constants(&factor, C1{})), x);
            return StatusOk;
        } else
            return withQuotient<T>(scaleFactor, run);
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
    const auto run = [&](auto quotient) { return divide<T, L>(dst, size, divisor, x, quotient); };
    return isHalfAway(rounding) ? withQuotient<T, true>(scaleFactor, run) : withQuotient<T>(scaleFactor, run);
}

} // namespace
} // namespace tzo

using Operation = tzo::Division;
#include "arith/div.inc"
#include "arith/divc.inc"

#define TZO_DIV_ROUND_R(name, T, layout)                                                                     \
    TzoResultCode TZO_CALL name(const T* src1, int src1Step, const T* src2, int src2Step, T* dst,            \
                                int dstStep, TzoExtent roiSize, TzoRounding roundMode, int scaleFactor)      \
    {                                                                                                        \
        const tzo::ExceptionGuard masked;                                                                    \
        return tzo::divideRounded<T, tzo::layout>({src1, src1Step}, {src2, src2Step}, {dst, dstStep},        \
                                                  roiSize, roundMode, scaleFactor);                          \
    }
#define TZO_DIV_ROUND_IR(name, T, layout)                                                                    \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, T* srcDst, int srcDstStep, TzoExtent roiSize,     \
                                TzoRounding roundMode, int scaleFactor)                                      \
    {                                                                                                        \
        const tzo::ExceptionGuard masked;                                                                    \
        return tzo::divideRounded<T, tzo::layout>({src, srcStep}, {srcDst, srcDstStep},                      \
                                                  {srcDst, srcDstStep}, roiSize, roundMode, scaleFactor);    \
    }
#include "arith/divround.inc"
