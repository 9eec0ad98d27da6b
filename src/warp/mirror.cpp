// tzoiMirror: rows, columns or both in reverse order, and transposes about either diagonal.
#include "tzoi/mirror.h"

#include "frame/checks.h"
#include "frame/copy.h"
#include "frame/transpose.h"
#include "warp/reverse.h"

namespace tzo::warp {
namespace {

// Swaps two runs of pixels, reversing both if asked to.
template <class L, class T>
void exchange(Unaligned<T>* a, Unaligned<T>* b, std::ptrdiff_t pixels, bool reversed)
{
    // Both blocks are loaded before either is stored. Writing one of them straight to its place
    // would destroy pixels of the other that are still to be read.
    PixelBuffer<T, L> ofA, ofB;
    for (std::ptrdiff_t i = 0; i < pixels; i += ofA.most) {
        const std::ptrdiff_t count = std::min(ofA.most, pixels - i);
        Unaligned<T>* const inA = a + i * L::channels;
        // When reversing, blocks of `b` are taken from its end while those of `a` go forward. With
        // 10 pixels in blocks of 4, `a` starts at 0, 4 and 8 and `b` at 6, 2 and 0, the last block
        // having 2 pixels.
        Unaligned<T>* const inB = b + (reversed ? pixels - i - count : i) * L::channels;
        ofA.load(inA, count, reversed);
        ofB.load(inB, count, reversed);
        ofA.store(inB, count);
        ofB.store(inA, count);
    }
}

// A size of 1 leaves nothing to mirror.
TzoResultCode checkAxis(TzoExtent size, TzoAxis axis)
{
    // Diagonals end here too: in-place calls and layouts of several channels have no transpose, so
    // they get this status.
    if (axis != TzoAxisHorizontal && axis != TzoAxisVertical && axis != TzoAxisBoth) return StatusBadAxis;
    // The horizontal axis exchanges rows and needs two of them, the vertical one needs two
    // columns, and both together need two of each.
    const bool isLine =
        (axis != TzoAxisVertical && size.height < 2) || (axis != TzoAxisHorizontal && size.width < 2);
    return isLine ? StatusBadSize : StatusOk;
}

template <class L, class T> TzoResultCode mirrorInPlace(Image<T> image, TzoExtent size, TzoAxis axis)
{
    if (auto status = firstError(checkPointers(image.pixels), checkSize(size))) return status;
    if (auto status = checkAxis(size, axis)) return status;
    // An odd width leaves the middle column where it is: of 5 pixels, half is 2, and pixels 0 and
    // 1 change places with 4 and 3.
    const std::ptrdiff_t half = size.width / 2;
    const auto reverse = [&](int y) {
        exchange<L>(image.row(y), image.row(y) + (size.width - half) * L::channels, half, true);
    };
    // For both axes, a row is reversed while it changes places with its partner, so one pass does
    // both.
    if (axis == TzoAxisVertical)
        for (int y = 0; y < size.height; ++y) reverse(y);
    else
        for (int y = 0; y < size.height / 2; ++y)
            exchange<L>(image.row(y), image.row(size.height - 1 - y), size.width, axis == TzoAxisBoth);
    // With an odd height, the loop above stops short of the middle row, which is its own partner.
    // Of 5 rows it exchanges 0 with 4 and 1 with 3, and row 2 is reversed within itself here.
    if (axis == TzoAxisBoth && size.height % 2) reverse(size.height / 2);
    return StatusOk;
}

template <class L, class T>
TzoResultCode mirror(Image<T> dst, TzoExtent size, Image<const T> src, TzoAxis axis)
{
    // Copying onto itself would read pixels already overwritten, so this case goes to the
    // exchange. A single row never uses its step, so steps may differ there.
    if (src.pixels == dst.pixels && (src.step == dst.step || size.height == 1))
        return mirrorInPlace<L>(dst, size, axis);
    if (auto status = firstError(checkPointers(src.pixels, dst.pixels), checkSize(size))) return status;
    if (auto status = checkAxis(size, axis)) return status;
    // Rows are turned over by the view of the destination alone, which leaves the copies below to
    // care only for the order within a row.
    if (axis != TzoAxisVertical) dst = upsideDown(dst, size.height);
    const bool reversed = axis != TzoAxisHorizontal;
    if constexpr (L::keepsAlpha)
        copyColours(dst, size, src, reversed);
    else if (reversed)
        reverseRows<L::channels * sizeof(T)>({dst.bytes(0), dst.step}, size, {src.bytes(0), src.step});
    else
        copy<L>(dst, size, src);
    return StatusOk;
}

// The size is that of the destination.
template <class T>
TzoResultCode mirrorDiagonally(Image<T> dst, TzoExtent size, Image<const T> src, TzoAxis axis)
{
    // A step must hold whole values: 10 bytes for values of 4 leaves 2 over and is refused.
    const bool isUneven = src.step % sizeof(T) || dst.step % sizeof(T);
    const auto status = firstError(checkPointers(src.pixels, dst.pixels), checkStep(src.step, dst.step),
                                   isUneven ? StatusBadStep : StatusOk, checkSize(size));
    if (status) return status;
    // A destination 100 wide and 20 high reads a source 20 wide and 100 high.
    const TzoExtent transposed{size.height, size.width};
    if (auto overlap = checkApart(src, transposed, dst, size)) return overlap;
    // Turning both images over moves the fixed diagonal to the other one: the first pixel of the
    // source lands in the last column of the last row, and its top right pixel stays top right.
    if (axis == TzoAxisSecondDiagonal) {
        src = upsideDown(src, transposed.height);
        dst = upsideDown(dst, size.height);
    }
    transpose<sizeof(T)>({dst.bytes(0), dst.step}, transposed, {src.bytes(0), src.step});
    return StatusOk;
}

} // namespace
} // namespace tzo::warp

using namespace tzo;
using namespace tzo::warp;

// Pixels only move, so that all types of one size are the same.
#define TZO_MIRROR_R(name, T, layout)                                                                        \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, T* dst, int dstStep, TzoExtent roiSize,           \
                                TzoAxis flip)                                                                \
    {                                                                                                        \
        using Value = Bits<sizeof(T)>;                                                                       \
        const Image<const Value> from{reinterpret_cast<const Value*>(src), srcStep};                         \
        const Image<Value> to{reinterpret_cast<Value*>(dst), dstStep};                                       \
        const bool isDiagonal = flip == TzoAxisMainDiagonal || flip == TzoAxisSecondDiagonal;                \
        if (layout::channels == 1 && isDiagonal) return mirrorDiagonally(to, roiSize, from, flip);           \
        return mirror<layout>(to, roiSize, from, flip);                                                      \
    }
#define TZO_MIRROR_IR(name, T, layout)                                                                       \
    TzoResultCode TZO_CALL name(T* srcDst, int srcDstStep, TzoExtent roiSize, TzoAxis flip)                  \
    {                                                                                                        \
        using Value = Bits<sizeof(T)>;                                                                       \
        const Image<Value> image{reinterpret_cast<Value*>(srcDst), srcDstStep};                              \
        return mirrorInPlace<layout>(image, roiSize, flip);                                                  \
    }
#include "warp/mirror.inc"
