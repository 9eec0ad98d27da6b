// tzoiExp: the exponential function.
#include "tzoi/elementary.h"

#include "arith/exports.h"
#include "frame/math/horner.h"
#include "frame/simd/mxcsr.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace tzo::arith {
namespace {

// Range reduction to e^x = 2^n * e^r, with an integer n and |r| <= ln 2 / 2; then a polynomial for e^r.
struct Exponential {
    template <int N> Lanes<Tzo32f, N> operator()(Lanes<Tzo32f, N> x) const
    {
        using Real = Lanes<Tzo32f, N>;
        // Beyond these bounds results are 0 and infinity. NaN passes both.
        x = max(Real(-110), min(Real(110), x));
        const Real n = roundToIntegral(x * Real(1.44269502F));
        const Real r = x - n * Real(0.693145752F) - n * Real(1.42860677e-06F);
        const Real power =
            polynomial(r, 0.00829171948F, 0.0418735221F, 0.166674316F, 0.49999392F, 0.999999881F, 1.0F);
        // In two steps, since 2^n itself may overflow or underflow.
        const auto exponent = roundToInt(n), half = exponent >> 1;
        return power * powerOf2(half) * powerOf2(exponent - half);
    }
    template <int N> static Lanes<Tzo32f, N> powerOf2(Lanes<Tzo32s, N> n)
    {
        return reinterpret<Tzo32f>((n + 127) << 23);
    }
};

// A lookup table of 16 entries, read by a byte shuffle: whatever the scale factor, no more than 16
// consecutive integers have results between 0 and saturation.
template <class T> struct ScaledExponential {
    T first;
    alignas(32) Tzo8u lower[32], upper[32]; // low and high bytes of the results, for both register halves

    explicit ScaledExponential(int scaleFactor)
    {
        constexpr int smallest = std::numeric_limits<T>::min(), largest = std::numeric_limits<T>::max();
        // Cody and Waite's split of ln 2: the upper part has few enough bits for its product to be exact.
        constexpr Tzo64f ln2 = std::numbers::ln2, ln2Upper = 0x1.62e42feep-1,
                         ln2Lower = 0x1.a39ef35793c76p-33;
        const Tzo64f lastZero = std::floor(ln2 * scaleFactor - ln2) - 1;
        first = static_cast<T>(std::clamp<Tzo64f>(lastZero, smallest, largest - 15));
        for (int i = 0; i < 32; ++i) {
            const int x = first + i % 16;
            const Tzo64f power = x == 0 ? std::exp2(-Tzo64f(scaleFactor)) // the only exact half
                                        : std::exp(x - ln2Upper * scaleFactor - ln2Lower * scaleFactor);
            const int result = static_cast<int>(std::min<Tzo64f>(power + 0.5, largest));
            lower[i] = static_cast<Tzo8u>(result);
            upper[i] = static_cast<Tzo8u>(result >> 8);
        }
    }

    template <int N> Lanes<T, N> operator()(Lanes<T, N> x) const
    {
        const auto index = min(max(subSaturated(x, first), 0), 15);
        if constexpr (sizeof(T) == 1)
            return lookUp(lower, index);
        else {
            const auto bytes = reinterpret<Tzo8u>(index);
            return (reinterpret<T>(lookUp(lower, bytes)) & 0xFF) | reinterpret<T>(lookUp(upper, bytes)) << 8;
        }
    }
    template <int N> static Lanes<Tzo8u, N> lookUp(const Tzo8u* table, Lanes<Tzo8u, N> indices)
    {
        const auto entries = (IntegerRegister)Lanes<Tzo8u, 32>::load(table).r[0];
        return Lanes<Tzo8u, N>::make([&](auto i) {
            return (Register<Tzo8u>)TZO_MM(shuffle_epi8)(entries, (IntegerRegister)indices.r[i]);
        });
    }
};

struct Operation : SizeThenSteps {
    template <class T, class L> static TzoResultCode compute(Image<T> dst, TzoExtent size, Image<const T> src)
    {
        const FlagsGuard flags;
        pointwise<L>(dst, size, Exponential{}, src);
        return StatusOk;
    }
    template <class T, class L>
    static TzoResultCode compute(Image<T> dst, TzoExtent size, Image<const T> src, int scaleFactor)
    {
        pointwise<L>(dst, size, ScaledExponential<T>(scaleFactor), src);
        return StatusOk;
    }
};

} // namespace
} // namespace tzo::arith

#include "arith/elementary/exp.inc"
