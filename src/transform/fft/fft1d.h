// One-dimensional FFTs of any length, a different transform in each SIMD lane:
//
//     Fft<Tzo32f> fft(1000, tables);      // lays out its tables in an arena
//     fft.fill(work);                     // computes them, once
//     Complex<Tzo32f>* spectrum = fft.run(a, b);
//
// A transform is a view on its tables: whoever lays out the same length in the same memory again gets the
// same transform. So plans hold sizes and tables, but no addresses.
//
// The direction is always forward, X(k) = sum of x(n) * exp(-2 pi i n k / N), without a factor. For the
// inverse, swap the real and imaginary parts of what goes in and of what comes out.
#pragma once

#include "frame/memory/arena.h"
#include "transform/complex.h"

#include <algorithm>
#include <cstddef>
#include <cstdint>

namespace tzo::transform {

// exp(-2 pi i k / n), correct to the last digit or nearly so.
ComplexOf<double> rootOfUnity(std::int64_t k, std::int64_t n);
template <class T> ComplexOf<T> rounded(ComplexOf<double> x)
{
    return {static_cast<T>(x.re), static_cast<T>(x.im)};
}

// The shortest length from `least` on that is transformed quickly; at most a quarter longer.
std::int64_t fastLength(std::int64_t least);

// The mixed-radix Stockham autosort FFT, for lengths without a large prime factor.
template <class T> class Stockham {
public:
    // Whether all prime factors have a butterfly.
    static bool suits(std::int64_t length);

    Stockham(std::int64_t length, Arena& tables);
    void fill() const;
    std::int64_t length() const { return size; }
    std::int64_t capacity() const { return size; }
    template <class V> ComplexOf<V>* run(ComplexOf<V>* a, ComplexOf<V>* b) const;

private:
    struct Stage {
        int radix;
        ComplexOf<T>* roots;    // of unity, for an odd radix
        ComplexOf<T>* twiddles; // radix - 1 for each element of the sub-transforms before the stage
    };
    std::int64_t size;
    int count = 0;
    Stage stages[32];
};

// The FFT of any length. Core (Stockham or FourStep) does the lengths that suit it. Others take Bluestein's
// algorithm: since 2nk = n^2 + k^2 - (k - n)^2, the transform is a cyclic convolution with a chirp, which
// Core does at a padded length.
template <class T, class Core = Stockham<T>> class Fft {
public:
    // Whether a length does without Bluestein's algorithm, which takes at least twice the time and memory.
    static bool isDirect(std::int64_t length) { return Core::suits(length); }

    Fft(std::int64_t length, Arena& tables)
        : size(length), padded(isDirect(length) ? length : fastLength(2 * length - 1)), core(padded, tables)
    {
        if (padded == length) return;
        chirp = tables.take<ComplexOf<T>>(length);
        kernel = tables.take<ComplexOf<T>>(padded);
    }

    // Computes the tables. `work` holds fillBytes() and is free afterwards.
    void fill(void* work) const
    {
        core.fill();
        if (padded != size) fillBluestein(static_cast<ComplexOf<T>*>(work));
    }
    std::ptrdiff_t fillBytes() const
    {
        return padded == size ? 0 : 2 * capacity() * std::ptrdiff_t{sizeof(ComplexOf<T>)};
    }

    std::int64_t length() const { return size; }
    // Values that each buffer of run() must hold. The transform takes and leaves length() of them.
    std::int64_t capacity() const { return core.capacity(); }

    // Transforms what `a` holds. Both buffers are overwritten; the result is in the one that is returned. V
    // is a register, or a single number.
    template <class V> ComplexOf<V>* run(ComplexOf<V>* a, ComplexOf<V>* b) const
    {
        return padded == size ? core.run(a, b) : bluestein(a, b);
    }

private:
    void fillBluestein(ComplexOf<T>* work) const
    {
        ComplexOf<T>*a = work, *b = work + capacity();
        std::fill_n(a, padded, ComplexOf<T>{});
        for (std::int64_t n = 0; n < size; ++n) {
            chirp[n] = rounded<T>(rootOfUnity(n * n % (2 * size), 2 * size));
            a[n] = a[(padded - n) % padded] = {chirp[n].re, -chirp[n].im};
        }
        const ComplexOf<T>* const spectrum = core.run(a, b);
        const T factor = 1 / static_cast<T>(padded);
        for (std::int64_t n = 0; n < padded; ++n)
            kernel[n] = {spectrum[n].re * factor, spectrum[n].im * factor};
    }
    template <class V> TZO_KERNEL ComplexOf<V>* bluestein(ComplexOf<V>* a, ComplexOf<V>* b) const
    {
        for (std::int64_t n = 0; n < size; ++n) a[n] = a[n] * chirp[n];
        std::fill(a + size, a + padded, ComplexOf<V>{});
        ComplexOf<V>* x = core.run(a, b);
        for (std::int64_t n = 0; n < padded; ++n) x[n] = swapParts(x[n] * kernel[n]);
        x = core.run(x, x == a ? b : a);
        for (std::int64_t n = 0; n < size; ++n) x[n] = swapParts(x[n]) * chirp[n];
        return x;
    }

    std::int64_t size, padded;
    Core core;                      // of the padded length
    ComplexOf<T>* chirp = nullptr;  // exp(-pi i n^2 / N)
    ComplexOf<T>* kernel = nullptr; // the spectrum of its conjugate, divided by the padded length
};

} // namespace tzo::transform
