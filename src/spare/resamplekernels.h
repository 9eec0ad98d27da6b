// The arithmetic of the kernels that ownResizeSqr runs. Each has its number of `taps`, the `Weights` of a
// column or row, the type `Work` of values between the passes, and a formula for each pass.
//
//     kernel             types                  weights                    arithmetic
//     NearestScalar      all                    none                       copies
//     LinearAlt          8u 16u 16s             fraction in 1/16384        fixed point, halves up
//                        32f                    fraction                   single precision
//     LinearAltScalar    8u 16u 16s             as LinearAlt
//                        32f                    fraction                   double precision
//     LinearScalar       8u                     as LinearAlt
//                        16u 16s 32f 64f        fraction                   double precision
//     CubicAlt           8u 16u 32f             fraction                   Newton's form, single precision
//     CubicAltScalar     8u 16u 32f             fraction                   Newton's form, double precision
//     CubicScalar        all                    four                       double precision
//     LanczosAlt         8u 16u 32f             six                        single precision
//     LanczosScalar      all                    six                        double precision
//
// The Lanczos kernels are the ones for sources with replicated edges (`Readable`).
// Floating-point results become integers with halves away from zero, whatever the rounding mode, and
// saturate.
// The grouping of every sum is deliberate: it fixes the last bit.
#pragma once

#include "spare/resample.h"

#include <algorithm>
#include <array>
#include <cstddef>
#include <limits>
#include <numeric>
#include <type_traits>

namespace tzo::spare {

// The type of weights, and of values between the passes, in the floating-point kernels.
template <class T> using Stored = std::conditional_t<std::is_same_v<T, double>, double, float>;

// The result of a vertical pass as a T. Integers count what lies 1e-7 short of a half as a half.
template <class T, class Real> T toElement(Real x)
{
    if constexpr (std::is_integral_v<T>) {
        constexpr Real low = std::numeric_limits<T>::min(), high = std::numeric_limits<T>::max();
        const Real moved = x > 0 ? x + Real(0.5000001) : (x - Real(0.0000001)) - Real(0.5);
        return static_cast<T>(std::min(std::max(low, moved), high));
    } else
        return static_cast<T>(x);
}

template <class T, class> struct NearestScalar {
    static constexpr int taps = 1;
    struct Weights {};
    using Work = T;
    static T horizontal(std::array<T, 1> p, Weights) { return p[0]; }
    static T vertical(std::array<T, 1> p, Weights) { return p[0]; }
};

// ---- Linear -----------------------------------------------------------------------------------------------

// 8u keeps six fraction bits between the passes, 16u and 16s none.
template <class T> struct LinearFixed {
    static constexpr int taps = 2, weightBits = 14, keptBits = sizeof(T) == 1 ? 6 : 0;
    using Weights = Tzo16s;
    using Work = std::conditional_t<sizeof(T) == 1, Tzo16s, T>;

    static int mix(int a, int b, int weight, int shift)
    {
        return (a * ((1 << weightBits) - weight) + b * weight + (1 << (shift - 1))) >> shift;
    }
    static Work horizontal(std::array<T, 2> p, Weights w)
    {
        return mix(p[0], p[1], w, weightBits - keptBits);
    }
    static T vertical(std::array<Work, 2> p, Weights w) { return mix(p[0], p[1], w, weightBits + keptBits); }
};

// a + (b - a) t in both passes.
template <class T, class Real> struct LinearByDifference {
    static constexpr int taps = 2;
    using Weights = Stored<T>;
    using Work = Stored<T>;

    static Real mix(Real a, Real b, Real t) { return a + (b - a) * t; }
    static Work horizontal(std::array<T, 2> p, Weights t) { return mix(p[0], p[1], t); }
    static T vertical(std::array<Work, 2> p, Weights t) { return toElement<T>(mix(p[0], p[1], t)); }
};

// (1 - t) a + t b in the vertical pass.
template <class Real> struct LinearByWeights : LinearByDifference<float, Real> {
    static float vertical(std::array<float, 2> p, Real t) { return (1 - t) * p[0] + t * p[1]; }
};

template <class T, class>
struct LinearAlt : std::conditional_t<std::is_integral_v<T>, LinearFixed<T>, LinearByWeights<float>> {};
template <class T, class>
struct LinearAltScalar : std::conditional_t<std::is_integral_v<T>, LinearFixed<T>, LinearByWeights<double>> {
};
template <class T, class>
struct LinearScalar : std::conditional_t<sizeof(T) == 1, LinearFixed<T>, LinearByDifference<T, double>> {};

// ---- The cubic through four values, by Newton's forward differences ---------------------------------------

template <class T, class> struct CubicAlt {
    static constexpr int taps = 4;
    using Weights = float;
    using Work = float;

    static float newton(float first, float d1, float d2, float d3, float t)
    {
        constexpr float third = 0.333333313F; // rounded toward zero
        const float c1 = t + 1, c2 = t * 0.5F * c1, c3 = (t - 1) * third * c2;
        return (first + c1 * d1) + (c2 * d2 + c3 * d3);
    }
    static float horizontal(std::array<T, 4> p, float t)
    {
        const float a = p[0], b = p[1], c = p[2], d = p[3], d1 = b - a, d2 = (c - b) - d1;
        return newton(a, d1, d2, ((d - c) - c) + (b - d2), t);
    }
    static T vertical(std::array<float, 4> p, float t)
    {
        const float a = p[0], b = p[1], c = p[2], d = p[3], d1 = b - a, d2 = (c - b) - d1;
        return toElement<T>(newton(a, d1, d2, (d - d2) + ((b - c) - c), t));
    }
};

template <class T, class L> struct CubicAltScalar {
    static constexpr int taps = 4;
    using Weights = float;
    using Work = float;

    template <class Coefficient> static double newton(double first, double d1, double d2, double d3, double t)
    {
        const double c1 = 1 + t, c2 = 0.5 * t * c1, c3 = (t - 1) * c2 / 3;
        return ((first + d1 * Coefficient(c1)) + d2 * Coefficient(c2)) + d3 * Coefficient(c3);
    }
    static float horizontal(std::array<T, 4> p, float t)
    {
        const double a = p[0], b = p[1], c = p[2], d = p[3], d1 = b - a, d2 = (c - b) - d1;
        return newton<double>(a, d1, d2, (d - ((c - b) + c)) - d2, t);
    }
    static T vertical(std::array<float, 4> p, float t)
    {
        using Coefficient = std::conditional_t<std::is_integral_v<T> || L::keepsAlpha, float, double>;
        const double a = p[0], b = p[1], c = p[2], d = p[3], d1 = b - a, d2 = (c - b) - d1;
        return toElement<T>(newton<Coefficient>(a, d1, d2, (((d - c) - c) + b) - d2, t));
    }
};

// ---- Weighted sums ----------------------------------------------------------------------------------------

// The terms of the taps from `begin` up to `end`, one after the other.
template <class Real, class T, class W, std::size_t n>
Real sumInOrder(const std::array<T, n>& p, const std::array<W, n>& w, int begin = 0, int end = n)
{
    Real sum = -0.0; // which keeps the sign of a first term that is zero
    for (int k = begin; k < end; ++k) sum += Real{w[k]} * p[k];
    return sum;
}

template <class T> float sumInPairs(const std::array<T, 6>& p, const std::array<float, 6>& w)
{
    return ((w[0] * p[0] + w[1] * p[1]) + (w[2] * p[2] + w[3] * p[3])) + (w[4] * p[4] + w[5] * p[5]);
}

// For windows of which only the taps `inside` are readable: an edge pixel is multiplied once, by the sum of
// the weights of all taps that fall on it.
template <class Real, class T, class W, std::size_t n>
Real sumWithFoldedEdges(const std::array<T, n>& p, const std::array<W, n>& w, Interval inside)
{
    constexpr int taps = n;
    const int begin = inside.first > 0 ? inside.first + 1 : 0;
    const int end = inside.last < taps - 1 ? std::max(inside.last, begin) : taps;
    Real sum = sumInOrder<Real>(p, w, begin, end);
    if (begin > 0) sum += std::accumulate(w.begin(), w.begin() + begin, Real{0}) * p.front();
    if (end < taps) sum += std::accumulate(w.begin() + end, w.end(), Real{0}) * p.back();
    return sum;
}

template <class T, int n> struct WeightedScalar {
    static constexpr int taps = n;
    using Weights = std::array<Stored<T>, n>;
    using Work = Stored<T>;

    static Work horizontal(const std::array<T, n>& p, const Weights& w, Interval inside)
    {
        return sumWithFoldedEdges<double>(p, w, inside);
    }
    static T vertical(const std::array<Work, n>& p, const Weights& w)
    {
        return toElement<T>(sumInOrder<double>(p, w));
    }
};

template <class T, class> struct CubicScalar : WeightedScalar<T, 4> {};
template <class T, class> struct LanczosScalar : WeightedScalar<T, 6> {};

template <class T, class L> struct LanczosAlt {
    static constexpr int taps = 6;
    using Weights = std::array<float, 6>;
    using Work = float;

    static float horizontal(const std::array<T, 6>& p, const Weights& w, Interval inside)
    {
        const bool isInterior = inside.first == 0 && inside.last == taps - 1;
        return isInterior ? sumInPairs(p, w) : sumWithFoldedEdges<float>(p, w, inside);
    }
    static T vertical(const std::array<float, 6>& p, const Weights& w)
    {
        return toElement<T>(std::is_integral_v<T> || L::keepsAlpha ? sumInOrder<float>(p, w)
                                                                   : sumInPairs(p, w));
    }
};

} // namespace tzo::spare
