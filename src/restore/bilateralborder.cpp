// tzoiFilterBilateralBorder: a filter that smooths within a radius, but keeps edges.
#include "tzoi/restore.h"

#include "frame/checks.h"
#include "restore/bilateral.h"

#include <cfloat>
#include <cmath>

namespace tzo {
namespace {

// ---- Plans

// In the caller's memory at any alignment. The weights of the places up to `radius` to the right and below follow, row
// by row. The last one is missing: the corner is further away.
struct Record {
    Tzo32u id;
    TzoPixelType dataType;
    Tzo32s channels, radius;
    Tzo32f falloff; // of squared differences, for a power of two
};
constexpr Tzo32u planId = 0x4B61738D;

template <class Weight> Weight* weightsOf(const TzoFilterBilateralPlan* plan)
{
    return reinterpret_cast<Weight*>(reinterpret_cast<std::uintptr_t>(plan) + sizeof(Record));
}

TzoResultCode badParameters(TzoBilateralFilterType filter, TzoExtent size, int radius, TzoPixelType dataType,
                            int channels, TzoDistanceMethod distance)
{
    return firstOf(badSize(size), radius < 1 ? StatusBadMaskSize : StatusOk,
                   filter != TzoBilateralGauss || distance != TzoDistanceL2 ? StatusNotSupported : StatusOk,
                   dataType != TzoPixel8u && dataType != TzoPixel32f ? StatusBadDataType : StatusOk,
                   channels != 1 && channels != 3 ? StatusBadChannelCount : StatusOk);
}

void build(TzoFilterBilateralPlan* plan, Record record, Tzo32f intensitySigmaSq, Tzo32f spatialSigmaSq)
{
    std::memset(static_cast<void*>(plan), 0, sizeof(Record));
    const std::ptrdiff_t side = std::ptrdiff_t{record.radius} + 1;
    auto* const weights = weightsOf<Cell<Tzo32f>>(plan);
    for (std::ptrdiff_t i = 0; i < side * side - 1; ++i) {
        const std::ptrdiff_t x = i % side, y = i / side;
        weights[i] =
            static_cast<Tzo32f>(std::exp(-0.5 * static_cast<Tzo64f>(x * x + y * y) / spatialSigmaSq));
    }
    record.falloff = std::max(static_cast<Tzo32f>(-0.5 * M_LOG2E / intensitySigmaSq), -FLT_MAX);
    std::memcpy(static_cast<void*>(plan), &record, sizeof(Record));
}

// ---- Sizes that callers have always set aside: plans are smaller, and nothing needs the buffer.

using Bytes = __int128; // for products of four sizes

Bytes up32(Bytes bytes) { return (bytes + 31) / 32 * 32; }

Bytes planBytes(Bytes radius, TzoPixelType dataType, int channels)
{
    const Bytes places = radius < 3 ? 2 * radius - 1 : (2 * radius + 1) * (2 * radius + 1);
    return dataType == TzoPixel8u ? 40 + 4 * (256 * channels + places) : 44 + 4 * places;
}

Bytes bufferBytes(TzoExtent size, Bytes radius, TzoPixelType dataType, int channels)
{
    const Bytes w = size.width, h = size.height, pixel = channels * (dataType == TzoPixel8u ? 1 : 4);
    const Bytes rows = dataType == TzoPixel32f && radius < 3 ? (8 * w + 70) / 64 * 64 : 0;
    if (std::min(w, h) < 2 * radius + 1) return rows + up32(pixel * (w + 2 * radius) * (h + 2 * radius));
    return rows + up32(3 * radius * pixel * (std::max(w, h) + 2 * radius)) + 2 * up32(radius * pixel * w) +
           2 * up32(radius * pixel * h);
}

// ---- The filter

struct Gauss {
    Tzo32f falloff;
    auto operator()(auto difference, Tzo32f weight) const
    {
        return powerOfTwo(difference * difference * falloff) * weight;
    }
};

template <class T, class L>
TzoResultCode filterBilateral(Image<const T> src, Image<T> dst, TzoExtent size, TzoBorderMode border,
                              const T* value, const TzoFilterBilateralPlan* plan, const Tzo8u* buffer)
{
    const int type = border & 0xF;
    const bool isKnown = type == TzoBorderConstant || type == TzoBorderReplicate || type == TzoBorderInMemory;
    if (auto status = firstOf(null(src.pixels, dst.pixels, plan, buffer), badSize(size),
                              isKnown ? StatusOk : StatusBadBorder))
        return status;
    Record record;
    std::memcpy(&record, static_cast<const void*>(plan), sizeof(Record));
    const TzoPixelType dataType = std::is_same_v<T, Tzo8u> ? TzoPixel8u : TzoPixel32f;
    if (record.id != planId || record.dataType != dataType || record.channels != L::stride)
        return StatusBadSpecId;

    const std::ptrdiff_t radius = record.radius;
    const auto* const weights = weightsOf<const Cell<Tzo32f>>(plan);
    const Scratch<Neighbour> neighbours((radius + 1) * (2 * radius + 1));
    if (!neighbours) return StatusNoMemory;
    Neighbour* end = neighbours.data();
    for (std::ptrdiff_t y = 0; y <= radius; ++y)
        for (std::ptrdiff_t x = y > 0 ? -radius : 1; x <= radius; ++x)
            if (x * x + y * y <= radius * radius) *end++ = {x, y, weights[y * (radius + 1) + std::abs(x)]};

    const BorderedRows<T, L> rows(src, size, {radius, radius, radius, radius}, border, value);
    return smooth(rows, dst, size, {record.radius, record.radius}, neighbours.data(), end,
                  Gauss{record.falloff});
}

} // namespace
} // namespace tzo

TzoResultCode TZO_CALL tzoiFilterBilateralBorderGetBufferSize(TzoBilateralFilterType filter,
                                                              TzoExtent roiSize, int radius,
                                                              TzoPixelType dataType, int channels,
                                                              TzoDistanceMethod distance, int* planSize,
                                                              int* bufferSize)
{
    const tzo::ExceptionGuard masked;
    using namespace tzo;
    if (auto status = firstOf(null(planSize, bufferSize),
                              badParameters(filter, roiSize, radius, dataType, channels, distance)))
        return status;
    const Bytes plan = planBytes(radius, dataType, channels),
                buffer = bufferBytes(roiSize, radius, dataType, channels);
    if (std::max(plan, buffer) > INT32_MAX) return StatusBadSize;
    *planSize = static_cast<int>(plan);
    *bufferSize = static_cast<int>(buffer);
    return StatusOk;
}

TzoResultCode TZO_CALL tzoiFilterBilateralBorderInit(TzoBilateralFilterType filter, TzoExtent roiSize,
                                                     int radius, TzoPixelType dataType, int channels,
                                                     TzoDistanceMethod distance, Tzo32f intensitySigmaSq,
                                                     Tzo32f spatialSigmaSq, TzoFilterBilateralPlan* plan)
{
    const tzo::ExceptionGuard masked;
    using namespace tzo;
    if (auto status =
            firstOf(null(plan), badParameters(filter, roiSize, radius, dataType, channels, distance)))
        return status;
    build(plan, {planId, dataType, channels, radius, 0}, intensitySigmaSq, spatialSigmaSq);
    return StatusOk;
}

#define TZO_FILTER_BILATERAL_BORDER(name, T, layout)                                                         \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, T* dst, int dstStep, TzoExtent roiSize,           \
                                TzoBorderMode border, const T* borderValue,                                  \
                                const TzoFilterBilateralPlan* plan, Tzo8u* buffer)                           \
    {                                                                                                        \
        const tzo::ExceptionGuard masked;                                                                    \
        return tzo::filterBilateral<T, tzo::layout>({src, srcStep}, {dst, dstStep}, roiSize, border,         \
                                                    borderValue, plan, buffer);                              \
    }
#include "tzoi/filterbilateralborder.inc"
