// tzoiWT: one level of the separable discrete wavelet transform, as a polyphase bank of two FIR filters.
//
// All passes are one formula: sums of taps times samples, where the samples of the next tap lie a fixed
// distance further. In the vertical pass that is a row of the image. In the horizontal pass, which decimates,
// pixels are first split into even and odd ones: then it is one pixel.
#include "tzoi/wavelet.h"

#include "frame/checks.h"
#include "frame/image.h"
#include "frame/memory/bytes.h"
#include "frame/simd/lanes.h"
#include "tzocore.h"

#include <algorithm>

// The taps of both filters lie behind the record, each in the order of the samples that it meets.
struct TzoWTPlan {
    Tzo32s id;
    struct {
        Tzo32s length, anchor;
    } low, high;
};

namespace tzo::transform {
namespace {

enum Direction { Forward, Inverse };

// No other kind of plan has these.
template <class L, Direction direction>
constexpr Tzo32s idOf = (L::channels == 1 ? 46 : 48) + (direction == Inverse);

// Strips of so many columns of a band stay in the L1 cache, whatever the width of the image.
constexpr std::ptrdiff_t stripWidth = 256;

// ---- Sums -------------------------------------------------------------------------------------------------

// Some taps of a filter, and a row of samples for each.
struct Terms {
    const Tzo32f* taps;
    int distance; // from one tap to the next
    std::ptrdiff_t count;
    Image<const Tzo32f> samples;
};

// V is a number, or lanes for several adjacent results.
template <class V> TZO_INLINE V add(V sum, const Terms& terms, std::ptrdiff_t i)
{
    for (std::ptrdiff_t k = 0; k < terms.count; ++k) {
        const auto* const sample = terms.samples.row(k) + i;
        if constexpr (std::is_same_v<V, Tzo32f>)
            sum = sum + *sample * terms.taps[k * terms.distance];
        else
            sum = sum + V::load(sample) * terms.taps[k * terms.distance];
    }
    return sum;
}

// value(i, zero) gives as many values as `zero` has, from the i-th on: never one beyond the row.
template <class F> TZO_INLINE void fillRow(Unaligned<Tzo32f>* row, std::ptrdiff_t length, F value)
{
    using Many = Lanes<Tzo32f, 32>;
    using Few = Lanes<Tzo32f, 8>;
    std::ptrdiff_t i = 0;
    for (; i + Many::count <= length; i += Many::count) value(i, Many(0)).store(row + i);
    for (; i + Few::count <= length; i += Few::count) value(i, Few(0)).store(row + i);
    if (i < length && length >= Few::count)
        value(length - Few::count, Few(0)).store(row + length - Few::count);
    else
        for (; i < length; ++i) row[i] = value(i, Tzo32f{0});
}

// ---- Plans ------------------------------------------------------------------------------------------------

struct Fir {
    const Tzo32f* taps;
    std::ptrdiff_t length, anchor;

    // The halo around the image, for the forward transform, and around a band, for the inverse.
    std::ptrdiff_t before() const { return length - anchor - 1; }
    std::ptrdiff_t after() const { return anchor - 1; }
    std::ptrdiff_t bandBefore() const { return before() / 2; }
    std::ptrdiff_t bandAfter() const { return (anchor + 1) / 2; }

    // `samples` begin where the first of the taps meets them.
    Terms all(Image<const Tzo32f> samples) const { return {taps, 1, length, samples}; }
    Terms everySecond(std::ptrdiff_t first, Image<const Tzo32f> samples) const
    {
        return {taps + first, 2, (length - first + 1) / 2, samples};
    }

    // The polyphase component that makes value 2i, or 2i + 1, of an upsampled band: the taps that meet no
    // inserted zero. `samples` begin with value i of the band.
    Terms phase(int odd, Image<const Tzo32f> samples) const
    {
        const std::ptrdiff_t first = (before() - odd) & 1;
        return everySecond(first, samples.from((odd + first - before()) / 2));
    }
};
struct FilterBank {
    Fir low, high;

    explicit FilterBank(const TzoWTPlan& plan)
    {
        const auto* const taps = reinterpret_cast<const Tzo32f*>(&plan + 1);
        low = {taps, plan.low.length, plan.low.anchor};
        high = {taps + plan.low.length, plan.high.length, plan.high.anchor};
    }
    std::ptrdiff_t before() const { return std::max(low.before(), high.before()); }
    std::ptrdiff_t after() const { return std::max(low.after(), high.after()); }
};

// Two rows of pixels in the caller's buffer.
struct WorkRows {
    std::ptrdiff_t second, end; // in bytes

    template <class L> static WorkRows of(const FilterBank& filters, Direction direction)
    {
        const auto bytes = [&](const Fir& filter) {
            const auto length = direction == Forward ? filters.before() + filters.after() + 2 * stripWidth
                                                     : filter.bandBefore() + filter.bandAfter() + stripWidth;
            return length * L::channels * std::ptrdiff_t{sizeof(Tzo32f)};
        };
        const std::ptrdiff_t second = roundUp(bytes(filters.low), 32);
        return {second, second + bytes(filters.high)};
    }
};

template <class L, Direction direction> TzoResultCode check(const TzoWTPlan* plan)
{
    return !plan ? StatusNullPointer : plan->id != idOf<L, direction> ? StatusBadSpecId : StatusOk;
}

template <class L, Direction direction>
TzoResultCode allocate(TzoWTPlan** plan, const Tzo32f* low, int lowLength, int lowAnchor, const Tzo32f* high,
                       int highLength, int highAnchor)
{
    if (auto status = checkPointers(plan, low, high)) return status;
    if (lowLength < 2 || highLength < 2) return StatusBadSize;
    const auto outside = [](int anchor, int length) { return anchor < 0 || anchor >= length; };
    if (outside(lowAnchor, lowLength) || outside(highAnchor, highLength)) return StatusBadAnchor;

    const std::ptrdiff_t taps = std::ptrdiff_t{lowLength} + highLength;
    *plan = static_cast<TzoWTPlan*>(tzoMalloc(sizeof(TzoWTPlan) + taps * sizeof(Tzo32f)));
    if (!*plan) return StatusNoMemory;
    auto* const to = reinterpret_cast<Tzo32f*>(*plan + 1);
    std::reverse_copy(low, low + lowLength, to);
    std::reverse_copy(high, high + highLength, to + lowLength);
    **plan = {idOf<L, direction>, {lowLength, lowAnchor}, {highLength, highAnchor}};
    return StatusOk;
}

template <class L, Direction direction> TzoResultCode bufferSize(const TzoWTPlan* plan, int* size)
{
    if (auto status = firstError(check<L, direction>(plan), checkPointers(size))) return status;
    return report(WorkRows::of<L>(FilterBank(*plan), direction).end, size);
}

template <class L, Direction direction> TzoResultCode release(TzoWTPlan* plan)
{
    if (auto status = check<L, direction>(plan)) return status;
    plan->id = 0;
    tzoFree(plan);
    return StatusOk;
}

// ---- Transforms -------------------------------------------------------------------------------------------

// The four subbands, as of[vertical filter][horizontal filter]: 0 is low-pass, 1 high-pass.
template <class T> struct Bands {
    Image<T> of[2][2];
};

// A row of pixels, where the sample of the next tap is the next pixel.
template <class L> Image<const Tzo32f> pixels(const void* row)
{
    return {static_cast<const Tzo32f*>(row), L::channels * sizeof(Tzo32f)};
}

using WorkRow = Unaligned<Tzo32f>*;

// Copies `count` pixels, every second one of `row`.
template <class L> void decimate(const Unaligned<Tzo32f>* row, std::ptrdiff_t count, WorkRow to)
{
    for (std::ptrdiff_t i = 0; i < count; ++i)
        for (int c = 0; c < L::channels; ++c) to[i * L::channels + c] = row[2 * i * L::channels + c].value;
}

// The vertical pass of the forward transform. `next` is prefetched: hardware cannot guess where a strip goes
// on.
void filterVertically(const Terms& rows, const Unaligned<Tzo32f>* next, std::ptrdiff_t values, WorkRow to)
{
    fillRow(to, values, [&](std::ptrdiff_t i, auto zero) {
        __builtin_prefetch(next + i);
        __builtin_prefetch(next + i + 16);
        return add(zero, rows, i);
    });
}

// The horizontal pass of both directions: two sums, which are added last.
void filterHorizontally(const Terms& a, const Terms& b, std::ptrdiff_t values, WorkRow to)
{
    fillRow(to, values, [&](std::ptrdiff_t i, auto zero) { return add(zero, a, i) + add(zero, b, i); });
}

template <class L>
TZO_KERNEL void forward(Image<const Tzo32f> src, const Bands<Tzo32f>& bands, TzoExtent size,
                        const FilterBank& filters, WorkRow row, WorkRow split)
{
    constexpr std::ptrdiff_t channels = L::channels;
    const Fir* const both[] = {&filters.low, &filters.high};
    const std::ptrdiff_t before = filters.before(), after = filters.after();

    for (std::ptrdiff_t x = 0; x < size.width; x += stripWidth) {
        const std::ptrdiff_t columns = std::min(stripWidth, size.width - x);
        const std::ptrdiff_t length = before + 2 * columns + after;
        const WorkRow phases[] = {split, split + (length + 1) / 2 * channels}; // even and odd pixels
        const auto from = [&](std::ptrdiff_t pixel) { return pixels<L>(phases[pixel % 2]).from(pixel / 2); };

        for (std::ptrdiff_t y = 0; y < size.height; ++y)
            for (int v = 0; v < 2; ++v) {
                const Terms rows =
                    both[v]->all(src.from(2 * y - both[v]->before(), (2 * x - before) * channels));
                filterVertically(rows, rows.samples.row(rows.count + v), length * channels, row);
                decimate<L>(row, (length + 1) / 2, phases[0]);
                decimate<L>(row + channels, length / 2, phases[1]);
                for (int h = 0; h < 2; ++h) {
                    const std::ptrdiff_t first = before - both[h]->before();
                    const Terms a = both[h]->everySecond(0, from(first));
                    const Terms b = both[h]->everySecond(1, from(first + 1));
                    filterHorizontally(a, b, columns * channels, bands.of[v][h].row(y) + x * channels);
                }
            }
    }
}

template <class L>
TZO_KERNEL void inverse(const Bands<const Tzo32f>& bands, Image<Tzo32f> dst, TzoExtent size,
                        const FilterBank& filters, WorkRow forLow, WorkRow forHigh)
{
    constexpr std::ptrdiff_t channels = L::channels;
    const Fir &low = filters.low, &high = filters.high;

    for (std::ptrdiff_t x = 0; x < size.width; x += stripWidth) {
        const std::ptrdiff_t columns = std::min(stripWidth, size.width - x);
        for (std::ptrdiff_t y = 0; y < 2 * std::ptrdiff_t{size.height}; ++y) {
            // The vertical pass makes a row for each horizontal filter.
            for (int h = 0; h < 2; ++h) {
                const Fir& filter = h ? high : low;
                const std::ptrdiff_t start = (x - filter.bandBefore()) * channels;
                const Terms a = low.phase(y % 2, bands.of[0][h].from(y / 2, start));
                const Terms b = high.phase(y % 2, bands.of[1][h].from(y / 2, start));
                fillRow(h ? forHigh : forLow, (filter.bandBefore() + columns + filter.bandAfter()) * channels,
                        [&](std::ptrdiff_t i, auto zero) { return add(add(zero, a, i), b, i); });
            }
            Unaligned<Tzo32f> phases[2][stripWidth * channels]; // even and odd pixels
            for (int odd = 0; odd < 2; ++odd) {
                const Terms a = low.phase(odd, pixels<L>(forLow).from(low.bandBefore()));
                const Terms b = high.phase(odd, pixels<L>(forHigh).from(high.bandBefore()));
                filterHorizontally(a, b, columns * channels, phases[odd]);
            }
            auto* const row = dst.row(y) + 2 * x * channels;
            for (std::ptrdiff_t i = 0; i < columns; ++i)
                for (int odd = 0; odd < 2; ++odd)
                    for (int c = 0; c < channels; ++c)
                        row[(2 * i + odd) * channels + c] = phases[odd][i * channels + c].value;
        }
    }
}

// Checks the arguments of a transform and calls run(filters, first work row, second work row).
template <class L, Direction direction, class I, class B, class Run>
TzoResultCode withCheckedArguments(Image<I> image, const Bands<B>& bands, TzoExtent size,
                                   const TzoWTPlan* plan, Tzo8u* buffer, Run run)
{
    // One form checks the buffer only after the plan: a contract.
    constexpr bool bufferLater = direction == Forward && L::channels == 1;
    if (!plan || (!buffer && !bufferLater)) return StatusNullPointer;
    const auto& b = bands.of;
    if (auto status = firstError(
            check<L, direction>(plan),
            checkPointers(buffer, image.pixels, b[0][0].pixels, b[0][1].pixels, b[1][0].pixels,
                          b[1][1].pixels),
            checkSize(size), checkStep(image.step, b[0][0].step, b[0][1].step, b[1][0].step, b[1][1].step)))
        return status;

    const FilterBank filters(*plan);
    run(filters, reinterpret_cast<Unaligned<Tzo32f>*>(buffer),
        reinterpret_cast<Unaligned<Tzo32f>*>(buffer + WorkRows::of<L>(filters, direction).second));
    return StatusOk;
}

} // namespace
} // namespace tzo::transform

using namespace tzo;
using namespace tzo::transform;

#define TZO_WAVELET_INITALLOC(name, layout, direction)                                                       \
    TzoResultCode TZO_CALL name(TzoWTPlan** plan, const Tzo32f* low, int lowLength, int lowAnchor,           \
                                const Tzo32f* high, int highLength, int highAnchor)                          \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return allocate<layout, direction>(plan, low, lowLength, lowAnchor, high, highLength, highAnchor);   \
    }
#define TZO_WAVELET_GETBUFSIZE(name, layout, direction)                                                      \
    TzoResultCode TZO_CALL name(const TzoWTPlan* plan, int* size)                                            \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return bufferSize<layout, direction>(plan, size);                                                    \
    }
#define TZO_WAVELET_FREE(name, layout, direction)                                                            \
    TzoResultCode TZO_CALL name(TzoWTPlan* plan) { return release<layout, direction>(plan); }
#define TZO_WAVELET_FORWARD(name, layout)                                                                    \
    TzoResultCode TZO_CALL name(const Tzo32f* src, int srcStep, Tzo32f* approx, int approxStep,              \
                                Tzo32f* columnDetail, int columnDetailStep, Tzo32f* rowDetail,               \
                                int rowDetailStep, Tzo32f* diagonalDetail, int diagonalDetailStep,           \
                                TzoExtent bandSize, const TzoWTPlan* plan, Tzo8u* buffer)                    \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        const Image<const Tzo32f> image{src, srcStep};                                                       \
        const Bands<Tzo32f> bands{                                                                           \
            {{{approx, approxStep}, {rowDetail, rowDetailStep}},                                             \
             {{columnDetail, columnDetailStep}, {diagonalDetail, diagonalDetailStep}}}};                     \
        return withCheckedArguments<layout, Forward>(                                                        \
            image, bands, bandSize, plan, buffer,                                                            \
            [&](auto... work) { forward<layout>(image, bands, bandSize, work...); });                        \
    }
#define TZO_WAVELET_INVERSE(name, layout)                                                                    \
    TzoResultCode TZO_CALL name(const Tzo32f* approx, int approxStep, const Tzo32f* columnDetail,            \
                                int columnDetailStep, const Tzo32f* rowDetail, int rowDetailStep,            \
                                const Tzo32f* diagonalDetail, int diagonalDetailStep, TzoExtent bandSize,    \
                                Tzo32f* dst, int dstStep, const TzoWTPlan* plan, Tzo8u* buffer)              \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        const Image<Tzo32f> image{dst, dstStep};                                                             \
        const Bands<const Tzo32f> bands{                                                                     \
            {{{approx, approxStep}, {rowDetail, rowDetailStep}},                                             \
             {{columnDetail, columnDetailStep}, {diagonalDetail, diagonalDetailStep}}}};                     \
        return withCheckedArguments<layout, Inverse>(                                                        \
            image, bands, bandSize, plan, buffer,                                                            \
            [&](auto... work) { inverse<layout>(bands, image, bandSize, work...); });                        \
    }
#include "transform/wavelet.inc"
