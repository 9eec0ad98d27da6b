// Gradients of padded images: both derivatives of every pixel, their magnitude and their angle.
//
//     const BorderedRows<T, C3> rows(src, size, margins<1>, border, value);
//     gradients<SobelGradient<3>>(rows, size, buffer, GradientImages<Tzo32f>{x, y});
//
// Of pixels with three channels, the channel with the longest gradient counts.
#pragma once

#include "fixedfilter/filters.h"
#include "fixedfilter/rowring.h"
#include "frame/math/atan2.h"

namespace tzo::fixedfilter {

// ---- Operators: two filters of window.h -------------------------------------------------------------------

template <int side> struct SobelGradient;
template <> struct SobelGradient<5> {
    using X = SobelVert<5>::VerticalFirst;
    using Y = SobelHoriz<5>::VerticalFirst;
};
template <> struct SobelGradient<3> {
    struct Smooth { // 1 2 1, in the summation order of the gradients
        static constexpr auto of(auto a, auto b, auto c) { return (a + b) + (b + c); }
    };
    using X = Separable<3, Smooth, NegatedDerivative>;
    using Y = Separable<3, Derivative, Smooth>;
};
struct PrewittGradient {
    using X = PrewittVert<3>;
    using Y = PrewittHoriz<3>;
};
struct ScharrGradient {
    using X = ScharrVert<3>;
    using Y = ScharrHoriz<3>;
};

// ---- Results ----------------------------------------------------------------------------------------------

// Images with a null pointer are skipped. D is 32f, or 16s for 8u sources.
template <class D> struct GradientImages {
    Image<D> x{}, y{}, magnitude{};
    Image<Tzo32f> angle{};
    TzoNormKind norm = TzoNormL2;
};

namespace detail {

template <class D> struct GradientRows {
    Unaligned<D>*x = nullptr, *y = nullptr, *magnitude = nullptr;
    Unaligned<Tzo32f>* angle = nullptr;
    TzoNormKind norm;
};

template <class D, int N> struct Vectors {
    Lanes<D, N> x, y;
};

// x and y side by side in words, in the order of unpacked lanes.
template <int N> TZO_INLINE Lanes<Tzo32s, N> wordsOf(Vectors<Tzo16s, N> v)
{
    return Lanes<Tzo32s, N>::make([&](auto i) {
        return (Register<Tzo32s>)reg::interleave<2, i % 2>((IntegerRegister)v.x.r[i / 2],
                                                           (IntegerRegister)v.y.r[i / 2]);
    });
}
template <int N> TZO_INLINE Lanes<Tzo32s, N> squaredLength(Lanes<Tzo32s, N> words)
{
    return Lanes<Tzo32s, N>::make([&](auto i) { return reg::addProducts(words.r[i], words.r[i]); });
}
template <int N> TZO_INLINE Lanes<Tzo32f, N> squaredLength(Vectors<Tzo32f, N> v)
{
    return v.x * v.x + v.y * v.y;
}

template <int N> TZO_INLINE Lanes<Tzo16s, N> magnitude(Vectors<Tzo16s, N> v, TzoNormKind norm)
{
    if (norm == TzoNormL1) return max(v.x, 0 - v.x) + max(v.y, 0 - v.y);
    // The 32f root is not exact; the remainder of its integer part tells which integer is nearest.
    const auto square = squaredLength(wordsOf(v));
    const auto root = truncateToInt(sqrt(convert<Tzo32f>(square)));
    const auto isAboveHalf = square > root * root + root;
    return pack<Tzo16s>(root + select(isAboveHalf, Lanes<Tzo32s, N>(1), Lanes<Tzo32s, N>(0)));
}
template <int N> TZO_INLINE Lanes<Tzo32f, N> magnitude(Vectors<Tzo32f, N> v, TzoNormKind norm)
{
    return norm == TzoNormL1 ? abs(v.x) + abs(v.y) : sqrt(squaredLength(v));
}

// ---- Channels

// The first channel of those with the longest vectors.
template <int N>
TZO_INLINE Vectors<Tzo16s, N> longest(Vectors<Tzo16s, N> a, Vectors<Tzo16s, N> b, Vectors<Tzo16s, N> c)
{
    const auto longer = [](auto a, auto b) { return select(squaredLength(b) > squaredLength(a), b, a); };
    const auto words = longer(longer(wordsOf(a), wordsOf(b)), wordsOf(c));
    return {pack<Tzo16s>((words << 16) >> 16), pack<Tzo16s>(words >> 16)};
}
template <int N>
TZO_INLINE Vectors<Tzo32f, N> longest(Vectors<Tzo32f, N> a, Vectors<Tzo32f, N> b, Vectors<Tzo32f, N> c)
{
    const auto longer = [](auto a, auto b) {
        const auto isLonger = squaredLength(b) > squaredLength(a);
        return Vectors<Tzo32f, N>{select(isLonger, b.x, a.x), select(isLonger, b.y, a.y)};
    };
    return longer(longer(a, b), c);
}

// Deinterleaves N pixels of three channels.
template <class T, int N> struct Channels {
    Lanes<T, N> of[3];
};
template <class T, int N>
TZO_INLINE Channels<T, N> channelsOf(Lanes<T, N> first, Lanes<T, N> second, Lanes<T, N> third)
{
    using I = std::conditional_t<std::is_floating_point_v<T>, Tzo32s, T>;
    using Part = Lanes<I, N>;
    using Triple = Lanes<I, 3 * registerLanes<I>>;
    constexpr int n = Part::registers;
    static_assert(n <= 2);
    const Part parts[] = {reinterpret<I>(first), reinterpret<I>(second), reinterpret<I>(third)};
    const auto triple = [&](auto begin) {
        return deinterleaveChannels(
            Triple::make([&](auto i) { return parts[(begin + i) / n].r[(begin + i) % n]; }));
    };
    const Triple low = triple(StaticIndex<0>{}), high = triple(StaticIndex<3 * (n - 1)>{});
    const auto channel = [&](auto c) {
        return reinterpret<T>(Part::make([&](auto i) { return i == 0 ? low.r[c] : high.r[c]; }));
    };
    return {{channel(StaticIndex<0>{}), channel(StaticIndex<1>{}), channel(StaticIndex<2>{})}};
}

// ---- Rows

// As many derivatives as values of T fill a register, from value i on.
template <class Filter, class T, int radius>
TZO_INLINE auto derivative(const Neighbours<T, radius>& around, std::ptrdiff_t i)
{
    const auto sum = sumAround<Filter>(around, i);
    if constexpr (std::is_floating_point_v<T>)
        return sum;
    else if constexpr (sizeof(T) == 1)
        return inOrder(sum);
    else
        return convert<Tzo32f>(inOrder(sum));
}

template <class Operator, class L, class T, int radius>
TZO_INLINE auto vectorsAt(const Neighbours<T, radius>& around, std::ptrdiff_t pixel)
{
    constexpr int N = registerLanes<T>;
    const auto x = [&](int i) {
        return derivative<typename Operator::X>(around, pixel * L::channels + i * N);
    };
    const auto y = [&](int i) {
        return derivative<typename Operator::Y>(around, pixel * L::channels + i * N);
    };
    using V = Vectors<typename decltype(x(0))::Value, N>;
    if constexpr (L::channels == 1)
        return V{x(0), y(0)};
    else {
        const auto xs = channelsOf(x(0), x(1), x(2)), ys = channelsOf(y(0), y(1), y(2));
        return longest(V{xs.of[0], ys.of[0]}, V{xs.of[1], ys.of[1]}, V{xs.of[2], ys.of[2]});
    }
}

// Rows of at least as many pixels as values fill a register.
template <class Operator, class L, class T, class D, int radius>
TZO_KERNEL void gradientLongRow(const Neighbours<T, radius>& rows, const GradientRows<D>& dst,
                                std::ptrdiff_t width)
{
    constexpr int N = registerLanes<T>;
    const auto around = rows; // a copy, which no store can alias
    const auto to = dst;
    for (std::ptrdiff_t i = 0;; i = std::min(i + N, width - N)) {
        const auto found = vectorsAt<Operator, L>(around, i);
        const Vectors<D, N> v{convert<D>(found.x), convert<D>(found.y)};
        if (to.x) v.x.store(to.x + i);
        if (to.y) v.y.store(to.y + i);
        if (to.magnitude) magnitude(v, to.norm).store(to.magnitude + i);
        if (to.angle) angleOf(convert<Tzo32f>(v.y), convert<Tzo32f>(v.x)).store(to.angle + i);
        if (i == width - N) break;
    }
}

template <class Operator, class L, class T, class D, int radius>
void gradientRow(const Neighbours<T, radius>& rows, const GradientRows<D>& dst, std::ptrdiff_t width)
{
    constexpr int N = registerLanes<T>;
    if (width >= N) return gradientLongRow<Operator, L>(rows, dst, width);

    const PaddedRows<T, radius, L::channels * N> padded(rows, width * L::channels);
    Unaligned<D> x[N], y[N], magnitude[N];
    Unaligned<Tzo32f> angle[N];
    gradientLongRow<Operator, L>(padded.neighbours(), GradientRows<D>{x, y, magnitude, angle, dst.norm}, N);
    if (dst.x) std::copy_n(x, width, dst.x);
    if (dst.y) std::copy_n(y, width, dst.y);
    if (dst.magnitude) std::copy_n(magnitude, width, dst.magnitude);
    if (dst.angle) std::copy_n(angle, width, dst.angle);
}

} // namespace detail

// `rows` have margins<Operator::X::radius>; `buffer` holds 2 * radius + 1 of them.
template <class Operator, class T, class L, class D>
void gradients(const BorderedRows<T, L>& rows, TzoExtent size, void* buffer, const GradientImages<D>& dst)
{
    const auto rowOf = [](auto image, std::ptrdiff_t y) { return image.pixels ? image.row(y) : nullptr; };
    RowRing<Operator::X::radius, T, L> ring(rows, buffer);
    for (std::ptrdiff_t y = ring.first; y < size.height; ++y) {
        const auto around = ring(y);
        if (y < 0) continue;
        const detail::GradientRows<D> to{rowOf(dst.x, y), rowOf(dst.y, y), rowOf(dst.magnitude, y),
                                         rowOf(dst.angle, y), dst.norm};
        detail::gradientRow<Operator, L>(around, to, size.width);
    }
}

} // namespace tzo::fixedfilter
