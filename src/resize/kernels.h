// What filters weigh pixels with, by their distance.
#pragma once

#include "tzoi/types.h"

#include <cmath>

namespace tzo::resize {

struct CubicKernel {
    double b, c;

    Tzo32f operator()(double distance) const
    {
        const double a = distance, third = 1.0 / 3, sixth = 1.0 / 6;
        double weight = 0;
        if (a < 1)
            weight = ((2 - 1.5 * b - c) * a + (2 * b + c - 3)) * a * a + (1 - b * third);
        else if (a < 2)
            weight =
                (((-b * sixth - c) * a + (b + 5 * c)) * a - (2 * b + 8 * c)) * a + (4 * third * b + 4 * c);
        return static_cast<Tzo32f>(weight);
    }
};

// The cubic through four points.
inline Tzo32f lagrangeKernel(double distance)
{
    const double a = distance;
    return static_cast<Tzo32f>(a < 1   ? ((0.5 * a - 1) * a - 0.5) * a + 1
                               : a < 2 ? ((-1.0 / 6 * a + 1) * a - 11.0 / 6) * a + 1
                                       : 0);
}

// sin(pi x) / (pi x)
inline double sinc(double x)
{
    constexpr double pi = 3.14159265358979323846;
    return x == 0 ? 1 : std::sin(pi * x) / (pi * x);
}

} // namespace tzo::resize
