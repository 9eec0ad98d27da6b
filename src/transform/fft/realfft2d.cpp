// The passes of RealFft2D. Hermitian symmetry lets two real rows share one complex FFT.
#include "transform/fft/realfft2d.h"

namespace tzo::transform {
namespace {

// Some rows of a block of the spectrum, each a lane.
template <class T> class BlockRows {
public:
    // With `mirrored` set, row y is found at index -y, modulo the height.
    BlockRows(const Complex<T>* block, std::int64_t height, std::int64_t y, int count, bool mirrored)
    {
        // The second half of a group may have a count of zero or less; its pointers then stay
        // null.
        for (int i = 0; i < std::min(count, lanes); ++i) {
            // The remainder keeps row 0 in place: with a height of 8, rows 0, 1 and 2 are found at
            // 0, 7 and 6.
            const std::int64_t row = mirrored ? (height - y - i) % height : y + i;
            auto* const values = const_cast<Complex<T>*>(block + row);
            re[i] = reinterpret_cast<std::byte*>(&values->re);
            im[i] = reinterpret_cast<std::byte*>(&values->im);
        }
    }
    // Transposes: the block has a frequency in each lane, while to[i] is frequency i with a row in
    // each lane.
    TZO_INLINE void load(Complex<T>* to) const
    {
        loadRows<T, 2, 0>(re, lanes, &to->re);
        loadRows<T, 2, 0>(im, lanes, &to->im);
    }
    TZO_INLINE void store(const Complex<T>* from) const
    {
        storeRows<T, 2, 0>(re, lanes, &from->re);
        storeRows<T, 2, 0>(im, lanes, &from->im);
    }

private:
    static constexpr int lanes = sizeof(Register<T>) / sizeof(T);
    std::byte* re[lanes] = {};
    std::byte* im[lanes] = {};
};

} // namespace

// Each complex transform takes two real rows, a + ib: its lane holds row i and row i + lanes.

template <class T>
TZO_KERNEL void RealFft2D<T>::rowsToSpectrum(int y, int count, Complex<T>* spectrum, void* work) const
{
    // The first width elements of work hold the real rows of the group. Behind them come x and the
    // spare buffer, of width elements each, which explains the 3 * width in workBytes().
    auto* const x = static_cast<Complex<T>*>(work) + width;
    std::byte* row[group] = {};
    for (int i = 0; i < count; ++i) row[i] = reinterpret_cast<std::byte*>(rowOf(work, i));
    loadRows<T, 2, 0>(row, width, &x->re);
    loadRows<T, 2, 0>(row + lanes, width, &x->im);
    const Complex<T>* const z = rows.run(x, x + width);

    for (std::int64_t block = 0; block < blocks(); ++block, spectrum += height) {
        // Lanes beyond width / 2 stay zero, as columns are transformed in whole registers. With 8
        // lanes and a width of 16, the second block has frequency 8 alone.
        Complex<T> a[lanes] = {}, b[lanes] = {};
        for (int i = 0; i < lanes; ++i) {
            const std::int64_t u = block * lanes + i;
            if (2 * u > width) break;
            // Frequency 0 is its own mirror image, and z[width] would lie outside the result. With
            // r the conjugate of right, a is (left + r) / 2 and b is (left - r) / 2i.
            const Complex<T> left = z[u], right = z[u == 0 ? 0 : width - u];
            a[i] = {(left.re + right.re) * T{0.5}, (left.im - right.im) * T{0.5}};
            b[i] = {(left.im + right.im) * T{0.5}, (right.re - left.re) * T{0.5}};
        }
        BlockRows<T>(spectrum, height, y, count, false).store(a);
        BlockRows<T>(spectrum, height, y + lanes, count - lanes, false).store(b);
    }
}

template <class T> void RealFft2D<T>::transformColumns(Band band, Complex<T>* spectrum, void* work) const
{
    auto* const spare = static_cast<Complex<T>*>(work);
    for (std::int64_t block = 0; block < blocks(); ++block, spectrum += height) {
        // rowsToSpectrum() writes the rows of the band alone, so the others still hold old values.
        std::fill_n(spectrum, band.first, Complex<T>{});
        std::fill(spectrum + band.end, spectrum + height, Complex<T>{});
        // The result can end up in either buffer, but the callers look for it in spectrum.
        if (columns.run(spectrum, spare) == spare) std::copy_n(spare, height, spectrum);
    }
}

// The columns went through a forward transform, which gives the inverse with its rows in reverse order. The
// rows are inverted by swapping real and imaginary parts.
template <class T>
TZO_KERNEL void RealFft2D<T>::spectrumToRows(int y, int count, const Complex<T>* spectrum, void* work) const
{
    auto* const x = static_cast<Complex<T>*>(work) + width;
    for (std::int64_t block = 0; block < blocks(); ++block, spectrum += height) {
        Complex<T> a[lanes], b[lanes];
        BlockRows<T>(spectrum, height, y, count, true).load(a);
        BlockRows<T>(spectrum, height, y + lanes, count - lanes, true).load(b);
        for (int i = 0; i < lanes; ++i) {
            const std::int64_t u = block * lanes + i;
            if (2 * u > width) break;
            // x[width] belongs to the spare buffer, so u = 0 has no mirror image here. This one
            // comes from the conjugates of a and b.
            if (u > 0) x[width - u] = {b[i].re - a[i].im, a[i].re + b[i].im};
            // This is a + ib with its parts swapped.
            x[u] = {a[i].im + b[i].re, a[i].re - b[i].im};
        }
    }
    Complex<T>* const z = rows.run(x, x + width);

    // Converting first keeps the product from overflowing an int, as 65536 by 65536 would.
    const T factor = 1 / (static_cast<T>(width) * static_cast<T>(height));
    for (std::int64_t i = 0; i < width; ++i) z[i] = {z[i].re * factor, z[i].im * factor};
    std::byte* row[group] = {};
    for (int i = 0; i < count; ++i) row[i] = reinterpret_cast<std::byte*>(rowOf(work, i));
    // The parts are still swapped, so z->im holds the first rows of the group and z->re those from
    // lanes on.
    storeRows<T, 2, 0>(row, width, &z->im);
    storeRows<T, 2, 0>(row + lanes, width, &z->re);
}

template <class T> TZO_KERNEL void multiply(Complex<T>* a, const Complex<T>* b, std::int64_t length)
{
    for (std::int64_t i = 0; i < length; ++i) a[i] = a[i] * b[i];
}
// Both spectra must come from transforms of the same size, and length counts registers, as
// spectrumLength() does.
template <class T> TZO_KERNEL void multiplyConjugate(Complex<T>* a, const Complex<T>* b, std::int64_t length)
{
    for (std::int64_t i = 0; i < length; ++i) a[i] = a[i] * Complex<T>{b[i].re, -b[i].im};
}

#define TZO_REAL_FFT(T)                                                                                      \
    template class RealFft2D<T>;                                                                             \
    template void multiply<T>(Complex<T>*, const Complex<T>*, std::int64_t);                                 \
    template void multiplyConjugate<T>(Complex<T>*, const Complex<T>*, std::int64_t);
// The templates are defined in this file, so a further value type needs its own line here.
TZO_REAL_FFT(Tzo32f)
TZO_REAL_FFT(Tzo64f)

} // namespace tzo::transform
