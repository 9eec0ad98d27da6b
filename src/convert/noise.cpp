// tzoiAddRandUniform and tzoiAddRandGauss: pseudo-random noise. The sequence for a seed is a contract.
#include "tzoi/convert.h"

#include "frame/checks.h"
#include "frame/image.h"

#include <algorithm>
#include <cmath>
#include <limits>

namespace tzo::conversion {
namespace {

// The sum of a subtract-with-borrow generator and a linear congruential one (Marsaglia and Zaman). Only the
// first depends on the seed.
class Random {
public:
    // Relies on the members being declared in the order newest, middle, oldest, since each is
    // computed from the one before it.
    explicit Random(Tzo32u seed) : newest(seed), middle(congruential(seed)), oldest(congruential(middle)) {}

    Tzo32s operator()()
    {
        const Tzo32u difference = middle - oldest - borrow;
        // The borrow is the top bit of the wrapped difference. Deriving it by comparing the
        // operands would differ when they lie more than 2^31 apart, and would change the sequence.
        borrow = difference >> 31;
        oldest = middle;
        middle = newest;
        // Comes after the two shifts above, which still need the old words. A borrow takes off
        // another 18, so the recurrence works modulo 2^32 - 18.
        newest = difference - borrow * 18;
        linear = congruential(linear);
        // The unsigned sum wraps, and as a signed number it covers -2^31 to 2^31 - 1.
        return static_cast<Tzo32s>(newest + linear);
    }
    // Carries on one word only. A generator started from it rebuilds the other two and resets
    // borrow and linear, so two calls do not continue the sequence that one longer call would have
    // produced.
    Tzo32u nextSeed() const { return newest; }

private:
    static Tzo32u congruential(Tzo32u word) { return word * 69069 + 1013904243; }

    // The order of declaration is also the order of initialisation, on which the constructor
    // depends.
    Tzo32u newest, middle, oldest, borrow = 1, linear = 1131199209;
};

class UniformNoise {
public:
    // Samples are signed, so they spread to both sides of the centre. For low = -10 and high = 30
    // the centre is 10, and a sample of -2^31 takes off half of 40, giving about -10.
    template <class T>
    UniformNoise(T low, T high) : centre((low + high) * 0.5), scale((high - low) * perSample)
    {
    }
    Tzo64f operator()(Random& random) { return centre + scale * random(); }
    // Rounds to nearest in the current rounding mode, whereas GaussianNoise cuts off the fraction.
    static Tzo64f toInteger(Tzo64f value) { return std::nearbyint(value); }

private:
    static constexpr Tzo64f perSample = 2.3283064365387e-10; // 2^-32, near enough
    Tzo64f centre, scale;
};

// Marsaglia's polar method: of uniform points in a square, those within the unit circle give two independent
// normal values each.
class GaussianNoise {
public:
    template <class T> GaussianNoise(T mean, T deviation) : mean(mean), deviation(deviation) {}
    Tzo64f operator()(Random& random)
    {
        // The flag flips on every call: odd calls produce a pair and return its first value, even
        // calls return the stored second one without drawing.
        hasSecond = !hasSecond;
        if (!hasSecond) return second;
        Tzo64f u, v, square;
        do {
            // u must be drawn before v, and rejected pairs use up samples too. Both are part of
            // the sequence.
            u = perSample * random();
            v = perSample * random();
            // Points on or outside the circle are drawn again, as is the centre, where the
            // logarithm and the division would fail.
            square = v * v + u * u;
        } while (square >= 1 || square == 0);
        // For u = 0.5 and v = -0.5, square is 0.5 and factor about 1.665. With mean 10 and
        // deviation 4 the pair is about 13.33 and 6.67.
        const Tzo64f factor = std::sqrt(std::log(square) * -2 / square);
        second = mean + v * deviation * factor;
        return mean + u * deviation * factor;
    }
    static Tzo64f toInteger(Tzo64f value) { return std::trunc(value); }

private:
    static constexpr Tzo64f perSample = 4.656612873077e-10; // 2^-31, near enough
    Tzo64f mean, deviation, second = 0;
    bool hasSecond = false;
};

// The noise is taken by value, so its stored second value lasts for one image and is dropped if
// left over.
template <class L, class T, class Noise>
TzoResultCode addNoise(Image<T> image, TzoExtent size, Noise noise, Tzo32u* seed)
{
    // The order of checks is a contract: C3 and C4 look at the width first.
    if (L::channels > 1 && !L::keepsAlpha && size.width < 1) return StatusBadSize;
    if (const auto status =
            firstError(checkPointers(image.pixels, seed), checkSize(size), checkStep(image.step)))
        return status;
    // Read only after the checks. A call that fails leaves the caller's seed as it was.
    Random random(*seed);
    // Values are drawn row by row, pixel by pixel, channel by channel, and an unused channel draws
    // none. Changing this order, or splitting the work, changes the image for a given seed.
    for (int y = 0; y < size.height; ++y) {
        auto* pixel = image.row(y);
        for (int x = 0; x < size.width; ++x, pixel += L::channels)
            for (int c = 0; c < L::used; ++c) {
                const Tzo64f value = noise(random);
                if constexpr (std::is_same_v<T, Tzo32f>)
                    pixel[c] = pixel[c] + static_cast<Tzo32f>(value);
                else {
                    using Limits = std::numeric_limits<T>;
                    // The noise becomes an integer before it is added, which matters for the
                    // result: 10 with a Gaussian -0.5 stays 10, while cutting off the sum 9.5
                    // would give 9.
                    const Tzo64f sum = pixel[c] + Noise::toInteger(value);
                    // The sum is limited to the range of T: 250 + 20 in a byte ends as 255.
                    pixel[c] = static_cast<T>(std::clamp<Tzo64f>(sum, Limits::min(), Limits::max()));
                }
            }
    }
    *seed = random.nextSeed();
    return StatusOk;
}

} // namespace
} // namespace tzo::conversion

using namespace tzo;
using namespace tzo::conversion;

// The name is defined twice, once for each list of functions, hence the #undef between them. This
// version reads the two parameters as the ends of a range.
#define TZO_ADD_RAND(name, T, layout)                                                                        \
    TzoResultCode TZO_CALL name(T* srcDst, int srcDstStep, TzoExtent roiSize, T low, T high, Tzo32u* seed)   \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return addNoise<layout, T>({srcDst, srcDstStep}, roiSize, UniformNoise(low, high), seed);            \
    }
#include "convert/addranduniform.inc"
#undef TZO_ADD_RAND

// The same shape of function, but the two parameters are the mean and the standard deviation.
#define TZO_ADD_RAND(name, T, layout)                                                                        \
    TzoResultCode TZO_CALL name(T* srcDst, int srcDstStep, TzoExtent roiSize, T mean, T stdDev,              \
                                Tzo32u* seed)                                                                \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return addNoise<layout, T>({srcDst, srcDstStep}, roiSize, GaussianNoise(mean, stdDev), seed);        \
    }
#include "convert/addrandgauss.inc"
