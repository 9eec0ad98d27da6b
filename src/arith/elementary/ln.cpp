// tzoiLn: natural logarithms.
#include "tzoi/elementary.h"

#include "arith/exports.h"
#include "arith/reporting.h"
#include "frame/math/bytetable.h"
#include "frame/math/horner.h"
#include "frame/math/scalefactor.h"

#include <algorithm>
#include <bit>
#include <iterator>

namespace tzo::arith {
namespace {

// x = m * 2^exponent, with m from `lowest` up to twice that. For positive normal numbers.
template <int N> struct MantissaAndExponent {
    Lanes<Tzo32f, N> m, exponent;
    MantissaAndExponent(Lanes<Tzo32f, N> x, Tzo32f lowest)
    {
        const Lanes<Tzo32u, N> start = std::bit_cast<Tzo32u>(lowest);
        const auto above = reinterpret<Tzo32u>(x) - start;
        m = reinterpret<Tzo32f>((above & 0x7FFFFF) + start);
        exponent = convert<Tzo32f>(reinterpret<Tzo32s>(above) >> 23);
    }
};

constexpr Tzo32f ln2 = 0.693147182F;

// Range reduction to ln x = ln m + exponent * ln 2, and a polynomial in m - 1. Subnormal numbers are scaled
// up first.
struct Logarithm {
    template <int N> Lanes<Tzo32f, N> operator()(Lanes<Tzo32f, N> x) const
    {
        using Real = Lanes<Tzo32f, N>;
        constexpr Tzo32f infinity = std::numeric_limits<Tzo32f>::infinity();
        const Real smallest = std::numeric_limits<Tzo32f>::min();
        if (!any(~((x >= smallest) & (x < Real(infinity))))) return ofNormal(x, Real(0));

        const auto tiny = x < smallest;
        const Real result = ofNormal(select(tiny, x * Real(0x1p23F), x), select(tiny, Real(-23), Real(0)));
        const Real ofOthers =
            select(x == Real(0), Real(-infinity), sqrt(x)); // sqrt: infinity stays, x < 0 gives NaN
        return select((x > Real(0)) & (x < Real(infinity)), result, ofOthers);
    }

private:
    template <int N> static Lanes<Tzo32f, N> ofNormal(Lanes<Tzo32f, N> x, Lanes<Tzo32f, N> exponentOffset)
    {
        using Real = Lanes<Tzo32f, N>;
        const MantissaAndExponent<N> split(x, 0.666666687F);
        const Real f = split.m - Real(1);
        const Real series = polynomial(f, -0.151772052F, 0.169648811F, -0.164624572F, 0.198225036F,
                                       -0.250046641F, 0.333365649F, -0.5F);
        return f + f * (f * series) + (split.exponent + exponentOffset) * Real(ln2);
    }
};

// For integers, by the series of ln m = 2 artanh((m - 1) / (m + 1)). Values below 1 give the minimum of T.
struct ScaledLogarithm {
    Tzo32f scale;
    template <class T, int N> Lanes<T, N> operator()(Lanes<T, N> x) const
    {
        using Real = Lanes<Tzo32f, N>;
        const MantissaAndExponent<N> split(convert<Tzo32f>(x), 0.707106709F);
        const Real s = (split.m - Real(1)) / (split.m + Real(1)), square = s * s;
        const Real series = polynomial(square, 0.237624556F, 0.285253823F, 0.400005966F, 0.666666627F, 2.0F);
        const Real result = series * (s * Real(scale)) + split.exponent * Real(scale * ln2);
        return select(x > 0, round<T>(result), Lanes<T, N>(std::numeric_limits<T>::min()));
    }
};

constexpr auto hasNoLogarithm = [](auto x) { return x <= 0; };

// By contract, the first row with values that have no logarithm decides: by the first of them, or the last if
// they are floats.
template <class T> TzoResultCode warningFor(Image<const T> src, std::ptrdiff_t length, int height)
{
    for (int y = 0; y < height; ++y) {
        const auto* const row = src.row(y);
        bool any = false;
        for (std::ptrdiff_t i = 0; i < length; ++i) any |= hasNoLogarithm(row[i]);
        if (!any) continue;
        const T value = std::is_integral_v<T> ? *std::find_if(row, row + length, hasNoLogarithm)
                                              : *std::find_if(std::reverse_iterator(row + length),
                                                              std::reverse_iterator(row), hasNoLogarithm);
        return value == 0 ? WarningLogZero : WarningLogNegative;
    }
    return StatusOk;
}

template <class L, class T, class Function>
TzoResultCode logarithms(Image<T> dst, TzoExtent size, Function function, Image<const T> src)
{
    const auto warning = [&] {
        return warningFor(src, std::ptrdiff_t{size.width} * L::channels, size.height);
    };
    // In place the source is gone afterwards, so it is searched beforehand.
    const bool inPlace = src.pixels == dst.pixels;
    const TzoResultCode before = inPlace && std::is_signed_v<T> ? warning() : StatusOk;
    if (!pointwiseReporting<L>(dst, size, hasNoLogarithm, function, src)) return StatusOk;
    if (std::is_unsigned_v<T>) return WarningLogZero;
    return inPlace ? before : warning();
}

struct Operation : SizeThenSteps {
    template <class T, class L> static TzoResultCode compute(Image<T> dst, TzoExtent size, Image<const T> src)
    {
        const FlagsGuard flags;
        return logarithms<L>(dst, size, Logarithm{}, src);
    }
    template <class T, class L>
    static TzoResultCode compute(Image<T> dst, TzoExtent size, Image<const T> src, int scaleFactor)
    {
        const RoundingGuard guard(TzoRoundHalfEven);
        const ScaledLogarithm logarithm{scaleOf<Tzo32f>(scaleFactor)};
        if constexpr (sizeof(T) == 1)
            return logarithms<L>(dst, size, ByteTable(logarithm), src);
        else
            return logarithms<L>(dst, size, logarithm, src);
    }
};

} // namespace
} // namespace tzo::arith

#include "arith/elementary/ln.inc"
