// The engine of the bilateral filters (Tomasi and Manduchi): a neighbour counts by a spatial weight times a
// range weight of its difference. It works in vertical strips, on a ring buffer of planar float rows. Weights
// are symmetric, so each is computed once for both of its pixels, as far as memory allows.
#pragma once

#include "frame/math/horner.h"
#include "frame/simd/mxcsr.h"
#include "frame/strips.h"
#include "restore/bilateralplan.h"

namespace tzo::restore {

// 2^x for x up to 0, correct to a few ulp. Results below 2^-126 are flushed to 0.
template <int N> TZO_INLINE Lanes<Tzo32f, N> powerOfTwo(Lanes<Tzo32f, N> x)
{
    using V = Lanes<Tzo32f, N>;
    const V shifted = x + 0x1.8p23F; // its low bits hold x, rounded to an integer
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

template <class T> struct FloatToPixel {
    auto operator()(auto x) const
    {
        if constexpr (std::is_same_v<T, Tzo32f>)
            return x;
        else
            return round<T>(x);
    }
};

// A SIMD block of planar pixels, whose planes lie `step` values apart: a register for each channel of 8
// pixels.
template <int channels> struct PlanarBlock {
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
        return withIndices<channels>([&](auto... c) __attribute__((always_inline)) {
            return Single::make([&](auto i) { return (x.r[i * channels + c] + ...); });
        });
    }

private:
    template <class T> TZO_INLINE T* at(T* first, int i) const
    {
        return first + i % channels * step + i / channels * 8;
    }
};

// The weights between `count` pixels and their neighbours at one offset.
template <int channels, class Weight>
TZO_KERNEL void weighRow(Tzo32f* to, std::ptrdiff_t count, const Tzo32f* pixels, const Tzo32f* neighbours,
                         PlanarBlock<channels> block, Tzo32f weight, Weight weigh)
{
    for (std::ptrdiff_t x = 0; x < count; x += block.count) {
        const auto difference = block.load(neighbours + x) - block.load(pixels + x);
        weigh(block.sum(abs(difference)), weight).store(to + x);
    }
}

// The neighbours of a row at one offset, with their cached weights. Where `weights` is null, they are
// computed on the fly from the spatial `weight`.
struct NeighbourRow {
    const Tzo32f *pixels, *weights;
    Tzo32f weight;
};

// The weighted mean, as the pixel plus the weighted mean of the differences from it.
template <int channels, class Weight>
TZO_KERNEL void smoothRow(Tzo32f* to, std::ptrdiff_t width, const Tzo32f* pixels, PlanarBlock<channels> block,
                          const NeighbourRow* first, const NeighbourRow* last, Weight weigh)
{
    using Block = PlanarBlock<channels>;
    for (std::ptrdiff_t x = 0; x < width; x += block.count) {
        const auto pixel = block.load(pixels + x);
        typename Block::All change = 0;
        typename Block::Single sum = 1;
        for (const NeighbourRow* i = first; i < last; ++i) {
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
    NeighbourRow* rows;

    NeighbourLists(Arena& arena, TzoCoord halo)
    {
        const Bytes most = (2 * Bytes(halo.x) + 1) * (2 * Bytes(halo.y) + 1) / 2;
        neighbours = arena.take<Neighbour>(most);
        rows = arena.take<NeighbourRow>(2 * most);
    }
};

// The work memory of a strip: rows of floats, `pitch` apart, one for each channel.
struct StripPlanes {
    std::ptrdiff_t pitch;    // with room for a block past the last pixel
    std::ptrdiff_t ringRows; // of the source
    std::ptrdiff_t count;    // of all floats
    Tzo32f* floats;          // the ring buffer, then a row of results, then rows of cached weights
    void* converted;         // a row of pixels on its way in or out

    StripPlanes(Arena& arena, std::ptrdiff_t width, TzoCoord halo, int channels, std::ptrdiff_t weightRows)
        : pitch(width + 2 * std::ptrdiff_t{halo.x} + 16),
          ringRows(2 * std::ptrdiff_t{halo.y} + 1),
          count((Bytes((ringRows + 1) * channels + weightRows) * pitch).value()),
          floats(arena.take<Tzo32f>(count)),
          converted(arena.take<Tzo32f>(pitch * channels))
    {
    }
};

inline Bytes smoothingBytes(std::ptrdiff_t width, TzoCoord halo, int channels, std::ptrdiff_t weightRows)
{
    Arena counted;
    NeighbourLists(counted, halo);
    StripPlanes(counted, width, halo, channels, weightRows);
    return counted.bytes();
}

// Two pixels have the same weight for each other. For the neighbours before `endOfCached`, it is computed for
// the upper pixel, and cached in a ring buffer of y + 1 rows until the lower one has used it.
struct CachedNeighbours {
    const Neighbour *first, *endOfCached, *end;
    std::ptrdiff_t weightRows = 0;

    CachedNeighbours(const Neighbour* first, const Neighbour* end, std::ptrdiff_t mostRows)
        : first(first), endOfCached(first), end(end)
    {
        while (endOfCached < end && weightRows + endOfCached->y < mostRows)
            weightRows += endOfCached++->y + 1;
    }
};

template <class T, class L, class Weight> class StripSmoother {
public:
    StripSmoother(Arena& arena, const StripRows<T, L>& source, TzoCoord halo,
                  const CachedNeighbours& neighbours, NeighbourRow* rows, Weight weigh)
        : source(source),
          halo(halo),
          neighbours(neighbours),
          rows(rows),
          weigh(weigh),
          planes(arena, source.width, halo, channels, neighbours.weightRows),
          results(planes.floats + planes.ringRows * channels * planes.pitch),
          weights(results + channels * planes.pitch)
    {
    }

    void run(Image<T> dst, std::ptrdiff_t height)
    {
        std::fill_n(planes.floats, planes.count, 0.0F);
        for (std::ptrdiff_t y = -2 * std::ptrdiff_t{halo.y}; y < height; ++y) {
            centreSlot = centreSlot + 1 < planes.ringRows ? centreSlot + 1 : 0;
            loadRow(y + halo.y);
            if (y < -halo.y) continue;
            NeighbourRow* const uncached = weighCached(y);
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
        std::ptrdiff_t slot = centreSlot + below;
        slot += slot < 0 ? planes.ringRows : slot >= planes.ringRows ? -planes.ringRows : 0;
        return planes.floats + slot * channels * planes.pitch + halo.x;
    }

    // Source row y becomes the lowest of the ring buffer.
    void loadRow(std::ptrdiff_t y) const
    {
        const Unaligned<T>* const from = source.row(y, static_cast<T*>(planes.converted));
        Tzo32f* const to = pixels(halo.y) - halo.x;
        const std::ptrdiff_t length = source.length() / channels, pitch = planes.pitch;
        for (int c = 0; c < channels; ++c)
            for (std::ptrdiff_t x = 0; x < length; ++x) to[c * pitch + x] = from[x * channels + c];
    }

    // Caches the weights between row y and those below it, and lists the cached neighbours on both sides.
    NeighbourRow* weighCached(std::ptrdiff_t y) const
    {
        NeighbourRow* to = rows;
        Tzo32f* ring = weights + halo.x;
        for (const Neighbour* i = neighbours.first; i < neighbours.endOfCached; ++i) {
            const unsigned ringRows = i->y + 1, newest = static_cast<unsigned>(y + halo.y) % ringRows;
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

    NeighbourRow* listUncached(NeighbourRow* to) const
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
            pointwise<C1>(Image<T>{converted, 0}, {static_cast<int>(width), 1}, FloatToPixel<T>{},
                          Image<const Tzo32f>{results + c * planes.pitch, 0});
            for (std::ptrdiff_t x = 0; x < width; ++x) to[x * channels + c] = converted[x];
        }
    }

    const StripRows<T, L>& source;
    const TzoCoord halo;
    const CachedNeighbours& neighbours;
    NeighbourRow* const rows;
    const Weight weigh;
    const StripPlanes planes;
    Tzo32f *const results, *const weights;
    std::ptrdiff_t centreSlot = 0; // the slot of the row that is being filtered
};

inline constexpr std::ptrdiff_t narrowestSmoothedStrip = 64;

// The least work memory with which smooth() filters a region of any size.
inline Bytes leastSmoothingBytes(TzoCoord halo, int channels)
{
    return smoothingBytes(narrowestSmoothedStrip, halo, channels, 0);
}

// `rows` has the halo of the neighbourhood. weigh(difference, spatial weight) gives the weight of a
// neighbour, where the pixel itself has 1; the difference is the L1 distance of the colours. In place, there
// is a `seam` (see StripRows).
template <class T, class L, class Weight>
void smooth(const BorderedRows<T, L>& rows, Image<T> dst, TzoExtent size, const Neighbourhood& around,
            Weight weigh, const WorkMemory& memory, Tzo8u* seam = nullptr)
{
    const TzoCoord halo = around.halo;
    Arena arena = memory.arena();
    const NeighbourLists lists(arena, halo);
    const Neighbour* const end = around.list(lists.neighbours);

    // Strips narrow until all weights can be cached; in the narrowest, those of the lowest neighbours are
    // not.
    const auto bytesFor = [&](std::ptrdiff_t width, std::ptrdiff_t weightRows) {
        return smoothingBytes(width, halo, L::channels, weightRows).value();
    };
    const std::ptrdiff_t allRows = CachedNeighbours(lists.neighbours, end, PTRDIFF_MAX).weightRows;
    std::ptrdiff_t width = memory.stripWidth(size.width, narrowestSmoothedStrip,
                                             [&](auto width) { return bytesFor(width, allRows); });
    std::ptrdiff_t weightRows = allRows;
    while (weightRows > 0 && bytesFor(width, weightRows) > memory.bytes()) weightRows = weightRows * 15 / 16;
    const CachedNeighbours neighbours(lists.neighbours, end, weightRows);

    // Rows of weights are up to halo.x longer than their strip; this keeps them to whole blocks.
    if (width < size.width) width -= halo.x % 16;

    const RoundingGuard nearest(TzoRoundHalfEven);
    for (std::ptrdiff_t x = 0; x < size.width; x += width) {
        const StripRows strip(rows, {halo.x, halo.y, halo.x, halo.y}, x, std::min(width, size.width - x),
                              seam);
        Arena rest = arena;
        StripSmoother(rest, strip, halo, neighbours, lists.rows, weigh)
            .run(dst.from(0, x * L::channels), size.height);
    }
}

} // namespace tzo::restore
