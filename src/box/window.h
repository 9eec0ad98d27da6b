// The engine of all filters that join the values of a rectangle around each pixel into one: their sum, the largest,
// the smallest.
//
//     joinWindows<C3, join::Largest, Tzo8u>(rows, dst, size, mask, anchor, unchanged);
//
// The work hardly grows with the mask. Every result joins the values of its own window only, and floats always in the
// same order: running sums of floats would carry rounding errors, infinities and NaN from one window to the next.
//
// Each row is read once, before its result is written, so the result may take the place of the source.
#pragma once

#include "frame/border.h"
#include "frame/checks.h"
#include "frame/scratch.h"

#include <span>

namespace tzo {

namespace join {
struct Sum {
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
struct Largest {
    TZO_INLINE auto operator()(auto a, auto b) const { return max(a, b); }
};
struct Smallest {
    TZO_INLINE auto operator()(auto a, auto b) const { return min(a, b); }
};
} // namespace join
constexpr auto unchanged = [](auto x) { return x; };

// What a window of `size` values is made of: `count` windows of `part` values side by side, then `rest` single values.
struct Parts {
    static constexpr std::ptrdiff_t most = 7;
    std::ptrdiff_t size, part, count, rest;

    std::ptrdiff_t offset(std::ptrdiff_t i) const { return i < count ? i * part : size - rest + i - count; }
};

// Calls step(parts) for the windows of which one of `size` is made, from the smallest on, and for that one.
template <class Step> void makeWindow(std::ptrdiff_t size, Step step)
{
    if (size <= Parts::most) return step(Parts{size, 1, size, 0});
    std::ptrdiff_t count = 5;
    for (const std::ptrdiff_t fewer : {4, 3})
        if (size % fewer < size % count) count = fewer;
    makeWindow(size / count, step);
    step(Parts{size, size / count, count, size % count});
}

// Rows of work memory, `pitch` values apart: placed in it, or only counted when there is none yet.
class WorkRows {
public:
    // Whole blocks of lanes fit, and may be read from any value on.
    static constexpr std::ptrdiff_t blockBytes = 256, blockValues = 128;
    const std::ptrdiff_t length, pitch;

    explicit WorkRows(std::ptrdiff_t length, std::byte* memory = nullptr)
        : length(length), pitch((length + blockValues - 1) / blockValues * blockValues), memory(memory)
    {
    }
    template <class V> V* take(std::ptrdiff_t rows)
    {
        // Products of sizes may be more than any memory has.
        constexpr std::ptrdiff_t tooMuch = PTRDIFF_MAX / 2;
        const std::ptrdiff_t begin = used;
        used = rows < (tooMuch - used) / pitch / int{sizeof(V)} - blockBytes
                   ? used + rows * pitch * int{sizeof(V)} + blockBytes
                   : tooMuch;
        return memory ? reinterpret_cast<V*>(memory + begin) : nullptr;
    }
    std::ptrdiff_t bytes() const { return used; }

private:
    std::byte* memory;
    std::ptrdiff_t used = 0;
};

// Lanes of S, for as many results of type D as one block has.
template <class S, class D> using Block = Lanes<S, std::max(128 / sizeof(S), 32 / sizeof(D))>;

// Calls join(i) for one block after the other; to[i] = finish(joined), or finish(joined, i).
template <class L, class S, class D, class Join, class Finish>
TZO_KERNEL void writeRow(Cell<D>* to, std::ptrdiff_t length, Join join, Finish finish)
{
    using Values = Block<S, D>;
    constexpr int N = Values::count;
    static_assert(N * sizeof(S) <= WorkRows::blockBytes && N <= WorkRows::blockValues);
    const auto make = [&](Values joined, std::ptrdiff_t i) {
        if constexpr (requires { finish(joined, i); })
            return finish(joined, i);
        else
            return finish(joined);
    };
    std::ptrdiff_t i = 0;
    for (; i + N <= length; i += N) detail::keepAlpha<L>(make(join(i), i), to + i).store(to + i);
    if (i == length) return;

    S values[N]; // zeros where the row has ended
    join(i).store(values);
    std::fill(values + length - i, values + N, S{0});
    D last[N] = {};
    const std::size_t bytes = (length - i) * sizeof(D);
    std::memcpy(last, to + i, bytes);
    detail::keepAlpha<L>(make(Values::load(values), i), last).store(last);
    std::memcpy(to + i, last, bytes);
}

// rows[0][i] joined with rows[1][i] and so on.
template <class L, class Join, class S, class D, class Finish>
void joinRows(Cell<D>* to, std::ptrdiff_t length, const Cell<S>* const* rows, std::ptrdiff_t count,
              Finish finish)
{
    using Values = Block<S, D>;
    const auto join = [=](std::ptrdiff_t i) {
        Values joined = Values::load(rows[0] + i);
        for (std::ptrdiff_t k = 1; k < count; ++k) joined = Join{}(joined, Values::load(rows[k] + i));
        return joined;
    };
    writeRow<L, S>(to, length, join, finish);
}

// ---- Along columns ---------------------------------------------------------------------------------------------
//
// enter() takes row y, from 0 on, and returns the windows of `height` rows that end there, once there are as many.

// Calls join(i, values) for the lanes of a row, the last filled up with zeros. What lies a page further on is asked
// for: the processor itself looks no further than the page.
template <int N, class T, class F>
TZO_INLINE void eachLanes(const Cell<T>* row, std::ptrdiff_t length, F join)
{
    std::ptrdiff_t i = 0;
    for (; i + N <= length; i += N) {
        for (std::size_t line = 0; line < N * sizeof(T); line += 64)
            _mm_prefetch(reinterpret_cast<const char*>(row + i) + 4096 + line, _MM_HINT_T0);
        join(i, Lanes<T, N>::load(row + i));
    }
    if (i == length) return;
    T last[N] = {};
    std::memcpy(last, row + i, (length - i) * sizeof(T));
    join(i, Lanes<T, N>::load(last));
}

template <class Join, class S> class JoinedColumns {
public:
    JoinedColumns(WorkRows& memory, std::ptrdiff_t height)
        : length(memory.length), pitch(memory.pitch), joined(memory.take<Cell<S>>(1))
    {
        if (height > 1)
            makeWindow(height, [&](Parts parts) {
                const std::ptrdiff_t kept = std::max<std::ptrdiff_t>(2, parts.size - parts.part);
                steps[count++] = {parts, kept, memory.take<Cell<S>>(kept), nullptr, 0, {}};
            });
    }

    template <class T> const Cell<S>* enter(std::ptrdiff_t y, const Cell<T>* entering)
    {
        for (int i = 0; i < count; ++i) {
            Step& step = steps[i];
            const Parts& parts = step.parts;
            const std::ptrdiff_t first = y + 1 - parts.size + step.kept;
            step.slot = step.row(y, pitch);
            step.loads = parts.count + parts.rest - 1;
            for (std::ptrdiff_t k = 0; k < step.loads; ++k)
                step.older[k] = k < parts.count ? step.row(first + parts.offset(k) + parts.part - 1, pitch)
                                                : steps[0].row(y - 1 + steps[0].kept, pitch);
        }
        join(entering);
        return joined;
    }

private:
    // The latest rows of the windows that a step joins. Each is kept where its last row leads.
    struct Step {
        Parts parts;
        std::ptrdiff_t kept;
        Cell<S>* rows;
        Cell<S>* slot;
        std::ptrdiff_t loads;
        const Cell<S>* older[Parts::most];
        Cell<S>* row(std::ptrdiff_t y, std::ptrdiff_t pitch) const { return rows + y % kept * pitch; }
    };

    template <class T> TZO_KERNEL void join(const Cell<T>* row)
    {
        constexpr int N = std::max(128 / sizeof(S), 32 / sizeof(T));
        using Values = Lanes<S, N>;
        eachLanes<N>(row, length, [&](std::ptrdiff_t i, auto pixels) {
            const Values entering = convert<S>(pixels);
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
    Cell<S>* joined;
    int count = 0;
    Step steps[20];
};

// Sums of integers are exact: a row adds itself when it enters, and goes again when the window has passed.
template <class S, class T> class RunningColumns {
public:
    RunningColumns(WorkRows& memory, std::ptrdiff_t height)
        : length(memory.length),
          pitch(memory.pitch),
          height(height),
          rows(memory.take<Cell<T>>(height)),
          sums(memory.take<Cell<S>>(1))
    {
        if (!rows) return;
        std::memset(rows, 0, height * pitch * sizeof(T));
        std::memset(sums, 0, pitch * sizeof(S));
    }

    TZO_KERNEL const Cell<S>* enter(std::ptrdiff_t y, const Cell<T>* row)
    {
        constexpr int N = std::max(64 / sizeof(S), 32 / sizeof(T));
        Cell<T>* const slot = rows + y % height * pitch;
        eachLanes<N>(row, length, [&](std::ptrdiff_t i, auto entering) {
            const auto leaving = Lanes<T, N>::load(slot + i);
            entering.store(slot + i);
            (Lanes<S, N>::load(sums + i) + convert<S>(entering) - convert<S>(leaving)).store(sums + i);
        });
        return sums;
    }
    // One of the latest rows that entered.
    const Cell<T>* row(std::ptrdiff_t y) const { return rows + y % height * pitch; }

private:
    std::ptrdiff_t length, pitch, height;
    Cell<T>* rows;
    Cell<S>* sums;
};

// ---- Along rows ------------------------------------------------------------------------------------------------

// The lanes move up by `by`, and zeros follow.
template <int by, class R> TZO_INLINE R shifted(R x)
{
    constexpr int lanes = sizeof(R) / sizeof(x[0]);
    return [&]<int... i>(std::integer_sequence<int, i...>)
    {
        return __builtin_shufflevector(R{}, x, (i < by ? i : i + lanes - by)...);
    }
    (std::make_integer_sequence<int, lanes>{});
}
// Lane i becomes the sum of lanes 0 to i.
template <int by = 1, class R> TZO_INLINE R runningSums(R x)
{
    if constexpr (by < sizeof(R) / sizeof(x[0]))
        return runningSums<2 * by>(x + shifted<by>(x));
    else
        return x;
}

// Sums of `mask` integers side by side: from one to the next, a number comes and a number goes.
template <class D, class Finish>
void slideAlongRow(Cell<D>* to, std::ptrdiff_t width, std::ptrdiff_t mask, const Cell<Tzo32s>* row,
                   Finish finish)
{
    using Values = Block<Tzo32u, D>; // sums that nobody reads may wrap
    Tzo32u first = 0;
    for (std::ptrdiff_t i = 0; i < mask; ++i) first += row[i].value;
    const auto slide = [=, before = Register<Tzo32u>{} + first](std::ptrdiff_t i) mutable {
        Values sums = Values::load(row + i + mask) - Values::load(row + i);
        sums.each([&](auto r) { // in this order
            const auto changes = sums.r[r], after = before + runningSums(changes);
            before = Register<Tzo32u>{} + after[sizeof(after) / 4 - 1];
            sums.r[r] = after - changes;
        });
        return reinterpret<Tzo32s>(sums);
    };
    writeRow<C1, Tzo32s>(to, width, slide, finish);
}

// `spare` has room for as many values as `row`.
template <class L, class Join, bool isExact, class S, class D, class Finish>
void joinAlongRow(Cell<D>* to, std::ptrdiff_t width, std::ptrdiff_t mask, const Cell<S>* row, Cell<S>* spare,
                  Finish finish)
{
    constexpr std::ptrdiff_t wide = 16; // from there on, sliding takes less time
    if constexpr (isExact && L::stride == 1 && std::is_same_v<S, Tzo32s>)
        if (mask >= wide) return slideAlongRow(to, width, mask, row, finish);
    using Channels = std::conditional_t<L::keepsAlpha, L, C1>;
    makeWindow(mask, [&](Parts parts) {
        const Cell<S>* rows[Parts::most];
        for (std::ptrdiff_t k = 0; k < parts.count + parts.rest; ++k)
            rows[k] = (k < parts.count && parts.part > 1 ? spare : row) + parts.offset(k) * L::stride;
        if (parts.size == mask)
            joinRows<Channels, Join>(to, width * L::stride, rows, parts.count + parts.rest, finish);
        else
            joinRows<C1, Join>(spare, (width + mask - parts.size) * L::stride, rows, parts.count + parts.rest,
                               unchanged);
    });
}

// ---- Both ------------------------------------------------------------------------------------------------------

constexpr TzoResultCode badMaskSize(TzoExtent mask)
{
    return mask.width < 1 || mask.height < 1 ? StatusBadMaskSize : StatusOk;
}

constexpr Margins reachOf(TzoExtent mask, TzoCoord anchor)
{
    return {anchor.x, anchor.y, std::ptrdiff_t{mask.width} - 1 - anchor.x,
            std::ptrdiff_t{mask.height} - 1 - anchor.y};
}

// `source` has the pixels around the region that the mask reaches. finish(joined) makes pixels of what is joined; where
// that is a sum, finish.over(row)(joined, i) may do it, and row[i] is the source's own value in that place. The work
// needs memory: `given`, if that is enough.
template <class L, class Join, class S, class T, class D, class Finish>
TzoResultCode joinWindows(const BorderedRows<T, L>& source, Image<D> dst, TzoExtent size, TzoExtent mask,
                          TzoCoord anchor, Finish finish, std::span<std::byte> given = {})
{
    constexpr bool isExact = std::is_same_v<Join, join::Sum> && std::is_integral_v<T>;
    using Columns = std::conditional_t<isExact, RunningColumns<S, T>, JoinedColumns<Join, S>>;
    WorkRows needed(source.length());
    Columns(needed, mask.height);
    needed.take<Cell<S>>(1);
    needed.take<T>(1);
    const bool isEnough = needed.bytes() <= std::ssize(given);
    const Scratch<std::byte> own(isEnough ? 0 : needed.bytes());
    if (!isEnough && !own) return StatusNoMemory;

    WorkRows memory(source.length(), isEnough ? given.data() : own.data());
    Columns columns(memory, mask.height);
    Cell<S>* const spare = memory.take<Cell<S>>(1);
    T* const buffer = memory.take<T>(1);
    for (std::ptrdiff_t y = 0; y < std::ptrdiff_t{size.height} + mask.height - 1; ++y) {
        const Cell<S>* const joined = columns.enter(y, source.row(y - anchor.y, buffer));
        const std::ptrdiff_t done = y - (mask.height - 1);
        if (done < 0) continue;
        const auto join = [&](auto finish) {
            joinAlongRow<L, Join, isExact>(dst.row(done), size.width, mask.width, joined, spare, finish);
        };
        if constexpr (requires { finish.over(columns.row(y)); })
            join(finish.over(columns.row(done + anchor.y) + anchor.x * L::stride));
        else
            join(finish);
    }
    return StatusOk;
}

} // namespace tzo
