// One-dimensional Fourier transforms of any length, a different one in each lane:
//
//     Fft<Tzo32f> fft(1000, tables);      // lays out its tables in an arena
//     fft.fill(work);                     // computes them, once
//     Complex<Tzo32f>* spectrum = fft.run(a, b);
//
// A transform is a view on its tables: whoever lays out the same length in the same memory again gets the
// same transform. So plans hold sizes and tables, but no addresses.
//
// The direction is always forward, X(k) = sum of x(n) * exp(-2 pi i n k / N), without a factor. For the
// inverse, exchange the real and imaginary parts of what goes in and of what comes out.
#pragma once

#include "frame/memory/arena.h"
#include "frame/simd/lanes.h"

#include <algorithm>
#include <cstddef>
#include <cstdint>

namespace tzo {

// A complex number, or one in each lane.
template <class V> struct Parts {
    V re, im;

    friend TZO_INLINE Parts operator+(Parts a, Parts b) { return {a.re + b.re, a.im + b.im}; }
    friend TZO_INLINE Parts operator-(Parts a, Parts b) { return {a.re - b.re, a.im - b.im}; }
    template <class W> friend TZO_INLINE Parts operator*(Parts a, Parts<W> b)
    {
        return {a.re * b.re - a.im * b.im, a.re * b.im + a.im * b.re};
    }
};
template <class V> TZO_INLINE Parts<V> timesI(Parts<V> a) { return {-a.im, a.re}; }
template <class V> TZO_INLINE Parts<V> exchanged(Parts<V> a) { return {a.im, a.re}; }

// One value of as many transforms as a register has lanes: 64 bytes.
template <class T> using Complex = Parts<Register<T>>;

// exp(-2 pi i k / n), correct to the last digit or nearly so.
Parts<double> rootOfUnity(std::int64_t k, std::int64_t n);
template <class T> Parts<T> rounded(Parts<double> x) { return {static_cast<T>(x.re), static_cast<T>(x.im)}; }

// The shortest length from `least` on that is transformed quickly; at most a quarter longer.
std::int64_t fastLength(std::int64_t least);

// Lengths without a large prime factor, in stages.
template <class T> class Stages {
public:
    // Whether all prime factors have a butterfly.
    static bool suits(std::int64_t length);

    Stages(std::int64_t length, Arena& tables);
    void fill() const;
    std::int64_t length() const { return size; }
    std::int64_t capacity() const { return size; }
    template <class V> Parts<V>* run(Parts<V>* a, Parts<V>* b) const;

private:
    struct Stage {
        int radix;
        Parts<T>* roots;    // of a prime radix
        Parts<T>* twiddles; // radix - 1 for each value that the transforms have when the stage begins
    };
    std::int64_t size;
    int count = 0;
    Stage stages[32];
};

// Any length. Core does the lengths that suit it; with others, the transform becomes a cyclic convolution of
// a padded length, since 2nk = n^2 + k^2 - (k - n)^2.
template <class T, class Core = Stages<T>> class Fft {
public:
    // Whether a length needs no convolution, which takes at least twice the time and memory.
    static bool isDirect(std::int64_t length) { return Core::suits(length); }

    Fft(std::int64_t length, Arena& tables)
        : size(length), padded(isDirect(length) ? length : fastLength(2 * length - 1)), core(padded, tables)
    {
        if (padded == length) return;
        chirp = tables.take<Parts<T>>(length);
        kernel = tables.take<Parts<T>>(padded);
    }

    // Computes the tables. `work` holds fillBytes() and is free afterwards.
    void fill(void* work) const
    {
        core.fill();
        if (padded != size) fillConvolution(static_cast<Parts<T>*>(work));
    }
    std::ptrdiff_t fillBytes() const
    {
        return padded == size ? 0 : 2 * capacity() * std::ptrdiff_t{sizeof(Parts<T>)};
    }

    std::int64_t length() const { return size; }
    // Values that each buffer of run() must hold. The transform takes and leaves length() of them.
    std::int64_t capacity() const { return core.capacity(); }

    // Transforms what `a` holds. Both buffers are overwritten; the result is in the one that is returned. V
    // is a register, or a single number.
    template <class V> Parts<V>* run(Parts<V>* a, Parts<V>* b) const
    {
        return padded == size ? core.run(a, b) : convolve(a, b);
    }

private:
    void fillConvolution(Parts<T>* work) const
    {
        Parts<T>*a = work, *b = work + capacity();
        std::fill_n(a, padded, Parts<T>{});
        for (std::int64_t n = 0; n < size; ++n) {
            chirp[n] = rounded<T>(rootOfUnity(n * n % (2 * size), 2 * size));
            a[n] = a[(padded - n) % padded] = {chirp[n].re, -chirp[n].im};
        }
        const Parts<T>* const spectrum = core.run(a, b);
        const T factor = 1 / static_cast<T>(padded);
        for (std::int64_t n = 0; n < padded; ++n)
            kernel[n] = {spectrum[n].re * factor, spectrum[n].im * factor};
    }
    template <class V> TZO_KERNEL Parts<V>* convolve(Parts<V>* a, Parts<V>* b) const
    {
        for (std::int64_t n = 0; n < size; ++n) a[n] = a[n] * chirp[n];
        std::fill(a + size, a + padded, Parts<V>{});
        Parts<V>* x = core.run(a, b);
        for (std::int64_t n = 0; n < padded; ++n) x[n] = exchanged(x[n] * kernel[n]);
        x = core.run(x, x == a ? b : a);
        for (std::int64_t n = 0; n < size; ++n) x[n] = exchanged(x[n]) * chirp[n];
        return x;
    }

    std::int64_t size, padded;
    Core core; // of the padded length
    Parts<T>* chirp = nullptr;
    Parts<T>* kernel = nullptr;
};

} // namespace tzo
