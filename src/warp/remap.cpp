// tzoiRemap: images through maps.
#include "tzoi/warp.h"

#include "frame/simd/prefetch.h"
#include "warp/call.h"

#include <cmath>

namespace tzo::warp {
namespace {

// Points so close beside the source region count as on its edge: single precision rounds coordinates of 8,000
// that far.
constexpr double mapError = 1e-3;

// Where each destination pixel comes from.
template <class M> struct Maps {
    Image<const M> x, y;

    static PointArrays<M> list(const void* maps, Run run, PointBuffer<M>&)
    {
        const auto& [x, y] = *static_cast<const Maps*>(maps);
        // Two rows further down the tile.
        prefetch(x.from(Tzo64s{run.y} + 2, run.x), {run.count, 1});
        prefetch(y.from(Tzo64s{run.y} + 2, run.x), {run.count, 1});
        return {x.from(run.y, run.x).bytes(0), y.from(run.y, run.x).bytes(0)};
    }
    // Its methods ask for no other precision.
    Map map() const
    {
        if constexpr (std::is_same_v<M, Tzo32f>)
            return {.singles = list, .doubles = nullptr, .map = this, .error = mapError};
        else
            return {.singles = nullptr, .doubles = list, .map = this, .error = mapError};
    }
};

// A coordinate against the columns or rows of the source region.
template <class M> struct Closest {
    M distance;   // from 0 inside to 1 at the outer edge of the band that is blended
    Tzo32s index; // of the closest pixel

    static Closest to(M x, Tzo32s first, Tzo32s last)
    {
        if (x < M(first)) return {M(first) - x, first};
        if (x > M(last)) return {x - M(last), last};
        // In single precision, the bounds may have been rounded outward.
        return {0, static_cast<Tzo32s>(std::clamp<Tzo64s>(static_cast<Tzo64s>(x), first, last))};
    }
};

// The shares of the source and of the destination in a pixel of the band.
template <class M> struct Shares {
    M source, destination;

    Shares(M dx, M dy) : source((1 - dx) * (1 - dy)), destination(dx == 0 ? dy : dy == 0 ? dx : 1 - source) {}
};

// Blends pixels whose points lie up to one pixel outside the source region with the closest pixel inside.
template <class T, class M> void smoothEdges(const Call& call, const Maps<M>& maps)
{
    const Images images = call.images();
    const Box region = call.source();
    const int channels = call.pixels.channels, used = images.keepsAlpha ? 3 : channels;
    // Lanczos of 64f has a form of its own, and planes of integers truncate.
    const bool isWeighted = std::is_same_v<T, Tzo64f> && call.possibleMethod(false) == TzoInterpLanczos;
    const bool rounds = std::is_integral_v<T> && images.planes == 1;
    const auto blend = [&](M from, M to, Shares<M> shares) {
        if (isWeighted) return static_cast<T>(shares.source * from + shares.destination * to);
        const M mixed = (to - from) * shares.destination + from;
        return static_cast<T>(rounds ? std::rint(mixed) : mixed);
    };

    // Whether a point lies in the region or within a margin around it, as in Points.
    const auto within = [&](double margin) {
        return [left = M(region.left - margin), top = M(region.top - margin),
                right = M(region.right + margin), bottom = M(region.bottom + margin)](M x, M y) {
            return x >= left && x <= right && y >= top && y <= bottom;
        };
    };
    const auto isWritten = within(mapError), isNear = within(1);
    for (int row = 0; row < call.dstRoi.height; ++row)
        for (std::ptrdiff_t column = 0; column < call.dstRoi.width; ++column) {
            const M x = maps.x.row(row)[column], y = maps.y.row(row)[column];
            if (isWritten(x, y) || !isNear(x, y)) continue;
            const auto h = Closest<M>::to(x, region.left, region.right);
            const auto v = Closest<M>::to(y, region.top, region.bottom);
            for (int i = 0; i < images.planes; ++i) {
                const auto* const from = reinterpret_cast<const Unaligned<T>*>(images.src[i].bytes(v.index)) +
                                         std::ptrdiff_t{h.index} * channels;
                auto* const to =
                    reinterpret_cast<Unaligned<T>*>(images.dst[i].bytes(row)) + column * channels;
                for (int c = 0; c < used; ++c) to[c] = blend(from[c], to[c], {h.distance, v.distance});
            }
        }
}

template <class T> TzoResultCode remap(Call call, const Maps<ValueOf<T>>& maps)
{
    const auto status = firstError(checkPointers(maps.x.pixels, maps.y.pixels), call.checkImages(),
                                   call.checkMethod(TzoInterpLanczos),
                                   checkStep(call.src.step, call.dst.step, maps.x.step, maps.y.step));
    if (status) return status;
    if (call.missesSource()) return WarningNoIntersection;
    if (auto status = call.checkPlanes()) return status;

    const bool isSmooth = call.interpolation & TzoInterpSmoothEdge;
    call.format.atPoints = isSmooth ? call.format.atMappedPointsSmoothly : call.format.atMappedPoints;
    const Box source = call.source(), region = call.destination();
    call.fill(Polygon(cornersOf(region), region), maps.map(), &source);
    if (isSmooth) smoothEdges<T>(call, maps);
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
        const ExceptionGuard masked;                                                                         \
        const TzoRegion region{0, 0, dstRoiSize.width, dstRoiSize.height};                                   \
        return remap<T>(                                                                                     \
            callOf<T, layout>(src, srcSize, srcStep, srcRoi, dst, dstStep, region, interpolation),           \
            {{xMap, xMapStep}, {yMap, yMapStep}});                                                           \
    }
#include "warp/remap.inc"
