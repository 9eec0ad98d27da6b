// The two-pass resampler. A register holds one value of several source rows: so every tap is a multiplication with one
// weight, whatever the ratio, and no value has to be looked for.
#include "resize/resample.h"

#include "frame/pointwise.h"
#include "resize/packed422.h"
#include "resize/rows.h"
#include "resize/turn.h"

namespace tzo::resize {

namespace {

// Value i of the 4 or 2 that lie in each 32-bit word.
template <class T, int i> TZO_INLINE Value<Tzo32f> valueOfWords(Value<Tzo32f> x)
{
    if constexpr (sizeof(T) == 4)
        return x;
    else {
        constexpr int bits = bitsOf<T>, below = 8 * sizeof(T) * i + firstBit<T>;
        const auto words = reinterpret<Tzo32s>(x);
        return convert<Tzo32f>(words.make([&](auto r) {
            if constexpr (std::is_signed_v<T>)
                return words.r[r] << (32 - bits - below) >> (32 - bits);
            else
                return words.r[r] >> below & ((1 << bits) - 1);
        }));
    }
}

// ---- Source rows

// Room for one filtered row of a strip: an odd number of cache lines, so that rows do not push each other out.
template <class S> constexpr Tzo32s stripValues = 65 * 64 / sizeof(S);

// Source columns from `first` on, of all rows together.
template <class T, int C>
TZO_KERNEL void gather(Value<Sum<T>>* to, const RowPointers<Sum<T>>& rows, Tzo32s first, Tzo32s count,
                       Readable columns)
{
    using S = Sum<T>;
    constexpr std::ptrdiff_t atOnce = 16 / sizeof(T);
    const Tzo32s from = columns(first), inside = columns(first + count - 1) - from + 1;
    const Tzo32s before = std::clamp(from - first, 0, count - 1);

    const auto turned = [&](const RowPointers<S>& rows, std::ptrdiff_t offset, Value<S>* to) {
        const Block<S> words = turn(loadRows<S>(rows, offset));
        Block<S>::each([&](auto w) {
            const auto word = Value<S>::make([&](auto) { return words.r[w]; });
            if constexpr (sizeof(T) == sizeof(S))
                word.store(to + w);
            else
                [&]<int... i>(std::integer_sequence<int, i...>)
                {
                    (valueOfWords<T, i>(word).store(to + w * sizeof...(i) + i), ...);
                }
            (std::make_integer_sequence<int, sizeof(S) / sizeof(T)>{});
        });
    };

    const std::ptrdiff_t values = std::ptrdiff_t{inside} * C, start = std::ptrdiff_t{from} * C;
    Value<S>* const middle = to + std::ptrdiff_t{before} * C;
    for (std::ptrdiff_t i = 0; i < values; i += atOnce) {
        if (values >= atOnce) {
            for (int row = i / atOnce % 4; row < rowsOf<S>; row += 4)
                _mm_prefetch(
                    reinterpret_cast<const char*>(rows.row[row] + rows.later + (start + i) * sizeof(T)),
                    _MM_HINT_T1);
            i = std::min(i, values - atOnce);
            turned(rows, (start + i) * sizeof(T), middle + i);
        } else { // a source of few bytes
            std::byte bytes[rowsOf<S>][16] = {};
            RowPointers<S> padded;
            Value<S> few[atOnce];
            for (int row = 0; row < rowsOf<S>; ++row) {
                std::memcpy(bytes[row], rows.row[row] + start * sizeof(T), values * sizeof(T));
                padded.row[row] = bytes[row];
            }
            turned(padded, 0, few);
            std::copy_n(few, values, middle);
        }
    }
    for (Tzo32s x = 0; x < before; ++x) std::copy_n(middle, C, to + std::ptrdiff_t{x} * C);
    for (Tzo32s x = before + inside; x < count; ++x)
        std::copy_n(middle + values - C, C, to + std::ptrdiff_t{x} * C);
}

// ---- Sums of taps, in one order for each number of channels and taps

template <class V> TZO_INLINE V between(V a, V b, V fraction) { return a + (b - a) * fraction; }

// All channels of one tap, weighted.
template <int C, class S> using Pixel = Lanes<S, rowsOf<S> * C>;
template <int C, class S>
TZO_INLINE Pixel<C, S> weighted(const Value<S>* pixels, std::ptrdiff_t tap, S weight)
{
    return Pixel<C, S>::load(pixels + tap * C) * Pixel<C, S>(weight);
}

template <int taps, int C, class S>
TZO_INLINE Pixel<C, S> sumOf(const Value<S>* pixels, const Cell<S>* weights)
{
    const auto p = [&](int k) { return weighted<C, S>(pixels, k, weights[k]); };
    if constexpr (taps == 2)
        return between(Pixel<C, S>::load(pixels), Pixel<C, S>::load(pixels + C), Pixel<C, S>(weights[0]));
    else if constexpr (taps == 4)
        return C == 1 ? (p(0) + p(1)) + (p(2) + p(3)) : (p(0) + p(3)) + (p(1) + p(2));
    else
        return C == 1   ? ((p(0) + p(1)) + (p(2) + p(3))) + (p(4) + p(5))
               : C == 3 ? (((p(0) + p(2)) + (p(1) + p(3))) + p(4)) + p(5)
                        : ((p(0) + p(5)) + (p(1) + p(2))) + (p(3) + p(4));
}

// The sum of any even number of taps from 4 on, which may come in parts.
template <int C, class S> struct LongSum {
    using V = Pixel<C, S>;
    V s0, s1, s2, s3;

    LongSum() = default;
    TZO_INLINE LongSum(const Value<S>* pixels, const Cell<S>* weights) // the first four
    {
        const auto p = [&](int k) { return weighted<C, S>(pixels, k, weights[k]); };
        if constexpr (C == 4) { // two sums leave registers for four channels
            s0 = p(1) + p(0);
            s1 = p(2) + p(3);
        } else {
            s0 = p(0);
            s1 = p(1);
            s2 = p(2);
            s3 = p(3);
        }
    }
    // From tap k on, in fours, as many as there are below `count`; returns the first that is left.
    TZO_INLINE Tzo32s add(const Value<S>* pixels, const Cell<S>* weights, Tzo32s k, Tzo32s count)
    {
        const auto p = [&](Tzo32s k) { return weighted<C, S>(pixels, k, weights[k]); };
        for (; k + 4 <= count; k += 4) {
            if constexpr (C == 4) {
                s0 = (s0 + p(k + 1)) + p(k);
                s1 = (s1 + p(k + 2)) + p(k + 3);
            } else {
                s0 = s0 + p(k);
                s1 = s1 + p(k + 1);
                s2 = s2 + p(k + 2);
                s3 = s3 + p(k + 3);
            }
        }
        return k;
    }
    // With the last two taps, where four do not divide their number.
    TZO_INLINE V finish(const Value<S>* pixels, const Cell<S>* weights, Tzo32s k, Tzo32s count) const
    {
        const auto p = [&](Tzo32s k) { return weighted<C, S>(pixels, k, weights[k]); };
        const V even = C == 4 ? s0 : s0 + s2, odd = C == 4 ? s1 : s1 + s3;
        if (k == count) return even + odd;
        return C == 1 ? (even + p(k)) + (odd + p(k + 1)) : ((even + odd) + p(k)) + p(k + 1);
    }
};

// ---- The pass across

// Positions 0 to `count` - 1 of all rows; sum(i) computes one.
template <int C, class S, class Sum> TZO_INLINE void eachPosition(S* to, Tzo32s count, Sum sum)
{
    constexpr Tzo32s words = wordsOf<S>;
    for (Tzo32s i = 0; i < count; i += words) {
        Value<S> values[words * C];
        for (Tzo32s j = 0; j < words; ++j) sum(std::min(i + j, count - 1)).store(values + j * C);
        for (Tzo32s j = 0; j < C && i * C + j * words < count * C; ++j)
            storeRows(turn(Block<S>::load(values + j * words)), to + std::ptrdiff_t{i} * C + j * words,
                      stripValues<S>);
    }
}

// From gathered columns that begin with `first`.
template <int taps, int C, class S>
TZO_KERNEL void filterAcross(S* to, Tzo32s count, const Value<S>* gathered, Tzo32s first, AxisTaps<S> x)
{
    eachPosition<C>(to, count, [&](std::ptrdiff_t i) {
        const auto* const pixels = gathered + std::ptrdiff_t{x.indices[i] - x.half + 1 - first} * C;
        const auto* const weights = x.weights + i * x.stride;
        if constexpr (taps > 0)
            return sumOf<taps, C>(pixels, weights);
        else {
            LongSum<C, S> sum(pixels, weights);
            return sum.finish(pixels, weights, sum.add(pixels, weights, 4, 2 * x.half), 2 * x.half);
        }
    });
}

// The same for windows of which only a part can be gathered at a time.
constexpr Tzo32s gatheredValues = 768;
template <class T, int C, class S>
TZO_KERNEL void filterWide(S* to, Tzo32s count, Value<S>* gathered, const RowPointers<S>& rows,
                           Readable columns, AxisTaps<S> x)
{
    constexpr Tzo32s atOnce = gatheredValues / C / 4 * 4;
    eachPosition<C>(to, count, [&](std::ptrdiff_t i) {
        LongSum<C, S> sum;
        for (Tzo32s k = 0;; k += atOnce) {
            const auto* const weights = x.weights + i * x.stride + k;
            const Tzo32s some = std::min(atOnce, 2 * x.half - k);
            gather<T, C>(gathered, rows, x.indices[i] - x.half + 1 + k, some, columns);
            if (k == 0) sum = LongSum<C, S>(gathered, weights);
            const Tzo32s added = sum.add(gathered, weights, k == 0 ? 4 : 0, some);
            if (k + some == 2 * x.half) return sum.finish(gathered, weights, added, some);
        }
    });
}

// ---- The pass downwards

// The filtered rows of a window. The latest lie by themselves, one strip of the tile wide; the `before` rows before them
// take turns in the places of the caller's memory.
template <class S> struct FilteredRows {
    const S* kept;
    std::ptrdiff_t stride;
    Tzo32s places, first;
    const S* latest;
    Tzo32s before;

    const S* operator[](Tzo32s k) const
    {
        if (k >= before) return latest + (k - before) * stripValues<S>;
        const std::ptrdiff_t place = first + k;
        return kept + (place < places ? place : place - places) * stride;
    }
};

// One destination row from 2 * half filtered rows.
template <int taps, class L, class T>
TZO_KERNEL void addRows(std::byte* to, std::ptrdiff_t count, const FilteredRows<Sum<T>>& window,
                        const Cell<Sum<T>>* weights, [[maybe_unused]] Tzo32s half, Rounding rounding)
{
    using S = Sum<T>;
    using V = Lanes<S, 128 / sizeof(S)>;
    const S* rows[taps + 1];
    S rowWeights[taps + 1]; // a copy that stores to the destination cannot change
    for (int k = 0; k < taps; ++k) {
        rows[k] = window[k];
        rowWeights[k] = weights[taps == 2 ? 0 : k];
    }

    // Rounded like this, six taps add one after the other.
    [[maybe_unused]] const bool inOrder = !std::is_floating_point_v<T> && rounding == Rounding::halvesAway;
    const auto sum = [&](std::ptrdiff_t i) -> V {
        const auto p = [&](int k) { return V::load(rows[k] + i) * V(rowWeights[k]); };
        if constexpr (taps == 2)
            return between(V::load(rows[0] + i), V::load(rows[1] + i), V(rowWeights[0]));
        else if constexpr (taps == 4)
            return (p(0) + p(1)) + (p(2) + p(3));
        else if constexpr (taps == 6)
            return inOrder ? ((((p(0) + p(1)) + p(2)) + p(3)) + p(4)) + p(5)
                           : ((p(0) + p(1)) + (p(2) + p(3))) + (p(4) + p(5));
        else {
            const auto p = [&](Tzo32s k) { return V::load(window[k] + i) * V(weights[k]); };
            V all(0);
            Tzo32s k = 0;
            for (; k + 4 <= 2 * half; k += 4) all = ((p(k) + p(k + 1)) + all) + (p(k + 2) + p(k + 3));
            if (k < 2 * half) all = (p(k) + all) + p(k + 1);
            return all;
        }
    };
    if constexpr (std::is_floating_point_v<T>)
        writeRow<T, V::count>(to, count, false, [&](std::ptrdiff_t i, const void* old) {
            return tzo::detail::keepAlpha<L>(sum(i), old);
        });
    else {
        const V half = rounding == Rounding::halvesAway ? ampleHalf : 0;
        writeRow<T, V::count>(to, count, false, [&](std::ptrdiff_t i, const void* old) {
            const V value = sum(i), added = std::is_signed_v<T> ? withSign(half, value) : half;
            const auto whole =
                rounding == Rounding::nearest ? roundToInt(value) : truncateToInt(value + added);
            return tzo::detail::keepAlpha<L>(toStore<T>(whole, old), old);
        });
    }
}

template <class S, int C> auto acrossFor(Tzo32s half)
{
    if constexpr (std::is_same_v<S, Tzo64f>)
        return half == 1 ? filterAcross<2, C, S> : filterAcross<0, C, S>;
    else
        return half == 1   ? filterAcross<2, C, S>
               : half == 2 ? filterAcross<4, C, S>
               : half == 3 ? filterAcross<6, C, S>
                           : filterAcross<0, C, S>;
}
template <class L, class T> auto downFor(Tzo32s half)
{
    using Kept = std::conditional_t<L::keepsAlpha, L, C1>; // all others are the same to it
    if constexpr (std::is_same_v<T, Tzo64f>)
        return half == 1 ? addRows<2, Kept, T> : addRows<0, Kept, T>;
    else
        return half == 1   ? addRows<2, Kept, T>
               : half == 2 ? addRows<4, Kept, T>
               : half == 3 ? addRows<6, Kept, T>
                           : addRows<0, Kept, T>;
}

} // namespace

template <class L, class T> void resample(const Tile<T>& tile, Rounding rounding)
{
    using S = Sum<T>;
    constexpr int C = L::stride;
    const AxisTaps<S> x(tile.plan, tile.plan.x, tile.at.x), y(tile.plan, tile.plan.y, tile.at.y);
    const auto across = acrossFor<S, C>(x.half);
    const auto down = downFor<L, T>(y.half);
    const auto firstTap = [](const AxisTaps<S>& axis, Tzo32s i) { return axis.indices[i] - axis.half + 1; };

    // Strips are as wide as there is room for their source and for their filtered rows, the widest in whole cache lines.
    Value<S> gathered[gatheredValues];
    const Tzo32s columns = gatheredValues / C - 2 * x.half - 1;
    const bool isWide = columns < 0;
    const Tzo32s widest = stripValues<S> / C / 64 * 64;
    const auto stripWidth =
        isWide ? widest : static_cast<Tzo32s>(std::min<double>(widest, columns / tile.plan.x.ratio() + 1));

    // The caller's memory keeps as many filtered rows as a window is high. It holds numbers from the start, since the
    // sums of rows shorter than a register look beyond their ends.
    alignas(64) S latest[(rowsOf<S> + 1) * stripValues<S>] = {};
    const Tzo32s places = 2 * y.half;
    const std::ptrdiff_t stride = filteredRow(tile.size.width, C);
    S* const kept = reinterpret_cast<S*>(tile.buffer + (-reinterpret_cast<std::uintptr_t>(tile.buffer) & 31));
    std::fill_n(kept, (places - 1) * stride + std::max<std::ptrdiff_t>(stride, 128 / sizeof(S)), S{0});

    const Tzo32s start = firstTap(y, 0), end = firstTap(y, tile.size.height - 1) + places;
    Tzo32s done = 0; // destination rows
    for (Tzo32s next = start; done < tile.size.height; next += rowsOf<S>) {
        // As many source rows as a register holds, and all destination rows that they complete.
        next = std::max(next, firstTap(y, done)); // rows that no window needs are left out
        const Tzo32s rows = std::min(rowsOf<S>, end - next);
        Tzo32s complete = done;
        while (complete < tile.size.height && firstTap(y, complete) + places <= next + rows) ++complete;

        RowPointers<S> from;
        for (Tzo32s k = 0; k < rowsOf<S>; ++k)
            from.row[k] = tile.src.bytes(tile.rows(next + std::min(k, rows - 1)));
        from.later = rowsOf<S> * tile.src.step;

        for (Tzo32s at = 0; at < tile.size.width; at += stripWidth) {
            const Tzo32s width = std::min(stripWidth, tile.size.width - at);
            const std::ptrdiff_t offset = std::ptrdiff_t{at} * C, values = std::ptrdiff_t{width} * C;
            const AxisTaps<S> strip(tile.plan, tile.plan.x, tile.at.x + at);
            if (isWide)
                filterWide<T, C>(latest, width, gathered, from, tile.columns, strip);
            else {
                const Tzo32s first = firstTap(strip, 0);
                gather<T, C>(gathered, from, first, firstTap(strip, width - 1) + 2 * x.half - first,
                             tile.columns);
                across(latest, width, gathered, first, strip);
            }
            for (Tzo32s i = done; i < complete; ++i) {
                const Tzo32s first = firstTap(y, i);
                down(tile.dst.bytes(i) + offset * std::ptrdiff_t{sizeof(T)}, values,
                     {kept + offset, stride, places, (first - start) % places, latest, next - first},
                     y.weights + std::ptrdiff_t{i} * y.stride, y.half, rounding);
            }
            for (Tzo32s row = std::max(next, next + rows - places + 1); row < next + rows; ++row)
                std::copy_n(latest + (row - next) * stripValues<S>, values,
                            kept + (row - start) % places * stride + offset);
        }
        done = complete;
    }
}

#define TZO_RESAMPLE(T)                                                                                      \
    template void resample<C1>(const Tile<T>&, Rounding);                                                    \
    template void resample<C3>(const Tile<T>&, Rounding);                                                    \
    template void resample<C4>(const Tile<T>&, Rounding);                                                    \
    template void resample<AC4>(const Tile<T>&, Rounding);
TZO_RESAMPLE(Tzo8u)
TZO_RESAMPLE(Tzo16u)
TZO_RESAMPLE(Tzo16s)
TZO_RESAMPLE(Tzo32f)
TZO_RESAMPLE(Tzo64f)
template void resample<C2>(const Tile<Tzo8u>&, Rounding);
template void resample<C1>(const Tile<Luma>&, Rounding);
template void resample<C2>(const Tile<Chroma>&, Rounding);

} // namespace tzo::resize
