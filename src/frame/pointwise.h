// The engine of all operations that compute a value from the values in the same place:
//
//     constexpr auto sum = [](auto a, auto b) { return addSaturated(a, b); };
//     pointwise<C3>(dst, size, sum, src1, src2);
//     pointwise<C3>(dst, size, sum, src, Constants(value, C3{}));
//
// The formula sees lanes and knows neither layouts nor rows. A source is an image or one constant for each
// channel; types may differ. Sources may be the destination itself. Each type of formula gets kernels of its
// own: a struct, or a lambda outside of templates on the layout, lets layouts share them. A formula that needs whole
// pixels of three or four values says so: `static constexpr int pixel = 3`. It gets a register for each of three.
#pragma once

#include "frame/image.h"
#include "frame/lanes.h"
#include "frame/shortrow.h"
#include "frame/stores.h"

#include <algorithm>
#include <array>
#include <bit>
#include <cstring>

namespace tzo {

template <class T, class L> struct Constants {
    using Value = T;
    T values[L::stride] = {};

    Constants(const T* perChannel, L) { std::memcpy(values, perChannel, L::used * sizeof(T)); }
    template <class Other> explicit Constants(const Constants<T, Other>& other)
    {
        for (int i = 0; i < L::stride; ++i) values[i] = other.values[i % Other::stride];
    }
};
template <class T, class L> bool endsAtNextRow(const Constants<T, L>&, std::ptrdiff_t) { return true; }

// The lanes of the channels that an operation computes.
template <class L, class T, int N> TZO_INLINE Mask<T, N> usedLanes()
{
    using Bits = typename Mask<T, N>::Bits;
    alignas(32) static constexpr auto used = [] {
        std::array<Bits, N> bits{};
        for (int i = 0; i < N; ++i) bits[i] = i % L::stride < L::used ? -1 : 0;
        return bits;
    }();
    return Mask<T, N>::load(used.data());
}

namespace detail {

template <class S> inline constexpr bool isConstant = false;
template <class T, class L> inline constexpr bool isConstant<Constants<T, L>> = true;

// Copies up to `most` bytes, and the short runs at the ends of rows without a call.
template <std::size_t most> TZO_INLINE void copyShort(void* to, const void* from, std::ptrdiff_t bytes)
{
    const auto ends = [&]<class Word>(Word) { // two words that may overlap cover all of it
        Word first, last;
        std::memcpy(&first, from, sizeof(Word));
        std::memcpy(&last, static_cast<const std::byte*>(from) + bytes - sizeof(Word), sizeof(Word));
        std::memcpy(to, &first, sizeof(Word));
        std::memcpy(static_cast<std::byte*>(to) + bytes - sizeof(Word), &last, sizeof(Word));
    };
    if (most > 32 && bytes > 32)
        std::memcpy(to, from, bytes);
    else if (bytes >= 16)
        ends(__m128i{});
    else if (bytes >= 8)
        ends(Tzo64s{});
    else if (bytes >= 4)
        ends(Tzo32s{});
    else if (bytes >= 2)
        ends(Tzo16s{});
    else if (bytes == 1)
        std::memcpy(to, from, 1);
}

// Not where N is a multiple of 3: those formulas need whole pixels.
template <int N> inline constexpr bool coversShortRows = std::has_single_bit(unsigned{N});

// From one N lanes to the next, 3-channel pixels have their channels in three orders.
template <class L> inline constexpr int phasesOf = L::stride % 3 == 0 ? 3 : 1;

// A source, within the row that it was last moved to. `whole` returns N lanes from value i on, a multiple of N after
// where it was told to start; `part` the n values from any i on, at most N. `tail` is quicker, but has fewer than N
// values in the order of shortrow.h.
template <int N, class T> struct Pixels {
    using Value = std::remove_const_t<T>;
    Image<T> image;
    const std::byte* row;

    explicit Pixels(const Image<T>& image) : image(image), row(image.bytes(0)) {}
    void moveTo(std::ptrdiff_t y) { row = image.bytes(y); }
    void startAt(std::ptrdiff_t) {}
    template <int phase> Lanes<Value, N> whole(std::ptrdiff_t i) const
    {
        return Lanes<Value, N>::load(row + i * std::ptrdiff_t{sizeof(T)});
    }
    Lanes<Value, N> part(std::ptrdiff_t i, std::ptrdiff_t n) const
    {
        const std::byte* const from = row + i * std::ptrdiff_t{sizeof(T)};
        if (n == N) return Lanes<Value, N>::load(from);
        // Padding repeats a value of the row, so that a formula that reports what it meets reports the truth.
        Value first, padded[N];
        std::memcpy(&first, from, sizeof(T));
        Lanes<Value, N>(first).store(padded);
        copyShort<sizeof(padded)>(padded, from, n * sizeof(T));
        return Lanes<Value, N>::load(padded);
    }
    Lanes<Value, N> tail(std::ptrdiff_t i, std::ptrdiff_t n) const
    {
        if constexpr (!coversShortRows<N>) return part(i, n);
        const std::byte* const from = row + i * std::ptrdiff_t{sizeof(T)};
        return n == N ? Lanes<Value, N>::load(from) : loadShortRow<Value, N>(from, n);
    }
};
template <int N, class T, class L> struct Repeated {
    static constexpr int phases = phasesOf<L>;
    T cells[N + L::stride];
    Lanes<T, N> lanes[phases];

    explicit Repeated(const Constants<T, L>& constants)
    {
        for (int i = 0; i < N + L::stride; ++i) cells[i] = constants.values[i % L::stride];
    }
    void moveTo(std::ptrdiff_t) {}
    void startAt(std::ptrdiff_t i)
    {
        lanes[0] = part(i, N);
        if constexpr (phases == 3) {
            lanes[1] = part(i + N, N);
            lanes[2] = part(i + 2 * N, N);
        }
    }
    template <int phase> Lanes<T, N> whole(std::ptrdiff_t) const { return lanes[phase % phases]; }
    Lanes<T, N> part(std::ptrdiff_t i, std::ptrdiff_t) const
    {
        return Lanes<T, N>::load(cells + i % L::stride);
    }
    Lanes<T, N> tail(std::ptrdiff_t i, std::ptrdiff_t n) const
    {
        return n == N || !coversShortRows<N> ? part(i, n) : loadShortRow<T, N>(cells + i % L::stride, n);
    }
};
// All layouts whose pixels fit into 12 values share one kernel.
template <class L> using Repeating = std::conditional_t<!L::keepsAlpha && 12 % L::stride == 0, Layout<12>, L>;
template <class T> Image<T> repeating(const Image<T>& image) { return image; }
template <class T, class L> auto repeating(const Constants<T, L>& constants)
{
    return Constants<T, Repeating<L>>(constants);
}

template <int N, class T> auto cursor(const Image<T>& image) { return Pixels<N, T>(image); }
template <int N, class T, class L> auto cursor(const Constants<T, L>& constants)
{
    return Repeated<N, T, L>(constants);
}

// Puts back what the destination held in the channels that an operation does not compute.
template <class L, class T, int N> TZO_INLINE Lanes<T, N> keepAlpha(Lanes<T, N> computed, Lanes<T, N> old)
{
    if constexpr (!L::keepsAlpha) return computed;
    return select(usedLanes<L, T, N>(), computed, old);
}
template <class L, class T, int N> TZO_INLINE Lanes<T, N> keepAlpha(Lanes<T, N> computed, const void* old)
{
    return keepAlpha<L>(computed, Lanes<T, N>::load(old));
}

template <class F> inline constexpr int pixelOf = 1;
template <class F>
    requires requires { F::pixel; }
inline constexpr int pixelOf<F> = F::pixel;

// The phases of writing a row of the destination. Sources are cursors that stand in the same row; their lanes
// repeat after `phases` blocks of N values.
template <class L, int N, int phases, class D> struct RowWriter {
    std::byte* row;
    Pixels<N, D> old; // the same row, as it was

    // The values from `begin` to before `end`.
    void writeSpan(std::ptrdiff_t begin, std::ptrdiff_t end, bool isStreamed, auto& formula,
                   const auto&... sources) const
    {
        // The tail is computed first: it may overlap what the loop writes, and that may be a source.
        const std::ptrdiff_t count = end - begin, tail = count % N ? std::min<std::ptrdiff_t>(N, count) : 0;
        const Lanes<D, N> last =
            tail ? computeTail(end - tail, tail, formula, sources...) : Lanes<D, N>(D{0});
        writeBlocks(begin, end, isStreamed, formula, sources...);
        if (tail) storeTail(last, end - tail, tail);
    }

private:
    std::byte* at(std::ptrdiff_t i) const { return row + i * std::ptrdiff_t{sizeof(D)}; }

    void writeBlocks(std::ptrdiff_t i, std::ptrdiff_t end, bool isStreamed, auto& formula,
                     const auto&... sources) const
    {
        // All phases at once: with a test after each, rows take up to a third longer.
        for (; i <= end - phases * N; i += phases * N) {
            writeBlock<0>(i, isStreamed, formula, sources...);
            if constexpr (phases == 3) {
                writeBlock<1>(i + N, isStreamed, formula, sources...);
                writeBlock<2>(i + 2 * N, isStreamed, formula, sources...);
            }
        }
        if constexpr (phases == 3) {
            if (i <= end - N) writeBlock<0>(i, isStreamed, formula, sources...);
            if (i <= end - 2 * N) writeBlock<1>(i + N, isStreamed, formula, sources...);
        }
    }
    template <int phase>
    void writeBlock(std::ptrdiff_t i, bool isStreamed, auto& formula, const auto&... sources) const
    {
        const auto result = keepAlpha<L>(formula(sources.template whole<phase>(i)...), at(i));
        isStreamed ? result.stream(at(i)) : result.store(at(i));
    }

    // At most N values from any i on.
    Lanes<D, N> computeTail(std::ptrdiff_t i, std::ptrdiff_t n, auto& formula, const auto&... sources) const
    {
        const auto result = formula(sources.tail(i, n)...);
        if constexpr (!L::keepsAlpha) return result;
        return keepAlpha<L>(result, old.tail(i, n));
    }
    void storeTail(Lanes<D, N> result, std::ptrdiff_t i, std::ptrdiff_t n) const
    {
        if (n == N) return result.store(at(i));
        if constexpr (coversShortRows<N>)
            storeShortRow(result, at(i), n);
        else {
            D values[N];
            result.store(values);
            copyShort<sizeof(values)>(at(i), values, n * sizeof(D));
        }
    }
};

// Rows go in groups that have the same spans: all at once, or one by one if they are streamed.
template <class L, int N, int phases, class D, class F, class... Cursors>
void computeRows(Image<D> dst, Rows rows, bool streaming, F& formula, Cursors... sources)
{
    const std::ptrdiff_t together = streaming ? 1 : rows.count;
    for (std::ptrdiff_t top = 0; top < rows.count; top += together) {
        const auto streamed = streaming
                                  ? streamedSpan(dst.bytes(top), rows.length, {sizeof(D), N, pixelOf<F>})
                                  : StreamedSpan{rows.length, rows.length};
        forEachSpan(streamed, rows.length, [&](std::ptrdiff_t begin, std::ptrdiff_t end, bool isStreamed) {
            (sources.startAt(begin), ...);
            for (std::ptrdiff_t y = top; y < top + together; ++y) {
                const RowWriter<L, N, phases, D> writer{dst.bytes(y), Pixels<N, D>(dst.from(y))};
                (sources.moveTo(y), ...);
                writer.writeSpan(begin, end, isStreamed, formula, sources...);
            }
        });
    }
}

template <class L, int N, class D, class F, class... S>
TZO_KERNEL void pointwiseRows(Image<D> dst, Rows rows, bool streaming, F formula, S... sources)
{
    constexpr int phases = (isConstant<S> || ...) ? phasesOf<L> : 1;
    computeRows<L, N, phases>(dst, rows, !L::keepsAlpha && streaming, formula, cursor<N>(sources)...);
}

template <class D, class T> bool isSame(Image<D> dst, const Image<T>& source)
{
    return static_cast<const void*>(dst.pixels) == source.pixels;
}
template <class D, class T, class L> bool isSame(Image<D>, const Constants<T, L>&) { return false; }

} // namespace detail

template <class L, class D, class F, class... S>
void pointwise(Image<D> dst, TzoExtent size, F formula, const S&... sources)
{
    // Without constants and alpha the channels do not matter: one kernel serves all such layouts.
    using Channels =
        std::conditional_t<L::keepsAlpha, L,
                           std::conditional_t<(detail::isConstant<S> || ...), detail::Repeating<L>, C1>>;
    constexpr int pixel = detail::pixelOf<F>;
    constexpr int N = pixel == 3 ? 3 * sizeof(Register<D>) / sizeof(D)
                                 : 32 / std::min({sizeof(D), sizeof(typename S::Value)...});

    const Rows rows = rowsOf(size, L::stride, dst, sources...);
    const bool inPlace = (detail::isSame(dst, sources) || ...);
    const StoreFence stores(!L::keepsAlpha && !inPlace && streams(dst, rows, {sizeof(D), N, pixel}));
    detail::pointwiseRows<Channels, N>(dst, rows, stores.streaming, formula, detail::repeating(sources)...);
}

} // namespace tzo
