// tzoiResizeSqrPixel after its checks: the mapping from destination to source, and the methods.
#pragma once

#include "frame/memory/bytes.h"
#include "resize/sqrpixel/factors.h"

#include <algorithm>

namespace tzo::resize {

// Columns or rows.
struct AxisMapping {
    double factor;
    double length, origin; // destination pixel i covers the source points from i * length + origin on
    Tzo32s pixels;         // of the source
    std::ptrdiff_t first;  // destination pixels that are computed
    Tzo32s count;
    double before, behind; // how much of the pixels beside those the source region covers

    double startOf(Tzo32s i) const { return static_cast<double>(first + i) * length + origin; }
    // Where the centre of pixel i lies, counted from that of the first source pixel.
    double centreOf(Tzo32s i) const
    {
        const double centre = (static_cast<double>(first + i) + 0.5) * length + (origin - 0.5);
        return std::clamp(centre, -0.5, pixels - 0.5);
    }
};

struct Mapping {
    AxisMapping x, y;
    TzoInterpMode method;
    bool antialiasing;

    TzoExtent size() const { return {x.count, y.count}; }
};

// The planes of an image, which share one mapping. An interleaved image is a single plane.
template <class T> struct Planes {
    int count;
    Image<const T> src[4];
    Image<T> dst[4]; // from the first computed pixel on
};

// Means of the source below each destination pixel. They need no work memory.
template <class L, class T> void averageAreas(Mapping mapping, const Planes<T>& planes);

// All methods with a kernel. Without antialiasing they need filterBytes(); with it, they adapt to the buffer.
// `valueBytes` are those of a sum: 4, or 8 for 64f.
Bytes filterBytes(TzoExtent size, int channels, TzoInterpMode method, int valueBytes);
// The bytes that antialiasing may use, which never grow as a region shrinks; or, with `isReported`, what the
// size query says: at least as many.
Bytes antialiasingBytes(TzoRegion src, TzoRegion dst, int channels, int lobes, int valueBytes,
                        bool isReported = false);
template <class L, class T>
void applyFilter(const Mapping& mapping, const Planes<T>& planes, std::byte* buffer, Bytes bufferBytes);

// Edge smoothing. The pixels around the computed ones, which the source region covers in part, are blended by
// that coverage: the adjacent computed pixel over their old value, or over 0 if it `fades`.
template <class L, class T> void finishEdges(const Mapping& mapping, const Planes<T>& planes, bool fades);

} // namespace tzo::resize
