// Shuffles: pixels of two to four channels deinterleaved into one register for each channel, and back.
//
//     using Pixels = Lanes<Tzo8u, 3 * registerLanes<Tzo8u>>;
//     const Pixels channels = deinterleaveChannels(Pixels::load(from)); // .r[0] is channel 0
//     interleaveChannels(channels).store(to);
#pragma once

#include "frame/simd/lanes.h"

namespace tzo {

template <class T> inline constexpr int registerLanes = sizeof(Register<T>) / sizeof(T);

// Permutes the 16-byte halves of all registers: half i comes from half From(i).
template <class L, class From> TZO_INLINE L moveRuns(L x, From)
{
#ifdef __AVX2__
    return L::make([&](auto i) {
        constexpr int low = From{}(2 * i), high = From{}(2 * i + 1);
        return (Register<typename L::Value>)_mm256_permute2x128_si256(
            (__m256i)x.r[low / 2], (__m256i)x.r[high / 2], low % 2 | (2 + high % 2) << 4);
    });
#else
    return x;
#endif
}
// AVX2 shuffles stay within 16 bytes, so each half works on pixels of its own: after toHalves, register i of
// n holds the halves i and n + i of memory.
template <class L> TZO_INLINE L toHalves(L x)
{
    return moveRuns(x, [](int i) { return i / 2 + i % 2 * L::registers; });
}
template <class L> TZO_INLINE L fromHalves(L x)
{
    return moveRuns(x, [](int i) { return i % L::registers * 2 + i / L::registers; });
}

// from(0) to from(15), repeated to fill a register.
typedef signed char ByteVector __attribute__((vector_size(sizeof(IntegerRegister))));
template <class F> constexpr ByteVector bytesFrom(F from)
{
    return withIndices<sizeof(ByteVector)>(
        [&](auto... i) { return ByteVector{static_cast<signed char>(from(i % 16))...}; });
}

// Transposes the square of values in each 16-byte half of the registers: 4 x 4 of 32 bits, 2 x 2 of 64 and so
// on. A perfect shuffle of the registers, once for each bit of their index.
template <class T, int N, int left = Lanes<T, N>::registers>
TZO_INLINE Lanes<T, N> transposeHalves(Lanes<T, N> x)
{
    using L = Lanes<T, N>;
    static_assert(L::registers * sizeof(T) == 16);
    if constexpr (left == 1)
        return x;
    else
        return transposeHalves<T, N, left / 2>(L::make([&](auto i) {
            const Register<T> a = x.r[i / 2], b = x.r[i / 2 + L::registers / 2];
            if constexpr (std::is_floating_point_v<T>)
                return reg::interleave<i % 2>(a, b);
            else
                return (Register<T>)reg::interleave<sizeof(T), i % 2>((IntegerRegister)a, (IntegerRegister)b);
        }));
}

// A shuffle that is known at compile time: in each 16-byte half, value i comes from value From(i).
template <class T, class From> TZO_INLINE Register<T> shuffleHalves(Register<T> x, From)
{
    constexpr int width = sizeof(T);
    constexpr ByteVector from = bytesFrom([](int i) { return From{}(i / width) * width + i % width; });
    return (Register<T>)TZO_MM(shuffle_epi8)((IntegerRegister)x, (IntegerRegister)from);
}

namespace detail {

template <class T, int N> TZO_INLINE Lanes<T, N> transposeWords(Lanes<T, N> x)
{
    return reinterpret<T>(transposeHalves(reinterpret<Tzo32s>(x)));
}

// Value i of 16 bytes comes from the same position of register Which(i).
template <class T, int N, class Which> TZO_INLINE Register<T> blendThree(Lanes<T, N> x, Which)
{
    constexpr int width = sizeof(T);
    constexpr ByteVector second = bytesFrom([](int i) { return Which{}(i / width) == 1 ? -1 : 0; });
    constexpr ByteVector third = bytesFrom([](int i) { return Which{}(i / width) == 2 ? -1 : 0; });
    return (Register<T>)(third ? (ByteVector)x.r[2] : second ? (ByteVector)x.r[1] : (ByteVector)x.r[0]);
}

} // namespace detail

// Register c of the result holds channel c. There are as many channels as registers.
template <class T, int N> TZO_INLINE Lanes<T, N> deinterleaveChannels(Lanes<T, N> pixels)
{
    using L = Lanes<T, N>;
    constexpr int values = 16 / sizeof(T);
    const L x = toHalves(pixels);
    if constexpr (L::registers == 1)
        return pixels;
    else if constexpr (L::registers == 2) {
        const L apart = L::make([&](auto r) {
            return shuffleHalves<T>(x.r[r], [](int i) { return i * 2 % values + i * 2 / values; });
        });
        return L::make([&](auto c) {
            return (Register<T>)reg::interleave<8, c>((IntegerRegister)apart.r[0],
                                                      (IntegerRegister)apart.r[1]);
        });
    } else if constexpr (L::registers == 3)
        // Value i of register r belongs to channel (values * r + i) mod 3, another one in each register. So a
        // blend brings a channel together, and a single shuffle orders it.
        return L::make([&](auto c) {
            constexpr int channel = c;
            const auto together = detail::blendThree(x, [](int i) { return values * (channel + 2 * i) % 3; });
            return shuffleHalves<T>(together, [](int i) { return (3 * i + channel) % values; });
        });
    else {
        constexpr int perWord = 4 / sizeof(T); // values of one channel that move as one
        return detail::transposeWords(L::make([&](auto r) {
            return shuffleHalves<T>(x.r[r], [](int i) { return i % perWord * 4 + i / perWord; });
        }));
    }
}

// The inverse.
template <class T, int N> TZO_INLINE Lanes<T, N> interleaveChannels(Lanes<T, N> channels)
{
    using L = Lanes<T, N>;
    constexpr int values = 16 / sizeof(T);
    if constexpr (L::registers == 1)
        return channels;
    else if constexpr (L::registers == 2) {
        const auto first = (IntegerRegister)channels.r[0], second = (IntegerRegister)channels.r[1];
        return fromHalves(
            L::make([&](auto r) { return (Register<T>)reg::interleave<sizeof(T), r>(first, second); }));
    } else if constexpr (L::registers == 3) {
        const L placed = L::make([&](auto c) {
            constexpr int channel = c, inverseOf3 = 11; // modulo 16, 8 and 4
            return shuffleHalves<T>(channels.r[c],
                                    [](int i) { return inverseOf3 * (i + values - channel) % values; });
        });
        return fromHalves(L::make([&](auto r) {
            constexpr int first = values * r;
            return detail::blendThree(placed, [](int i) { return (first + i) % 3; });
        }));
    } else {
        constexpr int perWord = 4 / sizeof(T);
        const L words = detail::transposeWords(channels);
        return fromHalves(L::make([&](auto r) {
            return shuffleHalves<T>(words.r[r], [](int i) { return i % 4 * perWord + i / 4; });
        }));
    }
}

// Pixels of n channels, all copies of this one.
template <int n, class T, int N> TZO_INLINE Lanes<T, n * N> repeatChannel(Lanes<T, N> channel)
{
    static_assert(channel.registers == 1);
    return fromHalves(Lanes<T, n * N>::make([&](auto r) {
        constexpr int first = r * 16 / sizeof(T);
        return shuffleHalves<T>(channel.r[0], [](int i) { return (first + i) / n; });
    }));
}

} // namespace tzo
