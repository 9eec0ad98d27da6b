// From window sums to means: the divisions of the box filters, in fixed point and in floating point.
#pragma once

#include "frame/memory/bytes.h"
#include "frame/simd/lanes.h"

#include <bit>

namespace tzo::box {

// Division by a fixed-point reciprocal: (sum * factor + addend) >> shift, within 32 bits.
struct FixedMean {
    Tzo32u factor, addend;
    int shift;

    constexpr FixedMean(Tzo32u factor, Tzo32u addend, int shift)
        : factor(factor), addend(addend), shift(shift)
    {
    }

    // For any mask of up to 8100 8-bit pixels. The reciprocal has 12 bits and is rounded up, so means round
    // half up, and at times up from just below a half.
    explicit constexpr FixedMean(int area) : shift(11 + std::bit_width(unsigned(area)))
    {
        factor = ((1U << shift) + area - 1) / area;
        addend = 1U << (shift - 1);
    }

    // Whether a 16-bit multiply-high gives the same: the addend must have no lower half.
    bool fits16Bits() const { return in16Bits().shift >= 0 && in16Bits().addend % 65536 == 0; }

    template <int N> Lanes<Tzo8u, N> operator()(Lanes<Tzo32u, N> sum) const
    {
        return saturate<Tzo8u>(reinterpret<Tzo32s>((sum * factor + addend) >> shift));
    }
    template <int N> Lanes<Tzo8u, N> operator()(Lanes<Tzo16u, N> sum) const
    {
        const FixedMean scaled = in16Bits();
        const auto factors = Lanes<Tzo16u, N>(static_cast<Tzo16u>(scaled.factor));
        const auto upper = Lanes<Tzo16u, N>::make([&](auto i) {
            return (Register<Tzo16u>)TZO_MM(mulhi_epu16)((IntegerRegister)sum.r[i],
                                                         (IntegerRegister)factors.r[i]);
        });
        return saturate<Tzo8u>(
            reinterpret<Tzo16s>((upper + static_cast<Tzo16u>(scaled.addend / 65536)) >> scaled.shift));
    }

private:
    // Scaled to the largest factor of 16 bits; the shift counts from the upper half of the product.
    constexpr FixedMean in16Bits() const
    {
        const int more = std::countl_zero(factor) - 16;
        return {factor << more, addend << more, shift + more - 16};
    }
};

// To the nearest integer.
inline constexpr FixedMean ninth{29128, 1 << 17, 18};
inline constexpr FixedMean twentyFifth{20971, 1 << 18, 19};
inline constexpr FixedMean fortyNinth{10700, 1 << 18, 19};
// Truncated. The last rounds up some means that lie just below an integer.
inline constexpr FixedMean ninthDown{29128, 0, 18};
inline constexpr FixedMean twentyFifthDown{10486, 0, 18};
inline constexpr FixedMean twentyFifthMostlyDown{2622, 0, 16};

// The mean as a float, with `offset` added to every pixel.
struct FloatMean {
    std::int64_t added;
    Tzo32f reciprocal;

    explicit FloatMean(std::int64_t area, int offset = 0)
        : added((Bytes(area) * offset).value()), reciprocal(1 / static_cast<Tzo32f>(area))
    {
    }
    auto operator()(auto sum) const
    {
        using Value = typename decltype(sum)::Value;
        return convert<Tzo32f>(sum + static_cast<Value>(added)) * reciprocal;
    }
};

// The exact mean of 16s pixels, truncated toward zero.
struct TruncatedMean {
    std::int64_t area;

    template <int N> Lanes<Tzo16s, N> operator()(Lanes<Tzo32s, N> sum) const
    {
        // Floats hold the sums of small masks, and tell their quotients from the next integer.
        if (area <= 512)
            return saturate<Tzo16s>(truncateToInt(convert<Tzo32f>(sum) / static_cast<Tzo32f>(area)));
        // Round by a reciprocal, then subtract 1 where that rounded up.
        const auto magnitude = max(sum, -sum);
        const auto nearest = truncateToInt(convert<Tzo32f>(magnitude) * reciprocal + 0.5F);
        const auto mean = select(nearest * static_cast<Tzo32s>(area) > magnitude, nearest - 1, nearest);
        return saturate<Tzo16s>(select(sum < 0, -mean, mean));
    }
    template <int N> Lanes<Tzo16s, N> operator()(Lanes<Tzo64f, N> sum) const
    {
        return saturate<Tzo16s>(truncateToInt(sum / static_cast<Tzo64f>(area)));
    }

    Tzo32f reciprocal = 1 / static_cast<Tzo32f>(area);
};

} // namespace tzo::box
