// Porter-Duff compositing. With premultiplied colours c and alphas a, every operation is
//
//     result = c1 * F1 + c2 * F2
//
// with the blend factors F1 and F2 of the table below. The operation is data: few kernels serve all of them.
//
//     withComposition<T>(operation, hasAlphas, [&](auto compose) { ... });
//     compose(color1, weight1, alpha1, color2, weight2, alpha2)
//
// Each argument comes from compose.from(lanes). The weights premultiply the colours; the premultiplied
// operations ignore them.
#pragma once

#include "arith/alpha/alpha.h"
#include "frame/checks.h"

namespace tzo::arith {

// The alpha in a factor is that of the other image.
enum BlendFactor { Zero, One, Alpha, OneMinusAlpha };
struct BlendFactors {
    BlendFactor first, second;
};

// clang-format off
inline constexpr BlendFactors porterDuff[] = {
    // F1           F2                TzoCompositeOp   result
    {One,           OneMinusAlpha},   // Over          c1            + c2 (1 - a1)
    {Alpha,         Zero},            // In            c1 a2
    {OneMinusAlpha, Zero},            // Out           c1 (1 - a2)
    {Alpha,         OneMinusAlpha},   // Atop          c1 a2         + c2 (1 - a1)
    {OneMinusAlpha, OneMinusAlpha},   // Xor           c1 (1 - a2)   + c2 (1 - a1)
    {One,           One},             // Plus          c1            + c2
};
// clang-format on

// Alphas follow the same table. For Atop, a1 a2 + a2 (1 - a1) is a2, which is taken without rounding.
constexpr BlendFactors alphaFactorsOf(int operation)
{
    return operation == TzoCompositeAtop ? BlendFactors{Zero, One} : porterDuff[operation];
}

// Integer arithmetic for compositing: `from` widens values to `Lane`, and `sum` narrows them again.
template <class T> struct NormalizedArithmetic {
    using Lane = T;
    static auto from(auto x) { return x; }
    static auto product(auto a, auto b) { return normalizedProduct(a, b); }
    static auto sum(auto a, auto b) { return addSaturated(a, b); }
};
template <> struct NormalizedArithmetic<Tzo8u> {
    using Lane = Tzo16u;
    static auto from(auto x) { return reinterpret<Tzo16u>(unpack(x)); }
    static auto product(auto a, auto b) { return unpackedNormalizedProduct(a, b); }
    static auto sum(auto a, auto b) { return pack<Tzo8u>(reinterpret<Tzo16s>(a + b)); }
};
// With a negative alpha, 1 - alpha exceeds the largest value.
template <class T>
    requires std::is_signed_v<T>
struct NormalizedArithmetic<T> {
    using Lane = Wide<T>;
    static auto from(auto x) { return widen(x); }
    static auto product(auto a, auto b) { return wideNormalizedProduct<T>(a, b); }
    static auto sum(auto a, auto b) { return saturate<T>(a + b); }
};

// One term c * F of the sum, with F = offset + slope * alpha in each lane, so that the fourth channel can
// have a factor of its own. `isOne`: F is 1 in all lanes.
template <class T, bool isOne> class BlendTerm : public NormalizedArithmetic<T> {
    using Lane = typename NormalizedArithmetic<T>::Lane;
    static constexpr int count = 32 / sizeof(T);
    alignas(32) Lane offset[count], slope[count];

public:
    BlendTerm(BlendFactor colors, BlendFactor fourth)
    {
        for (int i = 0; i < count; ++i) {
            const BlendFactor factor = i % 4 < 3 ? colors : fourth;
            offset[i] = factor == One || factor == OneMinusAlpha ? opaque<T> : 0;
            slope[i] = static_cast<Lane>(factor == Alpha ? 1 : factor == OneMinusAlpha ? -1 : 0);
        }
    }
    template <int N> Lanes<Lane, N> of(Lanes<Lane, N> x, Lanes<Lane, N> alpha) const
    {
        if constexpr (isOne) return x;
        return this->product(x, Lanes<Lane, N>::load(offset) + alpha * Lanes<Lane, N>::load(slope));
    }
    template <int N> Lanes<Lane, N> of(Lanes<Lane, N> x, Lanes<Lane, N> weight, Lanes<Lane, N> alpha) const
    {
        if constexpr (std::is_signed_v<T>)
            return of(inRangeNormalizedProduct<T>(x, weight), alpha);
        else
            return of(this->product(x, weight), alpha);
    }
};

// For floats, the term is color * multiplier * (1 - subtrahend). By contract the first product is single
// precision, and the rest double.
template <bool isOne> class BlendTerm<Tzo32f, isOne> {
    // Lane by lane, the given value or a constant.
    struct ValueOrConstant {
        alignas(32) Tzo32f wanted[8], constant[8];

        void set(int i, bool isWanted, Tzo32f otherwise)
        {
            wanted[i] = std::bit_cast<Tzo32f>(-Tzo32s{isWanted});
            constant[i] = isWanted ? 0 : otherwise;
        }
        template <int N> Lanes<Tzo32f, N> of(Lanes<Tzo32f, N> x) const
        {
            return Lanes<Tzo32f, N>::make([&](auto i) {
                return _mm256_or_ps(_mm256_and_ps(x.r[i], _mm256_load_ps(wanted)), _mm256_load_ps(constant));
            });
        }
    };
    ValueOrConstant color, multiplier, subtrahend;

public:
    BlendTerm(BlendFactor colors, BlendFactor fourth)
    {
        for (int i = 0; i < 8; ++i) {
            const BlendFactor factor = i % 4 < 3 ? colors : fourth;
            color.set(i, factor != Zero, -0.0F); // adding -0 keeps the sign of a zero
            multiplier.set(i, factor == Alpha, 1);
            subtrahend.set(i, factor == OneMinusAlpha, 0);
        }
    }
    static auto from(auto x) { return x; }
    template <int N> Lanes<Tzo64f, N> of(Lanes<Tzo32f, N> x, Lanes<Tzo32f, N> alpha) const
    {
        return of(x, Lanes<Tzo32f, N>(1), alpha);
    }
    template <int N>
    Lanes<Tzo64f, N> of(Lanes<Tzo32f, N> x, Lanes<Tzo32f, N> weight, Lanes<Tzo32f, N> alpha) const
    {
        if constexpr (isOne) return convert<Tzo64f>(x * weight);
        const auto product = color.of(x * (weight * multiplier.of(alpha)));
        return convert<Tzo64f>(product) * (Lanes<Tzo64f, N>(1) - convert<Tzo64f>(subtrahend.of(alpha)));
    }
    template <int N> static Lanes<Tzo32f, N> sum(Lanes<Tzo64f, N> a, Lanes<Tzo64f, N> b)
    {
        return convert<Tzo32f>(a + b);
    }
};

template <class T, bool premultiplied, bool firstIsOne, bool secondIsOne = false> struct Composition {
    using Value = T;
    BlendTerm<T, firstIsOne> first;
    BlendTerm<T, secondIsOne> second;

    Composition(BlendFactors colors, BlendFactors fourth)
        : first(colors.first, fourth.first), second(colors.second, fourth.second)
    {
    }
    static auto from(auto x) { return BlendTerm<T, false>::from(x); }
    auto operator()(auto x, auto weight, auto alpha, auto x2, auto weight2, auto alpha2) const
    {
        if constexpr (premultiplied)
            return second.sum(first.of(x, alpha2), second.of(x2, alpha));
        else
            return second.sum(first.of(x, weight, alpha2), second.of(x2, weight2, alpha));
    }
};

// A factor of One skips its multiplication, which would change values that negative alphas have pushed out of
// range.
template <class T, bool premultiplied, class Run>
void withFactors(BlendFactors colors, BlendFactors fourth, Run run)
{
    if (colors.first != One)
        run(Composition<T, premultiplied, false>(colors, fourth));
    else if (colors.second != One)
        run(Composition<T, premultiplied, true>(colors, fourth));
    else
        run(Composition<T, premultiplied, true, true>(colors, fourth));
}

// `hasAlphas`: the fourth of four values is an alpha.
template <class T, class Run> void withComposition(TzoCompositeOp operation, bool hasAlphas, Run run)
{
    const int plain = operation % TzoCompositePremultiplied;
    const BlendFactors colors = porterDuff[plain], fourth = hasAlphas ? alphaFactorsOf(plain) : colors;
    if (operation >= TzoCompositePremultiplied)
        withFactors<T, true>(colors, fourth, run);
    else
        withFactors<T, false>(colors, fourth, run);
}

// Operations with F2 = Zero must not read the colours of the second image: the first stands in for it.
template <class T>
Image<const T> secondColors(Image<const T> first, Image<const T> second, TzoCompositeOp operation)
{
    return porterDuff[operation % TzoCompositePremultiplied].second == Zero ? first : second;
}

inline TzoResultCode checkComposition(TzoResultCode pointers, TzoExtent size, TzoCompositeOp operation,
                                      TzoCompositeOp operations = 2 * TzoCompositePremultiplied)
{
    return firstError(pointers, checkSize(size),
                      operation < 0 || operation >= operations ? StatusBadAlphaType : StatusOk);
}

} // namespace tzo::arith
