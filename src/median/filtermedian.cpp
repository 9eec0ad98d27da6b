// tzoiFilterMedian over rectangles, its Horiz, Vert and Cross forms, and the centre-weighted median.
#include "tzoi/median.h"

#include "frame/copy.h"
#include "median/checks.h"
#include "median/masks.h"
#include "median/rectangle.h"

#include <span>
#include <type_traits>

namespace tzo::median {
namespace {

// The size of the caller's buffer, for every region. `promised` is a contract; only masks too large for the
// stack get more.
template <class T> Bytes bufferBytes(TzoExtent mask)
{
    const Bytes area = Bytes(mask.width) * mask.height;
    // For a 3x3 mask this promises 9 * 4 = 36 bytes for Tzo32f and (9 + 1) * 136 = 1360 otherwise.
    // The products are taken in Bytes because the area of a large mask need not fit an int.
    const Bytes promised = std::is_same_v<T, Tzo32f> ? area * 4 : (area + 1) * 136;
    // The largest region stands in for the caller's. The filter calls this function again and must
    // arrive at the very size that the query gave, whatever region either was told.
    const MedianMemory work = rectangleMemory<T>({INT32_MAX, INT32_MAX}, mask);
    if (promised >= work.least) return promised;
    // Here the promise is too small to work with. The larger, faster size is given only if it fits
    // the int that the query returns. The least size may still be too large, which the callers
    // have to find out.
    return work.best.fitsInt() ? work.best : work.least;
}

// The region and the channel count are checked but have no part in the result: one size holds for
// all regions with the same mask and type.
template <class T> TzoResultCode reportBufferSize(TzoExtent size, TzoExtent mask, Tzo32u channels, int* bytes)
{
    if (auto status = firstError(checkPointers(bytes), checkSize(size), checkOddMaskSize(mask),
                                 checkChannels(channels)))
        return status;
    return report(bufferBytes<T>(mask), bytes);
}

// The forms differ in their first and their last check, whose results they pass in.
template <class L, class T>
TzoResultCode filterAnchored(TzoResultCode pointers, TzoResultCode shortStep, Image<const T> src,
                             Image<T> dst, TzoExtent size, TzoExtent mask, TzoCoord anchor,
                             [[maybe_unused]] Tzo8u* buffer = nullptr)
{
    // The order fixes which error a caller sees when several arguments are wrong. All checks have
    // already run when firstError is entered, so each has to cope with values that another one
    // refuses, such as an anchor given with an even mask.
    const auto status = firstError(pointers, checkSize(size), checkStep(src.step, dst.step),
                                   checkOddMaskSize(mask), checkAnchor(mask, anchor), shortStep);
    if (status) return status;
    // filterRectangle expects the pixel under the centre of the first window, while the caller's
    // src lies under the anchor. With a mask 5 wide and anchor.x = 0, the centre is 5 / 2 - 0 = 2
    // pixels further right, which is 6 values for three channels. An anchor in the middle shifts
    // nothing.
    const auto centre =
        src.from(mask.height / 2 - anchor.y, std::ptrdiff_t{mask.width / 2 - anchor.x} * L::channels);
    // Integer types ignore the buffer. For Tzo32f a null buffer leads to the last call, which
    // passes no work memory.
    if constexpr (std::is_floating_point_v<T>)
        if (buffer) {
            // The caller passes no length with the buffer, so it is worked out again just as the
            // query did.
            const Bytes bytes = bufferBytes<T>(mask);
            if (auto tooLarge = checkBytes(bytes)) return tooLarge;
            filterRectangle<L>(centre, dst, size, mask, std::span(buffer, bytes.value()));
            return StatusOk;
        }
    return filterRectangle<L>(centre, dst, size, mask);
}

// A contract: only forms of several channels ask that the source step covers a row with its halo.
template <class T, class L> TzoResultCode checkRow(std::ptrdiff_t step, TzoExtent size, TzoExtent mask)
{
    // A row of 640 pixels under a mask 5 wide reads 644 pixels, so three channels of Tzo32f need a
    // step of 7728 bytes. The sum is a std::ptrdiff_t because this runs before size and mask are
    // checked, and an int could overflow.
    const std::ptrdiff_t pixels = std::ptrdiff_t{size.width} + mask.width - 1;
    return L::channels > 1 && step < pixels * L::channels * std::ptrdiff_t{sizeof(T)} ? StatusBadStep
                                                                                      : StatusOk;
}

// Both directions share this code, since a line is a rectangle with one side of 1. The two codes
// that a form accepts come in as small and large.
template <class L, class T>
TzoResultCode filterLine(Image<const T> src, Image<T> dst, TzoExtent size, TzoMaskCode mask,
                         TzoMaskCode small, TzoMaskCode large)
{
    if (const auto status = checkArguments(src, dst, size, mask, small, large)) return status;
    // Code 31 splits into 31 / 10 = 3 wide and 31 % 10 = 1 high, code 13 into 1 by 3. This works
    // as long as the height has one digit.
    return filterRectangle<L>(src, dst, size, {mask / 10, mask % 10}); // a code is 10 width + height
}

template <class L, class T>
TzoResultCode filterCross(Image<const T> src, Image<T> dst, TzoExtent size, TzoMaskCode mask)
{
    if (const auto status = checkArguments(src, dst, size, mask, TzoMask3x3, TzoMask5x5)) return status;
    // The shape is a template argument, so the run-time code selects between two instances. The
    // else takes any other code for 5x5 and relies on checkArguments to have refused the rest.
    if (mask == TzoMask3x3)
        filterMask<L>(Cross<3>{}, src, dst, size);
    else
        filterMask<L>(Cross<5>{}, src, dst, size);
    return StatusOk;
}

} // namespace
} // namespace tzo::median

using namespace tzo;
using namespace tzo::median;

// The guard is made first and lives until the function returns, so it spans the checks and the
// filter. StatusOk fills the place of the last check, which this form does not have.
#define TZO_FILTER_MEDIAN(name, T, layout)                                                                   \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, T* dst, int dstStep, TzoExtent roiSize,           \
                                TzoExtent maskSize, TzoCoord anchor)                                         \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return filterAnchored<layout, T>(checkPointers(src, dst), StatusOk, {src, srcStep}, {dst, dstStep},  \
                                         roiSize, maskSize, anchor);                                         \
    }
// Tzo64f must have a buffer. Its absence is reported ahead of other errors because it takes the
// place of the pointer check. The other types may pass null.
#define TZO_FILTER_MEDIAN_BUFFER(name, T, layout)                                                            \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, T* dst, int dstStep, TzoExtent roiSize,           \
                                TzoExtent maskSize, TzoCoord anchor, Tzo8u* buffer)                          \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        const bool isMissing = std::is_same_v<T, Tzo64f> && !buffer;                                         \
        return filterAnchored<layout, T>(isMissing ? StatusNullPointer : checkPointers(src, dst),            \
                                         checkRow<T, layout>(srcStep, roiSize, maskSize), {src, srcStep},    \
                                         {dst, dstStep}, roiSize, maskSize, anchor, buffer);                 \
    }
#define TZO_LINE(name, T, layout, small, large)                                                              \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, T* dst, int dstStep, TzoExtent roiSize,           \
                                TzoMaskCode mask)                                                            \
    {                                                                                                        \
        return filterLine<layout, T>({src, srcStep}, {dst, dstStep}, roiSize, mask, small, large);           \
    }
#define TZO_FILTER_MEDIAN_HORIZ(name, T, layout) TZO_LINE(name, T, layout, TzoMask3x1, TzoMask5x1)
#define TZO_FILTER_MEDIAN_VERT(name, T, layout) TZO_LINE(name, T, layout, TzoMask1x3, TzoMask1x5)
#define TZO_FILTER_MEDIAN_CROSS(name, T, layout)                                                             \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, T* dst, int dstStep, TzoExtent roiSize,           \
                                TzoMaskCode mask)                                                            \
    {                                                                                                        \
        return filterCross<layout, T>({src, srcStep}, {dst, dstStep}, roiSize, mask);                        \
    }

#include "median/filtermedian.inc"
#include "median/filtermediancross.inc"
#include "median/filtermedianhoriz.inc"
#include "median/filtermedianvert.inc"

TzoResultCode TZO_CALL tzoiFilterMedianGetBufferSize_32f(TzoExtent roiSize, TzoExtent maskSize,
                                                         Tzo32u channels, int* bufferSize)
{
    return reportBufferSize<Tzo32f>(roiSize, maskSize, channels, bufferSize);
}

TzoResultCode TZO_CALL tzoiFilterMedianGetBufferSize_64f(TzoExtent roiSize, TzoExtent maskSize,
                                                         Tzo32u channels, int* bufferSize)
{
    return reportBufferSize<Tzo64f>(roiSize, maskSize, channels, bufferSize);
}

// The median of the eight neighbours and the centre, which counts weight times. Weight 7 gives 15
// values, and the eighth is the centre unless all neighbours lie on one side of it. From weight 9
// on, the centre fills more than half of the places.
TzoResultCode TZO_CALL tzoiFilterMedianWeightedCenter3x3_8u_C1R(const Tzo8u* src, int srcStep, Tzo8u* dst,
                                                                int dstStep, TzoExtent roiSize, int weight)
{
    const auto status = firstError(checkPointers(src, dst), checkSize(roiSize), checkStep(srcStep, dstStep),
                                   weight < 1 ? StatusBadWeight : StatusOk);
    if (status) return status;
    const Image<const Tzo8u> from{src, srcStep};
    const Image<Tzo8u> to{dst, dstStep};
    // An even weight gives an even number of values with no middle one, so it is treated as the
    // odd weight below it: 4 runs as 3, with 8 + 3 = 11 values. Weights 1 and 2 are the plain 3x3
    // median.
    if (weight < 3)
        filterMask<C1>(Square<3>{}, from, to, roiSize);
    else if (weight < 5)
        filterMask<C1>(WeightedCentre<3>{}, from, to, roiSize);
    else if (weight < 7)
        filterMask<C1>(WeightedCentre<5>{}, from, to, roiSize);
    else if (weight < 9)
        filterMask<C1>(WeightedCentre<7>{}, from, to, roiSize);
    else
        copy<C1>(to, roiSize, from); // the centre outweighs all its neighbours
    // The warning comes with a complete result in dst.
    return weight % 2 ? StatusOk : WarningEvenWeight;
}
