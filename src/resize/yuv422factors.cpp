// tzoiResizeYUV422_8u: a region of a packed 4:2:2 image, by factors.
#include "tzoi/resizeyuv.h"

#include "frame/scratch.h"
#include "resize/area.h"
#include "resize/linear8u.h"
#include "resize/resample.h"
#include "resize/rows.h"
#include "resize/yuv.h"

using namespace tzo;
using namespace tzo::resize;

namespace {

constexpr double tiny = 1e-7; // errors of rounding that positions may have

struct Scaling {
    const Tzo8u* src; // the region's first pixel
    int srcStep;
    Tzo8u* dst;
    int dstStep;
    TzoExtent image;
    TzoRegion region;
    TzoExtent size; // of the destination, an even number of columns
    double xFactor, yFactor;

    // Luma or Chroma, as a tile without a plan yet.
    template <class T> Tile<T> tile(const Plan& plan, std::byte* memory) const
    {
        return {plan,
                {reinterpret_cast<const T*>(src), srcStep},
                {reinterpret_cast<T*>(dst), dstStep},
                {0, 0},
                {std::is_same_v<T, Chroma> ? size.width / 2 : size.width, size.height},
                {},
                {},
                memory};
    }
};

// Columns, pairs or rows: where destination samples lie when the outermost ones of region and destination meet.
struct Positions {
    double step;
    Tzo32s first, last; // samples of the image, from the region's first one on

    Positions(Tzo32s image, Tzo32s start, Tzo32s length, double factor)
        : step(factor * length > 1 ? (length - 1) / (factor * length - 1) : 0),
          first(-start),
          last(image - start - 1)
    {
    }
    // At least as many samples as `count` positions lie apart.
    Tzo32s span(Tzo32s count) const
    {
        return count > 1 ? static_cast<Tzo32s>(std::ceil(step * count)) + 1 : 1;
    }

    // place(i, k, position) for position i; k is the sample there or before it.
    template <class Place> void each(Tzo32s count, Place place) const
    {
        double position = 0;
        for (Tzo32s i = 0; i < count; ++i, position += step)
            place(i, static_cast<Tzo32s>(std::min<double>(position + tiny, last)), position);
    }
};

void placeNearest(PlanBuilder& builder, Axis& axis, double factor, Tzo32s last)
{
    auto* const indices = builder.place<Tzo32s>(axis.indices, axis.dst);
    const double length = 1 / factor;
    for (Tzo32s i = 0; i < axis.dst; ++i)
        indices[i] = static_cast<Tzo32s>(std::min<double>(0.5 * length + i * length + tiny, last));
}

void placeLinear(PlanBuilder& builder, Axis& axis, const Positions& positions)
{
    auto* const indices = builder.place<Tzo32s>(axis.indices, axis.dst);
    auto* const weights = builder.place<Tzo16u>(axis.weights, axis.dst);
    positions.each(axis.dst, [&](Tzo32s i, Tzo32s k, double position) {
        const bool isLast = k == positions.last; // it has no right neighbour: it is one
        indices[i] = isLast ? k - 1 : k;
        weights[i] = toFixed(isLast ? 1 : position - k);
    });
}

// The cubic through four samples of the image, also beside its edges.
void placeCubic(PlanBuilder& builder, Axis& axis, const Positions& positions)
{
    auto* const indices = builder.place<Tzo32s>(axis.indices, axis.dst);
    auto* weights = builder.place<Tzo32f>(axis.weights, std::ptrdiff_t{4} * axis.dst);
    positions.each(axis.dst, [&](Tzo32s i, Tzo32s k, double position) {
        position = std::min<double>(position, positions.last);
        k = std::clamp(k, positions.first + 1, positions.last - 2);
        indices[i] = k;
        const double t = position - k;
        const double values[] = {-t * (t - 1) * (t - 2) / 6, (t + 1) * (t - 1) * (t - 2) / 2,
                                 -(t + 1) * t * (t - 2) / 2, (t + 1) * t * (t - 1) / 6};
        for (const double value : values) *weights++ = static_cast<Tzo32f>(value);
    });
}

// The plan of the luma (C1) or the chroma (C2); returns the first byte behind it.
template <class L> std::byte* planBy(const Scaling& call, TzoInterpMode interpolation, std::byte* memory)
{
    constexpr int part = L::stride;
    const TzoExtent size{call.size.width / part, call.size.height};
    const Positions x(call.image.width / part, call.region.x / part, call.region.width / part, call.xFactor);
    const Positions y(call.image.height, call.region.y, call.region.height, call.yFactor);

    const bool isCubic = interpolation == TzoInterpCubic;
    const int half = isCubic ? 2 : 1;
    PlanBuilder builder(reinterpret_cast<TzoResizePlan*>(memory),
                        isCubic ? Method::cubic : Method::linearFixed, {x.span(size.width), size.width, half},
                        {y.span(size.height), size.height, half});
    const auto placeAxis = isCubic ? placeCubic : placeLinear;
    placeAxis(builder, builder.plan.y, y);
    placeAxis(builder, builder.plan.x, x);
    return builder.finish(planId422);
}

void resizeBy(const Scaling& call, TzoInterpMode interpolation, std::byte* memory)
{
    std::byte* const second = planBy<C1>(call, interpolation, memory);
    std::byte* const buffer = planBy<C2>(call, interpolation, second);
    const Plan lumaPlan(reinterpret_cast<TzoResizePlan*>(memory)),
        chromaPlan(reinterpret_cast<TzoResizePlan*>(second));
    const auto luma = call.tile<Luma>(lumaPlan, buffer);
    const auto chroma = call.tile<Chroma>(chromaPlan, buffer);
    if (interpolation == TzoInterpLinear) return resampleLinearInside(luma, chroma);
    resample<C1>(luma, Rounding::halvesAway);
    resample<C2>(chroma, Rounding::halvesAway);
}

void copyBy(const Scaling& call, std::byte* memory)
{
    auto* const spec = reinterpret_cast<TzoResizePlan*>(memory);
    PlanBuilder builder(spec, Method::nearest, {call.region.width, call.size.width, 0},
                        {call.region.height, call.size.height, 0});
    placeNearest(builder, builder.plan.y, call.yFactor, call.image.height - call.region.y - 1);
    placeNearest(builder, builder.plan.x, call.xFactor, call.image.width - call.region.x - 1);
    std::byte* const buffer = builder.finish(planId422);
    const Plan built(spec);
    Tile<Luma> tile = call.tile<Luma>(built, buffer);
    tile.columns.last = call.image.width - call.region.x - 1;
    copyNearest(tile);
}

template <class L, class T>
void averageRows(const Scaling& call, Tzo32s at, Tzo32s rows, const AreaAxis& x, const AreaAxis& y)
{
    areaMeans<L::stride>(Image<T>{reinterpret_cast<T*>(call.dst), call.dstStep}.from(at), {0, at},
                         {call.size.width / L::stride, rows},
                         Image<const T>{reinterpret_cast<const T*>(call.src), call.srcStep}, x, y,
                         [](auto means, const void* old) {
                             return toStore<T>(truncateToInt(means + decltype(means)(ampleHalf)), old);
                         });
}

// How many samples a destination gets, at least `least` and at most `room`; 0 if that would leave next to nothing.
Tzo32s scaledLength(double factor, Tzo32s length, Tzo32s least, Tzo32s room)
{
    const double scaled = tiny + factor * length;
    if (scaled >= room) return room;
    if (scaled < least - 0.5) return 0;
    return std::max(static_cast<Tzo32s>(scaled), least);
}

} // namespace

TzoResultCode TZO_CALL tzoiResizeYUV422_8u_C2R(const Tzo8u* pSrc, TzoExtent srcSize, Tzo32s srcStep,
                                               TzoRegion srcRoi, Tzo8u* pDst, Tzo32s dstStep,
                                               TzoExtent dstRoiSize, Tzo64f xFactor, Tzo64f yFactor,
                                               TzoInterpMode interpolation)
{
    const ExceptionGuard masked;
    if (auto status = firstOf(null(pSrc, pDst), badSize(srcSize, srcRoi, dstRoiSize))) return status;
    if (isOdd(srcSize.width, srcRoi.width, srcRoi.x) || dstRoiSize.width < 2) return StatusBadSize;
    TzoRegion region = srcRoi;
    if (!cutTo(srcSize, region)) return WarningNoIntersection;
    if (!(xFactor > 0 && yFactor > 0)) return StatusBadResizeFactor;
    const bool isSuper = interpolation == TzoInterpSuper;
    if (!isSuper && interpolation != TzoInterpNearest && interpolation != TzoInterpLinear &&
        interpolation != TzoInterpCubic)
        return StatusBadInterpolation;
    const Tzo32s width = scaledLength(xFactor, region.width, 2, dstRoiSize.width);
    const Tzo32s height = scaledLength(yFactor, region.height, 1, dstRoiSize.height);
    if (width == 0 || height == 0) return StatusResizeTooSmall;
    if (isSuper && (xFactor > 1 || yFactor > 1)) return StatusBadResizeFactor;

    if (interpolation == TzoInterpCubic && (srcSize.width < 8 || srcSize.height < 4))
        interpolation = TzoInterpLinear;
    if (interpolation == TzoInterpLinear && (srcSize.width < 4 || srcSize.height < 2))
        interpolation = TzoInterpNearest;

    const Image<const Tzo8u> src =
        Image<const Tzo8u>{pSrc, srcStep}.from(region.y, std::ptrdiff_t{2} * region.x);
    const Scaling call{src.pixels, srcStep, pDst, dstStep, srcSize, region, {even(width), height},
                       xFactor,    yFactor};
    const std::ptrdiff_t w = width, h = height;
    if (isSuper) {
        // Not beyond the region, where less than two columns or a row would be left of it.
        const double across = std::min(1 / xFactor, static_cast<double>(region.width) / width);
        const double down = std::min(1 / yFactor, static_cast<double>(region.height) / height);
        Scratch<std::byte> memory(8 * (w * touchedBy(across) + h * touchedBy(down)));
        if (!memory) return StatusNoMemory;
        std::byte* free = memory.data();
        const AreaAxis x = measuredAxis(free, even(width), across), y = measuredAxis(free, height, down);
        // Both are written to the same memory: band by band, it stays in the cache in between.
        const Tzo32s band = std::max(16, (1 << 17) / width);
        for (Tzo32s at = 0; at < height; at += band) {
            const Tzo32s rows = std::min(band, height - at);
            averageRows<C1, Luma>(call, at, rows, x, y);
            averageRows<C2, Chroma>(call, at, rows, x, y);
        }
        return StatusOk;
    }
    // An index and up to four weights for each position of luma and chroma, and four filtered rows.
    constexpr std::ptrdiff_t value = sizeof(Tzo32f);
    Scratch<std::byte> memory(2 * sizeof(TzoResizePlan) + 5 * value * (w + w / 2 + 2 * h) +
                              4 * value * (w + 32) + 64);
    if (!memory) return StatusNoMemory;
    if (interpolation == TzoInterpNearest)
        copyBy(call, memory.data());
    else
        resizeBy(call, interpolation, memory.data());
    return StatusOk;
}
