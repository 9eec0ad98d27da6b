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

// Half and quarter turns of whole images, counter-clockwise as seen on the screen. The size is that of the source.
template <int pixelBytes>
void turn(Image<std::byte> dst, TzoExtent size, Image<const std::byte> src, double angle)
{
    if (angle == 180)
        reverseRows<pixelBytes>(upsideDown(dst, size.height), size, src);
    else if (angle == 90)
        transpose<pixelBytes>(upsideDown(dst, size.width), size, src);
    else
        transpose<pixelBytes>(dst, size, upsideDown(src, size.height));
}
// A half turn of AC4 pixels.
template <class T> void turnColours(Image<std::byte> dst, TzoExtent size, Image<const std::byte> src, double)
{
    const Image<T> to{reinterpret_cast<T*>(dst.pixels), dst.step};
    copyColours<T>(upsideDown(to, size.height), size, {reinterpret_cast<const T*>(src.pixels), src.step},
                   true);
}

// Null where only the sampler can move the pixels.
using Turn = decltype(&turn<1>);
Turn turnOf(std::ptrdiff_t pixelBytes, bool keepsAlpha, double angle)
{
    constexpr struct {
        std::ptrdiff_t pixelBytes;
        Turn whole, colours = nullptr;
    } turns[] = {{1, turn<1>},   {2, turn<2>},
                 {3, turn<3>},   {4, turn<4>, turnColours<Tzo8u>},
                 {6, turn<6>},   {8, turn<8>, turnColours<Tzo16u>},
                 {12, turn<12>}, {16, turn<16>, turnColours<Tzo32u>}};
    for (const auto& entry : turns)
        if (entry.pixelBytes == pixelBytes)
            return !keepsAlpha ? entry.whole : angle == 180 ? entry.colours : nullptr;
    return nullptr;
}

// Pixels land on pixels: none is interpolated.
TzoResultCode turnExactly(Call call, double angle, const Affine& rotation)
{
    call.interpolation = TzoInterpNearest;
    if (auto status = call.check(Call::AnySteps, TzoInterpNearest)) return status;
    if (call.missesSource()) return WarningNoIntersection;
    const Polygon polygon(mapped(rotation, cornersOf(call.source())), call.destination());
    const Affine& r = rotation;
    const Affine back{r.xx, r.yx, -r.xx * r.x0 - r.yx * r.y0, r.xy, r.yy, -r.xy * r.x0 - r.yy * r.y0};

    const std::ptrdiff_t pixelBytes = std::ptrdiff_t{call.format.valueBytes} * call.pixels.channels;
    const Turn turn = turnOf(pixelBytes, call.pixels.keepsAlpha, angle);
    if (!turn) return call.fill(polygon, mapOf(back)) ? StatusOk : WarningNoIntersection;

    const Box to = polygon.bounds();
    if (to.right < to.left || to.bottom < to.top) return WarningNoIntersection;
    const Quad from = mapped(back, cornersOf(to));
    const auto [left, right] = std::minmax(from[0].x, from[2].x);
    const auto [top, bottom] = std::minmax(from[0].y, from[2].y);
    const TzoExtent size{static_cast<int>(right - left) + 1, static_cast<int>(bottom - top) + 1};
    const Images images = call.images();
    const auto at = [&](auto image, double x, double y) {
        image.pixels = image.bytes(static_cast<Tzo32s>(y)) + static_cast<Tzo32s>(x) * pixelBytes;
        return image;
    };
    for (int i = 0; i < images.planes; ++i)
        turn(at(images.dst[i], to.left, to.top), size, at(images.src[i], left, top), angle);
    return StatusOk;
}

TzoResultCode rotate(const Call& call, double angle, double xShift, double yShift)
{
    if (!std::isfinite(angle)) return StatusOutOfRange;
    angle = withinTurn(angle);
    const Affine rotation = Affine::rotation(angle, xShift, yShift);
    const bool isExact = (angle == 90 || angle == 180 || angle == 270) && std::floor(xShift) == xShift &&
                         std::floor(yShift) == yShift;
    return isExact ? turnExactly(call, angle, rotation) : warpAffine(call, rotation);
}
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

#define TZO_ROTATE(name, T, layout)                                                                          \
    TzoResultCode TZO_CALL name(Pointer<const T, layout> src, TzoExtent srcSize, int srcStep,                \
                                TzoRegion srcRoi, Pointer<T, layout> dst, int dstStep, TzoRegion dstRoi,     \
                                double angle, double x, double y, TzoInterpMode interpolation)               \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        const FlagsGuard flags;                                                                              \
        return TZO_TURN(TZO_WARP_CALL(T, layout), angle, x, y);                                              \
    }
#define TZO_TURN rotate
#include "warp/rotate.inc"
#undef TZO_TURN
#define TZO_TURN rotateCenter
#include "warp/rotatecenter.inc"
