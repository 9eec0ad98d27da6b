// tzoiThresholdAdaptive: a threshold for each pixel, from the mean of its neighbourhood.
#include "tzoi/copy.h"
#include "tzoi/threshold.h"

#include "frame/checks.h"
#include "frame/slidingwindow.h"
#include "threshold/localmean.h"

#include <cmath>

namespace tzo::threshold {
namespace {

// Unequal sides are refused before the check for an odd size, so later code can take the width
// alone as the size of the mask.
TzoResultCode checkSquareMask(TzoExtent mask)
{
    return mask.width != mask.height ? StatusBadMaskSize : checkOddMaskSize(mask);
}
// The type is tested first: if type and channels are both wrong, the status is that of the type.
TzoResultCode checkPixels(TzoPixelType type, int channels)
{
    if (type != TzoPixel8u) return StatusBadDataType;
    return channels != 1 ? StatusBadChannelCount : StatusOk;
}

// A contract: the memory for a filter that works on copies of the border.
Bytes contractBytes(TzoExtent size, Bytes mask)
{
    // `length` is a row with its border on both sides: for an odd mask, `mask - 1` is twice the
    // radius.
    const Bytes width = size.width, height = size.height, radius = mask / 2, length = width + mask - 1;
    const Bytes rows = roundUp((roundUp(length, 32) + 4) * mask + roundUp(4 * width, 32) * (mask + 1), 32);
    // A mask larger than the image in either direction needs room for a copy of the whole image
    // with its border. Otherwise strips along the edges are enough. For 100 x 100 pixels and a
    // mask of 5, `rows` is 3168, and the strips add 640 + 448 + 448, which makes 4704.
    if (mask > width || mask > height) return rows + roundUp(length * (height + mask - 1), 32);
    return rows + roundUp((std::max(width, height) + 2 * radius) * 3 * radius, 32) +
           2 * roundUp(radius * width, 32) + 2 * roundUp(radius * height, 32);
}

// One size serves both kinds of mean.
Bytes bufferBytes(TzoExtent size, int mask)
{
    // The result depends on nothing but the size and the mask, because it is computed twice: when
    // the caller asks for the size, and again in `fillOrCompare` when the buffer is used. Both
    // must agree. The box part is computed for 64-bit sums, the widest that `thresholdBox`
    // chooses.
    const Bytes contract = contractBytes(size, mask);
    return std::max(
        windowBufferBytes<Plus, Tzo64s, Tzo8u>(contract, size, {mask, mask}, {mask / 2, mask / 2}, 1),
        WorkMemory::bufferBytes(contract, GaussMean::bytesFor(size.width, mask)));
}

// Calls compare(the size of the buffer) unless delta alone decides.
template <class Compare> TzoResultCode fillOrCompare(const ThresholdTask& task, int mask, Compare compare)
{
    const auto fill = [&](Tzo8u value) {
        return tzoiSet_8u_C1R(value, task.dst.pixels, static_cast<int>(task.dst.step), task.size);
    };
    // A pixel is above if it exceeds its mean less `delta`. Pixels and means lie in 0 to 255, so
    // their difference is at most 255 either way: a `delta` over 255 puts every pixel above, and
    // one of -255 or less puts none there. With a mask of 1 the difference is 0 and the sign of
    // `delta` decides.
    const bool isMean = mask == 1; // every pixel equals its mean
    if (task.delta > (isMean ? 0 : 255)) return fill(task.above);
    // Written as a negation so that a NaN also ends here and never reaches the conversion of the
    // margin to an integer.
    if (isMean || !(task.delta > -255)) return fill(task.notAbove);
    const Bytes bytes = bufferBytes(task.size, mask);
    // Checked before `compare` runs, as that hands the size on together with the caller's buffer.
    if (auto status = checkBytes(bytes)) return status;
    compare(bytes);
    return StatusOk;
}

// Compares a pixel and a mean, both times the area of the mask. `Value` holds twice the largest sum.
template <class Value> struct AboveMean {
    // `area` is the number of pixels in the mask and `margin` is `delta` times that, rounded up.
    // Scaling both sides by the area avoids a division for each pixel.
    Value area, margin;
    Tzo8u above, notAbove;
    const Unaligned<Tzo8u>* pixels = nullptr;

    // A copy that is bound to one row of source pixels; the index passed to the call operator
    // counts from the start of that row.
    AboveMean over(const Unaligned<Tzo8u>* row) const { return {area, margin, above, notAbove, row}; }
    template <class Sum, int N> Lanes<Tzo8u, N> operator()(Lanes<Sum, N> sum, std::ptrdiff_t i) const
    {
        const auto pixel = convert<Value>(Lanes<Tzo8u, N>::load(pixels + i));
        // With a mask of 3 and a `delta` of 2.1, `area` is 9 and `margin` 19. For a sum of 900, a
        // mean of 100, a pixel of 98 is above, as 882 > 881, and one of 97 is not, as 873 < 881.
        const auto isAbove = pixel * area > convert<Value>(sum) - margin;
        if constexpr (sizeof(Value) == 8)
            return saturate<Tzo8u>(select(isAbove, Lanes<Value, N>(above), Lanes<Value, N>(notAbove)));
        else {
            // Each byte is now all ones or all zeros, so the two results can be blended bit by bit
            // without widening them to the lanes of `Value`.
            const auto bits = toBytes(isAbove);
            return (bits & above) | (~bits & notAbove);
        }
    }
};

// Window sums in the type Sum, comparisons in the type Value.
template <class Sum, class Value> void compareToBoxMean(const ThresholdTask& task, int mask, Bytes bytes)
{
    const TzoExtent maskSize{mask, mask};
    const TzoCoord centre{mask / 2, mask / 2};
    const GreyRows rows(task.src, task.size, haloOf(maskSize, centre), task.border, &task.borderValue);
    // The first factor is widened before the multiplication: from a mask of 46341 on, the area no
    // longer fits 32 bits.
    const Value area = Value{mask} * mask;
    // Rounding up keeps the comparison of integers exact: a whole number is greater than -18.9
    // just when it is greater than -19. Rounding down would lose the case of -18.
    const auto margin = static_cast<Value>(std::ceil(static_cast<Tzo32f>(area) * task.delta));
    // Equal pixel pointers mark a call in place, where results overwrite pixels that later windows
    // still need.
    reduceWindowsWithin<C1, Plus, Sum>(task.buffer, bytes, rows, task.dst, task.src.pixels == task.dst.pixels,
                                       task.size, maskSize, centre,
                                       AboveMean<Value>{area, margin, task.above, task.notAbove});
}

TzoResultCode thresholdBox(const ThresholdTask& task, TzoExtent maskSize)
{
    const auto status =
        firstError(checkPointers(task.src.pixels, task.dst.pixels, task.buffer), checkSize(task.size),
                   checkSquareMask(maskSize), checkBorder(task.border, StatusBadBorder));
    if (status) return status;
    // A sum of 16 bits holds 255 * 16 * 16 = 65280, but not 255 * 17 * 17. In the comparison the
    // sum less a negative margin can come near 510 times the area: for 2051 that is 2145366510,
    // which still fits a signed 32-bit integer, while the next odd mask, 2053, would exceed it.
    constexpr int largestFor16Bits = 16, largestFor32Bits = 2051;
    const int mask = maskSize.width;
    return fillOrCompare(task, mask, [&](Bytes bytes) {
        if (mask <= largestFor16Bits) return compareToBoxMean<Tzo16u, Tzo32s>(task, mask, bytes);
        if (mask <= largestFor32Bits) return compareToBoxMean<Tzo32s, Tzo32s>(task, mask, bytes);
        return compareToBoxMean<Tzo64s, Tzo64s>(task, mask, bytes);
    });
}

// The body of a plan. Its first byte is the offset of this, which was 8-byte aligned where the plan was made.
struct GaussPlan {
    // Written by the init function and required by `thresholdGauss`, which thus refuses memory
    // that was never initialised as a plan.
    static constexpr Tzo32s id = 0x4B61738E;

    Tzo32s identifier, type, channels, mask;
    Tzo32f sigma;
    Tzo32s weights; // the offset from here of `mask` weights
};

// Samples of a Gaussian that sum to 1.
void writeGaussian(Tzo32f* weights, int mask, Tzo32f sigma)
{
    Tzo32f sum = 0;
    for (int i = 0; i < mask; ++i) {
        const auto distance = static_cast<Tzo32f>(i - mask / 2);
        // Where the square of sigma underflows, only the centre counts.
        const Tzo32f exponent = distance == 0 ? 0 : -(distance * distance) / (sigma * (sigma + sigma));
        // The exponential is taken in double precision and then rounded; the weights and their sum
        // stay in single precision.
        weights[i] = static_cast<Tzo32f>(std::exp(static_cast<Tzo64f>(exponent)));
        sum += weights[i];
    }
    // The sum is at least 1, as the centre contributes exp(0). For a mask of 3 and a sigma of 0.8
    // the samples are about 0.458, 1 and 0.458, which become 0.239, 0.522 and 0.239.
    for (int i = 0; i < mask; ++i) weights[i] *= 1 / sum;
}

TzoResultCode thresholdGauss(const ThresholdTask& task, const TzoThresholdAdaptiveGaussPlan* plan)
{
    const auto status = firstError(checkPointers(task.src.pixels, task.dst.pixels, plan, task.buffer),
                                   checkSize(task.size), checkBorder(task.border, StatusBadBorder));
    if (status) return status;
    const auto* const block = reinterpret_cast<const Tzo8u*>(plan);
    // The range that the init function can write. The offset is checked before it is used to find
    // the body.
    if (*block < 1 || *block > 8) return StatusBadSpecId;
    const auto* const body = block + *block;
    GaussPlan gauss;
    // Copied rather than read in place: a plan that was moved to another address keeps its offset,
    // and its body may then be unaligned. The weights are read through an unaligned type for the
    // same reason.
    std::memcpy(&gauss, body, sizeof(gauss));
    // The mask has to be odd and positive here too, as it sets both the size of the buffer and the
    // number of weights read.
    if (gauss.identifier != GaussPlan::id || gauss.type != TzoPixel8u || gauss.channels != 1 ||
        gauss.mask < 1 || gauss.mask % 2 == 0 || gauss.weights != sizeof(GaussPlan))
        return StatusBadSpecId;
    // The plan does not record an image size, so the need for memory is computed from the size of
    // this call. A buffer obtained for a smaller image would be too short.
    return fillOrCompare(task, gauss.mask, [&](Bytes bytes) {
        const auto* const weights = reinterpret_cast<const Unaligned<Tzo32f>*>(body + gauss.weights);
        compareToGaussMean(task, WorkMemory(task.buffer, bytes).arena(), gauss.mask, weights);
    });
}

} // namespace
} // namespace tzo::threshold

using namespace tzo;
using namespace tzo::threshold;

TzoResultCode TZO_CALL tzoiThresholdAdaptiveBoxGetBufferSize(TzoExtent roiSize, TzoExtent maskSize,
                                                             TzoPixelType type, int channels, int* bufferSize)
{
    const auto status = firstError(checkPointers(bufferSize), checkSize(roiSize), checkSquareMask(maskSize),
                                   checkPixels(type, channels));
    if (status) return status;
    return report(bufferBytes(roiSize, maskSize.width), bufferSize);
}

TzoResultCode TZO_CALL tzoiThresholdAdaptiveBox_8u_C1R(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep,
                                                       TzoExtent roiSize, TzoExtent maskSize, Tzo32f delta,
                                                       Tzo8u valGT, Tzo8u valLE, TzoBorderMode border,
                                                       Tzo8u borderValue, Tzo8u* buffer)
{
    const ExceptionGuard masked;
    return thresholdBox(
        {{src, srcStep}, {dst, dstStep}, roiSize, delta, valGT, valLE, border, borderValue, buffer},
        maskSize);
}

// Passes the same pointer and step as source and destination, which is how the code below
// recognises a call in place.
TzoResultCode TZO_CALL tzoiThresholdAdaptiveBox_8u_C1IR(Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize,
                                                        TzoExtent maskSize, Tzo32f delta, Tzo8u valGT,
                                                        Tzo8u valLE, TzoBorderMode border, Tzo8u borderValue,
                                                        Tzo8u* buffer)
{
    return tzoiThresholdAdaptiveBox_8u_C1R(srcDst, srcDstStep, srcDst, srcDstStep, roiSize, maskSize, delta,
                                           valGT, valLE, border, borderValue, buffer);
}

TzoResultCode TZO_CALL tzoiThresholdAdaptiveGaussGetBufferSize(TzoExtent roiSize, TzoExtent maskSize,
                                                               TzoPixelType type, int channels, int* planSize,
                                                               int* bufferSize)
{
    // Tested first because the call below knows nothing of `planSize`; without it `bufferSize`
    // would be written although the call fails.
    if (const auto status = checkPointers(planSize)) return status;
    const auto status = tzoiThresholdAdaptiveBoxGetBufferSize(roiSize, maskSize, type, channels, bufferSize);
    if (status) return status;
    // Four bytes for each weight, 24 for `GaussPlan`, and up to 8 in front of it for alignment. A
    // mask of 5 takes 52.
    return report(4 * Bytes(maskSize.width) + 32, planSize); // fits, as the buffer is larger
}

TzoResultCode TZO_CALL tzoiThresholdAdaptiveGaussInit(TzoExtent roiSize, TzoExtent maskSize,
                                                      TzoPixelType type, int channels, Tzo32f sigma,
                                                      TzoThresholdAdaptiveGaussPlan* plan)
{
    const PlanGuard nearest;
    const auto status = firstError(checkPointers(plan), checkSize(roiSize), checkSquareMask(maskSize),
                                   checkPixels(type, channels));
    if (status) return status;
    // Sizes whose buffer could not be reported are refused here as well. Beyond these checks the
    // image size leaves no trace in the plan.
    if (const auto tooLarge = checkBytes(bufferBytes(roiSize, maskSize.width))) return tooLarge;

    const int mask = maskSize.width;
    // A sigma of 0 or less asks for one derived from the mask: 0.8 for a mask of 3, 1.1 for 5.
    if (sigma <= 0) sigma = ((static_cast<Tzo32f>(mask - 1)) * 0.5F - 1) * 0.3F + 0.8F;

    // From 1 to 8 and never 0, so the body cannot cover the byte that holds the offset. An address
    // that is a multiple of 8 gives 8, one that is 3 beyond gives 5.
    auto* const block = reinterpret_cast<Tzo8u*>(plan);
    *block = static_cast<Tzo8u>(8 - reinterpret_cast<std::uintptr_t>(block) % 8);
    auto* const gauss = reinterpret_cast<GaussPlan*>(block + *block);
    auto* const weights = reinterpret_cast<Tzo32f*>(gauss + 1);
    // The weights follow the header directly, which is why their offset is the size of
    // `GaussPlan`.
    writeGaussian(weights, mask, sigma);
    *gauss = {GaussPlan::id, TzoPixel8u, 1, mask, sigma, sizeof(GaussPlan)};
    return StatusOk;
}

TzoResultCode TZO_CALL tzoiThresholdAdaptiveGauss_8u_C1R(const Tzo8u* src, int srcStep, Tzo8u* dst,
                                                         int dstStep, TzoExtent roiSize, Tzo32f delta,
                                                         Tzo8u valGT, Tzo8u valLE, TzoBorderMode border,
                                                         Tzo8u borderValue,
                                                         const TzoThresholdAdaptiveGaussPlan* plan,
                                                         Tzo8u* buffer)
{
    const PlanGuard nearest; // other modes would take the means of flat areas further off
    return thresholdGauss(
        {{src, srcStep}, {dst, dstStep}, roiSize, delta, valGT, valLE, border, borderValue, buffer}, plan);
}

TzoResultCode TZO_CALL tzoiThresholdAdaptiveGauss_8u_C1IR(Tzo8u* srcDst, int srcDstStep, TzoExtent roiSize,
                                                          Tzo32f delta, Tzo8u valGT, Tzo8u valLE,
                                                          TzoBorderMode border, Tzo8u borderValue,
                                                          const TzoThresholdAdaptiveGaussPlan* plan,
                                                          Tzo8u* buffer)
{
    return tzoiThresholdAdaptiveGauss_8u_C1R(srcDst, srcDstStep, srcDst, srcDstStep, roiSize, delta, valGT,
                                             valLE, border, borderValue, plan, buffer);
}
