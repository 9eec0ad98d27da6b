// tzoiTranspose: rows become columns.
#include "tzoi/copy.h"

#include "frame/checks.h"
#include "frame/transpose.h"

namespace tzo::copying {
namespace {

// Also reached from transposeImage, which relies on the checks made here.
template <class T, class L> TzoResultCode transposeInPlace(Image<T> image, TzoExtent size)
{
    const bool square = size.width == size.height;
    // A region that isn't square gets StatusBadSize, because its transpose would have another
    // shape and not fit the same rows. A null pointer is reported before that.
    const auto status =
        firstError(checkPointers(image.pixels), checkSize(size), square ? StatusOk : StatusBadSize);
    if (status) return status;
    // Only the size of a pixel matters for moving it, so four channels of one byte and one channel
    // of four bytes share an instantiation.
    transposeSquare<L::channels * sizeof(T)>({image.bytes(0), image.step}, size.width);
    return StatusOk;
}

template <class T, class L> TzoResultCode transposeImage(Image<T> dst, TzoExtent size, Image<const T> src)
{
    // This comes before the checks, so two null pointers with equal steps are reported by
    // transposeInPlace. An image that is its own destination must also be square.
    if (src.pixels == dst.pixels && src.step == dst.step) return transposeInPlace<T, L>(dst, size);
    if (const auto status = firstError(checkPointers(src.pixels, dst.pixels), checkSize(size))) return status;
    transpose<L::channels * sizeof(T)>({dst.bytes(0), dst.step}, size, {src.bytes(0), src.step});
    return StatusOk;
}

} // namespace
} // namespace tzo::copying

using namespace tzo;
using namespace tzo::copying;

#define TZO_TRANSPOSE_R(name, T, layout)                                                                     \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, T* dst, int dstStep, TzoExtent roiSize)           \
    {                                                                                                        \
        return transposeImage<T, layout>({dst, dstStep}, roiSize, {src, srcStep});                           \
    }
// Goes straight to the in-place path, which an out-of-place form reaches only with equal pointers
// and steps.
#define TZO_TRANSPOSE_IR(name, T, layout)                                                                    \
    TzoResultCode TZO_CALL name(T* srcDst, int srcDstStep, TzoExtent roiSize)                                \
    {                                                                                                        \
        return transposeInPlace<T, layout>({srcDst, srcDstStep}, roiSize);                                   \
    }
#include "copy/transpose.inc"
