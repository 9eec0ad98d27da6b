// Point operations: each result is a function of the source values at the same position.
//
//     constexpr auto sum = [](auto a, auto b) { return addSaturated(a, b); };
//     pointwise<C3>(dst, size, sum, src1, src2);
//     pointwise<C3>(dst, size, sum, src, Constants(value, C3{}));
//
// The formula sees lanes and knows neither layouts nor rows. A source is an image or one constant for each
// channel; types may differ. Sources may be the destination itself.
//
// Each type of formula gets kernels of its own: a struct, or a lambda outside of templates on the layout,
// lets layouts share them. A formula that needs whole pixels of three or four values says so: `static
// constexpr int pixel = 3`. With three, it gets three registers of pixels at a time.
#pragma once

#include "frame/cursor.h"
#include "frame/simd/nontemporal.h"

#include <algorithm>
#include <array>
#include <bit>
#include <cstring>

namespace tzo {

namespace detail {

template <class F> inline constexpr int pixelOf = 1;
template <class F>
    requires requires { F::pixel; }
inline constexpr int pixelOf<F> = F::pixel;

// Writes one row of the destination: whole blocks, then the tail. Sources are cursors in the same row; the
// lanes of constants repeat after `phases` blocks of N values.
template <class L, int N, int phases, class D> struct RowWriter {
    std::byte* row;
    ImageCursor<N, D> old; // the same row, as it was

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
        else
            storePartial(result, at(i), n);
    }
};

// Rows go in groups that have the same spans: all at once, or one by one if they are streamed.
template <class L, int N, int phases, class D, class F, class... Cursors>
void computeRows(Image<D> dst, Rows rows, bool streaming, F& formula, Cursors... sources)
{
    const std::ptrdiff_t groupHeight = streaming ? 1 : rows.count;
    for (std::ptrdiff_t top = 0; top < rows.count; top += groupHeight) {
        const auto streamed = streaming
                                  ? streamedSpan(dst.bytes(top), rows.length, {sizeof(D), N, pixelOf<F>})
                                  : StreamedSpan{rows.length, rows.length};
        forEachSpan(streamed, rows.length, [&](std::ptrdiff_t begin, std::ptrdiff_t end, bool isStreamed) {
            (sources.startAt(begin), ...);
            for (std::ptrdiff_t y = top; y < top + groupHeight; ++y) {
                const RowWriter<L, N, phases, D> writer{dst.bytes(y), ImageCursor<N, D>(dst.from(y))};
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

} // namespace detail

// Whether a source is the destination itself.
template <class D, class T> bool isAliased(Image<D> dst, const Image<T>& source)
{
    return static_cast<const void*>(dst.pixels) == source.pixels;
}
template <class D, class T, class L> bool isAliased(Image<D>, const Constants<T, L>&) { return false; }

template <class L, class D, class F, class... S>
void pointwise(Image<D> dst, TzoExtent size, F formula, const S&... sources)
{
    // Without constants and alpha the channels do not matter: one kernel serves all such layouts.
    using Channels =
        std::conditional_t<L::keepsAlpha, L, std::conditional_t<(isConstant<S> || ...), Repeating<L>, C1>>;
    constexpr int pixel = detail::pixelOf<F>;
    constexpr int N = pixel == 3 ? 3 * sizeof(Register<D>) / sizeof(D)
                                 : 32 / std::min({sizeof(D), sizeof(typename S::Value)...});

    const Rows rows = rowsOf(size, L::channels, dst, sources...);
    const bool inPlace = (isAliased(dst, sources) || ...);
    const StoreFence stores(!L::keepsAlpha && !inPlace && streams(dst, rows, {sizeof(D), N, pixel}));
    detail::pointwiseRows<Channels, N>(dst, rows, stores.streaming, formula, repeating(sources)...);
}

} // namespace tzo
