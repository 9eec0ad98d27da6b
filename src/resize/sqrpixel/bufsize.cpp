// tzoiResizeGetBufSize: the work memory of tzoiResizeSqrPixel. The formulas are a contract: callers see these
// numbers, which do not describe how filter.cpp lays out the buffer. They are raised only where it needs
// more.
#include "tzoi/resizesqrpixel.h"

#include "resize/kernels.h"
#include "resize/sqrpixel/sqrpixel.h"

namespace tzo::resize {
namespace {

// The sizes of the contract. `value` is the size of what the passes compute in: 4 bytes, or 8 for 64f.
Bytes contractBytes(TzoRegion src, TzoRegion dst, int channels, int method, int value)
{
    // Bytes is 128 bits wide, so these products can't overflow before report() compares the sum
    // with INT32_MAX. For a 100 x 50 destination the index tables take 4 * (112 + 64) = 704 bytes.
    const Bytes w = dst.width, h = dst.height, indexTables = 4 * (roundUp(w, 16) + roundUp(h, 16));
    switch (method) {
    case TzoInterpNearest:
        return indexTables;
    case TzoInterpLinear:
        // The last term gives each channel twice the width, rounded up to 64 values, and 64 more:
        // w = 100 and value = 4 give 4 * 327 = 1308, rounded down to a multiple of 256, which is
        // 1280 bytes or 320 values.
        return indexTables + value * (roundUp(w, 64) + roundUp(h, 64)) +
               channels * roundDown(value * (2 * w + 127), 64 * value);
    case TzoInterpSuper:
        // Depends on the source width alone, though averageAreas is not handed the buffer at all.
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

Bytes bufferBytes(TzoRegion src, TzoRegion dst, int channels, TzoInterpMode interpolation, int value)
{
    const TzoInterpMode method = interpolation & ~interpolationFlags;
    // For nearest this already covers what resizeNearest writes, 4 bytes for each destination
    // column and row, so only the filters below are compared with a real layout.
    const Bytes bytes = contractBytes(src, dst, channels, method, value) + 32;
    if (!isFilter(method)) return bytes;
    // With antialiasing the contract sizes are dropped entirely; otherwise the larger of the
    // contract and the measured layout of filter.cpp wins.
    return interpolation & TzoInterpAntialiasing
               ? antialiasingBytes(src, dst, channels, lobesOf(method), value, true)
               : std::max(bytes, filterBytes({dst.width, dst.height}, channels, method, value));
}

TzoResultCode getBufSize(TzoRegion src, TzoRegion dst, int channels, TzoInterpMode interpolation,
                         Tzo32s* size, int value)
{
    // Arguments are checked before *size is written, so a rejected call leaves it as it was. A
    // size above INT32_MAX is found only later, and then *size stays 0 along with StatusBadSize.
    if (!size) return StatusNullPointer;
    if (src.x < 0 || src.y < 0 || dst.x < 0 || dst.y < 0 || checkSize(src, dst)) return StatusBadSize;
    if (auto status = checkChannels(channels)) return status;
    if (auto status = checkInterpolation(interpolation)) return status;

    *size = 0;
    // Nearest and super have no kernel to stretch. The flag is then a warning, not an error, and
    // the size is still told.
    const bool ignoresFlag =
        interpolation & TzoInterpAntialiasing && !isFilter(interpolation & ~interpolationFlags);
    return report(bufferBytes(src, dst, channels, interpolation, value), size,
                  ignoresFlag ? WarningFlagIgnored : StatusOk);
}

} // namespace

Bytes antialiasingBytes(TzoRegion src, TzoRegion dst, int channels, int lobes, int value, bool isReported)
{
    const auto taps = [=](Bytes from, Bytes to) {
        // With 2 lobes, 100 source and 30 destination pixels, most is 2 * 2 * 100 = 400. The
        // reported size rounds that up to a multiple of 60, so 420 + 60 = 480 taps; without
        // rounding it is 460, never more than the reported number.
        const Bytes most = 2 * lobes * std::max(from, to);
        return (isReported ? roundUp(most, 2 * to) : most) + 2 * to;
    };
    const Bytes w = channels * Bytes(dst.width);
    return value * roundUp(w, 16) + 2 * value * roundUp(w * src.height, 16) +
           (4 + value) *
               (roundUp(taps(src.width, dst.width), 16) + roundUp(taps(src.height, dst.height), 16)) +
           32;
}

} // namespace tzo::resize

using namespace tzo;
using namespace tzo::resize;

// The type T given here is the one that the passes compute in, as sizeof(T) becomes `value`.
#define TZO_RESIZE_BUF_SIZE(name, T)                                                                         \
    TzoResultCode TZO_CALL name(TzoRegion srcRegion, TzoRegion dstRegion, Tzo32s numChannels,                \
                                TzoInterpMode interpolation, Tzo32s* pBufSize)                               \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return getBufSize(srcRegion, dstRegion, numChannels, interpolation, pBufSize, sizeof(T));            \
    }
#include "resize/sqrpixel/bufsize.inc"
