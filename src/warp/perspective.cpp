// tzoiWarpPerspective, tzoiWarpPerspectiveBack, tzoiWarpPerspectiveQuad.
#include "tzoi/warp.h"

#include "warp/call.h"
#include "warp/transform.h"

namespace tzo::warp {
namespace {

TzoResultCode warpPerspective(const Call& call, const Perspective& transform)
{
    if (auto status = call.check(Call::PositiveSteps, TzoInterpCubicCatmullRom)) return status;
    if (transform.isSingular()) return StatusSingularTransform;
    if (call.missesSource()) return WarningNoIntersection;
    const Box source = call.source();
    if (source.left == source.right || source.top == source.bottom) return StatusRectTooSmall;
    const Quad quad = mapped(transform, cornersOf(source));
    if (!isConvex(quad)) return StatusSingularTransform;
    const Perspective back = transform.inverse();
    if (!call.fill(Polygon(quad, call.destination()), mapOf(back))) return WarningNoDestination;
    if (call.interpolation & TzoInterpSmoothEdge) call.smooth(quad);
    return StatusOk;
}

TzoResultCode warpPerspectiveBack(const Call& call, const Perspective& back)
{
    if (auto status = call.check(Call::PositiveSteps, TzoInterpCubic)) return status;
    if (back.isSingular()) return StatusSingularTransform;
    if (call.missesSource()) return WarningNoIntersection;
    const Quad quad = mapped(back.inverse(), cornersOf(call.source()));
    if (isConvex(quad))
        return call.fill(Polygon(quad, call.destination()), mapOf(back)) ? StatusOk : WarningNoDestination;

    // The source region is a line, or reaches beyond the horizon: pixels are asked one by one where they come from.
    const Quad region = cornersOf(call.destination());
    const Polygon polygon(region, call.destination());
    if (back.isFiniteWithin(region)) return call.fillFrom(mapped(back, region), polygon, mapOf(back));
    const Box source = call.source();
    call.fill(polygon, mapOf(back), &source);
    return StatusOk;
}

TzoResultCode warpPerspectiveQuad(const Call& call, const Quad& srcQuad, const Quad& dstQuad)
{
    if (auto status = call.check(Call::PositiveSteps, TzoInterpCubic)) return status;
    if (!isConvex(srcQuad) || !isConvex(dstQuad)) return StatusBadQuad;
    if (call.missesSource()) return WarningNoIntersection;
    const Quad square = cornersOf(0, 0, 1, 1);
    const Perspective back =
        Perspective::toQuad(square, srcQuad) * Perspective::toQuad(square, dstQuad).inverse();
    const auto status = call.fillFrom(srcQuad, Polygon(dstQuad, call.destination()), mapOf(back));
    if (!status && call.interpolation & TzoInterpSmoothEdge && call.hasAllOf(srcQuad)) call.smooth(dstQuad);
    return status;
}

} // namespace
} // namespace tzo::warp

using namespace tzo;
using namespace tzo::warp;

#define TZO_WARP_CALL(T, layout)                                                                             \
    callOf<T, layout>(src, srcSize, srcStep, srcRoi, dst, dstStep, dstRoi, interpolation)
#define TZO_WARP_PERSPECTIVE(name, T, layout)                                                                \
    TzoResultCode TZO_CALL name(Pointer<const T, layout> src, TzoExtent srcSize, int srcStep,                \
                                TzoRegion srcRoi, Pointer<T, layout> dst, int dstStep, TzoRegion dstRoi,     \
                                const double coeffs[3][3], TzoInterpMode interpolation)                      \
    {                                                                                                        \
        return TZO_WARP(TZO_WARP_CALL(T, layout), Perspective::from(coeffs));                                \
    }
#define TZO_WARP warpPerspective
#include "tzoi/warpperspective.inc"
#undef TZO_WARP
#define TZO_WARP warpPerspectiveBack
#include "tzoi/warpperspectiveback.inc"

#define TZO_WARP_QUAD(name, T, layout)                                                                       \
    TzoResultCode TZO_CALL name(Pointer<const T, layout> src, TzoExtent srcSize, int srcStep,                \
                                TzoRegion srcRoi, const double srcQuad[4][2], Pointer<T, layout> dst,        \
                                int dstStep, TzoRegion dstRoi, const double dstQuad[4][2],                   \
                                TzoInterpMode interpolation)                                                 \
    {                                                                                                        \
        return warpPerspectiveQuad(TZO_WARP_CALL(T, layout), quadAt(srcQuad), quadAt(dstQuad));              \
    }
#include "tzoi/warpperspectivequad.inc"
