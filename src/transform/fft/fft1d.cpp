// Fourier transforms in stages: each joins the results of the one before into fewer and longer transforms,
// and sorts them on the way. Whatever a value is, a number or a register full of them, the text is the same.
#include "transform/fft/fft1d.h"

#include <algorithm>
#include <cmath>
#include <numbers>
#include <utility>

namespace tzo {

Parts<double> rootOfUnity(std::int64_t k, std::int64_t n)
{
    // Of small angles, sine and cosine are good to the last digit. So count from the nearest quarter turn.
    const std::int64_t quarters = (8 * k / n + 1) / 2;
    const double eighths = static_cast<double>(8 * k - 2 * quarters * n) / static_cast<double>(n);
    Parts<double> root = {std::cos(std::numbers::pi / 4 * eighths),
                          -std::sin(std::numbers::pi / 4 * eighths)};
    for (std::int64_t i = 0; i < quarters; ++i) root = {root.im, -root.re};
    return root;
}

std::int64_t fastLength(std::int64_t least)
{
    std::int64_t shortest = INT64_MAX;
    for (const int odd : {1, 3, 5, 9, 15}) {
        std::int64_t length = odd;
        while (length < least) length *= 2;
        shortest = std::min(shortest, length);
    }
    return shortest;
}

namespace {

constexpr int largestPrime = 47;

// f(0) to f(n - 1), unrolled where n is a constant.
template <int n, class F> TZO_INLINE void each(std::integral_constant<int, n>, F f)
{
    [&]<int... i>(std::integer_sequence<int, i...>) __attribute__((always_inline)) {
        (f(std::integral_constant<int, i>{}), ...);
    }(std::make_integer_sequence<int, n>{});
}
template <class F> TZO_INLINE void each(int n, F f)
{
    for (int i = 0; i < n; ++i) f(i);
}

// ---- Butterflies: transforms of a few values, in place

template <int n> struct Constant {
    static constexpr std::integral_constant<int, n> radix = {};
    static constexpr int most = n;
};

struct Radix2 : Constant<2> {
    template <class V> TZO_INLINE void operator()(Parts<V>* x) const
    {
        const auto sum = x[0] + x[1];
        x[1] = x[0] - x[1];
        x[0] = sum;
    }
};

template <class V> TZO_INLINE void transform4(Parts<V>& x0, Parts<V>& x1, Parts<V>& x2, Parts<V>& x3)
{
    const auto a = x0 + x2, b = x0 - x2, c = x1 + x3, d = x1 - x3;
    x0 = a + c;
    x1 = {b.re + d.im, b.im - d.re};
    x2 = a - c;
    x3 = {b.re - d.im, b.im + d.re};
}
struct Radix4 : Constant<4> {
    template <class V> TZO_INLINE void operator()(Parts<V>* x) const { transform4(x[0], x[1], x[2], x[3]); }
};

template <class T> struct Radix8 : Constant<8> {
    template <class V> TZO_INLINE void operator()(Parts<V>* x) const
    {
        constexpr T root = static_cast<T>(std::numbers::sqrt2 / 2);
        transform4(x[0], x[2], x[4], x[6]);
        transform4(x[1], x[3], x[5], x[7]);
        const Parts<V> even[] = {x[0], x[2], x[4], x[6]};
        const Parts<V> odd[] = {x[1],
                                {(x[3].re + x[3].im) * root, (x[3].im - x[3].re) * root},
                                {x[5].im, -x[5].re},
                                {(x[7].im - x[7].re) * root, -((x[7].re + x[7].im) * root)}};
        each(std::integral_constant<int, 4>{}, [&](auto k) {
            x[k] = even[k] + odd[k];
            x[k + 4] = even[k] - odd[k];
        });
    }
};

// An odd prime. Values n and -n share their products; N is a constant or a number.
template <class T, class N, int largest> struct Odd {
    static constexpr int most = largest;
    N radix;
    Parts<T> roots[largest];

    Odd(N radix, const Parts<T>* from) : radix(radix) { std::copy_n(from, int{radix}, roots); }
    template <class V> TZO_INLINE void operator()(Parts<V>* x) const
    {
        Parts<V> sum[largest / 2], difference[largest / 2];
        const Parts<V> first = x[0];
        const auto half = [&] {
            if constexpr (std::is_same_v<N, int>)
                return radix / 2;
            else
                return std::integral_constant<int, largest / 2>{};
        }();
        each(half, [&](auto n) {
            sum[n] = x[n + 1] + x[radix - 1 - n];
            difference[n] = x[n + 1] - x[radix - 1 - n];
            x[0] = x[0] + sum[n];
        });
        each(half, [&](auto k) {
            Parts<V> even = first, odd = {};
            each(half, [&](auto n) {
                const Parts<T> root = roots[(k + 1) * (n + 1) % radix];
                even = {even.re + sum[n].re * root.re, even.im + sum[n].im * root.re};
                odd = {odd.re - difference[n].im * root.im, odd.im + difference[n].re * root.im};
            });
            x[k + 1] = even + odd;
            x[radix - 1 - k] = even - odd;
        });
    }
};

// ---- Stages

// Joins transforms: before, there are radix * rest of them with `ready` values each, afterwards `rest`. Value
// k of all transforms lies side by side, so that the inner loop runs through memory and keeps its twiddles.
template <bool isFirst, class V, class T, class Butterfly>
TZO_KERNEL void join(const Parts<V>* from, Parts<V>* to, const Parts<T>* twiddles, std::int64_t ready,
                     std::int64_t rest, Butterfly butterfly)
{
    const auto radix = butterfly.radix;
    for (std::int64_t k = 0; k < ready; ++k, from += radix * rest, to += rest, twiddles += radix - 1)
        for (std::int64_t q = 0; q < rest; ++q) {
            Parts<V> x[Butterfly::most];
            each(radix, [&](auto j) {
                x[j] = from[q + j * rest];
                if (!isFirst && j > 0) x[j] = x[j] * twiddles[j - 1];
            });
            butterfly(x);
            each(radix, [&](auto j) { to[q + j * ready * rest] = x[j]; });
        }
}

} // namespace

template <class T> bool Stages<T>::suits(std::int64_t length)
{
    length /= length & -length; // the power of two in it
    for (int factor = 3; length > 1 && factor <= largestPrime; factor += 2)
        while (length % factor == 0) length /= factor;
    return length == 1;
}

template <class T> Stages<T>::Stages(std::int64_t length, Arena& tables) : size(length)
{
    std::int64_t ready = 1;
    const auto add = [&](int radix) {
        const bool isPrime = radix % 2 == 1;
        stages[count++] = {radix, isPrime ? tables.take<Parts<T>>(radix) : nullptr,
                           ready > 1 ? tables.take<Parts<T>>((radix - 1) * ready) : nullptr};
        ready *= radix;
    };
    const auto powerOfTwo = length & -length;
    const bool isSquare = (powerOfTwo & 0x5555555555555555) != 0;
    if (!isSquare) add(powerOfTwo == 2 ? 2 : 8);
    while (powerOfTwo / ready >= 4) add(4);
    for (int factor = 3; factor <= length / ready; factor += 2)
        while (length / ready % factor == 0) add(factor);
}

template <class T> void Stages<T>::fill() const
{
    std::int64_t ready = 1;
    for (int i = 0; i < count; ++i) {
        const Stage& stage = stages[i];
        for (int k = 0; stage.roots && k < stage.radix; ++k)
            stage.roots[k] = rounded<T>(rootOfUnity(k, stage.radix));
        Parts<T>* twiddle = stage.twiddles;
        for (std::int64_t k = 0; twiddle && k < ready; ++k)
            for (int j = 1; j < stage.radix; ++j)
                *twiddle++ = rounded<T>(rootOfUnity(j * k, stage.radix * ready));
        ready *= stage.radix;
    }
}

template <class T> template <class V> Parts<V>* Stages<T>::run(Parts<V>* a, Parts<V>* b) const
{
    std::int64_t ready = 1;
    for (int i = 0; i < count; ++i) {
        const auto [radix, roots, twiddles] = stages[i];
        const std::int64_t rest = size / ready / radix;
        const auto joined = [&](auto butterfly) {
            ready == 1 ? join<true>(a, b, twiddles, ready, rest, butterfly)
                       : join<false>(a, b, twiddles, ready, rest, butterfly);
        };
        const auto odd = [&](auto prime) { joined(Odd<T, decltype(prime), prime>(prime, roots)); };
        switch (radix) {
        case 2:
            joined(Radix2{});
            break;
        case 3:
            odd(std::integral_constant<int, 3>{});
            break;
        case 4:
            joined(Radix4{});
            break;
        case 5:
            odd(std::integral_constant<int, 5>{});
            break;
        case 7:
            odd(std::integral_constant<int, 7>{});
            break;
        case 8:
            joined(Radix8<T>{});
            break;
        case 11:
            odd(std::integral_constant<int, 11>{});
            break;
        case 13:
            odd(std::integral_constant<int, 13>{});
            break;
        default:
            joined(Odd<T, int, largestPrime>(radix, roots));
        }
        ready *= radix;
        std::swap(a, b);
    }
    return a;
}

#define TZO_STAGES(T)                                                                                        \
    template class Stages<T>;                                                                                \
    template Parts<T>* Stages<T>::run(Parts<T>*, Parts<T>*) const;                                           \
    template Complex<T>* Stages<T>::run(Complex<T>*, Complex<T>*) const;
TZO_STAGES(Tzo32f)
TZO_STAGES(Tzo64f)

} // namespace tzo
