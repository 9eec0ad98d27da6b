// tzoiRemap: images through maps.
#include "tzoi/warp.h"

#include "warp/call.h"

#include <cmath>

namespace tzo::warp {
namespace {

// Where each destination pixel comes from.
template <class M> struct Maps {
    Image<const M> x, y;

    static void points(const void* maps, Run run, Points& to)
    {
        const auto& [x, y] = *static_cast<const Maps*>(maps);
        std::copy_n(x.row(run.y) + run.x, run.count, to.x);
        std::copy_n(y.row(run.y) + run.x, run.count, to.y);
    }
};

// Mixes pixels whose points lie up to one pixel outside the source region with the closest pixel inside.
template <class T, class M>
void smoothRegion(const Images& images, TzoExtent size, int channels, const Maps<M>& maps, Box region)
{
    struct Axis {
        M beyond;     // how far, from 0 to 1
        Tzo32s pixel; // the closest
    };
    const auto isNear = [](M x, Tzo32s first, Tzo32s last) { return x >= M(first) - 1 && x <= M(last) + 1; };
    const auto axis = [](M x, Tzo32s first, Tzo32s last) {
        if (x < first) return Axis{first - x, first};
        return x > last ? Axis{x - last, last} : Axis{0, static_cast<Tzo32s>(x)};
    };
    const int used = images.keepsAlpha ? 3 : channels;
    for (int row = 0; row < size.height; ++row)
        for (int column = 0; column < size.width; ++column) {
            const M x = maps.x.row(row)[column], y = maps.y.row(row)[column];
            if (!isNear(x, region.left, region.right) || !isNear(y, region.top, region.bottom)) continue;
            const Axis h = axis(x, region.left, region.right), v = axis(y, region.top, region.bottom);
            if (h.beyond == 0 && v.beyond == 0) continue;
            const M weight = h.beyond == 0   ? v.beyond
                             : v.beyond == 0 ? h.beyond
                                             : 1 - (1 - h.beyond) * (1 - v.beyond);
            for (int i = 0; i < images.planes; ++i) {
                const auto* const from = reinterpret_cast<const Cell<T>*>(images.src[i].bytes(v.pixel)) +
                                         std::ptrdiff_t{h.pixel} * channels;
                auto* const to =
                    reinterpret_cast<Cell<T>*>(images.dst[i].bytes(row)) + std::ptrdiff_t{column} * channels;
                for (int c = 0; c < used; ++c) {
                    const M mixed = (M(to[c]) - M(from[c])) * weight + M(from[c]);
                    to[c] = static_cast<T>(std::is_integral_v<T> && images.planes == 1 ? std::rint(mixed)
                                                                                       : mixed);
                }
            }
        }
}

template <class T> TzoResultCode remap(Call call, const Maps<ValueOf<T>>& maps)
{
    const auto status =
        firstOf(null(maps.x.pixels, maps.y.pixels), call.badImages(), call.badMethod(TzoInterpLanczos),
                badStep(call.src.step, call.dst.step, maps.x.step, maps.y.step));
    if (status) return status;
    if (call.missesSource()) return WarningNoIntersection;
    if (auto status = call.badPlanes()) return status;

    const bool isSmooth = call.interpolation & TzoInterpSmoothEdge;
    call.format.atPoints = isSmooth ? call.format.atMappedPointsSmoothly : call.format.atMappedPoints;
    const Box source = call.source(), region = call.destination();
    call.fill(Polygon(cornersOf(region), region), {maps.points, &maps, false}, &source);
    if (isSmooth)
        smoothRegion<T>(call.images(), {call.dstRoi.width, call.dstRoi.height}, call.pixels.channels, maps,
                        source);
    return StatusOk;
}

} // namespace
} // namespace tzo::warp

using namespace tzo;
using namespace tzo::warp;

#define TZO_REMAP(name, T, layout)                                                                           \
    TzoResultCode TZO_CALL name(Pointer<const T, layout> src, TzoExtent srcSize, int srcStep,                \
                                TzoRegion srcRoi, const ValueOf<T>* xMap, int xMapStep,                      \
                                const ValueOf<T>* yMap, int yMapStep, Pointer<T, layout> dst, int dstStep,   \
                                TzoExtent dstRoiSize, TzoInterpMode interpolation)                           \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                    \
        const TzoRegion region{0, 0, dstRoiSize.width, dstRoiSize.height};                                   \
        return remap<T>(                                                                                     \
            callOf<T, layout>(src, srcSize, srcStep, srcRoi, dst, dstStep, region, interpolation),           \
            {{xMap, xMapStep}, {yMap, yMapStep}});                                                           \
    }
#include "tzoi/remap.inc"
