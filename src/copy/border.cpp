// tzoiCopyConstBorder, tzoiCopyReplicateBorder, tzoiCopyWrapBorder: padding.
#include "tzoi/copy.h"

#include "frame/border.h"
#include "frame/checks.h"

namespace tzo::copying {
namespace {

// A region inside a larger one.
struct Inset {
    // `size` is the inner region that holds the pixels, and `outer` is the whole area including
    // the padding.
    TzoExtent size, outer;
    Margins margins;

    // The right and bottom margins are what is left over: 6 x 4 inside 10 x 8 with top 1 and left
    // 2 leaves 2 at the right and 3 at the bottom. Note that the parameters come top first, but
    // Margins starts with left.
    Inset(TzoExtent size, TzoExtent outer, int top, int left)
        : size(size),
          outer(outer),
          margins{left, top, std::ptrdiff_t{outer.width} - left - size.width,
                  std::ptrdiff_t{outer.height} - top - size.height}
    {
    }
    // The constructor accepts anything, so this must succeed before the margins are used.
    TzoResultCode check() const
    {
        // One test covers both mistakes: a negative offset, and a region that reaches past the
        // outer edge, which makes the right or bottom margin negative.
        const bool fits = std::min({margins.left, margins.top, margins.right, margins.bottom}) >= 0;
        return firstError(checkSize(size, outer), fits ? StatusOk : StatusBadSize);
    }
};

// Copies the full outer width, side margins included. Row `from` must therefore have been padded
// already, and the corners then need no code of their own.
template <class L, class T>
void repeatRow(Image<T> image, std::ptrdiff_t from, std::ptrdiff_t y, const Inset& inset)
{
    copyInOrder<L>(image.row(y), image.row(from), inset.outer.width);
}

// Padding in place; `image` is the outer region. With a step shorter than a row, rows overlap and the order
// of writes shows in the result: for replicated borders, this order is a contract.
struct Replicate {};
template <class L, class T> void growBorder(Replicate, L, Image<T> image, const Inset& inset)
{
    const auto& [size, outer, margins] = inset;
    // Repeats the region's first pixel to the left and its last pixel to the right within one row.
    const auto padRow = [&](std::ptrdiff_t y) {
        auto* const first = image.row(y) + margins.left * L::channels;
        auto* const end = first + std::ptrdiff_t{size.width} * L::channels;
        repeatPixel<L>(image.row(y), first, margins.left);
        repeatPixel<L>(end, end - L::channels, margins.right);
    };
    const auto first = margins.top, last = first + size.height - 1;
    // The first row is padded ahead of the others because the rows above are copies of it.
    padRow(first);
    // With a top margin of 2, rows 0 and 1 become copies of row 2.
    for (std::ptrdiff_t y = 0; y < first; ++y) repeatRow<L>(image, first, y, inset);
    for (auto y = first + 1; y <= last; ++y) padRow(y);
    // Runs after the loop over the region, since it copies the last row with its sides filled in.
    for (auto y = last + 1; y < outer.height; ++y) repeatRow<L>(image, last, y, inset);
}

struct Wrap {};
// Exists for C1 only, so a column index is also an element index.
template <class T> void growBorder(Wrap, C1, Image<T> image, const Inset& inset)
{
    const auto& [size, outer, margins] = inset;
    const auto first = margins.top, end = first + size.height;
    for (auto y = first; y < end; ++y) {
        auto* const row = image.row(y);
        // Goes outward from the region, so that a margin wider than the region repeats it: with
        // width 2 and left margin 5, column 4 takes column 6, column 3 takes column 5, and column
        // 2 takes column 4, just written.
        for (auto x = margins.left - 1; x >= 0; --x) row[x] = row[x + size.width];
        for (auto x = margins.left + size.width; x < outer.width; ++x) row[x] = row[x - size.width];
    }
    // Whole rows follow once their sides are padded. Going away from the region again lets a tall
    // margin read rows that were filled moments before.
    for (auto y = end; y < outer.height; ++y) repeatRow<C1>(image, y - size.height, y, inset);
    for (auto y = first - 1; y >= 0; --y) repeatRow<C1>(image, y + size.height, y, inset);
}

// The border mode is a template argument, which leaves few branches in each row.
template <TzoBorderMode border, class L, class T>
TZO_KERNEL void copyBordered(Image<const T> src, Image<T> dst, const Inset& inset, const T* value = nullptr)
{
    // Produces complete outer rows, with padding and pixels in one pass, so the destination is not
    // read back to fill its borders.
    const BorderedRows<T, L> rows(src, inset.size, inset.margins, border, value);
    // Streaming is ruled out for a layout that keeps the destination's alpha. Otherwise the size
    // of the output in bytes decides.
    const StoreFence stores(!L::keepsAlpha &&
                            streams(rows.length() * inset.outer.height * std::ptrdiff_t{sizeof(T)}));
    // y counts outer rows, while rows.write expects rows of the region: with a top margin of 3,
    // the first call asks for row -3.
    for (std::ptrdiff_t y = 0; y < inset.outer.height; ++y)
        rows.write(y - inset.margins.top, dst.row(y), stores.streaming);
}
// For separate images. Padding in place goes through growBorder instead, where the order of writes
// is fixed.
template <class L, class T>
void copyBorder(Replicate, L, Image<const T> src, Image<T> dst, const Inset& inset)
{
    copyBordered<TzoBorderReplicate, L>(src, dst, inset);
}
// Wrapping has no pass of its own: the region is copied to its position, then padded by the same
// code as in place.
template <class T> void copyBorder(Wrap border, C1, Image<const T> src, Image<T> dst, const Inset& inset)
{
    for (std::ptrdiff_t y = 0; y < inset.size.height; ++y)
        copyPixels<C1>(dst.row(inset.margins.top + y) + inset.margins.left, src.row(y), inset.size.width);
    growBorder(border, C1{}, dst, inset);
}

// Untyped pointers let the callers pass T as Bits of the pixel's size, so types of equal size
// share one version. The value is copied, never computed with.
template <class L, class T>
TzoResultCode copyWithConstant(const void* src, int srcStep, void* dst, int dstStep, const Inset& inset,
                               const void* value)
{
    if (auto status = firstError(checkPointers(src, dst), checkStep(srcStep, dstStep), inset.check(),
                                 checkPointers(value)))
        return status;
    copyBordered<TzoBorderConstant, L, T>({static_cast<const T*>(src), srcStep},
                                          {static_cast<T*>(dst), dstStep}, inset,
                                          static_cast<const T*>(value));
    return StatusOk;
}

// `region` is the address of the inner region, not of the outer one. The caller must own the
// margins around it, including the memory that lies before this address.
template <class Border, class L, class T>
TzoResultCode growInPlace(void* region, int step, const Inset& inset)
{
    if (auto status = firstError(checkPointers(region), checkStep(step), inset.check())) return status;
    // The distance in bytes from the outer corner to the region. With top 2, step 64, left 3 and
    // three 4-byte channels it is 128 + 36 = 164.
    const auto before =
        inset.margins.top * step + inset.margins.left * L::channels * std::ptrdiff_t{sizeof(T)};
    // Steps are in bytes, so the subtraction is done on a std::byte pointer. It must follow the
    // checks, which reject a null region and margins that do not fit.
    auto* const outer = static_cast<std::byte*>(region) - before;
    growBorder(Border{}, L{}, Image<T>{reinterpret_cast<T*>(outer), step}, inset);
    return StatusOk;
}

template <class Border, class L, class T>
TzoResultCode copyWith(const void* src, int srcStep, void* dst, int dstStep, const Inset& inset)
{
    // The same address for both means padding in place. By contract, Wrap still checks the source step.
    const bool checkSource = std::is_same_v<Border, Wrap> && srcStep < 1;
    // Two null pointers are equal as well and take this path, where growInPlace reports them. For
    // Wrap, a source step below 1 goes on to the checks below, which include it.
    if (src == dst && !checkSource) return growInPlace<Border, L, T>(dst, dstStep, inset);

    if (auto status = firstError(checkPointers(src, dst), checkStep(srcStep, dstStep), inset.check()))
        return status;
    // Border{} and L{} are empty objects whose types select the overload of copyBorder.
    copyBorder(Border{}, L{}, Image<const T>{static_cast<const T*>(src), srcStep},
               Image<T>{static_cast<T*>(dst), dstStep}, inset);
    return StatusOk;
}

} // namespace
} // namespace tzo::copying

using namespace tzo;
using namespace tzo::copying;

// The value arrives as a copy, so its address can be passed on and is never null.
#define TZO_BORDER_VALUE(name, T, layout)                                                                    \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, TzoExtent srcRoiSize, T* dst, int dstStep,        \
                                TzoExtent dstRoiSize, int topBorderHeight, int leftBorderWidth, T value)     \
    {                                                                                                        \
        return copyWithConstant<layout, Bits<sizeof(T)>>(                                                    \
            src, srcStep, dst, dstStep, {srcRoiSize, dstRoiSize, topBorderHeight, leftBorderWidth}, &value); \
    }
// Here the caller passes a pointer to the value, which copyWithConstant checks for null.
#define TZO_BORDER_PIXEL(name, T, layout)                                                                    \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, TzoExtent srcRoiSize, T* dst, int dstStep,        \
                                TzoExtent dstRoiSize, int topBorderHeight, int leftBorderWidth,              \
                                const T* value)                                                              \
    {                                                                                                        \
        return copyWithConstant<layout, Bits<sizeof(T)>>(                                                    \
            src, srcStep, dst, dstStep, {srcRoiSize, dstRoiSize, topBorderHeight, leftBorderWidth}, value);  \
    }
// Also accepts the same address for source and destination, which copyWith treats as padding in
// place.
#define TZO_BORDER_R(name, border, T, layout)                                                                \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, TzoExtent srcRoiSize, T* dst, int dstStep,        \
                                TzoExtent dstRoiSize, int topBorderHeight, int leftBorderWidth)              \
    {                                                                                                        \
        return copyWith<border, layout, Bits<sizeof(T)>>(                                                    \
            src, srcStep, dst, dstStep, {srcRoiSize, dstRoiSize, topBorderHeight, leftBorderWidth});         \
    }
// srcDst points to the region's first pixel, and the padding is written around it. There is a
// single step, as both regions lie in one image.
#define TZO_BORDER_IR(name, border, T, layout)                                                               \
    TzoResultCode TZO_CALL name(T* srcDst, int srcDstStep, TzoExtent srcRoiSize, TzoExtent dstRoiSize,       \
                                int topBorderHeight, int leftBorderWidth)                                    \
    {                                                                                                        \
        return growInPlace<border, layout, Bits<sizeof(T)>>(                                                 \
            srcDst, srcDstStep, {srcRoiSize, dstRoiSize, topBorderHeight, leftBorderWidth});                 \
    }
#include "copy/border.inc"
