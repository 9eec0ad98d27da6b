// What the sines and cosines of both precisions share: the constants of their argument reductions, tables of
// points on the circle, and the walk over a vector with its checks and floating-point state.
#pragma once

#include "frame/checks.h"
#include "frame/simd/mxcsr.h"
#include "spare/fpstate.h"
#include "spare/sincos.h"
#include "spare/vector.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <cstdint>
#include <numbers>

namespace tzo::spare {

enum class Function { sine, cosine };

using Quad = __float128;
using Uint128 = unsigned __int128;
inline constexpr Quad quadPi = Quad{std::numbers::pi} + 1.2246467991473532e-16;

// floor(2^shift / (2 pi)) mod 2^64, for shifts up to 1216.
inline std::uint64_t bitsOfInverseTwoPi(int shift)
{
    static constexpr std::uint64_t fraction[] = {
        0x28BE60DB9391054A, 0x7F09D5F47D4D3770, 0x36D8A5664F10E410, 0x7F9458EAF7AEF158, 0x6DC91B8E909374B8,
        0x01924BBA82746487, 0x3F877AC72C4A69CF, 0xBA208D7D4BAED121, 0x3A671C09AD17DF90, 0x4E64758E60D4CE7D,
        0x272117E2EF7E4A0E, 0xC7FE25FFF7816603, 0xFBCBC462D6829B47, 0xDB4D9FB3C9F2C26D, 0xD3D18FD9A797FA8B,
        0x5D49EEB1FAF97C5E, 0xCF41CE7DE294A4BA, 0x9AFED7EC47E35742, 0x1580CC11BF1EDAEA};
    if (shift <= 0) return 0;
    const int word = (shift - 1) / 64;
    const Uint128 pair = (word > 0 ? Uint128{fraction[word - 1]} << 64 : 0) | fraction[word];
    return static_cast<std::uint64_t>(pair >> (64 * (word + 1) - shift));
}

// A function and its derivative at a point. The high part of the derivative is a power of two, so that
// products with it are exact.
template <class T> struct Point {
    T valueHigh, valueLow, slopeHigh, slopeLow;
};

// The sine at `count` points around the circle, which a quarter turn later is the cosine.
template <class T, int count> class PointTable {
public:
    // A slope gets the largest power of two of which it is at least `share`.
    explicit constexpr PointTable(double share)
    {
        for (int j = 0; j < count; ++j) {
            const Quad value = sineAt(j), slope = sineAt(j + count / 4);
            T slopeHigh = slope > 0 ? 1 : slope < 0 ? -1 : 0;
            while (slope != 0 && slope / slopeHigh < share) slopeHigh /= 2;
            points[j] = {T(value), T(value - T(value)), slopeHigh, T(slope - slopeHigh)};
        }
    }
    const Point<T>& at(Function function, std::uint64_t j) const
    {
        return points[(j + (function == Function::cosine ? count / 4 : 0)) % count];
    }

private:
    // The Taylor series in the first quadrant, and symmetry. Multiples of pi / 2 are exact.
    static constexpr Quad sineAt(int j)
    {
        constexpr int half = count / 2;
        const int inQuadrant = std::min(j % half, half - j % half);
        const Quad x = inQuadrant * quadPi / half;
        Quad series = 1;
        for (int k = 36; k > 0; k -= 2) series = 1 - series * x * x / (k * (k + 1));
        const Quad value = inQuadrant == half / 2 ? 1 : x * series;
        return j % count > half ? -value : value;
    }

    std::array<Point<T>, count> points{};
};

// dst[i] = ofFinite(src[i]), with the statuses and the floating-point state that sincos.h promises.
template <class T, class F> TzoResultCode mapAngles(const T* src, T* dst, int len, F ofFinite)
{
    if (auto status = firstError(checkSize(TzoExtent{len, 1}), checkPointers(src, dst))) return status;
    const ExceptionGuard masked;
    TzoResultCode status = StatusOk;
    mapElements(src, dst, len, [&](T x) {
        if (std::isinf(x)) status = WarningOutsideDomain;
        return std::isfinite(x) ? ofFinite(x) : x * 0;
    });
    writeMxcsr(readMxcsr() & ~(_MM_EXCEPT_MASK & ~_MM_EXCEPT_INEXACT));
    ownGetFpuStatusClear();
    return status;
}

} // namespace tzo::spare
