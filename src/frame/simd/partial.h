// Loads and stores of only some lanes: at the end of a row, and around an alpha channel.
#pragma once

#include "frame/simd/lanes.h"

#include <algorithm>
#include <array>
#include <cstring>

namespace tzo {

// A memcpy of at most `most` bytes that needs no call for up to 32.
template <std::size_t most> TZO_INLINE void copyShort(void* to, const void* from, std::ptrdiff_t bytes)
{
    const auto ends = [&]<class Word>(Word) { // two words that may overlap cover all of it
        Word first, last;
        std::memcpy(&first, from, sizeof(Word));
        std::memcpy(&last, static_cast<const std::byte*>(from) + bytes - sizeof(Word), sizeof(Word));
        std::memcpy(to, &first, sizeof(Word));
        std::memcpy(static_cast<std::byte*>(to) + bytes - sizeof(Word), &last, sizeof(Word));
    };
    if (most > 32 && bytes > 32)
        std::memcpy(to, from, bytes);
    else if (bytes >= 16)
        ends(__m128i{});
    else if (bytes >= 8)
        ends(Tzo64s{});
    else if (bytes >= 4)
        ends(Tzo32s{});
    else if (bytes >= 2)
        ends(Tzo16s{});
    else if (bytes == 1)
        std::memcpy(to, from, 1);
}

// The first `count` lanes from memory, fewer than N or all, and `fill` in the others.
template <class T, int N>
TZO_INLINE Lanes<T, N> loadPartial(const void* from, std::ptrdiff_t count, T fill = T{})
{
    T padded[N];
    Lanes<T, N>(fill).store(padded);
    copyShort<sizeof(padded)>(padded, from, count * sizeof(T));
    return Lanes<T, N>::load(padded);
}
template <class T, int N> TZO_INLINE void storePartial(Lanes<T, N> x, void* to, std::ptrdiff_t count)
{
    T values[N];
    x.store(values);
    copyShort<sizeof(values)>(to, values, count * sizeof(T));
}

// True in the first n lanes, for n from 0 to N.
template <class T, int N> TZO_INLINE Mask<T, N> firstLanes(std::ptrdiff_t n)
{
    using Bits = typename Mask<T, N>::Bits;
    static constexpr auto onesThenZeros = [] {
        std::array<Bits, 2 * N> bits{};
        std::fill_n(bits.begin(), N, Bits{-1});
        return bits;
    }();
    alignas(32) Bits bits[N];
    std::memcpy(bits, onesThenZeros.data() + N - n, sizeof(bits));
    return Mask<T, N>::load(bits);
}

// The lanes of the channels that an operation computes.
template <class L, class T, int N> TZO_INLINE Mask<T, N> usedLanes()
{
    using Bits = typename Mask<T, N>::Bits;
    alignas(32) static constexpr auto used = [] {
        std::array<Bits, N> bits{};
        for (int i = 0; i < N; ++i) bits[i] = i % L::channels < L::used ? -1 : 0;
        return bits;
    }();
    return Mask<T, N>::load(used.data());
}

// Puts back what the destination held in the channels that an operation does not compute.
template <class L, class T, int N> TZO_INLINE Lanes<T, N> keepAlpha(Lanes<T, N> computed, Lanes<T, N> old)
{
    if constexpr (!L::keepsAlpha) return computed;
    return select(usedLanes<L, T, N>(), computed, old);
}
template <class L, class T, int N> TZO_INLINE Lanes<T, N> keepAlpha(Lanes<T, N> computed, const void* old)
{
    return keepAlpha<L>(computed, Lanes<T, N>::load(old));
}

} // namespace tzo
