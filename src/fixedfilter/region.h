// Stencils (window.h) over a region whose halo lies in the caller's memory:
//
//     filterRegion<Lowpass<3>, C3>(src, dst, size);
#pragma once

#include "fixedfilter/checks.h"
#include "fixedfilter/filters.h"
#include "fixedfilter/rowsums.h"
#include "frame/simd/mxcsr.h"
#include "frame/simd/nontemporal.h"
#include "frame/simd/partial.h"

#include <bit>

namespace tzo::fixedfilter {

namespace detail {

// Division by a constant, rounded half to even. Where it goes through floating point, MXCSR must be set to
// round to nearest.
template <class D, int divisor, class S, int N> TZO_INLINE auto quotient(Lanes<S, N> sum)
{
    if constexpr (divisor == 1 || std::is_floating_point_v<S>)
        return sum;
    else if constexpr (std::has_single_bit(unsigned{divisor})) {
        constexpr int shift = std::countr_zero(unsigned{divisor});
        return (sum + (divisor / 2 - 1) + ((sum >> shift) & 1)) >> shift;
    } else if constexpr (sizeof(S) == 2) { // by a reciprocal: exact for sums of 9 or 25 bytes
        constexpr int shift = divisor / 10;
        const auto product = multiplyHigh(reinterpret<Tzo16u>(sum) + (divisor / 2 + 1),
                                          Lanes<Tzo16u, N>((65536 << shift) / divisor));
        return reinterpret<Tzo16s>(product >> shift);
    } else {
        constexpr bool isExact = std::int64_t{divisor} * std::numeric_limits<D>::max() < 1 << 24;
        using Real = std::conditional_t<isExact, Tzo32f, Tzo64f>;
        return roundToInt(convert<Real>(sum) * (Real{1} / divisor));
    }
}

// Sums in the order of unpacked lanes to results in the order of memory, saturated.
template <class D, class S, int N> TZO_INLINE Lanes<D, N> result(Lanes<S, N> sum)
{
    if constexpr (std::is_same_v<D, S>)
        return std::is_integral_v<S> ? inOrder(sum) : sum;
    else if constexpr (sizeof(S) == 4 * sizeof(D))
        return pack<D>(pack<Tzo16s>(sum));
    else
        return pack<D>(sum);
}

// The first value whose address is aligned for a non-temporal store of N results.
template <int N, class D> std::ptrdiff_t firstAligned(const Unaligned<D>* dst)
{
    constexpr std::uintptr_t alignment = std::min<std::uintptr_t>(N * sizeof(D), 32);
    return -reinterpret_cast<std::uintptr_t>(dst) % alignment / sizeof(D);
}

template <class Filter, class L, class Sums, class D>
TZO_INLINE void write(Sums sums, Unaligned<D>* to, bool isStreamed)
{
    const auto results = keepAlpha<L>(result<D>(quotient<D, Filter::divisor>(sums)), to);
    isStreamed ? results.stream(to) : results.store(to);
}

} // namespace detail

// One row of `length` values, at least as many as fill a register.
template <class Filter, class L, class T, class D>
TZO_KERNEL void filterLongRow(const Neighbours<T, Filter::radius>& rows, Unaligned<D>* dst,
                              std::ptrdiff_t length, bool streaming)
{
    constexpr int N = registerLanes<T>;
    const auto around = rows; // a copy, which no store can alias
    const auto streamed =
        streaming ? streamedSpan(dst, length, {sizeof(D), N}) : StreamedSpan{length, length};
    forEachSpan(streamed, length, [&](std::ptrdiff_t begin, std::ptrdiff_t end, bool isStreamed) {
        for (std::ptrdiff_t i = begin, last = end - N;; i = std::min(i + N, last)) {
            around.prefetchNext(i);
            detail::write<Filter, L>(sumAround<Filter>(around, i), dst + i, isStreamed);
            if (i == last) break;
        }
    });
}

template <class Filter, class L, class T, class D>
void filterRow(const Neighbours<T, Filter::radius>& rows, Unaligned<D>* dst, std::ptrdiff_t length,
               bool streaming)
{
    constexpr int N = registerLanes<T>;
    if (length >= N) return filterLongRow<Filter, L>(rows, dst, length, streaming);

    const PaddedRows<T, Filter::radius> padded(rows, length);
    Unaligned<D> results[N];
    filterLongRow<Filter, L>(padded.neighbours(), results, N, false);
    std::copy_n(results, length, dst);
}

// Rows of integers, from a register to RowSums::maxValues long; `around` is as there.
template <class Filter, class L, class T, class D, class Around>
TZO_KERNEL void filterTile(Around around, Image<D> dst, Rows rows, bool streaming)
{
    RowSums<Filter, T> sums;
    sums(rows, around, [=](auto sum, std::ptrdiff_t y, std::ptrdiff_t i) {
        // An ordinary store reads its cache line first.
        if (!streaming) _mm_prefetch(reinterpret_cast<const char*>(dst.row(y + 1) + i), _MM_HINT_T0);
        Unaligned<D>* const to = dst.row(y) + i;
        detail::write<Filter, L>(sum, to, streaming && detail::firstAligned<decltype(sum)::count>(to) == 0);
    });
}

template <class L, class D> bool streamsTo(Image<D> dst, TzoExtent size)
{
    const bool isAligned = (reinterpret_cast<std::uintptr_t>(dst.pixels) | dst.step) % sizeof(D) == 0;
    return !L::keepsAlpha && isAligned &&
           streams(std::ptrdiff_t{size.width} * size.height * L::channels * std::ptrdiff_t{sizeof(D)});
}

template <class Filter, class L, class T, class D>
void filterRegion(Image<const T> src, Image<D> dst, TzoExtent size);

// Regions narrower than a register go through a padded copy, a few rows at a time.
template <class Filter, class L, class T, class D>
void filterNarrow(Image<const T> src, Image<D> dst, TzoExtent size)
{
    constexpr int radius = Filter::radius, halo = radius * L::channels, maxRows = 32;
    constexpr int width = (registerLanes<T> + L::channels - 1) / L::channels;
    T copy[maxRows + 2 * radius][width * L::channels + 2 * halo] = {};
    D results[maxRows][width * L::channels] = {};
    const std::ptrdiff_t length = std::ptrdiff_t{size.width} * L::channels;
    for (int y = 0, count; y < size.height; y += count) {
        count = std::min(maxRows, size.height - y);
        for (int i = 0; i < count + 2 * radius; ++i)
            std::copy_n(src.row(std::ptrdiff_t{y} + i - radius) - halo, length + 2 * halo, copy[i]);
        if (L::keepsAlpha)
            for (int i = 0; i < count; ++i) std::copy_n(dst.row(y + i), length, results[i]);
        const Image<const T> from{copy[0], sizeof(copy[0])};
        const Image<D> to{results[0], sizeof(results[0])};
        filterRegion<Filter, L>(from.from(radius, halo), to, {width, count});
        for (int i = 0; i < count; ++i) std::copy_n(results[i], length, dst.row(y + i));
    }
}

template <class Filter, class L, class T, class D>
void filterRegion(Image<const T> src, Image<D> dst, TzoExtent size)
{
    using Channels = std::conditional_t<L::keepsAlpha, L, C1>;
    using Source = RowsInMemory<T, Filter::radius>;
    constexpr int N = registerLanes<T>;
    const std::ptrdiff_t length = std::ptrdiff_t{size.width} * L::channels;
    if (length < N) return filterNarrow<Filter, L>(src, dst, size);

    // By contract, of all integer results only means of 16u follow the thread's rounding mode.
    constexpr int side = 2 * Filter::radius + 1;
    constexpr bool follows =
        std::is_floating_point_v<T> || (std::is_same_v<T, Tzo16u> && Filter::divisor == side * side);
    const ControlGuard rounding(follows ? 0 : _MM_ROUND_MASK, _MM_ROUND_NEAREST);
    const StoreFence stores(streamsTo<L>(dst, size));
    if constexpr (std::is_integral_v<T>) {
        const auto filter = [&](std::ptrdiff_t x, std::ptrdiff_t count) {
            filterTile<Filter, Channels, T>(Source{src.from(0, x), L::channels}, dst.from(0, x),
                                            Rows{count, size.height}, stores.streaming);
        };
        // Non-temporal stores need alignment, so the tiles begin where the first row is aligned.
        std::ptrdiff_t x = stores.streaming ? detail::firstAligned<N>(dst.row(0)) : 0;
        if (x) filter(0, N);
        for (constexpr auto widest = RowSums<Filter, T>::maxValues; x < length; x += widest) {
            const std::ptrdiff_t begin = std::min(x, length - N);
            filter(begin, std::min(widest, length - begin));
        }
    } else
        for (std::ptrdiff_t y = 0; y < size.height; ++y)
            filterLongRow<Filter, Channels>(Source{src, L::channels}(y), dst.row(y), length,
                                            stores.streaming);
}

// ---- With the checks of the exported functions ------------------------------------------------------------

template <class Filter, class L, class S, class D>
TzoResultCode filterFixed(Image<const S> src, Image<D> dst, TzoExtent size)
{
    if (auto status =
            firstError(checkPointers(src.pixels, dst.pixels), checkSize(size), checkStep(src.step, dst.step)))
        return status;
    using Chosen = std::conditional_t<std::is_floating_point_v<S>, Ordered<Filter, L>, Ordered<Filter, C1>>;
    filterRegion<typename Chosen::Type, L>(src, dst, size);
    return StatusOk;
}

template <template <int> class Filter, class L, class S, class D>
TzoResultCode filterFixed(Image<const S> src, Image<D> dst, TzoExtent size, TzoMaskCode mask)
{
    if (mask == TzoMask3x3) return filterFixed<Filter<3>, L>(src, dst, size);
    if (mask == TzoMask5x5) return filterFixed<Filter<5>, L>(src, dst, size);
    return firstError(checkPointers(src.pixels, dst.pixels), checkSize(size), checkStep(src.step, dst.step),
                      checkMaskCode(mask));
}

} // namespace tzo::fixedfilter
