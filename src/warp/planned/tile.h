// One call of a warp with a plan. An operation says how it interpolates pixels whose window lies in the
// source, and those near its border:
//
//     if (auto status = call.check<T, L>(TzoInterpLinear)) return status;
//     return call.fill<T, L>(Plan(call.plan), Method<LinearCell<...>, ...>{},
//                            Method<LinearCellAtBorder<...>, ...>{});
#pragma once

#include "warp/planned/interpolation.h"
#include "warp/planned/plan.h"

#include <cmath>
#include <limits>

namespace tzo::warp {

// Pixels of a type and layout by a method.
struct Sampler {
    void (*sample)(const void* method, const Images& images, Run run, const Map& map);
    const void* method;

    void operator()(const Images& images, Run run, const Map& map) const { sample(method, images, run, map); }
};
template <class T, int channels, bool isAffine, class M> Sampler samplerBy(const M& method)
{
    constexpr auto sample = [](const void* method, const Images& images, Run run, const Map& map) {
        sampleBy<T, channels, isAffine>(*static_cast<const M*>(method), images, run, map);
    };
    return {sample, &method};
}

// Not inlined: it rounds as the control register says, which callers change beside it.
template <class T> [[gnu::noinline]] T pixelValue(double value)
{
    if constexpr (std::is_floating_point_v<T>)
        return static_cast<T>(value);
    else {
        using Limits = std::numeric_limits<T>;
        if (!(value > Limits::min())) return Limits::min(); // NaN too
        return value < Limits::max() ? static_cast<T>(std::nearbyint(value)) : Limits::max();
    }
}

// The arguments of an operation. The offset is that of the tile at `dst` in the plan's destination.
struct PlannedCall {
    const void* src;
    int srcStep;
    void* dst;
    int dstStep;
    TzoCoord offset;
    TzoExtent size;
    const TzoWarpAffinePlan* plan;
    const void* buffer;

    template <class T, class L> TzoResultCode check(TzoInterpMode interpolation) const
    {
        return check(interpolation, pixelTypeOf<T>, L::channels, sizeof(T));
    }
    template <class T, class L, class Inner, class Edge>
    TzoResultCode fill(const Plan& plan, const Inner& inner, const Edge& edge) const
    {
        T border[4];
        std::transform(plan.borderValue, plan.borderValue + 4, border, pixelValue<T>);
        constexpr bool isCubic = Inner::Placement::taps == 4; // its inner points are clamped
        return fill(plan, samplerBy<T, L::channels, !isCubic>(inner), samplerBy<T, L::channels, true>(edge),
                    reinterpret_cast<const std::byte*>(border), L::channels * sizeof(T));
    }

private:
    TzoResultCode check(TzoInterpMode interpolation, TzoPixelType type, int channels, int valueBytes) const;
    TzoResultCode fill(const Plan& plan, const Sampler& inner, const Sampler& edge, const std::byte* border,
                       int pixelBytes) const;
    Images images(const Plan& plan, const std::byte* border, int pixelBytes) const;
};

} // namespace tzo::warp
