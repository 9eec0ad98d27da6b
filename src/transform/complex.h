// Complex arithmetic for the transforms, on single numbers or on SIMD registers.
#pragma once

#include "frame/simd/lanes.h"

namespace tzo::transform {

// A complex number whose parts are V. Where V is a register, each lane holds a number.
template <class V> struct ComplexOf {
    V re, im;

    friend TZO_INLINE ComplexOf operator+(ComplexOf a, ComplexOf b) { return {a.re + b.re, a.im + b.im}; }
    friend TZO_INLINE ComplexOf operator-(ComplexOf a, ComplexOf b) { return {a.re - b.re, a.im - b.im}; }
    template <class W> friend TZO_INLINE ComplexOf operator*(ComplexOf a, ComplexOf<W> b)
    {
        return {a.re * b.re - a.im * b.im, a.re * b.im + a.im * b.re};
    }
};
template <class V> TZO_INLINE ComplexOf<V> timesI(ComplexOf<V> a) { return {-a.im, a.re}; }
template <class V> TZO_INLINE ComplexOf<V> swapParts(ComplexOf<V> a) { return {a.im, a.re}; }

// A complex number in each lane, 64 bytes in all: the same element of as many independent transforms.
template <class T> using Complex = ComplexOf<Register<T>>;

} // namespace tzo::transform
