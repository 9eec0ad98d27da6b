// tzoiFilterBilateralBorder: the bilateral filter over a disc, with an extrapolated border.
#include "tzoi/restore.h"

#include "frame/checks.h"
#include "restore/bilateral.h"

#include <algorithm>

namespace tzo::restore {
namespace {

// Checks the arguments of a bilateral filter over a disc, reports the memory it needs, writes its
// plan and runs it through smooth(). A caller asks for both sizes, has the plan written, and then
// filters with that plan and a work buffer. The plan carries the data type, the channel count and
// the radius into the filter call, which compares the first two with its own and derives the
// buffer size again from the radius and the image size. This id marks the plans written here; one
// with another id is refused.
constexpr Tzo32u planId = 0x4B61738D;

// Shared by the size query and the initialisation, so that both refuse the same combinations.
// Gauss with L2 is the one supported pair, for 8-bit or float pixels of 1 or 3 channels.
TzoResultCode checkParameters(TzoBilateralFilterType filter, TzoExtent size, int radius,
                              TzoPixelType dataType, int channels, TzoDistanceMethod distance)
{
    return firstError(checkSize(size), radius < 1 ? StatusBadMaskSize : StatusOk,
                      filter != TzoBilateralGauss || distance != TzoDistanceL2 ? StatusNotSupported
                                                                               : StatusOk,
                      dataType != TzoPixel8u && dataType != TzoPixel32f ? StatusBadDataType : StatusOk,
                      channels != 1 && channels != 3 ? StatusBadChannelCount : StatusOk);
}

// A contract: the size that the query reports. The plan itself is smaller.
Bytes planBytes(Bytes radius, TzoPixelType dataType, int channels)
{
    // The record and radius * radius + 1 weights have to fit in this size. Floats with radius 2
    // come closest: 44 + 4 * 3 = 56 bytes, of which 5 weights take 20 and leave 36 for the record.
    // A new field in BilateralRecord uses up that margin.
    const Bytes weights = radius < 3 ? 2 * radius - 1 : (2 * radius + 1) * (2 * radius + 1);
    return dataType == TzoPixel8u ? 40 + 4 * (256 * channels + weights) : 44 + 4 * weights;
}

int pixelBytes(TzoPixelType dataType, int channels) { return channels * (dataType == TzoPixel8u ? 1 : 4); }

// A contract: the least size that the query reports. The filter does not lay out its buffer by these terms.
Bytes usualBytes(TzoExtent size, Bytes radius, TzoPixelType dataType, int channels)
{
    const Bytes w = size.width, h = size.height, pixel = pixelBytes(dataType, channels);
    // Added for floats with radius 1 or 2 alone: a width of 10 gives 150, rounded down to 128.
    const Bytes rows = dataType == TzoPixel32f && radius < 3 ? roundDown(8 * w + 70, 64) : 0;
    // An image smaller than the window in either direction counts as one copy with its border: 2 x
    // 10 single bytes with radius 1 give 4 * 12 = 48, rounded up to 64.
    if (std::min(w, h) < 2 * radius + 1)
        return rows + roundUp(pixel * (w + 2 * radius) * (h + 2 * radius), 32);
    // For 10 x 10 single bytes with radius 1, this is 36 rounded up to 64, then 2 * 32 for the
    // width and 2 * 32 for the height: 192.
    return rows + roundUp(3 * radius * pixel * (std::max(w, h) + 2 * radius), 32) +
           2 * roundUp(radius * pixel * w, 32) + 2 * roundUp(radius * pixel * h, 32);
}

// The query and the filter call both take the size from here, so they agree for equal arguments.
// The seam is included even if it goes unused, because the query cannot know whether the filter
// will run in place.
Bytes bufferBytes(TzoExtent size, int radius, TzoPixelType dataType, int channels)
{
    return WorkMemory::bufferBytes(
        usualBytes(size, radius, dataType, channels), leastSmoothingBytes({radius, radius}, channels),
        seamBytes(size, {radius, radius, radius, radius}, pixelBytes(dataType, channels)));
}

template <class T, class L>
TzoResultCode filterBilateral(Image<const T> src, Image<T> dst, TzoExtent size, TzoBorderMode border,
                              const T* value, const TzoFilterBilateralPlan* plan, Tzo8u* buffer)
{
    if (auto status = firstError(checkPointers(src.pixels, dst.pixels, plan, buffer), checkSize(size),
                                 checkBorder(border, StatusBadBorder)))
        return status;
    const auto record = BilateralRecord::of(plan);
    const TzoPixelType dataType = pixelTypeOf<T>;
    // T and L fix the type and channels at compile time, so a plan made for others must stop here,
    // before its radius is used.
    if (record.id != planId || record.dataType != dataType || record.channels != L::channels)
        return StatusBadSpecId;
    const int radius = record.halo.x;
    // The buffer comes without a length. It must be at least as large as the query reports for
    // this image size and the plan's radius.
    const Bytes bytes = bufferBytes(size, radius, dataType, L::channels);
    if (auto status = checkBytes(bytes)) return status;

    const Margins halo{radius, radius, radius, radius};
    // In place means that both images start at the same address. Only then is part of the buffer
    // set aside as the seam, which starts at the buffer itself.
    const bool isInPlace = src.pixels == dst.pixels;
    const WorkMemory memory(buffer, bytes, isInPlace ? seamBytes(size, halo, L::channels * sizeof(T)) : 0);
    smooth(BorderedRows<T, L>(src, size, halo, border, value), dst, size,
           {plan, Footprint::disc, record.halo, 1}, GaussWeight{record.falloff}, memory,
           isInPlace ? buffer : nullptr);
    return StatusOk;
}

} // namespace
} // namespace tzo::restore

using namespace tzo;
using namespace tzo::restore;

TzoResultCode TZO_CALL tzoiFilterBilateralBorderGetBufferSize(TzoBilateralFilterType filter,
                                                              TzoExtent roiSize, int radius,
                                                              TzoPixelType dataType, int channels,
                                                              TzoDistanceMethod distance, int* planSize,
                                                              int* bufferSize)
{
    if (auto status = firstError(checkPointers(planSize, bufferSize),
                                 checkParameters(filter, roiSize, radius, dataType, channels, distance)))
        return status;
    return report(planBytes(radius, dataType, channels), planSize,
                  bufferBytes(roiSize, radius, dataType, channels), bufferSize);
}

TzoResultCode TZO_CALL tzoiFilterBilateralBorderInit(TzoBilateralFilterType filter, TzoExtent roiSize,
                                                     int radius, TzoPixelType dataType, int channels,
                                                     TzoDistanceMethod distance, Tzo32f intensitySigmaSq,
                                                     Tzo32f spatialSigmaSq, TzoFilterBilateralPlan* plan)
{
    const PlanGuard nearest;
    if (auto status = firstError(checkPointers(plan),
                                 checkParameters(filter, roiSize, radius, dataType, channels, distance)))
        return status;
    // Both sizes are checked before the first write, so a failing call leaves the plan's memory as
    // it was.
    if (auto status = checkBytes(planBytes(radius, dataType, channels),
                                 bufferBytes(roiSize, radius, dataType, channels)))
        return status;
    // The step stays at its default of 1, matching the 1 that filterBilateral() passes on. A disc
    // stores its weights by squared distance: radius 2 has indices 0 to 4, and the offset (1, 1)
    // reads index 2.
    writeBilateralPlan(plan, {planId, dataType, channels, {radius, radius}}, Footprint::disc,
                       intensitySigmaSq, spatialSigmaSq);
    return StatusOk;
}

// Each expansion ties a public name to one pixel type and layout, which the plan has to match. The
// guard is declared first, so it stays in force until the filter has returned.
#define TZO_FILTER_BILATERAL_BORDER(name, T, layout)                                                         \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, T* dst, int dstStep, TzoExtent roiSize,           \
                                TzoBorderMode border, const T* borderValue,                                  \
                                const TzoFilterBilateralPlan* plan, Tzo8u* buffer)                           \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return filterBilateral<T, layout>({src, srcStep}, {dst, dstStep}, roiSize, border, borderValue,      \
                                          plan, buffer);                                                     \
    }
#include "restore/filterbilateralborder.inc"
