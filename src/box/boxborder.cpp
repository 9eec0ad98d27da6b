// tzoiFilterBoxBorder: the box filter with an extrapolated border, in the caller's buffer.
#include "tzoi/box.h"

#include "box/floatsums.h"
#include "box/mean.h"
#include "frame/checks.h"
#include "frame/slidingwindow.h"

namespace tzo::box {
namespace {

TzoCoord centreOf(TzoExtent mask) { return {(mask.width - 1) / 2, (mask.height - 1) / 2}; }

// A contract: the least size that the query reports. Its terms are padded copies of the border, and of the
// whole region where that is small; the filter does not lay out its buffer by them.
Bytes usualBytes(TzoExtent size, TzoExtent mask, int channels, bool copiesRegion)
{
    const Bytes width = size.width, height = size.height, maskWidth = mask.width, maskHeight = mask.height;
    const Bytes wide = width + maskWidth - 1, high = height + maskHeight - 1;
    const Bytes above = (maskHeight + 1) / 2; // rows of the mask down to its centre
    const Bytes strips =
        2 * (wide * (maskHeight - 1 + maskHeight / 2) + high * (maskWidth - 1 + maskWidth / 2));
    const Bytes rows = copiesRegion ? wide * high : width * above;
    return 4 * (channels * (strips + wide + 2 + rows) + above);
}

// Not both wider and higher than the mask.
constexpr bool isSmall(TzoExtent size, TzoExtent mask)
{
    return size.width <= mask.width || size.height <= mask.height;
}

// What the filter may use, whatever the type.
Bytes usedBytes(TzoExtent size, TzoExtent mask, int channels)
{
    const Bytes usual = usualBytes(size, mask, channels, false);
    const Bytes results = isSmall(size, mask) ? Bytes(size.width) * size.height * channels * 4 : 0;
    return std::max(
        windowBufferBytes<Plus, Tzo64f, Tzo32f>(usual, size, mask, centreOf(mask), channels, results),
        windowBufferBytes<Plus, Tzo64f, Tzo16u>(usual, size, mask, centreOf(mask), channels, results));
}

// A contract: unlike checkBorder(), any type passes where all four sides are in memory.
template <class T>
TzoResultCode checkBoxBorder(TzoBorderMode border, const T* value, TzoExtent size, TzoExtent mask)
{
    const TzoBorderMode type = border & 0xF, sides = border & 0xF0;
    if (sides == 0xF0) return StatusOk;
    if (type == TzoBorderConstant) return checkPointers(value);
    if (type == TzoBorderReplicate) return StatusOk;
    return type == TzoBorderInMemory && !(sides && isSmall(size, mask)) ? StatusOk : StatusBadBorder;
}

template <class L, class T>
TzoResultCode filterBoxBorder(Image<const T> src, Image<T> dst, TzoExtent size, TzoExtent mask,
                              TzoBorderMode border, const T* value, Tzo8u* buffer)
{
    if (auto status =
            firstError(checkPointers(src.pixels, dst.pixels, buffer), checkStep(src.step, dst.step),
                       checkSize(size), checkMaskSize(mask), checkBoxBorder(border, value, size, mask)))
        return status;
    const Bytes bytes = usedBytes(size, mask, L::channels);
    if (auto status = checkBytes(bytes)) return status;
    // A contract: in place, the source lies at the destination's step, but a small region whose border is
    // made up lies at its own. Its results wait in the buffer until all of it is read.
    const bool isInPlace = src.pixels == dst.pixels;
    const bool isAllInMemory = (border & 0xF) == TzoBorderInMemory || (border & 0xF0) == 0xF0;
    const bool mustWait = isInPlace && src.step != dst.step && isSmall(size, mask) && !isAllInMemory;
    if (isInPlace && !mustWait) src.step = dst.step;
    const std::ptrdiff_t rowBytes = std::ptrdiff_t{size.width} * L::channels * std::ptrdiff_t{sizeof(T)};
    const std::ptrdiff_t waiting = mustWait ? rowBytes * size.height : 0;
    const Image<T> results = mustWait ? Image<T>{reinterpret_cast<T*>(buffer), rowBytes} : dst;

    const TzoCoord anchor = centreOf(mask);
    const BorderedRows<T, L> rows(src, size, haloOf(mask, anchor), border, value);
    const auto filter = [&]<class S, class Sums = Plus>(S, auto mean, std::type_identity<Sums> = {}) {
        reduceWindowsWithin<L, Sums, S>(buffer + waiting, bytes - waiting, rows, results,
                                        isInPlace && !mustWait, size, mask, anchor, mean);
        for (int y = 0; mustWait && y < size.height; ++y)
            copyPixels<L, T>(dst.row(y), results.row(y), size.width);
        return StatusOk;
    };
    const std::int64_t area = std::int64_t{mask.width} * mask.height;
    if constexpr (std::is_same_v<T, Tzo32f>) {
        const auto mean = [reciprocal = 1.0 / area](auto sum) { return convert<T>(sum * reciprocal); };
        const auto fits = [&] { // running sums need more memory, which the buffer may lack
            return windowBufferBytes<FloatSums, Tzo64f, T>(bytes, size, mask, anchor, L::channels, waiting) ==
                   bytes;
        };
        return sumsMayRun(mask) && fits() ? filter(Tzo64f{}, mean, std::type_identity<FloatSums>{})
                                          : filter(Tzo64f{}, mean);
    } else if constexpr (std::is_same_v<T, Tzo16s>) {
        const TruncatedMean mean{area};
        return area <= 32768 ? filter(Tzo32s{}, mean) : filter(Tzo64f{}, mean);
    } else {
        constexpr bool is8u = std::is_same_v<T, Tzo8u>;
        const auto toPixels = [mean = FloatMean(area)](auto sum) {
            if constexpr (is8u && L::channels != 3)
                return saturate<T>(roundToInt(mean(sum)));
            else
                return saturate<T>(truncateToInt(mean(sum) + 0.5F));
        };
        if constexpr (is8u) {
            // Fixed point gives the same results faster.
            if (mask.width == 3 && mask.height == 3) return filter(Tzo16u{}, ninth);
            if (mask.width == 5 && mask.height == 5) return filter(Tzo16u{}, twentyFifth);
            if (mask.width == 7 && mask.height == 7) return filter(Tzo16u{}, fortyNinth);
            if (area <= 257) return filter(Tzo16u{}, toPixels);
        }
        return area <= (is8u ? INT32_MAX / 255 : 32768) ? filter(Tzo32s{}, toPixels)
                                                        : filter(Tzo64f{}, toPixels);
    }
}

} // namespace
} // namespace tzo::box

using namespace tzo;
using namespace tzo::box;

TzoResultCode TZO_CALL tzoiFilterBoxBorderGetBufferSize(TzoExtent roiSize, TzoExtent maskSize,
                                                        TzoPixelType dataType, int numChannels,
                                                        int* bufferSize)
{
    const bool isKnown = dataType == TzoPixel8u || dataType == TzoPixel16u || dataType == TzoPixel16s ||
                         dataType == TzoPixel32f;
    if (auto status = firstError(checkPointers(bufferSize), checkSize(roiSize), checkMaskSize(maskSize),
                                 isKnown ? StatusOk : StatusBadDataType, checkChannels(numChannels)))
        return status;
    const bool copiesRegion = roiSize.width / 2 < maskSize.width || roiSize.height / 2 < maskSize.height;
    return report(std::max(usualBytes(roiSize, maskSize, numChannels, copiesRegion),
                           usedBytes(roiSize, maskSize, numChannels)),
                  bufferSize);
}

#define TZO_FILTER_BOX_BORDER(name, T, layout)                                                               \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, T* dst, int dstStep, TzoExtent roiSize,           \
                                TzoExtent maskSize, TzoBorderMode border, const T* borderValue,              \
                                Tzo8u* buffer)                                                               \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return filterBoxBorder<layout, T>({src, srcStep}, {dst, dstStep}, roiSize, maskSize, border,         \
                                          borderValue, buffer);                                              \
    }
#include "box/filterboxborder.inc"
