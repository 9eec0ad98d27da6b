// The four-step FFT (Bailey), for one long line. Seen as a matrix of N2 rows and N1 columns, the line has
// enough of both to fill the SIMD lanes: transform the columns, multiply by twiddle factors, transform the
// rows, transpose.
//
//     X(k2 + N2 k1) = sum over n1 of exp(-2 pi i n1 k1 / N1) * exp(-2 pi i n1 k2 / N)
//                     * (sum over n2 of x(n1 + N1 n2) * exp(-2 pi i n2 k2 / N2))
#pragma once

#include "transform/fft/fft1d.h"

namespace tzo::transform {

template <class T> class FourStep {
public:
    static constexpr std::int64_t shortest = 256;
    static bool suits(std::int64_t length) { return columnsOf(length) > 0; }

    FourStep(std::int64_t length, Arena& tables);
    void fill() const;
    std::int64_t capacity() const { return length + lanes * rows.length(); }
    ComplexOf<T>* run(ComplexOf<T>* a, ComplexOf<T>* b) const;

private:
    static constexpr int lanes = sizeof(Register<T>) / sizeof(T);
    static std::int64_t columnsOf(std::int64_t length); // N1, or 0

    std::int64_t length;
    Stockham<T> rows, columns; // of N1 and N2 values
    Complex<T>* twiddles;
};

} // namespace tzo::transform
