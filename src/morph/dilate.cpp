// tzoiDilate and tzoiErode: grey-scale morphology with a flat structuring element of any shape.
//
// A full rectangle is a sliding window. Other elements are decomposed into chords (Urbach and Wilkinson):
// each source row gets a table of its extremes over 1, 2, 4 ... pixels, and a result reduces one entry per
// chord.
#include "tzoi/morph.h"

#include "frame/checks.h"
#include "frame/slidingwindow.h"

#include <bit>
#include <cfloat>

namespace tzo::morph {
namespace {

// A run of 2^level pixels in a row of the structuring element, from `column` on.
struct Chord {
    std::ptrdiff_t row, column;
    int level;
};

// Covers each run of the element with one chord, or with two that overlap, and returns their number. `to`
// holds mask.width + 1 chords for each row.
std::ptrdiff_t decompose(const Tzo8u* element, TzoExtent mask, Chord* to)
{
    const Chord* const first = to;
    for (std::ptrdiff_t y = 0; y < mask.height; ++y, element += mask.width)
        for (std::ptrdiff_t x = 0; x < mask.width; ++x) {
            const std::ptrdiff_t begin = x;
            while (x < mask.width && element[x]) ++x;
            if (x == begin) continue;
            const int level = std::bit_width(std::size_t(x - begin)) - 1;
            *to++ = {y, begin, level};
            if (x - begin > std::ptrdiff_t{1} << level) *to++ = {y, x - (std::ptrdiff_t{1} << level), level};
        }
    return to - first;
}

// What reduceWindows() does, for an element that is no full rectangle.
template <class L, class Extreme, class T, class Finish>
TzoResultCode reduceChords(const BorderedRows<T, L>& source, Image<T> dst, TzoExtent size,
                           const Tzo8u* element, TzoExtent mask, TzoCoord anchor, Finish finish)
{
    using Channels = std::conditional_t<L::keepsAlpha, L, C1>;
    const Scratch<Chord> chords((std::ptrdiff_t{mask.width} + 1) * mask.height);
    if (!chords) return StatusNoMemory;
    const std::ptrdiff_t count = decompose(element, mask, chords.data());
    int levels = 1;
    for (std::ptrdiff_t i = 0; i < count; ++i) levels = std::max(levels, chords[i].level + 1);

    // A ring buffer of the latest rows, each with its tables of all levels.
    const std::ptrdiff_t pitch = roundUp<std::ptrdiff_t>(source.length(), WindowBlock<T, T>::count);
    const Bytes values = Bytes(mask.height) * levels * pitch + WindowBlock<T, T>::count;
    const Scratch<Unaligned<T>> tables(values.value());
    const Scratch<const Unaligned<T>*> rows(count);
    if (!tables || !rows) return StatusNoMemory;
    std::memset(tables.data(), 0, values.value() * sizeof(T)); // SIMD blocks read past row ends
    const auto table = [&](std::ptrdiff_t y, int level) {
        return tables.data() + (y % mask.height * levels + level) * pitch;
    };
    for (std::ptrdiff_t y = 0; y < std::ptrdiff_t{size.height} + mask.height - 1; ++y) {
        source.write(y - anchor.y, table(y, 0));
        for (int level = 1; level < levels; ++level) {
            const std::ptrdiff_t half = (std::ptrdiff_t{1} << level >> 1) * L::channels;
            const Unaligned<T>* const halves[] = {table(y, level - 1), table(y, level - 1) + half};
            reduceAcrossRows<C1, Extreme>(table(y, level), source.length() - 2 * half + L::channels, halves,
                                          2, unchanged);
        }
        const std::ptrdiff_t done = y - (mask.height - 1);
        if (done < 0) continue;
        for (std::ptrdiff_t i = 0; i < count; ++i)
            rows[i] = table(done + chords[i].row, chords[i].level) + chords[i].column * L::channels;
        reduceAcrossRows<Channels, Extreme>(dst.row(done), std::ptrdiff_t{size.width} * L::channels,
                                            rows.data(), count, finish);
    }
    return StatusOk;
}

// A minimum or maximum that propagates NaN from either side.
template <class Extreme> struct KeepingNaN {
    TZO_INLINE auto operator()(auto a, auto b) const { return select(a == a, Extreme{}(a, b), a); }
};

template <class L, class Extreme, class T>
TzoResultCode dilateOrErode(Image<const T> src, Image<T> dst, TzoExtent size, const Tzo8u* element,
                            TzoExtent mask, TzoCoord anchor)
{
    if (auto status = firstError(checkPointers(src.pixels, dst.pixels, element),
                                 checkStep(src.step, dst.step), checkSize(size), checkMaskSize(mask)))
        return status;
    const std::ptrdiff_t area = std::ptrdiff_t{mask.width} * mask.height;
    const std::ptrdiff_t zeros = std::count(element, element + area, 0);
    if (auto status = firstError(zeros == area ? StatusZeroMask : StatusOk, checkAnchor(mask, anchor),
                                 checkSteps<L>(src, dst, size, mask, StatusStepBelowRow)))
        return status;

    const BorderedRows<T, L> rows(src, size, haloOf(mask, anchor), TzoBorderInMemory);
    const auto run = [&]<class Reduce>(Reduce, auto finish) {
        return zeros ? reduceChords<L, Reduce>(rows, dst, size, element, mask, anchor, finish)
                     : reduceWindows<L, Reduce, T>(rows, dst, size, mask, anchor, finish);
    };
    // A contract: 32f results are clamped to finite values, and in C3 forms NaN becomes the extreme.
    if constexpr (!std::is_same_v<T, Tzo32f>)
        return run(Extreme{}, unchanged);
    else if constexpr (L::channels != 3)
        return run(Extreme{}, [](auto value) {
            return max(decltype(value)(-FLT_MAX), min(decltype(value)(FLT_MAX), value));
        });
    else
        return run(KeepingNaN<Extreme>{}, [](auto value) {
            using V = decltype(value);
            const V most = FLT_MAX, extreme = Extreme{}(most, -most);
            return select(value == value, max(-most, min(most, value)), extreme);
        });
}

} // namespace
} // namespace tzo::morph

using namespace tzo;
using namespace tzo::morph;

#define TZO_MORPH_R(name, T, layout, Extreme)                                                                \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, T* dst, int dstStep, TzoExtent roiSize,           \
                                const Tzo8u* mask, TzoExtent maskSize, TzoCoord anchor)                      \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return dilateOrErode<layout, Extreme, T>({src, srcStep}, {dst, dstStep}, roiSize, mask, maskSize,    \
                                                 anchor);                                                    \
    }
#define TZO_MORPH_IR(name, T, layout, Extreme)                                                               \
    TzoResultCode TZO_CALL name(T* srcDst, int srcDstStep, TzoExtent roiSize, const Tzo8u* mask,             \
                                TzoExtent maskSize, TzoCoord anchor)                                         \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return dilateOrErode<layout, Extreme, T>({srcDst, srcDstStep}, {srcDst, srcDstStep}, roiSize, mask,  \
                                                 maskSize, anchor);                                          \
    }
#define TZO_DILATE_R(name, T, layout) TZO_MORPH_R(name, T, layout, Largest)
#define TZO_DILATE_IR(name, T, layout) TZO_MORPH_IR(name, T, layout, Largest)
#include "morph/dilate.inc"
#define TZO_ERODE_R(name, T, layout) TZO_MORPH_R(name, T, layout, Smallest)
#define TZO_ERODE_IR(name, T, layout) TZO_MORPH_IR(name, T, layout, Smallest)
#include "morph/erode.inc"
