// The steps that affine, bilinear and perspective warps share. A forward warp maps the corners of the source
// region, and fills the destination's pixels on that quadrangle by inverse mapping.
#pragma once

#include "warp/call.h"
#include "warp/transform.h"

namespace tzo::warp {

// A forward warp needs a source region with an area.
inline TzoResultCode checkSourceRegion(const Call& call)
{
    if (call.missesSource()) return WarningNoIntersection;
    const Box source = call.source();
    return source.left == source.right || source.top == source.bottom ? StatusRectTooSmall : StatusOk;
}

// Warps the source region. `inverse` makes the inverse transform from the region's corners and where they go.
template <class Transform, class Inverse>
TzoResultCode warpRegion(const Call& call, const Transform& transform, Inverse inverse)
{
    if (auto status = checkSourceRegion(call)) return status;
    const Quad region = cornersOf(call.source()), quad = mapped(transform, region);
    if (!isConvex(quad)) return StatusSingularTransform;
    const auto back = inverse(region, quad);
    if (!call.fill(Polygon(quad, call.destination()), mapOf(back))) return WarningNoDestination;
    if (call.interpolation & TzoInterpSmoothEdge) call.smooth(quad);
    return StatusOk;
}

// The checks of warps from one quadrangle to another, other than affine ones.
inline TzoResultCode checkQuadWarp(const Call& call, const Quad& srcQuad, const Quad& dstQuad)
{
    if (auto status = call.check(Call::PositiveSteps, TzoInterpCubic)) return status;
    if (!isConvex(srcQuad) || !isConvex(dstQuad)) return StatusBadQuad;
    return call.missesSource() ? WarningNoIntersection : StatusOk;
}

} // namespace tzo::warp
