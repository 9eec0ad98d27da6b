// tzoiFilterMedianBorder: the median filter with an extrapolated border, over padded copies of bands of rows.
#include "tzoi/median.h"

#include "frame/border.h"
#include "median/checks.h"
#include "median/rectangle.h"

#include <algorithm>
#include <cstring>
#include <span>

namespace tzo::median {
namespace {

// Rounds up to a multiple of 32 bytes: 392 becomes 416, and 416 stays.
Bytes padded(Bytes bytes) { return roundUp(bytes, 32); }

// A contract: the least size that the query reports. The filter does not lay out its buffer by these terms.
Bytes promisedBytes(TzoExtent size, TzoExtent mask, int valueSize, bool isFloat)
{
    const Bytes width = size.width, height = size.height, radiusX = mask.width / 2, radiusY = mask.height / 2;
    const Bytes area = Bytes(mask.width) * mask.height;
    const bool isLine = mask.width == 1 || mask.height == 1;
    // A mask of 3x5 is not small, being neither a line nor a square. Small masks add no work
    // memory to the promise.
    const bool isSmall = mask.width <= 5 && mask.height <= 5 && (isLine || mask.width == mask.height);

    Bytes bytes = 0;
    // A 7x7 mask gives 4 * 2 * 49 = 392 bytes for 16-bit integers, padded to 416, and 12 * 64 + 4
    // * 16 = 832 for floats. The last branch begins at an area of 625, as in 25x25.
    if (!isSmall && (!isFloat || isLine))
        bytes = padded(4 * (isFloat ? 1 : valueSize) * area);
    else if (!isSmall && area < 625)
        bytes = padded(12 * roundUp(area, 16) + 4 * roundUp(Bytes(std::max(mask.width, mask.height)), 16));
    else if (!isSmall)
        bytes = padded(8 * roundUp(area, 16) + 12288);

    const Bytes length = width + mask.width - 1, count = height + mask.height - 1;
    // With a mask as wide or as high as the region, this term is the whole region with its border:
    // 4 by 10 values of one byte under 5x5 give 8 * 14 = 112, padded to 128.
    if (mask.width >= size.width || mask.height >= size.height)
        return bytes + padded(length * count * valueSize);
    return bytes + 2 * padded(width * valueSize) * mask.height + 2 * padded(width * radiusY * valueSize) +
           2 * padded(height * radiusX * valueSize) +
           padded(std::max(length * (radiusY + mask.height), count * (radiusX + mask.width)) * valueSize);
}

// The caller's buffer: work memory of the medians, then a band of rows with their border.
template <class T> struct BufferLayout {
    Bytes total, work, step;
    int bandHeight = 0; // rows of results

    BufferLayout(TzoExtent size, TzoExtent mask) : step((Bytes(size.width) + mask.width - 1) * sizeof(T))
    {
        const int overlap = mask.height - 1;
        // The smallest band yields mask.height rows of results, or the whole region if that is
        // lower. For a mask 5 high and a tall region it holds 4 + 5 = 9 rows.
        const Bytes smallestBand = step * (Bytes(overlap) + std::min(size.height, mask.height));
        const MedianMemory medians = rectangleMemory<T>(size, mask);
        // The promise is raised where needed, so that the smallest band and the least work memory
        // fit side by side.
        total = std::max(promisedBytes(size, mask, sizeof(T), std::is_floating_point_v<T>),
                         smallestBand + medians.least);
        // This leaves bandHeight at 0, with which the loop over the bands would not advance.
        // Whoever uses the layout has to check total first.
        if (!total.fitsInt()) return;
        // Tiles and bands are both faster with more memory: they share what is left.
        work = std::max(medians.least, std::min(medians.best, (total - smallestBand) / 2));
        // So small an amount is left to the bands, and filterRectangle then gets an empty span.
        if (work < medianStackBytes) work = 0;
        // The rows that fit, less the overlap: 20000 bytes at a step of 644 hold 31 rows, which is
        // 27 results for a mask 5 high. Since work leaves room for smallestBand, there is at least
        // one.
        bandHeight =
            static_cast<int>(std::min<Tzo64s>(((total - work) / step).value() - overlap, size.height));
    }
};

// Steps count bytes, but rows must lie a whole number of values apart: 642 is refused for Tzo32f
// because 642 % 4 = 2.
template <class T> TzoResultCode checkMultiple(int srcStep, int dstStep)
{
    return srcStep % int{sizeof(T)} || dstStep % int{sizeof(T)} ? StatusStepNotMultiple : StatusOk;
}

template <class T>
TzoResultCode filterBordered(Image<const T> src, Image<T> dst, TzoExtent size, TzoExtent mask,
                             TzoBorderMode border, T value, Tzo8u* buffer)
{
    const auto status = firstError(checkPointers(src.pixels, dst.pixels, buffer), checkSize(size),
                                   checkMultiple<T>(src.step, dst.step), checkOddMaskSize(mask),
                                   checkBorder(border, StatusBadArgument));
    if (status) return status;

    const BufferLayout<T> layout(size, mask);
    constexpr int allSides = 0xF0;
    // The low four bits hold the mode and the high four are flags for the sides. With all four
    // set, the border is treated like TzoBorderInMemory.
    const bool isInMemory = (border & 0xF) == TzoBorderInMemory || (border & allSides) == allSides;
    if (auto tooLarge = checkBytes(layout.total)) return tooLarge;
    // With neighbours in memory on all sides and a separate destination, no copy is needed and the
    // whole buffer is work memory. In place, results would overwrite values that later windows
    // still read, so the bands are used even then.
    if (isInMemory && src.pixels != dst.pixels) {
        filterRectangle<C1>(src, dst, size, mask, std::span(buffer, layout.total.value()));
        return StatusOk;
    }

    // Each band hands its last rows on to the next, because in place the source no longer has them.
    const std::ptrdiff_t radiusX = mask.width / 2, radiusY = mask.height / 2, overlap = mask.height - 1;
    const BorderedRows<T, C1> rows(src, size, {radiusX, radiusY, radiusX, radiusY}, border, &value);
    const std::span work(buffer, layout.work.value());
    const Image<T> band{reinterpret_cast<T*>(buffer + work.size()), layout.step.value()};
    // The first window's centre, radiusY rows down and radiusX values in, as filterRectangle
    // expects.
    const Image<const T> first{band.from(radiusY, radiusX).pixels, band.step};
    // These are rows -radiusY to radiusY - 1 of the bordered image. A mask one row high has no
    // overlap and writes none.
    for (std::ptrdiff_t y = 0; y < overlap; ++y) rows.write(y - radiusY, band.row(y));
    for (int top = 0, count; top < size.height; top += count) {
        count = std::min(layout.bandHeight, size.height - top);
        // With a mask 5 high and bands of 27, the first band adds rows 2 to 28 to the rows -2 to 1
        // and yields results 0 to 26. The next one starts reading at row 29.
        for (std::ptrdiff_t y = overlap; y < overlap + count; ++y) rows.write(top + y - radiusY, band.row(y));
        filterRectangle<C1>(first, dst.from(top), {size.width, count}, mask, work);
        // In that example band rows 27 to 30, which are image rows 25 to 28, become rows 0 to 3. A
        // last band can be shorter than the overlap, so that source and target intersect, hence
        // memmove.
        std::memmove(band.row(0), band.row(count), overlap * band.step);
    }
    return StatusOk;
}

} // namespace
} // namespace tzo::median

using namespace tzo;
using namespace tzo::median;

#define TZO_FILTER_MEDIAN_BORDER(name, T)                                                                    \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, T* dst, int dstStep, TzoExtent roiSize,           \
                                TzoExtent maskSize, TzoBorderMode border, T borderValue, Tzo8u* buffer)      \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return filterBordered<T>({src, srcStep}, {dst, dstStep}, roiSize, maskSize, border, borderValue,     \
                                 buffer);                                                                    \
    }

#include "median/filtermedianborder.inc"

TzoResultCode TZO_CALL tzoiFilterMedianBorderGetBufferSize(TzoExtent roiSize, TzoExtent maskSize,
                                                           TzoPixelType dataType, int channels,
                                                           int* bufferSize)
{
    if (auto status = firstError(checkPointers(bufferSize), checkSize(roiSize), checkOddMaskSize(maskSize)))
        return status;
    Bytes bytes;
    switch (dataType) {
    case TzoPixel8u:
        bytes = BufferLayout<Tzo8u>(roiSize, maskSize).total;
        break;
    case TzoPixel16u:
    case TzoPixel16s:
        // One layout answers for both 16-bit types, which have the same size and both count as
        // integers in promisedBytes.
        bytes = BufferLayout<Tzo16u>(roiSize, maskSize).total;
        break;
    case TzoPixel32f:
        bytes = BufferLayout<Tzo32f>(roiSize, maskSize).total;
        break;
    default:
        return StatusBadDataType;
    }
    // The channel count is judged last, so an unknown type is reported ahead of it. Neither error
    // writes to bufferSize.
    return channels == 1 ? report(bytes, bufferSize) : StatusBadChannelCount;
}
