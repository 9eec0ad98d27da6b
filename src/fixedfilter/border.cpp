// tzoiFilter...Border: the Prewitt, Roberts, Scharr and Sobel derivatives of padded images.
#include "tzoi/fixedfilter.h"

#include "fixedfilter/region.h"
#include "fixedfilter/rowring.h"
#include "frame/memory/bytes.h"

namespace tzo::fixedfilter {
namespace {

// Filters one-channel images whose missing neighbours are supplied by a border mode, and computes
// the size of the work buffer this takes. filterBorder checks the arguments and turns the mask
// into a filter type; filterWithBorder then runs it, either in vertical strips with row sums or
// row by row. Both ways read the source through BorderedRows and a RowRing, which works in the
// caller's buffer. Only the two Sobel filters take 5 x 5; templates cannot be compared directly,
// so their 3 x 3 instances are.
template <template <int> class Filter>
constexpr bool takes5x5 = std::is_same_v<Filter<3>, SobelHoriz<3>> || std::is_same_v<Filter<3>, SobelVert<3>>;

template <template <int> class Filter> constexpr TzoResultCode checkMaskOf(TzoMaskCode mask)
{
    return mask == TzoMask3x3 || (takes5x5<Filter> && mask == TzoMask5x5) ? StatusOk : StatusBadMaskSize;
}

template <class Filter, class S, class D>
void filterWithBorder(Image<const S> src, Image<D> dst, TzoExtent size, TzoBorderMode border, S value,
                      Tzo8u* buffer)
{
    constexpr int radius = Filter::radius;
    // Source and destination may differ in pixel type, so the addresses are compared as void
    // pointers. In place, streaming is off and the ring is told, since rows still to be read get
    // overwritten.
    const bool inPlace = static_cast<const void*>(dst.pixels) == src.pixels;
    const StoreFence stores(!inPlace && streamsTo<C1>(dst, size));
    // Filters of 3 x 3 gain nothing from row sums.
    if constexpr (std::is_integral_v<S> && radius > 1) {
        constexpr int N = registerLanes<S>, widest = RowSums<Filter, S>::maxValues;
        // In strips, which read across their inner sides: in place, the one before would have written there.
        if (size.width >= N && (size.width <= widest || !inPlace)) {
            // Strips start `widest` apart, but the last is moved left to be at least N wide. With
            // N = 16, widest = 100 and 205 columns, they cover 0 to 99, 100 to 199 and 189 to 204;
            // the overlap is computed twice with equal results. With 101 columns and radius 2, the
            // first strip shrinks to 99, so that it reads columns 99 and 100 and nothing beyond;
            // the last covers 85 to 100.
            for (std::ptrdiff_t x = 0; x < size.width; x += widest) {
                const int begin = std::min<std::ptrdiff_t>(x, size.width - N), left = size.width - begin;
                // Behind all strips but the last, `radius` columns are read. The last begins early enough.
                const int width = left > widest ? std::min(widest, left - radius) : left;
                // A side inside the image takes its neighbours from the adjacent columns in
                // memory; a side on the image's edge keeps the caller's border mode.
                const TzoBorderMode sides = (begin > 0 ? TzoBorderLeftInMemory : 0) |
                                            (begin + width < size.width ? TzoBorderRightInMemory : 0);
                const BorderedRows<S, C1> rows(src.from(0, begin), {width, size.height}, margins<radius>,
                                               border | sides, &value);
                // Each strip starts a new ring in the same buffer, which works because the strips
                // run one after the other.
                RowRing<radius, S, C1> ring(rows, buffer, inPlace);
                const auto around = [&ring](std::ptrdiff_t y) { return ring(y); };
                filterTile<Filter, C1, S>(around, dst.from(0, begin), Rows{width, size.height},
                                          stores.streaming);
            }
            return;
        }
    }
    const BorderedRows<S, C1> rows(src, size, margins<radius>, border, &value);
    RowRing<radius, S, C1> ring(rows, buffer, inPlace);
    // The ring is called for every row from its first, in ascending order. Rows before 0 only
    // prepare it and write nothing.
    for (std::ptrdiff_t y = ring.first; y < size.height; ++y) {
        const auto around = ring(y);
        if (y >= 0) filterRow<Filter, C1>(around, dst.row(y), size.width, stores.streaming);
    }
}

template <template <int> class Filter, class S, class D>
TzoResultCode filterBorder(Image<const S> src, Image<D> dst, TzoExtent size, TzoMaskCode mask,
                           TzoBorderMode border, S value, Tzo8u* buffer)
{
    const bool isOdd = src.step % std::ptrdiff_t{sizeof(S)} || dst.step % std::ptrdiff_t{sizeof(D)};
    // The low four bits select the border type, which must be one of the five. The next four are
    // passed on unexamined, and a bit above them gives StatusBadArgument.
    const TzoBorderMode type = border & 0xF;
    const bool isKnown = type == TzoBorderConstant || type == TzoBorderReplicate || type == TzoBorderMirror ||
                         type == TzoBorderMirrorRepeat || type == TzoBorderInMemory;
    // The order decides which status is returned when several arguments are bad: pointers, size,
    // steps, mask, border.
    if (auto status = firstError(checkPointers(src.pixels, dst.pixels, buffer), checkSize(size),
                                 isOdd ? StatusStepNotMultiple : StatusOk, checkMaskOf<Filter>(mask),
                                 isKnown && (border & ~0xFF) == 0 ? StatusOk : StatusBadArgument))
        return status;
    if constexpr (takes5x5<Filter>)
        if (mask == TzoMask5x5) {
            // Filter<5> adds along rows first; this variant adds along columns first, which can
            // change the last bits of 32f results but not integer ones. The `if constexpr` is
            // needed because the Roberts filters have no VerticalFirst.
            filterWithBorder<typename Filter<5>::VerticalFirst>(src, dst, size, border, value, buffer);
            return StatusOk;
        }
    filterWithBorder<Filter<3>>(src, dst, size, border, value, buffer);
    return StatusOk;
}

// The formula is a contract. Its first term holds the ring buffer of rows.
TzoResultCode getBufferSize(TzoExtent size, TzoMaskCode mask, TzoPixelType srcType, TzoPixelType dstType,
                            int channels, int* bufferSize)
{
    const bool isKnown = (dstType == TzoPixel16s && (srcType == TzoPixel8u || srcType == TzoPixel16s)) ||
                         (dstType == TzoPixel32f && srcType == TzoPixel32f);
    if (auto status = firstError(checkPointers(bufferSize), checkSize(size), checkMaskCode(mask),
                                 isKnown ? StatusOk : StatusBadDataType,
                                 channels == 1 ? StatusOk : StatusBadChannelCount))
        return status;
    const Bytes width = size.width, height = size.height;
    const int bytes = srcType == TzoPixel8u ? 1 : srcType == TzoPixel16s ? 2 : 4;
    const int around = mask == TzoMask3x3 ? 2 : 4, rows = mask == TzoMask3x3 ? 3 : 7;
    // For 640 x 480 pixels of 8u and 3 x 3, this is 642 * 3 = 1926, rounded up to 1952, and 1984
    // is reported. For 16s it is 3872, to which the next line adds 2 * 2560 and 4480; 13504 is
    // reported.
    Bytes needed = roundUp((std::max(width, height) + around) * rows * bytes, 32);
    if (bytes > 1) needed += around * roundUp(4 * width, 32) + roundUp(around * (width + height) * bytes, 32);
    return report(needed + 32, bufferSize);
}

} // namespace
} // namespace tzo::fixedfilter

using namespace tzo;
using namespace tzo::fixedfilter;

#define TZO_FIXED_BORDER(name, filter, S, D)                                                                 \
    TzoResultCode TZO_CALL name(const S* src, int srcStep, D* dst, int dstStep, TzoExtent roiSize,           \
                                TzoMaskCode mask, TzoBorderMode border, S borderValue, Tzo8u* buffer)        \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return filterBorder<filter, S, D>({src, srcStep}, {dst, dstStep}, roiSize, mask, border,             \
                                          borderValue, buffer);                                              \
    }
// For a filter of 3 x 3 only, a wrong mask wins over a null bufferSize or a bad size. For Sobel,
// getBufferSize checks these two before the mask.
#define TZO_FIXED_BORDER_SIZE(name, filter)                                                                  \
    TzoResultCode TZO_CALL name(TzoExtent roiSize, TzoMaskCode mask, TzoPixelType srcType,                   \
                                TzoPixelType dstType, int channels, int* bufferSize)                         \
    {                                                                                                        \
        /* By contract, filters of 3 x 3 only check the mask first. */                                       \
        if (!takes5x5<filter> && mask != TzoMask3x3) return StatusBadMaskSize;                               \
        return getBufferSize(roiSize, mask, srcType, dstType, channels, bufferSize);                         \
    }
// The types and the single channel are fixed here, so with a supported pair of types only the
// pointer, the size and the mask can be refused. TzoMask5x5 is accepted.
#define TZO_FIXED_SIZE(name, S, D)                                                                           \
    TzoResultCode TZO_CALL name(TzoExtent roiSize, TzoMaskCode mask, int* bufferSize)                        \
    {                                                                                                        \
        return getBufferSize(roiSize, mask, pixelTypeOf<S>, pixelTypeOf<D>, 1, bufferSize);                  \
    }
#include "fixedfilter/filterfixedborder.inc"
