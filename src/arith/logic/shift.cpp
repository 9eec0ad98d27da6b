// tzoiLShiftC and tzoiRShiftC: shifts by a constant count for each channel.
#include "tzoi/logic.h"

#include "frame/checks.h"
#include "frame/perchannel.h"
#include "frame/pointwise.h"
#include "frame/simd/unroll.h"

#include <algorithm>
#include <array>

namespace tzo::arith {
namespace {

// `kept`: the mask of those of `bits` that a shift does not push out.
struct Left {
    static auto shift(auto x, int count) { return x << count; }
    static std::uint64_t kept(std::uint64_t bits, int count) { return bits >> count; }
};
struct Right {
    static auto shift(auto x, int count) { return x >> count; }
    static std::uint64_t kept(std::uint64_t bits, int count) { return bits << count; }
};

// SIMD shifts have one count for all lanes, and none for bytes. So each channel is masked to the bits that it
// keeps, shifted in words of 16 or 32 bits, and merged with the others.
template <class Direction> struct Shifted {
    std::array<int, 4> counts;
    template <class T, int N> Lanes<T, N> operator()(Lanes<T, N> x, auto... kept) const
    {
        using Word = std::conditional_t<sizeof(T) == 4, Tzo32u, Tzo16u>;
        int channel = 0;
        Lanes<Word, N* int{sizeof(T)} / int{sizeof(Word)}> moved = 0;
        ((moved = moved | Direction::shift(reinterpret<Word>(x & kept), counts[channel++])), ...);
        return reinterpret<T>(moved);
    }
};

// An arithmetic shift from a logical one: add a bias that makes values unsigned, shift, and subtract the
// shifted bias.
template <class T> struct SignedShifted : Shifted<Right> {
    static constexpr T half = T{1} << (8 * sizeof(T) - 1);
    auto operator()(auto x, auto offset, auto... kept) const
    {
        return Shifted::operator()(x ^ half, kept...) - offset;
    }
};

// `Counts` is the layout of the counts: L, or C1 if all channels have the same.
template <class Direction, bool keepsSign, class L, class Counts, class U>
void shiftChannels(Image<const U> src, Image<U> dst, TzoExtent size, std::array<int, 4> counts)
{
    const auto kept = [&](int c) {
        U mask[Counts::channels] = {};
        mask[c] = static_cast<U>(Direction::kept(std::numeric_limits<U>::max(), counts[c]));
        return Constants(mask, Counts{});
    };
    withIndices<Counts::used>([&](auto... c) {
        if constexpr (keepsSign) {
            const U offset[] = {static_cast<U>(SignedShifted<U>::half >> counts[c])...};
            pointwise<L>(dst, size, SignedShifted<U>{{counts}}, src, Constants(offset, Counts{}), kept(c)...);
        } else
            pointwise<L>(dst, size, Shifted<Direction>{counts}, src, kept(c)...);
    });
}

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
    if (std::equal(counts.begin() + 1, counts.begin() + L::used, counts.begin()))
        shiftChannels<Direction, keepsSign, L, C1>(from, to, size, counts);
    else
        shiftChannels<Direction, keepsSign, L, L>(from, to, size, counts);
    return StatusOk;
}

} // namespace
} // namespace tzo::arith

using namespace tzo;
using namespace tzo::arith;

#define TZO_SHIFT_R(name, T, layout, Direction)                                                              \
    TzoResultCode TZO_CALL name(const T* src, int srcStep, PerChannel<Tzo32u, layout> value, T* dst,         \
                                int dstStep, TzoExtent roiSize)                                              \
    {                                                                                                        \
        return shift<Direction, T, layout>({src, srcStep}, addressOf<Tzo32u>(value), {dst, dstStep},         \
                                           roiSize);                                                         \
    }
#define TZO_SHIFT_IR(name, T, layout, Direction)                                                             \
    TzoResultCode TZO_CALL name(PerChannel<Tzo32u, layout> value, T* srcDst, int srcDstStep,                 \
                                TzoExtent roiSize)                                                           \
    {                                                                                                        \
        return shift<Direction, T, layout>({srcDst, srcDstStep}, addressOf<Tzo32u>(value),                   \
                                           {srcDst, srcDstStep}, roiSize);                                   \
    }
#define TZO_LSHIFT_R(name, T, layout) TZO_SHIFT_R(name, T, layout, Left)
#define TZO_LSHIFT_IR(name, T, layout) TZO_SHIFT_IR(name, T, layout, Left)
#define TZO_RSHIFT_R(name, T, layout) TZO_SHIFT_R(name, T, layout, Right)
#define TZO_RSHIFT_IR(name, T, layout) TZO_SHIFT_IR(name, T, layout, Right)
#include "arith/logic/lshiftc.inc"
#include "arith/logic/rshiftc.inc"
