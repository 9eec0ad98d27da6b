// tzoiWT: one level of a wavelet transform, with filters of any length.
//
// All passes are one formula: sums of taps times samples, where the samples of the next tap lie a fixed
// distance further. Down a column that is a row of the image. Along a row, where only every second value
// counts, pixels are first sorted into even and odd ones: then it is one pixel.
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

namespace tzo {
namespace {

enum Direction { Forward, Inverse };

// No other kind of plan has these.
template <class L, Direction direction>
constexpr Tzo32s idOf = (L::channels == 1 ? 46 : 48) + (direction == Inverse);

// Strips of so many columns of a band stay in the nearest cache, whatever the image's width.
constexpr std::ptrdiff_t stripWidth = 256;

// ---- Sums -------------------------------------------------------------------------------------------------

// Some taps of a filter, and a row of samples for each.
struct Terms {
    const Tzo32f* taps;
    int distance; // from one tap to the next
    std::ptrdiff_t count;
    Image<const Tzo32f> samples;
};

// For one place or for several: V is a number or lanes.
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

struct Filter {
    const Tzo32f* taps;
    std::ptrdiff_t length, anchor;

    // The reach beyond an image, which is filtered at every second place, and beyond a band.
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

    // What makes value 2i, or 2i + 1, from a band with zeros between its values: the taps that meet no zero.
    // `samples` begin with value i of the band.
    Terms phase(int odd, Image<const Tzo32f> samples) const
    {
        const std::ptrdiff_t first = (before() - odd) & 1;
        return everySecond(first, samples.from((odd + first - before()) / 2));
    }
};
struct Filters {
    Filter low, high;

    explicit Filters(const TzoWTPlan& plan)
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

    template <class L> static WorkRows of(const Filters& filters, Direction direction)
    {
        const auto bytes = [&](const Filter& filter) {
            const auto reach = direction == Forward ? filters.before() + filters.after() + 2 * stripWidth
                                                    : filter.bandBefore() + filter.bandAfter() + stripWidth;
            return reach * L::channels * std::ptrdiff_t{sizeof(Tzo32f)};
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
    return report(WorkRows::of<L>(Filters(*plan), direction).end, size);
}

template <class L, Direction direction> TzoResultCode release(TzoWTPlan* plan)
{
    if (auto status = check<L, direction>(plan)) return status;
    plan->id = 0;
    tzoFree(plan);
    return StatusOk;
}

// ---- Transforms -------------------------------------------------------------------------------------------

// The four bands, by the filters down the columns and along the rows: 0 is low-pass, 1 high-pass.
template <class T> struct Bands {
    Image<T> of[2][2];
};

// A row of pixels, where the sample of the next tap is the next pixel.
template <class L> Image<const Tzo32f> pixels(const void* row)
{
    return {static_cast<const Tzo32f*>(row), L::channels * sizeof(Tzo32f)};
}

template <class L>
TZO_KERNEL void forward(Image<const Tzo32f> src, const Bands<Tzo32f>& bands, TzoExtent size,
                        const Filters& filters, Unaligned<Tzo32f>* row, Unaligned<Tzo32f>* sorted)
{
    constexpr std::ptrdiff_t stride = L::channels;
    const Filter* const both[] = {&filters.low, &filters.high};
    const std::ptrdiff_t before = filters.before(), after = filters.after();

    for (std::ptrdiff_t x = 0; x < size.width; x += stripWidth) {
        const std::ptrdiff_t columns = std::min(stripWidth, size.width - x);
        const std::ptrdiff_t length = before + 2 * columns + after;
        Unaligned<Tzo32f>* const halves[] = {sorted,
                                             sorted + (length + 1) / 2 * stride}; // even and odd pixels

        for (std::ptrdiff_t y = 0; y < size.height; ++y)
            for (int down = 0; down < 2; ++down) {
                const Terms rows =
                    both[down]->all(src.from(2 * y - both[down]->before(), (2 * x - before) * stride));
                // One of the two rows that come next: the processor cannot guess where a strip goes on.
                const auto* const next = rows.samples.row(rows.count + down);
                fillRow(row, length * stride, [&](std::ptrdiff_t i, auto zero) {
                    __builtin_prefetch(next + i);
                    __builtin_prefetch(next + i + 16);
                    return add(zero, rows, i);
                });
                for (int odd = 0; odd < 2; ++odd)
                    for (std::ptrdiff_t i = 0; i < (length + 1 - odd) / 2; ++i)
                        for (int c = 0; c < stride; ++c)
                            halves[odd][i * stride + c] = row[(2 * i + odd) * stride + c].value;

                for (int along = 0; along < 2; ++along) {
                    const Filter& filter = *both[along];
                    const auto from = [&](std::ptrdiff_t pixel) {
                        return pixels<L>(halves[pixel % 2]).from(pixel / 2);
                    };
                    const std::ptrdiff_t first = before - filter.before();
                    const Terms a = filter.everySecond(0, from(first)),
                                b = filter.everySecond(1, from(first + 1));
                    fillRow(bands.of[down][along].row(y) + x * stride, columns * stride,
                            [&](std::ptrdiff_t i, auto zero) { return add(zero, a, i) + add(zero, b, i); });
                }
            }
    }
}

template <class L>
TZO_KERNEL void inverse(const Bands<const Tzo32f>& bands, Image<Tzo32f> dst, TzoExtent size,
                        const Filters& filters, Unaligned<Tzo32f>* forLow, Unaligned<Tzo32f>* forHigh)
{
    constexpr std::ptrdiff_t stride = L::channels;
    const Filter &low = filters.low, &high = filters.high;

    for (std::ptrdiff_t x = 0; x < size.width; x += stripWidth) {
        const std::ptrdiff_t columns = std::min(stripWidth, size.width - x);
        for (std::ptrdiff_t y = 0; y < 2 * std::ptrdiff_t{size.height}; ++y) {
            // What the filters along the rows need.
            for (int along = 0; along < 2; ++along) {
                const Filter& filter = along ? high : low;
                const std::ptrdiff_t start = (x - filter.bandBefore()) * stride;
                const Terms a = low.phase(y % 2, bands.of[0][along].from(y / 2, start));
                const Terms b = high.phase(y % 2, bands.of[1][along].from(y / 2, start));
                fillRow(along ? forHigh : forLow,
                        (filter.bandBefore() + columns + filter.bandAfter()) * stride,
                        [&](std::ptrdiff_t i, auto zero) { return add(add(zero, a, i), b, i); });
            }
            Unaligned<Tzo32f> halves[2][stripWidth * stride]; // even and odd pixels
            for (int odd = 0; odd < 2; ++odd) {
                const Terms a = low.phase(odd, pixels<L>(forLow).from(low.bandBefore()));
                const Terms b = high.phase(odd, pixels<L>(forHigh).from(high.bandBefore()));
                fillRow(halves[odd], columns * stride,
                        [&](std::ptrdiff_t i, auto zero) { return add(zero, a, i) + add(zero, b, i); });
            }
            auto* const row = dst.row(y) + 2 * x * stride;
            for (std::ptrdiff_t i = 0; i < columns; ++i)
                for (int odd = 0; odd < 2; ++odd)
                    for (int c = 0; c < stride; ++c)
                        row[(2 * i + odd) * stride + c] = halves[odd][i * stride + c].value;
        }
    }
}

// Checks the arguments of a transform and calls run(filters, first work row, second work row).
template <class L, Direction direction, class I, class B, class Run>
TzoResultCode transform(Image<I> image, const Bands<B>& bands, TzoExtent size, const TzoWTPlan* plan,
                        Tzo8u* buffer, Run run)
{
    // One form looks at the buffer only after the plan.
    constexpr bool bufferLater = direction == Forward && L::channels == 1;
    if (!plan || (!buffer && !bufferLater)) return StatusNullPointer;
    const auto& b = bands.of;
    if (auto status = firstError(
            check<L, direction>(plan),
            checkPointers(buffer, image.pixels, b[0][0].pixels, b[0][1].pixels, b[1][0].pixels,
                          b[1][1].pixels),
            checkSize(size), checkStep(image.step, b[0][0].step, b[0][1].step, b[1][0].step, b[1][1].step)))
        return status;

    const Filters filters(*plan);
    run(filters, reinterpret_cast<Unaligned<Tzo32f>*>(buffer),
        reinterpret_cast<Unaligned<Tzo32f>*>(buffer + WorkRows::of<L>(filters, direction).second));
    return StatusOk;
}

} // namespace
} // namespace tzo

#define TZO_WAVELET_INITALLOC(name, layout, direction)                                                       \
    TzoResultCode TZO_CALL name(TzoWTPlan** plan, const Tzo32f* low, int lowLength, int lowAnchor,           \
                                const Tzo32f* high, int highLength, int highAnchor)                          \
    {                                                                                                        \
        const tzo::ExceptionGuard masked;                                                                    \
        return tzo::allocate<tzo::layout, tzo::direction>(plan, low, lowLength, lowAnchor, high, highLength, \
                                                          highAnchor);                                       \
    }
#define TZO_WAVELET_GETBUFSIZE(name, layout, direction)                                                      \
    TzoResultCode TZO_CALL name(const TzoWTPlan* plan, int* size)                                            \
    {                                                                                                        \
        const tzo::ExceptionGuard masked;                                                                    \
        return tzo::bufferSize<tzo::layout, tzo::direction>(plan, size);                                     \
    }
#define TZO_WAVELET_FREE(name, layout, direction)                                                            \
    TzoResultCode TZO_CALL name(TzoWTPlan* plan) { return tzo::release<tzo::layout, tzo::direction>(plan); }
#define TZO_WAVELET_FORWARD(name, layout)                                                                    \
    TzoResultCode TZO_CALL name(const Tzo32f* src, int srcStep, Tzo32f* approx, int approxStep,              \
                                Tzo32f* columnDetail, int columnDetailStep, Tzo32f* rowDetail,               \
                                int rowDetailStep, Tzo32f* diagonalDetail, int diagonalDetailStep,           \
                                TzoExtent bandSize, const TzoWTPlan* plan, Tzo8u* buffer)                    \
    {                                                                                                        \
        const tzo::ExceptionGuard masked;                                                                    \
        const tzo::Image<const Tzo32f> image{src, srcStep};                                                  \
        const tzo::Bands<Tzo32f> bands{                                                                      \
            {{{approx, approxStep}, {rowDetail, rowDetailStep}},                                             \
             {{columnDetail, columnDetailStep}, {diagonalDetail, diagonalDetailStep}}}};                     \
        return tzo::transform<tzo::layout, tzo::Forward>(                                                    \
            image, bands, bandSize, plan, buffer,                                                            \
            [&](auto... work) { tzo::forward<tzo::layout>(image, bands, bandSize, work...); });              \
    }
#define TZO_WAVELET_INVERSE(name, layout)                                                                    \
    TzoResultCode TZO_CALL name(const Tzo32f* approx, int approxStep, const Tzo32f* columnDetail,            \
                                int columnDetailStep, const Tzo32f* rowDetail, int rowDetailStep,            \
                                const Tzo32f* diagonalDetail, int diagonalDetailStep, TzoExtent bandSize,    \
                                Tzo32f* dst, int dstStep, const TzoWTPlan* plan, Tzo8u* buffer)              \
    {                                                                                                        \
        const tzo::ExceptionGuard masked;                                                                    \
        const tzo::Image<Tzo32f> image{dst, dstStep};                                                        \
        const tzo::Bands<const Tzo32f> bands{                                                                \
            {{{approx, approxStep}, {rowDetail, rowDetailStep}},                                             \
             {{columnDetail, columnDetailStep}, {diagonalDetail, diagonalDetailStep}}}};                     \
        return tzo::transform<tzo::layout, tzo::Inverse>(                                                    \
            image, bands, bandSize, plan, buffer,                                                            \
            [&](auto... work) { tzo::inverse<tzo::layout>(bands, image, bandSize, work...); });              \
    }
#include "transform/wavelet.inc"
