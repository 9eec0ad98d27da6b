// The four-step FFT: the choice of the matrix, its twiddle factors and the two passes.
#include "transform/fft/fourstep.h"

#include "transform/passes.h"

namespace tzo::transform {
namespace {

// Which of the adjacent complex numbers separate() puts into a lane.
template <class T> constexpr int indexInLane(int lane)
{
    // With 32-bit values half is 4, and lanes 0 to 7 give 0, 1, 4, 5, 2, 3, 6, 7.
    constexpr int half = 16 / sizeof(T); // lanes in half a register
    return lane % half / (half / 2) * half + lane / half * (half / 2) + lane % (half / 2);
}

} // namespace

template <class T> std::int64_t FourStep<T>::columnsOf(std::int64_t length)
{
    // Rows and columns both have to be multiples of lanes, so their product is a multiple of lanes
    // squared.
    if (length < shortest || length % (lanes * lanes) || !Stockham<T>::suits(length)) return 0;
    // Finds the smallest fitting multiple of lanes from the square root up, and ends at length /
    // lanes at the latest. With 8 lanes, 512 passes over 24, which does not divide it, and gives
    // 32 columns and 16 rows.
    std::int64_t columns = lanes;
    while (columns * columns < length || length % columns || length / columns % lanes) columns += lanes;
    return columns;
}

// The length has to pass suits(), or rows.length() is 0 in the division. The initializer of
// columns relies on rows being declared before it.
template <class T>
FourStep<T>::FourStep(std::int64_t length, Arena& tables)
    : length(length),
      rows(columnsOf(length), tables),
      columns(length / rows.length(), tables),
      twiddles(tables.take<Complex<T>>(length / lanes))
{
}

template <class T> void FourStep<T>::fill() const
{
    rows.fill();
    columns.fill();
    Complex<T>* twiddle = twiddles;
    for (std::int64_t first = 0; first < columns.length(); first += lanes)
        for (std::int64_t n = 0; n < rows.length(); ++n, ++twiddle)
            for (int lane = 0; lane < lanes; ++lane) {
                // The product stays below length. In a 16 by 16 matrix with first = 8, lane 2
                // holds row 12, so n = 3 takes root 36 of 256.
                const auto root = rounded<T>(rootOfUnity(n * (first + indexInLane<T>(lane)), length));
                twiddle->re[lane] = root.re;
                twiddle->im[lane] = root.im;
            }
}

// The column pass works in place, so a loses its input. Both buffers need room for capacity()
// values.
template <class T> TZO_KERNEL ComplexOf<T>* FourStep<T>::run(ComplexOf<T>* a, ComplexOf<T>* b) const
{
    const std::int64_t width = rows.length(), height = columns.length();
    const Image<T> matrix{&a->re, width * std::ptrdiff_t{sizeof(ComplexOf<T>)}};
    columnPass<C1, false, false, T>({matrix.pixels, matrix.step}, matrix, 2 * width, height,
                                    {0, static_cast<int>(height)}, 1,
                                    {reinterpret_cast<Complex<T>*>(b), height},
                                    [&](auto* x, auto* spare, auto*) { return columns.run(x, spare); });

    // Each buffer has scratch space behind the line, for one row in each lane.
    auto *const x = reinterpret_cast<Complex<T>*>(a + length), *const spare =
                                                                   reinterpret_cast<Complex<T>*>(b + length);
    const Complex<T>* twiddle = twiddles;
    for (std::int64_t first = 0; first < height; first += lanes, twiddle += width) {
        const std::byte* row[lanes];
        // Rows enter the lanes in the order of separate(), so that storeContiguous() can put them
        // back in sequence.
        for (int lane = 0; lane < lanes; ++lane) row[lane] = matrix.bytes(first + indexInLane<T>(lane));
        loadRows<T, 1, 0>(row, 2 * width, &x->re);
        for (std::int64_t n = 0; n < width; ++n) x[n] = x[n] * twiddle[n];
        const Complex<T>* const z = rows.run(x, spare);
        for (std::int64_t k = 0; k < width; ++k)
            Lines<C1, T, false>::storeContiguous(reinterpret_cast<std::byte*>(b + first + k * height), z[k]);
    }
    return b;
}

template class FourStep<Tzo32f>;

} // namespace tzo::transform
