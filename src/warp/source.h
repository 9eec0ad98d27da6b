// The source image as the sampler (warp/sampler.h) sees it: which windows can be loaded straight from it, and
// padded copies of the others.
#pragma once

#include "frame/image.h"
#include "frame/memory/bytes.h"
#include "warp/gather.h"
#include "warp/quad.h"

#include <algorithm>
#include <bit>
#include <cstdint>
#include <cstdlib>
#include <cstring>

namespace tzo::warp {

// What all runs of a call have in common.
struct Images {
    Image<const std::byte> src[4]; // pixel (0, 0) of each plane
    Image<std::byte> dst[4];
    int planes;
    bool keepsAlpha;
    Box readable;             // the source pixels that exist
    const std::byte* outside; // the pixel that lies all around them; if null, their edge is replicated
    Box bounds;               // the region that points should come from
    bool skips;               // the points beyond it: their pixels stay as they are
};

// The largest coordinate that is exact in both precisions and leaves room for a window in 32 bits.
inline constexpr Tzo32s farthest = 0x7FFFFF80;

// The columns or rows that windows may read, the last one included, and the clamps that placements apply.
struct Limits {
    Tzo32s first, last;

    // NaN becomes 0. Single precision may round `last` up: indices and phases need clamps of their own.
    template <class P> Group<P> clampPoint(Group<P> x) const
    {
        return min(max(x, P{0}), static_cast<P>(std::is_same_v<P, Tzo32f> ? std::min(last, farthest) : last));
    }
    Group<Tzo32s> clampWindow(Group<Tzo32s> start, int taps) const
    {
        return max(min(start, last - (taps - 1)), first);
    }
    template <class P> static Group<P> clampPhase(Group<P> phase, P most) { return min(phase, most); }
};
// In the interior, they would change nothing.
struct NoLimits {
    template <class P> static Group<P> clampPoint(Group<P> x) { return x; }
    static Group<Tzo32s> clampWindow(Group<Tzo32s> start, int) { return start; }
    template <class P> static Group<P> clampPhase(Group<P> phase, P) { return phase; }
};

// Nearest neighbour moves pixels of three channels as four, if the next one overwrites the surplus.
constexpr int movedBytes(int pixelBytes) { return static_cast<int>(std::bit_ceil<unsigned>(pixelBytes)); }

// A plane of the source, as the windows of one run see it.
struct Source {
    Image<const std::byte> image;
    const std::byte* outside;
    Box limits;    // the pixels that may be read
    Box direct;    // windows that start here can be loaded straight from the image, and reached by an offset
    Box interior;  // points here have such windows without any clamp, and are not skipped
    Tzo32s origin; // the row that offsets count from

    // Offsets have 32 bits and images may need more: they reach a gigabyte around a row that the run is near.
    template <int pixelBytes, class Placement>
    static Source of(const Images& images, int plane, double nearRow)
    {
        constexpr int taps = Placement::taps, reach = 1 << 30;
        constexpr auto loadedColumns = [](bool mayBeAtEdge) {
            const int bytes =
                taps == 1 ? movedBytes(pixelBytes) : gatheredBytes(taps * pixelBytes, mayBeAtEdge);
            return divideUp(bytes, pixelBytes);
        };
        const Image<const std::byte> image = images.src[plane];
        const Box all = images.readable, ends = Placement::endsWithBounds ? images.bounds : all;

        const auto origin = static_cast<Tzo32s>(nearRow > 0 ? std::min<double>(nearRow, ends.bottom) : 0);
        const Tzo64s rows = Tzo64s{reach} >> std::bit_width<std::uint64_t>(std::abs(image.step));
        const Box direct{all.left, static_cast<Tzo32s>(std::max<Tzo64s>(all.top, origin - rows)),
                         std::min(ends.right - (loadedColumns(true) - 1), reach / pixelBytes),
                         static_cast<Tzo32s>(std::min<Tzo64s>(ends.bottom - (taps - 1), origin + rows))};

        // From 2^23 on, single precision has no fractions and rounds the bounds.
        constexpr Tzo32s exact = std::is_same_v<typename Placement::Point, Tzo32f> ? (1 << 23) - 1 : farthest;
        const Box bounds = images.bounds;
        const Box interior{
            std::max(direct.left + taps / 2, bounds.left),
            std::max(std::min(direct.top, exact + 2) + taps / 2, bounds.top),
            std::min({direct.right - 1, ends.right - loadedColumns(false), bounds.right, exact}),
            std::min({direct.bottom - 1, bounds.bottom, exact})};
        const Box limits{all.left, all.top, ends.right, ends.bottom};
        return {image, images.outside, limits, direct, interior, origin};
    }

    Image<const std::byte> fromOrigin() const { return image.from(origin); }
    template <int pixelBytes> Group<Tzo32u> offsets(Group<Tzo32s> left, Group<Tzo32s> top) const
    {
        return reinterpret<Tzo32u>(top - origin) * static_cast<Tzo32u>(image.step) +
               reinterpret<Tzo32u>(left) * pixelBytes;
    }
    bool areDirect(Group<Tzo32s> left, Group<Tzo32s> top) const
    {
        return !any((left < direct.left) | (left > direct.right) | (top < direct.top) |
                    (top > direct.bottom));
    }
};

// Copies of the windows of a group, side by side, with the border filled in.
template <int pixelBytes, int taps> struct Patch {
    static constexpr int windowBytes = taps * pixelBytes, step = groupSize * windowBytes, overread = 16;
    std::byte pixels[taps * step + overread];

    TZO_KERNEL void copy(const Source& source, const Group<Tzo32s>& left, const Group<Tzo32s>& top)
    {
        Tzo32s columns[groupSize], rows[groupSize];
        left.store(columns);
        top.store(rows);
        for (int i = 0; i < groupSize; ++i) {
            const Box limits = source.limits;
            const bool isInside = columns[i] >= limits.left && columns[i] <= limits.right - (taps - 1) &&
                                  rows[i] >= limits.top && rows[i] <= limits.bottom - (taps - 1);
            if (isInside)
                copyWindow(pixels + i * windowBytes,
                           source.image.from(rows[i], Tzo64s{columns[i]} * pixelBytes));
            else
                copyPadded(pixels + i * windowBytes, source, columns[i], rows[i]);
        }
        std::memset(pixels + taps * step, 0, overread);
    }

private:
    static void copyWindow(std::byte* to, Image<const std::byte> window)
    {
        for (int j = 0; j < taps; ++j) std::memcpy(to + j * step, window.bytes(j), windowBytes);
    }
    static void copyPadded(std::byte* to, const Source source, Tzo64s left, Tzo64s top)
    {
        const Box limits = source.limits;
        Tzo64s columns[taps];
        for (int k = 0; k < taps; ++k) columns[k] = std::clamp<Tzo64s>(left + k, limits.left, limits.right);
        for (int j = 0; j < taps; ++j, to += step) {
            const Tzo64s row = std::clamp<Tzo64s>(top + j, limits.top, limits.bottom);
            for (int k = 0; k < taps; ++k)
                std::memcpy(to + k * pixelBytes, source.image.bytes(row) + columns[k] * pixelBytes,
                            pixelBytes);
            for (int k = 0; k < taps && source.outside; ++k)
                if (row != top + j || columns[k] != left + k)
                    std::memcpy(to + k * pixelBytes, source.outside, pixelBytes);
        }
    }
};

} // namespace tzo::warp
