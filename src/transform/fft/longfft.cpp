// Long lines as matrices.
#include "transform/fft/longfft.h"

#include "transform/fft/passes.h"

namespace tzo {
namespace {

// Lane i of neighbours that were loaded by separate().
template <class T> constexpr int placeOf(int lane)
{
    // For 4-byte values half is 4: lanes 2 and 3 take numbers 4 and 5, lanes 4 and 5 take 2 and 3,
    // and the others keep their own.
    constexpr int half = 16 / sizeof(T); // lanes in half a register
    return lane % half / (half / 2) * half + lane / half * (half / 2) + lane % (half / 2);
}

} // namespace

template <class T> std::int64_t Split<T>::columnsOf(std::int64_t length)
{
    // The 0 makes suits() false. Such a length must not reach the constructor, which divides by
    // rows.length().
    if (length < shortest || length % (lanes * lanes) || !Stages<T>::suits(length)) return 0;
    // The loop comes to an end because length / lanes meets all three conditions. With 8 lanes it
    // stops at 16 for 256, and at 32 for 512.
    std::int64_t columns = lanes;
    while (columns * columns < length || length % columns || length / columns % lanes) columns += lanes;
    return columns;
}

template <class T>
Split<T>::Split(std::int64_t length, Arena& tables)
    : length(length),
      rows(columnsOf(length), tables),
      columns(length / rows.length(), tables),
      twiddles(tables.take<Complex<T>>(length / lanes))
{
}

template <class T> void Split<T>::fill() const
{
    rows.fill();
    columns.fill();
    Complex<T>* twiddle = twiddles;
    // The table follows the path of run(), one set of rows after the other, so that a pointer
    // moving on by width finds the factors.
    for (std::int64_t first = 0; first < columns.length(); first += lanes)
        for (std::int64_t n = 0; n < rows.length(); ++n, ++twiddle)
            for (int lane = 0; lane < lanes; ++lane) {
                const auto root = rounded<T>(rootOfUnity(n * (first + placeOf<T>(lane)), length));
                twiddle->re[lane] = root.re;
                twiddle->im[lane] = root.im;
            }
}

template <class T> TZO_KERNEL Parts<T>* Split<T>::run(Parts<T>* a, Parts<T>* b) const
{
    const std::int64_t width = rows.length(), height = columns.length();
    const Image<T> matrix{&a->re, width * std::ptrdiff_t{sizeof(Parts<T>)}};
    // A complex column counts as two real ones, hence 2 * width. The results replace the input in
    // a.
    columnPass<C1, false, false, T>({matrix.pixels, matrix.step}, matrix, 2 * width, height,
                                    {0, static_cast<int>(height)}, 1,
                                    {reinterpret_cast<Complex<T>*>(b), height},
                                    [&](auto* x, auto* spare, auto*) { return columns.run(x, spare); });

    // What lies behind the line is room for the lanes.
    auto *const x = reinterpret_cast<Complex<T>*>(a + length), *const spare =
                                                                   reinterpret_cast<Complex<T>*>(b + length);
    const Complex<T>* twiddle = twiddles;
    for (std::int64_t first = 0; first < height; first += lanes, twiddle += width) {
        const std::byte* row[lanes];
        for (int lane = 0; lane < lanes; ++lane) row[lane] = matrix.bytes(first + placeOf<T>(lane));
        loadRows<T, 1, 0>(row, 2 * width, &x->re);
        for (std::int64_t n = 0; n < width; ++n) x[n] = x[n] * twiddle[n];
        // The result is where run() says, so the loop below reads z and not x.
        const Complex<T>* const z = rows.run(x, spare);
        // Value k of row r goes to b[r + k * height], which transposes the matrix: with 16 rows,
        // value 3 of row 12 lands at 60.
        for (std::int64_t k = 0; k < width; ++k)
            Lines<C1, T, false>::storeRun(reinterpret_cast<std::byte*>(b + first + k * height), z[k]);
    }
    return b;
}

template class Split<Tzo32f>;

} // namespace tzo
