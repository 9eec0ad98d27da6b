// Gathers rows and columns of images into SIMD lanes, a line in each, and scatters them back. A complex
// transform takes a pair of real lines, as real and imaginary part.
#pragma once

#include "frame/image.h"
#include "frame/simd/interleave.h"
#include "transform/complex.h"

#include <algorithm>

namespace tzo::transform {

template <class T> using Byte = typename Image<T>::Byte;

namespace detail {

template <class T> TZO_INLINE Register<T> loadRegister(const std::byte* from)
{
    return *reinterpret_cast<const typename RegisterOf<T>::unaligned*>(from);
}
template <class T> TZO_INLINE void storeRegister(std::byte* to, Register<T> x)
{
    *reinterpret_cast<typename RegisterOf<T>::unaligned*>(to) = x;
}

// Deinterleaves complex numbers into real and imaginary parts, and interleaves them again. In between, the
// lanes are permuted.
TZO_INLINE Complex<Tzo32f> separate(Register<Tzo32f> a, Register<Tzo32f> b)
{
    return {_mm256_shuffle_ps(a, b, 0b10001000), _mm256_shuffle_ps(a, b, 0b11011101)};
}
TZO_INLINE Complex<Tzo64f> separate(Register<Tzo64f> a, Register<Tzo64f> b)
{
    return {_mm256_unpacklo_pd(a, b), _mm256_unpackhi_pd(a, b)};
}
TZO_INLINE Complex<Tzo32f> interleave(Complex<Tzo32f> x)
{
    return {_mm256_unpacklo_ps(x.re, x.im), _mm256_unpackhi_ps(x.re, x.im)};
}
TZO_INLINE Complex<Tzo64f> interleave(Complex<Tzo64f> x)
{
    return {_mm256_unpacklo_pd(x.re, x.im), _mm256_unpackhi_pd(x.re, x.im)};
}

// The registers that transposeHalves() takes: a square of values in each 128-bit half.
template <class T> using Squares = Lanes<T, 16 / sizeof(T) * registerLanes<T>>;

} // namespace detail

// A transpose: to[i * stride] takes value i of all rows, one row for each lane. Rows that are null read as
// zeros. With `flip` set to 1, even and odd registers are swapped.
template <class T, int stride, int flip, class B>
TZO_INLINE void loadRows(B* const* rows, std::int64_t length, Register<T>* to)
{
    constexpr int half = 16 / sizeof(T), lanes = 2 * half;
    static constexpr T zeros[lanes] = {};
    const std::byte* row[lanes];
    for (int i = 0; i < lanes; ++i) row[i] = rows[i];

    const auto sixteenBytes = [&](int i, std::int64_t at) {
        const void* const from = row[i] ? row[i] + at * sizeof(T) : reinterpret_cast<const std::byte*>(zeros);
        return _mm_loadu_ps(static_cast<const float*>(from));
    };
    const auto block = [&](std::int64_t at) {
        const auto x = transposeHalves(detail::Squares<T>::make([&](auto i) {
            return (Register<T>)_mm256_set_m128(sixteenBytes(i + half, at), sixteenBytes(i, at));
        }));
        unroll<half>([&](auto i) { to[(at + i) * stride ^ flip] = x.r[i]; });
    };
    std::int64_t at = 0;
    for (; at + lanes <= length; at += lanes) {
        block(at);
        block(at + half);
    }
    for (; at < length; ++at)
        for (int i = 0; i < lanes; ++i)
            to[at * stride ^ flip][i] = row[i] ? reinterpret_cast<const Unaligned<T>*>(row[i])[at] : T{};
}
// The inverse of loadRows(). Rows that are null take no results. Non-temporal stores (`streaming`) need rows
// that are aligned to 32 bytes.
template <class T, int stride, int flip>
TZO_INLINE void storeRows(std::byte* const* rows, std::int64_t length, const Register<T>* from,
                          bool streaming = false)
{
    constexpr int half = 16 / sizeof(T), lanes = 2 * half;
    std::byte* row[lanes];
    for (int i = 0; i < lanes; ++i) row[i] = rows[i];

    std::int64_t at = 0;
    for (; at + lanes <= length; at += lanes) {
        const auto transposed = [&](std::int64_t first) {
            return transposeHalves(
                detail::Squares<T>::make([&](auto i) { return from[(first + i) * stride ^ flip]; }));
        };
        const auto low = transposed(at), high = transposed(at + half);
        const auto store = [&](int i, __m256 x) {
            if (!row[i]) return;
            auto* const to = reinterpret_cast<float*>(row[i] + at * sizeof(T));
            streaming ? _mm256_stream_ps(to, x) : _mm256_storeu_ps(to, x);
        };
        unroll<half>([&](auto i) {
            store(i, _mm256_permute2f128_ps((__m256)low.r[i], (__m256)high.r[i], 0x20));
            store(i + half, _mm256_permute2f128_ps((__m256)low.r[i], (__m256)high.r[i], 0x31));
        });
    }
    for (; at < length; ++at)
        for (int i = 0; i < lanes; ++i)
            if (row[i]) reinterpret_cast<Unaligned<T>*>(row[i])[at] = from[at * stride ^ flip][i];
}

// As many pairs of lines as fill the lanes. Each value of a line is a number, or a pixel of three or four
// channels; values lie `step` bytes apart. Lines that are null read as zeros and take no results.
//
// With `inverse` set, everything happens with swapped parts: that is what inverse transforms need.
template <class L, class T, bool inverse> class Lines {
public:
    using Value = std::remove_const_t<T>;
    using V = Register<Value>;
    static constexpr int width = L::channels == 1 ? 1 : 4; // lanes for each line
    static constexpr int count = sizeof(V) / sizeof(T) / width;

    explicit Lines(std::ptrdiff_t step = 0) : step(step) {}

    void set(int i, Byte<T>* re, Byte<T>* im)
    {
        line[0][i] = re;
        line[1][i] = im;
        constexpr std::ptrdiff_t value = L::channels * sizeof(T);
        isContiguous = L::used == width && re && im == re + value &&
                       (i == 0 || (isContiguous && re == line[1][i - 1] + value));
    }

    // Where the first values of all lines lie, if they are contiguous; else null.
    Byte<T>* contiguous() const { return isContiguous ? line[0][0] : nullptr; }
    static TZO_INLINE ComplexOf<V> loadContiguous(const std::byte* from)
    {
        const V a = detail::loadRegister<Value>(from), b = detail::loadRegister<Value>(from + sizeof(V));
        const ComplexOf<V> x = width == 4 ? exchangeHalves(a, b) : detail::separate(a, b);
        return inverse ? swapParts(x) : x;
    }
    static TZO_INLINE void storeContiguous(std::byte* to, ComplexOf<V> x)
    {
        if (inverse) x = swapParts(x);
        const ComplexOf<V> stored = width == 4 ? exchangeHalves(x.re, x.im) : detail::interleave(x);
        detail::storeRegister<Value>(to, stored.re);
        detail::storeRegister<Value>(to + sizeof(V), stored.im);
    }

    // Value i of all lines. For columns: values of different lines are close to each other.
    TZO_INLINE ComplexOf<V> load(std::int64_t i) const
    {
        const auto at = i * step;
        ComplexOf<V> x;
        if constexpr (width == 4)
            x = {pixels(line[0], at), pixels(line[1], at)};
        else
            x = {numbers(line[0], at), numbers(line[1], at)};
        return inverse ? swapParts(x) : x;
    }
    TZO_INLINE void store(std::int64_t i, ComplexOf<V> x) const
    {
        const auto at = i * step;
        if (inverse) x = swapParts(x);
        if constexpr (width == 4) {
            storePixels(line[0], at, x.re);
            storePixels(line[1], at, x.im);
        } else {
            storeNumbers(line[0], at, x.re);
            storeNumbers(line[1], at, x.im);
        }
    }

    // The first `length` values of all lines. For rows: the values of a line are contiguous.
    TZO_KERNEL void loadAll(std::int64_t length, ComplexOf<V>* to) const
    {
        if constexpr (width == 4)
            for (std::int64_t i = 0; i < length; ++i) to[i] = load(i);
        else {
            loadRows<Value, 2, 0>(line[0], length, &to->re + inverse);
            loadRows<Value, 2, 0>(line[1], length, &to->re + !inverse);
        }
    }
    TZO_KERNEL void storeAll(std::int64_t length, const ComplexOf<V>* from) const
    {
        if constexpr (width == 4)
            for (std::int64_t i = 0; i < length; ++i) store(i, from[i]);
        else {
            storeRows<Value, 2, 0>(line[0], length, &from->re + inverse);
            storeRows<Value, 2, 0>(line[1], length, &from->re + !inverse);
        }
    }

private:
    using Bytes = Byte<T>* const*;

    // Of four pixels, the first and third, and the second and fourth; or the way back.
    static TZO_INLINE ComplexOf<V> exchangeHalves(V a, V b)
    {
        return {(V)_mm256_permute2f128_ps((__m256)a, (__m256)b, 0x20),
                (V)_mm256_permute2f128_ps((__m256)a, (__m256)b, 0x31)};
    }

    static TZO_INLINE V numbers(Bytes line, std::ptrdiff_t at)
    {
        V x = {};
        for (int i = 0; i < count; ++i)
            if (line[i]) x[i] = *reinterpret_cast<const Unaligned<Value>*>(line[i] + at);
        return x;
    }
    static TZO_INLINE void storeNumbers(Bytes line, std::ptrdiff_t at, V x)
    {
        for (int i = 0; i < count; ++i)
            if (line[i]) *reinterpret_cast<Unaligned<Value>*>(line[i] + at) = x[i];
    }

    // Alpha, and what follows a pixel of three channels, is neither read nor written.
    static TZO_INLINE V pixels(Bytes line, std::ptrdiff_t at)
    {
        const auto pixel = [at](const std::byte* line) {
            const __m128i used = _mm_setr_epi32(-1, -1, -1, L::used == 4 ? -1 : 0);
            return line ? _mm_maskload_ps(reinterpret_cast<const float*>(line + at), used) : _mm_setzero_ps();
        };
        return _mm256_set_m128(pixel(line[1]), pixel(line[0]));
    }
    static TZO_INLINE void storePixels(Bytes line, std::ptrdiff_t at, V x)
    {
        const auto pixel = [at](std::byte* line, __m128 x) {
            if (!line) return;
            if constexpr (L::used == 4)
                _mm_storeu_ps(reinterpret_cast<float*>(line + at), x);
            else {
                _mm_storel_pi(reinterpret_cast<__m64*>(line + at), x);
                reinterpret_cast<Unaligned<Value>*>(line + at)[2] = x[2];
            }
        };
        pixel(line[0], _mm256_castps256_ps128(x));
        pixel(line[1], _mm256_extractf128_ps(x, 1));
    }

    std::ptrdiff_t step;
    Byte<T>* line[2][count];
    bool isContiguous = false;
};

} // namespace tzo::transform
