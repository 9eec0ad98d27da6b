// tzoiSqrt: square roots.
#include "tzoi/elementary.h"

#include "arith/exports.h"
#include "arith/reporting.h"
#include "frame/math/bytetable.h"
#include "frame/math/scalefactor.h"

namespace tzo::arith {
namespace {

// Takes square roots, exact for the form without a scale factor, otherwise scaled and rounded to
// T. Both forms of Operation set up a guard, choose a root functor and leave it to roots to run it
// and decide on a warning.
constexpr auto isNegative = [](auto x) { return x < 0; };

struct ExactRoot {
    auto operator()(auto x) const { return sqrt(x); }
};
template <class Real> struct ScaledRoot {
    Real scale;
    template <class T, int N> Lanes<T, N> operator()(Lanes<T, N> x) const
    {
        // Negative pixels become 0 instead of NaN, which has no integer value to round to.
        if constexpr (std::is_signed_v<T>) x = max(x, 0);
        return round<T>(sqrt(convert<Real>(x)) * scale);
    }
};

template <class L, class T, class Root>
TzoResultCode roots(Image<T> dst, TzoExtent size, Root root, Image<const T> src)
{
    if constexpr (sizeof(T) == 1) {
        pointwise<L>(dst, size, ByteTable(root), src);
        return StatusOk;
    } else if constexpr (std::is_unsigned_v<T>) {
        // Unsigned values cannot be negative, so nothing needs reporting.
        pointwise<L>(dst, size, root, src);
        return StatusOk;
    } else
        return pointwiseReporting<L>(dst, size, isNegative, root, src) ? WarningSqrtNegative : StatusOk;
}

struct Operation : SizeThenSteps {
    template <class T, class L> static TzoResultCode compute(Image<T> dst, TzoExtent size, Image<const T> src)
    {
        const FlagsGuard flags;
        return roots<L>(dst, size, ExactRoot{}, src);
    }
    template <class T, class L>
    static TzoResultCode compute(Image<T> dst, TzoExtent size, Image<const T> src, int scaleFactor)
    {
        // Ties do occur: with scale factor 1, the root of 9 gives 1.5 and becomes 2, that of 25
        // gives 2.5 and also becomes 2.
        const RoundingGuard guard(TzoRoundHalfEven);
        // Single precision tells apart all roots of integers up to 2048, and the halves between them.
        if (sizeof(T) == 1 || scaleFactor >= -3)
            return roots<L>(dst, size, ScaledRoot<Tzo32f>{scaleOf<Tzo32f>(scaleFactor)}, src);
        // At -3 the root of 65535 times 8 is still just below 2048; from -4 on it can exceed that.
        return roots<L>(dst, size, ScaledRoot<Tzo64f>{scaleOf<Tzo64f>(scaleFactor)}, src);
    }
};

} // namespace
} // namespace tzo::arith

#include "arith/elementary/sqrt.inc"
