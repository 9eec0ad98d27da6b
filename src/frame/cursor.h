// How pointwise.h and reduce.h read their sources, N lanes at a time. A source is an image, or one constant
// for each channel; a cursor hides which.
#pragma once

#include "frame/image.h"
#include "frame/simd/partial.h"
#include "frame/simd/shortrow.h"

#include <bit>
#include <cstring>

namespace tzo {

template <class T, class L> struct Constants {
    using Value = T;
    T values[L::channels] = {};

    Constants(const T* perChannel, L) { std::memcpy(values, perChannel, L::used * sizeof(T)); }
    template <class Other> explicit Constants(const Constants<T, Other>& other)
    {
        for (int i = 0; i < L::channels; ++i) values[i] = other.values[i % Other::channels];
    }
};
template <class T, class L> bool endsAtNextRow(const Constants<T, L>&, std::ptrdiff_t) { return true; }

template <class S> inline constexpr bool isConstant = false;
template <class T, class L> inline constexpr bool isConstant<Constants<T, L>> = true;

// Whether shortrow.h serves. Formulas whose N is a multiple of 3 need whole pixels, in order.
template <int N> inline constexpr bool coversShortRows = std::has_single_bit(unsigned{N});

// With three channels, successive vectors begin with different channels: the pattern has three phases.
template <class L> inline constexpr int phasesOf = L::channels % 3 == 0 ? 3 : 1;

// A cursor reads the row that it was last moved to:
//     whole<phase>(i)  N values from i on, where i is a multiple of N after startAt()
//     part(i, n)       n <= N values from any i on, padded
//     tail(i, n)       the same but faster; fewer than N values come in the lane order of shortrow.h
template <int N, class T> struct ImageCursor {
    using Value = std::remove_const_t<T>;
    Image<T> image;
    const std::byte* row;

    explicit ImageCursor(const Image<T>& image) : image(image), row(image.bytes(0)) {}
    void moveTo(std::ptrdiff_t y) { row = image.bytes(y); }
    void startAt(std::ptrdiff_t) {}
    template <int phase> Lanes<Value, N> whole(std::ptrdiff_t i) const
    {
        return Lanes<Value, N>::load(row + i * std::ptrdiff_t{sizeof(T)});
    }
    Lanes<Value, N> part(std::ptrdiff_t i, std::ptrdiff_t n) const
    {
        const std::byte* const from = row + i * std::ptrdiff_t{sizeof(T)};
        if (n == N) return Lanes<Value, N>::load(from);
        // The padding is a value of the row, so that it cannot raise a warning of its own.
        Value first;
        std::memcpy(&first, from, sizeof(T));
        return loadPartial<Value, N>(from, n, first);
    }
    Lanes<Value, N> tail(std::ptrdiff_t i, std::ptrdiff_t n) const
    {
        if constexpr (!coversShortRows<N>) return part(i, n);
        const std::byte* const from = row + i * std::ptrdiff_t{sizeof(T)};
        return n == N ? Lanes<Value, N>::load(from) : loadShortRow<Value, N>(from, n);
    }
};
template <int N, class T, class L> struct ConstantCursor {
    static constexpr int phases = phasesOf<L>;
    T pattern[N + L::channels];
    Lanes<T, N> lanes[phases];

    explicit ConstantCursor(const Constants<T, L>& constants)
    {
        for (int i = 0; i < N + L::channels; ++i) pattern[i] = constants.values[i % L::channels];
    }
    void moveTo(std::ptrdiff_t) {}
    void startAt(std::ptrdiff_t i)
    {
        lanes[0] = part(i, N);
        if constexpr (phases == 3) {
            lanes[1] = part(i + N, N);
            lanes[2] = part(i + 2 * N, N);
        }
    }
    template <int phase> Lanes<T, N> whole(std::ptrdiff_t) const { return lanes[phase % phases]; }
    Lanes<T, N> part(std::ptrdiff_t i, std::ptrdiff_t) const
    {
        return Lanes<T, N>::load(pattern + i % L::channels);
    }
    Lanes<T, N> tail(std::ptrdiff_t i, std::ptrdiff_t n) const
    {
        return n == N || !coversShortRows<N> ? part(i, n) : loadShortRow<T, N>(pattern + i % L::channels, n);
    }
};
// All layouts whose pixels fit into 12 values share one kernel.
template <class L>
using Repeating = std::conditional_t<!L::keepsAlpha && 12 % L::channels == 0, Layout<12>, L>;
template <class T> Image<T> repeating(const Image<T>& image) { return image; }
template <class T, class L> auto repeating(const Constants<T, L>& constants)
{
    return Constants<T, Repeating<L>>(constants);
}

template <int N, class T> auto cursor(const Image<T>& image) { return ImageCursor<N, T>(image); }
template <int N, class T, class L> auto cursor(const Constants<T, L>& constants)
{
    return ConstantCursor<N, T, L>(constants);
}

} // namespace tzo
