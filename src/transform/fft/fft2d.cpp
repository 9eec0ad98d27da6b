// The row and column passes of two-dimensional FFTs. Real lines go two at a time, as one complex line.
#include "transform/fft/fft2d.h"

#include <utility>

namespace tzo::transform {
namespace {

// The transform z of two real lines, a + ib, to their packed spectra, again as a + ib.
template <class V>
TZO_KERNEL ComplexOf<V>* pack(const ComplexOf<V>* z, std::int64_t length, ComplexOf<V>* packed)
{
    // A real line has a spectrum with X(N - k) = conj X(k), which is what allows a and b to be
    // separated again. Their elements 0 are real, so z[0] already is the pair.
    packed[0] = z[0];
    for (std::int64_t k = 1; 2 * k < length; ++k) {
        // With z = A + iB, the sum is 2 Re A + 2i Re B and the difference is -2 Im B + 2i Im A.
        // Halved and reordered, the real parts of `packed` hold only line a and the imaginary
        // parts only line b.
        const ComplexOf<V> sum = z[k] + z[length - k], difference = z[k] - z[length - k];
        packed[2 * k - 1] = {sum.re * 0.5F, sum.im * 0.5F};
        packed[2 * k] = {difference.im * 0.5F, difference.re * -0.5F};
    }
    // The middle element of an even length is its own mirror image and real in both lines. Length
    // 4 is packed as X(0), Re X(1), Im X(1), X(2).
    if (length % 2 == 0) packed[length - 1] = z[length / 2];
    return packed;
}
// The inverse of pack(), with swapped parts on both sides.
template <class V>
TZO_KERNEL ComplexOf<V>* unpack(const ComplexOf<V>* packed, std::int64_t length, ComplexOf<V>* z)
{
    z[0] = packed[0];
    for (std::int64_t k = 1; 2 * k < length; ++k) {
        // With swapped parts the entries are Re B + i Re A and Im B + i Im A. Then re - im is A(k)
        // + iB(k) with its parts swapped, and re + im is the mirrored element.
        const ComplexOf<V> re = packed[2 * k - 1], im = timesI(packed[2 * k]);
        z[k] = re - im;
        z[length - k] = re + im;
    }
    if (length % 2 == 0) z[length / 2] = packed[length - 1];
    return z;
}

// Lanes where the mask is set are taken from `from`; the others keep what `to` holds.
template <class V, class Mask>
void blend(Mask where, const ComplexOf<V>* from, std::int64_t length, ComplexOf<V>* to)
{
    for (std::int64_t i = 0; i < length; ++i)
        to[i] = {where ? from[i].re : to[i].re, where ? from[i].im : to[i].im};
}

// The spectra of two real lines, packed, or back from there.
template <bool inverse, class Transform, class V>
ComplexOf<V>* transformReal(const Transform& fft, ComplexOf<V>* a, ComplexOf<V>* b)
{
    // unpack() writes to b, so b becomes the input of the transform and a its second buffer.
    if (inverse) return fft.run(unpack(a, fft.length(), b), a);
    ComplexOf<V>* const z = fft.run(a, b);
    // pack() reads from both ends of z while it writes from the start, so it needs the buffer that
    // does not hold z.
    return pack(z, fft.length(), z == a ? b : a);
}

// A batch of columns. `real` marks the lanes with the two real columns of a packed spectrum, or is null.
template <bool inverse, class T>
Complex<T>* transformBatch(const Fft<T>& fft, Complex<T>* a, Complex<T>* b, const LaneMask<T>* real)
{
    const std::int64_t length = fft.length();
    // All lanes are unpacked into b, but only the marked ones go back to a. The other lanes hold
    // complex columns, which must reach the transform as they are.
    if (inverse && real) blend(*real, unpack(a, length, b), length, a);
    Complex<T>* const z = fft.run(a, b);
    // Likewise after the transform: z keeps the complex spectra and gets packed values in the
    // marked lanes only.
    if (!inverse && real) blend(*real, pack(z, length, z == a ? b : a), length, z);
    return z;
}

} // namespace

// An image of one row is handled as one column: 640 x 1 becomes width 1 and height 640, and there
// is no row pass. A square image copies `rows`, so both directions use one set of tables. The
// members must stay declared in this order, since the later ones are built from the earlier ones.
template <class T>
Fft2D<T>::Fft2D(TzoExtent size, Arena& tables)
    : isRow(size.height == 1),
      width(isRow ? 1 : size.width),
      height(isRow ? size.width : size.height),
      rows(width, height, tables),
      columns(width == height ? rows : LineTransform<T>(height, width, tables))
{
}

template <class T> void Fft2D<T>::fill(void* work) const
{
    // Both use the same work memory one after the other, which is why fillBytes() is the larger
    // need and not the sum. With equal lengths the tables are shared and are filled once.
    rows.fill(work);
    if (width != height) columns.fill(work);
}

template <class T> std::ptrdiff_t Fft2D<T>::fillBytes() const
{
    return std::max(rows.fillBytes(), columns.fillBytes());
}

template <class T> std::ptrdiff_t Fft2D<T>::workBytes() const
{
    // The passes follow each other in the same memory, so the larger need is enough. The columns
    // are counted as for complex images, with 2 * width values in a row, which covers real images
    // too.
    return std::max(rows.workBytes(2), columns.workBytes(Buffers<T>::blocks(2 * width) + 1));
}

template <class T>
template <class L, bool inverse, bool isComplex>
void Fft2D<T>::transformRows(Image<const T> src, Image<T> dst, void* work) const
{
    const Band band = {0, static_cast<int>(height)};
    constexpr std::ptrdiff_t value = sizeof(T), pixel = (isComplex ? 2 : L::channels) * value;
    if (rows.single) {
        const SingleBuffers<T> x(work, rows.single->capacity());
        // Real rows go in pairs, one as the real and one as the imaginary part. With height 5 the
        // last pair is row 4 and a null pointer. A complex row is a line by itself.
        for (int y = band.first; y < band.end; y += isComplex ? 1 : 2)
            for (int c = 0; c < (isComplex ? 1 : L::used); ++c) {
                // Used for the source and for the destination, so a line is written back to the
                // places it corresponds to.
                const auto at = [&](auto image) {
                    const auto re = image.bytes(y) + c * value;
                    const auto next = y + 1 < band.end ? re + image.step : nullptr;
                    return LineOf{re, isComplex ? re + value : next, pixel};
                };
                loadLine<inverse>(at(src), width, x.a);
                auto* const z =
                    isComplex ? rows.single->run(x.a, x.b) : transformReal<inverse>(*rows.single, x.a, x.b);
                // No scaling here: the column pass runs for every image and applies the factor
                // once.
                storeLine<inverse>(at(dst), width, z, T{1});
            }
        return;
    }
    const Buffers<T> buffers{static_cast<Complex<T>*>(work), rows.batched->capacity()};
    if constexpr (isComplex)
        complexRowPass<inverse, T>(src, dst, width, band, buffers,
                                   [&](auto* a, auto* b) { return rows.batched->run(a, b); });
    else
        rowPass<L, inverse, T>(src, dst, width, band, buffers,
                               [&](auto* a, auto* b) { return transformReal<inverse>(*rows.batched, a, b); });
}

template <class T>
template <class L, bool inverse, bool isComplex>
void Fft2D<T>::transformColumns(Image<const T> src, Image<T> dst, T factor, void* work) const
{
    // A single row is transformed as a column, whose rows are its pixels.
    if (isRow) src.step = dst.step = (isComplex ? 2 : L::channels) * std::ptrdiff_t{sizeof(T)};
    const Band band = {0, static_cast<int>(height)};
    // Columns are counted in single values, so a complex image of width 1 has two.
    const std::int64_t values = isComplex ? 2 * width : width; // in a row
    if (columns.single) {
        const SingleBuffers<T> x(work, columns.single->capacity());
        // For a packed spectrum of width 6 this makes three pairs: the real columns 0 and 5, and
        // the complex columns 1, 2 and 3, 4. Width 5 also makes three, but column 0 has no
        // partner.
        for (std::int64_t i = 0; 2 * i < values; ++i)
            for (int c = 0; c < L::used; ++c) {
                const ColumnPair pair(i, values, !isComplex);
                // A negative number stands for a missing column and becomes a null pointer, as a
                // missing row does in transformRows().
                const auto at = [&](auto image) {
                    const auto column = [&](std::int64_t x) {
                        return x < 0 ? nullptr
                                     : image.bytes(0) + (x * L::channels + c) * std::ptrdiff_t{sizeof(T)};
                    };
                    return LineOf{column(pair.re), column(pair.im), image.step};
                };
                loadLine<inverse>(at(src), height, x.a);
                // Two real columns share one transform and have to be packed or unpacked; the
                // other pairs already are the two parts of complex values.
                auto* const z = pair.isReal ? transformReal<inverse>(*columns.single, x.a, x.b)
                                            : columns.single->run(x.a, x.b);
                storeLine<inverse>(at(dst), height, z, factor);
            }
        return;
    }
    const Fft<T>& fft = *columns.batched;
    const Buffers<T> buffers{static_cast<Complex<T>*>(work), fft.capacity()};
    columnPass<L, inverse, !isComplex, T>(
        src, dst, values, height, band, factor, buffers,
        [&](auto* a, auto* b, auto* real) { return transformBatch<inverse>(fft, a, b, real); });
}

template <class T>
template <bool inverse>
void Fft2D<T>::complex(Image<const T> src, Image<T> dst, T factor, void* work) const
{
    // The row pass leaves its result in dst, where the columns go on in place. With width 1 it is
    // skipped, so the columns must read src itself.
    if (width > 1) transformRows<C1, inverse, true>(src, dst, work);
    transformColumns<C1, inverse, true>(width > 1 ? Image<const T>{dst.pixels, dst.step} : src, dst, factor,
                                        work);
}

template <class T>
template <class L>
void Fft2D<T>::forward(Image<const T> src, Image<T> dst, T factor, void* work) const
{
    // Rows come first because they turn real pixels into packed spectra, and the column pass pairs
    // its columns by that layout.
    if (width > 1) transformRows<L, false, false>(src, dst, work);
    transformColumns<L, false, false>(width > 1 ? Image<const T>{dst.pixels, dst.step} : src, dst, factor,
                                      work);
}

template <class T>
template <class L>
void Fft2D<T>::inverse(Image<const T> src, Image<T> dst, T factor, void* work) const
{
    // The reverse of forward(): the columns lead back to the packed spectra of the rows, and only
    // then can the rows become real. The second pass reads dst, never src.
    transformColumns<L, true, false>(src, dst, factor, work);
    if (width > 1) transformRows<L, true, false>({dst.pixels, dst.step}, dst, work);
}

// The members are defined in this file, so callers can link only to the directions and channel
// layouts instantiated below.
#define TZO_FFT_COMPLEX(T, isInverse)                                                                        \
    template void Fft2D<T>::complex<isInverse>(Image<const T>, Image<T>, T, void*) const;
#define TZO_FFT_REAL(T, L)                                                                                   \
    template void Fft2D<T>::forward<L>(Image<const T>, Image<T>, T, void*) const;                            \
    template void Fft2D<T>::inverse<L>(Image<const T>, Image<T>, T, void*) const;
template class Fft2D<Tzo32f>;
TZO_FFT_COMPLEX(Tzo32f, false)
TZO_FFT_COMPLEX(Tzo32f, true)
TZO_FFT_REAL(Tzo32f, C1)
TZO_FFT_REAL(Tzo32f, C3)
TZO_FFT_REAL(Tzo32f, C4)
TZO_FFT_REAL(Tzo32f, AC4)

} // namespace tzo::transform
