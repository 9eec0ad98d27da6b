// Filters with fixed weights over a region whose surroundings lie in the caller's memory:
//
//     filterRegion<fixed::Lowpass<3>, C3>(src, dst, size);
#pragma once

#include "fixedfilter/checks.h"
#include "fixedfilter/filters.h"
#include "fixedfilter/rowsums.h"
#include "frame/simd/mxcsr.h"

#include <bit>

namespace tzo {

namespace detail {

// Quotients are rounded to the nearest integer, to even from halfway. Where they become floating-point numbers on the
// way, the control register must say so.
template <class D, int divisor, class S, int N> TZO_INLINE auto quotient(Lanes<S, N> sum)
{
    if constexpr (divisor == 1 || std::is_floating_point_v<S>)
        return sum;
    else if constexpr (std::has_single_bit(unsigned{divisor})) {
        constexpr int shift = std::countr_zero(unsigned{divisor});
        return (sum + (divisor / 2 - 1) + ((sum >> shift) & 1)) >> shift;
    } else if constexpr (sizeof(S) == 2) { // 9 or 25, exact for as many 8-bit values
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

// Sums in the order of unpacked lanes to results, saturated.
template <class D, class S, int N> TZO_INLINE Lanes<D, N> result(Lanes<S, N> sum)
{
    if constexpr (std::is_same_v<D, S>)
        return std::is_integral_v<S> ? inOrder(sum) : sum;
    else if constexpr (sizeof(S) == 4 * sizeof(D))
        return pack<D>(pack<Tzo16s>(sum));
    else
        return pack<D>(sum);
}

// The first value at an address that a register of results can be streamed to.
template <int N, class D> std::ptrdiff_t firstAligned(const Unaligned<D>* dst)
{
    constexpr std::uintptr_t alignment = std::min<std::uintptr_t>(N * sizeof(D), 32);
    return -reinterpret_cast<std::uintptr_t>(dst) % alignment / sizeof(D);
}

template <class Filter, class L, class Sums, class D>
TZO_INLINE void write(Sums sums, Unaligned<D>* to, bool streaming)
{
    const auto results = keepAlpha<L>(result<D>(quotient<D, Filter::divisor>(sums)), to);
    if (streaming && firstAligned<Sums::count>(to) == 0)
        results.stream(to);
    else
        results.store(to);
}

} // namespace detail

// One row of `length` values, at least as many as fill a register.
template <class Filter, class L, class T, class D>
TZO_KERNEL void filterLongRow(const Neighbours<T, Filter::reach>& rows, Unaligned<D>* dst,
                              std::ptrdiff_t length, bool streaming)
{
    constexpr int N = registerLanes<T>;
    const auto around = rows; // out of the reach of what is written
    const std::ptrdiff_t last = length - N, aligned = detail::firstAligned<N>(dst);
    std::ptrdiff_t next = streaming && aligned ? aligned : N;
    for (std::ptrdiff_t i = 0;; i = std::min(next, last), next = i + N) {
        around.fetchNext(i);
        detail::write<Filter, L>(sumAround<Filter>(around, i), dst + i, streaming);
        if (i == last) break;
    }
}

template <class Filter, class L, class T, class D>
void filterRow(const Neighbours<T, Filter::reach>& rows, Unaligned<D>* dst, std::ptrdiff_t length,
               bool streaming)
{
    constexpr int N = registerLanes<T>;
    if (length >= N) return filterLongRow<Filter, L>(rows, dst, length, streaming);

    const PaddedRows<T, Filter::reach> padded(rows, length);
    Unaligned<D> results[N];
    filterLongRow<Filter, L>(padded.neighbours(), results, N, false);
    std::copy_n(results, length, dst);
}

// Rows of integers that are long enough too, and short enough for RowSums; `around` is as there.
template <class Filter, class L, class T, class D, class Around>
TZO_KERNEL void filterTile(Around around, Image<D> dst, Rows rows, bool streaming)
{
    RowSums<Filter, T> sums;
    sums(rows, around, [=](auto sum, std::ptrdiff_t y, std::ptrdiff_t i) {
        // What is not streamed is read first.
        if (!streaming) _mm_prefetch(reinterpret_cast<const char*>(dst.row(y + 1) + i), _MM_HINT_T0);
        detail::write<Filter, L>(sum, dst.row(y) + i, streaming);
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

// A few rows at a time, copied to where they can be wider.
template <class Filter, class L, class T, class D>
void filterNarrow(Image<const T> src, Image<D> dst, TzoExtent size)
{
    constexpr int reach = Filter::reach, beside = reach * L::channels, most = 32;
    constexpr int width = (registerLanes<T> + L::channels - 1) / L::channels;
    T copy[most + 2 * reach][width * L::channels + 2 * beside] = {};
    D results[most][width * L::channels] = {};
    const std::ptrdiff_t length = std::ptrdiff_t{size.width} * L::channels;
    for (int y = 0, count; y < size.height; y += count) {
        count = std::min(most, size.height - y);
        for (int i = 0; i < count + 2 * reach; ++i)
            std::copy_n(src.row(std::ptrdiff_t{y} + i - reach) - beside, length + 2 * beside, copy[i]);
        if (L::keepsAlpha)
            for (int i = 0; i < count; ++i) std::copy_n(dst.row(y + i), length, results[i]);
        const Image<const T> from{copy[0], sizeof(copy[0])};
        const Image<D> to{results[0], sizeof(results[0])};
        filterRegion<Filter, L>(from.from(reach, beside), to, {width, count});
        for (int i = 0; i < count; ++i) std::copy_n(results[i], length, dst.row(y + i));
    }
}

template <class Filter, class L, class T, class D>
void filterRegion(Image<const T> src, Image<D> dst, TzoExtent size)
{
    using Channels = std::conditional_t<L::keepsAlpha, L, C1>;
    using Source = RowsInMemory<T, Filter::reach>;
    constexpr int N = registerLanes<T>;
    const std::ptrdiff_t length = std::ptrdiff_t{size.width} * L::channels;
    if (length < N) return filterNarrow<Filter, L>(src, dst, size);

    // Of all integer results, only means of 16u follow the thread's rounding mode.
    constexpr int side = 2 * Filter::reach + 1;
    constexpr bool follows =
        std::is_floating_point_v<T> || (std::is_same_v<T, Tzo16u> && Filter::divisor == side * side);
    const ControlGuard rounding(follows ? 0 : _MM_ROUND_MASK, _MM_ROUND_NEAREST);
    const StoreFence stores(streamsTo<L>(dst, size));
    if constexpr (std::is_integral_v<T>) {
        const auto filter = [&](std::ptrdiff_t x, std::ptrdiff_t count) {
            filterTile<Filter, Channels, T>(Source{src.from(0, x), L::channels}, dst.from(0, x),
                                            Rows{count, size.height}, stores.streaming);
        };
        // Only aligned results can go past the caches, so the tiles begin where a row is aligned.
        std::ptrdiff_t x = stores.streaming ? detail::firstAligned<N>(dst.row(0)) : 0;
        if (x) filter(0, N);
        for (constexpr auto most = RowSums<Filter, T>::mostValues; x < length; x += most) {
            const std::ptrdiff_t begin = std::min(x, length - N);
            filter(begin, std::min(most, length - begin));
        }
    } else
        for (std::ptrdiff_t y = 0; y < size.height; ++y)
            filterLongRow<Filter, Channels>(Source{src, L::channels}(y), dst.row(y), length,
                                            stores.streaming);
}

// ---- Exported functions -----------------------------------------------------------------------------------

template <class Filter, class L, class S, class D>
TzoResultCode filterFixed(Image<const S> src, Image<D> dst, TzoExtent size)
{
    if (auto status =
            firstError(checkPointers(src.pixels, dst.pixels), checkSize(size), checkStep(src.step, dst.step)))
        return status;
    using Ordered = std::conditional_t<std::is_floating_point_v<S>, fixed::Ordered<Filter, L>,
                                       fixed::Ordered<Filter, C1>>;
    filterRegion<typename Ordered::Type, L>(src, dst, size);
    return StatusOk;
}

template <template <int> class Filter, class L, class S, class D>
TzoResultCode filterFixed(Image<const S> src, Image<D> dst, TzoExtent size, TzoMaskCode mask)
{
    if (mask == TzoMask3x3) return filterFixed<Filter<3>, L>(src, dst, size);
    if (mask == TzoMask5x5) return filterFixed<Filter<5>, L>(src, dst, size);
    return firstError(checkPointers(src.pixels, dst.pixels), checkSize(size), checkStep(src.step, dst.step),
                      checkMask(mask));
}

} // namespace tzo

// The exported functions of a list.
#define TZO_FIXED(name, filter, S, D, layout)                                                                \
    TzoResultCode TZO_CALL name(const S* src, int srcStep, D* dst, int dstStep, TzoExtent roiSize)           \
    {                                                                                                        \
        const tzo::ExceptionGuard masked;                                                                    \
        return tzo::filterFixed<tzo::fixed::filter<3>, tzo::layout, S, D>({src, srcStep}, {dst, dstStep},    \
                                                                          roiSize);                          \
    }
#define TZO_FIXED_MASK(name, filter, S, D, layout)                                                           \
    TzoResultCode TZO_CALL name(const S* src, int srcStep, D* dst, int dstStep, TzoExtent roiSize,           \
                                TzoMaskCode mask)                                                            \
    {                                                                                                        \
        const tzo::ExceptionGuard masked;                                                                    \
        return tzo::filterFixed<tzo::fixed::filter, tzo::layout, S, D>({src, srcStep}, {dst, dstStep},       \
                                                                       roiSize, mask);                       \
    }
#define TZO_FIXED_ANY_MASK(name, filter, S, D, layout)                                                       \
    TzoResultCode TZO_CALL name(const S* src, int srcStep, D* dst, int dstStep, TzoExtent roiSize,           \
                                TzoMaskCode mask)                                                            \
    {                                                                                                        \
        const tzo::ExceptionGuard masked;                                                                    \
        return tzo::filterFixed<tzo::fixed::filter, tzo::layout, S, D>(                                      \
            {src, srcStep}, {dst, dstStep}, roiSize, mask == TzoMask3x3 ? mask : TzoMask5x5);                \
    }
