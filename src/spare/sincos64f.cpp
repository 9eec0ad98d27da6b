// Sines and cosines in double precision.
//
// The high accuracy reduces the argument to the nearest of 512 points of the circle, by Cody-Waite or, if it
// is large, by Payne-Hanek, and applies the addition theorem. The others reduce by multiples of pi and
// evaluate an odd polynomial, and leave large arguments to the first.
#include "spare/sincos.h"

#include "spare/sincosengine.h"

#include <bit>
#include <cmath>
#include <cstdint>
#include <numbers>
#include <span>

namespace tzo::spare {
namespace {

constexpr double rounder = 0x1.8p52; // leaves the nearest integer in the lowest bits of a sum

std::uint64_t bitsOf(double x) { return std::bit_cast<std::uint64_t>(x); }

// ---- By the table -----------------------------------------------------------------------------------------

constexpr PointTable<double, 512> points(0.75);

// angle = 2 pi point / 512 + high + low, but for whole turns.
struct Reduced {
    std::uint64_t point;
    double high, low;
};

// Pi / 256 is split into parts. The product with the first is exact while it stays below 2^16.
Reduced reduceModerate(double angle)
{
    const double sum = angle * 81.487330863050417 + rounder, n = sum - rounder;
    const double rest = angle - n * 0.012271846302610356, second = n * 4.7477347705499734e-13;
    const double high = rest - second;
    return {bitsOf(sum), high, ((rest - high) - second) - n * 1.5798955068718364e-23};
}

// The significand times those 192 bits of 1 / (2 pi) that matter at its exponent is the fraction of a turn.
Reduced reduceLarge(double angle)
{
    constexpr std::uint64_t hiddenBit = std::uint64_t{1} << 52;
    const int shift = static_cast<int>(bitsOf(angle) >> 52) - 883;
    const Uint128 significand = bitsOf(angle) % hiddenBit + hiddenBit;
    const auto product = [=](int word) { return significand * bitsOfInverseTwoPi(shift - 64 * word); };
    const Uint128 fraction = (product(2) << 64) + product(1) + (product(0) >> 64);

    const Uint128 point = (fraction + (Uint128{1} << 118)) >> 119;
    const Quad radians = static_cast<__int128>(fraction - (point << 119)) * (quadPi * 0x1p-127);
    const auto high = static_cast<double>(radians);
    return {static_cast<std::uint64_t>(point), high, static_cast<double>(radians - high)};
}

// value cos r + slope sin r, with the rounding errors of the two leading sums added back.
double byTable(Function function, double x)
{
    const double angle = std::abs(x);
    const auto [point, r, rLow] = angle <= 65535 ? reduceModerate(angle) : reduceLarge(angle);
    const auto& p = points.at(function, point);

    const double z = r * r, slope = p.slopeLow + p.slopeHigh;
    const double sineRest = r * (z * (-0.1666666666665455 + 0.0083333229326095146 * z)); // sin r - r
    const double cosineRest = z * (-0.5 + z * (0.041666666666651524 + z * -0.0013888875887985619));
    const double first = p.valueHigh + p.slopeHigh * r, second = first + p.slopeLow * r;
    const double errors = ((p.valueHigh - first) + p.slopeHigh * r) + ((first - second) + p.slopeLow * r);
    const double lowParts = p.valueLow + (slope - p.valueHigh * r) * rLow;
    const double y = (((errors + sineRest * slope) + p.valueHigh * cosineRest) + lowParts) + second;
    return function == Function::sine && std::signbit(x) ? -y : y;
}

// ---- By a polynomial --------------------------------------------------------------------------------------

// Parts of pi whose products with the multiple are exact, but for the last.
constexpr double piInFour[] = {3.1415925025939941, 1.5099578831723193e-07, 1.078060505991553e-14,
                               6.5640070857470009e-22};
constexpr double piInThree[] = {piInFour[0], piInFour[1], 1.0780605716316238e-14};

// Coefficients of the sine, from the highest power down to the third.
constexpr double forSine[] = {-7.3733445331106646e-13, 1.6048095404959637e-10,  -2.5051880273862881e-08,
                              2.7557316600552628e-06,  -0.00019841269825056256, 0.0083333333332855416,
                              -0.16666666666666186};
constexpr double forCosine[] = {-7.3728090972650701e-13, 1.6048055576979365e-10,  -2.5051879126742989e-08,
                                2.755731658449074e-06,   -0.00019841269824944237, 0.0083333333332851894,
                                -0.16666666666666183};
constexpr double fast[] = {2.6022725384193179e-06, -0.00019808085361787081, 0.0083330466452487071,
                           -0.16666658839437115};

using Numbers = std::span<const double>;

// sin x = (-1)^n sin(x - n pi), and cos x = (-1)^n sin(x - (n - 1/2) pi).
double byPolynomial(Function function, Numbers partsOfPi, Numbers coefficients, double x)
{
    const bool isSine = function == Function::sine;
    const double angle = isSine ? std::abs(x) : x + std::numbers::pi / 2;
    if (std::abs(angle) > (isSine ? 0x1p24 : 0x1p23)) return byTable(function, x);

    const double sum = angle * std::numbers::inv_pi + rounder,
                 multiple = (sum - rounder) - (isSine ? 0 : 0.5);
    double r = isSine ? angle : x;
    for (const double part : partsOfPi) r -= multiple * part;

    const double z = r * r;
    double polynomial = 0;
    for (const double coefficient : coefficients) polynomial = coefficient + z * polynomial;
    const double y = r + z * polynomial * r;
    const bool isOdd = bitsOf(sum) & 1;
    return isOdd != (isSine && std::signbit(x)) ? -y : y;
}

} // namespace

TzoResultCode ownSinVec_64f_High(const Tzo64f* src, Tzo64f* dst, int len)
{
    return mapAngles(src, dst, len, [](double x) { return byTable(Function::sine, x); });
}
TzoResultCode ownSinVec_64f_Std(const Tzo64f* src, Tzo64f* dst, int len)
{
    return mapAngles(src, dst, len,
                     [](double x) { return byPolynomial(Function::sine, piInFour, forSine, x); });
}
TzoResultCode ownSinVec_64f_Fast(const Tzo64f* src, Tzo64f* dst, int len)
{
    return mapAngles(src, dst, len,
                     [](double x) { return byPolynomial(Function::sine, piInThree, fast, x); });
}

TzoResultCode ownCosVec_64f_High(const Tzo64f* src, Tzo64f* dst, int len)
{
    return mapAngles(src, dst, len, [](double x) { return byTable(Function::cosine, x); });
}
TzoResultCode ownCosVec_64f_Std(const Tzo64f* src, Tzo64f* dst, int len)
{
    return mapAngles(src, dst, len,
                     [](double x) { return byPolynomial(Function::cosine, piInFour, forCosine, x); });
}
TzoResultCode ownCosVec_64f_Fast(const Tzo64f* src, Tzo64f* dst, int len)
{
    return mapAngles(src, dst, len,
                     [](double x) { return byPolynomial(Function::cosine, piInThree, fast, x); });
}

} // namespace tzo::spare
