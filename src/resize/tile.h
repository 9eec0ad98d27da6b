// A tile: the rectangle of the destination that one call of an engine computes, with its taps and its source.
#pragma once

#include "frame/checks.h"
#include "resize/plan.h"

#include <algorithm>
#include <climits>

namespace tzo::resize {

// The arguments of an exported operation that takes a plan.
template <class T> struct Call {
    const T* src;
    Tzo32s srcStep;
    T* dst;
    Tzo32s dstStep;
    TzoCoord offset;
    TzoExtent size;
    TzoBorderMode border;
    const TzoResizePlan* spec;
    Tzo8u* buffer;
};

// The source positions that may be read. Taps beyond them are clamped, which replicates the border.
struct Readable {
    Tzo32s first = INT_MIN, last = INT_MAX;
    Tzo32s operator()(std::ptrdiff_t position) const
    {
        return static_cast<Tzo32s>(std::clamp<std::ptrdiff_t>(position, first, last));
    }
};

// The taps of the whole destination.
struct TapsOfAxes {
    Taps x, y;

    TapsOfAxes(const Taps& x, const Taps& y) : x(x), y(y) {}
    TapsOfAxes(const Plan& plan) : x(plan.taps(plan.x)), y(plan.taps(plan.y)) {}
};

template <class T> struct Tile {
    TapsOfAxes taps;
    Image<const T> src; // pixel (0, 0) of the source
    Image<T> dst;       // the tile's first pixel
    TzoCoord at;        // that pixel in the whole destination
    TzoExtent size;     // within the whole destination
    Readable columns, rows;
    std::byte* buffer; // of the size that callers are told, at any alignment

    // The same for a part of it.
    Tile part(Tzo32s x, Tzo32s y, Tzo32s width, Tzo32s height, int channels) const
    {
        Tile tile = *this;
        tile.dst = dst.from(y, std::ptrdiff_t{x} * channels);
        tile.at = {at.x + x, at.y + y};
        tile.size = {width, height};
        return tile;
    }
};

// How many columns and rows along each side of a tile have taps outside the readable source. Some families
// round these differently.
struct EdgeBands {
    Tzo32s left, top, right, bottom;

    template <class T> explicit EdgeBands(const Tile<T>& tile)
    {
        const auto count = [&](const Taps& taps, Readable source, Tzo32s at, Tzo32s size, Tzo32s& leading,
                               Tzo32s& trailing) {
            leading = trailing = 0;
            while (leading < size && taps.first(at + leading) < source.first) ++leading;
            while (trailing < size && taps.indices[at + size - 1 - trailing] + taps.half > source.last)
                ++trailing;
        };
        count(tile.taps.x, tile.columns, tile.at.x, tile.size.width, left, right);
        count(tile.taps.y, tile.rows, tile.at.y, tile.size.height, top, bottom);
    }
};

} // namespace tzo::resize
