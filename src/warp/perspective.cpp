// tzoiWarpPerspective, tzoiWarpPerspectiveBack, tzoiWarpPerspectiveQuad.
#include "tzoi/warp.h"

#include "warp/exports.h"

namespace tzo::warp {
namespace {

TzoResultCode warpPerspective(const Call& call, const Perspective& transform)
{
    if (auto status = call.check(Call::PositiveSteps, TzoInterpCubicCatmullRom)) return status;
    if (transform.isSingular()) return StatusSingularTransform;
    return warpRegion(call, transform, [&](const Quad&, const Quad&) { return transform.inverse(); });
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
    return warpQuad(call, srcQuad, dstQuad, [&] {
        const Quad square = cornersOf(0, 0, 1, 1);
        return Perspective::toQuad(square, srcQuad) * Perspective::toQuad(square, dstQuad).inverse();
    });
}

} // namespace
} // namespace tzo::warp

using namespace tzo;
using namespace tzo::warp;

#define TZO_WARP_PERSPECTIVE(name, T, layout)                                                                \
    TZO_DEFINE_WARP(name, T, layout, Perspective, [3][3], warpPerspective)
#include "tzoi/warpperspective.inc"
#undef TZO_WARP_PERSPECTIVE
#define TZO_WARP_PERSPECTIVE(name, T, layout)                                                                \
    TZO_DEFINE_WARP(name, T, layout, Perspective, [3][3], warpPerspectiveBack)
#include "tzoi/warpperspectiveback.inc"

#define TZO_WARP_QUAD(name, T, layout) TZO_DEFINE_WARP_QUAD(name, T, layout, warpPerspectiveQuad)
#include "tzoi/warpperspectivequad.inc"
