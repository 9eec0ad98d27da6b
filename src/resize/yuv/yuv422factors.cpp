// tzoiResizeYUV422_8u: a region of a packed 4:2:2 image, by factors.
#include "tzoi/resizeyuv.h"

#include "frame/memory/scratch.h"
#include "resize/area.h"
#include "resize/linear8u.h"
#include "resize/rows.h"
#include "resize/separable.h"
#include "resize/yuv/yuv.h"

namespace tzo::resize {
namespace {

constexpr double positionError = 1e-7; // errors of rounding that positions may have

struct Scaling {
    const Tzo8u* src; // the region's first pixel
    int srcStep;
    Tzo8u* dst;
    int dstStep;
    TzoExtent image;
    TzoRegion region;
    TzoExtent size; // of the destination, an even number of columns
    double xFactor, yFactor;

    // Luma or Chroma.
    template <class T> Tile<T> tile(const Taps& x, const Taps& y, std::byte* memory) const
    {
        return {{x, y},
                {reinterpret_cast<const T*>(src), srcStep},
                {reinterpret_cast<T*>(dst), dstStep},
                {0, 0},
                {std::is_same_v<T, Chroma> ? size.width / 2 : size.width, size.height},
                {},
                {},
                memory};
    }
};

// The source positions of columns, pairs or rows with aligned corners: the outermost samples of region and
// destination coincide.
struct Positions {
    double step;
    Tzo32s first, last; // samples of the image, from the region's first one on

    Positions(Tzo32s image, Tzo32s start, Tzo32s length, double factor)
        : step(factor * length > 1 ? (length - 1) / (factor * length - 1) : 0),
          first(-start),
          last(image - start - 1)
    {
    }
    // An upper bound, with a margin for accumulated rounding errors.
    double spacing() const { return step + 1e-3; }

    // visit(i, k, position) for position i; k is the sample there or before it.
    template <class Visit> void forEach(Tzo32s count, Visit visit) const
    {
        double position = 0;
        for (Tzo32s i = 0; i < count; ++i, position += step)
            visit(i, static_cast<Tzo32s>(std::min<double>(position + positionError, last)), position);
    }
};

// The work memory of all methods but area means. The nearest pixels need no table of their own for pairs.
struct Work {
    TapTable columns, pairs, rows;
    RowRing ring;

    Work(Arena& arena, TzoExtent size, int lobes)
        : columns(arena, size.width, lobes, lobes == 1 ? 1 : 4, sizeof(Tzo32f)),
          pairs(arena, size.width / 2, lobes, columns.stride, sizeof(Tzo32f)),
          rows(arena, size.height, lobes, columns.stride, sizeof(Tzo32f)),
          ring(arena, size.width, 1, lobes, sizeof(Tzo32f))
    {
    }
};

Taps nearestTaps(const TapTable& table, double factor, Tzo32s last)
{
    const double length = 1 / factor;
    for (Tzo32s i = 0; i < table.positions; ++i)
        table.indices[i] =
            static_cast<Tzo32s>(std::min<double>(last, 0.5 * length + i * length + positionError));
    return table.taps(length);
}

Taps linearTaps(const TapTable& table, const Positions& positions)
{
    positions.forEach(table.positions, [&](Tzo32s i, Tzo32s k, double position) {
        const bool isLast = k == positions.last; // becomes the second tap, with all the weight
        table.indices[i] = isLast ? k - 1 : k;
        *table.weights<Tzo16u>(i) = toFixed(isLast ? 1 : position - k);
    });
    return table.taps(positions.spacing());
}

// Lagrange interpolation through four samples of the image; near its edges the window shifts inwards.
Taps cubicTaps(const TapTable& table, const Positions& positions)
{
    positions.forEach(table.positions, [&](Tzo32s i, Tzo32s k, double position) {
        position = std::min<double>(position, positions.last);
        k = std::clamp(k, positions.first + 1, positions.last - 2);
        table.indices[i] = k;
        const double t = position - k;
        const double values[] = {-t * (t - 1) * (t - 2) / 6, (t + 1) * (t - 1) * (t - 2) / 2,
                                 -(t + 1) * t * (t - 2) / 2, (t + 1) * t * (t - 1) / 6};
        auto* weights = table.weights<Tzo32f>(i);
        for (const double value : values) *weights++ = static_cast<Tzo32f>(value);
    });
    return table.taps(positions.spacing());
}

void interpolate(const Scaling& call, const Work& work, bool isCubic)
{
    const auto tapsOf = isCubic ? cubicTaps : linearTaps;
    const auto horizontal = [&](int subsampling) {
        return Positions(call.image.width / subsampling, call.region.x / subsampling,
                         call.region.width / subsampling, call.xFactor);
    };
    const Taps y = tapsOf(work.rows, {call.image.height, call.region.y, call.region.height, call.yFactor});
    const auto luma = call.tile<Luma>(tapsOf(work.columns, horizontal(1)), y, work.ring.memory);
    const auto chroma = call.tile<Chroma>(tapsOf(work.pairs, horizontal(2)), y, work.ring.memory);
    if (!isCubic) return resampleLinearInside(luma, chroma);
    resample<C1>(luma, {Rounding::halvesAway});
    resample<C2>(chroma, {Rounding::halvesAway});
}

void resizeNearest(const Scaling& call, const Work& work)
{
    const Tzo32s lastX = call.image.width - call.region.x - 1, lastY = call.image.height - call.region.y - 1;
    Tile<Luma> tile = call.tile<Luma>(nearestTaps(work.columns, call.xFactor, lastX),
                                      nearestTaps(work.rows, call.yFactor, lastY), nullptr);
    tile.columns.last = lastX;
    copyNearest(tile);
}

template <class L, class T>
void averageRows(const Scaling& call, Tzo32s at, Tzo32s rows, const AreaAxis<Tzo32f>& x,
                 const AreaAxis<Tzo32f>& y)
{
    areaMeans<L::channels>(Image<T>{reinterpret_cast<T*>(call.dst), call.dstStep}.from(at), {0, at},
                           {call.size.width / L::channels, rows},
                           Image<const T>{reinterpret_cast<const T*>(call.src), call.srcStep}, x, y,
                           [](auto means, const void* old) {
                               return toStore<T>(truncateToInt(means + decltype(means)(roundingBias)), old);
                           });
}

// The first `count` of `whole` areas within `pixels`. They are shortened where a destination whose size was
// rounded up would overrun the region.
AreaAxis<Tzo32f> areasOf(Unaligned<Cover<Tzo32f>>* covers, Tzo32s count, Tzo32s whole, Tzo32s pixels,
                         double factor)
{
    const double length = std::min(1 / factor, static_cast<double>(pixels) / whole);
    for (Tzo32s i = 0; i < count; ++i) covers[i] = coverOf<Tzo32f>(i * length, (i + 1) * length, pixels);
    return {count, length, covers};
}

// `whole` is the size of the destination before it is clipped.
TzoResultCode average(const Scaling& call, TzoExtent whole)
{
    const Tzo32s width = call.size.width, height = call.size.height;
    const Scratch<Unaligned<Cover<Tzo32f>>> covers(std::ptrdiff_t{width} + height);
    if (!covers) return StatusNoMemory;
    const auto x = areasOf(covers.data(), width, whole.width, call.region.width, call.xFactor);
    const auto y = areasOf(covers.data() + width, height, whole.height, call.region.height, call.yFactor);
    // Both are written to the same memory: band by band, it stays in the cache in between.
    const Tzo32s band = std::max(16, (1 << 17) / width);
    for (Tzo32s at = 0, rows; at < height; at += rows) {
        rows = std::min(band, height - at);
        averageRows<C1, Luma>(call, at, rows, x, y);
        averageRows<C2, Chroma>(call, at, rows, x, y);
    }
    return StatusOk;
}

// The length of the destination, at least `least`; 0 if it is too small to round up to that. Lengths round
// down, unless they miss a whole number only because factors were rounded to single precision.
Tzo32s scaledLength(double factor, Tzo32s length, Tzo32s least)
{
    const double scaled = factor * length, margin = scaled * 0x1p-23, nearest = std::ceil(scaled - 0.5);
    if (scaled + margin < least - 0.5) return 0;
    const double rounded = std::abs(nearest - scaled) <= margin ? nearest : std::floor(scaled);
    return std::max(static_cast<Tzo32s>(std::min<double>(rounded, INT32_MAX)), least);
}

} // namespace
} // namespace tzo::resize

using namespace tzo;
using namespace tzo::resize;

TzoResultCode TZO_CALL tzoiResizeYUV422_8u_C2R(const Tzo8u* pSrc, TzoExtent srcSize, Tzo32s srcStep,
                                               TzoRegion srcRoi, Tzo8u* pDst, Tzo32s dstStep,
                                               TzoExtent dstRoiSize, Tzo64f xFactor, Tzo64f yFactor,
                                               TzoInterpMode interpolation)
{
    const ExceptionGuard masked;
    if (auto status = firstError(checkPointers(pSrc, pDst), checkSize(srcSize, srcRoi, dstRoiSize)))
        return status;
    if (isOdd(srcSize.width, srcRoi.width, srcRoi.x) || dstRoiSize.width < 2) return StatusBadSize;
    TzoRegion region = srcRoi;
    if (!clipTo(srcSize, region)) return WarningNoIntersection;
    if (!(xFactor > 0 && yFactor > 0)) return StatusBadResizeFactor;
    const bool isSuper = interpolation == TzoInterpSuper;
    if (!isSuper && interpolation != TzoInterpNearest && interpolation != TzoInterpLinear &&
        interpolation != TzoInterpCubic)
        return StatusBadInterpolation;
    const TzoExtent whole{scaledLength(xFactor, region.width, 2), scaledLength(yFactor, region.height, 1)};
    if (whole.width == 0 || whole.height == 0) return StatusResizeTooSmall;
    if (isSuper && (xFactor > 1 || yFactor > 1)) return StatusBadResizeFactor;

    if (interpolation == TzoInterpCubic && (srcSize.width < 8 || srcSize.height < 4))
        interpolation = TzoInterpLinear;
    if (interpolation == TzoInterpLinear && (srcSize.width < 4 || srcSize.height < 2))
        interpolation = TzoInterpNearest;

    const Image<const Tzo8u> src =
        Image<const Tzo8u>{pSrc, srcStep}.from(region.y, std::ptrdiff_t{2} * region.x);
    const TzoExtent size{even(std::min(whole.width, dstRoiSize.width)),
                         std::min(whole.height, dstRoiSize.height)};
    const Scaling call{src.pixels, srcStep, pDst, dstStep, srcSize, region, size, xFactor, yFactor};
    if (isSuper) return average(call, whole);

    const int lobes = interpolation == TzoInterpCubic ? 2 : 1;
    Arena counted;
    Work(counted, call.size, lobes);
    const Scratch<std::byte> memory(counted.bytes());
    if (!memory) return StatusNoMemory;
    Arena arena(memory.data());
    const Work work(arena, call.size, lobes);
    if (interpolation == TzoInterpNearest)
        resizeNearest(call, work);
    else
        interpolate(call, work, lobes == 2);
    return StatusOk;
}
