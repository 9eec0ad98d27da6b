// tzoiFilterBilateral: the bilateral filter over a rectangle, which may be subsampled.
#include "tzoi/restore.h"

#include "frame/checks.h"
#include "restore/bilateral.h"

#include <cmath>

namespace tzo::restore {
namespace {

enum : Tzo32u { fineId = 0x434D416C, coarseId };

// The buffer begins with the plan.
constexpr int largestRadius = 255;
constexpr Bytes planBytes = sizeof(BilateralRecord) + (largestRadius + 1) * sizeof(Tzo32f);

TzoResultCode checkFilter(TzoBilateralFilterType filter)
{
    return filter == TzoBilateralGauss || filter == TzoBilateralGaussFast ? StatusOk : StatusNotSupported;
}

// Half a kernel, rounded down to multiples of the step.
TzoCoord stepsWithin(TzoCoord half, int step) { return {half.x - half.x % step, half.y - half.y % step}; }

TzoCoord halfOf(TzoExtent kernel) { return {(kernel.width - 1) / 2, (kernel.height - 1) / 2}; }

// The usual size is a contract.
Bytes bufferBytes(int width, TzoExtent kernel)
{
    const Bytes longer = std::max(kernel.width, kernel.height);
    const Bytes usual = 12 * roundUp<Bytes>(width, 4) + 2 * roundUp<Bytes>(width, 8) + 2213 +
                        4 * (roundUp(Bytes(kernel.width) * kernel.height, 4) + roundDown(longer - 1, 2) + 1);
    const TzoCoord half = halfOf(kernel),
                   halo{std::min(half.x, largestRadius), std::min(half.y, largestRadius)};
    return WorkMemory::bufferBytes(usual, leastSmoothingBytes(halo, 1), planBytes);
}

// The Gaussian, truncated at a difference of `limit`.
struct TruncatedGauss {
    GaussWeight gauss;
    Tzo32f limit;
    auto operator()(auto difference, Tzo32f weight) const
    {
        return select(difference < limit, gauss(difference, weight), decltype(difference)(0));
    }
};
// The same, rounded to multiples of 1 / scale.
struct FixedPointGauss {
    TruncatedGauss gauss;
    Tzo32f scale;
    auto operator()(auto difference, Tzo32f weight) const
    {
        return roundToIntegral(gauss(difference, weight) * scale) * (1 / scale);
    }
};

// A contract: squares of up to 9 x 9 pixels, with a step of 1 or 2, in regions of at least 16 columns.
bool hasFixedPointWeights(int width, TzoCoord halo, int step)
{
    return width >= 16 && halo.x == halo.y && 1 <= halo.x && halo.x <= 4 && step <= 2;
}

TzoResultCode filterBilateral(Image<const Tzo8u> src, Image<Tzo8u> dst, TzoExtent size, TzoExtent kernel,
                              Tzo8u* buffer)
{
    if (auto status = firstError(checkPointers(src.pixels, dst.pixels, buffer), checkSize(size),
                                 checkStep(src.step, dst.step), checkMaskSize(kernel)))
        return status;
    const auto record = BilateralRecord::of(buffer);
    if (record.id != fineId && record.id != coarseId) return StatusBadSpecId;
    const int step = record.step;
    const TzoCoord halo = stepsWithin({kernel.width / 2, kernel.height / 2}, step);
    if (halo.x > record.halo.x || halo.y > record.halo.y) return StatusBadMaskSize;

    // Init is not told the region, so nothing here counts on the part of the buffer that grows with it.
    const WorkMemory memory(buffer, WorkMemory::bufferBytes(0, leastSmoothingBytes(halo, 1), planBytes),
                            planBytes);
    const BorderedRows<Tzo8u, C1> rows(src, size, {halo.x, halo.y, halo.x, halo.y}, TzoBorderInMemory);
    const Neighbourhood around{buffer, Footprint::rectangle, halo, step};
    const TruncatedGauss gauss{{record.falloff}, static_cast<Tzo32f>(record.limit)};
    if (hasFixedPointWeights(size.width, halo, step))
        smooth(rows, dst, size, around, FixedPointGauss{gauss, record.id == fineId ? 0x1p14F : 0x1p4F},
               memory);
    else
        smooth(rows, dst, size, around, gauss, memory);
    return StatusOk;
}

} // namespace
} // namespace tzo::restore

using namespace tzo;
using namespace tzo::restore;

TzoResultCode TZO_CALL tzoiFilterBilateralInit_8u_C1R(TzoBilateralFilterType filter, TzoExtent kernelSize,
                                                      Tzo32f intensitySigmaSq, Tzo32f spatialSigmaSq,
                                                      int kernelStep, Tzo8u* buffer)
{
    const PlanGuard nearest;
    if (auto status = firstError(
            checkPointers(buffer), checkMaskSize(kernelSize),
            intensitySigmaSq <= 0 || spatialSigmaSq <= 0 || kernelStep < 1 ? StatusBadArgument : StatusOk,
            checkFilter(filter)))
        return status;
    const TzoCoord halo = stepsWithin(halfOf(kernelSize), kernelStep);
    if (std::max(halo.x, halo.y) > largestRadius) return StatusBadMaskSize;
    if (auto status = checkBytes(bufferBytes(1, kernelSize))) return status;

    // A contract: where the Gaussian is truncated. The limit applies to distances in pixels too.
    const Tzo64f pixels = static_cast<Tzo64f>(kernelSize.width) * kernelSize.height;
    const Tzo64f limit = std::sqrt(intensitySigmaSq * 1.42 * (std::log(pixels) + 6.3));
    const BilateralRecord record{
        filter == TzoBilateralGauss ? fineId : coarseId, TzoPixel8u, 1, halo, kernelStep,
        limit < 255 ? static_cast<int>(limit) + 1 : 256};
    writeBilateralPlan(buffer, record, Footprint::rectangle, intensitySigmaSq, spatialSigmaSq);
    return StatusOk;
}

TzoResultCode TZO_CALL tzoiFilterBilateral_8u_C1R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
                                                  TzoExtent roiSize, TzoExtent kernelSize, Tzo8u* buffer)
{
    const ExceptionGuard masked;
    return filterBilateral({src, srcStep}, {dst, dstStep}, roiSize, kernelSize, buffer);
}

TzoResultCode TZO_CALL tzoiFilterBilateralGetBufSize_8u_C1R(TzoBilateralFilterType filter, TzoExtent roiSize,
                                                            TzoExtent kernelSize, int* size)
{
    if (auto status = firstError(checkPointers(size), checkSize(roiSize), checkMaskSize(kernelSize),
                                 checkFilter(filter)))
        return status;
    return report(bufferBytes(roiSize.width, kernelSize), size);
}
