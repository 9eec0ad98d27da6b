// The normalised weights of one destination column or row, from a kernel that may be stretched.
#pragma once

#include "resize/kernels.h"

#include <algorithm>

namespace tzo::resize {

// The kernel of a method, `stretch` times as wide, over an image of `pixels` columns or rows.
struct StretchedKernel {
    TzoInterpMode method;
    double stretch;
    Tzo32s pixels;

    double operator()(double distance) const
    {
        const double scale = 1 / stretch;
        return scale * kernelAt(method, scale * distance);
    }
    double radius() const { return std::ceil(lobesOf(method) * stretch); }
    // A window far larger than the image mostly covers replicated edge pixels. It is folded: it has taps only
    // for the image and just beyond, and the outermost two take the weights of all the rest.
    bool isFolded() const { return stretch > 2.0 * pixels + 64; }
    std::ptrdiff_t half() const
    {
        return isFolded() ? pixels / 2 + 2 : static_cast<std::ptrdiff_t>(radius());
    }
};

class FilterWindow {
public:
    FilterWindow(const StretchedKernel& kernel, double centre)
        : kernel(kernel),
          half(kernel.half()),
          index(static_cast<Tzo32s>(kernel.isFolded() ? static_cast<double>(half - 2) : std::floor(centre))),
          fraction(centre - index)
    {
    }
    // Its taps begin half - 1 pixels before this one.
    Tzo32s anchor() const { return index; }

    template <class Weight> void tabulate(Unaligned<Weight>* weights) const
    {
        double total = 0;
        for (std::ptrdiff_t k = 0; k < 2 * half; ++k) {
            const double weight = rawWeight(k);
            weights[k] = static_cast<Weight>(weight);
            total += weight;
        }
        for (std::ptrdiff_t k = 0; k < 2 * half; ++k) weights[k] = static_cast<Weight>(weights[k] / total);
    }

    // The same weights one by one, after normalise().
    void normalise()
    {
        sum = 0;
        for (std::ptrdiff_t k = 0; k < 2 * half; ++k) sum += rawWeight(k);
    }
    template <class Weight> Weight weight(std::ptrdiff_t k) const
    {
        return static_cast<Weight>(static_cast<Weight>(rawWeight(k)) / sum);
    }

private:
    double rawWeight(std::ptrdiff_t k) const
    {
        const double distance = std::abs(static_cast<double>(k - half + 1) - fraction);
        return kernel.isFolded() && (k == 0 || k == 2 * half - 1) ? tailFrom(distance) : kernel(distance);
    }
    // The sum of the weights at `distance`, a pixel further, and so on. Long tails take the midpoint rule,
    // which is good to 1e-8 of the whole.
    double tailFrom(double distance) const
    {
        const double taps = std::ceil(kernel.radius() - distance), samples = std::min(taps, 8192.0);
        const double step = taps / samples;
        double tail = 0;
        for (int i = 0; i < samples; ++i) tail += kernel(distance + (i + 0.5) * step - 0.5);
        return tail * step;
    }

    StretchedKernel kernel;
    std::ptrdiff_t half;
    Tzo32s index;
    double fraction, sum = 1;
};

} // namespace tzo::resize
