// Two-dimensional real FFTs for convolution and correlation, in single or double precision:
//
//     const TzoExtent size = RealFft2D<Tzo32f>::fastSize({src.width + kernel.width - 1, ...});
//     const Tables<RealFft2D<Tzo32f>> fft(size);
//     Scratch<Complex<Tzo32f>> a(fft->spectrumLength()), b(fft->spectrumLength());
//     Scratch<std::byte> work(fft->workBytes());
//     if (!fft || !a || !b || !work) return StatusNoMemory;
//
//     fft->forward({0, height}, [&](int y, Tzo32f* row) { /* fill all of it */ }, a.data(), work.data());
//     ...
//     multiply(a.data(), b.data(), fft->spectrumLength());
//     fft->inverse(a.data(), {0, height}, [&](int y, const Tzo32f* row) { /* use it */ }, work.data());
//
// Rows come and go through callbacks, so that any pixel type, border and rounding fits in without a copy of
// the image. Rows that are known to be zero, or that nobody wants, cost next to nothing. The layout of a
// spectrum is private: treat it element by element.
#pragma once

#include "frame/memory/scratch.h"
#include "transform/fft/fft1d.h"
#include "transform/passes.h"

namespace tzo::transform {

template <class T> class RealFft2D {
public:
    // The next larger size that transforms do quickly. Others are not allowed here.
    static TzoExtent fastSize(TzoExtent least)
    {
        return {static_cast<int>(fastLength(least.width)), static_cast<int>(fastLength(least.height))};
    }

    RealFft2D(TzoExtent size, Arena& tables)
        : width(size.width),
          height(size.height),
          rows(size.width, tables),
          columns(size.height == size.width ? rows : Fft<T>(size.height, tables))
    {
    }
    void fill(void*) const
    {
        rows.fill(nullptr);
        if (height != width) columns.fill(nullptr);
    }
    static constexpr std::ptrdiff_t fillBytes() { return 0; }

    std::int64_t spectrumLength() const { return blocks() * height; }
    std::ptrdiff_t workBytes() const
    {
        return std::max<std::ptrdiff_t>(std::ptrdiff_t{3} * width, height) *
               std::ptrdiff_t{sizeof(Complex<T>)};
    }

    // fillRow(y, T* row) writes the `width` values of each row of the band; the other rows are zeros.
    template <class FillRow> void forward(Band band, FillRow fillRow, Complex<T>* spectrum, void* work) const
    {
        for (int y = band.first; y < band.end; y += group) {
            const int count = std::min(group, band.end - y);
            for (int i = 0; i < count; ++i) fillRow(y + i, rowOf(work, i));
            rowsToSpectrum(y, count, spectrum, work);
        }
        transformColumns(band, spectrum, work);
    }

    // takeRow(y, const T* row) gets each row of the band. Inverse and forward transform cancel each other
    // out. The spectrum is overwritten.
    template <class TakeRow> void inverse(Complex<T>* spectrum, Band band, TakeRow takeRow, void* work) const
    {
        transformColumns({0, height}, spectrum, work);
        for (int y = band.first; y < band.end; y += group) {
            const int count = std::min(group, band.end - y);
            spectrumToRows(y, count, spectrum, work);
            for (int i = 0; i < count; ++i) takeRow(y + i, static_cast<const T*>(rowOf(work, i)));
        }
    }

private:
    static constexpr int lanes = sizeof(Register<T>) / sizeof(T);
    static constexpr int group = 2 * lanes; // rows that are transformed together

    // A spectrum holds the horizontal frequencies 0 to width / 2 in blocks of `lanes`, each with all its
    // rows.
    std::int64_t blocks() const { return (width / 2 + lanes) / lanes; }
    T* rowOf(void* work, int i) const { return static_cast<T*>(work) + std::int64_t{i} * width; }

    void rowsToSpectrum(int y, int count, Complex<T>* spectrum, void* work) const;
    void spectrumToRows(int y, int count, const Complex<T>* spectrum, void* work) const;
    void transformColumns(Band band, Complex<T>* spectrum, void* work) const;

    int width, height;
    Fft<T> rows, columns;
};

// a *= b, and a *= conjugate of b, which correlates where the first convolves.
template <class T> void multiply(Complex<T>* a, const Complex<T>* b, std::int64_t length);
template <class T> void multiplyConjugate(Complex<T>* a, const Complex<T>* b, std::int64_t length);

// A transform with memory for its tables. False when there is none.
template <class Transform> class Tables {
public:
    explicit Tables(TzoExtent size) : memory(bytesOf(size)), transform(layOut(size, memory.data()))
    {
        if (memory) transform.fill(nullptr);
    }
    explicit operator bool() const { return static_cast<bool>(memory); }
    const Transform* operator->() const { return &transform; }

private:
    static std::ptrdiff_t bytesOf(TzoExtent size)
    {
        Arena counted;
        Transform(size, counted);
        return std::max<std::ptrdiff_t>(counted.bytes(), 1);
    }
    static Transform layOut(TzoExtent size, void* memory)
    {
        Arena arena(memory);
        return Transform(size, arena);
    }

    Scratch<std::byte> memory;
    Transform transform;
};

} // namespace tzo::transform
