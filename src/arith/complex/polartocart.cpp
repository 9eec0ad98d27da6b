// tzoiPolarToCart: complex values from magnitudes and phases.
#include "tzoi/elementary.h"

#include "arith/complex.h"
#include "frame/checks.h"
#include "frame/math/horner.h"
#include "frame/pointwise.h"
#include "frame/simd/mxcsr.h"

#include <cmath>
#include <numbers>

namespace tzo::arith {
namespace {

// Cody-Waite range reduction: x - times * pi, with pi split into short parts whose first products are exact.
template <int N> TZO_INLINE Lanes<Tzo32f, N> reduceByPi(Lanes<Tzo32f, N> x, Lanes<Tzo32f, N> times)
{
    // Subtracts the largest part first, so the big terms cancel before the small corrections
    // matter. 3.140625 is 201 / 64 and takes 8 significant bits, so its product with a multiple of
    // up to 16 bits fits the 24 bits of a float without rounding. Merging the parts into one
    // constant would lose the low digits of the remainder.
    for (const Tzo32f part : {3.140625F, 0.000967502594F, 1.50990672e-07F, 5.1159077e-12F, 1.07806051e-14F})
        x = x - times * Lanes<Tzo32f, N>(part);
    return x;
}
template <int N> TZO_INLINE Lanes<Tzo64f, N> reduceByPi(Lanes<Tzo64f, N> x, Lanes<Tzo64f, N> times)
{
    // The first part, 3217 / 1024, is slightly above pi, hence the negative corrections after it.
    for (const Tzo64f part :
         {3.1416015625, -8.9089101038553054e-06, -1.0290623181466755e-13, -1.9063254177175639e-22})
        x = x - times * Lanes<Tzo64f, N>(part);
    return x;
}

// Polynomials for the sine from -pi / 2 to pi / 2.
template <int N> TZO_INLINE Lanes<Tzo32f, N> sine(Lanes<Tzo32f, N> x)
{
    const auto square = x * x;
    // The polynomial gives only the factor of the cubic and higher terms. Adding x last keeps
    // small arguments accurate, and as x is the only odd factor, the result takes its sign.
    return polynomial(square, 2.6300338e-06F, -0.000198206646F, 0.00833321549F, -0.166666657F) *
               (square * x) +
           x;
}
template <int N> TZO_INLINE Lanes<Tzo64f, N> sine(Lanes<Tzo64f, N> x)
{
    const auto square = x * x;
    return polynomial(square, 1.5480440752568836e-10, -2.5035221562081587e-08, 2.7557084648883274e-06,
                      -0.00019841268277096034, 0.0083333333289069608, -0.16666666666629501) *
               (square * x) +
           x;
}

// Reduces the phase twice, once for each function, so that both come from the same sine
// polynomial, then restores the signs from the number of half turns removed.
template <class T, int N> TZO_INLINE ComplexLanes<T, N> cartesian(Lanes<T, N> magnitude, Lanes<T, N> phase)
{
    using Real = Lanes<T, N>;
    const Real halfTurns = phase * Real(std::numbers::inv_pi_v<T>), nearest = roundToIntegral(halfTurns);
    // The cosine is the sine of the distance from the nearest odd multiple of pi / 2.
    const Real oddQuarters = withSign(abs(truncate(halfTurns)) + Real(0.5), phase);
    // For a phase of 4, nearest is 1 and oddQuarters is 1.5. The sine is taken of 4 - pi = 0.858,
    // the cosine from |4 - 1.5 * pi| = 0.712, giving 0.757 and 0.654. Both are still to be
    // negated, since nearest is odd.
    const Real sin = sine(reduceByPi(phase, nearest)), cos = sine(abs(reduceByPi(phase, oddQuarters)));
    // Half of an even number is integral, half of an odd one is not: 2 gives 1 and keeps the
    // signs, 3 gives 1.5 and flips them.
    const Real half = nearest * Real(0.5), sign = select(half == roundToIntegral(half), Real(1), Real(-1));
    return {magnitude * (cos * sign), magnitude * (sin * sign)};
}

// Real is the precision of the calculation, independent of the type of the pixels.
template <class C, class Real> struct Cartesian {
    Real scale; // of phases
    template <class T, int N>
    TZO_INLINE Lanes<Carrier<C>, N> operator()(Lanes<T, N> magnitude, Lanes<T, N> phase) const
    {
        // Only phases are scaled. With 13 fraction bits a stored phase of 8192 means 1 radian,
        // while magnitudes are taken as they are.
        const auto [re, im] =
            cartesian(convert<Real>(magnitude), convert<Real>(phase) * Lanes<Real, N>(scale));
        // Integer results are rounded to 32 bits first, because interleaveParts does the
        // narrowing. For 16-bit parts, a magnitude of -32768 at a phase near pi gives 32768, which
        // is clamped there to 32767.
        if constexpr (std::is_same_v<C, Tzo32fc>)
            return interleaveParts<C>(ComplexLanes<Real, N>{re, im});
        else
            return interleaveParts<C>(ComplexLanes<Tzo32s, N>{round<Tzo32s>(re), round<Tzo32s>(im)});
    }
};

template <class C, class L>
TzoResultCode polarToCart(Image<const Part<C>> magnitude, Image<const Part<C>> phase, Image<C> dst,
                          TzoExtent size, int fractionBits = 0)
{
    // The phase step is not checked here: every exported form passes one source step for both
    // planes, so checking that of the magnitudes covers it.
    const auto status = firstError(checkPointers(magnitude.pixels, phase.pixels, dst.pixels), checkSize(size),
                                   checkStep(magnitude.step, dst.step));
    if (status) return status;
    constexpr int bits = 8 * sizeof(Part<C>);
    // Runs after the other checks, so their errors take precedence. For 16-bit parts 0 to 15 are
    // accepted; forms without fixed point pass through with the default of 0.
    if (fractionBits < 0 || fractionBits >= bits) return StatusBadSize;

    // Must stay in scope until the loop below is done, as the integer results are rounded there.
    const RoundingGuard guard(TzoRoundHalfEven);
    using Real = std::conditional_t<std::is_same_v<C, Tzo32sc>, Tzo64f, Tzo32f>;
    // The scale is a power of two and therefore exact. Real is double for 32sc because a float
    // cannot hold every 32-bit integer.
    pointwise<L>(carriers(dst), size, Cartesian<C, Real>{std::ldexp(Real{1}, -fractionBits)}, magnitude,
                 phase);
    return StatusOk;
}

} // namespace
} // namespace tzo::arith

using namespace tzo;
using namespace tzo::arith;

#define TZO_POLAR_TO_CART_FIXED(name, T, C, layout)                                                          \
    TzoResultCode TZO_CALL name(const T* magnitude, const T* phase, int srcStep, int phaseFixedPoint,        \
                                TzoExtent roiSize, C* dst, int dstStep)                                      \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return polarToCart<C, layout>({magnitude, srcStep}, {phase, srcStep}, {dst, dstStep}, roiSize,       \
                                      phaseFixedPoint);                                                      \
    }
#define TZO_POLAR_TO_CART(name, T, C, layout)                                                                \
    TzoResultCode TZO_CALL name(const T* magnitude, const T* phase, int srcStep, TzoExtent roiSize, C* dst,  \
                                int dstStep)                                                                 \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return polarToCart<C, layout>({magnitude, srcStep}, {phase, srcStep}, {dst, dstStep}, roiSize);      \
    }
// Differs from the form above only in taking the size last.
#define TZO_POLAR_TO_CART_P2(name, T, C, layout)                                                             \
    TzoResultCode TZO_CALL name(const T* magnitude, const T* phase, int srcStep, C* dst, int dstStep,        \
                                TzoExtent roiSize)                                                           \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return polarToCart<C, layout>({magnitude, srcStep}, {phase, srcStep}, {dst, dstStep}, roiSize);      \
    }
#include "arith/complex/polartocart.inc"
