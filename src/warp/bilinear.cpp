// tzoiWarpBilinear, tzoiWarpBilinearBack, tzoiWarpBilinearQuad.
#include "tzoi/warp.h"

#include "warp/affine.h"
#include "warp/exports.h"
#include "warp/forward.h"

namespace tzo::warp {
namespace {

TzoResultCode warpBilinear(const Call& call, const Bilinear& transform)
{
    // Without a mixed x * y term the affine warp does the job. Its check is called with AnySteps,
    // so the steps are tested before handing over.
    if (transform.isAffine()) {
        const auto status = checkStep(call.src.step, call.dst.step);
        return status ? status : warpAffine(call, transform.affine());
    }
    if (auto status = call.check(Call::PositiveSteps, TzoInterpCubic)) return status;
    // Unlike the affine case, the inverse depends on the region and its image, so it is built
    // inside the callback.
    return warpRegion(call, transform,
                      [](const Quad& region, const Quad& quad) { return BilinearInverse(region, quad); });
}

TzoResultCode warpBilinearBack(const Call& call, const Bilinear& back)
{
    if (back.isAffine()) return warpAffineBack(call, back.affine());
    if (auto status = call.check(Call::PositiveSteps, TzoInterpCubic)) return status;
    if (back.affine().isSingular()) return StatusSingularTransform;
    if (call.missesSource()) return WarningNoIntersection;
    const Box box = call.destination();
    const Quad region = cornersOf(box), quad = mapped(back, region);
    // A destination one pixel wide or high, or empty, maps to a quadrangle without area. That says
    // nothing about the transform, so the convexity test is left out for it.
    const bool hasArea = box.left < box.right && box.top < box.bottom;
    if (hasArea && !isConvex(quad)) return StatusSingularTransform;
    return call.fillFrom(quad, Polygon(region, call.destination()), mapOf(back));
}

// From the destination to the unit square, and on to the source.
struct BilinearQuads {
    // Inverts the bilinear map that takes the unit square to the destination quadrangle.
    BilinearInverse toSquare;
    Bilinear toSource;

    // Work that depends on y alone is done once per row. The returned function keeps a pointer to
    // this object, which must outlive it.
    auto row(Tzo32s y) const
    {
        return [this, inSquare = toSquare.row(y)](auto x) {
            const auto [column, row] = inSquare(x);
            return toSource.at(column, row);
        };
    }
};

// The inverse onto a rectangle is bilinear itself. Its first and third corner decide.
TzoResultCode warpToRectangle(const Call& call, const Quad& srcQuad, Point first, Point last)
{
    // Maps destination to source directly, with no inverse to solve: the centre of the rectangle
    // lands on the mean of the four source corners.
    const Quad rectangle = cornersOf(first.x, first.y, last.x, last.y);
    const Bilinear back = Bilinear::toQuad(rectangle, srcQuad);
    return call.fillFrom(srcQuad, Polygon(rectangle, call.destination()), mapOf(back));
}

TzoResultCode warpBilinearQuad(const Call& call, const Quad& srcQuad, const Quad& dstQuad)
{
    if (auto status = checkQuadWarp(call, srcQuad, dstQuad)) return status;
    if (isUpright(dstQuad)) return warpToRectangle(call, srcQuad, dstQuad[0], dstQuad[2]);

    const Quad square = cornersOf(0, 0, 1, 1);
    const BilinearQuads back{{square, dstQuad}, Bilinear::toQuad(square, srcQuad)};
    // Any status other than StatusOk returns here, so edges are smoothed only after a complete
    // fill.
    if (auto status = call.fillFrom(srcQuad, Polygon(dstQuad, call.destination()), mapOf(back)))
        return status;
    // Smoothing needs the whole source quadrangle; if it is cut off, the filled area need not end
    // at the edges of dstQuad.
    if (call.interpolation & TzoInterpSmoothEdge && call.hasAllOf(srcQuad)) call.smooth(dstQuad);
    return StatusOk;
}

} // namespace
} // namespace tzo::warp

using namespace tzo;
using namespace tzo::warp;

// The coefficients are two rows of four, one row for x and one for y.
#define TZO_WARP_BILINEAR(name, T, layout) TZO_DEFINE_WARP(name, T, layout, Bilinear, [2][4], warpBilinear)
#include "warp/warpbilinear.inc"
#undef TZO_WARP_BILINEAR
#define TZO_WARP_BILINEAR(name, T, layout)                                                                   \
    TZO_DEFINE_WARP(name, T, layout, Bilinear, [2][4], warpBilinearBack)
#include "warp/warpbilinearback.inc"

#define TZO_WARP_QUAD(name, T, layout) TZO_DEFINE_WARP_QUAD(name, T, layout, warpBilinearQuad)
#include "warp/warpbilinearquad.inc"
