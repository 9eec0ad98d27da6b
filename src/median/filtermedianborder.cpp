// tzoiFilterMedianBorder: medians that make up what lies around the image.
#include "tzoi/median.h"

#include "frame/border.h"
#include "median/checks.h"
#include "median/rectangle.h"

#include <climits>

namespace tzo {
namespace {

// Holds every product of sizes.
using Bytes = __int128;

Bytes roundedUp(Bytes bytes, int multiple) { return (bytes + multiple - 1) / multiple * multiple; }
Bytes lines(Bytes bytes) { return roundedUp(bytes, 32); }

// Callers may rely on these sizes. The image with its border always fits, or 2 * (mask.height + mask.height / 2) rows.
TzoResultCode bufferSizeFor(TzoExtent size, TzoExtent mask, int valueSize, bool isReal, int* bufferSize)
{
    const Bytes area = Bytes{mask.width} * mask.height, beside = mask.width / 2, above = mask.height / 2;
    const bool isLine = mask.width == 1 || mask.height == 1;
    const bool isSmall = mask.width <= 5 && mask.height <= 5 && (isLine || mask.width == mask.height);

    Bytes bytes = 0;
    if (!isSmall && (!isReal || isLine))
        bytes = lines(4 * (isReal ? 1 : valueSize) * area);
    else if (!isSmall && area < 625)
        bytes = lines(12 * roundedUp(area, 16) + 4 * roundedUp(std::max(mask.width, mask.height), 16));
    else if (!isSmall)
        bytes = lines(8 * roundedUp(area, 16) + 12288);

    const Bytes length = Bytes{size.width} + mask.width - 1, count = Bytes{size.height} + mask.height - 1;
    if (mask.width >= size.width || mask.height >= size.height)
        bytes += lines(length * count * valueSize);
    else
        bytes += 2 * mask.height * lines(Bytes{size.width} * valueSize) +
                 2 * lines(size.width * above * valueSize) + 2 * lines(size.height * beside * valueSize) +
                 lines(std::max(length * (mask.height + above), count * (mask.width + beside)) * valueSize);
    if (bytes > INT_MAX) return StatusBadSize;
    *bufferSize = static_cast<int>(bytes);
    return StatusOk;
}

template <class T> TzoResultCode badMultiple(int srcStep, int dstStep)
{
    return srcStep % int{sizeof(T)} || dstStep % int{sizeof(T)} ? StatusStepNotMultiple : StatusOk;
}

template <class T>
TzoResultCode filterBordered(Image<const T> src, Image<T> dst, TzoExtent size, TzoExtent mask,
                             TzoBorderMode border, T value, Tzo8u* buffer)
{
    const auto status =
        firstOf(null(src.pixels, dst.pixels, buffer), badSize(size), badMultiple<T>(src.step, dst.step),
                badMask(mask), badBorder(border, StatusBadArgument));
    if (status) return status;

    constexpr int allSides = 0xF0;
    const bool isInMemory = (border & 0xF) == TzoBorderInMemory || (border & allSides) == allSides;
    if (isInMemory && src.pixels != dst.pixels) return filterRectangle<C1>(src, dst, size, mask);

    // A few rows at a time with all that lies around them. They outlive the source when the result takes its place.
    const std::ptrdiff_t beside = mask.width / 2, above = mask.height / 2, shared = mask.height - 1;
    const BorderedRows<T, C1> rows(src, size, {beside, above, beside, above}, border, &value);
    const std::ptrdiff_t length = rows.length(), step = length * sizeof(T);
    int bytes;
    if (const auto tooLarge = bufferSizeFor(size, mask, sizeof(T), std::is_floating_point_v<T>, &bytes))
        return tooLarge;
    const int together = std::min<std::ptrdiff_t>(bytes / step - shared, size.height);

    const std::ptrdiff_t needed = rectangleMemory<T>({size.width, together}, mask);
    const Scratch<std::byte> memory(needed);
    if (needed && !memory) return StatusNoMemory;

    const Image<T> kept{reinterpret_cast<T*>(buffer), step};
    const Image<const T> first{kept.from(above, beside).pixels, step};
    for (std::ptrdiff_t y = 0; y < shared; ++y) rows.write(y - above, kept.row(y));
    for (int top = 0; top < size.height; top += together) {
        const int count = std::min(together, size.height - top);
        for (std::ptrdiff_t y = shared; y < shared + count; ++y) rows.write(top + y - above, kept.row(y));
        filterRectangle<C1>(first, dst.from(top), {size.width, count}, mask, memory.data());
        std::memmove(kept.row(0), kept.row(count), shared * step);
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

#include "tzoi/filtermedianborder.inc"

TzoResultCode TZO_CALL tzoiFilterMedianBorderGetBufferSize(TzoExtent roiSize, TzoExtent maskSize,
                                                           TzoPixelType dataType, int channels,
                                                           int* bufferSize)
{
    const tzo::ExceptionGuard masked;
    using namespace tzo;
    const int valueSize = dataType == TzoPixel8u                               ? 1
                          : dataType == TzoPixel16u || dataType == TzoPixel16s ? 2
                          : dataType == TzoPixel32f                            ? 4
                                                                               : 0;
    const auto status =
        firstOf(null(bufferSize), badSize(roiSize), badMask(maskSize),
                valueSize ? StatusOk : StatusBadDataType, channels == 1 ? StatusOk : StatusBadChannelCount);
    if (status) return status;
    return bufferSizeFor(roiSize, maskSize, valueSize, dataType == TzoPixel32f, bufferSize);
}
