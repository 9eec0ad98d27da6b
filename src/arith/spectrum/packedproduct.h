// Complex products of packed spectra (tzoi/spectrum.h shows the layout). Along a row, a real part and its
// imaginary part are neighbouring pixels, L::channels values apart. In the first column, and the last of an
// even width, they alternate from top to bottom.
#pragma once

#include "arith/product.h"
#include "frame/border.h"
#include "frame/checks.h"
#include "frame/simd/partial.h"

#include <algorithm>

namespace tzo::arith {

// Each lane computes one part of a product, the real one where `isReal`. It sees both parts of the first
// factor (`re`, `im`); of the second, the part in its own position (`same`) and the `other` one.

template <bool conjugate> struct FloatProduct {
    auto operator()(auto isReal, auto re, auto im, auto same, auto other) const
    {
        const auto x = re * same, y = im * other;
        return conjugate ? select(isReal, x + y, y - x) : select(isReal, x - y, x + y);
    }
};

// Times 2^-scaleFactor, rounded down and saturated.
struct ScaledProduct {
    int scaleFactor;

    template <class T, int N>
    auto operator()(Mask<T, N> isReal, Lanes<T, N> re, Lanes<T, N> im, Lanes<T, N> same,
                    Lanes<T, N> other) const
    {
        const auto mask = Lanes<T, N>::make([&](auto i) { return (Register<T>)isReal.r[i]; });
        const auto x = product(re, same), y = product(im, other);
        // A sum of two products may need a bit more than there is; its half does not.
        const auto half = select(unpack(mask) != 0, (x - y) >> 1, (x & y) + ((x ^ y) >> 1));
        if (scaleFactor > 0) return pack<T>(half >> (scaleFactor - 1));
        const auto sum = pack<T>(unpack(pack<T>(half)) * 2 + ((x ^ y) & 1));
        const int bits = 8 * sizeof(T);
        return pack<T>(unpack(sum) << std::min(-std::int64_t{scaleFactor}, std::int64_t{bits}));
    }
};

// Values per SIMD block: a multiple of the register size, and of a complex pixel of 1, 3 or 4 channels.
template <class T> inline constexpr int blockSize = 96 / sizeof(T);

// Loads one pixel on either side of the block, but the result does not depend on them.
template <class L, class T>
TZO_INLINE auto multiplyBlock(const Unaligned<T>* a, const Unaligned<T>* b, auto product)
{
    using Block = Lanes<T, blockSize<T>>;
    const auto isReal = usedLanes<Layout<2 * L::channels, L::channels>, T, blockSize<T>>();
    const auto at = [](const Unaligned<T>* from) { return Block::load(from); };
    const auto re = select(isReal, at(a), at(a - L::channels)),
               im = select(isReal, at(a + L::channels), at(a));
    return product(isReal, re, im, at(b), select(isReal, at(b + L::channels), at(b - L::channels)));
}

template <class L, class T>
TZO_KERNEL void multiplyRow(Unaligned<T>* dst, const Unaligned<T>* a, const Unaligned<T>* b,
                            std::ptrdiff_t count, auto product)
{
    constexpr int block = blockSize<T>, halo = L::channels;
    std::ptrdiff_t i = 0;
    for (; i + block + halo <= count; i += block)
        keepAlpha<L>(multiplyBlock<L>(a + i, b + i, product), dst + i).store(dst + i);
    for (; i < count; i += block) {
        const std::ptrdiff_t rest = std::min<std::ptrdiff_t>(block, count - i);
        Unaligned<T> x[block + 2 * halo] = {}, y[block + 2 * halo] = {}, result[block];
        std::copy_n(a + i, rest, x + halo);
        std::copy_n(b + i, rest, y + halo);
        multiplyBlock<L>(x + halo, y + halo, product).store(result);
        copyInOrder<L>(dst + i, result, rest / L::channels);
    }
}

// Gathers up to one block of a column into a row, multiplies, and scatters. A real value may come alone.
template <class L, class T>
void multiplyColumn(Image<T> dst, Image<const T> a, Image<const T> b, std::ptrdiff_t pixels, auto product)
{
    Unaligned<T> x[blockSize<T>] = {}, y[blockSize<T>] = {};
    for (std::ptrdiff_t i = 0; i < pixels; ++i) {
        std::copy_n(a.row(i), L::used, x + i * L::channels);
        std::copy_n(b.row(i), L::used, y + i * L::channels);
    }
    multiplyRow<L, T>(x, x, y, blockSize<T>, product);
    for (std::ptrdiff_t i = 0; i < pixels; ++i) std::copy_n(x + i * L::channels, L::used, dst.row(i));
}

// `product` serves complex values, `realProduct` those that symmetry makes real, such as Y(0, 0).
template <class L, class T>
void multiplyPacked(Image<T> dst, TzoExtent size, Image<const T> a, Image<const T> b, auto product,
                    auto realProduct)
{
    const std::ptrdiff_t inRow = (size.width - 1) / 2 * 2 * std::ptrdiff_t{L::channels};
    for (std::ptrdiff_t y = 0; inRow && y < size.height; ++y)
        multiplyRow<L, T>(dst.row(y) + L::channels, a.row(y) + L::channels, b.row(y) + L::channels, inRow,
                          product);

    for (std::ptrdiff_t x = 0; x < size.width; x += size.width - 1) {
        const auto column = [&](std::ptrdiff_t y, std::ptrdiff_t pixels, auto product) {
            const auto at = [&](auto image) { return image.from(y, x * L::channels); };
            multiplyColumn<L, T>(at(dst), at(a), at(b), pixels, product);
        };
        constexpr std::ptrdiff_t most = blockSize<T> / L::channels;
        const std::ptrdiff_t end = (size.height - 1) / 2 * 2 + 1;
        column(0, 1, realProduct);
        for (std::ptrdiff_t y = 1; y < end; y += most) column(y, std::min(most, end - y), product);
        if (end < size.height) column(end, 1, realProduct);
        if (size.width % 2) break; // the last column is part of the rows
    }
}

template <bool conjugate> struct PackedProduct {
    template <class T, class L, class... S>
    static TzoResultCode check(TzoResultCode pointers, TzoExtent size, S... steps)
    {
        return firstError(pointers, checkStep(steps...), checkSize(size));
    }
    template <class T, class L>
    static TzoResultCode compute(Image<T> dst, TzoExtent size, Image<const T> a, Image<const T> b)
    {
        multiplyPacked<L>(dst, size, a, b, FloatProduct<conjugate>{}, FloatProduct<false>{});
        return StatusOk;
    }
    template <class T, class L>
    static TzoResultCode compute(Image<T> dst, TzoExtent size, Image<const T> a, Image<const T> b,
                                 int scaleFactor)
    {
        const ScaledProduct product{scaleFactor};
        multiplyPacked<L>(dst, size, a, b, product, product);
        return StatusOk;
    }
};

} // namespace tzo::arith
