// Area averaging with its fast paths: a copy at 1:1, 2 x 2 means (in integers where possible) at 2:1, and
// areaMeans() otherwise.
#pragma once

#include "frame/copy.h"
#include "frame/pointwise.h"
#include "frame/simd/interleave.h"
#include "frame/simd/mxcsr.h"
#include "frame/simd/partial.h"
#include "resize/area.h"

namespace tzo::resize {

// Rounding policies. Where usesQuarter<L, T>() holds, the mean of four integers is quarter(sum).
struct InRoundingMode {
    template <class T, int N> static TZO_INLINE Lanes<T, N> round(Lanes<Tzo32f, N> means)
    {
        return saturate<T>(roundToInt(means));
    }
    // Halves go to even: of 8u with one channel in every mode, which is a contract.
    template <class L, class T> static bool usesQuarter()
    {
        // quarter() agrees with round() only while the processor rounds to nearest. In another
        // mode this returns false, and shrinkByFastPath() leaves the tile to areaMeans(), which
        // rounds through round().
        return (L::channels == 1 && sizeof(T) == 1) || (readMxcsr() & _MM_ROUND_MASK) == _MM_ROUND_NEAREST;
    }
    // Adds 1, and 1 more if the truncated quotient is odd, so that just the halves of odd
    // quotients carry: 6 (1.5) gives 8 >> 2 = 2, 10 (2.5) gives 11 >> 2 = 2. The shift must be
    // arithmetic for negative sums: -6 gives -5 >> 2 = -2.
    template <class V> static TZO_INLINE V quarter(V sum) { return (sum + V(1) + ((sum >> 2) & V(1))) >> 2; }
};
struct HalvesAway {
    template <class T, int N> static TZO_INLINE Lanes<T, N> round(Lanes<Tzo32f, N> means)
    {
        const Lanes<Tzo32f, N> half(roundingBias);
        // The bias takes the sign of the mean because truncation goes towards zero: -2.5 becomes
        // slightly less than -3 and then -3. Unsigned means need no sign.
        return saturate<T>(truncateToInt(means + (std::is_signed_v<T> ? withSign(half, means) : half)));
    }
    // quarter() is pure integer arithmetic, which the processor's rounding mode does not affect,
    // so the mode need not be read.
    template <class L, class T> static bool usesQuarter() { return true; }
    template <class V> static TZO_INLINE V quarter(V sum)
    {
        constexpr int sign = 8 * sizeof(typename V::Value) - 1;
        // The shift by `sign` gives -1 for negative sums and 0 for others, which moves negative
        // halves down: -6 (-1.5) gives -9 + 4 = -5, and -5 >> 2 = -2, while 6 gives 8 >> 2 = 2.
        return (sum + V(2) + (sum >> sign)) >> 2;
    }
};

namespace detail {

// Sums of neighbours.
TZO_INLINE Register<Tzo16s> pairs(Register<Tzo8u> x)
{
    // maddubs takes its first operand as unsigned and its second as signed, so the pixels must
    // come first. A pair is at most 510 and a sum of four 1020, far from the saturation of 16
    // bits.
    return (Register<Tzo16s>)TZO_MM(maddubs_epi16)((IntegerRegister)x, TZO_MM(set1_epi8)(1));
}
TZO_INLINE Register<Tzo32s> pairs(Register<Tzo16s> x)
{
    return (Register<Tzo32s>)TZO_MM(madd_epi16)((IntegerRegister)x, TZO_MM(set1_epi16)(1));
}
TZO_INLINE Register<Tzo32s> pairs(Register<Tzo16u> x)
{
    // madd reads signed values, so flipping the top bit first lowers each by 32768, and 0x10000
    // gives the pair its 65536 back: 65535 + 65535 becomes 32767 + 32767 = 65534, then 131070.
    return pairs((Register<Tzo16s>)(x ^ 0x8000)) + 0x10000;
}

// `later` is the offset from the two source rows to the next two, which are prefetched.
template <class L, class Rounding, class T>
TZO_KERNEL void halveRow(std::byte* to, std::ptrdiff_t count, const std::byte* upper, const std::byte* lower,
                         std::ptrdiff_t later)
{
    constexpr int N = L::channels * registerLanes<T>;
    using Pixels = Lanes<T, N>;
    using Sums = Lanes<Wide<T>, N / 2>;
    const auto means = [&](std::ptrdiff_t offset) {
        // Separating the channels puts horizontal neighbours of one channel side by side, which is
        // what pairs() adds.
        const Pixels a = deinterleaveChannels(Pixels::load(upper + offset)),
                     b = deinterleaveChannels(Pixels::load(lower + offset));
        return Rounding::quarter(Sums::make([&](auto r) { return pairs(a.r[r]) + pairs(b.r[r]); }));
    };
    writeRow<T, N>(to, count, [&](std::ptrdiff_t i, const void* old) {
        constexpr int bytes = sizeof(Pixels);
        // Each destination value takes two source values per row. The last block may overlap the
        // one before, but `count` and N are multiples of the channel count, so it still starts at
        // a whole pixel.
        const std::ptrdiff_t offset = 2 * i * std::ptrdiff_t{sizeof(T)};
        // A block reads 2 * `bytes` from each row, here fetched by cache lines of 64 bytes.
        // Prefetches do not fault, so addresses behind the last row do no harm.
        for (int ahead = 0; ahead < 2 * bytes; ahead += 64)
            for (const std::byte* const row : {upper, lower})
                _mm_prefetch(reinterpret_cast<const char*>(row + later + offset + ahead), _MM_HINT_T0);
        const Sums first = means(offset), second = means(offset + bytes);
        const auto halved = Pixels::make([&](auto r) { return reg::narrow(first.r[r], second.r[r], T{}); });
        return keepAlpha<L>(interleaveChannels(halved), old);
    });
}

template <class L, class Rounding, class T>
void halve(Image<T> dst, TzoCoord at, TzoExtent size, Image<const T> src)
{
    constexpr int C = L::channels, N = C * registerLanes<T>;
    const std::ptrdiff_t count = std::ptrdiff_t{size.width} * C;
    const Image<const T> first = src.from(std::ptrdiff_t{at.y} * 2, std::ptrdiff_t{at.x} * 2 * C);
    T few[2][2 * N] = {};
    for (std::ptrdiff_t y = 0; y < size.height; ++y) {
        const std::byte* rows[] = {first.bytes(2 * y), first.bytes(2 * y + 1)};
        // writeRow() computes a whole block even for a shorter row, which reads 2 * N source
        // values per row. The copies provide them without reading beyond the image.
        if (count < N)
            for (int i = 0; i < 2; ++i)
                rows[i] = static_cast<std::byte*>(std::memcpy(few[i], rows[i], 2 * count * sizeof(T)));
        halveRow<L, Rounding, T>(dst.bytes(y), count, rows[0], rows[1], 2 * src.step);
    }
}

// The same in floating point, in strips of sums that the L1 cache holds.
template <class L>
TZO_KERNEL void halve(Image<Tzo32f> dst, TzoCoord at, TzoExtent size, Image<const Tzo32f> src)
{
    // A strip has at most 3072 sums, or 12 KB: 1536 pixels of one channel, 384 of four.
    constexpr std::ptrdiff_t C = L::channels, strip = 1536 / C;
    const Image<const Tzo32f> first = src.from(std::ptrdiff_t{at.y} * 2, std::ptrdiff_t{at.x} * 2 * C);
    for (std::ptrdiff_t y = 0; y < size.height; ++y)
        for (std::ptrdiff_t x = 0; x < size.width; x += strip) {
            const std::ptrdiff_t width = std::min<std::ptrdiff_t>(strip, size.width - x);
            const auto* const upper = first.row(2 * y) + 2 * C * x;
            const auto* const lower = first.row(2 * y + 1) + 2 * C * x;
            auto* const to = dst.row(y) + C * x;
            Tzo32f sums[2 * C * strip];
            // Two negative zeros add up to -0, but starting from +0 gives +0 when rounding to
            // nearest.
            for (std::ptrdiff_t i = 0; i < 2 * C * width; ++i) sums[i] = 0 + upper[i] + lower[i]; // never -0
            for (std::ptrdiff_t i = 0; i < width; ++i)
                for (int c = 0; c < L::used; ++c)
                    to[C * i + c] = (sums[2 * C * i + c] + sums[2 * C * i + C + c]) * 0.25F;
        }
}

} // namespace detail

// The ratios 1:1 and 2:1. For all others it writes nothing and returns false.
template <class L, class Rounding, class T>
bool shrinkByFastPath(Image<T> dst, TzoCoord at, TzoExtent size, Image<const T> src,
                      const AreaAxis<Tzo32f>& x, const AreaAxis<Tzo32f>& y)
{
    if (x.isIdentity() && y.isIdentity()) {
        const Image<const T> from = src.from(at.y, std::ptrdiff_t{at.x} * L::channels);
        if constexpr (L::keepsAlpha)
            pointwise<L>(dst, size, [](auto pixels) { return pixels; }, from);
        else
            copy<L>(dst, size, from);
        return true;
    }
    // Both axes must halve. If one is 1:1 and the other 2:1, areaMeans() does the work.
    if (!x.isHalf() || !y.isHalf()) return false;
    if constexpr (std::is_floating_point_v<T>)
        detail::halve<L>(dst, at, size, src);
    else if (Rounding::template usesQuarter<L, T>())
        detail::halve<L, Rounding>(dst, at, size, src);
    else
        return false;
    return true;
}

// `src` is the whole source, `dst` the part of the destination at `at`.
template <class L, class Rounding, class T>
void shrink(Image<T> dst, TzoCoord at, TzoExtent size, Image<const T> src, const AreaAxis<Tzo32f>& x,
            const AreaAxis<Tzo32f>& y)
{
    if (shrinkByFastPath<L, Rounding>(dst, at, size, src, x, y)) return;
    constexpr bool isPlannedFloat = std::is_floating_point_v<T> && std::is_same_v<Rounding, InRoundingMode>;
    constexpr FixedWeights layout = L::channels < 3    ? FixedWeights::oneOrTwoChannels
                                    : L::channels == 3 ? FixedWeights::threeChannels
                                    : isPlannedFloat   ? FixedWeights::fourPlannedFloats
                                                       : FixedWeights::fourChannels;
    // Where only the width shrinks, columns have the weights that rows would have.
    FixedCovers storage;
    const AreaAxis<Tzo32f> columns = y.isIdentity() ? x : withFixedWeights(x, layout, storage);
    areaMeans<L::channels>(dst, at, size, src, columns, y, [](auto means, const void* old) {
        if constexpr (std::is_floating_point_v<T>)
            return keepAlpha<L>(means, old);
        else
            return keepAlpha<L>(Rounding::template round<T>(means), old);
    });
}

} // namespace tzo::resize
