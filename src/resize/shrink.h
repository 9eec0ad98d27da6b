// Area means the quickest way: a copy where nothing shrinks, whole numbers where 8u images are halved, areaMeans()
// otherwise.
#pragma once

#include "frame/copy.h"
#include "frame/interleave.h"
#include "frame/pointwise.h"
#include "resize/area.h"

namespace tzo::resize {

// How means become integers, and a quarter of a sum a mean.
struct InRoundingMode {
    template <class T, int N> static TZO_INLINE Lanes<T, N> round(Lanes<Tzo32f, N> means)
    {
        return saturate<T>(roundToInt(means));
    }
    // Halves to even, whatever the mode.
    template <class V> static TZO_INLINE V quarter(V sum) { return (sum + V(1) + ((sum >> 2) & V(1))) >> 2; }
};
struct HalvesAway {
    template <class T, int N> static TZO_INLINE Lanes<T, N> round(Lanes<Tzo32f, N> means)
    {
        // What the sums of fractions lack to a half, they get here.
        const Lanes<Tzo32f, N> half(0x1.000004p-1F);
        return saturate<T>(truncateToInt(means + (std::is_signed_v<T> ? withSign(half, means) : half)));
    }
    template <class V> static TZO_INLINE V quarter(V sum) { return (sum + V(2)) >> 2; }
};

namespace detail {

// `later` leads from the two source rows to those that are needed next.
template <class L, class Rounding>
TZO_KERNEL void halveRow(std::byte* to, std::ptrdiff_t count, const std::byte* upper, const std::byte* lower,
                         std::ptrdiff_t later)
{
    constexpr int N = L::stride * registerLanes<Tzo8u>;
    using Pixels = Lanes<Tzo8u, N>;
    using Sums = Lanes<Tzo16s, N / 2>;
    const auto pairs = [](Register<Tzo8u> x) {
        const Lanes<Tzo8u, registerLanes<Tzo8u>> ones(1);
        return (Register<Tzo16s>)TZO_MM(maddubs_epi16)((IntegerRegister)x, (IntegerRegister)ones.r[0]);
    };
    const auto means = [&](std::ptrdiff_t i) {
        const Pixels a = split(Pixels::load(upper + i)), b = split(Pixels::load(lower + i));
        return Rounding::quarter(Sums::make([&](auto r) { return pairs(a.r[r]) + pairs(b.r[r]); }));
    };
    writeRow<Tzo8u, N>(to, count, false, [&](std::ptrdiff_t i, const void* old) {
        for (int ahead = 0; ahead < 2 * N; ahead += 64)
            for (const std::byte* const row : {upper, lower})
                _mm_prefetch(reinterpret_cast<const char*>(row + later + 2 * i + ahead), _MM_HINT_T0);
        const Sums first = means(2 * i), second = means(2 * i + N);
        const auto halved =
            Pixels::make([&](auto r) { return reg::narrow(first.r[r], second.r[r], Tzo8u{}); });
        return tzo::detail::keepAlpha<L>(join(halved), old);
    });
}

template <class L, class Rounding>
void halve(Image<Tzo8u> dst, TzoCoord at, TzoExtent size, Image<const Tzo8u> src)
{
    constexpr int C = L::stride, N = C * registerLanes<Tzo8u>;
    const std::ptrdiff_t count = std::ptrdiff_t{size.width} * C, column = std::ptrdiff_t{at.x} * 2 * C;
    std::byte few[2][2 * N] = {};
    for (Tzo32s y = 0; y < size.height; ++y) {
        const std::byte* rows[2];
        for (int i = 0; i < 2; ++i) {
            rows[i] = src.bytes(std::ptrdiff_t{at.y + y} * 2 + i) + column;
            if (count < N) rows[i] = static_cast<std::byte*>(std::memcpy(few[i], rows[i], 2 * count));
        }
        halveRow<L, Rounding>(dst.bytes(y), count, rows[0], rows[1], 2 * src.step);
    }
}

} // namespace detail

// `src` is the whole source, `dst` the part of the destination at `at`.
template <class L, class Rounding, class T>
void shrink(Image<T> dst, TzoCoord at, TzoExtent size, Image<const T> src, const AreaAxis& x,
            const AreaAxis& y)
{
    if (x.isWhole() && y.isWhole()) {
        const Image<const T> from = src.from(at.y, std::ptrdiff_t{at.x} * L::stride);
        if constexpr (L::keepsAlpha)
            return pointwise<L>(
                dst, size, [](auto pixels) { return pixels; }, from);
        else
            return copy<L>(dst, size, from);
    }
    if constexpr (std::is_same_v<T, Tzo8u>)
        if (x.isHalf() && y.isHalf()) return detail::halve<L, Rounding>(dst, at, size, src);
    areaMeans<L::stride>(dst, at, size, src, x, y, [](auto means, const void* old) {
        if constexpr (std::is_floating_point_v<T>)
            return tzo::detail::keepAlpha<L>(means, old);
        else
            return tzo::detail::keepAlpha<L>(Rounding::template round<T>(means), old);
    });
}

} // namespace tzo::resize
