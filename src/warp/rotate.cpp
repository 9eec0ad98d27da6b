// tzoiRotate, tzoiRotateCenter.
#include "tzoi/geometry.h"
#include "tzoi/warp.h"

#include "frame/transpose.h"
#include "warp/affine.h"
#include "warp/exports.h"
#include "warp/reverse.h"

#include <cmath>

namespace tzo::warp {
namespace {

// Rotations by 90, 180 and 270 degrees, as transposes and flips. The size is that of the source.
template <int pixelBytes>
void rotatePixels(Image<std::byte> dst, TzoExtent size, Image<const std::byte> src, double angle)
{
    // The last branch stands for 270 degrees. With a source 3 wide and 2 high, the pixel at column
    // 0, row 0 goes to column 2, row 1 for 180 degrees, to column 0, row 2 for 90, and to column
    // 1, row 0 for 270. The destination is flipped by the source's width for 90 degrees, because
    // it has that many rows.
    if (angle == 180)
        reverseRows<pixelBytes>(upsideDown(dst, size.height), size, src);
    else if (angle == 90)
        transpose<pixelBytes>(upsideDown(dst, size.width), size, src);
    else
        transpose<pixelBytes>(dst, size, upsideDown(src, size.height));
}
// A half turn of AC4 pixels.
template <class T>
void rotateColours(Image<std::byte> dst, TzoExtent size, Image<const std::byte> src, double)
{
    const Image<T> to{reinterpret_cast<T*>(dst.pixels), dst.step};
    // Reversed rows, written from the last one up, make the half turn.
    copyColours<T>(upsideDown(to, size.height), size, {reinterpret_cast<const T*>(src.pixels), src.step},
                   true);
}

// Null where only the sampler can move the pixels.
using ExactRotation = decltype(&rotatePixels<1>);
// Looks the mover up by the bytes of a pixel. Where alpha is kept, only half turns have one;
// quarter turns and sizes that are not listed give null, and `rotateExactly` then fills through
// the map.
ExactRotation exactRotationOf(std::ptrdiff_t pixelBytes, bool keepsAlpha, double angle)
{
    // Values are moved and not computed with, so an unsigned type of the same width stands in for
    // any other.
    constexpr struct {
        std::ptrdiff_t pixelBytes;
        ExactRotation whole, colours = nullptr;
    } rotations[] = {{1, rotatePixels<1>},   {2, rotatePixels<2>},
                     {3, rotatePixels<3>},   {4, rotatePixels<4>, rotateColours<Tzo8u>},
                     {6, rotatePixels<6>},   {8, rotatePixels<8>, rotateColours<Tzo16u>},
                     {12, rotatePixels<12>}, {16, rotatePixels<16>, rotateColours<Tzo32u>}};
    for (const auto& entry : rotations)
        if (entry.pixelBytes == pixelBytes)
            return !keepsAlpha ? entry.whole : angle == 180 ? entry.colours : nullptr;
    return nullptr;
}

// Pixels land on pixels: none is interpolated.
TzoResultCode rotateExactly(Call call, double angle, const Affine& rotation)
{
    // Changes only this function's own copy of the call.
    call.interpolation = TzoInterpNearest;
    if (auto status = call.check(Call::AnySteps, TzoInterpNearest)) return status;
    if (call.missesSource()) return WarningNoIntersection;
    const Polygon polygon(mapped(rotation, cornersOf(call.source())), call.destination());
    const Affine& r = rotation;
    // The inverse of a rotation is its transpose, with the shift turned back and negated. If `r`
    // takes (x, y) to (y + 5, 7 - x), `back` takes (x, y) to (7 - y, x - 5).
    const Affine back{r.xx, r.yx, -r.xx * r.x0 - r.yx * r.y0, r.xy, r.yy, -r.xy * r.x0 - r.yy * r.y0};

    const std::ptrdiff_t pixelBytes = std::ptrdiff_t{call.format.valueBytes} * call.pixels.channels;
    const ExactRotation move = exactRotationOf(pixelBytes, call.pixels.keepsAlpha, angle);
    if (!move) return call.fill(polygon, mapOf(back)) ? StatusOk : WarningNoIntersection;

    const Box to = polygon.bounds();
    // An empty box must end here, before a size is made of it.
    if (to.right < to.left || to.bottom < to.top) return WarningNoIntersection;
    const Quad from = mapped(back, cornersOf(to));
    // Opposite corners span the rectangle, but a turn may swap which is the smaller. `std::minmax`
    // returns references, so `from` has to be a named object that outlives them.
    const auto [left, right] = std::minmax(from[0].x, from[2].x);
    const auto [top, bottom] = std::minmax(from[0].y, from[2].y);
    // The size is the source's, as the movers expect, so quarter turns swap it against the box:
    // columns 0 to 1 and rows 0 to 2 come from 3 by 2 pixels. The last pixels are included, hence
    // + 1. The casts drop fractions and rely on whole shifts.
    const TzoExtent size{static_cast<int>(right - left) + 1, static_cast<int>(bottom - top) + 1};
    const Images images = call.images();
    const auto at = [&](auto image, double x, double y) {
        image.pixels = image.bytes(static_cast<Tzo32s>(y)) + static_cast<Tzo32s>(x) * pixelBytes;
        return image;
    };
    // The destination starts at the box's corner, the source at the smallest column and row that
    // map into it.
    for (int i = 0; i < images.planes; ++i)
        move(at(images.dst[i], to.left, to.top), size, at(images.src[i], left, top), angle);
    return StatusOk;
}

TzoResultCode rotate(const Call& call, double angle, double xShift, double yShift)
{
    if (!std::isfinite(angle)) return StatusOutOfRange;
    angle = normalizedAngle(angle);
    const Affine rotation = Affine::rotation(angle, xShift, yShift);
    // The shifts must be whole too, since a quarter turn with a shift of 0.5 lands between pixels.
    // An angle of 0 takes the general path.
    const bool isExact = (angle == 90 || angle == 180 || angle == 270) && std::floor(xShift) == xShift &&
                         std::floor(yShift) == yShift;
    return isExact ? rotateExactly(call, angle, rotation) : warpAffine(call, rotation);
}
// Turns the centre into the shifts that `rotate` takes, so they decide there whether the turn is
// exact. `rotate` also tests the angle.
TzoResultCode rotateCenter(const Call& call, double angle, double xCenter, double yCenter)
{
    double xShift = 0, yShift = 0;
    tzoiGetRotateShift(xCenter, yCenter, angle, &xShift, &yShift);
    return rotate(call, angle, xShift, yShift);
}

} // namespace
} // namespace tzo::warp

using namespace tzo;
using namespace tzo::warp;

// `TZO_ROTATION` is expanded where this macro is used, not here, so one definition serves both
// functions. For `rotate`, x and y are shifts; for `rotateCenter`, the centre.
#define TZO_ROTATE(name, T, layout)                                                                          \
    TzoResultCode TZO_CALL name(Pointer<const T, layout> src, TzoExtent srcSize, int srcStep,                \
                                TzoRegion srcRoi, Pointer<T, layout> dst, int dstStep, TzoRegion dstRoi,     \
                                double angle, double x, double y, TzoInterpMode interpolation)               \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        const FlagsGuard flags;                                                                              \
        return TZO_ROTATION(TZO_WARP_CALL(T, layout), angle, x, y);                                          \
    }
#define TZO_ROTATION rotate
#include "warp/rotate.inc"
#undef TZO_ROTATION
#define TZO_ROTATION rotateCenter
#include "warp/rotatecenter.inc"
