// The engine of filters that smooth, but keep edges: means around each pixel, where a neighbour counts less the further
// away it lies and the more its colour differs.
#pragma once

#include "frame/math/horner.h"
#include "frame/simd/mxcsr.h"
#include "frame/strips.h"
#include "restore/bilateralplan.h"

namespace tzo {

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

// The weight of a neighbour: a Gaussian of its difference, times its spatial weight.
struct GaussWeight {
    Tzo32f falloff;
    auto operator()(auto difference, Tzo32f weight) const
    {
        return powerOfTwo(difference * difference * falloff) * weight;
    }
};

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
        return [&]<int... c>(std::integer_sequence<int, c...>) __attribute__((always_inline)) {
            return Single::make([&](auto i) { return (x.r[i * channels + c] + ...); });
        }(std::make_integer_sequence<int, channels>{});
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

// The neighbours of the lower half, and room for the rows of both halves.
struct NeighbourLists {
    Neighbour* neighbours;
    WeighedRow* rows;

    NeighbourLists(Arena& arena, TzoCoord reach)
    {
        const Bytes most = (2 * Bytes(reach.x) + 1) * (2 * Bytes(reach.y) + 1) / 2;
        neighbours = arena.take<Neighbour>(most);
        rows = arena.take<WeighedRow>(2 * most);
    }
};

// The work memory of a strip: rows of floats, `pitch` apart, one for each channel.
struct StripPlanes {
    std::ptrdiff_t pitch;    // blocks end behind the last pixel
    std::ptrdiff_t ringRows; // of the source
    std::ptrdiff_t count;    // of all floats
    Tzo32f* floats;          // the ring buffer, then a row of results, then rows of cached weights
    void* converted;         // a row of pixels on its way in or out

    StripPlanes(Arena& arena, std::ptrdiff_t width, TzoCoord reach, int channels, std::ptrdiff_t weightRows)
        : pitch(width + 2 * std::ptrdiff_t{reach.x} + 16),
          ringRows(2 * std::ptrdiff_t{reach.y} + 1),
          count((Bytes((ringRows + 1) * channels + weightRows) * pitch).value()),
          floats(arena.take<Tzo32f>(count)),
          converted(arena.take<Tzo32f>(pitch * channels))
    {
    }
};

inline Bytes smoothingBytes(std::ptrdiff_t width, TzoCoord reach, int channels, std::ptrdiff_t weightRows)
{
    Arena counted;
    NeighbourLists(counted, reach);
    StripPlanes(counted, width, reach, channels, weightRows);
    return counted.bytes();
}

// Two pixels have the same weight for each other. For the neighbours before `endOfCached`, it is computed for the
// upper pixel, and cached in a ring buffer of y + 1 rows until the lower one has used it.
struct Neighbours {
    const Neighbour *first, *endOfCached, *end;
    std::ptrdiff_t weightRows = 0;

    Neighbours(const Neighbour* first, const Neighbour* end, std::ptrdiff_t mostRows)
        : first(first), endOfCached(first), end(end)
    {
        while (endOfCached < end && weightRows + endOfCached->y < mostRows)
            weightRows += endOfCached++->y + 1;
    }
};

template <class T, class L, class Weight> class StripSmoother {
public:
    StripSmoother(Arena& arena, const StripRows<T, L>& source, TzoCoord reach, const Neighbours& neighbours,
                  WeighedRow* rows, Weight weigh)
        : source(source),
          reach(reach),
          neighbours(neighbours),
          rows(rows),
          weigh(weigh),
          planes(arena, source.width, reach, channels, neighbours.weightRows),
          results(planes.floats + planes.ringRows * channels * planes.pitch),
          weights(results + channels * planes.pitch)
    {
    }

    void run(Image<T> dst, std::ptrdiff_t height)
    {
        std::fill_n(planes.floats, planes.count, 0.0F);
        for (std::ptrdiff_t y = -2 * std::ptrdiff_t{reach.y}; y < height; ++y) {
            middle = middle + 1 < planes.ringRows ? middle + 1 : 0;
            loadRow(y + reach.y);
            if (y < -reach.y) continue;
            WeighedRow* const uncached = weighCached(y);
            if (y < 0) continue;
            smoothRow<channels>(results, source.width, pixels(0), {planes.pitch}, rows,
                                listUncached(uncached), weigh);
            storeRow(dst.row(y));
        }
    }

private:
    static constexpr int channels = L::channels;

    // Pixel 0 of the row that lies `below` the one that is being filtered.
    Tzo32f* pixels(std::ptrdiff_t below) const
    {
        std::ptrdiff_t slot = middle + below;
        slot += slot < 0 ? planes.ringRows : slot >= planes.ringRows ? -planes.ringRows : 0;
        return planes.floats + slot * channels * planes.pitch + reach.x;
    }

    // Source row y becomes the lowest of the ring buffer.
    void loadRow(std::ptrdiff_t y) const
    {
        const Unaligned<T>* const from = source.row(y, static_cast<T*>(planes.converted));
        Tzo32f* const to = pixels(reach.y) - reach.x;
        const std::ptrdiff_t length = source.length() / channels, pitch = planes.pitch;
        for (int c = 0; c < channels; ++c)
            for (std::ptrdiff_t x = 0; x < length; ++x) to[c * pitch + x] = from[x * channels + c];
    }

    // Caches the weights between row y and those below it, and lists the cached neighbours on both sides.
    WeighedRow* weighCached(std::ptrdiff_t y) const
    {
        WeighedRow* to = rows;
        Tzo32f* ring = weights + reach.x;
        for (const Neighbour* i = neighbours.first; i < neighbours.endOfCached; ++i) {
            const unsigned ringRows = i->y + 1, newest = static_cast<unsigned>(y + reach.y) % ringRows;
            Tzo32f* const toBelow = ring + newest * planes.pitch;
            const Tzo32f* const fromAbove = newest + 1 < ringRows ? toBelow + planes.pitch : ring;
            const Tzo32f* const below = pixels(i->y) + i->x;
            const int begin = std::min(-i->x, 0);
            if (y + i->y >= 0)
                weighRow<channels>(toBelow + begin, source.width + std::abs(i->x), pixels(0) + begin,
                                   below + begin, {planes.pitch}, i->weight, weigh);
            *to++ = {below, toBelow, i->weight};
            *to++ = {pixels(-i->y) - i->x, fromAbove - i->x, i->weight};
            ring += ringRows * planes.pitch;
        }
        return to;
    }

    WeighedRow* listUncached(WeighedRow* to) const
    {
        for (const Neighbour* i = neighbours.endOfCached; i < neighbours.end; ++i) {
            *to++ = {pixels(i->y) + i->x, nullptr, i->weight};
            *to++ = {pixels(-i->y) - i->x, nullptr, i->weight};
        }
        return to;
    }

    void storeRow(Unaligned<T>* to) const
    {
        const std::ptrdiff_t width = source.width;
        T* const converted = static_cast<T*>(planes.converted);
        for (int c = 0; c < channels; ++c) {
            pointwise<C1>(Image<T>{converted, 0}, {static_cast<int>(width), 1}, Result<T>{},
                          Image<const Tzo32f>{results + c * planes.pitch, 0});
            for (std::ptrdiff_t x = 0; x < width; ++x) to[x * channels + c] = converted[x];
        }
    }

    const StripRows<T, L>& source;
    const TzoCoord reach;
    const Neighbours& neighbours;
    WeighedRow* const rows;
    const Weight weigh;
    const StripPlanes planes;
    Tzo32f *const results, *const weights;
    std::ptrdiff_t middle = 0; // the slot of the row that is being filtered
};

} // namespace detail

inline constexpr std::ptrdiff_t narrowestSmoothedStrip = 64;

// The least work memory with which smooth() filters a region of any size.
inline Bytes leastSmoothingBytes(TzoCoord reach, int channels)
{
    return detail::smoothingBytes(narrowestSmoothedStrip, reach, channels, 0);
}

// The rows reach as far as the neighbours. weigh(difference, weight) says what a neighbour counts, where the pixel
// itself counts 1; the difference is the sum of those of all channels. In place, there is a `seam` (see StripRows).
template <class T, class L, class Weight>
void smooth(const BorderedRows<T, L>& rows, Image<T> dst, TzoExtent size, const Neighbourhood& around,
            Weight weigh, const WorkMemory& memory, Tzo8u* seam = nullptr)
{
    const TzoCoord reach = around.reach;
    Arena arena = memory.arena();
    const detail::NeighbourLists lists(arena, reach);
    const Neighbour* const end = around.list(lists.neighbours);

    // Strips narrow until all weights can be cached; in the narrowest, those of the lowest neighbours are not.
    const auto bytesFor = [&](std::ptrdiff_t width, std::ptrdiff_t weightRows) {
        return detail::smoothingBytes(width, reach, L::channels, weightRows).value();
    };
    const std::ptrdiff_t allRows = detail::Neighbours(lists.neighbours, end, PTRDIFF_MAX).weightRows;
    std::ptrdiff_t width = memory.stripWidth(size.width, narrowestSmoothedStrip,
                                             [&](auto width) { return bytesFor(width, allRows); });
    std::ptrdiff_t weightRows = allRows;
    while (weightRows > 0 && bytesFor(width, weightRows) > memory.bytes()) weightRows = weightRows * 15 / 16;
    const detail::Neighbours neighbours(lists.neighbours, end, weightRows);

    // Rows of weights are up to reach.x longer than their strip: together, whole blocks.
    if (width < size.width) width -= reach.x % 16;

    const RoundingGuard nearest(TzoRoundHalfEven);
    for (std::ptrdiff_t x = 0; x < size.width; x += width) {
        const StripRows strip(rows, {reach.x, reach.y, reach.x, reach.y}, x, std::min(width, size.width - x),
                              seam);
        Arena rest = arena;
        detail::StripSmoother(rest, strip, reach, neighbours, lists.rows, weigh)
            .run(dst.from(0, x * L::channels), size.height);
    }
}

} // namespace tzo
