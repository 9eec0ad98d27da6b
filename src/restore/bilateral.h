// The engine of filters that smooth, but keep edges: means around each pixel, where a neighbour counts less the further
// away it lies and the more its colour differs.
#pragma once

#include "arith/polynomial.h"
#include "frame/border.h"
#include "frame/control.h"
#include "frame/scratch.h"

namespace tzo {

// A place below a pixel, or to the right of it, and how much it counts there. So does the one opposite.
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
        polynomial(rest, 0.00133813025F, 0.00966636851F, 0.0555038101F, 0.240223490F, 0.693147181F, 1.0F);
    const auto bits = reinterpret<Tzo32u>(power) + (reinterpret<Tzo32u>(shifted) << 23);
    return select(x < -126, V(0), reinterpret<Tzo32f>(bits));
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

// How much neighbours count, for `count` pixels and the same for the neighbours.
template <int channels, class Weight>
TZO_KERNEL void weighRow(Tzo32f* to, std::ptrdiff_t count, const Tzo32f* pixels, const Tzo32f* neighbours,
                         PixelBlock<channels> block, Tzo32f weight, Weight weigh)
{
    for (std::ptrdiff_t x = 0; x < count; x += block.count) {
        const auto difference = block.load(neighbours + x) - block.load(pixels + x);
        weigh(block.sum(abs(difference)), weight).store(to + x);
    }
}

// Neighbours of the first pixel of a row, and how much they count there. Without `weights`, that is worked out when it
// is needed.
struct WeighedRow {
    const Tzo32f *pixels, *weights;
    Tzo32f weight;
};

template <int channels, class Weight>
TZO_KERNEL void smoothRow(Tzo32f* to, std::ptrdiff_t width, const Tzo32f* pixels, PixelBlock<channels> block,
                          const WeighedRow* first, const WeighedRow* last, Weight weigh)
{
    using Block = PixelBlock<channels>;
    for (std::ptrdiff_t x = 0; x < width; x += block.count) {
        const auto pixel = block.load(pixels + x);
        typename Block::All change = 0;
        typename Block::Single sum = 1;
        for (const WeighedRow* i = first; i < last; ++i) {
            const auto difference = block.load(i->pixels + x) - pixel;
            const auto weight = i->weights ? Block::Single::load(i->weights + x)
                                           : weigh(block.sum(abs(difference)), i->weight);
            change = change + block.repeat(weight) * difference;
            sum = sum + weight;
        }
        block.store(pixel + change / block.repeat(sum), to + x);
    }
}

} // namespace detail

// The rows reach as far as the neighbours. weigh(difference, weight) says what a neighbour counts, where the pixel
// itself counts 1; the difference is the sum of those of all channels. Two neighbours count the same for each other: for
// near ones, that is worked out once, and kept until the lower one has used it.
template <class T, class L, class Weight>
TzoResultCode smooth(const BorderedRows<T, L>& rows, Image<T> dst, TzoExtent size, TzoCoord reach,
                     const Neighbour* first, const Neighbour* last, Weight weigh)
{
    constexpr int channels = L::stride;
    const std::ptrdiff_t length = rows.length() / channels,
                         step = length + 16; // blocks end behind the last pixel
    const std::ptrdiff_t count = 2 * std::ptrdiff_t{reach.y} + 1, pixelValues = count * channels * step;
    // Only what the cache holds is worth keeping. Neighbours far below, the last ones, need the most rows of weights.
    const std::ptrdiff_t mostRows = (std::ptrdiff_t{1} << 20) / step;
    std::ptrdiff_t weightRows = 0;
    const Neighbour* endOfKept = first;
    while (endOfKept < last && weightRows + endOfKept->y < mostRows) weightRows += endOfKept++->y + 1;

    const Scratch<T> bordered(rows.length());
    const Scratch<Tzo32f> values(pixelValues + channels * step + weightRows * step);
    const Scratch<detail::WeighedRow> weighed(2 * (last - first) + 1);
    if (!bordered || !values || !weighed) return StatusNoMemory;
    Tzo32f *const results = values.data() + pixelValues, *const weights = results + channels * step;
    std::fill_n(values.data(), pixelValues, 0.0F);

    // Where pixel 0 of row y is kept; rows take turns.
    const auto pixels = [&](std::ptrdiff_t y) {
        return values.data() + (y + reach.y) % count * channels * step + reach.x;
    };
    const RoundingGuard nearest(TzoRoundHalfEven);
    for (std::ptrdiff_t entering = -reach.y; entering < size.height + reach.y; ++entering) {
        const auto* const from = rows.row(entering, bordered.data());
        for (int c = 0; c < channels; ++c)
            for (std::ptrdiff_t x = 0; x < length; ++x)
                pixels(entering)[c * step + x - reach.x] = from[x * channels + c];

        const std::ptrdiff_t y = entering - reach.y;
        if (y < -reach.y) continue;
        detail::WeighedRow* end = weighed.data();
        Tzo32f* next = weights + reach.x;
        for (const Neighbour* i = first; i < endOfKept; ++i) {
            const auto kept = [&](std::ptrdiff_t y) { return next + (y + reach.y) % (i->y + 1) * step; };
            const std::ptrdiff_t begin = std::min<std::ptrdiff_t>(-i->x, 0);
            if (y + i->y >= 0)
                detail::weighRow<channels>(kept(y) + begin, size.width + std::abs(i->x), pixels(y) + begin,
                                           pixels(y + i->y) + i->x + begin, {step}, i->weight, weigh);
            if (y >= 0) {
                *end++ = {pixels(y + i->y) + i->x, kept(y), i->weight};
                *end++ = {pixels(y - i->y) - i->x, kept(y - i->y) - i->x, i->weight};
            }
            next += (i->y + 1) * step;
        }
        if (y < 0) continue;
        for (const Neighbour* i = endOfKept; i < last; ++i) {
            *end++ = {pixels(y + i->y) + i->x, nullptr, i->weight};
            *end++ = {pixels(y - i->y) - i->x, nullptr, i->weight};
        }
        detail::smoothRow<channels>(results, size.width, pixels(y), {step}, weighed.data(), end, weigh);
        for (int c = 0; c < channels; ++c) {
            pointwise<C1>(Image<T>{bordered.data(), 0}, {size.width, 1}, detail::Result<T>{},
                          Image<const Tzo32f>{results + c * step, 0});
            auto* const to = dst.row(y) + c;
            for (std::ptrdiff_t x = 0; x < size.width; ++x) to[x * channels] = bordered[x];
        }
    }
    return StatusOk;
}

} // namespace tzo
