// Two-dimensional FFTs of images by the row-column algorithm, with spectra in the layouts that callers see:
//
//     Fft2D<Tzo32f> fft(size, tables);       // lays out its tables in an arena, like Fft
//     fft.fill(work);                        // computes them, once
//     fft.forward<C1>(src, dst, 1, work);
//     fft.inverse<C1>(dst, dst, 1.0F / samples, work);
//
// Transforms read the tables only: one set serves any number of calls at a time, each with its own work
// memory. The destination may be the source.
#pragma once

#include "transform/fft/linefft.h"

namespace tzo::transform {

template <class T> class Fft2D {
public:
    Fft2D(TzoExtent size, Arena& tables);

    // Computes the tables. `work` holds fillBytes() and is free afterwards.
    void fill(void* work) const;
    std::ptrdiff_t fillBytes() const;
    std::ptrdiff_t workBytes() const; // memory that each call needs

    // Complex images, as interleaved real and imaginary parts.
    template <bool inverse> void complex(Image<const T> src, Image<T> dst, T factor, void* work) const;

    // Real images to packed spectra and back, channel by channel.
    //
    // A packed spectrum has the size of the image. Row v holds the real and imaginary part of Y(v, u) in
    // columns 2u - 1 and 2u. Column 0 and, for an even width, the last one hold u = 0 and u = width / 2,
    // packed in the same way from top to bottom: Y(0, u), Re Y(1, u), Im Y(1, u), ...
    template <class L> void forward(Image<const T> src, Image<T> dst, T factor, void* work) const;
    template <class L> void inverse(Image<const T> src, Image<T> dst, T factor, void* work) const;

private:
    template <class L, bool inverse, bool isComplex>
    void transformRows(Image<const T> src, Image<T> dst, void* work) const;
    template <class L, bool inverse, bool isComplex>
    void transformColumns(Image<const T> src, Image<T> dst, T factor, void* work) const;

    bool isRow;
    std::int64_t width, height;
    LineTransform<T> rows, columns; // with the same tables where the lengths are the same
};

} // namespace tzo::transform
