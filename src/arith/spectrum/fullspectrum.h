// Unpacks the spectrum of a real image row by row, by its Hermitian symmetry. tzoi/spectrum.h shows the
// layout.
#pragma once

#include "arith/checks.h"
#include "frame/memory/scratch.h"

#include <type_traits>

namespace tzo::arith {

// Integers wrap: the smallest one stays as it is.
template <class T> constexpr T negated(T value)
{
    if constexpr (std::is_floating_point_v<T>)
        return -value;
    else
        return static_cast<T>(0U - static_cast<std::make_unsigned_t<T>>(value));
}

// Writes row v of the full spectrum to `to`, as interleaved complex pixels. Half of it is the conjugate of
// what the packed spectrum holds.
template <class L, class T>
void fullRow(Image<const T> packed, TzoExtent size, std::ptrdiff_t v, Unaligned<T>* to)
{
    const std::ptrdiff_t width = size.width, height = size.height;
    const auto number = [&](std::ptrdiff_t x, int c) { return to + 2 * (x * L::channels + c); };

    // For u = 0 and u = width / 2, real and imaginary parts alternate down one column.
    const bool isMirrored = 2 * v > height;
    const std::ptrdiff_t y = 2 * (isMirrored ? height - v : v);
    const auto edge = [&](std::ptrdiff_t from, std::ptrdiff_t x) {
        for (int c = 0; c < L::channels; ++c) {
            const auto value = [&](std::ptrdiff_t y) { return T{packed.row(y)[from * L::channels + c]}; };
            const T im = y == 0 || y == height ? T{} : value(y);
            number(x, c)[0] = value(y == 0 ? 0 : y - 1);
            number(x, c)[1] = isMirrored ? negated(im) : im;
        }
    };
    edge(0, 0);
    if (width % 2 == 0) edge(width - 1, width / 2);

    const auto *const row = packed.row(v), *const opposite = packed.row(v == 0 ? 0 : height - v);
    for (std::ptrdiff_t x = 1; 2 * x < width; ++x)
        for (int c = 0; c < L::channels; ++c) {
            const std::ptrdiff_t re = (2 * x - 1) * L::channels + c, im = re + L::channels;
            number(x, c)[0] = row[re];
            number(x, c)[1] = row[im];
            number(width - x, c)[0] = opposite[re];
            number(width - x, c)[1] = negated(T{opposite[im]});
        }
}

// An operation for unary.h that unpacks each row, and applies an operation on complex values to it.
template <class ComplexOperation> struct OnFullSpectrum : SizeThenSteps {
    template <class T, class L>
    static TzoResultCode compute(Image<T> dst, TzoExtent size, Image<const T> packed, auto... scaleFactor)
    {
        using Complex = std::conditional_t<std::is_same_v<T, Tzo16s>, Tzo16sc,
                                           std::conditional_t<std::is_same_v<T, Tzo32s>, Tzo32sc, Tzo32fc>>;
        const Scratch<Complex> row(std::ptrdiff_t{size.width} * L::channels);
        if (!row) return StatusNullPointer; // by contract, not StatusNoMemory
        for (std::ptrdiff_t v = 0; v < size.height; ++v) {
            fullRow<L>(packed, size, v, parts(Image<Complex>{row.data(), 0}).row(0));
            ComplexOperation::template compute<Complex, L>(
                dst.from(v), {size.width, 1}, Image<const Complex>{row.data(), 0}, scaleFactor...);
        }
        return StatusOk;
    }
};

} // namespace tzo::arith
