// Thresholds of vectors: elements on one side of a level are replaced, those at the level stay. Real elements
// (16s, 32s, 32f, 64f) are compared by their value, complex ones (16sc, 32fc, 64fc) by their magnitude.
#pragma once

#include "frame/pointwise.h"
#include "frame/simd/lanes.h"
#include "spare/vector.h"

#include <algorithm>
#include <cmath>
#include <type_traits>

namespace tzo::spare {

// ---- Real elements ----------------------------------------------------------------------------------------

template <class T>
concept RealElement = std::is_arithmetic_v<T>;

template <class T, class F> void mapLanes(const T* src, T* dst, int len, F formula)
{
    pointwise<C1>(asImage(dst), {len, 1}, formula, asImage(src));
}

// Elements below the level, and NaNs, become `value`.
template <RealElement T> void ownThresholdKernel_LTVal(const T* src, T* dst, int len, T level, T value)
{
    mapLanes(src, dst, len, [=]<class X>(X x) { return select(x >= level, x, X(value)); });
}

// Elements above the level become `value`; NaNs stay.
template <RealElement T> void ownThresholdKernel_GTVal(const T* src, T* dst, int len, T level, T value)
{
    mapLanes(src, dst, len, [=]<class X>(X x) { return select(x > level, X(value), x); });
}

// Both at once, with levelLT <= levelGT.
template <RealElement T>
void ownThresholdKernel_LTValGTVal(const T* src, T* dst, int len, T levelLT, T valueLT, T levelGT, T valueGT)
{
    mapLanes(src, dst, len, [=]<class X>(X x) {
        return select(x >= levelLT, select(x > levelGT, X(valueGT), x), X(valueLT));
    });
}

// Elements above the level (`isGT`) or below it, and NaNs, become the level.
template <RealElement T> void ownThresholdKernel_LTGT(T level, const T* src, T* dst, int len, bool isGT)
{
    mapLanes(src, dst, len, [=]<class X>(X x) { return isGT ? min(x, X(level)) : max(x, X(level)); });
}

// Integers whose absolute value is above the level, which is positive, become the level with their sign.
template <RealElement T> void ownThresholdKernel_AbsGT(const T* src, T* dst, int len, T level)
{
    mapLanes(src, dst, len, [=]<class X>(X x) { return max(min(x, X(level)), -X(level)); });
}

// The same for those below the level. Zero counts as positive.
template <RealElement T> void ownThresholdKernel_AbsLT(const T* src, T* dst, int len, T level)
{
    mapLanes(src, dst, len, [=]<class X>(X x) { return select(x < 0, min(x, -X(level)), max(x, X(level))); });
}

// ---- Complex elements -------------------------------------------------------------------------------------

template <class C> using Magnitude = decltype(C::re);

// Exact for integers; floats stay in their precision.
template <class T> auto squared(T x)
{
    using Product = std::conditional_t<std::is_integral_v<T>, Tzo64s, T>;
    return Product{x} * x;
}
template <class C> auto squaredMagnitude(C z) { return squared(z.re) + squared(z.im); }

// Elements whose magnitude is below the level become `value`; NaNs stay.
template <class C> void ownThresholdKernel_LTVal(const C* src, C* dst, int len, Magnitude<C> level, C value)
{
    mapElements(src, dst, len, [=](C z) { return squaredMagnitude(z) < squared(level) ? value : z; });
}

// Elements whose magnitude is above the level, and NaNs, become `value`.
template <class C> void ownThresholdKernel_GTVal(const C* src, C* dst, int len, Magnitude<C> level, C value)
{
    mapElements(src, dst, len, [=](C z) { return squaredMagnitude(z) <= squared(level) ? z : value; });
}

// An element that is not zero, with the magnitude `level`.
inline Tzo32fc withMagnitude(Tzo32fc z, Tzo32f level)
{
    const double factor = level / std::sqrt(squaredMagnitude(Tzo64fc{z.re, z.im}));
    return {static_cast<Tzo32f>(z.re * factor), static_cast<Tzo32f>(z.im * factor)};
}
inline Tzo64fc withMagnitude(Tzo64fc z, Tzo64f level)
{
    const double ratio = squared(level) / squaredMagnitude(z);
    const double factor = std::isnormal(ratio) ? std::sqrt(ratio) : level / std::hypot(z.re, z.im);
    return {z.re * factor, z.im * factor};
}
// The parts are rounded so that the magnitude reaches the level: toward zero as it shrinks, away from zero as
// it grows. The slack keeps a part that should be an integer from missing it by a rounding error.
inline Tzo16sc withMagnitude(Tzo16sc z, Tzo16s level)
{
    const double ratio = static_cast<double>(squared(level)) / static_cast<double>(squaredMagnitude(z));
    const double slack = ratio < 1 ? 1.25e-11 : 0.9999999999582077;
    const auto scaled = [&](Tzo16s part) {
        const double size = std::min(std::abs(part) * std::sqrt(ratio) + slack, 32767.0);
        return static_cast<Tzo16s>(part < 0 ? -size : size);
    };
    return {scaled(z.re), scaled(z.im)};
}

// Elements whose magnitude is above the level (`isGT`) or below it keep their direction and get the level,
// which is not negative, as their magnitude. Zero grows along the real axis.
template <class C> void ownThresholdKernel_LTGT(Magnitude<C> level, const C* src, C* dst, int len, bool isGT)
{
    mapElements(src, dst, len, [=](C z) {
        const auto square = squaredMagnitude(z);
        if (isGT ? square <= squared(level) : square >= squared(level)) return z;
        return square == 0 ? C{level, 0} : withMagnitude(z, level);
    });
}

} // namespace tzo::spare
