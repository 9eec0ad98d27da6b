// Filters by factors and shifts: the taps of every destination column and row.
#include "resize/filterwindow.h"
#include "resize/linear8u.h"
#include "resize/separable.h"
#include "resize/sqrpixel/sqrpixel.h"

namespace tzo::resize {

namespace {

template <class T>
Tile<T> tileOf(const Mapping& mapping, const Planes<T>& planes, int plane, const Taps& x, const Taps& y,
               std::byte* ring)
{
    // The limits 0 to pixels - 1 are those of the whole source image, not of the source region.
    // Taps may therefore read real neighbours outside the region.
    return {{x, y},         planes.src[plane],         planes.dst[plane],         {0, 0},
            mapping.size(), {0, mapping.x.pixels - 1}, {0, mapping.y.pixels - 1}, ring};
}

template <class Weight>
void tabulate(const TapTable& table, const AxisMapping& axis, const StretchedKernel& kernel)
{
    for (Tzo32s i = 0; i < axis.count; ++i) {
        const FilterWindow window(kernel, axis.centreOf(i));
        table.indices[i] = window.anchor();
        window.tabulate(table.weights<Weight>(i));
    }
}

// ---- Interpolation

struct Work {
    TapTable x, y;
    RowRing ring;

    // Linear, with one lobe, stores a single weight per position, the share of the second pixel;
    // the others store 2 * lobes. The members take memory from the arena in the order of their
    // declaration, and y reads x.stride, so x has to come first.
    Work(Arena& arena, TzoExtent size, int channels, int lobes, int valueBytes)
        : x(arena, size.width, lobes, lobes == 1 ? 1 : 2 * lobes, valueBytes),
          y(arena, size.height, lobes, x.stride, valueBytes),
          ring(arena, size.width, channels, lobes, valueBytes)
    {
    }
};

// put(weights, fraction) writes the weights of a position, given its fractional part.
template <class Weight, class Put>
void tabulate(const TapTable& table, const AxisMapping& axis, const Put& put)
{
    for (Tzo32s i = 0; i < axis.count; ++i) {
        // Rounding down keeps the fraction from 0 to below 1 for negative centres, too: 3.25 gives
        // index 3 and 0.25, and -0.4 gives index -1 and 0.6.
        const double centre = axis.centreOf(i), index = std::floor(centre);
        // With 10 pixels, a centre of 9.3 has index 9 and gets fraction 0, so pixel 9 counts in
        // full. A centre of -0.4 has index -1, whose replica of pixel 0 counts in full.
        table.indices[i] = static_cast<Tzo32s>(index);
        // Between an edge pixel and its replica there is nothing to interpolate, and no rounding error.
        const bool isFlat = table.stride == 1 && (index < 0 || index >= axis.pixels - 1);
        put(table.weights<Weight>(i), isFlat ? 0 : centre - index);
    }
}

// Writes the weights in the form that interpolate() reads for the same method and type. In
// particular, linear 8u gets 16-bit fixed-point weights for resampleLinear8u, so a change to one
// choice needs the same change in the other.
template <class T> void tabulate(const Work& work, const Mapping& mapping)
{
    using Weight = Sum<T>;
    const auto both = [&]<class W>(W, const auto& put) {
        tabulate<W>(work.x, mapping.x, put);
        tabulate<W>(work.y, mapping.y, put);
    };
    if (isCubic(mapping.method))
        both(Weight{}, CubicWeights{[&](double distance) { return kernelAt(mapping.method, distance); }});
    else if (mapping.method == TzoInterpLinear && std::is_same_v<T, Tzo8u>)
        both(Tzo16u{}, [](auto* second, double fraction) { *second = toFixed(fraction); });
    else if (mapping.method == TzoInterpLinear)
        both(Weight{}, [](auto* second, double fraction) { *second = static_cast<Weight>(fraction); });
    else if constexpr (std::is_same_v<Weight, Tzo32f>)
        both(Weight{}, LanczosWeights(3));
    else {
        // Only Lanczos gets here, since run() sends nearest and super elsewhere. Weights other
        // than 32f are evaluated from the kernel itself, at stretch 1.
        tabulate<Weight>(work.x, mapping.x, StretchedKernel{mapping.method, 1, mapping.x.pixels});
        tabulate<Weight>(work.y, mapping.y, StretchedKernel{mapping.method, 1, mapping.y.pixels});
    }
}

// The rounding and the order of sums of each method and type are a contract.
template <class L, class T> void interpolate(const Tile<T>& tile, TzoInterpMode method)
{
    if constexpr (std::is_floating_point_v<T>) {
        // Only 32f without a kept alpha has special orders for linear and cubic. 64f, AC4 and
        // Lanczos use the default one.
        constexpr bool hasOwnOrders = std::is_same_v<T, Tzo32f> && !L::keepsAlpha;
        if (hasOwnOrders && method == TzoInterpLinear) return resample<L>(tile, {.order = Order::sequential});
        if (hasOwnOrders && isCubic(method)) return resample<L>(tile, {.byFactors = true});
        resample<L>(tile);
    } else if (isCubic(method))
        resampleWithBands<L>(tile, EdgeBands(tile), {Rounding::halvesAway});
    else if (method == TzoInterpLanczos)
        resample<L>(tile, {Rounding::halvesAway, Order::sequential, true});
    else if constexpr (std::is_same_v<T, Tzo8u>)
        resampleLinear8u<L>(tile, true);
    else
        resample<L>(tile, {Rounding::halvesAway});
}

// ---- Antialiasing: stretched kernels

// Which axes have a table of weights. The size query knows the regions but not the factors, and a window may
// be much larger than the source region. An axis whose table does not fit the buffer is computed position by
// position, with the same weights evaluated on demand. That happens only where the destination has few
// positions.
struct Tabulated {
    bool x, y;
};

struct WideWork {
    TapTable x, y;
    std::byte* ring = nullptr;

    // An axis without a table gets one of 0 positions, which is how forEachPiece recognises it.
    // Its half and stride are still set, as the taps of single positions need them.
    WideWork(Arena& arena, TzoExtent size, int channels, const StretchedKernel& xKernel,
             const StretchedKernel& yKernel, Tabulated has, int valueBytes)
        : x(arena, has.x ? size.width : 0, xKernel.half(), 2 * xKernel.half(), valueBytes),
          y(arena, has.y ? size.height : 0, yKernel.half(), 2 * yKernel.half(), valueBytes)
    {
        // Without a table for y, rows are computed one by one and no ring is needed. Without one
        // for x, columns are visited singly, so a ring one pixel wide is enough.
        if (has.y) ring = RowRing(arena, has.x ? size.width : 1, channels, y.half, valueBytes).memory;
    }
};

// visit(taps, first, count) for all positions of a table at once, or for each by itself if the table is
// empty.
template <class Visit>
void forEachPiece(const TapTable& table, const AxisMapping& axis, const StretchedKernel& kernel,
                  const Visit& visit)
{
    // An axis with a table is one piece, so the weights are looked up; otherwise there are
    // axis.count pieces of length 1.
    if (table.positions > 0) return visit(table.taps(axis.length), 0, axis.count);
    for (Tzo32s i = 0; i < axis.count; ++i) {
        FilterWindow window(kernel, axis.centreOf(i));
        window.normalise();
        // The taps point to this index and window, which live for one turn of the loop. visit must
        // use them at once and not keep them.
        const Unaligned<Tzo32s> index{window.anchor()};
        visit(Taps{&index, nullptr, table.half, table.stride, axis.length, &window}, i, 1);
    }
}

template <class L, class T>
void antialias(const Mapping& mapping, const Planes<T>& planes, std::byte* buffer, Bytes bufferBytes)
{
    // length is the source pixels per destination pixel. A factor of 0.25 stretches the kernel to
    // 4, while enlarging by 2 gives 0.5 and is held at 1, so the kernel never gets narrower than
    // for interpolation.
    const StretchedKernel xKernel{mapping.method, std::max(1.0, mapping.x.length), mapping.x.pixels};
    const StretchedKernel yKernel{mapping.method, std::max(1.0, mapping.y.length), mapping.y.pixels};
    // Used both for counting and for the real layout, so that the two cannot differ.
    const auto layOut = [&](Arena& arena, Tabulated has) {
        return WideWork(arena, mapping.size(), L::channels, xKernel, yKernel, has, sizeof(Sum<T>));
    };
    Tabulated has{false, false};
    // Each choice that fits replaces the one before: a table for y alone, then x alone, then both.
    // If none fits, both axes are evaluated on demand.
    for (const Tabulated choice : {Tabulated{false, true}, {true, false}, {true, true}}) { // the best last
        Arena counted;
        layOut(counted, choice);
        if (counted.bytesAtAnyAddress() <= bufferBytes) has = choice;
    }
    Arena arena(buffer);
    const WideWork work = layOut(arena, has);
    if (has.x) tabulate<Sum<T>>(work.x, mapping.x, xKernel);
    if (has.y) tabulate<Sum<T>>(work.y, mapping.y, yKernel);

    // With both tables this visits the whole region once. With only y it visits one column at a
    // time, with only x one row, and with neither single pixels.
    forEachPiece(work.y, mapping.y, yKernel, [&](const Taps& y, Tzo32s top, Tzo32s height) {
        forEachPiece(work.x, mapping.x, xKernel, [&](const Taps& x, Tzo32s left, Tzo32s width) {
            for (int plane = 0; plane < planes.count; ++plane) {
                Tile<T> tile = tileOf(mapping, planes, plane, x, y, work.ring);
                // The piece starts `left` pixels into the row, counted in channel values. Widening
                // first keeps the product from overflowing 32 bits.
                tile.dst = tile.dst.from(top, std::ptrdiff_t{left} * L::channels);
                tile.size = {width, height};
                // Without a table for y the height is 1 and the ring is null, so resample, which
                // is handed the ring, is replaced by the version for one row.
                has.y ? resample<L>(tile, {.order = Order::sequential}) : resampleOneRow<L>(tile);
            }
        });
    });
}

} // namespace

// Measures by running the constructor of Work on an arena without a buffer. Whatever is added to
// Work is thereby included in the size that callers are told.
Bytes filterBytes(TzoExtent size, int channels, TzoInterpMode method, int valueBytes)
{
    Arena counted;
    Work(counted, size, channels, lobesOf(method), valueBytes);
    return counted.bytesAtAnyAddress();
}

template <class L, class T>
void applyFilter(const Mapping& mapping, const Planes<T>& planes, std::byte* buffer, Bytes bufferBytes)
{
    // Only antialiasing looks at bufferBytes. The plain filters rely on the caller having asked
    // for the size, which is at least filterBytes.
    if (mapping.antialiasing) return antialias<L>(mapping, planes, buffer, bufferBytes);
    Arena arena(buffer);
    const Work work(arena, mapping.size(), L::channels, lobesOf(mapping.method), sizeof(Sum<T>));
    tabulate<T>(work, mapping);
    const Taps x = work.x.taps(mapping.x.length), y = work.y.taps(mapping.y.length);
    // The planes are computed one after the other, so they share the tables and reuse one ring.
    for (int plane = 0; plane < planes.count; ++plane)
        interpolate<L>(tileOf(mapping, planes, plane, x, y, work.ring.memory), mapping.method);
}

#define TZO_FILTER(T)                                                                                        \
    template void applyFilter<C1>(const Mapping&, const Planes<T>&, std::byte*, Bytes);                      \
    template void applyFilter<C3>(const Mapping&, const Planes<T>&, std::byte*, Bytes);                      \
    template void applyFilter<C4>(const Mapping&, const Planes<T>&, std::byte*, Bytes);                      \
    template void applyFilter<AC4>(const Mapping&, const Planes<T>&, std::byte*, Bytes);
TZO_FILTER(Tzo8u)
TZO_FILTER(Tzo16u)
TZO_FILTER(Tzo16s)
TZO_FILTER(Tzo32f)
TZO_FILTER(Tzo64f)

} // namespace tzo::resize
