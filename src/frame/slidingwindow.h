// Separable sliding-window reductions: the sum, maximum or minimum of a rectangle around each pixel.
//
//     reduceWindows<C3, Largest, Tzo8u>(rows, dst, size, mask, anchor, unchanged);
//
// A vertical pass over ring buffers of rows is followed by a horizontal pass. Integer sums are running sums,
// whose cost does not depend on the mask. Everything else builds each window from smaller ones, at a cost
// that grows with the logarithm of its size: running sums of floats would carry rounding errors, infinities
// and NaN from one window to the next. Floats are always added in the same order.
//
// Each row is read once, before its result is written, so the filter may run in place.
#pragma once

#include "frame/border.h"
#include "frame/checks.h"
#include "frame/math/minmax.h"
#include "frame/memory/arena.h"
#include "frame/memory/scratch.h"
#include "frame/strips.h"

#include <algorithm>
#include <cstring>

namespace tzo {

// The third reduction, beside Smallest and Largest.
struct Plus {
    template <class T, int N> TZO_INLINE Lanes<T, N> operator()(Lanes<T, N> a, Lanes<T, N> b) const
    {
        if constexpr (std::is_floating_point_v<T>)
            return a + b;
        else { // sums that nobody reads may wrap
            using Wrapping = std::make_unsigned_t<T>;
            return reinterpret<T>(reinterpret<Wrapping>(a) + reinterpret<Wrapping>(b));
        }
    }
};

// Terms: what is reduced in place of a value.
struct Unchanged {
    TZO_INLINE auto operator()(auto x) const { return x; }
};
struct Squared {
    TZO_INLINE auto operator()(auto x) const { return x * x; }
};
inline constexpr Unchanged unchanged;

// A window of `size` values is `count` adjacent windows of `part` values, then `rest` single values.
struct Decomposition {
    static constexpr std::ptrdiff_t most = 7;
    std::ptrdiff_t size, part, count, rest;

    std::ptrdiff_t offset(std::ptrdiff_t i) const { return i < count ? i * part : size - rest + i - count; }
};

// Calls step(parts) for each level of the decomposition, from the smallest window up to that of `size`.
template <class Step> void decomposeWindow(std::ptrdiff_t size, Step step)
{
    if (size <= Decomposition::most) return step(Decomposition{size, 1, size, 0});
    std::ptrdiff_t count = 5;
    for (const std::ptrdiff_t fewer : {4, 3})
        if (size % fewer < size % count) count = fewer;
    decomposeWindow(size / count, step);
    step(Decomposition{size, size / count, count, size % count});
}

// Lanes of S, for as many values of type D as one block has.
template <class S, class D> using WindowBlock = Lanes<S, std::max(128 / sizeof(S), 32 / sizeof(D))>;
inline constexpr std::ptrdiff_t largestBlockBytes = 256;

// Work memory for `count` values, of which a block may be read from any one on.
template <class V> V* takePadded(Arena& arena, Bytes count)
{
    return arena.take<V>(count + largestBlockBytes / sizeof(V));
}

// Where an arena stands. What is taken from it between two such points can be cleared at once.
inline std::byte* nextByte(Arena& arena) { return arena.take<std::byte>(0); }
inline void clearBetween(std::byte* begin, std::byte* end) { std::memset(begin, 0, end - begin); }

// Calls reduce(i) for each block of a row; to[i] = finish(reduced), or finish(reduced, i).
template <class L, class S, class D, class Reduction, class Finish>
TZO_KERNEL void writeRow(Unaligned<D>* to, std::ptrdiff_t length, Reduction reduce, Finish finish)
{
    using Values = WindowBlock<S, D>;
    constexpr int N = Values::count;
    static_assert(N * sizeof(S) <= largestBlockBytes);
    const auto make = [&](Values reduced, std::ptrdiff_t i) {
        if constexpr (requires { finish(reduced, i); })
            return finish(reduced, i);
        else
            return finish(reduced);
    };
    std::ptrdiff_t i = 0;
    for (; i + N <= length; i += N) keepAlpha<L>(make(reduce(i), i), to + i).store(to + i);
    if (i == length) return;

    S values[N]; // zeros where the row has ended
    reduce(i).store(values);
    std::fill(values + length - i, values + N, S{0});
    D last[N] = {};
    const std::size_t bytes = (length - i) * sizeof(D);
    std::memcpy(last, to + i, bytes);
    keepAlpha<L>(make(Values::load(values), i), last).store(last);
    std::memcpy(to + i, last, bytes);
}

// The reduction of rows[0][i] to rows[count - 1][i], in this order.
template <class L, class Reduction, class S, class D, class Finish>
void reduceAcrossRows(Unaligned<D>* to, std::ptrdiff_t length, const Unaligned<S>* const* rows,
                      std::ptrdiff_t count, Finish finish)
{
    using Values = WindowBlock<S, D>;
    const auto reduce = [=](std::ptrdiff_t i) {
        Values reduced = Values::load(rows[0] + i);
        for (std::ptrdiff_t k = 1; k < count; ++k) reduced = Reduction{}(reduced, Values::load(rows[k] + i));
        return reduced;
    };
    writeRow<L, S>(to, length, reduce, finish);
}

// ---- Vertical pass ----------------------------------------------------------------------------------------
//
// enter() takes the next row, and returns the windows of `height` rows that end there, once there are as
// many. Each value enters as Term{}(the value as an S). Work memory starts as zeros.

inline constexpr std::ptrdiff_t pageBytes = 4096;

// Calls visit(i, values) for each vector of a row, the last padded with zeros. Prefetches what lies `ahead`
// bytes further on: the hardware prefetcher stops at the end of a page.
template <int N, class T, class F>
TZO_INLINE void forEachVector(const Unaligned<T>* row, std::ptrdiff_t length, std::ptrdiff_t ahead, F visit)
{
    std::ptrdiff_t i = 0;
    for (; i + N <= length; i += N) {
        for (std::size_t line = 0; line < N * sizeof(T); line += 64)
            _mm_prefetch(reinterpret_cast<const char*>(row + i) + ahead + line, _MM_HINT_T0);
        visit(i, Lanes<T, N>::load(row + i));
    }
    if (i == length) return;
    T last[N] = {};
    std::memcpy(last, row + i, (length - i) * sizeof(T));
    visit(i, Lanes<T, N>::load(last));
}

// Windows by decomposition, with one ring buffer for each level.
template <class Reduction, class S, class T, class Term> class DecomposedColumns {
public:
    DecomposedColumns(Arena& arena, std::ptrdiff_t length, std::ptrdiff_t height)
        : length(length), pitch(roundUp(length, N)), reduced(takePadded<Unaligned<S>>(arena, pitch))
    {
        if (height > 1)
            decomposeWindow(height, [&](Decomposition parts) {
                const std::ptrdiff_t kept = std::max<std::ptrdiff_t>(2, parts.size - parts.part);
                Unaligned<S>* const rows = arena.take<Unaligned<S>>(Bytes(kept) * pitch);
                steps[count++] = {parts, kept, rows, rows, parts.count + parts.rest - 1, {}};
            });
    }

    const Unaligned<S>* enter(const Unaligned<T>* entering, std::ptrdiff_t ahead)
    {
        for (int i = 0; i < count; ++i) {
            Step& step = steps[i];
            const Decomposition& parts = step.parts;
            step.slot = step.before(step.kept - 1, pitch);
            for (std::ptrdiff_t k = 0; k < step.loads; ++k)
                step.older[k] = k < parts.count
                                    ? step.before(parts.size - parts.part - parts.offset(k), pitch)
                                    : steps[0].before(1, pitch);
        }
        reduce(entering, ahead);
        return reduced;
    }

private:
    using Values = WindowBlock<S, T>;
    static constexpr int N = Values::count;

    // One level: a ring buffer of the latest `kept` windows of the level below, each in the slot of its last
    // row.
    struct Step {
        Decomposition parts;
        std::ptrdiff_t kept;
        Unaligned<S>* rows;
        Unaligned<S>* slot;
        std::ptrdiff_t loads;
        const Unaligned<S>* older[Decomposition::most];

        // The slot that was the newest so many rows ago, `kept` at most.
        Unaligned<S>* before(std::ptrdiff_t ago, std::ptrdiff_t pitch) const
        {
            const std::ptrdiff_t offset = slot - rows - ago * pitch;
            return rows + (offset < 0 ? offset + kept * pitch : offset);
        }
    };

    TZO_KERNEL void reduce(const Unaligned<T>* row, std::ptrdiff_t ahead)
    {
        forEachVector<N>(row, length, ahead, [&](std::ptrdiff_t i, auto pixels) {
            const Values entering = Term{}(convert<S>(pixels));
            Values window = entering;
            for (const Step* step = steps; step != steps + count; ++step) {
                Values older = Values::load(step->older[0] + i);
                for (std::ptrdiff_t k = 1; k < step->loads; ++k)
                    older = Reduction{}(older, Values::load(step->older[k] + i));
                window.store(step->slot + i);
                window = Reduction{}(older, step->parts.rest ? entering : window);
            }
            window.store(reduced + i);
        });
    }

    std::ptrdiff_t length, pitch;
    Unaligned<S>* reduced;
    int count = 0;
    Step steps[20];
};

// Running sums, which are exact for integers: they change by the difference between the row that enters and
// the one that leaves, since they may have no room for both.
template <class S, class T, class Term> class RunningColumns {
public:
    RunningColumns(Arena& arena, std::ptrdiff_t length, std::ptrdiff_t height)
        : length(length),
          pitch(roundUp(length, N)),
          height(height),
          rows(takePadded<Unaligned<T>>(arena, Bytes(height) * pitch)),
          sums(takePadded<Unaligned<S>>(arena, pitch))
    {
    }

    TZO_KERNEL const Unaligned<S>* enter(const Unaligned<T>* row, std::ptrdiff_t ahead)
    {
        Unaligned<T>* const slot = rows + oldest * pitch;
        oldest = oldest + 1 < height ? oldest + 1 : 0;
        forEachVector<N>(row, length, ahead, [&](std::ptrdiff_t i, auto entering) {
            const auto leaving = Lanes<T, N>::load(slot + i);
            entering.store(slot + i);
            const auto change = Term{}(convert<S>(entering)) - Term{}(convert<S>(leaving));
            (Lanes<S, N>::load(sums + i) + change).store(sums + i);
        });
        return sums;
    }
    // One of the latest rows that entered, counted from the oldest.
    const Unaligned<T>* row(std::ptrdiff_t i) const { return rows + (oldest + i) % height * pitch; }

private:
    static constexpr int N = std::max(64 / sizeof(S), 32 / sizeof(T));

    std::ptrdiff_t length, pitch, height, oldest = 0;
    Unaligned<T>* rows;
    Unaligned<S>* sums;
};

// ---- Horizontal pass --------------------------------------------------------------------------------------

// The lanes move up by `by`, and zeros follow.
template <int by, class R> TZO_INLINE R shiftedUp(R x)
{
    constexpr int lanes = sizeof(R) / sizeof(x[0]);
    return withIndices<lanes>(
        [&](auto... i) { return __builtin_shufflevector(R{}, x, (i < by ? i.value : i + lanes - by)...); });
}
// Lane i becomes the sum of lanes 0 to i.
template <int by = 1, class R> TZO_INLINE R prefixSums(R x)
{
    if constexpr (by < sizeof(R) / sizeof(x[0]))
        return prefixSums<2 * by>(x + shiftedUp<by>(x));
    else
        return x;
}

// Exact sums of `mask` adjacent values: the prefix sum of the differences between what enters and what
// leaves.
template <class S, class D, class Finish>
void slideAlongRow(Unaligned<D>* to, std::ptrdiff_t width, std::ptrdiff_t mask, const Unaligned<S>* row,
                   Finish finish)
{
    using Sum = std::conditional_t<std::is_integral_v<S>, Tzo32u, S>; // sums that nobody reads may wrap
    using Values = WindowBlock<Sum, D>;
    constexpr int last = sizeof(Register<Sum>) / sizeof(Sum) - 1;
    Sum first = 0;
    for (std::ptrdiff_t i = 0; i < mask; ++i) first += row[i].value;
    const auto slide = [=, before = first - Register<Sum>{}](std::ptrdiff_t i) mutable {
        Values sums = Values::load(row + i + mask) - Values::load(row + i);
        sums.each([&](auto r) { // in this order
            const auto changes = sums.r[r], running = prefixSums(changes);
            sums.r[r] = before + (running - changes);
            before += running[last];
        });
        return reinterpret<S>(sums);
    };
    writeRow<C1, S>(to, width, slide, finish);
}

// The horizontal pass over one row. `spare` has room for as many values as `row`.
template <class L, class Reduction, bool isExact, class S, class D, class Finish>
void reduceAlongRow(Unaligned<D>* to, std::ptrdiff_t width, std::ptrdiff_t mask, const Unaligned<S>* row,
                    Unaligned<S>* spare, Finish finish)
{
    constexpr std::ptrdiff_t slideFrom = sizeof(S) == 4 ? 16 : 24; // where prefix sums become faster
    if constexpr (isExact && L::channels == 1 && (std::is_same_v<S, Tzo32s> || std::is_same_v<S, Tzo64f>))
        if (mask >= slideFrom) return slideAlongRow(to, width, mask, row, finish);
    using Channels = std::conditional_t<L::keepsAlpha, L, C1>;
    decomposeWindow(mask, [&](Decomposition parts) {
        const Unaligned<S>* rows[Decomposition::most];
        for (std::ptrdiff_t k = 0; k < parts.count + parts.rest; ++k)
            rows[k] = (k < parts.count && parts.part > 1 ? spare : row) + parts.offset(k) * L::channels;
        if (parts.size == mask)
            reduceAcrossRows<Channels, Reduction>(to, width * L::channels, rows, parts.count + parts.rest,
                                                  finish);
        else
            reduceAcrossRows<C1, Reduction>(spare, (width + mask - parts.size) * L::channels, rows,
                                            parts.count + parts.rest, unchanged);
    });
}

// ---- Both passes ------------------------------------------------------------------------------------------

// Both passes, for callers that bring the rows themselves. Rows have `length` values, those of the halo
// included. The constructor only lays out memory; start() comes before the first row. Sums that are never
// rounded are `isExact`: their order does not matter, so they may be running sums.
template <class Reduction, class S, class T, class Term = Unchanged,
          bool isExact = std::is_same_v<Reduction, Plus> && std::is_integral_v<T>>
class SlidingWindow {
public:
    SlidingWindow(Arena& arena, std::ptrdiff_t length, TzoExtent mask)
        : mask(mask),
          begin(nextByte(arena)),
          columns(arena, length, mask.height),
          spare(takePadded<Unaligned<S>>(arena, roundUp<std::ptrdiff_t>(length, WindowBlock<S, S>::count))),
          end(nextByte(arena))
    {
    }

    void start()
    {
        clearBetween(begin, end);
        entered = 0;
    }
    // Returns whether the window has all its rows. `ahead` is the prefetch distance in bytes.
    bool enter(const Unaligned<T>* row, std::ptrdiff_t ahead = pageBytes)
    {
        reduced = columns.enter(row, ahead);
        return ++entered >= mask.height;
    }
    // The `width` windows that end with the latest row: finish(reduced), or finish(reduced, index in `to`).
    template <class L, class D, class Finish>
    void write(Unaligned<D>* to, std::ptrdiff_t width, Finish finish) const
    {
        reduceAlongRow<L, Reduction, isExact>(to, width, mask.width, reduced, spare, finish);
    }
    // Row i of those windows. Only exact sums keep their rows.
    const Unaligned<T>* row(std::ptrdiff_t i) const { return columns.row(i); }

private:
    TzoExtent mask;
    std::byte* begin;
    std::conditional_t<isExact, RunningColumns<S, T, Term>, DecomposedColumns<Reduction, S, T, Term>> columns;
    Unaligned<S>* spare;
    std::byte* end;
    std::ptrdiff_t entered = 0;
    const Unaligned<S>* reduced = nullptr;
};

// A sliding window over one strip of an image with a border. In place of a reduction, which has no members, it
// takes a class with the interface of SlidingWindow.
template <class Reduction, class S, class T> class WindowFilter {
public:
    WindowFilter(Arena& arena, std::ptrdiff_t length, TzoExtent mask)
        : window(arena, length, mask), bordered(arena.take<T>(length))
    {
    }
    static Bytes bytesFor(std::ptrdiff_t width, TzoExtent mask, int channels)
    {
        Arena counted;
        WindowFilter(counted, (width + mask.width - 1) * channels, mask);
        return counted.bytes();
    }

    template <class L, class D, class Finish>
    void run(const StripRows<T, L>& source, Image<D> dst, std::ptrdiff_t height, TzoCoord anchor,
             Finish finish)
    {
        window.start();
        if (L::keepsAlpha) std::fill_n(bordered, source.length(), T{0}); // borders have no alpha
        for (std::ptrdiff_t entering = -anchor.y, y = 0; y < height; ++entering) {
            if (!window.enter(source.row(entering, bordered))) continue;
            if constexpr (requires { finish.over(nullptr); })
                window.template write<L>(dst.row(y++), source.width,
                                         finish.over(window.row(anchor.y) + anchor.x * L::channels));
            else
                window.template write<L>(dst.row(y++), source.width, finish);
        }
    }

private:
    std::conditional_t<std::is_empty_v<Reduction>, SlidingWindow<Reduction, S, T>, Reduction> window;
    T* bordered;
};

// The whole filter, in memory that it allocates; `source` includes the halo. finish(reduced) makes pixels of
// the reduction. For sums of integers, finish.over(row)(reduced, i) may do it, where row[i] is the source
// value at the anchor.
template <class L, class Reduction, class S, class T, class D, class Finish>
TzoResultCode reduceWindows(const BorderedRows<T, L>& source, Image<D> dst, TzoExtent size, TzoExtent mask,
                            TzoCoord anchor, Finish finish)
{
    using Filter = WindowFilter<Reduction, S, T>;
    const Scratch<std::byte> memory(Filter::bytesFor(size.width, mask, L::channels).value());
    if (!memory) return StatusNoMemory;
    Arena arena(memory.data());
    const StripRows whole(source, haloOf(mask, anchor), 0, size.width);
    Filter(arena, whole.length(), mask).run(whole, dst, size.height, anchor, finish);
    return StatusOk;
}

// ---- Without allocating -----------------------------------------------------------------------------------

// Strips are at least twice as wide as their halo, which bounds the work that they repeat.
constexpr std::ptrdiff_t narrowestStrip(TzoExtent size, TzoExtent mask)
{
    return std::min<std::ptrdiff_t>(size.width,
                                    std::max<std::ptrdiff_t>(16, 2 * (mask.width - std::ptrdiff_t{1})));
}

// The size of the buffer for reduceWindowsWithin(): `usual`, if that is enough. The caller may keep its first
// `reserved` bytes, and then does not work in place.
template <class Reduction, class S, class T>
Bytes windowBufferBytes(Bytes usual, TzoExtent size, TzoExtent mask, TzoCoord anchor, int channels,
                        Bytes reserved = 0)
{
    return WorkMemory::bufferBytes(
        usual, WindowFilter<Reduction, S, T>::bytesFor(narrowestStrip(size, mask), mask, channels),
        std::max(reserved, seamBytes(size, haloOf(mask, anchor), channels * sizeof(T))));
}

// The same as reduceWindows(), in a buffer of `bytes`.
template <class L, class Reduction, class S, class T, class Finish>
TZO_KERNEL void reduceWindowsWithin(Tzo8u* buffer, Bytes bytes, const BorderedRows<T, L>& source,
                                    Image<T> dst, bool isInPlace, TzoExtent size, TzoExtent mask,
                                    TzoCoord anchor, Finish finish)
{
    using Filter = WindowFilter<Reduction, S, T>;
    const Margins halo = haloOf(mask, anchor);
    const WorkMemory memory(buffer, bytes, isInPlace ? seamBytes(size, halo, L::channels * sizeof(T)) : 0);
    const std::ptrdiff_t width = memory.stripWidth(size.width, narrowestStrip(size, mask), [&](auto width) {
        return Filter::bytesFor(width, mask, L::channels);
    });
    Tzo8u* const seam = isInPlace && width < size.width ? buffer : nullptr;
    for (std::ptrdiff_t x = 0; x < size.width; x += width) {
        const StripRows strip(source, halo, x, std::min(width, size.width - x), seam);
        Arena arena = memory.arena();
        Filter(arena, strip.length(), mask)
            .run(strip, dst.from(0, x * L::channels), size.height, anchor, finish);
    }
}

} // namespace tzo
