// Fourier transforms of one long line. As a matrix, it has rows and columns enough to fill the lanes:
//
//     X(k2 + N2 k1) = sum over n1 of exp(-2 pi i n1 k1 / N1) * exp(-2 pi i n1 k2 / N)
//                     * (sum over n2 of x(n1 + N1 n2) * exp(-2 pi i n2 k2 / N2))
#pragma once

#include "transform/fft/fft1d.h"

namespace tzo {

template <class T> class Split {
public:
    static constexpr std::int64_t shortest = 256;
    static bool suits(std::int64_t length) { return columnsOf(length) > 0; }

    Split(std::int64_t length, Arena& tables);
    void fill() const;
    std::int64_t capacity() const { return length + lanes * rows.length(); }
    Parts<T>* run(Parts<T>* a, Parts<T>* b) const;

private:
    static constexpr int lanes = sizeof(Register<T>) / sizeof(T);
    static std::int64_t columnsOf(std::int64_t length); // N1, or 0

    std::int64_t length;
    Stages<T> rows, columns; // of N1 and N2 values
    Complex<T>* twiddles;
};

// Lengths from Split<T>::shortest on.
template <class T> using LongFft = Fft<T, Split<T>>;

} // namespace tzo
