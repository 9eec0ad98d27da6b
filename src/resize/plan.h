// The plan of a resize: the tap positions and weights that an Init function precomputes and operations only
// read. It lies in the caller's memory at any alignment and holds offsets from its own start, so that it may
// be copied. The interfaces in planned/ and yuv/ share it.
//
// Positions: the centre of destination pixel i lies at x = (i + 0.5) * src / dst - 0.5 in the source. A
// filter of half-width h weighs the 2h source pixels from floor(x) - h + 1 to floor(x) + h.
#pragma once

#include "tzoi/resize.h"

#include "frame/simd/mxcsr.h"
#include "resize/kernels.h"
#include "resize/taps.h"

#include <algorithm>
#include <cmath>
#include <cstring>
#include <initializer_list>
#include <numeric>

namespace tzo::resize {

enum class Method : Tzo32s {
    nearest = 1,
    linearFixed, // 8u: fixed-point weights
    linear,
    cubic,
    lanczos,
    antialiasing,
    super
};

// Columns or rows.
struct Axis {
    Tzo32s src, dst;
    Tzo32s srcPeriod, dstPeriod; // the same ratio in lowest terms: after so many pixels the weights repeat
    Tzo32s half;                 // the half-width of the filter, 0 where it has none
    Tzo32s leading, trailing; // destination pixels whose filter begins before the source, or ends behind it
    Tzo32u indices, weights;  // tables, in bytes from the start of the plan

    Axis() = default;
    Axis(Tzo32s src, Tzo32s dst, Tzo32s half)
        : src(src),
          dst(dst),
          srcPeriod(src / std::gcd(src, dst)),
          dstPeriod(dst / std::gcd(src, dst)),
          half(half)
    {
        leading = trailing = 0;
        indices = weights = 0;
    }
    double ratio() const { return static_cast<double>(srcPeriod) / dstPeriod; }
    // For area means: the most source pixels that one destination pixel covers.
    Tzo32s maxCover() const { return srcPeriod / dstPeriod + std::min(srcPeriod % dstPeriod, 2); }
};

// The footprint of one area mean: `count` source columns or rows from `first` on. The outer two may be
// covered only in part, and have the weights `head` and `tail`.
template <class S> struct Cover {
    Tzo32s first, count;
    S head, tail; // a single pixel has the weight `head`

    S weight(Tzo32s k) const { return k == 0 ? head : k == count - 1 ? tail : 1; }
};

} // namespace tzo::resize

struct TzoResizePlan {
    static constexpr Tzo32u ordinary = 0x4B617389, doublePrecision = 0x4B61738C;

    Tzo32u id;
    tzo::resize::Method method;
    tzo::resize::Axis x, y;
};

namespace tzo::resize {

template <class T>
inline constexpr Tzo32u planId =
    std::is_same_v<T, Tzo64f> ? TzoResizePlan::doublePrecision : TzoResizePlan::ordinary;

// Read access to a plan: an aligned copy of its header, and its tables.
class Plan : public TzoResizePlan {
public:
    explicit Plan(const TzoResizePlan* spec) : start(reinterpret_cast<const std::byte*>(spec))
    {
        std::memcpy(static_cast<TzoResizePlan*>(this), start, sizeof(TzoResizePlan));
    }
    template <class T> const Unaligned<T>* table(Tzo32u offset) const
    {
        return reinterpret_cast<const Unaligned<T>*>(start + offset);
    }
    const Unaligned<Tzo32s>* indices(const Axis& axis) const { return table<Tzo32s>(axis.indices); }
    Taps taps(const Axis& axis) const
    {
        return {indices(axis), start + axis.weights, axis.half, axis.half == 1 ? 1 : 2 * axis.half,
                axis.ratio()};
    }
    // For area means: the covers of one period, and the cover of any position.
    const Unaligned<Cover<Tzo32f>>* covers(const Axis& axis) const
    {
        return table<Cover<Tzo32f>>(axis.weights);
    }
    Cover<Tzo32f> coverOf(const Axis& axis, Tzo32s position) const
    {
        Cover<Tzo32f> cover = covers(axis)[position % axis.dstPeriod];
        cover.first += position / axis.dstPeriod * axis.srcPeriod;
        return cover;
    }

    // The source pixel that belongs to a destination pixel: where callers point when a tile begins there.
    // They may have asked in another rounding mode.
    Tzo32s sourceOf(const Axis& axis, Tzo32s position) const
    {
        if (method == Method::super) return coverOf(axis, position).first;
        const RoundingGuard nearest(TzoRoundHalfEven);
        const volatile double src = axis.srcPeriod; // volatile keeps the arithmetic within the guard
        const volatile double point = position * (src / axis.dstPeriod);
        return static_cast<Tzo32s>(std::floor(point));
    }

    TzoResultCode checkOffset(TzoCoord offset) const
    {
        const bool inside = offset.x >= 0 && offset.x < x.dst && offset.y >= 0 && offset.y < y.dst;
        return inside ? StatusOk : StatusOutOfRange;
    }

private:
    const std::byte* start;
};

// Builds a plan: tables are allocated and filled one after another, the header with its identifier is written
// last.
class PlanBuilder {
public:
    PlanBuilder(TzoResizePlan* spec, Method method, Axis x, Axis y)
        : plan{0, method, x, y}, start(reinterpret_cast<std::byte*>(spec))
    {
    }
    template <class T> Unaligned<T>* allocate(Tzo32u& offset, std::ptrdiff_t count)
    {
        offset = end;
        end += static_cast<Tzo32u>(count * sizeof(T));
        return reinterpret_cast<Unaligned<T>*>(start + offset);
    }
    // Tabulates the indices of an axis and `count` weights for each position. put(weights, fraction) writes
    // them, given the fractional part of the position.
    template <class Weight, class Put> void buildAxis(Axis& axis, int count, Put put)
    {
        const double ratio = axis.ratio();
        auto* const indices = allocate<Tzo32s>(axis.indices, axis.dst);
        auto* weights = allocate<Weight>(axis.weights, std::ptrdiff_t{axis.dst} * count);
        for (Tzo32s i = 0; i < axis.dst; ++i, weights += count) {
            const double x = (0.5 + i) * ratio - 0.5, index = std::floor(x);
            indices[i] = static_cast<Tzo32s>(index);
            axis.leading += x < axis.half - 1;
            axis.trailing += x >= axis.src - axis.half;
            put(weights, x - index);
        }
    }
    // Returns the first byte behind the plan.
    std::byte* finish(Tzo32u id)
    {
        plan.id = id;
        std::memcpy(start, &plan, sizeof plan);
        return start + end;
    }

    // The bytes of a plan whose axes both have `count` single-precision weights for each position.
    static constexpr Bytes bytes(TzoExtent dst, int count)
    {
        return sizeof(TzoResizePlan) +
               (Bytes(dst.width) + dst.height) * (sizeof(Tzo32s) + count * sizeof(Tzo32f));
    }

    TzoResizePlan plan;

private:
    std::byte* start;
    Tzo32u end = sizeof(TzoResizePlan);
};

// The plans of the methods, once the sizes are checked. Each returns the first byte behind the plan.
std::byte* planNearest(TzoResizePlan* spec, TzoExtent src, TzoExtent dst, Tzo32u id);
std::byte* planLinear(TzoResizePlan* spec, TzoExtent src, TzoExtent dst, Tzo32u id);
std::byte* planLinear8u(TzoResizePlan* spec, TzoExtent src, TzoExtent dst, Tzo32u id);
std::byte* planLinear64f(TzoResizePlan* spec, TzoExtent src, TzoExtent dst, Tzo32u id);
std::byte* planLanczos(TzoResizePlan* spec, TzoExtent src, TzoExtent dst, int lobes, Tzo32u id);
std::byte* planArea(TzoResizePlan* spec, TzoExtent src, TzoExtent dst, Tzo32u id);
template <class Kernel>
std::byte* planCubic(TzoResizePlan* spec, TzoExtent src, TzoExtent dst, Kernel kernel, Tzo32u id)
{
    PlanBuilder builder(spec, Method::cubic, {src.width, dst.width, 2}, {src.height, dst.height, 2});
    for (Axis* const axis : {&builder.plan.y, &builder.plan.x})
        builder.buildAxis<Tzo32f>(*axis, 4, CubicWeights<Kernel>{kernel});
    return builder.finish(id);
}

constexpr bool isLarger(TzoExtent a, TzoExtent b) { return a.width > b.width || a.height > b.height; }

} // namespace tzo::resize
