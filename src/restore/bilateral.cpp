// tzoiFilterBilateral: the bilateral filter of square neighbourhoods, which may leave pixels out.
#include "tzoi/restore.h"

#include "frame/checks.h"
#include "restore/bilateral.h"

#include <cmath>

namespace tzo {
namespace {

// What Init works out, in the caller's memory at any alignment. The weights of the distances from 0 on follow.
struct Record {
    Tzo32u id;
    TzoCoord reach;
    Tzo32s step;
    Tzo32s limit;   // differences from here on do not count
    Tzo32f falloff; // of squared differences, for a power of two
};
enum : Tzo32u { fineId = 0x434D416C, coarseId };

auto* weightsOf(Tzo8u* buffer) { return reinterpret_cast<Cell<Tzo32f>*>(buffer + sizeof(Record)); }

TzoResultCode badFilter(TzoBilateralFilterType filter)
{
    return filter == TzoBilateralGauss || filter == TzoBilateralGaussFast ? StatusOk : StatusNotSupported;
}
TzoResultCode badKernel(TzoExtent size) { return badSize(size) ? StatusBadMaskSize : StatusOk; }

// Whole steps within half of a kernel.
TzoCoord stepsWithin(TzoCoord half, int step) { return {half.x - half.x % step, half.y - half.y % step}; }

struct Gauss {
    Tzo32f falloff, limit;
    auto operator()(auto difference, Tzo32f weight) const
    {
        return select(difference < limit, powerOfTwo(difference * difference * falloff) * weight,
                      decltype(difference)(0));
    }
};
struct SteppedGauss {
    Gauss gauss;
    Tzo32f steps; // from 0 to 1
    auto operator()(auto difference, Tzo32f weight) const
    {
        return roundToWhole(gauss(difference, weight) * steps) * (1 / steps);
    }
};

TzoResultCode filterBilateral(Image<const Tzo8u> src, Image<Tzo8u> dst, TzoExtent size, TzoExtent kernel,
                              Tzo8u* buffer)
{
    if (auto status = firstOf(null(src.pixels, dst.pixels, buffer), badSize(size),
                              badStep(src.step, dst.step), badKernel(kernel)))
        return status;
    const Record record = reinterpret_cast<const Cell<Record>*>(buffer)->value;
    if (record.id != fineId && record.id != coarseId) return StatusBadSpecId;
    const int step = record.step;
    const TzoCoord reach = stepsWithin({kernel.width / 2, kernel.height / 2}, step);
    if (reach.x > record.reach.x || reach.y > record.reach.y) return StatusBadMaskSize;

    const Scratch<Neighbour> neighbours((2 * reach.x / step + 1) * (reach.y / step + 1));
    if (!neighbours) return StatusNoMemory;
    Neighbour* end = neighbours.data();
    for (int y = 0; y <= reach.y; y += step)
        for (int x = y > 0 ? -reach.x : step; x <= reach.x; x += step)
            *end++ = {x, y, weightsOf(buffer)[std::max(std::abs(x), y)]};

    const BorderedRows<Tzo8u, C1> rows(src, size, {reach.x, reach.y, reach.x, reach.y}, TzoBorderInMemory);
    const auto run = [&](auto weigh) {
        return smooth(rows, dst, size, reach, neighbours.data(), end, weigh);
    };
    const Gauss gauss{record.falloff, static_cast<Tzo32f>(record.limit)};
    // Squares of up to 9 x 9 pixels, and of 5 x 5 places with a step of 2, have weights of so many steps.
    const bool isUsual =
        reach.x == reach.y && reach.x > 0 && (step == 1 || (step == 2 && reach.x % 2 == 0)) && reach.x <= 4;
    if (!isUsual) return run(gauss);
    return run(SteppedGauss{gauss, record.id == fineId ? 0x1p14F : 0x1p4F});
}

} // namespace
} // namespace tzo

TzoResultCode TZO_CALL tzoiFilterBilateralInit_8u_C1R(TzoBilateralFilterType filter, TzoExtent kernelSize,
                                                      Tzo32f intensitySigmaSq, Tzo32f spatialSigmaSq,
                                                      int kernelStep, Tzo8u* buffer)
{
    const tzo::ExceptionGuard masked;
    using namespace tzo;
    if (auto status = firstOf(
            null(buffer), badKernel(kernelSize),
            intensitySigmaSq <= 0 || spatialSigmaSq <= 0 || kernelStep < 1 ? StatusBadArgument : StatusOk,
            badFilter(filter)))
        return status;
    const TzoCoord reach = stepsWithin({(kernelSize.width - 1) / 2, (kernelSize.height - 1) / 2}, kernelStep);
    const int furthest = std::max(reach.x, reach.y);
    if (furthest > 255) return StatusBadMaskSize;

    // Differences this rare no longer count, nor do distances of as many pixels.
    const Tzo64f pixels = static_cast<Tzo64f>(kernelSize.width) * kernelSize.height;
    const Tzo64f limit = std::sqrt(intensitySigmaSq * 1.42 * (std::log(pixels) + 6.3));
    const Record record{filter == TzoBilateralGauss ? fineId : coarseId, reach, kernelStep,
                        limit < 255 ? static_cast<int>(limit) + 1 : 256,
                        static_cast<Tzo32f>(-0.5 * M_LOG2E / intensitySigmaSq)};
    for (int i = 0; i <= furthest; ++i)
        weightsOf(buffer)[i] =
            i < record.limit ? static_cast<Tzo32f>(std::exp(-0.5 * i * i / spatialSigmaSq)) : 0;
    std::memcpy(buffer, &record, sizeof(Record));
    return StatusOk;
}

TzoResultCode TZO_CALL tzoiFilterBilateral_8u_C1R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
                                                  TzoExtent roiSize, TzoExtent kernelSize, Tzo8u* buffer)
{
    const tzo::ExceptionGuard masked;
    return tzo::filterBilateral({src, srcStep}, {dst, dstStep}, roiSize, kernelSize, buffer);
}

// More than the record takes: what callers have always set aside.
TzoResultCode TZO_CALL tzoiFilterBilateralGetBufSize_8u_C1R(TzoBilateralFilterType filter, TzoExtent roiSize,
                                                            TzoExtent kernelSize, int* size)
{
    const tzo::ExceptionGuard masked;
    using namespace tzo;
    if (auto status = firstOf(null(size), badSize(roiSize), badKernel(kernelSize), badFilter(filter)))
        return status;
    using Bytes = __int128;
    const auto up = [](Bytes value, int multiple) { return (value + multiple - 1) / multiple * multiple; };
    const int longer = std::max(kernelSize.width, kernelSize.height);
    const Bytes bytes = 12 * up(roiSize.width, 4) + 2 * up(roiSize.width, 8) + 2213 +
                        4 * (up(Bytes{kernelSize.width} * kernelSize.height, 4) + (longer - 1) / 2 * 2 + 1);
    if (bytes > INT32_MAX) return StatusBadSize;
    *size = static_cast<int>(bytes);
    return StatusOk;
}
