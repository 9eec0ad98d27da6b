// tzoiLShiftC and tzoiRShiftC.
#include "tzoi/logic.h"

#include "frame/checks.h"
#include "frame/perchannel.h"
#include "frame/pointwise.h"

#include <algorithm>
#include <array>

namespace tzo {
namespace {

struct Left {
    static auto shift(auto x, int count) { return x << count; }
    static std::uint64_t staying(std::uint64_t bits, int count) { return bits >> count; }
};
struct Right {
    static auto shift(auto x, int count) { return x >> count; }
    static std::uint64_t staying(std::uint64_t bits, int count) { return bits << count; }
};

// The bits of each channel that stay in their value, moved by the count of that channel. Bytes move in pairs.
template <class Direction> struct Shifted {
    std::array<int, 4> counts;
    template <class T, int N> Lanes<T, N> operator()(Lanes<T, N> x, auto... staying) const
    {
        using Word = std::conditional_t<sizeof(T) == 4, Tzo32u, Tzo16u>;
        int channel = 0;
        Lanes<Word, N* int{sizeof(T)} / int{sizeof(Word)}> moved = 0;
        ((moved = moved | Direction::shift(reinterpret<Word>(x & staying), counts[channel++])), ...);
        return reinterpret<T>(moved);
    }
};

// Signed values are unsigned ones less a constant, which moves too.
template <class T> struct SignedShifted : Shifted<Right> {
    static constexpr T half = T{1} << (8 * sizeof(T) - 1);
    auto operator()(auto x, auto offset, auto... staying) const
    {
        return Shifted::operator()(x ^ half, staying...) - offset;
    }
};

template <class Direction, class T, class L>
TzoResultCode shift(Image<const T> src, const Tzo32u* perChannel, Image<T> dst, TzoExtent size)
{
    const auto status = firstError(checkPointers(src.pixels, perChannel, dst.pixels),
                                   checkStep(src.step, dst.step), checkSize(size));
    if (status) return status;

    constexpr bool keepsSign = std::is_signed_v<T> && std::is_same_v<Direction, Right>;
    constexpr int bits = 8 * sizeof(T), most = keepsSign ? bits - 1 : bits;
    std::array<int, 4> counts{};
    for (int c = 0; c < L::used; ++c) counts[c] = static_cast<int>(std::min<Tzo32u>(perChannel[c], most));

    using U = std::make_unsigned_t<T>;
    const Image<const U> from{reinterpret_cast<const U*>(src.pixels), src.step};
    const Image<U> to{reinterpret_cast<U*>(dst.pixels), dst.step};
    const auto run = [&]<class Channels, int... channel>(Channels, std::integer_sequence<int, channel...>) {
        const auto staying = [&](int c) {
            U mask[Channels::channels] = {};
            mask[c] = static_cast<U>(Direction::staying(std::numeric_limits<U>::max(), counts[c]));
            return Constants(mask, Channels{});
        };
        if constexpr (keepsSign) {
            const U offset[] = {static_cast<U>(SignedShifted<U>::half >> counts[channel])...};
            pointwise<L>(to, size, SignedShifted<U>{{counts}}, from, Constants(offset, Channels{}),
                         staying(channel)...);
        } else
            pointwise<L>(to, size, Shifted<Direction>{counts}, from, staying(channel)...);
    };
    const bool same = std::equal(counts.begin() + 1, counts.begin() + L::used, counts.begin());
    same ? run(C1{}, std::integer_sequence<int, 0>{}) : run(L{}, std::make_integer_sequence<int, L::used>{});
    return StatusOk;
}

} // namespace
} // namespace tzo

#define TZO_SHIFT_R(name, T, layout, Direction)                                                              \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, tzo::Value<Tzo32u, tzo::layout> value, T* dst,    \
                                int dstStep, TzoExtent roiSize)                                              \
    {                                                                                                        \
        return tzo::shift<tzo::Direction, T, tzo::layout>({src, srcStep}, tzo::addressOf<Tzo32u>(value),     \
                                                          {dst, dstStep}, roiSize);                          \
    }
#define TZO_SHIFT_IR(name, T, layout, Direction)                                                             \
    TzoResultCode TZO_CALL name(tzo::Value<Tzo32u, tzo::layout> value, T* srcDst, int srcDstStep,            \
                                TzoExtent roiSize)                                                           \
    {                                                                                                        \
        return tzo::shift<tzo::Direction, T, tzo::layout>(                                                   \
            {srcDst, srcDstStep}, tzo::addressOf<Tzo32u>(value), {srcDst, srcDstStep}, roiSize);             \
    }
#define TZO_LSHIFT_R(name, T, layout) TZO_SHIFT_R(name, T, layout, Left)
#define TZO_LSHIFT_IR(name, T, layout) TZO_SHIFT_IR(name, T, layout, Left)
#define TZO_RSHIFT_R(name, T, layout) TZO_SHIFT_R(name, T, layout, Right)
#define TZO_RSHIFT_IR(name, T, layout) TZO_SHIFT_IR(name, T, layout, Right)
#include "arith/logic/lshiftc.inc"
#include "arith/logic/rshiftc.inc"
