// What warps share, whatever their transform: the course of the work, and the definitions of the exported functions.
#pragma once

#include "warp/call.h"
#include "warp/transform.h"

namespace tzo::warp {

// What keeps a forward warp from taking the source region anywhere.
inline TzoResultCode checkSourceRegion(const Call& call)
{
    if (call.missesSource()) return WarningNoIntersection;
    const Box source = call.source();
    return source.left == source.right || source.top == source.bottom ? StatusRectTooSmall : StatusOk;
}

// Warps the source region. `inverse` makes the transform back from the region's corners and where they go.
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

#define TZO_WARP_CALL(T, layout)                                                                             \
    callOf<T, layout>(src, srcSize, srcStep, srcRoi, dst, dstStep, dstRoi, interpolation)

// By the coefficients of a transform, which lie in an array of some size.
#define TZO_DEFINE_WARP(name, T, layout, Transform, size, warp)                                              \
    TzoResultCode TZO_CALL name(Pointer<const T, layout> src, TzoExtent srcSize, int srcStep,                \
                                TzoRegion srcRoi, Pointer<T, layout> dst, int dstStep, TzoRegion dstRoi,     \
                                const double coeffs size, TzoInterpMode interpolation)                       \
    {                                                                                                        \
        const tzo::ExceptionGuard masked;                                                                    \
        return coeffs ? warp(TZO_WARP_CALL(T, layout), Transform::from(coeffs)) : StatusNullPointer;         \
    }

// By two quadrangles.
#define TZO_DEFINE_WARP_QUAD(name, T, layout, warp)                                                          \
    TzoResultCode TZO_CALL name(Pointer<const T, layout> src, TzoExtent srcSize, int srcStep,                \
                                TzoRegion srcRoi, const double srcQuad[4][2], Pointer<T, layout> dst,        \
                                int dstStep, TzoRegion dstRoi, const double dstQuad[4][2],                   \
                                TzoInterpMode interpolation)                                                 \
    {                                                                                                        \
        const tzo::ExceptionGuard masked;                                                                    \
        if (!srcQuad || !dstQuad) return StatusNullPointer;                                                  \
        return warp(TZO_WARP_CALL(T, layout), quadAt(srcQuad), quadAt(dstQuad));                             \
    }
