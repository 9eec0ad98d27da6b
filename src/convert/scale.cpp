// tzoiScale: the whole range of one type onto the whole range of another.
#include "tzoi/convert.h"

#include "frame/checks.h"
#include "frame/pointwise.h"
#include "frame/simd/mxcsr.h"

namespace tzo::conversion {
namespace {

// Takes untyped pointers, so the pixel type does not matter, and as many steps as the caller has.
template <class... S> TzoResultCode checkImages(const void* src, const void* dst, TzoExtent size, S... steps)
{
    return firstError(checkPointers(src, dst), checkSize(size), checkStep(steps...));
}

// Offset binary: the range shifted to begin at 0.
template <class T, int N> TZO_INLINE auto fromSmallest(Lanes<T, N> x)
{
    using Unsigned = std::make_unsigned_t<T>;
    constexpr auto smallest = static_cast<Unsigned>(std::numeric_limits<T>::min());
    // For a signed type this flips the top bit, which equals subtracting the smallest value: in 16
    // bits -32768 becomes 0 and 32767 becomes 65535. For an unsigned type the constant is 0 and
    // nothing changes.
    return reinterpret<Unsigned>(x) ^ Lanes<Unsigned, N>(smallest);
}
// The range shifted to have 0 in its middle.
template <class T, int N> TZO_INLINE auto fromMiddle(Lanes<T, N> x)
{
    using Signed = std::make_signed_t<T>;
    // Flips the top bit once more. A signed value thus returns to itself, and an unsigned 0
    // becomes the smallest signed number.
    return reinterpret<Signed>(fromSmallest(x)) ^ Lanes<Signed, N>(std::numeric_limits<Signed>::min());
}

template <class L, class S>
TzoResultCode scaleToBytes(Image<const S> src, Image<Tzo8u> dst, TzoExtent size, TzoAccuracyHint hint)
{
    if (const auto status = checkImages(src.pixels, dst.pixels, size, src.step, dst.step)) return status;
    // x * 255 / 256, shifted down: at most 1 from the exact result.
    const auto quick = [](auto x) {
        constexpr int bits = sizeof(S) * 8;
        // Centred on 0, t - (t >> 8) moves toward 0 and cannot overflow. Unsigned 16-bit 65535
        // gives t = 32767, then 32767 - 127 = 32640, shifted to 127, plus 128 = 255. At the other
        // end 0 gives -32768, -32640, -128 and finally 0.
        const auto t = fromMiddle(x);
        return saturate<Tzo8u>(((t - (t >> 8)) >> (bits - 8)) + 128);
    };
    const auto exact = [](auto x) {
        // 65535 / 255 is exactly 257, hence the factor. A 16-bit value fits in a Tzo32f without
        // loss, but a 32-bit one does not, so the other branch uses Tzo64f.
        if constexpr (sizeof(S) == 2)
            return round<Tzo8u>(convert<Tzo32f>(fromSmallest(x)) * (1 / 257.0F));
        else // the factor is 255 / (2^32 - 1); the sum is never halfway between two results
            return round<Tzo8u>(convert<Tzo64f>(x) * (255 / 4294967295.0) + 0x1p31 * (255 / 4294967295.0));
    };
    if (hint == TzoHintAccurate) {
        // Only the exact formula rounds, so only it needs the mode to be set; the quick one
        // consists of integer shifts and sums. The guard must live until pointwise has finished.
        const RoundingGuard guard(TzoRoundHalfEven);
        pointwise<L>(dst, size, exact, src);
    } else
        pointwise<L>(dst, size, quick, src);
    return StatusOk;
}

// Byte replication: 0xAB becomes 0xABAB, which is exact.
template <class L, class D> TzoResultCode scaleFromBytes(Image<const Tzo8u> src, Image<D> dst, TzoExtent size)
{
    if (const auto status = checkImages(src.pixels, dst.pixels, size, src.step, dst.step)) return status;
    const auto formula = [](auto x) {
        using Unsigned = std::make_unsigned_t<D>;
        // 0x0101 for 16 bits and 0x01010101 for 32: multiplying a byte by it writes the byte into
        // each position without carries.
        constexpr Unsigned everyByte = std::numeric_limits<Unsigned>::max() / 255;
        const auto repeated = convert<Unsigned>(x) * everyByte;
        // For a signed destination the top bit is flipped, so that byte 0 becomes the smallest
        // value and 255 the largest. For an unsigned one this changes nothing.
        return reinterpret<D>(repeated ^ static_cast<Unsigned>(std::numeric_limits<D>::min()));
    };
    pointwise<L>(dst, size, formula, src);
    return StatusOk;
}

struct RangeToBytes {
    // Only the two ends are given; the other members follow from them, and offset must come after
    // scale, which it uses. A range of -1 to 1 gives scale 127.5 and offset 127.5.
    Tzo32f smallest, largest, scale = 255 / (largest - smallest), offset = -(scale * smallest);

    template <int N> Lanes<Tzo8u, N> operator()(Lanes<Tzo32f, N> x) const
    {
        // Limiting x first means that values outside the range end at 0 or 255. In a range of -1
        // to 1, x = 0 gives 127.5, which rounds half to even to 128.
        const auto level = max(min(x, largest), smallest) * scale + offset;
        // The NaN of a degenerate range passes this min, and ends as 0.
        return saturate<Tzo8u>(roundToInt(min(Lanes<Tzo32f, N>(255), level)));
    }
};

template <class L, class S, class D>
TzoResultCode scaleRange(Image<const S> src, Image<D> dst, TzoExtent size, Tzo32f smallest, Tzo32f largest)
{
    const Tzo32f range = largest - smallest;
    // Tested before the pointers and sizes, so an empty or reversed range is reported even if
    // those are wrong as well.
    if (range <= 0) return StatusEmptyValueRange; // NaN passes
    if (const auto status = checkImages(src.pixels, dst.pixels, size, src.step, dst.step)) return status;
    if constexpr (std::is_same_v<S, Tzo8u>) {
        // The way back from bytes: 0 gives smallest and 255 about largest. For a range of 0 to 1,
        // byte 51 becomes about 0.2.
        const Tzo32f step = range / 255;
        pointwise<L>(dst, size, [=](auto x) { return convert<Tzo32f>(x) * step + smallest; }, src);
    } else {
        const RoundingGuard guard(TzoRoundHalfEven);
        const volatile Tzo32f low = smallest, high = largest; // so that no arithmetic moves before the guard
        // scale and offset are computed in this expression, after the guard has set the rounding
        // mode, so they do not depend on the caller's mode.
        pointwise<L>(dst, size, RangeToBytes{low, high}, src);
    }
    return StatusOk;
}

} // namespace
} // namespace tzo::conversion

using namespace tzo;
using namespace tzo::conversion;

// S is not passed on: the source must be Tzo8u, or the call does not compile.
#define TZO_SCALE(name, S, D, layout)                                                                        \
    TzoResultCode TZO_CALL name(const S* src, int srcStep, D* dst, int dstStep, TzoExtent roiSize)           \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return scaleFromBytes<layout, D>({src, srcStep}, {dst, dstStep}, roiSize);                           \
    }
// Here D is the type that is not passed on, since the destination is bytes. The hint chooses
// between the quick and the exact formula.
#define TZO_SCALE_HINT(name, S, D, layout)                                                                   \
    TzoResultCode TZO_CALL name(const S* src, int srcStep, D* dst, int dstStep, TzoExtent roiSize,           \
                                TzoAccuracyHint hint)                                                        \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return scaleToBytes<layout, S>({src, srcStep}, {dst, dstStep}, roiSize, hint);                       \
    }
// Serves both directions. scaleRange picks the formula by whether S is Tzo8u.
#define TZO_SCALE_RANGE(name, S, D, layout)                                                                  \
    TzoResultCode TZO_CALL name(const S* src, int srcStep, D* dst, int dstStep, TzoExtent roiSize,           \
                                Tzo32f vMin, Tzo32f vMax)                                                    \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return scaleRange<layout, S, D>({src, srcStep}, {dst, dstStep}, roiSize, vMin, vMax);                \
    }
#include "convert/scale.inc"
