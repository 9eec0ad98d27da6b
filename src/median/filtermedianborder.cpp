// tzoiFilterMedianBorder: medians that make up what lies around the image.
#include "tzoi/median.h"

#include "frame/border.h"
#include "median/checks.h"
#include "median/rectangle.h"

#include <algorithm>
#include <cstring>
#include <span>

namespace tzo {
namespace {

Bytes padded(Bytes bytes) { return roundUp(bytes, 32); }

// Callers may rely on getting at least this size. The terms have no meaning here.
Bytes promisedBytes(TzoExtent size, TzoExtent mask, int valueSize, bool isReal)
{
    const Bytes width = size.width, height = size.height, beside = mask.width / 2, above = mask.height / 2;
    const Bytes area = Bytes(mask.width) * mask.height;
    const bool isLine = mask.width == 1 || mask.height == 1;
    const bool isSmall = mask.width <= 5 && mask.height <= 5 && (isLine || mask.width == mask.height);

    Bytes bytes = 0;
    if (!isSmall && (!isReal || isLine))
        bytes = padded(4 * (isReal ? 1 : valueSize) * area);
    else if (!isSmall && area < 625)
        bytes = padded(12 * roundUp(area, 16) + 4 * roundUp(Bytes(std::max(mask.width, mask.height)), 16));
    else if (!isSmall)
        bytes = padded(8 * roundUp(area, 16) + 12288);

    const Bytes length = width + mask.width - 1, count = height + mask.height - 1;
    if (mask.width >= size.width || mask.height >= size.height)
        return bytes + padded(length * count * valueSize);
    return bytes + 2 * padded(width * valueSize) * mask.height + 2 * padded(width * above * valueSize) +
           2 * padded(height * beside * valueSize) +
           padded(std::max(length * (above + mask.height), count * (beside + mask.width)) * valueSize);
}

// The caller's buffer: work memory of the medians, then a band of rows with their border.
template <class T> struct BufferLayout {
    Bytes total, work, step;
    int bandHeight = 0; // rows of results

    BufferLayout(TzoExtent size, TzoExtent mask) : step((Bytes(size.width) + mask.width - 1) * sizeof(T))
    {
        const int shared = mask.height - 1;
        const Bytes lowestBand = step * (Bytes(shared) + std::min(size.height, mask.height));
        const MedianMemory medians = rectangleMemory<T>(size, mask);
        total = std::max(promisedBytes(size, mask, sizeof(T), std::is_floating_point_v<T>),
                         lowestBand + medians.least);
        if (!total.fitsInt()) return;
        // Both are quicker with more.
        work = std::max(medians.least, std::min(medians.best, (total - lowestBand) / 2));
        if (work < medianStackBytes) work = 0;
        bandHeight =
            static_cast<int>(std::min<Tzo64s>(((total - work) / step).value() - shared, size.height));
    }
};

template <class T> TzoResultCode checkMultiple(int srcStep, int dstStep)
{
    return srcStep % int{sizeof(T)} || dstStep % int{sizeof(T)} ? StatusStepNotMultiple : StatusOk;
}

template <class T>
TzoResultCode filterBordered(Image<const T> src, Image<T> dst, TzoExtent size, TzoExtent mask,
                             TzoBorderMode border, T value, Tzo8u* buffer)
{
    const auto status = firstError(checkPointers(src.pixels, dst.pixels, buffer), checkSize(size),
                                   checkMultiple<T>(src.step, dst.step), checkMask(mask),
                                   checkBorder(border, StatusBadArgument));
    if (status) return status;

    const BufferLayout<T> layout(size, mask);
    constexpr int allSides = 0xF0;
    const bool isInMemory = (border & 0xF) == TzoBorderInMemory || (border & allSides) == allSides;
    if (auto tooLarge = checkBytes(layout.total)) return tooLarge;
    if (isInMemory && src.pixels != dst.pixels) {
        filterRectangle<C1>(src, dst, size, mask, std::span(buffer, layout.total.value()));
        return StatusOk;
    }

    // Band by band. Its rows outlive the source when the result takes its place.
    const std::ptrdiff_t beside = mask.width / 2, above = mask.height / 2, shared = mask.height - 1;
    const BorderedRows<T, C1> rows(src, size, {beside, above, beside, above}, border, &value);
    const std::span work(buffer, layout.work.value());
    const Image<T> band{reinterpret_cast<T*>(buffer + work.size()), layout.step.value()};
    const Image<const T> first{band.from(above, beside).pixels, band.step};
    for (std::ptrdiff_t y = 0; y < shared; ++y) rows.write(y - above, band.row(y));
    for (int top = 0, count; top < size.height; top += count) {
        count = std::min(layout.bandHeight, size.height - top);
        for (std::ptrdiff_t y = shared; y < shared + count; ++y) rows.write(top + y - above, band.row(y));
        filterRectangle<C1>(first, dst.from(top), {size.width, count}, mask, work);
        std::memmove(band.row(0), band.row(count), shared * band.step);
    }
    return StatusOk;
}

} // namespace
} // namespace tzo

#define TZO_FILTER_MEDIAN_BORDER(name, T)                                                                    \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, T* dst, int dstStep, TzoExtent roiSize,           \
                                TzoExtent maskSize, TzoBorderMode border, T borderValue, Tzo8u* buffer)      \
    {                                                                                                        \
        const tzo::ExceptionGuard masked;                                                                    \
        return tzo::filterBordered<T>({src, srcStep}, {dst, dstStep}, roiSize, maskSize, border,             \
                                      borderValue, buffer);                                                  \
    }

#include "median/filtermedianborder.inc"

TzoResultCode TZO_CALL tzoiFilterMedianBorderGetBufferSize(TzoExtent roiSize, TzoExtent maskSize,
                                                           TzoPixelType dataType, int channels,
                                                           int* bufferSize)
{
    using namespace tzo;
    const int valueSize = dataType == TzoPixel8u                               ? 1
                          : dataType == TzoPixel16u || dataType == TzoPixel16s ? 2
                          : dataType == TzoPixel32f                            ? 4
                                                                               : 0;
    const auto status = firstError(checkPointers(bufferSize), checkSize(roiSize), checkMask(maskSize),
                                   valueSize ? StatusOk : StatusBadDataType,
                                   channels == 1 ? StatusOk : StatusBadChannelCount);
    if (status) return status;
    if (valueSize == 1) return report(BufferLayout<Tzo8u>(roiSize, maskSize).total, bufferSize);
    if (valueSize == 2) return report(BufferLayout<Tzo16u>(roiSize, maskSize).total, bufferSize);
    return report(BufferLayout<Tzo32f>(roiSize, maskSize).total, bufferSize);
}
