// Test images: tzoiImageRamp and tzoiImageJaehne.
#include "tzoi/convert.h"

#include "frame/checks.h"
#include "frame/rearrange.h"

#include <cmath>
#include <numeric>

namespace tzo {
namespace {

constexpr int N = 32, block = 32 * N;

// Gives all channels of a pixel one value. fill(values, x, y, count) computes those of `count` pixels from x on; it may
// fill up the last N.
template <class L, class T, class Fill> void generate(Image<T> dst, TzoExtent size, Fill fill)
{
    using Value = Bits<sizeof(T)>;
    T values[block];
    for (int y = 0; y < size.height; ++y)
        for (std::ptrdiff_t x = 0; x < size.width; x += block) {
            const int count = static_cast<int>(std::min<std::ptrdiff_t>(block, size.width - x));
            fill(values, x, y, count);
            const Interleaved<C1, const Value> from{{reinterpret_cast<const Value*>(values), 0}};
            const Interleaved<L, Value> to{{reinterpret_cast<Value*>(dst.row(y) + x * L::stride), 0}};
            rearrange(to, {count, 1}, from);
        }
}

template <class T> TzoResultCode checkImage(const T* dst, int dstStep, TzoExtent size)
{
    return firstOf(null(dst), badStep(dstStep), badSize(size));
}

// offset + slope * k, where k = perColumn * x + first.
struct Ramp {
    Tzo32f offset, slope;
    Tzo64f perColumn, first;
};

template <class T> TZO_KERNEL void fillRamp(T* values, std::ptrdiff_t x, int count, Ramp ramp)
{
    using Real = Lanes<Tzo32f, N>;
    Tzo64f columns[N];
    std::iota(columns, columns + N, x);
    for (int i = 0; i < count; i += N) {
        const auto column = Lanes<Tzo64f, N>::load(columns) + i;
        const Real v = convert<Tzo32f>(column * ramp.perColumn + ramp.first) * ramp.slope + ramp.offset;
        if constexpr (std::is_same_v<T, Tzo32f>)
            v.store(values + i);
        else { // NaN gives 0, in 32s the smallest value
            const Real nan = sizeof(T) == 4 ? -std::numeric_limits<Tzo32f>::infinity() : 0;
            const Real number = select(v == v, v, nan);
            round<T>(truncate(number + withSign(Real(0.5F), number))).store(values + i);
        }
    }
}

template <class L, class T>
TzoResultCode drawRamp(T* dst, int dstStep, TzoExtent size, Tzo32f offset, Tzo32f slope, TzoAxis axis)
{
    if (const auto status = checkImage(dst, dstStep, size)) return status;
    if (axis != TzoAxisHorizontal && axis != TzoAxisVertical && axis != TzoAxisBoth) return StatusOk;
    generate<L, T>({dst, dstStep}, size, [=](T* values, std::ptrdiff_t x, int y, int count) {
        Ramp ramp{offset, slope, 0, 0};
        if (axis == TzoAxisVertical)
            ramp.first = y;
        else
            ramp.perColumn = axis == TzoAxisBoth ? y : 1;
        // An infinite slope leaves the first row of 32f alone: adding -0 changes nothing.
        if (std::is_same_v<T, Tzo32f> && axis == TzoAxisVertical && y == 0) ramp.slope = -0.0F;
        fillRamp(values, x, count, ramp);
    });
    return StatusOk;
}

// A sine over the range of T. The factors lie just below powers of two, so that the largest value still fits.
template <class T> T fromSine(Tzo64f sine)
{
    constexpr Tzo64f factor = std::is_same_v<T, Tzo32f> ? 0.49999
                              : sizeof(T) == 1          ? 127.99999
                              : sizeof(T) == 2          ? 32767.99999
                                                        : 2147483647.99999;
    constexpr bool fromZero = std::is_unsigned_v<T> || std::is_same_v<T, Tzo32f>;
    return static_cast<T>((fromZero ? sine + 1 : sine) * factor);
}

template <class L, class T> TzoResultCode drawJaehne(T* dst, int dstStep, TzoExtent size)
{
    if (const auto status = checkImage(dst, dstStep, size)) return status;
    constexpr Tzo64f twoPi = 6.283185307179586;
    const Tzo64f centreX = 0.5 * (size.width - 1.0), centreY = 0.5 * (size.height - 1.0);
    generate<L, T>({dst, dstStep}, size, [=](T* values, std::ptrdiff_t x, int y, int count) {
        const Tzo64f dy = y - centreY;
        for (int i = 0; i < count; ++i) {
            const Tzo64f dx = static_cast<Tzo64f>(x + i) - centreX;
            values[i] = fromSine<T>(std::sin((dx * dx + dy * dy) * twoPi / (size.height * 4.0)));
        }
    });
    return StatusOk;
}

} // namespace
} // namespace tzo

#define TZO_IMAGE_RAMP(name, T, layout)                                                                      \
    TzoResultCode TZO_CALL name(T* dst, int dstStep, TzoExtent roiSize, float offset, float slope,           \
                                TzoAxis axis)                                                                \
    {                                                                                                        \
        const tzo::ExceptionGuard masked;                                                                    \
        return tzo::drawRamp<tzo::layout>(dst, dstStep, roiSize, offset, slope, axis);                       \
    }
#include "tzoi/imageramp.inc"

#define TZO_IMAGE_JAEHNE(name, T, layout)                                                                    \
    TzoResultCode TZO_CALL name(T* dst, int dstStep, TzoExtent roiSize)                                      \
    {                                                                                                        \
        const tzo::ExceptionGuard masked;                                                                    \
        return tzo::drawJaehne<tzo::layout>(dst, dstStep, roiSize);                                          \
    }
#include "tzoi/imagejaehne.inc"
