// tzoiResizeGetBufSize: the work memory of tzoiResizeSqrPixel. The formulas are a contract: callers see these
// numbers, which do not describe how filter.cpp lays out the buffer. They are raised only where it needs
// more.
#include "tzoi/resizesqrpixel.h"

#include "resize/kernels.h"
#include "resize/sqrpixel/sqrpixel.h"

namespace tzo::resize {
namespace {

// The radius in source pixels of an antialiasing filter with so many `lobes`. The query and the resize must
// agree on it, even if the caller changes the rounding mode between them.
Bytes stretchedRadius(int lobes, int srcLength, int dstLength)
{
    const RoundingGuard nearest(TzoRoundHalfEven);
    const volatile double length = srcLength; // volatile keeps the arithmetic within the guard
    const volatile double radius = lobes * std::max(1.0, length / dstLength);
    return static_cast<Tzo64s>(std::ceil(radius));
}

// The sizes of the contract. `value` is the size of what the passes compute in: 4 bytes, or 8 for 64f.
Bytes contractBytes(TzoRegion src, TzoRegion dst, int channels, int method, bool antialiasing, int value)
{
    const Bytes w = dst.width, h = dst.height, indexTables = 4 * (roundUp(w, 16) + roundUp(h, 16));
    if (antialiasing) {
        const int lobes = lobesOf(method);
        const Bytes columns = 2 * stretchedRadius(lobes, src.width, dst.width) + 2;
        const Bytes rows = 2 * stretchedRadius(lobes, src.height, dst.height) + 2;
        return value * roundUp(channels * w, 16) + 2 * value * roundUp(channels * w * src.height, 16) +
               (4 + value) * (roundUp(columns * w, 16) + roundUp(rows * h, 16));
    }
    switch (method) {
    case TzoInterpNearest:
        return indexTables;
    case TzoInterpLinear:
        return indexTables + value * (roundUp(w, 64) + roundUp(h, 64)) +
               channels * roundDown(value * (2 * w + 127), 64 * value);
    case TzoInterpSuper:
        return 2 * value * channels * roundUp<Bytes>(src.width, 16);
    case TzoInterpLanczos:
        return indexTables +
               value * (roundUp(w, 32) + roundUp(h, 32) + (1 + channels) * roundDown(6 * w + 191, 32) +
                        roundDown(6 * h + 191, 32));
    default:
        return indexTables + value * (roundUp(w, 32) + roundUp(h, 32) + roundDown(4 * w + 127, 32) +
                                      roundDown(4 * h + 127, 32) + channels * roundDown(4 * w + 255, 64));
    }
}

TzoResultCode getBufSize(TzoRegion src, TzoRegion dst, int channels, TzoInterpMode interpolation,
                         Tzo32s* size, int value)
{
    if (!size) return StatusNullPointer;
    if (src.x < 0 || src.y < 0 || dst.x < 0 || dst.y < 0 || checkSize(src, dst)) return StatusBadSize;
    if (auto status = checkChannels(channels)) return status;
    if (auto status = checkInterpolation(interpolation)) return status;

    *size = 0;
    const bool ignoresFlag =
        interpolation & TzoInterpAntialiasing && !isFilter(interpolation & ~interpolationFlags);
    return report(bufferBytes(src, dst, channels, interpolation, value), size,
                  ignoresFlag ? WarningFlagIgnored : StatusOk);
}

} // namespace

Bytes bufferBytes(TzoRegion src, TzoRegion dst, int channels, TzoInterpMode interpolation, int valueBytes)
{
    const TzoInterpMode method = interpolation & ~interpolationFlags;
    const bool antialiasing = interpolation & TzoInterpAntialiasing && isFilter(method);
    const Bytes bytes = contractBytes(src, dst, channels, method, antialiasing, valueBytes) + 32;
    if (antialiasing || !isFilter(method)) return bytes;
    return std::max(bytes, filterBytes({dst.width, dst.height}, channels, method, valueBytes));
}

} // namespace tzo::resize

using namespace tzo;
using namespace tzo::resize;

#define TZO_RESIZE_BUF_SIZE(name, T)                                                                         \
    TzoResultCode TZO_CALL name(TzoRegion srcRegion, TzoRegion dstRegion, Tzo32s numChannels,                \
                                TzoInterpMode interpolation, Tzo32s* pBufSize)                               \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return getBufSize(srcRegion, dstRegion, numChannels, interpolation, pBufSize, sizeof(T));            \
    }
#include "resize/sqrpixel/bufsize.inc"
