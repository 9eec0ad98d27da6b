// tzoiHOGInit and the sizes of plans, buffers and descriptors.
#include "features/hogplan.h"
#include "frame/checks.h"

#include <cmath>
#include <initializer_list>

namespace tzo::features {
namespace {

TzoResultCode checkParams(const TzoHogParams* params)
{
    if (!params) return StatusNullPointer;
    // The names bind by position, so they must follow the order and number of the fields of
    // TzoHogParams.
    const auto [columnMajor, cell, block, stride, bins, sigma, threshold, window] = *params;
    // Other code builds on these limits: a block of two by two cells gives the four weights per
    // pixel, and at most 16 bins fit the four-bit fields of HogVotes and the rows of Histograms.
    const bool isKnown = cell >= 2 && cell <= 16 && block == 2 * cell && stride > 0 && stride % cell == 0 &&
                         bins >= 2 && bins <= 16 && !(sigma <= 0) && !(threshold <= 0);
    if (!isKnown) return StatusNotSupported;
    // Blocks must end exactly at the window's edge. With blocks of 16 and a stride of 8, a side of
    // 64 fits and 68 doesn't.
    const auto fits = [&](int side) { return side >= block && (side - block) % stride == 0; };
    return fits(window.width) && fits(window.height) ? StatusOk : StatusBadSize;
}

TzoResultCode checkPlan(const TzoHogPlan* plan, const int* size)
{
    const auto status = checkPointers(plan, size);
    // The identifier is read only once the plan is known not to be null.
    return status ? status : HogRecord::of(plan).checkId();
}

} // namespace
} // namespace tzo::features

using namespace tzo;
using namespace tzo::features;

// Four weights of 4 bytes make 16 bytes for each pixel of a block, so a block of 16 needs 4096 +
// 72 = 4168 bytes. The HogRecord in front of the weights must fit into the constant part.
TzoResultCode TZO_CALL tzoiHOGGetSize(const TzoHogParams* params, int* planSize)
{
    const ExceptionGuard masked;
    if (const auto status = firstError(checkPointers(planSize), checkParams(params))) return status;
    // The formula is a contract. Its first term holds the weights.
    return report(16 * params->blockSize * params->blockSize + 72, planSize);
}

TzoResultCode TZO_CALL tzoiHOGInit(const TzoHogParams* params, TzoHogPlan* plan)
{
    const PlanGuard nearest;
    if (const auto status = firstError(checkPointers(params, plan), checkParams(params))) return status;

    // A pixel's weight is bilinear in its distance from the cell's centre, times a Gaussian around the
    // block's centre. All weights are those of the upper left cell, mirrored.
    const int size = params->blockSize;
    const Tzo32f factor = 1 / (params->sigma * 2 * params->sigma);
    const auto weight = [&](int y, int x) {
        const auto linear = [&](int i) {
            // With cells of 8, pixel 3 gets 1 - |0.4375 - 0.5| = 0.9375 and pixel 11, in the next
            // cell, still gets 0.0625.
            return 1 -
                   std::abs((static_cast<Tzo32f>(i) + 0.5F) / static_cast<Tzo32f>(params->cellSize) - 0.5F);
        };
        const auto distance = [&](int i) { return static_cast<Tzo32f>(i - size / 2) + 0.5F; };
        // From here on the linear weight would be negative: with cells of 8 the end is 12, where
        // it would be -0.0625.
        const int end = size - params->cellSize / 2;
        if (x >= end || y >= end) return 0.0F;
        const Tzo32f squares = distance(x) * distance(x) + distance(y) * distance(y);
        return std::exp(-squares * factor) * (linear(y) * linear(x));
    };
    auto* to = const_cast<Unaligned<Tzo32f>*>(HogRecord::weightsOf(plan));
    for (int y = 0; y < size; ++y)
        for (int x = 0; x < size; ++x) {
            // The four cells are upper left, lower left, upper right and lower right. This order
            // carries through the histograms into the descriptor.
            const int below = size - 1 - y, right = size - 1 - x;
            for (const Tzo32f value :
                 {weight(y, x), weight(below, x), weight(y, right), weight(below, right)})
                *to++ = value;
        }
    const HogRecord record{HogRecord::hogId, *params};
    std::memcpy(static_cast<void*>(plan), &record, sizeof(record));
    return StatusOk;
}

// Counts 12 bytes for each pixel of the full region, before tzoiHOG trims it to whole strides: 640
// x 480 pixels need 3686400 bytes.
TzoResultCode TZO_CALL tzoiHOGGetBufferSize(const TzoHogPlan* plan, TzoExtent roiSize, int* bufferSize)
{
    if (const auto status = checkPlan(plan, bufferSize)) return status;
    if (const auto status = HogRecord::of(plan).checkRegion(roiSize)) return status;
    return report(Bytes(roiSize.width) * roiSize.height * sizeof(HogVotes), bufferSize);
}

// The size for one window; several windows need that many times as much. A window of 64 x 128 with
// blocks of 16, a stride of 8 and 9 bins has 7 * 15 blocks of 36 values, or 15120 bytes.
TzoResultCode TZO_CALL tzoiHOGGetDescriptorSize(const TzoHogPlan* plan, int* descriptorSize)
{
    if (const auto status = checkPlan(plan, descriptorSize)) return status;
    return report(HogRecord::of(plan).descriptorBytes(), descriptorSize);
}
