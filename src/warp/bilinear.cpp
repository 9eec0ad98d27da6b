// tzoiWarpBilinear, tzoiWarpBilinearBack, tzoiWarpBilinearQuad.
#include "tzoi/warp.h"

#include "warp/affine.h"

namespace tzo::warp {
namespace {

TzoResultCode warpBilinear(const Call& call, const Bilinear& transform)
{
    if (transform.isAffine()) {
        const auto status = badStep(call.src.step, call.dst.step);
        return status ? status : warpAffine(call, transform.affine());
    }
    if (auto status = call.check(Call::PositiveSteps, TzoInterpCubic)) return status;
    if (call.missesSource()) return WarningNoIntersection;
    const Box source = call.source();
    if (source.left == source.right || source.top == source.bottom) return StatusRectTooSmall;
    const Quad quad = mapped(transform, cornersOf(source));
    if (!isConvex(quad)) return StatusSingularTransform;
    const BilinearInverse back(cornersOf(source), quad);
    if (!call.fill(Polygon(quad, call.destination()), mapOf(back))) return WarningNoDestination;
    if (call.interpolation & TzoInterpSmoothEdge) call.smooth(quad);
    return StatusOk;
}

TzoResultCode warpBilinearBack(const Call& call, const Bilinear& back)
{
    if (back.isAffine()) return warpAffineBack(call, back.affine());
    if (auto status = call.check(Call::PositiveSteps, TzoInterpCubic)) return status;
    if (back.affine().isSingular()) return StatusSingularTransform;
    if (call.missesSource()) return WarningNoIntersection;
    const Quad region = cornersOf(call.destination()), quad = mapped(back, region);
    if (!isConvex(quad)) return StatusSingularTransform;
    return call.fillFrom(quad, Polygon(region, call.destination()), mapOf(back));
}

// From the destination to the unit square, and on to the source.
struct BilinearQuads {
    static constexpr bool isAffineMap = false;
    BilinearInverse toSquare;
    Bilinear toSource;

    auto row(Tzo32s y) const
    {
        return [this, inSquare = toSquare.row(y)](auto x) {
            const auto [column, row] = inSquare(x);
            return toSource.at(column, row);
        };
    }
};

TzoResultCode warpBilinearQuad(const Call& call, const Quad& srcQuad, const Quad& dstQuad)
{
    if (auto status = call.check(Call::PositiveSteps, TzoInterpCubic)) return status;
    if (!isConvex(srcQuad) || !isConvex(dstQuad)) return StatusBadQuad;
    if (call.missesSource()) return WarningNoIntersection;
    const Quad square = cornersOf(0, 0, 1, 1);
    const BilinearQuads back{{square, dstQuad}, Bilinear::toQuad(square, srcQuad)};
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
#define TZO_WARP_BILINEAR(name, T, layout)                                                                   \
    TzoResultCode TZO_CALL name(Pointer<const T, layout> src, TzoExtent srcSize, int srcStep,                \
                                TzoRegion srcRoi, Pointer<T, layout> dst, int dstStep, TzoRegion dstRoi,     \
                                const double coeffs[2][4], TzoInterpMode interpolation)                      \
    {                                                                                                        \
        return TZO_WARP(TZO_WARP_CALL(T, layout), Bilinear::from(coeffs));                                   \
    }
#define TZO_WARP warpBilinear
#include "tzoi/warpbilinear.inc"
#undef TZO_WARP
#define TZO_WARP warpBilinearBack
#include "tzoi/warpbilinearback.inc"

#define TZO_WARP_QUAD(name, T, layout)                                                                       \
    TzoResultCode TZO_CALL name(Pointer<const T, layout> src, TzoExtent srcSize, int srcStep,                \
                                TzoRegion srcRoi, const double srcQuad[4][2], Pointer<T, layout> dst,        \
                                int dstStep, TzoRegion dstRoi, const double dstQuad[4][2],                   \
                                TzoInterpMode interpolation)                                                 \
    {                                                                                                        \
        return warpBilinearQuad(TZO_WARP_CALL(T, layout), quadAt(srcQuad), quadAt(dstQuad));                 \
    }
#include "tzoi/warpbilinearquad.inc"
