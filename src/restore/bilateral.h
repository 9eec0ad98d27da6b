// The engine of filters that smooth, but keep edges: means around each pixel, where a neighbour counts less the further
// away it lies and the more its colour differs.
#pragma once

#include "frame/border.h"
#include "frame/control.h"
#include "frame/scratch.h"

namespace tzo {

// A place around a pixel, from 0 to twice the reach, and how much it counts there.
struct Neighbour {
    std::ptrdiff_t x, y;
    Tzo32f weight;
};

// 2^x for x up to 0, correct to a few units in the last place. Below 2^-126 there is 0.
template <int N> TZO_INLINE Lanes<Tzo32f, N> powerOfTwo(Lanes<Tzo32f, N> x)
{
    using V = Lanes<Tzo32f, N>;
    const V shifted = x + 0x1.8p23F; // its last bits hold x, rounded to a whole number
    const V rest = x - (shifted - 0x1.8p23F);
    const V power =
        ((((rest * 0.00133813025F + 0.00966636851F) * rest + 0.0555038101F) * rest + 0.240223490F) * rest +
         0.693147181F) *
            rest +
        1;
    const auto exponent = reinterpret<Tzo32s>(shifted) << 23;
    return select(x < -126, V(0), reinterpret<Tzo32f>(reinterpret<Tzo32s>(power) + exponent));
}

namespace detail {

template <class T> struct Result {
    auto operator()(auto x) const
    {
        if constexpr (std::is_same_v<T, Tzo32f>)
            return x;
        else
            return round<T>(x);
    }
};

// Some pixels of a row, whose channels lie `step` values apart: a register for each channel of 8 of them.
template <int channels> struct PixelBlock {
    static constexpr int blocks = channels == 1 ? 2 : 1, count = 8 * blocks;
    using All = Lanes<Tzo32f, channels * count>;
    using Single = Lanes<Tzo32f, count>;

    std::ptrdiff_t step;

    TZO_INLINE All load(const Tzo32f* from) const
    {
        return All::make([&](auto i) { return Lanes<Tzo32f, 8>::load(at(from, i)).r[0]; });
    }
    TZO_INLINE void store(All x, Tzo32f* to) const
    {
        All::each([&](auto i) { Lanes<Tzo32f, 8>::make([&](auto) { return x.r[i]; }).store(at(to, i)); });
    }
    static TZO_INLINE All repeat(Single x)
    {
        return All::make([&](auto i) { return x.r[i / channels]; });
    }
    static TZO_INLINE Single sum(All x)
    {
        return [&]<int... c>(std::integer_sequence<int, c...>) __attribute__((always_inline))
        {
            return Single::make([&](auto i) { return (x.r[i * channels + c] + ...); });
        }
        (std::make_integer_sequence<int, channels>{});
    }

private:
    template <class T> TZO_INLINE T* at(T* first, int i) const
    {
        return first + i % channels * step + i / channels * 8;
    }
};

// `lines` are the rows that neighbours see, from the top.
template <int channels, class Weight>
TZO_KERNEL void smoothRow(Tzo32f* to, std::ptrdiff_t width, const Tzo32f* const* lines, const Tzo32f* centre,
                          PixelBlock<channels> pixels, const Neighbour* first, const Neighbour* last,
                          Weight weigh)
{
    for (std::ptrdiff_t x = 0; x < width; x += pixels.count) {
        const auto pixel = pixels.load(centre + x);
        typename PixelBlock<channels>::All change = 0;
        typename PixelBlock<channels>::Single weights = 1;
        for (const Neighbour* i = first; i < last; ++i) {
            const auto difference = pixels.load(lines[i->y] + i->x + x) - pixel;
            const auto weight = weigh(pixels.sum(abs(difference)), i->weight);
            change = change + pixels.repeat(weight) * difference;
            weights = weights + weight;
        }
        pixels.store(pixel + change / pixels.repeat(weights), to + x);
    }
}

} // namespace detail

// The rows reach as far as the neighbours. weigh(difference, weight) says what a neighbour counts, where the pixel
// itself counts 1; the difference is the sum of those of all channels.
template <class T, class L, class Weight>
TzoResultCode smooth(const BorderedRows<T, L>& rows, Image<T> dst, TzoExtent size, TzoCoord reach,
                     const Neighbour* first, const Neighbour* last, Weight weigh)
{
    constexpr int channels = L::stride;
    const std::ptrdiff_t length = rows.length() / channels, step = length + 16,
                         count = 2 * std::ptrdiff_t{reach.y} + 1;
    const Scratch<T> bordered(rows.length());
    const Scratch<Tzo32f> values((count + 1) * channels * step);
    const Scratch<const Tzo32f*> lines(count);
    if (!bordered || !values || !lines) return StatusNoMemory;
    std::fill_n(values.data(), (count + 1) * channels * step, 0.0F); // blocks end behind the last pixel

    const RoundingGuard nearest(TzoRoundHalfEven);
    Tzo32f* const results = values.data() + count * channels * step;
    const auto slot = [&](std::ptrdiff_t y) {
        return values.data() + (y + reach.y) % count * channels * step;
    };
    for (std::ptrdiff_t y = -reach.y; y < size.height + reach.y; ++y) {
        const auto* const from = rows.row(y, bordered.data());
        for (int c = 0; c < channels; ++c)
            for (std::ptrdiff_t x = 0; x < length; ++x) slot(y)[c * step + x] = from[x * channels + c];

        const std::ptrdiff_t middle = y - reach.y;
        if (middle < 0) continue;
        for (std::ptrdiff_t i = 0; i < count; ++i) lines[i] = slot(middle - reach.y + i);
        detail::smoothRow<channels>(results, size.width, lines.data(), slot(middle) + reach.x, {step}, first,
                                    last, weigh);
        for (int c = 0; c < channels; ++c) {
            pointwise<C1>(Image<T>{bordered.data(), 0}, {size.width, 1}, detail::Result<T>{},
                          Image<const Tzo32f>{results + c * step, 0});
            auto* const to = dst.row(middle) + c;
            for (std::ptrdiff_t x = 0; x < size.width; ++x) to[x * channels] = bordered[x];
        }
    }
    return StatusOk;
}

} // namespace tzo
