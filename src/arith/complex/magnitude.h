// Magnitudes of complex values:
//
//     magnitude<C1>(dst, size, src);                // 32fc to 32f
//     magnitude<C1>(dst, size, src, scaleFactor);   // complex integers to integers
#pragma once

#include "arith/complex.h"
#include "frame/math/scalefactor.h"

namespace tzo {

struct Magnitude {
    template <int N> Lanes<Tzo32f, N> operator()(Lanes<Whole<Tzo32fc>, N> x) const
    {
        const auto [re, im] = apart<Tzo32fc>(x);
        return sqrt(re * re + im * im);
    }
};

// Without a scale factor, single precision comes so close that the squares can tell whether to round up.
struct WholeMagnitude {
    template <int N> Lanes<Tzo16s, N> operator()(Lanes<Whole<Tzo16sc>, N> x) const
    {
        const auto sum = Lanes<Tzo32s, N>::make([&](auto i) {
            const auto parts = (IntegerRegister)x.r[i];
            const auto sum = (Register<Tzo32s>)TZO_MM(madd_epi16)(parts, parts);
            return (Register<Tzo32s>)(sum ^ (sum < 0)); // the one sum that is too large: one less
        });
        const auto root = truncateToInt(sqrt(convert<Tzo32f>(sum)));
        return saturate<Tzo16s>(select(sum - root > root * root, root + 1, root));
    }
};

// Exact where sums of squares fit into double precision: for all but 32sc.
template <class C, bool halvesUp> struct ScaledMagnitude {
    Tzo64f scale;
    template <int N> Lanes<Part<C>, N> operator()(Lanes<Whole<C>, N> x) const
    {
        using Real = Lanes<Tzo64f, N>;
        const auto parts = apart<C>(x);
        const Real re = convert<Tzo64f>(parts.re), im = convert<Tzo64f>(parts.im);
        const Real result = sqrt(re * re + im * im) * Real(scale);
        if constexpr (halvesUp)
            return truncateToInt(min(result + Real(0.5), Real(std::numeric_limits<Part<C>>::max())));
        else
            return round<Part<C>>(result);
    }
};

template <class L> void magnitude(Image<Tzo32f> dst, TzoExtent size, Image<const Tzo32fc> src)
{
    pointwise<L>(dst, size, Magnitude{}, whole(src));
}
template <class L, class C>
void magnitude(Image<Part<C>> dst, TzoExtent size, Image<const C> src, int scaleFactor)
{
    if constexpr (std::is_same_v<C, Tzo16sc>)
        if (scaleFactor == 0) return pointwise<L>(dst, size, WholeMagnitude{}, whole(src));
    const RoundingGuard guard(TzoRoundHalfEven);
    const Tzo64f scale = scaleOf<Tzo64f>(scaleFactor);
    if (std::is_same_v<C, Tzo32sc> && scaleFactor <= 0)
        pointwise<L>(dst, size, ScaledMagnitude<C, std::is_same_v<C, Tzo32sc>>{scale}, whole(src));
    else
        pointwise<L>(dst, size, ScaledMagnitude<C, false>{scale}, whole(src));
}

} // namespace tzo
