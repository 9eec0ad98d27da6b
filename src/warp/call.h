// One call of a warp: its arguments with type and layout erased, so that geometry and checks are compiled
// once.
#pragma once

#include "frame/checks.h"
#include "warp/quad.h"
#include "warp/sampler.h"

#include <algorithm>
#include <climits>

namespace tzo::warp {

// A layout at run time.
struct Pixels {
    int channels, planes;
    bool keepsAlpha;
};
template <int n> struct Planes {};
using P3 = Planes<3>;
using P4 = Planes<4>;
template <int channels, int used> constexpr Pixels pixelsOf(Layout<channels, used>)
{
    return {channels, 1, used < channels};
}
template <int n> constexpr Pixels pixelsOf(Planes<n>) { return {1, n, false}; }

// How a caller gives an image: a pointer to its first pixel, or an array of pointers to its planes.
template <class T, class L> struct PointerOf {
    using type = T*;
};
template <class T, int n> struct PointerOf<T, Planes<n>> {
    using type = T* const*;
};
template <class T, class L> using Pointer = typename PointerOf<T, L>::type;

template <class Byte> struct PlaneList {
    Byte* first[4] = {};
    int step, count = 1;
    bool isMissing; // altogether

    template <class T, class L>
    PlaneList(T* pixels, int step, L) : first{reinterpret_cast<Byte*>(pixels)}, step(step), isMissing(!pixels)
    {
    }
    template <class T, int n>
    PlaneList(T* const* planes, int step, Planes<n>) : step(step), count(n), isMissing(!planes)
    {
        for (int i = 0; i < n && planes; ++i) first[i] = reinterpret_cast<Byte*>(planes[i]);
    }
    bool lacksPlane() const { return std::find(first, first + count, nullptr) != first + count; }
};

// The samplers of a pixel type, by the kind of map; see warp/formats.h.
struct Format {
    using Sampler = Sample (*)(Pixels pixels, TzoInterpMode interpolation);
    Sampler atAffinePoints, atPoints, atMappedPoints, atMappedPointsSmoothly;
    // to[i] = ofTo * to[i] + ofFrom * from[i]
    void (*blend)(std::byte* to, const std::byte* from, int count, double ofTo, double ofFrom);
    int valueBytes;
};
template <class T> Format formatOf();

// Arguments of an operation. Regions and points count from pixel (0, 0) of the image.
struct Call {
    Format format;
    Pixels pixels;
    PlaneList<const std::byte> src;
    TzoExtent srcSize;
    TzoRegion srcRoi;
    PlaneList<std::byte> dst;
    TzoRegion dstRoi;
    TzoInterpMode interpolation;

    TzoInterpMode method() const { return interpolation & INT32_MAX; }

    enum Steps { AnySteps, PositiveSteps };
    // Which warps check steps, and in which order, is a contract.
    TzoResultCode check(Steps steps, TzoInterpMode last) const
    {
        return firstError(checkImages(), steps == PositiveSteps ? checkStep(src.step, dst.step) : StatusOk,
                          checkMethod(last), checkPlanes());
    }
    TzoResultCode checkImages() const
    {
        if (src.isMissing || dst.isMissing) return StatusNullPointer;
        return firstError(checkSize(srcSize), checkRegion(srcRoi, dstRoi));
    }
    // Operations take the methods up to a last one.
    TzoResultCode checkMethod(TzoInterpMode last) const
    {
        constexpr TzoInterpMode all[] = {TzoInterpNearest, TzoInterpLinear, TzoInterpCubic,
                                         TzoInterpCubicCatmullRom, TzoInterpLanczos};
        const bool isKnown = std::find(std::begin(all), std::end(all), method()) != std::end(all);
        return isKnown && method() <= last ? StatusOk : StatusBadInterpolation;
    }
    TzoResultCode checkPlanes() const
    {
        return src.lacksPlane() || dst.lacksPlane() ? StatusNullPointer : StatusOk;
    }

    bool missesSource() const { return srcRoi.x >= srcSize.width || srcRoi.y >= srcSize.height; }
    // The source region, as far as there is an image.
    Box source() const
    {
        return {srcRoi.x, srcRoi.y, srcRoi.x + std::min(srcRoi.width, srcSize.width - srcRoi.x) - 1,
                srcRoi.y + std::min(srcRoi.height, srcSize.height - srcRoi.y) - 1};
    }
    Box destination() const
    {
        const auto last = [](Tzo64s first, Tzo64s count) {
            return static_cast<Tzo32s>(std::min<Tzo64s>(first + count - 1, INT_MAX - 1));
        };
        return {dstRoi.x, dstRoi.y, last(dstRoi.x, dstRoi.width), last(dstRoi.y, dstRoi.height)};
    }

    // Fills the pixels of a polygon in the destination: all, or those that come from within `bounds`. False
    // if the polygon has none.
    bool fill(const Polygon& polygon, const Map& map, const Box* bounds = nullptr) const;
    // The same where the pixels come from a quadrangle, which may reach beyond the source region.
    TzoResultCode fillFrom(const Quad& quad, const Polygon& polygon, const Map& map) const;
    bool hasAllOf(const Quad& quad) const;
    // Antialiases the slanted edges of a quadrangle: blends the pixels beside them with those inside.
    void smooth(const Quad& quad) const;
    Images images() const;
    // The method, or the simpler one that replaces it for a small source.
    TzoInterpMode possibleMethod(bool isAffine) const;
};

template <class T, class L>
Call callOf(Pointer<const T, L> src, TzoExtent srcSize, int srcStep, TzoRegion srcRoi, Pointer<T, L> dst,
            int dstStep, TzoRegion dstRoi, TzoInterpMode interpolation)
{
    return {formatOf<T>(),       pixelsOf(L{}), {src, srcStep, L{}}, srcSize, srcRoi,
            {dst, dstStep, L{}}, dstRoi,        interpolation};
}

} // namespace tzo::warp
