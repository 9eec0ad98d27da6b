// tzoiWarpPerspective, tzoiWarpPerspectiveBack, tzoiWarpPerspectiveQuad.
#include "tzoi/warp.h"

#include "warp/exports.h"
#include "warp/forward.h"

#include <cmath>

namespace tzo::warp {
namespace {

// Where a region lies from the horizon, the line on which the denominator of a transform is 0. Close to it,
// corners go so far that clipping their polygon cancels all digits.
enum class Horizon { Far, Close, Reached };

// The denominator is linear in x and y, so its extremes over the region lie at corners, and
// testing these four is enough.
Horizon horizonOf(const Perspective& transform, Box region)
{
    constexpr double close = 1e-6; // a denominator, compared with the largest sum of its terms
    const auto [x, y, one] = transform.m[2];
    const double terms = std::abs(x) * region.right + std::abs(y) * region.bottom + std::abs(one);
    // The sign at the first corner is the reference, as a matrix and its negative are the same
    // transform. A corner with the other sign means that the horizon crosses the region.
    const double sign = std::copysign(1.0, x * region.left + y * region.top + one);
    Horizon horizon = Horizon::Far;
    for (const Point corner : cornersOf(region)) {
        const double denominator = sign * (x * corner.x + y * corner.y + one);
        // Written as a negation so that a denominator that is not a number counts as reached too.
        // For the row (-0.25, 0, 1), a corner at x = 3 gives 0.25 and is far, while one at x = 4
        // gives 0.
        if (!(denominator > 0)) return Horizon::Reached;
        if (denominator < close * terms) horizon = Horizon::Close;
    }
    return horizon;
}

TzoResultCode checkTransform(const Perspective& transform)
{
    for (const auto& row : transform.m)
        for (const double coefficient : row)
            if (!std::isfinite(coefficient)) return StatusSingularTransform;
    return transform.isSingular() ? StatusSingularTransform : StatusOk;
}

// Without a polygon to trust, every pixel of the destination region is mapped back and tested.
TzoResultCode warpPixelByPixel(const Call& call, const Perspective& back)
{
    const Quad region = cornersOf(call.destination());
    const Polygon polygon(region, call.destination());
    // When the way back stays far from its own horizon, the corners of the destination have sound
    // places in the source, and the fill can start from them.
    if (horizonOf(back, call.destination()) == Horizon::Far)
        return call.fillFrom(mapped(back, region), polygon, mapOf(back));
    const Box source = call.source();
    call.fill(polygon, mapOf(back), &source);
    return StatusOk;
}

TzoResultCode warpPerspective(const Call& call, const Perspective& transform)
{
    if (auto status = call.check(Call::PositiveSteps, TzoInterpCubicCatmullRom)) return status;
    if (auto status = firstError(checkTransform(transform), checkSourceRegion(call))) return status;
    // The horizon is measured only after the coefficients are known to be finite and the matrix
    // invertible.
    const Horizon horizon = horizonOf(transform, call.source());
    if (horizon == Horizon::Reached) return StatusSingularTransform;
    if (horizon == Horizon::Close) return warpPixelByPixel(call, transform.inverse());
    // One inverse holds for the whole plane, so the quads that are offered here are ignored.
    return warpRegion(call, transform, [&](const Quad&, const Quad&) { return transform.inverse(); });
}

TzoResultCode warpPerspectiveBack(const Call& call, const Perspective& back)
{
    if (auto status = firstError(call.check(Call::PositiveSteps, TzoInterpCubic), checkTransform(back)))
        return status;
    if (call.missesSource()) return WarningNoIntersection;
    const Perspective forward = back.inverse();
    // Even a horizon that is reached is no error here, unlike in `warpPerspective`: pixels are
    // found through `back`, and the forward transform only serves to outline them.
    if (horizonOf(forward, call.source()) != Horizon::Far) return warpPixelByPixel(call, back);
    const Quad quad = mapped(forward, cornersOf(call.source()));
    if (!isConvex(quad)) return warpPixelByPixel(call, back); // the source region is a line
    return call.fill(Polygon(quad, call.destination()), mapOf(back)) ? StatusOk : WarningNoDestination;
}

TzoResultCode warpPerspectiveQuad(const Call& call, const Quad& srcQuad, const Quad& dstQuad)
{
    if (auto status = checkQuadWarp(call, srcQuad, dstQuad)) return status;
    const Quad square = cornersOf(0, 0, 1, 1);
    // The unit square links the two quads. The right factor acts first, taking a destination point
    // into the square, and the left one takes it on to the source.
    const Perspective back =
        Perspective::toQuad(square, srcQuad) * Perspective::toQuad(square, dstQuad).inverse();
    if (auto status = call.fillFrom(srcQuad, Polygon(dstQuad, call.destination()), mapOf(back)))
        return status;
    // Smoothing comes last, as it works on the edges of what has been filled, and it is left out
    // unless the region has all of the source quad.
    if (call.interpolation & TzoInterpSmoothEdge && call.hasAllOf(srcQuad)) call.smooth(dstQuad);
    return StatusOk;
}

} // namespace
} // namespace tzo::warp

using namespace tzo;
using namespace tzo::warp;

#define TZO_WARP_PERSPECTIVE(name, T, layout)                                                                \
    TZO_DEFINE_WARP(name, T, layout, Perspective, [3][3], warpPerspective)
#include "warp/warpperspective.inc"
#undef TZO_WARP_PERSPECTIVE
// The same name is defined anew for the second list, with the same 3 by 3 coefficients, now read
// as the way from destination to source.
#define TZO_WARP_PERSPECTIVE(name, T, layout)                                                                \
    TZO_DEFINE_WARP(name, T, layout, Perspective, [3][3], warpPerspectiveBack)
#include "warp/warpperspectiveback.inc"

#define TZO_WARP_QUAD(name, T, layout) TZO_DEFINE_WARP_QUAD(name, T, layout, warpPerspectiveQuad)
#include "warp/warpperspectivequad.inc"
