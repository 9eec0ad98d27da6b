// Norms as formulas over lanes, for one image and for the difference of two.
#pragma once

#include "frame/byteproducts.h"
#include "frame/checks.h"
#include "stats/squares.h"

#include <cmath>

namespace tzo::stats {

// Integers have unsigned magnitudes: that of the smallest value fits no signed type.
template <class T, int N> TZO_INLINE auto magnitude(Lanes<T, N> x)
{
    if constexpr (std::is_floating_point_v<T>)
        return abs(x);
    else if constexpr (std::is_signed_v<T>) {
        const auto bits = reinterpret<std::make_unsigned_t<T>>(x);
        return min(bits, 0 - bits);
    } else
        return x;
}
template <class T, int N> TZO_INLINE auto distance(Lanes<T, N> x, Lanes<T, N> y)
{
    if constexpr (std::is_floating_point_v<T>)
        return abs(x - y);
    else {
        using Unsigned = std::make_unsigned_t<T>;
        return reinterpret<Unsigned>(max(x, y)) - reinterpret<Unsigned>(min(x, y));
    }
}

// What is added up is exact: 32f as double precision.
template <class T, int N> TZO_INLINE auto exact(Lanes<T, N> x)
{
    if constexpr (std::is_floating_point_v<T>)
        return convert<Tzo64f>(x);
    else
        return x;
}
template <class T, int N> TZO_INLINE auto square(Lanes<T, N> magnitude)
{
    if constexpr (std::is_floating_point_v<T>)
        return magnitude * magnitude;
    else
        return Squares{magnitude};
}

// A norm gives the terms of an image, or of the difference of two, and turns their total into the result.
struct Inf {
    auto operator()(auto x) const { return magnitude(x); }
    auto operator()(auto x, auto y) const { return distance(x, y); }
    static double result(double largest) { return largest; }
};
struct L1 {
    auto operator()(auto x) const { return magnitude(exact(x)); }
    auto operator()(auto x, auto y) const { return distance(exact(x), exact(y)); }
    static double result(double sum) { return sum; }
};
struct L2 {
    auto operator()(auto x) const { return square(magnitude(exact(x))); }
    auto operator()(auto x, auto y) const { return square(distance(exact(x), exact(y))); }
    static double result(double sum) { return std::sqrt(sum); }
};

// One channel of bytes has a quicker accumulator.
struct L2OfBytes : L2 {
    auto operator()(auto x) const { return Factors{x, x}; }
    auto operator()(auto x, auto y) const { return (*this)(distance(x, y)); }
};
template <class Norm, class T, class L>
using TermOf =
    std::conditional_t<std::is_same_v<Norm, L2> && sizeof(T) == 1 && L::channels == 1, L2OfBytes, Norm>;

// Where the search for the largest magnitude begins.
template <class T, class L>
inline constexpr std::array<typename decltype(magnitude(Lanes<T, 32>()))::Value, L::used> zeroMagnitudes{};

// The order of checks is a contract, and differs for 16u.
template <class T, class... S> TzoResultCode checkNorm(TzoResultCode pointers, TzoExtent size, S... steps)
{
    if constexpr (std::is_same_v<T, Tzo16u>)
        return firstError(pointers, checkStep(steps...), checkSize(size));
    else
        return firstError(pointers, checkSize(size), checkStep(steps...));
}

} // namespace tzo::stats
