// tzoiCopy and tzoiSet with a mask: only the pixels whose mask byte is not 0 change.
#include "tzoi/copy.h"

#include "frame/checks.h"
#include "frame/image.h"
#include "frame/pointwise.h"
#include "frame/simd/lanes.h"

#include <algorithm>
#include <array>
#include <bit>
#include <cstring>

namespace tzo::copying {
namespace {

// A pixel as bytes, of which the first `used` are stored.
template <class L, int valueBytes> struct Pixel {
    static constexpr int used = L::used * valueBytes;
    std::byte bytes[L::channels * valueBytes];
};

// Pixels whose mask bytes are looked at together, in one register.
constexpr int block = 16;

// Byte shuffles that expand the mask of a block to the bytes of its pixels, one for each register: the index
// of the mask byte, or -1 for alpha.
template <class P>
constexpr auto maskShuffle = [] {
    std::array<std::array<std::int8_t, 16>, sizeof(P)> pixel{};
    for (std::size_t i = 0; i < block * sizeof(P); ++i)
        pixel[i / 16][i % 16] = i % sizeof(P) < P::used ? i / sizeof(P) : -1;
    return pixel;
}();

// One block. Pixels of 1, 2, 3 and 6 bytes are blended, so unselected ones are written back. All others take
// masked stores or scalar ones, which touch neither unselected pixels nor alpha.
template <class P> TZO_INLINE void storeSelected(P* to, const P* from, const Tzo8u* mask)
{
    const auto load = [](const void* p) { return _mm_loadu_si128(static_cast<const __m128i*>(p)); };
    const __m128i selected = _mm_cmpeq_epi8(_mm_cmpeq_epi8(load(mask), __m128i{}), __m128i{});
    const unsigned pixels = _mm_movemask_epi8(selected), all = (1 << block) - 1;
    if (pixels == 0) return;

    constexpr bool wholeWords = sizeof(P) % 4 == 0 && P::used % 4 == 0, wholePixels = P::used == sizeof(P);
    if (wholePixels && pixels == all)
        std::memcpy(to, from, block * sizeof(P));
    else if constexpr (wholeWords || wholePixels)
        for (std::size_t i = 0; i < sizeof(P); ++i) {
            auto* const out = reinterpret_cast<__m128i*>(to) + i;
            const __m128i value = load(reinterpret_cast<const __m128i*>(from) + i);
            const __m128i where = _mm_shuffle_epi8(selected, load(&maskShuffle<P>[i]));
            if constexpr (wholeWords)
                _mm_maskstore_ps(reinterpret_cast<float*>(out), where, _mm_castsi128_ps(value));
            else
                _mm_storeu_si128(out, _mm_blendv_epi8(load(out), value, where));
        }
    else
        for (unsigned rest = pixels; rest; rest &= rest - 1) {
            const int i = std::countr_zero(rest);
            std::memcpy(to + i, from + i, P::used);
        }
}

// Bytes are blended without branches, which a ragged mask would mispredict.
template <class Source> void blendBytes(Image<Tzo8u> dst, TzoExtent size, Source src, Image<const Tzo8u> mask)
{
    constexpr auto blend = [](auto selected, auto value, auto old) {
        return select(selected == 0, old, value);
    };
    pointwise<C1>(dst, size, blend, mask, src, Image<const Tzo8u>{dst.pixels, dst.step});
}

// blendBytes takes 32 pixels at a time; shorter rows are quicker in storeRows.
template <class P> bool suitsBlendBytes(Rows rows) { return sizeof(P) == 1 && rows.length >= 32; }

// One pixel. Bytes are blended here too.
template <class P> TZO_INLINE void storeIf(bool isSelected, P* to, const P* from)
{
    if constexpr (sizeof(P) == 1) {
        const auto where = static_cast<std::byte>(-int{isSelected});
        to->bytes[0] = (from->bytes[0] & where) | (to->bytes[0] & ~where);
    } else if (isSelected)
        std::memcpy(to, from, P::used);
}

// A copy advances with the destination; a fill takes the same block of pixels again and again.
template <class P>
TZO_KERNEL void storeRows(Image<P> dst, Image<const P> src, bool advances, Image<const Tzo8u> mask, Rows rows)
{
    for (std::ptrdiff_t y = 0; y < rows.count; ++y) {
        auto* const to = reinterpret_cast<P*>(dst.bytes(y));
        auto* const from = reinterpret_cast<const P*>(src.bytes(y));
        auto* const selected = reinterpret_cast<const Tzo8u*>(mask.bytes(y));
        if (rows.length < block)
            for (std::ptrdiff_t x = 0; x < rows.length; ++x)
                storeIf(selected[x], to + x, from + x * advances);
        else
            for (std::ptrdiff_t x = 0; x < rows.length; x += block) {
                x = std::min(x, rows.length - block); // the last block may store some pixels again
                storeSelected(to + x, from + x * advances, selected + x);
            }
    }
}

template <class P>
TzoResultCode copyMasked(const void* src, int srcStep, void* dst, int dstStep, TzoExtent size,
                         Image<const Tzo8u> mask)
{
    if (const auto status = firstError(checkPointers(src, dst, mask.pixels), checkSize(size))) return status;
    const Image<const P> from{static_cast<const P*>(src), srcStep};
    const Image<P> to{static_cast<P*>(dst), dstStep};
    const Rows rows = rowsOf(size, 1, to, from, mask);
    if (suitsBlendBytes<P>(rows))
        blendBytes({static_cast<Tzo8u*>(dst), dstStep}, size,
                   Image<const Tzo8u>{static_cast<const Tzo8u*>(src), srcStep}, mask);
    else
        storeRows(to, from, true, mask, rows);
    return StatusOk;
}

template <class P>
TzoResultCode fillMasked(const void* value, void* dst, int dstStep, TzoExtent size, Image<const Tzo8u> mask)
{
    if (const auto status = firstError(checkPointers(value, dst, mask.pixels), checkSize(size)))
        return status;
    P same[block] = {};
    for (P& pixel : same) std::memcpy(&pixel, value, P::used);
    const Image<P> to{static_cast<P*>(dst), dstStep};
    const Rows rows = rowsOf(size, 1, to, mask);
    if (suitsBlendBytes<P>(rows))
        blendBytes({static_cast<Tzo8u*>(dst), dstStep}, size,
                   Constants(static_cast<const Tzo8u*>(value), C1{}), mask);
    else
        storeRows(to, {same, 0}, false, mask, rows);
    return StatusOk;
}

} // namespace
} // namespace tzo::copying

using namespace tzo;
using namespace tzo::copying;

#define TZO_COPY_MASKED(name, T, layout)                                                                     \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, T* dst, int dstStep, TzoExtent roiSize,           \
                                const Tzo8u* mask, int maskStep)                                             \
    {                                                                                                        \
        return copyMasked<Pixel<layout, sizeof(T)>>(src, srcStep, dst, dstStep, roiSize, {mask, maskStep});  \
    }
#define TZO_SET_PIXEL_MASKED(name, T, layout)                                                                \
    TzoResultCode TZO_CALL name(const T* value, T* dst, int dstStep, TzoExtent roiSize, const Tzo8u* mask,   \
                                int maskStep)                                                                \
    {                                                                                                        \
        return fillMasked<Pixel<layout, sizeof(T)>>(value, dst, dstStep, roiSize, {mask, maskStep});         \
    }
#define TZO_SET_VALUE_MASKED(name, T, layout)                                                                \
    TzoResultCode TZO_CALL name(T value, T* dst, int dstStep, TzoExtent roiSize, const Tzo8u* mask,          \
                                int maskStep)                                                                \
    {                                                                                                        \
        return fillMasked<Pixel<layout, sizeof(T)>>(&value, dst, dstStep, roiSize, {mask, maskStep});        \
    }
#include "copy/masked.inc"
