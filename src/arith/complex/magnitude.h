// Magnitudes of complex values: the operation of tzoiMagnitude and tzoiMagnitudePack.
#pragma once

#include "arith/checks.h"
#include "arith/complex.h"
#include "frame/math/scalefactor.h"
#include "frame/pointwise.h"

namespace tzo::arith {

struct Magnitude {
    template <int N> Lanes<Tzo32f, N> operator()(Lanes<Carrier<Tzo32fc>, N> x) const
    {
        const auto [re, im] = splitParts<Tzo32fc>(x);
        return sqrt(re * re + im * im);
    }
};

// 16sc at scale factor 0: a truncated single-precision root, rounded exactly by comparing integer squares.
struct UnscaledMagnitude {
    template <int N> Lanes<Tzo16s, N> operator()(Lanes<Carrier<Tzo16sc>, N> x) const
    {
        const auto sum = Lanes<Tzo32s, N>::make([&](auto i) {
            const auto parts = (IntegerRegister)x.r[i];
            const auto sum = (Register<Tzo32s>)TZO_MM(madd_epi16)(parts, parts);
            return (Register<Tzo32s>)(sum ^ (sum < 0)); // 2^31 wraps: make it 2^31 - 1
        });
        const auto root = truncateToInt(sqrt(convert<Tzo32f>(sum)));
        return saturate<Tzo16s>(select(sum - root > root * root, root + 1, root));
    }
};

// Exact where sums of squares fit into double precision: for all but 32sc.
template <class C, bool halvesUp> struct ScaledMagnitude {
    Tzo64f scale;
    template <int N> Lanes<Part<C>, N> operator()(Lanes<Carrier<C>, N> x) const
    {
        using Real = Lanes<Tzo64f, N>;
        const auto parts = splitParts<C>(x);
        const Real re = convert<Tzo64f>(parts.re), im = convert<Tzo64f>(parts.im);
        const Real result = sqrt(re * re + im * im) * Real(scale);
        if constexpr (halvesUp)
            return truncateToInt(min(result + Real(0.5), Real(std::numeric_limits<Part<C>>::max())));
        else
            return round<Part<C>>(result);
    }
};

struct MagnitudeOperation : SizeThenSteps {
    template <class, class L>
    static TzoResultCode compute(Image<Tzo32f> dst, TzoExtent size, Image<const Tzo32fc> src)
    {
        pointwise<L>(dst, size, Magnitude{}, carriers(src));
        return StatusOk;
    }
    template <class C, class L>
    static TzoResultCode compute(Image<Part<C>> dst, TzoExtent size, Image<const C> src, int scaleFactor)
    {
        if constexpr (std::is_same_v<C, Tzo16sc>)
            if (scaleFactor == 0) {
                pointwise<L>(dst, size, UnscaledMagnitude{}, carriers(src));
                return StatusOk;
            }
        const RoundingGuard guard(TzoRoundHalfEven);
        const Tzo64f scale = scaleOf<Tzo64f>(scaleFactor);
        // By contract, 32sc rounds halves up unless it is scaled down.
        if (std::is_same_v<C, Tzo32sc> && scaleFactor <= 0)
            pointwise<L>(dst, size, ScaledMagnitude<C, std::is_same_v<C, Tzo32sc>>{scale}, carriers(src));
        else
            pointwise<L>(dst, size, ScaledMagnitude<C, false>{scale}, carriers(src));
        return StatusOk;
    }
};

} // namespace tzo::arith
