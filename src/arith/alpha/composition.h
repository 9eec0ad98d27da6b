// Two images as one, by the operations of Porter and Duff:
//
//     withComposition<T>(operation, hasAlphas, [&](auto compose) { ... });
//     compose(color1, weight1, alpha1, color2, weight2, alpha2) // weights: what colours have to be multiplied by
//
// The values come from compose.from(lanes).
#pragma once

#include "arith/alpha/alpha.h"
#include "frame/checks.h"

namespace tzo {

// What counts of an image whose colours are already multiplied by alpha: nothing, all, or what the other image covers
// or leaves free.
enum Share { Nothing, All, Covered, Free };
struct Shares {
    Share first, second;
};
inline constexpr Shares sharesOf[] = {
    {All, Free},        // over
    {Covered, Nothing}, // in
    {Free, Nothing},    // out
    {Covered, Free},    // atop
    {Free, Free},       // xor
    {All, All},         // plus
};
// Alphas follow the same rules. Atop, both add up to that of the second image, which is exact when taken as it is.
constexpr Shares alphaSharesOf(int operation)
{
    return operation == TzoCompositeAtop ? Shares{Nothing, All} : sharesOf[operation];
}

// How lanes hold values while they are multiplied.
template <class T> struct Fractions {
    using Lane = T;
    static auto from(auto x) { return x; }
    static auto product(auto a, auto b) { return fraction(a, b); }
    static auto sum(auto a, auto b) { return addSaturated(a, b); }
};
template <> struct Fractions<Tzo8u> {
    using Lane = Tzo16u;
    static auto from(auto x) { return reinterpret<Tzo16u>(unpack(x)); }
    static auto product(auto a, auto b) { return unpackedFraction(a, b); }
    static auto sum(auto a, auto b) { return pack<Tzo8u>(reinterpret<Tzo16s>(a + b)); }
};
// Negative alphas leave more than the largest value.
template <class T>
    requires std::is_signed_v<T>
struct Fractions<T> {
    using Lane = Wide<T>;
    static auto from(auto x) { return widen(x); }
    static auto product(auto a, auto b) { return wideFraction<T>(a, b); }
    static auto sum(auto a, auto b) { return saturate<T>(a + b); }
};

// Shares for the lanes of a pixel. `isAll` says that they are all of everything.
template <class T, bool isAll> class Counted : public Fractions<T> {
    using Lane = typename Fractions<T>::Lane;
    static constexpr int count = 32 / sizeof(T);
    alignas(32) Lane all[count], other[count];

public:
    Counted(Share colors, Share fourth)
    {
        for (int i = 0; i < count; ++i) {
            const Share share = i % 4 < 3 ? colors : fourth;
            all[i] = share == All || share == Free ? opaque<T> : 0;
            other[i] = static_cast<Lane>(share == Covered ? 1 : share == Free ? -1 : 0);
        }
    }
    template <int N> Lanes<Lane, N> of(Lanes<Lane, N> x, Lanes<Lane, N> alpha) const
    {
        if constexpr (isAll) return x;
        return this->product(x, Lanes<Lane, N>::load(all) + alpha * Lanes<Lane, N>::load(other));
    }
    template <int N> Lanes<Lane, N> of(Lanes<Lane, N> x, Lanes<Lane, N> weight, Lanes<Lane, N> alpha) const
    {
        if constexpr (std::is_signed_v<T>)
            return of(valueFraction<T>(x, weight), alpha);
        else
            return of(this->product(x, weight), alpha);
    }
};

// Products of single precision, sums and what an alpha leaves of 1 in double.
template <bool isAll> class Counted<Tzo32f, isAll> {
    // A value where it is wanted, else a constant.
    struct Choice {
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
    Choice color, covered, taken;

public:
    Counted(Share colors, Share fourth)
    {
        for (int i = 0; i < 8; ++i) {
            const Share share = i % 4 < 3 ? colors : fourth;
            color.set(i, share != Nothing, -0.0F); // which leaves the sign of the other zero
            covered.set(i, share == Covered, 1);
            taken.set(i, share == Free, 0);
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
        if constexpr (isAll) return convert<Tzo64f>(x * weight);
        const auto product = color.of(x * (weight * covered.of(alpha)));
        return convert<Tzo64f>(product) * (Lanes<Tzo64f, N>(1) - convert<Tzo64f>(taken.of(alpha)));
    }
    template <int N> static Lanes<Tzo32f, N> sum(Lanes<Tzo64f, N> a, Lanes<Tzo64f, N> b)
    {
        return convert<Tzo32f>(a + b);
    }
};

template <class T, bool premultiplied, bool firstIsAll, bool secondIsAll = false> struct Composition {
    using Value = T;
    Counted<T, firstIsAll> first;
    Counted<T, secondIsAll> second;

    Composition(Shares colors, Shares fourth)
        : first(colors.first, fourth.first), second(colors.second, fourth.second)
    {
    }
    static auto from(auto x) { return Counted<T, false>::from(x); }
    auto operator()(auto x, auto weight, auto alpha, auto x2, auto weight2, auto alpha2) const
    {
        if constexpr (premultiplied)
            return second.sum(first.of(x, alpha2), second.of(x2, alpha));
        else
            return second.sum(first.of(x, weight, alpha2), second.of(x2, weight2, alpha));
    }
};

// A whole share is not multiplied by full scale: that would change what negative alphas have pushed beyond
// it.
template <class T, bool premultiplied, class Run> void withShares(Shares colors, Shares fourth, Run run)
{
    if (colors.first != All)
        run(Composition<T, premultiplied, false>(colors, fourth));
    else if (colors.second != All)
        run(Composition<T, premultiplied, true>(colors, fourth));
    else
        run(Composition<T, premultiplied, true, true>(colors, fourth));
}

// `hasAlphas`: the fourth of four values is an alpha.
template <class T, class Run> void withComposition(TzoCompositeOp operation, bool hasAlphas, Run run)
{
    const int plain = operation % TzoCompositePremultiplied;
    const Shares colors = sharesOf[plain], fourth = hasAlphas ? alphaSharesOf(plain) : colors;
    if (operation >= TzoCompositePremultiplied)
        withShares<T, true>(colors, fourth, run);
    else
        withShares<T, false>(colors, fourth, run);
}

// The second image, where the operation has a use for its colours: only then they are read.
template <class T>
Image<const T> secondColors(Image<const T> first, Image<const T> second, TzoCompositeOp operation)
{
    return sharesOf[operation % TzoCompositePremultiplied].second == Nothing ? first : second;
}

inline TzoResultCode checkComposition(TzoResultCode pointers, TzoExtent size, TzoCompositeOp operation,
                                      TzoCompositeOp operations = 2 * TzoCompositePremultiplied)
{
    return firstError(pointers, checkSize(size),
                      operation < 0 || operation >= operations ? StatusBadAlphaType : StatusOk);
}

} // namespace tzo
