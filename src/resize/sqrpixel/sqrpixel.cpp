// tzoiResizeSqrPixel: a region of an image, by factors and shifts.
#include "tzoi/resizesqrpixel.h"

#include "resize/kernels.h"
#include "resize/nearest.h"
#include "resize/sqrpixel/sqrpixel.h"
#include "resize/taps.h"

namespace tzo::resize {
namespace {

// The arguments that do not depend on the type.
struct Request {
    TzoExtent srcSize;
    TzoRegion srcRoi, dstRoi;
    double xFactor, yFactor, xShift, yShift;
    TzoInterpMode interpolation;
    Tzo8u* buffer;

    // Has to succeed before map(), which divides by the factors.
    TzoResultCode check() const;
    TzoResultCode map(Mapping& mapping) const;
};

TzoResultCode Request::check() const
{
    if (checkSize(srcSize, srcRoi, dstRoi) || srcRoi.x < 0 || srcRoi.y < 0 || dstRoi.x < 0 || dstRoi.y < 0)
        return StatusBadSize;
    if (!(xFactor > 0 && yFactor > 0)) return StatusBadResizeFactor;
    if (auto status = checkInterpolation(interpolation)) return status;
    const bool isSuper = (interpolation & ~interpolationFlags) == TzoInterpSuper;
    // Super averages areas and so only shrinks: both factors must be at most 1.
    if (isSuper && (xFactor > 1 || yFactor > 1)) return StatusBadResizeFactor;
    // A region that starts behind the image is a warning. One that merely reaches beyond it is
    // accepted, and map() cuts it off.
    return srcRoi.x < srcSize.width && srcRoi.y < srcSize.height ? StatusOk : WarningNoIntersection;
}

// Images that are too small for a kernel fall back to a narrower one.
TzoInterpMode methodFor(TzoExtent image, TzoInterpMode method)
{
    // Depends on the whole image, not the region. The order of the tests matters: at 5 pixels
    // Lanczos becomes cubic, and at 3 it becomes cubic first and then linear.
    const Tzo32s smaller = std::min(image.width, image.height);
    if (method == TzoInterpLanczos && smaller < 6) method = TzoInterpCubic;
    return isCubic(method) && smaller < 4 ? TzoInterpLinear : method;
}

// An area or window this long covers almost nothing but replicated edge pixels, as does any longer one. The
// limit keeps sums finite.
void limitLength(AxisMapping& axis)
{
    constexpr double longest = 0x1p40;
    if (axis.length <= longest) return;
    // Moves the origin so that the first destination pixel keeps its centre in the source. This
    // must come before the new length is stored, because centreOf still has to answer for the old
    // one.
    axis.origin = axis.centreOf(0) + 0.5 - (static_cast<double>(axis.first) + 0.5) * longest;
    axis.length = longest;
    axis.factor = 1 / longest;
}

TzoResultCode Request::map(Mapping& mapping) const
{
    const auto mapAxis = [&](Tzo32s pixels, double start, double length, double dstStart, double dstLength,
                             double factor, double shift) {
        // NaN, from shifts or factors that are not finite, gives an empty axis. So do factors too small to
        // divide by.
        const double from = std::max(start * factor + shift, dstStart);
        // Cuts the region at the image and at the destination region: start 90 and length 20 in
        // 100 pixels end at 100. std::min and std::max return their first argument if a comparison
        // is false, so the computed point must stay first for NaN to survive.
        const double to =
            std::min(std::min<double>(start + length, pixels) * factor + shift, dstStart + dstLength);
        const Coverage covered(from, to);
        // A factor and a shift in single precision may end the region just short of a centre that it should
        // reach. Less than half a pixel more keeps it within the destination.
        const auto error = [&](double point) { return std::min((point + std::abs(shift)) * 0x1p-23, 0.25); };
        // With an edge flag only fully covered pixels are computed, and finishEdges adds the
        // others: 5.25 to 15.25 gives pixels 6 to 14, with 0.75 of a pixel before and 0.25 behind.
        // If no pixel is fully covered the axis is empty, even where one is touched.
        const Span span =
            interpolation & edgeFlags ? covered.whole : centredIn(from - error(from), to + error(to));
        // The way back from destination to source: with factor 0.5 and shift 0.25 the inverse is 2
        // and the origin -0.5, so point 6.5 comes from 12.5.
        const double inverse = 1 / factor, origin = -(shift / factor);
        if (span.isEmpty() || !std::isfinite(span.end * inverse + origin)) return AxisMapping{};
        return AxisMapping{factor,
                           inverse,
                           origin,
                           pixels,
                           static_cast<std::ptrdiff_t>(span.first),
                           static_cast<Tzo32s>(span.end - span.first),
                           covered.before,
                           covered.behind};
    };
    mapping.x = mapAxis(srcSize.width, srcRoi.x, srcRoi.width, dstRoi.x, dstRoi.width, xFactor, xShift);
    mapping.y = mapAxis(srcSize.height, srcRoi.y, srcRoi.height, dstRoi.y, dstRoi.height, yFactor, yShift);
    // The fallback comes before the test for antialiasing. It turns filters only into other
    // filters, so it never loses the flag.
    mapping.method = methodFor(srcSize, interpolation & ~interpolationFlags);
    mapping.antialiasing = interpolation & TzoInterpAntialiasing && isFilter(mapping.method);
    // Leaves before limitLength, which needs the first position of an axis.
    if (mapping.x.count < 1 || mapping.y.count < 1) return WarningNothingToDo;
    if (mapping.antialiasing || mapping.method == TzoInterpSuper) {
        limitLength(mapping.x);
        limitLength(mapping.y);
    }
    return StatusOk;
}

// Returns the place behind the last index, where the caller puts the next table.
Unaligned<Tzo32s>* tabulateNearest(Unaligned<Tzo32s>* indices, const AxisMapping& axis)
{
    // A centre on the edge between two pixels belongs to the first of them.
    for (Tzo32s i = 0; i < axis.count; ++i) {
        // Subtracting pointError settles ties: at length 2 and origin 0, position 1 has its centre
        // at 3.0, which becomes just less and is cut to pixel 2.
        const double point =
            (static_cast<double>(axis.first + i) + 0.5) * axis.length + (axis.origin - pointError);
        // Clamping first keeps the cast defined and replaces points outside the image by its edge
        // pixels.
        indices[i] = static_cast<Tzo32s>(std::clamp<double>(point, 0, axis.pixels - 1));
    }
    return indices + axis.count;
}

template <class L, class T>
void resizeNearest(const Mapping& mapping, const Planes<T>& planes, std::byte* buffer)
{
    // The buffer holds the column indices and, directly behind them, the row indices, 4 bytes
    // each. The unaligned type lets the caller's buffer start at any address.
    auto* const columns = reinterpret_cast<Unaligned<Tzo32s>*>(buffer);
    auto* const rows = tabulateNearest(columns, mapping.x);
    tabulateNearest(rows, mapping.y);
    for (int i = 0; i < planes.count; ++i)
        copyNearest<L>(planes.dst[i], mapping.size(), planes.src[i], columns, rows);
}

template <class L, class T>
TzoResultCode run(int count, const T* const* src, int srcStep, T* const* dst, int dstStep,
                  const Request& request)
{
    // The arrays are checked before their elements are read. The buffer is required for every
    // method, even for super, which does not use it.
    if (auto status = checkPointers(src, dst, request.buffer)) return status;
    for (int i = 0; i < count; ++i)
        if (auto status = checkPointers(src[i], dst[i])) return status;
    Mapping mapping;
    if (auto status = request.check()) return status;
    // Warnings end the call here too, before any pixel is written.
    if (auto status = request.map(mapping)) return status;
    Planes<T> planes{count, {}, {}};
    for (int i = 0; i < count; ++i) {
        planes.src[i] = {src[i], srcStep};
        // Destination images start at the first computed pixel, so the passes count from 0. Source
        // images keep their origin, because indices are counted from the image's edge. pDst is
        // thus the origin of the destination image, not the corner of dstRoi.
        planes.dst[i] = Image<T>{dst[i], dstStep}.from(mapping.y.first, mapping.x.first * L::channels);
    }

    auto* const buffer = reinterpret_cast<std::byte*>(request.buffer);
    // The caller does not say how large the buffer is, so the limit for antialiasing is computed
    // again from the regions. They must be those that the size was asked for.
    if (mapping.method == TzoInterpNearest)
        resizeNearest<L>(mapping, planes, buffer);
    else if (mapping.method == TzoInterpSuper)
        averageAreas<L>(mapping, planes);
    else
        applyFilter<L>(mapping, planes, buffer,
                       antialiasingBytes(request.srcRoi, request.dstRoi, L::channels * count,
                                         lobesOf(mapping.method), sizeof(Sum<T>)));
    // Must follow the resizing, as the partly covered pixels take their colour from the computed
    // ones.
    if (request.interpolation & edgeFlags)
        finishEdges<L>(mapping, planes, (request.interpolation & TzoInterpSecondEdgePass) != 0);
    const bool ignoresFlag = request.interpolation & TzoInterpAntialiasing && !mapping.antialiasing;
    return ignoresFlag ? WarningFlagIgnored : StatusOk;
}

} // namespace
} // namespace tzo::resize

using namespace tzo;
using namespace tzo::resize;

// Interleaved channels are one plane, so the addresses of the two pointers serve as arrays of
// length 1.
#define TZO_RESIZE_SQR_PIXEL(name, T, layout)                                                                \
    TzoResultCode TZO_CALL name(const T* pSrc, TzoExtent srcSize, Tzo32s srcStep, TzoRegion srcRoi, T* pDst, \
                                Tzo32s dstStep, TzoRegion dstRoi, Tzo64f xFactor, Tzo64f yFactor,            \
                                Tzo64f xShift, Tzo64f yShift, TzoInterpMode interpolation, Tzo8u* pBuffer)   \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return run<layout, T>(                                                                               \
            1, &pSrc, srcStep, &pDst, dstStep,                                                               \
            {srcSize, srcRoi, dstRoi, xFactor, yFactor, xShift, yShift, interpolation, pBuffer});            \
    }
// Here the layout tells only the number of planes. Each is computed as a single channel, with one
// mapping for all.
#define TZO_RESIZE_SQR_PIXEL_PLANES(name, T, layout)                                                         \
    TzoResultCode TZO_CALL name(const T* const pSrc[], TzoExtent srcSize, Tzo32s srcStep, TzoRegion srcRoi,  \
                                T* const pDst[], Tzo32s dstStep, TzoRegion dstRoi, Tzo64f xFactor,           \
                                Tzo64f yFactor, Tzo64f xShift, Tzo64f yShift, TzoInterpMode interpolation,   \
                                Tzo8u* pBuffer)                                                              \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return run<C1, T>(                                                                                   \
            layout::channels, pSrc, srcStep, pDst, dstStep,                                                  \
            {srcSize, srcRoi, dstRoi, xFactor, yFactor, xShift, yShift, interpolation, pBuffer});            \
    }
#include "resize/sqrpixel/sqrpixel.inc"
