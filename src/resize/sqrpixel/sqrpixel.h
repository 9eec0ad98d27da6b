// The resize by factors and shifts, from its checked arguments on.
#pragma once

#include "frame/memory/bytes.h"
#include "resize/sqrpixel/factors.h"

#include <algorithm>

namespace tzo::resize {

// Columns or rows.
struct Side {
    double factor;
    double length, origin; // destination pixel i covers the source points from i * length + origin on
    Tzo32s pixels;         // of the source
    double from, to;       // where the source region lies in the destination
    std::ptrdiff_t first;  // destination pixels that are computed
    Tzo32s count;

    double startOf(Tzo32s i) const { return static_cast<double>(first + i) * length + origin; }
    // Where the centre of pixel i lies, counted from that of the first source pixel.
    double centreOf(Tzo32s i) const
    {
        const double centre = (static_cast<double>(first + i) + 0.5) * length + (origin - 0.5);
        return std::clamp(centre, -0.5, pixels - 0.5);
    }
};

struct Mapping {
    Side x, y;
    TzoInterpMode method;
    bool antialiasing;

    TzoExtent size() const { return {x.count, y.count}; }
};

// Images of the same size in the same place: a single one, or the planes of one.
template <class T> struct Planes {
    int count;
    Image<const T> src[4];
    Image<T> dst[4]; // from the first computed pixel on
};

// What the size query reports, before it asks whether that fits. `valueBytes` are those of a sum: 4, or 8 for
// 64f.
Bytes bufferBytes(TzoRegion src, TzoRegion dst, int channels, TzoInterpMode interpolation, int valueBytes);

// Means of the source below each destination pixel. They need no work memory.
template <class L, class T> void averageAreas(const Mapping& mapping, const Planes<T>& planes);

// All methods that weigh neighbours. Without antialiasing they need filterBytes(); with it, they do with what
// there is.
Bytes filterBytes(TzoExtent size, int channels, TzoInterpMode method, int valueBytes);
template <class L, class T>
void filter(const Mapping& mapping, const Planes<T>& planes, std::byte* buffer, Bytes bufferBytes);

// The pixels around the computed ones, which the source region covers in part: by that part they become the
// computed pixel beside them, and keep their old value or, if they fade, 0 by the rest.
template <class L, class T> void finishEdges(const Mapping& mapping, const Planes<T>& planes, bool fades);

} // namespace tzo::resize
