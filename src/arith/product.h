// Widening multiplication: exact products in unpacked lanes of twice the width, unsigned for unsigned values.
#pragma once

#include "frame/simd/lanes.h"

namespace tzo::arith {

// The complex products of one register. Only (min + min i)^2 overflows W, in its imaginary part: that wraps
// to the smallest value, and is replaced by the largest.
template <class W> struct ProductParts {
    Register<W> re, im;

    // The comparison gives -1 where it holds, and the smallest value ^ -1 is the largest
    // (0x80000000 becomes 0x7FFFFFFF); other lanes are XORed with 0 and keep their value.
    ProductParts(Register<W> re, Register<W> im) : re(re), im(im ^ (im == std::numeric_limits<W>::min())) {}
};
TZO_INLINE ProductParts<Tzo32s> multiplyComplex(Register<Tzo16s> a, Register<Tzo16s> b)
{
    // The arithmetic shift keeps the sign of y, the imaginary part of a. For an imaginary part v =
    // -32768 in b, -v does not fit 16 bits, but ~v = 32767 does, and y * 32767 + y = y * 32768.
    const auto imaginary = (Register<Tzo32s>)a >> 16;
    // Negating may overflow, so -y is written ~y + 1, and the share of the 1 is added afterwards.
    const auto conjugate = (IntegerRegister)((Register<Tzo32s>)b ^ static_cast<Tzo32s>(0xFFFF0000));
    // Unsigned shifts bring in zeros; copies of a sign bit would spoil the half that the OR fills.
    const auto swapped = (Register<Tzo32u>)b >> 16 | (Register<Tzo32u>)b << 16;
    // This sum may wrap: with 32767 as the imaginary part of b and -32768 in the other three parts
    // it gives -2^31, and adding y = -32768 wraps back to the exact 2^31 - 32768.
    const auto re = TZO_MM(madd_epi16)((IntegerRegister)a, conjugate);
    return {(Register<Tzo32s>)TZO_MM(add_epi32)(re, (IntegerRegister)imaginary),
            (Register<Tzo32s>)TZO_MM(madd_epi16)((IntegerRegister)a, (IntegerRegister)swapped)};
}
TZO_INLINE ProductParts<Tzo64s> multiplyComplex(Register<Tzo32s> a, Register<Tzo32s> b)
{
    // The zeros shifted in above the imaginary parts do no harm, as mul_epi32 extends the sign of
    // the low 32 bits itself.
    const auto re = (IntegerRegister)a, im = TZO_MM(srli_epi64)(re, 32);
    const auto re2 = (IntegerRegister)b, im2 = TZO_MM(srli_epi64)(re2, 32);
    // mul_epi32 multiplies the first value of each pair.
    return {(Register<Tzo64s>)TZO_MM(sub_epi64)(TZO_MM(mul_epi32)(re, re2), TZO_MM(mul_epi32)(im, im2)),
            (Register<Tzo64s>)TZO_MM(add_epi64)(TZO_MM(mul_epi32)(re, im2), TZO_MM(mul_epi32)(im, re2))};
}

template <int N> TZO_INLINE Lanes<Tzo16u, N> product(Lanes<Tzo8u, N> a, Lanes<Tzo8u, N> b)
{
    // 255 * 255 = 65025 fits 16 bits only unsigned.
    return reinterpret<Tzo16u>(unpack(a)) * reinterpret<Tzo16u>(unpack(b));
}
template <int N> TZO_INLINE Lanes<Tzo16s, N> product(Lanes<Tzo8s, N> a, Lanes<Tzo8s, N> b)
{
    return unpack(a) * unpack(b);
}
template <int N> TZO_INLINE Lanes<Tzo32s, N> product(Lanes<Tzo16s, N> a, Lanes<Tzo16s, N> b)
{
    return Lanes<Tzo32s, N>::make([&](auto i) {
        const auto x = (IntegerRegister)a.r[i / 2], y = (IntegerRegister)b.r[i / 2];
        // The low and high halves of each product join into one 32-bit value; i % 2 tells which
        // part of source register i / 2 this result register covers.
        return (Register<Tzo32s>)reg::interleave<2, i % 2>(TZO_MM(mullo_epi16)(x, y),
                                                           TZO_MM(mulhi_epi16)(x, y));
    });
}
template <int N> TZO_INLINE Lanes<Tzo32u, N> product(Lanes<Tzo16u, N> a, Lanes<Tzo16u, N> b)
{
    return Lanes<Tzo32u, N>::make([&](auto i) {
        const auto x = (IntegerRegister)a.r[i / 2], y = (IntegerRegister)b.r[i / 2];
        // Low halves are the same for signed and unsigned factors, so only the high multiplication
        // differs from that for 16s.
        return (Register<Tzo32u>)reg::interleave<2, i % 2>(TZO_MM(mullo_epi16)(x, y),
                                                           TZO_MM(mulhi_epu16)(x, y));
    });
}
template <int N> TZO_INLINE Lanes<Tzo64s, N> product(Lanes<Tzo32s, N> a, Lanes<Tzo32s, N> b)
{
    const auto x = unpack(a), y = unpack(b);
    return Lanes<Tzo64s, N>::make([&](auto i) {
        return (Register<Tzo64s>)TZO_MM(mul_epi32)((IntegerRegister)x.r[i], (IntegerRegister)y.r[i]);
    });
}
// Unlike the integer products this one is rounded, as the width stays the same.
template <int N> TZO_INLINE Lanes<Tzo32f, N> product(Lanes<Tzo32f, N> a, Lanes<Tzo32f, N> b) { return a * b; }

// Complex products; real and imaginary parts are interleaved.
template <class T, int N> TZO_INLINE Lanes<Wide<T>, N> complexProduct(Lanes<T, N> a, Lanes<T, N> b)
{
    return Lanes<Wide<T>, N>::make([&](auto i) {
        const auto c = multiplyComplex(a.r[i / 2], b.r[i / 2]);
        return (Register<Wide<T>>)reg::interleave<sizeof(Wide<T>), i % 2>((IntegerRegister)c.re,
                                                                          (IntegerRegister)c.im);
    });
}
template <int N> TZO_INLINE Lanes<Tzo32f, N> complexProduct(Lanes<Tzo32f, N> a, Lanes<Tzo32f, N> b)
{
    return Lanes<Tzo32f, N>::make([&](auto i) {
        const __m256 swapped = _mm256_permute_ps(a.r[i], 0b10110001);
        // addsub subtracts in even lanes and adds in odd ones: (1 + 2i)(3 + 4i) gives 1 * 3 - 2 *
        // 4 = -5 and 2 * 3 + 1 * 4 = 10.
        return _mm256_addsub_ps(a.r[i] * _mm256_moveldup_ps(b.r[i]), swapped * _mm256_movehdup_ps(b.r[i]));
    });
}
template <int N> TZO_INLINE Lanes<Tzo64f, N> complexProduct(Lanes<Tzo64f, N> a, Lanes<Tzo64f, N> b)
{
    return Lanes<Tzo64f, N>::make([&](auto i) {
        const __m256d swapped = _mm256_permute_pd(a.r[i], 0b0101);
        // The mask 0b1111 below puts the imaginary part of b in both places of its pair, as
        // movedup does with the real part.
        return _mm256_addsub_pd(a.r[i] * _mm256_movedup_pd(b.r[i]),
                                swapped * _mm256_permute_pd(b.r[i], 0b1111));
    });
}

} // namespace tzo::arith
