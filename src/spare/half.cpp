// A half whose bits are moved 13 places up is a float 2^112 times too small, subnormal values included: one
// multiplication converts in either direction.
#include "spare/half.h"

#include "spare/vector.h"

#include <algorithm>
#include <bit>
#include <cmath>

namespace tzo::spare {
namespace {

constexpr int extraBits = 13; // of a float's fraction
constexpr Tzo32u halfSign = 0x8000, halfMagnitude = 0x7FFF, halfInfinity = 0x7C00, floatInfinity = 0x7F800000;

float toFloat(Tzo16f half)
{
    Tzo32u bits = (half & halfSign) << 16 | (half & halfMagnitude) << extraBits;
    if ((half & halfInfinity) == halfInfinity) bits |= floatInfinity;
    return std::bit_cast<float>(bits) * 0x1p112F;
}

Tzo32u signOf(float x) { return std::signbit(x) ? halfSign : 0; }

// The bits of |x| as a half, followed by the extra ones. A NaN passes the limit.
Tzo32u rebiased(float x, float limit)
{
    return std::bit_cast<Tzo32u>(std::min(std::abs(x), limit) * 0x1p-112F);
}

Tzo16f toNearestHalf(float x)
{
    const Tzo32u bits = rebiased(x, 65536), isOdd = bits >> extraBits & 1;
    return signOf(x) | std::min((bits + 0xFFF + isOdd) >> extraBits, halfMagnitude);
}

Tzo16f toHalfTowardZero(float x)
{
    return signOf(x) | (rebiased(x, std::isinf(x) ? 65536 : 65504) >> extraBits & halfMagnitude);
}

} // namespace

void ownConvert_16f32f(const Tzo16f* src, Tzo32f* dst, int len) { mapElements(src, dst, len, toFloat); }

void ownConvert_32f16f(const Tzo32f* src, Tzo16f* dst, int len, TzoRounding roundMode)
{
    mapElements(src, dst, len, roundMode == TzoRoundToZero ? toHalfTowardZero : toNearestHalf);
}

void ownConvert_16f16s_Sfs(const Tzo16f* src, Tzo16s* dst, int len, TzoRounding roundMode, int scaleFactor)
{
    // From 2^40 on, the smallest half saturates.
    const double factor = scaleFactor > 16 ? 0 : std::ldexp(1.0, -std::max(scaleFactor, -40));
    mapElements(src, dst, len, [=](Tzo16f half) -> Tzo16s {
        const double x = toFloat(half);
        if (std::isnan(x)) return 0;
        const double scaled = std::clamp(std::isinf(x) ? x : x * factor, -32768.0, 32767.0);
        return static_cast<Tzo16s>(roundMode == TzoRoundToZero ? scaled : std::nearbyint(scaled));
    });
}

} // namespace tzo::spare
