// Sines and cosines in single precision.
//
// Moderate arguments: Cody-Waite reduction by multiples of pi, then an odd polynomial. Large ones:
// Payne-Hanek reduction to the nearest of 256 points of the circle, then the addition theorem.
#include "spare/sincos.h"

#include "spare/sincosengine.h"

#include <bit>
#include <cmath>
#include <cstdint>
#include <numbers>

namespace tzo::spare {
namespace {

Tzo32u bitsOf(float x) { return std::bit_cast<Tzo32u>(x); }

// ---- Moderate arguments -----------------------------------------------------------------------------------

// sin(x - m pi), negated if `negate`. Pi is split into parts whose products with m are exact.
using ReducedSine = float(float x, float m, bool negate);

constexpr float pi1 = 3.140625F, pi2 = 0.0009675025939941406F;

float sineHigh(float x, float m, bool negate)
{
    const double r = (x - m * 3.1415926535846666) - m * 5.1266883031890378e-12, z = r * r;
    const double p = (2.605780638722852e-06 * z - 0.00019809602902257352) * z + 0.0083330662460856901;
    const auto y = static_cast<float>((p * z - 0.16666659550427829) * z * r + r);
    return negate ? -y : y;
}

float sineMedium(float x, float m, bool negate)
{
    const float rest = (((x - m * pi1) - m * pi2) - m * 1.5099067240953445e-07F) - m * 5.126688136514179e-12F;
    const float z = rest * rest, r = negate ? -rest : rest;
    return r + (((2.60578054e-06F * z - 0.000198096022F) * z + 0.00833306648F) * z - 0.166666597F) * z * r;
}

float sineLow(float x, float m, bool negate)
{
    const float rest = ((x - m * pi1) - m * pi2) - m * 1.5099580252808664e-07F;
    const float z = rest * rest, r = negate ? -rest : rest;
    return r * (z * (0.00757660158F * z - 0.165920496F)) + 0.999885321F * r;
}

// sin x = (-1)^n sin(x - n pi), and cos x = (-1)^n sin(x - (n - 1/2) pi).
float ofModerate(Function function, ReducedSine reducedSine, float x)
{
    constexpr float rounder = 0x1.8p23F; // leaves the nearest integer in the lowest bits of a sum
    const float angle = function == Function::sine ? std::abs(x) : x + std::numbers::pi_v<float> / 2;
    const float sum = angle * std::numbers::inv_pi_v<float> + rounder, n = sum - rounder;
    const bool isOdd = bitsOf(sum) & 1;
    if (function == Function::cosine) return reducedSine(x, n - 0.5F, isOdd);
    const float y = reducedSine(angle, n, isOdd);
    return std::signbit(x) ? -y : y;
}

// ---- Large arguments --------------------------------------------------------------------------------------

constexpr PointTable<float, 256> points(0.7071); // the nearest power of two

// The fraction of |x| / (2 pi) in 64 bits: the significand times those 96 bits of 1 / (2 pi) that matter at
// its exponent, by long multiplication with 16-bit digits.
std::uint64_t fractionOfTurn(float x)
{
    const int exponent = bitsOf(x) >> 23 & 0xFF;
    const Tzo32u high = (bitsOf(x) >> 16 & 0x7F) | 0x80, low = bitsOf(x) & 0xFFFF;
    const auto digit = [=](int i) -> Tzo32u { return bitsOfInverseTwoPi(exponent - 54 - 16 * i) & 0xFFFF; };

    std::uint64_t fraction = 0;
    Tzo32u sum = high * digit(0);
    for (int i = 1; i <= 4; ++i) {
        sum = (sum >> 16) + (low * digit(i + 1) & 0xFFFF) + high * digit(i) + (low * digit(i) >> 16);
        fraction |= std::uint64_t{sum & 0xFFFF} << 16 * (i - 1);
    }
    return fraction;
}

// x = 2 pi point / 256 + high + low, but for whole turns.
struct Reduced {
    Tzo32u point;
    float high, low;
};

Reduced reduce(float x)
{
    // The fraction as three floats of 23, 23 and 18 bits, each behind a leading one.
    const std::uint64_t fraction = fractionOfTurn(x);
    const float one = std::copysign(1.0F, x);
    const auto behindOne = [=](std::uint64_t bits) {
        return std::bit_cast<float>(bitsOf(one) | static_cast<Tzo32u>(bits & 0x7FFFFF));
    };
    constexpr float rounder = 0x1.8p15F; // leaves 256ths in the lowest bits of a sum
    const float leading = behindOne(fraction >> 41), rounded = leading + rounder;
    const float t1 = leading - (rounded - rounder);
    const float t2 = (behindOne(fraction >> 18) - one) * 0x1p-23F;
    const float t3 = (behindOne(fraction << 5) - one) * 0x1p-46F;

    // From turns to radians, in twice the precision of a float.
    constexpr float twoPi = 6.28318548F, twoPiHigh = 6.283203125F, twoPiLow = -1.78178198e-05F;
    const float turns = t1 + t2, error = (t2 + (t1 - turns)) + t3;
    const float turnsHigh = std::bit_cast<float>(bitsOf(turns) & ~0xFFFU), turnsLow = turns - turnsHigh;
    const float large = twoPiHigh * turnsHigh;
    const float small = (twoPiHigh * turnsLow + twoPiLow * turnsHigh) + (twoPi * error + twoPiLow * turnsLow);
    const float radians = large + small;
    return {bitsOf(rounded) & 0xFF, radians, (large - radians) + small};
}

// value cos r + slope sin r, with the rounding errors of the two leading sums added back.
float ofLarge(Function function, float x)
{
    const auto [point, r, rLow] = reduce(x);
    const auto& p = points.at(function, point);

    const float z = r * r;
    const float sineRest = (0.00833329186F * z - 0.166666672F) * z * r; // sin r - r
    const float cosineRest = (0.0416664928F * z - 0.5F) * z;            // cos r - 1
    const float first = p.valueHigh + r * p.slopeHigh, second = p.slopeLow * r + first;
    const float errors = ((p.valueHigh - first) + r * p.slopeHigh) + ((first - second) + p.slopeLow * r);
    const float slope = (p.slopeLow + p.slopeHigh) - r * p.valueHigh;
    return second + ((cosineRest * p.valueHigh + (rLow * slope + p.valueLow)) + (sineRest * slope + errors));
}

TzoResultCode run(Function function, ReducedSine reducedSine, const float* src, float* dst, int len)
{
    return mapAngles(src, dst, len, [=](float x) {
        return std::abs(x) <= 10000 ? ofModerate(function, reducedSine, x) : ofLarge(function, x);
    });
}

} // namespace

TzoResultCode ownSinVecHigh_32f(const Tzo32f* src, Tzo32f* dst, int len)
{
    return run(Function::sine, sineHigh, src, dst, len);
}
TzoResultCode ownSinVecMedium_32f(const Tzo32f* src, Tzo32f* dst, int len)
{
    return run(Function::sine, sineMedium, src, dst, len);
}
TzoResultCode ownSinVecLow_32f(const Tzo32f* src, Tzo32f* dst, int len)
{
    return run(Function::sine, sineLow, src, dst, len);
}

TzoResultCode ownCosVecHigh_32f(const Tzo32f* src, Tzo32f* dst, int len)
{
    return run(Function::cosine, sineHigh, src, dst, len);
}
TzoResultCode ownCosVecMedium_32f(const Tzo32f* src, Tzo32f* dst, int len)
{
    return run(Function::cosine, sineMedium, src, dst, len);
}
TzoResultCode ownCosVecLow_32f(const Tzo32f* src, Tzo32f* dst, int len)
{
    return run(Function::cosine, sineLow, src, dst, len);
}

} // namespace tzo::spare
