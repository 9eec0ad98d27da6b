// Interpolation kernels: the weight of a source pixel as a function of its distance.
#pragma once

#include "frame/image.h"

#include <cmath>
#include <numbers>

namespace tzo::resize {

// The Mitchell-Netravali family of cubics.
struct CubicKernel {
    double b, c;

    double operator()(double distance) const
    {
        const double a = distance, third = 1.0 / 3, sixth = 1.0 / 6;
        double weight = 0;
        if (a < 1)
            weight = ((2 - 1.5 * b - c) * a + (2 * b + c - 3)) * a * a + (1 - b * third);
        else if (a < 2)
            weight =
                (((-b * sixth - c) * a + (b + 5 * c)) * a - (2 * b + 8 * c)) * a + (4 * third * b + 4 * c);
        return weight;
    }
};

// Lagrange interpolation: the cubic through four points.
inline double lagrangeKernel(double distance)
{
    const double a = distance;
    return a < 1   ? ((0.5 * a - 1) * a - 0.5) * a + 1
           : a < 2 ? ((-1.0 / 6 * a + 1) * a - 11.0 / 6) * a + 1
                   : 0;
}

// The weights of the four nearest pixels, for a point `fraction` behind the second one.
template <class Kernel> struct CubicWeights {
    Kernel kernel;

    template <class Weight> void operator()(Unaligned<Weight>* weights, double fraction) const
    {
        Weight distance = -1 - static_cast<Weight>(fraction);
        for (int k = 0; k < 4; ++k, distance += 1)
            weights[k] = static_cast<Weight>(kernel(std::abs(distance)));
    }
};

// sin(pi x) / (pi x)
inline double sinc(double x)
{
    const double angle = std::numbers::pi * x;
    return x == 0 ? 1 : std::sin(angle) / angle;
}
// By contract, the angle has single precision too. But the zeros are exact, so that equal sizes copy.
inline Tzo32f sinc(Tzo32f x)
{
    if (x == std::trunc(x)) return x == 0;
    const double angle = static_cast<Tzo32f>(std::numbers::pi * x);
    return static_cast<Tzo32f>(std::sin(angle) / angle);
}

// The kernels of the methods that resize by factors, and their radii.
constexpr int lobesOf(TzoInterpMode method)
{
    return method == TzoInterpLinear ? 1 : method == TzoInterpLanczos ? 3 : 2;
}
inline double kernelAt(TzoInterpMode method, double distance)
{
    switch (method) {
    case TzoInterpLinear:
        return distance < 1 ? 1 - distance : 0;
    case TzoInterpCubic:
        return lagrangeKernel(distance);
    case TzoInterpCubicBSpline:
        return CubicKernel{1, 0}(distance);
    case TzoInterpCubicCatmullRom:
        return CubicKernel{0, 0.5}(distance);
    case TzoInterpCubicB05C03:
        return CubicKernel{0.5, 0.3}(distance);
    default:
        return distance < 3 ? sinc(distance) * sinc(distance / 3) : 0;
    }
}

// The normalised Lanczos (windowed sinc) weights of the 4 or 6 nearest pixels. That they are interpolated
// linearly in a table of the kernel is a contract, and so are the table's values and the order of the sum.
class LanczosWeights {
public:
    explicit LanczosWeights(int lobes) : lobes(lobes), perPixel(lobes == 2 ? 200 : 100)
    {
        for (int i = 0; i <= lobes * perPixel; ++i) {
            const double x = static_cast<double>(i) / perPixel;
            const auto a = static_cast<Tzo32f>(x);
            if (lobes == 3) // with eight decimals
                samples[i] = static_cast<Tzo32f>(std::floor(sinc(a) * sinc(a / 3) * 1e8 + 0.5) / 1e8);
            else if (i == 0 || i % perPixel) // at the zeros the sine would leave a residue
                samples[i] = static_cast<Tzo32f>(sinc(x) * sinc(x / 2));
        }
    }
    void operator()(Unaligned<Tzo32f>* weights, double fraction) const
    {
        Tzo32f distance = static_cast<Tzo32f>(1 - lobes) - static_cast<Tzo32f>(fraction), sum = 0;
        for (int k = 0; k < 2 * lobes; ++k, distance += 1) weights[k] = weightAt(std::abs(distance));
        for (int k = 0; k < 2 * lobes; ++k) // of six, the fourth comes before the third
            sum += weights[lobes == 3 && k / 2 == 1 ? 5 - k : k];
        for (int k = 0; k < 2 * lobes; ++k) weights[k] = weights[k] / sum;
    }

private:
    Tzo32f weightAt(Tzo32f distance) const
    {
        if (!(distance < static_cast<Tzo32f>(lobes))) return 0;
        const auto position = static_cast<Tzo32f>(static_cast<double>(distance) * perPixel);
        const int i = static_cast<int>(position);
        return (samples[i + 1] - samples[i]) * (position - static_cast<Tzo32f>(i)) + samples[i];
    }

    int lobes, perPixel;
    Tzo32f samples[402] = {};
};

} // namespace tzo::resize
