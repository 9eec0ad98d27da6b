// What the functions share that resize by factors and shifts: source point x lies at x * factor + shift in
// the destination. Points are counted from an image's outer edge, so pixel i covers all from i to i + 1.
#pragma once

#include "frame/checks.h"

#include <bit>
#include <cmath>

namespace tzo::resize {

// An interpolation is a method and at most one flag.
inline constexpr TzoInterpMode edgeFlags = TzoInterpFirstEdgePass | TzoInterpSecondEdgePass,
                               interpolationFlags = edgeFlags | TzoInterpAntialiasing;

constexpr bool isCubic(TzoInterpMode method)
{
    return method >= TzoInterpCubic && method <= TzoInterpCubicB05C03;
}
// Whether it weighs neighbours by a kernel.
constexpr bool isFilter(TzoInterpMode method)
{
    return method == TzoInterpLinear || isCubic(method) || method == TzoInterpLanczos;
}
constexpr TzoResultCode checkInterpolation(TzoInterpMode interpolation)
{
    const TzoInterpMode method = interpolation & ~interpolationFlags;
    const bool isKnown = method == TzoInterpNearest || method == TzoInterpSuper || isFilter(method);
    const int flags = std::popcount(static_cast<Tzo32u>(interpolation & interpolationFlags));
    return isKnown && flags <= 1 ? StatusOk : StatusBadInterpolation;
}

// Pixels between two points: the first, and the one behind the last.
struct Span {
    double first, end;

    bool isEmpty() const { return !(first < end); }
};

inline constexpr double pointError = 1e-10; // what points may be off, in pixels

// The pixels that have their centres between two points.
inline Span centredIn(double from, double to)
{
    return {std::trunc(from + (0.5 - pointError)), std::trunc(to + (0.5 + pointError))};
}

// What an interval covers: whole pixels, and these parts of the pixels before and behind them. The parts mean
// nothing where it lies within one pixel.
struct Coverage {
    Span whole;
    double before, behind;

    Coverage(double from, double to)
        : whole{std::ceil(from - pointError), std::floor(to + pointError)},
          before(from + pointError < whole.first ? whole.first - from : 0),
          behind(to - pointError > whole.end ? to - whole.end : 0)
    {
    }
    Span touched() const { return {whole.first - (before > 0), whole.end + (behind > 0)}; }
};

} // namespace tzo::resize
