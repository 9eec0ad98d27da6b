// Norms as formulas over lanes, for one image and for the difference of two, and their totals for each channel.
#pragma once

#include "frame/byteproducts.h"
#include "frame/checks.h"

#include <cmath>

namespace tzo {

// The squares of 8 or 16 bits.
template <class T, int N> struct Squares {
    Lanes<T, N> of;
};

// They are added up in two parts that fit 16 bits: those of even and odd lanes, or the lower and upper halves.
template <class T, int N> struct detail::Sum<Squares<T, N>> {
    static constexpr bool bytes = sizeof(T) == 1;
    using Term = Lanes<Tzo16u, bytes ? N / 2 : N>;
    static constexpr std::ptrdiff_t capacity = Sum<Term>::capacity;

    Sum<Term> first, second;

    template <int phase> TZO_INLINE void add(Squares<T, N> x)
    {
        const auto words = reinterpret<Tzo16u>(x.of);
        if constexpr (bytes) {
            const auto even = words & 0xFF, odd = words >> 8;
            first.template add<phase>(even * even);
            second.template add<phase>(odd * odd);
        } else {
            first.template add<phase>(words * words);
            second.template add<phase>(Term::make([&](auto i) {
                const auto word = (IntegerRegister)words.r[i];
                return (Register<Tzo16u>)TZO_MM(mulhi_epu16)(word, word);
            }));
        }
    }
    template <int phase> TZO_INLINE void addFirst(Squares<T, N> x, std::ptrdiff_t n)
    {
        add<phase>({select(firstLanes<T, N>(n), x.of, Lanes<T, N>(0))});
    }
    void flush()
    {
        first.flush();
        second.flush();
    }
    std::array<std::uint64_t, phases * N> totals() const
    {
        const auto a = first.totals(), b = second.totals();
        std::array<std::uint64_t, phases * N> values;
        for (int i = 0; i < phases * N; ++i)
            values[i] = !bytes ? a[i] + (b[i] << 16) : i % 2 ? b[i / 2] : a[i / 2];
        return values;
    }
};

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

struct L2OfBytes : L2 {
    auto operator()(auto x) const { return Factors{x, x}; }
    auto operator()(auto x, auto y) const { return (*this)(distance(x, y)); }
};
template <class Norm, class T, class L>
using TermOf =
    std::conditional_t<std::is_same_v<Norm, L2> && sizeof(T) == 1 && L::channels == 1, L2OfBytes, Norm>;

// Where the search for the largest magnitude begins.
template <class T, class L>
inline constexpr std::array<typename decltype(magnitude(Lanes<T, 32>()))::Value, L::used> nothing{};

// In the families' order, which differs for 16u.
template <class T, class... S> TzoResultCode checkNorm(TzoResultCode pointers, TzoExtent size, S... steps)
{
    if constexpr (std::is_same_v<T, Tzo16u>)
        return firstError(pointers, checkStep(steps...), checkSize(size));
    else
        return firstError(pointers, checkSize(size), checkStep(steps...));
}

} // namespace tzo

// The exported functions of two images; `function` does the work.
#define TZO_NORM_OF_TWO(name, function, kind, T, layout, ...)                                                \
    TzoResultCode TZO_CALL name(const T* src1, int src1Step, const T* src2, int src2Step, TzoExtent roiSize, \
                                Tzo64f* norm __VA_OPT__(, ) __VA_ARGS__)                                     \
    {                                                                                                        \
        const tzo::ExceptionGuard masked;                                                                    \
        return tzo::function<tzo::kind, tzo::layout, T>({src1, src1Step}, {src2, src2Step}, roiSize, norm);  \
    }
