// tzoiDilate and tzoiErode: the largest and the smallest value below a mask of any shape.
#include "tzoi/morph.h"

#include "frame/checks.h"
#include "frame/slidingwindow.h"

#include <bit>
#include <cfloat>

using namespace tzo;

namespace {

// A window of 2^level pixels, from `column` on, below a row of the mask.
struct Piece {
    std::ptrdiff_t row, column;
    int level;
};

// Covers the members of a mask: each run of them with one piece, or with two that overlap. Returns how many there are;
// `to` has room for one more in each row than the mask has columns.
std::ptrdiff_t cover(const Tzo8u* members, TzoExtent mask, Piece* to)
{
    const Piece* const first = to;
    for (std::ptrdiff_t y = 0; y < mask.height; ++y, members += mask.width)
        for (std::ptrdiff_t x = 0; x < mask.width; ++x) {
            const std::ptrdiff_t begin = x;
            while (x < mask.width && members[x]) ++x;
            if (x == begin) continue;
            const int level = std::bit_width(std::size_t(x - begin)) - 1;
            *to++ = {y, begin, level};
            if (x - begin > std::ptrdiff_t{1} << level) *to++ = {y, x - (std::ptrdiff_t{1} << level), level};
        }
    return to - first;
}

// The same as reduceWindows() for masks with holes.
template <class L, class Join, class T, class Finish>
TzoResultCode joinMembers(const BorderedRows<T, L>& source, Image<T> dst, TzoExtent size,
                          const Tzo8u* members, TzoExtent mask, TzoCoord anchor, Finish finish)
{
    using Channels = std::conditional_t<L::keepsAlpha, L, C1>;
    const Scratch<Piece> pieces((std::ptrdiff_t{mask.width} + 1) * mask.height);
    if (!pieces) return StatusNoMemory;
    const std::ptrdiff_t count = cover(members, mask, pieces.data());
    int levels = 1;
    for (std::ptrdiff_t i = 0; i < count; ++i) levels = std::max(levels, pieces[i].level + 1);

    // The latest rows, and their windows of all levels.
    const std::ptrdiff_t pitch = roundUp<std::ptrdiff_t>(source.length(), WindowBlock<T, T>::count);
    const Bytes values = Bytes(mask.height) * levels * pitch + WindowBlock<T, T>::count;
    const Scratch<Unaligned<T>> windows(values.value());
    const Scratch<const Unaligned<T>*> rows(count);
    if (!windows || !rows) return StatusNoMemory;
    std::memset(windows.data(), 0, values.value() * sizeof(T)); // blocks reach beyond the ends of rows
    const auto at = [&](std::ptrdiff_t y, int level) {
        return windows.data() + (y % mask.height * levels + level) * pitch;
    };
    for (std::ptrdiff_t y = 0; y < std::ptrdiff_t{size.height} + mask.height - 1; ++y) {
        source.write(y - anchor.y, at(y, 0));
        for (int level = 1; level < levels; ++level) {
            const std::ptrdiff_t half = (std::ptrdiff_t{1} << level >> 1) * L::channels;
            const Unaligned<T>* const halves[] = {at(y, level - 1), at(y, level - 1) + half};
            joinRows<C1, Join>(at(y, level), source.length() - 2 * half + L::channels, halves, 2, unchanged);
        }
        const std::ptrdiff_t done = y - (mask.height - 1);
        if (done < 0) continue;
        for (std::ptrdiff_t i = 0; i < count; ++i)
            rows[i] = at(done + pieces[i].row, pieces[i].level) + pieces[i].column * L::channels;
        joinRows<Channels, Join>(dst.row(done), std::ptrdiff_t{size.width} * L::channels, rows.data(), count,
                                 finish);
    }
    return StatusOk;
}

// Of NaN and a number, NaN.
template <class Join> struct KeepingNaN {
    TZO_INLINE auto operator()(auto a, auto b) const { return select(a == a, Join{}(a, b), a); }
};

template <class L, class Join, class T>
TzoResultCode joinBelow(Image<const T> src, Image<T> dst, TzoExtent size, const Tzo8u* members,
                        TzoExtent mask, TzoCoord anchor)
{
    if (auto status = firstError(checkPointers(src.pixels, dst.pixels, members),
                                 checkStep(src.step, dst.step), checkSize(size), checkMaskSize(mask)))
        return status;
    const std::ptrdiff_t places = std::ptrdiff_t{mask.width} * mask.height;
    const std::ptrdiff_t holes = std::count(members, members + places, 0);
    if (auto status = firstError(holes == places ? StatusZeroMask : StatusOk, checkAnchor(mask, anchor),
                                 checkSteps<L>(src, dst, size, mask, StatusStepBelowRow)))
        return status;

    const BorderedRows<T, L> rows(src, size, haloOf(mask, anchor), TzoBorderInMemory);
    const auto run = [&]<class Any>(Any, auto finish) {
        return holes ? joinMembers<L, Any>(rows, dst, size, members, mask, anchor, finish)
                     : reduceWindows<L, Any, T>(rows, dst, size, mask, anchor, finish);
    };
    if constexpr (!std::is_same_v<T, Tzo32f>)
        return run(Join{}, unchanged);
    else if constexpr (L::channels != 3)
        return run(Join{}, [](auto value) {
            return max(decltype(value)(-FLT_MAX), min(decltype(value)(FLT_MAX), value));
        });
    else
        return run(KeepingNaN<Join>{}, [](auto value) {
            using V = decltype(value);
            const V most = FLT_MAX, extreme = Join{}(most, -most);
            return select(value == value, max(-most, min(most, value)), extreme);
        });
}

} // namespace

#define TZO_MORPH_R(name, T, layout, Join)                                                                   \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, T* dst, int dstStep, TzoExtent roiSize,           \
                                const Tzo8u* mask, TzoExtent maskSize, TzoCoord anchor)                      \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return joinBelow<layout, Join, T>({src, srcStep}, {dst, dstStep}, roiSize, mask, maskSize, anchor);  \
    }
#define TZO_MORPH_IR(name, T, layout, Join)                                                                  \
    TzoResultCode TZO_CALL name(T* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo8u* mask,             \
                                TzoExtent maskSize, TzoCoord anchor)                                         \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return joinBelow<layout, Join, T>({srcDst, srcDstStep}, {srcDst, srcDstStep}, roiSize, mask,         \
                                          maskSize, anchor);                                                 \
    }
#define TZO_DILATE_R(name, T, layout) TZO_MORPH_R(name, T, layout, Largest)
#define TZO_DILATE_IR(name, T, layout) TZO_MORPH_IR(name, T, layout, Largest)
#include "morph/dilate.inc"
#define TZO_ERODE_R(name, T, layout) TZO_MORPH_R(name, T, layout, Smallest)
#define TZO_ERODE_IR(name, T, layout) TZO_MORPH_IR(name, T, layout, Smallest)
#include "morph/erode.inc"
