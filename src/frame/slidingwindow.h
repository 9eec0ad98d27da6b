// The engine of all filters that join the values of a rectangle around each pixel into one: their sum, the largest,
// the smallest.
//
//     reduceWindows<C3, Largest, Tzo8u>(rows, dst, size, mask, anchor, unchanged);
//
// The work hardly grows with the mask. Every result joins the values of its own window only, and floats always in the
// same order: running sums of floats would carry rounding errors, infinities and NaN from one window to the next.
//
// Each row is read once, before its result is written, so the result may take the place of the source.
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

struct Unchanged {
    TZO_INLINE auto operator()(auto x) const { return x; }
};
struct Squared {
    TZO_INLINE auto operator()(auto x) const { return x * x; }
};
inline constexpr Unchanged unchanged;

// What a window of `size` values is made of: `count` windows of `part` values side by side, then `rest` single values.
struct Decomposition {
    static constexpr std::ptrdiff_t most = 7;
    std::ptrdiff_t size, part, count, rest;

    std::ptrdiff_t offset(std::ptrdiff_t i) const { return i < count ? i * part : size - rest + i - count; }
};

// Calls step(parts) for the windows of which one of `size` is made, from the smallest on, and for that one.
template <class Step> void makeWindow(std::ptrdiff_t size, Step step)
{
    if (size <= Decomposition::most) return step(Decomposition{size, 1, size, 0});
    std::ptrdiff_t count = 5;
    for (const std::ptrdiff_t fewer : {4, 3})
        if (size % fewer < size % count) count = fewer;
    makeWindow(size / count, step);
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

// Calls join(i) for one block after the other; to[i] = finish(joined), or finish(joined, i).
template <class L, class S, class D, class Join, class Finish>
TZO_KERNEL void writeRow(Unaligned<D>* to, std::ptrdiff_t length, Join join, Finish finish)
{
    using Values = WindowBlock<S, D>;
    constexpr int N = Values::count;
    static_assert(N * sizeof(S) <= largestBlockBytes);
    const auto make = [&](Values joined, std::ptrdiff_t i) {
        if constexpr (requires { finish(joined, i); })
            return finish(joined, i);
        else
            return finish(joined);
    };
    std::ptrdiff_t i = 0;
    for (; i + N <= length; i += N) keepAlpha<L>(make(join(i), i), to + i).store(to + i);
    if (i == length) return;

    S values[N]; // zeros where the row has ended
    join(i).store(values);
    std::fill(values + length - i, values + N, S{0});
    D last[N] = {};
    const std::size_t bytes = (length - i) * sizeof(D);
    std::memcpy(last, to + i, bytes);
    keepAlpha<L>(make(Values::load(values), i), last).store(last);
    std::memcpy(to + i, last, bytes);
}

// rows[0][i] joined with rows[1][i] and so on.
template <class L, class Join, class S, class D, class Finish>
void joinRows(Unaligned<D>* to, std::ptrdiff_t length, const Unaligned<S>* const* rows, std::ptrdiff_t count,
              Finish finish)
{
    using Values = WindowBlock<S, D>;
    const auto join = [=](std::ptrdiff_t i) {
        Values joined = Values::load(rows[0] + i);
        for (std::ptrdiff_t k = 1; k < count; ++k) joined = Join{}(joined, Values::load(rows[k] + i));
        return joined;
    };
    writeRow<L, S>(to, length, join, finish);
}

// ---- Vertical pass ---------------------------------------------------------------------------------------------
//
// enter() takes the next row, and returns the windows of `height` rows that end there, once there are as many.
// What is joined are terms: Term{}(the value as an S). Work memory starts as zeros.

inline constexpr std::ptrdiff_t pageBytes = 4096;

// Calls join(i, values) for the lanes of a row, the last filled up with zeros. What lies `ahead` bytes further on is
// prefetched: the processor itself looks no further than the page.
template <int N, class T, class F>
TZO_INLINE void eachLanes(const Unaligned<T>* row, std::ptrdiff_t length, std::ptrdiff_t ahead, F join)
{
    std::ptrdiff_t i = 0;
    for (; i + N <= length; i += N) {
        for (std::size_t line = 0; line < N * sizeof(T); line += 64)
            _mm_prefetch(reinterpret_cast<const char*>(row + i) + ahead + line, _MM_HINT_T0);
        join(i, Lanes<T, N>::load(row + i));
    }
    if (i == length) return;
    T last[N] = {};
    std::memcpy(last, row + i, (length - i) * sizeof(T));
    join(i, Lanes<T, N>::load(last));
}

template <class Join, class S, class T, class Term> class JoinedColumns {
public:
    JoinedColumns(Arena& arena, std::ptrdiff_t length, std::ptrdiff_t height)
        : length(length), pitch(roundUp(length, N)), joined(takePadded<Unaligned<S>>(arena, pitch))
    {
        if (height > 1)
            makeWindow(height, [&](Decomposition parts) {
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
        join(entering, ahead);
        return joined;
    }

private:
    using Values = WindowBlock<S, T>;
    static constexpr int N = Values::count;

    // A ring buffer of the latest windows that a step joins. Each is kept where its last row leads.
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

    TZO_KERNEL void join(const Unaligned<T>* row, std::ptrdiff_t ahead)
    {
        eachLanes<N>(row, length, ahead, [&](std::ptrdiff_t i, auto pixels) {
            const Values entering = Term{}(convert<S>(pixels));
            Values window = entering;
            for (const Step* step = steps; step != steps + count; ++step) {
                Values older = Values::load(step->older[0] + i);
                for (std::ptrdiff_t k = 1; k < step->loads; ++k)
                    older = Join{}(older, Values::load(step->older[k] + i));
                window.store(step->slot + i);
                window = Join{}(older, step->parts.rest ? entering : window);
            }
            window.store(joined + i);
        });
    }

    std::ptrdiff_t length, pitch;
    Unaligned<S>* joined;
    int count = 0;
    Step steps[20];
};

// Running sums, which are exact for integers: a row is added when it enters, and subtracted when it leaves.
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
        eachLanes<N>(row, length, ahead, [&](std::ptrdiff_t i, auto entering) {
            const auto leaving = Lanes<T, N>::load(slot + i);
            entering.store(slot + i);
            (Lanes<S, N>::load(sums + i) + Term{}(convert<S>(entering)) - Term{}(convert<S>(leaving)))
                .store(sums + i);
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

// ---- Horizontal pass -------------------------------------------------------------------------------------------

// The lanes move up by `by`, and zeros follow.
template <int by, class R> TZO_INLINE R shifted(R x)
{
    constexpr int lanes = sizeof(R) / sizeof(x[0]);
    return [&]<int... i>(std::integer_sequence<int, i...>) {
        return __builtin_shufflevector(R{}, x, (i < by ? i : i + lanes - by)...);
    }(std::make_integer_sequence<int, lanes>{});
}
// Lane i becomes the sum of lanes 0 to i.
template <int by = 1, class R> TZO_INLINE R runningSums(R x)
{
    if constexpr (by < sizeof(R) / sizeof(x[0]))
        return runningSums<2 * by>(x + shifted<by>(x));
    else
        return x;
}

// Exact sums of `mask` values side by side: prefix sums of what comes and goes from one to the next.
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
            const auto changes = sums.r[r], running = runningSums(changes);
            sums.r[r] = before + (running - changes);
            before += running[last];
        });
        return reinterpret<S>(sums);
    };
    writeRow<C1, S>(to, width, slide, finish);
}

// `spare` has room for as many values as `row`.
template <class L, class Join, bool isExact, class S, class D, class Finish>
void joinAlongRow(Unaligned<D>* to, std::ptrdiff_t width, std::ptrdiff_t mask, const Unaligned<S>* row,
                  Unaligned<S>* spare, Finish finish)
{
    constexpr std::ptrdiff_t wide = sizeof(S) == 4 ? 16 : 24; // from there on, sliding takes less time
    if constexpr (isExact && L::channels == 1 && (std::is_same_v<S, Tzo32s> || std::is_same_v<S, Tzo64f>))
        if (mask >= wide) return slideAlongRow(to, width, mask, row, finish);
    using Channels = std::conditional_t<L::keepsAlpha, L, C1>;
    makeWindow(mask, [&](Decomposition parts) {
        const Unaligned<S>* rows[Decomposition::most];
        for (std::ptrdiff_t k = 0; k < parts.count + parts.rest; ++k)
            rows[k] = (k < parts.count && parts.part > 1 ? spare : row) + parts.offset(k) * L::channels;
        if (parts.size == mask)
            joinRows<Channels, Join>(to, width * L::channels, rows, parts.count + parts.rest, finish);
        else
            joinRows<C1, Join>(spare, (width + mask - parts.size) * L::channels, rows,
                               parts.count + parts.rest, unchanged);
    });
}

// ---- Both ------------------------------------------------------------------------------------------------------

// Both passes, for callers that bring the rows themselves. Rows have `length` values, those of the halo included.
// The constructor only lays out memory; start() comes before the first row. Sums that are never rounded are
// `isExact`: their order does not matter, so they may run.
template <class Join, class S, class T, class Term = Unchanged,
          bool isExact = std::is_same_v<Join, Plus> && std::is_integral_v<T>>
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
    // Returns whether the window has all its rows. `ahead` leads from a row to what will be read soon after it.
    bool enter(const Unaligned<T>* row, std::ptrdiff_t ahead = pageBytes)
    {
        joined = columns.enter(row, ahead);
        return ++entered >= mask.height;
    }
    // The `width` windows that end with the latest row: finish(joined), or finish(joined, index in `to`).
    template <class L, class D, class Finish>
    void write(Unaligned<D>* to, std::ptrdiff_t width, Finish finish) const
    {
        joinAlongRow<L, Join, isExact>(to, width, mask.width, joined, spare, finish);
    }
    // Row i of those windows. Only exact sums keep their rows.
    const Unaligned<T>* row(std::ptrdiff_t i) const { return columns.row(i); }

private:
    TzoExtent mask;
    std::byte* begin;
    std::conditional_t<isExact, RunningColumns<S, T, Term>, JoinedColumns<Join, S, T, Term>> columns;
    Unaligned<S>* spare;
    std::byte* end;
    std::ptrdiff_t entered = 0;
    const Unaligned<S>* joined = nullptr;
};

// A sliding window over one strip of an image with a border.
template <class Join, class S, class T> class WindowFilter {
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
    SlidingWindow<Join, S, T> window;
    T* bordered;
};

// `source` has the pixels around the region that the mask reaches. finish(joined) makes pixels of what is joined; where
// that is a sum of integers, finish.over(row)(joined, i) may do it, and row[i] is the source's own value there.
template <class L, class Join, class S, class T, class D, class Finish>
TzoResultCode reduceWindows(const BorderedRows<T, L>& source, Image<D> dst, TzoExtent size, TzoExtent mask,
                            TzoCoord anchor, Finish finish)
{
    using Filter = WindowFilter<Join, S, T>;
    const Scratch<std::byte> memory(Filter::bytesFor(size.width, mask, L::channels).value());
    if (!memory) return StatusNoMemory;
    Arena arena(memory.data());
    const StripRows whole(source, haloOf(mask, anchor), 0, size.width);
    Filter(arena, whole.length(), mask).run(whole, dst, size.height, anchor, finish);
    return StatusOk;
}

// ---- Without allocating ----------------------------------------------------------------------------------------

// Strips are at least twice as wide as their halo, which bounds the work that they repeat.
constexpr std::ptrdiff_t narrowestStrip(TzoExtent size, TzoExtent mask)
{
    return std::min<std::ptrdiff_t>(size.width,
                                    std::max<std::ptrdiff_t>(16, 2 * (mask.width - std::ptrdiff_t{1})));
}

// The size of the buffer for joinWindowsWithin(): `usual`, if that is enough.
template <class Join, class S, class T>
Bytes windowBufferBytes(Bytes usual, TzoExtent size, TzoExtent mask, TzoCoord anchor, int channels)
{
    return WorkMemory::bufferBytes(
        usual, WindowFilter<Join, S, T>::bytesFor(narrowestStrip(size, mask), mask, channels),
        seamBytes(size, haloOf(mask, anchor), channels * sizeof(T)));
}

// The same as reduceWindows(), in a buffer of `bytes`.
template <class L, class Join, class S, class T, class Finish>
[[gnu::noinline]] void joinWindowsWithin(Tzo8u* buffer, Bytes bytes, const BorderedRows<T, L>& source,
                                         Image<T> dst, bool isInPlace, TzoExtent size, TzoExtent mask,
                                         TzoCoord anchor, Finish finish)
{
    using Filter = WindowFilter<Join, S, T>;
    const Margins reach = haloOf(mask, anchor);
    const WorkMemory memory(buffer, bytes, isInPlace ? seamBytes(size, reach, L::channels * sizeof(T)) : 0);
    const std::ptrdiff_t width = memory.stripWidth(size.width, narrowestStrip(size, mask), [&](auto width) {
        return Filter::bytesFor(width, mask, L::channels);
    });
    Tzo8u* const seam = isInPlace && width < size.width ? buffer : nullptr;
    for (std::ptrdiff_t x = 0; x < size.width; x += width) {
        const StripRows strip(source, reach, x, std::min(width, size.width - x), seam);
        Arena arena = memory.arena();
        Filter(arena, strip.length(), mask)
            .run(strip, dst.from(0, x * L::channels), size.height, anchor, finish);
    }
}

} // namespace tzo
