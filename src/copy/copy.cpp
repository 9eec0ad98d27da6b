// tzoiCopy, tzoiCopyManaged, tzoiDup: pixels from one image to another, as they are or in another layout.
#include "tzoi/copy.h"

#include "frame/checks.h"
#include "frame/copy.h"
#include "frame/rearrange.h"

namespace tzo::copying {
namespace {

// Copies images by wrapping the caller's pointers in interleaved or planar views and handing them
// to an engine chosen from the two layouts at compile time. The exported functions come from the
// macros below, which pass the destination before the source to copyImage; it checks pointers and
// size before transfer touches a pixel. The managed copies bypass these views: copyManaged moves
// plain bytes and takes its non-temporal choices from run-time flags.
template <class T>
using BitsOf = std::conditional_t<std::is_const_v<T>, const Bits<sizeof(T)>, Bits<sizeof(T)>>;

// Views depend on the size of a value, not its type, so float and 32-bit integer pixels share one
// instantiation and move as bits without conversion.
template <class L, class T> Interleaved<L, BitsOf<T>> interleaved(T* first, int step)
{
    return {{reinterpret_cast<BitsOf<T>*>(first), step}};
}
template <class L, class T> Planar<L, BitsOf<T>> planar(T* const* first, int step)
{
    // A null plane array is not read: the planes keep their initial value, and copyImage tests
    // isNull before using them.
    Planar<L, BitsOf<T>> result{};
    for (int c = 0; first && c < L::channels; ++c)
        result.planes[c] = {reinterpret_cast<BitsOf<T>*>(first[c]), step};
    return result;
}

// The fastest engine for each pair of layouts.
template <class To, class From> void transfer(To to, TzoExtent size, From from) { rearrange(to, size, from); }
// Overload resolution prefers this version when both sides have the same layout and value type, as
// it is more specialised than the general one.
template <class L, class T> void transfer(Interleaved<L, T> to, TzoExtent size, Interleaved<L, const T> from)
{
    // Only layouts that keep alpha get past this test. Of those, three used channels of 1 or 2
    // bytes go through pointwise with an identity function; 4-byte values go to rearrange.
    if constexpr (!L::keepsAlpha)
        copy<L>(to.image, size, from.image);
    else if constexpr (L::used == 3 && sizeof(T) < 4)
        pointwise<L>(to.image, size, [](auto a) { return a; }, from.image);
    else
        rearrange(to, size, from);
}

template <class To, class From> TzoResultCode copyImage(To to, TzoExtent size, From from)
{
    if (to.isNull() || from.isNull()) return StatusNullPointer;
    if (auto status = checkSize(size)) return status;
    transfer(to, size, from);
    return StatusOk;
}

TzoResultCode copyManaged(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent size, int flags)
{
    if (auto status = firstError(checkPointers(src, dst), checkSize(size))) return status;
    const Image<const std::byte> from{reinterpret_cast<const std::byte*>(src), srcStep};
    const Image<std::byte> to{reinterpret_cast<std::byte*>(dst), dstStep};
    // With one channel of one byte, the width is a count of bytes.
    copyRowsNonTemporal(to, rowsOf(size, 1, to, from), from, flags & CopyNonTemporalLoad,
                        flags & CopyNonTemporalStore);
    // Non-temporal stores are weakly ordered: without a fence, another thread could see a later
    // "done" flag before the pixels. MFENCE orders loads as well as stores, so it also serves when
    // both flags are set.
    if (flags & CopyNonTemporalLoad)
        _mm_mfence();
    else if (flags & CopyNonTemporalStore)
        _mm_sfence();
    return StatusOk;
}

} // namespace
} // namespace tzo::copying

using namespace tzo;
using namespace tzo::copying;

#define TZO_COPY(name, T, from, to)                                                                          \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, T* dst, int dstStep, TzoExtent roiSize)           \
    {                                                                                                        \
        return copyImage(interleaved<to>(dst, dstStep), roiSize, interleaved<from>(src, srcStep));           \
    }
// One dstStep serves all the planes.
#define TZO_COPY_SPLIT(name, T, layout)                                                                      \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, T* const dst[], int dstStep, TzoExtent roiSize)   \
    {                                                                                                        \
        return copyImage(planar<layout>(dst, dstStep), roiSize, interleaved<layout>(src, srcStep));          \
    }
#define TZO_COPY_JOIN(name, T, layout)                                                                       \
    TzoResultCode TZO_CALL name(const T* const src[], int srcStep, T* dst, int dstStep, TzoExtent roiSize)   \
    {                                                                                                        \
        return copyImage(interleaved<layout>(dst, dstStep), roiSize, planar<layout>(src, srcStep));          \
    }
#define TZO_COPY_MANAGED(name)                                                                               \
    TzoResultCode TZO_CALL name(const Tzo8u* src, int srcStep, Tzo8u* dst, int dstStep, TzoExtent roiSize,   \
                                int flags)                                                                   \
    {                                                                                                        \
        return copyManaged(src, srcStep, dst, dstStep, roiSize, flags);                                      \
    }
#include "copy/copy.inc"
