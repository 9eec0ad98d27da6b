// Stencils: filters whose weights are known at compile time. A filter is a formula over the values around a
// value:
//
//     struct Hipass3 {
//         static constexpr int radius = 1, divisor = 1;
//         constexpr auto operator()(auto at) const { return 9 * at(0, 0) - ...; }
//     };
//
// at(x, y) is the value x pixels to the right and y rows below. Floating-point lanes go through the formula
// as it stands, so it fixes the summation order. For integers, the weights are read off its impulse response
// at compile time; products are added with pairwise multiply-adds, and divided by `divisor` at the end.
#pragma once

#include "frame/pointwise.h"
#include "frame/simd/interleave.h"
#include "frame/simd/unroll.h"

#include <algorithm>
#include <array>

namespace tzo::fixedfilter {

// The rows under a filter's window, from the top, each at the first pixel of the region.
template <class T, int radius> struct Neighbours {
    const Unaligned<T>* rows[2 * radius + 1];
    std::ptrdiff_t channels;
    const void* next; // the row below, to be prefetched

    // Those from value i on, x pixels to the right, y rows below.
    template <int N> TZO_INLINE Lanes<T, N> load(std::ptrdiff_t i, int x, int y) const
    {
        return Lanes<T, N>::load(rows[radius + y] + i + x * channels);
    }
    TZO_INLINE void prefetchNext(std::ptrdiff_t i) const
    {
        _mm_prefetch(static_cast<const char*>(next) + i * std::ptrdiff_t{sizeof(T)}, _MM_HINT_T0);
    }
};

template <class T, int radius> struct RowsInMemory {
    Image<const T> image;
    std::ptrdiff_t channels;

    Neighbours<T, radius> operator()(std::ptrdiff_t y) const
    {
        Neighbours<T, radius> found{{}, channels, image.row(y + radius + 1)};
        for (int i = 0; i <= 2 * radius; ++i) found.rows[i] = image.row(y + i - radius);
        return found;
    }
};

// A zero-padded copy of rows shorter than the `count` values that a filter computes at a time.
template <class T, int radius, int count = registerLanes<T>> class PaddedRows {
public:
    PaddedRows(const Neighbours<T, radius>& rows, std::ptrdiff_t length) : channels(rows.channels)
    {
        const std::ptrdiff_t halo = radius * channels;
        for (int i = 0; i <= 2 * radius; ++i) std::copy_n(rows.rows[i] - halo, length + 2 * halo, values[i]);
    }
    Neighbours<T, radius> neighbours() const
    {
        Neighbours<T, radius> found{{}, channels, values};
        for (int i = 0; i <= 2 * radius; ++i) found.rows[i] = values[i] + radius * channels;
        return found;
    }

private:
    static constexpr int maxChannels = 4;
    std::ptrdiff_t channels;
    Unaligned<T> values[2 * radius + 1][count + 2 * radius * maxChannels] = {};
};

namespace detail {

struct Tap {
    int x, y, weight;
};

// The weights that are not 0, the smallest first, from the formula's impulse response.
template <class Filter> struct Taps {
    static constexpr int radius = Filter::radius;
    std::array<Tap, (2 * radius + 1) * (2 * radius + 1)> list{};
    int count = 0, total = 0, magnitude = 0;

    constexpr Taps()
    {
        const auto magnitudeOf = [](Tap tap) { return tap.weight < 0 ? -tap.weight : tap.weight; };
        for (int y = -radius; y <= radius; ++y)
            for (int x = -radius; x <= radius; ++x)
                if (const int weight = Filter{}([=](int u, int v) { return int{u == x && v == y}; })) {
                    list[count++] = {x, y, weight};
                    total += weight;
                    magnitude += magnitudeOf(list[count - 1]);
                }
        std::sort(list.begin(), list.begin() + count,
                  [=](Tap a, Tap b) { return magnitudeOf(a) < magnitudeOf(b); });
    }
};
template <class Filter> inline constexpr Taps<Filter> taps{};

// pmaddubsw takes unsigned 8-bit values and pmaddwd signed 16-bit ones. The other types are biased by half
// their range.
template <class T> inline constexpr bool isBiased = std::is_same_v<T, Tzo8s> || std::is_same_v<T, Tzo16u>;

// The sum of all products and `start`.
template <class Filter, class T, int radius>
TZO_INLINE auto addProducts(const Neighbours<T, radius>& around, std::ptrdiff_t i, int start)
{
    constexpr int N = registerLanes<T>, bits = 8 * sizeof(T), count = taps<Filter>.count;
    using Sum = Wide<T>;
    using Sums = Lanes<Sum, N>;
    const auto value = [&](Tap tap) {
        const auto x = around.template load<N>(i, tap.x, tap.y);
        return isBiased<T> ? x ^ Lanes<T, N>(static_cast<T>(1 << (bits - 1))) : x;
    };
    const auto addPair = [&](auto pair) {
        constexpr int k = 2 * pair;
        constexpr Tap a = taps<Filter>.list[k];
        constexpr Tap b = k + 1 < count ? taps<Filter>.list[k + 1] : Tap{a.x, a.y, 0};
        constexpr Sum weights = static_cast<Sum>((a.weight & ((1 << bits) - 1)) | b.weight * (1 << bits));
        const auto x = value(a), y = value(b);
        return Sums::make([&](auto half) {
            const auto both =
                reg::interleave<sizeof(T), half>((IntegerRegister)x.r[0], (IntegerRegister)y.r[0]);
            return reg::addProducts((Register<Sum>)both, weights - Register<Sum>{});
        });
    };
    return withIndices<(count + 1) / 2>([&](auto... pair) __attribute__((always_inline)) {
        return (Sums(static_cast<Sum>(start)) + ... + addPair(pair));
    });
}

} // namespace detail

// The weighted sums of the values around value i and those after it, as many as fill a register. Sums of
// integers are in the order of unpacked lanes; those of 8-bit values must fit 16 bits.
template <class Filter, class T, int radius>
TZO_INLINE auto sumAround(const Neighbours<T, radius>& around, std::ptrdiff_t i)
{
    if constexpr (std::is_floating_point_v<T>)
        return Filter{}([&](int x, int y) { return around.template load<registerLanes<T>>(i, x, y); });
    else {
        static_assert(sizeof(T) > 1 || detail::taps<Filter>.magnitude <= 128);
        constexpr int half = std::is_signed_v<T> ? std::numeric_limits<T>::min() : 1 << (8 * sizeof(T) - 1);
        return detail::addProducts<Filter>(around, i,
                                           detail::isBiased<T> ? detail::taps<Filter>.total * half : 0);
    }
}

// Unpacked lanes in the order of memory.
template <class T, int N> TZO_INLINE Lanes<T, N> inOrder(Lanes<T, N> unpacked)
{
    return fromHalves(unpacked);
}

} // namespace tzo::fixedfilter
