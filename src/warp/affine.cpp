// tzoiWarpAffine, tzoiWarpAffineBack, tzoiWarpAffineQuad, tzoiShear.
#include "tzoi/warp.h"

#include "warp/affine.h"
#include "warp/exports.h"
#include "warp/forward.h"

namespace tzo::warp {
namespace {

// The affine transform that takes the first three corners of one quadrangle to those of another.
Affine between(const Quad& from, const Quad& to)
{
    // Solves for the linear part that turns edge a into c and edge b into d, by Cramer's rule; the
    // shift then pins the third corner. With a = (1, 0), b = (0, 1), c = (2, 0), d = (0, 3), xx is
    // 2 and yy is 3. Collinear corners make the cross product 0, so the caller tests convexity
    // first.
    const Point a = from[1] - from[0], b = from[2] - from[1], c = to[1] - to[0], d = to[2] - to[1];
    const double share = 1 / cross(a, b);
    const double xx = share * (b.y * c.x - a.y * d.x), xy = share * (a.x * d.x - b.x * c.x);
    const double yx = share * (b.y * c.y - a.y * d.y), yy = share * (a.x * d.y - b.x * c.y);
    return {xx, xy, to[2].x - xx * from[2].x - xy * from[2].y,
            yx, yy, to[2].y - yx * from[2].x - yy * from[2].y};
}

TzoResultCode warpAffineQuad(const Call& call, const Quad& srcQuad, const Quad& dstQuad)
{
    if (auto status = call.check(Call::AnySteps, TzoInterpCubic)) return status;
    if (!isConvex(srcQuad) || !isConvex(dstQuad)) return StatusBadQuad;
    const Affine transform = between(srcQuad, dstQuad), back = between(dstQuad, srcQuad);
    // Three corners fix the transform, so the fourth shows whether the quadrangles really are
    // affine images of each other. The tolerance scales with the size of the destination
    // quadrangle.
    const Point last = transform(srcQuad[3]);
    const double size = sizeOf(dstQuad);
    const bool isAffine = areEqual(last.x, dstQuad[3].x, size) && areEqual(last.y, dstQuad[3].y, size);
    if (call.missesSource()) return WarningNoIntersection;

    const Box source = call.source();
    // With the source quadrangle wholly available, the destination quadrangle is filled as given.
    // Otherwise only the part inside the source is carried over by the transform.
    const bool isInside = call.hasAllOf(srcQuad);
    const Polygon taken(srcQuad, source);
    const Polygon polygon = isInside ? Polygon(dstQuad, call.destination())
                                     : taken.clipped(tolerance).mapped(transform, call.destination());
    // A fourth corner that lies elsewhere takes points beyond the source. The cubic follows for one pixel.
    const Box nearSource{-1, -1, call.srcSize.width, call.srcSize.height};
    // Other methods, and quadrangles that match in all four corners, pass no limiting box.
    const bool skips = !isAffine && call.possibleMethod(true) == TzoInterpCubic;
    if (!call.fill(polygon, mapOf(back), skips ? &nearSource : nullptr)) return WarningNoDestination;
    if (isInside && call.interpolation & TzoInterpSmoothEdge) call.smooth(dstQuad);
    // The warning comes after the pixels are written, with the transform of the first three
    // corners.
    return isAffine ? StatusOk : WarningQuadNotAffine;
}

// Maps x to x + xShear * y + xShift, and y likewise: with xShear 0.5 and no shift, (4, 2) gets x =
// 5. Shears whose product is 1 have determinant 0, which warpAffine rejects as singular.
TzoResultCode shear(const Call& call, double xShear, double yShear, double xShift, double yShift)
{
    // Steps are tested here because warpAffine runs its own check with AnySteps.
    if (auto status = checkStep(call.src.step, call.dst.step)) return status;
    return warpAffine(call, {1, xShear, xShift, yShear, 1, yShift});
}

} // namespace

// Stays outside the unnamed namespace because warpBilinear also ends here when its transform is
// affine.
TzoResultCode warpAffine(const Call& call, const Affine& transform)
{
    const FlagsGuard flags;
    if (auto status = call.check(Call::AnySteps, TzoInterpCubicCatmullRom)) return status;
    if (transform.isSingular()) return StatusSingularTransform;
    // The inverse of an affine transform is the same everywhere, so the quadrangles handed to the
    // callback are ignored.
    return warpRegion(call, transform, [&](const Quad&, const Quad&) { return transform.inverse(); });
}

TzoResultCode warpAffineBack(const Call& call, const Affine& back)
{
    if (auto status = call.check(Call::AnySteps, TzoInterpCubic)) return status;
    if (back.isSingular()) return StatusSingularTransform;
    if (call.missesSource()) return WarningNoIntersection;
    // The inverse only outlines the area to fill. Pixels are sampled through `back` itself, so
    // rounding in the inverse does not shift them.
    const Quad quad = mapped(back.inverse(), cornersOf(call.source()));
    // Catches a transform that passes the singularity test but still flattens the source to a
    // shape without usable area.
    if (!isConvex(quad)) return StatusSingularTransform;
    return call.fill(Polygon(quad, call.destination()), mapOf(back)) ? StatusOk : WarningNoDestination;
}

} // namespace tzo::warp

using namespace tzo;
using namespace tzo::warp;

#define TZO_WARP_AFFINE(name, T, layout) TZO_DEFINE_WARP(name, T, layout, Affine, [2][3], warpAffine)
#include "warp/warpaffine.inc"
#undef TZO_WARP_AFFINE
// The macro name is reused for the opposite direction, so it has to be undefined before this
// second definition.
#define TZO_WARP_AFFINE(name, T, layout) TZO_DEFINE_WARP(name, T, layout, Affine, [2][3], warpAffineBack)
#include "warp/warpaffineback.inc"

#define TZO_WARP_QUAD(name, T, layout) TZO_DEFINE_WARP_QUAD(name, T, layout, warpAffineQuad)
#include "warp/warpaffinequad.inc"

// TZO_WARP_CALL is given only the type and layout and picks up the other arguments by name, so the
// parameter names must stay as they are.
#define TZO_SHEAR(name, T, layout)                                                                           \
    TzoResultCode TZO_CALL name(Pointer<const T, layout> src, TzoExtent srcSize, int srcStep,                \
                                TzoRegion srcRoi, Pointer<T, layout> dst, int dstStep, TzoRegion dstRoi,     \
                                double xShear, double yShear, double xShift, double yShift,                  \
                                TzoInterpMode interpolation)                                                 \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return shear(TZO_WARP_CALL(T, layout), xShear, yShear, xShift, yShift);                              \
    }
#include "warp/shear.inc"
