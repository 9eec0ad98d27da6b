// The Stockham autosort FFT: each stage combines sub-transforms into fewer and longer ones, from one buffer
// into the other, so that no bit reversal is needed. The same code serves single numbers and SIMD registers.
#include "transform/fft/fft1d.h"

#include "frame/simd/unroll.h"

#include <algorithm>
#include <cmath>
#include <numbers>
#include <utility>

namespace tzo::transform {

// Callers keep k from 0 to n - 1, and 8 * k must fit in 64 bits. For k = 3, n = 8, quarters is (3
// + 1) / 2 = 2 and eighths is (24 - 32) / 8 = -1. That starts at (0.707, 0.707), and two quarter
// turns lead to (-0.707, -0.707), which is exp(-3 pi i / 4).
ComplexOf<double> rootOfUnity(std::int64_t k, std::int64_t n)
{
    // Sine and cosine of small angles are good to the last digit, so reduce to the nearest quarter turn.
    const std::int64_t quarters = (8 * k / n + 1) / 2;
    // The angle that is left, in units of pi / 4 and from -1 to 1. The subtraction is done in
    // integers, so it loses no digits.
    const double eighths = static_cast<double>(8 * k - 2 * quarters * n) / static_cast<double>(n);
    ComplexOf<double> root = {std::cos(std::numbers::pi / 4 * eighths),
                              -std::sin(std::numbers::pi / 4 * eighths)};
    // Each round multiplies by -i, which only swaps the parts and changes a sign, so it adds no
    // rounding error.
    for (std::int64_t i = 0; i < quarters; ++i) root = {root.im, -root.re};
    return root;
}

std::int64_t fastLength(std::int64_t least)
{
    std::int64_t shortest = INT64_MAX;
    // Each candidate is an odd number times a power of two, so its only primes are 2, 3 and 5 and
    // Stockham takes it. From 105 on, the candidates are 128, 192, 160, 144 and 120, and 120 wins.
    for (const int odd : {1, 3, 5, 9, 15}) {
        std::int64_t length = odd;
        while (length < least) length *= 2;
        shortest = std::min(shortest, length);
    }
    return shortest;
}

namespace {

// suits() refuses lengths with a larger prime, and run() sizes the arrays of its general odd
// butterfly by this. A length of 53 therefore goes to Bluestein's algorithm.
constexpr int largestPrime = 47;

// f(0) to f(n - 1), unrolled where n is a constant.
template <int n, class F> TZO_INLINE void forEach(StaticIndex<n>, F f) { unroll<n>(f); }
// Overload resolution takes this one when the radix is known only at run time, as an int.
template <class F> TZO_INLINE void forEach(int n, F f)
{
    for (int i = 0; i < n; ++i) f(i);
}

// ---- Butterflies: transforms of a few values, in place

template <int n> struct FixedRadix {
    // The radix is carried by the type, which makes forEach() pick its unrolled overload; `most`
    // sizes the array in runStage().
    static constexpr StaticIndex<n> radix = {};
    static constexpr int most = n;
};

struct Radix2 : FixedRadix<2> {
    template <class V> TZO_INLINE void operator()(ComplexOf<V>* x) const
    {
        const auto sum = x[0] + x[1];
        x[1] = x[0] - x[1];
        x[0] = sum;
    }
};

// Forward transform of four values without multiplications: the factor -i turns d into (d.im,
// -d.re). All inputs are read into a to d before the first output is written. Inputs 0, 1, 0, 0
// give 1, -i, -1, i.
template <class V>
TZO_INLINE void transform4(ComplexOf<V>& x0, ComplexOf<V>& x1, ComplexOf<V>& x2, ComplexOf<V>& x3)
{
    const auto a = x0 + x2, b = x0 - x2, c = x1 + x3, d = x1 - x3;
    x0 = a + c;
    x1 = {b.re + d.im, b.im - d.re};
    x2 = a - c;
    x3 = {b.re - d.im, b.im + d.re};
}
struct Radix4 : FixedRadix<4> {
    template <class V> TZO_INLINE void operator()(ComplexOf<V>* x) const
    {
        transform4(x[0], x[1], x[2], x[3]);
    }
};

template <class T> struct Radix8 : FixedRadix<8> {
    template <class V> TZO_INLINE void operator()(ComplexOf<V>* x) const
    {
        constexpr T root = static_cast<T>(std::numbers::sqrt2 / 2);
        // Even and odd inputs are transformed separately, and their outputs stay at the even and
        // odd places.
        transform4(x[0], x[2], x[4], x[6]);
        transform4(x[1], x[3], x[5], x[7]);
        // Copies, since the outputs below overwrite places that are still to be read. The odd half
        // is multiplied by the powers 0 to 3 of exp(-pi i / 4), written out to save general
        // complex products.
        const ComplexOf<V> even[] = {x[0], x[2], x[4], x[6]};
        const ComplexOf<V> odd[] = {x[1],
                                    {(x[3].re + x[3].im) * root, (x[3].im - x[3].re) * root},
                                    {x[5].im, -x[5].re},
                                    {(x[7].im - x[7].re) * root, -((x[7].re + x[7].im) * root)}};
        unroll<4>([&](auto k) {
            x[k] = even[k] + odd[k];
            x[k + 4] = even[k] - odd[k];
        });
    }
};

// An odd prime radix. Inputs n and radix - n share their products. N is a StaticIndex or an int.
template <class T, class N, int largest> struct OddRadix {
    static constexpr int most = largest;
    N radix;
    // Only the first `radix` entries are set. No others are read, because the index below is taken
    // modulo radix.
    ComplexOf<T> roots[largest];

    OddRadix(N radix, const ComplexOf<T>* from) : radix(radix) { std::copy_n(from, int{radix}, roots); }
    template <class V> TZO_INLINE void operator()(ComplexOf<V>* x) const
    {
        ComplexOf<V> sum[largest / 2], difference[largest / 2];
        const ComplexOf<V> first = x[0];
        // Half the radix, rounded down, is the number of input pairs. It is a constant type for a
        // fixed radix, so the loops unroll, and a plain int otherwise.
        const auto half = [&] {
            if constexpr (std::is_same_v<N, int>)
                return radix / 2;
            else
                return StaticIndex<largest / 2>{};
        }();
        // Output 0 is the plain sum of the inputs, so it can be gathered in x[0]; `first` keeps
        // the input that was there.
        forEach(half, [&](auto n) {
            sum[n] = x[n + 1] + x[radix - 1 - n];
            difference[n] = x[n + 1] - x[radix - 1 - n];
            x[0] = x[0] + sum[n];
        });
        // Outputs k + 1 and radix - 1 - k use conjugate roots, so they differ only in the sign of
        // the part that comes from the differences. That needs half the products. For radix 5,
        // output 2 and input 2 take root 4.
        forEach(half, [&](auto k) {
            ComplexOf<V> even = first, odd = {};
            forEach(half, [&](auto n) {
                const ComplexOf<T> root = roots[(k + 1) * (n + 1) % radix];
                even = {even.re + sum[n].re * root.re, even.im + sum[n].im * root.re};
                odd = {odd.re - difference[n].im * root.im, odd.im + difference[n].re * root.im};
            });
            x[k + 1] = even + odd;
            x[radix - 1 - k] = even - odd;
        });
    }
};

// ---- Stages

// One stage. Before it there are radix * rest sub-transforms of `done` elements each, after it `rest` longer
// ones. Element k of all sub-transforms is contiguous, so the inner loop has unit stride and constant twiddle
// factors.
template <bool isFirst, class V, class T, class Butterfly>
TZO_KERNEL void runStage(const ComplexOf<V>* from, ComplexOf<V>* to, const ComplexOf<T>* twiddles,
                         std::int64_t done, std::int64_t rest, Butterfly butterfly)
{
    const auto radix = butterfly.radix;
    // Length 12 runs radix 4 with done = 1 and rest = 3, reading inputs 3 apart. Radix 3 follows
    // with done = 4 and rest = 1, reading neighbours and writing outputs 4 apart.
    for (std::int64_t k = 0; k < done; ++k, from += radix * rest, to += rest, twiddles += radix - 1)
        for (std::int64_t q = 0; q < rest; ++q) {
            ComplexOf<V> x[Butterfly::most];
            forEach(radix, [&](auto j) {
                x[j] = from[q + j * rest];
                // In the first stage every twiddle factor is 1 and no table exists, so nothing may
                // be read there.
                if (!isFirst && j > 0) x[j] = x[j] * twiddles[j - 1];
            });
            butterfly(x);
            forEach(radix, [&](auto j) { to[q + j * done * rest] = x[j]; });
        }
}

} // namespace

template <class T> bool Stockham<T>::suits(std::int64_t length)
{
    // The length must be positive, as zero would divide by zero. 96 & -96 is 32, which leaves 3.
    length /= length & -length; // the power of two in it
    // Composite factors never divide, because their primes have been taken out before. What
    // remains above 1 has a prime beyond the largest butterfly.
    for (int factor = 3; length > 1 && factor <= largestPrime; factor += 2)
        while (length % factor == 0) length /= factor;
    return length == 1;
}

// This only divides the length into stages and reserves tables; fill() must compute them before
// run(). Length 360 becomes the stages 8, 3, 3, 5.
template <class T> Stockham<T>::Stockham(std::int64_t length, Arena& tables) : size(length)
{
    std::int64_t done = 1;
    const auto add = [&](int radix) {
        const bool isPrime = radix % 2 == 1;
        // Roots are taken before twiddles, in an order that depends on the length alone. Laying
        // out the same length again relies on that to find the same tables.
        stages[count++] = {radix, isPrime ? tables.take<ComplexOf<T>>(radix) : nullptr,
                           done > 1 ? tables.take<ComplexOf<T>>((radix - 1) * done) : nullptr};
        done *= radix;
    };
    const auto powerOfTwo = length & -length;
    // The mask has a bit at each even position, where the powers of four are. For other powers of
    // two, one stage of radix 2 or 8 leaves a power of four: 32 is 8 * 4. An odd length has 1 here
    // and gets no such stage.
    const bool isPowerOfFour = (powerOfTwo & 0x5555555555555555) != 0;
    if (!isPowerOfFour) add(powerOfTwo == 2 ? 2 : 8);
    while (powerOfTwo / done >= 4) add(4);
    for (int factor = 3; factor <= length / done; factor += 2)
        while (length / done % factor == 0) add(factor);
}

template <class T> void Stockham<T>::fill() const
{
    // Has to go through the same values of `done` as the constructor, which sized the tables by
    // them.
    std::int64_t done = 1;
    for (int i = 0; i < count; ++i) {
        const Stage& stage = stages[i];
        for (int k = 0; stage.roots && k < stage.radix; ++k)
            stage.roots[k] = rounded<T>(rootOfUnity(k, stage.radix));
        ComplexOf<T>* twiddle = stage.twiddles;
        // Written in the order in which runStage() steps through them, radix - 1 factors for each
        // k. The ones for k = 0 are stored too, so that the step is the same for every k.
        for (std::int64_t k = 0; twiddle && k < done; ++k)
            for (int j = 1; j < stage.radix; ++j)
                *twiddle++ = rounded<T>(rootOfUnity(j * k, stage.radix * done));
        done *= stage.radix;
    }
}

template <class T> template <class V> ComplexOf<V>* Stockham<T>::run(ComplexOf<V>* a, ComplexOf<V>* b) const
{
    // The buffers change roles after each stage, so the result is in the first one after an even
    // number of stages and in the second after an odd number. Length 1 has no stages and returns
    // `a` untouched.
    std::int64_t done = 1;
    for (int i = 0; i < count; ++i) {
        const auto [radix, roots, twiddles] = stages[i];
        const std::int64_t rest = size / done / radix;
        const auto stageWith = [&](auto butterfly) {
            done == 1 ? runStage<true>(a, b, twiddles, done, rest, butterfly)
                      : runStage<false>(a, b, twiddles, done, rest, butterfly);
        };
        const auto odd = [&](auto prime) { stageWith(OddRadix<T, decltype(prime), prime>(prime, roots)); };
        switch (radix) {
        case 2:
            stageWith(Radix2{});
            break;
        case 3:
            odd(StaticIndex<3>{});
            break;
        case 4:
            stageWith(Radix4{});
            break;
        case 5:
            odd(StaticIndex<5>{});
            break;
        case 7:
            odd(StaticIndex<7>{});
            break;
        case 8:
            stageWith(Radix8<T>{});
            break;
        case 11:
            odd(StaticIndex<11>{});
            break;
        case 13:
            odd(StaticIndex<13>{});
            break;
        default:
            // The primes from 17 to 47 share this one, which loops over a radix known at run time.
            stageWith(OddRadix<T, int, largestPrime>(radix, roots));
        }
        done *= radix;
        std::swap(a, b);
    }
    return a;
}

// run() is defined in this file only, so it links just for the value types instantiated here:
// single numbers and the registers of Complex<T>. Another type needs a line of its own.
#define TZO_STOCKHAM(T)                                                                                      \
    template class Stockham<T>;                                                                              \
    template ComplexOf<T>* Stockham<T>::run(ComplexOf<T>*, ComplexOf<T>*) const;                             \
    template Complex<T>* Stockham<T>::run(Complex<T>*, Complex<T>*) const;
TZO_STOCKHAM(Tzo32f)
TZO_STOCKHAM(Tzo64f)

} // namespace tzo::transform
